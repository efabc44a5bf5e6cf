/*
 * Works out, as plain data, what the editor has to show for one equipment record. DisponerEquipo
 * joins panel, record and context in a CasoEquipo, runs the rules of VISIBLES on it, and adds
 * captions, scheme pictures, pump codes and the solar item. The results go by control name, and
 * ColocarPanelesEquipo applies them to the window. The feed picked by AlimentacionVigente travels
 * by reference, because some rules ask which field it is and not what it says. Nothing is kept
 * between calls, so the same input gives the same layout.
 */
#include "calculo/instalaciones/disposicion_acs.h"
#include "plataforma/numero.h"
#include "Uequipos/caso_equipo.h"

namespace {
using enum Panel;
using Caso = CasoEquipo;
// Panel sets are bit masks, one bit for each of the six panels, so 63 (binary 111111) is all of
// them.
constexpr unsigned TODOS = 63, CLIMA = PANELES_CLIMA, CON_ACS = PANELES_ACS,
                   CON_CALDERA = En(Cale, ACS, Mixto);

// The lambda captures nothing, so it turns into a plain function pointer and the table can be
// constexpr. A condition can therefore use only c and constants.
#define SI(condicion) [](const Caso& c) -> bool { return condicion; }
// Which controls the panels show, and when. A name without '*' may belong to any of the panels.
// clang-format off
constexpr struct {
  // Names are parted by exactly one blank; a second one would produce an empty name when
  // DisponerEquipo splits them.
  const char* controles;
  // For a panel outside the mask the row yields no entry at all, so its controls are left as they
  // are, not hidden.
  unsigned paneles;
  // The rules on Alimentacion to Alimentacion4 compare addresses, not text: several feeds of a
  // record may hold the same string, but just the one that c.agua refers to counts.
  bool (*si)(const Caso&);
} VISIBLES[] = {
    // Choices that lay out the installation
    {"RBTipoDistri*", CLIMA, SI(c.Agua())},
    {"RBTipoDistri*", En(ACS, Mixto), SI(c.ConDeposito())},
    {"RBTipoDistriACS2 ETimpACS", En(ACS), SI(c.Solo(GEN_CALENTADOR))},
    {"RGAlimentacion", En(ACS), SI(&c.agua == &c.e.Alimentacion)},
    {"RGAlimentacion2", En(ACS), SI(&c.agua == &c.e.Alimentacion2)},
    {"RGAlimentacion3", En(ACS), SI(&c.agua == &c.e.Alimentacion3)},
    {"RGAlimentacion4", En(ACS), SI(&c.agua == &c.e.Alimentacion4)},
    {"RGEmisor*", CLIMA, SI(c.Agua())},
    {"RGEmisor*VRV", CLIMA, SI(c.x.Terciario() && c.Es({GEN_VRV, GEN_EST_REFRIGERANTE, GEN_EST}))},
    {"RGConsumoEmisor*", En(CaleRefri, Refri), SI(c.UnidadesInteriores())},
    {"CBTipologiaV CBTipologiaVMixto", En(ACS, Mixto), SI(c.x.Clase() == ClaseUso::Bloque && c.Individual())},

    // Boiler; the one behind a heat pump
    {"CBTipoCaldera*", CON_CALDERA, SI(c.Caldera())},
    {"PanelCalderaACS PMixtoPot PRadiadoresPotCale", CON_CALDERA, SI(c.Caldera())},
    {"RGACSComb RGMixtoComb RGRadCombCale", CON_CALDERA, SI(c.e.TipoGenerador1 != CALDERA_BIOMASA)},
    {"RGACSCombBio RGMixtoCombBio RGRadCombCaleBio", CON_CALDERA, SI(c.e.TipoGenerador1 == CALDERA_BIOMASA)},
    {"GBGenerador_2* EControlTe* Lcontrol*2", CON_CALDERA, SI(c.Hibrido())},
    {"RGACSComb2 RGMixtoComb2 RGRadCombCale2", CON_CALDERA, SI(c.e.TipoGenerador2 != CALDERA_BIOMASA)},
    {"RGACSCombBio2 RGMixtoCombBio2 RGRadCombCaleBio2", CON_CALDERA, SI(c.e.TipoGenerador2 == CALDERA_BIOMASA)},

    // Heat pumps, chillers, direct expansion
    {"CBTipoBC*", TODOS, SI(c.BombaAgua())},
    {"PACSBCPot PMixtoPotBC PRadiaPotBCCale", CON_CALDERA, SI(c.PotenciaBomba())},
    {"PfrioPotRefri PBCAireAirePotCaleRefri PBCAireAirePotT", En(Refri, CaleRefri, T), SI(c.PotenciaFrio())},
    {"EditQSRef*", En(CaleRefri, Refri), SI(c.Sensible())},
    {"PACSBCSCOP", En(ACS), SI(c.ConSCOP())},
    {"Pext_int*", TODOS, SI(c.DosPiezas() && (c.x.detalle || c.panel == T))},

    // Known by one figure
    {"PDesc*", TODOS & ~En(ACS), SI(c.Estacional())},
    {"PRadiadoresElecPotCale", En(Cale), SI(c.Radiador())},

    // Store of hot water and its circuits
    {"GBAcumulACS BitBtn4mixto2", En(ACS), SI(c.ConDeposito() || c.TermoElectrico())},
    {"GBAcumulMixto BitBtn1mixto2", En(Mixto), SI(c.ConDeposito())},
    {"GBAcumulT", En(T), SI(!c.Estacional())},
    {"EResist*Termo", En(ACS, Mixto), SI(c.ApoyoDeposito())},
    {"EditACSRApoyo", En(ACS), SI(c.TermoElectrico())},
    {"PinterACS", En(ACS), SI(c.x.detalle && (c.ConDeposito() || &c.agua == &c.e.Alimentacion3))},
    {"PinterACSMixto", En(Mixto), SI(c.x.detalle && c.ConDeposito())},
    {"EfiIntercamb*", En(ACS, Mixto), SI(!c.Serpentin())},
    {"EAintermbDACS EditAintermbDMixto", En(ACS, Mixto), SI(c.Serpentin())},
    {"PinterACS2", En(ACS), SI(c.x.detalle && c.Solo(GEN_INTERACUMULADOR))},
    {"PanelRetorno RetornoMixto PanelPerdTuberiasT", CON_ACS, SI(c.x.detalle && c.ConRetorno())},
    {"BitBtn1islam*", CON_ACS, SI(c.x.detalle && c.ConRetorno())},
    {"Label327 Label93", En(ACS, Mixto), SI(c.x.Clase() != ClaseUso::Unifamiliar && c.Solar())},

    // Supply temperatures and fans
    {"GBSCTimpCalefaccion GBTimpRefri GBTimpCaleRefri", CLIMA, SI(c.x.detalle && c.Agua())},
    {"GBMixtoTimp GBTimpT", En(Mixto, T), SI(c.x.detalle)},
    {"ETimpACSMixto", En(Mixto), SI(!c.ConDeposito())},
    {"GBEmisorCalefaccion GBEmisorRefrigeracion GBEmisorCaleRefri", CLIMA, SI(c.x.detalle && c.Ventilador())},
    {"GBEmisor*", En(Mixto, T), SI(c.x.detalle && c.Ventilador())},
    {"BitBtnRadia*", En(Cale, Mixto), SI(c.Agua() && c.e.Emisor == EMI_SUELO)},

    // Catalogue
    {"CBElecMarca*", TODOS, SI(c.x.marcas)},
    {"EditNombreEq*", TODOS, SI(c.x.conModelo && !c.e.Modelo.empty())},
    {"SBCurvas*", TODOS, SI(c.x.curvas && c.ConCurvas())},
    {"SBCurvas*2", CON_CALDERA, SI(c.x.curvas)},
};
// clang-format on
#undef SI

// Whose installation the data describe.
std::string Tipologia(const Caso& c) {
  using enum ClaseUso;
  const ClaseUso t = c.x.Clase();
  if (c.Individual())
    return t == Bloque      ? "Individual: Datos de las instalaciones que existen en todo el bloque"
           : t != Terciario ? "Individual: Datos de la instalación de la vivienda"
           : c.panel == Mixto
               ? "Individual: Datos de las instalaciones que existen en el edificio terciario"
               : "Individual: Datos de las instalaciones que existen en todo el edificio terciario";
  // A flat in a centralised block shows its share: with viviendasBloque = 20 the caption ends in
  // "1/20)". The bare "Centralizada" is for whatever use the earlier cases don't take.
  return t == Piso ? "Centralizada: Datos de la instalación de todo el bloque (le corresponde en consumo 1/" +
                         FormatearDecimal(c.x.viviendasBloque, 0) + ")"
         : t == Bloque    ? "Centralizada: Datos de la instalación de todo el bloque"
         : t == Terciario ? "Centralizada: Datos de la instalación de todo el edificio terciario"
                          : "Centralizada";
}

// The energy of the equipment decides how its performance is named: seasonal figures (SEER, SCOP)
// if it is electric, efficiency on the lower heating value otherwise. Mixto is the exception and
// says just "Rend." when electric. The ACS panel gets the Tipologia caption alone.
DisposicionEquipo::Lista<std::string> Rotulos(const Caso& c) {
  const bool electrico = c.e.CombEst == COMB_ELECTRICIDAD;
  DisposicionEquipo::Lista<std::string> r = {{NombreControl("LabelTipologia*", c.panel), Tipologia(c)}};
  if (c.panel == Cale) r.emplace_back("ECaleRendCale", electrico ? "SCOP" : "Rend. sobre PCI");
  if (c.panel == Refri) r.emplace_back("ERefriRendRefri", electrico ? "SEER" : "Rend. sobre PCI");
  if (c.panel == CaleRefri) {
    r.emplace_back("ERefriRendCaleRefri", electrico ? "SEER Frio" : "Rend.sobre PCI Frio");
    r.emplace_back("ECaleRendCaleRefri", electrico ? "SCOP Calor" : "Rend.sobre PCI Calor");
  }
  if (c.panel == Mixto) r.emplace_back("ECaleRendMixto", electrico ? "Rend." : "Rend. sobre PCI");
  if (c.panel == T) r.emplace_back("Label230", electrico ? "SEER ó SCOP según el caso" : "Rend. sobre PCI");
  return r;
}

// The order of the calls is the order of the pump rows on screen. A hot-water panel with store and
// return but no coil gives BRET, BGEN1, BGEN2 only if hybrid, and BDEP.
std::vector<std::string> Bombas(const Caso& c) {
  std::vector<std::string> b;
  // A pump that doesn't apply is left out and the next ones move up, so a row number doesn't
  // identify a pump; its code does.
  const auto fila = [&](bool si, const char* codigo) {
    if (si) b.push_back(codigo);
  };
  const bool hibrido = c.Hibrido();
  if (c.panel == ACS) {
    fila(c.ConRetorno(), "BRET");
    fila(c.ConDeposito(), "BGEN1");
    fila(hibrido, "BGEN2");
    fila(c.ConDeposito() && !c.Serpentin(), "BDEP");
  } else if (c.panel == Mixto) {
    // The only pump without a condition: the list of this panel is never empty, while those of the
    // others can be.
    fila(true, "BSBZ");
    fila(c.ConDeposito(), "BGEN1");
    fila(hibrido, "BGEN2");
    fila(c.ConRetorno(), "BRET");
    fila(c.ConDeposito(), "BDEP");
    fila(c.ConDeposito() && !c.Serpentin(), "BINT");
  } else {
    // Panel T counts as a water installation whatever c.Agua() says, so it has BGEN1 in every
    // case.
    const bool agua = c.panel == T || c.Agua();
    fila(agua, "BGEN1");
    fila(hibrido, "BGEN2");
    fila(agua && c.ConColector(), "BSBZ");
    fila(c.panel == T && c.ConRetorno(), "BRET");
  }
  return b;
}

// Several feeds share a number: 3 serves two of them and 4 serves three. The number is the item of
// RBTipoInstalacionST and also the index of the picture names in Captadores, so a new one has to
// be added there too.
constexpr struct {
  std::string_view alimentacion;
  int sistema;
} SISTEMAS_SOLARES[] = {
    {ALI_DIR_INTERCAMBIADOR, 0},   {ALI_DIR_INTERACUMULADOR, 1},   {ALI_REC_SOLAR, 2},
    {ALI_REC_INTERACUMULADOR, 3},  {ALI_REC_INTERACUMULADOR_S, 3}, {ALI_REC_INTERCAMBIADOR, 4},
    {ALI_REC_INTERCAMBIADOR_S, 4}, {ALI_REC_DEPINTERCAMBIADOR, 4}};
} // namespace

// Gives -1 without collectors, and also for a solar feed that the table doesn't list.
int SistemaSolar(const Caso& c) {
  if (c.Solar())
    for (const auto& s : SISTEMAS_SOLARES)
      if (c.agua == s.alimentacion) return s.sistema;
  return -1;
}

// Returns a reference to a field and not a copy: the rules of VISIBLES compare its address with
// those of the record. The record must outlive the result, so don't pass a temporary.
const std::string& AlimentacionVigente(Panel panel, const DatosInstalacion& e) {
  // Ninguno is sorted out before PANELES is indexed with it. Without a feed of its own for the
  // service, the first one, Alimentacion, counts.
  const std::string* suya =
      panel == Panel::Ninguno ? nullptr : LeerDisposicion(e, PANELES[int(panel)].servicio).alimentacion;
  return suya ? *suya : e.Alimentacion;
}

DisposicionEquipo DisponerEquipo(Panel panel, const DatosInstalacion& equipo,
                                 const ContextoEquipo& contexto) {
  const Caso c{panel, equipo, contexto, AlimentacionVigente(panel, equipo)};
  DisposicionEquipo d;
  for (const auto& regla : VISIBLES) {
    if (!Tiene(regla.paneles, panel)) continue;
    // Evaluated once for the row; all the names in it share the answer.
    const bool si = regla.si(c);
    for (std::string_view resto = regla.controles; !resto.empty();) {
      // After the last name find gives npos, which is cut down to the length left.
      // "RBTipoDistriACS2 ETimpACS" is cut at 16, then at 8.
      const std::size_t fin = std::min(resto.find(' '), resto.size());
      d.visibles.emplace_back(NombreControl(resto.substr(0, fin), panel), si);
      // Skips the blank too. After the last name there is none, and removing more than what is
      // left would be undefined, hence the second min.
      resto.remove_prefix(std::min(fin + 1, resto.size()));
    }
  }
  d.rotulos = Rotulos(c);
  d.esquemas = EsquemasEquipo(c);
  d.pasos = PasosEquipo(c);
  d.bombas = Bombas(c);
  // The codes are filled in even when the pumps stay out of sight, so bombas alone doesn't tell
  // whether to show them.
  d.verBombas = contexto.detalle && !d.bombas.empty();
  const bool unaVivienda = contexto.Clase() == ClaseUso::Unifamiliar || contexto.Clase() == ClaseUso::Piso;
  // One unit is imposed on centralised installations, and on hot water and mixed ones of a single
  // dwelling. A record that comes with 3 units stays editable until it is set to 1.
  d.unidadesFijas = (!c.Individual() || (unaVivienda && Tiene(En(ACS, Mixto), panel))) &&
                    equipo.NEquipos == 1; // those of a former use can be mended
  d.sistemaSolar = SistemaSolar(c);
  return d;
}
