/*
 * Gives the Spanish text of a predefined improvement measure for its number and clears the
 * measures chosen in a building's study. Numbers of single measures are searched in a table of
 * finished texts; those from 61 on are split by division into row and window package, and their
 * text is put together from three small tables. A number that neither way covers gives an empty
 * text. Clearing works on a copy of the study, which counts once it is assigned back to the
 * building.
 */
#include "medidas.h"
#include "Edificio/Edificio.h"

namespace {

// clang-format off
constexpr struct {
  // Compared for equality, so gaps between the numbers are fine and the order of the rows does not
  // matter. This table is searched first: a row numbered 61 to 95 would hide the combined measure
  // of that number.
  int numero;
  const char* texto;
} SENCILLAS[] = {
    {3, "Añadir 2 cm de aislamiento conductividad 0,04 W/m2K a las cubiertas"},
    {5, "Añadir 4 cm de aislamiento conductividad 0,04 W/m2K a las cubiertas"},
    {6, "Añadir 6 cm de aislamiento conductividad 0,04 W/m2K a las cubiertas"},
    {9, "Añadir 2 cm de aislamiento conductividad 0,04 W/m2K a los muros"},
    {11, "Añadir 4 cm de aislamiento conductividad 0,04 W/m2K a los muros"},
    {12, "Añadir 6 cm de aislamiento conductividad 0,04 W/m2K a los muros"},
    {15, "Añadir 2 cm de aislamiento conductividad 0,04 W/m2K a los suelos"},
    {17, "Añadir 4 cm de aislamiento conductividad 0,04 W/m2K a los suelos"},
    {18, "Añadir 6 cm de aislamiento conductividad 0,04 W/m2K a los suelos"},
    {21, "Añadir 2 cm de aislamiento conductividad 0,04 W/m2K a las cubiertas, muros y suelos"},
    {23, "Añadir 4 cm de aislamiento conductividad 0,04 W/m2K a las cubiertas, muros y suelos"},
    {24, "Añadir 6 cm de aislamiento conductividad 0,04 W/m2K a las cubiertas, muros y suelos"},
    {26, "Puentes térmicos. Aislamiento contínuo en fachada"},
    {27, "Puentes térmicos. Pilares aislados"},
    {29, "Puentes térmicos. Pilares aislados y huecos con aislamiento hasta el marco"},
    {31, "Vidrio doble bajo emisivo U=2,5 W/m2K"},
    {32, "Vidrio doble bajo emisivo < 0,03  U=1,8 W/m2K"},
    {34, "Marco madera U=2,2 W/m2K"},
    {35, "Marco PVC 3 cámaras U=1,8 W/m2K"},
    {37, "Vidrio doble bajo emisivo U=2,5 W/m2K y Marco madera U=2,2 W/m2K"},
    {38, "Vidrio doble bajo emisivo < 0,03  U=1,8 W/m2K y Marco PVC 3 cámaras U=1,8 W/m2K"},
    {40, "Factor solar vidrio 0,5"},
    {41, "Factor solar vidrio 0,25"},
    {43, "Factor solar modificado sólo verano vidrio (toldos o similares) 0,5"},
    {44, "Factor solar modificado sólo verano vidrio (toldos o similares) 0,25"},
    {46, "Permebilidad huecos 9 (m3/hm2 100Pa)"},
    {47, "Permebilidad huecos 3 (m3/hm2 100Pa)"},
    {48, "Recuperador Efi.térmica=75%"},
    {49, "Recuperador Efi.térmica=84%"},
    {50, "Recuperador Efi.térmica=93%"},
    {165, "Instalación Fotovoltáica extra de 5 kW pico"},
    {166, "Instalación Fotovoltáica extra de 1 kW pico"},
    {167, "Instalación Calefacción. Caldera rendimiento estacional 75%. Biomasa."},
    {169, "Instalación Fotovoltáica extra de 10 kW pico"},
    {170, "Instalación Fotovoltáica extra de 3 kW pico"},
    {176, "Instalación Calefacción. Caldera rendimiento estacional 85%. Biomasa."},
    {178, "Instalación Calefacción bomba calor. COP estacional 3. Combustible:Electricidad."},
    {179, "Instalación Calefacción bomba calor. COP estacional 3,5. Combustible:Electricidad."},
    {183, "Instalación Refrigeración. EER estacional 4. Combustible:Electricidad."},
    {184, "Instalación Refrigeración. EER estacional 4,5. Combustible:Electricidad."},
    {192, "Instalación ACS. Aporte solar térmico 60%."},
    {193, "Instalación ACS. Caldera rendimiento estacional 85%. Combustible:Biomasa."},
    {194, "Instalación ACS. Aporte solar térmico 70%."},
    {195, "Instalación ACS. Bomba de calor aire-agua. COP estacional 3. Combustible:Electricidad."},
    {196, "Instalación ACS. Bomba de calor aire-agua. COP estacional 3,5. Combustible:Electricidad."},
    {198, "Instalación ACS. Caldera rendimiento estacional 75%. Combustible:Biomasa."},
};
// clang-format on

// Numbers 61 to 95: a row of insulation and thermal bridges every third number, in two window packages.
constexpr int PRIMERA_COMBINADA = 61;
// Chosen by fila % 3, so the thickness changes from one row to the next.
constexpr const char* ESPESORES[] = {"2", "4", "6"}; // cm
// Chosen by fila / 3: one entry serves three rows in succession, one for each thickness.
constexpr struct {
  // `puentes` brings its own trailing separator, so that an empty one leaves no stray plus sign in
  // the text.
  const char *donde, *puentes;
} COMBINADAS[] = {
    {"los muros", ""},
    {"los muros y cubiertas", ""},
    {"los muros y cubiertas", "Puentes térmicos. Huecos aislamiento hasta el marco  +   "},
    {"los muros y cubiertas", "Puentes térmicos. Aislamiento contínuo en fachada  +   "},
};
// Two entries, not four: adjoining literals join into one, and only the comma after the first
// "100Pa)" separates them.
constexpr const char* VENTANAS[] = {
    "Vidrio doble bajo emisivo U=2,5 W/m2K y Marco madera U=2,2 W/m2K  +   "
    "Permebilidad huecos 9 (m3/hm2 100Pa)",
    "Vidrio doble bajo emisivo < 0,03  U=1,8 W/m2K y Marco PVC 3 cámaras U=1,8 W/m2K  +   "
    "Permebilidad huecos 3 (m3/hm2 100Pa)"};

} // namespace

std::string DescripcionMedidaMejora(int medida) {
  for (const auto& m : SENCILLAS)
    if (m.numero == medida) return m.texto;
  // For 74, posicion is 13, fila 4 and ventanas 1: 4 cm (4 % 3 = 1) on walls and roofs without
  // thermal bridges (4 / 3 = 1), with the second window package.
  const int posicion = medida - PRIMERA_COMBINADA, fila = posicion / 3, ventanas = posicion % 3;
  // Must come before the tables are indexed. Twelve rows are four combinations by three
  // thicknesses, and remainder 2 is the unused number between rows: 95 gives fila 11 and ventanas
  // 1, the last measure, while 96 gives remainder 2. The sign has to be tested too, as division
  // truncates towards zero and 60 would give fila 0 with ventanas -1.
  if (posicion < 0 || fila >= 12 || ventanas == 2) return "";
  const auto& c = COMBINADAS[fila / 3];
  return std::string("Añadir ") + ESPESORES[fila % 3] + " cm de aislamiento conductividad 0,04 W/m2K a " +
         c.donde + "  +   " + c.puentes + VENTANAS[ventanas];
}

void ReiniciarEstudioModificaciones(Edificio& edificio) {
  EstudioModificaciones estudio = edificio.ObtenerEstudioModificaciones();
  // Sets the indices 2 to 285 to zero, so the container needs at least 286 elements; the first two
  // keep what they hold.
  std::fill(estudio.MedidaSeleccionada.begin() + 2, estudio.MedidaSeleccionada.begin() + 286, 0.0f);
  edificio.AsignarEstudioModificaciones(estudio);
}
