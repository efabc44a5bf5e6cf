#pragma once
// Thermal zone of a building: its input data and the hourly results of the last run.
#include "Edificio/AreasRecinto.h"
#include "Edificio/SeriesRecinto.h"
#include <string>

class Edificio;

// Input data: what the windows edit and the files keep.
struct DatosRecinto : AreasRecinto {
  std::string Nombre_recinto = "Zona_Térmica_1";
  float Volumen_total_m3 = 300;
  float Suelo_habitable_m2 = 100;         // divisor of every result per m²
  float Caudal_aire_exterior_m3_h = 300;  // only old text projects set this and what follows
  std::string Uso = "Media";              // internal-load intensity
  std::string Control = "16 h";           // daily operation
  float VEEI_proyecto = 4, VEEI_HE3 = 10; // lighting efficiency value of the design, its limit
  float Carga_iluminacion_W_m2 = 20;

  float& Area(const FamiliaAreas& f, int k, int o = 0) { return this->*f.campo[k - 1][o]; }
  float Area(const FamiliaAreas& f, int k, int o = 0) const {
    return f.campo[k - 1][o] ? this->*f.campo[k - 1][o] : 0;
  }

  // Areas by type k = 1.. and orientation o = 0..5
  float& Cubierta_horiz_sol_m2(int k) { return Area(CUBIERTA_HORIZ_SOL, k); } // horizontal roof, total area
  float Cubierta_horiz_sol_m2(int k) const { return Area(CUBIERTA_HORIZ_SOL, k); }
  float& Cubierta_horiz_sombra_m2(int k) { return Area(CUBIERTA_HORIZ_SOMBRA, k); } // its shaded part
  float Cubierta_horiz_sombra_m2(int k) const { return Area(CUBIERTA_HORIZ_SOMBRA, k); }
  float& Cubierta_incl_m2(int k, int o) { return Area(CUBIERTA_INCL, k, o); } // inclined roof, total area
  float Cubierta_incl_m2(int k, int o) const { return Area(CUBIERTA_INCL, k, o); }
  float& Cubierta_incl_Sombra_m2(int k, int o) { return Area(CUBIERTA_INCL_SOMBRA, k, o); } // its shaded part
  float Cubierta_incl_Sombra_m2(int k, int o) const { return Area(CUBIERTA_INCL_SOMBRA, k, o); }
  float& Cubierta_techo_ventilado_m2(int k) {
    return Area(CUBIERTA_TECHO_VENTILADO, k);
  } // ceiling under a ventilated attic
  float Cubierta_techo_ventilado_m2(int k) const { return Area(CUBIERTA_TECHO_VENTILADO, k); }
  float& Cubierta_buhardilla_ext_m2(int k) { return Area(CUBIERTA_BUHARDILLA_EXT, k); } // roof of that attic
  float Cubierta_buhardilla_ext_m2(int k) const { return Area(CUBIERTA_BUHARDILLA_EXT, k); }
  float& Cubierta_adiabatico_m2(int k) { return Area(CUBIERTA_ADIABATICO, k); } // adiabatic roof
  float Cubierta_adiabatico_m2(int k) const { return Area(CUBIERTA_ADIABATICO, k); }
  float& Cubierta_terreno_m2(int k) { return Area(CUBIERTA_TERRENO, k); } // roof against the ground
  float Cubierta_terreno_m2(int k) const { return Area(CUBIERTA_TERRENO, k); }
  float& Muro_ext_m2(int k, int o) { return Area(MURO_EXT, k, o); } // exterior wall, total area
  float Muro_ext_m2(int k, int o) const { return Area(MURO_EXT, k, o); }
  float& Muro_ext_Var_m2(int k, int o) {
    return Area(MURO_EXT_VAR, k, o);
  } // part of it outside the first facade plane; none to the north
  float Muro_ext_Var_m2(int k, int o) const { return Area(MURO_EXT_VAR, k, o); }
  float& Muro_otro_local_m2(int k) { return Area(MURO_OTRO_LOCAL, k); } // wall to an unheated room
  float Muro_otro_local_m2(int k) const { return Area(MURO_OTRO_LOCAL, k); }
  float& Muro_otro_local_ext_m2(int k) { return Area(MURO_OTRO_LOCAL_EXT, k); } // outer envelope of that room
  float Muro_otro_local_ext_m2(int k) const { return Area(MURO_OTRO_LOCAL_EXT, k); }
  float& Muro_al_terreno_m2(int k) { return Area(MURO_AL_TERRENO, k); } // wall against the ground
  float Muro_al_terreno_m2(int k) const { return Area(MURO_AL_TERRENO, k); }
  float& Muro_adiabatico_m2(int k) { return Area(MURO_ADIABATICO, k); } // party wall
  float Muro_adiabatico_m2(int k) const { return Area(MURO_ADIABATICO, k); }
  float& Suelo_al_terreno_m2(int k) { return Area(SUELO_AL_TERRENO, k); } // floor on the ground
  float Suelo_al_terreno_m2(int k) const { return Area(SUELO_AL_TERRENO, k); }
  float& Perimetro_Ext_Suelo_Terreno_m(int k) {
    return Area(PERIMETRO_EXT_SUELO_TERRENO, k);
  } // its exposed perimeter, m
  float Perimetro_Ext_Suelo_Terreno_m(int k) const { return Area(PERIMETRO_EXT_SUELO_TERRENO, k); }
  float& Suelo_ext_m2(int k) { return Area(SUELO_EXT, k); } // floor over outdoor air
  float Suelo_ext_m2(int k) const { return Area(SUELO_EXT, k); }
  float& Suelo_otro_local_m2(int k) { return Area(SUELO_OTRO_LOCAL, k); } // floor over an unheated room
  float Suelo_otro_local_m2(int k) const { return Area(SUELO_OTRO_LOCAL, k); }
  float& Suelo_otro_local_ext_m2(int k) {
    return Area(SUELO_OTRO_LOCAL_EXT, k);
  } // outer envelope of that room
  float Suelo_otro_local_ext_m2(int k) const { return Area(SUELO_OTRO_LOCAL_EXT, k); }
  float& Suelo_vacio_sanitario_m2(int k) {
    return Area(SUELO_VACIO_SANITARIO, k);
  } // floor over a crawl space
  float Suelo_vacio_sanitario_m2(int k) const { return Area(SUELO_VACIO_SANITARIO, k); }
  float& Perimetro_Ext_Vacio_Sanitario_m(int k) {
    return Area(PERIMETRO_EXT_VACIO_SANITARIO, k);
  } // its perimeter, m
  float Perimetro_Ext_Vacio_Sanitario_m(int k) const { return Area(PERIMETRO_EXT_VACIO_SANITARIO, k); }
  float& Suelo_adiabatico_m2(int k) { return Area(SUELO_ADIABATICO, k); } // adiabatic floor
  float Suelo_adiabatico_m2(int k) const { return Area(SUELO_ADIABATICO, k); }

  int& CerramientoReh(int i) { return this->*CERRAMIENTOS_REH[i]; }
  int CerramientoReh(int i) const { return this->*CERRAMIENTOS_REH[i]; }

  bool operator==(const DatosRecinto&) const = default;
};

// About 1.5 MB: always on the heap, handled by pointer.
class Recinto : public DatosRecinto,
                public SeriesRecinto,
                public SeriesGeneradores,
                public ValoresPreparados {
public:
  ::Edificio* Edificio = nullptr; // building that lists the zone; not owned

  Recinto() = default;
  Recinto(const Recinto& o); // without owner and generator series
  Recinto& operator=(const Recinto&) = delete;
  virtual ~Recinto() = default;
  virtual std::string NombreClase() const { return "Recinto"; }
};
