/*
 * Turns the results of the calculation into charts of twelve months for heating, cooling and hot
 * water, with their texts, and into a table of conversion factors. In the monthly tables index 0
 * is the year and 1 to 12 are the months, which the charts shift to 0 to 11. Units differ between
 * tables: demand is held per m2 throughout, whereas energy and emissions have the year per m2 but
 * the months for the whole building. Hence demand is multiplied by the floor area before it is
 * drawn or divided by energy.
 */
#include "calculo/cumplimiento/he2.h"
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "plataforma/numero.h"

namespace {
using B = BaseCalculo;
using S = ServicioEnergia;
// The order fixes the first index of meses and the position of each figure in the texts, so both
// have to change with it.
constexpr S SERVICIOS[] = {S::Calefaccion, S::Refrigeracion, S::ACS};
struct Textos {
  const char *nombre, *total, *unidad;
};
// Demand has no entry, which is why ResultadosHE2 hands it to Demandas before it looks here.
constexpr Indexados<Magnitud, Textos, 5> TEXTOS = {
    {{"Energia Final", "Energia Final Total: ", "kWh"},
     {"Energia primaria total", "Energia primaria total Total: ", "kWh"},
     {"Energia primaria no renov.", "Energia primaria no renov. Total: ", "kWh"},
     {"Energia primaria renov.", "Energia primaria renov. Total: ", "kWh"},
     {"Emisiones CO2", "Emisiones Totales de CO2: ", "kg"}}};

float Superficie(const Edificio& e) { return e.ObtenerRecinto(0)->Suelo_habitable_m2; }

GraficaServicios Demandas(const Edificio& e) {
  const B& c = *e.ObtenerCalculo();
  float superficie = 0;
  for (int i = 0; i < (e.ObtenerDatosGenerales().EsTerciario() ? e.NumeroRecintos() : 1); ++i)
    superficie += e.ObtenerRecinto(i)->Suelo_habitable_m2;
  GraficaServicios g;
  g.eje = "Demanda sensible energía (kWh/mes)";
  const auto texto = [&](const char* unidad, float factor) {
    const auto cifra = [&](int s) { return FormatearCincoCifras(c.Demanda[SERVICIOS[s]][0] * factor, 1); };
    return "Demanda sensible por servicio (" + std::string(unidad) + "año):   Calef. " + cifra(0) +
           "    Refrig. " + cifra(1) + "    ACS(neta) " + cifra(2);
  };
  // The same yearly demands are written twice: with factor 1 per m2, then with the floor area as
  // factor for the whole building.
  g.subtitulo = texto("kWh/m2 ", 1);
  g.titulo = texto("kWh/", superficie);
  for (int s = 0; s < 3; ++s)
    for (int m = 1; m <= 12; ++m) g.meses[s][m - 1] = c.Demanda[SERVICIOS[s]][m] * superficie;
  return g;
}
} // namespace

GraficaServicios ResultadosHE2(const Edificio& edificio, Magnitud magnitud) {
  if (magnitud == Magnitud::Demanda) return Demandas(edificio);
  const B& c = *edificio.ObtenerCalculo();
  const Textos& k = TEXTOS[magnitud];
  const std::string unidad = k.unidad;
  GraficaServicios g;
  g.eje = std::string(k.nombre) + " (" + unidad + "/mes)";
  std::string cifras[3];
  float total = 0;
  for (int s = 0; s < 3; ++s) {
    const TablaMensual& tabla = c[magnitud][SERVICIOS[s]];
    for (int m = 1; m <= 12; ++m) g.meses[s][m - 1] = tabla[m];
    total += tabla[0];
    cifras[s] = FormatearCincoCifras(tabla[0], 2);
  }
  g.subtitulo = k.nombre + (" por servicio (" + unidad) + "/m2 año):  Calefaccion " + cifras[0] +
                "    Refrigeracion " + cifras[1] + "    ACS(neta) " + cifras[2];
  // The yearly values are per m2: 50 kWh/m2 over 100 m2 make 5000 kWh.
  const float entero = total * Superficie(edificio);
  g.titulo =
      k.total + FormatearCincoCifras(total, 2) + " (" + unidad + "/m2 año) que supone un total de " +
      (magnitud == Magnitud::Emisiones ? FormatearCincoCifras(entero, 1) : FormatearDecimal(entero, 1)) +
      " (" + unidad + "/año)";
  return g;
}

GraficaServicios EficienciasHE2(const Edificio& edificio, bool primaria) {
  const B& c = *edificio.ObtenerCalculo();
  const TablasServicio& tabla = primaria ? c.EPTotal : c.EnergiaFinal;
  // A month without consumption gives 0 instead of a division by zero. A heat pump can pass 100:
  // 300 kWh of demand from 100 kWh of energy give 300 %.
  const auto eficiencia = [](float demanda, float energia) {
    return energia == 0 ? 0 : 100 * demanda / energia;
  };
  GraficaServicios g;
  float demandas = 0, energias = 0;
  std::string cifras[3];
  for (int s = 0; s < 3; ++s) {
    float demanda = 0, energia = 0;
    for (int m = 1; m <= 12; ++m) {
      // Heating demand is stored as negative; the sign is turned so that its efficiency is
      // positive and its demand adds to the others in the total.
      const float d = c.Demanda[SERVICIOS[s]][m] * Superficie(edificio) * (s == 0 ? -1 : 1),
                  e = tabla[SERVICIOS[s]][m];
      g.meses[s][m - 1] = eficiencia(d, e);
      demanda += d;
      energia += e;
    }
    // The year is the quotient of the sums, not the mean of the monthly percentages, so months
    // with little use weigh little.
    cifras[s] = FormatearCincoCifras(eficiencia(demanda, energia), 1);
    demandas += demanda;
    energias += energia;
  }
  g.eje = "Eficiencia (%)";
  g.subtitulo = "Eficiencia ACS = " + cifras[2] + " (%)      Eficiencia Calefacción = " + cifras[0] +
                " (%)     Eficiencia Refrigeración = " + cifras[1] + " (%)";
  g.titulo = std::string("Eficiencia total = Demanda total / Energia ") + (primaria ? "primaria" : "final") +
             " total = " + FormatearCincoCifras(eficiencia(demandas, energias), 1) + " (%)";
  return g;
}

// Each carrier brings its own row number, so the table does not depend on the order of PORTADORES.
// Row 0 is the heads, and a carrier with number 0 is left out.
Celdas FactoresPaso(const B& c) {
  Celdas celdas{{"Tipo de energía", "kg CO2/kWh E.final", "kWh EP renovable/kWh E.final",
                 "kWh EP no renovable/kWh E.final", "kWh EP total/kWh E.final"}};
  for (const Portador& p : PORTADORES) {
    const auto [fila, rotulo] = p.factores;
    if (!fila) continue;
    // Grows the table only when needed: with the heads alone, a carrier for row 3 makes four rows,
    // and 1 and 2 stay empty until their carriers come.
    celdas.resize(std::max<std::size_t>(celdas.size(), fila + 1));
    celdas[fila] = {rotulo};
    for (const auto& factores : {c.FactorCO2, c.FactorEPR, c.FactorEPNoR, c.FactorEPTotal})
      celdas[fila].push_back(FormatearMiles(factores[p.factor], 4));
  }
  return celdas;
}
