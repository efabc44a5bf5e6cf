/*
 * Turns the building's systems and general data into what the installations window shows and
 * checks: the rows of its tree, the reasons against a system, the solar layout and the names of
 * the ventilation pictures. Each function that takes the building takes it as const and returns a
 * new value, so nothing here changes the project. A system is judged by its first installation;
 * one that has none still gets its rows in the tree, but the checks pass over it. Small tables
 * turn stored option codes into Spanish labels or picture names.
 */
#include "Uequipos/sistemas.h"
#include "calculo/instalaciones/solar_nueva.h"
#include "Edificio/clases_generador.h"
#include "Uequipos/disposicion_equipo.h"
#include <algorithm>

namespace {
// Compares whole texts, not parts of them, so an empty code matches only when the list names the
// empty text.
bool Es(std::string_view texto, std::initializer_list<std::string_view> textos) {
  return std::ranges::find(textos, texto) != textos.end();
}

// `Buscar` hands out `texto` itself after the temporary table is gone, so it must point to
// something that lives on, such as a literal.
struct Rotulo {
  std::string_view valor;
  const char* texto;
};
// The first row that matches wins. An unlisted code gives `otro`, empty by default and not null,
// so callers can append the result to a string or test its first character.
const char* Buscar(std::initializer_list<Rotulo> tabla, std::string_view valor, const char* otro = "") {
  for (const Rotulo& r : tabla)
    if (r.valor == valor) return r.texto;
  return otro;
}

// How heat and cold reach the rooms, behind the name of the service.
std::string Emision(const Instalaciones& equipo, const std::string& ventilacion) {
  // A text fixed by the generator's class goes before the emitter stored in the equipment; null
  // means that the class has none.
  if (const char* suya = ClaseDe(equipo.Seleccion).interior.emision) return suya;
  if (equipo.Emisor.empty()) return "";
  std::string emisor = equipo.Emisor;
  // When ventilation is the only emitter, the name of the air system stands in its place: "UTAp"
  // gives " (UTAp)". Without such a name the emitter's own text stays.
  if (emisor == EMI_SV) return " (" + (ventilacion.empty() ? emisor : ventilacion) + ")";
  const std::string cola = std::string(" + ") + EMI_SV;
  // Only the tail is replaced, and the blanks round the plus sign go with it: an emitter "X"
  // followed by `cola` becomes "X+UTA" when `ventilacion` is "UTA".
  if (emisor.ends_with(cola)) emisor.replace(emisor.size() - cola.size(), cola.size(), "+" + ventilacion);
  return (equipo.Emisor == EMI_RADIADORES_SV ? "(" : " (") + emisor + ")";
}

// The first text is the heading and the others hang from it: `ArbolSistemas` relies on that order
// to set the levels.
std::vector<std::string> VentilacionViviendas(const DatosGenerales& d) {
  const bool hibrida = d.TipoVentilacion2 == VENT_HIBRIDA;
  std::vector<std::string> v = {
      std::string("Ventilación ") +
          Buscar({{VENT_HIBRIDA, "Hibrida"}, {VENT_MECANICA, "Mecánica"}}, d.TipoVentilacion2),
      d.ManejoVentanas2 == VENTANAS_CERRADAS ? "Ventanas Cerradas noche verano"
                                             : "Ventanas Abiertas noche verano"};
  // The row about heat recovery is left out for hybrid ventilation, whatever `Recuperador` still
  // holds.
  if (!hibrida)
    v.push_back(Buscar({{REC_NO, "Sin recuperador"},
                        {REC_SENSIBLE, "Recuperador sensible sin by-pass"},
                        {REC_SENSIBLE_BP, "Recuperador sensible con by-pass"},
                        {REC_ENTALPICO, "Recuperador entálpico sin by-pass"},
                        {REC_ENTALPICO_BP, "Recuperador entálpico con by-pass"}},
                       d.Recuperador));
  return v;
}

std::vector<std::string> VentilacionTerciario(const DatosGenerales& d) {
  std::vector<std::string> v = {std::string("Sist.Ventilación ") +
                                Buscar({{AIRE_TOMAUT, "Toma a U.T."},
                                        {AIRE_PRIMARIO_UT, "UTAprimario a U.T."},
                                        {AIRE_PRIMARIO_INDEP, "UTAprimario independ."},
                                        {AIRE_UTA, "UTA (Sistema todo aire)"}},
                                       d.ManejoVentilacion)};
  // These codes leave just the heading: the rows on recovery, fans, humidifier and free cooling
  // belong to an air-handling unit. The codes "0" and empty are treated like intake at the
  // terminal units.
  if (Es(d.ManejoVentilacion, {AIRE_TOMAUT, "0", ""})) return v;
  v.push_back(d.Recuperador == REC_NO ? "Sin Recuperador" : "Recuperador " + d.Recuperador + " ");
  v.push_back(std::string(d.ControlVent == FAN_VARIADOR ? "Con Variador. " : "Sin Variador. ") +
              Buscar({{HUM_NO, "Sin Humectador"},
                      {HUM_VAPOR, "Con Humectador Vapor"},
                      {HUM_AGUA, "Con Humectador Agua"}},
                     d.UTAHumectacion));
  // One code holds two settings, so each is tested apart. CO2_SONDA_FREE sets both; CO2_COEF_FREE
  // sets only `libre` and ends as free cooling "Sin sonda CO2."
  const bool libre = Es(d.TipoCO2, {CO2_COEF_FREE, CO2_SONDA_FREE}),
             sonda = Es(d.TipoCO2, {CO2_SONDA, CO2_SONDA_FREE});
  v.push_back(std::string(!libre                               ? "Sin FreeCooling. "
                          : d.UTAFreeCooling == FREE_ENTALPICO ? "FreeCooling Entalpico."
                                                               : "FreeCooling Termico. ") +
              (sonda ? "Con sonda CO2." : "Sin sonda CO2."));
  return v;
}

// What the systems of a building already do, but for one of them.
struct Existente {
  bool alguno = false, central = false, conocido = false; // the last: known by its efficiency alone
};
// `sin` is left out by address, so it must point to the building's own system, not to a copy. The
// service is searched for inside the type, so a system of several services counts for each one
// whose text its type contains.
Existente Buscar(const Edificio& edificio, const char* servicio, const SistemaResidencial* sin) {
  Existente e;
  for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *edificio.ObtenerSistema(i);
    if (&s == sin || s.Tipo_sistema.find(servicio) == std::string::npos || s.NumeroInstalaciones() == 0)
      continue;
    e.alguno = true;
    e.central |= s.ObtenerInstalacion(0)->TipoInstalacionesG == TIPOL_CENTRALIZADA;
    // A type that starts with SERV_ACS doesn't set this flag, even when its generator is known by
    // its efficiency alone.
    e.conocido |=
        !s.Tipo_sistema.starts_with(SERV_ACS) && ClaseDe(s.ObtenerInstalacion(0)->Seleccion).Estacional();
  }
  return e;
}
} // namespace

// The order of the rows is a contract with `NodoEquipo`, `SistemaDelNodo` and `EsVentilacion`: row
// 0 is the building, then come two rows for each system, then the ventilation. With two systems,
// rows 1 to 4 are theirs and ventilation starts at 5.
std::vector<TTree::Nodo> ArbolSistemas(const Edificio& edificio) {
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  std::vector<TTree::Nodo> nodos = {
      {datos.Equipos_Defecto == "SI" ? "Edificio (Con equipos defecto)" : "Edificio", 0}};
  const char* aire = Buscar({{AIRE_PRIMARIO_UT, "UTAp"}, {AIRE_PRIMARIO_INDEP, "UTAp"}, {AIRE_UTA, "UTA"}},
                            datos.ManejoVentilacion);
  for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *edificio.ObtenerSistema(i);
    const Instalaciones* equipo = s.NumeroInstalaciones() ? s.ObtenerInstalacion(0) : nullptr;
    const Panel panel = PanelDe(s.Tipo_sistema);
    nodos.push_back({s.Servicio() + (equipo && panel != Panel::ACS ? Emision(*equipo, aire) : ""), 1});
    // Added even without equipment, because the header finds a system by halving the row number; a
    // missing row would shift all that follow.
    nodos.push_back({equipo ? equipo->Seleccion : "Sin equipo", 2});
  }
  // Only the first ventilation text goes at level 1; the rest go below it at level 2.
  int nivel = 1;
  for (std::string& texto : datos.EsTerciario() ? VentilacionTerciario(datos) : VentilacionViviendas(datos)) {
    nodos.push_back({std::move(texto), nivel});
    nivel = 2;
  }
  return nodos;
}

// Tests the proposed system against the others and returns every reason that holds, not just the
// first. `sin` is the system being changed, which must not clash with itself; null means that a
// new one is being added.
std::vector<std::string> ObjecionesSistema(const Edificio& edificio, const std::string& servicio,
                                           const std::string& tipologia, const std::string& generador,
                                           const SistemaResidencial* sin) {
  const Existente acs = Buscar(edificio, SERV_ACS, sin), calor = Buscar(edificio, SERV_CALEFACCION, sin),
                  frio = Buscar(edificio, SERV_REFRIGERACION, sin);
  const bool central = tipologia == TIPOL_CENTRALIZADA, conocido = ClaseDe(generador).Estacional(),
             ambos = servicio == SERV_CALREF, soloCalor = servicio == SERV_CALEFACCION,
             soloFrio = servicio == SERV_REFRIGERACION, daACS = servicio.starts_with(SERV_ACS),
             daCalor = ambos || soloCalor || servicio == SERV_ACSCAL, daFrio = ambos || soloFrio;
  // A generator known by its efficiency must be alone in its service, whichever of the two came
  // first. A central installation excludes another for the same service, and for heating or
  // cooling it can't join individual ones either. Two individual heating systems pass when neither
  // is known by efficiency alone: no row then holds.
  const struct {
    bool regla;
    const char* texto;
  } REGLAS[] = {
      {soloFrio && frio.alguno && conocido,
       "Ya existe un equipo de refrigeración, no se puede añadir un equipo de rendimiento conocido para "
       "refrigeración."},
      {soloCalor && calor.alguno && conocido,
       "Ya existe un equipo de calefacción, no se puede añadir un equipo de rendimiento conocido para "
       "calefacción."},
      {ambos && (calor.alguno || frio.alguno) && conocido,
       "Ya existe un equipo de calefacción/refrigeración, no se puede añadir un equipo de rendimiento "
       "conocido para calefacción/refrigeración."},
      {soloCalor && calor.conocido, "Ya existe un único equipo de rendimiento conocido para calefacción."},
      {soloFrio && frio.conocido, "Ya existe un único equipo de rendimiento conocido para refrigeración."},
      {ambos && (frio.conocido || calor.conocido),
       "Ya existe un único equipo de rendimiento conocido para refrigeración y/o calefacción."},
      {daACS && acs.central, "Sólo se permite una tipología de equipos de ACS centralizado en el edificio."},
      {daCalor && calor.central, "Ya existe una instalación centralizada de calefacción."},
      {daCalor && central && calor.alguno && !calor.central,
       "Ya existe una instalación individual de calefacción, no tiene sentido añadir una instalacion "
       "centralizada de calefacción."},
      {daFrio && frio.central, "Ya existe una instalación centralizada de refrigeración."},
      {daFrio && central && frio.alguno && !frio.central,
       "Ya existe una instalación individual de refrigeración, no tiene sentido añadir una instalacion "
       "centralizada de refrigeración."}};
  std::vector<std::string> objeciones;
  for (const auto& [regla, texto] : REGLAS)
    if (regla)
      objeciones.push_back(
          std::string(texto) + " No se construye el sistema. " +
          (sin ? "Éste sigue con el generador que tenía: para cambiarlo, elimine antes el otro."
               : "Elimine antes el que existe."));
  return objeciones;
}

// The first system in the building's order with a solar layout decides for the whole building;
// later ones aren't looked at.
int SistemaSolar(const Edificio& edificio) {
  for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *edificio.ObtenerSistema(i);
    const Panel panel = PanelDe(s.Tipo_sistema);
    if (panel == Panel::Ninguno || s.NumeroInstalaciones() == 0) continue;
    const int sistema = DisponerEquipo(panel, *s.ObtenerInstalacion(0), {}).sistemaSolar;
    if (sistema != SOLAR_NINGUNO) return sistema;
  }
  return SOLAR_NINGUNO;
}

// The names in `secciones` go by position: `RefrescarVentilacion` pairs them with six images in
// this same order, so a section added or moved here must be added or moved there too.
EsquemaVentilacion EsquemasVentilacion(const Edificio& edificio) {
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  const char* const unidad =
      Buscar({{AIRE_PRIMARIO_UT, "UTAP_A_UT"}, {AIRE_PRIMARIO_INDEP, "UTAP_Indep"}, {AIRE_UTA, "UTA"}},
             d.ManejoVentilacion);
  // Without an air-handling unit the list of sections stays empty, and the loop that draws them
  // does nothing.
  if (!*unidad) return {"Ventilacion_en_unidades_terminales", {}};

  // With default equipment both coils are taken for granted, whatever the systems are. Otherwise
  // each must be earned by a system that delivers through the ventilation.
  bool calor = d.Equipos_Defecto == "SI", frio = calor;
  for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *edificio.ObtenerSistema(i);
    // Only an emitter that ends in EMI_SV, alone or after another, sends heat or cold through the
    // unit; the other systems don't give it a coil.
    if (s.NumeroInstalaciones() == 0 || !s.ObtenerInstalacion(0)->Emisor.ends_with(EMI_SV)) continue;
    calor |= Es(s.Tipo_sistema, {SERV_CALREF, SERV_CALEFACCION});
    frio |= Es(s.Tipo_sistema, {SERV_CALREF, SERV_REFRIGERACION});
  }
  // Goes at the end of both the coil and the fan names: a variable-speed unit with heating only
  // gives "Bateria1CalorFrecu" and "VentiladorFrecu".
  const std::string variador = d.ControlVent == FAN_VARIADOR ? "Frecu" : "";
  const bool bypass = Es(d.Recuperador, {REC_SENSIBLE_BP, REC_ENTALPICO_BP});
  const char* const mezcla = d.ManejoVentilacion == AIRE_UTA
                                 ? (bypass ? "MezclaConByPass" : "MezclaSinByPass")
                                 : (bypass ? "SinMezcla" : "SinMezclaByPass");
  return {unidad,
          {Buscar({{REC_SENSIBLE, "RecupSen"},
                   {REC_SENSIBLE_BP, "RecupSen"},
                   {REC_ENTALPICO, "RecupEnt"},
                   {REC_ENTALPICO_BP, "RecupEnt"}},
                  d.Recuperador, "RecupNo"),
           mezcla, "Filtros",
           (calor && frio ? "Bateria2FrioCalor"
            : calor       ? "Bateria1Calor"
            : frio        ? "Bateria1Frio"
                          : "Bateria0") +
               variador,
           "Ventilador" + variador, d.UTAHumectacion == HUM_NO ? "HumectadorNo" : "Humectador"}};
}
