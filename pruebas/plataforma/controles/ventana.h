#pragma once
// A small window with every kind that has rules of its own. Its handlers note what ran, in order.
#include "comun/pantalla_guion.h"
#include "comun/servicios_prueba.h"
#include <map>
#include <utility>

class TPrueba : public TForm {
public:
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "prueba.tabla"
#undef CONTROL

  void AlPulsar(TObject* c) { Nota(c, ".click"); }
  void AlCambiar(TObject* c) { Nota(c, ".change"); }
  void AlEntrar(TObject* c) { Nota(c, ".enter"); }
  void AlSalir(TObject* c) { Nota(c, ".exit"); }
  void AlMostrar(TObject* c) { Nota(c, ".show"); }
  void AlPintar(TObject*, int, int fila, EstiloCelda& estilo) { estilo.negrita = fila == 0; }
  void AlSenalar(TObject* c, const PuntoEjes& donde) {
    Nota(c, ("." + std::to_string(int(donde.izquierda))).c_str());
  }
  void FormCreate(TObject* c) override { Nota(c, "create"); }
  void FormShow(TObject* c) override { Nota(c, "show"); }
  void FormCloseQuery(TObject* c, bool& puede) override {
    puede = !seNiega;
    Nota(c, "query");
  }
  void FormClose(TObject* c, TCloseAction&) override { Nota(c, "close"); }

  std::string Notas() { return std::exchange(notas, {}); } // since the last time
  // What a handler does besides taking notes, by its note: hacer["EArea.exit"] = ...
  static std::map<std::string, std::function<void(TPrueba&)>> hacer;
  bool seNiega = false;

private:
  void Nota(TObject* quien, const char* que);
  std::string notas;
};
extern TPrueba *Prueba, *Otra;
