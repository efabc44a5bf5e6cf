// What can't be right is refused in words, and leaves neither letters nor figures.
#include "calculo/impedimentos.h"
#include "calculo/variantes.h"
#include "comun/ano_instalacion.h"
#include "comun/casa.h"
#include "Edificio/textos.h"
#include "plataforma/ruta.h"
#include <cmath>
#include <gtest/gtest.h>

namespace {
// A house that heats its water and itself.
struct CasaCompleta : Casa {
  // Water is installed first and heating second, and the tests rely on it: equipo(0) is the water
  // equipment, equipo(1) the heating.
  CasaCompleta() {
    Datos([](DatosGenerales& g) { g.ConsumoAgua_litros_dia = 112; });
    z.Suelo_adiabatico_m2(1) = 100;
    edificio().ObtenerComposicion(Ranura::SueloOtro2)->U_W_m2K = 1;
    ventana.Columna_sur->AnadirVentanas(2, &z);
    Instalar("Agua", SERV_ACS, EquipoUsual(SERV_ACS, GEN_CALDERA));
    Instalar("Calor", SERV_CALEFACCION, EquipoUsual(SERV_CALEFACCION, GEN_CALDERA));
  }
  // The system is created with new and not deleted here; its pointer is handed to the building.
  void Instalar(const char* nombre, const char* servicio, const Instalaciones& e) {
    auto* s = new SistemaResidencial(nombre, 100, 100, 100, servicio);
    s->AnadirInstalacion(e);
    edificio().AnadirSistema(s);
  }
  // Returns a reference into the building, so that a case can spoil a field in place. The index
  // shifts once a system before it is removed.
  Instalaciones& equipo(int sistema) { return *edificio().ObtenerSistema(sistema)->ObtenerInstalacion(0); }
};
using Cambio = void (*)(CasaCompleta&);

// A sound house is calculated first, so that there are letters and figures to wipe out; then it is
// spoilt and calculated again. A std::function is taken because one caller passes a lambda with
// captures, which a Cambio pointer can't hold.
void ProbarRechazo(const char* texto, const std::function<void(CasaCompleta&)>& cambio) {
  SCOPED_TRACE(texto);
  CasaCompleta casa;
  ASSERT_TRUE(casa.Calcular()) << casa.servicios.Mensajes.back().texto;
  ASSERT_NE(casa.c().LetraEmisionesTotales, "");
  cambio(casa);
  // Messages of the good run go, so that the last one read below belongs to the refusal.
  casa.servicios.Mensajes.clear();
  TFunBas::InvalidarResultados(&casa.edificio());
  EXPECT_FALSE(CalcularVariante(casa.edificio()));
  ASSERT_FALSE(casa.servicios.Mensajes.empty());
  const std::string& dicho = casa.servicios.Mensajes.back().texto;
  EXPECT_NE(dicho.find(texto), dicho.npos) << dicho;
  // Joined texts are empty if each of them is, so one comparison covers the three letters.
  EXPECT_EQ(casa.c().LetraEmisionesTotales + casa.c().LetraEPriNoRTotales +
                casa.c().LetraDemanda[ServicioEnergia::Calefaccion],
            "");
  // A NaN in any of the three would spoil the sum and fail too, since it equals nothing.
  EXPECT_EQ(casa.c().EmisionesTotales + casa.c().EPriNoRTotales +
                casa.c().EnergiaFinal[ServicioEnergia::ACS][0],
            0);
}
} // namespace

TEST(Impedimentos, DatosImposibles) {
  // Each text is a piece of the message expected. A fuel with a wrong name and a missing fuel are
  // worded differently. The NAN case matters because comparisons such as x < 0 are false for it,
  // so a plain range check lets it through.
  const std::pair<const char*, Cambio> casos[] = {
      {"Calefacción, 1 Caldera: combustible desconocido (\"Gas Natural\"). No se calcula",
       [](CasaCompleta& c) { c.equipo(1).CombCalor1 = "Gas Natural"; }},
      {"ACS, 1 Caldera: falta el combustible", [](CasaCompleta& c) { c.equipo(0).CombCalor1 = ""; }},
      {"Escriba «Volumen» en «Instalaciones», \"ACS, 1 Caldera\"",
       [](CasaCompleta& c) { c.equipo(0).Volumen = 0; }},
      {"El depósito solar no puede tener un volumen nulo",
       [](CasaCompleta& c) { c.equipo(0).Alimentacion4 = ALI_DIR_INTERACUMULADOR; }},
      {"fichero .met", [](CasaCompleta& c) { c.Lugar("Z9", "Madrid"); }},
      {"\"Matritum\"", [](CasaCompleta& c) { c.Lugar("D3", "Matritum"); }},
      {"no dan un resultado posible. No se calcula",
       [](CasaCompleta& c) { c.Datos([](DatosGenerales& g) { g.ConsumoAgua_litros_dia = NAN; }); }}};
  for (const auto& [texto, cambio] : casos) ProbarRechazo(texto, cambio);
}

// Whether a building is likely is its certifier's affair.
TEST(Impedimentos, LetraDeLoQueHay) {
  const Cambio casos[] = {[](CasaCompleta& c) { c.z.Cubierta_horiz_sol_m2(1) = 0; },
                          [](CasaCompleta& c) {
                            for (int o = 0; o < 6; ++o) c.z.Muro_ext_m2(1, o) = 0;
                          },
                          [](CasaCompleta& c) { c.ventana.Columna_sur->QuitarVentanas(2); },
                          [](CasaCompleta& c) {
                            c.Datos([](DatosGenerales& g) { g.Tipologia_edificio = 1; }); // of one dwelling
                          }};
  for (const Cambio& cambio : casos) {
    CasaCompleta casa;
    cambio(casa);
    ASSERT_TRUE(casa.Calcular());
    EXPECT_EQ(ImpedimentoCalificacion(casa.edificio()), "");
    // The lambdas have no name, so the position in the table is printed. The subtraction needs
    // cambio to be a reference into casos, not a copy.
    EXPECT_NE(casa.c().LetraEmisionesTotales, "") << &cambio - casos;
  }
}

// It would be free, whatever its equipment lacks.
TEST(Impedimentos, AguaQueNadieCalienta) {
  // The bool tells whether the water demand is met. A rating is refused when it isn't and default
  // equipment is off; the calculation itself succeeds in each case. With no litres to heat, a
  // missing system counts as met.
  const std::tuple<const char*, bool, Cambio> casos[] = {
      {"completa", true, [](CasaCompleta&) {}},
      {"otro generador", false, [](CasaCompleta& c) { c.equipo(0).Seleccion = GEN_SPLIT; }},
      {"otro depósito", false, [](CasaCompleta& c) { c.equipo(0).Distribucion = DIS_CON_COLECTOR; }},
      {"serpentín de 0 m2", false,
       [](CasaCompleta& c) { c.equipo(0).Distribucion = DIS_INTERACU_GENERADOR, c.equipo(0).AintermbD = 0; }},
      {"sin potencia", false, [](CasaCompleta& c) { c.equipo(0).QcalorCaldera1 = 0; }},
      {"terciario sin equipo", false,
       [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) { g.Tipologia_edificio = 3; });
         c.edificio().EliminarSistema(0);
       }},
      {"terciario sin agua", true, [](CasaCompleta& c) {
         c.Datos([](DatosGenerales& g) { g.Tipologia_edificio = 3, g.ConsumoAgua_litros_dia = 0; });
         c.edificio().EliminarSistema(0);
       }}};
  for (const auto& [caso, caliente, cambio] : casos)
    for (const bool porDefecto : {false, true}) {
      SCOPED_TRACE(std::string(caso) + (porDefecto ? ", con equipos por defecto" : ""));
      CasaCompleta casa;
      // Added last, so the water equipment keeps index 0 for the changes and for
      // EliminarSistema(0).
      casa.Instalar("Frío", SERV_REFRIGERACION, EquipoUsual(SERV_REFRIGERACION, GEN_SPLIT));
      casa.Datos([&](DatosGenerales& g) { g.Equipos_Defecto = porDefecto ? "SI" : "NO"; });
      cambio(casa);
      ASSERT_TRUE(casa.Calcular());
      const std::string dicho = ImpedimentoCalificacion(casa.edificio());
      EXPECT_EQ(dicho.starts_with("Porcentaje ACS sin calentar"), !caliente && !porDefecto) << dicho;
      EXPECT_EQ(casa.c().LetraEmisionesTotales.empty(), !caliente && !porDefecto);
    }
}

// Reference data that somebody may have spoilt: each file is named.
TEST(Impedimentos, BasesEstropeadas) {
  // File, text to look for, its replacement, and words of the message. The damage ranges from
  // letters in place of a figure to an empty root element.
  const std::tuple<const char*, const char*, const char*, const char*> casos[] = {
      {"database/FactoresConversion.xml", "\"1,204\"", "\"x\"", "FactoresConversion.xml"},
      {"database/FactoresConversion.xml", "CO2=\"0,252\"", "CO2=\"\"", "FactoresConversion.xml"},
      {"database/FactoresConversion.xml", "", "<FACTORES_CONVERSION/>", "FactoresConversion.xml"},
      {"database/Defecto.xml", "", "<DEFECTO/>", "rendimientos por defecto"},
      {"database/Defecto.xml", "COMBCALER=\"GasNatural\"", "COMBCALER=\"GasNatual\"", "Defecto.xml"},
      {"database/CoefTransf.xml", " A2=", " B2=", "CoefTransf.xml"},
      {"database/Localidades.xml", "", "<Base_Datos/>", "valores de referencia"},
      {"database/CoefTransf.xml", "", "<CoefTransf/>", "CoefTransf.xml"},
      {"database/Capitales.xml", "", "<CAPITALES/>", "\"Valencia/València\""}};
  const ClimaPropio clima([](int) { return ClimaPropio::Hora{10}; });
  for (const auto& [fichero, antes, despues, dicho] : casos) {
    std::string texto = std::string_view(fichero).ends_with(".met")
                            ? clima.fichero
                            : *LeerFichero(CARPETA_PROGRAMA + "/" + fichero);
    // An empty search text means that the whole file is replaced. Left to find and replace, it
    // would match at position 0 and merely put the new text in front.
    if (const std::string buscado = antes; buscado.empty())
      texto = despues;
    else {
      // If the reference file no longer holds this text, the case stops here; replace would throw
      // at npos.
      ASSERT_NE(texto.find(buscado), texto.npos) << fichero;
      texto.replace(texto.find(buscado), buscado.size(), despues);
    }
    // The spoilt file is written inside the change, after the good run of ProbarRechazo, and the
    // house moves afterwards, so the second run has a new place to look up.
    ProbarRechazo(dicho, [&](CasaCompleta& c) {
      c.programa.Escribir(fichero, texto);
      c.Lugar("B3", "Valencia/València");
    });
  }
}
