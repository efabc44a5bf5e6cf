/*
 * Builds and deep-copies a system with the equipment records that it owns, and words it for
 * display. The copy constructor adds its records through AnadirInstalacion, so both ways of adding
 * one follow the same rule.
 */
#include "Edificio/SistemaResidencial.h"
#include "Edificio/textos.h"
#include <utility>

SistemaResidencial::SistemaResidencial(std::string nombre, float supACS, float supCalefaccion,
                                       float supRefrigeracion, std::string tipo)
    : Nombre_sistema(std::move(nombre)), Tipo_sistema(std::move(tipo)), Sup_ACS(supACS),
      Sup_Calefaccion(supCalefaccion), Sup_Refrigeracion(supRefrigeracion) {}

SistemaResidencial::SistemaResidencial(const SistemaResidencial& o)
    : SistemaResidencial(o.Nombre_sistema, o.Sup_ACS, o.Sup_Calefaccion, o.Sup_Refrigeracion,
                         o.Tipo_sistema) {
  // A vector of unique_ptr can't be copied, so each record is cloned, in the same order.
  for (const auto& equipo : o.Instalaciones) AnadirInstalacion(*equipo);
}

void SistemaResidencial::AnadirInstalacion(const ::Instalaciones& equipo) {
  auto copia = std::make_unique<::Instalaciones>();
  *copia = equipo;
  Instalaciones.push_back(std::move(copia));
}

std::string SistemaResidencial::Servicio() const {
  return Tipo_sistema == SERV_CALREF          ? "Calef+Refrig"
         : Tipo_sistema == SERV_REFRIGERACION ? "Refrigeración"
         : Tipo_sistema == SERV_CALEFACCION   ? "Calefacción"
                                              : Tipo_sistema;
}

std::string SistemaResidencial::Rotulo() const {
  // Names the first record alone; without records the service stands without a comma.
  return Servicio() + (Instalaciones.empty() ? "" : ", " + Instalaciones[0]->Seleccion);
}
