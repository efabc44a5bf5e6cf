// No energy for free: what a generator burns is booked under its carrier, whatever the editor offers.
#include "calculo/instalaciones/instalacion_hora.h"
#include "comun/ano_instalacion.h"
#include <gtest/gtest.h>

namespace {
using S = ServicioEnergia;
const std::vector<const char*> FOSILES{COMB_GAS, COMB_GASOLEO, COMB_GLP, COMB_CARBON},
    BIOMASAS{COMB_BIO_PELLET, COMB_BIO_OTROS},
    TODOS{COMB_ELECTRICIDAD, COMB_GAS, COMB_GASOLEO, COMB_GLP, COMB_CARBON, COMB_BIO_PELLET, COMB_BIO_OTROS};

struct Oferta {
  const char* servicio;
  std::vector<const char*> clases;
};
// These classes take a fuel chosen in the equipment, so the test tries them with all seven
// carriers.
const Oferta CALDERAS[] = {{SERV_ACS, {GEN_CALENTADOR, GEN_CALDERA, GEN_HIBRIDO}},
                           {SERV_ACSCAL, {GEN_CALDERA, GEN_CALDERA_MIXTA, GEN_HIBRIDO}},
                           {SERV_CALEFACCION, {GEN_CALDERA, GEN_HIBRIDO}}};
const Oferta ESTACIONALES[] = {{SERV_CALEFACCION, {GEN_EST_AGUA, GEN_EST_REFRIGERANTE, GEN_EST}},
                               {SERV_REFRIGERACION, {GEN_EST_AGUA, GEN_EST_REFRIGERANTE}},
                               {SERV_CALREF, {GEN_EST_AGUA, GEN_EST_REFRIGERANTE}}};
const Oferta ELECTRICOS[] = {
    {SERV_ACS, {GEN_BC, GEN_BC_DEDICADA, GEN_TERMO, GEN_INTERACUMULADOR}},
    {SERV_ACSCAL, {GEN_BC}},
    {SERV_CALEFACCION, {GEN_BC, GEN_RADIADORES, GEN_ROOFTOP}},
    {SERV_REFRIGERACION,
     {GEN_VENTANA, GEN_SPLIT, GEN_CONDUCTOS, GEN_MULTISPLIT, GEN_VRV, GEN_BC, GEN_ENFRIADORA, GEN_ROOFTOP}},
    {SERV_CALREF, {GEN_VENTANA, GEN_SPLIT, GEN_CONDUCTOS, GEN_MULTISPLIT, GEN_VRV, GEN_BC, GEN_ROOFTOP}}};

// Each test gets a new fixture, but all calls of Probar within one test share `ano`. That is why
// Probar resets the tables itself.
class Combustibles : public testing::Test {
protected:
  AnoInstalacion ano;

  // One cold hour and one hot one; all that was consumed stands under `combustible`.
  void Probar(const std::string& servicio, const Instalaciones& equipo, const char* combustible) {
    SCOPED_TRACE(servicio + ", " + equipo.Seleccion + ", " + combustible);
    EXPECT_EQ(CombustibleEquipo(equipo), combustible);
    EXPECT_TRUE(SirveServicio(equipo.Seleccion, servicio));
    // The simulation adds to ConsumoAcumulado, so it works on a copy and the caller's equipment
    // stays as it was.
    Instalaciones e = equipo;
    // Clears only the part of the results that belongs to TablasMensuales. Without it the
    // consumption of earlier calls, under other carriers, would count in the total below.
    static_cast<TablasMensuales&>(ano.c) = {};
    // The service's own text decides what is demanded: "Cal" brings heating in hour 9, "Ref"
    // cooling in hour 4800, and a leading "ACS" water in both.
    const bool calor = servicio.find("Cal") != std::string::npos,
               frio = servicio.find("Ref") != std::string::npos;
    for (const int h : {9, 4800}) {
      ano.zona.TSL[h] = 25, ano.zona.WL[h] = 0.01f;
      SimularInstalacionHora(
          ano.c, {{h, 0, 17, 22, h == 9 ? 2.0f : 30.0f, ano.c.Detalle}, e, servicio, 0},
          {servicio.starts_with("ACS") ? 0.4f : 0, calor && h == 9 ? 3.0f : 0, frio && h != 9 ? 2.0f : 0});
    }
    double total = 0, suyo = 0;
    for (const char* otro : TODOS)
      for (auto s : {S::ACS, S::Calefaccion, S::Refrigeracion}) {
        const double kWh = AnoInstalacion::Ano(ano.c.Consumo[*VectorDe(otro)][s]);
        total += kWh;
        if (otro == std::string(combustible)) suyo += kWh;
      }
    EXPECT_GT(suyo, 0);
    // Exact equality is fair here: both sums add the same numbers in the same order, and any other
    // carrier must contribute exactly zero.
    EXPECT_EQ(suyo, total);
    EXPECT_FLOAT_EQ(e.ConsumoAcumulado, float(total));
  }
};
} // namespace

TEST_F(Combustibles, CadaGeneradorGastaElSuyo) {
  for (const Oferta& o : CALDERAS)
    for (const char* clase : o.clases)
      for (const char* combustible : TODOS) {
        Instalaciones e = EquipoUsual(o.servicio, clase);
        // The test hours, at 2 and 30 degrees, both lie below this.
        e.EControlTe = 40; // a hybrid burns
        // Biomass has fields of its own and needs the matching generator type. Pellets go into
        // CombCalorBio1 and CombCalorBio2, gas into CombCalor1 and CombCalor2; both generators get
        // the same carrier, so one name covers all that is burnt.
        const bool biomasa = std::string(combustible).starts_with("Biomasa");
        if (biomasa) e.TipoGenerador1 = e.TipoGenerador2 = CALDERA_BIOMASA;
        (biomasa ? e.CombCalorBio1 : e.CombCalor1) = (biomasa ? e.CombCalorBio2 : e.CombCalor2) = combustible;
        Probar(o.servicio, e, combustible);
      }
  for (const Oferta& o : ESTACIONALES)
    for (const char* clase : o.clases)
      for (const char* combustible : TODOS) {
        Instalaciones e = EquipoUsual(o.servicio, clase);
        e.CombEst = combustible;
        Probar(o.servicio, e, combustible);
      }
  // No fuel is set here: these classes must book electricity with the usual equipment as it comes.
  for (const Oferta& o : ELECTRICOS)
    for (const char* clase : o.clases) Probar(o.servicio, EquipoUsual(o.servicio, clase), COMB_ELECTRICIDAD);
}

// The list shows its first kind of biomass before anybody has chosen one.
TEST_F(Combustibles, BiomasaSinElegir) {
  // Probar asks for the carrier by name and also looks where the simulation booked it, so both
  // have to agree on the same default.
  Instalaciones e = EquipoUsual(SERV_CALEFACCION, GEN_CALDERA);
  e.TipoGenerador1 = CALDERA_BIOMASA, e.CombCalorBio1 = "";
  Probar(SERV_CALEFACCION, e, COMB_BIO_PELLET);
}
