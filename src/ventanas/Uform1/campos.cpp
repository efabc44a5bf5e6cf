/*
 * Carries numbers and choices between stored values and the controls of a window. A number goes
 * out rounded and comes back through ValidarCampo, which asks LeerCampo to check it only if the
 * text differs from what the stored value would show.
 */
#include "campos.h"
#include "plataforma/controles/tabla.h"
#include "plataforma/numero.h"
#include <algorithm>
#include <cstring>

void MostrarCampo(TEdit& campo, float valor, int decimales) {
  campo.Text(FormatearCincoCifras(valor, decimales));
}

std::optional<float> LeerCampo(TEdit& campo, entrada::Clave clave, const std::string& anterior) {
  const char* unidad = campo.Fila()->Unidad;
  if (unidad && std::strpbrk(unidad, "(=")) unidad = nullptr; // a remark: "P=10Pa"
  const std::optional<float> valor =
      TFunBas::LeerCampo(campo.Text(), clave, NombreCampo(campo), anterior, unidad);
  if (!valor) campo.Text(anterior), campo.Reclamar();
  return valor;
}

float ValidarCampo(TEdit& campo, entrada::Clave clave, int decimales, float guardado) {
  const std::string mostrado = FormatearCincoCifras(guardado, decimales);
  // A stored 12.3456 shown with two decimals comes back as 12.3456, not as the rounded figure;
  // leaving a field untouched never wears the value down.
  if (campo.Text() == mostrado) return guardado;
  const std::optional<float> valor = LeerCampo(campo, clave, mostrado);
  if (!valor) return guardado;
  MostrarCampo(campo, *valor, decimales);
  return LeerReal(campo.Text());
}

void MostrarLimite(TEdit& campo, const std::string& texto) {
  // Has to precede the change of text: the comparison with the old one keeps a refresh from
  // repeating the message.
  if (!LeerRealEstricto(texto) && !texto.empty() && texto != campo.Text())
    TFunBas::ComprobarValor(texto, "Cualquiera");
  campo.Text(texto);
}

void PonerCalculado(TObject& campo, bool si) {
  campo.ReadOnly(si);
  campo.Color(si ? clSilver : clAutomatico);
}

void MostrarOpcion(TList& lista, std::span<const char* const> opciones, const std::string& elegida) {
  std::vector<std::string> items(opciones.begin(), opciones.end());
  // Appended last, so the positions of the regular options don't shift.
  if (std::ranges::find(items, elegida) == items.end() && !elegida.empty()) items.push_back(elegida);
  if (lista.Items() != items) lista.Items(items);
  lista.Text(elegida);
}
