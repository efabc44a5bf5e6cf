// Improvement measures: which to study, what each would bring, what it costs.
#include "calculo/calculo.h"
#include "calculo/mejoras/analisis.h"
#include "calculo/mejoras/celdas.h"
#include "calculo/mejoras/medidas.h"
#include "Edificio/Edificio.h"
#include "plataforma/numero.h"
#include "plataforma/texto.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/entrada.h"
#include "Uresultadost/Uresultadost.h"
#include <algorithm>
#include <tuple>

namespace {

using V = TResultadosT;
struct TablaMedidas {
  TTab V::*hoja;
  TGrid V::*tabla;
  TRadios V::*dato;
  const char* clave;
  int columnas; // measures side by side
};
constexpr TablaMedidas TABLAS[] = {
    {&V::TabSheet10, &V::SGMejorasDemanda, &V::RGTipoDatosMejoraDemanda, "TodoDemanda", 3},
    {&V::TabSheet12, &V::SGMejorasComb, &V::RGTipoDatosMejoraDemandaComb, "CombDemanda", 2},
    {&V::TabSheet11, &V::SGMejorasSistema, &V::RGTipoDatosMejoraSistema, "TodoSistema", 4}};

enum Celda {
  Marca,
  Resultado,
  Coste,
  Amortizacion,
  CELDAS
}; // of each measure, behind the caption of its row
constexpr const char* ELEGIDA = "☑";
constexpr int RECUPERADORES[] = {48, 49, 50};

int Columna(std::size_t medida, Celda celda) { return 1 + int(medida) * CELDAS + celda; }
Celda CeldaDe(int columna) { return Celda((columna - 1) % CELDAS); }

EstudioModificaciones Estudio() { return EdificioActivo()->ObtenerEstudioModificaciones(); }

std::string Cifra(float valor) { // as the file keeps it
  const std::string texto = FormatearDecimal(valor, 2);
  return texto.ends_with(",00") ? texto.substr(0, texto.size() - 3) : texto;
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

// Measures that stand on one line.
std::vector<std::vector<const MedidaMejora*>> Lineas(std::string_view hoja, bool recuperador) {
  std::vector<std::vector<const MedidaMejora*>> lineas;
  const auto sitio = [](const MedidaMejora& m) {
    return std::tuple<std::string_view, std::string_view, std::string_view>(m.grupo, m.magnitud, m.fila);
  };
  for (const MedidaMejora& m : MedidasMejora()) {
    if (m.pestana != hoja || (!recuperador && std::ranges::count(RECUPERADORES, m.numero))) continue;
    if (lineas.empty() || sitio(*lineas.back()[0]) != sitio(m)) lineas.emplace_back();
    lineas.back().push_back(&m);
  }
  return lineas;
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
  ECoste.Hide();
  for (std::size_t t = 0; t < std::size(TABLAS); ++t) {
    const TablaMedidas& definicion = TABLAS[t];
    const std::vector<CeldaMejora> resultados =
        CeldasMejoras(estudio, definicion.clave, (this->*definicion.dato).ItemIndex(),
                      EdificioActivo()->ObtenerCalculo()->EscalaEstimada);
    Celdas celdas;
    mejoras[t].clear();
    const auto linea = [&](const std::string& rotulo, bool titulo = false) -> std::vector<std::string>& {
      mejoras[t].push_back({.titulo = titulo});
      celdas.emplace_back(Columna(definicion.columnas, Marca))[0] = rotulo;
      return celdas.back();
    };
    const auto cabeza = [&](const std::vector<const MedidaMejora*>& medidas) {
      const std::vector<std::string> magnitud = Partir(medidas[0]->magnitud, '\n');
      for (std::size_t i = 0; i < Partir(medidas[0]->columna, '\n').size(); ++i) {
        std::vector<std::string>& textos = linea(i < magnitud.size() ? magnitud[i] : "");
        for (std::size_t k = 0; k < medidas.size(); ++k) {
          textos[Columna(k, Resultado)] = Partir(medidas[k]->columna, '\n')[i];
          if (i > 0) continue;
          textos[Columna(k, Coste)] = "(coste €)";
          textos[Columna(k, Amortizacion)] = "(amort.años)";
        }
      }
    };
    const MedidaMejora* antes = nullptr; // on the line above
    for (const auto& medidas : Lineas((this->*definicion.hoja).Caption(),
                                      OfreceRecuperador(EdificioActivo()->ObtenerDatosGenerales()))) {
      const MedidaMejora& m = *medidas[0];
      if (antes && std::string_view(antes->nota) != m.nota && *antes->nota) linea(antes->nota);
      const bool otroGrupo = !antes || std::string_view(antes->grupo) != m.grupo;
      if (otroGrupo) linea(m.grupo, true);
      if (otroGrupo || std::string_view(antes->magnitud) != m.magnitud || antes->columna != m.columna)
        cabeza(medidas);
      std::vector<std::string>& textos = linea(m.fila);
      for (std::size_t k = 0; k < medidas.size(); ++k) {
        const int n = medidas[k]->numero;
        const bool estudiada = !resultados.empty() && estudio.EnergiaFinalTotal[n] != 0;
        mejoras[t].back().medidas.push_back({n, estudiada ? resultados[n].color : clAutomatico});
        textos[Columna(k, Marca)] = estudio.MedidaSeleccionada[n] == 1 ? ELEGIDA : "☐";
        textos[Columna(k, Resultado)] = estudiada ? resultados[n].texto : "----";
        textos[Columna(k, Coste)] = Cifra(estudio.precio[n]);
        textos[Columna(k, Amortizacion)] = Cifra(estudio.amortizacion[n]);
      }
      antes = &m;
    }
    if (antes && *antes->nota) linea(antes->nota);
    TGrid& g = this->*definicion.tabla;
    Rellenar(g, celdas);
    if (!MedidaEn(g, g.Col(), g.Row()))
      g.Select(
          Columna(0, Marca),
          int(std::ranges::find_if(mejoras[t], [](const LineaMejoras& l) { return !l.medidas.empty(); }) -
              mejoras[t].begin()));
    if (EnVista(this->*definicion.hoja))
      Label376.Caption(!resultados.empty() && estudio.EnergiaFinalTotal[1] != 0
                           ? "Sin mejoras: " + resultados[1].texto
                           : "");
  }
  BBAnalisisPuntual.Visible(PageControl5.ActivePage() != &TabSheet8);
}

const TResultadosT::LineaMejoras* TResultadosT::LineaDe(const TObject& tabla, int fila) const {
  for (std::size_t t = 0; t < std::size(TABLAS); ++t)
    if (&tabla == &(this->*TABLAS[t].tabla) && fila >= 0 && fila < int(mejoras[t].size()))
      return &mejoras[t][fila];
  return nullptr;
}

// 0: no measure stands there.
int TResultadosT::MedidaEn(const TGrid& g, int col, int fila) const {
  const LineaMejoras* linea = LineaDe(g, fila);
  const std::size_t k = (col - 1) / CELDAS;
  return linea && col > 0 && k < linea->medidas.size() ? linea->medidas[k].numero : 0;
}

// What belongs to no measure stands back.
void TResultadosT::SGMejorasDraw(TObject* Sender, int col, int fila, EstiloCelda& estilo) {
  const LineaMejoras* linea = LineaDe(*Sender, fila);
  if (!linea) return;
  const Celda celda = CeldaDe(std::max(col, 1));
  const std::size_t k = (std::max(col, 1) - 1) / CELDAS;
  if (col > 0) estilo.alineacion = celda >= Coste ? Alineacion::Derecha : Alineacion::Centro;
  if (col == 0 || k >= linea->medidas.size()) {
    estilo.negrita = linea->titulo;
    estilo.fondo = clBtnFace;
    return;
  }
  estilo.negrita = static_cast<TGrid*>(Sender)->Cells(Columna(k, Marca), fila) == ELEGIDA;
  if (!estilo.negrita && celda != Marca) estilo.texto = clGray;
  if (celda == Resultado) estilo.fondo = linea->medidas[k].color;
}

void TResultadosT::SGMejorasClick(TObject* Sender) {
  TGrid& g = *static_cast<TGrid*>(Sender);
  ECoste.Hide();
  const int col = g.Col(), fila = g.Row(), medida = MedidaEn(g, col, fila);
  if (!medida) return;
  EstudioModificaciones estudio = Estudio();
  if (CeldaDe(col) >= Coste) { // a cost belongs to a chosen measure
    if (estudio.MedidaSeleccionada[medida] != 1) return;
    const Silencio silencio(this);
    ECoste.Cubrir(g, col, fila);
    ECoste.Text(g.Cells(col, fila));
    ECoste.Show();
    return;
  }
  if (CeldaDe(col) != Marca || g.PorTecla) return; // the arrows only pass by
  AlternarMedida(estudio, medida);
  EdificioActivo()->AsignarEstudioModificaciones(estudio);
  RellenarMejoras();
  g.Select(col, fila);
  if (MedidasSeleccionadas(estudio).size() > MAXIMO_MEDIDAS)
    servicios().Mensaje(AVISO_MAXIMO_MEDIDAS, "AVISO");
}

void TResultadosT::ECosteExit(TObject*) {
  TGrid* g = ECoste.Cubre().tabla;
  const int fila = ECoste.Cubre().fila, col = ECoste.Cubre().col;
  if (!ECoste.Visible() || !g || ECoste.Text() == g->Cells(col, fila)) return;
  const Silencio silencio(this);
  const bool coste = CeldaDe(col) == Coste;
  if (coste) ECoste.Text(SinMillares(ECoste.Text()));
  const auto valor = TFunBas::LeerCampo(ECoste.Text(), coste ? "Coste" : "Amortizacion",
                                        coste ? "Coste" : "Amortización", g->Cells(col, fila));
  if (!valor) return ECoste.Text(g->Cells(col, fila));
  EstudioModificaciones estudio = Estudio();
  (coste ? estudio.precio : estudio.amortizacion)[MedidaEn(*g, col, fila)] = *valor;
  EdificioActivo()->AsignarEstudioModificaciones(estudio);
  g->Cells(col, fila, Cifra(*valor));
}

void TResultadosT::BBAnalisisPuntualClick(TObject*) {
  const std::vector<int> elegidas = MedidasSeleccionadas(Estudio());
  if (elegidas.size() > MAXIMO_MEDIDAS) return void(servicios().Mensaje(AVISO_MAXIMO_MEDIDAS, "AVISO"));
  const std::string titulo = Caption();
  SimularMejoras(*EdificioActivo(), elegidas,
                 [&](const std::string& texto) { Caption(texto.empty() ? titulo : texto); });
  Caption(titulo);
  RellenarMejoras();
}
