// With which surface resistances the U values were worked out: the run puts each element's own in their place
// unless they are in already.
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/Uform1.h"

void TDefEdificio::BBUClick(TObject* Sender) {
  {
    const Silencio silencio(this);
    (EdificioActivo()->ObtenerConstruccion().TextoSi == "Si" ? RBUreal : RBULider).Checked(true);
  }
  Image13.LoadFromFile(RutaDatos("bmp/U.bmp"));
  pidePanelU = Sender;
  PanelU.Show();
  BBPanelu.SetFocus();
}

void TDefEdificio::BBPaneluClick(TObject*) {
  PanelU.Hide();
  pidePanelU->SetFocus();
}

void TDefEdificio::RBUrealClick(TObject* Sender) {
  Construccion c = EdificioActivo()->ObtenerConstruccion();
  c.TextoSi = RBUreal.Checked() ? "Si" : "No";
  EdificioActivo()->AsignarConstruccion(c);
  CBUsoClick(Sender);
}
