// The U that an element has for the code, against the published tables: B' is 5 m but where it says
// otherwise.
#include "Ufunbas/u_cerramiento.h"
#include "comun/edificio_prueba.h"
#include "Edificio/textos.h"

namespace {
class UElementos : public EdificioPrueba {
protected:
  // Overwrites the U of the slot's composition directly. The cast makes the stored value the same
  // float as a literal such as 0.456f.
  void Poner(int ranura, double u) { edificio.ObtenerComposicion(ranura)->U_W_m2K = float(u); }
};
} // namespace

TEST_F(UElementos, SobreElTerreno) {
  struct Caso {
    double u;
    float perimetro, profundidad;
    const char* aislamiento;
    float ancho, resistencia, esperada;
  };
  // With 100 m2, a perimeter of 40 m gives B' = 100 / 20 = 5 and one of 20 m gives 10. With none,
  // the square of 40 m brings back 5 and the same 0.85.
  zona.Suelo_al_terreno_m2(1) = 100;
  // The first row has a width and a resistance that must not count without insulation. The buried
  // one has a U of 1 / 0.17, films alone, so no resistance of its own, and lies just past the 0.5
  // m of the first row.
  for (const Caso& c : {Caso{1, 40, 0.5f, AISL_SIN, 1, 2, 0.85f},
                        {1, 20, 0, AISL_CONTINUO, 0, 1, 0.36f}, // B' 10
                        {1, 40, 0, AISL_PERIFERICO, 1, 1, 0.58f},
                        {1 / 0.17, 40, 0.51f, AISL_CONTINUO, 1, 1, 0.64f}, // buried
                        {1, 0, 0, AISL_SIN, 0, 0, 0.85f}}) {               // a forgotten perimeter: a square
    Construir([&](Construccion& o) {
      o.Profundidad_suelo_enterrado_m1 = c.profundidad;
      o.Tipo_aislamiento_suelo1 = c.aislamiento;
      o.D_Longitud_aislamiento_m1 = c.ancho;
      o.Ra_Resitencia_aislante_m2K_W1 = c.resistencia;
    });
    zona.Perimetro_Ext_Suelo_Terreno_m(1) = c.perimetro;
    Poner(Ranura::SueloTerr1, c.u);
    EXPECT_FLOAT_EQ(UCerramiento(edificio, Ranura::SueloTerr1), c.esperada) << c.perimetro << c.aislamiento;
  }
  Construir([](Construccion& o) { o.Profundidad_muro_enterrado_m1 = 2; });
  // 1 m²K/W of its own and a film of 0.13.
  Poner(Ranura::MuroTerr1, 1 / 1.13);
  EXPECT_FLOAT_EQ(UCerramiento(edificio, Ranura::MuroTerr1), 0.54f);
}

// 1 m²K/W of its own, besides 0.13 and 0.04 of its films.
TEST_F(UElementos, SobreUnVacioSanitario) {
  zona.Suelo_vacio_sanitario_m2(1) = 100;
  Poner(Ranura::SueloOtro1, 1 / 1.17);
  // Neither the answer about films nor a missing perimeter may change the result: 100 m2 without
  // one is a square with B' 5 again.
  for (const char* films : {"Si", "No"})
    for (float perimetro : {40.f, 0.f}) {
      Construir([&](Construccion& o) { o.TextoSi = films; });
      zona.Perimetro_Ext_Vacio_Sanitario_m(1) = perimetro;
      EXPECT_FLOAT_EQ(UCerramiento(edificio, Ranura::SueloOtro1), 0.72f) << films << perimetro;
    }
}

// What depends on its size has no U without one.
TEST_F(UElementos, SinSuperficie) {
  // All slots get a U of 0.5 first, so a 0 can only come from the missing size; the outer wall
  // keeps its 0.5.
  for (const auto& [ranura, u] : {std::pair<int, float>{Ranura::SueloTerr1, 0},
                                  {Ranura::SueloOtro1, 0},
                                  {Ranura::MuroOtro3, 0},
                                  {Ranura::TechoVent1, 0},
                                  {Ranura::MuroExt1, 0.5f}}) {
    Poner(ranura, 0.5);
    EXPECT_EQ(UCerramiento(edificio, ranura), u) << RANURAS[ranura].codigo;
  }
}

TEST_F(UElementos, JuntoAUnLocalSinCalefaccion) {
  struct Caso {
    double dentro, fuera;
    int aire;
    float esperada;
  };
  // Equal areas on both sides, so that the U values and the air changes alone tell the cases
  // apart.
  zona.Muro_otro_local_m2(1) = zona.Muro_otro_local_ext_m2(1) = 20;
  // Expected is the inner U times a reduction: 0.70 and 0.97 of 1, and 0.59 of 2, which is 1.18.
  for (const Caso& c : {Caso{1, 1.1, 2, 0.70f}, {1, 1.3, 3, 0.97f}, {2, 1.6, 0, 1.18f}}) {
    Poner(Ranura::MuroOtro3, c.dentro);
    Poner(Ranura::MuroExt6, c.fuera);
    Construir([&](Construccion& o) { o.Renovacion_Otro_Local1 = c.aire; });
    EXPECT_FLOAT_EQ(UCerramiento(edificio, Ranura::MuroOtro3), c.esperada);
  }
  Poner(Ranura::MuroExt1, 0.456);
  EXPECT_FLOAT_EQ(UCerramiento(edificio, Ranura::MuroExt1), 0.456f); // open air: as composed
}
