// Tree of systems: what it lists, what goes together, creating, deleting, variants, view mode, bad input.
#include "calculo/calculo.h"
#include "calculo/instalaciones/bombas.h"
#include "comun/edificios.h"
#include "comun/ventana_equipos.h"
#include "Uequipos/sistemas.h"

namespace {
using Arbol = VentanaEquipos;

// Plays the user in the equipment window and checks that the tree of systems, the editor panels
// and the building record agree. Nodos turns the tree into text, one dot per level before the
// caption and one node per line, so a whole tree compares as one string. The tests open a sample
// or a new building, create or change systems with the fixture's helpers, and read back rows,
// panels, record and message titles. Window and building are shared state behind TEquipos and
// edificio(), so order counts: a node is selected before its panel is used, and a record changed
// directly needs a refresh before the window is read.
std::string Nodos() {
  std::string todos;
  for (int i = 0; i < TEquipos->LVSistemas.Count(); ++i)
    todos +=
        std::string(TEquipos->LVSistemas.Items(i).Level, '.') + TEquipos->LVSistemas.Items(i).Text + "\n";
  return todos;
}

// The same building is read twice: as the sample brings it, then after ventilation, emitters and
// generator have changed. Captions are compared whole, spaces and full stops included.
TEST_F(Arbol, DiceQueHay) {
  Abrir("casa-nueva.xml");
  EXPECT_EQ(
      Nodos(),
      "Edificio\n.ACS+Calefaccion (Suelo radiante)\n..1 BC aire-agua\n.Refrigeración (Unid.Interior)\n"
      "..Equipo MultiSplit\n.Ventilación Mecánica\n..Ventanas Abiertas noche verano\n..Sin recuperador\n");
  DatosGenerales d = datos();
  // These go straight into a copy of the general data; nothing reaches the building until
  // AsignarDatosGenerales hands the copy back.
  d.Equipos_Defecto = "SI", d.Tipologia_edificio = 4, d.ManejoVentilacion = AIRE_UTA,
  d.Recuperador = REC_ENTALPICO_BP;
  d.ControlVent = FAN_VARIADOR, d.UTAHumectacion = HUM_VAPOR, d.TipoCO2 = CO2_SONDA_FREE,
  d.UTAFreeCooling = FREE_ENTALPICO;
  edificio().AsignarDatosGenerales(d);
  Equipo(0).Emisor = EMI_RADIADORES_SV;
  Equipo(1).Seleccion = GEN_VRV, Equipo(1).Emisor = EMI_SV;
  // The record was changed without the window's controls, so the tree has to be filled again
  // before Nodos reads it.
  TEquipos->RellenarArbolSistemas();
  EXPECT_EQ(
      Nodos(),
      "Edificio (Con equipos defecto)\n.ACS+Calefaccion(Radiadores+UTA)\n..1 BC aire-agua\n"
      ".Refrigeración (UTA)\n..Caudal refrigerante variable\n.Sist.Ventilación UTA (Sistema todo aire)\n"
      "..Recuperador EntalpicoConBypass \n..Con Variador. Con Humectador Vapor\n"
      "..FreeCooling Entalpico.Con sonda CO2.\n");
}

// Asks whether a proposed system may join the one already there. Order matters: with a boiler for
// heating in place, GEN_EST is refused as "un equipo de calefacción, no"; with GEN_EST in place,
// the boiler is refused as "conocido para calefacción.". A null objecion marks a pair that is
// accepted.
TEST_F(Arbol, QueSistemasVanJuntos) {
  const struct {
    const char *servicio, *tipologia, *clase; // the one that is there
    const char *otroServicio, *otraTipologia, *otraClase;
    const char* objecion; // of the only message
  } casos[] = {
      {SERV_CALEFACCION, TIPOL_INDIVIDUAL, GEN_CALDERA, SERV_CALEFACCION, TIPOL_INDIVIDUAL, GEN_BC, nullptr},
      {SERV_CALREF, TIPOL_INDIVIDUAL, GEN_SPLIT, SERV_REFRIGERACION, TIPOL_INDIVIDUAL, GEN_SPLIT, nullptr},
      {SERV_CALREF, TIPOL_INDIVIDUAL, GEN_SPLIT, SERV_REFRIGERACION, TIPOL_INDIVIDUAL, GEN_EST_REFRIGERANTE,
       "un equipo de refrigeración, no"},
      {SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_CALDERA, SERV_CALEFACCION, TIPOL_INDIVIDUAL, GEN_EST,
       "un equipo de calefacción, no"},
      {SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_CALDERA, SERV_CALREF, TIPOL_INDIVIDUAL, GEN_EST_AGUA,
       "un equipo de calefacción/refrigeración, no"},
      {SERV_CALEFACCION, TIPOL_INDIVIDUAL, GEN_EST, SERV_CALEFACCION, TIPOL_INDIVIDUAL, GEN_CALDERA,
       "conocido para calefacción."},
      {SERV_REFRIGERACION, TIPOL_INDIVIDUAL, GEN_EST_AGUA, SERV_REFRIGERACION, TIPOL_INDIVIDUAL, GEN_SPLIT,
       "conocido para refrigeración."},
      {SERV_CALEFACCION, TIPOL_INDIVIDUAL, GEN_EST, SERV_CALREF, TIPOL_INDIVIDUAL, GEN_SPLIT,
       "conocido para refrigeración y/o calefacción."},
      {SERV_CALEFACCION, TIPOL_INDIVIDUAL, GEN_EST, SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_CALDERA, nullptr},
      {SERV_ACS, TIPOL_CENTRALIZADA, GEN_CALDERA, SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_CALDERA,
       "una tipología de equipos de ACS"},
      {SERV_ACS, TIPOL_CENTRALIZADA, GEN_CALDERA, SERV_CALEFACCION, TIPOL_INDIVIDUAL, GEN_EST, nullptr},
      {SERV_ACS, TIPOL_INDIVIDUAL, GEN_CALDERA, SERV_ACS, TIPOL_INDIVIDUAL, GEN_CALDERA, nullptr},
      {SERV_CALEFACCION, TIPOL_INDIVIDUAL, GEN_CALDERA, SERV_CALEFACCION, TIPOL_CENTRALIZADA, GEN_CALDERA,
       "instalación individual de calefacción"},
      {SERV_CALEFACCION, TIPOL_CENTRALIZADA, GEN_CALDERA, SERV_CALEFACCION, TIPOL_CENTRALIZADA, GEN_CALDERA,
       "instalación centralizada de calefacción."},
      {SERV_REFRIGERACION, TIPOL_CENTRALIZADA, GEN_BC, SERV_CALREF, TIPOL_INDIVIDUAL, GEN_SPLIT,
       "instalación centralizada de refrigeración."},
      {SERV_REFRIGERACION, TIPOL_INDIVIDUAL, GEN_BC, SERV_CALREF, TIPOL_CENTRALIZADA, GEN_BC,
       "instalación individual de refrigeración"},
  };
  for (const auto& c : casos) {
    SCOPED_TRACE(std::string(c.servicio) + ", " + c.clase + " + " + c.otroServicio + ", " + c.otraClase);
    // A fresh building per row keeps the system of one case from raising objections in the next.
    Edificio e;
    Instalaciones equipo;
    equipo.TipoInstalacionesG = c.tipologia, equipo.Seleccion = c.clase;
    e.AnadirSistema(new SistemaResidencial("", 0, 0, 0, c.servicio));
    // The system is created without equipment, so the installation with its class and typology has
    // to be added before the question makes sense.
    e.ObtenerSistema(0)->AnadirInstalacion(equipo);
    const auto objeciones = ObjecionesSistema(e, c.otroServicio, c.otraTipologia, c.otraClase);
    // Has to be an ASSERT: with an empty list the objeciones[0] below would read past the end. It
    // also ends the test, so the remaining rows don't run after a failure here.
    ASSERT_EQ(objeciones.size(), c.objecion ? 1u : 0u);
    if (c.objecion) {
      // A fragment is enough, so the rest of the message may be reworded; on failure the full text
      // is printed.
      EXPECT_NE(objeciones[0].find(c.objecion), std::string::npos) << objeciones[0];
    }
  }
}

// Equipment that blows through a unit that isn't there says which it is, and the unit where to choose it.
TEST_F(Arbol, UnEmisorSinSuUTA) {
  // The comma operator makes Abrir run before the reference is bound, so v is the window as it
  // stands after opening.
  TTEquipos& v = (Abrir("oficina.xml"), *TEquipos);
  EliminarTodos();
  Crear("Refrigeración", "Individual/Vivienda", GEN_ROOFTOP);
  Equipo().Emisor = EMI_SV;
  DatosGenerales d = datos();
  d.ManejoVentilacion = AIRE_TOMAUT;
  edificio().AsignarDatosGenerales(d);
  // Emitter and air handling were set in the record directly; this makes the window look at them
  // again and raise the warning.
  v.RefrescarInstalaciones();
  EXPECT_TRUE(v.PCongruente.Visible());
  EXPECT_NE(v.PCongruente.Caption().find("\"Refrigeración, Rooftop\""), std::string::npos);
  // Row 0 is the building, 1 the cooling system, 2 its rooftop, so ventilation starts at row 3.
  usuario::Elegir(v.LVSistemas, 3);
  EXPECT_TRUE(v.LVSistemas.Items(3).Text.starts_with("Sist.Ventilación"));
  EXPECT_EQ(v.RGCaudalMovido.Caption(), "Tipología");
  // Choosing the second typology supplies the unit that the emitter lacked, which is why the
  // warning goes without touching the equipment.
  EXPECT_TRUE(usuario::Elegir(v.RGCaudalMovido, 1));
  EXPECT_FALSE(v.PCongruente.Visible());
}

// Follows selection and panels while three systems are added and taken away again, down to the
// empty building.
TEST_F(Arbol, CrearYEliminar) {
  Abrir();
  TTEquipos& v = *TEquipos;
  EXPECT_TRUE(v.PCrear.Visible());
  EXPECT_FALSE(v.GroupBox4.Visible());
  EXPECT_FALSE(v.RGTipologiaInstalacion.Visible()); // a house
  Crear("ACS", "", GEN_CALENTADOR);
  Crear("Calefacción", "", GEN_CALDERA);
  Crear("Refrigeración", "", GEN_SPLIT);
  EXPECT_TRUE(TEquipos->LVSistemas.Focused()); // on the new one
  // A system takes two rows, its service and its generator, after the building's row 0. The third
  // system therefore has rows 5 and 6, and the generator is the one selected.
  EXPECT_EQ(v.LVSistemas.Selected(), 6);
  // Counts from 1, with 0 for no system, whereas ObtenerSistema counts from 0: the third system is
  // 3 here and 2 there.
  EXPECT_EQ(v.SistemaEnEditor, 3);
  EXPECT_TRUE(v.GeneradorRefri.Visible());
  EXPECT_FALSE(v.GeneradorCale.Visible());
  // A new cooling system is proposed for the whole habitable floor.
  EXPECT_EQ(edificio().ObtenerSistema(2)->Sup_Refrigeracion,
            edificio().ObtenerRecinto(0)->Suelo_habitable_m2);

  // The 7 is a marker, not a real result: as long as it stands, nobody has thrown the results
  // away.
  edificio().ObtenerCalculo()->EmisionesTotales = 7;
  usuario::Elegir(v.LVSistemas, 1);
  EXPECT_TRUE(v.GeneradorACS.Visible());
  // One answer is queued, for the first Eliminar. That one is cancelled and leaves three systems;
  // the second finds no queued answer and goes through.
  servicios.Respuestas = {Respuesta::Cancelar};
  Eliminar();
  EXPECT_EQ(edificio().NumeroSistemas(), 3);
  Eliminar();
  EXPECT_EQ(edificio().NumeroSistemas(), 2);
  EXPECT_EQ(edificio().ObtenerCalculo()->EmisionesTotales, 0); // has to be calculated again
  // Two systems are left on rows 1 to 4, so the last generator is on row 4.
  EXPECT_EQ(v.LVSistemas.Selected(), 4);                       // the last one left
  EXPECT_TRUE(v.GeneradorRefri.Visible());
  EliminarTodos();
  EXPECT_EQ(v.SistemaEnEditor, 0);
  EXPECT_TRUE(v.GBVentilacion.Visible());
  // The wildcard in the name is filled in per panel, so the loop asks for the generator box of the
  // six panels in turn.
  for (int i = 0; i < 6; ++i) EXPECT_FALSE(v.Buscar(NombreControl("Generador*", Panel(i)))->Visible());
  EXPECT_EQ(Titulos(), "");
}

// The other variant shows at the same place of its tree; what is typed goes into the one that it was typed
// for.
TEST_F(Arbol, CambiarDeVariante) {
  Abrir("casa-nueva.xml");
  // Makes two variants that differ in one system: after the copy, the second system is removed
  // from the variant then active, which the selector lists at index 1.
  Form1->DuplicarEdificio();
  edificio().EliminarSistema(1);
  Abrir();
  TTEquipos& v = *TEquipos;
  usuario::Elegir(v.RGEdificio, 0);
  // In the first variant row 4 is the multisplit: building, hot water, heat pump, cooling,
  // multisplit.
  usuario::Elegir(v.LVSistemas, 4);
  ASSERT_TRUE(usuario::Enfocar(v.EditQTRefRefri));
  // The field isn't left before the variant changes, so the switch itself has to store the 9, and
  // store it in the variant being left.
  usuario::Escribir(v.EditQTRefRefri, "9");
  usuario::Elegir(v.RGEdificio, 1);
  // The row number is kept, not the node. Without the cooling system its two rows are gone, and
  // row 4 falls on a ventilation line.
  EXPECT_EQ(v.LVSistemas.Selected(), 4); // now the ventilation
  EXPECT_EQ(v.SistemaEnEditor, 0);
  EXPECT_FALSE(v.GeneradorRefri.Visible());
  usuario::Elegir(v.RGEdificio, 0);
  EXPECT_EQ(v.SistemaEnEditor, 2);
  EXPECT_EQ(Equipo(1).QFrioTot1, 9);

  // With no floor area the building can't be duplicated: one message, and still two variants.
  edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 0;
  usuario::Pulsar(v.SBDuplicar);
  EXPECT_EQ(Titulos(), "Valor incorrecto/");
  EXPECT_EQ(Form1->GestorEdificios->NumeroEdificios(), 2);

  Abrir("bloque-existente.xml"); // twenty dwellings; the figure in hand counts
  usuario::Elegir(TEquipos->LVSistemas, 1);
  // Still being typed when the button is pressed. Duplicating takes the 18 into account, finds
  // that it doesn't fit the building and makes no variant.
  ASSERT_TRUE(usuario::Escribir(TEquipos->ENEquiposMixto, "18"));
  usuario::Pulsar(TEquipos->SBDuplicar);
  EXPECT_EQ(Titulos(), "Valor incorrecto/");
  EXPECT_EQ(Form1->GestorEdificios->NumeroEdificios(), 1);
}

// Two settings combine: the mode, simplified or complete, and the eye, which opens the detail
// within the simplified one.
TEST_F(Arbol, ModoDeVision) {
  Abrir("casa-nueva.xml");
  TTEquipos& v = *TEquipos;
  usuario::Elegir(v.LVSistemas, 2);
  // Read in order, since a step starts from the state that the former one left: eye closed, eye
  // open, complete mode, then simplified again with the eye closed.
  const struct {
    int modo;
    bool ojo, detalle, fijo;
  } pasos[] = {
      {0, false, false, true}, {0, true, true, true}, {1, true, true, false}, {0, false, false, true}};
  for (const auto& p : pasos) {
    usuario::Elegir(v.RGModo_Vision2, p.modo);
    // Presses a button just when the state differs. In the complete step the eye is already open
    // from the step before, so neither of the two buttons, hidden in that mode, is needed.
    if (v.MostrarDetalleEquipo != p.ojo) usuario::Pulsar(p.ojo ? v.SBOjoAbierto : v.SBOjocerrado);
    EXPECT_EQ(datos().Modo_Vision, p.modo ? VISION_COMPLETO : VISION_SIMPLIFICADO);
    EXPECT_EQ(v.PinterACSMixto.Visible(), p.detalle);
    // The heat exchanger's efficiency can be typed in complete mode alone; opening the eye shows
    // the detail but leaves it read-only. The heat output below stays editable in both modes.
    EXPECT_EQ(v.EfiIntercambMixto.ReadOnly(), p.fijo);
    EXPECT_FALSE(v.EditCalorMixto.ReadOnly());
    EXPECT_EQ(v.SBOjoAbierto.Visible(), p.modo == 0 && !p.ojo);
    EXPECT_EQ(v.SBOjocerrado.Visible(), p.modo == 0 && p.ojo);
  }
}

// Walks over the tree nodes and edit fields of three samples and expects the record to come out as
// it went in, with no message.
TEST_F(Arbol, MirarNoCambiaNada) {
  for (const char* muestra : {"casa-nueva.xml", "bloque-existente.xml", "oficina.xml"}) {
    Abrir(muestra);
    // A full copy, taken before the marker is set. Diferencias is expected to find nothing
    // although the emissions were changed afterwards, so those are checked on their own below.
    const Edificio antes(edificio());
    edificio().ObtenerCalculo()->EmisionesTotales = 7;
    for (int i = 0; i < TEquipos->LVSistemas.Count(); ++i) {
      usuario::Elegir(TEquipos->LVSistemas, i);
      // Entering one field leaves the one before, so the code that stores a field on leaving runs
      // too, with nothing typed.
      for (TObject* c : TEquipos->Controles())
        if (c->clase == Clase::Edit) usuario::Enfocar(*c);
    }
    // Changing the page takes the focus out of the last field visited, which the loop itself
    // leaves entered.
    usuario::Elegir(TEquipos->PageControl1, "Titulo");
    EXPECT_EQ(Diferencias(antes, edificio()), std::vector<std::string>{}) << muestra;
    EXPECT_EQ(edificio().ObtenerCalculo()->EmisionesTotales, 7);
    EXPECT_EQ(Titulos(), "");
  }
}

// An edit: the record, its results, the tree, the panel and the solar tab follow.
TEST_F(Arbol, Editar) {
  Abrir();
  TTEquipos& v = *TEquipos;
  Crear("Calefacción", "", GEN_CALDERA);
  edificio().ObtenerCalculo()->EmisionesTotales = 7;
  // A new heating system starts with fan coils; the next choice has to rename its node at once.
  EXPECT_EQ(v.LVSistemas.Items(1).Text, "Calefacción (Fancoil)");
  EXPECT_TRUE(usuario::Elegir(v.RGEmisorCale, "Suelo radiante"));
  EXPECT_EQ(v.LVSistemas.Items(1).Text, "Calefacción (Suelo radiante)");
  // An accepted edit makes the old results worthless, so the marker 7 must be gone.
  EXPECT_EQ(edificio().ObtenerCalculo()->EmisionesTotales, 0);
  EXPECT_TRUE(usuario::Elegir(v.CBTipoCalderaCale, "Biomasa"));
  EXPECT_TRUE(v.RGRadCombCaleBio.Visible());
  // The fuel list that appears with biomass comes with a value already chosen, not empty.
  EXPECT_EQ(v.RGRadCombCaleBio.Text(), COMB_BIO_PELLET);
  EXPECT_TRUE(usuario::Elegir(v.CBRaizCale, GEN_BC));
  EXPECT_EQ(v.LVSistemas.Items(2).Text, GEN_BC);
  EXPECT_FALSE(v.PRadiadoresPotCale.Visible());

  Crear("Refrigeración", "", GEN_SPLIT);
  Crear("Refrigeración", "", GEN_SPLIT);
  // A copy by value, not a reference: it has to keep the figures from before the choice that is
  // about to be refused.
  const DatosInstalacion split = Equipo(2);
  EXPECT_TRUE(usuario::Elegir(v.CBRaizRefri, GEN_EST_REFRIGERANTE));
  EXPECT_EQ(Titulos(), "AVISO/"); // known by its efficiency alone, beside another one
  // The selection itself succeeds, hence the EXPECT_TRUE, but after the notice the list goes back
  // to the split and the record is as before.
  EXPECT_EQ(v.CBRaizRefri.Text(), GEN_SPLIT);
  EXPECT_TRUE(static_cast<DatosInstalacion&>(Equipo(2)) == split);
  EXPECT_TRUE(usuario::Elegir(v.CBRaizRefri, GEN_MULTISPLIT));

  // Who types all figures gets rid of an emitter that a house can't have too.
  usuario::Elegir(v.RGModo_Vision2, "Completo");
  // Put in the record directly, as the lists for a house wouldn't offer it. Leaving the typed
  // field in complete mode then replaces it with fan coils.
  Equipo(2).Emisor = EMI_SV;
  ASSERT_TRUE(usuario::Enfocar(v.EditQTRefRefri));
  usuario::Escribir(v.EditQTRefRefri, "9");
  usuario::Enfocar(v.EditWeRefRefri);
  EXPECT_EQ(Equipo(2).Emisor, EMI_FANCOIL);
  usuario::Elegir(v.RGModo_Vision2, "Simplificado");

  Crear("ACS", "", GEN_CALDERA);
  // A boiler for hot water alone doesn't need the solar page. The feed with an exchanger brings it
  // up, and it stays when a system without solar feed is selected.
  EXPECT_FALSE(v.TabSheet3.TabVisible());
  EXPECT_TRUE(usuario::Elegir(v.RGAlimentacion4, ALI_DIR_INTERCAMBIADOR));
  EXPECT_TRUE(v.TabSheet3.TabVisible());
  EXPECT_TRUE(v.IMAGESEmiACS2.Visible());
  usuario::Elegir(v.LVSistemas, 1);
  EXPECT_TRUE(v.TabSheet3.TabVisible());
}

// Text and picture share the help area, so showing the picture hides the memo. Asking the window
// to close leaves it showing, without a message.
TEST_F(Arbol, Ayuda) {
  Abrir();
  usuario::Pulsar(TEquipos->SBAcerca);
  EXPECT_TRUE(TEquipos->Memo1.Visible());
  EXPECT_TRUE(TEquipos->Memo1.Text().starts_with(" \n\t- Suelo habitable \n \n"));
  usuario::Pulsar(TEquipos->BBZonaClimatica);
  Crear("Refrigeración", "", GEN_SPLIT);
  EXPECT_TRUE(usuario::Pulsar(TEquipos->BitBtn7));
  EXPECT_TRUE(TEquipos->ImageUFSMax.Visible());
  EXPECT_FALSE(TEquipos->Memo1.Visible());
  usuario::Cerrar(*TEquipos);
  EXPECT_TRUE(TEquipos->Showing());
  EXPECT_EQ(Titulos(), "");
}

// Wrong figures must neither reach the record nor stop the window: no floor, a system without
// equipment, letters for a number, no pictures.
TEST_F(Arbol, DatosImposibles) {
  Abrir();
  TTEquipos& v = *TEquipos;
  edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 0;
  Crear("ACS", "", GEN_CALDERA);
  EXPECT_EQ(Titulos(), "Valor incorrecto/");
  EXPECT_EQ(edificio().NumeroSistemas(), 0);
  edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 100;

  // Added to the record directly, without an installation. The tree shows it when the next system
  // is created: its rows are 1 and 2, the new system's 3 and 4.
  edificio().AnadirSistema(new SistemaResidencial("", 0, 0, 0, SERV_ACS)); // without equipment
  Crear("ACS", "", GEN_CALDERA);
  usuario::Elegir(v.LVSistemas, 2);
  EXPECT_EQ(v.LVSistemas.Items(2).Text, "Sin equipo");
  EXPECT_FALSE(v.GeneradorACS.Visible());
  // A system without equipment can still be selected and deleted, which leaves the one created
  // after it.
  EXPECT_TRUE(usuario::Pulsar(v.BBEliminaServicio));
  ASSERT_EQ(edificio().NumeroSistemas(), 1);

  ASSERT_TRUE(usuario::Enfocar(v.EditVolAcumACS));
  usuario::Escribir(v.EditVolAcumACS, "100000");
  // Moving to another field is what stores the figure; until then it is just text in the box.
  usuario::Enfocar(v.EditLDACS);
  EXPECT_EQ(Equipo().Volumen, 100000);
  EXPECT_EQ(v.EditVolAcumACS.Text(), "100000");
  EXPECT_EQ(Titulos(), "");
  // Letters are turned down on leaving: one message, the text goes back to 2,0 and the record
  // keeps its 2.
  usuario::Escribir(v.EditLDACS, "x");
  usuario::Enfocar(v.EditVolAcumACS);
  EXPECT_EQ(Titulos(), "Se espera un nº real y no una letra/"); // once
  EXPECT_EQ(v.EditLDACS.Text(), "2,0");
  EXPECT_EQ(Equipo().LD_deposito, 2);

  // Without pictures the window tells it once and works on.
  for (const std::string& imagen : ListarCarpeta(CARPETA_PROGRAMA + "/bmp/Equipos"))
    programa.Escribir("bmp/Equipos/" + imagen);
  usuario::Elegir(v.LVSistemas, 1);
  Crear("Calefacción", "", GEN_BC);
  // Selecting a node and creating another system both need pictures, yet a single notice is
  // expected; the panel works and its picture stays hidden.
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_TRUE(v.PRadiaPotBCCale.Visible());
  EXPECT_FALSE(v.IMCalef.Visible());
}
} // namespace
