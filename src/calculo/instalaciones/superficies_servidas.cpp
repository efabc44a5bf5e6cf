// Which part of the floor each system heats and cools. In dwellings a room unit serves its room, individual
// equipment its dwellings, a central installation all of them; what nobody serves is left to default
// equipment. Elsewhere nothing but its power tells how much of the building hangs on a system.
#include "calculo/calculo.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "calculo/instalaciones/rendimientos.h"
#include "calculo/instalaciones/reparto_cargas.h"
#include "Edificio/clases_generador.h"
#include <cmath>

namespace {
using S = ServicioEnergia;

// Parts of the building.
struct Puesto {
  float* superficie;
  double capacidad;   // for which its power is enough
  double lugar = 1;   // where it stands
  bool sala = false;  // a room unit:
  double alcance = 1; // what it heats where there is nothing else

  double Peso() const { return std::min(lugar, capacidad); }
};

// Of all its units, kW; endless where only an efficiency is known.
double Potencia(const SistemaResidencial& s, S servicio, bool terciario) {
  const Instalaciones& e = *s.ObtenerInstalacion(0);
  const std::vector<Generador> generadores = GeneradoresDe(s, servicio);
  if (generadores.empty() || e.NEquipos <= 0) return 0;
  const ClaseGenerador& clase = ClaseDe(e.Seleccion);
  if (clase.Conocida()) // of one room all the same
    return terciario && clase.interior.Es(ClaseGenerador::Interior::Sala) ? e.NEquipos * POTENCIA_APARATO
                                                                          : INFINITY;
  double suma = 0; // of a hybrid: either is enough for most of the year
  for (const Generador& g : generadores) suma += g.potencia;
  return e.NEquipos * suma / double(generadores.size());
}

void Colocar(Puesto& p, const Edificio& edificio, const SistemaResidencial& s, S servicio) {
  const Instalaciones& e = *s.ObtenerInstalacion(0);
  if (e.TipoInstalacionesG == TIPOL_CENTRALIZADA) return;
  const bool bloque = edificio.ObtenerDatosGenerales().EsBloque();
  const Ventilacion& v = edificio.ObtenerVentilacion();
  const double viviendas = bloque ? v.Viviendas() : 1;
  const auto parte = [&](double de) { return std::min(e.NEquipos / std::max(de, 1.0), 1.0); };
  p.lugar = parte(viviendas);
  p.sala = ClaseDe(e.Seleccion).interior.Es(ClaseGenerador::Interior::Sala);
  if (!p.sala) return;
  double salas = 0; // one to live in there is always
  for (int t = 0; t < 6; ++t)
    salas += double(bloque ? v.Cuenta(t, 0) : t == 0) * (v.Cuenta(t, 1) + std::max(v.Cuenta(t, 2), 1));
  p.lugar = parte(salas);
  // As many as the program proposes for a whole dwelling are enough for it. Where no default equipment cools
  // the other rooms, one does what it can for all of them.
  const bool solo = servicio == S::Refrigeracion && edificio.ObtenerDatosGenerales().Equipos_Defecto == "NO";
  const int unidades = solo ? 1 : UnidadesPorVivienda(edificio, s.Tipo_sistema, e.Seleccion);
  p.alcance = parte(std::min(salas, viviendas * unidades));
}

// Where several of a group stand in the same place, each yields by its power what they are too many.
void Ceder(std::vector<Puesto>& puestos, bool salas) {
  double lugar = 0, peso = 0, cedible = 0;
  for (const Puesto& p : puestos)
    if (p.sala == salas) lugar += p.lugar, peso += p.Peso();
  if (lugar <= 1) return;
  const auto suyo = [&](const Puesto& p) { return p.lugar * (1 - p.Peso() / peso); };
  for (const Puesto& p : puestos)
    if (p.sala == salas) cedible += suyo(p);
  for (Puesto& p : puestos)
    if (p.sala == salas) p.lugar -= (lugar - 1) / cedible * suyo(p);
}

void RepartirViviendas(std::vector<Puesto> puestos, double suelo) {
  struct {
    double lugar = 0, peso = 0, alcance = 0;
  } sumas[2]; // [true]: of room units
  for (const bool salas : {false, true}) Ceder(puestos, salas);
  for (const Puesto& p : puestos) {
    auto& suma = sumas[p.sala];
    suma.lugar += p.lugar, suma.peso += p.Peso(), suma.alcance += p.alcance;
  }
  const auto& [propias, salas] = sumas;

  // Room units stand first where there is nothing else. Beside other equipment each takes its room, or half
  // where they are in all of them.
  const double libres = std::max(1 - propias.lugar, 0.0), alcanzadas = std::min(libres, salas.alcance),
               ocupadas = std::min(libres, salas.lugar),
               juntas = salas.lugar > libres ? 1 - libres / salas.lugar : 0,
               tomada = std::min(juntas * salas.peso, propias.lugar / 2);
  for (const Puesto& p : puestos) {
    double parte;
    if (p.sala) {
      parte = ocupadas * p.lugar / salas.lugar + tomada * p.Peso() / salas.peso;
      if (alcanzadas > ocupadas)
        parte += (alcanzadas - ocupadas) * (p.alcance - p.lugar) / (salas.alcance - salas.lugar);
    } else {
      parte = p.lugar * (1 - tomada / propias.lugar);
    }
    *p.superficie = float(suelo * parte);
  }
}

// One that has no power counts as much as all that have one.
void RepartirPorPotencia(std::vector<Puesto> puestos, double suelo) {
  double suma = 0, partes = 0;
  for (const Puesto& p : puestos) std::isinf(p.capacidad) ? ++partes : suma += p.capacidad;
  if (suma > 0) ++partes;
  for (const Puesto& p : puestos)
    *p.superficie = float(suelo / partes * (std::isinf(p.capacidad) ? 1 : p.capacidad / suma));
}
} // namespace

void RepartirSuperficiesSistemas(calculo& c) {
  Edificio& edificio = *c.m_ptredificio;
  c.SolarHora = {};
  for (int i = 0; i < edificio.NumeroSistemas(); ++i)
    for (auto& equipo : edificio.ObtenerSistema(i)->Instalaciones) {
      static_cast<SumasInstalacion&>(*equipo) = {};
      static_cast<EstadoDeposito&>(*equipo) = {};
    }

  const bool terciario = edificio.ObtenerDatosGenerales().EsTerciario();
  const struct {
    S servicio;
    float SistemaResidencial::*superficie;
    float necesaria; // kW
  } servicios[] = {
      {S::Calefaccion, &SistemaResidencial::Sup_Calefaccion, PotenciaCalefaccionZona(edificio, "")},
      {S::Refrigeracion, &SistemaResidencial::Sup_Refrigeracion, PotenciaRefrigeracionZona(edificio, "")}};
  for (const auto& [servicio, superficie, necesaria] : servicios) {
    std::vector<Puesto> puestos[2]; // [true]: they treat the ventilation air
    for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
      SistemaResidencial& s = *edificio.ObtenerSistema(i);
      s.*superficie = 0;
      const double potencia = Funciona(s) ? Potencia(s, servicio, terciario) : 0;
      if (!(potencia > 0)) continue;
      Puesto p{&(s.*superficie), potencia / (necesaria > 0 ? necesaria : 1)};
      // Boilers are larger than what hangs on them, more so where they heat water as well.
      if (terciario && MaquinaDe(s.ObtenerInstalacion(0)->Seleccion) == ClaseGenerador::Maquina::Caldera)
        p.capacidad = std::min(p.capacidad, 1.0);
      if (!terciario) Colocar(p, edificio, s, servicio);
      puestos[TrataElAire(edificio, s)].push_back(p);
    }
    for (const auto& grupo : puestos)
      (terciario ? RepartirPorPotencia : RepartirViviendas)(grupo,
                                                            edificio.ObtenerRecinto(0)->Suelo_habitable_m2);
  }
}
