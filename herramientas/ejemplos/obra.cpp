/*
 * Fills the program's active building with a sample project, one piece at a time. The constructor
 * starts the project and binds the zone and building references that the other methods write
 * through. Data blocks are read as copies, changed and stored back, while openings and systems are
 * allocated here and handed to the building. The zone's floor area must be set before equipment is
 * installed, and its volume and ventilation before the totals are completed.
 */
#include "obra.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "catalogo/composiciones.h"
#include "Edificio/valores_defecto.h"
#include "lugares/lugares.h"
#include "plataforma/numero.h"
#include "plataforma/xml.h"
#include "proyecto/nuevo.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>
#include <cmath>
#include <stdexcept>

// References bind in the order the class declares them, zona first, so IniciarProyecto has run
// before either one asks for the active building. With edificio declared first, it would bind
// before the new project starts.
Obra::Obra(int uso, const char* modo, const char* provincia, const char* municipio)
    : zona((IniciarProyecto(), *EdificioActivo()->ObtenerRecinto(0))), edificio(*EdificioActivo()) {
  while (edificio.NumeroHuecos() > 0) edificio.EliminarHuecos(0);
  Localizacion lugar = edificio.ObtenerLocalizacion();
  if (!ActualizarZonaClimatica(lugar, provincia, municipio, Cota::Tabla))
    throw std::runtime_error(std::string("No está en la base de datos: ") + municipio);
  lugar.Provincia = provincia;
  lugar.Ciudad = municipio;
  edificio.AsignarLocalizacion(lugar);
  edificio.ObtenerCalculo()->RecargarClima();
  Datos([&](DatosGenerales& d) {
    d.Tipologia_edificio = uso;
    d.Modo_trabajo = modo;
    d.Tipo = uso < 3 ? TIPO_RESIDENCIAL : TIPO_TERCIARIO;
    // A building that stands is rated as it is; a new one must also meet the code.
    d.Tiposimulacion = modo == std::string(TRABAJO_NUEVO) ? SIM_CERTIFICACION : SIM_CERTIFICACION_SOLO;
    d.Modo_Vision = VISION_COMPLETO;
    d.Equipos_Defecto = "SI";
    d.Certificador_Nombre = "Lucía Ejemplo Ficticio";
    d.Certificador_NIF = "00000000T";
    d.Certificador_Empresa = "Certificaciones de Ejemplo";
    d.Certificador_CIF = "B00000000";
    d.Certificador_Direccion = "Calle Inventada, 1";
    d.Certificador_CP = "28001";
    d.Certificador_Localidad = "Madrid";
    d.Certificador_Provincia = "Madrid";
    d.Certificador_email = "lucia@ejemplo.es";
    d.Certificador_Movil = "600000000";
    d.Certificador_Profesion = "Arquitecto";
    d.Proyectista_Nombre = "Mateo";
    d.Proyectista_Apellidos = "Ejemplo Ficticio";
    d.Proyectista_Profesion = "Arquitecto";
    d.Proyectista_Localidad = "Madrid";
    d.Proyectista_Provincia = "Madrid";
    d.FechaVisita1 = "15/01/2026";
  });
  AplicarUsoModo(edificio, CODIGOS_USO[uso]);
  EstudioModificaciones estudio = edificio.ObtenerEstudioModificaciones();
  estudio.NotasVisitas[0][0] = "Comprobadas las medidas, los huecos y las placas de los equipos.";
  edificio.AsignarEstudioModificaciones(estudio);
}

// The slot's code picks both the group and its list of constructions. The name must match an entry
// exactly, accents included; a missing one throws and leaves the slot as it was.
void Obra::Componer(int ranura, const std::string& nombre) {
  const Composiciones base(GrupoDeRanura(RANURAS[ranura].codigo), RANURAS[ranura].codigo);
  const std::vector<Solucion> soluciones = base.Lista();
  const auto s = std::ranges::find(soluciones, nombre, &Solucion::nombre);
  if (s == soluciones.end())
    throw std::runtime_error("No hay composición \"" + nombre + "\" en " + base.grupo);
  base.Asignar(edificio, ranura, *s);
}

Huecos& Obra::Abrir(const Hueco& hueco, std::initializer_list<std::pair<int, int>> cuantos) {
  Huecos& h = *new Huecos(&edificio); // the building owns it
  h.Nombre_hueco = hueco.nombre;
  h.Ancho_m = hueco.ancho;
  h.Alto_m = hueco.alto;
  h.Tipo_de_hueco = hueco.tipo;
  h.Retranqueo_m = hueco.retranqueo;
  h.Longitud_alero_m = hueco.alero;
  h.Distancia_alero_m = hueco.distanciaAlero;
  h.Indice_tipo_cristal = hueco.vidrio.familia;
  h.Indice_cristal_concreto = hueco.vidrio.codigo;
  h.U_cristal_W_m2K = hueco.vidrio.u;
  h.FS_cristal_tanto_por_uno = hueco.vidrio.g;
  h.Indice_marco = hueco.marco.clase;
  h.U_marco_W_m2K = hueco.marco.u;
  h.Fraccion_marco_tanto_por_cien = hueco.marco.porCiento;
  h.Indice_tipo_junta = hueco.junta.clase;
  h.Permeabilidad_Ventanas = hueco.junta.permeabilidad;
  h.Indice_tipo_sombra_movil = int(hueco.sombra);
  h.Indice_tipo_control_Verano = 2;   // by hand: 70 % from 300 W/m2
  h.Indice_tipo_control_Invierno = 2; // lowered at night, 90 %
  // The enum starts at No, so one is taken off to index the tables. Con4cm is 3, which gives class
  // 2: U 0.8 and leakage 0. The leakage type runs the other way, 2 - 2 = 0, while SinAislar gets
  // 2.
  if (hueco.caja != Caja::No) {
    constexpr float U[] = {3.5f, 1.3f, 0.8f}, FUGA[] = {2, 1, 0};
    const int clase = int(hueco.caja) - 1;
    // Zero is what a group with a box gets here.
    h.Existe_Caja_persiana = 0;
    h.Tipo_de_U_Caja_persiana = clase;
    h.U_Caja_de_persiana_W_m2K = U[clase];
    h.Tipo_de_Vinf_Caja_persiana = 2 - clase;
    h.Vinf_Caja_de_persiana_m3_h = FUGA[clase];
  }
  for (auto [orientacion, n] : cuantos) h.Columnas[orientacion].AnadirVentanas(n, &zona);
  return h;
}

void Obra::VentilarSegunHS3() {
  // Formatting to two decimals and reading the text back stores exactly the rate that such a text
  // shows, without hidden digits.
  const float renovaciones = LeerReal(FormatearDecimal(CaudalMinimoHS3(edificio), 2));
  Ventilar([&](Ventilacion& x) {
    x.nrenovventilacion = renovaciones;
    x.Calcular_Renov_h_segun_HS3 = "Si";
  });
}

void Obra::Instalar(const char* nombre, const char* servicio, const Instalaciones& equipo) {
  const std::string s = servicio;
  // Each service found in the text covers the whole floor, the others nothing: with 140 m2, a text
  // holding ACS and Cal but not Ref gives 140, 140 and 0.
  const float area = zona.Suelo_habitable_m2;
  auto* sistema =
      new SistemaResidencial(nombre, s.find("ACS") != s.npos ? area : 0, s.find("Cal") != s.npos ? area : 0,
                             s.find("Ref") != s.npos ? area : 0, servicio);
  sistema->AnadirInstalacion(equipo);
  edificio.AnadirSistema(sistema);
}

void CompletarDatos(Edificio& edificio) {
  DatosGenerales d = edificio.ObtenerDatosGenerales();
  // Air changes per hour times the first zone's volume, rounded to whole m3/h: 0.63 x 252 = 158.76
  // gives 159.
  d.Ventilacion = std::round(edificio.ObtenerVentilacion().nrenovventilacion *
                             edificio.ObtenerRecinto(0)->Volumen_total_m3);
  d.ConsumoAgua_litros_dia = DemandaDiariaACS(edificio);
  edificio.AsignarDatosGenerales(d);
}
