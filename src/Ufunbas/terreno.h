/*
 * Offers two kinds of ground calculation that do not call each other. The lookups read a U from
 * tables, given resistances, depths and B' that the caller has worked out, as u_cerramiento.cpp
 * does. The coefficients start from the element's U and area instead and give 0 when either is 0.
 */
#pragma once
// Elements in contact with the ground.
#include <string>

namespace TFunBas {
// W/m2K. Mind where the characteristic dimension b stands.
float InterpolarBilineal(float x, float x0, float x1, float y, float y0, float y1, float u00, float u01,
                         float u10, float u11);
// `ra` and `d` are the resistance and width of the edge insulation; 0 in either means none.
float InterpolarUSueloTerreno(float ra, float d, float b);
float InterpolarUSueloEnterrado(float rf, float z, float b);
float InterpolarUMuroTerreno(float r, float z);
float InterpolarUSueloVacioSanitario(float b, float r);

// Heat transfer, W/K.
float CalcularCoefEstacionarioSolera(float u, float area, float perimetro, float z, float d, float r,
                                     const std::string& tipo);
float CalcularCoefPeriodicoInteriorSolera(float u, float area, float perimetro, float z, float d, float r,
                                          const std::string& tipo);
float CalcularCoefPeriodicoExteriorSolera(float u, float area, float perimetro, float z, float d, float r,
                                          const std::string& tipo);
// `fraccion` is the part of the wall left out: the result is multiplied by 1 - fraccion.
float CalcularCoefEstacionarioMuroEnterrado(float u, float area, float z, float fraccion);
float CalcularCoefPeriodicoInteriorMuroEnterrado(float u, float area, float fraccion);
float CalcularCoefPeriodicoExteriorMuroEnterrado(float u, float area, float z, float fraccion);
float CalcularCoefEstacionarioForjadoSanitario(float u, float area);
float CalcularCoefPeriodicoInteriorForjadoSanitario(float u, float area);
float CalcularCoefPeriodicoExteriorForjadoSanitario(float u, float area);
} // namespace TFunBas
