#include "plataforma/numero.h"
#include "plataforma/redondeo.h"

#include <algorithm>
#include <cfloat>
#include <charconv>
#include <climits>
#include <cmath>
#include <cstdint>
#include <cstring>

namespace {

constexpr double POTENCIAS[] = {1e0,  1e1,  1e2,  1e3,  1e4,  1e5,  1e6,  1e7,  1e8,  1e9,  1e10, 1e11,
                                1e12, 1e13, 1e14, 1e15, 1e16, 1e17, 1e18, 1e19, 1e20, 1e21, 1e22};

std::string NoFinito(double valor) {
  return std::string(std::signbit(valor) ? "-" : "") + (std::isnan(valor) ? "NAN" : "INF");
}

// d1,d2d3... x 10^exponente, without trailing zeros; at least one digit.
struct Cifras {
  std::string digitos;
  int exponente;
};

// Rounds to 18 digits first, then half away from zero to `cuantas`.
Cifras Redondear(double magnitud, int cuantas) {
  char texto[32];
  const char* fin =
      std::to_chars(texto, texto + sizeof texto, magnitud, std::chars_format::scientific, 17).ptr;
  const char* e = std::find<const char*>(texto, fin, 'e');
  int exponente = 0;
  std::from_chars(e + (e[1] == '+' ? 2 : 1), fin, exponente);
  std::string digitos(1, texto[0]);
  digitos.append(texto + 2, e - texto - 2);
  bool sube = digitos[cuantas] >= '5';
  digitos.resize(cuantas);
  for (int i = cuantas - 1; sube && i >= 0; i--) {
    sube = digitos[i] == '9';
    digitos[i] = sube ? '0' : char(digitos[i] + 1);
  }
  if (sube) {
    digitos.insert(0, 1, '1');
    exponente++;
  }
  digitos.resize(std::max<std::size_t>(digitos.find_last_not_of('0') + 1, 1));
  return {digitos, exponente};
}

constexpr double SIN_CINCO = 1e15; // from there on in scientific form: no figure of a building

// Five digits of a value below that, as a whole number of units of its last decimal.
struct CincoCifras {
  std::uint64_t unidades;
  int decimales;
};
CincoCifras EnCincoCifras(double magnitud, int decimales) {
  int significativos = 4; // decimals that five digits leave
  while (significativos > 0 && magnitud >= POTENCIAS[5 - significativos]) significativos--;
  for (double m = magnitud; significativos < decimales && m < 1 && m > 0; m *= 10) significativos++;
  const int quedan = std::min(decimales, significativos);
  // A float times such a power is exact in double, so halves round as they should.
  return {std::uint64_t(std::round(magnitud * POTENCIAS[quedan])), quedan};
}

std::string Cientifica(const Cifras& c) {
  std::string texto = c.digitos.substr(0, 1);
  if (c.digitos.size() > 1) texto += "," + c.digitos.substr(1);
  return texto + "E" + std::to_string(c.exponente);
}

// What a number text holds. `fin` is behind it, or its start when there is no number.
struct Leido {
  double valor = 0;
  int entero = 0;
  bool conDecimales = false;
  const char* fin;
};

bool EsBlanco(char c) { return c == ' ' || (c >= '\t' && c <= '\r'); }
bool EsCifra(char c) { return c >= '0' && c <= '9'; }

double Componer(std::uint64_t mantisa, long exponente) {
  if (mantisa == 0) return 0;
  if (mantisa < (1ull << 53) && std::labs(exponente) <= 22)
    return exponente < 0 ? double(mantisa) / POTENCIAS[-exponente] : double(mantisa) * POTENCIAS[exponente];
  if (exponente > 310) return DBL_MAX;
  if (exponente < -400) return 0;
  char texto[48];
  char* fin = std::to_chars(texto, texto + 24, mantisa).ptr;
  *fin++ = 'e';
  fin = std::to_chars(fin, texto + sizeof texto, exponente).ptr;
  double valor = 0;
  if (std::from_chars(texto, fin, valor).ec == std::errc::result_out_of_range)
    valor = exponente > 0 ? DBL_MAX : 0;
  return valor;
}

Leido Leer(std::string_view texto) {
  const char *p = texto.data(), *fin = p + texto.size();
  Leido leido;
  leido.fin = p;
  while (p < fin && EsBlanco(*p)) p++;
  bool negativo = p < fin && *p == '-';
  if (p < fin && (*p == '-' || *p == '+')) p++;

  std::uint64_t mantisa = 0;
  long exponente = 0;
  bool hay = false;
  auto tomar = [&](char c, int cambio) {
    hay = true;
    if (mantisa < 1000000000000000000ull) {
      mantisa = mantisa * 10 + (c - '0');
      exponente += cambio;
    } else {
      exponente += cambio + 1; // beyond 19 digits only the size counts
    }
  };
  for (; p < fin && EsCifra(*p); p++) tomar(*p, 0);
  std::int64_t entero = exponente > 0 ? INT64_MAX : std::int64_t(std::min<std::uint64_t>(mantisa, INT64_MAX));
  leido.entero = int(std::clamp<std::int64_t>(negativo ? -entero : entero, INT_MIN, INT_MAX));
  if (p < fin && (*p == ',' || *p == '.')) {
    leido.conDecimales = true;
    for (p++; p < fin && EsCifra(*p); p++) tomar(*p, -1);
  }
  if (!hay) return leido;
  leido.fin = p;
  if (p < fin && (*p == 'e' || *p == 'E')) {
    const char* q = p + 1;
    bool menos = q < fin && *q == '-';
    if (q < fin && (*q == '-' || *q == '+')) q++;
    if (q < fin && EsCifra(*q)) {
      long e = 0;
      for (; q < fin && EsCifra(*q); q++) e = std::min(e * 10 + (*q - '0'), 1000000000L);
      exponente += menos ? -e : e;
      leido.conDecimales = true;
      leido.fin = q;
    }
  }
  double valor = Componer(mantisa, exponente);
  leido.valor = negativo ? -valor : valor;
  return leido;
}

bool Entero(const Leido& leido, std::string_view texto) {
  const char* fin = texto.data() + texto.size();
  return leido.fin != texto.data() && std::all_of(leido.fin, fin, EsBlanco);
}

} // namespace

std::string FormatearDecimal(float valor, int decimales) {
  if (!std::isfinite(valor)) return NoFinito(valor);
  char texto[128];
  decimales = std::clamp(decimales, 0, 60);
  const char* fin =
      std::to_chars(texto, texto + sizeof texto, double(valor), std::chars_format::fixed, decimales).ptr;
  if (decimales > 0) texto[fin - texto - decimales - 1] = ',';
  bool esCero = std::all_of<const char*>(texto, fin, [](char c) { return c == '0' || c == ',' || c == '-'; });
  const char* inicio = texto + (esCero && texto[0] == '-');
  return std::string(inicio, fin);
}

std::string FormatearExacto(float valor, int decimales) {
  constexpr int MAXIMO = 50; // the least float has its first digit there
  std::string texto = FormatearDecimal(valor, decimales);
  while (std::isfinite(valor) && decimales < MAXIMO && LeerReal(texto) != valor)
    texto = FormatearDecimal(valor, ++decimales);
  return texto;
}

std::string FormatearCincoCifras(double valor, int decimales) {
  if (!std::isfinite(valor)) return NoFinito(valor);
  std::string signo = valor < 0 ? "-" : "";
  if (std::fabs(valor) >= SIN_CINCO) return signo + Cientifica(Redondear(std::fabs(valor), 5));
  decimales = std::clamp(decimales, 0, 15);
  auto [unidades, quedan] = EnCincoCifras(std::fabs(valor), decimales);
  if (unidades == 0) signo.clear();

  char texto[64];
  char* fin = texto + sizeof texto;
  char* p = fin;
  for (int i = decimales; i > quedan; i--) *--p = '0';
  for (int i = quedan; i > 0; i--, unidades /= 10) *--p = char('0' + unidades % 10);
  if (decimales > 0) *--p = ',';
  do *--p = char('0' + unidades % 10);
  while (unidades /= 10);
  if (!signo.empty()) *--p = '-';
  return std::string(p, fin);
}

double RedondearCincoCifras(double valor, int decimales) {
  const double magnitud = std::fabs(valor);
  if (!(magnitud < SIN_CINCO)) return LeerDoble(FormatearCincoCifras(valor, decimales));
  const auto [unidades, quedan] = EnCincoCifras(magnitud, std::clamp(decimales, 0, 15));
  return (valor < 0 && unidades > 0 ? -1 : 1) * (double(unidades) / POTENCIAS[quedan]);
}

std::string FormatearGeneral(double valor) {
  if (!std::isfinite(valor)) return NoFinito(valor);
  if (valor == 0) return "0";
  std::string signo = valor < 0 ? "-" : "";
  Cifras c = Redondear(std::fabs(valor), 15);
  if (c.exponente < -4 || c.exponente > 14) return signo + Cientifica(c);
  if (c.exponente < 0) return signo + "0," + std::string(-c.exponente - 1, '0') + c.digitos;
  std::size_t enteras = c.exponente + 1;
  if (c.digitos.size() <= enteras) return signo + c.digitos + std::string(enteras - c.digitos.size(), '0');
  return signo + c.digitos.substr(0, enteras) + "," + c.digitos.substr(enteras);
}

std::string FormatearMiles(double valor, int decimales) {
  if (!std::isfinite(valor)) return NoFinito(valor);
  char texto[400];
  char* fin = std::to_chars(texto, texto + sizeof texto, std::fabs(valor), std::chars_format::fixed,
                            std::clamp(decimales, 0, 15))
                  .ptr;
  std::string numero(texto, fin);
  std::size_t punto = std::min(numero.find('.'), numero.size());
  if (punto < numero.size()) {
    numero[punto] = ',';
    numero.resize(numero.find_last_not_of('0') + 1);
    if (numero.back() == ',') numero.pop_back();
  }
  for (std::size_t i = punto; i > 3; i -= 3) numero.insert(i - 3, 1, '.');
  return valor < 0 && numero != "0" ? "-" + numero : numero;
}

std::string FormatearConPunto(double valor) {
  char texto[32];
  return std::string(texto,
                     std::to_chars(texto, texto + sizeof texto, valor, std::chars_format::general, 6).ptr);
}

float LeerReal(std::string_view texto) {
  return float(std::clamp<double>(Leer(texto).valor, -FLT_MAX, FLT_MAX));
}
double LeerDoble(std::string_view texto) { return Leer(texto).valor; }
int LeerEntero(std::string_view texto) { return Leer(texto).entero; }

std::optional<double> LeerRealEstricto(std::string_view texto) {
  Leido leido = Leer(texto);
  if (!Entero(leido, texto)) return std::nullopt;
  return leido.valor;
}

std::optional<int> LeerEnteroEstricto(std::string_view texto) {
  Leido leido = Leer(texto);
  if (!Entero(leido, texto) || leido.conDecimales || leido.valor != leido.entero) return std::nullopt;
  return leido.entero;
}
