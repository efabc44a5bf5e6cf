// The life of a window: creation, focus, modal windows, closing, errors, and what its views are told.
#include "plataforma/controles/tabla.h"
#include "ventana.h"
#include <gtest/gtest.h>
#include <stdexcept>

namespace {

class Formulario : public testing::Test {
protected:
  ~Formulario() override { TPrueba::hacer.clear(); }
  auto& hacer() { return TPrueba::hacer; }
  ServiciosPrueba mesa;
  PantallaGuion pantalla;
};

TEST_F(Formulario, VidaModal) {
  hacer()["create"] = [](TPrueba& v) { EXPECT_EQ(&v, Prueba); };
  pantalla.Pasos = {[](TForm& f) {
    EXPECT_EQ(Prueba->Notas(), "create show HojaUno.show");
    usuario::Enfocar(Prueba->EArea);
    Prueba->Notas();
    Prueba->seNiega = true;
    usuario::Cerrar(f);
    EXPECT_TRUE(f.Showing());
    Prueba->seNiega = false;
  }};
  {
    auto v = CrearVentana(Prueba);
    v->ShowModal();
    EXPECT_EQ(v->Notas(), "query query close"); // closing is no exit
    EXPECT_FALSE(usuario::Pulsar(v->BAceptar));
  }
  EXPECT_EQ(Prueba, nullptr);
}

TEST_F(Formulario, CerrarDentroDeUnManejador) {
  hacer()["create"] = [](TPrueba& v) { v.Close(); };
  pantalla.Pasos = {[](TForm&) { ADD_FAILURE() << "closed in its creation"; }};
  auto v = CrearVentana(Prueba);
  v->ShowModal();
  EXPECT_EQ(v->Notas(), "create");

  hacer() = {{"BAceptar.click", [](TPrueba& w) {
                w.Close();
                EXPECT_TRUE(w.Showing());
                w.EArea.Text("0");
              }}};
  pantalla.Pasos = {[](TForm& f) {
    usuario::Pulsar(Prueba->BAceptar);
    EXPECT_FALSE(f.Showing());
  }};
  v->ShowModal();
  EXPECT_EQ(v->Notas(), "show HojaUno.show BAceptar.click EArea.change query close");
}

TEST_F(Formulario, LaSalidaConMensajeNoSeRepite) {
  hacer()["EArea.exit"] = [&](TPrueba& v) {
    mesa.Mensaje("Valor incorrecto", "", Botones::Aceptar);
    v.EArea.SetFocus(); // the user has to mend it
  };
  auto v = CrearVentana(Prueba);
  usuario::Enfocar(v->EArea);
  mesa.AlMensaje = [&](auto&) { v->ActiveControl(nullptr); }; // as a toolkit does while a box is open
  v->Notas();
  usuario::Pulsar(v->BAceptar);
  // Left once; the click, which came before the field was mended, is lost.
  EXPECT_EQ(v->Notas(), "EArea.exit GDatos.exit HojaUno.exit GDatos.enter EArea.enter");
  EXPECT_TRUE(v->EArea.Focused());
}

// A refused figure keeps the cursor, also before a button or a row of tabs that the tab key comes to; what is
// pressed acts.
TEST_F(Formulario, LoRechazadoSeVuelveAEscribir) {
  hacer()["EArea.exit"] = [&](TPrueba& v) { v.EArea.Reclamar(); };
  auto v = CrearVentana(Prueba);
  for (TObject* siguiente :
       std::initializer_list<TObject*>{&v->ENombre, &v->BAceptar, &v->CAviso, &v->Libro}) {
    usuario::Enfocar(v->EArea);
    usuario::Enfocar(*siguiente);
    EXPECT_TRUE(v->EArea.Focused()) << siguiente->Name;
  }
  usuario::Pulsar(v->BAceptar);
  EXPECT_TRUE(v->BAceptar.Focused());
  EXPECT_TRUE(v->Notas().ends_with("BAceptar.click"));
  usuario::Enfocar(v->EArea);
  usuario::Pulsar(v->HojaDos);
  EXPECT_EQ(v->Libro.ActivePage(), &v->HojaDos);
}

TEST_F(Formulario, ConfirmaLoQueSeEstaEscribiendo) {
  auto v = CrearVentana(Prueba);
  v->ConfirmarEdicion(); // nothing yet
  usuario::Enfocar(v->EArea);
  v->Notas();
  v->ConfirmarEdicion();
  EXPECT_EQ(v->Notas(), "EArea.exit");
  EXPECT_TRUE(v->EArea.Focused());
}

// The error ends the whole handler of the user's action, also when a control set by it threw.
TEST_F(Formulario, ErroresEnSuCuadro) {
  hacer()["create"] = [](TPrueba&) { throw std::runtime_error("al crear"); };
  hacer()["EArea.change"] = [](TPrueba&) { throw std::runtime_error("dentro"); };
  hacer()["BAceptar.click"] = [](TPrueba& v) {
    v.EArea.Text("1");
    ADD_FAILURE() << "goes on behind an error";
  };
  auto v = CrearVentana(Prueba);
  usuario::Pulsar(v->BAceptar);
  usuario::Pulsar(v->CAviso);
  ASSERT_EQ(mesa.Mensajes.size(), 2u);
  EXPECT_EQ(mesa.Mensajes[0].texto, "al crear");
  EXPECT_EQ(mesa.Mensajes[1].texto, "dentro");
  EXPECT_EQ(v->Notas(), "create BAceptar.click EArea.change CAviso.click");
}

struct VistaAnotada : Vista {
  std::vector<Cambio> cambios;
  int repintados = 0, terminados = 0;
  void Actualizar(TObject&, Cambio que) override { cambios.push_back(que); }
  void RepintarYa(TObject&) override { ++repintados; }
  void Terminar() override { ++terminados; }
};

// A run takes no input, yet its gauge, the title and a panel shown meanwhile are seen at once.
TEST_F(Formulario, SeVeDuranteUnCalculo) {
  auto v = CrearVentana(Prueba);
  VistaAnotada vista, panel;
  TGauge avance;
  avance.vista = v->vista = &vista;
  v->GDatos.vista = &panel;
  hacer()["BAceptar.click"] = [&](TPrueba& w) {
    w.GDatos.Hide();
    avance.Progress(50);
    w.Caption("Calculando");
    EXPECT_EQ(vista.repintados, 2);
    EXPECT_EQ(panel.cambios, std::vector{Cambio::Visible});
  };
  usuario::Pulsar(v->BAceptar);
  EXPECT_EQ(vista.repintados, 2);
}

// Handlers hide all panels and show one again: no flicker, no new exits, the focus stays.
TEST_F(Formulario, VisibilidadAlFinalDelManejador) {
  auto v = CrearVentana(Prueba);
  VistaAnotada vista;
  v->vista = &vista;
  hacer()["EArea.exit"] = [&](TPrueba& w) {
    w.GDatos.Hide();
    EXPECT_FALSE(w.GDatos.Visible());
    w.GDatos.Show();
  };
  usuario::Enfocar(v->EArea);
  usuario::Enfocar(v->ENombre);
  EXPECT_TRUE(v->ENombre.Focused());

  vista.terminados = 0;
  hacer()["SGuardar.click"] = [&](TPrueba& w) {
    w.GDatos.Hide();
    Atender(&w, [] {});             // within another one
    EXPECT_EQ(vista.terminados, 0); // nothing is drawn yet
  };
  v->Notas();
  usuario::Pulsar(v->SGuardar);
  EXPECT_EQ(vista.terminados, 1);
  EXPECT_EQ(v->ActiveControl(), nullptr);
  usuario::Enfocar(v->BAceptar);
  EXPECT_EQ(v->Notas(), "SGuardar.click"); // nobody left the hidden field
}

TEST_F(Formulario, LaTablaDescribeLaVentana) {
  auto v = CrearVentana(Prueba);
  EXPECT_EQ(&v->Control<TEdit>("EZona"), &v->EZona);
  EXPECT_EQ(v->Buscar("Nadie"), nullptr);
  EXPECT_TRUE(v->EZona.ReadOnly());
  EXPECT_EQ(v->EZona.Color(), clSilver);
  EXPECT_EQ(v->CLibre.ItemIndex(), 1);
  EXPECT_EQ(v->CUso.Text(), "Terciario");
  EXPECT_EQ(v->RGrupo.ItemIndex(), 0);
  EXPECT_EQ(v->RGrupo.Columns, 2);
  EstiloCelda estilo;
  v->Tabla.OnDrawCell(&v->Tabla, 1, 0, estilo);
  EXPECT_TRUE(estilo.negrita);
  EXPECT_FALSE(v->HojaTres.TabVisible());
  EXPECT_EQ(v->Libro.ActivePage(), &v->HojaUno);

  std::string sitios;
  for (const Puesto& p : Colocar(v->GDatos))
    sitios += p.control->Name + (" " + std::to_string(p.fila)) + std::to_string(p.columna) + " ";
  EXPECT_EQ(sitios, "EArea 00 ENombre 10 EZona 11 ");
}

// A column that the kind doesn't take is told, not dropped.
TEST(Tabla, UnaColumnaAjenaEsUnError) {
  struct Ventana : TForm {
    TCheck casilla;
    TList lista;
  } v;
  const FilaControl ajenas[] = {
      {.clase = Clase::Check, .Name = "casilla", .padre = -1, .Caption = "", .Columnas = 2},
      {.clase = Clase::List, .Name = "lista", .padre = -1, .Caption = "", .Items = "A|B", .ItemIndex = 2}};
  EXPECT_THROW(Montaje::Montar(v, ajenas, 1), std::logic_error);
  const FilaControl pasada[] = {{.clase = Clase::Check, .Name = "casilla", .padre = -1, .Caption = ""},
                                ajenas[1]};
  EXPECT_THROW(Montaje::Montar(v, pasada, 2), std::logic_error);
}

} // namespace
