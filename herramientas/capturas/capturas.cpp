// capturas WINDOW WIDTHxHEIGHT FOLDER [PROJECT]: opens a window without a display and writes each of its
// pages as PNG, filled from the project, or from the sample of a new house.
#include "plataforma/qt/captura.h"
#include "Ucrearmuro/Ucrearmuro.h"
#include "Uedificio/Uedificio.h"
#include "Uequipos/Uequipos.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"
#include "Umuros/Umuros.h"
#include "Uresultadost/Uresultadost.h"
#include "ventana_prueba.h"
#include <cstdio>
#include <cstring>

namespace {

template <class F> void Abrir(F*& puntero) { CrearVentana(puntero)->ShowModal(); }

std::string proyecto = CARPETA_PROGRAMA "/proyectos/casa-nueva.xml";

// The main window behind its title page, with the project; the other windows need it while they are open.
auto Principal() {
  auto v = CrearVentana(Form1);
  v->AbrirFicheroProyecto(proyecto, Apertura::Nuevo);
  v->Panel44.Hide();
  return v;
}

template <auto& Puntero> void AbrirPagina(const char* clave) {
  auto principal = Principal();
  Form1->PaginaSiguiente = clave;
  Abrir(Puntero);
}

// One line a window; what it needs before it opens goes into its function.
const struct {
  const char* nombre;
  void (*abrir)();
} ventanas[] = {
    {"prueba", [] { Abrir(VentanaPrueba); }},
    {"inicio", [] { Abrir(Form1); }},
    {"Uform1", [] { Principal()->ShowModal(); }},
    {"Uedificio", [] { AbrirPagina<DefEdificio>(PAG_GLOBAL); }},
    {"Uequipos", [] { AbrirPagina<TEquipos>(PAG_EQUIPOS); }},
    {"Uresultadost", [] { AbrirPagina<ResultadosT>(PAG_RESULTADOS); }},
    {"Umuros", // the first wall's construction
     [] {
       auto principal = Principal();
       Form1->AsignarGrupoComposicion(Form1->CodigoCerramiento = "MuroExt1");
       Abrir(FMuros);
     }},
    {"Ucrearmuro",
     [] {
       auto principal = Principal();
       Form1->AsignarGrupoComposicion(Form1->CodigoCerramiento = "MuroExt1");
       auto elector = CrearVentana(FMuros);
       elector->CBSubtipo.ItemIndex(1);
       elector->CargarComposicionesSubtipo(0);
       Abrir(FCrearMuro);
     }},
    {"acerca",
     [] {
       auto v = CrearVentana(Form1);
       v->SBAcercaClick(nullptr);
       v->ShowModal();
     }},
    {"proyecto", // with an improved variant
     [] {
       auto v = Principal();
       v->DuplicarEdificio();
       v->ShowModal();
     }},
    {"express",
     [] {
       auto v = Principal();
       v->GBMagico.Show();
       v->ShowModal();
     }},
};

} // namespace

int main(int n, char** argumentos) {
  int ancho = 0, alto = 0;
  if (n == 5) proyecto = argumentos[4];
  if ((n == 4 || n == 5) && std::sscanf(argumentos[2], "%dx%d", &ancho, &alto) == 2)
    for (const auto& v : ventanas)
      if (!std::strcmp(v.nombre, argumentos[1])) {
        Capturas capturas(ancho, alto, argumentos[3]);
        entorno.CarpetaPrograma = CARPETA_PROGRAMA;
        v.abrir();
        return capturas.Cuantas() > 0 ? 0 : 1;
      }
  std::fprintf(stderr, "capturas WINDOW WIDTHxHEIGHT FOLDER [PROJECT], with WINDOW one of:");
  for (const auto& v : ventanas) std::fprintf(stderr, " %s", v.nombre);
  std::fprintf(stderr, "\n");
  return 2;
}
