// Symbols that pictures are composed of. Each is drawn in its own small frame at the place given; a picture
// that is only a list of symbols (equipment schemes, scales) is a row of a table with their names.
#pragma once
#include "lienzo.h"

struct Simbolo {
  std::string nombre;
  double x, y, escala = 1;
};
void PintarSimbolos(Lienzo& lienzo, const std::vector<Simbolo>& simbolos);

// A table with a heading row: the first column to the left, the others centred. Gives the y that follows it.
struct EstiloTabla {
  double alto = 27;
  double tamanyo = 13;
  Color cabecera = Estilo::Acento;
};
double PintarTabla(Lienzo& lienzo, double x, double y, const std::vector<double>& anchos,
                   const std::vector<std::vector<std::string>>& filas, const EstiloTabla& estilo = {});

// The letter arrows of the energy scale, A on top.
void PintarEscala(Lienzo& lienzo, double x, double y, double anchoA, double alto, int letras = 7);
Color Clase(int letra); // 0 A to 6 G
