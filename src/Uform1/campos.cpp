/*
 * Carries figures between edit fields and stored values by way of the displayed text.
 */
#include "campos.h"
#include "plataforma/numero.h"
#include "Ufunbas/Ufunbas.h"

void MostrarCampo(TEdit& campo, float valor, int decimales) {
  campo.Text(FormatearCincoCifras(valor, decimales));
}

float ValidarCampo(TEdit& campo, const char* clave, int decimales) {
  // The accepted value is written back and read again, so the caller gets what the field shows:
  // 1.239 becomes 1.24 with two decimals.
  MostrarCampo(campo, TFunBas::ComprobarValor(campo.Text(), clave), decimales);
  return TFunBas::TextoAReal(campo.Text());
}

// Unchanged text returns the stored value with its full precision.
float ValidarCampo(TEdit& campo, const char* clave, int decimales, float guardado) {
  if (campo.Text() == FormatearCincoCifras(guardado, decimales)) return guardado;
  return ValidarCampo(campo, clave, decimales);
}

void PonerCalculado(TObject& campo, bool si) {
  campo.ReadOnly(si);
  campo.Color(si ? clSilver : clAutomatico);
}
