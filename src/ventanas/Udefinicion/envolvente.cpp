// Chapters of the envelope: walls, roofs, floors, thermal bridges.
#include "Edificio/cerramientos.h"
#include "Edificio/orientaciones.h"
#include "plataforma/texto.h"
#include "Udefinicion.h"
#include <algorithm>

namespace {
using R = EdificioListado;
using C = Construccion;
// With siHay a zero measure is left out of a listing. LARGO rounds to whole metres, but a
// comparison of 12.2 and 12.4 adds a decimal until the two differ.
constexpr FormaRenglon M2{" m2", 2, true}, METROS{" m", 2, true}, LARGO{" m", 0, true}, PSI{" W/mK", 2, true};

constexpr const char* COLORES[] = {"Claro/pastel", "Medio", "Oscuro"};
// Indexed from 0 by the member that `renovacion` points to: 2 gives "1 renov/h". A code beyond the
// last gives an empty text.
constexpr const char* RENOVACIONES[] = {"0 renov/h", "0,5 renov/h", "1 renov/h", "5 renov/h", "10 renov/h"};
} // namespace

struct FamiliaListada {
  const char* titulo; // '#' stands for the type
  int tipos;
  // Serves as the key of the family: it is compared with FamiliaCerramientos::ultimo to find the
  // elements that belong under this title, and its value is not read here.
  int C::*ultimo; // of its elements
};

namespace {
// The order counts beyond the layout: Muros tests MUROS[0] and Cubiertas the first two of
// CUBIERTAS to decide on the colour line.
constexpr FamiliaListada MUROS[] = {{"Muro Exterior # : ", 5, &C::UltimoMuroExt},
                                    {"Otros muros # : ", 2, &C::UltimoMuroOtro}},
                         CUBIERTAS[] = {{"Cubierta Hz. Exterior # : ", 3, &C::UltimaCubiertaHz},
                                        {"Cubierta Incl. Exterior # : ", 3, &C::UltimaCubiertaIncl},
                                        {"Otros cubiertas # : ", 2, &C::UltimaCubiertaOtra}},
                         SUELOS[] = {{"Suelo Terreno # : ", 3, &C::UltimoSueloTerreno},
                                     {"Otros suelos # : ", 2, &C::UltimoSueloOtro}};
constexpr Renglon<R> COLOR_MUROS[] = {{"Color muros exteriores", codigo<COLORES, &C::NColorMurosExt>}},
                     COLOR_CUBIERTAS[] = {
                         {"Color cubiertas exteriores", codigo<COLORES, &C::NColorCubiertasExt>}};

// Floors on the ground, before their perimeter and behind their construction.
constexpr Renglon<R> PROFUNDIDAD_SOLERA[] = {
    {"Profundidad Suelo",
     valor<&C::Profundidad_suelo_enterrado_m1, &C::Profundidad_suelo_enterrado_m2,
           &C::Profundidad_suelo_enterrado_m3>,
     METROS}};
// Each row names one member for each of the three types, and valor takes number tipo - 1: type 2
// reads D_Longitud_aislamiento_m2.
constexpr Renglon<R> AISLAMIENTO_SOLERA[] = {
    {"Tipo Aislamiento Suelo",
     valor<&C::Tipo_aislamiento_suelo1, &C::Tipo_aislamiento_suelo2, &C::Tipo_aislamiento_suelo3>},
    {"Anchura aislamiento perimetral",
     valor<&C::D_Longitud_aislamiento_m1, &C::D_Longitud_aislamiento_m2, &C::D_Longitud_aislamiento_m3>,
     METROS},
    {"Resistencia aislamiento perimetral",
     valor<&C::Ra_Resitencia_aislante_m2K_W1, &C::Ra_Resitencia_aislante_m2K_W2,
           &C::Ra_Resitencia_aislante_m2K_W3>,
     {" m2K/W", 2, true}},
};

// One of its areas, or that of the room behind, is above 0; a partition, which has none, has a U value.
bool EnUso(const R& r, const FamiliaCerramientos& f, int tipo) {
  // Types count from 1 and slots from 0, here and in ListarCerramiento.
  if (!f.areas) return r.edificio.ObtenerComposicion(f.ranuras[tipo - 1])->U_W_m2K > 0;
  if (f.contacto == Contacto::Local && EnUso(r, PielDe(f), tipo)) return true;
  // `porcion` may be null, which the loop condition checks before it reads the orientations.
  for (const FamiliaAreas* areas : {f.areas, f.porcion})
    for (int o = 0; areas && o < areas->orientaciones; ++o)
      if (r.Area(*areas, tipo, o) > 0) return true;
  return false;
}

bool EnUso(const R& r, const FamiliaListada& familia) {
  // The key test sits in the loop condition, so elements of other families are passed over without
  // a turn.
  for (const FamiliaCerramientos& f : CERRAMIENTOS)
    for (int tipo = 1; f.ultimo == familia.ultimo && tipo <= f.Tipos(); ++tipo)
      if (EnUso(r, f, tipo)) return true;
  return false;
}

// Thermal bridges
bool ConPilares(const R& r) {
  return r.Long_pilares_Norte + r.Long_pilares_Oeste + r.Long_pilares_SurOeste + r.Long_pilares_Sur +
             r.Long_pilares_SurEste + r.Long_pilares_Este >
         0;
}
// Pillars in one building are enough, so that their loss, width and slab thickness are also set
// against a building without them.
bool HayPilares(const R& a, const R& b) { return ConPilares(a) || ConPilares(b); }

constexpr Renglon<R> PUENTES[] = {
    {"Longitud puentes forjados", valor<&C::Perimetro_forjados>, LARGO},
    {"Perdida lineal puentes forjados", valor<&C::U_L_Puentes_forjados>, PSI},
    {"Longitud puentes cubiertas", valor<&C::Perimetro_cubiertas>, LARGO},
    {"Perdida lineal puentes cubiertas", valor<&C::U_L_Puentes_cubiertas>, PSI},
    {"Longitud puentes suelo exterior", valor<&C::Perimetro_suelo_ext>, LARGO},
    {"Perdida lineal puentes suelo exterior", valor<&C::U_L_Puentes_suelo_exterior>, PSI},
    {"Longitud puentes esquinas verticales", valor<&C::Longitud_esquinas_sal_menos_ent>, LARGO},
    {"Perdida lineal puentes esquinas verticales", valor<&C::U_L_Puentes_esquina_saliente>, PSI},
    {"Longitud puentes huecos", valor<&C::Perimetro_huecos>, LARGO},
    {"Perdida lineal puentes huecos", valor<&C::U_L_Puentes_ventanas>, PSI},
    {"Longitud puentes suelo terreno", valor<&C::Perimetro_suelo_terreno>, LARGO},
    {"Perdida lineal puentes suelo terreno", valor<&C::U_L_Puentes_suelo_terreno>, PSI},
    {"Longitud puentes pilares N", valor<&C::Long_pilares_Norte>, LARGO},
    {"Longitud puentes pilares O", valor<&C::Long_pilares_Oeste>, LARGO},
    {"Longitud puentes pilares SO", valor<&C::Long_pilares_SurOeste>, LARGO},
    {"Longitud puentes pilares S", valor<&C::Long_pilares_Sur>, LARGO},
    {"Longitud puentes pilares SE", valor<&C::Long_pilares_SurEste>, LARGO},
    {"Longitud puentes pilares E", valor<&C::Long_pilares_Este>, LARGO},
    {"Perdida lineal puentes pilares", valor<&C::U_L_Puentes_pilares>, PSI, HayPilares},
    {"Anchura pilar", valor<&C::Anchura_pilar>, METROS, HayPilares},
    {"Espesor forjados", valor<&C::Espesor_forjado>, METROS, HayPilares},
};
} // namespace

// Writes one type of one element: areas by orientation, perimeter, then U value with composition
// and layers. Ground floors add their depth before the perimeter and their insulation after the
// construction. An element towards a room goes on with the skin of that room by calling itself,
// and ends with its airtightness.
void TFDefinicion::ListarCerramiento(const FamiliaCerramientos& f, int tipo) {
  // The caption carries a '*' that becomes the letter of the orientation. The temporary string
  // lives until Comparar returns, so passing its c_str() holds.
  const auto medida = [&](const char* rotulo, const FamiliaAreas& areas, int o, const FormaRenglon& forma) {
    Comparar(Sustituir(rotulo, "*", LETRAS_ORIENTACION[o]).c_str(), a.Area(areas, tipo, o),
             b.Area(areas, tipo, o), forma);
  };
  for (int o = 0; f.areas && o < f.areas->orientaciones; ++o) {
    medida(f.rotulo, *f.areas, o, M2);
    // The part follows its own area at once, except that MURO_EXT_VAR has no line for the north.
    if (f.porcion && (f.porcion != &MURO_EXT_VAR || o != NORTE)) medida(f.rotuloParte, *f.porcion, o, M2);
  }
  const bool solera = f.parte == Parte::Suelo && f.contacto == Contacto::Terreno;
  if (solera) Comparar<R>(PROFUNDIDAD_SOLERA, a, b, tipo);
  // A perimeter is a single value, read at orientation 0.
  if (f.perimetro) medida(f.rotuloParte, *f.perimetro, 0, METROS);
  const int ranura = f.ranuras[tipo - 1];
  // The pointers select CompararCerramiento, which takes the caption as the suffix of its own
  // lines and sets its own format; the empty one here goes unused.
  Comparar(f.rotuloU, a.edificio.ObtenerComposicion(ranura), b.edificio.ObtenerComposicion(ranura), {});
  if (solera) Comparar<R>(AISLAMIENTO_SOLERA, a, b, tipo);
  if (f.contacto != Contacto::Local) return;
  ListarCerramiento(PielDe(f), tipo);
  const auto nivel = [&](const R& r) { return TextoCodigo(RENOVACIONES, r.*f.renovacion[tipo - 1]); };
  Comparar("Nivel estanqueidad No hab/Ext", nivel(a), nivel(b), {});
}

void TFDefinicion::ListarCerramientos(std::span<const FamiliaListada> familias) {
  // Place under the title: first the elements with `detras` at 0, then those at 1, and partitions
  // last.
  const auto puesto = [](const FamiliaCerramientos& f) {
    return f.contacto == Contacto::Particion ? 2 : f.detras;
  };
  for (const FamiliaListada& familia : familias)
    for (int tipo = 1; tipo <= familia.tipos; ++tipo) {
      // Set without `siempre`, so a type that neither building uses leaves no title.
      Titulo(Sustituir(familia.titulo, "#", std::to_string(tipo)));
      // Three passes over the table, one for each place, sort the elements and keep the table's
      // order within a place.
      for (int i = 0; i < 3; ++i)
        for (const FamiliaCerramientos& f : CERRAMIENTOS) {
          // The skin of a room is written by ListarCerramiento together with the element before
          // it; taken here as well it would appear twice.
          if (f.ultimo != familia.ultimo || f.contacto == Contacto::PielLocal || puesto(f) != i) continue;
          // Use in one building is enough, so an element that the other lacks still shows as a
          // difference.
          if (!EnUso(a, f, tipo) && !EnUso(b, f, tipo)) continue;
          if (f.subtitulo) EscribirTexto(std::string(5, ' ') + f.subtitulo);
          ListarCerramiento(f, tipo);
        }
    }
}

void TFDefinicion::Muros() {
  Titulo("Muros exteriores : ");
  // If no exterior wall is in use, this title is never written: ListarCerramientos replaces it
  // with its own.
  if (EnUso(a, MUROS[0]) || EnUso(b, MUROS[0])) Comparar<R>(COLOR_MUROS, a, b);
  ListarCerramientos(MUROS);
}

void TFDefinicion::Cubiertas() {
  Titulo("Cubiertas exteriores : ");
  // Only the horizontal and sloping exterior roofs call for a colour; the third family does not
  // count.
  if (std::any_of(CUBIERTAS, CUBIERTAS + 2, [&](auto& f) { return EnUso(a, f) || EnUso(b, f); }))
    Comparar<R>(COLOR_CUBIERTAS, a, b);
  ListarCerramientos(CUBIERTAS);
}

void TFDefinicion::Suelos() { ListarCerramientos(SUELOS); }

void TFDefinicion::PuentesTermicos() {
  Titulo("Puentes Termicos : ", true);
  Comparar<R>(PUENTES, a, b);
}
