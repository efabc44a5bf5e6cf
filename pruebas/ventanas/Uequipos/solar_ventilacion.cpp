// Solar installations and ventilation: what the program proposes, and the pages that show and store them.
#include "calculo/calculo.h"
#include "calculo/instalaciones/fotovoltaica.h"
#include "calculo/instalaciones/solar_nueva.h"
#include "calculo/instalaciones/ventilacion.h"
#include "comun/ventana_equipos.h"
#include "plataforma/numero.h"
#include "Uequipos/sistemas.h"
#include <numeric>

namespace {
// Moves the window's data along two roads: Cambiar goes straight to the building, while Escribir
// goes through the controls as a user would. The tests use the first to prepare a case and the
// second for what they check.
class PaginasEquipos : public VentanaEquipos {
protected:
  // The lambda changes a copy, which is then assigned whole. No control takes part, so a page
  // should be shown after this call if it has to present the new data.
  void Cambiar(auto cambio) {
    DatosGenerales d = datos();
    cambio(d);
    edificio().AsignarDatosGenerales(d);
  }
  // The second change of focus matters: it makes the user leave the field, so the value has been
  // taken or refused when the caller looks at datos().
  void Escribir(TObject& campo, std::string_view texto) {
    EXPECT_TRUE(usuario::Enfocar(campo) && usuario::Escribir(campo, texto)) << campo.Name;
    usuario::Enfocar(TEquipos->PageControl2);
  }
  // Ventilation has the last row of the list, so counting from the end works with whatever number
  // of systems the sample has.
  void MostrarVentilacion() { usuario::Elegir(TEquipos->LVSistemas, TEquipos->LVSistemas.Count() - 1); }
};

// 732.2 W of exchanger, 50 l/h, 75 l and 0.25 m2 of coil for each m2 of collector.
TEST(Captadores, SalenDelAguaCaliente) {
  // One collector for each 110 litres a day, rounded down but not below one: 28 gives 1, 219 still
  // gives 1 and 220 gives 2. In the last case the 100 litres count for each of 11 dwellings, 1100
  // / 110 = 10. A collector has 2 m2, so ten of them give 20 x 50 = 1000 l/h and 20 x 75 = 1500 l.
  const struct {
    int tipologia;
    float litros, viviendas;
    int captadores;
    float caudal, volumen, perdidas, serpentin, intercambiador;
  } casos[] = {{0, 28, 1, 1, 100, 150, 1.66f, 0.5f, 1464}, // a studio
               {0, 219, 1, 1, 100, 150, 1.66f, 0.5f, 1464},
               {0, 220, 1, 2, 200, 300, 2.63f, 1, 2929},
               {2, 100, 11, 10, 1000, 1500, 7.69f, 5, 14644}};
  for (const auto& c : casos) {
    // Starts from default data in each case, so nothing proposed for the previous one stays
    // behind.
    DatosGenerales d;
    d.Tipologia_edificio = c.tipologia, d.ConsumoAgua_litros_dia = c.litros, d.NVBloqueF = c.viviendas;
    RellenarSolarTermicaDefecto(d, SOLAR_SERPENTIN);
    EXPECT_EQ(d.N_colec_term, c.captadores);
    EXPECT_FLOAT_EQ(d.Caudal_Col_ST, c.caudal);
    EXPECT_FLOAT_EQ(d.Volumen_Dep_ST, c.volumen);
    EXPECT_FLOAT_EQ(d.UA_Dep_ST, c.perdidas);
    EXPECT_FLOAT_EQ(d.Area_Serp_ST, c.serpentin);
    // The table has whole watts, hence the half watt of tolerance: 4 m2 x 732.2 is 2928.8, written
    // as 2929.
    EXPECT_NEAR(PotenciaIntercambiadorSolar(d), c.intercambiador, 0.5);
  }
}

TEST(Ventilacion, ConsumoDeLosVentiladores) {
  // Among these cases the by-pass figure differs from 15 just with REC_SENSIBLE_BP. Twice the flow
  // isn't quite twice the power in a dwelling: 180 gives 115.25 and 360 gives 229, not 230.5.
  const struct {
    int tipologia;
    const char *aire, *recuperador;
    float caudal, recuperando, bypass;
  } casos[] = {{0, "", REC_SENSIBLE, 180, 115.25f, 15},
               {0, "", REC_SENSIBLE_BP, 180, 115.25f, 57.6f},
               {0, "", REC_NO, 180, 57.6f, 15},
               {0, "", REC_SENSIBLE, 360, 229, 15},
               {5, AIRE_UTA, REC_SENSIBLE_BP, 3600, 2300, 2000},
               {5, AIRE_UTA, REC_NO, 3600, 2000, 15},
               {5, AIRE_PRIMARIO_INDEP, REC_ENTALPICO, 7200, 3600, 15},
               {5, AIRE_TOMAUT, REC_NO, 7200, 100, 15}};
  for (const auto& c : casos) {
    Edificio e;
    e.AnadirRecinto(new Recinto);
    // The volume equals the flow wanted and is renewed once, so the building asks for exactly that
    // figure. Ventilacion and CaudalUTA get the same one below, and the flow is then the same
    // wherever it is taken from.
    e.ObtenerRecinto(0)->Volumen_total_m3 = c.caudal;
    ::Ventilacion v;
    v.nrenovventilacion = 1;
    e.AsignarVentilacion(v);
    DatosGenerales d;
    d.Tipologia_edificio = c.tipologia, d.ManejoVentilacion = c.aire, d.Recuperador = c.recuperador;
    d.Eficiencia_recuperador = 75, d.Ventilacion = d.CaudalUTA = c.caudal, d.WRecuperador = 100;
    e.AsignarDatosGenerales(d);
    const PotenciaVentiladores p = ConsumoVentiladores(e);
    EXPECT_NEAR(p.recuperando, c.recuperando, 0.5) << c.recuperador << c.caudal;
    EXPECT_NEAR(p.bypass, c.bypass, 0.5) << c.recuperador << c.caudal;
  }
}

TEST_F(PaginasEquipos, LosPanelesDanElSolDelLugar) {
  Abrir("casa-nueva.xml");
  TEquipos->PageControl2.ActivePage(&TEquipos->TabSheet2);
  // Area goes with peak power at 0.17 kWp for each m2: 1.6 / 0.17 = 9.41 here, and 3 / 0.17 =
  // 17.65 below.
  EXPECT_EQ(TEquipos->EditSupFV.Text(), "9,41"); // of 1,6 kWp, whatever the file says
  // With no power the yearly figure must be a plain 0, and typing 3 afterwards must bring the area
  // back.
  Escribir(TEquipos->EPotPico, "0");
  EXPECT_EQ(TEquipos->EditFVANUAL.Text(), "0");
  Escribir(TEquipos->EPotPico, "3");
  EXPECT_EQ(TEquipos->EditSupFV.Text(), "17,65");
  Escribir(TEquipos->EditIncliFV, "30");
  const RendimientoFV sur = ProduccionFVAnual(edificio());
  // Element 0 is the whole year and 1 to 12 are the months, so the sum starts at the second
  // element. One kWh is left for rounding.
  EXPECT_NEAR(std::accumulate(sur.energia.begin() + 1, sur.energia.end(), 0.0), sur.energia[0], 1);
  EXPECT_GT(sur.energia[0], 3 * 1200); // kWh a year from a kWp turned to the sun in Spain
  EXPECT_LT(sur.energia[0], 3 * 1800);
  // The months count from 1: this is July against December.
  EXPECT_GT(sur.energia[7], sur.energia[12]);
  Escribir(TEquipos->EditAzFV, "180");
  // Turned right round, the same panels must lose more than a fifth of the year.
  EXPECT_LT(ProduccionFVAnual(edificio()).energia[0], sur.energia[0] * 0.8);
  for (TEdit* campo : {&TEquipos->EditAzFV, &TEquipos->EditIncliFV, &TEquipos->EditPSuciedadFV}) {
    // 1e39 is beyond the largest float, about 3.4e38, so it is refused and the field goes back to
    // the 270 typed before it.
    for (const char* texto : {"270", "1e39"}) Escribir(*campo, texto); // any number that a file gives back
    EXPECT_EQ(campo->Text(), "270");
  }
}

TEST_F(PaginasEquipos, ElPrimerAparatoConSolTraeSusCaptadores) {
  Abrir("casa-nueva.xml");
  // The solar page isn't offered for the house as it comes. It appears below, once an appliance is
  // fed by the sun.
  EXPECT_FALSE(TEquipos->TabSheet3.TabVisible());
  EliminarTodos();
  Crear("ACS", "", GEN_CALENTADOR);
  EXPECT_TRUE(usuario::Elegir(TEquipos->RGAlimentacion, ALI_DIR_INTERACUMULADOR));
  ASSERT_TRUE(TEquipos->TabSheet3.TabVisible());
  const int captadores = datos().N_colec_term;
  // The cast rounds down as the proposal does. It holds while the house uses 110 litres or more:
  // below that the division gives 0, but one collector is proposed.
  EXPECT_EQ(captadores, int(datos().ConsumoAgua_litros_dia / 110));
  EXPECT_EQ(datos().Tipo_Inst_ST, SOLAR_SERPENTIN);

  // Set before the solar page is shown, so that the page opens with its details hidden.
  Cambiar([](DatosGenerales& d) { d.Modo_Vision = VISION_SIMPLIFICADO; });
  TEquipos->PageControl2.ActivePage(&TEquipos->TabSheet3);
  EXPECT_FALSE(TEquipos->GroupBox10.Visible());
  Escribir(TEquipos->EditNcolectores, "4");
  // 4 collectors x 2 m2 x 75 l = 600 l, worked out again from the number typed.
  EXPECT_EQ(datos().Volumen_Dep_ST, 600); // 8 m2
  EXPECT_EQ(datos().PerdP_Col_ST, 4);
  // The eye opens the details. They are those of the installation chosen, so the coil's area is
  // seen and the recirculation flow is not, and the volume can still not be typed.
  EXPECT_TRUE(usuario::Pulsar(TEquipos->SBOjoAbierto2));
  EXPECT_TRUE(TEquipos->EditAreaSerpentin.Visible());
  EXPECT_FALSE(TEquipos->EditCaudalRecirST.Visible());
  EXPECT_TRUE(TEquipos->EditVolumenDS.ReadOnly());
}

// Its store always takes sun. Then somebody says how many collectors there are, or that there are none.
TEST_F(PaginasEquipos, ElInteracumuladorTraeSusCaptadores) {
  Abrir("casa-nueva.xml");
  Cambiar([](DatosGenerales& d) { d.Modo_Vision = VISION_SIMPLIFICADO; });
  EliminarTodos();
  Crear("ACS", "", GEN_INTERACUMULADOR);
  // No supply has been chosen here: creating the equipment is enough to bring the collectors.
  EXPECT_EQ(datos().N_colec_term, int(datos().ConsumoAgua_litros_dia / 110));
  EXPECT_EQ(datos().Tipo_Inst_ST, SOLAR_INTERCAMBIADOR_ACS);
  // The supply is on one page and the collectors on another. It goes back to the solar page at the
  // end, so that Escribir finds its field in sight.
  const auto elegir = [&](const char* agua) {
    TEquipos->PageControl2.ActivePage(&TEquipos->TabSheet1);
    EXPECT_TRUE(usuario::Elegir(TEquipos->RGAlimentacion2, agua));
    TEquipos->PageControl2.ActivePage(&TEquipos->TabSheet3);
  };
  // Until somebody types them they have the pump of their kind: a coil needs less of it.
  EXPECT_EQ(datos().PerdP_Col_ST, 4);
  elegir(ALI_REC_INTERACUMULADOR_S);
  EXPECT_EQ(datos().PerdP_Col_ST, 3);
  // From here the number is the user's. It must survive a change of supply, which before this
  // still changed the proposed pump.
  Escribir(TEquipos->EditNcolectores, "3");
  EXPECT_EQ(datos().Volumen_Dep_ST, 450); // 6 m2
  elegir(ALI_REC_INTERCAMBIADOR_S);
  EXPECT_EQ(datos().N_colec_term, 3);
  // Zero is an answer like another. If it were taken for data not yet filled in, the next choice
  // would propose collectors again.
  Escribir(TEquipos->EditNcolectores, "0");
  elegir(ALI_REC_INTERACUMULADOR_S);
  EXPECT_EQ(datos().N_colec_term, 0);
}

// They came with the first system's choice, and stay when it is taken back.
TEST_F(PaginasEquipos, LosCaptadoresQuedanParaElOtroSistema) {
  Abrir("bloque-existente.xml");
  EliminarTodos();
  // Two systems take sun, so the first can give it up while the other still needs the collectors.
  for (int i = 0; i < 2; ++i) {
    Crear("ACS", TIPOL_INDIVIDUAL, GEN_TERMO);
    EXPECT_TRUE(usuario::Elegir(TEquipos->RGAlimentacion4, ALI_DIR_INTERACUMULADOR));
  }
  const DatosGenerales puesta = datos();
  EXPECT_GT(puesta.N_colec_term, 0);
  for (int i = 0; i < 2; ++i) {
    // Each system takes two rows after the first one, so the two are at 1 and 3.
    usuario::Elegir(TEquipos->LVSistemas, 1 + 2 * i);
    EXPECT_TRUE(usuario::Elegir(TEquipos->RGAlimentacion4, ALI_RED));
    // Compares the whole data after both changes, the second of which leaves no system with sun.
    EXPECT_TRUE(datos() == puesta);
  }
}

// What one variant's collectors are doesn't reach the other, seen or not.
TEST_F(PaginasEquipos, CadaVarianteTieneSusCaptadores) {
  Abrir("casa-nueva.xml");
  usuario::Elegir(TEquipos->LVSistemas, NodoEquipo(1));
  EXPECT_TRUE(usuario::Elegir(TEquipos->RGAlimentacionMixto, ALI_DIR_INTERCAMBIADOR));
  // The duplicate becomes the active building, so the changes that follow go to it and the base
  // keeps its own.
  Form1->DuplicarEdificio();
  // With water from the mains this variant has no solar page, yet it keeps 7 collectors. Data
  // behind a hidden page is what could be overwritten unnoticed.
  Equipo().Alimentacion = ALI_RED;
  Cambiar([](DatosGenerales& d) { d.N_colec_term = 7, d.Volumen_Dep_ST = 900; });
  const DatosGenerales mejora = datos();
  Abrir();
  usuario::Elegir(TEquipos->RGEdificio, 0);
  const DatosGenerales base = datos();
  EXPECT_NE(base.N_colec_term, 7);
  usuario::Elegir(TEquipos->RGEdificio, 1); // before the tab was seen
  // Confirming stores what the controls hold. If they still had the base's collectors, this is
  // where they would reach the variant.
  TEquipos->ConfirmarEdicionPendiente();
  EXPECT_TRUE(datos() == mejora);
  EXPECT_FALSE(TEquipos->TabSheet3.TabVisible());
  usuario::Elegir(TEquipos->RGEdificio, 0);
  ASSERT_TRUE(TEquipos->TabSheet3.TabVisible());
  TEquipos->PageControl2.ActivePage(&TEquipos->TabSheet3);
  // The harder order: the solar page is active and filled with the base's data when the variant
  // without sun is chosen.
  usuario::Elegir(TEquipos->RGEdificio, 1); // while it is in sight
  EXPECT_FALSE(TEquipos->TabSheet3.TabVisible());
  TEquipos->ConfirmarEdicionPendiente();
  EXPECT_TRUE(datos() == mejora);
  usuario::Elegir(TEquipos->RGEdificio, 0);
  EXPECT_TRUE(datos() == base);
}

TEST_F(PaginasEquipos, CadaBombaEnSuFila) {
  Abrir("casa-nueva.xml");
  usuario::Elegir(TEquipos->LVSistemas, NodoEquipo(1)); // heat pump with a store: zones, generator, store...
  ASSERT_TRUE(TEquipos->PBombas.Visible());
  // Joins the two names to check both rows at once: BSBZ in the first, BGEN1 in the second.
  EXPECT_EQ(TEquipos->E_11.Caption() + TEquipos->E_21.Caption(), "BSBZBGEN1");
  EXPECT_FALSE(TEquipos->CB_2.Enabled());
  Escribir(TEquipos->E_21, "2000");
  // Kept to see that 1,5 is refused, as an efficiency above 1 can't be, and that the earlier value
  // stays.
  const float antes = Equipo().RendSBZ;
  Escribir(TEquipos->E_13, "1,5"); // efficiency
  EXPECT_TRUE(usuario::Elegir(TEquipos->CB_1, "Vble DT=Cte"));
  // Row 2 must write to GEN1 and row 1 to SBZ: the field follows the pump shown in the row, not
  // the row's number.
  EXPECT_EQ(Equipo().CaudalGEN1, 2000);
  EXPECT_EQ(Equipo().controlSBZ, "Vble DT=Cte");
  EXPECT_EQ(Equipo().RendSBZ, antes);
  // The temperature step follows from the flow just typed: 8 x 3600 / 4.18 / 2000 is about 3.44
  // degrees. The tolerance covers the decimals shown.
  EXPECT_NEAR(LeerReal(TEquipos->E_24.Text()), 8.0 * 3600 / 4.18 / 2000, 0.1); // 8 kW into 2000 l/h
  usuario::Elegir(TEquipos->RGModo_Vision2, "Simplificado");
  EXPECT_TRUE(TEquipos->E_21.ReadOnly());
}

TEST_F(PaginasEquipos, MirarNoCambiaNada) {
  for (const char* muestra : {"casa-nueva.xml", "piso-en-bloque.xml", "oficina.xml"}) {
    Abrir(muestra);
    // A mark in place of a result. If looking at the pages counted as a change, the results would
    // be dropped or calculated again and the 7 would be lost.
    edificio().ObtenerCalculo()->EmisionesTotales = 7;
    const DatosGenerales antes = datos();
    TEquipos->PageControl2.ActivePage(&TEquipos->TabSheet2);
    TEquipos->PageControl2.ActivePage(&TEquipos->TabSheet1);
    MostrarVentilacion();
    // Entering one field leaves the one before, so the code that stores a value on leaving runs
    // with nothing typed. Fields that can't take the focus are passed over without complaint.
    for (TObject* c : TEquipos->Controles())
      if (c->clase == Clase::Edit) usuario::Enfocar(*c);
    TEquipos->ConfirmarEdicionPendiente();
    EXPECT_TRUE(datos() == antes) << muestra;
    EXPECT_EQ(edificio().ObtenerCalculo()->EmisionesTotales, 7);
  }
}

// What was typed is kept as it was typed.
TEST_F(PaginasEquipos, LosDecimalesDeLaVentilacion) {
  Abrir("oficina.xml");
  // The float is compared for exact equality, so rounding to the decimals shown would be noticed:
  // 15,5 must not turn into 16.
  const struct {
    const char *aire, *campo, *texto;
    float DatosGenerales::*dato;
    float valor;
  } casos[] = {{AIRE_TOMAUT, "EditRendVent", "0,85", &DatosGenerales::RendVentToma, 0.85f},
               {AIRE_UTA, "ERealMasa", "0,85", &DatosGenerales::ERelaMasa, 0.85f},
               {AIRE_UTA, "EditTeminrec", "15,5", &DatosGenerales::Teminrec, 15.5f},
               {AIRE_UTA, "EditTemaxrec", "27,5", &DatosGenerales::Temaxrec, 27.5f}};
  for (const auto& c : casos) {
    // The fields of the table depend on how air is handled and on the recovery unit, so both are
    // set before the page is shown.
    Cambiar([&](DatosGenerales& d) { d.ManejoVentilacion = c.aire, d.Recuperador = REC_SENSIBLE_BP; });
    MostrarVentilacion();
    Escribir(*TEquipos->Buscar(c.campo), c.texto);
    EXPECT_EQ(datos().*c.dato, c.valor) << c.campo;
  }
}

TEST_F(PaginasEquipos, LaVentilacionDecideQueDatosHacenFalta) {
  Abrir("oficina.xml");
  Cambiar([](DatosGenerales& d) { d.ManejoVentilacion = AIRE_TOMAUT; });
  MostrarVentilacion();
  EXPECT_TRUE(TEquipos->EPerdPresionVent.Visible());
  EXPECT_FALSE(TEquipos->RGRecuperador.Visible());
  EXPECT_TRUE(usuario::Elegir(TEquipos->RGCaudalMovido, "UTAprimario (aire exterior)"));
  EXPECT_TRUE(usuario::Elegir(TEquipos->GBUTAPrimario, "Ventilación independ."));
  // Goes to the other way of moving air and back. The independent ventilation chosen above must be
  // remembered, not replaced by a first option.
  for (const char* otra : {"UTA (Sistema todo aire)", "UTAprimario (aire exterior)"})
    EXPECT_TRUE(usuario::Elegir(TEquipos->RGCaudalMovido, otra));
  EXPECT_EQ(datos().ManejoVentilacion, AIRE_PRIMARIO_INDEP);
  EXPECT_TRUE(usuario::Elegir(TEquipos->RGCaudalMovido, "UTA (Sistema todo aire)"));
  EXPECT_EQ(datos().ManejoVentilacion, AIRE_UTA);
  EXPECT_GT(datos().CaudalUTA, 0);
  EXPECT_TRUE(usuario::Elegir(TEquipos->RGRecuperador, "Sensible con by-pass (2 ventiladores)"));
  // The fans are proposed from the flow at 2300 W for 3600 m3/h when recovering and 2000 W through
  // the by-pass: 7200 m3/h would give 4600 and 4000.
  EXPECT_NEAR(datos().WRecuperador, datos().CaudalUTA * 2300 / 3600, 1);
  EXPECT_NEAR(datos().WRecuperadorr, datos().CaudalUTA * 2000 / 3600, 1);
  EXPECT_TRUE(TEquipos->GBControlByPass.Visible());
  EXPECT_FALSE(TEquipos->EEfiRecuperadorEntal.Visible());

  Escribir(TEquipos->ERealMasa, "0"); // would be 1 once saved and opened
  // Confirming puts 1 in place of the zero, both in the data and in the field, so the user sees it
  // before saving.
  TEquipos->ConfirmarEdicion();
  EXPECT_EQ(datos().ERelaMasa, 1);
  EXPECT_EQ(TEquipos->ERealMasa.Text(), "1,00");

  Escribir(TEquipos->EditWVent, "900"); // the fans that somebody knows stay with any other choice
  EXPECT_TRUE(usuario::Elegir(TEquipos->RGControlVentilacion, "Con variador de frecuencia"));
  EXPECT_EQ(datos().WRecuperador, 900);
  // The drawing is made from the choices above: the by-pass decides section 1, the frequency drive
  // section 4.
  const EsquemaVentilacion e = EsquemasVentilacion(edificio());
  EXPECT_EQ(e.conjunto, "UTA");
  EXPECT_EQ(e.secciones[1], "MezclaConByPass");
  EXPECT_EQ(e.secciones[4], "VentiladorFrecu");
}

TEST_F(PaginasEquipos, ElAireDeCadaVivienda) {
  Abrir("bloque-existente.xml");
  Cambiar([](DatosGenerales& d) { d.TipoVentilacion2 = VENT_MECANICA; });
  MostrarVentilacion();
  // The page gives litres a second for one dwelling and m3/h for the building: 10 l/s in 20
  // dwellings is 10 x 3.6 x 20 = 720. An error of 0.05 in the litres is 0.18 m3/h for each
  // dwelling, inside the 0.2 allowed.
  const float viviendas = LeerReal(TEquipos->ENEquiposVent.Text()), litros = LeerReal(TEquipos->Edit6.Text());
  EXPECT_GT(viviendas, 1);
  EXPECT_NEAR(litros * 3.6 * viviendas, LeerReal(TEquipos->EditVexterior.Text()), 0.2 * viviendas);
}
} // namespace
