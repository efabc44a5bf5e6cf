/*
 * Turns a list of layers into the section drawing and the text lines that go with it, running from
 * the he side to the hi side.
 */
#include "Umuros/ficha.h"
#include "plataforma/numero.h"
#include "Ufunbas/seccion.h"

namespace {
constexpr float TERRENO = 9999; // surface coefficient of a side against the ground

std::string Lado(const std::string& lado, float h) {
  // The exact comparison works because 9999 has an exact float value; a coefficient that is merely
  // close is printed as a number.
  return h == TERRENO ? "Terreno" : lado + "= " + FormatearDecimal(h, 2) + " W/m2K";
}
} // namespace

void MostrarCapas(const std::vector<Capa>& capas, const Composiciones& base, TImage& seccion, TMemo& lineas) {
  std::vector<std::string> iniciales, espesores, texto{Lado("he", base.he)};
  for (const Capa& c : capas) {
    iniciales.push_back(c.ini);
    espesores.push_back(c.espesor);
    texto.push_back(c.especificacion + " (" + c.espesor + " m)");
  }
  texto.push_back(Lado("hi", base.hi));
  lineas.Lines(texto);
  seccion.Picture(DibujarSeccionCerramiento(iniciales, espesores, int(capas.size()), base.grupo));
}
