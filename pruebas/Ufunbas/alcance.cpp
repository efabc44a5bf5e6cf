// What the building code asks of works as they are described at a desk.
#include "Ufunbas/alcance.h"
#include "comun/edificio_prueba.h"
#include "Edificio/textos.h"

namespace {
constexpr int CASA = 0, BLOQUE = 1, PISO = 2, TERCIARIO = 4;
constexpr const char *COMERCIO = "VIEElim=8     Tiendas y pequeño comercio", *OFICINA = LIMITES_VEEI[0];

class Alcance : public EdificioPrueba {
protected:
  // "HE0 K sol n50 HE3 HE4 HE5", in brackets what is asked of the whole building; then which elements.
  std::string Texto() {
    const AlcanceHE a = AlcanceDe(edificio);
    std::string t;
    const auto si = [](bool exige) { return exige ? Exigida::Aqui : Exigida::No; };
    for (auto [exige, nombre] : {std::pair(a.HE0, "HE0"),
                                 {a.K, "K"},
                                 {a.sol, "sol"},
                                 {si(a.n50), "n50"},
                                 {si(a.HE3), "HE3"},
                                 {a.HE4, "HE4"},
                                 {a.HE5, "HE5"}})
      if (exige != Exigida::No)
        t += exige == Exigida::Aqui ? std::string(nombre) + " " : "(" + std::string(nombre) + ") ";
    constexpr const char* ELEMENTOS[] = {"-", "marcados", "todos"};
    return t + ELEMENTOS[int(a.elementos)];
  }
};

TEST_F(Alcance, ObrasDeUnTecnico) {
  const struct {
    const char* caso;
    int tipo;
    const char* obra; // "": a new building
    float superficie;
    const char* exige;
  } casos[] = {{"casa nueva", CASA, "", 121, "HE0 K sol n50 HE4 HE5 todos"},
               {"casa nueva pequeña", CASA, "", 120, "HE0 K sol HE4 HE5 todos"},
               {"oficinas nuevas", TERCIARIO, "", 400, "HE0 K sol HE3 HE4 HE5 todos"},
               {"caseta aislada", CASA, "", 49, "HE4 HE5 -"},
               {"ventanas de una caseta", CASA, HE_MENOS, 49, "-"},
               {"su ampliación", CASA, HE_AMPLIACION, 49, "K sol HE5 todos"},
               {"piso nuevo", PISO, "", 130, "(HE0) K sol n50 (HE4) (HE5) todos"},
               {"estudio nuevo", PISO, "", 40, "(HE0) K sol (HE4) (HE5) todos"},
               {"ventanas de un piso", PISO, HE_MENOS, 90, "marcados"},
               {"fachada de un bloque, por un piso", PISO, HE_MAS, 90, "(K) (sol) marcados"},
               {"y su caldera", PISO, HE_MAS_CLIMA_ACS, 90, "(HE0) (K) (sol) marcados"},
               {"fachada y cubierta de un bloque", BLOQUE, HE_MAS, 2000, "K sol marcados"},
               {"y su caldera central", BLOQUE, HE_MAS_CLIMA_ACS, 2000, "HE0 K sol HE4 marcados"},
               {"caldera central de un bloque", BLOQUE, HE_MENOS_CLIMA_ACS, 2000, "HE4 marcados"},
               {"caldera de un piso", PISO, HE_MENOS_CLIMA_ACS, 120, "marcados"},
               {"caldera de una casa", CASA, HE_MENOS_ACS, 120, "HE4 marcados"},
               {"ampliación de 25 m2", CASA, HE_AMPLIACION, 25, "K sol HE5 todos"},
               {"ampliación de 80 m2", CASA, HE_AMPLIACION, 80, "HE0 K sol HE5 todos"},
               {"local de 45 m2 que pasa a vivienda", PISO, HE_CAMBIO, 45, "K sol todos"},
               {"local de 90 m2 que pasa a vivienda", PISO, HE_CAMBIO, 90, "HE0 K sol todos"},
               {"nave que pasa a oficinas", TERCIARIO, HE_CAMBIO, 1500, "HE0 K sol HE3 HE4 HE5 todos"},
               {"aire acondicionado de una oficina", TERCIARIO, HE_MENOS_CLIMA, 400, "marcados"},
               {"una obra que nadie ha elegido", CASA, "Otra cosa", 120, "-"}};
  for (const auto& k : casos) {
    zona.Suelo_habitable_m2 = k.superficie;
    Datos([&](DatosGenerales& d) {
      d.Tipologia_edificio = k.tipo;
      d.Modo_trabajo = *k.obra ? TRABAJO_EXISTENTE : TRABAJO_NUEVO, d.TipoCalculoHE = k.obra;
    });
    EXPECT_EQ(Texto(), k.exige) << k.caso;
  }
}

TEST_F(Alcance, CalderaQueCompartenLosPisos) {
  auto sistema = std::make_unique<SistemaResidencial>("", 90, 90, 0, SERV_ACSCAL);
  Instalaciones caldera;
  caldera.TipoInstalacionesG = TIPOL_CENTRALIZADA;
  sistema->AnadirInstalacion(caldera);
  edificio.AnadirSistema(sistema.release());
  for (const auto& [obra, exige] : {std::pair(HE_MENOS_CLIMA_ACS, "(HE4) marcados"), {HE_MENOS, "marcados"}}) {
    Datos([&, obra = obra](DatosGenerales& d) {
      d.Tipologia_edificio = PISO, d.Modo_trabajo = TRABAJO_EXISTENTE, d.TipoCalculoHE = obra;
    });
    EXPECT_EQ(Texto(), exige);
  }
}

// 90 m², 3 m high, between neighbours: 270 m³ behind a front of 8 by 3 m.
TEST_F(Alcance, LocalConUnaSolaFachada) {
  zona.Suelo_habitable_m2 = 90, zona.Volumen_total_m3 = 270;
  zona.Muro_ext_m2(1, 0) = 24;
  zona.Cubierta_adiabatico_m2(1) = 90;
  while (edificio.NumeroHuecos()) edificio.EliminarHuecos(0);
  Datos([](DatosGenerales& d) {
    d.Tipologia_edificio = TERCIARIO, d.Modo_trabajo = TRABAJO_EXISTENTE, d.TipoCalculoHE = HE_CAMBIO;
    d.TipoVEIIMax = OFICINA;
  });
  EXPECT_EQ(Texto(), "HE0 K sol HE3 todos");
  Datos([](DatosGenerales& d) { d.TipoVEIIMax = COMERCIO; });
  EXPECT_EQ(Texto(), "HE0 sol HE3 todos");
  zona.Muro_ext_m2(1, 0) = 54; // V/A 5
  EXPECT_EQ(Texto(), "HE0 K sol HE3 todos");

  Datos([](DatosGenerales& d) { d.TipoCalculoHE = HE_MENOS, d.IluminacionHE3 = "Si"; });
  EXPECT_EQ(Texto(), "HE3 marcados");

  Datos([](DatosGenerales& d) { d.Modo_trabajo = TRABAJO_NUEVO; });
  EXPECT_EQ(Texto(), "(HE0) K sol HE3 (HE4) (HE5) todos");
}

TEST_F(Alcance, ReformaIntegral) {
  zona.Suelo_habitable_m2 = 2000;
  const auto integral = [&](int tipo, const char* obra) {
    Datos([&](DatosGenerales& d) {
      d.Tipologia_edificio = tipo, d.Modo_trabajo = TRABAJO_EXISTENTE, d.TipoCalculoHE = obra;
      d.RehabIntegralHE5 = "Si";
    });
    return Texto();
  };
  EXPECT_EQ(integral(BLOQUE, HE_MAS), "K sol HE4 HE5 marcados");
  EXPECT_EQ(integral(PISO, HE_MAS), "(K) (sol) (HE4) (HE5) marcados");
  EXPECT_EQ(integral(PISO, HE_CAMBIO), "HE0 K sol todos"); // the mark is out of sight
}

// Walls, roofs and floors by what lies behind: the rows of the code's tables.
TEST_F(Alcance, LimiteSegunLoQueHayDetras) {
  using R = Ranura;
  Datos([](DatosGenerales& d) { d.Tipologia_edificio = PISO; });
  const struct {
    int muro, techo, suelo;
    const char *vertical, *horizontal;
  } casos[] = {{R::MuroOtro1, R::TechoOtro1, R::SueloOtro2, "ParticionMedianeraMax", "ParticionesIntMaxHz"},
               {R::MuroOtro2, R::TechoInt1, R::SueloInt1, "ParticionesIntMaxV", "ParticionesIntMaxHz"},
               {R::MuroOtro8, R::TechoInt3, R::SueloInt3, "ParticionesDUsoMax", "ParticionesDUsoMax"},
               {R::MuroOtro3, R::TechoVent1, R::SueloVent1, "ParticionMax", "ParticionMax"},
               {R::MuroTerr1, R::TechoTerr1, R::SueloTerr1, "CerraTerrMax", "CerraTerrMax"}};
  for (const auto& k : casos) {
    EXPECT_STREQ(LimiteU(edificio, k.muro), k.vertical);
    EXPECT_STREQ(LimiteU(edificio, k.techo), k.horizontal);
    EXPECT_STREQ(LimiteU(edificio, k.suelo), k.horizontal);
  }
  // The same construction among the partitions tells that the neighbour is a flat, or a shop.
  const auto poner = [&](int ranura, const char* nombre) {
    edificio.ObtenerComposicion(ranura)->Nombre = nombre, edificio.ObtenerComposicion(ranura)->U_W_m2K = 0.8f;
  };
  poner(R::MuroOtro1, "Tabique"), poner(R::MuroOtro6, "Tabique");
  poner(R::SueloOtro2, "Forjado"), poner(R::SueloInt3, "Forjado");
  EXPECT_STREQ(LimiteU(edificio, R::MuroOtro1), "ParticionesIntMaxV");
  EXPECT_STREQ(LimiteU(edificio, R::MuroOtro5), "ParticionMedianeraMax");
  EXPECT_STREQ(LimiteU(edificio, R::SueloOtro2), "ParticionesDUsoMax");
  EXPECT_STREQ(LimiteU(edificio, R::SueloOtro4), "ParticionesIntMaxHz");
  Datos([](DatosGenerales& d) { d.Tipologia_edificio = BLOQUE; }); // over shops
  EXPECT_STREQ(LimiteU(edificio, R::SueloOtro4), "ParticionesDUsoMax");
}
} // namespace
