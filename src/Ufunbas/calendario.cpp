// The climate year: 365 days from 1 January, hours 1 to 8760, and the year grid of the operating calendar,
// a row of weekday cells for each month.
#include "Ufunbas/calendario.h"

namespace {
constexpr int DIAS_ANTES[13] = {0, 31, 59, 90, 120, 151, 181, 212, 243, 273, 304, 334, 365};

// Month 1 to 12, or 0 beyond the year.
int Mes(int dia) {
  for (int m = 1; m <= 12; ++m)
    if (dia <= DIAS_ANTES[m]) return m;
  return 0;
}

// Day of the year less its cell. 1 January lies in the first weekday column.
int DiaMenosCelda(int mes) { return DIAS_ANTES[mes - 1] / 7 * 7; }
} // namespace

int TFunBas::MesDeHora(float horaAnyo) {
  for (int m = 1; m < 12; ++m)
    if (horaAnyo <= DIAS_ANTES[m] * 24 + (m <= 3 ? 0.5 : 0)) return m;
  return 12;
}

int TFunBas::DiaDelMesDeHora(float horaAnyo) {
  return int((horaAnyo - (DIAS_ANTES[MesDeHora(horaAnyo) - 1] * 24 + 0.5)) / 24 + 1);
}

int TFunBas::HoraDelDia(float horaAnyo) {
  int dias = int((horaAnyo - 1) / 24);
  return int(horaAnyo + 0.5 - 24 * dias);
}

int TFunBas::DiaDelMes(int dia) {
  int mes = Mes(dia);
  return mes ? dia - DIAS_ANTES[mes - 1] : 0;
}

int TFunBas::MesDeDia(int dia) { return Mes(dia); }

int TFunBas::CeldaCalendarioDeDia(int dia) {
  int mes = Mes(dia);
  return mes ? dia - DiaMenosCelda(mes) : 0;
}

int TFunBas::DiaDelAnyoDeCelda(int mes, int celda) {
  if (mes < 1 || mes > 12) return 0;
  int dia = celda + DiaMenosCelda(mes);
  return dia > DIAS_ANTES[mes - 1] && dia <= DIAS_ANTES[mes] ? dia : 0;
}

int TFunBas::ObtenerColumnaCalendario(int posicion) { return posicion % 7; }
int TFunBas::ObtenerFilaCalendario(int posicion) { return (posicion - 1) / 7; }
