// Which part of the floor each system heats and cools. In dwellings a room unit serves its room, individual
// equipment its dwellings, a central installation all of them. Elsewhere nothing but its power tells how much
// of the building hangs on a system.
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
  double capacidad;     // for which its power is enough
  double lugar = 1;     // where it stands
  bool sala = false;    // a room unit:
  double viviendas = 1; // that it could serve alone
};

// Of all its units, kW; endless where only an efficiency is known.
double Potencia(const SistemaResidencial& s, S servicio) {
  const Instalaciones& e = *s.ObtenerInstalacion(0);
  const std::vector<Generador> generadores = GeneradoresDe(s, servicio);
  if (generadores.empty() || e.NEquipos <= 0) return 0;
  if (e.Seleccion.starts_with(GEN_EST)) return INFINITY;
  double suma = 0; // of a hybrid: either is enough for most of the year
  for (const Generador& g : generadores) suma += g.potencia;
  return e.NEquipos * suma / double(generadores.size());
}

void Colocar(Puesto& p, const Edificio& edificio, const Instalaciones& e) {
  const Ventilacion& v = edificio.ObtenerVentilacion();
  const int viviendas = edificio.ObtenerDatosGenerales().Tipologia_edificio == 1 ? v.Viviendas() : 1;
  const auto parte = [&](double de) { return std::min(e.NEquipos / std::max(de, 1.0), 1.0); };
  // A known efficiency often stands once for all that have it.
  if (e.TipoInstalacionesG == TIPOL_CENTRALIZADA ||
      (std::isinf(p.capacidad) && e.NEquipos == 1 && viviendas > 1))
    return;
  p.lugar = p.viviendas = parte(viviendas);
  for (const char* clase : {GEN_SPLIT, GEN_VENTANA, GEN_RADIADORES, GEN_EST}) p.sala |= e.Seleccion == clase;
  if (!p.sala) return;
  double salas = 0;
  for (int t = 0; t < 6; ++t) salas += double(v.Cuenta(t, 0)) * (v.Cuenta(t, 1) + v.Cuenta(t, 2));
  p.lugar = parte(salas);
}

void RepartirViviendas(const std::vector<Puesto>& puestos, double suelo) {
  double propias = 0, salas = 0, solas = 0;
  for (const Puesto& p : puestos) p.sala ? (salas += p.lugar, solas += p.viviendas) : propias += p.lugar;
  // Power counts only where several serve the same dwellings.
  const auto peso = [&](const Puesto& p) {
    return p.sala || propias > 1 ? std::min(p.lugar, p.capacidad) : p.lugar;
  };
  double pesos[2] = {}; // [true]: of room units
  for (const Puesto& p : puestos) pesos[p.sala] += peso(p);

  // Room units stand first where there is nothing else. Beside other equipment each takes its room, or half
  // where they are in all of them.
  const double atendidas = std::min(propias, 1.0), libres = 1 - atendidas,
               juntas = salas > libres ? 1 - libres / salas : 0,
               tomada = std::min(juntas * pesos[true], atendidas / 2),
               total[] = {atendidas - tomada, std::min(libres, solas) + tomada};
  for (const Puesto& p : puestos) *p.superficie = float(suelo * total[p.sala] * peso(p) / pesos[p.sala]);
}

// One that has no power counts as much as all that have one.
void RepartirPorPotencia(const std::vector<Puesto>& puestos, double suelo) {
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
      const double potencia = Funciona(s) ? Potencia(s, servicio) : 0;
      if (!(potencia > 0)) continue;
      const Instalaciones& e = *s.ObtenerInstalacion(0);
      Puesto p{&(s.*superficie), potencia / (necesaria > 0 ? necesaria : 1)};
      // Boilers are larger than what hangs on them, more so where they heat water as well.
      if (terciario && MaquinaDe(e.Seleccion) == ClaseGenerador::Maquina::Caldera)
        p.capacidad = std::min(p.capacidad, 1.0);
      if (!terciario) Colocar(p, edificio, e);
      puestos[TrataElAire(edificio, s)].push_back(p);
    }
    for (const auto& grupo : puestos)
      (terciario ? RepartirPorPotencia : RepartirViviendas)(grupo,
                                                            edificio.ObtenerRecinto(0)->Suelo_habitable_m2);
  }
}
