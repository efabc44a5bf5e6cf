// Opening a window must not be felt, and neither must a keystroke.
#include "comun/carpeta_prueba.h"
#include "plataforma/controles/usuario.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"
#include <benchmark/benchmark.h>
#include <QCoreApplication>

void ConAplicacion(); // pantalla.cpp

static void CrearVentanaPrincipal(benchmark::State& estado) { // with the data that it fills its lists from
  const CarpetaPrueba programa;
  for (auto _ : estado) {
    // No VentanaQt is made here, so the time is that of the form and its controls without their
    // widgets.
    auto v = CrearVentana(Form1);
    benchmark::DoNotOptimize(v->Controles().data());
  }
}
BENCHMARK(CrearVentanaPrincipal)->Unit(benchmark::kMicrosecond);

// On a screen, with the block of flats.
struct EnPantalla {
  const CarpetaPrueba programa;
  // Declared after programa, so the window is destroyed before the folder object.
  decltype(CrearVentana(Form1)) principal;
  // The window is created in the body and not in an initializer, because ConAplicacion has to come
  // first.
  EnPantalla() {
    ConAplicacion();
    principal = CrearVentana(Form1);
    Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/bloque-existente.xml", Apertura::Nuevo);
    Form1->PaginaSiguiente = PAG_GLOBAL;
  }
};

// Both objects live for one pass, so closing is timed too. The Qt window goes first, as it refers
// to the form.
static void AbrirEdificio(benchmark::State& estado) {
  EnPantalla pantalla;
  for (auto _ : estado) {
    auto v = CrearVentana(DefEdificio);
    v->Aparecer();
    VentanaQt ventana(*v, nullptr);
    ventana.MostrarA({1366, 690});
    QCoreApplication::processEvents();
  }
}
BENCHMARK(AbrirEdificio)->Unit(benchmark::kMillisecond);

static void TeclearEnEdificio(benchmark::State& estado) {
  EnPantalla pantalla;
  auto v = CrearVentana(DefEdificio);
  v->Aparecer();
  VentanaQt ventana(*v, nullptr);
  ventana.MostrarA({1366, 690});
  // Counting up makes each text differ from the one in the field (1001, 1002 and so on), so no
  // pass types a value that is already there.
  int n = 1000;
  for (auto _ : estado) {
    usuario::Teclear(v->EVAcond, std::to_string(++n));
    QCoreApplication::processEvents();
  }
}
BENCHMARK(TeclearEnEdificio)->Unit(benchmark::kMillisecond);
