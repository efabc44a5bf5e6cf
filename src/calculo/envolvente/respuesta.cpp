// Response series of each zone: how the air temperature of the last 24 hours weighs in its heat balance,
// by family of elements.
#include "calculo/calculo.h"
#include "calculo/envolvente/preparacion.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/transmitancias.h"

namespace {
using Serie = std::array<float, 24>;

// Term j belongs to the temperature j hours back. Normalised series are rescaled to each element's U value.
constexpr Serie SERIE_MURO_EXTERIOR = {
    -5.0613236f, 1.762527f,   0.98505014f, 0.62172157f, 0.3944478f,  0.25155923f, 0.16139548f, 0.10426067f,
    0.06787614f, 0.04457217f, 0.0295471f,  0.01978673f, 0.01339282f, 0.00916533f, 0.00634217f, 0.0044368f,
    0.00313667f, 0.00223962f, 0.00161381f, 0.00117253f, 0.00085818f, 0.00063213f, 0.00046816f, 0.00034829f};
// Used as stored, times the area. Terms 1 to 23 add up to 5.350886, the opposite of term 0, so a
// temperature that stays the same for 24 hours gives no flow. A change to one term has to be made
// up in another.
constexpr Serie SERIE_MURO_TERRENO = {
    -5.350886f,  1.2105969f,  0.5663152f,  0.3793238f,  0.28225014f, 0.22301286f, 0.18375292f, 0.15626128f,
    0.13618392f, 0.12101081f, 0.1092024f,  0.7046866f,  0.09215204f, 0.08580955f, 0.52644527f, 0.07591285f,
    0.07197527f, 0.06853598f, 0.06550242f, 0.06280293f, 0.06038124f, 0.05819262f, 0.05620113f, 0.05437761f};
constexpr Serie SERIE_MURO_ADIABATICO = {
    -5.1268907f, 1.4684786f,  0.7801049f,  0.59806055f, 0.47368565f, 0.37617376f, 0.29880303f, 0.23735446f,
    0.18854769f, 0.14978167f, 0.1189908f,  0.09453436f, 0.07510921f, 0.05968029f, 0.04742548f, 0.03769178f,
    0.02996054f, 0.02381981f, 0.01894238f, 0.01506836f, 0.01199131f, 0.00954729f, 0.00760607f, 0.00553248f};
// Shared by three groups of roofs that rescale it: term 0 keeps its value, and the tail lends only
// its shape.
constexpr Serie SERIE_CUBIERTA = {
    -7.7114596f, 1.4381334f,  0.7686557f,  0.55748653f, 0.44596308f, 0.37721267f, 0.33136314f, 0.2991266f,
    0.27539787f, 0.25713205f, 0.24244481f, 0.23015083f, 0.21949814f, 0.21000674f, 0.2013682f,  0.19338252f,
    0.18591844f, 0.17888832f, 0.1722323f,  0.16590825f, 0.15988539f, 0.15414038f, 0.14865464f, 0.14341286f};
constexpr Serie SERIE_CUBIERTA_ADIABATICA = {
    -6.663538f,  1.4147455f,  0.6843439f,  0.48714292f, 0.38702062f, 0.3282756f,  0.2910089f,  0.265615f,
    0.24697173f, 0.23226953f, 0.21995255f, 0.20915353f, 0.19938473f, 0.19036806f, 0.18194132f, 0.17400669f,
    0.16650216f, 0.15938595f, 0.15262765f, 0.1462036f,  0.14009415f, 0.13428213f, 0.1287521f,  0.12348989f};
constexpr Serie SERIE_SUELO = {-4.824067f,  1.5160882f,  0.9895315f,  0.64713126f, 0.42344722f, 0.27727824f,
                               0.18173756f, 0.11926976f, 0.07840965f, 0.05166858f, 0.03415485f, 0.02267288f,
                               0.01513501f, 0.01017718f, 0.00690807f, 0.00474514f, 0.00330756f, 0.0023463f,
                               0.00169846f, 0.00125738f, 0.00095319f, 0.00074008f, 0.00058793f, 0.00047693f};
constexpr Serie SERIE_SUELO_TERRENO = {
    -4.8741016f, 0.6034523f,  0.40423197f, 0.33728695f, 0.2951556f,  0.26518968f, 0.24247f,    0.22452001f,
    0.20991556f, 0.19776526f, 0.18747674f, 0.17863835f, 0.17095375f, 0.16420355f, 0.1582215f,  0.15287916f,
    0.14807566f, 0.14373058f, 0.13977903f, 0.13616805f, 0.13285394f, 0.12980033f, 0.12697665f, 0.124357f};
constexpr Serie SERIE_SUELO_ADIABATICO = {
    -4.7647557f, 0.74199396f, 0.4300989f,  0.32956445f, 0.27733597f, 0.24657951f, 0.22679165f, 0.21284173f,
    0.2020857f,  0.19314295f, 0.02382326f, 0.1781374f,  0.17148466f, 0.16521703f, 0.15927029f, 0.1536058f,
    0.14819854f, 0.14303067f, 0.13808845f, 0.13336034f, 0.1288362f,  0.12450677f, 0.12036345f, 0.1163981f};
constexpr Serie SERIE_SUELO_HABITABLE = {
    -4.299487f,  1.7842946f,  0.961994f,   0.5939641f,  0.36683634f, 0.22656117f, 0.13992645f, 0.08642035f,
    0.05337468f, 0.03296549f, 0.02036066f, 0.01257585f, 0.0077679f,  0.00479849f, 0.00296456f, 0.00183192f,
    0.00113239f, 0.00070036f, 0.00043353f, 0.00026874f, 0.00016696f, 0.00010411f, 3.28e-06f,   4.131e-05f};
// Balanced to zero as well, and multiplied by an area without any U value, like
// SERIE_SUELO_HABITABLE.
constexpr Serie SERIE_FORJADO = {
    -15.208361f, 2.7592876f,  1.5617615f,  1.2948961f,  1.1432326f,  1.0194352f,  0.91044796f, 0.8133541f,
    0.7266897f,  0.64926237f, 0.5799968f,  0.51840127f, 0.46326974f, 0.41403422f, 0.37006414f, 0.3307963f,
    0.29572782f, 0.26440963f, 0.23644064f, 0.2114627f,  0.18915594f, 0.16923468f, 0.15144382f, 0.13555554f};

// Elements that answer alike, in the order in which they join the totals.
struct Grupo {
  Parte parte;
  Contacto contacto;
  // These rows belong to this group alone. Calcular adds them to row 0 once the group is done, so
  // a row shared by two groups would count twice.
  int fila, filas; // of the zone's factors: outer walls have one for each orientation
  const Serie& serie;
  bool fija = false; // as stored: no heat leaves through the element
  int terminos = 24; // fewer for floors over outdoor air, whose flow has a factor as well
};
// Rows 1 to 18 are taken once each, and row 0 is left for the totals.
constexpr Grupo GRUPOS[] = {{Parte::Muro, Contacto::Exterior, 1, 6, SERIE_MURO_EXTERIOR},
                            {Parte::Muro, Contacto::Local, 8, 1, SERIE_MURO_EXTERIOR},
                            {Parte::Muro, Contacto::Terreno, 7, 1, SERIE_MURO_TERRENO, true},
                            {Parte::Muro, Contacto::Medianera, 9, 1, SERIE_MURO_ADIABATICO, true},
                            {Parte::Cubierta, Contacto::Exterior, 10, 1, SERIE_CUBIERTA},
                            {Parte::Cubierta, Contacto::Terreno, 11, 1, SERIE_CUBIERTA},
                            {Parte::Cubierta, Contacto::Local, 12, 1, SERIE_CUBIERTA},
                            {Parte::Cubierta, Contacto::Medianera, 13, 1, SERIE_CUBIERTA_ADIABATICA, true},
                            {Parte::Suelo, Contacto::Exterior, 14, 1, SERIE_SUELO, false, 9},
                            {Parte::Suelo, Contacto::Local, 15, 1, SERIE_SUELO},
                            {Parte::Suelo, Contacto::Sanitario, 16, 1, SERIE_SUELO},
                            {Parte::Suelo, Contacto::Terreno, 17, 1, SERIE_SUELO_TERRENO, true},
                            {Parte::Suelo, Contacto::Medianera, 18, 1, SERIE_SUELO_ADIABATICO, true}};

// Term 0 stays out, as Normalizada keeps it and stretches the rest.
float SumaCola(const Serie& s) {
  float suma = 0;
  for (int j = 1; j < 24; ++j) suma += s[j];
  return suma;
}

// Fills the response factors of one zone. Calcular clears the tables and walks the groups, Anadir
// picks the treatment of an element, and Normalizada or Local adds it to its row. The class holds
// references, so the zone, the U values and the construction have to outlive it.
class Respuesta {
public:
  Respuesta(Recinto& z, const BaseCalculo& r, const Construccion& c) : z(z), r(r), c(c) {}

  // Rescaled so that the terms add up to minus the conductance.
  void Normalizada(int fila, float area, const Serie& s, int ranura, float f = 1, int terminos = 24) {
    // f scales the area, and with it both the factors and the conductance.
    const double u = r.U[ranura], fa = double(f) * area, cola = SumaCola(s);
    z.FactoresRespuesta[fila][0] += float(fa * s[0]);
    // With U = 1 the outer wall series keeps its -5.0613, and its tail, which adds up to 4.4866,
    // has to come to 4.0613: its terms are multiplied by 0.905 and the whole adds up to -1 per m².
    // With fewer terms the divisor is still the sum of all 23, so what is left out isn't shared
    // among the others.
    for (int j = 1; j < terminos; ++j) z.FactoresRespuesta[fila][j] += float(fa * s[j] * -(s[0] + u) / cola);
    z.UAElementos[fila] += float(fa * u);
  }

  // Weighted by how far the unheated room behind follows the outdoor air.
  void Local(int fila, float area, int ranura, float areaExterior, int ranuraExterior, int nivel,
             const Serie& s) {
    // Conductances on the two sides of the unheated room: a towards the zone, b towards the
    // outdoor air.
    const float a = area * r.U[ranura], b = areaExterior * r.U[ranuraExterior];
    // If either side lacks an area or a U value, neither factors nor conductance are added.
    if (a > 0 && b > 0) Normalizada(fila, area, s, ranura, TFunBas::FactorVentilacionLocal(a, b, nivel));
  }

  void Anadir(const Grupo& g, const FamiliaCerramientos& f, int tipo, int o) {
    const float area = z.Area(*f.areas, tipo, o);
    // Types count from 1, slots from 0. The remainder spreads orientations over the group's rows:
    // o = 3 gives row 1 + 3 = 4 for an outer wall, while a group with one row gets o % 1 = 0 and
    // keeps them together.
    const int ranura = f.ranuras[tipo - 1], fila = g.fila + o % g.filas;
    const Serie& s = g.serie;
    if (g.fija) {
      // The U value plays no part and UAElementos isn't touched, so it stays at zero for these
      // rows.
      for (int j = 0; j < 24; ++j) z.FactoresRespuesta[fila][j] += float(double(area) * s[j]);
    } else if (f.contacto == Contacto::Local) {
      // The room's skin is looked up under the same type: type 2 of the inner element pairs with
      // type 2 of the skin, and the ventilation level is the one the construction gives for that
      // type.
      const FamiliaCerramientos& piel = PielDe(f);
      Local(fila, area, ranura, z.Area(*piel.areas, tipo), piel.ranuras[tipo - 1], c.*f.renovacion[tipo - 1],
            s);
    } else if (f.contacto == Contacto::Sanitario) {
      Local(fila, area, ranura, area, ranura, 4, s); // a room as large as the floor, well ventilated
    } else {
      Normalizada(fila, area, s, ranura, 1, g.terminos);
    }
  }

  void Calcular();

private:
  Recinto& z;
  const BaseCalculo& r;
  const Construccion& c;
};

void Respuesta::Calcular() {
  // Normalizada and Anadir add to what is there, so a second run without this would double the
  // factors.
  z.FactoresRespuesta = {};
  z.UAElementos = {};

  for (const Grupo& g : GRUPOS) {
    for (int tipo = 1; tipo <= 5; ++tipo)
      for (const FamiliaCerramientos& f : CERRAMIENTOS)
        if (f.parte == g.parte && f.contacto == g.contacto && tipo <= f.Tipos())
          for (int o = 0; o < f.areas->orientaciones; ++o) Anadir(g, f, tipo, o);
    // Has to wait for the whole group, since several types and families may add to the same row.
    for (int fila = g.fila; fila < g.fila + g.filas; ++fila) {
      for (int j = 0; j < 24; ++j) z.FactoresRespuesta[0][j] += z.FactoresRespuesta[fila][j];
      if (!g.fija) z.UAElementos[0] += z.UAElementos[fila];
    }
  }

  // Storeys between two floors of the zone: what is left once its lowest floors are taken off.
  float forjados = z.Suelo_habitable_m2;
  // A zone with 200 m² of floor, 120 of them on the ground, keeps 80 m² between storeys.
  for (Contacto contacto :
       {Contacto::Medianera, Contacto::Terreno, Contacto::Local, Contacto::Sanitario, Contacto::Exterior})
    for (const FamiliaCerramientos& f : CERRAMIENTOS)
      for (int tipo = 1; f.parte == Parte::Suelo && f.contacto == contacto && tipo <= f.Tipos(); ++tipo)
        forjados -= f.Area(z, tipo);
  // Lowest floors larger than the habitable floor would give a negative area; that and a NaN
  // become 0.
  if (!(forjados > 0)) forjados = 0;
  for (int j = 0; j < 24; ++j) {
    // Assigned and not added, so these two series need no clearing.
    z.FactoresRespuestaSuelo[j] = z.Suelo_habitable_m2 * SERIE_SUELO_HABITABLE[j];
    z.FactoresRespuestaForjados[j] = forjados * SERIE_FORJADO[j];
  }
}
} // namespace

// Reads c.U, so CalcularTransmitancias has to run before it.
void CalcularFactoresRespuesta(calculo& c) {
  for (int i = 0; i < c.m_ptredificio->NumeroRecintos(); ++i)
    Respuesta(*c.m_ptredificio->ObtenerRecinto(i), c, c.m_ptredificio->ObtenerConstruccion()).Calcular();
}
