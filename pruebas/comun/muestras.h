#pragma once
// The sample projects by name: their folder may hold a user's own as well.
inline constexpr const char* MUESTRAS[] = {"casa-nueva", "bloque-existente", "piso-en-bloque", "oficina"};
