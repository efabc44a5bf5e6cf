// The chooser and the builder of constructions on their databases.
#include "catalogo/materiales.h"
#include "comun/ventana_principal.h"
#include "Edificio/Ranura.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Ucrearmuro/Ucrearmuro.h"
#include "Ufunbas/codigos.h"
#include "Umuros/Umuros.h"
#include <algorithm>
#include <csignal>
#include <sys/resource.h>

namespace {
// While it lives, nothing can be written.
class DiscoLleno {
public:
  // Ignoring SIGXFSZ comes first: with the signal at its default, the first write past the limit
  // would kill the test process. Ignored, such a write fails with an error that the program can
  // report. The signal stays ignored after the object is gone; the limit alone is restored.
  DiscoLleno() {
    std::signal(SIGXFSZ, SIG_IGN);
    getrlimit(RLIMIT_FSIZE, &antes);
    // Only the soft limit drops to 0. The hard one keeps its value, since a process without
    // privileges couldn't raise it again and the destructor would fail to restore writing.
    const rlimit nada{0, antes.rlim_max};
    setrlimit(RLIMIT_FSIZE, &nada);
  }
  ~DiscoLleno() { setrlimit(RLIMIT_FSIZE, &antes); }
  // A copy would lift the limit when it died, while the first object still counted on it.
  DiscoLleno(const DiscoLleno&) = delete;

private:
  rlimit antes{};
};

// Drives the windows through a queue of steps, pantalla.Pasos, where a step acts in the window
// that has just opened. A test first queues what happens in the builder, then calls ConElector,
// which puts the chooser's step before it. The builder opens from inside the chooser, so the steps
// run in that order.
class Cerramientos : public VentanaPrincipal {
protected:
  Cerramientos() { Elegir("MuroExt1"); }
  // Code and group are set together, so that the windows don't offer constructions of one kind of
  // element for another.
  void Elegir(const char* codigo) {
    Form1->CodigoCerramiento = codigo;
    Form1->AsignarGrupoComposicion(codigo);
  }
  // Looks the wall up anew at each call and returns the project's own object, so a test can change
  // it as well as read it. It stays with "MuroExt1", whatever Elegir was last given.
  static composicion& Muro() {
    return *edificio().ObtenerComposicion(TFunBas::IndiceTipoCerramiento("MuroExt1"));
  }
  // Opens the chooser at a subtype; `pasos` act in it.
  template <class F> void ConElector(const char* subtipo, F pasos) {
    // To the front, because the chooser opens before the builder whose step may already be
    // waiting. The lambda holds copies of `subtipo` and `pasos`; what `pasos` itself captured by
    // reference must outlive ShowModal.
    pantalla.Pasos.push_front([=](TForm&) {
      // The subtype goes first: the rows that `pasos` counts and picks are those of this subtype.
      usuario::Elegir(FMuros->CBSubtipo, subtipo);
      pasos(*FMuros);
    });
    CrearVentana(FMuros)->ShowModal();
  }
  // Adds a layer as a user does: group, row, button. `material` is the whole text of the row with
  // its thickness, as in "Enlucido de yeso (1000 a 1300 kg/m3) (0,010 m)", because one material is
  // listed once for each thickness.
  static void Incluir(const char* grupo, const std::string& material) {
    TFCrearMuro& v = *FCrearMuro;
    usuario::Elegir(v.ComboBoxMaterial, grupo);
    int fila = 1;
    while (fila < v.SG_Capa.RowCount() && v.SG_Capa.Cells(0, fila) != material) ++fila;
    // A failed ASSERT leaves this function alone. The calling step goes on without the layer, so
    // later failures in the same test may come from here.
    ASSERT_LT(fila, v.SG_Capa.RowCount()) << material;
    usuario::ElegirCelda(v.SG_Capa, 0, fila);
    usuario::Pulsar(v.SpeedButton9);
  }
};

TEST_F(Cerramientos, UnaSolucionPropiaDeSeisCapas) {
  const char* const subtipo = "Anterior a 1979";
  // Queued before the chooser is opened; it runs when BitBtnAnadirNuevoCerra brings up the
  // builder.
  pantalla.Pasos.push_back([&](TForm&) {
    TFCrearMuro& v = *FCrearMuro;
    EXPECT_EQ(v.Clasificacion.Text(), subtipo);
    // Clears what the builder starts with, so that the six layers counted at the end are the ones
    // added below.
    usuario::Pulsar(v.BBEliminarcerramiento);
    Incluir("Cámara de aire sin ventilar", "Cámara de aire sin ventilar (0,020 m)");
    usuario::Pulsar(v.OKBtn); // neither begins nor ends with air
    // Two messages, since a single layer of air is both the first and the last. Titulos gives the
    // titles that came since it was last asked, so the later checks don't see these again.
    EXPECT_EQ(Titulos(), "Atención/Atención/");
    Incluir("Morteros", "Mortero de cemento o cal (1800 a 2000 kg/m3) (0,015 m)");
    usuario::Pulsar(v.SBMoverDatoCerramientoArriba);
    Incluir("Fábricas de ladrillo", "Tabicón de LH doble [60 mm < E < 90 mm] (0,070 m)");
    Incluir("Yesos", "Enlucido de yeso (1000 a 1300 kg/m3) (0,015 m)");
    Incluir("Fábricas de ladrillo", "1 pie LM métrico o catalán 40 mm < G < 50 mm (0,240 m)");
    // The brick joins as the fifth layer, and three moves take it to the second place: mortar,
    // brick, air, hollow brick, plaster.
    for (int i = 0; i < 3; ++i) usuario::Pulsar(v.SBMoverDatoCerramientoArriba);
    Incluir("Yesos", "Enlucido de yeso (1000 a 1300 kg/m3) (0,010 m)");
    // The plaster becomes 20 mm: its resistance follows.
    usuario::ElegirCelda(v.SG_CompoPro, 1, 6);
    usuario::DoblePulsar(v.SG_CompoPro);
    usuario::Escribir(v.sEspesor, "2");
    // Leaving the field is what has the thickness checked. The value of 2 m is refused, so the
    // cell has to be opened again for the next one.
    usuario::Enfocar(v.EditNombreMuro);
    EXPECT_EQ(Titulos(), "Se espera un menor o igual al máximo/");
    usuario::DoblePulsar(v.SG_CompoPro);
    usuario::Escribir(v.sEspesor, "0,02");
    usuario::Enfocar(v.EditNombreMuro);
    // The same plaster gives 0,026 at 15 mm, so 20 mm give 0,026 x 20 / 15 = 0,035.
    EXPECT_EQ(v.SG_CompoPro.Cells(3, 6), "0,035");
    Incluir("Fábricas de bloque de hormigón convencional",
            "Bloque de hormigón corriente de 200 mm (0,200 m)");
    usuario::DoblePulsar(v.SG_CompoPro);
    EXPECT_FALSE(v.sEspesor.Visible()); // a block has the thickness that it has
    // Takes the block out again, the seventh layer, before the transmittance is read.
    usuario::Pulsar(v.BBEliminarCapa);
    // Mortar, brick of one foot, air, hollow brick, two plasters: 1/(1/25 + 1/7,69 + 0,012 + 0,233 + 0,17 +
    // 0,162 + 0,026 + 0,035)
    EXPECT_NEAR(LeerReal(v.LabelK.Text()), 1.238, 0.01);
    usuario::Escribir(v.EditNombreMuro, "La pared de mi casa");
    usuario::Pulsar(v.OKBtn);
  });
  ConElector(subtipo, [](TFMuros& v) { usuario::Pulsar(v.BitBtnAnadirNuevoCerra); });

  // A later visit finds it, the last of its subtype.
  ConElector(subtipo, [](TFMuros& v) {
    // This grid has no heading: its first construction is in row 0 and the last in RowCount() - 1.
    // The materials in Incluir start at row 1.
    usuario::ElegirCelda(v.SG_Compo, 0, v.SG_Compo.RowCount() - 1);
    EXPECT_EQ(v.GroupBox3.Caption(), "La pared de mi casa");
    usuario::Pulsar(v.BitBtnBaseDatos);
  });
  EXPECT_EQ(Muro().Nombre, "La pared de mi casa");
  EXPECT_EQ(Muro().NumeroCapas(), 6);
  EXPECT_EQ(Muro().Capas[0]->Aplicacion, "M"); // of walls
  // The resistances listed above add up to 0,808, and 1 / 0,808 = 1,238: the wall receives the
  // value that the builder showed.
  EXPECT_NEAR(Muro().U_W_m2K, 1.238, 0.01);
}

// What keeps the vapour out may be thinner than a millimetre.
TEST_F(Cerramientos, UnaLaminaConservaSuEspesor) {
  pantalla.Pasos.push_back([&](TForm&) {
    TFCrearMuro& v = *FCrearMuro;
    Incluir("Plásticos", "Polietileno de baja densidad (0,001 m)");
    // The new thickness is made for the material in hand, which is the polyethylene that Incluir
    // has just picked.
    usuario::Pulsar(v.BBCrearCapa);
    usuario::Escribir(v.ENuevoEspesor, "0,0002");
    usuario::Pulsar(v.BBNuevoMaterial);
    // The row must be found with four decimals; with three it would read "0,000 m".
    Incluir("Plásticos", "Polietileno de baja densidad (0,0002 m)");
    // The last row is the sheet of 0,0002 m, so the one before it is the sheet of 0,001 m added
    // first.
    usuario::ElegirCelda(v.SG_CompoPro, 1, v.SG_CompoPro.RowCount() - 2);
    usuario::DoblePulsar(v.SG_CompoPro);
    usuario::Escribir(v.sEspesor, "0,0003");
    // Pressed while the thickness is still being typed: the builder has to take the 0,0003 without
    // the field being left first.
    usuario::Pulsar(v.OKBtn);
  });
  ConElector("Anterior a 1979", [](TFMuros& v) {
    usuario::Pulsar(v.BitBtnAnadirNuevoCerra);
    usuario::Pulsar(v.BitBtnBaseDatos);
  });
  const auto& capas = Muro().Capas;
  // Compared exactly: on its way through text, library and project the value may not be rounded.
  EXPECT_EQ(capas.back()->Espesor, 0.0002f);
  EXPECT_EQ(capas[capas.size() - 2]->Espesor, 0.0003f);
  EXPECT_EQ(Titulos(), "");
}

// 10 cm that hold back ten times as much vapour as air, and 5 cm four times.
TEST(Capas, ElVaporCuentaPorSuEspesor) {
  Capa ladrillo, lana;
  ladrillo.espesor = "0,1", ladrillo.rvapor = "10";
  lana.espesor = "0,05", lana.rvapor = "4";
  // Thickness times factor, added up: 0,1 x 10 + 0,05 x 4 = 1,2.
  EXPECT_FLOAT_EQ(CalcularTotales({ladrillo, lana}, 25, 8).vapor, 1.2f);
}

TEST_F(Cerramientos, LaBibliotecaSeOrdenaYSeGuarda) {
  std::string segunda;
  ConElector("Anterior a 1979", [&](TFMuros& v) {
    const int n = v.SG_Compo.RowCount();
    segunda = v.SG_Compo.Cells(0, 1);
    usuario::ElegirCelda(v.SG_Compo, 0, 1);
    usuario::Pulsar(v.SBMoverDatoCerramientoArriba);
    EXPECT_EQ(v.SG_Compo.Cells(0, 0), segunda);
    // The selection moves along with the construction, so the deletion below hits `segunda` and
    // not the one that changed places with it.
    EXPECT_EQ(v.SG_Compo.Row(), 0);
    // One answer for each press of BBEliminar: the first is cancelled and leaves the n rows, the
    // second deletes one.
    servicios.Respuestas = {Respuesta::Cancelar, Respuesta::Aceptar};
    usuario::Pulsar(v.BBEliminar);
    EXPECT_EQ(v.SG_Compo.RowCount(), n);
    usuario::Pulsar(v.BBEliminar);
    EXPECT_EQ(v.SG_Compo.RowCount(), n - 1);
    usuario::Pulsar(v.BitBtnBaseDatos);
  });
  EXPECT_NE(Muro().Nombre, segunda);
  // What the wall has goes back into the library.
  ConElector("Anterior a 1979", [&](TFMuros& v) {
    const int n = v.SG_Compo.RowCount();
    usuario::Pulsar(v.SpeedButton1);
    EXPECT_EQ(v.SG_Compo.RowCount(), n + 1);
    // The rows count from 0, so index n is the one just added at the end.
    EXPECT_EQ(v.SG_Compo.Cells(1, n), FormatearDecimal(Muro().U_W_m2K, 2));
    // Emptying the wall asks as well: the first press changes nothing, the second leaves no
    // layers.
    servicios.Respuestas = {Respuesta::Cancelar, Respuesta::Aceptar};
    usuario::Pulsar(v.BitBtn2);
    EXPECT_GT(Muro().NumeroCapas(), 0);
    usuario::Pulsar(v.BitBtn2);
  });
  EXPECT_EQ(Muro().NumeroCapas(), 0);
}

// Adds a thickness to a listed material and checks its place in the list and its resistance. Brick
// grows in proportion: 0,162 at 70 mm makes 0,174 at 75 mm. The same 15 mm of air give 0,170 in a
// wall and 0,160 in a roof, so there the group of the element decides.
TEST_F(Cerramientos, EspesoresNuevosEntreSusHermanos) {
  struct Caso {
    const char *codigo, *grupo, *material;
    float espesor;
    const char* resistencia;
  };
  for (const Caso& c :
       {Caso{"MuroExt1", "Fábricas de ladrillo", "Tabicón de LH doble [60 mm < E < 90 mm]", 0.075f, "0,174"},
        Caso{"MuroExt1", CAMARA_SIN_VENTILAR, CAMARA_SIN_VENTILAR, 0.015f, "0,170"},
        Caso{"TechoExt1", CAMARA_SIN_VENTILAR, CAMARA_SIN_VENTILAR, 0.015f, "0,160"}}) {
    // Before the library is opened, because this sets the group that it is opened with.
    Elegir(c.codigo);
    Materiales base(Form1->GrupoComposicion);
    auto lista = base.Lista(c.grupo, "cte");
    const auto elegido = std::ranges::find(lista, c.material, &Capa::especificacion);
    ASSERT_NE(elegido, lista.end());
    base.AnadirEspesor(*elegido, c.espesor);
    // The new list replaces the one that `elegido` points into, so the iterator may not be used
    // from here on.
    lista = base.Lista(c.grupo, "cte");
    float anterior = 0;
    bool hallado = false;
    for (const Capa& m : lista)
      if (m.especificacion == c.material) {
        // Strictly greater, so a thickness listed twice fails just like one out of order.
        EXPECT_GT(m.Espesor(), anterior);
        anterior = m.Espesor();
        if (m.espesor == FormatearDecimal(c.espesor, 3)) {
          hallado = true;
          EXPECT_EQ(m.rterm, c.resistencia);
        }
      }
    EXPECT_TRUE(hallado) << c.codigo << c.material;
  }
}

TEST_F(Cerramientos, MaterialPropio) {
  pantalla.Pasos.push_back([&](TForm&) {
    TFCrearMuro& v = *FCrearMuro;
    usuario::Elegir(v.DGCTE, "NO");
    usuario::Elegir(v.ComboBoxMaterial, "Con inercia");
    // Counted before the material is made, to show afterwards that exactly one row was added.
    const int n = v.SG_Capa.RowCount();
    usuario::Pulsar(v.BBCrearCapa);
    EXPECT_FALSE(v.GroupBoxCerramiento.Visible());
    usuario::Pulsar(v.SpeedButton1);
    EXPECT_EQ(v.MIniciales.Lines().size(), 116u);
    EXPECT_EQ(v.MIniciales.Lines()[0], "AC, Metales, Acero");
    usuario::Pulsar(v.BitBtn1);
    usuario::Escribir(v.EEspesificacion, "Adobe");
    usuario::Escribir(v.EMespesor, "1,2");
    // Each field first gets a value out of range and loses the focus to EMini, which brings the
    // message. The shared beginning "Se espera un m" fits both "mayor" and "menor".
    for (const auto& [campo, mal, bien] :
         {std::tuple{&v.EMk, "0", "0,6"}, {&v.EMespesor, "0", "1,2"}, {&v.EMden, "-5", "1600"}}) {
      usuario::Escribir(*campo, mal);
      usuario::Enfocar(v.EMini);
      EXPECT_TRUE(Titulos().starts_with("Se espera un m")) << campo->Name;
      usuario::Escribir(*campo, bien);
    }
    usuario::Pulsar(v.BitBtn2N);
    EXPECT_EQ(v.SG_Capa.RowCount(), n + 1);
    EXPECT_EQ(v.SG_Capa.Cells(0, v.SG_Capa.Row()), "Adobe (1,200 m)"); // the new one is in hand
    Incluir("Con inercia", "Adobe (1,200 m)");
    const int capa = v.SG_CompoPro.RowCount() - 1;
    // Thickness by conductivity: 1,2 / 0,6 = 2,000.
    EXPECT_EQ(v.SG_CompoPro.Cells(3, capa), "2,000");
    usuario::ElegirCelda(v.SG_CompoPro, 1, capa);
    usuario::DoblePulsar(v.SG_CompoPro); // only looked at, though no field takes such a thickness
    usuario::Enfocar(v.EditNombreMuro);
    // The 1,2 m lie above what the field accepts, so the focus could move on only if an unchanged
    // value isn't checked.
    EXPECT_TRUE(v.EditNombreMuro.Focused());
    usuario::Pulsar(v.CancelBtn);
  });
  ConElector("Anterior a 1979", [](TFMuros& v) { usuario::Pulsar(v.BitBtnAnadirNuevoCerra); });
}

// It keeps nothing of the one that it starts from.
TEST_F(Cerramientos, MaterialPropioPorSuResistencia) {
  const char* grupo = "Muros_exterior-interior";
  Materiales materiales(grupo);
  const Capa base = materiales.Lista(SIN_INERCIA, "nocte").at(0);
  Capa nuevo = base;
  // The copy still carries the other data of `base`, its conductivity among them. The new material
  // must go by its own figures: 0,050 / 2,500 = 0,02.
  nuevo.especificacion = "Panel de vacío", nuevo.espesor = "0,050", nuevo.rterm = "2,500";
  // The index returned belongs to the list with the new material in it, so the list is read again
  // before it is used.
  const int i = materiales.AnadirMaterial(base, nuevo);
  const std::unique_ptr<material> m(NuevoMaterial(materiales.Lista(SIN_INERCIA, "nocte").at(i), grupo));
  EXPECT_FLOAT_EQ(m->Conductividad, 0.02f);
  // The stored field is made wrong on purpose: Conductividad has to work from thickness and
  // resistance.
  m->Conductividad = 0.333f; // as older projects have it
  EXPECT_FLOAT_EQ(Conductividad(*m), 0.02f);
}

// An element's own construction stays when one only looks, also where this machine's library lacks it, or has
// another one of that name.
TEST_F(Cerramientos, MirarNoCambiaLaSolucion) {
  // Gives the wall a construction of the library to begin with.
  ConElector("Anterior a 1979", [](TFMuros& v) { usuario::Pulsar(v.BitBtnBaseDatos); });
  const std::string nombre = Muro().Nombre;
  // The wall now differs from the library's construction, though both have the same name.
  Muro().Capas.front()->Espesor *= 2;
  const float espesor = Muro().Capas.front()->Espesor;
  // `nombre` is a copy, so its text stays valid while Muro().Nombre is overwritten inside the
  // loop.
  for (const char* suyo : {nombre.c_str(), "De otra oficina"}) {
    Muro().Nombre = suyo;
    ConElector("Todos", [&](TFMuros& v) {
      EXPECT_EQ(v.GroupBox3.Caption(), suyo);
      usuario::Pulsar(v.BitBtnBaseDatos);
    });
    EXPECT_EQ(Muro().Nombre, suyo);
    EXPECT_EQ(Muro().Capas.front()->Espesor, espesor);
  }
}

// A second window has moved or deleted what this one still lists.
TEST_F(Cerramientos, DosVentanasSobreLaBiblioteca) {
  Composiciones soluciones("Muros_exterior-interior");
  const auto antes = soluciones.Lista("Anterior a 1979");
  ASSERT_GT(antes.size(), 3u);
  // The constructions are given as they were listed at first, not by position. Deleting antes[2] a
  // second time must find nothing, rather than take the one that has moved up; of the first four,
  // antes[1] and antes[3] stay.
  soluciones.Eliminar(antes[0]);
  soluciones.Eliminar(antes[2]);
  soluciones.Eliminar(antes[2]);
  const auto quedan = soluciones.Lista("Anterior a 1979");
  EXPECT_EQ(quedan.size(), antes.size() - 2);
  EXPECT_EQ(quedan[0].nombre, antes[1].nombre);
  EXPECT_EQ(quedan[1].nombre, antes[3].nombre);

  Materiales materiales("Muros_exterior-interior");
  const auto listados = materiales.Lista("Yesos", "cte");
  ASSERT_GT(listados.size(), 2u);
  // Moves the first material down one place; the deletion that follows must find it there and
  // spare the one now on top.
  materiales.Mover(listados[0], 1);
  materiales.Eliminar(listados[0]);
  const auto resto = materiales.Lista("Yesos", "cte");
  EXPECT_EQ(resto.size(), listados.size() - 1);
  EXPECT_EQ(resto[0], listados[1]);
}

// What the user added is set aside if it can't be read, and the work goes on with the program's.
TEST_F(Cerramientos, BasePropiaDanada) {
  // Two rounds with different contents, so that the second damaged file needs a name of its own
  // and can't replace the first.
  for (int vez = 1; vez <= 2; ++vez) {
    programa.Escribir("database/Composiciones.xml", "<Compo" + std::to_string(vez));
    ConElector("Anterior a 1979", [](TFMuros& v) { EXPECT_GT(v.SG_Compo.RowCount(), 5); });
    EXPECT_EQ(Titulos(), "AVISO/");
  }
  // The whole folder is compared: looking at the library must not have written a new
  // Composiciones.xml either.
  EXPECT_EQ(ListarCarpeta(programa.ruta + "/database"),
            (std::vector<std::string>{"Composiciones (dañado 1).xml", "Composiciones (dañado 2).xml"}));
}

// Neither its damaged file nor what somebody is making is lost, and the window opens.
TEST_F(Cerramientos, ConElDiscoLlenoNoSePierdeNada) {
  const std::string propio = RutaPropia("database/Composiciones.xml");
  pantalla.Pasos.push_back([&](TForm&) {
    TFCrearMuro& v = *FCrearMuro;
    usuario::Escribir(v.EditNombreMuro, "La mía");
    {
      // The block ends the limit before the checks, so the second press of OKBtn can write.
      const DiscoLleno lleno;
      usuario::Pulsar(v.OKBtn);
    }
    EXPECT_EQ(Titulos(), "Error/");
    // The failed attempt may not leave a partial file behind, which the next visit would take for
    // a damaged one.
    EXPECT_FALSE(ExisteFichero(propio));
    EXPECT_TRUE(v.Showing());
    usuario::Pulsar(v.OKBtn);
    EXPECT_NE(LeerFichero(propio)->find("La mía"), std::string::npos);
  });
  ConElector("Anterior a 1979", [](TFMuros& v) { usuario::Pulsar(v.BitBtnAnadirNuevoCerra); });

  // Without a second argument the file holds just "<", which isn't XML. It has to be written
  // before the limit begins.
  programa.Escribir("database/Composiciones.xml");
  const DiscoLleno lleno;
  ConElector("Anterior a 1979", [&](TFMuros& v) {
    EXPECT_EQ(Titulos(), "AVISO/");
    EXPECT_GT(v.SG_Compo.RowCount(), 5);
    // Moving a construction tries to save the library, and that fails while nothing can be
    // written.
    usuario::Pulsar(v.SBMoverDatoCerramientoAbajo);
    EXPECT_EQ(Titulos(), "Error/");
  });
  EXPECT_EQ(LeerFichero(propio), "<");
}

// Esc means "Cancelar". The end of a session is something that one can think better of at the next question.
TEST_F(Cerramientos, LoQueEstaAMediasSePregunta) {
  pantalla.Pasos.push_back([&](TForm&) {
    TFCrearMuro& v = *FCrearMuro;
    // Opening the builder doesn't count as work under way; a changed name is enough to make it so.
    EXPECT_FALSE(v.AMedias());
    usuario::Escribir(v.EditNombreMuro, "Mío");
    EXPECT_TRUE(v.AMedias());
    // Changes the project too, so that the end of the session has a second question to ask after
    // the builder's.
    edificio().ObtenerRecinto(0)->Suelo_habitable_m2 += 1;
    // Used in order: the first attempt to end is cancelled at the builder's question; the second
    // passes that one and is cancelled at the project's; the last two refuse to close the builder,
    // by its frame and by CancelBtn.
    servicios.Respuestas = {Respuesta::Cancelar, Respuesta::Aceptar, Respuesta::Cancelar, Respuesta::Cancelar,
                            Respuesta::Cancelar};
    EXPECT_FALSE(Form1->PuedeAcabarSesion());
    EXPECT_EQ(Titulos(), "AVISO/");
    EXPECT_FALSE(Form1->PuedeAcabarSesion());
    EXPECT_EQ(Titulos(), "AVISO/Confirmación/");
    usuario::Cerrar(v);
    usuario::Pulsar(v.CancelBtn);
    EXPECT_EQ(Titulos(), "AVISO/AVISO/");
    EXPECT_TRUE(v.Showing());
    // Puts back the name that the builder began with, the chosen one's plus "(D)". With nothing
    // changed, CancelBtn closes without asking, and no answer is left for it.
    usuario::Escribir(v.EditNombreMuro, FMuros->Elegida()->nombre + "(D)");
    usuario::Pulsar(v.CancelBtn);
    EXPECT_EQ(Titulos(), ""); // nothing was made
    EXPECT_FALSE(v.Showing());
  });
  ConElector("Anterior a 1979", [](TFMuros& v) { usuario::Pulsar(v.BitBtnAnadirNuevoCerra); });
}

// A damaged or missing file is told and its window stays closed; nothing of the project is lost.
TEST_F(Cerramientos, BaseDanada) {
  Muro().Nombre = "La de antes";
  entorno.CarpetaPrograma = programa.ruta; // nothing else can take their place
  for (const char* nombre : {"Materiales.xml", "Composiciones.xml"}) {
    const std::string fichero = programa.ruta + "/database/" + nombre;
    programa.Escribir(std::string("database/") + nombre);
    for (const char* estado : {"damaged", "missing"}) {
      // Assigned instead of added: a step whose window didn't open stays in the queue and would
      // run in the next round. This one fails the test if the builder opens after all.
      pantalla.Pasos = {[=](TForm&) { ADD_FAILURE() << "opened with " << nombre << " " << estado; }};
      ConElector("Anterior a 1979", [](TFMuros& v) { usuario::Pulsar(v.BitBtnAnadirNuevoCerra); });
      EXPECT_EQ(Titulos(), "XML Parsing error/") << nombre << " " << estado;
      // The deletion makes the "missing" state of the second round. BorrarFichero must also report
      // no error there, when the file is already gone.
      ASSERT_FALSE(BorrarFichero(fichero));
    }
  }
  EXPECT_EQ(Muro().Nombre, "La de antes");
}

} // namespace
