#pragma once
// Areas, perimeters and renovation marks of a zone's envelope, and tables to loop over them.
#include "Edificio/orientaciones.h"
#include "Edificio/Ranura.h"
#include <array>

// By type, from 1, and orientation: Muro_ext_m2(2, SUR). m²; perimeters in m.
struct Areas {
  float valores[5][6] = {};

  float& operator()(int tipo, int orientacion = 0) { return valores[tipo - 1][orientacion]; }
  float operator()(int tipo, int orientacion = 0) const { return valores[tipo - 1][orientacion]; }
  bool operator==(const Areas&) const = default;
};

struct AreasRecinto {
  // Roofs: the total area, and the part of it in the shade.
  Areas Cubierta_horiz_sol_m2, Cubierta_horiz_sombra_m2, Cubierta_incl_m2, Cubierta_incl_Sombra_m2;
  // The ceiling under a ventilated attic, and the roof of that attic.
  Areas Cubierta_techo_ventilado_m2, Cubierta_buhardilla_ext_m2;
  Areas Cubierta_adiabatico_m2, Cubierta_terreno_m2;

  // Exterior walls: the total area, and the part of it outside the first facade plane, none to the north.
  Areas Muro_ext_m2, Muro_ext_Var_m2;
  // Walls to an unheated room, and the outer envelope of that room. Adiabatic ones are party walls.
  Areas Muro_otro_local_m2, Muro_otro_local_ext_m2;
  Areas Muro_al_terreno_m2, Muro_adiabatico_m2;

  // Floors on the ground, over outdoor air, an unheated room (and its outer envelope) and a crawl space, with
  // their exposed perimeters.
  Areas Suelo_al_terreno_m2, Perimetro_Ext_Suelo_Terreno_m, Suelo_ext_m2, Suelo_otro_local_m2,
      Suelo_otro_local_ext_m2, Suelo_vacio_sanitario_m2, Perimetro_Ext_Vacio_Sanitario_m, Suelo_adiabatico_m2;

  std::array<int, Ranura::NUMERO> Reh{}; // 1: element renovated in this variant

  bool operator==(const AreasRecinto&) const = default;
};

struct FamiliaAreas {
  Areas AreasRecinto::*areas;
  int tipos, orientaciones = 1;
};

inline constexpr FamiliaAreas CUBIERTA_HORIZ_SOL{&AreasRecinto::Cubierta_horiz_sol_m2, 3},
    CUBIERTA_HORIZ_SOMBRA{&AreasRecinto::Cubierta_horiz_sombra_m2, 3},
    CUBIERTA_INCL{&AreasRecinto::Cubierta_incl_m2, 3, 6},
    CUBIERTA_INCL_SOMBRA{&AreasRecinto::Cubierta_incl_Sombra_m2, 3, 6},
    CUBIERTA_TECHO_VENTILADO{&AreasRecinto::Cubierta_techo_ventilado_m2, 2},
    CUBIERTA_BUHARDILLA_EXT{&AreasRecinto::Cubierta_buhardilla_ext_m2, 2},
    CUBIERTA_ADIABATICO{&AreasRecinto::Cubierta_adiabatico_m2, 2},
    CUBIERTA_TERRENO{&AreasRecinto::Cubierta_terreno_m2, 2}, MURO_EXT{&AreasRecinto::Muro_ext_m2, 5, 6},
    MURO_EXT_VAR{&AreasRecinto::Muro_ext_Var_m2, 5, 6}, MURO_OTRO_LOCAL{&AreasRecinto::Muro_otro_local_m2, 2},
    MURO_OTRO_LOCAL_EXT{&AreasRecinto::Muro_otro_local_ext_m2, 2},
    MURO_AL_TERRENO{&AreasRecinto::Muro_al_terreno_m2, 2},
    MURO_ADIABATICO{&AreasRecinto::Muro_adiabatico_m2, 2},
    SUELO_AL_TERRENO{&AreasRecinto::Suelo_al_terreno_m2, 3},
    PERIMETRO_EXT_SUELO_TERRENO{&AreasRecinto::Perimetro_Ext_Suelo_Terreno_m, 3},
    SUELO_EXT{&AreasRecinto::Suelo_ext_m2, 2}, SUELO_OTRO_LOCAL{&AreasRecinto::Suelo_otro_local_m2, 2},
    SUELO_OTRO_LOCAL_EXT{&AreasRecinto::Suelo_otro_local_ext_m2, 2},
    SUELO_VACIO_SANITARIO{&AreasRecinto::Suelo_vacio_sanitario_m2, 2},
    PERIMETRO_EXT_VACIO_SANITARIO{&AreasRecinto::Perimetro_Ext_Vacio_Sanitario_m, 2},
    SUELO_ADIABATICO{&AreasRecinto::Suelo_adiabatico_m2, 2};

// clang-format off
inline constexpr const FamiliaAreas* FAMILIAS_AREAS[] = {
    &CUBIERTA_HORIZ_SOL, &CUBIERTA_HORIZ_SOMBRA, &CUBIERTA_INCL, &CUBIERTA_INCL_SOMBRA,
    &CUBIERTA_TECHO_VENTILADO, &CUBIERTA_BUHARDILLA_EXT, &CUBIERTA_ADIABATICO, &CUBIERTA_TERRENO, &MURO_EXT,
    &MURO_EXT_VAR, &MURO_OTRO_LOCAL, &MURO_OTRO_LOCAL_EXT, &MURO_AL_TERRENO, &MURO_ADIABATICO,
    &SUELO_AL_TERRENO, &PERIMETRO_EXT_SUELO_TERRENO, &SUELO_EXT, &SUELO_OTRO_LOCAL, &SUELO_OTRO_LOCAL_EXT,
    &SUELO_VACIO_SANITARIO, &PERIMETRO_EXT_VACIO_SANITARIO, &SUELO_ADIABATICO};
// clang-format on
