// Scheme pictures of bmp/Equipos: their names are made of what they show.
#include "Uequipos/caso_equipo.h"

namespace {
using enum Panel;
using Caso = CasoEquipo;

// The pictures of one class for heating, for cooling and for both. An empty name means there is
// none, and the image is hidden.
struct Fila {
  std::string_view clase;
  const char *calor, *frio, *ambos;
};
constexpr Fila GENERADORES[] = {
    {GEN_VENTANA, "", "Ventana", "Ventana"},
    {GEN_SPLIT, "", "SplitGfrio", "SplitGfriocalor"},
    {GEN_CONDUCTOS, "", "SplitGfrio", "SplitGfriocalor"},
    {GEN_VRV, "", "SplitGfrio", "SplitGfriocalor"},
    {GEN_MULTISPLIT, "", "MultiSplitGfrio", "MultiSplitGfriocalor"},
    {GEN_ROOFTOP, "SplitGfriocalor", "SplitGfriocalor", "SplitGfriocalor"},
    {GEN_EST_REFRIGERANTE, "DescRefri", "DescRefri", "DescRefri"},
    {GEN_EST, "DescRefri", "", ""},
    {GEN_EST_AGUA, "DescACSDeposito", "DescFrio", "DescRever"},
    {GEN_RADIADORES, "RadiadorElectrico", "", ""},
    {GEN_CALDERA, "CalACSDeposito", "", ""},
    {GEN_BC, "BCACS", "1Frio", "1BCRever"},
    {GEN_ENFRIADORA, "", "1Frio", ""},
    {GEN_HIBRIDO, "1BC1CalACS", "", ""},
};
// Used in place of GENERADORES, not on top of it: a class missing here gets no picture, with no
// second search in the other table.
constexpr Fila EN_DOS_PIEZAS[] = {
    {GEN_BC, "BCACSPart", "1BCfrioPart", "1BCReverPart1"},
    {GEN_ENFRIADORA, "", "1BCfrioPart", ""},
    {GEN_HIBRIDO, "1BC1CalACSPart", "", ""},
};
constexpr Fila UNIDADES[] = {
    {GEN_SPLIT, "", "Splitfrio", "Splitfriocalor"},
    {GEN_CONDUCTOS, "", "Conductosfrio", "Conductosfriocalor"},
    {GEN_VRV, "", "VRVfrio", "VRVfriocalor"},
    {GEN_MULTISPLIT, "", "MultiSplitfrio", "MultiSplitfriocalor"},
    {GEN_EST_REFRIGERANTE, "Splitcalor", "Splitfrio", "Splitfriocalor"},
    {GEN_EST, "Splitcalor", "", ""},
};
// Looked up by the plain emitter name, after Emisor has cut off any addition.
constexpr Fila EMISORES[] = {
    {EMI_RADIADORES, "RadiadorCalor", "", ""},
    {EMI_FANCOIL, "FancoilCalor", "Fancoilfrio", "FancoilFrioCalor"},
    {EMI_CONDUCTOS, "TConductosCalor", "TConductosFrio", "TConductosFrioCalor"},
    {EMI_SUELO, "SueloCalor", "", "SueloCalor"},
};

// ACS and Mixto fall in the heating column together with Cale, which is why that column holds
// hot-water pictures such as "BCACS". T uses the one for both.
const char* Columna(const Fila& f, Panel panel) {
  return panel == Refri ? f.frio : panel == CaleRefri || panel == T ? f.ambos : f.calor;
}

std::string Buscar(std::span<const Fila> tabla, std::string_view clase, Panel panel) {
  for (const Fila& f : tabla)
    if (clase == f.clase) return Columna(f, panel);
  return "";
}

std::string Si(bool condicion, const char* texto) { return condicion ? texto : ""; }
std::string Retorno(const Caso& c) { return Si(c.ConRetorno(), "Ret"); }
const char* RedOSolar(const Caso& c) { return c.Solar() ? "Solar" : "Red"; }
// Has collectors, but not of the direct kind. Several names below change their ending or their
// base for it.
bool Recirculado(const Caso& c) { return c.Solar() && !c.SolarDirecto(); }
// The water heater and the instantaneous heat pump, straight on the pipe.
bool AlPaso(const Caso& c) {
  // A water heater that works through an exchanger is left out, and Distribucion gives it the
  // "Intercamb" picture.
  return c.Solo(GEN_BC_DEDICADA) || (c.Solo(GEN_CALENTADOR) && c.e.Distribucion2 != DIS_INTERCAMBIADOR);
}

// Kinds whose names are put together from water, return and solar parts come first; the rest are
// looked up in the tables. The order of the parts varies from one name to another because it has
// to match the files: panel T in two pieces with return and collectors gives "TPartRetSolar",
// while a water heater gives "CalenACSDirectoSolarRet".
std::string Generador(const Caso& c) {
  const std::string ret = Retorno(c), agua = RedOSolar(c);
  if (c.panel == T)
    return std::string("T") + (c.Estacional() ? "Desc" : c.DosPiezas() ? "Part" : "Mono") + ret + agua;
  if (c.Solo(GEN_CALENTADOR)) return "CalenACSDirecto" + agua + ret;
  if (c.Solo(GEN_BC_DEDICADA)) return "BBCACSDirecto" + agua + ret;
  if (c.Solo(GEN_TERMO))
    return Recirculado(c) ? "InterACSDirectoSolar" + ret + "2"
                          : "TermoDirecto" + Si(c.Solar(), "Solar") + ret;
  if (c.Solo(GEN_INTERACUMULADOR)) return "ACSInteracumuSolarResist" + ret;
  if (c.Solo(GEN_CALDERA_MIXTA)) return "CalMixtaDirecto" + agua + ret;
  if (c.panel == Mixto && c.Solo(GEN_EST_AGUA)) return "CalMixtaDescDirecto" + agua + ret;
  // Just water heat pumps in two pieces use the second table; other generators in two pieces keep
  // their usual picture.
  const bool partida = c.BombaAgua() && c.DosPiezas();
  return Buscar(partida ? std::span<const Fila>(EN_DOS_PIEZAS) : std::span<const Fila>(GENERADORES),
                c.e.Seleccion, c.panel);
}

std::string DepositoACS(const Caso& c) {
  const std::string solar = Si(c.Solar(), "Solar"), ret = Retorno(c);
  const bool recirculado = Recirculado(c), bomba = c.Clase().BombaSola();
  // The final digit joins two facts: "3" for a heat pump alone, "4" if it is also recirculated,
  // "2" for recirculated without that, and nothing otherwise. A boiler with return and
  // recirculated collectors gives "ACSInteracumuSolarRet2".
  if (c.Serpentin())
    return "ACSInteracumu" + solar + ret + (bomba ? recirculado ? "4" : "3" : Si(recirculado, "2"));
  // With collectors the heater goes before the return, without them after it:
  // "ACSDepositoSolarResistRetBC" against "ACSDepositoRetResistBC".
  const std::string resistencia = Si(bomba, "Resist");
  return "ACSDeposito" + solar + (c.Solar() ? resistencia + ret : ret + resistencia) + Si(recirculado, "2") +
         Si(!c.Solo(GEN_CALDERA), "BC");
}

std::string DepositoMixto(const Caso& c) {
  const std::string resistencia = Si(c.Clase().BombaSola(), "Resis"), ret = Retorno(c);
  if (c.Serpentin()) return std::string("MixtoInteracumu") + RedOSolar(c) + ret + resistencia;
  // Indexed by collectors and then by return. The four names follow no common pattern ("IRedRet",
  // "ISolar"), so they are listed instead of being put together.
  constexpr const char* nombres[2][2] = {{"Red", "IRedRet"}, {"ISolar", "SolarRet"}};
  return std::string("MixtoDeposito") + nombres[c.Solar()][c.ConRetorno()] + resistencia;
}

std::string Distribucion(const Caso& c) {
  const std::string ret = Retorno(c), solar = Si(c.Solar(), "Solar");
  // The mains are named only when there is a return: "TColeRetRed" with a collector, but plain
  // "TDire" without return or solar.
  if (c.panel == T)
    return std::string("T") + (c.ConColector() ? "Cole" : "Dire") +
           (c.ConRetorno() ? ret + RedOSolar(c) : solar);
  if (c.panel == Mixto)
    return c.ConDeposito() ? DepositoMixto(c) : std::string("MixtaDirecto") + RedOSolar(c) + ret;
  if (c.panel == ACS) {
    if (c.ConDeposito()) return DepositoACS(c);
    // Has to come before the next test, which takes every electric heater and would give this one
    // the direct picture.
    if (c.Solo(GEN_INTERACUMULADOR) || (c.Solo(GEN_TERMO) && Recirculado(c)))
      return "PasoACSInterDirectoSolar" + ret;
    if (AlPaso(c) || c.Solo(GEN_TERMO)) return "PasoACSDirecto" + solar + ret;
    // A water heater that gets here is one with an exchanger, as AlPaso has taken the others.
    return c.Solo(GEN_CALENTADOR) ? "Intercamb" + ret : "";
  }
  if (c.Es({GEN_VENTANA, GEN_RADIADORES})) return "";
  if (!c.Agua()) return c.Solo(GEN_MULTISPLIT) ? "MultiSplitDistri" : "SplitDistri";
  // Only water installations get this far; the direct expansion ones have left on the line before.
  if (c.ConColector())
    return c.panel == Cale ? "CaleConColector" : c.panel == Refri ? "Colectorfrio" : "Colectorfriocalor";
  return c.panel == Cale ? "CaleSinColector" : c.panel == Refri ? "Distrifrio" : "DistriBCfriocalor";
}

std::string Emisor(const Caso& c) {
  // Outside the climate panels the emitter works on water whatever c.Agua() says.
  const bool agua = !Tiene(PANELES_CLIMA, c.panel) || c.Agua();
  // Ventilation alone has no emitter to draw; Ventilacion looks at it separately.
  if (c.e.Emisor == EMI_SV) return "";
  if (!agua) return Buscar(UNIDADES, c.e.Seleccion, c.panel);
  const std::string_view emisor = c.e.Emisor; // "Fancoil + Sist.Vent.", "Suelo radiante/refresc."
  // Keeps what stands before " + " or '/', whichever comes first: "Fancoil + Sist.Vent." is looked
  // up as "Fancoil". With neither, both searches give npos and substr keeps the whole name.
  return Buscar(EMISORES, emisor.substr(0, std::min(emisor.find(" + "), emisor.find('/'))), c.panel);
}

std::string Ventilacion(const Caso& c) {
  // A rooftop unit shows its air handler whatever its emitter; the others need one that ends in
  // EMI_SV.
  if (c.Solo(GEN_ROOFTOP)) return "UTAVRV";
  if (!c.e.Emisor.ends_with(EMI_SV)) return "";
  if (c.Agua()) return c.panel == Cale ? "UTACalor" : c.panel == Refri ? "UTAFrio" : "UTACalorFrio";
  // The same kinds and building use for which the layout rules show RGEmisor*VRV; change both
  // together.
  return Si(c.x.Terciario() && c.Es({GEN_VRV, GEN_EST_REFRIGERANTE, GEN_EST}), "UTAVRV");
}

std::string Consumo(const Caso& c) { return std::string("ConsumoACS") + Retorno(c); }

std::string Captadores(const Caso& c) {
  // The order is that of the numbers in SISTEMAS_SOLARES, 0 to 4.
  constexpr const char* nombres[] = {"Directo_solar_intercambiadorP", "Directo_solar_interacumuladorP",
                                     "Recirculado_solarP", "Recirculado_solar_interacumuladorP",
                                     "Recirculado_solar_DepIntercambiadorP"};
  const int sistema = SistemaSolar(c);
  return sistema < 0 ? "" : nombres[sistema];
}

// Links each place in the scheme with the function that names its picture. The columns follow the
// values of Panel, and nullptr marks a panel without that place.
constexpr struct {
  std::string (*esquema)(const Caso&);
  const char* imagenes[6]; // by panel
} LUGARES[] = {
    {Generador, {"IMRefrigCalef", "IMRefrig", "IMCalef", "IMACS", "IMMixto", "IMT"}},
    {Distribucion,
     {"IMAGESQCaleRefri", "IMAGESQRefri", "IMAGESQCalefaccion", "IMAGESQACS", "IMAGESQACSMixto", "IMAGESQT"}},
    {Emisor,
     {"IMAGESEmiCaleRefri", "IMAGESEmiRefri", "IMAGESEmiCalefaccion", nullptr, "IMAGESEmiACSMixto",
      "IMAGESEmiT"}},
    {Ventilacion,
     {"IMAGESVentCaleRefri", "IMAGESVentRefri", "IMAGESVentCalefaccion", nullptr, nullptr, nullptr}},
    {Consumo, {nullptr, nullptr, nullptr, "IMAGESEmiACS1", "IMAGESEmiACSMixto1", "IMAGESEmiT1"}},
    {Captadores, {nullptr, nullptr, nullptr, "IMAGESEmiACS2", "IMAGESEmiACSMixto2", "IMAGESEmiT2"}},
};
} // namespace

// Empty names are kept in the list: they are what makes MostrarEsquema hide the picture of the
// former equipment.
DisposicionEquipo::Lista<std::string> EsquemasEquipo(const Caso& c) {
  DisposicionEquipo::Lista<std::string> esquemas;
  for (const auto& l : LUGARES)
    if (const char* imagen = l.imagenes[int(c.panel)]) esquemas.emplace_back(imagen, l.esquema(c));
  return esquemas;
}

// The hot water passes the emitter on its way to the taps; what comes from the collectors passes below those.
std::vector<DisposicionEquipo::Paso> PasosEquipo(const Caso& c) {
  // The first row drawn over on the consumption picture; the rows above it stay as loaded.
  constexpr int bajoGrifos = 115;
  std::vector<DisposicionEquipo::Paso> pasos;
  if (!Tiene(PANELES_ACS, c.panel)) return pasos;
  // The same pictures that Distribucion uses for hot water without a store, so the pipes carry on
  // in line. Recirculated collectors with return give "PasoACSInterDirectoSolarRet".
  const std::string paso =
      (Recirculado(c) ? "PasoACSInterDirectoSolar" : "PasoACSDirecto" + Si(c.Solar(), "Solar")) + Retorno(c);
  // The emitter is drawn over from row 0, and the consumption only with collectors, from
  // bajoGrifos. ACS has no emitter image, so it gets one step at most; Mixto and T get two with
  // collectors.
  for (const auto& l : LUGARES)
    if (const char* imagen = l.imagenes[int(c.panel)];
        imagen && (l.esquema == Emisor || (l.esquema == Consumo && c.Solar())))
      pasos.push_back({imagen, paso, l.esquema == Emisor ? 0 : bajoGrifos});
  return pasos;
}
