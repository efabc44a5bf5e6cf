/*
 * Tables that tie the slots of elements beside unheated rooms or against the ground to the fields
 * of Construccion that describe their surroundings. The fields are kept as pointers to members, so
 * one loop can serve a whole table: with a Construccion c, c.*fila.profundidad reads the value for
 * that row. The tables hold no building data themselves, and the same rows serve any Construccion.
 */
#pragma once
// Elements whose heat doesn't leave for the open air: what lies behind them, and where the building holds it.
#include "Edificio/Edificio.h"

// The two references bind to area families that exist elsewhere; a row copies nothing of them.
struct ElementoLocal { // beside an unheated room; the outer skin of that room
  int ranura, exterior;
  const FamiliaAreas &area, &areaExterior;
  int tipo;
  int Construccion::*renovacion;
};
// Each family has two rows, tipo 1 and 2, and each row names its own field of air changes. Slot,
// outer slot and field must change together.
inline constexpr ElementoLocal LOCALES[] = {
    {Ranura::MuroOtro3, Ranura::MuroExt6, MURO_OTRO_LOCAL, MURO_OTRO_LOCAL_EXT, 1,
     &Construccion::Renovacion_Otro_Local1},
    {Ranura::MuroOtro7, Ranura::MuroExt7, MURO_OTRO_LOCAL, MURO_OTRO_LOCAL_EXT, 2,
     &Construccion::Renovacion_Otro_Local2},
    {Ranura::TechoVent1, Ranura::TechoVent2, CUBIERTA_TECHO_VENTILADO, CUBIERTA_BUHARDILLA_EXT, 1,
     &Construccion::Renovacion_Buhardilla1},
    {Ranura::TechoVent3, Ranura::TechoVent4, CUBIERTA_TECHO_VENTILADO, CUBIERTA_BUHARDILLA_EXT, 2,
     &Construccion::Renovacion_Buhardilla2},
    {Ranura::SueloVent1, Ranura::MuroExt8, SUELO_OTRO_LOCAL, SUELO_OTRO_LOCAL_EXT, 1,
     &Construccion::Renovacion_Otro_Local_suelo1},
    {Ranura::SueloVent3, Ranura::MuroExt9, SUELO_OTRO_LOCAL, SUELO_OTRO_LOCAL_EXT, 2,
     &Construccion::Renovacion_Otro_Local_suelo2},
};

// A buried wall needs only its depth besides its slot.
struct MuroEnterrado {
  int ranura;
  float Construccion::*profundidad;
};
inline constexpr MuroEnterrado MUROS_ENTERRADOS[] = {
    {Ranura::MuroTerr1, &Construccion::Profundidad_muro_enterrado_m1},
    {Ranura::MuroTerr2, &Construccion::Profundidad_muro_enterrado_m2}};

// A ground slab needs its depth and also the kind, width and resistance of its insulation.
struct Solera {
  int ranura;
  float Construccion::*profundidad;
  std::string Construccion::*aislamiento;
  float Construccion::*ancho;
  float Construccion::*resistencia;
};
inline constexpr Solera SOLERAS[] = {
    {Ranura::SueloTerr1, &Construccion::Profundidad_suelo_enterrado_m1,
     &Construccion::Tipo_aislamiento_suelo1, &Construccion::D_Longitud_aislamiento_m1,
     &Construccion::Ra_Resitencia_aislante_m2K_W1},
    {Ranura::SueloTerr2, &Construccion::Profundidad_suelo_enterrado_m2,
     &Construccion::Tipo_aislamiento_suelo2, &Construccion::D_Longitud_aislamiento_m2,
     &Construccion::Ra_Resitencia_aislante_m2K_W2},
    {Ranura::SueloTerr3, &Construccion::Profundidad_suelo_enterrado_m3,
     &Construccion::Tipo_aislamiento_suelo3, &Construccion::D_Longitud_aislamiento_m3,
     &Construccion::Ra_Resitencia_aislante_m2K_W3},
};

// Slots alone, with no field of Construccion attached.
inline constexpr int VACIOS_SANITARIOS[] = {Ranura::SueloOtro1, Ranura::SueloOtro3};
