/*
 * Fills the reference values and class bounds that a calculation keeps by magnitude and service,
 * and hands them out as the scale from which letters are read. CargarValoresReferencia has two
 * sources. For a tertiary building it derives both from the Ref... results in the same object,
 * which must be set before the call; for a dwelling it reads them from Localidades.xml by zone and
 * building type. EscalaDe then cuts the six stored bounds down to those that count for the
 * building, and LetraMarcada marks letters while EscalaEstimada is set.
 */
#include "calculo/calificacion/escala.h"
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/xml.h"
#include "Ufunbas/alcance.h"
#include "Ufunbas/entrada.h"

namespace {
using S = ServicioEnergia;
using M = Magnitud;

// "A3" -> "A3_peninsular", "alfa3c" -> "alpha3_extrapeninsular"; "" for a text that is no zone.
std::string ClaveLocalidad(const std::string& zona) {
  // A text outside ZONAS_CLIMATICAS leaves before back() is called, which needs at least one
  // character.
  bool conocida = false;
  for (auto z : ZONAS_CLIMATICAS) conocida |= zona == z;
  if (!conocida) return "";
  if (zona.back() != 'c') return zona + "_peninsular";
  std::string clave = zona.substr(0, zona.size() - 1) + "_extrapeninsular";
  return clave.starts_with("alfa") ? "alpha" + clave.substr(4) : clave;
}

// The elements of the file; lighting has none.
constexpr struct {
  const char* elemento;
  M magnitud;
  // Empty stands for the total of all services, and is then also the key under which the values
  // are stored.
  std::optional<S> servicio = {};
} ESCALAS[] = {{"EmisionesTotales", M::Emisiones},
               {"DemandaCalefaccion", M::Demanda, S::Calefaccion},
               {"DemandaRefrigeracion", M::Demanda, S::Refrigeracion},
               {"EmisionesCalefaccion", M::Emisiones, S::Calefaccion},
               {"EmisionesRefrigeracion", M::Emisiones, S::Refrigeracion},
               {"EmisionesACS", M::Emisiones, S::ACS},
               {"CEPcalefaccion", M::EPriNoR, S::Calefaccion},
               {"CEPrefrigeracion", M::EPriNoR, S::Refrigeracion},
               {"CEPACS", M::EPriNoR, S::ACS},
               {"CEPtotal", M::EPriNoR}};

float Numero(const XMLNode& elemento) { return TFunBas::TextoAReal(elemento.Texto()); }

void EscalaTerciario(BaseCalculo& b) {
  // Upper bounds of A to F as multiples of the reference. A reference of 50 gives 20, 32.5, 50,
  // 65, 80 and 100; since a bound belongs to the next class, a building equal to its reference
  // gets a D.
  constexpr double BANDAS[6] = {0.4, 0.65, 1, 1.3, 1.6, 2};
  const auto escala = [&](M m, std::optional<S> s, float referencia) {
    b.ValoresReferencia[m][s] = referencia;
    for (int letra = 0; letra < 6; ++letra) b.LimitesClase[m][s][letra] = float(referencia * BANDAS[letra]);
  };
  for (S s : {S::Calefaccion, S::Refrigeracion}) escala(M::Demanda, s, b.RefDemanda[s]);
  for (S s : {S::Calefaccion, S::Refrigeracion, S::ACS, S::Iluminacion}) {
    escala(M::Emisiones, s, b.RefEmisiones[s]);
    escala(M::EPriNoR, s, b.RefEPriNoR[s]);
  }
  escala(M::Emisiones, {}, b.RefEmisionesTotales);
  escala(M::EPriNoR, {}, b.RefEPriNoRTotales);
}
} // namespace

std::span<const float> EscalaDe(const Edificio& edificio, M magnitud, std::optional<S> servicio) {
  const auto& limites = edificio.ObtenerCalculo()->LimitesClase[magnitud][servicio];
  const bool hastaE = edificio.ObtenerDatosGenerales().Modo_trabajo == TRABAJO_NUEVO || limites[5] == 0;
  // The fourth bound decides whether there is a scale. Four bounds give the letters A to E, six
  // give A to G.
  return std::span(limites).first(!(limites[3] > 0) ? 0 : hastaE ? 4 : 6);
}

std::string LetraMarcada(const calculo& c, const std::string& letra) {
  // Only a single letter takes the mark; "( - )" passes through unchanged.
  return c.EscalaEstimada && letra.size() == 1 ? letra + MARCA_ESTIMADA : letra;
}

void CargarValoresReferencia(calculo& c) {
  const DatosGenerales& datos = c.m_ptredificio->ObtenerDatosGenerales();
  // Reset before the early return, so that a tertiary building does not keep the mark of an
  // earlier load.
  c.EscalaEstimada = false;
  if (datos.EsTerciario()) return EscalaTerciario(c);

  const XMLNode tipo = XMLNode::Abrir(RutaDatos("database/Localidades.xml"), "Base_Datos")
                           .Hijo("Localidad", "nombre",
                                 ClaveLocalidad(c.m_ptredificio->ObtenerLocalizacion().zona_temperatura))
                           .Hijo("Tipo", "nombre", datos.EsUnifamiliar() ? "Unifamiliar" : "Bloque");
  // The origin noted at the total emissions stands for the scales of all indicators.
  c.EscalaEstimada = tipo.Hijo("Limites", "nombre", ESCALAS[0].elemento).Atributo("origen") == "estimado";

  XMLNode referencia = tipo.Hijo("Referencia", "nombre", ComoNuevo(datos) ? "Nuevo" : "Existente");
  for (const auto& e : ESCALAS) {
    c.ValoresReferencia[e.magnitud][e.servicio] = Numero(referencia.Hijo(e.elemento));
    XMLNode limites = tipo.Hijo("Limites", "nombre", e.elemento);
    // Without a first bound the cooling column becomes all zeros, which EscalaDe reports as no
    // scale.
    bool vacia = e.servicio == S::Refrigeracion && limites.Hijo(0).Texto().empty();
    for (int letra = 0; letra < 6; ++letra)
      c.LimitesClase[e.magnitud][e.servicio][letra] = vacia ? 0 : Numero(limites.Hijo(letra));
  }
}
