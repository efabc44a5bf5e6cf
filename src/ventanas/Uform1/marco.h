#pragma once
// The frame that all windows of the program share: tool bar, selector of variants, row of tabs. TMarco is the
// frame alone; TPagina is a page window, which takes the main window's place while its tab is chosen.
#include "plataforma/controles/controles.h"
#include <functional>
#include <string>
#include <vector>

class TForm1;

class TMarco : public TForm {
public:
  TMarco();
  ~TMarco() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uform1/marco.tabla"
#undef CONTROL

  std::string ClaveDe(const TTab* hoja) const; // the page key behind a tab (paginas.h)
  TTab* HojaDe(const std::string& clave);      // null: none
  void MostrarProgresoAqui();                  // calculations move this window's gauge from now on
  static bool EnVista(const TTab& hoja);       // it and all sheets around it are the active ones

  virtual void PageControl1Change(TObject*) = 0;
  virtual void TSTituloAutorShow(TObject*) {}
  virtual void TSTituloAutorExit(TObject*) {}
  virtual void TSDefinicionShow(TObject*) {}
  virtual void TBDefinicionDShow(TObject*) {}

  void SBNuevoClick(TObject*);
  void SBAbrirClick(TObject*);
  void SpeedButton4Click(TObject*);
  void SBABrirICEClick(TObject*);
  void SBGuardarClick(TObject*);
  void SBGuardarComoClick(TObject*);
  void SBBorrarClick(TObject*);
  virtual void SBImpresorClick(TObject*);
  virtual void SBDuplicarClick(TObject*);
  virtual void SBAcercaClick(TObject*) = 0;
  virtual void RGEdificioClick(TObject*) = 0;

protected:
  using Orden = std::function<void(TForm1*)>;
  // Stores what stands in this window first.
  virtual void Ordenar(const Orden& orden);
  // One that brings another building, which the title tab shows.
  virtual void Cambiar(const Orden& orden) { Ordenar(orden); }
};

// A page window derives from this, declares the controls of its own table behind it and makes them with
//   #define VENTANA TDefEdificio
//   #define MARCO "Uform1/marco_pagina.tabla"
//   #define TABLA "Uedificio/Uedificio.tabla"
//   #include "plataforma/controles/montar.inc"
// The sheets of the frame (TSGlobales, TSEdificio...) are parents of what its table puts on them.

// A page of the window V: how its controls are filled from the active variant, and how what stands in them is
// stored there. Either may be null. Filling runs no handler.
template <class V> struct Pagina {
  TTab V::*hoja;
  void (V::*refrescar)();
  void (V::*confirmar)();
};

class TPagina : public TMarco {
public:
  TPagina();
  ~TPagina() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uform1/pagina.tabla"
#undef CONTROL

  virtual bool EsMia(const std::string& clave) const = 0; // a tab with content; the others lead elsewhere
  virtual void MostrarHojas() {} // shows the tabs that the active variant has a use for

  // Call it first in the window's own FormCreate: state of the frame as in the main window, on the tab that
  // was asked for. From then on each page fills itself when it comes into sight.
  template <class V> void Preparar(std::initializer_list<Pagina<V>> suyas) {
    for (const Pagina<V>& p : suyas)
      paginas.push_back({&(static_cast<V&>(*this).*p.hoja), static_cast<Paso>(p.refrescar),
                         static_cast<Paso>(p.confirmar)});
    Preparar();
  }
  void ConfirmarEdicionPendiente(); // stores what the page in sight holds into the active variant
  void ConfirmarTodo() override;
  void RefrescarPagina();                      // shows the active variant there
  void PintarModo(const std::string& esquema); // "Gris": silver panels
  void CopiarPestanasForm1();
  void CreacionFallida() override; // leads back to the title tab
  // The program ends. Covering panels close before the window does.
  void FormClose(TObject*, TCloseAction& accion) override;

  void PageControl1Change(TObject*) override;
  void SBAcercaClick(TObject*) override;
  void RGEdificioClick(TObject*) override; // stays, and shows the other variant

  // Help over the window, until "Ocultar". A picture of the folder bmp; throws, naming it, when it is
  // missing.
  void MostrarAyuda(const std::string& imagen);
  void MostrarAyuda(const std::vector<std::string>& texto);
  void BBZonaClimaticaClick(TObject*);

private:
  // Leaves what covers the page. false: nothing does.
  bool Destapar();
  // Before another building comes: nothing covers the page, its field is left, and what it shows is stored in
  // the building that it was filled from. Returns the field, for who stays.
  TObject* Dejar();
  void Ordenar(const Orden& orden) override;
  void Cambiar(const Orden& orden) override; // thought better of, it leaves the page alone
  void Cubrir(TObject& con);
  using Paso = void (TPagina::*)();
  struct Fila {
    TTab* hoja;
    Paso refrescar, confirmar;
  };
  void Preparar();
  void Refrescar(const Fila& pagina);
  std::vector<Fila> paginas;
  TObject* focoAnterior = nullptr; // before the help came over it
};
