// Heating and cooling demand by envelope element and load component.
#include "calculo/resultados/desglose.h"
#include "calculo/calculo.h"
#include "calculo/envolvente/elementos.h"
#include "Edificio/Edificio.h"
#include "Edificio/orientaciones.h"
#include "plataforma/numero.h"
#include <functional>

namespace {
using S = ServicioEnergia;

// Elements that share a slice.
struct Grupo {
  std::string rotulo;
  // Asked of each record of the yearly results; the first group of the list that says yes gets it.
  std::function<bool(const Valores&)> contiene;
  bool soloFrio = false; // has no part in heating
  // Filled in by Repartir as parts of the demand; the chosen magnitude comes in only when the
  // charts are made.
  float calefaccion = 0, refrigeracion = 0;
};

// In the order of CODIGOS_ORIENTACION, since one index picks both the label and the code.
constexpr const char* FACHADAS[] = {"Norte", "Oeste", "Suroeste", "Sur", "Sureste", "Este"};

// The text is captured by value because the group outlives the call. Only internal loads are
// marked as cooling only.
Grupo PorTipo(const char* rotulo, const std::string& tipo) {
  return {rotulo, [tipo](const Valores& v) { return v.Tipo == tipo; }, tipo == "CargaInterna"};
}
Grupo PorFamilia(const std::string& familia) {
  return {familia, [familia](const Valores& v) { return v.Familia == familia; }};
}

// The name is only the label. Records are found by the group's position, counted from 1, so the
// first is "G-1" and two groups of the same name stay apart.
void PonerHuecos(std::vector<Grupo>& grupos, const Edificio& edificio) {
  for (int i = 0; i < edificio.NumeroHuecos(); ++i)
    grupos.push_back(
        {"H-" + edificio.ObtenerHuecos(i)->Nombre_hueco,
         [familia = "G-" + std::to_string(i + 1)](const Valores& v) { return v.Familia == familia; }});
}

// The order of the groups is that of the slices, and also that in which Repartir tries them.
std::vector<Grupo> Grupos(const Edificio& edificio, AnalisisDetalle analisis) {
  const Grupo aire = PorTipo("Renov. aire", "Ventilacion"), puentes = PorTipo("Puentes T.", "PuentesT"),
              interna = PorTipo("CargaInterna", "CargaInterna");
  std::vector<Grupo> grupos;
  switch (analisis) {
  case AnalisisDetalle::Globales:
    return {PorTipo("Opacos", "Opacos"), PorTipo("Semitransp.", "SemiTransp."), aire, puentes, interna};
  case AnalisisDetalle::Elementos:
    grupos = {PorFamilia("Cubiertas"), PorFamilia("Muros"), PorFamilia("Suelos"), aire, puentes};
    PonerHuecos(grupos, edificio);
    grupos.push_back(interna);
    break;
  case AnalisisDetalle::Opacos:
    // The test keeps a reference to `e`, so the list from ElementosOpacos() has to outlive the
    // groups.
    for (const ElementoOpaco& e : ElementosOpacos())
      grupos.push_back({e.porcion, [&e](const Valores& v) {
                          return v.Familia == e.familia && v.Elemento == e.elemento &&
                                 v.Orientacion == e.orientacion;
                        }});
    break;
  case AnalisisDetalle::Huecos:
    PonerHuecos(grupos, edificio);
    break;
  case AnalisisDetalle::Orientaciones:
    for (int i = 0; i < 6; ++i)
      grupos.push_back({std::string("Huecos ") + FACHADAS[i], [i](const Valores& v) {
                          // The type is checked as well, or walls facing the same way would be
                          // counted with the windows.
                          return v.Tipo == "SemiTransp." && v.Orientacion == CODIGOS_ORIENTACION[i];
                        }});
  }
  return grupos;
}

// The demand shared among the elements by the heat that each lost in hours of heating or brought in hours of
// cooling.
void Repartir(std::vector<Grupo>& grupos, const Edificio& edificio) {
  const Recinto& z = *edificio.ObtenerRecinto(0);
  const calculo& c = *edificio.ObtenerCalculo();
  double perdidas = 0, ganancias = 0;
  std::vector<std::pair<double, double>> partes(grupos.size());
  // The totals take in every record, also those that no group wants. In an analysis of windows
  // alone the slices therefore add up to less than the whole demand.
  for (const auto& [clave, v] : c.ValoresResultados) {
    double pierde = 0, gana = 0;
    // Hours count from 1; element 0 is not read. Heat lost counts only where DCAL is negative and
    // heat gained only where DREF is positive: a loss in an hour of cooling goes to nobody.
    for (int h = 1; h <= 8760; ++h) {
      const float w = v.ValorHora[h];
      if (w < 0 && z.DCAL[h] < 0) pierde -= w;
      if (w > 0 && z.DREF[h] > 0) gana += w;
    }
    // Done before the totals are summed, so that the heating demand is shared among the other
    // elements alone.
    if (v.Tipo == "CargaInterna") pierde = 0;
    perdidas += pierde;
    ganancias += gana;
    for (std::size_t i = 0; i < grupos.size(); ++i)
      if (grupos[i].contiene(v)) {
        partes[i].first += pierde;
        partes[i].second += gana;
        // No record may count in two slices, or they could add up to more than the demand.
        break;
      }
  }
  for (std::size_t i = 0; i < grupos.size(); ++i) {
    // An element with 300 of 1200 lost gets a quarter of the heating demand: 10 of 40. With no
    // losses at all each share is 0, which avoids dividing by zero.
    grupos[i].calefaccion =
        perdidas > 0 ? float(partes[i].first / perdidas * c.Demanda[S::Calefaccion][0]) : 0;
    grupos[i].refrigeracion =
        ganancias > 0 ? float(partes[i].second / ganancias * c.Demanda[S::Refrigeracion][0]) : 0;
  }
}

// Texts of the charts: heating, cooling, both.
struct Textos {
  const char* magnitud; // before "Calef."
  const char* unidad;
  const char* leyendas[3];
};
// By Magnitud. The first row has null pointers, from which no std::string can be made, so
// DesglosePorElemento must not be called for that magnitude.
constexpr Indexados<Magnitud, Textos, 6> TEXTOS = {
    {{},
     {"Energía primaria ",
      " kWh/m2 año.",
      {"Energía primaria Calefacción kWh/m2 año", "Energía Refrigeración kWh/m2 año",
       "Energía Calef.+Refrig. kWh/m2 año"}},
     {"Energía primaria no renovable ",
      " kWh/m2 año.",
      {"Energía primaria no renovable Calefacción kWh/m2 año",
       "Energóa primaria no renovable Refrigeración kWh/m2 año",
       "Energóa primaria no renovable Calef.+Refrig. kWh/m2 año"}},
     {"Energía primaria renovable ",
      " kWh/m2 año.",
      {"Energía primaria renovable Calefacción kWh/m2 año",
       "Energóa primaria renovable Refrigeración kWh/m2 año",
       "Energóa primaria renovable Calef.+Refrig. kWh/m2 año"}},
     {"Emisiones ",
      " kgCO2/m2 año.",
      {"Emisiones Calefacción kgCO2/m2 año", "Emisiones Refrigeración kgCO2/m2 año",
       "Emisiones Calef.+Refrig. kgCO2/m2 año"}},
     {"Demanda ",
      " kWh/m2 año.",
      {"Demanda Calefacción kWh/m2 año", "Demanda Refrigeración kWh/m2 año",
       "Demanda Calef.+Refrig. kWh/m2 año"}}}};
// By the `cual` of the chart, like Textos::leyendas: 0 heating, 1 cooling, 2 both.
constexpr const char* QUE[] = {"Calef. ", "Refrig. ", "Calef.+Refrig. "};

// Of the demand, in the chosen magnitude.
float Factor(const BaseCalculo& c, S servicio, Magnitud magnitud) {
  const float demanda = c.Demanda[servicio][0];
  return demanda > 0 ? c[magnitud][servicio][0] / demanda : 0;
}
} // namespace

// Shares out the demand once and then scales it by one factor per service, so that an element has
// the same weight in every magnitude. Gives one chart for both services, or heating first and
// cooling second. The building needs its results by then.
std::vector<Tarta> DesglosePorElemento(const Edificio& edificio, Magnitud magnitud, AnalisisDetalle analisis,
                                       bool juntos) {
  const BaseCalculo& c = *edificio.ObtenerCalculo();
  const float calor = Factor(c, S::Calefaccion, magnitud), frio = Factor(c, S::Refrigeracion, magnitud);
  std::vector<Grupo> grupos = Grupos(edificio, analisis);
  Repartir(grupos, edificio);

  const Textos& t = TEXTOS[magnitud];
  // These two analyses cover the whole demand and keep their empty slices. The others drop a group
  // only if it has neither heating nor cooling, so one that matters in summer alone still stands
  // in the heating chart with 0.
  const bool todos = analisis == AnalisisDetalle::Globales || analisis == AnalisisDetalle::Elementos;
  const auto tarta = [&](int cual, auto valor) {
    Tarta resultado;
    float total = 0;
    for (const Grupo& g : grupos) {
      if (cual == 0 && g.soloFrio) continue;
      if (!todos && !(g.calefaccion > 0 || g.refrigeracion > 0)) continue;
      resultado.porciones.push_back({g.rotulo, valor(g)});
      // The title gives the sum of the slices shown, which in a partial analysis is not the figure
      // of the whole building.
      total += resultado.porciones.back().valor;
    }
    resultado.titulo = std::string(t.magnitud) +
                       (analisis == AnalisisDetalle::Orientaciones ? "Huecos " : "") + QUE[cual] +
                       FormatearCincoCifras(total, 2) + t.unidad;
    resultado.leyenda = t.leyendas[cual];
    return resultado;
  };
  // Each service is converted by its own factor before adding: 10 of heating at 0.5 and 4 of
  // cooling at 0.25 make 6. Internal loads stay in this chart for their part in cooling.
  if (juntos)
    return {tarta(2, [&](const Grupo& g) { return g.calefaccion * calor + g.refrigeracion * frio; })};
  return {tarta(0, [&](const Grupo& g) { return g.calefaccion * calor; }),
          tarta(1, [&](const Grupo& g) { return g.refrigeracion * frio; })};
}
