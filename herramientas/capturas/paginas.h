#pragma once
// Every page of a window that a user can reach, one after the other.
#include "plataforma/controles/tabla.h"
#include "plataforma/controles/usuario.h"
#include <functional>

namespace paginas {

using Foto = std::function<void(const std::string& pagina)>;

inline void Buscar(const TObject& c, std::vector<TPages*>& libros) {
  for (TObject* hijo : c.Hijos()) {
    if (!hijo->Visible()) continue;
    if (hijo->clase == Clase::Pages)
      libros.push_back(static_cast<TPages*>(hijo));
    else
      Buscar(*hijo, libros);
  }
}

// Each sheet once; beside other pages it is seen with the one that they stand on.
inline void Recorrer(const TObject& c, const std::string& nombre, const Foto& foto, std::string& cerradas) {
  std::vector<TPages*> libros;
  Buscar(c, libros);
  if (libros.empty()) foto(nombre);
  for (TPages* libro : libros)
    for (TTab* hoja : libro->Paginas()) {
      if (!hoja->TabVisible() || hoja->Hijos().empty()) continue;
      const std::string suya = nombre + "-" + hoja->Name;
      usuario::Pulsar(*hoja);
      if (libro->ActivePage() == hoja && hoja->Form()->Showing())
        Recorrer(*hoja, suya, foto, cerradas);
      else
        cerradas += suya + " ";
    }
}

} // namespace paginas

// Brings each to the front and calls `foto` with its name. Tells which didn't come when their tab was chosen;
// doors to other windows, which hold nothing, are left out. A tree that stands beside what it leads to
// (Ancho::Texto) has a page for each node.
inline std::string RecorrerPaginas(const TForm& form, const paginas::Foto& foto) {
  std::string cerradas;
  const auto nodos = [&](const std::string& pagina) {
    for (TObject* c : form.Controles()) {
      if (c->clase != Clase::Tree || c->Fila()->Ancho != Ancho::Texto || !c->Alcanzable()) continue;
      for (int nodo = 0; nodo < static_cast<TTree*>(c)->Count(); ++nodo)
        if (usuario::Elegir(*c, nodo)) foto(pagina + "-" + std::to_string(nodo));
      return;
    }
    foto(pagina);
  };
  paginas::Recorrer(form, "", nodos, cerradas);
  return cerradas;
}
