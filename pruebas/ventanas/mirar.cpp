// Nobody changes a figure by looking: every page of every window is opened, each field entered and left.
#include "calculo/calculo.h"
#include "calculo/paralelo.h"
#include "calculo/variantes.h"
#include "comun/carpetas.h"
#include "comun/muestras.h"
#include "comun/ventana_principal.h"
#include "Edificio/GestorEdifActivo.h"
#include "plataforma/controles/tabla.h"
#include "proyecto/guardar.h"
#include <algorithm>

namespace {
using S = ServicioEnergia;

// Goes through each window that opens, then back to the title.
struct Mirada : Pantalla {
  // While it lives, this object is the screen that receives the windows opened; the destructor
  // takes it off again, so its scope must cover the whole walk.
  Mirada() { UsarPantalla(this); }
  ~Mirada() override { UsarPantalla(nullptr); }

  int vistos = 0;

  // Goes down through the children, pressing each inner tab before looking inside it. Entering a
  // field leaves the one before, which is when a field might rewrite its figure.
  virtual void Mirar(TObject& contenedor, const TObject* puertas) {
    for (TObject* c : contenedor.Hijos()) {
      // The tabs directly under puertas lead to other pages and are skipped, and so is a tab that
      // can't be pressed, with all that it contains.
      if (c->clase == Clase::Tab && (c->Parent() == puertas || !usuario::Pulsar(*c))) continue;
      if (c->clase != Clase::Tab && c->TomaFoco()) vistos += usuario::Enfocar(*c);
      Mirar(*c, puertas);
    }
  }
  void Modal(TForm& form) override {
    auto* pagina = dynamic_cast<TPagina*>(&form);
    if (!pagina) {
      Mirar(form, nullptr);
      return usuario::Cerrar(form);
    }
    // A page shows one sheet of its PageControl1 at a time; that one is walked, and the title tab
    // then leads out. Windows of other kinds are walked whole and closed.
    for (TObject* hoja : pagina->PageControl1.Hijos())
      if (static_cast<TTab*>(hoja) == pagina->PageControl1.ActivePage()) Mirar(*hoja, &pagina->PageControl1);
    usuario::Pulsar(pagina->TSTituloAutor);
  }
};

// Types a figure in each number's field of the windows that open, and leaves it.
struct Tecleo : Mirada {
  std::string malos;

  // Same walk as the base, but over a copy of the children, since a figure typed may change them.
  void Mirar(TObject& contenedor, const TObject* puertas) override {
    for (TObject* c : std::vector(contenedor.Hijos())) {
      if (c->clase == Clase::Tab && (c->Parent() == puertas || !usuario::Pulsar(*c))) continue;
      auto* campo = dynamic_cast<TEdit*>(c);
      if (campo && !campo->ReadOnly() && (c->Fila()->Ancho == Ancho::Numero || c->Fila()->Unidad) &&
          usuario::Escribir(*campo, "1.300")) {
        ++vistos;
        // The first other control that accepts the focus will do: what matters is that the field
        // is left, so that it rewrites or refuses what was typed. If the text still reads "1.300",
        // its name is kept in malos.
        for (TObject* otro : campo->Form()->Controles())
          if (otro != campo && otro->TomaFoco() && usuario::Enfocar(*otro)) break;
        if (campo->Text() == "1.300") malos += std::string(campo->Name) + " ";
      }
      Mirar(*c, puertas);
    }
  }
};

class Mirar : public VentanaPrincipal {
protected:
  static std::vector<std::string> Resultados() {
    std::vector<std::string> cifras;
    const std::vector<Edificio*> variantes = Form1->GestorEdificios->Variantes();
    // Results already there are dropped first; otherwise the second call could compare the old
    // figures with themselves.
    for (Edificio* e : variantes) TFunBas::InvalidarResultados(e);
    EXPECT_TRUE(CalcularVariantes(variantes));
    for (const Edificio* e : variantes) {
      const calculo& c = *e->ObtenerCalculo();
      for (const float x : {c.Demanda[S::Calefaccion][0], c.Demanda[S::Refrigeracion][0],
                            c.Demanda[S::ACS][0], c.EmisionesTotales, c.EPriNoRTotales})
        cifras.push_back(std::to_string(x));
    }
    return cifras;
  }
  // What a project may hold, though nobody could type it.
  static void PasarDelLimite(Edificio& e) {
    // Values are put straight into the building, past the fields. A field that forces its figure
    // into range on being left would alter them, and the test would see it.
    Huecos& ventana = *e.ObtenerHuecos(0);
    ventana.U_cristal_W_m2K = 7;
    ventana.Permeabilidad_Ventanas = 6000;
    e.ObtenerComposicion(Ranura::TechoInt1)->U_W_m2K = 11;
    Construccion obra = e.ObtenerConstruccion();
    obra.Profundidad_muro_enterrado_m1 = 0;
    e.AsignarConstruccion(obra);
    Ventilacion aire = e.ObtenerVentilacion();
    aire.nrenovventilacion = 31;
    e.AsignarVentilacion(aire);
    if (e.NumeroSistemas()) e.ObtenerSistema(0)->ObtenerInstalacion(0)->TimpACS = 65;
  }
  static std::string Proyecto() { return EscribirRaizProyecto(Form1->Proyecto).Escribir(); }
};

TEST_F(Mirar, NadaCambiaPorVerlo) {
  for (const std::string muestra : MUESTRAS) {
    SCOPED_TRACE(muestra);
    ASSERT_TRUE(
        Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/" + muestra + ".xml", Apertura::Nuevo));
    PasarDelLimite(edificio());
    // Copied after the odd values are in, so both variants carry them.
    Form1->DuplicarEdificio();
    const std::vector<std::string> resultados = Resultados();
    Titulos(); // what such a run has to say, once
    // Taken after the calculation, so that whatever this writes into the project isn't blamed on
    // looking.
    const std::string proyecto = Proyecto();
    Mirada mirada;
    for (const int variante : {0, 1}) {
      usuario::Elegir(Form1->RGEdificio, variante);
      for (TObject* hoja : Form1->PageControl1.Hijos()) {
        usuario::Pulsar(*hoja);
        // If the tab opened a window, Modal has already walked it and gone back to the title, and
        // the sheet isn't the active one. Otherwise it belongs to the main window and is walked
        // here.
        if (Form1->PageControl1.ActivePage() == hoja) mirada.Mirar(*hoja, nullptr);
        const std::string ahora = Proyecto();
        // Finds the first character that differs and shows some text before it: a difference at
        // 200 prints from 140 to 240.
        const std::size_t n = std::ranges::mismatch(proyecto, ahora).in1 - proyecto.begin();
        ASSERT_TRUE(ahora == proyecto)
            << hoja->Name << ": " << ahora.substr(n - std::min<std::size_t>(n, 60), 100);
      }
    }
    // Without this floor, a walk that reached nothing would pass as well.
    EXPECT_GT(mirada.vistos, 500);
    EXPECT_EQ(Resultados(), resultados);
    EXPECT_EQ(Titulos(), "");
  }
}

// "1.300" is 1,3 for the program: nobody may go on believing that it is thirteen hundred.
TEST_F(Mirar, LoQueSeVeEsLoQueCuenta) {
  for (const std::string muestra : {"casa-nueva", "oficina"}) {
    ASSERT_TRUE(
        Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/" + muestra + ".xml", Apertura::Nuevo));
    Tecleo tecleo;
    for (TObject* hoja : Form1->PageControl1.Hijos()) {
      usuario::Pulsar(*hoja);
      if (Form1->PageControl1.ActivePage() == hoja) tecleo.Mirar(*hoja, nullptr);
    }
    EXPECT_GT(tecleo.vistos, 50);
    EXPECT_EQ(tecleo.malos, "") << muestra;
  }
}

} // namespace
