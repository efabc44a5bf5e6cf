#pragma once
// The certifier's own data, kept between projects in database/Certificador.xml.
#include "Edificio/DatosGenerales.h"
#include <system_error>

inline constexpr const char* TITULACIONES[] = {"Arquitecto",
                                               "Aparejador",
                                               "Arquitecto técnico",
                                               "Ingeniero Aeronáutico",
                                               "Ingeniero Agrónomo",
                                               "Ingeniero de Caminos, Canales y Puertos",
                                               "Ingeniero Químico",
                                               "Ingeniero Industrial",
                                               "Ingeniero de Minas",
                                               "Ingeniero de Montes",
                                               "Ingeniero Naval y Oceánico",
                                               "Ingeniero de Telecomunicación",
                                               "Ingeniero Técnico Aeronáutico",
                                               "Ingeniero Técnico Agrícola",
                                               "Ingeniero Técnico Forestal",
                                               "Ingeniero Técnico Industrial",
                                               "Ingeniero Técnico de Minas",
                                               "Ingeniero Técnico Naval",
                                               "Ingeniero Técnico de Obras Públicas",
                                               "Ingeniero Técnico Telecomunicación",
                                               "Ingeniero Técnico Topógrafo",
                                               "Otros"};

// Whether there are any. A damaged file is told, set aside, and changes nothing.
bool LeerCertificador(DatosGenerales& datos);
// Telephone and professional association keep what the file holds. A missing or damaged file is made anew.
[[nodiscard]] std::error_code EscribirCertificador(const DatosGenerales& datos);
