// Groups of openings, and the thermal bridges around them and elsewhere.
#include "certificado/escribir.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "Edificio/orientaciones.h"
#include "Edificio/puentes_termicos.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Ufunbas/propiedades_hueco.h"
#include "Ufunbas/sombras.h"
#include <algorithm>

namespace {
constexpr const char* TIPOS[] = {"Ventanas", "Puertas", "Lucernario", "Escaparate"};
constexpr int OTROS_VIDRIOS = 5;
// Indexed by the glass of the group, with as many values as OTROS_VIDRIOS, so DeCatalogo has to be
// true before reading it.
constexpr float FS_CATALOGO[] = {0.85f, 0.75f, 0.70f, 0.70f, 0.70f}; // by family of glass

// Guards the lookups by glass below: an index that is negative, or from OTROS_VIDRIOS on, has no
// family name and no catalogue factor.
bool DeCatalogo(const Huecos& g) {
  return g.Indice_tipo_cristal >= 0 && g.Indice_tipo_cristal < OTROS_VIDRIOS;
}

std::string Origen(bool deCatalogo) {
  return deCatalogo ? "Función de su composición" : "Definido por usuario";
}
} // namespace

// The certificate gets one row per group with the area of the whole group. The report gets one for
// each orientation that has openings, with its solar factor after shading.
void RellenarHuecosCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e, Documento documento) {
  for (int i = 0; i < e.NumeroHuecos(); ++i) {
    const Huecos& g = *e.ObtenerHuecos(i);
    // The type is brought within 0 to 3 because it indexes TIPOS; the glass is left as stored and
    // checked by DeCatalogo.
    const int tipo = std::clamp(g.Tipo_de_hueco, 0, 3), vidrio = g.Indice_tipo_cristal;
    const std::string nombre = "Grupo " + std::to_string(i + 1),
                      clase = Html(TIPOS[tipo] + std::string(tipo != PUERTA && DeCatalogo(g)
                                                                 ? std::string(" ") + FAMILIAS_CRISTAL[vidrio]
                                                                 : "")),
                      u = FormatearCincoCifras(g.U_hueco, 2), fs = FormatearCincoCifras(g.FS_hueco, 2),
                      permeabilidad = General(g.Permeabilidad_Ventanas);
    const float sombraMovil =
        TFunBas::CalcularFactorSombraMovil(g.Indice_tipo_sombra_movil, vidrio, g.U_cristal_W_m2K);
    // The solar factor is from the catalogue only if it equals the value of its family exactly;
    // 0.84 against 0.85 already counts as the user's. DeCatalogo comes first in the condition,
    // which keeps the index within the table.
    if (documento == Documento::Certificado)
      modelo.ListaHuecos.push_back(
          {nombre, clase, General(AreaGrupo(g)), u, fs, Origen(DeCatalogo(g)),
           Origen(DeCatalogo(g) && g.FS_cristal_tanto_por_uno == FS_CATALOGO[vidrio]), permeabilidad});
    for (int o : ORIENTACIONES) {
      // Position 7 is the horizontal one, which only a rooflight can have.
      const bool horizontal = o == 7;
      const std::string orientacion = horizontal ? "H" : LETRAS_ORIENTACION[o];
      if (horizontal && tipo != LUCERNARIO) continue;
      // Openings of the group on this side times the size of one: 3 of 1.2 by 1.5 m make 5.4 m2.
      const float area = g.Columnas[o].NumeroVentanas() * g.Ancho_m * g.Alto_m;
      if (documento != Documento::Informe || !(area > 0)) continue;
      // Louvres hang before vertical openings alone.
      const float lamas =
          tipo == LUCERNARIO ? 1 : TFunBas::CalcularFactorSombraLamas(g.Indice_tipo_sombra_fija, orientacion);
      // A rooflight on any other side is marked as sloped at 30º. The last factor combines both
      // shadings with that of the opening: 0.5 x 0.8 x 0.6 gives 0.24, while `fs` stays unshaded.
      modelo.ListaHuecos.push_back(
          {nombre, clase, (tipo == LUCERNARIO && !horizontal ? "30º" : "") + orientacion, General(area), u,
           fs, General(sombraMovil * lamas * g.FS_hueco), permeabilidad});
    }
  }
}

// Each entry of the table points to the member with its psi and works out its length from the
// construction. Nothing is filtered, so a bridge of zero length has a row as well.
void RellenarPuentesTermicosCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e) {
  const Construccion& c = e.ObtenerConstruccion();
  for (const PuenteTermico& p : PUENTES_LINEALES)
    modelo.ListaPuentesTermicos.push_back(
        {SIN_VALOR, p.tipo, General(c.*p.psi), General(p.Longitud(c)), "SDINT"});
}
