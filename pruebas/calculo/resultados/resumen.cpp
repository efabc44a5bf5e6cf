// The first page of results, and the building beside its reference.
#include "calculo/resultados/resumen.h"
#include "calculo/resultados/objeto_referencia.h"
#include "comun/muestra.h"
#include "plataforma/numero.h"

namespace {
using S = ServicioEnergia;
using R = ResumenResultados;

// Sets each scale of the page beside the letter that the run left, once for CO2 and once for
// energy. The two demand letters are the same on both pages.
TEST(Resumen, CadaLetraEnSuEscala) {
  for (const char* nombre : MUESTRAS) {
    Muestra m(nombre);
    const calculo& c = m.Calcular();
    const bool nuevo = m.edificio().ObtenerDatosGenerales().Modo_trabajo == TRABAJO_NUEVO,
               terciario = m.edificio().ObtenerDatosGenerales().EsTerciario();
    for (bool energia : {false, true}) {
      SCOPED_TRACE(nombre + std::string(energia ? ", energía" : ", CO2"));
      const R r = ResumirResultados(m.edificio(), energia);
      // Each pointer to member picks a scale of the summary, with the letter expected in it.
      const std::pair<EscalaLetra R::*, std::string> letras[] = {
          {&R::demandaCalefaccion, c.LetraDemanda[S::Calefaccion]},
          {&R::demandaRefrigeracion, c.LetraDemanda[S::Refrigeracion]},
          {&R::calefaccion, energia ? c.LetraEPriNoR[S::Calefaccion] : c.LetraEmisiones[S::Calefaccion]},
          {&R::refrigeracion,
           energia ? c.LetraEPriNoR[S::Refrigeracion] : c.LetraEmisiones[S::Refrigeracion]},
          {&R::acs, energia ? c.LetraEPriNoR[S::ACS] : c.LetraEmisiones[S::ACS]},
          {&R::total, energia ? c.LetraEPriNoRTotales : c.LetraEmisionesTotales}};
      for (const auto& [escala, letra] : letras) {
        const EscalaLetra& e = r.*escala;
        // "( - )" is what the run leaves where there is no letter, and such a scale isn't shown.
        EXPECT_EQ(e.visible, letra != "( - )");
        if (!e.visible) continue;
        EXPECT_EQ(e.texto.substr(0, 2), letra + " ");
        // Classes count from A = 0, so a C is class 2.
        EXPECT_EQ(e.clase, letra[0] - 'A');
        EXPECT_EQ(e.limites[e.clase].substr(0, 2), letra + ":");
        // Position 5 is class F: a new building has no figures for it, the others do.
        EXPECT_EQ(e.limites[5].empty(), nuevo);
        // "B: 8,0 < 12,9": the value lies between the figures of its class.
        const float valor = LeerReal(e.texto.substr(2));
        // Cuts off the letter and its colon, so "B: 8,0 < 12,9" leaves " 8,0 < 12,9".
        const std::string limites = e.limites[e.clase].substr(2);
        const std::size_t menor = limites.find('<');
        // Class A has no lower figure and starts at 0. A text without '<' has no upper one, and
        // 1e9 stands for no limit.
        const float desde = e.clase ? LeerReal(limites.substr(limites.find_first_of("0123456789"))) : 0,
                    hasta = menor == limites.npos ? 1e9f : LeerReal(limites.substr(menor + 1));
        // The limits have one decimal and the value two, so rounding can put them 0.05 + 0.005
        // apart; 0.06 covers it.
        EXPECT_TRUE(valor > desde - 0.06 && valor < hasta + 0.06) << e.texto << e.limites[e.clase];
      }
      EXPECT_EQ(r.iluminacion.visible, terciario);
      // The notice about missing cooling is there exactly when the cooling scale isn't.
      EXPECT_EQ(r.sinRefrigeracion.empty(), r.refrigeracion.visible);
    }
  }
}

// An office without hot water that keeps a store warm: no scale has it, the total does.
TEST(Resumen, LasColumnasSumanElTotal) {
  Muestra m("oficina");
  m.Datos([](DatosGenerales& d) { d.ConsumoAgua_litros_dia = 0; });
  m.Calcular();
  const R r = ResumirResultados(m.edificio(), false);
  // The value is the last word of the text. A hidden scale counts as 0, so it can go into the sum
  // below.
  const auto valor = [](const EscalaLetra& e) {
    return e.visible ? LeerReal(e.texto.substr(e.texto.rfind(' ') + 1)) : 0;
  };
  EXPECT_EQ(r.acs.limites[0], "");
  // Ventilation has no scale, only a text with its figure. Six figures rounded to two decimals can
  // differ by 6 x 0.005 = 0.03.
  EXPECT_NEAR(valor(r.calefaccion) + valor(r.refrigeracion) + valor(r.acs) + valor(r.iluminacion) +
                  LeerReal(r.ventilacion),
              valor(r.total), 0.03);
}

TEST(Resumen, SinCalculoNoHayLetra) {
  // Calcular isn't called here: the summary, the validity and the table must cope with a project
  // without results.
  Muestra m("casa-nueva");
  const R r = ResumirResultados(m.edificio(), false);
  EXPECT_FALSE(r.total.visible || r.calefaccion.visible || r.demandaCalefaccion.visible);
  EXPECT_FALSE(ComprobarValidez(m.edificio()).valida);
  EXPECT_TRUE(TablaReferencia(m.edificio()).empty());
}

TEST(Resumen, HorasFueraDeConsigna) {
  Muestra m("casa-nueva");
  m.Calcular();
  calculo& c = *m.edificio().ObtenerCalculo();
  // Heating and cooling hours are added and divided by the hours of use: (100 + 30) / 3650 = 3,56
  // %. 200 of 2000 hours are 10 %, which isn't valid. With no hours of use the answer is 0 %,
  // without a division.
  const struct {
    float calor, frio, uso;
    bool valida;
    const char* texto;
  } casos[] = {
      {100, 30, 3650, true,
       "Nº horas fuera consigna = 130 h lo que supone un 3,56 % de las horas de ocupación"},
      {80, 0, 2000, true, "Nº horas fuera consigna = 80 h lo que supone un 4,00 % de las horas de ocupación"},
      {0, 200, 2000, false,
       "Porcentaje horas fuera consigna = 10,00 %. Certificación no válida. Añada los equipos que "
       "falten, dé más potencia a cada uno, o marque «Con equipos por defecto» en «Titulo»"},
      {0, 0, 0, true, "Nº horas fuera consigna = 0 h lo que supone un 0,00 % de las horas de ocupación"}};
  for (const auto& caso : casos) {
    // The figures are written straight into the results, so a single run serves all the cases; the
    // check reads them anew at each call.
    c.HorasFueraConsignaCalefaccion = caso.calor;
    c.HorasFueraConsignaRefrigeracion = caso.frio;
    m.zona().HorasUso = caso.uso;
    EXPECT_EQ(ComprobarValidez(m.edificio()).valida, caso.valida);
    EXPECT_EQ(ComprobarValidez(m.edificio()).texto, caso.texto);
  }
  c.LetraEmisionesTotales.clear(); // as the run leaves one that isn't valid
  const EscalaLetra total = ResumirResultados(m.edificio(), false).total;
  // at() throws if the class is outside the list, so the index is tested as well.
  EXPECT_EQ(total.limites.at(total.clase), ""); // the value stands beside no class
}

TEST(ObjetoReferencia, IndicadorAIndicador) {
  Muestra m("oficina");
  const calculo& c = m.Calcular();
  const auto filas = TablaReferencia(m.edificio());
  ASSERT_EQ(filas.size(), 19u);
  // Rows 6 to 10 and 13 to 17 are the services; 11 and 18 hold their sums.
  for (int primera : {6, 13}) { // CO2, then energy: five services and their sum
    float objeto = 0, referencia = 0;
    for (int i = primera; i < primera + 5; ++i)
      objeto += *filas[i].objeto, referencia += *filas[i].referencia;
    EXPECT_NEAR(*filas[primera + 5].objeto, objeto, 1e-3);
    EXPECT_NEAR(*filas[primera + 5].referencia, referencia, 1e-2);
    // The index of the total is the quotient of the two sums, not the sum or the mean of the
    // indices of the services.
    EXPECT_NEAR(*filas[primera + 5].indice, objeto / referencia, 1e-3);
  }
  EXPECT_EQ(filas[11].letra, c.LetraEmisionesTotales);
  EXPECT_EQ(filas[18].letra, c.LetraEPriNoRTotales);
  // These two rows have no index at all, which isn't the same as an index of 0.
  EXPECT_FALSE(filas[2].indice || filas[4].indice);

  const float area = m.zona().Suelo_habitable_m2;
  // The cells carry a heading row, so cell row 12 is row 11 of the table.
  const Celdas porM2 = CeldasReferencia(m.edificio(), true), todo = CeldasReferencia(m.edificio(), false);
  EXPECT_EQ(porM2[1][0], "Demanda calefacción (kWh/m2)");
  EXPECT_EQ(todo[12][0], "Emisiones Totales (kgCO2)");
  // The figure per m2 is rounded by up to 0.005, and multiplying by the area enlarges that error
  // just as much.
  EXPECT_NEAR(LeerReal(todo[12][1]), LeerReal(porM2[12][1]) * area, 0.006 * area);
  EXPECT_EQ(todo[12][3], porM2[12][3]);

  // Whoever takes the cooling out reads so, beside its figures.
  for (int i = m.edificio().NumeroSistemas(); i-- > 0;)
    if (m.edificio().ObtenerSistema(i)->Tipo_sistema != SERV_ACS) m.edificio().EliminarSistema(i);
  // The note goes with the service and appears in both groups: row 7 is cooling in CO2, row 13
  // heating in energy.
  EXPECT_EQ(TablaReferencia(m.edificio())[7].nota, "No existe equipo Refri.");
  EXPECT_EQ(TablaReferencia(m.edificio())[13].nota, "No existe equipo Calef.");
  EXPECT_EQ(TablaReferencia(m.edificio())[8].nota, "");

  Muestra vivienda("piso-en-bloque");
  vivienda.Calcular();
  const auto suya = TablaReferencia(vivienda.edificio());
  // A dwelling keeps the lighting rows with an empty label, so the other rows don't change
  // position.
  for (int i : {3, 9, 16}) EXPECT_TRUE(suya[i].rotulo.empty()); // lighting
  vivienda.Datos([](DatosGenerales& d) { d.Tiposimulacion = SIM_SIMULACION; });
  EXPECT_TRUE(TablaReferencia(vivienda.edificio()).empty());
}
} // namespace
