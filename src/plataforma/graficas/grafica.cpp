/*
 * Works out from a chart's data what there is to draw: the order of points, axis ranges, colours
 * and the texts of marks. Both range methods gather the finite values of their series in an
 * Extremos and let Fijar turn them into a Rango by the axis settings. Pies have no axes and stay
 * out of the ranges, but their slices share Suma and take palette colours one by one.
 */
#include "plataforma/graficas/grafica.h"
#include "plataforma/numero.h"
#include <algorithm>
#include <cmath>

namespace {
// Distinguishable side by side and, by their lightness, in grey.
constexpr std::array<TColor, 10> paleta = {
    ColorRGB(31, 90, 150),   ColorRGB(235, 140, 30),  ColorRGB(60, 150, 80),  ColorRGB(190, 40, 50),
    ColorRGB(140, 190, 230), ColorRGB(110, 80, 150),  ColorRGB(245, 200, 80), ColorRGB(120, 85, 60),
    ColorRGB(150, 205, 140), ColorRGB(110, 115, 125),
};

// Starts upside down, so a minimum above the maximum means that no finite value came in.
struct Extremos {
  double minimo = INFINITY, maximo = -INFINITY;

  void Incluir(double v) {
    if (std::isfinite(v)) {
      minimo = std::min(minimo, v);
      maximo = std::max(maximo, v);
    }
  }
};

// The margins are fractions of the data's width and apply only to automatic limits; without data
// the range is 0 to 1.
Rango Fijar(const EjeGrafica& eje, Extremos datos, double holguraAbajo, double holguraArriba) {
  if (datos.minimo > datos.maximo) datos = {0, 1};
  double ancho = datos.maximo - datos.minimo;
  Rango r;
  r.minimo = eje.minimoAutomatico ? datos.minimo - holguraAbajo * ancho : eje.minimo;
  r.maximo = eje.maximoAutomatico ? datos.maximo + holguraArriba * ancho : eje.maximo;
  // A single value, or limits that leave no width, gets a range around the minimum: 100 gives 95
  // to 105, and 0 gives -0.5 to 0.5.
  if (!(r.minimo < r.maximo)) {
    double medio = std::max(std::abs(r.minimo) * 0.05, 0.5);
    r = {r.minimo - medio, r.minimo + medio};
  }
  return r;
}
} // namespace

void SerieGrafica::AddXY(double x, double y, std::string rotulo, TColor colorPunto) {
  auto lugar = puntos.end();
  // Points that come in order are simply appended. For a late one, upper_bound finds the place
  // behind those of equal x: 2 added to 1, 2, 3 goes just before the 3.
  if (clase != ClaseSerie::Tarta && !puntos.empty() && x < puntos.back().x)
    lugar = std::upper_bound(puntos.begin(), puntos.end(), x,
                             [](double valor, const PuntoGrafica& p) { return valor < p.x; });
  puntos.insert(lugar, {x, y, 0, std::move(rotulo), colorPunto});
}

void SerieGrafica::AddXYZ(double x, double y, double z) { puntos.push_back({x, y, z, "", clAutomatico}); }

double SerieGrafica::Suma() const {
  double suma = 0;
  for (const auto& p : puntos)
    if (std::isfinite(p.y) && p.y > 0) suma += p.y;
  return suma;
}

std::string SerieGrafica::Marca(std::size_t i) const {
  const double y = puntos[i].y;
  if (!porcentaje) return FormatearValor(y, formato);
  const double suma = Suma();
  // Negative values count as 0, as they do in Suma: of 30, -10 and 90 the shares are 25, 0 and 75.
  // A sum of 0 gives 0 instead of a division by it.
  return FormatearValor(suma > 0 ? std::max(y, 0.0) * 100 / suma : 0, "##0.#") + " %";
}

void EjeGrafica::SetMinMax(double nuevoMinimo, double nuevoMaximo) {
  minimo = nuevoMinimo;
  maximo = nuevoMaximo;
  minimoAutomatico = maximoAutomatico = false;
}

Rango Grafica::RangoAbajo() const {
  Extremos datos;
  bool barras = false;
  for (const auto& s : series)
    if (s.clase != ClaseSerie::Tarta) {
      for (const auto& p : s.Puntos()) datos.Incluir(p.x);
      barras |= s.clase == ClaseSerie::Barras && !s.Puntos().empty();
    }
  Rango r = Fijar(abajo, datos, 0, 0);
  // Bars at 1 to 3 need at least 0.4 to 3.6, even on an axis with limits of its own.
  if (barras) { // half a slot beyond the first and the last bar, whatever the range says
    r.minimo = std::min(r.minimo, datos.minimo - 0.6);
    r.maximo = std::max(r.maximo, datos.maximo + 0.6);
  }
  return r;
}

Rango Grafica::RangoVertical(LadoEje lado) const {
  Extremos datos;
  bool desdeCero = false, marcas = false;
  for (const auto& s : series)
    if (s.lado == lado && s.clase != ClaseSerie::Tarta) {
      for (const auto& p : s.Puntos()) datos.Incluir(p.y);
      desdeCero |= s.clase == ClaseSerie::Barras || s.clase == ClaseSerie::Area;
      marcas |= s.marcas;
    }
  if (desdeCero) datos.Incluir(0);
  // Marks need more room. The side that rests on zero gets none: bars up to 50 with marks range
  // from 0 to 56.
  double holgura = marcas ? 0.12 : 0.05;
  return Fijar(lado == LadoEje::Izquierdo ? izquierda : derecha, datos,
               desdeCero && datos.minimo == 0 ? 0 : holgura, desdeCero && datos.maximo == 0 ? 0 : holgura);
}

TColor Grafica::ColorDe(std::size_t serie) const {
  TColor c = series[serie].color;
  return c == clAutomatico ? paleta[serie % paleta.size()] : c;
}

TColor Grafica::ColorDe(std::size_t serie, std::size_t punto) const {
  const auto& s = series[serie];
  TColor c = s.Puntos()[punto].color;
  if (c != clAutomatico) return c;
  // Slices are told apart by their own index, other points take the colour of their series. The
  // palette starts again after its tenth colour.
  return s.clase == ClaseSerie::Tarta ? paleta[punto % paleta.size()] : ColorDe(serie);
}

bool Grafica::Tiene(ClaseSerie clase) const {
  return std::any_of(series.begin(), series.end(), [=](const auto& s) { return s.clase == clase; });
}

std::string FormatearValor(double valor, const std::string& formato) {
  if (!std::isfinite(valor)) return "";
  // Without a point this falls on the last character, which leaves 0 decimals; "#,##0.##" has its
  // point at 5 of 8 characters, which leaves 2.
  const std::size_t punto = std::min(formato.find('.'), formato.size() - 1);
  std::string texto = FormatearMiles(valor, int(formato.size() - 1 - punto));
  if (formato.find(',') == std::string::npos) std::erase(texto, '.');
  return texto;
}
