#pragma once
// A small window with every kind that has rules of its own; its one handler notes what ran, in order.
#include "plataforma/controles/usuario.h"
#include "plataforma/servicios.h"
#include <utility>

class TPrueba : public TForm {
public:
  using TForm::TForm;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "../pruebas/controles/prueba.tabla"
#undef CONTROL
  std::string notas; // "EArea.exit GDatos.exit ..."
  std::function<void(TObject*)> alAnotar;

  void Anotar(TObject* Sender);
  void Mostrada(TObject* Sender);
  void FormCreate(TObject*) override;
  void FormShow(TObject*) override { Nota("Show"); }
  void FormActivate(TObject*) override { Nota("Activate"); }
  void FormCloseQuery(TObject*, bool& puede) override { puede = !negarse; }
  void FormClose(TObject*, TCloseAction&) override { Nota("Close"); }
  void Nota(const std::string& que);
  std::string Notas() { return std::exchange(notas, {}); } // since the last time
  static std::function<void(TPrueba&)> alCrear;
  bool negarse = false;
};
extern TPrueba* Prueba;
