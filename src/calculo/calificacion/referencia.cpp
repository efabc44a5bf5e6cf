/*
 * Makes the reference building of a variant, runs it and turns its demand into the values against
 * which a tertiary building is rated. GenerarEdificioReferencia works on a copy and replaces its
 * envelope, thermal bridges, windows and equipment data. CalificarConReferencia takes the monthly
 * demands of a finished reference run, has CalcularResultadosReferencia store the Ref... fields
 * and load the scale, and only then asks for the letters. The group from GrupoZonaInvierno indexes
 * the tables here, so -1 must be caught before they are used.
 */
#include "calculo/calificacion/referencia.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/conversion.h"
#include "calculo/calificacion/escala.h"
#include "calculo/calificacion/letras.h"
#include "calculo/cargas/iluminacion.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "Ufunbas/captadores.h"
#include "Ufunbas/puentes_termicos.h"
#include <algorithm>
#include <tuple>
#include <utility>

void GenerarHuecosReferencia(Edificio& edificio, char letraInvierno); // referencia_huecos.cpp

namespace {
using S = ServicioEnergia;

// U by winter zone, W/m2K: alfa, A to E.
constexpr float CUBIERTAS[] = {0.54614967f, 0.54614967f, 0.48709205f, 0.44052863f, 0.40617386f, 0.37202382f},
                MUROS[] = {0.97652531f, 0.97652531f, 0.84742963f, 0.75185764f, 0.67794818f, 0.5834173f},
                SUELOS[] = {0.5299226f, 0.5299226f, 0.52000242f, 0.49998298f, 0.48993957f, 0.46575144f},
                MEDIANERAS[] = {1.2208849f, 1.2208849f, 1.0372604f, 0.97174364f, 0.97174364f, 0.97174364f},
                TABIQUE = 2.4267249f, FORJADO = 5.5555553f;

// The order of the tests matters: a party wall has values by zone, while other party elements and
// partitions share one fixed value for walls and one for the rest. Only what remains is treated as
// envelope, where anything that is neither wall nor roof counts as a floor.
float UReferencia(const FamiliaCerramientos& f, int grupo) {
  const bool muro = f.parte == Parte::Muro;
  if (f.contacto == Contacto::Medianera && muro) return MEDIANERAS[grupo];
  if (f.contacto == Contacto::Particion || f.contacto == Contacto::Medianera) return muro ? TABIQUE : FORJADO;
  return muro ? MUROS[grupo] : f.parte == Parte::Cubierta ? CUBIERTAS[grupo] : SUELOS[grupo];
}

// The U depends on the family and the zone alone, so all types of one family end up equal. That is
// why Reunir can gather their areas in type 1.
void PonerTransmitancias(Edificio& e, int grupo) {
  for (int ranura = 0; ranura < Ranura::NUMERO; ++ranura) {
    e.VaciarComposicion(ranura);
    e.ObtenerComposicion(ranura)->U_W_m2K = UReferencia(CerramientoDe(ranura), grupo);
  }
}

// Each area goes to the first type of another element or of its own; without one it is left out. What has no
// orientation faces north.
constexpr struct {
  const FamiliaAreas *de, *a = nullptr;
} REUNIONES[] = {{&MURO_EXT, &MURO_EXT},
                 {&MURO_EXT_VAR, &MURO_EXT_VAR},
                 {&MURO_OTRO_LOCAL, &MURO_EXT},
                 {&MURO_OTRO_LOCAL_EXT},
                 {&MURO_AL_TERRENO, &MURO_EXT},
                 {&MURO_ADIABATICO, &MURO_ADIABATICO},
                 {&CUBIERTA_HORIZ_SOL, &CUBIERTA_HORIZ_SOL},
                 {&CUBIERTA_HORIZ_SOMBRA, &CUBIERTA_HORIZ_SOMBRA},
                 {&CUBIERTA_INCL, &CUBIERTA_INCL},
                 {&CUBIERTA_INCL_SOMBRA, &CUBIERTA_INCL_SOMBRA},
                 {&CUBIERTA_TECHO_VENTILADO, &CUBIERTA_HORIZ_SOL},
                 {&CUBIERTA_BUHARDILLA_EXT},
                 {&CUBIERTA_TERRENO, &CUBIERTA_HORIZ_SOL},
                 {&CUBIERTA_ADIABATICO, &CUBIERTA_ADIABATICO},
                 {&SUELO_EXT, &SUELO_EXT},
                 {&SUELO_AL_TERRENO, &SUELO_EXT},
                 {&SUELO_OTRO_LOCAL, &SUELO_EXT},
                 {&SUELO_OTRO_LOCAL_EXT},
                 {&SUELO_VACIO_SANITARIO, &SUELO_EXT},
                 {&SUELO_ADIABATICO, &SUELO_ADIABATICO}};

void Reunir(Recinto& zona) {
  for (const auto& r : REUNIONES)
    for (int tipo = 1; tipo <= r.de->tipos; ++tipo)
      for (int o = 0; o < r.de->orientaciones; ++o) {
        // The source is emptied before its area is added, because source and target can be the
        // same cell. With 10 m2 in type 1 and 5 m2 in type 2, type 1 goes to 0 and back to 10,
        // then receives the 5.
        const float area = std::exchange(zona.Area(*r.de, tipo, o), 0.0f);
        if (r.a) zona.Area(*r.a, 1, o) += area;
      }
}

struct Puente {
  float Construccion::*psi; // W/mK
  // By zone group, alfa first and then A to E.
  float valor[6];
};
constexpr Puente PUENTES[] = {
    {&Construccion::U_L_Puentes_forjados, {0.8f, 0.8f, 0.75f, 0.7f, 0.65f, 0.6f}},
    {&Construccion::U_L_Puentes_cubiertas, {0, 0.45f, 0.45f, 0.45f, 0.45f, 0.45f}},
    {&Construccion::U_L_Puentes_suelo_exterior, {0.2f, 0.2f, 0.25f, 0.25f, 0.3f, 0.3f}},
    {&Construccion::U_L_Puentes_esquina_saliente, {-0.6f, 0.15f, 0.15f, 0.15f, 0.15f, 0.15f}},
    {&Construccion::U_L_Puentes_ventanas, {0.4f, 0.4f, 0.4f, 0.4f, 0.4f, 0.4f}},
    {&Construccion::U_L_Puentes_pilares, {0.85f, 0.85f, 0.85f, 0.8f, 0.75f, 0.7f}},
    {&Construccion::U_L_Puentes_suelo_terreno, {-0.1f, 0.45f, 0.45f, 0.45f, 0.45f, 0.45f}}};

void PonerPuentes(Edificio& e, int grupo) {
  Construccion obra = e.ObtenerConstruccion();
  for (const Puente& p : PUENTES) obra.*p.psi = p.valor[grupo];
  obra.Longitud_puentes_termicos_modo = PT_FACILITADOS; // its floors, now one, tell nothing of their edges
  e.AsignarConstruccion(obra);
}

void PonerDatos(Edificio& e) {
  DatosGenerales d = e.ObtenerDatosGenerales();
  d.PerdPresionToma = d.Eficiencia_recuperador = d.Eficiencia_recuperador_Ental = d.WRecuperador =
      d.WRecuperadorr = 0;
  d.Tipon50 = N50_TEORICO, d.Valorn50 = 0; // it leaks by its own windows
  // Shop windows have no part in VEII.
  if (d.VEII > 0) {
    // Where there are shop windows, their part is what the lighting power has above EPotIluMax; it
    // is set aside and added back unscaled.
    const float escaparates = d.Qescaparates > 0 ? d.Iluminacion - d.EPotIluMax : 0;
    // Scales general lighting from the building's own VEII to the maximum. With 12 in all,
    // EPotIluMax 10, VEII 4 and VEIIMax 3 the result is 10 * 3 / 4 + 2 = 9.5. The condition above
    // also keeps the divisor from being zero.
    d.Iluminacion = (d.Iluminacion - escaparates) * d.VEIIMax / d.VEII + escaparates;
  }
  // It is asked for its demand alone. Variants that differ in nothing else share one.
  e.ObtenerRecinto(0)->Reh = {};
  while (e.NumeroSistemas() > 0) e.EliminarSistema(0);
  d.Equipos_Defecto = "SI";
  // Assigns through the base class, so only the solar thermal fields are reset and the rest of the
  // record stays.
  static_cast<SolarTermica&>(d) = {};
  d.PotPico_FV = d.PotPico_FV2 = d.PotPico_FV3 = 0;
  e.AsignarDatosGenerales(d);
}

// Adds entries 1 to 12; entry 0 is not a month and stays out.
float SumaMeses(const TablaMensual& tabla) {
  float suma = 0;
  for (int mes = 1; mes <= 12; ++mes) suma += tabla[mes];
  return suma;
}
} // namespace

// Returns 0 for alfa, 1 to 5 for A to E and -1 for anything else. "alfa3c" gives 0, "C2" and "C2c"
// give 3, while "alfa3" without the island mark and "C5" give -1. The callers use the result as a
// table index, so they have to test for -1 first.
int GrupoZonaInvierno(const std::string& zona) {
  std::string_view z = zona;
  const bool isla = z.ends_with('c');
  // The lower-case c has to go first, because the summer digit is expected at the end.
  if (isla) z.remove_suffix(1);
  if (z.empty() || z.back() < '1' || z.back() > '4') return -1;
  z.remove_suffix(1);
  if (z == "alfa") return isla ? 0 : -1;
  return z.size() == 1 && z[0] >= 'A' && z[0] <= 'E' ? z[0] - 'A' + 1 : -1;
}

// The result is always a building, but for a zone without values it is an unaltered copy apart
// from Variante. CalcularEdificioReferencia applies the same zone test and refuses to run it.
std::unique_ptr<Edificio> GenerarEdificioReferencia(const Edificio& variante) {
  const int grupo = GrupoZonaInvierno(variante.ObtenerLocalizacion().zona_temperatura);
  auto edificio = std::make_unique<Edificio>(variante);
  Edificio& e = *edificio;
  e.Variante = VAR_REFERENCIA;
  if (grupo < 0) return edificio; // it won't be calculated
  // The bridge lengths have to be estimated while the areas are still spread over their original
  // elements; Reunir moves them together next.
  TFunBas::EstimarLongitudesPuentesTermicos(e);
  Reunir(*e.ObtenerRecinto(0));
  PonerTransmitancias(e, grupo);
  PonerPuentes(e, grupo);
  // Alfa shares the letter A, so groups 0 and 1 get the same window rules; group 4 gives D.
  GenerarHuecosReferencia(e, "AABCDE"[grupo]);
  PonerDatos(e);
  return edificio;
}

// Compares input data only, without results, and stops at the first difference. The counts are
// compared before the loops, so an index valid in one building is valid in the other.
bool IgualReferencia(const Edificio& a, const Edificio& b) {
  const auto registros = [](const Edificio& e) {
    return std::tie(e.ObtenerLocalizacion(), e.ObtenerObstaculosRemotos(), e.ObtenerVentilacion(),
                    e.ObtenerConstruccion(), e.ObtenerDatosGenerales());
  };
  bool iguales = registros(a) == registros(b) && a.NumeroRecintos() == b.NumeroRecintos() &&
                 a.NumeroHuecos() == b.NumeroHuecos();
  for (int i = 0; iguales && i < a.NumeroRecintos(); ++i)
    iguales = static_cast<const DatosRecinto&>(*a.ObtenerRecinto(i)) ==
              static_cast<const DatosRecinto&>(*b.ObtenerRecinto(i));
  const auto columna = [](const ColumnaHuecos& x, const ColumnaHuecos& y) {
    return static_cast<const DatosColumna&>(x) == y && x.NumeroVentanas() == y.NumeroVentanas();
  };
  for (int i = 0; iguales && i < a.NumeroHuecos(); ++i) {
    const Huecos &x = *a.ObtenerHuecos(i), &y = *b.ObtenerHuecos(i);
    // equal also fails when the numbers of columns differ.
    iguales = static_cast<const DatosHuecos&>(x) == y && std::ranges::equal(x.Columnas, y.Columnas, columna);
  }
  return iguales;
}

bool CalcularEdificioReferencia(Edificio& referencia) {
  if (GrupoZonaInvierno(referencia.ObtenerLocalizacion().zona_temperatura) < 0) {
    entorno.Avisar("La zona climática no tiene valores de referencia. No se calcula", "AVISO");
    return false;
  }
  calculo& c = *new calculo(&referencia); // the building owns it
  valores_type mapa;                      // nobody looks at its elements
  return c.CalcularEdificio(mapa, RUN_TODO);
}

// Dwellings take their scale from a table and need no reference run.
bool SeComparaConReferencia(const Edificio& edificio) {
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  return datos.EsTerciario() && datos.Tiposimulacion != SIM_SIMULACION;
}

void CalcularResultadosReferencia(calculo& c, float demandaCalefaccion, float demandaRefrigeracion,
                                  float demandaACS, float iluminacion) {
  const Edificio& e = *c.m_ptredificio;
  // Share of the hot water demand that solar energy has to cover at least. With 0.6 a demand of 20
  // leaves 8 for the equipment.
  const double solar =
      TFunBas::ContribucionSolarMinima(e.ObtenerLocalizacion().zona_radiante, DemandaDiariaACS(e));
  c.RefDemanda[S::Calefaccion] = demandaCalefaccion;
  c.RefDemanda[S::Refrigeracion] = demandaRefrigeracion;
  c.RefDemanda[S::ACS] = float(demandaACS * (1 - solar));
  c.RefDemanda[S::Iluminacion] = iluminacion;

  // The reference building has the default equipment, and no fans.
  for (S s : {S::Calefaccion, S::Refrigeracion, S::ACS}) {
    // Demand divided by efficiency is final energy: 30 at 0.75 gives 40, which is then converted
    // with the factors of the default fuel. A service without a default efficiency consumes
    // nothing instead of dividing by zero.
    const float rendimiento = c.RendimientoDefecto[s],
                consumo = rendimiento > 0 ? c.RefDemanda[s] / rendimiento : 0;
    c.RefEmisiones[s] = ConvertirCO2(c, c.CombustibleDefecto[s], consumo);
    c.RefEPriNoR[s] = ConvertirEPNoR(c, c.CombustibleDefecto[s], consumo);
  }
  // Lighting is already final electricity, so no efficiency comes in.
  c.RefEmisiones[S::Iluminacion] = ConvertirCO2(c, COMB_ELECTRICIDAD, iluminacion);
  c.RefEPriNoR[S::Iluminacion] = ConvertirEPNoR(c, COMB_ELECTRICIDAD, iluminacion);
  const auto total = [](const PorServicio<float>& valor) {
    return float(double(valor[S::ACS]) + valor[S::Calefaccion] + valor[S::Refrigeracion] +
                 valor[S::Iluminacion]);
  };
  c.RefEmisionesTotales = total(c.RefEmisiones);
  c.RefEPriNoRTotales = total(c.RefEPriNoR);

  // Must come last: for a tertiary building the bounds are multiples of the Ref... fields set
  // above.
  CargarValoresReferencia(c);
}

void CalificarConReferencia(calculo& c, const calculo& r) {
  // Heating demand is negative in the monthly table, and the minus makes it positive like the
  // others.
  CalcularResultadosReferencia(c, -SumaMeses(r.Demanda[S::Calefaccion]),
                               SumaMeses(r.Demanda[S::Refrigeracion]), SumaMeses(r.Demanda[S::ACS]),
                               ConsumoIluminacionM2(r));
  // Only now, as the letters are read from the scale that the call above has loaded.
  Calificar(c);
}
