/*
 * Makes a whole building from a few figures. ConstruirExpres leads: it takes the U values of the
 * period from a table while the old building is still whole, empties the envelope, and puts in
 * walls, roof, floor, windows and door. General data and ventilation follow, then the demands that
 * depend on them, and the hot water system at the end. Several steps read the building itself and
 * not the local copies, so each copy has to be assigned before the next step that needs it.
 */
#include "proyecto/expres.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/referencia.h"
#include "calculo/instalaciones/disposicion_acs.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/instalaciones/fotovoltaica.h"
#include "calculo/instalaciones/solar_nueva.h"
#include "Edificio/cerramientos.h"
#include "Edificio/entorno.h"
#include "Edificio/orientaciones.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include "plataforma/xml.h"
#include "proyecto/demandas.h"
#include "Ufunbas/propiedades_hueco.h"
#include "Ufunbas/puentes_termicos.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>
#include <cmath>
#include <map>

namespace {

constexpr int MEDIA_RENOVACION = 1; // of an unheated room: half its air an hour

// W/m2K by kind of element.
std::map<std::string, float> TransmitanciasPeriodo(const std::string& periodo, const std::string& zona) {
  // GrupoZonaInvierno gives the position in LETRAS, so the order of the letters has to stay that
  // of its groups.
  constexpr const char *LETRAS[] = {"alfa", "A", "B", "C", "D", "E"},
                       *ELEMENTOS[] = {"murosext",  "murosl_ln", "murosln_ext", "cubext",    "cubl_ln",
                                       "cubln_ext", "suelot",    "suelovs",     "suelol_ln", "sueloln_ext"};
  const std::string fichero = RutaDatos("database/ValoresDefectoU.xml");
  const int grupo = GrupoZonaInvierno(zona);
  XMLNode fila;
  // With an unknown zone the row stays empty, and the first element of the loop below throws, with
  // the same message as for an unknown period.
  if (grupo >= 0) fila = XMLNode::Abrir(fichero, "ValoresDefectoU").Hijo(periodo).Hijo(LETRAS[grupo]);
  std::map<std::string, float> u;
  for (const char* elemento : ELEMENTOS) {
    const auto valor = LeerRealEstricto(fila.Atributo(elemento));
    // Written as a negated range so that a NaN would be refused as well as 0, a negative value or
    // one above 10.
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
// In the order of CubiertaExpres, whose value is the index: Buhardilla is 1 and takes TechoVent1,
// the one roof here with a skin of its own behind.
constexpr Elemento CUBIERTAS[] = {{Ranura::TechoExt1, "cubext"},
                                  {Ranura::TechoVent1, "cubl_ln", "cubln_ext"},
                                  {Ranura::TechoOtro1, "cubl_ln"}};
// In the order of SueloExpres: NoAcondicionado is 2 and takes SueloVent1. A new value of the
// enumeration needs its row at the same position.
constexpr Elemento SUELOS[] = {{Ranura::SueloTerr1, "suelot"},
                               {Ranura::SueloOtro1, "suelovs"},
                               {Ranura::SueloVent1, "suelol_ln", "sueloln_ext"},
                               {Ranura::SueloOtro2, "suelol_ln"}};
constexpr Elemento MEDIANERA = {Ranura::MuroOtro1, "murosl_ln"},
                   LOCAL = {Ranura::MuroOtro3, "murosl_ln", "murosln_ext"};

// Elements as those of a new building; bridges, storeys, colours and what was renovated stay.
void VaciarEnvolvente(Edificio& e, Construccion& c) {
  for (int i = 0; i < Ranura::NUMERO; ++i) e.VaciarComposicion(i);
  AreasRecinto areas;
  // A fresh AreasRecinto would also reset Reh, so it is carried over. The cast limits the
  // assignment to the areas: what else the zone holds isn't touched.
  areas.Reh = e.ObtenerRecinto(0)->Reh;
  static_cast<AreasRecinto&>(*e.ObtenerRecinto(0)) = areas;
  while (e.NumeroHuecos() > 0) e.EliminarHuecos(e.NumeroHuecos() - 1);
  while (e.NumeroSistemas() > 0) e.EliminarSistema(e.NumeroSistemas() - 1);

  using C = Construccion;
  const C nueva;
  // Each list must hold members of a single type, hence three loops. A field that isn't listed
  // keeps the value of the old building, so a new one that describes the envelope has to be added
  // here.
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
  // Lengths given for the old envelope wouldn't fit the new areas; ConstruirExpres estimates them
  // once walls and windows are in.
  c.Longitud_puentes_termicos_modo = PT_ESTIMADOS;
}

// Glass and frame with their joints.
struct Acristalamiento {
  // The constants below fill these by position, so a change of order here has to be made there
  // too.
  int familia, vidrio;
  float uVidrio, factorSolar;
  int marco;
  float uMarco, fraccion; // of the frame, %
  int junta;
  float permeabilidad;
};
// Both doors take the figures of single glass. The wooden one is 100 % frame, which leaves no
// glass, and the metal one is half frame and half glass.
constexpr Acristalamiento SENCILLO = {0, 1, 5.7f, 0.85f, 3, 2.2f, 20, 6, 139},
                          DOBLE = {1, 0, 3.3f, 0.75f, 1, 4, 10, 8, 27},
                          PUERTA_MADERA = {0, 1, 5.7f, 0.85f, 3, 2.2f, 100, 6, 139},
                          PUERTA_METALICA = {0, 1, 5.7f, 0.85f, 0, 5.7f, 50, 6, 139};

// A group without windows, which the building owns.
Huecos& AnadirGrupo(Edificio& e, float ancho, float alto, const Acristalamiento& a) {
  Huecos& g = *new Huecos(&e);
  // Constructing the group with the building is what adds it, so the count already includes it and
  // the first is "Grupo 1".
  g.Nombre_hueco = "Grupo " + std::to_string(e.NumeroHuecos());
  g.Ancho_m = ancho, g.Alto_m = alto, g.Retranqueo_m = 0.1f;
  g.Indice_tipo_cristal = a.familia, g.Indice_cristal_concreto = a.vidrio;
  g.U_cristal_W_m2K = a.uVidrio, g.FS_cristal_tanto_por_uno = a.factorSolar;
  g.Indice_marco = a.marco, g.U_marco_W_m2K = a.uMarco, g.Fraccion_marco_tanto_por_cien = a.fraccion;
  g.Indice_tipo_junta = a.junta, g.Permeabilidad_Ventanas = a.permeabilidad;
  g.Altura_Caja_de_persiana_m = 0.2f, g.Tipo_de_U_Caja_persiana = 0;
  return g;
}

// The door comes after the windows and is added in any case, so at least one group exists
// afterwards. ConstruirExpres counts on that when it writes to group 0.
void PonerHuecos(Edificio& e, const DatosExpres& d) {
  constexpr int SOMBRAS[] = {0, 2, 13}; // none, light exterior blinds, shutters
  Recinto* const zona = e.ObtenerRecinto(0);
  for (const VentanasExpres& v : d.ventanas) {
    // A row without windows makes no group, so the names have no gaps: with only the first and
    // third rows filled, the third becomes "Grupo 2".
    if (std::ranges::all_of(v.numero, [](int n) { return n <= 0; })) continue;
    Huecos& g = AnadirGrupo(e, v.ancho, v.alto, v.doble ? DOBLE : SENCILLO);
    // numero and Columnas share their index, the orientation; reordering one of them alone would
    // turn the windows to another façade.
    for (std::size_t o = 0; o < v.numero.size(); ++o) g.Columnas[o].AnadirVentanas(v.numero[o], zona);
    g.Indice_tipo_sombra_movil = SOMBRAS[int(v.sombra)];
    if (v.sombra == SombraExpres::Persiana) g.Existe_Caja_persiana = 0;
    AjustarCajaPersiana(g);
  }
  Huecos& puerta =
      AnadirGrupo(e, d.anchoPuerta, d.altoPuerta, d.puertaMetalica ? PUERTA_METALICA : PUERTA_MADERA);
  puerta.Tipo_de_hueco = PUERTA;
  // DatosExpres doesn't tell which way the door looks, so it goes on the north.
  puerta.Columna_norte->AnadirVentanas(1, zona);
}

void PonerVentilacion(Edificio& e, const DatosExpres& d, bool terciario) {
  // A copy of what the building has: fields that aren't set below stay, and nothing changes in the
  // building until AsignarVentilacion.
  Ventilacion v = e.ObtenerVentilacion();
  v.N_viviendas = e.ObtenerDatosGenerales().EsBloque() ? d.viviendas : 1;
  v.N_dormitorios_dobles = d.dormitorios;
  v.N_salas_estar_comedor = 1;
  v.N_cuartos_de_banyo = d.banos + 1; // the kitchen is a wet room too
  // Every dwelling is of the one kind described above, so further kinds of an earlier definition
  // have to go.
  v.Tipologias = {};
  v.UltimaTipologia = 0;
  // CalcularRenovacionesIDA takes the building as it stands, not this copy, so the figures it may
  // need have to be assigned before PonerVentilacion is called.
  v.nrenovventilacion = terciario ? CalcularRenovacionesIDA(e, d.calidadAire) : d.renovaciones;
  v.Calcular_Renov_h_segun_HS3 = terciario ? "Si" : "No";
  e.AsignarVentilacion(v);
}

} // namespace

float DatosExpres::MuroNeto(int o) const {
  // Worked in double and rounded to thousandths because sizes in float aren't exact: 3.6 m2 with
  // three windows of 1.2 by 1 m leaves about -0.0000002, which would count as windows that don't
  // fit. It rounds to -0, and adding 0.0 makes that a plain 0.
  double neto = fachada[o];
  for (const VentanasExpres& v : ventanas) neto -= v.numero[o] * double(v.ancho) * v.alto;
  return float(std::round(neto * 1000) / 1000 + 0.0); // a facade of glass leaves exactly nothing
}

// To be asked before ConstruirExpres, which writes MuroNeto into the walls as it comes, negative
// or not. An empty list means that every façade has room for its windows; the door isn't
// considered.
std::vector<std::string> HuecosQueNoCaben(const DatosExpres& d) {
  std::vector<std::string> avisos;
  for (int o = 0; o < 6; ++o)
    if (d.MuroNeto(o) < 0)
      avisos.push_back(std::string("Datos ilógicos introducidos al ") + NOMBRES_ORIENTACION[o] +
                       ". Hay mas superficie de ventanas que superficie total (ventans+muros) en esa "
                       "orientación)");
  return avisos;
}

// Groups whose columns hold no windows don't count. One window, one system or areas other than
// those of a new zone are enough.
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
  // A working copy: VaciarEnvolvente resets it, `poner` adds the air changes of unheated rooms,
  // and it reaches the building with AsignarConstruccion. Changes made to it after that would be
  // lost.
  Construccion obra = e.ObtenerConstruccion();
  // Read before the groups are removed, and given below to the new first group; without any group
  // it is 0.
  const int huecosRenovados = e.NumeroHuecos() > 0 ? e.ObtenerHuecos(0)->HuecoReh : 0;
  VaciarEnvolvente(e, obra);

  zona.Volumen_total_m3 = d.volumen;
  zona.Suelo_habitable_m2 = d.suelo;
  for (int o = 0; o < 6; ++o) zona.Muro_ext_m2(1, o) = d.MuroNeto(o);
  e.ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K = u.at("murosext");
  // Puts one element in the first type of its family: area, perimeter where the family has one,
  // and U. An attic of 100 m2 gives 100 m2 with U "cubl_ln" to TechoVent1 and the same 100 m2 with
  // "cubln_ext" to its skin; a family with perimeter would get 40 m.
  const auto poner = [&](const Elemento& x, float area) {
    const auto uno = [&](const FamiliaCerramientos& f, const char* suya) {
      zona.Area(*f.areas, 1) = area;
      if (f.perimetro) zona.Area(*f.perimetro, 1) = 4 * std::sqrt(area); // of a square
      e.ObtenerComposicion(f.ranuras[0])->U_W_m2K = u.at(suya);
    };
    const FamiliaCerramientos& f = CerramientoDe(x.ranura);
    uno(f, x.u);
    if (f.contacto != Contacto::Local) return;
    // A family in contact with an unheated room needs a uPiel among the keys of
    // TransmitanciasPeriodo. For any other key u.at throws, when the old building is already gone.
    uno(PielDe(f), x.uPiel);
    obra.*f.renovacion[0] = MEDIA_RENOVACION;
  };
  poner(MEDIANERA, d.medianera);
  poner(LOCAL, d.localNoAcondicionado);
  poner(CUBIERTAS[int(d.cubierta)], d.areaCubierta);
  poner(SUELOS[int(d.contacto)], d.areaSuelo);
  e.AsignarConstruccion(obra);
  PonerHuecos(e, d);
  e.ObtenerHuecos(0)->HuecoReh = huecosRenovados;
  // Both work on the building, so they come after AsignarConstruccion and PonerHuecos: the lengths
  // are to be those of the new areas and windows.
  TFunBas::UPorDefectoZona(e);
  TFunBas::EstimarLongitudesPuentesTermicos(e);

  DatosGenerales datos = e.ObtenerDatosGenerales();
  const bool terciario = datos.EsTerciario();
  // A block of 20 has 1 here and its 20 in N_viviendas; with a use that is neither house nor block
  // it is the other way round.
  datos.NVBloqueF = datos.EsUnifamiliar() || datos.EsBloque() ? 1 : float(d.viviendas);
  if (terciario) datos.CriterioACS = d.criterioACS;
  // A value of 0 isn't the same as none: it overwrites the power of the old panels with 0. All the
  // power goes to the first group of panels, and the other two are emptied.
  if (d.fotovoltaica) {
    datos.PotPico_FV = *d.fotovoltaica;
    datos.Super_FV = AreaPaneles(datos.PotPico_FV);
    datos.PotPico_FV2 = datos.PotPico_FV3 = datos.Super_FV2 = datos.Super_FV3 = 0;
    datos.Incli_FV = 30;
  }
  datos.Tipon50 = N50_TEORICO, datos.Valorn50 = 0; // nobody has measured this one
  datos.ConsumoAgua_litros_dia = 0;                // what is asked, by what follows
  datos.N_colec_term = 0;
  e.AsignarDatosGenerales(datos);
  PonerVentilacion(e, d, terciario);
  // Litres of 0 equal the earlier demand given here, 0, so they become the new demand. Dwellings
  // and use have to be assigned by now, as the demand follows from them.
  SeguirDatos(e, 0);

  // A single house has no shared system, whatever `colectiva` says.
  const bool central = d.colectiva && !datos.EsUnifamiliar();
  e.AnadirSistema(
      CrearSistema(e, SERV_ACS, central ? TIPOL_CENTRALIZADA : TIPOL_INDIVIDUAL, d.generador).release());
  if (TomaSol(e)) { // one kind of store always does
    // Read again because SeguirDatos has changed the building since: the earlier copy still has 0
    // litres, and assigning it would undo the demand.
    datos = e.ObtenerDatosGenerales();
    RellenarSolarTermicaDefecto(datos, SOLAR_INTERCAMBIADOR_ACS);
    e.AsignarDatosGenerales(datos);
  }
  // Last, so that no result worked out for the old building or along the way is taken for one of
  // the new.
  TFunBas::InvalidarResultados(&e);
}
