#pragma once
// The 52 composition slots of a building: code in files, position and the class that the editors show.
#include "Edificio/AreasRecinto.h"
#include <string_view>

struct Ranura {
  enum : int {
    MuroExt1,
    MuroExt2,
    MuroExt3,
    MuroExt4,
    MuroExt5,
    MuroTerr1,
    MuroTerr2,
    MuroOtro1,
    MuroOtro5,
    MuroOtro2,
    MuroOtro6,
    MuroOtro3,
    MuroExt6,
    MuroOtro7,
    MuroExt7,
    TechoExt1,
    TechoExt2,
    TechoExt3,
    TechoInc1,
    TechoInc2,
    TechoInc3,
    TechoTerr1,
    TechoTerr2,
    TechoOtro1,
    TechoOtro2,
    TechoInt1,
    TechoInt2,
    TechoVent1,
    TechoVent2,
    TechoVent3,
    TechoVent4,
    SueloTerr1,
    SueloTerr2,
    SueloTerr3,
    SueloExt1,
    SueloExt2,
    SueloVent1,
    MuroExt8,
    SueloVent3,
    MuroExt9,
    SueloOtro1,
    SueloOtro3,
    SueloOtro2,
    SueloOtro4,
    SueloInt1,
    SueloInt2,
    MuroOtro8,
    MuroOtro9,
    TechoInt3,
    TechoInt4,
    SueloInt3,
    SueloInt4,
    NUMERO
  };

  const char* codigo;
  const char* clase; // element class of the composition editors; empty for nine slots
  // Null for the outer skin of unheated rooms, which no limit holds for:
  int AreasRecinto::*reh; // renovation mark of the element
  const char* limite;     // its largest U, a column of database/ValorMaximoU.xml
};

inline constexpr Ranura RANURAS[Ranura::NUMERO] = {
    {"MuroExt1", "MuroExt", &AreasRecinto::RMuroExt1Reh, "MuroMax"},
    {"MuroExt2", "MuroExt", &AreasRecinto::RMuroExt2Reh, "MuroMax"},
    {"MuroExt3", "MuroExt", &AreasRecinto::RMuroExt3Reh, "MuroMax"},
    {"MuroExt4", "MuroExt", &AreasRecinto::RMuroExt4Reh, "MuroMax"},
    {"MuroExt5", "MuroExt", &AreasRecinto::RMuroExt5Reh, "MuroMax"},
    {"MuroTerr1", "MuroTerr", &AreasRecinto::RMuroTerreno1Reh, "CerraTerrMax"},
    {"MuroTerr2", "MuroTerr", &AreasRecinto::RMuroTerreno2Reh, "CerraTerrMax"},
    {"MuroOtro1", "MuroInt", &AreasRecinto::RMuroDusoMedianera1Reh, "ParticionMedianeraMax"},
    {"MuroOtro5", "MuroInt", &AreasRecinto::RMuroDusoMedianera2Reh, "ParticionMedianeraMax"},
    {"MuroOtro2", "MuroInt", &AreasRecinto::RMuroInteriorMUso1Reh, "ParticionesIntMaxV"},
    {"MuroOtro6", "MuroInt", &AreasRecinto::RMuroInteriorMUso2Reh, "ParticionesIntMaxV"},
    {"MuroOtro3", "MuroInt", &AreasRecinto::RMuroOLocal1Reh, "ParticionMax"},
    {"MuroExt6", "MuroExt", nullptr, nullptr},
    {"MuroOtro7", "MuroInt", &AreasRecinto::RMuroOLocal2Reh, "ParticionMax"},
    {"MuroExt7", "MuroExt", nullptr, nullptr},
    {"TechoExt1", "TechoExt", &AreasRecinto::RCubiertaExt1Reh, "TechoExtMax"},
    {"TechoExt2", "TechoExt", &AreasRecinto::RCubiertaExt2Reh, "TechoExtMax"},
    {"TechoExt3", "TechoExt", &AreasRecinto::RCubiertaExt3Reh, "TechoExtMax"},
    {"TechoInc1", "TechoInc", &AreasRecinto::RCubiertaExtInc1Reh, "TechoExtMax"},
    {"TechoInc2", "TechoInc", &AreasRecinto::RCubiertaExtInc2Reh, "TechoExtMax"},
    {"TechoInc3", "TechoInc", &AreasRecinto::RCubiertaExtInc3Reh, "TechoExtMax"},
    {"TechoTerr1", "TechoTerr", &AreasRecinto::RCubiertaTerreno1Reh, "CerraTerrMax"},
    {"TechoTerr2", "TechoTerr", &AreasRecinto::RCubiertaTerreno2Reh, "CerraTerrMax"},
    {"TechoOtro1", "TechoInt", &AreasRecinto::RCubiertaDUsoMedianera1Reh, "ParticionMedianeraMax"},
    {"TechoOtro2", "TechoInt", &AreasRecinto::RCubiertaDUsoMedianera2Reh, "ParticionMedianeraMax"},
    {"TechoInt1", "TechoInt", &AreasRecinto::RCubiertaInteriorMUso1Reh, "ParticionesIntMaxHz"},
    {"TechoInt2", "TechoInt", &AreasRecinto::RCubiertaInteriorMUso2Reh, "ParticionesIntMaxHz"},
    {"TechoVent1", "TechoInt", &AreasRecinto::RCubiertaOLocal1Reh, "ParticionMax"},
    {"TechoVent2", "TechoInc", nullptr, nullptr},
    {"TechoVent3", "TechoInt", &AreasRecinto::RCubiertaOLocal2Reh, "ParticionMax"},
    {"TechoVent4", "TechoInc", nullptr, nullptr},
    {"SueloTerr1", "SueloTerr", &AreasRecinto::RSueloTerreno1Reh, "CerraTerrMax"},
    {"SueloTerr2", "SueloTerr", &AreasRecinto::RSueloTerreno2Reh, "CerraTerrMax"},
    {"SueloTerr3", "SueloTerr", &AreasRecinto::RSueloTerreno3Reh, "CerraTerrMax"},
    {"SueloExt1", "SueloExt", &AreasRecinto::RSueloExterior1Reh, "SueloExtMax"},
    {"SueloExt2", "SueloExt", &AreasRecinto::RSueloExterior2Reh, "SueloExtMax"},
    {"SueloVent1", "TechoInt", &AreasRecinto::RSueloOLocal1Reh, "ParticionMax"},
    {"MuroExt8", "MuroExt", nullptr, nullptr},
    {"SueloVent3", "", &AreasRecinto::RSueloOLocal2Reh, "ParticionMax"},
    {"MuroExt9", "MuroExt", nullptr, nullptr},
    {"SueloOtro1", "TechoInt", &AreasRecinto::RSueloVacio1Reh, "ParticionMax"},
    {"SueloOtro3", "", &AreasRecinto::RSueloVacio2Reh, "ParticionMax"},
    {"SueloOtro2", "TechoInt", &AreasRecinto::RSueloDUsoMedianera1Reh, "ParticionMedianeraMax"},
    {"SueloOtro4", "", &AreasRecinto::RSueloDUsoMedianera2Reh, "ParticionMedianeraMax"},
    {"SueloInt1", "TechoInt", &AreasRecinto::RSueloInteriorMUso1Reh, "ParticionesIntMaxHz"},
    {"SueloInt2", "TechoInt", &AreasRecinto::RSueloInteriorMUso2Reh, "ParticionesIntMaxHz"},
    {"MuroOtro8", "", &AreasRecinto::RMuroInteriorDUso1Reh, "ParticionesDUsoMax"},
    {"MuroOtro9", "", &AreasRecinto::RMuroInteriorDUso2Reh, "ParticionesDUsoMax"},
    {"TechoInt3", "", &AreasRecinto::RCubiertaInteriorDUso1Reh, "ParticionesDUsoMax"},
    {"TechoInt4", "", &AreasRecinto::RCubiertaInteriorDUso2Reh, "ParticionesDUsoMax"},
    {"SueloInt3", "", &AreasRecinto::RSueloInteriorDUso1Reh, "ParticionesDUsoMax"},
    {"SueloInt4", "", &AreasRecinto::RSueloInteriorDUso2Reh, "ParticionesDUsoMax"},
};

// Position of a code, -1 when it is none: codes come from files.
constexpr int IndiceRanura(std::string_view codigo) {
  for (int i = 0; i < Ranura::NUMERO; ++i)
    if (codigo == RANURAS[i].codigo) return i;
  return -1;
}
