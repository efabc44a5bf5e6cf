// What the building is rated by, service by service, and the scales of its letters.
#include "calculo/calculo.h"
#include "calculo/calificacion/escala.h"
#include "calculo/calificacion/letras.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "plataforma/numero.h"

namespace {
using B = BaseCalculo;
using S = ServicioEnergia;
using M = Magnitud;

// A row ties three template names to the magnitude and service they show. The names follow no
// single pattern (some have doubled underscores), so they are spelled out in full; as they are
// matched by name, a change here needs the same change in the templates.
constexpr struct {
  const char *valor, *indice, *letra;
  M magnitud;
  S servicio;
  // Says which table of letters of the calculation belongs to the row, so that one loop can serve
  // emissions and primary energy alike.
  PorServicio<std::string> B::*calificacion;
} INDICADORES[] = {
    {"EMI_CAL_CO2", "I_EMI_CAL_CO2", "W_EMI_CAL_CO2", M::Emisiones, S::Calefaccion, &B::LetraEmisiones},
    {"EMI_ACS_CO2", "I__EMI_ACS_CO2", "W__EMI_ACS_CO2", M::Emisiones, S::ACS, &B::LetraEmisiones},
    {"EMI_REF_CO2", "I__EMI_REF_CO2", "W__EMI_REF_CO2", M::Emisiones, S::Refrigeracion, &B::LetraEmisiones},
    {"PRIM_CAL", "I_PRIM_CAL", "W_PRIM_CAL", M::EPriNoR, S::Calefaccion, &B::LetraEPriNoR},
    {"PRIM_ACS", "I_PRIM_ACS", "W__PRIM_ACS", M::EPriNoR, S::ACS, &B::LetraEPriNoR},
    {"PRIM_REF", "I_PRIM_REF", "W_PRIM_REF", M::EPriNoR, S::Refrigeracion, &B::LetraEPriNoR}};

// The names of a scale: that of class A, and of the others with their letter in the place of "*".
struct Escala {
  const char *primera, *otras;
  M magnitud;
  // Stays empty for a scale that isn't tied to one service; the demand rows below all name theirs.
  std::optional<S> servicio = {};
};
// Several rows show the same limits under other names, one for each place in the templates.
constexpr Escala ESCALAS[] = {{"LIMAEPNR", "MIN*EPNR", M::EPriNoR},
                              {"LIMACO2", "MIN*CO2", M::Emisiones},
                              {"LIM_A_M2", "LIM_*_M2", M::Emisiones},
                              {"LIM_A_P1", "MIN_*_P1", M::Emisiones},
                              {"LIM_A_P2", "MIN_*_P2", M::EPriNoR},
                              {"LIM_A_P3", "MIN_*_P3", M::Demanda, S::Calefaccion},
                              {"LIM_A_P4", "MIN_*_P4", M::Demanda, S::Refrigeracion},
                              {"MIM_A_M1", "MIM_*_M1", M::EPriNoR},
                              {"MIM_A_M2", "MIM_*_M2", M::Emisiones},
                              {"MIM_A_M3", "MIM_*_M3", M::Demanda, S::Calefaccion},
                              {"MIM_A_M4", "MIM_*_M4", M::Demanda, S::Refrigeracion}};
constexpr Escala ESCALAS_MEJORA[] = {{"LIM_A_M1", "MIN_*_M1", M::EPriNoR},
                                     {"LIM_A_M2", "MIN_*_M2", M::Emisiones},
                                     {"LIM_A_M3", "MIN_*_M3", M::Demanda, S::Calefaccion},
                                     {"LIM_A_M4", "MIN_*_M4", M::Demanda, S::Refrigeracion}};

// Writes seven texts, A to G, from the limits between the classes. With six limits, A is below the
// first, B lies from the first up to the second, and G starts at the sixth. With four limits, E is
// the open last class and F and G stay blank; with none, all seven are blank.
void EscribirEscala(EscritorValores& v, const Edificio& e, const Escala& escala) {
  const std::span limites = EscalaDe(e, escala.magnitud, escala.servicio);
  const int ultima = int(limites.size());
  const auto limite = [&](int i) { return FormatearCincoCifras(limites[i], 2); };
  for (int i = 0; i < 7; ++i) {
    const std::string letra(1, char('A' + i));
    std::string nombre = i ? escala.otras : escala.primera, texto = " ";
    // The name needs its asterisk: without one, find returns npos and replace throws.
    if (i) nombre.replace(nombre.find('*'), 1, letra);
    // The check on ultima keeps an empty scale from reading a limit that doesn't exist.
    if (ultima && i == 0) texto = "     A < " + limite(0);
    if (i > 0 && i < ultima) texto = limite(i - 1) + " <= " + letra + " <" + limite(i);
    if (ultima && i == ultima) texto = "     " + letra + " >= " + limite(i - 1);
    v.Texto(nombre, texto);
  }
}
} // namespace

// Writes the values, indices, letters and arrows of the present building. Where the building has
// no letter for cooling, the cooling figures give way to the text SIN_CALIFICAR, while the other
// services aren't affected.
void ValoresIndicadores(EscritorValores& v, const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  const bool terciario = e.ObtenerDatosGenerales().EsTerciario(),
             conRefrigeracion = !e.SinLetraRefrigeracion();
  for (const auto& i : INDICADORES) {
    const float valor = c[i.magnitud][i.servicio][0],
                referencia = c.ValoresReferencia[i.magnitud][i.servicio];
    const bool cuenta = i.servicio != S::Refrigeracion || conRefrigeracion;
    // The text is built before the lambda can discard it, so the division by the reference needs
    // its own guard in the call below.
    const auto escribir = [&](const char* nombre, bool hay, const std::string& texto) {
      v.Texto(nombre, hay ? texto : SIN_CALIFICAR);
    };
    escribir(i.valor, cuenta, FormatearCincoCifras(valor, 2));
    const bool frio = i.servicio == S::Refrigeracion && i.magnitud == M::Emisiones;
    // The index is the value over its reference: 12 against 10 gives 1.2. Without a positive
    // reference it is left empty, except for the emissions of cooling, which are then marked as
    // not rated.
    escribir(i.indice, cuenta && (referencia > 0 || !frio),
             referencia > 0 ? FormatearCincoCifras(valor / referencia, 2) : "");
    v.Texto(i.letra, LetraMarcada(c, (c.*i.calificacion)[i.servicio]));
  }
  v.Texto("ESTIMADA", c.EscalaEstimada ? std::string("est.: ") + AVISO_ESCALA_ESTIMADA : "");
  v.Fijo("EMI_GL_CO2", c.EmisionesTotales);
  v.Fijo("PRIM_GL", c.EPriNoRTotales);
  v.Fijo("DEM_GL_CAL", c.Demanda[S::Calefaccion][0]);
  if (conRefrigeracion)
    v.Fijo("DEM_GL_REF", c.Demanda[S::Refrigeracion][0]);
  else
    v.Texto("DEM_GL_REF", SIN_CALIFICAR);
  // Lighting is shown for other uses than dwellings. It has no row in INDICADORES; its letters are
  // worked out here from the value instead of being read from the tables of the calculation.
  if (terciario) {
    const float emisiones = c.Emisiones[S::Iluminacion][0], energia = c.EPriNoR[S::Iluminacion][0];
    v.Fijo("EMI_ILU_CO2", emisiones);
    v.Texto("W__EMI_ILU_CO2", TFunBas::LetraCalificacion(e, M::Emisiones, S::Iluminacion, emisiones));
    v.Fijo("PRIM_ILU", energia);
    v.Texto("W_ILU_REF", TFunBas::LetraCalificacion(e, M::EPriNoR, S::Iluminacion, energia));
  }

  v.Texto("W_EMI_GL_CO2", LetraMarcada(c, c.LetraEmisionesTotales));
  v.Texto("W_PRIM_GL", LetraMarcada(c, c.LetraEPriNoRTotales));
  v.Texto("W_DEM_GL_CAL", LetraMarcada(c, c.LetraDemanda[S::Calefaccion]));
  v.Texto("W_DEM_GL_REF", LetraMarcada(c, c.LetraDemanda[S::Refrigeracion]));
  // The arrows are chosen by the bare letter, whereas the texts above pass through LetraMarcada
  // first.
  v.Tal("IMG_GLOBAL_CO2.bmp", ImagenFlecha(c.LetraEmisionesTotales));
  v.Tal("IMG_PRIM_GL.bmp", ImagenFlecha(c.LetraEPriNoRTotales));
  v.Tal("IMG_DEM_GL_CAL.bmp", ImagenFlecha(c.LetraDemanda[S::Calefaccion]));
  v.Tal("IMG_DEM_GL_REF.bmp", ImagenFlecha(c.LetraDemanda[S::Refrigeracion]));
}

// Scales of the main document with the three totals to set beside them. Describir uses the same
// three names for an improvement page, in that page's own list, so the values don't collide.
void ValoresEscalas(EscritorValores& v, const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  for (const Escala& escala : ESCALAS) EscribirEscala(v, e, escala);
  if (e.ObtenerDatosGenerales().Modo_trabajo == TRABAJO_NUEVO)
    v.Texto("MIN_G_M4", " "); // as templates have it
  v.Fijo("CO2GL", c.EmisionesTotales);
  v.Fijo("DEMGLCAL", c.Demanda[S::Calefaccion][0]);
  v.Fijo("DEMGLREF", c.Demanda[S::Refrigeracion][0]);
}

// The limits depend on the building passed in and not on the measure, so all improvement pages of
// a run show the same scales.
void ValoresEscalasMejora(EscritorValores& v, const Edificio& e) {
  for (const Escala& escala : ESCALAS_MEJORA) EscribirEscala(v, e, escala);
}
