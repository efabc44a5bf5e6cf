#include "calculo/calificacion/referencia.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/conversion.h"
#include "calculo/calificacion/escala.h"
#include "calculo/calificacion/letras.h"
#include "calculo/cargas/iluminacion.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "Ufunbas/captadores.h"
#include "Ufunbas/terreno.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>
#include <tuple>

void GenerarHuecosReferencia(Edificio& edificio, char letraInvierno); // referencia_huecos.cpp

namespace {
using S = ServicioEnergia;

// U by winter zone, W/m2K: alfa, A to E.
constexpr float CUBIERTAS[] = {0.54614967f, 0.54614967f, 0.48709205f, 0.44052863f, 0.40617386f, 0.37202382f},
                MUROS[] = {0.97652531f, 0.97652531f, 0.84742963f, 0.75185764f, 0.67794818f, 0.5834173f},
                SUELOS[] = {0.5299226f, 0.5299226f, 0.52000242f, 0.49998298f, 0.48993957f, 0.46575144f},
                MEDIANERAS[] = {1.2208849f, 1.2208849f, 1.0372604f, 0.97174364f, 0.97174364f, 0.97174364f},
                TABIQUE = 2.4267249f, FORJADO = 5.5555553f;

// Each element stays beside what it has behind. The regulation asks nothing of the outer skin of an unheated
// room.
float UReferencia(const FamiliaCerramientos& f, int grupo) {
  const bool muro = f.parte == Parte::Muro;
  if (f.contacto == Contacto::PielLocal) return TABIQUE;
  if (f.contacto == Contacto::Medianera && muro) return MEDIANERAS[grupo];
  if (f.contacto == Contacto::Particion || f.contacto == Contacto::Medianera) return muro ? TABIQUE : FORJADO;
  return muro ? MUROS[grupo] : f.parte == Parte::Cubierta ? CUBIERTAS[grupo] : SUELOS[grupo];
}

// The regulation's U of floors and walls in the ground is that with the ground, `conTerreno`, W/m2K.
template <class F> float SinTerreno(float limite, F conTerreno) {
  float u = limite, peor = FORJADO;
  if (conTerreno(peor) <= limite) return peor;
  for (int i = 0; i < 20; ++i) {
    const float media = (u + peor) / 2;
    (conTerreno(media) <= limite ? u : peor) = media;
  }
  return u;
}

void PonerTransmitancias(Edificio& e, int grupo) {
  for (int ranura = 0; ranura < Ranura::NUMERO; ++ranura) {
    e.VaciarComposicion(ranura);
    e.ObtenerComposicion(ranura)->U_W_m2K = UReferencia(CerramientoDe(ranura), grupo);
  }
  const Recinto& z = *e.ObtenerRecinto(0);
  const Construccion& c = e.ObtenerConstruccion();
  for (int i = 0; i < int(std::size(SOLERAS)); ++i)
    if (const float area = z.Suelo_al_terreno_m2(i + 1); area > 0)
      e.ObtenerComposicion(Ranura::SueloTerr1 + i)->U_W_m2K = SinTerreno(SUELOS[grupo], [&](float u) {
        return TFunBas::CalcularCoefEstacionarioSolera(u, area, z.Perimetro_Ext_Suelo_Terreno_m(i + 1),
                                                       c.*SOLERAS[i].profundidad, 0, 0, AISL_SIN) /
               area;
      });
  for (int i = 0; i < int(std::size(PROFUNDIDAD_MUROS)); ++i)
    e.ObtenerComposicion(Ranura::MuroTerr1 + i)->U_W_m2K = SinTerreno(MUROS[grupo], [&](float u) {
      return TFunBas::CalcularCoefEstacionarioMuroEnterrado(u, 1, c.*PROFUNDIDAD_MUROS[i], 0);
    });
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

// The shape of the building, with the bridges that such a one usually has: other lengths are the building's
// own affair.
Construccion Obra(const Construccion& suya, int grupo) {
  Construccion c;
  c.Espesor_forjado = suya.Espesor_forjado;
  for (const Solera& s : SOLERAS) c.*s.profundidad = suya.*s.profundidad;
  for (auto profundidad : PROFUNDIDAD_MUROS) c.*profundidad = suya.*profundidad;
  for (const FamiliaCerramientos& f : CERRAMIENTOS)
    for (auto renovacion : f.renovacion)
      if (renovacion) c.*renovacion = suya.*renovacion;
  c.Longitud_puentes_termicos_modo = PT_ESTIMADOS;
  for (const Puente& p : PUENTES) c.*p.psi = p.valor[grupo];
  return c;
}

// Its use, and air for who is there. What saves by itself earns the letter of who has it, and what runs for
// nobody, or for a caretaker, is the building's own affair: who recovers heat would gain by more air.
DatosGenerales Uso(const DatosGenerales& suyos, float superficie) {
  constexpr int NOCHE = 7; // hours
  DatosGenerales d;
  d.Tipologia_edificio = suyos.Tipologia_edificio;
  d.Tipo = suyos.Tipo;
  d.Tiposimulacion = suyos.Tiposimulacion;
  d.Equipos_Defecto = "SI";
  d.Sensibleocupantes = suyos.Sensibleocupantes;
  d.Latenteocupantes = suyos.Latenteocupantes;
  d.Equipos = suyos.Equipos;
  d.Iluminacion = IluminacionReferencia(suyos, superficie);
  for (int familia = 0; familia < 8; ++familia)
    std::ranges::copy(suyos.Perfiles[familia], d.Perfiles[familia]);
  for (int dia = 1; dia <= 9; ++dia)
    for (int hora = 1; hora <= 24; ++hora) {
      // A quarter of the people may need all the lights and air that there are, a tenth are caretakers.
      const float personas = d.Perfil(PERFIL_C1, dia)[hora],
                  todo = std::min(std::max(6 * personas - 50, personas), 100.0f);
      float& luz = d.Perfil(PERFIL_CIlu, dia)[hora];
      luz = std::max(std::min(luz, todo), hora > NOCHE ? personas : 0); // by night they sleep
      d.Perfil(PERFIL_CNR, dia)[hora] = todo;
    }
  d.CalendarioDias = suyos.CalendarioDias;
  d.AccionMes = suyos.AccionMes;
  d.ConsumoAgua_litros_dia = suyos.ConsumoAgua_litros_dia;
  d.Tipon50 = N50_TEORICO; // as tight as its windows, however the building leaks
  d.ManejoVentanas2 = VENTANAS_CERRADAS;
  d.ManejoVentilacion = AIRE_TOMAUT; // without pressure to overcome
  d.RendVentToma = 1;
  return d;
}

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

std::unique_ptr<Edificio> CrearEdificioReferencia(const Edificio& variante) {
  const int grupo = GrupoZonaInvierno(variante.ObtenerLocalizacion().zona_temperatura);
  auto edificio = std::make_unique<Edificio>(variante);
  Edificio& e = *edificio;
  e.Variante = VAR_REFERENCIA;
  if (grupo < 0) return edificio;                      // it won't be calculated
  while (e.NumeroSistemas() > 0) e.EliminarSistema(0); // asked for its demand alone
  e.ObtenerRecinto(0)->Reh = {};
  ::Ventilacion aire;
  aire.nrenovventilacion = variante.ObtenerVentilacion().nrenovventilacion;
  e.AsignarVentilacion(aire);
  e.AsignarDatosGenerales(
      Uso(variante.ObtenerDatosGenerales(), variante.ObtenerRecinto(0)->Suelo_habitable_m2));
  e.AsignarConstruccion(Obra(variante.ObtenerConstruccion(), grupo));
  PonerTransmitancias(e, grupo);
  GenerarHuecosReferencia(e, "AABCDE"[grupo]);
  return edificio;
}

bool IgualReferencia(const Edificio& a, const Edificio& b) {
  const auto registros = [](const Edificio& e) {
    return std::tie(e.ObtenerLocalizacion(), e.ObtenerObstaculosRemotos(), e.ObtenerVentilacion(),
                    e.ObtenerConstruccion(), e.ObtenerDatosGenerales());
  };
  bool iguales = registros(a) == registros(b) && a.NumeroRecintos() == b.NumeroRecintos() &&
                 a.NumeroHuecos() == b.NumeroHuecos();
  for (int i = 0; iguales && i < a.NumeroRecintos(); ++i)
    iguales = static_cast<const DatosRecinto&>(*a.ObtenerRecinto(i)) ==
              static_cast<const DatosRecinto&>(*b.ObtenerRecinto(i));
  const auto columna = [](const ColumnaHuecos& x, const ColumnaHuecos& y) {
    return static_cast<const DatosColumna&>(x) == y && x.NumeroVentanas() == y.NumeroVentanas();
  };
  for (int i = 0; iguales && i < a.NumeroHuecos(); ++i) {
    const Huecos &x = *a.ObtenerHuecos(i), &y = *b.ObtenerHuecos(i);
    iguales = static_cast<const DatosHuecos&>(x) == y && std::ranges::equal(x.Columnas, y.Columnas, columna);
  }
  return iguales;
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
  const Edificio& e = *c.m_ptredificio;
  const double solar = TFunBas::ContribucionSolarMinima(e.ObtenerLocalizacion().zona_radiante,
                                                        e.ObtenerDatosGenerales().ConsumoAgua_litros_dia);
  c.RefDemanda[S::Calefaccion] = demandaCalefaccion;
  c.RefDemanda[S::Refrigeracion] = demandaRefrigeracion;
  c.RefDemanda[S::ACS] = float(demandaACS * (1 - solar));
  c.RefDemanda[S::Iluminacion] = iluminacion;

  // The reference building has the default equipment, and no fans.
  for (S s : {S::Calefaccion, S::Refrigeracion, S::ACS}) {
    const float rendimiento = c.RendimientoDefecto[s],
                consumo = rendimiento > 0 ? c.RefDemanda[s] / rendimiento : 0;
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
