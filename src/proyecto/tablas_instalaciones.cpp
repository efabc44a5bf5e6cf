// Installations of the whole building, and its systems with their equipment.
#include "Edificio/clases_generador.h"
#include "Edificio/portadores.h"
#include "proyecto/tablas.h"

namespace {
// Amounts have no field that limits them, but none is negative.
constexpr FormaCampo CANTIDAD = numero(0, 0, entrada::INFINITO), POTENCIA = numero(2, 0, entrada::INFINITO);
constexpr FormaCampo PORCENTAJE = numero(0, 0, 100), AREA = numero(2, "Area"), LONGITUD = numero(2, "Long");

namespace general {
using R = FichaVariante;
// The first of each list is what a new building has.
constexpr const char* estanquidades[] = {N50_TEORICO, N50_MEDIDO};
constexpr const char* ventilaciones[] = {VENT_HIBRIDA, VENT_MECANICA};
constexpr const char* ventanas[] = {VENTANAS_ABIERTAS, VENTANAS_CERRADAS};
constexpr const char* recuperadores[] = {REC_NO, REC_SENSIBLE, REC_SENSIBLE_BP, REC_ENTALPICO,
                                         REC_ENTALPICO_BP};
constexpr Campo<R> campos[] = {
    CAMPO(Aporte_fotovoltaico_kwh_ano, numero(2, "kWh_ano_Fotovoltaico")),
    CAMPO(Existe_fotovoltaica),
    CAMPO(Uso_fotovoltaico),
    CAMPO(PotPico_FV, POTENCIA),
    CAMPO(PotPico_FV2, POTENCIA),
    CAMPO(PotPico_FV3, POTENCIA),
    CAMPO(Super_FV, POTENCIA),
    CAMPO(Super_FV2, POTENCIA),
    CAMPO(Super_FV3, POTENCIA),
    CAMPO(Az_FV),
    CAMPO(Az_FV2),
    CAMPO(Az_FV3),
    CAMPO(Incli_FV),
    CAMPO(Incli_FV2),
    CAMPO(Incli_FV3),
    CAMPO(PSuciedad_FV, PORCENTAJE),
    CAMPO(PTcelula_FV, numero(0, -100, 100)), // cold cells give more
    CAMPO(PConversor_FV, PORCENTAJE),
    CAMPO(Aporte_solar_tanto_por_cien, numero(2, "Porcentaje_solar")),
    CAMPO(N_colec_term, CANTIDAD),
    CAMPO(Sup_colec_term, POTENCIA),
    CAMPO(Incli_colec_term),
    CAMPO(Azimut_colec_term),
    CAMPO(AA_colec_term, 4),
    CAMPO(BB_colec_term, 4),
    CAMPO(CC_colec_term, 4),
    CAMPO(Tipo_Inst_ST),
    CAMPO(Volumen_Dep_ST, CANTIDAD),
    CAMPO(LD_Dep_ST, CANTIDAD),
    CAMPO(UA_Dep_ST, CANTIDAD),
    CAMPO(Caudal_Col_ST, CANTIDAD),
    CAMPO(PerdP_Col_ST, POTENCIA),
    CAMPO(Caudal_Dep_ST, CANTIDAD),
    CAMPO(PerdP_Dep_ST, POTENCIA),
    CAMPO(Caudal_Rec_ST, CANTIDAD),
    CAMPO(PerdP_Rec_ST, POTENCIA),
    CAMPO(Efi_Inter_ST, PORCENTAJE),
    CAMPO(Long_Tub_ST, CANTIDAD),
    CAMPO(PerdCalor_Tub_ST, POTENCIA),
    CAMPO(Control_Tmin_ST),
    CAMPO(Area_Serp_ST, POTENCIA),
    CAMPO(Tipon50, eleccion(estanquidades)),
    CAMPO(Valorn50, POTENCIA),
    CAMPO(TipoVentilacion2, eleccion(ventilaciones)),
    CAMPO(ManejoVentanas2, eleccion(ventanas)),
    CAMPO(Recuperador, eleccion(recuperadores)),
    CAMPO(ERelaMasa, 2, 0, "1", {}, limites("ERelaMasa")),
    CAMPO(NVBloqueF, CANTIDAD),
    CAMPO(WRecuperador, 2, 0, "100", {}, limites("DWVent")),
    // The use section holds these five as well, and is the one that is read.
    CAMPO(WRecuperadorr, 2, SOLO_SE_ESCRIBE),
    CAMPO(Teminrec, 1, SOLO_SE_ESCRIBE),
    CAMPO(Temaxrec, 1, SOLO_SE_ESCRIBE),
    CAMPO(TminImp, 1, SOLO_SE_ESCRIBE),
    CAMPO(HRmin, 0, SOLO_SE_ESCRIBE),
    CAMPO(RendVentToma, 2, SOLO_SE_LEE, nullptr),
    CAMPO(PerdPresionToma, 0, SOLO_SE_LEE, nullptr),
    CAMPO(Eficiencia_recuperador, numero(0, "EfiRecuperador")),
    CAMPO(Eficiencia_recuperador_Ental, numero(0, "EfiRecuperadorEntal")),
    CAMPO(ConsumoAgua_litros_dia, numero(2, "Consumo_agua_litros_dias")),
};
} // namespace general

namespace sistema {
using R = SistemaResidencial;
constexpr const char* servicios[] = {SERV_ACS,    SERV_CALEFACCION, SERV_REFRIGERACION,
                                     SERV_CALREF, SERV_ACSCAL,      SERV_ACSCALREF};
constexpr Campo<R> campos[] = {CAMPO(Tipo_sistema, eleccion(servicios, SIN_REPUESTO)), CAMPO(Nombre_sistema),
                               CAMPO(Sup_ACS, AREA), CAMPO(Sup_Calefaccion, AREA),
                               CAMPO(Sup_Refrigeracion, AREA)};
} // namespace sistema

namespace equipo {
using R = DatosInstalacion;
constexpr auto generadores = [] {
  std::array<const char*, CLASES_GENERADOR.size()> nombres{};
  std::ranges::transform(CLASES_GENERADOR, nombres.begin(), &ClaseGenerador::nombre);
  return nombres;
}();
constexpr const char* tipologias[] = {TIPOL_INDIVIDUAL, TIPOL_CENTRALIZADA};
constexpr const char* calderas[] = {CALDERA_CONVENCIONAL, CALDERA_BAJA, CALDERA_CONDENSACION,
                                    CALDERA_BIOMASA};
constexpr const char* bombasCalor[] = {BC_PARTIDA, BC_MONOBLOCK};
constexpr const char* distribuciones[] = {
    DIS_INTERCAMB_DEPOSITO, DIS_INTERACU_GENERADOR, DIS_INTERACU_SOLAR, DIS_DEPOSITO,
    DIS_INTERACUMULADOR,    DIS_INTERCAMBIADOR,     DIS_DIRECTO,        DIS_CON_COLECTOR,
    DIS_SIN_COLECTOR};
constexpr const char* alimentaciones[] = {ALI_RED,
                                          ALI_DIR_INTERCAMBIADOR,
                                          ALI_DIR_INTERACUMULADOR,
                                          ALI_REC_SOLAR,
                                          ALI_REC_INTERCAMBIADOR_S,
                                          ALI_REC_INTERACUMULADOR_S,
                                          ALI_REC_INTERCAMBIADOR,
                                          ALI_REC_INTERACUMULADOR,
                                          ALI_REC_DEPINTERCAMBIADOR};
constexpr const char* retornos[] = {RET_SIN, RET_CON};
constexpr const char* emisores[] = {EMI_RADIADORES,        EMI_FANCOIL,  EMI_CONDUCTOS,     EMI_SUELO,
                                    EMI_SUELO_REFRESCANTE, EMI_INTERIOR, EMI_RADIADORES_SV, EMI_FANCOIL_SV,
                                    EMI_CONDUCTOS_SV,      EMI_SUELO_SV, EMI_INTERIOR_SV,   EMI_SV};
constexpr const char* ventiladores[] = {VENT_INCLUIDO, VENT_ANADIR};
constexpr const char* controles[] = {BOMBA_CTE, BOMBA_P_CTE, BOMBA_P_MEDIA, BOMBA_DT_CTE};
constexpr auto portadores = [] {
  std::array<const char*, VECTORES.size()> nombres{};
  std::ranges::transform(VECTORES, nombres.begin(), &Portador::nombre);
  return nombres;
}();

#define BOMBA(fila, decimalesDT)                                                                             \
  CAMPO(Caudal##fila, numero(2, "CaudalAgua")), CAMPO(DT##fila, numero(decimalesDT, "DT")),                  \
      CAMPO(P##fila, numero(2, "DP")), CAMPO(Rend##fila, numero(2, "RendB")),                                \
      CAMPO(control##fila, eleccion(controles))

constexpr Campo<R> campos[] = {
    CAMPO(Seleccion, eleccion(generadores, SIN_REPUESTO)),
    CAMPO(TipoInstalacionesG, eleccion(tipologias)),
    CAMPO(TipoGenerador1, eleccion(calderas)),
    CAMPO(TipoBC1, eleccion(bombasCalor)),
    CAMPO(TipoGenerador2, eleccion(calderas)),
    CAMPO(TipoBC12, eleccion(bombasCalor)),
    CAMPO(Distribucion, eleccion(distribuciones, SIN_REPUESTO)),
    CAMPO(Distribucion2, eleccion(distribuciones, SIN_REPUESTO)),
    CAMPO(Retorno, eleccion(retornos)),
    CAMPO(Alimentacion, eleccion(alimentaciones)),
    CAMPO(Alimentacion2, eleccion(alimentaciones)),
    CAMPO(Alimentacion3, eleccion(alimentaciones)),
    CAMPO(Alimentacion4, eleccion(alimentaciones)),
    CAMPO(EControlTe, numero(1, "TextCamb")),
    CAMPO(NEmisores, numero(0, "NEmisores")),
    CAMPO(Emisor, eleccion(emisores, SIN_REPUESTO)),
    CAMPO(ConsumoEmisor, eleccion(ventiladores)),
    CAMPO(NEquipos, numero(0, "NEquipos")),
    CAMPO(Long_tuberias, LONGITUD),
    CAMPO(Pot_perdida_m_tub, numero(2, "PerCalor_m")),
    CAMPO(NHretorno, indice(1)),
    CAMPO(Distanciaext_int, LONGITUD),
    CAMPO(Perdida_m_tub_ext_int, numero(2, "Perextint_m")),
    CAMPO(Volumen, numero(2, "VolumenAcu")),
    CAMPO(UA_deposito, numero(2, "PerDeposito")),
    CAMPO(LD_deposito, numero(1, "LD")),
    CAMPO(TaltaD, numero(2, "Talta")),
    CAMPO(TbajaD, numero(2, "Tbaja")),
    CAMPO(AintermbD, AREA),
    CAMPO(AintermbD2, AREA),
    CAMPO(EfiIntercamb, numero(2, 0, 100, 75)),
    BOMBA(SBZ, 1),
    BOMBA(GEN1, 1),
    BOMBA(GEN2, 1),
    BOMBA(DEP, 1),
    BOMBA(INT, 1),
    BOMBA(RET, 0),
    CAMPO(TimpCalor, numero(0, "TCalef")),
    CAMPO(saltoGenerador, numero(0, "DT")),
    CAMPO(TimpACS, numero(0, "TACS")),
    CAMPO(TimpFrio, numero(0, "TRefri")),
    CAMPO(saltoZona, numero(0, "DT")),
    CAMPO(CaudalVent, numero(0, "CaudalV")),
    CAMPO(SaltoPVent, numero(0, "SaltoP")),
    CAMPO(rendVent, numero(2, "RendV")),
    CAMPO(QcalorCaldera1, POTENCIA),
    CAMPO(RendCalor1, numero(2, "Rend1_2")),
    CAMPO(CombCalor1, eleccion(portadores, SIN_REPUESTO)),
    CAMPO(CombCalorBio1, eleccion(portadores, SIN_REPUESTO)),
    CAMPO(RadiadorElectrico, POTENCIA),
    CAMPO(Nradiadores, indice(5)),
    CAMPO(QcalorCaldera2, POTENCIA),
    CAMPO(RendCalor2, numero(2, "Rend1_2")),
    CAMPO(CombCalor2, eleccion(portadores, SIN_REPUESTO)),
    CAMPO(CombCalorBio2, eleccion(portadores, SIN_REPUESTO)),
    CAMPO(QcalorBC1, POTENCIA),
    CAMPO(WeCalor1, POTENCIA),
    CAMPO(QcalorBC2, POTENCIA),
    CAMPO(WeCalor2, POTENCIA),
    CAMPO(RendCalorEst, numero(2, "Rend8")),
    CAMPO(RendFrioEst, numero(2, "Rend8")),
    CAMPO(RendACSEst, numero(2, "Rend8")),
    CAMPO(SCOP, numero(2, "Rend8")),
    CAMPO(QFrioSen1, POTENCIA),
    CAMPO(QFrioTot1, POTENCIA),
    CAMPO(WeFrio1, POTENCIA),
    CAMPO(QFrioSen2, POTENCIA),
    CAMPO(QFrioTot2, POTENCIA),
    CAMPO(WeFrio2, POTENCIA),
    CAMPO(QApoyoEquipo, POTENCIA),
    CAMPO(QApoyoTermo, POTENCIA),
    CAMPO(CombEst, eleccion(portadores, SIN_REPUESTO)),
};

#define CUATRO(curva) CAMPO(curva##0, 8), CAMPO(curva##1, 8), CAMPO(curva##2, 8), CAMPO(curva##3, 8)
#define SEIS(curva) CUATRO(curva), CAMPO(curva##4, 8), CAMPO(curva##5, 8)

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
constexpr std::span<const Campo<SistemaResidencial>> CAMPOS_SISTEMA = sistema::campos;
constexpr std::span<const Campo<DatosInstalacion>> CAMPOS_EQUIPO = equipo::campos;
constexpr std::span<const Campo<DatosInstalacion>> CAMPOS_CATALOGO = equipo::catalogo;
