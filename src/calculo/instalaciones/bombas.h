#pragma once
// What pumps and fans take.
#include <string>

// kW from l/h and m.
float PotenciaBomba(float caudal, float altura, float rendimiento, const std::string& control, float x);
// kW from m3/h and Pa.
float PotenciaVentiladoresEmisores(int n, float caudal, float presion, float rendimiento);
