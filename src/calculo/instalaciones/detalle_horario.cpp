// Columns that the installations add to the hour's element of the detail file. Other windows look them up by
// name: the number of the system, then a code.
#include "calculo/instalaciones/detalle_horario.h"
#include "calculo/calculo.h"
#include "Edificio/clases_generador.h"
#include "plataforma/numero.h"
#include "plataforma/xml.h"
#include <algorithm>
#include <string_view>

namespace {
struct Codigo {
  std::string_view clave, codigo;
  bool numerado = true;
};

void Escribir(XMLNode& item, int sistema, std::string_view codigo, float valor, int decimales = 4) {
  std::string nombre = sistema >= 0 ? std::to_string(sistema + 1) : std::string();
  nombre += codigo;
  item.AnadirAtributo(nombre, FormatearCincoCifras(valor, decimales));
}

template <std::size_t N>
void EscribirClave(const Codigo (&tabla)[N], std::string_view clave, float valor, XMLNode& item, int sistema,
                   int decimales = 4) {
  if (!item) return;
  for (const Codigo& c : tabla)
    if (c.clave == clave) return Escribir(item, c.numerado ? sistema : -1, c.codigo, valor, decimales);
}

// End of the columns: some kinds have two generators.
std::string_view Sufijo(std::string_view tipo, std::string_view generador) {
  if (tipo == GEN_BC && generador == "RA") return "_RA";
  if (tipo == GEN_HIBRIDO) return generador == "BC" ? "_BC" : generador == "CA" ? "_CA" : "";
  if ((tipo == GEN_BC || tipo == GEN_ENFRIADORA) && !generador.empty()) return "";
  const ClaseGenerador* clase = BuscarClase(tipo);
  return clase ? clase->columna : "";
}
} // namespace

void EscribirRendimientoXML(const std::string& CodigoServicio, const std::string& TipoEquipo,
                            float EnergiaUtil, float EnergiaUtilTotal, float Consumo, XMLNode ItemHora,
                            int IndiceSistema, const std::string& Generador) {
  if (!ItemHora) return;
  const std::string_view sufijo = Sufijo(TipoEquipo, Generador);
  if (sufijo.empty()) return;
  const bool frio = CodigoServicio == "REF"; // its efficiency counts the latent part too
  const auto escribir = [&](std::string_view magnitud, float valor) {
    std::string codigo(magnitud);
    codigo += CodigoServicio;
    codigo += sufijo;
    Escribir(ItemHora, IndiceSistema, codigo, valor);
  };
  escribir("Q", EnergiaUtil);
  escribir("C", Consumo);
  escribir("Rend", Consumo == 0 ? 0 : (frio ? EnergiaUtilTotal : EnergiaUtil) / Consumo);
  if (frio) escribir("QT", EnergiaUtilTotal);
}

void EscribirBombaXML(const std::string& Circuito, float Energia, XMLNode ItemHora, int IndiceSistema) {
  static constexpr Codigo BOMBAS[] = {
      {"CaudalRET", "WRET"},           {"CaudalSBZ", "WSBZ"},         {"CaudalGEN1", "WGEN1"},
      {"CaudalGEN2", "WGEN2"},         {"CaudalDEP", "WDEP"},         {"CaudalINT", "WINT"},
      {"CaudalDEPST", "WDEPS", false}, {"CaudalCAPST", "WCS", false}, {"CaudalRECST", "WRECS", false},
      {"CaudalSBZC", "WSBZC"},         {"CaudalGEN1C", "WGEN1C"},     {"CaudalGEN2C", "WGEN2C"},
      {"CaudalSBZR", "WSBZR"},         {"CaudalGEN1R", "WGEN1R"},     {"CaudalGEN2R", "WGEN2R"}};
  EscribirClave(BOMBAS, Circuito, Energia, ItemHora, IndiceSistema);
}

void EscribirPerdidasXML(const std::string& Perdida, float Energia, XMLNode ItemHora, int IndiceSistema) {
  static constexpr Codigo PERDIDAS[] = {{"perdidaTubRet", "PRET"},
                                        {"perdidaDepACS", "PDACS"},
                                        {"perdidaTubCap", "PTCS", false},
                                        {"perdidaDepSolar", "PDS", false}};
  EscribirClave(PERDIDAS, Perdida, Energia, ItemHora, IndiceSistema);
}

void EscribirCaptadoresXML(const std::string& Clave, float Energia, XMLNode ItemHora, int) {
  static constexpr Codigo CAPTADORES[] = {{"EnergiaCaptadores", "EASC", false}};
  EscribirClave(CAPTADORES, Clave, Energia, ItemHora, 0);
}

void EscribirConsumoACSXML(const std::string& Clave, float Valor, XMLNode ItemHora, int) {
  static constexpr Codigo CONSUMOS[] = {{"60", "CW60", false}, {"T", "CWT", false}, {"Temp", "TWC", false}};
  EscribirClave(CONSUMOS, Clave, Valor, ItemHora, 0, 0);
}

void EscribirVentiladoresXML(const std::string& Clave, float Energia, XMLNode ItemHora, int IndiceSistema) {
  static constexpr Codigo VENTILADORES[] = {
      {"Emisores", "WVEMI"}, {"EmisoresC", "WVEMIC"}, {"EmisoresR", "WVEMIR"}};
  EscribirClave(VENTILADORES, Clave, Energia, ItemHora, IndiceSistema);
}

void EscribirTemperaturasDepositoXML(float TD1, float TD2, float TD3, float TD4, float TD5, XMLNode ItemHora,
                                     int IndiceSistema) {
  if (!ItemHora) return;
  constexpr std::string_view NODOS[] = {"TD1_", "TD2_", "TD3_", "TD4_", "TD5_"};
  const float temperaturas[] = {TD1, TD2, TD3, TD4, TD5};
  for (int i = 0; i < 5; ++i) Escribir(ItemHora, IndiceSistema, NODOS[i], temperaturas[i], 2);
}

void CalcularEnergiaBombasACS(const std::string& Circuito, float PotenciaAcumulada, int Tipologia,
                              int NEquipos, const std::string& TipoInstalaciones, int NViviendasBloque,
                              XMLNode ItemHora, int IndiceSistema) {
  const bool solar = Circuito.ends_with("ST");
  const bool porVivienda = Tipologia == 2 && (solar || TipoInstalaciones == TIPOL_CENTRALIZADA);
  double energia = PotenciaAcumulada / 60.0; // Wh
  if (porVivienda)
    energia /= std::max(NViviendasBloque, 1);
  else if (!solar && Tipologia != 2)
    energia *= NEquipos;
  EscribirBombaXML(Circuito, float(energia), ItemHora, IndiceSistema);
}
