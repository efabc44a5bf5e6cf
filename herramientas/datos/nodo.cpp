/*
 * Writes a tree of nodes as indented XML and finds or creates children in it. TextoXml puts the
 * declaration first and lets Escribir recurse from the root, with Escapado applied to texts and
 * attribute values but not to names, which must already be valid in XML.
 */
#include "nodo.h"

namespace {

// Looks at each input character once, so the ampersands it inserts aren't escaped again.
std::string Escapado(const std::string& texto) {
  std::string salida;
  for (char c : texto) {
    switch (c) {
    case '&':
      salida += "&amp;";
      break;
    case '<':
      salida += "&lt;";
      break;
    case '>':
      salida += "&gt;";
      break;
    case '"':
      salida += "&quot;";
      break;
    default:
      salida += c;
    }
  }
  return salida;
}

void Escribir(const Nodo& nodo, int nivel, std::string& salida) {
  salida.append(nivel, '\t') += '<' + nodo.nombre;
  for (const auto& [nombre, valor] : nodo.atributos) salida += ' ' + nombre + "=\"" + Escapado(valor) + '"';
  if (nodo.texto.empty() && nodo.hijos.empty()) {
    salida += "/>\n";
    return;
  }
  salida += '>' + Escapado(nodo.texto);
  // Line break and indentation are added only around children, so a node with text alone keeps it
  // unchanged.
  if (!nodo.hijos.empty()) {
    salida += '\n';
    for (const auto& hijo : nodo.hijos) Escribir(*hijo, nivel + 1, salida);
    salida.append(nivel, '\t');
  }
  salida += "</" + nodo.nombre + ">\n";
}

} // namespace

// The returned reference survives later additions, because the vector moves pointers and not
// nodes.
Nodo& Nodo::Nuevo(const std::string& nombre) {
  hijos.push_back(std::make_unique<Nodo>());
  hijos.back()->nombre = nombre;
  return *hijos.back();
}

// Compares the value of the first attribute only, so the identifying attribute must be added
// before others.
Nodo& Nodo::Hijo(const std::string& nombre, const std::string& atributo, const std::string& valor) {
  for (const auto& hijo : hijos)
    if (hijo->nombre == nombre && (atributo.empty() || hijo->atributos.front().second == valor)) return *hijo;
  Nodo& hijo = Nuevo(nombre);
  if (!atributo.empty()) hijo.Atributo(atributo, valor);
  return hijo;
}

std::string TextoXml(const Nodo& raiz) {
  std::string salida = "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n";
  Escribir(raiz, 0, salida);
  return salida;
}
