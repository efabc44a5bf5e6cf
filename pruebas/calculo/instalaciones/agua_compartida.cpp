// Who adds a second water heater does not wash twice as much.
#include "calculo/instalaciones/curvas.h"
#include "comun/muestra.h"

namespace {
using S = ServicioEnergia;

// Gas for hot water, kWh/m2 a year, with instant heaters that serve these parts of the floor.
float Consumo(const char* muestra, const std::vector<float>& partes, int unidades) {
  Muestra m(muestra);
  m.Datos([](DatosGenerales& d) { d.Equipos_Defecto = "NO", d.Tiposimulacion = SIM_SIMULACION; });
  while (m.edificio().NumeroSistemas()) m.edificio().EliminarSistema(0);
  // Each entry is a share of the habitable floor and becomes one system of its own. {1} gives one
  // system for the whole floor and {0.5f, 0.5f} gives two with half each, so the area served is
  // the same.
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
    // The building takes the system over here; nothing in this function deletes it.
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
    EXPECT_NEAR(Consumo(muestra, {1}, 2), una, 0.03 * una);
    // Converted to std::string so that the text is compared; two const char* would compare
    // addresses.
    if (muestra != std::string("piso-en-bloque")) {
      EXPECT_NEAR(Consumo(muestra, {0.5f, 0.5f}, 1), una, 0.03 * una);
    }
  }
}

// Where a service isn't simulated, the others heat its water.
TEST(AguaCompartida, NadieSeLavaGratis) {
  const auto conVecino = [](bool delante) {
    Muestra m("oficina");
    // Copied by value before the loop below empties the building, since both systems put back are
    // made from it. The sample must have its hot water system last, which the next check confirms.
    const SistemaResidencial agua = *m.edificio().ObtenerSistema(m.edificio().NumeroSistemas() - 1);
    EXPECT_EQ(agua.Tipo_sistema, SERV_ACS);
    while (m.edificio().NumeroSistemas()) m.edificio().EliminarSistema(0);
    SistemaResidencial vecino(agua);
    vecino.Tipo_sistema = SERV_ACSCALREF;
    vecino.ObtenerInstalacion(0)->Seleccion = GEN_BC;
    // The comparison sets the order. With delante true the neighbour goes in first and the water
    // second; with false the water goes first. Each pass adds exactly one of the two.
    for (const bool turno : {true, false})
      m.edificio().AnadirSistema(new SistemaResidencial(turno == delante ? vecino : agua));
    EXPECT_TRUE(CalcularVariantes({&m.edificio()}));
    return m.edificio().ObtenerCalculo()->EnergiaFinal[S::ACS][0];
  };
  const float solo = Muestra("oficina").Calcular().EnergiaFinal[S::ACS][0];
  EXPECT_NEAR(conVecino(true), solo, 0.001 * solo);
  EXPECT_NEAR(conVecino(false), solo, 0.001 * solo);
}
