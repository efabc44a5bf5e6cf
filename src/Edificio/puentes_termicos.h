#pragma once
// Linear thermal bridges by the names of the official vocabulary.
#include "Edificio/registros.h"
#include <array>

// Said in a list of its own, and among the typical bridges by their kind of pillar.
inline bool SinPilares(const Construccion& c) {
  return c.Def_Puentes_termicos < 4 ? c.Def_Puentes_termicos_pilares == 3 : c.Existencia_pilares == 1;
}

struct PuenteTermico {
  const char* tipo;
  float Construccion::*psi;                        // W/mK
  std::array<float Construccion::*, 6> longitudes; // m, added up
  bool repetido = false, oficial = true;           // shows the figures of another one; known to the registers

  float Longitud(const Construccion& c) const {
    if (psi == &Construccion::U_L_Puentes_pilares && SinPilares(c)) return 0;
    float suma = 0;
    for (auto tramo : longitudes)
      if (tramo) suma += c.*tramo;
    return suma;
  }
};

inline constexpr PuenteTermico PUENTES_LINEALES[] = {
    {"FRENTE_FORJADO", &Construccion::U_L_Puentes_forjados, {&Construccion::Perimetro_forjados}},
    {"UNION_CUBIERTA", &Construccion::U_L_Puentes_cubiertas, {&Construccion::Perimetro_cubiertas}},
    {"ESQUINA_CONVEXA_FORJADO",
     &Construccion::U_L_Puentes_suelo_exterior,
     {&Construccion::Perimetro_suelo_ext},
     false,
     false},
    {"ESQUINA_CONCAVA_CERRAMIENTO",
     &Construccion::U_L_Puentes_esquina_saliente,
     {&Construccion::Longitud_esquinas_sal_menos_ent},
     true,
     false},
    {"ESQUINA_CONVEXA_CERRAMIENTO",
     &Construccion::U_L_Puentes_esquina_saliente,
     {&Construccion::Longitud_esquinas_sal_menos_ent}},
    {"PILAR",
     &Construccion::U_L_Puentes_pilares,
     {&Construccion::Long_pilares_Norte, &Construccion::Long_pilares_Oeste,
      &Construccion::Long_pilares_SurOeste, &Construccion::Long_pilares_Sur,
      &Construccion::Long_pilares_SurEste, &Construccion::Long_pilares_Este}},
    {"UNION_SOLERA_PAREDEXT",
     &Construccion::U_L_Puentes_suelo_terreno,
     {&Construccion::Perimetro_suelo_terreno}},
    {"HUECO_VENTANA", &Construccion::U_L_Puentes_ventanas, {&Construccion::Perimetro_huecos}}};
