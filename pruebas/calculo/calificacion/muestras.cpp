#include "calculo/impedimentos.h"
#include "calculo/validacion.h"
#include "comun/muestra.h"

namespace {
using S = ServicioEnergia;

// What a certifier expects: a new house with a heat pump and solar cells, a block and a flat from before and
// after the first insulation rules with gas, an office with an efficient plant.
TEST(Muestras, LetrasEsperadas) {
  struct {
    const char *nombre, *zona, *emisiones, *energia;
    float calefaccion[2]; // demand, kWh/m2
  } casos[] = {{"casa-nueva", "D3", "A", "A", {8, 27}},
               {"bloque-existente", "C2", "E", "E", {45, 80}},
               {"piso-en-bloque", "E1", "D", "D", {50, 90}},
               {"oficina", "B4", "B", "B", {0, 15}}};
  for (auto& caso : casos) {
    SCOPED_TRACE(caso.nombre);
    Muestra m(caso.nombre);
    const calculo& c = m.Calcular();
    EXPECT_EQ(m.edificio().ObtenerLocalizacion().zona_temperatura, caso.zona);
    EXPECT_EQ(c.LetraEmisionesTotales, caso.emisiones);
    EXPECT_EQ(c.LetraEPriNoRTotales, caso.energia);
    EXPECT_GT(c.Demanda[S::Calefaccion][0], caso.calefaccion[0]);
    EXPECT_LT(c.Demanda[S::Calefaccion][0], caso.calefaccion[1]);
  }
}

TEST(Muestras, Completas) {
  for (const char* nombre : MUESTRAS) {
    SCOPED_TRACE(nombre);
    Muestra m(nombre);
    EXPECT_TRUE(ImpedimentosCalculo(m.edificio()).empty());
    EXPECT_TRUE(DatosGeneralesCompletos(m.edificio().ObtenerDatosGenerales()));
    // Every element with area has its layers.
    for (int i = 0; i < Ranura::NUMERO; ++i) {
      const composicion& c = *m.edificio().ObtenerComposicion(i);
      EXPECT_EQ(c.U_W_m2K > 0, c.NumeroCapas() > 0) << RANURAS[i].codigo;
    }
  }
}

// A new building that broke the code would be no example.
TEST(Muestras, LaCasaNuevaCumple) {
  Muestra m("casa-nueva");
  const calculo& c = m.Calcular();
  EXPECT_LT(c.EPriNoRTotales, c.LimiteEPNoR);
  EXPECT_LT(c.EPTotal[S::Calefaccion][0] + c.EPTotal[S::Refrigeracion][0] + c.EPTotal[S::ACS][0] +
                c.EPTotal[S::Ventilacion][0],
            c.LimiteEPTotal);
  EXPECT_LT(c.Demanda[S::Calefaccion][0], c.LimiteCalefaccion);
  EXPECT_LT(c.U[Ranura::MuroExt1], 0.41);
  EXPECT_LT(c.U[Ranura::TechoInc1], 0.35);
  for (int i = 0; i < m.edificio().NumeroHuecos(); ++i) {
    const Huecos& h = *m.edificio().ObtenerHuecos(i);
    EXPECT_LT(h.U_hueco, h.Tipo_de_hueco == 1 ? 5.7 : 1.8) << h.Nombre_hueco; // doors have their own limit
  }
  // Its own equipment is enough, without a default boiler in an all-electric house.
  EXPECT_EQ(m.edificio().ObtenerDatosGenerales().Equipos_Defecto, "NO");
  EXPECT_LT(c.HorasFueraConsignaCalefaccion + c.HorasFueraConsignaRefrigeracion, 50);
}
} // namespace
