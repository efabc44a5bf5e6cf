#pragma once
// The improvement analysis: the active variant as it is, with each chosen measure alone, and as it is again.
//
// For the window: the button calls SimularMejoras with the ticked numbers, the caption as long as it gets
// texts
// ("" puts the window's own back), and fills its tables from the variant's EstudioModificaciones. The gauge
// moves through entorno. Whatever happens, the building is left without any measure.
#include "calculo/Valores.h"
#include <functional>
#include <vector>

class Edificio;
struct EstudioModificaciones;

// false: a run was refused or interrupted, already told. Its measure is not in the study, and the variant has
// no results until it is calculated again. Numbers without measure are skipped.
bool SimularMejoras(
    valores_type& mapa, const std::vector<int>& medidas,
    const std::function<void(const std::string& texto)>& titulo = [](const std::string&) {});

// "Quedan: 2 minutos 15 segundos".
std::string TextoTiempoRestante(float segundosPorCalculo, float calculosRestantes);

// The building has nothing that the measure could act on: the run gave what the building gives without it.
// The analysis tells the user.
bool MedidaSinEfecto(const EstudioModificaciones& estudio, int medida);

// Results of a study that are those of another state of the building go; marks, costs and notes stay.
void DescartarEstudioAntiguo(Edificio& edificio);
