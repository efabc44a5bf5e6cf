/*
 * Moves the values of an equipment between its record and the controls of one panel by walking two
 * tables, one of typed numbers and one of choices. A row joins a pattern for the control's name, a
 * mask of the panels that have it and a function that reaches the value in the record. The pattern
 * and the panel's suffix give the name by which the control is found in the window. Loading walks
 * both tables, storing numbers walks the first, and a choice is stored alone, by the name of its
 * control. Both ways of storing return whether the record changed, so the caller can tell if
 * anything depends on it.
 */
#include "Uequipos/campos_equipo.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Uform1/campos.h"

// clang-format off
const PanelEquipo PANELES[] = {
    {SERV_CALREF, "CaleRefri"},
    {SERV_REFRIGERACION, "Refri"},
    {SERV_CALEFACCION, "Cale"},
    {SERV_ACS, "ACS"},
    {SERV_ACSCAL, "Mixto"},
    {SERV_ACSCALREF, "T"},
};

namespace {
using D = DatosInstalacion;
using enum Panel;
constexpr unsigned TODOS = 63, CON_FRIO = En(CaleRefri, Refri, T), CON_ACS = En(ACS, Mixto, T),
                   CON_CALDERA = En(Cale, ACS, Mixto), CON_VENTILADOR = TODOS & ~En(ACS),
                   FIJO = TODOS & ~En(T);

// One value may take several rows when its control, decimals or fixed panels differ by panel, as
// TimpCalor does. Their masks must not overlap: within one panel the second row would be compared
// with what the first had just stored.
constexpr NumeroEquipo NUMEROS[] = {
    {"ENEquipos*", TODOS, dato<&D::NEquipos>, "NEquipos"},
    {"EControlTe*", CON_CALDERA, dato<&D::EControlTe>, "TextCamb", 1},
    {"ELongTub*", CON_ACS, dato<&D::Long_tuberias>, "Long", 0, FIJO},
    {"EPerCalorTub*", CON_ACS, dato<&D::Pot_perdida_m_tub>, "PerCalor_m", 2, FIJO},
    {"ELextint*", TODOS, dato<&D::Distanciaext_int>, "Long", 0, FIJO},
    {"EPerdextint*", TODOS, dato<&D::Perdida_m_tub_ext_int>, "Perextint_m", 1, FIJO},

    {"EditVolAcum*", CON_ACS, dato<&D::Volumen>, "VolumenAcu"},
    {"EditUA*", CON_ACS, dato<&D::UA_deposito>, "PerDeposito", 2},
    {"EditLD*", CON_ACS, dato<&D::LD_deposito>, "LD", 1},
    {"EditTa*", CON_ACS, dato<&D::TaltaD>, "Talta"},
    {"EditTb*", CON_ACS, dato<&D::TbajaD>, "Tbaja"},
    {"EAintermbDACS", En(ACS), dato<&D::AintermbD>, "Area", 2, FIJO},
    {"EAintermbDACS2", En(ACS), dato<&D::AintermbD2>, "Area", 2, FIJO},
    {"EditAintermbDMixto", En(Mixto), dato<&D::AintermbD>, "Area", 2, FIJO},
    {"EfiIntercamb*", En(ACS, Mixto), dato<&D::EfiIntercamb>, "EfiRecuperador", 0, FIJO},

    {"EditTimpCale*", En(CaleRefri, Cale, T), dato<&D::TimpCalor>, "TCalef", 0, FIJO},
    {"ETimpCaleMixto", En(Mixto), dato<&D::TimpCalor>, "TCalef"},
    {"EditTimpRefri*", CON_FRIO, dato<&D::TimpFrio>, "TRefri", 0, FIJO},
    {"ETimpACS", En(ACS), dato<&D::TimpACS>, "TACS"},
    {"ETimpACSMixto", En(Mixto), dato<&D::TimpACS>, "TACS"},
    {"EEmiCaudal*", CON_VENTILADOR, dato<&D::CaudalVent>, "CaudalV", 0, FIJO},
    {"EEmiSaltoP*", CON_VENTILADOR, dato<&D::SaltoPVent>, "SaltoP", 0, FIJO},
    {"EEmiRend*", CON_VENTILADOR, dato<&D::rendVent>, "RendV", 2, FIJO},

    {"EditQcalor*", CON_CALDERA, dato<&D::QcalorCaldera1>, "QTCal", 2},
    {"EditRend*", CON_CALDERA, dato<&D::RendCalor1>, "Rend1_2", 2},
    {"EditQcalorRadiadElecCale", En(Cale), dato<&D::RadiadorElectrico>, "QTCal", 2},
    {"EditQcalor*2", CON_CALDERA, dato<&D::QcalorCaldera2>, "QTCal", 2},
    {"EditRend*2", CON_CALDERA, dato<&D::RendCalor2>, "Rend1_2", 2},
    {"EditCalor*", TODOS & ~En(Refri), dato<&D::QcalorBC1>, "QTCal", 2},
    {"EditWe*", CON_CALDERA, dato<&D::WeCalor1>, "CTCal", 2},
    {"EditWeCal*", En(CaleRefri, T), dato<&D::WeCalor1>, "CTCal", 2},
    {"ECaleRend*", En(CaleRefri, Cale, Mixto, T), dato<&D::RendCalorEst>, "Rend8", 2},
    {"ERefriRend*", CON_FRIO, dato<&D::RendFrioEst>, "Rend8", 2},
    {"EACSRendT", En(T), dato<&D::RendACSEst>, "Rend8", 2},
    {"EACSSCOP", En(ACS), dato<&D::SCOP>, "Rend8", 2},
    {"EditQSRef*", CON_FRIO, dato<&D::QFrioSen1>, "QSRef", 2},
    {"EditQTRef*", CON_FRIO, dato<&D::QFrioTot1>, "QTRef", 2},
    {"EditWeRef*", CON_FRIO, dato<&D::WeFrio1>, "CSRef", 2},
    {"EditACSRApoyo", En(ACS), dato<&D::QApoyoEquipo>, "QTCal", 2},
    {"EResist*Termo", CON_ACS, dato<&D::QApoyoTermo>, "QTCal", 2},
};

// Two lists of one panel may share a value here: RGEmisor* and RGEmisor*VRV both show Emisor. That
// is why choices are stored one at a time, from the list that was used; storing them all would let
// the other list overwrite it.
constexpr EleccionEquipo ELECCIONES[] = {
    {"CBRaiz*", TODOS, dato<&D::Seleccion>},
    {"CBTipoCaldera*", CON_CALDERA, dato<&D::TipoGenerador1>},
    {"CBTipoBC*", TODOS, dato<&D::TipoBC1>},
    {"CBTipoCaldera*2", CON_CALDERA, dato<&D::TipoGenerador2>},
    {"RBTipoDistri*", TODOS & ~En(ACS), dato<&D::Distribucion>},
    {"RBTipoDistriACS", En(ACS), dato<&D::Distribucion>, true},
    {"RBTipoDistriACS2", En(ACS), dato<&D::Distribucion2>, true},
    {"RGRetorno*", CON_ACS, dato<&D::Retorno>},
    {"RGAlimentacion", En(ACS), dato<&D::Alimentacion>},
    {"RGAlimentacion*", En(Mixto, T), dato<&D::Alimentacion>},
    {"RGAlimentacion2", En(ACS), dato<&D::Alimentacion2>},
    {"RGAlimentacion3", En(ACS), dato<&D::Alimentacion3>},
    {"RGAlimentacion4", En(ACS), dato<&D::Alimentacion4>},
    {"RGEmisor*", CON_VENTILADOR, dato<&D::Emisor>},
    {"RGEmisor*VRV", En(CaleRefri, Refri, Cale), dato<&D::Emisor>, true},
    {"RGConsumoEmisor*", En(CaleRefri, Refri), dato<&D::ConsumoEmisor>},
    {"RGRadCombCale", En(Cale), dato<&D::CombCalor1>, true},
    {"RGRadCombCaleBio", En(Cale), dato<&D::CombCalorBio1>, true},
    {"RGRadCombCale2", En(Cale), dato<&D::CombCalor2>, true},
    {"RGRadCombCaleBio2", En(Cale), dato<&D::CombCalorBio2>, true},
    {"RG*Comb", En(ACS, Mixto), dato<&D::CombCalor1>, true},
    {"RG*CombBio", En(ACS, Mixto), dato<&D::CombCalorBio1>, true},
    {"RG*Comb2", En(ACS, Mixto), dato<&D::CombCalor2>, true},
    {"RG*CombBio2", En(ACS, Mixto), dato<&D::CombCalorBio2>, true},
    {"CBCombEst*", TODOS & ~En(ACS), dato<&D::CombEst>, true},
    {"CB24h*", CON_ACS, dato<&D::NHretorno>},
    {"CBTipologiaV", En(ACS), dato<&D::Nradiadores>},
    {"CBTipologiaVMixto", En(Mixto), dato<&D::Nradiadores>},
};
// clang-format on

TObject& Control(const TForm& ventana, const char* patron, Panel panel) {
  // The control is taken to exist, so a bit in a row's mask needs a control of that name in the
  // window for that panel.
  return *ventana.Buscar(NombreControl(patron, panel));
}

// Only for whole numbers and floats; a text value has no branch here. Whole numbers ignore the
// decimals.
std::string TextoDe(Valor valor, int decimales) {
  if (const auto* entero = std::get_if<int*>(&valor)) return std::to_string(**entero);
  return FormatearDecimal(**std::get_if<float*>(&valor), decimales);
}

// true: another value than before.
template <class T> bool Poner(T& donde, T nuevo) {
  // Compared before the move, which may leave nuevo empty.
  const bool otro = donde != nuevo;
  donde = std::move(nuevo);
  return otro;
}

// A number is used as the position itself. A text that is not in the list chooses the first item
// only if the row allows it and the text is not empty; otherwise the list shows no choice.
void MostrarEleccion(TList& lista, Valor valor, bool primero) {
  if (const auto* posicion = std::get_if<int*>(&valor)) return lista.ItemIndex(**posicion);
  const std::string& texto = **std::get_if<std::string*>(&valor);
  const int posicion = lista.IndexOf(texto);
  lista.ItemIndex(posicion < 0 && primero && !texto.empty() ? 0 : posicion);
}
} // namespace

// An unknown service gives Ninguno, which is -1 and must not reach NombreControl or the masks.
Panel PanelDe(const std::string& servicio) {
  for (int i = 0; i < 6; ++i)
    if (servicio == PANELES[i].servicio) return Panel(i);
  return Panel::Ninguno;
}

// Only the first asterisk is replaced: "EditRend*2" for Mixto gives "EditRendMixto2". A name
// without one stays as it is.
std::string NombreControl(std::string_view patron, Panel panel) {
  std::string nombre(patron);
  if (const std::size_t sitio = nombre.find('*'); sitio != std::string::npos)
    nombre.replace(sitio, 1, PANELES[int(panel)].sufijo);
  return nombre;
}

std::span<const NumeroEquipo> NumerosEquipo() { return NUMEROS; }
std::span<const EleccionEquipo> EleccionesEquipo() { return ELECCIONES; }

// The casts are to references, so a row that names a control of another class throws
// std::bad_cast.
void CargarEquipo(TForm& ventana, Panel panel, const DatosInstalacion& equipo) {
  const Silencio silencio(&ventana);
  DatosInstalacion copia = equipo; // the tables reach values to write them as well
  for (const EleccionEquipo& c : ELECCIONES)
    if (Tiene(c.paneles, panel))
      MostrarEleccion(dynamic_cast<TList&>(Control(ventana, c.control, panel)), c.valor(copia, 0), c.primero);
  for (const NumeroEquipo& c : NUMEROS)
    if (Tiene(c.paneles, panel))
      dynamic_cast<TEdit&>(Control(ventana, c.control, panel)).Text(TextoDe(c.valor(copia, 0), c.decimales));
}

bool GuardarEquipo(TForm& ventana, Panel panel, DatosInstalacion& equipo) {
  const Silencio silencio(&ventana);
  bool cambia = false;
  for (const NumeroEquipo& c : NUMEROS) {
    if (!Tiene(c.paneles, panel)) continue;
    auto& campo = dynamic_cast<TEdit&>(Control(ventana, c.control, panel));
    const Valor valor = c.valor(equipo, 0);
    // A stored 12.346 is shown with two decimals; while that text stands, the record keeps 12.346.
    if (campo.Text() == TextoDe(valor, c.decimales)) continue;
    const std::optional<float> escrito = LeerCampo(campo, c.clave, TextoDe(valor, c.decimales));
    if (!escrito) continue;
    // The field is rewritten with the row's decimals and read back, so the record holds what is
    // seen: 3.456 typed with two decimals is stored as 3.46. The next pass then finds text and
    // value equal.
    campo.Text(FormatearDecimal(*escrito, c.decimales));
    const float tomado = LeerReal(campo.Text()); // as shown
    if (const auto* entero = std::get_if<int*>(&valor))
      cambia |= Poner(**entero, int(tomado));
    else
      cambia |= Poner(**std::get_if<float*>(&valor), tomado);
  }
  // Done even when no number changed, and not counted as a change.
  equipo.Texto0 = equipo.Seleccion;
  return cambia;
}

// Takes the full name, "CBRaizACS" and not the pattern. false means either the same choice as
// before or a control that is not in the table for this panel.
bool GuardarEleccion(TForm& ventana, Panel panel, DatosInstalacion& equipo, std::string_view control) {
  for (const EleccionEquipo& c : ELECCIONES) {
    if (!Tiene(c.paneles, panel) || NombreControl(c.control, panel) != control) continue;
    const auto& lista = dynamic_cast<TList&>(Control(ventana, c.control, panel));
    const Valor valor = c.valor(equipo, 0);
    const auto* posicion = std::get_if<int*>(&valor);
    // A number takes the position, -1 when nothing is chosen; a text takes the words of the item.
    const bool cambia = posicion ? Poner(**posicion, lista.ItemIndex())
                                 : Poner(**std::get_if<std::string*>(&valor), lista.Text());
    equipo.Texto0 = equipo.Seleccion;
    return cambia;
  }
  return false;
}
