/*
 * Numbers the orientations and gives their texts by that number.
 */
#pragma once
// Orientations, in the order of walls and of Huecos::Columnas.
enum : int { NORTE, OESTE, SUROESTE, SUR, SURESTE, ESTE, HORIZONTAL = 7 }; // 6: never filled

// For loops that skip 6: position 6 holds HORIZONTAL, which is 7, so use the value as index, not
// the position.
inline constexpr int ORIENTACIONES[] = {NORTE, OESTE, SUROESTE, SUR, SURESTE, ESTE, HORIZONTAL};
// Slot 6 must stay, or "Hz" would no longer be at 7.
inline constexpr const char *LETRAS_ORIENTACION[] = {"N", "O", "SO", "S", "SE", "E", "", "Hz"},
                            *NOMBRES_ORIENTACION[] = {"Norte",   "Oeste", "SurOeste", "Sur",
                                                      "SurEste", "Este",  "Sombra",   "Horizontal"},
                            *CODIGOS_ORIENTACION[] = {"NORTE",   "OESTE", "SUROESTE", "SUR",
                                                      "SURESTE", "ESTE",  "SOMBRA",   "HORIZONTAL"};
