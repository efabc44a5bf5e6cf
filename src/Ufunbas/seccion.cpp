/*
 * Builds the picture by appending one strip per layer to a growing bitmap, rightwards for groups
 * that begin with "Muros_" and downwards for the rest. Earth goes before the layers of a wall and
 * after those of a slab, which keeps it at its own side.
 */
#include "seccion.h"
#include "Edificio/entorno.h"
#include "Ufunbas/codigos.h"
#include "Ufunbas/entrada.h"
#include <algorithm>

namespace {

constexpr int ALTO_MURO = 74, ANCHO_FORJADO = 200; // pixels
constexpr int MAXIMO_TERRENO = 20;                 // a layer of earth stands for metres of it

} // namespace

Bitmap DibujarSeccionCerramiento(const std::vector<std::string>& iniciales,
                                 const std::vector<std::string>& espesores, int n, const std::string& grupo) {
  const bool muro = grupo.starts_with("Muros_");
  const std::string carpeta = muro ? "bmp/Materiales/" : "bmp/MaterialesT/";
  const Bitmap sinPieza = muro ? Bitmap(1, ALTO_MURO) : Bitmap(ANCHO_FORJADO, 1);
  const auto cargar = [&](const std::string& nombre) {
    return Bitmap::Cargar(RutaDatos(carpeta + nombre + ".bmp"));
  };

  Bitmap seccion;
  const auto anadir = [&](const Bitmap& pieza) {
    if (muro) {
      const int x = seccion.Ancho();
      seccion.CambiarTamano(x + pieza.Ancho(), ALTO_MURO);
      seccion.Dibujar(pieza, x, 0);
    } else {
      const int y = seccion.Alto();
      seccion.CambiarTamano(ANCHO_FORJADO, y + pieza.Alto());
      seccion.Dibujar(pieza, 0, y);
    }
  };

  if (grupo == "Muros_terreno-interior") anadir(cargar("TerrenoPared").value_or(sinPieza));
  for (int i = 0; i < n; ++i) {
    std::optional<Bitmap> capa;
    if (TFunBas::TieneDibujoMaterial(iniciales[i])) capa = cargar(iniciales[i]);
    // A layer without a picture still takes up its thickness, first with the common picture and
    // then with a blank strip.
    if (!capa) capa = cargar("CapaSinDibujo");
    if (!capa) capa = sinPieza;
    const float metros = std::clamp(TFunBas::TextoAReal(espesores[i]), 0.0f, 10.0f);
    // A layer of 0.1 m takes 20 pixels in a wall and 10 in a slab. The small addition keeps float
    // rounding from cutting off a pixel.
    int grosor = int(metros * 100 * (muro ? 2 : 1) + 0.004);
    if (!muro && iniciales[i] == "TT") grosor = std::min(grosor, MAXIMO_TERRENO);
    anadir(muro ? capa->Estirada(grosor, capa->Alto()) : capa->Estirada(capa->Ancho(), grosor));
  }
  if (grupo == "Forjados_interior-terreno") anadir(cargar("TerrenoSuelo").value_or(sinPieza));
  return seccion;
}
