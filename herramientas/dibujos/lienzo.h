// A picture in memory and what can be drawn on it: filled shapes, strokes and text, with smooth edges.
// Pixels from the top left corner.
#pragma once
#include "estilo.h"

#include <QPainter>
#include <string>
#include <vector>

struct Punto {
  double x, y;
};
using Puntos = std::vector<Punto>;

enum class Lado { Izquierda, Centro, Derecha };

struct Letra {
  double tamanyo = Estilo::Cuerpo;
  Color color = Estilo::Tinta;
  bool negrita = false;
  Lado lado = Lado::Izquierda;
};

class Lienzo {
public:
  Lienzo(int ancho, int alto, Color fondo = Estilo::Blanco);
  int Ancho() const { return imagen.width(); }
  int Alto() const { return imagen.height(); }
  const QImage& Imagen() const { return imagen; }

  // Everything drawn until the next call is moved and scaled so.
  void Situar(double x, double y, double escala = 1);
  // The whole drawing at another size.
  void Ampliar(double factor);

  void Poligono(const Puntos& puntos, Color color);
  void Caja(double x, double y, double w, double h, Color color);
  void Marco(double x, double y, double w, double h, Color color, double grosor = Estilo::Linea);
  void Disco(double x, double y, double radio, Color color);
  void Aro(double x, double y, double radio, Color color, double grosor = Estilo::Linea);
  void Trazo(const Puntos& puntos, Color color, double grosor = Estilo::Linea);
  void Flecha(Punto desde, Punto hasta, Color color, double grosor = Estilo::Linea);

  // y is the base line. A paragraph breaks lines at its width and gives the base line that follows.
  void Texto(double x, double y, const std::string& texto, const Letra& letra = {});
  double Parrafo(double x, double y, double ancho, const std::string& texto, const Letra& letra = {});
  static double AnchoTexto(const std::string& texto, const Letra& letra = {});

private:
  QImage imagen;
  QPainter pintor;
  double ampliacion = 1;
};

Color Mezclar(Color a, Color b, double parte); // 0 gives a, 1 gives b

Puntos Redondeada(double x, double y, double w, double h, double radio); // box with round corners
Puntos Arco(double x, double y, double radio, double desdeGrados, double hastaGrados);
