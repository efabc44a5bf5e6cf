#pragma once
// Questions about windows that several steps of a run ask alike.
#include "calculo/BaseCalculo.h"
#include "Edificio/Huecos.h"
#include <algorithm>

inline int VentanasEnRecinto(const ColumnaHuecos& columna, const Recinto* zona) {
  return static_cast<int>(std::count(columna.Recintos.begin(), columna.Recintos.end(), zona));
}

// Glass and frame together. The frame passes 0,028 for each W/m2K of its U.
inline float FactorSolarHueco(const Huecos& grupo, const BaseCalculo& r, float correccionVidrio = 1) {
  const double vidrio = r.MejoraFSVidrio != 0 ? r.MejoraFSVidrio : grupo.FS_cristal_tanto_por_uno;
  const double marco = r.MejoraUMarco != 0 ? r.MejoraUMarco : grupo.U_marco_W_m2K;
  const double fraccion = 0.01 * grupo.Fraccion_marco_tanto_por_cien;
  return float((1 - fraccion) * vidrio * correccionVidrio + fraccion * 0.028 * marco);
}
