// The opaque envelope of the first zone: its elements, and the layers of their constructions.
#include "calculo/calculo.h"
#include "certificado/escribir.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include <algorithm>

namespace {
using B = BaseCalculo;
using R = Ranura;

constexpr const char* HORIZONTAL = "H";
constexpr const char* ORIENTACIONES[] = {"N", "O", "SO", "S", "SE", "E"};

struct Elemento {
  int ranura;
  const char* tipo;
  const char* orientacion; // of a family without orientations; before the orientation otherwise
  const FamiliaAreas& familia;
  int numero;            // of the type in its family
  float B::*u = nullptr; // beside unheated rooms and the ground; else that of the construction
};
const Elemento ELEMENTOS[] = {
    {R::TechoExt1, "Cubierta Hz Exterior", HORIZONTAL, CUBIERTA_HORIZ_SOL, 1},
    {R::TechoExt2, "Cubierta Hz Exterior", HORIZONTAL, CUBIERTA_HORIZ_SOL, 2},
    {R::TechoExt3, "Cubierta Hz Exterior", HORIZONTAL, CUBIERTA_HORIZ_SOL, 3},
    {R::TechoInc1, "Cubierta Incl. Exterior", "30º", CUBIERTA_INCL, 1},
    {R::TechoInc2, "Cubierta Incl. Exterior", "30º", CUBIERTA_INCL, 2},
    {R::TechoInc3, "Cubierta Incl. Exterior", "30º", CUBIERTA_INCL, 3},
    {R::TechoVent1, "Cubierta a buhardilla", HORIZONTAL, CUBIERTA_TECHO_VENTILADO, 1, &B::UbTechoVent1},
    {R::TechoVent3, "Cubierta a buhardilla", HORIZONTAL, CUBIERTA_TECHO_VENTILADO, 2, &B::UbTechoVent3},
    {R::TechoOtro1, "Cubierta adiabática", HORIZONTAL, CUBIERTA_ADIABATICO, 1},
    {R::TechoOtro2, "Cubierta adiabática", HORIZONTAL, CUBIERTA_ADIABATICO, 2},
    {R::MuroExt1, "Muro Exterior", "", MURO_EXT, 1},
    {R::MuroExt2, "Muro Exterior", "", MURO_EXT, 2},
    {R::MuroExt3, "Muro Exterior", "", MURO_EXT, 3},
    {R::MuroExt4, "Muro Exterior", "", MURO_EXT, 4},
    {R::MuroExt5, "Muro Exterior", "", MURO_EXT, 5},
    {R::MuroOtro3, "Muro a local no acond.", "", MURO_OTRO_LOCAL, 1, &B::UbMuroOtro3},
    {R::MuroOtro7, "Muro a local no acond.", "", MURO_OTRO_LOCAL, 2, &B::UbMuroOtro7},
    {R::MuroTerr1, "Muro a terreno", "", MURO_AL_TERRENO, 1, &B::UTerrenoMuroTerr1},
    {R::MuroTerr2, "Muro a terreno", "", MURO_AL_TERRENO, 2, &B::UTerrenoMuroTerr2},
    {R::MuroOtro1, "Muro adiabático", "", MURO_ADIABATICO, 1},
    {R::MuroOtro5, "Muro adiabático", "", MURO_ADIABATICO, 2},
    {R::SueloTerr1, "Suelo al terreno", HORIZONTAL, SUELO_AL_TERRENO, 1, &B::UTerrenoSueloTerr1},
    {R::SueloTerr2, "Suelo al terreno", HORIZONTAL, SUELO_AL_TERRENO, 2, &B::UTerrenoSueloTerr2},
    {R::SueloTerr3, "Suelo al terreno", HORIZONTAL, SUELO_AL_TERRENO, 3, &B::UTerrenoSueloTerr3},
    {R::SueloExt1, "Suelo al exterior", HORIZONTAL, SUELO_EXT, 1},
    {R::SueloExt2, "Suelo al exterior", HORIZONTAL, SUELO_EXT, 2},
    {R::SueloVent1, "Suelo a local no acond.", HORIZONTAL, SUELO_OTRO_LOCAL, 1, &B::UbSueloVent1},
    {R::SueloVent3, "Suelo a local no acond.", HORIZONTAL, SUELO_OTRO_LOCAL, 2, &B::UbSueloVent3},
    {R::SueloOtro1, "Suelo a vacio sanitario", HORIZONTAL, SUELO_VACIO_SANITARIO, 1, &B::UTerrenoSueloOtro1},
    {R::SueloOtro3, "Suelo a vacio sanitario", HORIZONTAL, SUELO_VACIO_SANITARIO, 2, &B::UTerrenoSueloOtro3},
    {R::SueloOtro2, "Suelo adiabático", HORIZONTAL, SUELO_ADIABATICO, 1},
    {R::SueloOtro4, "Suelo adiabático", HORIZONTAL, SUELO_ADIABATICO, 2}};

// U of existing buildings that the editors offer, by slot.
constexpr struct {
  int ranura;
  float u;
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
                {R::TechoVent1, 2.3f},
                {R::TechoOtro1, 2.3f},
                {R::SueloTerr1, 2.85f},
                {R::SueloExt1, 2.4f},
                {R::SueloOtro1, 2.0f},
                {R::SueloVent1, 1.7f},
                {R::SueloOtro2, 2.3f}};

std::string OrigenTransmitancia(const composicion& c, int ranura) {
  if (c.Nombre != SIN_DEFINIR) return "En función de su composición";
  for (const auto& d : DEFECTOS)
    if (d.ranura == ranura && d.u == c.U_W_m2K) return std::string("Defecto existentes.") + d.detalle;
  return "Definido por el usuario";
}

MC_CAPA FilaCapa(const material& m) {
  return {Html(m.Nombre_material),
          FormatearDecimal(m.Conductividad, 3),
          FormatearDecimal(m.Densidad, 2),
          FormatearDecimal(m.CalorEspecifico, 2),
          FormatearDecimal(std::min(m.Resisvidad_relativa_vapor, 100000.0f), 2),
          FormatearDecimal(m.Resistencia_termica, 3),
          FormatearDecimal(m.Espesor, 3)};
}
} // namespace

void ListarCerramientos(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e, Documento documento) {
  const Recinto& zona = *e.ObtenerRecinto(0);
  for (const Elemento& x : ELEMENTOS) {
    const composicion& c = *e.ObtenerComposicion(x.ranura);
    const std::string nombre = Html(c.Nombre),
                      u = x.u ? FormatearCincoCifras(e.ObtenerCalculo()->*x.u, 2) : General(c.U_W_m2K);
    const bool orientado = x.familia.orientaciones > 1;
    float total = 0;
    for (int o = 0; o < x.familia.orientaciones; ++o) {
      const float area = zona.Area(x.familia, x.numero, o);
      total += area;
      if (documento == Documento::Informe && area != 0)
        modelo.ListaCerramientos.push_back(
            {nombre,
             x.tipo,
             orientado ? x.orientacion + std::string(ORIENTACIONES[o]) : x.orientacion,
             General(area),
             u,
             {}});
    }
    if (total == 0) continue;
    if (documento == Documento::Certificado)
      modelo.ListaCerramientos.push_back(
          {nombre, x.tipo, General(total), u, OrigenTransmitancia(c, x.ranura), {}});
    modelo.ListaComposiciones.push_back({nombre, x.tipo, "Nulo", General(total), u, {}});
    for (const material* m : c.Capas) modelo.ListaComposiciones.back().Capas.push_back(FilaCapa(*m));
  }
}
