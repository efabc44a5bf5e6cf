/*
 * Turns a template and a filled model into HTML. GenerarCertificadoHTML goes from marker to
 * marker: the text between them passes through SustituirVariables, and each block is written from
 * the model by Escala, EscribirMejorasHTML or a function of the BLOQUES table. Rows of a list are
 * made by the Celdas overload for its record, which Fila wraps in cells. Improvements call
 * GenerarCertificadoHTML again with their own page and variables. Rows are added as they are,
 * neither escaped here nor searched for names.
 */
#include "escribir.h"
#include "calculo/resultados/colores.h"
#include "Edificio/textos.h"
#include "plataforma/texto.h"
#include <algorithm>
#include <sstream>
#include <unordered_map>

namespace {
using Modelo = DASNO_TO_MODELOCERTIFICADO;

// `celda` is the whole opening tag, which lets the condensation table pass a width or a ROWSPAN.
// The text is not escaped, and the headings rely on that for their <BR> and <sup>.
std::string Celda(const std::string& texto, const char* celda = "<TD>") {
  return celda + ("<P CLASS=\"western\" ALIGN=CENTER>" + texto) + "</P></TD>\n";
}

// From the top: a text in the middle of a row that goes on overleaf would be cut through.
std::string Fila(const std::vector<std::string>& celdas) {
  std::string fila = "<TR VALIGN=TOP>\n";
  for (const std::string& c : celdas) fila += Celda(c);
  return fila + "</TR>\n";
}

// The order of the texts in each Celdas is the order of the columns, so it has to agree with the
// headings above the rows.
std::vector<std::string> Celdas(const MC_CERRAMIENTO& c) {
  return {c.Nombre, c.Tipo, c.Superficie, c.Transmitancia, c.ModoObtencion};
}
// These headings are in EscribirCapasHTML: a column moved here must be moved there too.
std::vector<std::string> Celdas(const MC_CAPA& c) {
  return {c.Nombre,          c.Conductividad,          c.Densidad,
          c.CalorEspecifico, c.FactorResistenciaVapor, c.ResistenciaTermica,
          c.Espesor};
}
std::vector<std::string> Celdas(const HUECO& h) {
  return {h.Nombre,
          h.Tipo,
          h.Superficie,
          h.Transmitancia,
          h.FactorSolar,
          h.ModoObtencionTransmitancia,
          h.ModoObtencionFactorSolar,
          h.Permeabilidad};
}
std::vector<std::string> Celdas(const PUENTETERMICO& p) {
  return {p.Nombre, p.Tipo, p.TransmitanciaLineal, p.Longitud, p.ModoObtencion};
}
std::vector<std::string> Celdas(const CONSUMO& c) { return {c.Nombre, c.TipoEnergia, c.Servicio, c.Valor}; }
std::vector<std::string> Celdas(const EQUIPO& e) {
  return {e.Nombre, e.Tipo, e.PotenciaNominal, e.RendimientoEstacional, e.TipoEnergia, e.ModoObtencion};
}

// The list is a template argument, so every instance is an ordinary function with the signature
// that BLOQUES stores. The type of the record picks the Celdas overload, and an empty list gives
// an empty text.
template <auto Lista> std::string Filas(const Modelo& m) {
  std::string filas;
  for (const auto& registro : m.*Lista) filas += Fila(Celdas(registro));
  return filas;
}

std::string EscribirCapasHTML(const Modelo& m) {
  std::string tablas;
  for (const MC_CERRAMIENTO& c : m.ListaComposiciones) {
    // The placeholder for an undefined construction has no layers worth a table.
    if (c.Nombre == SIN_DEFINIR) continue;
    tablas += "<P CLASS=\"tres\">Composici&oacute;n: " + c.Nombre +
              "</P>\n<TABLE CLASS=\"t\" CELLPADDING=2 CELLSPACING=0 WIDTH=\"100%\">\n<THEAD>" +
              Fila({"Nombre de la capa", "cond<BR>[W/(mK)]", "den<BR>[kg/m<sup>3</sup>]", "Cp<BR>[J/(kgK)]",
                    "&mu;<BR>[adim.]", "rterm<BR>[m<sup>2</sup>K/W]", "esp<BR>[m]"}) +
              "</THEAD>\n";
    for (const MC_CAPA& capa : c.Capas) tablas += Fila(Celdas(capa));
    tablas += "</TABLE>\n";
  }
  return tablas;
}

std::string EscribirCondensacionesHTML(const Modelo& m) {
  // Trailing empty texts do not count, but an empty one between two others does: "a", "", "b", ""
  // gives 3. Only the first row of each construction is measured.
  std::size_t capas = 0; // of the construction that has most
  for (const CONDENSACION_COMPO& c : m.ListaCondensaciones)
    for (std::size_t i = 0; i < c.CapasFila1.size(); ++i)
      if (!c.CapasFila1[i].empty()) capas = std::max(capas, i + 1);
  const auto cabeza = [](const std::string& texto, double ancho) {
    return Celda(texto, ("<TD WIDTH=\"" + std::to_string(ancho) + "%\">").c_str());
  };
  std::string filas =
      "<THEAD><TR>\n" + cabeza("Tipo", 9) + cabeza("Nombre", 26) + cabeza("F1", 8) + cabeza("F2", 6);
  // The layers share 40% of the width, and the fixed columns add up to the other 60: 9 + 26 + 8 +
  // 6 + 11. Five layers get 8% each. With no layers the loop does not run, so nothing is divided
  // by zero.
  for (std::size_t i = 0; i < capas; ++i) filas += cabeza("Capa" + std::to_string(i), 40.0 / double(capas));
  filas += cabeza("Cumplimiento", 11) + "</TR></THEAD>\n";
  for (const CONDENSACION_COMPO& c : m.ListaCondensaciones) {
    // Writes one of the two rows of a construction. `presiones` is read by position up to `capas`,
    // so both lists of every construction must be at least that long; shorter columns are filled
    // with empty texts.
    const auto fila = [&](std::string inicio, const char* nombre, const std::string& f2,
                          const std::vector<std::string>& presiones, const std::string& cumple) {
      filas += "<TR VALIGN=TOP>\n" + inicio + Celda(nombre) + Celda(f2);
      for (std::size_t i = 0; i < capas; ++i) filas += Celda(presiones[i]);
      filas += Celda(cumple) + "</TR>\n";
    };
    // Type and name span both rows, which is why the second call passes an empty start: cells
    // there would push the others to the right. The verdict stands in the second row.
    fila(Celda(c.Tipo, "<TD ROWSPAN=2>") + Celda(c.Nombre, "<TD ROWSPAN=2>"), "FRsi", c.F2Fila1, c.CapasFila1,
         "");
    fila("", "FRsi,min", c.F2Fila2, c.CapasFila2, c.Cumplimiento);
  }
  return filas;
}

// Names are compared with the start of a marker, so a marker may carry more text after its name.
// No name here may be the beginning of another, or one marker would write both.
constexpr struct {
  std::string_view bloque;
  std::string (*filas)(const Modelo&);
} BLOQUES[] = {{"LISTADO_CERRAMIENTOS", Filas<&Modelo::ListaCerramientos>},
               {"LISTADO_HUECOS", Filas<&Modelo::ListaHuecos>},
               {"LISTADO_EQUCAL", Filas<&Modelo::ListaEquiposCalefaccion>},
               {"LISTADO_EQUREF", Filas<&Modelo::ListaEquiposRefrigeracion>},
               {"LISTADO_EQUACS", Filas<&Modelo::ListaEquiposACS>},
               {"LISTADO_CONSUMOS", Filas<&Modelo::ListaConsumos>},
               {"LISTADO_PRODUCCIONES", Filas<&Modelo::ListaProducciones>},
               {"LISTADO_PUENTESTERMICOS", Filas<&Modelo::ListaPuentesTermicos>},
               {"CONDENSACIONES_MUROS", EscribirCondensacionesHTML},
               {"CERRAMIENTOS_CAPAS", EscribirCapasHTML}};

// Names have underscores of their own: the longest one that there is. Other text stays as it is.
std::string SustituirVariables(std::string_view texto, const std::vector<VBLE>& variables) {
  // What a name can be made of; the first other sign ends the search. The lower case letters are
  // there for names that end in ".bmp". The search goes by bytes, so a sign of several bytes such
  // as Ñ is accepted byte by byte.
  constexpr std::string_view SIGNOS = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_.bmpÑ";
  // Keys and values are views into `variables`, which must outlive the map. With try_emplace the
  // first of two variables with the same name wins.
  std::unordered_map<std::string_view, std::string_view> valores;
  for (const VBLE& v : variables) valores.try_emplace(v.Nombre, v.Valor);
  std::string salida;
  for (std::size_t i = 0; i < texto.size(); ++i) {
    std::size_t fin = i;
    const auto nombre = [&] { return texto.substr(i + 1, fin - i - 1); };
    if (texto[i] == '_') {
      // Starts at the end of the run of valid signs and steps back from underscore to underscore
      // until a name is known. With ZC and ZC_ both known, "_ZC__" is tried as "ZC_" first and
      // takes it. If nothing fits, rfind arrives at the opening underscore itself and `fin` equals
      // `i`.
      fin = std::min(texto.find_first_not_of(SIGNOS, i + 1), texto.size());
      do fin = texto.rfind('_', fin - 1);
      while (fin > i && !valores.contains(nombre()));
    }
    // An unknown name loses nothing: its underscore is copied and the search goes on from the next
    // byte. A known one uses up its closing underscore, so "_A_B_" with A and B known gives the
    // value of A followed by "B_". Values are not searched again.
    salida += fin == i ? texto.substr(i, 1) : valores[nombre()];
    i = fin;
  }
  return salida;
}

// The classes of an indicator, its figure beside the one that it belongs to. `nombres`: of the texts of class
// A and of the others, with "*" for their letter, of the figure and of its letter.
std::string Escala(const std::string& nombres, const std::vector<VBLE>& variables) {
  std::istringstream palabras(nombres);
  std::string primera, otras, cifra, letra;
  palabras >> primera >> otras >> cifra >> letra;
  // A name without a variable comes back with its underscores, so it is not empty and its class is
  // still drawn.
  const auto valor = [&](const std::string& nombre) {
    return SustituirVariables("_" + nombre + "_", variables);
  };
  std::string filas;
  for (char clase = 'A'; clase <= 'G'; ++clase) {
    const std::string texto = valor(clase == 'A' ? primera : ::Sustituir(otras, "*", std::string(1, clase)));
    // A class with a blank text has no row. If none is left, the table says "( - )".
    if (Recortar(texto).empty()) continue;
    const TColor c = COLOR_LETRA[clase - 'A'];
    // Room for "#", six hexadecimal digits and the final zero, which holds as long as each
    // component is within 0 to 255.
    char color[8];
    std::snprintf(color, sizeof color, "#%02x%02x%02x", Rojo(c), Verde(c), Azul(c));
    const std::string celda = std::string("<TD BGCOLOR=\"") + color + "\"";
    // The figure goes only beside the class whose letter begins the value of `letra`. An empty
    // value gives the null character at [0], which matches no class, so no figure is shown.
    filas += "<TR>" + celda + " WIDTH=\"65%\" STYLE=\"white-space: nowrap\">" + texto + "</TD>" +
             (valor(letra)[0] == clase
                  ? celda + " ALIGN=CENTER><B>" + valor(cifra) + "&nbsp;" + valor(letra) + "</B></TD>"
                  : "<TD></TD>") +
             "</TR>\n";
  }
  if (filas.empty()) filas = "<TR><TD ALIGN=CENTER>( - )</TD></TR>\n";
  return "<TABLE CLASS=\"e\" WIDTH=\"100%\" CELLSPACING=1 CELLPADDING=2>\n" + filas + "</TABLE>\n";
}

std::string EscribirMejorasHTML(const Modelo& m, const std::string& pagina) {
  std::string paginas;
  if (m.ListaMejoras.empty()) paginas = "<P>No se ha seleccionado ninguna medida de mejora.</P>\n";
  for (std::size_t i = 0; i < m.ListaMejoras.size(); ++i) {
    // Holds nothing but variables, so lists named in the page come out without rows. Its own list
    // of improvements is empty too, which ends the recursion after one level.
    Modelo paquete;
    paquete.ListaVariables = m.ListaMejoras[i].Variables;
    // In a frame of its own, which no page ends within.
    paginas += std::string(i ? "<P></P>\n" : "") +
               "<TABLE WIDTH=\"100%\" CELLSPACING=0 CELLPADDING=0>\n<TR><TH CLASS=\"dos\">MEJORA " +
               std::to_string(i + 1) + "</TH></TR>\n<TR><TD>" + GenerarCertificadoHTML(pagina, "", paquete) +
               "</TD></TR></TABLE>\n";
  }
  return paginas;
}
} // namespace

std::string Html(std::string_view texto) {
  constexpr int LARGA = 24; // a longer word may be broken, or it would widen its column beyond the paper
  std::string salida;
  int letras = 0;
  for (const char c : texto) {
    // Bytes of the form 10xxxxxx continue a UTF-8 character and are not counted, so the length is
    // in characters and a break cannot fall inside one.
    if ((c & 0xC0) != 0x80) letras = c == ' ' ? 0 : letras + 1; // not within a character
    // A zero-width space goes in before the 25th character, which then counts as the first of the
    // next piece: a word of 30 is split into 24 and 6.
    if (letras > LARGA) salida += "&#8203;", letras = 1;
    // Each sign is replaced in a single pass, so the "&" of an entity just written is not escaped
    // again. Control characters become spaces; the test for c >= 0 keeps bytes of longer
    // characters out of that case where char is signed.
    if (c == '&')
      salida += "&amp;";
    else if (c == '<')
      salida += "&lt;";
    else if (c == '>')
      salida += "&gt;";
    else if (c == '"')
      salida += "&quot;";
    else if (c >= 0 && c < ' ')
      salida += ' ';
    else
      salida += c;
  }
  return salida;
}

std::string GenerarCertificadoHTML(const std::string& plantilla, const std::string& paginaMejora,
                                   const Modelo& modelo) {
  constexpr std::string_view marca = "<!--TAG:", cierre = "-->";
  std::string salida;
  for (std::size_t i = 0;;) {
    // Without another marker both searches give npos. The length below is then larger than what is
    // left and substr stops at the end of the template, so the last stretch is written before
    // returning.
    const std::size_t inicio = plantilla.find(marca, i), fin = plantilla.find(cierre, inicio);
    salida += SustituirVariables(std::string_view(plantilla).substr(i, inicio - i), modelo.ListaVariables);
    if (inicio == std::string::npos) return salida;
    const std::string_view bloque =
        std::string_view(plantilla).substr(inicio + marca.size(), fin - inicio - marca.size());
    // The 7 skips "ESCALA " with its space, leaving the names that Escala splits. A block that
    // nobody here knows writes nothing and its marker disappears.
    if (bloque.starts_with("ESCALA ")) salida += Escala(std::string(bloque.substr(7)), modelo.ListaVariables);
    if (bloque.starts_with("MEJORAS")) salida += EscribirMejorasHTML(modelo, paginaMejora);
    for (const auto& b : BLOQUES)
      if (bloque.starts_with(b.bloque)) salida += b.filas(modelo);
    if (fin == std::string::npos) return salida; // a marker without its end has its table all the same
    i = fin + cierre.size();
  }
}
