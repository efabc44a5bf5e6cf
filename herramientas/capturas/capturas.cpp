// capturas WINDOW WIDTHxHEIGHT FOLDER: opens a window without a display and writes each of its pages as PNG.
#include "plataforma/qt/captura.h"
#include "Uform1/Uform1.h"
#include "ventana_prueba.h"
#include <cstdio>
#include <cstring>

namespace {

template <class F> void Abrir(F*& puntero) { CrearVentana(puntero)->ShowModal(); }

// One line a window; what it needs before it opens goes into its function.
const struct {
  const char* nombre;
  void (*abrir)();
} ventanas[] = {
    {"prueba", [] { Abrir(VentanaPrueba); }},
    {"inicio", [] { Abrir(Form1); }},
    {"Uform1",
     [] {
       auto v = CrearVentana(Form1);
       v->Panel44.Hide();
       v->ShowModal();
     }},
    {"acerca",
     [] {
       auto v = CrearVentana(Form1);
       v->SBAcercaClick(nullptr);
       v->ShowModal();
     }},
    {"proyecto", // a sample with an improved variant
     [] {
       auto v = CrearVentana(Form1);
       v->AbrirFicheroProyecto(CARPETA_PROGRAMA "/proyectos/bloque-existente.xml", Apertura::Nuevo);
       v->DuplicarEdificio();
       v->ShowModal();
     }},
    {"express",
     [] {
       auto v = CrearVentana(Form1);
       v->Panel44.Hide();
       v->GBMagico.Show();
       v->ShowModal();
     }},
};

} // namespace

int main(int n, char** argumentos) {
  int ancho = 0, alto = 0;
  if (n == 4 && std::sscanf(argumentos[2], "%dx%d", &ancho, &alto) == 2)
    for (const auto& v : ventanas)
      if (!std::strcmp(v.nombre, argumentos[1])) {
        Capturas capturas(ancho, alto, argumentos[3]);
        entorno.CarpetaPrograma = CARPETA_PROGRAMA;
        v.abrir();
        return capturas.Cuantas() > 0 ? 0 : 1;
      }
  std::fprintf(stderr, "capturas WINDOW WIDTHxHEIGHT FOLDER, with WINDOW one of:");
  for (const auto& v : ventanas) std::fprintf(stderr, " %s", v.nombre);
  std::fprintf(stderr, "\n");
  return 2;
}
