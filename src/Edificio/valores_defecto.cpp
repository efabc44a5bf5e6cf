/*
 * Turns the kind of a building element into default figures by scanning small constant tables. A
 * slot code leads to a part and a contact, these to a composition group, and the group's name is
 * the key to its surface coefficients. Window permeability is separate, picked by joint and frame.
 */
#include "Edificio/valores_defecto.h"
#include "Edificio/cerramientos.h"

namespace {

constexpr const char *MUROS_EXT = "Muros_exterior-interior", *MUROS_INT = "Muros_interior-interior",
                     *MUROS_TERRENO = "Muros_terreno-interior", *FORJADOS_EXT = "Forjados_exterior-interior",
                     *FORJADOS_INT = "Forjados_interior-interior",
                     *FORJADOS_SUELO_EXT = "Forjados_interior-exterior",
                     *FORJADOS_TERRENO = "Forjados_interior-terreno";

// The others are within the building.
constexpr struct {
  Parte parte;
  Contacto contacto;
  const char* grupo;
} GRUPOS[] = {{Parte::Muro, Contacto::Exterior, MUROS_EXT},
              {Parte::Muro, Contacto::PielLocal, MUROS_EXT},
              {Parte::Muro, Contacto::Terreno, MUROS_TERRENO},
              {Parte::Cubierta, Contacto::Exterior, FORJADOS_EXT},
              {Parte::Cubierta, Contacto::PielLocal, FORJADOS_EXT},
              {Parte::Cubierta, Contacto::Terreno, FORJADOS_EXT},
              {Parte::Suelo, Contacto::Exterior, FORJADOS_SUELO_EXT},
              {Parte::Suelo, Contacto::PielLocal, MUROS_EXT},
              {Parte::Suelo, Contacto::Terreno, FORJADOS_TERRENO}};

// he goes with the side the group's name puts first and hi with the second:
// Muros_exterior-interior has 25 and 7.69, Forjados_interior-exterior 5.88 and 25.
constexpr struct {
  const char* grupo;
  float he, hi;
} COEFICIENTES[] = {{MUROS_EXT, 25, 7.69f},          {MUROS_TERRENO, 9999, 7.69f},
                    {MUROS_INT, 7.69f, 7.69f},       {FORJADOS_EXT, 25, 10},
                    {FORJADOS_INT, 10, 10},          {FORJADOS_SUELO_EXT, 5.88f, 25},
                    {FORJADOS_TERRENO, 5.88f, 9999}, {"Muebles", 7.69f, 7.69f}};

// By joint kind 1..12; frames of metal, wood, plastic and others.
constexpr float PERMEABILIDAD[][3] = {{300, 457, 379}, {207, 285, 246}, {105, 113, 113}, {50, 50, 50},
                                      {146, 223, 185}, {100, 139, 119}, {50, 50, 50},    {27, 27, 27},
                                      {27, 27, 27},    {0, 0, 0},       {27, 27, 27},    {9, 9, 9}};

} // namespace

std::string GrupoDeRanura(const std::string& codigo) {
  const int ranura = IndiceRanura(codigo);
  // Must come before CerramientoDe, which would otherwise get a negative index.
  if (ranura < 0) return "";
  const FamiliaCerramientos& f = CerramientoDe(ranura);
  for (const auto& g : GRUPOS)
    if (f.parte == g.parte && f.contacto == g.contacto) return g.grupo;
  // No row matched, so the element lies within the building; roofs and floors share one group
  // there.
  return f.parte == Parte::Muro ? MUROS_INT : FORJADOS_INT;
}

float CoeficienteSuperficialPorDefecto(const std::string& lado, const std::string& grupo) {
  for (const auto& c : COEFICIENTES)
    if (grupo == c.grupo) return lado == "he" ? c.he : c.hi;
  return 0;
}

float PermeabilidadHueco(const DatosHuecos& grupo) {
  const int junta = grupo.Indice_tipo_junta - 1, marco = grupo.Indice_marco;
  // Joint 2 with frame 4 reads row 1, column 1: 285. Joint 0 or 13 falls outside the table and
  // gives 0, as joint 10 does from its own row.
  if (junta < 0 || junta >= int(std::size(PERMEABILIDAD))) return 0;
  return PERMEABILIDAD[junta][marco < 3 ? 0 : marco < 5 ? 1 : 2];
}
