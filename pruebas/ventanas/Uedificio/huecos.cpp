// The page "Huecos", used as a certifier uses it.
#include "calculo/calculo.h"
#include "comun/carpetas.h"
#include "comun/edificios.h"
#include "comun/ventana_edificio.h"
#include "plataforma/numero.h"
#include <ctime>

namespace {

// Fills in the groups of openings through the controls and checks the saved envelope, the figures
// on the page and the results that must be dropped. Poner is the usual way in: it finds each
// control by name and handles it according to its class, and the next step takes the focus from
// the last field, which is when its value is judged and stored. Data that the page doesn't offer
// are written straight into the building, after which Ir opens the page again to show them.
// Calculado and Vigente work as a pair to tell whether a change has thrown the last calculation
// away.
class PaginaHuecos : public VentanaEdificio {
protected:
  PaginaHuecos() { Ir(); }
  void Ir() {
    Abrir(PAG_MUROS);
    usuario::Pulsar(DefEdificio->TSHuecos);
  }
  // Goes on to the page by itself. A reference to the window taken before this call has to be
  // taken again.
  void AbrirMuestra(const std::string& muestra) {
    ASSERT_TRUE(Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/" + muestra, Apertura::Nuevo));
    Ir();
  }
  // Changes a copy of the general data, hands it back and reopens the page, which otherwise would
  // still show the former data.
  template <class F> void Datos(F cambiar) {
    DatosGenerales d = datos();
    cambiar(d);
    edificio().AsignarDatosGenerales(d);
    Ir();
  }
  static Huecos& grupo(int i) { return *edificio().ObtenerHuecos(i); }
  // Marks the present result with a 7 that no run put there. A change that discards the result
  // loses the mark, and Vigente then says false.
  static void Calculado() { edificio().ObtenerCalculo()->EmisionesTotales = 7; }
  static bool Vigente() { return edificio().ObtenerCalculo()->EmisionesTotales == 7; }

  // Typed in or chosen, as the control asks.
  void Poner(std::initializer_list<Tecleo> pasos) {
    for (const auto& p : pasos) {
      TObject& c = *DefEdificio->Buscar(p.campo);
      if (c.clase == Clase::Edit)
        Escribir(c, p.texto);
      else if (c.clase == Clase::Button)
        EXPECT_TRUE(usuario::Pulsar(c)) << c.Name;
      else
        EXPECT_TRUE(usuario::Elegir(c, std::string_view(p.texto))) << c.Name << " " << p.texto;
    }
  }
  // Compares only the openings, as text, and also asks that nothing was said on the way. An
  // earlier prueba.xml is removed first so that it can't be taken for the new one.
  void Comparar(const std::string& muestra) {
    std::filesystem::remove(programa.ruta + "/proyectos/prueba.xml");
    const std::string suyo = Envolvente(Guardado(), "Huecos").Escribir(),
                      muestras = Envolvente(CARPETA_PROGRAMA + "/proyectos/" + muestra, "Huecos").Escribir();
    EXPECT_EQ(suyo, muestras) << muestra;
    EXPECT_EQ(Titulos(), "");
  }
};

TEST_F(PaginaHuecos, LasMuestrasTecleadasDanSuFichero) {
  Poner({{"ENombreGrupo", "Ventanal del salón"},
         {"EAncho", "2,4"},
         {"EAlto", "2,2"},
         {"ERetranqueo", "0,2"},
         {"EOD", "1"},
         {"EOB", "0,3"},
         {"ENHUECOS", "2"},
         {"CBCristal", "Dob.bajo emisivo <0.03"},
         {"CBcrsitalTipoDBBB", "4-15-4"},
         {"CBMarco", "PVC TRES cámaras"},
         {"EFMARCO", "25"},
         {"CBTipoJuntasVentana", "Clase 3   <=9m3/hm2"},
         {"RGCajaPersiana", "Existe"},
         {"RGUCajaPersiana", "4 cm aislamiento"},
         {"CBSombraMoviles", "Persiana exterior blanca"},
         {"CBTipoControlVerano", "Manual: Dia (Activo un 70% si Rad>300 W/m2) Noche(NO Activo)"},
         {"CBTipoControlInvierno", "Dia (NO Activo) Noche (Activo al 90%)"}});
  // The others get the same properties from it.
  Poner({{"BVentanasMas", ""},
         {"ENombreGrupo", "Ventana de dormitorio"},
         {"EAncho", "1,4"},
         {"EAlto", "1,2"},
         {"ERetranqueo", "0,2"},
         {"ENHUECON", "1"},
         {"ENHUECOO", "1"},
         {"ENHUECOS", "3"},
         {"ENHUECOE", "2"},
         {"BVentanasMas", ""},
         {"ENombreGrupo", "Ventana de baño y cocina"},
         {"EAncho", "0,8"},
         {"ERetranqueo", "0,2"},
         {"ENHUECON", "3"},
         {"ENHUECOE", "1"},
         {"BVentanasMas", ""},
         {"ENombreGrupo", "Puerta de entrada"},
         {"EAlto", "2,1"},
         {"ERetranqueo", "0,1"},
         {"ENHUECON", "1"},
         {"LVHuecos", "Ventanal del salón"},
         {"BitBtn3", ""}});
  // The first group is in hand and is the source. All groups are ticked and take its properties,
  // including the blinds and the box that two of them shouldn't have and lose in the loop below.
  usuario::Pulsar(DefEdificio->CBGTodos);
  usuario::Pulsar(DefEdificio->BitBtnAplicarPropGrupos);
  for (const char* sinPersiana : {"Ventana de baño y cocina", "Puerta de entrada"})
    Poner({{"LVHuecos", sinPersiana},
           {"CBSombraMoviles", "Sin elementos moviles"},
           {"RGCajaPersiana", "No existe"}});
  // The door was the last group chosen in the loop, so these steps fall on it.
  Poner({{"RGTipoHueco", "Puerta"}, {"CBMarco", "Madera densidad media alta"}, {"EFMARCO", "100"}});
  // Leaving the door makes the page take its frame share of 100 before the data are touched
  // directly.
  usuario::Elegir(DefEdificio->LVHuecos, 0);
  // Without a box these two fields mean nothing to the page, but they are written to the file, so
  // they must have the values of the sample for the texts to match.
  for (int i : {2, 3}) { // the box that was taken away may come back
    grupo(i).Tipo_de_U_Caja_persiana = 1;
    grupo(i).U_Caja_de_persiana_W_m2K = 0;
  }
  Comparar("casa-nueva.xml");
}

TEST_F(PaginaHuecos, ObstaculosSobreSuDibujo) {
  Datos([](DatosGenerales& d) { d.Modo_Vision = VISION_COMPLETO; });
  // What the three groups have in common; the counts and the frame come afterwards, for the group
  // in hand.
  const auto vidrio = [&](const char* nombre, const char* ancho, const char* alto, const char* retranqueo) {
    Poner({{"ENombreGrupo", nombre},
           {"EAncho", ancho},
           {"EAlto", alto},
           {"ERetranqueo", retranqueo},
           {"CBCristal", "Monolíticos"},
           {"RGCajaPersiana", "Existe"},
           {"RGUCajaPersiana", "Sin aislamiento"},
           {"RGInfCajaPersiana", "0,4 mm rendija"},
           {"CBSombraMoviles", "Persiana exterior pastel"},
           {"CBTipoControlVerano", "Manual: Dia (Activo un 70% si Rad>300 W/m2) Noche(NO Activo)"},
           {"CBTipoControlInvierno", "Dia (NO Activo) Noche (Activo al 90%)"}});
  };
  vidrio("Balconera", "1,4", "2,1", "0,2");
  Poner({{"EOD", "1"},
         {"EOB", "0,5"},
         {"ENHUECOSE", "20"},
         {"CBMarco", "Madera densidad media alta"},
         {"EFMARCO", "30"},
         {"CBTipoJuntasVentana", "Abatible, Ajuste Bueno"},
         {"BVentanasMas", ""}});
  const auto ventana = [&](const char* nombre, const char* norte, const char* surEste) {
    vidrio(nombre, "1,2", "1,2", "0,15");
    Poner({{"ENHUECON", norte},
           {"ENHUECOSE", surEste},
           {"CBMarco", "Metálico sin rotura puente térmico "},
           {"EFMARCO", "15"},
           {"CBTipoJuntasVentana", "Corredera, Ajuste Regular"}});
  };
  ventana("Ventana", "40", "20");
  Poner({{"BVentanasMas", ""}});
  ventana("Ventana de patio", "10", "5");
  // The panel of one orientation offers that one and its two neighbours: from the south-west these
  // are west and south, and the fields of the south-east stay hidden.
  Poner({{"ENHUECOSO", "5"}, {"BB_SO", ""}});
  EXPECT_TRUE(DefEdificio->GBObstaculos.Visible());
  EXPECT_FALSE(DefEdificio->EhSE.Visible());
  Poner({{"EhO", "14,5"},
         {"EdO", "4"},
         {"EhSO", "14,5"},
         {"EdSO", "2,8"},
         {"EhS", "14,5"},
         {"EdS", "4"},
         {"ESVent", "2,9"}});
  // The first button closes the panel of the south-west before the other orientation is opened.
  Poner({{"BBObstaculos", ""}, {"BB_SE", ""}});
  Poner({{"EhS", "14,5"},
         {"EdS", "4"},
         {"EhSE", "14,5"},
         {"EdSE", "2,8"},
         {"EhE", "14,5"},
         {"EdE", "4"},
         {"ESVent", "2,9"}});
  Poner({{"BBObstaculos", ""}});
  Comparar("bloque-existente.xml");

  // No windows, no obstacles; windows can't stand closer than they are high.
  EXPECT_FALSE(DefEdificio->BB_O.Visible());
  usuario::Escribir(DefEdificio->ENHUECOO, "2"); // not left yet
  EXPECT_TRUE(DefEdificio->BB_O.Visible());
  usuario::Escribir(DefEdificio->ENHUECOO, "0");
  EXPECT_FALSE(DefEdificio->BB_O.Visible());
  // The windows are 1,2 m high, so a distance of 1 is too small: closing the panel warns and
  // stores 1.2.
  Poner({{"BB_SO", ""}, {"ESVent", "1"}});
  usuario::Cerrar(*DefEdificio); // hides the panel only
  EXPECT_EQ(Titulos(), "Atención. Distancia entre ventanas menor que la altura de las mismas/");
  EXPECT_FALSE(DefEdificio->GBObstaculos.Visible());
  EXPECT_EQ(grupo(2).Columna_sur_oeste->Separacion_ventanas_vertical, 1.2f);
}

// By hand, from the areas and U values that the pages show. U of the openings after ISO 10077: 1.51, 1.512,
// 1.734 and 2.2; what the reveal, the overhang and the blinds leave of the July sun is tabulated.
TEST_F(PaginaHuecos, IndicadoresDeLasMuestras) {
  const TDefEdificio* v = DefEdificio;
  const auto cifra = [](const TEdit& campo) { return LeerReal(campo.Text()); };
  AbrirMuestra("casa-nueva.xml");
  v = DefEdificio;
  // The openings add up to 27.62 m2 and the whole envelope to 341.12 m2, which gives a compactness
  // of 406 / 341.12 = 1.19.
  const double ventanas = 2 * 2.4 * 2.2 + 7 * 1.4 * 1.2 + 4 * 0.8 + 2.1, area = 169.5 + 74 + 70 + ventanas;
  // Each sum is an area or a length times its transmittance: 85.6 for walls, roof and floor, 43.9
  // for the openings and 16.3 for the thermal bridges. Together, 145.8 / 341.12 = 0.427.
  const double opacos = 169.5 * 0.21 + 74 * 0.26 + 70 * 0.44,
               huecos = 10.56 * 1.51 + 11.76 * 1.512 + 3.2 * 1.734 + 2.1 * 2.2,
               puentes = 24 * -0.02 + 34 * 0.19 + 23 * 0.16 + 75 * 0.02 + 33 * 0.12 + 29 * 0.04;
  // The tolerances are a little over half of the last decimal shown: 0.0006 with three decimals
  // and 0.006 with two.
  EXPECT_NEAR(cifra(v->EKlimCTEEdificio), (opacos + huecos + puentes) / area, 0.0006);
  EXPECT_NEAR(cifra(v->ECompacidad), 406 / area, 0.006);
  // The limit runs in a straight line from 0.48 at a compactness of 1 to 0.67 at 4; at 1.19 it is
  // 0.492, above the 0.427 of the house.
  EXPECT_NEAR(cifra(v->EKlimmaxCTEEdificio), 0.48 + (406 / area - 1) * (0.67 - 0.48) / 3, 0.0006);
  EXPECT_EQ(v->En50CTE.Text(), "3,00"); // measured
  usuario::Elegir(DefEdificio->CBn50, "Teorico");
  // Here 243.5 is 169.5 + 74, without the 70 m2 that count in the envelope. The result is about
  // 6.42.
  EXPECT_NEAR(cifra(v->En50CTE), (16 * 243.5 + 9 * ventanas) * 0.629 / 406, 0.006);
  const double vidrio = 0.7 * 0.75, persiana = 0.045;
  // The small windows of bath and kitchen have no blinds, so they lack that factor: their 3.2 m2
  // let in 98.7 of the total of 134.2, against 15.0 for the 10.56 m2 of the living room. The door
  // isn't in the sum.
  const double salon = 10.56 * 89.6 * vidrio * persiana * 0.82 * 0.82,
               dormitorios =
                   1.68 * (58.7 + 124.8 * 0.74 + 3 * 89.6 * 0.67 + 2 * 125.3 * 0.74) * vidrio * persiana,
               cocina = 0.8 * (3 * 58.7 + 125.3 * 0.47) * vidrio;
  EXPECT_NEAR(cifra(v->EqHueco), salon / 140, 0.006);
  EXPECT_NEAR(cifra(v->EqEdificio), (salon + dormitorios + cocina) / 140, 0.0006);
  for (const TEdit* campo : {&v->EUHueco, &v->EPermeabilidad, &v->EKlimCTEEdificio, &v->EqEdificio})
    EXPECT_NE(campo->Color(), clRed) << campo->Name; // it meets the code

  // The flat: U of its windows 3.427, 3.276 and 3.701; 35 m of jambs, 18 of slabs, 11.2 of pillars.
  AbrirMuestra("piso-en-bloque.xml");
  Datos([](DatosGenerales& d) { d.Tiposimulacion = SIM_CERTIFICACION; });
  v = DefEdificio;
  // About 90.2 / 50.38 = 1.79. The figure is judged only when the kind of work asks for it, so it
  // isn't red here and turns red as an extension.
  EXPECT_NEAR(
      cifra(v->EKlimCTEEdificio),
      (38.7 * 0.82234 + 3.36 * 3.427 + 6.72 * 3.276 + 1.6 * 3.701 + 35 * 0.11 + 18 * 0.39 + 11.2 * 0.72) /
          (38.7 + 3.36 + 6.72 + 1.6),
      0.0006);
  EXPECT_NE(v->EKlimCTEEdificio.Color(), clRed); // works in it
  EXPECT_NEAR(cifra(v->En50CTE), (29 * 38.7 + 105 * (3.36 + 4 * 1.68 + 1.6)) * 0.629 / 252, 0.006);
  Datos([](DatosGenerales& d) { d.TipoCalculoHE = HE_AMPLIACION; });
  EXPECT_EQ(DefEdificio->EKlimCTEEdificio.Color(), clRed);
}

TEST_F(PaginaHuecos, LoQueSePideSinPrisaSaleAlMomento) {
  TDefEdificio& v = *DefEdificio;
  EXPECT_EQ(v.LVHuecos.Count(), 1);
  usuario::Pulsar(v.BVentanasMas);
  EXPECT_TRUE(v.ENombreGrupo.Focused()); // the next thing to say
  EXPECT_EQ(v.LVHuecos.Items(1).Text, "Grupo_2");
  EXPECT_FLOAT_EQ(grupo(1).U_hueco, 5.7f); // papers name them without another run
  // 0.9 x 0.85 for the glass and 0.1 x 0.028 x 5.7 for the frame, about 0.781: a new group already
  // has its derived figures.
  EXPECT_FLOAT_EQ(grupo(1).FS_hueco, 0.9f * 0.85f + 0.1f * 0.028f * 5.7f);
  Calculado();
  Poner({{"EAncho", "1,5"}, {"EAlto", "1,234"}, {"ENHUECOS", "5"}, {"CBMarco", "PVC DOS cámaras"}});
  EXPECT_FALSE(Vigente());
  EXPECT_EQ(v.EAlto.Text(), "1,23");
  EXPECT_EQ(grupo(1).Columna_sur->NumeroVentanas(), 5);
  EXPECT_EQ(v.TreeView1.Items(0).Text, "Edificio  (5)");
  EXPECT_EQ(v.TreeView1.Items(2).Text, "Grupo_2  (5)");
  // The other view puts the groups first and the orientations below them, so the same five windows
  // stand in other rows.
  usuario::Elegir(v.CBVisualizacionResidencial, 1);
  EXPECT_EQ(v.TreeView1.Items(1).Text, "Grupo_2  (5)");
  EXPECT_EQ(v.TreeView1.Items(2).Text, "Sur  (5)");

  Calculado(); // looking changes nothing
  // A full copy, to be compared field by field after walking through groups and tabs. The mark set
  // just before shows that the result survives as well.
  const Edificio antes(edificio());
  usuario::Elegir(v.LVHuecos, 0);
  usuario::Enfocar(v.EAncho);
  usuario::Elegir(v.LVHuecos, 1);
  usuario::Pulsar(v.TSMuros);
  usuario::Pulsar(v.TSHuecos);
  EXPECT_EQ(v.LVHuecos.ItemIndex(), 1); // the group in hand stays in hand
  EXPECT_EQ(Diferencias(antes, edificio()), std::vector<std::string>());
  EXPECT_TRUE(Vigente());
  EXPECT_EQ(Titulos(), "");
}

TEST_F(PaginaHuecos, LoImposibleSeAvisaAlDejarElCampo) {
  // Each row gives the text typed, the messages on leaving the field and what it then shows. A
  // percentage of 12,7 is rounded to 13 in silence, while a count of 2,7 is cut to 2 and told. The
  // 2 left by that row is what the 1000 in the next falls back to.
  const struct {
    const char *campo, *texto, *avisos, *queda;
  } casos[] = {
      {"EAncho", "x", "Se espera un nº real y no una letra/", "2,00"},
      {"EAncho", "0", "", "0,00"},
      {"EOD", "-1", "Se espera un mayor o igual al mínimo/", "0,00"},
      {"EFMARCO", "12,7", "", "13"},
      {"ENHUECOE", "2,7", "Se espera un nº entero y no un real/", "2"},
      {"ENHUECOE", "1000", "Se espera un menor o igual al máximo/", "2"},
      {"EPermeabilidad", "27,6", "Se espera un nº entero y no un real/", "27"},
      {"EFSCRISTAL", "2", "Se espera un menor o igual al máximo/", "0,85"},
  };
  for (const auto& c : casos) {
    auto& campo = DefEdificio->Control<TEdit>(c.campo);
    Escribir(campo, c.texto);
    EXPECT_EQ(Titulos(), "") << c.campo; // not at each key
    usuario::Enfocar(DefEdificio->ENombreGrupo);
    EXPECT_EQ(Titulos(), c.avisos) << c.campo << " " << c.texto;
    EXPECT_EQ(campo.Text(), c.queda) << c.campo << " " << c.texto;
  }
}

// Without openings, volume or floor several ratios would divide by zero, so their fields must be
// blank and not show a zero or something that is no number.
TEST_F(PaginaHuecos, SinHuecosSinVolumenNiZona) {
  edificio().EliminarHuecos(0);
  Recinto& zona = *edificio().ObtenerRecinto(0);
  zona.Volumen_total_m3 = zona.Suelo_habitable_m2 = 0;
  Localizacion l = lugar();
  l.zona_temperatura = "";
  edificio().AsignarLocalizacion(l);
  Ir();
  TDefEdificio& v = *DefEdificio;
  for (const TEdit* campo : {&v.EUHueco, &v.EFSHueco, &v.EUmaxCTEHueco, &v.EqHueco, &v.EqEdificio,
                             &v.EKlimmaxCTEEdificio, &v.ECompacidad, &v.En50maxCTE})
    EXPECT_EQ(campo->Text(), "") << campo->Name;
  EXPECT_EQ(v.En50CTE.Text(), "0,00");
  EXPECT_EQ(v.TreeView1.Items(0).Text, "Edificio  (0)");
  EXPECT_FALSE(v.PGrupo.Visible());
  // With no group in hand neither button has anything to work on; both together give a single
  // message.
  usuario::Pulsar(v.BitBtn3);
  usuario::Pulsar(v.BVentanasMenos);
  EXPECT_EQ(Titulos(), "Atención/");
  usuario::Pulsar(v.BVentanasMas);
  EXPECT_TRUE(v.PGrupo.Visible());
  EXPECT_EQ(v.EUHueco.Text(), "5,70");

  // Choices of a damaged file: empty lists, its figures stay.
  grupo(0).Indice_tipo_cristal = 1;
  // An index beyond the end of the glass list. The page shows no choice, and later changes of size
  // mustn't look the glass up again and overwrite the 2.5 of the file.
  grupo(0).Indice_cristal_concreto = 99;
  grupo(0).U_cristal_W_m2K = 2.5f;
  Ir();
  EXPECT_EQ(DefEdificio->CBcrsitalTipoD.Text(), "");
  EXPECT_EQ(DefEdificio->EUCRISTAL.Text(), "2,50");
  Poner({{"EAncho", "0"}, {"ENHUECOS", "2"}, {"EAlto", "1"}});
  EXPECT_EQ(grupo(0).U_cristal_W_m2K, 2.5f);
  EXPECT_EQ(Titulos(), "");
}

TEST_F(PaginaHuecos, QuitarElGrupoQueSeVe) {
  TDefEdificio& v = *DefEdificio;
  Poner({{"ENombreGrupo", "A"},
         {"BVentanasMas", ""},
         {"ENombreGrupo", "B"},
         {"ENHUECOS", "3"},
         {"BVentanasMas", ""},
         {"ENombreGrupo", "C"}});
  usuario::Elegir(v.LVHuecos, 1);
  Calculado();
  // The 7 is pending when its group is removed. It has to go with B and mustn't land in A, the
  // group that comes into hand.
  Escribir(v.EAncho, "7"); // of the one that goes
  usuario::Pulsar(v.BVentanasMenos);
  EXPECT_FALSE(Vigente());
  EXPECT_EQ(v.ENombreGrupo.Text(), "A");
  // The groups behind move up by one, so any index kept from before the removal now names another
  // group.
  EXPECT_EQ(grupo(1).Nombre_hueco, "C");
  EXPECT_NE(grupo(0).Ancho_m, 7);
  EXPECT_EQ(v.TreeView1.Items(0).Text, "Edificio  (0)");
  usuario::Pulsar(v.BVentanasMenos);
  // A second and a third press: A goes, C comes into hand, and C is refused because one group has
  // to stay.
  usuario::Pulsar(v.BVentanasMenos); // the last one stays
  EXPECT_EQ(edificio().NumeroHuecos(), 1);
  EXPECT_EQ(v.ENombreGrupo.Text(), "C");
}

TEST_F(PaginaHuecos, LosLucernariosTienenLoSuyo) {
  TDefEdificio& v = *DefEdificio;
  // Becoming a rooflight clears the fixed shade. The glass is chosen again with the text it
  // already has, which is enough to bring the 6,90 of a roof.
  Poner({{"CBSombrasFijas", "Lamas horizontales 0º"},
         {"RGTipoHueco", "Lucernario"},
         {"ENHUECOH", "2"},
         {"CBcrsitalTipo", v.CBcrsitalTipo.Text().c_str()}}); // again: its glass is that of a roof now
  EXPECT_EQ(grupo(0).Indice_tipo_sombra_fija, 0);
  EXPECT_EQ(v.EUCRISTAL.Text(), "6,90");
  // Another frame is chosen first, so that coming back to the old one is a change and looks its
  // value up for a roof.
  Poner(
      {{"CBMarco", "PVC TRES cámaras"}, {"CBMarco", "Metálico sin rotura puente térmico "}, {"EAncho", "1"}});
  EXPECT_EQ(v.EUMARCO.Text(), "7,20"); // more than the field of a window takes
  EXPECT_EQ(grupo(0).U_marco_W_m2K, 7.2f);
  EXPECT_EQ(v.Label485.Caption(), "Inclinada S");
  EXPECT_FALSE(v.EOB.Visible() || v.ERetranqueo.Visible());
  // Doors have no place in a roof, so the change would drop the two horizontal windows. Cancelled,
  // it keeps both the windows and the old type; the next try has no answer queued, goes ahead and
  // leaves none.
  servicios.Respuestas = {Respuesta::Cancelar};
  usuario::Elegir(v.RGTipoHueco, "Puerta"); // thought better of
  EXPECT_EQ(grupo(0).Columna_Hz->NumeroVentanas(), 2);
  EXPECT_EQ(v.RGTipoHueco.ItemIndex(), 2);
  usuario::Elegir(v.RGTipoHueco, "Puerta");
  EXPECT_EQ(grupo(0).Columna_Hz->NumeroVentanas(), 0);
  EXPECT_EQ(Titulos(), "AVISO/AVISO/");
}

// Glass and frame stay as they are until they are chosen again.
TEST_F(PaginaHuecos, LaMismaVentanaTumbadaYSuCaja) {
  TDefEdificio& v = *DefEdificio;
  Poner({{"CBCristal", "Dob.bajo emisivo <0.03"},
         {"CBcrsitalTipoDBBB", "4-15-4"},
         {"CBMarco", "PVC TRES cámaras"},
         {"ENHUECOS", "4"}});
  EXPECT_EQ(v.EUCRISTAL.Text() + " " + v.EUMARCO.Text(), "1,40 1,80");
  usuario::Elegir(v.RGTipoHueco, "Lucernario");
  // Laying the window down changes neither figure. Only the frame is chosen again below, so only
  // it goes from 1,80 to 1,90.
  EXPECT_EQ(v.EUCRISTAL.Text() + " " + v.EUMARCO.Text(), "1,40 1,80");
  Poner({{"CBMarco", "Madera densidad media alta"}, {"CBMarco", "PVC TRES cámaras"}});
  EXPECT_EQ(v.EUCRISTAL.Text() + " " + v.EUMARCO.Text(), "1,40 1,90");
  const std::string sol = v.EqHueco.Text();
  usuario::Elegir(v.RGTipoHueco, "Ventana");
  // The setback is typed while it is still a window. As a rooflight the solar gain must be the
  // same as before, although the 0,5 was entered.
  Poner({{"ERetranqueo", "0,5"}, {"RGTipoHueco", "Lucernario"}});
  EXPECT_EQ(v.EqHueco.Text(), sol); // no setback in a roof

  Poner({{"RGTipoHueco", "Ventana"}, {"RGCajaPersiana", "Existe"}, {"RGUCajaPersiana", "Sin aislamiento"}});
  // Taking the box away and putting it back keeps the former choice, with its 3,50.
  Poner({{"RGCajaPersiana", "No existe"}, {"RGCajaPersiana", "Existe"}});
  EXPECT_EQ(v.EUCajaPersiana.Text(), "3,50");
  // With the U given by hand a 0 is a valid value and not a sign that nothing was typed.
  Poner({{"RGUCajaPersiana", "Se facilita el U (W/m2K)"},
         {"EUCajaPersiana", "0"},
         {"RGInfCajaPersiana", "0,2 mm rendija"}});
  EXPECT_EQ(v.EUCajaPersiana.Text() + " " + v.EVinfCajaPersiana.Text(), "0,00 1,00");
}

TEST_F(PaginaHuecos, SoloLasVentanasRecibenPropiedades) {
  // A window, a door and a second window, which stays in hand and is the source of the copy.
  Poner({{"BVentanasMas", ""},
         {"RGTipoHueco", "Puerta"},
         {"BVentanasMas", ""},
         {"CBCristal", "Dobles"},
         {"CBMarco", "PVC TRES cámaras"},
         {"BitBtn3", ""}});
  TDefEdificio& v = *DefEdificio;
  usuario::Pulsar(v.CBMarcoCopia); // not the frame
  usuario::Pulsar(v.CBGTodos);
  Calculado();
  usuario::Pulsar(v.BitBtnAplicarPropGrupos);
  EXPECT_FALSE(v.AsignarPropiedades.Visible() || Vigente());
  // The first window takes the glass, 3.3, but not the frame, which was unticked. The door stays
  // as it was although all groups were ticked.
  EXPECT_EQ(grupo(0).U_cristal_W_m2K, 3.3f);
  EXPECT_EQ(grupo(0).U_marco_W_m2K, 5.7f);
  EXPECT_EQ(grupo(1).U_cristal_W_m2K, 5.7f);
}

TEST_F(PaginaHuecos, LimitesYN50) {
  Localizacion l = lugar();
  l.zona_temperatura = "D3";
  edificio().AsignarLocalizacion(l);
  Datos([](DatosGenerales& d) { d.Modo_trabajo = TRABAJO_EXISTENTE, d.Tiposimulacion = SIM_CERTIFICACION; });
  TDefEdificio& v = *DefEdificio;
  EXPECT_EQ(v.EUmaxCTEHueco.Text(), "1,80");
  // In an existing building an opening that isn't renovated isn't judged, even with 5,70 against a
  // limit of 1,80. Ticking it as renovated turns it red.
  EXPECT_NE(v.EUHueco.Color(), clRed);
  usuario::Pulsar(v.CBHueco); // renovated: it must comply
  EXPECT_EQ(grupo(0).HuecoReh, 1);
  EXPECT_EQ(v.EUHueco.Color(), clRed);
  EXPECT_EQ(v.EPermeabilidad.Color(), clRed);
  usuario::Elegir(v.RGTipoHueco, "Puerta");
  EXPECT_NE(v.EPermeabilidad.Color(), clRed); // the code asks no tightness of doors
  usuario::Elegir(v.RGTipoHueco, "Ventana");
  Poner({{"EPermeabilidad", "9"}, {"EAlto", "1"}});
  EXPECT_EQ(v.EPermeabilidad.Color(), clAutomatico); // as much as allowed

  Calculado();
  Poner({{"CBn50", "Medido"}});
  EXPECT_EQ(v.En50CTE.Text(), "0,00"); // none yet
  // A decimal point is taken like a comma, and the page shows it back with a comma.
  Poner({{"En50CTE", "4.5"}, {"EAlto", "1"}});
  EXPECT_EQ(datos().Valorn50, 4.5f);
  EXPECT_EQ(v.En50CTE.Text(), "4,50");
  EXPECT_FALSE(Vigente());
  Poner({{"En50CTE", "-5"}, {"EAlto", "1"}}); // a file would bring it back as 0
  EXPECT_EQ(Titulos(), "Se espera un mayor o igual al mínimo/");
  EXPECT_EQ(v.En50CTE.Text(), "4,50");
  // The theoretical value can't be typed over, and the measured 4.5 is kept for when that choice
  // comes back.
  Poner({{"CBn50", "Teorico"}});
  EXPECT_TRUE(v.En50CTE.ReadOnly());
  EXPECT_EQ(datos().Valorn50, 4.5f);

  // A limit that is no number is told once and judges nothing.
  programa.Escribir("database/ValorMaximoU.xml",
                    "<VALORMAXIMOU><L HE1='D3' HuecosMax='mucho' PermeabilidadMax='9'/></VALORMAXIMOU>");
  // Three changes make the page work the limits out again each time, but the message comes once.
  // Without a limit the opening isn't red, although it is still ticked as renovated.
  Poner({{"EAncho", "1"}, {"EAlto", "2"}, {"EAncho", "2"}});
  EXPECT_EQ(Titulos(), "Se espera un nº real y no una letra/");
  EXPECT_NE(v.EUHueco.Color(), clRed);
  edificio().ObtenerRecinto(0)->Muro_ext_m2(1, SUR) = 20;
  programa.Escribir("database/Klimite.xml", "<Klimite><L HE1='D3' VA2='mucho'/></Klimite>");
  Poner({{"EAncho", "1"}, {"EAlto", "1"}, {"EAncho", "2"}});
  EXPECT_EQ(Titulos(), "XML Parsing error/");
  // A broken table is told once.
  programa.Escribir("database/Klimite.xml");
  Poner({{"EAncho", "1"}, {"EAlto", "2"}, {"EAncho", "2"}});
  EXPECT_EQ(Titulos(), "XML Parsing error/");
  EXPECT_EQ(v.EKlimmaxCTEEdificio.Text(), "");
}

// Noon sun of the equinox in Madrid stands 50 degrees high.
TEST_F(PaginaHuecos, EstudioDeSombra) {
  Localizacion l = lugar();
  l.latitud = 40;
  edificio().AsignarLocalizacion(l);
  // The copy gets the overhang and the setback; the first building stays plain, to compare with
  // later on.
  Form1->DuplicarEdificio();
  Ir();
  TDefEdificio& v = *DefEdificio;
  // Hours count from 1 and points from 0.
  const auto sombra = [&](int serie, int hora) { return v.Chart9.series[serie].Puntos()[hora - 1].y; };
  constexpr int DICIEMBRE = 0, MARZO = 3;
  Poner({{"EAncho", "2"}, {"EAlto", "2"}, {"BBCalcularPorcSombra", ""}});
  EXPECT_EQ(sombra(MARZO, 12), 0); // nothing in its way
  // At three in the morning there is no sun, which counts as full shadow.
  EXPECT_EQ(sombra(MARZO, 3), 100);
  usuario::Pulsar(v.BBOcultarPorcSombra);
  Poner({{"EOD", "1"}, {"BBCalcularPorcSombra", ""}});
  // tan 50 = 1.192, so the overhang shades 1.19 m of the 2 m, or 59.6 %.
  EXPECT_NEAR(sombra(MARZO, 12), 100 * 1.192 / 2, 1); // overhang of 1 m: tan 50 m of shadow on 2 m
  usuario::Pulsar(v.BBOcultarPorcSombra);
  Poner({{"EOD", "0"}, {"ERetranqueo", "0,5"}, {"BBCalcularPorcSombra", ""}});
  // Noon in December: 90 - 40 - 23.4 = 26.6 degrees, with a tangent of 0.4998. The setback of 0.5
  // m shades 0.25 m of 2 m, or 12.5 %.
  EXPECT_NEAR(sombra(DICIEMBRE, 12), 100 * 0.5 * 0.4998 / 2, 0.5); // set back 0.5 m, sun at 26.6 degrees
  usuario::Elegir(v.RGEdificio, 0);                                // whose windows aren't set back
  EXPECT_EQ(sombra(DICIEMBRE, 12), 0);
  // In December no direct sun reaches a north front, so each of the 24 hours is in full shadow.
  usuario::Elegir(v.RGOrienta, "Norte");
  for (int hora = 1; hora <= 24; ++hora) EXPECT_EQ(sombra(DICIEMBRE, hora), 100);
  usuario::Pulsar(v.BitBtn31);
  EXPECT_EQ(servicios.Portapapeles, "grafica");
}

TEST_F(PaginaHuecos, Entorno) {
  Datos([](DatosGenerales& d) { d.Modo_Vision = VISION_COMPLETO; });
  usuario::Pulsar(DefEdificio->TSLocalidad);
  TDefEdificio& v = *DefEdificio;
  Calculado();
  // The last field is still being typed here; going to the other tab makes the page take it and
  // refuse the "x".
  Poner({{"EEnthS", "12,34"}, {"EEntdS", "12,3"}, {"EEnthE", "7"}, {"EEntdO", "x"}});
  EXPECT_FALSE(Vigente());
  usuario::Pulsar(v.TSHuecos);
  const ObstaculosRemotos& o = edificio().ObtenerObstaculosRemotos();
  // Stored with one decimal: 12,34 becomes 12.3.
  EXPECT_FLOAT_EQ(o.Sur_Altura, 12.3f);
  EXPECT_FLOAT_EQ(o.Este_Altura, 7);
  EXPECT_FLOAT_EQ(o.Oeste_Distancia, 0); // a slip changes nothing
  EXPECT_EQ(Titulos(), "Se espera un nº real y no una letra/");
  usuario::Pulsar(v.TSLocalidad);
  // An assertion, because the next lines index these series and would otherwise read past the end.
  ASSERT_GE(v.ChartSombras.series.size(), 20u);
  // An obstacle 12.3 m high at 12.3 m stands at 45 degrees. With the 12.34 that was typed it would
  // be 45.09, outside the tolerance.
  EXPECT_NEAR(v.ChartSombras.series[18].Puntos()[3].y, 45, 0.01);
  EXPECT_EQ(v.ChartSombras.series[19].Puntos().front().rotulo, "7");
}

TEST_F(PaginaHuecos, EsRapida) {
  AbrirMuestra("bloque-existente.xml");
  const std::clock_t antes = std::clock();
  // Ten rounds of two fields make the 20 that the time is divided by. It is processor time, so a
  // busy machine doesn't count against it.
  for (int i = 0; i < 10; ++i) Poner({{"EAncho", "1,25"}, {"EAlto", "2,25"}});
  EXPECT_LT(double(std::clock() - antes) / CLOCKS_PER_SEC / 20, 0.05); // a field, its keys and what follows
}

} // namespace
