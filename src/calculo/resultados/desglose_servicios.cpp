// The year by service, or the final energy of a service by carrier: the figures of the monthly tables.
#include "calculo/resultados/colores.h"
#include "calculo/resultados/desglose.h"
#include "calculo/resultados/mensuales.h"
#include "Edificio/Edificio.h"
#include "plataforma/numero.h"

namespace {
using S = ServicioEnergia;
using Sel = SeleccionMensual;

// The year of a row for each m2, as its table shows it; 0 without such a row.
float PorM2(const std::vector<CuadroMensual>& cuadros, std::string_view rotulo) {
  for (const CuadroMensual& cuadro : cuadros)
    for (const FilaMensual& fila : cuadro.filas)
      if (fila.rotulo == rotulo) return LeerReal(FormatearDecimal(fila.anualM2, 2));
  return 0;
}

// By service of the monthly tables.
float Total(const Edificio& edificio, int servicio, int clase) {
  return PorM2(CuadrosMensuales(edificio, Sel::PorServicio, servicio, clase), FILA_TOTAL);
}

constexpr struct {
  const char* rotulo;
  int servicio; // of the monthly tables
  S color;
} SERVICIOS[] = {{"Calef.", 1, S::Calefaccion},
                 {"Refrig.", 2, S::Refrigeracion},
                 {"ACS", 4, S::ACS},
                 {"Vent.", 3, S::Ventilacion},
                 {"Ilum.", 5, S::Iluminacion}}; // tertiary only

constexpr struct {
  int clase; // of the monthly tables
  const char *total, *unidad, *leyenda;
} MAGNITUDES[] = {
    {},
    {4, "Emisiones Totales ", " kgCO2/m2.", "Emisiones por servicio kgCO2/m2"},
    {1, "Energía primaria total ", " kWh/m2.", "Energía primaria servicio kWh/m2"},
    {3, "Energía primaria renovable total ", " kWh/m2.", "Energía primaria renovable por servicio kWh/m2"},
    {2, "Energía primaria no renovable total ", " kWh/m2.",
     "Energía primaria no renovable por servicio kWh/m2"}};

Tarta Demanda(const Edificio& edificio, bool terciario) {
  const auto cuadros = CuadrosMensuales(edificio, Sel::DemandaYSolar);
  Tarta t{"Demanda energía diversa por servicio en kWh/m2",
          "Demanda kWh/m2 año",
          {{"Calef.(calor)", PorM2(cuadros, SERV_CALEFACCION), COLOR_SERVICIO[S::Calefaccion]},
           {"Refrig.(frio)", PorM2(cuadros, SERV_REFRIGERACION), COLOR_SERVICIO[S::Refrigeracion]},
           {"ACS (calor)", PorM2(cuadros, SERV_ACS), COLOR_SERVICIO[S::ACS]},
           {"Vent. (elec.)", Total(edificio, 3, 0), COLOR_SERVICIO[S::Ventilacion]}}};
  if (terciario)
    t.porciones.push_back({"Ilum.(elec.)", Total(edificio, 5, 0), COLOR_SERVICIO[S::Iluminacion]});
  return t;
}

Tarta Fuentes(const Edificio& edificio, bool terciario, int servicio) {
  constexpr int SERVICIO_MES[] = {0, 4, 1, 2, 3, 5};
  const auto filas = [&](int s) { return CuadrosMensuales(edificio, Sel::PorServicio, s, 0); };
  const std::vector<CuadroMensual> propias = filas(SERVICIO_MES[servicio]);

  Tarta t{"Energía final por fuentes kWh", "Energía kWh/m2", {}};
  float red = PorM2(propias, FILA_RED), sol = PorM2(propias, FILA_FOTOVOLTAICA);
  const auto porcion = [&](const char* rotulo, const char* fila) {
    if (const float valor = PorM2(propias, fila); valor > 0) t.porciones.push_back({rotulo, valor});
  };
  for (const Portador& f : COMBUSTIBLES) porcion(f.fuente, f.nombre);
  for (const char* fila : {FILA_SOLAR, FILA_AMBIENTE}) porcion(fila, fila);
  if (servicio == 0 && terciario) { // the table of all services is without lighting
    const std::vector<CuadroMensual> luz = filas(5);
    red += PorM2(luz, FILA_RED);
    sol += PorM2(luz, FILA_FOTOVOLTAICA);
  }
  if (red > 0 || servicio >= 4) t.porciones.push_back({"Elec.Red", red});
  if (sol > 0) t.porciones.push_back({"Fotovoltáica", sol});
  return t;
}
} // namespace

Tarta DesglosePorServicio(const Edificio& edificio, Magnitud magnitud, int servicio) {
  const bool terciario = edificio.ObtenerDatosGenerales().EsTerciario();
  if (magnitud == Magnitud::Demanda) return Demanda(edificio, terciario);
  if (magnitud == Magnitud::Fuentes) return Fuentes(edificio, terciario, servicio);

  const auto& m = MAGNITUDES[int(magnitud)];
  Tarta t;
  float total = Total(edificio, 0, m.clase);
  for (const auto& s : SERVICIOS) {
    if (s.color == S::Iluminacion && !terciario) continue;
    t.porciones.push_back({s.rotulo, Total(edificio, s.servicio, m.clase), COLOR_SERVICIO[s.color]});
    if (s.color == S::Iluminacion) total += t.porciones.back().valor;
  }
  t.titulo = m.total + FormatearCincoCifras(total, 2) + m.unidad;
  t.leyenda = m.leyenda;
  return t;
}
