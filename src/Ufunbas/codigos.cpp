// Fixed codes of orientations, glazing, envelope elements, materials and carriers, and their positions.
#include "Ufunbas/codigos.h"
#include "Edificio/entorno.h"
#include "Edificio/orientaciones.h"
#include "Edificio/portadores.h"
#include "Edificio/Ranura.h"
#include <algorithm>

namespace {
// The position in this list is the value exchanged with callers, so a new pane may only go at the
// end.
constexpr const char* VIDRIOS_MONOLITICOS[7] = {"4", "6", "331", "331a", "441a", "551a", "661a"};

// Positions as stored in projects: the order differs from family to family.
constexpr const char* VIDRIOS_DOBLES[4][30] = {
    {"4-6-4",    "4-6-6",     "4-6-331",   "4-6-441a",  "4-6-551a",  "4-6-661a",  "4-9-331",   "4-9-4",
     "4-9-441a", "4-9-6",     "4-9-551a",  "4-9-661a",  "4-12-4",    "4-12-331",  "4-12-441a", "4-12-551a",
     "4-12-6",   "4-12-661a", "4-15-331",  "4-15-4",    "4-15-441a", "4-15-551a", "4-15-6",    "4-15-661a",
     "4-20-331", "4-20-4",    "4-20-441a", "4-20-551a", "4-20-6",    "4-20-661a"},
    {"4-6-331",  "4-6-4",     "4-6-441a",  "4-6-551a",  "4-6-6",     "4-6-661a",  "4-9-331",   "4-9-4",
     "4-9-441a", "4-9-6",     "4-9-551a",  "4-9-661a",  "4-12-331",  "4-12-4",    "4-12-441a", "4-12-551a",
     "4-12-6",   "4-12-661a", "4-15-331",  "4-15-4",    "4-15-441a", "4-15-551a", "4-15-6",    "4-15-661a",
     "4-20-331", "4-20-4",    "4-20-441a", "4-20-551a", "4-20-6",    "4-20-661a"},
    {"4-6-4",    "4-6-6",     "4-6-331",   "4-6-441a",  "4-6-551a", "4-6-661a",  "4-9-4",     "4-9-6",
     "4-9-331",  "4-9-441a",  "4-9-551a",  "4-9-661a",  "4-12-331", "4-12-4",    "4-12-441a", "4-12-551a",
     "4-12-6",   "4-12-661a", "4-15-4",    "4-15-6",    "4-15-331", "4-15-441a", "4-15-551a", "4-15-661a",
     "4-20-331", "4-20-4",    "4-20-441a", "4-20-551a", "4-20-6",   "4-20-661a"},
    {"4-6-4",    "4-6-331",   "4-6-441a",  "4-6-551a",  "4-6-6",    "4-6-661a",  "4-9-331",   "4-9-4",
     "4-9-441a", "4-9-551a",  "4-9-6",     "4-9-661a",  "4-12-331", "4-12-4",    "4-12-441a", "4-12-551a",
     "4-12-6",   "4-12-661a", "4-15-4",    "4-15-6",    "4-15-331", "4-15-441a", "4-15-551a", "4-15-661a",
     "4-20-331", "4-20-4",    "4-20-441a", "4-20-551a", "4-20-6",   "4-20-661a"},
};

// Materials with a picture for the section drawing.
constexpr const char* DIBUJOS[] = {
    "AC", "AE", "AF", "AI", "AL", "AP", "AR", "AS", "BA", "BC", "BE", "BH", "BM", "BR", "BT", "BU", "BX",
    "CA", "CC", "CD", "CG", "CL", "CM", "CN", "CO", "CR", "CS", "CU", "CV", "CX", "CZ", "ED", "EE", "EP",
    "ES", "EY", "FA", "FC", "FD", "FE", "FH", "FM", "FS", "GN", "GR", "HA", "HL", "HM", "LA", "LC", "LH",
    "LI", "LM", "LN", "LP", "LS", "MB", "MC", "MF", "MH", "MN", "MO", "MP", "MR", "MS", "MT", "MU", "MV",
    "MW", "MY", "NE", "NI", "PA", "PB", "PC", "PD", "PE", "PF", "PI", "PL", "PM", "PN", "PP", "PR", "PS",
    "PT", "PU", "PV", "PX", "RA", "RC", "RD", "RE", "RF", "RH", "RM", "RP", "RS", "RT", "SC", "SF", "SG",
    "SI", "SL", "SX", "TC", "TD", "TH", "TI", "TP", "TR", "TT", "TV", "VI", "XP", "XX", "ZI"};

// N comes from the array itself, so the bounds check follows the list's length. A position outside
// gives an empty code.
template <int N> std::string Codigo(const char* const (&lista)[N], int posicion) {
  return posicion >= 0 && posicion < N ? lista[posicion] : "";
}

// Evaluation reports write laminated panes with a comma: "33,1a" for "331a".
std::string ConComa(std::string codigo) {
  // rfind gives npos when there is no dash, and adding 1 wraps it round to 0, the start of a
  // single pane.
  auto vidrio = codigo.rfind('-') + 1; // 0 without gap
  // Only a last pane of three or more characters is laminated: "4-6-331a" has its pane at 4 and
  // becomes "4-6-33,1a", while "4-6-6" stays as it is.
  if (codigo.size() - vidrio >= 3) codigo.insert(vidrio + 2, ",");
  return codigo;
}

// Adds the comma to each listed code before comparing, so the caller's text must have it too:
// "33,1a" is found, "331a" is not.
template <int N> int Posicion(const char* const (&lista)[N], const std::string& codigoConComa) {
  for (int i = 0; i < N; ++i)
    if (codigoConComa == ConComa(lista[i])) return i;
  // Not found looks the same as the first pane of the list.
  return 0;
}
} // namespace

// Accepts either spelling of an orientation, the code or the letters, in exact case. Shade is no
// entry of those tables' loop and is tested afterwards by its two names.
int TFunBas::IndiceOrientacion(const std::string& texto) {
  // An index above 6 is reported as 6, so 7 stays free for shade.
  for (int i : ORIENTACIONES)
    if (texto == CODIGOS_ORIENTACION[i] || texto == LETRAS_ORIENTACION[i]) return std::min(i, 6);
  return texto == "SOMBRA" || texto == "SOM" ? 7 : -1;
}

std::string TFunBas::CodigoVidrioMonolitico(int posicion) { return Codigo(VIDRIOS_MONOLITICOS, posicion); }
// The row number chooses the family, and a position means something only within it: "4-6-331"
// stands at 2, 0, 2 and 1 in the four rows.
std::string TFunBas::CodigoVidrioDoble(int posicion) { return Codigo(VIDRIOS_DOBLES[0], posicion); }
std::string TFunBas::CodigoVidrioBajoEmisivo1(int posicion) { return Codigo(VIDRIOS_DOBLES[1], posicion); }
std::string TFunBas::CodigoVidrioBajoEmisivo2(int posicion) { return Codigo(VIDRIOS_DOBLES[2], posicion); }
std::string TFunBas::CodigoVidrioBajoEmisivo3(int posicion) { return Codigo(VIDRIOS_DOBLES[3], posicion); }

int TFunBas::IndiceVidrioMonolitico(const std::string& codigoConComa) {
  return Posicion(VIDRIOS_MONOLITICOS, codigoConComa);
}
// Must search the same row that CodigoVidrioDoble reads, or a stored position would come back as
// another glazing.
int TFunBas::IndiceVidrioDoble(const std::string& codigoConComa) {
  return Posicion(VIDRIOS_DOBLES[0], codigoConComa);
}
// Row 3, as in CodigoVidrioBajoEmisivo3. Rows 1 and 2 have no search of this kind.
int TFunBas::IndiceVidrioBajoEmisivo3(const std::string& codigoConComa) {
  return Posicion(VIDRIOS_DOBLES[3], codigoConComa);
}

int TFunBas::IndiceTipoCerramiento(const std::string& codigo) { return IndiceRanura(codigo); }

// The slot is checked before it indexes RANURAS, so callers may pass the -1 that
// IndiceTipoCerramiento gives for an unknown code.
std::string TFunBas::CodigoTipoCerramiento(int ranura) {
  return ranura >= 0 && ranura < Ranura::NUMERO ? RANURAS[ranura].codigo : "";
}

// Depends on shared state: the answer follows entorno.CodigoCerramiento at the moment of the call,
// and an unknown code there gives an empty class.
std::string TFunBas::ObtenerClaseCerramientoActual() {
  int ranura = IndiceRanura(entorno.CodigoCerramiento);
  return ranura < 0 ? "" : RANURAS[ranura].clase;
}

// Compares whole strings in exact case, so "ac" has no picture although "AC" has.
bool TFunBas::TieneDibujoMaterial(const std::string& iniciales) {
  return std::find(std::begin(DIBUJOS), std::end(DIBUJOS), iniciales) != std::end(DIBUJOS);
}

// The label is the carrier's consumo text; a carrier that isn't found gives an empty one.
std::string TFunBas::EtiquetaCombustible(const std::string& vector) {
  const Portador* p = BuscarPortador(vector);
  return p ? p->consumo : "";
}
