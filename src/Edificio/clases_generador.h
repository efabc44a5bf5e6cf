#pragma once
// What is known of each kind of generator, but for its physics (calculo/instalaciones/instalacion_hora.cpp)
// and its panel (ventanas/Uequipos/disposicion_equipo.cpp): a new kind is a row here.
#include "Edificio/textos.h"
#include <algorithm>
#include <array>
#include <cstdint>
#include <string_view>

inline constexpr const char* SERVICIOS_SISTEMA[] = {SERV_ACS,           SERV_ACSCAL, SERV_CALEFACCION,
                                                    SERV_REFRIGERACION, SERV_CALREF, SERV_ACSCALREF};

struct ClaseGenerador {
  enum class Maquina : std::uint8_t {
    Otra,     // without curves
    Caldera,  // burns
    AireAire, // refrigerant to the rooms
    AireAgua,
    Hibrido // AireAgua with a boiler
  };
  // What a model of the catalogue gives besides its curves.
  enum class Potencias : std::uint8_t { Ninguna, SinSensible, Todas };
  enum class Registro : std::uint8_t { Caldera, Bomba, Constante }; // the last: one efficiency in any weather
  enum : std::uint8_t {
    _,
    C = 1,
    I = 2,
    CI = 3,
    T = 4,
    V = 8
  }; // one for the building, one a dwelling, in
     // tertiary ones alone; V: in older files only
  const char* nombre;
  std::array<std::uint8_t, 6> oferta; // by service, as above
  Maquina maquina;
  const char* columna; // end of its hourly columns
  Registro registro;
  const char *tipo = "", *tipoFrio = "agua"; // as the registers call it; a boiler has its own text
  const char *categoria = nullptr, *deCatalogo = nullptr; // where the catalogue has it
  Potencias potencias = Potencias::Ninguna;

  constexpr bool Ofrece(std::size_t servicio, unsigned formas = C | I | T | V) const {
    return oferta[servicio] & formas;
  }
};

// clang-format off
inline constexpr auto CLASES_GENERADOR = [] {
  using enum ClaseGenerador::Maquina;
  using R = ClaseGenerador::Registro;
  using P = ClaseGenerador::Potencias;
  constexpr auto _ = ClaseGenerador::_, C = ClaseGenerador::C, I = ClaseGenerador::I, CI = ClaseGenerador::CI,
                 T = ClaseGenerador::T, V = ClaseGenerador::V;
  constexpr const char *G = "Generadores", *AA = "EquipoAA", *AW = "EquipoAW", *RE = "refrigerante";
  return std::to_array<ClaseGenerador>({
    {GEN_CALENTADOR,       {I},                       Caldera,  "_CL",  R::Caldera},
    {GEN_VENTANA,          {_,  _,  _,  I,  I},       AireAire, "_EV",  R::Bomba, RE, RE, AA, "Equipo_de_Ventana", P::Todas},
    {GEN_SPLIT,            {_,  _,  _,  I,  I},       AireAire, "_ES",  R::Bomba, RE, RE, AA, "Equipo_Split", P::Todas},
    {GEN_CONDUCTOS,        {_,  _,  _,  I,  I},       AireAire, "_EC",  R::Bomba, RE, RE, AA, "Equipo_Conductos", P::Todas},
    {GEN_MULTISPLIT,       {_,  _,  _,  I,  I},       AireAire, "_EM",  R::Bomba, RE, RE, AA, "Equipo_MultiSplit", P::Todas},
    {GEN_VRV,              {_,  _,  _,  I,  I},       AireAire, "_VRV", R::Bomba, RE, RE, AA, "Caudal_refrigerante_variable", P::SinSensible},
    {GEN_CALDERA,          {CI, CI, CI},              Caldera,  "_CA",  R::Caldera, "", "agua", G, G},
    {GEN_BC,               {CI, CI, CI, CI, CI, CI},  AireAgua, "_BC",  R::Bomba, "aire-agua", "agua", AW, "BC_aire_agua", P::SinSensible},
    {GEN_HIBRIDO,          {CI, CI, CI},              Hibrido,  "_BC",  R::Bomba, "BC aire-agua", "agua", AW, "BC_aire_agua", P::SinSensible},
    {GEN_CALDERA_MIXTA,    {_,  I},                   Caldera,  "_CM",  R::Caldera, "", "agua", G, G},
    {GEN_BC_DEDICADA,      {I},                       Otra,     "_BCD", R::Constante, "dedicada"},
    {GEN_TERMO,            {I},                       Otra,     "_TE",  R::Constante, "Termo"},
    {GEN_INTERACUMULADOR,  {I},                       Otra,     "_IE",  R::Constante, "Interacumulador"},
    {GEN_ENFRIADORA,       {_,  _,  _,  CI},          AireAgua, "_EA",  R::Bomba, "", "agua", AW, "Enfriadora_agua_cond_aire"},
    {GEN_RADIADORES,       {_,  _,  I},               Otra,     "_RE",  R::Constante, "Termo"},
    {GEN_ROOFTOP,          {_,  _,  T,  T,  T},       AireAire, "_RFT", R::Bomba, RE, RE, AA, "Rooftop"},
    {GEN_EST_AGUA,         {V,  V,  CI, CI, CI},      Otra,     "_REW", R::Constante, "agua"},
    {GEN_EST_REFRIGERANTE, {_,  _,  C,  CI, CI},      Otra,     "_RER", R::Constante, RE, RE},
    {GEN_EST,              {_,  _,  I,  V,  V},       Otra,     "_RER", R::Constante, RE, RE},
    {GEN_EST_CONOCIDO,     {_,  _,  _,  _,  _,  CI},  Otra,     "",     R::Bomba}});
}();
// clang-format on

constexpr const ClaseGenerador* BuscarClase(std::string_view nombre) { // null: no kind that there is
  const auto c =
      std::ranges::find_if(CLASES_GENERADOR, [&](const ClaseGenerador& x) { return nombre == x.nombre; });
  return c == CLASES_GENERADOR.end() ? nullptr : &*c;
}
constexpr ClaseGenerador::Maquina MaquinaDe(std::string_view nombre) {
  const ClaseGenerador* c = BuscarClase(nombre);
  return c ? c->maquina : ClaseGenerador::Maquina::Otra;
}
