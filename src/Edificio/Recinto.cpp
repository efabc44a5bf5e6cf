/*
 * Copies a zone's data and results, leaving its generator series zeroed.
 */
#include "Edificio/Recinto.h"

Recinto::Recinto(const Recinto& o)
    : DatosRecinto(o), SeriesRecinto(o), SeriesGeneradores(), ValoresPreparados(o) {
  UAHuecosVerano[0] = UAHuecosInvierno[0] = 0;
}
