// The climate year: 365 days from 1 January, hours 1 to 8760, and the year grid of the operating calendar,
// a row of weekday cells for each month.
#include "Ufunbas/calendario.h"

// Day of the year less its cell. 1 January lies in the first weekday column.
static int DiaMenosCelda(int mes) { return TFunBas::MESES[mes - 1].anteriores / 7 * 7; }

int TFunBas::MesDeHora(float horaAnyo) {
  for (int m = 1; m < 12; ++m)
    if (horaAnyo <= MESES[m].anteriores * 24 + (m <= 3 ? 0.5 : 0)) return m;
  return 12;
}

int TFunBas::DiaDelMesDeHora(float horaAnyo) {
  return int((horaAnyo - (MESES[MesDeHora(horaAnyo) - 1].anteriores * 24 + 0.5)) / 24 + 1);
}

int TFunBas::HoraDelDia(float horaAnyo) {
  int dias = int((horaAnyo - 1) / 24);
  return int(horaAnyo + 0.5 - 24 * dias);
}

int TFunBas::DiaDelMes(int dia) {
  int mes = MesDeDia(dia);
  return mes ? dia - MESES[mes - 1].anteriores : 0;
}

int TFunBas::MesDeDia(int dia) {
  for (int m = 1; m <= 12; ++m)
    if (dia <= MESES[m - 1].anteriores + MESES[m - 1].dias) return m;
  return 0;
}

int TFunBas::CeldaCalendarioDeDia(int dia) {
  int mes = MesDeDia(dia);
  return mes ? dia - DiaMenosCelda(mes) : 0;
}

int TFunBas::DiaDelAnyoDeCelda(int mes, int celda) {
  if (mes < 1 || mes > 12) return 0;
  int dia = celda + DiaMenosCelda(mes);
  return dia > 0 && MesDeDia(dia) == mes ? dia : 0;
}

int TFunBas::ObtenerColumnaCalendario(int posicion) { return posicion % 7; }
int TFunBas::ObtenerFilaCalendario(int posicion) { return (posicion - 1) / 7; }
