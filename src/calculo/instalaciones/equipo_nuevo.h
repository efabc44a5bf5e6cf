#pragma once
// Equipment that somebody knows only by its label: which kinds there are for a service, and what the program
// proposes for all that the label doesn't tell. Nothing here needs a window.
#include "Edificio/Edificio.h"

// Generator kinds (GEN_...) on offer for a service and a typology (TIPOL_...), in the order of the lists.
std::vector<std::string> TiposGenerador(const std::string& servicio, const std::string& tipologia,
                                        bool terciario);
// Emitters (EMI_...) that such a generator can have.
std::vector<std::string> EmisoresGenerador(const std::string& servicio, const std::string& generador,
                                           bool terciario);

// What every building's has alike.
Instalaciones EquipoInicial(const std::string& servicio, const std::string& tipologia,
                            const std::string& generador);
// Complete record.
Instalaciones EquipoNuevo(const Edificio& edificio, const std::string& servicio, const std::string& tipologia,
                          const std::string& generador);
// The system around it, serving the whole floor; null for an unknown service.
std::unique_ptr<SistemaResidencial> CrearSistema(const Edificio& edificio, const std::string& servicio,
                                                 const std::string& tipologia, const std::string& generador);

// After a change: `antes` is the record as it was. What the program had proposed for it and proposes
// otherwise now is taken over; what somebody typed stays as long as nothing that it hangs on changes. Returns
// what to tell the user: powers that had to be raised.
std::vector<std::string> RellenarValoresDefecto(Instalaciones& equipo, const DatosInstalacion& antes,
                                                const std::string& servicio, const Edificio& edificio);
// What no field asks for: temperature differences of the pumps, from their flows and what the generator
// gives, and the sensible cold of machines that are known by the total.
void DimensionarBombas(DatosInstalacion& equipo, const std::string& servicio, const Edificio& edificio);

// By climate zone and floor area; kW of one installation of that typology, m3/h of all air-handling units.
float PotenciaCalefaccionZona(const Edificio& edificio, const std::string& tipologia);
float PotenciaRefrigeracionZona(const Edificio& edificio, const std::string& tipologia);
float CaudalUTAZona(const Edificio& edificio);
