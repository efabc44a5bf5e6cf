#pragma once
// What a project holds besides its buildings, and its pictures: BMP files in memory, PNG in files.
#include "plataforma/fecha.h"
#include "plataforma/imagen.h"
#include "plataforma/xml.h"
#include "proyecto/valores.h"

struct DatosProyecto {
  Fecha FechaCertificado = Hoy();
  Bytes BytesImagen, BytesPlano; // photo and plan, whole BMP files; empty: none
  // Those of the file that can't be shown, as they came: saved again while no other takes their place.
  std::string ImagenIlegible, PlanoIlegible;
  bool Corregido = false; // its file holds something else: older, official, or with values that aren't taken
};

// Adds "Imagen" and "Plano"; one that no other program will show is told.
void EscribirImagenesXML(XMLNode padre, const DatosProyecto& proyecto);

// One reading, variant after variant: the first picture of each kind counts.
class LectorImagenes {
public:
  explicit LectorImagenes(DatosProyecto& proyecto) : proyecto(proyecto) {}
  void LeerImagenesXML(const XMLNode& padre, AvisosLectura& avisos);

private:
  DatosProyecto& proyecto;
  bool leida[2] = {}; // photo, plan
};
