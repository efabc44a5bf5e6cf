// The help of the building window: a text for each page, something to tell behind each "?".
#include "Uedificio/ayudas.h"
#include "comun/ventana_edificio.h"
#include "Edificio/textos.h"

namespace {

using Ayudas = VentanaEdificio;

// The tests press the help buttons of the building window and check that each gives its text, a
// picture or a message. Junto ends each paragraph with a newline, the form in which the memo
// returns its text. Texts and pictures share PanelUFSMax, so its visible child tells which of the
// two is shown.
std::string Junto(const Parrafos& texto) {
  std::string todo;
  for (const std::string& linea : texto) (todo += linea) += '\n';
  return todo;
}

TEST_F(Ayudas, CadaPaginaTieneSuTexto) {
  DatosGenerales d = datos();
  d.Modo_Vision = VISION_COMPLETO; // shows the surroundings
  edificio().AsignarDatosGenerales(d);
  Abrir();
  TDefEdificio& v = *DefEdificio;
  const std::pair<TTab*, const Parrafos*> paginas[] = {
      {&v.TabSheet1, &AYUDA_GLOBAL},      {&v.TabSheet2, &AYUDA_GLOBAL},   {&v.TSMuros, &AYUDA_MUROS},
      {&v.TSCubiertas, &AYUDA_CUBIERTAS}, {&v.TSSuelos, &AYUDA_SUELOS},    {&v.TSPT, &AYUDA_PUENTES},
      {&v.TSHuecos, &AYUDA_HUECOS},       {&v.TSLocalidad, &AYUDA_ENTORNO}};
  for (const auto& [hoja, texto] : paginas) {
    // The pages are nested: the outer tab has to be opened before the inner one can be pressed.
    usuario::Pulsar(hoja->PageControl() == &v.PageControl2 ? v.TSGlobales : v.TSEdificio);
    usuario::Pulsar(*hoja);
    usuario::Pulsar(v.SBAcerca);
    EXPECT_TRUE(v.PanelUFSMax.Visible() && v.Memo1.Visible() && !v.ImageUFSMax.Visible());
    EXPECT_EQ(v.Memo1.Text(), Junto(*texto)) << hoja->Name;
    usuario::Pulsar(v.BBZonaClimatica);
  }
  EXPECT_EQ(Titulos(), "");
}

TEST_F(Ayudas, CadaBotonTieneAlgoQueDecir) {
  Abrir();
  TDefEdificio& v = *DefEdificio;
  int imagenes = 0;
  for (TObject* c : v.Controles()) {
    if (c->clase != Clase::Button || c->Caption() != "&") continue;
    // Cleared before each button, so that what is seen afterwards comes from this one and not from
    // the last.
    v.PanelUFSMax.Hide();
    v.PanelU.Hide();
    servicios.Mensajes.clear();
    // The handler is launched directly, without opening the page that holds the button.
    Atender(&v, [&] { c->Lanzar(c->OnClick); });
    EXPECT_TRUE(v.PanelUFSMax.Visible() || v.PanelU.Visible() || servicios.Mensajes.size() == 1) << c->Name;
    EXPECT_NE(Titulos(), "Error/") << c->Name; // a picture is missing
    imagenes += v.PanelUFSMax.Visible() && v.ImageUFSMax.Visible();
  }
  // Keeps the loop from passing when it finds no buttons.
  EXPECT_GT(imagenes, 40);
}

TEST_F(Ayudas, Aclaraciones) {
  Abrir();
  usuario::Pulsar(DefEdificio->BitBtn59);
  usuario::Pulsar(DefEdificio->TSEdificio);
  usuario::Pulsar(DefEdificio->TSPT);
  usuario::Pulsar(DefEdificio->BitBtn6);
  // Two of the buttons answered with a message each, in the order pressed, and left the help panel
  // closed.
  EXPECT_EQ(Titulos(), "Aclaración/Longitud de pilares/");
  EXPECT_FALSE(DefEdificio->PanelUFSMax.Visible());
  usuario::Pulsar(DefEdificio->BitBtn36);
  EXPECT_EQ(DefEdificio->Memo1.Text(), Junto(AYUDA_PUENTES));
}

} // namespace
