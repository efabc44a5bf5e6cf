// The one grid on which all windows stand, in pixels.
#pragma once
#include <cmath>

namespace Medidas {
constexpr int letra = 12;
// Results are shown to others: their pages grow with the window, letters, tables and charts alike. Whoever
// measures, places or paints something there first sets its scale with an Ampliacion.
inline double aumento = 1;
inline int rejilla = 8;
inline int fila = 26; // a field and the gap to the next
inline int entreFilas = 4;
inline int campo = 22;
inline int numero = 60, texto = 160;
inline int Ampliada(int medida) { return int(std::lround(medida * aumento)); }
} // namespace Medidas

class Ampliacion {
public:
  explicit Ampliacion(double aumento) : antes(Medidas::aumento) { Poner(aumento); }
  ~Ampliacion() { Poner(antes); }
  Ampliacion(const Ampliacion&) = delete;

private:
  static void Poner(double aumento) {
    using namespace Medidas;
    if (Medidas::aumento == aumento) return;
    Medidas::aumento = aumento;
    rejilla = Ampliada(8), entreFilas = aumento < 1 ? 3 : Ampliada(4), campo = Ampliada(22),
    fila = campo + entreFilas;
    numero = Ampliada(60), texto = Ampliada(160);
  }
  const double antes;
};
