// Windows of the reference building: no more than the regulation's share of each facade, with the glass it
// asks for.
#include "calculo/calificacion/referencia.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/orientaciones.h"
#include "Edificio/textos.h"
#include "Ufunbas/propiedades_hueco.h"
#include "Ufunbas/transmitancias.h"
#include <algorithm>
#include <string_view>

namespace {
constexpr double FACHADA_MAXIMA = 0.6, CUBIERTA_MAXIMA = 0.05; // glazed share

// By winter letter and glazed share up to 0,1 ... 0,5 and above.
constexpr float U_NORTE[5][6] = {{5.7f, 4.7f, 4.1f, 3.8f, 3.5f, 3.4f},
                                 {5.4f, 3.8f, 3.3f, 3.0f, 2.8f, 2.7f},
                                 {4.4f, 3.4f, 2.9f, 2.6f, 2.4f, 2.2f},
                                 {3.5f, 3.0f, 2.5f, 2.2f, 2.1f, 1.9f},
                                 {3.1f, 3.1f, 2.6f, 2.2f, 2.0f, 1.9f}};
constexpr float U_ESTE_OESTE[5][6] = {{5.7f, 5.7f, 5.5f, 5.2f, 5.0f, 4.8f},
                                      {5.7f, 4.9f, 4.3f, 4.0f, 3.7f, 3.6f},
                                      {4.4f, 3.9f, 3.3f, 3.0f, 2.8f, 2.7f},
                                      {3.5f, 3.5f, 2.9f, 2.6f, 2.5f, 2.3f},
                                      {3.1f, 3.1f, 3.0f, 2.7f, 2.4f, 2.3f}};
constexpr float U_SUR[5][6] = {{5.7f, 5.7f, 5.7f, 5.7f, 5.7f, 5.7f},
                               {5.7f, 5.7f, 5.7f, 5.6f, 5.4f, 5.2f},
                               {4.4f, 4.4f, 4.3f, 3.9f, 3.6f, 3.5f},
                               {3.5f, 3.5f, 3.5f, 3.4f, 3.2f, 3.0f},
                               {3.1f, 3.1f, 3.1f, 3.1f, 3.1f, 3.0f}};

// Solar factor of the glass from a U on, and how it grows up to the next row.
constexpr struct {
  // Rows run from high U to low, and the first one at or below the given U applies. For U = 3.4
  // that is the 3.3 row: 0.74 + 0.1 * 0.1 = 0.75.
  double u, g, pendiente;
} VIDRIOS[] = {{5.7, 0.86, 0},    {5.5, 0.85, 0.05}, {5.3, 0.84, 0.05}, {5.1, 0.83, 0.05}, {4.9, 0.83, 0},
               {4.7, 0.82, 0.05}, {4.5, 0.81, 0.05}, {4.3, 0.80, 0.05}, {4.1, 0.79, 0.05}, {3.9, 0.78, 0.05},
               {3.7, 0.77, 0.05}, {3.5, 0.76, 0.05}, {3.3, 0.74, 0.1},  {3.1, 0.73, 0},    {2.9, 0.72, 0},
               {2.7, 0.70, 0},    {2.5, 0.68, 0},    {2.3, 0.67, 0},    {2.1, 0.65, 0},    {1.9, 0.63, 0.1}};

// Solar factor in summer by glazed share above 0,2, 0,3, 0,4 and 0,5; 1: no limit. Rows: east and west,
// south, south-east and south-west; low internal loads, then higher ones.
struct LimiteSolar {
  std::initializer_list<std::string_view> zonas;
  // Indexed by orientation class, then 0 for low loads or 1 for higher ones, then band of glazed
  // share. In D3, facing east with 45 % of glass, the third figure applies: 0.50 with low loads,
  // 0.35 with higher ones.
  float g[3][2][4];
};
const LimiteSolar LIMITES_SOLARES[] = {
    {{"A1", "B1", "C1"},
     {{{1, 1, 1, 1}, {1, 0.56f, 0.47f, 0.42f}},
      {{1, 1, 1, 1}, {1, 1, 1, 1}},
      {{1, 1, 1, 1}, {1, 0.60f, 0.52f, 0.46f}}}},
    {{"D1"},
     {{{1, 1, 1, 1}, {1, 0.54f, 0.45f, 0.40f}},
      {{1, 1, 1, 1}, {1, 1, 1, 0.57f}},
      {{1, 1, 1, 1}, {1, 0.58f, 0.49f, 0.44f}}}},
    {{"E1"},
     {{{1, 1, 1, 1}, {1, 0.54f, 0.45f, 0.40f}},
      {{1, 1, 1, 1}, {1, 1, 0.60f, 0.54f}},
      {{1, 1, 1, 1}, {1, 0.56f, 0.49f, 0.43f}}}},
    {{"A2", "B2", "C2"},
     {{{1, 1, 0.59f, 0.51f}, {0.60f, 0.47f, 0.40f, 0.35f}},
      {{1, 1, 1, 1}, {1, 1, 0.58f, 0.52f}},
      {{1, 1, 1, 0.55f}, {1, 0.51f, 0.43f, 0.38f}}}},
    {{"D2"},
     {{{1, 1, 1, 0.49f}, {0.58f, 0.46f, 0.38f, 0.33f}},
      {{1, 1, 1, 1}, {1, 1, 0.54f, 0.48f}},
      {{1, 1, 0.61f, 0.53f}, {0.61f, 0.49f, 0.41f, 0.36f}}}},
    {{"A3"},
     {{{1, 1, 0.57f, 0.50f}, {0.60f, 0.48f, 0.41f, 0.36f}},
      {{1, 1, 1, 1}, {1, 1, 0.57f, 0.51f}},
      {{1, 1, 0.60f, 0.54f}, {1, 0.51f, 0.44f, 0.39f}}}},
    {{"B3"},
     {{{1, 1, 0.53f, 0.46f}, {0.57f, 0.45f, 0.38f, 0.33f}},
      {{1, 1, 1, 1}, {1, 1, 0.57f, 0.51f}},
      {{1, 1, 0.59f, 0.52f}, {1, 0.50f, 0.43f, 0.38f}}}},
    {{"C3"},
     {{{1, 1, 0.51f, 0.43f}, {0.55f, 0.43f, 0.35f, 0.31f}},
      {{1, 1, 1, 1}, {1, 1, 0.52f, 0.46f}},
      {{1, 1, 0.54f, 0.47f}, {0.59f, 0.46f, 0.39f, 0.34f}}}},
    {{"D3"},
     {{{1, 1, 0.50f, 0.42f}, {0.54f, 0.42f, 0.35f, 0.30f}},
      {{1, 1, 1, 1}, {1, 0.58f, 0.49f, 0.43f}},
      {{1, 1, 1, 0.61f}, {0.57f, 0.45f, 0.37f, 0.32f}}}},
    {{"A4"},
     {{{1, 0.57f, 0.47f, 0.40f}, {0.56f, 0.43f, 0.35f, 0.30f}},
      {{1, 1, 1, 0.55f}, {1, 0.59f, 0.49f, 0.42f}},
      {{1, 0.58f, 0.48f, 0.42f}, {0.57f, 0.44f, 0.37f, 0.32f}}}},
    {{"B4"},
     {{{1, 0.55f, 0.45f, 0.39f}, {0.55f, 0.42f, 0.34f, 0.32f}},
      {{1, 1, 1, 0.55f}, {1, 0.59f, 0.49f, 0.42f}},
      {{1, 0.58f, 0.48f, 0.41f}, {0.57f, 0.44f, 0.36f, 0.31f}}}},
    {{"C4"},
     {{{1, 0.54f, 0.47f, 0.38f}, {0.54f, 0.46f, 0.34f, 0.29f}},
      {{1, 1, 1, 0.53f}, {1, 0.57f, 0.47f, 0.40f}},
      {{1, 0.56f, 0.46f, 0.39f}, {0.56f, 0.43f, 0.35f, 0.30f}}}},
};

// Number of bounds that the share exceeds.
template <std::size_t N> int Tramo(const double (&limites)[N], float fraccion) {
  // Works as a column index: 0.35 exceeds 0.1, 0.2 and 0.3, which gives 3. The result goes from 0
  // to N, so a table indexed with it directly needs one column more than there are bounds.
  return int(std::ranges::count_if(limites, [&](double l) { return fraccion > l; }));
}

// Of the windows of one facade.
struct Limite {
  // A facade without glass keeps these defaults, with u at 0, so u must not be used for it.
  float u = 0, g = 1;   // solar factor in summer; 1: no limit
  float superficie = 1; // what remains of them; the rest becomes wall
};
} // namespace

// Picks table, row and column: "D", a share of 0.35 and "SE" give the south table, fourth row,
// fourth column, 3.4.
float UHuecoLimiteReferencia(const std::string& letraZona, float fraccionHuecos,
                             const std::string& orientacion) {
  constexpr double TRAMOS[] = {0.1, 0.2, 0.3, 0.4, 0.5};
  // 0 means that there is no row for this letter; the check also keeps the subtraction of 'A'
  // below within the five rows.
  if (letraZona.size() != 1 || letraZona[0] < 'A' || letraZona[0] > 'E') return 0;
  // South-east and south-west share the south table here, by their first letter, whereas the solar
  // factor has rows of its own for them. Whatever is neither "N" nor begins with S falls to east
  // and west.
  const auto& tabla = orientacion == "N" ? U_NORTE : orientacion[0] == 'S' ? U_SUR : U_ESTE_OESTE;
  return tabla[letraZona[0] - 'A'][Tramo(TRAMOS, fraccionHuecos)];
}

// The search depends on the descending order of VIDRIOS; a row inserted out of order would hide
// those after it.
float FactorSolarVidrioSegunU(float u) {
  for (const auto& v : VIDRIOS)
    if (u >= v.u) return float(v.g + (u - v.u) * v.pendiente);
  // Reached below the last row. A float 1.9 also lands here, being slightly less than the double
  // 1.9 of the table, and gets the same value as that row.
  return 0.63f;
}

// Returns the literal 1 where there is no limit, because GenerarHuecosReferencia tests for it with
// an exact comparison.
float FactorSolarLimiteReferencia(const std::string& zona, float fraccionHuecos,
                                  const std::string& orientacion, bool cargaBaja) {
  constexpr double TRAMOS[] = {0.2, 0.3, 0.4, 0.5};
  const int tramo = Tramo(TRAMOS, fraccionHuecos);
  const int clase = orientacion == "E" || orientacion == "O"     ? 0
                    : orientacion == "S"                         ? 1
                    : orientacion == "SE" || orientacion == "SO" ? 2
                                                                 : -1;
  // Has to come before the lookup: band 0 and class -1 would index outside the table. North ends
  // here, as its letter has no class.
  if (tramo == 0 || clase < 0) return 1;
  const std::string peninsular = ZonaPeninsular(zona);
  // A zone that appears in no row leaves the loop and has no limit. The band is lowered by one
  // because the table starts at a share above 0.2.
  for (const LimiteSolar& l : LIMITES_SOLARES)
    if (std::ranges::find(l.zonas, peninsular) != l.zonas.end()) return l.g[clase][!cargaBaja][tramo - 1];
  return 1;
}

// Changes the building in place, in three steps: add up the glass by orientation, derive the
// limits of each facade while the excess passes to wall or roof, and write them to the window
// groups. The limits depend on the sums over all groups, hence two loops over them. Call it once
// per building, since it adds to the opaque areas.
void GenerarHuecosReferencia(Edificio& edificio, char letraInvierno) {
  Recinto& zona = *edificio.ObtenerRecinto(0);
  // The ampersand belongs to the first name alone; letra is a string of its own, with one
  // character.
  const std::string &zonaClimatica = edificio.ObtenerLocalizacion().zona_temperatura, letra(1, letraInvierno);
  const bool cargaBaja = edificio.ObtenerDatosGenerales().SuUso().cargaBaja;

  float vidrio[6] = {}, lucernarios = 0; // m2
  for (int i = 0; i < edificio.NumeroHuecos(); ++i) {
    const Huecos& grupo = *edificio.ObtenerHuecos(i);
    // The column number is the orientation, the same index as in Muro_ext_m2 and
    // LETRAS_ORIENTACION. Skylights are summed over all their columns, and doors count as no
    // glass.
    for (int o = 0; o < int(grupo.Columnas.size()); ++o) {
      const float area = grupo.Columnas[o].NumeroVentanas() * grupo.Alto_m * grupo.Ancho_m;
      if (grupo.Tipo_de_hueco == LUCERNARIO)
        lucernarios += area;
      else if (grupo.Tipo_de_hueco != PUERTA && o < 6)
        vidrio[o] += area;
    }
  }

  float altoLucernarios = 1; // of their own
  if (lucernarios > 0) {
    const float cubierta = SumarAreas(zona, Parte::Cubierta, Contacto::Exterior);
    // With 20 m2 of skylights and 180 m2 of roof, 5 % of the 200 is 10 m2, so the factor is 0.5.
    // It stops at 1, so that small skylights do not grow.
    altoLucernarios = float(std::min(CUBIERTA_MAXIMA * (lucernarios + cubierta) / lucernarios, 1.0));
    // What the skylights lose becomes roof, which keeps the total area. The roof was summed before
    // this, or the share would come out wrong.
    zona.Cubierta_horiz_sol_m2(1) += lucernarios * (1 - altoLucernarios);
  }
  Limite fachadas[6];
  for (int o = 0; o < 6; ++o) {
    // Avoids dividing zero by zero on a side with neither glass nor wall.
    if (!(vidrio[o] > 0)) continue;
    const float fraccion = vidrio[o] / (vidrio[o] + zona.Muro_ext_m2(1, o));
    // With 80 m2 of glass and 20 m2 of wall the share is 0.8 and 0.6 / 0.8 = 0.75 of the glass
    // remains. The limits are looked up with the uncut 0.8; a cut to 0.6 would fall in the same
    // last band.
    fachadas[o] = {UHuecoLimiteReferencia(letra, fraccion, LETRAS_ORIENTACION[o]),
                   FactorSolarLimiteReferencia(zonaClimatica, fraccion, LETRAS_ORIENTACION[o], cargaBaja),
                   float(std::min(FACHADA_MAXIMA / fraccion, 1.0))};
    // Continuing that example, 20 m2 pass to the wall, which then has 40 beside 60 of glass. The
    // share must be taken before this line.
    zona.Muro_ext_m2(1, o) += vidrio[o] * (1 - fachadas[o].superficie);
  }

  for (int i = 0; i < edificio.NumeroHuecos(); ++i) {
    Huecos& grupo = *edificio.ObtenerHuecos(i);
    grupo.Indice_tipo_sombra_movil = 0;
    // Compares text: A, B and C get 50, D and E get 27.
    grupo.Permeabilidad_Ventanas = letra < "D" ? 50 : 27;
    // Skylights shrink in height and keep their glass; the limits of U and solar factor below are
    // for facade windows.
    if (grupo.Tipo_de_hueco == LUCERNARIO) grupo.Alto_m *= altoLucernarios;
    if (grupo.Tipo_de_hueco == LUCERNARIO || grupo.Tipo_de_hueco == PUERTA) continue;
    // Whatever the glass, its U becomes the limit: variants with another one share this building.
    grupo.Indice_tipo_cristal = grupo.Indice_cristal_concreto = grupo.HuecoReh = 0;
    grupo.U_cristal_W_m2K = 5.7f;
    // Must follow the reset of the glass above, as it is the divisor of Factor_U: if it gives 5.0
    // and the limit is 3.0, the factor is 0.6.
    const float u = TFunBas::CalcularUHueco(grupo);
    for (int o = 0; o < 6; ++o) {
      ColumnaHuecos& columna = grupo.Columnas[o];
      // An empty column may belong to a facade without glass, whose u of 0 would put 0.63 in the
      // solar factor of the whole group.
      if (columna.NumeroVentanas() == 0) continue;
      const Limite& l = fachadas[o];
      columna.Factor_U = l.u / u;
      grupo.FS_cristal_tanto_por_uno = FactorSolarVidrioSegunU(l.u);
      // For a U of 2.5 the glass has 0.68, so a limit of 0.35 gives about 0.51. The hourly window
      // loads apply this factor in summer and use 1 in winter.
      columna.Factor_FS = l.g == 1 ? 1 : l.g / grupo.FS_cristal_tanto_por_uno;
      // Number and size of the windows stay as they were; this factor carries the cut whose
      // remainder already went to the wall.
      columna.Factor_superficie = l.superficie;
    }
  }
}
