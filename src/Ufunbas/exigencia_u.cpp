#include "exigencia_u.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Ufunbas.h"

namespace {

// As shown, so that the verdict is the one that the reader of the page comes to.
float ConDosDecimales(float u) { return LeerReal(FormatearCincoCifras(u, 2)); }

struct Local { // an element beside an unheated room, and the outer skin of that room
  int ranura, exterior;
  const FamiliaAreas &area, &areaExterior;
  int tipo;
  int Construccion::*nivel;
};
constexpr Local LOCALES[] = {
    {Ranura::MuroOtro3, Ranura::MuroExt6, MURO_OTRO_LOCAL, MURO_OTRO_LOCAL_EXT, 1,
     &Construccion::Renovacion_Otro_Local1},
    {Ranura::MuroOtro7, Ranura::MuroExt7, MURO_OTRO_LOCAL, MURO_OTRO_LOCAL_EXT, 2,
     &Construccion::Renovacion_Otro_Local2},
    {Ranura::TechoVent1, Ranura::TechoVent2, CUBIERTA_TECHO_VENTILADO, CUBIERTA_BUHARDILLA_EXT, 1,
     &Construccion::Renovacion_Buhardilla1},
    {Ranura::TechoVent3, Ranura::TechoVent4, CUBIERTA_TECHO_VENTILADO, CUBIERTA_BUHARDILLA_EXT, 2,
     &Construccion::Renovacion_Buhardilla2},
    {Ranura::SueloVent1, Ranura::MuroExt8, SUELO_OTRO_LOCAL, SUELO_OTRO_LOCAL_EXT, 1,
     &Construccion::Renovacion_Otro_Local_suelo1},
    {Ranura::SueloVent3, Ranura::MuroExt9, SUELO_OTRO_LOCAL, SUELO_OTRO_LOCAL_EXT, 2,
     &Construccion::Renovacion_Otro_Local_suelo2},
};

struct MuroEnterrado {
  int ranura;
  float Construccion::*profundidad;
};
constexpr MuroEnterrado MUROS_ENTERRADOS[] = {
    {Ranura::MuroTerr1, &Construccion::Profundidad_muro_enterrado_m1},
    {Ranura::MuroTerr2, &Construccion::Profundidad_muro_enterrado_m2}};

struct Solera {
  int ranura;
  float Construccion::*profundidad;
  std::string Construccion::*aislamiento;
  float Construccion::*ancho;
  float Construccion::*resistencia;
};
constexpr Solera SOLERAS[] = {
    {Ranura::SueloTerr1, &Construccion::Profundidad_suelo_enterrado_m1,
     &Construccion::Tipo_aislamiento_suelo1, &Construccion::D_Longitud_aislamiento_m1,
     &Construccion::Ra_Resitencia_aislante_m2K_W1},
    {Ranura::SueloTerr2, &Construccion::Profundidad_suelo_enterrado_m2,
     &Construccion::Tipo_aislamiento_suelo2, &Construccion::D_Longitud_aislamiento_m2,
     &Construccion::Ra_Resitencia_aislante_m2K_W2},
    {Ranura::SueloTerr3, &Construccion::Profundidad_suelo_enterrado_m3,
     &Construccion::Tipo_aislamiento_suelo3, &Construccion::D_Longitud_aislamiento_m3,
     &Construccion::Ra_Resitencia_aislante_m2K_W3},
};

constexpr int VACIOS_SANITARIOS[] = {Ranura::SueloOtro1, Ranura::SueloOtro3};

} // namespace

XMLNode LimitesZona(const std::string& zona) {
  return XMLNode::Abrir(entorno.CarpetaPrograma + "/database/ValorMaximoU.xml", "VALORMAXIMOU")
      .Hijo("L", "HE1", zona);
}

float UComprobada(const Edificio& e, int ranura) {
  const Construccion& c = e.ObtenerConstruccion();
  const Recinto& z = *e.ObtenerRecinto(0);
  const auto compuesta = [&](int r) { return ConDosDecimales(e.ObtenerComposicion(r)->U_W_m2K); };
  float u = compuesta(ranura);

  for (const Local& l : LOCALES)
    if (l.ranura == ranura)
      u = TFunBas::CalcularUReducidaNoHabitable(z.Area(l.area, l.tipo), u, z.Area(l.areaExterior, l.tipo),
                                                compuesta(l.exterior), c.*l.nivel);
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
