// Hot-water demand: persons, litres a day at 60 C, the draw of an hour and the energy to heat them.
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/calculo.h"
#include "calculo/instalaciones/instalacion_acs.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/Ufunbas.h"
#include <algorithm>
#include <cmath>

namespace {
struct Criterio {
  const char* uso;
  int litros; // a day for each person or unit
};
constexpr Criterio CRITERIOS[] = {{"Hospitales y clínicas", 55},
                                  {"Ambulatorio y centro de salud", 41},
                                  {"Hotel *****", 69},
                                  {"Hotel ****", 55},
                                  {"Hotel ***", 41},
                                  {"Hotel/hostal **", 34},
                                  {"Camping", 21},
                                  {"Hostal/pensión *", 28},
                                  {"Residencia", 41},
                                  {"Centro penitenciario", 28},
                                  {"Albergue", 24},
                                  {"Vestuarios/Duchas colectivas", 21},
                                  {"Escuela sin ducha", 4},
                                  {"Escuela con ducha", 21},
                                  {"Cuarteles", 28},
                                  {"Fábricas y talleres", 21},
                                  {"Oficinas", 2},
                                  {"Gimnasios", 21},
                                  {"Restaurantes", 8},
                                  {"Cafeterías", 1}};
constexpr int LITROS_OTRO_USO = 55;
} // namespace

// A studio has none, but somebody sleeps there.
float PersonasPorVivienda(int dormitorios) {
  constexpr float PERSONAS[8] = {1.5f, 1.5f, 3, 4, 5, 6, 6, 7};
  return PERSONAS[std::clamp(dormitorios, 0, 7)];
}

float PersonasPorTipo(const Ventilacion& v, const std::string& tipo) {
  if (tipo == "Total") {
    float personas = 0;
    for (int t = 0; t < 6; ++t) personas += PersonasPorVivienda(v.Cuenta(t, 1)) * v.Cuenta(t, 0);
    return personas;
  }
  if (tipo.size() == 5 && tipo.starts_with("Tipo") && tipo[4] >= 'A' && tipo[4] <= 'F')
    return PersonasPorVivienda(v.Cuenta(tipo[4] - 'A', 1));
  return 0;
}

float FactorCentralizacion(const Ventilacion& v) {
  struct Tramo {
    int hasta;
    float factor;
  };
  constexpr Tramo TRAMOS[] = {{-1, 0},     {3, 1},     {10, 0.95f}, {20, 0.9f},
                              {50, 0.85f}, {75, 0.8f}, {100, 0.75f}};
  const int viviendas = v.Viviendas();
  for (auto& t : TRAMOS)
    if (viviendas <= t.hasta) return t.factor;
  return 0.7f;
}

float DemandaDiariaACS(const Edificio& edificio) {
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  if (datos.Tipologia_edificio < 3)
    return PersonasPorTipo(edificio.ObtenerVentilacion(), "Total") * 28 *
           FactorCentralizacion(edificio.ObtenerVentilacion());

  if (datos.CriterioACS == "Otros" || !(datos.Nm2_p > 0)) return 0;
  auto c = std::find_if(std::begin(CRITERIOS), std::end(CRITERIOS),
                        [&](auto& x) { return datos.CriterioACS == x.uso; });
  int litros = c == std::end(CRITERIOS) ? LITROS_OTRO_USO : c->litros;
  return float(double(edificio.ObtenerRecinto(0)->Suelo_habitable_m2) / datos.Nm2_p * litros);
}

bool FaltaACS(const Edificio& edificio) {
  const DatosGenerales& d = edificio.ObtenerDatosGenerales();
  return !d.EsTerciario() && d.Tiposimulacion != SIM_SIMULACION &&
         std::round(d.ConsumoAgua_litros_dia) < std::round(DemandaDiariaACS(edificio));
}

float calculo::EnergiaAnualACS() {
  constexpr int DIAS[13] = {0, 31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
  const auto& red = m_ptredificio->ObtenerDatosClimaticos().TemperaturaAguaRed;
  double saltos = 0;
  for (int m = 1; m <= 12; ++m) saltos += DIAS[m] * (60.0 - red[m]);
  return float(DemandaDiariaACS(*m_ptredificio) * 4.184 * saltos / 3600);
}

float TemperaturaAcumulacion(const Edificio& edificio) {
  return DemandaDiariaACS(edificio) >= 5000 ? 70 : 60;
}

float calculo::ConsumoACSHora(int Hora, const Instalaciones& equipo, bool HayDeposito,
                              float TemperaturaDeposito, bool HayDepositoSolar,
                              float TemperaturaDepositoSolar, float& TemperaturaUso) {
  const double a60 =
      CCACh[Hora] * 0.01 * m_ptredificio->ObtenerDatosGenerales().ConsumoAgua_litros_dia / 3600;
  TemperaturaUso = 60;
  if (!(a60 > 0)) return float(a60);
  TemperaturaUso = equipo.TimpACS;
  if (HayDeposito)
    TemperaturaUso = std::max(TemperaturaDeposito, equipo.TbajaD);
  else if (HayDepositoSolar)
    TemperaturaUso = std::max(TemperaturaDepositoSolar, equipo.TimpACS);
  const int mes = TFunBas::MesDeHora(float(Hora));
  return float(
      CaudalDeUso(a60, m_ptredificio->ObtenerDatosClimaticos().TemperaturaAguaRed[mes], TemperaturaUso));
}

ParteACS RepartirACS(const Edificio& edificio, int sistema, const Instalaciones& equipo) {
  if (sistema >= edificio.NumeroSistemas()) return {1, 1}; // a record on its own
  const int uso = edificio.ObtenerDatosGenerales().Tipologia_edificio;
  const Ventilacion& v = edificio.ObtenerVentilacion();
  const double suelo = edificio.ObtenerRecinto(0)->Suelo_habitable_m2;
  double personas = 0; // of a block
  for (int t = 0; t < 6 && uso == 1; ++t) personas += PersonasPorVivienda(v.Cuenta(t, 1)) * v.Cuenta(t, 0);
  const double todo = personas > 0 ? personas : 1;

  const auto unidades = [&](const Instalaciones& e) { return InstalacionesACS(uso, e); };
  const auto deVivienda = [&](const Instalaciones& e) {
    return personas > 0 && e.TipoInstalacionesG != TIPOL_CENTRALIZADA;
  };
  const auto peso = [&](const SistemaResidencial& s, const Instalaciones& e) -> double {
    if (uso >= 3) return 1;
    if (deVivienda(e)) return PersonasPorVivienda(v.Cuenta(std::clamp(e.Nradiadores, 0, 5), 1));
    int suyas = 0;
    for (const auto& otro : s.Instalaciones) suyas += unidades(*otro);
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
  if (!(pesos > 0)) return {};
  const double cubierta = uso >= 3                                      ? servida / suelo
                          : viviendas > 0 && viviendas >= v.Viviendas() ? 1
                                                                        : pesos / todo;
  const double parte = peso(*edificio.ObtenerSistema(sistema), equipo) / pesos;
  return {parte, parte * std::min(cubierta, 1.0)};
}
