#include "proyecto/valores.h"
#include "plataforma/numero.h"
#include "plataforma/servicios.h"
#include "plataforma/texto.h"
#include <algorithm>
#include <climits>
#include <cstdint>

namespace {
constexpr std::size_t INCORRECTOS_DICHOS = 8, FALTAN_DICHOS = 12, AVISOS_DICHOS = 12;

std::string ConTipo(std::string nombre, int tipo) {
  if (std::size_t sitio = nombre.find('#'); sitio != std::string::npos) nombre[sitio] = char('0' + tipo);
  return nombre;
}

// Null: nothing to write.
const char* TextoDeCodigo(const FormaCampo& forma, int codigo) {
  const char* texto = codigo >= 0 && codigo < int(forma.textos.size()) ? forma.textos[codigo] : nullptr;
  return texto || forma.marcas & CODIGO_O_NADA ? texto : "";
}

int PosicionDe(std::span<const char* const> textos, const std::string& texto) {
  for (std::size_t i = 0; i < textos.size(); ++i)
    if (textos[i] && texto == textos[i]) return int(i);
  return -1;
}

// What is left of a text that was typed with other blanks, signs, accents or capitals: "gsntrl" of "Gas
// Natural".
std::string Esqueleto(std::string_view texto) {
  std::string resto;
  for (char c : Minusculas(texto))
    if ((c >= '0' && c <= '9') ||
        (c >= 'b' && c <= 'z' && std::string_view("eiou").find(c) == std::string::npos))
      resto += c;
  return resto;
}

int PosicionParecida(std::span<const char* const> textos, const std::string& texto) {
  const std::string buscado = Esqueleto(texto);
  for (std::size_t i = 0; i < textos.size() && !buscado.empty(); ++i)
    if (textos[i] && Esqueleto(textos[i]) == buscado) return int(i);
  return -1;
}

// As people know it, then as the file calls it.
std::string Llamado(const std::string& nombre, const FormaCampo& forma) {
  return forma.limites.campo ? Recortar(forma.limites.campo) + " (" + nombre + ")" : nombre;
}

int EnteroEstricto(const std::string& texto, const std::string& nombre) {
  if (std::optional<int> valor = LeerEnteroEstricto(texto)) return *valor;
  throw ErrorProyecto(nombre + " debe ser un número entero y el fichero dice \"" + Subtexto(texto, 0, 40) +
                      "\".");
}

// Written by the program in all files, old shapes and empty ones apart.
bool SeEscribeSiempre(const FormaCampo& forma) {
  return !(forma.marcas & (SI_HAY | SI_ES_OTRO | SOLO_SE_LEE));
}

void Mezclar(std::uint32_t& suma, std::string_view texto) { // FNV-1a
  for (const unsigned char c : texto)
    if (c > ' ') suma = (suma ^ c) * 16777619u; // blanks may be laid out otherwise
}

void Mezclar(std::uint32_t& suma, const XMLNode& elemento) {
  for (int i = 0; i < elemento.NumeroHijos(); ++i) {
    const XMLNode hijo = elemento.Hijo(i);
    if (hijo.Nombre() == HUELLA) continue;
    Mezclar(suma, hijo.Nombre());
    for (const auto& [nombre, valor] : hijo.Atributos()) {
      Mezclar(suma, nombre);
      Mezclar(suma, valor);
    }
    Mezclar(suma, hijo);
  }
}
} // namespace

void AvisosLectura::Avisar(const std::string& texto, const std::string& titulo) {
  std::pair aviso(texto, titulo);
  if (std::find(avisos.begin(), avisos.end(), aviso) == avisos.end()) avisos.push_back(aviso);
}

void AvisosLectura::Incorrecto(const std::string& nombre, const std::string& dice,
                               const std::string& tomado) {
  std::string linea = nombre + ": \"" + Subtexto(dice, 0, 40) + "\"";
  linea += tomado.empty() ? ", no se conoce" : ", se toma " + tomado;
  if (std::ranges::find(incorrectos, linea) != incorrectos.end()) return;
  if (incorrectos.size() < INCORRECTOS_DICHOS)
    incorrectos.push_back(std::move(linea));
  else
    ++masIncorrectos;
}

void AvisosLectura::Falta(const std::string& nombre) {
  if (fichero == Fichero::Dudoso && std::ranges::find(faltan, nombre) == faltan.end())
    faltan.push_back(nombre);
}

int AvisosLectura::Limitar(int hay, int maximo, const char* que) {
  if (hay > maximo)
    Avisar("El fichero tiene " + std::to_string(hay) + " " + que + "; se leen " + std::to_string(maximo) +
               ", el máximo.",
           "AVISO");
  return std::min(hay, maximo);
}

void AvisosLectura::Mostrar() {
  if (!incorrectos.empty()) {
    std::string texto = "Hay valores en el fichero que el programa no admite. Revíselos:";
    for (const std::string& linea : incorrectos) texto += "\n" + linea;
    if (masIncorrectos) texto += "\ny " + std::to_string(masIncorrectos) + " más";
    Avisar(texto, "Valor incorrecto");
  }
  if (!faltan.empty()) {
    std::string texto = "Al fichero le faltan datos. Revíselos antes de calificar el edificio: ";
    for (std::size_t i = 0; i < std::min(faltan.size(), FALTAN_DICHOS); ++i)
      texto += (i ? ", " : "") + faltan[i];
    if (faltan.size() > FALTAN_DICHOS)
      texto += " y " + std::to_string(faltan.size() - FALTAN_DICHOS) + " más";
    Avisar(texto, "AVISO");
  }
  std::string todo, comun;
  if (avisos.size() > AVISOS_DICHOS) {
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
  const float valor = LeerReal(texto);
  if (!texto.empty() && !LeerRealEstricto(texto)) avisos.Incorrecto(nombre, texto, FormatearMiles(valor, 4));
  return valor;
}

int AEntero(float valor) {
  // 2^31 itself is a float, the greatest int is none.
  if (valor >= 2147483648.0f) return INT_MAX;
  return valor <= -2147483648.0f ? INT_MIN : int(valor);
}

std::string Huella(const XMLNode& elemento) {
  std::uint32_t suma = 2166136261u;
  Mezclar(suma, elemento);
  return std::to_string(suma);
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
      texto = FormatearDecimal(float(**entero), forma.decimales);
    } else {
      const char* codigo = TextoDeCodigo(forma, **entero);
      hay = codigo;
      texto = hay ? codigo : "";
    }
  } else {
    texto = *std::get<std::string*>(valor);
  }
  if ((forma.marcas & SI_HAY && texto.empty()) || (forma.marcas & SI_ES_OTRO && texto == forma.defecto))
    return;

  if (sitio == Sitio::Atributos) return padre.AnadirAtributo(ConTipo(nombre, tipo), texto);
  XMLNode elemento = padre.AnadirHijo(ConTipo(nombre, tipo));
  if (hay) elemento.AnadirAtributo("name", texto);
}

void PonerValor(std::string texto, const std::string& nombre, const FormaCampo& forma, Valor valor,
                AvisosLectura& avisos) {
  if (auto cadena = std::get_if<std::string*>(&valor)) {
    **cadena = std::move(texto);
  } else if (auto real = std::get_if<float*>(&valor)) {
    **real = ANumero(texto, Llamado(nombre, forma), avisos);
  } else if (int& entero = *std::get<int*>(valor); forma.marcas & ENTERO_ESTRICTO) {
    entero = EnteroEstricto(texto, nombre);
  } else if (forma.textos.empty()) {
    entero = AEntero(ANumero(texto, Llamado(nombre, forma), avisos));
  } else if (const int codigo = PosicionDe(forma.textos, texto); codigo >= 0) {
    entero = codigo;
  } else if (!texto.empty()) {
    if (const int parecido = PosicionParecida(forma.textos, texto); parecido >= 0) entero = parecido;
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
    if (!elemento && forma.marcas & COMO_EL_PRIMERO) elemento = padre.Hijo(ConTipo(plantilla, 1));
    atributo = "name";
  }

  std::string texto = elemento.Atributo(atributo);
  const bool falta = texto.empty() && (forma.marcas & VACIO_ES_FALTA || !elemento.TieneAtributo(atributo));
  if (falta) {
    if (padre && SeEscribeSiempre(forma) && !elemento.TieneAtributo(atributo) &&
        !(elemento && forma.marcas & CODIGO_O_NADA)) {
      if (avisos.fichero == AvisosLectura::Fichero::Intacto) return;
      avisos.Falta(nombre);
    }
    if (!forma.defecto) return;
    texto = forma.defecto;
  }

  PonerValor(std::move(texto), nombre, forma, valor, avisos);
}

void RevisarValor(const char* nombre, int tipo, const FormaCampo& forma, Valor valor, Valor nuevo,
                  AvisosLectura& avisos) {
  if (auto texto = std::get_if<std::string*>(&valor)) {
    std::string& dice = **texto;
    if (forma.textos.empty() || dice.empty() || dice == *std::get<std::string*>(nuevo) ||
        PosicionDe(forma.textos, dice) >= 0)
      return;
    const int parecido = PosicionParecida(forma.textos, dice);
    const bool queda = parecido < 0 && forma.marcas & SIN_REPUESTO;
    const std::string tomado = queda ? "" : forma.textos[std::max(parecido, 0)];
    avisos.Incorrecto(ConTipo(nombre, tipo), dice, tomado);
    if (!queda) dice = tomado;
    return;
  }
  const auto numero = [](Valor v) {
    const auto real = std::get_if<float*>(&v);
    return real ? **real : float(*std::get<int*>(v));
  };
  const Limites& l = forma.limites;
  const auto cabe = [&](float x) { return x >= l.minimo && x <= l.maximo; };
  const float dice = numero(valor), deNuevo = numero(nuevo);
  if (cabe(dice) || dice == deNuevo) return;
  const float tomado = cabe(deNuevo) ? deNuevo : l.defecto;
  avisos.Incorrecto(Llamado(ConTipo(nombre, tipo), forma), FormatearMiles(dice, 4),
                    FormatearMiles(tomado, 4));
  if (auto real = std::get_if<float*>(&valor))
    **real = tomado;
  else
    *std::get<int*>(valor) = int(tomado);
}
