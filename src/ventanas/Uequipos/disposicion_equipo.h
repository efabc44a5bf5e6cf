#pragma once
// What applies to an equipment: controls in sight, captions, scheme pictures and pumps follow from its kind,
// its layout and the building. Needs no window.
#include "Uequipos/campos_equipo.h"

struct ContextoEquipo {
  int tipologia = 0;                  // DatosGenerales::Tipologia_edificio
  float viviendasBloque = 1;          // DatosGenerales::NVBloqueF
  bool detalle = false;               // complete view, or the eye is open
  bool marcas = false, curvas = true; // TForm1::ElegirMarcaEquipos, UsarCurvasEquipos
  bool conModelo = false;             // of a brand that the catalogue has
  ClaseUso Clase() const { return UsoDe(tipologia).clase; }
  bool Terciario() const { return Clase() == ClaseUso::Terciario; }
};

struct DisposicionEquipo {
  template <class T> using Lista = std::vector<std::pair<std::string, T>>; // by name of the control
  Lista<bool> visibles;        // every control of the panel that is shown at times; the others never change
  Lista<std::string> rotulos;  // captions
  Lista<std::string> esquemas; // pictures of bmp/Equipos, without ".bmp"; "" hides the image
  struct Paso {
    std::string control, esquema;
    int desde; // row of the picture
  };
  std::vector<Paso> pasos;         // schemes whose pipes go on over another one, so that none ends in the air
  std::vector<std::string> bombas; // codes of the pump rows, from the first row on
  bool verBombas = false;
  bool unidadesFijas = false; // the number of units is no choice
  int sistemaSolar = -1;      // item of RBTipoInstalacionST; -1: no collectors
};
DisposicionEquipo DisponerEquipo(Panel panel, const DatosInstalacion& equipo, const ContextoEquipo& contexto);

// The feed that counts of the four that a hot-water record has.
const std::string& AlimentacionVigente(Panel panel, const DatosInstalacion& equipo);
