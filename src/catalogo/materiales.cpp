/*
 * Keeps the material database: lists its groups and layers, and adds, removes or reorders
 * materials. The constructor settles whether the wall or the slab branch is used, and Origen and
 * Grupo lead from there to the list a layer belongs to. A Capa taken from Lista carries its group
 * and origin, which the changing methods need to find it again. Each of them loads the tree, edits
 * it and saves it last, so an early return saves nothing.
 */
#include "catalogo/materiales.h"
#include "plataforma/numero.h"

namespace {

constexpr const char *FICHERO = "Materiales.xml", *RAIZ = "MaterialesDasno";

// m2K/W of an air gap up to 1 cm, up to 2 cm and beyond; in walls, then in slabs.
struct Camara {
  const char* grupo;
  float resistencia[2][3];
};
constexpr Camara CAMARAS[] = {{CAMARA_SIN_VENTILAR, {{0.15f, 0.17f, 0.18f}, {0.15f, 0.16f, 0.16f}}},
                              {CAMARA_LIGERA, {{0.075f, 0.085f, 0.09f}, {0.075f, 0.08f, 0.08f}}},
                              {CAMARA_MUY_VENTILADA, {{0.05f, 0.05f, 0.05f}, {0.05f, 0.05f, 0.05f}}}};

// Leer does not fill in the group, so it is copied from the chosen layer before comparing;
// otherwise no layer from Lista would match. All texts must be equal, and of identical materials
// the first is taken.
int Posicion(const XMLNode& grupo, const Capa& elegido) {
  for (int i = 0; i < grupo.NumeroHijos(); ++i) {
    Capa c = Capa::Leer(grupo.Hijo(i));
    c.grupo = elegido.grupo;
    if (c == elegido) return i;
  }
  return -1;
}

void Poner(XMLNode& nodo, const char* atributo, const std::string& valor) {
  nodo.PonerAtributo(atributo, valor);
}

} // namespace

Materiales::Materiales(const std::string& grupo) : muros(GrupoDeMuros(grupo)) {}

XMLNode Materiales::Origen(const XMLNode& raiz, const std::string& cte) const {
  return raiz.Hijo(muros ? "verticales" : "horizontales").Hijo(cte);
}

XMLNode Materiales::Grupo(const XMLNode& raiz, const Capa& elegido) const {
  return Origen(raiz, elegido.cte).Hijo("grupo", "name", elegido.grupo);
}

float Materiales::ResistenciaCamara(const std::string& grupo, float espesor) const {
  // The first index is 0 for walls and 1 for slabs, and the upper limits belong to the lower
  // column. An unventilated gap of 0.015 m in a slab takes row 1, column 1: 0.16.
  for (const Camara& c : CAMARAS)
    if (grupo == c.grupo) return c.resistencia[!muros][espesor <= 0.01f ? 0 : espesor <= 0.02f ? 1 : 2];
  return -1;
}

std::vector<std::string> Materiales::Grupos(const std::string& cte) const {
  const XMLNode origen = Origen(AbrirCatalogo(FICHERO, RAIZ), cte);
  std::vector<std::string> grupos{TODOS};
  for (int i = 0; i < origen.NumeroHijos(); ++i) grupos.push_back(origen.Hijo(i).Atributo("name"));
  return grupos;
}

std::vector<Capa> Materiales::Lista(const std::string& grupo, const std::string& cte) const {
  const XMLNode origen = Origen(AbrirCatalogo(FICHERO, RAIZ), cte);
  std::vector<Capa> lista;
  auto anadir = [&](const XMLNode& g, const std::string& nombre) {
    for (int i = 0; i < g.NumeroHijos(); ++i) {
      lista.push_back(Capa::Leer(g.Hijo(i)));
      lista.back().grupo = nombre;
    }
  };
  if (grupo != TODOS) anadir(origen.Hijo("grupo", "name", grupo), grupo);
  for (int i = 0; grupo == TODOS && i < origen.NumeroHijos(); ++i)
    anadir(origen.Hijo(i), origen.Hijo(i).Atributo("name"));
  return lista;
}

int Materiales::AnadirEspesor(const Capa& elegido, float espesor) {
  const XMLNode raiz = CambiarCatalogo(FICHERO, RAIZ);
  XMLNode grupo = Grupo(raiz, elegido);
  int primero = -1, finos = 0;
  for (int i = 0; i < grupo.NumeroHijos(); ++i) {
    const Capa c = Capa::Leer(grupo.Hijo(i));
    if (c.especificacion != elegido.especificacion) continue;
    // `primero` is the first layer with the same name and `finos` counts the thinner ones. With
    // 0.02, 0.04 and 0.10 m at positions 4 to 6, a new 0.05 m goes to 4 + 2 = 6, before the
    // thickest. This relies on siblings standing together, thinnest first.
    if (primero < 0) primero = i;
    finos += c.Espesor() < espesor;
  }
  if (primero < 0) return -1;
  const float camara = ResistenciaCamara(elegido.grupo, espesor), k = LeerReal(elegido.k);
  // The copy brings along the properties that do not depend on thickness.
  XMLNode nuevo = grupo.Hijo(primero).Copia();
  Poner(nuevo, "espesor", TextoEspesor(espesor));
  // An air gap takes its resistance from the table, other materials thickness / k: 0.05 / 0.04 =
  // 1.25. With neither, the copied resistance stays.
  if (camara >= 0 || k > 0) Poner(nuevo, "rterm", FormatearDecimal(camara >= 0 ? camara : espesor / k, 3));
  // The table fixes the resistance of a gap, so its k has to follow the thickness: 0.02 m in a
  // wall gives 0.02 / 0.17 = 0.118.
  if (camara > 0) Poner(nuevo, "k", FormatearDecimal(espesor / camara, 3));
  grupo.Insertar(nuevo, primero + finos);
  GuardarCatalogo(raiz, FICHERO);
  return primero + finos;
}

int Materiales::AnadirMaterial(const Capa& elegido, const Capa& nuevo) {
  const XMLNode raiz = CambiarCatalogo(FICHERO, RAIZ);
  XMLNode grupo = Grupo(raiz, elegido);
  // The new material starts as a copy of an existing one, so an empty or missing group cannot take
  // it.
  if (!grupo.NumeroHijos()) return -1;
  int donde = grupo.NumeroHijos() - 1;
  for (int i = 0; i < grupo.NumeroHijos(); ++i) {
    const Capa c = Capa::Leer(grupo.Hijo(i));
    // The model for the copy is the last layer with the chosen name that is thinner than the new
    // one, or the last of the group if there is none.
    if (c.especificacion == elegido.especificacion && c.Espesor() < nuevo.Espesor()) donde = i;
  }
  XMLNode copia = grupo.Hijo(donde).Copia();
  auto numero = [&](const char* atributo, const std::string& valor, int decimales) {
    Poner(copia, atributo, FormatearDecimal(LeerReal(valor), decimales));
  };
  Poner(copia, "especificacion", nuevo.especificacion);
  Poner(copia, "espesor", TextoEspesor(nuevo.Espesor()));
  if (elegido.grupo == SIN_INERCIA) {
    numero("rterm", nuevo.rterm, 3);
    // In this group the resistance is the given figure and k is derived from it: 0.03 m with 0.6
    // m2K/W gives 0.05. Without a resistance k is written as 0, which avoids the division.
    const float r = nuevo.Resistencia();
    Poner(copia, "k", FormatearDecimal(r > 0 ? nuevo.Espesor() / r : 0, 3)); // not that of the copied one
  } else {
    numero("k", nuevo.k, 3);
    numero("den", nuevo.den, 2);
    numero("cp", nuevo.cp, 2);
    Poner(copia, "rterm", FormatearDecimal(nuevo.Espesor() / LeerReal(nuevo.k), 3));
  }
  numero("rvapor", nuevo.rvapor, 2);
  Poner(copia, "ini", nuevo.ini);
  grupo.Insertar(copia, donde);
  GuardarCatalogo(raiz, FICHERO);
  return donde;
}

int Materiales::Eliminar(const Capa& elegido) {
  const XMLNode raiz = CambiarCatalogo(FICHERO, RAIZ);
  const XMLNode grupo = Grupo(raiz, elegido);
  const int posicion = Posicion(grupo, elegido);
  if (posicion < 0 || grupo.NumeroHijos() < 2) return posicion; // no group loses its last one
  grupo.Hijo(posicion).Quitar();
  GuardarCatalogo(raiz, FICHERO);
  // After a removal this is the position of the material that followed, or the number of those
  // left if the last one went.
  return posicion;
}

int Materiales::Mover(const Capa& elegido, int paso) {
  const XMLNode raiz = CambiarCatalogo(FICHERO, RAIZ);
  XMLNode grupo = Grupo(raiz, elegido);
  const int posicion = Posicion(grupo, elegido), destino = posicion + paso;
  // A step past either end returns the unchanged position, and a material that is gone returns -1
  // even when the step would make the target look valid.
  if (posicion < 0 || destino < 0 || destino >= grupo.NumeroHijos()) return posicion;
  grupo.Insertar(grupo.Hijo(posicion), destino);
  GuardarCatalogo(raiz, FICHERO);
  return destino;
}
