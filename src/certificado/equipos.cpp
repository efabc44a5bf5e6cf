// Generators by service, what they take in a year, and the equipment that the code puts where none is.
#include "calculo/calculo.h"
#include "calculo/calificacion/totales.h"
#include "calculo/instalaciones/disposicion_acs.h"
#include "calculo/instalaciones/rendimientos.h"
#include "certificado/comunes.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Ufunbas/codigos.h"

namespace {
using S = ServicioEnergia;
using I = Instalaciones;
using Modelo = DASNO_TO_MODELOCERTIFICADO;

// The count comes from the first installation, so the system must have one: two units of a
// generator called X read "(2x) X". A system that only heats shows GEN_EST in place of
// GEN_EST_REFRIGERANTE.
std::string Rotulo(const SistemaResidencial& s, const std::string& nombre) {
  const bool soloCalor = s.Tipo_sistema == SERV_CALEFACCION;
  return "(" + std::to_string(s.ObtenerInstalacion(0)->NEquipos) + "x) " +
         (soloCalor && nombre == GEN_EST_REFRIGERANTE ? GEN_EST : nombre);
}

// What differs between the services, so that ListarServicio and the default consumptions can run
// on the same data. `lista` is a pointer to member: it names a list of the model and is bound to a
// real one at the call.
struct Servicio {
  ServicioEnergia servicio;
  std::vector<EQUIPO> Modelo::*lista;
  std::initializer_list<const char*> totales; // names of the total power
  const char* codigo;                         // in the report's consumption
};
const Servicio CALEFACCION = {
    S::Calefaccion, &Modelo::ListaEquiposCalefaccion, {"POTNOMCALEF", "TOTALPOTCAL"}, "CAL"};
const Servicio REFRIGERACION = {
    S::Refrigeracion, &Modelo::ListaEquiposRefrigeracion, {"POTNOMREF", "TOTALPOTREF"}, "REF"};
const Servicio ACS = {S::ACS, &Modelo::ListaEquiposACS, {"TOTALPOTACS"}, "ACS"};

// A power that is zero or less counts as unknown and is written as SIN_VALOR, not as 0.
std::string Potencia(float kW) { return kW > 0 ? General(kW) : SIN_VALOR; }

// Adds a row for each generator of the service, then the default equipment, then the total power.
// The rows are filled by position and the two documents differ in what they put there: the report
// gives nominal and seasonal efficiency, the certificate the seasonal one and its origin.
void ListarServicio(Modelo& modelo, const Edificio& e, const Servicio& servicio, bool informe) {
  const int tantos = informe ? 1 : 100; // the certificate shows %
  // An efficiency of 0.92 reads 0.92 in the report and 92 in the certificate. One that is not
  // above zero becomes SIN_VALOR.
  const auto cifra = [&](double rendimiento, int cifras = 4) {
    return rendimiento > 0 ? General(tantos * rendimiento, cifras) : SIN_VALOR;
  };
  const bool frio = servicio.servicio == S::Refrigeracion, agua = servicio.servicio == S::ACS;
  std::vector<EQUIPO>& lista = modelo.*servicio.lista;
  float total = 0;
  for (int i = 0; i < e.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *e.ObtenerSistema(i);
    for (const Generador& g : GeneradoresDe(s, servicio.servicio)) {
      // Taken inside the inner loop, so the installation is read only where the service has a
      // generator.
      const I& equipo = *s.ObtenerInstalacion(0);
      // The stored power is that of one unit: three of 5 kW are listed as 15 and add 15 to the
      // total.
      const float potenciaTotal = equipo.NEquipos * g.potencia;
      total += potenciaTotal;
      // Nominal and seasonal figures may ask for a different number of digits. When both are the
      // same value the nominal text is used again, or one number could appear rounded in two ways.
      const std::string tipo = Rotulo(s, g.nombre), potencia = Potencia(potenciaTotal),
                        nominal = cifra(g.nominal, frio ? 4 : 5),
                        estacional = g.estacional == g.nominal ? nominal : cifra(g.estacional, agua ? 5 : 4);
      if (informe)
        lista.push_back({s.Tipo_sistema, tipo, potencia, nominal, estacional, g.combustible});
      else
        lista.push_back({s.Tipo_sistema, tipo, potencia, estacional, g.combustible, "Definido por usuario"});
    }
  }
  // The default equipment has an efficiency and a fuel but no power of its own, so its row shows
  // SIN_VALOR and the total is left as it was.
  if (const calculo& c = *e.ObtenerCalculo(); e.ObtenerDatosGenerales().Equipos_Defecto == "SI") {
    // `combustible` is a reference into the calculation, while the two texts beside it are copies.
    const std::string rendimiento = cifra(c.RendimientoDefecto[servicio.servicio]),
                      &combustible = c.CombustibleDefecto[servicio.servicio], tipo = "Rend. constante";
    if (informe)
      lista.push_back({"Sistema sustitución", tipo, SIN_VALOR, rendimiento, rendimiento, combustible});
    else
      lista.push_back(
          {"Sistema sustitución", tipo, SIN_VALOR, rendimiento, combustible, "Definido por defecto"});
  }
  // Written even when no generator was found. The total is then 0 and Potencia turns it into
  // SIN_VALOR, so the template's name still has a value.
  for (const char* nombre : servicio.totales) modelo.ListaVariables.push_back({nombre, Potencia(total)});
}

std::string Kwh(double valor) { return FormatearCincoCifras(valor, 0); }

// Needs a system with an installation, because the accumulated consumptions are read from the
// first one without a check. The generators are asked for again to get the name and the fuel of
// each row.
void ListarConsumosSistema(Modelo& modelo, const SistemaResidencial& s) {
  const I& e = *s.ObtenerInstalacion(0);
  const auto fila = [&](const std::string& nombre, const std::string& energia, const char* servicio,
                        double valor) {
    const bool doble = s.Tipo_sistema == SERV_CALREF; // listed as it was chosen: "1 BC aire-agua"
    modelo.ListaConsumos.push_back({Rotulo(s, doble ? e.Seleccion : nombre), energia, servicio, Kwh(valor)});
  };
  const auto calor = GeneradoresDe(s, S::Calefaccion), agua = GeneradoresDe(s, S::ACS),
             frio = GeneradoresDe(s, S::Refrigeracion);
  // A position beyond the end of the list adds nothing, so the second generator can be asked for
  // blindly. A generator that exists is listed even with a consumption of 0.
  const auto toma = [&](const std::vector<Generador>& de, std::size_t cual, const char* servicio,
                        float consumo) {
    if (cual < de.size())
      fila(de[cual].nombre, TFunBas::EtiquetaCombustible(de[cual].combustible), servicio, consumo);
  };
  // Heat taken from the surroundings goes under the name of the first generator, and a zero gets
  // no row. The parameter `calor` is that amount and hides the list of the same name outside.
  const auto ambiente = [&](const std::vector<Generador>& de, const char* servicio, float calor) {
    if (!de.empty() && calor != 0) fila(de[0].nombre, "MEDIOAMBIENTE", servicio, calor);
  };
  toma(calor, 0, "CAL", e.ConsumoCalorAcumulado);
  toma(agua, 0, "ACS", e.ConsumoACSAcumulado);
  ambiente(calor, "CAL", e.AmbienteCalorAcumulado);
  ambiente(agua, "ACS", e.AmbienteACSAcumulado);
  toma(calor, 1, "CAL", e.ConsumoCalorAcumulado2);
  toma(agua, 1, "ACS", e.ConsumoACSAcumulado2);
  toma(frio, 0, "REF", e.ConsumoFrioAcumulado);
}
} // namespace

void RellenarEquiposCertificado(Modelo& modelo, const Edificio& e, Documento documento) {
  for (const Servicio* s : {&CALEFACCION, &REFRIGERACION, &ACS})
    ListarServicio(modelo, e, *s, documento == Documento::Informe);
}

void RellenarConsumosCertificado(Modelo& modelo, const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const float superficie = e.ObtenerRecinto(0)->Suelo_habitable_m2;
  // Systems without an installation are passed over here, since ListarConsumosSistema does not
  // look.
  for (int i = 0; i < e.NumeroSistemas(); ++i)
    if (const SistemaResidencial& s = *e.ObtenerSistema(i); s.NumeroInstalaciones())
      ListarConsumosSistema(modelo, s);
  if (d.N_colec_term > 0 && TomaSol(e)) {
    float sol = 0;
    for (int m = 1; m <= 12; ++m) sol += AporteSolar(c, m);
    modelo.ListaConsumos.push_back({"Inst.solar termica", "MEDIOAMBIENTE", "ACS", Kwh(sol)});
  }
  // The default consumption is per square metre, so it is multiplied by the floor area: 10 on 80
  // m2 gives 800 kWh. It is listed only when default equipment is switched on, as in
  // ListarServicio.
  for (const Servicio* s : {&ACS, &CALEFACCION, &REFRIGERACION})
    if (const float consumo = c.ConsumoDefecto[s->servicio][0]; consumo != 0 && d.Equipos_Defecto == "SI")
      modelo.ListaConsumos.push_back(
          {"Sistema sustitución", TFunBas::EtiquetaCombustible(PortadorDefecto(s->servicio, d.EsTerciario())),
           s->codigo, Kwh(double(superficie) * consumo)});
  // A tertiary building gets the row when its months add up to something. A dwelling gets it for
  // having mechanical ventilation, even if the figure is 0.
  if (d.EsTerciario() ? Meses(c.EnergiaFinal[S::Ventilacion]) > 0 : d.TipoVentilacion2 == VENT_MECANICA)
    modelo.ListaConsumos.push_back({"EQUIPO EXCLUSIVO VENTILACION", "ELECTRICIDAD", "VEN",
                                    Kwh(double(superficie) * c.EnergiaFinal[S::Ventilacion][0])});
}
