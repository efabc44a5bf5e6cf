#pragma once
// Areas, perimeters and renovation marks of a zone's envelope, and tables to loop over them
// by family, type (1..) and orientation (0 norte, 1 oeste, 2 sur_oeste, 3 sur, 4 sur_este, 5 este).

// Names are those of the project file plus the type number. m² for areas, m for perimeters.
struct AreasRecinto {
  float Cubierta_horiz_sol_m2_1 = 0, Cubierta_horiz_sombra_m2_1 = 0, Cubierta_incl_norte_m2_1 = 0,
        Cubierta_incl_oeste_m2_1 = 0, Cubierta_incl_sur_oeste_m2_1 = 0, Cubierta_incl_sur_m2_1 = 0,
        Cubierta_incl_sur_este_m2_1 = 0, Cubierta_incl_este_m2_1 = 0, Cubierta_incl_norte_Sombra_m2_1 = 0,
        Cubierta_incl_oeste_Sombra_m2_1 = 0, Cubierta_incl_sur_oeste_Sombra_m2_1 = 0,
        Cubierta_incl_sur_Sombra_m2_1 = 0, Cubierta_incl_sur_este_Sombra_m2_1 = 0,
        Cubierta_incl_este_Sombra_m2_1 = 0, Cubierta_techo_ventilado_m2_1 = 0,
        Cubierta_buhardilla_ext_m2_1 = 0, Cubierta_adiabatico_m2_1 = 0, Cubierta_terreno_m2_1 = 0,
        Suelo_ext_m2_1 = 0, Suelo_otro_local_m2_1 = 0, Suelo_otro_local_ext_m2_1 = 0,
        Suelo_vacio_sanitario_m2_1 = 0, Suelo_al_terreno_m2_1 = 0, Suelo_adiabatico_m2_1 = 0,
        Muro_ext_norte_m2_1 = 0, Muro_ext_oeste_m2_1 = 0, Muro_ext_sur_oeste_m2_1 = 0, Muro_ext_sur_m2_1 = 0,
        Muro_ext_sur_este_m2_1 = 0, Muro_ext_este_m2_1 = 0, Muro_ext_Var_oeste_m2_1 = 0,
        Muro_ext_Var_sur_oeste_m2_1 = 0, Muro_ext_Var_sur_m2_1 = 0, Muro_ext_Var_sur_este_m2_1 = 0,
        Muro_ext_Var_este_m2_1 = 0, Muro_ext_norte_m2_2 = 0, Muro_ext_oeste_m2_2 = 0,
        Muro_ext_sur_oeste_m2_2 = 0, Muro_ext_sur_m2_2 = 0, Muro_ext_sur_este_m2_2 = 0,
        Muro_ext_este_m2_2 = 0, Muro_ext_Var_oeste_m2_2 = 0, Muro_ext_Var_sur_oeste_m2_2 = 0,
        Muro_ext_Var_sur_m2_2 = 0, Muro_ext_Var_sur_este_m2_2 = 0, Muro_ext_Var_este_m2_2 = 0,
        Muro_ext_norte_m2_3 = 0, Muro_ext_oeste_m2_3 = 0, Muro_ext_sur_oeste_m2_3 = 0, Muro_ext_sur_m2_3 = 0,
        Muro_ext_sur_este_m2_3 = 0, Muro_ext_este_m2_3 = 0, Muro_ext_Var_oeste_m2_3 = 0,
        Muro_ext_Var_sur_oeste_m2_3 = 0, Muro_ext_Var_sur_m2_3 = 0, Muro_ext_Var_sur_este_m2_3 = 0,
        Muro_ext_Var_este_m2_3 = 0, Muro_otro_local_m2_1 = 0, Muro_otro_local_ext_m2_1 = 0,
        Muro_al_terreno_m2_1 = 0, Muro_adiabatico_m2_1 = 0, Perimetro_Ext_Vacio_Sanitario_m_1 = 0,
        Perimetro_Ext_Suelo_Terreno_m_1 = 0, Cubierta_horiz_sol_m2_2 = 0, Cubierta_horiz_sombra_m2_2 = 0,
        Cubierta_incl_norte_m2_2 = 0, Cubierta_incl_oeste_m2_2 = 0, Cubierta_incl_sur_oeste_m2_2 = 0,
        Cubierta_incl_sur_m2_2 = 0, Cubierta_incl_sur_este_m2_2 = 0, Cubierta_incl_este_m2_2 = 0,
        Cubierta_horiz_sol_m2_3 = 0, Cubierta_horiz_sombra_m2_3 = 0, Cubierta_incl_norte_m2_3 = 0,
        Cubierta_incl_oeste_m2_3 = 0, Cubierta_incl_sur_oeste_m2_3 = 0, Cubierta_incl_sur_m2_3 = 0,
        Cubierta_incl_sur_este_m2_3 = 0, Cubierta_incl_este_m2_3 = 0, Cubierta_techo_ventilado_m2_2 = 0,
        Cubierta_buhardilla_ext_m2_2 = 0, Cubierta_adiabatico_m2_2 = 0, Cubierta_terreno_m2_2 = 0,
        Suelo_ext_m2_2 = 0, Suelo_otro_local_m2_2 = 0, Suelo_otro_local_ext_m2_2 = 0,
        Suelo_vacio_sanitario_m2_2 = 0, Suelo_al_terreno_m2_2 = 0, Suelo_al_terreno_m2_3 = 0,
        Suelo_adiabatico_m2_2 = 0, Muro_ext_norte_m2_4 = 0, Muro_ext_oeste_m2_4 = 0,
        Muro_ext_sur_oeste_m2_4 = 0, Muro_ext_sur_m2_4 = 0, Muro_ext_sur_este_m2_4 = 0,
        Muro_ext_este_m2_4 = 0, Muro_ext_Var_oeste_m2_4 = 0, Muro_ext_Var_sur_oeste_m2_4 = 0,
        Muro_ext_Var_sur_m2_4 = 0, Muro_ext_Var_sur_este_m2_4 = 0, Muro_ext_Var_este_m2_4 = 0,
        Muro_ext_norte_m2_5 = 0, Muro_ext_oeste_m2_5 = 0, Muro_ext_sur_oeste_m2_5 = 0, Muro_ext_sur_m2_5 = 0,
        Muro_ext_sur_este_m2_5 = 0, Muro_ext_este_m2_5 = 0, Muro_ext_Var_oeste_m2_5 = 0,
        Muro_ext_Var_sur_oeste_m2_5 = 0, Muro_ext_Var_sur_m2_5 = 0, Muro_ext_Var_sur_este_m2_5 = 0,
        Muro_ext_Var_este_m2_5 = 0, Muro_otro_local_m2_2 = 0, Muro_otro_local_ext_m2_2 = 0,
        Muro_al_terreno_m2_2 = 0, Muro_adiabatico_m2_2 = 0, Perimetro_Ext_Vacio_Sanitario_m_2 = 0,
        Perimetro_Ext_Suelo_Terreno_m_2 = 0, Perimetro_Ext_Suelo_Terreno_m_3 = 0,
        Cubierta_incl_norte_Sombra_m2_2 = 0, Cubierta_incl_oeste_Sombra_m2_2 = 0,
        Cubierta_incl_sur_oeste_Sombra_m2_2 = 0, Cubierta_incl_sur_Sombra_m2_2 = 0,
        Cubierta_incl_sur_este_Sombra_m2_2 = 0, Cubierta_incl_este_Sombra_m2_2 = 0,
        Cubierta_incl_norte_Sombra_m2_3 = 0, Cubierta_incl_oeste_Sombra_m2_3 = 0,
        Cubierta_incl_sur_oeste_Sombra_m2_3 = 0, Cubierta_incl_sur_Sombra_m2_3 = 0,
        Cubierta_incl_sur_este_Sombra_m2_3 = 0, Cubierta_incl_este_Sombra_m2_3 = 0;

  // 1 = element renovated in this variant
  int RMuroExt1Reh = 0, RMuroExt2Reh = 0, RMuroExt3Reh = 0, RMuroExt4Reh = 0, RMuroExt5Reh = 0,
      RMuroOLocal1Reh = 0, RMuroOLocal2Reh = 0, RMuroTerreno1Reh = 0, RMuroTerreno2Reh = 0,
      RMuroDusoMedianera1Reh = 0, RMuroDusoMedianera2Reh = 0, RMuroInteriorDUso1Reh = 0,
      RMuroInteriorDUso2Reh = 0, RMuroInteriorMUso1Reh = 0, RMuroInteriorMUso2Reh = 0, RCubiertaExt1Reh = 0,
      RCubiertaExt2Reh = 0, RCubiertaExt3Reh = 0, RCubiertaExtInc1Reh = 0, RCubiertaExtInc2Reh = 0,
      RCubiertaExtInc3Reh = 0, RCubiertaOLocal1Reh = 0, RCubiertaOLocal2Reh = 0, RCubiertaTerreno1Reh = 0,
      RCubiertaTerreno2Reh = 0, RCubiertaDUsoMedianera1Reh = 0, RCubiertaDUsoMedianera2Reh = 0,
      RCubiertaInteriorMUso1Reh = 0, RCubiertaInteriorMUso2Reh = 0, RCubiertaInteriorDUso1Reh = 0,
      RCubiertaInteriorDUso2Reh = 0, RSueloTerreno1Reh = 0, RSueloTerreno2Reh = 0, RSueloTerreno3Reh = 0,
      RSueloOLocal1Reh = 0, RSueloOLocal2Reh = 0, RSueloVacio1Reh = 0, RSueloVacio2Reh = 0,
      RSueloExterior1Reh = 0, RSueloExterior2Reh = 0, RSueloDUsoMedianera1Reh = 0,
      RSueloDUsoMedianera2Reh = 0, RSueloInteriorMUso1Reh = 0, RSueloInteriorMUso2Reh = 0,
      RSueloInteriorDUso1Reh = 0, RSueloInteriorDUso2Reh = 0;

  bool operator==(const AreasRecinto&) const = default;
};

struct FamiliaAreas {
  int tipos, orientaciones;         // one orientation where the family has none
  float AreasRecinto::*campo[5][6]; // [type - 1][orientation]; null where the field does not exist
};

// clang-format off
#define CAMPO_AREA(nombre) &AreasRecinto::nombre
#define DOS_TIPOS(nombre) {{CAMPO_AREA(nombre##_1)}, {CAMPO_AREA(nombre##_2)}}
#define TRES_TIPOS(nombre) {{CAMPO_AREA(nombre##_1)}, {CAMPO_AREA(nombre##_2)}, {CAMPO_AREA(nombre##_3)}}
#define SIN_NORTE(antes, despues)                                       \
  CAMPO_AREA(antes##_oeste##despues), CAMPO_AREA(antes##_sur_oeste##despues), \
  CAMPO_AREA(antes##_sur##despues), CAMPO_AREA(antes##_sur_este##despues), CAMPO_AREA(antes##_este##despues)
#define ORIENTADOS(antes, despues) {CAMPO_AREA(antes##_norte##despues), SIN_NORTE(antes, despues)}

// Roofs: the total area, and the part of it in the shade.
inline constexpr FamiliaAreas CUBIERTA_HORIZ_SOL{3, 1, TRES_TIPOS(Cubierta_horiz_sol_m2)};
inline constexpr FamiliaAreas CUBIERTA_HORIZ_SOMBRA{3, 1, TRES_TIPOS(Cubierta_horiz_sombra_m2)};
inline constexpr FamiliaAreas CUBIERTA_INCL{3, 6, {
    ORIENTADOS(Cubierta_incl, _m2_1), ORIENTADOS(Cubierta_incl, _m2_2), ORIENTADOS(Cubierta_incl, _m2_3)}};
inline constexpr FamiliaAreas CUBIERTA_INCL_SOMBRA{3, 6, {
    ORIENTADOS(Cubierta_incl, _Sombra_m2_1), ORIENTADOS(Cubierta_incl, _Sombra_m2_2),
    ORIENTADOS(Cubierta_incl, _Sombra_m2_3)}};
// The ceiling under a ventilated attic, and the roof of that attic.
inline constexpr FamiliaAreas CUBIERTA_TECHO_VENTILADO{2, 1, DOS_TIPOS(Cubierta_techo_ventilado_m2)};
inline constexpr FamiliaAreas CUBIERTA_BUHARDILLA_EXT{2, 1, DOS_TIPOS(Cubierta_buhardilla_ext_m2)};
inline constexpr FamiliaAreas CUBIERTA_ADIABATICO{2, 1, DOS_TIPOS(Cubierta_adiabatico_m2)};
inline constexpr FamiliaAreas CUBIERTA_TERRENO{2, 1, DOS_TIPOS(Cubierta_terreno_m2)};

// Exterior walls: the total area, and the part of it outside the first facade plane, none to the north.
inline constexpr FamiliaAreas MURO_EXT{5, 6, {
    ORIENTADOS(Muro_ext, _m2_1), ORIENTADOS(Muro_ext, _m2_2), ORIENTADOS(Muro_ext, _m2_3),
    ORIENTADOS(Muro_ext, _m2_4), ORIENTADOS(Muro_ext, _m2_5)}};
inline constexpr FamiliaAreas MURO_EXT_VAR{5, 6, {
    {nullptr, SIN_NORTE(Muro_ext_Var, _m2_1)}, {nullptr, SIN_NORTE(Muro_ext_Var, _m2_2)},
    {nullptr, SIN_NORTE(Muro_ext_Var, _m2_3)}, {nullptr, SIN_NORTE(Muro_ext_Var, _m2_4)},
    {nullptr, SIN_NORTE(Muro_ext_Var, _m2_5)}}};
// Walls to an unheated room, and the outer envelope of that room. Adiabatic ones are party walls.
inline constexpr FamiliaAreas MURO_OTRO_LOCAL{2, 1, DOS_TIPOS(Muro_otro_local_m2)};
inline constexpr FamiliaAreas MURO_OTRO_LOCAL_EXT{2, 1, DOS_TIPOS(Muro_otro_local_ext_m2)};
inline constexpr FamiliaAreas MURO_AL_TERRENO{2, 1, DOS_TIPOS(Muro_al_terreno_m2)};
inline constexpr FamiliaAreas MURO_ADIABATICO{2, 1, DOS_TIPOS(Muro_adiabatico_m2)};

// Floors on the ground, over outdoor air, an unheated room (and its outer envelope) and a crawl space;
// exposed perimeters, m.
inline constexpr FamiliaAreas SUELO_AL_TERRENO{3, 1, TRES_TIPOS(Suelo_al_terreno_m2)};
inline constexpr FamiliaAreas PERIMETRO_EXT_SUELO_TERRENO{3, 1, TRES_TIPOS(Perimetro_Ext_Suelo_Terreno_m)};
inline constexpr FamiliaAreas SUELO_EXT{2, 1, DOS_TIPOS(Suelo_ext_m2)};
inline constexpr FamiliaAreas SUELO_OTRO_LOCAL{2, 1, DOS_TIPOS(Suelo_otro_local_m2)};
inline constexpr FamiliaAreas SUELO_OTRO_LOCAL_EXT{2, 1, DOS_TIPOS(Suelo_otro_local_ext_m2)};
inline constexpr FamiliaAreas SUELO_VACIO_SANITARIO{2, 1, DOS_TIPOS(Suelo_vacio_sanitario_m2)};
inline constexpr FamiliaAreas PERIMETRO_EXT_VACIO_SANITARIO{2, 1, DOS_TIPOS(Perimetro_Ext_Vacio_Sanitario_m)};
inline constexpr FamiliaAreas SUELO_ADIABATICO{2, 1, DOS_TIPOS(Suelo_adiabatico_m2)};

inline constexpr const FamiliaAreas* FAMILIAS_AREAS[] = {
    &CUBIERTA_HORIZ_SOL, &CUBIERTA_HORIZ_SOMBRA, &CUBIERTA_INCL, &CUBIERTA_INCL_SOMBRA,
    &CUBIERTA_TECHO_VENTILADO, &CUBIERTA_BUHARDILLA_EXT, &CUBIERTA_ADIABATICO, &CUBIERTA_TERRENO,
    &MURO_EXT, &MURO_EXT_VAR, &MURO_OTRO_LOCAL, &MURO_OTRO_LOCAL_EXT, &MURO_AL_TERRENO, &MURO_ADIABATICO,
    &SUELO_AL_TERRENO, &PERIMETRO_EXT_SUELO_TERRENO, &SUELO_EXT, &SUELO_OTRO_LOCAL, &SUELO_OTRO_LOCAL_EXT,
    &SUELO_VACIO_SANITARIO, &PERIMETRO_EXT_VACIO_SANITARIO, &SUELO_ADIABATICO};

#undef CAMPO_AREA
#undef DOS_TIPOS
#undef TRES_TIPOS
#undef SIN_NORTE
#undef ORIENTADOS
// clang-format on
