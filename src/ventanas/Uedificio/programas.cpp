// Operating schedules: nine day types of 24 hours, the year that uses them, and the months in which the
// equipment works. All changes wait in the window for "Aceptar modificaciones".
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/filas_dia.h"
#include "Edificio/textos.h"
#include "plataforma/controles/tabla.h"
#include "plataforma/numero.h"
#include "plataforma/texto.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/calendario.h"
#include "Ufunbas/cargas_internas.h"
#include "Ufunbas/entrada.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>

namespace {

using V = TDefEdificio;
constexpr int TIPOS = 9, HORAS = 24;

// Position t is day type t + 1, here and in COPIAS. The two tables must keep the same order.
constexpr TGrid V::*TABLAS[TIPOS] = {&V::SGUso1, &V::SGUso2, &V::SGUso3, &V::SGUso4, &V::SGUso5,
                                     &V::SGUso6, &V::SGUso7, &V::SGUso8, &V::SGUso9};
constexpr TPanel V::*COPIAS[TIPOS] = {&V::PCopiar1, &V::PCopiar2, &V::PCopiar3, &V::PCopiar4, &V::PCopiar5,
                                      &V::PCopiar6, &V::PCopiar7, &V::PCopiar8, &V::PCopiar9};

// By day-type code 0 to 9.
constexpr TColor COLORES[] = {clWhite, clSilver,  clYellow, clRed,  clLime,
                              clAqua,  clFuchsia, clGreen,  clBlue, clMaroon};
// The fourth item is code 0, so the item index can't serve as the code: item 2 is 3, item 3 is 0,
// item 4 is 4.
constexpr int CODIGO_DE_ITEM[] = {1, 2, 3, 0, 4, 5, 6, 7, 8, 9}; // of RGTipoDia

// The values are compared with the item index of RGBloque, so the order here is that of its items.
enum Alcance { UnDia, UnaSemana, UnMes, TodoElAno, MismoDiaSemana, MismoTipo }; // items of RGBloque

// The label of the row decides how its figures are checked: a temperature if it ends in (ºC), a
// profile if it has a percent sign, otherwise a load. Changing a label in FILAS_DIA can change the
// check.
entrada::Clave ClaveFila(const std::string& fila) {
  if (fila.ends_with("(ºC)")) return "HoraTemperatura";
  return fila.find('%') != fila.npos ? entrada::Clave("HoraPerfil") : "HoraCarga";
}

// What a cell of that name takes of a text: "1.300" is 1,3, "-" is none. Empty: refused, which was told.
std::string Entendido(const std::string& texto, const std::string& fila, const std::string& nombre,
                      const std::string& anterior) {
  // Tested before the number is read, as a dash isn't one.
  if (Recortar(texto) == "-") return "-";
  const auto valor = TFunBas::LeerCampo(texto, ClaveFila(fila), nombre + " (- si no hay)", anterior);
  // Returning the old text, and not the same figure in another form, lets PonerPrograma see that
  // nothing has changed.
  if (valor && *valor == LeerReal(anterior)) return anterior; // 20 where "20,0" stands, 0 where "-"
  return valor ? FormatearExacto(*valor, 0) : "";
}

} // namespace

bool TDefEdificio::ProgramasEditables() const {
  return Form1->RBSimulacion.Checked() || EdificioActivo()->ObtenerDatosGenerales().EsTerciario();
}

void TDefEdificio::RellenarProgramas() {
  const Silencio silencio(this);
  const DatosGenerales& d = EdificioActivo()->ObtenerDatosGenerales();
  const bool terciario = d.EsTerciario(), editable = ProgramasEditables();
  // The window works on this copy of the calendar. GuardarProgramas takes it back, and filling the
  // page again drops whatever was not accepted.
  Form1->CalendarioTiposDia = d.CalendarioDias;
  for (int t = 0; t < TIPOS; ++t) {
    TGrid& g = this->*TABLAS[t];
    g.Enabled(editable);
    g.Color(editable ? clAutomatico : clSilver);
    // A table without a fixed row has no place for the hours, and the loop doesn't start. The rows
    // below are shifted by FixedRows for the same reason.
    for (int h = 1; g.FixedRows() && h <= HORAS; ++h) g.Cells(h, 0, std::to_string(h) + "h");
    for (int k = 0; k < int(std::size(FILAS_DIA)); ++k) {
      // The same row of the table stands for one profile family in tertiary buildings and another
      // in dwellings. GuardarProgramas must choose in the same way.
      const auto& fila = terciario ? FILAS_DIA[k].terciario : FILAS_DIA[k].vivienda;
      const PerfilHorario& perfil = d.Perfil(fila.familia, t + 1);
      g.Cells(0, k + g.FixedRows(), fila.rotulo);
      // Hours run from 1 to 24, in the table as in the profile, because column 0 has the label. A
      // zero is written as a dash.
      for (int h = 1; h <= HORAS; ++h)
        g.Cells(h, k + g.FixedRows(), perfil[h] == 0 ? "-" : FormatearCincoCifras(perfil[h], fila.decimales));
    }
    (this->*COPIAS[t]).Visible(editable);
  }
  const bool dias = PageControl3.ActivePage() != &TabSheet7; // what the hours need, the calendar doesn't
  GBValoresUsoMax.Visible(terciario && dias);
  AjustarDias();
  SGControlMeses.DefaultColWidth(85);
  SGControlMeses.ColWidth(0, 150);
  SGControlMeses.Cells(0, 1, "Acción de los equipos");
  for (int m = 1; m <= 12; ++m) {
    SGControlMeses.Cells(m, 0, TFunBas::MESES[m - 1].nombre);
    SGControlMeses.Cells(m, 1, d.AccionMes[m]);
  }
  MostrarCampo(EQOCUPShL, d.Sensibleocupantes, 2);
  MostrarCampo(EQOCUPLhL, d.Latenteocupantes, 2);
  MostrarCampo(EQVent, d.Ventilacion, 0);
  MostrarCampo(EQILUhL, d.Iluminacion, 2);
  MostrarCampo(EQEQhL, d.Equipos, 2);

  TabSheet6.TabVisible(editable);
  TabSheet8.TabVisible(editable);
  for (TObject* c : std::initializer_list<TObject*>{&BitBtn63, &PPintar, &RGBloque, &PAccion})
    c->Visible(editable);
  GBCambioValores.Visible(editable && dias);
  SGAno.Enabled(editable);
  SGControlMeses.Enabled(editable);
  // The two editors lie over a cell whose text has just been written anew, so they go.
  sEspesor.Hide();
  CBControl.Hide();
  RellenarCalendario();
  MostrarCargaInterna();
  // Comes last: from here on the tables say what the building has.
  programasCambiados = false;
}

// Three whole days on the page, without bars from 1366 x 690 on.
void TDefEdificio::AjustarDias() {
  const bool terciario = EdificioActivo()->ObtenerDatosGenerales().EsTerciario();
  const int encima = terciario ? 310 : 230; // pixels that the rest of the window takes
  for (const auto tabla : TABLAS) {
    TGrid& g = this->*tabla;
    // Whole pixels within bounds. A dwelling in a window 690 high gives (690 - 230) / 21 = 21; a
    // tertiary building gives (690 - 310) / 21 = 18.
    g.RowHeight = std::clamp((Height() - encima) / 21, 17, 32);
    // A width of 1366 gives (1366 - 495) / 24 = 36 per hour. A width of 1200 would give 29 and is
    // raised to 35.
    g.DefaultColWidth(std::clamp((Width() - 495) / HORAS, 35, 60));
    g.ColWidth(0, 108);
  }
  // Each colour beside its kind of day, whose rows shrink less than the page in the smallest windows.
  const int alto = std::min(Width() / 1366.0, Height() / 690.0) < 0.95 ? 19 : 18;
  for (TObject* muestra : PMuestras.Hijos()) muestra->Width(24), muestra->Height(alto);
}

// Works from the stored data, so changes that still wait in the window don't count until
// GuardarProgramas calls this again.
void TDefEdificio::MostrarCargaInterna() {
  const float cfi = TFunBas::CalcularCargaInternaMedia(EdificioActivo()->ObtenerDatosGenerales());
  LCFI1.Caption("CFI = " + FormatearCincoCifras(cfi, 2) + " W/m2");
  LCFI2.Caption(NivelCargaInterna(cfi));
}

void TDefEdificio::GuardarProgramas() {
  DatosGenerales d = EdificioActivo()->ObtenerDatosGenerales();
  const bool terciario = d.EsTerciario();
  for (int t = 0; t < TIPOS; ++t) {
    const TGrid& g = this->*TABLAS[t];
    for (int k = 0; k < int(std::size(FILAS_DIA)); ++k) {
      PerfilHorario& perfil =
          d.Perfil(terciario ? FILAS_DIA[k].terciario.familia : FILAS_DIA[k].vivienda.familia, t + 1);
      for (int h = 1; h <= HORAS; ++h) {
        const std::string& texto = g.Cells(h, k + g.FixedRows());
        // What was not typed keeps the decimals that the cell doesn't show.
        const int decimales = terciario ? FILAS_DIA[k].terciario.decimales : FILAS_DIA[k].vivienda.decimales;
        // Compares with the very text that RellenarProgramas writes. The two formats must change
        // together, or untouched cells would be read back and lose decimals.
        if (texto != (perfil[h] == 0 ? "-" : FormatearCincoCifras(perfil[h], decimales)))
          perfil[h] = texto == "-" ? 0 : LeerReal(texto);
      }
    }
  }
  for (int m = 1; m <= 12; ++m) {
    const std::string& accion = SGControlMeses.Cells(m, 1);
    // The dash of the table and MES_NADA are the two forms of no action; what is stored is the
    // second.
    d.AccionMes[m] = accion == "-" ? MES_NADA : accion;
  }
  d.CalendarioDias = Form1->CalendarioTiposDia;
  // Accepted schedules make a tertiary building one of USO_PROPIO. That is why the other methods
  // set programasCambiados only for a real difference.
  if (terciario) {
    d.Equipos = ValidarCampo(EQEQhL, "RatioQEqu", 2, d.Equipos);
    d.Tipologia_edificio = USO_PROPIO;
  }
  EdificioActivo()->AsignarDatosGenerales(d);
  TFunBas::InvalidarResultados(EdificioActivo());
  sEspesor.Hide();
  CBControl.Hide();
  programasCambiados = false;
  // Needs the new data in the building, hence after the assignment.
  MostrarCargaInterna();
}

// What isn't accepted stands there as long as the page does.
void TDefEdificio::ConfirmarProgramas() {
  // Asks only if something waits. After a No the flag stays set, so the question comes again the
  // next time.
  if (programasCambiados && servicios().Mensaje("¿Aceptar las modificaciones de los programas?",
                                                "Confirmación", Botones::SiNo) == Respuesta::Si)
    GuardarProgramas();
}

// The button is itself the consent, so there is no question here.
void TDefEdificio::BitBtn63Click(TObject*) { GuardarProgramas(); }

// What stands there already is no change: the use of the building stays.
void TDefEdificio::PonerPrograma(TGrid& tabla, int col, int fila, const std::string& valor) {
  // The texts are compared, not the figures. Callers that take typed figures pass them through
  // Entendido first, which gives back the old text for an equal one.
  if (tabla.Cells(col, fila) == valor) return;
  tabla.Cells(col, fila, valor);
  programasCambiados = true;
}

// ---- Days

void TDefEdificio::SGUsoDraw(TObject* Sender, int col, int fila, EstiloCelda& estilo) {
  // Column 0 keeps its default alignment; headings are centred and figures set to the right.
  if (col > 0)
    estilo.alineacion =
        fila < static_cast<TGrid*>(Sender)->FixedRows() ? Alineacion::Centro : Alineacion::Derecha;
}

// Which rows take it shows when it is put there.
void TDefEdificio::ENuevoValorExit(TObject*) {
  // nuevoValor has the text as it was last left. The same text isn't checked twice.
  if (ENuevoValor.Text() == nuevoValor) return;
  if (Recortar(ENuevoValor.Text()) == "-")
    ENuevoValor.Text("-");
  else if (const auto valor = LeerCampo(ENuevoValor, "Cualquiera", nuevoValor))
    ENuevoValor.Text(FormatearExacto(*valor, 0));
  nuevoValor = ENuevoValor.Text();
}

void TDefEdificio::SGUsoClick(TObject* Sender) {
  TGrid& g = *static_cast<TGrid*>(Sender);
  CBControl.Hide();
  // Two ways of working: with RBCasilla the clicked cell is edited in place, otherwise the click
  // puts ENuevoValor there.
  if (RBCasilla.Checked()) {
    const Silencio silencio(this);
    sEspesor.Cubrir(g, g.Col(), g.Row());
    sEspesor.Text(g.Cells(g.Col(), g.Row()));
    sEspesor.Show();
    return;
  }
  if (g.PorTecla) return; // the arrows only pass by
  const std::string& fila = g.Cells(0, g.Row());
  // Checked once, against the row that was clicked, and then put in as many hours as asked. Empty
  // means refused, and no cell is touched.
  const std::string valor = Entendido(ENuevoValor.Text(), fila, fila, g.Cells(g.Col(), g.Row()));
  if (valor.empty()) return;
  // With RBFila2 the whole row from hour 1 to 24, otherwise just the clicked hour.
  const int desde = RBFila2.Checked() ? 1 : g.Col(), hasta = RBFila2.Checked() ? HORAS : g.Col();
  for (int h = desde; h <= hasta; ++h) PonerPrograma(g, h, g.Row(), valor);
}

void TDefEdificio::sEspesorExit(TObject*) {
  // The cell comes from the editor and not from the selection of the table, which may be on
  // another cell by the time the editor is left.
  TGrid* g = sEspesor.Cubre().tabla;
  const int col = sEspesor.Cubre().col, fila = sEspesor.Cubre().fila;
  // Nothing to take if the editor is hidden, covers no table, or still has the text of its cell.
  if (!sEspesor.Visible() || !g || sEspesor.Text() == g->Cells(col, fila)) return;
  const std::string valor =
      Entendido(sEspesor.Text(), g->Cells(0, fila), NombreCampo(sEspesor), g->Cells(col, fila));
  if (!valor.empty()) PonerPrograma(*g, col, fila, valor);
  const Silencio silencio(this);
  // Shows what the cell has now: the accepted figure in its final form, or the old one after a
  // refusal.
  sEspesor.Text(g->Cells(col, fila));
  if (valor.empty()) sEspesor.Reclamar();
}

// An editor open from the other way of working must not stay over the table.
void TDefEdificio::RBFila(TObject*) { sEspesor.Hide(); }

// The button's caption says the day type that is copied, its panel the one that takes it.
void TDefEdificio::CopiarProgramaClick(TObject* Sender) {
  // The place in this list gives the day type: the third caption is source 3. The texts must equal
  // the captions of the buttons letter by letter.
  constexpr const char* ORIGENES[] = {
      "Colpiar Laborable", "Colpiar Sabado", "Colpiar Domingo", "E4", "E5", "E6", "E7", "E8", "E9"};
  const auto origen = std::ranges::find(ORIGENES, Sender->Caption()) - std::begin(ORIGENES);
  // Compares the address of the panel around the button with each of COPIAS; position 4 there is
  // day type 5.
  for (int destino = 0; destino < TIPOS; ++destino)
    if (Sender->Parent() == &(this->*COPIAS[destino])) CopiarProgramaDia(int(origen) + 1, destino + 1);
}

void TDefEdificio::CopiarProgramaDia(int origen, int destino) {
  const TGrid& de = this->*TABLAS[origen - 1];
  TGrid& a = this->*TABLAS[destino - 1];
  // Goes through PonerPrograma, so copying a day onto an equal one leaves no change to accept.
  // Each table adds its own FixedRows, as one may have a heading and the other not.
  for (int k = 0; k < int(std::size(FILAS_DIA)); ++k)
    for (int h = 1; h <= HORAS; ++h) PonerPrograma(a, h, k + a.FixedRows(), de.Cells(h, k + de.FixedRows()));
  sEspesor.Hide();
}

void TDefEdificio::TabSheet5Show(TObject*) {
  GBCambioValores.Visible(ProgramasEditables());
  GBValoresUsoMax.Visible(EdificioActivo()->ObtenerDatosGenerales().EsTerciario());
  sEspesor.Hide();
  CBControl.Hide();
}

// ---- Year

void TDefEdificio::TabSheet7Show(TObject*) {
  GBCambioValores.Hide();
  GBValoresUsoMax.Hide();
  sEspesor.Hide();
}

void TDefEdificio::RellenarCalendario() {
  constexpr const char* SEMANA[] = {"L", "M", "X", "J", "V", "S", "D"};
  SGAno.DefaultColWidth(22);
  SGAno.ColWidth(0, 88);
  SGAno.RowHeight = 20;
  // The letters repeat every seven columns: columns 1, 8 and 15 are all L.
  for (int c = 1; c < SGAno.ColCount(); ++c) SGAno.Cells(c, 0, SEMANA[(c - 1) % 7]);
  for (int m = 1; m <= 12; ++m) SGAno.Cells(0, m, TFunBas::MESES[m - 1].nombre);
  // The year has 365 days, without a leap day. Only the numbers are written here; the colours come
  // from SGAnoDrawCell.
  for (int d = 1; d <= 365; ++d)
    SGAno.Cells(TFunBas::CeldaCalendarioDeDia(d), TFunBas::MesDeDia(d),
                std::to_string(TFunBas::DiaDelMes(d)));
  SGAno.Avisar(Cambio::Contenido);
}

void TDefEdificio::SGAnoDrawCell(TObject*, int col, int fila, EstiloCelda& estilo) {
  if (fila == 0) estilo.alineacion = Alineacion::Centro;
  if (fila == 0 || col == 0) return;
  estilo.alineacion = Alineacion::Derecha;
  // A cell without a day gives 0, and its type isn't looked up.
  const int dia = TFunBas::DiaDelAnyoDeCelda(fila, col), tipo = dia ? Form1->CalendarioTiposDia[dia] : 0;
  // A code outside COLORES leaves the cell with its usual background instead of reading past the
  // table.
  if (!dia || tipo < 0 || tipo >= int(std::size(COLORES))) return;
  estilo.fondo = COLORES[tipo];
}

void TDefEdificio::SGAnoClick(TObject*) {
  if (SGAno.PorTecla) return; // the arrows only pass by
  auto& tipos = Form1->CalendarioTiposDia;
  const int alcance = RGBloque.ItemIndex(), dia = TFunBas::DiaDelAnyoDeCelda(SGAno.Row(), SGAno.Col());
  // A click beside the days means something only when the whole year is to change.
  if (!dia && alcance != TodoElAno) return;
  // The old type is read before the loop. With MismoTipo the loop changes the clicked day as well,
  // and a later reading would compare the remaining days with the new type.
  const int nuevo = CODIGO_DE_ITEM[std::max(RGTipoDia.ItemIndex(), 0)], antes = tipos[dia];
  for (int i = 1; i <= 365; ++i) {
    // The same weekday is the same remainder by 7: a click on day 10 takes 3, 10, 17 and so on.
    // The last branch, for the whole year, takes every day.
    const bool toca = alcance == UnDia ? i == dia
                      : alcance == UnaSemana
                          ? TFunBas::ObtenerFilaCalendario(i) == TFunBas::ObtenerFilaCalendario(dia)
                      : alcance == UnMes          ? TFunBas::MesDeDia(i) == TFunBas::MesDeDia(dia)
                      : alcance == MismoDiaSemana ? i % 7 == dia % 7
                      : alcance == MismoTipo      ? tipos[i] == antes
                                                  : true;
    // Days that have the type already don't count as a change.
    if (!toca || tipos[i] == nuevo) continue;
    tipos[i] = nuevo;
    programasCambiados = true;
  }
  SGAno.Avisar(Cambio::Contenido);
}

void TDefEdificio::SGControlMesesClick(TObject*) {
  const Silencio silencio(this);
  CBControl.Cubrir(SGControlMeses, SGControlMeses.Col(), 1);
  const int item = CBControl.IndexOf(SGControlMeses.Cells(SGControlMeses.Col(), 1));
  // A text that isn't in the list gives a negative index, and the fourth item is offered instead.
  CBControl.ItemIndex(item < 0 ? 3 : item);
  CBControl.Show();
}

void TDefEdificio::CBControlChange(TObject*) {
  // The month is the selected column, the one over which SGControlMesesClick put the list.
  PonerPrograma(SGControlMeses, SGControlMeses.Col(), 1, CBControl.Text());
}

void TDefEdificio::Button74Click(TObject*) {
  // Puts one action in all twelve months; those that have it already set no flag.
  for (int m = 1; m <= 12; ++m) PonerPrograma(SGControlMeses, m, 1, CBAccion.Text());
  CBControl.Hide();
}

void TDefEdificio::EQEQhLExit(TObject*) {
  const float antes = EdificioActivo()->ObtenerDatosGenerales().Equipos;
  // Only notes that a change waits; the figure itself is stored by GuardarProgramas. The |= keeps
  // a change noted earlier when this field has none.
  programasCambiados |= ValidarCampo(EQEQhL, "RatioQEqu", 2, antes) != antes;
}
