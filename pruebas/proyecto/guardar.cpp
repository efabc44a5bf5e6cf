// Names, failures and what a file for the administration holds.
#include "proyecto.h"
#ifndef _WIN32
#include <csignal>
#include <sys/resource.h>
#include <unistd.h>
#endif

// Eight names in three folders. A final .xml stays, in capitals too; a final .txt gives way to
// .xml; after any other ending, as in "v1.2 año", .xml is added. The certificate's name gets
// _certi once, even if the chosen name already has it.
TEST(FicheroAGuardar, ReglaDelNombre) {
  struct Caso {
    const char *elegido, *fichero, *certificado;
  };
  // The first element names its type so that the type of the list can be deduced; the others can
  // then be plain braces.
  for (const Caso& c : {Caso{"casa", "casa.xml", "casa_certi.xml"},
                        {"casa.xml", "casa.xml", "casa_certi.xml"},
                        {"casa.txt", "casa.xml", "casa_certi.xml"},
                        {"casa_certi.xml", "casa_certi.xml", "casa_certi.xml"},
                        {"CASA.XML", "CASA.XML", "CASA_certi.xml"},
                        {"casa.xml copia", "casa.xml copia.xml", "casa.xml copia_certi.xml"},
                        {"casa.xml.bak", "casa.xml.bak.xml", "casa.xml.bak_certi.xml"},
                        {"v1.2 año", "v1.2 año.xml", "v1.2 año_certi.xml"}})
    for (const char* carpeta : {"", "/obras/a.xml.d/", "C:\\mis obras.txt\\"}) {
      // The folders have .xml and .txt inside their own names, so the rule must look only after
      // the last separator, be it a slash or a backslash.
      EXPECT_EQ(FicheroAGuardar(std::string(carpeta) + c.elegido), std::string(carpeta) + c.fichero);
      EXPECT_EQ(FicheroAGuardar(std::string(carpeta) + c.elegido, true),
                std::string(carpeta) + c.certificado);
    }
}

TEST_F(Proyecto, FicheroParaLaAdministracion) {
  datos.BytesImagen = Bitmap(3, 2, 0xff102030).CodificarBMP();
  // The function receives the root and adds its element before the project is written: below, that
  // element is child 0 and the project child 1.
  ASSERT_TRUE(EscribirDocumentoXML(Ruta("casa_certi.xml"), datos, [&](XMLNode raiz) {
    EscribirImagenesXML(raiz.AnadirHijo("DatosGeneralesyGeometria"), datos);
  }));
  const XMLNode raiz = XMLNode::Abrir(Ruta("casa_certi.xml"), RAIZ_PROYECTO);
  EXPECT_EQ(raiz.Atributo("version"), "2.0");
  EXPECT_EQ(raiz.Hijo(0).Nombre(), "DatosGeneralesyGeometria");
  EXPECT_EQ(raiz.Hijo(1).Hijo("Dasno").Hijo("Datos_Generales").Hijo("Imagen").NumeroSecciones(), 0);

  const Bytes imagen = datos.BytesImagen;
  // Emptied so that the picture compared below can only come from the file.
  datos = {};
  ASSERT_TRUE(Abrir("casa_certi.xml"));
  EXPECT_EQ(datos.BytesImagen, imagen);
  EXPECT_TRUE(datos.BytesPlano.empty());
}

TEST_F(Proyecto, LasImagenesNoSePierden) {
  // 2 x 1 pixels of one bit, blue and white: the window takes such files as they are.
  Bytes conPaleta(66);
  // The headers take 54 bytes, the palette 8 and the one row, padded to four, another 4: 66 in
  // all, with the pixels starting at 62. The fields are little-endian, so for values this small
  // the low byte is enough.
  for (auto [donde, valor] :
       {std::pair{0, 'B'}, {1, 'M'}, {10, 62}, {14, 40}, {18, 2}, {22, 1}, {26, 1}, {28, 1}})
    conPaleta[donde] = static_cast<unsigned char>(valor);
  // A palette entry is blue, green, red and a spare byte: entry 0 is blue, entry 1 white. 0x40 is
  // 01 in its top two bits, so the left pixel takes entry 0 and the right one entry 1.
  conPaleta[54] = conPaleta[58] = conPaleta[59] = conPaleta[60] = 255;
  conPaleta[62] = 0x40;
  datos.BytesImagen = conPaleta;
  datos.BytesPlano = {'B', 'M', 0}; // no picture at all
  Guardar("casa.xml");
  // The single message is about the plan; the picture with a palette is converted without one.
  ASSERT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_EQ(servicios.Mensajes[0].texto, "No se graba bien la imagen del plano");
  EXPECT_EQ(servicios.Mensajes[0].titulo, "Cambiar dibujo");
  ASSERT_TRUE(Abrir("casa.xml"));
  const auto foto = Bitmap::DecodificarBMP(datos.BytesImagen);
  ASSERT_TRUE(foto);
  EXPECT_EQ(foto->Punto(0, 0), 0xff0000ffu);
  EXPECT_EQ(foto->Punto(1, 0), 0xffffffffu);
  // The three bytes of the unreadable plan come back as Base64 text, four characters without
  // padding.
  EXPECT_EQ(datos.PlanoIlegible, "data:image/bmp;base64,Qk0A");
}

TEST_F(Proyecto, LoQueNoSeGuardaSeDiceYDejaElFicheroComoEstaba) {
  Guardar("casa.xml");
  const auto antes = LeerFichero(Ruta("casa.xml"));
  // A change not yet saved: if any attempt below reached the file, its text would differ from the
  // one kept in antes.
  gestor.Viejo->ObtenerRecinto(0)->Volumen_total_m3 = 999;
  auto fallar = [&](const std::string& fichero, const std::string& motivo) {
    EXPECT_FALSE(EscribirDocumentoXML(fichero, datos));
    ASSERT_FALSE(servicios.Mensajes.empty());
    EXPECT_NE(servicios.Mensajes.back().texto.find(motivo), std::string::npos)
        << servicios.Mensajes.back().texto;
    EXPECT_NE(servicios.Mensajes.back().texto.find(fichero), std::string::npos);
  };
  fallar(Ruta("no existe/casa.xml"), "no existen");
  fallar(Ruta("casa.xml/casa.xml"), "la carpeta no existe");
  fallar(carpeta, "carpeta");
  fallar(Ruta(std::string(300, 'a') + ".xml"), "demasiado largo");
#ifndef _WIN32
  // A folder that is not the user's: root could write anywhere.
  const uid_t usuario = geteuid();
  // Permissions go first and the user second, and the way back is the reverse, because only the
  // owner or root may change them.
  std::filesystem::permissions(carpeta, std::filesystem::perms(0555));
  ASSERT_EQ(seteuid(usuario ? usuario : 65534), 0);
  fallar(Ruta("nueva.xml"), "no hay permiso");
  fallar(Ruta("casa.xml"), "no hay permiso");
  ASSERT_EQ(seteuid(usuario), 0);
  std::filesystem::permissions(carpeta, std::filesystem::perms(0755));
  // A disk that fills up half way.
  std::signal(SIGXFSZ, SIG_IGN);
  rlimit normal;
  getrlimit(RLIMIT_FSIZE, &normal);
  // Only the soft limit drops to 10000 bytes. The hard one stays, as without privileges it could
  // not be raised again.
  const rlimit poco{10000, normal.rlim_max};
  setrlimit(RLIMIT_FSIZE, &poco);
  // An empty reason is found in any text, so here just the file's name is checked.
  fallar(Ruta("casa.xml"), "");
  setrlimit(RLIMIT_FSIZE, &normal);
#endif
  EXPECT_EQ(LeerFichero(Ruta("casa.xml")), antes);
  EXPECT_EQ(ListarCarpeta(carpeta), std::vector<std::string>{"casa.xml"}); // nothing half written
}
