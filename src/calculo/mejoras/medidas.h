#pragma once
// The 70 predefined improvement measures: where each stands on the improvements tab, what it changes in a
// calculation and how certificates word it. Columns of EstudioModificaciones are indexed by their number.
//
// For the window: MedidasMejora() is in reading order. A new sub-tab, group box or row begins where the
// caption changes. Headings stand once over rows that share them: `magnitud` over the row captions, `columna`
// over the cells, line beside line; `nota` goes under the last row that has it. Controls are named by the
// number: CBLL3, LL3, EELL3, EELA3.
#include "calculo/BaseCalculo.h"
#include <vector>

struct EstudioModificaciones;

struct BloqueMedidas {
  const char *pestana, *grupo, *magnitud = "", *nota = "";
};

struct AjusteMedida {
  float BaseCalculo::*parametro;
  float valor;
};

// A whole service from one notional generator.
struct GeneradorMedida {
  ServicioEnergia servicio = {};
  const char* combustible = nullptr; // "60", "70": the sun's share, %
  float rendimiento = 0;
};

struct MedidaMejora : BloqueMedidas {
  int numero;
  const char* fila;
  std::string columna;
  std::string texto;                 // in certificates
  std::vector<AjusteMedida> ajustes; // either these
  GeneradorMedida generador = {};    // or this

  bool MejoraRecuperador() const; // only for who has a recovery unit
};

const std::vector<MedidaMejora>& MedidasMejora();
const MedidaMejora* BuscarMedida(int numero); // nullptr: no measure has it
std::string DescripcionMedidaMejora(int medida);

inline constexpr std::size_t MAXIMO_MEDIDAS = 3; // in one analysis
inline constexpr const char* AVISO_MAXIMO_MEDIDAS =
    "Como máximo sólo se pueden indicar 3 mejoras, debe desticar alguna para realizar los cálculos";
std::vector<int> MedidasSeleccionadas(const EstudioModificaciones& estudio); // ascending
