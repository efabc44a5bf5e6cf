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
constexpr const char* VIDRIOS[] = {"Sencillo", "Doble", "Doblebajoemisivo"};

constexpr float Q_VIVIENDAS = 2, Q_OTROS_USOS = 4;     // July sun, kWh/m2
constexpr double FUGA_NUEVO = 16, FUGA_EXISTENTE = 29; // of the opaque envelope, m³/(h·m²) at 100 Pa
constexpr double DE_100_A_50_PA = 0.629;

XMLNode Tabla(const char* nombre) {
  return XMLNode::Abrir(RutaDatos(std::string("database/") + nombre + ".xml"), nombre);
}

float Cifra(const XMLNode& fila, const char* atributo) { return LeerReal(fila.Atributo(atributo)); }

// Between two values of the compactness.
float Interpolar(double c, double c0, double c1, double v0, double v1) {
  return float(v0 + (std::clamp(c, c0, c1) - c0) * (v1 - v0) / (c1 - c0));
}

float FactorMovil(const DatosHuecos& g, const XMLNode& accesorios) {
  const int i = g.Indice_tipo_sombra_movil - 1;
  if (i < 0 || i >= int(std::size(ACCESORIOS))) return 1;
  const XMLNode fila = accesorios.Hijo("L", "Tipo", ACCESORIOS[i]);
  return fila ? Cifra(fila, VIDRIOS[std::clamp(g.Indice_tipo_cristal, 0, 2)]) : 1;
}

void SumarOpacos(Indicadores& r, const Edificio& e) {
  const Recinto& zona = *e.ObtenerRecinto(0);
  for (const FamiliaCerramientos& f : CERRAMIENTOS) {
    if (!CuentaEnK(f)) continue;
    Indicadores::Suma& suma = f.contacto == Contacto::Exterior ? r.exterior : r.terreno;
    for (int tipo = 1; tipo <= f.Tipos(); ++tipo)
      if (const float area = f.Area(zona, tipo); area > 0) {
        suma.area += area;
        suma.perdida += area * UCerramiento(e, f.ranuras[tipo - 1]);
      }
  }
  const Construccion& c = e.ObtenerConstruccion();
  for (const PuenteTermico& p : PUENTES_LINEALES)
    if (!p.repetido) r.puentes += c.*p.psi * p.Longitud(c);
}

void SumarHuecos(Indicadores& r, const Edificio& e) {
  const XMLNode sol = Tabla("RadJulio").Hijo("L", "HE1", TFunBas::ZonaDelSol(e.ObtenerLocalizacion())),
                accesorios = Tabla("Accesorios");
  const float suelo = e.ObtenerRecinto(0)->Suelo_habitable_m2;
  r.conSol = bool(sol);
  for (int i = 0; i < e.NumeroHuecos(); ++i) {
    const Huecos& grupo = *e.ObtenerHuecos(i);
    DatosHuecos g = grupo;
    // A skylight lies in a well, which shades it whatever its slope; a window's setback is none of its own.
    const bool lucernario = g.Tipo_de_hueco == LUCERNARIO;
    const float pozo =
        lucernario ? TFunBas::FactorSombraLucernario(g.Ancho_m, g.Alto_m, g.Longitud_alero_m) : 1;
    if (lucernario) g.Retranqueo_m = g.Longitud_alero_m = g.Distancia_alero_m = 0;
    const float ventana = g.Ancho_m * g.Alto_m, movil = FactorMovil(g, accesorios);
    const float area = AreaGrupo(grupo);
    float entra = 0;
    for (int o = 0; o < int(std::size(ORIENTACIONES)); ++o) {
      const char* orientacion = o <= ESTE ? LETRAS_ORIENTACION[o] : "Horiz"; // as in RadJulio.xml
      const float suya = ventana * grupo.Columnas[ORIENTACIONES[o]].NumeroVentanas();
      const float incide = suya * Cifra(sol, orientacion);
      const float pasa = pozo * TFunBas::GananciaSolarHueco(incide, orientacion, g, movil);
      r.solIncidente[o] += incide;
      r.solEntrante[o] += pasa;
      entra += pasa;
    }
    r.huecos.area += area;
    r.huecos.perdida += area * TFunBas::CalcularUHueco(g);
    r.aireHuecos += area * g.Permeabilidad_Ventanas;
    r.qGrupos.push_back(suelo > 0 ? entra / suelo : 0);
    r.qJulio += r.qGrupos.back();
  }
}

void Limitar(Indicadores& r, const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const XMLNode zona = Tabla("Klimite").Hijo("L", "HE1", e.ObtenerLocalizacion().zona_temperatura);
  if (!zona || r.area == 0) return;
  r.conLimites = true;
  // Other uses have limits of their own, the same for works in an existing building.
  const std::string uso = d.EsTerciario() ? "T" : ComoNuevo(d) ? "" : "R";
  r.KLimite = Interpolar(r.compacidad, 1, 4, Cifra(zona, ("Compacidad1" + uso).c_str()),
                         Cifra(zona, ("Compacidad4" + uso).c_str()));
  r.n50Limite = Interpolar(r.compacidad, 2, 4, Cifra(zona, "VA2"), Cifra(zona, "VA4"));
}

} // namespace

bool CuentaEnK(const FamiliaCerramientos& f) {
  return f.contacto == Contacto::Exterior || f.contacto == Contacto::Terreno;
}

bool CompensaU(const Edificio& e, const XMLNode& limites) {
  const ObraHE& obra = ObraDe(e.ObtenerDatosGenerales());
  if (obra.HE1Klim) return false;
  const Recinto& zona = *e.ObtenerRecinto(0);
  double exceso = 0; // W/K
  for (const FamiliaCerramientos& f : CERRAMIENTOS)
    for (int tipo = 1; CuentaEnK(f) && tipo <= f.Tipos(); ++tipo)
      if (const int ranura = f.ranuras[tipo - 1]; obra.Juzga(zona.Reh[ranura]))
        exceso += f.Area(zona, tipo) * (UCerramiento(e, ranura) - Cifra(limites, LimiteU(e, ranura)));
  for (int i = 0; i < e.NumeroHuecos(); ++i)
    if (const Huecos& g = *e.ObtenerHuecos(i); obra.Juzga(g.HuecoReh))
      exceso += AreaGrupo(g) * (TFunBas::CalcularUHueco(g) - Cifra(limites, LimiteU(g)));
  return exceso < 0;
}

float Compacidad(const Edificio& e) {
  const Recinto& zona = *e.ObtenerRecinto(0);
  float area = 0;
  for (const FamiliaCerramientos& f : CERRAMIENTOS)
    for (int tipo = 1; CuentaEnK(f) && tipo <= f.Tipos(); ++tipo) area += f.Area(zona, tipo);
  for (int i = 0; i < e.NumeroHuecos(); ++i) area += AreaGrupo(*e.ObtenerHuecos(i));
  return area > 0 ? zona.Volumen_total_m3 / area : 0;
}

IndicadoresHE1 CalcularIndicadoresHE1(const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const float volumen = e.ObtenerRecinto(0)->Volumen_total_m3;
  Indicadores r;
  r.qLimite = d.EsTerciario() ? Q_OTROS_USOS : Q_VIVIENDAS;
  SumarOpacos(r, e);
  SumarHuecos(r, e);
  r.area = r.exterior.area + r.terreno.area + r.huecos.area;
  if (r.area > 0) {
    r.K = (r.exterior.perdida + r.terreno.perdida + r.huecos.perdida + r.puentes) / r.area;
    r.compacidad = Compacidad(e);
  }
  if (volumen > 0) {
    const double fuga = d.Modo_trabajo == TRABAJO_NUEVO ? FUGA_NUEVO : FUGA_EXISTENTE;
    r.n50Teorico = float((fuga * r.exterior.area + r.aireHuecos) * DE_100_A_50_PA / volumen);
  }
  r.n50 = d.Tipon50 == N50_TEORICO ? r.n50Teorico : d.Valorn50;
  Limitar(r, e);
  return r;
}
