/*
 * Lists, adds, removes, reorders and assigns the constructions kept in an XML catalogue. Lista
 * turns the nodes into Solucion values with U and weight worked out, and a caller hands one of
 * these back to Eliminar, Mover or Asignar. No tree is kept between calls, so Eliminar and Mover
 * find the chosen construction again by its content through Posicion. Changes are made on a tree
 * in memory and are saved by GuardarCatalogo at the end, so leaving earlier saves nothing.
 */
#include "catalogo/composiciones.h"
#include "Edificio/Edificio.h"
#include "Edificio/valores_defecto.h"
#include <algorithm>

namespace {

constexpr const char *FICHERO = "Composiciones.xml", *RAIZ = "ComposicionesDasno";

XMLNode Subtipo(const XMLNode& grupo, const std::string& subtipo) {
  return grupo.Hijo("grupo", "name", subtipo);
}

// Another window works on the same file: one that has moved is still the one that was chosen.
int Posicion(const XMLNode& subtipo, const Solucion& s) {
  // The search starts at the remembered position and wraps round: with five children and position
  // 3 it tries 3, 4, 0, 1, 2. Of two identical constructions, the one at the old place therefore
  // wins. With no children the loop does not run, so the modulo never divides by zero.
  for (int i = 0; i < subtipo.NumeroHijos(); ++i) {
    const XMLNode c = subtipo.Hijo((s.posicion + i) % subtipo.NumeroHijos());
    // The equal number of layers checked here is what keeps s.capas[k] within range in the next
    // loop.
    bool igual = c.Atributo("name") == s.nombre && c.NumeroHijos() == int(s.capas.size());
    for (int k = 0; igual && k < c.NumeroHijos(); ++k) igual = Capa::Leer(c.Hijo(k)) == s.capas[k];
    if (igual) return (s.posicion + i) % subtipo.NumeroHijos();
  }
  return -1;
}

} // namespace

// The members are initialised in the order of the class, so he and hi must read the member
// `grupo`: by then `g` has been moved from.
Composiciones::Composiciones(std::string g)
    : grupo(std::move(g)), he(CoeficienteSuperficialPorDefecto("he", grupo)),
      hi(CoeficienteSuperficialPorDefecto("hi", grupo)) {}

std::vector<std::string> Composiciones::Subtipos() const {
  const XMLNode nodo = AbrirCatalogo(FICHERO, RAIZ).Hijo(grupo);
  std::vector<std::string> nombres;
  for (int i = 0; i < nodo.NumeroHijos(); ++i) nombres.push_back(nodo.Hijo(i).Atributo("name"));
  return nombres;
}

std::vector<Solucion> Composiciones::Lista(const std::string& subtipo) const {
  const XMLNode nodo = AbrirCatalogo(FICHERO, RAIZ).Hijo(grupo);
  std::vector<Solucion> lista;
  auto anadir = [&](const XMLNode& s) {
    for (int i = 0; i < s.NumeroHijos(); ++i) {
      const XMLNode c = s.Hijo(i);
      Solucion& nueva = lista.emplace_back(Solucion{s.Atributo("name"), i, c.Atributo("name"), {}, 0, 0});
      // Layers are kept just as Leer gives them, because Posicion later compares them with a fresh
      // reading, text by text.
      for (int k = 0; k < c.NumeroHijos(); ++k) nueva.capas.push_back(Capa::Leer(c.Hijo(k)));
      const TotalesCerramiento t = CalcularTotales(nueva.capas, he, hi);
      nueva.U = t.U;
      nueva.peso = t.peso;
    }
  };
  if (!subtipo.empty()) anadir(Subtipo(nodo, subtipo));
  for (int i = 0; subtipo.empty() && i < nodo.NumeroHijos(); ++i) anadir(nodo.Hijo(i));
  return lista;
}

void Composiciones::Anadir(const std::string& subtipo, const std::string& nombre,
                           const std::vector<Capa>& capas) {
  const XMLNode raiz = CambiarCatalogo(FICHERO, RAIZ);
  XMLNode destino = Subtipo(raiz.Hijo(grupo), subtipo);
  // A missing subtype is an error here, raised before anything is added or saved.
  if (!destino) throw std::runtime_error("No existe el subtipo \"" + subtipo + "\"");
  XMLNode nueva = destino.AnadirHijo("Composicion");
  nueva.AnadirAtributo("name", nombre);
  for (const Capa& c : capas) {
    XMLNode capa = nueva.AnadirHijo("Capa");
    const std::pair<const char*, std::string> atributos[] = {{"grupo_name", c.grupo},
                                                             {"especificacion", c.especificacion},
                                                             {"espesor", TextoEspesor(c.Espesor())},
                                                             {"k", c.k},
                                                             {"den", c.den},
                                                             {"cp", c.cp},
                                                             {"rvapor", c.rvapor},
                                                             {"rterm", c.rterm},
                                                             {"ini", c.ini},
                                                             {"cte", c.cte}};
    for (const auto& [atributo, valor] : atributos) capa.AnadirAtributo(atributo, valor);
  }
  GuardarCatalogo(raiz, FICHERO);
}

void Composiciones::Eliminar(const Solucion& s) {
  const XMLNode raiz = CambiarCatalogo(FICHERO, RAIZ), subtipo = Subtipo(raiz.Hijo(grupo), s.subtipo);
  const int posicion = Posicion(subtipo, s);
  if (posicion < 0 || subtipo.NumeroHijos() < 2) return; // gone already, or the last one
  subtipo.Hijo(posicion).Quitar();
  GuardarCatalogo(raiz, FICHERO);
}

int Composiciones::Mover(const Solucion& s, int paso) {
  const XMLNode raiz = CambiarCatalogo(FICHERO, RAIZ);
  XMLNode subtipo = Subtipo(raiz.Hijo(grupo), s.subtipo);
  const int posicion = Posicion(subtipo, s), destino = posicion + paso;
  // A step beyond either end changes nothing: moving the first one by -1 gives 0 again. A
  // construction that is gone has position -1, which a step of 1 would turn into a plausible 0,
  // hence the separate test; the caller then gets 0, not -1.
  if (posicion < 0 || destino < 0 || destino >= subtipo.NumeroHijos()) return std::max(posicion, 0);
  subtipo.Insertar(subtipo.Hijo(posicion), destino);
  GuardarCatalogo(raiz, FICHERO);
  return destino;
}

void Composiciones::Asignar(Edificio& edificio, int ranura, const Solucion& s) const {
  edificio.VaciarComposicion(ranura);
  composicion* destino = edificio.ObtenerComposicion(ranura);
  destino->Nombre = s.nombre;
  for (const Capa& c : s.capas) edificio.AnadirMaterial(NuevoMaterial(c, grupo), destino);
  // U is the figure Lista worked out with the surface coefficients of its group; it is not
  // calculated again from the layers.
  destino->U_W_m2K = s.U;
}
