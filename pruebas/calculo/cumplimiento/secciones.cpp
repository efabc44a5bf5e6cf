// The building code's sections against figures worked out by hand.
#include "calculo/calculo.h"
#include "calculo/calificacion/conversion.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "calculo/cumplimiento/he2.h"
#include "comun/edificio_prueba.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"

namespace {
using S = ServicioEnergia;
using V = Veredicto;

// A building whose inputs and results each test writes by hand, with no simulation run. The
// Comprobar functions receive only the building, yet they see what is set in c, because c is tied
// to it. They work everything out again at each call, so a test can change one figure and ask
// again; what it changed stays in force until the end of the test.
class Cumplimiento : public EdificioPrueba {
protected:
  calculo& c = *new calculo(&edificio); // binds itself to it

  // The openings the building comes with are removed, so that only those a test makes with Grupo
  // can count.
  Cumplimiento() {
    while (edificio.NumeroHuecos() > 0) edificio.EliminarHuecos(0);
  }
  // Glass and frame get the same U, so the opening has that U whatever share the frame takes. The
  // group has no area until the test gives it a size and places windows in a column.
  Huecos& Grupo(int tipo, float u, float permeabilidad) {
    auto* g = new Huecos(&edificio);
    g->Tipo_de_hueco = tipo, g->Permeabilidad_Ventanas = permeabilidad;
    g->U_cristal_W_m2K = g->U_marco_W_m2K = u;
    return *g;
  }
  // The order of the calls is the order of the layers in the composition. With resistencia at 0
  // the layer is worth thickness over conductivity; otherwise the resistance given counts.
  void Capa(int ranura, const char* nombre, float espesor, float conductividad, float vapor,
            float resistencia = 0) {
    edificio.AnadirMaterial(
        new material(nombre, espesor, conductividad, 1000, 1000, "LA", resistencia, vapor, "", "", "SI", ""),
        edificio.ObtenerComposicion(ranura));
  }
  // Turns the building into an existing one with this kind of work. It stays so for the rest of
  // the test unless Modo_trabajo is set again.
  void Reforma(const char* tipo) {
    Datos([&](DatosGenerales& d) { d.Modo_trabajo = TRABAJO_EXISTENTE, d.TipoCalculoHE = tipo; });
  }
};

TEST_F(Cumplimiento, EnergiaPrimariaYHoras) {
  zona.HorasUso = 2000;
  c.HorasFueraConsignaCalefaccion = 50, c.HorasFueraConsignaRefrigeracion = 30;
  // Index 0 holds the figure for the year. These four add up to 28, exactly the limit below.
  c.EPriNoR[S::Calefaccion][0] = 20, c.EPriNoR[S::Refrigeracion][0] = 4, c.EPriNoR[S::ACS][0] = 3,
  c.EPriNoR[S::Ventilacion][0] = 1;
  c.EPriNoR[S::Iluminacion][0] = 99; // of dwellings: never counts
  c.EPTotal[S::Calefaccion][0] = 60;
  c.LimiteEPNoR = 28, c.LimiteEPTotal = 56;
  ComprobacionHE0 r = ComprobarHE0(edificio);
  EXPECT_EQ(r.noRenovable.valor, 28);
  EXPECT_EQ(r.noRenovable.veredicto, V::Cumple); // equal to the limit
  EXPECT_EQ(r.total.veredicto, V::NoCumple);
  EXPECT_EQ(r.horas.veredicto, V::Cumple); // 4 % of 2000 is 80
  // 50 + 31 = 81 hours, one more than allowed.
  c.HorasFueraConsignaRefrigeracion = 31;
  EXPECT_EQ(ComprobarHE0(edificio).horas.veredicto, V::NoCumple);
  Reforma(HE_MAS);
  r = ComprobarHE0(edificio);
  // With this kind of work nothing fails, although the total is still 60 against 56 and the hours
  // are still 81. The values go on being reported.
  EXPECT_FALSE(r.Falla());
  EXPECT_EQ(r.total.valor, 60);
  // In another use the 99 of lighting comes into the sum.
  Datos([](DatosGenerales& d) { d.Tipologia_edificio = 5; });
  EXPECT_EQ(ComprobarHE0(edificio).noRenovable.valor, 28 + 99);
}

// What nobody heats takes no energy, but more than 4 % of it isn't allowed.
TEST_F(Cumplimiento, ElAguaFriaNoCumple) {
  Datos([](DatosGenerales& d) { d.Equipos_Defecto = "NO"; });
  zona.Suelo_habitable_m2 = 100, zona.HorasUso = 2000;
  c.LimiteEPNoR = c.LimiteEPTotal = 50;
  // 20 kWh/m2 over 100 m2 are 2000 kWh, of which 4 %, 80, may go unheated. So 1920 covered is just
  // enough and 1900 isn't. No energy is set, so the limits of 50 can't be the cause of a failure.
  c.DemandaACSAnual = 20;
  for (const auto& [cubierta, veredicto] :
       {std::pair(1920, V::Cumple), {1900, V::NoCumple}, {0, V::NoCumple}}) {
    c.DemandaCubierta[S::ACS] = float(cubierta);
    const ComprobacionHE0 r = ComprobarHE0(edificio);
    EXPECT_EQ(r.noRenovable.veredicto, veredicto) << cubierta;
    EXPECT_EQ(r.total.veredicto, veredicto);
    // The hours outside the setpoint are judged apart from the hot water.
    EXPECT_EQ(r.horas.veredicto, V::Cumple);
  }
}

TEST_F(Cumplimiento, CadaFamiliaConSuPeorElemento) {
  const int ranuras[] = {Ranura::MuroExt1, Ranura::MuroExt2, Ranura::MuroExt3};
  const float u[] = {0.6f, 0.45f, 1.2f};
  // The worst U, 1.2, goes to the wall without area: if areas were ignored, the first row would
  // show 1,20 instead of 0,60.
  for (int i = 0; i < 3; ++i) edificio.ObtenerComposicion(ranuras[i])->U_W_m2K = u[i];
  edificio.ObtenerComposicion(Ranura::TechoTerr1)->U_W_m2K = 3, zona.Cubierta_terreno_m2(1) = 50; // free
  zona.Muro_ext_m2(1, 0) = zona.Muro_ext_m2(2, 3) = 10; // the third wall isn't in use
  Huecos& puerta = Grupo(1, 5, 50);
  // Both groups get one opening of 1 x 1 m, enough to be in use.
  for (Huecos* g : {&puerta, &Grupo(2, 2.2f, 20)}) {
    g->Ancho_m = g->Alto_m = 1;
    g->Columnas[0].AnadirVentanas(1, &zona);
  }
  // Its 9 and 99 would be the worst of both window rows if groups without openings counted.
  Grupo(2, 9, 99); // no opening is of this kind
  // Runs the whole check at each call, so every row reflects the changes made just before.
  auto fila = [&](int i) { return ComprobarHE1(edificio).valoresMaximos[i]; };
  // Zone B: walls 0.56, windows 2.3, doors 5.7, leakage 27.
  const std::string rotulo = fila(1)[0];
  EXPECT_EQ(fila(1), (std::vector<std::string>{rotulo, "0,60", "0,56", "No cumple"}));
  EXPECT_EQ(fila(2)[1], "---");
  EXPECT_EQ(fila(7)[1], "2,20");
  EXPECT_EQ(fila(9)[1], "5,00");
  EXPECT_EQ(fila(13)[1], "20,00"); // not the door's 50
  EXPECT_FALSE(ComprobarHE1(edificio).veredictos.CumpleUMaximos);
  // The comparison uses the value before rounding: 0.5649 is printed as 0,56 and still fails.
  // 0.56f must pass, though as a double it lies a hair above 0.56.
  for (const auto& [valor, veredicto] : {std::pair(0.56f, "Cumple"), {0.5649f, "No cumple"}}) {
    edificio.ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K = valor;
    EXPECT_EQ(fila(1), (std::vector<std::string>{rotulo, "0,56", "0,56", veredicto}));
  }

  Reforma(HE_MAS); // only what is renovated
  // No element is marked as renovated yet, so the 0.5649 left in the first wall is not looked at,
  // and an empty family complies.
  EXPECT_EQ(fila(1)[1], "---");
  EXPECT_EQ(fila(1)[3], "Cumple");
  EXPECT_TRUE(ComprobarHE1(edificio).veredictos.CumpleUMaximos);
  // Marking the second wall brings in its 0.45 alone; the first stays out.
  zona.Reh[Ranura::MuroExt2] = 1;
  EXPECT_EQ(fila(1)[1], "0,45");
}

TEST_F(Cumplimiento, TransmitanciaGlobalYHermeticidad) {
  // Starts from a default Construccion, so that no thermal bridge but the pillars below adds to K.
  Construir([](Construccion& x) { x = Construccion(); });
  edificio.ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K = 0.5f;
  edificio.ObtenerComposicion(Ranura::TechoExt1)->U_W_m2K = 0.8f;
  zona.Muro_ext_m2(1, 0) = 100, zona.Cubierta_horiz_sol_m2(1) = 100;
  zona.Volumen_total_m3 = 500, zona.Suelo_habitable_m2 = 120;
  // 0.5 W/mK along 60 m are the 30 W/K in the sum below.
  Construir([](Construccion& x) { x.U_L_Puentes_pilares = 0.5f, x.Long_pilares_Norte = 60; });
  c.Demanda[S::Calefaccion][0] = 14.9f, c.Demanda[S::Refrigeracion][0] = 3;
  c.TieneResultados = true;
  ComprobacionHE1 r = ComprobarHE1(edificio);
  // Wall 100 x 0.5, roof 100 x 0.8 and pillars 30, over 200 m2. The value is worked out even when
  // the verdict is not applicable.
  EXPECT_NEAR(r.K.valor, (50 + 80 + 30) / 200.0, 1e-5);
  // Compactness 2.5: half way between 0.58 and 0.77.
  EXPECT_NEAR(r.K.limite, 0.675, 1e-4);
  // 14.9 and 3 are both below 15, and then K isn't demanded.
  EXPECT_TRUE(r.demandaBaja);
  EXPECT_EQ(r.K.veredicto, V::NoAplicable);
  EXPECT_EQ(r.n50.veredicto, V::NoAplicable); // 120 m2 are too few
  EXPECT_EQ(c.N50Limite, 0);

  // Each figure moves just past its threshold: at 15 the demand no longer counts as low, and above
  // 120 m2 the leakage is judged.
  c.Demanda[S::Calefaccion][0] = 15, zona.Suelo_habitable_m2 = 121;
  Datos([](DatosGenerales& d) { d.Tipon50 = N50_TEORICO; });
  r = ComprobarHE1(edificio);
  EXPECT_EQ(r.K.veredicto, V::NoCumple);
  EXPECT_NEAR(c.KEdificio, 0.8, 1e-5);
  // 4.03, below the limit of 5.25 for a compactness of 500 / 200 = 2.5.
  EXPECT_NEAR(r.n50.valor, 0.629 * 16 * 200 / 500, 1e-4);
  EXPECT_NEAR(r.n50.limite, 6 - 0.5 * 3 / 2, 1e-4); // 6 at compactness 2, 3 at 4
  EXPECT_EQ(r.n50.veredicto, V::Cumple);
  EXPECT_EQ(r.sol.veredicto, V::Cumple);

  // Neither a garden on the roof nor a skylight has a part in it.
  edificio.ObtenerComposicion(Ranura::TechoTerr1)->U_W_m2K = 1.8f, zona.Cubierta_terreno_m2(1) = 90;
  Huecos& lucernario = Grupo(2, 5, 50);
  lucernario.Ancho_m = 5, lucernario.Alto_m = 2;
  lucernario.Columna_Hz->AnadirVentanas(1, &zona);
  EXPECT_EQ(ComprobarHE1(edificio).K.valor, r.K.valor);
  EXPECT_EQ(ComprobarHE1(edificio).n50.valor, r.n50.valor);
  // The skylight does count for the sun, so it really is in the building.
  EXPECT_GT(ComprobarHE1(edificio).sol.valor, 0);

  // Definitions 4 and 5 go by Def_Puentes_termicos_pilares, 0 and 1 by Existencia_pilares. In each
  // row the other field says the opposite, so reading the wrong one changes the result.
  const struct {
    int definicion, tipo, existencia;
    double pilares; // W/K
  } pilares[] = {
      {4, 0, 1, 0}, {0, 3, 0, 0}, {5, 3, 0, 30}, {1, 0, 1, 30}}; // each definition has its own word
  for (const auto& p : pilares) {
    Construir([&](Construccion& x) {
      x.Def_Puentes_termicos = p.definicion, x.Def_Puentes_termicos_pilares = p.tipo;
      // A factor as high as 100 can't fail the condensation check, so the word in the row depends
      // only on whether there are pillars.
      x.Existencia_pilares = p.existencia, x.fi_Puentes_pilares = 100;
    });
    r = ComprobarHE1(edificio);
    EXPECT_NEAR(r.K.valor, (50 + 80 + p.pilares) / 200.0, 1e-5) << p.definicion;
    EXPECT_EQ(r.puentes[6][4], p.pilares > 0 ? "Cumple" : "No aplicable") << p.definicion;
  }

  // Large works in dwellings: half way between 0.83 and 0.90.
  for (const auto& [obra, limite] :
       {std::pair(HE_AMPLIACION, 0.675), {HE_MENOS, 0.675}, {HE_MAS, 0.865}, {HE_CAMBIO, 0.865}}) {
    Reforma(obra);
    EXPECT_NEAR(ComprobarHE1(edificio).K.limite, limite, 1e-4) << obra;
  }

  // Other uses than dwellings: K half way between 0.76 and 0.92, twice the sun, no leakage.
  Datos([](DatosGenerales& d) { d.Tipologia_edificio = 4; });
  for (const char* modo : {TRABAJO_NUEVO, TRABAJO_EXISTENTE}) {
    // The kind of work is still HE_CAMBIO, the last of the loop above, so the second pass is a
    // large renovation. Both have the same limits.
    Datos([&](DatosGenerales& d) { d.Modo_trabajo = modo; });
    r = ComprobarHE1(edificio);
    EXPECT_NEAR(r.K.limite, 0.84, 1e-4);
    EXPECT_EQ(r.sol.limite, 4);
    EXPECT_EQ(r.n50.veredicto, V::NoAplicable);
  }
  Reforma(HE_MENOS);
  // In dwellings the same kind of work did have a K limit, 0.675.
  EXPECT_EQ(ComprobarHE1(edificio).K.veredicto, V::NoAplicable);
}

// Brick 10 cm (0.2 m2K/W, 1 m of air) and wool 5 cm (1.25, 0.05), 0 C and 500 Pa outside, 55 % inside.
TEST_F(Cumplimiento, CondensaDondeElAislanteQuedaDentro) {
  // With 0 C outside and 20 inside, a temperature divided by 20 is directly the surface factor
  // fRsi.
  DatosClimaticos clima = edificio.ObtenerDatosClimaticos();
  clima.TemperaturaEnero = 0, clima.PresionVaporEnero = 500;
  edificio.AsignarDatosClimaticos(clima);
  zona.Muro_ext_m2(1, 0) = zona.Suelo_ext_m2(1) = 10;
  // Wall with the wool outside: of a total 0.04 + 1.25 + 0.2 + 0.13 = 1.62 m2K/W, 1.29 lie outside
  // the joint, so it is at 20 x 1.29 / 1.62 = 15.9 C. With the brick outside only 0.24 do, and it
  // is at 3.0 C. For floors the inner surface counts 0.17, hence the slightly lower figures.
  const struct {
    int ranura;
    bool lanaPrimero, cumple;
    double saturacion; // at 15.9, 3.0, 2.9 and 15.5 C
  } casos[] = {{Ranura::MuroExt1, true, true, 1808},
               {Ranura::MuroExt1, false, false, 757},
               {Ranura::SueloExt1, true, false, 753}, // floors are stored from the inside
               {Ranura::SueloExt1, false, true, 1765}};
  for (const auto& k : casos) {
    // Clears what the case before left, so that a single composition has layers.
    for (int i = 0; i < Ranura::NUMERO; ++i) edificio.VaciarComposicion(i);
    for (bool lana : {k.lanaPrimero, !k.lanaPrimero})
      lana ? Capa(k.ranura, "Lana", 0.05f, 0.04f, 1) : Capa(k.ranura, "Ladrillo", 0.1f, 0.5f, 10);
    edificio.ObtenerComposicion(k.ranura)->U_W_m2K = 0.6f;
    const ComprobacionHE1 r = ComprobarHE1(edificio);
    ASSERT_EQ(r.condensacion.size(), 3u);
    const auto &vapor = r.condensacion[1], &saturacion = r.condensacion[2];
    EXPECT_EQ(saturacion[15], k.cumple ? "Cumple" : "No Cumple");
    EXPECT_EQ(r.veredictos.CumpleCondensacionCerramientos, k.cumple);
    EXPECT_EQ(saturacion[3], "0,70"); // 14.1 C on the surface
    // The vapour falls from 1285 Pa inside to 500 in proportion to the metres of air: 500 + 785 x
    // 0.05 / 1.05 = 537 with the wool outside, 500 + 785 x 1 / 1.05 = 1248 with the brick. Above
    // the saturation pressure it condenses.
    EXPECT_NEAR(LeerReal(vapor[5]), k.cumple ? 537 : 1248, 2);
    EXPECT_NEAR(LeerReal(saturacion[5]), k.saturacion, 3);
    // Two layers have one joint, so the column for another stays empty.
    EXPECT_EQ(vapor[7], "");
    const bool fueraPrimero = k.ranura == Ranura::MuroExt1;
    // The outside pressure stands before the joint in walls and after it in floors, following the
    // order in which each is stored.
    EXPECT_EQ(vapor[fueraPrimero ? 4 : 6], "500");
  }
  // In wet rooms of 70 % the surface needs 17.9 of the 20 C.
  Construccion obra = edificio.ObtenerConstruccion();
  obra.Clase_de_higrometria = 2;
  edificio.AsignarConstruccion(obra);
  EXPECT_EQ(ComprobarHE1(edificio).condensacion[2][3], "0,89");
  obra.Clase_de_higrometria = 0;
  edificio.AsignarConstruccion(obra);
  // 1 - 0.25 U below the least fRsi: the surface is too cold.
  edificio.ObtenerComposicion(Ranura::SueloExt1)->U_W_m2K = 1.2f;
  EXPECT_FALSE(ComprobarHE1(edificio).veredictos.CumpleCondensacionCerramientos);

  // Another wall may have the same name; one that the building doesn't have is nobody's fault. The panel is
  // given by its resistance, whatever conductivity it carries.
  zona.Suelo_ext_m2(1) = 0;
  const auto capa = [&](int ranura, bool panel) {
    // Thickness over conductivity would give the panel 0.001 m2K/W; with its 1.25 it behaves like
    // the wool above.
    panel ? Capa(ranura, "Panel", 0.05f, 50, 1, 1.25f) : Capa(ranura, "Ladrillo", 0.1f, 0.5f, 10);
  };
  // The first pass lays the outer layers and the second the inner ones: the first wall has its
  // panel outside, the second inside, where it condenses.
  for (bool primera : {true, false}) capa(Ranura::MuroExt1, primera), capa(Ranura::MuroExt2, !primera);
  for (int ranura : {Ranura::MuroExt1, Ranura::MuroExt2}) {
    edificio.ObtenerComposicion(ranura)->Nombre = "Fachada(D)";
    edificio.ObtenerComposicion(ranura)->U_W_m2K = 0.6f;
  }
  EXPECT_TRUE(ComprobarHE1(edificio).veredictos.CumpleCondensacionCerramientos);
  // With an area the second wall counts, and it has to be told from the first by something other
  // than the name they share.
  zona.Muro_ext_m2(2, 0) = 10;
  EXPECT_FALSE(ComprobarHE1(edificio).veredictos.CumpleCondensacionCerramientos);
}

TEST_F(Cumplimiento, PuentesTermicosSinRedondear) {
  DatosClimaticos clima = edificio.ObtenerDatosClimaticos();
  clima.TemperaturaEnero = 0;
  edificio.AsignarDatosClimaticos(clima);
  Construir([](Construccion& x) {
    x.fi_Puentes_forjados = x.fi_Puentes_cubiertas = x.fi_Puentes_suelo_exterior = x.fi_Puentes_ventanas =
        x.fi_Puentes_esquina_saliente = x.fi_Puentes_suelo_terreno = 0.8f;
    // Pillars and exterior floor get a factor that would fail, 0.1, but neither is present in the
    // building, so they must not spoil the verdict.
    x.fi_Puentes_pilares = 0.1f, x.Def_Puentes_termicos_pilares = 3;
    x.fi_Puentes_suelo_exterior = 0.1f, x.Perimetro_suelo_ext = 0; // there is none
    x.Perimetro_huecos = x.Perimetro_forjados = 10;
  });
  zona.Muro_ext_m2(1, 0) = 10;
  ComprobacionHE1 r = ComprobarHE1(edificio);
  EXPECT_TRUE(r.veredictos.CumpleCondensacionPuentes);
  EXPECT_EQ(r.puentes[6][4], "No aplicable");
  const float minimo = edificio.ObtenerConstruccion().fRsi_min;
  // 55 % of 2337 Pa at 20 C are 1285; the surface may reach 80 % humidity, so saturation must be
  // 1607 Pa, at 14.1 C. 14.08 / 20 = 0.704.
  EXPECT_NEAR(minimo, 0.704, 0.001);
  Construir([&](Construccion& x) { x.fi_Puentes_ventanas = minimo - 0.0001f; });
  r = ComprobarHE1(edificio);
  // Both print the same two decimals, yet the value is 0.0001 short and fails.
  EXPECT_EQ(r.puentes[5][2], r.puentes[5][3]);
  EXPECT_EQ(r.puentes[5][4], "No Cumple");
  EXPECT_FALSE(r.veredictos.CumpleCondensacionPuentes);
}

// 40 kWh/m2 from 50: 80 %, whatever the floor area.
TEST_F(Cumplimiento, EficienciaDeLasInstalaciones) {
  for (float superficie : {100.0f, 250.0f}) {
    zona.Suelo_habitable_m2 = superficie;
    // Index 0 is the year per m2 and index 1 January. The months of demand are per m2 and those of
    // final energy in kWh, so the area has to be brought in before dividing. The demand of January
    // is negative and counts by its size.
    c.Demanda[S::Calefaccion] = {40, -40}, c.EnergiaFinal[S::Calefaccion] = {50, 50 * superficie};
    c.Demanda[S::ACS] = {10, 0, 10}, c.EnergiaFinal[S::ACS] = {5, 0, 5 * superficie};
    const GraficaServicios g = EficienciasHE2(edificio, false);
    // In meses the first index is the service and the second the month from 0: January gives 40 /
    // 50.
    EXPECT_NEAR(g.meses[0][0], 80, 1e-3);
    // February has no heating energy, so the quotient is left at 0.
    EXPECT_EQ(g.meses[0][1], 0);
    EXPECT_NEAR(g.meses[2][1], 200, 1e-3);
    // From the yearly figures of both services: (40 + 10) / (50 + 5) = 90.9 %.
    EXPECT_EQ(g.titulo, "Eficiencia total = Demanda total / Energia final total = 90,9 (%)");
  }
  // Here the sign stays: -40 x 250 m2, the area left by the last pass.
  EXPECT_FLOAT_EQ(ResultadosHE2(edificio, Magnitud::Demanda).meses[0][0], -10000);
  EXPECT_EQ(ResultadosHE2(edificio, Magnitud::EnergiaFinal).titulo,
            "Energia Final Total: 55,00 (kWh/m2 año) que supone un total de 13750,0 (kWh/año)");
}

TEST_F(Cumplimiento, Iluminacion) {
  const struct {
    int uso;
    float lux, potencia, veei;
    V porPotencia, porEficiencia;
  } casos[] = {{0, 500, 12, 9, V::NoAplicable, V::NoAplicable},
               {3, 599, 12, 2.5f, V::NoCumple, V::Cumple},
               {3, 600, 12, 3, V::Cumple, V::Cumple},
               {3, 500, 10, 3.1f, V::Cumple, V::NoCumple},
               {3, 320, 9.6f, 100 * 9.6f / 320, V::Cumple, V::Cumple}}; // 3.0000002
  for (const auto& k : casos) {
    Datos([&](DatosGenerales& d) {
      d.Tipologia_edificio = k.uso, d.Lux = k.lux, d.EPotIluMax = k.potencia, d.VEII = k.veei, d.VEIIMax = 3;
    });
    const ComprobacionHE3 r = ComprobarHE3(edificio);
    EXPECT_EQ(r.potencia.veredicto, k.porPotencia) << k.lux;
    EXPECT_EQ(r.eficiencia.veredicto, k.porEficiencia) << k.lux;
  }
}

TEST_F(Cumplimiento, AguaCalienteRenovable) {
  const auto litros = [&](float dados) {
    Datos([&](DatosGenerales& d) { d.ConsumoAgua_litros_dia = dados; });
    return ComprobarHE4(edificio).aporte.veredicto;
  };
  Ventilacion v = edificio.ObtenerVentilacion();
  v.N_viviendas = 4, v.N_dormitorios_dobles = 2;
  edificio.AsignarVentilacion(v);
  zona.Suelo_habitable_m2 = 100;
  CargarFactoresConversion(c);
  for (int m = 1; m <= 12; ++m) {
    c.Demanda[S::ACS][m] = 1;                   // 100 kWh
    c.PerdidasDepositoACS[m] = 50;              // shown, no part of the demand
    c.ConsumoMedioAmbiente[S::ACS][m] = 29.95f; // renewable as it is
    // 35 - 3 - 2.05 = 29.95 kWh of sun are left. With the other 29.95 that makes 59.9 of the 100
    // in each month.
    c.EnergiaCaptada[m] = 35, c.PerdidasTuberiasCampo[m] = 3, c.PerdidasDepositoSolar[m] = 2.05f;
  }
  // 100 litres a day is the first amount to which the rule applies; 99 below is exempt.
  EXPECT_EQ(litros(100), V::NoCumple);
  const ComprobacionHE4 r = ComprobarHE4(edificio);
  EXPECT_NEAR(r.aporte.valor, 59.9, 0.01);
  EXPECT_EQ(r.aporte.limite, 60);
  // The 1200 kWh of the year and 600 of losses. Dividing by this figure instead of 1200 would give
  // 39.9 %.
  EXPECT_NEAR(r.demanda.filas[3].anual, 1800, 0.01);
  EXPECT_EQ(litros(99), V::NoAplicable);
  // The year is only 1.2 kWh short of 720, 60 % of 1200; photovoltaic energy in January closes the
  // gap.
  c.FV[S::ACS][1] = 2;
  EXPECT_EQ(litros(112), V::Cumple);
  Reforma(HE_AMPLIACION);
  EXPECT_EQ(litros(112), V::NoAplicable);
}

TEST_F(Cumplimiento, Fotovoltaica) {
  // The obligation starts at 1000 m2. The first limits are 0.005 kW per m2 in dwellings, 1500 x
  // 0.005 = 7.5, and 0.010 in the other use, 1000 x 0.010 = 10. With 60 m2 of collectors on a roof
  // of 100 the limit drops to 0, and no panels are enough.
  const struct {
    int uso;
    float superficie, cubierta, captadores, potencia, limite;
    V veredicto;
  } casos[] = {{0, 999, 400, 0, 0, 4.995f, V::NoAplicable},
               {0, 1500, 400, 50, 7, 7.5f, V::NoCumple},
               {0, 1500, 400, 50, 7.5f, 7.5f, V::Cumple},
               {3, 1000, 400, 50, 9, 10, V::NoCumple},
               {3, 1001, 100, 60, 0, 0, V::Cumple},
               {1, 4200, 0, 0, 0, 0, V::Cumple}}; // no roof that panels could stand on
  // The model has a roof, but a SuperficieCubiertaHE5 of 0 is taken as given: the last case still
  // has a limit of 0.
  zona.Cubierta_horiz_sol_m2(1) = 200;
  for (const auto& k : casos) {
    Datos([&](DatosGenerales& d) {
      d.Tipologia_edificio = k.uso, d.SuperficieTotalHE5 = k.superficie, d.SuperficieCubiertaHE5 = k.cubierta;
      // The power is split over two installations to show that their sum is judged.
      d.SuperficieCaptadorestermHE5 = k.captadores, d.PotPico_FV = k.potencia - 1, d.PotPico_FV3 = 1;
    });
    const ComprobacionHE5 r = ComprobarHE5(edificio);
    EXPECT_NEAR(r.potencia.limite, k.limite, 1e-4);
    EXPECT_EQ(r.potencia.veredicto, k.veredicto) << k.superficie << ' ' << k.potencia;
  }
  Datos([](DatosGenerales& d) { d.SuperficieTotalHE5 = 0; }); // what is lived in counts
  // Unlike the roof, a total area of 0 is replaced, here by 4200 m2, well over the threshold. So
  // the loop below depends on the kind of work alone.
  zona.Suelo_habitable_m2 = 4200;
  for (const auto& [obra, exige] : {std::pair(HE_MAS, false), {HE_AMPLIACION, false}, {HE_CAMBIO, true}}) {
    Reforma(obra);
    EXPECT_EQ(ComprobarHE5(edificio).obligatoria, exige) << obra;
  }
  Reforma(HE_MAS);
  // Declaring the renovation integral makes it obligatory for a kind of work that was exempt a
  // moment ago.
  Datos([](DatosGenerales& d) { d.RehabIntegralHE5 = "Si"; });
  EXPECT_TRUE(ComprobarHE5(edificio).obligatoria);
}

} // namespace
