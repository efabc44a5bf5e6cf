// Heating, cooling and hot-water systems: what applies to each follows from the same rules as in their
// editor.
#include "plataforma/numero.h"
#include "proyecto/tablas.h"
#include "Udefinicion.h"
#include "Uequipos/caso_equipo.h"

namespace {
using enum Panel;
using Caso = CasoEquipo;
using D = DatosInstalacion;
constexpr FormaRenglon KW{" kW", 2}, GRADOS{" ºC"}, SIN_UNIDAD{" ", 2};

// Reads a member of the equipment through its case. With a single member valor ignores the type,
// so the 1 is only a filler.
template <auto M> DatoRenglon v(const Caso& c, int) { return valor<M>(c.e, 1); }

// In a climate panel distribution depends on water as the medium, in the others on a tank.
bool Distribuye(const Caso& c) { return Tiene(PANELES_CLIMA, c.panel) ? c.Agua() : c.ConDeposito(); }
bool Impulsa(const Caso& c) { return !Tiene(PANELES_CLIMA, c.panel) || c.Agua(); }
// Picks the fuel row of a boiler: CombCalorBio1 for biomass, CombCalor1 for the rest, so that one
// of the two is written and not both. The second generator follows the same rule.
bool Bio(const std::string& generador) { return generador == CALDERA_BIOMASA; }
bool Retorna(const Caso& c) { return Tiene(PANELES_ACS, c.panel) && c.ConRetorno(); }
bool Acumula(const Caso& c) { return Tiene(PANELES_ACS, c.panel) && (c.ConDeposito() || c.TermoElectrico()); }

// Makes the condition of a row from an expression on c, the first case. The second case has no
// name, so the equipment of the first building alone decides which rows are compared. The lambda
// captures nothing and so fits the plain function pointer of Renglon.
#define SI(condicion) [](const Caso& c, const Caso&) -> bool { return condicion; }
// Lines come out in this order. QcalorBC1 and WeCalor1 stand twice with opposite conditions on
// Enfria(), so that a machine that also cools gets other captions for the same values. The row of
// the exchanger compares the address of c.agua with that of Alimentacion3: it asks which field
// feeds the equipment, not what the field says.
constexpr Renglon<Caso> EQUIPO[] = {
    {"TipoInstalacion", v<&D::TipoInstalacionesG>},
    {"TipoGenerador1", v<&D::TipoGenerador1>, {}, SI(c.Caldera())},
    {"TipoBC1", v<&D::TipoBC1>, {}, SI(c.BombaAgua())},
    {"TipoGenerador2", v<&D::TipoGenerador2>, {}, SI(c.Hibrido())},
    {"Distribucion", v<&D::Distribucion>, {}, SI(Distribuye(c))},
    {"Distribucion2", v<&D::Distribucion2>, {}, SI(c.Solo(GEN_CALENTADOR))},
    {"Retorno", v<&D::Retorno>, {}, SI(Tiene(PANELES_ACS, c.panel))},
    {"Alimentacion",
     [](const Caso& c, int) -> DatoRenglon { return c.agua; },
     {},
     SI(Tiene(PANELES_ACS, c.panel))},
    {"Temp.ext.accion 2º equipo", v<&D::EControlTe>, GRADOS, SI(c.Hibrido())},
    {"Emisor", v<&D::Emisor>, {}, SI(c.panel != ACS && Impulsa(c))},
    {"Perdida calor por tuberías", v<&D::Pot_perdida_m_tub>, {" W/m", 2}, SI(Retorna(c))},
    {"Funcionamiento retorno",
     [](const Caso& c, int) -> DatoRenglon { return c.e.NHretorno ? "cuando hay consumo" : "24 h"; },
     {},
     SI(Retorna(c))},
    {"Distanciaext_int", v<&D::Distanciaext_int>, {" m"}, SI(c.DosPiezas())},
    {"Perdida_m_tub_ext_int", v<&D::Perdida_m_tub_ext_int>, {" %", 1}, SI(c.DosPiezas())},
    {"Volumen", v<&D::Volumen>, {" litros"}, SI(Acumula(c))},
    {"UA_deposito", v<&D::UA_deposito>, {" W/ºC", 2}, SI(Acumula(c))},
    {"L/D_deposito", v<&D::LD_deposito>, SIN_UNIDAD, SI(Acumula(c))},
    {"TaltaD", v<&D::TaltaD>, GRADOS, SI(Acumula(c))},
    {"TbajaD", v<&D::TbajaD>, GRADOS, SI(Acumula(c))},
    {"Area serpentín depósito", v<&D::AintermbD>, {" m2", 2}, SI(Acumula(c) && c.Serpentin())},
    {"Aintermb. serpentín depósito", v<&D::AintermbD2>, {" m2", 2}, SI(c.Solo(GEN_INTERACUMULADOR))},
    {"Efi.Intercambiador",
     v<&D::EfiIntercamb>,
     {" %"},
     SI((Acumula(c) && c.ConDeposito() && !c.Serpentin()) || &c.agua == &c.e.Alimentacion3)},
    {"TimpCalor", v<&D::TimpCalor>, GRADOS, SI(c.Calienta() && Impulsa(c))},
    {"TimpFrio", v<&D::TimpFrio>, GRADOS, SI(c.Enfria() && Impulsa(c))},
    {"TimpACS", v<&D::TimpACS>, GRADOS, SI(c.Es({GEN_CALENTADOR, GEN_CALDERA_MIXTA}))},
    {"CaudalVent", v<&D::CaudalVent>, {" m3/h"}, SI(c.panel != ACS && c.Ventilador())},
    {"SaltoPVent", v<&D::SaltoPVent>, {" Pa"}, SI(c.panel != ACS && c.Ventilador())},
    {"rendVent", v<&D::rendVent>, SIN_UNIDAD, SI(c.panel != ACS && c.Ventilador())},
    {"QcalorCaldera1", v<&D::QcalorCaldera1>, KW, SI(c.Caldera())},
    {"RendCalor1", v<&D::RendCalor1>, SIN_UNIDAD, SI(c.Caldera())},
    {"CombCalor1", v<&D::CombCalor1>, {}, SI(c.Caldera() && !Bio(c.e.TipoGenerador1))},
    {"CombCalorBio1", v<&D::CombCalorBio1>, {}, SI(c.Caldera() && Bio(c.e.TipoGenerador1))},
    {"QcalorCaldera2", v<&D::QcalorCaldera2>, KW, SI(c.Hibrido())},
    {"RendCalor2", v<&D::RendCalor2>, SIN_UNIDAD, SI(c.Hibrido())},
    {"CombCalor2", v<&D::CombCalor2>, {}, SI(c.Hibrido() && !Bio(c.e.TipoGenerador2))},
    {"CombCalorBio2", v<&D::CombCalorBio2>, {}, SI(c.Hibrido() && Bio(c.e.TipoGenerador2))},
    {"QcalorBC1", v<&D::QcalorBC1>, KW, SI(c.PotenciaBomba() && !c.Enfria())},
    {"WeCalor1", v<&D::WeCalor1>, KW, SI(c.PotenciaBomba() && !c.Enfria())},
    {"SCOP", v<&D::SCOP>, SIN_UNIDAD, SI(c.ConSCOP())},
    {"SCOP", v<&D::RendCalorEst>, SIN_UNIDAD, SI(c.Estacional() && c.Calienta())},
    {"SEER", v<&D::RendFrioEst>, SIN_UNIDAD, SI(c.Estacional() && c.Enfria())},
    {"QApoyoEquipo", v<&D::QApoyoEquipo>, KW, SI(c.TermoElectrico())},
    {"QApoyoTermo", v<&D::QApoyoTermo>, KW, SI(c.ApoyoDeposito())},
    {"CombEst", v<&D::CombEst>, {}, SI(c.Estacional())},
    {"Radiador electrico", v<&D::RadiadorElectrico>, KW, SI(c.Radiador())},
    {"Potencia refrig. sensible", v<&D::QFrioSen1>, KW, SI(c.PotenciaFrio() && c.Sensible())},
    {"Potencia refrig. total", v<&D::QFrioTot1>, KW, SI(c.PotenciaFrio())},
    {"Consumo eléctrico en frío", v<&D::WeFrio1>, KW, SI(c.PotenciaFrio())},
    {"Potencia calorífica", v<&D::QcalorBC1>, KW, SI(c.PotenciaBomba() && c.Enfria())},
    {"Consumo eléctrico en calor", v<&D::WeCalor1>, KW, SI(c.PotenciaBomba() && c.Enfria())},
};
#undef SI

// Pointers to members let Bombas treat each pump alike; a new pump needs only a row here.
constexpr struct {
  const char* codigo; // as DisposicionEquipo::bombas
  float D::*caudal;
  float D::*presion;
  float D::*rendimiento;
  std::string D::*control; // null: not listed
} BOMBAS[] = {
    {"BSBZ", &D::CaudalSBZ, &D::PSBZ, &D::RendSBZ, &D::controlSBZ},
    {"BGEN1", &D::CaudalGEN1, &D::PGEN1, &D::RendGEN1, nullptr},
    {"BGEN2", &D::CaudalGEN2, &D::PGEN2, &D::RendGEN2, nullptr},
    {"BDEP", &D::CaudalDEP, &D::PDEP, &D::RendDEP, nullptr},
    {"BINT", &D::CaudalINT, &D::PINT, &D::RendINT, nullptr},
    {"BRET", &D::CaudalRET, &D::PRET, &D::RendRET, nullptr},
};

bool BombaDeCalor(const Caso& c) { return c.PotenciaBomba(); }
bool Frio(const Caso& c) { return c.PotenciaFrio(); }
bool FrioSensible(const Caso& c) { return c.PotenciaFrio() && c.Sensible(); }
// Its address also serves as a mark: Curvas compares curva.si with it to write "caldera " in the
// title.
bool ConCaldera(const Caso& c) { return c.Caldera() || c.Hibrido(); }

// Each row is one curve: the prefix of its coefficients, the condition on the equipment and two
// titles. A row with `cambio` has a title that ends in "The>" or "The<=", which Curvas completes
// with TeCambio.
constexpr struct {
  std::string_view coeficientes; // without their number
  bool (*si)(const Caso&);
  const char *agua, *aire; // title, by what the equipment heats or cools
  bool cambio = false;     // holds on one side of TeCambio
} CURVAS[] = {
    {"aaQ", BombaDeCalor, "Cap.Total.Calor_T(Tws,The)   para The>", "Cap.Total.Calor_T(Tsi,The)   para The>",
     true},
    {"abQ", BombaDeCalor,
     "Cap.Total.Calor_T(Tws,The)   para The<=", "Cap.Total.Calor_T(Tsi,The)   para The<=", true},
    {"baQ", BombaDeCalor, "Consumo.Calor_T(Tws,The)   para The>", "Consumo.Calor_T(Tsi,The)   para The>",
     true},
    {"bbQ", BombaDeCalor,
     "Consumo.Calor_T(Tws,The)   para The<=", "Consumo.Calor_T(Tsi,The)   para The<=", true},
    {"cQ", BombaDeCalor, "Consumo.Calor_carga parcial(fcp)   (si es >1 se fija 1)",
     "Consumo.Calor_carga parcial(fcp)   (si es >1 se fija 1)"},
    {"aR", Frio, "Cap.Total.Frio_T(Tws,Tse)", "Cap.Total.Frio_T(Thi,Tse)"},
    {"eR", FrioSensible, "", "Cap.Sensible.Frio_T(Thi.Tsi,Tse)"},
    {"bR", Frio, "Consumo.Frio_T(Tws,Tse)", "Consumo.Frio_T(Thi,Tse)"},
    {"cR", Frio, "Consumo.Frio_carga parcial(fcp)   (si es <0 se fija 0)",
     "Consumo.Frio_carga parcial(fcp)   (si es <0 se fija 0)"},
    {"cC", ConCaldera, "Calor_carga parcial(fcp)", "Calor_carga parcial(fcp)"},
    {"gC", ConCaldera, "Calor_T(Timp)", "Calor_T(Timp)"},
};

// Only the first installation of a system is listed. An empty system gets a default one, static
// because the function returns a reference that must outlive the call.
const DatosInstalacion& PrimerEquipo(const SistemaResidencial& s) {
  static const DatosInstalacion ninguno;
  return s.NumeroInstalaciones() ? *s.ObtenerInstalacion(0) : ninguno;
}

// This text is both the heading and the key by which Emparejar matches systems. Two that differ
// only in the number of units, "2 Eq." against "3 Eq.", are therefore told as missing on each side
// and not compared line by line.
std::string TituloSistema(const SistemaResidencial& s) {
  const DatosInstalacion& e = PrimerEquipo(s);
  return "Inst: " + s.Tipo_sistema + " " + e.Seleccion + " " + std::to_string(e.NEquipos) + " Eq.";
}
} // namespace

void TFDefinicion::Instalaciones() {
  const auto titulos = [](const Edificio& e) {
    std::vector<std::string> todos;
    for (int i = 0; i < e.NumeroSistemas(); ++i) todos.push_back(TituloSistema(*e.ObtenerSistema(i)));
    return todos;
  };
  const auto deA = titulos(a.edificio);
  // Pairs need not stand at the same place: titles P, Q against Q, P give (0, 1) and (1, 0).
  // Repeated titles pair in order, each position of B once. In a listing both sides are the same
  // building, so each system meets itself and Falta is not reached.
  Emparejar(deA, titulos(b.edificio), [&](int i, int j) {
    Titulo(deA[i], true);
    Equipo(*a.edificio.ObtenerSistema(i), *b.edificio.ObtenerSistema(j));
  });
  EnergiaSolar();
  VentilacionListada();
}

void TFDefinicion::Equipo(const SistemaResidencial& x, const SistemaResidencial& y) {
  const Panel panel = PanelDe(x.Tipo_sistema);
  // Without a panel no rule says which rows apply, so a listing keeps only the title.
  if (panel == Ninguno) return;
  // Held as references: the row of the exchanger in EQUIPO compares addresses within the
  // equipment, so the case and its supply must refer to this same object and not to copies.
  const DatosInstalacion &deX = PrimerEquipo(x), &deY = PrimerEquipo(y);
  const ContextoEquipo enA{a.Tipologia_edificio, a.NVBloqueF}, enB{b.Tipologia_edificio, b.NVBloqueF};
  const Caso casoX{panel, deX, enA, AlimentacionVigente(panel, deX)},
      casoY{panel, deY, enB, AlimentacionVigente(panel, deY)};
  Comparar<Caso>(EQUIPO, casoX, casoY);
  Bombas(casoX, casoY);
  Curvas(casoX, casoY);
}

void TFDefinicion::Bombas(const CasoEquipo& x, const CasoEquipo& y) {
  // The layout of the first equipment decides the pumps; the second only lends its values.
  const auto hay = DisponerEquipo(x.panel, x.e, x.x).bombas;
  for (const auto& bomba : BOMBAS) {
    if (std::ranges::find(hay, bomba.codigo) == hay.end()) continue;
    // Skips the leading B: "BGEN1" is written as "GEN1".
    const std::string nombre = bomba.codigo + 1;
    // A comparison takes each value by itself, so only those that differ appear; a listing puts
    // the whole pump on one line.
    if (comparar) {
      CompararNumero("Caudal bomba " + nombre, x.e.*bomba.caudal, y.e.*bomba.caudal, {" litros/h"});
      CompararNumero("Salto presiones bomba " + nombre, x.e.*bomba.presion, y.e.*bomba.presion, {" m.c.a."});
      CompararNumero("Rendimiento bomba " + nombre, x.e.*bomba.rendimiento, y.e.*bomba.rendimiento,
                     SIN_UNIDAD);
      if (bomba.control) CompararTexto("Control bomba " + nombre, x.e.*bomba.control, y.e.*bomba.control);
      continue;
    }
    // Fills the name to eight columns: "SBZ" gets five blanks, "GEN1" four. The subtraction is
    // unsigned, so a name of more than eight letters would wrap to a huge length and std::string
    // would throw.
    std::string linea = "          Bomba " + nombre + std::string(8 - nombre.size(), ' ') + "Caudal" +
                        nombre + " = " + FormatearDecimal(x.e.*bomba.caudal, 0) + " litros/h   P" + nombre +
                        " = " + FormatearDecimal(x.e.*bomba.presion, 0) + " m.c.a.   Rend" + nombre + " = " +
                        FormatearDecimal(x.e.*bomba.rendimiento, 2);
    if (bomba.control) linea += "   control bomba " + nombre + " " + x.e.*bomba.control;
    EscribirTexto(linea);
  }
}

// Finds the coefficients of each curve by name in CAMPOS_CATALOGO. A comparison writes those that
// differ one by one inside the inner loop; a listing gathers them in `linea` and writes it below a
// title once the loop ends.
void TFDefinicion::Curvas(const CasoEquipo& x, const CasoEquipo& y) {
  DatosInstalacion deX = x.e, deY = y.e; // the tables of the file hold them to be written
  for (const auto& curva : CURVAS) {
    if (!curva.si(x)) continue;
    std::string linea;
    bool alguno = false;
    for (const auto& campo : CAMPOS_CATALOGO) {
      const std::string_view nombre = campo.nombre;
      // The name must be the prefix and exactly one character more: for "aaQ" a name like aaQ1
      // passes, while aaQ10 is too long.
      if (nombre.size() != curva.coeficientes.size() + 1 || !nombre.starts_with(curva.coeficientes)) continue;
      // std::get throws if the field is not a float, so any catalogue name that fits a prefix must
      // belong to one.
      const float enX = *std::get<float*>(campo.valor(deX, 1)), enY = *std::get<float*>(campo.valor(deY, 1));
      // Starts at eight decimals, the limit of CompararNumero, so no more are added and a
      // difference beyond the eighth gives no line.
      if (comparar) CompararNumero(campo.nombre, enX, enY, {" ", 8});
      linea += (linea.empty() ? std::string(12, ' ') : " ") + campo.nombre + " = " + FormatearDecimal(enX, 8);
      alguno |= enX != 0;
    }
    // A curve whose coefficients are all 0 in the first equipment is left out of the listing. The
    // test comes after the loop, so in a comparison its coefficients have already been set against
    // those of the second.
    if (!alguno) continue;
    const bool agua = x.Agua();
    // For curve "aaQ" on water the title reads "equipo aire-agua Cap.Total.Calor_T(Tws,The)   para
    // The>", followed by TeCambio and " ºC"; a curve without `cambio` ends in a full stop.
    EscribirTexto(std::string("          equipo ") +
                  (curva.si == ConCaldera ? "caldera "
                   : agua                 ? "aire-agua "
                                          : "aire-aire ") +
                  (agua ? curva.agua : curva.aire) +
                  (curva.cambio ? FormatearDecimal(x.e.TeCambio, 2) + " ºC" : "."));
    EscribirTexto(linea);
  }
}
