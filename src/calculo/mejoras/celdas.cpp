/*
 * Turns one column of the study into the texts and colours of the table, one cell for each measure
 * number. CeldasMejoras picks the item from DATOS, compares each value with the base case in
 * column 1 and greys what is worse. It keeps no state and changes nothing in the study.
 */
#include "calculo/mejoras/celdas.h"
#include "calculo/calificacion/escala.h"
#include "calculo/resultados/colores.h"
#include "Edificio/DatosGenerales.h"
#include "Edificio/EstudioModificaciones.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"

namespace {
using E = EstudioModificaciones;
enum class Forma { Valor, Ahorro, Letra };

// The items of the demand tabs; that of the equipment lacks the first two.
constexpr struct {
  ColumnaMedidas E::*columna;
  Forma forma;
  // Set only where the cell shows a letter before the value.
  ColumnaLetras E::*letra = nullptr;
} DATOS[] = {{&E::DemandaTotal, Forma::Valor},
             {&E::DemandaTotal, Forma::Ahorro},
             {&E::ConsumoFinalTotal, Forma::Valor},
             {&E::ConsumoFinalTotal, Forma::Ahorro},
             {&E::EPriNoRTotales, Forma::Valor},
             {&E::EPriNoRTotales, Forma::Ahorro},
             {&E::EmisionesTotales, Forma::Valor},
             {&E::EmisionesTotales, Forma::Ahorro},
             {&E::EmisionesTotales, Forma::Letra, &E::LetraEmisionesTotales},
             {&E::EPriNoRTotales, Forma::Letra, &E::LetraEPriNoRTotales}};
} // namespace

std::vector<CeldaMejora> CeldasMejoras(const E& estudio, const std::string& tabla, int dato,
                                       bool escalaEstimada) {
  // Item 0 of this tab is the third of the list. A choice of -1 must stay negative, or it would
  // become item 1.
  if (tabla == "TodoSistema" && dato >= 0) dato += 2;
  if (dato < 0 || dato >= int(std::size(DATOS))) return {};
  const auto& d = DATOS[dato];
  const ColumnaMedidas& columna = estudio.*d.columna;
  // The column must reach at least the base case.
  const float base = columna[1];

  std::vector<CeldaMejora> celdas(columna.size());
  for (int n = 1; n < int(columna.size()); ++n) {
    const bool medida = estudio.EnergiaFinalTotal[n] != 0; // a run never gives 0
    float valor = columna[n];
    // Judged before the value may turn into a percentage.
    bool peor = valor > base;
    // From 80 to 60 saves 25 %, and from 80 to 90 gives -12.5 %. A measure not yet run shows 0
    // instead of a false 100 %, and the base case keeps its absolute value.
    if (d.forma == Forma::Ahorro && n > 1) valor = medida && base != 0 ? (base - valor) * 100 / base : 0;

    CeldaMejora& celda = celdas[n];
    celda.texto = FormatearCincoCifras(valor, 2);
    celda.color = clWhite;
    if (d.letra) {
      const std::string& letra = (estudio.*d.letra)[n];
      celda.texto = letra + (escalaEstimada ? MARCA_ESTIMADA : "") + " " + celda.texto;
      celda.color = ColorLetra(letra);
    } else if (n == 1) {
      celda.texto += d.columna == &E::EmisionesTotales ? " kgCO2/m2 año" : " kWh/m2 año";
    }
    // Comes last, so that grey also covers the colour of a letter.
    if (peor) celda.color = clSilver;
  }
  return celdas;
}

// Dwellings qualify whatever their air handling; a tertiary building needs one of these three.
bool OfreceRecuperador(const DatosGenerales& datos) {
  return !datos.EsTerciario() || datos.ManejoVentilacion == AIRE_PRIMARIO_UT ||
         datos.ManejoVentilacion == AIRE_PRIMARIO_INDEP || datos.ManejoVentilacion == AIRE_UTA;
}
