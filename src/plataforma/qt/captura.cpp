/*
 * Drives forms through their pages as a user would and saves a picture of each. Capturas registers
 * itself as the screen, so a form to be shown arrives in Modal, which builds its window and hands
 * a callback to RecorrerPaginas. That one clicks through sheets and tree nodes and calls back for
 * each state reached; the callback lets the window settle and writes the file. The form is closed
 * at the end.
 */
#include "plataforma/qt/captura.h"
#include "plataforma/controles/tabla.h"
#include "plataforma/controles/usuario.h"
#include "plataforma/qt/aplicacion.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include "plataforma/servicios.h"
#include <cstdio>
#include <functional>
#include <QCoreApplication>
#include <QCursor>

namespace {

// Stops at the first pages found on each branch: those nested in a sheet are sought by Recorrer
// once that sheet is in front.
void Buscar(const TObject& c, std::vector<TPages*>& libros) {
  for (TObject* hijo : c.Hijos()) {
    if (!hijo->Visible()) continue;
    if (hijo->clase == Clase::Pages)
      libros.push_back(static_cast<TPages*>(hijo));
    else
      Buscar(*hijo, libros);
  }
}

// Each sheet once; beside other pages it is seen with the one that they stand on.
void Recorrer(const TObject& c, const std::string& nombre,
              const std::function<void(const std::string&)>& foto, std::string& cerradas) {
  std::vector<TPages*> libros;
  Buscar(c, libros);
  if (libros.empty()) foto(nombre);
  for (TPages* libro : libros)
    for (TTab* hoja : libro->Paginas()) {
      if (!hoja->TabVisible() || hoja->Hijos().empty()) continue;
      const std::string suya = nombre + "-" + hoja->Name;
      usuario::Pulsar(*hoja);
      // A click may be refused or may close the form, so the sheet counts only if it is really in
      // front. Names grow with the depth: "-A", then "-A-B".
      if (libro->ActivePage() == hoja && hoja->Form()->Showing())
        Recorrer(*hoja, suya, foto, cerradas);
      else
        cerradas += suya + " ";
    }
}

// Qt's application classes keep references to argc and argv, so these have to outlive the
// application.
int unArgumento = 1;
char programa[] = "capturas", *argumentos[] = {programa, nullptr};

} // namespace

struct Capturas::Partes {
  AplicacionQt aplicacion{unArgumento, argumentos};
  ServiciosConsola consola; // nobody answers here
  UsarServicios enUso{consola};
};

std::string RecorrerPaginas(const TForm& form, const std::function<void(const std::string&)>& foto) {
  std::string cerradas;
  const auto nodos = [&](const std::string& pagina) {
    for (TObject* c : form.Controles()) {
      // The first such tree within reach turns the page into one picture per node: "-A" becomes
      // "-A-0", "-A-1" and so on.
      if (c->clase != Clase::Tree || c->Fila()->Ancho != Ancho::Texto || !c->Alcanzable()) continue;
      for (int nodo = 0; nodo < static_cast<TTree*>(c)->Count(); ++nodo)
        if (usuario::Elegir(*c, nodo)) foto(pagina + "-" + std::to_string(nodo));
      return;
    }
    foto(pagina);
  };
  Recorrer(form, "", nodos, cerradas);
  return cerradas;
}

Capturas::Capturas(int ancho, int alto, std::string carpeta)
    : ancho(ancho), alto(alto), carpeta(std::move(carpeta)) {
  // Must come before Partes builds the application, for Qt chooses its platform then.
  qputenv("QT_QPA_PLATFORM", "offscreen");
  partes = std::make_unique<Partes>();
  UsarPantalla(this);
}

Capturas::~Capturas() { UsarPantalla(nullptr); }

void Capturas::Modal(TForm& form) {
  VentanaQt ventana(form, nullptr);
  QCursor::setPos(ancho - 1, alto - 1); // over nothing
  ventana.MostrarA({ancho, alto});
  const std::string nombre = typeid(form).name();
  const std::string cerradas = RecorrerPaginas(form, [&](const std::string& paginas) {
    // Some compilers put the length before the type name: "5TCasa" becomes "TCasa".
    const std::string pagina = nombre.substr(nombre.find_first_not_of("0123456789")) + paginas;
    for (int i = 0; i < 3; ++i) QCoreApplication::processEvents(), VistaQt::Vaciar();
    if (ventana.grab().save(Q(carpeta + "/" + pagina + ".png")))
      ++cuantas;
    else
      std::fprintf(stderr, "%s/%s.png can't be written\n", carpeta.c_str(), pagina.c_str());
  });
  if (!cerradas.empty()) std::fprintf(stderr, "not shown: %s\n", cerradas.c_str());
  usuario::Cerrar(form);
}
