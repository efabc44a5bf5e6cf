#pragma once
// What the people in a building ask for: outdoor air, and the heat that they give off.
#include <optional>
#include <string>

class Edificio;

// Air changes an hour that the dwellings need at least (CTE-HS3, table 2.1); 0 for other uses.
float CaudalMinimoHS3(const Edificio& edificio);
// Outdoor air that the air changes in use come to, m3/h.
float CaudalAireExterior(const Edificio& edificio);

// Other uses than dwellings: outdoor air of an indoor-air class, "IDA1" to "IDA3".
float ObtenerCaudalPorPersonaIDA(const std::string& clase); // m3/h; 0 for another text
float CalcularCaudalVentilacionIDA(const Edificio& edificio, const std::string& clase); // m3/h
float CalcularRenovacionesIDA(const Edificio& edificio, const std::string& clase);      // 1/h

struct CalorPersona {
  float sensible, latente; // W
  bool operator==(const CalorPersona&) const = default;
};
// Of an activity of the list; nothing for the user's own.
std::optional<CalorPersona> CalorPorPersona(const std::string& actividad);
