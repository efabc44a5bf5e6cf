// The improvement analysis on the sample projects.
#include "calculo/mejoras/analisis.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/instalaciones/solar_nueva.h"
#include "calculo/mejoras/medidas.h"
#include "comun/edificios.h"
#include "comun/muestra.h"
#include "Edificio/textos.h"
#include "plataforma/ruta.h"
#include "plataforma/xml.h"
#include "Ufunbas/puentes_termicos.h"
#include <cstring>
#include <map>

namespace {
using S = ServicioEnergia;
using E = EstudioModificaciones;

struct Estudio : Muestra {
  using Muestra::Muestra;
  bool Simular(const std::vector<int>& medidas) { return SimularMejoras(edificio(), medidas); }
  const E& operator()() { return estudio(); }
};

// A block of 1975 with gas boilers: there is something to gain everywhere.
TEST(Analisis, CadaMedidaMueveElBloqueComoDebe) {
  Estudio m("bloque-existente");
  std::vector<int> todas;
  for (const MedidaMejora& medida : MedidasMejora()) todas.push_back(medida.numero);
  ASSERT_TRUE(m.Simular(todas));
  EXPECT_TRUE(m.servicios.Mensajes.empty());
  const E& e = m();

  // Each list from the weakest to the strongest, the building as it is first; '=' where it must not move.
  const struct {
    std::vector<int> medidas;
    char calefaccion, refrigeracion, emisiones;
  } casos[] = {{{1, 3, 5, 6}, '<', '<', '<'},    // roofs
               {{1, 9, 11, 12}, '<', '<', '<'},  // walls
               {{1, 15, 17, 18}, '<', '<', '<'}, // floors
               {{1, 21, 23, 24}, '<', '<', '<'}, // all of them
               {{1, 27, 26}, '<', '>', '<'},     // thermal bridges: less loss, warmer summers
               {{1, 29}, '<', '>', '<'},
               {{1, 31, 32, 38}, '<', '?', '<'}, // glass, then frames too
               {{1, 34, 35, 38}, '<', '?', '<'},
               {{1, 37, 38}, '<', '?', '<'},
               {{1, 40, 41}, '>', '<', '>'}, // less sun: dearer in winter than it saves in summer
               {{1, 43, 44}, '=', '<', '<'}, // in summer only
               {{1, 46, 47}, '<', '?', '<'}, // air
               {{1, 61, 64, 67}, '<', '<', '<'},
               {{1, 62, 65, 68}, '<', '<', '<'},
               {{1, 70, 73, 76}, '<', '<', '<'},
               {{1, 71, 74, 77}, '<', '<', '<'},
               {{1, 79, 82, 85}, '<', '<', '<'},
               {{1, 80, 83, 86}, '<', '<', '<'},
               {{1, 88, 91, 94}, '<', '<', '<'},
               {{1, 89, 92, 95}, '<', '<', '<'},
               {{1, 48, 49, 50}, '<', '?', '<'},         // heat recovery
               {{1, 166, 170, 165, 169}, '=', '=', '<'}, // sun on the roof
               {{1, 178, 179, 167, 176}, '=', '=', '<'}, // heat pump, pellets
               {{1, 183, 184}, '=', '=', '<'},
               {{1, 192, 195, 196, 198, 193}, '=', '=', '<'},
               {{1, 192, 194}, '=', '=', '<'}};
  const auto comprobar = [&](const ColumnaMedidas& c, int antes, int despues, char signo) {
    const float a = c[antes], d = c[despues];
    EXPECT_TRUE(signo == '?' || (signo == '<' && d < a) || (signo == '>' && d > a) ||
                (signo == '=' && std::abs(d - a) < 1e-3))
        << a << " y " << d;
  };
  std::vector<int> vistas;
  for (const auto& caso : casos)
    for (std::size_t i = 1; i < caso.medidas.size(); ++i) {
      const int antes = caso.medidas[i - 1], despues = caso.medidas[i];
      SCOPED_TRACE(std::to_string(antes) + " y " + DescripcionMedidaMejora(despues));
      comprobar(e.DemandaCalefaccion, antes, despues, caso.calefaccion);
      comprobar(e.DemandaRefrigeracion, antes, despues, caso.refrigeracion);
      comprobar(e.EmisionesTotales, antes, despues, caso.emisiones);
      vistas.push_back(despues);
    }
  std::sort(vistas.begin(), vistas.end());
  vistas.erase(std::unique(vistas.begin(), vistas.end()), vistas.end());
  EXPECT_EQ(vistas.size(), todas.size());

  // By hand, with the published factors: kg CO2 and non-renewable kWh for each kWh of electricity.
  const float calor = e.DemandaCalefaccion[1], acs = e.DemandaTotal[1] - calor - e.DemandaRefrigeracion[1];
  EXPECT_NEAR(e.EnergiaFinalCalefaccion[178], calor / 3, 1e-3);
  EXPECT_NEAR(e.ConsumoFinalCalefaccion[178], calor / 3, 1e-3);
  EXPECT_NEAR(e.EmisionesCalefaccion[178], calor / 3 * 0.331, 1e-3);
  EXPECT_NEAR(e.EPriNoRCalefaccion[178], calor / 3 * 1.954, 1e-3);
  EXPECT_NEAR(e.EnergiaFinalACS[192], acs / 1.05, 1e-2);
  EXPECT_NEAR(e.EmisionesACS[192], 0.4 * e.EmisionesACS[1], 1e-3);
  EXPECT_NEAR(e.EPTotalACS[192], 0.6 * acs + 0.4 * e.EPTotalACS[1], 1e-2);
  EXPECT_EQ(e.EmisionesACS[178], e.EmisionesACS[1]);
}

// Each setting of the measures as somebody would edit it in the building.
using Edicion = std::function<void(Muestra&, float)>;

Edicion Aislar(std::vector<int> ranuras) {
  return [=](Muestra& m, float r) {
    for (int ranura : ranuras)
      if (float& u = m.edificio().ObtenerComposicion(ranura)->U_W_m2K; u > 0) u = 1 / (1 / u + r);
  };
}
Edicion EnHuecos(float Huecos::*campo) {
  return [=](Muestra& m, float valor) {
    for (int i = 0; i < m.edificio().NumeroHuecos(); ++i) m.edificio().ObtenerHuecos(i)->*campo = valor;
  };
}
void ElegirPuentes(Muestra& m, float opcion) { // pillars insulated outside; insulation up to the frame
  Construccion obra = m.edificio().ObtenerConstruccion();
  if (opcion == 1) obra.Def_Puentes_termicos = 2;
  if (opcion != 4) obra.Def_Puentes_termicos_pilares = 1;
  m.edificio().AsignarConstruccion(obra);
  TFunBas::UPorDefectoZona(m.edificio());
  obra = m.edificio().ObtenerConstruccion();
  if (opcion != 3) obra.U_L_Puentes_ventanas = 0.19f;
  m.edificio().AsignarConstruccion(obra);
}

const std::pair<float BaseCalculo::*, Edicion> EDICIONES[] = {
    {&BaseCalculo::MejoraRCubiertas, Aislar({Ranura::TechoExt1, Ranura::TechoExt2, Ranura::TechoInc1,
                                             Ranura::TechoVent1, Ranura::TechoVent2})},
    {&BaseCalculo::MejoraRMuros,
     Aislar({Ranura::MuroExt1, Ranura::MuroExt2, Ranura::MuroOtro3, Ranura::MuroTerr1})},
    {&BaseCalculo::MejoraRSuelos,
     Aislar({Ranura::SueloTerr1, Ranura::SueloExt1, Ranura::SueloVent1, Ranura::SueloOtro1})},
    {&BaseCalculo::MejoraUVidrio, EnHuecos(&Huecos::U_cristal_W_m2K)},
    {&BaseCalculo::MejoraUMarco, EnHuecos(&Huecos::U_marco_W_m2K)},
    {&BaseCalculo::MejoraFSVidrio, EnHuecos(&Huecos::FS_cristal_tanto_por_uno)},
    {&BaseCalculo::MejoraPermeabilidad, EnHuecos(&Huecos::Permeabilidad_Ventanas)},
    {&BaseCalculo::MejoraPuentesTermicos, ElegirPuentes},
    {&BaseCalculo::MejoraPotenciaFV,
     [](Muestra& m, float kW) { m.Datos([=](DatosGenerales& d) { d.PotPico_FV += kW; }); }}};

// A measure gives what the building gives when somebody edits it that way.
TEST(Analisis, ComoSiSeCambiaraElEdificio) {
  const auto preparar = [](Muestra& m) {
    m.Datos([](DatosGenerales& d) { d.Tipon50 = N50_TEORICO; }); // a measured one hides the windows' air
    Construccion obra = m.edificio().ObtenerConstruccion();
    obra.Def_Puentes_termicos = obra.Def_Puentes_termicos_pilares = 0;
    obra.Def_Puentes_termicos_ventanas = 2;
    m.edificio().AsignarConstruccion(obra);
    TFunBas::UPorDefectoZona(m.edificio());
  };
  std::vector<int> todas;
  for (const MedidaMejora& medida : MedidasMejora())
    // Awnings that shade in summer alone have no field in the building; heat recovery brings its own fans.
    if (!medida.ajustes.empty() && medida.ajustes[0].parametro != &BaseCalculo::MejoraFSVerano &&
        medida.ajustes[0].parametro != &BaseCalculo::MejoraEficienciaRecuperador)
      todas.push_back(medida.numero);
  const std::pair<const char*, std::vector<int>> casos[] = {{"bloque-existente", todas},
                                                            {"casa-nueva", {26, 29, 47, 170}},
                                                            {"piso-en-bloque", {9, 32}},
                                                            {"oficina", {32, 41, 47, 170}}};
  for (const auto& [nombre, medidas] : casos) {
    Estudio m(nombre);
    preparar(m);
    ASSERT_TRUE(m.Simular(medidas));
    const E e = m();
    for (int numero : medidas) {
      SCOPED_TRACE(nombre + (" " + DescripcionMedidaMejora(numero)));
      Muestra editada(nombre);
      preparar(editada);
      for (const AjusteMedida& ajuste : BuscarMedida(numero)->ajustes)
        for (const auto& [parametro, editar] : EDICIONES)
          if (ajuste.parametro == parametro) editar(editada, ajuste.valor);
      const calculo& c = editada.Calcular();
      EXPECT_NE(e.EmisionesTotales[numero], e.EmisionesTotales[1]);
      EXPECT_NEAR(e.DemandaCalefaccion[numero], c.Demanda[S::Calefaccion][0], 1e-3);
      EXPECT_NEAR(e.DemandaRefrigeracion[numero], c.Demanda[S::Refrigeracion][0], 1e-3);
      EXPECT_NEAR(e.EmisionesTotales[numero], c.EmisionesTotales, 1e-3);
      EXPECT_NEAR(e.EPriNoRTotales[numero], c.EPriNoRTotales, 1e-3);
      EXPECT_EQ(e.LetraEmisionesTotales[numero], c.LetraEmisionesTotales);
    }
  }
}

// The same for new equipment: the building can have one that is known by its seasonal efficiency alone.
TEST(Analisis, ComoUnEquipoDeEseRendimiento) {
  Estudio m("oficina");
  const std::vector<int> medidas = {167, 176, 178, 179, 183, 184};
  ASSERT_TRUE(m.Simular(medidas));
  const E e = m();
  for (int numero : medidas) {
    SCOPED_TRACE(DescripcionMedidaMejora(numero));
    const GeneradorMedida& g = BuscarMedida(numero)->generador;
    const bool frio = g.servicio == S::Refrigeracion;
    Muestra editada("oficina");
    while (editada.edificio().NumeroSistemas() > 0) editada.edificio().EliminarSistema(0);
    auto sistema = CrearSistema(editada.edificio(), frio ? SERV_REFRIGERACION : SERV_CALEFACCION,
                                TIPOL_INDIVIDUAL, frio ? GEN_EST_REFRIGERANTE : GEN_EST);
    Instalaciones& equipo = *sistema->ObtenerInstalacion(0);
    equipo.CombEst = g.combustible;
    equipo.RendCalorEst = g.rendimiento;
    equipo.RendFrioEst = g.rendimiento / 0.7f; // of all the cold, of which the room feels 70 %
    editada.edificio().AnadirSistema(sistema.release());
    const calculo& c = editada.Calcular();
    const auto igual = [&](const ColumnaMedidas& calor, const ColumnaMedidas& frias, const TablaMensual& t) {
      EXPECT_NEAR((frio ? frias : calor)[numero], t[0], 2e-3);
    };
    igual(e.EPriNoRCalefaccion, e.EPriNoRRefrigeracion, c.EPriNoR[g.servicio]);
    igual(e.EmisionesCalefaccion, e.EmisionesRefrigeracion, c.Emisiones[g.servicio]);
  }
}

// The same in an office whose air comes through a unit, here without recovery so far.
TEST(Analisis, RecuperadorDeUnaOficina) {
  for (const char* manejo : {AIRE_PRIMARIO_INDEP, AIRE_PRIMARIO_UT, AIRE_UTA}) {
    SCOPED_TRACE(manejo);
    Estudio m("oficina");
    m.Datos([&](DatosGenerales& d) {
      d.ManejoVentilacion = manejo;
      d.Recuperador = REC_NO;
      d.ERelaMasa = 1;
      d.CaudalUTA = 5000;
    });
    ASSERT_TRUE(m.Simular({48, 50}));
    const E e = m();
    EXPECT_LT(e.DemandaCalefaccion[48], e.DemandaCalefaccion[1]);
    EXPECT_LT(e.DemandaCalefaccion[50], e.DemandaCalefaccion[48]);
    m.Datos([](DatosGenerales& d) { d.Recuperador = REC_SENSIBLE_BP, d.Eficiencia_recuperador = 75; });
    const calculo& c = m.Calcular();
    EXPECT_NEAR(e.DemandaCalefaccion[48], c.Demanda[S::Calefaccion][0], 0.03); // other fans
    // They warm the rooms, by up to 3,4; without a bypass the unit would add 7 to that.
    EXPECT_NEAR(e.DemandaRefrigeracion[48], c.Demanda[S::Refrigeracion][0], 4);
  }
}

// Collectors that are there go on making their part of the hot water, and count towards a share to reach.
TEST(Analisis, LosCaptadoresQueHaySiguen) {
  Estudio m("casa-nueva");
  Edificio& edificio = m.edificio();
  while (edificio.NumeroSistemas()) edificio.EliminarSistema(0);
  edificio.AnadirSistema(CrearSistema(edificio, SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_CALDERA).release());
  m.equipo().Alimentacion = ALI_DIR_INTERACUMULADOR;
  const auto poner = [&](int captadores) {
    m.Datos([&](DatosGenerales& d) {
      d.PotPico_FV = d.PotPico_FV2 = d.PotPico_FV3 = 0;
      RellenarSolarTermicaDefecto(d, SOLAR_SERPENTIN);
      d.Tipo_Inst_ST = SOLAR_SERPENTIN, d.N_colec_term = captadores;
      DimensionarSolarTermica(d);
    });
    TFunBas::InvalidarResultados(&edificio);
  };
  poner(1);
  ASSERT_TRUE(m.Simular({192, 194, 193, 196}));
  const calculo& c = *edificio.ObtenerCalculo();
  double queda = 0; // of the demand
  for (int mes = 1; mes <= 12; ++mes)
    queda +=
        std::max(0.0, double(c.Demanda[S::ACS][mes]) - (c.EnergiaCaptada[mes] - c.PerdidasTuberiasCampo[mes] -
                                                        c.PerdidasDepositoSolar[mes]) /
                                                           m.zona().Suelo_habitable_m2);
  const double demanda = c.Demanda[S::ACS][0];
  ASSERT_GT(queda, 0.42 * demanda);
  ASSERT_LT(queda, 0.9 * demanda);
  const E& e = m();
  EXPECT_NEAR(e.ConsumoFinalACS[192], e.ConsumoFinalACS[1] * 0.4 * demanda / queda, 0.01);
  EXPECT_NEAR(e.ConsumoFinalACS[194], e.ConsumoFinalACS[1] * 0.3 * demanda / queda, 0.01);
  EXPECT_NEAR(e.ConsumoFinalACS[193], queda / 0.85, 0.01);
  EXPECT_NEAR(e.ConsumoFinalACS[196], queda / 3.5, 0.01);
  EXPECT_NEAR(e.EPriNoRACS[196], queda / 3.5 * 1.954, 0.02);

  poner(6); // more than the measure would have
  ASSERT_TRUE(m.Simular({192}));
  EXPECT_EQ(m().EPriNoRTotales[192], m().EPriNoRTotales[1]);
}

// In a house that lives on its roof, new equipment takes part in that sun like the old one.
TEST(Analisis, ElSolSeReparteDeNuevo) {
  Estudio m("casa-nueva");
  ASSERT_TRUE(m.Simular({167, 184, 196}));
  const E& e = m();
  const calculo& c = *m.edificio().ObtenerCalculo();
  const float area = m.zona().Suelo_habitable_m2;
  // With pellets for heating the production covers more of what is left. Month by month, with the published
  // factors of electricity and pellets:
  double red = 0;
  for (int mes = 1; mes <= 12; ++mes) {
    const double uso = c.ConsumoElectrico[S::Refrigeracion][mes] + c.ConsumoElectrico[S::ACS][mes] +
                       c.EnergiaFinal[S::Ventilacion][mes];
    red += std::max(0.0, uso - c.ProduccionFotovoltaica[mes]);
  }
  EXPECT_NEAR(e.EmisionesTotales[167], red / area * 0.331 + e.DemandaCalefaccion[1] / 0.75 * 0.018, 2e-3);
  for (int medida : {184, 196}) EXPECT_LT(e.EmisionesTotales[medida], e.EmisionesTotales[1]) << medida;
}

// What another part of the program could see of a variant.
struct Retrato {
  BaseCalculo resultados;
  SeriesRecinto series;
  std::string detalle;
  std::map<std::string, SerieHoraria> elementos;

  explicit Retrato(Estudio& m) : resultados(*m.edificio().ObtenerCalculo()), series(m.zona()) {
    for (const auto& c : m.edificio().ObtenerCalculo()->Detalle.Columnas())
      detalle +=
          c.Nombre() + std::string(reinterpret_cast<const char*>(c.horas.data()), 8761 * sizeof(float));
    for (const auto& [clave, v] : m.edificio().ObtenerCalculo()->ValoresResultados)
      elementos[clave] = v.ValorHora;
  }
};

TEST(Analisis, DejaElEdificioComoEstaba) {
  for (const char* nombre : {"casa-nueva", "oficina"}) {
    SCOPED_TRACE(nombre);
    Estudio m(nombre);
    ASSERT_TRUE(m.Simular({}));
    const Edificio antes(m.edificio());
    const Retrato foto(m);
    ASSERT_TRUE(m.Simular({21, 170, 195}));
    const Retrato despues(m);
    EXPECT_EQ(Diferencias(antes, m.edificio()), std::vector<std::string>{"EstudioModificaciones"});
    EXPECT_TRUE(foto.series == despues.series);
    EXPECT_TRUE(foto.elementos == despues.elementos);
    EXPECT_TRUE(foto.detalle == despues.detalle);
    const BaseCalculo &a = foto.resultados, &b = despues.resultados;
    EXPECT_EQ(std::memcmp(static_cast<const TablasMensuales*>(&a), static_cast<const TablasMensuales*>(&b),
                          sizeof(TablasMensuales)),
              0);
    EXPECT_EQ(a.EmisionesTotales, b.EmisionesTotales);
    EXPECT_EQ(a.LetraEPriNoRTotales, b.LetraEPriNoRTotales);
    EXPECT_EQ(b.MejoraRMuros + b.MejoraPotenciaFV, 0);
    EXPECT_EQ(b.Modo[S::ACS], SRV_NORMALES);
    EXPECT_EQ(m.gestor.EdificioActivo, m.gestor.Viejo);
  }
}

// Measures keep the climate of the building's own run. The one that closes the study finds a database or the
// climate damaged: it is in no table, and nothing is left in the building, the gauge or the caption.
TEST(Analisis, UnCalculoQueFallaNoSeGuarda) {
  constexpr int cierre = 286;
  for (bool sinBase : {false, true}) {
    SCOPED_TRACE(sinBase);
    Estudio m("piso-en-bloque");
    const std::string fichero =
        sinBase ? "database/Defecto.xml"
                : "databaseCTE/Zona" + m.edificio().ObtenerLocalizacion().zona_temperatura + ".met";
    int barra = -1;
    entorno.AvanzarProgreso = [&](int p) { barra = p; };
    std::vector<std::string> titulos;
    const auto simular = [&] {
      return SimularMejoras(m.edificio(), {9, 32}, [&](const std::string& texto) {
        titulos.push_back(texto);
        if (titulos.size() == 2) m.programa.Escribir(fichero);
      });
    };
    if (sinBase)
      EXPECT_THROW(simular(), ErrorXML);
    else
      EXPECT_FALSE(simular());
    EXPECT_EQ(m.servicios.Mensajes.size(), sinBase ? 0u : 1u);
    EXPECT_GT(m().EnergiaFinalTotal[9], 0);
    EXPECT_EQ(m().EnergiaFinalTotal[cierre], 0);
    EXPECT_EQ(m().LetraEmisionesTotales[cierre], "");
    const calculo& c = *m.edificio().ObtenerCalculo();
    EXPECT_EQ(c.EmisionesTotales, 0); // cleared: calculated anew when somebody looks
    EXPECT_EQ(c.MejoraUVidrio, 0);
    EXPECT_TRUE(titulos[1].starts_with("Quedan: "));
    EXPECT_EQ(titulos.back(), "");
    entorno.AvanzarProgreso(7);
    EXPECT_EQ(barra, 7);
  }
}

TEST(Analisis, UnDepositoSinVolumenNoDaResultados) {
  Estudio m("casa-nueva");
  m.equipo().Volumen = 0;
  ASSERT_FALSE(m.Simular({9}));
  EXPECT_EQ(m.servicios.Mensajes.size(), 1u);
  EXPECT_EQ(m().EnergiaFinalTotal[1], 0);
  EXPECT_EQ(m.edificio().ObtenerCalculo()->EmisionesTotales, 0);
}

TEST(Analisis, ResultadosDeOtroEstadoDelEdificio) {
  Estudio m("piso-en-bloque");
  ASSERT_TRUE(m.Simular({9}));
  ASSERT_TRUE(m.Simular({32}));
  EXPECT_GT(m().EnergiaFinalTotal[9], 0); // the same building: both can be compared
  m.zona().Muro_ext_m2(1, 0) += 5;
  TFunBas::InvalidarResultados(&m.edificio());
  ASSERT_TRUE(m.Simular({170}));
  EXPECT_EQ(m().EnergiaFinalTotal[9], 0);
  EXPECT_GT(m().EnergiaFinalTotal[170], 0);

  // A free simulation has the same figures without letters: the certification studies them anew.
  for (const char* tipo : {SIM_SIMULACION, SIM_CERTIFICACION}) {
    m.Datos([&](DatosGenerales& d) { d.Tiposimulacion = tipo; });
    TFunBas::InvalidarResultados(&m.edificio());
    ASSERT_TRUE(m.Simular({9}));
    EXPECT_EQ(m().EnergiaFinalTotal[170], 0);
    EXPECT_EQ(m().LetraEmisionesTotales[9].empty(), tipo == std::string(SIM_SIMULACION));
    ASSERT_TRUE(m.Simular({170}));
  }
}

// Panels that a measure would add lie as those of the building, which may have none yet.
TEST(Analisis, PanelesQueSeGiran) {
  Estudio m("casa-nueva");
  const auto produce = [&](float azimut) {
    m.Datos([&](DatosGenerales& d) { d.PotPico_FV = 0, d.Incli_FV = 90, d.Az_FV = azimut; });
    TFunBas::InvalidarResultados(&m.edificio());
    EXPECT_EQ(m().EnergiaFinalTotal[165], 0);
    EXPECT_TRUE(m.Simular({165}));
    return m().EPriNoRTotales[1] - m().EPriNoRTotales[165];
  };
  const float sur = produce(0);
  EXPECT_LT(produce(180), 0.8f * sur);
}

TEST(Analisis, TiempoRestante) {
  for (auto [segundos, texto] : {std::pair{45.0f, "Quedan: 45 segundos"},
                                 {60.0f, "Quedan: 1 minutos 0 segundos"},
                                 {135.0f, "Quedan: 2 minutos 15 segundos"}})
    EXPECT_EQ(TextoTiempoRestante(segundos / 3, 3), texto);
}
} // namespace
