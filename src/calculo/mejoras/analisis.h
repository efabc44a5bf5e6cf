#pragma once
// The improvement analysis: a variant as it is, with each chosen measure alone, and as it is again.
//
// For the window: the button calls SimularMejoras with the ticked numbers. `titulo` gets what the caption
// shows meanwhile, and "" when the window's own comes back; the gauge moves through entorno. The tables are
// filled from the variant's EstudioModificaciones. Whatever happens, the building is left without any
// measure.
#include <functional>
#include <string>
#include <vector>

class Edificio;
struct EstudioModificaciones;

// false: a run was refused or interrupted, already told. Its measure is not in the study, and the variant has
// no results until it is calculated again. Numbers without measure are skipped.
bool SimularMejoras(
    Edificio& edificio, const std::vector<int>& medidas,
    const std::function<void(const std::string& texto)>& titulo = [](const std::string&) {});

// For a document: the chosen measures of a variant, which has its results, get theirs if some has
// none, as after opening a file or changing the building. false: some still has none, already told.
bool CompletarMejoras(Edificio& edificio);

// "Quedan: 2 minutos 15 segundos".
std::string TextoTiempoRestante(float segundosPorCalculo, float calculosRestantes);
