#pragma once
// Results as a text file, where the person says.
#include <string>

// The file for a chosen name: always ".txt".
std::string FicheroTexto(const std::string& elegido);

// Asks for the name, and before another file is replaced. false: cancelled, or not written and told.
bool ExportarTexto(const std::string& texto);
