/*
 * Holds the table of hourly columns and the arithmetic they share: spreading heat over later
 * hours, rounding, and reading figures from a database. RepartirRadiante builds the room's weights
 * and hands them to Repartir, which does the sum. The series run from 1 to 8760, and their element
 * 0 carries no hour. LectorCifras counts bad figures while it reads, so Avisar belongs after the
 * last Leer.
 */
#include "calculo/clima/series_horarias.h"

#include "Edificio/entorno.h"
#include "plataforma/numero.h"
#include "plataforma/xml.h"

#include <algorithm>
#include <vector>

namespace {

constexpr int HORAS = 8760;

// Parts of each heat flow that act in their own hour; the rest is radiant.
constexpr double MURO = 0.54, CUBIERTA = 0.4, SUELO = 0.54, CONDUCCION = 0.67;
constexpr double OCUPANTES = 0.4, LUCES = 0.2, EQUIPOS = 0.9;

// WE is a small ratio and keeps 5 decimals, where 2 would wipe out most of it. CLIGEROSS gives the
// series of CLIGEROS a second time, without rounding.
constexpr ColumnaHoraria columnas[] = {
    {"TSE", &calculo::TSE, true},
    {"WE", &calculo::WE, true, 1, 5},
    {"THE", &calculo::THE, true},
    {"FIE", &calculo::FIE},
    {"TCIE", &calculo::TCIE},
    {"IDIRECTA", &calculo::IDIRECTA, true},
    {"IDIFUSA", &calculo::IDIFUSA, true},
    {"RADH", &calculo::RADH},
    {"AZIMUTS", &calculo::AZIMUTS},
    {"CENITS", &calculo::CENITS},
    {"MLIGEROS", &calculo::MLIGEROS, true, MURO},
    {"MLIGEROSE", &calculo::MLIGEROSE, true, MURO},
    {"MLIGEROE", &calculo::MLIGEROE, true, MURO},
    {"MLIGERON", &calculo::MLIGERON, true, MURO},
    {"MLIGEROO", &calculo::MLIGEROO, true, MURO},
    {"MLIGEROSO", &calculo::MLIGEROSO, true, MURO},
    {"CLIGEROH", &calculo::CLIGEROH, true, CUBIERTA},
    {"CLIGEROS", &calculo::CLIGEROS, true, CUBIERTA},
    {"CLIGEROSE", &calculo::CLIGEROSE, true, CUBIERTA},
    {"CLIGEROE", &calculo::CLIGEROE, true, CUBIERTA},
    {"CLIGERON", &calculo::CLIGERON, true, CUBIERTA},
    {"CLIGEROO", &calculo::CLIGEROO, true, CUBIERTA},
    {"CLIGEROSO", &calculo::CLIGEROSO, true, CUBIERTA},
    {"CLIGEROSS", &calculo::CLIGEROS},
    {"SUELOEXT", &calculo::SUELOEXT, true, SUELO},
    {"COND", &calculo::COND, true, CONDUCCION},
    {"IRADS", &calculo::IRADS},
    {"IRADSE", &calculo::IRADSE},
    {"IRADE", &calculo::IRADE},
    {"IRADN", &calculo::IRADN},
    {"IRADO", &calculo::IRADO},
    {"IRADSO", &calculo::IRADSO},
    {"IRADH", &calculo::IRADH},
    {"TCR", &calculo::TCR},
    {"TRR", &calculo::TRR},
    {"NRR", &calculo::NRR},
    {"QOCUPShT", &calculo::QOCUPShT},
    {"QILUhT", &calculo::QILUhT},
    {"QEQhT", &calculo::QEQhT},
    {"QOCUPSh", &calculo::QOCUPSh, true, OCUPANTES},
    {"QILUh", &calculo::QILUh, true, LUCES},
    {"QEQh", &calculo::QEQh, true, EQUIPOS},
};

} // namespace

const std::span<const ColumnaHoraria> COLUMNAS_HORARIAS = columnas;

// Weight j belongs to the hour j hours earlier, weight 0 to the hour itself. There must be at
// least one weight.
SerieHoraria Repartir(const SerieHoraria& serie, std::span<const double> pesos) {
  // The end of the year stands before its beginning, so that the inner loop runs straight.
  const int previas = int(pesos.size()) - 1;
  // With 48 weights the last 47 hours of the year go in front, and hour 1 lands at index 47.
  std::vector<double> anyo(serie.begin() + HORAS + 1 - previas, serie.begin() + HORAS + 1);
  anyo.insert(anyo.end(), serie.begin() + 1, serie.begin() + HORAS + 1);
  std::vector<double> suma(HORAS);
  // For the first hour, j = 1 reads the value just before it, which is that of hour 8760.
  for (int j = 0; j <= previas; j++)
    for (int h = 0; h < HORAS; h++) suma[h] += pesos[j] * anyo[h + previas - j];

  // Back to counting from 1; element 0 stays 0.
  SerieHoraria repartida{};
  std::copy(suma.begin(), suma.end(), repartida.begin() + 1);
  return repartida;
}

SerieHoraria RepartirRadiante(const SerieHoraria& serie, double inmediata) {
  // The 21 weights add up to 100, so no heat is lost or gained.
  double pesos[] = {31, 16, 11, 7, 6, 4, 4, 3, 3, 2, 2, 2, 1, 1, 1, 1, 1, 1, 1, 1, 1}; // %
  for (double& p : pesos) p *= 0.01 * (1 - inmediata);
  // With an immediate part of 0.54 the first weight is 0.31 * 0.46 + 0.54 = 0.68. A part of 1
  // leaves the series as it is.
  pesos[0] += inmediata;
  return Repartir(serie, pesos);
}

void RedondearSerie(SerieHoraria& serie, int decimales) {
  for (int h = 1; h <= HORAS; h++) serie[h] = RedondearCincoCifras(serie[h], decimales);
}

float LectorCifras::Leer(const XMLNode& nodo, const std::string& atributo) {
  const std::string texto = nodo.Atributo(atributo);
  const auto valor = LeerRealEstricto(texto);
  // An empty or missing attribute gives 0 without being counted; callers that need it must check
  // for themselves.
  if (!valor && !texto.empty()) malas++;
  return valor.value_or(0);
}

void LectorCifras::Avisar(const char* consecuencia) const {
  if (malas)
    entorno.Avisar(fichero + ": " + std::to_string(malas) + " valores no son números" + consecuencia,
                   "Datos horarios");
}
