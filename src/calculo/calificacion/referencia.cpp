#include "calculo/calificacion/referencia.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/conversion.h"
#include "calculo/calificacion/escala.h"
#include "calculo/calificacion/letras.h"
#include "calculo/cargas/iluminacion.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "Ufunbas/captadores.h"
#include "Ufunbas/ventilacion_minima.h"

void GenerarHuecosReferencia(Edificio& edificio, int tipologia); // referencia_huecos.cpp

namespace {
using S = ServicioEnergia;

// One type of each remains, and of what isn't a floor only what looks out or at a neighbour; the rest joins
// the first wall to the north or the first roof.
void ReunirSuperficies(Recinto& zona) {
  const auto mover = [&](const FamiliaAreas& de, const FamiliaAreas& a, int tipo) {
    for (int o = 0; o < de.orientaciones; ++o) {
      float& area = zona.Area(de, tipo, o);
      zona.Area(a, 1, o) += area;
      area = 0;
    }
  };
  for (const FamiliaCerramientos& f : CERRAMIENTOS) {
    const bool queda = f.contacto == Contacto::Medianera || f.contacto == Contacto::Exterior;
    if (!f.areas || f.contacto == Contacto::PielLocal) continue;
    if (f.parte == Parte::Suelo && f.contacto != Contacto::Medianera) continue;
    for (int tipo = queda ? 2 : 1; tipo <= f.Tipos(); ++tipo) {
      mover(*f.areas, queda ? *f.areas : f.parte == Parte::Muro ? MURO_EXT : CUBIERTA_HORIZ_SOL, tipo);
      if (f.porcion) mover(*f.porcion, *f.porcion, tipo);
      if (f.contacto == Contacto::Local) zona.Area(*PielDe(f).areas, tipo) = 0;
    }
  }
}

// U by winter zone, W/m2K: alfa, A to E. Floors stay over the ground, the air or the room that they have
// below.
constexpr float CUBIERTAS[] = {0.54614967f, 0.54614967f, 0.48709205f, 0.44052863f, 0.40617386f, 0.37202382f},
                MUROS[] = {0.97652531f, 0.97652531f, 0.84742963f, 0.75185764f, 0.67794818f, 0.5834173f},
                SUELOS[] = {0.5299226f, 0.5299226f, 0.52000242f, 0.49998298f, 0.48993957f, 0.46575144f},
                MEDIANERAS[] = {1.2208849f, 1.2208849f, 1.0372604f, 0.97174364f, 0.97174364f, 0.97174364f},
                TABIQUE = 2.4267249f, FORJADO = 5.5555553f;

float UReferencia(const FamiliaCerramientos& f, int grupo) {
  const bool muro = f.parte == Parte::Muro, medianera = f.contacto == Contacto::Medianera;
  if (f.contacto == Contacto::Particion || (medianera && !muro)) return muro ? TABIQUE : FORJADO;
  if (grupo < 0) return 0;
  if (medianera) return MEDIANERAS[grupo];
  if (muro || f.contacto == Contacto::PielLocal) return MUROS[grupo];
  return f.parte == Parte::Cubierta ? CUBIERTAS[grupo] : SUELOS[grupo];
}

struct Puente {
  float Construccion::*psi; // W/mK
  float valor[6];
};
constexpr Puente PUENTES[] = {
    {&Construccion::U_L_Puentes_forjados, {0.8f, 0.8f, 0.75f, 0.7f, 0.65f, 0.6f}},
    {&Construccion::U_L_Puentes_cubiertas, {0, 0.45f, 0.45f, 0.45f, 0.45f, 0.45f}},
    {&Construccion::U_L_Puentes_suelo_exterior, {0.2f, 0.2f, 0.25f, 0.25f, 0.3f, 0.3f}},
    {&Construccion::U_L_Puentes_esquina_saliente, {-0.6f, 0.15f, 0.15f, 0.15f, 0.15f, 0.15f}},
    {&Construccion::U_L_Puentes_ventanas, {0.4f, 0.4f, 0.4f, 0.4f, 0.4f, 0.4f}},
    {&Construccion::U_L_Puentes_pilares, {0.85f, 0.85f, 0.85f, 0.8f, 0.75f, 0.7f}},
    {&Construccion::U_L_Puentes_suelo_terreno, {-0.1f, 0.45f, 0.45f, 0.45f, 0.45f, 0.45f}}};

float SumaMeses(const TablaMensual& tabla) {
  float suma = 0;
  for (int mes = 1; mes <= 12; ++mes) suma += tabla[mes];
  return suma;
}
} // namespace

int GrupoZonaInvierno(const std::string& zona) {
  std::string_view z = zona;
  const bool isla = z.ends_with('c');
  if (isla) z.remove_suffix(1);
  if (z.empty() || z.back() < '1' || z.back() > '4') return -1;
  z.remove_suffix(1);
  if (z == "alfa") return isla ? 0 : -1;
  return z.size() == 1 && z[0] >= 'A' && z[0] <= 'E' ? z[0] - 'A' + 1 : -1;
}

void GenerarEdificioReferencia(Edificio& edificio) {
  const int grupo = GrupoZonaInvierno(edificio.ObtenerLocalizacion().zona_temperatura);
  ReunirSuperficies(*edificio.ObtenerRecinto(0));
  for (int ranura = 0; ranura < Ranura::NUMERO; ++ranura) {
    edificio.VaciarComposicion(ranura);
    edificio.ObtenerComposicion(ranura)->U_W_m2K = UReferencia(CerramientoDe(ranura), grupo);
  }

  Construccion construccion = edificio.ObtenerConstruccion();
  for (const Puente& p : PUENTES)
    if (grupo >= 0) construccion.*p.psi = p.valor[grupo];
  construccion.Tipo_aislamiento_suelo1 = construccion.Tipo_aislamiento_suelo2 =
      construccion.Tipo_aislamiento_suelo3 = AISL_SIN;
  edificio.AsignarConstruccion(construccion);

  DatosGenerales datos = edificio.ObtenerDatosGenerales();
  GenerarHuecosReferencia(edificio, datos.Tipologia_edificio);
  datos.Iluminacion = IluminacionReferencia(datos, edificio.ObtenerRecinto(0)->Suelo_habitable_m2);
  edificio.AsignarDatosGenerales(datos);
}

DatosGenerales UsoReferencia(DatosGenerales datos) {
  datos.PerdPresionToma = datos.Eficiencia_recuperador = datos.Eficiencia_recuperador_Ental =
      datos.WRecuperador = datos.WRecuperadorr = 0;
  datos.Tipon50 = N50_TEORICO; // as tight as its windows, however the building leaks
  datos.Valorn50 = 0;
  return datos;
}

std::unique_ptr<Edificio> CrearEdificioReferencia(const Edificio& base, const DatosGenerales& uso) {
  auto edificio = std::make_unique<Edificio>(base);
  edificio->Variante = VAR_REFERENCIA;
  edificio->AsignarDatosGenerales(uso);
  GenerarEdificioReferencia(*edificio);
  // Asked for its demand alone: nobody hears of the equipment that the base building has.
  while (edificio->NumeroSistemas() > 0) edificio->EliminarSistema(0);
  return edificio;
}

bool CalcularEdificioReferencia(Edificio& referencia) {
  if (GrupoZonaInvierno(referencia.ObtenerLocalizacion().zona_temperatura) < 0) {
    entorno.Avisar("La zona climática no tiene valores de referencia. No se calcula", "AVISO");
    return false;
  }
  calculo& c = *new calculo(&referencia); // the building owns it
  valores_type mapa;                      // nobody looks at its elements
  return c.CalcularEdificio(mapa, RUN_TODO);
}

bool SeComparaConReferencia(const Edificio& edificio) {
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  return datos.EsTerciario() && datos.Tiposimulacion != SIM_SIMULACION;
}

void CalcularResultadosReferencia(calculo& c, float demandaCalefaccion, float demandaRefrigeracion,
                                  float demandaACS, float iluminacion) {
  double solar = TFunBas::ContribucionSolarMinima(c.m_ptredificio->ObtenerLocalizacion().zona_radiante,
                                                  DemandaDiariaACS(*c.m_ptredificio));
  c.RefDemanda[S::Calefaccion] = demandaCalefaccion;
  c.RefDemanda[S::Refrigeracion] = demandaRefrigeracion;
  c.RefDemanda[S::ACS] = float(demandaACS * (1 - solar));

  // The reference building has the default equipment, and no fans.
  for (S s : {S::Calefaccion, S::Refrigeracion, S::ACS}) {
    const float rendimiento = c.RendimientoDefecto[s],
                consumo = rendimiento > 0 ? float(double(c.RefDemanda[s]) / rendimiento) : 0;
    c.RefEmisiones[s] = ConvertirCO2(c, c.CombustibleDefecto[s], consumo);
    c.RefEPriNoR[s] = ConvertirEPNoR(c, c.CombustibleDefecto[s], consumo);
  }
  c.RefEmisiones[S::Iluminacion] = ConvertirCO2(c, COMB_ELECTRICIDAD, iluminacion);
  c.RefEPriNoR[S::Iluminacion] = ConvertirEPNoR(c, COMB_ELECTRICIDAD, iluminacion);
  const auto total = [](const PorServicio<float>& valor) {
    return float(double(valor[S::ACS]) + valor[S::Calefaccion] + valor[S::Refrigeracion] +
                 valor[S::Iluminacion]);
  };
  c.RefEmisionesTotales = total(c.RefEmisiones);
  c.RefEPriNoRTotales = total(c.RefEPriNoR);

  CargarValoresReferencia(c);
}

void CalificarConReferencia(calculo& c, const calculo& r) {
  CalcularResultadosReferencia(c, -SumaMeses(r.Demanda[S::Calefaccion]),
                               SumaMeses(r.Demanda[S::Refrigeracion]), SumaMeses(r.Demanda[S::ACS]),
                               ConsumoIluminacionM2(r));
  Calificar(c);
}
