/*
 * Finds where the sun stands and what its beam, the sky and the ground send to a sloping plane.
 * The height has to be computed first, because the azimuth is derived from it. Given beam and
 * diffuse values pass through EnPlano, with or without glass behind, while the clear sky
 * calculation first works out its own from the date, the height and the place. Some functions take
 * the zenith angle and others the height, which add up to 90 degrees. Nothing is kept between
 * calls.
 */
#include "Ufunbas/sol.h"

#include "Edificio/registros.h"
#include "Edificio/textos.h"

namespace {

// The irradiance formulas come with their own, coarser factor.
constexpr double GRADO = 0.017453333;
// Share of the radiation on level ground that is reflected, the same in the given and the clear
// sky calculations.
constexpr double ALBEDO = 0.2;

// Cut to whole degrees towards zero, so morning and afternoon stay symmetrical: 10.5 h gives -22
// and 13.5 h gives 22.
double AnguloHorario(double hora) { return std::trunc(15 * (hora - 12)); }

struct Irradiancia {
  double cosenoIncidencia, directa, difusa; // on the plane; diffuse with the reflection of the ground
};

Irradiancia EnPlano(float inclinacion, float azimutSuperficie, float azimutSolar, float cenit,
                    float directaNormal, float difusaHorizontal) {
  // A sun behind the plane gives a negative cosine; without the limit the beam would be subtracted
  // from the diffuse part.
  const double coseno =
      std::max(0.0f, TFunBas::CosenoIncidencia(inclinacion, azimutSuperficie, azimutSolar, 90 - cenit));
  const double horizontal = std::cos(inclinacion * GRADO);
  // The ground receives the beam on the horizontal plus the diffuse part. A vertical plane sees
  // half sky and half ground: with no beam and 100 W/m2 of diffuse it gets 50 + 10 = 60.
  const double suelo = ALBEDO * (directaNormal * std::cos(cenit * GRADO) + difusaHorizontal);
  return {coseno, directaNormal * coseno,
          difusaHorizontal * (1 + horizontal) / 2 + suelo * (1 - horizontal) / 2};
}

// Ozone by latitude band, from the north pole to the south pole in steps of 10 degrees, and month.
constexpr double OZONO[19][12] = {
    {0.33, 0.39, 0.46, 0.42, 0.39, 0.34, 0.32, 0.30, 0.27, 0.26, 0.28, 0.30},
    {0.34, 0.40, 0.46, 0.43, 0.40, 0.36, 0.33, 0.30, 0.28, 0.27, 0.29, 0.31},
    {0.34, 0.40, 0.45, 0.42, 0.40, 0.36, 0.34, 0.31, 0.29, 0.28, 0.29, 0.31},
    {0.33, 0.39, 0.42, 0.40, 0.39, 0.36, 0.34, 0.32, 0.30, 0.28, 0.30, 0.31},
    {0.32, 0.36, 0.38, 0.38, 0.37, 0.35, 0.33, 0.31, 0.30, 0.28, 0.29, 0.30},
    {0.30, 0.32, 0.33, 0.34, 0.34, 0.33, 0.31, 0.30, 0.28, 0.27, 0.28, 0.29},
    {0.27, 0.28, 0.29, 0.30, 0.30, 0.30, 0.29, 0.28, 0.27, 0.26, 0.26, 0.27},
    {0.24, 0.26, 0.26, 0.27, 0.28, 0.27, 0.26, 0.26, 0.26, 0.25, 0.25, 0.25},
    {0.23, 0.24, 0.24, 0.25, 0.26, 0.25, 0.25, 0.24, 0.24, 0.23, 0.23, 0.23},
    {0.22, 0.22, 0.23, 0.23, 0.24, 0.24, 0.24, 0.23, 0.23, 0.22, 0.22, 0.22},
    {0.23, 0.24, 0.24, 0.24, 0.24, 0.24, 0.24, 0.24, 0.24, 0.24, 0.24, 0.23},
    {0.24, 0.25, 0.24, 0.25, 0.25, 0.25, 0.25, 0.26, 0.26, 0.26, 0.26, 0.25},
    {0.27, 0.28, 0.26, 0.27, 0.28, 0.28, 0.29, 0.31, 0.32, 0.32, 0.29, 0.29},
    {0.30, 0.29, 0.28, 0.29, 0.31, 0.33, 0.35, 0.37, 0.38, 0.37, 0.34, 0.32},
    {0.31, 0.30, 0.29, 0.30, 0.32, 0.36, 0.39, 0.40, 0.40, 0.39, 0.37, 0.35},
    {0.32, 0.31, 0.30, 0.30, 0.33, 0.38, 0.41, 0.42, 0.42, 0.40, 0.39, 0.35},
    {0.32, 0.31, 0.31, 0.29, 0.34, 0.39, 0.43, 0.45, 0.43, 0.40, 0.38, 0.34},
    {0.31, 0.31, 0.31, 0.28, 0.35, 0.40, 0.44, 0.46, 0.42, 0.38, 0.36, 0.32},
    {0.31, 0.30, 0.30, 0.27, 0.34, 0.38, 0.43, 0.45, 0.41, 0.37, 0.34, 0.31},
};

// The zeros are the answer while the sun is down.
struct CieloDespejado {
  double directaNormal = 0, difusa = 0;
};

// Parameterization C of Iqbal for a clear sky.
CieloDespejado CalcularCieloDespejado(double dia, int mes, double altura, double latitud, double asnm) {
  constexpr double alfa = 1.3, beta = 0.1, agua = 0.04, albedoSimple = 0.9, dispersionAdelante = 0.84;
  const double cenit = 90 - altura;
  // Besides giving night its zeros, this keeps the base of the power in the air mass positive.
  if (cenit >= 90) return {};
  const double c = std::cos(cenit * sol::grado);
  const double extraterrestre = sol::constanteSolar * sol::excentricidad(dia);

  // Relative air mass at sea level; the next line reduces it for the thinner air higher up, to
  // about 0.89 of it at 1000 m.
  const double mr = 1 / (c + 0.15 * std::pow(93.885 - cenit, -1.253));
  const double ma = mr * std::exp(-0.0001184 * asnm);
  const double rayleigh = std::exp(-0.0903 * std::pow(ma, 0.84) * (1 + ma - std::pow(ma, 1.01)));
  // The 105 makes the cut to an integer choose the nearest row: latitude 40 gives 6.5 and so row
  // 6, which is that of 40 degrees north. The limits keep the poles inside the table.
  const int banda = std::clamp(std::abs(latitud - 105) * 0.1, 1.0, 19.0);
  const double xo = OZONO[banda - 1][std::clamp(mes, 1, 12) - 1] * mr;
  const double ozono = 1 - 0.1611 * xo * std::pow(1 + 139.48 * xo, -0.3035) -
                       0.002715 * xo / (1 + 0.044 * xo + 0.0003 * xo * xo);
  const double gases = std::exp(-0.0127 * std::pow(ma, 0.26));
  const double xw = agua * mr;
  const double vapor = 1 - 2.4959 * xw / (std::pow(1 + 79.034 * xw, 0.6828) + 6.385 * xw);
  const double aerosol =
      (0.12445 * alfa - 0.0162) + (1.003 - 0.125 * alfa) * std::exp(-beta * ma * (1.089 * alfa + 0.5123));
  const double absorcion = 1 - (1 - albedoSimple) * (1 - ma + std::pow(ma, 1.06)) * (1 - aerosol);
  // Dividing the absorbed part out of the total aerosol transmittance leaves the scattered part.
  const double dispersion = aerosol / absorcion;
  const double albedoCielo = 0.0685 + (1 - dispersionAdelante) * (1 - dispersion);

  const double directa = 0.9751 * extraterrestre * rayleigh * ozono * gases * vapor * aerosol;
  const double dispersada = 0.79 * extraterrestre * ozono * gases * vapor * absorcion *
                            (0.5 * (1 - rayleigh) + dispersionAdelante * (1 - dispersion)) * c /
                            (1 - ma + std::pow(ma, 1.02));
  // Light goes back and forth between ground and sky; x / (1 - x) is the sum of all those passes.
  // With a sky albedo of 0.1, x is 0.02 and the sum 0.0204.
  const double reflejada = (directa * c + dispersada) * ALBEDO * albedoCielo / (1 - ALBEDO * albedoCielo);
  return {directa, dispersada + reflejada};
}

} // namespace

float TFunBas::AlturaSolar(float latitud, float hora, float declinacion) {
  const double coseno = sol::cosenoCenit(latitud, AnguloHorario(hora), declinacion);
  // Rounding can push the cosine just past 1, where acos gives no number.
  const double altura = 90 - std::acos(std::clamp(coseno, -1.0, 1.0)) / sol::grado;
  // Zero stands for a sun on or below the horizon, and the other functions rely on that.
  return altura > 0 && altura <= 90 ? altura : 0;
}

float TFunBas::AzimutSolar(float altura, float latitud, float hora, float declinacion) {
  // At 90 the formula would divide by a cosine of practically zero, and 0 is what AlturaSolar
  // returns at night.
  if (altura == 0 || altura == 90) return 0;
  return sol::azimut(altura, latitud, AnguloHorario(hora), declinacion);
}

// Takes the height, not the zenith angle, and may return a negative value when the sun is behind
// the surface; callers limit it. A vertical south surface with the sun due south at 30 degrees
// gives 0.87.
float TFunBas::CosenoIncidencia(float inclinacion, float azimutSuperficie, float azimutSolar, float altura) {
  const double b = inclinacion * GRADO, g1 = azimutSuperficie * GRADO, g2 = azimutSolar * GRADO,
               a = altura * GRADO;
  return std::sin(b) * std::cos(a) * std::cos(g1 - g2) + std::cos(b) * std::sin(a);
}

float TFunBas::RadiacionSuperficieInclinada(float inclinacion, float azimutSuperficie, float azimutSolar,
                                            float cenit, float directaNormal, float difusaHorizontal) {
  const auto i = EnPlano(inclinacion, azimutSuperficie, azimutSolar, cenit, directaNormal, difusaHorizontal);
  return i.directa + i.difusa;
}

float TFunBas::CalcularRadiacionTrasVidrio(float inclinacion, float azimutSuperficie, float azimutSolar,
                                           float cenit, float directaNormal, float difusaHorizontal) {
  const auto i = EnPlano(inclinacion, azimutSuperficie, azimutSolar, cenit, directaNormal, difusaHorizontal);
  // Beyond 40 degrees glass lets less and less of the beam through.
  const bool oblicuo = std::acos(std::min(i.cosenoIncidencia, 1.0)) / GRADO > 40;
  // The curve starts close to 1 at 40 degrees, falls to 0.86 at 60 and reaches 0 for a grazing
  // beam. It comes on top of the cosine already contained in the beam.
  const double paso = oblicuo ? 2.5 * i.cosenoIncidencia * (1 - i.cosenoIncidencia / 1.6) : 1;
  // Diffuse light comes from all sides, so it takes one fixed factor instead of the curve.
  return i.directa * paso + i.difusa * 0.89;
}

// Expects the height in degrees, unlike the two functions above, which take the zenith angle.
float TFunBas::CalcularRadiacionCieloDespejado(const Localizacion& lugar, float dia, int mes, float altura,
                                               float azimutSolar, float azimutSuperficie, float inclinacion) {
  const auto cielo = CalcularCieloDespejado(dia, mes, altura, lugar.latitud, lugar.asnm);
  const double b = inclinacion * sol::grado, a = altura * sol::grado;
  const double incidencia =
      altura == 0 ? 0
                  : std::sin(b) * std::cos(a) * std::cos((azimutSuperficie - azimutSolar) * sol::grado) +
                        std::cos(b) * std::sin(a);
  // Beam, sky and ground in turn; the sine of the height brings the beam onto level ground before
  // it is reflected.
  return cielo.directaNormal * std::max(incidencia, 0.0) + cielo.difusa * (1 + std::cos(b)) / 2 +
         ALBEDO * (1 - std::cos(b)) * (std::sin(a) * cielo.directaNormal + cielo.difusa) / 2;
}

std::string TFunBas::ZonaDelSol(const Localizacion& lugar) {
  const std::string &p = lugar.Provincia, &zona = lugar.zona_temperatura;
  // In these three places the final c is dropped, so "B3c" becomes "B3", but only if the shorter
  // name is in the list of zones. Otherwise the zone is returned unchanged.
  if (zona.ends_with('c') && (p == "Illes Balears" || p == "Ceuta" || p == "Melilla"))
    for (const char* otra : ZONAS_CLIMATICAS)
      if (zona.substr(0, zona.size() - 1) == otra) return otra;
  return zona;
}
