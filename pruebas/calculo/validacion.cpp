// Each check, on a building that passes them all but for one change.
#include "calculo/validacion.h"
#include "calculo/impedimentos.h"
#include "comun/programa.h"
#include "Edificio/textos.h"
#include <gtest/gtest.h>

namespace {

// A house on the ground without systems.
void CasaValida(Edificio& e) {
  // The figures keep clear of the limits tested below: 300 m3 over 100 m2 is 3, between 2 and 5,
  // and the ground floor is as large as the habitable one. That floor needs a U as soon as it has
  // an area.
  Recinto& zona = *e.ObtenerRecinto(0);
  zona.Volumen_total_m3 = 300;
  zona.Suelo_habitable_m2 = 100;
  zona.Suelo_al_terreno_m2(1) = 100;
  e.ObtenerComposicion(Ranura::SueloTerr1)->U_W_m2K = 1;
  Ventilacion v;
  v.N_viviendas = 1;
  e.AsignarVentilacion(v);
}

// Sets use and ventilation together and leaves the other general data alone. In the cases below, 1
// is a building whose dwellings are counted and 2 a single dwelling in a block.
void Uso(Edificio& e, int tipologia, const std::string& manejo = AIRE_TOMAUT) {
  DatosGenerales d = e.ObtenerDatosGenerales();
  d.Tipologia_edificio = tipologia;
  d.ManejoVentilacion = manejo;
  e.AsignarDatosGenerales(d);
}

// The dwelling type travels in Nradiadores: 0 stands for the dwellings in N_viviendas, and 5 for
// those in Tipologias[4], as the cases that pair units with dwellings show.
Instalaciones Equipo(int unidades, int tipologia = 0, const char* alimentacion = ALI_RED) {
  Instalaciones i;
  i.Seleccion = GEN_BC_DEDICADA;
  i.TipoInstalacionesG = TIPOL_INDIVIDUAL;
  i.NEquipos = unidades;
  i.Nradiadores = tipologia;
  i.Alimentacion = alimentacion;
  return i;
}

// One call makes one system with the listed units, and two calls make two systems. The pointer is
// handed to the building and not freed here.
void Sistema(Edificio& e, const char* servicio, std::initializer_list<Instalaciones> equipos) {
  auto* s = new SistemaResidencial("Sistema", 100, 100, 100, servicio);
  for (const Instalaciones& i : equipos) s->AnadirInstalacion(i);
  e.AnadirSistema(s);
}

// Gives the first and last types their number of dwellings. It starts from a new Ventilacion, so
// it replaces the one CasaValida assigned; call it after CasaValida.
void Viviendas(Edificio& e, int primera, int ultima) {
  Ventilacion v;
  v.N_viviendas = primera;
  v.Tipologias[4][0] = ultima;
  e.AsignarVentilacion(v);
}

TEST(Validacion, UnProblemaCadaVez) {
  // An empty text means the building passes. Some cases enclose a limit: 100 m2 of ground floor
  // over 90 habitable, 1.11, is too much, but over 91, 1.099, it passes. A volume of exactly 2 or
  // 5 times the floor fails, while 4.99 times passes. In the composition cases an area in a type
  // without a U is enough to fail. The changes are plain function pointers, so their lambdas can't
  // capture anything.
  const struct {
    const char* texto;
    void (*cambio)(Edificio&);
  } casos[] = {
      {"", [](Edificio&) {}},
      {"Faltan definir características de los suelos, (sino se quiere contabilizar intercambio de calor por "
       "ellos deben definirse como adiabáticos). Es la fila «Medianeras» de «Edificio», «Suelos»",
       [](Edificio& e) {
         e.ObtenerRecinto(0)->Suelo_al_terreno_m2(1) = 0;
         e.ObtenerRecinto(0)->Suelo_otro_local_ext_m2(1) = 50; // not a floor of the building
         e.ObtenerComposicion(Ranura::MuroExt8)->U_W_m2K = 1;
       }},
      {"Demasiado suelo definido en comparacion con el suelo habitable. Corríjalo en «Edificio», «Suelos»",
       [](Edificio& e) { e.ObtenerRecinto(0)->Suelo_habitable_m2 = 90; }},
      {"", [](Edificio& e) { e.ObtenerRecinto(0)->Suelo_habitable_m2 = 91; }},
      {"Falta definir mayor superficie de suelos, (sino se quiere contabilizar intercambio de calor por "
       "parte "
       "ellos deben definirse como adiabáticos). Es la fila «Medianeras» de «Edificio», «Suelos»",
       [](Edificio& e) { e.ObtenerRecinto(0)->Suelo_al_terreno_m2(1) = 1.9f; }},
      {"Falta definir el suelo habitable. Escriba «Suelo habitable (m2)» en «Global»",
       [](Edificio& e) {
         // Neither floor has an area now, and the text expected is the one about the habitable
         // floor, not the one about missing floors.
         e.ObtenerRecinto(0)->Suelo_al_terreno_m2(1) = 0;
         e.ObtenerRecinto(0)->Suelo_habitable_m2 = 0;
       }},
      {"La relacion entre el volumen y el suelo habitable debe ser mayor de 2. Corrija «Volumen total (m3)» "
       "o «Suelo habitable (m2)» en «Global»",
       [](Edificio& e) { e.ObtenerRecinto(0)->Volumen_total_m3 = 200; }},
      {"La relacion entre el volumen y el suelo habitable debe ser menor de 5. Corrija «Volumen total (m3)» "
       "o «Suelo habitable (m2)» en «Global»",
       [](Edificio& e) { e.ObtenerRecinto(0)->Volumen_total_m3 = 500; }},
      {"", [](Edificio& e) { e.ObtenerRecinto(0)->Volumen_total_m3 = 499; }},

      {"No sepuede definir mas de una tipología de equipos de ACS en una vivienda unifamiliar. Deje el que "
       "calienta más agua y quite los demás en «Instalaciones», «Eliminar servicio»",
       [](Edificio& e) {
         // Two systems with one unit each count as two kinds of equipment, just like the two units
         // inside one system in the next case.
         Sistema(e, SERV_ACS, {Equipo(1)});
         Sistema(e, SERV_ACS, {Equipo(1)});
       }},
      {"No sepuede definir mas de una tipología de equipos de ACS en una vivienda dentro de un bloque. Deje "
       "el que calienta más agua y quite los demás en «Instalaciones», «Eliminar servicio»",
       [](Edificio& e) {
         Uso(e, 2);
         Sistema(e, SERV_ACS, {Equipo(1), Equipo(1)});
       }},
      {"No coincide el nº de viviendas con el nº de instalaciones individuales de ACS. Rectificar. Hay 5 "
       "viviendas y 4 instalaciones: corrija «Nº de viviendas» en «Global» o «Nº equipos» en "
       "«Instalaciones», o añada allí otra «ACS» con «Nº equipos» 1",
       [](Edificio& e) {
         Uso(e, 1);
         // 2 + 3 = 5 dwellings against the 4 units of the next line.
         Viviendas(e, 2, 3);
         Sistema(e, SERV_ACS, {Equipo(4)});
         Instalaciones caldera =
             Equipo(1); // the last record decides whether dwellings are compared one by one
         caldera.TipoInstalacionesG = TIPOL_CENTRALIZADA;
         Sistema(e, SERV_CALEFACCION, {caldera});
       }},
      {"Todas las instalaciones de energía solar deben ser de la misma tipología. Sólo existe una y es "
       "centralizada. Elija en «Instalaciones» la misma «Agua de entrada» para todas. Un interacumulador "
       "eléctrico no la ofrece: si hay también otros equipos, elimínelo y créelo con otro «Tipo Generador» "
       "y los mismos «Nº equipos»",
       [](Edificio& e) {
         // The two solar feeds differ from each other. The unit on ALI_RED between them has no
         // solar feed and doesn't take part in the comparison.
         Uso(e, 3);
         Sistema(e, SERV_ACS,
                 {Equipo(1, 0, ALI_DIR_INTERACUMULADOR), Equipo(1), Equipo(1, 0, ALI_DIR_INTERCAMBIADOR)});
       }},
      {"El nº de equipos definido en cualquier sistema debe ser mayor de cero. Rectificar. Es «Nº equipos» "
       "en «Instalaciones»",
       [](Edificio& e) { Sistema(e, SERV_REFRIGERACION, {Equipo(0)}); }},
      {"",
       [](Edificio& e) {
         Uso(e, 1);
         Viviendas(e, 2, 3);
         // Two units for the 2 dwellings of type 0 and three for the 3 of type 5: both the total
         // and each type agree.
         Sistema(e, SERV_ACS, {Equipo(2, 0), Equipo(3, 5)});
       }},
      {"", // one boiler for all, and a unit of their own that cools
       [](Edificio& e) {
         Uso(e, 1);
         Viviendas(e, 2, 3);
         Instalaciones caldera = Equipo(1);
         // A central boiler serves the five dwellings as a single unit, so its 1 isn't held
         // against them; the five individual cooling units match 2 + 3.
         caldera.TipoInstalacionesG = TIPOL_CENTRALIZADA;
         Sistema(e, SERV_ACS, {caldera});
         Sistema(e, SERV_REFRIGERACION, {Equipo(5)});
       }},
      {"El nº de equipos definido para cada tipología de vivienda no coincide con el nº de equipos definidos "
       "para esa tipología. Rectificar. En «Instalaciones», cada equipo dice la suya en «Tipología vivienda»",
       [](Edificio& e) {
         Uso(e, 1);
         Viviendas(e, 2, 3);
         // The total of 5 is right, but three units are in type 4, which has no dwellings, and
         // type 5 is left with none.
         Sistema(e, SERV_ACS, {Equipo(2, 0), Equipo(3, 4)});
       }},

      {"No existen coeficientes operacionales. Volver a seleccionar el Tipo de edificio en la pestaña "
       "global. "
       "Es la lista «Tipo edificio» de «Titulo»",
       [](Edificio& e) { e.AsignarDatosGenerales({}); }},

      {"Falta definir la composición ó el Coef. Global de los muros exteriores Tipo 2. Dé su U en "
       "«Edificio», «Muros»",
       [](Edificio& e) { e.ObtenerRecinto(0)->Muro_ext_m2(2, 5) = 10; }},
      {"Falta definir la composición ó el Coef. Global del muro entre el local no hab. y el exterior Tipo 2. "
       "Dé su U en «Edificio», «Muros»",
       [](Edificio& e) { e.ObtenerRecinto(0)->Muro_otro_local_ext_m2(2) = 1; }},
      {"Falta definir la composición ó el Coef. Global de la cubierta horizontal extrior Tipo 1. Dé su U en "
       "«Edificio», «Cubiertas»",
       [](Edificio& e) { e.ObtenerRecinto(0)->Cubierta_horiz_sombra_m2(1) = 1; }},
      {"Falta definir la composición ó el Coef. Global de la cubierta inclinada exterior Tipo 2. Dé su U en "
       "«Edificio», «Cubiertas»",
       [](Edificio& e) { e.ObtenerRecinto(0)->Cubierta_incl_Sombra_m2(2, 0) = 1; }},
      {"Falta definir la composición ó el Coef. Global de la cubierta inclinada exterior Tipo 3. Dé su U en "
       "«Edificio», «Cubiertas»",
       [](Edificio& e) { e.ObtenerRecinto(0)->Cubierta_incl_m2(3, 0) = 1; }},
      {"Falta definir la composición ó el Coef. Global del suelo entre el local no hab. y el exterior Tipo "
       "2. Dé su U en «Edificio», «Suelos»",
       [](Edificio& e) { e.ObtenerRecinto(0)->Suelo_otro_local_ext_m2(2) = 1; }},
      {"Falta definir la composición ó el Coef. Global del suelo adiabático Tipo 2. Dé su U en «Edificio», "
       "«Suelos», fila «Medianeras»",
       [](Edificio& e) { e.ObtenerRecinto(0)->Suelo_adiabatico_m2(2) = 1; }},

      {"La definición de equipos debe ser coherente con el sistema de ventilación definido. \"Calefacción, 1 "
       "BC "
       "aire-agua dedicada\" emite por el aire de ventilación: elija en «Instalaciones», línea "
       "\"Ventilación\", "
       "una «Tipología» con UTA",
       [](Edificio& e) {
         Uso(e, 3);
         // Zero units alone would give the message about the number of units. The text expected is
         // that of the ventilation check, so the later failure is the one reported.
         Instalaciones i = Equipo(0); // an earlier check fails as well
         i.Emisor = EMI_FANCOIL_SV;
         Sistema(e, SERV_CALEFACCION, {i});
       }},
      {"",
       [](Edificio& e) {
         // With an air handling unit, equipment that emits through the ventilation air is
         // accepted.
         Uso(e, 3, AIRE_UTA);
         Instalaciones i = Equipo(1);
         i.Emisor = EMI_SV;
         Sistema(e, SERV_CALEFACCION, {i});
       }},
  };
  // Each case starts from a new project, so no change reaches the next one. The index goes into
  // the message because several cases share the empty text.
  for (std::size_t i = 0; i < std::size(casos); ++i) {
    ProyectoNuevo p;
    CasaValida(p.edificio());
    casos[i].cambio(p.edificio());
    // The whole text has to match, directions to the user included, so a changed wording in the
    // program also has to be changed here.
    EXPECT_EQ(ValidarProyecto(p.edificio()), casos[i].texto) << "case " << i;
  }
}

TEST(Validacion, QueImpideCalcular) {
  ProyectoNuevo p;
  Edificio& e = p.edificio();
  CasaValida(e);
  // Joins the titles in the order in which they come, so the comparisons below check number and
  // order at once.
  const auto titulos = [&] {
    std::string todos;
    for (const Entorno::Aviso& a : ImpedimentosCalculo(e)) todos += a.titulo + "/";
    return todos;
  };
  EXPECT_EQ(titulos(), "AVISO/"); // no hot water
  e.ObtenerHuecos(0)->Tipo_de_hueco = 3;
  // A volume of 1 m3 over 100 m2 is far below the ratio of 2 that the building must exceed.
  e.ObtenerRecinto(0)->Volumen_total_m3 = 1;
  EXPECT_EQ(titulos(), "Valor incorrecto/AVISO/AVISO/");
  Uso(e, 3);
  // Both notices go with the change of use, so they concern dwellings. What remains is due to the
  // volume, since restoring it empties the list.
  EXPECT_EQ(titulos(), "Valor incorrecto/");
  e.ObtenerRecinto(0)->Volumen_total_m3 = 300;
  EXPECT_EQ(titulos(), "");
  Uso(e, 0);
  // Back to a house, where the notices could return: the opening gets another type, and the system
  // added next also covers hot water.
  e.ObtenerHuecos(0)->Tipo_de_hueco = 2;
  Sistema(e, SERV_ACSCALREF, {Equipo(1)});
  EXPECT_EQ(titulos(), "");
}

// The function returns whether the solar contribution is direct and writes the feed that applies
// into its last argument. Which of the four feed fields it reads depends on the service, generator
// and distribution.
TEST(Validacion, AporteSolarDirecto) {
  const struct {
    const char *servicio, *generador, *distribucion, *distribucion2;
    // The feed sits in the one field that should be read. A boiler with an exchanger uses the
    // third, a water heater with a tank as second distribution the fourth, and an interacumulador
    // the second. Reading another field would give an empty text.
    const char* alimentaciones[4];
    bool directo;
    // \"antes\" marks combinations for which the function must leave the argument as it was, such
    // as a boiler without a distribution.
    const char* alimentacion;
  } casos[] = {
      {SERV_ACS, GEN_BC_DEDICADA, "", "", {ALI_RED}, false, ALI_RED},
      {SERV_ACS, GEN_CALDERA, DIS_DIRECTO, "", {ALI_DIR_INTERACUMULADOR}, true, ALI_DIR_INTERACUMULADOR},
      {SERV_ACS,
       GEN_CALENTADOR,
       DIS_DIRECTO,
       DIS_DEPOSITO,
       {ALI_RED, "", "", ALI_REC_INTERCAMBIADOR},
       true,
       ALI_REC_INTERCAMBIADOR},
      {SERV_ACS,
       GEN_CALDERA,
       DIS_INTERCAMBIADOR,
       "",
       {"", "", ALI_DIR_INTERCAMBIADOR},
       false,
       ALI_DIR_INTERCAMBIADOR},
      {SERV_ACS, GEN_INTERACUMULADOR, "", "", {"", ALI_REC_SOLAR}, true, ALI_REC_SOLAR},
      {SERV_ACS, GEN_CALDERA, "", "", {ALI_DIR_INTERCAMBIADOR}, false, "antes"},
      {SERV_ACSCAL, GEN_BC, DIS_DIRECTO, "", {ALI_DIR_INTERCAMBIADOR}, false, ALI_DIR_INTERCAMBIADOR},
      {SERV_ACSCAL,
       GEN_CALDERA_MIXTA,
       DIS_DIRECTO,
       "",
       {ALI_DIR_INTERCAMBIADOR},
       true,
       ALI_DIR_INTERCAMBIADOR},
      {SERV_ACSCALREF, GEN_BC, DIS_DEPOSITO, "", {ALI_DIR_INTERCAMBIADOR}, false, "antes"}};
  for (std::size_t i = 0; i < std::size(casos); ++i) {
    const auto& c = casos[i];
    Instalaciones equipo;
    equipo.Seleccion = c.generador;
    equipo.Distribucion = c.distribucion;
    equipo.Distribucion2 = c.distribucion2;
    // Pointers to the four separate fields let the loop below fill them by index.
    std::string* const campos[] = {&equipo.Alimentacion, &equipo.Alimentacion2, &equipo.Alimentacion3,
                                   &equipo.Alimentacion4};
    // Feeds not listed in a case are null pointers, and a std::string can't be built from null, so
    // they become empty texts.
    for (int k = 0; k < 4; ++k) *campos[k] = c.alimentaciones[k] ? c.alimentaciones[k] : "";
    // Starts with a text that is no feed, so an argument left untouched can be told from one that
    // was written.
    std::string alimentacion = "antes";
    EXPECT_EQ(ComprobarAporteSolarDirecto(equipo, c.servicio, alimentacion), c.directo) << "case " << i;
    EXPECT_EQ(alimentacion, c.alimentacion) << "case " << i;
  }
}

} // namespace
