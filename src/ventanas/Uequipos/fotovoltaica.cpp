// Photovoltaic arrays: what they give is shown as soon as a field is left.
#include "calculo/instalaciones/fotovoltaica.h"
#include "Edificio/entorno.h"
#include "plataforma/numero.h"
#include "Uequipos/Uequipos.h"
#include "Uform1/campos.h"

namespace {
using D = DatosGenerales;
using V = TTEquipos;
// One table for both directions: RefrescarFotovoltaica shows these fields and GuardarFotovoltaica
// reads them back. Areas, energy and temperature loss are derived, so they aren't in it.
constexpr CampoNumero<V, D> CAMPOS[] = {
    {&V::EPotPico, &D::PotPico_FV, "PotPico", 2},
    {&V::EPotPico2, &D::PotPico_FV2, "PotPico", 2},
    {&V::EPotPico3, &D::PotPico_FV3, "PotPico", 2},
    {&V::EditAzFV, &D::Az_FV, "Cualquiera", 0},
    {&V::EditAzFV2, &D::Az_FV2, "Cualquiera", 0},
    {&V::EditAzFV3, &D::Az_FV3, "Cualquiera", 0},
    {&V::EditIncliFV, &D::Incli_FV, "Cualquiera", 0},
    {&V::EditIncliFV2, &D::Incli_FV2, "Cualquiera", 0},
    {&V::EditIncliFV3, &D::Incli_FV3, "Cualquiera", 0},
    {&V::EditPSuciedadFV, &D::PSuciedad_FV, "Cualquiera", 0},
    {&V::EditPConversorFV, &D::PConversor_FV, "Cualquiera", 0},
};
// Position 0 is the year and 1 to 12 are the months, the same order as r.energia.
constexpr TEdit V::*MESES[] = {&V::EditFVANUAL, &V::EditFVENE, &V::EditFVFEB, &V::EditFVMAR, &V::EditFVABR,
                               &V::EditFVMAY,   &V::EditFVJUN, &V::EditFVJUL, &V::EditFVAGO, &V::EditFVSEP,
                               &V::EditFVOCT,   &V::EditFVNOV, &V::EditFVDIC};
} // namespace

void TTEquipos::RefrescarFotovoltaica() {
  const Silencio silencio(this);
  const D& d = EdificioActivo()->ObtenerDatosGenerales();
  MostrarCampos(*this, d, CAMPOS);
  MostrarCampo(EditSupFV, AreaPaneles(d.PotPico_FV), 2);
  MostrarCampo(EditSupFV2, AreaPaneles(d.PotPico_FV2), 2);
  MostrarCampo(EditSupFV3, AreaPaneles(d.PotPico_FV3), 2);
  const RendimientoFV r = ProduccionFVAnual(*EdificioActivo());
  for (int mes = 0; mes <= 12; ++mes) (this->*MESES[mes]).Text(FormatearDecimal(r.energia[mes], 0));
  MostrarCampo(EditPTcelulaFV, r.perdidaTemperatura, 1);
  // The three percentages are simply added, not compounded: 2, 7.5 and 4 show as 13.5.
  MostrarCampo(EditPTotales, d.PSuciedad_FV + r.perdidaTemperatura + d.PConversor_FV, 1);
  ColocarDetalleSolar();
}

void TTEquipos::GuardarFotovoltaica() {
  // Works on a copy, so the building keeps its data until CambiarDatosGenerales and the two can be
  // compared.
  D d = EdificioActivo()->ObtenerDatosGenerales();
  ValidarCampos(*this, d, CAMPOS);
  // Leaving a field without a change ends here, with no recalculation.
  if (d == EdificioActivo()->ObtenerDatosGenerales()) return;
  d.Super_FV = AreaPaneles(d.PotPico_FV);
  d.Super_FV2 = AreaPaneles(d.PotPico_FV2);
  d.Super_FV3 = AreaPaneles(d.PotPico_FV3);
  // Stored twice on purpose: ProduccionFVAnual reads the active building, so the new powers and
  // areas must be in it before the temperature loss can be worked out. The second call stores that
  // loss.
  CambiarDatosGenerales(d);
  d.PTcelula_FV = ProduccionFVAnual(*EdificioActivo()).perdidaTemperatura;
  CambiarDatosGenerales(d);
  RefrescarFotovoltaica();
}
