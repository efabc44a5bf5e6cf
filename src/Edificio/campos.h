#pragma once
// Tables of named values, so that reader, writer and listing of a section loop over one description.
//
//   constexpr Campo<Localizacion> CAMPOS[] = {{"Provincia", dato<&Localizacion::Provincia>},
//                                             {"latitud", dato<&Localizacion::latitud>, 2}};
//   for (const auto& c : CAMPOS) std::visit([&](auto* v) { ... *v ... }, c.valor(registro, 0));
#include "Edificio/Edificio.h"
#include <span>
#include <type_traits>
#include <variant>

using Valor = std::variant<float*, int*, std::string*>;

template <class R> struct Campo {
  const char* nombre;           // element or attribute; '#' stands for the type number
  Valor (*valor)(R&, int tipo); // tipo = 1.. for elements that repeat, else without meaning
  int decimales = 0;
  bool soloSiHay = false;                   // left out while the text is empty
  std::span<const char* const> textos = {}; // an int that is written as its text
};

// The value of one member, or of the member of each type: dato<&C::Renovacion_Buhardilla1,
// &C::Renovacion_Buhardilla2>.
template <auto M, auto... Resto, class R> Valor dato(R& r, int tipo) {
  if constexpr (sizeof...(Resto) == 0) {
    return &(r.*M);
  } else {
    constexpr std::common_type_t<decltype(M), decltype(Resto)...> miembros[] = {M, Resto...};
    return &(r.*miembros[tipo - 1]);
  }
}

// An area of the envelope by type and orientation: area<MURO_EXT, 3>.
template <const FamiliaAreas& F, int O = 0, class R> Valor area(R& r, int tipo) {
  return &r.Area(F, tipo, O);
}

// All single values of a variant as one record: a section may mix them, and a reader stores them at the end.
struct FichaEdificio : Localizacion,
                       ObstaculosRemotos,
                       ::Ventilacion,
                       Construccion,
                       DatosGenerales,
                       DatosRecinto {    // first zone
  std::array<float, Ranura::NUMERO> U{}; // U of the composition slots

  FichaEdificio() = default;
  explicit FichaEdificio(const Edificio& e);
  void Guardar(Edificio& e) const;
};
