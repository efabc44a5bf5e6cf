// What a choice replaces comes back with the former one, to where it stood, unless somebody typed over it.
#include "comun/ventana_equipos.h"
#include "plataforma/numero.h"
#include "Uedificio/Uedificio.h"

namespace {
// Changes a choice and changes it back, and checks which figures return. What the window proposed
// follows the building and the number of units; what was typed stays with the choice it was typed
// for, per system and per variant. Escribir and Elegir fail with the control's name when the
// window doesn't let the user act. Escribir also leaves the field, since that is when a figure is
// stored and the rest recalculated.
class Vueltas : public VentanaEquipos {
protected:
  static void Escribir(TObject& campo, std::string_view texto) {
    EXPECT_TRUE(usuario::Enfocar(campo) && usuario::Escribir(campo, texto)) << campo.Name;
    // The focus goes to the pages of the field's own form, so this serves the building's window as
    // well as the equipment's.
    usuario::Enfocar(static_cast<TMarco*>(campo.Form())->PageControl1);
  }
  static void Elegir(TObject& lista, std::string_view item) {
    EXPECT_TRUE(usuario::Elegir(lista, item)) << lista.Name << ": " << item;
  }
};

TEST_F(Vueltas, LosVentiladores) {
  Abrir("oficina.xml");
  TTEquipos& v = *TEquipos;
  // The last row of the tree belongs to ventilation, whatever systems come before it.
  usuario::Elegir(v.LVSistemas, v.LVSistemas.Count() - 1);
  Elegir(v.RGCaudalMovido, "UTA (Sistema todo aire)");
  Elegir(v.RGRecuperador, "Sensible sin by-pass (2 ventiladores)");
  const float propuesto = datos().WRecuperador;
  // Half the proposed air, cut to a whole number; hence the tolerance of 2 W in the check.
  Escribir(v.ECaudalUTA, std::to_string(int(datos().CaudalUTA / 2)));
  EXPECT_NEAR(datos().WRecuperador, propuesto / 2, 2); // half the air

  // Typed for this recovery unit. The next ones must propose their own power, and the 6000 has to
  // return even after passing through two others.
  Escribir(v.EditWVent, "6000");
  Elegir(v.RGRecuperador, "Entálpico con by-pass (2 ventiladores)");
  EXPECT_NE(datos().WRecuperador, 6000);
  Elegir(v.RGRecuperador, "Entálpico sin by-pass (2 ventiladores)");
  Elegir(v.RGRecuperador, "Sensible sin by-pass (2 ventiladores)");
  EXPECT_EQ(datos().WRecuperador, 6000);
  EXPECT_EQ(v.EditWVent.Text(), "6000");
  Elegir(v.RGRecuperador, "Entálpico con by-pass (2 ventiladores)");
  // Typed over a proposal, the 7000 belongs to the user and goes along to the next choice, ahead
  // of the 6000 remembered there.
  Escribir(v.EditWVent, "7000");
  Elegir(v.RGRecuperador, "Sensible sin by-pass (2 ventiladores)");
  EXPECT_EQ(datos().WRecuperador, 7000);
}

TEST_F(Vueltas, UnidadesDeMas) {
  Abrir("casa-nueva.xml");
  EliminarTodos();
  Crear("Refrigeración", "", GEN_CONDUCTOS);
  TTEquipos& v = *TEquipos;
  const DatosInstalacion una = Equipo();
  Escribir(v.ENEquiposRefri, "3");
  // The total proposed is shared out: with 3 units each gets a third, and going back to 1 must
  // restore the equipment exactly.
  EXPECT_NEAR(Equipo().QFrioTot1, una.QFrioTot1 / 3, 1e-3);
  EXPECT_EQ(v.EditQTRefRefri.Text(), FormatearDecimal(una.QFrioTot1 / 3, 2));
  Escribir(v.ENEquiposRefri, "1");
  EXPECT_TRUE(Equipo() == una);
  // The same figure change after typing: 9 stays 9 for two units and isn't halved to 4,5.
  Escribir(v.EditQTRefRefri, "9,00");
  Escribir(v.ENEquiposRefri, "2");
  EXPECT_EQ(Equipo().QFrioTot1, 9);
}

TEST_F(Vueltas, CadaSistemaTieneLasSuyas) {
  Abrir("casa-nueva.xml");
  EliminarTodos();
  TTEquipos& v = *TEquipos;
  for (const char* potencia : {"3,00", "4,00", "5,00"}) {
    Crear("Refrigeración", "", GEN_SPLIT);
    Escribir(v.EditQTRefRefri, potencia);
    // Consumption equal to the output gives each system a figure of its own, 3, 4 or 5, to
    // recognise it by later.
    Escribir(v.EditWeRefRefri, potencia); // as nobody would propose
  }
  const auto elegir = [&](int sistema, const char* generador) {
    // Systems count from 1 here and take two rows, so the generator of system 2 is on row 4.
    usuario::Elegir(v.LVSistemas, 2 * sistema);
    Elegir(v.CBRaizRefri, generador);
  };
  elegir(2, GEN_CONDUCTOS);
  EXPECT_NE(Equipo(1).WeFrio1, 4);
  usuario::Elegir(v.LVSistemas, 1);
  // Deleting the first moves the others up: the one typed with 4 is now system 1, the one with 5
  // system 2. What is remembered has to move with them.
  Eliminar();
  Crear("Refrigeración", "", GEN_CONDUCTOS);
  // The new system took the third place, where the split with 5 used to be; it must get neither
  // that memory nor the 4.
  elegir(3, GEN_SPLIT); // the new one never was a split
  EXPECT_NE(Equipo(2).WeFrio1, 4);
  elegir(1, GEN_SPLIT);
  EXPECT_EQ(Equipo(0).WeFrio1, 4);
  EXPECT_EQ(Equipo(1).WeFrio1, 5);

  elegir(1, GEN_CONDUCTOS);
  // The copy takes along what was remembered: the 4 comes back in it, while the old variant,
  // activated below, still has its ducted unit.
  DuplicarVariante();
  elegir(1, GEN_SPLIT);
  EXPECT_EQ(Equipo(0).WeFrio1, 4);
  Form1->GestorEdificios->Activar(VAR_VIEJO);
  EXPECT_NE(Equipo(0).WeFrio1, 4);
}

// What nobody typed fits the building as it has become meanwhile.
TEST_F(Vueltas, LoPropuestoSigueAlEdificio) {
  Abrir("casa-nueva.xml");
  EliminarTodos();
  Crear("Refrigeración", "", GEN_CONDUCTOS);
  const float potencia = Equipo().QFrioTot1;
  Elegir(TEquipos->CBRaizRefri, GEN_SPLIT);
  // Set before the window is created, so that it opens on the page with the floor area.
  Form1->PaginaSiguiente = PAG_GLOBAL;
  {
    auto global = CrearVentana(DefEdificio);
    global->Aparecer();
    // Twice the floor, so the ducted unit chosen again must come with about twice its former
    // output, not the remembered one. The block closes this window before the equipment's opens
    // again.
    Escribir(global->ESAcond, std::to_string(int(edificio().ObtenerRecinto(0)->Suelo_habitable_m2 * 2)));
  }
  Abrir();
  usuario::Elegir(TEquipos->LVSistemas, 2);
  Elegir(TEquipos->CBRaizRefri, GEN_CONDUCTOS);
  EXPECT_NEAR(Equipo().QFrioTot1, 2 * potencia, 0.1 * potencia);
}

// A floor that comes back doesn't bring the fan of one machine to each of twelve.
TEST_F(Vueltas, ElAireDeCadaEquipoSigueASuNumeroCuandoVuelveElSuelo) {
  Abrir("oficina.xml");
  const auto suelo = [](const char* m2) {
    Form1->PaginaSiguiente = PAG_GLOBAL;
    auto global = CrearVentana(DefEdificio);
    global->Aparecer();
    Escribir(global->ESAcond, m2);
  };
  // Passing through 300 with a single machine gives the building something to remember for that
  // floor, before there are twelve.
  suelo("300"), suelo("250");
  Abrir();
  usuario::Elegir(TEquipos->LVSistemas, 2);
  Escribir(TEquipos->ENEquiposCaleRefri, "12");
  const float deCadaUno = Equipo().CaudalVent;
  suelo("300");
  // From 250 to 300 the air of one machine grows by 1,2; bringing back the figure of the single
  // machine would give far more.
  EXPECT_NEAR(Equipo().CaudalVent, deCadaUno * 300 / 250, 1);
}

// Nor does it take the air from handling units that were chosen meanwhile.
TEST_F(Vueltas, LasUTAConservanSuAireCuandoVuelveElSuelo) {
  Abrir("oficina.xml");
  const auto suelo = [](const char* m2) {
    Form1->PaginaSiguiente = PAG_GLOBAL;
    auto global = CrearVentana(DefEdificio);
    global->Aparecer();
    Escribir(global->ESAcond, m2);
  };
  suelo("200");
  Abrir();
  usuario::Elegir(TEquipos->LVSistemas, TEquipos->LVSistemas.Count() - 1);
  Elegir(TEquipos->RGCaudalMovido, "UTA (Sistema todo aire)");
  const float aire = datos().CaudalUTA, ventiladores = datos().WRecuperador;
  // With no air, the proportions below would hold trivially as 0 = 0.
  ASSERT_GT(aire, 0);
  suelo("250");
  // 250 / 200 raises air and fan power by 1,25 from what the unit had.
  EXPECT_NEAR(datos().CaudalUTA, aire * 250 / 200, 1);
  EXPECT_NEAR(datos().WRecuperador, ventiladores * 250 / 200, 1);
}

// Also where it is what was proposed for a smaller floor.
TEST_F(Vueltas, LoTecleadoQuedaComoSeTeclea) {
  // Pointers to members let one loop try two fields: the number of units for a split, the output
  // for a ducted one.
  for (const auto& [generador, campo] :
       {std::pair(GEN_SPLIT, &TTEquipos::ENEquiposRefri), {GEN_CONDUCTOS, &TTEquipos::EditQTRefRefri}}) {
    Abrir("oficina.xml");
    EliminarTodos();
    Crear("Refrigeración", "", generador);
    // Kept as the text on screen, proposed for the sample's floor, to be typed later as if it were
    // the user's.
    const std::string propuesto = (TEquipos->*campo).Text();
    const float aire = Equipo().CaudalVent;
    Escribir(TEquipos->*campo, "33");
    Form1->PaginaSiguiente = PAG_GLOBAL;
    {
      auto global = CrearVentana(DefEdificio);
      global->Aparecer();
      Escribir(global->ESAcond, "320");
    }
    Abrir();
    usuario::Elegir(TEquipos->LVSistemas, 2);
    // Typing the old proposal again must not be taken for a return to proposed values, which would
    // now follow the 320 m2.
    for (const std::string& cifra : {propuesto, std::string("33"), propuesto}) {
      Escribir(TEquipos->*campo, cifra);
      // Compared as numbers, because the field may write 33 with decimals.
      EXPECT_EQ(LeerReal((TEquipos->*campo).Text()), LeerReal(cifra)) << generador;
    }
    // The last figure typed is the first one proposed, so the air must be back at its first value
    // too, despite the larger floor.
    EXPECT_NEAR(Equipo().CaudalVent, aire, 1) << generador;
  }
}
} // namespace
