/*
 * Checks the thermal bridge page of the building window by using its controls and then reading the
 * construction data of the active building. The fixture opens the walls page and moves to the
 * bridges, so each test starts there. Typed values reach the data only when the focus moves on or
 * the pending edit is confirmed, which is why the tests do one or the other before they look.
 */
#include "../comun/ventana_edificio.h"

namespace {

class Puentes : public VentanaEdificio {
protected:
  Puentes() {
    Abrir(PAG_MUROS);
    usuario::Pulsar(DefEdificio->TSPT);
  }
  // Asks for the active building on each call, so after a change of variant the same expression
  // reads the other one's data.
  static const Construccion& c() { return edificio().ObtenerConstruccion(); }
};

TEST_F(Puentes, LaEleccionTraeSusValores) {
  TDefEdificio& v = *DefEdificio;
  usuario::Pulsar(v.RBPuentesTipicos);
  usuario::Elegir(v.RGForjados, 0);
  const float sinAislar = c().U_L_Puentes_forjados;
  // The text has to match the item, including its final space.
  usuario::Elegir(v.RGForjados, "Aislamiento contínuo ");
  EXPECT_EQ(c().Def_Puentes_termicos, 2);
  EXPECT_EQ(c().Def_Puentes_termicos_ventanas, 1);
  EXPECT_EQ(c().Def_Puentes_termicos_pilares, 1);
  EXPECT_LT(c().U_L_Puentes_forjados, sinAislar);
  EXPECT_FALSE(v.RGPuentesVentanas.Visible() || v.RGPuentesPilar.Visible() || v.EAnchuraPilar.Visible());

  usuario::Elegir(v.RGForjados, 1);
  usuario::Elegir(v.RGPuentesPilar, "Sin pilares");
  EXPECT_EQ(c().Existencia_pilares, 1);
  EXPECT_FALSE(v.EFIP.Visible() || v.ImagePilar.Visible() || v.EAnchuraPilar.Visible());
}

TEST_F(Puentes, LoQueSeFijaQuedaEnSuVariante) {
  TDefEdificio& v = *DefEdificio;
  EXPECT_TRUE(v.EFIF.ReadOnly());
  usuario::Pulsar(v.RBPuentesEspeciales);
  Escribir(v.EFIF, "0,7");
  // The rejected value leaves the earlier 0.3 in place and gives the single message counted below.
  Escribir(v.fiEFIF, "2,5"); // out of range
  usuario::Enfocar(v.EFIES);
  EXPECT_FLOAT_EQ(c().U_L_Puentes_forjados, 0.7f);
  EXPECT_FLOAT_EQ(c().fi_Puentes_forjados, 0.3f);
  EXPECT_EQ(servicios.Mensajes.size(), 1u);

  Form1->DuplicarEdificio();
  Escribir(v.EFIF, "0,2");
  v.ConfirmarEdicionPendiente();
  EXPECT_FLOAT_EQ(c().U_L_Puentes_forjados, 0.2f);
  // The copy took 0.2 while the first variant still holds 0.7, so the two do not share their data.
  Form1->GestorEdificios->Activar("Viejo");
  EXPECT_FLOAT_EQ(c().U_L_Puentes_forjados, 0.7f);
}

TEST_F(Puentes, LongitudesEstimadasOFacilitadas) {
  TDefEdificio& v = *DefEdificio;
  EXPECT_TRUE(v.EditPerForjados.ReadOnly());
  usuario::Pulsar(v.RBFacilitados);
  Escribir(v.EditPerForjados, "12,6");
  usuario::Enfocar(v.EForjado);
  // The length is rounded to a whole number in the field and in the data alike: 12.6 becomes 13.
  EXPECT_EQ(v.EditPerForjados.Text(), "13");
  EXPECT_FLOAT_EQ(c().Perimetro_forjados, 13);
  usuario::Pulsar(v.RBEstimados);
  EXPECT_NE(c().Perimetro_forjados, 13);
}

TEST_F(Puentes, MirarNoCambiaNada) {
  // A copy, not a reference, or the comparison at the end would set the live data against itself.
  const Construccion antes = c();
  usuario::Pulsar(DefEdificio->TSMuros);
  usuario::Pulsar(DefEdificio->TSPT);
  usuario::Enfocar(DefEdificio->EFIF);
  usuario::Enfocar(DefEdificio->EditPerForjados);
  DefEdificio->ConfirmarEdicionPendiente();
  EXPECT_TRUE(antes == c());
}

} // namespace
