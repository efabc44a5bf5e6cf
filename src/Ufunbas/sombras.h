#pragma once
// Shade on windows: fixed, and blinds that move. Azimuths in degrees: south 0, east negative, west positive.
#include <string>

struct DatosHuecos;

// The sun at a window in one solar hour; angles in degrees.
struct SolHueco {
  float altura = 0, azimut = 0, azimutFachada = 0;
  bool incide = false;
  float sombreada = 1; // fraction
};

namespace TFunBas {
// The first gives the SHADED fraction, the second the SUNLIT one.
SolHueco CalcularFraccionSombreadaHueco(float latitud, int dia, int hora, const std::string& orientacion,
                                        const DatosHuecos& grupo);
float CalcularFraccionSoleadaHueco(float azimutSolar, float cenit, const std::string& orientacion,
                                   float retranqueo, float longitudAlero, float distanciaAlero, float ancho,
                                   float alto);
float FactorSombraAlero(float longitudAlero, float distanciaAlero, float alto,
                        const std::string& orientacion);
float FactorSombraRetranqueo(float retranqueo, float ancho, float alto, const std::string& orientacion);
float FactorSombraLucernario(float ancho, float alto, float profundidad);
float CalcularFactorSombraLamas(int tipo, const std::string& orientacion);
float GananciaSolarHueco(float energia, const std::string& orientacion, const DatosHuecos& grupo,
                         float factorMovil);
float CalcularFactorSombraMovil(int tipo, int familiaVidrio, float uVidrio);
float CalcularFraccionActivaSombraMovil(int horaAnyo, const std::string& estacion, int controlVerano,
                                        int controlInvierno, float radiacion);
float EstimarFraccionActivaSombraMovil(int horaDia, const std::string& estacion, int controlVerano,
                                       int controlInvierno);
float CalcularFraccionActivaSombraDefecto(int horaAnyo, const std::string& estacion);
} // namespace TFunBas
