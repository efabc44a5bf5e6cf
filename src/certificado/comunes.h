#pragma once
// Figures that the certificate and the file for the register tell alike.
#include "calculo/BaseCalculo.h"
#include <numeric>
#include <span>
#include <string>
#include <vector>

class Edificio;
struct DatosGenerales;

std::string NombreCertificador(const DatosGenerales& datos);

// What is certified, as the official model tells buildings apart.
enum class TipoCertificado { Unifamiliar, Bloque, Vivienda, Terciario };
TipoCertificado TipoDe(const DatosGenerales& datos);

// What brings outdoor air into a tertiary building, in the words of the registers.
struct AireExterior {
  const char *tipo, *ventiladores;  // the system and its fans
  bool central, gratuito, recupera; // an air-handling unit; free cooling; heat recovery
  const char* control;
};
AireExterior AireDe(const DatosGenerales& datos);

// A visit that was made has a date or a note; `numero` counts from 1.
struct Visita {
  int numero;
  std::string fecha;
  std::span<const std::string> nota;
};
std::vector<Visita> VisitasHechas(const Edificio& e);

// kWh and year of the last run.
struct AportesRenovables {
  struct Servicio {
    double biomasa = 0, ambiente = 0, solar = 0;
    double total = 0; // all final energy, photovoltaic electricity included

    double Renovable() const { return biomasa + ambiente + solar; }
  } acs, calefaccion;
  double demandaACS = 0;
  double fotovoltaica = 0;
};
AportesRenovables SumarRenovables(const Edificio& e);

double EmisionesCombustibles(const BaseCalculo& c); // kg CO2/m2 and year, all but electricity

inline double Meses(const TablaMensual& t) { return std::accumulate(t.begin() + 1, t.end(), 0.0); }
inline double Porcentaje(double parte, double total) { return total > 0 ? 100 * parte / total : 0; }
