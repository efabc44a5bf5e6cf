/*
 * Calculates the variants that have no results yet in worker threads, with the reference buildings
 * that some of them are rated by. CalcularVariantes lists the tasks in the calling thread, the
 * pool works them off while that thread moves the gauge, and ratings, messages and exceptions are
 * gathered only when every task has ended. Each task keeps its progress and messages in an
 * Ejecucion of its own, so the gathering can follow the order of the variants, whichever finished
 * first.
 */
#include "calculo/paralelo.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/referencia.h"
#include "calculo/impedimentos.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include <algorithm>
#include <condition_variable>
#include <exception>
#include <functional>
#include <mutex>
#include <thread>

namespace {
struct Tarea {
  std::function<bool()> calcular;
  Ejecucion propia;
  bool hecha = false;
  std::exception_ptr error;

  // An exception that left a thread's function would end the program, so it is kept here for the
  // calling thread to rethrow. The task counts as 100 % even when it failed, or the gauge would
  // never reach its end.
  void Ejecutar() {
    ejecucion = &propia;
    try {
      hecha = calcular();
    } catch (...) {
      error = std::current_exception();
    }
    propia.porCiento = 100;
  }
};

// As many at a time as the machine has processors. Windows belong to the calling thread, which moves the
// gauge.
void Ejecutar(const std::vector<Tarea*>& tareas) {
  std::mutex cerrojo;
  std::condition_variable cambio;
  // Both counters are touched only under `cerrojo`; the calculation itself runs without it.
  std::size_t siguiente = 0, acabadas = 0;
  const auto trabajar = [&] {
    std::unique_lock turno(cerrojo);
    while (siguiente < tareas.size()) {
      Tarea& tarea = *tareas[siguiente++];
      turno.unlock();
      tarea.Ejecutar();
      turno.lock();
      ++acabadas;
      cambio.notify_one();
    }
  };
  // hardware_concurrency() may be 0, which gives one thread; 8 processors and 3 tasks give 3.
  // `tareas` must not be empty, as clamp needs a lower bound no higher than the upper one.
  // Declared after the mutex, the condition and `trabajar`, the threads are joined before those
  // go.
  std::vector<std::jthread> hilos(
      std::clamp<std::size_t>(std::thread::hardware_concurrency(), 1, tareas.size()));
  for (std::jthread& hilo : hilos) hilo = std::jthread(trabajar);

  entorno.MostrarProgreso(true);
  std::unique_lock turno(cerrojo);
  while (acabadas < tareas.size()) {
    // The time limit moves the gauge even while no task ends. The lock is given back before the
    // gauge is drawn, so that workers can take their next task meanwhile.
    cambio.wait_for(turno, std::chrono::milliseconds(50));
    turno.unlock();
    int suma = 0;
    for (const Tarea* t : tareas) suma += t->propia.porCiento;
    entorno.AvanzarProgreso(suma / int(tareas.size()));
    turno.lock();
  }
  turno.unlock();
  entorno.MostrarProgreso(false);
}

// One for all variants that would have equal ones.
struct Referencia {
  std::unique_ptr<Edificio> edificio;
  Tarea tarea;
};

struct Variante {
  explicit Variante(calculo& c) : c(c) {}
  calculo& c;
  // Owned by `referencias`; held there by unique_ptr, it keeps its address when that vector grows.
  Referencia* referencia = nullptr; // where it is rated by one
  Tarea tarea;
};
} // namespace

bool CalcularVariantes(const std::vector<Edificio*>& variantes) {
  GestorEdifActivo& gestor = *entorno.GestorEdificios;
  std::vector<std::unique_ptr<Variante>> lista;
  std::vector<std::unique_ptr<Referencia>> referencias;
  std::vector<Tarea*> tareas;
  // The reference building has to be generated before it can be compared; one equal to an earlier
  // one is dropped, and both variants then share a single run.
  const auto referenciaDe = [&](const Edificio& edificio) {
    auto suya = GenerarEdificioReferencia(edificio);
    for (const auto& r : referencias)
      if (IgualReferencia(*r->edificio, *suya)) return r.get();
    Referencia& r = *referencias.emplace_back(std::make_unique<Referencia>());
    r.edificio = std::move(suya);
    r.tarea.calcular = [&r] { return CalcularEdificioReferencia(*r.edificio); };
    tareas.push_back(&r.tarea);
    return &r;
  };
  for (Edificio* edificio : variantes) {
    calculo& c = *edificio->ObtenerCalculo();
    if (c.TieneResultados) continue;
    Variante& v = *lista.emplace_back(std::make_unique<Variante>(c));
    v.tarea.calcular = [&c] { return c.CalcularEdificio(c.ValoresResultados, RUN_TODO); };
    tareas.push_back(&v.tarea);
    if (SeComparaConReferencia(*edificio)) v.referencia = referenciaDe(*edificio);
  }
  if (tareas.empty()) return true;
  Ejecutar(tareas);

  bool todas = true;
  AvisosVariantes avisos;
  std::exception_ptr error;
  const auto recoger = [&](calculo& c, const Tarea& t) {
    for (const Entorno::Aviso& a : t.propia.avisos) {
      avisos.Anotar(*c.m_ptredificio, a);
      // The last message wins: those of the reference come first, those of the variant after them.
      if (!c.TieneResultados) c.MotivoSinResultados = a.texto;
    }
    // Only the first exception is kept, and it is rethrown after all variants are settled and the
    // messages shown.
    if (!error) error = t.error;
  };
  for (const auto& v : lista) {
    calculo& c = v->c;
    const bool posible = !v->referencia || v->referencia->tarea.hecha;
    if (!posible || !v->tarea.hecha) {
      c.OlvidarResultados();
      c.MotivoSinResultados.clear();
      todas = false;
    } else if (v->referencia)
      CalificarConReferencia(c, *v->referencia->edificio->ObtenerCalculo());
    if (v->referencia) recoger(c, v->referencia->tarea);
    if (posible) recoger(c, v->tarea); // without its reference building a variant would not have been tried
  }
  // Moves the building out of its Referencia, so it must come after the loop that rates by it.
  if (!referencias.empty()) gestor.PonerReferencia(std::move(referencias.back()->edificio));
  avisos.Mostrar();
  if (error) std::rethrow_exception(error);
  return todas;
}
