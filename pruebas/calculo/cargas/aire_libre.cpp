// Outdoor air instead of cooling: what it can't carry away stays in the room.
#include "comun/muestra.h"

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
} // namespace
