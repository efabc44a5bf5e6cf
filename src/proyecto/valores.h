#pragma once
// Values of the format's tables from and to XML: as the attribute "name" of an element of their own, or as
// attributes of one element.
#include "Edificio/campos.h"
#include "plataforma/xml.h"
#include <vector>

// A value that a file must have. what() is for the user.
struct ErrorProyecto : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// What a reading has to tell, once each and in one box, after the project stands.
class AvisosLectura {
public:
  void Avisar(const std::string& texto, const std::string& titulo);
  // A value that the program doesn't take, and what stands for it; all go into one message.
  void Incorrecto(const std::string& nombre, const std::string& dice, const std::string& tomado);
  // The number of things to read when the file gives `hay` of them.
  int Limitar(int hay, int maximo, const char* que);
  bool Hay() const { return !avisos.empty() || !incorrectos.empty(); }
  void Mostrar();

private:
  std::vector<std::pair<std::string, std::string>> avisos;
  std::vector<std::string> incorrectos; // the first ones
  int masIncorrectos = 0;
};

// Outside input as a number; a text that is none, or a number beyond all sense, is told and counts as 0.
float ANumero(const std::string& texto, const std::string& nombre, AvisosLectura& avisos);
int AEntero(float valor); // truncated

enum class Sitio { Elementos, Atributos };

void EscribirValor(XMLNode& padre, Sitio sitio, const char* nombre, int tipo, const FormaCampo& forma,
                   Valor valor);
// A file's text as the value of a field, whatever it is; what can't be one is told.
void PonerValor(std::string texto, const std::string& nombre, const FormaCampo& forma, Valor valor,
                AvisosLectura& avisos);
void LeerValor(const XMLNode& padre, Sitio sitio, const char* nombre, int tipo, const FormaCampo& forma,
               Valor valor, AvisosLectura& avisos);

template <class R>
void EscribirCampos(XMLNode padre, std::span<const Campo<R>> campos, std::type_identity_t<R>& registro,
                    int tipo = 1, Sitio sitio = Sitio::Elementos) {
  for (const Campo<R>& c : campos)
    EscribirValor(padre, sitio, c.nombre, tipo, c.forma, c.valor(registro, tipo));
}

template <class R>
void LeerCampos(const XMLNode& padre, std::span<const Campo<R>> campos, std::type_identity_t<R>& registro,
                AvisosLectura& avisos, int tipo = 1, Sitio sitio = Sitio::Elementos) {
  for (const Campo<R>& c : campos)
    LeerValor(padre, sitio, c.nombre, tipo, c.forma, c.valor(registro, tipo), avisos);
}
