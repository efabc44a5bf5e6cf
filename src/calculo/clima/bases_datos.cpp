// What every run reads from the reference databases: conversion factors, default equipment, and the mains
// water and January weather of the provincial capital.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "plataforma/xml.h"
#include "Ufunbas/Ufunbas.h"
#include <algorithm>

// The position of a child in the file is its index in the four arrays, so the order there matters.
// A shorter file leaves the remaining entries as they were, which is why CargarDatosHorarios
// clears them first.
void calculo::CargarFactoresConversion() {
  const XMLNode vectores =
      XMLNode::Abrir(RutaDatos("database/FactoresConversion.xml"), "FACTORES_CONVERSION");
  const int numero = std::min(vectores.NumeroHijos(), 13);
  for (int i = 0; i < numero; ++i) {
    const XMLNode vector = vectores.Hijo(i);
    FactorCO2[i] = TFunBas::TextoAReal(vector.Atributo("CO2"));
    FactorEPR[i] = TFunBas::TextoAReal(vector.Atributo("EPR"));
    FactorEPNoR[i] = TFunBas::TextoAReal(vector.Atributo("EPNoR"));
    FactorEPTotal[i] = TFunBas::TextoAReal(vector.Atributo("EPTotal"));
  }
}

void calculo::CargarValoresDefecto() {
  const XMLNode valores = XMLNode::Abrir(RutaDatos("database/Defecto.xml"), "DEFECTO").Hijo("DEFECTO");
  // The suffix completes the attribute name: a typology below 3 reads RENDACSR and COMBACSR, the
  // others RENDACST and COMBACST.
  const char* uso = m_ptredificio->ObtenerDatosGenerales().Tipologia_edificio < 3 ? "R" : "T";
  const auto rendimiento = [&](const std::string& nombre) {
    return TFunBas::TextoAReal(valores.Atributo(nombre + uso));
  };
  RENDACS = rendimiento("RENDACS");
  COMBACS = valores.Atributo(std::string("COMBACS") + uso);
  RENDCALE = rendimiento("RENDCALE");
  COMBCALE = valores.Atributo(std::string("COMBCALE") + uso);
  RENDREFRI = float(rendimiento("RENDREFRI") * 0.7); // nominal to seasonal
  COMBREFRI = valores.Atributo(std::string("COMBREFRI") + uso);
}

// Returns whether a capital matched the province. The climate is written back in either case,
// unchanged when none did. With several matches the last one wins.
bool calculo::CargarCapitales() {
  struct Mes {
    const char* atributo;
    int dias;
    double gradiente; // K per metre above the capital
  };
  constexpr double INVIERNO = 0.0066, VERANO = 0.0033;
  constexpr Mes MESES[12] = {{"TRENE", 31, INVIERNO}, {"TRFEB", 28, INVIERNO}, {"TRMAR", 31, INVIERNO},
                             {"TRABR", 30, VERANO},   {"TRMAY", 31, VERANO},   {"TRJUN", 30, VERANO},
                             {"TRJUL", 31, VERANO},   {"TRAGO", 31, VERANO},   {"TRSEP", 30, VERANO},
                             {"TROCT", 31, INVIERNO}, {"TRNOV", 30, INVIERNO}, {"TRDIC", 31, INVIERNO}};

  const Localizacion& lugar = m_ptredificio->ObtenerLocalizacion();
  DatosClimaticos clima = m_ptredificio->ObtenerDatosClimaticos();
  const XMLNode capitales = XMLNode::Abrir(RutaDatos("database/Capitales.xml"), "CAPITALES");
  const int numero = capitales.NumeroHijos();
  bool conocida = false;
  for (int i = 0; i < numero; ++i) {
    const XMLNode capital = capitales.Hijo(i);
    if (capital.Atributo("P") != lugar.Provincia) continue;
    conocida = true;
    const auto leer = [&](const char* atributo) { return TFunBas::TextoAReal(capital.Atributo(atributo)); };

    // The altitude difference is negative for a place below its capital, and the mains water then
    // comes out warmer.
    const int cota = int(leer("Cota")), desnivel = lugar.asnm - cota;
    double media = 0;
    for (int m = 0; m < 12; ++m) {
      // Months take 1 to 12, since element 0 holds the yearly mean. At 500 m above the capital
      // January water is 3.3 K colder and June water 1.65 K.
      clima.TemperaturaAguaRed[m + 1] = float(leer(MESES[m].atributo) - desnivel * MESES[m].gradiente);
      media += MESES[m].dias * double(clima.TemperaturaAguaRed[m + 1]);
    }
    // The months were weighted by their days, which add up to 365.
    clima.TemperaturaAguaRed[0] = float(media / 365);

    // Higher up it is colder, with the same vapour in the air.
    const float t = leer("TMEDENE"), hr = leer("HUMENE");
    // Vapour pressure at the capital, taken before the temperature is lowered because it is what
    // stays constant on the way up.
    const double presion = TFunBas::PresionSaturacion(t) * hr * 0.01;
    clima.TemperaturaEneroCapital = clima.TemperaturaEnero = t;
    clima.HumedadEneroCapital = clima.HumedadEnero = hr;
    // Unlike the water, the January air is corrected upwards only; a lower place keeps the figures
    // of the capital.
    if (desnivel > 0) {
      // One kelvin per 100 m. Colder air saturates at a lower pressure, so the relative humidity
      // rises and has to be capped at 100 %.
      clima.TemperaturaEnero = float(t - desnivel * 0.01);
      clima.HumedadEnero =
          float(std::min(100.0, 100 * presion / TFunBas::PresionSaturacion(clima.TemperaturaEnero)));
    }
    clima.CotaCapital = cota;
    // Worked out again from the final pair: where the cap applied, it is lower than the pressure
    // at the capital.
    clima.PresionVaporEnero =
        float(TFunBas::PresionSaturacion(clima.TemperaturaEnero) * clima.HumedadEnero * 0.01);
  }
  m_ptredificio->AsignarDatosClimaticos(clima);
  return conocida;
}
