/*
 * Decides whether a building can be calculated and, if not, what to tell the user. ValidarProyecto
 * runs its checks one after another without stopping and keeps the last text, so their order is
 * their priority; several checks do the same inside, with later faults written over earlier ones.
 * The other functions answer single questions about a building, its equipment or its general data.
 * Nothing here keeps state between calls.
 */
#include "calculo/validacion.h"
#include "calculo/instalaciones/disposicion_acs.h"
#include "Edificio/cerramientos.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include <algorithm>

namespace {

// A braced list binds to the array parameter and its length becomes N. The comparison is between
// std::string and const char*, so it goes by content and not by pointer.
template <std::size_t N> bool Entre(const std::string& texto, const char* const (&lista)[N]) {
  return std::ranges::find(lista, texto) != std::end(lista);
}

bool SirveACS(const std::string& servicio) {
  return Entre(servicio, {SERV_ACS, SERV_ACSCAL, SERV_ACSCALREF});
}

std::string ComprobarSuperficies(const Edificio& e) {
  float suelos = 0, habitable = 0, volumen = 0;
  for (int i = 0; i < e.NumeroRecintos(); ++i) {
    const Recinto& zona = *e.ObtenerRecinto(i);
    suelos += SumarSuelos(zona);
    habitable += zona.Suelo_habitable_m2;
    volumen += zona.Volumen_total_m3;
  }
  std::string problema;
  // Zero is ruled out first, as the ratio divides by it. 100 m² habitable over 120 m² of floors
  // gives 0.83, too much floor; over 1 m² it gives 100, too little.
  if (suelos == 0)
    problema =
        "Faltan definir características de los suelos, (sino se quiere contabilizar intercambio de calor "
        "por ellos deben definirse como adiabáticos). Es la fila «Medianeras» de «Edificio», «Suelos»";
  else if (const float relacion = habitable / suelos; relacion < 0.9)
    problema = "Demasiado suelo definido en comparacion con el suelo habitable. Corríjalo en «Edificio», "
               "«Suelos»";
  else if (relacion > 50)
    problema =
        "Falta definir mayor superficie de suelos, (sino se quiere contabilizar intercambio de calor por "
        "parte ellos deben definirse como adiabáticos). Es la fila «Medianeras» de «Edificio», «Suelos»";
  // Has to come before the height, which divides by the habitable area. This return and the next
  // one take the place of a floors fault waiting in problema.
  if (habitable == 0) return "Falta definir el suelo habitable. Escriba «Suelo habitable (m2)» en «Global»";
  // Mean height: 250 m³ over 100 m² gives 2.5 and passes, while 2 and 5 themselves are refused.
  const float altura = volumen / habitable;
  if (altura <= 2 || altura >= 5)
    return std::string("La relacion entre el volumen y el suelo habitable debe ser ") +
           (altura <= 2 ? "mayor de 2" : "menor de 5") +
           ". Corrija «Volumen total (m3)» o «Suelo habitable (m2)» en «Global»";
  return problema;
}

// One round over the equipment gathers counts and flags, and the tests after it read them. Those
// tests write over one another, so the last that applies is the one told.
std::string ComprobarEquipos(const Edificio& e) {
  const Ventilacion& v = e.ObtenerVentilacion();
  int viviendas[6] = {}, unidades[6] = {}; // by dwelling typology
  for (int k = 0; k < 6; ++k) viviendas[k] = v.Cuenta(k, 0);

  std::string alimentacion, referencia;
  int registrosACS = 0;
  float unidadesACS = 0;
  bool mezcla = false, individual = false, sinUnidades = false;
  for (int i = 0; i < e.NumeroSistemas(); ++i) {
    const SistemaResidencial& sistema = *e.ObtenerSistema(i);
    const std::string& servicio = sistema.ObtenerTipoSistema();
    for (int j = 0; j < sistema.NumeroInstalaciones(); ++j) {
      const Instalaciones& equipo = *sistema.ObtenerInstalacion(j);
      // Called for what it leaves in alimentacion; its answer is not used here. An equipment with
      // no supply text of its own keeps that of the one before.
      ComprobarAporteSolarDirecto(equipo, servicio, alimentacion);
      // Stands before the jump below, so it covers every service and not just hot water.
      sinUnidades |= equipo.NEquipos == 0;
      if (!SirveACS(servicio)) continue;
      if (referencia.empty()) referencia = alimentacion;
      mezcla |= referencia != alimentacion;
      ++registrosACS;
      unidadesACS += float(equipo.NEquipos);
      // Keeps the index inside the six typologies; an equipment outside them still counts in the
      // total.
      if (equipo.Nradiadores >= 0 && equipo.Nradiadores < 6) unidades[equipo.Nradiadores] += equipo.NEquipos;
      individual |= servicio != SERV_ACSCALREF && equipo.TipoInstalacionesG == TIPOL_INDIVIDUAL;
    }
  }

  const DatosGenerales& datos = e.ObtenerDatosGenerales();
  const std::string dejarUno =
      "Deje el que calienta más agua y quite los demás en «Instalaciones», «Eliminar servicio»";
  std::string problema;
  if (datos.EsUnifamiliar() && registrosACS > 1)
    problema =
        "No sepuede definir mas de una tipología de equipos de ACS en una vivienda unifamiliar. " + dejarUno;
  if (datos.EsPiso() && registrosACS > 1)
    problema =
        "No sepuede definir mas de una tipología de equipos de ACS en una vivienda dentro de un bloque. " +
        dejarUno;
  const bool tantas = unidadesACS == float(v.Viviendas());
  // 10 dwellings and 8 units give a text that offers another «ACS» with 2; with more units than
  // dwellings that offer is left out.
  if (datos.EsBloque() && individual && !tantas)
    problema =
        "No coincide el nº de viviendas con el nº de instalaciones individuales de ACS. Rectificar. Hay " +
        std::to_string(v.Viviendas()) + " viviendas y " + FormatearDecimal(unidadesACS, 0) +
        " instalaciones: corrija «Nº de viviendas» en «Global» o «Nº equipos» en «Instalaciones»" +
        (unidadesACS < float(v.Viviendas()) ? ", o añada allí otra «ACS» con «Nº equipos» " +
                                                  FormatearDecimal(v.Viviendas() - unidadesACS, 0)
                                            : "");
  if (mezcla)
    problema =
        "Todas las instalaciones de energía solar deben ser de la misma tipología. Sólo existe una y es "
        "centralizada. Elija en «Instalaciones» la misma «Agua de entrada» para todas. Un interacumulador "
        "eléctrico no la ofrece: si hay también otros equipos, elimínelo y créelo con otro «Tipo Generador» "
        "y los mismos «Nº equipos»";
  if (sinUnidades)
    problema = "El nº de equipos definido en cualquier sistema debe ser mayor de cero. Rectificar. Es "
               "«Nº equipos» en «Instalaciones»";
  // Looks at the split once the totals agree: dwellings 2 and 3 against units 3 and 2 add up to 5
  // both ways and still fail.
  if (datos.EsBloque() && individual && tantas && !std::ranges::equal(viviendas, unidades))
    problema = "El nº de equipos definido para cada tipología de vivienda no coincide con el nº de equipos "
               "definidos para esa tipología. Rectificar. En «Instalaciones», cada equipo dice la suya en "
               "«Tipología vivienda»";
  return problema;
}

// Days and hours are counted from 1. With no negative coefficients, a single one above zero is
// enough to pass.
std::string ComprobarPerfiles(const Edificio& e) {
  const DatosGenerales& datos = e.ObtenerDatosGenerales();
  double suma = 0;
  for (int familia = 0; familia < 8; ++familia)
    for (int dia = 1; dia <= 9; ++dia)
      for (int hora = 1; hora <= 24; ++hora) suma += datos.Perfil(familia, dia)[hora];
  if (suma > 0) return "";
  return "No existen coeficientes operacionales. Volver a seleccionar el Tipo de edificio en la pestaña "
         "global. Es la lista «Tipo edificio» de «Titulo»";
}

// The shaded part of a roof may be all that somebody gave.
bool Existe(const Recinto& zona, const FamiliaCerramientos& f, int tipo) {
  float area = f.Area(zona, tipo);
  // The portion is added for roofs alone, over its orientations. porcion may be null, so the
  // condition tests it before reading it.
  for (int o = 0; f.parte == Parte::Cubierta && f.porcion && o < f.porcion->orientaciones; ++o)
    area += zona.Area(*f.porcion, tipo, o);
  return area > 0;
}

// The last fault is told: walls, roofs, floors; in each of them those beside a neighbour at the end.
std::string ComprobarCerramientos(const Edificio& e) {
  const Recinto& zona = *e.ObtenerRecinto(0);
  std::string problema;
  for (Parte parte : {Parte::Muro, Parte::Cubierta, Parte::Suelo})
    for (const bool medianera : {false, true})
      for (const FamiliaCerramientos& f : CERRAMIENTOS) {
        // Each turn takes the families of one part, either those beside a neighbour or the rest,
        // so the order of parts in CERRAMIENTOS does not change which of them is told last.
        if (f.parte != parte || (f.contacto == Contacto::Medianera) != medianera) continue;
        // Types count from 1 and ranuras from 0, hence the -1. A U of 0 stands for not given, and
        // matters just where there is area. The digit in the text works up to type 9.
        for (int tipo = 1; tipo <= f.Tipos(); ++tipo)
          if (Existe(zona, f, tipo) && e.ObtenerComposicion(f.ranuras[tipo - 1])->U_W_m2K == 0)
            problema =
                std::string("Falta definir la composición ó el Coef. Global ") +
                (f.ranuras[tipo - 1] == Ranura::TechoExt3 ? "de la cubierta horizontal exterior" : f.falta) +
                " Tipo " + char('0' + tipo) + ". Dé su U en «Edificio», «" + PARTES[int(parte)] + "»" +
                (medianera ? ", fila «Medianeras»" : "");
      }
  return problema;
}

// Emitters that hang on the ventilation need an air-handling unit.
std::string ComprobarVentilacion(const Edificio& e) {
  const DatosGenerales& datos = e.ObtenerDatosGenerales();
  // Buildings that are not tertiary pass at once, as do those with one of these three kinds of
  // ventilation.
  if (!datos.EsTerciario() ||
      Entre(datos.ManejoVentilacion, {AIRE_PRIMARIO_UT, AIRE_PRIMARIO_INDEP, AIRE_UTA}))
    return "";
  for (int i = 0; i < e.NumeroSistemas(); ++i) {
    const SistemaResidencial& sistema = *e.ObtenerSistema(i);
    if (!Entre(sistema.ObtenerTipoSistema(), {SERV_CALEFACCION, SERV_CALREF, SERV_REFRIGERACION})) continue;
    // Stops at the first system that fails and names it, after the beginning that
    // EQUIPOS_INCOHERENTES fixes for the systems window.
    for (int j = 0; j < sistema.NumeroInstalaciones(); ++j)
      if (Entre(sistema.ObtenerInstalacion(j)->Emisor,
                {EMI_RADIADORES_SV, EMI_FANCOIL_SV, EMI_CONDUCTOS_SV, EMI_SUELO_SV, EMI_INTERIOR_SV, EMI_SV}))
        return EQUIPOS_INCOHERENTES + (" \"" + sistema.Rotulo()) +
               "\" emite por el aire de ventilación: elija en «Instalaciones», línea \"Ventilación\", una "
               "«Tipología» con UTA";
  }
  return "";
}

} // namespace

std::string ValidarProyecto(const Edificio& edificio) {
  std::string ultimo;
  for (auto comprobar : {ComprobarSuperficies, ComprobarEquipos, ComprobarPerfiles, ComprobarCerramientos,
                         ComprobarVentilacion})
    if (std::string problema = comprobar(edificio); !problema.empty()) ultimo = std::move(problema);
  return ultimo;
}

const Huecos* Escaparate(const Edificio& edificio) {
  for (int i = 0; i < edificio.NumeroHuecos(); ++i)
    if (const Huecos* h = edificio.ObtenerHuecos(i); h->Tipo_de_hueco == ESCAPARATE) return h;
  return nullptr;
}

bool ExisteACS(const Edificio& edificio) {
  for (int i = 0; i < edificio.NumeroSistemas(); ++i)
    if (SirveACS(edificio.ObtenerSistema(i)->ObtenerTipoSistema())) return true;
  return false;
}

bool ComprobarAporteSolarDirecto(const Instalaciones& equipo, const std::string& servicio,
                                 std::string& alimentacion) {
  const DisposicionACS d = LeerDisposicion(equipo, servicio);
  if (d.alimentacion) alimentacion = *d.alimentacion;
  return d.captadores;
}

std::string DatosGeneralesQueFaltan(const DatosGenerales& d) {
  // The pairs hold references, so d must outlive the list. The NIF stands in when the CIF is
  // empty, so that entry is missing only if both are.
  const std::pair<const std::string&, const char*> datos[] = {
      {d.Edificio_Titulo, "nombre del edificio"},
      {d.Edificio_Direccion, "dirección del edificio"},
      {d.Edificio_CP, "CP del edificio"},
      {d.ReferenciaCatastral, "referencia catastral"},
      {d.AnoConstruccion, "año de construcción"},
      {d.NormativaVigente, "legislación aplicable"},
      {d.Certificador_Nombre, "nombre del técnico"},
      {d.Certificador_CIF.empty() ? d.Certificador_NIF : d.Certificador_CIF, "NIF o CIF"},
      {d.Certificador_Profesion, "titulación"},
      {d.Certificador_Empresa, "razón social"},
      {d.Certificador_Direccion, "domicilio del técnico"},
      {d.Certificador_CP, "CP del técnico"},
      {d.Certificador_Provincia, "provincia del técnico"},
      {d.Certificador_Localidad, "municipio del técnico"},
      {d.Certificador_email, "e-mail"},
      {d.Certificador_Movil, "teléfono"}};
  std::string faltan;
  for (const auto& [dato, nombre] : datos)
    if (dato.empty()) (faltan += faltan.empty() ? "" : ", ") += nombre;
  return faltan;
}

bool DatosGeneralesCompletos(const DatosGenerales& d) { return DatosGeneralesQueFaltan(d).empty(); }
