// Draws windows without a display and writes their pages as pictures. While it lives, each form that is shown
// is photographed instead, page by page, and closed.
#pragma once
#include "plataforma/controles/formulario.h"
#include <functional>
#include <memory>
#include <string>

// Brings every combination of pages to the front that a user can reach, and calls `foto` with its name. Tells
// which didn't come when their tab was chosen; doors to other windows, which hold nothing, are left out.
// A tree that stands beside what it leads to (Ancho::Texto) has a page for each node.
std::string RecorrerPaginas(const TForm& form, const std::function<void(const std::string& pagina)>& foto);

class Capturas : public Pantalla {
public:
  Capturas(int ancho, int alto, std::string carpeta);
  ~Capturas() override;
  void Modal(TForm& form) override;
  int Cuantas() const { return cuantas; }

private:
  struct Partes;
  std::unique_ptr<Partes> partes;
  int ancho, alto, cuantas = 0;
  std::string carpeta;
};
