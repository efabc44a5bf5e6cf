// Outdoor air instead of cooling: what it can't carry away stays in the room.
#include "comun/muestra.h"
#include <numeric>

namespace {
// Occupied hours too hot in the sample office, without cooling equipment.
float HorasCalor(const char* control, float ventilacion) {
  Muestra m("oficina");
  m.edificio().EliminarSistema(0);
  m.Datos([&](DatosGenerales& d) {
    d.Equipos_Defecto = "NO";
    d.ManejoVentilacion = AIRE_PRIMARIO_INDEP;
    d.TipoCO2 = control;
    d.UTAFreeCooling = FREE_TERMICO;
    for (float& parte : d.Perfil(PERFIL_CNR, 1)) parte *= ventilacion;
  });
  return m.Calcular().HorasFueraConsignaRefrigeracion;
}

TEST(AireLibre, UnaOficinaSinFrioMuestraSusHorasDeCalor) {
  // All the air goes in anyway: free cooling has nothing to add.
  const float todo = HorasCalor(CO2_COEF, 1);
  EXPECT_GT(todo, 1000);
  EXPECT_EQ(HorasCalor(CO2_COEF_FREE, 1), todo);
  // It makes up for a fan that runs at a third.
  const float poco = HorasCalor(CO2_COEF, 0.3f), libre = HorasCalor(CO2_COEF_FREE, 0.3f);
  EXPECT_LT(libre, 0.95f * poco);
  EXPECT_GT(libre, todo);
}

// A small unit in a cold place, whose heating is just strong enough with the heat recovery at work.
TEST(AireLibre, NoQuitaElAireNecesarioNiElRecuperador) {
  const auto calcular = [](const char* control) {
    Muestra m("oficina");
    Localizacion lugar = m.edificio().ObtenerLocalizacion();
    lugar.zona_temperatura = "E1";
    m.edificio().AsignarLocalizacion(lugar);
    m.equipo(1).QcalorBC1 *= 0.5f;
    m.Datos([&](DatosGenerales& d) {
      d.Equipos_Defecto = "NO";
      d.ManejoVentilacion = AIRE_UTA;
      d.CaudalUTA = 1500;
      d.Recuperador = REC_SENSIBLE_BP;
      d.Eficiencia_recuperador = 75;
      d.TipoCO2 = control;
      d.UTAFreeCooling = FREE_TERMICO;
    });
    const calculo& c = m.Calcular();
    const TablaMensual& frio = c.Demanda[ServicioEnergia::Refrigeracion];
    EXPECT_NEAR(std::accumulate(frio.begin() + 1, frio.end(), 0.0), frio[0], 0.001); // the year is its months
    return std::pair(frio[0], c.HorasFueraConsignaCalefaccion);
  };
  const auto [frio, horas] = calcular(CO2_COEF);
  const auto [frioLibre, horasLibre] = calcular(CO2_COEF_FREE);
  EXPECT_LT(frioLibre, frio);
  EXPECT_GT(horas, 0);
  EXPECT_EQ(horasLibre, horas);
}
} // namespace
