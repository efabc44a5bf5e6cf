// The tabs that list the definition.
#include "comun/ventana_principal.h"
#include "Uform1/paginas.h"

namespace {
using Definicion = VentanaPrincipal;

// Looks for a piece of the text anywhere, so the spaces that indent a line don't matter.
bool Dice(const TMemo& memo, const char* texto) { return memo.Text().find(texto) != std::string::npos; }

TEST_F(Definicion, DelEdificioActivo) {
  usuario::Teclear(Form1->EEdifCP, "28905");
  // 100 m2 of floor taken as a square has sides of 10 m, which gives the 40 m of edge expected
  // below.
  edificio().ObtenerRecinto(0)->Suelo_al_terreno_m2(1) = 100; // nothing has been calculated yet
  usuario::Elegir(Form1->PageControl1, "Definición");
  EXPECT_EQ(Form1->PageControl1.ActivePage(), &Form1->TBDefinicionD);
  EXPECT_TRUE(Dice(Form1->MemoD, "Codigo Postal = 28905")); // what was being typed counts
  EXPECT_TRUE(Dice(Form1->MemoD, "Longitud puentes suelo terreno = 40 m"));
  usuario::Elegir(Form1->CBTipoCompa2, "Datos globales");
  EXPECT_FALSE(Dice(Form1->MemoD, "Puentes Termicos"));
  EXPECT_TRUE(Dice(Form1->MemoD, "Volumen Total = 300 m3"));
  EXPECT_EQ(Titulos(), "");

  Form1->DuplicarEdificio();
  // Written straight to the duplicate, which is now the active one. The memo learns of it when the
  // building is chosen again.
  edificio().ObtenerRecinto(0)->Volumen_total_m3 = 500;
  usuario::Elegir(Form1->RGEdificio, "Base");
  EXPECT_TRUE(Dice(Form1->MemoD, "Volumen Total = 300 m3"));
  usuario::Elegir(Form1->RGEdificio, "Rehab_1");
  EXPECT_TRUE(Dice(Form1->MemoD, "Volumen Total = 500 m3"));
}

TEST_F(Definicion, DosVariantes) {
  Form1->DuplicarEdificio();
  edificio().ObtenerRecinto(0)->Volumen_total_m3 = 500;
  // Copies Rehab_1, which already has 500 m3, so Rehab_1 and Rehab_2 are equal and both differ
  // from the base.
  Form1->DuplicarEdificio();
  usuario::Elegir(Form1->PageControl1, "Comp.Definición");
  // Just what differs is listed, under a heading, an empty line and the name of the group. Two
  // lines therefore mean that there is no difference.
  EXPECT_EQ(Form1->MemoA.Lines(),
            (std::vector<std::string>{"             Edificio Base comparado con Edificio Rehab_1", "",
                                      "Datos Globales :     ", "          Volumen Total = 300 m3"}));
  EXPECT_EQ(Form1->MemoB.Lines()[3], "          Volumen Total = 500 m3");
  usuario::Elegir(Form1->CBEdificioA, "Rehab_2");
  EXPECT_EQ(Form1->MemoA.Lines().size(), 2u); // equal
  usuario::Elegir(Form1->CBEdificioB, "Base");
  EXPECT_EQ(Form1->MemoA.Lines()[3], "          Volumen Total = 500 m3");
  // Changing the active building leaves A and B alone, but decides where the floor below is
  // written.
  usuario::Elegir(Form1->RGEdificio, "Rehab_1"); // what is compared stays
  EXPECT_EQ(Form1->CBEdificioA.Text() + Form1->CBEdificioB.Text(), "Rehab_2Base");
  usuario::Elegir(Form1->CBTipoCompa, "Muros");
  EXPECT_EQ(Form1->MemoA.Lines().size(), 2u); // equal
  // Goes to Rehab_1, the active one. It is then chosen as A, against a base that has no such
  // floor.
  edificio().ObtenerRecinto(0)->Suelo_al_terreno_m2(1) = 100;
  usuario::Elegir(Form1->CBEdificioA, "Rehab_1");
  usuario::Elegir(Form1->CBTipoCompa, "Puentes termicos");
  EXPECT_TRUE(Dice(Form1->MemoA, "Longitud puentes suelo terreno = 40 m"));
  // The delete button works on the active building, so Rehab_2 goes first.
  usuario::Elegir(Form1->RGEdificio, "Rehab_2");

  // Without a second variant there is nothing to compare.
  servicios.Respuestas = {Respuesta::Aceptar, Respuesta::Aceptar};
  usuario::Pulsar(Form1->SBBorrar);
  // Rehab_2 has left the lists, and the two that remain can still be compared.
  EXPECT_EQ(Form1->CBEdificioB.Items().size(), 2u);
  usuario::Pulsar(Form1->SBBorrar);
  EXPECT_EQ(Form1->PageControl1.ActivePage(), &Form1->TBDefinicionD);
  EXPECT_EQ(edificio().ObtenerRecinto(0)->Volumen_total_m3, 500); // the base building went last
  EXPECT_TRUE(Dice(Form1->MemoD, "Volumen Total = 500 m3"));
}

// From the window of another page, with what was changed there.
TEST_F(Definicion, DesdeOtraPagina) {
  // Queued before the page opens, because it runs while that window is up, inside the Elegir
  // below.
  pantalla.Pasos.push_back([](TForm& ventana) {
    DatosGenerales d = datos();
    d.Edificio_Titulo = "Cambiado";
    d.ConsumoAgua_litros_dia = 77;
    edificio().AsignarDatosGenerales(d);
    // Choosing a tab in the other window must close it and take the main one to that tab.
    usuario::Elegir(static_cast<TPagina&>(ventana).PageControl1, "Definición");
  });
  usuario::Elegir(Form1->PageControl1, "Instalaciones");
  EXPECT_EQ(Form1->PageControl1.ActivePage(), &Form1->TBDefinicionD);
  EXPECT_TRUE(Dice(Form1->MemoD, "Consumo diario ACS = 77 litros/dia"));
  // Stores what the main window's title page holds. Had it not been loaded again after the other
  // window, the old title would come back here.
  Form1->GuardarPestanaTitulo();
  EXPECT_EQ(datos().Edificio_Titulo, "Cambiado");
  usuario::Elegir(Form1->PageControl1, "Titulo");
  EXPECT_EQ(Form1->PageControl1.ActivePage(), &Form1->TSTituloAutor);
}
} // namespace
