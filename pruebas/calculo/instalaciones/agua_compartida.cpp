// Who adds a second water heater does not wash twice as much.
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/instalaciones/solar_nueva.h"
#include "comun/muestra.h"

namespace {
using S = ServicioEnergia;

// Gas for hot water, kWh/m2 a year, with instant heaters that serve these parts of the floor.
float Consumo(const char* muestra, const std::vector<float>& partes, int unidades) {
  Muestra m(muestra);
  m.Datos([](DatosGenerales& d) { d.Equipos_Defecto = "NO", d.Tiposimulacion = SIM_SIMULACION; });
  while (m.edificio().NumeroSistemas()) m.edificio().EliminarSistema(0);
  for (float parte : partes) {
    auto* s = new SistemaResidencial("Agua", parte * m.zona().Suelo_habitable_m2, 0, 0, SERV_ACS);
    Instalaciones e;
    e.Seleccion = GEN_CALENTADOR;
    e.TipoInstalacionesG = TIPOL_CENTRALIZADA;
    if (m.edificio().ObtenerDatosGenerales().Tipologia_edificio != 1) e.TipoInstalacionesG = TIPOL_INDIVIDUAL;
    e.Distribucion2 = DIS_DIRECTO;
    e.Alimentacion = ALI_RED;
    e.Retorno = RET_SIN;
    e.TipoGenerador1 = CALDERA_CONDENSACION;
    e.CombCalor1 = COMB_GAS;
    e.QcalorCaldera1 = 300;
    e.RendCalor1 = 0.9f;
    e.TimpACS = 60;
    e.NEquipos = unidades;
    AsignarCurvasDefecto(e);
    s->AnadirInstalacion(e);
    m.edificio().AnadirSistema(s);
  }
  return m.Calcular().EnergiaFinal[S::ACS][0];
}
} // namespace

TEST(AguaCompartida, NoSeGastaDosVeces) {
  for (const char* muestra : {"casa-nueva", "bloque-existente", "piso-en-bloque", "oficina"}) {
    SCOPED_TRACE(muestra);
    const float una = Consumo(muestra, {1}, 1);
    EXPECT_GT(una, 1);
    EXPECT_NEAR(Consumo(muestra, {0.6f, 0.4f}, 1), una, 0.03 * una);
    EXPECT_NEAR(Consumo(muestra, {1}, 2), una, 0.03 * una);
    EXPECT_NEAR(Consumo(muestra, {0.6f}, 1), 0.6 * una, 0.03 * una);
  }
}

// Hot water is heated by somebody: by the others where a service isn't simulated, by default equipment in the
// dwellings that have none.
TEST(AguaCompartida, NadieSeLavaGratis) {
  const auto conVecino = [](bool delante) {
    Muestra m("oficina");
    const SistemaResidencial agua = *m.edificio().ObtenerSistema(m.edificio().NumeroSistemas() - 1);
    EXPECT_EQ(agua.Tipo_sistema, SERV_ACS);
    while (m.edificio().NumeroSistemas()) m.edificio().EliminarSistema(0);
    SistemaResidencial vecino(agua);
    vecino.Tipo_sistema = SERV_ACSCALREF;
    vecino.ObtenerInstalacion(0)->Seleccion = GEN_BC;
    for (const bool turno : {true, false})
      m.edificio().AnadirSistema(new SistemaResidencial(turno == delante ? vecino : agua));
    EXPECT_TRUE(CalcularVariantes({&m.edificio()}));
    return m.edificio().ObtenerCalculo()->EnergiaFinal[S::ACS][0];
  };
  const float solo = Muestra("oficina").Calcular().EnergiaFinal[S::ACS][0];
  EXPECT_NEAR(conVecino(true), solo, 0.001 * solo);
  EXPECT_NEAR(conVecino(false), solo, 0.001 * solo);

  Muestra bloque("bloque-existente");
  ASSERT_EQ(bloque.equipo().NEquipos, 20);
  bloque.equipo().NEquipos = 1;
  const calculo& c = bloque.Calcular();
  EXPECT_GT(c.EnergiaFinal[S::ACS][0], c.Demanda[S::ACS][0]);
}

// Two stores on one solar installation.
TEST(AguaCompartida, ElOrdenNoCambiaNada) {
  Muestra m("oficina");
  while (m.edificio().NumeroSistemas()) m.edificio().EliminarSistema(0);
  m.Datos([](DatosGenerales& d) {
    d.ConsumoAgua_litros_dia = 600;
    ProponerSolar(d, SOLAR_INTERCAMBIADOR);
  });
  for (const char* clase : {GEN_BC, GEN_CALDERA}) {
    auto s = SistemaNuevo(m.edificio(), SERV_ACS, TIPOL_INDIVIDUAL, clase);
    s->ObtenerInstalacion(0)->Alimentacion4 = ALI_REC_INTERCAMBIADOR;
    m.edificio().AnadirSistema(s.release());
  }
  const float antes = m.Calcular().EPriNoRTotales;
  m.edificio().AnadirSistema(new SistemaResidencial(*m.edificio().ObtenerSistema(0)));
  m.edificio().EliminarSistema(0);
  EXPECT_NEAR(m.Calcular().EPriNoRTotales, antes, 1e-5 * antes);
}
