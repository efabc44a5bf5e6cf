#pragma once
// Totals and letters of a variant after its run. The letter of a value: TFunBas::LetraCalificacion.
class calculo;

void CalcularLetras(calculo& c);
void Calificar(calculo& c); // the same, where the gate lets the variant through; no letter elsewhere
void OlvidarLetras(calculo& c);
