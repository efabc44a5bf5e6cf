// What overhangs, reveals, skylight wells and fixed louvres leave of the sun on a window.
#include "Edificio/Huecos.h"
#include "Ufunbas/numerico.h"
#include "Ufunbas/sol.h"
#include "Ufunbas/sombras.h"
#include <algorithm>

namespace {

// Any text outside the five entries counts as north, the empty one included.
float azimutFachadaDe(const std::string& orientacion) {
  struct Fachada {
    const char* texto;
    float azimut;
  };
  constexpr Fachada fachadas[] = {{"E", -90}, {"SE", -45}, {"S", 0}, {"SO", 45}, {"O", 90}};
  for (const Fachada& f : fachadas)
    if (orientacion == f.texto) return f.azimut;
  return 180;
}

// A difference above 270 is a small angle across the north, where azimuths jump from -180 to 180:
// a sun at -170 is only 10 degrees away from a facade at 180.
bool leDaElSol(double altura, double azimutSolar, double azimutFachada) {
  const double diferencia = std::abs(azimutSolar - azimutFachada);
  return altura > 0 && (diferencia < 90 || diferencia > 270);
}

// Callers fill this by position, with the distance of the overhang before its length. The public
// functions take these two the other way round, and a swap would still compile.
struct HuecoSombreado {
  double ancho, alto, distanciaAlero, longitudAlero, retranqueo;
};

// Takes a strip off the width for the side of the reveal and another off the height for overhang
// and reveal, then compares the lit rectangle with the whole opening.
double fraccionSoleada(double altura, double azimutSolar, double azimutFachada, const HuecoSombreado& h) {
  // This must stay ahead of the divisions: it leaves only angles whose cosine is positive, so the
  // profile below is positive too.
  if (!leDaElSol(altura, azimutSolar, azimutFachada)) return 0;
  const double diferencia = std::abs(azimutSolar - azimutFachada) * sol::grado;
  const double tangente = std::abs(std::tan(diferencia));
  // How far a shadow falls for each metre of projection, measured in the vertical plane square to
  // the facade.
  const double perfil = std::tan(altura * sol::grado) / std::cos(diferencia);
  const double sombraAncho = h.retranqueo * tangente;
  // While the shadow of the overhang ends above the window, only the reveal counts. With a profile
  // of 1, an overhang of 1 m placed 0.3 m above and a reveal of 0.2 m, the shadow is 1.2 - 0.3 =
  // 0.9 m.
  const double sombraAlto = h.longitudAlero * perfil <= h.distanciaAlero
                                ? h.retranqueo * perfil
                                : (h.longitudAlero + h.retranqueo) * perfil - h.distanciaAlero;
  // A shadow wider than the opening leaves 0, not a negative width that could turn the product
  // positive again.
  const double ancho = std::max(h.ancho - std::max(sombraAncho, 0.0), 0.0);
  const double alto = std::max(h.alto - std::max(sombraAlto, 0.0), 0.0);
  // An opening without width or height makes this 0 / 0, hence the pass through finito.
  return std::max(finito(ancho * alto / (h.ancho * h.alto)), 0.0);
}

// The tables hold one block for each of south, south-east/south-west and east/west; other facades have none.
int bloqueOrientacion(const std::string& orientacion) {
  if (orientacion == "S") return 0;
  if (orientacion == "SE" || orientacion == "SO") return 1;
  if (orientacion == "E" || orientacion == "O") return 2;
  return -1;
}

// Limits of length and distance, both divided by the window height. Four limits make five bands,
// but the table has four rows, because the lowest band means no shade.
constexpr double limitesAlero[] = {0.2, 0.5, 1, 2}, limitesDistanciaAlero[] = {0.2, 0.5};
constexpr float aleros[3][4][3] = {
    {{0.82f, 0.87f, 0.93f}, {0.50f, 0.64f, 0.82f}, {0.28f, 0.39f, 0.60f}, {0.16f, 0.22f, 0.39f}},
    {{0.92f, 0.96f, 0.99f}, {0.77f, 0.86f, 0.96f}, {0.55f, 0.70f, 0.89f}, {0.22f, 0.43f, 0.75f}},
    {{0.90f, 0.94f, 0.98f}, {0.71f, 0.82f, 0.93f}, {0.43f, 0.60f, 0.84f}, {0.16f, 0.27f, 0.65f}},
};

// The same limits serve setback over width, which picks the row, and setback over height, which
// picks the column.
constexpr double limitesRetranqueo[] = {0.05, 0.1, 0.2, 0.5};
constexpr float retranqueos[3][4][4] = {
    {{0.82f, 0.76f, 0.56f, 0.35f},
     {0.74f, 0.67f, 0.51f, 0.32f},
     {0.62f, 0.56f, 0.39f, 0.27f},
     {0.39f, 0.35f, 0.27f, 0.17f}},
    {{0.91f, 0.86f, 0.71f, 0.53f},
     {0.87f, 0.82f, 0.68f, 0.51f},
     {0.81f, 0.76f, 0.61f, 0.48f},
     {0.65f, 0.61f, 0.51f, 0.39f}},
    {{0.86f, 0.79f, 0.59f, 0.38f},
     {0.81f, 0.74f, 0.56f, 0.36f},
     {0.72f, 0.66f, 0.47f, 0.32f},
     {0.51f, 0.47f, 0.36f, 0.23f}},
};

// Here the lowest band has its own row and column, so the indices are used without subtracting 1.
// The table is symmetrical: width and height may change places.
constexpr double limitesLucernario[] = {0.1, 0.5, 1, 2, 5};
constexpr float lucernarios[6][6] = {
    {0.42f, 0.43f, 0.43f, 0.43f, 0.44f, 0.44f}, {0.43f, 0.46f, 0.48f, 0.50f, 0.51f, 0.52f},
    {0.43f, 0.48f, 0.52f, 0.55f, 0.58f, 0.59f}, {0.43f, 0.50f, 0.55f, 0.60f, 0.66f, 0.68f},
    {0.44f, 0.51f, 0.58f, 0.66f, 0.75f, 0.79f}, {0.44f, 0.52f, 0.59f, 0.68f, 0.79f, 0.85f},
};

// Kinds 1 to 10 are those of the openings window's list; older projects may hold the others.
constexpr const char* orientacionesLamas[] = {"S", "SE", "SO", "E", "O"};
// Rows are the kind less 1; columns follow orientacionesLamas, so both orders must change
// together.
constexpr float lamas[22][5] = {
    {0.49f, 0.54f, 0.54f, 0.57f, 0.57f}, {0.42f, 0.44f, 0.44f, 0.45f, 0.45f},
    {0.26f, 0.26f, 0.26f, 0.27f, 0.27f}, {0.37f, 0.46f, 0.38f, 0.39f, 0.44f},
    {0.44f, 0.53f, 0.44f, 0.47f, 0.52f}, {0.49f, 0.56f, 0.50f, 0.54f, 0.58f},
    {0.53f, 0.56f, 0.56f, 0.63f, 0.63f}, {0.47f, 0.47f, 0.53f, 0.55f, 0.50f},
    {0.41f, 0.40f, 0.48f, 0.45f, 0.41f}, {0.32f, 0.30f, 0.38f, 0.32f, 0.29f},
    {0.02f, 0.02f, 0.02f, 0.04f, 0.04f}, {0.05f, 0.05f, 0.05f, 0.08f, 0.08f},
    {0.22f, 0.22f, 0.22f, 0.28f, 0.28f}, {0.22f, 0.22f, 0.22f, 0.24f, 0.24f},
    {0.25f, 0.25f, 0.25f, 0.28f, 0.28f}, {0.42f, 0.42f, 0.42f, 0.48f, 0.48f},
    {0.43f, 0.61f, 0.61f, 0.67f, 0.67f}, {0.20f, 0.30f, 0.30f, 0.40f, 0.40f},
    {0.14f, 0.22f, 0.22f, 0.28f, 0.28f}, {0.63f, 0.81f, 0.81f, 0.87f, 0.87f},
    {0.40f, 0.50f, 0.50f, 0.60f, 0.60f}, {0.34f, 0.42f, 0.42f, 0.48f, 0.48f},
};

} // namespace

SolHueco TFunBas::CalcularFraccionSombreadaHueco(float latitud, int dia, int hora,
                                                 const std::string& orientacion, const DatosHuecos& h) {
  // This declination divides by 365.25 days where sol::declinacion divides by 365, so the two
  // differ slightly.
  const float declinacion = 23.45 * std::sin(360 * (284 + dia) / 365.25 * sol::grado);
  SolHueco s;
  s.azimutFachada = azimutFachadaDe(orientacion);
  s.altura = AlturaSolar(latitud, hora, declinacion);
  // At night the azimuth keeps its initial 0, which says nothing about the sun; incide is false
  // then.
  if (s.altura > 0) s.azimut = AzimutSolar(s.altura, latitud, hora, declinacion);
  s.incide = leDaElSol(s.altura, s.azimut, s.azimutFachada);
  // When the sun does not reach the facade the sunlit part is 0, so the window counts as wholly
  // shaded.
  s.sombreada =
      1 - fraccionSoleada(s.altura, s.azimut, s.azimutFachada,
                          {h.Ancho_m, h.Alto_m, h.Distancia_alero_m, h.Longitud_alero_m, h.Retranqueo_m});
  return s;
}

// Same calculation as above for a sun position that the caller already has, given by its zenith
// angle.
float TFunBas::CalcularFraccionSoleadaHueco(float azimutSolar, float cenit, const std::string& orientacion,
                                            float retranqueo, float longitudAlero, float distanciaAlero,
                                            float ancho, float alto) {
  return fraccionSoleada(90 - cenit, azimutSolar, azimutFachadaDe(orientacion),
                         {ancho, alto, distanciaAlero, longitudAlero, retranqueo});
}

float TFunBas::FactorSombraAlero(float longitudAlero, float distanciaAlero, float alto,
                                 const std::string& orientacion) {
  const int bloque = bloqueOrientacion(orientacion);
  // No overhang, or a facade without a table, means a factor of 1, which is no shade. The test of
  // the height also prevents a division by zero.
  if (bloque < 0 || longitudAlero == 0 || alto == 0) return 1;
  const std::size_t fila = banda(limitesAlero, double(longitudAlero) / alto);
  // On a south facade, ratios of 0.75 for the length and 0.3 for the distance give row 2 and
  // column 1, a factor of 0.64.
  return fila == 0 ? 1
                   : aleros[bloque][fila - 1][banda(limitesDistanciaAlero, double(distanciaAlero) / alto)];
}

float TFunBas::FactorSombraRetranqueo(float retranqueo, float ancho, float alto,
                                      const std::string& orientacion) {
  const int bloque = bloqueOrientacion(orientacion);
  if (bloque < 0 || retranqueo == 0 || ancho == 0 || alto == 0) return 1;
  const std::size_t fila = banda(limitesRetranqueo, double(retranqueo) / ancho);
  const std::size_t columna = banda(limitesRetranqueo, double(retranqueo) / alto);
  // A setback too small against either dimension gives no shade. On a south window 1 m wide and 2
  // m high, a setback of 0.3 m gives bands 3 and 2 and so 0.56.
  return fila == 0 || columna == 0 ? 1 : retranqueos[bloque][fila - 1][columna - 1];
}

float TFunBas::FactorSombraLucernario(float ancho, float alto, float profundidad) {
  // A skylight flush with the roof has no well to shade it, and the ratios below need a depth
  // other than zero.
  if (profundidad == 0) return 1;
  // An opening of 1.5 by 3 m over a well 1 m deep falls in bands 3 and 4, which gives 0.66.
  return lucernarios[banda(limitesLucernario, double(ancho) / profundidad)]
                    [banda(limitesLucernario, double(alto) / profundidad)];
}

float TFunBas::CalcularFactorSombraLamas(int tipo, const std::string& orientacion) {
  const auto columna = std::find(std::begin(orientacionesLamas), std::end(orientacionesLamas), orientacion);
  // Both checks come before the table is read. Kind 0, an unknown kind or a north facade leaves
  // the sun whole.
  if (tipo < 1 || tipo > 22 || columna == std::end(orientacionesLamas)) return 1;
  return lamas[tipo - 1][columna - std::begin(orientacionesLamas)];
}

float TFunBas::GananciaSolarHueco(float energia, const std::string& orientacion, const DatosHuecos& h,
                                  float factorMovil) {
  // The three fixed shades multiply one another, and each is 1 when it does not apply; on a north
  // facade all three are 1.
  const double fijas = double(CalcularFactorSombraLamas(h.Indice_tipo_sombra_fija, orientacion)) *
                       FactorSombraAlero(h.Longitud_alero_m, h.Distancia_alero_m, h.Alto_m, orientacion) *
                       FactorSombraRetranqueo(h.Retranqueo_m, h.Ancho_m, h.Alto_m, orientacion);
  // The frame is a percentage and lets nothing through here: 1000 of energy, a solar factor of 0.6
  // and a frame of 25 give 450 before shades.
  return h.FS_cristal_tanto_por_uno * (100 - h.Fraccion_marco_tanto_por_cien) * 0.01 * energia * fijas *
         factorMovil;
}
