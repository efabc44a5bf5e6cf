/*
 * Pairs, row by row, what the day's page shows for tertiary use and for dwellings.
 */
#pragma once
// The rows of a day's schedule as its page shows them.
#include "Edificio/DatosGenerales.h"

struct FilaDia {
  struct {
    const char* rotulo;
    int familia, decimales;
  } terciario, vivienda;
};
// The two halves of a row may read different profile families: the second takes PERFIL_CNR for
// tertiary use but PERFIL_C2 for dwellings, so look the family up in the half in use.
inline constexpr FilaDia FILAS_DIA[] = {
    {{"Ocupación(%)", PERFIL_C1, 0}, {"Ocup.Sen.(W/m2)", PERFIL_C1, 2}},
    {{"Ventilación(%)", PERFIL_CNR, 0}, {"Ocup.Lat.(W/m2)", PERFIL_C2, 2}},
    {{"Iluminación(%)", PERFIL_CIlu, 0}, {"Iluminación(W/m2)", PERFIL_CIlu, 2}},
    {{"Equipos(%)", PERFIL_CEq, 0}, {"Equipos(W/m2)", PERFIL_CEq, 2}},
    {{"Ter.Calef.(ºC)", PERFIL_CTCh, 1}, {"Ter.Calef.(ºC)", PERFIL_CTCh, 1}},
    {{"Ter.Refrig.(ºC)", PERFIL_CTRh, 1}, {"Ter.Refrig.(ºC)", PERFIL_CTRh, 1}},
    {{"Cons.ACS (%/dia)", PERFIL_CCAC, 0}, {"Cons.ACS (%/dia)", PERFIL_CCAC, 0}}};
