/*
 * Turns the fields of a record into XML text and back, as the FormaCampo of each one says, and
 * gathers what a file has wrong into one message. LeerValor finds the text or its default and
 * hands it to PonerValor, which chooses by the type of pointer in the Valor; EscribirValor goes
 * the opposite way. Problems go to the AvisosLectura that the caller passes along, and reading
 * continues with a substitute, except for strict integers, which throw ErrorProyecto. Mostrar
 * belongs at the end of a reading, because it empties the collection.
 */
#include "proyecto/valores.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "plataforma/servicios.h"
#include "plataforma/texto.h"
#include <algorithm>
#include <climits>
#include <cmath>

namespace {
constexpr std::size_t INCORRECTOS_DICHOS = 8, AVISOS_DICHOS = 12;

// What older versions wrote, and its word today.
constexpr std::pair<const char*, const char*> PALABRAS_ANTIGUAS[] = {
    {"0", AIRE_TOMAUT},
    {"Caudal definido en coef. operacionales", CO2_COEF},
    {MODO_SIN_FREE, REC_SENSIBLE},
    {MODO_CON_FREE, REC_SENSIBLE_BP}};

// Lets one table row serve several numbered elements: "Muro#" with 2 becomes "Muro2". Just the
// first '#' is replaced, and by a single character, so tipo must be between 0 and 9.
std::string ConTipo(std::string nombre, int tipo) {
  if (std::size_t sitio = nombre.find('#'); sitio != std::string::npos) nombre[sitio] = char('0' + tipo);
  return nombre;
}

// Null: nothing to write.
const char* TextoDeCodigo(const FormaCampo& forma, int codigo) {
  // A code outside the list, or one whose entry is null, has no word. It gives null under
  // CODIGO_O_NADA and an empty text otherwise.
  const char* texto = codigo >= 0 && codigo < int(forma.textos.size()) ? forma.textos[codigo] : nullptr;
  return texto || forma.marcas & CODIGO_O_NADA ? texto : "";
}

int PosicionDe(std::span<const char* const> textos, const std::string& texto) {
  const auto cifra = LeerRealEstricto(texto);
  const std::string corto = cifra ? FormatearExacto(float(*cifra), 0) : texto; // "4,00" is the class 4
  // Null entries are codes without a word and can't be matched; the first match wins.
  for (std::size_t i = 0; i < textos.size(); ++i)
    if (textos[i] && (texto == textos[i] || corto == textos[i])) return int(i);
  return -1;
}

// Throws instead of noting the problem, so the reading stops here unless a caller catches it.
int EnteroEstricto(const std::string& texto, const std::string& nombre) {
  if (std::optional<int> valor = LeerEnteroEstricto(texto)) return *valor;
  throw ErrorProyecto(nombre + " debe ser un número entero y el fichero dice \"" + Subtexto(texto, 0, 40) +
                      "\".");
}

// Positions and counts, which index and size things.
int Acotar(int dice, int ultimo, const std::string& nombre, AvisosLectura& avisos) {
  // A negative ultimo means no limit. With ultimo 3, a 7 becomes 3 and a -2 becomes 0, and both
  // are reported.
  const int tomado = ultimo < 0 ? dice : std::clamp(dice, 0, ultimo);
  if (tomado != dice) avisos.Incorrecto(nombre, std::to_string(dice), std::to_string(tomado));
  return tomado;
}
} // namespace

void AvisosLectura::Avisar(const std::string& texto, const std::string& titulo) {
  std::pair aviso(texto, titulo);
  // Text and title must both be equal for a notice to count as repeated.
  if (std::find(avisos.begin(), avisos.end(), aviso) == avisos.end()) avisos.push_back(aviso);
}

void AvisosLectura::Incorrecto(const std::string& nombre, const std::string& dice,
                               const std::string& tomado) {
  std::string linea = nombre + ": \"" + Subtexto(dice, 0, 40) +
                      (tomado.empty() ? "\", se deja en blanco" : "\", se toma " + tomado);
  if (std::ranges::find(incorrectos, linea) != incorrectos.end()) return;
  if (incorrectos.size() < INCORRECTOS_DICHOS)
    incorrectos.push_back(std::move(linea));
  else
    ++masIncorrectos;
}

// With 15 in the file and a maximum of 10 it gives notice and returns 10, which the caller can use
// as its loop limit.
int AvisosLectura::Limitar(int hay, int maximo, const char* que) {
  if (hay > maximo)
    Avisar("El fichero tiene " + std::to_string(hay) + " " + que + "; se leen " + std::to_string(maximo) +
               ", el máximo.",
           "AVISO");
  return std::min(hay, maximo);
}

void AvisosLectura::Mostrar() {
  // The incorrect values become a single notice first, so that they count as one in the limit
  // below.
  if (!incorrectos.empty()) {
    std::string texto = "Hay valores en el fichero que el programa no admite. Revíselos:";
    for (const std::string& linea : incorrectos) texto += "\n" + linea;
    if (masIncorrectos) texto += "\ny " + std::to_string(masIncorrectos) + " más";
    Avisar(texto, "Valor incorrecto");
  }
  std::string todo, comun;
  if (avisos.size() > AVISOS_DICHOS) {
    // One place is kept for the closing line. Of 15 notices 11 stay, and the twelfth says that
    // there are 4 more.
    const std::size_t mas = avisos.size() - AVISOS_DICHOS + 1;
    avisos.resize(AVISOS_DICHOS - 1);
    Avisar("Hay " + std::to_string(mas) + " avisos más.", "AVISO");
  }
  for (const auto& [texto, titulo] : avisos) {
    comun = todo.empty() || titulo == comun ? titulo : "AVISO";
    todo += (todo.empty() ? "" : "\n\n") + texto;
  }
  if (!todo.empty()) servicios().Mensaje(todo, comun);
  *this = {};
}

float ANumero(const std::string& texto, const std::string& nombre, AvisosLectura& avisos) {
  // An empty text is a blank field, not an error, and gives 0 without a notice.
  if (texto.empty()) return 0;
  const std::optional<double> valor = LeerRealEstricto(texto);
  // A NaN fails this comparison too, so it is reported and replaced by 0.
  if (valor && std::abs(*valor) < 1e12) return float(*valor); // products of greater ones turn infinite
  avisos.Incorrecto(nombre, texto, "0");
  return 0;
}

int AEntero(float valor) {
  // 2^31 itself is a float, the greatest int is none.
  if (valor >= 2147483648.0f) return INT_MAX;
  return valor <= -2147483648.0f ? INT_MIN : int(valor);
}

void EscribirValor(XMLNode& padre, Sitio sitio, const char* nombre, int tipo, const FormaCampo& forma,
                   Valor valor) {
  if (forma.marcas & SOLO_SE_LEE) return;
  std::string texto;
  bool hay = true;
  if (auto real = std::get_if<float*>(&valor)) {
    texto = FormatearExacto(**real, forma.decimales);
  } else if (auto entero = std::get_if<int*>(&valor)) {
    if (forma.textos.empty()) {
      texto = std::to_string(**entero); // a float would round the largest
    } else {
      // A null word leaves the element without its "name"; as an attribute it would be written
      // empty.
      const char* codigo = TextoDeCodigo(forma, **entero);
      hay = codigo;
      texto = hay ? codigo : "";
    }
  } else {
    texto = *std::get<std::string*>(valor);
  }
  // The default is compared as text, so it must be spelled as the value is formatted, and
  // SI_ES_OTRO needs one that isn't null. What is left out here comes back through the default in
  // LeerValor.
  if ((forma.marcas & SI_HAY && texto.empty()) || (forma.marcas & SI_ES_OTRO && texto == forma.defecto))
    return;

  if (sitio == Sitio::Atributos) return padre.AnadirAtributo(ConTipo(nombre, tipo), texto);
  XMLNode elemento = padre.AnadirHijo(ConTipo(nombre, tipo));
  if (hay) elemento.AnadirAtributo("name", texto);
}

void PonerValor(std::string texto, const std::string& nombre, const FormaCampo& forma, Valor valor,
                AvisosLectura& avisos) {
  if (auto cadena = std::get_if<std::string*>(&valor)) {
    // An old word is translated only where the field's list has the new one, so a "0" in another
    // field stays a "0".
    for (const auto& [antes, ahora] : PALABRAS_ANTIGUAS)
      if (texto == antes && PosicionDe(forma.textos, ahora) >= 0) texto = ahora;
    if (forma.textos.empty() || PosicionDe(forma.textos, texto) >= 0) {
      **cadena = std::move(texto);
    } else {
      // Without a default the former value stays, and the notice names whatever stands in the end.
      if (forma.defecto) **cadena = forma.defecto;
      if (!texto.empty()) avisos.Incorrecto(nombre, texto, **cadena);
    }
  } else if (auto real = std::get_if<float*>(&valor)) {
    **real = ANumero(texto, nombre, avisos);
  } else if (int& entero = *std::get<int*>(valor); forma.marcas & ENTERO_ESTRICTO) {
    entero = EnteroEstricto(texto, nombre);
  } else if (forma.textos.empty()) {
    // The text is read as a number, truncated and then limited: "2,9" gives 2.
    entero = Acotar(AEntero(ANumero(texto, nombre, avisos)), forma.ultimo, nombre, avisos);
  } else if (const int codigo = PosicionDe(forma.textos, texto); codigo >= 0) {
    entero = codigo;
  } else if (!texto.empty()) {
    avisos.Incorrecto(nombre, texto, TextoDeCodigo(forma, entero));
  }
}

void LeerValor(const XMLNode& padre, Sitio sitio, const char* plantilla, int tipo, const FormaCampo& forma,
               Valor valor, AvisosLectura& avisos) {
  if (forma.marcas & SOLO_SE_ESCRIBE) return;
  const std::string nombre = ConTipo(plantilla, tipo);
  XMLNode elemento = padre;
  const char* atributo = nombre.c_str();
  if (sitio == Sitio::Elementos) {
    elemento = padre.Hijo(nombre);
    // The element of type 1 stands in for a missing one, while notices still use the name that was
    // asked for.
    if (!elemento && forma.marcas & COMO_EL_PRIMERO) elemento = padre.Hijo(ConTipo(plantilla, 1));
    atributo = "name";
  }

  std::string texto = elemento.Atributo(atributo);
  if (texto.empty()) {
    // Without a default the record keeps its value, whether the attribute is missing or empty.
    if (!forma.defecto) return;
    // An attribute that is there but empty is a blank on purpose and goes on as such: 0 for a
    // number, an empty string for free text.
    if (!elemento.TieneAtributo(atributo)) texto = forma.defecto;
  }
  PonerValor(std::move(texto), nombre, forma, valor, avisos);
}
