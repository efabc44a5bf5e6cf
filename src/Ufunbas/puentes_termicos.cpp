// Default thermal bridges: linear transmittance (W/(m K)) and temperature factor fRsi of seven junctions, by
// climate zone.
#include "Ufunbas/puentes_termicos.h"
#include "Edificio/Edificio.h"
#include "Edificio/puentes_termicos.h"
#include "Edificio/textos.h"
#include <algorithm>
#include <string_view>

namespace {

// The tables below write every pair in this order, psi first. Psi may be negative: with definition
// 2 the slab front gains, as in {-0.05, 0.85}.
struct Puente {
  float psi, fRsi;
};

// Pointers to members let a junction index choose which two fields of Construccion are written, so
// one loop can fill them all.
struct CamposPuente {
  float Construccion::*psi;
  float Construccion::*fRsi;
};

// This order is a contract: it indexes campos, the rows of lider and the output of
// ObtenerPuentesTermicosLider. A change here has to be made in those too. The last name is the
// count and must stay last.
enum { FrenteForjado, Cubierta, SueloExterior, Esquina, Ventanas, Pilares, SueloTerreno, NumeroEncuentros };

// One row for each junction, in the order of the enumeration.
constexpr CamposPuente campos[NumeroEncuentros] = {
    {&Construccion::U_L_Puentes_forjados, &Construccion::fi_Puentes_forjados},
    {&Construccion::U_L_Puentes_cubiertas, &Construccion::fi_Puentes_cubiertas},
    {&Construccion::U_L_Puentes_suelo_exterior, &Construccion::fi_Puentes_suelo_exterior},
    {&Construccion::U_L_Puentes_esquina_saliente, &Construccion::fi_Puentes_esquina_saliente},
    {&Construccion::U_L_Puentes_ventanas, &Construccion::fi_Puentes_ventanas},
    {&Construccion::U_L_Puentes_pilares, &Construccion::fi_Puentes_pilares},
    {&Construccion::U_L_Puentes_suelo_terreno, &Construccion::fi_Puentes_suelo_terreno},
};

// By definition 0 to 2 and winter zone.
constexpr int encuentrosGenerales[5] = {FrenteForjado, Cubierta, SueloExterior, Esquina, SueloTerreno};
// The last index is a position in encuentrosGenerales, not a junction number. The fifth pair
// therefore belongs to SueloTerreno, which is 6 in the enumeration: definition 0 in zone C gives
// it 0.12 and 0.70.
constexpr Puente generales[3][5][5] = {
    {{{0.41f, 0.70f}, {0.36f, 0.67f}, {0.33f, 0.49f}, {0.08f, 0.79f}, {0.12f, 0.66f}},
     {{0.42f, 0.72f}, {0.38f, 0.69f}, {0.33f, 0.61f}, {0.08f, 0.81f}, {0.12f, 0.68f}},
     {{0.41f, 0.75f}, {0.38f, 0.71f}, {0.33f, 0.63f}, {0.08f, 0.82f}, {0.12f, 0.70f}},
     {{0.41f, 0.76f}, {0.38f, 0.72f}, {0.33f, 0.65f}, {0.08f, 0.84f}, {0.12f, 0.72f}},
     {{0.39f, 0.79f}, {0.38f, 0.74f}, {0.33f, 0.67f}, {0.08f, 0.85f}, {0.12f, 0.78f}}},
    {{{0.11f, 0.78f}, {0.34f, 0.49f}, {0.33f, 0.49f}, {0.08f, 0.79f}, {0.12f, 0.66f}},
     {{0.14f, 0.79f}, {0.34f, 0.61f}, {0.33f, 0.61f}, {0.08f, 0.81f}, {0.12f, 0.68f}},
     {{0.17f, 0.81f}, {0.34f, 0.63f}, {0.33f, 0.63f}, {0.08f, 0.82f}, {0.12f, 0.70f}},
     {{0.18f, 0.82f}, {0.34f, 0.65f}, {0.33f, 0.65f}, {0.08f, 0.84f}, {0.12f, 0.72f}},
     {{0.21f, 0.83f}, {0.34f, 0.67f}, {0.33f, 0.67f}, {0.08f, 0.85f}, {0.12f, 0.78f}}},
    {{{-0.05f, 0.85f}, {0.19f, 0.79f}, {0.19f, 0.81f}, {0.16f, 0.76f}, {0.12f, 0.66f}},
     {{-0.04f, 0.87f}, {0.19f, 0.81f}, {0.19f, 0.81f}, {0.16f, 0.78f}, {0.12f, 0.68f}},
     {{-0.03f, 0.88f}, {0.19f, 0.82f}, {0.19f, 0.82f}, {0.16f, 0.80f}, {0.12f, 0.70f}},
     {{-0.02f, 0.89f}, {0.19f, 0.84f}, {0.19f, 0.84f}, {0.16f, 0.81f}, {0.12f, 0.72f}},
     {{-0.02f, 0.91f}, {0.19f, 0.85f}, {0.19f, 0.85f}, {0.16f, 0.83f}, {0.12f, 0.78f}}},
};

// By definition and winter zone.
constexpr Puente pilares[4][5] = {
    {{0.87f, 0.56f}, {0.87f, 0.59f}, {0.80f, 0.62f}, {0.77f, 0.64f}, {0.72f, 0.67f}},
    {{0.04f, 0.84f}, {0.04f, 0.86f}, {0.04f, 0.87f}, {0.04f, 0.88f}, {0.04f, 0.89f}},
    {{0.08f, 0.84f}, {0.08f, 0.85f}, {0.08f, 0.86f}, {0.08f, 0.87f}, {0.08f, 0.89f}},
    {{0, 100}, {0, 100}, {0, 100}, {0, 100}, {0, 100}},
};
// By window definition and winter zone, a choice separate from the general definition.
constexpr Puente ventanas[3][5] = {
    {{0.11f, 0.76f}, {0.11f, 0.75f}, {0.11f, 0.75f}, {0.11f, 0.74f}, {0.11f, 0.74f}},
    {{0.02f, 0.88f}, {0.02f, 0.83f}, {0.02f, 0.81f}, {0.02f, 0.80f}, {0.02f, 0.80f}},
    {{0.41f, 0.69f}, {0.41f, 0.70f}, {0.41f, 0.70f}, {0.41f, 0.70f}, {0.41f, 0.70f}},
};

// The first one that the zone begins with.
struct GrupoLider {
  // Compared as a prefix of the zone, so "C" covers whatever follows that letter.
  std::string_view zona;
  // Indexed by the enumeration itself, unlike the rows of generales.
  Puente puentes[NumeroEncuentros];
};

// "D2" has to come before "D": the search stops at the first prefix that fits, and "D" would also
// take D2, giving its pillars 0.644 instead of 0.65.
const GrupoLider lider[] = {
    {"A",
     {{0.41f, 0.70f},
      {0.42f, 0.68f},
      {0.42f, 0.68f},
      {0.16f, 0.76f},
      {0.22f, 0.63f},
      {0.87f, 0.56f},
      {0.13f, 0.72f}}},
    {"B",
     {{0.42f, 0.72f},
      {0.46f, 0.71f},
      {0.43f, 0.71f},
      {0.16f, 0.78f},
      {0.27f, 0.63f},
      {0.87f, 0.59f},
      {0.13f, 0.73f}}},
    {"C",
     {{0.41f, 0.75f},
      {0.46f, 0.72f},
      {0.43f, 0.72f},
      {0.16f, 0.80f},
      {0.27f, 0.63f},
      {0.80f, 0.62f},
      {0.13f, 0.74f}}},
    {"D2",
     {{0.41f, 0.76f},
      {0.46f, 0.74f},
      {0.43f, 0.74f},
      {0.16f, 0.81f},
      {0.27f, 0.65f},
      {0.77f, 0.65f},
      {0.13f, 0.75f}}},
    {"D",
     {{0.41f, 0.76f},
      {0.46f, 0.74f},
      {0.43f, 0.74f},
      {0.16f, 0.81f},
      {0.27f, 0.64f},
      {0.77f, 0.644f},
      {0.13f, 0.75f}}},
    {"E",
     {{0.39f, 0.79f},
      {0.46f, 0.76f},
      {0.43f, 0.76f},
      {0.16f, 0.83f},
      {0.29f, 0.67f},
      {0.72f, 0.67f},
      {0.13f, 0.78f}}},
};

// Overwrites both values of the junction, whatever they were; who wants to keep a better one must
// compare before.
void asignar(Construccion& c, int encuentro, const Puente& p) {
  c.*campos[encuentro].psi = p.psi;
  c.*campos[encuentro].fRsi = p.fRsi;
}

// The result points into the static table, so nobody has to free it. It is null when no prefix
// fits, and both callers test for that.
const Puente* puentesLider(const std::string& zona) {
  const std::string peninsular = ZonaPeninsular(zona);
  for (const GrupoLider& grupo : lider)
    if (peninsular.starts_with(grupo.zona)) return grupo.puentes;
  return nullptr;
}

// Winter letter A to E as an index; -1 for a text that is no zone.
int letraInvierno(const std::string& zona) {
  // The zone goes through the same conversion as in puentesLider. The test for an empty text must
  // come first, since the letter is read from position 0.
  const std::string peninsular = ZonaPeninsular(zona);
  return !peninsular.empty() && peninsular[0] >= 'A' && peninsular[0] <= 'E' ? peninsular[0] - 'A' : -1;
}

// Definition 5 takes all seven junctions from lider; 0 to 2 take five from generales and the other
// two from their own choices. Any other definition leaves the values alone, except pillars that
// still hold the pair 0 and 100, which the last row of pilares writes.
void asignarPorDefecto(Construccion& c, const std::string& zona) {
  const int definicion = c.Def_Puentes_termicos, letra = letraInvierno(zona);
  if (definicion == 5) {
    const Puente* p = puentesLider(zona);
    // A null table ends the loop at once and leaves the construction as it was.
    for (int e = 0; p && e < NumeroEncuentros; ++e) asignar(c, e, p[e]);
  } else if (definicion >= 0 && definicion <= 2 && letra >= 0) {
    // With j = 4 this writes SueloTerreno, because encuentrosGenerales skips windows and pillars.
    for (int j = 0; j < 5; ++j) asignar(c, encuentrosGenerales[j], generales[definicion][letra][j]);
    // A choice outside its table writes nothing, so that junction keeps its present values.
    const int pilar = c.Def_Puentes_termicos_pilares, ventana = c.Def_Puentes_termicos_ventanas;
    if (pilar >= 0 && pilar < 4) asignar(c, Pilares, pilares[pilar][letra]);
    if (ventana >= 0 && ventana < 3) asignar(c, Ventanas, ventanas[ventana][letra]);
  } else if (letra >= 0 && c.U_L_Puentes_pilares == 0 && c.fi_Puentes_pilares == 100 && !SinPilares(c)) {
    asignar(c, Pilares, pilares[0][letra]); // they are back, and nobody has given their values yet
  }
}

} // namespace

// Psi goes to the even places and fRsi to the odd ones: the windows, junction 4, fill places 8 and
// 9.
void TFunBas::ObtenerPuentesTermicosLider(const std::string& zona, std::array<float, 14>& valores) {
  const Puente* p = puentesLider(zona);
  for (int e = 0; p && e < NumeroEncuentros; ++e) valores[2 * e] = p[e].psi, valores[2 * e + 1] = p[e].fRsi;
}

// Works on a copy, so the changes count only once AsignarConstruccion hands it back.
void TFunBas::UPorDefectoZona(Edificio& edificio) {
  Construccion c = edificio.ObtenerConstruccion();
  asignarPorDefecto(c, edificio.ObtenerLocalizacion().zona_temperatura);
  edificio.AsignarConstruccion(c);
}

// The five general junctions are replaced outright, but pillars and windows only have their psi
// lowered, and their fRsi is left as it is. An unknown zone changes nothing.
void TFunBas::MejorarPuentesTermicos(Construccion& c, const std::string& zona, int mejora) {
  constexpr int CONTINUO = 1, PILARES_Y_MARCO = 2, PILARES = 3, MARCO = 4;
  const int letra = letraInvierno(zona);
  if (letra < 0) return;
  // The kind of improvement is part of the loop condition, so the loop runs for continuous
  // insulation alone.
  for (int j = 0; mejora == CONTINUO && j < 5; ++j)
    asignar(c, encuentrosGenerales[j], generales[2][letra][j]);
  // A pillar at 0.87 drops to 0.04, while one at 0.02 stays.
  if (mejora == CONTINUO || mejora == PILARES_Y_MARCO || mejora == PILARES)
    c.U_L_Puentes_pilares = std::min(c.U_L_Puentes_pilares, pilares[1][letra].psi);
  // A window psi of 0.41 drops to 0.19, while 0.11 stays.
  if (mejora == CONTINUO || mejora == PILARES_Y_MARCO || mejora == MARCO)
    c.U_L_Puentes_ventanas = std::min(c.U_L_Puentes_ventanas, 0.19f);
}
