#include "calculo/resultados/resumen.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/escala.h"
#include "calculo/calificacion/letras.h"
#include "calculo/cargas/iluminacion.h"
#include "calculo/impedimentos.h"
#include "calculo/resultados/colores.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"

namespace {
using E = ServicioEnergia;

// Columns of LimitesClase.
enum Columna {
  TotalCO2,
  DemCalef,
  DemRefrig,
  CO2Calef,
  CO2Refrig,
  CO2ACS,
  NoRCalef,
  NoRRefrig,
  NoRACS,
  NoRTotal,
  CO2Luz,
  NoRLuz
};

EscalaLetra Escala(const Edificio& edificio, Columna columna, float valor, int decimalesLimite = 1,
                   int decimalesValor = 2) {
  const auto& limites = edificio.ObtenerCalculo()->LimitesClase;
  const std::string letra = TFunBas::LetraCalificacion(edificio, INDICADORES_CALIFICACION[columna], valor);
  EscalaLetra e;
  if (letra.size() != 1) return e; // not rated
  e.visible = true;
  const auto limite = [&](int i) { return FormatearCincoCifras(limites[i][columna], decimalesLimite); };
  const bool hastaE =
      edificio.ObtenerDatosGenerales().Modo_trabajo == TRABAJO_NUEVO || limites[5][columna] == 0;
  const int ultima = hastaE ? 4 : 6;
  e.limites[0] = "A: < " + limite(0);
  for (int i = 1; i < ultima; ++i)
    e.limites[i] = std::string(1, char('A' + i)) + ": " + limite(i - 1) + " < " + limite(i);
  e.limites[ultima] = std::string(1, char('A' + ultima)) + ": >= " + limite(ultima - 1);
  e.texto = FormatearCincoCifras(valor, decimalesValor);
  e.clase = ultima + 1;
  if (edificio.ObtenerCalculo()->LetraEmisionesTotales.empty()) return e; // it may not be rated
  e.texto = LetraMarcada(*edificio.ObtenerCalculo(), letra) + " " + e.texto;
  e.clase = letra[0] - 'A';
  e.color = COLOR_LETRA[e.clase];
  return e;
}
} // namespace

ResumenResultados ResumirResultados(const Edificio& edificio, bool energiaPrimaria) {
  const calculo& c = *edificio.ObtenerCalculo();
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  const bool terciario = datos.EsTerciario();
  const auto valor = [&](E s) { return energiaPrimaria ? c.EPriNoR[s][0] : c.Emisiones[s][0]; };
  const auto escala = [&](E s, Columna co2, Columna energia, int decimales = 1) {
    return Escala(edificio, energiaPrimaria ? energia : co2, valor(s), decimales);
  };

  ResumenResultados r;
  if (!c.TieneResultados) return r;
  r.demandaCalefaccion = Escala(edificio, DemCalef, c.Demanda[E::Calefaccion][0], 1, terciario ? 2 : 1);
  r.demandaRefrigeracion = Escala(edificio, DemRefrig, c.Demanda[E::Refrigeracion][0], 1, terciario ? 2 : 1);
  r.calefaccion = escala(E::Calefaccion, CO2Calef, NoRCalef);
  r.refrigeracion = escala(E::Refrigeracion, CO2Refrig, NoRRefrig);
  r.acs = escala(E::ACS, CO2ACS, NoRACS);
  if (terciario) r.iluminacion = escala(E::Iluminacion, CO2Luz, NoRLuz, 2);
  r.total = Escala(edificio, energiaPrimaria ? NoRTotal : TotalCO2,
                   energiaPrimaria ? c.EPriNoRTotales : c.EmisionesTotales);

  r.demandaACS = FormatearDecimal(c.Demanda[E::ACS][0], 2);
  if (terciario) r.demandaIluminacion = FormatearDecimal(ConsumoIluminacionM2(c), 2);
  r.demandaVentilacion = FormatearDecimal(c.EnergiaFinal[E::Ventilacion][0], 2);
  r.ventilacion = FormatearDecimal(valor(E::Ventilacion), 2);
  const std::string& zona = edificio.ObtenerLocalizacion().zona_temperatura;
  if (!terciario && datos.Tiposimulacion != SIM_SIMULACION && (zona == "C1" || zona == "D1" || zona == "E1"))
    r.sinRefrigeracion = "No se contabiliza refrigeración por estar en zona " + zona;
  return r;
}

ValidezCalculo ComprobarValidez(const Edificio& e) {
  if (std::string motivo = ImpedimentoCalificacion(e); !motivo.empty()) return {false, std::move(motivo)};
  const calculo& c = *e.ObtenerCalculo();
  return {true,
          "Nº horas fuera consigna = " +
              FormatearCincoCifras(c.HorasFueraConsignaCalefaccion + c.HorasFueraConsignaRefrigeracion, 0) +
              " h lo que supone un " + FormatearCincoCifras(PorcentajeFueraConsigna(e), 2) +
              " % de las horas de ocupación"};
}
