// Certificate, report on the building code, file for the register, results and compliance: one building, one
// figure for each thing.
#include "calculo/impedimentos.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/instalaciones/solar_nueva.h"
#include "calculo/mejoras/analisis.h"
#include "calculo/resultados/resumen.h"
#include "certificado/oficial.h"
#include "certificado/oficial_secciones.h"
#include "certificado/rellenar.h"
#include "comun/muestra.h"
#include "plataforma/numero.h"
#include <map>

namespace {
// Names of the buildings made up here. They are passed as parameters beside the names of the
// samples, and the fixture tells them apart by comparing the text.
constexpr const char *DE_TODO = "de todo", *CON_AIRE = "oficina con aire central",
                     *RENUEVA = "casa con renovables";
// The order matters: Mejoras pairs the k-th entry with the k-th measure of the certificate and of
// the file, and uses the number itself as an index into the study.
const std::vector<int> MEDIDAS = {9, 176}; // insulated walls; heating from biomass

// Every opaque element with a U of its own, and every generator that a project can hold.
void PonerDeTodo(Muestra& m) {
  // Replaces the systems with one for each combination of service, typology and generator on
  // offer, shares the floor among them, and fills the areas and transmittances that were empty.
  Edificio& e = m.edificio();
  while (e.NumeroSistemas()) e.EliminarSistema(0);
  // Makes a system with a single unit and hands it to the building, which owns it after release().
  const auto sistema = [&](const char* servicio, const char* tipologia, const std::string& generador) {
    auto s = CrearSistema(e, servicio, tipologia, generador);
    Instalaciones& equipo = *s->ObtenerInstalacion(0);
    equipo.NEquipos = 1;
    if (generador == GEN_CALDERA) equipo.TipoGenerador1 = CALDERA_BIOMASA, equipo.CombCalorBio1 = "";
    e.AnadirSistema(s.release());
  };
  for (const char* servicio : {SERV_ACS, SERV_ACSCAL, SERV_CALEFACCION, SERV_REFRIGERACION, SERV_CALREF})
    for (const char* tipologia : {TIPOL_INDIVIDUAL, TIPOL_CENTRALIZADA})
      for (const std::string& g : TiposGenerador(servicio, tipologia, true)) sistema(servicio, tipologia, g);
  sistema(SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_EST_AGUA); // on offer in other times
  using S = SistemaResidencial;
  // Each area is scaled so that the systems together serve the habitable floor once. With 20
  // systems of 100 m2 in a house of 100 m2 the sum is 2000, the factor 0,05, and 5 m2 fall to
  // each. The total is needed first, hence two loops.
  for (float S::*superficie : {&S::Sup_ACS, &S::Sup_Calefaccion, &S::Sup_Refrigeracion}) {
    float suma = 0;
    for (int i = 0; i < e.NumeroSistemas(); ++i) suma += e.ObtenerSistema(i)->*superficie;
    for (int i = 0; i < e.NumeroSistemas(); ++i)
      e.ObtenerSistema(i)->*superficie *= m.zona().Suelo_habitable_m2 / suma;
  }
  // Types count from 1 and orientations from 0. Areas already present stay; the empty ones get 3
  // m2 for type 1, 4 m2 for type 2 and so on. Variable outer walls have no north side to fill.
  for (const FamiliaAreas* f : FAMILIAS_AREAS)
    for (int tipo = 1; tipo <= f->tipos; ++tipo)
      for (int o = 0; o < f->orientaciones; ++o)
        if ((f != &MURO_EXT_VAR || o != NORTE) && m.zona().Area(*f, tipo, o) == 0)
          m.zona().Area(*f, tipo, o) = 2 + tipo;
  // Constructions without layers get a U of their own: 0,3, then 0,3137, then 0,3274. The step is
  // larger than the tolerance of 0,0051 in Envolvente, so two elements exchanged would be noticed.
  for (int i = 0; i < Ranura::NUMERO; ++i)
    if (composicion& c = *e.ObtenerComposicion(i); c.Capas.empty()) c.U_W_m2K = 0.3f + 0.0137f * float(i);
  e.ObtenerComposicion(Ranura::SueloOtro1)->U_W_m2K = 1.5f;
}

// A whole building with an air-handling unit that cools freely by a probe, and photovoltaics.
void PonerAire(Muestra& m) {
  m.Datos([](DatosGenerales& d) {
    d.ManejoVentilacion = AIRE_PRIMARIO_UT;
    d.TipoCO2 = CO2_SONDA_FREE;
    d.PotPico_FV = 5, d.Super_FV = 25, d.Incli_FV = 30;
  });
  // The roof of type 1 turns from adiabatic to exposed. Its area moves over and leaves 0 behind,
  // so it isn't counted twice.
  m.zona().Cubierta_horiz_sol_m2(1) = std::exchange(m.zona().Cubierta_adiabatico_m2(1), 0.f);
  // That roof now loses heat, so its construction needs a transmittance.
  m.edificio().ObtenerComposicion(Ranura::TechoExt1)->U_W_m2K = 0.4f;
}

// Gas with three collectors, a reversible split in each of four rooms, and panels.
void PonerRenovables(Muestra& m) {
  Edificio& e = m.edificio();
  while (e.NumeroSistemas()) e.EliminarSistema(0);
  // The boiler goes first: m.equipo() and m.equipo(1) below find the two systems by this order.
  e.AnadirSistema(CrearSistema(e, SERV_ACSCAL, TIPOL_INDIVIDUAL, GEN_CALDERA).release());
  e.AnadirSistema(CrearSistema(e, SERV_CALREF, TIPOL_INDIVIDUAL, GEN_SPLIT).release());
  m.equipo(1).NEquipos = 4, m.equipo(1).WeCalor1 = 0.5f; // good ones, which take heat from outdoors
  m.equipo().Alimentacion = ALI_DIR_INTERACUMULADOR;
  m.Datos([](DatosGenerales& d) {
    // The defaults come first, or they would overwrite the three collectors; the sizing comes last
    // because it works from the values set before it.
    RellenarSolarTermicaDefecto(d, SOLAR_SERPENTIN);
    d.Tipo_Inst_ST = SOLAR_SERPENTIN, d.N_colec_term = 3;
    DimensionarSolarTermica(d);
  });
}

// Prepares one building, calculates it and writes its documents in the constructor. The methods
// then only read: `v` and the lists of `certificado`, the lists of `informe`, and the tree under
// `raiz`.
struct Documentos : testing::TestWithParam<std::string> {
  // Declared before `m`, whose initialiser uses them: members are initialised in the order of
  // their declaration.
  const bool deTodo = GetParam() == DE_TODO, conAire = GetParam() == CON_AIRE,
             renueva = GetParam() == RENUEVA;
  Muestra m{deTodo ? "casa-nueva" : conAire ? "oficina" : renueva ? "casa-nueva" : GetParam()};
  const bool estudiado = !deTodo; // the program refuses so many systems in one building
  DASNO_TO_MODELOCERTIFICADO certificado, informe;
  // The variables of the certificate by name. Asking for one that isn't there adds it as empty
  // text, so a misspelt name doesn't stop the test by itself.
  std::map<std::string, std::string> v;
  XMLNode raiz = XMLNode::Documento().AnadirHijo("DatosEnergeticosDelEdificio");

  // The order is binding: the changes to the building, the calculation, the simulation of the
  // measures, and last the documents, which take their figures from all of these.
  Documentos() {
    if (deTodo) PonerDeTodo(m);
    if (conAire) PonerAire(m);
    if (renueva) PonerRenovables(m);
    m.Calcular();
    // A copy is changed and then assigned back as a whole. Emptying the selection leaves just
    // MEDIDAS in it.
    EstudioModificaciones estudio = m.edificio().ObtenerEstudioModificaciones();
    estudio.MedidaSeleccionada = {};
    for (int medida : MEDIDAS) estudio.MedidaSeleccionada[medida] = 1;
    m.edificio().AsignarEstudioModificaciones(estudio);
    if (estudiado) {
      // EXPECT and not ASSERT, which can't be used in a constructor because it returns from the
      // function.
      EXPECT_TRUE(SimularMejoras(m.edificio(), MEDIDAS));
    }
    RellenarVariablesCertificado(certificado, m.edificio(), "NUEVOS", m.proyecto);
    RellenarSeccionesCertificado(certificado, m.edificio(), Documento::Certificado);
    // The report is filled by the same function as the certificate, with the other kind of
    // document, and gets no variables of its own.
    RellenarSeccionesCertificado(informe, m.edificio(), Documento::Informe);
    for (const VBLE& x : certificado.ListaVariables) v[x.Nombre] = x.Valor;
    EscribirCertificadoOficialXML(raiz, m.edificio(), m.proyecto);
  }
  // Goes down from the root by names. Callers test the node they get, since a building may lack
  // that part.
  XMLNode Nodo(std::initializer_list<const char*> camino) {
    XMLNode nodo = raiz;
    for (const char* paso : camino) nodo = nodo.Hijo(paso);
    return nodo;
  }
  static double Cifra(const XMLNode& nodo, const char* hijo) { return LeerReal(nodo.Hijo(hijo).Texto()); }
  void Envolvente();
  void Equipos();
  void Resultados();
  void Renovables();
  void Sumas();
  void Mejoras();
};
// The opaque elements are compared as sorted pairs of area and U, the windows by position and the
// thermal bridges by type. On the way it gathers the worst U for each limit and holds it against
// what the certificate states.
void Documentos::Envolvente() {
  using Par = std::pair<double, double>; // m2, W/m2K
  std::map<std::string, double> peor;
  // From the type in the certificate to the ending of its UMAX variable. Several types share a
  // limit, as all those under "MT" do. A type that isn't listed throws in at(), so a new one has
  // to be added here.
  const std::map<std::string, std::string> LIMITE = {
      {"Cubierta Hz Exterior", "TE"}, {"Cubierta Incl. Exterior", "TE"}, {"Cubierta a buhardilla", "MT"},
      {"Cubierta adiabática", "MO"},  {"Muro Exterior", "ME"},           {"Muro a local no acond.", "MT"},
      {"Muro a terreno", "ST"},       {"Muro adiabático", "MO"},         {"Suelo al terreno", "ST"},
      {"Suelo al exterior", "SE"},    {"Suelo a local no acond.", "MT"}, {"Suelo a vacio sanitario", "MT"},
      {"Suelo adiabático", "MO"},     {"Cubierta enterrada", ""}};
  std::vector<Par> delCertificado, delRegistro;
  for (const MC_CERRAMIENTO& c : certificado.ListaCerramientos) {
    const double u = LeerReal(c.Transmitancia);
    delCertificado.push_back({LeerReal(c.Superficie), u});
    // A new entry starts at 0, so the first element of a limit always sets the maximum.
    double& maximo = peor[LIMITE.at(c.Tipo)];
    maximo = std::max(maximo, u);
  }
  const XMLNode elementos = Nodo({"DatosEnvolventeTermica", "CerramientosOpacos"});
  for (int i = 0; i < elementos.NumeroHijos(); ++i)
    delRegistro.push_back(
        {Cifra(elementos.Hijo(i), "Superficie"), Cifra(elementos.Hijo(i), "Transmitancia")});
  // ASSERT, because the loop below uses one index for both lists.
  ASSERT_EQ(delCertificado.size(), delRegistro.size());
  // Sorted by area and then by U, the two lists line up whatever order each document follows.
  std::ranges::sort(delCertificado);
  std::ranges::sort(delRegistro);
  for (std::size_t i = 0; i < delRegistro.size(); ++i) {
    EXPECT_NEAR(delCertificado[i].first, delRegistro[i].first, 0.01);
    // Half a unit of the second decimal, 0,005, and a little more for the binary fraction.
    EXPECT_NEAR(delCertificado[i].second, delRegistro[i].second, 0.0051) << delRegistro[i].first << " m2";
  }

  const XMLNode huecos = Nodo({"DatosEnvolventeTermica", "HuecosyLucernarios"});
  // Here both lists keep the same order, so they are compared by position without sorting.
  ASSERT_EQ(int(certificado.ListaHuecos.size()), huecos.NumeroHijos());
  for (int i = 0; i < huecos.NumeroHijos(); ++i) {
    const HUECO& h = certificado.ListaHuecos[i];
    EXPECT_NEAR(LeerReal(h.Superficie), Cifra(huecos.Hijo(i), "Superficie"), 0.01);
    // Equality without tolerance: Cifra widens the number to double, and the cast brings it back
    // to the float that it was read as.
    EXPECT_EQ(LeerReal(h.Transmitancia), float(Cifra(huecos.Hijo(i), "Transmitancia")));
    EXPECT_EQ(LeerReal(h.FactorSolar), float(Cifra(huecos.Hijo(i), "FactorSolar")));
    // Doors are listed among the windows but don't count for the limit of glazing.
    if (!h.Tipo.starts_with("Puerta")) peor["VE"] = std::max(peor["VE"], double(LeerReal(h.Transmitancia)));
  }
  peor.erase("");                      // never judged
  for (const auto& [limite, u] : peor) // "---": the code asks nothing of it
    if (const std::string suyo = v["UMAX" + limite]; suyo != "---") {
      EXPECT_NEAR(LeerReal(suyo), u, 0.0051) << limite;
    }
  // This building has elements of that limit, so a "---" here would mean that the loop above had
  // skipped the check.
  EXPECT_TRUE(!deTodo || v["UMAXMT"] != "---");

  const XMLNode puentes = Nodo({"DatosEnvolventeTermica", "PuentesTermicos"});
  for (int i = 0; i < puentes.NumeroHijos(); ++i) {
    const auto suyo = std::ranges::find(informe.ListaPuentesTermicos, puentes.Hijo(i).Hijo("Tipo").Texto(),
                                        &PUENTETERMICO::Tipo);
    // Must hold before `suyo` is used: with no row of that type it points past the end.
    ASSERT_NE(suyo, informe.ListaPuentesTermicos.end());
    EXPECT_NEAR(LeerReal(suyo->Longitud), Cifra(puentes.Hijo(i), "Longitud"), 0.01);
    EXPECT_NEAR(LeerReal(suyo->TransmitanciaLineal), Cifra(puentes.Hijo(i), "Transmitancia"), 0.0051);
  }
}

// A row of the certificate may stand for several equal units, while the file has a node for each.
// So `fila` counts rows and `i` counts nodes, and `i` advances by the units of the row.
void Documentos::Equipos() {
  const struct {
    const char* grupo;
    const std::vector<EQUIPO>&certificado, &informe;
  } servicios[] = {
      {"GeneradoresDeCalefaccion", certificado.ListaEquiposCalefaccion, informe.ListaEquiposCalefaccion},
      {"GeneradoresDeRefrigeracion", certificado.ListaEquiposRefrigeracion,
       informe.ListaEquiposRefrigeracion},
      {"InstalacionesACS", certificado.ListaEquiposACS, informe.ListaEquiposACS}};
  const std::string provincia = m.edificio().ObtenerLocalizacion().Provincia;
  for (const auto& s : servicios) {
    const XMLNode grupo = Nodo({"InstalacionesTermicas", s.grupo});
    int i = 0;
    for (std::size_t fila = 0; fila < s.certificado.size(); ++fila) {
      const EQUIPO& c = s.certificado[fila];
      // This row has no node in the file, so `i` stays where it is. It does have its place in the
      // report, and `fila` goes on counting it.
      if (c.Nombre == "Sistema sustitución") continue;
      const XMLNode x = grupo.Hijo(i);
      SCOPED_TRACE(std::string(s.grupo) + " " + c.Nombre + " " + c.Tipo);
      ASSERT_TRUE(x);
      // The number of units follows the first character of Tipo, and stoi stops at the first
      // character that isn't a digit. A row of 4 moves `i` on by 4, and its first node stands for
      // them all.
      const int unidades = std::stoi(c.Tipo.substr(1));
      i += unidades;
      // The row gives the power of all its units and the node that of one. Rounding is multiplied
      // with it, so 4 units are allowed 0,0204. A "-" counts as 0.
      EXPECT_NEAR(c.PotenciaNominal == "-" ? 0 : LeerReal(c.PotenciaNominal),
                  unidades * Cifra(x, "PotenciaNominal"), 0.0051 * unidades);
      EXPECT_EQ(NombreVectorEnergetico(c.TipoEnergia, provincia), x.Hijo("VectorEnergetico").Texto());
      // The column called RendimientoEstacional in the report holds what the file calls
      // RendimientoNominal.
      EXPECT_NEAR(LeerReal(s.informe[fila].RendimientoEstacional), Cifra(x, "RendimientoNominal"), 0.0051);
      // One figure of what heats rooms and water, and of both generators of a hybrid: in registers, and on
      // paper for its water.
      const bool comun = x.Hijo("Nombre").Texto().find('+') != std::string::npos ||
                         (c.Nombre == SERV_ACSCAL && &s == &servicios[0]);
      // What is known by one figure and didn't run has it in registers alone.
      const bool parado =
          c.RendimientoEstacional == "-" && c.Tipo.find("Rend. estacional") != std::string::npos;
      if (!parado && (!comun || c.Tipo.find(GEN_EST_AGUA) != std::string::npos)) {
        // The certificate has a percentage and the file a fraction: 92,5 becomes 0,925. Both are
        // rounded, hence the wider margin.
        EXPECT_NEAR(c.RendimientoEstacional == "-" ? 0 : 0.01 * LeerReal(c.RendimientoEstacional),
                    Cifra(x, "RendimientoEstacional"), 0.0056);
      }
    }
    // All nodes must have been used up; one left over would be a generator that the certificate
    // doesn't name.
    EXPECT_EQ(i, grupo ? grupo.NumeroHijos() : 0) << s.grupo;
  }
  const XMLNode aire =
      Nodo({"InstalacionesTermicas", "SistemasSecundariosCalefaccionRefrigeracion", "Sistema"});
  EXPECT_EQ(bool(aire), v["NOMBRESECUNDARIO"] != "-");
  // The office with central air must have this node, or the checks below would be skipped
  // unnoticed.
  EXPECT_TRUE(aire || !conAire);
  if (!aire) return;
  EXPECT_EQ(v["TIPOSECUNDARIO"], aire.Hijo("Tipo").Texto());
  EXPECT_EQ(v["ENFGRATUITO"], aire.Hijo("EnfriamientoGratuito").Texto());
  EXPECT_TRUE(v["ENFGRATUITO"] == "Si" || !conAire);
  EXPECT_EQ(v["CONTROLSEC"], aire.Hijo("TipoControl").Texto());
  EXPECT_EQ(v["RECEENE"], aire.Hijo("RecuperacionEnergia").Texto());
}

void Documentos::Resultados() {
  const bool terciario = m.edificio().ObtenerDatosGenerales().EsTerciario();
  // The flag chooses the quantity: false for emissions, true for primary energy. Both summaries
  // stay in named variables because the table below keeps pointers into them.
  const ResumenResultados co2 = ResumirResultados(m.edificio(), false),
                          energia = ResumirResultados(m.edificio(), true);
  const XMLNode emisiones = Nodo({"EmisionesCO2"}),
                primaria = Nodo({"Consumo", "EnergiaPrimariaNoRenovable"}),
                demanda = Nodo({"Demanda", "EdificioObjeto"}), letras = Nodo({"Calificacion"});
  // Where `pagina` is null, the figure of the certificate is compared with the file alone.
  const struct {
    const char *nombre, *servicio; // in the certificate and in the file
    const XMLNode& grupo;
    const EscalaLetra* pagina; // of the results
    const char* letras;
  } cifras[] = {{"EMI_CAL_CO2", "Calefaccion", emisiones, &co2.calefaccion, "EmisionesCO2"},
                {"EMI_REF_CO2", "Refrigeracion", emisiones, &co2.refrigeracion, "EmisionesCO2"},
                {"EMI_ACS_CO2", "ACS", emisiones, &co2.acs, "EmisionesCO2"},
                {"PRIM_CAL", "Calefaccion", primaria, &energia.calefaccion, "EnergiaPrimariaNoRenovable"},
                {"PRIM_REF", "Refrigeracion", primaria, &energia.refrigeracion, "EnergiaPrimariaNoRenovable"},
                {"PRIM_ACS", "ACS", primaria, &energia.acs, "EnergiaPrimariaNoRenovable"},
                {"DEM_GL_CAL", "Calefaccion", demanda, &co2.demandaCalefaccion, "Demanda"},
                {"DEM_GL_REF", "Refrigeracion", demanda, nullptr, "Demanda"},
                {"EMI_GL_CO2", "Global", emisiones, &co2.total, "EmisionesCO2"},
                {"PRIM_GL", "Global", primaria, &energia.total, "EnergiaPrimariaNoRenovable"},
                {"CEPNREN", "Global", primaria, nullptr, "EnergiaPrimariaNoRenovable"}};
  for (const auto& x : cifras) {
    // The certificate's mark for a figure that it doesn't give.
    if (v[x.nombre] == "( - )") continue;
    EXPECT_NEAR(LeerReal(v[x.nombre]), Cifra(x.grupo, x.servicio), 0.0051) << x.nombre;
    if (!x.pagina || !x.pagina->visible) continue;
    const std::string letra = letras.Hijo(x.letras).Hijo(x.servicio).Texto();
    // The letter is missing exactly when something prevents the rating. The check after it then
    // holds by itself, because any text starts with an empty one.
    EXPECT_EQ(letra.empty(), !ImpedimentoCalificacion(m.edificio()).empty());
    EXPECT_TRUE(x.pagina->texto.starts_with(letra)) << x.nombre;
    // The figure is what follows the last space, as "12,3" in "B 12,3"; without a space the whole
    // text is read. The margin is ten times wider, since the page shows one decimal less.
    EXPECT_NEAR(LeerReal(x.pagina->texto.substr(x.pagina->texto.rfind(' ') + 1)), LeerReal(v[x.nombre]),
                0.051)
        << x.nombre;
  }
  const XMLNode general = Nodo({"DatosGeneralesyGeometria"});
  EXPECT_NEAR(LeerReal(v["CFI"]), Cifra(general, "DensidadFuentesInternas"), 0.0051);
  EXPECT_NEAR(LeerReal(v["SUP"]), Cifra(general, "SuperficieHabitable"), 0.0051);
  EXPECT_EQ(v["PERFILUSO"], Nodo({"CondicionesFuncionamientoyOcupacion", "Espacio", "PerfilDeUso"}).Texto());
  // The limits compared here are those of dwellings.
  if (!terciario) {
    EXPECT_NEAR(LeerReal(v["DCALLIM"]), Cifra(Nodo({"Demanda", "Exigencias"}), "LimiteCalefaccionVivienda"),
                0.0051);
    EXPECT_NEAR(m.edificio().ObtenerCalculo()->LimiteRefrigeracion,
                Cifra(Nodo({"Demanda", "Exigencias"}), "LimiteRefrigeracionVivienda"), 0.0051);
    EXPECT_NEAR(LeerReal(v["CEPLIM"]), Cifra(Nodo({"Consumo", "Exigencias"}), "LimiteViviendaGlobalEPNR"),
                0.0051);
  }
}

void Documentos::Renovables() {
  // Reads a percentage and checks its range in passing. Those of DEMACS may go above 100: they
  // refer to what the water needs, and a source can give more than that.
  const auto share = [&](const std::string& nombre) {
    const double valor = LeerReal(v[nombre]);
    EXPECT_TRUE(valor <= 100.01 || nombre.ends_with("DEMACS")) << nombre << " " << valor;
    // A heat pump that hardly gives takes more than that, and the difference from no outdoor air.
    EXPECT_GE(valor, nombre.starts_with("BC") || nombre.starts_with("TOT") ? -5 : 0) << nombre;
    return valor;
  };
  // In each column biomass, heat pumps and sun add up to the total. Four rounded figures can be
  // off by 4 x 0,005 = 0,02.
  for (const auto& [columna, total] :
       {std::pair("CAL", "TOTCALREN"), {"REF", "TOTREFREN"}, {"ACS", "TOTACSREN"}, {"DEMACS", "TOTDEMACS"}})
    EXPECT_NEAR(share(std::string("BIO") + columna) + share(std::string("BC") + columna) +
                    share(std::string("SOLAR") + columna),
                share(total), 0.02);
  // The same heat, of all that the service takes and of what the water needs.
  const calculo& c = *m.edificio().ObtenerCalculo();
  // One amount of heat told in two ways. If the service takes 2000 and the water needs 1600, 800
  // are 40 % of the first and 50 % of the second: 40 x 2000 = 50 x 1600. The percentages aren't
  // divided by 100, so the margin is 0,02 points of `final`.
  for (const std::string fuente : {"BIO", "BC", "SOLAR"}) {
    const double final = c.EnergiaFinal[ServicioEnergia::ACS][0];
    EXPECT_NEAR(share(fuente + "ACS") * final, share(fuente + "DEMACS") * c.DemandaACSAnual, 0.02 * final)
        << fuente;
  }

  // From the names in the file to the beginnings of the certificate's variables. A source not
  // listed here throws in at().
  const std::map<std::string, std::string> FUENTES = {{"Colectores térmicos solares", "SOLAR"},
                                                      {"Caldera Biomasa", "BIO"},
                                                      {"Bomba calor. Medio ambiente", "BC"}};
  const XMLNode termica = Nodo({"EnergiasRenovables", "Termica"});
  std::map<std::string, double> suyas;
  // A building without renewables may lack this node; then nothing is read and every source counts
  // as 0.
  for (int i = 0; termica && i < termica.NumeroHijos(); ++i) {
    const XMLNode x = termica.Hijo(i);
    const std::string fuente = FUENTES.at(x.Hijo("Nombre").Texto());
    suyas[fuente + "ACS"] = Cifra(x, "ConsumoFinalACS");
    suyas[fuente + "CAL"] = x.Hijo("ConsumoFinalCalefaccion") ? Cifra(x, "ConsumoFinalCalefaccion") : 0;
    suyas[fuente + "DEMACS"] = x.Hijo("DemandaACS") ? Cifra(x, "DemandaACS") : 0;
  }
  // Goes through all sources and not just those found: one that the file leaves out must be 0 in
  // the certificate too.
  for (const char* fuente : {"SOLAR", "BIO", "BC"})
    for (const char* columna : {"ACS", "CAL", "DEMACS"})
      EXPECT_NEAR(LeerReal(v[std::string(fuente) + columna]), suyas[std::string(fuente) + columna], 0.006)
          << fuente << columna;
}

// Each row of figures adds up to its total.
void Documentos::Sumas() {
  const calculo& c = *m.edificio().ObtenerCalculo();
  const bool terciario = m.edificio().ObtenerDatosGenerales().EsTerciario();
  const double superficie = m.zona().Suelo_habitable_m2;
  // Adds variables of the certificate. Empty ones and "( - )" count as 0, so the table below can
  // give "" where a service has no pumps or fans.
  const auto suma = [&](std::initializer_list<const char*> nombres) {
    double total = 0;
    for (const char* n : nombres) total += v[n].empty() || v[n] == "( - )" ? 0 : LeerReal(v[n]);
    return total;
  };
  // Ventilation has no variable in the certificate, so its part is taken from the calculation.
  EXPECT_NEAR(suma({"EMI_CAL_CO2", "EMI_REF_CO2", "EMI_ACS_CO2", "EMI_ILU_CO2"}) +
                  c.Emisiones[ServicioEnergia::Ventilacion][0],
              suma({"EMI_GL_CO2"}), 0.03);
  EXPECT_NEAR(suma({"PRIM_CAL", "PRIM_REF", "PRIM_ACS", "PRIM_ILU"}) +
                  c.EPriNoR[ServicioEnergia::Ventilacion][0],
              suma({"PRIM_GL"}), 0.03);
  EXPECT_NEAR(suma({"CO2ELECM2", "CO2COMBM2"}), suma({"EMI_GL_CO2"}), 0.011);

  // The rows of the report are the final energy; without what comes from outdoors and from the sun it is what
  // the file sorts by carrier and the measures start from.
  const struct {
    const char *codigo, *bombas, *ventiladores, *oficial;
    ServicioEnergia servicio;
  } servicios[] = {
      {"CAL", "CONSUMOBOMBACAL", "CONSUMOVENTCAL", "Calefaccion", ServicioEnergia::Calefaccion},
      {"REF", "CONSUMOBOMBAREF", "CONSUMOVENTREF", "Refrigeracion", ServicioEnergia::Refrigeracion},
      {"ACS", "CONSUMOBOMBAACS", "", "ACS", ServicioEnergia::ACS},
      {"ILU", "", "", "Iluminacion", ServicioEnergia::Iluminacion},
      {"VEN", "", "", nullptr, ServicioEnergia::Ventilacion}};
  const XMLNode vectores = Nodo({"Consumo", "EnergiaFinalVectores"});
  double total = 0, global = 0;
  // The total of the file over all carriers, compared at the end with the sum of the services.
  for (int i = 0; i < vectores.NumeroHijos(); ++i) global += Cifra(vectores.Hijo(i), "Global");
  for (const auto& s : servicios) {
    if (s.servicio == ServicioEnergia::Iluminacion && !terciario) continue;
    // `final` is for the whole building, with the area multiplied in. `propia` is per m2, like the
    // figures of the file, and is multiplied where it meets the report.
    const double final = c.EnergiaFinal[s.servicio][0] * superficie,
                 propia = c.ConsumoConvencional[s.servicio];
    total += propia;
    // `filas` gathers what the report lists for the service, pumps and fans included. `ajena` is
    // the part of it taken from outdoors or from the sun, to be subtracted below.
    double filas = suma({s.bombas, s.ventiladores}), ajena = 0;
    for (const CONSUMO& fila : informe.ListaConsumos)
      if (fila.Servicio == s.codigo) {
        filas += LeerReal(fila.Valor);
        if (fila.TipoEnergia == "MEDIOAMBIENTE") ajena += LeerReal(fila.Valor);
      }
    for (const PRODUCCION& fila : certificado.ListaProducciones)
      if (fila.Servicio == s.codigo) ajena += LeerReal(fila.Valor);
    if (*s.bombas) { // the report lists no lighting, and of ventilation the mechanical one alone
      // The fixed part is for the rounding of the rows, the other for large buildings: 10000 allow
      // 4 + 10 = 14.
      EXPECT_NEAR(filas, final, 4 + final * 1e-3) << s.codigo;
      EXPECT_NEAR(filas - ajena, propia * superficie, 5 + final * 1e-3) << s.codigo;
    }
    // Ventilation has no column of its own in the file. It is in `total` already and so is covered
    // by the comparison with `global`.
    if (!s.oficial) continue;
    double oficial = 0;
    for (int i = 0; i < vectores.NumeroHijos(); ++i) oficial += Cifra(vectores.Hijo(i), s.oficial);
    EXPECT_NEAR(oficial, propia, 0.03) << s.codigo;
  }
  EXPECT_NEAR(global, total, 0.04);
  if (estudiado) {
    // Without the simulation the study would have no total to compare.
    EXPECT_NEAR(m.edificio().ObtenerEstudioModificaciones().ConsumoFinalTotal[1], total, 0.01);
  }
}

// For each measure, its page in the certificate and its node in the file must agree. The savings
// must lead back to the present building, and what the services leave of the total must be the
// ventilation.
void Documentos::Mejoras() {
  const EstudioModificaciones& estudio = m.edificio().ObtenerEstudioModificaciones();
  const struct {
    const char* grupo;                 // of the file
    std::array<const char*, 5> pagina; // total, heating, cooling, hot water, lighting
    std::array<const char*, 5> base;   // the building as it is, in the certificate
    // Null for final energy, where the ventilation gives an upper bound instead of an exact
    // figure.
    const ColumnaMedidas* ventilacion;
  } filas[] = {{"EnergiaFinal", {"PRITF", "PRICF", "PRIRF", "PRIACSF", "PRIILUF"}, {}, nullptr},
               {"EnergiaPrimariaNoRenovable",
                {"PRIT", "PRIC", "PRIR", "PRIACS", "PRIILU"},
                {"PRIM_GL", "PRIM_CAL", "PRIM_REF", "PRIM_ACS", "PRIM_ILU"},
                &estudio.EPriNoRVentilacion},
               {"EmisionesCO2",
                {"CO2T", "CO2C", "CO2R", "CO2ACS", "CO2ILU"},
                {"EMI_GL_CO2", "EMI_CAL_CO2", "EMI_REF_CO2", "EMI_ACS_CO2", "EMI_ILU_CO2"},
                &estudio.EmisionesVentilacion}};
  const XMLNode medidas = raiz.Hijo("MedidasDeMejora");
  // Both counts must hold before the loops use k in the two lists and in MEDIDAS.
  ASSERT_EQ(certificado.ListaMejoras.size(), MEDIDAS.size());
  ASSERT_EQ(medidas.NumeroHijos(), int(MEDIDAS.size()));
  // Lighting is the fifth column and is read for tertiary buildings alone.
  const int servicios = m.edificio().ObtenerDatosGenerales().EsTerciario() ? 5 : 4;
  for (std::size_t k = 0; k < MEDIDAS.size(); ++k) {
    std::map<std::string, std::string> p;
    for (const VBLE& x : certificado.ListaMejoras[k].Variables) p[x.Nombre] = x.Valor;
    for (const auto& f : filas) {
      SCOPED_TRACE(std::string(f.grupo) + " " + p["DENOMINACION"]);
      double suma = 0;
      for (int i = 0; i < servicios; ++i) {
        const double valor = LeerReal(p[f.pagina[i]]);
        EXPECT_NEAR(valor, Cifra(medidas.Hijo(int(k)).Hijo(f.grupo), SERVICIOS_OFICIALES[i]), 0.0051);
        // Position 0 is the total itself, so the sum begins after it.
        if (i) suma += valor;
        // What it saves is told against the figure that the certificate has.
        const std::string ahorro = p[std::string("DIF") + f.pagina[i]];
        // Final energy has no base figures, so its savings aren't checked.
        if (!f.base[i] || ahorro == "-" || v[f.base[i]] == "( - )") continue;
        // What remains plus what is saved gives the present figure: 20,5 and 4,5 make 25. The text
        // of the saving may go on with markup, so it is cut at the first "<"; without one it is
        // read whole.
        EXPECT_NEAR(valor + LeerReal(ahorro.substr(0, ahorro.find('<'))), LeerReal(v[f.base[i]]), 0.02)
            << f.base[i];
      }
      // The air of tertiary buildings and of fans has no column; the sun may give a part of it.
      const double aire = LeerReal(p[f.pagina[0]]) - suma;
      EXPECT_GT(aire, -0.03);
      EXPECT_LT(aire, (f.ventilacion ? *f.ventilacion : estudio.EnergiaFinalVentilacion)[MEDIDAS[k]] + 0.03);
      if (f.ventilacion) {
        // Emissions and primary energy take the ventilation in full, so here the remainder must
        // match it and not just stay below it.
        EXPECT_NEAR(aire, (*f.ventilacion)[MEDIDAS[k]], 0.03);
      }
    }
  }
}

// Four samples as they come and three buildings changed by the functions above. The fixture is
// built anew for each of them.
INSTANTIATE_TEST_SUITE_P(Edificios, Documentos,
                         testing::Values("casa-nueva", "bloque-existente", "piso-en-bloque", "oficina",
                                         DE_TODO, CON_AIRE, RENUEVA));
// A single test for all the comparisons, so that each building is calculated once and not once for
// every method.
TEST_P(Documentos, DicenLoMismo) {
  Envolvente();
  Equipos();
  Resultados();
  Renovables();
  Sumas();
  // The building with all systems had no measures simulated, so there is nothing to compare.
  if (estudiado) Mejoras();
}
} // namespace
