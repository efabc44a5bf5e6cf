/*
 * Builds sample charts in memory, one for each kind of series drawn here (lines, bars, pie,
 * surface) plus grouped monthly bars, and paints them off screen. Each chart is a plain Grafica
 * filled point by point, and LienzoGrafica::Imagen turns it into a picture without a window. A
 * check on the number of distinct colours stands in for a comparison with stored pictures, so
 * changes of layout or font don't break it.
 */
#include "plataforma/qt/apariencia.h"
#include "plataforma/qt/lienzo.h"
#include <cmath>
#include <gtest/gtest.h>
#include <QApplication>

QApplication& Aplicacion();

namespace {
Grafica Horaria() {
  Grafica g;
  g.titulo = {"Anual"};
  g.leyenda = LugarLeyenda::Abajo;
  g.abajo.titulo = "hora del año";
  g.abajo.formato = "#";
  g.izquierda.titulo = "(ºC)";
  g.derecha.titulo = "(kWh)";
  const char* nombres[] = {"Temp.seca TSE(ºC)",
                           "Temp.interior(ºC)",
                           "Temp.cubierta(ºC)",
                           "Temp.muro N(ºC)",
                           "Temp.muro S(ºC)",
                           "Demanda calef+refrig. DT(kWh)",
                           "Demanda calef. DCAL(kWh)",
                           "Demanda refrig. DREF(kWh)",
                           "Consumo(kWh)",
                           "Pérdidas(kWh)"};
  for (int i = 0; i < 10; ++i) {
    auto& s = g.series.emplace_back(ClaseSerie::Linea, nombres[i]);
    // Series 0 to 4 are temperatures on the left axis; 5 to 9 are energies on the right one,
    // dashed for 5 and dash-dotted for 6 to 9.
    if (i > 4) {
      s.lado = LadoEje::Derecho;
      s.trazo = i == 5 ? Trazo::Rayas : Trazo::RayaPunto;
    }
    // 8760 hours are 365 days of 24. The index i lifts each line by one and quickens its ripple,
    // so that the ten don't coincide.
    for (int h = 1; h <= 8760; ++h)
      s.AddXY(h, 15 + i - 9 * std::cos(h * 2 * M_PI / 8760) - 5 * std::cos(h * 2 * M_PI / 24) +
                     3 * std::sin(h * 0.013 * (i + 1)));
  }
  return g;
}
} // namespace

// Pictures to look at, when a folder is given; always: it paints and is not empty.
TEST(Lienzo, PintaCadaClase) {
  Aplicacion();
  Grafica barras;
  barras.titulo = {"Demanda Calefacción "};
  barras.izquierda.titulo = "kWh/m2";
  auto& b = barras.series.emplace_back(ClaseSerie::Barras);
  b.marcas = true;
  const char* nombres[] = {"Viejo", "Rehab_1", "Rehab_2", "Rehab_3"};
  TColor colores[] = {clGray, clSilver, clFuchsia, clRed};
  // The negative value makes a bar cross the zero line.
  double valores[] = {81.25, 60, 42.5, -12.3};
  for (int i = 0; i < 4; ++i) b.AddXY(i + 1, valores[i], nombres[i], colores[i]);

  Grafica tarta;
  tarta.titulo = {"Emisiones por servicio 23,45 kgCO2/m2"};
  tarta.tituloLeyenda = "Emisiones kgCO2/m2";
  tarta.leyenda = LugarLeyenda::Abajo;
  auto& t = tarta.series.emplace_back(ClaseSerie::Tarta);
  t.marcas = true;
  t.porcentaje = true;
  // They add up to the 23,45 of the title. The zero and the 0.05, about 0.2 %, try an empty slice
  // and a very thin one.
  double partes[] = {12.2, 4.1, 5, 0, 1.2, 0.9, 0.05};
  const char* servicios[] = {"Calefacción", "Refrigeración", "ACS",  "Iluminación",
                             "Ventilación", "Bombas",        "Otros"};
  for (int i = 0; i < 7; ++i) t.AddXY(i, partes[i], servicios[i]);

  Grafica mensual;
  mensual.titulo = {"Demanda sensible TOTAL = 45,2 kWh/m2"};
  mensual.subtitulo = {"Calefacción = 20,1   Refrigeración = 5,3   ACS = 19,8"};
  mensual.abajo.titulo = "mes";
  mensual.abajo.formato = "#";
  mensual.abajo.incremento = 1;
  mensual.leyenda = LugarLeyenda::Abajo;
  // The first tuple sets the type for the others: with 0 instead of 0.0 the phases would be int,
  // and M_PI would become 3.
  for (auto [nombre, color, fase] :
       {std::tuple("Calefacción", clRed, 0.0), {"Refrigeración", clBlue, M_PI}, {"ACS", clYellow, 1.5}}) {
    auto& s = mensual.series.emplace_back(ClaseSerie::Barras, nombre, color);
    s.marcas = true;
    s.formato = "0";
    // Values stay between 20 and 980: with phase 0 the peak is month 12, with M_PI month 6.
    for (int m = 1; m <= 12; ++m) s.AddXY(m, 500 + 480 * std::cos(m * M_PI / 6 + fase), "", color);
  }

  Grafica superficie;
  superficie.titulo = {"Anual"};
  superficie.abajo.titulo = "dia";
  superficie.fondo.titulo = "hora";
  superficie.izquierda.titulo = "Temp.seca TSE(ºC)";
  auto& malla = superficie.series.emplace_back(ClaseSerie::Superficie);
  // Whole division gives the day, the remainder the hour, both from 1: h = 25 is day 2, hour 2.
  // The temperature goes second, as the height.
  for (int h = 0; h < 8760; ++h)
    malla.AddXYZ(h / 24 + 1,
                 15 - 9 * std::cos(h * 2 * M_PI / 8760) - 5 * std::cos((h - 3) * 2 * M_PI / 24) +
                     3 * std::sin(h / 24 * 1.7),
                 h % 24 + 1);

  std::pair<const char*, Grafica> todas[] = {{"barras", barras},
                                             {"tarta", tarta},
                                             {"mensual", mensual},
                                             {"horaria", Horaria()},
                                             {"superficie", superficie}};
  for (const auto& [nombre, g] : todas) {
    QImage imagen = LienzoGrafica::Imagen(g, {680, 400}, 1);
    QSet<QRgb> colores;
    for (int y = 0; y < imagen.height(); ++y)
      for (int x = 0; x < imagen.width(); ++x) colores.insert(imagen.pixel(x, y));
    // A blank picture would have a single colour.
    EXPECT_GT(colores.size(), 10) << nombre;
    // The folder must exist already, since save creates none.
    if (const char* carpeta = std::getenv("CAPTURAS")) imagen.save(QString("%1/%2.png").arg(carpeta, nombre));
  }
}
