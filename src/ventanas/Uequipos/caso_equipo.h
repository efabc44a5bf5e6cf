/*
 * Answers questions about one equipment from its panel, its stored choices and the class of its
 * generator, which is looked up by the text in Seleccion. Simple answers build the later ones, so
 * a change in Enfria or Agua reaches those that call them. Nothing is stored: each answer is
 * worked out again from the record when asked.
 */
#pragma once
// An equipment as the tables of its layout ask for it.
#include "Edificio/clases_generador.h"
#include "Uequipos/disposicion_equipo.h"
#include <algorithm>

// T counts as a hot water panel although it also heats and cools.
inline constexpr unsigned PANELES_CLIMA = En(Panel::CaleRefri, Panel::Refri, Panel::Cale),
                          PANELES_ACS = En(Panel::ACS, Panel::Mixto, Panel::T);

// Holds references, so the record, the context and the text of the feed must outlive it; a
// temporary string for agua would not.
struct CasoEquipo {
  Panel panel;
  const DatosInstalacion& e;
  const ContextoEquipo& x;
  const std::string& agua; // the feed that counts

  bool Es(std::initializer_list<std::string_view> clases) const {
    return std::ranges::find(clases, e.Seleccion) != clases.end();
  }
  bool Solo(std::string_view clase) const { return e.Seleccion == clase; }
  const ClaseGenerador& Clase() const { return ClaseDe(e.Seleccion); }
  bool Caldera() const { return Clase().maquina == ClaseGenerador::Maquina::Caldera; }
  bool Hibrido() const { return Clase().maquina == ClaseGenerador::Maquina::Hibrido; }
  bool BombaAgua() const { return Clase().BombaAgua(); }
  bool Estacional() const { return Clase().Conocida(); }
  bool UnidadesInteriores() const { return Clase().interior.Es(ClaseGenerador::Interior::Varias); }
  bool Agua() const { return Clase().Agua(); }
  bool Sensible() const { return !Agua() && !Clase().SinSensible(); } // it is asked for
  bool ConCurvas() const { return Clase().cifra == ClaseGenerador::Cifra::Curvas; }
  // Which figures it has, for its panel and for the listing.
  bool Calienta() const { return Tiene(En(Panel::CaleRefri, Panel::Cale, Panel::Mixto, Panel::T), panel); }
  bool Enfria() const { return Tiene(En(Panel::CaleRefri, Panel::Refri, Panel::T), panel); }
  bool PotenciaFrio() const { return Enfria() && !Estacional(); }
  // A panel that cools asks whether it also heats, which makes Refri false and leaves CaleRefri
  // and T to Estacional. Cale, ACS and Mixto go by the machine: a water heat pump or an air-to-air
  // one.
  bool PotenciaBomba() const { // heat
    return Enfria() ? Calienta() && !Estacional()
                    : BombaAgua() || Clase().maquina == ClaseGenerador::Maquina::AireAire;
  }
  bool ConSCOP() const { return Clase().cifra == ClaseGenerador::Cifra::SCOP; }
  bool Radiador() const { return Clase().cifra == ClaseGenerador::Cifra::Radiador; }
  bool TermoElectrico() const { return Clase().cifra == ClaseGenerador::Cifra::Resistencia; }
  // ACS wants a heat pump on its own, Mixto accepts whatever BombaAgua does, and the other panels
  // have none.
  bool ApoyoDeposito() const {
    return panel == Panel::ACS ? Clase().BombaSola() : panel == Panel::Mixto && BombaAgua();
  }
  // An outdoor and an indoor unit, with a pipe between them.
  bool DosPiezas() const { return BombaAgua() ? e.TipoBC1 != BC_MONOBLOCK : Clase().interior.tuberia > 1; }
  bool ConDeposito() const { return Clase().ConDeposito(); }
  // The distribution counts only when the generator has a store.
  bool Serpentin() const {
    return ConDeposito() &&
           (e.Distribucion == DIS_INTERACU_GENERADOR || e.Distribucion == DIS_INTERACUMULADOR);
  }
  bool ConRetorno() const { return e.Retorno == RET_CON; }
  // An empty feed and the mains both mean no sun.
  bool Solar() const { return Tiene(PANELES_ACS, panel) && !agua.empty() && agua != ALI_RED; }
  bool SolarDirecto() const { return agua == ALI_DIR_INTERCAMBIADOR || agua == ALI_DIR_INTERACUMULADOR; }
  bool ConColector() const { return e.Distribucion == DIS_CON_COLECTOR; }
  bool Individual() const { return e.TipoInstalacionesG == TIPOL_INDIVIDUAL; }
  // Its fans are described apart.
  bool Ventilador() const {
    if (UnidadesInteriores()) return e.ConsumoEmisor == VENT_ANADIR;
    if (!Agua()) return false;
    return e.Emisor.starts_with(EMI_FANCOIL) || e.Emisor.starts_with(EMI_CONDUCTOS);
  }
};

// Takes a case and gives an item of a list, unlike the function of the same name that takes the
// building.
int SistemaSolar(const CasoEquipo& c); // item of RBTipoInstalacionST; -1: no collectors
// What each image of the panel shows.
DisposicionEquipo::Lista<std::string> EsquemasEquipo(const CasoEquipo& c);
std::vector<DisposicionEquipo::Paso> PasosEquipo(const CasoEquipo& c);
