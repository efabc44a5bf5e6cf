/*
 * Changes the place, address and certifier of the active building and carries the change to the
 * variants that describe the same building. A new place goes through PonerLocalizacion, which also
 * renews what depends on it: the defaults of the climate zone, the climate loaded in the
 * calculation and the results. Which variants belong together is judged by their present data, so
 * they must be gathered before the first one is changed.
 */
#include "proyecto/zona.h"
#include "calculo/calculo.h"
#include "calculo/clima/fichero_met.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include "lugares/lugares.h"
#include "Ufunbas/puentes_termicos.h"
#include <algorithm>
#include <vector>

namespace {
using D = DatosGenerales;
// These follow one by one, each where the variant agreed with the active building; a field added
// here is carried as well.
constexpr std::string D::*DIRECCION[] = {&D::Edificio_Direccion, &D::Edificio_CP, &D::ReferenciaCatastral,
                                         &D::AnoConstruccion, &D::NormativaVigente};
constexpr std::string D::*CERTIFICADOR[] = {&D::Certificador_Nombre,    &D::Certificador_Apellidos,
                                            &D::Certificador_NIF,       &D::Certificador_Empresa,
                                            &D::Certificador_CIF,       &D::Certificador_Direccion,
                                            &D::Certificador_Localidad, &D::Certificador_Provincia,
                                            &D::Certificador_CP,        &D::Certificador_email,
                                            &D::Certificador_Telefono,  &D::Certificador_Movil,
                                            &D::Certificador_Profesion, &D::Certificador_Colegio_Profesional};

// A correction of place, address or certifier reaches the variants of the same building: those that tell
// place and address alike.
std::vector<Edificio*> MismoEdificio() {
  Edificio* const activo = EdificioActivo();
  const D& datos = activo->ObtenerDatosGenerales();
  std::vector<Edificio*> edificios = entorno.GestorEdificios->Variantes();
  // Place, cadastral reference and address must all agree; one difference makes it another
  // building.
  std::erase_if(edificios, [&](const Edificio* e) {
    const D& suyos = e->ObtenerDatosGenerales();
    return e->ObtenerLocalizacion() != activo->ObtenerLocalizacion() ||
           suyos.ReferenciaCatastral != datos.ReferenciaCatastral ||
           suyos.Edificio_Direccion != datos.Edificio_Direccion;
  });
  return edificios;
}

// A free simulation and the climate of another year have a place of their own.
bool SitioPropio(const Edificio& e) {
  return e.ObtenerDatosGenerales().Tiposimulacion == SIM_SIMULACION || !OtroClima(e).empty();
}
} // namespace

void PonerLocalizacion(Edificio& edificio, const Localizacion& nueva) {
  const Localizacion anterior = edificio.ObtenerLocalizacion();
  if (anterior == nueva) return;
  // The path depends on the building's place, so it is taken before the new one is assigned, to be
  // compared afterwards.
  const std::string clima = RutaClima(edificio);
  edificio.AsignarLocalizacion(nueva);
  // Defaults are set again only when the zone changes, so a move within the same zone leaves the
  // present values alone.
  if (anterior.zona_temperatura != nueva.zona_temperatura) TFunBas::UPorDefectoZona(edificio);
  if (calculo* c = edificio.ObtenerCalculo(); c && RutaClima(edificio) != clima) c->RecargarClima();
  TFunBas::InvalidarResultados(&edificio);
}

void Trasladar(const Localizacion& nueva) {
  if (SitioPropio(*EdificioActivo())) return PonerLocalizacion(*EdificioActivo(), nueva);
  AvisarUnaVez([&] {
    // The list is built once, before the first move. Asking again inside the loop would compare
    // variants with an active building that may have moved already.
    for (Edificio* e : MismoEdificio()) PonerLocalizacion(*e, nueva);
  });
}

void AsignarDatosActivo(const DatosGenerales& nuevos) {
  // A copy, not a reference: the loop may rewrite the active building, and the other variants must
  // still be compared with its former data.
  const D antes = EdificioActivo()->ObtenerDatosGenerales();
  const bool propio = SitioPropio(*EdificioActivo());
  for (Edificio* e : MismoEdificio()) {
    D suyos = e->ObtenerDatosGenerales();
    for (auto campo : DIRECCION) // a postcode with a minus is a climate
      if (!propio && suyos.*campo == antes.*campo && !(nuevos.*campo).starts_with('-'))
        suyos.*campo = nuevos.*campo;
    // One person signs: all of him follows where all of him was the same, or two would be mixed.
    if (std::ranges::all_of(CERTIFICADOR, [&](auto campo) { return suyos.*campo == antes.*campo; }))
      for (auto campo : CERTIFICADOR) suyos.*campo = nuevos.*campo;
    e->AsignarDatosGenerales(suyos);
  }
  // The active building takes all the new data, including what the loop holds back, such as a
  // postcode with a minus. It comes last so that it prevails over a partial change made in the
  // loop.
  EdificioActivo()->AsignarDatosGenerales(nuevos);
}

bool PonerZonaDelLugar(Edificio& edificio) {
  Localizacion lugar = edificio.ObtenerLocalizacion();
  // A zone chosen by the user, or a climate of another year, isn't replaced by the one that
  // province and altitude give.
  if (lugar.ZonaElegida || !OtroClima(edificio).empty()) return false;
  const std::string zona = ZonaClimaticaPorAltitud(lugar.Provincia, lugar.asnm);
  // No zone found, or the same one, counts as no change; true tells the caller that the zone is
  // now another.
  if (zona.empty() || zona == lugar.zona_temperatura) return false;
  lugar.zona_temperatura = zona;
  PonerLocalizacion(edificio, lugar);
  return true;
}
