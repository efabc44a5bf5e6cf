#pragma once
// What the building code asks of a building, by the kind of work and by what is built. Whoever judges a
// figure, colours it or prints its limit asks here first:
//   const AlcanceHE a = AlcanceDe(edificio);
//   if (a.K) ...                          a section
//   if (a.Juzga(zona.Reh[ranura])) ...    an element: its largest U, its leakage, its condensation
//   LimiteU(edificio, ranura)             the column of database/ValorMaximoU.xml that holds for it
#include "Ufunbas/obras.h"

class Edificio;
struct DatosGenerales;

struct AlcanceHE {
  bool HE0 = false;                             // primary energy, hours off the set point
  bool K = false, sol = false, n50 = false;     // HE1: the envelope as a whole
  ElementosHE elementos = ElementosHE::Ninguno; // HE1: one by one
  bool HE3 = false;                             // lighting
  bool HE4 = false, HE5 = false; // hot water, photovoltaics; both from a size on that their checks know

  bool Juzga(int marca) const {
    return elementos == ElementosHE::Todos || (elementos == ElementosHE::Marcados && marca == 1);
  }
};
// Shops beyond it are hardly more than a front: they have no limit of K.
inline constexpr float COMPACIDAD_COMERCIO = 5;

AlcanceHE AlcanceDe(const Edificio& edificio);

// Extensions meet the limits of new buildings, other works milder ones.
bool ComoNuevo(const DatosGenerales& datos);
// "Edificio nuevo", or the kind of work.
const char* NombreObra(const DatosGenerales& datos);
// A flat, or premises with neighbours above or below: the code's "building" is more than what is described.
bool EsParteDeEdificio(const Edificio& edificio);
// Null: the code has no limit for such an element.
const char* LimiteU(const Edificio& edificio, int ranura);
