#pragma once
// A reading under way, and the readers of each generation of files.
#include "proyecto/imagenes.h"
#include "proyecto/valores.h"
#include <memory>

struct Lectura {
  std::vector<std::unique_ptr<Edificio>> edificios;
  DatosProyecto proyecto;
  bool conFecha = false; // of the certificate, as read
  bool antigua = false;  // a generation that can't hold all that a building has now
  bool oficial = false;  // the certificate for the administration stands there as well
  LectorImagenes imagenes{proyecto};
  AvisosLectura avisos;
  int sitio = 6; // buildings that the project can still take

  void Caben(int cuantos) const; // throws ErrorProyecto when they don't
  bool PonerFecha(const std::string& texto);
};

enum class Formato {
  Variantes, // several in one file
  Edificio   // older: one building a file, whatever its version with systems as of today
};

// One variant of a document, into a new building.
void LeerEdificioXMLNodo(const XMLNode& raiz, const XMLNode& variante, Formato formato, Edificio& edificio,
                         Lectura& lectura);
// The first of a document; throws ErrorProyecto when there is none.
XMLNode PrimeraVariante(const std::string& fichero, const XMLNode& raiz);

// Several variants in one file.
void LeerListaEdificios(const XMLNode& raiz, Lectura& lectura);

// Older generations hold one building a file, and a second one in a companion "<name>_M".
void LeerXMLAntiguo(const std::string& fichero, const XMLNode& raiz, Lectura& lectura);
void LeerTextoAntiguo(const std::string& fichero, Lectura& lectura);
// One file of keyed text, into a new building.
void LeerProyectoTexto(const std::string& fichero, Edificio& edificio, Lectura& lectura);
