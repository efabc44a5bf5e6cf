// Installations of the whole building, and its systems with their equipment.
#include "Edificio/clases_generador.h"
#include "proyecto/tablas.h"

namespace {
namespace general {
using R = FichaVariante;
// A list like this names the words that PosicionDe accepts for a field. If the field is an int,
// its value is the position in the list, so a new word then belongs at the end.
constexpr const char* estanqueidad[] = {N50_TEORICO, N50_MEDIDO};
constexpr const char* ventilacion[] = {VENT_HIBRIDA, VENT_MECANICA};
constexpr const char* ventanas[] = {VENTANAS_ABIERTAS, VENTANAS_CERRADAS};
// In a text field, PonerValor turns the old words MODO_SIN_FREE and MODO_CON_FREE into
// REC_SENSIBLE and REC_SENSIBLE_BP because this list holds them. Without those two entries a file
// with the old words would be reported as incorrect.
constexpr const char* recuperadores[] = {REC_NO, REC_SENSIBLE, REC_SENSIBLE_BP, REC_ENTALPICO,
                                         REC_ENTALPICO_BP};

// CAMPO gets one name for both the member and its text in the file, so renaming a member changes
// the format. After the name come decimals, marks and default. A file without WRecuperador gives
// 100 and one without ERelaMasa gives 1, whereas a "name" that is there but empty counts as 0 for
// a number. RendVentToma and PerdPresionToma are read but not written, and with a null default
// they keep the record's value when the file lacks them.
constexpr Campo<R> campos[] = {
    CAMPO(Aporte_fotovoltaico_kwh_ano, 2),
    CAMPO(Existe_fotovoltaica),
    CAMPO(Uso_fotovoltaico),
    CAMPO(PotPico_FV, 2),
    CAMPO(PotPico_FV2, 2),
    CAMPO(PotPico_FV3, 2),
    CAMPO(Super_FV, 2),
    CAMPO(Super_FV2, 2),
    CAMPO(Super_FV3, 2),
    CAMPO(Az_FV),
    CAMPO(Az_FV2),
    CAMPO(Az_FV3),
    CAMPO(Incli_FV),
    CAMPO(Incli_FV2),
    CAMPO(Incli_FV3),
    CAMPO(PSuciedad_FV),
    CAMPO(PTcelula_FV),
    CAMPO(PConversor_FV),
    CAMPO(Aporte_solar_tanto_por_cien, 2),
    CAMPO(N_colec_term),
    CAMPO(Sup_colec_term, 2),
    CAMPO(Incli_colec_term),
    CAMPO(Azimut_colec_term),
    CAMPO(AA_colec_term, 4),
    CAMPO(BB_colec_term, 4),
    CAMPO(CC_colec_term, 4),
    CAMPO(Tipo_Inst_ST),
    CAMPO(Volumen_Dep_ST),
    CAMPO(LD_Dep_ST),
    CAMPO(UA_Dep_ST),
    CAMPO(Caudal_Col_ST),
    CAMPO(PerdP_Col_ST, 2),
    CAMPO(Caudal_Dep_ST),
    CAMPO(PerdP_Dep_ST, 2),
    CAMPO(Caudal_Rec_ST),
    CAMPO(PerdP_Rec_ST, 2),
    CAMPO(Efi_Inter_ST),
    CAMPO(Long_Tub_ST),
    CAMPO(PerdCalor_Tub_ST, 2),
    CAMPO(Control_Tmin_ST),
    CAMPO(Area_Serp_ST, 2),
    CAMPO(Tipon50, palabra(estanqueidad, N50_TEORICO)),
    CAMPO(Valorn50, 2),
    CAMPO(TipoVentilacion2, palabra(ventilacion, VENT_HIBRIDA)),
    CAMPO(ManejoVentanas2, palabra(ventanas, VENTANAS_ABIERTAS)),
    CAMPO(Recuperador, palabra(recuperadores, REC_NO)),
    CAMPO(ERelaMasa, 2, 0, "1"),
    CAMPO(NVBloqueF),
    CAMPO(WRecuperador, 2, 0, "100"),
    // The use section holds these five as well, and is the one that is read.
    CAMPO(WRecuperadorr, 2, SOLO_SE_ESCRIBE),
    CAMPO(Teminrec, 1, SOLO_SE_ESCRIBE),
    CAMPO(Temaxrec, 1, SOLO_SE_ESCRIBE),
    CAMPO(TminImp, 1, SOLO_SE_ESCRIBE),
    CAMPO(HRmin, 0, SOLO_SE_ESCRIBE),
    CAMPO(RendVentToma, 2, SOLO_SE_LEE, nullptr),
    CAMPO(PerdPresionToma, 0, SOLO_SE_LEE, nullptr),
    CAMPO(Eficiencia_recuperador),
    CAMPO(Eficiencia_recuperador_Ental),
    CAMPO(ConsumoAgua_litros_dia, 2),
};
} // namespace general

namespace sistema {
using R = SistemaResidencial;
// With an empty default, an unknown service in a text field is reported and the field is left
// blank, instead of being replaced by some valid service.
constexpr Campo<R> campos[] = {CAMPO(Tipo_sistema, palabra(SERVICIOS_SISTEMA, "")), CAMPO(Nombre_sistema),
                               CAMPO(Sup_ACS, 2), CAMPO(Sup_Calefaccion, 2), CAMPO(Sup_Refrigeracion, 2)};
} // namespace sistema

namespace equipo {
using R = DatosInstalacion;
// The names are taken from CLASES_GENERADOR at compile time, so a class added there is accepted in
// Seleccion without a second list to maintain. The array has the size of that table, which leaves
// no null entries at its end.
constexpr auto generadores = [] {
  std::array<const char*, CLASES_GENERADOR.size()> nombres{};
  std::ranges::transform(CLASES_GENERADOR, nombres.begin(), &ClaseGenerador::nombre);
  return nombres;
}();
constexpr const char* tipologias[] = {TIPOL_INDIVIDUAL, TIPOL_CENTRALIZADA};
// Both generators of an installation, TipoGenerador1 and TipoGenerador2, share this list, so a
// word added here is accepted for the two.
constexpr const char* calderas[] = {CALDERA_CONVENCIONAL, CALDERA_BAJA, CALDERA_CONDENSACION,
                                    CALDERA_BIOMASA};
constexpr const char* bombasCalor[] = {BC_MONOBLOCK, BC_PARTIDA};
// Distribucion and Distribucion2 both draw on this list, so it has to cover what either of them
// may hold.
constexpr const char* distribuciones[] = {
    DIS_INTERCAMB_DEPOSITO, DIS_INTERACU_GENERADOR, DIS_INTERACU_SOLAR, DIS_DEPOSITO,
    DIS_INTERACUMULADOR,    DIS_INTERCAMBIADOR,     DIS_DIRECTO,        DIS_CON_COLECTOR,
    DIS_SIN_COLECTOR};
constexpr const char* retornos[] = {RET_SIN, RET_CON};
// The four Alimentacion fields share this list; a word that suits one of them is therefore
// accepted in the others as well.
constexpr const char* alimentaciones[] = {
    ALI_RED,       ALI_DIR_INTERCAMBIADOR,   ALI_DIR_INTERACUMULADOR,   ALI_REC_INTERCAMBIADOR,
    ALI_REC_SOLAR, ALI_REC_INTERCAMBIADOR_S, ALI_REC_INTERACUMULADOR_S, ALI_REC_INTERACUMULADOR};
constexpr const char* emisores[] = {EMI_RADIADORES,        EMI_FANCOIL,  EMI_CONDUCTOS,     EMI_SUELO,
                                    EMI_SUELO_REFRESCANTE, EMI_INTERIOR, EMI_RADIADORES_SV, EMI_FANCOIL_SV,
                                    EMI_CONDUCTOS_SV,      EMI_SUELO_SV, EMI_INTERIOR_SV,   EMI_SV};
constexpr const char* consumosEmisor[] = {VENT_INCLUIDO, VENT_ANADIR};
constexpr const char* controles[] = {BOMBA_CTE, BOMBA_P_CTE, BOMBA_P_MEDIA, BOMBA_DT_CTE};
// With a null default LeerValor returns early on a missing or empty text, and the temperature
// already in the record stands. A 0 written in the file is still taken as 0.
constexpr FormaCampo TEMPERATURA{2, 0, nullptr}; // without one, hot water would cost nothing

// Gives the five fields of one pump by pasting its suffix onto their names: BOMBA(DEP, 1) lists
// CaudalDEP, DTDEP, PDEP, RendDEP and controlDEP. The record must have all five members for a new
// suffix to compile. The second argument is the number of decimals of the DT field, 0 for RET and
// 1 for the others.
#define BOMBA(fila, decimalesDT)                                                                             \
  CAMPO(Caudal##fila, 2), CAMPO(DT##fila, decimalesDT), CAMPO(P##fila, 2), CAMPO(Rend##fila, 2),             \
      CAMPO(control##fila, palabra(controles))

// EscribirCampos walks a table from top to bottom, so this is the order of the elements in the
// file. Reading looks each one up by name and doesn't depend on it. TimpACS has a null default for
// the same reason as TEMPERATURA: without a text in the file the record keeps its value.
constexpr Campo<R> campos[] = {
    CAMPO(Seleccion, palabra(generadores, "")),
    CAMPO(TipoInstalacionesG, palabra(tipologias)),
    CAMPO(TipoGenerador1, palabra(calderas)),
    CAMPO(TipoBC1, palabra(bombasCalor)),
    CAMPO(TipoGenerador2, palabra(calderas)),
    CAMPO(TipoBC12, palabra(bombasCalor)),
    CAMPO(Distribucion, palabra(distribuciones)),
    CAMPO(Distribucion2, palabra(distribuciones)),
    CAMPO(Retorno, palabra(retornos)),
    CAMPO(Alimentacion, palabra(alimentaciones)),
    CAMPO(Alimentacion2, palabra(alimentaciones)),
    CAMPO(Alimentacion3, palabra(alimentaciones)),
    CAMPO(Alimentacion4, palabra(alimentaciones)),
    CAMPO(EControlTe, 1),
    CAMPO(NEmisores, CUENTA),
    CAMPO(Emisor, palabra(emisores)),
    CAMPO(ConsumoEmisor, palabra(consumosEmisor)),
    CAMPO(NEquipos, CUENTA),
    CAMPO(Long_tuberias, 2),
    CAMPO(Pot_perdida_m_tub, 2),
    CAMPO(NHretorno),
    CAMPO(Distanciaext_int, 2),
    CAMPO(Perdida_m_tub_ext_int, 2),
    CAMPO(Volumen, 2),
    CAMPO(UA_deposito, 2),
    CAMPO(LD_deposito, 1),
    CAMPO(TaltaD, TEMPERATURA),
    CAMPO(TbajaD, TEMPERATURA),
    CAMPO(AintermbD, 2),
    CAMPO(AintermbD2, 2),
    CAMPO(EfiIntercamb, 2),
    BOMBA(SBZ, 1),
    BOMBA(GEN1, 1),
    BOMBA(GEN2, 1),
    BOMBA(DEP, 1),
    BOMBA(INT, 1),
    BOMBA(RET, 0),
    CAMPO(TimpCalor),
    CAMPO(saltoGenerador),
    CAMPO(TimpACS, 0, 0, nullptr),
    CAMPO(TimpFrio),
    CAMPO(saltoZona),
    CAMPO(CaudalVent),
    CAMPO(SaltoPVent),
    CAMPO(rendVent, 2),
    CAMPO(QcalorCaldera1, 2),
    CAMPO(RendCalor1, 2),
    CAMPO(CombCalor1),
    CAMPO(CombCalorBio1),
    CAMPO(RadiadorElectrico, 2),
    CAMPO(Nradiadores),
    CAMPO(QcalorCaldera2, 2),
    CAMPO(RendCalor2, 2),
    CAMPO(CombCalor2),
    CAMPO(CombCalorBio2),
    CAMPO(QcalorBC1, 2),
    CAMPO(WeCalor1, 2),
    CAMPO(QcalorBC2, 2),
    CAMPO(WeCalor2, 2),
    CAMPO(RendCalorEst, 2),
    CAMPO(RendFrioEst, 2),
    CAMPO(RendACSEst, 2),
    CAMPO(SCOP, 2),
    CAMPO(QFrioSen1, 2),
    CAMPO(QFrioTot1, 2),
    CAMPO(WeFrio1, 2),
    CAMPO(QFrioSen2, 2),
    CAMPO(QFrioTot2, 2),
    CAMPO(WeFrio2, 2),
    CAMPO(QApoyoEquipo, 2),
    CAMPO(QApoyoTermo, 2),
    CAMPO(CombEst),
};

#define CUATRO(curva) CAMPO(curva##0, 8), CAMPO(curva##1, 8), CAMPO(curva##2, 8), CAMPO(curva##3, 8)
// Builds on CUATRO, so SEIS(aaQ) lists aaQ0 to aaQ5.
#define SEIS(curva) CUATRO(curva), CAMPO(curva##4, 8), CAMPO(curva##5, 8)

// These fields live in the same DatosInstalacion record as the table above, but in members of
// their own, so that either table can be read or written without touching the other's values. eR
// has seven coefficients, hence the eR6 added by hand after SEIS. gC0 becomes 1 when the file
// lacks it.
constexpr Campo<R> catalogo[] = {
    CAMPO(Fabricante), CAMPO(Modelo),
    SEIS(aaQ),         SEIS(abQ),
    SEIS(baQ),         SEIS(bbQ),
    CUATRO(cQ),        SEIS(aR),
    SEIS(eR),          CAMPO(eR6, 8),
    SEIS(bR),          CUATRO(cR),
    CUATRO(cC),        CAMPO(gC0, 8, 0, "1"),
    CAMPO(gC1, 8),     CAMPO(gC2, 8),
    CAMPO(gC3, 8),     CAMPO(TeCambio, 8),
};
} // namespace equipo
} // namespace

constexpr SeccionFichero INSTALACIONES{"Instalaciones", general::campos};
// The spans refer to the arrays above without copying them, which holds because those arrays have
// static storage. They give the tables a name outside the anonymous namespace.
constexpr std::span<const Campo<SistemaResidencial>> CAMPOS_SISTEMA = sistema::campos;
constexpr std::span<const Campo<DatosInstalacion>> CAMPOS_EQUIPO = equipo::campos;
constexpr std::span<const Campo<DatosInstalacion>> CAMPOS_CATALOGO = equipo::catalogo;
