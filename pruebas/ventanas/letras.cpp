// A variant that may not be rated: no door gives it a letter, each says why, and the other variant has its
// own all the same.
#include "calculo/calculo.h"
#include "calculo/impedimentos.h"
#include "calculo/mejoras/analisis.h"
#include "certificado/imprimir.h"
#include "comun/carpetas.h"
#include "comun/ventana_principal.h"
#include "Edificio/textos.h"
#include "plataforma/ruta.h"
#include "proyecto/bateria.h"
#include "proyecto/guardar.h"
#include "proyecto/nuevo.h"
#include "Uform1/paginas.h"
#include "Uresultadost/Uresultadost.h"
#include <regex>

namespace {
template <class F> void General(Edificio& e, F cambio) {
  DatosGenerales d = e.ObtenerDatosGenerales();
  cambio(d);
  e.AsignarDatosGenerales(d);
}

struct Imposible {
  const char *nombre, *dicho;
  bool conCifras; // it is calculated and shown
  void (*cambio)(Edificio&);
};
constexpr Imposible IMPOSIBLES[] = {
    {"FachadaSinConstruccion", "Falta definir la composición", false,
     [](Edificio& e) {
       e.ObtenerRecinto(0)->Muro_ext_m2(2, 0) = 20;
       Construccion c = e.ObtenerConstruccion();
       c.UltimoMuroExt = 1;
       e.AsignarConstruccion(c);
     }},
    {"SinAguaCaliente", "Se debe definir una instalacion de ACS", false,
     [](Edificio& e) {
       while (e.NumeroSistemas()) e.EliminarSistema(0);
     }},
    {"SimulacionLibre", "simulación libre", true,
     [](Edificio& e) { General(e, [](auto& d) { d.Tiposimulacion = SIM_SIMULACION; }); }},
    {"HorasFueraDeConsigna", "Certificación no válida", true, [](Edificio& e) {
       while (e.NumeroSistemas() > 1) e.EliminarSistema(1);
       General(e, [](auto& d) { d.Equipos_Defecto = "NO"; });
     }}};

class SinLetra : public VentanaPrincipal, public testing::WithParamInterface<Imposible> {
protected:
  static bool Dice(const std::string& texto) { return texto.find(GetParam().dicho) != texto.npos; }
  bool LoHaDicho() {
    const bool dicho = std::ranges::any_of(servicios.Mensajes, [](const auto& m) { return Dice(m.texto); });
    if (!dicho)
      for (const auto& m : servicios.Mensajes) std::cout << m.texto << "\n";
    servicios.Mensajes.clear();
    return dicho;
  }
  // "C 12,3" on any control in sight.
  static std::string Letras(const TForm& ventana) {
    static const std::regex letra(R"( ?[A-G] [\d,.]+ ?)");
    std::string todas;
    for (const TObject* c : ventana.Controles())
      if (c->clase == Clase::Label && c->Alcanzable() && std::regex_match(c->Caption(), letra))
        todas += c->Name + std::string(" ");
    return todas;
  }
  // Opens a page from the main window, does this there and comes back to the title.
  template <class F> void EnPagina(const char* pestana, F hacer) {
    pantalla.Pasos.push_back([&](TForm& v) {
      hacer(dynamic_cast<TPagina&>(v));
      usuario::Elegir(dynamic_cast<TPagina&>(v).PageControl1, "Titulo");
    });
    usuario::Elegir(Form1->PageControl1, pestana);
    EXPECT_TRUE(pantalla.Pasos.empty()) << pestana;
    pantalla.Pasos.clear();
  }

  SinLetra() {
    EXPECT_TRUE(Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/casa-nueva.xml", Apertura::Nuevo));
    Form1->DuplicarEdificio();
    EXPECT_TRUE(SimularMejoras(edificio(), {9}));
    GetParam().cambio(edificio());
    TFunBas::InvalidarResultados(&edificio());
    Form1->CargarPestanaTitulo();
  }
};

TEST_P(SinLetra, EnNingunaPuerta) {
  const bool conCifras = GetParam().conCifras;
  Edificio& imposible = edificio();

  // Printed from the title page, or written for the register.
  usuario::Pulsar(Form1->SBImpresor);
  EXPECT_TRUE(LoHaDicho());
  EXPECT_TRUE(servicios.PDF.empty());
  EXPECT_TRUE(Dice(ImpedimentoCalificacion(imposible)));
  EXPECT_TRUE(Dice(
      Imprimir(edificio(), Documento::Certificado, "NUEVOS", Form1->Proyecto, programa.ruta + "/x.html")));

  // Results: the base building has its letters, this one the reason. Its page doesn't open without figures.
  const bool simulada = imposible.ObtenerDatosGenerales().Tiposimulacion == SIM_SIMULACION;
  if (!conCifras) {
    usuario::Elegir(Form1->PageControl1, "Certificación");
    EXPECT_TRUE(LoHaDicho());
    EXPECT_TRUE(Form1->EnVista(Form1->TSTituloAutor));
    usuario::Elegir(Form1->RGEdificio, 0);
  }
  EnPagina(simulada ? "Simulación" : "Certificación", [&](TPagina& v) {
    usuario::Elegir(v.RGEdificio, 1);
    EXPECT_EQ(LoHaDicho(), !conCifras);
    EXPECT_EQ(Letras(v), "");
    EXPECT_FALSE(usuario::Pulsar(ResultadosT->BitBtn6));
    EXPECT_EQ(ResultadosT->PageControl4.Visible(), conCifras);
    EXPECT_TRUE(conCifras || Dice(ResultadosT->LSinResultados.Caption()));
    usuario::Elegir(v.RGEdificio, 0);
    usuario::Pulsar(ResultadosT->TabSheet3);
    EXPECT_NE(Letras(v), "");
    usuario::Elegir(v.PageControl1, "Comp.Rehabilitado");
    EXPECT_TRUE(ResultadosT->LabelLetraActual.Caption().starts_with("Actual: A "));
    EXPECT_TRUE(ResultadosT->LabelLetraMejorado1.Caption().starts_with("Mejorado_1: -"));
  });

  // No measure keeps the letter that it had. Without figures nobody sees them.
  ASSERT_EQ(SimularMejoras(imposible, {9}), conCifras);
  for (const std::string& letra : imposible.ObtenerEstudioModificaciones().LetraEmisionesTotales)
    EXPECT_TRUE(letra.empty() || !conCifras);
}

// The same building as the base of a project of its own. That report has figures alone.
TEST_P(SinLetra, NiEnLaBateria) {
  ASSERT_TRUE(Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/casa-nueva.xml", Apertura::Nuevo));
  GetParam().cambio(edificio());
  const std::filesystem::path anterior = std::filesystem::current_path();
  std::filesystem::current_path(programa.ruta);
  EXPECT_TRUE(EscribirDocumentoXML("imposible.xml", Form1->Proyecto));
  EXPECT_FALSE(EscribirFichero("bateria.txt", "./ imposible.xml"));
  EXPECT_EQ(CalcularBateria(Form1->Proyecto), GetParam().conCifras);
  EXPECT_EQ(LeerFichero("bateria.out").value().find("Demanda") != std::string::npos, GetParam().conCifras);
  std::filesystem::current_path(anterior);
}

INSTANTIATE_TEST_SUITE_P(Edificios, SinLetra, testing::ValuesIn(IMPOSIBLES),
                         [](const auto& caso) { return caso.param.nombre; });
} // namespace
