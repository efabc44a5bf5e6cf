#pragma once
// The scales on which letters are given: reference values and bounds of each indicator.
#include <string>

class calculo;

void CargarValoresReferencia(calculo& c);

// Where the official table has no scale for such a dwelling in its zone: behind each letter, and once.
inline constexpr const char *MARCA_ESTIMADA = " est.",
                            *AVISO_ESCALA_ESTIMADA =
                                "La escala de letras de esta zona climática es una estimación mientras no "
                                "esté la tabla oficial: el certificado no se puede firmar";
std::string LetraMarcada(const calculo& c, const std::string& letra); // "C", "C est."
