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
  const char* nombre;
  int tipos, orientaciones;         // one orientation where the family has none
  float AreasRecinto::*campo[5][6]; // [type - 1][orientation]; null where the field does not exist
};

// horizontal roof, total area
inline constexpr FamiliaAreas CUBIERTA_HORIZ_SOL{"Cubierta_horiz_sol_m2",
                                                 3,
                                                 1,
                                                 {{&AreasRecinto::Cubierta_horiz_sol_m2_1},
                                                  {&AreasRecinto::Cubierta_horiz_sol_m2_2},
                                                  {&AreasRecinto::Cubierta_horiz_sol_m2_3}}};
// its shaded part
inline constexpr FamiliaAreas CUBIERTA_HORIZ_SOMBRA{"Cubierta_horiz_sombra_m2",
                                                    3,
                                                    1,
                                                    {{&AreasRecinto::Cubierta_horiz_sombra_m2_1},
                                                     {&AreasRecinto::Cubierta_horiz_sombra_m2_2},
                                                     {&AreasRecinto::Cubierta_horiz_sombra_m2_3}}};
// inclined roof, total area
inline constexpr FamiliaAreas CUBIERTA_INCL{
    "Cubierta_incl_m2",
    3,
    6,
    {{&AreasRecinto::Cubierta_incl_norte_m2_1, &AreasRecinto::Cubierta_incl_oeste_m2_1,
      &AreasRecinto::Cubierta_incl_sur_oeste_m2_1, &AreasRecinto::Cubierta_incl_sur_m2_1,
      &AreasRecinto::Cubierta_incl_sur_este_m2_1, &AreasRecinto::Cubierta_incl_este_m2_1},
     {&AreasRecinto::Cubierta_incl_norte_m2_2, &AreasRecinto::Cubierta_incl_oeste_m2_2,
      &AreasRecinto::Cubierta_incl_sur_oeste_m2_2, &AreasRecinto::Cubierta_incl_sur_m2_2,
      &AreasRecinto::Cubierta_incl_sur_este_m2_2, &AreasRecinto::Cubierta_incl_este_m2_2},
     {&AreasRecinto::Cubierta_incl_norte_m2_3, &AreasRecinto::Cubierta_incl_oeste_m2_3,
      &AreasRecinto::Cubierta_incl_sur_oeste_m2_3, &AreasRecinto::Cubierta_incl_sur_m2_3,
      &AreasRecinto::Cubierta_incl_sur_este_m2_3, &AreasRecinto::Cubierta_incl_este_m2_3}}};
// its shaded part
inline constexpr FamiliaAreas CUBIERTA_INCL_SOMBRA{
    "Cubierta_incl_Sombra_m2",
    3,
    6,
    {{&AreasRecinto::Cubierta_incl_norte_Sombra_m2_1, &AreasRecinto::Cubierta_incl_oeste_Sombra_m2_1,
      &AreasRecinto::Cubierta_incl_sur_oeste_Sombra_m2_1, &AreasRecinto::Cubierta_incl_sur_Sombra_m2_1,
      &AreasRecinto::Cubierta_incl_sur_este_Sombra_m2_1, &AreasRecinto::Cubierta_incl_este_Sombra_m2_1},
     {&AreasRecinto::Cubierta_incl_norte_Sombra_m2_2, &AreasRecinto::Cubierta_incl_oeste_Sombra_m2_2,
      &AreasRecinto::Cubierta_incl_sur_oeste_Sombra_m2_2, &AreasRecinto::Cubierta_incl_sur_Sombra_m2_2,
      &AreasRecinto::Cubierta_incl_sur_este_Sombra_m2_2, &AreasRecinto::Cubierta_incl_este_Sombra_m2_2},
     {&AreasRecinto::Cubierta_incl_norte_Sombra_m2_3, &AreasRecinto::Cubierta_incl_oeste_Sombra_m2_3,
      &AreasRecinto::Cubierta_incl_sur_oeste_Sombra_m2_3, &AreasRecinto::Cubierta_incl_sur_Sombra_m2_3,
      &AreasRecinto::Cubierta_incl_sur_este_Sombra_m2_3, &AreasRecinto::Cubierta_incl_este_Sombra_m2_3}}};
// ceiling under a ventilated attic
inline constexpr FamiliaAreas CUBIERTA_TECHO_VENTILADO{
    "Cubierta_techo_ventilado_m2",
    2,
    1,
    {{&AreasRecinto::Cubierta_techo_ventilado_m2_1}, {&AreasRecinto::Cubierta_techo_ventilado_m2_2}}};
// roof of that attic
inline constexpr FamiliaAreas CUBIERTA_BUHARDILLA_EXT{
    "Cubierta_buhardilla_ext_m2",
    2,
    1,
    {{&AreasRecinto::Cubierta_buhardilla_ext_m2_1}, {&AreasRecinto::Cubierta_buhardilla_ext_m2_2}}};
// adiabatic roof
inline constexpr FamiliaAreas CUBIERTA_ADIABATICO{
    "Cubierta_adiabatico_m2",
    2,
    1,
    {{&AreasRecinto::Cubierta_adiabatico_m2_1}, {&AreasRecinto::Cubierta_adiabatico_m2_2}}};
// roof against the ground
inline constexpr FamiliaAreas CUBIERTA_TERRENO{
    "Cubierta_terreno_m2",
    2,
    1,
    {{&AreasRecinto::Cubierta_terreno_m2_1}, {&AreasRecinto::Cubierta_terreno_m2_2}}};
// exterior wall, total area
inline constexpr FamiliaAreas MURO_EXT{
    "Muro_ext_m2",
    5,
    6,
    {{&AreasRecinto::Muro_ext_norte_m2_1, &AreasRecinto::Muro_ext_oeste_m2_1,
      &AreasRecinto::Muro_ext_sur_oeste_m2_1, &AreasRecinto::Muro_ext_sur_m2_1,
      &AreasRecinto::Muro_ext_sur_este_m2_1, &AreasRecinto::Muro_ext_este_m2_1},
     {&AreasRecinto::Muro_ext_norte_m2_2, &AreasRecinto::Muro_ext_oeste_m2_2,
      &AreasRecinto::Muro_ext_sur_oeste_m2_2, &AreasRecinto::Muro_ext_sur_m2_2,
      &AreasRecinto::Muro_ext_sur_este_m2_2, &AreasRecinto::Muro_ext_este_m2_2},
     {&AreasRecinto::Muro_ext_norte_m2_3, &AreasRecinto::Muro_ext_oeste_m2_3,
      &AreasRecinto::Muro_ext_sur_oeste_m2_3, &AreasRecinto::Muro_ext_sur_m2_3,
      &AreasRecinto::Muro_ext_sur_este_m2_3, &AreasRecinto::Muro_ext_este_m2_3},
     {&AreasRecinto::Muro_ext_norte_m2_4, &AreasRecinto::Muro_ext_oeste_m2_4,
      &AreasRecinto::Muro_ext_sur_oeste_m2_4, &AreasRecinto::Muro_ext_sur_m2_4,
      &AreasRecinto::Muro_ext_sur_este_m2_4, &AreasRecinto::Muro_ext_este_m2_4},
     {&AreasRecinto::Muro_ext_norte_m2_5, &AreasRecinto::Muro_ext_oeste_m2_5,
      &AreasRecinto::Muro_ext_sur_oeste_m2_5, &AreasRecinto::Muro_ext_sur_m2_5,
      &AreasRecinto::Muro_ext_sur_este_m2_5, &AreasRecinto::Muro_ext_este_m2_5}}};
// part of it outside the first facade plane; none to the north
inline constexpr FamiliaAreas MURO_EXT_VAR{
    "Muro_ext_Var_m2",
    5,
    6,
    {{nullptr, &AreasRecinto::Muro_ext_Var_oeste_m2_1, &AreasRecinto::Muro_ext_Var_sur_oeste_m2_1,
      &AreasRecinto::Muro_ext_Var_sur_m2_1, &AreasRecinto::Muro_ext_Var_sur_este_m2_1,
      &AreasRecinto::Muro_ext_Var_este_m2_1},
     {nullptr, &AreasRecinto::Muro_ext_Var_oeste_m2_2, &AreasRecinto::Muro_ext_Var_sur_oeste_m2_2,
      &AreasRecinto::Muro_ext_Var_sur_m2_2, &AreasRecinto::Muro_ext_Var_sur_este_m2_2,
      &AreasRecinto::Muro_ext_Var_este_m2_2},
     {nullptr, &AreasRecinto::Muro_ext_Var_oeste_m2_3, &AreasRecinto::Muro_ext_Var_sur_oeste_m2_3,
      &AreasRecinto::Muro_ext_Var_sur_m2_3, &AreasRecinto::Muro_ext_Var_sur_este_m2_3,
      &AreasRecinto::Muro_ext_Var_este_m2_3},
     {nullptr, &AreasRecinto::Muro_ext_Var_oeste_m2_4, &AreasRecinto::Muro_ext_Var_sur_oeste_m2_4,
      &AreasRecinto::Muro_ext_Var_sur_m2_4, &AreasRecinto::Muro_ext_Var_sur_este_m2_4,
      &AreasRecinto::Muro_ext_Var_este_m2_4},
     {nullptr, &AreasRecinto::Muro_ext_Var_oeste_m2_5, &AreasRecinto::Muro_ext_Var_sur_oeste_m2_5,
      &AreasRecinto::Muro_ext_Var_sur_m2_5, &AreasRecinto::Muro_ext_Var_sur_este_m2_5,
      &AreasRecinto::Muro_ext_Var_este_m2_5}}};
// wall to an unheated room
inline constexpr FamiliaAreas MURO_OTRO_LOCAL{
    "Muro_otro_local_m2",
    2,
    1,
    {{&AreasRecinto::Muro_otro_local_m2_1}, {&AreasRecinto::Muro_otro_local_m2_2}}};
// outer envelope of that room
inline constexpr FamiliaAreas MURO_OTRO_LOCAL_EXT{
    "Muro_otro_local_ext_m2",
    2,
    1,
    {{&AreasRecinto::Muro_otro_local_ext_m2_1}, {&AreasRecinto::Muro_otro_local_ext_m2_2}}};
// wall against the ground
inline constexpr FamiliaAreas MURO_AL_TERRENO{
    "Muro_al_terreno_m2",
    2,
    1,
    {{&AreasRecinto::Muro_al_terreno_m2_1}, {&AreasRecinto::Muro_al_terreno_m2_2}}};
// party wall
inline constexpr FamiliaAreas MURO_ADIABATICO{
    "Muro_adiabatico_m2",
    2,
    1,
    {{&AreasRecinto::Muro_adiabatico_m2_1}, {&AreasRecinto::Muro_adiabatico_m2_2}}};
// floor on the ground
inline constexpr FamiliaAreas SUELO_AL_TERRENO{"Suelo_al_terreno_m2",
                                               3,
                                               1,
                                               {{&AreasRecinto::Suelo_al_terreno_m2_1},
                                                {&AreasRecinto::Suelo_al_terreno_m2_2},
                                                {&AreasRecinto::Suelo_al_terreno_m2_3}}};
// its exposed perimeter, m
inline constexpr FamiliaAreas PERIMETRO_EXT_SUELO_TERRENO{"Perimetro_Ext_Suelo_Terreno_m",
                                                          3,
                                                          1,
                                                          {{&AreasRecinto::Perimetro_Ext_Suelo_Terreno_m_1},
                                                           {&AreasRecinto::Perimetro_Ext_Suelo_Terreno_m_2},
                                                           {&AreasRecinto::Perimetro_Ext_Suelo_Terreno_m_3}}};
// floor over outdoor air
inline constexpr FamiliaAreas SUELO_EXT{
    "Suelo_ext_m2", 2, 1, {{&AreasRecinto::Suelo_ext_m2_1}, {&AreasRecinto::Suelo_ext_m2_2}}};
// floor over an unheated room
inline constexpr FamiliaAreas SUELO_OTRO_LOCAL{
    "Suelo_otro_local_m2",
    2,
    1,
    {{&AreasRecinto::Suelo_otro_local_m2_1}, {&AreasRecinto::Suelo_otro_local_m2_2}}};
// outer envelope of that room
inline constexpr FamiliaAreas SUELO_OTRO_LOCAL_EXT{
    "Suelo_otro_local_ext_m2",
    2,
    1,
    {{&AreasRecinto::Suelo_otro_local_ext_m2_1}, {&AreasRecinto::Suelo_otro_local_ext_m2_2}}};
// floor over a crawl space
inline constexpr FamiliaAreas SUELO_VACIO_SANITARIO{
    "Suelo_vacio_sanitario_m2",
    2,
    1,
    {{&AreasRecinto::Suelo_vacio_sanitario_m2_1}, {&AreasRecinto::Suelo_vacio_sanitario_m2_2}}};
// its perimeter, m
inline constexpr FamiliaAreas PERIMETRO_EXT_VACIO_SANITARIO{
    "Perimetro_Ext_Vacio_Sanitario_m",
    2,
    1,
    {{&AreasRecinto::Perimetro_Ext_Vacio_Sanitario_m_1}, {&AreasRecinto::Perimetro_Ext_Vacio_Sanitario_m_2}}};
// adiabatic floor
inline constexpr FamiliaAreas SUELO_ADIABATICO{
    "Suelo_adiabatico_m2",
    2,
    1,
    {{&AreasRecinto::Suelo_adiabatico_m2_1}, {&AreasRecinto::Suelo_adiabatico_m2_2}}};

inline constexpr const FamiliaAreas* FAMILIAS_AREAS[] = {&CUBIERTA_HORIZ_SOL,
                                                         &CUBIERTA_HORIZ_SOMBRA,
                                                         &CUBIERTA_INCL,
                                                         &CUBIERTA_INCL_SOMBRA,
                                                         &CUBIERTA_TECHO_VENTILADO,
                                                         &CUBIERTA_BUHARDILLA_EXT,
                                                         &CUBIERTA_ADIABATICO,
                                                         &CUBIERTA_TERRENO,
                                                         &MURO_EXT,
                                                         &MURO_EXT_VAR,
                                                         &MURO_OTRO_LOCAL,
                                                         &MURO_OTRO_LOCAL_EXT,
                                                         &MURO_AL_TERRENO,
                                                         &MURO_ADIABATICO,
                                                         &SUELO_AL_TERRENO,
                                                         &PERIMETRO_EXT_SUELO_TERRENO,
                                                         &SUELO_EXT,
                                                         &SUELO_OTRO_LOCAL,
                                                         &SUELO_OTRO_LOCAL_EXT,
                                                         &SUELO_VACIO_SANITARIO,
                                                         &PERIMETRO_EXT_VACIO_SANITARIO,
                                                         &SUELO_ADIABATICO};

inline constexpr int AreasRecinto::*CERRAMIENTOS_REH[46] = {&AreasRecinto::RMuroExt1Reh,
                                                            &AreasRecinto::RMuroExt2Reh,
                                                            &AreasRecinto::RMuroExt3Reh,
                                                            &AreasRecinto::RMuroExt4Reh,
                                                            &AreasRecinto::RMuroExt5Reh,
                                                            &AreasRecinto::RMuroOLocal1Reh,
                                                            &AreasRecinto::RMuroOLocal2Reh,
                                                            &AreasRecinto::RMuroTerreno1Reh,
                                                            &AreasRecinto::RMuroTerreno2Reh,
                                                            &AreasRecinto::RMuroDusoMedianera1Reh,
                                                            &AreasRecinto::RMuroDusoMedianera2Reh,
                                                            &AreasRecinto::RMuroInteriorDUso1Reh,
                                                            &AreasRecinto::RMuroInteriorDUso2Reh,
                                                            &AreasRecinto::RMuroInteriorMUso1Reh,
                                                            &AreasRecinto::RMuroInteriorMUso2Reh,
                                                            &AreasRecinto::RCubiertaExt1Reh,
                                                            &AreasRecinto::RCubiertaExt2Reh,
                                                            &AreasRecinto::RCubiertaExt3Reh,
                                                            &AreasRecinto::RCubiertaExtInc1Reh,
                                                            &AreasRecinto::RCubiertaExtInc2Reh,
                                                            &AreasRecinto::RCubiertaExtInc3Reh,
                                                            &AreasRecinto::RCubiertaOLocal1Reh,
                                                            &AreasRecinto::RCubiertaOLocal2Reh,
                                                            &AreasRecinto::RCubiertaTerreno1Reh,
                                                            &AreasRecinto::RCubiertaTerreno2Reh,
                                                            &AreasRecinto::RCubiertaDUsoMedianera1Reh,
                                                            &AreasRecinto::RCubiertaDUsoMedianera2Reh,
                                                            &AreasRecinto::RCubiertaInteriorMUso1Reh,
                                                            &AreasRecinto::RCubiertaInteriorMUso2Reh,
                                                            &AreasRecinto::RCubiertaInteriorDUso1Reh,
                                                            &AreasRecinto::RCubiertaInteriorDUso2Reh,
                                                            &AreasRecinto::RSueloTerreno1Reh,
                                                            &AreasRecinto::RSueloTerreno2Reh,
                                                            &AreasRecinto::RSueloTerreno3Reh,
                                                            &AreasRecinto::RSueloOLocal1Reh,
                                                            &AreasRecinto::RSueloOLocal2Reh,
                                                            &AreasRecinto::RSueloVacio1Reh,
                                                            &AreasRecinto::RSueloVacio2Reh,
                                                            &AreasRecinto::RSueloExterior1Reh,
                                                            &AreasRecinto::RSueloExterior2Reh,
                                                            &AreasRecinto::RSueloDUsoMedianera1Reh,
                                                            &AreasRecinto::RSueloDUsoMedianera2Reh,
                                                            &AreasRecinto::RSueloInteriorMUso1Reh,
                                                            &AreasRecinto::RSueloInteriorMUso2Reh,
                                                            &AreasRecinto::RSueloInteriorDUso1Reh,
                                                            &AreasRecinto::RSueloInteriorDUso2Reh};
