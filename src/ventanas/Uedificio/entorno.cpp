// The page "Entorno": the highest obstacle toward each orientation, and the sun's way over them.
#include "Edificio/entorno.h"
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/campos.h"
#include "Ufunbas/carta_solar.h"
#include <algorithm>
#include <cstring>

namespace {

using V = TDefEdificio;
using O = ObstaculosRemotos;

// Each orientation has two rows, height and distance. Showing and validating both use this table,
// so a new obstacle field needs only its row here.
constexpr CampoNumero<V, O> OBSTACULOS[] = {
    {&V::EEnthO, &O::Oeste_Altura, "Long", 1},     {&V::EEntdO, &O::Oeste_Distancia, "Long", 1},
    {&V::EEnthSO, &O::SurOeste_Altura, "Long", 1}, {&V::EEntdSO, &O::SurOeste_Distancia, "Long", 1},
    {&V::EEnthS, &O::Sur_Altura, "Long", 1},       {&V::EEntdS, &O::Sur_Distancia, "Long", 1},
    {&V::EEnthSE, &O::SurEste_Altura, "Long", 1},  {&V::EEntdSE, &O::SurEste_Distancia, "Long", 1},
    {&V::EEnthE, &O::Este_Altura, "Long", 1},      {&V::EEntdE, &O::Este_Distancia, "Long", 1}};

// From June to December; the other months repeat them.
constexpr const char* RECORRIDOS[] = {
    "Junio",           "Julio-Mayo",      "Agosto-Abril", "Septiembre-Marzo",
    "Octubre-Febrero", "Noviembre-Enero", "Diciembre"};
// Adding the position in RECORRIDOS to JUNIO gives the month: 0 is 6 and the last, 6, is 12.
constexpr int JUNIO = 6, PRIMERA_HORA = 7, ULTIMA_HORA = 17;

void Anadir(SerieGrafica& serie, const std::vector<PuntoCielo>& puntos) {
  for (const PuntoCielo& p : puntos) serie.AddXY(p.azimut, p.altura);
}

} // namespace

void TDefEdificio::RefrescarEntorno() {
  MostrarCampos(*this, EdificioActivo()->ObtenerObstaculosRemotos(), OBSTACULOS);
  Image14.LoadFromFile(RutaDatos("bmp/orientación 2 (oscuro).bmp"));
  DibujarPosicionSol();
}

void TDefEdificio::ValidarEntorno() {
  // The fields are checked into a copy, so that the comparison below can tell whether something
  // really changed. Leaving a field untouched keeps the results.
  O o = EdificioActivo()->ObtenerObstaculosRemotos();
  ValidarCampos(*this, o, OBSTACULOS);
  if (o == EdificioActivo()->ObtenerObstaculosRemotos()) return;
  EdificioActivo()->AsignarObstaculosRemotos(o);
  TFunBas::InvalidarResultados(EdificioActivo());
  DibujarPosicionSol();
}

void TDefEdificio::DibujarPosicionSol() {
  const double latitud = EdificioActivo()->ObtenerLocalizacion().latitud;
  TChart& g = ChartSombras;
  g.abajo.titulo = "Acimut (º)";
  g.abajo.SetMinMax(-130, 130);
  g.izquierda.titulo = "Elevación (º)";
  g.izquierda.SetMinMax(0, 90);
  // The chart is built anew each time. The curves of the months must go in first: the titles at
  // the end find them as series 0 to 6.
  g.series.clear();
  for (int i = 0; i < int(std::size(RECORRIDOS)); ++i)
    Anadir(g.series.emplace_back(ClaseSerie::Linea, RECORRIDOS[i], clBlue), RecorridoSol(latitud, JUNIO + i));
  // The hour numbers are gathered aside while the lines are being added, and join the chart after
  // the obstacles.
  SerieGrafica horas(ClaseSerie::Rotulos, "", clGreen);
  for (int hora = PRIMERA_HORA; hora <= ULTIMA_HORA; ++hora) {
    SerieGrafica& linea = g.series.emplace_back(ClaseSerie::Linea, "Hora" + std::to_string(hora), clGreen);
    linea.trazo = Trazo::Puntos;
    const auto puntos = SolALaHora(latitud, hora);
    Anadir(linea, puntos);
    // The number stands at the first point of its line. An hour without points keeps an empty line
    // and gets no number.
    if (!puntos.empty()) horas.AddXY(puntos[0].azimut, puntos[0].altura, std::to_string(hora));
  }
  Anadir(g.series.emplace_back(ClaseSerie::Area, "", clRed),
         PerfilObstaculos(EdificioActivo()->ObtenerObstaculosRemotos()));
  g.series.push_back(horas);
  // This is the last series added, so the reference stays good while the texts go in. A title is
  // moved right by its length: "Junio", five letters and first, stands at 6 + 0.85 * 5 = 10.25
  // degrees; "Julio-Mayo", ten letters, at 3 + 8.5 = 11.5. A month without points gets no title.
  SerieGrafica& textos = g.series.emplace_back(ClaseSerie::Rotulos, "", clBlue);
  // On top of each, beside the line of noon; the first leaves room for its hour, the last stands below.
  for (int i = 0, ultimo = int(std::size(RECORRIDOS)) - 1; i <= ultimo; ++i)
    if (const auto& curva = g.series[i].Puntos(); !curva.empty())
      textos.AddXY((i ? 3 : 6) + 0.85 * std::strlen(RECORRIDOS[i]),
                   std::ranges::max(curva, {}, &PuntoGrafica::y).y - (i == ultimo ? 4.5 : 0), RECORRIDOS[i]);
  // These places are fixed in degrees of the axes set above and would have to move with their
  // ranges.
  textos.AddXY(-105, 82, "Este (Mañana)", clGray);
  textos.AddXY(-13, 78, "Hora solar", clGreen);
  textos.AddXY(105, 82, "Oeste (Tarde)", clGray);
  g.Refresh();
}
