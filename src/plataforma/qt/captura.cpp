#include "plataforma/qt/captura.h"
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

void Recorrer(const TObject& c, const std::string& nombre,
              const std::function<void(const std::string&)>& foto);

void RecorrerLibros(const std::vector<TPages*>& libros, std::size_t i, const std::string& nombre,
                    const std::function<void(const std::string&)>& foto) {
  if (i == libros.size()) return foto(nombre);
  for (TTab* hoja : libros[i]->Paginas()) {
    if (!hoja->TabVisible() || hoja->Hijos().empty()) continue; // empty: a door to another window
    usuario::Pulsar(*hoja);
    if (libros[i]->ActivePage() != hoja) continue;
    Recorrer(*hoja, nombre + "-" + hoja->Name,
             [&](const std::string& n) { RecorrerLibros(libros, i + 1, n, foto); });
  }
}

void Buscar(const TObject& c, std::vector<TPages*>& libros) {
  for (TObject* hijo : c.Hijos()) {
    if (!hijo->Visible()) continue;
    if (hijo->clase == Clase::Pages)
      libros.push_back(static_cast<TPages*>(hijo));
    else
      Buscar(*hijo, libros);
  }
}

void Recorrer(const TObject& c, const std::string& nombre,
              const std::function<void(const std::string&)>& foto) {
  std::vector<TPages*> libros;
  Buscar(c, libros);
  RecorrerLibros(libros, 0, nombre, foto);
}

int unArgumento = 1;
char programa[] = "capturas", *argumentos[] = {programa, nullptr};

} // namespace

struct Capturas::Partes {
  AplicacionQt aplicacion{unArgumento, argumentos};
  ServiciosConsola consola; // nobody answers here
  UsarServicios enUso{consola};
};

void RecorrerPaginas(const TForm& form, const std::function<void(const std::string&)>& foto) {
  Recorrer(form, "", foto);
}

Capturas::Capturas(int ancho, int alto, std::string carpeta)
    : ancho(ancho), alto(alto), carpeta(std::move(carpeta)) {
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
  RecorrerPaginas(form, [&](const std::string& paginas) {
    const std::string pagina = nombre.substr(nombre.find_first_not_of("0123456789")) + paginas;
    for (int i = 0; i < 3; ++i) QCoreApplication::processEvents(), VistaQt::Vaciar();
    if (ventana.grab().save(Q(carpeta + "/" + pagina + ".png")))
      ++cuantas;
    else
      std::fprintf(stderr, "%s/%s.png can't be written\n", carpeta.c_str(), pagina.c_str());
  });
  usuario::Cerrar(form);
}
