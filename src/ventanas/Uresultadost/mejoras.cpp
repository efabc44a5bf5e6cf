// Improvement measures: which to study, what each would bring, what it costs.
#include "calculo/calculo.h"
#include "calculo/mejoras/analisis.h"
#include "calculo/mejoras/celdas.h"
#include "calculo/mejoras/medidas.h"
#include "Edificio/Edificio.h"
#include "plataforma/numero.h"
#include "plataforma/texto.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include "Uresultadost/Uresultadost.h"
#include <algorithm>

namespace {

using V = TResultadosT;
struct TablaMedidas {
  TTab V::*hoja;
  TGrid V::*tabla;
  TRadios V::*dato;
  const char* clave;
};
constexpr TablaMedidas TABLAS[] = {
    {&V::TabSheet10, &V::SGMejorasDemanda, &V::RGTipoDatosMejoraDemanda, "TodoDemanda"},
    {&V::TabSheet12, &V::SGMejorasComb, &V::RGTipoDatosMejoraDemandaComb, "CombDemanda"},
    {&V::TabSheet11, &V::SGMejorasSistema, &V::RGTipoDatosMejoraSistema, "TodoSistema"}};

enum Columna { Marca, Grupo, Medida, Resultado, Coste, Amortizacion };
constexpr const char* CABEZAS[] = {"", "", "Mejora", "Resultado", "Coste (euros)", "Amortización (años)"};
constexpr int ANCHOS[] = {28, 0, 0, 130, 95, 130}; // the texts' own by the longest
constexpr int ANCHO_CARACTER = 7;
constexpr const char* ELEGIDA = "☑";
constexpr int RECUPERADORES[] = {48, 49, 50};

EstudioModificaciones Estudio() { return EdificioActivo()->ObtenerEstudioModificaciones(); }

std::string Cifra(float valor) { // as the file keeps it
  const std::string texto = FormatearDecimal(valor, 2);
  return texto.ends_with(",00") ? texto.substr(0, texto.size() - 3) : texto;
}

// Three measures on a line, so that each line can be told from the next; certificates have the full text.
std::string Abreviada(std::string combinacion) {
  constexpr std::pair<const char*, const char*> PARTES[] = {
      {"  +   ", " + "},
      {"Añadir ", ""},
      {" de aislamiento conductividad 0,04 W/mK a los ", " en "},
      {"Puentes térmicos. Huecos aislamiento hasta el marco", "aislamiento hasta el marco"},
      {"Puentes térmicos. Aislamiento contínuo en fachada", "aislamiento continuo"},
      {"Vidrio doble bajo emisivo < 0,03  U=1,8 W/m2K y Marco PVC 3 cámaras U=1,8 W/m2K",
       "vidrio 1,8 y PVC 1,8"},
      {"Vidrio doble bajo emisivo U=2,5 W/m2K y Marco madera U=2,2 W/m2K", "vidrio 2,5 y madera 2,2"},
      {"Permebilidad huecos", "permeabilidad"},
      {" (m3/hm2 100Pa)", ""}};
  for (const auto& [larga, corta] : PARTES) combinacion = Sustituir(combinacion, larga, corta);
  return combinacion;
}

// 12.000 euros are twelve thousand, not twelve: each point has three digits behind it.
std::string SinMillares(std::string euros) {
  euros = Recortar(euros);
  const std::size_t fin = std::min(euros.find_first_not_of("0123456789."), euros.size());
  for (std::size_t punto = euros.find('.'); punto < fin;) {
    const std::size_t otro = std::min(euros.find('.', punto + 1), fin);
    if (otro - punto != 4 || euros.front() == '0') return euros;
    punto = otro;
  }
  std::erase(euros, '.');
  return euros;
}

std::string Texto(std::size_t tabla, int medida) {
  const std::string texto = BuscarMedida(medida)->texto;
  return TABLAS[tabla].hoja == &V::TabSheet12 ? Abreviada(texto) : texto;
}
} // namespace

// Notes stand in the order of the chosen measures: each stays with its own. What was typed for a measure
// comes back when it is chosen again.
void TResultadosT::AlternarMedida(EstudioModificaciones& estudio, int medida) {
  std::map<int, DatosMedida>& datos = datosMedidas[EdificioActivo()];
  const std::vector<int> antes = MedidasSeleccionadas(estudio);
  for (std::size_t i = 0; i < antes.size(); ++i) {
    DatosMedida& d = datos[antes[i]];
    d.precio = estudio.precio[antes[i]];
    d.amortizacion = estudio.amortizacion[antes[i]];
    if (i < estudio.NotasMejoras.size()) d.nota = estudio.NotasMejoras[i];
  }
  const bool elegida = estudio.MedidaSeleccionada[medida] != 1;
  estudio.MedidaSeleccionada[medida] = elegida;
  estudio.precio[medida] = elegida ? datos[medida].precio : 0;
  estudio.amortizacion[medida] = elegida ? datos[medida].amortizacion : 0;
  const std::vector<int> ahora = MedidasSeleccionadas(estudio);
  for (std::size_t i = 0; i < estudio.NotasMejoras.size(); ++i)
    estudio.NotasMejoras[i] = i < ahora.size() ? datos[ahora[i]].nota : DatosMedida().nota;
}

// Results aren't kept in the project, ticks and costs are.
void TResultadosT::MostrarMejoras() {
  const Espera espera;
  if (MedidasSeleccionadas(Estudio()).size() <= MAXIMO_MEDIDAS) CompletarMejoras(*EdificioActivo());
  RellenarMejoras();
}

void TResultadosT::RellenarMejoras() {
  const EstudioModificaciones estudio = Estudio();
  medidas.assign(std::size(TABLAS), {});
  ECoste.Hide();
  for (std::size_t t = 0; t < std::size(TABLAS); ++t) {
    const TablaMedidas& definicion = TABLAS[t];
    TGrid& g = this->*definicion.tabla;
    const std::vector<CeldaMejora> celdas =
        CeldasMejoras(estudio, definicion.clave, (this->*definicion.dato).ItemIndex(),
                      EdificioActivo()->ObtenerCalculo()->EscalaEstimada);
    for (const MedidaMejora& m : MedidasMejora())
      if (m.pestana == (this->*definicion.hoja).Caption() &&
          (std::ranges::find(RECUPERADORES, m.numero) == std::end(RECUPERADORES) ||
           OfreceRecuperador(EdificioActivo()->ObtenerDatosGenerales())))
        medidas[t].push_back(m.numero);
    g.Size(6, int(medidas[t].size()) + 1);
    for (int c = 0; c < 6; ++c) {
      g.ColWidth(c, ANCHOS[c]);
      g.Cells(c, 0, CABEZAS[c]);
    }
    int largo = 40, grupos = 10;
    for (int m : medidas[t]) {
      largo = std::max(largo, NumeroCaracteres(Texto(t, m)));
      grupos = std::max(grupos, NumeroCaracteres(BuscarMedida(m)->grupo));
    }
    g.ColWidth(Medida, largo * ANCHO_CARACTER);
    g.ColWidth(Grupo, grupos * ANCHO_CARACTER);
    const char* grupo = "";
    for (std::size_t i = 0; i < medidas[t].size(); ++i) {
      const MedidaMejora& m = *BuscarMedida(medidas[t][i]);
      const bool elegida = estudio.MedidaSeleccionada[m.numero] == 1;
      const int fila = int(i) + 1;
      g.Cells(Marca, fila, elegida ? ELEGIDA : "☐");
      g.Cells(Grupo, fila, std::string_view(grupo) == m.grupo ? "" : m.grupo);
      grupo = m.grupo;
      g.Cells(Medida, fila, Texto(t, m.numero));
      const bool calculada = !celdas.empty() && estudio.EnergiaFinalTotal[m.numero] != 0;
      g.Cells(Resultado, fila, calculada ? celdas[m.numero].texto : "");
      g.Cells(Coste, fila, elegida ? Cifra(estudio.precio[m.numero]) : "");
      g.Cells(Amortizacion, fila, elegida ? Cifra(estudio.amortizacion[m.numero]) : "");
    }
    if (EnVista(this->*definicion.hoja))
      Label376.Caption(
          !celdas.empty() && estudio.EnergiaFinalTotal[1] != 0 ? "Sin mejoras: " + celdas[1].texto : "");
  }
  BBAnalisisPuntual.Visible(PageControl5.ActivePage() != &TabSheet8);
}

void TResultadosT::SGMejorasDraw(TObject* Sender, int col, int fila, EstiloCelda& estilo) {
  if (fila == 0) estilo.alineacion = Alineacion::Centro;
  estilo.negrita = static_cast<TGrid*>(Sender)->Cells(Marca, fila) == ELEGIDA && col != Grupo;
  if (fila == 0 || col < Resultado) return;
  estilo.alineacion = Alineacion::Derecha;
  if (col != Resultado || static_cast<TGrid*>(Sender)->Cells(col, fila).empty()) return;
  for (std::size_t t = 0; t < std::size(TABLAS); ++t)
    if (Sender == &(this->*TABLAS[t].tabla) && fila <= int(medidas[t].size()))
      estilo.fondo = CeldasMejoras(EdificioActivo()->ObtenerEstudioModificaciones(), TABLAS[t].clave,
                                   (this->*TABLAS[t].dato).ItemIndex())[medidas[t][fila - 1]]
                         .color;
}

void TResultadosT::SGMejorasClick(TObject* Sender) {
  TGrid& g = *static_cast<TGrid*>(Sender);
  ECoste.Hide();
  const auto t =
      std::ranges::find_if(TABLAS, [&](const TablaMedidas& x) { return &(this->*x.tabla) == &g; }) -
      std::begin(TABLAS);
  if (g.Row() < 1 || g.Row() > int(medidas[t].size())) return;
  const int medida = medidas[t][g.Row() - 1];
  EstudioModificaciones estudio = Estudio();
  const bool elegida = estudio.MedidaSeleccionada[medida] == 1;
  if (g.Col() >= Coste) { // a cost belongs to a chosen measure
    if (!elegida) return;
    const Silencio silencio(this);
    ECoste.Cubrir(g, g.Col(), g.Row());
    ECoste.Text(g.Cells(g.Col(), g.Row()));
    ECoste.Show();
    return;
  }
  if (g.PorTecla) return; // the arrows only pass by
  AlternarMedida(estudio, medida);
  EdificioActivo()->AsignarEstudioModificaciones(estudio);
  const int fila = g.Row();
  RellenarMejoras();
  g.Row(fila);
  if (MedidasSeleccionadas(estudio).size() > MAXIMO_MEDIDAS)
    servicios().Mensaje(AVISO_MAXIMO_MEDIDAS, "AVISO");
}

void TResultadosT::ECosteExit(TObject*) {
  TGrid* g = ECoste.Cubre().tabla;
  const int fila = ECoste.Cubre().fila, col = ECoste.Cubre().col;
  if (!ECoste.Visible() || !g || ECoste.Text() == g->Cells(col, fila)) return;
  const Silencio silencio(this);
  if (col == Coste) ECoste.Text(SinMillares(ECoste.Text()));
  const auto valor = LeerCampo(ECoste, col == Coste ? "Coste" : "Amortizacion", g->Cells(col, fila));
  if (!valor) return;
  for (std::size_t t = 0; t < std::size(TABLAS); ++t)
    if (g == &(this->*TABLAS[t].tabla)) {
      EstudioModificaciones estudio = Estudio();
      (col == Coste ? estudio.precio : estudio.amortizacion)[medidas[t][fila - 1]] = *valor;
      EdificioActivo()->AsignarEstudioModificaciones(estudio);
      g->Cells(col, fila, Cifra(*valor));
    }
}

void TResultadosT::BBAnalisisPuntualClick(TObject*) {
  const std::vector<int> elegidas = MedidasSeleccionadas(Estudio());
  if (elegidas.empty()) return void(servicios().Mensaje("Señale antes las que quiere calcular", "Mejoras"));
  if (elegidas.size() > MAXIMO_MEDIDAS) return void(servicios().Mensaje(AVISO_MAXIMO_MEDIDAS, "AVISO"));
  const std::string titulo = Caption();
  SimularMejoras(*EdificioActivo(), elegidas,
                 [&](const std::string& texto) { Caption(texto.empty() ? titulo : texto); });
  Caption(titulo);
  RellenarMejoras();
}
