#pragma once
// Main window. Its controls come from Uform1.tabla.
#include "plataforma/controles/controles.h"
#include "plataforma/servicios.h"

class TForm1 : public TForm {
public:
  using TForm::TForm;
  void Construir() override;
#define CONTROL(clase, nombre, ...) T##clase nombre;
#include "Uform1/Uform1.tabla"
#undef CONTROL
  DialogoFichero OpenDialog1;
};

extern TForm1* Form1;
