// Standard operating conditions of each use: hourly profiles, loads, air changes.
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "proyecto/nuevo.h"
#include "Ufunbas/calendario.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>
#include <string_view>
#include <tuple>

namespace {

// Hot-water draw by hour, % of the day.
constexpr float ACS[24] = {0, 0, 0, 0, 1, 3, 10, 7, 7, 6, 6, 5, 5, 4, 3, 4, 4, 5, 7, 6, 6, 5, 5, 1};

// Dwellings, W/m² and °C, from one hour to the next row's.
struct TramoResidencial {
  // First hour, from 1 to 24, at which the row holds. Rows must be in ascending order and the
  // first must start at 1, since the search in Residencial stops at the first row that has yet to
  // begin.
  int desde;
  float sensible, latente; // occupants on weekdays; at weekends as by night
  float iluminacionYEquipos;
  float calefaccion, refrigeracion;
};
// Hour 16 on a weekday falls in the row that starts at 15: 1.08 and 0.68 for occupants, 1.32 for
// lighting and for equipment, 20 and 25 °C.
constexpr TramoResidencial RESIDENCIAL[] = {
    {1, 2.15f, 1.36f, 0.44f, 17, 27}, {7, 0.54f, 0.34f, 1.32f, 20, 0},  {15, 1.08f, 0.68f, 1.32f, 20, 25},
    {18, 1.08f, 0.68f, 2.2f, 20, 25}, {19, 1.08f, 0.68f, 4.4f, 20, 25}, {23, 2.15f, 1.36f, 2.2f, 17, 27},
    {24, 2.15f, 1.36f, 0.44f, 17, 27}};

// Hours in use on weekdays: up to two stretches. Saturdays always 7 to 14, Sundays none.
struct Horario {
  // Joined to the letter of a Nivel it makes the code of a use: "12h" and 'M' give "12hM".
  std::string_view codigo;
  // Both ends are included. A second stretch from 0 to -1 holds no hour.
  int desde, hasta, desde2, hasta2;
};
// The hours add up to the code: "12h" has 7 to 14, which are eight, and 17 to 20, which are four.
constexpr Horario HORARIOS[] = {
    {"8h", 7, 14, 0, -1}, {"12h", 7, 14, 17, 20}, {"16h", 7, 22, 0, -1}, {"24h", 1, 24, 0, -1}};

struct Nivel {
  char letra;
  float m2Persona, sensible, latente, iluminacion, limiteIluminacion, equipos, renovaciones;
};
// m2Persona times sensible is 60 in each row (30 × 2, 10 × 6, 6 × 10), so changing one of them
// alone changes the heat per person.
constexpr Nivel NIVELES[] = {{'B', 30, 2, 1.26f, 1.5f, 5, 1.5f, 0.5f},
                             {'M', 10, 6, 3.79f, 4.5f, 8, 4.5f, 1.5f},
                             {'A', 6, 10, 6.31f, 7.5f, 10, 7.5f, 2.5f}};

// Hours run from 1 in the profiles and from 0 in the table, so hour 7 takes ACS[6], 10 %. The 24
// values add up to 100. Day types after DOMINGO, up to 6, get no draw.
void PerfilACS(DatosGenerales& d) {
  for (int dia = LABORABLE; dia <= 6; ++dia)
    for (int hora = 1; hora <= 24; ++hora)
      d.Perfil(PERFIL_CCAC, dia)[hora] = dia <= DOMINGO ? ACS[hora - 1] : 0;
}

// Writes the loads themselves into the profiles, in W/m², where Terciario writes percentages. Day
// types other than these three keep their former values, except for hot water.
void Residencial(DatosGenerales& d) {
  PerfilACS(d);
  for (int dia : {LABORABLE, SABADO, DOMINGO})
    for (int hora = 1; hora <= 24; ++hora) {
      // Moves on while the next row has already begun; the test against the end comes first
      // because hour 24 reaches the last row.
      const TramoResidencial* t = RESIDENCIAL;
      while (t + 1 != std::end(RESIDENCIAL) && hora >= t[1].desde) ++t;
      // At weekends only the occupants stay at the night row; lighting, equipment and temperatures
      // still follow the hour through t.
      const TramoResidencial& personas = dia == LABORABLE ? *t : RESIDENCIAL[0];
      d.Perfil(PERFIL_C1, dia)[hora] = personas.sensible;
      d.Perfil(PERFIL_C2, dia)[hora] = personas.latente;
      d.Perfil(PERFIL_CIlu, dia)[hora] = d.Perfil(PERFIL_CEq, dia)[hora] = t->iluminacionYEquipos;
      d.Perfil(PERFIL_CTCh, dia)[hora] = t->calefaccion;
      d.Perfil(PERFIL_CTRh, dia)[hora] = t->refrigeracion;
      d.Perfil(PERFIL_CNR, dia)[hora] = 100;
    }
  // Replaces the MES_AMBOS that Aplicar has put in each month, so Aplicar must set it before
  // calling this.
  for (int mes = 1; mes <= 12; ++mes) d.AccionMes[mes] = TFunBas::EsVeranoOficial(mes) ? MES_REFRI : MES_CALE;
}

// Splits the loads in two: the profiles say with 100 or 0 whether the hour is in use, and the
// level gives the amounts.
void Terciario(DatosGenerales& d, const Horario& horario, const Nivel& nivel) {
  PerfilACS(d);
  for (int dia : {LABORABLE, SABADO, DOMINGO})
    for (int hora = 1; hora <= 24; ++hora) {
      // With "12h", hour 15 on a weekday lies between the two stretches and is out of use. The
      // schedule doesn't count on Saturdays, not even for "24h".
      const bool enUso = dia == SABADO      ? hora >= 7 && hora <= 14
                         : dia == LABORABLE ? (hora >= horario.desde && hora <= horario.hasta) ||
                                                  (hora >= horario.desde2 && hora <= horario.hasta2)
                                            : false;
      for (int familia : {PERFIL_C1, PERFIL_C2, PERFIL_CIlu, PERFIL_CEq, PERFIL_CNR})
        d.Perfil(familia, dia)[hora] = enUso ? 100 : 0;
      d.Perfil(PERFIL_CTCh, dia)[hora] = enUso ? 20 : 0;
      d.Perfil(PERFIL_CTRh, dia)[hora] = enUso ? 25 : 0;
    }
  d.Nm2_p = nivel.m2Persona;
  d.Sensibleocupantes = nivel.sensible;
  d.Latenteocupantes = nivel.latente;
  d.Iluminacion = d.EPotIluMax = nivel.iluminacion;
  d.Equipos = nivel.equipos;
  d.VEII = 3;
  d.VEIIMax = nivel.limiteIluminacion;
  d.TipoVEIIMax = *std::rbegin(LIMITES_VEEI); // a limit of the use, of no kind of room
  // Needs Iluminacion and VEII set above. Level M gives 4.5 × 100 / 3 = 150.
  d.Lux = d.Iluminacion * 100 / d.VEII;
  d.Actividad = ACTIVIDADES[1];
  const CalorPersona persona = CalorDeActividad(d.Actividad);
  d.QOCUPSSimple = persona.sensible;
  d.QOCUPLSimple = persona.latente;
}

// A code that matches nothing still resets the calendar, the months and Qescaparates. The air
// changes are touched by the tertiary uses alone; a dwelling leaves what the caller passed.
void Aplicar(DatosGenerales& datos, ::Ventilacion& ventilacion, std::string_view codigoUso) {
  for (int dia = 1; dia <= 365; ++dia) {
    // Day 6 gives 5, a Saturday, day 7 gives 6, a Sunday, and day 8 starts again with 0.
    const int deLaSemana = (dia - 1) % 7; // the year begins on a Monday
    datos.CalendarioDias[dia] = deLaSemana == 6 ? DOMINGO : deLaSemana == 5 ? SABADO : LABORABLE;
  }
  for (int mes = 1; mes <= 12; ++mes) datos.AccionMes[mes] = MES_AMBOS;
  datos.Qescaparates = 0;

  if (codigoUso == HORARIO_VIVIENDA) Residencial(datos);
  for (const Horario& horario : HORARIOS)
    for (const Nivel& nivel : NIVELES)
      if (codigoUso == std::string(horario.codigo) + nivel.letra) {
        Terciario(datos, horario, nivel);
        ventilacion.nrenovventilacion = nivel.renovaciones;
      }
}

// `aire`: the air changes of a use that brings none.
bool CambiaHorarios(const Edificio& edificio, std::string_view codigoUso, float aire) {
  const DatosGenerales& suyos = edificio.ObtenerDatosGenerales();
  // Works on a copy, so asking what a use would change leaves the building as it is.
  DatosGenerales datos = suyos;
  ::Ventilacion ventilacion;
  ventilacion.nrenovventilacion = aire;
  Aplicar(datos, ventilacion, codigoUso);
  // Ties references for a comparison by value. A load added to Terciario counts as a change only
  // if it is listed here or shows through one that is, as Iluminacion does through EPotIluMax.
  const auto cargas = [](const DatosGenerales& d) {
    return std::tie(d.EPotIluMax, d.Lux, d.Qescaparates, d.VEIIMax, d.Nm2_p, d.Actividad, d.Equipos);
  };
  // The inner equal compares hour by hour the two rows that the outer one pairs.
  return !std::ranges::equal(datos.Perfiles, suyos.Perfiles, std::ranges::equal) ||
         datos.CalendarioDias != suyos.CalendarioDias || datos.AccionMes != suyos.AccionMes ||
         cargas(datos) != cargas(suyos) ||
         ventilacion.nrenovventilacion != edificio.ObtenerVentilacion().nrenovventilacion;
}
} // namespace

void AplicarUsoModo(Edificio& edificio, const std::string& codigoUso) {
  ::Ventilacion ventilacion = edificio.ObtenerVentilacion();
  DatosGenerales datos = edificio.ObtenerDatosGenerales();
  Aplicar(datos, ventilacion, codigoUso);
  edificio.AsignarVentilacion(ventilacion);
  // Uses the air changes just applied: 300 m³ at 1.5 per hour give 450. Enclosure 0 must exist.
  datos.Ventilacion = edificio.ObtenerRecinto(0)->Volumen_total_m3 * ventilacion.nrenovventilacion;
  edificio.AsignarDatosGenerales(datos);
}

// True if applying the use would overwrite values that no standard use explains. When the present
// ones match some use exactly, nothing entered by hand is lost. Uses without a schedule are
// skipped. The air passed on matters just to uses that bring none: a proposed minimum is passed as
// it is, so it doesn't count as a difference, and otherwise AIRE_USUAL is what the building is
// compared with.
bool PierdeHorarios(const Edificio& edificio, const std::string& codigoUso) {
  const ::Ventilacion& suya = edificio.ObtenerVentilacion();
  const float aire = suya.nrenovventilacion;
  // The simplified view writes a dwelling's minimum by itself; "Si": somebody has taken it by its button.
  const bool propuesto = suya.Calcular_Renov_h_segun_HS3 != "Si" &&
                         FormatearDecimal(aire, 2) == FormatearDecimal(CaudalMinimoHS3(edificio), 2);
  return CambiaHorarios(edificio, codigoUso, aire) &&
         std::ranges::all_of(USOS_EDIFICIO, [&](const UsoEdificio& uso) {
           return std::string_view(uso.horario).empty() ||
                  CambiaHorarios(edificio, uso.horario, propuesto ? aire : AIRE_USUAL);
         });
}
