#pragma once
// Choice of a construction from the database for the element under edit (Form1->CodigoCerramiento).
#include "catalogo/composiciones.h"
#include "plataforma/controles/controles.h"
#include <optional>

class TFMuros : public TForm {
public:
  TFMuros();
  ~TFMuros() override;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Umuros/Umuros.tabla"
#undef CONTROL

  std::string RespuestaCreacion; // "Aceptar": the builder has stored one
  bool Cambiada = false;         // the element's own construction

  const Solucion* Elegida() const; // null: the list is empty
  // Subtype in which solutions are made; "": none chosen.
  std::string SubtipoElegido() const { return CBSubtipo.ItemIndex() > 0 ? CBSubtipo.Text() : ""; }

  void FormCreate(TObject*) override;
  void FormShow(TObject*) override;
  void CargarSubtipos();
  void CargarComposicionesSubtipo(int fila); // the list, with this row chosen
  void MostrarCerramientoElegido();
  void MostrarCerramientoAsignado();

  void CBSubtipoChange(TObject*) { CargarComposicionesSubtipo(0); }
  void SG_CompoClick(TObject*) { MostrarCerramientoElegido(); }
  void SG_CompoDraw(TObject*, int col, int, EstiloCelda& estilo) {
    if (col == 1) estilo.alineacion = Alineacion::Derecha;
  }
  void SBMoverDatoCerramientoArribaClick(TObject*) { MoverComposicionBD(-1); }
  void SBMoverDatoCerramientoAbajoClick(TObject*) { MoverComposicionBD(1); }
  void BitBtnAnadirNuevoCerraClick(TObject*);
  void BBEliminarClick(TObject*);
  void BitBtn5Click(TObject*);
  void SpeedButton1Click(TObject*);
  void BitBtnBaseDatosClick(TObject*);
  void BitBtn2Click(TObject*);
  void BitBtn1Click(TObject*) { Close(); }

private:
  void MoverComposicionBD(int paso);
  int Ranura() const;
  std::optional<Solucion> Asignada() const;
  std::vector<Solucion> soluciones; // as listed
};

extern TFMuros* FMuros;
