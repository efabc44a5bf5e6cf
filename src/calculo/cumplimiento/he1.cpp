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
#include "Ufunbas/exigencia_u.h"
#include "Ufunbas/propiedades_hueco.h"
#include "Ufunbas/transmitancias.h"
#include "Ufunbas/u_cerramiento.h"
#include <algorithm>
#include <stdexcept>

namespace {

// Rows of ValorMaximo.xml: the column of the limits.
constexpr struct {
  std::string_view limite;
  bool enK = false; // so that works may make up for it elsewhere
} FAMILIAS[] = {{"MuroMax", true},         {"CerraTerrMax", true},  {"ParticionMax"},
                {"ParticionMedianeraMax"}, {"SueloExtMax", true},   {"TechoExtMax", true},
                {"HuecosMax", true},       {"EscaparateMax", true}, {"PuertasMax", true},
                {"ParticionesIntMaxHz"},   {"ParticionesIntMaxV"},  {"ParticionesDUsoMax"},
                {"PermeabilidadMax"}};
constexpr int PERMEABILIDAD = 12;

// Partitions within the building have no area and always count.
bool EnUso(const Recinto& zona, const FamiliaCerramientos& f, int tipo) {
  return f.contacto == Contacto::Particion || (f.tipo && f.Area(zona, tipo) > 0);
}

struct Peor {
  float valor = 0;
  std::string nombre;

  void Ver(float v, const std::string& n) {
    if (v > valor) *this = {v, n};
  }
};

// What has no limits would comply.
void Exigir(bool hay, const char* fichero) {
  if (!hay)
    throw std::runtime_error(std::string(fichero) +
                             " no tiene los límites de la zona climática. Vuelva a instalar Dasno.");
}

void ComprobarValoresMaximosU(ComprobacionHE1& r, const Edificio& e) {
  const ObraHE& obra = ObraDe(e.ObtenerDatosGenerales());
  const Recinto& zona = *e.ObtenerRecinto(0);
  Peor peores[std::size(FAMILIAS)];
  const auto peor = [&](std::string_view limite) -> Peor& {
    return peores[std::ranges::find_if(FAMILIAS, [&](const auto& f) { return f.limite == limite; }) -
                  FAMILIAS];
  };
  for (int i = 0; i < Ranura::NUMERO; ++i) {
    const FamiliaCerramientos& f = CerramientoDe(i);
    const char* limite = LimiteU(e, i);
    if (!limite || !obra.Juzga(zona.Reh[i]) || !EnUso(zona, f, f.TipoDe(i))) continue;
    peor(limite).Ver(UCerramiento(e, i), e.ObtenerComposicion(i)->Nombre);
  }
  for (int i = 0; i < e.NumeroHuecos(); ++i) {
    const Huecos& g = *e.ObtenerHuecos(i);
    if (!obra.Juzga(g.HuecoReh) || !(AreaGrupo(g) > 0)) continue;
    const std::string nombre = "Grupo " + std::to_string(i + 1) + ": " + g.Nombre_hueco;
    peor(LimiteU(g)).Ver(LeerReal(FormatearCincoCifras(TFunBas::CalcularUHueco(g), 2)), nombre);
    if (ClaseSegunVidrio(g) != PUERTA) peores[PERMEABILIDAD].Ver(g.Permeabilidad_Ventanas, nombre);
  }

  const XMLNode limites = LimitesZona(e.ObtenerLocalizacion().zona_temperatura),
                tabla = XMLNode::Abrir(entorno.CarpetaPrograma + "/database/ValorMaximo.xml", "VALORMAXIMO");
  Exigir(bool(limites), "ValorMaximoU.xml");
  const XMLNode cabeza = tabla.Hijo(0);
  r.valoresMaximos = {{cabeza.Atributo("CERRAMIENTO"), cabeza.Atributo("UPROYECTO"), cabeza.Atributo("UMAX"),
                       cabeza.Atributo("CUMPLIMIENTO"), "Elemento más desfavorable"}};
  const bool compensa = CompensaU(e, limites);
  for (std::size_t i = 0; i < std::size(FAMILIAS); ++i) {
    const std::string limite = limites.Atributo(FAMILIAS[i].limite);
    const auto& [valor, nombre] = peores[i];
    const bool excede = !limite.empty() && valor > LeerReal(limite),
               falla = excede && !(compensa && FAMILIAS[i].enK);
    r.veredictos.CumpleUMaximos &= !falla;
    r.conMaximos |= valor > 0;
    r.valoresMaximos.push_back({tabla.Hijo(int(i) + 1).Atributo("CERRAMIENTO"),
                                valor > 0 ? FormatearCincoCifras(valor, 2) : "---",
                                limite.empty() ? "---" : FormatearCincoCifras(LeerReal(limite), 2),
                                limite.empty() ? "No aplicable"
                                : !(valor > 0) ? "---"
                                : falla        ? "No cumple"
                                : excede       ? "Cumple por K"
                                               : "Cumple",
                                nombre});
  }
}

void Anotar(const ComprobacionHE1& r, BaseCalculo& c) {
  c.KEdificio = r.K.valor;
  c.KLimite = r.K.limite;
  c.Compacidad = r.envolvente.compacidad;
  c.N50Edificio = r.n50.valor;
  c.N50Limite = r.n50.limite;
  c.QSolJulio = r.sol.valor;
  c.QSolJulioLimite = r.sol.limite;
}

void ComprobarConjunto(ComprobacionHE1& r, const Edificio& e) {
  constexpr float DEMANDA_MINIMA = 15; // kWh/m2 and year
  const calculo& c = *e.ObtenerCalculo();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const ObraHE& obra = ObraDe(d);
  const IndicadoresHE1& x = r.envolvente = CalcularIndicadoresHE1(e);
  r.demandaBaja = obra.HE1Kq && c.TieneResultados &&
                  c.Demanda[ServicioEnergia::Calefaccion][0] < DEMANDA_MINIMA &&
                  c.Demanda[ServicioEnergia::Refrigeracion][0] < DEMANDA_MINIMA;
  r.K = Juzgar(x.K, x.KLimite, obra.HE1Kq && x.conLimites && !r.demandaBaja,
               x.puentes > x.exterior.perdida && x.puentes > x.huecos.perdida
                   ? "Lo que más pierde son los puentes térmicos"
               : x.huecos.perdida > x.exterior.perdida ? "Lo que más pierde son los huecos"
                                                       : "Lo que más pierde son los cerramientos opacos");
  const bool estanca = ExigeN50(e);
  r.n50 = Juzgar(estanca ? x.n50 : 0, estanca ? x.n50Limite : 0, estanca && x.conLimites,
                 d.Tipon50 == N50_MEDIDO ? "Sellar las fugas y repetir el ensayo"
                                         : "Elegir carpinterías más estancas o medir el edificio");
  r.sol = Juzgar(x.qJulio, x.qLimite, obra.HE1Kq && x.conSol && x.huecos.area > 0,
                 "Añadir protección solar o mejorar los vidrios");
  r.veredictos.CumpleK = !r.K.Falla();
  r.veredictos.CumpleN50 = !r.n50.Falla();
  r.veredictos.CumpleControlSolar = !r.sol.Falla();
}

} // namespace

ComprobacionHE1 ComprobarHE1(Edificio& e) {
  ComprobacionHE1 r;
  ComprobarConjunto(r, e);
  Exigir(r.envolvente.conLimites || r.envolvente.area == 0, "Klimite.xml");
  Exigir(r.envolvente.conSol, "RadJulio.xml");
  ComprobarValoresMaximosU(r, e);
  Construccion c = e.ObtenerConstruccion();
  c.fRsi_min = ComprobarCondensacionCerramientos(r, e);
  e.AsignarConstruccion(c);
  ComprobarCondensacionPuentes(r, e);
  Anotar(r, *e.ObtenerCalculo());
  return r;
}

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
    if (const std::error_code error =
            documento.Guardar(RutaPropia(std::string("database/") + t.fichero), Codificacion::UTF8))
      throw std::runtime_error("No se puede escribir " + std::string(t.fichero) + ": " +
                               MotivoFichero(error));
  }
}
