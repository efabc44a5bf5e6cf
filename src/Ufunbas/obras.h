#pragma once
// The kinds of work and what the building code asks of each: the table behind AlcanceDe, which knows the
// exceptions, and behind the help.
#include "Edificio/textos.h"

enum class ElementosHE { Ninguno, Marcados, Todos }; // of the envelope; marked ones are those with "Reh."

struct ObraHE {
  const char* nombre;
  bool HE0;
  bool conjunto; // HE1: K and July sun
  ElementosHE elementos;
  bool HE4, HE5;
};
inline constexpr ObraHE OBRA_NUEVA = {"Edificio nuevo", true, true, ElementosHE::Todos, true, true};
inline constexpr ObraHE OBRAS_HE[] = {{HE_AMPLIACION, true, true, ElementosHE::Todos, false, true},
                                      {HE_CAMBIO, true, true, ElementosHE::Todos, true, true},
                                      {HE_MAS_CLIMA_ACS, true, true, ElementosHE::Marcados, true, false},
                                      {HE_MENOS_CLIMA_ACS, false, false, ElementosHE::Marcados, true, false},
                                      {HE_MAS_CLIMA, true, true, ElementosHE::Marcados, false, false},
                                      {HE_MENOS_CLIMA, false, false, ElementosHE::Marcados, false, false},
                                      {HE_MAS_ACS, true, true, ElementosHE::Marcados, true, false},
                                      {HE_MENOS_ACS, false, false, ElementosHE::Marcados, true, false},
                                      {HE_MAS, false, true, ElementosHE::Marcados, false, false},
                                      {HE_MENOS, false, false, ElementosHE::Marcados, false, false}};
