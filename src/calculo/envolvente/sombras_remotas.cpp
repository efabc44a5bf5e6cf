/*
 * Works out for one month how much of the windows and walls lies in shade, and writes it to
 * SuperficieSombraRemota of the entries passed in. BuscarSol gives the sun's altitude in five
 * fixed directions; an obstacle's height less the fall of that ray over its distance is the height
 * of the shadow. For windows the shadow becomes a number of shaded windows, combined with the
 * hourly effect of the overhang; for walls it becomes a share of the building's height.
 */
#include "calculo/envolvente/sombras_remotas.h"
#include "Edificio/orientaciones.h"
#include "Ufunbas/sol.h"
#include "Ufunbas/sombras.h"
#include <algorithm>
#include <cmath>
#include <numbers>
#include <optional>

namespace {
constexpr double RAD = std::numbers::pi / 180;
// Degrees, indexed by month from 1 to 12; the leading 0 is a filler, as in the days below.
constexpr float DECLINACION[13] = {0,      -20.23f, -11.48f, 0,       11.48f,  20.23f, 23.45f,
                                   20.23f, 11.48f,  0,       -11.48f, -20.23f, -23.45f};
constexpr int DIA_REPRESENTATIVO[13] = {0, 21, 51, 81, 110, 141, 172, 203, 236, 265, 296, 325, 356};

// The five directions from which the sun counts, as positions of the window columns 1 to 5.
constexpr double AZIMUT[] = {0, 90, 45, 0, -45, -90};

// Tangent of the sun's altitude when it stands in a direction. Nothing when it never does in that month, by
// day: `sinSol` tells an east or west that the sun doesn't reach from one that it only reaches below ground.
struct SolEnDireccion {
  std::optional<double> tangente;
  bool sinSol = false;
};
SolEnDireccion BuscarSol(int direccion, int mes, double latitud) {
  const double decl = DECLINACION[mes] * RAD, lat = latitud * RAD;
  const bool transversal = direccion == 1 || direccion == 5;
  if (transversal) {
    // Cosine of the hour angle at sunrise. The clamp keeps acos defined at latitudes where the sun
    // doesn't rise or set.
    const double coseno = std::clamp(-std::tan(lat) * std::tan(decl), -1.0, 1.0);
    const float orto = float(12 - std::acos(coseno) / RAD / 15);
    const float azimut = TFunBas::AzimutSolar(0.0001f, float(latitud), orto, DECLINACION[mes]);
    // Azimuths count from the south. A sunrise at less than 90 degrees lies south of east, so the
    // sun doesn't cross due east or west above the horizon: at latitude 40 in December it rises at
    // about 59.
    if (std::abs(azimut) < 90) return {{}, true};
  }
  // sin(decl) = sin(lat) sin(a) - cos(lat) cos(a) cos(azimuth), squared and solved for sin(a).
  const double k = transversal ? 0 : std::cos(AZIMUT[direccion] * RAD), seno = std::sin(lat),
               coseno = std::cos(lat);
  const double b = seno * seno + k * k * coseno * coseno, q = -2 * seno * std::sin(decl);
  const double e = std::sin(decl) * std::sin(decl) - k * k * coseno * coseno;
  // For east and west k is 0 and both roots are sin(decl) / sin(lat); the discriminant is set to
  // 0, as rounding could turn it negative and lose the sun. Latitude 40 in June gives 0.619, an
  // altitude of 38 degrees.
  const double discriminante = transversal ? 0 : q * q - 4 * b * e;
  // On the equator b is 0 for east and west, and the division below would fail.
  if (!(discriminante >= 0) || b == 0) return {};
  const double senoAltura = (std::sqrt(discriminante) - q) / (2 * b);
  if (!(senoAltura > -1 && senoAltura < 1)) return {};
  return {std::tan(std::asin(senoAltura)), false};
}

// Directions that each facade looks to: its own and its neighbours; those that the sun reaches in winter.
struct Vista {
  std::array<int, 3> direcciones; // 0: none
  std::array<bool, 3> verano, invierno;
};
// Indexed by window column, with 0 empty. West and east, 1 and 5, don't count in winter, yet every
// facade keeps at least one direction in both seasons, so the means below have something to divide
// by.
constexpr Vista VISTAS[] = {{},
                            {{1, 2, 0}, {true, true, false}, {false, true, false}},
                            {{1, 2, 3}, {true, true, true}, {false, true, true}},
                            {{2, 3, 4}, {true, true, true}, {true, true, true}},
                            {{3, 4, 5}, {true, true, true}, {true, true, false}},
                            {{4, 5, 0}, {true, true, false}, {true, false, false}}};

struct Obstaculo {
  double altura, distancia;
};
// The obstacle of a column that stands in a direction: its own, the next towards the east or the one before.
Obstaculo ObstaculoHueco(const ColumnaHuecos& c, int fachada, int direccion) {
  if (direccion == fachada) return {c.Altura_obstaculo_propio, c.Distancia_obstaculo_propio};
  if (direccion > fachada) return {c.Altura_obstaculo_siguiente, c.Distancia_obstaculo_siguiente};
  return {c.Altura_obstaculo_anterior, c.Distancia_obstaculo_anterior};
}
Obstaculo ObstaculoRemoto(const ObstaculosRemotos& r, int direccion) {
  const Obstaculo todos[] = {{},
                             {r.Oeste_Altura, r.Oeste_Distancia},
                             {r.SurOeste_Altura, r.SurOeste_Distancia},
                             {r.Sur_Altura, r.Sur_Distancia},
                             {r.SurEste_Altura, r.SurEste_Distancia},
                             {r.Este_Altura, r.Este_Distancia}};
  return todos[direccion];
}

// Share of the clear-sky radiation on the month's representative day that overhang and setback let
// through. Hours weigh by irradiance: 400 half shaded and 100 in full sun give (200 + 100) / 500 =
// 0.6.
float FraccionSoleadaVoladizoMes(const Edificio& edificio, const Huecos& g, int fachada, int mes) {
  if (g.Longitud_alero_m == 0 && g.Distancia_alero_m == 0 && g.Retranqueo_m == 0) return 1;
  const Localizacion& lugar = edificio.ObtenerLocalizacion();
  const int dia = DIA_REPRESENTATIVO[mes];
  double soleada = 0, total = 0;
  for (int hora = 5; hora <= 19; ++hora) {
    const SolHueco s =
        TFunBas::CalcularFraccionSombreadaHueco(lugar.latitud, dia, hora, LETRAS_ORIENTACION[fachada], g);
    if (!s.incide) continue;
    const double irradiancia = TFunBas::CalcularRadiacionCieloDespejado(lugar, float(dia), mes, s.altura,
                                                                        s.azimut, s.azimutFachada, 90);
    soleada += (1.0 - s.sombreada) * irradiancia;
    total += irradiancia;
  }
  return total != 0 ? float(soleada / total) : 0.0f;
}
} // namespace

// An obstacle of 12 m at a distance of 10 m, with a tangent of 0.8, shades 4 m of the facade. With
// windows 3 m apart, int(4 / 3 + 1) = 2 of them are shaded; any shadow above 0 takes the first one
// whole.
int VentanasSombreadasObstaculo(const Edificio& edificio, int grupo, int fachada, int direccion, int mes) {
  const ColumnaHuecos& columna = edificio.ObtenerHuecos(grupo)->Columnas[fachada];
  const SolEnDireccion sol = BuscarSol(direccion, mes, edificio.ObtenerLocalizacion().latitud);
  if (!sol.tangente) return 0;
  const Obstaculo obstaculo = ObstaculoHueco(columna, fachada, direccion);
  const double sombra = obstaculo.altura - *sol.tangente * obstaculo.distancia; // height on the facade, m
  if (!(sombra > 0)) return 0;
  const double paso = columna.Separacion_ventanas_vertical;
  const int n = columna.NumeroVentanas();
  // The limit is tested before the conversion, so int receives a value below n. Without a spacing
  // all the windows count as shaded.
  return paso > 0 && sombra / paso + 1 < n ? int(sombra / paso + 1) : n;
}

void CalcularSolarHuecosHora(const calculo& c, int mes, std::vector<EntradasRecinto>& recintos) {
  const Edificio& edificio = *c.m_ptredificio;
  const bool verano = edificio.ObtenerLocalizacion().EsVerano(mes);
  const bool terciario = edificio.ObtenerDatosGenerales().EsTerciario();
  for (EntradasRecinto& r : recintos)
    for (EntradaHueco& e : r.huecos) {
      if (e.lucernario || e.columna < 1 || e.columna > 5) continue;
      const Huecos& grupo = *edificio.ObtenerHuecos(e.grupo);
      const ColumnaHuecos& columna = grupo.Columnas[e.columna];
      const Vista& vista = VISTAS[e.columna];
      // Shaded windows over all windows, mean of the directions that count in the season.
      double suma[2] = {0, 0};
      int direcciones[2] = {0, 0};
      for (int i = 0; i < 3; ++i) {
        if (!vista.direcciones[i]) continue;
        const int n = VentanasSombreadasObstaculo(edificio, e.grupo, e.columna, vista.direcciones[i], mes);
        // The first n windows of the column are the shaded ones, and those of this zone are
        // counted. Recintos has to hold at least n entries.
        const int bajas = int(std::count(columna.Recintos.begin(), columna.Recintos.begin() + n, r.recinto));
        for (int estacion = 0; estacion < 2; ++estacion)
          if (estacion ? vista.verano[i] : vista.invierno[i]) {
            suma[estacion] += bajas;
            ++direcciones[estacion];
          }
      }
      double libre[2];
      // Three directions with 2, 1 and 0 shaded out of 4 windows leave 1 - 3 / (3 * 4) = 0.75
      // free. Index 0 is winter and 1 summer, which lets verano serve as the index below.
      for (int i = 0; i < 2; ++i)
        libre[i] = 1 - suma[i] / (direcciones[i] * double(e.valores->NumeroVentanas));
      const double p = terciario && e.columna != 3 ? (libre[0] + libre[1]) / 2 : libre[verano];
      const double f = FraccionSoleadaVoladizoMes(edificio, grupo, e.columna, mes);
      // The two shares multiply: 0.75 free of obstacles and 0.8 free of the overhang leave 0.6 in
      // the sun, so 10 m² of window have 4 m² in shade.
      e.valores->SuperficieSombraRemota = float(e.valores->Superficie * (1 - p * f));
    }
}

// A shadow of 4 m on a building of 16 m gives 0.25. The -1 keeps a direction out of the mean in
// CalcularSolarMurosHora, whereas a 0 takes part in it as sunlit.
float FraccionSombraObstaculoRemoto(const calculo& c, int direccion, int mes) {
  const Edificio& edificio = *c.m_ptredificio;
  const SolEnDireccion sol = BuscarSol(direccion, mes, edificio.ObtenerLocalizacion().latitud);
  if (sol.sinSol) return -1;
  if (!sol.tangente || !(c.AlturaEdificio > 0)) return 0;
  const Obstaculo obstaculo = ObstaculoRemoto(edificio.ObtenerObstaculosRemotos(), direccion);
  return float(
      std::clamp((obstaculo.altura - *sol.tangente * obstaculo.distancia) / c.AlturaEdificio, 0.0, 1.0));
}

// In winter the set-back part V counts as wholly shaded. With A = 50, V = 10 and w = 0.25 summer
// gives 12.5 m², winter 10 + 0.25 * 40 = 20 m², and their mean is 16.25 m².
float SuperficieSombraMuro(bool verano, float w, float A, float V, bool media) {
  const double enVerano = double(w) * A, enInvierno = V + double(w) * (A - V);
  if (media) return float(0.5 * (enVerano + enInvierno));
  return float(verano ? enVerano : enInvierno);
}

void CalcularSolarMurosHora(const calculo& c, int mes, std::vector<EntradasRecinto>& recintos) {
  const Edificio& edificio = *c.m_ptredificio;
  const bool verano = edificio.ObtenerLocalizacion().EsVerano(mes);
  const bool media = edificio.ObtenerDatosGenerales().SuUso().sombraMedia;
  float f[6] = {};
  for (int d = 1; d <= 5; ++d) f[d] = FraccionSombraObstaculoRemoto(c, d, mes);
  float w[6] = {}; // mean of the directions that a facade looks to and the sun reaches
  for (int o = 1; o <= 5; ++o) {
    double suma = 0;
    int n = 0;
    for (int d : VISTAS[o].direcciones)
      if (d && f[d] != -1) {
        suma += f[d];
        ++n;
      }
    // n can't be 0: -1 comes from west and east alone, and each facade looks to some other
    // direction too.
    w[o] = float(suma / n);
  }
  for (const EntradasRecinto& r : recintos)
    for (const EntradaOpaca& e : r.opacas) {
      const ElementoOpaco& d = *e.elemento;
      if (d.cerramiento->parte != Parte::Muro || !d.cerramiento->porcion || d.o == 0) continue;
      const float retranqueada = r.recinto->Area(*d.segunda, d.tipo, d.o);
      // A wall that is set back entirely keeps the value it had.
      if (e.area - retranqueada > 0)
        e.valores->SuperficieSombraRemota = SuperficieSombraMuro(verano, w[d.o], e.area, retranqueada, media);
    }
}
