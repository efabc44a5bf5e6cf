// Ventilation and heat recovery.
#include "calculo/instalaciones/ventilacion.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Uequipos/sistemas.h"
#include "Uequipos/Uequipos.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include <algorithm>
#include <cmath>

namespace {
using D = DatosGenerales;
using V = TTEquipos;
// Read by `RefrescarVentilacion` to show and by `GuardarVentilacion` to save, so one row is enough
// to add a numeric field.
constexpr CampoNumero<V, D> CAMPOS[] = {
    {&V::EEfiRecupe, &D::Eficiencia_recuperador, "EfiRecuperador", 0},
    {&V::EEfiRecuperadorEntal, &D::Eficiencia_recuperador_Ental, "EfiRecuperadorEntal", 0},
    {&V::ERealMasa, &D::ERelaMasa, "ERelaMasa", 2},
    {&V::EditWVent, &D::WRecuperador, "DWVent", 0},
    {&V::EditWVentr, &D::WRecuperadorr, "DWVent", 0},
    {&V::EditTeminrec, &D::Teminrec, "Teminrec", 1},
    {&V::EditTemaxrec, &D::Temaxrec, "Temaxrec", 1},
    {&V::ETminImp, &D::TminImp, "TminImp", 1},
    {&V::EHRmin, &D::HRmin, "HRmin", 0},
    {&V::EditRendVent, &D::RendVentToma, "RendV", 2},
    {&V::EPerdPresionVent, &D::PerdPresionToma, "DPVent2", 0},
    {&V::ECaudalUTA, &D::CaudalUTA, "CaudalV", 0},
};

// Ties each radio group to the code it stores. The position of a text is the item's index, so
// these lists must keep the order of the items on screen.
constexpr struct {
  TRadios V::*control;
  std::string D::*valor;
  // Shorter groups leave null pointers at the end, which a search has to allow for.
  std::array<const char*, 5> textos; // by item
} OPCIONES[] = {
    {&V::RGTipoVentilacion2, &D::TipoVentilacion2, {VENT_HIBRIDA, VENT_MECANICA}},
    {&V::RGManejoVentanas, &D::ManejoVentanas2, {VENTANAS_ABIERTAS, VENTANAS_CERRADAS}},
    {&V::RGRecuperador,
     &D::Recuperador,
     {REC_NO, REC_SENSIBLE, REC_SENSIBLE_BP, REC_ENTALPICO, REC_ENTALPICO_BP}},
    {&V::RGFreeCooling, &D::UTAFreeCooling, {FREE_TERMICO, FREE_ENTALPICO}},
    {&V::RGHumectacion, &D::UTAHumectacion, {HUM_NO, HUM_VAPOR, HUM_AGUA}},
    {&V::RGControlVentilacion, &D::ControlVent, {FAN_COMPUERTAS, FAN_VARIADOR}},
};

bool Primario(const D& d) {
  return d.ManejoVentilacion == AIRE_PRIMARIO_UT || d.ManejoVentilacion == AIRE_PRIMARIO_INDEP;
}
} // namespace

void TTEquipos::RefrescarVentilacion() {
  const Silencio silencio(this);
  const Edificio& e = *EdificioActivo();
  const D& d = e.ObtenerDatosGenerales();
  // Dwellings and tertiary buildings share this page. In a tertiary building the air comes from an
  // all-air unit, a primary air unit or an intake at each terminal unit; `uta` covers the first
  // two and `toma` is what remains. All three stay false for dwellings.
  const bool terciario = d.EsTerciario(), mecanica = !terciario && d.TipoVentilacion2 == VENT_MECANICA,
             todoAire = terciario && d.ManejoVentilacion == AIRE_UTA,
             uta = todoAire || (terciario && Primario(d)), toma = terciario && !uta,
             libre = d.TipoCO2 == CO2_COEF_FREE || d.TipoCO2 == CO2_SONDA_FREE;
  const bool entalpico = uta && (d.Recuperador == REC_ENTALPICO || d.Recuperador == REC_ENTALPICO_BP),
             bypass = d.Recuperador == REC_SENSIBLE_BP || d.Recuperador == REC_ENTALPICO_BP,
             recupera = d.Recuperador == REC_SENSIBLE || bypass || entalpico;

  std::vector<std::string> recuperadores = {"No existe", "Sensible sin by-pass (2 ventiladores)",
                                            "Sensible con by-pass (2 ventiladores)"};
  // The enthalpic units come last in both the items and `OPCIONES`, so dwellings can do without
  // them and the first three indexes still mean the same.
  if (terciario)
    recuperadores.insert(recuperadores.end(), {"Entálpico sin by-pass (2 ventiladores)",
                                               "Entálpico con by-pass (2 ventiladores)"});
  RGRecuperador.Items(std::move(recuperadores));
  for (const auto& o : OPCIONES) {
    // The projection turns null slots into empty strings, so that comparing them with the stored
    // value doesn't read through a null pointer. A code that isn't found clears the choice.
    const auto texto =
        std::ranges::find(o.textos, d.*o.valor, [](const char* t) { return std::string(t ? t : ""); });
    (this->*o.control).ItemIndex(texto == o.textos.end() ? -1 : int(texto - o.textos.begin()));
  }
  // Item 0 is the intake at terminal units, 1 the primary air unit and 2 the all-air unit;
  // `RGCaudalMovidoClick` reads them back the same way.
  RGCaudalMovido.ItemIndex(todoAire ? 2 : uta);
  if (Primario(d)) // the way back to it keeps the choice
    GBUTAPrimario.ItemIndex(d.ManejoVentilacion == AIRE_PRIMARIO_INDEP);
  // A code missing from the list shows the first item instead of an empty box.
  CBCO2.ItemIndex(std::max(CBCO2.IndexOf(d.TipoCO2), 0));

  MostrarCampos(*this, d, CAMPOS);
  const int unidades = UnidadesVentilacion(e);
  const float exterior = CaudalExterior(e);
  EditVexterior.Text(FormatearDecimal(exterior, 0));
  ENEquiposVent.Text(std::to_string(unidades));
  // The total is divided by 3.6 and shared among the units: 720 for 2 units shows 100.
  MostrarCampo(Edit6, exterior / 3.6f / unidades, 1);
  RGRecuperador.Caption(terciario
                            ? "Recuperador calor en la UTAp.\nDatos relativos al CONJUNTO de equipos\n"
                              "(Suma de todas las UTAs)"
                            : "Recuperador calor de cada vivienda/equipo.\nDatos relativos a cada equipo\n"
                              "(con igual caudal impulsión y retorno)");
  EditVexterior.Caption(terciario      ? "Caudal de aire exterior\nTOTAL EDIFICIO"
                        : d.EsBloque() ? "Caudal de aire exterior total"
                                       : "Caudal de aire exterior");

  // Each control stands in one row only. If it stood in two, the last row would decide, so a
  // control with a double condition needs it joined in a single flag.
  const std::pair<bool, std::vector<TObject*>> aplica[] = {
      {!terciario, {&RGTipoVentilacion2, &RGManejoVentanas}},
      {terciario, {&RGCaudalMovido}},
      {uta && !todoAire, {&GBUTAPrimario}},
      {uta, {&RGHumectacion, &RGControlVentilacion, &CBCO2, &BitBtn1, &PSeccionesUTA}},
      {uta && libre, {&RGFreeCooling, &ETminImp}},
      {uta && d.UTAHumectacion != HUM_NO, {&EHRmin}},
      {uta || mecanica, {&RGRecuperador, &PRecuperadorDim}},
      {mecanica && d.EsBloque(), {&ENEquiposVent}},
      {!uta, {&Edit6}},
      {todoAire, {&ECaudalUTA}},
      {toma, {&GBTomaCadaUnidad}},
      {terciario, {&ImageVentilacion}},
      {recupera, {&EEfiRecupe}},
      {entalpico, {&EEfiRecuperadorEntal}},
      {uta && recupera, {&ERealMasa}},
      {bypass, {&EditWVentr, &GBControlByPass}},
  };
  for (const auto& [si, controles] : aplica)
    for (TObject* c : controles) c->Visible(si);

  // Dwellings have no ventilation pictures, so there's nothing more to draw.
  if (!terciario) return;
  const EsquemaVentilacion esquema = EsquemasVentilacion(e);
  MostrarEsquema(ImageVentilacion, esquema.conjunto);
  TImage* const secciones[] = {&ImageRecup,   &ImageMezcla,     &ImageFiltros,
                               &ImageBateria, &ImageVentilador, &ImageHumectador};
  // Runs over the names and not over the images: with an intake at each unit the list is empty and
  // the images stay as they were.
  for (std::size_t i = 0; i < esquema.secciones.size(); ++i)
    MostrarEsquema(*secciones[i], esquema.secciones[i]);
}

void TTEquipos::GuardarVentilacion() {
  // While the group is hidden its boxes aren't read, so their texts can't overwrite the stored
  // data.
  if (!GBVentilacion.Visible()) return;
  D d = EdificioActivo()->ObtenerDatosGenerales();
  ValidarCampos(*this, d, CAMPOS);
  if (d.ERelaMasa < 0.005f) { // none: a file reads it as equal streams
    const Silencio silencio(this);
    // Puts 1 in the data and in the box at once, so both agree even if `CambiarVentilacion` then
    // finds nothing changed and doesn't refresh.
    MostrarCampo(ERealMasa, d.ERelaMasa = 1, 2);
  }
  CambiarVentilacion(d);
}

void TTEquipos::OpcionVentilacionClick(TObject*) {
  GuardarVentilacion(); // a field may still be open
  D d = EdificioActivo()->ObtenerDatosGenerales();
  for (const auto& o : OPCIONES)
    if (const int item = (this->*o.control).ItemIndex(); item >= 0) d.*o.valor = o.textos[item];
  d.TipoCO2 = CBCO2.Text();
  CambiarVentilacion(d);
}

void TTEquipos::RGCaudalMovidoClick(TObject*) {
  GuardarVentilacion();
  D d = EdificioActivo()->ObtenerDatosGenerales();
  const char* const primario[] = {AIRE_PRIMARIO_UT, AIRE_PRIMARIO_INDEP};
  // The comparison serves as the index: the second item gives the independent primary unit, and
  // the first item or no choice gives the one that feeds the terminal units.
  d.ManejoVentilacion = RGCaudalMovido.ItemIndex() == 2   ? AIRE_UTA
                        : RGCaudalMovido.ItemIndex() == 1 ? primario[GBUTAPrimario.ItemIndex() == 1]
                                                          : AIRE_TOMAUT;
  CambiarVentilacion(d);
}

// Other fans come with another recovery unit, another way of the air, and the air that is proposed.
void TTEquipos::CambiarVentilacion(D d) {
  // Every change made on this page by field, option or kind of air ends here. The copy of the old
  // data is needed after `CambiarDatosGenerales`, to tell what changed.
  const D antes = EdificioActivo()->ObtenerDatosGenerales();
  // Stops here when nothing differs, so saving before each click costs no recalculation or
  // redrawing.
  if (d == antes) return;
  const bool otroAire = d.ManejoVentilacion != antes.ManejoVentilacion,
             propuesto = d.ManejoVentilacion == AIRE_UTA && (otroAire || d.CaudalUTA == 0);
  if (propuesto) d.CaudalUTA = std::round(CaudalUTAZona(*EdificioActivo()));
  CambiarDatosGenerales(d);
  // Comes after the data are stored, because the fan power is worked out from the active building.
  // Other changes leave alone a power typed by hand.
  if (otroAire || propuesto || d.Recuperador != antes.Recuperador) RellenarConsumoVentiladores();
  // The tree names the ventilation and its options, so it has to be filled again along with the
  // page.
  RellenarArbolSistemas();
  RefrescarVentilacion();
}

// Overwrites both fan powers, the one with recovery and the one through the by-pass. It neither
// redraws nor saves open fields: that's left to the caller.
void TTEquipos::RellenarConsumoVentiladores() {
  const PotenciaVentiladores p = ConsumoVentiladores(*EdificioActivo());
  D d = EdificioActivo()->ObtenerDatosGenerales();
  d.WRecuperador = p.recuperando;
  d.WRecuperadorr = p.bypass;
  CambiarDatosGenerales(d);
}

// Saves first, so that the calculation uses the values still in the boxes, and refreshes last to
// show the result.
void TTEquipos::SpeedButton1Click(TObject*) {
  GuardarVentilacion();
  RellenarConsumoVentiladores();
  RefrescarVentilacion();
}

// Only shows the text and changes no data. With EFIt 0.80 and q 1 the formula gives 1100 + 210 -
// 150 = 1160.
void TTEquipos::BitBtn9Click(TObject*) {
  Explicar("Estos equipos deben cumplir el reglamento UE 1253/2014 y a partir del 1 Enero de 2018 la "
           "potencia específica (W/m3/s) debe ser menor del valor "
           "1100+(EFIt-0,73)*3000-300*q/2\n\nEl botón adyacente realiza esos cálculos",
           "Orden de magnitud");
}

void TTEquipos::BitBtn1Click(TObject*) {
  Explicar(
      "Se reduce el caudal en función de lo indicado en los coeficientes operacionales para la ventilación ó "
      "se "
      "hace proporcionalmente al porcentaje de ocupantes indicado en los coeficientes operacionales, (sonda "
      "CO2), en ambos casos con una reducción máxima del 70%\n\n"
      "Se disminuye la potencia consumida por los ventiladores :\n"
      "Compuerta: linealmente (con una reducción máxima del 30%)\n"
      "Variador: proporcional al cubo de la reducción de caudal (con un pequeño incremento por rendimiento)",
      "Orden de magnitud");
}
