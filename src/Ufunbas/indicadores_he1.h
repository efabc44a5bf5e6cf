#pragma once
// What section HE1 of the building code asks of the envelope as a whole: K, sun in July, leakage at 50 Pa.
#include <array>
#include <vector>

class Edificio;

struct IndicadoresHE1 {
  struct Suma {
    float area = 0, perdida = 0; // m², W/K
  };
  Suma exterior, terreno, huecos;
  float puentes = 0;        // W/K of the thermal bridges
  float area = 0;           // m² of the three together
  float K = 0, KLimite = 0; // W/(m²·K)
  float compacidad = 0;

  // By orientation N, O, SO, S, SE, E, and skylights: kWh that reach the openings in July, and that come in.
  std::array<float, 7> solIncidente{}, solEntrante{};
  std::vector<float> qGrupos; // kWh for each m² of floor, by window group
  float qJulio = 0, qLimite = 0;

  float aireHuecos = 0;                    // m³/h at 100 Pa
  float n50Teorico = 0;                    // 1/h, estimated from the envelope
  float n50 = 0;                           // that, or the measured one
  float n50Limite = 0;                     //
  bool conLimites = false, conSol = false; // the databases know the climate zone; otherwise 0
};

// Of zone 0. Lengths of thermal bridges as they stand. Throws ErrorXML.
IndicadoresHE1 CalcularIndicadoresHE1(const Edificio& edificio);
