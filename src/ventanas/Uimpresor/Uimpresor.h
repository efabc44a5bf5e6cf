#pragma once
// Prints the certificate of the active building, or, from the compliance pages, the report on the building
// code.
#include "certificado/modelo.h"
#include "plataforma/controles/controles.h"

class TImpresor : public TForm {
public:
  explicit TImpresor(TComponent* dueno = nullptr);
  ~TImpresor() override;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uimpresor/Uimpresor.tabla"
#undef CONTROL

  void FormCreate(TObject*) override;
  void FormShow(TObject*) override { BB_Imprimir.SetFocus(); } // the proposed name usually stands
  void BB_ImprimirClick(TObject*);
  void BitBtn1Click(TObject*) { Close(); }

private:
  std::string Propuesto() const; // beside the project
  Documento documento = Documento::Certificado;
  std::string tipo;
};

extern TImpresor* Impresor;
