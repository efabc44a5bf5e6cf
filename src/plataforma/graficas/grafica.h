// A chart as data: series, axes, titles and legend. Windows fill it, tests read it back, and the
// drawing layer paints it; nothing here knows how.
#pragma once
#include "plataforma/color.h"
#include <array>
#include <string>
#include <vector>

enum class ClaseSerie { Linea, Puntos, Area, Barras, Tarta, Rotulos, Superficie };
enum class Trazo { Continuo, Rayas, Puntos, RayaPunto };
enum class LadoEje { Izquierdo, Derecho };
enum class LugarLeyenda { Ninguno, Arriba, Abajo };

struct PuntoGrafica {
  double x = 0, y = 0, z = 0;
  std::string rotulo;
  TColor color = clAutomatico;
};

class SerieGrafica {
public:
  SerieGrafica(ClaseSerie clase = ClaseSerie::Linea, std::string titulo = "", TColor color = clAutomatico)
      : clase(clase), titulo(std::move(titulo)), color(color) {}

  // Points stay in ascending order of x; those of equal x in the order of adding. Slices keep theirs.
  void AddXY(double x, double y, std::string rotulo = "", TColor color = clAutomatico);
  void AddXYZ(double x, double y, double z);
  void Clear() { puntos.clear(); }
  const std::vector<PuntoGrafica>& Puntos() const { return puntos; }

  std::string Marca(std::size_t i) const; // of a point: its value or its share
  double Suma() const;                    // of the finite positive values, which share a pie

  ClaseSerie clase;
  std::string titulo;
  TColor color;
  bool marcas = false;
  bool porcentaje = false;
  std::string formato = "#,##0.##";
  LadoEje lado = LadoEje::Izquierdo;
  Trazo trazo = Trazo::Continuo;
  int grosor = 1;

private:
  std::vector<PuntoGrafica> puntos;
};

struct Rango {
  double minimo = 0, maximo = 1;
};

struct EjeGrafica {
  std::string titulo;
  bool minimoAutomatico = true, maximoAutomatico = true;
  double minimo = 0, maximo = 0; // in force when not automatic
  double incremento = 0;         // least distance of two marks; 0: free
  std::string formato;           // of the marks; empty: as many decimals as they need

  void SetMinMax(double nuevoMinimo, double nuevoMaximo);
};

// A pointer position over a chart, in axis values.
struct PuntoEjes {
  double x = 0, izquierda = 0, derecha = 0;
};

struct Grafica {
  std::vector<std::string> titulo, subtitulo;
  std::string tituloLeyenda;
  LugarLeyenda leyenda = LugarLeyenda::Ninguno;
  EjeGrafica abajo, izquierda, derecha, fondo;
  std::vector<SerieGrafica> series;
  int Giro = 340, Altura = 30; // from where a surface is seen, degrees; the user turns it

  // What is drawn: ranges hold every series' finite values, are never empty, and for bars and
  // areas hold zero.
  Rango RangoAbajo() const;
  Rango RangoVertical(LadoEje lado) const;

  // Colour of a series, or of one of its points: its own, else the palette's.
  TColor ColorDe(std::size_t serie) const;
  TColor ColorDe(std::size_t serie, std::size_t punto) const;

  bool Tiene(ClaseSerie clase) const;
};

// Number as the format says: "#", "##0.#", "#,##0.##" (thousands apart); no more decimals than it needs.
std::string FormatearValor(double valor, const std::string& formato);
