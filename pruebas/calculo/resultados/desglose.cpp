// Where the energy goes: the slices add up to the demand and to the totals.
#include "calculo/resultados/desglose.h"
#include "calculo/variantes.h"
#include "comun/muestra.h"
#include "comun/proyecto_prueba.h"
#include "plataforma/numero.h"
#include <algorithm>

namespace {
using S = ServicioEnergia;
using A = AnalisisDetalle;

// Adds the slices as they are, so a test can set the whole pie against a figure of the run.
float Suma(const Tarta& t) {
  float suma = 0;
  for (const Porcion& p : t.porciones) suma += p.valor;
  return suma;
}
// The figure in a title.
float Cifra(const Tarta& t) { return LeerReal(t.titulo.substr(t.titulo.find_first_of("0123456789"))); }
// Looks a slice up by its exact label and gives null when the pie has none. The pointer goes into
// the pie's own vector, so the pie must outlive it; the tests keep the pie in a named variable for
// this.
const Porcion* Buscar(const Tarta& t, const std::string& rotulo) {
  const auto p =
      std::find_if(t.porciones.begin(), t.porciones.end(), [&](auto& x) { return x.rotulo == rotulo; });
  return p == t.porciones.end() ? nullptr : &*p;
}

// A sample already calculated when the constructor ends. EXPECT is used because ASSERT returns
// from the function, which a constructor doesn't allow; a failed run is reported and the test goes
// on.
struct Variante : Muestra {
  explicit Variante(const std::string& nombre) : Muestra(nombre) {
    EXPECT_TRUE(CalcularVariante(edificio()));
  }
};

TEST(Desglose, LosElementosSumanLaDemanda) {
  for (const char* nombre : MUESTRAS) {
    Variante m(nombre);
    const calculo& c = *m.edificio().ObtenerCalculo();
    // Gives the pies of one magnitude: [0] is heating and [1] cooling. With juntos set, [0] holds
    // both services together.
    const auto tartas = [&](Magnitud magnitud, A analisis, bool juntos = false) {
      return DesglosePorElemento(m.edificio(), magnitud, analisis, juntos);
    };
    // Both analyses cut the same whole in different ways, so each must add up to the same annual
    // figure.
    for (A analisis : {A::Globales, A::Elementos}) {
      SCOPED_TRACE(nombre + std::to_string(int(analisis)));
      const auto demanda = tartas(Magnitud::Demanda, analisis), co2 = tartas(Magnitud::Emisiones, analisis);
      EXPECT_NEAR(Suma(demanda[0]), c.Demanda[S::Calefaccion][0], 1e-3);
      EXPECT_NEAR(Suma(demanda[1]), c.Demanda[S::Refrigeracion][0], 1e-3);
      EXPECT_NEAR(Suma(co2[0]), c.Emisiones[S::Calefaccion][0], 1e-3);
      EXPECT_NEAR(Suma(co2[1]), c.Emisiones[S::Refrigeracion][0], 1e-3);
      const Tarta ambas = tartas(Magnitud::Emisiones, analisis, true)[0];
      EXPECT_NEAR(Suma(ambas), c.Emisiones[S::Calefaccion][0] + c.Emisiones[S::Refrigeracion][0], 1e-3);
      // 6e-3 is a little more than the 0.005 that a title with two decimals can lose by rounding.
      EXPECT_NEAR(Cifra(ambas), Suma(ambas), 6e-3);
    }
    // The finer pies are parts of the first.
    SCOPED_TRACE(nombre);
    // 0 is the heating pie and 1 the cooling one.
    for (int lado : {0, 1}) {
      const Tarta globales = tartas(Magnitud::Demanda, A::Globales)[lado];
      EXPECT_NEAR(Suma(tartas(Magnitud::Demanda, A::Opacos)[lado]), Buscar(globales, "Opacos")->valor, 1e-3);
      EXPECT_NEAR(Suma(tartas(Magnitud::Demanda, A::Huecos)[lado]), Buscar(globales, "Semitransp.")->valor,
                  1e-3);
      // Orientations share out the same "Semitransp." slice as the windows do, only by another
      // criterion.
      EXPECT_NEAR(Suma(tartas(Magnitud::Demanda, A::Orientaciones)[lado]),
                  Buscar(globales, "Semitransp.")->valor, 1e-3);
      // Internal loads have a slice in the cooling pie and none in the heating one.
      EXPECT_EQ(Buscar(globales, "CargaInterna") != nullptr, lado == 1);
    }
  }
}

// Of an old block's heat most goes through the envelope, and a roof that faces north has its own slice.
TEST(Desglose, CadaElementoEnSuSitio) {
  // A plain Muestra and not a Variante: the roof has to be in place before the run.
  Muestra m("bloque-existente");
  m.zona().Cubierta_incl_m2(1, 0) = 40;
  m.edificio().ObtenerComposicion(Ranura::TechoInc1)->U_W_m2K = 1.5f;
  ASSERT_TRUE(CalcularVariante(m.edificio()));
  const Tarta opacos = DesglosePorElemento(m.edificio(), Magnitud::Demanda, A::Opacos, false)[0];
  ASSERT_NE(Buscar(opacos, "C.incl.30ºN1"), nullptr);
  EXPECT_GT(Buscar(opacos, "C.incl.30ºN1")->valor, 0);
  EXPECT_GT(Buscar(opacos, "M.(1). N")->valor, 0);
  // A negative slice could hide in a sum that still adds up, so the sign is checked slice by
  // slice.
  for (const Porcion& p : opacos.porciones) EXPECT_GE(p.valor, 0) << p.rotulo;

  // Nothing to share out: no slices, no division.
  TFunBas::InvalidarResultados(&m.edificio());
  // The comparison is exact on purpose: 0 / 0 would give NaN, which isn't equal to 0.
  for (const Tarta& t : DesglosePorElemento(m.edificio(), Magnitud::Emisiones, A::Globales, false))
    EXPECT_EQ(Suma(t), 0);
}

TEST(Desglose, LosServiciosSumanElTotal) {
  for (const char* nombre : MUESTRAS) {
    SCOPED_TRACE(nombre);
    Variante m(nombre);
    const calculo& c = *m.edificio().ObtenerCalculo();
    const bool terciario = m.edificio().ObtenerDatosGenerales().EsTerciario();
    const std::string zona = m.edificio().ObtenerLocalizacion().zona_temperatura;
    // The first pair fixes the type of the list, so the second can go in bare braces.
    for (auto [magnitud, total] :
         {std::pair{Magnitud::Emisiones, c.EmisionesTotales}, {Magnitud::EPriNoR, c.EPriNoRTotales}}) {
      const Tarta t = DesglosePorServicio(m.edificio(), magnitud);
      EXPECT_EQ(t.porciones.size(), terciario ? 5u : 4u);
      // Five slices and the title, each rounded to two decimals, can be off by 6 x 0.005 = 0.03.
      EXPECT_NEAR(Suma(t), Cifra(t), 0.03);
      EXPECT_NEAR(Cifra(t), total + (zona == "E1" ? c.Emisiones[S::Refrigeracion][0] : 0), 0.03);
    }
    // By carrier: what the services take in all.
    const float todo = Suma(DesglosePorFuente(m.edificio()));
    // Lighting is added for tertiary buildings only, as in the pie by service, where it is the
    // fifth slice.
    float suma = 0;
    for (S s : {S::ACS, S::Calefaccion, S::Refrigeracion, S::Ventilacion, S::Iluminacion})
      if (s != S::Iluminacion || terciario) suma += Suma(DesglosePorFuente(m.edificio(), s));
    EXPECT_NEAR(todo, suma, 0.1);
    // Exact equality works because the expected figure makes the same trip through two-decimal
    // text as the slice.
    EXPECT_EQ(DesglosePorServicio(m.edificio(), Magnitud::Demanda).porciones[0].valor,
              LeerReal(FormatearDecimal(c.Demanda[S::Calefaccion][0], 2)));
  }
}

TEST(Desglose, CadaFuenteConSuEnergia) {
  ProyectoConCalculo p;
  calculo& c = p.c();
  // With 100 m2, the 100 kWh of gas read as 1 in the pie.
  p.edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 100;
  c.Consumo[VectorEnergetico::GasNatural][S::ACS][1] = 100;
  c.Consumo[VectorEnergetico::Biomasa_Otros][S::ACS][1] = 200;
  c.EnergiaCaptada[1] = 300;
  c.ConsumoMedioAmbiente[S::ACS][1] = 400;
  // The photovoltaic part is inside this electricity: 1100 - 600 = 500 kWh come from the grid, so
  // the slices are 5 and 6.
  c.Consumo[VectorEnergetico::Electricidad][S::ACS][1] = 1100;
  c.FV[S::ACS][1] = 600;
  // Demand is already per m2, so 7 stays 7. The -8 comes out as 8, and each service has its figure
  // in a single month, with the annual position left alone.
  c.Demanda[S::ACS][1] = 7, c.Demanda[S::Calefaccion][1] = -8, c.Demanda[S::Refrigeracion][7] = 9;
  // Turns the pie into one string, so labels, order and values are compared at once.
  const auto porciones = [](const Tarta& t) {
    std::string texto;
    for (const Porcion& x : t.porciones) texto += x.rotulo + " " + FormatearDecimal(x.valor, 0) + ", ";
    return texto;
  };
  EXPECT_EQ(porciones(DesglosePorFuente(p.edificio(), S::ACS)),
            "GasNatural 1, Biomasa_Otros 2, Solar Termica 3, "
            "Medio_Ambiente 4, Elec.Red 5, Fotovoltáica 6, ");
  EXPECT_EQ(porciones(DesglosePorServicio(p.edificio(), Magnitud::Demanda)),
            "Calef.(calor) 8, Refrig.(frio) 9, ACS (calor) 7, Vent. (elec.) 0, ");
}
} // namespace
