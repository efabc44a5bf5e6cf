#pragma once
// The monthly tables of each service: whole building, kWh of final energy.
#include "calculo/BaseCalculo.h"

struct TablasServicio {
  using Tabla = TablaMensual TablasMensuales::*;
  Tabla electricidad; // all of it, photovoltaic credit included
  Tabla fotovoltaica; // that credit
  // Its parts, and what else the service takes. Ventilation and lighting have none of these.
  Tabla equipos = nullptr, ventiladores = nullptr, bombas = nullptr, ambiente = nullptr, defecto = nullptr;
};

#define TABLAS_SERVICIO(s, ventiladores)                                                                     \
  {                                                                                                          \
    &TablasMensuales::ConsumoElectrico##s, &TablasMensuales::FV##s,                                          \
        &TablasMensuales::ConsumoElectricoEquipos##s, ventiladores,                                          \
        &TablasMensuales::ConsumoElectricoBombas##s, &TablasMensuales::ConsumoMedioAmbiente##s,              \
        &TablasMensuales::ConsumoDefecto##s                                                                  \
  }
// By ServicioEnergia.
inline constexpr TablasServicio TABLAS_SERVICIO[] = {
    TABLAS_SERVICIO(Refrigeracion, &TablasMensuales::ConsumoElectricoVentiladoresRefrigeracion),
    TABLAS_SERVICIO(Calefaccion, &TablasMensuales::ConsumoElectricoVentiladoresCalefaccion),
    TABLAS_SERVICIO(ACS, nullptr),
    {&TablasMensuales::EnergiaFinalIluminacion, &TablasMensuales::FVIluminacion},
    {&TablasMensuales::EnergiaFinalVentilacion, &TablasMensuales::FVVentilacion}};
#undef TABLAS_SERVICIO
