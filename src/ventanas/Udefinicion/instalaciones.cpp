// Photovoltaics, solar thermal installation and ventilation.
#include "calculo/instalaciones/disposicion_acs.h"
#include "Edificio/textos.h"
#include "Udefinicion.h"
#include <algorithm>

namespace {
using R = EdificioListado;
using D = DatosGenerales;

constexpr FormaRenglon GRADOS{" º", 2}, POTENCIA{" kW", 2, true}, VATIOS{" W"}, PORCIENTO{" %"},
    TEMPERATURA{" ºC"}, COLUMNA_AGUA{" m.c.a."}, CAUDAL{" litros/h"};

// The field is a template argument, so each of the three orientations gets a plain function that
// fits the condition column of a constexpr table. Power in one building is enough: with 0 in a and
// 2.5 in b the angles are shown for both.
template <float D::*POTENCIA_PICO> bool Campo(const R& a, const R& b) {
  return a.*POTENCIA_PICO > 0 || b.*POTENCIA_PICO > 0;
}

// The three powers carry no condition, whereas azimuth and tilt depend on the power of their own
// orientation, so an unused one adds no angles. The two losses are stored once for the whole
// installation and stand outside these conditions.
constexpr Renglon<R> FOTOVOLTAICA[] = {
    {"Pot. nominal pico Orient. 1", valor<&D::PotPico_FV>, POTENCIA},
    {"Orientación Azimut 1", valor<&D::Az_FV>, GRADOS, Campo<&D::PotPico_FV>},
    {"Orientación Inclinación 1", valor<&D::Incli_FV>, GRADOS, Campo<&D::PotPico_FV>},
    {"Pot. nominal pico Orient. 2", valor<&D::PotPico_FV2>, POTENCIA},
    {"Orientación Azimut 2", valor<&D::Az_FV2>, GRADOS, Campo<&D::PotPico_FV2>},
    {"Orientación Inclinación 2", valor<&D::Incli_FV2>, GRADOS, Campo<&D::PotPico_FV2>},
    {"Pot. nominal pico Orient. 3", valor<&D::PotPico_FV3>, POTENCIA},
    {"Orientación Azimut 3", valor<&D::Az_FV3>, GRADOS, Campo<&D::PotPico_FV3>},
    {"Orientación Inclinación 3", valor<&D::Incli_FV3>, GRADOS, Campo<&D::PotPico_FV3>},
    {"Perd. rend. por suciedad,...", valor<&D::PSuciedad_FV>, {" %", 0, true}},
    {"Perd. rend. por conversor", valor<&D::PConversor_FV>, {" %", 0, true}},
};

// Tipo_Inst_ST is the position in this array. Types 4 and 5 share one text, so the printed name
// doesn't tell them apart, and a condition on that text has to list both numbers.
constexpr const char* TIPOS_SOLAR[] = {ALI_DIR_INTERCAMBIADOR, ALI_DIR_INTERACUMULADOR,
                                       ALI_REC_SOLAR,          ALI_REC_INTERACUMULADOR,
                                       ALI_REC_INTERCAMBIADOR, ALI_REC_INTERCAMBIADOR};

// What each kind of solar installation has.
template <int... TIPOS> bool Solar(const R& a, const R& b) {
  // The fold asks for each listed type whether one of the buildings has it. With type 1 in a and
  // type 4 in b, the rows of the coil appear because of a and those of the exchanger because of b.
  return ((a.Tipo_Inst_ST == TIPOS || b.Tipo_Inst_ST == TIPOS) || ...);
}
// The numbers are positions in TIPOS_SOLAR, and a type added there has to be entered in each list
// that applies to it. Type 2 is in CON_CAPTADORES alone, so it gets neither tank nor exchanger
// rows. Type 3 has tank, collectors, recirculation and coil, but no exchanger.
constexpr auto CON_DEPOSITO = Solar<0, 1, 3, 4, 5>, CON_CAPTADORES = Solar<0, 1, 2, 3, 4, 5>,
               CON_INTERCAMBIADOR = Solar<0, 4, 5>, CON_RECIRCULACION = Solar<3, 4, 5>,
               CON_SERPENTIN = Solar<1, 3>;

// Rows without a condition hold for each type of installation. The others follow the lists above,
// so that a value left over from another type isn't printed unless one of the buildings has a type
// that uses it.
constexpr Renglon<R> TERMICA[] = {
    {"Nº captadores", valor<&D::N_colec_term>, {" ", 0, true}},
    {"Superficie captador", valor<&D::Sup_colec_term>, {" m2", 2, true}},
    {"Orientación Azimut", valor<&D::Azimut_colec_term>, GRADOS},
    {"Orientación Inclinación", valor<&D::Incli_colec_term>, GRADOS},
    {"Parámetro A curva captador", valor<&D::AA_colec_term>, {" ", 4}},
    {"Parámetro B curva captador", valor<&D::BB_colec_term>, {" W/m2K", 4}},
    {"Parámetro C curva captador", valor<&D::CC_colec_term>, {" W/m2K2", 4}},
    {"Tipo instalación", codigo<TIPOS_SOLAR, &D::Tipo_Inst_ST>},
    {"Volumen depósito solar", valor<&D::Volumen_Dep_ST>, {" litros"}, CON_DEPOSITO},
    {"Relación aspecto L/D depósito solar", valor<&D::LD_Dep_ST>, {" ", 2}, CON_DEPOSITO},
    {"Coef.pérdidas calor UA depósito solar", valor<&D::UA_Dep_ST>, {" W/K", 2}, CON_DEPOSITO},
    {"Caudal campo captadores", valor<&D::Caudal_Col_ST>, CAUDAL, CON_CAPTADORES},
    {"Salto presiones bomba campo captadores", valor<&D::PerdP_Col_ST>, COLUMNA_AGUA, CON_CAPTADORES},
    {"Caudal intercambiador - depósito", valor<&D::Caudal_Dep_ST>, CAUDAL, CON_INTERCAMBIADOR},
    {"Salto presiones bomba intercambiador - depósito", valor<&D::PerdP_Dep_ST>, COLUMNA_AGUA,
     CON_INTERCAMBIADOR},
    {"Caudal recirculado", valor<&D::Caudal_Rec_ST>, CAUDAL, CON_RECIRCULACION},
    {"Salto presiones bomba recirculación", valor<&D::PerdP_Rec_ST>, COLUMNA_AGUA, CON_RECIRCULACION},
    {"Eficiencia intercambiador", valor<&D::Efi_Inter_ST>, PORCIENTO, CON_INTERCAMBIADOR},
    {"Area serpentín acumulador ", valor<&D::Area_Serp_ST>, {" m2", 2}, CON_SERPENTIN},
    {"Longitud tuberías campo solar", valor<&D::Long_Tub_ST>, {" m"}},
    {"Coef. transm. calor lineal tuberías", valor<&D::PerdCalor_Tub_ST>, {" W/mK", 2}},
    {"Dif. temperatura arranque instalación", valor<&D::Control_Tmin_ST>, {" ºC", 2}},
};

// The whole text has to match, including case and spaces. The options are a named parameter and
// not a temporary, which is why std::ranges::find gives back an iterator that can be compared with
// end().
bool Es(const std::string& texto, std::initializer_list<std::string_view> opciones) {
  return std::ranges::find(opciones, texto) != opciones.end();
}
// One of both buildings has it.
#define SI(nombre, condicion)                                                                                \
  bool nombre(const R& uno, const R& otro) {                                                                 \
    const auto tiene = [](const R& a) { return condicion; };                                                 \
    return tiene(uno) || tiene(otro);                                                                        \
  }
// Each line makes a condition that takes two buildings, asks it of each on its own and joins the
// answers with "or". All parts must therefore hold in the same building: mechanical ventilation in
// one and a recuperator in the other don't make RECUPERA true. Where a condition builds on another
// it passes the same building twice, as in UTA(a, a); two different ones would mix them. The order
// matters as well, since UTA, ENTALPICO and BYPASS must be declared before the conditions that
// call them.
SI(MECANICA, a.TipoVentilacion2 == VENT_MECANICA)
SI(RECUPERA, a.TipoVentilacion2 == VENT_MECANICA && a.Recuperador != REC_NO)
SI(CON_BYPASS, a.TipoVentilacion2 == VENT_MECANICA && a.Recuperador == REC_SENSIBLE_BP)
SI(TOMA, a.ManejoVentilacion == AIRE_TOMAUT)
SI(UNIDADES, Es(a.ManejoVentilacion, {AIRE_UTA, AIRE_PRIMARIO_UT, AIRE_PRIMARIO_INDEP}))
SI(UTA, a.ManejoVentilacion == AIRE_UTA)
SI(HUMECTA, UTA(a, a) && Es(a.UTAHumectacion, {HUM_VAPOR, HUM_AGUA}))
SI(ENTALPICO, UTA(a, a) && Es(a.Recuperador, {REC_ENTALPICO, REC_ENTALPICO_BP}))
SI(BYPASS, UTA(a, a) && Es(a.Recuperador, {REC_SENSIBLE_BP, REC_ENTALPICO_BP}))
SI(CON_RECUPERADOR, ENTALPICO(a, a) || BYPASS(a, a) || (UTA(a, a) && a.Recuperador == REC_SENSIBLE))
SI(FREECOOLING, UTA(a, a) && Es(a.TipoCO2, {CO2_COEF_FREE, CO2_SONDA_FREE}))
#undef SI

constexpr Renglon<R> VENTILACION_VIVIENDAS[] = {
    {"Tipo ventilación", valor<&D::TipoVentilacion2>},
    {"Manejo ventanas verano", valor<&D::ManejoVentanas2>},
    {"Recuperador", valor<&D::Recuperador>, {}, MECANICA},
    {"Consumo recuperador sin bypass activo", valor<&D::WRecuperador>, VATIOS, MECANICA},
    {"Eficiencia recuperador sensible", valor<&D::Eficiencia_recuperador>, PORCIENTO, RECUPERA},
    {"Consumo recuperador con bypass activo", valor<&D::WRecuperadorr>, VATIOS, CON_BYPASS},
    {"Temperatura mínima by-pass", valor<&D::Teminrec>, TEMPERATURA, CON_BYPASS},
    {"Temperatura máxima by-pass", valor<&D::Temaxrec>, TEMPERATURA, CON_BYPASS},
};

// Several conditions can hold at once. An air handling unit with REC_ENTALPICO_BP meets ENTALPICO
// and BYPASS and through them CON_RECUPERADOR, so it lists both efficiencies, the consumption with
// bypass, its temperatures and the mass ratio. WRecuperador is printed here as consumption of the
// fan, but in the table for dwellings as that of the recuperator, so a change to the field touches
// two meanings.
constexpr Renglon<R> VENTILACION_TERCIARIO[] = {
    {"Tipo ventilación", valor<&D::ManejoVentilacion>},
    {"Salto presiones", valor<&D::PerdPresionToma>, {" Pa"}, TOMA},
    {"Rendimiento Ventilador", valor<&D::RendVentToma>, {" ", 2}, TOMA},
    {"Nº equipos ventilación", valor<&D::NEquiposVent>, {" "}, UNIDADES},
    {"Caudal UTA", valor<&D::CaudalUTA>, {" m3/h"}, UTA},
    {"Recuperador", valor<&D::Recuperador>, {}, UTA},
    {"Control CO2", valor<&D::TipoCO2>, {}, UTA},
    {"Consumo ventilador", valor<&D::WRecuperador>, VATIOS, UTA},
    {"Control caudal", valor<&D::ControlVent>, {}, UTA},
    {"Control Humedad", valor<&D::UTAHumectacion>, {}, UTA},
    {"umedad relativa mínima", valor<&D::HRmin>, PORCIENTO, HUMECTA},
    {"Eficiencia recuperador sensible", valor<&D::Eficiencia_recuperador>, PORCIENTO, CON_RECUPERADOR},
    {"Eficiencia recuperador entálpico", valor<&D::Eficiencia_recuperador_Ental>, PORCIENTO, ENTALPICO},
    {"Consumo recuperador con bypass activo", valor<&D::WRecuperadorr>, VATIOS, BYPASS},
    {"Temperatura mínima by-pass", valor<&D::Teminrec>, TEMPERATURA, BYPASS},
    {"Temperatura máxima by-pass", valor<&D::Temaxrec>, TEMPERATURA, BYPASS},
    {"Relación masas", valor<&D::ERelaMasa>, {" ", 2}, CON_RECUPERADOR},
    {"Control FreeCoolin", valor<&D::UTAFreeCooling>, {}, FREECOOLING},
    {"Temperatura máxima by-pass", valor<&D::Temaxrec>, TEMPERATURA, FREECOOLING},
    {"Temperatura mínima impulsión con freecooling", valor<&D::TminImp>, TEMPERATURA, FREECOOLING},
};
} // namespace

// Both installations go through the same steps: settle whether each building has one, then write
// the title and either the lack or the rows.
void TFDefinicion::EnergiaSolar() {
  // Collectors alone don't count: TomaSol must also hold for the building, or the installation is
  // treated as absent.
  const auto termica = [](const R& e) { return e.N_colec_term > 0 && TomaSol(e.edificio); };
  // A span lets two tables of different length stand in one array. The three peak powers are added
  // up, so that panels on a single orientation, say 0 + 0 + 3, make the installation present.
  const struct {
    const char* titulo;
    bool enA, enB;
    std::span<const Renglon<R>> renglones;
  } instalaciones[] = {{"Inst: Solar Fotovoltaica  ", a.PotPico_FV + a.PotPico_FV2 + a.PotPico_FV3 > 0,
                        b.PotPico_FV + b.PotPico_FV2 + b.PotPico_FV3 > 0, FOTOVOLTAICA},
                       {"Inst: Solar Termica  ", termica(a), termica(b), TERMICA}};
  for (const auto& i : instalaciones) {
    // The title is handed over in any case, before it is known whether rows follow.
    Titulo(i.titulo);
    // If just one building has the installation, its rows would be set against unused values, so
    // only the lack is told; enB says whether b is the one that has it. With 3 kW in a and 0 in b,
    // Falta gets false. If neither has it, nothing follows the title.
    if (i.enA != i.enB)
      Falta(i.titulo, i.enB);
    else if (i.enA)
      Comparar(i.renglones, a, b);
  }
}

void TFDefinicion::VentilacionListada() {
  Titulo("Inst: Ventilación  ", true);
  // The first building decides which table is used, and the values of both are then read through
  // that one.
  if (a.EsTerciario())
    Comparar<R>(VENTILACION_TERCIARIO, a, b);
  else
    Comparar<R>(VENTILACION_VIVIENDAS, a, b);
}
