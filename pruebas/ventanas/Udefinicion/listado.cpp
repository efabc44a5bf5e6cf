// The definition in words, without a window.
#include "comun/carpetas.h"
#include "comun/edificios.h"
#include "comun/programa.h"
#include "plataforma/numero.h"
#include "proyecto/abrir.h"
#include "Udefinicion/Udefinicion.h"
#include <algorithm>
#include <functional>
#include <gtest/gtest.h>

namespace {
using Lineas = std::vector<std::string>;

Lineas Listar(const Edificio& e, const char* capitulo = "Todo") {
  TFDefinicion listado(e);
  listado.RellenarListadoDefinicion(capitulo);
  EXPECT_TRUE(listado.MemoA.empty() && listado.MemoB.empty());
  return listado.MemoD;
}

// Returns the differences as a sees them and as b sees them. Line i of one list answers line i of
// the other, which is why both must have the same size. Two equal buildings give two empty lists.
std::pair<Lineas, Lineas> Comparar(const Edificio& a, const Edificio& b, const char* capitulo = "Todo") {
  TFDefinicion listado(a, b);
  listado.RellenarListadoDefinicion(capitulo);
  EXPECT_TRUE(listado.MemoD.empty());
  EXPECT_EQ(listado.MemoA.size(), listado.MemoB.size());
  return {listado.MemoA, listado.MemoB};
}

// Each line gets its newline, the last one too, so a run of several lines can be searched as one
// substring: {"a", "b"} gives "a\nb\n", and no lines give "".
std::string Unir(const Lineas& lineas) {
  std::string todo;
  for (const std::string& l : lineas) todo += l + "\n";
  return todo;
}

// Runs of lines in their order; figures as the project files have them.
TEST(Definicion, Muestras) {
  // Each case is sample, chapter and text to be found. An empty line of the listing is a lone "\n"
  // once joined, so the "\n" before a title also matches the end of the line above it. A text may
  // begin in the middle of a line, as "Calor sensible equipos" does.
  const struct {
    const char *muestra, *capitulo, *lineas;
  } casos[] = {
      {"casa-nueva", "Condiciones exteriores",
       "\nCondiciones Exteriores : \n"
       "          Codigo Postal = 28905\n"
       "          Provincia = Madrid\n"
       "          Ciudad = Getafe\n"
       "          Latitud = 40,30 º\n"
       "          a.s.n.m = 622 m\n"},
      {"bloque-existente", "Muros",
       "\nOtros muros 1 : \n"
       "     Muro medianera :\n"
       "          Area muro medianera = 420,00 m2\n"
       "          Coef. Transf. Calor muro medianera = 2,07 W/m2K\n"
       "          Composicion cerramiento muro medianera = Medio pie de ladrillo perforado enlucido\n"
       "                Enlucido de yeso (1000 a 1300 kg/m3)\n"
       "                     esp.=0,015   k  =0,570   ro =1150,00   Cp =1000,00   Rv =6,00   Rt =0,026\n"},
      {"bloque-existente", "Suelos", "          Nivel estanqueidad No hab/Ext = 1 renov/h\n"},
      {"piso-en-bloque", "Cubiertas",
       "\nOtros cubiertas 1 : \n     Cubierta medianera :\n          Area cubierta medianera = 90,00 m2\n"},
      {"piso-en-bloque", "Huecos", "          Coef. Transf. Calor vidrio = 3,30 W/m2K\n"},
      {"piso-en-bloque", "Instalaciones",
       "\nInst: ACS+Calefaccion 1 Caldera Mixta 1 Eq.\n          TipoInstalacion = Individual/Vivienda\n"},
      {"oficina", "Condiciones Uso",
       "          Nº m2 max/persona = 10 m2/per\n          Actividad = Certificación\n"},
      {"oficina", "Condiciones Uso", "Calor sensible equipos = 4,50 W/m2\n"},
      {"oficina", "Instalaciones", "          Potencia refrig. total = 28,00 kW\n"},
  };
  for (const auto& c : casos) {
    ProyectoNuevo p;
    DatosProyecto datos;
    // Without the project the rest has no meaning; a failure here ends the whole test, not just
    // this sample.
    ASSERT_TRUE(AbrirFichero(CARPETA_PROGRAMA + "/proyectos/" + std::string(c.muestra) + ".xml",
                             Apertura::Nuevo, datos));
    const std::string capitulo = Unir(Listar(p.edificio(), c.capitulo)), todo = Unir(Listar(p.edificio()));
    EXPECT_NE(capitulo.find(c.lineas), std::string::npos) << c.muestra << "\n" << capitulo;
    // The chapter listed alone must stand unbroken inside the full listing. An empty chapter would
    // be found anywhere, but the check above has already failed for it.
    EXPECT_NE(todo.find(capitulo), std::string::npos) << c.muestra << ": " << c.capitulo;
    EXPECT_EQ(Unir(Comparar(p.edificio(), p.edificio()).first), "") << c.muestra;
  }
}

// Changes a copy and assigns it back. The function passed in has to take its argument by
// reference, or the building gets back the data it already had.
template <class F> void Datos(Edificio& e, F cambiar) {
  DatosGenerales d = e.ObtenerDatosGenerales();
  cambiar(d);
  e.AsignarDatosGenerales(d);
}
// The same round trip for the data of the construction.
template <class F> void Obra(Edificio& e, F cambiar) {
  Construccion c = e.ObtenerConstruccion();
  cambiar(c);
  e.AsignarConstruccion(c);
}

// One value changed: its title, and one line that says it on each side.
TEST(Definicion, UnaDiferenciaUnaLinea) {
  Edificio a;
  LlenarEdificio(a);
  // Each change is made on a copy of a, so enA is the line for the untouched value and enB the one
  // for the new value, both without their margin. The number listed is not always the number
  // stored: Renovacion_Otro_Local2 = 3 reads 5 renov/h. For hourly profiles and the calendar the
  // line only says that they differ, so it is the same on both sides. gC3 needs its eight
  // decimals, as -0,00000125 would read as zero with fewer. AccionMes[12] is December: months
  // count from 1.
  const struct {
    std::function<void(Edificio&)> cambio;
    std::string titulo, enA, enB;
  } casos[] = {
      {[](Edificio& e) { e.ObtenerRecinto(0)->Muro_ext_m2(4, 2) = 0; }, "Muro Exterior 4 : ",
       "Superficie Total SO = " + FormatearDecimal(a.ObtenerRecinto(0)->Muro_ext_m2(4, 2), 2) + " m2",
       "Superficie Total SO = 0,00 m2"},
      {[](Edificio& e) { e.ObtenerRecinto(0)->Volumen_total_m3 = 1440.25f; }, "Datos Globales : ",
       "Volumen Total = 1440,0 m3", "Volumen Total = 1440,2 m3"}, // what differs is to be seen
      {[](Edificio& e) { e.ObtenerComposicion(Ranura::SueloInt4)->U_W_m2K = 0; }, "Otros suelos 2 : ",
       "Coef. Transf. Calor suelo PID = 1,90 W/m2K", "Coef. Transf. Calor suelo PID = 0,00 W/m2K"},
      {[](Edificio& e) { e.ObtenerComposicion(Ranura::TechoVent4)->Nombre = "Teja"; },
       "Otros cubiertas 2 : ", "Composicion cerramiento = No definido", "Composicion cerramiento = Teja"},
      {[](Edificio& e) { Obra(e, [](auto& c) { c.Renovacion_Otro_Local2 = 3; }); }, "Otros muros 2 : ",
       "Nivel estanqueidad No hab/Ext = 0 renov/h", "Nivel estanqueidad No hab/Ext = 5 renov/h"},
      {[](Edificio& e) { Obra(e, [](auto& c) { c.Tipo_aislamiento_suelo2 = AISL_CONTINUO; }); },
       "Suelo Terreno 2 : ", "Tipo Aislamiento Suelo = Periferico", "Tipo Aislamiento Suelo = Continuo"},
      {[](Edificio& e) { Obra(e, [](auto& c) { c.U_L_Puentes_forjados = 0; }); }, "Puentes Termicos : ",
       "Perdida lineal puentes forjados = 0,35 W/mK", "Perdida lineal puentes forjados = 0,00 W/mK"},
      {[](Edificio& e) { e.ObtenerHuecos(0)->U_marco_W_m2K = 2.2f; }, "Hueco : Balcón",
       "Coef. Transf. Calor marco = 5,70 W/m2K", "Coef. Transf. Calor marco = 2,20 W/m2K"},
      {[](Edificio& e) { e.ObtenerHuecos(0)->Columna_sur->Altura_obstaculo_siguiente = 3; }, "Hueco : Balcón",
       "Hueco a Sur altura obstáculo SurEste = 0,00 m", "Hueco a Sur altura obstáculo SurEste = 3,00 m"},
      {[](Edificio& e) { e.ObtenerSistema(0)->ObtenerInstalacion(0)->QcalorCaldera1 = 50; },
       "Inst: ACS+Calefaccion 1 Caldera 2 Eq.", "QcalorCaldera1 = 48,50 kW", "QcalorCaldera1 = 50,00 kW"},
      {[](Edificio& e) { e.ObtenerSistema(0)->ObtenerInstalacion(0)->CaudalINT = 700; },
       "Inst: ACS+Calefaccion 1 Caldera 2 Eq.", "Caudal bomba INT = 0 litros/h",
       "Caudal bomba INT = 700 litros/h"},
      {[](Edificio& e) { e.ObtenerSistema(0)->ObtenerInstalacion(0)->gC3 = 0; },
       "Inst: ACS+Calefaccion 1 Caldera 2 Eq.", "gC3 = -0,00000125 ", "gC3 = 0,00000000 "},
      {[](Edificio& e) { Datos(e, [](auto& d) { d.Az_FV2 = -45; }); }, "Inst: Solar Fotovoltaica  ",
       "Orientación Azimut 2 = 0,00 º", "Orientación Azimut 2 = -45,00 º"},
      {[](Edificio& e) { Datos(e, [](auto& d) { d.Perfil(PERFIL_CTCh, SABADO)[24] += 1; }); },
       "Condiciones Uso : ", "termostato calefacción diferente dia sabado",
       "termostato calefacción diferente dia sabado"},
      {[](Edificio& e) { Datos(e, [](auto& d) { d.CalendarioDias[365] = 1; }); }, "Condiciones Uso : ",
       "distribución anual diferente de los dias tipo", "distribución anual diferente de los dias tipo"},
      {[](Edificio& e) { Datos(e, [](auto& d) { d.AccionMes[12] = MES_NADA; }); },
       "Condiciones Uso : ", "acción equipos Diciembre = Sólo Cale", "acción equipos Diciembre = Nada"},
  };
  const std::string margen(10, ' ');
  for (const auto& c : casos) {
    // The copy has to be deep. If b shared its zones, openings or systems with a, a change would
    // reach both and no difference would be left to list.
    Edificio b(a);
    EXPECT_EQ(Unir(Comparar(a, b).first), "");
    c.cambio(b);
    const auto [deA, deB] = Comparar(a, b);
    // The whole list is compared, so a second line caused by the same change fails too. A title
    // with a difference under it carries four more spaces, and the line itself stands ten in.
    EXPECT_EQ(deA, (Lineas{c.titulo + "    ", margen + c.enA}));
    EXPECT_EQ(deB, (Lineas{c.titulo + "    ", margen + c.enB}));
    EXPECT_EQ(Comparar(b, a), std::pair(deB, deA)) << c.titulo; // the same seen from the other side
  }
}

TEST(Definicion, ElAireDeUnaOficina) {
  Edificio a;
  Datos(a, [](auto& d) {
    // The starting point has an air handling unit, heat recovery and dampers; each case below
    // moves one of these values away from it.
    d.Tipologia_edificio = 4, d.WRecuperador = 300;
    d.ManejoVentilacion = AIRE_UTA, d.Recuperador = REC_SENSIBLE, d.ControlVent = FAN_COMPUERTAS;
  });
  // The lambdas capture nothing, so they convert to plain function pointers, and auto& becomes
  // DatosGenerales&.
  const std::pair<void (*)(DatosGenerales&), const char*> casos[] = {
      {[](auto& d) { d.WRecuperador = 500; }, "Consumo ventilador = 500 W"},
      {[](auto& d) { d.ControlVent = FAN_VARIADOR; }, "Control caudal = Variador de frecuencia"},
      {[](auto& d) { d.Recuperador = REC_NO; }, "Recuperador = No"}};
  for (const auto& [cambio, linea] : casos) {
    Edificio b(a);
    Datos(b, cambio);
    const Lineas dicho = Comparar(a, b).second;
    // The line must appear once on the side of b. Unlike the test above, this one lets other lines
    // come with it.
    EXPECT_EQ(std::ranges::count(dicho, std::string(10, ' ') + linea), 1) << linea << "\n" << Unir(dicho);
  }
}

// Groups and systems of the same name go by their order; what one building lacks is told by its title.
TEST(Definicion, Emparejados) {
  Edificio a, b;
  for (Edificio* e : {&a, &b}) {
    while (e->NumeroHuecos()) e->EliminarHuecos(0);
    // The constructor adds the group to the building it is given, so no pointer is kept here; the
    // groups are reached by their index afterwards.
    for (const float ancho : {1.0f, 2.0f, 3.0f}) (new Huecos(e))->Ancho_m = ancho; // all "Grupo_1"
  }
  EXPECT_EQ(Unir(Comparar(a, b).first), "");
  b.ObtenerHuecos(0)->Nombre_hueco = "Puerta";
  // Now a has three Grupo_1 of widths 1, 2 and 3, and b has Puerta followed by two Grupo_1 of
  // widths 1 and 2. Pairing by name and then by order joins 1 with 1 and 2 with 2, which are equal
  // and say nothing. Only the third group of a and the Puerta of b are left alone. Pairing by
  // index would report widths instead.
  b.ObtenerHuecos(1)->Ancho_m = 1, b.ObtenerHuecos(2)->Ancho_m = 2;
  const auto [deA, deB] = Comparar(a, b, "Huecos");
  // Each lone group takes one line on both sides: "existente" where it is, and "no encontrado"
  // with asterisks where it is missing.
  EXPECT_EQ(deA, (Lineas{"Hueco : Grupo_1 existente", "**    Hueco : Puerta no encontrado"}));
  EXPECT_EQ(deB, (Lineas{"**    Hueco : Grupo_1 no encontrado", "Hueco : Puerta existente"}));

  // Both have collectors, but in one of them nothing takes sun.
  for (Edificio* e : {&a, &b}) {
    Datos(*e, [](auto& d) { d.N_colec_term = d.Sup_colec_term = 2; });
    Instalaciones caldera;
    caldera.Seleccion = GEN_CALDERA_MIXTA;
    // Only the boiler of b is fed through the solar exchanger. The collectors are the same in
    // both, so the solar title has to depend on this and not on the collector data alone.
    caldera.Alimentacion = e == &a ? ALI_RED : ALI_DIR_INTERCAMBIADOR;
    e->AnadirSistema(new SistemaResidencial("", 100, 100, 0, SERV_ACSCAL));
    e->ObtenerSistema(0)->AnadirInstalacion(caldera);
  }
  const auto solar = Comparar(a, b, "Instalaciones");
  EXPECT_EQ(solar.first.back(), "**    Inst: Solar Termica   no encontrado");
  EXPECT_EQ(solar.second.back(), "Inst: Solar Termica   existente");
}

TEST(Definicion, EdificioVacio) {
  Edificio vacio, lleno;
  while (vacio.NumeroHuecos()) vacio.EliminarHuecos(0);
  LlenarEdificio(lleno);
  Lineas titulos;
  // Titles start at the margin and data lines are indented. The test for an empty line comes first
  // because l[0] is read after it.
  for (const std::string& l : Listar(vacio))
    if (!l.empty() && l[0] != ' ') titulos.push_back(l);
  // These five chapters are told even when there are no walls, openings or systems.
  EXPECT_EQ(titulos, (Lineas{"Condiciones Exteriores : ", "Datos Globales : ", "Puentes Termicos : ",
                             "Inst: Ventilación  ", "Condiciones Uso : "}));
  const auto [deA, deB] = Comparar(vacio, lleno);
  EXPECT_EQ(std::ranges::count(deA, "**    Hueco : Escalera no encontrado"), 1);
  EXPECT_EQ(std::ranges::count(deB, "Inst: ACS+Calefaccion 1 Caldera 2 Eq. existente"), 1);
  // A wall has its place in both buildings, so it is compared value by value under its usual
  // title; openings and systems are said to exist or to be missing.
  EXPECT_EQ(std::ranges::count(deB, "Muro Exterior 5 :     "), 1);
}

// Equipment known by one figure shows the one that was typed.
TEST(Definicion, RendimientoEstacional) {
  Edificio e;
  e.AnadirSistema(new SistemaResidencial("", 0, 100, 100, SERV_CALREF));
  Instalaciones equipo;
  equipo.Seleccion = GEN_EST_REFRIGERANTE;
  equipo.NEquipos = 3;
  // SCOP = 9 is there to be ignored: the line called SCOP must show the 3.2 of RendCalorEst, and
  // SEER the 2.8 of RendFrioEst.
  equipo.RendCalorEst = 3.2f, equipo.RendFrioEst = 2.8f, equipo.SCOP = 9;
  equipo.CombEst = COMB_ELECTRICIDAD;
  e.ObtenerSistema(0)->AnadirInstalacion(equipo);
  const Lineas sistema = Listar(e, "Instalaciones");
  EXPECT_EQ(
      Lineas(sistema.begin(), sistema.begin() + 6),
      (Lineas{"", "Inst: Calefaccion+Refrigeracion Rend. estacional (refrigerante) 3 Eq.",
              "          SCOP = 3,20 ", "          SEER = 2,80 ", "          CombEst = Electricidad", ""}));
}

TEST(Definicion, PotenciaDeUnRooftopDeCalefaccion) {
  Edificio e;
  e.AnadirSistema(new SistemaResidencial("", 0, 100, 0, SERV_CALEFACCION));
  Instalaciones equipo;
  equipo.Seleccion = GEN_ROOFTOP, equipo.QcalorBC1 = 12, equipo.WeCalor1 = 4;
  e.ObtenerSistema(0)->AnadirInstalacion(equipo);
  const std::string sistema = Unir(Listar(e, "Instalaciones"));
  // Searched as one text, so the power and the consumption must be on consecutive lines.
  EXPECT_NE(sistema.find("          QcalorBC1 = 12,00 kW\n          WeCalor1 = 4,00 kW\n"), sistema.npos)
      << sistema;
}

// The tables stand in columns: figures end under the end of their heads.
TEST(Definicion, HorasEnColumnas) {
  Edificio e;
  Datos(e, [](auto& d) {
    // Day type 4 is put on every day of the calendar and gets only two profiles; the columns with
    // no profile filled show "___".
    d.CalendarioDias.fill(4);
    d.Perfil(PERFIL_CTRh, 4).fill(-5), d.Perfil(PERFIL_CCAC, 4).fill(12.5f);
  });
  const Lineas uso = Listar(e, "Condiciones Uso");
  const auto tabla = std::ranges::find(uso, "          distribución horaria dia tipo 4 (especial 4)");
  // Title, heads, one line between and 24 hours make 27, so hour h is at tabla[h + 2]. If the
  // title is not found the difference is 0, and the test stops before it indexes past the end.
  ASSERT_EQ(uso.end() - tabla, 27);
  EXPECT_EQ(
      tabla[1],
      "                      Qper.sen   Qper.lat       Qilu       Qeq.    Termos.   Termost.        ACS");
  // The label takes 19 characters and each column 11, filled from the left, so "-5,0" and "12,50"
  // end under the last letter of their heads.
  EXPECT_EQ(
      tabla[3],
      "          Hora =  1        ___        ___        ___        ___        ___       -5,0      12,50");
  EXPECT_EQ(
      tabla[26],
      "          Hora = 24        ___        ___        ___        ___        ___       -5,0      12,50");
}
} // namespace
