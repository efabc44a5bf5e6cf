// XML files of the versions that kept one building each, and the next variant in a companion file.
#include "calculo/calculo.h"
#include "calculo/instalaciones/curvas.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "comun/carpetas.h"
#include "plataforma/texto.h"
#include "proyecto.h"

namespace {
// Each test changes a few words of one stored sample, writes the result as a file of the test's
// own, opens it and looks at gestor, datos and servicios.Mensajes. LlenarCasa builds by hand the
// building that the unchanged sample should give.
class Antiguos : public Proyecto {
protected:
  // value() throws if the sample can't be read, so a test without it ends before its body runs.
  const std::string original = LeerFichero(CARPETA_CASOS + "/antiguo.xml").value();

  using Cambios = std::vector<std::pair<std::string, std::string>>;
  // Applies the replacements in order, each to the result of the one before, then writes obra.xml
  // and opens it. An empty list opens the sample as it stands. The messages are cleared just
  // before opening, so what a test finds there comes from this file alone.
  bool AbrirCambiado(const Cambios& cambios, Apertura modo = Apertura::Nuevo) {
    std::string texto = original;
    for (const auto& [busca, pone] : cambios) {
      // A sought text that isn't there would leave the sample unchanged and the case would test
      // nothing, hence the check with the text in its output.
      EXPECT_NE(texto.find(busca), std::string::npos) << busca;
      texto = Sustituir(texto, busca, pone);
    }
    // The result of EscribirFichero counts as true when the write fails, so a good write is an
    // EXPECT_FALSE here and in the tests below.
    EXPECT_FALSE(EscribirFichero(Ruta("obra.xml"), texto));
    servicios.Mensajes.clear();
    return Abrir("obra.xml", modo);
  }
  // The file without a section.
  static std::string Sin(const std::string& texto, const std::string& seccion) {
    // Both tags are sought whole, with their ">", so the section's opening tag must have no
    // attributes. The closing tag goes too: "a<S>b</S>c" without S is "ac".
    const std::string fin = "</" + seccion + ">";
    const std::size_t desde = texto.find("<" + seccion + ">"), hasta = texto.find(fin);
    EXPECT_NE(hasta, std::string::npos) << seccion;
    return texto.substr(0, desde) + texto.substr(hasta + fin.size());
  }
  // Goes through gestor.Viejo at each call, so after another opening it gives the data of the
  // building that is there by then.
  const DatosGenerales& Generales() const { return gestor.Viejo->ObtenerDatosGenerales(); }
  const Edificio& Base() const { return *gestor.Viejo; }
};

// Sets just what the sample states. The caller passes a copy of a new building's data, so a field
// left out here is expected to keep its initial value after reading the file.
void LlenarDatos(DatosGenerales& d) {
  // The version written in the sample. Once the project is saved it becomes VERSION_FORMATO, and
  // the round trip test changes this one field for its second comparison.
  d.VersionModelo = "DASNOPLUS v5.04";
  d.Tipologia_edificio = 0;
  d.Modo_trabajo = TRABAJO_EXISTENTE;
  d.Equipos_Defecto = "SI";
  d.TipoCalculoHE = HE_MAS_CLIMA_ACS;
  d.Modo_Vision = VISION_COMPLETO;
  d.Edificio_Titulo = "Casa de la Peña";
  d.ReferenciaCatastral = "1234";
  d.AnoConstruccion = "1978";
  d.Edificio_Direccion = "Calle Mayor, 3";
  d.Edificio_CP = "40001";
  d.Certificador_Nombre = "María Núñez";
  d.Proyectista_Apellidos = "Gil";

  d.Tipo = TIPO_RESIDENCIAL;
  d.Tiposimulacion = SIM_CERTIFICACION;
  d.Ventilacion = 90;
  d.QOCUPSSimple = 37.88f;
  d.QOCUPLSimple = 60;
  d.Actividad = ACTIVIDADES[1];
  d.CriterioACS = "Oficinas";
  d.Nm2_p = 1;
  d.TipoVEIIMax = "VIEElim=(Definir)    Otros (iluminancia media)";
  d.WRecuperadorr = 25;
  d.Teminrec = 15;
  d.Temaxrec = 30;
  d.TminImp = 16;
  d.HRmin = 30;
  d.NEquiposVent = 1;
  d.ManejoVentilacion = AIRE_TOMAUT;
  d.TipoCO2 = CO2_COEF;
  d.ControlVent = FAN_VARIADOR;
  d.UTAFreeCooling = FREE_TERMICO;
  d.UTAHumectacion = HUM_NO;
  d.TminFreeCooling = 10;
  d.RendVentToma = 0.6f;
  d.PerdPresionToma = 75;
  d.RehabIntegralHE5 = "No";

  // night to 7, morning to 15, afternoon to 20, evening
  const auto dia = [](PerfilHorario& perfil, std::array<float, 4> tramos) {
    // Hours run from 1 to 24, and the three comparisons add up to the index of the stretch: hour 7
    // gives 0, hour 8 gives 1, hour 16 gives 2 and hour 21 gives 3.
    for (int hora = 1; hora <= 24; ++hora) perfil[hora] = tramos[(hora > 7) + (hora > 15) + (hora > 20)];
  };
  // So hours 1 to 7 have 2.15, 8 to 15 have 0.54, 16 to 20 have 1.08 and 21 to 24 have 2.15. Only
  // the LABORABLE profiles are set; the other kinds of day stay as in a new building.
  dia(d.Perfil(PERFIL_C1, LABORABLE), {2.15f, 0.54f, 1.08f, 2.15f});
  dia(d.Perfil(PERFIL_C2, LABORABLE), {1.36f, 0.34f, 0.68f, 1.36f});
  dia(d.Perfil(PERFIL_CIlu, LABORABLE), {0.44f, 1.32f, 1.32f, 4.4f});
  dia(d.Perfil(PERFIL_CEq, LABORABLE), {0.44f, 1.32f, 1.32f, 4.4f});
  dia(d.Perfil(PERFIL_CTRh, LABORABLE), {27, 0, 25, 25});
  dia(d.Perfil(PERFIL_CTCh, LABORABLE), {17, 20, 20, 20});
  dia(d.Perfil(PERFIL_CCAC, LABORABLE), {4, 4, 4, 5});
  for (int i = 1; i <= 365; ++i) d.CalendarioDias[i] = 1;
  // Months 6 to 9 are MES_REFRI and the other eight MES_CALE.
  for (int m = 1; m <= 12; ++m) d.AccionMes[m] = m > 5 && m < 10 ? MES_REFRI : MES_CALE;

  d.Existe_fotovoltaica = "No";
  d.Tipon50 = N50_TEORICO;
  d.TipoVentilacion2 = VENT_HIBRIDA;
  d.ManejoVentanas2 = VENTANAS_ABIERTAS;
  d.Recuperador = REC_SENSIBLE;
  d.ERelaMasa = 1;
  d.NVBloqueF = 1;
  d.WRecuperador = 100;
  d.Eficiencia_recuperador = 60;
  d.ConsumoAgua_litros_dia = 112;
  d.FechaVisita1 = "01/03/2012";
  d.FechaVisita2 = "05/03/2012";
  d.IndiceVisitas = 1;
}

// Fills a Construccion that LlenarCasa has just created, so the members not named here are
// compared at their initial values.
void LlenarConstruccion(Construccion& c) {
  c.NPlantasSobreRasante = 2;
  c.Espesor_forjado = 0.25f;
  c.Anchura_pilar = 0.3f;
  c.Def_Puentes_termicos = 4;
  c.Def_Puentes_termicos_pilares = 3;
  c.Existencia_pilares = c.Def_Puentes_termicos_ventanas = 1;
  c.U_L_Puentes_forjados = 0.4f;
  c.U_L_Puentes_cubiertas = 0.35f;
  c.U_L_Puentes_ventanas = 0.1f;
  c.fi_Puentes_forjados = 0.6f;
  c.fi_Puentes_cubiertas = 0.62f;
  c.Longitud_puentes_termicos_modo = PT_FACILITADOS;
  c.Perimetro_forjados = 32;
  c.Perimetro_cubiertas = 34;
  c.Perimetro_huecos = 29.2f;
  c.NColorCubiertasExt = 1;
  c.NColorMurosExt = 2;
  c.UltimoMuroExt = 1;
  c.UltimaCubiertaOtra = c.UltimoSueloOtro = -1;
  c.Renovacion_Otro_Local1 = 3;
  c.Orientacion_Otro_Local1 = 5;
}

// Writes straight into the building's zone, unlike the blocks that are copied and assigned back.
// The first index of an area is its type, counted from 1, and the second, where there is one, the
// orientation. The 324 m3 over 120 m2 make a height of 2.7 m.
void LlenarZona(Recinto& z) {
  z.Suelo_habitable_m2 = 120;
  z.Volumen_total_m3 = 324;
  z.Cubierta_horiz_sol_m2(1) = 20;
  z.Cubierta_horiz_sombra_m2(1) = 5;
  z.Reh[Ranura::TechoExt1] = 1;
  z.Cubierta_incl_m2(1, NORTE) = 24;
  z.Cubierta_incl_m2(1, SUR) = 26;
  z.Muro_ext_m2(1, NORTE) = 38;
  z.Muro_ext_m2(1, OESTE) = 36;
  z.Muro_ext_m2(1, SUR) = 40;
  z.Muro_ext_m2(2, ESTE) = 18.5f;
  z.Reh[Ranura::MuroExt2] = 1;
  z.Muro_otro_local_m2(1) = 12;
  z.Muro_otro_local_ext_m2(1) = 30;
  z.Suelo_al_terreno_m2(1) = 60;
  z.Perimetro_Ext_Suelo_Terreno_m(1) = 31;
}

// Relies on a new building having a first group of windows already: none is added, and the pointer
// is used unchecked.
void LlenarVentanas(Edificio& e) {
  Huecos& v = *e.ObtenerHuecos(0);
  v.Nombre_hueco = "Salón";
  v.Ancho_m = 1.5f;
  v.Alto_m = 1.2f;
  v.Retranqueo_m = 0.1f;
  v.Indice_tipo_cristal = 1;
  v.Indice_marco = 2;
  v.U_cristal_W_m2K = 3.3f;
  v.FS_cristal_tanto_por_uno = 0.75f;
  v.Fraccion_marco_tanto_por_cien = 20;
  v.Existe_Caja_persiana = 0;
  v.U_Caja_de_persiana_W_m2K = 1.2f;
  // The file has a text here, "Se falicita U", spelt so. The correct spelling is not recognised,
  // as the test of wrong values shows.
  v.Tipo_de_U_Caja_persiana = 3;
  v.Tipo_de_Vinf_Caja_persiana = 1;
  v.Columna_norte->AnadirVentanas(2, e.ObtenerRecinto(0));
  v.Columna_sur->AnadirVentanas(4, e.ObtenerRecinto(0));
  v.Columna_sur->Altura_obstaculo_propio = 2;
  v.Columna_sur->Distancia_obstaculo_propio = 5;
  // These are the four columns that get no windows; north and south, which have some, keep their
  // separation.
  for (ColumnaHuecos* c : {v.Columna_oeste, v.Columna_sur_oeste, v.Columna_sur_este, v.Columna_este})
    c->Separacion_ventanas_vertical = 0; // the file has none
}

// What pruebas/casos/antiguo.xml says.
void LlenarCasa(Edificio& e) {
  // The values go by position: 1002 is asnm, 40.95 the latitude, "D2" the temperature zone and
  // "III" the radiation zone. The tests on the place read them back by name.
  e.AsignarLocalizacion({1002, 89980, 6, 9, 40.95f, "D2", "III", "Segovia", "Segovia"});
  ObstaculosRemotos obstaculos;
  obstaculos.Sur_Altura = 6.5f;
  obstaculos.Sur_Distancia = 20;
  e.AsignarObstaculosRemotos(obstaculos);
  // The building gives out its data as const, so a copy is changed and assigned back. Starting
  // from the building's own data keeps whatever LlenarDatos doesn't mention.
  DatosGenerales datos = e.ObtenerDatosGenerales();
  LlenarDatos(datos);
  e.AsignarDatosGenerales(datos);
  Ventilacion ventilacion;
  ventilacion.N_dormitorios_dobles = ventilacion.N_cuartos_de_banyo = 3;
  ventilacion.N_salas_estar_comedor = 1;
  ventilacion.nrenovventilacion = 0.63f;
  ventilacion.Calcular_Renov_h_segun_HS3 = "Si";
  e.AsignarVentilacion(ventilacion);
  Construccion construccion;
  LlenarConstruccion(construccion);
  e.AsignarConstruccion(construccion);
  LlenarZona(*e.ObtenerRecinto(0));
  LlenarVentanas(e);

  // Only the first pair spells out its type, and the type of the whole list is deduced from it.
  // Slots not listed keep the U value of a new building.
  for (const auto& [ranura, u] : {std::pair{Ranura::TechoExt1, 1.4f},
                                  {Ranura::TechoInc1, 1.1f},
                                  {Ranura::MuroExt1, 1.33f},
                                  {Ranura::MuroExt2, 0.6f},
                                  {Ranura::MuroOtro3, 1.8f},
                                  {Ranura::MuroExt6, 2.5f},
                                  {Ranura::SueloTerr1, 0.9f}})
    e.ObtenerComposicion(ranura)->U_W_m2K = u;
  // The one composition with a name and layers in this house. That is why removing either
  // Capas_materiales or Composiciones from the file changes just MuroExt2.
  composicion* const muro = e.ObtenerComposicion(Ranura::MuroExt2);
  muro->Nombre = "Medio pie";
  e.AnadirMaterial(new material("Ladrillo perforado", 0.12f, 0.35f, 900, 0, "", 0, 0, "", "", "", ""), muro);
  e.AnadirMaterial(new material("Yeso", 0.015f, 0.57f, 1150, 1000, "", 0, 0, "", "", "", ""), muro);

  auto* sistema = new SistemaResidencial("Caldera de la cocina", 120, 118.5f, 0, SERV_ACSCAL);
  // The words and store temperatures that the file leaves out are those of a new one.
  const Instalaciones nueva = EquipoInicial(SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_CALDERA_MIXTA);
  // Starts as an empty piece of equipment, not as a copy of the new one, so the numbers that the
  // new one brings don't slip into what is expected.
  Instalaciones caldera;
  using D = DatosInstalacion;
  // Pointers to members, so that one loop copies twenty fields. A braced list needs them all of
  // one type: a field of another type can't join and has to be assigned by itself, as those below.
  for (auto palabra :
       {&D::Texto0,        &D::Seleccion,     &D::TipoInstalacionesG, &D::TipoGenerador2, &D::TipoBC1,
        &D::TipoBC12,      &D::Distribucion,  &D::Distribucion2,      &D::Retorno,        &D::Alimentacion,
        &D::Alimentacion2, &D::Alimentacion3, &D::Alimentacion4,      &D::ConsumoEmisor,  &D::controlSBZ,
        &D::controlGEN1,   &D::controlGEN2,   &D::controlDEP,         &D::controlINT,     &D::controlRET})
    caldera.*palabra = nueva.*palabra;
  caldera.TaltaD = 60;
  caldera.TbajaD = 45;
  caldera.TipoGenerador1 = CALDERA_CONVENCIONAL;
  caldera.Emisor = EMI_RADIADORES;
  caldera.NEmisores = 8;
  caldera.NEquipos = 1;
  caldera.TimpCalor = 80;
  caldera.TimpACS = 60;
  caldera.QcalorCaldera1 = 24;
  caldera.RendCalor1 = 0.85f;
  caldera.CombCalor1 = COMB_GASOLEO;
  // The call gets nothing but the equipment, so whatever the curves depend on must be set by now.
  // It also has to come before AnadirInstalacion, which takes the equipment as it is at that
  // moment.
  AsignarCurvasDefecto(caldera);
  sistema->AnadirInstalacion(caldera);
  e.AnadirSistema(sistema);

  EstudioModificaciones estudio;
  // The same index in the three arrays belongs to one measure. The price and the amortization have
  // decimals, so a reading that dropped them would show.
  estudio.MedidaSeleccionada[17] = 1;
  estudio.precio[17] = 1500.5f;
  estudio.amortizacion[17] = 7.25f;
  // The notes go to positions 0 and 9, with those between left empty, so a shift in the reading
  // would be noticed.
  estudio.NotasVisitas[0][0] = "Humedad en el sótano";
  estudio.NotasVisitas[1][9] = "Sin más";
  estudio.NotasMejoras[1][9] = "Cambiar la caldera";
  e.AsignarEstudioModificaciones(estudio);
}

// Calculates the building and gives its total emissions with the two letters joined, emissions
// first and non-renewable primary energy second. The pair is compared with ==, so two ratings are
// the same only if the emissions match to the last bit.
std::pair<float, std::string> Calificar(Edificio& e) {
  valores_type mapa;
  calculo& c = *e.ObtenerCalculo();
  EXPECT_TRUE(c.CalcularEdificio(mapa, RUN_TODO));
  return {c.EmisionesTotales, c.LetraEmisionesTotales + c.LetraEPriNoRTotales};
}
} // namespace

// The whole way: the old file is read and compared with the house built by hand, saved, rated,
// read again from the new file, and compared, saved and rated once more.
TEST_F(Antiguos, UnaCasaCompletaVaYVuelveConSuCalificacion) {
  ASSERT_TRUE(AbrirCambiado({}));
  ASSERT_EQ(gestor.NumeroEdificios(), 1);
  EXPECT_EQ(FormatearFecha(datos.FechaCertificado), "07/03/2012");
  EXPECT_FALSE(Base().ObtenerLocalizacion().ZonaElegida);
  // Even the unchanged sample raises this message, so its opening isn't silent, while that of the
  // file saved from it is.
  ASSERT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_EQ(servicios.Mensajes[0].texto,
            "Revisar datos consumo recuperador. Se cambia definición a partir de la versión 5.09. Están en "
            "«Instalaciones», línea \"Ventilación\"");

  Edificio esperado;
  LlenarCasa(esperado);
  // Diferencias names the blocks in which two buildings differ, such as "Recinto 0". An empty list
  // means that it found none.
  EXPECT_EQ(Diferencias(Base(), esperado), std::vector<std::string>{});

  // Saved before the calculation, so the text compared further down is that of the project as it
  // was read.
  const std::string guardado = Guardar("nuevo.xml");
  const auto nota = Calificar(*gestor.Viejo);
  EXPECT_GT(nota.first, 0);
  EXPECT_EQ(nota.second.size(), 2u);
  servicios.Mensajes.clear();
  ASSERT_TRUE(Abrir("nuevo.xml"));
  // Mensajes[0] is only evaluated when the check fails, that is, when there is a first message.
  // With an empty list it is never reached.
  EXPECT_TRUE(servicios.Mensajes.empty()) << servicios.Mensajes[0].texto;
  DatosGenerales d = esperado.ObtenerDatosGenerales();
  d.VersionModelo = VERSION_FORMATO;
  esperado.AsignarDatosGenerales(d);
  EXPECT_EQ(Diferencias(Base(), esperado), std::vector<std::string>{});
  // Saving what was read from a saved file gives the same text, character by character.
  EXPECT_EQ(Guardar("otro.xml"), guardado);
  EXPECT_EQ(Calificar(*gestor.Viejo), nota);
}

TEST_F(Antiguos, ElCompaneroEsLaVarianteSiguiente) {
  // The floor area is the one change, which tells the two variants apart and explains why the
  // comparison names only "Recinto 0".
  const std::string companero =
      Sustituir(original, "<Suelo_habitable_m2 name=\"120\"/>", "<Suelo_habitable_m2 name=\"140\"/>");
  ASSERT_FALSE(EscribirFichero(Ruta("obra_M.xml"), companero));
  // The companion is found by its name, that of the project with "_M", when obra.xml is opened. It
  // has to be on disk before this call.
  ASSERT_TRUE(AbrirCambiado({}));
  ASSERT_EQ(gestor.NumeroEdificios(), 2);
  EXPECT_EQ(gestor.EdificioActivo, gestor.Viejo);
  EXPECT_EQ(Base().ObtenerRecinto(0)->Suelo_habitable_m2, 120);
  EXPECT_EQ(gestor.Rehab_1->ObtenerRecinto(0)->Suelo_habitable_m2, 140);
  EXPECT_EQ(Diferencias(Base(), *gestor.Rehab_1), std::vector<std::string>{"Recinto 0"});

  // Each addition brings the pair, base and companion: 2 + 2 + 2 = 6 buildings, the last of them,
  // Rehab_5, with 140 m2. One more pair would make 8, so it is refused whole and told.
  ASSERT_TRUE(AbrirCambiado({}, Apertura::Anadir));
  ASSERT_TRUE(AbrirCambiado({}, Apertura::Anadir));
  EXPECT_EQ(gestor.NumeroEdificios(), 6);
  EXPECT_EQ(gestor.Rehab_5->ObtenerRecinto(0)->Suelo_habitable_m2, 140);
  EXPECT_FALSE(AbrirCambiado({}, Apertura::Anadir));
  // at() throws on an empty list, where [] would be undefined.
  EXPECT_EQ(servicios.Mensajes.at(0).texto, "El nº total de edificios sería mayor de 6");

  // A broken one is named, and its project opens.
  ASSERT_FALSE(EscribirFichero(Ruta("obra_M.xml"), companero.substr(0, 5000)));
  EXPECT_TRUE(AbrirCambiado({}));
  ASSERT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_NE(servicios.Mensajes[0].texto.find("obra_M.xml"), std::string::npos);
  EXPECT_EQ(gestor.NumeroEdificios(), 1);
}

// Takes out one section at a time and checks both sides: the listed blocks change, and no other
// does. A section may feed several blocks, as Cubiertas does, and two sections may feed the same
// one, as MedidasMejora and Mejoras.
TEST_F(Antiguos, SinUnaSeccionSeAbreElResto) {
  struct Caso {
    const char* seccion;
    std::vector<std::string> diferencias;
  };
  ASSERT_TRUE(AbrirCambiado({}));
  // A copy, because the openings that follow replace the building in gestor.Viejo.
  const Edificio entero(*gestor.Viejo);
  // The first element has to name Caso: the list takes its type from it, and the others are plain
  // braces.
  for (const Caso& caso :
       {Caso{"Obstaculos_remotos", {"ObstaculosRemotos"}},
        {"Datos_Globales", {"Ventilacion", "Construccion", "Recinto 0"}},
        {"Puentes_Termicos", {"Construccion"}},
        {"Cubiertas", {"Construccion", "Recinto 0", "composicion TechoExt1", "composicion TechoInc1"}},
        {"Suelos", {"Construccion", "Recinto 0", "composicion SueloTerr1"}},
        {"Huecos", {"NumeroHuecos"}},
        {"Capas_materiales", {"composicion MuroExt2"}},
        {"Composiciones", {"composicion MuroExt2"}},
        {"Instalaciones", {"DatosGenerales", "NumeroSistemas"}},
        {"MedidasMejora", {"EstudioModificaciones"}},
        {"Mejoras", {"EstudioModificaciones"}}}) {
    EXPECT_FALSE(EscribirFichero(Ruta("parte.xml"), Sin(original, caso.seccion)));
    ASSERT_TRUE(Abrir("parte.xml")) << caso.seccion;
    EXPECT_EQ(Diferencias(Base(), entero), caso.diferencias) << caso.seccion;
  }

  // Without its use a building is a dwelling, with the usual schedules.
  ASSERT_FALSE(EscribirFichero(Ruta("parte.xml"), Sin(original, "Datos_Uso")));
  ASSERT_TRUE(Abrir("parte.xml"));
  EXPECT_EQ(Generales().Tiposimulacion, SIM_CERTIFICACION);
  EXPECT_EQ(Generales().Perfil(PERFIL_CTCh, LABORABLE)[1], 17);
  EXPECT_NE(Generales().CalendarioDias[365], 0);

  // Without its place it isn't opened.
  ASSERT_FALSE(EscribirFichero(Ruta("parte.xml"), Sin(original, "Datos_Geograficos")));
  servicios.Mensajes.clear();
  // The project open now is the one without Datos_Uso from just above. Its text before and after
  // shows that a refused file leaves it untouched.
  const std::string antes = Guardar("antes.xml");
  EXPECT_FALSE(Abrir("parte.xml"));
  ASSERT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_NE(servicios.Mensajes[0].texto.find("asnm debe ser un número entero"), std::string::npos);
  EXPECT_EQ(Guardar("despues.xml"), antes);
}

// Wrong values don't stop the opening. Each is replaced and all are told together: an unreadable
// or excessive number becomes 0, an index of 20 becomes 7, and a word not known, even by its
// capitals alone, becomes the choice named in the message.
TEST_F(Antiguos, LoIncorrectoSeDiceEnUnMensaje) {
  const std::pair<std::string, std::string> sinAviso{"SinFreecooling", "No"};
  ASSERT_TRUE(AbrirCambiado({sinAviso,
                             {"<Espesor_forjado name=\"0,25\"/>", "<Espesor_forjado name=\"2,5e12\"/>"},
                             {"<Clase_de_higrometria name=\"3\"/>", "<Clase_de_higrometria name=\"4,00\"/>"},
                             {"\"1,33\"", "\"uno\""},
                             {"\"renovh=5\"", "\"RENOVH=5\""},
                             {"\"Se falicita U\"", "\"Se facilita U\""},
                             {"<Indice_marco name=\"2\"/>", "<Indice_marco name=\"20\"/>"},
                             {"<TimpACS name=\"60\"/>", "<TimpACS name=\"600\"/>"}}));
  ASSERT_EQ(servicios.Mensajes.size(), 1u);
  // Only the end is compared, as other text may come before the list. Its order isn't that of the
  // replacements above: Indice_marco comes before Tipo_de_U_Caja_persiana.
  EXPECT_TRUE(servicios.Mensajes[0].texto.ends_with(
      "Hay valores en el fichero que el programa no admite. Revíselos:\n"
      "Espesor_forjado: \"2,5e12\", se toma 0\n"
      "U_Muro_ext_W_m2K: \"uno\", se toma 0\n"
      "Renovacion_Otro_Local: \"RENOVH=5\", se toma renovh=0.\n"
      "Indice_marco: \"20\", se toma 7\n"
      "Tipo_de_U_Caja_persiana: \"Se facilita U\", se toma 1-2 cm aislamiento"));
  EXPECT_EQ(Base().ObtenerSistema(0)->ObtenerInstalacion(0)->TimpACS, 600); // whatever it is
  // The class "4,00" is read as 1, and the message doesn't list it.
  EXPECT_EQ(Base().ObtenerConstruccion().Clase_de_higrometria, 1);
}

TEST_F(Antiguos, LasVersionesDistintas) {
  const std::pair<std::string, std::string> v42{"v5.04", "v4.2"};
  ASSERT_TRUE(AbrirCambiado({v42,
                             {"<N_dormitorios_dobles name=\"3\"/>",
                              "<N_dormitorios_dobles name=\"9\"/><N_dormitorios_simples name=\"4\"/>"}}));
  EXPECT_EQ(Base().ObtenerVentilacion().N_dormitorios_dobles, 4);
  EXPECT_EQ(Base().ObtenerVentilacion().N_cuartos_de_banyo, 4);
  // With v5.04 the same file gives REC_SENSIBLE and 16 here. The version alone makes the
  // difference.
  EXPECT_EQ(Generales().Recuperador, REC_NO);
  EXPECT_EQ(Generales().TminImp, 14);
  EXPECT_EQ(Generales().Incli_FV, 40);
  EXPECT_EQ(Generales().ConsumoAgua_litros_dia, 112); // as stored, though five people need 140
  EXPECT_EQ(Base().NumeroSistemas(), 1);              // whatever the version

  // An office whose lighting is given by its efficiency.
  ASSERT_TRUE(
      AbrirCambiado({{"<Tipologia_edificio name=\"0\"/>", "<Tipologia_edificio name=\"4\"/>"},
                     {"<Varios ", "<Iluminacion VEII=\"2,5\" EPotIluMax=\"10\" VEIIMax=\"3\"/><Varios "},
                     {"<Version name=\"DASNOPLUS v5.04\"/>", ""}}));
  EXPECT_EQ(Generales().VersionModelo, "");
  // The file has no lux. It follows from the two figures given: 10 / 2.5 x 100 = 400.
  EXPECT_EQ(Generales().Lux, 400);
  EXPECT_EQ(Generales().VEIIMax, 3);
  EXPECT_EQ(Base().NumeroSistemas(), 1);
}

// A town that isn't known keeps its name and the altitude of the file, and takes the latitude of
// its provincial capital.
TEST_F(Antiguos, ElLugarDaLoQueElFicheroCalla) {
  ASSERT_TRUE(AbrirCambiado({{"<Ciudad name=\"Segovia\"/>", "<Ciudad name=\"Villaficticia\"/>"}}));
  EXPECT_EQ(Base().ObtenerLocalizacion().latitud, 40.95f); // that of the capital
  EXPECT_EQ(Base().ObtenerLocalizacion().Ciudad, "Villaficticia");
  EXPECT_EQ(Base().ObtenerLocalizacion().asnm, 1002);

  // By hand the zone stays, else it is that of the place, and told.
  const std::pair<std::string, std::string> zona{"\"D2\"", "\"B4\""};
  // The same zone in both openings, and the flag decides: with "SI" B4 stays, with "NO" it returns
  // to D2.
  ASSERT_TRUE(AbrirCambiado(
      {zona, {"<Cambio_zona_temperatura name=\"NO\"/>", "<Cambio_zona_temperatura name=\"SI\"/>"}}));
  EXPECT_EQ(Base().ObtenerLocalizacion().zona_temperatura, "B4");
  EXPECT_EQ(Base().ObtenerLocalizacion().zona_radiante, "III");
  EXPECT_TRUE(Base().ObtenerLocalizacion().ZonaElegida);
  ASSERT_TRUE(AbrirCambiado({zona}));
  EXPECT_EQ(Base().ObtenerLocalizacion().zona_temperatura, "D2");
  EXPECT_NE(servicios.Mensajes.back().texto.find("D2 en lugar de \"B4\""), std::string::npos);
}

// The day of the project that was open before is no date of this one.
TEST_F(Antiguos, SinFechaLlevaLaDeHoy) {
  for (const char* fecha : {"", "May 31, 2014"}) {
    // A date that is neither the sample's nor today's, so a leftover from the earlier project
    // couldn't pass for either.
    datos.FechaCertificado = *LeerFecha("01/02/2003");
    const std::string texto = original;
    // 13 is the length of <Fecha name=" and leads to the first character of the date. What lies
    // between it and the next quote is replaced, once by nothing and once by a date in another
    // format.
    const std::size_t desde = texto.find("<Fecha name=\"") + 13;
    ASSERT_FALSE(EscribirFichero(Ruta("obra.xml"),
                                 texto.substr(0, desde) + fecha + texto.substr(texto.find('"', desde))));
    servicios.Mensajes.clear();
    ASSERT_TRUE(Abrir("obra.xml"));
    EXPECT_EQ(datos.FechaCertificado, Hoy());
    ASSERT_EQ(servicios.Mensajes.size(), 1u);
    EXPECT_NE(servicios.Mensajes[0].texto.find("la de hoy"), std::string::npos);
  }
}

// A shop that doesn't say how it is used is used as its code says, not as a dwelling.
TEST_F(Antiguos, UnTerciarioSinUsoTieneElDeSuCodigo) {
  const std::string sinUso = Sin(original, "Datos_Uso");
  ASSERT_FALSE(
      EscribirFichero(Ruta("obra.xml"), Sustituir(sinUso, "<Tipologia_edificio name=\"0\"/>",
                                                  "<Tipologia_edificio name=\"7\"/>"))); // 12 hours, medium
  ASSERT_TRUE(Abrir("obra.xml"));
  EXPECT_EQ(Generales().Tipo, TIPO_TERCIARIO);
  // Hour 3 is empty and hour 18 full, which sets this profile apart from the dwelling's.
  EXPECT_EQ(Generales().Perfil(PERFIL_C1, 1)[3], 0);
  EXPECT_EQ(Generales().Perfil(PERFIL_C1, 1)[18], 100);
  EXPECT_EQ(Generales().Equipos, 4.5f);
}
