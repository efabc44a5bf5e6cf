#pragma once
// One value for each hour of the climate year: [1] to [8760]. [0] belongs to no hour; [8761] takes the
// state that a store hands on after the last hour.
#include <array>

using SerieHoraria = std::array<float, 8762>;
