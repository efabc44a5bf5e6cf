// What improves a building never costs it a letter.
#include "comun/muestra.h"
#include <cmath>

namespace {
using S = ServicioEnergia;

struct Mejora {
  const char* nombre;
  void (*aplicar)(Muestra&);
  bool envolvente = false;
};

void Aislar(Muestra& m) {
  for (int i :
       {Ranura::MuroExt1, Ranura::TechoExt1, Ranura::TechoInc1, Ranura::SueloTerr1, Ranura::SueloVent1})
    if (float& u = m.edificio().ObtenerComposicion(i)->U_W_m2K; u > 0) u = 1 / (1 / u + 2);
}

void CambiarVentanas(Muestra& m) {
  for (int i = 0; i < m.edificio().NumeroHuecos(); ++i) {
    Huecos& h = *m.edificio().ObtenerHuecos(i);
    h.U_cristal_W_m2K = 1;
    h.U_marco_W_m2K = 1.3f;
    h.Permeabilidad_Ventanas = 3;
  }
}

// In place of the boiler: the same service with a heat pump of common efficiency.
void BombaCalor(Muestra& m) {
  Instalaciones& e = m.equipo();
  if (e.Seleccion != GEN_CALDERA_MIXTA) return;
  const float litros = m.edificio().ObtenerDatosGenerales().ConsumoAgua_litros_dia / e.NEquipos;
  e.Seleccion = GEN_BC;
  e.TipoBC1 = BC_MONOBLOCK;
  e.Distribucion = DIS_DEPOSITO;
  e.Volumen = litros * 1.5f;
  e.UA_deposito = 1.8f;
  e.LD_deposito = 2;
  e.TaltaD = 53;
  e.TbajaD = 45;
  e.QcalorBC1 = 11;
  e.WeCalor1 = 3.7f;
  e.CaudalDEP = e.CaudalINT = 900;
  e.EfiIntercamb = 75;
  e.QApoyoTermo = 2;
  AsignarCurvasDefecto(e);
}

void Fotovoltaica(Muestra& m) {
  m.Datos([](DatosGenerales& d) {
    d.PotPico_FV += 5;
    d.Incli_FV = 30;
  });
}

// As the program sizes them: a collector of 2 m2 for every 110 litres a day, its store feeding the boilers.
void Captadores(Muestra& m) {
  if (m.equipo().Seleccion != GEN_CALDERA_MIXTA) return;
  m.equipo().Alimentacion = ALI_DIR_INTERACUMULADOR;
  m.Datos([](DatosGenerales& d) {
    const float viviendas = d.Tipologia_edificio == 2 ? d.NVBloqueF : 1;
    d.N_colec_term = int(d.ConsumoAgua_litros_dia * viviendas / 110);
    const float area = 2 * d.N_colec_term;
    d.Sup_colec_term = 2;
    d.Incli_colec_term = 50;
    d.AA_colec_term = 0.722f;
    d.BB_colec_term = 5.503f;
    d.CC_colec_term = 0.027f;
    d.Tipo_Inst_ST = 1;
    d.Caudal_Col_ST = d.Caudal_Dep_ST = d.Caudal_Rec_ST = 50 * area;
    d.Volumen_Dep_ST = 75 * area;
    d.LD_Dep_ST = 2;
    d.UA_Dep_ST = 1.04f * std::pow(area, 2 / 3.0f);
    d.Area_Serp_ST = 0.25f * area;
    d.Long_Tub_ST = 50;
  });
}

constexpr Mejora MEJORAS[] = {{"aislamiento", Aislar, true},
                              {"ventanas", CambiarVentanas, true},
                              {"bomba de calor", BombaCalor},
                              {"captadores solares", Captadores},
                              {"fotovoltaica", Fotovoltaica}};

TEST(Mejoras, NoEmpeoranNiLetraNiIndicador) {
  for (const char* nombre : MUESTRAS) {
    Muestra m(nombre);
    const BaseCalculo antes = m.Calcular();
    for (const Mejora& mejora : MEJORAS) {
      SCOPED_TRACE(std::string(nombre) + ", " + mejora.nombre);
      Muestra mejorado(nombre);
      mejora.aplicar(mejorado);
      const calculo& c = mejorado.Calcular();
      // The heat of people and machines stays in a better wrapped office: in Seville it is cooled a bit more.
      const float margen = mejora.envolvente && nombre == std::string("oficina") ? 1.02f : 1;
      EXPECT_LE(c.EmisionesTotales, antes.EmisionesTotales * margen);
      EXPECT_LE(c.EPriNoRTotales, antes.EPriNoRTotales * margen);
      EXPECT_LE(c.Demanda[S::Calefaccion][0], antes.Demanda[S::Calefaccion][0]);
      EXPECT_LE(c.LetraEmisionesTotales, antes.LetraEmisionesTotales);
      EXPECT_LE(c.LetraEPriNoRTotales, antes.LetraEPriNoRTotales);
    }
  }
}

// Collectors of that size make 50 to 70 % of the hot water of a block on the coast, with an efficiency of 35
// to 50 %.
TEST(Mejoras, ContribucionSolar) {
  Muestra m("bloque-existente");
  const double antes = m.Calcular().EPriNoR[S::ACS][0];
  Captadores(m);
  const calculo& c = m.Calcular();
  EXPECT_NEAR(1 - c.EPriNoR[S::ACS][0] / antes, 0.6, 0.1);
  double captada = 0, radiacion = 0;
  for (int mes = 1; mes <= 12; ++mes)
    captada += c.EnergiaCaptada[mes], radiacion += c.RadiacionCaptadores[mes];
  EXPECT_NEAR(captada / radiacion, 0.42, 0.08);
}
} // namespace
