// The print command: where the certificate goes, and what is said when it can't.
#include "comun/carpetas.h"
#include "comun/ventana_principal.h"
#include "plataforma/texto.h"
#include "proyecto/zona.h"
#include "Uform1/paginas.h"
#include "Uimpresor/Uimpresor.h"

namespace {
// Prints a sample project and checks the PDF's path and text, the viewer and the messages. The
// fixture opens a copy of the sample, and Imprimir queues what the user does in the print window
// before opening it. No real PDF is needed: servicios.PDF keeps a pair of path and HTML text for
// each one, and servicios.ErrorPDF makes the next one fail.
class Impresion : public VentanaPrincipal {
protected:
  const std::string carpeta = programa.ruta + "/proyectos/";
  Impresion() {
    // Work on a copy, because the output is written beside the project. copy_file throws if the
    // target already exists.
    std::filesystem::copy_file(CARPETA_PROGRAMA + "/proyectos/bloque-existente.xml", carpeta + "bloque.xml");
    EXPECT_TRUE(Form1->AbrirFicheroProyecto(carpeta + "bloque.xml", Apertura::Nuevo));
    Titulos();
  }
  void Imprimir() {
    // Must be queued before the button is pressed, as the step runs while that press is still
    // being handled. The cast throws if another window opens.
    pantalla.Pasos.push_back([](TForm& v) {
      auto& impresor = dynamic_cast<TImpresor&>(v);
      EXPECT_TRUE(usuario::Pulsar(impresor.BB_Imprimir));
      EXPECT_TRUE(usuario::Pulsar(impresor.BitBtn1));
    });
    usuario::Pulsar(Form1->SBImpresor);
    // A step left over would mean that the print window never opened.
    EXPECT_TRUE(pantalla.Pasos.empty());
  }
};

TEST_F(Impresion, JuntoAlProyecto) {
  Imprimir();
  ASSERT_EQ(servicios.PDF.size(), 1u);
  // These refer into servicios.PDF, so they are read only before the next Imprimir adds to it.
  const auto& [fichero, texto] = servicios.PDF[0];
  EXPECT_EQ(fichero, carpeta + "bloque.pdf");
  EXPECT_EQ(servicios.Visores, std::vector{fichero});
  EXPECT_NE(texto.find("Ejemplo: bloque de veinte viviendas"), std::string::npos);
  // No block of the template may be left unfilled.
  EXPECT_EQ(texto.find("<!--TAG"), std::string::npos);
  EXPECT_EQ(Titulos(), "");

  // The page the user comes from chooses the report, and with it the ending _HE.
  Form1->PaginaSiguiente = PAG_HE; // from the compliance pages
  Imprimir();
  EXPECT_EQ(servicios.PDF.back().first, carpeta + "bloque_HE.pdf");
  EXPECT_TRUE(ExisteFichero(carpeta + "bloque.html") && ExisteFichero(carpeta + "bloque_HE.html"));

  // A zone without an official scale: its letters can't be signed.
  Form1->PaginaSiguiente = PAG_RESULTADOS;
  Localizacion lugar = edificio().ObtenerLocalizacion();
  lugar.zona_temperatura = "A3";
  PonerLocalizacion(edificio(), lugar);
  Imprimir();
  EXPECT_EQ(Titulos(), "AVISO/"); // the file is there already
  EXPECT_NE(servicios.PDF.back().second.find(" est.</B>"), std::string::npos);
  lugar.zona_temperatura = "C2";
  PonerLocalizacion(edificio(), lugar);

  servicios.ErrorPDF = std::make_error_code(std::errc::permission_denied);
  Imprimir();
  EXPECT_EQ(Titulos(), "AVISO/Atención/");
  // Three viewers for the three prints that worked: bloque, bloque_HE and bloque again. The failed
  // one opens none.
  EXPECT_EQ(servicios.Visores.size(), 3u);
}

TEST_F(Impresion, LoFirmadoNoSePierde) {
  ASSERT_FALSE(EscribirFichero(carpeta + "bloque.pdf", "firmado"));
  servicios.Respuestas = {Respuesta::Cancelar};
  Imprimir();
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_TRUE(servicios.PDF.empty());
}

// In the encoding and with the blocks that its author is used to.
TEST_F(Impresion, ConUnaPlantillaPropia) {
  // Saved in the bytes that its charset names. The placeholder _AÑO_ has a letter outside ASCII,
  // so it is found only if the template is decoded by that charset.
  ASSERT_FALSE(EscribirFichero(programa.ruta + "/database/PLANTILLA_CERTIFICADO_VIVIENDA.html",
                               AWindows1252("<html><head><meta charset=windows-1252></head>\r\n"
                                            "<p>Señas: _NOMBRE_, año _ANOCONSTRUCCION_, _AÑO_</p>\r\n"
                                            "<table> <!--TAG:LISTADO_HUECOS\r\n<tr><td>fila</td></tr>\r\n"
                                            "--></table>\r\n</html>")));
  usuario::ElegirFecha(Form1->DateTimePicker1, *LeerFecha("02/03/2026"));
  Imprimir();
  ASSERT_EQ(servicios.PDF.size(), 1u);
  const std::string& texto = servicios.PDF[0].second;
  EXPECT_NE(texto.find("<p>Señas: Ejemplo: bloque de veinte viviendas"), texto.npos) << texto;
  // _AÑO_ gives the whole date chosen above, not just the year.
  EXPECT_NE(texto.find(", 02/03/2026</p>"), texto.npos) << texto;
  EXPECT_NE(texto.find("Grupo 1"), texto.npos);
  // The sample row inside the block gives way to the real list.
  EXPECT_EQ(texto.find("fila"), texto.npos);
  // On disk ñ is written as its code point, 241, so the page reads the same in any charset.
  EXPECT_NE(LeerFichero(carpeta + "bloque.html").value_or("").find("<p>Se&#241;as: "), std::string::npos);
}
} // namespace
