#pragma once
// The six panels of the equipment editor and the values of the record that they show. One table for all: it
// fills a panel, stores what was typed or chosen, and says what follows from a choice.
#include "Edificio/campos.h"
#include "plataforma/controles/formulario.h"
#include "Ufunbas/entrada.h"
#include <span>
#include <string>

// A panel for each service, in the order of RGTipoServicio, which has no item for the last one. Its name ends
// the names of its controls.
enum class Panel { CaleRefri, Refri, Cale, ACS, Mixto, T, Ninguno = -1 };
struct PanelEquipo {
  const char* servicio; // SERV_...
  const char* sufijo;
};
extern const PanelEquipo PANELES[6];
Panel PanelDe(const std::string& servicio);
std::string NombreControl(std::string_view patron, Panel panel); // "CBRaiz*" -> "CBRaizACS"

constexpr unsigned En(std::same_as<Panel> auto... paneles) { return ((1u << int(paneles)) | ...); }
constexpr bool Tiene(unsigned paneles, Panel panel) { return paneles >> int(panel) & 1; }

// What is typed.
struct NumeroEquipo {
  const char* control;
  unsigned paneles;
  Valor (*valor)(DatosInstalacion&, int);
  entrada::Clave clave; // of the check
  int decimales = 0;
  unsigned fijo = 0; // panels where the simplified view shows it only
};
std::span<const NumeroEquipo> NumerosEquipo();

// What is chosen from a list: its text, or the position of the item when the record holds a number.
struct EleccionEquipo {
  const char* control;
  unsigned paneles;
  Valor (*valor)(DatosInstalacion&, int);
  bool primero = false; // shows its first item when the record holds a text of another list
};
std::span<const EleccionEquipo> EleccionesEquipo();

// Record -> controls. Runs no handler.
void CargarEquipo(TForm& ventana, Panel panel, const DatosInstalacion& equipo);
// Controls -> record. What nobody has changed stays as exact as it was and is not checked: a message tells
// only of what was typed. true: something changed, and results have to go.
bool GuardarEquipo(TForm& ventana, Panel panel, DatosInstalacion& equipo);
// One list -> record, by the name of the control. true: it was another choice.
bool GuardarEleccion(TForm& ventana, Panel panel, DatosInstalacion& equipo, std::string_view control);
