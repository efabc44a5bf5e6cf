// Value formats of chart marks: digits before the point pad, "#" after it only when needed.
#include "plataforma/graficas/grafica.h"
#include <algorithm>
#include <charconv>
#include <cmath>

// Splits the format at its point and its last "#" or "0"; what follows that last place is appended
// as it stands. With "#,##0.##", 1234.5 is first written as 1234.50, loses the spare zero and gets
// its separators: "1.234,5".
std::string FormatearValor(double valor, const std::string& formato) {
  if (!std::isfinite(valor)) return "";
  std::size_t fin = formato.find_last_of("#0");
  if (fin == std::string::npos) return formato;
  std::size_t punto = formato.find('.');
  std::string entera = formato.substr(0, std::min(punto, fin + 1));
  std::string decimal = punto == std::string::npos ? "" : formato.substr(punto + 1, fin - punto);
  // Decimals up to the last "0" of the format stay: "0.0#" has a minimum of one, so 2 gives "2,0"
  // and 2.5 gives "2,5".
  std::size_t minimo = decimal.find_last_of('0') + 1; // npos + 1 = 0

  char texto[400];
  auto [final, error] = std::to_chars(texto, texto + sizeof texto, std::abs(valor), std::chars_format::fixed,
                                      static_cast<int>(decimal.size()));
  std::string digitos(texto, final);
  std::string resto;
  if (auto p = digitos.find('.'); p != std::string::npos) {
    resto = digitos.substr(p + 1);
    digitos.resize(p);
  }
  while (resto.size() > minimo && resto.back() == '0') resto.pop_back();
  // Looks at the rounded digits, so that -0.001 with two decimals comes out as "0" and not "-0".
  bool cero = digitos == "0" && resto.find_first_not_of('0') == std::string::npos;
  if (entera.find(',') != std::string::npos)
    for (int i = static_cast<int>(digitos.size()) - 3; i > 0; i -= 3)
      digitos.insert(static_cast<std::size_t>(i), 1, '.');
  return (std::signbit(valor) && !cero ? "-" : "") + digitos + (resto.empty() ? "" : "," + resto) +
         formato.substr(fin + 1);
}
