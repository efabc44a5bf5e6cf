// A report lists the elements of the envelope one by one; the building has a few sets of each class. Like
// elements share a set, a different one opens the next, and what finds none is counted.
#include "Edificio/cerramientos.h"
#include "informe_secciones.h"

namespace {

using Ficha = FichaEdificio;

// Buscar compares only the COMUN figures. Colocar writes both kinds when a set opens; when an
// element joins one, it adds the SUMA figures and leaves the COMUN ones alone.
enum Papel {
  SUMA,  // of the elements of a set
  COMUN, // of the set: an element with another value belongs to another set
};

// A figure of an element and where each set keeps it.
struct Dato {
  const char* hijo;     // the first child of this name, or all whose `marca` is this text
  const char* atributo; // null: the figure is 1
  Papel papel;
  // `juego` counts from 1. The place is an int or a float of the building, and a null float
  // pointer means that this set keeps no such figure. A place that can be null only suits a class
  // with NINGUNO, since Buscar follows the pointer without a test, while Colocar checks it.
  Valor (*sitio)(Ficha&, int juego);
  const char* marca = nullptr;
};

// Of the element to which the slot belongs.
template <int RANURA> Valor transmitancia(Ficha& f, int juego) {
  // One slot is enough to find the whole family; the set then picks its own, so set 1 takes
  // `ranuras[0]`.
  return &f.U[CerramientoDe(RANURA).ranuras[juego - 1]];
}
// Only the second set has this place. For the first, Colocar finds null and drops the figure.
Valor suelo2(Ficha& f, int juego) { return juego == 2 ? &f.U[Ranura::SueloVent3] : nullptr; }

constexpr const char* HABITABLE = "Habitable/No habitable";
constexpr const char* EXTERIOR = "No habitable/Exterior";

// clang-format off
constexpr Dato PLANA[] = {
    {"area_cubierta", "area_total", SUMA, area<CUBIERTA_HORIZ_SOL>},
    {"area_cubierta", "area_sombra", SUMA, area<CUBIERTA_HORIZ_SOMBRA>}};
// The index of a pitch less one is its orientation: index 3 goes to position 2 of both families.
constexpr Dato INCLINADA[] = {
    {"1", "area_total", SUMA, area<CUBIERTA_INCL, 0>, "indice"},
    {"1", "area_sombra", SUMA, area<CUBIERTA_INCL_SOMBRA, 0>, "indice"},
    {"2", "area_total", SUMA, area<CUBIERTA_INCL, 1>, "indice"},
    {"2", "area_sombra", SUMA, area<CUBIERTA_INCL_SOMBRA, 1>, "indice"},
    {"3", "area_total", SUMA, area<CUBIERTA_INCL, 2>, "indice"},
    {"3", "area_sombra", SUMA, area<CUBIERTA_INCL_SOMBRA, 2>, "indice"},
    {"4", "area_total", SUMA, area<CUBIERTA_INCL, 3>, "indice"},
    {"4", "area_sombra", SUMA, area<CUBIERTA_INCL_SOMBRA, 3>, "indice"},
    {"5", "area_total", SUMA, area<CUBIERTA_INCL, 4>, "indice"},
    {"5", "area_sombra", SUMA, area<CUBIERTA_INCL_SOMBRA, 4>, "indice"},
    {"6", "area_total", SUMA, area<CUBIERTA_INCL, 5>, "indice"},
    {"6", "area_sombra", SUMA, area<CUBIERTA_INCL_SOMBRA, 5>, "indice"}};
// The U values are not in this table because LeerUBuhardilla reads them by position. The last row
// has no attribute, so opening a set writes a 1 in its field.
constexpr Dato BUHARDILLA[] = {
    {"7", "area_total", SUMA, area<CUBIERTA_TECHO_VENTILADO>, "indice"},
    {"8", "area_total", SUMA, area<CUBIERTA_BUHARDILLA_EXT>, "indice"},
    {nullptr, nullptr, COMUN, dato<&Construccion::Renovacion_Buhardilla1, &Construccion::Renovacion_Buhardilla2>}};
// The `Primer` figures start at orientation 1; none is read for the north, which is orientation 0.
constexpr Dato FACHADA[] = {
    {"area_fachada", "NorteTotal", SUMA, area<MURO_EXT, 0>},
    {"area_fachada", "OesteTotal", SUMA, area<MURO_EXT, 1>},
    {"area_fachada", "SurOesteTotal", SUMA, area<MURO_EXT, 2>},
    {"area_fachada", "SurTotal", SUMA, area<MURO_EXT, 3>},
    {"area_fachada", "SurEsteTotal", SUMA, area<MURO_EXT, 4>},
    {"area_fachada", "EsteTotal", SUMA, area<MURO_EXT, 5>},
    {"area_fachada", "OestePrimer", SUMA, area<MURO_EXT_VAR, 1>},
    {"area_fachada", "SurOestePrimer", SUMA, area<MURO_EXT_VAR, 2>},
    {"area_fachada", "SurPrimer", SUMA, area<MURO_EXT_VAR, 3>},
    {"area_fachada", "SurEstePrimer", SUMA, area<MURO_EXT_VAR, 4>},
    {"area_fachada", "EstePrimer", SUMA, area<MURO_EXT_VAR, 5>}};

// The U is a fixed 1, the value of a figure without attribute. The first wall writes it; the
// following ones find it equal and add their area, so this class never has leftovers to report.
constexpr Dato MEDIANERA[] = {
    {"area_muro", "adiabatico", SUMA, area<MURO_ADIABATICO>},
    {nullptr, nullptr, COMUN, transmitancia<Ranura::MuroOtro1>}};
constexpr Dato MURO_TERRENO[] = {
    {"area_muro", "contacto_terreno", SUMA, area<MURO_AL_TERRENO>},
    {"area_muro", "dim_muro", COMUN,
     dato<&Construccion::Profundidad_muro_enterrado_m1, &Construccion::Profundidad_muro_enterrado_m2>}};
// `contacto_no_habitable` is compared, not added: two walls of 20 and 30 with 15 each in that
// figure, and equal U values, end as one set with 50 and 15.
constexpr Dato MURO_LOCAL[] = {
    {"area_muro", "contacto_habitable", SUMA, area<MURO_OTRO_LOCAL>},
    {"area_muro", "contacto_no_habitable", COMUN, area<MURO_OTRO_LOCAL_EXT>},
    {HABITABLE, "valor", COMUN, transmitancia<Ranura::MuroOtro3>, "estimado"},
    {EXTERIOR, "valor", COMUN, transmitancia<Ranura::MuroExt6>, "estimado"},
    {nullptr, nullptr, COMUN, dato<&Construccion::Renovacion_Otro_Local1, &Construccion::Renovacion_Otro_Local2>}};

constexpr Dato SUELO_MEDIANERO[] = {
    {"area_suelo", "area", SUMA, area<SUELO_ADIABATICO>},
    {nullptr, nullptr, COMUN, transmitancia<Ranura::SueloOtro2>}};
constexpr Dato SUELO_EXTERIOR[] = {{"area_suelo", "area", SUMA, area<SUELO_EXT>}};
constexpr Dato SUELO_VACIO[] = {
    {"area_suelo", "area", SUMA, area<SUELO_VACIO_SANITARIO>},
    {"area_suelo", "perimetro", SUMA, area<PERIMETRO_EXT_VACIO_SANITARIO>}};
constexpr Dato SUELO_LOCAL[] = {
    {"CONTACTO_NO_HABITABLE_HAB", "area", SUMA, area<SUELO_OTRO_LOCAL>, "elemento"},
    {"CONTACTO_NO_HABITABLE_EXT", "area", SUMA, area<SUELO_OTRO_LOCAL_EXT>, "elemento"},
    {HABITABLE, "valor", COMUN, transmitancia<Ranura::SueloVent1>, "estimado"},
    {"", "valor", COMUN, suelo2, "estimado"},
    {EXTERIOR, "valor", COMUN, transmitancia<Ranura::MuroExt8>, "estimado"},
    {nullptr, nullptr, COMUN,
     dato<&Construccion::Renovacion_Otro_Local_suelo1, &Construccion::Renovacion_Otro_Local_suelo2>}};
constexpr Dato SUELO_TERRENO[] = {
    {"area_suelo", "area", SUMA, area<SUELO_AL_TERRENO>},
    {"area_suelo", "perimetro", SUMA, area<PERIMETRO_EXT_SUELO_TERRENO>},
    {"area_suelo", "profundidad", COMUN,
     dato<&Construccion::Profundidad_suelo_enterrado_m1, &Construccion::Profundidad_suelo_enterrado_m2,
          &Construccion::Profundidad_suelo_enterrado_m3>}};
// clang-format on

// Which of the sets in use an element may join.
enum Union {
  // Each element opens a set until they run out; the rest are counted as not read.
  NINGUNO,
  // Even with the sets full, an element equal to one of them is still added to it.
  TODOS,
  SI_QUEDAN,          // all, while another one could be opened
  SI_QUEDAN_O_ULTIMO, // besides, the last one while nothing was left out
};

// An element without U: has a U of 0, is left out and counted, or shares that of the element before.
enum SinU { CERO, FUERA, ANTERIOR };

// What only one class does.
enum Aparte {
  NADA,
  U_POR_ORDEN, // LeerUBuhardilla
};

// Has to be negative: Buscar and Colocar tell by the sign whether a class has a slot.
constexpr int SIN_RANURA = -1;

struct Clase {
  const char* situacion; // attribute of the element; null: any
  const char* noLeidos;  // in the message on what did not fit
  // Can't exceed the slots of the family or the positions that each `sitio` accepts, since both
  // are indexed with the number of the set.
  int juegos;
  Union une;
  SinU sinU;
  // Counted from 0. Classes may share the field, as the three of walls do, so Colocar only ever
  // raises it.
  int Construccion::*ultimo; // last set in use
  std::span<const Dato> datos;
  int ranura; // of the first set, with its U; SIN_RANURA: `datos` has it
  Aparte aparte = NADA;
  // Stored in place of a U of 0 when a set opens. Buscar would still compare with the element's
  // own 0, so in a class that joins elements those without U would not find each other's set.
  float uPorDefecto = 0;

  float& U(Ficha& f, int juego) const { return f.U[CerramientoDe(ranura).ranuras[juego - 1]]; }
};

// clang-format off
constexpr Clase CUBIERTAS[] = {
    {"CONTACTO_EXTERIOR_PLANA", "cubiertas horizontales no leidas", 3, SI_QUEDAN_O_ULTIMO, FUERA,
     &Construccion::UltimaCubiertaHz, PLANA, Ranura::TechoExt1},
    {"CONTACTO_EXTERIOR_INCLINADA", "cubiertas inlcinadas no leidas", 3, SI_QUEDAN, ANTERIOR,
     &Construccion::UltimaCubiertaIncl, INCLINADA, Ranura::TechoInc1},
    {"CONTACTO_NO_HABITABLE", "cubiertas a locales no habitables no leidas", 2, NINGUNO, CERO,
     &Construccion::UltimaCubiertaOtra, BUHARDILLA, SIN_RANURA, U_POR_ORDEN}};

constexpr Clase FACHADAS[] = {
    {nullptr, "fachadas no leidas", 5, SI_QUEDAN, FUERA, &Construccion::UltimoMuroExt, FACHADA,
     Ranura::MuroExt1}};

constexpr Clase MUROS[] = {
    {"ADIABATICO", "", 1, TODOS, CERO, &Construccion::UltimoMuroOtro, MEDIANERA, SIN_RANURA},
    {"CONTACTO_TERRENO", "muros al terreno no leidas", 2, TODOS, CERO, &Construccion::UltimoMuroOtro,
     MURO_TERRENO, Ranura::MuroTerr1},
    {"CONTACTO_NO_HABITABLE", "muros contacto a otro local no leidas", 2, TODOS, CERO,
     &Construccion::UltimoMuroOtro, MURO_LOCAL, SIN_RANURA}};

// Only the adiabatic floors share a set. The others open one each, so a third exterior floor is
// reported as not read.
constexpr Clase SUELOS[] = {
    {"ADIABATICO", "", 1, TODOS, CERO, &Construccion::UltimoSueloOtro, SUELO_MEDIANERO, SIN_RANURA},
    {"CONTACTO_AMBIENTE_EXTERIOR", "suelos exteriores no leidas", 2, NINGUNO, CERO,
     &Construccion::UltimoSueloOtro, SUELO_EXTERIOR, Ranura::SueloExt1},
    {"CONTACTO_VACIO_SANITARIO", "suelos a vacio sanitario no leidas", 2, NINGUNO, CERO,
     &Construccion::UltimoSueloOtro, SUELO_VACIO, Ranura::SueloOtro1},
    {"CONTACTO_NO_HABITABLE", "suelos a local no habitable no leidas", 2, NINGUNO, CERO,
     &Construccion::UltimoSueloOtro, SUELO_LOCAL, SIN_RANURA},
    {"CONTACTO_TERRENO", "suelos al terreno no leidas", 3, NINGUNO, CERO, &Construccion::UltimoSueloTerreno,
     SUELO_TERRENO, Ranura::SueloTerr1, NADA, 1.5f}};
// clang-format on

// What an element says of a figure: the last child counts when it opens a set, all of them when it joins one.
struct Leido {
  // False when no child carries the mark. Colocar then leaves the place as it was, though Buscar
  // compares the figure as 0.
  bool hay = true;
  float ultimo = 1, suma = 1;
};

// One object serves one section of the report, because `u` passes from each element to the next,
// even from one class to another.
class Seccion {
public:
  Seccion(Ficha& ficha, AvisosLectura& avisos) : f(ficha), avisos(avisos) {}
  void Leer(const XMLNode& elementos, std::span<const Clase> clases);

private:
  // One result per row of `clase.datos`, in the same order: Buscar and Colocar pair them by index.
  std::vector<Leido> LeerDatos(const XMLNode& elemento, const Clase& clase);
  int Buscar(const Clase& clase, int contados, const std::vector<Leido>& leidos);
  struct Cuenta {
    // `contados` goes on past the number of sets, and that excess is what Leer reports. Elements
    // in `sinU` are not part of it.
    int contados = 0, sinU = 0;
  };
  void Colocar(const XMLNode& elemento, const Clase& clase, Cuenta& cuenta);
  void LeerUBuhardilla(const XMLNode& cubierta, int juego);

  Ficha& f;
  AvisosLectura& avisos;
  float u = 0;         // of the last element that had one
  float uInterior = 0; // the same, between the building and an attic
};

std::vector<Leido> Seccion::LeerDatos(const XMLNode& elemento, const Clase& clase) {
  std::vector<Leido> leidos;
  for (const Dato& d : clase.datos) {
    Leido& l = leidos.emplace_back();
    if (!d.atributo) continue;
    if (!d.marca) {
      l.ultimo = l.suma = Cifra(elemento.Hijo(d.hijo), d.atributo, avisos);
      continue;
    }
    // Starts from nothing instead of the default of 1, since it may be that no child carries the
    // mark.
    l = {false, 0, 0};
    for (int i = 0; i < elemento.NumeroHijos(); ++i)
      if (const XMLNode h = elemento.Hijo(i); h.TieneAtributo(d.marca) && h.Atributo(d.marca) == d.hijo) {
        // Two children of index 3 with areas 10 and 15 leave 15 in `ultimo` and 25 in `suma`.
        l.ultimo = Cifra(h, d.atributo, avisos);
        l.suma += l.ultimo;
        l.hay = true;
      }
  }
  return leidos;
}

// The set that an element joins, from 1; 0 when there is none.
int Seccion::Buscar(const Clase& clase, int contados, const std::vector<Leido>& leidos) {
  int desde = 1, hasta = std::min(contados, clase.juegos);
  // With 3 counted out of 3, only set 3 is tried. Once an element is left out the count is 4, this
  // branch no longer applies and the next one closes the search.
  if (clase.une == SI_QUEDAN_O_ULTIMO && contados == clase.juegos)
    desde = hasta;
  else if (clase.une == NINGUNO || (clase.une != TODOS && contados >= clase.juegos))
    hasta = 0;
  for (int juego = desde; juego <= hasta; ++juego) {
    // Figures must be identical, not close: 0.5 and 0.51 make two sets. A class without slot
    // compares its U values among the rows below.
    bool igual = clase.ranura < 0 || clase.U(f, juego) == u;
    for (std::size_t i = 0; i < leidos.size(); ++i)
      if (clase.datos[i].papel == COMUN) {
        const Valor sitio = clase.datos[i].sitio(f, juego);
        float* const* real = std::get_if<float*>(&sitio);
        // Integer places pass as equal, so they never keep an element out of a set.
        igual &= !real || **real == leidos[i].ultimo;
      }
    if (igual) return juego;
  }
  return 0;
}

// The U is read before the search because Buscar compares it, and the figures are written last,
// once it is known whether the set is new.
void Seccion::Colocar(const XMLNode& elemento, const Clase& clase, Cuenta& cuenta) {
  int& contados = cuenta.contados;
  const bool conRanuras = clase.ranura >= 0;
  const XMLNode transmitancia = elemento.Hijo("transmitancia");
  // With CERO a missing U passes as present, so it is read, compared and stored like any other.
  const bool conU = clase.sinU == CERO || transmitancia.TieneAtributo("valor");
  // Leaves before `contados` changes, so a skipped element takes up no set.
  if (!conU && clase.sinU == FUERA) return void(++cuenta.sinU);
  if (conRanuras && conU) u = Cifra(transmitancia, "valor", avisos);

  const std::vector<Leido> leidos = LeerDatos(elemento, clase);
  const int igual = Buscar(clase, contados, leidos);
  // An equal set, else the next free one, else 0. With 3 sets and 3 counted, a different element
  // gets 0 and raises the count to 4.
  const int juego = igual ? igual : contados < clase.juegos ? contados + 1 : 0;
  if (conRanuras && conU && juego && !igual) clase.U(f, juego) = u != 0 ? u : clase.uPorDefecto;
  if (!igual || !conU) ++contados;
  // With 3 sets, a count of 4 gives index 2. The outer maximum keeps a higher value left by
  // another class that shares the field.
  f.*clase.ultimo = std::max(f.*clase.ultimo, std::min(contados, clase.juegos) - 1);
  if (!juego) return;

  // Opening replaces what the building had and joining adds: a set of 40 that takes an element of
  // 25 ends with 65.
  for (std::size_t i = 0; i < leidos.size(); ++i) {
    const Dato& d = clase.datos[i];
    if (!leidos[i].hay || (igual && d.papel == COMUN)) continue;
    const Valor sitio = d.sitio(f, juego);
    // An integer is replaced even on joining, so such a place only suits a COMUN figure. Decimals
    // are cut off.
    if (int* const* entero = std::get_if<int*>(&sitio))
      **entero = int(leidos[i].ultimo);
    else if (float* real = std::get<float*>(sitio))
      *real = igual ? *real + leidos[i].suma : leidos[i].ultimo;
  }
  if (clase.aparte == U_POR_ORDEN) LeerUBuhardilla(elemento, juego);
}

// Told apart by their order, as reports leave out what they are.
void Seccion::LeerUBuhardilla(const XMLNode& cubierta, int juego) {
  const FamiliaCerramientos& techo = CerramientoDe(Ranura::TechoVent1);
  int contados = 0;
  for (int i = 0; i < cubierta.NumeroHijos(); ++i) {
    const XMLNode hijo = cubierta.Hijo(i);
    if (!hijo.TieneAtributo("estimado")) continue;
    const std::string lado = hijo.Atributo("estimado");
    // Counted before the text is checked, so a first child with another label still takes the
    // first position.
    ++contados;
    if (contados == 1 && (lado.empty() || lado == HABITABLE))
      f.U[techo.ranuras[juego - 1]] = uInterior = Cifra(hijo, "valor", avisos);
    if (contados == 2 && (lado.empty() || lado == EXTERIOR)) {
      const float valor = Cifra(hijo, "valor", avisos);
      // An outer value of 0 gives way to the inner one: with 1.8 and 0, both sides get 1.8.
      f.U[PielDe(techo).ranuras[juego - 1]] = valor != 0 ? valor : uInterior;
    }
  }
}

void Seccion::Leer(const XMLNode& elementos, std::span<const Clase> clases) {
  // Parallel to `clases` and kept through the whole section, as elements of different classes can
  // alternate.
  std::vector<Cuenta> cuentas(clases.size());
  for (int i = 0; i < elementos.NumeroHijos(); ++i) {
    const XMLNode elemento = elementos.Hijo(i);
    const std::string situacion = elemento.Atributo("situacion");
    for (std::size_t k = 0; k < clases.size(); ++k)
      if (!clases[k].situacion || situacion == clases[k].situacion) Colocar(elemento, clases[k], cuentas[k]);
  }
  // 5 counted for 3 sets, plus 1 without U, are reported as 3. Without the maximum, 1 counted for
  // 3 sets would subtract 2 and hide skipped elements.
  for (std::size_t k = 0; k < clases.size(); ++k)
    if (const int sobran = std::max(cuentas[k].contados - clases[k].juegos, 0) + cuentas[k].sinU; sobran > 0)
      avisos.Avisar("Existen " + std::to_string(sobran) + " " + clases[k].noLeidos, "Valor incorrecto");
}

// The areas lie one level below each ceiling, and all of them end in the first set.
void LeerTechos(const XMLNode& techos, Ficha& f, AvisosLectura& avisos) {
  double area = 0;
  for (int i = 0; i < techos.NumeroHijos(); ++i)
    for (int j = 0; j < techos.Hijo(i).NumeroHijos(); ++j)
      area += Cifra(techos.Hijo(i).Hijo(j), "area", avisos);
  f.Cubierta_adiabatico_m2(1) = float(area);
  f.U[Ranura::TechoOtro1] = 1;
}

} // namespace

void LeerCerramientosIEE(const XMLNode& expediente, FichaEdificio& ficha, AvisosLectura& avisos) {
  const std::pair<const char*, std::span<const Clase>> secciones[] = {
      {"cubiertas", CUBIERTAS}, {"fachadas", FACHADAS}, {"muros", MUROS}, {"suelos", SUELOS}};
  // A new Seccion each time, so that no U carries over from the roofs to the facades.
  for (const auto& [nombre, clases] : secciones) Seccion(ficha, avisos).Leer(expediente.Hijo(nombre), clases);
  LeerTechos(expediente.Hijo("techos"), ficha, avisos);
}
