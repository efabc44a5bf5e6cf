#include "campos.h"
#include "plataforma/numero.h"
#include "Ufunbas/entrada.h"
#include <algorithm>

void MostrarCampo(TEdit& campo, float valor, int decimales) {
  campo.Text(FormatearCincoCifras(valor, decimales));
}

float ValidarCampo(TEdit& campo, const char* clave, int decimales) {
  MostrarCampo(campo, TFunBas::ComprobarValor(campo.Text(), clave), decimales);
  return TFunBas::TextoAReal(campo.Text());
}

float ValidarCampo(TEdit& campo, const char* clave, int decimales, float guardado) {
  if (campo.Text() == FormatearCincoCifras(guardado, decimales)) return guardado;
  return ValidarCampo(campo, clave, decimales);
}

void PonerCalculado(TObject& campo, bool si) {
  campo.ReadOnly(si);
  campo.Color(si ? clSilver : clAutomatico);
}

void MostrarOpcion(TCombo& lista, std::span<const char* const> opciones, const std::string& elegida) {
  std::vector<std::string> items(opciones.begin(), opciones.end());
  if (std::ranges::find(items, elegida) == items.end() && !elegida.empty()) items.push_back(elegida);
  if (lista.Items() != items) lista.Items(items);
  lista.Text(elegida);
}
