// Final energy into primary energy and CO2, by carrier.
#include "calculo/calificacion/conversion.h"
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "plataforma/xml.h"
#include "Ufunbas/entrada.h"
#include <algorithm>

namespace {
// The values index the fixed factors of a carrier, so a new order here would pick the wrong
// quantity without an error.
enum Factor { CO2, EP_TOTAL, EP_R, EP_NO_R }; // as Portador::fijos

// A carrier has its factor either in the loaded table, when its index isn't 0, or fixed in its own
// record. Index 0 therefore means fixed, and entry 0 of the tables is not read here. An unknown
// carrier gives 0. With a factor of 0.25, 100 kWh become 25.
float Convertir(const calculo& c, const float (&tabla)[NUMERO_FACTORES], Factor factor,
                std::string_view nombre, float energia) {
  // Must come before the lookup, since the factors of grid electricity depend on the province.
  if (nombre == COMB_ELECTRICIDAD) nombre = ElectricidadDe(c.m_ptredificio->ObtenerLocalizacion().Provincia);
  const Portador* p = BuscarPortador(nombre);
  if (!p) return 0;
  return float(energia * (p->factor ? double(tabla[p->factor]) : p->fijos[factor]));
}
} // namespace

// Names are compared exactly; any other text, even an empty one, counts as the peninsula.
const char* ElectricidadDe(const std::string& provincia) {
  if (provincia == "Illes Balears") return COMB_ELEC_BALEARES;
  if (provincia == "Santa Cruz de Tenerife" || provincia == "Las Palmas") return COMB_ELEC_CANARIAS;
  if (provincia == "Ceuta" || provincia == "Melilla") return COMB_ELEC_CEUTAMELILLA;
  return COMB_ELEC_PENINSULA;
}

void CargarFactoresConversion(calculo& c) {
  const XMLNode vectores =
      XMLNode::Abrir(RutaDatos("database/FactoresConversion.xml"), "FACTORES_CONVERSION");
  const int numero = std::min(vectores.NumeroHijos(), NUMERO_FACTORES);
  // The position in the file is the index that Portador::factor refers to, so records can't be
  // reordered there alone. Those beyond NUMERO_FACTORES are ignored.
  for (int i = 0; i < numero; ++i) {
    const XMLNode vector = vectores.Hijo(i);
    c.FactorCO2[i] = TFunBas::TextoAReal(vector.Atributo("CO2"));
    c.FactorEPR[i] = TFunBas::TextoAReal(vector.Atributo("EPR"));
    c.FactorEPNoR[i] = TFunBas::TextoAReal(vector.Atributo("EPNoR"));
    c.FactorEPTotal[i] = TFunBas::TextoAReal(vector.Atributo("EPTotal"));
  }
}

// In these four functions table and enumerator must name the same quantity, as the carrier decides
// which of them is used.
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

float ConvertirEnergia(const calculo& c, const std::string& portador, Magnitud en, float energia) {
  // Returned before the lookup, so even an unknown carrier keeps its final energy.
  if (en == Magnitud::EnergiaFinal) return energia;
  // Results hold what generators take, sun and outdoor heat: electricity under its general name.
  const Portador* p = BuscarPortador(portador);
  // Carriers without a vector count as 0, except ambient ones.
  if (!p || (p->vector == VectorEnergetico::Ninguno && p->clase != Portador::Ambiente)) return 0;
  switch (en) {
  case Magnitud::EPTotal:
    return ConvertirEPTotal(c, portador, energia);
  case Magnitud::EPriNoR:
    return ConvertirEPNoR(c, portador, energia);
  case Magnitud::EPriR:
    return ConvertirEPR(c, portador, energia);
  case Magnitud::Emisiones:
    return ConvertirCO2(c, portador, energia);
  // Demand ends here, as it has no conversion factor.
  default:
    return 0;
  }
}
