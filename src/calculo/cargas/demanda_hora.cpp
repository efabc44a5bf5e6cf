/*
 * Closes the heat balance of a space as a linear equation in its temperature, TSL. EquilibrarHora
 * adds up the terms that are known, divides by the coefficient of the unknown one, and decides
 * whether heating, cooling or nothing acts. DesglosarDemandaHora runs that balance first and then
 * splits the flows by cause with the temperature it left. Hours must go in order, as each one
 * reads TSL of up to 23 hours before. The solar gains of the windows and the loads of the opaque
 * elements must already be filled for the hour.
 */
#include "calculo/cargas/demanda_hora.h"
#include "Edificio/textos.h"
#include "Ufunbas/calendario.h"
#include <algorithm>

namespace {
bool EsVerano(const calculo& c, int hora) {
  return c.m_ptredificio->ObtenerLocalizacion().EsVerano(TFunBas::MesDeHora(float(hora)));
}

// W: gains per m2 over the habitable floor.
double CargasInternas(const calculo& c, const Recinto& z, int hora) {
  return z.Suelo_habitable_m2 * (double(c.QOCUPSh[hora]) + c.QILUh[hora] + c.QEQh[hora]);
}

// Of the outdoor air, W/K: what the recovery unit gives back, and what remains.
double Recuperada(const AireHora& a) { return a.ventilacion * a.recuperador.sensible * 0.01; }
// 100 W/K with a recovery of 70 % leave 30 W/K.
double SinRecuperar(const AireHora& a) { return a.ventilacion - Recuperada(a); }
} // namespace

// Solves conocidas + coeficiente * t = 0 for the temperature without systems. Called with
// noCubierta at 0 it also sets the demand; a later call with another value reads that demand back
// and rewrites only TSL and TSR.
void EquilibrarHora(const calculo& c, EntradasRecinto& entradas, int hora, const AireHora& aireHora,
                    float noCubierta) {
  Recinto& z = *entradas.recinto;
  const DatosGenerales& general = c.m_ptredificio->ObtenerDatosGenerales();

  double sol = 0, opacos = 0;
  for (const EntradaHueco& e : entradas.huecos) sol += e.sol[hora];
  for (const EntradaOpaca& e : entradas.opacas) opacos += e.valores->ValorHora[hora];

  // Heat that the constructions still hold from the last 23 hours.
  const auto& envolvente = z.FactoresRespuesta[0];
  const auto& suelo = z.FactoresRespuestaSuelo;
  const auto& forjados = z.FactoresRespuestaForjados;
  double historiaEnvolvente = 0, historiaSuelo = 0, historiaForjados = 0;
  // Factor j weighs the temperature of j hours ago. Factor 0 stays out because it multiplies the
  // unknown of this hour. Hours before the first count as 20 C.
  for (int j = 1; j < 24; ++j) {
    const double t = hora > j ? z.TSL[hora - j] : 20.0;
    historiaEnvolvente += envolvente[j] * t;
    historiaSuelo += suelo[j] * t;
    historiaForjados += forjados[j] * t;
  }

  const auto& uaHuecos = EsVerano(c, hora) ? z.UAHuecosVerano : z.UAHuecosInvierno;
  const double exterior = c.TSE[hora], huecos = uaHuecos[TFunBas::HoraDelDia(hora)];
  const double puentes = z.CoefPuentesTermicos, fijo = z.UAElementos[0] * 22.5;
  const double internas = CargasInternas(c, z, hora);
  const double ventilacion = SinRecuperar(aireHora), infiltracion = aireHora.infiltracion;
  const double aire = ventilacion + infiltracion;

  // What the systems really delivered; the demand stands in kW by then.
  double entregada = 0;
  // With a heating demand of -5 kW and -1000 W left uncovered, -1000 + 5000 = 4000 W entered the
  // space.
  if (noCubierta != 0)
    entregada = noCubierta - 1000.0 * (noCubierta < 0 ? z.DemandaCalefaccion : z.DemandaRefrigeracion)[hora];
  const double ventiladores = 0.5 * c.m_ptredificio->ObtenerRecinto(0)->CV[hora];

  const double anterior = hora > 1 ? z.TSL[hora - 1] : 20.0;
  const double conocidas = fijo + opacos + historiaEnvolvente + sol + (huecos + puentes + aire) * exterior +
                           internas + entregada + historiaSuelo + historiaForjados + ventiladores +
                           aireHora.capacidad * anterior;
  // Everything that multiplies this hour's temperature. The capacity of the air appears here and,
  // times the previous temperature, among the known terms, which holds the space near where it
  // was.
  const double coeficiente =
      envolvente[0] + suelo[0] + forjados[0] - huecos - puentes - aire - aireHora.capacidad;
  const double libre = coeficiente != 0 ? -conocidas / coeficiente : exterior;

  // Reads TSL, so it runs only once that is set for the hour. At 0 C outdoors, 20 C indoors and 70
  // % of recovery, the air comes in at 0 - 0.7 * (0 - 20) = 14 C.
  const auto temperaturaImpulsion = [&] {
    const bool sinAire = c.m_ptredificio->ObtenerRecinto(0)->CAE[hora] == 0;
    z.TSR[hora] = general.VentanasAbiertas(c.NRR[hora]) || sinAire
                      ? z.TSL[hora]
                      : float(exterior - aireHora.recuperador.sensible * 0.01 * (exterior - z.TSL[hora]));
  };
  // Leaves before the demands are reset below, since they must survive this pass.
  if (noCubierta != 0) {
    z.TSL[hora] = float(libre);
    temperaturaImpulsion();
    return;
  }

  const std::string& accion = general.AccionMes[TFunBas::MesDeHora(float(hora))];
  const bool ambos = accion == MES_AMBOS;
  // Needs a set point above 0 and a month whose action allows it. Heating goes first, so an hour
  // never has both demands.
  const bool calienta = c.TCR[hora] > 0 && libre < c.TCR[hora] && (ambos || accion == MES_CALE);
  const bool enfria = !calienta && c.TRR[hora] > 0 && libre > c.TRR[hora] && (ambos || accion == MES_REFRI) &&
                      !c.m_ptredificio->SinRefrigeracion();
  const double t = calienta ? c.TCR[hora] : enfria ? c.TRR[hora] : libre;

  z.TSL[hora] = float(t);
  z.QIR[hora] = float(-Recuperada(aireHora) * (exterior - t));
  z.DemandaCalefaccion[hora] = z.DemandaRefrigeracion[hora] = z.DVENT[hora] = 0;
  if (calienta || enfria) {
    const double porVentilacion = ventilacion * (exterior - t);
    const double almacenada = hora > 1 ? aireHora.capacidad * (anterior - t) : 0;
    // Heat entering the space at the temperature held, W: a negative sum must be supplied, a
    // positive one removed.
    const double demanda = fijo + opacos + historiaEnvolvente + sol + internas + historiaSuelo +
                           historiaForjados + (envolvente[0] + suelo[0] + forjados[0]) * t +
                           (huecos + puentes) * (exterior - t) + porVentilacion +
                           infiltracion * (exterior - t) + almacenada;
    // DVENT is the part of the demand due to ventilation, with the sign turned and no larger than
    // the demand itself. For -3000 W of demand and -1000 W of ventilation it is 1000; for a demand
    // of -500 W it is 500. Ventilation that helps leaves it at 0.
    if (calienta) {
      z.DemandaCalefaccion[hora] = float(demanda);
      if (porVentilacion <= 0) z.DVENT[hora] = float(-std::max(demanda, porVentilacion));
    } else {
      z.DemandaRefrigeracion[hora] = float(demanda);
      if (porVentilacion >= 0) z.DVENT[hora] = float(-std::min(demanda, porVentilacion));
    }
  }

  temperaturaImpulsion();
}

void DesglosarDemandaHora(const calculo& c, EntradasRecinto& entradas, int hora, const AireHora& aire) {
  EquilibrarHora(c, entradas, hora, aire);
  const Recinto& z = *entradas.recinto;
  const bool verano = EsVerano(c, hora);
  const int horaDia = TFunBas::HoraDelDia(hora);
  // Taken after the balance, which sets TSL. Positive flows enter the space.
  const double salto = double(c.TSE[hora]) - z.TSL[hora];
  entradas.cargaInterna->ValorHora[hora] = float(CargasInternas(c, z, hora));
  entradas.puentes->ValorHora[hora] = float(double(z.CoefPuentesTermicos) * salto);
  entradas.ventilacion->ValorHora[hora] = float((SinRecuperar(aire) + aire.infiltracion) * salto);
  for (EntradaHueco& e : entradas.huecos) {
    const Huecos& grupo = *c.m_ptredificio->ObtenerHuecos(e.grupo);
    const ColumnaHuecos& columna = grupo.Columnas[e.columna];
    const double u = verano ? double(grupo.Valor_multiplicativo_U_verano) * grupo.U_horas_verano[horaDia]
                            : double(grupo.Valor_multiplicativo_U_invierno) * grupo.U_horas_invierno[horaDia];
    // The entry's share of its column: 2 of 6 windows that add up to 9 m2 count for 3 m2.
    const double area = columna.Area_huecos_m2 * e.valores->NumeroVentanas / columna.NumeroVentanas();
    e.valores->ValorHora[hora] = float(e.sol[hora] + columna.Factor_U * area * u * salto);
  }
}
