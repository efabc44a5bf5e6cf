#pragma once
// A year of one installation under plain loads: what a flat asks for in the climate of a zone, without its
// building. Records are what the editor proposes for their kind.
#include "calculo/bases_datos.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "calculo/instalaciones/reparto_cargas.h"
#include "Edificio/textos.h"
#include "proyecto_prueba.h"
#include "Ufunbas/calendario.h"
#include <algorithm>
#include <numeric>

// For 100 m2 in Madrid and 112 litres a day.
inline Instalaciones EquipoUsual(const std::string& servicio, const std::string& clase) {
  Edificio e;
  e.AnadirRecinto(new Recinto);
  e.ObtenerRecinto(0)->Suelo_habitable_m2 = 100;
  Localizacion l;
  l.zona_temperatura = "D3";
  e.AsignarLocalizacion(l);
  DatosGenerales d;
  d.ConsumoAgua_litros_dia = 112;
  e.AsignarDatosGenerales(d);
  return EquipoNuevo(e, servicio, TIPOL_INDIVIDUAL, clase);
}

// Provinces by the zone of their capital, with its altitude.
struct Plaza {
  const char *zona, *provincia;
  int cota;
};
constexpr Plaza VALENCIA{"B3", "Valencia/València", 8}, BARCELONA{"C2", "Barcelona", 1},
    MADRID{"D3", "Madrid", 589}, BURGOS{"E1", "Burgos", 861};

struct AnoInstalacion {
  ProyectoConCalculo p;
  calculo& c = p.c();
  Recinto& zona = *p.edificio().ObtenerRecinto(0);
  double demandaACS = 0, demandaCalor = 0, demandaFrio = 0; // kWh
  double restoACS = 0, restoCalor = 0, restoFrio = 0;

  explicit AnoInstalacion(const Plaza& plaza = MADRID) : p(plaza.zona, plaza.provincia) {
    Localizacion l = p.edificio().ObtenerLocalizacion();
    l.asnm = plaza.cota;
    p.edificio().AsignarLocalizacion(l);
    CargarDatosHorarios(c);
    CargarCapitales(c);
    p.Datos([](DatosGenerales& g) { g.ConsumoAgua_litros_dia = 112; });
    constexpr float DIA[24] = {0, 0, 0, 0, 0, 1, 8, 14, 12, 9, 6, 4, 4, 5, 4, 2, 2, 2, 3, 5, 7, 7, 4, 1};
    for (int h = 1; h <= 8760; ++h) c.CCACh[h] = DIA[(h - 1) % 24];
  }
  float AguaRed(int mes) { return p.edificio().ObtenerDatosClimaticos().TemperaturaAguaRed[mes]; }

  // Collectors of the size that the editor proposes: 2 m2 for every 100 litres a day.
  void Solar(int captadores = 1) {
    p.Datos([&](DatosGenerales& g) {
      const float A = 2 * captadores;
      g.N_colec_term = captadores, g.Sup_colec_term = 2, g.Incli_colec_term = 50;
      g.AA_colec_term = 0.75f, g.BB_colec_term = 4, g.CC_colec_term = 0.01f;
      g.Volumen_Dep_ST = 75 * A, g.LD_Dep_ST = 2, g.UA_Dep_ST = 1.6f;
      g.Caudal_Col_ST = g.Caudal_Dep_ST = g.Caudal_Rec_ST = 50 * A;
      g.PerdP_Col_ST = g.PerdP_Dep_ST = g.PerdP_Rec_ST = 2;
      g.Efi_Inter_ST = 70, g.Long_Tub_ST = 20, g.PerdCalor_Tub_ST = 0.2f, g.Control_Tmin_ST = 2;
      g.Area_Serp_ST = 0.25f * A;
    });
  }
  // One system with these records. Hot water is given by record, heat and cold to each whole.
  void Simular(const std::string& servicio, const std::vector<Instalaciones>& equipos) {
    auto* s = new SistemaResidencial("S", 100, 100, 100, servicio);
    for (const Instalaciones& e : equipos) s->AnadirInstalacion(e);
    for (int i = p.edificio().NumeroSistemas(); i > 0; --i) p.edificio().EliminarSistema(i - 1);
    p.edificio().AnadirSistema(s);
    zona.Suelo_habitable_m2 = 100;
    RepartirSuperficiesSistemas(c);
    static_cast<TablasMensuales&>(c) = {};
    static_cast<SeriesGeneradores&>(zona) = {};
    demandaACS = demandaCalor = demandaFrio = restoACS = restoCalor = restoFrio = 0;
    const bool acs = servicio.starts_with("ACS"), calor = servicio.find("Cal") != std::string::npos,
               frio = servicio.find("Ref") != std::string::npos;
    c.Detalle = {};
    for (int h = 1; h <= 8760; ++h) {
      const float red = AguaRed(TFunBas::MesDeHora(float(h))), T = c.TSE[h];
      const float litros = p.edificio().ObtenerDatosGenerales().ConsumoAgua_litros_dia;
      const float QA = acs ? c.CCACh[h] * 0.01f * litros * (60 - red) * 4.184f / 3600 : 0;
      const float QC = calor ? 0.2f * std::max(0.0f, 15 - T) : 0,
                  QR = frio ? 0.2f * std::max(0.0f, T - 24) : 0;
      zona.TSL[h] = QC > 0 ? 20 : 25, zona.WL[h] = std::clamp(c.WE[h], 0.005f, 0.011f);
      for (auto& e : s->Instalaciones) {
        const CargasHora resto = SimularInstalacionHora(
            c, {{h, c.THE[h], QC > 0 ? 14.0f : 18.0f, zona.TSL[h], T, c.Detalle}, *e, servicio, 0},
            {QA, QC, QR});
        restoACS += resto.acs, restoCalor += resto.calor, restoFrio += resto.frio;
      }
      demandaACS += QA, demandaCalor += QC, demandaFrio += QR;
    }
    AvisarEquipos(c);
  }
  void Simular(const std::string& servicio, const Instalaciones& equipo) {
    Simular(servicio, std::vector{equipo});
  }

  static double Ano(const TablaMensual& t) { return std::accumulate(t.begin() + 1, t.end(), 0.0); }
  static double Ano(const SerieHoraria& s) { return std::accumulate(s.begin() + 1, s.begin() + 8761, 0.0); }
  double GeneradoACS() { return Ano(zona.QACSHora); } // kWh
  double Perdidas() {
    return Ano(c.PerdidasDepositoACS) + Ano(c.PerdidasDepositoSolar) + Ano(c.PerdidasRecirculacion) +
           Ano(c.PerdidasTuberiasCampo);
  }
  // Heat into hot water that came out nowhere, as a share of what went in.
  double DesajusteACS() {
    const double entra = GeneradoACS() + Ano(c.EnergiaCaptada);
    return (entra - (demandaACS - restoACS) - Perdidas()) / entra;
  }
  // Final energy of a service, without fans and pumps.
  double Consumo(ServicioEnergia s) {
    double kWh = 0;
    for (const Portador& p : VECTORES) kWh += Ano(c.Consumo[p.vector][s]);
    return kWh;
  }
};
