#pragma once
// Orientations by their number: 0 to 5 those of walls, all as Huecos::Columnas has them.
inline constexpr int ORIENTACIONES[] = {0, 1, 2, 3, 4, 5, 7}; // 6 is never filled

inline constexpr const char *LETRAS_ORIENTACION[] = {"N", "O", "SO", "S", "SE", "E", "", "Hz"},
                            *NOMBRES_ORIENTACION[] = {"Norte",   "Oeste", "SurOeste", "Sur",
                                                      "SurEste", "Este",  "Sombra",   "Horizontal"},
                            *CODIGOS_ORIENTACION[] = {"NORTE",   "OESTE", "SUROESTE", "SUR",
                                                      "SURESTE", "ESTE",  "SOMBRA",   "HORIZONTAL"};
