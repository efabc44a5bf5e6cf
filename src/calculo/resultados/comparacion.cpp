/*
 * Gathers the figures of all variants into charts and lines of letters, with the first variant as
 * the base building. CompararVariantes hands one function per chart to a lambda that applies it to
 * each variant's calculo and, if savings are wanted, sets the result against the base. Nothing is
 * calculated here: the results must already be there, and a variant without them is marked in its
 * bar.
 */
#include "calculo/resultados/comparacion.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/escala.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "plataforma/numero.h"

namespace {
using B = BaseCalculo;
using E = ServicioEnergia;
using M = Magnitud;

// Taken by position in Variantes(), so that list must not be longer than MAXIMO.
constexpr TColor COLORES[GestorEdifActivo::MAXIMO] = {clGray, clSilver, clFuchsia, clRed, clGreen, clBlue};

// In the order of Titulos::servicios, as one index serves both. Lighting has no chart of its own.
constexpr E SERVICIOS[] = {E::Calefaccion, E::Refrigeracion, E::ACS, E::Ventilacion};
struct Titulos {
  const char *servicios[4], *total;
};
// The rows follow the order of Magnitud; demand has none, so it can't be asked for here.
constexpr Indexados<M, Titulos, 5> TITULOS = {
    {{{"Energía final Calefacción", "Energía final Refrigeración", "Energía final ACS",
       "Energía final Ventilación"},
      "Energía final Total"},
     {{"E.primaria total Calef.", "E.primaria total Refrig.", "E.primaria total ACS",
       "E.primaria total Vent."},
      "E.primaria total"},
     {{"E.primaria no renov.Calef.", "E.primaria no renov.Refrig.", "E.primaria no renov.ACS",
       "E.primaria no renov.Vent."},
      "E.primaria no renov.Total"},
     {{"E.primaria renov. Calef.", "E.primaria renov. Refrig.", "E.primaria renov. ACS",
       "E.primaria renov. Vent."},
      "E.primaria renov. Total"},
     {{"Emisiones Calefacción", "Emisiones Refrigeración", "Emisiones ACS", "Emisiones Ventilación"},
      "Emisiones Totales"}}};
} // namespace

ComparacionVariantes CompararVariantes(Magnitud magnitud, bool ahorro) {
  const std::vector<Edificio*> variantes = entorno.GestorEdificios->Variantes();
  const bool terciario = variantes[0]->ObtenerDatosGenerales().EsTerciario();
  const Titulos& titulos = TITULOS[magnitud];
  ComparacionVariantes resultado;
  const auto grafica = [&](const char* titulo, const char* unidad, auto valor) {
    const float base = valor(*variantes[0]->ObtenerCalculo());
    GraficaVariantes g{titulo, ahorro ? "Porcentaje ahorro" : unidad, {}};
    for (std::size_t i = 0; i < variantes.size(); ++i) {
      float v = valor(*variantes[i]->ObtenerCalculo());
      // A base of 80 and a variant of 60 give 25 %; one that uses more than the base comes out
      // negative. A base of 0 gives 0 instead of a division by zero.
      if (ahorro) v = base > 0 ? (base - v) * 100 / base : 0;
      g.barras.push_back(
          {variantes[i]->Variante, v, COLORES[i], variantes[i]->ObtenerCalculo()->TieneResultados});
    }
    resultado.graficas.push_back(std::move(g));
  };

  const char* unidad = magnitud == M::Emisiones ? "kgCO2/m2año" : "kWh/m2año";
  const auto anual = [&](const B& c, E s) { // final energy as certificates have it, without ambient heat
    return magnitud == M::EnergiaFinal ? c.ConsumoConvencional[s] : c[magnitud][s][0];
  };
  // These two charts don't depend on `magnitud`, but with `ahorro` they show savings too.
  grafica("Demanda Calefacción ", "kWh/m2", [](const B& c) { return c.Demanda[E::Calefaccion][0]; });
  grafica("Demanda Refrigeración ", "kWh/m2", [](const B& c) { return c.Demanda[E::Refrigeracion][0]; });
  for (int s = 0; s < 4; ++s)
    grafica(titulos.servicios[s], unidad, [&](const B& c) { return anual(c, SERVICIOS[s]); });
  grafica(titulos.total, unidad, [&](const B& c) {
    // Lighting counts only in tertiary buildings, where the total may thus exceed the four bars
    // before it: 30, 10, 15 and 5 with 20 of lighting make 80. A saving is worked out from these
    // totals, not from the savings of the services.
    float total = terciario ? anual(c, E::Iluminacion) : 0;
    for (E s : SERVICIOS) total += anual(c, s);
    return total;
  });

  // Only these two magnitudes have letters; for the others `letras` stays empty.
  if (magnitud == M::EPriNoR || magnitud == M::Emisiones)
    for (std::size_t i = 0; i < variantes.size(); ++i) {
      const calculo& c = *variantes[i]->ObtenerCalculo();
      const std::string& letra = magnitud == M::Emisiones ? c.LetraEmisionesTotales : c.LetraEPriNoRTotales;
      const float valor = magnitud == M::Emisiones ? c.EmisionesTotales : c.EPriNoRTotales;
      const std::string cual = i == 0 ? "Actual: " : "Mejorado_" + std::to_string(i) + ": ";
      // A variant without a letter gets a dash, and one without results gets no figure, so that a
      // 0 isn't taken for its value.
      resultado.letras.push_back(cual + (letra.empty() ? "-" : LetraMarcada(c, letra)) +
                                 (c.TieneResultados ? " " + FormatearCincoCifras(valor, 2) : ""));
    }
  return resultado;
}
