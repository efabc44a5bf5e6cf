// What the equipment editor shows, for everything that its lists let choose.
#include "calculo/instalaciones/equipo_nuevo.h"
#include "comun/carpetas.h"
#include "Edificio/textos.h"
#include "Uequipos/disposicion_equipo.h"
#include "Uequipos/Uequipos.h"
#include <filesystem>
#include <gtest/gtest.h>
#include <map>
#include <sstream>

namespace {
// Checks the rules that decide what the equipment editor shows: visible controls, captions,
// drawings and pumps for a panel, an equipment and its context. The names those rules use are
// looked up in a built window, then the choices the lists offer are combined to see that their
// drawings exist on disk, and last a table of known cases fixes exact results. DisponerEquipo
// returns its answer as data, so two of the three tests judge it without putting it on screen.
const std::string RUTA = CARPETA_PROGRAMA + "/bmp/Equipos/";

// The window is built but no building is opened: the tests need its controls and the items of its
// lists, no more.
struct Ventana : testing::Test {
  TTEquipos ventana;
  Ventana() { ventana.Construir(); }
  // The wildcard in the pattern becomes the panel's suffix; a pattern without one names a control
  // directly.
  std::vector<std::string> Items(Panel panel, const char* patron) {
    return ventana.Control<TList>(NombreControl(patron, panel)).Items();
  }
};

// Rules and window are tied by name alone, so the compiler doesn't notice a renamed control. This
// looks the names up for the six panels.
TEST_F(Ventana, CadaNombreTieneSuControl) {
  for (int i = 0; i < 6; ++i) {
    const Panel panel = Panel(i);
    for (const auto& c : NumerosEquipo())
      if (Tiene(c.paneles, panel)) {
        const TObject* control = ventana.Buscar(NombreControl(c.control, panel));
        // Stops the test, because the next line reads the control's class and can't do so through
        // a null pointer.
        ASSERT_TRUE(control) << NombreControl(c.control, panel);
        EXPECT_EQ(control->clase, Clase::Edit) << control->Name;
      }
    for (const auto& c : EleccionesEquipo())
      if (Tiene(c.paneles, panel)) {
        // The cast yields null both for a missing control and for one that isn't a list, so one
        // check covers the two.
        EXPECT_TRUE(dynamic_cast<TList*>(ventana.Buscar(NombreControl(c.control, panel)))) << c.control;
      }
    // Equipment and context with default values are enough here: what counts is which names come
    // out, not whether they are shown.
    const DisposicionEquipo d = DisponerEquipo(panel, {}, {});
    for (const auto& [nombre, _] : d.visibles) EXPECT_TRUE(ventana.Buscar(nombre)) << nombre;
    for (const auto& [nombre, _] : d.rotulos) EXPECT_TRUE(ventana.Buscar(nombre)) << nombre;
    for (const auto& [nombre, _] : d.esquemas)
      EXPECT_TRUE(dynamic_cast<TImage*>(ventana.Buscar(nombre))) << nombre;
  }
}

// Every choice that the lists of a panel give, one after the other.
void Variar(DatosInstalacion e,
            std::vector<std::pair<std::string DatosInstalacion::*, std::vector<std::string>>> listas,
            const std::function<void(const DatosInstalacion&)>& probar) {
  // No list left means that the varied fields have their value, so this combination is tried.
  // Lists of 2 and 3 items give 2 x 3 = 6 calls; an empty list gives none.
  if (listas.empty()) return probar(e);
  // Copied, not referenced: the pop_back that follows destroys the element.
  const auto [campo, items] = listas.back();
  listas.pop_back();
  for (const std::string& item : items) {
    e.*campo = item;
    // The lists go by value, so a deeper call can shorten its copy while this loop still has items
    // to run through.
    Variar(e, listas, probar);
  }
}

// Tries the combinations of generator, heat pump type, distribution, emitter, feed and return that
// a panel offers, and wants a picture file for the drawings they lead to.
TEST_F(Ventana, CadaEleccionTieneSusEsquemas) {
  using D = DatosInstalacion;
  // Counts the combinations tried; checked at the end.
  int casos = 0;
  for (int i = 0; i < 6; ++i)
    for (int tipologia : {0, 3}) {
      const Panel panel = Panel(i);
      const std::string servicio = PANELES[i].servicio;
      for (const std::string& clase : TiposGenerador(servicio, TIPOL_INDIVIDUAL, true)) {
        D e;
        e.Seleccion = clase;
        // A pair holds the field to vary and the values to put in it; pointers to members let one
        // function fill different fields.
        std::vector<std::pair<std::string D::*, std::vector<std::string>>> listas = {
            {&D::TipoBC1, Items(panel, "CBTipoBC*")}, {&D::Distribucion, Items(panel, "RBTipoDistri*")}};
        if (panel != Panel::ACS)
          listas.emplace_back(&D::Emisor, EmisoresGenerador(servicio, clase, tipologia == 3));
        if (panel == Panel::ACS) {
          // Fixed instead of varied, which keeps the number of combinations down in the panel with
          // the most lists.
          e.Distribucion2 = DIS_DIRECTO;
          listas.emplace_back(&D::Alimentacion, Items(panel, "RGAlimentacion"));
          listas.emplace_back(&D::Alimentacion2, Items(panel, "RGAlimentacion2"));
          listas.emplace_back(&D::Alimentacion4, Items(panel, "RGAlimentacion4"));
        } else if (panel == Panel::Mixto || panel == Panel::T) {
          listas.emplace_back(&D::Alimentacion, Items(panel, "RGAlimentacion*"));
        }
        // Just these three panels have hot water, and so a return pipe to choose.
        if (panel == Panel::ACS || panel == Panel::Mixto || panel == Panel::T)
          listas.emplace_back(&D::Retorno, std::vector<std::string>{RET_SIN, RET_CON});
        Variar(e, listas, [&](const D& elegido) {
          ++casos;
          const DisposicionEquipo d = DisponerEquipo(panel, elegido, {.tipologia = tipologia});
          // The first drawing is that of the generator and must be there; the others may be empty
          // where the equipment has no such part.
          EXPECT_NE(d.esquemas[0].second, "") << servicio << ", " << clase;
          for (const auto& [imagen, esquema] : d.esquemas)
            if (!esquema.empty()) {
              EXPECT_TRUE(std::filesystem::exists(RUTA + esquema + ".bmp"))
                  << esquema << " for " << servicio << ", " << clase;
            }
        });
      }
    }
  // Guards against passing by doing nothing: one list without items makes the product of its
  // combinations zero, and no expectation above would run.
  EXPECT_GT(casos, 1000);
}

// Joins with spaces and cuts the last one: "a" and "b" give "a b ", 4 characters, of which 3 are
// kept. For an empty list the subtraction is 0, which avoids a wrapped length.
std::string Juntar(const std::vector<std::string>& textos) {
  std::string todos;
  for (const std::string& t : textos) (todos += t) += ' ';
  return todos.substr(0, todos.size() - !todos.empty());
}

// Exact results for chosen equipment, to notice when a rule changes although its names and files
// still exist.
TEST(DisposicionEquipo, CasosConocidos) {
  using D = DatosInstalacion;
  using enum Panel;
  const struct {
    Panel panel;
    std::string clase, bc, distribucion, agua, retorno, emisor;
    ContextoEquipo contexto;
    // Lists of words separated by spaces. Drawings stand in order, with "-" for an empty one:
    // "Ventana - - -" is a generator without distribution or emitter drawn. Pumps must match in
    // full and in order, while the last two name just the controls worth checking.
    const char *esquemas, *bombas, *se_ven, *no_se_ven;
  } casos[] = {
      {ACS,
       GEN_TERMO,
       "",
       "",
       ALI_RED,
       RET_CON,
       "",
       {},
       "TermoDirectoRet PasoACSDirectoRet ConsumoACSRet -",
       "BRET",
       "RGAlimentacion4 GBAcumulACS EditACSRApoyo",
       "RGAlimentacion RBTipoDistriACS PanelRetorno EResistACSTermo"},
      {ACS,
       GEN_CALDERA,
       "",
       DIS_INTERCAMB_DEPOSITO,
       ALI_RED,
       RET_CON,
       "",
       {.detalle = true},
       "CalACSDeposito ACSDepositoRet ConsumoACSRet -",
       "BRET BGEN1 BDEP",
       "PanelCalderaACS RGACSComb PinterACS EfiIntercambACS PanelRetorno",
       "EAintermbDACS PACSBCPot ETimpACS"},
      {ACS,
       GEN_CALENTADOR,
       "",
       DIS_DIRECTO,
       ALI_RED,
       RET_SIN,
       "",
       {.detalle = true},
       "CalenACSDirectoRed PasoACSDirecto ConsumoACS -",
       "",
       "RBTipoDistriACS2 RGAlimentacion ETimpACS PanelCalderaACS",
       "GBAcumulACS RGAlimentacion4"},
      {ACS,
       GEN_BC,
       BC_PARTIDA,
       DIS_INTERACU_GENERADOR,
       ALI_REC_INTERACUMULADOR,
       RET_SIN,
       "",
       {.tipologia = 1, .detalle = true},
       "BCACSPart ACSInteracumuSolar4 ConsumoACS Recirculado_solar_interacumuladorP",
       "BGEN1",
       "Pext_intACS EAintermbDACS EResistACSTermo Label327",
       "EfiIntercambACS GBGenerador_2ACS"},
      {Mixto,
       GEN_CALDERA_MIXTA,
       "",
       DIS_DEPOSITO,
       ALI_RED,
       RET_CON,
       EMI_RADIADORES,
       {.detalle = true},
       "CalMixtaDirectoRedRet MixtaDirectoRedRet RadiadorCalor ConsumoACSRet -",
       "BSBZ BRET",
       "PMixtoPot ETimpACSMixto RetornoMixto",
       "GBAcumulMixto RBTipoDistriMixto GBEmisorMixto"},
      {Mixto,
       GEN_EST_AGUA,
       "",
       "",
       ALI_RED,
       RET_SIN,
       EMI_FANCOIL,
       {.detalle = true},
       "CalMixtaDescDirectoRed MixtaDirectoRed FancoilCalor ConsumoACS -",
       "BSBZ",
       "PDescMixto GBEmisorMixto",
       "GBAcumulMixto"},
      {Mixto,
       GEN_HIBRIDO,
       BC_MONOBLOCK,
       DIS_DEPOSITO,
       ALI_RED,
       RET_CON,
       EMI_SUELO,
       {},
       "1BC1CalACS MixtoDepositoIRedRet SueloCalor ConsumoACSRet -",
       "BSBZ BGEN1 BGEN2 BRET BDEP BINT",
       "GBGenerador_2Mixto EControlTeMixto PMixtoPotBC BitBtnRadiaMixto",
       "PMixtoPot Pext_intMixto"},
      {Cale,
       GEN_EST_REFRIGERANTE,
       "",
       "",
       "",
       "",
       EMI_SV,
       {.tipologia = 3},
       "DescRefri SplitDistri - UTAVRV",
       "",
       "PDescCale RGEmisorCaleVRV",
       "RBTipoDistriCale RGEmisorCale SBCurvasCale"},
      {Cale,
       GEN_HIBRIDO,
       BC_PARTIDA,
       DIS_CON_COLECTOR,
       "",
       "",
       EMI_RADIADORES,
       {},
       "1BC1CalACSPart CaleConColector RadiadorCalor -",
       "BGEN1 BGEN2 BSBZ",
       "GBGenerador_2Cale RGEmisorCale",
       "Pext_intCale PRadiadoresPotCale GBSCTimpCalefaccion"},
      {Refri,
       GEN_VRV,
       "",
       "",
       "",
       "",
       EMI_INTERIOR_SV,
       {.tipologia = 4},
       "SplitGfrio SplitDistri VRVfrio UTAVRV",
       "",
       "PfrioPotRefri RGConsumoEmisorRefri RGEmisorRefriVRV",
       "EditQSRefRefri RGEmisorRefri"},
      {Refri,
       GEN_ENFRIADORA,
       BC_PARTIDA,
       DIS_DIRECTO,
       "",
       "",
       EMI_CONDUCTOS,
       {.detalle = true},
       "1BCfrioPart Distrifrio TConductosFrio -",
       "BGEN1",
       "Pext_intRefri GBTimpRefri GBEmisorRefrigeracion CBTipoBCRefri",
       "EditQSRefRefri PDescRefri"},
      {CaleRefri,
       GEN_BC,
       BC_PARTIDA,
       DIS_CON_COLECTOR,
       "",
       "",
       EMI_FANCOIL_SV,
       {.tipologia = 3},
       "1BCReverPart1 Colectorfriocalor FancoilFrioCalor UTACalorFrio",
       "BGEN1 BSBZ",
       "PBCAireAirePotCaleRefri CBTipoBCCaleRefri",
       "GBTimpCaleRefri EditQSRefCaleRefri"},
      {CaleRefri,
       GEN_VENTANA,
       "",
       "",
       "",
       "",
       EMI_FANCOIL,
       {.detalle = true},
       "Ventana - - -",
       "",
       "PBCAireAirePotCaleRefri EditQSRefCaleRefri",
       "Pext_intCaleRefri GBEmisorCaleRefri"},
      {T,
       GEN_BC,
       BC_PARTIDA,
       DIS_SIN_COLECTOR,
       ALI_DIR_INTERACUMULADOR,
       RET_CON,
       EMI_SUELO_REFRESCANTE,
       {},
       "TPartRetSolar TDireRetSolar SueloCalor ConsumoACSRet Directo_solar_interacumuladorP",
       "BGEN1 BRET",
       "Pext_intT PBCAireAirePotT GBAcumulT",
       "PanelPerdTuberiasT PDescT"},
  };
  for (const auto& c : casos) {
    SCOPED_TRACE(std::string(PANELES[int(c.panel)].servicio) + ", " + c.clase);
    D e;
    // One column of the table fills both distributions, and the next line all four feeds, so a row
    // needn't know which of them its panel reads.
    e.Seleccion = c.clase, e.TipoBC1 = c.bc, e.Distribucion = e.Distribucion2 = c.distribucion;
    e.Alimentacion = e.Alimentacion2 = e.Alimentacion3 = e.Alimentacion4 = c.agua;
    e.Retorno = c.retorno, e.Emisor = c.emisor, e.TipoGenerador1 = CALDERA_CONDENSACION;
    const DisposicionEquipo d = DisponerEquipo(c.panel, e, c.contexto);
    std::vector<std::string> esquemas;
    // The dash keeps the position; skipping empty drawings would let one slide into another's
    // place unnoticed.
    for (const auto& [_, esquema] : d.esquemas) esquemas.push_back(esquema.empty() ? "-" : esquema);
    EXPECT_EQ(Juntar(esquemas), c.esquemas);
    EXPECT_EQ(Juntar(d.bombas), c.bombas);
    std::istringstream se_ven(c.se_ven), no_se_ven(c.no_se_ven);
    const std::map<std::string, bool> visibles(d.visibles.begin(), d.visibles.end());
    // at() throws for a name that the layout doesn't mention, so a misspelt name fails instead of
    // passing for a hidden control.
    for (std::string nombre; se_ven >> nombre;) EXPECT_TRUE(visibles.at(nombre)) << nombre;
    for (std::string nombre; no_se_ven >> nombre;) EXPECT_FALSE(visibles.at(nombre)) << nombre;
  }
}
} // namespace
