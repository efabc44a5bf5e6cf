// The one grid on which all windows stand, in pixels.
#pragma once

namespace Medidas {
constexpr int rejilla = 8;
constexpr int fila = 26; // a field and the gap to the next
constexpr int entreFilas = 4;
constexpr int campo = fila - entreFilas;
constexpr int letra = 12;
constexpr int numero = 60, texto = 160;
} // namespace Medidas
