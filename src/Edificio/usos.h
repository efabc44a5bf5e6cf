#pragma once
// The uses of a building. A new one is a row at the end, since files keep its place here, in
// DatosGenerales::Tipologia_edificio; hours that no other use has: HORARIOS in proyecto/usos.cpp.
#include <algorithm>
#include <array>

enum class ClaseUso { Unifamiliar, Bloque, Piso, Terciario }; // Piso: one dwelling in a block

struct UsoEdificio {
  const char* nombre;
  ClaseUso clase;
  const char* horario; // code of its hours and loads; "": those that somebody typed
  const char* perfil;  // as the registers call it
  bool cargaBaja;      // few people and machines: its reference needs less shade
  bool sinFreeCooling = false,
       sombraMedia = false; // the smallest shop; its walls: summer's and winter's mean
};

inline constexpr const char* HORARIO_VIVIENDA = "Residencial";
inline constexpr const char* HORARIO_TERCIARIO = "12hM"; // what somebody's own begins with

// clang-format off
inline constexpr auto USOS_EDIFICIO = [] {
  using enum ClaseUso;
  constexpr const char* VIVIENDA = "residencial-24h-baja";
  return std::to_array<UsoEdificio>({
    {"Vivienda Unifamiliar",              Unifamiliar, HORARIO_VIVIENDA, VIVIENDA, true},
    {"Edificios en Bloque",               Bloque,      HORARIO_VIVIENDA, VIVIENDA, true},
    {"Vivienda dentro de un Bloque",      Piso,        HORARIO_VIVIENDA, VIVIENDA, true},
    {"Terciario 8h Carga interna Baja",   Terciario,   "8hB",  "noresidencial-8h-baja",   true, true, true},
    {"Terciario 8h Carga interna Media",  Terciario,   "8hM",  "noresidencial-8h-media",  false},
    {"Terciario 8h Carga interna Alta",   Terciario,   "8hA",  "noresidencial-8h-alta",   false},
    {"Terciario 12h Carga interna Baja",  Terciario,   "12hB", "noresidencial-12h-baja",  true},
    {"Terciario 12h Carga interna Media", Terciario,   "12hM", "noresidencial-12h-media", false},
    {"Terciario 12h Carga interna Alta",  Terciario,   "12hA", "noresidencial-12h-alta",  false},
    {"Terciario 16h Carga interna Baja",  Terciario,   "16hB", "noresidencial-16h-baja",  true},
    {"Terciario 16h Carga interna Media", Terciario,   "16hM", "noresidencial-16h-media", false},
    {"Terciario 16h Carga interna Alta",  Terciario,   "16hA", "noresidencial-16h-alta",  false},
    {"Terciario 24h Carga interna Baja",  Terciario,   "24hB", "noresidencial-24h-baja",  true},
    {"Terciario 24h Carga interna Media", Terciario,   "24hM", "noresidencial-24h-media", false},
    {"Terciario 24h Carga interna Alta",  Terciario,   "24hA", "noresidencial-24h-alta",  false},
    {"Terciario Perfil Usuario",          Terciario,   "",     "perfildeusuario",         true}});
}();
// clang-format on

constexpr const UsoEdificio& UsoDe(int tipologia) {
  return USOS_EDIFICIO[std::clamp(tipologia, 0, int(USOS_EDIFICIO.size()) - 1)];
}
constexpr int PrimerUso(ClaseUso clase) {
  return int(std::ranges::find(USOS_EDIFICIO, clase, &UsoEdificio::clase) - USOS_EDIFICIO.begin());
}
inline constexpr int USO_PROPIO =
    int(std::ranges::find_if(USOS_EDIFICIO, [](const UsoEdificio& u) { return !*u.horario; }) -
        USOS_EDIFICIO.begin());
