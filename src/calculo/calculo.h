#pragma once
// The calculation of one building variant: the run, its results and its hourly series. The steps of a run are
// free functions in the folders beside, called in order by simulacion.cpp.
#include "calculo/BaseCalculo.h"
#include "calculo/instalaciones/detalle_horario.h"
#include "calculo/Valores.h"
#include <vector>

class Edificio;

// The building's solar store in the present hour. The first hot-water equipment advances it, the others find
// its temperatures here.
struct DepositoSolarHora {
  int hora = 0;
  std::array<std::array<float, 5>, 62> TD{}; // [1] to [61]: start of each minute and end of the hour
};

// Not owned: the building owns its run. A const run gives it as const.
class EdificioDelCalculo {
public:
  explicit EdificioDelCalculo(Edificio* edificio) : edificio(edificio) {}
  Edificio* operator->() { return edificio; }
  const Edificio* operator->() const { return edificio; }
  Edificio& operator*() { return *edificio; }
  const Edificio& operator*() const { return *edificio; }

private:
  Edificio* edificio;
};

class calculo : public BaseCalculo {
public:
  // Binds itself to the building and reads its climate.
  explicit calculo(Edificio* edificio);
  calculo(const calculo&) = delete;
  calculo& operator=(const calculo&) = delete;

  void RecargarClima();
  // modo RUN_TODO or RUN_BUCLE; returns at once when results are stored.
  // false: refused or failed, already told; the building is left without results.
  bool CalcularEdificio(valores_type& mapa, const std::string& modo);
  void OlvidarResultados(); // no figure and no letter of a run that failed
  void PedirCalculo();      // the next run calculates again

  bool TieneResultados = false;    // a run would return at once
  bool EscalaEstimada = false;     // the official table has no scale for its letters: they can't be signed
  std::string MotivoSinResultados; // what the last run said that was refused
  EdificioDelCalculo m_ptredificio;
  valores_type ValoresResultados; // the element map of the last run
  DetalleHorario Detalle;         // of the systems, in the last run

  // Climate.
  SerieHoraria TSE{};                 // outdoor dry bulb, C
  SerieHoraria WE{};                  // outdoor humidity ratio, kg/kg
  SerieHoraria THE{};                 // outdoor wet bulb, C
  SerieHoraria IDIRECTA{}, IDIFUSA{}; // beam normal, diffuse horizontal, W/m2
  SerieHoraria CENITS{}, AZIMUTS{};   // degrees; south 0, east negative
  // For the hourly file alone: relative humidity, %; sky, C; global on the horizontal, W/m2.
  SerieHoraria FIE{}, TCIE{}, RADH{};
  float TemperaturaMediaMensual[13] = {};

  // Irradiance behind glass, vertical by orientation and horizontal, W/m2.
  SerieHoraria IRADN{}, IRADO{}, IRADSO{}, IRADS{}, IRADSE{}, IRADE{}, IRADH{};

  // Profiles of use. ...T = before the radiant series; QOCUPShT > 0 marks an occupied hour.
  SerieHoraria QOCUPSh{}, QOCUPLh{}, QILUh{}, QEQh{}; // W/m2 of floor
  SerieHoraria QOCUPShT{}, QILUhT{}, QEQhT{};         // W/m2 of floor
  SerieHoraria NRR{};                                 // ventilation, % of the design flow; or NOCHE_ABIERTA
  SerieHoraria TCR{}, TRR{};                          // heating and cooling set points, C; 0 = off
  SerieHoraria CCACh{};                               // hot-water draw, % of the daily volume

  // Hourly response of the envelope, K. North roofs use CLIGEROH.
  SerieHoraria COND{};
  SerieHoraria SUELOEXT{}; // without an orientation: floors, shaded roofs, what lies under earth
  SerieHoraria MLIGERON{}, MLIGEROO{}, MLIGEROSO{}, MLIGEROS{}, MLIGEROSE{}, MLIGEROE{};
  SerieHoraria CLIGEROH{}, CLIGERON{}, CLIGEROO{}, CLIGEROSO{}, CLIGEROS{}, CLIGEROSE{}, CLIGEROE{};

  // Weights of the hour and the ten before it for the sun behind glass.
  float SerieRadianteHuecos[11] = {};
  float AlturaEdificio = 0;                // m
  float FactorCierreBalance = 0;           // see CierreBalance
  std::map<float, float> CaudalesTeoricos; // m3/h by air-change rate; of this run
  DepositoSolarHora SolarHora;

  std::vector<std::string> AvisosEquipos, AvisosDados; // of this run; as last told
};

namespace TFunBas {
void InvalidarResultados(Edificio* e); // after an edit: those of its measures go as well
} // namespace TFunBas
