/*
 * Gets today's date from the local clock and converts dates to and from text, with Fecha{}
 * standing for no date when writing and an empty optional when reading.
 */
#include "plataforma/fecha.h"

#include <cstdio>
#include <ctime>

Fecha Hoy() {
  std::time_t ahora = std::time(nullptr);
  std::tm t{};
#ifdef _WIN32
  localtime_s(&t, &ahora);
#else
  localtime_r(&ahora, &t);
#endif
  // tm counts years from 1900 and months from 0: March 2024 comes as 124 and 2.
  return std::chrono::year(t.tm_year + 1900) / (t.tm_mon + 1) / t.tm_mday;
}

std::string FormatearFecha(Fecha fecha) {
  if (fecha == Fecha{}) return "";
  char texto[32];
  std::snprintf(texto, sizeof texto, "%02u/%02u/%04d", unsigned(fecha.day()), unsigned(fecha.month()),
                int(fecha.year()));
  return texto;
}

std::optional<Fecha> LeerFecha(std::string_view texto) {
  int numeros[3] = {}, cifras[3] = {};
  std::size_t i = 0;
  auto saltarBlancos = [&] {
    while (i < texto.size() && (texto[i] == ' ' || texto[i] == '\t')) i++;
  };
  for (int k = 0; k < 3; k++) {
    saltarBlancos();
    // Four digits at most a number: in "20240201" the fifth is then met where a separator must
    // stand, and the text is refused.
    for (; i < texto.size() && texto[i] >= '0' && texto[i] <= '9' && cifras[k] < 4; i++, cifras[k]++)
      numeros[k] = numeros[k] * 10 + (texto[i] - '0');
    if (cifras[k] == 0) return std::nullopt;
    if (k == 2) break;
    saltarBlancos();
    if (i == texto.size() || std::string_view("/-.").find(texto[i++]) == std::string_view::npos)
      return std::nullopt;
  }
  if (i < texto.size() && texto[i] != ' ' && texto[i] != 'T' && texto[i] != '\r' && texto[i] != '\n')
    return std::nullopt;
  // Four digits in front mean year, month, day; otherwise the day leads. The month is in the
  // middle either way.
  bool anyoDelante = cifras[0] == 4;
  int anyo = numeros[anyoDelante ? 0 : 2], dia = numeros[anyoDelante ? 2 : 0];
  // "24" becomes 2024, while "50" becomes 1950 and fails the century test below.
  if (cifras[anyoDelante ? 0 : 2] <= 2) anyo += anyo < 50 ? 2000 : 1900;
  Fecha fecha = std::chrono::year(anyo) / numeros[1] / dia;
  if (!fecha.ok() || anyo / 100 != 20) return std::nullopt; // 202 is a slip, and no certificate is older
  return fecha;
}
