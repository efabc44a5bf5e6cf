#include "calculo/piel.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/orientaciones.h"
#include "plataforma/numero.h"
#include "Ufunbas/propiedades_hueco.h"
#include <algorithm>
#include <cmath>
#include <numeric>

namespace {
std::string M2(double area) { return FormatearDecimal(float(area), area < 10 ? 1 : 0) + " m2"; }

double Suma(const double (&lados)[6]) { return std::accumulate(lados, lados + 6, 0.0); }

// Areas with their windows, m2.
struct Piel {
  double suelos = 0, cubiertas = 0, muros = 0; // whatever lies behind
  double inclinadas = 0;
  double fachadas[6] = {}, opacas[6] = {}; // by orientation
  double alrededor[6] = {};                // wall above and below ordinary windows, at least
  bool vidrio = false;                     // in some window, skylight or door
  double altura = 0, planta = 0;           // m, of all storeys and of one

  explicit Piel(const Edificio& e) {
    const Recinto& zona = *e.ObtenerRecinto(0);
    for (const FamiliaCerramientos& f : CERRAMIENTOS) {
      if (!f.areas || f.contacto == Contacto::PielLocal) continue;
      for (int tipo = 1; tipo <= f.Tipos(); ++tipo) {
        double area = f.Area(zona, tipo), sombra = 0; // which may be all that somebody gave
        for (int o = 0; f.parte == Parte::Cubierta && f.porcion && o < f.porcion->orientaciones; ++o)
          sombra += zona.Area(*f.porcion, tipo, o);
        area = std::max(area, sombra);
        (f.parte == Parte::Suelo ? suelos : f.parte == Parte::Cubierta ? cubiertas : muros) += area;
        if (f.areas == &CUBIERTA_INCL) inclinadas += area;
        for (int o = 0; o < 6 && f.areas == &MURO_EXT; ++o) opacas[o] += zona.Muro_ext_m2(tipo, o);
      }
    }
    altura = zona.Volumen_total_m3 / suelos;
    planta = zona.Volumen_total_m3 / zona.Suelo_habitable_m2;
    std::ranges::copy(opacas, fachadas);
    PonerHuecos(e);
  }

  double Contorno() const { return 2 * std::sqrt(3.14 * suelos) * altura; } // that of a round floor: no less
  double PerimetroMaximo() const {                                          // m
    const double ala = 0.65 * std::pow(suelos, 0.3); // narrower wings, rows or rings nobody builds
    return 1.1 * 2 * (suelos / ala + ala);
  }

private:
  void PonerHuecos(const Edificio& e) {
    // Some enter a front of glass as many small panes; one as high as the rooms has nothing around it.
    const double basta = e.ObtenerDatosGenerales().EsTerciario() ? 0.05 : 0.5;
    for (int i = 0; i < e.NumeroHuecos(); ++i) {
      const Huecos& grupo = *e.ObtenerHuecos(i);
      const bool lucernario = grupo.Tipo_de_hueco == LUCERNARIO;
      for (int o = 0; o < int(grupo.Columnas.size()); ++o) {
        const double area = double(grupo.Ancho_m) * grupo.Alto_m * grupo.Columnas[o].NumeroVentanas();
        (lucernario ? cubiertas : muros) += area;
        vidrio |= area > 0 && grupo.Fraccion_marco_tanto_por_cien < 100;
        if (lucernario || o >= 6 || !(area > 0)) continue;
        fachadas[o] += area;
        if (grupo.Tipo_de_hueco == VENTANA)
          alrededor[o] += basta * area * std::max(0.8 * planta / grupo.Alto_m - 1, 0.0);
      }
    }
  }
};

std::string HuecoImposible(const Edificio& e, const Piel& p) {
  constexpr double RENDIJA = 0.16, ALERO = 20, CAJA = 1; // m; some type centimetres
  for (int i = 0; i < e.NumeroHuecos(); ++i) {
    const Huecos& h = *e.ObtenerHuecos(i);
    if (std::ranges::none_of(h.Columnas, [](const ColumnaHuecos& c) { return c.NumeroVentanas() > 0; }))
      continue;
    const bool vidrio = h.Tipo_de_hueco == VENTANA || h.Tipo_de_hueco == ESCAPARATE;
    const struct {
      const char* campo;
      double valor, minimo, maximo;
    } medidas[] = {{"Ancho", h.Ancho_m, vidrio ? RENDIJA : 0, HUGE_VAL},
                   {"Alto", h.Alto_m, vidrio ? RENDIJA : 0,
                    h.Tipo_de_hueco == LUCERNARIO ? HUGE_VAL : 2 * p.altura + 1}, // gables rise above
                   {"Vuelo del alero", h.Tipo_de_hueco == LUCERNARIO ? 0 : h.Longitud_alero_m, 0, ALERO},
                   {"Altura caja", h.Existe_Caja_persiana == 0 ? h.Altura_Caja_de_persiana_m : 0, 0, CAJA}};
    for (const auto& m : medidas)
      if (m.valor < m.minimo || m.valor > m.maximo)
        return "Huecos \"" + h.Nombre_hueco + "\": «" + m.campo + "» no puede ser de " +
               FormatearDecimal(float(m.valor), 2) + " m, " +
               (m.valor < m.minimo ? "como mínimo " + FormatearDecimal(float(m.minimo), 2)
                                   : "como máximo " + FormatearDecimal(float(m.maximo), 1)) +
               ". Corríjalo en «Edificio», «Huecos»";
  }
  return "";
}

// What faces one side another part must face the other way: none has more than half of the outline.
std::string FachadaImposible(const Piel& p) {
  const double maximo = p.PerimetroMaximo() * p.altura;
  const auto decir = [&](const std::string& cual, double area, double opaca, double cabe) {
    return cual + M2(area) + " con sus huecos; alrededor de " + M2(p.suelos) + " de planta no caben más de " +
           M2(cabe) + ". Corríjalo en «Edificio», " + (opaca >= area / 2 ? "«Muros»" : "«Huecos»");
  };
  for (int o = 0; o < 6; ++o)
    if (p.fachadas[o] > maximo / 2)
      return decir(std::string("La fachada ") + NOMBRES_ORIENTACION[o] + " tiene ", p.fachadas[o],
                   p.opacas[o], maximo / 2);
  const double huecos = Suma(p.fachadas) - Suma(p.opacas);
  return p.muros > maximo ? decir("Los muros suman ", p.muros, p.muros - huecos, maximo) : "";
}

// Windows with less wall around them than `parte` of what the storeys leave.
std::string FachadaCalada(const Piel& p, double parte) {
  for (int o = 0; o < 6; ++o)
    if (p.opacas[o] < parte * p.alrededor[o])
      return std::string("Hay ventanas al ") + NOMBRES_ORIENTACION[o] + " en una fachada " +
             (p.opacas[o] > 0 ? "con " + M2(p.opacas[o]) + " de muro" : "sin muro");
  return "";
}

// The roof of a house or a block lies above its attic.
std::string BuhardillaImposible(const Edificio& e) {
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  if (!d.EsUnifamiliar() && !d.EsBloque()) return "";
  const Recinto& zona = *e.ObtenerRecinto(0);
  for (int tipo = 1; tipo <= CUBIERTA_TECHO_VENTILADO.tipos; ++tipo)
    if (const float techo = zona.Cubierta_techo_ventilado_m2(tipo),
        tejado = zona.Cubierta_buhardilla_ext_m2(tipo);
        tejado < 0.5f * techo)
      return "La buhardilla tiene " + M2(tejado) + " de tejado sobre " + M2(techo) +
             " de techo. Escriba la superficie de «Buhardilla/Exterior» en «Edificio», «Cubiertas»";
  return "";
}

// Facades stand on the edge of the ground floor, but for those above one that fills its plot.
std::string PerimetroImposible(const Edificio& e, const Piel& p) {
  const Recinto& zona = *e.ObtenerRecinto(0);
  double suelo = 0, perimetro = 0;
  for (int tipo = 1; tipo <= SUELO_AL_TERRENO.tipos; ++tipo) {
    suelo += zona.Suelo_al_terreno_m2(tipo);
    perimetro += zona.Perimetro_Ext_Suelo_Terreno_m(tipo);
  }
  const double fachadas = Suma(p.fachadas) / p.altura,
               minimo = 0.2 * std::min(fachadas, 4 * std::sqrt(suelo)); // some give that of a square
  const bool corto = suelo >= 0.8 * p.suelos && perimetro > 0 && perimetro < minimo;
  if (!corto && perimetro <= p.PerimetroMaximo()) return "";
  return "El suelo al terreno no puede tener " + FormatearDecimal(float(perimetro), 1) +
         " m de perímetro bajo " + FormatearDecimal(float(fachadas), 0) +
         " m de fachadas. Corrija «Perímetro exterior (m)» en «Edificio», «Suelos»";
}
} // namespace

std::string PielImposible(const Edificio& e) {
  const Piel p(e);
  if (!(p.suelos > 0)) return "";
  const bool piso = e.ObtenerDatosGenerales().EsPiso();
  // Many leave out what lies between two neighbours, so that far less will do.
  constexpr double FACHADA = 0.1, FACHADA_PISO = 0.05, CUBIERTA = 0.5, TEJADO = 2.5, PLANTAS_PISO = 4;
  if (!piso && p.cubiertas < CUBIERTA * p.suelos)
    return "Falta la cubierta. Escriba su superficie en «Edificio», «Cubiertas»; si encima hay un vecino, en "
           "la fila «Medianeras»";
  const double habitable = e.ObtenerRecinto(0)->Suelo_habitable_m2;
  if (const bool tejado = p.cubiertas > TEJADO * p.suelos;
      tejado || (piso && habitable > PLANTAS_PISO * p.suelos))
    return "Hay " + M2(tejado ? p.cubiertas : habitable) + (tejado ? " de cubierta" : " habitables") +
           " sobre " + M2(p.suelos) +
           " de suelo. Corrija la cifra equivocada; lo que tiene un vecino debajo va en «Edificio», "
           "«Suelos», fila «Medianeras», con su U";
  if (std::string atico = BuhardillaImposible(e); !atico.empty()) return atico;
  const std::string escribir = "Escriba su superficie en «Edificio», «Muros»; la de los muros que lindan con "
                               "un vecino, en la fila «Medianeras»";
  const bool vivienda = !e.ObtenerDatosGenerales().EsTerciario(),
             sinFachada = Suma(p.opacas) == 0 && Suma(p.alrededor) > 0 && p.inclinadas == 0; // nor dormers
  const double muros = p.muros + (piso ? p.inclinadas / 2 : 0); // attics have dormers
  if (muros < (piso ? FACHADA_PISO : FACHADA) * p.Contorno() || (vivienda && sinFachada))
    return "Faltan las fachadas. " + escribir;
  if (vivienda && !p.vidrio) return "Ninguna vivienda carece de ventanas. Escríbalas en «Edificio», «Huecos»";
  if (std::string hueco = HuecoImposible(e, p); !hueco.empty()) return hueco;
  if (const std::string calada = FachadaCalada(p, 1); muros < 0.95 * p.Contorno() && !calada.empty())
    return calada + ". " + escribir;
  if (std::string fachada = FachadaImposible(p); !fachada.empty()) return fachada;
  return PerimetroImposible(e, p);
}

std::string AvisoPiel(const Edificio& e) {
  const Piel p(e);
  if (!(p.suelos > 0)) return "";
  constexpr double CUBIERTA = 0.9, SIN_FORJADOS = 0.96, // some measure walls between floor and ceiling
      SIN_RELLANO = 0.85;                               // the wall toward a landing is told by its U alone
  // A hall, or several storeys of which one was counted.
  if (p.planta >= 5)
    return "Cada planta mide " + FormatearDecimal(float(p.planta), 1) +
           " m de alto: compruebe en «Global»\nque «Suelo habitable (m2)» las cuenta todas";
  const bool parte = e.ObtenerDatosGenerales().EsPiso() ||
                     SumarAreas(*e.ObtenerRecinto(0), Parte::Cubierta, Contacto::Medianera) > 0;
  const double muros = p.muros + p.inclinadas / 2; // a steep roof stands for a wall
  if (muros < (parte ? SIN_RELLANO : SIN_FORJADOS) * p.Contorno())
    return "Los muros no rodean el edificio: compruebe que no falta una fachada.\n"
           "Lo que linda con un vecino va en «Edificio», «Muros», fila «Medianeras», con su U";
  if (const std::string calada = FachadaCalada(p, 2); !calada.empty())
    return calada + ":\ncompruebe su superficie en «Edificio», «Muros»";
  if (p.cubiertas < CUBIERTA * p.suelos)
    return "La cubierta no tapa todo el edificio: compruebe que no falta una parte.\n"
           "Lo que tiene un vecino encima va en «Edificio», «Cubiertas», fila «Medianeras», con su U";
  return "";
}
