#pragma once
// The performance curves of one equipment as the calculation uses them, with their coefficients to change.
#include "Edificio/Instalaciones.h"
#include "plataforma/controles/controles.h"

class TbdEquipos : public TForm {
public:
  TbdEquipos();
  ~TbdEquipos() override;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Dbequipos/Dbequipos.tabla"
#undef CONTROL

  // generador: 2 for the boiler beside a heat pump. The record changes with "Aceptar cambios" alone.
  void Cargar(Instalaciones& equipo, int generador, const std::string& servicio);
  void Dibujar();

  void SGCurvasClick(TObject* Sender);
  void SGCurvasDraw(TObject*, int col, int fila, EstiloCelda& estilo);
  void ECoeficienteExit(TObject*);
  void EditTeCambioExit(TObject*);
  void BitBtn74Click(TObject*);
  void BitBtn21Click(TObject*) { Close(); }
  void FormCloseQuery(TObject*, bool&) override;

private:
  void MostrarCoeficientes();
  float* Coeficiente(const TGrid& tabla, int col, int fila); // null: that curve has fewer
  Instalaciones* original = nullptr;
  Instalaciones equipo;  // as it stands in the window
  bool cambiado = false; // and wasn't accepted yet
};

extern TbdEquipos* bdEquipos;

// Opens the window on an equipment of a system of that service, until it is closed.
void MostrarCurvasEquipo(Instalaciones& equipo, int generador, const std::string& servicio);
