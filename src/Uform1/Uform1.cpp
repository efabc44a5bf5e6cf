#include "Uform1/Uform1.h"

TForm1* Form1 = nullptr;

#define VENTANA TForm1
#define TABLA "Uform1/Uform1.tabla"
#define MANEJADORES_PENDIENTES // until the last page has its handlers
#include "plataforma/controles/montar.inc"
