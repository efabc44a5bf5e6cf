// Opening and saving from the main window.
#include "comun/carpetas.h"
#include "comun/edificios.h"
#include "comun/muestras.h"
#include "comun/ventana_principal.h"

namespace {

// Presses the main window's open, save, add and certificate commands with the dialogs answered
// beforehand, then checks the disk, the caption and the building manager. A test queues file names
// in servicios.Ficheros and answers in servicios.Respuestas before it presses a button; Guardar
// and Abrir do this for one file. Titulos() gives the titles of the boxes shown since it was last
// called, each followed by a slash, so a test also calls it just to forget earlier ones.
class Ficheros : public VentanaPrincipal {
protected:
  // The spaces, the ñ and the º make saving and opening here depend on paths being encoded
  // correctly.
  const std::string carpeta = programa.ruta + "/proyectos/Mis obras año 2º";
  // These file functions return an error, so false means success.
  Ficheros() { EXPECT_FALSE(CrearCarpeta(carpeta)); }

  // Returns what is on disk at that path afterwards, not whether the save succeeded: a refused
  // save gives the old contents, and a missing file gives "".
  std::string Guardar(const std::string& nombre) {
    servicios.Ficheros = {carpeta + "/" + nombre};
    usuario::Pulsar(Form1->SBGuardarComo);
    return LeerFichero(carpeta + "/" + nombre).value_or("");
  }
  // Fits only files that open under their own name, because the caption must equal the path letter
  // by letter.
  void Abrir(const std::string& ruta) {
    servicios.Ficheros = {ruta};
    usuario::Pulsar(Form1->SBAbrir);
    EXPECT_EQ(Form1->Caption(), ruta);
  }
};

TEST_F(Ficheros, LoGuardadoVuelveIgual) {
  // The ".." parts must be resolved first, since Abrir compares this path with the caption as
  // text.
  const std::string ejemplos = RutaCompleta(CARPETA_CASOS + "/../../proyectos/");
  for (const char* muestra : MUESTRAS) {
    const std::string nombre = muestra + std::string(".xml");
    SCOPED_TRACE(nombre);
    Abrir(ejemplos + nombre);
    // With a variant added, the round trip covers a file with more than one building.
    usuario::Pulsar(Form1->SBDuplicar);
    const std::string primero = Guardar("Peñíscola " + nombre);
    // Without this, two failed saves would both give "" and pass as equal.
    EXPECT_FALSE(primero.empty());
    Abrir(carpeta + "/Peñíscola " + nombre);
    EXPECT_EQ(Guardar("otra vez " + nombre), primero);
    EXPECT_EQ(Titulos(), "");
  }
}

// The same round trip with nothing filled in. There is no duplicating here, as that needs a floor
// first.
TEST_F(Ficheros, UnProyectoNuevoVuelveIgual) {
  const std::string primero = Guardar("nuevo.xml");
  Abrir(carpeta + "/nuevo.xml");
  EXPECT_EQ(Guardar("otra vez.xml"), primero);
}

TEST_F(Ficheros, UnaZonaElegidaAManoSePuedeSeguirEligiendo) {
  usuario::Pulsar(Form1->CBZonaclimatica);
  usuario::Elegir(Form1->CBEZT, "D1");
  Guardar("manual.xml");
  usuario::Pulsar(Form1->SBNuevo);
  // New locks the list again, so if it can be used after opening, that comes from the file.
  EXPECT_FALSE(Form1->CBEZT.Enabled());
  Abrir(carpeta + "/manual.xml");
  EXPECT_TRUE(Form1->CBZonaclimatica.Checked());
  ASSERT_TRUE(usuario::Elegir(Form1->CBEZT, "E1"));
  EXPECT_EQ(lugar().zona_temperatura, "E1");
}

TEST_F(Ficheros, AlAnadirQuedanLaZonaElegidaYLaFecha) {
  HacerCasa(edificio());
  // Saved before the zone and the date are changed, so the file to be added differs from the open
  // project in both.
  const std::string otra = Guardar("otra.xml");
  const Fecha fecha{std::chrono::year(2025), std::chrono::month(3), std::chrono::day(7)};
  usuario::ElegirFecha(Form1->DateTimePicker1, fecha);
  usuario::Pulsar(Form1->CBZonaclimatica);
  usuario::Elegir(Form1->CBEZT, "E1");
  servicios.Ficheros = {carpeta + "/otra.xml"};
  usuario::Pulsar(Form1->SpeedButton4);
  ASSERT_EQ(Form1->GestorEdificios->NumeroEdificios(), 2);
  EXPECT_TRUE(Form1->CBZonaclimatica.Checked());
  EXPECT_EQ(Form1->DateTimePicker1.Date(), fecha);
  // Saving and reopening shows that the chosen zone was kept in the project and not just on the
  // screen.
  Guardar("las dos.xml");
  Abrir(carpeta + "/las dos.xml");
  EXPECT_EQ(lugar().zona_temperatura, "E1");
}

// A house, its variant and a flat of another town: what is corrected in the house is so in its variant, but
// never in the flat.
TEST_F(Ficheros, CadaEdificioUnidoGuardaLoSuyo) {
  // A failed ASSERT leaves this lambda but not the test, which goes on to compare the buildings.
  const auto corregir = [&](const char* variante, const char* provincia, const char* direccion,
                            const char* certificador) {
    usuario::Elegir(Form1->RGEdificio, variante);
    ASSERT_TRUE(usuario::Elegir(Form1->CBProvinciaxml, provincia));
    usuario::Escribir(Form1->EEdifDireccion, direccion);
    usuario::Escribir(Form1->ECertificadorNombre, certificador);
    // Moving the focus away ends the edit of the last field before the buildings are read.
    usuario::Enfocar(Form1->EEdifTitulo);
  };
  // Reads the buildings from the manager, so it also sees those not on display. Each gives
  // "province,address,certifier " and empty fields leave bare commas, as in "Soria,, ".
  const auto todos = [&] {
    std::string todos;
    for (const Edificio* e : Form1->GestorEdificios->Variantes()) {
      const DatosGenerales& d = e->ObtenerDatosGenerales();
      todos +=
          e->ObtenerLocalizacion().Provincia + "," + d.Edificio_Direccion + "," + d.Certificador_Nombre + " ";
    }
    return todos;
  };
  HacerCasa(edificio());
  usuario::Elegir(Form1->CBProvinciaxml, "Soria");
  // The same building serves twice: saved with Soria it is the flat, and with Burgos it goes on as
  // the house.
  Guardar("piso.xml");
  usuario::Elegir(Form1->CBProvinciaxml, "Burgos");
  usuario::Pulsar(Form1->SBDuplicar);
  servicios.Ficheros = {carpeta + "/piso.xml"};
  usuario::Pulsar(Form1->SpeedButton4);
  EXPECT_EQ(todos(), "Burgos,, Burgos,, Soria,, ");
  corregir("Base", "León", "Mayor", "Ana");
  EXPECT_EQ(todos(), "León,Mayor,Ana León,Mayor,Ana Soria,, ");
  // Now the flat shares province and certifier with the house, and only the address differs. That
  // must not join them, as the later change to Lugo shows.
  corregir("Rehab_2", "León", "Menor", "Ana"); // next door
  EXPECT_EQ(todos(), "León,Mayor,Ana León,Mayor,Ana León,Menor,Ana ");
  Guardar("los tres.xml");
  Abrir(carpeta + "/los tres.xml");
  // This time the variant is corrected and the base follows: the link works both ways and survives
  // the file.
  corregir("Rehab_1", "Zamora", "Ancha", "Luz");
  EXPECT_EQ(todos(), "Zamora,Ancha,Luz Zamora,Ancha,Luz León,Menor,Ana ");
  corregir("Rehab_2", "Lugo", "Nueva", "Eva");
  EXPECT_EQ(todos(), "Zamora,Ancha,Luz Zamora,Ancha,Luz Lugo,Nueva,Eva ");
  EXPECT_EQ(Titulos(), "");
}

TEST_F(Ficheros, LoQueNoSeGuardaNoFiguraComoGuardado) {
  HacerCasa(edificio());
  const std::string antes = Guardar("casa.xml"), titulo = Form1->Caption();
  usuario::Escribir(Form1->EEdifTitulo, "Cambiada");
  // The folder doesn't exist, so the write fails after a name has been chosen. The caption, the
  // project's path and the earlier file must all stay as they were.
  Guardar("no existe/casa.xml");
  EXPECT_EQ(Titulos(), "No se guarda el fichero/");
  EXPECT_EQ(Form1->Caption(), titulo);
  EXPECT_EQ(Form1->FicheroProyecto, titulo);
  EXPECT_EQ(LeerFichero(carpeta + "/casa.xml"), antes);
  servicios.Respuestas = {Respuesta::Cancelar};
  usuario::Pulsar(Form1->SBNuevo); // there still is something to lose
  EXPECT_EQ(Titulos(), "Confirmación/");
}

TEST_F(Ficheros, SeGuardaDondeEstaElProyecto) {
  HacerCasa(edificio());
  const std::string otra = Guardar("otra.xml");
  usuario::Escribir(Form1->EEdifTitulo, "Casa");
  ASSERT_FALSE(CrearCarpeta(carpeta + "/casa"));
  // The name has no extension; the project must be called by the name really written, casa.xml.
  Guardar("casa/casa");
  EXPECT_EQ(Form1->Caption(), carpeta + "/casa/casa.xml");
  EXPECT_EQ(Form1->FicheroProyecto, Form1->Caption());

  // What is added comes from elsewhere; the project stays where it is.
  servicios.Ficheros = {carpeta + "/otra.xml"};
  usuario::Pulsar(Form1->SpeedButton4);
  EXPECT_EQ(Form1->GestorEdificios->NumeroEdificios(), 2);
  EXPECT_NE(Guardar("casa/casa.xml").find("Casa"), std::string::npos);
  EXPECT_EQ(servicios.Dialogos.back().nombre, "casa.xml");
  // The dialog offers the project's folder, although the last file picked, otra.xml, lay one level
  // up.
  EXPECT_EQ(servicios.Dialogos.back().carpeta, carpeta + "/casa");
  EXPECT_EQ(Titulos(), ""); // its own file is replaced without asking
  Guardar("otra.xml");
  EXPECT_EQ(Titulos(), "AVISO/");

  usuario::Pulsar(Form1->SBNuevo);
  Guardar("otra.xml"); // no longer the project's
  EXPECT_EQ(Titulos(), "AVISO/");
}

// The command that saves asks for no name that the project has, and for leave only where something is lost.
TEST_F(Ficheros, GuardarNoPreguntaLoQueSabe) {
  // Each call needs a new title, because finding it in casa.xml is the proof that this save was
  // written.
  const auto guardar = [&](const char* titulo) {
    usuario::Escribir(Form1->EEdifTitulo, titulo);
    usuario::Pulsar(Form1->SBGuardar);
    return LeerFichero(carpeta + "/casa.xml").value_or("").find(titulo) != std::string::npos;
  };
  // A new project has no name yet, so the first save takes this one from the dialog.
  servicios.Ficheros = {carpeta + "/casa.xml"};
  EXPECT_TRUE(guardar("Primera"));
  Abrir(carpeta + "/casa.xml");
  // Counted after opening, so that any later dialog shows up as a difference.
  const std::size_t dialogos = servicios.Dialogos.size();
  EXPECT_TRUE(guardar("Segunda"));
  EXPECT_EQ(Titulos(), "");

  // Somebody else has saved there meanwhile.
  const std::string ajeno = *LeerFichero(carpeta + "/casa.xml") + "\n";
  ASSERT_FALSE(EscribirFichero(carpeta + "/casa.xml", ajeno));
  servicios.Respuestas = {Respuesta::Cancelar};
  EXPECT_FALSE(guardar("Tercera"));
  EXPECT_EQ(servicios.Dialogos.size(), dialogos); // nor did it ask for another name
  EXPECT_TRUE(
      servicios.Mensajes.at(0).texto.starts_with("El fichero ha cambiado")); // or he takes it for his own
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_EQ(LeerFichero(carpeta + "/casa.xml"), ajeno);
  // The queued answer is spent, and a box without one is accepted: the warning appears and the
  // file is replaced.
  EXPECT_TRUE(guardar("Cuarta"));
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_TRUE(guardar("Quinta")); // now it is the project's
  EXPECT_EQ(Titulos(), "");

  Abrir(CARPETA_CASOS + "/antiguo.xml"); // of an older format: what is written is another file
  Titulos();
  // An empty name stands for a cancelled dialog.
  servicios.Ficheros = {""};
  usuario::Pulsar(Form1->SBGuardar);
  // Two more: one to open antiguo.xml and one to ask where to save it. The three saves before
  // added none.
  EXPECT_EQ(servicios.Dialogos.size(), dialogos + 2);
}

TEST_F(Ficheros, ElProyectoDeLaOrdenDeArranque) { // as a person types it
  Guardar("casa.xml");
  const auto antes = std::filesystem::current_path();
  // The working folder belongs to the whole process, so it is put back before anything is checked.
  std::filesystem::current_path(carpeta);
  EXPECT_TRUE(Form1->AbrirFicheroProyecto("./casa.xml", Apertura::Nuevo));
  std::filesystem::current_path(antes);
  EXPECT_EQ(Form1->Caption(), carpeta + "/casa.xml");
  EXPECT_EQ(Form1->CarpetaProyectos, carpeta);
}

TEST_F(Ficheros, ElCertificadoNoOcupaElSitioDelProyecto) {
  // Returns the name the dialog proposed, not the one chosen, or "" if nothing was written.
  // Choosing registro.xml thus returns "casa_certi.xml", while the file written is
  // registro_certi.xml.
  const auto certificar = [&](const char* elegido) {
    servicios.Ficheros = {carpeta + "/" + elegido};
    const bool escrito =
        Form1->GuardarCertificado([](XMLNode raiz) { raiz.AnadirHijo("DatosGeneralesyGeometria"); });
    return escrito ? servicios.Dialogos.back().nombre : "";
  };
  HacerCasa(edificio());
  Guardar("casa.xml");
  // Changed behind the window's back after saving, so the project has something to lose when the
  // certificate is written.
  edificio().ObtenerRecinto(0)->Suelo_habitable_m2 += 1;
  EXPECT_EQ(certificar("casa_certi.xml"), "casa_certi.xml");
  EXPECT_TRUE(ExisteFichero(carpeta + "/casa_certi.xml"));
  EXPECT_EQ(Form1->Caption(), carpeta + "/casa.xml");
  servicios.Respuestas = {Respuesta::Cancelar};
  usuario::Pulsar(Form1->SBNuevo);
  EXPECT_EQ(Titulos(), "Confirmación/"); // the project itself isn't saved yet

  EXPECT_EQ(certificar("registro.xml"), "casa_certi.xml");
  EXPECT_TRUE(ExisteFichero(carpeta + "/registro_certi.xml"));

  // Neither replaces the other unasked; nor does anybody leave a project that stands nowhere now.
  const auto obra = Guardar("obra_certi.xml");
  Titulos();
  // The first certificate is refused and leaves the project's file alone; the second is accepted
  // and replaces it.
  servicios.Respuestas = {Respuesta::Cancelar, Respuesta::Aceptar};
  certificar("obra_certi.xml");
  EXPECT_EQ(LeerFichero(carpeta + "/obra_certi.xml"), obra);
  certificar("obra_certi.xml");
  EXPECT_EQ(Titulos(), "AVISO/AVISO/");
  const auto oficial = LeerFichero(carpeta + "/obra_certi.xml");
  // Save would now overwrite the certificate, and New would drop a project that has no file left;
  // both ask and both are cancelled.
  servicios.Respuestas = {Respuesta::Cancelar, Respuesta::Cancelar};
  usuario::Pulsar(Form1->SBGuardar);
  usuario::Pulsar(Form1->SBNuevo);
  EXPECT_EQ(Titulos(), "AVISO/Confirmación/");
  EXPECT_EQ(LeerFichero(carpeta + "/obra_certi.xml"), oficial);

  servicios.Respuestas = {Respuesta::No};
  Abrir(carpeta + "/casa_certi.xml");
  Titulos();
  servicios.Respuestas = {Respuesta::Cancelar};
  // Even as the open file a certificate is not replaced unasked, unlike a project's own file.
  Guardar("casa_certi.xml");
  EXPECT_EQ(Titulos(), "AVISO/");

  // Under a plain name the file must still be known as a certificate, so the ending _certi can't
  // be what decides.
  ASSERT_FALSE(CopiarFichero(carpeta + "/casa_certi.xml", carpeta + "/registro.xml")); // by any other name
  Abrir(carpeta + "/registro.xml");
  Titulos();
  servicios.Respuestas = {Respuesta::Cancelar};
  Guardar("registro.xml");
  EXPECT_EQ(Titulos(), "AVISO/");
}

TEST_F(Ficheros, AUnProyectoIncoherenteNoSeAnade) {
  HacerCasa(edificio());
  Guardar("casa.xml");
  edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 0;
  servicios.Ficheros = {carpeta + "/casa.xml"};
  // The answers go in order: the warning is accepted, then the offer to save is declined.
  servicios.Respuestas = {Respuesta::Aceptar, Respuesta::No};
  usuario::Pulsar(Form1->SpeedButton4);
  EXPECT_EQ(Titulos(), "AVISO/Confirmación/");
  EXPECT_EQ(Form1->GestorEdificios->NumeroEdificios(), 1);
  // One building with a floor again: the file was opened in place of the project instead of being
  // added to it.
  EXPECT_NE(edificio().ObtenerRecinto(0)->Suelo_habitable_m2, 0);
}

} // namespace
