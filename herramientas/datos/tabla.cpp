/*
 * Reads a CSV file whole into memory when the Tabla is made, cuts its lines into cells with
 * PartirFila and refuses rows that do not match the header, so that Celda can index by column
 * without a further check.
 */
#include "tabla.h"

#include <algorithm>
#include <fstream>
#include <stdexcept>

namespace {

std::vector<std::string> PartirFila(const std::string& linea) {
  // Starts with one cell and adds one per comma outside quotes, so a trailing comma gives an empty
  // last cell.
  std::vector<std::string> celdas(1);
  bool comillas = false;
  for (size_t i = 0; i < linea.size(); ++i) {
    if (linea[i] == '"') {
      // Inside quotes, two quotes in a row stand for one literal quote.
      const bool escapada = comillas && i + 1 < linea.size() && linea[i + 1] == '"';
      if (escapada)
        celdas.back() += linea[++i];
      else
        comillas = !comillas;
    } else if (linea[i] == ',' && !comillas) {
      celdas.emplace_back();
    } else if (linea[i] != '\r') {
      celdas.back() += linea[i];
    }
  }
  return celdas;
}

} // namespace

Tabla::Tabla(const std::string& ruta) : ruta(ruta) {
  std::ifstream fichero(ruta, std::ios::binary);
  for (std::string linea; std::getline(fichero, linea);) {
    if (linea.empty() || linea == "\r" || linea[0] == '#') continue;
    if (columnas.empty()) {
      columnas = PartirFila(linea);
      continue;
    }
    filas.push_back(PartirFila(linea));
    if (filas.back().size() != columnas.size())
      throw std::runtime_error(ruta + ", fila " + std::to_string(filas.size() + 1) + ": " +
                               std::to_string(filas.back().size()) + " celdas, la cabecera tiene " +
                               std::to_string(columnas.size()));
  }
  // A file that could not be opened also ends here, as it yields no lines.
  if (columnas.empty()) throw std::runtime_error(ruta + ": no se puede leer");
}

const std::string& Tabla::Celda(size_t fila, const std::string& columna) const {
  const auto sitio = std::find(columnas.begin(), columnas.end(), columna);
  if (sitio == columnas.end()) throw std::runtime_error(ruta + ": falta la columna " + columna);
  return filas.at(fila)[sitio - columnas.begin()];
}
