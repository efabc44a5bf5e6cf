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

// "A3" -> "A3_peninsular", "alfa3c" -> "alpha3_extrapeninsular"; "" for a text that is no zone.
std::string ClaveLocalidad(const std::string& zona) {
  bool conocida = false;
  for (auto z : ZONAS_CLIMATICAS) conocida |= zona == z;
  if (!conocida) return "";
  if (zona.back() != 'c') return zona + "_peninsular";
  std::string clave = zona.substr(0, zona.size() - 1) + "_extrapeninsular";
  return clave.starts_with("alfa") ? "alpha" + clave.substr(4) : clave;
}

// Element of the reference building for each of ValoresReferencia.
constexpr const char* REFERENCIAS[12] = {"EmisionesCalefaccion",
                                         "EmisionesACS",
                                         "EmisionesRefrigeracion",
                                         "CEPcalefaccion",
                                         "CEPACS",
                                         "CEPrefrigeracion",
                                         "DemandaCalefaccion",
                                         "DemandaRefrigeracion",
                                         "DemandaACS",
                                         "DemandaACS_solar_minima",
                                         "EmisionesTotales",
                                         "CEPtotal"};

// Scale element for each column of LimitesClase; lighting has none.
struct Escala {
  const char* nombre;
  bool refrigeracion; // without a first bound the whole column is empty
};
constexpr Escala ESCALAS[10] = {{"EmisionesTotales", false},
                                {"DemandaCalefaccion", false},
                                {"DemandaRefrigeracion", true},
                                {"EmisionesCalefaccion", false},
                                {"EmisionesRefrigeracion", true},
                                {"EmisionesACS", false},
                                {"CEPcalefaccion", false},
                                {"CEPrefrigeracion", true},
                                {"CEPACS", false},
                                {"CEPtotal", false}};

float Numero(const XMLNode& elemento) { return TFunBas::TextoAReal(elemento.Texto()); }

void EscalaTerciario(BaseCalculo& b) {
  constexpr double BANDAS[6] = {0.4, 0.65, 1, 1.3, 1.6, 2};
  const double referencia[12] = {double(b.RefEmisiones[S::Calefaccion]) + b.RefEmisiones[S::Refrigeracion] +
                                     b.RefEmisiones[S::ACS] + b.RefEmisiones[S::Iluminacion],
                                 b.RefDemanda[S::Calefaccion],
                                 b.RefDemanda[S::Refrigeracion],
                                 b.RefEmisiones[S::Calefaccion],
                                 b.RefEmisiones[S::Refrigeracion],
                                 b.RefEmisiones[S::ACS],
                                 b.RefEPriNoR[S::Calefaccion],
                                 b.RefEPriNoR[S::Refrigeracion],
                                 b.RefEPriNoR[S::ACS],
                                 b.RefEPriNoRTotales,
                                 b.RefEmisiones[S::Iluminacion],
                                 b.RefEPriNoR[S::Iluminacion]};
  for (int letra = 0; letra < 6; ++letra)
    for (int i = 0; i < 12; ++i) b.LimitesClase[letra][i] = float(referencia[i] * BANDAS[letra]);
}
} // namespace

std::string LetraMarcada(const calculo& c, const std::string& letra) {
  return c.EscalaEstimada && letra.size() == 1 ? letra + MARCA_ESTIMADA : letra;
}

void CargarValoresReferencia(calculo& c) {
  const DatosGenerales& datos = c.m_ptredificio->ObtenerDatosGenerales();
  c.EscalaEstimada = false;
  if (datos.EsTerciario()) return EscalaTerciario(c);

  const XMLNode tipo = XMLNode::Abrir(RutaDatos("database/Localidades.xml"), "Base_Datos")
                           .Hijo("Localidad", "nombre",
                                 ClaveLocalidad(c.m_ptredificio->ObtenerLocalizacion().zona_temperatura))
                           .Hijo("Tipo", "nombre", datos.EsUnifamiliar() ? "Unifamiliar" : "Bloque");
  c.EscalaEstimada = tipo.Hijo("Limites", "nombre", ESCALAS[0].nombre).Atributo("origen") == "estimado";

  XMLNode referencia = tipo.Hijo("Referencia", "nombre", ComoNuevo(datos) ? "Nuevo" : "Existente");
  for (int i = 0; i < 12; ++i) c.ValoresReferencia[i] = Numero(referencia.Hijo(REFERENCIAS[i]));
  if (datos.Modo_trabajo != TRABAJO_NUEVO) c.ValoresReferencia[9] = c.ValoresReferencia[8];

  for (int i = 0; i < 10; ++i) {
    XMLNode limites = tipo.Hijo("Limites", "nombre", ESCALAS[i].nombre);
    bool vacia = ESCALAS[i].refrigeracion && limites.Hijo(0).Texto().empty();
    for (int letra = 0; letra < 6; ++letra)
      c.LimitesClase[letra][i] = vacia ? 0 : Numero(limites.Hijo(letra));
  }
}
