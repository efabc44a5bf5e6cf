// A window with every kind of control, which writes down each event it gets.
#pragma once
#include "plataforma/controles/controles.h"

class TVentanaPrueba : public TForm {
public:
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "ventana_prueba.tabla"
#undef CONTROL
  void FormCreate(TObject*) override;
  void FormClose(TObject*, TCloseAction&) override { Diario += "cierre\n"; }

  void Anotar(TObject* Sender) { Apuntar(Sender, "clic"); }
  void AnotarTexto(TObject* Sender);
  void AnotarEntrada(TObject* Sender) { Apuntar(Sender, "entra"); }
  void AnotarSalida(TObject* Sender) { Apuntar(Sender, "sale"); }
  void AnotarMuestra(TObject* Sender) { Apuntar(Sender, "se muestra"); }
  void AnotarPagina(TObject* Sender);
  void AnotarCelda(TObject* Sender);
  void Validar(TObject* Sender); // shows a message when the area is zero
  void Calcular(TObject* Sender);
  void Fallar(TObject* Sender);
  void AbrirOtra(TObject* Sender); // a second window over this one
  void Ocultar(TObject* Sender);

  std::string Diario;

private:
  void Apuntar(TObject* Sender, const std::string& que) {
    Diario += std::string(Sender->Name) + ": " + que + "\n";
  }
  void LlenarGraficas();
  void LlenarCalendario();
};
extern TVentanaPrueba* VentanaPrueba;
