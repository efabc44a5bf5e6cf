/*
 * Derives the shared figures and labels of the certificate and the register file from a building's
 * general data and its last calculation. SumarRenovables applies Sumar to hot water and heating,
 * then adds up photovoltaic production over the services. The remaining functions translate stored
 * choices into the certificate type, outdoor air system and visits. Nothing here changes the
 * building.
 */
#include "certificado/comunes.h"
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/texto.h"
#include <algorithm>

namespace {
using S = ServicioEnergia;
using V = VectorEnergetico;

AportesRenovables::Servicio Sumar(const calculo& c, S servicio) {
  AportesRenovables::Servicio r;
  // Adds the yearly consumption of every fuel of one class to the given sum, without resetting it,
  // so it can also add to a total already begun.
  const auto quemado = [&](Portador::Clase clase, double& suma) {
    for (const Portador& f : COMBUSTIBLES)
      if (f.clase == clase) suma += Meses(c.Consumo[f.vector][servicio]);
  };
  quemado(Portador::Biomasa, r.biomasa);
  // Rooftops may take more than they give, collectors may lose more.
  r.ambiente = std::max(0.0, Meses(c.ConsumoMedioAmbiente[servicio]));
  // Collectors count for hot water alone, net of pipe and tank losses: 1200 captured less 150 and
  // 250 gives 800, and losses above the capture give 0.
  if (servicio == S::ACS)
    r.solar = std::max(0.0, Meses(c.EnergiaCaptada) - Meses(c.PerdidasTuberiasCampo) -
                                Meses(c.PerdidasDepositoSolar));
  // Renovable() reads the three parts filled in above, so the total has to come after them. Fossil
  // fuels are then added on top.
  r.total = r.Renovable() + Meses(c.ConsumoDefecto[servicio]) + Meses(c.Consumo[V::Electricidad][servicio]) +
            Meses(c.ConsumoElectricoBombas[servicio]) + Meses(c.ConsumoElectricoVentiladores[servicio]);
  quemado(Portador::Fosil, r.total);
  return r;
}
} // namespace

// What rounding leaves between two sums is no fuel.
double EmisionesCombustibles(const BaseCalculo& c) {
  const double resto = double(c.EmisionesTotales) - c.EmisionesElectricidad;
  // The threshold is relative: with total emissions of 40, a remainder up to 0.004 counts as none,
  // and so does a negative one.
  return resto > 1e-4 * c.EmisionesTotales ? resto : 0;
}

std::string NombreCertificador(const DatosGenerales& d) {
  return Recortar(d.Certificador_Nombre + " " + d.Certificador_Apellidos);
}

TipoCertificado TipoDe(const DatosGenerales& datos) {
  using T = TipoCertificado;
  // Indexed by the class of the dwelling use, so the order must follow that enumeration. Tertiary
  // buildings are told apart first and never reach the index.
  constexpr T VIVIENDAS[] = {T::Unifamiliar, T::Bloque, T::Vivienda};
  return datos.EsTerciario() ? T::Terciario : VIVIENDAS[int(datos.SuUso().clase)];
}

AireExterior AireDe(const DatosGenerales& d) {
  constexpr struct {
    const char *manejo, *tipo, *ventiladores;
  } MANEJOS[] = {
      {AIRE_PRIMARIO_INDEP, "Ventilacion independiente", "Ventiladores UTAPrimario ventilacion indep."},
      {AIRE_PRIMARIO_UT, "A unidades terminales", "Ventiladores UTAPrimario a unid. terminales"},
      {AIRE_UTA, "A UTA. Sistema todo aire", "Ventiladores UTA. Sistema todo aire"},
      {AIRE_TOMAUT, "", "Ventiladores Toma directa en unid. terminales"}};
  const bool sonda = d.TipoCO2 == CO2_SONDA || d.TipoCO2 == CO2_SONDA_FREE;
  // The values follow the field order of AireExterior. System and fans stay empty when the
  // handling matches no row below.
  AireExterior aire{"",
                    "",
                    d.ManejoVentilacion != AIRE_TOMAUT,
                    d.TipoCO2 == CO2_COEF_FREE || d.TipoCO2 == CO2_SONDA_FREE,
                    d.Recuperador != REC_NO,
                    sonda ? "Ventilacion con sonda CO2" : "Ventilacion fijada en coef, operacionales"};
  for (const auto& m : MANEJOS)
    if (d.ManejoVentilacion == m.manejo) aire.tipo = m.tipo, aire.ventiladores = m.ventiladores;
  return aire;
}

std::vector<Visita> VisitasHechas(const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const std::string* const fechas[] = {&d.FechaVisita1, &d.FechaVisita2, &d.FechaVisita3};
  std::vector<Visita> visitas;
  // IndiceVisitas counts from 0, so a value of 1 considers the first two visits; there are never
  // more than three.
  for (int i = 0; i < 3 && i <= d.IndiceVisitas; ++i) {
    // The span copies nothing: each Visita looks at the ten lines inside the building, which must
    // outlive it.
    const std::span nota(e.ObtenerEstudioModificaciones().NotasVisitas[i].data(), 10);
    const bool anotada = std::ranges::any_of(nota, [](const std::string& linea) { return !linea.empty(); });
    // A blank visit is left out but the others keep their numbers, so the result may hold 1 and 3.
    if (anotada || !fechas[i]->empty()) visitas.push_back({i + 1, *fechas[i], nota});
  }
  return visitas;
}

AportesRenovables SumarRenovables(const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  // Hot water demand uses entry 0 of its table, the one Meses skips, multiplied by the habitable
  // area.
  AportesRenovables r{Sumar(c, S::ACS), Sumar(c, S::Calefaccion),
                      double(e.ObtenerRecinto(0)->Suelo_habitable_m2) * c.Demanda[S::ACS][0]};
  for (S servicio : {S::ACS, S::Calefaccion, S::Refrigeracion, S::Ventilacion, S::Iluminacion})
    if (servicio != S::Iluminacion || e.ObtenerDatosGenerales().EsTerciario())
      r.fotovoltaica += Meses(c.FV[servicio]);
  return r;
}
