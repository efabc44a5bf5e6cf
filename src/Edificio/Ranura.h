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
  const char* familia;    // code without its number
  int tipo;               // its number
  const char* clase;      // element class of the composition editors; empty for nine slots
  int AreasRecinto::*reh; // renovation mark of the element; null for the outer skin of unheated rooms
};

inline constexpr Ranura RANURAS[Ranura::NUMERO] = {
    {"MuroExt1", "MuroExt", 1, "MuroExt", &AreasRecinto::RMuroExt1Reh},
    {"MuroExt2", "MuroExt", 2, "MuroExt", &AreasRecinto::RMuroExt2Reh},
    {"MuroExt3", "MuroExt", 3, "MuroExt", &AreasRecinto::RMuroExt3Reh},
    {"MuroExt4", "MuroExt", 4, "MuroExt", &AreasRecinto::RMuroExt4Reh},
    {"MuroExt5", "MuroExt", 5, "MuroExt", &AreasRecinto::RMuroExt5Reh},
    {"MuroTerr1", "MuroTerr", 1, "MuroTerr", &AreasRecinto::RMuroTerreno1Reh},
    {"MuroTerr2", "MuroTerr", 2, "MuroTerr", &AreasRecinto::RMuroTerreno2Reh},
    {"MuroOtro1", "MuroOtro", 1, "MuroInt", &AreasRecinto::RMuroDusoMedianera1Reh},
    {"MuroOtro5", "MuroOtro", 5, "MuroInt", &AreasRecinto::RMuroDusoMedianera2Reh},
    {"MuroOtro2", "MuroOtro", 2, "MuroInt", &AreasRecinto::RMuroInteriorMUso1Reh},
    {"MuroOtro6", "MuroOtro", 6, "MuroInt", &AreasRecinto::RMuroInteriorMUso2Reh},
    {"MuroOtro3", "MuroOtro", 3, "MuroInt", &AreasRecinto::RMuroOLocal1Reh},
    {"MuroExt6", "MuroExt", 6, "MuroExt", nullptr},
    {"MuroOtro7", "MuroOtro", 7, "MuroInt", &AreasRecinto::RMuroOLocal2Reh},
    {"MuroExt7", "MuroExt", 7, "MuroExt", nullptr},
    {"TechoExt1", "TechoExt", 1, "TechoExt", &AreasRecinto::RCubiertaExt1Reh},
    {"TechoExt2", "TechoExt", 2, "TechoExt", &AreasRecinto::RCubiertaExt2Reh},
    {"TechoExt3", "TechoExt", 3, "TechoExt", &AreasRecinto::RCubiertaExt3Reh},
    {"TechoInc1", "TechoInc", 1, "TechoInc", &AreasRecinto::RCubiertaExtInc1Reh},
    {"TechoInc2", "TechoInc", 2, "TechoInc", &AreasRecinto::RCubiertaExtInc2Reh},
    {"TechoInc3", "TechoInc", 3, "TechoInc", &AreasRecinto::RCubiertaExtInc3Reh},
    {"TechoTerr1", "TechoTerr", 1, "TechoTerr", &AreasRecinto::RCubiertaTerreno1Reh},
    {"TechoTerr2", "TechoTerr", 2, "TechoTerr", &AreasRecinto::RCubiertaTerreno2Reh},
    {"TechoOtro1", "TechoOtro", 1, "TechoInt", &AreasRecinto::RCubiertaDUsoMedianera1Reh},
    {"TechoOtro2", "TechoOtro", 2, "TechoInt", &AreasRecinto::RCubiertaDUsoMedianera2Reh},
    {"TechoInt1", "TechoInt", 1, "TechoInt", &AreasRecinto::RCubiertaInteriorMUso1Reh},
    {"TechoInt2", "TechoInt", 2, "TechoInt", &AreasRecinto::RCubiertaInteriorMUso2Reh},
    {"TechoVent1", "TechoVent", 1, "TechoInt", &AreasRecinto::RCubiertaOLocal1Reh},
    {"TechoVent2", "TechoVent", 2, "TechoInc", nullptr},
    {"TechoVent3", "TechoVent", 3, "TechoInt", &AreasRecinto::RCubiertaOLocal2Reh},
    {"TechoVent4", "TechoVent", 4, "TechoInc", nullptr},
    {"SueloTerr1", "SueloTerr", 1, "SueloTerr", &AreasRecinto::RSueloTerreno1Reh},
    {"SueloTerr2", "SueloTerr", 2, "SueloTerr", &AreasRecinto::RSueloTerreno2Reh},
    {"SueloTerr3", "SueloTerr", 3, "SueloTerr", &AreasRecinto::RSueloTerreno3Reh},
    {"SueloExt1", "SueloExt", 1, "SueloExt", &AreasRecinto::RSueloExterior1Reh},
    {"SueloExt2", "SueloExt", 2, "SueloExt", &AreasRecinto::RSueloExterior2Reh},
    {"SueloVent1", "SueloVent", 1, "TechoInt", &AreasRecinto::RSueloOLocal1Reh},
    {"MuroExt8", "MuroExt", 8, "MuroExt", nullptr},
    {"SueloVent3", "SueloVent", 3, "", &AreasRecinto::RSueloOLocal2Reh},
    {"MuroExt9", "MuroExt", 9, "MuroExt", nullptr},
    {"SueloOtro1", "SueloOtro", 1, "TechoInt", &AreasRecinto::RSueloVacio1Reh},
    {"SueloOtro3", "SueloOtro", 3, "", &AreasRecinto::RSueloVacio2Reh},
    {"SueloOtro2", "SueloOtro", 2, "TechoInt", &AreasRecinto::RSueloDUsoMedianera1Reh},
    {"SueloOtro4", "SueloOtro", 4, "", &AreasRecinto::RSueloDUsoMedianera2Reh},
    {"SueloInt1", "SueloInt", 1, "TechoInt", &AreasRecinto::RSueloInteriorMUso1Reh},
    {"SueloInt2", "SueloInt", 2, "TechoInt", &AreasRecinto::RSueloInteriorMUso2Reh},
    {"MuroOtro8", "MuroOtro", 8, "", &AreasRecinto::RMuroInteriorDUso1Reh},
    {"MuroOtro9", "MuroOtro", 9, "", &AreasRecinto::RMuroInteriorDUso2Reh},
    {"TechoInt3", "TechoInt", 3, "", &AreasRecinto::RCubiertaInteriorDUso1Reh},
    {"TechoInt4", "TechoInt", 4, "", &AreasRecinto::RCubiertaInteriorDUso2Reh},
    {"SueloInt3", "SueloInt", 3, "", &AreasRecinto::RSueloInteriorDUso1Reh},
    {"SueloInt4", "SueloInt", 4, "", &AreasRecinto::RSueloInteriorDUso2Reh},
};

// Position of a code, -1 when it is none: codes come from files.
constexpr int IndiceRanura(std::string_view codigo) {
  for (int i = 0; i < Ranura::NUMERO; ++i)
    if (codigo == RANURAS[i].codigo) return i;
  return -1;
}
