/*
 * Remembers what a variant looked like when a choice was left and restores it when that choice is
 * made again. A Paso is built before the change and keeps an Instante; Terminar compares it with
 * the building afterwards, records what people set themselves, looks for a Recuerdo of the choice
 * now made, has Devolver restore it, and files the choice just left. Values are addressed by list,
 * element and field number, so the rows of two moments must be built in the same order. The memory
 * hangs on Edificio::Recordado, is shared by copies of a building and is duplicated before a
 * shared one is changed.
 */
#include "proyecto/recuerdos.h"
#include "calculo/calculo.h"
#include "calculo/instalaciones/disposicion_acs.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "proyecto/demandas.h"
#include "proyecto/propuestas.h"
#include "proyecto/tablas.h"
#include "proyecto/zona.h"
#include "Ufunbas/puentes_termicos.h"
#include <algorithm>
#include <array>
#include <bitset>
#include <cmath>
#include <deque>

namespace {
constexpr std::size_t MAXIMO = 500; // choices that a variant remembers, some 40 kB each

enum Lista { EDIFICIO, HUECOS, SISTEMAS, APUNTES, NUMERO_LISTAS };
using Fila = std::vector<Valor>; // of one element, in the order of its tables

struct Columna : DatosColumna {
  int ventanas = 0;
  // Named like the method of the building's own columns, so that Contar serves both.
  int NumeroVentanas() const { return ventanas; }
};
struct Grupo : DatosHuecos {
  std::vector<Columna> Columnas;

  explicit Grupo(const ::Huecos& h) : DatosHuecos(h) {
    for (const ColumnaHuecos& c : h.Columnas) Columnas.push_back({c, c.NumeroVentanas()});
  }
};

template <class R>
void Anadir(Fila& valores, std::span<const Campo<R>> campos, std::type_identity_t<R>& registro,
            int tipo = 1) {
  for (const Campo<R>& c : campos) valores.push_back(c.valor(registro, tipo));
}

Fila De(FichaVariante& ficha) {
  Fila v;
  // This order gives a value its field number. Both moments are read by this same function, so a
  // section may be added or moved as long as nothing relies on fixed numbers.
  for (const SeccionFichero* seccion : {&DATOS_GENERALES, &DATOS_USO, &USO_MAXIMOS, &USO_ILUMINACION,
                                        &USO_VARIOS, &DATOS_GEOGRAFICOS, &OBSTACULOS_REMOTOS, &DATOS_GLOBALES,
                                        &PUENTES_TERMICOS, &CUBIERTAS, &MUROS, &SUELOS, &INSTALACIONES}) {
    Anadir(v, seccion->campos, ficha);
    for (const FamiliaFichero& familia : seccion->familias) {
      // A member pointer that a family may leave empty.
      if (familia.ultimo) v.push_back(&(ficha.*familia.ultimo));
      for (int tipo = 1; tipo <= familia.tipos; ++tipo) Anadir(v, familia.campos, ficha, tipo);
    }
  }
  for (auto& familia : ficha.Perfiles)
    for (PerfilHorario& perfil : familia)
      for (float& hora : perfil) v.push_back(&hora);
  for (int& dia : ficha.CalendarioDias) v.push_back(&dia);
  for (std::string& mes : ficha.AccionMes) v.push_back(&mes);
  return v;
}

template <class G>
requires std::derived_from<G, DatosHuecos> Fila De(G& grupo) {
  Fila v;
  Anadir(v, CAMPOS_HUECOS, grupo);
  // The group must have a column at each `posicion` of the table.
  for (const ColumnaFichero& c : COLUMNAS_HUECOS) Anadir(v, c.campos, grupo.Columnas[c.posicion]);
  return v;
}

Fila De(SistemaResidencial& sistema) {
  Fila v;
  Anadir(v, CAMPOS_SISTEMA, sistema);
  // The length of the row depends on the number of installations, so a field number of one moment
  // may lie beyond the row of another; En checks for that.
  for (int i = 0; i < sistema.NumeroInstalaciones(); ++i)
    for (const auto campos : {CAMPOS_EQUIPO, CAMPOS_CATALOGO})
      Anadir(v, campos, *sistema.ObtenerInstalacion(i));
  return v;
}

Fila De(Apuntes& apuntes) {
  Fila v;
  for (std::string& texto : apuntes) v.push_back(&texto);
  return v;
}

// The layers of each slot, by value.
struct Solucion {
  std::string nombre;
  std::vector<material> capas;
};

bool Iguales(const Valor& a, const Valor& b) {
  // Exact, without the margin that proposals are compared with. Both must point to the same type,
  // otherwise get_if gives null and is dereferenced; the same field of two rows meets this.
  return std::visit([&]<class T>(T* x) { return *x == **std::get_if<T*>(&b); }, a);
}
void Copiar(const Valor& de, const Valor& a) {
  std::visit([&]<class T>(T* x) { *x = **std::get_if<T*>(&de); }, a);
}

// Whether a value is what the control shows. A whole number may be meant as position in a list or
// as the number written out.
bool Dice(const Valor& valor, const Eleccion& e) {
  if (const auto texto = std::get_if<std::string*>(&valor)) return **texto == e.dice;
  if (const auto entero = std::get_if<int*>(&valor))
    return **entero == e.posicion || std::to_string(**entero) == e.dice;
  const std::optional<float> dicho = LeerRealEstricto(e.dice);
  if (!dicho) return false;
  const std::size_t coma = e.dice.find(',');
  // The unit of the last digit shown, of which a little more than half is allowed as rounding.
  // "2,50" has two decimals and gives 0.01, so 2.504 agrees and 2.506 does not; without a comma
  // the unit is 1.
  const double ultima = coma == e.dice.npos ? 1 : std::pow(10, -double(e.dice.size() - coma - 1));
  const float suyo = **std::get_if<float*>(&valor);
  return std::abs(suyo - *dicho) <= 0.51 * ultima + 1e-4 * std::abs(suyo);
}
} // namespace

// A variant's values at one moment.
struct Instante {
  FichaVariante ficha;
  std::vector<Grupo> grupos;
  std::vector<SistemaResidencial> sistemas;
  std::vector<Solucion> soluciones;
  Apuntes apuntes;

  Instante(const Edificio& e, Apuntes apuntes) : ficha(e), apuntes(std::move(apuntes)) {
    for (int i = 0; i < Ranura::NUMERO; ++i) {
      const composicion& c = *e.ObtenerComposicion(i);
      soluciones.push_back({c.Nombre, {}});
      // By value, since the building may delete its layers while the moment is still remembered.
      for (const material* capa : c.Capas) soluciones.back().capas.push_back(*capa);
    }
    for (int i = 0; i < e.NumeroHuecos(); ++i) grupos.emplace_back(*e.ObtenerHuecos(i));
    for (int i = 0; i < e.NumeroSistemas(); ++i) sistemas.emplace_back(*e.ObtenerSistema(i));
  }
};

namespace {
struct Tablas : std::array<std::vector<Fila>, NUMERO_LISTAS> {
  // A deque, because rows point at its elements and push_back leaves their addresses valid, where
  // a vector would move them.
  std::deque<int> ventanas; // their numbers, only to be compared

  // Adds to the last window group, so it has to follow directly on the push_back of that group's
  // row.
  void Contar(const auto& columnas) {
    for (const auto& c : columnas) {
      ventanas.push_back(c.NumeroVentanas());
      (*this)[HUECOS].back().push_back(&ventanas.back());
    }
  }
};

Tablas De(Instante& x) {
  Tablas t;
  t[EDIFICIO].push_back(De(x.ficha));
  for (Grupo& g : x.grupos) {
    t[HUECOS].push_back(De(g));
    t.Contar(g.Columnas);
  }
  for (SistemaResidencial& s : x.sistemas) t[SISTEMAS].push_back(De(s));
  t[APUNTES].push_back(De(x.apuntes));
  return t;
}

// Those of the building itself, but for its record, which has to be stored.
Tablas De(Edificio& e, FichaVariante& ficha, Apuntes& apuntes) {
  Tablas t;
  t[EDIFICIO].push_back(De(ficha));
  for (int i = 0; i < e.NumeroHuecos(); ++i) {
    t[HUECOS].push_back(De(*e.ObtenerHuecos(i)));
    t.Contar(e.ObtenerHuecos(i)->Columnas);
  }
  for (int i = 0; i < e.NumeroSistemas(); ++i) t[SISTEMAS].push_back(De(*e.ObtenerSistema(i)));
  t[APUNTES].push_back(De(apuntes));
  return t;
}

// Where a value stands. Elements are counted as they are now; -1: gone.
struct Sitio {
  Lista lista;
  int elemento;
  std::size_t campo;

  bool operator==(const Sitio&) const = default;
};

// The elements of an earlier moment, as they stand now.
using Lugares = std::array<std::vector<int>, NUMERO_LISTAS>;

struct Cambio : Sitio {
  bool propio = false;         // what the control itself says, not what follows from it
  std::string tecleadoEn = ""; // that it was typed into
};

const Valor* En(const Tablas& t, const Sitio& s) {
  // Null for an element that is gone or a field that its row does not have.
  if (s.elemento < 0 || s.elemento >= int(t[s.lista].size())) return nullptr;
  const Fila& fila = t[s.lista][s.elemento];
  return s.campo < fila.size() ? &fila[s.campo] : nullptr;
}
// The same value then.
const Valor* En(const Tablas& t, const Lugares& lugares, Sitio s) {
  // Goes back from the present index to the earlier one. With the first of three groups deleted,
  // the list is {-1, 0, 1}, and the present element 1 is found at position 2.
  const auto i = std::ranges::find(lugares[s.lista], s.elemento);
  // A negative index has to be refused, as it would match the first element that is gone.
  if (s.elemento < 0 || i == lugares[s.lista].end()) return nullptr;
  s.elemento = int(i - lugares[s.lista].begin());
  return En(t, s);
}

// Compares as Sitio, so that two changes count as the same if they concern the same place,
// whatever else they say. The pointer is good until the list changes.
template <class L> auto* Buscar(L& lista, const Sitio& s) {
  const auto i = std::ranges::find_if(lista, [&](const Sitio& x) { return x == s; });
  return i == lista.end() ? nullptr : &*i;
}

// A town, its altitude and its climate go together.
bool EsDelLugar(const Sitio& s) {
  // Found once, by looking for the address of the first geographic field in the row of a throwaway
  // record.
  static const std::size_t desde = [] {
    FichaVariante ficha;
    const Fila fila = De(ficha);
    return std::ranges::find(fila, DATOS_GEOGRAFICOS.campos.front().valor(ficha, 1)) - fila.begin();
  }();
  // One comparison is enough for both ends: for a field before `desde` the unsigned difference
  // wraps round to a huge number.
  return s.lista == EDIFICIO && s.campo - desde < DATOS_GEOGRAFICOS.campos.size();
}
} // namespace

struct Recuerdo {
  Eleccion::Clase clase;
  std::string control, dice; // the choice that was left
  // Copies of the memory share this moment, so it must not be altered.
  std::shared_ptr<Instante> entonces;
  // From the elements of `entonces` to the present ones; Terminar renumbers it when groups or
  // systems come or go.
  Lugares lugares;
  // Grows later: Terminar adds what other choices of the same control have replaced since.
  std::vector<Cambio> cambios;          // made when it was left
  unsigned turno = 0;                   // when that was
  bool sinSistemas = false;             // they all went with it
  std::bitset<Ranura::NUMERO> vaciadas; // so did these slots' layers
};
struct Hecho : Cambio { // by people: the last time each
  unsigned turno;
};
struct Recuerdos {
  // Oldest first, which is what decides who goes when the list is full.
  std::vector<Recuerdo> todos;
  std::vector<Hecho> hechos;
  unsigned turno = 0;
};

struct Paso::Datos {
  using Elementos = std::array<std::vector<const void*>, NUMERO_LISTAS>;
  unsigned numero;
  Eleccion antes;
  std::shared_ptr<Instante> instante;
  // Addresses by which groups and systems are recognised after the step. They are compared and not
  // dereferenced, as the objects may be gone.
  Elementos elementos;

  static Elementos De(const Edificio& e) {
    Elementos suyos;
    // Building and notes are one element each; the same null in both moments makes Situar find
    // them at 0.
    suyos[EDIFICIO] = suyos[APUNTES] = {nullptr};
    for (int i = 0; i < e.NumeroHuecos(); ++i) suyos[HUECOS].push_back(e.ObtenerHuecos(i));
    for (int i = 0; i < e.NumeroSistemas(); ++i) suyos[SISTEMAS].push_back(e.ObtenerSistema(i));
    return suyos;
  }

  // With systems A, B and C before and A and C now, the result is {0, -1, 1}.
  Lugares Situar(const Elementos& ahora) const {
    Lugares lugares;
    for (int l = 0; l < NUMERO_LISTAS; ++l)
      for (const void* elemento : elementos[l]) {
        const auto i = std::ranges::find(ahora[l], elemento);
        lugares[l].push_back(i == ahora[l].end() ? -1 : int(i - ahora[l].begin()));
      }
    return lugares;
  }

  std::vector<Cambio> Comparar(Edificio& e, Apuntes& apuntes, const Lugares& lugares,
                               const Eleccion& ahora) const {
    // Must live as long as `nuevos`, whose rows point into it.
    FichaVariante ficha(e);
    const Tablas viejos = ::De(*instante), nuevos = ::De(e, ficha, apuntes);
    std::vector<Cambio> cambios;
    for (int l = 0; l < NUMERO_LISTAS; ++l)
      for (std::size_t i = 0; i < viejos[l].size(); ++i)
        for (std::size_t k = 0; k < viejos[l][i].size(); ++k) {
          Cambio c{{Lista(l), lugares[l][i], k}};
          const Valor &viejo = viejos[l][i][k], *nuevo = En(nuevos, c);
          if (!nuevo || Iguales(viejo, *nuevo)) continue;
          // A field is the control's own if it read like the control before and does so now. What
          // a button changes counts as its own altogether.
          c.propio = ahora.clase == Eleccion::BOTON || (Dice(viejo, antes) && Dice(*nuevo, ahora));
          if (ahora.clase == Eleccion::TEXTO) c.tecleadoEn = ahora.control;
          cambios.push_back(c);
        }
    // If just one value changed along with the text, it must be the control's, even where it
    // cannot be read from the text.
    if (cambios.size() == 1 && antes.dice != ahora.dice) cambios[0].propio = true;
    return cambios;
  }
};

Paso::Paso(Edificio& e, Eleccion antes, Apuntes apuntes)
    : datos(new Datos{e.Numero, std::move(antes), std::make_shared<Instante>(e, std::move(apuntes)),
                      Datos::De(e)}) {}
// Destroying Datos needs its full definition, so destructor and move are defaulted here, below it.
Paso::~Paso() = default;
Paso::Paso(Paso&&) noexcept = default;

bool Paso::EsOtra(const Eleccion& ahora) const { return ahora.dice != datos->antes.dice; }

namespace {
// The same control serves several systems and window groups.
bool MismoCampo(const std::vector<Cambio>& a, const std::vector<Cambio>& b) {
  const auto propio = [](const Cambio& c) { return c.propio; };
  // If both lists know which field is the control's own, the common place must be that one;
  // otherwise any common place will do.
  const bool conocidos = std::ranges::any_of(a, propio) && std::ranges::any_of(b, propio);
  return std::ranges::any_of(a, [&](const Cambio& c) {
    const Cambio* otro = Buscar(b, c);
    return otro && (!conocidos || (c.propio && otro->propio));
  });
}

// What was replaced, when the choice was left or now that it is made again, is as it was then. false: there
// was nothing but the choice itself.
bool Devolver(Edificio& e, Apuntes& apuntes, const Recuerdo& r, const std::vector<Cambio>& ahora,
              Instante& antes, const Lugares& lugares, const CampoFijo& fijo) {
  const std::vector<Hecho>& hechos = e.Recordado->hechos;
  for (int i = 0; i < Ranura::NUMERO; ++i)
    if (composicion& c = *e.ObtenerComposicion(i); c.Capas.empty() && r.vaciadas[i]) {
      const Solucion& suya = r.entonces->soluciones[i];
      for (const material& capa : suya.capas) {
        auto* copia = new material(capa);
        copia->NumeroUsos = 0;
        e.AnadirMaterial(copia, &c);
      }
      c.Nombre = suya.nombre;
    }
  FichaVariante ficha(e);
  // `vivo` points into `ficha`, the notes and the building's own groups and systems. Copying into
  // a group or system therefore changes the building at once, while the record has to wait for
  // Guardar.
  const Tablas vivo = De(e, ficha, apuntes), entonces = De(*r.entonces), previos = De(antes);
  // What was replaced when the choice was left, together with what the present step has replaced.
  std::vector<Cambio> todos = r.cambios;
  for (const Cambio& c : ahora)
    if (!Buscar(todos, c)) todos.push_back(c);
  std::string& cp = r.entonces->ficha.Edificio_CP;
  // Equipment that somebody has changed since follows the building from there: its flows of then go with
  // another power or number.
  const bool delEdificio =
      std::ranges::any_of(todos, [](const Cambio& c) { return c.propio && c.lista == EDIFICIO; });
  const auto sigue = [&](const Sitio& s) {
    return delEdificio && s.lista == SISTEMAS && std::ranges::any_of(hechos, [&](const Hecho& h) {
             // Changed after the choice was left but before this step: left in turn 7 and made
             // again in turn 10, a change of turn 9 counts.
             return h.lista == SISTEMAS && h.elemento == s.elemento && h.turno > r.turno &&
                    h.turno < e.Recordado->turno && h.tecleadoEn != r.control; // served areas are the floor's
           });
  };
  const DatosGenerales aire = ficha;
  bool algo = r.sinSistemas;
  for (const Cambio& c : todos) {
    const Valor *valor = En(vivo, c), *suyo = En(entonces, r.lugares, c), *previo = En(previos, lugares, c);
    if (!valor || !suyo) continue;
    if (*suyo == Valor(&cp) && cp.starts_with('-')) continue; // a climate, which has a choice of its own
    const Hecho* hecho = c.propio || EsDelLugar(c) ? nullptr : Buscar(hechos, c);
    // Set by somebody no later than the choice was left, so the remembered moment has it already.
    if (hecho && hecho->turno <= r.turno) hecho = nullptr;
    // In order: a figure typed since into a control that is not fixed returns to what it was
    // before this step; one chosen since that this step left alone stays; equipment that follows
    // the building stays too; the rest takes the remembered value.
    if (hecho && previo && !hecho->tecleadoEn.empty() && !fijo(hecho->tecleadoEn))
      suyo = previo; // typed since
    else if (hecho && previo && Iguales(*previo, *valor))
      continue;
    else if (!hecho && sigue(c))
      continue;
    // Asked before copying, after which both would be equal.
    algo |= !c.propio && !Iguales(*suyo, *valor);
    Copiar(*suyo, *valor);
  }
  // Air handling that was chosen since has its own air.
  const DatosGenerales& suyos = r.entonces->ficha;
  if (ficha.ManejoVentilacion != suyos.ManejoVentilacion || ficha.Recuperador != suyos.Recuperador)
    ficha.CaudalUTA = aire.CaudalUTA, ficha.WRecuperador = aire.WRecuperador,
    ficha.WRecuperadorr = aire.WRecuperadorr;
  // Whether there are any hangs on the other systems too, as they are now.
  if ((ficha.N_colec_term > 0) != TomaSol(e)) static_cast<SolarTermica&>(ficha) = e.ObtenerDatosGenerales();
  ficha.ZonaElegida = ficha.Cambio_zona_temperatura == "SI";
  CuadrarIluminacion(ficha); // of which one figure may have been typed since
  // Who returns from a simulation joins the others, wherever they are now.
  const bool vuelveDeSimular =
      antes.ficha.Tiposimulacion == SIM_SIMULACION && ficha.Tiposimulacion != SIM_SIMULACION;
  if (vuelveDeSimular)
    PonerLocalizacion(e, ficha);
  else
    Trasladar(ficha);
  ficha.Guardar(e);
  if (vuelveDeSimular) {
    Reunir(e);
    PonerAlDia(e);
  }
  for (Edificio* variante : entorno.GestorEdificios->Variantes()) PonerZonaDelLugar(*variante);

  // What was proposed then follows what has become of the building.
  FichaVariante nueva(e);
  // Nothing to propose anew if only the choice itself returned, or if the record is again exactly
  // the remembered one.
  if (!algo || std::ranges::equal(De(nueva), entonces[EDIFICIO][0], Iguales)) return algo;
  // The present building with the record of then: its systems are the present ones, so their
  // figures can be compared with what was proposed for that record.
  Edificio edificioEntonces(e);
  r.entonces->ficha.Guardar(edificioEntonces);
  TFunBas::UPorDefectoZona(e);
  TFunBas::EstimarLongitudesPuentesTermicos(e);
  SeguirDatos(e);
  SeguirPropuestas(e, edificioEntonces);
  // But not the figure that has just been typed, though it was the proposed one then.
  for (const Cambio& c : ahora) {
    const Valor *valor = En(vivo, c), *suyo = En(entonces, r.lugares, c);
    if (delEdificio || !c.propio || c.lista != SISTEMAS || !valor || !suyo || Iguales(*suyo, *valor))
      continue;
    SistemaResidencial& s = *e.ObtenerSistema(c.elemento);
    if (s.NumeroInstalaciones() == 0) continue;
    // Copied before the typed figure goes back in, so that RellenarEquipo gets the equipment
    // before and after the change.
    const DatosInstalacion seguido = *s.ObtenerInstalacion(0);
    Copiar(*suyo, *valor);
    RellenarEquipo(*s.ObtenerInstalacion(0), seguido, s.Tipo_sistema, e);
  }
  return true;
}
} // namespace

// True only if Devolver has put back something besides the choice itself; an ordinary change is
// recorded and gives false.
bool Paso::Terminar(Edificio& e, const Eleccion& ahora, bool tecleado, const CampoFijo& fijo,
                    Apuntes& apuntes) {
  if (e.Numero != datos->numero) return false; // another building by now
  const Eleccion& antes = datos->antes;
  const Datos::Elementos elementos = Datos::De(e);
  const Lugares lugares = datos->Situar(elementos);
  std::vector<Cambio> cambios = datos->Comparar(e, apuntes, lugares, ahora);
  // The elements count as well: a group or system that came or went need not show up among the
  // changed values.
  if (cambios.empty() && elementos == datos->elementos) return false;

  // A copy of the building may have it as well.
  const auto suya = e.Recordado.use_count() == 1 ? std::const_pointer_cast<Recuerdos>(e.Recordado)
                    : e.Recordado                ? std::make_shared<Recuerdos>(*e.Recordado)
                                                 : std::make_shared<Recuerdos>();
  // Assigned before Devolver runs, which reads the memory through the building.
  e.Recordado = suya;
  Recuerdos& memoria = *suya;
  if (elementos != datos->elementos) {
    // Brings the memory to the present numbering before anything is looked up in it: with the
    // first of three systems gone, 2 becomes 1 and 0 becomes -1. The new changes are numbered that
    // way already.
    const auto mover = [&](int& i, int l) { i = i >= 0 && i < int(lugares[l].size()) ? lugares[l][i] : -1; };
    for (Recuerdo& r : memoria.todos) {
      for (int l = 0; l < NUMERO_LISTAS; ++l)
        for (int& i : r.lugares[l]) mover(i, l);
      for (Cambio& c : r.cambios) mover(c.elemento, c.lista);
    }
    for (Hecho& h : memoria.hechos) mover(h.elemento, h.lista);
  }
  // Raised first, so that what people set in this step bears the same turn as the choice being
  // left and does not pass for something done later.
  ++memoria.turno;
  for (const Cambio& c : cambios)
    if (c.propio) {
      if (Hecho* hecho = Buscar(memoria.hechos, c))
        *hecho = {c, memoria.turno};
      else
        memoria.hechos.push_back({c, memoria.turno});
    }
  // There is no choice to return to after a button, but what it changed has been noted above as
  // done by people.
  if (ahora.clase == Eleccion::BOTON) return false;

  Recuerdo dejado{antes.clase,
                  antes.control,
                  antes.dice,
                  datos->instante,
                  lugares,
                  cambios,
                  memoria.turno,
                  e.NumeroSistemas() == 0 && !datos->elementos[SISTEMAS].empty(),
                  {}};
  for (int i = 0; i < Ranura::NUMERO; ++i)
    dejado.vaciadas[i] = e.ObtenerComposicion(i)->Capas.empty() &&
                         e.ObtenerComposicion(i)->Nombre == SIN_DEFINIR &&
                         datos->instante->soluciones[i].nombre != SIN_DEFINIR;
  bool vuelve = false;
  if (antes.dice == ahora.dice) {
    // The same text was entered again: what this step replaced is put back from its own starting
    // moment, and nothing is filed.
    vuelve = tecleado && Devolver(e, apuntes, dejado, {}, *datos->instante, lugares, fijo);
  } else {
    const auto suyo = [&](const Recuerdo& r) {
      return r.control == ahora.control && MismoCampo(r.cambios, cambios);
    };
    // An office has nothing of the house that it was: neither its air nor its hours.
    const bool terciario = e.ObtenerDatosGenerales().EsTerciario();
    const auto r = std::ranges::find_if(memoria.todos, [&](const Recuerdo& x) {
      return x.dice == ahora.dice && suyo(x) && x.entonces->ficha.EsTerciario() == terciario;
    });
    if (r != memoria.todos.end()) {
      // A copy, as erasing destroys the entry that is about to be restored.
      const Recuerdo vuelto = *r;
      memoria.todos.erase(r);
      // Put back whole before Devolver, which writes only into systems that exist.
      if (vuelto.sinSistemas && e.NumeroSistemas() == 0)
        for (const SistemaResidencial& s : vuelto.entonces->sistemas)
          e.AnadirSistema(new SistemaResidencial(s));
      vuelve = Devolver(e, apuntes, vuelto, cambios, *datos->instante, lugares, fijo);
      // Restoring has changed the building again, so the choice being left has to record what
      // differs now.
      dejado.cambios = datos->Comparar(e, apuntes, lugares, ahora);
    }
    // An older memory of the choice being left gives way to the one filed below.
    std::erase_if(memoria.todos, [&](const Recuerdo& x) { return x.dice == antes.dice && suyo(x); });
    // What this choice replaced besides is gone for those before it as well.
    for (Recuerdo& otro : memoria.todos)
      if (suyo(otro))
        for (const Cambio& c : dejado.cambios)
          if (!Buscar(otro.cambios, c)) otro.cambios.push_back(c);
    if (memoria.todos.size() == MAXIMO) { // what was typed goes first: no list ends it
      const auto texto = std::ranges::find(memoria.todos, Eleccion::TEXTO, &Recuerdo::clase);
      // The oldest typed one, or the oldest of all if none was typed.
      memoria.todos.erase(texto == memoria.todos.end() ? memoria.todos.begin() : texto);
    }
    memoria.todos.push_back(std::move(dejado));
  }
  // The restored values came after the change that the control made, so results worked out in
  // between no longer fit.
  if (vuelve) TFunBas::InvalidarResultados(&e);
  return vuelve;
}
