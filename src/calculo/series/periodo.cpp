/*
 * Works out which hours of the year a chosen period covers and composes the title of its chart.
 * PeriodoElegido turns the selected items into a first and a last hour, counted from 1.
 * TituloSerie walks the series between them, gathers extremes and sums, picks a pattern by the
 * variable's ResumenSerie and fills in its fields, each figure being worked out when the pattern
 * asks for it. Patterns, units and prefixes are found by position, so their order must follow the
 * enums.
 */
#include "calculo/series/periodo.h"
#include "calculo/series/series.h"
#include "plataforma/numero.h"
#include "plataforma/texto.h"
#include "Ufunbas/calendario.h"

namespace {
using TFunBas::MESES;

// What a title says, by ResumenSerie. Figures: G greatest, L least, M mean, S sum, K thousandth of the sum, A
// sum for each m2, P and N sums of both signs, R ratio, C and F hours off the set point; then their decimals.
// Texts: g and l the hours of G and L, u and a the units of a sum and of one for each m2.
constexpr const char* PATRONES[] = {
    "Maximo={G1} ºC  ({g})   Minimo={L1} ºC  ({l})  Medio={M1} ºC",
    "Maximo={G1} ºC  ({g})   Minimo={L1} ºC  ({l})  ",
    "Maximo={G1} ºC  ({g})   Minimo={L1} ºC  ({l})   NhFueraConsigna_Calor= {C0} h      "
    "NHFueraConsigna_Frio= "
    "{F0} h",
    "   Nh FreeCooling= {S0} h",
    "   Nh ByPass= {S0} h",
    "Maximo={G2} kWh/m2  ({g})   Minimo={L0} kWh/m2  ({l})  Suma= {S2}{a}",
    "Maximo={G0} %  ({g})   Minimo={L0} %  ({l})  Medio={M0} %",
    "Maximo={G2} gr/kg  ({g})   Minimo={L2} gr/kg  ({l})  Medio={M2} gr/kg",
    "Maximo={G2} kWh  ({g})   Minimo={L2} kWh  ({l})  ",
    "Maximo={G1} kWh  ({g})   Minimo={L1} kWh  ({l})  Suma>0= {P2}{u}  Suma<0= {N2}{u}",
    "Maximo={G2} kWh  ({g})   Minimo={L2} kWh  ({l}) Suma= {S0}{u}      {A2}{a}",
    "Maximo={G2} kWh  ({g})   Minimo={L2} kWh  ({l})  Suma= {S0}{u}",
    "Maximo={G1} Wh  ({g})   Minimo={L1} Wh  ({l})  Suma= {K2}{u}",
    "Maximo={G1} kWh  ({g})   Minimo={L0} kWh  ({l})  Suma= {S2}{u}",
    "Maximo={G0} m3/h  ({g})   Minimo={L0} m3/h  ({l})  Medio={M0} m3/h",
    "Maximo={G0} l/h  ({g})   Minimo={L0} l/h  ({l})  Suma={S0} litros",
    "Maximo={G2}  ({g})   Minimo={L2}   ({l})      SCOP/SRend= {R2}",
    "Maximo={G2}  ({g})   Minimo={L2}   ({l})      SEER/SRend= {R2}"};

// Indexed by PeriodoElegido::clase, in the order of Clase.
constexpr const char* UNIDADES[] = {"año", "mes", "semana", "dia"};
} // namespace

// Week 0 starts at hour 1 and week 1 at hour 169. A month with 31 days before it starts at 24 * 31
// + 1 = 745.
int PeriodoElegido::Desde() const {
  if (clase == Anual) return 1;
  if (clase == Semanal) return 168 * semana + 1;
  return 24 * (MESES[mes].anteriores + (clase == Diario ? dia : 0)) + 1;
}

int PeriodoElegido::Hasta() const {
  if (clase == Anual) return 8760;
  if (clase == Semanal) return 168 * (semana + 1);
  // With 28 days, a month that starts at hour 745 ends at 745 + 672 - 1 = 1416.
  return Desde() + 24 * (clase == Diario ? 1 : MESES[mes].dias) - 1;
}

// Desde and Hasta don't check the day: item 28 in a month of 28 days would give the first day of
// the next month. Ask here before using them.
bool PeriodoElegido::EsDiaValido() const { return clase != Diario || dia < MESES[mes].dias; }

std::string PeriodoElegido::Texto() const {
  if (clase == Anual) return "Anual";
  if (clase == Semanal) return NombresSemanas()[semana];
  return (clase == Diario ? std::to_string(dia + 1) + "  " : "") + MESES[mes].nombre;
}

std::vector<std::string> NombresSemanas() {
  const auto dia = [](int d) {
    return std::to_string(TFunBas::DiaDelMes(d)) + " " + Minusculas(MESES[TFunBas::MesDeDia(d) - 1].nombre);
  };
  std::vector<std::string> nombres;
  for (int s = 0; s < 52; ++s) nombres.push_back(dia(7 * s + 1) + " al " + dia(7 * s + 7));
  return nombres;
}

std::string TextoInstante(float horaAnyo) {
  const int hora = TFunBas::HoraDelDia(horaAnyo), dia = TFunBas::DiaDelMesDeHora(horaAnyo);
  if (hora <= 0 || hora > 24 || dia >= 32) return "";
  return std::to_string(hora) + "h   " + std::to_string(dia) + "/" +
         std::to_string(TFunBas::MesDeHora(horaAnyo));
}

std::string TituloSerie(SeriesHorarias& series, const std::string& rotulo, const PeriodoElegido& periodo) {
  const SerieHoraria& serie = series.LeerSerieHoraria(rotulo);
  const FuenteSeries& f = series.Fuente();
  const int desde = periodo.Desde(), hasta = periodo.Hasta();
  int mayor = desde, menor = desde;
  double suma = 0, positiva = 0, negativa = 0;
  // Both extremes start at the first hour, so they always point into the period, and the strict
  // comparisons keep the earliest hour when values are equal.
  for (int h = desde; h <= hasta; ++h) {
    const float v = serie[h];
    if (v > serie[mayor]) mayor = h;
    if (v < serie[menor]) menor = h;
    suma += v;
    // A dwelling's recovery is told by season.
    const int mes = TFunBas::MesDeHora(float(h));
    (f.g.EsTerciario() ? v >= 0 : TFunBas::EsVeranoOficial(mes)) ? positiva += v : negativa += v;
  }

  const NodoVariable* nodo = series.Buscar(rotulo);
  // A text that is no variable has gone through the loop as a series of zeros; its title is just
  // the period.
  if (!nodo) return periodo.Texto();
  const ResumenSerie resumen = nodo->fija ? nodo->fija->resumen : ResumenSistema(nodo->codigo);
  // The ratio of the sums, not the mean of the hourly ratios: 4/1 and 6/4 give 10/5 = 2, where the
  // mean would be 2.75. Only the patterns of efficiencies ask for it, and Cociente needs a code
  // that begins with "Rend".
  const auto razon = [&] {
    const Cociente c(*nodo);
    double util = 0, consumo = 0;
    for (int h = desde; h <= hasta; ++h) {
      util += f.Detalle(c.util, h);
      consumo += f.Detalle(c.consumo, h);
    }
    return consumo > 0 ? util / consumo : 0;
  };
  const auto figura = [&](char clase) -> double {
    switch (clase) {
    case 'G':
      return serie[mayor];
    case 'L':
      return serie[menor];
    case 'M':
      return suma / (hasta - desde + 1);
    case 'S':
      return suma;
    case 'K':
      return suma * 0.001;
    case 'A':
      return f.z.Suelo_habitable_m2 > 0 ? suma / f.z.Suelo_habitable_m2 : 0;
    case 'P':
      return positiva;
    case 'N':
      return negativa;
    case 'C':
      return f.c.HorasFueraConsignaCalefaccion;
    case 'F':
      return f.c.HorasFueraConsignaRefrigeracion;
    default:
      return razon();
    }
  };

  constexpr const char* ANTES[] = {"Anual             ", "Mes=", "Semana=", "Dia"};
  std::string titulo = ANTES[periodo.clase];
  if (periodo.clase != PeriodoElegido::Anual) titulo += periodo.Texto() + "        ";
  // The enum's value is the index, so a new ResumenSerie needs its pattern at the same position.
  for (const char* p = PATRONES[int(resumen)]; *p; ++p) {
    if (*p != '{') {
      titulo += *p;
      continue;
    }
    // In "{G1}" the pointer goes to G, then to the digit, which gives one decimal, and then to the
    // brace; "{g}" has no digit to step over. Nothing checks the pattern, so a field must have
    // exactly one of these two forms.
    const char que = *++p;
    if (que == 'g' || que == 'l')
      titulo += TextoInstante(float(que == 'g' ? mayor : menor));
    else if (que == 'u' || que == 'a')
      titulo += (que == 'u' ? " kWh/" : " kWh/m2 ") + std::string(UNIDADES[periodo.clase]);
    else
      titulo += FormatearDecimal(float(figura(que)), *++p - '0');
    ++p; // the closing brace
  }
  return titulo;
}
