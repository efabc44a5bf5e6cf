#pragma once
// The pages of the program: each tab leads to a window of its own, one open at a time.
//
// A page window
// - derives from TPagina (marco.h) and has its line in the table of paginas.cpp;
// - opens on the tab that Form1->PaginaSiguiente names;
// - leaves with IrAPagina(*this, PAG_...). Closed in any other way, it closes the program.
#include <functional>
#include <map>
#include <string>

class TForm;

inline constexpr const char *PAG_TITULO = "TituloAutor", *PAG_GLOBAL = "Global", *PAG_MUROS = "Muros",
                            *PAG_EQUIPOS = "Equipos", *PAG_RESULTADOS = "Resultados",
                            *PAG_COMPARACION = "Comparacion", *PAG_HE = "HE1", *PAG_DEFINICION = "Definicion",
                            *PAG_COMPDEFINICION = "CompDefinicion"; // these two stand on the main window

void IrAPagina(TForm& ventana, const std::string& clave);

// How each page's window opens; it returns when the window has closed.
std::map<std::string, std::function<void()>>& Paginas();
inline constexpr const char* VENTANA_IMPRESOR = "Impresor";
