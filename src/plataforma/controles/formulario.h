#pragma once
// A window: creation, modal life, focus, activation, and the care taken around every handler.
#include "plataforma/controles/objeto.h"
#include <memory>
#include <string_view>

class TTab;

enum class TCloseAction { Cerrar, Ninguna }; // Ninguna: the window stays open

class TForm : public TObject {
public:
  TForm();
  ~TForm() override;

  // Each window overrides what it needs.
  virtual void FormCreate(TObject*) {}
  virtual void FormShow(TObject*) {}
  virtual void FormResize(TObject*) {}
  virtual void FormCloseQuery(TObject*, bool& /*puedeCerrar*/) {}
  virtual void FormClose(TObject*, TCloseAction&) {}
  virtual void FormDestroy(TObject*) {}
  virtual void CreacionFallida() { Close(); } // for want of a database, which was told

  // Shows the form until it closes; closed already during its creation, it returns at once.
  void ShowModal();
  // Takes effect when the running handler returns. FormCloseQuery or FormClose may refuse.
  void Close() { pideCierre = true; }
  bool Showing() const { return mostrada; }
  bool Maximizada = false;
  bool OcupaVentana = false; // takes the place of the window before it instead of opening over it

  TObject* ActiveControl() const { return activo; }
  void ActiveControl(TObject* control); // runs the exits and enters of the move; null: leaves all
  const TObject* Pulsado = nullptr;     // the button or row of tabs that is being pressed, not only passed by
  // Runs the exit of the field being typed in, which keeps the focus: before a save or a print.
  void ConfirmarEdicion();
  virtual void ConfirmarTodo() { ConfirmarEdicion(); } // all that stands in the window goes into the project
  static bool EnReposo();                              // no handler is on its way, nor a box or dialog of its

  const std::vector<TObject*>& Controles() const { return controles; } // all, in the order of the table
  TObject* Buscar(std::string_view nombre) const;                      // null when there is none
  template <class T> T& Control(std::string_view nombre) const { return dynamic_cast<T&>(*Buscar(nombre)); }

  // Makes the controls' tree from the window's table; see montar.inc.
  virtual void Construir() {}

  static TForm* Activa(); // the one that takes input now, or null

  // What showing does before the form takes input: FormShow, OnShow of the sheets. For tests
  // that drive a window without a modal loop.
  void Aparecer();

private:
  friend class TObject;
  friend class TPages;
  friend class Silencio;
  friend struct Montaje;
  friend void Atender(TForm* form, const std::function<void()>& accion);
  template <class F> friend auto CrearVentana(F*& puntero);
  static void Inscribir(TObject* control); // in the form under construction
  static void SoltarFocosOcultos();
  bool AdmiteEntrada() const { return !cerrada; }
  void Crear();
  void HojaNueva(TTab* hoja);
  void CerrarSiSePidio();

  std::vector<TObject*> controles;
  mutable std::vector<std::pair<std::string_view, TObject*>> porNombre;
  TForm* construccionAnterior;
  TObject* activo = nullptr;
  TObject* dentro = nullptr; // innermost control that was entered and not left
  unsigned movimientos = 0;
  int silencio = 0;
  bool mostrada = false, pideCierre = false, cerrada = false;
};

// Creates a window. Its global pointer is set before FormCreate runs and is null again when the window is
// freed, at the end of the scope:   auto ventana = CrearVentana(ResultadosT);  ventana->ShowModal();
template <class F> struct LiberarVentana {
  F** puntero;
  void operator()(F* ventana) const {
    ventana->FormDestroy(ventana);
    delete ventana;
    if (*puntero == ventana) *puntero = nullptr;
  }
};
template <class F> auto CrearVentana(F*& puntero) {
  auto* ventana = new F;
  puntero = ventana;
  std::unique_ptr<F, LiberarVentana<F>> duena(ventana, {&puntero});
  ventana->Crear();
  return duena;
}

// While it lives, no handler of the form's controls runs.
class Silencio {
public:
  explicit Silencio(TForm* form) : form(form) { ++form->silencio; }
  ~Silencio() { --form->silencio; }
  Silencio(const Silencio&) = delete;

private:
  TForm* form;
};

// Brackets what the user does: an exception ends in the error box, a form that closed itself closes, and the
// screen shows the outcome before anything else comes. The functions of usuario.h use it; the display layer
// needs it only for what they don't cover, or for several of them in one.
void Atender(TForm* form, const std::function<void()>& accion);

// Says what somebody wanted to know. Nothing is on its way meanwhile.
void Explicar(const std::string& texto, const std::string& titulo);

// What shows the forms and takes the user's actions. Without a display, a script stands in.
class Pantalla {
public:
  virtual ~Pantalla() = default;
  // Shows the form and takes input until form.Showing() is false (its view is told Cambio::Cierre).
  virtual void Modal(TForm& form) = 0;
};
void UsarPantalla(Pantalla* nueva); // null: none, every form closes at once
