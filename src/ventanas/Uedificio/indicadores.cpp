// Beside the window groups: U, sun and leakage of the one in hand and of the whole building, red beyond what
// the building code allows.
#include "calculo/calculo.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/campos.h"
#include "Ufunbas/entrada.h"
#include "Ufunbas/exigencia_u.h"
#include "Ufunbas/indicadores_he1.h"
#include "Ufunbas/propiedades_hueco.h"
#include "Ufunbas/transmitancias.h"

namespace {

constexpr float SUPERFICIE_N50 = 120; // m²; smaller dwellings need not prove their air-tightness

void Mostrar(TEdit& campo, bool hay, float valor, int decimales) {
  hay ? MostrarCampo(campo, valor, decimales) : campo.Text("");
}

// As the reader judges: the figures in sight.
void Juzgar(TEdit& valor, const TEdit& limite, bool exigido, TColor cumple) {
  const bool excede = exigido && !limite.Text().empty() && LeerReal(valor.Text()) > LeerReal(limite.Text());
  valor.Color(excede ? clRed : cumple);
}

bool Exige(const char* clave) {
  return TFunBas::AplicaExigencia(EdificioActivo()->ObtenerDatosGenerales(), clave) == "SI";
}

} // namespace

void TDefEdificio::MostrarIndicadores() {
  const Edificio& e = *EdificioActivo();
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const bool comprueba = d.Tiposimulacion == SIM_CERTIFICACION || d.Tiposimulacion == SIM_NO_EXISTE;
  const bool nuevo = d.Modo_trabajo == TRABAJO_NUEVO, medido = d.Tipon50 != N50_TEORICO;
  const Huecos* g = GrupoEnMano();

  XMLNode limites;
  IndicadoresHE1 r;
  LeerTablas([&] {
    limites = LimitesZona(e.ObtenerLocalizacion().zona_temperatura);
    r = CalcularIndicadoresHE1(e);
  });

  constexpr const char* MAXIMOS[] = {"HuecosMax", "PuertasMax", "HuecosMax", "EscaparateMax"}; // by kind
  const std::string uMaxima = g ? limites.Atributo(MAXIMOS[std::clamp(g->Tipo_de_hueco, 0, 3)]) : "";
  Mostrar(EUHueco, g, g ? TFunBas::CalcularUHueco(*g) : 0, 2);
  Mostrar(EFSHueco, g, g ? FactorSolarHueco(*g) : 0, 2);
  Mostrar(EUmaxCTEHueco, !uMaxima.empty(), LeerReal(uMaxima), 2);
  EPermemaxCTEHueco.Text(limites.Atributo("PermeabilidadMax"));
  const bool exigido = g && comprueba && (nuevo || (d.Modo_trabajo == TRABAJO_EXISTENTE && g->HuecoReh == 1));
  Juzgar(EUHueco, EUmaxCTEHueco, exigido, clSilver);
  Juzgar(EPermeabilidad, EPermemaxCTEHueco, exigido, EPermeabilidad.ReadOnly() ? clSilver : clAutomatico);

  const std::size_t i = std::size_t(GrupoHuecoSeleccionado() - 1);
  Mostrar(EqHueco, r.conSol && i < r.qGrupos.size(), i < r.qGrupos.size() ? r.qGrupos[i] : 0, 2);
  Mostrar(EqEdificio, r.conSol, r.qJulio, 3);
  Mostrar(EqmaxCTEEdificio, r.conSol, r.qLimite, 3);
  Mostrar(EKlimCTEEdificio, r.area > 0, r.K, 3);
  Mostrar(EKlimmaxCTEEdificio, r.conLimites, r.KLimite, 3);
  Mostrar(ECompacidad, r.area > 0, r.compacidad, 2);
  Mostrar(En50CTE, true, r.n50, 2);
  Mostrar(En50maxCTE, r.conLimites, r.n50Limite, 2);
  CBn50.ItemIndex(medido);
  PonerCalculado(En50CTE, !medido);
  Juzgar(EKlimCTEEdificio, EKlimmaxCTEEdificio, comprueba && Exige("HE1Klim"), clSilver);
  Juzgar(EqEdificio, EqmaxCTEEdificio, comprueba && Exige("HE1Kq"), clSilver);
  Juzgar(En50CTE, En50maxCTE, comprueba && nuevo && e.ObtenerRecinto(0)->Suelo_habitable_m2 > SUPERFICIE_N50,
         medido ? clAutomatico : clSilver);

  GroupBox4.Caption(comprueba ? "Edificio CTE" : "Edificio");
  for (TObject* o : std::initializer_list<TObject*>{&PAyudaK, &ECompacidad, &EKlimCTEEdificio, &EqEdificio,
                                                    &EKlimmaxCTEEdificio, &EqmaxCTEEdificio, &En50maxCTE})
    o->Visible(comprueba);
}

void TDefEdificio::GuardarN50() {
  DatosGenerales d = EdificioActivo()->ObtenerDatosGenerales();
  if (d.Tipon50 == N50_TEORICO || En50CTE.Text() == FormatearCincoCifras(d.Valorn50, 2)) return;
  const float n50 = TFunBas::TextoAReal(En50CTE.Text());
  if (n50 < 0) {
    servicios().Mensaje("El valor de n50 no puede ser negativo", "Valor incorrecto");
    return;
  }
  d.Valorn50 = n50;
  EdificioActivo()->AsignarDatosGenerales(d);
  TFunBas::InvalidarResultados(EdificioActivo());
}

void TDefEdificio::CBn50Change(TObject*) {
  DatosGenerales d = EdificioActivo()->ObtenerDatosGenerales();
  d.Tipon50 = CBn50.Text();
  EdificioActivo()->AsignarDatosGenerales(d);
  TFunBas::InvalidarResultados(EdificioActivo());
  RefrescarHuecos();
}
