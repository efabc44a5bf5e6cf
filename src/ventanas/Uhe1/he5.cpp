// Section HE5: photovoltaic power of large buildings. None of this enters the calculation.
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Uform1/campos.h"
#include "Uhe1/Uhe1.h"

namespace {
using D = DatosGenerales;
// Each row ties an edit box to the field it shows and the number of decimals. Showing, validating
// and the loop in EditSChange all walk this one table, so a new row is picked up by the three of
// them.
constexpr CampoNumero<THE1, D> SUPERFICIES[] = {{&THE1::EditS, &D::SuperficieTotalHE5, "Area", 2},
                                                {&THE1::EditSc, &D::SuperficieCubiertaHE5, "Area", 2},
                                                {&THE1::EditSoc, &D::SuperficieCaptadorestermHE5, "Area", 2}};

// With the area that counts.
D Vigentes() {
  // A copy is changed here, so the stored total keeps what the user gave. The area worked out by
  // the check replaces it just in what the window shows.
  D d = EdificioActivo()->ObtenerDatosGenerales();
  d.SuperficieTotalHE5 = ComprobarHE5(*EdificioActivo()).superficie;
  return d;
}
} // namespace

void THE1::ComprobarHE5() {
  // The leading :: is needed because this method hides the free function of the same name, and the
  // method takes no building.
  const ComprobacionHE5 r = ::ComprobarHE5(*EdificioActivo());
  const auto potencia = [](float kW) { return FormatearCincoCifras(kW, 1) + " kW"; };
  TabSheet6.Highlighted(r.potencia.Falla());
  // The first case that holds wins, so the order matters: a building outside the section passes
  // before the obligation is looked at, and the power is judged only when the installation is
  // obligatory.
  MostrarVeredicto(Label30, r.potencia.Falla(),
                   !r.aplicable         ? "No es de aplicación en este caso.  Cumple"
                   : !r.obligatoria     ? "No es de aplicación"
                   : r.potencia.Falla() ? "No Cumple"
                                        : "Cumple");
  Label5.Caption(
      r.obligatoria
          ? "Es obligatoria la instalación fotovoltáica por ser la superficie mayor o igual a 1000 m2"
          : "No es obligatoria la instalación fotovoltáica por ser la superficie menor de 1000 m2");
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
  const D d = Vigentes();
  MostrarCampos(*this, d, SUPERFICIES);
  CBRehabIntegral.Checked(d.RehabIntegralHE5 == "Si");
  ComprobarHE5();
}

void THE1::EditSChange(TObject*) {
  // Takes what was on show before reading the boxes, to tell typed figures from calculated ones.
  // With a stored total of 0 shown as 1200, an edit of the covered area leaves EditS at 1200; it
  // equals the shown value, so the stored 0 stays.
  const D mostrados = Vigentes();
  D escritos = mostrados, d = EdificioActivo()->ObtenerDatosGenerales();
  ValidarCampos(*this, escritos, SUPERFICIES);
  for (const auto& s : SUPERFICIES)
    if (escritos.*s.valor != mostrados.*s.valor) d.*s.valor = escritos.*s.valor;
  // Has to come before the redraw, which reads the building again and may get another verdict and
  // total.
  EdificioActivo()->AsignarDatosGenerales(d);
  MostrarDatosHE5();
}

void THE1::CBRehabIntegralClick(TObject*) {
  D d = EdificioActivo()->ObtenerDatosGenerales();
  d.RehabIntegralHE5 = CBRehabIntegral.Checked() ? "Si" : "No";
  EdificioActivo()->AsignarDatosGenerales(d);
  MostrarDatosHE5();
}
