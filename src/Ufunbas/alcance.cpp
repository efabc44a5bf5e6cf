/*
 * Turns a building's general data into the sections of the code that apply to it and the limits it
 * has to meet. New buildings get a fixed row, and other works are looked up by their stored name.
 * ComoNuevo asks SeComprueba first, so a stored kind of work counts there only while the building
 * is being checked.
 */
#include "Ufunbas/alcance.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include <algorithm>

const ObraHE& ObraDe(const DatosGenerales& d) {
  // Static, because the caller receives a reference. An unmatched name keeps HE4 alone, so Juzga
  // accepts just the elements marked 1.
  static constexpr ObraHE DESCONOCIDA = {"", false, false, false, true};
  if (d.Modo_trabajo == TRABAJO_NUEVO) return OBRA_NUEVA;
  const auto* obra = std::ranges::find(OBRAS_HE, d.TipoCalculoHE, &ObraHE::nombre);
  return obra == std::end(OBRAS_HE) ? DESCONOCIDA : *obra;
}

bool SeComprueba(const DatosGenerales& d) {
  return d.Tiposimulacion != SIM_CERTIFICACION_SOLO && d.Tiposimulacion != SIM_SIMULACION;
}

bool ComoNuevo(const DatosGenerales& d) {
  return d.Modo_trabajo == TRABAJO_NUEVO || (SeComprueba(d) && d.TipoCalculoHE == HE_AMPLIACION);
}

bool ExigeN50(const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  return d.Modo_trabajo == TRABAJO_NUEVO && !d.EsTerciario() && e.ObtenerRecinto(0)->Suelo_habitable_m2 > 120;
}

XMLNode LimitesZona(const std::string& zona) {
  return XMLNode::Abrir(RutaDatos("database/ValorMaximoU.xml"), "VALORMAXIMOU").Hijo("L", "HE1", zona);
}

const char* LimiteU(const DatosHuecos& g) {
  constexpr const char* LIMITES[] = {"HuecosMax", "PuertasMax", "HuecosMax", "EscaparateMax"};
  return LIMITES[std::clamp(g.Tipo_de_hueco, 0, 3)];
}
