// From the tables that the systems filled month by month to final and primary energy and emissions of each
// service, with the photovoltaic production shared among the electricity uses.
#include "calculo/calculo.h"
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
    tabla[mes] = (c.ConvertirEnergia(COMB_ELECTRICIDAD, clase, red) +
                  c.ConvertirEnergia(COMB_FOTOVOLTAICA, clase, sol)) /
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

void calculo::TotalizarServicios() {
  const DatosGenerales& general = m_ptredificio->ObtenerDatosGenerales();
  const float superficie = m_ptredificio->ObtenerRecinto(0)->Suelo_habitable_m2;
  const bool terciario = general.Tipologia_edificio >= 3, porDefecto = general.Equipos_Defecto == "SI";
  DemandaACSAnual /= superficie;
  DemandaACS[0] = SumaMeses(DemandaACS);
  for (const Servicio& s : SERVICIOS) (this->*s.bombas)[0] = SumaMeses(this->*s.bombas);
  EnergiaFinalVentilacion[0] = EnergiaFinalIluminacion[0] = 0;
  for (TablaMensual* t : {&EmisionesIluminacion, &EPriNoRIluminacion, &EPriRIluminacion, &EPTotalIluminacion})
    (*t)[0] = 0;

  for (int mes = 1; mes <= 12; ++mes) {
    float uso = EnergiaFinalVentilacion[mes] + (terciario ? EnergiaFinalIluminacion[mes] : 0);
    for (const Servicio& s : SERVICIOS) {
      float& electricidad = (this->*s.electricidad)[mes];
      electricidad = ElectricidadEquipos(*this, s, mes);
      // Default equipment that runs on electricity.
      if (s.servicio == ServicioEnergia::ACS
              ? terciario
              : s.servicio == ServicioEnergia::Refrigeracion && general.Equipos_Defecto != "NO")
        electricidad += (this->*s.defecto)[mes];
      uso += electricidad;
    }
    const float produccion = ProduccionFotovoltaica[mes], credito = produccion > uso ? uso : produccion;
    // The ratio first: where the sun covers all, exactly nothing is left for the grid.
    const auto parte = [&](float consumo) { return uso != 0 ? consumo * (credito / uso) : 0; };
    for (const Servicio& s : SERVICIOS) (this->*s.fotovoltaica)[mes] = parte((this->*s.electricidad)[mes]);
    FVVentilacion[mes] = parte(EnergiaFinalVentilacion[mes]);
    FVIluminacion[mes] = parte(EnergiaFinalIluminacion[mes]);
    ConvertirElectrico(*this, ServicioEnergia::Ventilacion, FVVentilacion, mes, superficie);
    if (terciario) ConvertirElectrico(*this, ServicioEnergia::Iluminacion, FVIluminacion, mes, superficie);
  }

  EmisionesElectricidad = EmisionesVentilacion[0] + (terciario ? EmisionesIluminacion[0] : 0);
  for (const Servicio& s : SERVICIOS) {
    if (this->*s.modo == SRV_CONCRETO)
      for (int mes = 1; mes <= 12; ++mes) ImponerServicio(*this, s, mes, superficie);

    const std::string portadorDefecto = terciario ? s.defectoTerciario : s.defectoResidencial;
    const bool defectoElectrico = porDefecto && portadorDefecto == COMB_ELECTRICIDAD;
    TablaMensual* const tablas[] = {&EnergiaFinal(s.servicio), &EPTotal(s.servicio), &EPriNoR(s.servicio),
                                    &EPriR(s.servicio), &Emisiones(s.servicio)};
    float convencional = 0;
    for (int clase = 0; clase < 5; ++clase) {
      float anual = 0;
      for (int mes = 1; mes <= 12; ++mes) {
        const float sol = (this->*s.fotovoltaica)[mes];
        const float consumoDefecto = (this->*s.defecto)[mes];
        const float red = ConvertirEnergia(COMB_ELECTRICIDAD, clase,
                                           ElectricidadEquipos(*this, s, mes) +
                                               (defectoElectrico ? consumoDefecto : 0) - sol);
        float z = red;
        for (const auto& f : COMBUSTIBLES)
          z += ConvertirEnergia(f.portador, clase, ConsumoServicioMes(f.vector, s.servicio)[mes]);
        const float defecto =
            porDefecto && !defectoElectrico ? ConvertirEnergia(portadorDefecto, clase, consumoDefecto) : 0;
        if (clase == 0) convencional += z + defecto;
        if (clase == 4) {
          // All that cooling emits comes from electricity.
          EmisionesElectricidad += (s.servicio == ServicioEnergia::Refrigeracion ? z : red) / superficie;
        }
        if (s.servicio == ServicioEnergia::ACS)
          z +=
              ConvertirEnergia(COMB_SOLAR_TERMICA, clase,
                               EnergiaCaptada[mes] - PerdidasTuberiasCampo[mes] - PerdidasDepositoSolar[mes]);
        z += ConvertirEnergia(COMB_AMBIENTE, clase, (this->*s.ambiente)[mes]) +
             ConvertirEnergia(COMB_FOTOVOLTAICA, clase, sol) + defecto;
        (*tablas[clase])[mes] = z;
        anual += z;
      }
      (*tablas[clase])[0] = anual / superficie;
    }
    this->*s.convencional = convencional / superficie;
    (this->*s.defecto)[0] = SumaMeses(this->*s.defecto) / superficie;
  }
}
