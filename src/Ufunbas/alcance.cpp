#include "Ufunbas/alcance.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/propiedades_hueco.h"
#include <algorithm>

const ObraHE& ObraDe(const DatosGenerales& d) {
  if (d.Modo_trabajo == TRABAJO_NUEVO) return OBRA_NUEVA;
  const auto* obra = std::ranges::find(OBRAS_HE, d.TipoCalculoHE, &ObraHE::nombre);
  return obra == std::end(OBRAS_HE) ? std::end(OBRAS_HE)[-1] : *obra;
}

bool ComoNuevo(const DatosGenerales& d) {
  return d.Modo_trabajo == TRABAJO_NUEVO || d.TipoCalculoHE == HE_AMPLIACION;
}

bool ExigeN50(const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  return d.Modo_trabajo == TRABAJO_NUEVO && !d.EsTerciario() && e.ObtenerRecinto(0)->Suelo_habitable_m2 > 120;
}

bool EsParteDeEdificio(const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  if (!d.EsTerciario()) return d.EsPiso();
  const Recinto& zona = *e.ObtenerRecinto(0);
  return SumarAreas(zona, Parte::Cubierta, Contacto::Medianera) > 0 ||
         SumarAreas(zona, Parte::Suelo, Contacto::Medianera) > 0;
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
