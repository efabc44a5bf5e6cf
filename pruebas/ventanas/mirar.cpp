// Nobody changes a figure by looking: every page of every window is opened, each field entered and left.
#include "calculo/calculo.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/paralelo.h"
#include "calculo/variantes.h"
#include "comun/carpetas.h"
#include "comun/muestras.h"
#include "comun/ventana_principal.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include "plataforma/controles/tabla.h"
#include "plataforma/numero.h"
#include "proyecto/guardar.h"
#include "Uequipos/campos_equipo.h"
#include <algorithm>
#include <set>

namespace {
using S = ServicioEnergia;

// Goes through each window that opens, then back to the title.
struct Mirada : Pantalla {
  Mirada() { UsarPantalla(this); }
  ~Mirada() override { UsarPantalla(nullptr); }

  int vistos = 0;

  virtual void Mirar(TObject& contenedor, const TObject* puertas) {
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

// Types a figure in each number's field of the windows that open, and leaves it.
struct Tecleo : Mirada {
  std::string malos;

  void Mirar(TObject& contenedor, const TObject* puertas) override {
    for (TObject* c : std::vector(contenedor.Hijos())) {
      if (c->clase == Clase::Tab && (c->Parent() == puertas || !usuario::Pulsar(*c))) continue;
      auto* campo = dynamic_cast<TEdit*>(c);
      if (campo && !campo->ReadOnly() && (c->Fila()->Ancho == Ancho::Numero || c->Fila()->Unidad) &&
          usuario::Escribir(*campo, "1.300")) {
        ++vistos;
        for (TObject* otro : campo->Form()->Controles())
          if (otro != campo && otro->TomaFoco() && usuario::Enfocar(*otro)) break;
        if (campo->Text() == "1.300") malos += std::string(campo->Name) + " ";
      }
      Mirar(*c, puertas);
    }
  }
};

// Types what no field takes: each tells it once, by its own label, and goes back to the figure that it had.
struct Rechazo : Mirada {
  ServiciosPrueba& servicios;
  std::set<std::string> campos;
  explicit Rechazo(ServiciosPrueba& s) : servicios(s) {}

  void Probar(TEdit& campo) {
    const std::string rotulo = NombreCampo(campo), antes = campo.Text();
    for (const char* malo : {"abc", "-7777777", "77777777777"}) {
      servicios.Mensajes.clear();
      ASSERT_TRUE(usuario::Escribir(campo, malo));
      campo.Form()->ActiveControl(nullptr);
      std::string dicho;
      int avisos = 0; // whether to accept a page's changes is another matter
      for (const auto& m : servicios.Mensajes)
        if (m.botones == Botones::Aceptar) dicho += m.texto + "\n", ++avisos;
      EXPECT_TRUE(avisos == 1 && !rotulo.empty() && dicho.starts_with(rotulo + ", debe"))
          << campo.Name << " (" << rotulo << ") " << malo << ": " << dicho;
      EXPECT_EQ(campo.Text(), antes) << campo.Name << " " << malo;
    }
    servicios.Mensajes.clear();
  }
  void Mirar(TObject& contenedor, const TObject* puertas) override {
    for (TObject* c : std::vector(contenedor.Hijos())) {
      if (c->clase == Clase::Tab && (c->Parent() == puertas || !usuario::Pulsar(*c))) continue;
      auto* campo = dynamic_cast<TEdit*>(c);
      if (campo && !campo->ReadOnly() && campo->OnExit && LeerRealEstricto(campo->Text()) &&
          usuario::Enfocar(*campo) && campos.insert(campo->Name).second)
        Probar(*campo);
      Mirar(*c, puertas);
    }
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
        Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/" + muestra + ".xml", Apertura::Nuevo));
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

// Every kind of element and of equipment, so that all fields can be seen.
void PonerDeTodo(Edificio& e, int uso, const char* tipologia) {
  DatosGenerales d = e.ObtenerDatosGenerales();
  d.Tipologia_edificio = uso;
  d.Modo_Vision = VISION_COMPLETO;
  d.TipoVentilacion2 = VENT_MECANICA;
  d.ManejoVentilacion = AIRE_UTA;
  d.Recuperador = uso >= 3 ? REC_ENTALPICO_BP : REC_SENSIBLE_BP;
  d.UTAHumectacion = HUM_AGUA;
  d.TipoCO2 = CO2_SONDA_FREE;
  d.Tipon50 = N50_MEDIDO;
  e.AsignarDatosGenerales(d);
  Ventilacion v = e.ObtenerVentilacion();
  v.UltimaTipologia = 5;
  e.AsignarVentilacion(v);
  Construccion c = e.ObtenerConstruccion();
  c.UltimoMuroExt = 4;
  c.UltimaCubiertaHz = c.UltimaCubiertaIncl = c.UltimoSueloTerreno = 2;
  c.UltimoMuroOtro = c.UltimaCubiertaOtra = c.UltimoSueloOtro = 1;
  c.Def_Puentes_termicos = 4; // typed
  c.Longitud_puentes_termicos_modo = PT_FACILITADOS;
  e.AsignarConstruccion(c);
  while (e.NumeroSistemas()) e.EliminarSistema(0);
  for (const PanelEquipo& p : PANELES)
    for (const std::string& generador : TiposGenerador(p.servicio, tipologia, uso >= 3))
      e.AnadirSistema(SistemaNuevo(e, p.servicio, tipologia, generador).release());
}

TEST_F(Mirar, LoQueNoCabeSeDiceConSuRotulo) {
  std::set<std::string> campos;
  for (const auto& [uso, tipologia] :
       {std::pair(1, TIPOL_INDIVIDUAL), {0, TIPOL_INDIVIDUAL}, {5, TIPOL_CENTRALIZADA}}) {
    ASSERT_TRUE(Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/casa-nueva.xml", Apertura::Nuevo));
    PonerDeTodo(edificio(), uso, tipologia);
    Form1->CargarPestanaTitulo();
    Rechazo rechazo(servicios);
    rechazo.campos = campos;
    for (TObject* hoja : Form1->PageControl1.Hijos()) {
      usuario::Pulsar(*hoja);
      if (Form1->PageControl1.ActivePage() == hoja) rechazo.Mirar(*hoja, nullptr);
    }
    campos = rechazo.campos;
  }
  EXPECT_GT(campos.size(), 250u);
}

} // namespace
