// Materials, constructions and equipment.
#include "base.h"
#include "Ufunbas/aire_humedo.h"
#include "Ufunbas/codigos.h"
#include <map>

namespace {

// Holds the material, construction and equipment data to physical rules instead of to stored
// copies of the figures. Each test opens its base by name with Base, walks the nodes by position
// or by name, and reads the figures with Cifra; the tests share no state. In the first three,
// child counts are asserted before a loop, because an empty list would otherwise pass with nothing
// checked. EsCamara recognises an air layer by how its name begins, for the rule that no
// composition starts or ends with one.
bool EsCamara(const std::string& nombre) { return nombre.starts_with("Cámara de aire"); }

TEST(Construccion, Materiales) {
  const XMLNode raiz = Base("Materiales", "MaterialesDasno");
  for (const char* lado : {"verticales", "horizontales"})
    for (const std::string lista : {"cte", "nocte"}) {
      const XMLNode grupos = raiz.Hijo(lado).Hijo(lista);
      ASSERT_GT(grupos.NumeroHijos(), 0) << lado << lista;
      for (int g = 0; g < grupos.NumeroHijos(); ++g) {
        // Both start afresh in each group, so thicknesses are compared only inside one.
        std::string anterior;
        double espesorAnterior = 0;
        for (int i = 0; i < grupos.Hijo(g).NumeroHijos(); ++i) {
          const XMLNode m = grupos.Hijo(g).Hijo(i);
          const std::string nombre = m.Atributo("especificacion");
          const double e = Cifra(m, "espesor"), k = Cifra(m, "k"), r = Cifra(m, "rterm");
          EXPECT_EQ(m.Atributo("cte"), lista) << nombre;
          EXPECT_GT(k, 0) << nombre;
          // The margin is 2 % of the stored resistance plus 0.001. With e 0.1 and k 0.04 the
          // quotient is 2.5, and a stored 2.46 passes, being 0.04 off with 0.0502 allowed. The
          // fixed part serves thin metal sheets, whose resistance rounds to almost nothing.
          EXPECT_NEAR(r, e / k, 0.001 + 0.02 * r) << nombre << " " << e;
          // Still air has factor 1, and no material resists vapour less.
          EXPECT_GE(Cifra(m, "rvapor"), 1) << nombre;
          // The builder inserts a new thickness among those of the same name.
          if (nombre == anterior) {
            EXPECT_GT(e, espesorAnterior) << nombre;
          }
          anterior = nombre;
          espesorAnterior = e;
        }
      }
    }
}

TEST(Construccion, Composiciones) {
  const XMLNode raiz = Base("Composiciones", "ComposicionesDasno");
  for (const std::string grupo :
       {"Muros_exterior-interior", "Muros_terreno-interior", "Muros_interior-interior",
        "Forjados_exterior-interior", "Forjados_interior-interior", "Forjados_interior-exterior",
        "Forjados_interior-terreno"}) {
    const XMLNode subtipos = raiz.Hijo(grupo);
    ASSERT_GT(subtipos.NumeroHijos(), 0) << grupo;
    for (int s = 0; s < subtipos.NumeroHijos(); ++s)
      for (int c = 0; c < subtipos.Hijo(s).NumeroHijos(); ++c) {
        const XMLNode capas = subtipos.Hijo(s).Hijo(c);
        const std::string nombre = grupo + ": " + capas.Atributo("name");
        const int n = capas.NumeroHijos();
        ASSERT_GT(n, 0) << nombre;
        // An air layer needs a solid one on each side to enclose it. With a single layer, both
        // checks look at the same one.
        EXPECT_FALSE(EsCamara(capas.Hijo(0).Atributo("especificacion"))) << nombre;
        EXPECT_FALSE(EsCamara(capas.Hijo(n - 1).Atributo("especificacion"))) << nombre;
        // The two surfaces of an outer wall: 1/25 + 1/7.69 = 0.04 + 0.13, the coefficients of the
        // condensation test below. It serves for all the groups here, since the limits are wide:
        // the layers themselves must add between about 0.05 and 9.8.
        double r = 0.17;
        for (int i = 0; i < n; ++i) {
          r += Cifra(capas.Hijo(i), "rterm");
          if (capas.Hijo(i).Atributo("cte") == "cte") {
            EXPECT_TRUE(TFunBas::TieneDibujoMaterial(capas.Hijo(i).Atributo("ini"))) << nombre;
          }
        }
        EXPECT_LT(1 / r, 4.5) << nombre;
        EXPECT_GT(1 / r, 0.1) << nombre;
      }
  }
}

// Since 2006 the code forbids water inside the envelope: vapour pressure against saturation at each joint, in
// January, in every capital.
TEST(Construccion, LasSolucionesDesde2006NoCondensan) {
  // he and hi are the outer and inner surface coefficients, used as resistances 1/he and 1/hi.
  // desdeDentro marks the group whose layers are listed from the inside, so that they are walked
  // backwards.
  const struct {
    const char* grupo;
    double he, hi;
    bool desdeDentro;
  } grupos[] = {{"Muros_exterior-interior", 25, 7.69, false},
                {"Forjados_exterior-interior", 25, 10, false},
                {"Forjados_interior-exterior", 25, 5.88, true}};
  const XMLNode raiz = Base("Composiciones", "ComposicionesDasno"),
                capitales = Base("Capitales", "CAPITALES");
  for (const auto& grupo : grupos)
    for (const char* subtipo : {"De 2006 a 2013", "Posterior a 2013"}) {
      const XMLNode soluciones = raiz.Hijo(grupo.grupo).Hijo("grupo", "name", subtipo);
      ASSERT_GT(soluciones.NumeroHijos(), 0) << grupo.grupo;
      for (int s = 0; s < soluciones.NumeroHijos(); ++s) {
        const XMLNode capas = soluciones.Hijo(s);
        // Two metal sheets let no vapour in; the method can't tell.
        if (capas.Atributo("name").starts_with("Panel metálico")) continue;
        const int n = capas.NumeroHijos();
        // The surfaces resist heat but not vapour, so r starts with both and sd with nothing. Both
        // totals must be complete before the joints are visited, as each joint takes its share of
        // them.
        double r = 1 / grupo.he + 1 / grupo.hi, sd = 0;
        // Metres of still air that would resist vapour as much: 0.1 m at factor 10 counts as 1 m.
        const auto vapor = [](const XMLNode& c) { return Cifra(c, "espesor") * Cifra(c, "rvapor"); };
        for (int i = 0; i < n; ++i) {
          r += Cifra(capas.Hijo(i), "rterm");
          sd += vapor(capas.Hijo(i));
        }
        for (int p = 0; p < capitales.NumeroHijos(); ++p) {
          const XMLNode capital = capitales.Hijo(p);
          const double te = Cifra(capital, "TMEDENE");
          const double pe = TFunBas::PresionSaturacion(te) * Cifra(capital, "HUMENE") / 100;
          // Indoor air at 20 C and 55 % relative humidity.
          const double pi = TFunBas::PresionSaturacion(20) * 0.55;
          // The walk starts behind the outer surface film.
          double rHasta = 1 / grupo.he, sdHasta = 0;
          for (int i = 0; i < n; ++i) {
            // From the outside inwards in either case: three layers listed from the inside are
            // taken as 2, 1, 0. The layer number in the failure message counts this way too.
            const XMLNode capa = capas.Hijo(grupo.desdeDentro ? n - 1 - i : i);
            rHasta += Cifra(capa, "rterm");
            sdHasta += vapor(capa);
            // Pressure climbs from pe to pi by share of sd, temperature from te to 20 by share of
            // r: with te at 6 and half the resistance behind, the joint is at 13 C. After the last
            // layer the pressure is all of pi, while the temperature is still short of 20 by the
            // inner film, so the inner face is checked as well.
            EXPECT_LE(pe + (pi - pe) * sdHasta / sd, TFunBas::PresionSaturacion(te + (20 - te) * rHasta / r))
                << capas.Atributo("name") << ", capa " << i << ", " << capital.Atributo("C");
          }
        }
      }
    }
}

TEST(Construccion, Equipos) {
  const XMLNode raiz = Base("Equipos", "EquiposDasno");
  const XMLNode defecto = raiz.Hijo(0);
  EXPECT_EQ(defecto.Atributo("name"), "Defecto");
  // Only the default entry must have a model of each of these types.
  const std::map<std::string, std::vector<std::string>> tipos = {
      {"Generadores", {"Generadores"}},
      {"EquipoAW", {"BC_aire_agua", "Enfriadora_agua_cond_aire"}},
      {"EquipoAA",
       {"Equipo_de_Ventana", "Equipo_Split", "Rooftop", "Equipo_MultiSplit", "Equipo_Conductos",
        "Caudal_refrigerante_variable"}}};
  for (const auto& [categoria, lista] : tipos)
    for (const auto& tipo : lista)
      EXPECT_TRUE(defecto.Hijo("Categoria", "name", categoria).Hijo("Tipo", "name", tipo).Hijo(0)) << tipo;

  // Every curve gives 1 at rated conditions, or its model would never reach its rated power.
  const auto curva = [](const XMLNode& m, const char* elemento, const std::string& c, double x, double y) {
    // The coefficients are attributes numbered from 0: "Ra" reads Ra0 to Ra5.
    const auto a = [&](int i) { return Cifra(m.Hijo(elemento), c + std::to_string(i)); };
    return a(0) + a(1) * x + a(2) * x * x + a(3) * y + a(4) * y * y + a(5) * x * y;
  };
  const auto plena = [](const XMLNode& m, const char* elemento, const std::string& c) { // at full load
    double suma = 0;
    // At load 1 each power of the load is 1, so a polynomial comes down to the sum of its
    // coefficients.
    for (int i = 0; i < 4; ++i) suma += Cifra(m.Hijo(elemento), c + std::to_string(i));
    return suma;
  };
  // The levels are entry, category, type and model. The checks below tell the first category from
  // the others by its position k, so the order of the categories matters.
  for (int b = 0; b < raiz.NumeroHijos(); ++b)
    for (int k = 0; k < raiz.Hijo(b).NumeroHijos(); ++k)
      for (int t = 0; t < raiz.Hijo(b).Hijo(k).NumeroHijos(); ++t)
        for (int i = 0; i < raiz.Hijo(b).Hijo(k).Hijo(t).NumeroHijos(); ++i) {
          const XMLNode m = raiz.Hijo(b).Hijo(k).Hijo(t).Hijo(i);
          const std::string modelo = m.Atributo("modelo");
          EXPECT_NE(modelo, "");
          if (Cifra(m, "PotTotRef") > 0) { // 35 C outdoors; 19 C wet bulb indoors or water at 7 C
            // A sensible power marks a unit that cools air; without one, it cools water.
            const double x = Cifra(m, "PotSenRef") > 0 ? 19 : 7;
            EXPECT_NEAR(curva(m, "CapTotRef_T", "Ra", x, 35), 1, 0.02) << modelo;
            EXPECT_NEAR(curva(m, "ConRef_T", "Rb", x, 35), 1, 0.02) << modelo;
            const double eer = Cifra(m, "PotTotRef") / Cifra(m, "ConRef");
            EXPECT_TRUE(eer > 2 && eer < 5) << modelo;
            EXPECT_NEAR(plena(m, "ConRef_F", "Rc"), 1, 0.001) << modelo;
          }
          if (k > 0 && Cifra(m, "PotCal") > 0) { // 6 C wet bulb outdoors
            for (const char* juego : {"a", "b"}) {
              // Each model has two sets, Qaa0 to Qaa5 and Qab0 to Qab5. Both must give 1 at 6 C,
              // so they meet there within 0.04. With x at 0 only terms 0, 3 and 4 count.
              EXPECT_NEAR(curva(m, "CapCal_T", std::string("Qa") + juego, 0, 6), 1, 0.02) << modelo;
              EXPECT_NEAR(curva(m, "ConCal_T", std::string("Qb") + juego, 0, 6), 1, 0.02) << modelo;
            }
            const double cop = Cifra(m, "PotCal") / Cifra(m, "ConCal");
            EXPECT_TRUE(cop > 2.5 && cop < 5) << modelo;
            EXPECT_NEAR(plena(m, "ConCal_F", "Qc"), 1, 0.001) << modelo;
          }
          if (k == 0) {
            EXPECT_NEAR(plena(m, "ren_F", "Cc"), 1, 0.001) << modelo;
          }
        }
}

} // namespace
