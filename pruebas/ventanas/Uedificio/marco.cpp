// The frame that page windows share, seen from the building window.
#include "calculo/calculo.h"
#include "comun/carpetas.h"
#include "comun/edificios.h"
#include "comun/muestras.h"
#include "comun/ventana_edificio.h"
#include "Edificio/textos.h"
#include <algorithm>
#include <utility>

namespace {

using Marco = VentanaEdificio;

// PaginaSiguiente is how the window tells the main form where to go. "Global" is another page of
// this same window, so the key changes while the window stays showing. The tabs in the table below
// belong elsewhere and close it.
TEST_F(Marco, AbreEnLaPaginaPedidaYSusPuertasLlevanFuera) {
  Abrir(PAG_MUROS);
  EXPECT_TRUE(DefEdificio->EnVista(DefEdificio->TSMuros));
  EXPECT_EQ(DefEdificio->Caption(), "Nuevo.xml");
  usuario::Elegir(DefEdificio->PageControl1, "Global"); // stays
  EXPECT_TRUE(DefEdificio->Showing());
  EXPECT_EQ(Form1->PaginaSiguiente, PAG_GLOBAL);
  EXPECT_TRUE(DefEdificio->EnVista(DefEdificio->TabSheet1));

  // Each row holds a tab, the key it must leave in PaginaSiguiente and the titles of the notices
  // on the way. A refused door falls back to PAG_TITULO: "Certificación" gives two notices and
  // goes there instead of to the results.
  const struct {
    const char *pestana, *clave, *avisos;
  } puertas[] = {{"Titulo", PAG_TITULO, ""},
                 {"Instalaciones", PAG_EQUIPOS, ""},
                 {"Certificación", PAG_TITULO, "Valor incorrecto/AVISO/"}, // without hot water
                 {"HE", PAG_TITULO, "Valor incorrecto/AVISO/"}};
  // The window is opened anew on each pass because the previous door closed it. Titulos() also
  // empties the list of messages, so the notices of "Certificación" don't add to those of "HE".
  for (const auto& p : puertas) {
    Abrir();
    usuario::Pulsar(DefEdificio->SBAcerca); // keys work behind it
    usuario::Elegir(DefEdificio->PageControl1, p.pestana);
    EXPECT_FALSE(DefEdificio->Showing()) << p.pestana;
    EXPECT_EQ(Form1->PaginaSiguiente, p.clave) << p.pestana;
    EXPECT_EQ(Form1->CerrarPrograma, "No");
    EXPECT_EQ(Titulos(), p.avisos) << p.pestana;
  }
  // With a complete house the same tab that was refused above leads to the results.
  HacerCasa(edificio());
  Abrir();
  usuario::Elegir(DefEdificio->PageControl1, "Certificación");
  EXPECT_EQ(Form1->PaginaSiguiente, PAG_RESULTADOS);
}

// Goes up to the limit of five copies. Each copy becomes the active building and closes the
// window, hence the Abrir() at the head of every pass.
TEST_F(Marco, Variantes) {
  Abrir();
  EXPECT_FALSE(DefEdificio->RGEdificio.Visible());
  for (int i = 1; i <= 5; ++i) {
    Abrir();
    EXPECT_TRUE(usuario::Pulsar(DefEdificio->SBDuplicar)); // it needn't be finished
    EXPECT_FALSE(DefEdificio->Showing());
    EXPECT_TRUE(Form1->GestorEdificios->EsActivo("Rehab_" + std::to_string(i)));
  }
  Abrir();
  // Six items are the first building and Rehab_1 to Rehab_5. Index 0 is the first building, so an
  // index equals the number of its copy: 5 is the one just made, and choosing 2 activates Rehab_2.
  EXPECT_EQ(DefEdificio->RGEdificio.Items().size(), 6u);
  EXPECT_EQ(DefEdificio->RGEdificio.ItemIndex(), 5);
  EXPECT_FALSE(usuario::Pulsar(DefEdificio->SBDuplicar)); // no sixth one
  usuario::Elegir(DefEdificio->RGEdificio, 2);
  EXPECT_TRUE(DefEdificio->Showing());
  EXPECT_TRUE(Form1->GestorEdificios->EsActivo("Rehab_2"));
  // The selector of the main form must follow the one in this window, and events must be answered
  // again once the switch is over.
  EXPECT_EQ(Form1->RGEdificio.ItemIndex(), 2);
  EXPECT_EQ(Form1->RespuestaEventos, "Si");
  EXPECT_EQ(Titulos(), "");
}

// What lies over the window closes first; closed again, the window takes the program along, unless the user
// stays to save.
TEST_F(Marco, CerrarQuitaPrimeroLaAyuda) {
  Abrir();
  usuario::Enfocar(DefEdificio->EVAcond);
  usuario::Pulsar(DefEdificio->SBAcerca);
  EXPECT_TRUE(DefEdificio->PanelUFSMax.Visible());
  // The first close only takes the panel away and gives the focus back to the field that had it.
  usuario::Cerrar(*DefEdificio);
  EXPECT_FALSE(DefEdificio->PanelUFSMax.Visible());
  EXPECT_TRUE(DefEdificio->EVAcond.Focused());
  EXPECT_TRUE(DefEdificio->Showing());
  Escribir(DefEdificio->EVAcond, "410");
  // One answer for each of the next two closes: Cancelar keeps the window, No lets it go without
  // saving.
  servicios.Respuestas = {Respuesta::Cancelar, Respuesta::No};
  usuario::Cerrar(*DefEdificio);
  EXPECT_TRUE(DefEdificio->Showing());
  EXPECT_EQ(Titulos(), "Confirmación/");
  usuario::Cerrar(*DefEdificio);
  EXPECT_FALSE(DefEdificio->Showing());
  EXPECT_EQ(Form1->CerrarPrograma, "Si");
  // The earlier Titulos() emptied the list, so the one title expected below is that of the second
  // close; closing the main form must add none.
  usuario::Cerrar(*Form1);
  EXPECT_FALSE(Form1->Showing());
  EXPECT_EQ(Titulos(), "Confirmación/"); // asked once
}

TEST_F(Marco, LoEditadoDejaViejosLosResultados) {
  Abrir(PAG_MUROS);
  // A reference into the calculation of the open building, so it shows at once what the handlers
  // do to the stored result. 7 stands for a valid result, and 0 means it was dropped.
  float& emisiones = edificio().ObtenerCalculo()->EmisionesTotales;
  emisiones = 7;
  {
    // While this guard lives, CBUsoClick must leave the result alone, yet EODClick still drops it.
    // The inner braces end its life before the typing below.
    const Puerta cerrada("No");
    DefEdificio->CBUsoClick(nullptr);
    EXPECT_EQ(emisiones, 7);
    DefEdificio->EODClick(nullptr);
    EXPECT_EQ(emisiones, 0);
  }
  emisiones = 7;
  usuario::Escribir(DefEdificio->AMURON1, "12");
  EXPECT_EQ(emisiones, 0);
}

// The marks need both an existing building and a simulation other than SIM_CERTIFICACION_SOLO. The
// first case therefore expects 15 on the walls, the third 0 on every sheet.
TEST_F(Marco, MarcasDeRehabilitado) {
  const struct {
    const char *trabajo, *simulacion;
    bool hay;
  } casos[] = {{TRABAJO_EXISTENTE, SIM_CERTIFICACION, true},
               {TRABAJO_EXISTENTE, SIM_NO_EXISTE, true},
               {TRABAJO_EXISTENTE, SIM_CERTIFICACION_SOLO, false},
               {TRABAJO_NUEVO, SIM_CERTIFICACION, false}};
  for (const auto& caso : casos) {
    DatosGenerales d = datos();
    d.Modo_trabajo = caso.trabajo, d.Tiposimulacion = caso.simulacion;
    edificio().AsignarDatosGenerales(d);
    Abrir(PAG_MUROS);
    const std::pair<TTab*, int> paginas[] = {{&DefEdificio->TSMuros, 15},
                                             {&DefEdificio->TSCubiertas, 16},
                                             {&DefEdificio->TSSuelos, 15},
                                             {&DefEdificio->TSHuecos, 1}};
    for (auto [hoja, marcas] : paginas) {
      usuario::Pulsar(*hoja);
      // Controles() covers the whole window, so Contiene() keeps the marks of other sheets out of
      // the count.
      const int visibles = int(std::ranges::count_if(DefEdificio->Controles(), [&](const TObject* c) {
        return c->Caption() == "Reh." && c->Visible() && hoja->Contiene(c);
      }));
      EXPECT_EQ(visibles, caso.hay ? marcas : 0) << hoja->Caption() << " " << caso.trabajo << caso.simulacion;
    }
  }
}

// Every field of every page is entered and left, in each sample.
TEST_F(Marco, MirarNoCambiaNada) {
  for (const char* muestra : MUESTRAS) {
    SCOPED_TRACE(muestra);
    const std::string fichero = CARPETA_PROGRAMA + "/proyectos/" + std::string(muestra) + ".xml";
    ASSERT_TRUE(Form1->AbrirFicheroProyecto(fichero, Apertura::Nuevo));
    edificio().ObtenerCalculo()->EmisionesTotales = 7;
    const Edificio antes(edificio());
    // Pointers to members let one loop serve both groups of sheets, looked up in whatever
    // DefEdificio points to after Abrir().
    for (auto [clave, grupo] :
         {std::pair(PAG_GLOBAL, &TDefEdificio::TSGlobales), {PAG_MUROS, &TDefEdificio::TSEdificio}}) {
      Abrir(clave);
      int campos = 0;
      for (TObject* hoja : DefEdificio->Controles()) {
        // The press comes last in the condition, so only tabs of this group are pressed; one that
        // can't be pressed is skipped.
        if (hoja->clase != Clase::Tab || !(DefEdificio->*grupo).Contiene(hoja) || !usuario::Pulsar(*hoja))
          continue;
        for (TObject* c : DefEdificio->Controles())
          if (hoja->Contiene(c) && c->TomaFoco()) campos += usuario::Enfocar(*c);
        // The last field has no next one to take the focus from it, so its edit is confirmed by
        // hand.
        DefEdificio->ConfirmarEdicionPendiente();
        EXPECT_EQ(Diferencias(antes, edificio()), std::vector<std::string>()) << hoja->Name;
        // Reads the result and sets it back to 7, so a sheet that drops it isn't blamed on the
        // next one as well.
        EXPECT_EQ(std::exchange(edificio().ObtenerCalculo()->EmisionesTotales, 7), 7) << hoja->Name;
      }
      // Without this, a loop that found no fields would pass unnoticed.
      EXPECT_GT(campos, 20);
    }
    EXPECT_EQ(Titulos(), "");
  }
}

} // namespace
