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
  // What tells its efficiency; from EstacionalAgua on, one figure for the year and no power.
  enum class Cifra : std::uint8_t {
    Curvas,
    Resistencia,
    Radiador,
    SCOP,
    EstacionalAgua,
    Estacional,
    Conocido
  };
  struct Interior {
    enum : std::uint8_t {
      Sala = 1,   // one for each room
      Varias = 2, // several units of one machine
      Propia = 4, // no emitter but its own
      Aire = 8    // the building's air passes it
    };
    std::uint8_t unidad = 0;
    float tuberia = 1;             // to the machine outside, m
    const char* emision = nullptr; // behind the name of the service; null: its emitter
    constexpr bool Es(unsigned rasgo) const { return unidad & rasgo; }
  };
  // What a model of the catalogue gives besides its curves.
  enum class Potencias : std::uint8_t { Ninguna, SinSensible, Todas };
  enum class Registro : std::uint8_t { Caldera, Bomba, Constante }; // the last: one efficiency in any weather
  // One for the building, one a dwelling, in tertiary ones alone; V: in older files only.
  enum : std::uint8_t { _, C = 1, I = 2, CI = 3, T = 4, V = 8 };
  const char* nombre;
  std::array<std::uint8_t, 6> oferta; // by service, as above
  Maquina maquina;
  Cifra cifra;
  Interior interior;
  const char* columna; // end of its hourly columns
  Registro registro;
  const char *tipo = "", *tipoFrio = "agua"; // as the registers call it; a boiler has its own text
  const char *CategoriaCatalogo = nullptr, *TipoCatalogo = nullptr; // where the catalogue has it
  Potencias potencias = Potencias::Ninguna;

  constexpr bool Conocida() const { return cifra >= Cifra::EstacionalAgua; }
  constexpr bool Estacional() const { return Conocida() && cifra != Cifra::Conocido; }
  constexpr bool BombaSola() const { return maquina == Maquina::AireAgua; } // no boiler helps it
  constexpr bool BombaAgua() const { return maquina == Maquina::AireAgua || maquina == Maquina::Hibrido; }
  // Heat and cold go round as water, not as refrigerant or current.
  constexpr bool Agua() const {
    return maquina == Maquina::Caldera || BombaAgua() || cifra == Cifra::EstacionalAgua;
  }
  // Has a store of hot water to heat, through an exchanger or a coil.
  constexpr bool ConDeposito() const { return BombaAgua() || std::string_view(nombre) == GEN_CALDERA; }
  constexpr bool SinSensible() const { // nobody is asked for that part of its cold
    return BombaSola() || (maquina == Maquina::AireAire && potencias == Potencias::SinSensible);
  }
  constexpr bool Ofrece(std::size_t servicio, unsigned formas = C | I | T | V) const {
    return oferta[servicio] & formas;
  }
};

// clang-format off
inline constexpr auto CLASES_GENERADOR = [] {
  using enum ClaseGenerador::Maquina;
  using enum ClaseGenerador::Cifra;
  using N = ClaseGenerador::Interior;
  using R = ClaseGenerador::Registro;
  using P = ClaseGenerador::Potencias;
  constexpr auto _ = ClaseGenerador::_, C = ClaseGenerador::C, I = ClaseGenerador::I, CI = ClaseGenerador::CI,
                 T = ClaseGenerador::T, V = ClaseGenerador::V;
  constexpr const char *G = "Generadores", *AA = "EquipoAA", *AW = "EquipoAW", *RE = "refrigerante", *UI = " (Unid.Interior)";
  return std::to_array<ClaseGenerador>({
    {GEN_CALENTADOR,       {I},                       Caldera,  Curvas,         {},                               "_CL",  R::Caldera},
    {GEN_VENTANA,          {_,  _,  _,  I,  I},       AireAire, Curvas,         {N::Sala, 1, UI},                 "_EV",  R::Bomba, RE, RE, AA, "Equipo_de_Ventana", P::Todas},
    {GEN_SPLIT,            {_,  _,  _,  I,  I},       AireAire, Curvas,         {N::Sala, 4, UI},                 "_ES",  R::Bomba, RE, RE, AA, "Equipo_Split", P::Todas},
    {GEN_CONDUCTOS,        {_,  _,  _,  I,  I},       AireAire, Curvas,         {0, 10, " (Conductos)"},          "_EC",  R::Bomba, RE, RE, AA, "Equipo_Conductos", P::Todas},
    {GEN_MULTISPLIT,       {_,  _,  _,  I,  I},       AireAire, Curvas,         {N::Varias, 25, UI},              "_EM",  R::Bomba, RE, RE, AA, "Equipo_MultiSplit", P::Todas},
    {GEN_VRV,              {_,  _,  _,  I,  I},       AireAire, Curvas,         {N::Varias | N::Propia, 25},      "_VRV", R::Bomba, RE, RE, AA, "Caudal_refrigerante_variable", P::SinSensible},
    {GEN_CALDERA,          {CI, CI, CI},              Caldera,  Curvas,         {},                               "_CA",  R::Caldera, "", "agua", G, G},
    {GEN_BC,               {CI, CI, CI, CI, CI, CI},  AireAgua, Curvas,         {},                               "_BC",  R::Bomba, "aire-agua", "agua", AW, "BC_aire_agua", P::SinSensible},
    {GEN_HIBRIDO,          {CI, CI, CI},              Hibrido,  Curvas,         {},                               "_BC",  R::Bomba, "BC aire-agua", "agua", AW, "BC_aire_agua", P::SinSensible},
    {GEN_CALDERA_MIXTA,    {_,  I},                   Caldera,  Curvas,         {},                               "_CM",  R::Caldera, "", "agua", G, G},
    {GEN_BC_DEDICADA,      {I},                       Otra,     SCOP,           {},                               "_BCD", R::Constante, "dedicada"},
    {GEN_TERMO,            {I},                       Otra,     Resistencia,    {},                               "_TE",  R::Constante, "Termo"},
    {GEN_INTERACUMULADOR,  {I},                       Otra,     Resistencia,    {},                               "_IE",  R::Constante, "Interacumulador"},
    {GEN_ENFRIADORA,       {_,  _,  _,  CI},          AireAgua, Curvas,         {},                               "_EA",  R::Bomba, "", "agua", AW, "Enfriadora_agua_cond_aire"},
    {GEN_RADIADORES,       {_,  _,  I},               Otra,     Radiador,       {N::Sala, 1, ""},                 "_RE",  R::Constante, "Termo"},
    {GEN_ROOFTOP,          {_,  _,  T,  T,  T},       AireAire, Curvas,         {N::Aire, 0},                     "_RFT", R::Bomba, RE, RE, AA, "Rooftop"},
    {GEN_EST_AGUA,         {V,  V,  CI, CI, CI},      Otra,     EstacionalAgua, {},                               "_REW", R::Constante, "agua"},
    {GEN_EST_REFRIGERANTE, {_,  _,  C,  CI, CI},      Otra,     Estacional,     {N::Propia, 1, ""},               "_RER", R::Constante, RE, RE},
    {GEN_EST,              {_,  _,  I,  V,  V},       Otra,     Estacional,     {N::Sala | N::Propia, 1, ""},     "_RER", R::Constante, RE, RE},
    {GEN_EST_CONOCIDO,     {_,  _,  _,  _,  _,  CI},  Otra,     Conocido,       {},                               "",     R::Bomba}});
}();
// clang-format on

constexpr const ClaseGenerador* BuscarClase(std::string_view nombre) { // null: no kind that there is
  const auto c =
      std::ranges::find_if(CLASES_GENERADOR, [&](const ClaseGenerador& x) { return nombre == x.nombre; });
  return c == CLASES_GENERADOR.end() ? nullptr : &*c;
}
inline constexpr ClaseGenerador CLASE_DESCONOCIDA{"", {}, ClaseGenerador::Maquina::Otra,  {},
                                                  {}, "", ClaseGenerador::Registro::Bomba};
constexpr const ClaseGenerador& ClaseDe(std::string_view nombre) {
  const ClaseGenerador* c = BuscarClase(nombre);
  return c ? *c : CLASE_DESCONOCIDA;
}
constexpr ClaseGenerador::Maquina MaquinaDe(std::string_view nombre) { return ClaseDe(nombre).maquina; }
