#pragma once
// Opening a project file of any generation. All of it is read before the open project changes.
#include "proyecto/imagenes.h"
#include <functional>
#include <string>

enum class Apertura { Nuevo, Anadir };

// Puts the file's buildings in place of the open project, or adds them to it as improved variants; pictures
// and date of the open project stay when adding. Each building gets its calculation; the base building is
// active. false: not opened, already told; the project is as it was. `mostrar` runs before anything is told
// about the new one.
bool AbrirFichero(const std::string& fichero, Apertura modo, DatosProyecto& proyecto,
                  const std::function<void()>& mostrar = {});
