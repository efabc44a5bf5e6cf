/*
 * Fills a layer with the hatch that its name asks for. PintarTrama finds the drawing function in a
 * map and passes it the layer; the function works in the layer's own coordinates, s along it from
 * 0 to `largo` and t across it from 0 to `espesor`. Capa's Linea, Caja and Bola turn these into
 * canvas points through En. Later strokes cover earlier ones, so the order of calls inside a hatch
 * matters, and some hatches run past the ends of the layer on purpose.
 */
#include "capas.h"

#include <cmath>
#include <functional>
#include <map>
#include <stdexcept>

void Capa::Linea(Punto a, Punto b, Color tinta, double grosor) const {
  lienzo.Trazo({En(a.x, a.y), En(b.x, b.y)}, tinta, grosor);
}

// Drawn as a polygon of four converted corners, so the rectangle follows the layer however En
// places it.
void Capa::Caja(double s0, double t0, double s1, double t1, Color relleno) const {
  lienzo.Poligono({En(s0, t0), En(s1, t0), En(s1, t1), En(s0, t1)}, relleno);
}

// Just the centre is converted; the radius goes to the canvas as it is.
void Capa::Bola(double s, double t, double radio, Color relleno) const {
  const Punto p = En(s, t);
  lienzo.Disco(p.x, p.y, radio, relleno);
}

namespace {

Color Oscuro(const Capa& c, double parte = 0.35) { return Mezclar(c.color, Estilo::Tinta, parte); }
Color Claro(const Capa& c, double parte = 0.6) { return Mezclar(c.color, Estilo::Blanco, parte); }

// Scattered points that are the same on every run.
void Salpicar(const Capa& c, double paso, const std::function<void(double s, double t)>& pintar) {
  // Seeded anew in each call, so a hatch does not depend on what was drawn before it.
  unsigned azar = 12345;
  // Unsigned overflow wraps by definition, which this generator needs. Ten bits of the state are
  // scaled to a number from 0 to 1, both included.
  const auto parte = [&] { return (azar = azar * 1103515245u + 12345u, (azar >> 16 & 1023) / 1023.0); };
  // The rows across start at half the smaller of step and thickness, so that a thin layer still
  // gets one: with a step of 13 and a thickness of 4, the row is at 2.
  for (double s = paso / 2; s < c.largo; s += paso)
    for (double t = std::min(paso, c.espesor) / 2; t < c.espesor; t += paso) {
      // ds is drawn before dt; swapping them would change the pattern.
      const double ds = parte() - 0.5, dt = parte() - 0.5;
      // The shift is at most 0.35 of the step either way: with a step of 5 that is 1.75, and
      // neighbours in a row stay at least 1.5 apart along s.
      pintar(s + ds * paso * 0.7, t + dt * paso * 0.7);
    }
}

// Draws nothing, but the name needs an entry in the map, since PintarTrama throws for an unknown
// one.
void Liso(const Capa&) {}

void Grano(const Capa& c) {
  Salpicar(c, 5, [&](double s, double t) { c.Bola(s, t, 0.7, Oscuro(c)); });
}

void Hormigon(const Capa& c) {
  Grano(c);
  Salpicar(c, 13, [&](double s, double t) {
    c.lienzo.Trazo({c.En(s - 2.5, t + 2), c.En(s + 2.5, t + 1.5), c.En(s, t - 2.5), c.En(s - 2.5, t + 2)},
                   Oscuro(c), 1);
  });
}

void Armado(const Capa& c) {
  Hormigon(c);
  // Bars in two rows, 5 in from each face, or a quarter of the thickness if that is less: at 30
  // thick they lie at 5 and 25, at 12 thick at 3 and 9.
  for (double s = 9; s < c.largo; s += 18)
    for (double t : {std::min(5.0, c.espesor / 4), c.espesor - std::min(5.0, c.espesor / 4)})
      c.Bola(s, t, 1.8, Estilo::Tinta);
}

void Grava(const Capa& c) {
  Salpicar(c, 6, [&](double s, double t) { c.Bola(s, t, 2.2, Oscuro(c, 0.2)); });
}

// Courses across the layer; `hueco` is the share of each brick that is hollow.
void Fabrica(const Capa& c, double hilada, double hueco, int huecos) {
  const Color junta = Claro(c, 0.75);
  for (double s = 0; s < c.largo; s += hilada) {
    c.Linea({s, 0}, {s, c.espesor}, junta);
    // With courses of 12 and a share of 0.6 a hollow measures 6.6 along s, from 3.2 to 9.8 within
    // its course. Across the layer it takes the middle 60 % of its part of the thickness.
    const double alto = (hilada - 1) * hueco, paso = c.espesor / huecos;
    if (hueco > 0)
      for (int i = 0; i < huecos; ++i)
        c.Caja(s + (hilada - alto) / 2 + 0.5, (i + 0.2) * paso, s + (hilada + alto) / 2 + 0.5,
               (i + 0.8) * paso, Claro(c, 0.8));
  }
}

void Macizo(const Capa& c) { Fabrica(c, 7, 0, 1); }
void Perforado(const Capa& c) {
  Fabrica(c, 7, 0, 1);
  for (double s = 0; s < c.largo; s += 7)
    for (double t = 3; t < c.espesor - 1; t += 4) c.Linea({s + 2, t}, {s + 5.5, t}, Oscuro(c, 0.5));
}
// One hollow for each whole 7 of thickness, and at least one: 24 gives 3, and 4 gives 1.
void Hueco(const Capa& c) { Fabrica(c, 12, 0.6, std::max(1, int(c.espesor / 7))); }
void Bloque(const Capa& c) { Fabrica(c, 18, 0.7, 2); }
void BloqueMacizo(const Capa& c) {
  Fabrica(c, 18, 0, 1);
  Grano(c);
}

void Lana(const Capa& c) {
  Puntos onda;
  for (double s = -4; s <= c.largo + 4; s += 0.5)
    onda.push_back(c.En(s, c.espesor * (0.5 + 0.4 * std::sin(s * 0.8))));
  c.lienzo.Trazo(onda, Oscuro(c, 0.5), 1);
}

void Aspas(const Capa& c) {
  // Starts one thickness before the layer, because the diagonals advance by that much as they
  // cross it; from 0 the first corner would stay bare.
  for (double s = -c.espesor; s < c.largo; s += 8) {
    c.Linea({s, 0}, {s + c.espesor, c.espesor}, Oscuro(c, 0.3));
    c.Linea({s, c.espesor}, {s + c.espesor, 0}, Oscuro(c, 0.3));
  }
}

void Perlas(const Capa& c) {
  Salpicar(c, 5, [&](double s, double t) {
    const Punto p = c.En(s, t);
    c.lienzo.Aro(p.x, p.y, 1.7, Oscuro(c, 0.35), 0.8);
  });
}

void Veta(const Capa& c) {
  for (double t = 1.5; t < c.espesor; t += 3) {
    Puntos veta;
    // Adding t to the phase shifts each line against the next, so the veins are not copies of one
    // another.
    for (double s = 0; s <= c.largo; s += 2) veta.push_back(c.En(s, t + 0.7 * std::sin(s * 0.12 + t)));
    c.lienzo.Trazo(veta, Oscuro(c, 0.35), 0.8);
  }
}

void Virutas(const Capa& c) {
  Salpicar(c, 6, [&](double s, double t) {
    c.Linea({s - 2.5, t - 0.8}, {s + 2.5, t + 0.8}, Oscuro(c, 0.35), 0.9);
  });
}

void Rayado(const Capa& c, double paso) {
  for (double s = -c.espesor; s < c.largo; s += paso)
    c.Linea({s, c.espesor}, {s + c.espesor, 0}, Claro(c, 0.45));
}
void Metal(const Capa& c) { Rayado(c, 5); }
void Lamina(const Capa& c) { Rayado(c, 12); }

void Silleria(const Capa& c) {
  bool par = false;
  for (double s = 0; s < c.largo; s += 15, par = !par) {
    c.Linea({s, 0}, {s, c.espesor}, Oscuro(c));
    // Joints alternate from one column to the next, at 11, 33... and at 22, 44..., and stop 3
    // short of the far face.
    for (double t = par ? 11 : 22; t < c.espesor - 3; t += 22) c.Linea({s, t}, {s + 15, t}, Oscuro(c));
  }
}

void Tierra(const Capa& c) {
  for (double s = 0; s < c.largo; s += 22)
    for (double t = 0; t < c.espesor; t += 11)
      for (int i = 0; i < 3; ++i) {
        // Odd rows move by 11, half the spacing of the groups, so the groups are staggered.
        const double s0 = s + (int(t / 11) % 2) * 11 + i * 4;
        c.Linea({s0, t + 9}, {s0 + 6, t + 3}, Oscuro(c, 0.45));
      }
}

// Ventilated air gaps carry arrows: the more air, the more of them.
void Aire(const Capa& c, int flechas) {
  for (int i = 0; i < flechas; ++i) {
    // Each arrow sits in the middle of an equal share of the length and shrinks to fit it: three
    // arrows in 90 have centres 15, 45 and 75 and half length 9; in 30 the half length is 4.
    const double centro = c.largo * (i + 0.5) / flechas, media = std::min(9.0, c.largo / flechas / 2 - 1),
                 t = c.espesor / 2;
    const double sentido = c.muro ? -1 : 1;
    c.lienzo.Flecha(c.En(centro - media * sentido, t), c.En(centro + media * sentido, t), Estilo::Frio, 1.2);
  }
}
void AireQuieto(const Capa&) {}
void AirePoco(const Capa& c) { Aire(c, 1); }
void AireMucho(const Capa& c) { Aire(c, 3); }

void Vidrio(const Capa& c) {
  for (double s = 10; s < c.largo; s += 30)
    for (double d : {0.0, 4.0}) c.Linea({s + d + c.espesor, 0}, {s + d, c.espesor}, Estilo::Blanco, 1.2);
}

void Tejido(const Capa& c) {
  Puntos zigzag;
  bool arriba = false;
  for (double s = 0; s <= c.largo + 3; s += 3, arriba = !arriba)
    zigzag.push_back(c.En(s, c.espesor * (arriba ? 0.15 : 0.85)));
  c.lienzo.Trazo(zigzag, Oscuro(c, 0.5), 0.8);
}

void Tejas(const Capa& c) {
  for (double s = 0; s < c.largo; s += 14) c.Linea({s, c.espesor}, {s + 14, 0}, Oscuro(c, 0.5), 1.2);
}

// Slabs of joists: infill blocks under a layer of concrete. `color` is that of the blocks.
void Forjado(const Capa& c, double paso, double nervio, bool celdas, bool vacio) {
  const Color hormigon = 0xB9BEC3;
  // Concrete goes over the whole slab first; the ribs and the top layer are what the blocks leave
  // uncovered.
  c.Caja(0, 0, c.largo, c.espesor, hormigon);
  const double capa = c.espesor * 0.2;
  // Starts half a rib in, so ribs are centred on multiples of the step. With step 50 and rib 9, a
  // block spans 4.5 to 45.5, the next starts at 54.5, and the bar is at 50.
  for (double s = nervio / 2; s < c.largo; s += paso) {
    const double fin = s + paso - nervio, chaflan = std::min(5.0, paso / 8);
    c.lienzo.Poligono({c.En(s, c.espesor), c.En(s, capa + chaflan), c.En(s + chaflan, capa),
                       c.En(fin - chaflan, capa), c.En(fin, capa + chaflan), c.En(fin, c.espesor)},
                      vacio ? Estilo::Blanco : c.color);
    if (celdas)
      for (int i = 0; i < 3; ++i) {
        const double ancho = (fin - s) / 3;
        c.Caja(s + (i + 0.15) * ancho, capa + chaflan + 1, s + (i + 0.85) * ancho, c.espesor - 2.5,
               Claro(c, 0.75));
      }
    c.Bola(fin + nervio / 2, c.espesor - 3, 1.2, Estilo::Tinta);
  }
}
void Viguetas(const Capa& c) { Forjado(c, 50, 9, true, false); }
void ViguetasMacizas(const Capa& c) { Forjado(c, 50, 9, false, false); }
void Reticular(const Capa& c) { Forjado(c, 66, 13, true, false); }
void ReticularMacizo(const Capa& c) { Forjado(c, 66, 13, false, false); }
void ReticularVacio(const Capa& c) { Forjado(c, 66, 13, false, true); }

void Alveolar(const Capa& c) {
  const double radio = c.espesor * 0.28;
  // Centres are three radii apart, which leaves one radius of solid between holes.
  for (double s = radio * 1.7; s < c.largo; s += radio * 3)
    c.Bola(s, c.espesor * 0.55, radio, Estilo::Blanco);
}

const std::map<std::string, void (*)(const Capa&)> tramas = {
    {"liso", Liso},
    {"grano", Grano},
    {"hormigon", Hormigon},
    {"armado", Armado},
    {"grava", Grava},
    {"macizo", Macizo},
    {"perforado", Perforado},
    {"hueco", Hueco},
    {"bloque", Bloque},
    {"bloque macizo", BloqueMacizo},
    {"lana", Lana},
    {"aspas", Aspas},
    {"perlas", Perlas},
    {"veta", Veta},
    {"virutas", Virutas},
    {"metal", Metal},
    {"lamina", Lamina},
    {"silleria", Silleria},
    {"tierra", Tierra},
    {"aire quieto", AireQuieto},
    {"aire poco", AirePoco},
    {"aire mucho", AireMucho},
    {"vidrio", Vidrio},
    {"tejido", Tejido},
    {"tejas", Tejas},
    {"viguetas", Viguetas},
    {"viguetas macizas", ViguetasMacizas},
    {"reticular", Reticular},
    {"reticular macizo", ReticularMacizo},
    {"reticular vacio", ReticularVacio},
    {"alveolar", Alveolar},
};

} // namespace

void PintarTrama(const std::string& trama, const Capa& capa) {
  const auto sitio = tramas.find(trama);
  if (sitio == tramas.end()) throw std::runtime_error("trama desconocida: " + trama);
  sitio->second(capa);
}
