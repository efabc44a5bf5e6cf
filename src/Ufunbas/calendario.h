#pragma once
// Calendar of the simulation year: hours 1 to 8760, days 1 to 365.

namespace TFunBas {
struct MesAnyo {
  const char *nombre, *sigla; // of windows, files and databases
  int dias, anteriores;       // its own, and those of the year before it
};
inline constexpr MesAnyo MESES[] = {
    {"Enero", "ENE", 31, 0},     {"Febrero", "FEB", 28, 31},    {"Marzo", "MAR", 31, 59},
    {"Abril", "ABR", 30, 90},    {"Mayo", "MAY", 31, 120},      {"Junio", "JUN", 30, 151},
    {"Julio", "JUL", 31, 181},   {"Agosto", "AGO", 31, 212},    {"Septiembre", "SEP", 30, 243},
    {"Octubre", "OCT", 31, 273}, {"Noviembre", "NOV", 30, 304}, {"Diciembre", "DIC", 31, 334}};

// When dwellings are cooled by the official use, whatever Localizacion::EsVerano says.
constexpr bool EsVeranoOficial(int mes) { return mes >= 6 && mes <= 9; }

int MesDeHora(float horaAnyo); // 1 to 12
int DiaDelMesDeHora(float horaAnyo);
int HoraDelDia(float horaAnyo); // 1 to 24
int DiaDelMes(int dia);         // 0 beyond 365
int MesDeDia(int dia);          // 0 beyond 365
int CeldaCalendarioDeDia(int dia);
int DiaDelAnyoDeCelda(int mes, int celda); // 0 = no day
int ObtenerColumnaCalendario(int posicion);
int ObtenerFilaCalendario(int posicion);
} // namespace TFunBas
