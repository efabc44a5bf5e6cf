#pragma once
// The installations of the active variant: tree of systems, equipment editors, ventilation, solar tabs.
// Its controls stand in a table a page; each page has its handlers in a file of the table's name.
#include "Uform1/marco.h"

class TTEquipos : public TPagina {
public:
  explicit TTEquipos(TComponent* dueno = nullptr); // out of line: it makes hundreds of controls
  ~TTEquipos() override;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uequipos/Uequipos.tabla"
#undef CONTROL

  // Frame (Uequipos.cpp)
  void FormCreate(TObject*) override;
  bool EsMia(const std::string& clave) const override;
};

extern TTEquipos* TEquipos;
