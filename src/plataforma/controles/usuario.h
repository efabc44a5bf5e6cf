#pragma once
// What a user can do, one function each. Tests call them, and so does the display layer, which only forwards:
// the order of events is settled here. All return false, and do nothing, for a control out of reach.
#include "plataforma/controles/controles.h"

namespace usuario {

bool Enfocar(TObject& control); // tab key or mouse: exits, then enters
bool Pulsar(TObject& control);  // click; ticks a check box, chooses a radio button or a tab, opens a list
bool DoblePulsar(TGrid& tabla);

bool Teclear(TObject& campo, std::string texto);       // one keystroke: the text as it then stands
bool Escribir(TObject& campo, std::string_view texto); // replaces the whole text, key by key
bool Elegir(TObject& lista, int indice);               // item of a list, radio group or tree; tab
bool Elegir(TObject& lista, std::string_view item);    // by its text
bool ElegirCelda(TGrid& tabla, int col, int fila, bool porTecla = false); // click, or arrow key
TObject* EditorDe(const TGrid& tabla); // the field that covers a cell of it, or null
// Takes what stands in the field over a cell and goes on, past cells in which one can't type; sideways from
// row to row. False: there is no other.
bool DejarCelda(TObject& editor, int columnas, int filas);
bool Marcar(TCheckList& lista, int indice, bool si); // its tick
bool ElegirFecha(TDate& campo, Fecha fecha);
bool Senalar(TChart& grafica, const PuntoEjes& donde); // mouse over it
void CambiarTamano(TForm& form, int ancho, int alto);
void Cerrar(TForm& form); // its close box

} // namespace usuario
