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

  float& Area(const FamiliaAreas& f, int tipo, int orientacion = 0) {
    return (this->*f.areas)(tipo, orientacion);
  }
  float Area(const FamiliaAreas& f, int tipo, int orientacion = 0) const {
    return (this->*f.areas)(tipo, orientacion);
  }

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
  Recinto(const Recinto& o) // without owner and generator series
      : DatosRecinto(o), SeriesRecinto(o), SeriesGeneradores(), ValoresPreparados(o) {
    UAHuecosVerano[0] = UAHuecosInvierno[0] = 0;
  }
  Recinto& operator=(const Recinto&) = delete;
  virtual ~Recinto() = default;
  virtual std::string NombreClase() const { return "Recinto"; }
};
