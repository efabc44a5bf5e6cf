// The year by service, or the final energy of a service by carrier: the figures of the monthly tables.
#include "calculo/resultados/colores.h"
#include "calculo/resultados/desglose.h"
#include "calculo/resultados/mensuales.h"
#include "Edificio/Edificio.h"
#include "plataforma/numero.h"

namespace {
using S = ServicioEnergia;
using M = Magnitud;
using Sel = SeleccionMensual;

// The year of a row for each m2, as its table shows it; 0 without such a row.
float PorM2(const std::vector<CuadroMensual>& cuadros, std::string_view rotulo) {
  // Tables are searched in order and the first row with the label wins. The figure is rounded by
  // formatting it with two decimals and reading it back, so 12.346 enters the chart as 12.35, just
  // as CeldasCuadro writes it.
  for (const CuadroMensual& cuadro : cuadros)
    for (const FilaMensual& fila : cuadro.filas)
      if (fila.rotulo == rotulo) return LeerReal(FormatearDecimal(fila.anualM2, 2));
  return 0;
}

// Builds the tables anew at each call and takes the TOTAL row. Without a service that row leaves
// lighting out, so whoever wants the whole building has to add it.
float Total(const Edificio& edificio, std::optional<S> servicio, M magnitud) {
  return PorM2(CuadrosMensuales(edificio, Sel::PorServicio, servicio, magnitud), FILA_TOTAL);
}

struct Textos {
  const char *total, *unidad, *leyenda;
};
// Entries follow the order of Magnitud. The first has no texts, as final energy is charted by
// carrier in DesglosePorFuente; demand has no entry and must be dealt with before indexing.
constexpr Indexados<M, Textos, 5> TEXTOS = {
    {{},
     {"Energía primaria total ", " kWh/m2.", "Energía primaria servicio kWh/m2"},
     {"Energía primaria no renovable total ", " kWh/m2.",
      "Energía primaria no renovable por servicio kWh/m2"},
     {"Energía primaria renovable total ", " kWh/m2.", "Energía primaria renovable por servicio kWh/m2"},
     {"Emisiones Totales ", " kgCO2/m2.", "Emisiones por servicio kgCO2/m2"}}};

Tarta Demanda(const Edificio& edificio, bool terciario) {
  const auto cuadros = CuadrosMensuales(edificio, Sel::DemandaYSolar);
  // Ventilation and lighting have no row in the demand table, so their final energy, which is
  // electricity, takes its place.
  const auto electricidad = [&](S s) { return Total(edificio, s, M::EnergiaFinal); };
  Tarta t{"Demanda energía diversa por servicio en kWh/m2",
          "Demanda kWh/m2 año",
          {{"Calef.(calor)", PorM2(cuadros, SERV_CALEFACCION), COLOR_SERVICIO[S::Calefaccion]},
           {"Refrig.(frio)", PorM2(cuadros, SERV_REFRIGERACION), COLOR_SERVICIO[S::Refrigeracion]},
           {"ACS (calor)", PorM2(cuadros, SERV_ACS), COLOR_SERVICIO[S::ACS]},
           {"Vent. (elec.)", electricidad(S::Ventilacion), COLOR_SERVICIO[S::Ventilacion]}}};
  if (terciario)
    t.porciones.push_back({"Ilum.(elec.)", electricidad(S::Iluminacion), COLOR_SERVICIO[S::Iluminacion]});
  return t;
}
} // namespace

Tarta DesglosePorFuente(const Edificio& edificio, std::optional<S> servicio) {
  const std::vector<CuadroMensual> propias = CuadrosMensuales(edificio, Sel::PorServicio, servicio);
  Tarta t{"Energía final por fuentes kWh", "Energía kWh/m2", {}};
  // Kept apart from the other slices because lighting may still add to both.
  float red = PorM2(propias, FILA_RED), sol = PorM2(propias, FILA_FOTOVOLTAICA);
  const auto porcion = [&](const char* rotulo, const char* fila) {
    if (const float valor = PorM2(propias, fila); valor > 0) t.porciones.push_back({rotulo, valor});
  };
  // The slice shows f.fuente, but the row is found by f.nombre. The tables of ventilation and
  // lighting have no fuel rows; PorM2 then gives 0 and no slice is made.
  for (const Portador& f : COMBUSTIBLES) porcion(f.fuente, f.nombre);
  for (const char* fila : {FILA_SOLAR, FILA_AMBIENTE}) porcion(fila, fila);
  if (!servicio && edificio.ObtenerDatosGenerales().EsTerciario()) { // that table is without lighting
    const auto luz = CuadrosMensuales(edificio, Sel::PorServicio, S::Iluminacion);
    red += PorM2(luz, FILA_RED);
    sol += PorM2(luz, FILA_FOTOVOLTAICA);
  }
  // An empty optional compares below any service, so the second test holds just for lighting and
  // ventilation, which get this slice even at 0.
  if (red > 0 || servicio >= S::Iluminacion) t.porciones.push_back({"Elec.Red", red});
  if (sol > 0) t.porciones.push_back({"Fotovoltáica", sol});
  return t;
}

Tarta DesglosePorServicio(const Edificio& edificio, M magnitud) {
  constexpr std::pair<const char*, S> SERVICIOS[] = {{"Calef.", S::Calefaccion},
                                                     {"Refrig.", S::Refrigeracion},
                                                     {"ACS", S::ACS},
                                                     {"Vent.", S::Ventilacion},
                                                     {"Ilum.", S::Iluminacion}};
  const bool terciario = edificio.ObtenerDatosGenerales().EsTerciario();
  if (magnitud == M::Demanda) return Demanda(edificio, terciario);

  Tarta t;
  // Starts without lighting, which the loop adds for a tertiary building. Slices are rounded one
  // by one: two of 1.004 show as 1.00 each while their total reads 2.01.
  float total = Total(edificio, {}, magnitud);
  for (const auto& [rotulo, s] : SERVICIOS) {
    if (s == S::Iluminacion && !terciario) continue;
    t.porciones.push_back({rotulo, Total(edificio, s, magnitud), COLOR_SERVICIO[s]});
    if (s == S::Iluminacion) total += t.porciones.back().valor;
  }
  const Textos& textos = TEXTOS[magnitud];
  t.titulo = textos.total + FormatearCincoCifras(total, 2) + textos.unidad;
  t.leyenda = textos.leyenda;
  return t;
}
