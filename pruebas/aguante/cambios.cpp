/*
 * Works at random on a page, then opens a project, duplicates a building or chooses another one
 * while that page is still up, and checks that no other building was changed. Reunir saves a
 * project made of two samples. In the test, pressing a tab brings up a window, which reaches
 * Modal; there controls are touched, Cambiar gives the order and the window is closed. The fixture
 * keeps in hecho and cambio what was done, for the failure message.
 */
#include "Edificio/textos.h"
#include "mono.h"
#include "semillas.h"
#include <set>

namespace {

// Somebody at work on a page goes on with another project or variant.
class Cambios : public Mono, private Pantalla, public testing::WithParamInterface<int> {
protected:
  struct Resuelto : ServiciosPrueba { // saves nothing on the way
    Respuesta Mensaje(const std::string& texto, const std::string& titulo, Botones botones) override {
      return botones == Botones::NoAceptarCancelar ? Respuesta::No
                                                   : ServiciosPrueba::Mensaje(texto, titulo, botones);
    }
  } resuelto;
  const std::string proyecto = programa.ruta + "/proyectos/varios.xml";
  std::string hecho, cambio;

  Cambios() { UsarPantalla(this); }

  // Buildings of several uses: the first has pages that others lack.
  void Reunir() {
    Form1->AbrirFicheroProyecto(programa.Copia(MUESTRAS[GetParam() % 4]), Apertura::Nuevo);
    // Two files for two dialogs, in the order they come up: SpeedButton4 adds the sample and
    // SBGuardarComo writes the project.
    resuelto.Ficheros = {programa.Copia(MUESTRAS[Al(4)]), proyecto};
    usuario::Pulsar(Form1->SpeedButton4);
    // Counts down so that the first building is the one left chosen, and gets the complete view.
    for (int i = Form1->GestorEdificios->NumeroEdificios(); i-- > 0;) {
      usuario::Elegir(Form1->RGEdificio, i);
      usuario::Elegir(Form1->RGModo_Vision, i == 0 ? VISION_COMPLETO : VISION_SIMPLIFICADO);
    }
    usuario::Pulsar(Form1->SBGuardarComo);
  }

  void Modal(TForm& form) override {
    auto* pagina = dynamic_cast<TPagina*>(&form);
    const std::size_t gestos = 2 + Al(8);
    for (std::size_t i = 0; i < gestos && form.Showing(); ++i) {
      // Asked for again at each gesture, since the one before may have shown, hidden or closed
      // something.
      std::vector<TObject*> controles = AMano(form);
      if (pagina)
        std::erase_if(controles, [&](const TObject* c) {
          // The window's own tabs and main tool bar are left out as well, so that a page is left
          // through Cambiar and not by chance.
          return (i == 0 && c->clase != Clase::Tab) || // first a sheet, or most would never be seen
                 c->Parent() == &pagina->PageControl1 || pagina->ToolBarPrincipal.Contiene(c);
        });
      if (controles.empty()) continue;
      TObject& c = *controles[Al(controles.size())];
      hecho += std::string(c.Name) + " ";
      Tocar(c);
    }
    if (pagina) Cambiar(*pagina);
    // The limit keeps a window that refuses to close from hanging the test.
    for (int veces = 0; veces < 20 && form.Showing(); ++veces)
      if (pagina)
        usuario::Pulsar(pagina->TSTituloAutor);
      else
        usuario::Cerrar(form);
  }

  void Cambiar(TPagina& v) {
    if (Al(3) == 0) usuario::Pulsar(v.SBAcerca); // keys work behind it as well
    TObject* const ordenes[] = {&v.SBAbrir, &v.SBDuplicar, &v.RGEdificio};
    TObject& orden = *ordenes[Al(3)];
    // The assignment on the right comes first: cambio gets the name, then hecho grows by it.
    hecho += cambio = orden.Name;
    resuelto.Ficheros = {proyecto};
    if (&orden == &v.RGEdificio)
      usuario::Elegir(orden, int(Al(v.RGEdificio.Items().size())));
    else
      usuario::Pulsar(orden);
  }
};

// What he didn't work on is written as before, an opened project as by a program that has just started.
TEST_P(Cambios, NadaPasaAOtroEdificio) {
  azar.seed(unsigned(GetParam()));
  Reunir();
  Form1->AbrirFicheroProyecto(proyecto, Apertura::Nuevo);
  // The yardstick for SBAbrir: this is how the project is written when nobody has worked on it.
  const std::vector<std::string> recienAbiertos = VariantesEscritas();
  std::set<std::string> fallos;
  for (int ronda = 0; ronda < Numero("RONDAS", 200); ++ronda) {
    const std::vector<Edificio*> edificios = Form1->GestorEdificios->Variantes();
    // Taken before the gestures, because the active building may be another one afterwards. Its
    // own changes are legitimate, so it is left out unless the project was opened anew.
    const auto suyo = std::size_t(std::ranges::find(edificios, EdificioActivo()) - edificios.begin());
    std::vector<std::string> antes = VariantesEscritas();
    hecho.clear();
    // Starts at 1: the first tab is the title sheet of the main window.
    usuario::Pulsar(*Form1->PageControl1.Paginas()[1 + Al(3)]);
    Form1->ConfirmarTodo();
    const bool abierto = cambio == "SBAbrir";
    if (abierto) antes = recienAbiertos;
    const std::vector<std::string> despues = VariantesEscritas();
    // Goes by the buildings there were before, so a duplicate added at the end isn't compared. The
    // insert stands last, so an order is noted only once something differs, and reported once per
    // seed.
    for (std::size_t i = 0; i < antes.size(); ++i)
      if ((abierto || i != suyo) && despues.at(i) != antes[i] && fallos.insert(cambio).second)
        ADD_FAILURE() << "building " << i << " after " << hecho << ":\n"
                      << PrimeraDiferencia(antes[i], despues[i]);
  }
}
INSTANTIATE_TEST_SUITE_P(Semillas, Cambios, Semillas());

} // namespace
