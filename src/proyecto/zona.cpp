#include "proyecto/zona.h"
#include "calculo/calculo.h"
#include "calculo/clima/fichero_met.h"
#include "Edificio/Edificio.h"
#include "lugares/lugares.h"
#include "Ufunbas/Ufunbas.h"

void PonerLocalizacion(Edificio& edificio, const Localizacion& nueva) {
  const Localizacion anterior = edificio.ObtenerLocalizacion();
  if (anterior == nueva) return;
  edificio.AsignarLocalizacion(nueva);
  if (anterior.zona_temperatura != nueva.zona_temperatura) {
    TFunBas::UPorDefectoZona(edificio);
    if (calculo* c = edificio.ObtenerCalculo()) c->RecargarClima();
  }
  TFunBas::InvalidarResultados(&edificio);
}

std::string ZonaDelLugar(const Edificio& edificio) {
  if (!OtroClima(edificio).empty()) return "";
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
