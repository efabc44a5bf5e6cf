#pragma once
// Results of a run kept in a zone: hourly series of the year and the values prepared before the hourly loop.
#include <array>

// One value for each hour of the climate year: [1] to [8760]. [0] belongs to no hour; [8761] takes the
// state that a store hands on after the last hour.
using SerieHoraria = std::array<float, 8762>;

// Series that a copied variant keeps.
struct SeriesRecinto {
  SerieHoraria DACS{};                 // kWh, + ; hot-water demand
  SerieHoraria CargaACS{};             // kWh, +; the same value, read by the systems
  SerieHoraria DREF{};                 // kWh, ≥ 0; sensible cooling demand
  SerieHoraria DCAL{};                 // kWh, ≤ 0; sensible heating demand
  SerieHoraria DemandaRefrigeracion{}; // W, then kWh; +; at the set point, asked of the systems
  SerieHoraria DemandaCalefaccion{};   // the same of heating; -
  SerieHoraria DACSD{};                // Wh, +; hot water left to default equipment, also where there is none
  SerieHoraria DREFD{};                // Wh, +; sensible cooling by default equipment
  SerieHoraria DCALD{};                // Wh, +; heating by default equipment
  SerieHoraria QIR{};                  // Wh, + when it is colder outside; heat exchanged in the recovery unit
  SerieHoraria DVENT{}; // W during the hour, then kWh; + loss in heating, - gain in cooling, opposite to the
                        // demand; ventilation share of the demand
  SerieHoraria TSR{};   // ºC; air temperature after the recovery unit
  SerieHoraria HFC{};   // 0 or 1; free-cooling hour
  SerieHoraria HBP{};   // 0 or 1; by-pass hour
  SerieHoraria CAE{};   // m³/h; outdoor-air flow
  SerieHoraria CUTA{};  // m³/h; flow of the air-handling unit
  SerieHoraria QEH{};   // Wh, +; extra heat of the humidifier
  SerieHoraria TSL{};   // ºC; air temperature
  SerieHoraria WL{};    // kg/kg; air humidity; written AFTER the systems of the hour
  SerieHoraria TDS1{};  // ºC; solar tank, node 1 (top); entry h = START of hour h, [8761] = end of the year
  SerieHoraria TDS2{};  // ºC; solar tank, node 2
  SerieHoraria TDS3{};  // ºC; solar tank, node 3
  SerieHoraria TDS4{};  // ºC; solar tank, node 4
  SerieHoraria TDS5{};  // ºC; solar tank, node 5 (bottom); 0 marks "not simulated yet"
  SerieHoraria DIFT{};  // K; air temperature - set point in occupied hours off the set point, else 0

  bool operator==(const SeriesRecinto&) const = default;
};

// Series of the generators and the solar installation; a copied variant starts without them.
struct SeriesGeneradores {
  SerieHoraria ASF{};                        // kWh, +; photovoltaic production
  SerieHoraria ConsumoBombasACS{};           // Wh; pumps of the hot-water side
  SerieHoraria ConsumoBombasRefrigeracion{}; // Wh; cooling pumps
  SerieHoraria ConsumoBombasCalefaccion{};   // Wh; heating pumps
  SerieHoraria QFrioTotalHora{};             // Wh, +; total cold delivered
  SerieHoraria QFrioSensibleHora{};          // Wh, +; sensible cold delivered
  SerieHoraria ConsumoFrioHora{};            // Wh; final energy for cooling
  SerieHoraria QCalorHora{};                 // Wh, +; heating delivered
  SerieHoraria ConsumoCalorHora{};           // Wh; final energy for heating
  SerieHoraria QCalderaHibridoHora{};        // Wh, +; heating delivered by the boiler of a hybrid
  SerieHoraria ConsumoCalderaHibridoHora{};  // Wh; its final energy
  SerieHoraria QACSHora{};     // kWh, +; hot-water heat delivered: the one generator series in kWh
  SerieHoraria ApoyoACSHora{}; // Wh; electric back-up of a hot-water heat pump
  SerieHoraria PerdidaDepositoSolarHora{}; // Wh, +; loss of the solar tank
  SerieHoraria VentiladoresFrioHora{};     // Wh; fans, cooling side
  SerieHoraria VentiladoresCalorHora{};    // Wh; fans, heating side
  SerieHoraria CV{};                       // Wh; ventilation fans
};

// Between a zone and the outdoor air through the ground, W/K: steady, and for the yearly swing on each side.
struct CoeficientesTerreno {
  float estacionario = 0, interior = 0, exterior = 0;

  bool operator==(const CoeficientesTerreno&) const = default;
};

// Prepared once a run for the hourly loop.
struct ValoresPreparados {
  float HorasUso = 0; // occupied hours of the last run
  // response series, W/K; row 0 = sum of all families, rows 1 to 18 by family of elements; column = hours
  // BACK (0..23), not hour of the day
  std::array<std::array<float, 24>, 19> FactoresRespuesta{};
  // habitable floor
  std::array<float, 24> FactoresRespuestaSuelo{};
  // inner slabs
  std::array<float, 24> FactoresRespuestaForjados{};
  // conductance per family, W/K; [0] = total
  std::array<float, 17> UAElementos{};
  std::array<CoeficientesTerreno, 3> Soleras{};
  std::array<CoeficientesTerreno, 2> MurosEnterrados{};
  // thermal bridges of the building, W/K; zone 0 only, so the default 0 of other zones matters
  float CoefPuentesTermicos = 0;
  // shutter-box leakage, m³/h
  float InfiltracionCajasPersiana = 0;
  // window leakage at 100 Pa, m³/h
  float InfiltracionVentanas = 0;
  // window conductance at hour of the day 1..24 in summer, W/K
  std::array<float, 25> UAHuecosVerano{};
  // the same in winter
  std::array<float, 25> UAHuecosInvierno{};

  bool operator==(const ValoresPreparados&) const = default;
};
