/*
 * Defines the hourly variables that don't depend on a particular system: one table for the
 * building, its climate and its services, another for solar and photovoltaic equipment. A row
 * joins a label and its group with the kind of title, a function that gives the value at an hour
 * and, where needed, a test of whether this variant has the variable. SeriesHorarias uses the test
 * when it builds its tree and calls the function when the series is first read. The functions
 * above the tables hold the longer calculations, and the macros write the short ones.
 */
#include "calculo/series/variables.h"
#include "calculo/calificacion/totales.h"
#include "calculo/instalaciones/fotovoltaica.h"
#include "Edificio/textos.h"
#include "Ufunbas/aire_humedo.h"
#include "Ufunbas/calendario.h"
#include "Ufunbas/sol.h"

// The factor takes the result from Wh/m2 to kWh/m2. As the façades below show, azimuth 0 is south,
// -90 east and 90 west, and an inclination of 90 is vertical.
float FuenteSeries::Radiacion(float inclinacion, float azimut, int hora) const {
  return TFunBas::RadiacionSuperficieInclinada(inclinacion, azimut, c.AZIMUTS[hora], c.CENITS[hora],
                                               c.IDIRECTA[hora], c.IDIFUSA[hora]) *
         0.001f;
}

namespace {
using S = ServicioEnergia;
using F = FuenteSeries;
using R = ResumenSerie;

// Gives 0 where there is nothing to divide by, so a missing efficiency or number of dwellings
// leaves a flat series and not an infinite one.
float Entre(float a, float b) { return b > 0 ? a / b : 0; }

// NRR is used as a percentage. With 300 m3, NRR 50 and a nominal rate of 2, open windows give 300
// * 0.5 = 150 m3/h. Otherwise a tertiary building gives 300 * 2 * 0.5 = 300, and a dwelling the
// full nominal 600, whatever NRR says.
float CaudalVentilacion(const F& f, int h) {
  const float parte = f.c.NRR[h] * 0.01f, nominal = f.edificio.ObtenerVentilacion().nrenovventilacion;
  if (f.g.VentanasAbiertas(f.c.NRR[h])) return f.z.Volumen_total_m3 * parte;
  return f.z.Volumen_total_m3 * nominal * (f.g.EsTerciario() ? parte : 1);
}

// kWh; without default equipment the water stays cold.
float ACSPorDefecto(const F& f, int h) { return f.g.Equipos_Defecto == "NO" ? 0 : f.z.DACSD[h] * 0.001f; }

float RadiacionCaptadores(const F& f, int h) {
  // Radiation for each m2 times the number of collectors and the area of one: 0.8 kWh/m2 on 10
  // collectors of 2 m2 is 16 kWh. In a block of 20 dwellings a single one is shown 0.8 kWh.
  const float campo =
      f.Radiacion(f.g.Incli_colec_term, f.g.Azimut_colec_term, h) * f.g.N_colec_term * f.g.Sup_colec_term;
  return f.g.EsPiso() ? Entre(campo, f.g.NVBloqueF) : campo; // a dwelling has its share
}

// Up to three fields, each with its own inclination and azimuth. The area isn't an input:
// AreaPaneles derives it from the peak power.
float RadiacionPaneles(const F& f, int h) {
  return f.Radiacion(f.g.Incli_FV, f.g.Az_FV, h) * AreaPaneles(f.g.PotPico_FV) +
         f.Radiacion(f.g.Incli_FV2, f.g.Az_FV2, h) * AreaPaneles(f.g.PotPico_FV2) +
         f.Radiacion(f.g.Incli_FV3, f.g.Az_FV3, h) * AreaPaneles(f.g.PotPico_FV3);
}

// Judged by the result of the run and not by the input: collectors that contribute nothing in the
// whole year hide the thermal rows. The months count from 1.
bool HaySolar(const F& f) {
  float aporte = 0;
  for (int m = 1; m <= 12; ++m) aporte += AporteSolar(f.c, m);
  return aporte > 0;
}
// The tank temperatures come from the zone and can't tell by themselves whether there is a tank,
// so the column of its losses decides for them too.
bool HayDepositoSolar(const F& f) { return HaySolar(f) && f.Tiene("PDS"); }
// The detail calls the pumps WDEPS, WCS and WRECS, while their labels say BDEPS, BCS and BRECS.
// Tests and values must use the names of the detail.
bool HayBombaDeposito(const F& f) { return HaySolar(f) && f.Tiene("WDEPS"); }
bool HayRecirculacion(const F& f) { return HaySolar(f) && f.Tiene("WRECS"); }
// Doesn't ask HaySolar: panels are shown without thermal collectors too.
bool HayPaneles(const F& f) { return f.g.PotPico_FV + f.g.PotPico_FV2 + f.g.PotPico_FV3 > 0; }

// Ventilation with its own air treatment, or a dwelling's fans.
bool Tratado(const F& f) {
  return f.g.EsTerciario() ? f.g.ManejoVentilacion != AIRE_TOMAUT : f.g.TipoVentilacion2 == VENT_MECANICA;
}
// The enthalpic kinds count only in tertiary buildings; a dwelling with one of them set is treated
// as having no recovery unit.
bool HayRecuperador(const F& f) {
  const std::string& r = f.g.Recuperador;
  return Tratado(f) && (r == REC_SENSIBLE || r == REC_SENSIBLE_BP ||
                        (f.g.EsTerciario() && (r == REC_ENTALPICO || r == REC_ENTALPICO_BP)));
}
// HayRecuperador has already ruled out the enthalpic kinds for dwellings, so here it is enough to
// look at the kind.
bool HayBypass(const F& f) {
  return HayRecuperador(f) && (f.g.Recuperador == REC_SENSIBLE_BP || f.g.Recuperador == REC_ENTALPICO_BP);
}
// This test and the next exclude each other. The bypass has two rows with the same label, at
// different places of the group, and Buscar finds a node by its label, so both must never be in
// one tree.
bool HayBypassTerciario(const F& f) { return f.g.EsTerciario() && HayBypass(f); }
bool HayBypassVivienda(const F& f) { return !f.g.EsTerciario() && HayBypass(f); }
// Needs one of the two CO2 controls that include free cooling; the others leave the row out.
bool HayFreeCooling(const F& f) {
  return f.g.EsTerciario() && Tratado(f) && (f.g.TipoCO2 == CO2_COEF_FREE || f.g.TipoCO2 == CO2_SONDA_FREE);
}
bool HayHumectador(const F& f) { return f.g.EsTerciario() && Tratado(f) && f.g.UTAHumectacion != HUM_NO; }

// Begins a lambda without captures, which converts to the plain function pointer that VariableFija
// holds. The names f and h are part of the macro, and the bodies in the tables rely on them.
#define VALOR [](const F& f, int h) -> float
#define CLIMA(serie)                                                                                         \
  VALOR { return f.c.serie[h]; }
// Reads the first zone, where CLIMA reads the results of the run as a whole.
#define ZONA(serie)                                                                                          \
  VALOR { return f.z.serie[h]; }
// For series kept in Wh whose label says kWh. A series that is already in kWh takes ZONA.
#define MILES(serie)                                                                                         \
  VALOR { return f.z.serie[h] * 0.001f; } // Wh
// Takes the name of the column in the detail, which may differ from the one in the label.
#define DETALLE(columna)                                                                                     \
  VALOR { return f.Detalle(columna, h); }
// A vertical surface that faces the given azimuth.
#define FACHADA(azimut)                                                                                      \
  VALOR { return f.Radiacion(90, azimut, h); }
// Internal loads are kept for each m2 of floor: 5 W/m2 over 100 m2 is 500 Wh in the hour, shown as
// 0.5 kWh.
#define CARGA(serie)                                                                                         \
  VALOR { return f.c.serie[h] * f.z.Suelo_habitable_m2 * 0.001f; }

// Headings of the tree. A change of group between neighbouring rows opens a new one, so rows of a
// group stay next to each other.
constexpr const char *LOCAL = "Local", *EXTERIOR = "Exterior", *USO = "Operacionales y funcionales",
                     *ACS = "ACS", *CALOR = "Calefacción", *FRIO = "Refrigeración", *AIRE = "Ventilación",
                     *SOLAR = "Inst.Solar térmica", *FV = "Fotovoltáica";

// clang-format off
constexpr VariableFija FIJAS[] = {
  {"Varios", "Demanda calef+refrig. DT(kWh)", R::DemandaTotal, VALOR { return f.z.DCAL[h] + f.z.DREF[h]; }},
  {"Varios", "Dif.Temp.Consigna DIFT(ºC)", R::Consigna, ZONA(DIFT)},
  {LOCAL, "Temp.seca local TSL(ºC)", R::Temperatura, ZONA(TSL)},
  {LOCAL, "Temp.húmeda local THL(ºC)", R::Temperatura, VALOR { return TFunBas::CalcularTemperaturaHumeda(f.z.TSL[h], f.z.WL[h], f.presion); }},
  {LOCAL, "Hum.relativa local FIL(%)", R::HumedadRelativa, VALOR { return TFunBas::CalcularHumedadRelativa(f.z.TSL[h], f.z.WL[h], f.presion); }},
  {LOCAL, "Hum.específica local WL(gr/kg)", R::HumedadEspecifica, VALOR { return f.z.WL[h] * 1000; }},
  {EXTERIOR, "Temp.seca TSE(ºC)", R::Temperatura, CLIMA(TSE)},
  {EXTERIOR, "Temp.húmeda THE(ºC)", R::Temperatura, CLIMA(THE)},
  {EXTERIOR, "Temp.cielo TCIE(ºC)", R::Temperatura, CLIMA(TCIE)},
  {EXTERIOR, "Hum.relativa FIE(%)", R::HumedadRelativa, CLIMA(FIE)},
  {EXTERIOR, "Hum.específica WE(gr/kg)", R::HumedadEspecifica, VALOR { return f.c.WE[h] * 1000; }},
  {EXTERIOR, "Temp.agua red TWR(ºC)", R::Temperatura, VALOR { return f.edificio.ObtenerDatosClimaticos().TemperaturaAguaRed[TFunBas::MesDeHora(float(h))]; }},
  {EXTERIOR, "Rad.directa RDIR(kWh/m2)", R::Radiacion, VALOR { return f.c.IDIRECTA[h] * 0.001f; }},
  {EXTERIOR, "Rad.difusa RDIF(kWh/m2)", R::Radiacion, VALOR { return f.c.IDIFUSA[h] * 0.001f; }},
  {EXTERIOR, "Rad.total Horizontal RTHz(kWh/m2)", R::Radiacion, VALOR { return f.c.RADH[h] * 0.001f; }},
  {EXTERIOR, "Rad.total Norte RTN(kWh/m2)", R::Radiacion, FACHADA(180)},
  {EXTERIOR, "Rad.total Este RTE(kWh/m2)", R::Radiacion, FACHADA(-90)},
  {EXTERIOR, "Rad.total SurEste RTSE(kWh/m2)", R::Radiacion, FACHADA(-45)},
  {EXTERIOR, "Rad.total Sur RTS(kWh/m2)", R::Radiacion, FACHADA(0)},
  {EXTERIOR, "Rad.total SurOeste RTSW(kWh/m2)", R::Radiacion, FACHADA(45)},
  {EXTERIOR, "Rad.total Oeste RTW(kWh/m2)", R::Radiacion, FACHADA(90)},
  {USO, "Termostato Calefacción TCR(ºC)", R::Termostato, CLIMA(TCR)},
  {USO, "Termostato Refrigeración TRR(ºC)", R::Termostato, CLIMA(TRR)},
  {USO, "Calor sensible ocupantes DOCUP(kWh)", R::Energia, CARGA(QOCUPShT)},
  {USO, "Calor iuminación DILU(kWh)", R::Energia, CARGA(QILUhT)},
  {USO, "Calor equipos DEQU(kWh)", R::Energia, CARGA(QEQhT)},
  {USO, "Caudal ventilación QV(m3/h)", R::CaudalAire, CaudalVentilacion},
  {USO, "Caudal agua a 60ºC CW60(l/h)", R::CaudalAgua, DETALLE("CW60")},
  {ACS, "Demanda DACS(kWh)", R::Energia, VALOR { return -f.z.DACS[h]; }},
  {ACS, "Caudal agua caliente CWT(l/h)", R::CaudalAgua, DETALLE("CWT")},
  {ACS, "Temp. agua caliente TWC(ºC)", R::Temperatura, DETALLE("TWC")},
  {ACS, "Calor aportado defecto DACSD(kWh)", R::Energia, ACSPorDefecto},
  {ACS, "Consumo defecto CACSD(kWh)", R::Energia, VALOR { return Entre(ACSPorDefecto(f, h), f.c.RendimientoDefecto[S::ACS]); }},
  {CALOR, "Demanda sensible DCAL(kWh)", R::Energia, ZONA(DCAL)},
  {CALOR, "Calor aportado defecto DCALD(kWh)", R::Energia, MILES(DCALD)},
  {CALOR, "Consumo defecto CCALD(kWh)", R::Energia, VALOR { return Entre(f.z.DCALD[h] * 0.001f, f.c.RendimientoDefecto[S::Calefaccion]); }},
  {FRIO, "Demanda sensible DREF(kWh)", R::Energia, ZONA(DREF)},
  {FRIO, "Frio sensible aportado defecto DREFD(kWh)", R::Energia, MILES(DREFD)},
  {FRIO, "Consumo defecto CREFD(kWh)", R::Energia, VALOR { return Entre(f.z.DREFD[h] * 0.001f, f.c.RendimientoDefecto[S::Refrigeracion]); }},
  {AIRE, "Consumo ventilación CV(Wh)", R::Bomba, ZONA(CV)},
  {AIRE, "Demanda Sensible Ventilación DVENT(kWh)", R::ConSigno, VALOR { return -f.z.DVENT[h]; }},
  {AIRE, "Caudal aire exterior CAE(m3/h)", R::CaudalAire, ZONA(CAE)},
  {AIRE, "Caudal aire uta CUTA(m3/h)", R::CaudalAire, ZONA(CUTA)},
  {AIRE, "Horas FreeCooling HFC(-)", R::FreeCooling, ZONA(HFC), HayFreeCooling},
  {AIRE, "Horas ByPass HBP(-)", R::Bypass, ZONA(HBP), HayBypassTerciario},
  {AIRE, "Calor intercambiado recuperador QIR(kWh)", R::ConSigno, MILES(QIR), HayRecuperador},
  {AIRE, "Temp. salida recuperador TSR(ºC)", R::Temperatura, ZONA(TSR), HayRecuperador},
  {AIRE, "Horas ByPass HBP(-)", R::Bypass, ZONA(HBP), HayBypassVivienda},
  {AIRE, "Calor extra humectador QEH(kWh)", R::Energia, MILES(QEH), HayHumectador},
};

// These go after the systems in the tree. The thermal rows and the photovoltaic ones have separate
// tests, so either group can be there without the other. The collectors' contribution is
// multiplied by the factor that closes the balance, so it doesn't equal the raw EASC column unless
// that factor is 1.
constexpr VariableFija SOLARES[] = {
  {SOLAR, "Rad.total captadores RTC(kWh)", R::Solar, RadiacionCaptadores, HaySolar},
  {SOLAR, "Aporte solar captadores EASC(kWh)", R::Solar, VALOR { return f.c.FactorCierreBalance * f.Detalle("EASC", h); }, HaySolar},
  {SOLAR, "Pérdidas depósito solar PDS(kWh)", R::Perdida, DETALLE("PDS"), HayDepositoSolar},
  {SOLAR, "Temp.depósito solar TDS1(ºC)", R::Temperatura, ZONA(TDS1), HayDepositoSolar},
  {SOLAR, "Temp.depósito solar TDS2(ºC)", R::Temperatura, ZONA(TDS2), HayDepositoSolar},
  {SOLAR, "Temp.depósito solar TDS3(ºC)", R::Temperatura, ZONA(TDS3), HayDepositoSolar},
  {SOLAR, "Temp.depósito solar TDS4(ºC)", R::Temperatura, ZONA(TDS4), HayDepositoSolar},
  {SOLAR, "Temp.depósito solar TDS5(ºC)", R::Temperatura, ZONA(TDS5), HayDepositoSolar},
  {SOLAR, "Pérdidas tuberias captadores PTCS(kWh)", R::Perdida, DETALLE("PTCS"), HaySolar},
  {SOLAR, "Consumo bomba depósito solar BDEPS(Wh)", R::Bomba, DETALLE("WDEPS"), HayBombaDeposito},
  {SOLAR, "Consumo bomba captadores solares BCS(Wh)", R::Bomba, DETALLE("WCS"), HaySolar},
  {SOLAR, "Consumo bomba recirculación solar BRECS(Wh)", R::Bomba, DETALLE("WRECS"), HayRecirculacion},
  {FV, "Rad.total paneles RTP(kWh)", R::Solar, RadiacionPaneles, HayPaneles},
  {FV, "Aporte solar fotovoltáico ASF(kWh)", R::Solar, ZONA(ASF), HayPaneles},
};
// clang-format on
} // namespace

// The spans look into arrays that last as long as the program, so the nodes of a tree can keep
// pointers to the rows.
const std::span<const VariableFija> VARIABLES_FIJAS = FIJAS, VARIABLES_SOLARES = SOLARES;
