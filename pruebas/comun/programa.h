#pragma once
// Program folders that a test may write to, and the project that the program starts with.
#include "comun/carpetas.h"
#include "proyecto/nuevo.h"
#include "proyecto_prueba.h"
#include <filesystem>
#include <unistd.h>

// What the folder has stays. The hourly files are left out: other tests may be writing them at this moment.
inline void CopiarBasesDatos(const std::filesystem::path& destino) {
  std::filesystem::create_directories(destino);
  for (const auto& e : std::filesystem::directory_iterator(CARPETA_PROGRAMA + "/database"))
    if (const std::string nombre = e.path().filename(); !nombre.starts_with("Prueba") && nombre[0] != '.')
      std::filesystem::copy(e.path(), destino / nombre, std::filesystem::copy_options::skip_existing);
}

// A program folder that a test may write to. Databases are copied, climate years and pictures linked.
class CarpetaProgramaPrueba {
public:
  CarpetaProgramaPrueba() {
    namespace fs = std::filesystem;
    std::string nombre = (fs::temp_directory_path() / "dasno-XXXXXX").string();
    ruta = mkdtemp(nombre.data());
    for (const auto& e : fs::directory_iterator(CARPETA_PROGRAMA.ruta))
      if (e.is_directory() && e.path().filename() != "database" && e.path().filename() != "proyectos")
        fs::create_directory_symlink(e.path(), fs::path(ruta) / e.path().filename());
    CopiarBasesDatos(fs::path(ruta) / "database");
    fs::create_directory(fs::path(ruta) / "proyectos");
    entorno = {};
    entorno.CarpetaPrograma = ruta;
    entorno.CarpetaProyectos = ruta + "/proyectos";
  }
  // A sample project that a test may save in its place.
  std::string Copia(const std::string& muestra) const {
    const std::string fichero = ruta + "/proyectos/" + muestra + ".xml";
    std::filesystem::copy_file(CARPETA_PROGRAMA + "/proyectos/" + muestra + ".xml", fichero,
                               std::filesystem::copy_options::overwrite_existing);
    return fichero;
  }
  ~CarpetaProgramaPrueba() { std::filesystem::remove_all(ruta); }
  std::string ruta;
};

// As the program starts with.
struct ProyectoNuevo : ProyectoPrueba {
  ProyectoNuevo() { IniciarProyecto(); }
};
