#pragma once
// Improvement study of a building: notes and, for each measure, results, cost and payback.
#include <array>
#include <map>
#include <string>

// By measure number: 1 the building without measures, 2..285 the measures, 286 the closing run; 0 unused.
using ColumnaMedidas = std::array<float, 287>;
using ColumnaLetras = std::array<std::string, 287>; // "A".."G", "( - )", "" never run

// Values per m² of floor and year: kWh, kg CO2 for the emissions.
struct EstudioModificaciones {
  // notes on the first three ticked measures, lines 0..9 of a row; line 10 unused
  std::array<std::array<std::string, 11>, 3> NotasMejoras{};
  // what was written on the others: files lack it
  std::map<int, std::array<std::string, 11>> NotasEnEspera;
  // notes of up to three site visits, same layout
  std::array<std::array<std::string, 11>, 3> NotasVisitas{};
  // heating + cooling + hot-water demand (no lighting, no ventilation)
  ColumnaMedidas DemandaTotal{};
  ColumnaMedidas DemandaCalefaccion{}; // heating demand, positive
  ColumnaLetras LetraDemandaCalefaccion{};
  ColumnaMedidas DemandaRefrigeracion{}; // cooling demand
  // letter, "( - )" in zones without cooling rating
  ColumnaLetras LetraDemandaRefrigeracion{};
  ColumnaMedidas EnergiaFinalTotal{}; // final energy, total
  // grid electricity and fuels only: what a certificate calls final energy; the total counts ventilation too
  ColumnaMedidas ConsumoFinalTotal{};
  ColumnaMedidas ConsumoFinalACS{}, ConsumoFinalCalefaccion{}, ConsumoFinalRefrigeracion{},
      ConsumoFinalIluminacion{};
  ColumnaMedidas EnergiaFinalACS{};           // final energy, hot water
  ColumnaMedidas EnergiaFinalIluminacion{};   // final energy, lighting
  ColumnaMedidas EnergiaFinalCalefaccion{};   // final energy, heating
  ColumnaMedidas EnergiaFinalRefrigeracion{}; // final energy, cooling
  ColumnaMedidas EnergiaFinalVentilacion{};   // final energy, ventilation
  ColumnaMedidas EPTotal{};                   // total (renewable + non-renewable) primary energy, total
  // the same per service
  ColumnaMedidas EPTotalCalefaccion{}, EPTotalRefrigeracion{}, EPTotalACS{}, EPTotalIluminacion{},
      EPTotalVentilacion{};
  ColumnaMedidas EPriNoRTotales{}; // non-renewable primary energy, total
  ColumnaLetras LetraEPriNoRTotales{};
  ColumnaMedidas EPriNoRCalefaccion{}; // heating
  ColumnaLetras LetraEPriNoRCalefaccion{};
  ColumnaMedidas EPriNoRRefrigeracion{}; // cooling
  ColumnaLetras LetraEPriNoRRefrigeracion{};
  ColumnaMedidas EPriNoRACS{}; // hot water
  ColumnaLetras LetraEPriNoRACS{};
  ColumnaMedidas EPriNoRIlu{};         // lighting, stored for every use
  ColumnaLetras LetraEPriNoRIlu{};     // letter, tertiary only
  ColumnaMedidas EPriNoRVentilacion{}; // ventilation
  ColumnaMedidas MedidaSeleccionada{}; // exactly 1.0 = ticked by the user; at most three
  ColumnaMedidas precio{};             // cost, euros; that of one that isn't ticked waits for its tick
  ColumnaMedidas amortizacion{};       // payback, years; the same
  ColumnaMedidas EmisionesTotales{};   // CO2, total
  ColumnaLetras LetraEmisionesTotales{};
  ColumnaMedidas EmisionesCalefaccion{}; // heating
  ColumnaLetras LetraEmisionesCalefaccion{};
  ColumnaMedidas EmisionesRefrigeracion{}; // cooling
  ColumnaLetras LetraEmisionesRefrigeracion{};
  ColumnaMedidas EmisionesACS{}; // hot water
  ColumnaLetras LetraEmisionesACS{};
  ColumnaMedidas EmisionesIlu{};         // lighting, stored for every use
  ColumnaLetras LetraEmisionesIlu{};     // letter, tertiary only
  ColumnaMedidas EmisionesVentilacion{}; // ventilation

  bool operator==(const EstudioModificaciones&) const = default;

  EstudioModificaciones SinResultados() const { // marks, costs and notes
    EstudioModificaciones e;
    e.NotasMejoras = NotasMejoras, e.NotasEnEspera = NotasEnEspera, e.NotasVisitas = NotasVisitas;
    e.MedidaSeleccionada = MedidaSeleccionada, e.precio = precio, e.amortizacion = amortizacion;
    return e;
  }
};
