// The printed certificate: what the samples say of themselves, on paper.
#include "calculo/mejoras/analisis.h"
#include "certificado/imprimir.h"
#include "comun/muestra.h"
#include "plataforma/qt/servicios_qt.h"
#include "plataforma/ruta.h"

class QApplication;
QApplication& Aplicacion();

namespace {
int Veces(const std::string& texto, std::string_view que) {
  int veces = 0;
  for (std::size_t i = texto.find(que); i != std::string::npos; i = texto.find(que, i + 1)) ++veces;
  return veces;
}

TEST(Impreso, CertificadoEInformeDeCadaMuestra) {
  Aplicacion();
  for (const char* nombre : MUESTRAS) {
    Muestra m(nombre);
    m.Calcular();
    ASSERT_TRUE(SimularMejoras(m.edificio(), {9, 38})); // insulated walls, better windows
    EstudioModificaciones estudio = m.edificio().ObtenerEstudioModificaciones();
    estudio.MedidaSeleccionada = {};
    estudio.MedidaSeleccionada[9] = estudio.MedidaSeleccionada[38] = 1;
    m.edificio().AsignarEstudioModificaciones(estudio);
    ServiciosQt escritorio;
    const UsarServicios uso(escritorio);
    for (const Documento documento : {Documento::Certificado, Documento::Informe}) {
      const std::string fichero = FicheroImpreso(m.programa.ruta + "/" + nombre + ".XML", documento),
                        enPapel = PDFDe(fichero);
      EXPECT_EQ(Imprimir(m.edificio(), documento, "EXISTENTES", m.proyecto, fichero), "");
      EXPECT_NE(LeerFichero(fichero).value_or("").find("</html>"), std::string::npos) << fichero;
      const std::string pdf = LeerFichero(enPapel).value_or("");
      EXPECT_TRUE(pdf.starts_with("%PDF")) << fichero;
      // None for a few lines alone: the certificate, two annexes, and the last two together; an office has
      // more to tell than a page takes.
      EXPECT_EQ(Veces(pdf, "/Type /Page\n"), documento == Documento::Informe ? 3 : 4) << fichero;
      if (const char* carpeta = std::getenv("VER_PDF")) // =FOLDER keeps them to look at
        for (const std::string& f : {fichero, enPapel})
          std::filesystem::copy(f, carpeta + ("/" + NombreDe(f)));
    }
    EXPECT_NE(Imprimir(m.edificio(), Documento::Certificado, "", m.proyecto, "/no/hay/carpeta/casa.html"),
              "");
  }
}

// A building whose U values somebody typed has no layers, some tables nothing but their heading.
TEST(Impreso, SinCapas) {
  Aplicacion();
  Muestra m("piso-en-bloque");
  for (int i = 0; i < Ranura::NUMERO; ++i) {
    const float u = m.edificio().ObtenerComposicion(i)->U_W_m2K;
    m.edificio().VaciarComposicion(i);
    m.edificio().ObtenerComposicion(i)->U_W_m2K = u;
  }
  m.Calcular();
  ServiciosQt escritorio;
  const UsarServicios uso(escritorio);
  const std::string fichero = m.programa.ruta + "/sin_capas.html";
  EXPECT_EQ(Imprimir(m.edificio(), Documento::Informe, "", m.proyecto, fichero), "");
  EXPECT_EQ(escritorio.GuardarPDF("<table border=1><thead><tr><td>Sola</td></tr></thead></table>", "", "",
                                  PDFDe(fichero)),
            std::error_code());
}
} // namespace
