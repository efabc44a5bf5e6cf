// The U of an element: its own surface resistances, and the unheated room, crawl space or ground behind it.
#include "Ufunbas/u_cerramiento.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/terreno.h"
#include "Ufunbas/transmitancias.h"
#include <cmath>

namespace {
// Adds the areas of one type over all the rooms of the building, so the ratios and B' below are
// those of the whole building and not of a room.
float Sumar(const Edificio& e, const FamiliaAreas& familia, int tipo) {
  float suma = 0;
  for (int i = 0; i < e.NumeroRecintos(); ++i) suma += e.ObtenerRecinto(i)->Area(familia, tipo);
  return suma;
}

// Twice the area by the perimeter; without one the floor is a square.
float DimensionCaracteristica(double area, double perimetro) {
  // A square of area 100 has a perimeter of 40, hence 2 * 100 / 40 = 5, which is also sqrt(100) /
  // 2.
  return float(perimetro > 0 ? 2 * area / perimetro : std::sqrt(area) / 2);
}

// The class of insulation is judged with `sinMejorar`, the U before any added resistance, and only
// the final product uses the improved `u`. An improvement therefore never changes the column of
// the table.
float CalcularUReducidaNoHabitable(const Edificio& e, const FamiliaCerramientos& f, int tipo,
                                   double sinMejorar, float u) {
  const FamiliaCerramientos& piel = PielDe(f);
  const float dentro = Sumar(e, *f.areas, tipo), fuera = Sumar(e, *piel.areas, tipo);
  const double exterior = e.ObtenerComposicion(piel.ranuras[tipo - 1])->U_W_m2K;
  // Within 20% both count as equal: a partition of 0.5 is better insulated than a skin of 0.7, as
  // 0.6 < 0.7, but equal to one of 0.58.
  const char* aislado = sinMejorar * 1.2 < exterior   ? "+ Aislado"
                        : exterior * 1.2 < sinMejorar ? "- Aislado"
                                                      : "= Aislado";
  const char* aire = e.ObtenerConstruccion().*f.renovacion[tipo - 1] > 2 ? "Muy Vent" : "Poco Vent";
  // An outer skin that nobody gave is a tenth of the partition.
  return TFunBas::InterpolarFactorReduccion(fuera > 0 ? dentro / fuera : 10, aislado, aire) * u;
}

// Only the buried floor uses `u`, without its 0.17 of surface films. The shallow slab depends on
// its B' and its edge insulation alone.
float CalcularUSueloTerreno(const Edificio& e, int tipo, float b, double u) {
  const Construccion& c = e.ObtenerConstruccion();
  const Solera& s = SOLERAS[tipo - 1];
  if (c.*s.profundidad > 0.5f)
    return TFunBas::InterpolarUSueloEnterrado(float(1 / u - 0.17), c.*s.profundidad, b);
  const bool continuo = c.*s.aislamiento == AISL_CONTINUO;
  if (!continuo && c.*s.aislamiento != AISL_PERIFERICO) return TFunBas::InterpolarUSueloTerreno(0, 0, b);
  // Continuous insulation is read as the widest strip of the table, 1.5 m.
  return TFunBas::InterpolarUSueloTerreno(c.*s.resistencia, continuo ? 1.5f : c.*s.ancho, b);
}

// Less, for what lies behind; 0: the open air, or nothing colder.
float Reducir(const Edificio& e, const FamiliaCerramientos& f, int tipo, double sinMejorar, float u) {
  if (f.contacto == Contacto::Local) return CalcularUReducidaNoHabitable(e, f, tipo, sinMejorar, u);
  // Comes before the perimeter test because the wall table needs a depth and no B'.
  if (f.parte == Parte::Muro && f.contacto == Contacto::Terreno)
    return TFunBas::InterpolarUMuroTerreno(float(1 / double(u) - 0.13),
                                           e.ObtenerConstruccion().*PROFUNDIDAD_MUROS[tipo - 1]);
  if (!f.perimetro) return 0;
  const float b = DimensionCaracteristica(Sumar(e, *f.areas, tipo), Sumar(e, *f.perimetro, tipo));
  if (f.contacto == Contacto::Terreno) return CalcularUSueloTerreno(e, tipo, b, u);
  const double rs = e.ObtenerConstruccion().TextoSi == "Si" ? 0.13 + 0.04 : f.rs; // as this U has them
  return TFunBas::InterpolarUSueloVacioSanitario(b, float(1 / double(u) - rs));
}
} // namespace

// Exchanges the surface films first and adds the improvement afterwards. With u 0.5 and an f.rs of
// 0.26, the resistance goes from 2 to 2.09 and U to 0.478; an added 1 leaves 0.324. A U that is
// not above 0 returns both values as 0.
UElemento CalcularUElemento(const Edificio& e, int ranura, float anadida) {
  const double u = e.ObtenerComposicion(ranura)->U_W_m2K;
  if (!(u > 0)) return {};
  const FamiliaCerramientos& f = CerramientoDe(ranura);
  const bool rebasar = f.rs > 0 && e.ObtenerConstruccion().TextoSi != "Si";
  const double suya = rebasar ? 1 / (1 / u - 0.13 - 0.04 + f.rs) : u, mejorada = 1 / (1 / suya + anadida);
  UElemento r{float(mejorada)};
  r.reducida = Reducir(e, f, f.TipoDe(ranura), suya, r.propia);
  return r;
}

float UCerramiento(const Edificio& e, int ranura) {
  const FamiliaCerramientos& f = CerramientoDe(ranura);
  // Without area there is neither a ratio nor a B' to look up, so it stops before the tables are
  // read.
  if ((f.contacto == Contacto::Local || f.perimetro) && Sumar(e, *f.areas, f.TipoDe(ranura)) == 0) return 0;
  const UElemento u = CalcularUElemento(e, ranura);
  // Between two rooms the films are the construction's own.
  const float propia = f.contacto == Contacto::Particion ? e.ObtenerComposicion(ranura)->U_W_m2K : u.propia;
  // A `reducida` of 0 means that nothing was reduced, not that U is 0.
  return u.reducida != 0 ? u.reducida : propia;
}
