#pragma once
// Sizing rules that the proposals for equipment share. Capacities in kW.
#include "Edificio/Edificio.h"
#include <algorithm>
#include <cmath>
#include <string_view>

// An individual installation of a block stands once in each dwelling.
int InstalacionesIguales(const Edificio& edificio, const std::string& tipologia);
// A flat in a block sees the whole of a central installation.
float ViviendasServidas(const Edificio& edificio, const std::string& tipologia);

// Half the day's hot water within an hour.
inline double PotenciaACS(double litrosDia) { return litrosDia * 0.5 * 4.18 * 45 / 3600; }
inline float CaudalAgua(double kW, double salto) {
  return salto > 0 ? float(kW * 3600 / (4.18 * salto)) : 0;
} // l/h
inline float CaudalAire(double kW) { return float(kW * 3600 / 14.4); } // m3/h

inline double PerdidaDeposito(double litros, double esbeltez) { // W/K; by height over diameter
  if (!(esbeltez > 0)) esbeltez = 2;
  const double r = std::cbrt(0.001 * litros / (6.28 * esbeltez)), alto = 2 * esbeltez * r;
  return 1.01 * (6.28 * r * r + 6.28 * alto * r);
}

inline bool Es(std::string_view texto, std::initializer_list<std::string_view> textos) {
  return std::find(textos.begin(), textos.end(), texto) != textos.end();
}
