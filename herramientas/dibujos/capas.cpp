// Pictures of the materials in the section of a construction element. The program stretches each to the
// layer's thickness (a wall 2 pixels a centimetre, a slab 1), so a picture has the size of the usual one.
#include "capas.h"

#include "../datos/tabla.h"
#include "dibujo.h"

#include <algorithm>
#include <charconv>

namespace {

// The side that does not depend on thickness: walls are 74 pixels high, slabs 200 long.
constexpr int AltoMuro = 74, LargoForjado = 200;

void PintarCapa(Lienzo& lienzo, bool muro, const std::string& trama, Color color) {
  // Along the layer, largo is the height of a wall picture or the width of a slab picture, so the
  // lines below need no case for each.
  const double largo = muro ? lienzo.Alto() : lienzo.Ancho(), espesor = muro ? lienzo.Ancho() : lienzo.Alto();
  const Capa capa{lienzo, muro, largo, espesor, color};
  capa.Caja(0, 0, largo, espesor, color);
  PintarTrama(trama, capa);
  // A darker pixel at the far edge, right in a wall and below in a slab. Under 4 pixels it would
  // take too much of the layer.
  if (espesor >= 4) capa.Caja(0, espesor - 1, largo, espesor, Mezclar(color, Estilo::Tinta, 0.55));
}

} // namespace

Dibujos DibujosCapas(const std::string& fuentes) {
  Dibujos dibujos;
  const auto anyadir = [&](const std::string& nombre, const std::string& trama, Color color,
                           double centimetros) {
    // The fraction is cut and 2 is the least: 1.5 cm gives 3 and 2 pixels, 0.5 cm gives 2 and 2.
    const int muro = std::max(2, int(centimetros * 2)), forjado = std::max(2, int(centimetros));
    dibujos.push_back(
        {"Materiales/" + nombre, muro, AltoMuro, [=](Lienzo& l) { PintarCapa(l, true, trama, color); }});
    dibujos.push_back({"MaterialesT/" + nombre, LargoForjado, forjado,
                       [=](Lienzo& l) { PintarCapa(l, false, trama, color); }});
  };
  const Tabla materiales(fuentes + "/Iniciales.csv");
  for (size_t f = 0; f < materiales.Filas(); ++f) {
    const std::string &hexadecimal = materiales.Celda(f, "color"),
                      &espesor = materiales.Celda(f, "espesor_cm");
    // These zeros stay when a cell cannot be read, as from_chars then leaves its target alone:
    // black, 2 pixels thick.
    Color color = 0;
    double centimetros = 0;
    std::from_chars(hexadecimal.data(), hexadecimal.data() + hexadecimal.size(), color, 16);
    std::from_chars(espesor.data(), espesor.data() + espesor.size(), centimetros);
    anyadir(materiales.Celda(f, "iniciales") + ".BMP", materiales.Celda(f, "trama"), color, centimetros);
  }
  anyadir("CapaSinDibujo.bmp", "lamina", 0xD9DEE3, 10);
  // Written out because 30 and 20 pixels do not come from one thickness, as anyadir needs.
  dibujos.push_back({"Materiales/TerrenoPared.BMP", 30, AltoMuro,
                     [](Lienzo& l) { PintarCapa(l, true, "tierra", 0xD8C3A5); }});
  dibujos.push_back({"MaterialesT/TerrenoSuelo.BMP", LargoForjado, 20,
                     [](Lienzo& l) { PintarCapa(l, false, "tierra", 0xD8C3A5); }});
  return dibujos;
}
