/*
 * Moves the user between the program's windows, one modal window at a time. A tab change stores
 * the title tab and names the page wanted; a loop on the main window then opens window after
 * window until one of its own tabs is asked for. The page windows answer through two fields of
 * Form1, PaginaSiguiente and CerrarPrograma, which have to be set before the window closes,
 * because the loop reads them as soon as it returns.
 */
#include "paginas.h"
#include "calculo/impedimentos.h"
#include "Uedificio/Uedificio.h"
#include "Uequipos/Uequipos.h"
#include "Uform1.h"
#include "Uhe1/Uhe1.h"
#include "Uimpresor/Uimpresor.h"
#include "Uresultadost/Uresultadost.h"

namespace {
template <auto& Puntero> void Abrir() { CrearVentana(Puntero)->ShowModal(); }
} // namespace

std::map<std::string, std::function<void()>>& Paginas() {
  static std::map<std::string, std::function<void()>> paginas = {
      {PAG_GLOBAL, Abrir<DefEdificio>},      {PAG_MUROS, Abrir<DefEdificio>},
      {PAG_EQUIPOS, Abrir<TEquipos>},        {PAG_RESULTADOS, Abrir<ResultadosT>},
      {PAG_COMPARACION, Abrir<ResultadosT>}, {PAG_HE, Abrir<HE1>},
      {VENTANA_IMPRESOR, Abrir<Impresor>}};
  return paginas;
}

void IrAPagina(TForm& ventana, const std::string& clave) {
  Form1->PaginaSiguiente = clave;
  Form1->CerrarPrograma = "No";
  ventana.Close();
}

void TForm1::PageControl1Change(TObject*) {
  if (Panel44.Visible()) QuitarPortada();
  GuardarPestanaTitulo();
  PaginaPedida = ClaveDe(PageControl1.ActivePage());
  // Only these two pages wait for a building that can be calculated; the comparison opens without
  // this test.
  if ((PaginaPedida == PAG_RESULTADOS || PaginaPedida == PAG_HE) && !SePuedeCalcular())
    PaginaPedida = PAG_TITULO;
  AbrirPagina(PaginaPedida);
}

bool TForm1::SePuedeCalcular() {
  const std::vector<Entorno::Aviso> avisos = ImpedimentosCalculo(*EdificioActivo());
  if (avisos.empty()) return true;
  PageControl1.ActivePage(&TSTituloAutor); // rather than an empty page behind the boxes
  for (const Entorno::Aviso& a : avisos) servicios().Mensaje(a.texto, a.titulo);
  return false;
}

void TForm1::AbrirPagina(const std::string& clave) {
  // Reads PaginaSiguiente afresh at each call, as the windows change it while the loop runs.
  const auto propia = [this] { // on this window
    return PaginaSiguiente == PAG_TITULO || PaginaSiguiente == PAG_DEFINICION ||
           PaginaSiguiente == PAG_COMPDEFINICION;
  };
  PaginaSiguiente = clave;
  while (!propia()) {
    CerrarPrograma = "Si"; // unless the window leaves for another page
    // A key without a line in the table makes at() throw.
    Paginas().at(PaginaSiguiente)();
    if (CerrarPrograma == "Si") {
      Close(); // asks whether to save
      break;
    }
  }
  CerrarPrograma = "No";
  // After a plain close PaginaSiguiente still names a page with no tab here, so the title tab
  // takes its place.
  TTab& hoja = propia() ? *HojaDe(PaginaSiguiente) : TSTituloAutor;
  CargarPestanaTitulo(); // which stores itself whatever tab is in sight
  PaginaSiguiente = PAG_TITULO;
  PageControl1.ActivePage(&hoja);
  AplicarColorFondo(ColorFondo);
}
