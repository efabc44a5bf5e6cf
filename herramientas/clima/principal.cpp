// Writes the climate year of each zone, for the official set and for four decades of a warming climate.
// Usage: generar_clima <folder of the tables> <program folder>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <map>
#include <stdexcept>
#include <string>
#include <utility>
#include <vector>

#include "anyo.h"

namespace {

// 0.3 degrees a decade since the middle of the years that the official set was measured in.
constexpr struct {
  const char *carpeta, *titulo;
  double calentamiento;
} conjuntos[] = {{"databaseCTE", "CTE", 0},
                 {"database1992", "1992", 0.3},
                 {"database2002", "2002", 0.6},
                 {"database2012", "2012", 0.9},
                 {"database2022", "2022", 1.2}};

struct Fila {
  std::string zona;
  std::vector<double> valores;
};

std::vector<Fila> leerTabla(const std::filesystem::path& fichero, std::size_t columnas) {
  std::ifstream entrada(fichero);
  std::vector<Fila> filas;
  bool cabecera = true;
  for (std::string linea; std::getline(entrada, linea);) {
    if (linea.starts_with('#')) continue;
    if (std::exchange(cabecera, false)) continue;
    Fila fila{linea.substr(0, linea.find(',')), {}};
    for (auto coma = linea.find(','); coma != std::string::npos; coma = linea.find(',', coma + 1)) {
      double valor;
      const char* texto = linea.data() + coma + 1;
      if (std::from_chars(texto, linea.data() + linea.size(), valor).ec != std::errc{})
        throw std::runtime_error(fichero.string() + ": " + linea);
      fila.valores.push_back(valor);
    }
    if (fila.valores.size() != columnas) throw std::runtime_error(fichero.string() + ": " + linea);
    filas.push_back(fila);
  }
  if (filas.empty()) throw std::runtime_error(fichero.string() + ": no rows");
  return filas;
}

void anotar(std::string& texto, double valor, int decimales, char final = '\t') {
  static constexpr long potencias[] = {1, 10, 100, 1000, 10000, 100000};
  const long escala = potencias[decimales], entero = std::lround(std::floor(valor * escala + 0.5));
  if (entero < 0) texto += '-';
  texto += std::to_string(std::abs(entero) / escala);
  if (decimales) texto += '.' + std::to_string(escala + std::abs(entero) % escala).substr(1);
  texto += final;
}

std::string escribirAnyo(const std::string& titulo, const Emplazamiento& lugar,
                         const std::vector<HoraClima>& anyo) {
  std::string texto = titulo + '\n';
  texto.reserve(600'000);
  // Blanks, not tabs: the building keeps its own altitude and latitude instead of those of the reference
  // site.
  anotar(texto, lugar.latitud, 4, ' ');
  anotar(texto, lugar.longitud, 4, ' ');
  anotar(texto, lugar.altitud, 0, ' ');
  anotar(texto, lugar.meridiano, 0, '\n');
  for (const HoraClima& h : anyo) {
    for (int entero : {h.mes, h.dia, h.hora}) anotar(texto, entero, 0);
    anotar(texto, h.temperatura, 1);
    anotar(texto, h.cielo, 1);
    anotar(texto, h.directa, 0);
    anotar(texto, h.difusa, 0);
    anotar(texto, h.humedad, 5);
    anotar(texto, h.humedadRelativa, 1);
    anotar(texto, h.viento, 1);
    anotar(texto, 225, 0);
    anotar(texto, h.azimut, 1);
    anotar(texto, h.cenit, 1, '\n');
  }
  return texto;
}

} // namespace

int main(int argc, char** argv) try {
  if (argc != 3) throw std::runtime_error("two folders expected");
  const std::filesystem::path tablas = argv[1], programa = argv[2];

  std::map<std::string, Emplazamiento> lugares;
  for (const Fila& f : leerTabla(tablas / "emplazamientos.csv", 7)) {
    const auto& v = f.valores;
    lugares[f.zona] = {v[0], v[1], v[2], v[3], v[4], v[5], v[6]};
  }
  std::map<std::string, std::array<MesClima, 12>> zonas;
  for (const Fila& f : leerTabla(tablas / "zonas.csv", 8)) {
    const auto& v = f.valores;
    zonas[f.zona].at(static_cast<std::size_t>(v[0]) - 1) = {v[1], v[2], v[3], v[4], v[5], v[6], v[7]};
  }

  for (const auto& conjunto : conjuntos) {
    std::filesystem::create_directories(programa / conjunto.carpeta);
    for (const auto& [zona, lugar] : lugares) {
      const auto anyo = generarAnyo(zonas.at(zona), lugar, conjunto.calentamiento);
      std::ofstream salida(programa / conjunto.carpeta / ("Zona" + zona + ".met"), std::ios::binary);
      salida << escribirAnyo("Zona " + zona + " - " + conjunto.titulo, lugar, anyo);
      if (!salida.flush()) throw std::runtime_error("cannot write the climate year of " + zona);
    }
  }
} catch (const std::exception& e) {
  std::fprintf(stderr, "generar_clima: %s\n", e.what());
  return 1;
}
