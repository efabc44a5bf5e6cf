/*
 * Sets the yearly figures of a building beside those of its reference, with their ratio, the
 * letter and a note on missing equipment. TablaReferencia builds the rows per m2, demands and
 * ventilation first, then a block for each entry of BLOQUES. CeldasReferencia turns those rows
 * into text and, if asked, scales them to the whole floor area. Absent rows are left empty instead
 * of dropped, so the others keep their positions.
 */
#include "calculo/resultados/objeto_referencia.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/letras.h"
#include "calculo/cargas/iluminacion.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"

namespace {
using B = BaseCalculo;
using E = ServicioEnergia;
using M = Magnitud;

constexpr const char* VENTILACION = "Energía ventilación";

// One block of the table for one magnitude. The member pointers say which fields of the
// calculation hold the reference values, so that the same loop serves for each block.
struct Bloque {
  M magnitud;
  PorServicio<float> B::*referencia;
  const char* unidad;
  std::pair<const char*, E> filas[5];
  const char* total;
  float B::*referenciaTotal;
};
const Bloque BLOQUES[] = {{M::Emisiones,
                           &B::RefEmisiones,
                           "kgCO2",
                           {{"Emisiones Calefacción", E::Calefaccion},
                            {"Emisiones Refrigeración", E::Refrigeracion},
                            {"Emisiones ACS", E::ACS},
                            {"Emisiones Iluminación", E::Iluminacion},
                            {"Emisiones Ventilación", E::Ventilacion}},
                           "Emisiones Totales",
                           &B::RefEmisionesTotales},
                          {M::EPriNoR,
                           &B::RefEPriNoR,
                           "kWh",
                           {{"Energia primaria no renovable Calefacción", E::Calefaccion},
                            {"Energia primaria no renovable Refrigeración", E::Refrigeracion},
                            {"Energia primaria no renovable ACS", E::ACS},
                            {"Energia primaria no renovable Iluminación", E::Iluminacion},
                            {"Energia primaria no renovable Ventilación", E::Ventilacion}},
                           "* Energia primaria no renovable Totales",
                           &B::RefEPriNoRTotales}};

FilaReferencia Comparada(const Edificio& edificio, const char* rotulo, const char* unidad, float objeto,
                         float referencia, M magnitud, std::optional<E> servicio) {
  FilaReferencia f{rotulo, unidad, objeto, referencia, {}, "", ""};
  // Without a positive reference there is nothing to divide by: index and letter stay empty.
  // Written this way the test also catches a NaN. Otherwise 45 against 60 gives an index of 0.75.
  if (!(referencia > 0)) return f;
  f.indice = objeto / referencia;
  // No letter for the total means that the run isn't rated, so no row gets one.
  if (!edificio.ObtenerCalculo()->LetraEmisionesTotales.empty())
    f.letra = TFunBas::LetraCalificacion(edificio, magnitud, servicio, objeto);
  return f;
}

// What a tertiary building lacks; a dwelling counts as having all.
std::string Falta(const Edificio& edificio, E servicio) {
  // Both arrays are indexed by ServicioEnergia: cooling, heating, hot water. The check below turns
  // lighting and ventilation away before they are used as an index.
  constexpr const char *TEXTOS[] = {"No existe equipo Refri.", "No existe equipo Calef.",
                                    "No existe equipo ACS"},
                       *SISTEMAS[] = {SERV_REFRIGERACION, SERV_CALEFACCION, SERV_ACS};
  if (int(servicio) > 2 || !edificio.ObtenerDatosGenerales().EsTerciario()) return "";
  for (int i = 0; i < edificio.NumeroSistemas(); ++i)
    if (edificio.ObtenerSistema(i)->Tipo_sistema.find(SISTEMAS[int(servicio)]) != std::string::npos)
      return "";
  return TEXTOS[int(servicio)];
}
} // namespace

std::vector<FilaReferencia> TablaReferencia(const Edificio& edificio) {
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  const calculo& c = *edificio.ObtenerCalculo();
  if (datos.Tiposimulacion == SIM_SIMULACION || !c.TieneResultados) return {};
  const bool terciario = datos.EsTerciario();

  // Element 0 of these monthly tables is read as the year per m2. Hot water is compared with
  // itself, without index or letter, and the fourth row stays blank unless the building is
  // tertiary.
  std::vector<FilaReferencia> filas{
      Comparada(edificio, "Demanda calefacción", "kWh", c.Demanda[E::Calefaccion][0],
                c.RefDemanda[E::Calefaccion], M::Demanda, E::Calefaccion),
      Comparada(edificio, "Demanda refrigeración", "kWh", c.Demanda[E::Refrigeracion][0],
                c.RefDemanda[E::Refrigeracion], M::Demanda, E::Refrigeracion),
      {"Demanda ACS", "kWh", c.Demanda[E::ACS][0], c.Demanda[E::ACS][0], {}, "", ""},
      {}};
  if (terciario)
    filas[3] = {"Energía iluminación",
                "kWh",
                ConsumoIluminacionM2(c),
                datos.VEII > 0 ? std::optional(c.RefDemanda[E::Iluminacion]) : std::nullopt,
                {},
                "",
                ""};
  filas.push_back({VENTILACION, "kWh", c.EnergiaFinal[E::Ventilacion][0], 0.0f, {}, "", ""});

  // Each block takes seven rows, a blank one, five services and the total, which with the five
  // above makes 19.
  for (const Bloque& b : BLOQUES) {
    filas.emplace_back();
    float total = 0;
    for (const auto& [rotulo, servicio] : b.filas) {
      if (servicio == E::Iluminacion && !terciario) {
        filas.emplace_back();
        continue;
      }
      const float objeto = c[b.magnitud][servicio][0];
      filas.push_back(
          Comparada(edificio, rotulo, b.unidad, objeto, (c.*b.referencia)[servicio], b.magnitud, servicio));
      filas.back().nota = Falta(edificio, servicio);
      total += objeto;
    }
    filas.push_back(Comparada(edificio, b.total, b.unidad, total, c.*b.referenciaTotal, b.magnitud, {}));
  }
  return filas;
}

Celdas CeldasReferencia(const Edificio& edificio, bool porM2) {
  const float factor = porM2 ? 1 : edificio.ObtenerRecinto(0)->Suelo_habitable_m2;
  // A missing figure shows as "-". The index is passed a factor of 1, since a ratio doesn't grow
  // with the floor area: 45.5 per m2 over 80 m2 becomes 3640, while its index stays.
  const auto cifra = [](std::optional<float> valor, float factor) {
    return valor ? FormatearDecimal(*valor * factor, 2) : "-";
  };
  Celdas celdas{{"Indicador Energético", "Edif. Objeto", "Edif. Referencia", "Indice", "Calificación", ""}};
  for (const FilaReferencia& f : TablaReferencia(edificio))
    if (f.rotulo.empty())
      celdas.emplace_back(6);
    else
      celdas.push_back({f.rotulo + " (" + f.unidad + (porM2 ? "/m2)" : ")"), cifra(f.objeto, factor),
                        f.rotulo == VENTILACION ? "0,0" : cifra(f.referencia, factor), cifra(f.indice, 1),
                        f.letra.empty() ? "-" : f.letra, f.nota});
  return celdas;
}
