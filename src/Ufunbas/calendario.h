#pragma once
// Calendar of the simulation year: hours 1 to 8760, days 1 to 365.

namespace TFunBas {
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
