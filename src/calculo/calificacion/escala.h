#pragma once
// The scales on which letters are given: reference values and bounds of each indicator.
#include <optional>
#include <span>
#include <string>

class calculo;
class Edificio;
enum class Magnitud;
enum class ServicioEnergia;

void CargarValoresReferencia(calculo& c);

// The bounds between the classes of a service or of all: up to E for new buildings and where there is none
// for F. None: it has no scale.
std::span<const float> EscalaDe(const Edificio& edificio, Magnitud magnitud,
                                std::optional<ServicioEnergia> servicio);

// Where the official table has no scale for such a dwelling in its zone: behind each letter, and once.
inline constexpr const char *MARCA_ESTIMADA = " est.",
                            *AVISO_ESCALA_ESTIMADA =
                                "La escala de letras de esta zona climática es una estimación mientras no "
                                "esté la tabla oficial: el certificado no se puede firmar";
std::string LetraMarcada(const calculo& c, const std::string& letra); // "C", "C est."
