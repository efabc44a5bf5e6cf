#include "calculo/calificacion/totales.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/conversion.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"

namespace {
constexpr struct {
  VectorEnergetico vector;
  const char* portador;
} COMBUSTIBLES[] = {{VectorEnergetico::GasNatural, COMB_GAS},
                    {VectorEnergetico::Gasoleo_C, COMB_GASOLEO},
                    {VectorEnergetico::GLP, COMB_GLP},
                    {VectorEnergetico::Carbon, COMB_CARBON},
                    {VectorEnergetico::Biomasa_Pellet, COMB_BIO_PELLET},
                    {VectorEnergetico::Biomasa_Otros, COMB_BIO_OTROS}};

using Tabla = TablaMensual TablasMensuales::*;
using T = TablasMensuales;

struct Servicio {
  ServicioEnergia servicio;
  Tabla electricidad, equipos, ventiladores, bombas, fotovoltaica, ambiente, defecto;
  std::string BaseCalculo::*modo;
  std::string BaseCalculo::*combustible;
  float BaseCalculo::*rendimiento;
  float BaseCalculo::*convencional;
  const char* defectoResidencial;
  const char* defectoTerciario;
};
const Servicio SERVICIOS[] = {
    {ServicioEnergia::ACS, &T::ConsumoElectricoACS, &T::ConsumoElectricoEquiposACS, nullptr,
     &T::ConsumoElectricoBombasACS, &T::FVACS, &T::ConsumoMedioAmbienteACS, &T::ConsumoDefectoACS,
     &BaseCalculo::ModoACS, &BaseCalculo::CombustibleACS, &BaseCalculo::RendimientoACS,
     &BaseCalculo::ConsumoConvencionalACS, COMB_GAS, COMB_ELECTRICIDAD},
    {ServicioEnergia::Calefaccion, &T::ConsumoElectricoCalefaccion, &T::ConsumoElectricoEquiposCalefaccion,
     &T::ConsumoElectricoVentiladoresCalefaccion, &T::ConsumoElectricoBombasCalefaccion, &T::FVCalefaccion,
     &T::ConsumoMedioAmbienteCalefaccion, &T::ConsumoDefectoCalefaccion, &BaseCalculo::ModoCalefaccion,
     &BaseCalculo::CombustibleCalefaccion, &BaseCalculo::RendimientoCalefaccion,
     &BaseCalculo::ConsumoConvencionalCalefaccion, COMB_GAS, COMB_GASOLEO},
    {ServicioEnergia::Refrigeracion, &T::ConsumoElectricoRefrigeracion,
     &T::ConsumoElectricoEquiposRefrigeracion, &T::ConsumoElectricoVentiladoresRefrigeracion,
     &T::ConsumoElectricoBombasRefrigeracion, &T::FVRefrigeracion, &T::ConsumoMedioAmbienteRefrigeracion,
     &T::ConsumoDefectoRefrigeracion, &BaseCalculo::ModoRefrigeracion, &BaseCalculo::CombustibleRefrigeracion,
     &BaseCalculo::RendimientoRefrigeracion, &BaseCalculo::ConsumoConvencionalRefrigeracion,
     COMB_ELECTRICIDAD, COMB_ELECTRICIDAD}};

float SumaMeses(const TablaMensual& t) {
  float suma = 0;
  for (int m = 1; m <= 12; ++m) suma += t[m];
  return suma;
}

float ElectricidadEquipos(const BaseCalculo& c, const Servicio& s, int mes) {
  return (c.*s.equipos)[mes] + (s.ventiladores ? (c.*s.ventiladores)[mes] : 0) + (c.*s.bombas)[mes];
}

// Ventilation and lighting: grid electricity and photovoltaic credit, per m2.
void ConvertirElectrico(calculo& c, ServicioEnergia servicio, TablaMensual& credito, int mes,
                        float superficie) {
  TablaMensual& consumo = c.EnergiaFinal(servicio);
  const float sol = credito[mes], red = consumo[mes] - sol;
  credito[0] += sol;
  consumo[0] += consumo[mes] / superficie;
  const auto convertir = [&](TablaMensual& tabla, int clase) {
    tabla[mes] = (ConvertirEnergia(c, COMB_ELECTRICIDAD, clase, red) +
                  ConvertirEnergia(c, COMB_FOTOVOLTAICA, clase, sol)) /
                 superficie;
    tabla[0] += tabla[mes];
  };
  convertir(c.EPTotal(servicio), 1);
  convertir(c.EPriNoR(servicio), 2);
  convertir(c.EPriR(servicio), 3);
  convertir(c.Emisiones(servicio), 4);
}

// A service imposed by a carrier and an efficiency instead of the building's systems.
void ImponerServicio(calculo& c, const Servicio& s, int mes, float superficie) {
  (c.*s.electricidad)[mes] = (c.*s.ambiente)[mes] = (c.*s.defecto)[mes] = 0;
  for (const auto& f : COMBUSTIBLES) c.ConsumoServicioMes(f.vector, s.servicio)[mes] = 0;
  float demanda = c.DemandaACS[mes];
  if (s.servicio == ServicioEnergia::Calefaccion) demanda = -c.DemandaCalefaccion[mes];
  if (s.servicio == ServicioEnergia::Refrigeracion) demanda = c.DemandaRefrigeracion[mes];
  if (s.servicio == ServicioEnergia::ACS)
    for (Tabla t : {&T::PerdidasDepositoSolar, &T::PerdidasDepositoACS, &T::PerdidasRecirculacion,
                    &T::PerdidasTuberiasCampo, &T::EnergiaCaptada, &T::RadiacionCaptadores})
      (c.*t)[mes] = 0;
  if (!(c.*s.rendimiento > 0)) return;
  const float consumo = superficie * demanda / (c.*s.rendimiento);
  if (c.*s.combustible == COMB_ELECTRICIDAD) (c.*s.electricidad)[mes] = consumo;
  if (s.servicio == ServicioEnergia::Refrigeracion) return; // cold comes from electricity alone
  for (const auto& f : COMBUSTIBLES)
    if (c.*s.combustible == f.portador) c.ConsumoServicioMes(f.vector, s.servicio)[mes] = consumo;
}
} // namespace

void TotalizarServicios(calculo& c) {
  const DatosGenerales& general = c.m_ptredificio->ObtenerDatosGenerales();
  const float superficie = c.m_ptredificio->ObtenerRecinto(0)->Suelo_habitable_m2;
  const bool terciario = general.Tipologia_edificio >= 3, porDefecto = general.Equipos_Defecto == "SI";
  c.DemandaACSAnual /= superficie;
  c.DemandaACS[0] = SumaMeses(c.DemandaACS);
  for (const Servicio& s : SERVICIOS) (c.*s.bombas)[0] = SumaMeses(c.*s.bombas);
  c.EnergiaFinalVentilacion[0] = c.EnergiaFinalIluminacion[0] = 0;
  for (TablaMensual* t :
       {&c.EmisionesIluminacion, &c.EPriNoRIluminacion, &c.EPriRIluminacion, &c.EPTotalIluminacion})
    (*t)[0] = 0;

  for (int mes = 1; mes <= 12; ++mes) {
    float uso = c.EnergiaFinalVentilacion[mes] + (terciario ? c.EnergiaFinalIluminacion[mes] : 0);
    for (const Servicio& s : SERVICIOS) {
      float& electricidad = (c.*s.electricidad)[mes];
      electricidad = ElectricidadEquipos(c, s, mes);
      // Default equipment that runs on electricity.
      if (s.servicio == ServicioEnergia::ACS
              ? terciario
              : s.servicio == ServicioEnergia::Refrigeracion && general.Equipos_Defecto != "NO")
        electricidad += (c.*s.defecto)[mes];
      uso += electricidad;
    }
    const float produccion = c.ProduccionFotovoltaica[mes], credito = produccion > uso ? uso : produccion;
    // The ratio first: where the sun covers all, exactly nothing is left for the grid.
    const auto parte = [&](float consumo) { return uso != 0 ? consumo * (credito / uso) : 0; };
    for (const Servicio& s : SERVICIOS) (c.*s.fotovoltaica)[mes] = parte((c.*s.electricidad)[mes]);
    c.FVVentilacion[mes] = parte(c.EnergiaFinalVentilacion[mes]);
    c.FVIluminacion[mes] = parte(c.EnergiaFinalIluminacion[mes]);
    ConvertirElectrico(c, ServicioEnergia::Ventilacion, c.FVVentilacion, mes, superficie);
    if (terciario) ConvertirElectrico(c, ServicioEnergia::Iluminacion, c.FVIluminacion, mes, superficie);
  }

  c.EmisionesElectricidad = c.EmisionesVentilacion[0] + (terciario ? c.EmisionesIluminacion[0] : 0);
  for (const Servicio& s : SERVICIOS) {
    if (c.*s.modo == SRV_CONCRETO)
      for (int mes = 1; mes <= 12; ++mes) ImponerServicio(c, s, mes, superficie);

    const std::string portadorDefecto = terciario ? s.defectoTerciario : s.defectoResidencial;
    const bool defectoElectrico = porDefecto && portadorDefecto == COMB_ELECTRICIDAD;
    TablaMensual* const tablas[] = {&c.EnergiaFinal(s.servicio), &c.EPTotal(s.servicio),
                                    &c.EPriNoR(s.servicio), &c.EPriR(s.servicio), &c.Emisiones(s.servicio)};
    float convencional = 0;
    for (int clase = 0; clase < 5; ++clase) {
      float anual = 0;
      for (int mes = 1; mes <= 12; ++mes) {
        const float sol = (c.*s.fotovoltaica)[mes];
        const float consumoDefecto = (c.*s.defecto)[mes];
        const float red =
            ConvertirEnergia(c, COMB_ELECTRICIDAD, clase,
                             ElectricidadEquipos(c, s, mes) + (defectoElectrico ? consumoDefecto : 0) - sol);
        float z = red;
        for (const auto& f : COMBUSTIBLES)
          z += ConvertirEnergia(c, f.portador, clase, c.ConsumoServicioMes(f.vector, s.servicio)[mes]);
        const float defecto =
            porDefecto && !defectoElectrico ? ConvertirEnergia(c, portadorDefecto, clase, consumoDefecto) : 0;
        if (clase == 0) convencional += z + defecto;
        if (clase == 4) {
          // All that cooling emits comes from electricity.
          c.EmisionesElectricidad += (s.servicio == ServicioEnergia::Refrigeracion ? z : red) / superficie;
        }
        if (s.servicio == ServicioEnergia::ACS)
          z += ConvertirEnergia(c, COMB_SOLAR_TERMICA, clase,
                                c.EnergiaCaptada[mes] - c.PerdidasTuberiasCampo[mes] -
                                    c.PerdidasDepositoSolar[mes]);
        z += ConvertirEnergia(c, COMB_AMBIENTE, clase, (c.*s.ambiente)[mes]) +
             ConvertirEnergia(c, COMB_FOTOVOLTAICA, clase, sol) + defecto;
        (*tablas[clase])[mes] = z;
        anual += z;
      }
      (*tablas[clase])[0] = anual / superficie;
    }
    c.*s.convencional = convencional / superficie;
    (c.*s.defecto)[0] = SumaMeses(c.*s.defecto) / superficie;
  }
}

float CierreBalance(calculo& c) {
  const Recinto& zona = *c.m_ptredificio->ObtenerRecinto(0);
  double servido = 0; // by the generators and the default equipment
  for (int h = 1; h <= 8760; ++h) servido += zona.QACSHora[h] + zona.DACSD[h] * 0.001;

  double captada = 0, necesaria = 0;
  for (int m = 1; m <= 12; ++m) {
    captada += c.EnergiaCaptada[m];
    necesaria += double(zona.Suelo_habitable_m2) * c.DemandaACS[m] + c.PerdidasDepositoACS[m] +
                 c.PerdidasRecirculacion[m] + c.PerdidasTuberiasCampo[m] + c.PerdidasDepositoSolar[m];
  }

  float factor = captada > 0 ? float((necesaria - servido) / captada) : 1;
  if (!(factor >= 0.9 && factor <= 1.1)) factor = 1; // beyond that it is no rounding of the simulation
  for (int m = 1; m <= 12; ++m) c.EnergiaCaptada[m] *= factor;
  return factor;
}
