// Chapter of the window groups.
#include "Edificio/opciones_huecos.h"
#include "Edificio/orientaciones.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Udefinicion.h"
#include "Ufunbas/codigos.h"

namespace {
using H = DatosHuecos;
// Units shared by the rows of the table and by the obstacle lines further down.
constexpr FormaRenglon METROS{" m", 2, true}, COEF_U{" W/m2K", 2, true};

// Index 0 is "Si", so a stored 0 means that there is a shutter box; ConCaja tests for 0 for that
// reason. Swapping the two texts would turn the printed answer round without changing which rows
// appear.
constexpr const char* CAJAS[] = {"Si", "No"};

// Two indices are resolved in turn: the family picks one of five lookup functions, and that
// function turns the index of the pane into its text. With family 1 and pane 3 the result is
// CodigoVidrioDoble(3).
DatoRenglon Vidrio(const H& h, int) {
  // The order has to follow the numbering of Indice_tipo_cristal, since the family is used
  // directly as position.
  constexpr std::string (*familias[])(int) = {
      TFunBas::CodigoVidrioMonolitico, TFunBas::CodigoVidrioDoble, TFunBas::CodigoVidrioBajoEmisivo1,
      TFunBas::CodigoVidrioBajoEmisivo2, TFunBas::CodigoVidrioBajoEmisivo3};
  const int familia = h.Indice_tipo_cristal;
  // Families 0 to 4 have a function of their own. Another value, such as -1 or 5, falls through to
  // the text of the family itself, so the array is not read outside its bounds.
  if (familia >= 0 && familia < int(std::size(familias))) return familias[familia](h.Indice_cristal_concreto);
  return TextoCodigo(FAMILIAS_CRISTAL, familia);
}

// This and EnFachada look at the group of the first building only and exclude each other, so a
// pair of groups is labelled by what the first one is.
bool Lucernario(const H& a, const H&) { return a.Tipo_de_hueco == LUCERNARIO; }
bool EnFachada(const H& a, const H&) { return a.Tipo_de_hueco != LUCERNARIO; }
bool SombraMovil(const H& a, const H& b) {
  return a.Indice_tipo_sombra_movil > 0 && b.Indice_tipo_sombra_movil >= 0;
}
// Both groups need a box (0) for its rows to be shown; where just one has it, the row "Existe caja
// persianas" already tells the difference.
bool ConCaja(const H& a, const H& b) { return a.Existe_Caja_persiana == 0 && b.Existe_Caja_persiana == 0; }

// Some fields change their meaning with the kind of window group. Alto_m is the length of a
// skylight but the height of a facade window, and Longitud_alero_m is the height of a skylight's
// curb or the length of an overhang. Such a field therefore stands in two rows with opposite
// conditions, and a new row for one of them needs its condition too.
constexpr Renglon<H> GRUPO[] = {
    {"Tipo hueco", codigo<TIPOS_HUECO, &H::Tipo_de_hueco>},
    {"Largo hueco", valor<&H::Alto_m>, METROS, Lucernario},
    {"Ancho hueco", valor<&H::Ancho_m>, METROS, Lucernario},
    {"Alto lucernario", valor<&H::Longitud_alero_m>, METROS, Lucernario},
    {"Alto hueco", valor<&H::Alto_m>, METROS, EnFachada},
    {"Ancho hueco", valor<&H::Ancho_m>, METROS, EnFachada},
    {"Retranqueo", valor<&H::Retranqueo_m>, METROS, EnFachada},
    {"Distancia voladizo", valor<&H::Distancia_alero_m>, METROS, EnFachada},
    {"Longitud voladizo", valor<&H::Longitud_alero_m>, METROS, EnFachada},
    {"Familia Cristal", codigo<FAMILIAS_CRISTAL, &H::Indice_tipo_cristal>},
    {"Tipo vidrio", Vidrio},
    {"Coef. Transf. Calor vidrio", valor<&H::U_cristal_W_m2K>, COEF_U},
    {"Factor solar vidrio", valor<&H::FS_cristal_tanto_por_uno>, {" ", 2, true}},
    {"Tipo marco", codigo<MARCOS_HUECO, &H::Indice_marco>},
    {"Coef. Transf. Calor marco", valor<&H::U_marco_W_m2K>, COEF_U},
    {"Fracción de marco", valor<&H::Fraccion_marco_tanto_por_cien>, {" %", 0, true}},
    {"Tipo junta hueco", codigo<JUNTAS_HUECO, &H::Indice_tipo_junta>},
    {"Permeabilidad", valor<&H::Permeabilidad_Ventanas>, {" m3/hm2", 2, true}},
    {"Tipo sombra fija", codigo<SOMBRAS_FIJAS, &H::Indice_tipo_sombra_fija>},
    {"Tipo sombra móvil", codigo<SOMBRAS_MOVILES, &H::Indice_tipo_sombra_movil>},
    {"Tipo control verano", codigo<CONTROLES_VERANO, &H::Indice_tipo_control_Verano>, {}, SombraMovil},
    {"Tipo control invierno", codigo<CONTROLES_INVIERNO, &H::Indice_tipo_control_Invierno>, {}, SombraMovil},
    {"Existe caja persianas", codigo<CAJAS, &H::Existe_Caja_persiana>},
    {"Altura caja persianas", valor<&H::Altura_Caja_de_persiana_m>, METROS, ConCaja},
    {"Tipo Aisl. caja persiana", codigo<AISLAMIENTOS_CAJA, &H::Tipo_de_U_Caja_persiana>, {}, ConCaja},
    {"Coef. Transf. Calor caja persianas", valor<&H::U_Caja_de_persiana_W_m2K>, COEF_U, ConCaja},
    {"Tipo Infiltraciones caja persiana", codigo<RENDIJAS_CAJA, &H::Tipo_de_Vinf_Caja_persiana>, {}, ConCaja},
    {"Caudal infiltrado DP(10 Pa)", valor<&H::Vinf_Caja_de_persiana_m3_h>, {" m3/hm2", 2, true}, ConCaja},
};

// Orientations 1 to 5 are those with obstacles. The test is applied to a facade and also to its
// neighbours, where 0 and 6 drop out.
constexpr bool ConObstaculos(int orientacion) { return orientacion >= 1 && orientacion <= 5; }

// By what lies between the obstacle's direction and that of the windows: -1, 0, 1.
constexpr std::pair<float DatosColumna::*, float DatosColumna::*> OBSTACULOS[] = {
    {&DatosColumna::Altura_obstaculo_anterior, &DatosColumna::Distancia_obstaculo_anterior},
    {&DatosColumna::Altura_obstaculo_propio, &DatosColumna::Distancia_obstaculo_propio},
    {&DatosColumna::Altura_obstaculo_siguiente, &DatosColumna::Distancia_obstaculo_siguiente}};

// The position in this list is the index of the group. Huecos relies on that when it fetches the
// groups of a pair, so no group may be left out or sorted here.
std::vector<std::string> Titulos(const Edificio& e) {
  std::vector<std::string> titulos;
  for (int i = 0; i < e.NumeroHuecos(); ++i) titulos.push_back("Hueco : " + e.ObtenerHuecos(i)->Nombre_hueco);
  return titulos;
}
} // namespace

void TFDefinicion::Huecos() {
  const auto deA = Titulos(a.edificio);
  // Groups are paired through their titles, and i and j may differ: the first counts in building
  // a, the second in b.
  Emparejar(deA, Titulos(b.edificio), [&](int i, int j) {
    Titulo(deA[i], true);
    GrupoHuecos(*a.edificio.ObtenerHuecos(i), *b.edificio.ObtenerHuecos(j));
  });
}

void TFDefinicion::GrupoHuecos(const ::Huecos& x, const ::Huecos& y) {
  Comparar<H>(GRUPO, x, y);
  for (int f : ORIENTACIONES) {
    const ColumnaHuecos &deX = x.Columnas[f], &deY = y.Columnas[f];
    // An orientation is passed over only if neither group has rooms there. If one has them, the
    // count is compared with that of the other, even if that is 0.
    if (deX.Recintos.empty() && deY.Recintos.empty()) continue;
    CompararNumero(std::string("Número huecos ") + LETRAS_ORIENTACION[f], float(deX.NumeroVentanas()),
                   float(deY.NumeroVentanas()), {" ", 0, true});
    if (ConObstaculos(f)) ObstaculosHuecos(deX, deY, f);
  }
}

// What stands in front of a facade and on both sides of that.
void TFDefinicion::ObstaculosHuecos(const ColumnaHuecos& x, const ColumnaHuecos& y, int fachada) {
  // Comparing writes a line for each value, while a plain listing gathers the obstacles of x into
  // one line. The loop serves both, and y is read in the comparison alone.
  const std::string aFachada = std::string(" a ") + NOMBRES_ORIENTACION[fachada];
  const std::string separacion = "Separación en altura de los huecos" + aFachada;
  if (comparar)
    CompararNumero(separacion, x.Separacion_ventanas_vertical, y.Separacion_ventanas_vertical, METROS);
  std::string resumen;
  float suma = 0;
  for (int lado = -1; lado <= 1; ++lado) {
    // This has to come before the names are looked up. Facade 1 keeps sides 1 and 2, facade 3
    // keeps 2, 3 and 4, and facade 5 keeps 4 and 5.
    if (!ConObstaculos(fachada + lado)) continue;
    const std::string hacia = NOMBRES_ORIENTACION[fachada + lado],
                      letras = LETRAS_ORIENTACION[fachada + lado];
    // Shifting lado from -1..1 to 0..2 gives the place in OBSTACULOS; for facade 3 and lado -1
    // that is entry 0, the fields "anterior", under the name of orientation 2.
    const auto& [altura, distancia] = OBSTACULOS[lado + 1];
    if (comparar) {
      CompararNumero("Hueco" + aFachada + " altura obstáculo " + hacia, x.*altura, y.*altura, METROS);
      CompararNumero("Hueco" + aFachada + " distancia obstáculo " + hacia, x.*distancia, y.*distancia,
                     METROS);
    }
    resumen += " h_" + letras + "=" + FormatearDecimal(x.*altura, 2) + " d_" + letras + "=" +
               FormatearDecimal(x.*distancia, 2);
    // The sum only tells whether there is anything to list: a height of 3 and a distance of 5 make
    // 8, and the line is written.
    suma += x.*altura + x.*distancia;
  }
  // A comparison has written its lines by now. In a listing, a facade without obstacle figures
  // gets no line at all, not even the separation of its windows.
  if (comparar || !(suma > 0)) return;
  CompararNumero(separacion, x.Separacion_ventanas_vertical, 0, {" m", 2});
  CompararTexto("    Obst.(m)", resumen, "");
}
