// The floor that each system heats and cools: that of the building, shared by power among those who serve the
// rooms and among those who treat the ventilation air. Equipment known by its efficiency alone serves all of
// it.
#include "calculo/calculo.h"
#include "calculo/instalaciones/formulas_equipo.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "calculo/instalaciones/rendimientos.h"
#include "calculo/instalaciones/reparto_cargas.h"
#include "Edificio/clases_generador.h"
#include <cmath>

namespace {
// Of all its units, kW; endless where only an efficiency is known. A flat has its share of a central
// installation.
double Potencia(const Edificio& edificio, const SistemaResidencial& s, ServicioEnergia servicio) {
  const std::vector<Generador> generadores = GeneradoresDe(s, servicio);
  if (generadores.empty() || !Funciona(s)) return 0;
  const Instalaciones& e = *s.ObtenerInstalacion(0);
  if (ClaseDe(e.Seleccion).Conocida()) return INFINITY;
  double suma = 0;
  for (const Generador& g : generadores) suma += g.potencia;
  return e.NEquipos * suma / double(generadores.size()) / ViviendasServidas(edificio, e.TipoInstalacionesG);
}
} // namespace

void RepartirSuperficiesSistemas(calculo& c) {
  Edificio& edificio = *c.m_ptredificio;
  c.SolarHora = {};
  for (int i = 0; i < edificio.NumeroSistemas(); ++i)
    for (auto& equipo : edificio.ObtenerSistema(i)->Instalaciones)
      static_cast<SumasInstalacion&>(*equipo) = {};

  const float suelo = edificio.ObtenerRecinto(0)->Suelo_habitable_m2;
  for (const auto& [servicio, superficie] :
       {std::pair(ServicioEnergia::Calefaccion, &SistemaResidencial::Sup_Calefaccion),
        {ServicioEnergia::Refrigeracion, &SistemaResidencial::Sup_Refrigeracion}}) {
    double sumas[2] = {}; // [true]: of those who treat the air
    std::vector<double> potencias;
    for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
      const SistemaResidencial& s = *edificio.ObtenerSistema(i);
      const double p = potencias.emplace_back(Potencia(edificio, s, servicio));
      if (p > 0 && std::isfinite(p)) sumas[TrataElAire(edificio, s)] += p;
    }
    for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
      SistemaResidencial& s = *edificio.ObtenerSistema(i);
      const double p = potencias[std::size_t(i)];
      s.*superficie = float(std::isinf(p) ? suelo : p > 0 ? suelo * p / sumas[TrataElAire(edificio, s)] : 0);
    }
  }
}
