// Sections HE0, HE3 and HE4: energy, lighting, hot water.
#include "calculo/calculo.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "plataforma/numero.h"
#include "Uform1/campos.h"
#include "Ufunbas/ventilacion_minima.h"
#include "Uhe1/Uhe1.h"

namespace {
// Replaces the whole list of series, so that a second visit to the tab does not add bars to the
// old ones. The limit stands at 1 and the building at 2; the colours are fixed and do not tell
// whether it passes.
void MostrarBarras(TChart& chart, const char* titulo, const Exigencia& e) {
  chart.titulo = {titulo};
  chart.izquierda.titulo = "kWh/m2 año";
  SerieGrafica barras(ClaseSerie::Barras);
  barras.marcas = true;
  barras.AddXY(1, e.limite, "Limite", clRed);
  barras.AddXY(2, e.valor, "Real", clLime);
  chart.series = {barras};
  chart.Refresh();
}

// As the monthly tables, without the column for each m2.
Celdas Mensual(const CuadroMensual& cuadro) {
  Celdas celdas = CeldasCuadro(cuadro);
  // Cuts the row after 14 cells. A shorter row would be filled up with empty ones, so all rows
  // come out equally long.
  for (auto& fila : celdas) fila.resize(14);
  return celdas;
}

// Relies on the order of the enum Veredicto, as MostrarExigencia does, but writes "No cumple" with
// a small c; CumplimientoDraw looks for both spellings.
const char* Texto(Veredicto v) {
  constexpr const char* TEXTOS[] = {"No aplicable", "Cumple", "No cumple"};
  return TEXTOS[int(v)];
}
} // namespace

// Writes out the outcome that MostrarHojas has kept and checks nothing again. Energy is shown with
// two decimals and hours with none.
void THE1::MostrarHE0() {
  MostrarExigencia(he0.noRenovable, LConsumoRealEnergiaprimaria, LConsumoLimiteEnergiaprimaria, 2, LHE0);
  MostrarExigencia(he0.total, LConsumoRealEnergiaprimariaTotal, LConsumoLimiteEnergiaprimariaTotal, 2, LHE01);
  MostrarExigencia(he0.horas, LHorasFuera, LHorasLimite, 0, LHEHoras);
  MostrarCampo(LNHFCalor, he0.horasCalefaccion, 0);
  MostrarCampo(LNHFFrio, he0.horasRefrigeracion, 0);
  MostrarCampo(LNHFTotales, he0.horasUso, 0);
  LSinCalentar.Caption(he0.sinCalentar);
  LSinCalentar.FontColor(clRed);
  // The text itself is the switch: an empty one hides the label.
  LSinCalentar.Visible(!he0.sinCalentar.empty());
  MostrarBarras(ChartHE0, "Energía primaria no renovable", he0.noRenovable);
  MostrarBarras(ChartHE01, "Energía primaria total", he0.total);
}

void THE1::LlenarHE3() {
  const DatosGenerales& d = EdificioActivo()->ObtenerDatosGenerales();
  TLabel* const rotulos[] = {&LabelHE3_1, &LabelHE3_2, &LabelHE3_3, &LabelHE3_4,
                             &LabelHE3_5, &LabelHE3_6, &LabelHE3_7};
  // All seven are blanked first, because the branch for dwellings writes only two and the rest
  // would keep the figures of a tertiary variant.
  for (TLabel* r : rotulos) r->Caption("");
  if (!d.EsTerciario()) {
    LabelHE3_1.Caption("No es de aplicación en edificios residenciales en las viviendas");
    LabelHE3_2.Caption("No se compruebra en las zonas comunes del edificio");
    return;
  }
  const auto cifra = [](float v) { return FormatearCincoCifras(v, 2); };
  LabelHE3_1.Caption("Los lux de la instalación de iluminación son " + FormatearCincoCifras(d.Lux, 0));
  // The sentence has 600 written out while the choice is made with MUCHA_LUZ, so a change of the
  // constant has to reach the text too. A value equal to the constant reads "mayor o igual".
  LabelHE3_2.Caption(std::string("Como la iluminación media en plano horizontal es ") +
                     (d.Lux >= MUCHA_LUZ ? "mayor" : "menor") + " o igual a 600 lux la potencia máxima son " +
                     cifra(he3.potencia.limite) + " W/m2");
  LabelHE3_3.Caption("La potencia en iluminación de la instalación es = " + cifra(d.EPotIluMax) + " W/m2");
  MostrarVeredicto(LabelHE3_4, he3.potencia.Falla(), Texto(he3.potencia.veredicto));
  LabelHE3_5.Caption("El VEIIlím es " + cifra(d.VEIIMax));
  LabelHE3_6.Caption("El VEII de la instalación es = " + cifra(d.VEII));
  MostrarVeredicto(LabelHE3_7, he3.eficiencia.Falla(), Texto(he3.eficiencia.veredicto));
}

// Joins data of the building, read on the spot, with the kept outcome he4. The fields for people
// and dwellings are filled for any use and then hidden in a tertiary building, so they need no
// clearing when the variant changes.
void THE1::LlenarHE4() {
  const Edificio& e = *EdificioActivo();
  MostrarCampo(EditNP, PersonasPorTipo(EdificioActivo()->ObtenerVentilacion(), "Total"), 1);
  MostrarCampo(EditNVT, float(e.ObtenerVentilacion().Viviendas()), 0);
  MostrarCampo(EditFcentra, FactorCentralizacion(EdificioActivo()->ObtenerVentilacion()), 2);
  const bool viviendas =
      !e.ObtenerDatosGenerales().EsTerciario(); // others count neither people nor dwellings
  for (TEdit* campo : {&EditNP, &EditNVT, &EditFcentra}) campo->Visible(viviendas);
  MostrarCampo(EditConsumoACS, e.ObtenerDatosGenerales().ConsumoAgua_litros_dia, 0);
  MostrarCampo(EditTred, e.ObtenerDatosClimaticos().TemperaturaAguaRed[0], 1);
  EditZR.Text(e.ObtenerLocalizacion().zona_radiante);
  MostrarCampo(EditASolar, he4.aporte.limite, 0);
  MostrarCampo(Editf, he4.aporte.valor, 1);
  // MostrarExigencia takes one number of decimals for both figures. Here the limit has none and
  // the value has one, so the colour and the verdict are set apart, by the same rule.
  Editf.Color(he4.aporte.Falla() ? clRed : clSilver);
  MostrarVeredicto(LabelCUMPEHE4, he4.aporte.Falla(), Texto(he4.aporte.veredicto));
  // The pairs hold pointers, so the loop works on the grids themselves and copies neither them nor
  // the tables.
  for (auto [tabla, cuadro] : {std::pair(&SGHE4Demanda, &he4.demanda), {&SGRenovACS, &he4.renovable}}) {
    Rellenar(*tabla, Mensual(*cuadro));
    tabla->DefaultColWidth(69);
    tabla->ColWidth(0, 140);
  }
}
