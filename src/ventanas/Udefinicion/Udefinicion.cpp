/*
 * Writes the definition of one building as text, or of two buildings only the lines that differ. A
 * chapter sets its group with Titulo and gives a table of Renglon to Comparar, which reads the
 * value from a and b and passes it on by its type to CompararNumero, CompararTexto or
 * CompararCerramiento. Titulo must come before the lines of its group, as they share titulo and
 * conCabecera to write the heading once. One building goes to MemoD; two go to MemoA and MemoB,
 * which grow together so that equal positions hold the same item.
 */
#include "Udefinicion.h"
#include "catalogo/capa.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"

namespace {
const std::string SANGRIA(10, ' ');

constexpr FormaRenglon METROS{" m", 2};
using R = EdificioListado;
using O = ObstaculosRemotos;

// Both months make one text, so a change in either shows as one differing line: 6 and 9 give "6  a
// 9".
std::string MesesVerano(const Localizacion& l) {
  return std::to_string(l.mesmin) + "  a  " + std::to_string(l.mesmax);
}

constexpr Renglon<R> LUGAR[] = {
    {"Codigo Postal", valor<&DatosGenerales::Edificio_CP>},
    {"Provincia", valor<&Localizacion::Provincia>},
    {"Ciudad", valor<&Localizacion::Ciudad>},
    {"Latitud", valor<&Localizacion::latitud>, {" º", 2}},
    {"a.s.n.m", valor<&Localizacion::asnm>, {" m"}},
    {"Pt", valor<&Localizacion::Pt>, {" Pa"}},
    {"Zona climática temperatura", valor<&Localizacion::zona_temperatura>},
    {"Zona climática radiación", valor<&Localizacion::zona_radiante>},
    {"El verano se considera entre los meses (inclusive)",
     [](const R& r, int) -> DatoRenglon { return MesesVerano(r); }},
};

// Indexed by the number of SuUso().clase, so the order must follow that enumeration. A number
// outside 0 to 3 gives an empty text, and the line is then left out of the listing.
constexpr const char* TIPOS_EDIFICIO[] = {"Vivienda unifamiliar", "Edificio en bloque",
                                          "Vivienda dentro de un bloque", "Edificio terciario"};

constexpr Renglon<R> GLOBALES[] = {
    {"Tipo Edificio",
     [](const R& r, int) -> DatoRenglon { return TextoCodigo(TIPOS_EDIFICIO, int(r.SuUso().clase)); }},
    {"Equipos por defecto", valor<&DatosGenerales::Equipos_Defecto>},
    {"Volumen Total", valor<&DatosRecinto::Volumen_total_m3>, {" m3"}},
    {"Suelo Habitable", valor<&DatosRecinto::Suelo_habitable_m2>, {" m2"}},
    {"Consumo diario ACS", valor<&DatosGenerales::ConsumoAgua_litros_dia>, {" litros/dia"}},
    {"Nº renovaciones/h ventilación", valor<&Ventilacion::nrenovventilacion>, {" renv/h", 2}},
};

constexpr Renglon<R> OBSTACULOS[] = {
    {"Altura obstáculo Oeste", valor<&O::Oeste_Altura>, METROS},
    {"Distancia obstáculo Oeste", valor<&O::Oeste_Distancia>, METROS},
    {"Altura obstáculo SurOeste", valor<&O::SurOeste_Altura>, METROS},
    {"Distancia obstáculo SurOeste", valor<&O::SurOeste_Distancia>, METROS},
    {"Altura obstáculo Sur", valor<&O::Sur_Altura>, METROS},
    {"Distancia obstáculo Sur", valor<&O::Sur_Distancia>, METROS},
    {"Altura obstáculo SurEste", valor<&O::SurEste_Altura>, METROS},
    {"Distancia obstáculo SurEste", valor<&O::SurEste_Distancia>, METROS},
    {"Altura obstáculo Este", valor<&O::Este_Altura>, METROS},
    {"Distancia obstáculo Este", valor<&O::Este_Distancia>, METROS},
};
} // namespace

// Chapters run in the order of this table, and a name that matches none writes nothing. The memos
// are not emptied here, so a second call adds to what they hold.
void TFDefinicion::RellenarListadoDefinicion(const std::string& capitulo) {
  constexpr std::pair<const char*, void (TFDefinicion::*)()> capitulos[] = {
      {"Condiciones exteriores", &TFDefinicion::CondicionesExteriores},
      {"Datos globales", &TFDefinicion::DatosGlobales},
      {"Sombras Entorno", &TFDefinicion::SombrasEntorno},
      {"Muros", &TFDefinicion::Muros},
      {"Cubiertas", &TFDefinicion::Cubiertas},
      {"Suelos", &TFDefinicion::Suelos},
      {"Puentes termicos", &TFDefinicion::PuentesTermicos},
      {"Huecos", &TFDefinicion::Huecos},
      {"Instalaciones", &TFDefinicion::Instalaciones},
      {"Condiciones Uso", &TFDefinicion::CondicionesUso}};
  for (const auto& [nombre, escribir] : capitulos)
    if (capitulo == "Todo" || capitulo == nombre) (this->*escribir)();
}

void TFDefinicion::CondicionesExteriores() {
  Titulo("Condiciones Exteriores : ", true);
  Comparar<R>(LUGAR, a, b);
}

void TFDefinicion::DatosGlobales() {
  Titulo("Datos Globales : ", true);
  Comparar<R>(GLOBALES, a, b);
}

void TFDefinicion::SombrasEntorno() {
  Titulo("Sombras Entorno : ");
  // The casts compare only the obstacle part with a default one. Once either building has an
  // obstacle all ten lines are handed on, and a listing then shows the zeros too, as METROS has no
  // siHay.
  if (static_cast<const O&>(a) != O() || static_cast<const O&>(b) != O()) Comparar<R>(OBSTACULOS, a, b);
}

void TFDefinicion::Titulo(std::string texto, bool siempre) {
  titulo = std::move(texto);
  // The heading waits for the first line of the group, so a group without lines leaves no heading.
  // `siempre` acts only in a listing; in a comparison a group without differences stays out
  // whatever it says.
  conCabecera = false;
  if (siempre && !comparar) EscribirCabecera();
}

void TFDefinicion::EscribirCabecera() {
  // exchange sets the flag and returns its former value, so only the first call after Titulo
  // writes.
  if (std::exchange(conCabecera, true)) return;
  if (comparar) {
    MemoA.push_back(titulo + "    ");
    MemoB.push_back(titulo + "    ");
  } else {
    MemoD.insert(MemoD.end(), {"", titulo});
  }
}

void TFDefinicion::EscribirTexto(const std::string& linea) {
  // A line for one building alone would put MemoA and MemoB out of step.
  if (comparar) return;
  EscribirCabecera();
  MemoD.push_back(linea);
}

void TFDefinicion::EscribirCapas(const composicion& c) {
  for (const material* m : c.Capas) {
    EscribirTexto(std::string(16, ' ') + m->Nombre_material);
    std::string linea(18, ' ');
    const std::tuple<const char*, float, int> propiedades[] = {{"   esp.=", m->Espesor, 3},
                                                               {"   k  =", Conductividad(*m), 3},
                                                               {"   ro =", m->Densidad, 2},
                                                               {"   Cp =", m->CalorEspecifico, 2},
                                                               {"   Rv =", m->Resisvidad_relativa_vapor, 2},
                                                               {"   Rt =", m->Resistencia_termica, 3}};
    for (const auto& [rotulo, valor, decimales] : propiedades)
      linea += rotulo + FormatearDecimal(valor, decimales);
    EscribirTexto(linea);
  }
}

void TFDefinicion::CompararTexto(const std::string& rotulo, const std::string& x, const std::string& y) {
  // Equal texts in a comparison fall to the branch below, where EscribirTexto returns at once. In
  // a listing y is ignored and an empty x gives no line.
  if (comparar && x != y) {
    EscribirCabecera();
    MemoA.push_back(SANGRIA + rotulo + " = " + x);
    MemoB.push_back(SANGRIA + rotulo + " = " + y);
  } else if (!x.empty()) {
    EscribirTexto(SANGRIA + rotulo + " = " + x);
  }
}

void TFDefinicion::CompararNumero(const std::string& rotulo, float x, float y, const FormaRenglon& forma) {
  // Written as "neither below nor above", so a NaN on either side counts as no difference. siHay
  // matters only in a listing: in a comparison 0 against 12 is still shown.
  if (comparar ? !(x < y || x > y) : forma.siHay && x == 0) return;
  // What differs is to be seen.
  int decimales = forma.decimales;
  // 2.001 and 2.004 read the same at two decimals, so a third is added. At eight the loop ends,
  // and if the texts still agree CompararTexto writes nothing.
  while (comparar && decimales < 8 && FormatearDecimal(x, decimales) == FormatearDecimal(y, decimales))
    ++decimales;
  CompararTexto(rotulo, FormatearDecimal(x, decimales) + forma.unidad,
                FormatearDecimal(y, decimales) + forma.unidad);
}

void TFDefinicion::CompararCerramiento(const std::string& sufijo, const composicion& x,
                                       const composicion& y) {
  CompararNumero("Coef. Transf. Calor" + sufijo, x.U_W_m2K, y.U_W_m2K, {" W/m2K", 2, true});
  CompararTexto("Composicion cerramiento" + sufijo, x.Nombre, y.Nombre);
  // The layers come out only in a listing, since EscribirTexto is silent in a comparison.
  if (x.Nombre != SIN_DEFINIR) EscribirCapas(x);
}

// x and y must hold the same alternative, which they do when both come from one `dato` function;
// otherwise std::get throws.
void TFDefinicion::Comparar(const char* rotulo, const DatoRenglon& x, const DatoRenglon& y,
                            const FormaRenglon& forma) {
  if (const auto* numero = std::get_if<float>(&x))
    CompararNumero(rotulo, *numero, std::get<float>(y), forma);
  else if (const auto* texto = std::get_if<std::string>(&x))
    CompararTexto(rotulo, *texto, std::get<std::string>(y));
  else
    CompararCerramiento(rotulo, *std::get<const composicion*>(x), *std::get<const composicion*>(y));
}

// `enA` says where the item is missing, not where it stands. Each memo gets one line, which keeps
// them in step.
void TFDefinicion::Falta(const std::string& que, bool enA) {
  (enA ? MemoB : MemoA).push_back(que + " existente");
  (enA ? MemoA : MemoB).push_back("**    " + que + " no encontrado");
}
