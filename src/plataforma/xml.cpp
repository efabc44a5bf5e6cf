/*
 * Reads XML into a tree that can be walked and changed, and writes it out again. An XMLNode pairs
 * a shared document with a pointer to one of its nodes; nodes and added strings live in the
 * document's memory pool, so a handle keeps them alive. Analizar decodes, checks the depth, then
 * parses; Escribir builds the text, filters it, then encodes. Access by position uses a cached
 * list of child elements, which whatever adds, moves or removes elements must keep right. A handle
 * without a node gives empty results.
 */
#include "plataforma/xml.h"

#include <algorithm>
#include <cstring>
#include <rapidxml/rapidxml.hpp>
#include <unordered_map>
#include <vector>

#include "plataforma/ruta.h"
#include "plataforma/texto.h"

using Nodo = rapidxml::xml_node<char>;
using Atributo_ = rapidxml::xml_attribute<char>;

struct DocumentoXML {
  // Must not change once it is parsed: names and values are pointers into it.
  std::string texto; // the nodes read from a file point into it
  rapidxml::xml_document<char> raiz;
  Codificacion codificacion = Codificacion::UTF8;
  std::unordered_map<const Nodo*, std::vector<Nodo*>> hijos; // elements by position, filled when asked for

  std::size_t anadidos = 0; // bytes that came behind the reading, marks included

  const std::vector<Nodo*>& Hijos(const Nodo* padre);
  char* Guardar(std::string_view s) {
    anadidos += s.size() + 3;
    // The pool takes a size of 0 as an order to measure up to a terminator, which a string_view
    // need not have, so empty text becomes a null pointer. The copy has no terminator either; its
    // length must be kept with it.
    return s.empty() ? nullptr : raiz.allocate_string(s.data(), s.size());
  }
  // The node has no parent yet. Its strings are copied, so the arguments may go away afterwards.
  Nodo* Nuevo(rapidxml::node_type tipo, std::string_view nombre, std::string_view valor) {
    Nodo* n = raiz.allocate_node(tipo);
    n->name(Guardar(nombre), nombre.size());
    n->value(Guardar(valor), valor.size());
    return n;
  }
  Nodo* Clonar(const Nodo* origen);
};

namespace {

constexpr int ANIDAMIENTO_MAXIMO = 256; // the parser calls itself for each level
constexpr char BLANCOS[] = " \t\r\n", FIN_NOMBRE[] = " \t\r\n/>?";

// Names and values carry no terminator, so they must be read with their size, here and in Valor.
std::string_view Vista(const rapidxml::xml_base<char>* b) { return {b->name(), b->name_size()}; }
std::string_view Valor(const rapidxml::xml_base<char>* b) { return {b->value(), b->value_size()}; }

bool EsElemento(const Nodo* n) { return n->type() == rapidxml::node_element; }
bool EsSeccion(const Nodo* n) {
  return n->type() == rapidxml::node_cdata || n->type() == rapidxml::node_comment;
}

// Accepts a null node. Names match whatever the case of their ASCII letters, and of repeated
// attributes the first counts.
Atributo_* Buscar(const Nodo* n, std::string_view nombre) {
  if (!n) return nullptr;
  for (Atributo_* a = n->first_attribute(); a; a = a->next_attribute())
    if (IgualSinCaja(Vista(a), nombre)) return a;
  return nullptr;
}

// Where an element begins that stands too deep, or null. Reads tags exactly as the parser does, so that no
// damaged file hides its depth.
const char* DemasiadoHondo(const char* p) {
  auto saltar = [](const char* desde, const char* hasta) {
    const char* q = std::strstr(desde, hasta);
    return q ? q + std::strlen(hasta) : desde + std::strlen(desde);
  };
  int nivel = 0;
  while ((p = std::strchr(p, '<'))) {
    const char* inicio = p++;
    if (*p == '/') {
      nivel--;
      // The closing tag's name is skipped, not compared; the parser checks it later.
      p += 1 + std::strcspn(p + 1, FIN_NOMBRE);
    } else if (*p == '?') {
      p = saltar(p + 1, "?>");
    } else if (std::strncmp(p, "!--", 3) == 0) {
      p = saltar(p + 3, "-->");
    } else if (std::strncmp(p, "![CDATA[", 8) == 0) {
      p = saltar(p + 8, "]]>");
    } else if (*p == '!') {
      bool tipo = std::strncmp(p, "!DOCTYPE", 8) == 0 && std::strspn(p + 8, BLANCOS) > 0;
      // Inside a DOCTYPE a ">" between square brackets doesn't end it, since declarations stand
      // there. In other tags of this kind the first ">" does.
      for (int corchetes = 0; *p && (*p != '>' || corchetes > 0); p++)
        if (tipo) corchetes = std::max(corchetes + (*p == '[') - (*p == ']'), 0);
    } else {
      // With the limit at 256, the 257th open element is reported.
      if (++nivel > ANIDAMIENTO_MAXIMO) return inicio;
      p += std::strcspn(p, FIN_NOMBRE);
      while (*p && *p != '>') {
        if (*p++ != '=') continue;
        p += std::strspn(p, BLANCOS);
        if (*p != '"' && *p != '\'') return nullptr; // the parser stops here too
        // A quoted value is skipped whole, so a ">" or "/" inside it neither ends the tag nor
        // closes the element.
        p = std::strchr(p + 1, *p);
        if (!p) return nullptr;
        p++;
      }
      // An element closed in its own tag takes back the level that it added above.
      if (p[0] == '>' && p[-1] == '/') nivel--;
    }
  }
  return nullptr;
}

// Characters that can't stand as they are.
struct Escapes {
  const char* de[256] = {};
  Escapes() {
    de['&'] = "&amp;";
    de['<'] = "&lt;";
    de['>'] = "&gt;";
    de['"'] = "&quot;";
    de['\''] = "&apos;";
  }
};
const Escapes ESCAPES;

void Escapar(std::string& salida, std::string_view texto) {
  std::size_t desde = 0;
  for (std::size_t i = 0; i < texto.size(); i++) {
    // Looked up by byte: those from 0x80 on have no entry, so UTF-8 sequences pass unchanged.
    const char* escape = ESCAPES.de[static_cast<unsigned char>(texto[i])];
    if (!escape) continue;
    salida.append(texto, desde, i - desde);
    salida += escape;
    desde = i + 1;
  }
  salida.append(texto, desde);
}

// What no reader takes, wherever it stands: control characters, and two codes that are no characters.
void QuitarProhibidos(std::string& texto) {
  // In UTF-8 no byte of a longer character is below 0x80, so removing single bytes here can't
  // break one.
  std::erase_if(texto, [](unsigned char c) { return c < 32 && c != '\t' && c != '\n' && c != '\r'; });
  for (const char* codigo : {"\xEF\xBF\xBE", "\xEF\xBF\xBF"})
    if (texto.find(codigo) != std::string::npos) texto = Sustituir(texto, codigo, "");
}

// Not by the library's printer: it leaves quotes bare in values and puts blanks around sections.
void EscribirNodo(std::string& salida, const Nodo* n, int nivel);

void EscribirHijos(std::string& salida, const Nodo* n, int nivel) {
  for (const Nodo* h = n->first_node(); h; h = h->next_sibling()) {
    salida.append(nivel, '\t');
    if (h->type() == rapidxml::node_data)
      Escapar(salida, Recortar(Valor(h))); // it holds the indentation that was read
    else
      EscribirNodo(salida, h, nivel);
    salida += '\n';
  }
}

void EscribirElemento(std::string& salida, const Nodo* n, int nivel) {
  salida += '<';
  salida += Vista(n);
  for (const Atributo_* a = n->first_attribute(); a; a = a->next_attribute()) {
    salida += ' ';
    salida += Vista(a);
    salida += "=\"";
    Escapar(salida, Valor(a));
    salida += '"';
  }
  if (!n->first_node()) {
    salida += "/>";
    return;
  }
  salida += '>';
  // Line breaks and tabs are put in only where there are child elements. An element with nothing
  // but text or sections stays on one line, because added blanks would become part of its content.
  bool hayElementos = false;
  for (const Nodo* h = n->first_node(); h; h = h->next_sibling()) hayElementos |= EsElemento(h);
  if (hayElementos) {
    salida += '\n';
    EscribirHijos(salida, n, nivel + 1);
    salida.append(nivel, '\t');
  } else {
    for (const Nodo* h = n->first_node(); h; h = h->next_sibling()) EscribirNodo(salida, h, nivel);
  }
  salida += "</";
  salida += Vista(n);
  salida += '>';
}

void EscribirNodo(std::string& salida, const Nodo* n, int nivel) {
  switch (n->type()) {
  case rapidxml::node_element:
    return EscribirElemento(salida, n, nivel);
  case rapidxml::node_data:
    return Escapar(salida, Valor(n));
  case rapidxml::node_cdata:
    // A section would end at the first "]]>" in its text, so a blank is put in, which stays in the
    // content.
    salida += "<![CDATA[" + Sustituir(Valor(n), "]]>", "]] >") + "]]>";
    return;
  case rapidxml::node_comment:
    salida.append("<!--").append(Valor(n)).append("-->");
    return;
  case rapidxml::node_doctype:
    salida.append("<!DOCTYPE ").append(Valor(n)).append(">");
    return;
  case rapidxml::node_pi:
    salida.append("<?").append(Vista(n)).append(" ").append(Valor(n)).append("?>");
    return;
  default:
    return;
  }
}

} // namespace

const std::vector<Nodo*>& DocumentoXML::Hijos(const Nodo* padre) {
  // An entry is made at the first request, even for a node without child elements. The reference
  // survives requests for other nodes, but not the erasing of this entry.
  auto [sitio, nuevo] = hijos.try_emplace(padre);
  if (nuevo)
    for (Nodo* h = padre->first_node(); h; h = h->next_sibling())
      if (EsElemento(h)) sitio->second.push_back(h);
  return sitio->second;
}

Nodo* DocumentoXML::Clonar(const Nodo* origen) {
  // All strings are copied into this document's pool, so the origin may belong to another document
  // and go away later. The copy has no parent; the caller places it.
  Nodo* n = Nuevo(origen->type(), Vista(origen), Valor(origen));
  for (const Atributo_* a = origen->first_attribute(); a; a = a->next_attribute())
    n->append_attribute(
        raiz.allocate_attribute(Guardar(Vista(a)), Guardar(Valor(a)), a->name_size(), a->value_size()));
  for (const Nodo* h = origen->first_node(); h; h = h->next_sibling()) n->append_node(Clonar(h));
  return n;
}

// Files in the program's own database folder get an extra opening that asks for a new
// installation, since the user can't mend those.
ErrorXML::ErrorXML(const std::string& fichero, const std::string& descripcion, int linea, int columna,
                   const std::string& raizEsperada)
    : std::runtime_error(
          (fichero.starts_with(CarpetaPrograma() + "/database")
               ? "Dasno no puede leer su fichero " + NombreDe(fichero) + ". Vuelva a instalarlo.\n\n"
               : "") +
          "XML Parsing error inside file '" + RutaVisible(fichero) + "'.\n" + descripcion + "\nAt line " +
          std::to_string(linea) + ", column " + std::to_string(columna) + ".\n" +
          (raizEsperada.empty() ? "" : "First Tag should be '" + raizEsperada + "'.\n")),
      linea(linea), columna(columna) {}

XMLNode XMLNode::Abrir(std::string_view ruta, std::string_view raiz) {
  std::optional<std::string> bytes = LeerFichero(ruta);
  // Line and column 0 tell that there is no place in the text to point to.
  if (!bytes) throw ErrorXML(std::string(ruta), "Error: File not found", 0, 0);
  return Analizar(*bytes, raiz, std::string(ruta));
}

XMLNode XMLNode::Analizar(std::string_view bytes, std::string_view raiz, const std::string& fichero) {
  auto documento = std::make_shared<DocumentoXML>();
  // Remembered for Escribir, which by default can then give back the encoding that was read. Plain
  // ASCII counts as UTF-8.
  documento->codificacion = EsUTF8(bytes) ? Codificacion::UTF8 : Codificacion::DeclaradaUTF8;
  documento->texto = DecodificarTexto(std::string(bytes));
  char* inicio = documento->texto.data();

  auto fallar = [&](const std::string& descripcion, const char* donde, std::string_view esperada = "") {
    // Counted in a fresh copy: the parser has worked in the other one.
    std::string original = DecodificarTexto(std::string(bytes));
    std::string_view antes(original.data(), donde ? donde - inicio : 0);
    // Without a line break rfind gives npos, and adding 1 wraps it to 0, the start of the text.
    std::size_t linea = antes.rfind('\n') + 1;
    throw ErrorXML(fichero, "Error: " + descripcion, int(std::count(antes.begin(), antes.end(), '\n')) + 1,
                   NumeroCaracteres(antes.substr(linea)) + 1, std::string(esperada));
  };

  // Must come before the parser, which could use up the stack on such a file.
  if (const char* donde = DemasiadoHondo(inicio)) fallar("Too many nested elements", donde);
  try {
    // Without element values, text is found only in data nodes, where Texto and the writer look
    // for it. Comments, instructions and the DOCTYPE are kept as nodes so that they can be written
    // back. The XML declaration is not, as Escribir puts its own.
    documento->raiz.parse<rapidxml::parse_no_string_terminators | rapidxml::parse_no_element_values |
                          rapidxml::parse_comment_nodes | rapidxml::parse_pi_nodes |
                          rapidxml::parse_doctype_node | rapidxml::parse_validate_closing_tags>(inicio);
  } catch (const rapidxml::parse_error& error) {
    fallar(error.what(), error.where<char>());
  }
  const std::vector<Nodo*>& primeros = documento->Hijos(&documento->raiz);
  if (primeros.empty()) fallar("No element found", nullptr, raiz);
  XMLNode todo(documento, &documento->raiz);
  if (raiz.empty()) return todo.Hijo(0);
  // The wanted element may be at the top or directly inside the first top element; deeper ones are
  // not looked for. An empty name takes the first element, whatever it is called.
  if (XMLNode hallado = todo.Hijo(raiz)) return hallado;
  if (XMLNode hallado = todo.Hijo(0).Hijo(raiz)) return hallado;
  fallar("First Tag not found", primeros[0]->name(), raiz);
  return {};
}

XMLNode XMLNode::Documento() {
  auto documento = std::make_shared<DocumentoXML>();
  // Taken before the pointer is moved from: the order in which arguments are evaluated can't be
  // relied on.
  Nodo* raiz = &documento->raiz;
  return XMLNode(std::move(documento), raiz);
}

std::string XMLNode::Nombre() const { return nodo ? std::string(Vista(nodo)) : ""; }

std::string XMLNode::Texto() const {
  std::string texto;
  // Only text directly in this element, not in its children. The pieces are joined as they stand
  // and trimmed once, so blanks between them remain.
  for (const Nodo* h = nodo ? nodo->first_node() : nullptr; h; h = h->next_sibling())
    if (h->type() == rapidxml::node_data || h->type() == rapidxml::node_cdata) texto += Valor(h);
  return Recortar(texto);
}

int XMLNode::NumeroHijos() const { return nodo ? int(documento->Hijos(nodo).size()) : 0; }

XMLNode XMLNode::Hijo(int posicion) const {
  if (!nodo) return {};
  const std::vector<Nodo*>& hijos = documento->Hijos(nodo);
  // A position out of range gives an empty node, so calls can be chained without a check at each
  // step.
  return posicion >= 0 && posicion < int(hijos.size()) ? XMLNode(documento, hijos[posicion]) : XMLNode();
}

XMLNode XMLNode::Hijo(std::string_view nombre) const {
  // Goes through the siblings themselves, without filling the list by position.
  for (Nodo* h = nodo ? nodo->first_node() : nullptr; h; h = h->next_sibling())
    if (EsElemento(h) && IgualSinCaja(Vista(h), nombre)) return XMLNode(documento, h);
  return {};
}

XMLNode XMLNode::Hijo(std::string_view nombre, std::string_view atributo, std::string_view valor) const {
  for (Nodo* h = nodo ? nodo->first_node() : nullptr; h; h = h->next_sibling())
    if (EsElemento(h) && IgualSinCaja(Vista(h), nombre))
      if (const Atributo_* a = Buscar(h, atributo); a && IgualSinCaja(Valor(a), valor))
        return XMLNode(documento, h);
  return {};
}

// The parent of a top element is the document node. That one, and a copy not yet inserted, have
// none and give a handle without a node.
XMLNode XMLNode::Padre() const { return nodo ? XMLNode(documento, nodo->parent()) : XMLNode(); }

bool XMLNode::TieneAtributo(std::string_view nombre) const { return Buscar(nodo, nombre); }

std::string XMLNode::Atributo(std::string_view nombre) const {
  const Atributo_* a = Buscar(nodo, nombre);
  return a ? std::string(Valor(a)) : "";
}

int XMLNode::NumeroSecciones() const {
  int n = 0;
  // Comments count as sections too, and Seccion numbers them in the same way.
  for (const Nodo* h = nodo ? nodo->first_node() : nullptr; h; h = h->next_sibling()) n += EsSeccion(h);
  return n;
}

std::string XMLNode::Seccion(int posicion) const {
  for (const Nodo* h = nodo ? nodo->first_node() : nullptr; h; h = h->next_sibling())
    if (EsSeccion(h) && posicion-- == 0) return std::string(Valor(h));
  return "";
}

XMLNode XMLNode::AnadirHijo(std::string_view nombre) {
  if (!nodo) return {};
  Nodo* h = documento->Nuevo(rapidxml::node_element, nombre, "");
  nodo->append_node(h);
  // The element goes to the end in both places, so a list already made stays right and need not be
  // built again for each one added. Text and sections aren't in it.
  if (auto sitio = documento->hijos.find(nodo); sitio != documento->hijos.end()) sitio->second.push_back(h);
  return XMLNode(documento, h);
}

void XMLNode::AnadirTexto(std::string_view texto) {
  if (nodo && !texto.empty()) nodo->append_node(documento->Nuevo(rapidxml::node_data, "", texto));
}

void XMLNode::AnadirSeccion(std::string_view texto) {
  if (nodo) nodo->append_node(documento->Nuevo(rapidxml::node_cdata, "", texto));
}

void XMLNode::AnadirAtributo(std::string_view nombre, std::string_view valor) {
  if (!nodo) return;
  // Doesn't look for an attribute of the same name: PonerAtributo is the one that replaces.
  Atributo_* a = documento->raiz.allocate_attribute();
  a->name(documento->Guardar(nombre), nombre.size());
  a->value(documento->Guardar(valor), valor.size());
  nodo->append_attribute(a);
}

void XMLNode::PonerAtributo(std::string_view nombre, std::string_view valor) {
  // Changes only the value: the name keeps its spelling and its place among the attributes. The
  // old value stays in the pool until the document goes.
  if (Atributo_* a = Buscar(nodo, nombre))
    a->value(documento->Guardar(valor), valor.size());
  else
    AnadirAtributo(nombre, valor);
}

XMLNode XMLNode::Insertar(const XMLNode& elemento, int posicion) {
  if (!nodo || !elemento) return {};
  // The way up begins at this node itself, so it can't be put into itself or into something below
  // it.
  for (const Nodo* n = nodo; n; n = n->parent())
    if (n == elemento.nodo) return {}; // nothing goes into itself
  XMLNode nuevo = elemento;
  // Within one document the element moves; from another one it is copied, and the original stays
  // where it is.
  if (elemento.documento == documento)
    nuevo.Quitar();
  else
    nuevo = XMLNode(documento, documento->Clonar(elemento.nodo));
  // Counted after the element was taken out. Moving A to position 2 in A, B, C leaves B, C, where
  // position 2 is empty, and insert_node then puts it at the end: B, C, A.
  XMLNode siguiente = Hijo(std::max(posicion, 0));
  nodo->insert_node(siguiente.nodo, nuevo.nodo);
  // Hijo has just filled this list without the new element, so it must be built again.
  documento->hijos.erase(nodo);
  return nuevo;
}

// The copy belongs to the same document but hangs nowhere until Insertar places it.
XMLNode XMLNode::Copia() const { return nodo ? XMLNode(documento, documento->Clonar(nodo)) : XMLNode(); }

void XMLNode::Quitar() {
  if (!nodo || !nodo->parent()) return;
  // The parent's list goes while the parent is still known. The node itself stays in the pool, so
  // this handle can still be read or inserted again.
  documento->hijos.erase(nodo->parent());
  nodo->parent()->remove_node(nodo);
}

std::string XMLNode::Escribir(Codificacion codificacion) const {
  if (!nodo) return "";
  if (codificacion == Codificacion::ComoSeLeyo) codificacion = documento->codificacion;
  std::string salida = codificacion == Codificacion::UTF8 ? "\xEF\xBB\xBF" : "";
  // An estimate that saves moving the growing text; escapes and indentation may still exceed it.
  salida.reserve(documento->texto.size() + documento->anadidos + 4096);
  salida += "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n";
  // For a top element the whole document is written, with the comments, instructions and DOCTYPE
  // beside it. A deeper element or a loose copy is written alone.
  const Nodo* desde = nodo->parent() == &documento->raiz ? &documento->raiz : nodo;
  if (desde == &documento->raiz) {
    EscribirHijos(salida, desde, 0);
  } else {
    EscribirNodo(salida, desde, 0);
    salida += '\n';
  }
  // Must come before the encoding, which would turn the two forbidden codes into references such
  // as "&#65534;" that this search doesn't find.
  QuitarProhibidos(salida);
  switch (codificacion) {
  case Codificacion::DeclaradaUTF8:
    // The bytes are Windows-1252 although the heading says UTF-8. Analizar recognises such a file
    // by its bytes, not by its heading.
    return AWindows1252(salida);
  case Codificacion::Referencias:
    return AReferencias(salida);
  default:
    return salida;
  }
}

std::error_code XMLNode::Guardar(std::string_view ruta, Codificacion codificacion) const {
  // The text is complete in memory before the file is touched.
  return EscribirFichero(ruta, Escribir(codificacion));
}
