/*
 * Holds the limits, default and unit of each input field in one table, and the functions that
 * judge typed text by it. A caller names a field with a literal key, which Clave resolves to a row
 * of CAMPOS while compiling. That row then travels through the checks in place of the key, so no
 * lookup happens at run time. ComprobarValor replaces a refused text by the default, whereas
 * LeerCampo returns nothing and leaves the former text to its caller. Changing a row changes what
 * is accepted, the message and the value taken, all at once.
 */
#pragma once
// Every input field by its key: what it takes, and what stands for a value that it refuses. What the
// program proposes for a building lies within these limits.
#include <algorithm>
#include <optional>
#include <string>

namespace entrada {
// Serves two ends: what a field expects and what a typed text turned out to be. The table uses
// only ENTERO and REAL; LETRA is the verdict on a text that can't be read as a number. A whole
// number fits a REAL field without remark, while a REAL text in an ENTERO field loses its
// decimals.
enum Clase { ENTERO, REAL, LETRA };
// A finite number, so it can be stored and compared like other limits. A field counts as unlimited
// for the messages only when its minimum is exactly -INFINITO and its maximum exactly INFINITO, as
// with "Cualquiera" and "Valor". A greater number is still refused there.
inline constexpr float INFINITO = 1e12f; // files give back no greater one

// The rows of CAMPOS fill these members by position, so a new member or another order here means
// changing each row. The two numbers before the default are easy to swap: a minimum above the
// maximum would refuse everything.
struct Campo {
  // Has to be unique: the search stops at the first match, so a second row with the same key could
  // not be reached.
  const char* clave;
  // Opens the message, before ", debe estar entre ...", so it is worded as the start of a Spanish
  // sentence. Several keys may share one name; LeerCampo adds the caption to tell them apart.
  const char* nombre;
  // ENTERO doesn't refuse decimals: 120.7 for "Altitud" is taken as 120, with a message.
  Clase clase;
  // Both limits are themselves allowed. The default is returned without being tested against them,
  // so it has to lie between them. For "Latitud", from -90 to 90 with default 40, a typed 95 gives
  // 40 from ComprobarValor and nothing from LeerCampo.
  float minimo, maximo, defecto;
  // ComprobarValor joins it straight to the number, hence the leading blank in " m2". A unit of
  // one blank means none: LeerCampo trims it to nothing, and "5 m" typed for "NVentanas" is then
  // refused, as the text behind the number matches no unit.
  const char* unidad;
};

// clang-format off
inline constexpr Campo CAMPOS[] = {
    {"Cualquiera", "El valor", REAL, -INFINITO, INFINITO, 0, " "},
    {"RatioQS", "Ratio calor sensible ocupantes", REAL, 0, 40, 0, " W/m2"},
    {"RatioQL", "Ratio calor latente ocupantes", REAL, 0, 40, 0, " W/m2"},
    {"RatioVent", "Caudal ventilacion", ENTERO, -1, 1000000, 1000, " m3/h"},
    {"RatioQIlu", "Ratio iluminación", REAL, 0, 40, 0, " W/m2"},
    {"RatioQEqu", "Ratio equipos", REAL, 0, 40, 0, " W/m2"},
    {"Lux", "Lux", REAL, 1, 2000, 400, " Lux"},
    {"EVEIIMax", "VEIIMax", REAL, 0.5f, 10, 5, " VEIIMax"},
    {"Cota", "La cota", ENTERO, -300, 4000, 0, " m"},
    {"Altitud", "La altitud", ENTERO, 0, 3000, 0, " m"},
    {"Entero1", "El paso", ENTERO, 1, 4000, 1, " "},
    {"Area", "El area", REAL, 0, 900000, 0, " m2"},
    {"Latitud", "La latitud", REAL, -90, 90, 40, " º"},
    {"Long", "La longitud", REAL, 0, 1000000, 50, " m"},
    {"Medida", "La medida", REAL, 0, 1000, 1, " m"},
    {"N50", "n50", REAL, 0.1f, 100, 6, " h-1"},
    {"PotEscaparate", "La potencia", REAL, 0, 10000000, 0, " W"},
    {"Volumen", "El volumen", REAL, 0, 3000000, 0, " m3"},
    {"CoefU", "El coeficiente de transferencia de calor", REAL, 0, 10, 1, " W/m2K"},
    {"CoefUH", "El coeficiente de transferencia de calor", REAL, 0, 6, 5, " W/m2K"},
    {"Renov", "El nº de renovaciones", REAL, 0, 30, 0.5f, " Renov/h"},
    {"Resist", "La resistencia térmica", REAL, 0, 10, 1, " m2K/W"},
    {"FSCristal", "El factor solar del cristal", REAL, 0, 0.9f, 0.8f, " "},
    {"Var", "Esta variable", REAL, 0, 1, 1, " "},
    {"Sombra", "El porcentaje sombra", REAL, 0, 100, 0, " %"},
    {"PotPico", "La potencia pico", REAL, 0, 99999, 0, " kW"},
    {"FMarco", "La fracción de marco", REAL, 0, 100, 10, " %"},
    {"NVentanas", "El nº de ventanas", ENTERO, 0, 999, 0, " "},
    {"TCalef", "La temperatura de impulsion del sistema de calefacción", ENTERO, 1, 95, 80, " ºC"},
    {"Salto", "El salto de temperatura debe estar entre 1 y 20", ENTERO, 1, 20, 10, " ºC"},
    {"TACS", "La temperatura de impulsion del sistema de ACS", ENTERO, 45, 60, 50, " ºC"},
    {"TRefri", "La temperatura de impulsion del sistema de refrigeración", ENTERO, 1, 95, 7, " ºC"},
    {"SaltoP", "El salto de presiones", ENTERO, 0, 10000, 80, " Pa"},
    {"DP", "El salto de presiones", ENTERO, 0, 100, 6, " m.c.a"},
    {"DT", "El salto de temperaturas", REAL, 0, 100, 6, " ºC"},
    {"DPVent", "El salto de presiones", ENTERO, 0, 10000, 120, " Pa"},
    {"DPVent2", "El salto de presiones", ENTERO, 0, 500, 120, " Pa"},
    {"DWVent", "Consumo ventilador", ENTERO, 0, 500000, 120, " W"},
    {"Teminrec", "Temp.min acción by-pass", REAL, -30, 50, 15, " ºC"},
    {"Temaxrec", "Temp.max acción by-pass", REAL, -30, 50, 30, " ºC"},
    {"NEquiposVent", "Nº equipos ventilación", ENTERO, 1, 50, 30, " nº"},
    {"RendVent", "El rendimiento", REAL, 0.3f, 1, 0.6f, ""},
    {"VolumenAcu", "El volumen del acumulador", ENTERO, 1, 10000000, 100, " litros"},
    {"UA", "El valor del UA", REAL, 0, 200, 1, " W/K"},
    {"PotIlu", "El valor de la PotIlu/m2", REAL, 0, 26, 5, " W/m2"},
    {"EVEIIIlu", "El valor de la EVEIIIlu", REAL, 0, 11, 5, " "},
    {"Tbaja", "La temperatura mínima depósito", ENTERO, 45, 90, 45, " ºC"},
    {"Talta", "La temperatura máxima depósito", ENTERO, 46, 90, 60, " ºC"},
    {"PotACS", "La potencia térmica ACS", REAL, 0.01f, 99999, 24, " kW"},
    {"Rend1_2", "El rendimiento", REAL, 0.3f, 1.2f, 0.95f, " "},
    {"Rend8", "El rendimiento", REAL, 0.5f, 10, 3, " "},
    {"RendV", "El rendimiento", REAL, 0.5f, 1, 0.6f, " "},
    {"RendB", "El rendimiento", REAL, 0.3f, 1, 0.6f, " "},
    {"PotBCACS", "La potencia de la BCACS", REAL, 0.01f, 99999, 10, " kW"},
    {"ConBCACS", "La potencia consumida de la BCACS", REAL, 0.01f, 99999, 4, " kW"},
    {"PotCale", "La potencia de calefacción", REAL, 0.01f, 99999, 24, " kW"},
    {"RendCale", "El rendimiento de calefacción", REAL, 0.6f, 1.2f, 0.95f, " "},
    {"PotBCCale", "La potencia de BC calefacción", REAL, 0.01f, 99999, 10, " kW"},
    {"ConBCCale", "La potencia consumida de la BCCale", REAL, 0.01f, 99999, 4, " kW"},
    {"PotElecCale", "La potencia eléctrica calefacción", REAL, 0.01f, 99999, 2, " kW"},
    {"ConElecCale", "La potencia eléctrica consumida en calefacción", REAL, 0.01f, 99999, 2, " kW"},
    {"RendGeneral", "El rendimiento", REAL, 0.6f, 6, 1, " "},
    {"QTRef", "La potencia térmica total en refrigeración", REAL, 0.01f, 99999, 2, " kW"},
    {"QSRef", "La potencia térmica sensible en refrigeración", REAL, 0.01f, 99999, 2, " kW"},
    {"CSRef", "La potencia térmica consumida en refrigeración", REAL, 0.01f, 99999, 2, " kW"},
    {"QTCal", "La potencia térmica total en calefacción", REAL, 0, 99999, 2, " kW"},
    {"CTCal", "La potencia térmica total en calefacción", REAL, 0, 99999, 2, " kW"},
    {"Valor", "El valor", REAL, -INFINITO, INFINITO, 1, " "},
    {"DormitoriosDobles", "El nº de dormitorios dobles", ENTERO, 0, 1000000000, 1, " "},
    {"DormitoriosSimples", "El nº de dormitorios simples", ENTERO, 0, 1000000000, 1, " "},
    {"EstarComedor", "El nº de estar/Comedor", ENTERO, 0, 1000000000, 1, " "},
    {"CuartoBano", "El nº de cuartos de baño", ENTERO, 0, 1000000000, 1, " "},
    {"Cocina", "La superficie de la cocina", REAL, 0, 1000000000, 10, " m2"},
    {"NViviendas", "El nº de viviendas", ENTERO, 0, 1000000000, 1, " "},
    {"Puente", "La pérdida lineal del puente", REAL, -1, 2, 0.3f, " W/mK"},
    {"CoefVinfCaja", "La infiltración de la caja de persianas", REAL, 0, 5, 1, " m3/hm"},
    {"CoefUCaja", "El coef. de transferencia de calor de la caja de persianas", REAL, 0, 5, 2, " W/m2K"},
    {"Permeabilidad", "La permeabilidad de la ventana", ENTERO, 0, 5000, 27, " m3/hm2"},
    {"HE", "El coef. de convección-radiación exterior", REAL, 0, 9999, 10, " W/m2K"},
    {"HI", "El coef. de convección-radiación interior", REAL, 0, 9999, 10, " W/m2K"},
    {"Den", "La densidad", ENTERO, 1, 9999, 1000, " kg/m3"},
    {"CP", "El calor específico", ENTERO, 1, 9999, 1000, " J/kgK"},
    {"K", "La conductividad", REAL, 0.00001f, 9999, 1, " W/mK"},
    {"Resistcapa", "La resistencia térmica de la capa", REAL, 0.00001f, 9999, 1, " m2K/W"},
    {"Espesor", "El espesor", REAL, 0.00001f, 9999, 0.01f, " m"},
    {"EspesorTerreno", "El espesor", REAL, 0.00001f, 9999, 0.2f, " m"},
    {"ResisvT", "La resistencia al paso vapor", REAL, 0.00001f, 9999, 0.01f, " MNs/gm"},
    {"LongPer", "La longPer", REAL, 0.00001f, 9999, 0.2f, " m"},
    {"EspesorNuevo", "El espesor", REAL, 0.00001f, 1, 0.1f, " m"},
    {"CaudalV", "El caudal", ENTERO, 0, 10000000, 300, " m3/h"},
    {"CaudalAgua", "El caudal", ENTERO, 0, 10000000, 300, " l/h"},
    {"VEEI", "El VEEI", REAL, 0, 20, 6, " "},
    {"Forjado", "El espesor del forjado", REAL, 0.1f, 0.5f, 0.2f, " m"},
    {"AnchuraPilar", "La anchura del pilar", REAL, 0.1f, 0.5f, 0.3f, " m"},
    {"Consumo_agua_litros_dias", "El consumo de agua al día", ENTERO, 0, 10000000, 100, " l/dia"},
    {"Porcentaje_solar", "El porcentaje solar", REAL, 0, 100, 50, " %"},
    {"kWh_ano_Fotovoltaico", "La aportación fotovoltáica", ENTERO, 0, 10000000, 0, " kWh/ano"},
    {"EfiRecuperador", "La eficiencia del recuperador", ENTERO, 0, 100, 75, " %"},
    {"EfiRecuperadorEntal", "La eficiencia del recuperador", ENTERO, 0, 100, 25, " %"},
    {"ERelaMasa", "La relación masas de aire del recuperador", REAL, 0, 1, 1, " "},
    {"NEquipos", "El nº de equipos", ENTERO, 1, 1000000000, 1, " "},
    {"PerCalor_m", "La pérdida de calor por metro", REAL, 0, 10, 1, "W/m"},
    {"PerDeposito", "La pérdida de calor ", REAL, 0, 10000, 1, " W/K"},
    {"Perextint_m", "La pérdida de eficiencia por metro", REAL, 0, 10, 1, "%"},
    {"NEmisores", "El nº de emisores", ENTERO, 0, 1000000000, 1, " "},
    {"NCaptadores", "El nº de captadores", ENTERO, 0, 1000000, 0, " "},
    {"LD", "Relación altura/diámetro para el depósito (esbeltez)", REAL, 0.1f, 10, 1, " "},
    {"TextCamb", "La temp. exterior cambio Bomba Calor a Caldera", REAL, -30, 30, 7, " ºC"},
    {"TminFreeCooling", "La temperatura mínima FreeCooling", ENTERO, 10, 20, 14, " ºC"},
    {"M2Persona", "La superficie por persona", REAL, 0, 900000, 10, " m2"},
    {"CalorPersona", "El calor por persona", REAL, 0, 10000, 60, " W"},
    {"TminImp", "La temperatura mínima impulsion", ENTERO, 10, 20, 14, " ºC"},
    {"FRsi", "El factor de temperatura", REAL, -1, 2, 0.3f, " "},
    {"HoraPerfil", "El porcentaje", REAL, 0, 100000, 0, " %"}, // of the usual maximum, which may be passed
    {"HoraTemperatura", "La temperatura", REAL, -50, 100, 0, " ºC"},
    {"HoraCarga", "La carga", REAL, 0, 100000, 0, " W/m2"},
    {"Coeficiente", "El coeficiente", REAL, -1e9f, 1e9f, 0, " "}, // beyond, the curve would run to infinity
    {"MaterialEspesor", "El espesor", REAL, 0.0001f, 1e9f, 0.1f, " m"},
    {"MaterialK", "La conductividad", REAL, 0.001f, 1e9f, 1, " W/mK"},
    {"MaterialDen", "La densidad", REAL, 0.1f, 1e9f, 1000, " kg/m3"},
    {"MaterialCP", "El calor específico", REAL, 1, 1e9f, 1000, " J/kgK"},
    {"MaterialVapor", "La resistencia al vapor", REAL, 0, 1e9f, 1, " "},
    {"MaterialR", "La resistencia térmica", REAL, 0.001f, 1e9f, 1, " m2K/W"},
    {"HRmin", "La humdedad mínima del local", ENTERO, 10, 50, 30, " %"},
};
// clang-format on

// Looked up when the program is compiled, where no key may be misspelt.
struct Clave {
  // Not explicit, so a plain literal can be passed where a Clave is expected. Being consteval, it
  // takes constants only: a key put together at run time doesn't compile, and code that chooses
  // between fields has to choose between finished Clave values.
  consteval Clave(const char* clave)
      : campo(std::ranges::find(CAMPOS, std::string_view(clave), &Campo::clave)) {
    // Reaching a throw during constant evaluation is a compile error, so a misspelt key stops the
    // build. It follows that campo points at a real row, and the checks dereference it without a
    // test.
    if (campo == std::end(CAMPOS)) throw "no such key";
  }
  // Compares the pointers, thus whether both mean the same row. "HE" and "HI" differ although
  // their limits, default and unit are equal.
  bool operator==(const Clave&) const = default;
  const Campo* campo;
};
} // namespace entrada

namespace TFunBas {
// Checks a field by its key, tells what is wrong and returns the value to take.
float ComprobarValor(const std::string& texto, entrada::Clave clave);
// The same for a field that somebody sees: told with its caption and unit (null: the key's). Nothing:
// refused, its former text stays.
std::optional<float> LeerCampo(const std::string& texto, entrada::Clave clave, const std::string& rotulo,
                               const std::string& anterior, const char* unidad = nullptr);
// Stricter than whether a value would be taken: "12.5" for "Altitud" gives false, since cutting it
// to 12 calls for a message. It knows only the key's own unit, so a field shown with another unit
// can't be tested here with that unit typed.
bool Admite(const std::string& texto, entrada::Clave clave); // whether it would say nothing
// "0" and "00" are silent as well. Any other unreadable text is told to the user and gives 0, the
// default of that key.
float TextoAReal(const std::string& texto);                  // key "Cualquiera", but silent on an empty text
// Takes no key, so no limits or default apply and the caller has to check the range itself.
float TextoComaAReal(const std::string& texto);              // always silent
std::string ComaAPunto(const std::string& texto);
} // namespace TFunBas
