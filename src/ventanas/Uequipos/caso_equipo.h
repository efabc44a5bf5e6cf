#pragma once
// An equipment as the tables of its layout ask for it.
#include "Edificio/textos.h"
#include "Uequipos/disposicion_equipo.h"
#include <algorithm>

inline constexpr unsigned PANELES_CLIMA = En(Panel::CaleRefri, Panel::Refri, Panel::Cale),
                          PANELES_ACS = En(Panel::ACS, Panel::Mixto, Panel::T);

struct CasoEquipo {
  Panel panel;
  const DatosInstalacion& e;
  const ContextoEquipo& x;
  const std::string& agua; // the feed that counts

  bool Es(std::initializer_list<std::string_view> clases) const {
    return std::ranges::find(clases, e.Seleccion) != clases.end();
  }
  bool Solo(std::string_view clase) const { return e.Seleccion == clase; }
  bool Caldera() const { return Es({GEN_CALDERA, GEN_CALENTADOR, GEN_CALDERA_MIXTA}); }
  bool BombaCalor() const { return Es({GEN_BC, GEN_HIBRIDO}); }
  bool Estacional() const { return Es({GEN_EST_AGUA, GEN_EST_REFRIGERANTE, GEN_EST, GEN_EST_CONOCIDO}); }
  bool TermoElectrico() const { return Es({GEN_TERMO, GEN_INTERACUMULADOR}); }
  bool UnidadesInteriores() const { return Es({GEN_VRV, GEN_MULTISPLIT}); }
  // Heat and cold go round as water, not as refrigerant or current.
  bool Agua() const { return Es({GEN_CALDERA, GEN_BC, GEN_HIBRIDO, GEN_ENFRIADORA, GEN_EST_AGUA}); }
  bool ConCurvas() const {
    return !Estacional() && !TermoElectrico() && !Es({GEN_BC_DEDICADA, GEN_RADIADORES});
  }
  // An outdoor and an indoor unit, with a pipe between them.
  bool DosPiezas() const {
    return Es({GEN_SPLIT, GEN_CONDUCTOS, GEN_MULTISPLIT, GEN_VRV}) ||
           (Es({GEN_BC, GEN_HIBRIDO, GEN_ENFRIADORA}) && e.TipoBC1 != BC_MONOBLOCK);
  }
  // The generator heats a store of hot water, through an exchanger or a coil.
  bool ConDeposito() const { return Es({GEN_CALDERA, GEN_BC, GEN_HIBRIDO}); }
  bool Serpentin() const {
    return ConDeposito() &&
           (e.Distribucion == DIS_INTERACU_GENERADOR || e.Distribucion == DIS_INTERACUMULADOR);
  }
  bool ConRetorno() const { return e.Retorno == RET_CON; }
  bool Solar() const { return Tiene(PANELES_ACS, panel) && !agua.empty() && agua != ALI_RED; }
  bool SolarDirecto() const { return agua == ALI_DIR_INTERCAMBIADOR || agua == ALI_DIR_INTERACUMULADOR; }
  bool ConColector() const { return e.Distribucion == DIS_CON_COLECTOR; }
  bool Individual() const { return e.TipoInstalacionesG == TIPOL_INDIVIDUAL; }
  // Its fans are described apart.
  bool Ventilador() const {
    if (UnidadesInteriores()) return e.ConsumoEmisor == VENT_ANADIR;
    if (Tiene(PANELES_CLIMA, panel) ? !Agua() : Estacional()) return false;
    return e.Emisor.starts_with(EMI_FANCOIL) || e.Emisor.starts_with(EMI_CONDUCTOS);
  }
};

int SistemaSolar(const CasoEquipo& c); // item of RBTipoInstalacionST; -1: no collectors
// What each image of the panel shows.
DisposicionEquipo::Lista<std::string> EsquemasEquipo(const CasoEquipo& c);
std::vector<DisposicionEquipo::Paso> PasosEquipo(const CasoEquipo& c);
