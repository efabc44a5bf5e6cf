/*
 * Decides whether a building can be calculated and certified, and words what stands in the way; an
 * empty text means that nothing does. ImpedimentosCalculo gathers the problems of the input, and
 * ImpedimentoCalificacion puts them before those of the results. ImpedimentoBases checks the
 * reference data of a run, and Finitos the numbers that come out. AvisosVariantes merges equal
 * warnings of several variants and shows them with their names.
 */
#include "calculo/impedimentos.h"
#include "calculo/calculo.h"
#include "calculo/instalaciones/combustibles.h"
#include "calculo/instalaciones/disposicion_acs.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "calculo/validacion.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include <algorithm>
#include <cmath>
#include <span>

namespace {
using S = ServicioEnergia;

// What a service doesn't know is skipped: the default equipment takes its load.
std::string EquipoIncompleto(const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  // Stops at the first gap, by system and then by equipment.
  for (int i = 0; i < e.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *e.ObtenerSistema(i);
    for (const auto& equipo : s.Instalaciones) {
      if (!SirveServicio(equipo->Seleccion, s.Tipo_sistema)) continue;
      // A missing fuel and an unknown one both fail here and differ in the message alone.
      if (const std::string combustible(CombustibleEquipo(*equipo)); !VectorDe(combustible))
        return s.Servicio() + ", " + equipo->Seleccion +
               (combustible.empty() ? ": falta el combustible"
                                    : ": combustible desconocido (\"" + combustible + "\")") +
               ". No se calcula";
      const DisposicionACS disposicion = LeerDisposicion(*equipo, s.Tipo_sistema);
      // Written as !(x > 0) so that a NaN is refused along with zero and negative volumes.
      if (disposicion.deposito && !(equipo->Volumen > 0))
        return "El depósito no puede tener un volumen nulo. Los calculos no se realizan. Escriba «Volumen» "
               "en «Instalaciones», \"" +
               s.Rotulo() + "\"";
      if (disposicion.depositoSolar && !(d.Volumen_Dep_ST > 0))
        return "El depósito solar no puede tener un volumen nulo. Los calculos no se realizan. Escriba " +
               std::string(d.Modo_Vision == VISION_SIMPLIFICADO ? "«Número captadores»"
                                                                : "«Volumen tanque»") +
               " en «Instalaciones», «E.Solar térmica  (sistema centralizado)»";
    }
  }
  return "";
}

// Of a record that holds nothing but arrays of one kind.
template <class Serie, class Registro> bool SonFinitos(const Registro& r) {
  // The record is read as one run of series, so a member of another type would be taken for
  // floats. The assertion stops sizes that don't divide evenly, but not such a member when its
  // size fits.
  static_assert(std::is_trivially_copyable_v<Registro> && sizeof(Registro) % sizeof(Serie) == 0);
  const std::span series(reinterpret_cast<const Serie*>(&r), sizeof(Registro) / sizeof(Serie));
  return std::ranges::all_of(series, [](const Serie& serie) {
    return std::ranges::all_of(serie, [](float x) { return std::isfinite(x); });
  });
}

// Of the year's hot water, what nobody heats. It would be free.
float PorcentajeAguaFria(const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  // The demand is per m² and is taken over the floor of the first zone: 20 * 100 m² = 2000, of
  // which 1500 covered leave 25 %.
  const float demanda = c.DemandaACSAnual * e.ObtenerRecinto(0)->Suelo_habitable_m2;
  return e.ObtenerDatosGenerales().Equipos_Defecto == "NO" && demanda > 0
             ? 100 - 100 * c.DemandaCubierta[S::ACS] / demanda
             : 0;
}

constexpr const char* NO_VALIDA =
    " %. Certificación no válida. Añada los equipos que falten, dé más potencia a cada uno, o ";
constexpr const char* POR_DEFECTO = "marque «Con equipos por defecto» en «Titulo»";

std::string Nombrado(const std::string& variantes, const std::string& texto) {
  return variantes.empty() ? texto : variantes + ": " + texto;
}
} // namespace

std::vector<Entorno::Aviso> ImpedimentosCalculo(const Edificio& e) {
  std::vector<Entorno::Aviso> avisos;
  // The order matters, as ImpedimentoCalificacion shows the first warning alone.
  if (std::string problema = ValidarProyecto(e); !problema.empty())
    avisos.push_back({std::move(problema), "Valor incorrecto"});
  if (!e.ObtenerDatosGenerales().EsTerciario()) {
    if (!ExisteACS(e))
      avisos.push_back({"Se debe definir una instalacion de ACS. No se calcula. Créela en "
                        "«Instalaciones», línea \"Edificio\"",
                        "AVISO"});
    if (const Huecos* h = Escaparate(e))
      avisos.push_back({"Existe un hueco definido como escaparate en un edificio residencial. No se calcula. "
                        "Cambie el «Tipo» de \"" +
                            h->Nombre_hueco + "\" en «Edificio», «Huecos»",
                        "AVISO"});
  }
  if (std::string equipo = EquipoIncompleto(e); !equipo.empty())
    avisos.push_back({std::move(equipo), "AVISO"});
  return avisos;
}

std::string ImpedimentoCalificacion(const Edificio& e) {
  const calculo& c = *e.ObtenerCalculo();
  if (const auto avisos = ImpedimentosCalculo(e); !avisos.empty()) return avisos[0].texto;
  // The checks after this one read results, so a building without them has to stop here.
  if (!c.TieneResultados)
    return c.MotivoSinResultados.empty() ? "El edificio no está calculado" : c.MotivoSinResultados;
  if (e.ObtenerDatosGenerales().Tiposimulacion == SIM_SIMULACION)
    return "Una simulación libre no se certifica. Elija «Certificación Energética» en «Titulo»";
  // Exactly 4 % still passes, as it does for the hot water.
  if (const float porciento = PorcentajeFueraConsigna(e); porciento > 4)
    return "Porcentaje horas fuera consigna = " + FormatearCincoCifras(porciento, 2) + NO_VALIDA +
           POR_DEFECTO;
  return AvisoAguaFria(e);
}

std::string AvisoAguaFria(const Edificio& e) {
  // Reads the covered demand without looking at TieneResultados; ImpedimentoCalificacion tests
  // that before it calls.
  const float porciento = PorcentajeAguaFria(e);
  if (!(porciento > 4)) return "";
  return "Porcentaje ACS sin calentar = " + FormatearCincoCifras(porciento, 2) + NO_VALIDA +
         (e.ObtenerDatosGenerales().EsTerciario()
              ? "escriba 0 en «Caudal litros/día finales» si no hay agua caliente"
              : POR_DEFECTO);
}

std::string ImpedimentoBases(const calculo& c) {
  for (S s : {S::ACS, S::Calefaccion, S::Refrigeracion})
    if (!(c.RendimientoDefecto[s] > 0) || !VectorDe(c.CombustibleDefecto[s]))
      return "Defecto.xml no tiene los rendimientos por defecto y sus combustibles";
  for (const Portador& p : PORTADORES) {
    // A carrier with factor 0 has no entry to check. The CO2 factor is required of electric and
    // fossil carriers, so a zero is accepted in the others.
    const bool emite = p.clase == Portador::Electrico || p.clase == Portador::Fosil;
    if (p.factor && (!(c.FactorEPTotal[p.factor] > 0) || (emite && !(c.FactorCO2[p.factor] > 0))))
      return "FactoresConversion.xml no tiene todos los factores";
  }
  // Tertiary buildings pass without class limits; for the rest a first limit above 0 is enough.
  return c.m_ptredificio->ObtenerDatosGenerales().EsTerciario() ||
                 c.LimitesClase[Magnitud::Emisiones][{}][0] > 0
             ? ""
             : "La zona climática no tiene valores de referencia";
}

bool Finitos(const calculo& c) {
  const Edificio& e = *c.m_ptredificio;
  // Naming the record type limits the scan to that part of the object. A NaN or an infinity in
  // either total survives the sum, so one test covers both.
  bool finitos =
      SonFinitos<TablaMensual, TablasMensuales>(c) && std::isfinite(c.EmisionesTotales + c.EPriNoRTotales);
  for (int i = 0; i < e.NumeroRecintos(); ++i)
    finitos &= SonFinitos<SerieHoraria, SeriesRecinto>(*e.ObtenerRecinto(i)) &&
               SonFinitos<SerieHoraria, SeriesGeneradores>(*e.ObtenerRecinto(i));
  return finitos;
}

void AvisosVariantes::Anotar(const Edificio& variante, const Entorno::Aviso& aviso) {
  const std::string nombre = entorno.GestorEdificios->NombreDe(variante);
  // Equal text and title make one warning: raised by variant A and then by B, it stays a single
  // entry with the names "A, B". A name that already ends the list isn't added again.
  const auto igual = std::ranges::find(lista, aviso, &std::pair<Entorno::Aviso, std::string>::first);
  if (igual == lista.end())
    lista.emplace_back(aviso, nombre);
  else if (!igual->second.ends_with(nombre))
    igual->second += ", " + nombre;
}

void AvisosVariantes::Mostrar() const {
  for (const auto& [aviso, nombres] : lista) entorno.Avisar(Nombrado(nombres, aviso.texto), aviso.titulo);
}

float PorcentajeFueraConsigna(const Edificio& e) {
  // Heating and cooling hours are added up and set against the first zone's hours of use: 50 + 40
  // out of 3000 give 3 %. Without hours of use the answer is 0, which avoids the division.
  const calculo& c = *e.ObtenerCalculo();
  const float uso = e.ObtenerRecinto(0)->HorasUso;
  return uso > 0 ? (c.HorasFueraConsignaCalefaccion + c.HorasFueraConsignaRefrigeracion) * 100 / uso : 0;
}
