/*
 * Builds the official XML certificate under a given root and holds the small writers that its
 * sections share. A single Certificado, made from the building and the project data, adds the
 * sections one after another, so the order of the calls is the order of the elements in the file.
 * The helpers turn numbers, letters, energy carriers and notes into the form that the file uses.
 */
#include "certificado/oficial.h"
#include "calculo/calificacion/conversion.h"
#include "certificado/oficial_secciones.h"
#include "certificado/valores.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "plataforma/texto.h"
#include <cmath>

void EscribirCertificadoOficialXML(XMLNode raiz, const Edificio& edificio, const DatosProyecto& proyecto) {
  const Certificado c{edificio, proyecto};
  c.Identificacion(raiz);
  c.Certificador(raiz);
  c.Generales(raiz);
  c.Envolvente(raiz);
  c.Instalaciones(raiz);
  if (c.terciario) c.Iluminacion(raiz);
  c.Condiciones(raiz);
  c.Renovables(raiz);
  c.Demanda(raiz);
  c.Consumo(raiz);
  c.Emisiones(raiz);
  c.Calificacion(raiz);
  c.Mejoras(raiz);
  c.Visitas(raiz);
}

// Infinite and NaN values are written as 0, and the decimal comma becomes a point.
std::string NumeroOficial(double valor, int decimales) {
  return Sustituir(FormatearCincoCifras(std::isfinite(valor) ? valor : 0, decimales), ",", ".");
}

// An empty text still leaves its element in the file, without content.
XMLNode Texto(XMLNode padre, const char* nombre, const std::string& texto) {
  XMLNode elemento = padre.AnadirHijo(nombre);
  if (!texto.empty()) elemento.AnadirTexto(texto);
  return elemento;
}

// Cooling without a rating is written as A. For other names, a text that isn't exactly one
// character long adds no element at all.
void Letra(XMLNode padre, const char* nombre, const std::string& letra) {
  if (letra == SIN_CALIFICAR && nombre == std::string_view("Refrigeracion"))
    Texto(padre, nombre, "A");
  else if (letra.size() == 1)
    Texto(padre, nombre, letra);
}

// The name of electricity depends on the province; a carrier that isn't found keeps the name it
// came with.
std::string NombreVectorEnergetico(const std::string& portador, const std::string& provincia) {
  if (portador == COMB_ELECTRICIDAD) return ElectricidadDe(provincia);
  const Portador* p = BuscarPortador(portador);
  return p ? p->oficial : portador;
}

std::string NotaHTML(std::span<const std::string> lineas) {
  std::string nota;
  for (std::size_t i = 0; i < lineas.size(); ++i) {
    // The first line counts even when empty, so a note of blank lines is one line break and not an
    // empty text.
    if (i > 0 && lineas[i].empty()) continue;
    std::string linea = lineas[i];
    // The ampersand must go first; later it would also escape the ones that the other replacements
    // bring in.
    for (auto [signo, referencia] : {std::pair("&", "&amp;"), std::pair("<", "&lt;"), std::pair(">", "&gt;"),
                                     std::pair("\"", "&quot;"), std::pair("'", "&apos;")})
      linea = Sustituir(linea, signo, referencia);
    nota += linea + "<br>";
  }
  return nota;
}
