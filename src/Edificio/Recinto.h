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

  // Areas by type k = 1.. and orientation o = 0..5: Muro_ext_m2(k, o) is the field Muro_ext_<o>_m2_<k>.
  // clang-format off
#define AREA(nombre, familia)                       \
  float& nombre(int k) { return Area(familia, k); } \
  float nombre(int k) const { return Area(familia, k); }
#define AREA_ORIENTADA(nombre, familia)                       \
  float& nombre(int k, int o) { return Area(familia, k, o); } \
  float nombre(int k, int o) const { return Area(familia, k, o); }
  AREA(Cubierta_horiz_sol_m2, CUBIERTA_HORIZ_SOL)
  AREA(Cubierta_horiz_sombra_m2, CUBIERTA_HORIZ_SOMBRA)
  AREA_ORIENTADA(Cubierta_incl_m2, CUBIERTA_INCL)
  AREA_ORIENTADA(Cubierta_incl_Sombra_m2, CUBIERTA_INCL_SOMBRA)
  AREA(Cubierta_techo_ventilado_m2, CUBIERTA_TECHO_VENTILADO)
  AREA(Cubierta_buhardilla_ext_m2, CUBIERTA_BUHARDILLA_EXT)
  AREA(Cubierta_adiabatico_m2, CUBIERTA_ADIABATICO)
  AREA(Cubierta_terreno_m2, CUBIERTA_TERRENO)
  AREA_ORIENTADA(Muro_ext_m2, MURO_EXT)
  AREA_ORIENTADA(Muro_ext_Var_m2, MURO_EXT_VAR)
  AREA(Muro_otro_local_m2, MURO_OTRO_LOCAL)
  AREA(Muro_otro_local_ext_m2, MURO_OTRO_LOCAL_EXT)
  AREA(Muro_al_terreno_m2, MURO_AL_TERRENO)
  AREA(Muro_adiabatico_m2, MURO_ADIABATICO)
  AREA(Suelo_al_terreno_m2, SUELO_AL_TERRENO)
  AREA(Perimetro_Ext_Suelo_Terreno_m, PERIMETRO_EXT_SUELO_TERRENO)
  AREA(Suelo_ext_m2, SUELO_EXT)
  AREA(Suelo_otro_local_m2, SUELO_OTRO_LOCAL)
  AREA(Suelo_otro_local_ext_m2, SUELO_OTRO_LOCAL_EXT)
  AREA(Suelo_vacio_sanitario_m2, SUELO_VACIO_SANITARIO)
  AREA(Perimetro_Ext_Vacio_Sanitario_m, PERIMETRO_EXT_VACIO_SANITARIO)
  AREA(Suelo_adiabatico_m2, SUELO_ADIABATICO)
#undef AREA
#undef AREA_ORIENTADA
  // clang-format on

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
