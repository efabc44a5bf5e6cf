#pragma once
// Constructions of the envelope: a composition lists layers, the building pools their materials.
#include <string>
#include <vector>

struct material {
  std::string Nombre_material;
  float Espesor = 0;                         // m
  float Conductividad = 0;                   // W/(m·K); 0 when the layer is given by its resistance
  float Densidad = 0;                        // kg/m³
  float CalorEspecifico = 0;                 // J/(kg·K)
  std::string Iniciales;                     // two-letter drawing code
  float Resistencia_termica = 0;             // m²K/W
  float Resisvidad_relativa_vapor = 0;       // vapour resistance factor
  std::string Material;                      // kind
  std::string Grupo;                         // group of the database
  std::string Pertenece_a_base_de_datos_CTE; // "SI" for the official catalogue
  std::string Aplicacion;
  int NumeroUsos = 0; // layers that refer to it

  material() = default;
  material(std::string nombre, float espesor, float conductividad, float densidad, float calorEspecifico,
           std::string iniciales, float resistencia, float resisVapor, std::string material,
           std::string grupo, std::string cte, std::string aplicacion);

  // Same name and the same physics: one entry of the pool.
  bool operator==(const material& o) const;

  int ObtenerUsos() const { return NumeroUsos; }
  void IncrementarUsos() { ++NumeroUsos; }
  void DecrementarUsos() { --NumeroUsos; }
};

struct composicion {
  std::string Nombre;
  float U_W_m2K = 0;            // W/(m²·K); typed while there are no layers
  std::vector<material*> Capas; // outer side first; the building owns the materials

  composicion() = default;
  composicion(const composicion&) = delete;
  composicion& operator=(const composicion&) = delete;
  ~composicion() { Vaciar(); }

  // Callers with a new material go through Edificio::AnadirMaterial.
  material* AnadirMaterial(material* m);
  material* QuitarMaterial(int capa);
  void Vaciar();
  const material* ObtenerMaterial(int capa) const { return Capas[capa]; }
  material* ObtenerMaterial(int capa) { return Capas[capa]; }
  int NumeroCapas() const { return static_cast<int>(Capas.size()); }
};
