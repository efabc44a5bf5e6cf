// A source table of database/fuentes: comma-separated, one header row, cells by column name; lines that begin
// with "#" are notes.
#pragma once
#include <string>
#include <vector>

class Tabla {
public:
  explicit Tabla(const std::string& ruta);

  size_t Filas() const { return filas.size(); }
  const std::string& Celda(size_t fila, const std::string& columna) const;

private:
  std::string ruta;
  std::vector<std::string> columnas;
  std::vector<std::vector<std::string>> filas;
};
