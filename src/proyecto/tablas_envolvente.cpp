// Roofs, walls and floors: types with their areas, U values and renovation marks.
#include "Edificio/orientaciones.h"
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
  return &f.Reh[ranuras[tipo - 1]];
}

constexpr FormaCampo AREA = numero(1, "Area"), LONGITUD = numero(1, "Long"), COEF_U = numero(2, "CoefU");

constexpr const char* aislamientos[] = {AISL_SIN, AISL_CONTINUO, AISL_PERIFERICO};

// Roofs
constexpr Campo<R> colorCubiertas[] = {
    {"NColorCubiertasExt", dato<&Construccion::NColorCubiertasExt>, indice(2)}};

constexpr Campo<R> cubiertaHz[] = {
    {"Cubierta_horiz_sol_m2", area<CUBIERTA_HORIZ_SOL>, AREA},
    {"Cubierta_horiz_sombra_m2", area<CUBIERTA_HORIZ_SOMBRA>, AREA},
    {"U_Cubierta_horiz_sol_W_m2K", u<Ranura::TechoExt1, Ranura::TechoExt2, Ranura::TechoExt3>, COEF_U},
    {"RCubiertaExt#Reh", reh<Ranura::TechoExt1, Ranura::TechoExt2, Ranura::TechoExt3>},
};

constexpr Campo<R> cubiertaIncl[] = {
    {"Cubierta_incl_norte_m2", area<CUBIERTA_INCL, 0>, AREA},
    {"Cubierta_incl_oeste_m2", area<CUBIERTA_INCL, 1>, AREA},
    {"Cubierta_incl_sur_oeste_m2", area<CUBIERTA_INCL, 2>, AREA},
    {"Cubierta_incl_sur_m2", area<CUBIERTA_INCL, 3>, AREA},
    {"Cubierta_incl_sur_este_m2", area<CUBIERTA_INCL, 4>, AREA},
    {"Cubierta_incl_este_m2", area<CUBIERTA_INCL, 5>, AREA},
    {"Cubierta_incl_norte_Sombra_m2", area<CUBIERTA_INCL_SOMBRA, 0>, AREA},
    {"Cubierta_incl_oeste_Sombra_m2", area<CUBIERTA_INCL_SOMBRA, 1>, AREA},
    {"Cubierta_incl_sur_oeste_Sombra_m2", area<CUBIERTA_INCL_SOMBRA, 2>, AREA},
    {"Cubierta_incl_sur_Sombra_m2", area<CUBIERTA_INCL_SOMBRA, 3>, AREA},
    {"Cubierta_incl_sur_este_Sombra_m2", area<CUBIERTA_INCL_SOMBRA, 4>, AREA},
    {"Cubierta_incl_este_Sombra_m2", area<CUBIERTA_INCL_SOMBRA, 5>, AREA},
    {"U_Cubierta_incl_W_m2K", u<Ranura::TechoInc1, Ranura::TechoInc2, Ranura::TechoInc3>, COEF_U},
    {"RCubiertaExtInc#Reh", reh<Ranura::TechoInc1, Ranura::TechoInc2, Ranura::TechoInc3>},
};

constexpr Campo<R> cubiertaOtra[] = {
    {"Cubierta_techo_ventilado_m2", area<CUBIERTA_TECHO_VENTILADO>, AREA},
    {"Cubierta_buhardilla_ext_m2", area<CUBIERTA_BUHARDILLA_EXT>, AREA},
    {"Cubierta_adiabatico_m2", area<CUBIERTA_ADIABATICO>, AREA},
    {"Cubierta_terreno_m2", area<CUBIERTA_TERRENO>, AREA},
    {"U_Cubierta_techo_ventilado_W_m2K", u<Ranura::TechoVent1, Ranura::TechoVent3>, COEF_U},
    {"U_Cubierta_buhardilla_ext_W_m2K", u<Ranura::TechoVent2, Ranura::TechoVent4>, COEF_U},
    {"Renovacion_Buhardilla",
     dato<&Construccion::Renovacion_Buhardilla1, &Construccion::Renovacion_Buhardilla2>, 0, 0, "",
     NIVELES_RENOVACION},
    {"U_Cubierta_adiabatico_W_m2K", u<Ranura::TechoOtro1, Ranura::TechoOtro2>, COEF_U},
    {"U_Cubierta_terreno_W_m2K", u<Ranura::TechoTerr1, Ranura::TechoTerr2>, COEF_U},
    {"U_Cubierta_Particion_Interna_W_m2K", u<Ranura::TechoInt1, Ranura::TechoInt2>, COEF_U},
    {"U_Cubierta_Particion_InternaD_W_m2K", u<Ranura::TechoInt3, Ranura::TechoInt4>, COEF_U},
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
constexpr Campo<R> colorMuros[] = {{"NColorMurosExt", dato<&Construccion::NColorMurosExt>, indice(2)}};

constexpr Campo<R> muroExt[] = {
    {"Muro_ext_norte_m2", area<MURO_EXT, 0>, AREA},
    {"Muro_ext_oeste_m2", area<MURO_EXT, 1>, AREA},
    {"Muro_ext_sur_oeste_m2", area<MURO_EXT, 2>, AREA},
    {"Muro_ext_sur_m2", area<MURO_EXT, 3>, AREA},
    {"Muro_ext_sur_este_m2", area<MURO_EXT, 4>, AREA},
    {"Muro_ext_este_m2", area<MURO_EXT, 5>, AREA},
    {"Muro_ext_Var_oeste_m2", area<MURO_EXT_VAR, 1>, AREA},
    {"Muro_ext_Var_sur_oeste_m2", area<MURO_EXT_VAR, 2>, AREA},
    {"Muro_ext_Var_sur_m2", area<MURO_EXT_VAR, 3>, AREA},
    {"Muro_ext_Var_sur_este_m2", area<MURO_EXT_VAR, 4>, AREA},
    {"Muro_ext_Var_este_m2", area<MURO_EXT_VAR, 5>, AREA},
    {"U_Muro_ext_W_m2K",
     u<Ranura::MuroExt1, Ranura::MuroExt2, Ranura::MuroExt3, Ranura::MuroExt4, Ranura::MuroExt5>, COEF_U},
    {"RMuroExt#Reh",
     reh<Ranura::MuroExt1, Ranura::MuroExt2, Ranura::MuroExt3, Ranura::MuroExt4, Ranura::MuroExt5>},
};

constexpr Campo<R> muroOtro[] = {
    {"Muro_otro_local_m2", area<MURO_OTRO_LOCAL>, AREA},
    {"Muro_otro_local_ext_m2", area<MURO_OTRO_LOCAL_EXT>, AREA},
    {"Muro_al_terreno_m2", area<MURO_AL_TERRENO>, AREA},
    {"Muro_adiabatico_m2", area<MURO_ADIABATICO>, AREA},
    {"U_Muro_otro_local_W_m2K", u<Ranura::MuroOtro3, Ranura::MuroOtro7>, COEF_U},
    {"U_Muro_otro_local_ext_W_m2K", u<Ranura::MuroExt6, Ranura::MuroExt7>, COEF_U},
    {"Renovacion_Otro_Local",
     dato<&Construccion::Renovacion_Otro_Local1, &Construccion::Renovacion_Otro_Local2>, 0, 0, "",
     NIVELES_RENOVACION},
    {"Orientacion_Otro_Local",
     dato<&Construccion::Orientacion_Otro_Local1, &Construccion::Orientacion_Otro_Local2>, 0, 0, "",
     std::span(NOMBRES_ORIENTACION).first(MURO_EXT.orientaciones)},
    {"U_Muro_terreno_W_m2K", u<Ranura::MuroTerr1, Ranura::MuroTerr2>, COEF_U},
    {"Profundidad_muro_enterrado_m",
     dato<&Construccion::Profundidad_muro_enterrado_m1, &Construccion::Profundidad_muro_enterrado_m2>,
     LONGITUD},
    {"U_Muro_adiabatico_W_m2K", u<Ranura::MuroOtro1, Ranura::MuroOtro5>, COEF_U},
    {"U_Muro_interior_W_m2K", u<Ranura::MuroOtro2, Ranura::MuroOtro6>, COEF_U},
    {"U_Muro_interiorD_W_m2K", u<Ranura::MuroOtro8, Ranura::MuroOtro9>, COEF_U},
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
    {"Suelo_al_terreno_m2", area<SUELO_AL_TERRENO>, AREA},
    {"Perimetro_Ext_Suelo_Terreno_m", area<PERIMETRO_EXT_SUELO_TERRENO>, LONGITUD},
    {"U_Suelo_terreno_W_m2K", u<Ranura::SueloTerr1, Ranura::SueloTerr2, Ranura::SueloTerr3>, COEF_U},
    {"Profundidad_suelo_enterrado_m",
     dato<&Construccion::Profundidad_suelo_enterrado_m1, &Construccion::Profundidad_suelo_enterrado_m2,
          &Construccion::Profundidad_suelo_enterrado_m3>,
     LONGITUD},
    {"Tipo_aislamiento_suelo",
     dato<&Construccion::Tipo_aislamiento_suelo1, &Construccion::Tipo_aislamiento_suelo2,
          &Construccion::Tipo_aislamiento_suelo3>,
     eleccion(aislamientos)},
    {"D_Longitud_aislamiento_m",
     dato<&Construccion::D_Longitud_aislamiento_m1, &Construccion::D_Longitud_aislamiento_m2,
          &Construccion::D_Longitud_aislamiento_m3>,
     numero(2, "Long")},
    {"Ra_Resitencia_aislante_m2K_W",
     dato<&Construccion::Ra_Resitencia_aislante_m2K_W1, &Construccion::Ra_Resitencia_aislante_m2K_W2,
          &Construccion::Ra_Resitencia_aislante_m2K_W3>,
     numero(2, "Resist")},
    {"RSueloTerreno#Reh", reh<Ranura::SueloTerr1, Ranura::SueloTerr2, Ranura::SueloTerr3>},
};

constexpr Campo<R> sueloOtro[] = {
    {"Suelo_ext_m2", area<SUELO_EXT>, AREA},
    {"Suelo_otro_local_m2", area<SUELO_OTRO_LOCAL>, AREA},
    {"Suelo_otro_local_ext_m2", area<SUELO_OTRO_LOCAL_EXT>, AREA},
    {"Suelo_vacio_sanitario_m2", area<SUELO_VACIO_SANITARIO>, AREA},
    {"Suelo_adiabatico_m2", area<SUELO_ADIABATICO>, AREA},
    {"Perimetro_Ext_Vacio_Sanitario_m", area<PERIMETRO_EXT_VACIO_SANITARIO>, LONGITUD},
    {"U_Suelo_ext_W_m2K", u<Ranura::SueloExt1, Ranura::SueloExt2>, COEF_U},
    {"U_Suelo_otro_local_W_m2K", u<Ranura::SueloVent1, Ranura::SueloVent3>, COEF_U},
    {"U_Suelo_otro_local_ext_W_m2K", u<Ranura::MuroExt8, Ranura::MuroExt9>, COEF_U},
    {"Renovacion_Otro_Local_suelo",
     dato<&Construccion::Renovacion_Otro_Local_suelo1, &Construccion::Renovacion_Otro_Local_suelo2>, 0, 0, "",
     NIVELES_RENOVACION},
    {"U_Suelo_vacio_sanitario_W_m2K", u<Ranura::SueloOtro1, Ranura::SueloOtro3>, COEF_U},
    {"U_Suelo_adiabatico_W_m2K", u<Ranura::SueloOtro2, Ranura::SueloOtro4>, COEF_U},
    {"U_Suelo_particion_interior_W_m2K", u<Ranura::SueloInt1, Ranura::SueloInt2>, COEF_U},
    {"U_Suelo_particion_interiorD_W_m2K", u<Ranura::SueloInt3, Ranura::SueloInt4>, COEF_U},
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
