// Thermal-bridge lengths and building height, estimated from the envelope areas of the zones.
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/numerico.h"
#include "Ufunbas/puentes_termicos.h"
#include <algorithm>

namespace {

// Areas of one zone, or of all; m2 and m3.
struct Totales {
  float volumen = 0, habitable = 0;
  float sueloTerreno = 0, sueloExterior = 0, sueloAdiabatico = 0, sueloOtro = 0;
  float cubierta = 0, cubiertaVentilada = 0, cubiertaAdiabatica = 0;
  float muro = 0, muroAdiabatico = 0;
  // In the order of longitudPilares, which is read with the same index.
  float muroOrientacion[6] = {};
};

// Adds to what t holds: called for one zone after another it gives the building, and on a fresh
// Totales a single zone.
void anadir(Totales& t, const Recinto& zona) {
  t.volumen += zona.Volumen_total_m3;
  t.habitable += zona.Suelo_habitable_m2;
  const auto sumar = [&](Parte parte, Contacto contacto) { return SumarAreas(zona, parte, contacto); };
  t.sueloTerreno += sumar(Parte::Suelo, Contacto::Terreno);
  t.sueloExterior += sumar(Parte::Suelo, Contacto::Exterior);
  t.sueloAdiabatico += sumar(Parte::Suelo, Contacto::Medianera);
  t.sueloOtro += sumar(Parte::Suelo, Contacto::Local) + sumar(Parte::Suelo, Contacto::Sanitario);
  t.cubierta += sumar(Parte::Cubierta, Contacto::Exterior);
  t.cubiertaVentilada += sumar(Parte::Cubierta, Contacto::Local);
  t.cubiertaAdiabatica += sumar(Parte::Cubierta, Contacto::Medianera);
  // Walls to other rooms and to the ground count as facade here, but the split by orientation
  // below takes only exterior ones, so its six parts may add up to less than muro.
  t.muro += sumar(Parte::Muro, Contacto::Exterior) + sumar(Parte::Muro, Contacto::Local) +
            sumar(Parte::Muro, Contacto::Terreno);
  t.muroAdiabatico += sumar(Parte::Muro, Contacto::Medianera);
  for (int o = 0; o < 6; ++o)
    for (int k = 1; k <= MURO_EXT.tipos; ++k) t.muroOrientacion[o] += zona.Muro_ext_m2(k, o);
}

// Derives a typical storey from the totals. With 600 m³, 240 m² habitable and 120 m² of lowest
// floors, a storey is 2.5 m high and there are 2 of them.
struct Medidas {
  Totales total;
  float alturaPlanta = 0, plantas = 1; // 0 without habitable floor
  float suelos = 0;                    // m2 of one storey

  explicit Medidas(const Edificio& edificio) {
    for (int i = 0; i < edificio.NumeroRecintos(); ++i) anadir(total, *edificio.ObtenerRecinto(i));
    suelos = total.sueloTerreno + total.sueloExterior + total.sueloAdiabatico + total.sueloOtro;
    if (total.habitable > 0) alturaPlanta = total.volumen / total.habitable;
    // Never less than one storey, even if the floors entered exceed the habitable area; without
    // floors it stays at 1.
    if (suelos != 0) plantas = std::max(total.habitable / suelos, 1.0f);
  }
};

// A damaged file may hold a negative area.
float perimetroCuadrado(float area) { return area > 0 ? 4 * std::sqrt(double(area)) : 0; }
// The zone's share of a length, in proportion to area. A total of 0 gives 0 instead of a division
// by zero.
float parte(float longitud, float zona, float total) { return total > 0 ? longitud * zona / total : 0; }

constexpr float Construccion::*longitudPilares[6] = {
    &Construccion::Long_pilares_Norte,    &Construccion::Long_pilares_Oeste,
    &Construccion::Long_pilares_SurOeste, &Construccion::Long_pilares_Sur,
    &Construccion::Long_pilares_SurEste,  &Construccion::Long_pilares_Este};

// Whole metres for all groups together: three windows of 1.2 by 1 m have 13.2 m, stored as 13.
float PerimetroHuecos(const Edificio& edificio) {
  float total = 0;
  for (int i = 0; i < edificio.NumeroHuecos(); ++i) {
    const Huecos& h = *edificio.ObtenerHuecos(i);
    int ventanas = 0;
    for (const ColumnaHuecos& columna : h.Columnas) ventanas += columna.NumeroVentanas();
    total += 2 * (h.Alto_m + h.Ancho_m) * ventanas;
  }
  return std::trunc(total);
}

} // namespace

// Storeys needn't be whole: 180 m² habitable over floors of 120 m² make 1.5. The result is 0
// without habitable floor.
float TFunBas::EstimarAlturaEdificio(const Edificio& edificio) {
  const Medidas m(edificio);
  return m.plantas * m.alturaPlanta;
}

// Lengths are replaced only in the estimated mode, so those typed by the user survive.
void TFunBas::EstimarLongitudesPuentesTermicos(Edificio& edificio) {
  if (edificio.ObtenerConstruccion().Longitud_puentes_termicos_modo != PT_ESTIMADOS) return;
  const Medidas m(edificio);
  // Written as a negation so that NaN leaves here too; the height divides the wall areas below.
  if (!(m.alturaPlanta > 0)) return;

  const Totales& t = m.total;
  // Each kind of floor is taken as a square of its own: 100 m² have a perimeter of 40 m.
  const float terreno = perimetroCuadrado(t.sueloTerreno), exterior = perimetroCuadrado(t.sueloExterior),
              adiabatico = perimetroCuadrado(t.sueloAdiabatico), otro = perimetroCuadrado(t.sueloOtro);
  // Metres of wall added up over all storeys: 300 m² at 2.5 m a storey are 120 m, or 60 m on each
  // of two.
  const float muros = t.muro / m.alturaPlanta, medianeras = t.muroAdiabatico / m.alturaPlanta;
  // A number of pillars, not a length: a perimeter of 40 m gives 7, and one of 12 m or less gives
  // none.
  const float pilares = std::max((terreno + otro + exterior + adiabatico) * 0.25f - 3, 0.0f);

  // The lengths stored are the shares of the last zone; buildings of today have one.
  Totales z;
  anadir(z, *edificio.ObtenerRecinto(edificio.NumeroRecintos() - 1));
  const float muro = parte(muros, z.muro, t.muro),
              medianera = parte(medianeras, z.muroAdiabatico, t.muroAdiabatico);
  const float altura = m.alturaPlanta * m.plantas;
  // The part of the walls that isn't shared with neighbours; it scales down pillars and corners.
  // The test avoids 0 / 0.
  const float sinMedianera = muro > 0 ? muro / (muro + medianera) : 0;

  // A copy that keeps the other fields; the building sees the new lengths only when it is assigned
  // at the end.
  Construccion c = edificio.ObtenerConstruccion();
  const float pilaresZona = parte(pilares, z.muro, t.muro) * altura * sinMedianera;
  for (int o = 0; o < 6; ++o)
    c.*longitudPilares[o] = std::trunc(parte(pilaresZona, z.muroOrientacion[o], t.muro));
  // Four corners along the whole height: at 5 m, with a quarter of the walls shared, 4 * 5 * 0.75
  // = 15 m.
  c.Longitud_esquinas_sal_menos_ent = std::trunc(parte(4, muro, muros) * altura * sinMedianera);

  const auto metros = [](double x) { return std::trunc(float(x) + 0.01f); }; // 12 m aren't 11.9999
  c.Perimetro_suelo_terreno = metros(parte(terreno, z.sueloTerreno, t.sueloTerreno));
  c.Perimetro_cubiertas = metros(parte(perimetroCuadrado(t.cubierta), z.cubierta, t.cubierta));
  c.Perimetro_suelo_ext = metros(parte(exterior, z.sueloExterior, t.sueloExterior));

  // Beside neighbours the squares are longer than the facades, and no slab front would be left.
  const bool vecinos = t.muroAdiabatico + t.cubiertaAdiabatica + t.sueloAdiabatico > 0;
  // With neighbours, the edge is the facade of one storey cut to the floor's share of it: 120 m
  // over 2 storeys, for 60 of 120 m², give 30 m. When total is 0 the quotient may be NaN, but
  // parte then returns 0 without using it.
  const auto borde = [&](float zona, float total) {
    return parte(vecinos ? muros / m.plantas * std::min(total / m.suelos, 1.0f) : perimetroCuadrado(total),
                 zona, total);
  };
  const float sueloOtro = borde(z.sueloOtro, t.sueloOtro);
  // Facade of all storeys less the edges of the lowest floors: two storeys of 60 m make 120, and
  // without the 60 on the ground 60 are left for the slab between them. The maximum keeps a wide,
  // low building from going negative. Edges towards other rooms come back at 0.6.
  c.Perimetro_forjados = metros(std::max(muro - borde(z.sueloTerreno, t.sueloTerreno) - sueloOtro -
                                             borde(z.sueloExterior, t.sueloExterior),
                                         0.0f) +
                                0.6 * (sueloOtro + borde(z.cubiertaVentilada, t.cubiertaVentilada)));
  c.Perimetro_huecos = PerimetroHuecos(edificio);
  edificio.AsignarConstruccion(c);
}
