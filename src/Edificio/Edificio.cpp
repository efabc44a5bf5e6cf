/*
 * Keeps a building's object graph consistent while parts are added, moved, copied or dropped.
 * Zones, window groups and materials live in owning lists, while windows and layers only point
 * into them, so each removal or move must also mend those pointers. Zones and groups are matched
 * by address, materials by value, which lets equal materials be shared between layers. Copying
 * rebuilds the graph through the same adding methods: zones come before the groups that refer to
 * them, and compositions before their layers.
 */
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/fecha.h"
#include <algorithm>

namespace {
template <class T> auto Buscar(const std::vector<std::unique_ptr<T>>& lista, const T* p) {
  return std::find_if(lista.begin(), lista.end(), [p](const auto& u) { return u.get() == p; });
}

// Gives up ownership without deleting: the pointer is released first, since erasing the entry
// while it still held p would destroy the object. An unlisted p changes nothing.
template <class T> void Soltar(std::vector<std::unique_ptr<T>>& lista, T* p) {
  if (auto i = Buscar(lista, p); i != lista.end()) {
    lista[i - lista.begin()].release();
    lista.erase(i);
  }
}
} // namespace

Edificio::Edificio() {
  CrearComposiciones();
  AnadirRecinto(new Recinto);
  new Huecos(this);
  datosGenerales.FechaCreacion = FormatearFecha(Hoy());
}

// Variante and the calculation are not copied.
Edificio::Edificio(const Edificio& o)
    : localizacion(o.localizacion), datosClimaticos(o.datosClimaticos),
      obstaculosRemotos(o.obstaculosRemotos), datosGenerales(o.datosGenerales), ventilacion(o.ventilacion),
      construccion(o.construccion), instalaciones(o.instalaciones), estudio(o.estudio) {
  CrearComposiciones();
  for (const auto& zona : o.recintos) AnadirRecinto(new Recinto(*zona));
  // The copied windows still refer to the source's zones; AdoptarHuecos turns them to the new ones
  // by position, so the zones must already be here.
  for (int i = 0, n = o.NumeroHuecos(); i < n; ++i) {
    auto* copia = new Huecos(*o.huecos[i]);
    AdoptarHuecos(copia, copia->Edificio);
  }
  for (const auto& sistema : o.sistemas) AnadirSistema(new SistemaResidencial(*sistema));
  for (int i = 0; i < Ranura::NUMERO; ++i) {
    composicion* destino = composiciones[i].get();
    destino->Nombre = o.composiciones[i]->Nombre;
    destino->U_W_m2K = o.composiciones[i]->U_W_m2K;
    for (const material* capa : o.composiciones[i]->Capas) {
      auto* copia = new material(*capa);
      // The count must start afresh, as the uses carried over belong to layers of the source
      // building.
      copia->NumeroUsos = 0;
      AnadirMaterial(copia, destino);
    }
  }
}

// calculo is only declared here; the shared_ptr got its deleter in AsignarCalculo, where the full
// type was known.
Edificio::~Edificio() = default;

void Edificio::CrearComposiciones() {
  for (int i = 0; i < Ranura::NUMERO; ++i) {
    composiciones.push_back(std::make_unique<composicion>());
    composiciones.back()->Nombre = SIN_DEFINIR;
  }
}

void Edificio::AnadirRecinto(Recinto* zona) {
  if (Buscar(recintos, zona) != recintos.end()) return;
  recintos.emplace_back(zona);
  zona->Edificio = this;
}

Recinto* Edificio::QuitarRecinto(Recinto* zona) {
  // Windows must forget the zone before it leaves, or they would keep a pointer to something the
  // caller may delete.
  for (const auto& grupo : huecos)
    for (auto& columna : grupo->Columnas) std::erase(columna.Recintos, zona);
  Soltar(recintos, zona);
  zona->Edificio = nullptr;
  return zona;
}

int Edificio::IndiceRecinto(const Recinto* zona) const {
  return static_cast<int>(Buscar(recintos, zona) - recintos.begin());
}

void Edificio::AnadirHuecos(Huecos* grupo) {
  if (Buscar(huecos, grupo) != huecos.end()) return;
  huecos.emplace_back(grupo);
  grupo->Edificio = this;
}

Huecos* Edificio::QuitarHuecos(Huecos* grupo) {
  Soltar(huecos, grupo);
  grupo->Edificio = nullptr;
  return grupo;
}

void Edificio::AdoptarHuecos(Huecos* grupo, Edificio* origen) {
  origen->QuitarHuecos(grupo);
  AnadirHuecos(grupo);
  for (auto& columna : grupo->Columnas) {
    std::vector<Recinto*> propios;
    // Drops zones that have no counterpart. With three zones in origen and two here, index 2 fails
    // the test; an unlisted zone gives the count of origen and fails as well.
    for (const Recinto* ajeno : columna.Recintos)
      if (int i = origen->IndiceRecinto(ajeno); i < std::min(origen->NumeroRecintos(), NumeroRecintos()))
        propios.push_back(ObtenerRecinto(i));
    columna.Recintos = std::move(propios);
  }
}

void Edificio::VaciarComposicion(int ranura) {
  composicion& c = *composiciones[ranura];
  c.Vaciar();
  c.U_W_m2K = 0;
  c.Nombre = SIN_DEFINIR;
  // Must follow Vaciar, which takes the layers away. The sweep covers the whole list, not just the
  // materials of this slot.
  std::erase_if(materiales, [](const auto& m) { return m->ObtenerUsos() == 0; });
}

void Edificio::AnadirMaterial(material* nuevo, composicion* destino) {
  // If an equal material is listed, entrega deletes nuevo on return and the layer gets the listed
  // one, so the caller must not use nuevo afterwards.
  std::unique_ptr<material> entrega(nuevo);
  int i = IndiceMaterial(nuevo);
  if (i < 0) {
    i = NumeroMateriales();
    materiales.push_back(std::move(entrega));
  }
  if (destino) destino->AnadirMaterial(ObtenerMaterial(i));
}

int Edificio::IndiceMaterial(const material* m) const {
  auto i = std::find_if(materiales.begin(), materiales.end(), [m](const auto& u) { return *u == *m; });
  return i == materiales.end() ? -1 : static_cast<int>(i - materiales.begin());
}

bool Edificio::SinLetraRefrigeracion() const {
  const std::string& zona = localizacion.zona_temperatura;
  return !datosGenerales.EsTerciario() && (zona == "C1" || zona == "D1" || zona == "E1");
}

// A dwelling in D1 has no cooling under "Certificacion"; with SIM_SIMULACION it can have it,
// though SinLetraRefrigeracion stays true.
bool Edificio::SinRefrigeracion() const {
  return datosGenerales.Tiposimulacion != SIM_SIMULACION && SinLetraRefrigeracion();
}
