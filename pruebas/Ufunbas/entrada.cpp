/*
 * Pins how the text of a numeric field turns into a number and which warnings go with it, key by
 * key. ComprobarValor answers with a number even for a bad text, LeerCampo can answer with none,
 * and the last test covers conversions that take no key. The warnings arrive in the Mensajes list
 * of a ServiciosPrueba that is not passed to the calls, so it has to exist before them. The list
 * grows until a test clears it.
 */
#include "Ufunbas/entrada.h"
#include "comun/servicios_prueba.h"
#include <gtest/gtest.h>

namespace {
struct Campo {
  entrada::Clave clave;
  // Picks the title expected at the end of the loop, "nº entero" or "nº real". It follows the kind
  // of number and not the look of the limits: Area runs from 0 to 900000 and is still false, as it
  // takes 3,5.
  bool entero;
  // Compared in full, spaces included. Where a field has no unit the gap before it usually stays,
  // so Entero1 expects two spaces after the first 1 and one after the last; RendVent is written
  // without those gaps. Decimals carry a comma, as in 0,5.
  const char* mensaje; // for a text that is no number
};

// clang-format off
constexpr Campo CAMPOS[] = {
    {"Cualquiera", false, "El valor, debe ser un número, se toma un valor de: 0 "},
    {"RatioQS", false, "Ratio calor sensible ocupantes, debe estar entre 0 W/m2 y 40 W/m2, se toma un valor de: 0 W/m2"},
    {"RatioQL", false, "Ratio calor latente ocupantes, debe estar entre 0 W/m2 y 40 W/m2, se toma un valor de: 0 W/m2"},
    {"RatioVent", true, "Caudal ventilacion, debe estar entre -1 m3/h y 1000000 m3/h, se toma un valor de: 1000 m3/h"},
    {"RatioQIlu", false, "Ratio iluminación, debe estar entre 0 W/m2 y 40 W/m2, se toma un valor de: 0 W/m2"},
    {"RatioQEqu", false, "Ratio equipos, debe estar entre 0 W/m2 y 40 W/m2, se toma un valor de: 0 W/m2"},
    {"Lux", false, "Lux, debe estar entre 1 Lux y 2000 Lux, se toma un valor de: 400 Lux"},
    {"EVEIIMax", false, "VEIIMax, debe estar entre 0,5 VEIIMax y 10 VEIIMax, se toma un valor de: 5 VEIIMax"},
    {"Cota", true, "La cota, debe estar entre -300 m y 4000 m, se toma un valor de: 0 m"},
    {"Entero1", true, "El paso, debe estar entre 1  y 4000 , se toma un valor de: 1 "},
    {"Area", false, "El area, debe estar entre 0 m2 y 900000 m2, se toma un valor de: 0 m2"},
    {"Latitud", false, "La latitud, debe estar entre -90 º y 90 º, se toma un valor de: 40 º"},
    {"Long", false, "La longitud, debe estar entre 0 m y 1000000 m, se toma un valor de: 50 m"},
    {"Volumen", false, "El volumen, debe estar entre 0 m3 y 3000000 m3, se toma un valor de: 0 m3"},
    {"CoefU", false, "El coeficiente de transferencia de calor, debe estar entre 0 W/m2K y 10 W/m2K, se toma un valor de: 1 W/m2K"},
    {"CoefUH", false, "El coeficiente de transferencia de calor, debe estar entre 0 W/m2K y 6 W/m2K, se toma un valor de: 5 W/m2K"},
    {"Renov", false, "El nº de renovaciones, debe estar entre 0 Renov/h y 30 Renov/h, se toma un valor de: 0,5 Renov/h"},
    {"Resist", false, "La resistencia térmica, debe estar entre 0 m2K/W y 10 m2K/W, se toma un valor de: 1 m2K/W"},
    {"FSCristal", false, "El factor solar del cristal, debe estar entre 0  y 0,9 , se toma un valor de: 0,8 "},
    {"Var", false, "Esta variable, debe estar entre 0  y 1 , se toma un valor de: 1 "},
    {"Sombra", false, "El porcentaje sombra, debe estar entre 0 % y 100 %, se toma un valor de: 0 %"},
    {"FMarco", false, "La fracción de marco, debe estar entre 0 % y 100 %, se toma un valor de: 10 %"},
    {"NVentanas", true, "El nº de ventanas, debe estar entre 0  y 999 , se toma un valor de: 0 "},
    {"TCalef", true, "La temperatura de impulsion del sistema de calefacción, debe estar entre 1 ºC y 95 ºC, se toma un valor de: 80 ºC"},
    {"Salto", true, "El salto de temperatura debe estar entre 1 y 20, debe estar entre 1 ºC y 20 ºC, se toma un valor de: 10 ºC"},
    {"TACS", true, "La temperatura de impulsion del sistema de ACS, debe estar entre 45 ºC y 60 ºC, se toma un valor de: 50 ºC"},
    {"TRefri", true, "La temperatura de impulsion del sistema de refrigeración, debe estar entre 1 ºC y 95 ºC, se toma un valor de: 7 ºC"},
    {"SaltoP", true, "El salto de presiones, debe estar entre 0 Pa y 10000 Pa, se toma un valor de: 80 Pa"},
    {"DP", true, "El salto de presiones, debe estar entre 0 m.c.a y 100 m.c.a, se toma un valor de: 6 m.c.a"},
    {"DT", false, "El salto de temperaturas, debe estar entre 0 ºC y 100 ºC, se toma un valor de: 6 ºC"},
    {"DPVent", true, "El salto de presiones, debe estar entre 0 Pa y 10000 Pa, se toma un valor de: 120 Pa"},
    {"DPVent2", true, "El salto de presiones, debe estar entre 0 Pa y 500 Pa, se toma un valor de: 120 Pa"},
    {"DWVent", true, "Consumo ventilador, debe estar entre 0 W y 500000 W, se toma un valor de: 120 W"},
    {"Teminrec", false, "Temp.min acción by-pass, debe estar entre -30 ºC y 50 ºC, se toma un valor de: 15 ºC"},
    {"Temaxrec", false, "Temp.max acción by-pass, debe estar entre -30 ºC y 50 ºC, se toma un valor de: 30 ºC"},
    {"NEquiposVent", true, "Nº equipos ventilación, debe estar entre 1 nº y 50 nº, se toma un valor de: 30 nº"},
    {"RendVent", false, "El rendimiento, debe estar entre 0,3 y 1, se toma un valor de: 0,6"},
    {"VolumenAcu", true, "El volumen del acumulador, debe estar entre 1 litros y 10000000 litros, se toma un valor de: 100 litros"},
    {"UA", false, "El valor del UA, debe estar entre 0 W/K y 200 W/K, se toma un valor de: 1 W/K"},
    {"PotIlu", false, "El valor de la PotIlu/m2, debe estar entre 0 W/m2 y 26 W/m2, se toma un valor de: 5 W/m2"},
    {"EVEIIIlu", false, "El valor de la EVEIIIlu, debe estar entre 0  y 11 , se toma un valor de: 5 "},
    {"Tbaja", true, "La temperatura mínima depósito, debe estar entre 45 ºC y 90 ºC, se toma un valor de: 45 ºC"},
    {"Talta", true, "La temperatura máxima depósito, debe estar entre 46 ºC y 90 ºC, se toma un valor de: 60 ºC"},
    {"PotACS", false, "La potencia térmica ACS, debe estar entre 0,01 kW y 99999 kW, se toma un valor de: 24 kW"},
    {"Rend1_2", false, "El rendimiento, debe estar entre 0,3  y 1,2 , se toma un valor de: 0,95 "},
    {"Rend8", false, "El rendimiento, debe estar entre 0,5  y 10 , se toma un valor de: 3 "},
    {"RendV", false, "El rendimiento, debe estar entre 0,5  y 1 , se toma un valor de: 0,6 "},
    {"RendB", false, "El rendimiento, debe estar entre 0,3  y 1 , se toma un valor de: 0,6 "},
    {"PotBCACS", false, "La potencia de la BCACS, debe estar entre 0,01 kW y 99999 kW, se toma un valor de: 10 kW"},
    {"ConBCACS", false, "La potencia consumida de la BCACS, debe estar entre 0,01 kW y 99999 kW, se toma un valor de: 4 kW"},
    {"PotCale", false, "La potencia de calefacción, debe estar entre 0,01 kW y 99999 kW, se toma un valor de: 24 kW"},
    {"RendCale", false, "El rendimiento de calefacción, debe estar entre 0,6  y 1,2 , se toma un valor de: 0,95 "},
    {"PotBCCale", false, "La potencia de BC calefacción, debe estar entre 0,01 kW y 99999 kW, se toma un valor de: 10 kW"},
    {"ConBCCale", false, "La potencia consumida de la BCCale, debe estar entre 0,01 kW y 99999 kW, se toma un valor de: 4 kW"},
    {"PotElecCale", false, "La potencia eléctrica calefacción, debe estar entre 0,01 kW y 99999 kW, se toma un valor de: 2 kW"},
    {"ConElecCale", false, "La potencia eléctrica consumida en calefacción, debe estar entre 0,01 kW y 99999 kW, se toma un valor de: 2 kW"},
    {"RendGeneral", false, "El rendimiento, debe estar entre 0,6  y 6 , se toma un valor de: 1 "},
    {"QTRef", false, "La potencia térmica total en refrigeración, debe estar entre 0,01 kW y 99999 kW, se toma un valor de: 2 kW"},
    {"QSRef", false, "La potencia térmica sensible en refrigeración, debe estar entre 0,01 kW y 99999 kW, se toma un valor de: 2 kW"},
    {"CSRef", false, "La potencia térmica consumida en refrigeración, debe estar entre 0,01 kW y 99999 kW, se toma un valor de: 2 kW"},
    {"QTCal", false, "La potencia térmica total en calefacción, debe estar entre 0 kW y 99999 kW, se toma un valor de: 2 kW"},
    {"CTCal", false, "La potencia térmica total en calefacción, debe estar entre 0 kW y 99999 kW, se toma un valor de: 2 kW"},
    {"Valor", false, "El valor, debe ser un número, se toma un valor de: 1 "},
    {"DormitoriosDobles", true, "El nº de dormitorios dobles, debe estar entre 0  y 1000000000 , se toma un valor de: 1 "},
    {"DormitoriosSimples", true, "El nº de dormitorios simples, debe estar entre 0  y 1000000000 , se toma un valor de: 1 "},
    {"EstarComedor", true, "El nº de estar/Comedor, debe estar entre 0  y 1000000000 , se toma un valor de: 1 "},
    {"CuartoBano", true, "El nº de cuartos de baño, debe estar entre 0  y 1000000000 , se toma un valor de: 1 "},
    {"Cocina", false, "La superficie de la cocina, debe estar entre 0 m2 y 1000000000 m2, se toma un valor de: 10 m2"},
    {"NViviendas", true, "El nº de viviendas, debe estar entre 0  y 1000000000 , se toma un valor de: 1 "},
    {"Puente", false, "La pérdida lineal del puente, debe estar entre -1 W/mK y 2 W/mK, se toma un valor de: 0,3 W/mK"},
    {"CoefVinfCaja", false, "La infiltración de la caja de persianas, debe estar entre 0 m3/hm y 5 m3/hm, se toma un valor de: 1 m3/hm"},
    {"CoefUCaja", false, "El coef. de transferencia de calor de la caja de persianas, debe estar entre 0 W/m2K y 5 W/m2K, se toma un valor de: 2 W/m2K"},
    {"Permeabilidad", true, "La permeabilidad de la ventana, debe estar entre 0 m3/hm2 y 5000 m3/hm2, se toma un valor de: 27 m3/hm2"},
    {"HE", false, "El coef. de convección-radiación exterior, debe estar entre 0 W/m2K y 9999 W/m2K, se toma un valor de: 10 W/m2K"},
    {"HI", false, "El coef. de convección-radiación interior, debe estar entre 0 W/m2K y 9999 W/m2K, se toma un valor de: 10 W/m2K"},
    {"Den", true, "La densidad, debe estar entre 1 kg/m3 y 9999 kg/m3, se toma un valor de: 1000 kg/m3"},
    {"CP", true, "El calor específico, debe estar entre 1 J/kgK y 9999 J/kgK, se toma un valor de: 1000 J/kgK"},
    {"K", false, "La conductividad, debe estar entre 0,00001 W/mK y 9999 W/mK, se toma un valor de: 1 W/mK"},
    {"Resistcapa", false, "La resistencia térmica de la capa, debe estar entre 0,00001 m2K/W y 9999 m2K/W, se toma un valor de: 1 m2K/W"},
    {"Espesor", false, "El espesor, debe estar entre 0,00001 m y 9999 m, se toma un valor de: 0,01 m"},
    {"EspesorTerreno", false, "El espesor, debe estar entre 0,00001 m y 9999 m, se toma un valor de: 0,2 m"},
    {"ResisvT", false, "La resistencia al paso vapor, debe estar entre 0,00001 MNs/gm y 9999 MNs/gm, se toma un valor de: 0,01 MNs/gm"},
    {"LongPer", false, "La longPer, debe estar entre 0,00001 m y 9999 m, se toma un valor de: 0,2 m"},
    {"EspesorNuevo", false, "El espesor, debe estar entre 0,00001 m y 1 m, se toma un valor de: 0,1 m"},
    {"CaudalV", true, "El caudal, debe estar entre 0 m3/h y 10000000 m3/h, se toma un valor de: 300 m3/h"},
    {"CaudalAgua", true, "El caudal, debe estar entre 0 l/h y 10000000 l/h, se toma un valor de: 300 l/h"},
    {"VEEI", false, "El VEEI, debe estar entre 0  y 20 , se toma un valor de: 6 "},
    {"Forjado", false, "El espesor del forjado, debe estar entre 0,1 m y 0,5 m, se toma un valor de: 0,2 m"},
    {"AnchuraPilar", false, "La anchura del pilar, debe estar entre 0,1 m y 0,5 m, se toma un valor de: 0,3 m"},
    {"Consumo_agua_litros_dias", true, "El consumo de agua al día, debe estar entre 0 l/dia y 10000000 l/dia, se toma un valor de: 100 l/dia"},
    {"Porcentaje_solar", false, "El porcentaje solar, debe estar entre 0 % y 100 %, se toma un valor de: 50 %"},
    {"kWh_ano_Fotovoltaico", true, "La aportación fotovoltáica, debe estar entre 0 kWh/ano y 10000000 kWh/ano, se toma un valor de: 0 kWh/ano"},
    {"EfiRecuperador", true, "La eficiencia del recuperador, debe estar entre 0 % y 100 %, se toma un valor de: 75 %"},
    {"EfiRecuperadorEntal", true, "La eficiencia del recuperador, debe estar entre 0 % y 100 %, se toma un valor de: 25 %"},
    {"ERelaMasa", false, "La relación masas de aire del recuperador, debe estar entre 0  y 1 , se toma un valor de: 1 "},
    {"NEquipos", true, "El nº de equipos, debe estar entre 1  y 1000000000 , se toma un valor de: 1 "},
    {"PerCalor_m", false, "La pérdida de calor por metro, debe estar entre 0W/m y 10W/m, se toma un valor de: 1W/m"},
    {"PerDeposito", false, "La pérdida de calor , debe estar entre 0 W/K y 10000 W/K, se toma un valor de: 1 W/K"},
    {"Perextint_m", false, "La pérdida de eficiencia por metro, debe estar entre 0% y 10%, se toma un valor de: 1%"},
    {"NEmisores", true, "El nº de emisores, debe estar entre 0  y 1000000000 , se toma un valor de: 1 "},
    {"LD", false, "Relación altura/diámetro para el depósito (esbeltez), debe estar entre 0,1  y 10 , se toma un valor de: 1 "},
    {"TextCamb", false, "La temp. exterior cambio Bomba Calor a Caldera, debe estar entre -30 ºC y 30 ºC, se toma un valor de: 7 ºC"},
    {"TminFreeCooling", true, "La temperatura mínima FreeCooling, debe estar entre 10 ºC y 20 ºC, se toma un valor de: 14 ºC"},
    {"M2Persona", false, "La superficie por persona, debe estar entre 0 m2 y 900000 m2, se toma un valor de: 10 m2"},
    {"CalorPersona", false, "El calor por persona, debe estar entre 0 W y 10000 W, se toma un valor de: 60 W"},
    {"TminImp", true, "La temperatura mínima impulsion, debe estar entre 10 ºC y 20 ºC, se toma un valor de: 14 ºC"},
    {"HRmin", true, "La humdedad mínima del local, debe estar entre 10 % y 50 %, se toma un valor de: 30 %"},
};
// clang-format on

TEST(Campos, CadaClaveTieneSuMensaje) {
  ServiciosPrueba dicho;
  for (auto& c : CAMPOS) {
    // Without this the second row would find two messages and fail the count, since the list lives
    // through the whole loop.
    dicho.Mensajes.clear();
    TFunBas::ComprobarValor("abc", c.clave);
    // Fatal, because the next lines read Mensajes[0] and an empty list would be indexed out of
    // range. It also ends the loop, so the keys after the first one that fails here go unchecked
    // in that run.
    ASSERT_EQ(dicho.Mensajes.size(), 1u) << c.clave.campo->clave;
    EXPECT_EQ(dicho.Mensajes[0].texto, c.mensaje);
    EXPECT_EQ(dicho.Mensajes[0].titulo,
              c.entero ? "Se espera un nº entero y no una letra" : "Se espera un nº real y no una letra");
  }
}

// ComprobarValor reads the number at the start and drops the rest, so 12abc is 12 in Area without
// a warning. A refused text gives the default of the field, not the nearest limit: 5000 in Lux
// gives 400 and not 2000. The limits themselves are accepted, as 0,3 in RendVent and 2000 in Lux
// show. In a whole field 3,5 is cut to 3 with a warning, while 3,0 passes silently.
TEST(Campos, ValorYAvisos) {
  const std::string real = "Se espera un nº entero y no un real",
                    letraE = "Se espera un nº entero y no una letra",
                    letra = "Se espera un nº real y no una letra",
                    minimo = "Se espera un mayor o igual al mínimo",
                    maximo = "Se espera un menor o igual al máximo";
  struct {
    const char* texto;
    entrada::Clave clave;
    // Checked with EXPECT_EQ and no tolerance, so 0,3 has to come back as the same float as 0.3f.
    // Floats near 123456789 go in steps of 8, so that literal is really 123456792, and its row
    // expects the title about a real number though the text has no decimals.
    float valor;
    // The titles in order, none for a silent reading. Zeros have their own results: 00 in
    // NVentanas and -0 in Area get the letter title, 0,0 in NVentanas the one about a real, and
    // all three give 0. 5000,7 in Cota earns the maximum title alone, without a second one for its
    // decimals.
    std::vector<std::string> titulos;
  } casos[] = {
      {"3,5", "Area", 3.5f, {}},        {"3.5", "Area", 3.5f, {}},
      {"12abc", "Area", 12, {}},        {"", "Area", 0, {letra}},
      {"3,5", "NVentanas", 3, {real}},  {"3,0", "NVentanas", 3, {}},
      {"1e3", "NVentanas", 1, {real}},  {"0,0", "NVentanas", 0, {real}},
      {"00", "NVentanas", 0, {letraE}}, {"-0", "Area", 0, {letra}},
      {"0,3", "RendVent", 0.3f, {}},    {"0,29", "RendVent", 0.6f, {minimo}},
      {"2000", "Lux", 2000, {}},        {"5000", "Lux", 400, {maximo}},
      {"5000,7", "Cota", 0, {maximo}},  {"123456789", "DormitoriosDobles", 123456789.0f, {real}},
  };
  ServiciosPrueba dicho;
  for (auto& c : casos) {
    dicho.Mensajes.clear();
    EXPECT_EQ(TFunBas::ComprobarValor(c.texto, c.clave), c.valor) << c.texto << " " << c.clave.campo->clave;
    std::vector<std::string> titulos;
    for (auto& m : dicho.Mensajes) titulos.push_back(m.titulo);
    EXPECT_EQ(titulos, c.titulos) << c.texto << " " << c.clave.campo->clave;
  }
  // Nothing was cleared after the last row, so its warning is still in the list and the new one is
  // found with back(), not at index 0.
  TFunBas::ComprobarValor("5000,7", "Cota");
  // The same body as in the Cota row of CAMPOS, so a value over the maximum differs from a text
  // without a number by its title alone.
  EXPECT_EQ(dicho.Mensajes.back().texto,
            "La cota, debe estar entre -300 m y 4000 m, se toma un valor de: 0 m");
}

// What somebody types is one number, perhaps with its unit; what can be read in two ways is none.
TEST(Campos, LoTecleado) {
  // LeerCampo wants the whole text to make sense, unlike ComprobarValor: 12abc would not do, and
  // 1e3 is 1000 and not 1. Comma and point both mark decimals, so 1.300 is 1.3, and a text with
  // the two is refused. Variants of the unit's sign pass, as m² for m2. Another unit refuses the
  // text even when the number fits: 150 cm in Long, which takes 0 to 1000000 m, or 2500 W in
  // PotCale, which takes kW.
  struct {
    const char* texto;
    entrada::Clave clave;
    // Empty when the text is refused; the default is not put in its place. A value outside the
    // limits is refused too: 1e9 is over the 999 of NVentanas, and -3000000000 is under the -300
    // of Cota.
    std::optional<float> valor;
    // A refused text warns once and an accepted one is silent, but 3,5 in NVentanas is both read,
    // as 3, and warned about.
    int avisos;
  } casos[] = {
      {" 85,5 m2", "Area", 85.5f, 0}, {"1.300", "Area", 1.3f, 0},     {"1.234,5", "Area", {}, 1},
      {"1,5,3", "Area", {}, 1},       {"1 234", "Area", {}, 1},       {"", "Area", {}, 1},
      {"nan", "Area", {}, 1},         {"1e400", "Area", {}, 1},       {"00", "Area", 0.0f, 0},
      {"1e3", "Entero1", 1000.0f, 0}, {"1e9", "NVentanas", {}, 1},    {"3,5", "NVentanas", 3.0f, 1},
      {"-0,5", "Puente", -0.5f, 0},   {"-3000000000", "Cota", {}, 1}, {"1'5", "Area", {}, 1},
      {"2x3", "Area", {}, 1},         {"85 m²", "Area", 85.0f, 0},    {"150 cm", "Long", {}, 1},
      {"21°C", "TRefri", 21.0f, 0},   {"2500 W", "PotCale", {}, 1},
  };
  ServiciosPrueba dicho;
  for (auto& c : casos) {
    dicho.Mensajes.clear();
    // A refused text gives an empty result, not the 7 passed as the last argument. That value and
    // the label show up in the warning, as the calls after the loop check.
    EXPECT_EQ(TFunBas::LeerCampo(c.texto, c.clave, "Campo", "7"), c.valor) << c.texto;
    EXPECT_EQ(int(dicho.Mensajes.size()), c.avisos) << c.texto;
    // Admite is stricter than having a value: it says no to 3,5 in NVentanas, which LeerCampo
    // reads as 3. It runs after the count above, so a message of its own could not disturb that
    // check.
    EXPECT_EQ(TFunBas::Admite(c.texto, c.clave), c.avisos == 0) << c.texto;
  }
  // The last argument is printed as it was given, 0,20 with its final zero, in the place where
  // ComprobarValor puts the default of the field, here 1. The label goes between «» after the name
  // of the field.
  TFunBas::LeerCampo("x", "PerCalor_m", "Calor perdido", "0,20");
  // Here a space parts number and unit, while the PerCalor_m row of CAMPOS has 0W/m. The two
  // wordings are checked apart, so a change to one does not carry over to the other.
  EXPECT_EQ(dicho.Mensajes.back().texto, "La pérdida de calor por metro («Calor perdido»), debe estar entre "
                                         "0 W/m y 10 W/m, se toma un valor de: 0,20 W/m");
  TFunBas::LeerCampo("x", "Var", "AA", "0,7");
  // Var has no unit, and this wording then leaves no gap before the "y" or the comma, unlike its
  // row in CAMPOS.
  EXPECT_EQ(dicho.Mensajes.back().texto,
            "Esta variable («AA»), debe estar entre 0 y 1, se toma un valor de: 0,7");
}

// Both conversions give 0 for a text without a number, so the result alone cannot tell a zero from
// a failure. TextoAReal reports abc, but an empty text is a silent 0 even there.
TEST(Campos, TextosDeNumero) {
  ServiciosPrueba dicho;
  EXPECT_EQ(TFunBas::TextoAReal(""), 0);
  EXPECT_EQ(TFunBas::TextoAReal("00"), 0);
  EXPECT_EQ(TFunBas::TextoAReal("2,5"), 2.5f);
  EXPECT_EQ(TFunBas::TextoComaAReal(",5"), 0.5f);
  EXPECT_EQ(TFunBas::TextoComaAReal("abc"), 0);
  // Has to stand before the next call, which does add a message. It covers the five conversions
  // above at once, abc through TextoComaAReal included.
  EXPECT_TRUE(dicho.Mensajes.empty());
  EXPECT_EQ(TFunBas::TextoAReal("abc"), 0);
  EXPECT_EQ(dicho.Mensajes.size(), 1u);
}
} // namespace
