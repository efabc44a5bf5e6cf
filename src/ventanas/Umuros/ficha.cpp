#include "Umuros/ficha.h"
#include "Edificio/valores_defecto.h"
#include "plataforma/numero.h"
#include "Ufunbas/seccion.h"

namespace {
constexpr float TERRENO = 9999; // surface coefficient of a side against the ground

std::string Lado(const std::string& lado, const std::string& grupo) {
  const float h = CoeficienteSuperficialPorDefecto(lado, grupo);
  return h == TERRENO ? "Terreno" : lado + "= " + FormatearDecimal(h, 2) + " W/m2K";
}
} // namespace

void MostrarCapas(const std::vector<Capa>& capas, const std::string& grupo, TImage& seccion, TMemo& lineas) {
  std::vector<std::string> iniciales, espesores, texto{Lado("he", grupo)};
  for (const Capa& c : capas) {
    iniciales.push_back(c.ini);
    espesores.push_back(c.espesor);
    texto.push_back(c.especificacion + " (" + c.espesor + " m)");
  }
  texto.push_back(Lado("hi", grupo));
  lineas.Lines(texto);
  seccion.Picture(DibujarSeccionCerramiento(iniciales, espesores, int(capas.size()), grupo));
}
