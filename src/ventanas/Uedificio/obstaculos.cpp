// What throws shade on the windows of one orientation: obstacles, typed in over their drawing, and the
// overhang and setback of the group, hour by hour.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "plataforma/servicios.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/sombras.h"

namespace {

using V = TDefEdificio;
using D = DatosColumna;

struct Punto {
  int x, y;
};
// Orientations from west to east; each column knows the obstacle before it, and before its neighbours.
constexpr struct {
  const char* codigo;
  TButton V::*boton;
  TEdit V::*altura;
  TEdit V::*distancia;
  // First index 0, 1, 2 goes with the rows of OBSTACULOS. The empty pairs, the first of O and the
  // last of E, are never read, because CadaObstaculo skips neighbours beyond either end.
  Punto sitios[3][2]; // over the drawing: height and distance toward the previous, own and next orientation
  Punto separacion;
} DIRECCIONES[] = {
    {"O", &V::BB_O, &V::EhO, &V::EdO, {{}, {{256, 112}, {328, 200}}, {{216, 212}, {286, 232}}}, {400, 138}},
    {"SO",
     &V::BB_SO,
     &V::EhSO,
     &V::EdSO,
     {{{216, 112}, {312, 200}}, {{176, 244}, {326, 240}}, {{224, 288}, {333, 272}}},
     {320, 154}},
    {"S",
     &V::BB_S,
     &V::EhS,
     &V::EdS,
     {{{272, 220}, {342, 240}}, {{240, 296}, {344, 280}}, {{472, 360}, {440, 304}}},
     {320, 154}},
    {"SE",
     &V::BB_SE,
     &V::EhSE,
     &V::EdSE,
     {{{304, 288}, {368, 296}}, {{520, 336}, {480, 304}}, {{685, 264}, {560, 296}}},
     {432, 178}},
    {"E", &V::BB_E, &V::EhE, &V::EdE, {{{688, 280}, {568, 312}}, {{717, 240}, {560, 272}}, {}}, {560, 170}}};
constexpr int NUMERO = int(std::size(DIRECCIONES));

// Same order as the sitios of a direction: previous, own, next.
constexpr struct {
  float D::*altura;
  float D::*distancia;
} OBSTACULOS[] = {{&D::Altura_obstaculo_anterior, &D::Distancia_obstaculo_anterior},
                  {&D::Altura_obstaculo_propio, &D::Distancia_obstaculo_propio},
                  {&D::Altura_obstaculo_siguiente, &D::Distancia_obstaculo_siguiente}};

// Gives -1 for any code outside the table, north included, which has no obstacles here. Callers
// test for it before they index.
int Direccion(const std::string& codigo) {
  for (int i = 0; i < NUMERO; ++i)
    if (codigo == DIRECCIONES[i].codigo) return i;
  return -1;
}

// Fields of the panel with the figures of the column that they stand for.
template <class F> void CadaObstaculo(V& v, int direccion, F hacer) {
  // k - 1 runs over -1, 0 and 1. For O, direction 0, the first neighbour would be -1 and is
  // skipped; k = 1 gives O itself and k = 2 gives SO.
  for (int k = 0; k < 3; ++k)
    if (const int vecina = direccion + k - 1; vecina >= 0 && vecina < NUMERO) {
      const auto& [altura, distancia] = DIRECCIONES[direccion].sitios[k];
      // One field stands for different figures by turns. EhSO holds the next obstacle while O is
      // in hand, the own one with SO, and the previous one with S. Reading and writing both go
      // through here so that they agree on this.
      hacer(v.*DIRECCIONES[vecina].altura, OBSTACULOS[k].altura, altura);
      hacer(v.*DIRECCIONES[vecina].distancia, OBSTACULOS[k].distancia, distancia);
    }
}

// Direction 0, which is O, is column 1. The direction must be one of the table, not -1.
ColumnaHuecos& Columna(Huecos& g, int direccion) { return g.Columnas[direccion + 1]; } // north comes first

void Situar(TObject& campo, Punto donde) {
  campo.Left(donde.x);
  campo.Top(donde.y);
}

} // namespace

void TDefEdificio::ObstaculosClick(TObject* Sender) {
  const int grupo = GrupoHuecoSeleccionado();
  for (int i = 0; i < NUMERO; ++i)
    if (&(this->*DIRECCIONES[i].boton) == Sender) {
      // Without windows on that side there is nothing to shade, and the panel stays closed.
      if (Columna(*GrupoEnMano(), i).NumeroVentanas() == 0) return;
      const std::string codigo = DIRECCIONES[i].codigo;
      // The code is part of the file name: SO loads bmp/VentanaSO.bmp, bmp/VueloSO4.bmp and
      // bmp/PatioSO4.bmp.
      ImagenObstaculo.LoadFromFile(RutaDatos("bmp/Ventana" + codigo + ".bmp"));
      Image4.LoadFromFile(RutaDatos("bmp/Vuelo" + codigo + "4.bmp"));
      Image3.LoadFromFile(RutaDatos("bmp/Patio" + codigo + "4.bmp"));
      // Fills and places the fields before the panel appears; the focus goes to the own height
      // once it is there.
      MostrarObstaculos(codigo, grupo);
      GBObstaculos.Show();
      (this->*DIRECCIONES[i].altura).SetFocus();
    }
}

void TDefEdificio::MostrarObstaculos(const std::string& orientacion, int grupo) {
  const int direccion = Direccion(orientacion);
  if (direccion < 0) return;
  const Silencio silencio(this);
  // The selection counts from 1, the groups of the building from 0.
  Huecos& g = *EdificioActivo()->ObtenerHuecos(grupo - 1);
  const ColumnaHuecos& c = Columna(g, direccion);
  EGrupoSeleccionado.Text(g.Nombre_hueco);
  EOrientacion.Text(orientacion);
  // All are hidden first, because the loop below shows just those of the direction and its
  // neighbours: four at either end, six in between. Without this the fields of the last
  // orientation would remain.
  for (const auto& d : DIRECCIONES)
    for (TEdit V::*campo : {d.altura, d.distancia}) (this->*campo).Hide();
  CadaObstaculo(*this, direccion, [&](TEdit& campo, float D::*valor, Punto donde) {
    MostrarCampo(campo, c.*valor, 2);
    Situar(campo, donde);
    campo.Show();
  });
  ENVent.Text(std::to_string(c.NumeroVentanas()));
  // Windows one above another can't be closer than their own height. A stored 0 with windows 1.2 m
  // high is shown as 1.2.
  MostrarCampo(ESVent, std::max(c.Separacion_ventanas_vertical, g.Alto_m), 2);
  Situar(ESVent, DIRECCIONES[direccion].separacion);
  // A single window has no separation to ask for.
  for (TObject* o : std::initializer_list<TObject*>{&ENVent, &ESVent, &Label35})
    o->Visible(c.NumeroVentanas() != 1);
}

void TDefEdificio::ValidarObstaculosHueco() {
  // The panel itself says which column it shows: MostrarObstaculos wrote the code into this field.
  // Before the first use there is no known code, and nothing is stored.
  const int direccion = Direccion(EOrientacion.Text());
  Huecos* g = GrupoEnMano();
  if (direccion < 0 || !g) return;
  ColumnaHuecos& c = Columna(*g, direccion);
  // Keeps only the DatosColumna part of the column, which is what the comparison at the end looks
  // at. It has to be copied before the first assignment, as c is a reference into the building.
  const D antes = c;
  // Visits the same fields as MostrarObstaculos did, so each figure returns to the member it came
  // from. The old figure goes along as the one to fall back on.
  CadaObstaculo(*this, direccion, [&](TEdit& campo, float D::*valor, Punto) {
    c.*valor = ValidarCampo(campo, "Long", 2, c.*valor);
  });
  c.Separacion_ventanas_vertical = ValidarCampo(ESVent, "Medida", 2, c.Separacion_ventanas_vertical);
  // The height of the windows is the least separation. With 1.5 m windows a typed 1 becomes 1.5,
  // in the column and in the field, and the user is told.
  if (c.Separacion_ventanas_vertical < g->Alto_m) {
    c.Separacion_ventanas_vertical = g->Alto_m;
    MostrarCampo(ESVent, g->Alto_m, 2);
    servicios().Mensaje("Se pone como distancia mínima la altura de la ventana",
                        "Atención. Distancia entre ventanas menor que la altura de las mismas");
  }
  // Opening and closing the panel without a change keeps the results.
  if (!(antes == c)) TFunBas::InvalidarResultados(EdificioActivo());
}

void TDefEdificio::BBObstaculosClick(TObject*) {
  // Takes the figures while the panel is still on view, before it is hidden and the page is drawn
  // again.
  ValidarObstaculosHueco();
  GBObstaculos.Hide();
  RefrescarHuecos();
  (this->*DIRECCIONES[Direccion(EOrientacion.Text())].boton).SetFocus();
}

// The study of overhang and setback

void TDefEdificio::BBCalcularPorcSombraClick(TObject*) {
  // Drawn first, so that the panel doesn't come up with an earlier chart.
  DibujarPorcentajeSombra();
  PanelSombrasRetran.Show();
}

void TDefEdificio::DibujarPorcentajeSombra() {
  // The order must follow the items of RGOrienta, since its index picks the code.
  constexpr const char* FACHADAS[] = {"N", "E", "SE", "S", "SO", "O"}; // as RGOrienta
  // One day of the year stands for each line. The sun follows nearly the same path in the two
  // months of a pair, so seven lines cover the twelve months.
  constexpr struct {
    const char* meses;
    int dia;
    TColor color;
  } DIAS[] = {{"Diciembre", 356, clRed},           {"Enero-Noviembre", 21, clBlack},
              {"Febrero-Octubre", 51, clGreen},    {"Marzo-Septiembre", 81, ColorRGB(255, 0, 128)},
              {"Abril-Agosto", 110, clGray},       {"Mayo-Julio", 141, clBlue},
              {"Junio", 172, ColorRGB(128, 64, 0)}};
  Chart9.titulo = {Chart9.Caption()};
  Chart9.leyenda = LugarLeyenda::Arriba;
  Chart9.abajo.titulo = "hora solar del dia";
  Chart9.abajo.SetMinMax(1, 24);
  Chart9.abajo.incremento = 1;
  Chart9.izquierda.titulo = "Porcentaje sombra (%)";
  Chart9.izquierda.minimoAutomatico = false;
  // Else each drawing would add seven more lines to those already there.
  Chart9.series.clear();
  // With nothing chosen the index is -1, and max turns it into 0, the north.
  const char* fachada = FACHADAS[std::max(RGOrienta.ItemIndex(), 0)];
  const float latitud = EdificioActivo()->ObtenerLocalizacion().latitud;
  const Huecos* grupo = GrupoEnMano();
  for (const auto& d : DIAS) {
    // The reference is good only until the next emplace_back, which may move the series. It is
    // used within its own turn of the loop and no further.
    SerieGrafica& serie = Chart9.series.emplace_back(ClaseSerie::Linea, d.meses, d.color);
    serie.grosor = 3;
    // Without a group in hand the lines stay in the legend but get no points. The shaded fraction
    // becomes a percentage: 0.35 is drawn as 35.
    for (int hora = 1; hora <= 24 && grupo; ++hora)
      serie.AddXY(
          hora,
          100 * TFunBas::CalcularFraccionSombreadaHueco(latitud, d.dia, hora, fachada, *grupo).sombreada);
  }
  Chart9.Refresh();
}

void TDefEdificio::BitBtn31Click(TObject*) { servicios().CopiarGrafica(Chart9); }
void TDefEdificio::BitBtn32Click(TObject*) { servicios().VistaPrevia(Chart9); }
