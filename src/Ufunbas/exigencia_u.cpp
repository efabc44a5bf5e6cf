#include "exigencia_u.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "elementos_u.h"
#include "plataforma/numero.h"
#include "Ufunbas.h"

namespace {

// As shown, so that the verdict is the one that the reader of the page comes to.
float ConDosDecimales(float u) { return LeerReal(FormatearCincoCifras(u, 2)); }
} // namespace

XMLNode LimitesZona(const std::string& zona) {
  return XMLNode::Abrir(RutaDatos("database/ValorMaximoU.xml"), "VALORMAXIMOU").Hijo("L", "HE1", zona);
}

float UComprobada(const Edificio& e, int ranura) {
  const Construccion& c = e.ObtenerConstruccion();
  const Recinto& z = *e.ObtenerRecinto(0);
  const auto compuesta = [&](int r) { return ConDosDecimales(e.ObtenerComposicion(r)->U_W_m2K); };
  float u = compuesta(ranura);

  for (const ElementoLocal& l : LOCALES)
    if (l.ranura == ranura)
      u = TFunBas::CalcularUReducidaNoHabitable(z.Area(l.area, l.tipo), u, z.Area(l.areaExterior, l.tipo),
                                                compuesta(l.exterior), c.*l.renovacion);
  for (const MuroEnterrado& m : MUROS_ENTERRADOS)
    if (m.ranura == ranura) u = TFunBas::CalcularUMuroTerreno(u, c.*m.profundidad);
  for (int k = 0; k < 3; ++k)
    if (const Solera& s = SOLERAS[k]; s.ranura == ranura)
      u = TFunBas::CalcularUSueloTerreno(u, z.Area(SUELO_AL_TERRENO, k + 1),
                                         z.Area(PERIMETRO_EXT_SUELO_TERRENO, k + 1), c.*s.profundidad,
                                         c.*s.aislamiento, c.*s.ancho, c.*s.resistencia);
  for (int k = 0; k < 2; ++k)
    if (VACIOS_SANITARIOS[k] == ranura)
      u = TFunBas::CalcularUSueloVacioSanitario(u, z.Area(SUELO_VACIO_SANITARIO, k + 1),
                                                z.Area(PERIMETRO_EXT_VACIO_SANITARIO, k + 1));
  return ConDosDecimales(u);
}

bool LimiteVigente(const Edificio& e, int ranura) {
  if (!RANURAS[ranura].limite) return false;
  const std::string& trabajo = e.ObtenerDatosGenerales().Modo_trabajo;
  return trabajo == TRABAJO_NUEVO ||
         (trabajo == TRABAJO_EXISTENTE && e.ObtenerRecinto(0)->*RANURAS[ranura].reh == 1);
}
