#include "proyecto/expres.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/referencia.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "Edificio/cerramientos.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/orientaciones.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include "plataforma/xml.h"
#include "proyecto/demandas.h"
#include "Ufunbas/indicadores_he1.h"
#include "Ufunbas/propiedades_hueco.h"
#include "Ufunbas/puentes_termicos.h"
#include "Ufunbas/transmitancias.h"
#include "Ufunbas/u_cerramiento.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>
#include <cmath>
#include <map>
#include <numeric>
#include <utility>

namespace {

constexpr int MEDIA_RENOVACION = 1; // of an unheated room: half its air an hour

// W/m2K by kind of element.
std::map<std::string, float> TransmitanciasPeriodo(const std::string& periodo, const std::string& zona) {
  constexpr const char *LETRAS[] = {"alfa", "A", "B", "C", "D", "E"},
                       *ELEMENTOS[] = {"murosext",  "murosl_ln",   "murosln_ext", "cubext",
                                       "cubl_ln",   "cubln_ext",   "suelot",      "suelovs",
                                       "suelol_ln", "sueloln_ext", "hueco"};
  const std::string fichero = RutaDatos("database/ValoresDefectoU.xml");
  const int grupo = GrupoZonaInvierno(zona);
  XMLNode fila;
  if (grupo >= 0) fila = XMLNode::Abrir(fichero, "ValoresDefectoU").Hijo(periodo).Hijo(LETRAS[grupo]);
  std::map<std::string, float> u;
  for (const char* elemento : ELEMENTOS) {
    const auto valor = LeerRealEstricto(fila.Atributo(elemento));
    if (!valor || !(*valor > 0 && *valor <= 10))
      throw std::runtime_error("No hay valores de U (" + std::string(elemento) + ") para el periodo \"" +
                               periodo + "\" en la zona climática \"" + zona + "\".\n" +
                               RutaVisible(fichero));
    u[elemento] = float(*valor);
  }
  return u;
}

// An element by the slot of its first type; U of the period, also of the skin of the unheated room behind.
struct Elemento {
  int ranura;
  const char *u, *uPiel = "";
};
constexpr Elemento CUBIERTAS[] = {{Ranura::TechoExt1, "cubext"},
                                  {Ranura::TechoVent1, "cubl_ln", "cubln_ext"},
                                  {Ranura::TechoOtro1, "cubl_ln"}};
constexpr Elemento SUELOS[] = {{Ranura::SueloTerr1, "suelot"},
                               {Ranura::SueloOtro1, "suelovs"},
                               {Ranura::SueloVent1, "suelol_ln", "sueloln_ext"},
                               {Ranura::SueloOtro2, "suelol_ln"}};
constexpr Elemento MEDIANERA = {Ranura::MuroOtro1, "murosl_ln"},
                   LOCAL = {Ranura::MuroOtro3, "murosl_ln", "murosln_ext"};

// Elements as those of a new building; bridges, storeys and colours stay.
void VaciarEnvolvente(Edificio& e, Construccion& c) {
  for (int i = 0; i < Ranura::NUMERO; ++i) e.VaciarComposicion(i);
  static_cast<AreasRecinto&>(*e.ObtenerRecinto(0)) = {};
  while (e.NumeroHuecos() > 0) e.EliminarHuecos(e.NumeroHuecos() - 1);
  while (e.NumeroSistemas() > 0) e.EliminarSistema(e.NumeroSistemas() - 1);

  using C = Construccion;
  const C nueva;
  for (auto campo :
       {&C::UltimoMuroExt, &C::UltimoMuroOtro, &C::UltimoSueloTerreno, &C::UltimoSueloOtro,
        &C::UltimaCubiertaHz, &C::UltimaCubiertaIncl, &C::UltimaCubiertaOtra, &C::Orientacion_Otro_Local1,
        &C::Orientacion_Otro_Local2, &C::Renovacion_Otro_Local1, &C::Renovacion_Otro_Local2,
        &C::Renovacion_Otro_Local_suelo1, &C::Renovacion_Otro_Local_suelo2, &C::Renovacion_Buhardilla1,
        &C::Renovacion_Buhardilla2, &C::Def_Puentes_termicos})
    c.*campo = nueva.*campo;
  for (auto campo :
       {&C::Profundidad_muro_enterrado_m1, &C::Profundidad_muro_enterrado_m2,
        &C::Profundidad_suelo_enterrado_m1, &C::Profundidad_suelo_enterrado_m2,
        &C::Profundidad_suelo_enterrado_m3, &C::D_Longitud_aislamiento_m1, &C::D_Longitud_aislamiento_m2,
        &C::D_Longitud_aislamiento_m3, &C::Ra_Resitencia_aislante_m2K_W1, &C::Ra_Resitencia_aislante_m2K_W2,
        &C::Ra_Resitencia_aislante_m2K_W3})
    c.*campo = nueva.*campo;
  for (auto campo : {&C::Tipo_aislamiento_suelo1, &C::Tipo_aislamiento_suelo2, &C::Tipo_aislamiento_suelo3})
    c.*campo = nueva.*campo;
  c.Longitud_puentes_termicos_modo = PT_ESTIMADOS;
}

// Insulation goes past floors, pillars and window frames: without that no building meets the code of 2019.
void AislarPuentes(Construccion& c) {
  c.Def_Puentes_termicos = 2;
  c.Def_Puentes_termicos_pilares = c.Def_Puentes_termicos_ventanas = 1;
}

constexpr int VIDRIO_PROPIO = 5; // triple glass, which the catalogue lacks

// Glass and frame. Double windows got better with what the code asks of them.
struct Acristalamiento {
  int familia;
  const char* vidrio;
  int marco;
  float fraccion; // of the frame, %
  int junta;
};
constexpr Acristalamiento SENCILLO = {0, "6", 3, 20, 6}, AISLANTES[] = {{1, "4-6-4", 1, 10, 8},
                                                                        {2, "4-15-4", 2, 10, 8},
                                                                        {4, "4-15-4", 6, 20, 8},
                                                                        {VIDRIO_PROPIO, "", 6, 20, 8}};
constexpr int CAJA_AISLADA = 2, JUNTA_ESTANCA = 12; // what the code of 2019 asks for in cold zones

void Acristalar(DatosHuecos& g, const Acristalamiento& a) {
  const std::vector<std::string> codigos = CodigosVidrio(a.familia);
  g.Indice_tipo_cristal = a.familia;
  g.Indice_cristal_concreto = int(std::ranges::find(codigos, a.vidrio) - codigos.begin());
  g.Indice_marco = a.marco;
  g.Fraccion_marco_tanto_por_cien = a.fraccion;
  g.Indice_tipo_junta = a.junta;
  AplicarCristal(g);
  if (a.familia == VIDRIO_PROPIO) g.U_cristal_W_m2K = 0.8f, g.FS_cristal_tanto_por_uno = 0.5f;
  AplicarMarco(g);
}

// The plainest double window that the period allows.
void AcristalarDoble(DatosHuecos& g, float limite) {
  for (const Acristalamiento& a : AISLANTES) {
    Acristalar(g, a);
    if (TFunBas::CalcularUHueco(g) <= limite) return;
  }
}

// A group without windows, which the building owns.
Huecos& AnadirGrupo(Edificio& e, float ancho, float alto) {
  Huecos& g = *new Huecos(&e);
  g.Nombre_hueco = "Grupo " + std::to_string(e.NumeroHuecos());
  g.Ancho_m = ancho;
  g.Alto_m = alto;
  g.Retranqueo_m = 0.1f;
  g.Altura_Caja_de_persiana_m = 0.2f;
  return g;
}

// In the first facade with room for it, or in the largest one.
int FachadaPuerta(const DatosExpres& d) {
  int mayor = 0;
  for (int o = 0; o < 6; ++o) {
    if (d.MuroNeto(o) >= d.anchoPuerta * d.altoPuerta && d.MuroNeto(o) > 0) return o;
    if (d.MuroNeto(o) > d.MuroNeto(mayor)) mayor = o;
  }
  return mayor;
}

void PonerHuecos(Edificio& e, const DatosExpres& d, float limite) {
  constexpr int PERSIANA_PASTEL = 2, CONTRAVENTANAS = 13;
  const bool conCodigo = d.periodo == PERIODOS[2] || d.periodo == PERIODOS[3],
             nueva = d.periodo == PERIODOS[3];
  const auto cerrar = [&](Huecos& g) {
    if (!nueva) return;
    g.Indice_tipo_junta = JUNTA_ESTANCA;
    AplicarTipoJunta(g);
  };
  Recinto* const zona = e.ObtenerRecinto(0);
  for (const VentanasExpres& v : d.ventanas) {
    if (std::ranges::all_of(v.numero, [](int n) { return n <= 0; })) continue;
    Huecos& g = AnadirGrupo(e, v.ancho, v.alto);
    for (std::size_t o = 0; o < v.numero.size(); ++o) g.Columnas[o].AnadirVentanas(v.numero[o], zona);
    if (v.sombra == SombraExpres::Contraventana) g.Indice_tipo_sombra_movil = CONTRAVENTANAS;
    if (v.sombra == SombraExpres::Persiana) {
      g.Indice_tipo_sombra_movil = PERSIANA_PASTEL;
      g.Existe_Caja_persiana = 0; // there is one, insulated since the code counts it
      g.Tipo_de_U_Caja_persiana = conCodigo ? CAJA_AISLADA : 0;
    }
    AjustarCajaPersiana(g);
    if (v.doble)
      AcristalarDoble(g, limite);
    else
      Acristalar(g, SENCILLO);
    cerrar(g);
  }
  if (e.ObtenerDatosGenerales().EsPiso()) return; // a flat's door opens to the landing
  Huecos& puerta = AnadirGrupo(e, d.anchoPuerta, d.altoPuerta);
  puerta.Tipo_de_hueco = PUERTA;
  puerta.Columnas[FachadaPuerta(d)].AnadirVentanas(1, zona);
  Acristalar(puerta,
             d.puertaMetalica ? Acristalamiento{0, "6", 0, 50, 6} : Acristalamiento{0, "6", 3, 100, 6});
  cerrar(puerta);
  AjustarCajaPersiana(puerta);
}

// Insulation under the whole slab, as much as its U asks for.
void AislarSolera(Edificio& e, float limite) {
  Construccion c = e.ObtenerConstruccion();
  c.Tipo_aislamiento_suelo1 = AISL_CONTINUO;
  for (c.Ra_Resitencia_aislante_m2K_W1 = 0.5f; c.Ra_Resitencia_aislante_m2K_W1 < 5;
       c.Ra_Resitencia_aislante_m2K_W1 += 0.5f) {
    e.AsignarConstruccion(c);
    if (UCerramiento(e, Ranura::SueloTerr1) <= limite) return;
  }
}

constexpr int AISLABLES[] = {Ranura::MuroExt1, Ranura::TechoExt1, Ranura::TechoVent1, Ranura::SueloOtro1};

// As much insulation as the shape of a new building asks for. False: it isn't enough.
bool AislarHastaK(Edificio& e) {
  constexpr float MEJOR = 0.15f; // no wall is better
  while (true) {
    const IndicadoresHE1 he1 = CalcularIndicadoresHE1(e);
    if (!he1.conLimites || he1.K <= he1.KLimite) return true;
    bool queda = false;
    for (int ranura : AISLABLES)
      if (float& u = e.ObtenerComposicion(ranura)->U_W_m2K; u > MEJOR) {
        u = std::round(90 * u) / 100;
        queda = true;
      }
    if (!queda) return false;
  }
}

// The next better glass. False: there is none.
bool MejorarVidrios(Edificio& e) {
  bool mejor = false;
  for (int i = 0; i < e.NumeroHuecos(); ++i) {
    Huecos& g = *e.ObtenerHuecos(i);
    const auto a = std::ranges::find(AISLANTES, g.Indice_tipo_cristal, &Acristalamiento::familia);
    if (a == std::end(AISLANTES) || a + 1 == std::end(AISLANTES)) continue;
    const int junta = g.Indice_tipo_junta;
    Acristalar(g, a[1]);
    g.Indice_tipo_junta = junta;
    AplicarTipoJunta(g);
    mejor = true;
  }
  return mejor;
}

// Insulation first, then better glass with as much of it as that leaves to do.
void CumplirK(Edificio& e) {
  std::vector<float> antes;
  for (int ranura : AISLABLES) antes.push_back(e.ObtenerComposicion(ranura)->U_W_m2K);
  while (!AislarHastaK(e) && MejorarVidrios(e))
    for (std::size_t i = 0; i < antes.size(); ++i) e.ObtenerComposicion(AISLABLES[i])->U_W_m2K = antes[i];
  if (e.ObtenerRecinto(0)->Suelo_al_terreno_m2(1) > 0 && !AislarHastaK(e)) AislarSolera(e, 0);
}

// Where the envelope of a new dwelling promises too little, the code's test of its tightness decides.
void PonerHermeticidad(Edificio& e, bool nueva) {
  DatosGenerales d = e.ObtenerDatosGenerales();
  d.Tipon50 = N50_TEORICO;
  e.AsignarDatosGenerales(d);
  if (!nueva) return;
  const IndicadoresHE1 he1 = CalcularIndicadoresHE1(e);
  if (d.EsTerciario() || !he1.conLimites || he1.n50Teorico <= he1.n50Limite) return;
  d.Tipon50 = N50_MEDIDO;
  d.Valorn50 = std::floor(he1.n50Limite * 10) / 10;
  e.AsignarDatosGenerales(d);
}

void PonerVentilacion(Edificio& e, const DatosExpres& d, bool terciario) {
  Ventilacion v = e.ObtenerVentilacion();
  v.N_viviendas = e.ObtenerDatosGenerales().EsBloque() ? d.viviendas : 1;
  v.N_dormitorios_dobles = d.dormitorios;
  v.N_salas_estar_comedor = 1;
  v.N_cuartos_de_banyo = d.banos + 1; // the kitchen is a wet room too
  v.Tipologias = {};
  v.UltimaTipologia = 0;
  v.nrenovventilacion = terciario ? RenovacionesIDA(e, d.calidadAire) : d.renovaciones;
  e.AsignarVentilacion(v);
}

} // namespace

float DatosExpres::MuroNeto(int o) const {
  double neto = fachada[o];
  for (const VentanasExpres& v : ventanas) neto -= v.numero[o] * double(v.ancho) * v.alto;
  return float(std::round(neto * 1000) / 1000 + 0.0); // a facade of glass leaves exactly nothing
}

int PeriodoDelAno(int ano) { return (ano >= 1979) + (ano > 2013) + (ano > 2019); }

std::vector<Entorno::Aviso> ImpedimentosExpres(const Edificio& edificio, const DatosExpres& d) {
  std::string texto;
  for (int o = 0; o < 6; ++o)
    if (d.MuroNeto(o) < 0)
      texto += (texto.empty() ? "" : "\n") + std::string("Datos ilógicos introducidos al ") +
               NOMBRES_ORIENTACION[o] +
               ". Hay mas superficie de ventanas que superficie total (ventans+muros) en esa orientación)";
  if (texto.empty() && std::ranges::all_of(d.fachada, [](float m2) { return m2 == 0; }))
    texto = "Falta la superficie de las fachadas";
  if (!texto.empty()) return {{texto, "AVISO"}};
  Edificio prueba(edificio);
  ConstruirExpres(prueba, d);
  std::vector<Entorno::Aviso> avisos = ImpedimentosCalculo(prueba);
  for (auto& [texto, titulo] : avisos)
    if (texto.find("«Global»") != texto.npos || texto.find("«Suelos»") != texto.npos) // here on this form
      texto = texto.substr(0, texto.find(". ")) +
              ". Corrija «Volumen total (m3)», «Suelo habitable (m2)» u «Opacos horizontales (m2)»";
  return avisos;
}

bool TieneDefinicion(const Edificio& e) {
  for (int i = 0; i < e.NumeroHuecos(); ++i)
    for (const ColumnaHuecos& c : e.ObtenerHuecos(i)->Columnas)
      if (c.NumeroVentanas() > 0) return true;
  return e.NumeroSistemas() > 0 ||
         !(static_cast<const AreasRecinto&>(*e.ObtenerRecinto(0)) == AreasRecinto{});
}

void ConstruirExpres(Edificio& e, const DatosExpres& d) {
  const auto u = TransmitanciasPeriodo(d.periodo, e.ObtenerLocalizacion().zona_temperatura);
  Recinto& zona = *e.ObtenerRecinto(0);
  Construccion obra = e.ObtenerConstruccion();
  VaciarEnvolvente(e, obra);

  zona.Volumen_total_m3 = d.volumen;
  zona.Suelo_habitable_m2 = d.suelo;
  for (int o = 0; o < 6; ++o) zona.Muro_ext_m2(1, o) = d.MuroNeto(o);
  e.ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K = u.at("murosext");
  const auto poner = [&](const Elemento& x, float area) {
    const auto uno = [&](const FamiliaCerramientos& f, const char* suya) {
      zona.Area(*f.areas, 1) = area;
      if (f.perimetro) zona.Area(*f.perimetro, 1) = 4 * std::sqrt(area); // of a square
      e.ObtenerComposicion(f.ranuras[0])->U_W_m2K = u.at(suya);
    };
    const FamiliaCerramientos& f = CerramientoDe(x.ranura);
    uno(f, x.u);
    if (f.contacto != Contacto::Local) return;
    uno(PielDe(f), x.uPiel);
    obra.*f.renovacion[0] = MEDIA_RENOVACION;
  };
  poner(MEDIANERA, d.medianera);
  poner(LOCAL, d.localNoAcondicionado);
  poner(CUBIERTAS[int(d.cubierta)], d.areaCubierta);
  poner(SUELOS[int(d.contacto)], d.areaSuelo);
  if (d.periodo == PERIODOS[3]) AislarPuentes(obra);
  e.AsignarConstruccion(obra);
  PonerHuecos(e, d, u.at("hueco"));
  TFunBas::UPorDefectoZona(e);
  TFunBas::EstimarLongitudesPuentesTermicos(e);
  if (d.contacto == SueloExpres::Terreno && (d.periodo == PERIODOS[2] || d.periodo == PERIODOS[3]))
    AislarSolera(e, u.at("suelot"));
  if (d.periodo == PERIODOS[3]) CumplirK(e);
  PonerHermeticidad(e, d.periodo == PERIODOS[3]);

  DatosGenerales datos = e.ObtenerDatosGenerales();
  const bool terciario = datos.EsTerciario();
  datos.NVBloqueF = datos.EsPiso() ? float(d.viviendas) : 1;
  if (terciario) datos.CriterioACS = d.criterioACS;
  datos.PotPico_FV = d.fotovoltaica;
  datos.PotPico_FV2 = datos.PotPico_FV3 = 0;
  datos.Incli_FV = 30;
  datos.Equipos_Defecto = "SI"; // heat and cold: of the systems only hot water is made
  datos.ConsumoAgua_litros_dia = 0;
  e.AsignarDatosGenerales(datos);
  PonerVentilacion(e, d, terciario);
  SeguirDatos(e, 0);

  const bool central = d.colectiva && !datos.EsUnifamiliar();
  e.AnadirSistema(
      SistemaNuevo(e, SERV_ACS, central ? TIPOL_CENTRALIZADA : TIPOL_INDIVIDUAL, d.generador).release());
  TFunBas::InvalidarResultados(&e);
}
