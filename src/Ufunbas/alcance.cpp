#include "Ufunbas/alcance.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/indicadores_he1.h"
#include <algorithm>
#include <string_view>

namespace {
constexpr float SUPERFICIE_HE0 = 50; // m²; smaller extensions and changes of use are free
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
} // namespace

const char* NombreObra(const DatosGenerales& d) { return ObraDe(d).nombre; }

bool ComoNuevo(const DatosGenerales& d) {
  const ObraHE& o = ObraDe(d);
  return &o == &OBRA_NUEVA || o.nombre == std::string_view(HE_AMPLIACION);
}

bool EsParteDeEdificio(const Edificio& e) {
  constexpr int VIVIENDA_EN_BLOQUE = 2;
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  if (!d.EsTerciario()) return d.Tipologia_edificio == VIVIENDA_EN_BLOQUE;
  const Recinto& zona = *e.ObtenerRecinto(0);
  return SumarAreas(zona, Parte::Cubierta, Contacto::Medianera) > 0 ||
         SumarAreas(zona, Parte::Suelo, Contacto::Medianera) > 0;
}

AlcanceHE AlcanceDe(const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  const ObraHE& o = ObraDe(d);
  const bool nuevo = &o == &OBRA_NUEVA, reforma = o.elementos == ElementosHE::Marcados;
  const float superficie = e.ObtenerRecinto(0)->Suelo_habitable_m2;
  // The generation of a flat isn't the building's, nor does its use change with that of one premises.
  const bool entero = nuevo || !EsParteDeEdificio(e);
  AlcanceHE a;
  a.HE0 = o.HE0 && (nuevo || reforma || superficie > SUPERFICIE_HE0);
  a.K = o.conjunto && !(EsComercio(d) && Compacidad(e) > COMPACIDAD_COMERCIO);
  a.sol = o.conjunto;
  a.n50 = nuevo && !d.EsTerciario() && superficie > SUPERFICIE_N50;
  a.elementos = o.elementos;
  a.HE3 = d.EsTerciario() && o.elementos != ElementosHE::Ninguno && (!reforma || d.IluminacionHE3 == "Si");
  a.HE4 = o.HE4 && entero;
  a.HE5 = (o.HE5 && (entero || d.TipoCalculoHE == HE_AMPLIACION)) || d.RehabIntegralHE5 == "Si";
  return a;
}

// Neighbours above and below are no party wall: their floors part two uses.
const char* LimiteU(const Edificio& e, int ranura) {
  const FamiliaCerramientos& f = CerramientoDe(ranura);
  if (f.contacto != Contacto::Medianera || f.parte == Parte::Muro) return f.limite;
  return e.ObtenerDatosGenerales().EsTerciario() ? "ParticionesDUsoMax" : "ParticionesIntMaxHz";
}
