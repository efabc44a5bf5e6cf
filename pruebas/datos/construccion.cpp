// Materials, constructions, equipment and the pictures that go with them.
#include "base.h"
#include "plataforma/imagen.h"
#include "Ufunbas/Ufunbas.h"
#include <cmath>
#include <map>
#include <set>

namespace {

bool EsCamara(const std::string& nombre) { return nombre.starts_with("Cámara de aire"); }

TEST(Construccion, Materiales) {
  const XMLNode raiz = Base("Materiales", "MaterialesDasno");
  for (const char* lado : {"verticales", "horizontales"})
    for (const std::string lista : {"cte", "nocte"}) {
      const XMLNode grupos = raiz.Hijo(lado).Hijo(lista);
      ASSERT_GT(grupos.NumeroHijos(), 0) << lado << lista;
      for (int g = 0; g < grupos.NumeroHijos(); ++g) {
        std::string anterior;
        double espesorAnterior = 0;
        for (int i = 0; i < grupos.Hijo(g).NumeroHijos(); ++i) {
          const XMLNode m = grupos.Hijo(g).Hijo(i);
          const std::string nombre = m.Atributo("especificacion");
          const double e = Cifra(m, "espesor"), k = Cifra(m, "k"), r = Cifra(m, "rterm");
          EXPECT_EQ(m.Atributo("cte"), lista) << nombre;
          EXPECT_GT(k, 0) << nombre;
          EXPECT_NEAR(r, e / k, 0.001 + 0.02 * r) << nombre << " " << e;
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
        EXPECT_FALSE(EsCamara(capas.Hijo(0).Atributo("especificacion"))) << nombre;
        EXPECT_FALSE(EsCamara(capas.Hijo(n - 1).Atributo("especificacion"))) << nombre;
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

TEST(Construccion, Equipos) {
  const XMLNode raiz = Base("Equipos", "EquiposDasno");
  const XMLNode defecto = raiz.Hijo(0);
  EXPECT_EQ(defecto.Atributo("name"), "Defecto");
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
    const auto a = [&](int i) { return Cifra(m.Hijo(elemento), c + std::to_string(i)); };
    return a(0) + a(1) * x + a(2) * x * x + a(3) * y + a(4) * y * y + a(5) * x * y;
  };
  for (int b = 0; b < raiz.NumeroHijos(); ++b)
    for (int k = 0; k < raiz.Hijo(b).NumeroHijos(); ++k)
      for (int t = 0; t < raiz.Hijo(b).Hijo(k).NumeroHijos(); ++t)
        for (int i = 0; i < raiz.Hijo(b).Hijo(k).Hijo(t).NumeroHijos(); ++i) {
          const XMLNode m = raiz.Hijo(b).Hijo(k).Hijo(t).Hijo(i);
          const std::string modelo = m.Atributo("modelo");
          EXPECT_NE(modelo, "");
          if (Cifra(m, "PotTotRef") > 0) { // 35 C outdoors; 19 C wet bulb indoors or water at 7 C
            const double x = Cifra(m, "PotSenRef") > 0 ? 19 : 7;
            EXPECT_NEAR(curva(m, "CapTotRef_T", "Ra", x, 35), 1, 0.02) << modelo;
            EXPECT_NEAR(curva(m, "ConRef_T", "Rb", x, 35), 1, 0.02) << modelo;
            const double eer = Cifra(m, "PotTotRef") / Cifra(m, "ConRef");
            EXPECT_TRUE(eer > 2 && eer < 5) << modelo;
          }
          if (k == 0) {
            double rendimiento = 0;
            for (const char* c : {"Cc0", "Cc1", "Cc2", "Cc3"}) rendimiento += Cifra(m.Hijo("ren_F"), c);
            EXPECT_NEAR(rendimiento, 1, 0.001) << modelo;
          }
        }
}

TEST(Construccion, Dibujos) {
  const std::string bmp = CARPETA_PROGRAMA "/bmp/";
  int conDibujo = 0;
  for (char a = 'A'; a <= 'Z'; ++a)
    for (char b = 'A'; b <= 'Z'; ++b) {
      const std::string iniciales = {a, b};
      if (!TFunBas::TieneDibujoMaterial(iniciales)) continue;
      ++conDibujo;
      const auto muro = Bitmap::Cargar(bmp + "Materiales/" + iniciales + ".BMP");
      const auto forjado = Bitmap::Cargar(bmp + "MaterialesT/" + iniciales + ".BMP");
      ASSERT_TRUE(muro && forjado) << iniciales;
      EXPECT_EQ(muro->Alto(), 74);
      EXPECT_EQ(forjado->Ancho(), 200);
    }
  EXPECT_EQ(conDibujo, 117);
  for (const char* nombre :
       {"Materiales/vacio.bmp", "Materiales/CapaSinDibujo.bmp", "MaterialesT/CapaSinDibujo.bmp",
        "Materiales/TerrenoPared.BMP", "MaterialesT/TerrenoSuelo.BMP", "caratulaglobal.bmp", "Dibujo.bmp",
        "AplicacionHE0.bmp", "AplicacionHE1.bmp", "AplicacionHE4.bmp", "Aplicabilidad.bmp", "MapaTesoro.bmp",
        "zona termica radiacion.bmp"})
    EXPECT_TRUE(Bitmap::Cargar(bmp + nombre)) << nombre;
}

} // namespace
