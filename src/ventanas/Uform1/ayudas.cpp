// What is shown over the whole window: start picture, about text, help pictures.
#include "ayudas.h"
#include "Uform1.h"
#include <algorithm>

namespace {

// For a certifier at work: what the program can take on, what it assumes, who answers for it.
constexpr const char* ACERCA[] = {
    "\t- Campo de aplicación de Dasno 6.1",
    " ",
    "Viviendas unifamiliares, bloques, viviendas de un bloque y edificios terciarios pequeños, nuevos o "
    "existentes. Sirve para el certificado energético, para justificar el CTE y para comparar reformas antes "
    "de decidirlas.",
    " ",
    "Aún no se pueden firmar las letras de viviendas en las zonas de invierno alfa y A, en las islas, en "
    "Ceuta y en Melilla: sus escalas son estimadas.",
    " ",
    "\t- Equivalencias locales CalenerVyP - Dasno",
    " ",
    "Los espacios habitables cuentan como acondicionados. De los no habitables solo se define lo que los "
    "separa de la vivienda y del exterior.",
    " ",
    "\t- Principios básicos de Dasno ",
    " ",
    "El edificio es una sola zona térmica. La limitan los elementos que dan al exterior, al terreno, a "
    "espacios no habitables o a otros edificios.",
    " ",
    "La demanda y los equipos se simulan hora a hora durante un año, con el clima de la zona.",
    " ",
    "De varios equipos iguales se dan los datos de uno y su número.",
    " ",
    "\t- Autores/Versión",
    " ",
    "Dasno es software libre (GPL-3.0 o posterior): se puede usar, estudiar, compartir y mejorar. El técnico "
    "que firma el certificado responde de los datos que introduce.",
    " ",
    "Es la versión 6.1 de Mayo de 2023"};

// Beside the start picture.
constexpr const char* CONSEJOS[] = {
    "Versión 6.1",
    "Las pestañas van en el orden del trabajo:\nempiece por «Titulo» y siga hacia la derecha.",
    "Guarde una vez sus datos de técnico:\ncada proyecto nuevo empezará con ellos.",
    "«Mejoras» calcula las reformas habituales;\nuna copia del edificio, las que usted quiera.",
    "El programa propone valores;\nquien firma el certificado los comprueba.",
    "Software libre, licencia GPL-3.0 o posterior"};

} // namespace

// The start cover is dressed once here; whether it shows is decided by Label144's visibility,
// which QuitarPortada and ColocarPortada both read.
void TForm1::PrepararEntrada() {
  Label144.FontSize(18);
  Label144.Bold(true);
  Label144.Color(ColorRGB(31, 90, 150));
  Label144.FontColor(clWhite);
  TLabel* const lineas[] = {&Label36, &Label38, &Label39, &Label42, &Label44, &Label45};
  // The bound is that of lineas alone, so CONSEJOS needs at least as many texts, in the order of
  // the labels. Both hold six; a seventh label without its text would read past the end.
  for (std::size_t i = 0; i < std::size(lineas); ++i) {
    lineas[i]->Caption(CONSEJOS[i]);
    lineas[i]->FontSize(11);
  }
  Panel44.OnClick = [this](TObject*) { QuitarPortada(); };
}

// The picture and what goes with it stand together in the middle, as large as the picture bears.
void TForm1::ColocarPortada() {
  // Without a picture there is no size to scale by, and everything stays where it was.
  if (!Image7.Picture()) return;
  constexpr int margen = 24;
  constexpr double aumento = 1.5; // more would blur its letters
  // The width follows what is visible now: 560 for the about text, 340 for the start cover, 100
  // for a plain help picture. Callers must show or hide Memo1 and Label144 before they call.
  const int columna = Memo1.Visible() ? 560 : Label144.Visible() ? 340 : 100;
  const double ancho = Image7.Picture()->Ancho(), alto = Image7.Picture()->Alto();
  // Three margins go off the width: left, between and right. In a 1000 x 700 window a 400 x 300
  // picture with a column of 100 could grow 2.07 times in width and 2.17 in height, so 1.5 holds
  // and it becomes 600 x 450. The lower bound keeps the size positive when the window is narrower
  // than column and margins.
  const double escala = std::clamp(
      std::min((Width() - columna - 3 * margen) / ancho, (Height() - 2 * margen) / alto), 0.1, aumento);
  // The column gets at least 500 of height even beside a low picture. In the example above that
  // puts both at y = (700 - 500) / 2 = 100 and the picture at x = 138; the zeros keep the top left
  // corner in sight when they don't fit.
  const int w = int(ancho * escala), h = int(alto * escala), hColumna = std::max(h, 500);
  const int x = std::max((Width() - w - margen - columna) / 2, 0), y = std::max((Height() - hColumna) / 2, 0);
  Image7.SetBounds(x, y, w, h);
  PEntrada.SetBounds(x + w + margen, y, columna, hColumna);
}

// Label144 shows only with the start cover, so it tells which of the two ways out applies: to the
// title field, or back to the control that had the focus.
void TForm1::QuitarPortada() {
  if (Label144.Visible())
    Image5Click(nullptr);
  else
    BBZonaClimaticaClick(nullptr);
}

void TForm1::CargarImagenAyuda(const char* fichero) {
  Image7.LoadFromFile(RutaDatos(std::string("bmp/") + fichero));
}

// Throws when the picture is missing, before anything changes.
void TForm1::MostrarAyuda(const char* fichero) {
  CargarImagenAyuda(fichero);
  // Clears what the start cover or the about text may have left on the panel, and so also makes
  // ColocarPortada choose the narrow column.
  for (TObject* c : std::initializer_list<TObject*>{&Label36, &Label38, &Label39, &Label42, &Label44,
                                                    &Label45, &Label46, &Image5, &Label144, &Memo1})
    c->Hide();
  Image7.Show();
  BBZonaClimatica.Show();
  // Noted only when the panel comes up. With a picture already there, the active control may be
  // the panel's own button, and the way back to the form would be lost.
  if (!Panel44.Visible()) focoAnterior = ActiveControl();
  Panel44.Show();
  ColocarPortada();
  BBZonaClimatica.SetFocus();
}

// The help buttons differ only in the picture they name.
void TForm1::BitBtn1Click(TObject*) { MostrarAyuda("zona termica radiacion.bmp"); }
void TForm1::BitBtn3Click(TObject*) { MostrarAyuda("AplicacionHE0.bmp"); }
void TForm1::BitBtn4Click(TObject*) { MostrarAyuda("AplicacionHE1.bmp"); }
void TForm1::BitBtn5Click(TObject*) { MostrarAyuda("AplicacionHE4.bmp"); }
void TForm1::BitBtn7Click(TObject*) { MostrarAyuda("Aplicabilidad.bmp"); }
void TForm1::BitBtn9Click(TObject*) { MostrarAyuda("MapaTesoro.bmp"); }

void TForm1::SBAcercaClick(TObject*) {
  MostrarAyuda("caratulaglobal.bmp");
  Memo1.Lines({std::begin(ACERCA), std::end(ACERCA)});
  // MostrarAyuda has just hidden the memo, so it can be shown only afterwards. The column then
  // grows from 100 to 560, which is why everything is placed a second time.
  Memo1.Show();
  ColocarPortada();
}

void TForm1::Image5Click(TObject*) {
  Image5.Hide();
  // Must be hidden, not just covered by the panel's going: a later click on a help picture would
  // otherwise be taken for one on the start cover.
  Label144.Hide();
  Panel44.Hide();
  EEdifTitulo.SetFocus(); // what stands before it is mostly right as it is
}

void TForm1::BBZonaClimaticaClick(TObject*) {
  Panel44.Hide();
  Memo1.Hide();
  // Null when the picture was opened over the start cover, since the panel was already up and
  // nothing was noted; the focus is then left alone.
  if (focoAnterior) focoAnterior->SetFocus();
  focoAnterior = nullptr;
}

// Explains only; the zone itself is not touched here.
void TForm1::BitBtn10Click(TObject*) {
  Explicar("Se puede modificar la zona climática por defecto (Tabla a-Anejo B del CTE-HE) si "
           "existe algún documento reconocido que indica otra zona térmica (es responsabilidad "
           "del certificador la asignación de la zona climática correcta) ",
           "AVISO");
}

void TForm1::BitBtn59Click(TObject*) { Explicar(AYUDA_VOLUMEN, "Aclaración"); }
