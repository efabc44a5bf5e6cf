#pragma once
// Energy carriers, a row for each: what model, engine, checks, files, windows and papers know of it. Its
// factors are a row of database/fuentes/FactoresConversion.csv.
#include "Edificio/textos.h"
#include <algorithm>
#include <array>
#include <span>
#include <string_view>

// What generators take, in the order of their rows.
enum class VectorEnergetico {
  Electricidad,
  GasNatural,
  Gasoleo_C,
  GLP,
  Carbon,
  Biomasa_Pellet,
  Biomasa_Otros,
  Ninguno // of the other carriers; their number too
};

struct Portador {
  enum Clase { Electrico, Fosil, Biomasa, Ambiente };

  VectorEnergetico vector;
  Clase clase;        // boilers offer fossil fuels and biomass in lists of their own
  const char* nombre; // in projects, lists and monthly results
  int factor;         // position of its factors in the file; 0: always those of `fijos`
  // In the list of consumptions of the certificate, in the official file, in the pie of energy by source.
  const char *consumo, *oficial = "", *fuente = "";
  struct {
    int fila;
    const char* rotulo;
  } factores = {};                  // in the table of factors that windows show, whose order is its own
  std::array<double, 4> fijos = {}; // per kWh: CO2, primary energy total, renewable and not
};

// Texts as files, registers and windows know them, slips included.
// clang-format off
inline constexpr auto PORTADORES = [] {
  using P = Portador;
  using V = VectorEnergetico;
  return std::to_array<P>({
    {V::Electricidad,   P::Electrico, COMB_ELECTRICIDAD,     0,  "ELECTRICIDAD"}, // has the factors of its grid
    {V::GasNatural,     P::Fosil,     COMB_GAS,              8,  "GASNATURAL", "GasNatural",    "GasNatural",     {5, "GasNatural"}},
    {V::Gasoleo_C,      P::Fosil,     COMB_GASOLEO,          6,  "GASOLEO_C",  "GasoleoC",      "Gasóleo_C",      {7, "GasóleoCalefaccion"}},
    {V::GLP,            P::Fosil,     COMB_GLP,              7,  "GLP",        "GLP",           "GLP",            {6, "GLP"}},
    {V::Carbon,         P::Fosil,     COMB_CARBON,           9,  "CARBON",     "Carbon",        "Carbón",         {8, "Carbón"}},
    {V::Biomasa_Pellet, P::Biomasa,   COMB_BIO_PELLET,       11, "BIOMASA",    "BiomasaPellet", "Biomasa_Pellet", {10, "BiomasaDensificada"}},
    {V::Biomasa_Otros,  P::Biomasa,   COMB_BIO_OTROS,        10, "BIOMASA",    "BiomasaOtros",  "Biomasa_Otros",  {9, "BiomasaNoDensificada"}},

    {V::Ninguno,        P::Electrico, COMB_ELEC_PENINSULA,   1,  "", COMB_ELEC_PENINSULA,   "", {1, "Electricidad Penisular"}},
    {V::Ninguno,        P::Electrico, COMB_ELEC_BALEARES,    3,  "", COMB_ELEC_BALEARES,    "", {2, "Electricidad Baleares"}},
    {V::Ninguno,        P::Electrico, COMB_ELEC_CANARIAS,    4,  "", COMB_ELEC_CANARIAS,    "", {3, "Electricidad Canarias"}},
    {V::Ninguno,        P::Electrico, COMB_ELEC_CEUTAMELILLA, 5, "", COMB_ELEC_CEUTAMELILLA, "", {4, "Electricidad CeutayMelilla"}},
    {V::Ninguno,        P::Ambiente,  COMB_SOLAR_TERMICA,    12, "SOLAR TERMICA"},
    {V::Ninguno,        P::Ambiente,  COMB_AMBIENTE,         0,  "MEDIOAMBIENTE",      "", "", {}, {0, 1, 1, 0}},
    {V::Ninguno,        P::Ambiente,  COMB_FOTOVOLTAICA,     0,  "SOLAR FOTOVOLTAICA", "", "", {}, {0, 1, 1, 0}},
    {V::Ninguno,        P::Biomasa,   COMB_BIOCARBURANTES,   0,  "BIOCARBURANTES",     "", "", {}, {0, 1.24, 1.04, 0.24}}});
}();
// clang-format on

// What generators take: by VectorEnergetico. The first is electricity, the others are burnt.
inline constexpr auto VECTORES = std::span(PORTADORES).first<int(VectorEnergetico::Ninguno)>();
inline constexpr auto COMBUSTIBLES = VECTORES.subspan<1>();
static_assert([] {
  int fila = 0;
  return std::ranges::all_of(VECTORES, [&](const Portador& p) { return int(p.vector) == fila++; });
}());

inline constexpr int NUMERO_FACTORES = std::ranges::max(PORTADORES, {}, &Portador::factor).factor + 1;

constexpr const Portador* BuscarPortador(std::string_view nombre) { // null: none that there is
  const auto p = std::ranges::find_if(PORTADORES, [&](const Portador& x) { return nombre == x.nombre; });
  return p == PORTADORES.end() ? nullptr : &*p;
}
constexpr bool EsBiomasa(std::string_view nombre) {
  const Portador* p = BuscarPortador(nombre);
  return p && p->clase == Portador::Biomasa;
}
