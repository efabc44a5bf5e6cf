#include "proyecto/valores.h"
#include "plataforma/numero.h"
#include "plataforma/servicios.h"
#include "plataforma/texto.h"
#include <algorithm>
#include <climits>

namespace {
constexpr std::size_t NO_NUMEROS_DICHOS = 8;

std::string ConTipo(std::string nombre, int tipo) {
  if (std::size_t sitio = nombre.find('#'); sitio != std::string::npos) nombre[sitio] = char('0' + tipo);
  return nombre;
}

// Null: nothing to write.
const char* TextoDeCodigo(const FormaCampo& forma, int codigo) {
  const char* texto = codigo >= 0 && codigo < int(forma.textos.size()) ? forma.textos[codigo] : nullptr;
  return texto || forma.marcas & CODIGO_O_NADA ? texto : "";
}

int EnteroEstricto(const std::string& texto, const std::string& nombre) {
  if (std::optional<int> valor = LeerEnteroEstricto(texto)) return *valor;
  throw ErrorProyecto(nombre + " debe ser un número entero y el fichero dice \"" + Subtexto(texto, 0, 40) +
                      "\".");
}
} // namespace

void AvisosLectura::Avisar(const std::string& texto, const std::string& titulo) {
  std::pair aviso(texto, titulo);
  if (std::find(avisos.begin(), avisos.end(), aviso) == avisos.end()) avisos.push_back(aviso);
}

void AvisosLectura::NoEsNumero(const std::string& nombre, const std::string& texto, float tomado) {
  if (noNumeros.size() < NO_NUMEROS_DICHOS)
    noNumeros.push_back(nombre + ": \"" + Subtexto(texto, 0, 40) + "\", se toma " +
                        FormatearMiles(tomado, 4));
  else
    ++masNoNumeros;
}

int AvisosLectura::Limitar(int hay, int maximo, const char* que) {
  if (hay > maximo)
    Avisar("El fichero tiene " + std::to_string(hay) + " " + que + "; se leen " + std::to_string(maximo) +
               ", el máximo.",
           "AVISO");
  return std::min(hay, maximo);
}

void AvisosLectura::Mostrar() {
  if (!noNumeros.empty()) {
    std::string texto = "Hay valores en el fichero que no son números. Revíselos:";
    for (const std::string& falta : noNumeros) texto += "\n" + falta;
    if (masNoNumeros) texto += "\ny " + std::to_string(masNoNumeros) + " más";
    Avisar(texto, "Se espera un nº real y no una letra");
  }
  for (const auto& [texto, titulo] : avisos) servicios().Mensaje(texto, titulo);
  *this = {};
}

float ANumero(const std::string& texto, const std::string& nombre, AvisosLectura& avisos) {
  const float valor = LeerReal(texto);
  if (!texto.empty() && !LeerRealEstricto(texto)) avisos.NoEsNumero(nombre, texto, valor);
  return valor;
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
    texto = FormatearDecimal(**real, forma.decimales);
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
  if (forma.marcas & SI_HAY && texto.empty()) return;

  if (sitio == Sitio::Atributos) return padre.AnadirAtributo(ConTipo(nombre, tipo), texto);
  XMLNode elemento = padre.AnadirHijo(ConTipo(nombre, tipo));
  if (hay) elemento.AnadirAtributo("name", texto);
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
    if (!forma.defecto) return;
    texto = forma.defecto;
  }

  if (auto cadena = std::get_if<std::string*>(&valor)) {
    **cadena = std::move(texto);
  } else if (auto real = std::get_if<float*>(&valor)) {
    **real = ANumero(texto, nombre, avisos);
  } else if (int& entero = *std::get<int*>(valor); forma.marcas & ENTERO_ESTRICTO) {
    entero = EnteroEstricto(texto, nombre);
  } else if (forma.textos.empty()) {
    entero = AEntero(ANumero(texto, nombre, avisos));
  } else {
    for (std::size_t i = 0; i < forma.textos.size(); ++i)
      if (forma.textos[i] && texto == forma.textos[i]) entero = int(i);
  }
}
