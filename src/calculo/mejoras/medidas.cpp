/*
 * Holds the catalogue of improvement measures: the texts of each, and the parameters or the
 * notional generator it brings to the calculation. Montar joins the simple demand measures, the
 * combinations of insulation with windows and the equipment into one list, which MedidasMejora
 * builds at first use and the searches go through. The number of a measure is its key and also its
 * place in the columns of the study, so it must be unique and must not change while studies use
 * it. The order of the list plays no part in the search.
 */
#include "calculo/mejoras/medidas.h"
#include "Edificio/EstudioModificaciones.h"
#include "Edificio/textos.h"
#include <algorithm>

namespace {
using E = ServicioEnergia;

// Pointers to members, so that the tables can name a parameter without having a calculation at
// hand. The analysis writes the value of each setting through them, and uses the same pointers to
// clear them between runs.
constexpr auto CUBIERTAS = &BaseCalculo::MejoraRCubiertas, MUROS = &BaseCalculo::MejoraRMuros,
               SUELOS = &BaseCalculo::MejoraRSuelos, PUENTES = &BaseCalculo::MejoraPuentesTermicos,
               VIDRIO = &BaseCalculo::MejoraUVidrio, MARCO = &BaseCalculo::MejoraUMarco,
               FS = &BaseCalculo::MejoraFSVidrio, FS_VERANO = &BaseCalculo::MejoraFSVerano,
               AIRE = &BaseCalculo::MejoraPermeabilidad, FV = &BaseCalculo::MejoraPotenciaFV,
               RECUPERADOR = &BaseCalculo::MejoraEficienciaRecuperador;

// Texts shared by several rows. They are not tied to the values beside them, so a change in one of
// these texts needs the same change in the settings of the rows that use it.
constexpr const char *DEMANDA = "Demanda", *EQUIPOS = "Equipos", *PCI = "Rendimiento estacional (sobre PCI)",
                     *SCOP = "SCOP estacional", *MM20 = "+20mm aislamiento", *MM40 = "+40mm aislamiento",
                     *MM60 = "+60mm aislamiento", *CMS = "Cubiertas+Muros+Suelos", *PT = "Puentes térmicos",
                     *VENTANA1 = "2,5 W/m2K  (doble b.emisivo)\n2,2 W/m2K (Madera)",
                     *VENTANA2 = "1,8 W/m2K (d.bajo emisivo <0,03)\n1,8 W/m2K (PVC 3 cámaras)";

// The headings that the rows of a table share. The simple measures leave out the fourth text, the
// note, which Montar fills for the combinations.
constexpr BloqueMedidas AISLAMIENTO{DEMANDA, "Aislamiento", "(λ=0,04W/m2K)"},
    TERMICOS{DEMANDA, "Aislamiento"}, VENTANAS{DEMANDA, "Huecos", "Vidrio\nMarco"}, HUECOS{DEMANDA, "Huecos"},
    CALDERA{EQUIPOS, "Calefacción", PCI}, BOMBA{EQUIPOS, "Calefacción", SCOP},
    FRIO{EQUIPOS, "Refrigeración", "SEER estacional"}, CALDERA_ACS{EQUIPOS, "ACS", PCI},
    SOLAR{EQUIPOS, "ACS", "Añaden captadores solares para abastecer"}, BOMBA_ACS{EQUIPOS, "ACS", SCOP},
    SOL{EQUIPOS, "Aporte Fotovoltaico extra ", "KwPico"},
    AIRE_VIVIENDA{EQUIPOS, "Recuperador de calor sensible (por vivienda) ", "Eficiencia térmica"};

// Of the combined measures.
constexpr const char *HASTA_MARCO = "Puentes térmicos. Huecos aislamiento hasta el marco  +   ",
                     *CONTINUO = "Puentes térmicos. Aislamiento contínuo en fachada  +   ",
                     *NOTA_MARCO = "** P.T. aislamiento hasta el marco",
                     *NOTA_CONTINUO = "* P.T. aislamiento contínuo";

// The thickness here is only text; the calculation gets the added resistance from the settings of
// the row. Both must agree: 2 cm at 0,04 W/mK are 0.02 / 0.04 = 0.5 m2K/W, 4 cm are 1.0 and 6 cm
// are 1.5.
std::string Aislar(const char* cm, const char* donde) {
  return std::string("Añadir ") + cm + " cm de aislamiento conductividad 0,04 W/mK a " + donde;
}

// clang-format off
const MedidaMejora DE_DEMANDA[] = {
  {AISLAMIENTO,  3, "Cubiertas", MM20, Aislar("2", "las cubiertas"), {{CUBIERTAS, 0.5f}}},
  {AISLAMIENTO,  5, "Cubiertas", MM40, Aislar("4", "las cubiertas"), {{CUBIERTAS, 1.0f}}},
  {AISLAMIENTO,  6, "Cubiertas", MM60, Aislar("6", "las cubiertas"), {{CUBIERTAS, 1.5f}}},
  {AISLAMIENTO,  9, "Muros", MM20, Aislar("2", "los muros"), {{MUROS, 0.5f}}},
  {AISLAMIENTO, 11, "Muros", MM40, Aislar("4", "los muros"), {{MUROS, 1.0f}}},
  {AISLAMIENTO, 12, "Muros", MM60, Aislar("6", "los muros"), {{MUROS, 1.5f}}},
  {AISLAMIENTO, 15, "Suelos", MM20, Aislar("2", "los suelos"), {{SUELOS, 0.5f}}},
  {AISLAMIENTO, 17, "Suelos", MM40, Aislar("4", "los suelos"), {{SUELOS, 1.0f}}},
  {AISLAMIENTO, 18, "Suelos", MM60, Aislar("6", "los suelos"), {{SUELOS, 1.5f}}},
  {AISLAMIENTO, 21, CMS, MM20, Aislar("2", "las cubiertas, muros y suelos"), {{CUBIERTAS, 0.5f}, {MUROS, 0.5f}, {SUELOS, 0.5f}}},
  {AISLAMIENTO, 23, CMS, MM40, Aislar("4", "las cubiertas, muros y suelos"), {{CUBIERTAS, 1.0f}, {MUROS, 1.0f}, {SUELOS, 1.0f}}},
  {AISLAMIENTO, 24, CMS, MM60, Aislar("6", "las cubiertas, muros y suelos"), {{CUBIERTAS, 1.5f}, {MUROS, 1.5f}, {SUELOS, 1.5f}}},
  {TERMICOS, 26, PT, "Aislamiento contínuo", "Puentes térmicos. Aislamiento contínuo en fachada", {{PUENTES, 1}}},
  {TERMICOS, 27, PT, "Pilares aislados", "Puentes térmicos. Pilares aislados", {{PUENTES, 3}}},
  {TERMICOS, 29, PT, "Pilares aisl+aisl hasta el marco", "Puentes térmicos. Pilares aislados y huecos con aislamiento hasta el marco", {{PUENTES, 2}}},
  {VENTANAS, 31, "U Vidrio", VENTANA1, "Vidrio doble bajo emisivo U=2,5 W/m2K", {{VIDRIO, 2.5f}}},
  {VENTANAS, 32, "U Vidrio", VENTANA2, "Vidrio doble bajo emisivo < 0,03  U=1,8 W/m2K", {{VIDRIO, 1.8f}}},
  {VENTANAS, 34, "U Marco", VENTANA1, "Marco madera U=2,2 W/m2K", {{MARCO, 2.2f}}},
  {VENTANAS, 35, "U Marco", VENTANA2, "Marco PVC 3 cámaras U=1,8 W/m2K", {{MARCO, 1.8f}}},
  {VENTANAS, 37, "U Vidrio + U Marco", VENTANA1, "Vidrio doble bajo emisivo U=2,5 W/m2K y Marco madera U=2,2 W/m2K", {{VIDRIO, 2.5f}, {MARCO, 2.2f}}},
  {VENTANAS, 38, "U Vidrio + U Marco", VENTANA2, "Vidrio doble bajo emisivo < 0,03  U=1,8 W/m2K y Marco PVC 3 cámaras U=1,8 W/m2K", {{VIDRIO, 1.8f}, {MARCO, 1.8f}}},
  {HUECOS, 40, "FS Vidrio", "0,5", "Factor solar vidrio 0,5", {{FS, 0.5f}}},
  {HUECOS, 41, "FS Vidrio", "0,25", "Factor solar vidrio 0,25", {{FS, 0.25f}}},
  {HUECOS, 43, "FS Modificado sólo Verano", "0,5", "Factor solar modificado sólo verano vidrio (toldos o similares) 0,5", {{FS_VERANO, 0.5f}}},
  {HUECOS, 44, "FS Modificado sólo Verano", "0,25", "Factor solar modificado sólo verano vidrio (toldos o similares) 0,25", {{FS_VERANO, 0.25f}}},
  {HUECOS, 46, "Permeabilidad ", "9 (m3/hm2 100Pa)", "Permebilidad huecos 9 (m3/hm2 100Pa)", {{AIRE, 9}}},
  {HUECOS, 47, "Permeabilidad ", "3 (m3/hm2 100Pa)", "Permebilidad huecos 3 (m3/hm2 100Pa)", {{AIRE, 3}}},
};

// Rows with a generator leave the settings empty and give service, fuel and performance, with 75%
// written as 0.75. The solar rows put their share in percent in the place of the fuel, which the
// analysis tells apart by reading it as a number. The photovoltaic and recovery rows have settings
// and no generator, so the calculation itself works out their effect.
const MedidaMejora DE_EQUIPOS[] = {
  {CALDERA, 167, "Caldera Biomasa_Pellet", "75%", "Instalación Calefacción. Caldera rendimiento estacional 75%. Biomasa.", {}, {E::Calefaccion, COMB_BIO_PELLET, 0.75f}},
  {CALDERA, 176, "Caldera Biomasa_Pellet", "85%", "Instalación Calefacción. Caldera rendimiento estacional 85%. Biomasa.", {}, {E::Calefaccion, COMB_BIO_PELLET, 0.85f}},
  {BOMBA, 178, "Bomba calor Electricidad", "3", "Instalación Calefacción bomba calor. COP estacional 3. Combustible:Electricidad.", {}, {E::Calefaccion, COMB_ELECTRICIDAD, 3}},
  {BOMBA, 179, "Bomba calor Electricidad", "3,5", "Instalación Calefacción bomba calor. COP estacional 3,5. Combustible:Electricidad.", {}, {E::Calefaccion, COMB_ELECTRICIDAD, 3.5f}},
  // 0.7 of the seasonal ratio, as for the default equipment.
  {FRIO, 183, "Equipo frío Electricidad", "4", "Instalación Refrigeración. EER estacional 4. Combustible:Electricidad.", {}, {E::Refrigeracion, COMB_ELECTRICIDAD, 2.8f}},
  {FRIO, 184, "Equipo frío Electricidad", "4,5", "Instalación Refrigeración. EER estacional 4,5. Combustible:Electricidad.", {}, {E::Refrigeracion, COMB_ELECTRICIDAD, 3.15f}},
  {CALDERA_ACS, 198, "Caldera Biomasa_Pellet", "75%", "Instalación ACS. Caldera rendimiento estacional 75%. Combustible:Biomasa.", {}, {E::ACS, COMB_BIO_PELLET, 0.75f}},
  {CALDERA_ACS, 193, "Caldera Biomasa_Pellet", "85%", "Instalación ACS. Caldera rendimiento estacional 85%. Combustible:Biomasa.", {}, {E::ACS, COMB_BIO_PELLET, 0.85f}},
  {SOLAR, 192, "de la demanda de ACS", "60%", "Instalación ACS. Aporte solar térmico 60%.", {}, {E::ACS, "60", 1.05f}},
  {SOLAR, 194, "de la demanda de ACS", "70%", "Instalación ACS. Aporte solar térmico 70%.", {}, {E::ACS, "70", 1}},
  {BOMBA_ACS, 195, "Bomba calor aire-agua Electricidad", "3", "Instalación ACS. Bomba de calor aire-agua. COP estacional 3. Combustible:Electricidad.", {}, {E::ACS, COMB_ELECTRICIDAD, 3}},
  {BOMBA_ACS, 196, "Bomba calor aire-agua Electricidad", "3,5", "Instalación ACS. Bomba de calor aire-agua. COP estacional 3,5. Combustible:Electricidad.", {}, {E::ACS, COMB_ELECTRICIDAD, 3.5f}},
  {SOL, 166, "", "+1kW", "Instalación Fotovoltáica extra de 1 kW pico", {{FV, 1}}},
  {SOL, 170, "", "+3 kW", "Instalación Fotovoltáica extra de 3 kW pico", {{FV, 3}}},
  {SOL, 165, "", "+5 kW", "Instalación Fotovoltáica extra de 5 kW pico", {{FV, 5}}},
  {SOL, 169, "", "+ 10kW", "Instalación Fotovoltáica extra de 10 kW pico", {{FV, 10}}},
  {AIRE_VIVIENDA, 48, "Con consumo eléctrico", "75%", "Recuperador Efi.térmica=75%", {{RECUPERADOR, 75}}},
  {AIRE_VIVIENDA, 49, "Con consumo eléctrico", "84%", "Recuperador Efi.térmica=84%", {{RECUPERADOR, 84}}},
  {AIRE_VIVIENDA, 50, "Con consumo eléctrico", "93%", "Recuperador Efi.térmica=93%", {{RECUPERADOR, 93}}},
};

// Rows that combine insulation with new windows; the first cell takes the number, the second the next one.
const struct {
  // Row 61 makes measures 61 and 62, and the next row starts at 64. A new row needs two numbers
  // that no other table uses.
  int numero;
  // puentes is empty or ends with its own plus sign, because the text of the windows follows
  // directly. nota explains the asterisks at the end of fila and is empty for rows without them.
  const char *fila, *cm, *donde, *puentes, *nota;
  // Only the insulation and, where the row names them, the thermal bridges. Montar adds those of
  // the windows.
  std::vector<AjusteMedida> ajustes;
} COMBINADAS[] = {
  {61, "Muros +20mm aislamiento", "2", "los muros", "", "", {{MUROS, 0.5f}}},
  {64, "Muros +40mm aislamiento", "4", "los muros", "", "", {{MUROS, 1.0f}}},
  {67, "Muros +60mm aislamiento", "6", "los muros", "", "", {{MUROS, 1.5f}}},
  {70, "Cub-Muros +20mm aislamiento", "2", "los muros y cubiertas", "", "", {{MUROS, 0.5f}, {CUBIERTAS, 0.5f}}},
  {73, "Cub-Muros +40mm aislamiento", "4", "los muros y cubiertas", "", "", {{MUROS, 1.0f}, {CUBIERTAS, 1.0f}}},
  {76, "Cub-Muros +60mm aislamiento", "6", "los muros y cubiertas", "", "", {{MUROS, 1.5f}, {CUBIERTAS, 1.5f}}},
  {79, "Cub-Muros +20mm aislamiento**", "2", "los muros y cubiertas", HASTA_MARCO, NOTA_MARCO, {{MUROS, 0.5f}, {CUBIERTAS, 0.5f}, {PUENTES, 4}}},
  {82, "Cub-Muros +40mm aislamiento**", "4", "los muros y cubiertas", HASTA_MARCO, NOTA_MARCO, {{MUROS, 1.0f}, {CUBIERTAS, 1.0f}, {PUENTES, 4}}},
  {85, "Cub-Muros +60mm aislamiento**", "6", "los muros y cubiertas", HASTA_MARCO, NOTA_MARCO, {{MUROS, 1.5f}, {CUBIERTAS, 1.5f}, {PUENTES, 4}}},
  {88, "Cub-Muros +20mm aislamiento*", "2", "los muros y cubiertas", CONTINUO, NOTA_CONTINUO, {{MUROS, 0.5f}, {CUBIERTAS, 0.5f}, {PUENTES, 1}}},
  {91, "Cub-Muros +40mm aislamiento*", "4", "los muros y cubiertas", CONTINUO, NOTA_CONTINUO, {{MUROS, 1.0f}, {CUBIERTAS, 1.0f}, {PUENTES, 1}}},
  {94, "Cub-Muros +60mm aislamiento*", "6", "los muros y cubiertas", CONTINUO, NOTA_CONTINUO, {{MUROS, 1.5f}, {CUBIERTAS, 1.5f}, {PUENTES, 1}}},
};
// clang-format on

const struct {
  // The three lines of columna follow the order glass, frame, permeability, which is also that of
  // the heading given to the combined block.
  const char *columna, *texto;
  // These touch glass, frame and air, none of which a combined row sets, so joining the two lists
  // does not make one value replace another.
  std::vector<AjusteMedida> ajustes;
} PAQUETES[] = {{"2,5 W/m2K  (doble b.emisivo)\n2,2 W/m2K (Madera)\n9 (m3/hm2 100Pa)",
                 "Vidrio doble bajo emisivo U=2,5 W/m2K y Marco madera U=2,2 W/m2K  +   "
                 "Permebilidad huecos 9 (m3/hm2 100Pa)",
                 {{VIDRIO, 2.5f}, {MARCO, 2.2f}, {AIRE, 9}}},
                {"1,8 W/m2K (d.bajo emisivo <0,03)\n1,8 W/m2K (PVC 3 cám.)\n3 (m3/hm2 100Pa)",
                 "Vidrio doble bajo emisivo < 0,03  U=1,8 W/m2K y Marco PVC 3 cámaras U=1,8 W/m2K  +   "
                 "Permebilidad huecos 3 (m3/hm2 100Pa)",
                 {{VIDRIO, 1.8f}, {MARCO, 1.8f}, {AIRE, 3}}}};

// Each of the 12 combined rows is crossed with the 2 packages, which gives 24 measures between the
// 27 simple ones of demand and the 19 of equipment, 70 in all.
std::vector<MedidaMejora> Montar() {
  std::vector<MedidaMejora> todas(std::begin(DE_DEMANDA), std::end(DE_DEMANDA));
  for (const auto& c : COMBINADAS)
    for (const auto& p : PAQUETES) {
      // Made anew for each measure because the note depends on the row.
      const BloqueMedidas bloque{"Combinaciones demanda", "Medidas combinadas en demanda",
                                 "Vidrio\nMarco\nPermeabilidad", c.nota};
      // The first package keeps the number of the row and one after it gets the next, so PAQUETES
      // must stay at two entries: a third would repeat a number. For row 79 the text runs from the
      // 2 cm of insulation through the thermal bridges to the windows, each part joined by a plus
      // sign.
      todas.push_back({bloque, c.numero + (&p == PAQUETES ? 0 : 1), c.fila, p.columna,
                       Aislar(c.cm, c.donde) + "  +   " + c.puentes + p.texto, c.ajustes});
      // The entry starts with the settings of the row, and those of the package go behind. Row 70
      // with the first package thus ends with five: walls, roofs, glass, frame and air.
      todas.back().ajustes.insert(todas.back().ajustes.end(), p.ajustes.begin(), p.ajustes.end());
    }
  todas.insert(todas.end(), std::begin(DE_EQUIPOS), std::end(DE_EQUIPOS));
  return todas;
}
} // namespace

const std::vector<MedidaMejora>& MedidasMejora() {
  // Built once, at the first call, and constant from then on, so references and pointers to its
  // measures hold until the program ends. The tables above are themselves filled at start-up, so a
  // global object of another source must not call this from its initialiser: they might still be
  // empty.
  static const std::vector<MedidaMejora> todas = Montar();
  return todas;
}

bool MedidaMejora::MejoraRecuperador() const {
  // Recognises the measure by the parameter it sets, not by its number or text, so a new recovery
  // row is found without a change here. Today it holds for 48, 49 and 50.
  return std::ranges::count(ajustes, RECUPERADOR, &AjusteMedida::parametro) > 0;
}

// Gives null for a number without measure, such as the 1 and 286 that the analysis uses for the
// runs without any. Callers must check it. The pointer belongs to the catalogue and must not be
// deleted.
const MedidaMejora* BuscarMedida(int numero) {
  for (const MedidaMejora& m : MedidasMejora())
    if (m.numero == numero) return &m;
  return nullptr;
}

// An unknown number gives an empty text instead of an error.
std::string DescripcionMedidaMejora(int medida) {
  const MedidaMejora* m = BuscarMedida(medida);
  return m ? m->texto : "";
}

// The index in the study is the number of the measure, so the list comes in ascending order. Only
// a mark of exactly 1 counts as chosen, and the numbers are not checked against the catalogue
// here: the analysis skips those without measure.
std::vector<int> MedidasSeleccionadas(const EstudioModificaciones& estudio) {
  std::vector<int> lista;
  for (int m = 0; m < int(estudio.MedidaSeleccionada.size()); ++m)
    if (estudio.MedidaSeleccionada[m] == 1) lista.push_back(m);
  return lista;
}
