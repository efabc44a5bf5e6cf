// Section HE1: the envelope.
#include "calculo/calculo.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/orientaciones.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "plataforma/servicios.h"
#include "plataforma/xml.h"
#include "Uform1/campos.h"
#include "Uhe1/Uhe1.h"

namespace {
using S = ServicioEnergia;

std::string Cifra(float v, int decimales = 3) { return FormatearDecimal(v, decimales); }

// "Kedificio (0,650) > Klimite(0,530)"
std::string Comparar(const char* que, const char* limite, const Exigencia& e) {
  // The inner brackets make a std::string first; without them two plain character pointers would
  // be added, which does not compile. The sign comes from Supera: when it says no, 0.45 against
  // 0.53 reads "Kedificio (0,450) <= Klimite(0,530)".
  return que + (" (" + Cifra(e.valor)) + (Supera(e.valor, e.limite) ? ") > " : ") <= ") + limite + "(" +
         Cifra(e.limite) + ")";
}
} // namespace

// Makes the envelope checks, stores their tables and highlights the tabs. An error in either step
// is caught here and told to the user, so the other sections can still be shown.
void THE1::ComprobarHE1() {
  // Emptied first, so that a check that throws leaves no figures of the variant before. If only
  // the storing of the tables throws, the new outcome stays.
  he1 = {};
  std::string nuevo, titulo;
  try {
    // The leading :: picks the free function; without it the name would mean this method, which
    // takes no building.
    he1 = ::ComprobarHE1(*EdificioActivo());
    GuardarTablasHE1(he1);
  } catch (const ErrorXML& error) {
    nuevo = error.what(), titulo = "XML Parsing error";
  } catch (const std::exception& error) {
    nuevo = error.what(), titulo = "AVISO";
  }
  // The same failure is told once and not at each return to the window. A run that goes well
  // empties fallo, so a failure A is told, kept quiet when repeated, and told again after a
  // success.
  if (!nuevo.empty() && nuevo != fallo) servicios().Mensaje(nuevo, titulo);
  fallo = nuevo;
  TGeneral.TabVisible(!he1.puentes.empty()); // nothing was checked, so nothing passes

  const VeredictosHE1& v = he1.veredictos;
  TMaximosG.Highlighted(!v.CumpleUMaximos);
  Tlimite.Highlighted(!(v.CumpleK && v.CumpleN50 && v.CumpleControlSolar));
  TCondensacionesG.Highlighted(!(v.CumpleCondensacionCerramientos && v.CumpleCondensacionPuentes));
  // A newly made VeredictosHE1 counts as one where everything passes, so a single verdict that
  // differs is enough to highlight the tab.
  TGeneral.Highlighted(v != VeredictosHE1());
}

// Reads the calculation directly and not he1, so these figures do not depend on how ComprobarHE1
// ended.
void THE1::MostrarDemanda() {
  const BaseCalculo& c = *EdificioActivo()->ObtenerCalculo();
  MostrarCampo(LDemandaRealCalef, c.Demanda[S::Calefaccion][0], 1);
  MostrarCampo(LDemandaRealRefrig, c.Demanda[S::Refrigeracion][0], 1);
}

void THE1::MostrarValoresMaximos() {
  const bool cumple = he1.veredictos.CumpleUMaximos;
  MostrarVeredicto(LabelVMG, !cumple, cumple ? "Cumple U valores máximos" : "No Cumple U valores máximos");
  Rellenar(SGValorMaximo, he1.valoresMaximos);
  // One width for each of the four columns; the bound of the loop has to change with the list.
  const int anchos[] = {320, 90, 90, 110};
  for (int i = 0; i < 4; ++i) SGValorMaximo.ColWidth(i, anchos[i]);
}

void THE1::MostrarCondensaciones() {
  const VeredictosHE1& v = he1.veredictos;
  MostrarVeredicto(LabelCCG, !v.CumpleCondensacionCerramientos,
                   v.CumpleCondensacionCerramientos ? "Cumple condensaciones cerramientos"
                                                    : "No Cumple condensaciones cerramientos");
  Rellenar(SGCondensacion, he1.condensacion);
  // The general width goes first and the exceptions after it, so that the columns with a width of
  // their own are written last.
  SGCondensacion.DefaultColWidth(54);
  SGCondensacion.ColWidth(0, 80);
  SGCondensacion.ColWidth(1, 300);
  SGCondensacion.ColWidth(2, 70);
  SGCondensacion.ColWidth(15, 100);

  MostrarVeredicto(LabelPTG, !v.CumpleCondensacionPuentes,
                   v.CumpleCondensacionPuentes ? "Cumple condensaciones puentes térmicos"
                                               : "No Cumple condensaciones puentes térmicos");
  Rellenar(SGPuentes, he1.puentes);
  const int anchos[] = {250, 140, 70, 70, 110};
  for (int i = 0; i < 5; ++i) SGPuentes.ColWidth(i, anchos[i]);
}

// Shows the three limits of the envelope one after another: K, the air change n50 and solar
// control. The figures come from he1.envolvente and the verdicts from he1; apart from the row for
// opaque walls, it only puts them into words.
void THE1::MostrarLimites() {
  const IndicadoresHE1& x = he1.envolvente;
  const Edificio& e = *EdificioActivo();
  const bool nuevo = e.ObtenerDatosGenerales().Modo_trabajo == TRABAJO_NUEVO,
             terciario = e.ObtenerDatosGenerales().EsTerciario(),
             estimado = !e.ObtenerDatosGenerales().MideN50();
  const std::string compacidad = Cifra(x.compacidad);
  const auto fila = [](const char* rotulo, float perdida, float area) {
    return std::vector<std::string>{rotulo, Cifra(perdida, 2), Cifra(area, 2)};
  };

  const bool noAplica = he1.K.veredicto == Veredicto::NoAplicable;
  // The order of the cases matters: low demand is the more precise reason and is tested before the
  // plain "No Aplicable".
  MostrarVeredicto(LabelKg, he1.K.Falla(),
                   he1.demandaBaja ? "No aplicable. Demanda (ambos<15 kWh/m2 año)."
                   : noAplica      ? "No Aplicable"
                   : he1.K.Falla() ? "No Cumple K edificio"
                                   : "Cumple K edificio");
  // Thermal bridges count by length, so their area stays blank.
  Rellenar(SGKlimite, {{"", "K*A o K*L", "A"},
                       fila("Cerramientos exterior", x.exterior.perdida, x.exterior.area),
                       fila("Cerramientos terreno", x.terreno.perdida, x.terreno.area),
                       fila("Huecos", x.huecos.perdida, x.huecos.area),
                       {"Puentes térmicos", Cifra(x.puentes, 2), ""}});
  // The quotient is not worked out here but taken from the indicators: 300 m3 over 250 m2 reads
  // "300,0/250,0 = 1,200m".
  LabelKlimite3.Caption(
      "Compacidad edificio= Volumen/(Aext+Aterreno) = " + Cifra(e.ObtenerRecinto(0)->Volumen_total_m3, 1) +
      "/" + Cifra(x.area, 1) + " = " + compacidad + "m");
  LabelKlimite2.Caption("K = (KAterr+KAext+KAhuecos+K*Lpuentes)/(Aterr+Aext+Ahuecos) = " + Cifra(x.K) +
                        " [W/m2ºC]");
  LabelKlimite4.Caption("Con una compacidad = " + compacidad + " y para la zona climatica " +
                        e.ObtenerLocalizacion().zona_temperatura + " tenemos Klimite= " + Cifra(x.KLimite) +
                        " [W/m2ºC]");
  // With low demand the comparison is still written, although K is not judged.
  LabelKg1.Caption(noAplica && !he1.demandaBaja ? "No Aplicable"
                                                : "Como " + Comparar("Kedificio", "Klimite", he1.K));

  // Decides whether the formulas and the table are shown. The verdict label goes by the kind of
  // building instead: a new dwelling of which nothing is asked reads "Cumple", and Labelnv52 gives
  // the reason.
  const bool exigido = he1.n50.veredicto != Veredicto::NoAplicable;
  MostrarVeredicto(Labelnv50, he1.n50.Falla(),
                   !nuevo || terciario ? "No aplicable"
                   : he1.n50.Falla()   ? "No Cumple el valor de relación cambio aire"
                                       : "Cumple el valor de relación cambio aire");
  // The table explains an estimate, so it is hidden when n50 has been measured.
  SGNV50limite.Visible(exigido && estimado);
  constexpr float FUGA_OPACOS = 16; // m3/(h m2)
  // Only the opaque area towards the outside counts, not the ground: 50 m2 give 16 * 50 = 800,
  // shown as "800,00" beside "50,00".
  Rellenar(SGNV50limite, {{"", "C*A", "A"},
                          fila("Cerramientos opacos", FUGA_OPACOS * x.exterior.area, x.exterior.area),
                          fila("Huecos", x.aireHuecos, x.huecos.area)});
  LabelVAlimite3.Caption(!exigido   ? ""
                         : estimado ? "nv50= 0,629(C0*A0+Ch*Ah)/V = " + Cifra(x.n50) + " [h-1]"
                                    : "nv50= " + Cifra(x.n50) + " [h-1]   Valor medido");
  LabelVAlimite2.Caption(exigido ? "Con una compacidad = " + compacidad +
                                       " tenemos nv50limite= " + Cifra(x.n50Limite) + " [h-1]"
                                 : "");
  for (TLabel* r : {&LabelVAlimite3, &LabelVAlimite2}) r->Visible(exigido);
  // Each case rests on the ones before it: the remark on 120 m2 is reached only by new dwellings,
  // and the comparison only when the limit is demanded.
  Labelnv52.Caption(!nuevo      ? "No aplicable en el caso de edificio existente; luego"
                    : terciario ? "Solo se exige en viviendas"
                    : !exigido  ? "No aplicable en este caso ya que\nAhabitable es <= 120 m2 ; luego CUMPLE"
                                : Comparar("n50edificio", "n50limite", he1.n50));

  MostrarVeredicto(Labelq_A3, he1.sol.Falla(),
                   he1.sol.veredicto == Veredicto::NoAplicable ? "No Aplicable"
                   : he1.sol.Falla()                           ? "No Cumple el valor del control solar"
                                                               : "Cumple el valor del control solar");
  Celdas sol{{"", "Av*Hsol,julio", "qsol,julio"}};
  // Six rows take their names from NOMBRES_ORIENTACION; the seventh, index 6, is the horizontal
  // one and has its name here, so the list is not read past those six.
  for (int o = 0; o < 7; ++o)
    sol.push_back(fila(o < 6 ? NOMBRES_ORIENTACION[o] : "Hz.", x.solIncidente[o], x.solEntrante[o]));
  Rellenar(SGqjulio_A, sol);
  Labelq_A1.Caption("Valor de suma (qsol,julio)/A = " + Cifra(x.qJulio));
  // The number in each pair is the width of the column that holds the row labels.
  for (auto [tabla, rotulos] : {std::pair(&SGKlimite, 170), {&SGNV50limite, 150}, {&SGqjulio_A, 80}}) {
    tabla->DefaultColWidth(100);
    tabla->ColWidth(0, rotulos);
  }
}
