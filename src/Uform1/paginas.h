#pragma once
// The pages of the program: each tab leads to a window of its own, one open at a time.
//
// A page window
// - adds its line to the table in paginas.cpp;
// - opens on the tab that Form1->PaginaSiguiente names;
// - leaves with IrAPagina(*this, PAG_...) when the user picks the tab of another window, or PAG_TITULO after
// a
//   command that changed the project. Closed in any other way, it closes the program.
#include <string>

class TForm;

inline constexpr const char *PAG_TITULO = "TituloAutor", *PAG_GLOBAL = "Global", *PAG_MUROS = "Muros",
                            *PAG_EQUIPOS = "Equipos", *PAG_RESULTADOS = "Resultados",
                            *PAG_COMPARACION = "Comparacion", *PAG_HE = "HE1";

void IrAPagina(TForm& ventana, const std::string& clave);

// Opens the window of a page, or the print window, and waits until it closes. false: there is none.
inline constexpr const char* VENTANA_IMPRESOR = "Impresor";
bool AbrirVentana(const std::string& clave);
