// What can't be right is refused in words, and leaves neither letters nor figures.
#include "calculo/impedimentos.h"
#include "comun/ano_instalacion.h"
#include "comun/casa.h"
#include "comun/muestra.h"
#include "Edificio/orientaciones.h"
#include "Edificio/puentes_termicos.h"
#include "plataforma/ruta.h"
#include <gtest/gtest.h>

namespace {
// A house that heats its water and itself.
struct CasaCompleta : Casa {
  CasaCompleta() {
    Datos([](DatosGenerales& g) { g.ConsumoAgua_litros_dia = 112; });
    z.Suelo_adiabatico_m2(1) = 100;
    edificio().ObtenerComposicion(Ranura::SueloOtro2)->U_W_m2K = 1;
    ventana.Columna_sur->AnadirVentanas(2, &z);
    Instalar("Agua", SERV_ACS, EquipoUsual(SERV_ACS, GEN_CALDERA));
    Instalar("Calor", SERV_CALEFACCION, EquipoUsual(SERV_CALEFACCION, GEN_CALDERA));
  }
  void Instalar(const char* nombre, const char* servicio, const Instalaciones& e) {
    auto* s = new SistemaResidencial(nombre, 100, 100, 100, servicio);
    s->AnadirInstalacion(e);
    edificio().AnadirSistema(s);
  }
  Instalaciones& equipo(int sistema) { return *edificio().ObtenerSistema(sistema)->ObtenerInstalacion(0); }
  template <class F> void General(F cambio) { Datos(cambio); }
};
using Cambio = void (*)(CasaCompleta&);

void ProbarRechazo(const char* texto, const std::function<void(CasaCompleta&)>& cambio) {
  SCOPED_TRACE(texto);
  CasaCompleta casa;
  ASSERT_TRUE(casa.Calcular()) << casa.servicios.Mensajes.back().texto;
  ASSERT_NE(casa.c().LetraEmisionesTotales, "");
  cambio(casa);
  casa.servicios.Mensajes.clear();
  EXPECT_FALSE(casa.Calcular());
  ASSERT_FALSE(casa.servicios.Mensajes.empty());
  const std::string& dicho = casa.servicios.Mensajes.back().texto;
  EXPECT_NE(dicho.find(texto), dicho.npos) << dicho;
  EXPECT_TRUE(dicho.ends_with("No se calcula")) << dicho;
  EXPECT_EQ(casa.c().LetraEmisionesTotales + casa.c().LetraEPriNoRTotales +
                casa.c().LetraDemanda[ServicioEnergia::Calefaccion],
            "");
  EXPECT_EQ(casa.c().EmisionesTotales + casa.c().EPriNoRTotales +
                casa.c().EnergiaFinal[ServicioEnergia::ACS][0],
            0);
}
} // namespace

TEST(Impedimentos, DatosImposibles) {
  const std::pair<const char*, Cambio> casos[] = {
      {"Calefacción, 1 Caldera: combustible desconocido (\"Gas Natural\")",
       [](CasaCompleta& c) { c.equipo(1).CombCalor1 = "Gas Natural"; }},
      {"ACS, 1 Caldera: falta el combustible", [](CasaCompleta& c) { c.equipo(0).CombCalor1 = ""; }},
      {"pérdida del depósito imposible (-5)", [](CasaCompleta& c) { c.equipo(0).UA_deposito = -5; }},
      {"rendimiento de la caldera imposible (95), entre 0 y 1,2",
       [](CasaCompleta& c) { c.equipo(1).RendCalor1 = 95; }},
      {"COP en calefacción imposible (83,3)",
       [](CasaCompleta& c) {
         c.equipo(1).Seleccion = GEN_BC;
         c.equipo(1).QcalorBC1 = 8.33f, c.equipo(1).WeCalor1 = 0.1f;
       }},
      {"COP en calefacción imposible (3,6), entre 0 y 2; con electricidad, hasta 10",
       [](CasaCompleta& c) { // flames don't give that
         c.equipo(1).Seleccion = GEN_EST_AGUA;
         c.equipo(1).RendCalorEst = 3.6f, c.equipo(1).CombEst = COMB_GAS;
       }},
      {"rendimiento de la bomba del generador imposible (6)",
       [](CasaCompleta& c) { c.equipo(1).RendGEN1 = 6; }},
      {"Calor sensible por persona imposible (-60)",
       [](CasaCompleta& c) { c.General([](auto& g) { g.QOCUPSSimple = -60; }); }},
      {"Calor de los equipos imposible (-5)",
       [](CasaCompleta& c) { c.General([](auto& g) { g.Equipos = -5; }); }},
      {"volumen nulo", [](CasaCompleta& c) { c.equipo(0).Volumen = 0; }},
      {"temperatura mínima del depósito", [](CasaCompleta& c) { c.equipo(0).TbajaD = 0; }},
      {"«Temp. consigna baja» del depósito (61 ºC) es mayor que «Temp. consigna alta» (60 ºC)",
       [](CasaCompleta& c) { c.equipo(0).TaltaD = 60, c.equipo(0).TbajaD = 61; }},
      {"by-pass del recuperador no puede actuar entre 30,0 y 15,0 ºC",
       [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) {
           g.TipoVentilacion2 = VENT_MECANICA, g.Recuperador = REC_SENSIBLE_BP, g.WRecuperador = 100;
           g.Teminrec = 30, g.Temaxrec = 15;
         });
       }},
      {"fichero .met", [](CasaCompleta& c) { c.Lugar("Z9", "Madrid"); }},
      {"\"Matritum\"", [](CasaCompleta& c) { c.Lugar("D3", "Matritum"); }},
      {"superficie habitable", [](CasaCompleta& c) { c.z.Suelo_habitable_m2 = 0; }},
      {"superficie habitable", [](CasaCompleta& c) { c.z.Suelo_habitable_m2 = -5; }},
      {"volumen", [](CasaCompleta& c) { c.z.Volumen_total_m3 = 0; }},
      {"volumen", [](CasaCompleta& c) { c.z.Volumen_total_m3 = INFINITY; }},
      {"superficie negativa", [](CasaCompleta& c) { c.z.Muro_ext_m2(1, SUR) = -1; }},
      {"superficie de cada captador imposible (21)",
       [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) { g.N_colec_term = 2, g.Sup_colec_term = 21; });
       }},
      {"rendimiento estacional imposible",
       [](CasaCompleta& c) { // 9,7 for 0,97
         Instalaciones& e = c.equipo(1);
         e.cC0 = 9.7f, e.cC1 = e.cC2 = e.cC3 = 0;
       }},
      {"Muro Exterior 1: U imposible",
       [](CasaCompleta& c) { c.edificio().ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K = INFINITY; }},
      {"Muro Exterior 1: U imposible (0,001), como mínimo 0,03",
       [](CasaCompleta& c) { c.edificio().ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K = 0.001f; }},
      {"puentes térmicos suman menos que 0",
       [](CasaCompleta& c) {
         Construccion obra = c.edificio().ObtenerConstruccion();
         obra.Longitud_puentes_termicos_modo = "Facilitados";
         obra.U_L_Puentes_esquina_saliente = -1;
         obra.Longitud_esquinas_sal_menos_ent = 200;
         c.edificio().AsignarConstruccion(obra);
       }},
      {"U imposible (0)", [](CasaCompleta& c) { c.ventana.U_cristal_W_m2K = c.ventana.U_marco_W_m2K = 0; }},
      {"U del vidrio imposible (0)", [](CasaCompleta& c) { c.ventana.U_cristal_W_m2K = 0; }},
      {"U del vidrio imposible (-2,7)", [](CasaCompleta& c) { c.ventana.U_cristal_W_m2K = -2.7f; }},
      {"Funcionamiento en enero desconocido (\"Solo Cale\")",
       [](CasaCompleta& c) { c.Datos([](DatosGenerales& g) { g.AccionMes[1] = "Solo Cale"; }); }},
      {"Día \"Laborable\": Iluminación(W/m2)",
       [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) { g.Perfil(PERFIL_CIlu, LABORABLE)[20] = -3; });
       }},
      {"Día \"Laborable\": Cons.ACS (%/dia) imposible (550",
       [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) { g.Perfil(PERFIL_CCAC, LABORABLE)[7] = 550; });
       }},
      {"Consumo de agua caliente imposible (nan)",
       [](CasaCompleta& c) { c.Datos([](DatosGenerales& g) { g.ConsumoAgua_litros_dia = NAN; }); }},
      {"sin calentar",
       [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) { g.Equipos_Defecto = "NO"; });
         c.equipo(0).EfiIntercamb = 0;
       }},
      {"suba «Bomba de calor si Text >»", // the boiler would do it
       [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) { g.Equipos_Defecto = "NO"; });
         Instalaciones& e = c.equipo(0);
         e.Seleccion = GEN_HIBRIDO, e.EControlTe = 7, e.QcalorBC1 = 0.1f, e.WeCalor1 = 0.03f;
         e.QcalorCaldera2 = 24, e.RendCalor2 = 0.9f, e.CombCalor2 = COMB_GAS;
       }},
      {"40 % del agua caliente queda sin calentar",
       [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) { g.Equipos_Defecto = "NO"; });
         c.edificio().ObtenerSistema(0)->Sup_ACS = 60;
       }},
      {"100 % del agua caliente queda sin calentar", [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) { g.Equipos_Defecto = "NO"; });
         c.edificio().EliminarSistema(0);
       }}};
  for (const auto& [texto, cambio] : casos) ProbarRechazo(texto, cambio);
}

// They may be calculated, for they tell something, but nobody gets a better letter by them.
TEST(Impedimentos, SinLetra) {
  const std::pair<const char*, Cambio> casos[] = {
      {"renovaciones/hora",
       [](CasaCompleta& c) {
         Ventilacion v = c.edificio().ObtenerVentilacion();
         v.nrenovventilacion = 0;
         c.edificio().AsignarVentilacion(v);
       }},
      {"Falta la cubierta", [](CasaCompleta& c) { c.z.Cubierta_horiz_sol_m2(1) = 20; }},
      {"Faltan las fachadas",
       [](CasaCompleta& c) {
         for (int o = 0; o < 6; ++o) c.z.Muro_ext_m2(1, o) = 0;
       }},
      {"Hay ventanas al Sur", [](CasaCompleta& c) { c.z.Muro_ext_m2(1, SUR) = 0; }},
      {"Los muros suman 324 m2", // 10 x 10 m, 2,7 m high
       [](CasaCompleta& c) {
         for (int o : {NORTE, OESTE, SUR, ESTE}) c.z.Muro_ext_m2(1, o) = 80;
       }},
      {"Los puentes térmicos miden 0 m",
       [](CasaCompleta& c) {
         Construccion obra = c.edificio().ObtenerConstruccion();
         obra.Longitud_puentes_termicos_modo = PT_FACILITADOS;
         for (const PuenteTermico& p : PUENTES_LINEALES)
           for (auto tramo : p.longitudes)
             if (tramo) obra.*tramo = 0;
         c.edificio().AsignarConstruccion(obra);
       }},
      {"no tiene 1 vivienda. ",
       [](CasaCompleta& c) { c.Datos([](DatosGenerales& g) { g.Tipologia_edificio = 1; }); }},
      {"Ninguna vivienda de 1 dormitorio tiene 900 m2",
       [](CasaCompleta& c) { c.z.Suelo_habitable_m2 = 900, c.z.Volumen_total_m3 = 2430; }},
      {"Número viviendas del bloque",
       [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) { g.Tipologia_edificio = 2, g.PotPico_FV = 30; });
       }},
      {"Número viviendas del bloque",
       [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) { g.Tipologia_edificio = 2; });
         c.equipo(1).TipoInstalacionesG = TIPOL_CENTRALIZADA;
       }},
      {"Los ventiladores no mueven 170 m3/h con 5 W",
       [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) { g.TipoVentilacion2 = VENT_MECANICA, g.WRecuperador = 5; });
       }},
      {"suma 90 % en lugar de 100",
       [](CasaCompleta& c) { c.Datos([](DatosGenerales& g) { g.Perfil(PERFIL_CCAC, LABORABLE)[7] = 0; }); }},
      {"suma 0 % en lugar de 100",
       [](CasaCompleta& c) { c.Datos([](DatosGenerales& g) { g.Perfil(PERFIL_CCAC, SABADO) = {}; }); }},
      {"estanco",
       [](CasaCompleta& c) { c.Datos([](DatosGenerales& g) { g.Tipon50 = N50_MEDIDO, g.Valorn50 = 0; }); }},
      {"ventiladores",
       [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) { g.TipoVentilacion2 = VENT_MECANICA, g.WRecuperador = 0; });
       }},
      {"by-pass", [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) {
           g.TipoVentilacion2 = VENT_MECANICA, g.Recuperador = REC_SENSIBLE_BP;
           g.WRecuperador = 40, g.WRecuperadorr = 0;
         });
       }}};
  for (const auto& [texto, cambio] : casos) {
    CasaCompleta casa;
    cambio(casa);
    ASSERT_TRUE(casa.Calcular());
    EXPECT_GT(casa.c().EmisionesTotales, 0);
    EXPECT_EQ(casa.c().LetraEmisionesTotales, "") << texto;
    EXPECT_NE(ImpedimentoCalificacion(casa.edificio()).find(texto), std::string::npos) << texto;
  }
}

// Its reference building would have the same, and the letter would come from that.
TEST(Impedimentos, UsosQueNadieTiene) {
  struct {
    const char* texto;
    void (*cambiar)(DatosGenerales&);
  } const casos[] = {
      {"", [](DatosGenerales&) {}},
      {"termostatos", [](DatosGenerales& d) { d.Perfil(PERFIL_CTCh, LABORABLE)[10] = 35; }},
      {"termostatos", [](DatosGenerales& d) { d.Perfil(PERFIL_CTRh, LABORABLE)[10] = 14; }},
      {"termostatos", [](DatosGenerales& d) { d.Perfil(PERFIL_CTCh, LABORABLE)[10] = 26; }},
      {"", [](DatosGenerales& d) { d.Perfil(PERFIL_CTCh, LABORABLE)[10] = 24; }},
      {"iluminación", [](DatosGenerales& d) { d.VEII = d.Iluminacion = d.EPotIluMax = 0; }},
      {"aire exterior",
       [](DatosGenerales& d) {
         d.ManejoVentilacion = AIRE_UTA, d.Recuperador = REC_NO, d.WRecuperador = 500, d.CaudalUTA = 100;
       }},
      {"Los ventiladores no mueven 5000 m3/h con 5 W",
       [](DatosGenerales& d) {
         d.ManejoVentilacion = AIRE_UTA, d.Recuperador = REC_NO, d.WRecuperador = 5, d.CaudalUTA = 5000;
       }},
      {"«Superficie por persona»", [](DatosGenerales& d) { d.Nm2_p = 0, d.CriterioACS = "Hotel ***"; }},
      {"Hotel ***", [](DatosGenerales& d) { d.CriterioACS = "Hotel ***", d.ConsumoAgua_litros_dia = 0; }},
      {"", [](DatosGenerales& d) { d.ConsumoAgua_litros_dia = 0; }}}; // an office may have cold water alone
  for (const auto& c : casos) {
    Muestra m("oficina");
    m.equipo().NEquipos *= 10; // enough for any thermostat
    m.Datos(c.cambiar);
    m.Calcular();
    const std::string motivo = ImpedimentoCalificacion(m.edificio());
    EXPECT_EQ(motivo.empty(), !*c.texto) << motivo;
    EXPECT_NE(motivo.find(c.texto), motivo.npos) << motivo;
  }
}

TEST(Impedimentos, LaGenteNecesitaAire) {
  Muestra m("oficina");
  Ventilacion v = m.edificio().ObtenerVentilacion();
  v.nrenovventilacion = 0;
  m.edificio().AsignarVentilacion(v);
  m.Calcular();
  EXPECT_NE(ImpedimentoCalificacion(m.edificio()).find("0,00 renovaciones/hora"), std::string::npos);
}

TEST(Impedimentos, UnaSimulacionPuedeNoTenerAguaCaliente) {
  CasaCompleta casa;
  casa.edificio().EliminarSistema(0);
  casa.Datos([](DatosGenerales& g) { g.Equipos_Defecto = "NO", g.Tiposimulacion = SIM_SIMULACION; });
  EXPECT_TRUE(casa.Calcular());
}

// Reference data that somebody may have spoilt: each file is named.
TEST(Impedimentos, BasesEstropeadas) {
  const std::tuple<const char*, const char*, const char*, const char*> casos[] = {
      {"databaseCTE/ZonaB3.met", "\t10\t10\t", "\tfrío\t10\t",
       "El fichero ZonaB3.met no vale: la línea 3 tiene \"frío\""},
      {"databaseCTE/ZonaB3.met", "\t10\t10\t", "\t-999\t10\t", "ZonaB3.met"},
      {"databaseCTE/ZonaB3.met", "\t0.004\t50\t", "\t0.004\t-999\t", "humedad relativa"},
      {"database/FactoresConversion.xml", "\"1,204\"", "\"x\"", "FactoresConversion.xml"},
      {"database/FactoresConversion.xml", "CO2=\"0,252\"", "CO2=\"\"", "FactoresConversion.xml"},
      {"database/FactoresConversion.xml", "", "<FACTORES_CONVERSION/>", "FactoresConversion.xml"},
      {"database/FactoresConversion.xml", "CO2=\"0,252\"", "CO2=\"0,0252\"", "FactoresConversion.xml"},
      {"database/FactoresConversion.xml", "EPNoR=\"1,190\"", "EPNoR=\"0,190\"", "FactoresConversion.xml"},
      {"database/Defecto.xml", "", "<DEFECTO/>", "rendimientos por defecto"},
      {"database/Defecto.xml", "COMBCALER=\"GasNatural\"", "COMBCALER=\"GasNatual\"", "Defecto.xml"},
      {"database/Defecto.xml", "RENDCALER=\"0,", "RENDCALER=\"", "Defecto.xml"},
      {"database/Localidades.xml", "",
       "<Base_Datos><Localidad nombre=\"B3_peninsular\"><Tipo nombre=\"Unifamiliar\">"
       "<Limites nombre=\"EmisionesTotales\"><A>6</A><B>10</B><C>1</C><D>28</D><E>55</E><F>68</F></Limites>"
       "</Tipo></Localidad></Base_Datos>",
       "escala de letras"},
      {"database/CoefTransf.xml", " A2=", " B2=", "CoefTransf.xml"},
      {"database/Capitales.xml", "",
       "<CAPITALES><Provincia P=\"Valencia/València\" TRJUL=\"190\"/></CAPITALES>", "agua de red"},
      {"database/Localidades.xml", "", "<Base_Datos/>", "valores de referencia"},
      {"database/CoefTransf.xml", "", "<CoefTransf/>", "CoefTransf.xml"},
      {"database/Capitales.xml", "", "<CAPITALES/>", "\"Valencia/València\""}};
  for (const auto& [fichero, antes, despues, dicho] : casos) {
    const ClimaPropio clima([](int) { return ClimaPropio::Hora{10}; });
    const std::string ruta = (clima.carpeta / fichero).string();
    std::string texto = *LeerFichero(ruta);
    if (const std::string buscado = antes; buscado.empty())
      texto = despues;
    else {
      ASSERT_NE(texto.find(buscado), texto.npos) << fichero;
      texto.replace(texto.find(buscado), buscado.size(), despues);
    }
    ASSERT_FALSE(EscribirFichero(ruta, texto));
    ProbarRechazo(dicho, [&](CasaCompleta& c) { clima.Usar(c); });
  }
}
// Odd, but somebody has it.
TEST(Impedimentos, EdificiosRarosConLetra) {
  struct {
    const char* nombre;
    int uso;
    float ancho, fondo, alto; // m
    int plantas;
    std::array<float, 4> fachadas; // m of each storey, north, west, south, east
    int viviendas;
  } const casos[] = {{"house of 600 m2", 0, 20, 15, 2.7f, 2, {20, 15, 20, 15}, 1},
                     {"long terrace with one facade each side", 1, 90, 9, 2.6f, 2, {90, 0, 90, 0}, 15},
                     {"block of two large flats", 1, 30, 15, 3, 2, {30, 15, 30, 15}, 2},
                     {"tower", 1, 20, 20, 2.8f, 30, {20, 20, 20, 20}, 120},
                     {"flat with one facade", 2, 5, 16, 2.6f, 1, {0, 0, 5, 0}, 1}};
  for (const auto& c : casos) {
    CasaCompleta casa;
    const float planta = c.ancho * c.fondo;
    casa.z.Suelo_habitable_m2 = planta * c.plantas, casa.z.Volumen_total_m3 = planta * c.plantas * c.alto;
    casa.z.Suelo_adiabatico_m2(1) = casa.z.Cubierta_horiz_sol_m2(1) = planta;
    constexpr int LADOS[] = {NORTE, OESTE, SUR, ESTE};
    for (int i = 0; i < 4; ++i) casa.z.Muro_ext_m2(1, LADOS[i]) = c.fachadas[i] * c.alto * c.plantas;
    Ventilacion v = casa.edificio().ObtenerVentilacion();
    v.N_viviendas = c.viviendas;
    casa.edificio().AsignarVentilacion(v);
    casa.Datos([&](DatosGenerales& g) { g.Tipologia_edificio = c.uso, g.ConsumoAgua_litros_dia = 20000; });
    for (int i = 0; i < 2; ++i) {
      casa.equipo(i).NEquipos = c.viviendas;
      SistemaResidencial& s = *casa.edificio().ObtenerSistema(i);
      s.Sup_ACS = s.Sup_Calefaccion = casa.z.Suelo_habitable_m2;
    }
    ASSERT_TRUE(casa.Calcular()) << c.nombre << casa.servicios.Mensajes.back().texto;
    EXPECT_EQ(ImpedimentoCalificacion(casa.edificio()), "") << c.nombre;
  }
}
