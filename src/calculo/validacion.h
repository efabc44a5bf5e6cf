#pragma once
// What stands before a calculation: is the building complete and coherent? Nothing here changes it.
#include "Edificio/Edificio.h"

// "" or the text of the last failing check; the checks run from the most general to the systems.
std::string ValidarProyecto(const Edificio& edificio);
// How the text begins that the systems window shows as well, as long as its cause lasts.
inline constexpr const char* EQUIPOS_INCOHERENTES =
    "La definición de equipos debe ser coherente con el sistema de ventilación definido.";

const Huecos* Escaparate(const Edificio& edificio); // the first shop window, or null
bool ExisteACS(const Edificio& edificio);           // a system that makes hot water

// Whether an equipment takes its hot water directly from a solar circuit. `alimentacion` takes the supply
// text that decided it and stays as it was when none does.
bool ComprobarAporteSolarDirecto(const Instalaciones& equipo, const std::string& servicio,
                                 std::string& alimentacion);

// The general data that a certificate must carry, and the names of those that are missing.
bool DatosGeneralesCompletos(const DatosGenerales& datos);
std::string DatosGeneralesQueFaltan(const DatosGenerales& datos);
