#pragma once
// One variant of the project's building. It owns its zones, window groups, compositions, materials,
// systems and, once bound, its calculation.
#include "Edificio/composicion.h"
#include "Edificio/DatosGenerales.h"
#include "Edificio/EstudioModificaciones.h"
#include "Edificio/Huecos.h"
#include "Edificio/Ranura.h"
#include "Edificio/Recinto.h"
#include "Edificio/registros.h"
#include "Edificio/SistemaResidencial.h"
#include <cassert>
#include <memory>
#include <vector>

class calculo;

class Edificio {
public:
  Edificio();                       // one zone, one window group, 52 compositions "No definido"
  Edificio(const Edificio& origen); // deep copy without calculation
  Edificio& operator=(const Edificio&) = delete;
  ~Edificio();

  std::string Variante; // name of the project's slot that holds it; "" of a building by itself

  // Lists take ownership of what is added; adding twice changes nothing.
  void AnadirRecinto(Recinto* zona);
  Recinto* QuitarRecinto(Recinto* zona); // the caller owns it; its windows go
  const Recinto* ObtenerRecinto(int i) const { return recintos[i].get(); }
  Recinto* ObtenerRecinto(int i) { return recintos[i].get(); }
  int NumeroRecintos() const { return static_cast<int>(recintos.size()); }
  int IndiceRecinto(const Recinto* zona) const; // the zone count when not listed

  void AnadirHuecos(Huecos* grupo);
  Huecos* QuitarHuecos(Huecos* grupo); // the caller owns it
  void EliminarHuecos(int i) { huecos.erase(huecos.begin() + i); }
  const Huecos* ObtenerHuecos(int i) const { return huecos[i].get(); }
  Huecos* ObtenerHuecos(int i) { return huecos[i].get(); }
  int NumeroHuecos() const { return static_cast<int>(huecos.size()); }
  // Moves a group here; its windows point at the zones of the same position.
  void AdoptarHuecos(Huecos* grupo, Edificio* origen);

  // Ranura::...
  const composicion* ObtenerComposicion(int ranura) const { return composiciones[ranura].get(); }
  composicion* ObtenerComposicion(int ranura) { return composiciones[ranura].get(); }
  void VaciarComposicion(int ranura); // and drops the materials that no layer uses

  // Takes ownership and merges with an equal one; destino may be null.
  void AnadirMaterial(material* nuevo, composicion* destino);
  int IndiceMaterial(const material* m) const; // first equal one, -1 when none
  const material* ObtenerMaterial(int i) const { return materiales[i].get(); }
  material* ObtenerMaterial(int i) { return materiales[i].get(); }
  int NumeroMateriales() const { return static_cast<int>(materiales.size()); }
  void EliminarMaterial(int i) { materiales.erase(materiales.begin() + i); }

  void AnadirSistema(SistemaResidencial* s) { sistemas.emplace_back(s); }
  const SistemaResidencial* ObtenerSistema(int i) const { return sistemas[i].get(); }
  SistemaResidencial* ObtenerSistema(int i) { return sistemas[i].get(); }
  int NumeroSistemas() const { return static_cast<int>(sistemas.size()); }
  void EliminarSistema(int i) { sistemas.erase(sistemas.begin() + i); }

  // Records: copy, change, set back whole. A reference must not outlive the next setter.
  const Localizacion& ObtenerLocalizacion() const { return localizacion; }
  void AsignarLocalizacion(const Localizacion& r) { localizacion = r; }
  const DatosClimaticos& ObtenerDatosClimaticos() const { return datosClimaticos; }
  void AsignarDatosClimaticos(const DatosClimaticos& r) { datosClimaticos = r; }
  const ObstaculosRemotos& ObtenerObstaculosRemotos() const { return obstaculosRemotos; }
  void AsignarObstaculosRemotos(const ObstaculosRemotos& r) { obstaculosRemotos = r; }
  const DatosGenerales& ObtenerDatosGenerales() const { return datosGenerales; }
  void AsignarDatosGenerales(const DatosGenerales& r) { datosGenerales = r; }
  const Ventilacion& ObtenerVentilacion() const { return ventilacion; }
  void AsignarVentilacion(const Ventilacion& r) { ventilacion = r; }
  const Construccion& ObtenerConstruccion() const { return construccion; }
  void AsignarConstruccion(const Construccion& r) { construccion = r; }
  const EstudioModificaciones& ObtenerEstudioModificaciones() const { return estudio; }
  void AsignarEstudioModificaciones(const EstudioModificaciones& r) { estudio = r; }
  const Instalaciones& ObtenerInstalaciones() const { return instalaciones; }

  // Dwellings where summers are cool: no letter for cooling and, but in a free simulation, no cooling.
  bool SinLetraRefrigeracion() const;
  bool SinRefrigeracion() const;

  const calculo* ObtenerCalculo() const { return m_ptrcalculo.get(); }
  calculo* ObtenerCalculo() { return m_ptrcalculo.get(); }
  // Takes ownership, only once. A template, since nothing here knows what a calculation is.
  template <class C> void AsignarCalculo(C* c) {
    assert(!m_ptrcalculo);
    if (!m_ptrcalculo) m_ptrcalculo = std::shared_ptr<C>(c);
  }

private:
  void CrearComposiciones();

  Localizacion localizacion;
  DatosClimaticos datosClimaticos;
  ObstaculosRemotos obstaculosRemotos;
  DatosGenerales datosGenerales;
  Ventilacion ventilacion;
  Construccion construccion;
  Instalaciones instalaciones;
  EstudioModificaciones estudio;

  // Destroyed from the last to the first: windows refer to zones, layers to materials.
  std::vector<std::unique_ptr<material>> materiales;
  std::vector<std::unique_ptr<composicion>> composiciones;
  std::shared_ptr<calculo> m_ptrcalculo;
  std::vector<std::unique_ptr<SistemaResidencial>> sistemas;
  std::vector<std::unique_ptr<Recinto>> recintos;
  std::vector<std::unique_ptr<Huecos>> huecos;
};
