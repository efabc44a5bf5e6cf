// Chapters of the envelope: walls, roofs, floors, thermal bridges.
#include "Edificio/textos.h"
#include "plataforma/texto.h"
#include "Udefinicion.h"
#include <algorithm>

namespace {
using R = EdificioListado;
using C = Construccion;
constexpr FormaRenglon M2{" m2", 2, true}, METROS{" m", 2, true}, LARGO{" m", 0, true}, PSI{" W/mK", 2, true};

constexpr const char* COLORES[] = {"Claro/pastel", "Medio", "Oscuro"};
constexpr const char* RENOVACIONES[] = {"0 renov/h", "0,5 renov/h", "1 renov/h", "5 renov/h", "10 renov/h"};

template <const FamiliaAreas& F, int O = 0> DatoRenglon m2(const R& r, int tipo) {
  return r.Area(F, tipo, O);
}
// The construction of each type.
template <int... RANURA> DatoRenglon cerramiento(const R& r, int tipo) {
  constexpr int ranuras[] = {RANURA...};
  return r.edificio.ObtenerComposicion(ranuras[tipo - 1]);
}

// Elements described together. They are in use when one of their areas is above 0; a partition, which has
// none, when its construction has a U value.
struct Elemento {
  const char* subtitulo; // null: none
  std::span<const Renglon<R>> renglones;

  bool EnUso(const R& r, int tipo) const {
    return std::ranges::any_of(renglones, [&](const Renglon<R>& linea) {
      const DatoRenglon dato = linea.dato(r, tipo);
      if (const auto* numero = std::get_if<float>(&dato))
        return linea.forma.unidad == M2.unidad && *numero > 0;
      const auto* c = std::get_if<const composicion*>(&dato);
      return c && renglones.size() == 1 && (*c)->U_W_m2K > 0;
    });
  }
};
} // namespace

struct FamiliaListada {
  const char* titulo; // '#' stands for the type
  int tipos;
  std::span<const Elemento> elementos;

  bool EnUso(const R& r) const {
    for (int tipo = 1; tipo <= tipos; ++tipo)
      for (const Elemento& e : elementos)
        if (e.EnUso(r, tipo)) return true;
    return false;
  }
};

namespace {
// Walls
constexpr Renglon<R> MURO_EXTERIOR[] = {
    {"Superficie Total N", m2<MURO_EXT, 0>, M2},
    {"Superficie Total O", m2<MURO_EXT, 1>, M2},
    {"      Superficie fuera 1 plano O", m2<MURO_EXT_VAR, 1>, M2},
    {"Superficie Total SO", m2<MURO_EXT, 2>, M2},
    {"      Superficie fuera 1 plano SO", m2<MURO_EXT_VAR, 2>, M2},
    {"Superficie Total S", m2<MURO_EXT, 3>, M2},
    {"      Superficie fuera 1 plano S", m2<MURO_EXT_VAR, 3>, M2},
    {"Superficie Total SE", m2<MURO_EXT, 4>, M2},
    {"      Superficie fuera 1 plano SE", m2<MURO_EXT_VAR, 4>, M2},
    {"Superficie Total E", m2<MURO_EXT, 5>, M2},
    {"      Superficie fuera 1 plano E", m2<MURO_EXT_VAR, 5>, M2},
    {"",
     cerramiento<Ranura::MuroExt1, Ranura::MuroExt2, Ranura::MuroExt3, Ranura::MuroExt4, Ranura::MuroExt5>},
};
constexpr Renglon<R> MURO_LOCAL[] = {
    {"Area Habitable/No habitable", m2<MURO_OTRO_LOCAL>, M2},
    {" Hab/No hab", cerramiento<Ranura::MuroOtro3, Ranura::MuroOtro7>},
    {"Area No Habitable/Exterior", m2<MURO_OTRO_LOCAL_EXT>, M2},
    {" No hab/Ext", cerramiento<Ranura::MuroExt6, Ranura::MuroExt7>},
    {"Nivel estanqueidad No hab/Ext",
     codigo<RENOVACIONES, &C::Renovacion_Otro_Local1, &C::Renovacion_Otro_Local2>},
};
constexpr Renglon<R> MURO_ENTERRADO[] = {
    {"Area muro enterrado", m2<MURO_AL_TERRENO>, M2},
    {" muro enterrado", cerramiento<Ranura::MuroTerr1, Ranura::MuroTerr2>},
};
constexpr Renglon<R> MURO_MEDIANERA[] = {
    {"Area muro medianera", m2<MURO_ADIABATICO>, M2},
    {" muro medianera", cerramiento<Ranura::MuroOtro1, Ranura::MuroOtro5>},
};
constexpr Renglon<R> MURO_PI[] = {{" muro PI", cerramiento<Ranura::MuroOtro2, Ranura::MuroOtro6>}};
constexpr Renglon<R> MURO_PID[] = {{" muro PID", cerramiento<Ranura::MuroOtro8, Ranura::MuroOtro9>}};
constexpr Elemento EXTERIORES[] = {{nullptr, MURO_EXTERIOR}},
                   OTROS_MUROS[] = {{"Muro a local no habitable :", MURO_LOCAL},
                                    {"Muro al terreno :", MURO_ENTERRADO},
                                    {"Muro medianera :", MURO_MEDIANERA},
                                    {nullptr, MURO_PI},
                                    {nullptr, MURO_PID}};
constexpr FamiliaListada MUROS[] = {{"Muro Exterior # : ", 5, EXTERIORES},
                                    {"Otros muros # : ", 2, OTROS_MUROS}};
constexpr Renglon<R> COLOR_MUROS[] = {{"Color muros exteriores", codigo<COLORES, &C::NColorMurosExt>}};

// Roofs
constexpr Renglon<R> CUBIERTA_HZ[] = {
    {"Superficie Total", m2<CUBIERTA_HORIZ_SOL>, M2},
    {"     Superficie Sombra", m2<CUBIERTA_HORIZ_SOMBRA>, M2},
    {"", cerramiento<Ranura::TechoExt1, Ranura::TechoExt2, Ranura::TechoExt3>},
};
constexpr Renglon<R> CUBIERTA_INCLINADA[] = {
    {"Superficie Total N", m2<CUBIERTA_INCL, 0>, M2},
    {"    Superficie Sombra N", m2<CUBIERTA_INCL_SOMBRA, 0>, M2},
    {"Superficie Total O", m2<CUBIERTA_INCL, 1>, M2},
    {"    Superficie Sombra O", m2<CUBIERTA_INCL_SOMBRA, 1>, M2},
    {"Superficie Total SO", m2<CUBIERTA_INCL, 2>, M2},
    {"    Superficie Sombra SO", m2<CUBIERTA_INCL_SOMBRA, 2>, M2},
    {"Superficie Total S", m2<CUBIERTA_INCL, 3>, M2},
    {"    Superficie Sombra S", m2<CUBIERTA_INCL_SOMBRA, 3>, M2},
    {"Superficie Total SE", m2<CUBIERTA_INCL, 4>, M2},
    {"    Superficie Sombra SE", m2<CUBIERTA_INCL_SOMBRA, 4>, M2},
    {"Superficie Total E", m2<CUBIERTA_INCL, 5>, M2},
    {"    Superficie Sombra E", m2<CUBIERTA_INCL_SOMBRA, 5>, M2},
    {"", cerramiento<Ranura::TechoInc1, Ranura::TechoInc2, Ranura::TechoInc3>},
};
constexpr Renglon<R> CUBIERTA_LOCAL[] = {
    {"Area Habitable/Buhardilla", m2<CUBIERTA_TECHO_VENTILADO>, M2},
    {"", cerramiento<Ranura::TechoVent1, Ranura::TechoVent3>},
    {"Area Buhardilla/Exterior", m2<CUBIERTA_BUHARDILLA_EXT>, M2},
    {"", cerramiento<Ranura::TechoVent2, Ranura::TechoVent4>},
    {"Nivel estanqueidad No hab/Ext",
     codigo<RENOVACIONES, &C::Renovacion_Buhardilla1, &C::Renovacion_Buhardilla2>},
};
constexpr Renglon<R> CUBIERTA_ENTERRADA[] = {
    {"Area cubierta enterrada", m2<CUBIERTA_TERRENO>, M2},
    {"", cerramiento<Ranura::TechoTerr1, Ranura::TechoTerr2>},
};
constexpr Renglon<R> CUBIERTA_MEDIANERA[] = {
    {"Area cubierta medianera", m2<CUBIERTA_ADIABATICO>, M2},
    {"", cerramiento<Ranura::TechoOtro1, Ranura::TechoOtro2>},
};
constexpr Renglon<R> TECHO_PI[] = {{" PI", cerramiento<Ranura::TechoInt1, Ranura::TechoInt2>}};
constexpr Renglon<R> TECHO_PID[] = {{" PID", cerramiento<Ranura::TechoInt3, Ranura::TechoInt4>}};
constexpr Elemento HORIZONTALES[] = {{nullptr, CUBIERTA_HZ}}, INCLINADAS[] = {{nullptr, CUBIERTA_INCLINADA}},
                   OTRAS_CUBIERTAS[] = {{"Cubierta a local no habitable :", CUBIERTA_LOCAL},
                                        {"Cubierta enterrada (ajardinada) :", CUBIERTA_ENTERRADA},
                                        {"Cubierta medianera :", CUBIERTA_MEDIANERA},
                                        {nullptr, TECHO_PI},
                                        {nullptr, TECHO_PID}};
constexpr FamiliaListada CUBIERTAS[] = {{"Cubierta Hz. Exterior # : ", 3, HORIZONTALES},
                                        {"Cubierta Incl. Exterior # : ", 3, INCLINADAS},
                                        {"Otros cubiertas # : ", 2, OTRAS_CUBIERTAS}};
constexpr Renglon<R> COLOR_CUBIERTAS[] = {
    {"Color cubiertas exteriores", codigo<COLORES, &C::NColorCubiertasExt>}};

// Floors
constexpr Renglon<R> SUELO_TERRENO[] = {
    {"Superficie Suelo", m2<SUELO_AL_TERRENO>, M2},
    {"Profundidad Suelo",
     valor<&C::Profundidad_suelo_enterrado_m1, &C::Profundidad_suelo_enterrado_m2,
           &C::Profundidad_suelo_enterrado_m3>,
     METROS},
    {"Perimetro Suelo", m2<PERIMETRO_EXT_SUELO_TERRENO>, METROS},
    {"", cerramiento<Ranura::SueloTerr1, Ranura::SueloTerr2, Ranura::SueloTerr3>},
    {"Tipo Aislamiento Suelo",
     valor<&C::Tipo_aislamiento_suelo1, &C::Tipo_aislamiento_suelo2, &C::Tipo_aislamiento_suelo3>},
    {"Anchura aislamiento perimetral",
     valor<&C::D_Longitud_aislamiento_m1, &C::D_Longitud_aislamiento_m2, &C::D_Longitud_aislamiento_m3>,
     METROS},
    {"Resistencia aislamiento perimetral",
     valor<&C::Ra_Resitencia_aislante_m2K_W1, &C::Ra_Resitencia_aislante_m2K_W2,
           &C::Ra_Resitencia_aislante_m2K_W3>,
     {" m2K/W", 2, true}},
};
constexpr Renglon<R> SUELO_LOCAL[] = {
    {"Area Habitable/Garaje", m2<SUELO_OTRO_LOCAL>, M2},
    {"", cerramiento<Ranura::SueloVent1, Ranura::SueloVent3>},
    {"Area Garaje/Exterior", m2<SUELO_OTRO_LOCAL_EXT>, M2},
    {"", cerramiento<Ranura::MuroExt8, Ranura::MuroExt9>},
    {"Nivel estanqueidad No hab/Ext",
     codigo<RENOVACIONES, &C::Renovacion_Otro_Local_suelo1, &C::Renovacion_Otro_Local_suelo2>},
};
constexpr Renglon<R> SUELO_VACIO[] = {
    {"Area suelo a vacio sanitarior", m2<SUELO_VACIO_SANITARIO>, M2},
    {"Perimetro suelo a vacio sanitario", m2<PERIMETRO_EXT_VACIO_SANITARIO>, METROS},
    {"", cerramiento<Ranura::SueloOtro1, Ranura::SueloOtro3>},
};
constexpr Renglon<R> SUELO_EXTERIOR[] = {
    {"Area suelo exterior", m2<SUELO_EXT>, M2},
    {"", cerramiento<Ranura::SueloExt1, Ranura::SueloExt2>},
};
constexpr Renglon<R> SUELO_MEDIANERA[] = {
    {"Area suelo medianera", m2<SUELO_ADIABATICO>, M2},
    {"", cerramiento<Ranura::SueloOtro2, Ranura::SueloOtro4>},
};
constexpr Renglon<R> SUELO_PI[] = {{" suelo PI", cerramiento<Ranura::SueloInt1, Ranura::SueloInt2>}};
constexpr Renglon<R> SUELO_PID[] = {{" suelo PID", cerramiento<Ranura::SueloInt3, Ranura::SueloInt4>}};
constexpr Elemento SOLERAS[] = {{nullptr, SUELO_TERRENO}},
                   OTROS_SUELOS[] = {{"Suelo a local no habitable :", SUELO_LOCAL},
                                     {"Suelo a vacio sanitario :", SUELO_VACIO},
                                     {"Suelo al exterior :", SUELO_EXTERIOR},
                                     {"Suelo a medianera :", SUELO_MEDIANERA},
                                     {nullptr, SUELO_PI},
                                     {nullptr, SUELO_PID}};
constexpr FamiliaListada SUELOS[] = {{"Suelo Terreno # : ", 3, SOLERAS},
                                     {"Otros suelos # : ", 2, OTROS_SUELOS}};

// Thermal bridges
bool ConPilares(const R& r) {
  return r.Long_pilares_Norte + r.Long_pilares_Oeste + r.Long_pilares_SurOeste + r.Long_pilares_Sur +
             r.Long_pilares_SurEste + r.Long_pilares_Este >
         0;
}
bool HayPilares(const R& a, const R& b) { return ConPilares(a) || ConPilares(b); }

constexpr Renglon<R> PUENTES[] = {
    {"Longitud puentes forjados", valor<&C::Perimetro_forjados>, LARGO},
    {"Perdida lineal puentes forjados", valor<&C::U_L_Puentes_forjados>, PSI},
    {"Longitud puentes cubiertas", valor<&C::Perimetro_cubiertas>, LARGO},
    {"Perdida lineal puentes cubiertas", valor<&C::U_L_Puentes_cubiertas>, PSI},
    {"Longitud puentes suelo exterior", valor<&C::Perimetro_suelo_ext>, LARGO},
    {"Perdida lineal puentes suelo exterior", valor<&C::U_L_Puentes_suelo_exterior>, PSI},
    {"Longitud puentes esquinas verticales", valor<&C::Longitud_esquinas_sal_menos_ent>, LARGO},
    {"Perdida lineal puentes esquinas verticales", valor<&C::U_L_Puentes_esquina_saliente>, PSI},
    {"Longitud puentes huecos", valor<&C::Perimetro_huecos>, LARGO},
    {"Perdida lineal puentes huecos", valor<&C::U_L_Puentes_ventanas>, PSI},
    {"Longitud puentes suelo terreno", valor<&C::Perimetro_suelo_terreno>, LARGO},
    {"Perdida lineal puentes suelo terreno", valor<&C::U_L_Puentes_suelo_terreno>, PSI},
    {"Longitud puentes pilares N", valor<&C::Long_pilares_Norte>, LARGO},
    {"Longitud puentes pilares O", valor<&C::Long_pilares_Oeste>, LARGO},
    {"Longitud puentes pilares SO", valor<&C::Long_pilares_SurOeste>, LARGO},
    {"Longitud puentes pilares S", valor<&C::Long_pilares_Sur>, LARGO},
    {"Longitud puentes pilares SE", valor<&C::Long_pilares_SurEste>, LARGO},
    {"Longitud puentes pilares E", valor<&C::Long_pilares_Este>, LARGO},
    {"Perdida lineal puentes pilares", valor<&C::U_L_Puentes_pilares>, PSI, HayPilares},
    {"Anchura pilar", valor<&C::Anchura_pilar>, METROS, HayPilares},
    {"Espesor forjados", valor<&C::Espesor_forjado>, METROS, HayPilares},
};
} // namespace

void TFDefinicion::ListarCerramientos(std::span<const FamiliaListada> familias) {
  for (const FamiliaListada& f : familias)
    for (int tipo = 1; tipo <= f.tipos; ++tipo) {
      Titulo(Sustituir(f.titulo, "#", std::to_string(tipo)));
      for (const Elemento& e : f.elementos) {
        if (!e.EnUso(a, tipo) && !e.EnUso(b, tipo)) continue;
        if (e.subtitulo) EscribirTexto(std::string(5, ' ') + e.subtitulo);
        Comparar<R>(e.renglones, a, b, tipo);
      }
    }
}

void TFDefinicion::Muros() {
  Titulo("Muros exteriores : ");
  if (MUROS[0].EnUso(a) || MUROS[0].EnUso(b)) Comparar<R>(COLOR_MUROS, a, b);
  ListarCerramientos(MUROS);
}

void TFDefinicion::Cubiertas() {
  Titulo("Cubiertas exteriores : ");
  if (std::any_of(CUBIERTAS, CUBIERTAS + 2, [&](auto& f) { return f.EnUso(a) || f.EnUso(b); }))
    Comparar<R>(COLOR_CUBIERTAS, a, b);
  ListarCerramientos(CUBIERTAS);
}

void TFDefinicion::Suelos() { ListarCerramientos(SUELOS); }

void TFDefinicion::PuentesTermicos() {
  Titulo("Puentes Termicos : ", true);
  Comparar<R>(PUENTES, a, b);
}
