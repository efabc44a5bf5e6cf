// A thousand controls on the screen: opened in well under 300 ms, a key answered in well under 20.
#include "plataforma/controles/tabla.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include <benchmark/benchmark.h>
#include <deque>
#include <QApplication>
#include <QKeyEvent>

void PonerApariencia(QApplication& aplicacion);

void ConAplicacion() { // one for all benchmarks, which ends with the process
  // Static because QApplication keeps referring to the argument count and the array for as long as
  // it lives.
  static int n = 1;
  static char nombre[] = "rendimiento", *argumentos[] = {nombre, nullptr};
  if (qApp) return;
  // The platform is read when the application is constructed, so it has to be set before that.
  qputenv("QT_QPA_PLATFORM", "offscreen");
  PonerApariencia(*new QApplication(n, argumentos));
}

namespace {

// Sheets of groups of 20 fields, one of which follows what is typed.
struct TMil : TForm {
  // Static, since the window is built inside CrearVentana, which leaves no moment to set them on
  // the object; Repartir does it beforehand.
  static inline int hojas = 10, grupos = 5;
  std::deque<std::unique_ptr<TObject>> todos;
  // The rows keep c_str() pointers into these strings. A deque does not move its elements when it
  // grows at the end; a vector would, and the pointers to short names would dangle.
  std::deque<std::string> nombres;
  TEdit *primero = nullptr, *suma = nullptr;

  void Construir() override {
    std::vector<FilaControl> filas;
    // The last parameter is always a null pointer: only its type matters, as it tells which class
    // to create. The index returned serves as the parent of later rows.
    auto poner = [&]<class T>(Clase clase, int padre, const char* rotulo, T*) {
      todos.push_back(std::make_unique<T>());
      todos.back()->Parent(this);
      filas.push_back({.clase = clase,
                       .Name = nombres.emplace_back("C" + std::to_string(filas.size())).c_str(),
                       .padre = padre,
                       .Caption = rotulo});
      return int(filas.size()) - 1;
    };
    const int libro = poner(Clase::Pages, -1, "", (TPages*)nullptr);
    for (int h = 0; h < hojas; ++h) {
      const int hoja = poner(Clase::Tab, libro, "Hoja", (TTab*)nullptr);
      for (int g = 0; g < grupos; ++g) {
        const int grupo = poner(Clase::Group, hoja, "Muros exteriores", (TGroup*)nullptr);
        // Every fifth group starts a new line: 50 groups on one sheet make ten lines of five.
        filas.back().Lugar = g % 5 ? tabla::Derecha : tabla::Debajo;
        filas.back().Items = "Tipo 1|Tipo 2";
        for (int i = 0; i < 20; ++i) {
          // Fields 0 to 17 are edits, 18 is a list and 19 a check box. Odd ones go to the right of
          // the one before, which gives pairs.
          const int campo = i == 18 ? poner(Clase::List, grupo, "Clase", (TList*)nullptr)
                            : i == 19
                                ? poner(Clase::Check, grupo, "Rehabilitado", (TCheck*)nullptr)
                                : poner(Clase::Edit, grupo, i % 2 ? "" : "Orientación", (TEdit*)nullptr);
          if (i == 18) filas[campo].Items = "Claro|Medio|Oscuro";
          if (i % 2) filas[campo].Lugar = tabla::Derecha;
          filas[campo].Ancho = Ancho::Numero;
        }
      }
    }
    // The rows move into the member before Montar gets their address, so that it stays valid after
    // this function returns.
    filas_ = std::move(filas);
    Montaje::Montar(*this, filas_.data(), int(filas_.size()));
    // Index 0 is the book, 1 the first sheet and 2 its first group, so 3 and 4 are that group's
    // first two fields.
    primero = static_cast<TEdit*>(todos[3].get()), suma = static_cast<TEdit*>(todos[4].get());
    primero->OnChange = [this](TObject*) { // a result, and a text by which the page is laid out anew
      suma->Text(primero->Text() + "1");
      todos[21]->Caption("Rehabilitado " + primero->Text());
    };
  }
  std::vector<FilaControl> filas_;
};
TMil* mil = nullptr;

// Pending work of the views goes first, so that the events it raises are handled in the same call
// and fall within the measured time.
void Pintar() {
  VistaQt::Vaciar();
  QCoreApplication::processEvents();
}

// Must run before the window is created. The fields stay at a thousand in both cases: 10 sheets of
// 5 groups, or 1 of 50.
void Repartir(benchmark::State& estado) {
  TMil::hojas = int(estado.range(0)), TMil::grupos = 50 / TMil::hojas;
}

// The window is created and destroyed within each pass, so the time includes taking it down.
void AbrirMilControles(benchmark::State& estado) {
  ConAplicacion();
  Repartir(estado);
  for (auto _ : estado) {
    auto v = CrearVentana(mil);
    v->Aparecer();
    VentanaQt ventana(*v, nullptr);
    ventana.MostrarA({1366, 690});
    Pintar();
  }
}

void UnaTecla(benchmark::State& estado) {
  ConAplicacion();
  Repartir(estado);
  auto v = CrearVentana(mil);
  v->Aparecer();
  VentanaQt ventana(*v, nullptr);
  ventana.MostrarA({1366, 690});
  Pintar();
  QWidget* campo = static_cast<VistaQt*>(v->primero->vista)->widget;
  campo->setFocus();
  int n = 0;
  for (auto _ : estado) {
    const bool borra = ++n % 8 == 0;
    QKeyEvent tecla(QEvent::KeyPress, borra ? Qt::Key_Home : Qt::Key_1, {}, borra ? "" : "1");
    // sendEvent delivers at once and does not take ownership, so the event can live on the stack.
    QCoreApplication::sendEvent(campo, &tecla);
    Pintar();
  }
}

} // namespace

// On ten sheets, of which one is built at first, and on one.
BENCHMARK(AbrirMilControles)->Arg(10)->Arg(1)->Unit(benchmark::kMillisecond);
BENCHMARK(UnaTecla)->Arg(10)->Arg(1)->Unit(benchmark::kMillisecond);
