/*
 * Fills the first page of results: letters on their scales, a few plain values, and a line on
 * whether the run is valid. ResumirResultados calls Escala once per indicator, and Escala reads
 * the value, asks for its letter and writes out the class limits. Without results the scales stay
 * hidden and the texts empty. ComprobarValidez works on its own, from the impediments and the
 * hours off the set point.
 */
#include "calculo/resultados/resumen.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/escala.h"
#include "calculo/calificacion/letras.h"
#include "calculo/cargas/iluminacion.h"
#include "calculo/impedimentos.h"
#include "calculo/resultados/colores.h"
#include "Edificio/Edificio.h"
#include "plataforma/numero.h"

namespace {
using E = ServicioEnergia;
using M = Magnitud;

// The year of a service, or of all.
EscalaLetra Escala(const Edificio& edificio, M magnitud, std::optional<E> servicio, int decimalesLimite = 1,
                   int decimalesValor = 2) {
  const calculo& c = *edificio.ObtenerCalculo();
  // Without a service there are only two totals to choose from, so callers pass none just with
  // emissions or non-renewable primary energy.
  const float valor = servicio                   ? c[magnitud][*servicio][0]
                      : magnitud == M::Emisiones ? c.EmisionesTotales
                                                 : c.EPriNoRTotales;
  const std::string letra = TFunBas::LetraCalificacion(edificio, magnitud, servicio, valor);
  EscalaLetra e;
  e.visible = letra.size() == 1 || valor > 0; // what counts in the total is shown, rated or not
  e.texto = FormatearCincoCifras(valor, decimalesValor);
  if (letra.size() != 1) return e;
  const std::span limites = EscalaDe(edificio, magnitud, servicio);
  const auto limite = [&](int i) { return FormatearCincoCifras(limites[i], decimalesLimite); };
  // n limits part n + 1 classes. With four, A lies below the first, B to D between neighbours and
  // E from the last on; more than six wouldn't fit in e.limites.
  const int ultima = int(limites.size());
  e.limites[0] = "A: < " + limite(0);
  for (int i = 1; i < ultima; ++i)
    e.limites[i] = std::string(1, char('A' + i)) + ": " + limite(i - 1) + " < " + limite(i);
  e.limites[ultima] = std::string(1, char('A' + ultima)) + ": >= " + limite(ultima - 1);
  // One row below the last class, 5 with four limits. It stays so when the run isn't rated, and
  // the scale then shows the value without a letter.
  e.clase = ultima + 1;
  if (c.LetraEmisionesTotales.empty()) return e; // it may not be rated
  e.texto = LetraMarcada(c, letra) + " " + e.texto;
  // Counts from A, so C gives 2, which picks both the row and the colour.
  e.clase = letra[0] - 'A';
  e.color = COLOR_LETRA[e.clase];
  return e;
}
} // namespace

ResumenResultados ResumirResultados(const Edificio& edificio, bool energiaPrimaria) {
  const calculo& c = *edificio.ObtenerCalculo();
  const bool terciario = edificio.ObtenerDatosGenerales().EsTerciario();
  const M magnitud = energiaPrimaria ? M::EPriNoR : M::Emisiones;

  ResumenResultados r;
  if (!c.TieneResultados) return r;
  const int decimales = terciario ? 2 : 1;
  r.demandaCalefaccion = Escala(edificio, M::Demanda, E::Calefaccion, 1, decimales);
  r.demandaRefrigeracion = Escala(edificio, M::Demanda, E::Refrigeracion, 1, decimales);
  r.calefaccion = Escala(edificio, magnitud, E::Calefaccion);
  r.refrigeracion = Escala(edificio, magnitud, E::Refrigeracion);
  r.acs = Escala(edificio, magnitud, E::ACS);
  // Lighting limits get two decimals; in a dwelling this scale stays hidden by default.
  if (terciario) r.iluminacion = Escala(edificio, magnitud, E::Iluminacion, 2);
  r.total = Escala(edificio, magnitud, {});

  r.demandaACS = FormatearDecimal(c.Demanda[E::ACS][0], 2);
  if (terciario) r.demandaIluminacion = FormatearDecimal(ConsumoIluminacionM2(c), 2);
  r.demandaVentilacion = FormatearDecimal(c.EnergiaFinal[E::Ventilacion][0], 2);
  r.ventilacion = FormatearDecimal(c[magnitud][E::Ventilacion][0], 2);
  const std::string& zona = edificio.ObtenerLocalizacion().zona_temperatura;
  if (edificio.SinRefrigeracion())
    r.sinRefrigeracion = "No se contabiliza refrigeración por estar en zona " + zona;
  return r;
}

ValidezCalculo ComprobarValidez(const Edificio& e) {
  // An impediment gives its reason and ends here; the hours are read from the calculation only
  // when there is none.
  if (std::string motivo = ImpedimentoCalificacion(e); !motivo.empty()) return {false, std::move(motivo)};
  const calculo& c = *e.ObtenerCalculo();
  return {true,
          "Nº horas fuera consigna = " +
              FormatearCincoCifras(c.HorasFueraConsignaCalefaccion + c.HorasFueraConsignaRefrigeracion, 0) +
              " h lo que supone un " + FormatearCincoCifras(PorcentajeFueraConsigna(e), 2) +
              " % de las horas de ocupación"};
}
