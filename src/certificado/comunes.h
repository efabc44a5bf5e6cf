#pragma once
// Figures that the certificate and the file for the register tell alike.
#include "calculo/BaseCalculo.h"
#include <numeric>
#include <string>

class Edificio;
class Huecos;

std::string PerfilUso(int tipologia); // the name of the code for DatosGenerales::Tipologia_edificio
float AreaGrupo(const Huecos& grupo); // m2 of all its openings; horizontal ones count in skylights alone

// kWh and year of the last run.
struct AportesRenovables {
  struct Servicio {
    double biomasa = 0, ambiente = 0, solar = 0;
    double total = 0; // all final energy, photovoltaic electricity included

    double Renovable() const { return biomasa + ambiente + solar; }
  } acs, calefaccion;
  double demandaACS = 0, fotovoltaica = 0;
};
AportesRenovables SumarRenovables(const Edificio& e);

inline double Meses(const TablaMensual& t) { return std::accumulate(t.begin() + 1, t.end(), 0.0); }
inline double Porcentaje(double parte, double total) { return total > 0 ? 100 * parte / total : 0; }
