#include "certificado/comunes.h"
#include "calculo/calculo.h"
#include "calculo/resultados/servicios.h"
#include "Edificio/Edificio.h"
#include <algorithm>

namespace {
using S = ServicioEnergia;
using V = VectorEnergetico;

AportesRenovables::Servicio Sumar(const calculo& c, S servicio) {
  const TablasServicio& t = TABLAS_SERVICIO[int(servicio)];
  AportesRenovables::Servicio r;
  for (V v : {V::Biomasa_Pellet, V::Biomasa_Otros}) r.biomasa += Meses(c.ConsumoServicioMes(v, servicio));
  r.ambiente = Meses(c.*t.ambiente);
  if (servicio == S::ACS)
    r.solar = std::max(0.0, Meses(c.EnergiaCaptada) - Meses(c.PerdidasTuberiasCampo) -
                                Meses(c.PerdidasDepositoSolar));
  r.total = r.Renovable() + Meses(c.*t.defecto) + Meses(c.*t.equipos) + Meses(c.*t.bombas);
  if (t.ventiladores) r.total += Meses(c.*t.ventiladores);
  for (V v : {V::GasNatural, V::Gasoleo_C, V::GLP, V::Carbon})
    r.total += Meses(c.ConsumoServicioMes(v, servicio));
  return r;
}
} // namespace

std::string PerfilUso(int tipologia) {
  constexpr const char *HORAS[] = {"8h", "12h", "16h", "24h"}, *CARGAS[] = {"baja", "media", "alta"};
  if (tipologia < 3) return "residencial-24h-baja";
  const int i = tipologia - 3;
  return i < 12 ? std::string("noresidencial-") + HORAS[i / 3] + "-" + CARGAS[i % 3] : "perfildeusuario";
}

float AreaGrupo(const Huecos& g) {
  constexpr int LUCERNARIO = 2;
  int ventanas = g.Tipo_de_hueco == LUCERNARIO ? g.Columna_Hz->NumeroVentanas() : 0;
  for (int o = 0; o < 6; ++o) ventanas += g.Columnas[o].NumeroVentanas();
  return ventanas * g.Ancho_m * g.Alto_m;
}

AportesRenovables SumarRenovables(const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  AportesRenovables r{Sumar(c, S::ACS), Sumar(c, S::Calefaccion),
                      double(e.ObtenerRecinto(0)->Suelo_habitable_m2) * c.DemandaACS[0]};
  for (S servicio : {S::ACS, S::Calefaccion, S::Refrigeracion, S::Ventilacion, S::Iluminacion})
    if (servicio != S::Iluminacion || e.ObtenerDatosGenerales().EsTerciario())
      r.fotovoltaica += Meses(c.*TABLAS_SERVICIO[int(servicio)].fotovoltaica);
  return r;
}
