#pragma once
// The building: use, air, hot water, envelope, windows, surroundings, schedules of the active variant.
// Its controls stand in a table a page; each page has its handlers in a file of the table's name.
#include "Uform1/marco.h"

class TDefEdificio : public TPagina {
public:
  using TPagina::TPagina;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uedificio/Uedificio.tabla"
#undef CONTROL

  // Frame (Uedificio.cpp)
  void FormCreate(TObject*) override;
  void PageControl1Change(TObject*) override;
  bool EsMia(const std::string& clave) const override;

  // Help: of the page in sight, and of each help button (ayudas.cpp)
  void SBAcercaClick(TObject*) override;
  void PrepararAyudas();

  // For all pages (comun.cpp)
  void CBUsoClick(TObject*); // edited: the results are stale. Only while the gate is open
  void GBAislamientoClick(TObject* Sender) { CBUsoClick(Sender); }
  void EODClick(TObject*); // always
  void EhOClick(TObject* Sender) { EODClick(Sender); }
  void En50CTEClick(TObject* Sender) { EODClick(Sender); }
  void EForjadoClick(TObject* Sender) { EODClick(Sender); }
  void EAnchuraPilarClick(TObject* Sender) { EODClick(Sender); }
  void SGAnoClick(TObject* Sender) { EODClick(Sender); }
  void EQEQhLClick(TObject* Sender) { EODClick(Sender); }
  void EQEQLhLClick(TObject* Sender) { EODClick(Sender); }
  // "Ocultar" or "Aparecer": the ticks "Reh." of the page "Muros", "Cubiertas", "Suelos" or "Huecos".
  void MostrarRehabilitacion(const std::string& accion, const std::string& pestana);

  // Thermal bridges (puentes.cpp)
  void RefrescarPaginaPT();
  void ConfirmarPuentesTermicos();
  void RefrescarPuentesTermicos(); // the choices
  void RefrescarLongitudesPT();
  void RefrescarImagenesPT(); // values and pictures
  void GuardarEleccionPT();
  void ValidarPuentesTermicos();
  void ValidarLongitudesPT();
  void ValidarForjadoPilar();
  void RBPuentesTipicosClick(TObject*);
  void RBEstimadosClick(TObject*);
  void EFIFExit(TObject*) { ValidarPuentesTermicos(); }
  void ELPNEnter(TObject*) { ValidarLongitudesPT(); }
  void EForjadoEnter(TObject*) { ValidarForjadoPilar(); }
};

extern TDefEdificio* DefEdificio;
