// Final energy into primary energy and CO2, by carrier.
#include "calculo/calificacion/conversion.h"
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/xml.h"
#include "Ufunbas/entrada.h"
#include <algorithm>

namespace {
// Position = slot of the factor tables, which follow the order of the factor file.
constexpr const char* PORTADORES[13] = {nullptr,
                                        COMB_ELEC_PENINSULA,
                                        nullptr,
                                        COMB_ELEC_BALEARES,
                                        COMB_ELEC_CANARIAS,
                                        COMB_ELEC_CEUTAMELILLA,
                                        COMB_GASOLEO,
                                        COMB_GLP,
                                        COMB_GAS,
                                        COMB_CARBON,
                                        COMB_BIO_OTROS,
                                        COMB_BIO_PELLET,
                                        COMB_SOLAR_TERMICA};

enum Factor { CO2, EP_TOTAL, EP_R, EP_NO_R };

struct PortadorFijo {
  const char* nombre;
  double factor[4]; // as enum Factor
};
constexpr PortadorFijo FIJOS[] = {{COMB_AMBIENTE, {0, 1, 1, 0}},
                                  {COMB_FOTOVOLTAICA, {0, 1, 1, 0}},
                                  {COMB_BIOCARBURANTES, {0, 1.24, 1.04, 0.24}}};

// Carriers that a kind of conversion may be asked for.
constexpr const char* CONVERTIBLES[] = {COMB_ELECTRICIDAD,  COMB_GAS,         COMB_GASOLEO,   COMB_GLP,
                                        COMB_CARBON,        COMB_BIO_PELLET,  COMB_BIO_OTROS, COMB_AMBIENTE,
                                        COMB_SOLAR_TERMICA, COMB_FOTOVOLTAICA};

float Convertir(const calculo& c, const float (&tabla)[13], Factor factor, std::string portador,
                float energia) {
  if (portador == COMB_ELECTRICIDAD)
    portador = ElectricidadDe(c.m_ptredificio->ObtenerLocalizacion().Provincia);
  for (int i = 0; i < 13; ++i)
    if (PORTADORES[i] && portador == PORTADORES[i]) return float(double(energia) * tabla[i]);
  for (auto& f : FIJOS)
    if (portador == f.nombre) return float(energia * f.factor[factor]);
  return 0;
}
} // namespace

const char* ElectricidadDe(const std::string& provincia) {
  if (provincia == "Illes Balears") return COMB_ELEC_BALEARES;
  if (provincia == "Santa Cruz de Tenerife" || provincia == "Las Palmas") return COMB_ELEC_CANARIAS;
  if (provincia == "Ceuta" || provincia == "Melilla") return COMB_ELEC_CEUTAMELILLA;
  return COMB_ELEC_PENINSULA;
}

void CargarFactoresConversion(calculo& c) {
  const XMLNode vectores =
      XMLNode::Abrir(RutaDatos("database/FactoresConversion.xml"), "FACTORES_CONVERSION");
  const int numero = std::min(vectores.NumeroHijos(), 13);
  for (int i = 0; i < numero; ++i) {
    const XMLNode vector = vectores.Hijo(i);
    c.FactorCO2[i] = TFunBas::TextoAReal(vector.Atributo("CO2"));
    c.FactorEPR[i] = TFunBas::TextoAReal(vector.Atributo("EPR"));
    c.FactorEPNoR[i] = TFunBas::TextoAReal(vector.Atributo("EPNoR"));
    c.FactorEPTotal[i] = TFunBas::TextoAReal(vector.Atributo("EPTotal"));
  }
}

float ConvertirCO2(const calculo& c, const std::string& portador, float energia) {
  return Convertir(c, c.FactorCO2, CO2, portador, energia);
}
float ConvertirEPTotal(const calculo& c, const std::string& portador, float energia) {
  return Convertir(c, c.FactorEPTotal, EP_TOTAL, portador, energia);
}
float ConvertirEPR(const calculo& c, const std::string& portador, float energia) {
  return Convertir(c, c.FactorEPR, EP_R, portador, energia);
}
float ConvertirEPNoR(const calculo& c, const std::string& portador, float energia) {
  return Convertir(c, c.FactorEPNoR, EP_NO_R, portador, energia);
}

float ConvertirEnergia(const calculo& c, const std::string& portador, int clase, float energia) {
  if (clase == 0) return energia;
  if (std::find(std::begin(CONVERTIBLES), std::end(CONVERTIBLES), portador) == std::end(CONVERTIBLES))
    return 0;
  switch (clase) {
  case 1:
    return ConvertirEPTotal(c, portador, energia);
  case 2:
    return ConvertirEPNoR(c, portador, energia);
  case 3:
    return ConvertirEPR(c, portador, energia);
  case 4:
    return ConvertirCO2(c, portador, energia);
  }
  return 0;
}
