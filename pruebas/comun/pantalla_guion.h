#pragma once
// In place of the screen and who sits before it: windows play a script.
#include "plataforma/controles/usuario.h"
#include <deque>

// Each ShowModal runs the next step, in which the test acts as the user; then the form is closed.
class PantallaGuion : public Pantalla {
public:
  PantallaGuion() { UsarPantalla(this); }
  ~PantallaGuion() override { UsarPantalla(nullptr); }
  std::deque<std::function<void(TForm&)>> Pasos;
  void Modal(TForm& form) override {
    if (!Pasos.empty()) {
      const auto paso = std::move(Pasos.front());
      Pasos.pop_front();
      paso(form);
    }
    if (form.Showing()) usuario::Cerrar(form);
  }
};
