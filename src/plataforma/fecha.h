#pragma once
// Dates, written dd/mm/yyyy whatever the machine's settings.
#include <chrono>
#include <optional>
#include <string>
#include <string_view>

using Fecha = std::chrono::year_month_day;

Fecha Hoy();
std::string FormatearFecha(Fecha fecha); // "" for Fecha{}: none
// Takes 1/2/2024, 01-02-24, 1.2.2024 and 2024-02-01, with or without a time behind; nothing for what is no
// date.
std::optional<Fecha> LeerFecha(std::string_view texto);
