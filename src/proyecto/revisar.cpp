/*
 * Holds a whole building against the field tables of the project file and corrects what falls
 * outside them, with a notice for each correction of the calendar and AvisosLectura handed to the
 * other checks. Sections and calendar are checked on a FichaVariante, and their corrections reach
 * the building only through Guardar. Window groups, materials and systems are reached through the
 * building itself and corrected where they stand. The estimate of the thermal bridge lengths comes
 * last, since it works on the corrected building.
 */
#include "proyecto/revisar.h"
#include "Edificio/textos.h"
#include "proyecto/demandas.h"
#include "proyecto/tablas.h"
#include "Ufunbas/puentes_termicos.h"
#include <algorithm>

namespace {
// Days and months count from 1, so element 0 of both arrays is left alone. A day type is a
// position in TIPOS_DIA: with four types, 0 to 3 would pass, and -1 or 4 would become 1.
void RevisarCalendario(FichaVariante& ficha, AvisosLectura& avisos) {
  for (int dia = 1; dia <= 365; ++dia)
    if (int& tipo = ficha.CalendarioDias[dia]; tipo < 0 || tipo >= int(std::size(TIPOS_DIA))) {
      // The notice goes first: tipo refers to the calendar itself, and its old number is gone
      // after the assignment.
      avisos.Incorrecto("Tipo de día", std::to_string(tipo), TIPOS_DIA[1]);
      tipo = 1;
    }
  constexpr const char* acciones[] = {MES_AMBOS, MES_CALE, MES_REFRI, MES_NADA};
  for (int mes = 1; mes <= 12; ++mes) {
    std::string nueva;
    RevisarValor("AccionMes", 0, {.textos = acciones}, &ficha.AccionMes[mes], &nueva, avisos);
  }
}

void RevisarHuecos(Edificio& edificio, AvisosLectura& avisos) {
  DatosHuecos nuevo;
  DatosColumna nueva;
  for (int i = 0; i < edificio.NumeroHuecos(); ++i) {
    Huecos& grupo = *edificio.ObtenerHuecos(i);
    RevisarCampos(CAMPOS_HUECOS, grupo, nuevo, avisos);
    for (const ColumnaFichero& c : COLUMNAS_HUECOS)
      RevisarCampos(c.campos, grupo.Columnas[c.posicion], nueva, avisos);
  }
}

void RevisarSistemas(Edificio& edificio, AvisosLectura& avisos) {
  SistemaResidencial nuevo("", 0, 0, 0, "");
  DatosInstalacion nuevoEquipo;
  for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
    SistemaResidencial& sistema = *edificio.ObtenerSistema(i);
    RevisarCampos(CAMPOS_SISTEMA, sistema, nuevo, avisos);
    for (int j = 0; j < sistema.NumeroInstalaciones(); ++j)
      RevisarCampos(CAMPOS_EQUIPO, *sistema.ObtenerInstalacion(j), nuevoEquipo, avisos);
  }
}
} // namespace

void RevisarEdificio(Edificio& edificio, AvisosLectura& avisos) {
  FichaVariante ficha(edificio), nueva;
  for (const SeccionFichero* seccion : {&DATOS_GENERALES, &DATOS_USO, &USO_MAXIMOS, &USO_ILUMINACION,
                                        &USO_VARIOS, &DATOS_GEOGRAFICOS, &OBSTACULOS_REMOTOS, &DATOS_GLOBALES,
                                        &PUENTES_TERMICOS, &CUBIERTAS, &MUROS, &SUELOS, &INSTALACIONES}) {
    // A family counts its last type from 0, so 2 means types 1 to 3. The limit by familia.tipos
    // keeps a larger number from reaching past the last type, and -1 checks none.
    RevisarCampos(seccion->campos, ficha, nueva, avisos);
    for (const FamiliaFichero& familia : seccion->familias)
      for (int tipo = 1; tipo <= std::min(ficha.*familia.ultimo + 1, familia.tipos); ++tipo)
        RevisarCampos(familia.campos, ficha, nueva, avisos, tipo);
  }
  RevisarCalendario(ficha, avisos);
  // Needed before the window groups and the estimate, which look at the building and not at the
  // copy.
  ficha.Guardar(edificio);
  CuadrarViviendas(edificio);
  RevisarHuecos(edificio, avisos);
  material nuevo;
  for (int i = 0; i < edificio.NumeroMateriales(); ++i)
    RevisarCampos(CAMPOS_MATERIAL, *edificio.ObtenerMaterial(i), nuevo, avisos);
  RevisarSistemas(edificio, avisos);
  TFunBas::EstimarLongitudesPuentesTermicos(edificio); // of the areas as they are now
}
