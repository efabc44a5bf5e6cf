#pragma once
// Writers of the hourly results file: an element for each hour.
#include "plataforma/xml.h"
#include <string>

// PotenciaAcumulada: W summed over 60 minutes.
void CalcularEnergiaBombasACS(const std::string& Circuito, float PotenciaAcumulada, int Tipologia,
                              int NEquipos, const std::string& TipoInstalaciones, int NViviendasBloque,
                              XMLNode ItemHora, int IndiceSistema);
// kWh; pumps Wh; draws l/h and C; store losses as passed.
void EscribirRendimientoXML(const std::string& CodigoServicio, const std::string& TipoEquipo,
                            float EnergiaUtil, float EnergiaUtilTotal, float Consumo, XMLNode ItemHora,
                            int IndiceSistema, const std::string& Generador);
void EscribirBombaXML(const std::string& Circuito, float Energia, XMLNode ItemHora, int IndiceSistema);
void EscribirPerdidasXML(const std::string& Perdida, float Energia, XMLNode ItemHora, int IndiceSistema);
void EscribirCaptadoresXML(const std::string& Clave, float Energia, XMLNode ItemHora, int IndiceSistema);
void EscribirConsumoACSXML(const std::string& Clave, float Valor, XMLNode ItemHora, int IndiceSistema);
void EscribirVentiladoresXML(const std::string& Clave, float Energia, XMLNode ItemHora, int IndiceSistema);
void EscribirTemperaturasDepositoXML(float TD1, float TD2, float TD3, float TD4, float TD5, XMLNode ItemHora,
                                     int IndiceSistema);
