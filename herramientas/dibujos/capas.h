// How the material of a layer is hatched. A layer runs along s and is crossed by t, so that one description
// serves walls (s down, t to the right) and slabs (s to the right, t down).
#pragma once
#include "lienzo.h"

struct Capa {
  Lienzo& lienzo;
  bool muro;
  double largo, espesor; // pixels
  Color color;

  Punto En(double s, double t) const { return muro ? Punto{t, s} : Punto{s, t}; }
  void Linea(Punto a, Punto b, Color tinta, double grosor = 1) const;
  void Caja(double s0, double t0, double s1, double t1, Color relleno) const;
  void Bola(double s, double t, double radio, Color relleno) const;
};

void PintarTrama(const std::string& trama, const Capa& capa);
