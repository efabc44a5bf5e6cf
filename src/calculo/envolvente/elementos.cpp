// Registration of the element map before the hourly loop.
#include "calculo/envolvente/elementos.h"
#include "calculo/envolvente/huecos_recinto.h"
#include "Edificio/orientaciones.h"
#include "plataforma/texto.h"
#include "Ufunbas/transmitancias.h"
#include <algorithm>

namespace {
using C = calculo;

// How heat goes through each kind of element; without series: those of its orientation.
constexpr struct {
  Parte parte;
  Contacto contacto;
  FlujoOpaco flujo;
  // Null stands for the series of the orientation only in contact with the outside; for walls to a
  // room or the ground and for ground floors it stays null.
  SerieHoraria C::*serie = nullptr;
  // Set in the rows with FlujoOpaco::Sol, which split their area into a sunlit and a shaded part,
  // and null in the others.
  SerieHoraria C::*sombra = nullptr;
} FLUJOS[] = {{Parte::Cubierta, Contacto::Exterior, FlujoOpaco::Sol, nullptr, &C::SUELOEXT},
              {Parte::Cubierta, Contacto::Local, FlujoOpaco::Local, &C::CLIGEROH},
              {Parte::Cubierta, Contacto::Terreno, FlujoOpaco::Sol, &C::SUELOEXT, &C::SUELOEXT},
              {Parte::Muro, Contacto::Exterior, FlujoOpaco::Sol, nullptr, &C::MLIGERON},
              {Parte::Muro, Contacto::Local, FlujoOpaco::Local},
              {Parte::Muro, Contacto::Terreno, FlujoOpaco::MuroTerreno},
              {Parte::Suelo, Contacto::Exterior, FlujoOpaco::SueloExterior, &C::SUELOEXT},
              {Parte::Suelo, Contacto::Local, FlujoOpaco::Local, &C::SUELOEXT},
              {Parte::Suelo, Contacto::Sanitario, FlujoOpaco::Sanitario, &C::SUELOEXT},
              {Parte::Suelo, Contacto::Terreno, FlujoOpaco::SueloTerreno}};

// Roofs that slope to the north follow the horizontal ones.
constexpr SerieHoraria C::*MUROS[] = {&C::MLIGERON, &C::MLIGEROO,  &C::MLIGEROSO,
                                      &C::MLIGEROS, &C::MLIGEROSE, &C::MLIGEROE},
                       C::*CUBIERTAS[] = {&C::CLIGEROH, &C::CLIGEROO,  &C::CLIGEROSO,
                                          &C::CLIGEROS, &C::CLIGEROSE, &C::CLIGEROE};

std::string Nombrar(std::string plantilla, int tipo, int o) {
  // "#" takes the type, "%" the type unless it is 1, "*" the orientation. For type 2, "A#%" gives
  // "A22"; for type 1, "A1".
  const std::string numero = std::to_string(tipo);
  plantilla = Sustituir(Sustituir(plantilla, "#", numero), "%", tipo == 1 ? "" : numero);
  return Sustituir(plantilla, "*", LETRAS_ORIENTACION[o]);
}

// Walls by type, but for the first facade; what lies on the ground ends the floors.
int Puesto(const ElementoOpaco& e) {
  const FamiliaCerramientos& f = *e.cerramiento;
  if (f.parte == Parte::Suelo) return 20 + (f.contacto == Contacto::Terreno);
  if (f.parte == Parte::Cubierta) return 0;
  // Gives 10 for the first facade, 11 and 12 for types 1 and 2 of the inner or buried walls, and
  // 13 for the other facades.
  return f.contacto == Contacto::Exterior ? (e.tipo == 1 ? 10 : 13) : 10 + e.tipo;
}

std::vector<ElementoOpaco> Tabla() {
  std::vector<ElementoOpaco> t;
  for (const FamiliaCerramientos& f : CERRAMIENTOS)
    for (const auto& flujo : FLUJOS) {
      // Families without a row in FLUJOS, such as the skins of unheated rooms, become no element
      // of their own. They come in as the second area of the room they enclose.
      if (f.parte != flujo.parte || f.contacto != flujo.contacto) continue;
      const bool exterior = f.contacto == Contacto::Exterior, muro = f.parte == Parte::Muro;
      // A roof under the ground names its own areas as the second one, so that it counts as shaded
      // in full. The porcion of the remaining families may be null, and users must test for it.
      const FamiliaAreas* segunda = f.contacto == Contacto::Local                 ? PielDe(f).areas
                                    : flujo.flujo == FlujoOpaco::Sol && !exterior ? f.areas
                                                                                  : f.porcion;
      // A family without orientations runs once with o = 0, for which CUBIERTAS holds the
      // horizontal series.
      for (int tipo = 1; tipo <= f.Tipos(); ++tipo)
        for (int o = 0; o < f.areas->orientaciones; ++o)
          t.push_back({&f, segunda, tipo, o, Nombrar(std::string("-") + f.clave, tipo, o),
                       PARTES[int(f.parte)], Nombrar(f.elemento, tipo, o),
                       f.areas->orientaciones > 1               ? CODIGOS_ORIENTACION[o]
                       : exterior && f.parte == Parte::Cubierta ? CODIGOS_ORIENTACION[HORIZONTAL]
                                                                : "",
                       Nombrar(f.porcionTarta, tipo, o), flujo.flujo,
                       flujo.serie || !exterior ? flujo.serie
                       : muro                   ? MUROS[o]
                                                : CUBIERTAS[o],
                       flujo.sombra});
    }
  // Must be stable: elements of equal rank keep the order of CERRAMIENTOS.
  std::ranges::stable_sort(t, {}, Puesto);
  return t;
}

std::string InfijoHueco(int columna, bool lucernario) {
  // The horizontal column has one infix whatever the kind of group. Registration and EntradasDe
  // both build their keys here; if they differed, the lookup would find nothing.
  if (columna == 7) return "-LH-G-";
  return std::string(lucernario ? "-L" : "-") + LETRAS_ORIENTACION[columna] + "-G-";
}
} // namespace

const std::vector<ElementoOpaco>& ElementosOpacos() {
  // Built once and never changed, so the pointers that EntradaOpaca keeps to its elements stay
  // good.
  static const std::vector<ElementoOpaco> tabla = Tabla();
  return tabla;
}

void RegistrarOpacos(const calculo& c, valores_type& mapa) {
  // Needs FactorAlturaLibre from SumarSuperficiesVolumenes. With 0.9 and a discount of 0.1, walls
  // count 0.81 of their area, roofs 0.9 and floors all of it.
  const double cubierta = c.FactorAlturaLibre, muro = (1.0 - c.FraccionDescuentoMuros) * c.FactorAlturaLibre;
  for (int i = 0; i < c.m_ptredificio->NumeroRecintos(); ++i) {
    const Recinto& z = *c.m_ptredificio->ObtenerRecinto(i);
    const std::string recinto = std::to_string(i);
    for (const ElementoOpaco& e : ElementosOpacos()) {
      const FamiliaCerramientos& f = *e.cerramiento;
      const float area = z.Area(*f.areas, e.tipo, e.o),
                  segunda = e.segunda ? z.Area(*e.segunda, e.tipo, e.o) : 0;
      // A room behind counts even when only its outer skin has been given.
      if (e.flujo == FlujoOpaco::Local ? area + segunda == 0 : !(area > 0)) continue;
      const double escala = f.parte == Parte::Cubierta ? cubierta : f.parte == Parte::Muro ? muro : 1;
      // The suffix carries family, type and orientation, and EntradasDe finds the entry again by
      // the same text.
      Valores& v = mapa[recinto + e.sufijo];
      v.NumeroRecinto = recinto;
      v.Tipo = "Opacos";
      v.Familia = e.familia;
      v.Elemento = e.elemento;
      v.Orientacion = e.orientacion;
      v.Superficie = float(area * escala);
      v.SuperficieSombraRemota = float(segunda * escala);
    }
  }
}

void RegistrarSemitransparentes(calculo& c, valores_type& mapa) {
  for (int g = 0; g < c.m_ptredificio->NumeroHuecos(); ++g) {
    Huecos& grupo = *c.m_ptredificio->ObtenerHuecos(g);
    const float area = float(double(grupo.Alto_m) * grupo.Ancho_m * (1 - c.ReduccionSuperficieHuecos));
    for (int o : ORIENTACIONES) {
      ColumnaHuecos& columna = grupo.Columnas[o];
      columna.Historial = {}; // the heat that an earlier run left in the rooms
      // Stored for the whole column, not for one space. CalcularPermeabilidadHuecos and
      // CalcularPerfilesHuecos later divide it by the number of windows, so it has to be up to
      // date before they run.
      columna.Area_huecos_m2 = float(double(columna.NumeroVentanas()) * columna.Factor_superficie * area);
      if (!(columna.Area_huecos_m2 > 0)) continue;
      for (int s = 0; s < c.m_ptredificio->NumeroRecintos(); ++s) {
        // Recintos names a space once for each of its windows, so the count is the number of
        // windows there. Out of ten windows of 1.62 m2, a space with three gets 4.86 m2 when the
        // factor is 1.
        const int k = VentanasEnRecinto(columna, c.m_ptredificio->ObtenerRecinto(s));
        if (k == 0) continue;
        // Groups count from 1 in the keys and spaces from 0; EntradasDe relies on this.
        const std::string numero = std::to_string(g + 1), recinto = std::to_string(s);
        Valores& v = mapa[recinto + InfijoHueco(o, grupo.Tipo_de_hueco == LUCERNARIO) + numero];
        v.NumeroRecinto = recinto;
        v.Tipo = "SemiTransp.";
        v.Familia = "G-" + numero;
        v.Elemento = numero;
        v.Orientacion = CODIGOS_ORIENTACION[o];
        v.Superficie = columna.Factor_superficie * k * area;
        v.NumeroVentanas = float(k);
      }
    }
  }
}

void RegistrarOtrosElementos(const calculo& c, valores_type& mapa) {
  for (int s = 0; s < c.m_ptredificio->NumeroRecintos(); ++s)
    for (const char* tipo : {"CargaInterna", "PuentesT", "Ventilacion"}) {
      const std::string recinto = std::to_string(s);
      // Registered for each space without looking at any area, so that EntradasDe finds all three.
      Valores& v = mapa[recinto + "-" + tipo];
      v.NumeroRecinto = recinto;
      v.Tipo = v.Familia = tipo;
    }
}

std::vector<EntradasRecinto> EntradasDe(calculo& c, valores_type& mapa) {
  const auto buscar = [&](const std::string& clave) {
    // Uses find because the index operator would add an empty element for each key that is not
    // there.
    const auto i = mapa.find(clave);
    return i == mapa.end() ? nullptr : &i->second;
  };
  const Construccion& construccion = c.m_ptredificio->ObtenerConstruccion();
  std::vector<EntradasRecinto> recintos;
  for (int s = 0; s < c.m_ptredificio->NumeroRecintos(); ++s) {
    // The reference holds only for this turn of the loop, since the next emplace_back may move the
    // vector.
    EntradasRecinto& r = recintos.emplace_back(c.m_ptredificio->ObtenerRecinto(s));
    const Recinto& z = *r.recinto;
    const std::string numero = std::to_string(s);
    for (const ElementoOpaco& e : ElementosOpacos()) {
      Valores* v = buscar(numero + e.sufijo);
      if (!v) continue;
      const FamiliaCerramientos& f = *e.cerramiento;
      const int k = e.tipo - 1;
      // Reads c.U, so CalcularTransmitancias must have run. The area is the full one of the space,
      // not the Superficie that RegistrarOpacos has scaled.
      EntradaOpaca entrada{&e, v, c.U[f.ranuras[k]], 1, z.Area(*f.areas, e.tipo, e.o)};
      if (e.flujo == FlujoOpaco::Local) {
        // a joins the space to the unheated room and b joins that room to the outside, both in
        // W/K. Registration looked at areas alone, so an element of the map can still drop out
        // here when its U values are zero.
        const float a = entrada.area * entrada.u;
        const float b = z.Area(*e.segunda, e.tipo, e.o) * c.U[PielDe(f).ranuras[k]];
        if (a + b == 0) continue;
        entrada.factor = TFunBas::FactorVentilacionLocal(a, b, construccion.*f.renovacion[k]);
      }
      r.opacas.push_back(entrada);
    }
    for (int g = 0; g < c.m_ptredificio->NumeroHuecos(); ++g) {
      const bool lucernario = c.m_ptredificio->ObtenerHuecos(g)->Tipo_de_hueco == LUCERNARIO;
      // The hourly gains get the length that ValorHora has at this moment, so the map needs its
      // hours before this call.
      for (int o : ORIENTACIONES)
        if (Valores* v = buscar(numero + InfijoHueco(o, lucernario) + std::to_string(g + 1)))
          r.huecos.push_back({v, g, o, lucernario || o == 7, std::vector<float>(v->ValorHora.size())});
    }
    r.cargaInterna = buscar(numero + "-CargaInterna");
    r.puentes = buscar(numero + "-PuentesT");
    r.ventilacion = buscar(numero + "-Ventilacion");
  }
  return recintos;
}
