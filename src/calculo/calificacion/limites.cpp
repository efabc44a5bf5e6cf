// The scale of a rating: regulatory limits by climate zone, reference values and bounds of the letters.
#include "calculo/calculo.h"
#include "calculo/calificacion/escala.h"
#include "calculo/calificacion/referencia.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/xml.h"
#include "Ufunbas/Ufunbas.h"

namespace {
struct LimitesZona {
  float demanda, demandaPorSuperficie;        // heating: a + b / floor area
  float nuevo[2], existente[2], terciario[2]; // non-renewable and total primary energy
};
// Winter zones alfa, A to E.
constexpr LimitesZona ZONAS[6] = {
    {15, 0, {25, 46}, {50, 63.25f}, {70, 165}}, {15, 0, {25, 50}, {50, 75}, {55, 155}},
    {15, 0, {28, 56}, {55, 80}, {50, 150}},     {20, 1000, {32, 64}, {65, 90}, {35, 140}},
    {27, 2000, {38, 76}, {70, 105}, {20, 130}}, {40, 3000, {43, 86}, {80, 115}, {10, 120}}};
// Positions in ZONAS, which follow the numbers returned by GrupoZonaInvierno: alfa 0, A 1, up to E
// 5.
constexpr int ALFA = 0, C = 3;

// An extension is held to what a new building must meet.
bool ComoNuevo(const DatosGenerales& d) {
  return d.Modo_trabajo == TRABAJO_NUEVO ||
         (d.Modo_trabajo == TRABAJO_EXISTENTE && d.TipoCalculoHE == HE_AMPLIACION);
}

// "A3" -> "A3_peninsular", "alfa3c" -> "alpha3_extrapeninsular"; "" for a text that is no zone.
std::string ClaveLocalidad(const std::string& zona) {
  bool conocida = false;
  for (auto z : ZONAS_CLIMATICAS) conocida |= zona == z;
  if (!conocida) return "";
  if (zona.back() != 'c') return zona + "_peninsular";
  // The final c goes first and the prefix last: "alfa3c" becomes "alfa3_extrapeninsular", and then
  // its first four characters are exchanged for "alpha".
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
// The position of a row is the column it fills in LimitesClase, so the order must match
// INDICADORES, by which letters are looked up. Columns 10 and 11, for lighting, are written by
// EscalaTerciario alone.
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

// Walks from the zone to the building type. It must be asked for dwellings only, because any
// typology other than 0 is taken for "Bloque".
XMLNode EscalasDeSuZona(const Edificio& e) { // of a dwelling
  return XMLNode::Abrir(RutaDatos("database/Localidades.xml"), "Base_Datos")
      .Hijo("Localidad", "nombre", ClaveLocalidad(e.ObtenerLocalizacion().zona_temperatura))
      .Hijo("Tipo", "nombre", e.ObtenerDatosGenerales().Tipologia_edificio == 0 ? "Unifamiliar" : "Bloque");
}

float Numero(const XMLNode& elemento) { return TFunBas::TextoAReal(elemento.Texto()); }

void EscalaTerciario(BaseCalculo& b) {
  // Multiples of the reference that bound A to F: a reference of 40 gives 16, 26, 40, 52, 64 and
  // 80.
  constexpr double BANDAS[6] = {0.4, 0.65, 1, 1.3, 1.6, 2};
  // In the order of the columns of LimitesClase. Total emissions are added up here from the four
  // services, while total primary energy is taken from RefEPriNoRTotales, so that field must be
  // set as well.
  const double referencia[12] = {double(b.RefEmisionesCalefaccion) + b.RefEmisionesRefrigeracion +
                                     b.RefEmisionesACS + b.RefEmisionesIluminacion,
                                 b.RefDemandaCalefaccion,
                                 b.RefDemandaRefrigeracion,
                                 b.RefEmisionesCalefaccion,
                                 b.RefEmisionesRefrigeracion,
                                 b.RefEmisionesACS,
                                 b.RefEPriNoRCalefaccion,
                                 b.RefEPriNoRRefrigeracion,
                                 b.RefEPriNoRACS,
                                 b.RefEPriNoRTotales,
                                 b.RefEmisionesIluminacion,
                                 b.RefEPriNoRIluminacion};
  for (int letra = 0; letra < 6; ++letra)
    for (int i = 0; i < 12; ++i) b.LimitesClase[letra][i] = float(referencia[i] * BANDAS[letra]);
}
} // namespace

bool EscalaEstimada(const Edificio& e) {
  // A tertiary building is answered without looking into the table, since its scale comes from its
  // own reference.
  return !e.ObtenerDatosGenerales().EsTerciario() &&
         EscalasDeSuZona(e).Hijo("Limites", "nombre", ESCALAS[0].nombre).Atributo("origen") == "estimado";
}

void calculo::CalcularLimites() {
  const DatosGenerales& datos = m_ptredificio->ObtenerDatosGenerales();
  const Localizacion& lugar = m_ptredificio->ObtenerLocalizacion();
  const std::string& texto = lugar.zona_temperatura;
  // Cleared before the zone is checked, so a text that is no zone leaves zeros and not the limits
  // of an earlier one.
  LimiteCalefaccion = LimiteRefrigeracion = LimiteEPNoR = LimiteEPTotal = 0;
  const int zona = GrupoZonaInvierno(texto);
  if (zona < 0) return;

  const LimitesZona& z = ZONAS[zona];
  float superficie = m_ptredificio->ObtenerRecinto(0)->Suelo_habitable_m2;
  // In zone C with 100 m2 this gives 20 + 1000 / 100 = 30. Without a floor area only the fixed
  // part remains, which avoids a division by zero.
  LimiteCalefaccion =
      superficie > 0 ? float(z.demanda + double(z.demandaPorSuperficie) / superficie) : z.demanda;
  // The digit of the zone is its summer part; summer 4 is allowed 20, the others 15.
  LimiteRefrigeracion = texto.find('4') != std::string::npos ? 20 : 15;

  // There is a last character to read here, as GrupoZonaInvierno returns -1 for an empty text.
  bool isla = texto.back() == 'c';
  bool ciudad = lugar.Provincia == "Ceuta" || lugar.Provincia == "Melilla";
  const float* limites;
  double cargaInterna = 0, factorNoR = 1, factorTotal = 1;
  if (datos.Tipologia_edificio < 3) {
    limites = ComoNuevo(datos) ? z.nuevo : z.existente;
    // Islands get the higher limits in each zone but alfa, Ceuta and Melilla only up to zone C. An
    // existing dwelling in "A3c" gets 50 * 1.25 = 62.5 non-renewable and 75 * 1.15 = 86.25 total.
    if (zona != ALFA && (isla || (ciudad && zona <= C))) factorNoR = 1.25, factorTotal = 1.15;
  } else {
    limites = z.terciario;
    cargaInterna = TFunBas::CalcularCargaInternaMedia(datos);
    // Here alfa is not excepted, and both limits grow by the same factor.
    if (isla || ciudad) factorNoR = factorTotal = 1.4;
  }
  // A tertiary building in zone C with a mean internal load of 6 gets 35 + 8 * 6 = 83 here and 140
  // + 9 * 6 = 194 below. For dwellings the load stays 0, which leaves the table value times its
  // factor.
  LimiteEPNoR = float((limites[0] + 8 * cargaInterna) * factorNoR);
  LimiteEPTotal = float((limites[1] + 9 * cargaInterna) * factorTotal);
}

void calculo::CargarValoresReferencia() {
  const DatosGenerales& datos = m_ptredificio->ObtenerDatosGenerales();
  // The Ref... fields must already hold the results of the reference building, since the bounds
  // are multiples of them.
  if (datos.Tipologia_edificio >= 3) return EscalaTerciario(*this);

  const XMLNode tipo = EscalasDeSuZona(*m_ptredificio);

  XMLNode referencia = tipo.Hijo("Referencia", "nombre", ComoNuevo(datos) ? "Nuevo" : "Existente");
  for (int i = 0; i < 12; ++i) ValoresReferencia[i] = Numero(referencia.Hijo(REFERENCIAS[i]));
  // Entry 9 is the hot water demand after the minimum solar share, entry 8 the one before it. The
  // test looks at the work mode and not at ComoNuevo, so an extension reads the "Nuevo" values and
  // still has this entry replaced.
  if (datos.Modo_trabajo != TRABAJO_NUEVO) ValoresReferencia[9] = ValoresReferencia[8];

  for (int i = 0; i < 10; ++i) {
    XMLNode limites = tipo.Hijo("Limites", "nombre", ESCALAS[i].nombre);
    // A cooling scale without its first bound is stored as zeros, which LetraCalificacion shows as
    // "( - )".
    bool vacia = ESCALAS[i].refrigeracion && limites.Hijo(0).Texto().empty();
    for (int letra = 0; letra < 6; ++letra) LimitesClase[letra][i] = vacia ? 0 : Numero(limites.Hijo(letra));
  }
}
