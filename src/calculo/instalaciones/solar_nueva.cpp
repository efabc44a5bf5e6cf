/*
 * Proposes a solar installation from the daily hot water: first the number of collectors, then
 * everything that follows from their area. All of it is written into the DatosGenerales passed in.
 * SeguirConsumoSolar repeats the proposal for the old data to tell whether the user has changed
 * anything. Collectors are recognised by the coefficients of their curve, as no kind is stored.
 */
#include "calculo/instalaciones/solar_nueva.h"
#include "formulas_equipo.h"
#include "plataforma/numero.h"

namespace {
using D = DatosGenerales;

float Area(const D& d) { return std::max(d.N_colec_term * d.Sup_colec_term, 0.0f); }
// Goes through the text, so the stored value equals what a field shows and reads back.
float Redondo(double valor, int decimales) { return LeerReal(FormatearCincoCifras(valor, decimales)); }

struct Curva {
  float optico, lineal, cuadratico;
};
// In the order of Captador, whose values are the indices here.
constexpr Curva CURVAS[] = {{0.722f, 5.503f, 0.027f}, {0.722f, 3.39f, 0.014f}, {0.623f, 0.991f, 0.01f}};
} // namespace

// 4 m2 of collectors give flows of 200, a store of 300 and a coil of 1.
void DimensionarSolarTermica(D& d) {
  const float area = Area(d);
  d.Caudal_Col_ST = d.Caudal_Dep_ST = d.Caudal_Rec_ST = Redondo(50 * area, 0);
  d.Volumen_Dep_ST = Redondo(75 * area, 0);
  d.LD_Dep_ST = 2;
  // Needs LD_Dep_ST, set just above.
  d.UA_Dep_ST = Redondo(PerdidaDeposito(75 * area, d.LD_Dep_ST), 2);
  d.Efi_Inter_ST = 70;
  d.Area_Serp_ST = Redondo(0.25 * area, 2);
  d.Control_Tmin_ST = 2;
  d.PerdP_Col_ST = 4;
  d.PerdP_Dep_ST = d.PerdP_Rec_ST = 2;
  d.Long_Tub_ST = 50;
  d.PerdCalor_Tub_ST = 0.2f;
}

// As many as the water asks for, and their installation.
static void ProponerCaptadores(D& d) {
  constexpr float litrosPorCaptador = 110;
  const float litros = d.ConsumoAgua_litros_dia * (d.EsPiso() ? d.NVBloqueF : 1);
  // Cut down to whole collectors: 500 litres give 4.5 and so 4. The limits keep at least one and
  // the conversion to int in range.
  d.N_colec_term = int(std::clamp(litros / litrosPorCaptador, 1.0f, 1e6f));
  d.Sup_colec_term = 2;
  DimensionarSolarTermica(d);
  // Must follow DimensionarSolarTermica, which writes 4 for every kind.
  if (d.Tipo_Inst_ST == SOLAR_SERPENTIN || d.Tipo_Inst_ST == SOLAR_SERPENTIN_ACS) d.PerdP_Col_ST = 3;
}

void RellenarSolarTermicaDefecto(D& d, int sistema) {
  d.Incli_colec_term = 50;
  d.Azimut_colec_term = 0;
  PonerCaptador(d, Captador::Plano);
  // Set before the proposal, which reads the kind for its pressure drop.
  d.Tipo_Inst_ST = sistema;
  ProponerCaptadores(d);
}

void SeguirConsumoSolar(Edificio& e, const D& antes) {
  D propuesta = antes, d = e.ObtenerDatosGenerales();
  ProponerCaptadores(propuesta), ProponerCaptadores(d);
  // Equal only if the old data still were the untouched proposal; one typed value keeps them all.
  if (propuesta == antes) e.AsignarDatosGenerales(d);
}

Captador CaptadorDe(const D& d) {
  // All three coefficients have to match, within a tolerance for rounded fields. Otro ends the
  // loop, so a new kind goes before it and needs its curve.
  for (int i = 0; i < int(Captador::Otro); ++i)
    if (std::abs(d.AA_colec_term - CURVAS[i].optico) < 5e-5f &&
        std::abs(d.BB_colec_term - CURVAS[i].lineal) < 5e-5f &&
        std::abs(d.CC_colec_term - CURVAS[i].cuadratico) < 5e-5f)
      return Captador(i);
  return Captador::Otro;
}

void PonerCaptador(D& d, Captador captador) {
  // Otro has no curve to index, and typed coefficients stay as they are.
  if (captador == Captador::Otro) return;
  const Curva& c = CURVAS[int(captador)];
  d.AA_colec_term = c.optico;
  d.BB_colec_term = c.lineal;
  d.CC_colec_term = c.cuadratico;
}

// Water at 60 and 45 C enters it.
float PotenciaIntercambiadorSolar(const D& d) { return float(Area(d) * 60 * 4184 * 15 * 0.7 / 3600); }
