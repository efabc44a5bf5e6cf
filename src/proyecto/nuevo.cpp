/*
 * Fills buildings with their starting values and creates, copies and deletes the variants of a
 * project. Both ways of starting a project write general data and place first and then run the
 * same completing step, which works from what is stored by then. Records are taken from the
 * building as copies, changed and assigned back, so a change counts only after the assignment. The
 * variants themselves belong to entorno.GestorEdificios, and whatever adds or removes some ends
 * with CrearCalculos.
 */
#include "nuevo.h"
#include "calculo/calculo.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "lugares/lugares.h"
#include "plataforma/fecha.h"
#include "proyecto/demandas.h"
#include "proyecto/predeterminados.h"
#include "proyecto/zona.h"
#include "Ufunbas/puentes_termicos.h"
#include "Ufunbas/ventilacion_minima.h"

namespace {

// What follows from place and values.
void Completar(Edificio& e) {
  // Takes the building and no record, so place and general data must have been assigned before.
  TFunBas::UPorDefectoZona(e);
  CrearCalculos();
  AplicarUsoModo(e, HORARIO_VIVIENDA);
  SeguirDatos(e, 0);
}

} // namespace

// Sets just the fields named here and leaves the place alone, which is how NuevoProyecto keeps the
// town of the project before.
void ValoresEdificio(Edificio& e) {
  DatosGenerales d = e.ObtenerDatosGenerales();
  d.Modo_trabajo = TRABAJO_EXISTENTE;
  d.Equipos_Defecto = "SI";
  d.TipoCalculoHE = HE_MAS_CLIMA_ACS;
  d.Modo_Vision = VISION_SIMPLIFICADO;
  d.Tiposimulacion = SIM_NO_EXISTE;
  d.Tipo = TIPO_RESIDENCIAL;
  d.QOCUPSSimple = 60;
  d.QOCUPLSimple = 37.88f;
  // The last element of the table, also if rows are added to it.
  d.TipoVEIIMax = std::end(LIMITES_VEEI)[-1];
  d.Nm2_p = 1;
  d.Actividad = ACTIVIDADES[1];
  d.CriterioACS = "Oficinas";
  DefectosColectores(d);
  d.Tipon50 = N50_TEORICO;
  d.Valorn50 = 0;
  DefectosTratamientoAire(d);
  DefectosRecuperador(d, 100);
  d.NVBloqueF = 1;
  DefectosFotovoltaica(d);
  d.FechaCreacion = FormatearFecha(Hoy());
  e.AsignarDatosGenerales(d);

  Ventilacion aire = e.ObtenerVentilacion();
  aire.nrenovventilacion = AIRE_USUAL;
  e.AsignarVentilacion(aire);

  Construccion obra = e.ObtenerConstruccion();
  obra.NPlantasSobreRasante = 1;
  obra.Espesor_forjado = 0.2f;
  obra.Anchura_pilar = 0.3f;
  obra.Def_Puentes_termicos = 5;
  obra.Def_Puentes_termicos_pilares = obra.Existencia_pilares = 0;
  obra.Def_Puentes_termicos_ventanas = 2;
  obra.Clase_de_higrometria = 0;
  obra.Longitud_puentes_termicos_modo = PT_ESTIMADOS;
  e.AsignarConstruccion(obra);
}

void PonerVeranoOficial(Edificio& e) {
  if (e.ObtenerDatosGenerales().Tiposimulacion == SIM_SIMULACION) return;
  Localizacion lugar = e.ObtenerLocalizacion();
  lugar.mesmin = 6;
  lugar.mesmax = 9;
  PonerLocalizacion(e, lugar);
}

void ValoresInicio(Edificio& e) {
  ValoresEdificio(e);
  Localizacion lugar = e.ObtenerLocalizacion();
  lugar.asnm = 23;
  lugar.Pt = 101325;
  lugar.mesmin = 6;
  lugar.mesmax = 9;
  lugar.zona_temperatura = "B3";
  lugar.Ciudad = "Valencia";
  lugar.Provincia = "Valencia/València";
  // Runs once town, province and altitude are in the record and before it is stored.
  ActualizarZonaClimatica(lugar, lugar.Provincia, lugar.Ciudad, Cota::Guardada);
  e.AsignarLocalizacion(lugar);
}

void IniciarProyecto() {
  entorno.GestorEdificios->Reiniciar();
  ValoresInicio(*EdificioActivo());
  Completar(*EdificioActivo());
}

void NuevoProyecto(const std::string& fecha) {
  // A copy, taken before the active building is replaced; ValoresEdificio then sets the simplified
  // view, so this one is put back afterwards.
  const std::string vision = EdificioActivo()->ObtenerDatosGenerales().Modo_Vision;
  entorno.GestorEdificios->NuevoEdificioBase();
  Edificio& e = *EdificioActivo();
  ValoresEdificio(e);
  DatosGenerales datos = e.ObtenerDatosGenerales();
  // Replaces today's date, which ValoresEdificio has just written.
  datos.FechaCreacion = fecha;
  datos.Modo_Vision = vision; // how the user likes the windows, not a property of the building
  e.AsignarDatosGenerales(datos);
  Localizacion lugar =
      e.ObtenerLocalizacion(); // of the project before: its zone may have been chosen by hand
  lugar.ZonaElegida = false;
  // Stored before PonerZonaDelLugar, which gets the building and would not see a change in the
  // local record.
  e.AsignarLocalizacion(lugar);
  PonerZonaDelLugar(e);
  PonerVeranoOficial(e);
  Completar(e);
}

// Can be repeated: a variant with a calculation is passed over. The new object is not kept here;
// ObtenerCalculo() finds it afterwards.
void CrearCalculos() {
  AvisarUnaVez([] {
    for (Edificio* e : entorno.GestorEdificios->Variantes())
      if (!e->ObtenerCalculo()) new calculo(e);
  });
}

void DuplicarVariante() {
  entorno.GestorEdificios->DuplicarActivo();
  CrearCalculos();
}

void BorrarVariante() {
  GestorEdifActivo& gestor = *entorno.GestorEdificios;
  for (const char* ranura : NOMBRES_VARIANTE)
    if (gestor.EsActivo(ranura)) {
      gestor.Eliminar(ranura);
      // Another variant is active after the deletion; going on could match it under a later name
      // and delete it too.
      break;
    }
  CrearCalculos();
}
