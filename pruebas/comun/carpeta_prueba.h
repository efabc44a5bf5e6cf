#pragma once
// The program's folder as it was built, and one of the test's own for the user: whatever the program or the
// test writes goes there, and goes with the test.
#include "comun/carpetas.h"
#include "Edificio/entorno.h"
#include <filesystem>
#include <fstream>
#include <unistd.h>

class CarpetaPrueba {
public:
  CarpetaPrueba() {
    std::string nombre = (std::filesystem::temp_directory_path() / "dasno-XXXXXX").string();
    ruta = mkdtemp(nombre.data());
    for (const char* carpeta : {"/database", "/proyectos"}) std::filesystem::create_directory(ruta + carpeta);
    entorno = {};
    entorno.CarpetaPrograma = CARPETA_PROGRAMA;
    entorno.CarpetaUsuario = ruta;
    entorno.CarpetaProyectos = ruta + "/proyectos";
  }
  ~CarpetaPrueba() { std::filesystem::remove_all(ruta); }
  CarpetaPrueba(const CarpetaPrueba&) = delete;

  // A file of the user's in place of the program's: half a tag, unless something else is said.
  void Escribir(const std::string& nombre, std::string_view contenido = "<") const {
    const std::filesystem::path fichero = ruta + "/" + nombre;
    std::filesystem::create_directories(fichero.parent_path());
    std::ofstream(fichero, std::ios::binary) << contenido;
  }
  // A sample project that a test may save in its place.
  std::string Copia(const std::string& muestra) const {
    const std::string fichero = ruta + "/proyectos/" + muestra + ".xml";
    std::filesystem::copy_file(CARPETA_PROGRAMA + "/proyectos/" + muestra + ".xml", fichero,
                               std::filesystem::copy_options::overwrite_existing);
    return fichero;
  }

  std::string ruta;
};
