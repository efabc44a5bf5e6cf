// Nobody changes a figure by looking: every page of every window is opened, each field entered and left.
#include "calculo/calculo.h"
#include "calculo/paralelo.h"
#include "calculo/variantes.h"
#include "comun/muestras.h"
#include "comun/ventana_principal.h"
#include "Edificio/GestorEdifActivo.h"
#include "proyecto/guardar.h"
#include <algorithm>

namespace {
using S = ServicioEnergia;

// Goes through each window that opens, then back to the title.
struct Mirada : Pantalla {
  Mirada() { UsarPantalla(this); }
  ~Mirada() override { UsarPantalla(nullptr); }

  int vistos = 0;

  void Mirar(TObject& contenedor, const TObject* puertas) {
    for (TObject* c : contenedor.Hijos()) {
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
    for (TObject* hoja : pagina->PageControl1.Hijos())
      if (static_cast<TTab*>(hoja) == pagina->PageControl1.ActivePage()) Mirar(*hoja, &pagina->PageControl1);
    usuario::Pulsar(pagina->TSTituloAutor);
  }
};

class Mirar : public VentanaPrincipal {
protected:
  static std::vector<std::string> Resultados() {
    std::vector<std::string> cifras;
    const std::vector<Edificio*> variantes = Form1->GestorEdificios->Variantes();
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
  static std::string Proyecto() { return EscribirRaizProyecto(Form1->Proyecto).Escribir(); }
};

TEST_F(Mirar, NadaCambiaPorVerlo) {
  for (const std::string muestra : MUESTRAS) {
    SCOPED_TRACE(muestra);
    ASSERT_TRUE(
        Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA "/proyectos/" + muestra + ".xml", Apertura::Nuevo));
    Form1->DuplicarEdificio();
    const std::vector<std::string> resultados = Resultados();
    const std::string proyecto = Proyecto();
    Mirada mirada;
    for (const int variante : {0, 1}) {
      usuario::Elegir(Form1->RGEdificio, variante);
      for (TObject* hoja : Form1->PageControl1.Hijos()) {
        usuario::Pulsar(*hoja);
        if (Form1->PageControl1.ActivePage() == hoja) mirada.Mirar(*hoja, nullptr);
        const std::string ahora = Proyecto();
        const std::size_t n = std::ranges::mismatch(proyecto, ahora).in1 - proyecto.begin();
        ASSERT_TRUE(ahora == proyecto)
            << hoja->Name << ": " << ahora.substr(n - std::min<std::size_t>(n, 60), 100);
      }
    }
    EXPECT_GT(mirada.vistos, 500);
    EXPECT_EQ(Resultados(), resultados);
    EXPECT_EQ(Titulos(), "");
  }
}

} // namespace
