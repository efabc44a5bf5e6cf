// Equipment schemes, one tile each: what the installations window sets side by side. A name says what the
// tile shows; the table says of which pieces it is made.
#include "dibujo.h"
#include "piezas.h"

namespace {

// A piece of a file name with the pieces that it brings to the drawing, as a list of words parted
// by spaces. Both grow together in Combinar.
struct Parte {
  std::string nombre, piezas;
};
using Partes = std::vector<Parte>;

// Every combination of name parts, in order; the pieces add up.
Partes Combinar(const std::vector<Partes>& grupos) {
  // Starts with one part, since with none the loops would have nothing to extend. For the same
  // reason an empty group would leave no result.
  Partes salida = {{"", ""}};
  for (const Partes& grupo : grupos) {
    Partes nueva;
    // The last group changes fastest and names join in the order of the groups. CalenACSDirecto,
    // Solar and Ret give CalenACSDirectoSolarRet, with acs>, sol, ret> and calentador. Joining may
    // leave extra spaces, so the reader of the list must not count on single ones.
    for (const Parte& a : salida)
      for (const Parte& b : grupo) nueva.push_back({a.nombre + b.nombre, a.piezas + " " + b.piezas});
    salida = std::move(nueva);
  }
  return salida;
}

// Each second entry adds the return pipe to the picture and Ret to the name.
const Partes retorno = {{"", ""}, {"Ret", "ret>"}};
const Partes redOSol = {{"Red", "red"}, {"Solar", "sol"}};

// Adds to the end of p, as the next three functions do, so that DibujosEquipos gathers all the
// plain tiles in one list.
void Generadores(Partes& p) {
  const auto sumar = [&](const Partes& otras) { p.insert(p.end(), otras.begin(), otras.end()); };
  // Hot water made as it is drawn.
  for (const auto& [nombre, unidad] :
       Partes{{"CalenACSDirecto", "calentador"}, {"BBCACSDirecto", "monobloc"}})
    sumar(Combinar({{{nombre, "acs>"}}, redOSol, retorno, {{"", unidad}}}));
  // Writes out its own pair instead of redOSol, because these names have no word for the mains.
  // Solar and Ret still combine: TermoDirectoSolarRet.
  sumar(Combinar({{{"TermoDirecto", "acs>"}}, {{"", "red"}, {"Solar", "sol"}}, retorno, {{"", "termo"}}}));
  // The 2 is a group of its own at the end because it has to follow the return:
  // InterACSDirectoSolarRet2.
  sumar(Combinar({{{"InterACSDirectoSolar", "acs> rec"}}, retorno, {{"2", "termo-solar"}}}));
  sumar(Combinar({{{"ACSInteracumuSolarResist", "acs> rec"}}, retorno, {{"", "termo-solar"}}}));
  // Heating and hot water from one boiler; with cooling, from one heat pump.
  for (const auto& [nombre, unidad] : Partes{{"CalMixta", "caldera"}, {"CalMixtaDesc", "estacional"}})
    sumar(Combinar({{{nombre + "Directo", "calor> acs>"}}, redOSol, retorno, {{"", unidad}}}));
  // Return comes before the source here, unlike in the boilers above: TMonoRetSolar, but
  // CalMixtaDirectoSolarRet. Swapping the groups would rename the files.
  for (const auto& [nombre, unidad] :
       Partes{{"TMono", "monobloc"}, {"TPart", "partida"}, {"TDesc", "estacional"}})
    sumar(Combinar({{{nombre, "rever> acs>"}}, retorno, redOSol, {{"", unidad}}}));

  // Names with no common pattern, one by one. Some share a drawing, such as SplitGfrio and
  // SplitGfriocalor, and still need a file each.
  sumar({{"CalACSDeposito", "calor> caldera"},
         {"DescACSDeposito", "calor> estacional"},
         {"BCACS", "calor> monobloc"},
         {"BCACSPart", "calor> partida"},
         {"1BC1CalACS", "calor> dos"},
         {"1BC1CalACSPart", "calor> dos-partida"},
         {"1Frio", "frio> monobloc"},
         {"1BCfrioPart", "frio> partida"},
         {"DescFrio", "frio> estacional"},
         {"1BCRever", "rever> monobloc"},
         {"1BCReverPart1", "rever> partida"},
         {"DescRever", "rever> estacional"},
         {"DescRefri", "gas> estacional"},
         {"SplitGfrio", "gas> exterior"},
         {"SplitGfriocalor", "gas> exterior"},
         {"MultiSplitGfrio", "multigas> exterior-doble"},
         {"MultiSplitGfriocalor", "multigas> exterior-doble"},
         {"RadiadorElectrico", "radiador-electrico"},
         {"Ventana", "ventana"}});
}

// Where the cold water comes from: the mains, preheated by the sun, or kept warm by it in this tank.
Parte Alimentado(const std::string& nombre, const std::string& piezas, char origen, bool conRetorno,
                 bool resistencia) {
  // Lists that start with circuito also carry the heating pipes, so that word has to stay first in
  // them. ACSDepositoSolarRet, with origin s and return, comes out as acs- ret- sol-tanque
  // con-placas tanque.
  std::string lista = piezas.starts_with("circuito") ? "calor= acs- " : "acs- ";
  if (conRetorno) lista += "ret- ";
  // Only r and s are told apart; any other letter means the sun that keeps the tank warm. The
  // table below passes x for it.
  lista += origen == 'r' ? "red-tanque " : origen == 's' ? "sol-tanque " : "rec-tanque ";
  return {nombre, lista + piezas + (resistencia ? " resistencia" : "")};
}

void Acumulaciones(Partes& p) {
  struct Fila {
    // The place in the row decides what is drawn and the name is not looked into, so a name in the
    // wrong column gets the wrong picture. The words do not keep one order: compare
    // ACSDepositoSolarResistRetBC with ACSDepositoSolarRetBC.
    const char* nombres[6]; // mains, direct sun, recirculated sun: each without and with return
    const char* piezas;
    bool resistencia;
  };
  // The first two rows have the same pieces, so a name with BC shows the same drawing as the one
  // without.
  const Fila filas[] = {
      {{"ACSDeposito", "ACSDepositoRet", "ACSDepositoSolar", "ACSDepositoSolarRet", "ACSDepositoSolar2",
        "ACSDepositoSolarRet2"},
       "con-placas tanque",
       false},
      {{"ACSDepositoBC", "ACSDepositoRetBC", "ACSDepositoSolarBC", "ACSDepositoSolarRetBC",
        "ACSDepositoSolar2BC", "ACSDepositoSolarRet2BC"},
       "con-placas tanque",
       false},
      {{"ACSDepositoResistBC", "ACSDepositoRetResistBC", "ACSDepositoSolarResistBC",
        "ACSDepositoSolarResistRetBC", "ACSDepositoSolarResist2BC", "ACSDepositoSolarResistRet2BC"},
       "con-placas tanque",
       true},
      {{"ACSInteracumu", "ACSInteracumuRet", "ACSInteracumuSolar", "ACSInteracumuSolarRet",
        "ACSInteracumuSolar2", "ACSInteracumuSolarRet2"},
       "con-tanque tanque serpentin",
       false},
      {{"ACSInteracumu3", "ACSInteracumuRet3", "ACSInteracumuSolar3", "ACSInteracumuSolarRet3",
        "ACSInteracumuSolar4", "ACSInteracumuSolarRet4"},
       "con-tanque tanque serpentin",
       true}};
  // i / 2 picks the source and i % 2 the return: column 3 gives s with return, column 4 gives x
  // without.
  for (const Fila& fila : filas)
    for (int i = 0; i < 6; ++i)
      p.push_back(Alimentado(fila.nombres[i], fila.piezas, "rsx"[i / 2], i % 2, fila.resistencia));

  p.push_back({"Intercamb", "instantaneo"});
  p.push_back({"IntercambRet", "instantaneo-retorno"});

  // Heating passes on to the emitters.
  const char* mixtos[2][4][2] = {{{"MixtoDepositoRed", "MixtoDepositoRedResis"},
                                  {"MixtoDepositoIRedRet", "MixtoDepositoIRedRetResis"},
                                  {"MixtoDepositoISolar", "MixtoDepositoISolarResis"},
                                  {"MixtoDepositoSolarRet", "MixtoDepositoSolarRetResis"}},
                                 {{"MixtoInteracumuRed", "MixtoInteracumuRedResis"},
                                  {"MixtoInteracumuRedRet", "MixtoInteracumuRedRetResis"},
                                  {"MixtoInteracumuSolar", "MixtoInteracumuSolarResis"},
                                  {"MixtoInteracumuSolarRet", "MixtoInteracumuSolarRetResis"}}};
  // In the order of the first index of mixtos. Both start with circuito, which makes Alimentado
  // add the heating pipes.
  const char* piezas[2] = {"circuito-placas tanque", "circuito-tanque tanque serpentin"};
  // Sixteen tiles: two tanks, four supplies, without and with resistance. For forma 1, i 3 and r 1
  // the name is MixtoInteracumuSolarRetResis, with s, return and resistance. Two letters are
  // enough, as i / 2 never passes 1.
  for (int forma = 0; forma < 2; ++forma)
    for (int i = 0; i < 4; ++i)
      for (int r = 0; r < 2; ++r)
        p.push_back(Alimentado(mixtos[forma][i][r], piezas[forma], "rs"[i / 2], i % 2, r));
}

void Distribuciones(Partes& p) {
  // The twin of retorno for these tiles: the same word in the name, but the piece is ret= instead
  // of ret>.
  const Partes paso = {{"", ""}, {"Ret", "ret="}};
  const auto sumar = [&](const Partes& otras) { p.insert(p.end(), otras.begin(), otras.end()); };
  sumar(Combinar({{{"PasoACSDirecto", "acs="}}, {{"", ""}, {"Solar", "sol="}}, paso}));
  sumar(Combinar({{{"PasoACSInterDirectoSolar", "acs= rec="}}, paso}));
  sumar(Combinar({{{"MixtaDirecto", "acs= calor="}}, {{"Red", ""}, {"Solar", "sol="}}, paso}));
  // Written out, not combined, because each ending is a fixed word: RetRed names the mains only
  // when there is a return, and with none the name stands bare.
  for (const auto& [nombre, piezas] :
       Partes{{"TCole", "acs= rever= colector"}, {"TDire", "acs= rever= bomba"}})
    sumar({{nombre, piezas},
           {nombre + "RetRed", piezas + " ret="},
           {nombre + "Solar", piezas + " sol="},
           {nombre + "RetSolar", piezas + " ret= sol="}});
  sumar({{"CaleConColector", "calor= colector"},
         {"CaleSinColector", "calor= bomba"},
         {"Colectorfrio", "frio= colector"},
         {"Distrifrio", "frio= bomba"},
         {"Colectorfriocalor", "rever= colector"},
         {"DistriBCfriocalor", "rever= bomba"},
         {"SplitDistri", "muro gas="},
         {"MultiSplitDistri", "muro multigas="}});
}

// Here the pipes carry the sign <, where generators have > and the tiles between have =. The words
// with a colon must match the keys built in PiezasConsumo, which knows calor, frio and ambos.
void Consumos(Partes& p) {
  const Partes otros = {{"ConsumoACS", "ducha"},
                        {"ConsumoACSRet", "ducha ducha-retorno"},
                        {"RadiadorCalor", "calor< radiador"},
                        {"SueloCalor", "suelo"},
                        {"FancoilCalor", "calor< fancoil:calor"},
                        {"Fancoilfrio", "frio< fancoil:frio"},
                        {"FancoilFrioCalor", "rever< fancoil:ambos"},
                        {"TConductosCalor", "calor< conductos:calor"},
                        {"TConductosFrio", "frio< conductos:frio"},
                        {"TConductosFrioCalor", "rever< conductos:ambos"},
                        {"Conductosfrio", "gas< conductos:frio"},
                        {"Conductosfriocalor", "gas< conductos:ambos"},
                        {"Splitfrio", "gas< split:frio"},
                        {"Splitcalor", "gas< split:calor"},
                        {"Splitfriocalor", "gas< split:ambos"},
                        {"VRVfrio", "gas< cassette:frio"},
                        {"VRVfriocalor", "gas< cassette:ambos"},
                        {"MultiSplitfrio", "multigas< varios:frio"},
                        {"MultiSplitfriocalor", "multigas< varios:ambos"},
                        {"UTAVRV", "gas< climatizadora:ambos"},
                        {"UTACalor", "calor< climatizadora:calor"},
                        {"UTAFrio", "frio< climatizadora:frio"},
                        {"UTACalorFrio", "rever< climatizadora:ambos"}};
  p.insert(p.end(), otros.begin(), otros.end());
}

// What the solar tab shows large, the equipment panels show as a tile ("P").
const Partes solares = {
    {"Directo_solar_intercambiador", "campo sale-solar red-solar solar-placas"},
    {"Directo_solar_interacumulador", "campo sale-solar red-solar solar-serpentin"},
    {"Recirculado_solar", "solar-solo campo"},
    {"Recirculado_solar_interacumulador", "campo sale-solar vuelve-solar solar-serpentin"},
    {"Recirculado_solar_DepIntercambiador", "campo sale-solar vuelve-solar solar-placas"}};

// ductos stands first in each list because it fills both bands: anything painted before it would
// be covered. RecupNo, HumectadorNo and SinMezclaByPass are the same bare ducts under three names.
const Partes tramos = {{"RecupNo", "ductos"},
                       {"RecupSen", "ductos recuperador"},
                       {"RecupEnt", "ductos rueda"},
                       {"MezclaSinByPass", "ductos mezcla"},
                       {"MezclaConByPass", "ductos mezcla by-pass"},
                       {"SinMezcla", "ductos by-pass"},
                       {"SinMezclaByPass", "ductos"},
                       {"Filtros", "ductos filtro"},
                       {"Humectador", "ductos humectador"},
                       {"HumectadorNo", "ductos"},
                       {"Ventilador", "ductos ventiladores"},
                       {"VentiladorFrecu", "ductos ventiladores variador"}};
// Only the end of a list: DibujosEquipos puts the ducts before it and the damper, if there is one,
// after it.
const Partes baterias = {{"Bateria0", ""},
                         {"Bateria1Calor", "bateria-calor"},
                         {"Bateria1Frio", "bateria-frio"},
                         {"Bateria2FrioCalor", "bateria-calor bateria-frio"}};

// Pieces are paired by height: a-terminales ends just above the units of terminales, while tomas
// leaves its gap where terminales-arriba puts them.
const Partes ventilaciones = {{"UTA", "locales central rejillas"},
                              {"UTAP_A_UT", "locales central a-terminales terminales"},
                              {"UTAP_Indep", "locales central rejillas terminales"},
                              {"Ventilacion_en_unidades_terminales", "locales tomas terminales-arriba"}};

} // namespace

// Nothing is painted here: each entry keeps its size and a function that paints it later from its
// list of words.
Dibujos DibujosEquipos() {
  Dibujos dibujos;
  // final goes between the name and the extension, and escala multiplies both sides of the
  // picture. The painting function copies parte and escala, as the local lists no longer exist
  // when it runs.
  const auto sumar = [&](const Partes& partes, int ancho, double escala = 1, const std::string& final = "") {
    for (const Parte& parte : partes)
      dibujos.push_back({"Equipos/" + parte.nombre + final + ".bmp", int(ancho * escala),
                         int(Esquema::Alto * escala), [=](Lienzo& l) {
                           // Has to come before the pieces, which draw in the coordinates of a
                           // tile of normal size; at scale 2 they then fill the larger canvas.
                           l.Ampliar(escala);
                           PintarPiezas(l, parte.piezas);
                         }});
  };
  Partes fichas;
  Generadores(fichas);
  Acumulaciones(fichas);
  Distribuciones(fichas);
  Consumos(fichas);
  sumar(fichas, Esquema::Ancho);
  // The same five schemes twice: with P at tile size and, on the next line, with the plain name at
  // double size. Without the ending both would have the same path.
  sumar(solares, Esquema::Ancho, 1, "P");
  sumar(solares, Esquema::Ancho, 2);
  sumar(tramos, Esquema::AnchoTramo);
  // Constant fans need dampers to regulate the air.
  sumar(Combinar({{{"", "ductos"}}, baterias, {{"", "compuerta"}, {"Frecu", ""}}}), Esquema::AnchoTramo);
  // Wider than a tile: the rooms are drawn up to x 418, and the pieces use fixed positions that do
  // not adapt to the width.
  sumar(ventilaciones, 430);
  return dibujos;
}
