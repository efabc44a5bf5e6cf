#pragma once
// What the cells of the improvements tab show of a study.
#include "plataforma/color.h"
#include <string>
#include <vector>

struct DatosGenerales;
struct EstudioModificaciones;

struct CeldaMejora {
  std::string texto;
  TColor color;
};

// By measure number; [1] is the base case. `tabla`: "TodoDemanda", "CombDemanda" or "TodoSistema", `dato`
// the item of its group "Tipo de datos". Empty when nothing is chosen.
std::vector<CeldaMejora> CeldasMejoras(const EstudioModificaciones& estudio, const std::string& tabla,
                                       int dato, bool escalaEstimada = false);

bool OfreceRecuperador(const DatosGenerales& datos); // the measures on its recovery unit
