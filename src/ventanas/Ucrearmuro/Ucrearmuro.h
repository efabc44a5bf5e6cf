#pragma once
// Builder of constructions: takes the one chosen in TFMuros as its start, layers from the material database,
// and stores the result in the database of constructions. It never touches the building.
#include "catalogo/materiales.h"
#include "plataforma/controles/controles.h"

class TFCrearMuro : public TForm {
public:
  TFCrearMuro();
  ~TFCrearMuro() override;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Ucrearmuro/Ucrearmuro.tabla"
#undef CONTROL

  // The construction (Ucrearmuro.cpp)
  int FilaEdicionEspesor = -1; // layer whose thickness is being typed
  void FormCreate(TObject*) override;
  void FormResize(TObject*) override;
  void FormCloseQuery(TObject*, bool& puedeCerrar) override;
  bool AMedias() const; // something has changed since it opened
  void ConfigurarTipoCerramiento();
  void CalcularTotalesCerramiento(); // after every change: list, figures and section
  void DibujarCerramiento();
  void SpeedButton9Click(TObject*); // takes the chosen material in
  void BBEliminarCapaClick(TObject*);
  void BBEliminarcerramientoClick(TObject*);
  void SBMoverDatoCerramientoArribaClick(TObject*) { MoverCapa(-1); }
  void SBMoverDatoCerramientoAbajoClick(TObject*) { MoverCapa(1); }
  void SG_CompoProDblClick(TObject*);
  void sEspesorExit(TObject*);
  void OKBtnClick(TObject*);
  void CancelBtnClick(TObject*) { Close(); }
  void SG_CapaDraw(TObject*, int col, int fila, EstiloCelda& estilo);

  // The materials (materiales.cpp)
  void CargarGruposMateriales();
  void CargarMaterialesBD(int fila = 0);
  void MostrarOrdenes(); // what can be done with the chosen one
  void ComboBoxMaterialChange(TObject*) { CargarMaterialesBD(); }
  void DGCTEClick(TObject*);
  void SG_CapaClick(TObject*) { MostrarOrdenes(); }
  void BBCrearCapaClick(TObject*);
  void BBEliminarMaterialClick(TObject*);
  void SBMoverDatoAbajoClick(TObject*) { MoverMaterialBD(-1); }
  void SBMoverDatoArribaClick(TObject*) { MoverMaterialBD(1); }
  void ENuevoEspesorExit(TObject*);
  void EMespesorEnter(TObject*);
  void EMespesorExit(TObject*);
  void BBNuevoMaterialClick(TObject*);
  void BitBtn2NClick(TObject*);
  void BitBtn3Click(TObject*); // back to the construction
  void SpeedButton1Click(TObject*);
  void BitBtn1Click(TObject*) { PanelInicialesMateriales.Hide(); }

private:
  void MoverCapa(int paso);
  void MoverMaterialBD(int paso);
  void PonerPanel(TGroup* panel); // null: the construction
  const Capa* MaterialElegido() const;
  int MaterialRepetido() const; // thicknesses in which it exists
  std::vector<Capa> capas, materiales;
  std::string antes; // text of the field in hand before it was typed in
};

extern TFCrearMuro* FCrearMuro;
