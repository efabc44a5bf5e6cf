#pragma once
// The results: letters, where the energy goes, series, improvements, variants side by side.
// Its controls stand in a table a page; each page has its handlers in a file of the table's name.
#include "Uform1/marco.h"

class TResultadosT : public TPagina {
public:
  explicit TResultadosT(TComponent* dueno = nullptr); // out of line: it makes hundreds of controls
  ~TResultadosT() override;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uresultadost/Uresultadost.tabla"
#undef CONTROL

  // Frame (Uresultadost.cpp)
  void FormCreate(TObject*) override;
  bool EsMia(const std::string& clave) const override;
};

extern TResultadosT* ResultadosT;
