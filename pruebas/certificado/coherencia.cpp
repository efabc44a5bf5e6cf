// Certificate, report on the building code, file for the register, results and compliance: one building, one
// figure for each thing.
#include "calculo/impedimentos.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/resultados/mensuales.h"
#include "calculo/resultados/resumen.h"
#include "certificado/oficial.h"
#include "certificado/oficial_secciones.h"
#include "certificado/rellenar.h"
#include "comun/muestra.h"
#include "plataforma/numero.h"
#include <map>

namespace {
constexpr const char *DE_TODO = "de todo", *CON_AIRE = "oficina con aire central";

// Every opaque element with a U of its own, and every generator that a project can hold.
void PonerDeTodo(Muestra& m) {
  Edificio& e = m.edificio();
  while (e.NumeroSistemas()) e.EliminarSistema(0);
  const auto sistema = [&](const char* servicio, const char* tipologia, const std::string& generador) {
    auto s = SistemaNuevo(e, servicio, tipologia, generador);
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
  for (float S::*superficie : {&S::Sup_ACS, &S::Sup_Calefaccion, &S::Sup_Refrigeracion}) {
    float suma = 0;
    for (int i = 0; i < e.NumeroSistemas(); ++i) suma += e.ObtenerSistema(i)->*superficie;
    for (int i = 0; i < e.NumeroSistemas(); ++i)
      e.ObtenerSistema(i)->*superficie *= m.zona().Suelo_habitable_m2 / suma;
  }
  for (const FamiliaAreas* f : FAMILIAS_AREAS)
    for (int tipo = 1; tipo <= f->tipos; ++tipo)
      for (int o = 0; o < f->orientaciones; ++o)
        if ((f != &MURO_EXT_VAR || o != NORTE) && m.zona().Area(*f, tipo, o) == 0)
          m.zona().Area(*f, tipo, o) = 2 + tipo;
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
  m.zona().Cubierta_horiz_sol_m2(1) = std::exchange(m.zona().Cubierta_adiabatico_m2(1), 0.f);
  m.edificio().ObtenerComposicion(Ranura::TechoExt1)->U_W_m2K = 0.4f;
}

struct Documentos : testing::TestWithParam<const char*> {
  const bool deTodo = GetParam() == std::string(DE_TODO), conAire = GetParam() == std::string(CON_AIRE);
  Muestra m{deTodo ? "casa-nueva" : conAire ? "oficina" : GetParam()};
  DASNO_TO_MODELOCERTIFICADO certificado, informe;
  std::map<std::string, std::string> v;
  XMLNode raiz = XMLNode::Documento().AnadirHijo("DatosEnergeticosDelEdificio");

  Documentos() {
    if (deTodo) PonerDeTodo(m);
    if (conAire) PonerAire(m);
    m.Calcular();
    RellenarVariablesCertificado(certificado, m.edificio(), "NUEVOS", m.proyecto);
    RellenarSeccionesCertificado(certificado, m.edificio(), Documento::Certificado);
    RellenarSeccionesCertificado(informe, m.edificio(), Documento::Informe);
    for (const VBLE& x : certificado.ListaVariables) v[x.Nombre] = x.Valor;
    EscribirCertificadoOficialXML(raiz, m.edificio(), m.proyecto);
  }
  XMLNode Nodo(std::initializer_list<const char*> camino) {
    XMLNode nodo = raiz;
    for (const char* paso : camino) nodo = nodo.Hijo(paso);
    return nodo;
  }
  static double Cifra(const XMLNode& nodo, const char* hijo) { return LeerDoble(nodo.Hijo(hijo).Texto()); }
  void Envolvente();
  void Equipos();
  void Resultados();
};
void Documentos::Envolvente() {
  using Par = std::pair<double, double>; // m2, W/m2K
  std::map<std::string, double> peor;
  const std::map<std::string, std::string> LIMITE = {
      {"Cubierta Hz Exterior", "TE"}, {"Cubierta Incl. Exterior", "TE"}, {"Cubierta a buhardilla", "MT"},
      {"Cubierta adiabática", ""},    {"Muro Exterior", "ME"},           {"Muro a local no acond.", "MT"},
      {"Muro a terreno", "ST"},       {"Muro adiabático", "MO"},         {"Suelo al terreno", "ST"},
      {"Suelo al exterior", "SE"},    {"Suelo a local no acond.", "MT"}, {"Suelo a vacio sanitario", "MT"},
      {"Suelo adiabático", ""}};
  std::vector<Par> delCertificado, delRegistro;
  for (const MC_CERRAMIENTO& c : certificado.ListaCerramientos) {
    const double u = LeerReal(c.Transmitancia);
    delCertificado.push_back({LeerReal(c.Superficie), u});
    double& maximo = peor[LIMITE.at(c.Tipo)];
    maximo = std::max(maximo, u);
  }
  const XMLNode elementos = Nodo({"DatosEnvolventeTermica", "CerramientosOpacos"});
  for (int i = 0; i < elementos.NumeroHijos(); ++i)
    if (const XMLNode x = elementos.Hijo(i); !x.Hijo("Nombre").Texto().starts_with("Cubierta terreno"))
      delRegistro.push_back({Cifra(x, "Superficie"), Cifra(x, "Transmitancia")});
  ASSERT_EQ(delCertificado.size(), delRegistro.size());
  std::ranges::sort(delCertificado);
  std::ranges::sort(delRegistro);
  for (std::size_t i = 0; i < delRegistro.size(); ++i) {
    EXPECT_NEAR(delCertificado[i].first, delRegistro[i].first, 0.01);
    EXPECT_NEAR(delCertificado[i].second, delRegistro[i].second, 0.0051) << delRegistro[i].first << " m2";
  }

  const XMLNode huecos = Nodo({"DatosEnvolventeTermica", "HuecosyLucernarios"});
  ASSERT_EQ(int(certificado.ListaHuecos.size()), huecos.NumeroHijos());
  for (int i = 0; i < huecos.NumeroHijos(); ++i) {
    const HUECO& h = certificado.ListaHuecos[i];
    EXPECT_NEAR(LeerReal(h.Superficie), Cifra(huecos.Hijo(i), "Superficie"), 0.01);
    EXPECT_EQ(LeerReal(h.Transmitancia), float(Cifra(huecos.Hijo(i), "Transmitancia")));
    EXPECT_EQ(LeerReal(h.FactorSolar), float(Cifra(huecos.Hijo(i), "FactorSolar")));
    if (!h.Tipo.starts_with("Puerta")) peor["VE"] = std::max(peor["VE"], double(LeerReal(h.Transmitancia)));
  }
  peor.erase("");                      // judged with partitions that the papers don't list
  for (const auto& [limite, u] : peor) // "---": the code asks nothing of it
    if (const std::string suyo = v["UMAX" + limite]; suyo != "---") {
      EXPECT_NEAR(LeerReal(suyo), u, 0.0051) << limite;
    }
  EXPECT_TRUE(!deTodo || v["UMAXMT"] != "---");

  const XMLNode puentes = Nodo({"DatosEnvolventeTermica", "PuentesTermicos"});
  for (int i = 0; i < puentes.NumeroHijos(); ++i) {
    const auto suyo = std::ranges::find(informe.ListaPuentesTermicos, puentes.Hijo(i).Hijo("Tipo").Texto(),
                                        &PUENTETERMICO::Tipo);
    ASSERT_NE(suyo, informe.ListaPuentesTermicos.end());
    EXPECT_NEAR(LeerReal(suyo->Longitud), Cifra(puentes.Hijo(i), "Longitud"), 0.01);
    EXPECT_NEAR(LeerReal(suyo->TransmitanciaLineal), Cifra(puentes.Hijo(i), "Transmitancia"), 0.0051);
  }
}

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
      if (c.Nombre == "Sistema sustitución") continue;
      const XMLNode x = grupo.Hijo(i);
      SCOPED_TRACE(std::string(s.grupo) + " " + c.Nombre + " " + c.Tipo);
      ASSERT_TRUE(x);
      const int unidades = std::stoi(c.Tipo.substr(1));
      i += unidades;
      EXPECT_NEAR(c.PotenciaNominal == "-" ? 0 : LeerReal(c.PotenciaNominal),
                  unidades * Cifra(x, "PotenciaNominal"), 0.0051 * unidades);
      EXPECT_EQ(NombreVectorEnergetico(c.TipoEnergia, provincia), x.Hijo("VectorEnergetico").Texto());
      EXPECT_NEAR(LeerReal(s.informe[fila].RendimientoEstacional), Cifra(x, "RendimientoNominal"), 0.0051);
      // Registers ask for one figure of what heats rooms and water, and of both generators of a hybrid.
      const bool comun = x.Hijo("Nombre").Texto().find('+') != std::string::npos ||
                         (c.Nombre == SERV_ACSCAL && std::string(s.grupo) == "GeneradoresDeCalefaccion");
      if (!comun || c.Tipo.find(GEN_EST_AGUA) != std::string::npos) {
        EXPECT_NEAR(c.RendimientoEstacional == "-" ? 0 : 0.01 * LeerReal(c.RendimientoEstacional),
                    Cifra(x, "RendimientoEstacional"), 0.0056);
      }
    }
    EXPECT_EQ(i, grupo ? grupo.NumeroHijos() : 0) << s.grupo;
  }
  const XMLNode aire =
      Nodo({"InstalacionesTermicas", "SistemasSecundariosCalefaccionRefrigeracion", "Sistema"});
  EXPECT_EQ(bool(aire), std::ranges::count(certificado.Partes, "SECUNDARIO") == 1);
  EXPECT_EQ(bool(aire), conAire);
  if (!aire) return;
  EXPECT_EQ(v["TIPOSECUNDARIO"], aire.Hijo("Tipo").Texto());
  EXPECT_EQ(v["ENFGRATUITO"] + aire.Hijo("EnfriamientoGratuito").Texto(), "SiSi");
  EXPECT_EQ(v["CONTROLSEC"], aire.Hijo("TipoControl").Texto());
  EXPECT_EQ(v["RECEENE"], aire.Hijo("RecuperacionEnergia").Texto());
}

void Documentos::Resultados() {
  const bool terciario = m.edificio().ObtenerDatosGenerales().EsTerciario();
  const ResumenResultados co2 = ResumirResultados(m.edificio(), false),
                          energia = ResumirResultados(m.edificio(), true);
  const XMLNode emisiones = Nodo({"EmisionesCO2"}),
                primaria = Nodo({"Consumo", "EnergiaPrimariaNoRenovable"}),
                demanda = Nodo({"Demanda", "EdificioObjeto"}), letras = Nodo({"Calificacion"});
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
    if (v[x.nombre] == "( - )") continue;
    EXPECT_NEAR(LeerReal(v[x.nombre]), Cifra(x.grupo, x.servicio), 0.0051) << x.nombre;
    if (!x.pagina || !x.pagina->visible) continue;
    const std::string letra = letras.Hijo(x.letras).Hijo(x.servicio).Texto();
    EXPECT_EQ(letra.empty(), !ImpedimentoCalificacion(m.edificio()).empty());
    EXPECT_TRUE(x.pagina->texto.starts_with(letra)) << x.nombre;
    EXPECT_NEAR(LeerReal(x.pagina->texto.substr(letra.empty() ? 0 : 2)), LeerReal(v[x.nombre]), 0.051)
        << x.nombre;
  }
  const XMLNode general = Nodo({"DatosGeneralesyGeometria"});
  EXPECT_NEAR(LeerReal(v["CFI"]), Cifra(general, "DensidadFuentesInternas"), 0.0051);
  EXPECT_NEAR(LeerReal(v["SUP"]), Cifra(general, "SuperficieHabitable"), 0.0051);
  EXPECT_EQ(v["PERFILUSO"], Nodo({"CondicionesFuncionamientoyOcupacion", "Espacio", "PerfilDeUso"}).Texto());
  if (!terciario) {
    EXPECT_NEAR(LeerReal(v["DCALLIM"]), Cifra(Nodo({"Demanda", "Exigencias"}), "LimiteCalefaccionVivienda"),
                0.0051);
    EXPECT_NEAR(m.edificio().ObtenerCalculo()->LimiteRefrigeracion,
                Cifra(Nodo({"Demanda", "Exigencias"}), "LimiteRefrigeracionVivienda"), 0.0051);
    EXPECT_NEAR(LeerReal(v["CEPLIM"]), Cifra(Nodo({"Consumo", "Exigencias"}), "LimiteViviendaGlobalEPNR"),
                0.0051);
  }
}

INSTANTIATE_TEST_SUITE_P(Edificios, Documentos,
                         testing::Values("casa-nueva", "bloque-existente", "piso-en-bloque", "oficina",
                                         DE_TODO, CON_AIRE));
TEST_P(Documentos, DicenLoMismo) {
  Envolvente();
  Equipos();
  Resultados();
}

// Half the flats have a boiler: it serves them, default equipment the others, and every paper says so.
TEST(Reparto, MedioBloque) {
  Muestra m("bloque-existente");
  Edificio& e = m.edificio();
  m.Datos([](DatosGenerales& d) { d.Equipos_Defecto = "SI"; });
  ASSERT_EQ(m.equipo().NEquipos, 20);
  m.equipo().NEquipos = 10;
  e.AnadirSistema(SistemaNuevo(e, SERV_ACS, TIPOL_INDIVIDUAL, GEN_TERMO).release());
  m.Calcular();

  DASNO_TO_MODELOCERTIFICADO certificado;
  RellenarSeccionesCertificado(certificado, e, Documento::Certificado);
  const auto& calor = certificado.ListaEquiposCalefaccion;
  ASSERT_EQ(calor.size(), 2u);
  EXPECT_TRUE(calor[0].Tipo.starts_with("(10x) ") && calor[0].Tipo.ends_with(", sirven al 50 %"))
      << calor[0].Tipo;
  EXPECT_EQ(calor[1].Nombre + ": " + calor[1].Tipo, "Sistema sustitución: Rend. constante, sirve al 50 %");

  const XMLNode raiz = XMLNode::Documento().AnadirHijo("DatosEnergeticosDelEdificio");
  EscribirCertificadoOficialXML(raiz, e, m.proyecto);
  EXPECT_EQ(raiz.Hijo("DatosGeneralesyGeometria").Hijo("PorcentajeSuperficieHabitableCalefactada").Texto(),
            "50");
  const XMLNode generadores = raiz.Hijo("InstalacionesTermicas").Hijo("GeneradoresDeCalefaccion");
  ASSERT_EQ(generadores.NumeroHijos(), 11);
  EXPECT_EQ(generadores.Hijo(10).Hijo("ModoDeObtencion").Texto(), "PorDefecto");

  const CuadroMensual servida = CuadrosMensuales(e, SeleccionMensual::PorServicio, 1, 0)[2];
  ASSERT_EQ(servida.filas.size(), 2u);
  EXPECT_NEAR(servida.filas[0].anual, servida.filas[1].anual, 0.01 * servida.filas[0].anual);
}
} // namespace
