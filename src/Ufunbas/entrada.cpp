// The check that each typed text passes before it is stored.
#include "entrada.h"
#include "Edificio/entorno.h"
#include "plataforma/numero.h"
#include <algorithm>

using namespace entrada;

namespace {
// A zero counts as a number only in its plain spellings.
Clase Clasificar(const std::string& texto, float valor, int entero) {
  if (valor != 0) return double(entero) == double(valor) ? ENTERO : REAL;
  if (texto == "0") return ENTERO;
  bool cero = texto.size() >= 2 && texto.size() <= 11 && texto.compare(0, 2, "0.") == 0 &&
              texto.find_first_not_of('0', 2) == std::string::npos;
  return cero ? REAL : LETRA;
}

void Rechazar(const Campo& c, const char* titulo, float tomado) {
  auto cifra = [&](float x) { return FormatearExacto(x, 0) + c.unidad; };
  entorno.Avisar(std::string(c.nombre) + ", debe estar entre " + cifra(c.minimo) + " y " + cifra(c.maximo) +
                     ", se toma un valor de: " + cifra(tomado),
                 titulo);
}

const Campo& Buscar(const std::string& clave) {
  const Campo* c = std::ranges::find(CAMPOS, clave, &Campo::clave);
  return c == std::end(CAMPOS) ? *CAMPOS : *c;
}
template <class F> float Comprobar(const std::string& texto, const Campo& c, F rechazar) {

  std::string conPunto = TFunBas::ComaAPunto(texto);
  float valor = LeerReal(conPunto);
  int entero = LeerEntero(conPunto);
  Clase clase = Clasificar(conPunto, valor, entero);

  if (clase == LETRA) {
    valor = c.defecto;
    rechazar(c,
             c.clase == ENTERO ? "Se espera un nº entero y no una letra"
                               : "Se espera un nº real y no una letra",
             valor);
  } else if (clase == REAL && c.clase == ENTERO) {
    valor = float(entero);
    rechazar(c, "Se espera un nº entero y no un real", valor);
  }
  if (c.minimo > valor) {
    valor = c.defecto;
    rechazar(c, "Se espera un mayor o igual al mínimo", valor);
  }
  if (c.maximo < valor) {
    valor = c.defecto;
    rechazar(c, "Se espera un menor o igual al máximo", valor);
  }
  return valor;
}

} // namespace

float TFunBas::ComprobarValor(const std::string& texto, const std::string& clave) {
  return Comprobar(texto, Buscar(clave), Rechazar);
}

bool TFunBas::Admite(const std::string& texto, const std::string& clave) {
  bool bien = true;
  Comprobar(texto, Buscar(clave), [&](auto&&...) { bien = false; });
  return bien;
}

float TFunBas::TextoAReal(const std::string& texto) {
  if (texto.empty() || texto == "0" || texto == "00") return 0;
  return ComprobarValor(texto, "Cualquiera");
}

float TFunBas::TextoComaAReal(const std::string& texto) { return LeerReal(texto); }

std::string TFunBas::ComaAPunto(const std::string& texto) {
  std::string copia = texto;
  std::replace(copia.begin(), copia.end(), ',', '.');
  return copia;
}
