// Columns that the installations add to the hour's element of the detail file. Other windows look them up by
// name: the number of the system, then a code.
#include "calculo/instalaciones/detalle_horario.h"
#include "Edificio/clases_generador.h"
#include "Edificio/DatosGenerales.h"
#include "Edificio/Instalaciones.h"
#include "plataforma/numero.h"
#include <algorithm>
#include <string_view>

namespace {
struct Codigo {
  std::string_view clave, codigo;
  bool numerado = true;
};

void Escribir(const EquipoHora& e, const Codigo& c, float valor, int decimales = 4) {
  std::string nombre = c.numerado ? std::to_string(e.sistema + 1) : std::string();
  nombre += c.codigo;
  XMLNode(e.item).AnadirAtributo(nombre, FormatearCincoCifras(valor, decimales));
}

template <std::size_t N>
void EscribirClave(const EquipoHora& e, const Codigo (&tabla)[N], std::string_view clave, float valor,
                   int decimales = 4) {
  if (!e.item) return;
  for (const Codigo& c : tabla)
    if (c.clave == clave) return Escribir(e, c, valor, decimales);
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

void EscribirRendimientoXML(const EquipoHora& e, const std::string& servicio, float energiaUtil,
                            float energiaUtilTotal, float consumo, std::string_view generador) {
  if (!e.item) return;
  const std::string_view sufijo = Sufijo(e.instalacion.Seleccion, generador);
  if (sufijo.empty()) return;
  const bool frio = servicio == "REF"; // its efficiency counts the latent part too
  const auto escribir = [&](std::string_view magnitud, float valor) {
    std::string codigo(magnitud);
    codigo += servicio;
    codigo += sufijo;
    Escribir(e, {"", codigo}, valor);
  };
  escribir("Q", energiaUtil);
  escribir("C", consumo);
  escribir("Rend", consumo == 0 ? 0 : (frio ? energiaUtilTotal : energiaUtil) / consumo);
  if (frio) escribir("QT", energiaUtilTotal);
}

void EscribirBombaXML(const EquipoHora& e, std::string_view circuito, float energia) {
  static constexpr Codigo BOMBAS[] = {
      {"CaudalRET", "WRET"},           {"CaudalSBZ", "WSBZ"},         {"CaudalGEN1", "WGEN1"},
      {"CaudalGEN2", "WGEN2"},         {"CaudalDEP", "WDEP"},         {"CaudalINT", "WINT"},
      {"CaudalDEPST", "WDEPS", false}, {"CaudalCAPST", "WCS", false}, {"CaudalRECST", "WRECS", false},
      {"CaudalSBZC", "WSBZC"},         {"CaudalGEN1C", "WGEN1C"},     {"CaudalGEN2C", "WGEN2C"},
      {"CaudalSBZR", "WSBZR"},         {"CaudalGEN1R", "WGEN1R"},     {"CaudalGEN2R", "WGEN2R"}};
  EscribirClave(e, BOMBAS, circuito, energia);
}

void EscribirPerdidasXML(const EquipoHora& e, std::string_view perdida, float energia) {
  static constexpr Codigo PERDIDAS[] = {{"perdidaTubRet", "PRET"},
                                        {"perdidaDepACS", "PDACS"},
                                        {"perdidaTubCap", "PTCS", false},
                                        {"perdidaDepSolar", "PDS", false}};
  EscribirClave(e, PERDIDAS, perdida, energia);
}

void EscribirCaptadoresXML(const EquipoHora& e, float energia) {
  if (e.item) Escribir(e, {"", "EASC", false}, energia);
}

void EscribirConsumoACSXML(const EquipoHora& e, std::string_view clave, float valor) {
  static constexpr Codigo CONSUMOS[] = {{"60", "CW60", false}, {"T", "CWT", false}, {"Temp", "TWC", false}};
  EscribirClave(e, CONSUMOS, clave, valor, 0);
}

void EscribirVentiladoresXML(const EquipoHora& e, std::string_view clave, float energia) {
  static constexpr Codigo VENTILADORES[] = {
      {"Emisores", "WVEMI"}, {"EmisoresC", "WVEMIC"}, {"EmisoresR", "WVEMIR"}};
  EscribirClave(e, VENTILADORES, clave, energia);
}

void EscribirTemperaturasDepositoXML(const EquipoHora& e, const std::array<float, 5>& TD) {
  if (!e.item) return;
  constexpr std::string_view NODOS[] = {"TD1_", "TD2_", "TD3_", "TD4_", "TD5_"};
  for (int i = 0; i < 5; ++i) Escribir(e, {"", NODOS[i]}, TD[i], 2);
}

void CalcularEnergiaBombasACS(const EquipoHora& e, std::string_view circuito, float potenciaAcumulada,
                              const DatosGenerales& general) {
  const bool solar = circuito.ends_with("ST"), vivienda = general.Tipologia_edificio == 2;
  double energia = potenciaAcumulada / 60.0; // Wh
  if (vivienda && (solar || e.instalacion.TipoInstalacionesG == TIPOL_CENTRALIZADA))
    energia /= std::max(int(general.NVBloqueF), 1);
  else if (!solar && !vivienda)
    energia *= e.instalacion.NEquipos;
  EscribirBombaXML(e, circuito, float(energia));
}
