// Pictures of buttons, drawn with lines of one width so that they read at every size.
#pragma once
#include <QIcon>
#include <string>

QIcon Icono(const std::string& nombre); // "abrir", "guardar", ...

// That of the program: a house with the scale of its certificate.
QIcon IconoPrograma();
