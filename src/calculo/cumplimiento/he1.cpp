// The envelope: largest U values, K, air-tightness and July sun.
#include "calculo/calculo.h"
#include "calculo/cumplimiento/condensacion.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include "Ufunbas/alcance.h"
#include "Ufunbas/propiedades_hueco.h"
#include "Ufunbas/transmitancias.h"
#include "Ufunbas/u_cerramiento.h"
#include <algorithm>
#include <stdexcept>

namespace {

// Rows of ValorMaximo.xml: the column of their limits.
constexpr std::string_view FAMILIAS[] = {
    "MuroMax",         "CerraTerrMax",        "ParticionMax",       "ParticionMedianeraMax",
    "SueloExtMax",     "TechoExtMax",         "HuecosMax",          "EscaparateMax",
    "PuertasMax",      "ParticionesIntMaxHz", "ParticionesIntMaxV", "ParticionesDUsoMax",
    "PermeabilidadMax"};

// Partitions within the building have no area and always count.
bool EnUso(const Recinto& zona, const FamiliaCerramientos& f, int tipo) {
  // The test of f.tipo comes before the area, so a family without it counts only as a partition.
  return f.contacto == Contacto::Particion || (f.tipo && f.Area(zona, tipo) > 0);
}

// What has no limits would comply.
void Exigir(bool hay, const char* fichero) {
  if (!hay)
    throw std::runtime_error(std::string(fichero) +
                             " no tiene los límites de la zona climática. Vuelva a instalar Dasno.");
}

// Keeps the worst value of each family and compares that one alone, so a row of the table speaks
// for every element judged in its family. Closed elements are gone through first, then openings,
// both by way of ver.
void ComprobarValoresMaximosU(ComprobacionHE1& r, const Edificio& e) {
  const ObraHE& obra = ObraDe(e.ObtenerDatosGenerales());
  const Recinto& zona = *e.ObtenerRecinto(0);
  float peores[std::size(FAMILIAS)] = {};
  const auto ver = [&](std::string_view familia, float valor) {
    // The position in FAMILIAS is also the index in peores. The search has no check for a missing
    // name, so a new limit name has to enter FAMILIAS before any element uses it.
    float& peor = peores[std::ranges::find(FAMILIAS, familia) - FAMILIAS];
    peor = std::max(peor, valor);
  };
  for (int i = 0; i < Ranura::NUMERO; ++i) {
    const FamiliaCerramientos& f = CerramientoDe(i);
    // Roofs against the ground get no row here, though the condensation check does examine them.
    const bool ajardinada = f.parte == Parte::Cubierta && f.contacto == Contacto::Terreno;
    if (f.limite && !ajardinada && obra.Juzga(zona.Reh[i]) && EnUso(zona, f, f.TipoDe(i)))
      ver(f.limite, UCerramiento(e, i));
  }
  for (int i = 0; i < e.NumeroHuecos(); ++i) {
    const Huecos& g = *e.ObtenerHuecos(i);
    if (!obra.Juzga(g.HuecoReh) || !(AreaGrupo(g) > 0)) continue;
    ver(LimiteU(g), TFunBas::CalcularUHueco(g));
    // Permeability is no U value, but it shares the search for the worst one and the table. Doors
    // are left out of it.
    if (g.Tipo_de_hueco != PUERTA) ver("PermeabilidadMax", g.Permeabilidad_Ventanas);
  }

  const XMLNode limites = LimitesZona(e.ObtenerLocalizacion().zona_temperatura),
                tabla = XMLNode::Abrir(entorno.CarpetaPrograma + "/database/ValorMaximo.xml", "VALORMAXIMO");
  Exigir(bool(limites), "ValorMaximoU.xml");
  const XMLNode cabeza = tabla.Hijo(0);
  r.valoresMaximos = {{cabeza.Atributo("CERRAMIENTO"), cabeza.Atributo("UPROYECTO"), cabeza.Atributo("UMAX"),
                       cabeza.Atributo("CUMPLIMIENTO")}};
  // Row 0 of the file holds the heads, so family i takes its label from row i + 1. The order of
  // FAMILIAS therefore has to follow the rows of ValorMaximo.xml.
  for (int i = 0; i < int(std::size(FAMILIAS)); ++i) {
    const std::string maximo = limites.Atributo(FAMILIAS[i]);
    // The strict reading only tests that the limit is a number; a missing or garbled one stops the
    // check before LeerReal takes it for a limit.
    Exigir(LeerRealEstricto(maximo).has_value(), "ValorMaximoU.xml");
    const float valor = peores[i], limite = LeerReal(maximo);
    // A family with nothing in use still has 0 here: it shows --- and passes any limit from 0 up.
    const bool falla = Supera(valor, limite);
    r.veredictos.CumpleUMaximos &= !falla;
    r.valoresMaximos.push_back({tabla.Hijo(i + 1).Atributo("CERRAMIENTO"),
                                valor > 0 ? FormatearCincoCifras(valor, 2) : "---",
                                FormatearCincoCifras(limite, 2), falla ? "No cumple" : "Cumple"});
  }
}

// Copies figures and limits into the calculation, not the verdicts. Where n50 is not asked for,
// both its figure and its limit arrive as 0.
void Anotar(const ComprobacionHE1& r, BaseCalculo& c) {
  c.KEdificio = r.K.valor;
  c.KLimite = r.K.limite;
  c.Compacidad = r.envolvente.compacidad;
  c.N50Edificio = r.n50.valor;
  c.N50Limite = r.n50.limite;
  c.QSolJulio = r.sol.valor;
  c.QSolJulioLimite = r.sol.limite;
}

// Fills r.envolvente, which ComprobarHE1 tests afterwards for missing limits, and judges K, n50
// and July sun from it.
void ComprobarConjunto(ComprobacionHE1& r, const Edificio& e) {
  constexpr float DEMANDA_MINIMA = 15; // kWh/m2 and year
  const calculo& c = *e.ObtenerCalculo();
  const ObraHE& obra = ObraDe(e.ObtenerDatosGenerales());
  const IndicadoresHE1& x = r.envolvente = CalcularIndicadoresHE1(e);
  // Both services have to stay below the minimum: 14 and 14 free the building from K, 14 and 15 do
  // not.
  r.demandaBaja = obra.HE1Kq && c.Demanda[ServicioEnergia::Calefaccion][0] < DEMANDA_MINIMA &&
                  c.Demanda[ServicioEnergia::Refrigeracion][0] < DEMANDA_MINIMA;
  r.K = Juzgar(x.K, x.KLimite, obra.HE1Kq && !r.demandaBaja);
  const bool estanca = ExigeN50(e);
  r.n50 = Juzgar(estanca ? x.n50 : 0, estanca ? x.n50Limite : 0, estanca);
  r.sol = Juzgar(x.qJulio, x.qLimite, obra.HE1Kq);
  // Falla is true for NoCumple alone, so a figure that does not apply counts as met.
  r.veredictos.CumpleK = !r.K.Falla();
  r.veredictos.CumpleN50 = !r.n50.Falla();
  r.veredictos.CumpleControlSolar = !r.sol.Falla();
}

} // namespace

// The order matters: the envelope's figures come first because the two tests below read them, and
// the figures are noted in the calculation only once every check has ended without throwing.
ComprobacionHE1 ComprobarHE1(Edificio& e) {
  ComprobacionHE1 r;
  ComprobarConjunto(r, e);
  // Missing limits are accepted only for an envelope without area, which has nothing to limit.
  Exigir(r.envolvente.conLimites || r.envolvente.area == 0, "Klimite.xml");
  Exigir(r.envolvente.conSol, "RadJulio.xml");
  ComprobarValoresMaximosU(r, e);
  Construccion c = e.ObtenerConstruccion();
  c.fRsi_min = ComprobarCondensacionCerramientos(r, e);
  // The bridges read fRsi_min from the building and not from r, so it has to be stored before they
  // are checked; otherwise they would be judged by the previous value.
  e.AsignarConstruccion(c);
  ComprobarCondensacionPuentes(r, e);
  Anotar(r, *e.ObtenerCalculo());
  return r;
}

// Cells and attributes are matched by position, so each row needs at least as many cells as its
// table has attributes. The row of heads is written too, as the first L, which is where the checks
// look for it when they read such a table.
void GuardarTablasHE1(const ComprobacionHE1& r) {
  const struct {
    const char *fichero, *raiz;
    const Celdas& celdas;
    std::vector<std::string> atributos;
  } tablas[] = {{"ValorMaximo.xml",
                 "VALORMAXIMO",
                 r.valoresMaximos,
                 {"CERRAMIENTO", "UPROYECTO", "UMAX", "CUMPLIMIENTO"}},
                {"Condensacion.xml",
                 "CONDENSACION",
                 r.condensacion,
                 {"Tipo", "Nombre", "F1", "F2", "CAPA0", "CAPA1", "CAPA2", "CAPA3", "CAPA4", "CAPA5", "CAPA6",
                  "CAPA7", "CAPA8", "CAPA9", "CAPA10", "Cumplimiento"}},
                {"PuentesTermicos.xml",
                 "PUENTESTERMICOS",
                 r.puentes,
                 {"TIPO", "Nombre", "FRSI", "FRSIMIN", "Cumplimiento"}}};
  for (const auto& t : tablas) {
    XMLNode documento = XMLNode::Documento();
    XMLNode raiz = documento.AnadirHijo(t.raiz);
    for (const auto& fila : t.celdas) {
      XMLNode l = raiz.AnadirHijo("L");
      for (std::size_t i = 0; i < t.atributos.size(); ++i) l.AnadirAtributo(t.atributos[i], fila[i]);
    }
    // The first file that cannot be written ends the loop; those before it stay written.
    if (const std::error_code error =
            documento.Guardar(RutaPropia(std::string("database/") + t.fichero), Codificacion::UTF8))
      throw std::runtime_error("No se puede escribir " + std::string(t.fichero) + ": " +
                               MotivoFichero(error));
  }
}
