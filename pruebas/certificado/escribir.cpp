// What fills the templates of the certificate.
#include "certificado/escribir.h"
#include <gtest/gtest.h>

namespace {
// The search goes on one character after each hit, so overlapping occurrences count too.
int Veces(const std::string& texto, const std::string& que) {
  int veces = 0;
  for (std::size_t i = texto.find(que); i != std::string::npos; i = texto.find(que, i + 1)) ++veces;
  return veces;
}

// The doubled NOMBRE shows that the first of two equal names wins. _I_EMI_ACS_ must be read as one
// name and not as _I_EMI_ with a tail, hence 3,4 followed at once by 1,2. _NADIE_ has no value and
// stays as it was written.
TEST(Plantilla, CadaNombreRecibeSuValor) {
  DASNO_TO_MODELOCERTIFICADO m;
  m.ListaVariables = {
      {"I_EMI", "1,2"}, {"I_EMI_ACS", "3,4"}, {"NOMBRE", Html("Peña & <Hijos>")}, {"NOMBRE", "otro"}};
  EXPECT_EQ(GenerarCertificadoHTML("_NOMBRE_: _I_EMI_ y _I_EMI_ACS__I_EMI_, LOGO_NADIE_2.bmp un_guion _ y __",
                                   "", m),
            "Peña &amp; &lt;Hijos&gt;: 1,2 y 3,41,2, LOGO_NADIE_2.bmp un_guion _ y __");
}

TEST(Plantilla, LasListasLlenanSusTablas) {
  DASNO_TO_MODELOCERTIFICADO m;
  m.ListaHuecos.resize(2);
  m.ListaComposiciones.resize(2);
  m.ListaComposiciones[0].Nombre = "No definido";
  m.ListaComposiciones[1].Nombre = "Muro";
  m.ListaComposiciones[1].Capas.resize(2);
  m.ListaComposiciones[1].Capas[0].Nombre = "Ladrillo";
  // Both measures carry a PRECIO of their own, which comes before the one in ListaVariables inside
  // the measure's text; after the measures the outer value holds again.
  m.ListaMejoras = {{"A", {{"PRECIO", "100"}}}, {"B", {{"PRECIO", "200"}}}};
  m.ListaVariables = {{"PRECIO", "de fuera"}};
  const std::string s = GenerarCertificadoHTML(
      "<TABLE><!--TAG:LISTADO_HUECOS fila\nde muestra--></TABLE><!--TAG:CERRAMIENTOS_CAPAS-->"
      "<!--TAG:LISTADO_EQUCAL--><!--TAG:MEJORAS-->fin _PRECIO_",
      "cuesta _PRECIO_.", m);
  EXPECT_EQ(Veces(s.substr(0, s.find("</TABLE>")), "<TR"), 2);
  EXPECT_EQ(Veces(s, "Composici&oacute;n: "), 1);
  EXPECT_EQ(Veces(s, "Ladrillo"), 1);
  EXPECT_NE(s.find("MEJORA 2</TH></TR>\n<TR><TD>cuesta 200."), std::string::npos);
  EXPECT_TRUE(s.ends_with("fin de fuera"));
  EXPECT_EQ(s.find("TAG"), std::string::npos);
  EXPECT_EQ(Veces(GenerarCertificadoHTML("<!--TAG:LISTADO_HUECOS sin cierre", "", m), "<TR"), 2);
}
} // namespace
