/*
 * Calculates the building as it is, then once with each chosen measure, then as it is again, and
 * writes each result into the study under a column number. A measure acts through parameters of
 * the calculation, through a notional generator whose energy is worked out here from the demand,
 * or both. The calculator is shared by all the runs, so Ajustar clears the settings before it sets
 * new ones, and SinMedida clears them on the way out. CompletarMejoras starts the same analysis
 * only when a chosen measure has no result yet.
 */
#include "calculo/mejoras/analisis.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/conversion.h"
#include "calculo/calificacion/letras.h"
#include "calculo/calificacion/totales.h"
#include "calculo/mejoras/medidas.h"
#include "calculo/mejoras/progreso.h"
#include "calculo/variantes.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include <algorithm>
#include <chrono>

namespace {
using S = ServicioEnergia;
using B = BaseCalculo;
using E = EstudioModificaciones;
using M = Magnitud;
constexpr S TODOS[] = {S::Refrigeracion, S::Calefaccion, S::ACS, S::Iluminacion, S::Ventilacion};
// Columns of the study for the runs without measure, before and after the others. No measure may
// take these numbers.
constexpr int CASO_BASE = 1, CIERRE = 286;

// Services that a measure can give to a notional generator.
constexpr struct {
  S servicio;
  // The fuel that Ajustar puts back when no measure gives the service a generator.
  const char* inicial;
  ColumnaMedidas E::*consumo;
} SERVICIOS[] = {{S::Refrigeracion, COMB_ELECTRICIDAD, &E::ConsumoFinalRefrigeracion},
                 {S::Calefaccion, COMB_GAS, &E::ConsumoFinalCalefaccion},
                 {S::ACS, COMB_GAS, &E::ConsumoFinalACS}};

// Columns of the study for each kind of energy: the five services, then their sum.
constexpr struct {
  M magnitud;
  // Anotar reaches these by casting 0 to 4 to ServicioEnergia, so their order must be that of the
  // enum, with lighting at 3, which the sum leaves out in dwellings.
  ColumnaMedidas E::*servicio[5];
  ColumnaMedidas E::*total;
} ENERGIAS[] = {{M::EnergiaFinal,
                 {&E::EnergiaFinalRefrigeracion, &E::EnergiaFinalCalefaccion, &E::EnergiaFinalACS,
                  &E::EnergiaFinalIluminacion, &E::EnergiaFinalVentilacion},
                 &E::EnergiaFinalTotal},
                {M::EPTotal,
                 {&E::EPTotalRefrigeracion, &E::EPTotalCalefaccion, &E::EPTotalACS, &E::EPTotalIluminacion,
                  &E::EPTotalVentilacion},
                 &E::EPTotal},
                {M::EPriNoR,
                 {&E::EPriNoRRefrigeracion, &E::EPriNoRCalefaccion, &E::EPriNoRACS, &E::EPriNoRIlu,
                  &E::EPriNoRVentilacion},
                 &E::EPriNoRTotales},
                {M::Emisiones,
                 {&E::EmisionesRefrigeracion, &E::EmisionesCalefaccion, &E::EmisionesACS, &E::EmisionesIlu,
                  &E::EmisionesVentilacion},
                 &E::EmisionesTotales}};

constexpr struct {
  M magnitud;
  // Empty for the whole building.
  std::optional<S> servicio;
  // Read back from the study, so Anotar must fill the values before it asks for the letters.
  ColumnaMedidas E::*valor;
  ColumnaLetras E::*letra;
} LETRAS[] = {{M::Demanda, S::Calefaccion, &E::DemandaCalefaccion, &E::LetraDemandaCalefaccion},
              {M::Demanda, S::Refrigeracion, &E::DemandaRefrigeracion, &E::LetraDemandaRefrigeracion},
              {M::Emisiones, S::Calefaccion, &E::EmisionesCalefaccion, &E::LetraEmisionesCalefaccion},
              {M::Emisiones, S::Refrigeracion, &E::EmisionesRefrigeracion, &E::LetraEmisionesRefrigeracion},
              {M::Emisiones, S::ACS, &E::EmisionesACS, &E::LetraEmisionesACS},
              {M::Emisiones, {}, &E::EmisionesTotales, &E::LetraEmisionesTotales},
              {M::Emisiones, S::Iluminacion, &E::EmisionesIlu, &E::LetraEmisionesIlu},
              {M::EPriNoR, S::Calefaccion, &E::EPriNoRCalefaccion, &E::LetraEPriNoRCalefaccion},
              {M::EPriNoR, S::Refrigeracion, &E::EPriNoRRefrigeracion, &E::LetraEPriNoRRefrigeracion},
              {M::EPriNoR, S::ACS, &E::EPriNoRACS, &E::LetraEPriNoRACS},
              {M::EPriNoR, {}, &E::EPriNoRTotales, &E::LetraEPriNoRTotales},
              {M::EPriNoR, S::Iluminacion, &E::EPriNoRIlu, &E::LetraEPriNoRIlu}};

// The settings of a run: those of the measure, or none.
void Ajustar(B& b, const MedidaMejora* medida) {
  // Clears the parameters of all measures, not just those of the last one, so that nothing passes
  // from one run to the next. A parameter used in a new measure is covered without a change here.
  for (const MedidaMejora& otra : MedidasMejora())
    for (const AjusteMedida& a : otra.ajustes) b.*a.parametro = 0;
  for (const auto& s : SERVICIOS) {
    b.Modo[s.servicio] = SRV_NORMALES;
    b.Combustible[s.servicio] = s.inicial;
    b.Rendimiento[s.servicio] = 0;
  }
  if (!medida) return;
  for (const AjusteMedida& a : medida->ajustes) b.*a.parametro = a.valor;
  const GeneradorMedida& g = medida->generador;
  // A measure made only of parameters leaves the three services as set above.
  if (!g.combustible) return;
  b.Modo[g.servicio] = SRV_CONCRETO;
  b.Combustible[g.servicio] = g.combustible;
  b.Rendimiento[g.servicio] = g.rendimiento;
}

// What the sun makes is shared by all that runs on electricity, month by month: with another generator in one
// service the others get another part.
void RepartirFotovoltaica(B& r, calculo& c, S impuesto, const Edificio& edificio) {
  // In dwellings lighting takes no share of the production and its results stay as they are.
  const bool terciario = edificio.ObtenerDatosGenerales().EsTerciario();
  const float superficie = edificio.ObtenerRecinto(0)->Suelo_habitable_m2;
  PorServicio<float> cambio; // of each credit, kWh
  for (int mes = 1; mes <= 12; ++mes) {
    const auto uso = [&](S s) { return s == S::Iluminacion && !terciario ? 0 : r.Electricidad(s)[mes]; };
    float total = 0;
    for (S s : TODOS) total += uso(s);
    // 100 kWh made against 400 used cover 0.25 of each use. The cap at 1 keeps a surplus from
    // crediting more than is used, and a month without use gets 0 instead of a division by zero.
    const float parte = total > 0 ? std::min(r.ProduccionFotovoltaica[mes] / total, 1.0f) : 0;
    // The results already hold the old credit, so only the difference counts: a service with 200
    // kWh at 0.25 gets 50, and if it had 60 its change is -10. The service just imposed was
    // written without any credit, so nothing is taken off.
    for (S s : TODOS) cambio[s] += parte * uso(s) - (s == impuesto ? 0 : r.FV[s][mes]);
  }
  for (S s : TODOS) {
    if (s == S::Iluminacion && !terciario) continue;
    const float credito = cambio[s] / superficie;
    // The credited part stops counting as grid electricity and counts as photovoltaic. Final
    // energy stays the same, since the equipment uses as many kWh whoever makes them.
    for (M e : CONSUMOS)
      if (e != M::EnergiaFinal)
        r[e][s][0] += ConvertirEnergia(c, COMB_FOTOVOLTAICA, e, credito) -
                      ConvertirEnergia(c, COMB_ELECTRICIDAD, e, credito);
    r.ConsumoConvencional[s] -= credito;
  }
}

// Hot water by the collectors that the building has, kWh/m2.
struct Captadores {
  float energia, resto; // that they give; of the demand that they leave to the generator

  // The collectors' energy is what remains of the final energy. With 30 kWh/m2 on 100 m2, 15 of
  // them conventional, and 500 kWh ambient plus 200 photovoltaic, the rest is 30 - 2200 / 100 = 8
  // kWh/m2.
  Captadores(B& b, float superficie) : resto(0) {
    constexpr S s = S::ACS;
    float otras = b.ConsumoConvencional[s] * superficie; // all that the final energy holds besides
    for (int mes = 1; mes <= 12; ++mes) {
      otras += b.ConsumoMedioAmbiente[s][mes] + b.FV[s][mes];
      // Cut at 0 month by month, so that a summer surplus does not pay for winter demand.
      resto += std::max(b.Demanda[s][mes] - AporteSolar(b, mes) / superficie, 0.0f);
    }
    energia = std::max(b.EnergiaFinal[s][0] - otras / superficie, 0.0f);
  }
};

// Collectors for a share of the demand: those of the building count. The rest is still made as it is now.
void ImponerCaptadores(B& r, calculo& c, B& actual, const Captadores& hay, float parte, float rendimiento) {
  constexpr S s = S::ACS;
  const float demanda = r.Demanda[s][0], resto = (1 - parte) * demanda;
  // If the present collectors leave no more than the measure would, the results stay as they are.
  // Otherwise hay.resto is above resto, which for a share up to 1 is not negative, so the division
  // below has no zero.
  const bool bastan = hay.resto <= resto;
  const float queda = bastan ? 1 : resto / hay.resto;
  for (M e : CONSUMOS) {
    const float ahora = actual[e][s][0];
    // For a share of 0.6 and a demand of 20, resto is 8. If 10 are left to the generator now,
    // queda is 0.8: the new collectors give 12, and 0.8 of what the generator causes today is
    // added. The performance enters only the final energy.
    r[e][s][0] = bastan ? ahora
                 : e == M::EnergiaFinal
                     ? demanda / rendimiento
                     : ConvertirEnergia(c, COMB_SOLAR_TERMICA, e, parte * demanda) +
                           queda * (ahora - ConvertirEnergia(c, COMB_SOLAR_TERMICA, e, hay.energia));
  }
  r.ConsumoConvencional[s] = queda * actual.ConsumoConvencional[s];
}

// The energy of a service that the measure gives to a notional generator.
void ImponerGenerador(B& r, calculo& c, B& actual, const GeneradorMedida& g) {
  // Works on the copy of the results in r. The present state in actual tells what the collectors
  // give, and c serves for the conversions.
  const Edificio& edificio = *c.m_ptredificio;
  const Captadores hay(actual, edificio.ObtenerRecinto(0)->Suelo_habitable_m2);
  // A fuel that reads as a positive number is a solar share in percent, "60" giving 0.6. The codes
  // of real fuels must therefore not read as one.
  if (const float sol = LeerReal(g.combustible) / 100; sol > 0)
    return ImponerCaptadores(r, c, actual, hay, sol, g.rendimiento);
  const bool agua = g.servicio == S::ACS;
  // For hot water the generator makes only what the collectors leave: 12 kWh/m2 at a performance
  // of 3 take 4.
  const float demanda = agua ? hay.resto : r.Demanda[g.servicio][0], consumo = demanda / g.rendimiento;
  for (M e : CONSUMOS)
    r[e][g.servicio][0] = ConvertirEnergia(c, g.combustible, e, consumo) +
                          ConvertirEnergia(c, COMB_SOLAR_TERMICA, e, agua ? hay.energia : 0);
  r.ConsumoConvencional[g.servicio] = consumo;
  // Comes last, because it corrects the energy and consumption written just above.
  RepartirFotovoltaica(r, c, g.servicio, edificio);
}

void Anotar(E& estudio, int numero, B r, const Edificio& edificio, bool conLetras) {
  const bool terciario = edificio.ObtenerDatosGenerales().EsTerciario();
  // Lighting counts in the totals of tertiary buildings only, though its own column is filled for
  // all.
  const auto suma = [&](const float(&v)[5]) {
    float total = v[0] + v[1] + v[2];
    if (terciario) total += v[3];
    return total + v[4];
  };
  estudio.DemandaTotal[numero] =
      r.Demanda[S::Refrigeracion][0] + r.Demanda[S::Calefaccion][0] + r.Demanda[S::ACS][0];
  estudio.DemandaCalefaccion[numero] = r.Demanda[S::Calefaccion][0];
  estudio.DemandaRefrigeracion[numero] = r.Demanda[S::Refrigeracion][0];
  for (const auto& e : ENERGIAS) {
    float v[5];
    for (int s = 0; s < 5; ++s) (estudio.*e.servicio[s])[numero] = v[s] = r[e.magnitud][S(s)][0];
    (estudio.*e.total)[numero] = suma(v);
  }
  for (const auto& s : SERVICIOS) (estudio.*s.consumo)[numero] = r.ConsumoConvencional[s.servicio];
  estudio.ConsumoFinalIluminacion[numero] = r.ConsumoConvencional[S::Iluminacion];
  estudio.ConsumoFinalTotal[numero] = suma(r.ConsumoConvencional.valores);
  for (const auto& l : LETRAS)
    if (conLetras && (terciario || l.servicio != S::Iluminacion))
      (estudio.*l.letra)[numero] =
          TFunBas::LetraCalificacion(edificio, l.magnitud, l.servicio, (estudio.*l.valor)[numero]);
}

// At the end of the analysis, however it comes, no measure is left in the building.
class SinMedida {
public:
  // Keeps references, so the building and the caption function must outlive the object.
  SinMedida(Edificio& edificio, const std::function<void(const std::string&)>& titulo)
      : edificio(edificio), titulo(titulo) {}
  // Runs on each way out of the analysis. Results of a measure no longer match the cleared
  // settings, so a new calculation is asked for.
  ~SinMedida() {
    Ajustar(*edificio.ObtenerCalculo(), nullptr);
    if (medido) edificio.ObtenerCalculo()->PedirCalculo();
    titulo("");
  }
  bool medido = false; // the results are those of a measure

private:
  Edificio& edificio;
  const std::function<void(const std::string&)>& titulo;
};

} // namespace

bool SimularMejoras(Edificio& edificio, const std::vector<int>& medidas,
                    const std::function<void(const std::string&)>& titulo) {
  calculo& c = *edificio.ObtenerCalculo();
  bool conLetras = false;
  // Captures conLetras by reference, so the value set after the first run is the one used.
  const auto anotar = [&](int numero, const B& resultados) {
    E estudio = edificio.ObtenerEstudioModificaciones();
    Anotar(estudio, numero, resultados, edificio, conLetras);
    edificio.AsignarEstudioModificaciones(estudio);
  };
  const auto inicio = std::chrono::steady_clock::now();
  ProgresoPorPartes progreso(int(medidas.size()) + 1);
  SinMedida alFinal(edificio, titulo);

  // With it comes the scale of the letters. That of a tertiary building is made by its reference building,
  // which no measure touches.
  if (!CalcularVariante(edificio)) return false;
  conLetras = !c.LetraEmisionesTotales.empty(); // of a building that may not be rated no measure has one
  // A copy, because the next runs overwrite c while the notional generators still need the present
  // state.
  B actual = c;
  anotar(CASO_BASE, actual);

  int hechas = 0;
  for (int numero : medidas) {
    const MedidaMejora* medida = BuscarMedida(numero);
    if (!medida) continue;
    const std::chrono::duration<float> tiempo = std::chrono::steady_clock::now() - inicio;
    ++hechas;
    progreso.Siguiente();
    // hechas already counts this measure, which equals the runs finished, as the base case was
    // one. If that took 10 s and three measures follow, 10 / 1 times 3 + 2 - 1 = 4 runs gives 40
    // seconds.
    titulo(TextoTiempoRestante(tiempo.count() / float(hechas), float(int(medidas.size()) + 2 - hechas)));

    // Set before the run, so that an interrupted one also has its results dropped.
    alFinal.medido = true;
    c.PedirCalculo();
    Ajustar(c, medida);
    if (!c.CalcularEdificio(c.ValoresResultados, RUN_BUCLE)) return false;
    B resultados = c;
    if (medida->generador.combustible) ImponerGenerador(resultados, c, actual, medida->generador);
    anotar(numero, resultados);
  }
  // No number had a measure, so the results of the base case still hold and the closing run is not
  // needed.
  if (!alFinal.medido) return true;

  progreso.Siguiente();
  Ajustar(c, nullptr);
  c.PedirCalculo();
  if (!c.CalcularEdificio(c.ValoresResultados, RUN_TODO)) return false;
  // Only after a complete closing run, so that its results survive the end of alFinal.
  alFinal.medido = false;
  anotar(CIERRE, c);
  return true;
}

bool CompletarMejoras(Edificio& edificio) {
  const E& estudio = edificio.ObtenerEstudioModificaciones();
  const std::vector<int> elegidas = MedidasSeleccionadas(estudio);
  // A final energy of 0 marks a measure without results. With nothing chosen this is true and
  // nothing runs; if one is missing, all the chosen ones run again.
  const bool completas =
      std::ranges::all_of(elegidas, [&](int medida) { return estudio.EnergiaFinalTotal[medida] != 0; });
  if (completas) return true;
  if (elegidas.size() <= MAXIMO_MEDIDAS) return SimularMejoras(edificio, elegidas);
  entorno.Avisar(AVISO_MAXIMO_MEDIDAS + std::string(". Están en «Certificación», «Mejoras»"), "AVISO");
  return false;
}

std::string TextoTiempoRestante(float segundosPorCalculo, float calculosRestantes) {
  // 135 s give int(2.25) = 2 minutes, and 135 - 120 leaves 15 seconds. Below 60 s the minutes are
  // left out.
  const float total = segundosPorCalculo * calculosRestantes;
  const int minutos = int(total / 60);
  const std::string segundos = FormatearCincoCifras(total - 60 * minutos, 0) + " segundos";
  return "Quedan: " + (total < 60 ? "" : std::to_string(minutos) + " minutos ") + segundos;
}
