#include "lienzo.h"

#include "letras.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <sstream>

namespace {

constexpr int Lineas = 5; // scan lines in a pixel row; along the row coverage is exact

double Area(const Puntos& p) {
  double area = 0;
  for (size_t i = 0; i < p.size(); ++i) {
    const Punto &a = p[i], &b = p[(i + 1) % p.size()];
    area += a.x * b.y - b.x * a.y;
  }
  return area;
}

// Pieces of one stroke must turn the same way to melt into one shape.
Puntos Orientado(Puntos puntos) {
  if (Area(puntos) < 0) std::reverse(puntos.begin(), puntos.end());
  return puntos;
}

} // namespace

Color Mezclar(Color a, Color b, double parte) {
  Color salida = 0;
  for (int c = 0; c < 24; c += 8) {
    const double x = a >> c & 255, y = b >> c & 255;
    salida |= Color(std::lround(x + (y - x) * parte)) << c;
  }
  return salida;
}

Lienzo::Lienzo(int ancho, int alto, Color fondo) : imagen(ancho, alto, 0xFF000000 | fondo) {}

void Lienzo::Situar(double x, double y, double nueva) {
  origenX = x;
  origenY = y;
  escala = nueva;
}

void Lienzo::Rellenar(const std::vector<Puntos>& contornos, Color color) {
  const int ancho = Ancho(), alto = Alto();
  struct Arista {
    double x0, y0, x1, y1;
    int sentido;
  };
  std::vector<Arista> aristas;
  double arriba = alto, abajo = 0;
  for (const Puntos& contorno : contornos) {
    for (size_t i = 0; i < contorno.size(); ++i) {
      const auto situado = [&](const Punto& p) {
        return Punto{(origenX + p.x * escala) * ampliacion, (origenY + p.y * escala) * ampliacion};
      };
      const Punto a = situado(contorno[i]), b = situado(contorno[(i + 1) % contorno.size()]);
      arriba = std::min(arriba, a.y);
      abajo = std::max(abajo, a.y);
      if (a.y < b.y) aristas.push_back({a.x, a.y, b.x, b.y, 1});
      if (a.y > b.y) aristas.push_back({b.x, b.y, a.x, a.y, -1});
    }
  }
  std::vector<double> cubierto(ancho);
  std::vector<std::pair<double, int>> cortes;
  const int ultima = std::min(alto, int(std::ceil(abajo)));
  for (int fila = std::max(0, int(std::floor(arriba))); fila < ultima; ++fila) {
    std::fill(cubierto.begin(), cubierto.end(), 0);
    for (int linea = 0; linea < Lineas; ++linea) {
      const double y = fila + (linea + 0.5) / Lineas;
      cortes.clear();
      for (const Arista& a : aristas)
        if (a.y0 <= y && y < a.y1)
          cortes.emplace_back(a.x0 + (y - a.y0) * (a.x1 - a.x0) / (a.y1 - a.y0), a.sentido);
      std::sort(cortes.begin(), cortes.end());
      int vueltas = 0;
      for (size_t i = 0; i + 1 < cortes.size(); ++i) {
        vueltas += cortes[i].second;
        const double desde = std::max(0.0, cortes[i].first),
                     hasta = std::min(double(ancho), cortes[i + 1].first);
        if (vueltas == 0 || hasta <= desde) continue;
        for (int x = int(desde); x < ancho && x < hasta; ++x)
          cubierto[x] += std::min(hasta, x + 1.0) - std::max(desde, double(x));
      }
    }
    for (int x = 0; x < ancho; ++x) {
      if (cubierto[x] <= 0) continue;
      const double parte = std::min(1.0, cubierto[x] / Lineas);
      std::uint32_t& pixel = imagen.Punto(x, fila);
      pixel = 0xFF000000 | Mezclar(pixel & 0xFFFFFF, color, parte);
    }
  }
}

void Lienzo::Caja(double x, double y, double w, double h, Color color) {
  Poligono({{x, y}, {x + w, y}, {x + w, y + h}, {x, y + h}}, color);
}

void Lienzo::Marco(double x, double y, double w, double h, Color color, double grosor) {
  Trazo({{x, y}, {x + w, y}, {x + w, y + h}, {x, y + h}, {x, y}}, color, grosor);
}

void Lienzo::Disco(double x, double y, double radio, Color color) { Poligono(Circulo(x, y, radio), color); }

void Lienzo::Aro(double x, double y, double radio, Color color, double grosor) {
  Puntos dentro = Circulo(x, y, radio - grosor / 2);
  std::reverse(dentro.begin(), dentro.end());
  Rellenar({Circulo(x, y, radio + grosor / 2), dentro}, color);
}

void Lienzo::Trazo(const Puntos& puntos, Color color, double grosor) {
  std::vector<Puntos> piezas;
  const double r = grosor / 2;
  for (size_t i = 0; i + 1 < puntos.size(); ++i) {
    const Punto &a = puntos[i], &b = puntos[i + 1];
    const double largo = std::hypot(b.x - a.x, b.y - a.y);
    if (largo == 0) continue;
    const double nx = -(b.y - a.y) / largo * r, ny = (b.x - a.x) / largo * r;
    piezas.push_back(
        Orientado({{a.x + nx, a.y + ny}, {b.x + nx, b.y + ny}, {b.x - nx, b.y - ny}, {a.x - nx, a.y - ny}}));
  }
  for (const Punto& p : puntos) piezas.push_back(Orientado(Circulo(p.x, p.y, r)));
  Rellenar(piezas, color);
}

void Lienzo::Flecha(Punto a, Punto b, Color color, double grosor) {
  const double largo = std::hypot(b.x - a.x, b.y - a.y), punta = std::min(largo, 3 + grosor * 3);
  const double ux = (b.x - a.x) / largo, uy = (b.y - a.y) / largo;
  const Punto base{b.x - ux * punta, b.y - uy * punta};
  Trazo({a, base}, color, grosor);
  const double media = punta * 0.55;
  Poligono({b, {base.x - uy * media, base.y + ux * media}, {base.x + uy * media, base.y - ux * media}},
           color);
}

double Lienzo::AnchoTexto(const std::string& texto, const Letra& letra) {
  double ancho = 0;
  for (char32_t c : PuntosDeCodigo(texto)) ancho += BuscarGlifo(c, letra.negrita).avance;
  return ancho * letra.tamanyo;
}

void Lienzo::Texto(double x, double y, const std::string& texto, const Letra& letra) {
  const double ancho = AnchoTexto(texto, letra);
  if (letra.lado == Lado::Centro) x -= ancho / 2;
  if (letra.lado == Lado::Derecha) x -= ancho;
  std::vector<Puntos> contornos;
  for (char32_t c : PuntosDeCodigo(texto)) {
    const Glifo& glifo = BuscarGlifo(c, letra.negrita);
    for (Puntos contorno : glifo.contornos) {
      for (Punto& p : contorno) p = {x + p.x * letra.tamanyo, y - p.y * letra.tamanyo};
      contornos.push_back(std::move(contorno));
    }
    x += glifo.avance * letra.tamanyo;
  }
  Rellenar(contornos, letra.color);
}

double Lienzo::Parrafo(double x, double y, double ancho, const std::string& texto, const Letra& letra) {
  const double paso = letra.tamanyo * 1.4;
  std::istringstream palabras(texto);
  std::string linea;
  for (std::string palabra; palabras >> palabra;) {
    const std::string larga = linea.empty() ? palabra : linea + " " + palabra;
    if (!linea.empty() && AnchoTexto(larga, letra) > ancho) {
      Texto(x, y, linea, letra);
      y += paso;
      linea = palabra;
    } else {
      linea = larga;
    }
  }
  Texto(x, y, linea, letra);
  return y + paso;
}

Puntos Circulo(double x, double y, double radio) { return Arco(x, y, radio, 0, 360); }

Puntos Redondeada(double x, double y, double w, double h, double r) {
  Puntos puntos;
  const Punto centros[] = {{x + w - r, y + r}, {x + r, y + r}, {x + r, y + h - r}, {x + w - r, y + h - r}};
  for (int i = 0; i < 4; ++i)
    for (const Punto& p : Arco(centros[i].x, centros[i].y, r, i * 90, i * 90 + 90)) puntos.push_back(p);
  return puntos;
}

Puntos Arco(double x, double y, double radio, double desde, double hasta) {
  const int partes = std::clamp(int(std::abs(radio) * std::abs(hasta - desde) / 180), 8, 90);
  Puntos puntos;
  for (int i = 0; i <= partes; ++i) {
    const double a = (desde + (hasta - desde) * i / partes) * std::numbers::pi / 180;
    puntos.push_back({x + radio * std::cos(a), y - radio * std::sin(a)});
  }
  return puntos;
}
