// Roofs, walls and floors: types with their areas, U values and renovation marks, out of the rows of
// CERRAMIENTOS.
#include "Edificio/cerramientos.h"
#include "Edificio/orientaciones.h"
#include "Edificio/textos.h"
#include "plataforma/texto.h"
#include "proyecto/tablas.h"
#include <algorithm>
#include <deque>
#include <utility>

namespace {
using R = FichaVariante;
using C = Construccion;

// Campos takes these by orientation number to fill the asterisk in the name of an area, so their
// order has to be that of NORTE, OESTE and the rest.
constexpr const char* ORIENTACIONES_FICHERO[] = {"norte", "oeste", "sur_oeste", "sur", "sur_este", "este"};

// What only one element has.
constexpr Campo<R> BUHARDILLA[] = {{"Renovacion_Buhardilla",
                                    dato<&C::Renovacion_Buhardilla1, &C::Renovacion_Buhardilla2>, 0, 0, "",
                                    NIVELES_RENOVACION}};
// The orientation of the other premises is limited to the first names of the list, as many as an
// exterior wall has orientations.
constexpr Campo<R> LOCAL[] = {
    {"Renovacion_Otro_Local", dato<&C::Renovacion_Otro_Local1, &C::Renovacion_Otro_Local2>, 0, 0, "",
     NIVELES_RENOVACION},
    {"Orientacion_Otro_Local", dato<&C::Orientacion_Otro_Local1, &C::Orientacion_Otro_Local2>, 0, 0, "",
     std::span(NOMBRES_ORIENTACION).first(MURO_EXT.orientaciones)}};
// The members stand in the order of the types: the first serves type 1, the second type 2. The 1
// after them is the number of decimals.
constexpr Campo<R> ENTERRADO[] = {{"Profundidad_muro_enterrado_m",
                                   dato<&C::Profundidad_muro_enterrado_m1, &C::Profundidad_muro_enterrado_m2>,
                                   1}};
constexpr const char* AISLAMIENTOS[] = {AISL_SIN, AISL_PERIFERICO, AISL_CONTINUO};
// Three members to a value, because floors on the ground go up to three types, where the other
// elements set apart here have two.
constexpr Campo<R> SOLERA[] = {
    {"Profundidad_suelo_enterrado_m",
     dato<&C::Profundidad_suelo_enterrado_m1, &C::Profundidad_suelo_enterrado_m2,
          &C::Profundidad_suelo_enterrado_m3>,
     1},
    {"Tipo_aislamiento_suelo",
     dato<&C::Tipo_aislamiento_suelo1, &C::Tipo_aislamiento_suelo2, &C::Tipo_aislamiento_suelo3>,
     palabra(AISLAMIENTOS, AISL_SIN)},
    {"D_Longitud_aislamiento_m",
     dato<&C::D_Longitud_aislamiento_m1, &C::D_Longitud_aislamiento_m2, &C::D_Longitud_aislamiento_m3>, 2},
    {"Ra_Resitencia_aislante_m2K_W",
     dato<&C::Ra_Resitencia_aislante_m2K_W1, &C::Ra_Resitencia_aislante_m2K_W2,
          &C::Ra_Resitencia_aislante_m2K_W3>,
     2}};
constexpr Campo<R> LOCAL_SUELO[] = {{"Renovacion_Otro_Local_suelo",
                                     dato<&C::Renovacion_Otro_Local_suelo1, &C::Renovacion_Otro_Local_suelo2>,
                                     0, 0, "", NIVELES_RENOVACION}};
constexpr struct {
  // Campos compares it with ranuras[0], so it has to be the slot of the first type in its row; the
  // slot of a later type would not match.
  int ranura; // behind the U of this one
  std::span<const Campo<R>> campos;
} APARTE[] = {{Ranura::TechoVent2, BUHARDILLA},
              {Ranura::MuroExt6, LOCAL},
              {Ranura::MuroTerr1, ENTERRADO},
              {Ranura::SueloTerr1, SOLERA},
              {Ranura::MuroExt8, LOCAL_SUELO}};

// A field takes a function: one for each family of areas and orientation, and for each row.
template <std::size_t I> Valor metros(R& f, int tipo) {
  return &f.Area(*FAMILIAS_AREAS[I / 6], tipo, int(I % 6));
}
// Types count from 1 and slots from 0, so type 1 reads ranuras[0]. A type of 0 would read before
// the row.
template <std::size_t I> Valor u(R& f, int tipo) { return &f.U[CERRAMIENTOS[I].ranuras[tipo - 1]]; }
template <std::size_t I> Valor reh(R& f, int tipo) { return &f.Reh[CERRAMIENTOS[I].ranuras[tipo - 1]]; }

// Makes one function for each pair of family and orientation at compile time. A plain function
// pointer has no room for the row it belongs to, so the row is built into the function; entry 6 *
// i + o belongs to family i and orientation o.
constexpr auto METROS = []<std::size_t... I>(std::index_sequence<I...>) { return std::array{&metros<I>...}; }
(std::make_index_sequence<6 * std::size(FAMILIAS_AREAS)>());
// The same for the rows of CERRAMIENTOS, with the U value first and the renovation mark second.
// The position in this array is that of the row, which Campos gets by subtracting pointers.
constexpr auto VALORES = []<std::size_t... I>(std::index_sequence<I...>) {
  return std::array{std::pair(&u<I>, &reh<I>)...};
}
(std::make_index_sequence<std::size(CERRAMIENTOS)>());

// Of the elements whose types come and go together: areas, perimeters, U values, marks.
std::vector<Campo<R>> Campos(int C::*ultimo) {
  // A field keeps only a pointer to its name, so the names have to outlive the call. A deque
  // leaves its strings in place as it grows; a vector would move them and leave earlier pointers
  // dangling.
  static std::deque<std::string> nombres;
  std::vector<Campo<R>> campos;
  const auto areas = [&](const FamiliaAreas* familia, int decimales) {
    if (!familia) return;
    // The family is found by its address, so the pointer has to be one of FAMILIAS_AREAS.
    // MURO_EXT_VAR starts at OESTE and gets no field for the north; a null family adds nothing.
    const auto i = std::ranges::find(FAMILIAS_AREAS, familia) - FAMILIAS_AREAS;
    for (int o = familia == &MURO_EXT_VAR ? OESTE : NORTE; o < familia->orientaciones; ++o)
      campos.push_back(
          {nombres.emplace_back(Sustituir(familia->nombre, "*", ORIENTACIONES_FICHERO[o])).c_str(),
           METROS[6 * i + o], decimales});
  };
  // Pointers into the table and not copies: the position of a row is worked out from them below.
  std::vector<const FamiliaCerramientos*> filas;
  for (const FamiliaCerramientos& f : CERRAMIENTOS)
    if (f.ultimo == ultimo) filas.push_back(&f);

  // The passes from here on set the order of the fields in the file: areas with their portions row
  // by row, then all perimeters, then U values with their extra fields, then marks. Joining the
  // loops would change the format.
  for (const auto* f : filas) areas(f->areas, 1), areas(f->porcion, 1);
  for (const auto* f : filas) areas(f->perimetro, 1);
  for (const auto* f : filas) {
    campos.push_back({f->u, VALORES[f - CERRAMIENTOS].first, 2});
    for (const auto& a : APARTE)
      if (a.ranura == f->ranuras[0]) campos.insert(campos.end(), a.campos.begin(), a.campos.end());
  }
  // Two rounds over the rows, so that marks with detras set follow all the others, wherever their
  // row stands in the table. Rows without a mark are left out.
  for (const bool detras : {false, true})
    for (const auto* f : filas)
      if (f->reh && f->detras == detras)
        campos.push_back({f->reh, VALORES[f - CERRAMIENTOS].second, {.marcas = COMO_EL_PRIMERO}});
  return campos;
}

constexpr Campo<R> COLOR_CUBIERTAS[] = {{"NColorCubiertasExt", dato<&C::NColorCubiertasExt>, indice(2)}};
constexpr Campo<R> COLOR_MUROS[] = {{"NColorMurosExt", dato<&C::NColorMurosExt>, indice(2)}};

// Filled at program start and not at compile time, and therefore defined ahead of the families,
// whose spans take address and length from them. They must not change afterwards.
const std::vector<Campo<R>> CUBIERTA_HZ = Campos(&C::UltimaCubiertaHz),
                            CUBIERTA_INCLINADA = Campos(&C::UltimaCubiertaIncl),
                            CUBIERTA_OTRA = Campos(&C::UltimaCubiertaOtra),
                            MURO_EXTERIOR = Campos(&C::UltimoMuroExt), MURO_OTRO = Campos(&C::UltimoMuroOtro),
                            SUELO_TERRENO = Campos(&C::UltimoSueloTerreno),
                            SUELO_OTRO = Campos(&C::UltimoSueloOtro);

// The number is the most types a family may have. It has to agree with the slots in its rows and
// the members listed in its fields, as both are picked by type without a check.
const FamiliaFichero FAMILIAS_CUBIERTAS[] = {
    {"CubiertasHz", "CubiertaHz", 3, &R::UltimaCubiertaHz, CUBIERTA_HZ},
    {"CubiertasIncl", "CubiertaIncl", 3, &R::UltimaCubiertaIncl, CUBIERTA_INCLINADA},
    {"CubiertasOtras", "CubiertaOtras", 2, &R::UltimaCubiertaOtra, CUBIERTA_OTRA}};
const FamiliaFichero FAMILIAS_MUROS[] = {{"MurosExt", "MuroExt", 5, &R::UltimoMuroExt, MURO_EXTERIOR},
                                         {"MurosOtros", "Muro_otro", 2, &R::UltimoMuroOtro, MURO_OTRO}};
const FamiliaFichero FAMILIAS_SUELOS[] = {
    {"SuelosTerreno", "Suelo_terreno", 3, &R::UltimoSueloTerreno, SUELO_TERRENO},
    {"SuelosOtros", "Suelo_otro", 2, &R::UltimoSueloOtro, SUELO_OTRO}};
} // namespace

const SeccionFichero CUBIERTAS{"Cubiertas", COLOR_CUBIERTAS, FAMILIAS_CUBIERTAS};
const SeccionFichero MUROS{"Muros", COLOR_MUROS, FAMILIAS_MUROS};
// Floors have no value outside their types, where roofs and walls have a colour.
const SeccionFichero SUELOS{"Suelos", {}, FAMILIAS_SUELOS};
