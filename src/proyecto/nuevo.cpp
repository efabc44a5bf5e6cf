#include "nuevo.h"
#include "calculo/calculo.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "lugares/lugares.h"
#include "plataforma/fecha.h"
#include "proyecto/predeterminados.h"
#include "Ufunbas/Ufunbas.h"

namespace {

// Start and "Nuevo proyecto" alike.
void ValoresComunes(DatosGenerales& d) {
  d.Tipo = TIPO_RESIDENCIAL;
  d.QOCUPSSimple = 37.88f;
  d.QOCUPLSimple = 60;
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
  d.PSuciedad_FV = 6;
  d.PTcelula_FV = 9;
  d.PConversor_FV = 4;
}

void ModosInicio(DatosGenerales& d) {
  d.Modo_trabajo = TRABAJO_EXISTENTE;
  d.Equipos_Defecto = "SI";
  d.TipoCalculoHE = HE_MAS_CLIMA_ACS;
  d.Modo_Vision = VISION_SIMPLIFICADO;
  d.Tiposimulacion = SIM_NO_EXISTE;
}

void ValoresNuevo(DatosGenerales& d, const DatosGenerales& anterior) {
  d.Equipos_Defecto = anterior.Equipos_Defecto; // as the title tab shows them
  d.TipoCalculoHE = anterior.TipoCalculoHE;
  d.Modo_Vision = anterior.Modo_Vision;
  d.Tipologia_edificio = 0;
  for (std::string* texto : {&d.Edificio_Titulo, &d.Edificio_Direccion, &d.Edificio_CP,
                             &d.ReferenciaCatastral, &d.AnoConstruccion, &d.NormativaVigente})
    texto->clear();
  d.PotPico_FV = d.PotPico_FV2 = d.PotPico_FV3 = 0;
  d.Super_FV = d.Super_FV2 = d.Super_FV3 = 0;
  d.Az_FV = d.Az_FV2 = d.Az_FV3 = 0;
  d.Incli_FV = d.Incli_FV2 = d.Incli_FV3 = 40;
}

} // namespace

void ValoresInicio(Edificio& e) {
  DatosGenerales datos = e.ObtenerDatosGenerales();
  ValoresComunes(datos);
  ModosInicio(datos);
  datos.FechaCreacion = FormatearFecha(Hoy());
  e.AsignarDatosGenerales(datos);

  Localizacion lugar = e.ObtenerLocalizacion();
  lugar.asnm = 23;
  lugar.Pt = 101325;
  lugar.mesmin = 6;
  lugar.mesmax = 9;
  lugar.zona_temperatura = "B3";
  lugar.Ciudad = "Valencia";
  lugar.Provincia = "Valencia/València";
  ActualizarZonaClimatica(lugar, lugar.Provincia, lugar.Ciudad, Cota::Guardada);
  e.AsignarLocalizacion(lugar);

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

void IniciarProyecto() {
  entorno.GestorEdificios->Reiniciar();
  Edificio& e = *EdificioActivo();
  ValoresInicio(e);
  TFunBas::UPorDefectoZona();
  CrearCalculos();
  AplicarUsoModo(e, CODIGOS_USO[0]);
}

void NuevoProyecto(const std::string& fecha) {
  const DatosGenerales anterior = EdificioActivo()->ObtenerDatosGenerales();
  entorno.GestorEdificios->NuevoEdificioBase();
  Edificio& e = *EdificioActivo();
  TFunBas::UPorDefectoZona();
  CrearCalculos();
  DatosGenerales datos = e.ObtenerDatosGenerales();
  ValoresComunes(datos);
  ValoresNuevo(datos, anterior);
  datos.FechaCreacion = fecha;
  e.AsignarDatosGenerales(datos);
  AplicarUsoModo(e, CODIGOS_USO[0]);
}

void CrearCalculos() {
  GestorEdifActivo& gestor = *entorno.GestorEdificios;
  Edificio* const activo = gestor.EdificioActivo;
  // The constructor reads the climate of the active building.
  for (Edificio* e :
       {gestor.Viejo, gestor.Rehab_1, gestor.Rehab_2, gestor.Rehab_3, gestor.Rehab_4, gestor.Rehab_5})
    if (e && !e->ObtenerCalculo()) {
      gestor.EdificioActivo = e;
      new calculo(e);
    }
  gestor.EdificioActivo = activo;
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
      break;
    }
  CrearCalculos();
}
