// Whole buildings from a few figures.
#include "proyecto/expres.h"
#include "calculo/calculo.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "calculo/variantes.h"
#include "comun/edificios.h"
#include "comun/programa.h"
#include "Edificio/textos.h"
#include "proyecto/zona.h"
#include "Ufunbas/transmitancias.h"
#include "Ufunbas/u_cerramiento.h"
#include <gtest/gtest.h>

namespace {

class Expres : public testing::Test {
protected:
  ProyectoNuevo proyecto;
  Edificio& e = proyecto.edificio();
  Recinto& z = *e.ObtenerRecinto(0);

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
  d.volumen = 420, d.suelo = 150;
  d.dormitorios = 3, d.banos = 2;
  d.renovaciones = 0.63f;
  d.fachada = {56, 42, 0, 56, 0, 42};
  d.areaCubierta = d.areaSuelo = 75;
  d.contacto = SueloExpres::VacioSanitario;
  d.ventanas[0] = {1.5f, 1.25f, doble, SombraExpres::Persiana, {3, 2, 0, 5, 0, 2}};
  d.anchoPuerta = 1, d.altoPuerta = 2;
  d.generador = acs;
  return d;
}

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
  const float muros[] = {56 - 3 * VENTANA, 42 - 2 * VENTANA, 0, 56 - 5 * VENTANA, 0, 42 - 2 * VENTANA};
  for (int o = 0; o < 6; ++o) EXPECT_FLOAT_EQ(z.Muro_ext_m2(1, o), muros[o]);
  EXPECT_FLOAT_EQ(U(Ranura::MuroExt1), 1.7f);

  ASSERT_EQ(e.NumeroHuecos(), 2); // types without windows make no group
  const Huecos &ventana = *e.ObtenerHuecos(0), &puerta = *e.ObtenerHuecos(1);
  EXPECT_EQ(ventana.Nombre_hueco, "Grupo 1");
  EXPECT_EQ(ventana.Columna_sur->NumeroVentanas(), 5);
  EXPECT_EQ(ventana.U_cristal_W_m2K, 5.7f);
  EXPECT_EQ(ventana.Permeabilidad_Ventanas, 139);
  EXPECT_EQ(puerta.Nombre_hueco, "Grupo 2");
  EXPECT_EQ(puerta.Tipo_de_hueco, 1);
  EXPECT_EQ(puerta.Columna_norte->NumeroVentanas(), 1);

  EXPECT_EQ(e.ObtenerVentilacion().N_cuartos_de_banyo, 3);                   // the kitchen as well
  EXPECT_FLOAT_EQ(e.ObtenerDatosGenerales().ConsumoAgua_litros_dia, 4 * 28); // four people in three bedrooms
  ASSERT_EQ(e.NumeroSistemas(), 1);
  EXPECT_EQ(e.ObtenerSistema(0)->Tipo_sistema, SERV_ACS);
  EXPECT_EQ(e.ObtenerSistema(0)->ObtenerInstalacion(0)->Seleccion, GEN_CALENTADOR);
}

// What lies above and below: areas, U values of 2013-2019 in zone C, exposed perimeter.
TEST_F(Expres, CubiertasYSuelos) {
  Preparar(1, "C2", "Barcelona");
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
  datos.areaCubierta = 60, datos.areaSuelo = 64, datos.medianera = 40, datos.localNoAcondicionado = 20;
  for (const Caso& caso : casos) { // each over the one before
    SCOPED_TRACE(&caso - casos);
    datos.cubierta = caso.cubierta, datos.contacto = caso.suelo;
    ConstruirExpres(e, datos);
    AreasRecinto areas;
    for (int o = 0; o < 6; ++o) areas.Muro_ext_m2(1, o) = datos.MuroNeto(o);
    areas.Muro_adiabatico_m2(1) = 40;
    areas.Muro_otro_local_m2(1) = areas.Muro_otro_local_ext_m2(1) = 20;
    for (const Superficie& s : caso.areas) s.En(areas) = s.m2;
    EXPECT_TRUE(static_cast<const AreasRecinto&>(z) == areas);

    std::vector<float> u(Ranura::NUMERO);
    u[Ranura::MuroExt1] = u[Ranura::MuroOtro1] = u[Ranura::MuroOtro3] = 0.75f;
    u[Ranura::MuroExt6] = 2.9f;
    for (auto [ranura, valor] : caso.u) u[ranura] = valor;
    for (int i = 0; i < Ranura::NUMERO; ++i) EXPECT_FLOAT_EQ(U(i), u[i]) << RANURAS[i].codigo;
  }
}

TEST_F(Expres, NadaQuedaDelEdificioAnterior) {
  Edificio otro(e);
  LlenarEdificio(otro);
  otro.AsignarLocalizacion(e.ObtenerLocalizacion());
  otro.AsignarDatosClimaticos(e.ObtenerDatosClimaticos());
  otro.AsignarObstaculosRemotos(e.ObtenerObstaculosRemotos());
  otro.AsignarDatosGenerales(e.ObtenerDatosGenerales());
  otro.AsignarEstudioModificaciones(e.ObtenerEstudioModificaciones());
  Construccion obra = e.ObtenerConstruccion();
  obra.UltimoMuroExt = 4, obra.UltimoSueloOtro = 1, obra.Renovacion_Otro_Local2 = 3;
  obra.Profundidad_suelo_enterrado_m1 = 2, obra.Tipo_aislamiento_suelo1 = AISL_PERIFERICO;
  obra.Def_Puentes_termicos = 1, obra.Longitud_puentes_termicos_modo = PT_FACILITADOS;
  otro.AsignarConstruccion(obra);
  EXPECT_TRUE(TieneDefinicion(otro));
  EXPECT_FALSE(TieneDefinicion(e));
  ConstruirExpres(otro, Piso());
  ConstruirExpres(e, Piso());
  EXPECT_EQ(Diferencias(otro, e), std::vector<std::string>());
}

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

TEST_F(Expres, LoQueFaltaSeDice) {
  struct {
    void (*cambio)(DatosExpres&);
    const char* texto;
  } casos[] = {
      {[](DatosExpres&) {}, ""},
      {[](DatosExpres& d) { d.ventanas[0].ancho = 1.1f, d.ventanas[0].alto = 1.3f, d.fachada[0] = 4.29f; },
       ""}, // all glass
      {[](DatosExpres& d) { d.fachada[0] = 5, d.fachada[3] = 9; }, "Norte"},
      {[](DatosExpres& d) { d.fachada[0] = 5, d.fachada[3] = 9; }, "Sur"},
      {[](DatosExpres& d) { d.fachada = {}, d.ventanas = {}; }, "Falta la superficie de las fachadas"},
      {[](DatosExpres& d) { d.volumen = 0; }, "volumen"},
      {[](DatosExpres& d) { d.suelo = 0; }, "Falta definir el suelo habitable"},
      {[](DatosExpres& d) { d.areaSuelo = 0; }, "Faltan definir características de los suelos"}};
  const Edificio antes(e);
  for (const auto& caso : casos) {
    SCOPED_TRACE(caso.texto);
    DatosExpres datos = Casa("Antes_1979", false, GEN_TERMO);
    caso.cambio(datos);
    const std::vector<Entorno::Aviso> avisos = ImpedimentosExpres(e, datos);
    ASSERT_EQ(avisos.size(), *caso.texto ? 1 : 0);
    if (!avisos.empty()) {
      EXPECT_NE(avisos[0].texto.find(caso.texto), std::string::npos) << avisos[0].texto;
    }
  }
  EXPECT_EQ(Diferencias(antes, e), std::vector<std::string>()); // asking changes nothing
}

// Double windows are those that the code asked for at their time.
TEST_F(Expres, VentanasDobles) {
  struct {
    const char *periodo, *zona;
    float vidrio, marco;
  } casos[] = {
      {"1979-2013", "D3", 3.3f, 4}, {"2013-2019", "D3", 1.8f, 3.2f}, {"Despues_2019", "D3", 1.4f, 1.8f}};
  for (const auto& caso : casos) {
    SCOPED_TRACE(caso.periodo);
    Preparar(0, caso.zona, "Madrid");
    ConstruirExpres(e, Casa(caso.periodo, true, GEN_TERMO));
    EXPECT_FLOAT_EQ(e.ObtenerHuecos(0)->U_cristal_W_m2K, caso.vidrio);
    EXPECT_FLOAT_EQ(e.ObtenerHuecos(0)->U_marco_W_m2K, caso.marco);
  }
}

TEST_F(Expres, Terciario) {
  Preparar(4, "D3", "Madrid");
  DatosGenerales g = e.ObtenerDatosGenerales();
  g.Nm2_p = 10;
  e.AsignarDatosGenerales(g);
  DatosExpres datos = Casa("2013-2019", true, GEN_TERMO);
  datos.suelo = 1000, datos.volumen = 3000;
  datos.calidadAire = "IDA2", datos.criterioACS = "Gimnasios";
  ConstruirExpres(e, datos);
  EXPECT_FLOAT_EQ(e.ObtenerVentilacion().nrenovventilacion, 1.5f); // 45 m3/h for each of 100 people
  EXPECT_FLOAT_EQ(e.ObtenerDatosGenerales().ConsumoAgua_litros_dia, 100 * 21);
}

// What is built for a period is what its code let pass, wherever it stands: nothing to put right before the
// work begins. U of the whole window, with its shutter box; the slab as the ground leaves it.
TEST_F(Expres, CadaPeriodoCumpleSuCodigo) {
  struct {
    const char* nombre;
    int uso;
    DatosExpres datos;
  } casos[] = {{"house over a crawl space", 0, Casa("", true, GEN_BC)},
               {"house on the ground", 0, Casa("", true, GEN_BC)},
               {"flat with more than a quarter of glass", 2, Piso()},
               {"the same on the ground", 2, Piso()}};
  casos[1].datos.contacto = SueloExpres::Terreno;
  for (int i : {2, 3})
    casos[i].datos.ventanas[0].doble = true, casos[i].datos.ventanas[0].numero = {3, 0, 0, 5, 0, 0};
  casos[3].datos.contacto = SueloExpres::Terreno;
  for (const char* zona : {"alfa3c", "A3", "B4", "C2", "D3", "E1"})
    for (const char* periodo : {"2013-2019", "Despues_2019"})
      for (auto& caso : casos) {
        SCOPED_TRACE(std::string(zona) + " " + periodo + " " + caso.nombre);
        const bool terreno = caso.datos.contacto == SueloExpres::Terreno;
        caso.datos.periodo = periodo;
        Preparar(caso.uso, zona, "Madrid");
        DatosGenerales datos = e.ObtenerDatosGenerales();
        datos.Modo_trabajo = TRABAJO_NUEVO;
        e.AsignarDatosGenerales(datos);
        ConstruirExpres(e, caso.datos);
        if (periodo == std::string("Despues_2019")) {
          const ComprobacionHE1 he1 = ComprobarHE1(e);
          EXPECT_TRUE(he1.veredictos.CumpleUMaximos);
          for (const auto& fila : he1.valoresMaximos) EXPECT_NE(fila[3], "No cumple") << fila[0] << fila[1];
          EXPECT_LE(he1.envolvente.K, he1.envolvente.KLimite);
          EXPECT_LE(he1.envolvente.n50, he1.envolvente.n50Limite);
          EXPECT_LE(he1.envolvente.qJulio, he1.envolvente.qLimite);
        } else { // table 2.3 of its time
          const std::map<char, std::array<float, 2>> limites = {{'a', {1.35f, 5.7f}}, {'A', {1.25f, 5.7f}},
                                                                {'B', {1, 4.2f}},     {'C', {0.75f, 3.1f}},
                                                                {'D', {0.6f, 2.7f}},  {'E', {0.55f, 2.5f}}};
          const auto [opaco, hueco] = limites.at(zona[0]);
          EXPECT_LE(UCerramiento(e, Ranura::MuroExt1), opaco);
          EXPECT_LE(UCerramiento(e, terreno ? Ranura::SueloTerr1 : Ranura::SueloOtro1), opaco);
          EXPECT_LE(TFunBas::CalcularUHueco(*e.ObtenerHuecos(0)), hueco);
        }
      }
}

// A flat's door opens to the landing, a house's stands where it has a wall; bridges follow the facades.
TEST_F(Expres, PuertasYPuentesDondeLosHay) {
  Preparar(2, "D3", "Madrid");
  ConstruirExpres(e, Piso());
  EXPECT_EQ(e.NumeroHuecos(), 1);
  EXPECT_NEAR(e.ObtenerConstruccion().Perimetro_forjados, (45 - 5 * 1.5) / 2.7, 1); // without the windows
  EXPECT_EQ(e.ObtenerConstruccion().Perimetro_cubiertas, 0);
  EXPECT_EQ(e.ObtenerDatosGenerales().Equipos_Defecto, "SI");

  Preparar(0, "D3", "Madrid");
  DatosExpres adosada =
      Casa("1979-2013", true, GEN_TERMO); // 6 m wide, without facades to the north and the sides
  adosada.fachada = {0, 33.6f, 0, 0, 0, 33.6f}, adosada.medianera = 140;
  adosada.ventanas[0].numero = {0, 3, 0, 0, 0, 3};
  ConstruirExpres(e, adosada);
  EXPECT_EQ(e.ObtenerHuecos(1)->Columna_norte->NumeroVentanas(), 0);
  EXPECT_EQ(e.ObtenerHuecos(1)->Columna_oeste->NumeroVentanas(), 1);
  const double fachada = (2 * 33.6 - 6 * 1.875) / 5.6; // of one storey, without the windows
  EXPECT_NEAR(e.ObtenerConstruccion().Perimetro_cubiertas, fachada, 1);
  // Between storeys, and over the crawl space.
  EXPECT_NEAR(e.ObtenerConstruccion().Perimetro_forjados, 1.6 * fachada, 1);
}

// What a certifier expects of each before having seen it. Heating and cooling come from the default
// equipment.
TEST_F(Expres, LetrasEsperadas) {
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
      {"new house", 0, TRABAJO_NUEVO, Casa("Despues_2019", true, GEN_BC), {20, 50}, "AB"},
      {"office of 2015", 7, TRABAJO_EXISTENTE, Casa("2013-2019", true, GEN_TERMO), {30, 90}, "CD"}};
  for (const auto& caso : casos) {
    SCOPED_TRACE(caso.nombre);
    Preparar(caso.uso, "D3", "Madrid");
    DatosGenerales datos = e.ObtenerDatosGenerales();
    datos.Modo_trabajo = caso.trabajo;
    e.AsignarDatosGenerales(datos);
    for (const Entorno::Aviso& a : ImpedimentosExpres(e, caso.datos)) ADD_FAILURE() << a.texto;
    ConstruirExpres(e, caso.datos);
    ASSERT_TRUE(CalcularVariante(e));
    for (const auto& m : proyecto.servicios.Mensajes) ADD_FAILURE() << m.texto;
    const calculo& c = *e.ObtenerCalculo();
    EXPECT_GT(c.Demanda[ServicioEnergia::Calefaccion][0], caso.calefaccion[0]);
    EXPECT_LT(c.Demanda[ServicioEnergia::Calefaccion][0], caso.calefaccion[1]);
    for (const std::string& letra : {c.LetraEmisionesTotales, c.LetraEPriNoRTotales})
      EXPECT_TRUE(letra.size() == 1 && std::string(caso.letras).find(letra) != std::string::npos) << letra;
  }
}

} // namespace
