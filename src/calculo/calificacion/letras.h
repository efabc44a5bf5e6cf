#pragma once
// Totals and letters of a variant after its run.
#include <optional>
#include <string>

class calculo;
class Edificio;
enum class Magnitud;
enum class ServicioEnergia;

void CalcularLetras(calculo& c);
void Calificar(calculo& c); // the same, where the gate lets the variant through; no letter elsewhere
void OlvidarLetras(calculo& c);

namespace TFunBas {
// Of one value, of a service or of all: "A" to "G" or "( - )".
std::string LetraCalificacion(const Edificio& edificio, Magnitud magnitud,
                              std::optional<ServicioEnergia> servicio, float valor);
} // namespace TFunBas
