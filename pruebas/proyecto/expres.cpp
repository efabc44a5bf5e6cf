// Whole buildings from a few figures.
#include "proyecto/expres.h"
#include "calculo/calculo.h"
#include "calculo/variantes.h"
#include "comun/edificios.h"
#include "comun/programa.h"
#include "Edificio/textos.h"
#include "proyecto/zona.h"
#include <gtest/gtest.h>

namespace {

class Expres : public testing::Test {
protected:
  // The order counts: e refers to the building inside proyecto, and z to the zone inside e. The
  // tests read z after ConstruirExpres, which therefore has to fill that same zone.
  ProyectoNuevo proyecto;
  Edificio& e = proyecto.edificio();
  Recinto& z = *e.ObtenerRecinto(0);

  // Sets the use, its schedules and the place. It goes before ConstruirExpres, which takes its U
  // values by period and climate zone, and tests that alter the general data do so between the two
  // calls.
  void Preparar(int uso, const char* zona, const char* provincia) {
    DatosGenerales datos = e.ObtenerDatosGenerales();
    datos.Tipologia_edificio = uso;
    e.AsignarDatosGenerales(datos);
    AplicarUsoModo(e, UsoDe(uso).horario);
    Localizacion lugar = e.ObtenerLocalizacion();
    lugar.zona_temperatura = zona;
    lugar.Provincia = provincia;
    PonerLocalizacion(e, lugar);
  }
  float U(int ranura) const { return e.ObtenerComposicion(ranura)->U_W_m2K; }
};

// Two storeys of 10 x 7.5 m, 5.6 m high.
DatosExpres Casa(const char* periodo, bool doble, const char* acs) {
  DatosExpres d;
  d.periodo = periodo;
  // From the measures above: 2 x 75 = 150 m2 of floor and 75 x 5.6 = 420 m3.
  d.volumen = 420, d.suelo = 150;
  d.dormitorios = 3, d.banos = 2;
  d.renovaciones = 0.63f;
  // Gross areas by orientation, windows included; index 0 is north and 3 is south. 10 x 5.6 = 56
  // and 7.5 x 5.6 = 42.
  d.fachada = {56, 42, 0, 56, 0, 42};
  d.areaCubierta = d.areaSuelo = 75;
  d.contacto = SueloExpres::VacioSanitario;
  d.ventanas[0] = {1.5f, 1.25f, doble, SombraExpres::Persiana, {3, 2, 0, 5, 0, 2}};
  d.anchoPuerta = 1, d.altoPuerta = 2;
  d.generador = acs;
  return d;
}

// A flat between others: conditioned space above and below, a party wall and only two façades. 90
// m2 by 2.7 m high make the 243 m3.
DatosExpres Piso() {
  DatosExpres d;
  d.periodo = "1979-2013";
  d.volumen = 243, d.suelo = 90;
  d.viviendas = 20, d.dormitorios = 3, d.banos = 1;
  d.renovaciones = 0.63f;
  d.fachada = {20, 0, 0, 25, 0, 0};
  d.medianera = 50;
  d.areaCubierta = d.areaSuelo = 90;
  d.cubierta = CubiertaExpres::Acondicionado;
  d.contacto = SueloExpres::Acondicionado;
  d.ventanas[0] = {1.2f, 1.25f, false, SombraExpres::Persiana, {2, 0, 0, 3, 0, 0}};
  d.anchoPuerta = 1, d.altoPuerta = 2;
  d.generador = GEN_CALENTADOR;
  return d;
}

TEST_F(Expres, SuperficiesYTransmitancias) {
  Preparar(0, "D3", "Madrid");
  ConstruirExpres(e, Casa("Antes_1979", false, GEN_CALENTADOR));
  EXPECT_EQ(z.Volumen_total_m3, 420);
  EXPECT_EQ(z.Suelo_habitable_m2, 150);
  constexpr float VENTANA = 1.875f; // 1.5 x 1.25 m
  // The walls are net of windows: north is 56 - 3 x 1.875 = 50.375 m2. The door's 2 m2 are not
  // taken off.
  const float muros[] = {56 - 3 * VENTANA, 42 - 2 * VENTANA, 0, 56 - 5 * VENTANA, 0, 42 - 2 * VENTANA};
  for (int o = 0; o < 6; ++o) EXPECT_FLOAT_EQ(z.Muro_ext_m2(1, o), muros[o]);
  EXPECT_FLOAT_EQ(U(Ranura::MuroExt1), 1.7f);

  ASSERT_EQ(e.NumeroHuecos(), 2); // types without windows make no group
  // The door makes a group of its own after those of the windows, on the north façade.
  const Huecos &ventana = *e.ObtenerHuecos(0), &puerta = *e.ObtenerHuecos(1);
  EXPECT_EQ(ventana.Nombre_hueco, "Grupo 1");
  EXPECT_EQ(ventana.Columna_sur->NumeroVentanas(), 5);
  EXPECT_EQ(puerta.Nombre_hueco, "Grupo 2");
  EXPECT_EQ(puerta.Columna_norte->NumeroVentanas(), 1);
}

// What lies above and below: areas, U values of 2013-2019 in zone C, exposed perimeter.
TEST_F(Expres, CubiertasYSuelos) {
  Preparar(1, "C2", "Barcelona");
  // Lists only what the roof and the floor add in each case. The walls are the same in all four
  // and are added in the loop.
  struct Caso {
    CubiertaExpres cubierta;
    SueloExpres suelo;
    std::vector<Superficie> areas;
    std::vector<std::pair<int, float>> u;
  };
  using A = AreasRecinto;
  const Caso casos[] = {
      {CubiertaExpres::Exterior,
       SueloExpres::Terreno,
       {{&A::Cubierta_horiz_sol_m2, 1, 60},
        {&A::Suelo_al_terreno_m2, 1, 64},
        {&A::Perimetro_Ext_Suelo_Terreno_m, 1, 32}},
       {{Ranura::TechoExt1, 0.5f}, {Ranura::SueloTerr1, 0.75f}}},
      {CubiertaExpres::Buhardilla,
       SueloExpres::VacioSanitario,
       {{&A::Cubierta_techo_ventilado_m2, 1, 60},
        {&A::Cubierta_buhardilla_ext_m2, 1, 60},
        {&A::Suelo_vacio_sanitario_m2, 1, 64},
        {&A::Perimetro_Ext_Vacio_Sanitario_m, 1, 32}},
       {{Ranura::TechoVent1, 0.5f}, {Ranura::TechoVent2, 2.9f}, {Ranura::SueloOtro1, 0.5f}}},
      {CubiertaExpres::Acondicionado,
       SueloExpres::NoAcondicionado,
       {{&A::Cubierta_adiabatico_m2, 1, 60},
        {&A::Suelo_otro_local_m2, 1, 64},
        {&A::Suelo_otro_local_ext_m2, 1, 64}},
       {{Ranura::TechoOtro1, 0.5f}, {Ranura::SueloVent1, 0.5f}, {Ranura::MuroExt8, 3.2f}}},
      {CubiertaExpres::Acondicionado,
       SueloExpres::Acondicionado,
       {{&A::Cubierta_adiabatico_m2, 1, 60}, {&A::Suelo_adiabatico_m2, 1, 64}},
       {{Ranura::TechoOtro1, 0.5f}, {Ranura::SueloOtro2, 0.5f}}}};
  DatosExpres datos = Casa("2013-2019", true, GEN_CALDERA);
  // The roof and the floor differ, so taking one for the other would show. The 32 m of perimeter
  // expected above are those of a square of 64 m2: 4 x 8.
  datos.areaCubierta = 60, datos.areaSuelo = 64, datos.medianera = 40, datos.localNoAcondicionado = 20;
  for (const Caso& caso : casos) { // each over the one before
    SCOPED_TRACE(&caso - casos);
    datos.cubierta = caso.cubierta, datos.contacto = caso.suelo;
    ConstruirExpres(e, datos);
    // Starts at zero, so an area left over from the case before makes the comparison fail.
    AreasRecinto areas;
    for (int o = 0; o < 6; ++o) areas.Muro_ext_m2(1, o) = datos.MuroNeto(o);
    areas.Muro_adiabatico_m2(1) = 40;
    areas.Muro_otro_local_m2(1) = areas.Muro_otro_local_ext_m2(1) = 20;
    for (const Superficie& s : caso.areas) s.En(areas) = s.m2;
    // Compares only the areas: the cast leaves out what the zone holds besides them.
    EXPECT_TRUE(static_cast<const AreasRecinto&>(z) == areas);

    // Zero except where set below: a slot that the building doesn't use must end with no U value.
    std::vector<float> u(Ranura::NUMERO);
    u[Ranura::MuroExt1] = u[Ranura::MuroOtro1] = u[Ranura::MuroOtro3] = 0.75f;
    u[Ranura::MuroExt6] = 2.9f;
    for (auto [ranura, valor] : caso.u) u[ranura] = valor;
    for (int i = 0; i < Ranura::NUMERO; ++i) EXPECT_FLOAT_EQ(U(i), u[i]) << RANURAS[i].codigo;
  }
}

// Builds the same flat over a full building and over a new one and expects equal results. First
// the full one gets the new one's place, climate, obstacles, general data and study, so what still
// differs is what the construction has to overwrite.
TEST_F(Expres, NadaQuedaDelEdificioAnterior) {
  Edificio otro(e);
  LlenarEdificio(otro);
  otro.AsignarLocalizacion(e.ObtenerLocalizacion());
  otro.AsignarDatosClimaticos(e.ObtenerDatosClimaticos());
  otro.AsignarObstaculosRemotos(e.ObtenerObstaculosRemotos());
  otro.AsignarDatosGenerales(e.ObtenerDatosGenerales());
  otro.AsignarEstudioModificaciones(e.ObtenerEstudioModificaciones());
  Construccion obra = e.ObtenerConstruccion();
  // Values that the flat doesn't ask for, so they must disappear.
  obra.UltimoMuroExt = 4, obra.UltimoSueloOtro = 1, obra.Renovacion_Otro_Local2 = 3;
  obra.Profundidad_suelo_enterrado_m1 = 2, obra.Tipo_aislamiento_suelo1 = AISL_PERIFERICO;
  obra.Def_Puentes_termicos = 1, obra.Longitud_puentes_termicos_modo = PT_FACILITADOS;
  otro.AsignarConstruccion(obra);
  DatosGenerales medido = e.ObtenerDatosGenerales();
  medido.Tipon50 = N50_MEDIDO, medido.Valorn50 = 3; // before these works
  otro.AsignarDatosGenerales(medido);
  EXPECT_TRUE(TieneDefinicion(otro));
  EXPECT_FALSE(TieneDefinicion(e));
  // The renovation marks are kept, not cleared. Both buildings get the same ones, or the
  // comparison would report them; the ASSERT_NE makes sure that they weren't equal from the start.
  const auto renovado = otro.ObtenerRecinto(0)->Reh; // but this: verdicts hang on it
  ASSERT_NE(renovado, z.Reh);
  z.Reh = renovado;
  ConstruirExpres(otro, Piso());
  ConstruirExpres(e, Piso());
  EXPECT_EQ(Diferencias(otro, e), std::vector<std::string>());
  EXPECT_EQ(z.Reh, renovado);
  // The mark on a group of windows also survives building again.
  e.ObtenerHuecos(0)->HuecoReh = 1;
  ConstruirExpres(e, Piso());
  EXPECT_EQ(e.ObtenerHuecos(0)->HuecoReh, 1);
}

// 2016 litres, for twenty dwellings of four people.
TEST_F(Expres, QuienTomaSolTieneCaptadores) {
  Preparar(1, "D3", "Madrid");
  DatosExpres d = Piso();
  // The same demand for hot water with two generators: only the first comes with solar collectors.
  for (const auto& [generador, captadores] : {std::pair(GEN_INTERACUMULADOR, 18), {GEN_CALENTADOR, 0}}) {
    d.generador = generador;
    ConstruirExpres(e, d);
    EXPECT_EQ(e.ObtenerDatosGenerales().N_colec_term, captadores);
  }
}

// Neither a period nor a climate zone without U values is accepted. The exception must come before
// anything is written, as the comparison shows once the place is put back.
TEST_F(Expres, SinValoresDeUNadaCambia) {
  const Edificio antes(e);
  EXPECT_THROW(ConstruirExpres(e, Casa("1985", false, GEN_TERMO)), std::runtime_error);
  Localizacion lugar = e.ObtenerLocalizacion();
  lugar.zona_temperatura = "F1";
  e.AsignarLocalizacion(lugar);
  EXPECT_THROW(ConstruirExpres(e, Casa("Antes_1979", false, GEN_TERMO)), std::runtime_error);
  e.AsignarLocalizacion(antes.ObtenerLocalizacion());
  EXPECT_EQ(Diferencias(antes, e), std::vector<std::string>());
}

TEST_F(Expres, UnaFachadaMenorQueSusHuecosSeDice) {
  DatosExpres datos = Casa("Antes_1979", false, GEN_TERMO);
  // Three windows of 1.1 x 1.3 m take 4.29 m2, exactly the façade. That is still admitted, though
  // these decimals have no exact float.
  datos.ventanas[0].ancho = 1.1f, datos.ventanas[0].alto = 1.3f, datos.fachada[0] = 4.29f; // all glass
  EXPECT_TRUE(HuecosQueNoCaben(datos).empty());
  // One hundredth less is too small at north. At south five windows need 7.15 m2 and there are 7.
  datos.fachada[0] = 4.28f, datos.fachada[3] = 7;
  EXPECT_EQ(HuecosQueNoCaben(datos),
            (std::vector<std::string>{
                "Datos ilógicos introducidos al Norte. Hay mas superficie de ventanas que superficie total "
                "(ventans+muros) en esa orientación)",
                "Datos ilógicos introducidos al Sur. Hay mas superficie de ventanas que superficie total "
                "(ventans+muros) en esa orientación)"}));
}

// The same windows in every period: only walls, roofs and floors follow it.
TEST_F(Expres, HuecosDeCadaClase) {
  // Gathers the properties of a group as floats, so that one comparison covers them all and a
  // failure prints both lists.
  const auto huecos = [&](int grupo) {
    const Huecos& h = *e.ObtenerHuecos(grupo);
    return std::vector<float>{float(h.Tipo_de_hueco),
                              float(h.Indice_tipo_cristal),
                              float(h.Indice_cristal_concreto),
                              h.U_cristal_W_m2K,
                              h.FS_cristal_tanto_por_uno,
                              float(h.Indice_marco),
                              h.U_marco_W_m2K,
                              h.Fraccion_marco_tanto_por_cien,
                              float(h.Indice_tipo_junta),
                              h.Permeabilidad_Ventanas,
                              h.Retranqueo_m,
                              float(h.Indice_tipo_sombra_movil),
                              float(h.Existe_Caja_persiana)};
  };
  const std::pair<const char*, float> periodos[] = {
      {"Antes_1979", 1.7f}, {"1979-2013", 1.4f}, {"2013-2019", 0.6f}, {"Despues_2019", 0.27f}};
  for (const int uso : {0, 1, 2, 7})
    for (const auto& [periodo, muro] : periodos) {
      SCOPED_TRACE(std::string(periodo) + ", uso " + std::to_string(uso));
      Preparar(uso, "D3", "Madrid");
      DatosExpres d = Casa(periodo, false, GEN_TERMO);
      d.ventanas[0].sombra = SombraExpres::Ninguna;
      // Types 1 and 3 are used and 2 stays empty. It leaves no gap among the groups: 0, 1 and 2
      // are windows and 3 is the door.
      d.ventanas[1] = {1, 1, true, SombraExpres::Persiana, {0, 1, 0, 0, 0, 0}};
      d.ventanas[3] = {1, 1, true, SombraExpres::Contraventana, {0, 0, 0, 0, 0, 1}};
      // Only use 1 gets the metal door, which changes the frame, its U value and its share in the
      // last group.
      d.puertaMetalica = uso == 1;
      ConstruirExpres(e, d);
      ASSERT_EQ(e.NumeroHuecos(), 4);
      EXPECT_EQ(huecos(0), (std::vector<float>{0, 0, 1, 5.7f, 0.85f, 3, 2.2f, 20, 6, 139, 0.1f, 0, 1}));
      EXPECT_EQ(huecos(1), (std::vector<float>{0, 1, 0, 3.3f, 0.75f, 1, 4, 10, 8, 27, 0.1f, 2, 0}));
      // The same window as the group before; only the shading and the shutter box change.
      EXPECT_EQ(huecos(2), (std::vector<float>{0, 1, 0, 3.3f, 0.75f, 1, 4, 10, 8, 27, 0.1f, 13, 1}));
      EXPECT_EQ(huecos(3),
                uso == 1 ? (std::vector<float>{1, 0, 1, 5.7f, 0.85f, 0, 5.7f, 50, 6, 139, 0.1f, 0, 1})
                         : (std::vector<float>{1, 0, 1, 5.7f, 0.85f, 3, 2.2f, 100, 6, 139, 0.1f, 0, 1}));
      EXPECT_EQ(e.ObtenerHuecos(3)->Columna_norte->NumeroVentanas(), 1); // which takes nothing from its wall
      EXPECT_FLOAT_EQ(U(Ranura::MuroExt1), muro);
      EXPECT_FLOAT_EQ(z.Muro_ext_m2(1, NORTE), 56 - 3 * 1.875f);
      EXPECT_EQ(e.ObtenerConstruccion().Def_Puentes_termicos, 5);
      EXPECT_EQ(e.ObtenerDatosGenerales().Tipon50, N50_TEORICO);
    }
}

// Who shares what, by use: twenty dwellings of three bedrooms and one bathroom, 0,63 air changes.
TEST_F(Expres, ViviendasAireYAgua) {
  const struct {
    int uso;
    bool colectiva;
    int viviendas;
    float bloque, renovaciones;
    const char* segunNorma;
    float litros;
    const char* tipologia;
    int calderas;
    // The 1.161 Wh that heat a litre by one degree give these powers with a rise of 45 degrees.
    // Half of 2016 litres is 1008, and 1008 x 45 x 1.161 is about 52.67 kW. In the office, half of
    // 2100 gives 54.86 kW, though its tank holds the whole 2100.
    float kW, deposito; // small boilers have 10 kW, others half a day's water in an hour
  } casos[] = {{0, true, 1, 1, 0.63f, "No", 112, TIPOL_INDIVIDUAL, 1, 10, 112}, // four people, 28 litres each
               {1, false, 20, 1, 0.63f, "No", 2016, TIPOL_INDIVIDUAL, 20, 10, 100.8f}, // 0,9 of twenty times
               {1, true, 20, 1, 0.63f, "No", 2016, TIPOL_CENTRALIZADA, 1, 52.668f, 1008},
               {2, false, 1, 20, 0.63f, "No", 112, TIPOL_INDIVIDUAL, 1, 10, 112},
               {2, true, 1, 20, 0.63f, "No", 112, TIPOL_CENTRALIZADA, 1, 58.52f, 1120},
               // 1000 m2 with 10 m2 a person: 45 m3/h in 3000 m3, and 21 litres, for each
               {4, false, 1, 20, 1.5f, "Si", 2100, TIPOL_INDIVIDUAL, 1, 54.8625f, 2100}};
  for (const auto& c : casos) {
    SCOPED_TRACE(std::to_string(c.uso) + (c.colectiva ? " colectiva" : ""));
    Preparar(c.uso, "D3", "Madrid");
    DatosGenerales g = e.ObtenerDatosGenerales();
    // Earlier values that the construction has to replace, all but Equipos_Defecto, which must
    // stay "NO".
    g.Equipos_Defecto = "NO", g.ConsumoAgua_litros_dia = 5000, g.Incli_FV = 10, g.PotPico_FV2 = 3;
    e.AsignarDatosGenerales(g);
    DatosExpres d = Casa("Antes_1979", false, GEN_CALDERA);
    d.viviendas = 20, d.banos = 1, d.suelo = 1000, d.volumen = 3000, d.fotovoltaica = 4;
    d.calidadAire = "IDA2", d.criterioACS = "Gimnasios", d.colectiva = c.colectiva;
    ConstruirExpres(e, d);
    // The copy from before is out of date by now, so it is read again.
    g = e.ObtenerDatosGenerales();
    const Ventilacion& v = e.ObtenerVentilacion();
    EXPECT_EQ(v.N_viviendas, c.viviendas);
    EXPECT_EQ(v.N_dormitorios_dobles, 3);
    EXPECT_EQ(v.N_salas_estar_comedor, 1);
    EXPECT_EQ(v.N_cuartos_de_banyo, 2); // the kitchen as well
    EXPECT_EQ(g.NVBloqueF, c.bloque);
    EXPECT_FLOAT_EQ(v.nrenovventilacion, c.renovaciones);
    EXPECT_EQ(v.Calcular_Renov_h_segun_HS3, c.segunNorma);
    EXPECT_FLOAT_EQ(g.ConsumoAgua_litros_dia, c.litros);
    EXPECT_EQ(g.PotPico_FV, 4);
    // 4 kW at 0.17 kW/m2 take 23.53 m2 of panels.
    EXPECT_NEAR(g.Super_FV, 4 / 0.17, 0.01);
    EXPECT_EQ(g.PotPico_FV2, 0); // nobody typed it
    EXPECT_EQ(g.Incli_FV, 30);
    EXPECT_EQ(g.Equipos_Defecto, "NO");
    ASSERT_EQ(e.NumeroSistemas(), 1);
    EXPECT_EQ(e.ObtenerSistema(0)->Tipo_sistema, SERV_ACS);
    EXPECT_EQ(e.ObtenerSistema(0)->Sup_ACS, 1000);
    const Instalaciones& equipo = *e.ObtenerSistema(0)->ObtenerInstalacion(0);
    EXPECT_EQ(equipo.Seleccion, GEN_CALDERA);
    EXPECT_EQ(equipo.TipoInstalacionesG, c.tipologia);
    EXPECT_EQ(equipo.NEquipos, c.calderas);
    EXPECT_NEAR(equipo.QcalorCaldera1, c.kW, 0.01);
    EXPECT_NEAR(equipo.Volumen, c.deposito, 0.5);
  }
}

// What a certifier expects of each before having seen it. Heating and cooling come from the default
// equipment.
TEST_F(Expres, LetrasEsperadas) {
  // Ranges instead of exact figures: the heating demand must lie strictly between the two limits,
  // and each of the two letters must be among those listed.
  struct {
    const char* nombre;
    int uso;
    const char* trabajo;
    DatosExpres datos;
    float calefaccion[2]; // demand, kWh/m2
    const char* letras;
  } casos[] = {
      {"house of 1975", 0, TRABAJO_EXISTENTE, Casa("Antes_1979", false, GEN_CALENTADOR), {140, 260}, "EFG"},
      {"flat of 1995", 2, TRABAJO_EXISTENTE, Piso(), {40, 90}, "DE"},
      {"new house", 0, TRABAJO_NUEVO, Casa("Despues_2019", true, GEN_BC), {40, 80}, "BC"},
      {"office of 2015", 7, TRABAJO_EXISTENTE, Casa("2013-2019", true, GEN_TERMO), {30, 90}, "CD"}};
  for (const auto& caso : casos) {
    SCOPED_TRACE(caso.nombre);
    Preparar(caso.uso, "D3", "Madrid");
    DatosGenerales datos = e.ObtenerDatosGenerales();
    // Set before building, so that the construction and the rating both see whether the work is
    // new or existing.
    datos.Modo_trabajo = caso.trabajo;
    e.AsignarDatosGenerales(datos);
    ConstruirExpres(e, caso.datos);
    ASSERT_TRUE(CalcularVariante(e));
    // A calculation that warns of something fails here, with the text of the warning.
    for (const auto& m : proyecto.servicios.Mensajes) ADD_FAILURE() << m.texto;
    const calculo& c = *e.ObtenerCalculo();
    EXPECT_GT(c.Demanda[ServicioEnergia::Calefaccion][0], caso.calefaccion[0]);
    EXPECT_LT(c.Demanda[ServicioEnergia::Calefaccion][0], caso.calefaccion[1]);
    // The length is checked as well because an empty letter would be found in any string.
    for (const std::string& letra : {c.LetraEmisionesTotales, c.LetraEPriNoRTotales})
      EXPECT_TRUE(letra.size() == 1 && std::string(caso.letras).find(letra) != std::string::npos) << letra;
  }
}

} // namespace
