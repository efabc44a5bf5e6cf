#include "Ufunbas/alcance.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/indicadores_he1.h"
#include "Ufunbas/propiedades_hueco.h"
#include <algorithm>
#include <string_view>

namespace {
constexpr float SUPERFICIE_HE0 = 50;      // m²; extensions and changes of use up to it are free
constexpr float SUPERFICIE_AISLADO = 50;  // m²; buildings below it that touch no other are free
constexpr float LITROS_AMPLIACION = 2500; // a day: half of what makes a building large
constexpr float SUPERFICIE_N50 = 120;

constexpr ObraHE DESCONOCIDA = {"", false, false, ElementosHE::Ninguno, false, false};

const ObraHE& ObraDe(const DatosGenerales& d) {
  if (d.Modo_trabajo == TRABAJO_NUEVO) return OBRA_NUEVA;
  for (const ObraHE& o : OBRAS_HE)
    if (d.Modo_trabajo == TRABAJO_EXISTENTE && d.TipoCalculoHE == o.nombre) return o;
  return DESCONOCIDA;
}

bool EsComercio(const DatosGenerales& d) {
  const std::string_view luz = d.TipoVEIIMax;
  return d.EsTerciario() && std::ranges::any_of(std::array{"comercio", "mercados", "comerciales"},
                                                [&](auto t) { return luz.find(t) != luz.npos; });
}

bool AguaCentral(const Edificio& e) {
  for (int i = 0; i < e.NumeroSistemas(); ++i)
    if (const SistemaResidencial& s = *e.ObtenerSistema(i); s.Tipo_sistema.starts_with(SERV_ACS))
      for (const auto& equipo : s.Instalaciones)
        if (equipo->TipoInstalacionesG == TIPOL_CENTRALIZADA) return true;
  return false;
}
} // namespace

const char* NombreObra(const DatosGenerales& d) { return ObraDe(d).nombre; }

bool ComoNuevo(const DatosGenerales& d) {
  const ObraHE& o = ObraDe(d);
  return &o == &OBRA_NUEVA || o.nombre == std::string_view(HE_AMPLIACION);
}

bool EsParteDeEdificio(const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  if (!d.EsTerciario()) return d.EsPiso();
  const Recinto& zona = *e.ObtenerRecinto(0);
  return SumarAreas(zona, Parte::Cubierta, Contacto::Medianera) > 0 ||
         SumarAreas(zona, Parte::Suelo, Contacto::Medianera) > 0;
}

bool EsReforma(const DatosGenerales& d) { return ObraDe(d).elementos == ElementosHE::Marcados; }

bool EsAisladoPequeno(const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const Recinto& zona = *e.ObtenerRecinto(0);
  return zona.Suelo_habitable_m2 < SUPERFICIE_AISLADO && !EsParteDeEdificio(e) &&
         ObraDe(d).nombre != std::string_view(HE_AMPLIACION) && // it touches the old building
         std::ranges::none_of(std::array{Parte::Muro, Parte::Cubierta, Parte::Suelo},
                              [&](Parte p) { return SumarAreas(zona, p, Contacto::Medianera) > 0; });
}

AlcanceHE AlcanceDe(const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const ObraHE& o = ObraDe(d);
  const bool nuevo = &o == &OBRA_NUEVA, reforma = EsReforma(d),
             ampliacion = o.nombre == std::string_view(HE_AMPLIACION);
  const bool parte = EsParteDeEdificio(e), libre = EsAisladoPequeno(e);
  const bool integral = reforma && d.RehabIntegralHE5 == "Si";
  const float superficie = e.ObtenerRecinto(0)->Suelo_habitable_m2;
  // Extensions and changes of use answer for themselves, a new flat or the works in one don't.
  const auto exigir = [&](bool exige, bool delEdificio) {
    return !exige ? Exigida::No : parte && delEdificio ? Exigida::DelEdificio : Exigida::Aqui;
  };
  AlcanceHE a;
  a.HE0 = exigir(o.HE0 && !libre && (nuevo || reforma || superficie > SUPERFICIE_HE0), nuevo || reforma);
  a.sol = exigir(o.conjunto && !libre, reforma);
  a.K = EsComercio(d) && Compacidad(e) > COMPACIDAD_COMERCIO ? Exigida::No : a.sol;
  a.n50 = nuevo && !d.EsTerciario() && superficie > SUPERFICIE_N50;
  a.elementos = libre ? ElementosHE::Ninguno : o.elementos;
  a.HE3 = d.EsTerciario() && o.elementos != ElementosHE::Ninguno && (!reforma || d.IluminacionHE3 == "Si");
  // The boiler of a flat isn't the building's, the one that it shares is; nor does the building's use change
  // with that of one premises.
  a.HE4 = exigir((o.HE4 && (nuevo || !parte || (reforma && AguaCentral(e)))) || integral, true);
  a.HE5 = exigir((o.HE5 && (nuevo || ampliacion || !parte)) || integral, !ampliacion);
  if (ampliacion && d.ConsumoAgua_litros_dia > LITROS_AMPLIACION) a.HE4 = Exigida::DelEdificio;
  return a;
}

// Without a partition to tell it, other flats lie above and below a flat; a whole building has none of its
// own there.
const char* LimiteU(const Edificio& e, int ranura) {
  const FamiliaCerramientos& f = CerramientoDe(ranura);
  if (f.contacto != Contacto::Medianera) return f.limite;
  const composicion& suya = *e.ObtenerComposicion(ranura);
  for (const FamiliaCerramientos& particion : CERRAMIENTOS)
    for (int t = 0;
         particion.parte == f.parte && particion.contacto == Contacto::Particion && t < particion.Tipos();
         ++t)
      if (const composicion& c = *e.ObtenerComposicion(particion.ranuras[t]);
          c.Nombre == suya.Nombre && c.Nombre != SIN_DEFINIR && c.U_W_m2K == suya.U_W_m2K)
        return particion.limite;
  if (f.parte == Parte::Muro) return f.limite;
  return !e.ObtenerDatosGenerales().EsTerciario() && EsParteDeEdificio(e) ? "ParticionesIntMaxHz"
                                                                          : "ParticionesDUsoMax";
}

const char* LimiteU(const DatosHuecos& g) {
  constexpr const char* LIMITES[] = {"HuecosMax", "PuertasMax", "HuecosMax", "EscaparateMax"}; // by kind
  return LIMITES[ClaseSegunVidrio(g)];
}
