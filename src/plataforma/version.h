#pragma once
// What the program calls itself, in one place.
constexpr const char *VERSION_PROGRAMA = "6.1", *FECHA_PROGRAMA = "mayo-2024";
