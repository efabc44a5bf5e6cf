// A project of 2 MB: six variants full of values, a photo and a plan.
#include "comun/aleatorio.h"
#include "comun/carpeta_prueba.h"
#include "plataforma/ruta.h"
#include "proyecto/abrir.h"
#include "proyecto/guardar.h"
#include <benchmark/benchmark.h>
#include <filesystem>

namespace {
// Writes the large project to a temporary file on construction and removes it at the end, so a
// benchmark that holds one always has a file to open or overwrite.
struct ProyectoGrande {
  const CarpetaPrueba programa;
  GestorEdifActivo gestor;
  DatosProyecto datos;
  std::string fichero = (std::filesystem::temp_directory_path() / "dasno-grande.xml").string();

  ProyectoGrande() {
    // The global environment must point to this manager first: EscribirDocumentoXML is given only
    // the path and the data, not the buildings.
    entorno.GestorEdificios = &gestor;
    Azar azar(1);
    gestor.Reiniciar();
    while (true) {
      azar.Llenar(*gestor.EdificioActivo);
      // This is a copy, so the three fixed values count only once AsignarLocalizacion puts it
      // back.
      Localizacion lugar = gestor.EdificioActivo->ObtenerLocalizacion();
      lugar.zona_temperatura = "D3";
      lugar.asnm = 667;
      lugar.Pt = 93600;
      gestor.EdificioActivo->AsignarLocalizacion(lugar);
      // Nothing here adds the group to the building: constructing it with that parent must raise
      // NumeroHuecos(), or the loop would not end.
      while (gestor.EdificioActivo->NumeroHuecos() < 70) {
        Huecos& grupo = *new Huecos(gestor.EdificioActivo);
        azar.Llenar(CAMPOS_HUECOS, grupo);
      }
      // Leaving in the middle of the loop means that the sixth building is filled but no seventh
      // is made.
      if (gestor.NumeroEdificios() == 6) break;
      gestor.NuevaVariante(NOMBRES_VARIANTE[gestor.NumeroEdificios() + 1]);
    }
    datos.BytesImagen = Foto(azar);
    datos.BytesPlano = Foto(azar);
    if (!EscribirDocumentoXML(fichero, datos)) std::abort();
  }
  ~ProyectoGrande() { BorrarFichero(fichero); }

  static Bytes Foto(Azar& azar) { // as the building window stores them, with the grain of a camera
    Bitmap foto(480, 272);
    for (int y = 0; y < 272; ++y)
      for (int x = 0; x < 480; ++x) {
        // The mask wraps the tone round: at x = 479, y = 271 the sum is 254 plus the grain, so a
        // grain of 15 gives 269, which becomes 13.
        const unsigned tono = (x / 4 + y / 2 + azar.Entero(0, 15)) & 255;
        foto.Punto(x, y) = 0xff000000u | tono << 16 | (tono / 2) << 8 | (255 - tono);
      }
    return foto.CodificarBMP();
  }
};
} // namespace

static void GuardarProyecto(benchmark::State& estado) {
  ProyectoGrande p;
  for (auto _ : estado) EscribirDocumentoXML(p.fichero, p.datos);
  // Read inside the function, as the file goes when p is destroyed.
  estado.counters["MB"] = double(std::filesystem::file_size(p.fichero)) / 1e6;
}
BENCHMARK(GuardarProyecto)->Unit(benchmark::kMillisecond);

static void AbrirProyecto(benchmark::State& estado) {
  ProyectoGrande p;
  for (auto _ : estado) AbrirFichero(p.fichero, Apertura::Nuevo, p.datos);
}
BENCHMARK(AbrirProyecto)->Unit(benchmark::kMillisecond);
