// A choice can be tried and taken back: in a building full of typed figures, every control of its windows
// gets another value and the former again, and the project must be what it was.
#include "calculo/instalaciones/equipo_nuevo.h"
#include "comun/muestras.h"
#include "comun/ventana_principal.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "proyecto/expres.h"
#include "proyecto/nuevo.h"
#include "Uedificio/Uedificio.h"
#include "Uequipos/Uequipos.h"
#include "Uform1/paginas.h"
#include "Uhe1/Uhe1.h"
#include <algorithm>
#include <cmath>
#include <set>
#include <sstream>

namespace {
// The value is true as soon as the variable exists, whatever it holds, so even "0" turns the full
// run on.
const bool TODO = getenv("TODAS_LAS_ELECCIONES"); // every item, not a sample

// The values that only one of two projects has.
std::string Diferencias(const std::string& antes, const std::string& despues) {
  // Both projects are cut into words at white space and sorted, so the comparison looks at which
  // values there are and how often, not at where they stand. With "a b b" before and "a b c"
  // after, the result is " b c". Values that have merely changed places give an empty text,
  // although the two projects are not equal as strings.
  std::vector<std::string> valores[2], otras;
  for (int k : {0, 1}) {
    std::istringstream texto(k ? despues : antes);
    for (std::string valor; texto >> valor;) valores[k].push_back(valor);
    std::ranges::sort(valores[k]);
  }
  std::ranges::set_symmetric_difference(valores[0], valores[1], std::back_inserter(otras));
  std::string texto;
  // Twelve values are enough to recognise the change in a failure line; beyond that the total
  // follows the dots.
  for (std::size_t i = 0; i < std::min<std::size_t>(otras.size(), 12); ++i) texto += " " + otras[i];
  return otras.size() > 12 ? texto + " ... " + std::to_string(otras.size()) : texto;
}

// Comprobar walks the windows twice through PorVentanas: first to type figures of its own into the
// building, then to try each control with Probar. Recorrer finds the controls and hands them to
// whichever action it was given. Probar compares the text of the whole project before and after,
// so a change in a place that the control has nothing to do with shows as well.
class Elecciones : public VentanaPrincipal {
protected:
  // Neither count is set back between buildings, so the line that Comprobar prints gives running
  // totals for the test, not figures of that building alone.
  int pares = 0, cambian = 0;
  std::string edificioEnMano;
  // Holds the row of the tree, if one was chosen, followed by the control's name. The window isn't
  // part of the key, so within one pass a name met in an earlier window isn't acted upon again.
  std::set<std::string> vistos;

  static std::string Guardado() { return EscribirRaizProyecto(Form1->Proyecto).Escribir(); }

  // Gives a figure near the one shown, with as many decimals, so that the field can show it
  // without rounding it into something else. "2,4" by 1.25 has one decimal and a step of 0.1; the
  // change of 0.6 is larger than the step, and the result is 3 with one decimal.
  static std::string Otra(const std::string& cifra, double factor) {
    const std::size_t coma = cifra.find(',');
    const int decimales = coma == cifra.npos ? 0 : int(cifra.size() - coma - 1);
    const double valor = LeerReal(cifra), paso = std::pow(10, -decimales);
    // A change smaller than the last decimal would vanish when written, so one whole step is taken
    // instead, in the direction of the factor: "2" by 1.25 would be 2.5, less than 1 away, and
    // becomes 3; "3" by 0.93 becomes 2.
    const double otro =
        std::abs(valor * factor - valor) < paso ? valor + (factor > 1 ? paso : -paso) : valor * factor;
    // Stops at zero: "0" by 0.5 steps down to -1 and comes out as 0 again, while by 1.25 it
    // becomes 1.
    return FormatearDecimal(float(std::max(otro, 0.0)), decimales);
  }

  // Typing alone isn't enough: the focus must move on to PageControl1 so that the field is left
  // and its figure taken. The cast isn't checked, so the field has to belong to a TMarco.
  static void Escribir(TObject& campo, const std::string& texto) {
    usuario::Enfocar(campo);
    usuario::Escribir(campo, texto);
    usuario::Enfocar(static_cast<TMarco*>(campo.Form())->PageControl1);
  }

  // Chooses, then takes it back.
  void Probar(TObject& c) {
    // The state to return to is read before anything is touched, and the lambdas below share it.
    std::string antes = Guardado();
    const auto mirar = [&](const std::string& otro) {
      ++pares;
      std::string despues = Guardado();
      if (despues == antes) return;
      ++cambian;
      ADD_FAILURE() << edificioEnMano << "|" << c.Name << "|" << otro << "|" << Diferencias(antes, despues);
      // The changed project becomes the new reference, so that one lasting change is reported for
      // the item that caused it and not again for those that follow.
      antes = std::move(despues);
    };
    const auto elegir = [&](int elegido, const std::vector<std::string>& items) {
      // With nothing chosen there is no former item to go back to.
      if (elegido < 0) return;
      const std::string suyo = items[elegido];
      int hechos = 0;
      // Walks a copy, because choosing an item may fill the list anew while the loop is still on
      // it.
      for (const std::string& item : std::vector(items))
        if (item != suyo && (TODO || hechos++ < 1) && usuario::Elegir(c, item) && c.Alcanzable()) {
          usuario::Elegir(c, suyo);
          mirar(item);
        }
    };
    if (c.clase == Clase::Combo || c.clase == Clase::List) {
      auto& lista = static_cast<TCombo&>(c);
      elegir(lista.ItemIndex(), lista.Items());
    } else if (c.clase == Clase::Radios) {
      auto& grupo = static_cast<TRadios&>(c);
      elegir(grupo.ItemIndex(), grupo.Items());
    } else if (c.clase == Clase::Check) {
      // Two presses bring a check box back to where it was; if either is refused there is no round
      // trip to judge.
      if (usuario::Pulsar(c) && usuario::Pulsar(c)) mirar("the other");
    } else if (c.clase == Clase::Radio && !static_cast<TRadio&>(c).Checked()) {
      // A radio button can't be released by pressing it again. The way back is to press the
      // sibling that was checked before, which therefore has to be found before this one is
      // pressed. Buttons already checked are left out by the condition above.
      for (TObject* otro : c.Parent()->Hijos())
        if (otro->clase == Clase::Radio && static_cast<TRadio*>(otro)->Checked() && usuario::Pulsar(c)) {
          usuario::Pulsar(*otro);
          mirar("it");
          break;
        }
    } else if (c.clase == Clase::Edit && !c.ReadOnly()) {
      const std::string suyo = static_cast<TEdit&>(c).Text();
      // Fields with text, or with nothing in them, have no figure to vary.
      if (!LeerRealEstricto(suyo)) return;
      for (const double factor : {1.25, 0.5}) {
        Escribir(c, Otra(suyo, factor));
        // The new figure may hide its own field; then the old one can't be typed again and the
        // trial ends without a comparison.
        if (!c.Alcanzable()) return;
        Escribir(c, suyo);
        mirar(Otra(suyo, factor));
        // The sample stops after 1.25, the factor that also moves a zero.
        if (!TODO) break;
      }
    }
  }

  // Acts first on what is in reach as the window stands, then again after each inner tab and each
  // row of a tree, which bring other controls into view. The lists are copied because the actions
  // may alter them.
  template <class F> void Recorrer(TMarco& f, F accion) {
    const auto aqui = [&](const std::string& donde) {
      // The name is noted last, once the control is known to be in reach; noted earlier, a control
      // on a tab still closed would be skipped when that tab opens. RGEdificio is left out because
      // it changes the variant in hand, and the comparison would be between two buildings.
      for (TObject* c : std::vector(f.Controles()))
        if (c->Alcanzable() && c != &f.RGEdificio && vistos.insert(donde + c->Name).second) accion(*c);
    };
    aqui("");
    for (TObject* c : std::vector(f.Controles())) {
      // The tabs of PageControl1 lead to other pages of the program, so pressing one would leave
      // the window being walked.
      if (c->clase == Clase::Tab && c->Parent() != &f.PageControl1 && usuario::Pulsar(*c)) aqui("");
      if (c->clase == Clase::Tree && c->Alcanzable())
        for (int i = 0; i < static_cast<TTree*>(c)->Count(); ++i)
          if (usuario::Elegir(*c, i)) aqui(std::to_string(i));
    }
  }

  // One pass over the windows and then the title page. The names seen are forgotten at the start,
  // otherwise the second pass of Comprobar would find nothing left to do.
  template <class F> void PorVentanas(F accion) {
    Form1->CerrarPrograma = "No";
    vistos.clear();
    const auto pagina = [&](auto& puntero, const char* clave) {
      // The page has to be named before the window is made and appears. ConfirmarTodo closes the
      // walk while the window still exists.
      Form1->PaginaSiguiente = clave;
      auto ventana = CrearVentana(puntero);
      ventana->Aparecer();
      Recorrer(*ventana, accion);
      ventana->ConfirmarTodo();
    };
    pagina(DefEdificio, PAG_GLOBAL);
    pagina(DefEdificio, PAG_MUROS);
    pagina(TEquipos, PAG_EQUIPOS);
    if (TODO && Form1->TSHE1.TabVisible()) pagina(HE1, PAG_HE); // which runs the building
    // The windows have worked on the building meanwhile, so the title page is loaded again before
    // its own controls are tried.
    Form1->CargarPestanaTitulo();
    Recorrer(*Form1, accion);
  }

  void Comprobar(const std::string& nombre) {
    edificioEnMano = nombre;
    const auto teclear = [](TObject& c) {
      if (c.clase != Clase::Edit || c.ReadOnly()) return;
      const std::string suyo = static_cast<TEdit&>(c).Text();
      // Text that is no number counts as 0 and is passed over together with real zeros. The others
      // go down by about 7 %: "100" becomes 93, and "10", where 9.3 is less than one step away,
      // becomes 9.
      if (LeerRealEstricto(suyo).value_or(0) > 0) Escribir(c, Otra(suyo, 0.93));
    };
    PorVentanas(teclear);
    // What was said while typing belongs to the preparation and isn't carried into the trials.
    servicios.Mensajes.clear();
    PorVentanas([&](TObject& c) { Probar(c); });
    std::printf("%s: %d of %d\n", nombre.c_str(), cambian, pares);
  }
};
// Two storeys of 10 x 7.5 m, with the equipment whose turn it is.
void Construir(Edificio& e, int turno) {
  // The figures agree with each other: 75 m2 a storey and 150 in two; a volume of 420 makes 5.6 m
  // of height, hence facades of 10 x 5.6 = 56 and 7.5 x 5.6 = 42.
  DatosExpres d;
  d.periodo = PERIODOS[turno % 4];
  d.volumen = 420, d.suelo = 150, d.viviendas = 2, d.dormitorios = 3, d.banos = 2, d.renovaciones = 0.63f;
  d.criterioACS = "Restaurantes";
  d.fachada = {56, 42, 0, 56, 0, 42};
  d.areaCubierta = d.areaSuelo = 75;
  d.ventanas[0] = {1.5f, 1.25f, turno % 2 == 0, SombraExpres::Persiana, {3, 2, 0, 5, 0, 2}};
  d.anchoPuerta = 1, d.altoPuerta = 2;
  d.generador = GEN_CALDERA;
  ConstruirExpres(e, d);
  const bool terciario = e.ObtenerDatosGenerales().EsTerciario();
  const auto anadir = [&](const char* servicio) {
    const auto tipos = TiposGenerador(servicio, TIPOL_INDIVIDUAL, terciario);
    // Turns go in pairs: 0 and 1 take the first type of generator, 2 and 3 the second, and so on
    // round the list, which must not be empty. The building gets the bare pointer that release
    // gives up.
    e.AnadirSistema(SistemaNuevo(e, servicio, TIPOL_INDIVIDUAL, tipos[turno / 2 % tipos.size()]).release());
  };
  // The system in first place makes room for those of the turn. Odd turns heat water and rooms
  // together and cool apart; even ones have hot water apart and one system for heating and
  // cooling.
  e.EliminarSistema(0);
  if (turno % 2) {
    anadir(SERV_ACSCAL);
    anadir(SERV_REFRIGERACION);
  } else {
    anadir(SERV_ACS);
    anadir(SERV_CALREF);
  }
}

} // namespace

TEST_F(Elecciones, VuelvenConLoQueTenian) {
  const char* const solo = getenv("SOLO");
  for (int turno = 0; turno < 13 && (TODO || solo); ++turno) {
    const std::string nombre = "uso-" + std::to_string(turno);
    if (solo && nombre != solo) continue;
    Form1->SBNuevoClick(nullptr);
    usuario::Elegir(Form1->CBUso, turno);
    Construir(edificio(), turno);
    Comprobar(nombre);
  }
  for (const char* muestra : MUESTRAS) {
    if (solo && std::string(muestra) != solo) continue;
    // A file that doesn't open ends the whole test, whereas a change found by Probar is noted and
    // the walk goes on.
    ASSERT_TRUE(
        Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/" + muestra + ".xml", Apertura::Nuevo));
    Comprobar(muestra);
  }
}

TEST_F(Elecciones, LoEscritoEnElTituloQueda) {
  ASSERT_TRUE(Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/casa-nueva.xml", Apertura::Nuevo));
  usuario::Enfocar(Form1->EEdifTitulo);
  usuario::Escribir(Form1->EEdifTitulo, "Casa de los tilos");
  const int uso = Form1->CBUso.ItemIndex();
  // Goes to another use and back. The title must survive both in the field and in the data behind
  // it.
  for (const int otro : {5, uso}) usuario::Elegir(Form1->CBUso, otro);
  EXPECT_EQ(Form1->EEdifTitulo.Text(), "Casa de los tilos");
  EXPECT_EQ(datos().Edificio_Titulo, "Casa de los tilos");
}

TEST_F(Elecciones, LaDefinicionExpressTambien) {
  ASSERT_TRUE(
      Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/piso-en-bloque.xml", Apertura::Nuevo));
  TForm1& v = *Form1;
  usuario::Pulsar(v.SpeedButton16);
  usuario::Elegir(v.CBAnoConst, PERIODOS[2]);
  usuario::Pulsar(v.RBVidrioS3);
  usuario::Pulsar(v.RBSombraV4);
  usuario::Elegir(v.CBInstalacion, GEN_CALDERA);
  // The notes are taken once the choices above are made; each round below ends on the value that
  // was in force here.
  const Apuntes antes = v.LeerApuntes();
  for (const char* periodo : {PERIODOS[0], PERIODOS[1], PERIODOS[2]}) usuario::Elegir(v.CBAnoConst, periodo);
  EXPECT_EQ(v.LeerApuntes(), antes);
  // The last one pressed must be the one that was checked at the start, or the notes would rightly
  // differ.
  for (TObject* c : {&v.RadioButton3, &v.RadioButton1}) usuario::Pulsar(*c);
  EXPECT_EQ(v.LeerApuntes(), antes);
  usuario::Pulsar(v.BitBtn8);
  const int trabajo = v.RGCertificacion.ItemIndex();
  // The group has two items, 0 and 1, so 1 - trabajo is the other one. The express definition is
  // entered and left under both.
  for (const int otro : {1 - trabajo, trabajo}) {
    usuario::Elegir(v.RGCertificacion, otro);
    usuario::Pulsar(v.SpeedButton16);
    usuario::Pulsar(v.BitBtn8);
  }
  EXPECT_EQ(v.LeerApuntes(), antes);
}

TEST_F(Elecciones, UnTipoDeMuroVuelveConSusCapas) {
  ASSERT_TRUE(Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/casa-nueva.xml", Apertura::Nuevo));
  Form1->PaginaSiguiente = PAG_MUROS;
  const auto ventana = CrearVentana(DefEdificio);
  ventana->Aparecer();
  usuario::Elegir(ventana->CBMurosTipo, 1);
  // The layer is made with new and handed to AnadirMaterial; the test doesn't delete it. It goes
  // into the second outer wall, the one that the choice of a single type takes away.
  auto* ladrillo = new material;
  ladrillo->Nombre_material = "Ladrillo", ladrillo->Espesor = 0.12f, ladrillo->Conductividad = 0.5f;
  edificio().AnadirMaterial(ladrillo, edificio().ObtenerComposicion(Ranura::MuroExt2));
  edificio().ObtenerComposicion(Ranura::MuroExt2)->Nombre = "De ladrillo";
  const std::string antes = Guardado();
  // Index 0 leaves one type of wall and index 1 brings the second back, which must have its layer
  // and its name.
  for (const int tipos : {0, 1}) usuario::Elegir(ventana->CBMurosTipo, tipos);
  EXPECT_EQ(Diferencias(antes, Guardado()), "");
}

TEST_F(Elecciones, UnaOficinaNoTomaElAireDeLaCasaQueFue) {
  for (const int obra : {0, 1}) usuario::Elegir(Form1->RGCertificacion, obra); // tried on the house
  usuario::Elegir(Form1->CBUso, 12);
  // Read after the change to use 12, so it is the office's own air. The kinds of work tried
  // earlier on the house must not bring the house's value back.
  const float aire = edificio().ObtenerVentilacion().nrenovventilacion;
  for (const int obra : {0, 1}) {
    usuario::Elegir(Form1->RGCertificacion, obra);
    EXPECT_EQ(edificio().ObtenerVentilacion().nrenovventilacion, aire) << obra;
  }
}

// The office of before comes back, but for the illuminance typed meanwhile, and what follows from that.
TEST_F(Elecciones, LaEficienciaDeLaLuzSigueALosLuxEscritos) {
  ASSERT_TRUE(Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/oficina.xml", Apertura::Nuevo));
  const int uso = Form1->CBUso.ItemIndex();
  usuario::Elegir(Form1->CBUso, uso + 1);
  Form1->PaginaSiguiente = PAG_GLOBAL;
  {
    // The window lives just within these braces, so it is gone before the use is changed again.
    const auto ventana = CrearVentana(DefEdificio);
    ventana->Aparecer();
    usuario::Pulsar(ventana->TabSheetIlu);
    Escribir(ventana->ELux, "50");
  }
  usuario::Elegir(Form1->CBUso, uso);
  EXPECT_EQ(datos().Lux, 50);
  // VEII is the power for each 100 lux: at 50 lux the factor is 100 / 50 = 2.
  EXPECT_FLOAT_EQ(datos().VEII, datos().EPotIluMax * 2);
}

// Also after work on what took its place.
TEST_F(Elecciones, UnUsoVuelveConSusInstalaciones) {
  ASSERT_TRUE(Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/oficina.xml", Apertura::Nuevo));
  // Joins the labels in the order of the systems, so a system lost, added or moved changes the
  // text.
  const auto equipos = [] {
    std::string todos;
    for (int i = 0; i < edificio().NumeroSistemas(); ++i)
      todos += edificio().ObtenerSistema(i)->Rotulo() + "/";
    return todos;
  };
  const std::string oficina = equipos(), uso = Form1->CBUso.Text();
  usuario::Elegir(Form1->CBUso, "Vivienda Unifamiliar");
  EXPECT_EQ(equipos(), "");
  HacerCasa(edificio());
  const std::string casa = equipos();
  Form1->PaginaSiguiente = PAG_GLOBAL;
  {
    const auto ventana = CrearVentana(DefEdificio);
    ventana->Aparecer();
    // Works on the house before leaving it, and the variant made next adds to that: neither may
    // mix up what was put aside for the office.
    Escribir(ventana->ESAcond, Otra(ventana->ESAcond.Text(), 0.9));
  }
  usuario::Pulsar(Form1->SBDuplicar);
  usuario::Elegir(Form1->CBUso, "Edificios en Bloque");
  usuario::Elegir(Form1->CBUso, uso);
  EXPECT_EQ(equipos(), oficina);
  usuario::Elegir(Form1->CBUso, "Edificios en Bloque");
  // The systems were made under the single house and come back under the block: the two housing
  // uses share them, apart from the office's.
  EXPECT_EQ(equipos(), casa);
  EXPECT_EQ(Titulos(), "");
}
