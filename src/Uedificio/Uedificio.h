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
  bool EsMia(const std::string& clave) const override;
  void ConfirmarEdicionPendiente() override;
  void RefrescarPagina() override;

  // Thermal bridges (puentes.cpp)
  void TSPTShow(TObject*);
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
