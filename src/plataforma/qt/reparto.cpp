#include "plataforma/qt/reparto.h"
#include "plataforma/qt/medidas.h"
#include <algorithm>
#include <tuple>

namespace {

struct Columna {
  int rotulo = 0, cuerpo = 0, x = 0;
  int crece = 0;
  bool usada = false, grupo = false;
  int Ancho() const { return rotulo + cuerpo; }
};
struct Fila {
  int alto = 0, y = 0;
  int crece = 0;
  bool usada = false;
};

template <class T> void Estirar(std::vector<T>& lineas, int sobra, int T::*medida) {
  int partes = 0;
  for (const T& l : lineas) partes += l.crece;
  for (T& l : lineas)
    if (l.crece && sobra > 0) {
      const int suyo = sobra * l.crece / partes;
      l.*medida += suyo;
      sobra -= suyo;
      partes -= l.crece;
    }
}

// What spans several lines makes the last of them larger, if they don't suffice, and grows there.
template <class T>
void Abarcar(std::vector<T>& lineas, int primera, int cuantas, int falta, int crece, int T::*medida) {
  auto desde = lineas.begin() + primera, hasta = desde + cuantas;
  if (falta > 0) (*std::prev(hasta)).*medida += falta;
  if (crece && std::none_of(desde, hasta, [](const T& l) { return l.crece; }))
    std::prev(hasta)->crece = crece;
}

// Each piece close under those above it; in each column the last one that can takes the room left. Returns
// the least height.
int Apilar(const std::vector<Pieza>& piezas, std::vector<Sitio>& sitios, int columnas, int alto) {
  std::vector<int> fondo(columnas, 0);
  auto poner = [&](std::size_t i) {
    auto desde = fondo.begin() + piezas[i].columna, hasta = desde + piezas[i].columnas;
    int y = *std::max_element(desde, hasta);
    sitios[i].y = y > 0 ? y + Medidas::entreFilas : 0;
    std::fill(desde, hasta, sitios[i].y + sitios[i].alto);
  };
  for (std::size_t i = 0; i < piezas.size(); ++i) {
    sitios[i].alto = piezas[i].alto;
    poner(i);
  }
  const int total = columnas ? *std::max_element(fondo.begin(), fondo.end()) : 0;
  const std::vector<int> ocupado = fondo;
  for (int c = 0; c < columnas; ++c)
    for (std::size_t i = piezas.size(); i-- > 0;) {
      const Pieza& p = piezas[i];
      if (!p.creceY || c < p.columna || c >= p.columna + p.columnas) continue;
      auto desde = ocupado.begin() + p.columna;
      if (c == p.columna) sitios[i].alto += std::max(0, alto - *std::max_element(desde, desde + p.columnas));
      break;
    }
  std::fill(fondo.begin(), fondo.end(), 0);
  for (std::size_t i = 0; i < piezas.size(); ++i) poner(i);
  return total;
}

} // namespace

Reparto Repartir(const std::vector<Pieza>& piezas, int ancho, int alto, bool apilar) {
  int nColumnas = 0, nFilas = 0;
  for (const Pieza& p : piezas) {
    nColumnas = std::max(nColumnas, p.columna + p.columnas);
    nFilas = std::max(nFilas, p.fila + p.filas);
  }
  std::vector<Columna> columnas(nColumnas);
  std::vector<Fila> filas(nFilas);

  for (const Pieza& p : piezas) {
    Columna& c = columnas[p.columna];
    c.usada = filas[p.fila].usada = true;
    c.rotulo = std::max(c.rotulo, p.rotulo);
    c.grupo |= p.grupo;
    if (p.columnas == 1) {
      if (p.campo) c.cuerpo = std::max(c.cuerpo, p.cuerpo + p.unidad);
      c.crece = std::max(c.crece, p.creceX);
    }
    if (p.filas == 1) {
      filas[p.fila].alto = std::max(filas[p.fila].alto, p.alto);
      filas[p.fila].crece = std::max(filas[p.fila].crece, p.creceY);
    }
  }
  for (const Pieza& p : piezas) // those that use the captions' room as well
    if (p.columnas == 1 && !p.campo) {
      Columna& c = columnas[p.columna];
      c.cuerpo = std::max(c.cuerpo, p.cuerpo + p.unidad - c.rotulo);
    }

  auto separacion = [&](int c) { // before a column
    if (c == 0 || !columnas[c].usada) return 0;
    return columnas[c].rotulo || columnas[c].grupo ? 3 * Medidas::rejilla : Medidas::rejilla;
  };
  for (const Pieza& p : piezas) {
    if (p.columnas > 1) {
      int hay = p.campo ? -columnas[p.columna].rotulo : 0;
      for (int c = p.columna; c < p.columna + p.columnas; ++c)
        hay += columnas[c].Ancho() + (c > p.columna ? separacion(c) : 0);
      Abarcar(columnas, p.columna, p.columnas, p.cuerpo + p.unidad - hay, p.creceX, &Columna::cuerpo);
    }
    if (p.filas > 1) {
      int hay = 0;
      for (int f = p.fila; f < p.fila + p.filas; ++f)
        if (filas[f].usada) hay += filas[f].alto + (f > p.fila ? Medidas::entreFilas : 0);
      Abarcar(filas, p.fila, p.filas, p.alto - hay, p.creceY, &Fila::alto);
    }
  }

  Reparto r;
  auto numerar = [&] {
    int x = 0, y = 0;
    for (int c = 0; c < nColumnas; ++c) {
      x += separacion(c);
      columnas[c].x = x;
      x += columnas[c].Ancho();
    }
    for (Fila& f : filas) {
      if (y > 0 && f.usada) y += Medidas::entreFilas;
      f.y = y;
      y += f.alto;
    }
    return std::pair(x, y);
  };
  std::tie(r.ancho, r.alto) = numerar();
  Estirar(columnas, ancho - r.ancho, &Columna::cuerpo);
  Estirar(filas, alto - r.alto, &Fila::alto);
  numerar();

  for (const Pieza& p : piezas) {
    const Columna &primera = columnas[p.columna], &ultima = columnas[p.columna + p.columnas - 1];
    const Fila &arriba = filas[p.fila], &abajo = filas[p.fila + p.filas - 1];
    Sitio s;
    s.x = primera.x + (p.campo ? primera.rotulo : 0);
    s.y = arriba.y;
    int hueco = ultima.x + ultima.Ancho() - s.x - p.unidad, altura = abajo.y + abajo.alto - s.y;
    s.ancho = p.llena || p.creceX ? hueco : std::min(p.cuerpo, hueco);
    s.alto = p.creceY ? altura : std::min(p.alto, altura);
    r.sitios.push_back(s);
  }
  if (apilar) r.alto = Apilar(piezas, r.sitios, nColumnas, alto);
  for (const Columna& c : columnas) r.columnas.push_back({c.x + c.rotulo, 0, c.cuerpo, 0});
  for (const Fila& f : filas) r.filas.push_back({0, f.y, 0, f.usada ? f.alto : 0});
  return r;
}
