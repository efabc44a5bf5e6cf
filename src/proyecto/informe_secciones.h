#pragma once
// The envelope sections of an evaluation report.
#include "proyecto/valores.h"

// Missing attributes, and those of missing elements, are 0.
inline float Cifra(const XMLNode& nodo, const char* atributo, AvisosLectura& avisos) {
  return ANumero(nodo.Atributo(atributo), atributo, avisos);
}

// Roofs, walls, floors and ceilings; tells how many did not fit.
void LeerCerramientosIEE(const XMLNode& expediente, FichaEdificio& ficha, AvisosLectura& avisos);
// Takes the place of all window groups of the building.
void LeerHuecosIEE(const XMLNode& expediente, Edificio& edificio, AvisosLectura& avisos);
