/*
 * Turns figures into text with a decimal comma and reads them back, on top of std::to_chars and
 * std::from_chars, which ignore the locale. Fijo does the fixed notation for the writers, while
 * FormatearCincoCifras has a faster path through whole numbers. The readers share Limpio and Leer,
 * which report a value and also whether the text ended there: the lenient ones take the value
 * alone, the strict ones need both. Nothing here keeps state, so calls can come in any order.
 */
#include "plataforma/numero.h"

#include <algorithm>
#include <cfloat>
#include <charconv>
#include <climits>
#include <cmath>

namespace {

// Exact in double. Whoever indexes this must keep the exponent within 0 to 10.
constexpr double POTENCIAS[] = {1e0, 1e1, 1e2, 1e3, 1e4, 1e5, 1e6, 1e7, 1e8, 1e9, 1e10};

std::string NoFinito(double valor) {
  return std::string(std::signbit(valor) ? "-" : "") + (std::isnan(valor) ? "NAN" : "INF");
}

// Never an exponent, and no minus before what reads as zero.
std::string Fijo(double valor, int decimales) {
  // Has to leave first: to_chars would write "inf" or "nan", and the index of the comma below
  // would fall before the buffer.
  if (!std::isfinite(valor)) return NoFinito(valor);
  // The largest double has 309 digits before the point; with a sign, a comma and the 60 decimals
  // that callers allow at most, that makes 371.
  char texto[400];
  char* const fin =
      std::to_chars(texto, texto + sizeof texto, valor, std::chars_format::fixed, decimales).ptr;
  if (decimales > 0) texto[fin - texto - decimales - 1] = ',';
  // -0.001 with 2 decimals comes out as "-0,00" and is returned as "0,00".
  const bool esCero = std::all_of(texto, fin, [](char c) { return c == '0' || c == ',' || c == '-'; });
  return std::string(texto + (esCero && texto[0] == '-'), fin);
}

bool EsBlanco(char c) { return c == ' ' || (c >= '\t' && c <= '\r'); }

// Without the blanks and the plus before a number.
std::string_view Limpio(std::string_view texto) {
  while (!texto.empty() && EsBlanco(texto.front())) texto.remove_prefix(1);
  // from_chars takes no plus. "+-5" keeps its plus, so that it is refused instead of read as -5.
  if (texto.size() > 1 && texto[0] == '+' && texto[1] != '-') texto.remove_prefix(1);
  return texto;
}

// What stands at the start of a text, if that is a number, and whether nothing else follows.
template <class Numero> struct Leido {
  std::optional<Numero> valor;
  bool entero = false;
};

template <class Numero> Leido<Numero> Leer(const char* inicio, const char* fin) {
  Numero valor{};
  const auto [resto, error] = std::from_chars(inicio, fin, valor);
  if (error == std::errc::invalid_argument) return {};
  if (error != std::errc()) { // too large, or too small for a double
    // A whole number out of range takes the limit on its own side, but the error keeps `entero`
    // false, so the strict reader still refuses it.
    if constexpr (std::is_integral_v<Numero>)
      valor = *inicio == '-' ? INT_MIN : INT_MAX;
    else
      return {};
  }
  return {valor, error == std::errc() && std::all_of(resto, fin, EsBlanco)};
}

Leido<double> LeerDecimal(std::string_view texto) {
  texto = Limpio(texto);
  const std::size_t primera = texto.find_first_not_of('-');
  if (primera == texto.npos ||
      std::string_view("0123456789,.").find(texto[primera]) == std::string_view::npos)
    return {}; // "inf" and "nan" are no numbers here
  const std::size_t coma = texto.find(',');
  if (coma == texto.npos) return Leer<double>(texto.data(), texto.data() + texto.size());
  std::string conPunto(texto);
  // Only the first comma changes: "1,5,2" becomes "1.5,2", which gives 1.5 with text left over.
  conPunto[coma] = '.';
  return Leer<double>(conPunto.data(), conPunto.data() + conPunto.size());
}

Leido<int> LeerSinDecimales(std::string_view texto) {
  texto = Limpio(texto);
  return Leer<int>(texto.data(), texto.data() + texto.size());
}

} // namespace

std::string FormatearDecimal(float valor, int decimales) { return Fijo(valor, std::clamp(decimales, 0, 60)); }

std::string FormatearExacto(float valor, int decimales) {
  constexpr int MAXIMO = 50; // the least float has its first digit there
  std::string texto = FormatearDecimal(valor, decimales);
  // 0.625 from 1 decimal tries "0,6" and "0,62" before "0,625" reads back the same. NAN equals
  // nothing, itself included, hence the test for finite values.
  while (std::isfinite(valor) && decimales < MAXIMO && LeerReal(texto) != valor)
    texto = FormatearDecimal(valor, ++decimales);
  return texto;
}

std::string FormatearCincoCifras(double valor, int decimales) {
  decimales = std::clamp(decimales, 0, 10);
  valor = RedondearCincoCifras(valor, decimales);
  const double unidades = std::fabs(valor) * POTENCIAS[decimales];
  // Written as a negation so that NAN goes this way too. Below 1e15 a double still holds each
  // whole number exactly.
  if (!(unidades < 1e15)) return Fijo(valor, decimales);
  // Whole numbers are written several times faster, and the hourly files hold a million figures.
  char texto[32];
  // The digits start far enough in to leave room for zeros before them: 0.05 with 2 decimals gives
  // "5", is filled up to "005" and becomes "0,05".
  char* fin = std::to_chars(texto + decimales + 1, texto + sizeof texto, std::llround(unidades)).ptr;
  char* inicio = std::min(texto + decimales + 1, fin - decimales - 1);
  std::fill(inicio, texto + decimales + 1, '0');
  std::string numero(inicio, fin);
  if (decimales > 0) numero.insert(numero.size() - decimales, 1, ',');
  return valor < 0 ? "-" + numero : numero;
}

double RedondearCincoCifras(double valor, int decimales) {
  const double magnitud = std::fabs(valor);
  if (!(magnitud < 1e15)) return valor;
  // For 1234.567 the loop goes down from 4 to 1, giving 1234.6; from 10000 on nothing is left and
  // whole numbers come out.
  int significativos = 4; // decimals that five digits leave
  while (significativos > 0 && magnitud >= POTENCIAS[5 - significativos]) significativos--;
  // Each zero after the comma allows one decimal more: 0.01234567 gets 6 and becomes 0.012346, if
  // `decimales` allows it.
  for (double m = magnitud; significativos < decimales && m < 1 && m > 0; m *= 10) significativos++;
  // A float times such a power is exact in double, so halves round as they should.
  const double unidades = POTENCIAS[std::clamp(decimales, 0, std::min(significativos, 10))];
  return std::round(valor * unidades) / unidades;
}

std::string FormatearMiles(double valor, int decimales) {
  std::string numero = Fijo(valor, std::clamp(decimales, 0, 15));
  if (!std::isfinite(valor)) return numero;
  // Without a comma this is the length, so the two steps below leave the zeros of a whole number
  // alone.
  const std::size_t coma = std::min(numero.find(','), numero.size());
  if (coma < numero.size()) numero.resize(numero.find_last_not_of('0') + 1);
  if (numero.size() == coma + 1) numero.pop_back();
  const std::size_t primera = numero[0] == '-' ? 1 : 0;
  // Goes from right to left, so that a point put in does not shift the places still to come:
  // 1234567 gets its points at 4, then at 1.
  for (std::size_t i = coma; i > primera + 3; i -= 3) numero.insert(i - 3, 1, '.');
  return numero;
}

std::string FormatearConPunto(double valor) {
  char texto[32];
  return std::string(texto,
                     std::to_chars(texto, texto + sizeof texto, valor, std::chars_format::general, 6).ptr);
}

float LeerReal(std::string_view texto) {
  // Limited while still a double, because converting one beyond the range of float is undefined.
  return float(std::clamp<double>(LeerDecimal(texto).valor.value_or(0), -FLT_MAX, FLT_MAX));
}
int LeerEntero(std::string_view texto) { return LeerSinDecimales(texto).valor.value_or(0); }

std::optional<double> LeerRealEstricto(std::string_view texto) {
  const auto leido = LeerDecimal(texto);
  return leido.entero ? leido.valor : std::nullopt;
}

std::optional<int> LeerEnteroEstricto(std::string_view texto) {
  const auto leido = LeerSinDecimales(texto);
  return leido.entero ? leido.valor : std::nullopt;
}
