// The compliance window as a certifier uses it.
#include "calculo/calculo.h"
#include "calculo/impedimentos.h"
#include "calculo/variantes.h"
#include "comun/carpetas.h"
#include "comun/ventana_principal.h"
#include "Edificio/textos.h"
#include "plataforma/xml.h"
#include "Uform1/paginas.h"
#include "Uhe1/Uhe1.h"

namespace {

class Cumplimiento : public VentanaPrincipal {
protected:
  decltype(CrearVentana(HE1)) abierta;

  void AbrirMuestra(const char* nombre) {
    ASSERT_TRUE(
        Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/" + nombre + ".xml", Apertura::Nuevo));
  }
  void Abrir() {
    Form1->PaginaSiguiente = PAG_HE;
    abierta = CrearVentana(HE1);
    HE1->Aparecer();
  }
  static THE1& v() { return *HE1; }
  template <class F> static void Datos(F cambiar) {
    DatosGenerales d = datos();
    cambiar(d);
    edificio().AsignarDatosGenerales(d);
  }
  std::string Fila(const char* fichero, const char* raiz, int fila, const char* atributo) {
    return XMLNode::Abrir(programa.ruta + "/database/" + fichero, raiz).Hijo(fila).Atributo(atributo);
  }
};

// A bad wall in the improved variant alone: its tabs are red, the base's aren't, and the tables that the
// certificate prints follow the one in sight.
TEST_F(Cumplimiento, CadaVarianteTieneSusVeredictos) {
  AbrirMuestra("casa-nueva");
  Form1->DuplicarEdificio();
  edificio().ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K = 0.6f;
  Datos([](DatosGenerales& d) { d.PotPico_FV = d.PotPico_FV2 = d.PotPico_FV3 = 0; });
  TFunBas::InvalidarResultados(&edificio());
  Abrir();
  EXPECT_EQ(Titulos(), "");
  EXPECT_TRUE(v().TGeneral.Highlighted() && v().TMaximosG.Highlighted());
  usuario::Pulsar(v().TGeneral);
  EXPECT_EQ(v().LabelVMG.Caption(), "No Cumple U valores máximos");
  EXPECT_EQ(v().SGValorMaximo.Cells(1, 1), "0,60");
  EXPECT_EQ(Fila("ValorMaximo.xml", "VALORMAXIMO", 1, "CUMPLIMIENTO"), "No cumple");
  usuario::Pulsar(v().TSimplificado);
  const std::string consumo = v().LConsumoRealEnergiaprimaria.Text();

  usuario::Elegir(v().RGEdificio, "Base");
  EXPECT_FALSE(v().TMaximosG.Highlighted());
  EXPECT_NE(v().LConsumoRealEnergiaprimaria.Text(), consumo);
  EXPECT_EQ(v().LHE0.Caption(), "Cumple");
  EXPECT_EQ(Fila("ValorMaximo.xml", "VALORMAXIMO", 1, "CUMPLIMIENTO"), "Cumple");
  EXPECT_EQ(Fila("PuentesTermicos.xml", "PUENTESTERMICOS", 1, "Cumplimiento"), "Cumple");
  EXPECT_EQ(Fila("Condensacion.xml", "CONDENSACION", 1, "F1"), "fRsi");
  usuario::Pulsar(v().TabSheet5);
  EXPECT_EQ(v().LabelCUMPEHE4.Caption(), "Cumple");
}

// Too many hours off the set point cost the letters; page and report say why.
TEST_F(Cumplimiento, SinLetrasHayVeredictos) {
  AbrirMuestra("casa-nueva");
  ASSERT_TRUE(CalcularVariante(edificio()));
  edificio().ObtenerCalculo()->HorasFueraConsignaCalefaccion = 1000;
  Abrir();
  EXPECT_EQ(v().LHEHoras.Caption(), "No Cumple");
  EXPECT_TRUE(v().TSimplificado.Highlighted());
  Form1->ImprimirProyecto();
  EXPECT_EQ(Titulos(), "");
  Form1->PaginaSiguiente = PAG_TITULO;
  Form1->ImprimirProyecto();
  EXPECT_EQ(Titulos(), "AVISO/"); // no certificate
}

// An office whose water nobody heats has neither a letter nor a section HE0, and both pages say why.
TEST_F(Cumplimiento, ElAguaFriaNoCumple) {
  AbrirMuestra("oficina");
  for (int i = edificio().NumeroSistemas(); i-- > 0;)
    if (edificio().ObtenerSistema(i)->Tipo_sistema == SERV_ACS) edificio().EliminarSistema(i);
  Datos([](DatosGenerales& d) { d.Equipos_Defecto = "NO", d.ConsumoAgua_litros_dia = 500; });
  TFunBas::InvalidarResultados(&edificio());
  Abrir();
  EXPECT_EQ(v().LHE0.Caption() + v().LHE01.Caption(), "No CumpleNo Cumple");
  EXPECT_EQ(v().LSinCalentar.Caption(), ImpedimentoCalificacion(edificio()));
  EXPECT_TRUE(v().LSinCalentar.Visible());
}

TEST_F(Cumplimiento, PotenciaFotovoltaicaExigida) {
  AbrirMuestra("casa-nueva");
  Datos([](DatosGenerales& d) { d.PotPico_FV = 7, d.PotPico_FV2 = d.PotPico_FV3 = 0; });
  Abrir();
  const DatosGenerales antes = datos();
  usuario::Pulsar(v().TabSheet6);
  EXPECT_EQ(v().EditS.Text(), "140,00"); // what is lived in
  EXPECT_EQ(v().EditSc.Text(), "0,00");
  EXPECT_FALSE(v().Label29.Visible() || v().CBRehabIntegral.Visible());
  usuario::Enfocar(v().EditS), usuario::Enfocar(v().EditSc);
  EXPECT_EQ(datos(), antes); // looking stores nothing
  const float emisiones = edificio().ObtenerCalculo()->EmisionesTotales;
  for (auto [campo, texto] : {std::pair(&v().EditS, "1500"), {&v().EditSc, "400"}, {&v().EditSoc, "50"}})
    EXPECT_TRUE(usuario::Enfocar(*campo) && usuario::Escribir(*campo, texto));
  usuario::Enfocar(v().EditS);
  EXPECT_EQ(v().Label45.Caption(), "La potencia en función de la superficie total sería 7,5 kW");
  EXPECT_EQ(v().Label30.Caption(), "No Cumple");
  EXPECT_TRUE(v().TabSheet6.Highlighted());
  usuario::Enfocar(v().EditSc), usuario::Escribir(v().EditSc, "0");
  usuario::Enfocar(v().EditS);
  EXPECT_EQ(v().Label30.Caption(), "Cumple"); // no roof that panels could stand on
  usuario::Escribir(v().EditS, "mucho");
  usuario::Pulsar(v().TabSheet5);
  EXPECT_EQ(Titulos(), "Se espera un nº real y no una letra/"); // once
  EXPECT_EQ(edificio().ObtenerCalculo()->EmisionesTotales, emisiones);
}

TEST_F(Cumplimiento, RehabilitacionIntegral) {
  AbrirMuestra("bloque-existente"); // 1600 m2
  Abrir();
  usuario::Pulsar(v().TabSheet6);
  EXPECT_EQ(v().Label30.Caption(), "No es de aplicación en este caso.  Cumple");
  EXPECT_FALSE(v().EditS.Visible());
  usuario::Pulsar(v().CBRehabIntegral);
  EXPECT_TRUE(v().EditS.Visible());
  EXPECT_EQ(datos().RehabIntegralHE5, "Si");
  EXPECT_EQ(v().Label45.Caption(), "La potencia en función de la superficie total sería 8,0 kW");
}

// Zeros of a run that was refused would pass every check: back to where it can be mended.
TEST_F(Cumplimiento, SinResultadosNoSeAbre) {
  AbrirMuestra("casa-nueva");
  edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 0;
  TFunBas::InvalidarResultados(&edificio());
  Abrir();
  EXPECT_EQ(Titulos(), "Valor incorrecto/");
  EXPECT_EQ(Form1->PaginaSiguiente, PAG_TITULO);
}

// A variant that is only simulated has nothing to comply with: the window leaves.
TEST_F(Cumplimiento, LoQueSoloSeSimulaNoCumpleNada) {
  AbrirMuestra("casa-nueva");
  Form1->DuplicarEdificio();
  Datos([](DatosGenerales& d) { d.Tiposimulacion = SIM_SIMULACION; });
  Form1->GestorEdificios->Activar("Viejo");
  Form1->CargarPestanaTitulo();
  Form1->ActualizarListaEdificios();
  Abrir();
  ASSERT_TRUE(v().Showing());
  usuario::Elegir(v().RGEdificio, 1);
  EXPECT_FALSE(v().Showing());
  EXPECT_EQ(Form1->PaginaSiguiente, PAG_RESULTADOS);
  EXPECT_EQ(Titulos(), "");
}

// A damaged table is told and leaves the other sections at work.
TEST_F(Cumplimiento, TablaDanada) {
  AbrirMuestra("casa-nueva");
  const char* const tablas[][3] = {
      {"database/ValorMaximoU.xml", "<VALORMAXIMOU><L HE1='D3' MuroMax='mucho'/></VALORMAXIMOU>", "AVISO/"},
      {"database/Klimite.xml", "", "XML Parsing error/"}};
  for (const auto& [tabla, contenido, titulo] : tablas) {
    programa.Escribir(tabla, contenido);
    Abrir();
    EXPECT_EQ(Titulos(), titulo);
    EXPECT_FALSE(v().TGeneral.TabVisible()); // what wasn't checked doesn't pass
    EXPECT_EQ(v().LHE0.Caption(), "Cumple");
  }
}

} // namespace
