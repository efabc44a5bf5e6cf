// The opaque envelope of the first zone: its elements, and the layers of their constructions.
#include "Edificio/cerramientos.h"
#include "catalogo/capa.h"
#include "certificado/escribir.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "Edificio/orientaciones.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Ufunbas/u_cerramiento.h"
#include <algorithm>

namespace {
using R = Ranura;

// U of existing buildings that the editors offer, by slot.
constexpr struct {
  int ranura;
  float u;
  // Begins with a space because it is appended directly to "Defecto existentes."
  const char* detalle = "";
} DEFECTOS[] = {{R::MuroExt1, 3.25f, " Hoja simple ligera"},
                {R::MuroExt1, 2.65f, " Hoja simple pesada"},
                {R::MuroExt1, 1.7f, " Doble hoja"},
                {R::MuroTerr1, 1.2f},
                {R::MuroOtro3, 2.3f},
                {R::MuroOtro1, 2.3f},
                {R::TechoExt1, 1.9f, " No ventilada"},
                {R::TechoExt1, 2.55f, " Ventilada"},
                {R::TechoInc1, 2.55f},
                {R::TechoTerr1, 2.3f},
                {R::TechoVent1, 2.3f},
                {R::TechoOtro1, 2.3f},
                {R::SueloTerr1, 2.85f},
                {R::SueloExt1, 2.4f},
                {R::SueloOtro1, 2.0f},
                {R::SueloVent1, 1.7f},
                {R::SueloOtro2, 2.3f}};

MC_CAPA FilaCapaMaterial(const material& m) {
  return {Html(m.Nombre_material),
          FormatearDecimal(Conductividad(m), 3),
          FormatearDecimal(m.Densidad, 2),
          FormatearDecimal(m.CalorEspecifico, 2),
          FormatearDecimal(std::min(m.Resisvidad_relativa_vapor, 100000.0f), 2),
          FormatearDecimal(m.Resistencia_termica, 3),
          TextoEspesor(m.Espesor)};
}

std::string OrigenTransmitancia(const composicion& c, int ranura) {
  // A named construction takes precedence over the table, even if its U happens to equal one of
  // the defaults.
  if (c.Nombre != SIN_DEFINIR) return "En función de su composición";
  // Slot and U must both match, and U exactly, as floats: 1.7 in MuroExt1 gives "Defecto
  // existentes. Doble hoja", while 1.75 there counts as the user's. Changing a value in the table
  // therefore changes the origin told for buildings that hold the old one.
  for (const auto& d : DEFECTOS)
    if (d.ranura == ranura && d.u == c.U_W_m2K) return std::string("Defecto existentes.") + d.detalle;
  return "Definido por el usuario";
}
} // namespace

void RellenarCerramientosCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e,
                                     Documento documento) {
  const Recinto& zona = *e.ObtenerRecinto(0);
  for (const FamiliaCerramientos& f : CERRAMIENTOS)
    for (int tipo = 1; f.tipo && tipo <= f.Tipos(); ++tipo) {
      // Types count from 1, as the area functions take them, and the slots of a family from 0.
      const int ranura = f.ranuras[tipo - 1];
      const composicion& c = *e.ObtenerComposicion(ranura);
      // The U shown is the one UCerramiento gives for the slot, rounded to two decimals, which can
      // differ from that stored in the construction. The origin is still judged by the stored one.
      const float uFinal = float(RedondearCincoCifras(UCerramiento(e, ranura), 2));
      const std::string nombre = Html(c.Nombre),
                        u = uFinal == c.U_W_m2K ? General(uFinal) : FormatearCincoCifras(uFinal, 2);
      // The report has a row for each orientation with area, with its letter added only if the
      // family distinguishes several. The certificate skips this loop and gets a single row with
      // the total below.
      for (int o = 0; o < f.areas->orientaciones && documento == Documento::Informe; ++o)
        if (const float area = zona.Area(*f.areas, tipo, o); area != 0)
          modelo.ListaCerramientos.push_back(
              {nombre,
               f.tipo,
               f.orientacion + std::string(f.areas->orientaciones > 1 ? LETRAS_ORIENTACION[o] : ""),
               General(area),
               u,
               {}});
      const float total = f.Area(zona, tipo);
      // An element without area in the first zone appears in neither list.
      if (total == 0) continue;
      if (documento == Documento::Certificado)
        modelo.ListaCerramientos.push_back(
            {nombre, f.tipo, General(total), u, OrigenTransmitancia(c, ranura), {}});
      // Both documents list the construction once per element with its total area. It is pushed
      // before its layers, since the loop below fills the entry at the back; one without layers
      // keeps an empty list.
      modelo.ListaComposiciones.push_back({nombre, f.tipo, "Nulo", General(total), u, {}});
      for (const material* m : c.Capas)
        modelo.ListaComposiciones.back().Capas.push_back(FilaCapaMaterial(*m));
    }
}
