#pragma once
// Several calculations on one gauge: each moves its own part of it. The gauge hides at the end of the scope.
#include "Edificio/entorno.h"
#include <algorithm>
#include <utility>

class ProgresoPorPartes {
public:
  explicit ProgresoPorPartes(int partes)
      : mostrar(std::exchange(entorno.MostrarProgreso, [](bool) {})),
        avanzar(std::exchange(entorno.AvanzarProgreso, [this, partes](int p) {
          avanzar(std::min(100, (100 * hechas + p) / partes));
        })) {
    mostrar(true);
    avanzar(0);
  }
  ~ProgresoPorPartes() {
    entorno.MostrarProgreso = std::move(mostrar);
    entorno.AvanzarProgreso = std::move(avanzar);
    entorno.MostrarProgreso(false);
  }
  ProgresoPorPartes(const ProgresoPorPartes&) = delete;

  void Siguiente() {
    ++hechas;
    entorno.AvanzarProgreso(0);
  }

private:
  int hechas = 0;
  std::function<void(bool)> mostrar;
  std::function<void(int)> avanzar;
};
