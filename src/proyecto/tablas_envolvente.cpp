// Roofs, walls and floors: types with their areas, U values and renovation marks.
#include "Edificio/textos.h"
#include "proyecto/tablas.h"

namespace {
using R = FichaVariante;

// U value and renovation mark of the slot that each type uses.
template <int... RANURA> Valor u(FichaVariante& f, int tipo) {
  constexpr int ranuras[] = {RANURA...};
  return &f.U[ranuras[tipo - 1]];
}

template <int... RANURA> Valor reh(FichaVariante& f, int tipo) {
  constexpr int ranuras[] = {RANURA...};
  return &(f.*RANURAS[ranuras[tipo - 1]].reh);
}

constexpr const char* orientaciones[] = {"Norte", "Oeste", "SurOeste", "Sur", "SurEste", "Este"};

// Roofs
constexpr Campo<R> colorCubiertas[] = {{"NColorCubiertasExt", dato<&Construccion::NColorCubiertasExt>}};

constexpr Campo<R> cubiertaHz[] = {
    {"Cubierta_horiz_sol_m2", area<CUBIERTA_HORIZ_SOL>, 1},
    {"Cubierta_horiz_sombra_m2", area<CUBIERTA_HORIZ_SOMBRA>, 1},
    {"U_Cubierta_horiz_sol_W_m2K", u<Ranura::TechoExt1, Ranura::TechoExt2, Ranura::TechoExt3>, 2},
    {"RCubiertaExt#Reh", reh<Ranura::TechoExt1, Ranura::TechoExt2, Ranura::TechoExt3>},
};

constexpr Campo<R> cubiertaIncl[] = {
    {"Cubierta_incl_norte_m2", area<CUBIERTA_INCL, 0>, 1},
    {"Cubierta_incl_oeste_m2", area<CUBIERTA_INCL, 1>, 1},
    {"Cubierta_incl_sur_oeste_m2", area<CUBIERTA_INCL, 2>, 1},
    {"Cubierta_incl_sur_m2", area<CUBIERTA_INCL, 3>, 1},
    {"Cubierta_incl_sur_este_m2", area<CUBIERTA_INCL, 4>, 1},
    {"Cubierta_incl_este_m2", area<CUBIERTA_INCL, 5>, 1},
    {"Cubierta_incl_norte_Sombra_m2", area<CUBIERTA_INCL_SOMBRA, 0>, 1},
    {"Cubierta_incl_oeste_Sombra_m2", area<CUBIERTA_INCL_SOMBRA, 1>, 1},
    {"Cubierta_incl_sur_oeste_Sombra_m2", area<CUBIERTA_INCL_SOMBRA, 2>, 1},
    {"Cubierta_incl_sur_Sombra_m2", area<CUBIERTA_INCL_SOMBRA, 3>, 1},
    {"Cubierta_incl_sur_este_Sombra_m2", area<CUBIERTA_INCL_SOMBRA, 4>, 1},
    {"Cubierta_incl_este_Sombra_m2", area<CUBIERTA_INCL_SOMBRA, 5>, 1},
    {"U_Cubierta_incl_W_m2K", u<Ranura::TechoInc1, Ranura::TechoInc2, Ranura::TechoInc3>, 2},
    {"RCubiertaExtInc#Reh", reh<Ranura::TechoInc1, Ranura::TechoInc2, Ranura::TechoInc3>},
};

constexpr Campo<R> cubiertaOtra[] = {
    {"Cubierta_techo_ventilado_m2", area<CUBIERTA_TECHO_VENTILADO>, 1},
    {"Cubierta_buhardilla_ext_m2", area<CUBIERTA_BUHARDILLA_EXT>, 1},
    {"Cubierta_adiabatico_m2", area<CUBIERTA_ADIABATICO>, 1},
    {"Cubierta_terreno_m2", area<CUBIERTA_TERRENO>, 1},
    {"U_Cubierta_techo_ventilado_W_m2K", u<Ranura::TechoVent1, Ranura::TechoVent3>, 2},
    {"U_Cubierta_buhardilla_ext_W_m2K", u<Ranura::TechoVent2, Ranura::TechoVent4>, 2},
    {"Renovacion_Buhardilla",
     dato<&Construccion::Renovacion_Buhardilla1, &Construccion::Renovacion_Buhardilla2>, 0, 0, "",
     NIVELES_RENOVACION},
    {"U_Cubierta_adiabatico_W_m2K", u<Ranura::TechoOtro1, Ranura::TechoOtro2>, 2},
    {"U_Cubierta_terreno_W_m2K", u<Ranura::TechoTerr1, Ranura::TechoTerr2>, 2},
    {"U_Cubierta_Particion_Interna_W_m2K", u<Ranura::TechoInt1, Ranura::TechoInt2>, 2},
    {"U_Cubierta_Particion_InternaD_W_m2K", u<Ranura::TechoInt3, Ranura::TechoInt4>, 2},
    {"RCubiertaOLocal#Reh", reh<Ranura::TechoVent1, Ranura::TechoVent3>, 0, COMO_EL_PRIMERO},
    {"RCubiertaTerreno#Reh", reh<Ranura::TechoTerr1, Ranura::TechoTerr2>, 0, COMO_EL_PRIMERO},
    {"RCubiertaDUsoMedianera#Reh", reh<Ranura::TechoOtro1, Ranura::TechoOtro2>},
    {"RCubiertaInteriorMUso#Reh", reh<Ranura::TechoInt1, Ranura::TechoInt2>},
    {"RCubiertaInteriorDUso#Reh", reh<Ranura::TechoInt3, Ranura::TechoInt4>},
};

constexpr FamiliaFichero cubiertas[] = {
    {"CubiertasHz", "CubiertaHz", 3, &FichaVariante::UltimaCubiertaHz, cubiertaHz},
    {"CubiertasIncl", "CubiertaIncl", 3, &FichaVariante::UltimaCubiertaIncl, cubiertaIncl},
    {"CubiertasOtras", "CubiertaOtras", 2, &FichaVariante::UltimaCubiertaOtra, cubiertaOtra},
};

// Walls. Here the partitions to another use come before those to the same use.
constexpr Campo<R> colorMuros[] = {{"NColorMurosExt", dato<&Construccion::NColorMurosExt>}};

constexpr Campo<R> muroExt[] = {
    {"Muro_ext_norte_m2", area<MURO_EXT, 0>, 1},
    {"Muro_ext_oeste_m2", area<MURO_EXT, 1>, 1},
    {"Muro_ext_sur_oeste_m2", area<MURO_EXT, 2>, 1},
    {"Muro_ext_sur_m2", area<MURO_EXT, 3>, 1},
    {"Muro_ext_sur_este_m2", area<MURO_EXT, 4>, 1},
    {"Muro_ext_este_m2", area<MURO_EXT, 5>, 1},
    {"Muro_ext_Var_oeste_m2", area<MURO_EXT_VAR, 1>, 1},
    {"Muro_ext_Var_sur_oeste_m2", area<MURO_EXT_VAR, 2>, 1},
    {"Muro_ext_Var_sur_m2", area<MURO_EXT_VAR, 3>, 1},
    {"Muro_ext_Var_sur_este_m2", area<MURO_EXT_VAR, 4>, 1},
    {"Muro_ext_Var_este_m2", area<MURO_EXT_VAR, 5>, 1},
    {"U_Muro_ext_W_m2K",
     u<Ranura::MuroExt1, Ranura::MuroExt2, Ranura::MuroExt3, Ranura::MuroExt4, Ranura::MuroExt5>, 2},
    {"RMuroExt#Reh",
     reh<Ranura::MuroExt1, Ranura::MuroExt2, Ranura::MuroExt3, Ranura::MuroExt4, Ranura::MuroExt5>},
};

constexpr Campo<R> muroOtro[] = {
    {"Muro_otro_local_m2", area<MURO_OTRO_LOCAL>, 1},
    {"Muro_otro_local_ext_m2", area<MURO_OTRO_LOCAL_EXT>, 1},
    {"Muro_al_terreno_m2", area<MURO_AL_TERRENO>, 1},
    {"Muro_adiabatico_m2", area<MURO_ADIABATICO>, 1},
    {"U_Muro_otro_local_W_m2K", u<Ranura::MuroOtro3, Ranura::MuroOtro7>, 2},
    {"U_Muro_otro_local_ext_W_m2K", u<Ranura::MuroExt6, Ranura::MuroExt7>, 2},
    {"Renovacion_Otro_Local",
     dato<&Construccion::Renovacion_Otro_Local1, &Construccion::Renovacion_Otro_Local2>, 0, 0, "",
     NIVELES_RENOVACION},
    {"Orientacion_Otro_Local",
     dato<&Construccion::Orientacion_Otro_Local1, &Construccion::Orientacion_Otro_Local2>, 0, 0, "",
     orientaciones},
    {"U_Muro_terreno_W_m2K", u<Ranura::MuroTerr1, Ranura::MuroTerr2>, 2},
    {"Profundidad_muro_enterrado_m",
     dato<&Construccion::Profundidad_muro_enterrado_m1, &Construccion::Profundidad_muro_enterrado_m2>, 1},
    {"U_Muro_adiabatico_W_m2K", u<Ranura::MuroOtro1, Ranura::MuroOtro5>, 2},
    {"U_Muro_interior_W_m2K", u<Ranura::MuroOtro2, Ranura::MuroOtro6>, 2},
    {"U_Muro_interiorD_W_m2K", u<Ranura::MuroOtro8, Ranura::MuroOtro9>, 2},
    {"RMuroOLocal#Reh", reh<Ranura::MuroOtro3, Ranura::MuroOtro7>},
    {"RMuroTerreno#Reh", reh<Ranura::MuroTerr1, Ranura::MuroTerr2>},
    {"RMuroDusoMedianera#Reh", reh<Ranura::MuroOtro1, Ranura::MuroOtro5>},
    {"RMuroInteriorDUso#Reh", reh<Ranura::MuroOtro8, Ranura::MuroOtro9>},
    {"RMuroInteriorMUso#Reh", reh<Ranura::MuroOtro2, Ranura::MuroOtro6>},
};

constexpr FamiliaFichero muros[] = {
    {"MurosExt", "MuroExt", 5, &FichaVariante::UltimoMuroExt, muroExt},
    {"MurosOtros", "Muro_otro", 2, &FichaVariante::UltimoMuroOtro, muroOtro},
};

// Floors
constexpr Campo<R> sueloTerreno[] = {
    {"Suelo_al_terreno_m2", area<SUELO_AL_TERRENO>, 1},
    {"Perimetro_Ext_Suelo_Terreno_m", area<PERIMETRO_EXT_SUELO_TERRENO>, 1},
    {"U_Suelo_terreno_W_m2K", u<Ranura::SueloTerr1, Ranura::SueloTerr2, Ranura::SueloTerr3>, 2},
    {"Profundidad_suelo_enterrado_m",
     dato<&Construccion::Profundidad_suelo_enterrado_m1, &Construccion::Profundidad_suelo_enterrado_m2,
          &Construccion::Profundidad_suelo_enterrado_m3>,
     1},
    {"Tipo_aislamiento_suelo",
     dato<&Construccion::Tipo_aislamiento_suelo1, &Construccion::Tipo_aislamiento_suelo2,
          &Construccion::Tipo_aislamiento_suelo3>},
    {"D_Longitud_aislamiento_m",
     dato<&Construccion::D_Longitud_aislamiento_m1, &Construccion::D_Longitud_aislamiento_m2,
          &Construccion::D_Longitud_aislamiento_m3>,
     2},
    {"Ra_Resitencia_aislante_m2K_W",
     dato<&Construccion::Ra_Resitencia_aislante_m2K_W1, &Construccion::Ra_Resitencia_aislante_m2K_W2,
          &Construccion::Ra_Resitencia_aislante_m2K_W3>,
     2},
    {"RSueloTerreno#Reh", reh<Ranura::SueloTerr1, Ranura::SueloTerr2, Ranura::SueloTerr3>},
};

constexpr Campo<R> sueloOtro[] = {
    {"Suelo_ext_m2", area<SUELO_EXT>, 1},
    {"Suelo_otro_local_m2", area<SUELO_OTRO_LOCAL>, 1},
    {"Suelo_otro_local_ext_m2", area<SUELO_OTRO_LOCAL_EXT>, 1},
    {"Suelo_vacio_sanitario_m2", area<SUELO_VACIO_SANITARIO>, 1},
    {"Suelo_adiabatico_m2", area<SUELO_ADIABATICO>, 1},
    {"Perimetro_Ext_Vacio_Sanitario_m", area<PERIMETRO_EXT_VACIO_SANITARIO>, 1},
    {"U_Suelo_ext_W_m2K", u<Ranura::SueloExt1, Ranura::SueloExt2>, 2},
    {"U_Suelo_otro_local_W_m2K", u<Ranura::SueloVent1, Ranura::SueloVent3>, 2},
    {"U_Suelo_otro_local_ext_W_m2K", u<Ranura::MuroExt8, Ranura::MuroExt9>, 2},
    {"Renovacion_Otro_Local_suelo",
     dato<&Construccion::Renovacion_Otro_Local_suelo1, &Construccion::Renovacion_Otro_Local_suelo2>, 0, 0, "",
     NIVELES_RENOVACION},
    {"U_Suelo_vacio_sanitario_W_m2K", u<Ranura::SueloOtro1, Ranura::SueloOtro3>, 2},
    {"U_Suelo_adiabatico_W_m2K", u<Ranura::SueloOtro2, Ranura::SueloOtro4>, 2},
    {"U_Suelo_particion_interior_W_m2K", u<Ranura::SueloInt1, Ranura::SueloInt2>, 2},
    {"U_Suelo_particion_interiorD_W_m2K", u<Ranura::SueloInt3, Ranura::SueloInt4>, 2},
    {"RSueloOLocal#Reh", reh<Ranura::SueloVent1, Ranura::SueloVent3>, 0, COMO_EL_PRIMERO},
    {"RSueloVacio#Reh", reh<Ranura::SueloOtro1, Ranura::SueloOtro3>, 0, COMO_EL_PRIMERO},
    {"RSueloExterior#Reh", reh<Ranura::SueloExt1, Ranura::SueloExt2>},
    {"RSueloDUsoMedianera#Reh", reh<Ranura::SueloOtro2, Ranura::SueloOtro4>},
    {"RSueloInteriorMUso#Reh", reh<Ranura::SueloInt1, Ranura::SueloInt2>},
    {"RSueloInteriorDUso#Reh", reh<Ranura::SueloInt3, Ranura::SueloInt4>},
};

constexpr FamiliaFichero suelos[] = {
    {"SuelosTerreno", "Suelo_terreno", 3, &FichaVariante::UltimoSueloTerreno, sueloTerreno},
    {"SuelosOtros", "Suelo_otro", 2, &FichaVariante::UltimoSueloOtro, sueloOtro},
};
} // namespace

constexpr SeccionFichero CUBIERTAS{"Cubiertas", colorCubiertas, cubiertas};
constexpr SeccionFichero MUROS{"Muros", colorMuros, muros};
constexpr SeccionFichero SUELOS{"Suelos", {}, suelos};
