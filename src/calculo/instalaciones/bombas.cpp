// Electric power of circulation pumps and emitter fans, kW.
#include "calculo/instalaciones/bombas.h"
#include "Edificio/DatosGenerales.h"
#include "Edificio/Instalaciones.h"
#include "Edificio/textos.h"
#include "Ufunbas/numerico.h"
#include <algorithm>

float PotenciaBomba(float caudal, float altura, float rendimiento, const std::string& control, float x) {
  const double nominal = std::max(finito(9800.0 * altura * caudal / 3.6e6 / rendimiento), 0.0); // W
  // Load is cut at 1, so past full load the power grows no further. bucle is about 0.998 at full
  // load and 0.600 at half.
  const double carga = std::min(double(x), 1.0),
               bucle = 0.088065 + 1.137742 * carga - 0.22806 * carga * carga;
  // Controls not named below keep nominal power at whatever load, even 0. At half load BOMBA_P_CTE
  // gives 0.5 / 0.600 = 0.83, the other two 0.375 / 0.600 = 0.63.
  double parte = 1;
  if (control == BOMBA_P_CTE) parte = carga / bucle;
  if (control == BOMBA_P_MEDIA || control == BOMBA_DT_CTE) parte = 0.5 * carga * (1 + carga) / bucle;
  return finito(nominal * parte * 0.001);
}

float PotenciaVentiladoresEmisores(int n, float caudal, float presion, float rendimiento) {
  return std::max(finito(n * (caudal / 3600.0) * presion / rendimiento), 0.0) * 0.001;
}

float CalcularEnergiaBombasACS(const Instalaciones& e, const DatosGenerales& general, float potenciaAcumulada,
                               bool solar) {
  const bool vivienda = general.EsPiso();
  double energia = potenciaAcumulada / 60.0;
  // 60 Wh with NVBloqueF 20 leave a dwelling 3 Wh. The floor of 1 avoids dividing by an empty
  // count.
  if (vivienda && (solar || e.TipoInstalacionesG == TIPOL_CENTRALIZADA))
    energia /= std::max(int(general.NVBloqueF), 1);
  else if (!solar && !vivienda)
    energia *= e.NEquipos;
  return float(energia);
}
