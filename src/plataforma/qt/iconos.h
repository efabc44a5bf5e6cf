// Pictures of buttons, drawn with lines of one width so that they read at every size.
#pragma once
#include <QIcon>
#include <string>

// A drawing of ours ("abrir", "guardar", ...) or else a picture file below the program folder.
QIcon Icono(const std::string& nombre);

// That of the program: a house with the scale of its certificate.
QIcon IconoPrograma();
