// What the certificate says of a building, against its results and against sums made by hand.
#include "certificado/rellenar.h"
#include "calculo/resultados/resumen.h"
#include "certificado/comunes.h"
#include "certificado/valores.h"
#include "comun/muestra.h"
#include "plataforma/numero.h"
#include <map>
#include <set>

namespace {
using S = ServicioEnergia;
using Modelo = DASNO_TO_MODELOCERTIFICADO;

// Makes a list searchable by name. A repeated name fails the test, and the map keeps the first
// value. The tests look names up with [], which gives an empty text for a name that isn't there,
// so a missing variable shows up as a wrong value and not as an error.
std::map<std::string, std::string> Valores(const std::vector<VBLE>& lista) {
  std::map<std::string, std::string> valores;
  for (const VBLE& v : lista) EXPECT_TRUE(valores.emplace(v.Nombre, v.Valor).second) << v.Nombre << " twice";
  return valores;
}
// Both calls write to the same model, and the sections add variables of their own, such as
// TOTALPOTCAL, so the list is read only after the second one.
std::map<std::string, std::string> Certificado(Muestra& m, Modelo& modelo) {
  RellenarVariablesCertificado(modelo, m.edificio(), "EXISTENTES", m.proyecto);
  RellenarSeccionesCertificado(modelo, m.edificio(), Documento::Certificado);
  return Valores(modelo.ListaVariables);
}
std::map<std::string, std::string> Certificado(Muestra& m) {
  Modelo modelo;
  return Certificado(m, modelo);
}
// Fills only the sections, which is enough for the lists of the report and for the variables that
// come with them, such as the use of pumps and fans.
Modelo Informe(Muestra& m) {
  Modelo modelo;
  RellenarSeccionesCertificado(modelo, m.edificio(), Documento::Informe);
  return modelo;
}

TEST(General, CifrasSignificativasSinCerosAlFinal) {
  // Five significant figures unless told otherwise: 1234.567 keeps one decimal and 0.0451234 keeps
  // six, as leading zeros don't count. Whole digits aren't cut, so 123456 stays complete.
  const std::pair<double, const char*> casos[] = {
      {0, "0"},           {12.5, "12,5"}, {10, "10"}, {1234.567, "1234,6"}, {0.0451234, "0,045123"},
      {123456, "123456"}, {-0.5, "-0,5"}};
  for (const auto& [valor, texto] : casos) EXPECT_EQ(General(valor), texto);
  EXPECT_EQ(General(1.0 / 3, 4), "0,3333");
}

class Certificados : public testing::TestWithParam<const char*> {};
INSTANTIATE_TEST_SUITE_P(Muestras, Certificados, testing::ValuesIn(MUESTRAS));

// Compares the certificate with the summary of the same results, made once for emissions and once
// for primary energy. Both join letter and figure with a space, so one comparison covers the two.
TEST_P(Certificados, DicenLoQueDicenLosResultados) {
  Muestra m(GetParam());
  const calculo& c = m.Calcular();
  auto v = Certificado(m);
  const ResumenResultados co2 = ResumirResultados(m.edificio(), false),
                          energia = ResumirResultados(m.edificio(), true);
  EXPECT_EQ(co2.total.texto, c.LetraEmisionesTotales + " " + v["EMI_GL_CO2"]);
  EXPECT_EQ(energia.total.texto, c.LetraEPriNoRTotales + " " + v["PRIM_GL"]);
  EXPECT_EQ(co2.calefaccion.texto, v["W_EMI_CAL_CO2"] + " " + v["EMI_CAL_CO2"]);
  EXPECT_EQ(co2.acs.texto, v["W__EMI_ACS_CO2"] + " " + v["EMI_ACS_CO2"]);
  EXPECT_EQ(energia.calefaccion.texto, v["W_PRIM_CAL"] + " " + v["PRIM_CAL"]);
  EXPECT_EQ(energia.acs.texto, v["W__PRIM_ACS"] + " " + v["PRIM_ACS"]);
  if (energia.refrigeracion.visible) {
    EXPECT_EQ(energia.refrigeracion.texto, v["W_PRIM_REF"] + " " + v["PRIM_REF"]);
  } else {
    // Without cooling to show, the fields still print dashes. The four are compared as one joined
    // text.
    EXPECT_EQ(v["W_PRIM_REF"] + v["PRIM_REF"] + v["DEM_GL_REF"] + v["MIM_B_M4"], "( - )( - )( - ) ");
  }
  // Each class of a printed scale ends where that on the page does.
  const auto cifras = [](const std::string& texto) {
    // Takes the numbers out of a text in their order, with the comma as part of a number: "12,5 -
    // 20" gives 12.5 and 20.
    std::vector<float> todas;
    for (std::size_t i = 0; (i = texto.find_first_of("0123456789", i)) != texto.npos;) {
      const std::size_t fin = std::min(texto.find_first_not_of("0123456789,", i), texto.size());
      todas.push_back(LeerReal(texto.substr(i, fin - i)));
      i = fin;
    }
    return todas;
  };
  for (const auto& [escala, pagina] : {std::pair("_P1", &co2.total), {"_P2", &energia.total}})
    for (int i = 0; i < 7; ++i) {
      // Class A has only an upper end and goes by LIM_A, the other six by MIN_B to MIN_G. The
      // suffix _P1 belongs to emissions and _P2 to energy.
      const std::string nombre = (i ? "MIN_" : "LIM_") + std::string(1, char('A' + i)) + escala;
      const std::vector<float> impresas = cifras(v[nombre]), suyas = cifras(pagina->limites[i]);
      // Must stop the test if the counts differ, because the loop below uses one index for both
      // lists.
      ASSERT_EQ(impresas.size(), suyas.size()) << nombre << v[nombre];
      for (std::size_t k = 0; k < suyas.size(); ++k) EXPECT_NEAR(impresas[k], suyas[k], 0.051) << nombre;
    }
  EXPECT_EQ(v["IMG_PRIM_GL.bmp"], ImagenPrograma("flecha" + c.LetraEPriNoRTotales));
  EXPECT_EQ(v["CEPNREN"], v["PRIM_GL"]);
  const float emisiones = c.EmisionesTotales * m.zona().Suelo_habitable_m2;
  // Results are per square metre and these two variables are totals, hence the product with the
  // floor area. Two figures rounded to two decimals can be off by 0.01 together; the relative part
  // leaves room for large buildings.
  EXPECT_NEAR(LeerReal(v["CO2ELEC"]) + LeerReal(v["CO2COMB"]), emisiones, 0.011 + 1e-4f * emisiones);
  // Biomass, heat pump and solar variables have to add up to the total for hot water. Four figures
  // with 0.005 of rounding each make 0.02, just under the tolerance.
  EXPECT_NEAR(LeerReal(v["BIODEMACS"]) + LeerReal(v["BCDEMACS"]) + LeerReal(v["SOLARDEMACS"]),
              LeerReal(v["TOTDEMACS"]), 0.021);
  EXPECT_GE(LeerReal(v["CEPTOT"]), LeerReal(v["CEPNREN"]));
}

TEST_P(Certificados, NadaQuedaVacioNiSinSentido) {
  Muestra m(GetParam());
  m.Calcular();
  for (const auto& [nombre, valor] : Certificado(m)) {
    EXPECT_EQ(valor.find("nan"), valor.npos) << nombre;
    EXPECT_EQ(valor.find("INF"), valor.npos) << nombre;
    // These may be blank: notes and dates of visits that weren't made, for instance. A variable
    // outside this list has to say something, even if only a dash.
    const bool libre = nombre.starts_with("PRUEBA") || nombre.starts_with("FECHAVISITA") ||
                       nombre.ends_with("FRASE") || nombre == "SISTEMASSECUNDARIOS" ||
                       nombre == "VENTYBOMB" || nombre == "ESTIMADA";
    EXPECT_TRUE(libre || !valor.empty()) << nombre;
  }
}

// Generators, default equipment, pumps and fans are all that a service takes.
TEST_P(Certificados, LosConsumosSumanLaEnergiaFinal) {
  Muestra m(GetParam());
  const calculo& c = m.Calcular();
  const Modelo informe = Informe(m);
  auto v = Valores(informe.ListaVariables);
  // The codes are those in the rows of ListaConsumos. Pumps and fans have no row there: their use
  // comes from variables and is added apart.
  const struct {
    const char *codigo, *bombas, *ventiladores;
    S servicio;
  } servicios[] = {{"CAL", "CONSUMOBOMBACAL", "CONSUMOVENTCAL", S::Calefaccion},
                   {"REF", "CONSUMOBOMBAREF", "CONSUMOVENTREF", S::Refrigeracion},
                   {"ACS", "CONSUMOBOMBAACS", "", S::ACS},
                   {"VEN", "", "", S::Ventilacion}};
  for (const auto& s : servicios) {
    const DatosGenerales& d = m.edificio().ObtenerDatosGenerales();
    // A dwelling without mechanical ventilation has no row for it, so there is nothing to add up.
    if (s.servicio == S::Ventilacion && !d.EsTerciario() && d.TipoVentilacion2 != VENT_MECANICA)
      continue; // not in the list
    float suma = LeerReal(v[s.bombas]) + LeerReal(v[s.ventiladores]);
    for (const CONSUMO& fila : informe.ListaConsumos)
      if (fila.Servicio == s.codigo) suma += LeerReal(fila.Valor);
    const float final = c.EnergiaFinal[s.servicio][0] * m.zona().Suelo_habitable_m2;
    // The allowance is 3 plus one thousandth: for a final use of 10000 the sum may differ by 13.
    EXPECT_NEAR(suma, final, 3 + final * 1e-3f) << s.codigo;
  }
}

// A visit that nobody made, or that was taken back, leaves neither date nor note.
TEST(Certificado, SoloCuentaLasVisitasHechas) {
  Muestra m("piso-en-bloque");
  EstudioModificaciones estudio = m.edificio().ObtenerEstudioModificaciones();
  estudio.NotasVisitas = {};
  // The first visit has a date and the second has none, so of these two notes only the first one
  // counts.
  estudio.NotasVisitas[0][1] = "Caldera";
  estudio.NotasVisitas[1][0] = "Retirada";
  m.edificio().AsignarEstudioModificaciones(estudio);
  m.Datos([](DatosGenerales& d) { d.FechaVisita1 = "02/03/2026"; });
  m.Calcular();
  auto v = Certificado(m);
  // The heading comes from the date, PRUEBA0 is empty because that note was left blank, and
  // PRUEBA1 holds the note with its line break.
  EXPECT_EQ(v["FECHAVISITA1"] + v["PRUEBA0"] + v["PRUEBA1"], "Visita1. Fecha: 02/03/2026Caldera<BR>");
  EXPECT_EQ(v["FECHAVISITA2"] + v["PRUEBA10"], "");

  // With date and notes both gone, the heading has to go as well. Nothing is calculated again,
  // since visits are read straight from the building.
  estudio.NotasVisitas = {};
  m.edificio().AsignarEstudioModificaciones(estudio);
  m.Datos([](DatosGenerales& d) { d.FechaVisita1.clear(); });
  EXPECT_EQ(Certificado(m)["FECHAVISITA1"], "");
}

TEST(Certificado, MarcaLoQueSeCertifica) {
  const std::pair<const char*, const char*> casos[] = {{"casa-nueva", "UNIFAMILIAR.bmp"},
                                                       {"bloque-existente", "BLOQUECOMPLETO.bmp"},
                                                       {"piso-en-bloque", "BLOQUEVIVIENDA.bmp"},
                                                       {"oficina", "COMPLETO.BMP"}};
  for (const auto& [muestra, marcada] : casos) {
    Muestra m(muestra);
    m.Calcular();
    auto v = Certificado(m);
    // MARCADO.BMP holds the image of a ticked box. Comparing the two answers catches both a
    // missing tick and one too many. The name is compared as a string, because two char pointers
    // would compare addresses.
    for (const char* casilla :
         {"UNIFAMILIAR.bmp", "BLOQUECOMPLETO.bmp", "BLOQUEVIVIENDA.bmp", "COMPLETO.BMP", "LOCAL.BMP"})
      EXPECT_EQ(v[casilla] == v["MARCADO.BMP"], casilla == std::string(marcada)) << muestra << casilla;
    EXPECT_EQ(v["USO_CALIF"], muestra == std::string("oficina") ? "Terciario" : "Residencial");
    // The 8760 are the hours of a year, 24 times 365.
    EXPECT_EQ(v["TIEMPOOCUPACION"] == "8760",
              muestra != std::string("oficina")); // dwellings are always in use
  }
}

// The one limit that the certificate tells is that of a new building's energy. The kind of work is ticked
// whatever it asks for.
TEST(Certificado, LimitesDeLaObra) {
  // A limit is expected only where the full certification meets new work. The first case also
  // keeps an answer about refurbishment, which ticks nothing because the work is new. A
  // refurbishment ticks the general box and its numbered one.
  const struct {
    const char *muestra, *modo, *trabajo, *obra, *limites, *casillas;
  } casos[] = {
      {"casa-nueva", SIM_CERTIFICACION, TRABAJO_NUEVO, HE_MAS, "Límite 38,00: Sí cumple (Edificio nuevo)",
       "NUEVO "},
      {"casa-nueva", SIM_CERTIFICACION_SOLO, TRABAJO_NUEVO, "", "", "NUEVO "},
      {"piso-en-bloque", SIM_CERTIFICACION, TRABAJO_NUEVO, "", "Límite 43,00: No cumple (Edificio nuevo)",
       "NUEVO "},
      {"piso-en-bloque", SIM_CERTIFICACION, TRABAJO_EXISTENTE, HE_AMPLIACION, "", "EXISTENTE AMPLIACION "},
      {"piso-en-bloque", SIM_CERTIFICACION, TRABAJO_EXISTENTE, HE_MAS_CLIMA, "",
       "EXISTENTE REFORMA REFORMA2 "},
      {"piso-en-bloque", SIM_CERTIFICACION, TRABAJO_EXISTENTE, HE_MENOS_ACS, "",
       "EXISTENTE REFORMA REFORMA7 "},
      {"piso-en-bloque", SIM_CERTIFICACION_SOLO, TRABAJO_EXISTENTE, HE_MAS_CLIMA, "",
       "EXISTENTE REFORMA REFORMA2 "},
      {"oficina", SIM_CERTIFICACION, TRABAJO_NUEVO, "", "Límite 109,94: Sí cumple (Edificio nuevo)",
       "NUEVO "}};
  for (const auto& c : casos) {
    Muestra m(c.muestra);
    m.Datos([&](DatosGenerales& d) {
      d.Tiposimulacion = c.modo, d.Modo_trabajo = c.trabajo, d.TipoCalculoHE = c.obra;
    });
    m.Calcular();
    auto v = Certificado(m);
    // Values that start with "Límite" are joined whatever their name, so a second limit in some
    // other variable would fail the comparison.
    std::string limites, marcadas;
    for (const auto& [nombre, valor] : v)
      if (valor.starts_with("Límite")) limites += valor;
    EXPECT_EQ(limites, c.limites) << c.muestra << c.obra;
    // Ticks are gathered in the order of this list, each followed by a space, and the expected
    // texts in the cases have to follow the same order.
    for (std::string casilla :
         {"NUEVO", "EXISTENTE", "AMPLIACION", "CAMBIOUSO", "REFORMA", "REFORMA1", "REFORMA2", "REFORMA3",
          "REFORMA4", "REFORMA5", "REFORMA6", "REFORMA7", "REFORMA8"})
      if (v[casilla + ".BMP"] == v["MARCADO.BMP"]) marcadas += casilla + " ";
    EXPECT_EQ(marcadas, c.casillas);
  }
}

// Who only certifies isn't asked for the kind of work: a former answer chooses no reference.
TEST(Certificado, LaReferenciaDeLaObraQueSeVe) {
  // Each call builds its own sample, so one answer can't reach the next.
  const auto indice = [](const char* modo, const char* obra) {
    Muestra m("bloque-existente");
    m.Datos([&](DatosGenerales& d) { d.Tiposimulacion = modo, d.TipoCalculoHE = obra; });
    m.Calcular();
    return Certificado(m)["I_PRIM_CAL"];
  };
  const std::string existente = indice(SIM_CERTIFICACION_SOLO, HE_MAS);
  EXPECT_EQ(indice(SIM_CERTIFICACION_SOLO, HE_AMPLIACION), existente);
  // The same answer does change the index when the mode asks for it. Without this check, an index
  // that ignored the kind of work altogether would pass too.
  EXPECT_NE(indice(SIM_CERTIFICACION, HE_AMPLIACION), existente);
}

// What a rooftop takes more than it gives is no share below 0, nor taken off the others.
TEST(Certificado, NadieDaMenosQueNada) {
  Muestra m("bloque-existente");
  m.Calcular();
  // The building's own results are altered after the calculation, and the certificate reads them
  // as they stand. Calculating again would undo the change.
  calculo& c = *m.edificio().ObtenerCalculo();
  c.ConsumoMedioAmbiente[S::Calefaccion][1] = -500;
  c.ConsumoMedioAmbiente[S::ACS][1] = 2000;
  auto v = Certificado(m);
  // Two values of "0,00" one after the other: the negative heating figure becomes zero both in its
  // share and in the renewable total.
  EXPECT_EQ(v["BCCAL"] + v["TOTCALREN"], "0,000,00");
  EXPECT_GT(LeerReal(v["BCACS"]), 0);
}

TEST(Certificado, LoQueAlguienEscribioNoEsHTML) {
  Muestra m("piso-en-bloque");
  m.Datos([](DatosGenerales& d) { d.Edificio_Titulo = "Peña & <Hijos>"; });
  m.edificio().ObtenerComposicion(Ranura::MuroExt1)->Nombre = "Muro <b>";
  // A BMP goes in and a PNG in Base64 comes out, after the comma that ends the header of the data.
  // Decoding it shows that width and colour survive the change of format.
  m.proyecto.BytesImagen = Bitmap(3, 2, 0xffff0000).CodificarBMP();
  m.Calcular();
  Modelo modelo;
  auto v = Certificado(m, modelo);
  // The ampersand is escaped once only; escaping it after the angle brackets would spoil their own
  // entities.
  EXPECT_EQ(v["NOMBRE"], "Peña &amp; &lt;Hijos&gt;");
  std::set<std::string> nombres;
  for (const auto& c : modelo.ListaCerramientos) nombres.insert(c.Nombre);
  EXPECT_TRUE(nombres.contains("Muro &lt;b&gt;"));
  const std::string foto = v["IMG_EDIFICIO.bmp"];
  const auto imagen = Bitmap::DecodificarPNG(DecodificarBase64(foto.substr(foto.find(',') + 1)));
  ASSERT_TRUE(imagen);
  EXPECT_EQ(imagen->Ancho(), 3);
  EXPECT_EQ(imagen->Punto(0, 0), 0xffff0000);
}

TEST(Certificado, UnEdificioSinSistemasNiHuecos) {
  Muestra m("bloque-existente");
  while (m.edificio().NumeroSistemas()) m.edificio().EliminarSistema(0);
  while (m.edificio().NumeroHuecos()) m.edificio().EliminarHuecos(0);
  // Calculated after the removals, so that the results belong to a building with neither systems
  // nor openings.
  m.Calcular();
  Modelo modelo;
  auto v = Certificado(m, modelo);
  EXPECT_TRUE(modelo.ListaHuecos.empty());
  EXPECT_TRUE(modelo.ListaMejoras.empty());
  for (const auto* lista :
       {&modelo.ListaEquiposCalefaccion, &modelo.ListaEquiposRefrigeracion, &modelo.ListaEquiposACS}) {
    // A service without a system still has one row, that of the default equipment. The size is
    // asserted first because front() on an empty list is undefined.
    ASSERT_EQ(lista->size(), 1u);
    EXPECT_EQ(lista->front().Nombre, "Sistema sustitución");
  }
  EXPECT_EQ(v["TOTALPOTCAL"], "-");
  EXPECT_EQ(v["UMAXVE"], "---");
}

TEST(Cerramientos, AreasYOrigenDeLaTransmitancia) {
  Muestra m("piso-en-bloque");
  Recinto& z = m.zona();
  // Assigning through the base class clears the areas and leaves the rest of the space as it was.
  // Only the three areas set below can then give a row.
  static_cast<AreasRecinto&>(z) = {};
  z.Muro_ext_m2(1, 1) = 8;
  z.Muro_ext_m2(1, 3) = 20;
  z.Cubierta_incl_m2(2, 0) = 10;
  for (int ranura : {Ranura::MuroExt1, Ranura::TechoInc2}) m.edificio().VaciarComposicion(ranura);
  composicion& muro = *m.edificio().ObtenerComposicion(Ranura::MuroExt1);
  // An undefined name together with this U is read as a default wall of existing buildings. The
  // same U under another name is taken for a composition, as tried further down.
  muro.Nombre = SIN_DEFINIR;
  muro.U_W_m2K = 2.65f;
  Modelo certificado;
  RellenarSeccionesCertificado(certificado, m.edificio(), Documento::Certificado);
  ASSERT_EQ(certificado.ListaCerramientos.size(), 2u);
  const MC_CERRAMIENTO &techo = certificado.ListaCerramientos[0], &fachada = certificado.ListaCerramientos[1];
  EXPECT_EQ(techo.Superficie + " " + techo.ModoObtencion, "10 Definido por el usuario");
  // The certificate adds up the orientations of a wall: 8 and 20 give 28. The report below keeps
  // them apart, one row each.
  EXPECT_EQ(fachada.Superficie + " " + fachada.Transmitancia, "28 2,65");
  EXPECT_EQ(fachada.ModoObtencion, "Defecto existentes. Hoja simple pesada");
  muro.Nombre = "Muro del proyecto"; // known by its U alone
  // Emptying the model ends the life of the rows that techo and fachada refer to, so neither may
  // be used from here on. The wall is read from the new list instead.
  RellenarSeccionesCertificado(certificado = {}, m.edificio(), Documento::Certificado);
  EXPECT_EQ(certificado.ListaCerramientos[1].ModoObtencion, "En función de su composición");
  muro.Nombre = SIN_DEFINIR;

  const Modelo informe = Informe(m);
  std::string filas; // orientation and area
  // In the rows of the report the field Superficie carries the orientation and Transmitancia the
  // area.
  for (const auto& c : informe.ListaCerramientos) filas += c.Superficie + " " + c.Transmitancia + "; ";
  EXPECT_EQ(filas, "30ºN 10; O 8; S 20; ");
}

TEST(Equipos, CadaGeneradorConSusCifras) {
  Muestra m("piso-en-bloque");
  m.Datos([](DatosGenerales& d) { d.Equipos_Defecto = "NO"; });
  Instalaciones& e = m.equipo();
  e.Seleccion = GEN_HIBRIDO;
  e.NEquipos = 2;
  // Power counts both units: 2 times 8 kW for the heat pump and 2 times 12 for the boiler, 16 and
  // 24, which make the total of 40.
  e.QcalorBC1 = 8, e.WeCalor1 = 2;
  e.QcalorCaldera2 = 12, e.RendCalor2 = 0.9f;
  e.TipoGenerador2 = CALDERA_BIOMASA, e.CombCalorBio2 = COMB_BIO_PELLET;
  // The seasonal figure is heat covered over energy used: 3500 / 1000 is 3.5, printed as 350 in
  // the certificate and as 3,5 in the report.
  e.ConsumoCalorAcumulado = 1000, e.CalorCubiertoAcumulado = 3500;
  // With no use there is nothing to divide by, so the boiler shows a dash although its nominal
  // efficiency is known.
  e.ConsumoCalorAcumulado2 = 0;
  e.ConsumoACSAcumulado = 300, e.ACSCubiertoAcumulado = 900, e.ConsumoACSAcumulado2 = 40;
  e.AmbienteCalorAcumulado = 2500, e.AmbienteACSAcumulado = 600;
  Modelo certificado;
  RellenarSeccionesCertificado(certificado, m.edificio(), Documento::Certificado);
  const auto fila = [](const EQUIPO& x) {
    return x.Tipo + "|" + x.PotenciaNominal + "|" + x.RendimientoEstacional + "|" + x.TipoEnergia;
  };
  ASSERT_EQ(certificado.ListaEquiposCalefaccion.size(), 2u);
  EXPECT_EQ(fila(certificado.ListaEquiposCalefaccion[0]), "(2x) BC aire-agua|16|350|Electricidad");
  EXPECT_EQ(fila(certificado.ListaEquiposCalefaccion[1]), "(2x) Caldera|24|-|Biomasa_Pellet");
  EXPECT_EQ(Valores(certificado.ListaVariables)["TOTALPOTCAL"], "40");

  const Modelo informe = Informe(m);
  EXPECT_EQ(informe.ListaEquiposCalefaccion[0].RendimientoEstacional, "4"); // nominal: 8 kW from 2
  EXPECT_EQ(informe.ListaEquiposCalefaccion[0].TipoEnergia, "3,5");
  std::map<std::string, std::string> servicios;
  for (const CONSUMO& c : informe.ListaConsumos)
    servicios[c.Servicio] += c.TipoEnergia + " " + c.Valor + "; ";
  // The boiler keeps its row even with a use of 0. The heat taken from the surroundings has a row
  // of its own.
  EXPECT_EQ(servicios["CAL"], "ELECTRICIDAD 1000; MEDIOAMBIENTE 2500; BIOMASA 0; ");
  EXPECT_EQ(servicios["ACS"], "ELECTRICIDAD 300; MEDIOAMBIENTE 600; BIOMASA 40; ");
}

// What is stored but not used: collectors without a feed from them, a heat recovery unit without its fans, a
// known efficiency of what didn't run.
TEST(Equipos, LoQueNadieUsaNoFigura) {
  Muestra m("piso-en-bloque");
  m.Datos([](DatosGenerales& d) {
    d.N_colec_term = 2;
    d.TipoVentilacion2 = VENT_MECANICA, d.Recuperador = REC_SENSIBLE, d.Eficiencia_recuperador = 75;
  });
  SistemaResidencial& s = *m.edificio().ObtenerSistema(0);
  Instalaciones& e = m.equipo();
  const auto energias = [&] {
    std::string todas;
    for (const CONSUMO& c : Informe(m).ListaConsumos) todas += c.Nombre + " " + c.TipoEnergia + "; ";
    return todas;
  };
  // The collectors stay the same through both checks and only the feed changes, so the feed alone
  // decides whether solar heat is listed.
  e.Alimentacion = ALI_RED;
  EXPECT_EQ(energias().find("Inst.solar termica"), std::string::npos);
  e.Alimentacion = ALI_DIR_INTERACUMULADOR;
  EXPECT_NE(energias().find("Inst.solar termica"), std::string::npos);
  EXPECT_EQ(Certificado(m)["RECCALOR"], "Recuperador sensbile sin by-pass, rendimiento 75,00");
  // The recovery unit is still stored, but hybrid ventilation makes no use of it and the text has
  // to deny it.
  m.Datos([](DatosGenerales& d) { d.TipoVentilacion2 = VENT_HIBRIDA; });
  EXPECT_EQ(Certificado(m)["RECCALOR"], "No existe recuperador");

  s.Tipo_sistema = SERV_CALREF;
  e.Seleccion = GEN_EST_AGUA, e.CombEst = COMB_ELECTRICIDAD, e.RendCalorEst = 3.5f, e.RendFrioEst = 2.5f;
  // Clears the accumulated sums alone; the generator chosen above and its efficiencies remain.
  static_cast<SumasInstalacion&>(e) = {};
  const auto estacionales = [&] { // their cell
    const Modelo informe = Informe(m);
    return informe.ListaEquiposCalefaccion[0].TipoEnergia + " " +
           informe.ListaEquiposRefrigeracion[0].TipoEnergia;
  };
  EXPECT_EQ(estacionales(), "- -");
  e.ConsumoCalorAcumulado = e.ConsumoFrioAcumulado = 100;
  // Cooling covers 240 with 100, which gives 2,4 and not the stored 2.5, so the cell comes from
  // the sums and not from the known efficiency.
  e.CalorCubiertoAcumulado = 350, e.FrioCubiertoAcumulado = 240;
  EXPECT_EQ(estacionales(), "3,5 2,4");
}

TEST(Certificado, BombasYVentiladoresDeCadaServicio) {
  Muestra m("casa-nueva");
  m.Calcular();
  calculo& c = *m.edificio().ObtenerCalculo();
  float kWh = 0;
  // The tables are emptied and get 1 to 5 in the order of this list. As no two are equal, a figure
  // printed under the wrong service would show.
  for (TablaMensual* t :
       {&c.ConsumoElectricoBombas[S::ACS], &c.ConsumoElectricoBombas[S::Calefaccion],
        &c.ConsumoElectricoBombas[S::Refrigeracion], &c.ConsumoElectricoVentiladores[S::Calefaccion],
        &c.ConsumoElectricoVentiladores[S::Refrigeracion]}) {
    *t = {};
    (*t)[1] = ++kWh;
  }
  auto v = Valores(Informe(m).ListaVariables);
  EXPECT_EQ(v["CONSUMOBOMBAACS"] + v["CONSUMOBOMBACAL"] + v["CONSUMOBOMBAREF"], "1,002,003,00");
  EXPECT_EQ(v["CONSUMOVENTCAL"] + v["CONSUMOVENTREF"], "4,005,00");
}

TEST(Certificado, PerfilDeCadaUso) {
  const std::pair<int, const char*> casos[] = {{2, "residencial-24h-baja"},
                                               {5, "noresidencial-8h-alta"},
                                               {6, "noresidencial-12h-baja"},
                                               {14, "noresidencial-24h-alta"},
                                               {15, "perfildeusuario"}};
  // Compares the texts, not the pointers.
  for (const auto& [uso, perfil] : casos) EXPECT_STREQ(UsoDe(uso).perfil, perfil) << uso;
}

// Each service has its part of the sun, and the certificate shows their sum; the report lists three of them.
TEST(Certificado, ProduccionFotovoltaica) {
  for (const char* nombre : {"casa-nueva", "oficina"}) {
    SCOPED_TRACE(nombre);
    Muestra m(nombre);
    m.Datos([](DatosGenerales& d) { d.PotPico_FV = 3, d.Super_FV = 15, d.Incli_FV = 30; });
    m.Calcular();
    Modelo modelo;
    auto v = Certificado(m, modelo);
    const calculo& c = *m.edificio().ObtenerCalculo();
    // The list of productions covers hot water, heating and cooling. What goes to ventilation, and
    // to lighting in a tertiary building, has to be added from the results to reach the printed
    // total.
    double suma = Meses(c.FV[S::Ventilacion]);
    if (m.edificio().ObtenerDatosGenerales().EsTerciario()) suma += Meses(c.FV[S::Iluminacion]);
    std::string servicios;
    for (const PRODUCCION& p : modelo.ListaProducciones)
      suma += LeerReal(p.Valor), servicios += p.Servicio + " ";
    // Makes sure that there is production at all; two zeros would agree as well.
    EXPECT_GT(suma, 1000);
    EXPECT_NEAR(suma, LeerReal(v["TOTALFOTOVOLT"]), 2.5);
    EXPECT_EQ(servicios, "ACS CAL REF ");
  }
}

TEST(Mejoras, UnaPaginaPorMedidaCalculada) {
  Muestra m("piso-en-bloque");
  m.Calcular();
  EstudioModificaciones estudio = m.edificio().ObtenerEstudioModificaciones();
  estudio.MedidaSeleccionada = {};
  // Two measures are chosen, but only number 5 is given a letter and figures below, so a single
  // page is expected.
  estudio.MedidaSeleccionada[3] = estudio.MedidaSeleccionada[5] = 1;
  estudio.LetraEmisionesTotales[1] = "E";
  estudio.LetraEmisionesTotales[5] = "D";
  // Index 1 holds the building as it is, against which a measure is compared: 80 less 60 saves 20,
  // and 20 of 80 is 25 %.
  estudio.DemandaCalefaccion[1] = 80, estudio.DemandaCalefaccion[5] = 60;
  estudio.DemandaRefrigeracion[5] = 12;
  estudio.LetraDemandaCalefaccion[5] = "C";
  // This measure makes emissions worse: 50 less 60 is -10, or -20 % of 50, and the sign has to be
  // kept in both.
  estudio.EmisionesTotales[1] = 50, estudio.EmisionesTotales[5] = 60;
  estudio.precio[5] = 184500, estudio.amortizacion[5] = 7.456f;
  estudio.NotasMejoras[1][0] = "Por fuera", estudio.NotasMejoras[1][1] = "en verano";
  m.edificio().AsignarEstudioModificaciones(estudio);
  Modelo modelo;
  Certificado(m, modelo);
  ASSERT_EQ(modelo.ListaMejoras.size(), 1u); // the other one has no results
  auto v = Valores(modelo.ListaMejoras[0].Variables);
  EXPECT_EQ(v["DEMC"] + " " + v["DIFDEMC"], "60,00 20,00<BR>(25,00%)");
  EXPECT_EQ(v["DIFCO2T"], "-10,00<BR>(-20,00%)");
  EXPECT_EQ(v["DEMGLCAL"] + " " + v["DEMGLREF"], "60,00 12,00");
  // Measure 5 has a letter for emissions but none for cooling demand, which prints a dash.
  EXPECT_EQ(v["CO2TW"] + v["DEMRW"], "D-");
  EXPECT_EQ(v["IMG_CAL.BMP"], ImagenFlecha("C"));
  EXPECT_EQ(v["MEJORASCOSTE"], "184.500 euros. Se estima un periodo de amortización de 7,46 años");
  EXPECT_EQ(v["MEJORASDATOS"], "Por fuera<BR>en verano");
}
} // namespace
