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

enum MarcaCampo : unsigned {
  SI_HAY = 1,           // written only when its text is not empty
  SOLO_SE_ESCRIBE = 4,  // for other readers of the file
  SOLO_SE_LEE = 8,      // only older files have it
  ENTERO_ESTRICTO = 16, // any other text stops the reading
  COMO_EL_PRIMERO = 32, // older files name it after the first type in all types
  CODIGO_O_NADA = 64,   // an int without a text is left out, not written as an empty one
  SI_ES_OTRO = 128      // written only when it isn't what stands for a missing one
};

// How a file holds a value.
struct FormaCampo {
  int decimales = 0;
  unsigned marcas = 0;
  const char* defecto = ""; // read when the file has none; null: the value stays
  // Of an int that is written as a text: by code, null where there is none. Of a text: the words that it may
  // have; any other gives way to `defecto`.
  std::span<const char* const> textos = {};
  int ultimo = -1; // of a position or a count, which begin with 0; -1: any number
};

template <class R> struct Campo {
  const char* nombre;           // element or attribute; '#' stands for the type number
  Valor (*valor)(R&, int tipo); // tipo = 1.. for elements that repeat, else without meaning
  FormaCampo forma = {};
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

// The value of a record R that bears the name of its member: CAMPO(latitud, 2).
// clang-format off
#define CAMPO(nombre, ...) Campo<R>{#nombre, dato<&R::nombre>, {__VA_ARGS__}}
// clang-format on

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
