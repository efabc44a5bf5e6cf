// Tree of systems: what it lists, what goes together, creating, deleting, variants, view mode, bad input.
#include "calculo/calculo.h"
#include "calculo/instalaciones/bombas.h"
#include "comun/edificios.h"
#include "comun/ventana_equipos.h"
#include "Uequipos/sistemas.h"
#include <filesystem>

namespace {
using Arbol = VentanaEquipos;

std::string Nodos() {
  std::string todos;
  for (int i = 0; i < TEquipos->LVSistemas.Count(); ++i)
    todos +=
        std::string(TEquipos->LVSistemas.Items(i).Level, '.') + TEquipos->LVSistemas.Items(i).Text + "\n";
  return todos;
}

TEST_F(Arbol, DiceQueHay) {
  Abrir("casa-nueva.xml");
  EXPECT_EQ(
      Nodos(),
      "Edificio\n.ACS+Calefaccion (Suelo radiante)\n..1 BC aire-agua\n.Refrigeración (Unid.Interior)\n"
      "..Equipo MultiSplit\n.Ventilación Mecánica\n..Ventanas Abiertas noche verano\n..Sin recuperador\n");
  DatosGenerales d = datos();
  d.Equipos_Defecto = "SI", d.Tipologia_edificio = 4, d.ManejoVentilacion = AIRE_UTA,
  d.Recuperador = REC_ENTALPICO_BP;
  d.ControlVent = FAN_VARIADOR, d.UTAHumectacion = HUM_VAPOR, d.TipoCO2 = CO2_SONDA_FREE,
  d.UTAFreeCooling = FREE_ENTALPICO;
  edificio().AsignarDatosGenerales(d);
  Equipo(0).Emisor = EMI_RADIADORES_SV;
  Equipo(1).Seleccion = GEN_VRV, Equipo(1).Emisor = EMI_SV;
  TEquipos->RellenarArbolSistemas();
  EXPECT_EQ(
      Nodos(),
      "Edificio (Con equipos defecto)\n.ACS+Calefaccion(Radiadores+UTA)\n..1 BC aire-agua\n"
      ".Refrigeración (UTA)\n..Caudal refrigerante variable\n.Sist.Ventilación UTA (Sistema todo aire)\n"
      "..Recuperador EntalpicoConBypass \n..Con Variador. Con Humectador Vapor\n"
      "..FreeCooling Entalpico.Con sonda CO2.\n");
}

TEST_F(Arbol, QueSistemasVanJuntos) {
  const struct {
    const char *servicio, *tipologia; // the one that is there
    const char *otroServicio, *otraTipologia;
    int objeciones;
  } casos[] = {
      {SERV_CALEFACCION, TIPOL_INDIVIDUAL, SERV_CALEFACCION, TIPOL_INDIVIDUAL, 0},
      {SERV_CALREF, TIPOL_INDIVIDUAL, SERV_REFRIGERACION, TIPOL_INDIVIDUAL, 0},
      {SERV_ACS, TIPOL_CENTRALIZADA, SERV_ACSCAL, TIPOL_INDIVIDUAL, 1},
      {SERV_ACS, TIPOL_CENTRALIZADA, SERV_CALEFACCION, TIPOL_INDIVIDUAL, 0},
      {SERV_ACS, TIPOL_INDIVIDUAL, SERV_ACS, TIPOL_INDIVIDUAL, 0},
      {SERV_CALEFACCION, TIPOL_INDIVIDUAL, SERV_CALEFACCION, TIPOL_CENTRALIZADA, 1},
      {SERV_CALEFACCION, TIPOL_CENTRALIZADA, SERV_CALEFACCION, TIPOL_CENTRALIZADA, 1},
      {SERV_REFRIGERACION, TIPOL_CENTRALIZADA, SERV_CALREF, TIPOL_INDIVIDUAL, 1},
  };
  for (const auto& c : casos) {
    Edificio e;
    Instalaciones equipo;
    equipo.TipoInstalacionesG = c.tipologia;
    e.AnadirSistema(new SistemaResidencial("", 0, 0, 0, c.servicio));
    e.ObtenerSistema(0)->AnadirInstalacion(equipo);
    EXPECT_EQ(ObjecionesSistema(e, c.otroServicio, c.otraTipologia).size(), std::size_t(c.objeciones))
        << c.servicio << " + " << c.otroServicio;
  }
}

// Whoever does what a refusal says gets the system.
TEST_F(Arbol, CadaObjecionTieneSalida) {
  TTEquipos& v = (Abrir("bloque-existente.xml"), *TEquipos);
  const auto pedir = [&](const std::string& servicio, const std::string& tipologia) {
    usuario::Elegir(v.LVSistemas, 0);
    EXPECT_TRUE(usuario::Elegir(v.RGTipoServicio, servicio)) << servicio;
    EXPECT_TRUE(usuario::Elegir(v.RGTipologiaInstalacion, tipologia)) << tipologia;
    EXPECT_TRUE(usuario::Pulsar(v.BitBtn3));
    return std::exchange(servicios.Mensajes, {});
  };
  constexpr const char *INDIVIDUAL = "Individual/Vivienda", *COMO = "Añádalo como «";
  for (const int uso : {1, 3}) {
    DatosGenerales d = datos();
    d.Tipologia_edificio = uso;
    edificio().AsignarDatosGenerales(d);
    v.RefrescarInstalaciones();
    for (const std::string& hay : v.RGTipoServicio.Items())
      for (const std::string tipologia : {"Centralizada/Edificio", INDIVIDUAL})
        for (const std::string& otro : v.RGTipoServicio.Items())
          for (std::string suya : {"Centralizada/Edificio", INDIVIDUAL}) {
            SCOPED_TRACE(hay + " " + tipologia + " + " + otro + " " + suya);
            EliminarTodos();
            ASSERT_TRUE(pedir(hay, tipologia).empty());
            std::string servicio = otro;
            bool creado = false;
            for (int intento = 0; intento < 4 && !creado; ++intento) {
              const auto mensajes = pedir(servicio, suya);
              creado = mensajes.empty();
              for (const auto& m : mensajes) {
                if (const std::size_t i = m.texto.find(COMO); i != std::string::npos) {
                  const std::size_t desde = i + std::string_view(COMO).size();
                  servicio = m.texto.substr(desde, m.texto.find("»", desde) - desde);
                } else if (m.texto.find("Elija la tipología Individual") != std::string::npos) {
                  suya = INDIVIDUAL;
                } else {
                  EXPECT_NE(m.texto.find("Elim"), std::string::npos) << m.texto;
                  EliminarTodos();
                  if (m.texto.find("créela") != std::string::npos) {
                    EXPECT_TRUE(pedir(hay, INDIVIDUAL).empty());
                  }
                }
              }
            }
            EXPECT_TRUE(creado);
          }
  }
}

// Equipment that blows through a unit that isn't there says which it is, and the unit where to choose it.
TEST_F(Arbol, UnEmisorSinSuUTA) {
  TTEquipos& v = (Abrir("oficina.xml"), *TEquipos);
  EliminarTodos();
  Crear("Refrigeración", "Individual/Vivienda", GEN_ROOFTOP);
  Equipo().Emisor = EMI_SV;
  DatosGenerales d = datos();
  d.ManejoVentilacion = AIRE_TOMAUT;
  edificio().AsignarDatosGenerales(d);
  v.RefrescarInstalaciones();
  EXPECT_TRUE(v.PCongruente.Visible());
  EXPECT_NE(v.PCongruente.Caption().find("\"Refrigeración, Rooftop\""), std::string::npos);
  usuario::Elegir(v.LVSistemas, 3);
  EXPECT_TRUE(v.LVSistemas.Items(3).Text.starts_with("Sist.Ventilación"));
  EXPECT_EQ(v.RGCaudalMovido.Caption(), "Tipología");
  EXPECT_TRUE(usuario::Elegir(v.RGCaudalMovido, 1));
  EXPECT_FALSE(v.PCongruente.Visible());
}

TEST_F(Arbol, CrearYEliminar) {
  Abrir();
  TTEquipos& v = *TEquipos;
  EXPECT_TRUE(v.PCrear.Visible());
  EXPECT_FALSE(v.GroupBox4.Visible());
  EXPECT_FALSE(v.RGTipologiaInstalacion.Visible()); // a house
  Crear("ACS", "", GEN_CALENTADOR);
  Crear("Calefacción", "", GEN_CALDERA);
  Crear("Refrigeración", "", GEN_SPLIT);
  EXPECT_EQ(v.LVSistemas.Selected(), 6);
  EXPECT_EQ(v.SistemaEnEditor, 3);
  EXPECT_TRUE(v.GeneradorRefri.Visible());
  EXPECT_FALSE(v.GeneradorCale.Visible());
  EXPECT_EQ(edificio().ObtenerSistema(2)->Sup_Refrigeracion,
            edificio().ObtenerRecinto(0)->Suelo_habitable_m2);

  edificio().ObtenerCalculo()->EmisionesTotales = 7;
  usuario::Elegir(v.LVSistemas, 1);
  EXPECT_TRUE(v.GeneradorACS.Visible());
  servicios.Respuestas = {Respuesta::Cancelar};
  Eliminar();
  EXPECT_EQ(edificio().NumeroSistemas(), 3);
  Eliminar();
  EXPECT_EQ(edificio().NumeroSistemas(), 2);
  EXPECT_EQ(edificio().ObtenerCalculo()->EmisionesTotales, 0); // has to be calculated again
  EXPECT_EQ(v.LVSistemas.Selected(), 4);                       // the last one left
  EXPECT_TRUE(v.GeneradorRefri.Visible());
  EliminarTodos();
  EXPECT_EQ(v.SistemaEnEditor, 0);
  EXPECT_TRUE(v.GBVentilacion.Visible());
  for (int i = 0; i < 6; ++i) EXPECT_FALSE(v.Buscar(NombreControl("Generador*", Panel(i)))->Visible());
  EXPECT_EQ(Titulos(), "");
}

// The other variant shows at the same place of its tree; what is typed goes into the one that it was typed
// for.
TEST_F(Arbol, CambiarDeVariante) {
  Abrir("casa-nueva.xml");
  Form1->DuplicarEdificio();
  edificio().EliminarSistema(1);
  Abrir();
  TTEquipos& v = *TEquipos;
  usuario::Elegir(v.RGEdificio, 0);
  usuario::Elegir(v.LVSistemas, 4);
  ASSERT_TRUE(usuario::Enfocar(v.EditQTRefRefri));
  usuario::Escribir(v.EditQTRefRefri, "9");
  usuario::Elegir(v.RGEdificio, 1);
  EXPECT_EQ(v.LVSistemas.Selected(), 4); // now the ventilation
  EXPECT_EQ(v.SistemaEnEditor, 0);
  EXPECT_FALSE(v.GeneradorRefri.Visible());
  usuario::Elegir(v.RGEdificio, 0);
  EXPECT_EQ(v.SistemaEnEditor, 2);
  EXPECT_EQ(Equipo(1).QFrioTot1, 9);
}

TEST_F(Arbol, ModoDeVision) {
  Abrir("casa-nueva.xml");
  TTEquipos& v = *TEquipos;
  usuario::Elegir(v.LVSistemas, 2);
  const struct {
    int modo;
    bool ojo, detalle, fijo;
  } pasos[] = {
      {0, false, false, true}, {0, true, true, true}, {1, true, true, false}, {0, false, false, true}};
  for (const auto& p : pasos) {
    usuario::Elegir(v.RGModo_Vision2, p.modo);
    if (v.MostrarDetalleEquipo != p.ojo) usuario::Pulsar(p.ojo ? v.SBOjoAbierto : v.SBOjocerrado);
    EXPECT_EQ(datos().Modo_Vision, p.modo ? VISION_COMPLETO : VISION_SIMPLIFICADO);
    EXPECT_EQ(v.PinterACSMixto.Visible(), p.detalle);
    EXPECT_EQ(v.EfiIntercambMixto.ReadOnly(), p.fijo);
    EXPECT_FALSE(v.EditCalorMixto.ReadOnly());
    EXPECT_EQ(v.SBOjoAbierto.Visible(), p.modo == 0 && !p.ojo);
    EXPECT_EQ(v.SBOjocerrado.Visible(), p.modo == 0 && p.ojo);
  }
}

TEST_F(Arbol, MirarNoCambiaNada) {
  for (const char* muestra : {"casa-nueva.xml", "bloque-existente.xml", "oficina.xml"}) {
    Abrir(muestra);
    const Edificio antes(edificio());
    edificio().ObtenerCalculo()->EmisionesTotales = 7;
    for (int i = 0; i < TEquipos->LVSistemas.Count(); ++i) {
      usuario::Elegir(TEquipos->LVSistemas, i);
      for (TObject* c : TEquipos->Controles())
        if (c->clase == Clase::Edit) usuario::Enfocar(*c);
    }
    usuario::Elegir(TEquipos->PageControl1, "Titulo");
    EXPECT_EQ(Diferencias(antes, edificio()), std::vector<std::string>{}) << muestra;
    EXPECT_EQ(edificio().ObtenerCalculo()->EmisionesTotales, 7);
    EXPECT_EQ(Titulos(), "");
  }
}

// An edit: the record, its results, the tree, the panel and the solar tab follow.
TEST_F(Arbol, Editar) {
  Abrir();
  TTEquipos& v = *TEquipos;
  Crear("Calefacción", "", GEN_CALDERA);
  edificio().ObtenerCalculo()->EmisionesTotales = 7;
  EXPECT_EQ(v.LVSistemas.Items(1).Text, "Calefacción (Radiadores)");
  EXPECT_TRUE(usuario::Elegir(v.RGEmisorCale, "Suelo radiante"));
  EXPECT_EQ(v.LVSistemas.Items(1).Text, "Calefacción (Suelo radiante)");
  EXPECT_EQ(edificio().ObtenerCalculo()->EmisionesTotales, 0);
  EXPECT_TRUE(usuario::Elegir(v.CBTipoCalderaCale, "Biomasa"));
  EXPECT_TRUE(v.RGRadCombCaleBio.Visible());
  EXPECT_EQ(v.RGRadCombCaleBio.Text(), COMB_BIO_PELLET);
  EXPECT_TRUE(usuario::Elegir(v.CBRaizCale, GEN_BC));
  EXPECT_EQ(v.LVSistemas.Items(2).Text, GEN_BC);
  EXPECT_FALSE(v.PRadiadoresPotCale.Visible());

  Crear("Refrigeración", "", GEN_SPLIT);
  Crear("Refrigeración", "", GEN_SPLIT);
  EXPECT_TRUE(usuario::Elegir(v.CBRaizRefri, GEN_EST_REFRIGERANTE));
  EXPECT_EQ(Titulos(), "");
  EXPECT_EQ(Equipo(2).Seleccion, GEN_EST_REFRIGERANTE);

  Crear("ACS", "", GEN_CALDERA);
  EXPECT_FALSE(v.TabSheet3.TabVisible());
  EXPECT_TRUE(usuario::Elegir(v.RGAlimentacion4, ALI_DIR_INTERCAMBIADOR));
  EXPECT_TRUE(v.TabSheet3.TabVisible());
  EXPECT_TRUE(v.IMAGESEmiACS2.Visible());
  usuario::Elegir(v.LVSistemas, 1);
  EXPECT_TRUE(v.TabSheet3.TabVisible());
}

// A file holds of an equipment only what its kind needs.
TEST_F(Arbol, OtroGeneradorTieneTodosSusDatos) {
  Abrir();
  Instalaciones pobre;
  pobre.Seleccion = GEN_RADIADORES, pobre.TipoInstalacionesG = TIPOL_INDIVIDUAL, pobre.NEquipos = 5;
  pobre.RadiadorElectrico = 2;
  edificio().AnadirSistema(new SistemaResidencial("", 0, 100, 0, SERV_CALEFACCION));
  edificio().ObtenerSistema(0)->AnadirInstalacion(pobre);
  TEquipos->RefrescarInstalaciones();
  usuario::Elegir(TEquipos->LVSistemas, 2);
  EXPECT_TRUE(usuario::Elegir(TEquipos->CBRaizCale, GEN_CALDERA));
  EXPECT_FLOAT_EQ(Equipo().RendCalor1, 0.95f);
  EXPECT_GE(Equipo().QcalorCaldera1, 16);
  EXPECT_EQ(Equipo().CombCalor1, COMB_GAS);
  EXPECT_EQ(Equipo().TipoGenerador1, CALDERA_CONDENSACION);
  EXPECT_EQ(Equipo().NEquipos, 1);
  Equipo().CombCalorBio1.clear();
  EXPECT_TRUE(usuario::Elegir(TEquipos->CBTipoCalderaCale, CALDERA_BIOMASA));
  EXPECT_EQ(Equipo().CombCalorBio1, TEquipos->RGRadCombCaleBio.Text());
}

// The same file, and somebody who adds a return pipe and other emitters: neither runs for nothing. What is
// typed stays when the next field is left.
TEST_F(Arbol, OtroTrazadoTieneSusDatos) {
  Abrir();
  Crear("ACS", "", GEN_CALDERA);
  Instalaciones& agua = Equipo();
  for (float DatosInstalacion::*x :
       {&DatosInstalacion::CaudalRET, &DatosInstalacion::PRET, &DatosInstalacion::RendRET,
        &DatosInstalacion::Long_tuberias, &DatosInstalacion::Pot_perdida_m_tub})
    agua.*x = 0;
  EXPECT_TRUE(usuario::Elegir(TEquipos->RGRetornoACS, RET_CON));
  EXPECT_GE(agua.CaudalRET, 250);
  EXPECT_GT(agua.RendRET, 0.3f);
  EXPECT_GE(agua.Long_tuberias, 15);
  const auto teclear = [](TObject& campo, const char* texto) {
    EXPECT_TRUE(usuario::Enfocar(campo) && usuario::Escribir(campo, texto)) << campo.Name;
  };
  teclear(TEquipos->EditUAACS, "0,9");
  teclear(TEquipos->EditLDACS, "2,5");
  usuario::Enfocar(TEquipos->PageControl2);
  EXPECT_FLOAT_EQ(agua.UA_deposito, 0.9f);
  EXPECT_FLOAT_EQ(agua.LD_deposito, 2.5f);

  Crear("Calefacción", "", GEN_CALDERA);
  Instalaciones& calor = Equipo(1);
  calor.CaudalVent = calor.SaltoPVent = 0, calor.NEmisores = 0;
  EXPECT_TRUE(usuario::Elegir(TEquipos->RGEmisorCale, EMI_FANCOIL));
  EXPECT_GT(PotenciaVentiladoresEmisores(calor.NEmisores, calor.CaudalVent, calor.SaltoPVent, calor.rendVent),
            0);
}

TEST_F(Arbol, Ayuda) {
  Abrir();
  usuario::Pulsar(TEquipos->SBAcerca);
  EXPECT_TRUE(TEquipos->Memo1.Visible());
  EXPECT_TRUE(TEquipos->Memo1.Text().starts_with(" \n\t- Suelo habitable \n \n"));
  usuario::Pulsar(TEquipos->BBZonaClimatica);
  Crear("Refrigeración", "", GEN_SPLIT);
  EXPECT_TRUE(usuario::Pulsar(TEquipos->BitBtn7));
  EXPECT_TRUE(TEquipos->ImageUFSMax.Visible());
  EXPECT_FALSE(TEquipos->Memo1.Visible());
  usuario::Cerrar(*TEquipos);
  EXPECT_TRUE(TEquipos->Showing());
  EXPECT_EQ(Titulos(), "");
}

TEST_F(Arbol, DatosImposibles) {
  Abrir();
  TTEquipos& v = *TEquipos;
  edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 0;
  Crear("ACS", "", GEN_CALDERA);
  EXPECT_EQ(Titulos(), "Valor incorrecto/");
  EXPECT_EQ(edificio().NumeroSistemas(), 0);
  edificio().ObtenerRecinto(0)->Suelo_habitable_m2 = 100;

  edificio().AnadirSistema(new SistemaResidencial("", 0, 0, 0, SERV_ACS)); // without equipment
  Crear("ACS", "", GEN_CALDERA);
  usuario::Elegir(v.LVSistemas, 2);
  EXPECT_EQ(v.LVSistemas.Items(2).Text, "Sin equipo");
  EXPECT_FALSE(v.GeneradorACS.Visible());
  EXPECT_TRUE(usuario::Pulsar(v.BBEliminaServicio));
  ASSERT_EQ(edificio().NumeroSistemas(), 1);

  ASSERT_TRUE(usuario::Enfocar(v.EditVolAcumACS));
  usuario::Escribir(v.EditVolAcumACS, "100000");
  usuario::Enfocar(v.EditLDACS);
  EXPECT_EQ(Equipo().Volumen, 100000);
  EXPECT_EQ(v.EditVolAcumACS.Text(), "100000");
  EXPECT_EQ(Titulos(), "");
  usuario::Escribir(v.EditLDACS, "x");
  usuario::Enfocar(v.EditVolAcumACS);
  EXPECT_EQ(Titulos(), "Se espera un nº real y no una letra/"); // once
  EXPECT_EQ(v.EditLDACS.Text(), "2,0");
  EXPECT_EQ(Equipo().LD_deposito, 2);

  // Without pictures the window tells it once and works on.
  std::filesystem::remove(programa.ruta + "/bmp");
  usuario::Elegir(v.LVSistemas, 1);
  Crear("Calefacción", "", GEN_BC);
  EXPECT_EQ(Titulos(), "AVISO/");
  EXPECT_TRUE(v.PRadiaPotBCCale.Visible());
  EXPECT_FALSE(v.IMCalef.Visible());
}
} // namespace
