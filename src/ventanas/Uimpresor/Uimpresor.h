#pragma once
// Prints the certificate of the active building, or, from the compliance pages, the report on the building
// code.
#include "certificado/modelo.h"
#include "plataforma/controles/controles.h"

class TImpresor : public TForm {
public:
  TImpresor();
  ~TImpresor() override;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uimpresor/Uimpresor.tabla"
#undef CONTROL

  void FormCreate(TObject*) override;
  void BB_ImprimirClick(TObject*);
  void BitBtn1Click(TObject*) { Close(); }

private:
  Documento documento = Documento::Certificado;
  std::string tipo;
};

extern TImpresor* Impresor;
