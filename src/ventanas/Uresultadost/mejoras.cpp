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
#include <span>
#include <tuple>

namespace {

using V = TResultadosT;
// Pointers to members of the window let one loop fill the three tables. The caption of hoja is
// more than a title: RellenarTablasMejoras hands it to Filas, which keeps the measures whose
// pestana equals it, so changing the caption alone would empty the table.
struct TablaMedidas {
  TTab V::*hoja;
  TGrid V::*tabla;
  TRadios V::*dato;
  const char* clave;
};
// The position counts: it is also the index in mejoras, and position 0 lends its radios to
// TabSheet8 for the text of Label376.
constexpr TablaMedidas TABLAS[] = {
    {&V::TabSheet10, &V::SGMejorasDemanda, &V::RGTipoDatosMejoraDemanda, "TodoDemanda"},
    {&V::TabSheet12, &V::SGMejorasComb, &V::RGTipoDatosMejoraDemandaComb, "CombDemanda"},
    {&V::TabSheet11, &V::SGMejorasSistema, &V::RGTipoDatosMejoraSistema, "TodoSistema"}};

// Of each measure, behind the caption of its row.
enum Celda : std::uint8_t { Marca, Resultado, Coste, Amortizacion, CELDAS };
constexpr const char* ELEGIDA = "☑";

// Column 0 holds the caption of the row and each measure takes four after it: Coste of the second
// is 1 + 1 * 4 + 2 = 7. Given a count and Marca it yields the columns that a row needs, 9 for two
// measures.
int Columna(std::size_t medida, Celda celda) { return 1 + int(medida) * CELDAS + celda; }
// Column 7 gives (7 + 3) % 4 = 2, Coste. Column 0 gives Amortizacion though it belongs to no
// measure, so callers rule it out with col > 0 or MedidaEn.
Celda CeldaDe(int columna) { return Celda((columna + CELDAS - 1) % CELDAS); }

// A copy: changes reach the building only through AsignarEstudioModificaciones.
EstudioModificaciones Estudio() { return EdificioActivo()->ObtenerEstudioModificaciones(); }

void AvisarMaximo() {
  if (MedidasSeleccionadas(Estudio()).size() > MAXIMO_MEDIDAS)
    servicios().Mensaje(AVISO_MAXIMO_MEDIDAS, "AVISO");
}

// Only a fraction of two zeros is dropped: 12 gives "12", 12.5 gives "12,50".
std::string Cifra(float valor) { // as the file keeps it
  const std::string texto = FormatearDecimal(valor, 2);
  return texto.ends_with(",00") ? texto.substr(0, texto.size() - 3) : texto;
}

// 12.000 euros are twelve thousand, not twelve: each point has three digits behind it.
std::string SinMillares(std::string euros) {
  euros = Recortar(euros);
  const std::size_t fin = std::min(euros.find_first_not_of("0123456789."), euros.size());
  // In "1.234.567,5" the points are at 1 and 5 and fin is 9: both distances are 4 and "1234567,5"
  // comes out. "12.50" has a distance of 3 and "0.125" starts with 0, so their point is a decimal
  // one and they come back as they are.
  for (std::size_t punto = euros.find('.'); punto < fin;) {
    const std::size_t otro = std::min(euros.find('.', punto + 1), fin);
    if (otro - punto != 4 || euros.front() == '0') return euros;
    punto = otro;
  }
  euros.erase(std::remove(euros.begin(), euros.begin() + fin, '.'), euros.begin() + fin);
  return euros;
}

// Measures side by side.
std::vector<std::vector<const MedidaMejora*>> Filas(std::string_view hoja, bool recuperador) {
  std::vector<std::vector<const MedidaMejora*>> filas;
  const auto sitio = [](const MedidaMejora& m) {
    return std::tuple<std::string_view, std::string_view, std::string_view>(m.grupo, m.magnitud, m.fila);
  };
  for (const MedidaMejora& m : MedidasMejora()) {
    if (m.pestana != hoja || (!recuperador && m.MejoraRecuperador())) continue;
    // Only the last row is compared, so measures that share grupo, magnitud and fila have to stand
    // together in MedidasMejora(). The rows point into that list, which has to outlast them.
    if (filas.empty() || sitio(*filas.back()[0]) != sitio(m)) filas.emplace_back();
    filas.back().push_back(&m);
  }
  return filas;
}

// Groups, heads where they change, rows and the notes under them.
std::vector<LineaMejoras> Distribuir(const std::vector<std::vector<const MedidaMejora*>>& filas) {
  std::vector<LineaMejoras> lineas;
  // Adds a line with room for the cells of that many measures, or just for its caption. Use the
  // returned reference before the next call, since lineas may move as it grows.
  const auto poner = [&](const std::string& rotulo, std::size_t medidas = 0) -> std::vector<std::string>& {
    lineas.emplace_back().textos.resize(Columna(medidas, Marca));
    return lineas.back().textos[0] = rotulo, lineas.back().textos;
  };
  const auto distinto = [](std::string_view a, std::string_view b) { return a != b; };
  const MedidaMejora* antes = nullptr;          // on the row above
  std::span<const MedidaMejora* const> cabezas; // the row that they were written for
  for (const auto& fila : filas) {
    const MedidaMejora& m = *fila[0];
    if (antes && *antes->nota && distinto(antes->nota, m.nota)) poner(antes->nota);
    const bool grupo = !antes || distinto(antes->grupo, m.grupo);
    if (grupo) {
      poner(m.grupo);
      lineas.back().titulo = true;
    }
    using M = MedidaMejora;
    // The heads still serve when the columns of this row are their first ones: under A, B, C a row
    // A, B needs no new heads, but A, C or A, B, C, D does.
    const bool valen = std::ranges::mismatch(fila, cabezas, {}, &M::columna, &M::columna).in1 == fila.end();
    if (grupo || distinto(antes->magnitud, m.magnitud) || !valen) {
      cabezas = fila;
      const std::vector<std::string> magnitud = Partir(m.magnitud, '\n');
      // The first measure sets the number of head lines; the others of the row must have at least
      // as many.
      for (std::size_t i = 0; i < Partir(m.columna, '\n').size(); ++i) {
        std::vector<std::string>& textos = poner(i < magnitud.size() ? magnitud[i] : "", fila.size());
        for (std::size_t k = 0; k < fila.size(); ++k) {
          textos[Columna(k, Resultado)] = Partir(fila[k]->columna, '\n')[i];
          if (i > 0) continue;
          textos[Columna(k, Coste)] = "(coste €)";
          textos[Columna(k, Amortizacion)] = "(amort.años)";
        }
      }
    }
    poner(m.fila, fila.size());
    // medidas[k] goes with the columns of Columna(k, ...). Captions, heads and notes leave it
    // empty, so MedidaEn answers 0 on them.
    for (const MedidaMejora* suya : fila) lineas.back().medidas.push_back(suya->numero);
    antes = &m;
  }
  if (antes && *antes->nota) poner(antes->nota);
  return lineas;
}

// Notes stand in the order of the chosen measures: each stays with its own.
void AlternarMedida(EstudioModificaciones& estudio, int medida) {
  auto& notas = estudio.NotasMejoras;
  // If 2 and 7 are chosen with notes x and y and 5 is ticked, the notes are stored under 2 and 7
  // and then dealt out for 2, 5, 7: x, whatever waited for 5, y. A measure unticked and ticked
  // again finds its note.
  const std::vector<int> antes = MedidasSeleccionadas(estudio);
  for (std::size_t i = 0; i < std::min(antes.size(), notas.size()); ++i)
    estudio.NotasEnEspera[antes[i]] = notas[i];
  estudio.MedidaSeleccionada[medida] = estudio.MedidaSeleccionada[medida] != 1;
  const std::vector<int> ahora = MedidasSeleccionadas(estudio);
  notas = {};
  for (std::size_t i = 0; i < std::min(ahora.size(), notas.size()); ++i)
    notas[i] = estudio.NotasEnEspera[ahora[i]];
}
} // namespace

// Results aren't kept in the project, ticks and costs are.
void TResultadosT::MostrarMejoras() {
  {
    // Above the maximum nothing is studied, yet the tables are filled so that ticks can be taken
    // off. The block ends espera before AvisarMaximo may show its message.
    const Espera espera;
    if (MedidasSeleccionadas(Estudio()).size() <= MAXIMO_MEDIDAS) CompletarMejoras(*EdificioActivo());
    RellenarTablasMejoras();
  }
  AvisarMaximo();
}

void TResultadosT::RellenarTablasMejoras() {
  const EstudioModificaciones estudio = Estudio();
  ECoste.Hide();
  for (std::size_t t = 0; t < std::size(TABLAS); ++t) {
    const TablaMedidas& definicion = TABLAS[t];
    const std::vector<CeldaMejora> resultados =
        CeldasMejoras(estudio, definicion.clave, (this->*definicion.dato).ItemIndex(),
                      EdificioActivo()->ObtenerCalculo()->EscalaEstimada);
    mejoras[t] = Distribuir(Filas((this->*definicion.hoja).Caption(),
                                  OfreceRecuperador(EdificioActivo()->ObtenerDatosGenerales())));
    TGrid& g = this->*definicion.tabla;
    std::size_t columnas = 0;
    for (const LineaMejoras& linea : mejoras[t]) columnas = std::max(columnas, linea.textos.size());
    g.Size(int(columnas), int(mejoras[t].size()));
    for (int f = 0; f < g.RowCount(); ++f) {
      LineaMejoras& linea = mejoras[t][f];
      for (std::size_t k = 0; k < linea.medidas.size(); ++k) {
        const int medida = linea.medidas[k];
        const bool estudiada = !resultados.empty() && estudio.EnergiaFinalTotal[medida] != 0;
        // One colour for each measure, in the order of medidas, because SGMejorasDraw looks both
        // up with the same k. The lines are new in each refill, so colours don't pile up.
        linea.colores.push_back(estudiada ? resultados[medida].color : clAutomatico);
        linea.textos[Columna(k, Resultado)] = estudiada ? resultados[medida].texto : "----";
        linea.textos[Columna(k, Marca)] = estudio.MedidaSeleccionada[medida] == 1 ? ELEGIDA : "☐";
        linea.textos[Columna(k, Coste)] = Cifra(estudio.precio[medida]);
        linea.textos[Columna(k, Amortizacion)] = Cifra(estudio.amortizacion[medida]);
      }
      for (int c = 0; c < g.ColCount(); ++c)
        g.Cells(c, f, c < int(linea.textos.size()) ? linea.textos[c] : "");
    }
    // A selection already on a measure stays. Otherwise rows are tried from the top, and the loop
    // needs a measure in the table to end.
    for (int f = 0; !MedidaEn(g, g.Col(), g.Row()); ++f) g.Select(Columna(0, Marca), f); // the first one
    // Label376 serves several sheets, so only the one in view writes it, with its own choice of
    // data. Entry 1 is the building without improvements.
    if (EnVista(this->*definicion.hoja) || (t == 0 && EnVista(TabSheet8)))               // which has no table
      Label376.Caption(!resultados.empty() && estudio.EnergiaFinalTotal[1] != 0
                           ? "Sin mejoras: " + resultados[1].texto
                           : "");
  }
  BBAnalisisPuntual.Visible(PageControl5.ActivePage() != &TabSheet8);
}

const LineaMejoras& TResultadosT::LineaDe(const TObject& tabla, int fila) const {
  // The answer for a row that mejoras doesn't have, as before the first filling, so callers need
  // no check. The reference to a real line lasts until the next refill.
  static const LineaMejoras ninguna;
  for (std::size_t t = 0; t < std::size(TABLAS); ++t)
    if (&tabla == &(this->*TABLAS[t].tabla) && fila < int(mejoras[t].size())) return mejoras[t][fila];
  return ninguna;
}

// 0: no measure stands there.
int TResultadosT::MedidaEn(const TGrid& g, int col, int fila) const {
  const std::vector<int>& medidas = LineaDe(g, fila).medidas;
  // Columns 1 to 4 give 0 and 5 to 8 give 1. Column 0 would give 0 too, as -1 / 4 is cut towards
  // zero, hence the check of col > 0.
  const int k = (col - 1) / CELDAS;
  return col > 0 && k < int(medidas.size()) ? medidas[k] : 0;
}

// What belongs to no measure stands back.
void TResultadosT::SGMejorasDraw(TObject* Sender, int col, int fila, EstiloCelda& estilo) {
  const TGrid& g = *static_cast<TGrid*>(Sender);
  const LineaMejoras& linea = LineaDe(g, fila);
  const Celda celda = CeldaDe(col);
  if (col > 0) estilo.alineacion = celda >= Coste ? Alineacion::Derecha : Alineacion::Centro;
  if (!MedidaEn(g, col, fila)) {
    estilo.negrita = linea.titulo;
    estilo.fondo = clBtnFace;
    return;
  }
  const int k = (col - 1) / CELDAS;
  estilo.negrita = g.Cells(Columna(k, Marca), fila) == ELEGIDA;
  if (!estilo.negrita && celda != Marca) estilo.texto = clGray;
  if (celda == Resultado) estilo.fondo = linea.colores[k];
}

void TResultadosT::SGMejorasClick(TObject* Sender) {
  TGrid& g = *static_cast<TGrid*>(Sender);
  ECoste.Hide();
  const int col = g.Col(), fila = g.Row(), medida = MedidaEn(g, col, fila);
  if (!medida) return;
  EstudioModificaciones estudio = Estudio();
  if (CeldaDe(col) >= Coste) {
    const Silencio silencio(this);
    ECoste.Cubrir(g, col, fila);
    ECoste.Text(g.Cells(col, fila));
    ECoste.Show();
    return;
  }
  if (CeldaDe(col) != Marca || g.PorTecla) return; // the arrows only pass by
  AlternarMedida(estudio, medida);
  EdificioActivo()->AsignarEstudioModificaciones(estudio);
  RellenarTablasMejoras();
  // The refill resizes the grids; this leaves the selection on the cell just ticked.
  g.Select(col, fila);
  AvisarMaximo();
}

void TResultadosT::ECosteExit(TObject*) {
  // The cell is the one that ECoste covers, not the selected one, which may have moved on by now.
  // A text equal to the cell's stores nothing.
  TGrid* g = ECoste.Cubre().tabla;
  const int fila = ECoste.Cubre().fila, col = ECoste.Cubre().col;
  if (!ECoste.Visible() || !g || ECoste.Text() == g->Cells(col, fila)) return;
  const Silencio silencio(this);
  const bool coste = CeldaDe(col) == Coste;
  if (coste) ECoste.Text(SinMillares(ECoste.Text()));
  if (Recortar(ECoste.Text()).empty()) ECoste.Text("0");
  const auto valor = TFunBas::LeerCampo(ECoste.Text(), "Cualquiera", coste ? "Coste" : "Amortización",
                                        g->Cells(col, fila), coste ? " euros" : " años");
  // A refused value leaves the study as it was and brings the old text back to the editor.
  if (!valor) return ECoste.Text(g->Cells(col, fila)), ECoste.Reclamar();
  EstudioModificaciones estudio = Estudio();
  (coste ? estudio.precio : estudio.amortizacion)[MedidaEn(*g, col, fila)] = *valor;
  EdificioActivo()->AsignarEstudioModificaciones(estudio);
  g->Cells(col, fila, Cifra(*valor));
}

void TResultadosT::BBAnalisisPuntualClick(TObject*) {
  const std::vector<int> elegidas = MedidasSeleccionadas(Estudio());
  if (elegidas.size() > MAXIMO_MEDIDAS) return AvisarMaximo();
  const Espera espera; // the second click of a double one studies nothing
  const std::string titulo = Caption();
  // Progress is written in the window's caption; an empty text restores the title, and so does the
  // line after the call.
  SimularMejoras(*EdificioActivo(), elegidas,
                 [&](const std::string& texto) { Caption(texto.empty() ? titulo : texto); });
  Caption(titulo);
  RellenarTablasMejoras();
}
