// The sections of the building code: each figure, its limit and the verdict.
#include "calculo/calculo.h"
#include "calculo/cargas/recuperador.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "certificado/escribir.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Ufunbas/cargas_internas.h"

namespace {
using S = ServicioEnergia;
constexpr const char* NO_APLICABLE = "No aplicable";

// Names of the variables that receive the figure, its limit and the verdict. The limit takes the
// decimals of the figure unless told otherwise: {..., 3} writes both with 3, {..., 1, 0} the limit
// with none.
struct Requisito {
  const char *valor, *limite, *cumple;
  int decimales = 2, delLimite = decimales;
};
// The figure is written in any case. The limit is shown only when the verdict is a pass or a
// failure; with any other verdict it becomes SIN_VALOR and `sinExigencia` takes the place of the
// verdict.
void Exigir(EscritorValores& v, const Requisito& r, const Exigencia& x,
            const char* sinExigencia = NO_APLICABLE) {
  const bool aplica = x.veredicto == Veredicto::Cumple || x.Falla();
  v.Fijo(r.valor, x.valor, r.decimales);
  v.Texto(r.limite, aplica ? FormatearCincoCifras(x.limite, r.delLimite) : SIN_VALOR);
  v.Texto(r.cumple, !aplica ? sinExigencia : x.Falla() ? "No cumple" : "Si cumple");
}

// Whether the stored unit counts depends on the use: a tertiary building needs an air handling
// unit, a dwelling mechanical ventilation. Otherwise the unit is taken as REC_NO, which matches
// none of the cases and ends in the last text, as an unknown name would.
std::string TextoRecuperador(const DatosGenerales& d) {
  // A unit stays stored when the building's ventilation has none.
  const std::string unidad =
      (d.EsTerciario() ? ConUTA(d) : d.TipoVentilacion2 == VENT_MECANICA) ? d.Recuperador : REC_NO;
  const std::string sensible = FormatearCincoCifras(d.Eficiencia_recuperador, 2),
                    humedad = FormatearCincoCifras(d.Eficiencia_recuperador_Ental, 2);
  if (unidad == REC_SENSIBLE) return "Recuperador sensbile sin by-pass, rendimiento " + sensible;
  if (unidad == REC_SENSIBLE_BP) return "Recuperador sensbile con by-pass, rendimiento " + sensible;
  if (unidad == REC_ENTALPICO)
    return "Recuperador entalpico sin by-pass, sensible " + sensible + " humedad " + humedad;
  if (unidad == REC_ENTALPICO_BP)
    return "Recuperador entalpico con by-pass, sensible " + sensible + " humedad " + humedad;
  return "No existe recuperador";
}

// Ends of the names for each row of the tables of the envelope.
constexpr const char* ELEMENTOS[] = {"ME", "ST", "MT", "MO",     "SE",     "TE",   "VE",
                                     "",   "SI", "MI", "VEPER1", "VEPER2", "VEPER"};
// Row numbers in `valoresMaximos`, one more than the position in ELEMENTOS: "VE" is at 6 and its
// row is 7. The empty name at 7 stands for row 8, the shop windows.
constexpr int HUECOS = 7, ESCAPARATES = 8;
constexpr const char* PUENTES[] = {"FORJADO", "CUBIERTA", "SUELO", "ESQUINA", "VENTANA", "PILAR", "TERRENO"};
} // namespace

void ValoresExigencias(EscritorValores& v, const Edificio& e, const ComprobacionHE1& he1) {
  const calculo& c = *e.ObtenerCalculo();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const Recinto& zona = *e.ObtenerRecinto(0);

  const ComprobacionHE0 he0 = ComprobarHE0(e);
  Exigir(v, {"CEPNREN", "CEPNRENLIM", "CEPNRENCUMPLE"}, he0.noRenovable);
  Exigir(v, {"CEPTOT", "CEPTOTLIM", "CEPTOTCUMPLE"}, he0.total);
  // As a share of the hours of use.
  Exigencia fuera = he0.horas;
  // 175 hours out of 3500 become 5, shown against a limit of 4. Only the copy is restated and the
  // verdict stays that of ComprobarHE0, so changing the 4 would alter the text but not the result.
  fuera.valor = he0.horasUso > 0 ? 100 * fuera.valor / he0.horasUso : 0;
  fuera.limite = 4;
  // With no hours of use there is no share to judge, and Exigir then leaves out the limit. Written
  // as a negation, the test also catches a value that is not a number.
  if (!(he0.horasUso > 0)) fuera.veredicto = Veredicto::NoAplicable;
  Exigir(v, {"HORASFUERACONSIGNA", "HORASFUERACONSIGNALIM", "HORASFUERACONSIGNACUMPLE", 1, 0}, fuera);

  // The text about demand is seen only if K has no pass or failure; a verdict takes precedence
  // over it.
  Exigir(v, {"K", "KLIM", "KCUMPLE", 3}, he1.K, he1.demandaBaja ? "No aplicable por demanda" : NO_APLICABLE);
  Exigir(v, {"QSOLJUL", "QSOLJULLIM", "QSOLJULCUMPLE", 3}, he1.sol);
  // Both at zero means that there is no figure at all. Exigir would still print the value as 0.00,
  // so the three names are written by hand.
  if (he1.n50.valor == 0 && he1.n50.limite == 0)
    for (const char* nombre : {"N50", "N50LIM", "N50CUMPLE"}) v.Texto(nombre, NO_APLICABLE);
  else
    Exigir(v, {"N50", "N50LIM", "N50CUMPLE"}, he1.n50);
  v.Fijo("VA", he1.envolvente.compacidad, 1);

  v.Fijo("VOL", zona.Volumen_total_m3, 1);
  v.Fijo("VOLINF", zona.Volumen_total_m3, 1);
  v.Fijo("CAUDALVENT", zona.Volumen_total_m3 * e.ObtenerVentilacion().nrenovventilacion, 1);
  v.Texto("RECCALOR", TextoRecuperador(d));
  // An average dwelling, always in use.
  const float carga = d.EsTerciario() ? TFunBas::CalcularCargaInternaMedia(d) : 4.812f;
  // The same load goes out under two names, for templates that use either.
  v.Fijo("CFI", carga, 3);
  v.Fijo("INTENSIDADCARGAS", carga, 3);
  // A dwelling counts as occupied for the whole year: 365 days of 24 hours are 8760.
  v.Fijo("TIEMPOOCUPACION", d.EsTerciario() ? zona.HorasUso : 8760, 0);

  Exigir(v, {"RERACSNRB", "RERACSNRBMIN", "RERACSCUMPLE", 1}, ComprobarHE4(e).aporte);
  // The three photovoltaic fields are added up: 2, 1.5 and 0 give 3.50. A sum of zero is shown as
  // SIN_VALOR.
  const float pico = d.PotPico_FV + d.PotPico_FV2 + d.PotPico_FV3;
  v.Texto("POTENCIARENOVABLE", pico != 0 ? FormatearCincoCifras(pico, 2) : SIN_VALOR);

  // There for templates of one's own: nobody asks for limits of demand.
  const struct {
    std::string nombre;
    float valor, limite;
    bool falla = false;
  } limites[] = {{"DCAL", c.Demanda[S::Calefaccion][0], c.LimiteCalefaccion},
                 {"DREF", c.Demanda[S::Refrigeracion][0], c.LimiteRefrigeracion},
                 {"CEP", he0.noRenovable.valor, c.LimiteEPNoR, he0.noRenovable.Falla()}};
  // Heating and cooling fail by their figure alone. CEP also fails when the HE0 check did, even if
  // its figure does not exceed the limit stored in the calculation.
  for (const auto& x : limites) {
    v.Fijo(x.nombre, x.valor);
    v.Fijo(x.nombre + "LIM", x.limite);
    v.Texto(x.nombre + "SINO", x.falla || Supera(x.valor, x.limite) ? "No cumple" : "Sí cumple");
  }
  // The sentence is for checked new buildings; otherwise the name gets an empty text so that it
  // does not stay in the page.
  const bool exigido = SeComprueba(d) && d.Modo_trabajo == TRABAJO_NUEVO; // other works have their own report
  v.Texto("CEPFRASE", exigido ? "Límite " + FormatearCincoCifras(c.LimiteEPNoR, 2) + ": " +
                                    (he0.noRenovable.Falla() ? "No cumple" : "Sí cumple") + " (" +
                                    OBRA_NUEVA.nombre + ")"
                              : "");
}

// Copies rows that are already texts. The columns are fixed by position: 1 is the value, 2 its
// limit and 3 the verdict, and the names in ELEMENTOS must keep the order of the rows.
void ValoresTablasHE1(DASNO_TO_MODELOCERTIFICADO& modelo, const ComprobacionHE1& he1) {
  EscritorValores v(modelo.ListaVariables);
  for (std::size_t i = 0; i < std::size(ELEMENTOS); ++i) {
    const std::string elemento = ELEMENTOS[i];
    // The empty name holds the place of the shop windows. Removing it would shift every element
    // after it by one row.
    if (elemento.empty()) continue;
    // Shop windows share the row of the windows: the one that fails is shown, or the one that exists.
    const auto &huecos = he1.valoresMaximos[HUECOS], &escaparate = he1.valoresMaximos[ESCAPARATES];
    // Compares the texts themselves, so "---" and "No cumple" must be spelt as they are in the
    // results of the check. If both rows fail, the windows keep their place.
    const bool suyo = i + 1 == HUECOS && ((huecos[1] == "---" && escaparate[1] != "---") ||
                                          (escaparate[3] == "No cumple" && huecos[3] != "No cumple"));
    const auto& fila = suyo ? escaparate : he1.valoresMaximos[i + 1];
    v.Texto("UMAX" + elemento, fila[1]);
    v.Texto("ULIM" + elemento, fila[2]);
    v.Texto("CUMPLE" + elemento, fila[3]);
  }
  // Row 0 is passed over, so the first name takes row 1. Columns 2, 3 and 4 are the factor, its
  // minimum and the verdict.
  for (std::size_t i = 0; i < std::size(PUENTES); ++i) {
    const auto& fila = he1.puentes[i + 1];
    v.Texto(std::string("FRSI") + PUENTES[i], fila[2]);
    v.Texto(std::string("FRSIMIN") + PUENTES[i], fila[3]);
    v.Texto(std::string("CUMPLIMIENTO") + PUENTES[i], fila[4]);
  }
  // Row 0 is passed over and the rest go in pairs: five rows give (1, 2) and (3, 4), and a last
  // row without a partner is left out. Adding to `i` instead of subtracting from the size keeps an
  // empty table from wrapping round.
  for (std::size_t i = 1; i + 1 < he1.condensacion.size(); i += 2) { // tipo, nombre, F1, F2, layers, verdict
    // The layers lie between the first four texts and the last one, so a row needs at least five.
    // The verdict is taken from the second row of the pair.
    const auto &vapor = he1.condensacion[i], &saturacion = he1.condensacion[i + 1];
    modelo.ListaCondensaciones.push_back({Html(vapor[1]),
                                          Html(vapor[0]),
                                          saturacion.back(),
                                          vapor[3],
                                          saturacion[3],
                                          {vapor.begin() + 4, vapor.end() - 1},
                                          {saturacion.begin() + 4, saturacion.end() - 1}});
  }
}
