// Writes the climate year of each zone, for the official set and for four decades of a warming climate.
// Usage: generar_clima <table of the zones> <program folder>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <map>
#include <stdexcept>
#include <string>
#include <vector>

#include "../datos/tabla.h"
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

// Location: header lines of the official hourly reference years of CTE DB-HE. Variability: measured on the
// same years.
constexpr Emplazamiento peninsula{40.6833, -4.1333, 667, 15, 16, 0.7, 0.2},
    canarias{28.325, -16.3667, 30, 0, 9, 0.7, 0.2};

double numero(const std::string& texto) {
  double valor;
  if (std::from_chars(texto.data(), texto.data() + texto.size(), valor).ec != std::errc{})
    throw std::runtime_error("not a number: " + texto);
  return valor;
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
  if (argc != 3) throw std::runtime_error("the table of the zones and a folder expected");
  const Tabla tabla(argv[1]);
  const std::filesystem::path programa = argv[2];
  std::map<std::string, std::array<MesClima, 12>> zonas;
  for (std::size_t f = 0; f < tabla.Filas(); ++f) {
    const auto valor = [&](const char* columna) { return numero(tabla.Celda(f, columna)); };
    zonas[tabla.Celda(f, "zona")].at(std::size_t(valor("mes")) - 1) = {
        valor("t_media"), valor("t_amplitud"), valor("t_desv"),       valor("hr_media"),
        valor("directa"), valor("difusa"),     valor("claridad_desv")};
  }

  for (const auto& conjunto : conjuntos) {
    std::filesystem::create_directories(programa / conjunto.carpeta);
    for (const auto& [zona, meses] : zonas) {
      const Emplazamiento& lugar = zona.ends_with('c') ? canarias : peninsula;
      const auto anyo = generarAnyo(meses, lugar, conjunto.calentamiento);
      std::ofstream salida(programa / conjunto.carpeta / ("Zona" + zona + ".met"), std::ios::binary);
      salida << escribirAnyo("Zona " + zona + " - " + conjunto.titulo, lugar, anyo);
      if (!salida.flush()) throw std::runtime_error("cannot write the climate year of " + zona);
    }
  }
} catch (const std::exception& e) {
  std::fprintf(stderr, "generar_clima: %s\n", e.what());
  return 1;
}
