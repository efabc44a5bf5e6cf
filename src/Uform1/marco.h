#pragma once
// The frame that all windows of the program share: tool bar, selector of variants, row of tabs. TMarco is the
// frame alone; TPagina is a page window, which takes the main window's place while its tab is chosen.
#include "plataforma/controles/controles.h"
#include <string>
#include <vector>

class TMarco : public TForm {
public:
  using TForm::TForm;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uform1/marco.tabla"
#undef CONTROL

  std::string ClaveDe(const TTab* hoja) const; // the page key behind a tab (paginas.h)
  TTab* HojaDe(const std::string& clave);      // null: none
  static bool EnVista(const TTab& hoja);       // it and all sheets around it are the active ones

  virtual void PageControl1Change(TObject*) = 0;
  virtual void TSTituloAutorShow(TObject*) {}
  virtual void TSTituloAutorExit(TObject*) {}
  virtual void TSGlobalesShow(TObject*) {}
  virtual void TSEdificioShow(TObject*) {}
  virtual void TSEquiposShow(TObject*) {}
  virtual void TSResultadosShow(TObject*) {}
  virtual void TSComparacionShow(TObject*) {}
  virtual void TSHE1Show(TObject*) {}
  virtual void TSDefinicionShow(TObject*) {}
  virtual void TBDefinicionDShow(TObject*) {}

  virtual void SBNuevoClick(TObject*) = 0;
  virtual void SBAbrirClick(TObject*) = 0;
  virtual void SpeedButton4Click(TObject*) = 0;
  virtual void SBABrirICEClick(TObject*) = 0;
  virtual void SBGuardarClick(TObject*) = 0;
  virtual void SBImpresorClick(TObject*) = 0;
  virtual void SBAcercaClick(TObject*) = 0;
  virtual void SBDuplicarClick(TObject*) = 0;
  virtual void RGEdificioClick(TObject*) = 0;
  virtual void SBBorrarClick(TObject*) = 0;
};

// A page window derives from this, declares the controls of its own table behind it and makes them with
//   #define VENTANA TDefEdificio
//   #define MARCO "Uform1/marco_pagina.tabla"
//   #define TABLA "Uedificio/Uedificio.tabla"
//   #include "plataforma/controles/montar.inc"
// The sheets of the frame (TSGlobales, TSEdificio...) are parents of what its table puts on them.
class TPagina : public TMarco {
public:
  explicit TPagina(TComponent* dueno = nullptr) : TMarco(dueno) { Maximizada = OcupaVentana = true; }
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uform1/pagina.tabla"
#undef CONTROL

  // What a page window says of itself.
  virtual bool EsMia(const std::string& clave) const = 0; // a tab with content; the others lead elsewhere
  virtual void ConfirmarEdicionPendiente() {} // stores what the page in sight holds into the active variant
  virtual void RefrescarPagina() {}           // shows the active variant; edit handlers rest meanwhile

  // Call it first in the window's own FormCreate: state of the frame as in the main window.
  void FormCreate(TObject*) override { CopiarPestanasForm1(); }
  void CopiarPestanasForm1();
  // Covering panels close before the window does.
  void FormClose(TObject*, TCloseAction& accion) override;

  void PageControl1Change(TObject*) override;
  // Commands of the main window; all but saving and printing lead back to the title tab.
  void SBNuevoClick(TObject*) override;
  void SBAbrirClick(TObject*) override;
  void SpeedButton4Click(TObject*) override;
  void SBABrirICEClick(TObject*) override;
  void SBGuardarClick(TObject*) override;
  void SBImpresorClick(TObject*) override;
  void SBAcercaClick(TObject*) override;
  void SBDuplicarClick(TObject*) override;
  void SBBorrarClick(TObject*) override;
  void RGEdificioClick(TObject*) override; // stays, and shows the other variant

  // Help over the window, until "Ocultar". A picture of the folder bmp; throws, naming it, when it is
  // missing.
  void MostrarAyuda(const std::string& imagen);
  void MostrarAyuda(const std::vector<std::string>& texto);
  void BBZonaClimaticaClick(TObject*);

private:
  // Runs a command of the main window on what this one holds.
  void Ordenar(void (TMarco::*orden)(TObject*));
  void Cubrir(TObject& con);
  TObject* focoAnterior = nullptr; // before the help came over it
};
