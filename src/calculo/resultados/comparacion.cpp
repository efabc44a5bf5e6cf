#include "calculo/resultados/comparacion.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/escala.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "plataforma/numero.h"

namespace {
using B = BaseCalculo;
using E = ServicioEnergia;

constexpr struct {
  const char *nombre, *prefijo;
  TColor color;
} VARIANTES[] = {{"Viejo", "Actual: ", clGray},          {"Rehab_1", "Mejorado_1: ", clSilver},
                 {"Rehab_2", "Mejorado_2: ", clFuchsia}, {"Rehab_3", "Mejorado_3: ", clRed},
                 {"Rehab_4", "Mejorado_4: ", clGreen},   {"Rehab_5", "Mejorado_5: ", clBlue}};

constexpr E SERVICIOS[] = {E::Calefaccion, E::Refrigeracion, E::ACS, E::Ventilacion};
constexpr struct {
  TablasServicio B::*tabla;
  const char *titulos[4], *total; // by service
} CLASES[] = {{nullptr,           // as certificates have it, without what heat pumps take from outdoors
               {"Energía final Calefacción", "Energía final Refrigeración", "Energía final ACS",
                "Energía final Ventilación"},
               "Energía final Total"},
              {&B::EPTotal,
               {"E.primaria total Calef.", "E.primaria total Refrig.", "E.primaria total ACS",
                "E.primaria total Vent."},
               "E.primaria total"},
              {&B::EPriNoR,
               {"E.primaria no renov.Calef.", "E.primaria no renov.Refrig.", "E.primaria no renov.ACS",
                "E.primaria no renov.Vent."},
               "E.primaria no renov.Total"},
              {&B::EPriR,
               {"E.primaria renov. Calef.", "E.primaria renov. Refrig.", "E.primaria renov. ACS",
                "E.primaria renov. Vent."},
               "E.primaria renov. Total"},
              {&B::Emisiones,
               {"Emisiones Calefacción", "Emisiones Refrigeración", "Emisiones ACS", "Emisiones Ventilación"},
               "Emisiones Totales"}};
} // namespace

ComparacionVariantes CompararVariantes(int clase, bool ahorro) {
  const std::vector<Edificio*> variantes = entorno.GestorEdificios->Variantes();
  const bool terciario = variantes[0]->ObtenerDatosGenerales().EsTerciario();
  const auto& k = CLASES[clase];
  ComparacionVariantes resultado;
  const auto grafica = [&](const char* titulo, const char* unidad, auto valor) {
    const float base = valor(*variantes[0]->ObtenerCalculo());
    GraficaVariantes g{titulo, ahorro ? "Porcentaje ahorro" : unidad, {}};
    for (std::size_t i = 0; i < variantes.size(); ++i) {
      float v = valor(*variantes[i]->ObtenerCalculo());
      if (ahorro) v = base > 0 ? (base - v) * 100 / base : 0;
      g.barras.push_back(
          {VARIANTES[i].nombre, v, VARIANTES[i].color, variantes[i]->ObtenerCalculo()->TieneResultados});
    }
    resultado.graficas.push_back(std::move(g));
  };

  const char* unidad = clase == 4 ? "kgCO2/m2año" : "kWh/m2año";
  const auto anual = [&](const B& c, E s) { return k.tabla ? (c.*k.tabla)[s][0] : c.ConsumoConvencional[s]; };
  grafica("Demanda Calefacción ", "kWh/m2", [](const B& c) { return c.Demanda[E::Calefaccion][0]; });
  grafica("Demanda Refrigeración ", "kWh/m2", [](const B& c) { return c.Demanda[E::Refrigeracion][0]; });
  for (int s = 0; s < 4; ++s)
    grafica(k.titulos[s], unidad, [&](const B& c) { return anual(c, SERVICIOS[s]); });
  grafica(k.total, unidad, [&](const B& c) {
    float total = terciario ? anual(c, E::Iluminacion) : 0;
    for (E s : SERVICIOS) total += anual(c, s);
    return total;
  });

  if (clase == 2 || clase == 4)
    for (std::size_t i = 0; i < variantes.size(); ++i) {
      const calculo& c = *variantes[i]->ObtenerCalculo();
      const std::string& letra = clase == 4 ? c.LetraEmisionesTotales : c.LetraEPriNoRTotales;
      const float valor = clase == 4 ? c.EmisionesTotales : c.EPriNoRTotales;
      resultado.letras.push_back(VARIANTES[i].prefijo + (letra.empty() ? "-" : LetraMarcada(c, letra)) +
                                 (c.TieneResultados ? " " + FormatearCincoCifras(valor, 2) : ""));
    }
  return resultado;
}
