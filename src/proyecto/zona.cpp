#include "proyecto/zona.h"
#include "calculo/calculo.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "lugares/lugares.h"
#include "Ufunbas/Ufunbas.h"
#include <utility>

namespace {
constexpr const char* OTROS_CLIMAS[] = {"-1992", "-2002", "-2012", "-2022"}; // in place of the postcode

// A calculation reads the climate of the active building.
void RecargarClima(Edificio& edificio) {
  calculo* const c = edificio.ObtenerCalculo();
  if (!c) return;
  Edificio*& activo = entorno.GestorEdificios->EdificioActivo;
  Edificio* const anterior = std::exchange(activo, &edificio);
  c->RecargarClima();
  activo = anterior;
}
} // namespace

void PonerLocalizacion(Edificio& edificio, const Localizacion& nueva) {
  const Localizacion anterior = edificio.ObtenerLocalizacion();
  if (anterior == nueva) return;
  edificio.AsignarLocalizacion(nueva);
  if (anterior.zona_temperatura != nueva.zona_temperatura) {
    TFunBas::UPorDefectoZona(edificio);
    RecargarClima(edificio);
  }
  TFunBas::InvalidarResultados(&edificio);
}

std::string ZonaDelLugar(const Edificio& edificio) {
  for (const char* clima : OTROS_CLIMAS)
    if (edificio.ObtenerDatosGenerales().Edificio_CP == clima) return "";
  const Localizacion& lugar = edificio.ObtenerLocalizacion();
  return ZonaClimaticaPorAltitud(lugar.Provincia, lugar.asnm);
}

bool PonerZonaDelLugar(Edificio& edificio) {
  Localizacion lugar = edificio.ObtenerLocalizacion();
  const std::string zona = ZonaDelLugar(edificio);
  if (zona.empty() || zona == lugar.zona_temperatura) return false;
  lugar.zona_temperatura = zona;
  PonerLocalizacion(edificio, lugar);
  return true;
}
