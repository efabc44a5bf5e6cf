#pragma once
// XML documents as light handles: copies denote the same element and keep its document alive.
// Names are found without regard to ASCII letter case, the first match wins, and an element that isn't
// there is an empty node that can be asked further. A document serves one thread at a time.
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <system_error>
#include <utility>

struct DocumentoXML;
namespace rapidxml {
template <class Ch> class xml_node;
}

// Its what() is the text of the box "XML Parsing error".
struct ErrorXML : std::runtime_error {
  ErrorXML(const std::string& fichero, const std::string& descripcion, int linea, int columna,
           const std::string& raizEsperada = "");
  int linea, columna;
};

enum class Codificacion {
  ComoSeLeyo,    // of the file that was read; UTF8 for a new document
  UTF8,          // with byte-order mark
  DeclaradaUTF8, // the convention of project files: declares UTF-8, holds Windows-1252
  Referencias,   // ASCII, other letters as "&#241;", in sections too: no reader can take them for others
};

class XMLNode {
public:
  XMLNode() = default; // empty node

  // Opens a file and returns its root element; throws ErrorXML when it can't be read or has another root.
  static XMLNode Abrir(std::string_view ruta, std::string_view raiz);
  // The same from text in memory; `raiz` "" takes any.
  static XMLNode Analizar(std::string_view bytes, std::string_view raiz = "",
                          const std::string& fichero = "");
  // A new document without elements; its declaration is written by itself.
  static XMLNode Documento();

  bool Vacio() const { return !nodo; }
  explicit operator bool() const { return nodo; }
  bool operator==(const XMLNode& otro) const { return nodo == otro.nodo; }

  std::string Nombre() const;
  std::string Texto() const; // character data without the blanks around it, sections included

  int NumeroHijos() const; // elements only
  XMLNode Hijo(int posicion) const;
  XMLNode Hijo(std::string_view nombre) const;
  XMLNode Hijo(std::string_view nombre, std::string_view atributo, std::string_view valor) const;
  XMLNode Padre() const;

  bool TieneAtributo(std::string_view nombre) const;
  std::string Atributo(std::string_view nombre) const; // "" when there is none

  // Character-data sections (CDATA); a comment counts as one.
  int NumeroSecciones() const;
  std::string Seccion(int posicion) const;

  XMLNode AnadirHijo(std::string_view nombre);
  void AnadirTexto(std::string_view texto);
  void AnadirSeccion(std::string_view texto);
  void AnadirAtributo(std::string_view nombre, std::string_view valor); // at the end, repeated names allowed
  void PonerAtributo(std::string_view nombre, std::string_view valor);  // in place, added when absent

  // Puts an element (taken from where it stands; from another document, a copy) before the child at a
  // position.
  XMLNode Insertar(const XMLNode& elemento, int posicion);
  XMLNode Copia() const; // of the whole element, standing nowhere yet
  void Quitar();         // takes the element out of its parent

  // One element a line, a tab a level. From an element or a document.
  std::string Escribir(Codificacion codificacion = Codificacion::ComoSeLeyo) const;
  [[nodiscard]] std::error_code Guardar(std::string_view ruta,
                                        Codificacion codificacion = Codificacion::ComoSeLeyo) const;

private:
  using Nodo = rapidxml::xml_node<char>;
  XMLNode(std::shared_ptr<DocumentoXML> d, Nodo* n) : documento(n ? std::move(d) : nullptr), nodo(n) {}
  std::shared_ptr<DocumentoXML> documento;
  Nodo* nodo = nullptr;
};
