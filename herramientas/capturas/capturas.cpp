// capturas WINDOW WIDTHxHEIGHT FOLDER [PROJECT]: opens a window without a display and writes each of its
// pages as PNG, filled from the project, or from the sample of a new house.
#include "plataforma/qt/captura.h"
#include "ventanas.h"
#include <cstdio>
#include <cstring>

int main(int n, char** argumentos) {
  int ancho = 0, alto = 0;
  muestra::proyecto = n == 5 ? argumentos[4] : CARPETA_PROGRAMA "/proyectos/casa-nueva.xml";
  if ((n == 4 || n == 5) && std::sscanf(argumentos[2], "%dx%d", &ancho, &alto) == 2)
    for (const auto& v : muestra::ventanas)
      if (!std::strcmp(v.nombre, argumentos[1])) {
        Capturas capturas(ancho, alto, argumentos[3]);
        entorno.CarpetaPrograma = CARPETA_PROGRAMA;
        v.abrir();
        return capturas.Cuantas() > 0 ? 0 : 1;
      }
  std::fprintf(stderr, "capturas WINDOW WIDTHxHEIGHT FOLDER [PROJECT], with WINDOW one of:");
  for (const auto& v : muestra::ventanas) std::fprintf(stderr, " %s", v.nombre);
  std::fprintf(stderr, "\n");
  return 2;
}
