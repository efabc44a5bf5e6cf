#pragma once
// A group of equal windows, and its windows by orientation.
#include <array>
#include <string>
#include <vector>

class Edificio;
class Recinto;

// Obstacles, spacing and correction factors of a column.
struct DatosColumna {
  // Obstacle in front of the next orientation (toward the east), of this one and of the previous one, m
  float Distancia_obstaculo_siguiente = 0, Distancia_obstaculo_propio = 0, Distancia_obstaculo_anterior = 0;
  float Altura_obstaculo_siguiente = 0, Altura_obstaculo_propio = 0, Altura_obstaculo_anterior = 0;
  float Separacion_ventanas_vertical = 3.0f; // vertical pitch, m

  // Only the reference building sets them: U, solar factor in summer, glazed area
  float Factor_U = 1, Factor_FS = 1, Factor_superficie = 1;

  bool operator==(const DatosColumna&) const = default;
};

struct ColumnaHuecos : DatosColumna {
  std::vector<Recinto*> Recintos; // one entry a window, lowest first: its zone, not owned

  float Area_huecos_m2 = 0;          // glazed area, set by each run
  std::array<float, 11> Historial{}; // solar gains of the last ten evaluations, W; [0] unused

  ColumnaHuecos() = default;
  ColumnaHuecos(int n, float separacion, int posicion, Edificio* edificio); // n windows of zone 0
  ColumnaHuecos(const ColumnaHuecos&) = default;
  // Replaces the values but APPENDS the windows.
  ColumnaHuecos& operator=(const ColumnaHuecos& o);

  void AnadirVentanas(int n, Recinto* zona);
  void QuitarVentanas(int n); // from the end
  int NumeroVentanas() const { return static_cast<int>(Recintos.size()); }
};

enum ClaseHueco { VENTANA, PUERTA, LUCERNARIO, ESCAPARATE };

// Value part of a group: what the windows tab edits and the project file keeps.
struct DatosHuecos {
  std::string Nombre_hueco = "Grupo_1"; // the same name for every new group
  float Ancho_m = 2.0f, Alto_m = 1.0f;  // one opening, m
  int Tipo_de_hueco = VENTANA;          // ClaseHueco
  float Distancia_alero_m = 0;          // from the window head up to the overhang, m
  float Longitud_alero_m = 0;           // projection of the overhang, m; for a skylight the depth of its well
  float Retranqueo_m = 0;               // setback, m
  int Indice_tipo_cristal = 0;          // glazing family 0..5
  int Indice_cristal_concreto = 0;      // position in the family's code list, -1 none
  int Indice_marco = 0;                 // frame kind 0..7
  int Indice_tipo_junta = 0;            // joint kind 0..12
  int Indice_tipo_sombra_fija = 0;      // fixed shading, list position
  int Indice_tipo_sombra_movil = 0;     // movable device 0..13, 0 none
  int Indice_tipo_control_Verano = 0, Indice_tipo_control_Invierno = 0; // its control
  float U_cristal_W_m2K = 5.7f;                                         // glass U, W/(m²·K)
  int HuecoReh = 0;                                                     // 1 = renovated
  float FS_cristal_tanto_por_uno = 0.85f;                               // glass solar factor, 0..1
  float U_marco_W_m2K = 5.7f;                                           // frame U
  float Fraccion_marco_tanto_por_cien = 10;                             // frame share, %
  // multipliers
  float Valor_multiplicativo_FS_verano = 1.0f, Valor_multiplicativo_FS_invierno = 1.0f,
        Valor_multiplicativo_U_verano = 1.0f, Valor_multiplicativo_U_invierno = 1.0f;
  float Permeabilidad_Ventanas = 50; // m³/(h·m²) at 100 Pa
  int Existe_Caja_persiana = 1;      // 0 = there IS a shutter box, 1 = none
  // 0 "Sin aislamiento", 1 "1-2 cm aislamiento", 2 "2-4 cm aislamiento", 3 "Se falicita U"
  int Tipo_de_U_Caja_persiana = 1;
  float U_Caja_de_persiana_W_m2K = 0; // W/(m²·K)
  // 0 "Estanco", 1 "1 mm rendija", 2 "2 mm rendija", 3 "Se facilita V"
  int Tipo_de_Vinf_Caja_persiana = 0;
  float Vinf_Caja_de_persiana_m3_h = 0;    // leakage per metre of box, m³/(h·m)
  float Altura_Caja_de_persiana_m = 0.25f; // m

  bool operator==(const DatosHuecos&) const = default;
};

// Lives on the heap: the constructors hand it to a building, which owns it.
class Huecos : public DatosHuecos {
public:
  ::Edificio* Edificio = nullptr; // building that lists the group

  // By position: north, west, south-west, south, south-east, east, one never filled, horizontal
  std::array<ColumnaHuecos, 8> Columnas;
  ColumnaHuecos* const Columna_norte = &Columnas[0];
  ColumnaHuecos* const Columna_oeste = &Columnas[1];
  ColumnaHuecos* const Columna_sur_oeste = &Columnas[2];
  ColumnaHuecos* const Columna_sur = &Columnas[3];
  ColumnaHuecos* const Columna_sur_este = &Columnas[4];
  ColumnaHuecos* const Columna_este = &Columnas[5];
  ColumnaHuecos* const Columna7 = &Columnas[6];
  ColumnaHuecos* const Columna_Hz = &Columnas[7];

  float U_hueco = 0;                        // U of the whole opening, set by each run
  float FS_hueco = 0;                       // solar factor of the whole opening, set by each run
  std::array<float, 25> U_horas_verano{};   // U per hour 1..24 of a summer day with the movable shading
  std::array<float, 25> U_horas_invierno{}; // the same, winter

  explicit Huecos(::Edificio* edificio);
  Huecos(const Huecos& origen); // listed in the source's building until AdoptarHuecos
  Huecos& operator=(const Huecos&) = delete;

  float ObtenerAncho() const { return Ancho_m; }
};
