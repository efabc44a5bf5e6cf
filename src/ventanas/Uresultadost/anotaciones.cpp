// Notes that go into the certificate: site visits, and remarks on the chosen measures.
#include "calculo/mejoras/medidas.h"
#include "Edificio/Edificio.h"
#include "Uform1/Uform1.h"
#include "Uresultadost/Uresultadost.h"
#include <algorithm>

namespace {

using V = TResultadosT;
using E = EstudioModificaciones;
using Notas = std::array<std::array<std::string, 11>, 3>;
// The arrays have 11 places, but showing and saving use the first 10; the last is left as it is.
constexpr int LINEAS = 10;

// In these tables index i means the same visit or measure, and it is also the row in the stored
// notes, so the orders must agree.
constexpr TMemo V::*VISITAS[] = {&V::MemoVisita1, &V::MemoVisita2, &V::MemoVisita3};
constexpr TMemo V::*MEJORAS[] = {&V::MemoMejora1, &V::MemoMejora2, &V::MemoMejora3};
constexpr TDate V::*FECHAS[] = {&V::DateTimePicker1, &V::DateTimePicker2, &V::DateTimePicker3};
constexpr std::string DatosGenerales::*CAMPOS_FECHA[] = {
    &DatosGenerales::FechaVisita1, &DatosGenerales::FechaVisita2, &DatosGenerales::FechaVisita3};

// Empty lines are dropped from the end but kept in between: "a", "", "b" followed by blanks shows
// three lines.
void Mostrar(TMemo& memo, const std::array<std::string, 11>& nota) {
  int n = LINEAS;
  while (n > 0 && nota[n - 1].empty()) --n;
  memo.Lines({nota.begin(), nota.begin() + n});
}

// true: it says something else now.
bool Guardar(TMemo& memo, Notas E::*notas, int fila) {
  // Works on a copy of the study, and nota refers into that copy. The building is untouched until
  // the copy is assigned, which happens only if a line changed.
  E estudio = EdificioActivo()->ObtenerEstudioModificaciones();
  auto& nota = (estudio.*notas)[fila];
  // The stored note goes through a memo of its own so that both texts have been shaped by the same
  // control before they are compared.
  TMemo antes;
  Mostrar(antes, nota);
  if (memo.Text() == antes.Text()) return false; // a file's lines may have breaks: looking doesn't cut them
  std::vector<std::string> lineas = memo.Lines();
  const bool sobra = lineas.size() > LINEAS;
  lineas.resize(LINEAS);
  // Must be found out before the copy below, after which both sides are equal. If only an eleventh
  // line was added, this is false: nothing is stored and the memo is cut back.
  const bool cambia = !std::equal(lineas.begin(), lineas.end(), nota.begin());
  std::ranges::copy(lineas, nota.begin());
  if (cambia) EdificioActivo()->AsignarEstudioModificaciones(estudio);
  if (sobra) {
    servicios().Mensaje("Se han definido mas de 10 líneas, se recorta el texto a las 10 primeras líneas",
                        "ATENCION");
    Mostrar(memo, nota);
  }
  return cambia;
}
} // namespace

void TResultadosT::NotaExit(TObject* Sender) {
  // Any memo that isn't one of the visits is taken as a note on measures.
  const bool visita = std::ranges::any_of(VISITAS, [&](auto memo) { return &(this->*memo) == Sender; });
  visita ? GuardarVisitas() : GuardarNotasMejoras();
}

void TResultadosT::MostrarVisitas() {
  const DatosGenerales& d = EdificioActivo()->ObtenerDatosGenerales();
  const E& estudio = EdificioActivo()->ObtenerEstudioModificaciones();
  // The stored index counts from 0, so 0 means one visit and 2 means three. Values outside are
  // pulled in: 7 is shown as 2.
  CBVisitas.ItemIndex(std::clamp(int(d.IndiceVisitas), 0, 2));
  for (int i = 0; i < 3; ++i) {
    (this->*FECHAS[i]).Opcional = true;
    (this->*FECHAS[i]).Text(d.*CAMPOS_FECHA[i]);
    Mostrar(this->*VISITAS[i], estudio.NotasVisitas[i]);
  }
  MostrarOcultarVisitas();
}

void TResultadosT::MostrarOcultarVisitas() {
  for (int i = 0; i < 3; ++i) {
    (this->*FECHAS[i]).Visible(i <= CBVisitas.ItemIndex());
    (this->*VISITAS[i]).Visible(i <= CBVisitas.ItemIndex());
  }
}

void TResultadosT::FechaVisitaChange(TObject* Sender) {
  DatosGenerales d = EdificioActivo()->ObtenerDatosGenerales();
  for (int i = 0; i < 3; ++i)
    if (&(this->*FECHAS[i]) == Sender) d.*CAMPOS_FECHA[i] = (this->*FECHAS[i]).Text();
  EdificioActivo()->AsignarDatosGenerales(d);
}

// Who counts visits has made them; the dates of the others go.
void TResultadosT::CBVisitasChange(TObject*) {
  DatosGenerales d = EdificioActivo()->ObtenerDatosGenerales();
  d.IndiceVisitas = float(CBVisitas.ItemIndex());
  for (int i = 0; i < 3; ++i) {
    TDate& fecha = this->*FECHAS[i];
    const bool cuenta = i <= CBVisitas.ItemIndex();
    // Only an empty date is filled with today. The control of a visit that no longer counts keeps
    // its text, so raising the number again brings that date back while the page hasn't been
    // refilled.
    if (cuenta && fecha.Text().empty()) fecha.Date(Hoy());
    d.*CAMPOS_FECHA[i] = cuenta ? fecha.Text() : "";
  }
  EdificioActivo()->AsignarDatosGenerales(d);
  MostrarOcultarVisitas();
}

void TResultadosT::GuardarVisitas() {
  // Guardar stands first in the condition so that each note is saved whether or not its visit has
  // a date. Today's date is given only to a changed, non-empty note without one.
  for (int i = 0; i < 3; ++i)
    if (Guardar(this->*VISITAS[i], &E::NotasVisitas, i) && (this->*FECHAS[i]).Text().empty() &&
        !(this->*VISITAS[i]).Text().empty()) {
      (this->*FECHAS[i]).Date(Hoy()); // until somebody says another day
      // Called directly to store the date just set, with the control itself as sender, since that
      // is how the method finds the field.
      FechaVisitaChange(&(this->*FECHAS[i]));
    }
}

void TResultadosT::RellenarNotasMejoras() {
  const E& estudio = EdificioActivo()->ObtenerEstudioModificaciones();
  const std::vector<int> elegidas = MedidasSeleccionadas(estudio);
  // Only the first three chosen measures have room for a note; a fourth would get none.
  for (int i = 0; i < 3; ++i) {
    TMemo& memo = this->*MEJORAS[i];
    memo.Visible(i < int(elegidas.size()));
    if (i < int(elegidas.size()))
      memo.Caption("Mejora " + std::to_string(i + 1) + " : " + DescripcionMedidaMejora(elegidas[i]));
    // Hidden memos are filled too. GuardarNotasMejoras compares the three of them with the stored
    // notes, and an old text left in a hidden one would be saved as a change.
    Mostrar(memo, estudio.NotasMejoras[i]);
  }
  BBAnalisisPuntual.Hide();
}

void TResultadosT::GuardarNotasMejoras() {
  for (int i = 0; i < 3; ++i) Guardar(this->*MEJORAS[i], &E::NotasMejoras, i);
}
