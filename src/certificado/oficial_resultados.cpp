// Results of the last run: renewable energy, demand, consumption, emissions and letters.
#include "calculo/calificacion/conversion.h"
#include "calculo/calificacion/letras.h"
#include "calculo/calificacion/totales.h"
#include "calculo/cargas/iluminacion.h"
#include "calculo/instalaciones/combustibles.h"
#include "certificado/comunes.h"
#include "certificado/oficial_secciones.h"
#include "Edificio/textos.h"

namespace {
using S = ServicioEnergia;
using V = VectorEnergetico;
using M = Magnitud;

// In the order of SERVICIOS_OFICIALES.
void Servicios(XMLNode padre, std::array<double, 5> valores, bool terciario) {
  // Five values come in and homes drop the last, lighting. The caller must have counted it in the
  // first value if it belongs there.
  for (int i = 0; i < (terciario ? 5 : 4); ++i) Numero(padre, SERVICIOS_OFICIALES[i], valores[i]);
}

// What a service takes of a carrier in the year, kWh: of electricity, from the grid.
double Final(const Certificado& c, V vector, S servicio) {
  // Both sums cover the year, so what the panels gave the service is taken off the yearly total
  // and not month by month.
  if (vector == V::Electricidad) return Meses(c.c.Electricidad(servicio)) - Meses(c.c.FV[servicio]);
  // The default boiler. Default equipment that runs on electricity is among it already.
  const bool defecto = vector == VectorDe(PortadorDefecto(servicio, c.terciario));
  // Consumption of default equipment is added just when vector is the carrier of the default
  // boiler, so the other carriers don't count it again.
  return Meses(c.c.Consumo[vector][servicio]) + (defecto ? Meses(c.c.ConsumoDefecto[servicio]) : 0);
}

// Six limits for seven letters: G needs none, as it takes what is beyond F.
void EscribirEscala(XMLNode padre, const char* nombre, const std::array<float, 6>& limites) {
  constexpr const char* LETRAS[] = {"A", "B", "C", "D", "E", "F"};
  XMLNode escala = padre.AnadirHijo(nombre);
  for (int i = 0; i < 6; ++i) Numero(escala, LETRAS[i], limites[i]);
}
} // namespace

void Certificado::Renovables(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("EnergiasRenovables");
  const AportesRenovables r = SumarRenovables(edificio);
  const struct {
    const char* nombre;
    double acs, calefaccion;
    bool solar = false;
  } fuentes[] = {{"Colectores térmicos solares", r.acs.solar, 0, true},
                 {"Caldera Biomasa", r.acs.biomasa, r.calefaccion.biomasa},
                 {"Bomba calor. Medio ambiente", r.acs.ambiente, r.calefaccion.ambiente}};

  XMLNode termica;
  for (const auto& f : fuentes) {
    // A source that gives nothing to hot water or heating is left out, and Termica is created at
    // the first one that gives something.
    if (!(f.acs + f.calefaccion > 0)) continue;
    if (!termica) termica = s.AnadirHijo("Termica");
    XMLNode sistema = termica.AnadirHijo("Sistema");
    Texto(sistema, "Nombre", f.nombre);
    Numero(sistema, "ConsumoFinalACS", Porcentaje(f.acs, r.acs.total));
    // The solar collectors have no heating share in this table, so their element is omitted
    // instead of being written as 0.
    if (!f.solar) Numero(sistema, "ConsumoFinalCalefaccion", Porcentaje(f.calefaccion, r.calefaccion.total));
    // The same energy against the demand for hot water, not against what is consumed for it, so it
    // can differ from the share above.
    if (const double demanda = Porcentaje(f.acs, r.demandaACS); demanda > 0)
      Numero(sistema, "DemandaACS", demanda);
  }

  if (!(r.fotovoltaica > 0)) return;
  XMLNode panel = s.AnadirHijo("Electrica").AnadirHijo("Sistema");
  Texto(panel, "Nombre", "Panel fotovoltaico");
  Numero(panel, "EnergiaGeneradaAutoconsumida", r.fotovoltaica);
}

// Sum of yearly figures by m2. Mejoras starts from it too, so the demand after a measure and the
// one in Demanda rest on the same base.
double Certificado::DemandaGlobal() const {
  return c.Demanda[S::Calefaccion][0] + c.Demanda[S::Refrigeracion][0] + c.DemandaACSAnual +
         (terciario ? ConsumoIluminacionM2(c) + c.EnergiaFinal[S::Ventilacion][0] : 0);
}

void Certificado::Demanda(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("Demanda");
  const auto escribir = [&](const char* nombre, double global, double calefaccion, double refrigeracion) {
    // This local hides the member edificio inside the lambda.
    XMLNode edificio = s.AnadirHijo(nombre);
    // False even for tertiary buildings: lighting and fans stand in the global figure and get no
    // element of their own here.
    Servicios(edificio, {global, calefaccion, refrigeracion, c.DemandaACSAnual}, false);
    // Cooling weighs three quarters: 40 of heating and 20 of cooling give 40 + 15 = 55.
    Numero(edificio, "Conjunta", calefaccion + 0.75 * refrigeracion);
  };
  escribir("EdificioObjeto", DemandaGlobal(), c.Demanda[S::Calefaccion][0], c.Demanda[S::Refrigeracion][0]);
  // The reference has its own lighting, heating and cooling, but takes the hot water demand of the
  // building itself.
  if (terciario)
    escribir("EdificioDeReferencia",
             c.RefDemanda[S::Iluminacion] + c.RefDemanda[S::Calefaccion] + c.RefDemanda[S::Refrigeracion] +
                 c.DemandaACSAnual,
             c.RefDemanda[S::Calefaccion], c.RefDemanda[S::Refrigeracion]);
  XMLNode exigencias = s.AnadirHijo("Exigencias");
  // The limits below are for homes, so Exigencias stays empty in a tertiary building.
  if (terciario) return;
  Numero(exigencias, "LimiteCalefaccionVivienda", c.LimiteCalefaccion);
  Numero(exigencias, "LimiteRefrigeracionVivienda", c.LimiteRefrigeracion);
}

void Certificado::Consumo(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("Consumo");
  XMLNode factores = s.AnadirHijo("FactoresdePaso");
  // Converting 1 unit of a carrier yields its factor, so the certificate shows the same factors
  // that the conversion uses. They get three decimals instead of the usual two.
  for (auto [nombre, convertir] : {std::pair("FinalAPrimariaNoRenovable", &ConvertirEPNoR),
                                   std::pair("FinalAEmisiones", &ConvertirCO2)}) {
    XMLNode lista = factores.AnadirHijo(nombre);
    for (const Portador& p : PORTADORES)
      if (p.factor && p.clase != Portador::Ambiente) Numero(lista, p.oficial, convertir(c, p.nombre, 1), 3);
  }

  XMLNode vectores = s.AnadirHijo("EnergiaFinalVectores");
  std::vector<Portador> orden(VECTORES.begin(), VECTORES.end());
  std::swap(orden[0], orden[1]); // gas, electricity, the others
  for (const Portador& v : orden) {
    // The global value starts at 0 and is summed below, once the services are by m2.
    std::array<double, 5> valores{0, Final(*this, v.vector, S::Calefaccion),
                                  Final(*this, v.vector, S::Refrigeracion), Final(*this, v.vector, S::ACS)};
    if (v.vector == V::Electricidad) { // the fans of ventilation count in the total alone, as in what follows
      if (terciario) valores[4] = Final(*this, v.vector, S::Iluminacion);
      valores[0] = Final(*this, v.vector, S::Ventilacion);
    }
    for (double& valor : valores) valor = Cociente(valor, zona.Suelo_habitable_m2);
    // Index 0 may already hold ventilation by m2, so it is added to and not reset. On 100 m2, 500
    // kWh of ventilation, 3000 of heating, 1000 of cooling and 1000 of hot water give 5 + 30 + 10
    // + 10 = 55.
    for (int i = 1; i < 5; ++i) valores[0] += valores[i];
    Servicios(vectores.AnadirHijo(NombreVectorEnergetico(v.nombre, provincia)), valores, terciario);
  }

  Servicios(s.AnadirHijo("EnergiaPrimariaNoRenovable"),
            {c.EPriNoRTotales, c.EPriNoR[S::Calefaccion][0], c.EPriNoR[S::Refrigeracion][0],
             c.EPriNoR[S::ACS][0], c.EPriNoR[S::Iluminacion][0]},
            terciario);
  XMLNode exigencias = s.AnadirHijo("Exigencias");
  if (!terciario) Numero(exigencias, "LimiteViviendaGlobalEPNR", c.LimiteEPNoR);
}

void Certificado::Emisiones(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("EmisionesCO2");
  Servicios(s,
            {c.EmisionesTotales, c.Emisiones[S::Calefaccion][0], c.Emisiones[S::Refrigeracion][0],
             c.Emisiones[S::ACS][0], c.Emisiones[S::Iluminacion][0]},
            terciario);
  // Both are by m2; the totals of the building come from the floor area, as 12 by m2 on 100 m2 is
  // 1200.
  const double electricas = c.EmisionesElectricidad, otras = EmisionesCombustibles(c),
               superficie = zona.Suelo_habitable_m2;
  Numero(s, "ConsumoElectrico", electricas);
  Numero(s, "ConsumoOtros", otras);
  Numero(s, "TotalConsumoElectrico", superficie * electricas);
  Numero(s, "TotalConsumoOtros", superficie * otras);
}

void Certificado::Calificacion(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("Calificacion");
  XMLNode demanda = s.AnadirHijo("Demanda");
  EscribirEscala(demanda, "EscalaCalefaccion", c.LimitesClase[M::Demanda][S::Calefaccion]);
  EscribirEscala(demanda, "EscalaRefrigeracion", c.LimitesClase[M::Demanda][S::Refrigeracion]);
  Letra(demanda, "Calefaccion", c.LetraDemanda[S::Calefaccion]);
  Letra(demanda, "Refrigeracion", c.LetraDemanda[S::Refrigeracion]);

  const struct {
    const char* nombre;
    M magnitud;
    // In the order of SERVICIOS_OFICIALES without lighting, since the loop below pairs them by
    // index.
    std::string letras[4];
  } grupos[] = {{"EnergiaPrimariaNoRenovable",
                 M::EPriNoR,
                 {c.LetraEPriNoRTotales, c.LetraEPriNoR[S::Calefaccion], c.LetraEPriNoR[S::Refrigeracion],
                  c.LetraEPriNoR[S::ACS]}},
                {"EmisionesCO2",
                 M::Emisiones,
                 {c.LetraEmisionesTotales, c.LetraEmisiones[S::Calefaccion],
                  c.LetraEmisiones[S::Refrigeracion], c.LetraEmisiones[S::ACS]}}};
  for (const auto& g : grupos) {
    XMLNode grupo = s.AnadirHijo(g.nombre);
    // The default index picks the scale of the building as a whole, not that of one service.
    EscribirEscala(grupo, "EscalaGlobal", c.LimitesClase[g.magnitud][{}]);
    for (int i = 0; i < 4; ++i) Letra(grupo, SERVICIOS_OFICIALES[i], g.letras[i]);
    // The letter for lighting is worked out here from the figure of the run; homes end with hot
    // water.
    if (!terciario) continue;
    const float luz = c[g.magnitud][S::Iluminacion][0]; // no run stores its letter
    Letra(grupo, SERVICIOS_OFICIALES[4],
          TFunBas::LetraCalificacion(edificio, g.magnitud, S::Iluminacion, luz));
  }
}
