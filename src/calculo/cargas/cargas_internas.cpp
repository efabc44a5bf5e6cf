/*
 * Fills the hourly series of use, from gains to set points, air and hot water, for hours 1 to
 * 8760. CargarCargasResidencial writes the standard's values first; GenerarCargasInternas then
 * overwrites the hours whose day has a type, so the two must run in that order. It next applies
 * summer nights and the action of the month, copies three gains as they stand, and finally spreads
 * and rounds the series.
 */
#include "calculo/cargas/cargas_internas.h"
#include "calculo/calculo.h"
#include "calculo/cargas/recuperador.h"
#include "calculo/clima/series_horarias.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/xml.h"
#include "Ufunbas/calendario.h"

namespace {

constexpr int HORAS = 8760;

// Profile of each series and, in tertiary buildings, the value of which it is the percentage.
struct Uso {
  SerieHoraria calculo::*serie;
  FamiliaPerfil perfil;
  float DatosGenerales::*maximo = nullptr;
};

constexpr Uso usos[] = {
    {&calculo::QOCUPSh, PERFIL_C1, &DatosGenerales::Sensibleocupantes},
    {&calculo::QOCUPLh, PERFIL_C2, &DatosGenerales::Latenteocupantes},
    {&calculo::QILUh, PERFIL_CIlu, &DatosGenerales::Iluminacion},
    {&calculo::QEQh, PERFIL_CEq, &DatosGenerales::Equipos},
    {&calculo::TCR, PERFIL_CTCh},
    {&calculo::TRR, PERFIL_CTRh},
    {&calculo::NRR, PERFIL_CNR},
    {&calculo::CCACh, PERFIL_CCAC},
};

// The type picks the profile of a day. With a code outside 0 to 9 the hours keep what the series
// held before.
bool TieneTipo(int dia) { return dia >= 0 && dia <= 9; }

} // namespace

void CargarCargasResidencial(calculo& c) {
  static constexpr std::pair<const char*, SerieHoraria calculo::*> atributos[] = {
      {"QOCUPSR", &calculo::QOCUPSh}, {"QILUR", &calculo::QILUh}, {"QEQR", &calculo::QEQh},
      {"NRR", &calculo::NRR},         {"TCR", &calculo::TCR},     {"TRR", &calculo::TRR}};
  // Days count from 1, so the check below skips element 0.
  const auto& dias = c.m_ptredificio->ObtenerDatosGenerales().CalendarioDias;
  if (std::all_of(dias.begin() + 1, dias.end(), TieneTipo)) return; // each hour takes the building's own
  const XMLNode base = XMLNode::Abrir(RutaDatos("database/NuevoUsoControl.xml"), "CargaInternaDASNO4.0");
  LectorCifras lector("NuevoUsoControl.xml");
  for (int h = 1; h <= HORAS; h++) {
    const XMLNode hora = base.Hijo(h - 1);
    for (const auto& [atributo, serie] : atributos) (c.*serie)[h] = lector.Leer(hora, atributo);
  }
  lector.Avisar(" y cuentan como 0");
}

void GenerarCargasInternas(calculo& c) {
  const DatosGenerales& g = c.m_ptredificio->ObtenerDatosGenerales();
  const Localizacion& lugar = c.m_ptredificio->ObtenerLocalizacion();
  const bool residencial = !g.EsTerciario();
  // Air handling units with a CO2 probe follow the people, not the row of the ventilation.
  const bool segunOcupacion = ConUTA(g) && (g.TipoCO2 == CO2_SONDA || g.TipoCO2 == CO2_SONDA_FREE);
  const bool nochesAbiertas = g.VentanasAbiertas(NOCHE_ABIERTA);

  for (int h = 1; h <= HORAS; h++) {
    // Hour 25 is hour 1 of day 2: 24 % 24 + 1 = 1, and 24 / 24 + 1 = 2.
    const int hora = (h - 1) % 24 + 1, mes = TFunBas::MesDeHora(h);
    // Other codes leave the hour as it stands.
    if (const int dia = g.CalendarioDias[(h - 1) / 24 + 1]; TieneTipo(dia)) {
      for (const Uso& uso : usos) {
        // With a maximum of 10, a tertiary profile value of 50 gives 50 * 0.01 * 10 = 5.
        // Residential values pass unscaled.
        const double parte = residencial || !uso.maximo ? 1 : 0.01 * (g.*uso.maximo);
        (c.*uso.serie)[h] = g.Perfil(uso.perfil, dia)[hora] * parte;
      }
      // After the loop, which has just written NRR from its own profile.
      if (segunOcupacion) c.NRR[h] = g.Perfil(PERFIL_C1, dia)[hora];
    }
    if (nochesAbiertas && hora <= 7 && lugar.EsVerano(mes)) c.NRR[h] = NOCHE_ABIERTA;

    // EquilibrarHora takes a set point of 0 as none, so this switches off cooling or heating for
    // the month.
    const std::string& accion = g.AccionMes[mes];
    if (accion == MES_CALE || accion == MES_NADA) c.TRR[h] = 0;
    if (accion == MES_REFRI || accion == MES_NADA) c.TCR[h] = 0;
  }

  // Copied before the radiant share is delayed: lighting electricity and the occupancy of the
  // ventilation need the gains at the hour they occur.
  c.QOCUPShT = c.QOCUPSh;
  c.QILUhT = c.QILUh;
  c.QEQhT = c.QEQh;
  for (const ColumnaHoraria& columna : COLUMNAS_HORARIAS)
    if (columna.inmediata < 1) c.*columna.serie = RepartirRadiante(c.*columna.serie, columna.inmediata);
  // A second pass, so that the spreading works on unrounded values.
  for (const ColumnaHoraria& columna : COLUMNAS_HORARIAS)
    if (columna.redondeada) RedondearSerie(c.*columna.serie, columna.decimales);
}
