/*
 * Finds the part of the hot water that one installation heats: its weight, divided by the weights
 * of all that run. Weights are persons in a block, kW in a tertiary building and fractions of the
 * floor elsewhere; only their ratio matters for the first figure. The second also counts the draw
 * that no system serves. Nothing is kept between calls, and the result is for a single
 * installation, so a caller multiplies it by InstalacionesACS.
 */
#include "calculo/instalaciones/reparto_acs.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/instalaciones/formulas_equipo.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "Edificio/clases_generador.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include <algorithm>

namespace {
// Of one unit, kW; 0 = not known. A dedicated heat pump gives about what its heater does.
float Potencia(const Instalaciones& e) {
  using M = ClaseGenerador::Maquina;
  const M maquina = MaquinaDe(e.Seleccion);
  // A record known by its efficiency alone tells no power; the weight then falls back on an equal
  // share.
  if (ClaseDe(e.Seleccion).Conocida()) return 0;
  return maquina == M::Caldera ? e.QcalorCaldera1 : maquina == M::Otra ? e.QApoyoEquipo : e.QcalorBC1;
}
} // namespace

int InstalacionesACS(const DatosGenerales& datos, const Instalaciones& e) {
  return datos.EsPiso() ? 1 : std::max(e.NEquipos, 0);
}

ParteACS RepartirACS(const Edificio& edificio, int sistema, const Instalaciones& equipo) {
  if (sistema >= edificio.NumeroSistemas()) return {1, 1}; // a record on its own
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  const Ventilacion& v = edificio.ObtenerVentilacion();
  const double suelo = edificio.ObtenerRecinto(0)->Suelo_habitable_m2;
  double personas = 0; // of a block
  // Outside a block the condition fails at once and `personas` stays 0, which also switches off
  // the rules by dwelling below.
  for (int t = 0; t < 6 && datos.EsBloque(); ++t)
    personas += PersonasPorVivienda(v.Cuenta(t, 1)) * v.Cuenta(t, 0);
  const double todo = personas > 0 ? personas : 1;
  const double necesaria = PotenciaACS(datos.ConsumoAgua_litros_dia);

  const auto unidades = [&](const Instalaciones& e) { return InstalacionesACS(datos, e); };
  const auto deVivienda = [&](const Instalaciones& e) {
    return personas > 0 && e.TipoInstalacionesG != TIPOL_CENTRALIZADA;
  };
  // Weight of one installation, not of the record; the sum below multiplies it by the units.
  const auto peso = [&](const SistemaResidencial& s, const Instalaciones& e) -> double {
    if (datos.EsTerciario()) {
      // With 10 kW needed and 2 units, each counts for 5 at most: one of 8 kW weighs 5, one of 3
      // kW weighs 3.
      const double suya = necesaria / std::max(e.NEquipos, 1), kW = Potencia(e);
      return kW > 0 ? std::min(kW, suya) : suya;
    }
    // Nradiadores is used here as the row of the dwelling type, held within the six rows summed
    // above.
    if (deVivienda(e)) return PersonasPorVivienda(v.Cuenta(std::clamp(e.Nradiadores, 0, 5), 1));
    int suyas = 0;
    for (const auto& otro : s.Instalaciones) suyas += unidades(*otro);
    // The system's floor share is split evenly among the units of all its records: 30 persons,
    // half of the floor and 3 units give 5 each.
    return todo * s.Sup_ACS / suelo / std::max(suyas, 1);
  };

  double pesos = 0, servida = 0;
  int viviendas = 0;
  for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *edificio.ObtenerSistema(i);
    if (!s.Tipo_sistema.starts_with(SERV_ACS) || !Funciona(s)) continue;
    servida += s.Sup_ACS;
    for (const auto& e : s.Instalaciones) {
      pesos += peso(s, *e) * unidades(*e);
      if (deVivienda(*e)) viviendas += unidades(*e);
    }
  }
  // Nothing that runs serves hot water: both parts are 0, and the division below is avoided.
  if (!(pesos > 0)) return {};
  // Where every dwelling of a block has its own installation, the whole draw counts as served,
  // whatever the persons add up to.
  const double cubierta = datos.EsTerciario()                           ? servida / suelo
                          : viviendas > 0 && viviendas >= v.Viviendas() ? 1
                                                                        : pesos / todo;
  const double parte = peso(*edificio.ObtenerSistema(sistema), equipo) / pesos;
  // One system with 2 units on 60 of 100 m2: each weighs 0.3 of 0.6, so it serves 0.5 of the
  // systems' water and 0.3 of the building's.
  return {parte, parte * std::min(cubierta, 1.0)};
}
