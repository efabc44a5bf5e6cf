#pragma once
// Writers of the hourly results file: what an equipment adds to the element of its hour.
#include "calculo/instalaciones/equipo_hora.h"
#include <array>
#include <string>
#include <string_view>

struct DatosGenerales;

// potenciaAcumulada: W summed over 60 minutes.
void CalcularEnergiaBombasACS(const EquipoHora& e, std::string_view circuito, float potenciaAcumulada,
                              const DatosGenerales& general);
// kWh; pumps Wh; draws l/h and C; store losses as passed.
void EscribirRendimientoXML(const EquipoHora& e, const std::string& servicio, float energiaUtil,
                            float energiaUtilTotal, float consumo, std::string_view generador = "");
void EscribirBombaXML(const EquipoHora& e, std::string_view circuito, float energia);
void EscribirPerdidasXML(const EquipoHora& e, std::string_view perdida, float energia);
void EscribirCaptadoresXML(const EquipoHora& e, float energia);
void EscribirConsumoACSXML(const EquipoHora& e, std::string_view clave, float valor);
void EscribirVentiladoresXML(const EquipoHora& e, std::string_view clave, float energia);
void EscribirTemperaturasDepositoXML(const EquipoHora& e, const std::array<float, 5>& TD);
