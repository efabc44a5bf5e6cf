/*
 * Adds up area and heat loss of the envelope of zone 0 and turns them into K, compactness, July
 * sun per floor area and leakage at 50 Pa, each beside its limit. SumarOpacos and SumarHuecos fill
 * different fields of the same IndicadoresHE1, so either may go first. The total area needs both,
 * and Limitar comes last because the limits are interpolated by the compactness, which needs that
 * area. The tables are opened again on each calculation.
 */
#include "Ufunbas/indicadores_he1.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/orientaciones.h"
#include "Edificio/puentes_termicos.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "plataforma/xml.h"
#include "Ufunbas/alcance.h"
#include "Ufunbas/propiedades_hueco.h"
#include "Ufunbas/sol.h"
#include "Ufunbas/sombras.h"
#include "Ufunbas/transmitancias.h"
#include "Ufunbas/u_cerramiento.h"
#include <algorithm>

namespace {

using Indicadores = IndicadoresHE1;

// By the position of the device in the openings window, whatever is written there.
constexpr const char* ACCESORIOS[] = {"Persiana exterior blanca",
                                      "Persiana exterior pastel",
                                      "Persiana exterior oscura",
                                      "Persiana exterior negra",
                                      "Persiana interior blanca",
                                      "Persiana interior pastel",
                                      "Persiana interior oscura",
                                      "Persiana interior negra",
                                      "Cortina interior blanca",
                                      "Cortina interior pastel",
                                      "Cortina interior oscura",
                                      "Cortina interior negra",
                                      "Contraventanas"};
// Column names in the Accesorios table, by type of glass; they must match its attributes letter
// for letter.
constexpr const char* VIDRIOS[] = {"Sencillo", "Doble", "Doblebajoemisivo"};

constexpr float Q_VIVIENDAS = 2, Q_OTROS_USOS = 4;     // July sun, kWh/m2
constexpr double FUGA_NUEVO = 16, FUGA_EXISTENTE = 29; // of the opaque envelope, m³/(h·m²) at 100 Pa
constexpr double DE_100_A_50_PA = 0.629;

XMLNode Tabla(const char* nombre) {
  return XMLNode::Abrir(RutaDatos(std::string("database/") + nombre + ".xml"), nombre);
}

// Empty text skips the strict check, so a zone without a row doesn't throw. Text that isn't a
// number does, and the message names the file from the row's parent, which works because Tabla
// uses one name for both the file and its root.
float Cifra(const XMLNode& fila, const char* atributo) {
  const std::string texto = fila.Atributo(atributo);
  if (!texto.empty() && !LeerRealEstricto(texto))
    throw ErrorXML(RutaDatos("database/" + fila.Padre().Nombre() + ".xml"),
                   "Error: " + std::string(atributo) + "=\"" + texto + "\"", 0, 0);
  return LeerReal(texto);
}

// Between two values of the compactness.
float Interpolar(double c, double c0, double c1, double v0, double v1) {
  // Clamping keeps the ends flat. Between 1 and 4, a compactness of 2.5 gives the value halfway,
  // and one of 6 gives v1.
  return float(v0 + (std::clamp(c, c0, c1) - c0) * (v1 - v0) / (c1 - c0));
}

// The stored index counts from 1. No device, an index beyond the list and a device without a row
// all give 1.
float FactorMovil(const DatosHuecos& g, const XMLNode& accesorios) {
  const int i = g.Indice_tipo_sombra_movil - 1;
  if (i < 0 || i >= int(std::size(ACCESORIOS))) return 1;
  const XMLNode fila = accesorios.Hijo("L", "Tipo", ACCESORIOS[i]);
  // Glass types 3 and 4 are low-emissivity too, so the clamp sends them to the third column.
  return fila ? Cifra(fila, VIDRIOS[std::clamp(g.Indice_tipo_cristal, 0, 2)]) : 1;
}

void SumarOpacos(Indicadores& r, const Edificio& e) {
  const Recinto& zona = *e.ObtenerRecinto(0);
  for (const FamiliaCerramientos& f : CERRAMIENTOS) {
    // Walls and floors against the ground go to terreno. A buried roof fails both tests and is
    // left out, as are surfaces towards neighbours or other rooms.
    const bool enterrado = f.contacto == Contacto::Terreno && f.parte != Parte::Cubierta;
    if (f.contacto != Contacto::Exterior && !enterrado) continue;
    Indicadores::Suma& suma = enterrado ? r.terreno : r.exterior;
    for (int tipo = 1; tipo <= f.Tipos(); ++tipo)
      if (const float area = f.Area(zona, tipo); area > 0) {
        suma.area += area;
        // Types count from 1 and ranuras from 0. W/(m²·K) by m² gives W/K, so 50 m² with a U of
        // 0.4 add 20.
        suma.perdida += area * UCerramiento(e, f.ranuras[tipo - 1]);
      }
  }
  const Construccion& c = e.ObtenerConstruccion();
  // Entries marked repetido add nothing here. The others give psi by length: 0.5 W/(m·K) along 20
  // m add 10 W/K.
  for (const PuenteTermico& p : PUENTES_LINEALES)
    if (!p.repetido) r.puentes += c.*p.psi * p.Longitud(c);
}

void SumarHuecos(Indicadores& r, const Edificio& e) {
  const XMLNode sol = Tabla("RadJulio").Hijo("L", "HE1", TFunBas::ZonaDelSol(e.ObtenerLocalizacion())),
                accesorios = Tabla("Accesorios");
  const float suelo = e.ObtenerRecinto(0)->Suelo_habitable_m2;
  // Without a row for the zone the sums still run, and this flag tells the caller that their zeros
  // aren't results.
  r.conSol = bool(sol);
  for (int i = 0; i < e.NumeroHuecos(); ++i) {
    const Huecos& grupo = *e.ObtenerHuecos(i);
    // A copy, because the overhang and setback of a skylight are cleared below and the building
    // must keep them.
    DatosHuecos g = grupo;
    // Must be taken before Longitud_alero_m is cleared. It is worked out for each group but used
    // only for the horizontal orientation.
    const float pozo = TFunBas::FactorSombraLucernario(g.Ancho_m, g.Alto_m, g.Longitud_alero_m);
    // The height of a skylight's well is no overhang, nor has it the setback of the window that it was.
    if (g.Tipo_de_hueco == LUCERNARIO) g.Longitud_alero_m = g.Retranqueo_m = 0;
    const float ventana = g.Ancho_m * g.Alto_m, movil = FactorMovil(g, accesorios);
    float entra = 0, area = 0; // skylights have no part in K
    for (int o = 0; o < int(std::size(ORIENTACIONES)); ++o) {
      const bool vertical = o <= ESTE;
      const char* orientacion = vertical ? LETRAS_ORIENTACION[o] : "Horiz"; // as in RadJulio.xml
      const float suya = ventana * grupo.Columnas[ORIENTACIONES[o]].NumeroVentanas();
      // Two windows of 1.5 m² where the table says 100 kWh/m² receive 300 kWh.
      const float incide = suya * Cifra(sol, orientacion);
      const float pasa = (vertical ? 1 : pozo) * TFunBas::GananciaSolarHueco(incide, orientacion, g, movil);
      if (vertical) area += suya;
      r.solIncidente[o] += incide;
      r.solEntrante[o] += pasa;
      entra += pasa;
    }
    // Only upright windows count here, so skylights stay out of K, of the compactness and of the
    // leakage, though their sun is part of qJulio.
    r.huecos.area += area;
    r.huecos.perdida += area * TFunBas::CalcularUHueco(g);
    r.aireHuecos += area * g.Permeabilidad_Ventanas;
    // One entry for each group, even when it is 0, so that positions match the group numbers.
    // Without habitable floor the quotient would be infinite.
    r.qGrupos.push_back(suelo > 0 ? entra / suelo : 0);
    r.qJulio += r.qGrupos.back();
  }
}

void Limitar(Indicadores& r, const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const XMLNode zona = Tabla("Klimite").Hijo("L", "HE1", e.ObtenerLocalizacion().zona_temperatura);
  // Both limits stay at 0 and conLimites at false, so a caller must look at the flag before
  // comparing.
  if (!zona || r.area == 0) return;
  r.conLimites = true;
  // Other uses have limits of their own, the same for works in an existing building.
  const std::string uso = d.EsTerciario() ? "T" : ObraDe(d).HE1Kq && !ComoNuevo(d) ? "R" : "";
  // The suffix picks the column: T for other uses, R for works in an existing dwelling that must
  // meet K and don't count as new, and none for the rest.
  r.KLimite = Interpolar(r.compacidad, 1, 4, Cifra(zona, ("Compacidad1" + uso).c_str()),
                         Cifra(zona, ("Compacidad4" + uso).c_str()));
  // The leakage limit starts to change at a compactness of 2, not 1, and its columns don't depend
  // on the use.
  r.n50Limite = Interpolar(r.compacidad, 2, 4, Cifra(zona, "VA2"), Cifra(zona, "VA4"));
}

} // namespace

IndicadoresHE1 CalcularIndicadoresHE1(const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const float volumen = e.ObtenerRecinto(0)->Volumen_total_m3;
  Indicadores r;
  r.qLimite = d.EsTerciario() ? Q_OTROS_USOS : Q_VIVIENDAS;
  SumarOpacos(r, e);
  SumarHuecos(r, e);
  r.area = r.exterior.area + r.terreno.area + r.huecos.area;
  // Without any envelope K and compactness stay 0. With 300 m³ and 200 m² the compactness is 1.5.
  if (r.area > 0) {
    r.K = (r.exterior.perdida + r.terreno.perdida + r.huecos.perdida + r.puentes) / r.area;
    r.compacidad = volumen / r.area;
  }
  if (volumen > 0) {
    const double fuga = d.Modo_trabajo == TRABAJO_NUEVO ? FUGA_NUEVO : FUGA_EXISTENTE;
    // Ground surfaces leak nothing. A new building with 100 m² of opaque exterior, 270 m³/h
    // through its windows and 300 m³ gives (1600 + 270) * 0.629 / 300, about 3.9 changes per hour.
    r.n50Teorico = float((fuga * r.exterior.area + r.aireHuecos) * DE_100_A_50_PA / volumen);
  }
  r.n50 = d.MideN50() ? d.Valorn50 : r.n50Teorico;
  Limitar(r, e);
  return r;
}
