/*
 * Builds heating and cooling installations for the examples. Equipo returns a record with the
 * common values; Caldera or BombaCalor then puts in the generator and the flows that follow from
 * its power, and Deposito adds a tank. They change the record in place, so Equipo comes first, and
 * where two of them set the same field the last call wins.
 */
#include "calculo/instalaciones/curvas.h"
#include "obra.h"
#include <cmath>

namespace {
float DosDecimales(double x) { return float(std::round(x * 100) / 100); }               // as in the file
// 24 kW with a drop of 20 degrees gives 1033 l/h; the drop must not be zero.
float Caudal(float kW, float salto) { return std::round(kW * 3600 / (4.18f * salto)); } // l/h
} // namespace

Instalaciones Equipo(const char* seleccion, const char* tipologia, int unidades) {
  Instalaciones e;
  e.Seleccion = e.Texto0 = seleccion;
  e.TipoInstalacionesG = tipologia;
  e.NEquipos = unidades;
  e.TipoBC1 = BC_MONOBLOCK;
  e.Distribucion = DIS_CON_COLECTOR;
  e.Distribucion2 = DIS_DIRECTO;
  e.Retorno = RET_SIN;
  e.Alimentacion = e.Alimentacion4 = ALI_RED;
  e.Emisor = EMI_INTERIOR;
  e.ConsumoEmisor = VENT_INCLUIDO;
  e.CombEst = COMB_ELECTRICIDAD;
  e.EControlTe = 7;
  e.LD_deposito = 2;
  e.EfiIntercamb = 75;
  e.TimpACS = 60;
  e.TaltaD = 60;
  e.TbajaD = 45;
  e.saltoGenerador = e.saltoZona = 5;
  e.rendVent = 0.6f;
  e.RendSBZ = e.RendGEN1 = e.RendGEN2 = e.RendDEP = e.RendINT = e.RendRET = 0.55f;
  e.controlSBZ = e.controlGEN1 = e.controlGEN2 = e.controlDEP = e.controlINT = e.controlRET = BOMBA_CTE;
  e.PSBZ = 3;
  e.PGEN1 = e.PGEN2 = e.PDEP = e.PINT = e.PRET = 2;
  e.Long_tuberias = 15;
  e.Perdida_m_tub_ext_int = 0.3f;
  return e;
}

void Caldera(Instalaciones& e, const char* tecnologia, float kW, float rendimiento) {
  e.TipoGenerador1 = tecnologia;
  e.QcalorCaldera1 = kW;
  e.RendCalor1 = rendimiento;
  e.CombCalor1 = COMB_GAS;
  e.Emisor = EMI_RADIADORES;
  e.TimpCalor = 70;
  // Replaces the 5 degrees set by Equipo, and has to agree with the 20 used for the flow below.
  e.saltoGenerador = e.saltoZona = 20;
  e.CaudalGEN1 = e.CaudalSBZ = Caudal(kW, 20);
  e.CaudalDEP = e.CaudalINT = e.CaudalGEN1 / 2;
  AsignarCurvasDefecto(e);
}

void BombaCalor(Instalaciones& e, float calor, float consumoCalor, float frio, float consumoFrio) {
  e.QcalorBC1 = calor;
  e.WeCalor1 = consumoCalor;
  e.QFrioTot1 = frio;
  // 70 % of the total, rounded to one decimal: 5.3 gives 3.7.
  e.QFrioSen1 = std::round(frio * 7) / 10;
  e.WeFrio1 = consumoFrio;
  e.CombCalor1 = COMB_ELECTRICIDAD;
  e.CaudalVent = std::round(std::max(calor, frio) * 250);
  e.CaudalGEN1 = e.CaudalSBZ = Caudal(std::max(calor, frio), 5);
  e.CaudalDEP = e.CaudalINT = e.CaudalGEN1 / 2;
  AsignarCurvasDefecto(e);
}

void Deposito(Instalaciones& e, float litros) {
  e.Distribucion = DIS_DEPOSITO;
  e.Volumen = litros;
  // In hundreds of litres: 200 gives x = 2 and an exchanger of 0.96.
  const double x = litros * 0.01;
  e.AintermbD = e.AintermbD2 = DosDecimales(-0.0051 * x * x + 0.3569 * x + 0.2701);
  // Radius in metres of a cylinder four radii high, whose volume is 12.56 r³. For 200 litres r is
  // about 0.25, and the two bases plus the side, times 1.01, give 2.01.
  const double r = std::cbrt(0.001 * litros / 12.56);
  e.UA_deposito = DosDecimales(1.01 * (6.28 * r * r + 6.28 * 4 * r * r));
}
