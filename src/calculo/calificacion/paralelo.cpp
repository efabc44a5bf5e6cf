/*
 * Runs the yearly calculations of several variants at the same time and rates them afterwards on
 * the calling thread. CalcularVariantes prepares one task for each variant without results and,
 * where it is compared, a second one for its reference building. Ejecutar lets worker threads draw
 * tasks from a shared counter under a lock while the caller moves the gauge. Each task redirects
 * the entorno of its thread to its own manager, mailbox and progress. When all have ended,
 * results, messages and errors are gathered in the order of the variants.
 */
#include "calculo/calificacion/paralelo.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/referencia.h"
#include "calculo/impedimentos.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include <algorithm>
#include <atomic>
#include <condition_variable>
#include <exception>
#include <functional>
#include <mutex>
#include <thread>

namespace {
// One run, with what its thread has of its own.
struct Tarea {
  std::unique_ptr<GestorEdifActivo> gestor;
  std::function<bool()> calculo;
  // False keeps this run from writing hourly files; true leaves the choice to the caller's
  // setting.
  bool ficheros = true;

  bool hecha = false;
  std::exception_ptr error;
  std::vector<Entorno::Aviso> avisos;
  // Atomic because the calling thread reads it during the run. The other results of a task are
  // read only after all tasks have ended.
  std::atomic<int> porCiento = 0;

  void Ejecutar(const Entorno& principal) {
    entorno = principal;
    entorno.GestorEdificios = gestor.get();
    entorno.FicherosHorarios &= ficheros;
    entorno.Buzon = &avisos;
    entorno.MostrarProgreso = [](bool) {};
    entorno.AvanzarProgreso = [this](int p) { porCiento = p; };
    // An exception that left the thread function would end the program, so it is kept here and
    // thrown again by CalcularVariantes.
    try {
      hecha = calculo();
    } catch (...) {
      error = std::current_exception();
    }
    // Set after a failure too, so that the average can still reach 100.
    porCiento = 100;
  }
};

// As many at a time as the machine has processors. Windows belong to the calling thread, which moves the
// gauge.
void Ejecutar(const std::vector<Tarea*>& tareas) {
  std::mutex cerrojo;
  std::condition_variable cambio;
  std::size_t siguiente = 0, acabadas = 0;
  // The reference principal is bound here, on the calling thread; inside a worker the name entorno
  // means the worker's own.
  const auto trabajar = [&, &principal = entorno] {
    std::unique_lock turno(cerrojo);
    while (siguiente < tareas.size()) {
      Tarea& tarea = *tareas[siguiente++];
      // The lock covers the choice of a task and the count, not the run itself; otherwise the
      // tasks would follow one another.
      turno.unlock();
      tarea.Ejecutar(principal);
      turno.lock();
      ++acabadas;
      cambio.notify_one();
    }
  };
  // The list must not be empty, or the upper end of clamp would lie below the lower one. An
  // unknown processor count of 0 still gives one thread, and 8 processors with 3 tasks give 3.
  // Declared after the mutex and the condition, the threads are joined before those are destroyed.
  std::vector<std::jthread> hilos(
      std::clamp<std::size_t>(std::thread::hardware_concurrency(), 1, tareas.size()));
  for (std::jthread& hilo : hilos) hilo = std::jthread(trabajar);

  entorno.MostrarProgreso(true);
  std::unique_lock turno(cerrojo);
  while (acabadas < tareas.size()) {
    // The time limit keeps the gauge moving while no task ends; the loop condition takes care of
    // early wake-ups.
    cambio.wait_for(turno, std::chrono::milliseconds(50));
    turno.unlock();
    int suma = 0;
    for (const Tarea* t : tareas) suma += t->porCiento;
    entorno.AvanzarProgreso(suma / int(tareas.size()));
    turno.lock();
  }
  turno.unlock();
  entorno.MostrarProgreso(false);
}

struct Variante {
  explicit Variante(Edificio& e) : edificio(e) {}
  Edificio& edificio;
  valores_type mapaReferencia;
  DemandaReferencia demanda;
  Tarea propia, referencia; // the second has no calculation where none is needed
};
} // namespace

bool CalcularVariantes(const std::vector<Edificio*>& variantes) {
  GestorEdifActivo& gestor = *entorno.GestorEdificios;
  // Held by pointer because the tasks keep references to the Variante, which must not move when
  // the list grows.
  std::vector<std::unique_ptr<Variante>> lista;
  std::vector<Tarea*> tareas;
  Tarea* ultimaReferencia = nullptr;
  for (Edificio* edificio : variantes) {
    calculo& c = *edificio->ObtenerCalculo();
    if (c.TieneResultados) continue;
    Variante& v = *lista.emplace_back(std::make_unique<Variante>(*edificio));
    v.propia.gestor = std::make_unique<VariantesPrestadas>(gestor, edificio);
    v.propia.calculo = [&c] { return c.CalcularEdificio(c.Elementos, RUN_TODO); };
    tareas.push_back(&v.propia);
    if (!SeComparaConReferencia(*edificio)) continue;
    // Made from copies: the originals change meanwhile.
    v.referencia.gestor = std::make_unique<GestorEdifActivo>();
    GestorEdifActivo& copias = *v.referencia.gestor;
    copias.EdificioActivo = copias.Viejo = ClonarEdificio(gestor.Viejo);
    if (edificio != gestor.Viejo) copias.EdificioActivo = copias.Rehab_1 = ClonarEdificio(edificio);
    v.referencia.calculo = [&v] { return CalcularEdificioReferencia(v.mapaReferencia, v.demanda); };
    // Switched on again below for the last reference building only.
    v.referencia.ficheros = false;
    ultimaReferencia = &v.referencia;
    tareas.push_back(&v.referencia);
  }
  if (tareas.empty()) return true;
  if (ultimaReferencia) ultimaReferencia->ficheros = true; // each would replace those of the one before
  Ejecutar(tareas);

  bool todas = true;
  AvisosVariantes avisos;
  std::exception_ptr error;
  const VarianteActiva elegida;
  for (const auto& v : lista) {
    calculo& c = *v->edificio.ObtenerCalculo();
    const bool comparada = bool(v->referencia.calculo), posible = !comparada || v->referencia.hecha;
    gestor.EdificioActivo = &v->edificio;
    // The rating waits until here because it needs both runs: the variant's own results and the
    // demand of its reference.
    if (posible && v->propia.hecha) {
      if (comparada) CalificarConReferencia(c, v->demanda);
    } else {
      // A variant whose reference failed loses its results even if its own run succeeded.
      c.OlvidarResultados();
      c.MotivoSinResultados.clear();
      todas = false;
    }
    // Without its reference building a variant would not have been tried.
    for (const Tarea* t : {&v->referencia, &v->propia})
      if (t == &v->referencia || posible) {
        for (const Entorno::Aviso& a : t->avisos) {
          avisos.Anotar(v->edificio, a);
          // Later messages overwrite earlier ones, so the last one remains as the reason.
          if (!c.TieneResultados) c.MotivoSinResultados = a.texto;
        }
        // The first error in the order of the variants is kept, and thrown only after the others
        // are rated and the messages shown.
        if (!error) error = t->error;
      }
  }
  if (ultimaReferencia) gestor.TomarReferencia(*ultimaReferencia->gestor);
  if (!todas) entorno.CalculoInterrumpido = true;
  avisos.Mostrar();
  if (error) std::rethrow_exception(error);
  return todas;
}
