// The print command: where the certificate goes, and what is said when it can't.
#include "comun/carpetas.h"
#include "comun/ventana_principal.h"
#include "proyecto/zona.h"
#include "Uform1/paginas.h"
#include "Uimpresor/Uimpresor.h"

namespace {
class Impresion : public VentanaPrincipal {
protected:
  const std::string carpeta = programa.ruta + "/proyectos/";
  Impresion() {
    std::filesystem::copy_file(CARPETA_PROGRAMA + "/proyectos/bloque-existente.xml", carpeta + "bloque.xml");
    EXPECT_TRUE(Form1->AbrirFicheroProyecto(carpeta + "bloque.xml", Apertura::Nuevo));
    Titulos();
  }
  void Imprimir(const std::string& nombre = "") {
    pantalla.Pasos.push_back([nombre](TForm& v) {
      auto& impresor = dynamic_cast<TImpresor&>(v);
      if (!nombre.empty()) impresor.EFichero.Text(nombre);
      EXPECT_TRUE(usuario::Pulsar(impresor.BB_Imprimir));
      EXPECT_TRUE(usuario::Pulsar(impresor.BitBtn1));
    });
    usuario::Pulsar(Form1->SBImpresor);
    EXPECT_TRUE(pantalla.Pasos.empty());
  }
};

TEST_F(Impresion, JuntoAlProyecto) {
  Imprimir();
  ASSERT_EQ(servicios.PDF.size(), 1u);
  const auto& [fichero, texto] = servicios.PDF[0];
  EXPECT_EQ(fichero, carpeta + "bloque.pdf");
  EXPECT_EQ(servicios.Visores, std::vector{fichero});
  EXPECT_NE(texto.find("Ejemplo: bloque de veinte viviendas"), std::string::npos);
  EXPECT_EQ(texto.find("<!--TAG"), std::string::npos);
  EXPECT_EQ(Titulos(), "");

  Form1->PaginaSiguiente = PAG_HE; // from the compliance pages
  Imprimir();
  EXPECT_EQ(servicios.PDF.back().first, carpeta + "bloque_HE.pdf");

  // A zone without an official scale: its letters can't be signed.
  Form1->PaginaSiguiente = PAG_RESULTADOS;
  Localizacion lugar = edificio().ObtenerLocalizacion();
  lugar.zona_temperatura = "A3";
  PonerLocalizacion(edificio(), lugar);
  Imprimir();
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_NE(servicios.PDF.back().second.find(" est.</B>"), std::string::npos);
  lugar.zona_temperatura = "C2";
  PonerLocalizacion(edificio(), lugar);

  servicios.ErrorPDF = std::make_error_code(std::errc::permission_denied);
  Imprimir();
  EXPECT_EQ(Titulos(), "Atención/");
  EXPECT_EQ(servicios.Visores.size(), 3u);
}

// A draft, but not unawares.
TEST_F(Impresion, SinCertificadorPregunta) {
  usuario::Escribir(Form1->ECertificadorNombre, "");
  servicios.Respuestas = {Respuesta::Cancelar};
  usuario::Pulsar(Form1->SBImpresor);
  ASSERT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_NE(servicios.Mensajes[0].texto.find("nombre del técnico"), std::string::npos);
  Imprimir(); // "Aceptar"
  EXPECT_EQ(servicios.PDF.size(), 1u);
}

TEST_F(Impresion, LoFirmadoNoSePierde) {
  ASSERT_FALSE(EscribirFichero(carpeta + "bloque.pdf", "firmado"));
  servicios.Respuestas = {Respuesta::Cancelar};
  Imprimir();
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_TRUE(servicios.PDF.empty());
  Imprimir(carpeta + "bloque v1.2");
  ASSERT_EQ(servicios.PDF.size(), 1u);
  EXPECT_EQ(servicios.PDF[0].first, carpeta + "bloque v1.2.pdf");

  Imprimir("borrador"); // beside the project, not where the program was started
  EXPECT_EQ(servicios.PDF.back().first, carpeta + "borrador.pdf");
  Imprimir(" ");
  EXPECT_EQ(Titulos(), "AVISO/"); // the proposed name, which is there

  usuario::Pulsar(Form1->SBDuplicar); // another variant is another document
  Imprimir();
  EXPECT_EQ(servicios.PDF.back().first, carpeta + "bloque_Rehab_1.pdf");
  EXPECT_EQ(Titulos(), "");
}
} // namespace
