// A project with five improved variants: each has its own results, and they can be compared.
#include "calculo/variantes.h"
#include "calculo/resultados/comparacion.h"
#include "calculo/resultados/desglose.h"
#include "calculo/resultados/resumen.h"
#include "comun/muestra.h"
#include "plataforma/numero.h"

namespace {
using S = ServicioEnergia;
// Shortcut to the results of a variant. The building must already have its calculation, since the
// pointer is dereferenced at once.
calculo& C(Edificio* e) { return *e->ObtenerCalculo(); }

TEST(Variantes, CadaUnaConLoSuyo) {
  for (const char* nombre : {"piso-en-bloque", "oficina"}) {
    SCOPED_TRACE(nombre);
    ProyectoConMejoras m(nombre);
    ASSERT_TRUE(CalcularTodasVariantes());
    // After the batch the active variant is Rehab_2, not whichever was calculated last.
    EXPECT_TRUE(m.gestor.EsActivo("Rehab_2"));
    EXPECT_TRUE(m.servicios.Mensajes.empty());

    const std::vector<Edificio*> variantes = m.gestor.Variantes();
    ASSERT_EQ(variantes.size(), 6u);
    // Taken before the loop, which builds other projects of its own.
    const ComparacionVariantes comparacion = CompararVariantes(Magnitud::Emisiones, false);
    for (std::size_t i = 0; i < variantes.size(); ++i) {
      SCOPED_TRACE(i);
      const calculo& c = C(variantes[i]);
      // Alone, as the batch run gives it.
      const Entorno deTodas = entorno;
      Muestra sola(nombre);
      // The sample's own buildings give way to a copy of this variant. The new building needs its
      // calculation created before Calcular can run.
      sola.gestor.EliminarTodos();
      sola.gestor.Anadir(std::make_unique<Edificio>(*variantes[i]));
      CrearCalculos();
      const calculo& esperado = sola.Calcular();
      // Exact equality: the same data through the same steps give the same bits, so anything
      // carried over from the variant before would show.
      EXPECT_EQ(c.EmisionesTotales, esperado.EmisionesTotales);
      EXPECT_EQ(c.LetraEPriNoRTotales, esperado.LetraEPriNoRTotales);
      // Chart 0 is the heating demand, and its bars follow the order of the variants.
      EXPECT_EQ(comparacion.graficas[0].barras[i].valor, esperado.Demanda[S::Calefaccion][0]);
      float suma = 0;
      const auto desglose =
          DesglosePorElemento(*variantes[i], Magnitud::Demanda, AnalisisDetalle::Elementos, false);
      for (const Porcion& p : desglose[0].porciones) suma += p.valor;
      EXPECT_NEAR(suma, c.Demanda[S::Calefaccion][0], 1e-3);
      entorno = deTodas;
    }
  }
}

TEST(Variantes, SoloSeCalculaLoQueHaCambiado) {
  ProyectoConMejoras m("piso-en-bloque");
  ASSERT_TRUE(CalcularTodasVariantes());
  const std::vector<Edificio*> variantes = m.gestor.Variantes();
  for (Edificio* v : variantes) C(v).Demanda[S::ACS][3] = 1234; // a run would replace it
  // Only variant 3 loses its results, so it is the only one where the mark must have gone.
  TFunBas::InvalidarResultados(variantes[3]);
  ASSERT_TRUE(CalcularTodasVariantes());
  for (std::size_t i = 0; i < variantes.size(); ++i)
    EXPECT_EQ(C(variantes[i]).Demanda[S::ACS][3] == 1234, i != 3) << i;
}

TEST(Variantes, LaQueNoPuedeCalcularseNoTieneLetra) {
  ProyectoConMejoras m("casa-nueva");
  ASSERT_TRUE(CalcularTodasVariantes());
  // This is the zone of the active building, which appears as Mejorado_2 in the comparison.
  m.zona().Suelo_habitable_m2 = 0;
  Edificio* const sinVolumen = m.gestor.Rehab_4;
  sinVolumen->ObtenerSistema(0)->ObtenerInstalacion(0)->Alimentacion = ALI_DIR_INTERACUMULADOR;
  // The general data are changed in a copy, which has no effect until it is assigned back to the
  // building.
  DatosGenerales solar = sinVolumen->ObtenerDatosGenerales();
  solar.N_colec_term = solar.Sup_colec_term = 2;
  solar.Tipo_Inst_ST = 1;
  solar.Volumen_Dep_ST = 0;
  sinVolumen->AsignarDatosGenerales(solar);
  // The edits above don't touch the results. Without these two calls the batch would take both
  // variants as already calculated and skip them.
  TFunBas::InvalidarResultados(&m.edificio());
  TFunBas::InvalidarResultados(sinVolumen);
  EXPECT_FALSE(CalcularTodasVariantes());
  EXPECT_TRUE(entorno.CalculoInterrumpido);
  // One message for each variant that fails: the first failure doesn't stop the batch.
  EXPECT_EQ(m.servicios.Mensajes.size(), 2u);
  EXPECT_FALSE(ResumirResultados(m.edificio(), false).total.visible);
  const ComparacionVariantes c = CompararVariantes(Magnitud::Emisiones, false);
  EXPECT_EQ(c.letras[2], "Mejorado_2: -");
  EXPECT_EQ(c.letras[4], "Mejorado_4: -");
  EXPECT_TRUE(c.letras[5].starts_with("Mejorado_5: A "));
  EXPECT_FALSE(c.graficas[6].barras[2].calculada); // or it would save 100 %
  EXPECT_TRUE(c.graficas[6].barras[5].calculada);
}

TEST(Comparacion, ValoresYAhorros) {
  ProyectoConMejoras m("oficina");
  ASSERT_TRUE(CalcularTodasVariantes());
  const std::vector<Edificio*> variantes = m.gestor.Variantes();
  for (Magnitud magnitud : CONSUMOS) {
    SCOPED_TRACE(int(magnitud));
    const auto valores = CompararVariantes(magnitud, false), ahorros = CompararVariantes(magnitud, true);
    // Seven charts: the first two are outside the sum, 2 to 5 are the services and 6 is the total.
    ASSERT_EQ(valores.graficas.size(), 7u);
    // Only CO2 and non-renewable primary energy have letters.
    EXPECT_EQ(valores.letras.empty(), magnitud != Magnitud::EPriNoR && magnitud != Magnitud::Emisiones);
    for (std::size_t v = 0; v < 6; ++v) {
      // The total of an office counts its lights, which have no chart.
      float suma = magnitud == Magnitud::EnergiaFinal ? C(variantes[v]).ConsumoConvencional[S::Iluminacion]
                                                      : C(variantes[v])[magnitud][S::Iluminacion][0];
      for (int g = 2; g < 6; ++g) suma += valores.graficas[g].barras[v].valor;
      EXPECT_NEAR(valores.graficas[6].barras[v].valor, suma, 1e-3);
      // Bar 0 is the building as it stands, against which the savings are measured.
      const float base = valores.graficas[6].barras[0].valor;
      // From a base of 80, a variant with 60 saves 100 x (1 - 60 / 80) = 25 %. The base itself
      // saves 0, and a base of 0 gives 0 instead of a division.
      EXPECT_NEAR(ahorros.graficas[6].barras[v].valor,
                  base > 0 ? 100 * (1 - valores.graficas[6].barras[v].valor / base) : 0, 1e-2);
    }
    EXPECT_EQ(ahorros.graficas[3].eje, "Porcentaje ahorro");
  }
  const auto co2 = CompararVariantes(Magnitud::Emisiones, false);
  EXPECT_EQ(co2.graficas[6].titulo, "Emisiones Totales");
  EXPECT_EQ(co2.graficas[6].eje, "kgCO2/m2año");
  EXPECT_EQ(co2.graficas[6].barras[1].nombre, "Rehab_1");
  const calculo& c = C(variantes[1]);
  // The letter line is built from the variant's own results, with the total at two decimals.
  EXPECT_EQ(co2.letras[1],
            "Mejorado_1: " + c.LetraEmisionesTotales + " " + FormatearDecimal(c.EmisionesTotales, 2));
}
} // namespace
