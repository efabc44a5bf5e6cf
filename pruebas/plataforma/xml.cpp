/*
 * Exercises the XML tree: parsing, lookup, editing in place, writing and error reports. An XMLNode
 * is a handle, so copies of it reach the same element, and a lookup that finds nothing gives an
 * empty handle on which further calls do nothing. Names are compared without regard to case but
 * keep their spelling. Later tests feed in very deep input and send the program's own database
 * files through a round trip.
 */
#include "plataforma/xml.h"
#include "comun/atributos.h"
#include "comun/carpetas.h"

#include <gtest/gtest.h>

#include "plataforma/ruta.h"

TEST(XML, Buscar) {
  // Attribute names that begin with a digit or differ only in case are accepted here, and the root
  // is matched without regard to case.
  XMLNode raiz = XMLNode::Analizar(
      "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n"
      "<!-- arriba --><DatosDASNO6.1>\n"
      "<Item 1QCAL='1' x='' 1qcal='2' 1979-2013='f'/><!-- c --><item n='B'> a&amp;&#241; </item>"
      "<Otro/></DatosDASNO6.1>",
      "datosdasno6.1");
  EXPECT_EQ(raiz.Nombre(), "DatosDASNO6.1");
  EXPECT_EQ(raiz.NumeroHijos(), 3); // elements only
  XMLNode item = raiz.Hijo("ITEM");
  EXPECT_EQ(item, raiz.Hijo(0));
  EXPECT_EQ(item.Atributo("1qcal"), "1"); // the first one
  EXPECT_EQ(item.Atributo("1979-2013"), "f");
  EXPECT_EQ(NumeroAtributos(item), 4);
  EXPECT_NE(item.Escribir().find(" 1qcal=\"2\""), std::string::npos);
  EXPECT_TRUE(item.TieneAtributo("X"));
  EXPECT_FALSE(item.TieneAtributo("y"));
  // The first Item has no attribute n, so the search goes on to the second. Its text comes back
  // trimmed and with the entities resolved.
  EXPECT_EQ(raiz.Hijo("Item", "N", "b").Texto(), "a&ñ");
  XMLNode nada = raiz.Hijo("no").Hijo(3).Hijo("hay").Padre();
  EXPECT_TRUE(nada.Vacio());
  EXPECT_EQ(nada.NumeroHijos() + nada.NumeroSecciones(), 0);
  EXPECT_EQ(nada.Atributo("a") + nada.Texto() + nada.Seccion(0), "");
  // Adding to an empty handle gives another empty one, so a chain of calls needs no check in
  // between.
  nada.AnadirHijo("x").PonerAtributo("y", "z");
  EXPECT_TRUE(raiz.Hijo(-1).Vacio() && raiz.Hijo(3).Vacio());
}

TEST(XML, Secciones) {
  auto secciones = [](const char* dentro) {
    return XMLNode::Analizar("<a>" + std::string(dentro) + "</a>").NumeroSecciones();
  };
  EXPECT_EQ(secciones("texto"), 0);
  EXPECT_EQ(secciones(" <![CDATA[data:,<&]]> "), 1);
  // A comment counts as a section too, while the blanks around the CDATA of the previous case
  // don't.
  EXPECT_EQ(secciones("<![CDATA[x]]><!-- y -->"), 2);
  EXPECT_EQ(XMLNode::Analizar("<a><![CDATA[<&]]></a>").Seccion(0), "<&");
}

TEST(XML, Escribir) {
  XMLNode documento = XMLNode::Documento();
  XMLNode raiz = documento.AnadirHijo("Raiz");
  XMLNode copia = raiz;
  // Reaches the same element as raiz. AnadirAtributo adds without looking for the name, so the
  // next line gives the element a second 1D instead of changing the first.
  copia.AnadirAtributo("1D", "<\"'&>");
  raiz.AnadirAtributo("1D", "2\x01"); // controls are not XML
  raiz.AnadirHijo("Vacio");
  XMLNode texto = raiz.AnadirHijo("Texto");
  texto.AnadirTexto("año ≤");
  texto.AnadirHijo("b");
  raiz.AnadirHijo("Imagen").AnadirSeccion("a<b");
  // The declaration says UTF-8 but the bytes are Windows-1252: ñ goes out as F1 and ≤ as an
  // entity. An element with only a section stays on one line, since added blanks would become part
  // of its content.
  EXPECT_EQ(documento.Escribir(Codificacion::DeclaradaUTF8),
            "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n"
            "<Raiz 1D=\"&lt;&quot;&apos;&amp;&gt;\" 1D=\"2\">\n"
            "\t<Vacio/>\n"
            "\t<Texto>\n"
            "\t\ta\xF1o &#8804;\n"
            "\t\t<b/>\n"
            "\t</Texto>\n"
            "\t<Imagen><![CDATA[a<b]]></Imagen>\n"
            "</Raiz>\n");
  // Reading goes by the bytes and not by the declaration, or the ñ would be lost here.
  XMLNode vuelta = XMLNode::Analizar(documento.Escribir(Codificacion::DeclaradaUTF8), "Raiz");
  EXPECT_EQ(vuelta.Hijo("texto").Texto(), "año ≤");
  EXPECT_EQ(vuelta.Atributo("1d"), "<\"'&>");
  EXPECT_EQ(vuelta.Escribir(), documento.Escribir(Codificacion::DeclaradaUTF8)); // stays as it was read
  EXPECT_TRUE(documento.Escribir().starts_with("\xEF\xBB\xBF<?xml"));
}

TEST(XML, CambiarEnSuSitio) {
  XMLNode raiz = XMLNode::Analizar("<!--nota--><r><a n='1'/><b/><c/></r>");
  auto orden = [&] {
    std::string nombres;
    for (int i = 0; i < raiz.NumeroHijos(); i++) nombres += raiz.Hijo(i).Nombre();
    return nombres;
  };
  // Replaces the value of the existing n, whose spelling stays; the m of the next line is new and
  // goes last.
  raiz.Hijo("a").PonerAtributo("N", "2");
  raiz.Hijo("a").PonerAtributo("m", "3");
  EXPECT_NE(raiz.Escribir().find("<!--nota-->\n<r>\n\t<a n=\"2\" m=\"3\"/>"), std::string::npos);

  // A node that already has a place is moved, not copied: abc becomes cab.
  raiz.Insertar(raiz.Hijo("c"), 0);
  EXPECT_EQ(orden(), "cab");
  // An index past the end appends. Insertar returns the node put in, so the 9 goes to the copy and
  // the original keeps its 2.
  raiz.Insertar(raiz.Hijo("a").Copia(), 99).PonerAtributo("n", "9");
  EXPECT_EQ(orden(), "caba");
  EXPECT_EQ(raiz.Hijo(1).Atributo("n") + raiz.Hijo(3).Atributo("n"), "29");
  raiz.Hijo("a").Quitar();
  EXPECT_EQ(orden(), "cba");
  // The temporary document is gone after this statement, so the inserted branch must stay alive
  // without it.
  raiz.Insertar(XMLNode::Analizar("<z><y k='v'/></z>"), 1); // its document ends here
  EXPECT_EQ(orden(), "czba");
  EXPECT_EQ(raiz.Hijo("z").Hijo("y").Atributo("k"), "v");
  // Would make a ring of the tree. The refusal is an empty handle, and the tree stays as it was:
  // the f added next is at index 4.
  EXPECT_TRUE(raiz.Hijo("z").Insertar(raiz, 0).Vacio()); // not into its own child
  XMLNode ultimo = raiz.AnadirHijo("f");
  EXPECT_EQ(raiz.Hijo(4), ultimo);
}

TEST(XML, ErroresConSitio) {
  struct {
    const char *texto, *raiz, *mensaje;
  } casos[] = {
      {"<a>\nñ<b></c>\n</a>", "a",
       "XML Parsing error inside file 'f.xml'.\nError: invalid closing tag name\nAt line 2, column 8.\n"},
      {"\n<a/>", "expediente",
       "XML Parsing error inside file 'f.xml'.\nError: First Tag not found\nAt line 2, column 2.\n"
       "First Tag should be 'expediente'.\n"},
      {"", "a",
       "XML Parsing error inside file 'f.xml'.\nError: No element found\nAt line 1, column 1.\n"
       "First Tag should be 'a'.\n"}};
  for (auto& c : casos) {
    try {
      XMLNode::Analizar(c.texto, c.raiz, "f.xml");
      // Reached only if the text was accepted, which is itself a failure.
      ADD_FAILURE() << c.texto;
    } catch (const ErrorXML& error) {
      EXPECT_STREQ(error.what(), c.mensaje);
    }
  }
  EXPECT_THROW(XMLNode::Abrir("/no/hay.xml", "a"), ErrorXML);
}

// The parser calls itself for each level: a damaged file must not exhaust the stack, however it hides its
// depth.
TEST(XML, Anidamiento) {
  // Each nivel adds depth while its quotes, comments, sections or stray closing tags could mislead
  // a simple count of tags.
  struct {
    const char *antes, *nivel;
  } casos[] = {{"", "<a>"},
               {"", "<a'>"},
               {"", "<a\">"},
               {"", "<a b='>' c=\"</a>\">"},
               {"<!DOCTYPE r [</</</</</</]>", "<a><!x </</</ >"},
               {"<a>", "<b>\r\n<![CDATA[</b></b>]]><!--</b></b>--><?p </b></b>?>"},
               {"<a><!--x-->", "<a<!--></a<!--><a>"}};
  for (auto& c : casos) {
    std::string texto = c.antes;
    for (int i = 0; i < 150000; i++) texto += c.nivel;
    // The error must come as an exception; an exhausted stack would end the whole test process.
    EXPECT_THROW(XMLNode::Analizar(texto), ErrorXML) << c.nivel;
  }
  std::string hondo, cierre;
  // A depth of 200 must still be accepted, and the slash inside the value doesn't close the
  // element.
  for (int i = 0; i < 200; i++) hondo += "<a b='/'>", cierre += "</a>";
  EXPECT_NO_THROW(XMLNode::Analizar(hondo + cierre));
  std::string muchos = "<r>";
  for (int i = 0; i < 2000; i++) muchos += "<a b = '>'/><a x=\"'\" >t</a ><a></a>";
  // Three siblings in each of 2000 rounds make 6000: it is depth that is limited, not the number
  // of elements.
  EXPECT_EQ(XMLNode::Analizar(muchos + "</r>").NumeroHijos(), 6000);
}

TEST(XML, FicherosDelPrograma) {
  int leidos = 0;
  for (const std::string& nombre : ListarCarpeta(CARPETA_PROGRAMA + "/database")) {
    if (ExtensionDe(nombre) != ".xml") continue;
    XMLNode raiz = XMLNode::Abrir(CARPETA_PROGRAMA + "\\DATABASE\\" + nombre, "");
    EXPECT_GT(raiz.NumeroHijos() + NumeroAtributos(raiz), 0) << nombre;
    // Compares one writing with the next and not with the file, whose layout may differ.
    EXPECT_EQ(XMLNode::Analizar(raiz.Escribir()).Escribir(), raiz.Escribir()) << nombre;
    leidos++;
  }
  // Without this, a wrong or empty folder would let the loop pass with nothing read.
  EXPECT_GT(leidos, 10);
}
