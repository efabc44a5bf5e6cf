// The check that each typed text passes before it is stored.
#include "entrada.h"
#include "Edificio/entorno.h"
#include "plataforma/numero.h"
#include "plataforma/texto.h"
#include <algorithm>
#include <cmath>

using namespace entrada;

namespace {
// A zero counts as a number only in its plain spellings.
Clase Clasificar(const std::string& texto, float valor, int entero) {
  // A value other than zero shows that a number was read; zero may also mean that nothing could be
  // read, so the text decides below.
  if (valor != 0) return double(entero) == double(valor) ? ENTERO : REAL;
  if (texto == "0") return ENTERO;
  // Accepts "0." and "0.000" up to 11 characters. "00" or "-0" falls through to LETRA.
  bool cero = texto.size() >= 2 && texto.size() <= 11 && texto.compare(0, 2, "0.") == 0 &&
              texto.find_first_not_of('0', 2) == std::string::npos;
  return cero ? REAL : LETRA;
}

struct Juicio {
  float valor;                  // as far as it can be taken
  const char* reparo = nullptr; // what is wrong with the text
  bool vale = true;
};

// A refused value comes back as the field's default with vale false. A decimal in a whole-number
// field is cut instead: it keeps vale true but carries a remark.
Juicio Juzgar(const Campo& c, Clase clase, float escrito, int entero) {
  if (clase == LETRA)
    return {c.defecto,
            c.clase == ENTERO ? "Se espera un nº entero y no una letra"
                              : "Se espera un nº real y no una letra",
            false};
  const bool cortado = clase == REAL && c.clase == ENTERO;
  // The limits judge the cut value: for a field from 1 to 20, 20.7 passes as 20 and 0.9 is refused
  // as 0.
  const float valor = cortado ? float(entero) : escrito;
  if (c.minimo > valor) return {c.defecto, "Se espera un mayor o igual al mínimo", false};
  if (c.maximo < valor) return {c.defecto, "Se espera un menor o igual al máximo", false};
  return {valor, cortado ? "Se espera un nº entero y no un real" : nullptr};
}

// As it is written in more than one way: m² or m2, °C or ºC.
std::string ComoUnidad(std::string texto) {
  constexpr const char* iguales[][2] = {{"²", "2"},     {"³", "3"}, {"°", "º"},
                                        {"€", "euros"}, {".", ""},  {" ", ""}};
  // Both the typed unit and the expected one go through here, so "W/m²K" and "w/m2k" compare
  // equal.
  for (const auto& [otra, una] : iguales) texto = Sustituir(texto, otra, una);
  return Minusculas(texto);
}

// What somebody types is one number, perhaps with its unit behind: 1.234,5, 1 234, 1'5 and 150 cm would be
// 1, 1, 1 and 150 m otherwise.
Juicio JuzgarEscrito(const std::string& texto, const Campo& c, const std::string& unidad) {
  const std::string recortado = Recortar(texto);
  // Without a unit the search gives npos, which min turns into the length of the text.
  const std::size_t fin = std::min(recortado.find_first_not_of("0123456789.,+-eE"), recortado.size());
  const std::string resto = ComoUnidad(recortado.substr(fin));
  const auto valor = LeerRealEstricto(recortado.substr(0, fin));
  // The unit may be left out but not changed: "150 cm" leaves "cm" and is refused in a field in
  // metres.
  if (!valor || (!resto.empty() && resto != ComoUnidad(unidad))) return Juzgar(c, LETRA, 0, 0);
  const double entero = std::trunc(*valor);
  // The clamp keeps the conversion to int from overflowing; the limits are judged on the float
  // unless it is cut.
  return Juzgar(c, entero == *valor ? ENTERO : REAL, LeerReal(recortado), int(std::clamp(entero, -2e9, 2e9)));
}

void Decir(const Juicio& juicio, const Campo& c, const std::string& nombre, const std::string& tomado,
           const std::string& unidad) {
  if (!juicio.reparo) return;
  const auto cifra = [&](float x) { return FormatearExacto(x, 0) + unidad; };
  // With both limits infinite the message asks for a number rather than printing a range.
  const bool libre = c.minimo == -INFINITO && c.maximo == INFINITO;
  entorno.Avisar(nombre + ", debe " +
                     (libre ? "ser un número" : "estar entre " + cifra(c.minimo) + " y " + cifra(c.maximo)) +
                     (tomado.empty() ? "" : ", se toma un valor de: " + tomado),
                 juicio.reparo);
}
} // namespace

// Returns a usable value even when the text is refused, namely the default, which the message also
// names.
float TFunBas::ComprobarValor(const std::string& texto, Clave clave) {
  const Campo& c = *clave.campo;
  const std::string conPunto = ComaAPunto(texto);
  const float escrito = LeerReal(conPunto);
  const int entero = LeerEntero(conPunto);
  const Juicio juicio = Juzgar(c, Clasificar(conPunto, escrito, entero), escrito, entero);
  Decir(juicio, c, c.nombre, FormatearExacto(juicio.valor, 0) + c.unidad, c.unidad);
  return juicio.valor;
}

std::optional<float> TFunBas::LeerCampo(const std::string& texto, Clave clave, const std::string& rotulo,
                                        const std::string& anterior, const char* suUnidad) {
  const Campo& c = *clave.campo;
  // The units in the table begin with a blank. It is trimmed here and put back below only if a
  // unit remains.
  std::string unidad = Recortar(suUnidad ? suUnidad : c.unidad);
  const Juicio juicio = JuzgarEscrito(texto, c, unidad);
  std::string tomado = juicio.vale ? FormatearExacto(juicio.valor, 0) : anterior;
  if (!unidad.empty()) unidad = " " + unidad;
  // The former text gets the unit only when it reads as a number; an empty one stays empty and
  // drops out of the message.
  if (LeerRealEstricto(tomado)) tomado += unidad;
  Decir(juicio, c, Recortar(c.nombre) + " («" + rotulo + "»)", tomado, unidad);
  return juicio.vale ? std::optional(juicio.valor) : std::nullopt;
}

bool TFunBas::Admite(const std::string& texto, Clave clave) {
  const Campo& c = *clave.campo;
  // A cut decimal has a remark too and so isn't admitted, although LeerCampo would take its whole
  // part.
  return !JuzgarEscrito(texto, c, c.unidad).reparo;
}

float TFunBas::TextoAReal(const std::string& texto) {
  // "" and "00" would be classed as letters and raise a message.
  if (texto.empty() || texto == "0" || texto == "00") return 0;
  return ComprobarValor(texto, "Cualquiera");
}

float TFunBas::TextoComaAReal(const std::string& texto) { return LeerReal(texto); }

std::string TFunBas::ComaAPunto(const std::string& texto) {
  std::string copia = texto;
  std::replace(copia.begin(), copia.end(), ',', '.');
  return copia;
}
