#include "proyecto/zona.h"
#include "calculo/calculo.h"
#include "calculo/clima/fichero_met.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include "lugares/lugares.h"
#include "Ufunbas/puentes_termicos.h"

namespace {
bool Simula(const Edificio& e) { return e.ObtenerDatosGenerales().Tiposimulacion == SIM_SIMULACION; }
} // namespace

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

void Trasladar(const Localizacion& nueva) {
  const Edificio& activo = *EdificioActivo();
  for (Edificio* e : entorno.GestorEdificios->Variantes())
    if (e == &activo || (!Simula(*e) && !Simula(activo))) PonerLocalizacion(*e, nueva);
}

bool Reunir(Edificio& edificio) {
  if (Simula(edificio)) return false;
  for (const Edificio* otro : entorno.GestorEdificios->Variantes())
    if (otro != &edificio && !Simula(*otro)) {
      const std::string ciudad = edificio.ObtenerLocalizacion().Ciudad;
      PonerLocalizacion(edificio, otro->ObtenerLocalizacion());
      return ciudad != otro->ObtenerLocalizacion().Ciudad;
    }
  return false;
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
