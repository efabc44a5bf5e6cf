// What all pages of this window share: edits make results stale; marks of what was renovated.
#include "Uedificio/Uedificio.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/Ufunbas.h"

void TDefEdificio::CBUsoClick(TObject*) {
  if (Form1->RespuestaEventos == "Si") TFunBas::InvalidarResultados(EdificioActivo());
}

void TDefEdificio::EODClick(TObject*) { TFunBas::InvalidarResultados(EdificioActivo()); }

void TDefEdificio::MostrarRehabilitacion(const std::string& accion, const std::string& pestana) {
  if (accion != "Ocultar" && accion != "Aparecer") return;
  for (TTab* hoja : PageControl4.Paginas())
    if (hoja->Caption() == pestana)
      for (TObject* c : Controles())
        if (c->clase == Clase::Check && c->Caption() == "Reh." && hoja->Contiene(c))
          c->Visible(accion == "Aparecer");
}
