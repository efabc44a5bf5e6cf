// The map of climate and radiation zones: the capitals with the zones that the program's own table gives
// them.
#include "../datos/tabla.h"
#include "dibujo.h"

#include <map>

using namespace Estilo;

namespace {

// Points are longitude and latitude, west negative. The outline is left open, since tierra joins
// the last point to the first. All its latitudes must stay at 30 or above, or mapa would send the
// point to the inset.
const Puntos Peninsula = {
    {-9.27, 42.88}, {-9.28, 43.05}, {-8.81, 43.33}, {-8.42, 43.39}, {-8.31, 43.57}, {-7.86, 43.77},
    {-7.68, 43.79}, {-7.35, 43.66}, {-7.04, 43.56}, {-6.47, 43.57}, {-5.85, 43.66}, {-5.66, 43.55},
    {-5.06, 43.47}, {-4.39, 43.39}, {-4.04, 43.44}, {-3.77, 43.49}, {-3.44, 43.45}, {-3.02, 43.37},
    {-2.76, 43.46}, {-2.50, 43.37}, {-1.99, 43.33}, {-1.79, 43.39}, {-1.60, 43.25}, {-1.35, 43.05},
    {-0.72, 42.94}, {-0.53, 42.80}, {-0.15, 42.78}, {0.30, 42.68},  {0.66, 42.69},  {0.70, 42.85},
    {0.98, 42.79},  {1.35, 42.72},  {1.44, 42.44},  {1.73, 42.49},  {2.02, 42.36},  {2.25, 42.43},
    {2.48, 42.34},  {2.86, 42.46},  {3.17, 42.43},  {3.32, 42.32},  {3.13, 42.20},  {3.23, 41.95},
    {2.93, 41.72},  {2.45, 41.53},  {2.19, 41.37},  {1.81, 41.23},  {1.26, 41.11},  {0.80, 40.88},
    {0.88, 40.72},  {0.55, 40.60},  {0.15, 40.09},  {-0.21, 39.65}, {-0.32, 39.46}, {-0.15, 39.00},
    {0.11, 38.84},  {0.23, 38.73},  {-0.13, 38.53}, {-0.48, 38.34}, {-0.66, 37.98}, {-0.69, 37.63},
    {-1.27, 37.56}, {-1.57, 37.40}, {-1.85, 37.13}, {-2.19, 36.72}, {-2.46, 36.83}, {-2.75, 36.69},
    {-3.52, 36.71}, {-4.41, 36.71}, {-4.88, 36.51}, {-5.34, 36.15}, {-5.61, 36.01}, {-6.03, 36.19},
    {-6.30, 36.53}, {-6.44, 36.74}, {-6.55, 37.00}, {-6.93, 37.16}, {-7.40, 37.18}, {-7.51, 37.55},
    {-7.26, 37.98}, {-7.00, 38.05}, {-7.32, 38.45}, {-7.03, 38.88}, {-7.00, 39.10}, {-7.32, 39.38},
    {-7.53, 39.67}, {-7.02, 39.68}, {-6.87, 40.01}, {-6.80, 40.35}, {-6.80, 40.85}, {-6.93, 41.03},
    {-6.65, 41.25}, {-6.19, 41.57}, {-6.55, 41.69}, {-6.60, 41.95}, {-7.15, 41.97}, {-7.45, 41.86},
    {-8.09, 41.81}, {-8.20, 42.13}, {-8.64, 42.05}, {-8.87, 41.90}, {-8.80, 42.24}, {-8.90, 42.45},
    {-9.07, 42.56}, {-9.10, 42.76}};
// Drawn at the scale and position of the mainland, with the same rule on latitudes.
const Puntos Islas[] = {
    {{2.35, 39.58}, {2.78, 39.85}, {3.12, 39.95}, {3.46, 39.72}, {3.07, 39.28}, {2.75, 39.48}},
    {{3.80, 39.98}, {4.05, 40.07}, {4.32, 39.88}, {4.20, 39.82}, {3.85, 39.92}},
    {{1.22, 38.88}, {1.30, 39.05}, {1.60, 39.10}, {1.60, 38.98}, {1.38, 38.84}},
    {{1.40, 38.72}, {1.58, 38.68}, {1.48, 38.64}}};
// All below latitude 30, which is what makes mapa place them in the framed inset.
const Puntos Canarias[] = {
    {{-16.92, 28.36}, {-16.55, 28.41}, {-16.13, 28.58}, {-16.35, 28.32}, {-16.45, 28.05}, {-16.68, 28.00}},
    {{-15.82, 27.98}, {-15.70, 28.15}, {-15.43, 28.17}, {-15.37, 27.85}, {-15.60, 27.74}},
    {{-14.50, 28.07}, {-14.10, 28.30}, {-13.83, 28.74}, {-14.02, 28.72}, {-14.22, 28.18}},
    {{-13.87, 28.87}, {-13.45, 29.20}, {-13.43, 29.02}, {-13.70, 28.85}},
    {{-18.00, 28.75}, {-17.90, 28.85}, {-17.73, 28.75}, {-17.84, 28.45}},
    {{-17.35, 28.12}, {-17.20, 28.20}, {-17.10, 28.08}, {-17.25, 28.02}},
    {{-18.15, 27.72}, {-17.95, 27.85}, {-17.90, 27.78}, {-18.00, 27.63}}};

// Where the name stands beside its disc.
enum Sitio { Abajo, Arriba, Izda, Dcha };
// A capital holds only its position and its lettering; the zones come from the table when the map
// is painted.
struct Capital {
  // The key of the search in Pintar, compared letter by letter, accents and slashes included.
  const char* nombre; // as the table spells it
  // The name as painted, often shorter than that of the table.
  const char* rotulo;
  double longitud, latitud;
  Sitio sitio = Abajo;
};
// A capital whose nombre matches no row is left out of the map without an error, so a change of
// spelling in the table has to be copied here.
const Capital capitales[] = {
    {"Coruña (A)", "A Coruña", -8.41, 43.30},
    {"Lugo", "Lugo", -7.56, 43.01},
    {"Ourense", "Ourense", -7.86, 42.34, Dcha},
    {"Pontevedra", "Pontevedra", -8.64, 42.43, Arriba},
    {"Oviedo", "Oviedo", -5.85, 43.36},
    {"Santander", "Santander", -3.84, 43.42, Arriba},
    {"Bilbao", "Bilbao", -2.98, 43.25, Arriba},
    {"Donostia-San Sebastián", "San Sebastián", -1.98, 43.32, Dcha},
    {"Vitoria-Gasteiz", "Vitoria", -2.67, 42.85, Izda},
    {"Pamplona/Iruña", "Pamplona", -1.64, 42.82},
    {"Logroño", "Logroño", -2.45, 42.47},
    {"León", "León", -5.57, 42.60},
    {"Palencia", "Palencia", -4.53, 42.01, Izda},
    {"Burgos", "Burgos", -3.70, 42.34},
    {"Soria", "Soria", -2.47, 41.76},
    {"Zamora", "Zamora", -5.75, 41.50},
    {"Valladolid", "Valladolid", -4.72, 41.65},
    {"Salamanca", "Salamanca", -5.66, 40.97},
    {"Segovia", "Segovia", -4.12, 40.95, Dcha},
    {"Ávila", "Ávila", -4.70, 40.66},
    {"Madrid", "Madrid", -3.70, 40.42},
    {"Guadalajara", "Guadalajara", -3.16, 40.66, Dcha},
    {"Toledo", "Toledo", -4.02, 39.86},
    {"Cuenca", "Cuenca", -2.13, 40.07},
    {"Ciudad Real", "Ciudad Real", -3.93, 38.99},
    {"Albacete", "Albacete", -1.86, 38.99},
    {"Huesca", "Huesca", -0.41, 42.14, Dcha},
    {"Zaragoza", "Zaragoza", -0.88, 41.65},
    {"Teruel", "Teruel", -1.11, 40.34},
    {"Lleida", "Lleida", 0.62, 41.62},
    {"Girona", "Girona", 2.82, 41.98, Izda},
    {"Barcelona", "Barcelona", 2.12, 41.42, Dcha},
    {"Tarragona", "Tarragona", 1.25, 41.14, Dcha},
    {"Castellón de la Plana/Castelló de la Plana", "Castellón", -0.04, 39.99, Dcha},
    {"Valencia", "Valencia", -0.40, 39.47, Dcha},
    {"Alicante/Alacant", "Alicante", -0.50, 38.37, Dcha},
    {"Murcia", "Murcia", -1.13, 37.98, Izda},
    {"Cáceres", "Cáceres", -6.37, 39.47},
    {"Badajoz", "Badajoz", -6.85, 38.84, Dcha},
    {"Huelva", "Huelva", -6.90, 37.30, Arriba},
    {"Sevilla", "Sevilla", -5.98, 37.38},
    {"Córdoba", "Córdoba", -4.78, 37.88},
    {"Jaén", "Jaén", -3.79, 37.77},
    {"Granada", "Granada", -3.60, 37.18},
    {"Almería", "Almería", -2.46, 36.88},
    {"Málaga", "Málaga", -4.42, 36.76},
    {"Cádiz", "Cádiz", -6.20, 36.52, Izda},
    {"Ceuta", "Ceuta", -5.31, 35.80, Dcha},
    {"Melilla", "Melilla", -2.94, 35.45, Dcha},
    {"Palma de Mallorca", "Palma", 2.65, 39.60, Izda},
    {"Santa Cruz de Tenerife", "Sta. Cruz de Tenerife", -16.35, 28.35, Arriba},
    {"Palmas de Gran Canaria (Las)", "Las Palmas", -15.55, 27.95},
};

// Shared by the discs of the map and by the legend, so both agree. It is read with at, which
// throws for a zone that is not listed.
const std::map<std::string, Color> radiacion = {
    {"I", 0xFFF6D6}, {"II", 0xFFE08A}, {"III", 0xF9BE4A}, {"IV", 0xF0913A}, {"V", 0xDF6A3C}};

// Paints from back to front: sea, land, frame of the inset, islands inside it, discs with their
// names, and last the panel of explanations, which covers whatever reaches its column.
void Pintar(Lienzo& l, const Tabla& zonas) {
  l.Caja(0, 0, l.Ancho(), l.Alto(), 0xE4EFF7);
  const double escala = 66, arriba = 18;
  // The return type is written out because a lambda cannot deduce one from a list in braces.
  const auto mapa = [&](const Punto& p) -> Punto {
    // The inset has its own origin and scale, 52 pixels for a degree of longitude and 58 for one
    // of latitude. The islands fall between x 459 and 706, inside the frame that goes from 440 to
    // 722.
    if (p.y < 30) return {452 + (p.x + 18.3) * 52, 606 - (p.y - 27.5) * 58};
    // North is up, so the latitude is subtracted. A degree of longitude takes 66 * 0.766, about
    // 50.6 pixels, against 66 for one of latitude. Madrid, at -3.70 and 40.42, lands near {308,
    // 251}.
    return {22 + (p.x + 9.35) * escala * 0.766, arriba + (43.95 - p.y) * escala};
  };
  // Fills and outlines one coast. The contour must have at least one point, because the first is
  // used again to close it.
  const auto tierra = [&](const Puntos& contorno) {
    Puntos puntos;
    for (const Punto& p : contorno) puntos.push_back(mapa(p));
    l.Poligono(puntos, Blanco);
    // The fill closes by itself but the stroke does not: without the first point repeated, the
    // coast would have a gap.
    puntos.push_back(puntos.front());
    l.Trazo(puntos, Gris, 1.2);
  };
  tierra(Peninsula);
  for (const Puntos& isla : Islas) tierra(isla);
  // Comes before the islands of the inset so that they lie over the frame and not under it.
  l.Marco(440, 494, 282, 118, Gris, 1);
  for (const Puntos& isla : Canarias) tierra(isla);

  for (const Capital& c : capitales) {
    // Looks through the rows for the name of the capital, in column "C". The table is small enough
    // in use here to be searched anew for each one.
    for (size_t f = 0; f < zonas.Filas(); ++f) {
      if (zonas.Celda(f, "C") != c.nombre) continue;
      const Punto p = mapa({c.longitud, c.latitud});
      // The table writes this letter as a word, and the disc shows the Greek sign.
      const std::string letra = zonas.Celda(f, "ZL") == "alfa" ? "α" : zonas.Celda(f, "ZL");
      // The colour tells the radiation and the text inside the climate: a row with "D", "3" and
      // "IV" gives an orange disc that reads D3.
      l.Disco(p.x, p.y, 11.5, radiacion.at(zonas.Celda(f, "RAD")));
      l.Aro(p.x, p.y, 11.5, Tinta, 1);
      // y is a base line, so it goes 4.2 below the centre to leave the letters in the middle of
      // the disc.
      l.Texto(p.x, p.y + 4.2, letra + zonas.Celda(f, "ZN"), {11.5, Tinta, true, Lado::Centro});
      // The alignment is the opposite of the side: a name at the left ends next to the disc, and
      // one at the right begins there.
      const Lado lado = c.sitio == Izda ? Lado::Derecha : c.sitio == Dcha ? Lado::Izquierda : Lado::Centro;
      // 15 from the centre leaves 3.5 free beyond the radius of 11.5.
      const double x = p.x + (c.sitio == Izda ? -15 : c.sitio == Dcha ? 15 : 0);
      l.Texto(x,
              p.y + (c.sitio == Abajo    ? 22.5
                     : c.sitio == Arriba ? -15
                                         : 4),
              c.rotulo, {10.5, Tinta, false, lado});
      // The first row with the name is enough; a repeated one would paint over the same disc.
      break;
    }
  }

  // The panel takes what is left from x 735 on, with margins of 20, so the picture must be more
  // than 775 wide for the paragraphs to have any room.
  const double x = 735, ancho = l.Ancho() - x;
  l.Caja(x, 0, ancho, l.Alto(), Blanco);
  l.Caja(x, 0, ancho, 6, Acento);
  const double texto = x + 20, linea = ancho - 40;
  l.Texto(texto, 46, "Zonas climáticas", {20, Tinta, true});
  // Each paragraph returns the base line that follows it, and the next starts from there, so a
  // longer text or a narrower panel pushes down all that comes after.
  double y = l.Parrafo(texto, 74, linea, "En cada disco, la zona de la capital de provincia.", {13});
  y = l.Parrafo(texto, y + 10, linea, "Letra: rigor del invierno, de α (suave) a E (duro).", {13});
  y = l.Parrafo(texto, y + 6, linea, "Cifra: rigor del verano, de 1 (suave) a 4 (duro).", {13});
  y = l.Parrafo(texto, y + 6, linea,
                "En otro municipio depende de la altitud: el programa la elige con la provincia y la altura.",
                {13});
  // Placed from y without changing it; the paragraph below starts at y + 52, which leaves 26
  // between the two base lines.
  l.Texto(texto, y + 26, "Radiación solar", {20, Tinta, true});
  y = l.Parrafo(texto, y + 52, linea,
                "Color del disco: radiación diaria media sobre superficie horizontal, kWh/m². Solo cuenta en "
                "la escala de los edificios terciarios.",
                {13}) +
      8;
  // The zones must be keys of radiacion, which gives each disc its colour.
  const std::pair<const char*, const char*> niveles[] = {{"I", "menos de 3,8"},
                                                         {"II", "3,8 a 4,2"},
                                                         {"III", "4,2 a 4,6"},
                                                         {"IV", "4,6 a 5,0"},
                                                         {"V", "5,0 o más"}};
  for (const auto& [zona, nivel] : niveles) {
    // Here y is the centre of the disc and no longer a base line, so the texts beside it go 5
    // lower.
    l.Disco(texto + 12, y, 11.5, radiacion.at(zona));
    l.Aro(texto + 12, y, 11.5, Tinta, 1);
    l.Texto(texto + 34, y + 5, zona, {13, Tinta, true});
    l.Texto(texto + 66, y + 5, nivel, {13});
    // The discs are 23 across, so steps of 29 leave 6 between them.
    y += 29;
  }
}

} // namespace

// The path is captured by value, because the caller's string may be gone when the picture is
// drawn. The table is read at that moment and not in this call.
Dibujo MapaZonas(const std::string& fuentes, int ancho, int alto) {
  return {"zona termica radiacion.bmp", ancho, alto,
          [=](Lienzo& l) { Pintar(l, Tabla(fuentes + "/ZONACLIMATICATEMPYRAD.csv")); }};
}
