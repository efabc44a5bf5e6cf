// Climate zones of the building code (DB-HE, annex B): by the capital of the province and the altitude.
// The code's bands run "401 to 450": a limit itself belongs to the band below it.
#include "lugares.h"

namespace {

// A band holds from just above sobre up to the sobre of the next band in its row, or without end
// for the last one.
struct Franja {
  int sobre; // m
  const char* zona;
};
// One row of the table. The zone in abajo serves every altitude up to and including the first
// limit, and every altitude at all when the row has no bands, as with León.
struct Capital {
  const char *nombre, *abajo; // zone below the first limit
  // Limits must rise from left to right, because the lookup keeps the last band that matches.
  // Entries that a row leaves out are zero-initialised, so a null zona marks them as unused; a row
  // with five bands, such as Granada, has no such mark and relies on the array's size to end the
  // loop. A sixth band needs a larger array.
  Franja franjas[5];
};

// clang-format off
constexpr Capital CAPITALES[] = {
    {"Albacete", "C3", {{450, "D3"}, {950, "E1"}}},
    {"Alicante/Alacant", "B4", {{250, "C3"}, {700, "D3"}}},
    {"Almería", "A4", {{100, "B4"}, {250, "B3"}, {400, "C3"}, {800, "D3"}}},
    {"Ávila", "D2", {{550, "D1"}, {850, "E1"}}},
    {"Badajoz", "C4", {{400, "C3"}, {450, "D3"}}},
    {"Barcelona", "C2", {{250, "D2"}, {450, "D1"}, {750, "E1"}}},
    {"Bilbao", "C1", {{250, "D1"}}},
    {"Burgos", "D1", {{600, "E1"}}},
    {"Cáceres", "C4", {{600, "D3"}, {1050, "E1"}}},
    {"Cádiz", "A3", {{150, "B3"}, {450, "C3"}, {600, "C2"}, {850, "D2"}}},
    {"Castellón de la Plana/Castelló de la Plana", "B3", {{100, "C3"}, {500, "D3"}, {600, "D2"}, {1000, "E1"}}},
    {"Ceuta", "B3c", {}},
    {"Ciudad Real", "C4", {{450, "C3"}, {500, "D3"}}},
    {"Córdoba", "B4", {{150, "C4"}, {550, "D3"}}},
    {"Coruña (A)", "C1", {{200, "D1"}}},
    {"Cuenca", "D3", {{800, "D2"}, {1050, "E1"}}},
    {"Girona", "C2", {{100, "D2"}, {600, "E1"}}},
    {"Granada", "A4", {{50, "B4"}, {350, "C4"}, {600, "C3"}, {800, "D3"}, {1300, "E1"}}},
    {"Guadalajara", "D3", {{950, "D2"}, {1000, "E1"}}},
    {"Huelva", "A4", {{50, "B4"}, {150, "B3"}, {350, "C3"}, {800, "D3"}}},
    {"Huesca", "C3", {{200, "D3"}, {400, "D2"}, {700, "E1"}}},
    {"Jaén", "B4", {{350, "C4"}, {750, "D3"}, {1250, "E1"}}},
    {"León", "E1", {}},
    {"Lleida", "C3", {{100, "D3"}, {600, "E1"}}},
    {"Logroño", "C2", {{200, "D2"}, {700, "E1"}}},
    {"Lugo", "D1", {{500, "E1"}}},
    {"Madrid", "C3", {{500, "D3"}, {950, "D2"}, {1000, "E1"}}},
    {"Málaga", "A3", {{100, "B3"}, {300, "C3"}, {700, "D3"}}},
    {"Melilla", "A3c", {}},
    {"Murcia", "B3", {{100, "C3"}, {550, "D3"}}},
    {"Ourense", "C3", {{150, "C2"}, {300, "D2"}, {800, "E1"}}},
    {"Oviedo", "C1", {{50, "D1"}, {550, "E1"}}},
    {"Palencia", "D1", {{800, "E1"}}},
    {"Palma de Mallorca", "B3c", {{250, "C3c"}}},
    {"Pamplona/Iruña", "C2", {{100, "D2"}, {350, "D1"}, {600, "E1"}}},
    {"Pontevedra", "C1", {{350, "D1"}}},
    {"Salamanca", "D2", {{850, "E1"}}},
    {"Donostia-San Sebastián", "D1", {{400, "E1"}}},
    {"Santander", "C1", {{150, "D1"}, {650, "E1"}}},
    {"Segovia", "D2", {{1050, "E1"}}},
    {"Sevilla", "B4", {{200, "C4"}}},
    {"Soria", "D2", {{750, "D1"}, {800, "E1"}}},
    {"Tarragona", "B3", {{100, "C3"}, {500, "D3"}}},
    {"Teruel", "C3", {{450, "C2"}, {500, "D2"}, {1000, "E1"}}},
    {"Toledo", "C4", {{500, "D3"}}},
    {"Valencia", "B3", {{50, "C3"}, {500, "D2"}, {950, "E1"}}},
    {"Valladolid", "D2", {{800, "E1"}}},
    {"Vitoria-Gasteiz", "D1", {{600, "E1"}}},
    {"Zamora", "D2", {{800, "E1"}}},
    {"Zaragoza", "C3", {{200, "D3"}, {650, "E1"}}},
    {"Palmas de Gran Canaria (Las)", "alfa3c", {{350, "A2c"}, {750, "B2c"}, {1000, "C2c"}}},
    {"Santa Cruz de Tenerife", "alfa3c", {{350, "A2c"}, {750, "B2c"}, {1000, "C2c"}}},
};
// clang-format on

} // namespace

// Turns the province into its capital, finds the row of that capital and climbs its bands.
// Altitudes below the first limit, negative ones included, give abajo.
std::string ZonaClimaticaPorAltitud(const std::string& provincia, int altitud) {
  const std::string capital = CapitalDeProvincia(provincia);
  for (const Capital& c : CAPITALES) {
    // Compares the text byte for byte, so a row must spell its capital just as CapitalDeProvincia
    // returns it, accents and double names included.
    if (capital != c.nombre) continue;
    std::string zona = c.abajo;
    // No early exit: each band that the altitude exceeds replaces the one before. Madrid at 1000 m
    // passes 500 (D3) and 950 (D2) but not 1000, which gives D2; at 1001 m it becomes E1. The test
    // on zona must stay, since an unused entry has limit 0 and would otherwise assign a null
    // pointer.
    for (const Franja& f : c.franjas)
      if (f.zona && altitud > f.sobre) zona = f.zona;
    return zona;
  }
  // Reached when no row bears that capital's name.
  return "";
}
