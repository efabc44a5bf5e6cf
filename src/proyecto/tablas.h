#pragma once
// The format of the project file: the values of each section in the order of the file, with the members that
// hold them. Writer and readers loop over these tables.
#include "Edificio/campos.h"

inline constexpr const char* RAIZ_PROYECTO = "DatosEnergeticosDelEdificio";
inline constexpr const char* VERSION_FORMATO = "DASNOPLUS v6.1";

// A variant with what a section takes from the project.
struct FichaVariante : FichaEdificio {
  std::string Fecha;                   // of the certificate
  std::string Cambio_zona_temperatura; // "SI": the climate zone was chosen by hand
  std::string ComunidadAutonoma;

  FichaVariante() = default;
  explicit FichaVariante(const Edificio& e)
      : FichaEdificio(e), Cambio_zona_temperatura(ZonaElegida ? "SI" : "NO") {}
};

// A position in a list, and a number of things.
constexpr FormaCampo indice(int ultimo) { return {.ultimo = ultimo}; }
constexpr FormaCampo CUENTA = indice(1000000000);
// One of a few words; without a default, what stands in the record stays for a missing or unknown one.
constexpr FormaCampo palabra(std::span<const char* const> textos, const char* defecto = nullptr) {
  return {.defecto = defecto, .textos = textos};
}

using CamposVariante = std::span<const Campo<FichaVariante>>;

// Types of one kind of element: a container with a child for each type in use.
struct FamiliaFichero {
  const char *contenedor, *elemento;
  int tipos;
  int FichaVariante::*ultimo; // last type in use, counted from 0
  CamposVariante campos;
};

struct SeccionFichero {
  const char* nombre;
  CamposVariante campos;
  std::span<const FamiliaFichero> familias = {};
};

extern const SeccionFichero DATOS_GENERALES; // the pictures follow
extern const SeccionFichero DATOS_USO;       // then USO_..., profiles, calendar and monthly actions
extern const SeccionFichero DATOS_GEOGRAFICOS;
extern const SeccionFichero OBSTACULOS_REMOTOS; // height and distance by turns
extern const SeccionFichero DATOS_GLOBALES;
extern const SeccionFichero PUENTES_TERMICOS;
extern const SeccionFichero CUBIERTAS;
extern const SeccionFichero MUROS;
extern const SeccionFichero SUELOS;
extern const SeccionFichero INSTALACIONES; // the systems follow

// Elements of DATOS_USO whose values are their own attributes.
extern const SeccionFichero USO_MAXIMOS, USO_ILUMINACION, USO_VARIOS;

inline constexpr FamiliaPerfil PERFILES_FICHERO[] = {PERFIL_C1,  PERFIL_C2,   PERFIL_CIlu, PERFIL_CEq,
                                                     PERFIL_CNR, PERFIL_CTRh, PERFIL_CTCh, PERFIL_CCAC};

extern const std::span<const Campo<DatosHuecos>> CAMPOS_HUECOS;

struct ColumnaFichero {
  const char* cuenta; // element with the number of windows
  int posicion;       // in Huecos::Columnas
  std::span<const Campo<DatosColumna>> campos;
};
extern const std::span<const ColumnaFichero> COLUMNAS_HUECOS;

extern const std::span<const Campo<material>> CAMPOS_MATERIAL;
extern const std::span<const Campo<SistemaResidencial>> CAMPOS_SISTEMA;
extern const std::span<const Campo<DatosInstalacion>> CAMPOS_EQUIPO;
extern const std::span<const Campo<DatosInstalacion>> CAMPOS_CATALOGO; // maker, model and curves
