// Records that no equipment could have: each figure in turn at zero and below. Nothing may hang, come out as
// no number, or make heat for nothing.
#include "comun/ano_instalacion.h"
#include <cmath>
#include <gtest/gtest.h>

namespace {
using E = Instalaciones;
// Runs equipment with impossible figures through the hourly simulation and looks for results that
// make no sense. CAMPOS lists the figures as pointers to members, so that one loop can ruin them
// one at a time. Fallo simulates a few hours with its own copy of the record and returns a text
// for the first thing wrong, or an empty one, which is what the tests demand. The year is shared
// between runs, so Fallo clears its tables and series before each.
constexpr float E::*CAMPOS[] = {&E::EControlTe,
                                &E::Long_tuberias,
                                &E::Pot_perdida_m_tub,
                                &E::Distanciaext_int,
                                &E::Volumen,
                                &E::UA_deposito,
                                &E::LD_deposito,
                                &E::Perdida_m_tub_ext_int,
                                &E::TaltaD,
                                &E::TbajaD,
                                &E::AintermbD,
                                &E::AintermbD2,
                                &E::EfiIntercamb,
                                &E::CaudalSBZ,
                                &E::PSBZ,
                                &E::RendSBZ,
                                &E::CaudalGEN1,
                                &E::PGEN1,
                                &E::RendGEN1,
                                &E::CaudalGEN2,
                                &E::RendGEN2,
                                &E::CaudalDEP,
                                &E::RendDEP,
                                &E::CaudalINT,
                                &E::RendINT,
                                &E::CaudalRET,
                                &E::RendRET,
                                &E::TimpCalor,
                                &E::TimpACS,
                                &E::TimpFrio,
                                &E::CaudalVent,
                                &E::SaltoPVent,
                                &E::rendVent,
                                &E::RendCalor1,
                                &E::QcalorCaldera1,
                                &E::RadiadorElectrico,
                                &E::QcalorCaldera2,
                                &E::RendCalor2,
                                &E::QcalorBC1,
                                &E::WeCalor1,
                                &E::RendCalorEst,
                                &E::RendFrioEst,
                                &E::SCOP,
                                &E::QFrioSen1,
                                &E::QFrioTot1,
                                &E::WeFrio1,
                                &E::QApoyoEquipo,
                                &E::QApoyoTermo,
                                &E::DTGEN1};

// A few hours of a winter's and of a summer's day. An empty text when all is possible.
std::string Fallo(AnoInstalacion& ano, const std::string& servicio, Instalaciones e) {
  // The loads are read out of the name of the service, so a combined one gets several.
  const bool acs = servicio.starts_with("ACS"), calor = servicio.find("Cal") != std::string::npos,
             frio = servicio.find("Ref") != std::string::npos;
  // The casts reset only the base part of each object and leave the rest, such as the hourly
  // series read below. Without this, a NaN left in the totals by one record would be blamed on
  // those that follow.
  static_cast<TablasMensuales&>(ano.c) = {};
  static_cast<SeriesGeneradores&>(ano.zona) = {};
  // The first six hours fall at the start of January and ask for heat; 4800 / 24 = day 200 is in
  // July and asks for cold. Hot water is drawn in all of them.
  for (const int h : {1, 2, 3, 8, 9, 10, 4800, 4801}) {
    const float QA = acs ? 0.4f : 0, QC = calor && h < 100 ? 3 : 0, QR = frio && h > 100 ? 2 : 0;
    DetalleHorario detalle;
    // What comes back is the load left unserved. Heat and cold must lie between 0 and what was
    // asked, hot water below 20. The condition that checks it is negated as a whole, so that a
    // NaN, which fails every such comparison, also counts as a failure.
    const auto [a, b, r] = SimularInstalacionHora(
        ano.c, {{h, ano.c.THE[h], 17, 22, ano.c.TSE[h], detalle}, e, servicio, 0}, {QA, QC, QR});
    for (const auto& columna : detalle.Columnas())
      if (!std::isfinite(columna.horas[h]))
        return columna.Nombre() + " = " + std::to_string(columna.horas[h]);
    // The draw of the store follows its own clock: it may leave more than the hour's share.
    if (!(a >= 0 && a < 20 && b >= 0 && b <= QC && r >= 0 && r <= QR))
      return "resto " + std::to_string(a) + ' ' + std::to_string(b) + ' ' + std::to_string(r);
  }
  // An infinite or NaN term makes the sum so too, which checks both totals at once.
  if (!std::isfinite(e.ConsumoAcumulado + e.EnergiaProducidaAcumulada)) return "sumas";
  if (e.ConsumoAcumulado < 0) return "consumo negativo";
  // Up to 12 units produced for each one consumed are accepted, the second consumption included.
  // With no consumption at all only the 0.01 is left as a margin.
  if (e.EnergiaProducidaAcumulada > 12 * e.ConsumoAcumulado + e.ConsumoCalorAcumulado2 * 12 + 0.01f)
    return "calor gratis: " + std::to_string(e.EnergiaProducidaAcumulada) + " de " +
           std::to_string(e.ConsumoAcumulado);
  // The tables are read as one run of floats, which holds only while TablasMensuales has nothing
  // but floats in it, 13 to a table. Position 27 is then reported as table 27 / 13 = 2, counting
  // from 0.
  const auto* tablas = reinterpret_cast<const float*>(&static_cast<const TablasMensuales&>(ano.c));
  for (size_t i = 0; i < sizeof(TablasMensuales) / sizeof(float); ++i)
    if (!std::isfinite(tablas[i])) return "tabla " + std::to_string(i / 13);
  return "";
}
} // namespace

TEST(EquiposImposibles, NiInfinitosNiCalorGratis) {
  const struct {
    const char *servicio, *clase, *disposicion, *agua;
  } casos[] = {{SERV_ACS, GEN_CALENTADOR, DIS_DIRECTO, ALI_DIR_INTERACUMULADOR},
               {SERV_ACS, GEN_CALENTADOR, DIS_INTERCAMBIADOR, ALI_REC_INTERCAMBIADOR},
               {SERV_ACS, GEN_CALDERA, DIS_INTERCAMB_DEPOSITO, ALI_DIR_INTERCAMBIADOR},
               {SERV_ACS, GEN_CALDERA, DIS_INTERACU_SOLAR, ALI_REC_SOLAR},
               {SERV_ACS, GEN_BC, DIS_INTERACU_GENERADOR, ALI_REC_INTERACUMULADOR},
               {SERV_ACS, GEN_BC, DIS_DEPOSITO, ALI_RED},
               {SERV_ACS, GEN_HIBRIDO, DIS_INTERCAMB_DEPOSITO, ALI_RED},
               {SERV_ACS, GEN_BC_DEDICADA, "", ALI_RED},
               {SERV_ACS, GEN_TERMO, "", ALI_RED},
               {SERV_ACS, GEN_INTERACUMULADOR, "", ALI_REC_SOLAR},
               {SERV_ACSCAL, GEN_CALDERA, DIS_DEPOSITO, ALI_RED},
               {SERV_ACSCAL, GEN_CALDERA_MIXTA, "", ALI_RED},
               {SERV_ACSCAL, GEN_BC, DIS_INTERACUMULADOR, ALI_DIR_INTERCAMBIADOR},
               {SERV_ACSCAL, GEN_HIBRIDO, DIS_DEPOSITO, ALI_RED},
               {SERV_CALEFACCION, GEN_CALDERA, DIS_CON_COLECTOR, ""},
               {SERV_CALEFACCION, GEN_BC, DIS_CON_COLECTOR, ""},
               {SERV_CALEFACCION, GEN_HIBRIDO, DIS_CON_COLECTOR, ""},
               {SERV_CALEFACCION, GEN_RADIADORES, "", ""},
               {SERV_CALEFACCION, GEN_EST_AGUA, DIS_CON_COLECTOR, ""},
               {SERV_REFRIGERACION, GEN_VRV, "", ""},
               {SERV_REFRIGERACION, GEN_ENFRIADORA, DIS_CON_COLECTOR, ""},
               {SERV_CALREF, GEN_SPLIT, "", ""},
               {SERV_CALREF, GEN_BC, DIS_CON_COLECTOR, ""},
               {SERV_CALREF, GEN_EST_AGUA, DIS_CON_COLECTOR, ""}};
  AnoInstalacion ano;
  ano.Solar();
  for (const auto& c : casos) {
    Instalaciones bueno = EquipoUsual(c.servicio, c.clase);
    bueno.Distribucion = bueno.Distribucion2 = c.disposicion, bueno.Retorno = RET_CON;
    // The arrangement decides which of the four feeds is read, so all get the same one and the
    // row's water comes in whichever it is.
    bueno.Alimentacion = bueno.Alimentacion2 = bueno.Alimentacion3 = bueno.Alimentacion4 = c.agua;
    // The record must pass before anything is ruined, or a failure below would say nothing about
    // the field it names.
    EXPECT_EQ(Fallo(ano, c.servicio, bueno), "") << c.servicio << ' ' << c.clase;
    for (size_t i = 0; i < std::size(CAMPOS); ++i)
      for (const float valor : {0.0f, -5.0f}) {
        // A new copy each time, so that a single field is wrong in each run.
        Instalaciones e = bueno;
        e.*CAMPOS[i] = valor;
        EXPECT_EQ(Fallo(ano, c.servicio, e), "")
            << c.servicio << ' ' << c.clase << ' ' << c.disposicion << ": campo " << i << " = " << valor;
      }
    Instalaciones sinCurvas = bueno, vacio;
    // Walks from the first coefficient to the last as if they were an array. It needs them
    // declared one after another as floats; a float member put between them would be zeroed too.
    for (float* x = &sinCurvas.aaQ0; x <= &sinCurvas.gC3; ++x) *x = 0;
    // Nothing but the class is set, the rest being as a new record has it.
    vacio.Seleccion = c.clase;
    EXPECT_EQ(Fallo(ano, c.servicio, sinCurvas), "") << c.servicio << ' ' << c.clase << " sin curvas";
    EXPECT_EQ(Fallo(ano, c.servicio, vacio), "") << c.servicio << ' ' << c.clase << " vacio";
    Instalaciones e = bueno;
    // All figures are good but there are no units, so what is shared among them must still come
    // out finite.
    e.NEquipos = 0;
    EXPECT_EQ(Fallo(ano, c.servicio, e), "") << c.servicio << ' ' << c.clase << " sin equipos";
  }
}

TEST(EquiposImposibles, CaptadoresYViviendas) {
  using G = DatosGenerales;
  // These figures belong to the general data and not to the equipment, so they need a list of
  // their own.
  constexpr float G::*SOLAR[] = {
      &G::Sup_colec_term, &G::AA_colec_term, &G::BB_colec_term,    &G::Volumen_Dep_ST,
      &G::LD_Dep_ST,      &G::UA_Dep_ST,     &G::Caudal_Col_ST,    &G::Caudal_Dep_ST,
      &G::Caudal_Rec_ST,  &G::Efi_Inter_ST,  &G::Long_Tub_ST,      &G::Control_Tmin_ST,
      &G::Area_Serp_ST,   &G::PerdP_Col_ST,  &G::PerdCalor_Tub_ST, &G::CC_colec_term};
  for (const int tipologia : {0, 1, 2, 4})
    for (const char* agua : {ALI_DIR_INTERCAMBIADOR, ALI_REC_INTERACUMULADOR}) {
      AnoInstalacion ano;
      Instalaciones e = EquipoUsual(SERV_ACS, GEN_CALDERA);
      // The solar feed goes into the fourth field alone; the other three stay as EquipoUsual gives
      // them.
      e.Alimentacion4 = agua;
      for (size_t i = 0; i < std::size(SOLAR); ++i) {
        // Has to come before the field is zeroed, as whatever it wrote afterwards would cover the
        // zero.
        ano.Solar();
        // The dwellings are 0 in each run as well, so anything shared out by them meets a zero
        // together with the ruined field.
        ano.p.Datos([&](G& g) { g.Tipologia_edificio = tipologia, g.NVBloqueF = 0, g.*SOLAR[i] = 0; });
        // The number in the message is the position in SOLAR, counting from 0.
        EXPECT_EQ(Fallo(ano, SERV_ACS, e), "") << tipologia << ' ' << agua << ": campo " << i;
      }
    }
}
