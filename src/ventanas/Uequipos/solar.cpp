// Collectors for hot water. The simplified view estimates the installation from them.
#include "calculo/instalaciones/solar_nueva.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Uequipos/sistemas.h"
#include "Uequipos/Uequipos.h"
#include "Uform1/campos.h"
#include <algorithm>

namespace {
using D = DatosGenerales;
using V = TTEquipos;
// The same rows serve to show and to save, so a field added here takes part in both. The number of
// collectors isn't among them: it's a whole number and is read apart in `GuardarSolarTermica`.
constexpr CampoNumero<V, D> CAPTADORES[] = {
    {&V::EditSupColector, &D::Sup_colec_term, "Cualquiera", 2},
    {&V::EditIncliColector, &D::Incli_colec_term, "Cualquiera", 0},
    {&V::EditAzimutColector, &D::Azimut_colec_term, "Cualquiera", 0},
    {&V::EditAAColector, &D::AA_colec_term, "Cualquiera", 4},
    {&V::EditBBColector, &D::BB_colec_term, "Cualquiera", 4},
    {&V::EditCCColector, &D::CC_colec_term, "Cualquiera", 4},
};
// Kept apart from the collectors because `ColocarDetalleSolar` marks this whole group as
// calculated in the simplified view.
constexpr CampoNumero<V, D> INSTALACION[] = {
    {&V::EditCaudalColectorST, &D::Caudal_Col_ST, "Cualquiera", 0},
    {&V::EditPerdidaPColectorST, &D::PerdP_Col_ST, "Cualquiera", 1},
    {&V::EditControlTmin, &D::Control_Tmin_ST, "Cualquiera", 0},
    {&V::EditPerdCalorTuberias, &D::PerdCalor_Tub_ST, "Cualquiera", 2},
    {&V::EditLongitudTuberias, &D::Long_Tub_ST, "Cualquiera", 0},
    {&V::EditAreaSerpentin, &D::Area_Serp_ST, "Cualquiera", 2},
    {&V::EditEfiInterST, &D::Efi_Inter_ST, "Cualquiera", 0},
    {&V::EditCaudalDepositoST, &D::Caudal_Dep_ST, "Cualquiera", 0},
    {&V::EditPerdidaPDepositoST, &D::PerdP_Dep_ST, "Cualquiera", 1},
    {&V::EditVolumenDS, &D::Volumen_Dep_ST, "Cualquiera", 0},
    {&V::EditLDDS, &D::LD_Dep_ST, "Cualquiera", 1},
    {&V::EditUADS, &D::UA_Dep_ST, "Cualquiera", 2},
    {&V::EditCaudalRecirST, &D::Caudal_Rec_ST, "Cualquiera", 0},
    {&V::EditPerdidaPRecirST, &D::PerdP_Rec_ST, "Cualquiera", 1},
};
// Indexed by the SOLAR_ value in `ColocarDetalleSolar`, so the order must follow those constants.
constexpr const char* ESQUEMAS[] = {"Directo_solar_intercambiador", "Directo_solar_interacumulador",
                                    "Recirculado_solar", "Recirculado_solar_interacumulador",
                                    "Recirculado_solar_DepIntercambiador"};

bool Simplificado() { return EdificioActivo()->ObtenerDatosGenerales().Modo_Vision == VISION_SIMPLIFICADO; }
} // namespace

void TTEquipos::RefrescarSolarTermica() {
  const Silencio silencio(this);
  const D& d = EdificioActivo()->ObtenerDatosGenerales();
  MostrarCampos(*this, d, CAPTADORES);
  MostrarCampos(*this, d, INSTALACION);
  EditNcolectores.Text(std::to_string(d.N_colec_term));
  const Captador captador = CaptadorDe(d);
  // Collectors that match none of the known kinds leave the group without a choice.
  RGTipoColector.ItemIndex(captador == Captador::Otro ? -1 : int(captador));
  LabelIntercambiador.Caption("Pot (" + FormatearDecimal(PotenciaIntercambiadorSolar(d), 0) +
                              "W) Tcapta,e(60ºC) Tload,e(45º)");
  ColocarDetalleSolar();
}

// Both solar pages.
void TTEquipos::ColocarDetalleSolar() {
  // The full view shows the detail at all times; the simplified one only while
  // `MostrarDetalleEquipo` is set. The eye buttons follow: open while the detail is hidden, closed
  // while it's shown, and neither in the full view.
  const bool simplificado = Simplificado(), detalle = !simplificado || MostrarDetalleEquipo;
  for (TObject* ojo : {&SBOjoAbierto2, &SBOjoAbierto3}) ojo->Visible(!detalle);
  for (TObject* ojo : {&SBOjoCerrado2, &SBOjoCerrado3}) ojo->Visible(detalle && simplificado);
  for (TObject* grupo : std::initializer_list<TObject*>{&GroupBox6, &GBCurvaCaptador, &GroupBox10})
    grupo->Visible(detalle);
  RGTipoColector.Visible(simplificado);
  SpeedButton17.Visible(!simplificado);
  for (const auto& c : INSTALACION) PonerCalculado(this->*c.control, simplificado);
  for (TObject* c : {&EditAAColector, &EditBBColector, &EditCCColector, &EditPSuciedadFV, &EditPConversorFV})
    PonerCalculado(*c, simplificado);

  const int sistema = SistemaSolar(*EdificioActivo());
  // Without a solar system there's no layout to pick, and SOLAR_NINGUNO must not reach the index
  // into `ESQUEMAS`.
  if (sistema == SOLAR_NINGUNO) return;
  // The four flags come from one value. SOLAR_SERPENTIN_ACS shows tank, recirculation and coil but
  // no exchanger; SOLAR_DIRECTO shows tank, recirculation and exchanger but no coil.
  const bool serpentin = sistema == SOLAR_SERPENTIN || sistema == SOLAR_SERPENTIN_ACS,
             recirculacion = sistema == SOLAR_SERPENTIN_ACS || sistema == SOLAR_DIRECTO,
             tanque = sistema != SOLAR_INTERCAMBIADOR_ACS, intercambiador = tanque && !serpentin;
  const std::pair<bool, std::vector<TObject*>> grupos[] = {
      {tanque, {&EditVolumenDS, &EditLDDS, &EditUADS}},
      {recirculacion, {&EditCaudalRecirST, &EditPerdidaPRecirST}},
      {serpentin, {&EditAreaSerpentin}},
      {intercambiador,
       {&EditEfiInterST, &LabelIntercambiador, &EditCaudalDepositoST, &EditPerdidaPDepositoST}}};
  for (const auto& [si, controles] : grupos)
    for (TObject* c : controles) c->Visible(si);
  MostrarEsquema(ImageSistemasEST, ESQUEMAS[sistema]);
}

// Edits a copy and stores it once at the end, so the building doesn't pass through half-read
// values.
void TTEquipos::GuardarSolarTermica() {
  const D& antes = EdificioActivo()->ObtenerDatosGenerales();
  D d = antes;
  ValidarCampos(*this, d, CAPTADORES);
  ValidarCampos(*this, d, INSTALACION);
  const std::string captadores = std::to_string(d.N_colec_term);
  // An untouched box isn't parsed at all, and a reading that fails keeps the number already
  // stored.
  if (EditNcolectores.Text() != captadores)
    d.N_colec_term =
        int(LeerCampo(EditNcolectores, "NCaptadores", captadores).value_or(float(d.N_colec_term)));
  // Leaves before the sizing and the refresh when no field has really changed.
  if (d == antes) return;
  // The stored type has no value for "none": a building without solar systems keeps 0.
  d.Tipo_Inst_ST = std::max(SistemaSolar(*EdificioActivo()), 0);
  // In the simplified view the installation follows the collectors, but only their number or area
  // sizes it again; a new tilt or azimuth doesn't.
  if (Simplificado() && (d.N_colec_term != antes.N_colec_term || d.Sup_colec_term != antes.Sup_colec_term))
    DimensionarSolarTermica(d);
  CambiarDatosGenerales(d);
  RefrescarSolarTermica();
}

void TTEquipos::RGTipoColectorClick(TObject*) {
  D d = EdificioActivo()->ObtenerDatosGenerales();
  PonerCaptador(d, Captador(RGTipoColector.ItemIndex()));
  CambiarDatosGenerales(d);
  RefrescarSolarTermica();
}

// Saves the boxes first, so that the sizing starts from what's written in them. It sizes the
// installation whatever has changed, unlike `GuardarSolarTermica`.
void TTEquipos::SpeedButton17Click(TObject*) {
  GuardarSolarTermica();
  D d = EdificioActivo()->ObtenerDatosGenerales();
  DimensionarSolarTermica(d);
  CambiarDatosGenerales(d);
  RefrescarSolarTermica();
}

// The first system that takes sun brings collectors that fit the demand. `antes`: how they took it before.
void TTEquipos::PonerCaptadores(int antes) {
  const int sistema = SistemaSolar(*EdificioActivo());
  if (sistema == SOLAR_NINGUNO) return;
  // A copy, not a reference: `SeguirConsumoSolar` needs the data from before
  // `CambiarDatosGenerales`.
  const D anterior = EdificioActivo()->ObtenerDatosGenerales();
  D d = anterior;
  // Defaults come only when there was no solar system before and no collectors are stored, so
  // collectors already entered survive a change of system.
  if (antes == SOLAR_NINGUNO && d.N_colec_term == 0) RellenarSolarTermicaDefecto(d, sistema);
  d.Tipo_Inst_ST = sistema;
  CambiarDatosGenerales(d);
  SeguirConsumoSolar(*EdificioActivo(), anterior);
}
