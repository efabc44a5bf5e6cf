#pragma once
// The opaque elements that have an area, as one table: their constructions by type, and how documents call
// them.
#include "Edificio/Ranura.h"
#include "Edificio/Recinto.h"
#include <array>

enum class Contacto { Exterior, Terreno, Otro }; // the first two make up K

struct FamiliaCerramientos {
  const FamiliaAreas& areas;
  std::array<int, 5> ranuras; // by type
  Contacto contacto;
  const char* tipo;        // in the certificate. Null: neither there nor among the limits of the code
  const char* orientacion; // also there; before the orientation where the family has several
  const char *nombreOficial, *tipoOficial; // the type's number follows the name

  float Area(const Recinto& zona, int tipo) const {
    float suma = 0;
    for (int o = 0; o < areas.orientaciones; ++o) suma += zona.Area(areas, tipo, o);
    return suma;
  }
};

// In the order of the certificate. Official names as the registers know them, slips included.
inline constexpr FamiliaCerramientos CERRAMIENTOS[] = {
    {CUBIERTA_HORIZ_SOL,
     {Ranura::TechoExt1, Ranura::TechoExt2, Ranura::TechoExt3},
     Contacto::Exterior,
     "Cubierta Hz Exterior",
     "H",
     "Cubierta Hz. ",
     "Cubierta"},
    {CUBIERTA_INCL,
     {Ranura::TechoInc1, Ranura::TechoInc2, Ranura::TechoInc3},
     Contacto::Exterior,
     "Cubierta Incl. Exterior",
     "30º",
     "Cubierta Incl. ",
     "Cubierta"},
    {CUBIERTA_TECHO_VENTILADO,
     {Ranura::TechoVent1, Ranura::TechoVent3},
     Contacto::Otro,
     "Cubierta a buhardilla",
     "H",
     "Cubierta abuard. ",
     "Cubierta"},
    {CUBIERTA_ADIABATICO,
     {Ranura::TechoOtro1, Ranura::TechoOtro2},
     Contacto::Otro,
     "Cubierta adiabática",
     "H",
     "Cubierta adiabática ",
     "Cubierta"},
    {CUBIERTA_TERRENO,
     {Ranura::TechoTerr1, Ranura::TechoTerr2},
     Contacto::Otro,
     nullptr,
     nullptr,
     "Cubierta terreno ",
     "Cubierta"},
    {MURO_EXT,
     {Ranura::MuroExt1, Ranura::MuroExt2, Ranura::MuroExt3, Ranura::MuroExt4, Ranura::MuroExt5},
     Contacto::Exterior,
     "Muro Exterior",
     "",
     "Fachada exterior ",
     "Fachada"},
    {MURO_OTRO_LOCAL,
     {Ranura::MuroOtro3, Ranura::MuroOtro7},
     Contacto::Otro,
     "Muro a local no acond.",
     "",
     "Fachada a local no hab. ",
     "Fachada"},
    {MURO_AL_TERRENO,
     {Ranura::MuroTerr1, Ranura::MuroTerr2},
     Contacto::Terreno,
     "Muro a terreno",
     "",
     "Fachada terreno ",
     "Fachada"},
    {MURO_ADIABATICO,
     {Ranura::MuroOtro1, Ranura::MuroOtro5},
     Contacto::Otro,
     "Muro adiabático",
     "",
     "Fachada adiabática ",
     "Fachada"},
    {SUELO_AL_TERRENO,
     {Ranura::SueloTerr1, Ranura::SueloTerr2, Ranura::SueloTerr3},
     Contacto::Terreno,
     "Suelo al terreno",
     "H",
     "Suelo terreno ",
     "Suelo"},
    {SUELO_EXT,
     {Ranura::SueloExt1, Ranura::SueloExt2},
     Contacto::Exterior,
     "Suelo al exterior",
     "H",
     "Suelo exterior ",
     "Suelo"},
    {SUELO_OTRO_LOCAL,
     {Ranura::SueloVent1, Ranura::SueloVent3},
     Contacto::Otro,
     "Suelo a local no acond.",
     "H",
     "Suelo a local ho hab. ",
     "Suelo"},
    {SUELO_VACIO_SANITARIO,
     {Ranura::SueloOtro1, Ranura::SueloOtro3},
     Contacto::Otro,
     "Suelo a vacio sanitario",
     "H",
     "Suelo a vacio sanitario ",
     "Suelo"},
    {SUELO_ADIABATICO,
     {Ranura::SueloOtro2, Ranura::SueloOtro4},
     Contacto::Otro,
     "Suelo adiabático",
     "H",
     "Suelo adiabático ",
     "Suelo"}};
