#pragma once
// What pumps and fans take.
#include <string>

class Instalaciones;
struct DatosGenerales;

// kW from l/h and m.
float PotenciaBomba(float caudal, float altura, float rendimiento, const std::string& control, float x);
// kW from m3/h and Pa.
float PotenciaVentiladoresEmisores(int n, float caudal, float presion, float rendimiento);

// Wh of an hour from the W of its sixty minutes, as the hour tells them: of all units of the record; in a
// dwelling of a block, its share of what all use.
float CalcularEnergiaBombasACS(const Instalaciones& e, const DatosGenerales& general, float potenciaAcumulada,
                               bool solar);
