/*
 * Gathers the single values of a building in one flat record and writes them back; both directions
 * must cover the same parts.
 */
#include "Edificio/campos.h"

FichaEdificio::FichaEdificio(const Edificio& e)
    : Localizacion(e.ObtenerLocalizacion()), ObstaculosRemotos(e.ObtenerObstaculosRemotos()),
      ::Ventilacion(e.ObtenerVentilacion()), Construccion(e.ObtenerConstruccion()),
      DatosGenerales(e.ObtenerDatosGenerales()), DatosRecinto(*e.ObtenerRecinto(0)) {
  for (int i = 0; i < Ranura::NUMERO; ++i) U[i] = e.ObtenerComposicion(i)->U_W_m2K;
}

void FichaEdificio::Guardar(Edificio& e) const {
  e.AsignarLocalizacion(*this);
  e.AsignarObstaculosRemotos(*this);
  e.AsignarVentilacion(*this);
  e.AsignarConstruccion(*this);
  e.AsignarDatosGenerales(*this);
  // Assigning through the base reference replaces just the DatosRecinto part of zone 0.
  static_cast<DatosRecinto&>(*e.ObtenerRecinto(0)) = *this;
  for (int i = 0; i < Ranura::NUMERO; ++i) e.ObtenerComposicion(i)->U_W_m2K = U[i];
}
