#pragma once
// Small numeric tools of the engineering functions: tables with flat ends, bounded searches and results that
// are never NaN or infinite. All take any input.
#include <cmath>
#include <cstddef>
#include <span>

inline double finito(double valor, double siNo = 0) { return std::isfinite(valor) ? valor : siNo; }

struct Tramo {
  std::size_t antes, despues;
  double peso; // of `despues`
};

// The two nodes around x. Beyond the ends both are the end node; NaN counts as below.
inline Tramo tramo(std::span<const double> nodos, double x) {
  if (!(x > nodos.front())) return {0, 0, 0};
  for (std::size_t i = 1; i < nodos.size(); ++i)
    if (x <= nodos[i]) return {i - 1, i, (x - nodos[i - 1]) / (nodos[i] - nodos[i - 1])};
  return {nodos.size() - 1, nodos.size() - 1, 0};
}

// `valor(i)` is what the table holds at node i.
template <class Valor> double interpolar(const Tramo& t, Valor valor) {
  const double a = valor(t.antes);
  return t.peso == 0 ? a : a + t.peso * (valor(t.despues) - a);
}

// Position of the band that holds x, where a band is "above its lower limit up to its upper one".
inline std::size_t banda(std::span<const double> limites, double x) {
  std::size_t i = 0;
  while (i < limites.size() && x > limites[i]) ++i;
  return i;
}

struct Busqueda {
  double inferior, superior, ensayo;
  double medio() const { return (inferior + superior) / 2; }
};

// Halves [inferior, superior] until it is no wider than `precision`; `subir(x)` says that the answer lies
// above x.
template <class Subir> Busqueda bisecar(double inferior, double superior, double precision, Subir subir) {
  Busqueda b{inferior, superior, (inferior + superior) / 2};
  for (int i = 0; i < 64 && b.superior - b.inferior > precision; ++i) {
    b.ensayo = b.medio();
    (subir(b.ensayo) ? b.inferior : b.superior) = b.ensayo;
  }
  return b;
}
