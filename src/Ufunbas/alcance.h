#pragma once
// What the building code asks of a building, by the kind of work and by what is built. Whoever judges a
// figure, colours it or prints its limit asks here first:
//   const AlcanceHE a = AlcanceDe(edificio);
//   if (a.K == Exigida::Aqui) ...         a section
//   if (a.Juzga(zona.Reh[ranura])) ...    an element: its largest U, its leakage, its condensation
//   LimiteU(edificio, ranura)             the column of database/ValorMaximoU.xml that holds for it
#include "Ufunbas/obras.h"

class Edificio;
struct DatosGenerales;
struct DatosHuecos;

// Of what is described, or of the whole building that it is a part of: there nothing can be judged here.
enum class Exigida { No, DelEdificio, Aqui };

struct AlcanceHE {
  Exigida HE0 = Exigida::No;                    // primary energy, hours off the set point
  Exigida K = Exigida::No, sol = Exigida::No;   // HE1: the envelope as a whole
  bool n50 = false;                             //
  ElementosHE elementos = ElementosHE::Ninguno; // HE1: one by one
  bool HE3 = false;                             // lighting
  Exigida HE4 = Exigida::No,
          HE5 = Exigida::No; // hot water, photovoltaics; from a size on that their checks know

  bool Juzga(int marca) const {
    return elementos == ElementosHE::Todos || (elementos == ElementosHE::Marcados && marca == 1);
  }
};
// Shops beyond it are hardly more than a front: they have no limit of K.
inline constexpr float COMPACIDAD_COMERCIO = 5;

AlcanceHE AlcanceDe(const Edificio& edificio);

// Works that leave the use and the size of the building as they are.
bool EsReforma(const DatosGenerales& datos);
// Too small and alone for HE0 and HE1.
bool EsAisladoPequeno(const Edificio& edificio);
// Extensions meet the limits of new buildings, other works milder ones.
bool ComoNuevo(const DatosGenerales& datos);
// "Edificio nuevo", or the kind of work.
const char* NombreObra(const DatosGenerales& datos);
// A flat, or premises with neighbours above or below: the code's "building" is more than what is described.
bool EsParteDeEdificio(const Edificio& edificio);
// Null: the code has no limit for such an element. What lies behind a party wall, or above and below, is told
// by the partition with the same construction.
const char* LimiteU(const Edificio& edificio, int ranura);
const char* LimiteU(const DatosHuecos& grupo);
