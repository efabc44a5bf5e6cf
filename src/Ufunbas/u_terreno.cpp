// U values of elements against the ground, read from reference tables that end flat.
#include "Ufunbas/numerico.h"
#include "Ufunbas/terreno.h"

namespace {

// Slab on the ground: rows B'. First column without edge insulation; then five resistances for each width.
constexpr double soleraB[] = {1, 5, 6, 7, 8, 9, 10, 12, 14, 16, 18, 20};
// The 0 at the head of each list has no columns of its own: both stand for the slab without
// insulation, column 0.
constexpr double soleraD[] = {0, 0.5, 1, 1.5}, soleraRa[] = {0, 0.5, 1, 1.5, 2, 2.5};
// Column 0 has no insulation, 1 to 5 are for 0.5 m, 6 to 10 for 1 m and 11 to 15 for 1.5 m, each
// group with resistances 0.5 to 2.5. B' 8 with 1 m and resistance 1 is row 4, column 7: 0.43.
constexpr float solera[12][16] = {
    {2.35f, 1.57f, 1.30f, 1.16f, 1.07f, 1.01f, 1.39f, 1.01f, 0.80f, 0.66f, 0.57f, 0.64f, 0.55f, 0.50f, 0.47f,
     0.44f},
    {0.85f, 0.69f, 0.64f, 0.61f, 0.59f, 0.58f, 0.65f, 0.58f, 0.54f, 0.51f, 0.49f, 0.64f, 0.55f, 0.50f, 0.47f,
     0.44f},
    {0.74f, 0.61f, 0.57f, 0.54f, 0.53f, 0.52f, 0.58f, 0.52f, 0.48f, 0.46f, 0.44f, 0.57f, 0.50f, 0.45f, 0.43f,
     0.41f},
    {0.66f, 0.55f, 0.51f, 0.49f, 0.48f, 0.47f, 0.53f, 0.47f, 0.44f, 0.42f, 0.41f, 0.52f, 0.45f, 0.42f, 0.39f,
     0.37f},
    {0.60f, 0.50f, 0.47f, 0.45f, 0.44f, 0.43f, 0.48f, 0.43f, 0.41f, 0.39f, 0.38f, 0.47f, 0.42f, 0.38f, 0.36f,
     0.35f},
    {0.55f, 0.46f, 0.43f, 0.42f, 0.41f, 0.40f, 0.44f, 0.40f, 0.38f, 0.36f, 0.35f, 0.43f, 0.39f, 0.36f, 0.34f,
     0.33f},
    {0.51f, 0.43f, 0.40f, 0.39f, 0.38f, 0.37f, 0.41f, 0.37f, 0.35f, 0.34f, 0.33f, 0.40f, 0.36f, 0.34f, 0.32f,
     0.31f},
    {0.44f, 0.38f, 0.36f, 0.34f, 0.34f, 0.33f, 0.36f, 0.33f, 0.31f, 0.30f, 0.29f, 0.36f, 0.32f, 0.30f, 0.28f,
     0.27f},
    {0.39f, 0.34f, 0.32f, 0.31f, 0.30f, 0.30f, 0.32f, 0.30f, 0.28f, 0.27f, 0.27f, 0.32f, 0.29f, 0.27f, 0.26f,
     0.25f},
    {0.35f, 0.31f, 0.29f, 0.28f, 0.27f, 0.27f, 0.29f, 0.27f, 0.26f, 0.25f, 0.24f, 0.29f, 0.26f, 0.25f, 0.24f,
     0.23f},
    {0.32f, 0.28f, 0.27f, 0.26f, 0.25f, 0.25f, 0.27f, 0.25f, 0.24f, 0.23f, 0.22f, 0.27f, 0.24f, 0.23f, 0.22f,
     0.21f},
    {0.30f, 0.26f, 0.25f, 0.24f, 0.23f, 0.23f, 0.25f, 0.23f, 0.22f, 0.21f, 0.21f, 0.25f, 0.22f, 0.21f, 0.20f,
     0.20f},
};

// Buried floor: rows B'; four resistances for each of the four depth bands.
constexpr double enterradoB[] = {5, 6, 7, 8, 9, 10, 12, 14, 16, 18, 20};
// Three limits make the four bands. The count of resistances is also the 4 that multiplies the
// band in the lookup, so both must change together.
constexpr double enterradoRf[] = {0, 0.5, 1, 1.5}, limitesProfundidad[] = {1, 2, 3};
constexpr float enterrado[11][16] = {
    {0.64f, 0.52f, 0.44f, 0.39f, 0.54f, 0.45f, 0.40f, 0.36f, 0.42f, 0.37f, 0.34f, 0.31f, 0.35f, 0.32f, 0.29f,
     0.29f},
    {0.57f, 0.46f, 0.40f, 0.35f, 0.48f, 0.41f, 0.36f, 0.33f, 0.38f, 0.34f, 0.31f, 0.28f, 0.32f, 0.29f, 0.27f,
     0.27f},
    {0.52f, 0.42f, 0.37f, 0.33f, 0.44f, 0.38f, 0.33f, 0.30f, 0.35f, 0.31f, 0.29f, 0.26f, 0.30f, 0.27f, 0.25f,
     0.25f},
    {0.47f, 0.39f, 0.34f, 0.30f, 0.40f, 0.35f, 0.31f, 0.28f, 0.33f, 0.29f, 0.27f, 0.25f, 0.28f, 0.26f, 0.24f,
     0.24f},
    {0.43f, 0.36f, 0.32f, 0.28f, 0.37f, 0.32f, 0.29f, 0.26f, 0.30f, 0.27f, 0.25f, 0.23f, 0.26f, 0.24f, 0.22f,
     0.22f},
    {0.40f, 0.34f, 0.30f, 0.27f, 0.35f, 0.30f, 0.27f, 0.25f, 0.29f, 0.26f, 0.24f, 0.22f, 0.25f, 0.23f, 0.21f,
     0.21f},
    {0.36f, 0.30f, 0.27f, 0.24f, 0.31f, 0.27f, 0.24f, 0.22f, 0.26f, 0.23f, 0.21f, 0.20f, 0.22f, 0.21f, 0.19f,
     0.19f},
    {0.32f, 0.27f, 0.24f, 0.22f, 0.28f, 0.25f, 0.22f, 0.20f, 0.23f, 0.21f, 0.20f, 0.18f, 0.20f, 0.19f, 0.18f,
     0.18f},
    {0.29f, 0.25f, 0.22f, 0.20f, 0.25f, 0.23f, 0.20f, 0.19f, 0.21f, 0.20f, 0.18f, 0.17f, 0.19f, 0.17f, 0.16f,
     0.16f},
    {0.26f, 0.23f, 0.20f, 0.19f, 0.23f, 0.21f, 0.19f, 0.18f, 0.20f, 0.18f, 0.17f, 0.16f, 0.17f, 0.16f, 0.15f,
     0.15f},
    {0.24f, 0.21f, 0.19f, 0.17f, 0.22f, 0.19f, 0.18f, 0.16f, 0.18f, 0.17f, 0.16f, 0.15f, 0.16f, 0.15f, 0.14f,
     0.14f},
};

// Buried wall: rows its resistance, columns the depth.
constexpr double muroR[] = {0, 0.5, 1, 1.5, 2}, muroZ[] = {0.5, 1, 2, 3, 4, 6};
constexpr float muro[5][6] = {
    {3.05f, 2.20f, 1.48f, 1.15f, 0.95f, 0.71f}, {1.17f, 0.99f, 0.77f, 0.64f, 0.55f, 0.44f},
    {0.74f, 0.65f, 0.54f, 0.47f, 0.42f, 0.34f}, {0.54f, 0.49f, 0.42f, 0.37f, 0.34f, 0.28f},
    {0.42f, 0.39f, 0.35f, 0.31f, 0.28f, 0.24f},
};

// Floor over a crawl space: rows B', columns its resistance.
constexpr double vacioB[] = {5, 6, 7, 8, 9, 10, 12, 14, 16, 18, 20, 22, 24, 26, 28, 30, 32, 34, 36};
constexpr double vacioR[] = {0, 0.5, 1, 1.5, 2, 2.5};
// A row for each B' in `vacioB` and a column for each resistance in `vacioR`; adding a value to
// either needs its figures here. B' 11 with resistance 1 lies midway between 0.62 and 0.59: 0.605.
constexpr float vacio[19][6] = {
    {2.63f, 1.14f, 0.72f, 0.53f, 0.42f, 0.35f}, {2.30f, 1.07f, 0.70f, 0.52f, 0.41f, 0.34f},
    {2.06f, 1.01f, 0.67f, 0.50f, 0.40f, 0.33f}, {1.87f, 0.97f, 0.65f, 0.49f, 0.39f, 0.33f},
    {1.73f, 0.93f, 0.63f, 0.48f, 0.39f, 0.32f}, {1.61f, 0.89f, 0.62f, 0.47f, 0.38f, 0.32f},
    {1.43f, 0.83f, 0.59f, 0.45f, 0.37f, 0.31f}, {1.30f, 0.79f, 0.57f, 0.44f, 0.36f, 0.31f},
    {1.20f, 0.75f, 0.55f, 0.43f, 0.35f, 0.30f}, {1.12f, 0.72f, 0.53f, 0.42f, 0.35f, 0.29f},
    {1.06f, 0.69f, 0.51f, 0.41f, 0.34f, 0.29f}, {1.00f, 0.67f, 0.50f, 0.40f, 0.33f, 0.29f},
    {0.96f, 0.65f, 0.49f, 0.39f, 0.33f, 0.28f}, {0.92f, 0.63f, 0.48f, 0.39f, 0.32f, 0.28f},
    {0.89f, 0.61f, 0.47f, 0.38f, 0.32f, 0.28f}, {0.86f, 0.60f, 0.46f, 0.38f, 0.32f, 0.27f},
    {0.83f, 0.59f, 0.45f, 0.37f, 0.31f, 0.27f}, {0.81f, 0.58f, 0.45f, 0.37f, 0.31f, 0.27f},
    {0.79f, 0.57f, 0.44f, 0.36f, 0.31f, 0.27f},
};

// Interpolates along the columns inside each row, then between the rows. `desde` shifts the
// columns to a group within a wider table; the positions in `columna` remain relative to that
// group.
template <class Tabla>
double interpolar(const Tabla& tabla, const Tramo& fila, const Tramo& columna, int desde = 0) {
  return interpolar(fila, [&](std::size_t f) {
    return interpolar(columna, [&](std::size_t c) { return double(tabla[f][desde + c]); });
  });
}

} // namespace

// In the corner names the first digit belongs to x and the second to y: u10 is the value at x1,
// y0. It goes along x at both ends of y, then along y. Corners u00 1, u10 2, u01 3 and u11 4 give
// 1.5 and 3.5 midway in x, and 2.5 at the centre. Nothing is clamped, so a point outside the
// limits is extrapolated.
float TFunBas::InterpolarBilineal(float x, float x0, float x1, float y, float y0, float y1, float u00,
                                  float u01, float u10, float u11) {
  // Equal limits would divide by zero; a weight of 0 takes the value of the first one.
  const double px = x1 == x0 ? 0 : (double(x) - x0) / (double(x1) - x0);
  const double py = y1 == y0 ? 0 : (double(y) - y0) / (double(y1) - y0);
  const float a = u00 + px * (double(u10) - u00), b = u01 + px * (double(u11) - u01);
  return a + py * (double(b) - a);
}

// Interpolates in three directions: strip width outside, then B', then resistance.
float TFunBas::InterpolarUSueloTerreno(float ra, float d, float b) {
  const Tramo fila = tramo(soleraB, b), columna = tramo(soleraRa, ra);
  return interpolar(tramo(soleraD, d), [&](std::size_t ancho) {
    return interpolar(fila, [&](std::size_t f) {
      return interpolar(columna, [&](std::size_t r) {
        // Width 0 and resistance 0 share column 0, so values between none and the first step start
        // from the uninsulated slab. With B' 8, width 0.5 and resistance 0.25 the result lies
        // midway between 0.60 and 0.50: 0.55.
        return double(solera[f][ancho == 0 || r == 0 ? 0 : (ancho - 1) * 5 + r]);
      });
    });
  });
}

// Resistance and B' are interpolated but depth only selects a band, so U jumps at the limits of
// depth.
float TFunBas::InterpolarUSueloEnterrado(float rf, float z, float b) {
  return interpolar(enterrado, tramo(enterradoB, b), tramo(enterradoRf, rf),
                    4 * banda(limitesProfundidad, z));
}

float TFunBas::InterpolarUMuroTerreno(float r, float z) {
  return interpolar(muro, tramo(muroR, r), tramo(muroZ, z));
}

// Here `b` comes first, while the other two floor lookups take it last. All are floats, so the
// compiler will not notice arguments in the wrong order.
float TFunBas::InterpolarUSueloVacioSanitario(float b, float r) {
  return interpolar(vacio, tramo(vacioB, b), tramo(vacioR, r));
}
