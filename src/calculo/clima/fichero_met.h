#pragma once
// The climate file of a zone: a title, a location line and 8760 hours of 13 tabbed fields. Official files and
// those that the build generates have the same form.
#include <string>
#include <vector>

struct HoraMet {
  float Temperatura = 0, Cielo = 0;       // C
  float Directa = 0, Difusa = 0;          // on the horizontal, W/m2
  float Humedad = 0, HumedadRelativa = 0; // kg/kg; %
  float Azimut = 0, Cenit = 0;            // degrees

  bool operator==(const HoraMet&) const = default;
};

struct FicheroMet {
  std::string Error;   // why the file can't serve; then the rest is of no use
  std::string Latitud; // as written, where tabs part the location line
  std::vector<HoraMet> Horas;
};

FicheroMet AbrirFicheroMet(const std::string& ruta);
std::string LeerCabeceraFicheroMet(const std::string& ruta); // its first line; "" without a file

class Edificio;
// "2022" where the postcode names the climate of another year, "" on the official data.
std::string OtroClima(const Edificio& edificio);
std::string RutaClima(const Edificio& edificio); // by its place, climate zone and data set
