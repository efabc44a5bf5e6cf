// Beside the window groups: U, sun and leakage of the one in hand and of the whole building, red beyond what
// the building code allows.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/campos.h"
#include "Ufunbas/alcance.h"
#include "Ufunbas/entrada.h"
#include "Ufunbas/indicadores_he1.h"
#include "Ufunbas/propiedades_hueco.h"
#include "Ufunbas/transmitancias.h"

namespace {

// Leaves the field blank where there is no figure, since a 0 would read as a result.
void Mostrar(TEdit& campo, bool hay, float valor, int decimales) {
  hay ? MostrarCampo(campo, valor, decimales) : campo.Text("");
}

// A figure over its limit turns red only where the limit is demanded. In all other cases the field
// takes the colour cumple, which also wipes an earlier red.
void Juzgar(TEdit& campo, float valor, float limite, bool exigido, TColor cumple) {
  campo.Color(exigido && Supera(valor, limite) ? clRed : cumple);
}

} // namespace

void TDefEdificio::MostrarIndicadores() {
  const Edificio& e = *EdificioActivo();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const bool comprueba = SeComprueba(d);
  const bool medido = d.Tipon50 != N50_TEORICO;
  // Null when no group is in hand. The fields of the group are then blank and its limits aren't
  // judged.
  const Huecos* g = GrupoEnMano();

  // Declared outside the lambda because the rest of the method uses what is read in it.
  XMLNode limites;
  IndicadoresHE1 r;
  LeerTablas([&] {
    limites = LimitesZona(e.ObtenerLocalizacion().zona_temperatura);
    r = CalcularIndicadoresHE1(e);
  });

  const std::string uMaxima = g ? limites.Atributo(LimiteU(*g)) : "",
                    aireMaximo = limites.Atributo("PermeabilidadMax");
  // A limit may be a text that isn't a number. The optional is then empty, the text is shown as it
  // stands, and nothing is judged against it; the 0 from value_or never decides.
  const auto maxima = LeerRealEstricto(uMaxima), maximo = LeerRealEstricto(aireMaximo);
  const float u = g ? TFunBas::CalcularUHueco(*g) : 0;
  Mostrar(EUHueco, g, u, 2);
  Mostrar(EFSHueco, g, g ? FactorSolarHueco(*g) : 0, 2);
  MostrarLimite(EUmaxCTEHueco, maxima ? FormatearCincoCifras(*maxima, 2) : uMaxima);
  MostrarLimite(EPermemaxCTEHueco, aireMaximo);
  const ObraHE& obra = ObraDe(d);
  const bool exigido = g && comprueba && obra.Juzga(g->HuecoReh);
  Juzgar(EUHueco, u, float(maxima.value_or(0)), exigido && maxima, clSilver);
  // Doors are left out of the judgement of air permeability.
  Juzgar(EPermeabilidad, g ? g->Permeabilidad_Ventanas : 0, float(maximo.value_or(0)),
         exigido && maximo && g->Tipo_de_hueco != PUERTA,
         EPermeabilidad.ReadOnly() ? clSilver : clAutomatico);

  // Groups count from 1 and qGrupos from 0. With selection 0 the subtraction gives -1, which as
  // size_t is the largest value there is, so the test i < size fails and the field stays blank.
  const std::size_t i = std::size_t(GrupoHuecoSeleccionado() - 1);
  Mostrar(EqHueco, r.conSol && i < r.qGrupos.size(), i < r.qGrupos.size() ? r.qGrupos[i] : 0, 2);
  Mostrar(EqEdificio, r.conSol, r.qJulio, 3);
  Mostrar(EqmaxCTEEdificio, r.conSol, r.qLimite, 3);
  Mostrar(EKlimCTEEdificio, r.area > 0, r.K, 3);
  Mostrar(EKlimmaxCTEEdificio, r.conLimites, r.KLimite, 3);
  Mostrar(ECompacidad, r.area > 0, r.compacidad, 2);
  Mostrar(En50CTE, true, medido ? d.Valorn50 : r.n50, 2);
  Mostrar(En50maxCTE, r.conLimites, r.n50Limite, 2);
  // The bool serves as item index: 0 is the theoretical value, 1 the measured one.
  CBn50.ItemIndex(medido);
  PonerCalculado(En50CTE, !medido);
  Juzgar(EKlimCTEEdificio, r.K, r.KLimite, r.conLimites && comprueba && obra.HE1Klim, clSilver);
  Juzgar(EqEdificio, r.qJulio, r.qLimite, r.conSol && comprueba && obra.HE1Kq, clSilver);
  Juzgar(En50CTE, r.n50, r.n50Limite, r.conLimites && comprueba && ExigeN50(e),
         medido ? clAutomatico : clSilver);

  GroupBox4.Caption(comprueba ? "Edificio CTE" : "Edificio");
  // These have a meaning only beside the limits, so they go when the building isn't checked.
  for (TObject* o : std::initializer_list<TObject*>{&PAyudaK, &ECompacidad, &EKlimCTEEdificio, &EqEdificio,
                                                    &EKlimmaxCTEEdificio, &EqmaxCTEEdificio, &En50maxCTE})
    o->Visible(comprueba);
}

void TDefEdificio::GuardarN50() {
  DatosGenerales d = EdificioActivo()->ObtenerDatosGenerales();
  // With the theoretical type the field shows a calculated figure, which must not overwrite the
  // measured one.
  if (d.Tipon50 == N50_TEORICO) return;
  const float n50 = ValidarCampo(En50CTE, "N50", 2, d.Valorn50);
  // Without a change the results stay valid.
  if (n50 == d.Valorn50) return;
  d.Valorn50 = n50;
  EdificioActivo()->AsignarDatosGenerales(d);
  TFunBas::InvalidarResultados(EdificioActivo());
}

void TDefEdificio::CBn50Change(TObject*) {
  DatosGenerales d = EdificioActivo()->ObtenerDatosGenerales();
  // Valorn50 isn't touched here, so going back to the measured type brings its figure back.
  d.Tipon50 = CBn50.Text();
  EdificioActivo()->AsignarDatosGenerales(d);
  TFunBas::InvalidarResultados(EdificioActivo());
  RefrescarHuecos();
}
