/*
 * Brings proposed figures up to date after a building has changed, without touching those that
 * somebody set. For systems, air handling and collectors alike, the proposal is worked out for the
 * building before and for the present one; a figure that agrees with the old proposal takes the
 * new one. Equipment is compared through the field table CAMPOS_EQUIPO, and its own choices are
 * first carried into both proposals, so that what depends on them is worked out from them too.
 */
#include "proyecto/propuestas.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/instalaciones/solar_nueva.h"
#include "calculo/instalaciones/ventilacion.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "proyecto/tablas.h"
#include <cmath>

namespace {
using D = DatosInstalacion;
using G = DatosGenerales;

bool Igual(float a, float b) {
  // The margin grows with `b`: around 100 it is 0.016, so 100.01 still counts as equal and 100.02
  // does not. Near zero 0.006 remains.
  return std::abs(a - b) <= 0.006f + 1e-4f * std::abs(b);
} // as fields round them
void Seguir(float& valor, float antes, float ahora) {
  if (Igual(valor, antes)) valor = ahora;
}

bool Iguales(const Valor& a, const Valor& b) {
  // Both sides must point to the same type, or std::get throws; callers pass the same field of two
  // records. Whole numbers and texts have to agree exactly.
  if (const auto x = std::get_if<float*>(&a)) return Igual(**x, *std::get<float*>(b));
  if (const auto x = std::get_if<int*>(&a)) return **x == *std::get<int*>(b);
  return *std::get<std::string*>(a) == *std::get<std::string*>(b);
}
void Copiar(const Valor& de, const Valor& a) {
  std::visit([&]<class T>(T* destino) { *destino = *std::get<T*>(de); }, a);
}

// What the program would have made of the choices in `equipo`, in a building with the systems before it.
struct Propuesta {
  // Takes only type and selection from the given equipment. Building and service are kept as
  // references, so both must outlive the proposal.
  Propuesta(const Edificio& e, const std::string& servicio, const D& equipo)
      : edificio(e), servicio(servicio),
        equipo(EquipoNuevo(e, servicio, equipo.TipoInstalacionesG, equipo.Seleccion)) {}

  void Repartir(int unidades) {
    const D antes = equipo;
    equipo.NEquipos = unidades;
    RellenarEquipo(equipo, antes, servicio, edificio);
  }
  // With what somebody chose otherwise, and all that hangs on it.
  void Elegir(D& suyo, D& propuesto) {
    const D antes = equipo;
    // Carries over just the fields in which `suyo` departs from `propuesto`; the others keep this
    // building's own proposal.
    for (const Campo<D>& c : CAMPOS_EQUIPO)
      if (!Iguales(c.valor(suyo, 1), c.valor(propuesto, 1))) Copiar(c.valor(suyo, 1), c.valor(equipo, 1));
    RellenarEquipo(equipo, antes, servicio, edificio);
  }

  const Edificio& edificio;
  const std::string& servicio;
  Instalaciones equipo;
};

void SeguirEquipo(D& equipo, const std::string& servicio, const Edificio& antes, const Edificio& ahora) {
  Propuesta vieja(antes, servicio, equipo), nueva(ahora, servicio, equipo);
  // The number of units comes first, so that figures which merely follow from it are not mistaken
  // for choices below.
  if (equipo.NEquipos != vieja.equipo.NEquipos)
    for (Propuesta* p : {&vieja, &nueva}) p->Repartir(equipo.NEquipos);
  // A copy, because vieja.Elegir changes vieja.equipo while nueva.Elegir still has to compare with
  // the untouched proposal.
  D propuesto = vieja.equipo;
  vieja.Elegir(equipo, propuesto);
  nueva.Elegir(equipo, propuesto);
  // Say 10 was proposed and 14 is now: equipment with 10 gets 14. If 12 was typed, Elegir has put
  // 12 into both proposals, so it stays.
  for (const Campo<D>& c : CAMPOS_EQUIPO)
    if (Iguales(c.valor(equipo, 1), c.valor(vieja.equipo, 1)))
      Copiar(c.valor(nueva.equipo, 1), c.valor(equipo, 1));
}

constexpr std::pair<const char*, float SistemaResidencial::*> SERVIDAS[] = {
    {SERV_ACS, &SistemaResidencial::Sup_ACS},
    {SERV_CALEFACCION, &SistemaResidencial::Sup_Calefaccion},
    {SERV_REFRIGERACION, &SistemaResidencial::Sup_Refrigeracion}};

void SeguirSistemas(Edificio& e, const Edificio& edificioAntes) {
  if (e.NumeroSistemas() == 0) return;
  // They are proposed one after the other, each for what those before it leave.
  Edificio antes(edificioAntes), ahora(e);
  for (Edificio* prueba : {&antes, &ahora})
    while (prueba->NumeroSistemas() > 0) prueba->EliminarSistema(prueba->NumeroSistemas() - 1);
  const float suelo = ahora.ObtenerRecinto(0)->Suelo_habitable_m2;
  const bool otroSuelo = suelo != antes.ObtenerRecinto(0)->Suelo_habitable_m2;
  for (int i = 0; i < e.NumeroSistemas(); ++i) {
    SistemaResidencial& s = *e.ObtenerSistema(i);
    // Copied before the areas and figures of `s` change: `antes` must go on with the system as it
    // was, `ahora` with the updated one.
    auto copia = std::make_unique<SistemaResidencial>(s);
    for (const auto& [parte, superficie] : SERVIDAS) // no field says another one
      if (otroSuelo && s.Tipo_sistema.find(parte) != std::string::npos) s.*superficie = suelo;
    if (s.NumeroInstalaciones() > 0) SeguirEquipo(*s.ObtenerInstalacion(0), s.Tipo_sistema, antes, ahora);
    antes.AnadirSistema(copia.release());
    ahora.AnadirSistema(new SistemaResidencial(s));
  }
}

void SeguirAire(Edificio& e, const Edificio& antes) {
  G d = e.ObtenerDatosGenerales();
  Seguir(d.CaudalUTA, std::round(CaudalUTAZona(antes)), std::round(CaudalUTAZona(e)));
  // Stored already here because ConsumoVentiladores reads the building, and the fans have to be
  // worked out with the new air flow.
  e.AsignarDatosGenerales(d);
  const PotenciaVentiladores viejos = ConsumoVentiladores(antes), nuevos = ConsumoVentiladores(e);
  Seguir(d.WRecuperador, viejos.recuperando, nuevos.recuperando);
  Seguir(d.WRecuperadorr, viejos.bypass, nuevos.bypass);
  e.AsignarDatosGenerales(d);
}

void SeguirCaptadores(Edificio& e, const Edificio& edificioAntes) {
  G d = e.ObtenerDatosGenerales(), antes = edificioAntes.ObtenerDatosGenerales(), ahora = d;
  if (d.N_colec_term == 0) return;
  ProponerSolar(antes, d.Tipo_Inst_ST);
  // Another number than the proposed one was chosen by somebody, so the flows and the tank that go
  // with it are left alone as well.
  if (d.N_colec_term != antes.N_colec_term) return;
  ProponerSolar(ahora, d.Tipo_Inst_ST);
  d.N_colec_term = ahora.N_colec_term;
  // Pointers to members, so that one loop reads the same field in all three records.
  for (float G::*dato : {&G::Caudal_Col_ST, &G::Caudal_Dep_ST, &G::Caudal_Rec_ST, &G::Volumen_Dep_ST,
                         &G::UA_Dep_ST, &G::Area_Serp_ST})
    Seguir(d.*dato, antes.*dato, ahora.*dato);
  e.AsignarDatosGenerales(d);
}
} // namespace

void SeguirPropuestas(Edificio& edificio, const Edificio& antes) {
  SeguirSistemas(edificio, antes);
  SeguirAire(edificio, antes);
  SeguirCaptadores(edificio, antes);
}
