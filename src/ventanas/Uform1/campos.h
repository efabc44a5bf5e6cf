#pragma once
// Numbers in the fields of a window, and the tables that bind fields to a record of the model.
#include "plataforma/controles/controles.h"
#include "Ufunbas/entrada.h"
#include <optional>
#include <span>

// At most five significant digits.
void MostrarCampo(TEdit& campo, float valor, int decimales);
// What was typed, if its key takes it. Nothing: a message says why, and the field shows its former text
// again.
std::optional<float> LeerCampo(TEdit& campo, entrada::Clave clave, const std::string& anterior);
// The same over a stored value, which stays as it is while the field shows it: its further decimals count. A
// new one is returned as the field shows it.
float ValidarCampo(TEdit& campo, entrada::Clave clave, int decimales, float guardado);
// A limit of the code. One that is no number is told when it first comes into the box, and holds for nothing.
void MostrarLimite(TEdit& campo, const std::string& texto);
// Computed fields are silver and can't be typed in.
void PonerCalculado(TObject& campo, bool si);

// Fills a list and chooses; a stored text that it lacks is offered as well.
void MostrarOpcion(TList& lista, std::span<const char* const> opciones, const std::string& elegida);

template <class Ventana, class Registro> struct CampoNumero {
  TEdit Ventana::*control;
  float Registro::*valor;
  entrada::Clave clave;
  int decimales;
};

template <class Ventana, class Registro, std::size_t N>
void MostrarCampos(Ventana& v, const Registro& registro, const CampoNumero<Ventana, Registro> (&campos)[N]) {
  for (const auto& c : campos) MostrarCampo(v.*c.control, registro.*c.valor, c.decimales);
}

template <class Ventana, class Registro, std::size_t N>
void ValidarCampos(Ventana& v, Registro& registro, const CampoNumero<Ventana, Registro> (&campos)[N]) {
  for (const auto& c : campos)
    registro.*c.valor = ValidarCampo(v.*c.control, c.clave, c.decimales, registro.*c.valor);
}
