// One synthetic climate year, hour by hour, from the twelve monthly means of a climate zone.
// Only the order of the days is drawn at random; every month keeps its means exactly.
#pragma once

#include <array>
#include <vector>

struct MesClima {
  double t_media, t_amplitud, t_desv, hr_media, directa, difusa, claridad_desv;
};

struct Emplazamiento {
  double latitud, longitud, altitud, meridiano; // degrees, east positive; m
  double ampl_claridad;                         // growth of the daily range with clearness, K
  double persist_t, persist_claridad;           // correlation from one day to the next
};

struct HoraClima {
  int mes, dia, hora;
  double temperatura, cielo, directa, difusa, humedad, humedadRelativa, viento, azimut, cenit;
};

std::vector<HoraClima> generarAnyo(const std::array<MesClima, 12>& meses, const Emplazamiento& lugar,
                                   double calentamiento);
