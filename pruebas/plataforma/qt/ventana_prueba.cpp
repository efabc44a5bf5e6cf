/*
 * Fills a window that holds many kinds of control with fixed sample data, and notes in Diario what
 * happens to them. FormCreate sets the contents and leaves the calendar and the charts to two
 * methods of their own. Most handlers write through Apuntar, which puts the sender's name before
 * the event, so the order of the lines is the order in which events came. The data use neither
 * clock nor chance and are the same on each run.
 */
#include "ventana_prueba.h"
#include "plataforma/imagen.h"
#include "plataforma/numero.h"
#include "plataforma/servicios.h"
#include <cmath>
#include <stdexcept>

// Both names must be defined before montar.inc is read. The header includes a table of the same
// file name to declare the controls as members.
#define VENTANA TVentanaPrueba
#define TABLA "plataforma/qt/ventana_prueba.tabla"
#include "plataforma/controles/montar.inc"

TVentanaPrueba* VentanaPrueba = nullptr;

void TVentanaPrueba::FormCreate(TObject*) {
  Caption("Dasno - Residencial Las Acacias");
  SBNuevo.Glyph = "nuevo", SBAbrir.Glyph = "abrir", SBGuardar.Glyph = "guardar", SBBorrar.Glyph = "borrar";
  SBDuplicar.Glyph = "duplicar", SBImprimir.Glyph = "imprimir", SBAcerca.Glyph = "acerca";
  BCopiar.Glyph = "copiar", BImprimirCurva.Glyph = "imprimir";
  Fecha.Date({std::chrono::year(2024), std::chrono::month(3), std::chrono::day(15)});
  Avance.Progress(35);

  Capas.Fixed(1, 1);
  Capas.Size(4, 7);
  const char* textos[7][4] = {{"Capa", "Material", "Espesor (m)", "R (m²K/W)"},
                              {"1", "Enfoscado de cemento", "0,015", "0,012"},
                              {"2", "½ pie de ladrillo perforado", "0,115", "0,203"},
                              {"3", "Lana mineral", "0,050", "1,351"},
                              {"4", "Cámara de aire sin ventilar", "0,030", "0,180"},
                              {"5", "Tabique de ladrillo hueco", "0,040", "0,090"},
                              {"6", "Enlucido de yeso", "0,015", "0,026"}};
  // textos is laid out by rows, but Cells takes the column first, hence the two orders of c and f.
  for (int f = 0; f < 7; ++f)
    for (int c = 0; c < 4; ++c) Capas.Cells(c, f, textos[f][c]);
  // Only the thickness and resistance columns, 2 and 3, go to the right, and only below the head
  // in row 0.
  Capas.OnDrawCell = [](TObject*, int col, int fila, EstiloCelda& e) {
    if (col > 1 && fila > 0) e.alineacion = Alineacion::Derecha;
  };
  LlenarCalendario();
  PImprimir.FontColor(clWhite), PImprimir.Bold(true);
  Bitmap dibujo(300, 160, 0xffe8edf3);
  // Two diagonals from the upper corners, which meet near row 149, where i and 299 - i are 149 and
  // 150. The loop stops at the height, 160, to stay inside the picture.
  for (int i = 0; i < 160; ++i) dibujo.Punto(i, i) = dibujo.Punto(299 - i, i) = 0xff1f5a96;
  // dibujo is moved from here and must not be drawn on afterwards.
  Dibujo.Picture(std::make_shared<const Bitmap>(std::move(dibujo)));

  for (const char* grupo : {"Clima", "Demandas", "Consumos"}) {
    Variables.Add(0, grupo);
    for (const char* v : {"Temp.seca TSE(ºC)", "Demanda calef+refrig. DT(kWh)"}) Variables.Add(1, v);
  }
  Variables.FullExpand();
  for (const char* h : {"Ventanas salón", "Ventanas dormitorios", "Puerta de entrada"}) Huecos.Add(h, true);
  for (const char* m : {"Aislamiento de muros +40 mm", "Vidrio bajo emisivo", "Caldera de condensación",
                        "Paneles solares térmicos"})
    Medidas.Add(m);
  LlenarGraficas();
}

void TVentanaPrueba::LlenarCalendario() {
  // A head column and 14 days, by a head row and five months.
  Calendario.Size(15, 6);
  Calendario.Fixed(1, 1);
  Calendario.DefaultColWidth(24);
  Calendario.ColWidth(0, 72);
  Fijos.Size(4, 2);
  const char* meses[] = {"Enero", "Febrero", "Marzo", "Abril", "Mayo"};
  for (int m = 0; m < 5; ++m) {
    Calendario.Cells(0, m + 1, meses[m]);
    for (int d = 1; d <= 14; ++d) Calendario.Cells(d, m + 1, std::to_string(d));
  }
  // The letters repeat after seven days: day 7 takes index 6, D, and day 8 takes index 0, L again.
  for (int d = 1; d <= 14; ++d) Calendario.Cells(d, 0, std::string(1, "LMXJVSD"[(d - 1) % 7]));
  // i % 4 is the column and i / 4 the row, so 5 falls in column 1 of row 1. meses has five names
  // and is read only for i below 4.
  for (int i = 0; i < 8; ++i) Fijos.Cells(i % 4, i / 4, i < 4 ? meses[i] : "0,85");
  Calendario.OnDrawCell = [](TObject*, int dia, int mes, EstiloCelda& e) {
    constexpr TColor tipos[] = {clSilver, clLime, clAqua, clFuchsia, clGreen, clBlue, clWhite, clMaroon};
    e.alineacion = Alineacion::Derecha;
    // The first match wins: days 6 and 13 are yellow and 7 and 14 red in any month, then the first
    // two months are silver. Day 1 of month 3 gives index 4, clGreen. The 8 is the length of tipos
    // and keeps the index within it.
    e.fondo = dia % 7 == 6 ? clYellow : dia % 7 == 0 ? clRed : mes < 3 ? clSilver : tipos[(dia + mes) % 8];
  };
}

void TVentanaPrueba::LlenarGraficas() {
  Curva.titulo = {"Anual    Temp.seca TSE(ºC)"};
  Curva.abajo.titulo = "hora del año";
  Curva.abajo.formato = "#";
  Curva.izquierda.titulo = "(ºC)";
  auto& linea = Curva.series.emplace_back();
  // A yearly wave of 9 and a daily one of 5 about 18, over the 8760 hours of 365 days. Hour 8760
  // gives 18 - 9 - 5 = 4, the lowest; hour 4380 gives 18 + 9 + 5 = 32, the highest.
  for (int h = 1; h <= 8760; ++h)
    linea.AddXY(h, 18 - 9 * std::cos(h * 2 * M_PI / 8760) - 5 * std::cos(h * 2 * M_PI / 24));

  GCalefaccion.titulo = {"Demanda Calefacción "};
  GCalefaccion.izquierda.titulo = "kWh/m2";
  auto& barras = GCalefaccion.series.emplace_back(ClaseSerie::Barras);
  barras.marcas = true;
  const std::pair<const char*, TColor> edificios[] = {
      {"Viejo", clGray}, {"Rehab_1", clSilver}, {"Rehab_2", clFuchsia}};
  double y = 81.25;
  // The bars are 81.25, 61.85 and 42.45 high, at 1, 2 and 3.
  for (int i = 0; i < 3; ++i, y -= 19.4) barras.AddXY(i + 1, y, edificios[i].first, edificios[i].second);

  GPerdidas.titulo = {"Pérdidas por los muros"};
  GPerdidas.subtitulo = {"Día medio de enero, muro sur"};
  GPerdidas.leyenda = LugarLeyenda::Abajo;
  GPerdidas.abajo.titulo = "hora", GPerdidas.abajo.formato = "#";
  GPerdidas.izquierda.titulo = "W/m2", GPerdidas.derecha.titulo = "(ºC)";
  // The lines below reach these series by index, so their order here must be kept.
  GPerdidas.series = {{ClaseSerie::Area, "Pérdidas"},
                      {ClaseSerie::Linea, "Temp. exterior", clRed},
                      {ClaseSerie::Puntos, "Medida", clGreen},
                      {ClaseSerie::Rotulos}};
  for (int h = 0; h <= 24; ++h) {
    // Lowest at hour 3, with 7 - 5 = 2, and highest at hour 15, with 12. The loss under it is then
    // 0.85 * 18 = 15.3 and 0.85 * 8 = 6.8.
    const double fuera = 7 - 5 * std::cos((h - 3) * M_PI / 12);
    GPerdidas.series[0].AddXY(h, 0.85 * (20 - fuera));
    // The three series in degrees are read on the right axis; the losses in W/m2 are not moved
    // there.
    for (int i = 1; i < 4; ++i) GPerdidas.series[i].lado = LadoEje::Derecho;
    GPerdidas.series[1].AddXY(h, fuera);
    // Hours 2, 6, 10, 14, 18 and 22 get a point, set off from the curve by 1, -1 and 0 in turn.
    if (h % 4 == 2) GPerdidas.series[2].AddXY(h, fuera + h % 3 - 1);
  }
  GPerdidas.series[1].trazo = Trazo::Rayas;
  GPerdidas.series[1].grosor = 2, GPerdidas.series[2].grosor = 3;
  // Stands on the peak of the outside temperature worked out above; change that formula and this
  // point must move too.
  GPerdidas.series[3].AddXY(15, 12, "máxima");

  GServicios.titulo = {"Emisiones 23,45 kgCO2/m2"};
  GServicios.leyenda = LugarLeyenda::Abajo;
  // The slices add up to the 23,45 written in the title: 12.2 + 4.1 + 7.15.
  auto& tarta = GServicios.series.emplace_back(ClaseSerie::Tarta);
  tarta.marcas = true;
  tarta.porcentaje = true;
  tarta.AddXY(1, 12.2, "Calefacción");
  tarta.AddXY(2, 4.1, "Refrigeración");
  tarta.AddXY(3, 7.15, "ACS");
}

// The sender's kind decides where its text is read. One of another kind leaves texto empty, and
// the line ends after "cambia a".
void TVentanaPrueba::AnotarTexto(TObject* Sender) {
  std::string texto;
  if (auto* e = dynamic_cast<TEdit*>(Sender))
    texto = e->Text();
  else if (auto* c = dynamic_cast<TList*>(Sender))
    texto = c->Text();
  else if (auto* d = dynamic_cast<TDate*>(Sender))
    texto = FormatearFecha(d->Date());
  else if (auto* a = dynamic_cast<TTree*>(Sender))
    texto = a->Items(a->Selected()).Text;
  Apuntar(Sender, "cambia a " + texto);
}

// ShowModal returns only once the second window is closed, so "vuelve" comes after whatever was
// noted while it was open.
void TVentanaPrueba::AbrirOtra(TObject*) {
  struct TOtra : TForm {
    TButton Salir;
    void Construir() override {
      Salir.OnClick = [this](TObject*) { Close(); };
      Salir.Caption("Salir"), Salir.Name = "Salir";
    }
  }* otra = nullptr;
  auto v = CrearVentana(otra);
  v->ShowModal();
  Diario += "vuelve\n";
}

void TVentanaPrueba::AnotarPagina(TObject* Sender) {
  Apuntar(Sender, "pasa a " + Paginas.ActivePage()->Caption());
}

// The cast is unchecked, so only a TGrid may have this handler. In Calendario the editor is laid
// over the cell before it is shown; the comma keeps both calls under the if.
void TVentanaPrueba::AnotarCelda(TObject* Sender) {
  auto& tabla = static_cast<TGrid&>(*Sender);
  Apuntar(Sender, "celda " + tabla.Cells(tabla.Col(), tabla.Row()));
  if (&tabla == &Calendario) CEditor.Cubrir(tabla, tabla.Col(), tabla.Row()), CEditor.Show();
}

// The exit is noted before the check, so it precedes anything the message brings about. Zero and
// negative areas are both refused, and the field goes back to 100,0 after the message.
void TVentanaPrueba::Validar(TObject* Sender) {
  Apuntar(Sender, "sale");
  if (LeerReal(ESuperficie.Text()) > 0) return;
  servicios().Mensaje("La superficie debe ser mayor que 0", "AVISO");
  ESuperficie.Text("100,0");
}

void TVentanaPrueba::Calcular(TObject* Sender) {
  Apuntar(Sender, "clic");
  // Lives until the method returns, and so spans both the progress steps and the result.
  Espera espera;
  for (int i = 0; i <= 100; i += 25) Avance.Progress(i);
  EVolumen.Text(FormatearDecimal(LeerReal(ESuperficie.Text()) * LeerReal(EAltura.Text()), 1));
}

// Writes nothing in Diario: the exception leaves the handler and goes up to its caller.
void TVentanaPrueba::Fallar(TObject*) { throw std::runtime_error("No hay fichero climático. No se calcula"); }

void TVentanaPrueba::Ocultar(TObject*) { PanelAyuda.Hide(); }
