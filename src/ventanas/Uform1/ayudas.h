/*
 * Keeps two explanations as inline constants, one on measuring the habitable volume and one on the
 * conditioned floor, so that the files that include it share one wording.
 */
#pragma once
// Help texts that several windows show.

inline constexpr const char* AYUDA_VOLUMEN =
    "Volumen total de los espacios habitables (contabilizado desde el exterior). De forma exacta, y para "
    "realizarlo igual que en el programa LIDER, será la superficie por la altura, contabilizando: las "
    "longitudes en planta se deberán tomar desde el interior, y la altura considerada será la "
    "correspondiente 'entre suelos', es decir, contabilizando el espesor de los forjados";

// By this rule, units of 20 and 10 kW take two thirds and one third of the habitable floor.
inline constexpr const char* SUELO_ACONDICIONADO =
    "El que calientan los equipos declarados, que se reparten el suelo habitable según su potencia. No se "
    "introduce.";
