/*
 * Turns the results of a generator and the temperatures of a store into entries of the hourly
 * detail. A code is made of magnitude, service and an ending that depends on the part or the
 * generator kind; where the ending is empty, the generator writes nothing.
 */
#include "calculo/instalaciones/equipo_hora.h"
#include "Edificio/clases_generador.h"
#include "Edificio/Instalaciones.h"

namespace {
// End of the codes.
std::string_view Sufijo(std::string_view tipo, std::string_view parte) {
  // Any other part, "BC" among them, gets the column of its generator kind.
  return parte == "RA" ? "_RA" : parte == "CA" ? "_CA" : ClaseDe(tipo).columna;
}
} // namespace

void EquipoHora::EscribirGenerador(std::string_view servicio, float util, float total, float consumo,
                                   std::string_view parte) const {
  const std::string_view sufijo = Sufijo(instalacion.Seleccion, parte);
  if (sufijo.empty()) return;
  const bool frio = servicio == "REF"; // its efficiency counts the latent part too
  const auto escribir = [&](std::string_view magnitud, float valor) {
    std::string codigo(magnitud);
    Escribir(codigo.append(servicio).append(sufijo), valor);
  };
  escribir("Q", util);
  escribir("C", consumo);
  escribir("Rend", consumo == 0 ? 0 : (frio ? total : util) / consumo);
  if (frio) escribir("QT", total);
}

void EquipoHora::EscribirDeposito() const {
  constexpr const char* NODOS[] = {"TD1_", "TD2_", "TD3_", "TD4_", "TD5_"};
  for (int i = 0; i < 5; ++i) Escribir(NODOS[i], instalacion.TemperaturasDeposito[i], 2);
}
