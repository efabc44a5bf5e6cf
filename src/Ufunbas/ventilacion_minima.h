#pragma once
// Outdoor air that a building needs; loads of a tertiary one as they follow from its people and its lighting.
#include <string>

class Edificio;
struct DatosGenerales;

inline constexpr float AIRE_USUAL = 0.63f; // 1/h, of dwellings of which nobody knows any
// Air changes an hour that the dwellings need at least (CTE-HS3, table 2.1); 0 for other uses.
float CaudalMinimoHS3(const Edificio& edificio);
// Outdoor air that the air changes in use come to, m3/h.
float CaudalAireExterior(const Edificio& edificio);

// Heat of one person by activity, W; `conocido` false: a text of no list, whose heat the user gives.
struct CalorPersona {
  float sensible, latente;
  bool conocido;
};
CalorPersona CalorDeActividad(const std::string& actividad);
// Gains at full occupancy, W/m2, from the heat and the floor area of a person; 0 without area.
void CalcularCargasOcupacion(DatosGenerales& datos);

// Outdoor air that a class of indoor air asks for, one of CLASES_IDA.
float CalcularCaudalVentilacionIDA(const Edificio& edificio, const std::string& clase); // m3/h
float CalcularRenovacionesIDA(const Edificio& edificio, const std::string& clase);      // 1/h

// Installed lighting and the share of the shop windows, W/m2.
float CargaIluminacion(const DatosGenerales& datos, float superficie);
// Limit of the lighting efficiency of a kind of premises; 0: given by the user.
float LimiteVEEI(const std::string& local);
// Lamps may take more where the light is very strong, W/m2.
constexpr float MUCHA_LUZ = 600; // lux
constexpr float PotenciaLuzMaxima(float lux) { return lux >= MUCHA_LUZ ? 25 : 10; }
const char* NivelCargaInterna(float cfi); // W/m2
