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

struct Indicador {
  const char* rotulo;
  E servicio;
  const char* clave; // of the letter; nullptr: none
};
struct Bloque {
  TablasServicio B::*tabla;
  PorServicio<float> B::*referencia;
  const char* unidad;
  Indicador filas[5];
  const char *total, *claveTotal;
  float B::*referenciaTotal;
};
const Bloque BLOQUES[] = {
    {&B::Emisiones,
     &B::RefEmisiones,
     "kgCO2",
     {{"Emisiones Calefacción", E::Calefaccion, "EmisionesCalefaccion"},
      {"Emisiones Refrigeración", E::Refrigeracion, "EmisionesRefrigeracion"},
      {"Emisiones ACS", E::ACS, "EmisionesACS"},
      {"Emisiones Iluminación", E::Iluminacion, "EmisionesIlu"},
      {"Emisiones Ventilación", E::Ventilacion, nullptr}},
     "Emisiones Totales",
     "EmisionesTotales",
     &B::RefEmisionesTotales},
    {&B::EPriNoR,
     &B::RefEPriNoR,
     "kWh",
     {{"Energia primaria no renovable Calefacción", E::Calefaccion, "EPriNoRCalefaccion"},
      {"Energia primaria no renovable Refrigeración", E::Refrigeracion, "EPriNoRRefrigeracion"},
      {"Energia primaria no renovable ACS", E::ACS, "EPriNoRACS"},
      {"Energia primaria no renovable Iluminación", E::Iluminacion, "EPriNoRIlu"},
      {"Energia primaria no renovable Ventilación", E::Ventilacion, nullptr}},
     "* Energia primaria no renovable Totales",
     "EPriNoRTotales",
     &B::RefEPriNoRTotales}};

FilaReferencia Comparada(const Edificio& edificio, const char* rotulo, const char* unidad, float objeto,
                         float referencia, const char* clave) {
  FilaReferencia f{rotulo, unidad, objeto, referencia, {}, "", ""};
  if (!(referencia > 0)) return f;
  f.indice = objeto / referencia;
  if (clave && !edificio.ObtenerCalculo()->LetraEmisionesTotales.empty())
    f.letra = TFunBas::LetraCalificacion(edificio, clave, objeto);
  return f;
}

// What a tertiary building lacks; a dwelling counts as having all.
std::string Falta(const Edificio& edificio, E servicio) {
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

  std::vector<FilaReferencia> filas{
      Comparada(edificio, "Demanda calefacción", "kWh", c.Demanda[E::Calefaccion][0],
                c.RefDemanda[E::Calefaccion], "DemandaCalefaccion"),
      Comparada(edificio, "Demanda refrigeración", "kWh", c.Demanda[E::Refrigeracion][0],
                c.RefDemanda[E::Refrigeracion], "DemandaRefrigeracion"),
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
  filas.push_back({"Energía ventilación", "kWh", c.EnergiaFinal[E::Ventilacion][0], 0.0f, {}, "", ""});

  for (const Bloque& b : BLOQUES) {
    filas.emplace_back();
    float total = 0;
    for (const Indicador& i : b.filas) {
      if (i.servicio == E::Iluminacion && !terciario) {
        filas.emplace_back();
        continue;
      }
      const float objeto = (c.*b.tabla)[i.servicio][0];
      filas.push_back(
          Comparada(edificio, i.rotulo, b.unidad, objeto, (c.*b.referencia)[i.servicio], i.clave));
      filas.back().nota = Falta(edificio, i.servicio);
      total += objeto;
    }
    filas.push_back(Comparada(edificio, b.total, b.unidad, total, c.*b.referenciaTotal, b.claveTotal));
  }
  return filas;
}

Celdas CeldasReferencia(const Edificio& edificio, bool porM2) {
  const float factor = porM2 ? 1 : edificio.ObtenerRecinto(0)->Suelo_habitable_m2;
  const auto cifra = [](std::optional<float> valor, float factor) {
    return valor ? FormatearDecimal(*valor * factor, 2) : "-";
  };
  Celdas celdas{{"Indicador Energético", "Edif. Objeto", "Edif. Referencia", "Indice", "Calificación", ""}};
  for (const FilaReferencia& f : TablaReferencia(edificio))
    if (f.rotulo.empty())
      celdas.emplace_back(6);
    else
      celdas.push_back({f.rotulo + " (" + f.unidad + (porM2 ? "/m2)" : ")"), cifra(f.objeto, factor),
                        cifra(f.referencia, factor), cifra(f.indice, 1), f.letra.empty() ? "-" : f.letra,
                        f.nota});
  return celdas;
}
