// Chapter of the conditions of use: loads, months, calendar and hours of the day types in use.
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "plataforma/texto.h"
#include "Udefinicion.h"
#include "Ufunbas/calendario.h"
#include <algorithm>

namespace {
using R = EdificioListado;
using D = DatosGenerales;

// The leading spaces in some labels are part of the layout and set these rows under the ones
// before them.
constexpr Renglon<R> CARGAS[] = {
    {"Nº m2 max/persona", valor<&D::Nm2_p>, {" m2/per"}},
    {"Actividad", valor<&D::Actividad>},
    {"Calor sensible/persona", valor<&D::QOCUPSSimple>, {" W/per", 2}},
    {"Calor latente/persona", valor<&D::QOCUPLSimple>, {" W/per", 2}},
    {"       lo que produce un Calor Sensible/m2", valor<&D::Sensibleocupantes>, {" W/m2", 2}},
    {"       lo que produce un Calor Latente/m2", valor<&D::Latenteocupantes>, {" W/m2", 2}},
    {"       Lux", valor<&D::Lux>, {" Lux"}},
    {"       Potencia iluminación", valor<&D::Iluminacion>, {" W/m2", 2}},
    {"       Potencia iluminación escaparates", valor<&D::Qescaparates>, {" W"}},
    {"       Calor sensible equipos", valor<&D::Equipos>, {" W/m2", 2}},
};

// A comparison looks at these families alone; a profile family missing here could differ without
// being told. The text becomes the start of the message.
constexpr std::pair<FamiliaPerfil, const char*> PERFILES_COMPARADOS[] = {
    {PERFIL_C1, "carga sensible ocupantes"},
    {PERFIL_C2, "carga latente ocupantes"},
    {PERFIL_CNR, "CNRh"},
    {PERFIL_CIlu, "carga iluminación"},
    {PERFIL_CEq, "carga equipos"},
    {PERFIL_CTCh, "termostato calefacción"},
    {PERFIL_CTRh, "termostato refrigeración"},
    {PERFIL_CCAC, "consumo horario ACS"}};

// Day types count from 1, so the empty entry at 0 keeps number and position equal. The size is 10,
// and loops that run from 1 to below it cover types 1 to 9; adding a name here lengthens those
// loops too.
constexpr const char* DIAS[] = {"",           "laboral",    "sabado",     "domingo",    "especial 4",
                                "especial 5", "especial 6", "especial 7", "especial 8", "especial 9"};

// One column of the table of hours: two heading lines, the profile its values come from and their
// decimals.
struct ColumnaHoras {
  const char *rotulo, *unidad;
  FamiliaPerfil perfil;
  int decimales;
};
// The same profile can have another unit by kind of building: PERFIL_C1 is W/m2 here and a
// percentage in a tertiary building. Label, unit and decimals therefore have to be changed
// together, in the right table.
constexpr ColumnaHoras HORAS_VIVIENDAS[] = {
    {"Qper.sen", "W/m2", PERFIL_C1, 2},   {"Qper.lat", "W/m2", PERFIL_C2, 2},
    {"Qilu", "W/m2", PERFIL_CIlu, 2},     {"Qeq.", "W/m2", PERFIL_CEq, 2},
    {"Termos.", "Calor", PERFIL_CTCh, 1}, {"Termost.", "Frio", PERFIL_CTRh, 1},
    {"ACS", "%", PERFIL_CCAC, 2}};
constexpr ColumnaHoras HORAS_TERCIARIO[] = {
    {"Ocup.", "%", PERFIL_C1, 0}, {"Ventil.", "%", PERFIL_CNR, 0},   {"Ilu", "%", PERFIL_CIlu, 0},
    {"Eq.", "%", PERFIL_CEq, 0},  {"T.calor", "ºC", PERFIL_CTCh, 1}, {"T.frio", "ºC", PERFIL_CTRh, 1},
    {"ACS", "%", PERFIL_CCAC, 0}};

const std::string SANGRIA(10, ' ');

// NumeroCaracteres is used instead of size(), which counts bytes and would take "ºC" in UTF-8 for
// three. With a width of 11 that text gets nine spaces. A text wider than the column is returned
// whole, as the maximum with 0 keeps a negative number from becoming a huge length.
std::string ALaDerecha(const std::string& texto, int ancho) {
  return std::string(std::max(0, ancho - NumeroCaracteres(texto)), ' ') + texto;
}
} // namespace

void TFDefinicion::CondicionesUso() {
  Titulo("Condiciones Uso : ", true);
  // The loads are written if either building is tertiary, so a dwelling may be set against one.
  if (a.EsTerciario() || b.EsTerciario()) Comparar<R>(CARGAS, a, b);
  // A comparison ends here, as months, calendar and hours are written out only in the listing of a
  // single building.
  if (comparar) return PerfilesDistintos();
  FuncionamientoMensual();
  Calendario();
  // Only day types that occur in the calendar get a table of hours. Days count from 1, so the
  // search leaves out element 0.
  for (int tipo = 1; tipo < int(std::size(DIAS)); ++tipo)
    if (std::find(a.CalendarioDias.begin() + 1, a.CalendarioDias.end(), tipo) != a.CalendarioDias.end())
      HorasDiaTipo(tipo);
}

// Tells that something differs, not by how much: one line for each profile and day type, even for
// types that the calendar doesn't use.
void TFDefinicion::PerfilesDistintos() {
  // The same line goes into both memos, which keeps the two columns level. The heading has to be
  // written first so that it stands above the mark.
  const auto marcar = [&](const std::string& que) {
    EscribirCabecera();
    for (auto* memo : {&MemoA, &MemoB}) memo->push_back(SANGRIA + que);
  };
  // Hours start at element 1. This form of std::equal takes no end for the second range, so b's
  // profile must be at least as long as a's.
  for (const auto& [perfil, nombre] : PERFILES_COMPARADOS)
    for (int tipo = 1; tipo < int(std::size(DIAS)); ++tipo)
      if (!std::equal(a.Perfil(perfil, tipo).begin() + 1, a.Perfil(perfil, tipo).end(),
                      b.Perfil(perfil, tipo).begin() + 1))
        marcar(std::string(nombre) + " diferente dia " + DIAS[tipo]);
  for (int mes = 1; mes <= 12; ++mes)
    CompararTexto(std::string("acción equipos ") + TFunBas::MESES[mes - 1].nombre, a.AccionMes[mes],
                  b.AccionMes[mes]);
  // One line is written for the whole year, however many days differ.
  if (!std::equal(a.CalendarioDias.begin() + 1, a.CalendarioDias.end(), b.CalendarioDias.begin() + 1))
    marcar("distribución anual diferente de los dias tipo");
}

void TFDefinicion::FuncionamientoMensual() {
  constexpr std::pair<std::string_view, const char*> acciones[] = {
      {MES_CALE, "CAL"}, {MES_REFRI, "REF"}, {MES_AMBOS, "C+R"}, {MES_NADA, " - "}};
  // Both beginnings are 14 characters long, so the months and their actions start in the same
  // column.
  std::string meses = "        meses ", fila = "        accion";
  for (int mes = 1; mes <= 12; ++mes) {
    const auto accion =
        std::ranges::find(acciones, a.AccionMes[mes], &std::pair<std::string_view, const char*>::first);
    meses += std::string("   ") + TFunBas::MESES[mes - 1].sigla;
    // An action that matches none of the four texts leaves three blanks, the width of the other
    // marks, and the later months stay in place.
    fila += std::string("   ") + (accion == std::end(acciones) ? "   " : accion->second);
  }
  EscribirTexto(SANGRIA + "Posibilidad de funcionamiento mensual de equipos");
  EscribirTexto(SANGRIA + meses);
  EscribirTexto(SANGRIA + fila);
}

// A line each month, its days under those of the week.
void TFDefinicion::Calendario() {
  constexpr const char* semana[] = {"L", "M", "X", "J", "V", "S", "D"};
  constexpr int celdas = 37; // the longest month, begun on a Sunday
  // The heading and the twelve months are built by the same function, so their cells fall under
  // one another. Each cell is two wide, and a dash closes every seventh.
  const auto linea = [&](auto celda) {
    std::string texto = SANGRIA + "        ";
    for (int i = 0; i < celdas; ++i) texto += ALaDerecha(celda(i), 2) + (i % 7 == 6 ? " -" : "");
    return texto;
  };
  EscribirTexto(SANGRIA + "distribución anual de los días tipo definidos");
  EscribirTexto(linea([&](int i) { return std::string(semana[i % 7]); }));
  for (const TFunBas::MesAnyo& mes : TFunBas::MESES) {
    // For February 31 days have gone by, and 31 % 7 = 3 puts its first day under the fourth
    // heading, J.
    const int primera = mes.anteriores % 7; // the year begins on a Monday
    EscribirTexto(linea([&](int i) {
                    const int dia = i - primera + 1;
                    // In February cell 2 gives day 0 and is blanked with "_", while cell 3 gives
                    // day 1, which is element 31 + 1 = 32 of the calendar.
                    return dia < 1 || dia > mes.dias ? "_"
                                                     : std::to_string(a.CalendarioDias[mes.anteriores + dia]);
                  }) +
                  "  " + mes.sigla);
  }
}

void TFDefinicion::HorasDiaTipo(int tipo) {
  constexpr int ancho = 11;
  const std::span<const ColumnaHoras> columnas = a.EsTerciario() ? HORAS_TERCIARIO : HORAS_VIVIENDAS;
  // The nine spaces match "Hora = " plus two digits, so headings and values line up. The units
  // start from a copy of this margin, taken before any label is added.
  std::string rotulos = SANGRIA + "         ", unidades = rotulos;
  for (const ColumnaHoras& c : columnas) {
    rotulos += ALaDerecha(c.rotulo, ancho);
    unidades += ALaDerecha(c.unidad, ancho);
  }
  EscribirTexto(SANGRIA + "distribución horaria dia tipo " + std::to_string(tipo) + " (" +
                (tipo == 1 ? "laborable" : DIAS[tipo]) + ")");
  EscribirTexto(rotulos);
  EscribirTexto(unidades);
  for (int hora = 1; hora <= 24; ++hora) {
    std::string fila = SANGRIA + "Hora = " + ALaDerecha(std::to_string(hora), 2);
    // Runs over the same columns as the headings did, so each value stands under its own label.
    for (const ColumnaHoras& c : columnas) {
      const float valor = a.Perfil(c.perfil, tipo)[hora];
      // Only an exact 0 becomes "___"; a value such as 0.004 is still formatted with the decimals
      // of its column.
      fila += ALaDerecha(valor == 0 ? "___" : FormatearDecimal(valor, c.decimales), ancho);
    }
    EscribirTexto(fila);
  }
}
