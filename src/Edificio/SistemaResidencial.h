#pragma once
// A heating, cooling or hot-water system with its equipment records.
#include "Edificio/Instalaciones.h"
#include <memory>
#include <vector>

class SistemaResidencial {
public:
  std::string Nombre_sistema;
  std::string Tipo_sistema; // service kind, SERV_...
  // Areas served, m². Each run replaces the heated and cooled ones.
  float Sup_ACS, Sup_Calefaccion, Sup_Refrigeracion;
  std::vector<std::unique_ptr<::Instalaciones>> Instalaciones;

  SistemaResidencial(std::string nombre, float supACS, float supCalefaccion, float supRefrigeracion,
                     std::string tipo);
  SistemaResidencial(const SistemaResidencial& o);

  // Keeps a copy made by assignment, that is without Servicio.
  void AnadirInstalacion(const ::Instalaciones& equipo);
  const ::Instalaciones* ObtenerInstalacion(int i) const { return Instalaciones[i].get(); }
  ::Instalaciones* ObtenerInstalacion(int i) { return Instalaciones[i].get(); }
  void EliminarInstalacion(int i) { Instalaciones.erase(Instalaciones.begin() + i); }
  int NumeroInstalaciones() const { return static_cast<int>(Instalaciones.size()); }

  std::string Servicio() const; // as the windows call it
  std::string Rotulo() const;   // with its equipment: "Calefacción, 1 Caldera"

  void AsignarNombre(std::string nombre) { Nombre_sistema = std::move(nombre); }
  const std::string& ObtenerNombre() const { return Nombre_sistema; }
  void AsignarTipoSistema(std::string tipo) { Tipo_sistema = std::move(tipo); }
  const std::string& ObtenerTipoSistema() const { return Tipo_sistema; }
  void AsignarSuperficieACS(float m2) { Sup_ACS = m2; }
  float ObtenerSuperficieACS() const { return Sup_ACS; }
  void AsignarSuperficieCalefactada(float m2) { Sup_Calefaccion = m2; }
  float ObtenerSuperficieCalefactada() const { return Sup_Calefaccion; }
  void AsignarSuperficieRefrigerada(float m2) { Sup_Refrigeracion = m2; }
  float ObtenerSuperficieRefrigerada() const { return Sup_Refrigeracion; }
};
