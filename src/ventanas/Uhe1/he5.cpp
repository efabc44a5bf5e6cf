// Section HE5: photovoltaic power of large buildings.
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Uform1/campos.h"
#include "Uhe1/Uhe1.h"
#include <cmath>

namespace {
using D = DatosGenerales;
constexpr CampoNumero<THE1, D> SUPERFICIES[] = {{&THE1::EditS, &D::SuperficieTotalHE5, "Area", 2},
                                                {&THE1::EditSc, &D::SuperficieCubiertaHE5, "Area", 2},
                                                {&THE1::EditSoc, &D::SuperficieCaptadorestermHE5, "Area", 2}};

D Con(D d, const SuperficiesHE5& s) {
  d.SuperficieTotalHE5 = s.total;
  d.SuperficieCubiertaHE5 = s.cubierta;
  d.SuperficieCaptadorestermHE5 = s.captadores;
  return d;
}
} // namespace

void THE1::ComprobarHE5() {
  const ComprobacionHE5 r = ::ComprobarHE5(*EdificioActivo());
  const auto potencia = [](float kW) { return FormatearCincoCifras(kW, 1) + " kW"; };
  TabSheet6.Highlighted(r.potencia.Falla());
  MostrarVeredicto(Label30, r.potencia.Falla(),
                   !r.aplicable         ? "No es de aplicación en este caso"
                   : !r.obligatoria     ? "No es de aplicación"
                   : r.potencia.Falla() ? "No Cumple"
                                        : "Cumple",
                   &LMotivoHE5,
                   r.obligatoria && r.porCubierta == 0
                       ? "Con estas superficies de cubierta no se exige ninguna potencia: compruebe Sc y Soc"
                       : r.potencia.motivo);
  Label5.Caption(
      (r.obligatoria
           ? "Es obligatoria la instalación fotovoltáica por ser la superficie mayor de 1000 m2"
           : "No es obligatoria la instalación fotovoltáica por no pasar la superficie de 1000 m2") +
      std::string(r.estimada ? ". S está estimada: escriba la construida" : ""));
  Label45.Caption("La potencia en función de la superficie total sería " + potencia(r.porSuperficie));
  Label31.Caption(
      "La potencia en función de la superficie cubierta y la ocupada por captadoress térmicos sería " +
      potencia(r.porCubierta));
  Label29.Caption("La potencia fotovoltaica instalada son " + potencia(r.potencia.valor));
  for (TObject* c : std::initializer_list<TObject*>{&Label5, &EditS, &EditSc, &EditSoc})
    c->Visible(r.aplicable);
  for (TLabel* c : {&Label45, &Label31, &Label29}) c->Visible(r.obligatoria);
  const D& d = EdificioActivo()->ObtenerDatosGenerales();
  CBRehabIntegral.Visible(d.Modo_trabajo == TRABAJO_EXISTENTE && d.TipoCalculoHE != HE_CAMBIO);
}

void THE1::MostrarDatosHE5() {
  const D d = EdificioActivo()->ObtenerDatosGenerales();
  MostrarCampos(*this, Con(d, ::ComprobarHE5(*EdificioActivo()).superficies), SUPERFICIES);
  CBRehabIntegral.Checked(d.RehabIntegralHE5 == "Si");
  ComprobarHE5();
}

// None of this enters the calculation.
void THE1::GuardarHE5() {
  const Edificio& e = *EdificioActivo();
  const D antes = e.ObtenerDatosGenerales(), mostrados = Con(antes, ::ComprobarHE5(e).superficies),
          propios = Con(antes, SuperficiesPropias(e));
  D d = mostrados;
  ValidarCampos(*this, d, SUPERFICIES);
  for (const auto& s : SUPERFICIES)
    if (float& valor = d.*s.valor; valor == mostrados.*s.valor)
      valor = antes.*s.valor; // it goes on following the building
    else if (std::abs(valor - propios.*s.valor) < 0.01f)
      valor = 0; // and follows it again
    else if (valor == 0)
      valor = SIN_SUPERFICIE;
  if (CBRehabIntegral.Checked() != (d.RehabIntegralHE5 == "Si"))
    d.RehabIntegralHE5 = CBRehabIntegral.Checked() ? "Si" : "No";
  EdificioActivo()->AsignarDatosGenerales(d);
}

void THE1::EditSChange(TObject*) {
  GuardarHE5();
  MostrarDatosHE5();
}

void THE1::CBRehabIntegralClick(TObject*) {
  GuardarHE5();
  MostrarHojas(); // the hot water answers for it too
}
