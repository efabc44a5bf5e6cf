// capturas WINDOW WIDTHxHEIGHT FOLDER [PROJECT]: opens a window without a display and writes each of its
// pages as PNG, filled from the project, or from the sample of a new house.
#include "paginas.h"
#include "plataforma/qt/aplicacion.h"
#include "plataforma/qt/ventana.h"
#include "plataforma/qt/vista.h"
#include "ventanas.h"
#include <cstdio>
#include <cstring>
#include <QCoreApplication>
#include <QCursor>

namespace {

// Each form that is shown is photographed instead, page by page, and closed.
class Camara : public Pantalla {
public:
  Camara(int ancho, int alto, std::string carpeta) : ancho(ancho), alto(alto), carpeta(std::move(carpeta)) {
    UsarPantalla(this);
  }
  ~Camara() override { UsarPantalla(nullptr); }
  int cuantas = 0;

  void Modal(TForm& form) override {
    VentanaQt ventana(form, nullptr);
    QCursor::setPos(ancho - 1, alto - 1); // over nothing
    ventana.MostrarA({ancho, alto});
    const std::string nombre = typeid(form).name();
    const std::string cerradas = RecorrerPaginas(form, [&](const std::string& paginas) {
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

private:
  const int ancho, alto;
  const std::string carpeta;
};

} // namespace

int main(int n, char** argumentos) {
  int ancho = 0, alto = 0;
  muestra::Preparar(CARPETA_PROGRAMA);
  if (n == 5) muestra::proyecto = argumentos[4];
  if ((n == 4 || n == 5) && std::sscanf(argumentos[2], "%dx%d", &ancho, &alto) == 2)
    for (const auto& v : muestra::ventanas)
      if (!std::strcmp(v.nombre, argumentos[1])) {
        qputenv("QT_QPA_PLATFORM", "offscreen");
        AplicacionQt aplicacion(n, argumentos);
        ServiciosConsola consola; // nobody answers here
        const UsarServicios enUso(consola);
        Camara camara(ancho, alto, argumentos[3]);
        v.abrir();
        return camara.cuantas > 0 ? 0 : 1;
      }
  std::fprintf(stderr, "capturas WINDOW WIDTHxHEIGHT FOLDER [PROJECT], with WINDOW one of:");
  for (const auto& v : muestra::ventanas) std::fprintf(stderr, " %s", v.nombre);
  std::fprintf(stderr, "\n");
  return 2;
}
