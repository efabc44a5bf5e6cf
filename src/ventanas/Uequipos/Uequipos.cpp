/*
 * Runs a window of three pages, each tied in PAGINAS to the method that fills it and the one that
 * stores it; FormCreate hands that table to Preparar. Changed general data pass through
 * CambiarDatosGenerales, which stores them in the active building and then drops the results. The
 * lists of energy names are joined from VECTORES at compile time.
 */
#include "Uequipos/Uequipos.h"
#include "calculo/calculo.h"
#include "calculo/instalaciones/solar_nueva.h"
#include "calculo/validacion.h"
#include "plataforma/servicios.h"
#include "Uequipos/sistemas.h"
#include "Uform1/paginas.h"
#include "Uform1/Uform1.h"

TTEquipos* TEquipos = nullptr;

TTEquipos::TTEquipos() = default;
TTEquipos::~TTEquipos() = default;

namespace {
// "GasNatural|Gasoleo_C": the items of a list.
constexpr auto Items(auto cuales) {
  // The array starts zero-filled, so the text ends in a null as long as the joined names and bars
  // take at most 199 characters. Writing past the array would stop the compilation, as the lists
  // are constexpr.
  std::array<char, 200> items{};
  char* fin = items.data();
  for (const Portador& p : VECTORES) {
    if (!cuales(p)) continue;
    if (fin != items.data()) *fin++ = '|';
    fin = std::ranges::copy(std::string_view(p.nombre), fin).out;
  }
  return items;
}
constexpr auto ENERGIAS = Items([](const Portador&) { return true; }),
               FOSILES = Items([](const Portador&p) { return p.clase == Portador::Fosil; }),
               BIOMASAS = Items([](const Portador&p) { return p.clase == Portador::Biomasa; });
} // namespace

#define VENTANA TTEquipos
#define MARCO "Uform1/marco_pagina.tabla"
#define TABLA "Uequipos/Uequipos.tabla"
#include "plataforma/controles/montar.inc"

namespace {
// What fills and what stores each page.
const std::initializer_list<Pagina<TTEquipos>> PAGINAS = {
    {&TTEquipos::TabSheet1, &TTEquipos::RefrescarInstalaciones, &TTEquipos::GuardarPagina},
    {&TTEquipos::TabSheet2, &TTEquipos::RefrescarFotovoltaica, &TTEquipos::GuardarFotovoltaica},
    {&TTEquipos::TabSheet3, &TTEquipos::RefrescarSolarTermica, &TTEquipos::GuardarSolarTermica},
};
} // namespace

bool TTEquipos::EsMia(const std::string& clave) const { return clave == PAG_EQUIPOS; }

// The third page has a tab only while the building has a solar system, so this must run again when
// that changes.
void TTEquipos::MostrarHojas() { TabSheet3.TabVisible(SistemaSolar(*EdificioActivo()) != SOLAR_NINGUNO); }

void TTEquipos::FormCreate(TObject*) { Preparar(PAGINAS); }

void TTEquipos::SBDuplicarClick(TObject* Sender) {
  ConfirmarTodo(); // the figure in hand counts as well
  // An empty text means that the project is valid; any other text is the message for the user, and
  // nothing is duplicated.
  const std::string problema = ValidarProyecto(*EdificioActivo());
  if (problema.empty())
    TPagina::SBDuplicarClick(Sender);
  else
    servicios().Mensaje(problema, "Valor incorrecto");
}

void TTEquipos::GuardarPagina() {
  GuardarInstalacion();
  GuardarVentilacion();
}

// Whoever mends what a run complained of wants to know whether it helped.
void TTEquipos::EquiposCambiados() {
  TFunBas::InvalidarResultados(EdificioActivo());
  // There may be no calculation yet. If there is one, its list of warnings already given is
  // emptied, so that the next run does not take them as given.
  if (calculo* c = EdificioActivo()->ObtenerCalculo()) c->AvisosDados.clear();
}

void TTEquipos::CambiarDatosGenerales(const DatosGenerales& datos) {
  // Storing a page with nothing changed ends here, which keeps the results valid.
  if (datos == EdificioActivo()->ObtenerDatosGenerales()) return;
  EdificioActivo()->AsignarDatosGenerales(datos);
  EquiposCambiados();
}
