/*
 * Opens the shipped reference databases and reads figures from them, reporting any that is missing
 * or malformed.
 */
#pragma once
#include "comun/carpetas.h"
#include "plataforma/numero.h"
#include "plataforma/xml.h"
#include <gtest/gtest.h>

inline XMLNode Base(const std::string& nombre, const std::string& raiz) {
  return XMLNode::Abrir(CARPETA_PROGRAMA + "/database/" + nombre + ".xml", raiz);
}

// A figure that must be there and be one.
inline double Cifra(const std::string& texto, const std::string& donde = {}) {
  const auto valor = LeerRealEstricto(texto);
  EXPECT_TRUE(valor) << donde << ": \"" << texto << '"';
  // The failure does not stop the test, so 0 stands in and the remaining figures are still
  // checked.
  return valor.value_or(0);
}
// Passes node and attribute names along, so that a failure tells where the text came from.
inline double Cifra(const XMLNode& nodo, const std::string& atributo) {
  return Cifra(nodo.Atributo(atributo), nodo.Nombre() + "/" + atributo);
}
