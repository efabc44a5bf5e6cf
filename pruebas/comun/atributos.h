#pragma once
// How many attributes an element has, repeated ones included.
#include "plataforma/xml.h"

inline int NumeroAtributos(const XMLNode& elemento) {
  const std::string texto = elemento.Escribir();
  const std::size_t desde = texto.find("<" + elemento.Nombre());
  const std::string suyo = texto.substr(desde, texto.find('>', desde) - desde);
  int n = 0;
  for (std::size_t i = 0; (i = suyo.find("=\"", i)) != std::string::npos; ++i) ++n;
  return n;
}
