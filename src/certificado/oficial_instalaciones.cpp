// Generators of heating, cooling and hot water, unit by unit; air, pumps and lighting of tertiary buildings.
#include "calculo/instalaciones/rendimientos.h"
#include "certificado/comunes.h"
#include "certificado/oficial_secciones.h"
#include "Edificio/textos.h"

namespace {
using S = ServicioEnergia;
// Instalaciones walks this table in order, so it also sets the order of the groups in the XML. A
// system that serves heating and hot water comes out twice, once under each group, with the
// generators it has for that service.
constexpr struct {
  const char *grupo, *elemento;
  ServicioEnergia servicio;
} GRUPOS[] = {{"GeneradoresDeCalefaccion", "Generador", S::Calefaccion},
              {"GeneradoresDeRefrigeracion", "Generador", S::Refrigeracion},
              {"InstalacionesACS", "Instalacion", S::ACS}};

void EscribirGenerador(XMLNode padre, const char* elemento, const std::string& nombre, const Generador& v,
                       const std::string& provincia) {
  XMLNode g = padre.AnadirHijo(elemento);
  Texto(g, "Nombre", nombre);
  Texto(g, "Tipo", v.tipo);
  Numero(g, "PotenciaNominal", v.potencia);
  Numero(g, "RendimientoNominal", v.nominal);
  Numero(g, "RendimientoEstacional", v.deConjunto);
  Texto(g, "VectorEnergetico", NombreVectorEnergetico(v.combustible, provincia));
  Texto(g, "ModoDeObtencion", "Usuario");
}

void EscribirSecundarios(XMLNode padre, const AireExterior& aire) {
  const auto siNo = [](bool si) { return si ? "Si" : "No"; };
  XMLNode s = padre.AnadirHijo("SistemasSecundariosCalefaccionRefrigeracion").AnadirHijo("Sistema");
  Texto(s, "Nombre", "UTAprimario");
  Texto(s, "Tipo", aire.tipo);
  Texto(s, "ZonaAsociada", "Unica");
  // The air handler gets no power or efficiency of its own here, so these elements are present
  // with 0.
  for (const char* nombre : {"PotenciaCalor", "PotenciaFrio", "RendimientoCalor", "RendimientoFrio",
                             "RendimientoEstacionalCalor", "RendimientoEstacionalFrio"})
    Numero(s, nombre, 0);
  Texto(s, "EnfriamientoGratuito", siNo(aire.gratuito));
  Texto(s, "EnfriamientoEvaporativo", "No");
  Texto(s, "RecuperacionEnergia", siNo(aire.recupera));
  Texto(s, "TipoControl", aire.control);
}

void EscribirBombeo(XMLNode padre, const Certificado& c) {
  // Pumps and fans of the thermal services are sums over the months. The ventilation figure is
  // kept by m2, so it is multiplied by the floor area to stand in kWh like its neighbours.
  const struct {
    const char *nombre, *tipo, *servicio;
    double consumo; // kWh
  } sistemas[] = {
      {"BombasACS", "Bombas", "ACS", Meses(c.c.ConsumoElectricoBombas[S::ACS])},
      {"BombasCalef", "Bombas", "Calefaccion", Meses(c.c.ConsumoElectricoBombas[S::Calefaccion])},
      {"VentiladoresCalef", "Ventiladores", "Calefaccion",
       Meses(c.c.ConsumoElectricoVentiladores[S::Calefaccion])},
      {"BombasRefrigeracion", "Bombas", "Refrigeracion", Meses(c.c.ConsumoElectricoBombas[S::Refrigeracion])},
      {"VentiladoresRefrigeracion", "Ventiladores", "Refrigeracion",
       Meses(c.c.ConsumoElectricoVentiladores[S::Refrigeracion])},
      {AireDe(c.datos).ventiladores, "Ventiladores", "Ventilacion",
       double(c.zona.Suelo_habitable_m2) * c.c.EnergiaFinal[S::Ventilacion][0]}};
  XMLNode grupo;
  for (const auto& s : sistemas) {
    // Written this way round, the test skips a figure that is not a number as well as zero and
    // negative ones.
    if (!(s.consumo > 0)) continue;
    // The group is made at the first system that consumes something, so a building without any
    // gets no empty element.
    if (!grupo) grupo = padre.AnadirHijo("VentilacionyBombeo");
    XMLNode sistema = grupo.AnadirHijo("Sistema");
    Texto(sistema, "Nombre", s.nombre);
    Texto(sistema, "Tipo", s.tipo);
    Texto(sistema, "ServicioAsociado", s.servicio);
    Numero(sistema, "ConsumoDeEnergia", s.consumo);
  }
}
} // namespace

void Certificado::Instalaciones(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("InstalacionesTermicas");
  for (const auto& grupo : GRUPOS) {
    XMLNode lista;
    for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
      const SistemaResidencial& sistema = *edificio.ObtenerSistema(i);
      const std::vector<Generador> generadores = GeneradoresDe(sistema, grupo.servicio);
      // A system without a generator for this service, or for which ConocidoEnRegistro is false,
      // adds nothing to the group.
      if (generadores.empty() || !ConocidoEnRegistro(sistema)) continue;
      const auto& equipo = *sistema.ObtenerInstalacion(0);
      if (!lista && equipo.NEquipos > 0) lista = s.AnadirHijo(grupo.grupo);
      for (int k = 1; k <= equipo.NEquipos; ++k)
        for (const Generador& g : generadores) { // the boiler of a hybrid has no number
          // The suffix goes to the first generator alone, recognised by its address in the vector,
          // and just when there are several units. A hybrid "X" with 2 units gives X_1, X, X_2, X;
          // with a single unit both are X.
          const bool numerado = equipo.NEquipos > 1 && &g == &generadores[0];
          EscribirGenerador(lista, grupo.elemento,
                            equipo.Seleccion + (numerado ? "_" + std::to_string(k) : ""), g, provincia);
        }
    }
  }
  if (!terciario) return;
  if (const AireExterior aire = AireDe(datos); aire.central) EscribirSecundarios(s, aire);
  EscribirBombeo(s, *this);
}

void Certificado::Iluminacion(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("InstalacionesIluminacion");
  Numero(s, "PotenciaTotalInstalada", datos.EPotIluMax);
  XMLNode espacio = s.AnadirHijo("Espacio");
  Texto(espacio, "Nombre", "Unico");
  Numero(espacio, "PotenciaInstalada", datos.EPotIluMax);
  Numero(espacio, "VEEI", datos.VEII);
  // VEEI is the power by m2 for 100 lux, so the mean illuminance follows from both: a power of 10
  // and a VEEI of 2.5 give 100 * 10 / 2.5 = 400 lux. Cociente makes it 0 when there is no VEEI.
  Numero(espacio, "IluminanciaMedia", 100 * Cociente(datos.EPotIluMax, datos.VEII));
  Texto(espacio, "ModoDeObtencion", "Usuario");
}
