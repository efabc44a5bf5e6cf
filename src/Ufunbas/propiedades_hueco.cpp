/*
 * Gives a window group its defaults and fills in the values of its glass, frame, joints and
 * shutter box from constant tables, by the indices kept in the group. Everything is written in
 * place. Glass and frame have separate values for skylights, so both must be applied again when
 * Tipo_de_hueco changes. An index outside their tables leaves the stored value alone, which is how
 * typed values survive. Changing the frame also renews the joint's permeability, and adjusting the
 * box also renews its leakage.
 */
#include "Ufunbas/propiedades_hueco.h"
#include "Edificio/orientaciones.h"
#include "Edificio/textos.h"
#include "Edificio/valores_defecto.h"
#include "Ufunbas/codigos.h"
#include <algorithm>

namespace {

constexpr int FAMILIAS = 5; // with a catalogue
// By family, in the same order as FACTOR_SOLAR: single, double, then three of low emissivity. Each
// function gives the code at a position, and an empty one past its end.
constexpr std::string (*CODIGOS[FAMILIAS])(int) = {
    TFunBas::CodigoVidrioMonolitico, TFunBas::CodigoVidrioDoble, TFunBas::CodigoVidrioBajoEmisivo1,
    TFunBas::CodigoVidrioBajoEmisivo2, TFunBas::CodigoVidrioBajoEmisivo3};
constexpr float FACTOR_SOLAR[FAMILIAS] = {0.85f, 0.75f, 0.70f, 0.70f, 0.70f};

// Tenths of W/(m²·K), upright and in a skylight.
struct FilaVidrio {
  const char* codigo;
  int u[2];
};
// Codes are compared as text with those of CODIGOS, so a different spelling here means a glass
// that isn't found.
constexpr FilaVidrio MONOLITICOS[] = {{"4", {57, 69}},    {"6", {57, 68}},    {"331", {56, 68}},
                                      {"331a", {56, 68}}, {"441a", {56, 67}}, {"551a", {55, 66}},
                                      {"661a", {54, 65}}};
// Double glass: plain, then of low emissivity 0.1-0.2, 0.03-0.1 and below 0.03.
struct FilaVidrioDoble {
  const char* codigo;
  // First the family less 1, as single glass has its own table; then 0 for upright and 1 for a
  // skylight.
  int u[4][2];
};
constexpr FilaVidrioDoble DOBLES[] = {
    {"4-6-4", {{33, 36}, {27, 29}, {26, 28}, {25, 26}}},
    {"4-6-6", {{33, 36}, {27, 30}, {26, 28}, {24, 26}}},
    {"4-6-331", {{32, 36}, {27, 29}, {25, 28}, {24, 26}}},
    {"4-6-441a", {{32, 36}, {27, 29}, {25, 27}, {24, 26}}},
    {"4-6-551a", {{32, 35}, {27, 29}, {25, 27}, {24, 26}}},
    {"4-6-661a", {{32, 35}, {26, 29}, {25, 27}, {24, 26}}},
    {"4-9-4", {{30, 34}, {23, 27}, {21, 25}, {19, 23}}},
    {"4-9-6", {{30, 34}, {23, 27}, {21, 25}, {19, 23}}},
    {"4-9-331", {{30, 34}, {23, 26}, {21, 24}, {19, 23}}},
    {"4-9-441a", {{30, 34}, {23, 26}, {21, 24}, {19, 23}}},
    {"4-9-551a", {{29, 34}, {22, 26}, {21, 24}, {19, 23}}},
    {"4-9-661a", {{29, 33}, {22, 26}, {21, 24}, {19, 23}}},
    {"4-12-4", {{28, 34}, {20, 26}, {18, 24}, {16, 22}}},
    {"4-12-6", {{28, 34}, {20, 26}, {18, 24}, {16, 22}}},
    {"4-12-331", {{28, 34}, {20, 26}, {18, 24}, {16, 22}}},
    {"4-12-441a", {{28, 33}, {20, 26}, {18, 24}, {16, 22}}},
    {"4-12-551a", {{28, 33}, {20, 26}, {18, 24}, {16, 22}}},
    {"4-12-661a", {{28, 33}, {20, 25}, {18, 24}, {16, 22}}},
    {"4-15-4", {{27, 34}, {18, 26}, {16, 24}, {14, 22}}},
    {"4-15-6", {{27, 34}, {18, 26}, {16, 24}, {14, 22}}},
    {"4-15-331", {{27, 33}, {18, 25}, {16, 23}, {14, 22}}},
    {"4-15-441a", {{27, 33}, {18, 25}, {16, 23}, {14, 22}}},
    {"4-15-551a", {{27, 33}, {18, 25}, {16, 23}, {14, 22}}},
    {"4-15-661a", {{27, 33}, {18, 25}, {16, 23}, {14, 21}}},
    {"4-20-4", {{27, 33}, {18, 25}, {16, 23}, {14, 21}}},
    {"4-20-6", {{27, 33}, {18, 25}, {16, 23}, {14, 21}}},
    {"4-20-331", {{27, 33}, {18, 25}, {16, 23}, {14, 21}}},
    {"4-20-441a", {{27, 33}, {18, 25}, {16, 23}, {14, 21}}},
    {"4-20-551a", {{27, 33}, {18, 25}, {16, 23}, {14, 21}}},
    {"4-20-661a", {{27, 32}, {18, 25}, {16, 23}, {14, 21}}},
};

// By Indice_marco: U in W/(m²·K), upright and then in a skylight.
constexpr float MARCOS[][2] = {{5.7f, 7.2f}, {4.0f, 4.5f}, {3.2f, 3.5f}, {2.2f, 2.4f},
                               {2.0f, 2.1f}, {2.2f, 2.4f}, {1.8f, 1.9f}};

// U_TECLEADA is the first position past U_CAJA. Another entry in that table would take its place
// and overwrite typed values.
constexpr int SIN_CAJA = 1, U_TECLEADA = 3;
constexpr float U_CAJA[] = {3.5f, 1.3f, 0.8f}, FUGA_CAJA[] = {0, 1, 2};

template <class T, std::size_t N> bool Dentro(int i, const T (&)[N]) { return i >= 0 && i < int(N); }

} // namespace

// Clears whatever the group held, its windows' height included, before setting the defaults.
void IniciarGrupoHuecos(DatosHuecos& grupo, int n, const std::string& zona) {
  grupo = {};
  grupo.Nombre_hueco = "Grupo_" + std::to_string(n);
  grupo.Ancho_m = 1;
  constexpr std::string_view TEMPLADAS[] = {"A4", "A3", "B4", "B3", "alfa3c"};
  // The zone must match exactly; any other text, even an empty one, gets the stricter 27.
  grupo.Permeabilidad_Ventanas = std::ranges::count(TEMPLADAS, zona) ? 50 : 27;
}

// Asks for codes until an empty one comes. A family outside the catalogue gives an empty list.
std::vector<std::string> CodigosVidrio(int familia) {
  std::vector<std::string> codigos;
  if (Dentro(familia, CODIGOS))
    for (std::string c; !(c = CODIGOS[familia](int(codigos.size()))).empty();) codigos.push_back(c);
  return codigos;
}

std::optional<Vidrio> CatalogoVidrios(int familia, const std::string& codigo, bool lucernario) {
  if (!Dentro(familia, CODIGOS)) return {};
  const auto vidrio = [&](const int(&u)[2]) { return Vidrio{u[lucernario] / 10.0f, FACTOR_SOLAR[familia]}; };
  if (familia == 0) {
    for (const FilaVidrio& v : MONOLITICOS)
      if (codigo == v.codigo) return vidrio(v.u);
  } else {
    for (const FilaVidrioDoble& v : DOBLES)
      if (codigo == v.codigo) return vidrio(v.u[familia - 1]);
  }
  return {};
}

void AplicarCristal(DatosHuecos& g) {
  if (!Dentro(g.Indice_tipo_cristal, CODIGOS)) return;
  const std::string codigo = CODIGOS[g.Indice_tipo_cristal](g.Indice_cristal_concreto);
  // A glass that isn't in the tables changes neither value, so the two always come from the same
  // source.
  if (const auto v = CatalogoVidrios(g.Indice_tipo_cristal, codigo, g.Tipo_de_hueco == LUCERNARIO)) {
    g.U_cristal_W_m2K = v->u;
    g.FS_cristal_tanto_por_uno = v->g;
  }
}

void AplicarMarco(DatosHuecos& g) {
  // The comparison serves as the column: false is 0, upright, and true is 1, skylight.
  if (Dentro(g.Indice_marco, MARCOS)) g.U_marco_W_m2K = MARCOS[g.Indice_marco][g.Tipo_de_hueco == LUCERNARIO];
  AplicarTipoJunta(g);
}

void AplicarTipoJunta(DatosHuecos& g) {
  // Other joint types have no computed value, and the permeability stored stays.
  if (g.Indice_tipo_junta >= 1 && g.Indice_tipo_junta <= 12) g.Permeabilidad_Ventanas = PermeabilidadHueco(g);
}

// Brings type and U of the box into agreement. A U of 0 with type 3 becomes type 0 and takes 3.5,
// while a U of 2.1 with type 7 keeps its 2.1 and becomes type 3.
void AjustarCajaPersiana(DatosHuecos& g) {
  if (g.Existe_Caja_persiana == SIN_CAJA) return; // it doesn't count, and may come back
  // Must come before the lookup, which then fills in the U of the type set here.
  if (g.U_Caja_de_persiana_W_m2K == 0 && !Dentro(g.Tipo_de_U_Caja_persiana, U_CAJA))
    g.Tipo_de_U_Caja_persiana = 0; // files hold such boxes
  if (Dentro(g.Tipo_de_U_Caja_persiana, U_CAJA))
    g.U_Caja_de_persiana_W_m2K = U_CAJA[g.Tipo_de_U_Caja_persiana];
  else
    g.Tipo_de_U_Caja_persiana = U_TECLEADA;
  AplicarFugaCaja(g);
}

// A type outside the table keeps the leakage already stored.
void AplicarFugaCaja(DatosHuecos& g) {
  if (Dentro(g.Tipo_de_Vinf_Caja_persiana, FUGA_CAJA))
    g.Vinf_Caja_de_persiana_m3_h = FUGA_CAJA[g.Tipo_de_Vinf_Caja_persiana];
}

float AreaGrupo(const Huecos& g) {
  // The horizontal column counts only in a skylight, so a number left there by a group that is now
  // a window adds no area.
  int ventanas = g.Tipo_de_hueco == LUCERNARIO ? g.Columna_Hz->NumeroVentanas() : 0;
  for (int o = 0; o <= ESTE; ++o) ventanas += g.Columnas[o].NumeroVentanas();
  return ventanas * g.Ancho_m * g.Alto_m;
}

float FactorSolarHueco(const DatosHuecos& g) {
  // Without this the frame term below would still let some sun through.
  if (g.Fraccion_marco_tanto_por_cien == 100) return 0; // a blind door
  const double marco = g.Fraccion_marco_tanto_por_cien * 0.01;
  // Glass and frame weighted by area. With 20 % of frame, a glass of 0.75 and a frame U of 5.7, it
  // is 0.6 + 0.2 * 0.04 * 5.7 * 0.7, about 0.63.
  return float((1 - marco) * g.FS_cristal_tanto_por_uno + marco * 0.04 * g.U_marco_W_m2K * 0.7);
}
