#pragma once
// General data of a building: use, identification, profiles, ventilation, solar installations.
#include "Edificio/textos.h"
#include "Edificio/usos.h"
#include <array>
#include <string>

using PerfilHorario = std::array<float, 25>; // [1]..[24]; [0] unused

// Heat in W/m² in residential uses, in % of its maximum in tertiary ones.
enum FamiliaPerfil {
  PERFIL_C1, // occupants, sensible
  PERFIL_C2, // occupants, latent
  PERFIL_CIlu,
  PERFIL_CEq,  // equipment
  PERFIL_CTCh, // heating set point, °C, 0 = off
  PERFIL_CTRh, // cooling set point, °C, 0 = off
  PERFIL_CNR,  // ventilation, %
  PERFIL_CCAC  // hot-water draw, % of the day
};
inline constexpr const char* FAMILIAS_PERFIL[] = {"C1", "C2", "CIlu", "CEq", "CTCh", "CTRh", "CNR", "CCAC"};
// Day types by their code in CalendarioDias; 0 is none.
inline constexpr const char* TIPOS_DIA[] = {"",   "Laborable", "Sabado", "Domingo", "E1",
                                            "E2", "E3",        "E4",     "E5",      "E6"};
inline constexpr int LABORABLE = 1, SABADO = 2, DOMINGO = 3;
// Ventilation of the hours in which a dwelling's windows stand open, %: 4 air changes.
inline constexpr float NOCHE_ABIERTA = 400;

// Collectors for hot water: one installation, whatever systems it serves.
struct SolarTermica {
  int N_colec_term = 0;                              // number of solar thermal collectors
  float Sup_colec_term = 0;                          // area of ONE collector, m²
  float Incli_colec_term = 0, Azimut_colec_term = 0; // degrees
  // efficiency curve: optical efficiency, linear and quadratic loss
  float AA_colec_term = 0, BB_colec_term = 0, CC_colec_term = 0;
  int Tipo_Inst_ST = 0;                                   // kind of solar installation (item index)
  float Volumen_Dep_ST = 0, LD_Dep_ST = 0, UA_Dep_ST = 0; // solar store: litres, height/diameter, W/K
  // flow l/h and head m of collector, store and recirculation loop
  float Caudal_Col_ST = 0, PerdP_Col_ST = 0, Caudal_Dep_ST = 0, PerdP_Dep_ST = 0, Caudal_Rec_ST = 0,
        PerdP_Rec_ST = 0;
  float Efi_Inter_ST = 0;     // exchanger effectiveness, %
  float Long_Tub_ST = 0;      // pipe length, m
  float PerdCalor_Tub_ST = 0; // pipe heat loss, W/(m·K)
  float Control_Tmin_ST = 0;  // least temperature rise over the collectors, K
  float Area_Serp_ST = 0;     // solar coil area, m²

  bool operator==(const SolarTermica&) const = default;
};

struct DatosGenerales : SolarTermica {
  int Tipologia_edificio = 0;         // row of USOS_EDIFICIO
  std::string Modo_trabajo = "Nuevo"; // "Nuevo" or "Existente"
  std::string Equipos_Defecto;        // "SI"/"NO": default equipment covers what the systems leave
  // kind of works, ten texts; the list items end in blanks, the stored texts do not
  std::string TipoCalculoHE;
  std::string Modo_Vision;                         // "Simplificado" or "Completo"
  std::string EstadoEdificio = "Nuevo";            // second mode text
  std::string VersionModelo = "DASNO_v2.1";        // version tag of the data model
  std::string FechaCreacion;                       // certificate date shown on the title tab and printed
  std::string NExpedienteP;                        // file number
  std::string Edificio_Titulo, Edificio_Direccion; // building name, address
  // postcode. It also selects the climate data set: "-1992", "-2002", "-2012", "-2022"; any other text the
  // official set
  std::string Edificio_CP;
  std::string Edificio_Numero, Edificio_Escalera; // street number, staircase of old text files
  // designer
  std::string Proyectista_Apellidos, Proyectista_Nombre, Proyectista_Direccion, Proyectista_NIF,
      Proyectista_CP, Proyectista_Localidad, Proyectista_Provincia, Proyectista_Telefono;
  std::string Proyectista_Fax; // designer's fax, old text files only
  std::string Proyectista_email, Proyectista_Empresa, Proyectista_N_Colegiado,
      Proyectista_Colegio_Profesional, Proyectista_Profesion;
  std::string NExpediente_ICE;                   // file number of the building evaluation report
  std::string ReferenciaCatastral;               // cadastral reference
  std::string AnoConstruccion, NormativaVigente; // year of construction; regulation then in force
  std::string Certificador_Empresa;              // certifier's company
  // certifier's surnames
  std::string Certificador_Apellidos;
  // certifier; NIF personal, CIF of the company
  std::string Certificador_Nombre, Certificador_Direccion, Certificador_NIF, Certificador_CP,
      Certificador_Localidad, Certificador_Provincia, Certificador_Telefono, Certificador_Movil,
      Certificador_CIF, Certificador_email, Certificador_Colegio_Profesional, Certificador_Profesion;
  std::string Tipo;           // "Residencial" or "Terciario"
  std::string Tiposimulacion; // "Certificacion", "CertificacionSolo", "Simulacion", "No_Existe"
  float Sensibleocupantes = 0, Latenteocupantes = 0; // maximum occupant gains of the use, W/m²
  float Ventilacion = 0;              // outdoor-air flow of the use, m³/h; not the record Ventilacion
  float Iluminacion = 0, Equipos = 0; // maximum lighting and equipment gains, W/m²
  float Lux = 0;                      // mean illuminance, lux
  float VEII = 0, VEIIMax = 0;        // lighting efficiency value and its limit, W/m² per 100 lux
  float EPotIluMax = 0;   // installed lighting power, W/m² (named "Max", holds the installed value)
  float Qescaparates = 0; // shop-window lighting power, W
  float QOCUPSSimple = 0, QOCUPLSimple = 0; // sensible and latent heat per person, W
  PerfilHorario Perfiles[8][9] = {};        // by family and day type, see Perfil
  // day-type code of days 1..365: 0 none, 1 Laborable, 2 Sabado, 3 Domingo, 4..9 E1..E6 ("Especial 4" to "9"
  // on the screen)
  std::array<int, 366> CalendarioDias{};
  // months 1..12: "Sólo Cale", "Sólo Refri", "Cale+Refri", "Nada"
  std::array<std::string, 13> AccionMes{};
  float Suelo_acondicionado_calefaccion_m2 = 0;   // heated floor area of old text files, m²
  float Suelo_acondicionado_refrigeracion_m2 = 0; // cooled floor area of old text files, m²
  float Aporte_solar_tanto_por_cien = 0;          // solar share of hot water, %
  std::string Existe_fotovoltaica;                // photovoltaics present
  float Aporte_fotovoltaico_kwh_ano = 0;          // photovoltaic yield, kWh/year
  std::string Uso_fotovoltaico;                   // use of the photovoltaic energy
  std::string Tipon50;                            // "Teorico" or "Medido"
  float Valorn50 = 0;                             // measured n50, 1/h
  std::string TipoVentilacion2;                   // "Hibrida", "Mecanica" (residential)
  std::string ManejoVentanas2;                    // "Abiertas", "Cerradas" (residential, summer nights)
  std::string ManejoVentilacion;                  // air supply of a tertiary building, four texts
  std::string TipoVEIIMax;                        // row text of the lighting limit
  std::string TipoCO2;                            // outdoor-air control, four texts
  std::string ControlVent;                        // fan control
  std::string UTAFreeCooling;                     // free-cooling control
  std::string UTAHumectacion;                     // humidifier
  float TminFreeCooling = 0;                      // minimum temperature for free cooling, °C
  float CaudalUTA = 0;                            // total air flow of the air-handling units, m³/h
  float RendVentToma = 0;                         // efficiency of the outdoor-air fans, 0.5..1
  float PerdPresionToma = 0;                      // pressure loss of the intake, Pa
  std::string Recuperador; // heat recovery, five texts; certificates also meet "Hibrida"
  // sensible and latent effectiveness, %
  float Eficiencia_recuperador = 0, Eficiencia_recuperador_Ental = 0;
  float ERelaMasa = 1;              // extract to outdoor air mass ratio, 0..1
  float WRecuperador = 0;           // fan power in recovery mode, W
  float WRecuperadorr = 0;          // fan power in by-pass mode, W (double r)
  float Teminrec = 0, Temaxrec = 0; // outdoor-temperature band in which the recovery is BY-PASSED, °C
  float TminImp = 0;                // minimum supply temperature, °C
  float HRmin = 0;                  // minimum relative humidity of the rooms, %
  float NEquiposVent = 0;           // number of ventilation units
  // areas of the photovoltaic check, m²
  float SuperficieTotalHE5 = 0, SuperficieCubiertaHE5 = 0, SuperficieCaptadorestermHE5 = 0;
  float NVBloqueF = 0;              // dwellings of the block; take its integer part, at least 1
  std::string RehabIntegralHE5;     // "Si"/"No"
  float Nm2_p = 0;                  // floor area per person, m²
  std::string Actividad;            // activity, ten texts or typed text
  std::string CriterioACS;          // hot-water criterion of a tertiary use
  float ConsumoAgua_litros_dia = 0; // hot water at 60 °C, litres/day
  float PotPico_FV = 0, PotPico_FV2 = 0, PotPico_FV3 = 0; // peak power of arrays 1 to 3, kWp
  float Super_FV = 0, Super_FV2 = 0, Super_FV3 = 0;       // area, m²
  float Az_FV = 0, Az_FV2 = 0, Az_FV3 = 0;                // azimuth, degrees, south 0, east negative
  float Incli_FV = 0, Incli_FV2 = 0, Incli_FV3 = 0;       // tilt, degrees
  // losses, %; PTcelula_FV is rewritten by each run
  float PSuciedad_FV = 0, PTcelula_FV = 0, PConversor_FV = 0;
  std::string FechaVisita1, FechaVisita2, FechaVisita3; // dates of the site visits, dd/mm/yyyy
  float IndiceVisitas = 0;                              // number of visits less one: 0, 1, 2

  const UsoEdificio& SuUso() const { return UsoDe(Tipologia_edificio); }
  bool EsUnifamiliar() const { return SuUso().clase == ClaseUso::Unifamiliar; }
  bool EsBloque() const { return SuUso().clase == ClaseUso::Bloque; }
  bool EsPiso() const { return SuUso().clase == ClaseUso::Piso; }
  bool EsTerciario() const { return SuUso().clase == ClaseUso::Terciario; }
  bool MideN50() const { return Tipon50 != N50_TEORICO && Valorn50 > 0; } // else the theoretical one counts
  bool VentanasAbiertas(float ventilacion) const {
    return ventilacion == NOCHE_ABIERTA && ManejoVentanas2 == VENTANAS_ABIERTAS && !EsTerciario();
  }

  // tipoDia is the code of CalendarioDias, 1..9; reading a day without type gives an empty profile.
  PerfilHorario& Perfil(int familia, int tipoDia) { return Perfiles[familia][tipoDia - 1]; }
  const PerfilHorario& Perfil(int familia, int tipoDia) const {
    static constexpr PerfilHorario vacio{};
    return tipoDia < 1 || tipoDia > 9 ? vacio : Perfiles[familia][tipoDia - 1];
  }

  bool operator==(const DatosGenerales&) const = default;
};
