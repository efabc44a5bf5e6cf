/*
 * Exercises the thermal bridges sheet, from what is chosen or typed in the window to the
 * Construccion of the active building, and on to the project file and back. The values come from a
 * typical solution, from defaults that the user may overwrite, or from a third set of defaults,
 * and each mode decides which fields are shown or can be written. A typed value counts once the
 * focus leaves its field or the pending edit is confirmed, so the tests do one or the other before
 * they read it. Saving must pick up a pending edit by itself.
 */
#include "comun/carpetas.h"
#include "comun/ventana_edificio.h"

namespace {

class Puentes : public VentanaEdificio {
protected:
  Puentes() {
    Abrir(PAG_MUROS);
    usuario::Pulsar(DefEdificio->TSPT);
  }
  // Asks for the active building at each call, so after a change of variant the same expression
  // reads the other one's data.
  static const Construccion& c() { return edificio().ObtenerConstruccion(); }
};

TEST_F(Puentes, LaEleccionTraeSusValores) {
  TDefEdificio& v = *DefEdificio;
  usuario::Pulsar(v.RBPuentesTipicos);
  usuario::Elegir(v.RGForjados, 0);
  const float sinAislar = c().U_L_Puentes_forjados;
  // Continuous insulation settles the windows and pillars too: both go to 1 and their choices are
  // hidden. The space at the end belongs to the text of the item.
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

  // The zone is set before the mode is pressed, because pressing it is what fills in the defaults
  // checked below.
  Localizacion l = lugar();
  l.zona_temperatura = "D3";
  edificio().AsignarLocalizacion(l);
  usuario::Pulsar(v.RBPuentesEspeciales);
  EXPECT_FALSE(v.EFIP.Visible());
  // Pillars were removed above, so they have to be brought back before their fields show and take
  // values.
  usuario::Elegir(v.RGPuentesExistenciaPilares, 0);
  EXPECT_EQ(v.EFIP.Text() + " " + v.fiEFIP.Text(), "0,77 0,64"); // 0 and 100 are those of none
  usuario::Pulsar(v.RBPuentesLider);
  usuario::Elegir(v.RGPuentesExistenciaPilares, 0);
  EXPECT_EQ(v.EFIF.Text() + " " + v.fiEFIP.Text(), "0,41 0,644");
  // Coming back to the typical solutions starts again at 0, although index 1 was the last one
  // picked.
  usuario::Pulsar(v.RBPuentesTipicos);
  EXPECT_EQ(c().Def_Puentes_termicos, 0); // not what was chosen before
}

TEST_F(Puentes, LoQueSeFijaQuedaEnSuVariante) {
  TDefEdificio& v = *DefEdificio;
  EXPECT_TRUE(v.EFIF.ReadOnly());
  usuario::Pulsar(v.RBPuentesEspeciales);
  Escribir(v.EFIF, "0,7");
  const float antes = c().fi_Puentes_forjados;
  // Out of range, the value is refused with one message and the stored one stays; the 0,7 typed
  // before it isn't affected.
  Escribir(v.fiEFIF, "2,5"); // out of range
  usuario::Enfocar(v.EFIES);
  EXPECT_FLOAT_EQ(c().U_L_Puentes_forjados, 0.7f);
  EXPECT_EQ(c().fi_Puentes_forjados, antes);
  EXPECT_EQ(servicios.Mensajes.size(), 1u);

  // Duplicating through the main form makes the copy active with this window still in use. The 0,2
  // must go to the copy alone, so "Viejo" still has 0,7.
  Form1->DuplicarEdificio();
  Escribir(v.EFIF, "0,2");
  v.ConfirmarEdicionPendiente();
  EXPECT_FLOAT_EQ(c().U_L_Puentes_forjados, 0.2f);
  Form1->GestorEdificios->Activar("Viejo");
  EXPECT_FLOAT_EQ(c().U_L_Puentes_forjados, 0.7f);
}

TEST_F(Puentes, LongitudesEstimadasOFacilitadas) {
  TDefEdificio& v = *DefEdificio;
  EXPECT_TRUE(v.EditPerForjados.ReadOnly());
  usuario::Pulsar(v.RBFacilitados);
  // Lengths are kept in whole metres: 12,6 becomes 13 both in the field and in the data. Going
  // back to the estimate overwrites it.
  Escribir(v.EditPerForjados, "12,6");
  usuario::Enfocar(v.EForjado);
  EXPECT_EQ(v.EditPerForjados.Text(), "13");
  EXPECT_FLOAT_EQ(c().Perimetro_forjados, 13);
  usuario::Pulsar(v.RBEstimados);
  EXPECT_NE(c().Perimetro_forjados, 13);
}

TEST_F(Puentes, LasMuestrasTecleadasDanSuFichero) {
  // The first case has no windows entry because continuous insulation hides that choice.
  const struct {
    const char *muestra, *provincia, *municipio, *forjados, *ventanas;
  } casos[] = {{"casa-nueva", "Madrid", "Getafe", "Aislamiento contínuo ", nullptr},
               {"bloque-existente", "Barcelona", "Barcelona", "Frente de forjado no aislado",
                "Sin aislamiento en fachada (Termoarcilla)"}};
  for (const auto& c : casos) {
    edificioAbierto.reset();
    servicios.Respuestas = {Respuesta::No}; // the last one isn't kept
    usuario::Pulsar(Form1->SBNuevo);
    usuario::Elegir(Form1->CBProvinciaxml, c.provincia);
    usuario::Elegir(Form1->CBCiudadxml, c.municipio);
    Abrir(PAG_MUROS);
    usuario::Pulsar(DefEdificio->TSPT);
    usuario::Pulsar(DefEdificio->RBPuentesTipicos);
    usuario::Elegir(DefEdificio->RGForjados, c.forjados);
    if (c.ventanas) usuario::Elegir(DefEdificio->RGPuentesVentanas, c.ventanas);
    Escribir(DefEdificio->EForjado, "0,3"); // still being typed when the file is written
    // Removing a file that isn't there only returns false, so the first pass needs no check.
    std::filesystem::remove(programa.ruta + "/proyectos/prueba.xml");
    const std::string muestra = CARPETA_PROGRAMA + "/proyectos/" + std::string(c.muestra) + ".xml";
    EXPECT_EQ(Envolvente(Guardado(), "Puentes_Termicos").Escribir(),
              Envolvente(muestra, "Puentes_Termicos").Escribir());
  }
}

TEST_F(Puentes, CadaCampoVuelveDelFichero) {
  usuario::Pulsar(DefEdificio->RBPuentesEspeciales);
  usuario::Pulsar(DefEdificio->RBFacilitados);
  // Lists the fields that can be reached at the moment of the call, in the order of Controles().
  // It is called again after the file is opened, and must give the same 28 in the same order for
  // the texts to be matched by index.
  const auto campos = [] {
    std::vector<TEdit*> lista;
    for (TObject* c : DefEdificio->Controles())
      if (c->clase == Clase::Edit && DefEdificio->TSPT.Contiene(c) && c->Alcanzable())
        lista.push_back(static_cast<TEdit*>(c));
    return lista;
  };
  // Every field gets a number of its own, so two that were swapped in the file would show. Lengths
  // take it whole, as they are rounded; the others take it as decimals, 0,21 and up.
  int n = 20; // 0,21 is a slab and a pillar as well
  for (TEdit* campo : campos()) {
    const bool longitud = DefEdificio->GroupBox3.Contiene(campo);
    Escribir(*campo, (longitud ? "" : "0,") + std::to_string(++n));
  }
  EXPECT_EQ(n, 20 + 28);
  // Saved before the copy is taken, because the last field typed is still pending until then.
  const std::string fichero = Guardado();
  const Construccion antes = c();
  std::vector<std::string> textos;
  for (TEdit* campo : campos()) textos.push_back(campo->Text());

  // Starts from an empty project, so that what is compared comes from the file and not from what
  // was in memory.
  Form1->NuevoProyecto();
  ASSERT_TRUE(Form1->AbrirFicheroProyecto(fichero, Apertura::Nuevo));
  EXPECT_TRUE(antes == c());
  Abrir(PAG_MUROS);
  usuario::Pulsar(DefEdificio->TSPT);
  for (std::size_t i = 0; i < textos.size(); ++i) EXPECT_EQ(campos()[i]->Text(), textos[i]);
  EXPECT_EQ(Titulos(), "");
}

} // namespace
