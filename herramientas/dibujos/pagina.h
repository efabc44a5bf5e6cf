// What pages of help have in common: title, headings, lists, and tables by winter zone.
#pragma once
#include "../datos/tabla.h"
#include "simbolos.h"

namespace Pagina {
constexpr int Ancho = 980, Alto = 620, Margen = 32;
using Filas = std::vector<std::vector<std::string>>; // of PintarTabla
inline const std::vector<std::string> Zonas{"α", "A", "B", "C", "D", "E"};

void Encabezar(Lienzo& l, const std::string& titulo, const std::string& entrada);
void Rotular(Lienzo& l, double x, double y, const std::string& texto);
double Lista(Lienzo& l, double x, double y, double ancho, const std::vector<std::string>& puntos);

std::vector<std::string> Fila(const std::string& titulo, const std::vector<std::string>& valores);
// One row of limits by winter letter, as the program's own table has it.
std::vector<std::string> FilaDeZonas(const std::string& titulo, const Tabla& tabla,
                                     const std::string& columna);
std::string ConComa(std::string cifra);
} // namespace Pagina
