// The official certificate as a register reads it.
#include "certificado/oficial.h"
#include "calculo/impedimentos.h"
#include "calculo/mejoras/analisis.h"
#include "calculo/mejoras/medidas.h"
#include "calculo/variantes.h"
#include "comun/muestra.h"
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include "proyecto/guardar.h"
#include <fstream>
#include <sstream>

namespace {

// Gives the tests a sample building together with the document written from it. Tests about plain
// input call Escribir at once; those that need results go through Calculado.
struct Oficial : Muestra {
  explicit Oficial(const std::string& nombre) : Muestra(nombre) {}
  // The tree is turned into text and parsed again, so the tests see what survives escaping and
  // rounding and not the nodes as they were built in memory.
  XMLNode Escribir() {
    XMLNode raiz = XMLNode::Documento().AnadirHijo("DatosEnergeticosDelEdificio");
    EscribirCertificadoOficialXML(raiz, edificio(), proyecto);
    return XMLNode::Analizar(raiz.Escribir(Codificacion::Referencias)); // as the register gets it
  }
  // The calculation has to come before the writing, as the document takes its results from the
  // building. A failed expectation here doesn't stop the test: the document is still written and
  // the later checks add their own failures.
  XMLNode Calculado() {
    EXPECT_TRUE(CalcularVariante(edificio()));
    EXPECT_EQ(ImpedimentoCalificacion(edificio()), "");
    return Escribir();
  }
};

// Goes down one child for each name between slashes. An empty path has no steps and gives back the
// node itself, which is how the section tables check the root.
XMLNode Ir(XMLNode nodo, const std::string& camino) {
  std::istringstream pasos(camino);
  for (std::string paso; std::getline(pasos, paso, '/');) nodo = nodo.Hijo(paso);
  return nodo;
}
double Cifra(const XMLNode& nodo, const std::string& camino) { return LeerReal(Ir(nodo, camino).Texto()); }

// Names of the children in order, equal neighbours once.
std::string Hijos(const XMLNode& nodo) {
  // The last name is kept to drop repeats, so A A B gives "A B" but A B A stays "A B A". Lists of
  // many equal elements can thus be compared with a fixed text, whatever their length.
  std::string todos, ultimo;
  for (int i = 0; i < nodo.NumeroHijos(); ++i)
    if (const std::string n = nodo.Hijo(i).Nombre(); n != ultimo) todos += (i ? " " : "") + (ultimo = n);
  return todos;
}

// Walks depth first and hands over the nodes without children. The path grows on the way down, so
// a failure can say where the leaf is; when the walk starts with an empty path, it begins with a
// slash.
template <class F> void CadaHoja(const XMLNode& nodo, const std::string& camino, F ver) {
  if (nodo.NumeroHijos() == 0) ver(camino, nodo);
  for (int i = 0; i < nodo.NumeroHijos(); ++i)
    CadaHoja(nodo.Hijo(i), camino + "/" + nodo.Hijo(i).Nombre(), ver);
}

// A path from the root and the names expected there, in the form Hijos gives them. Order counts,
// and an empty list means that the node must be there without children.
struct Seccion {
  const char *camino, *hijos;
};
// Holds for homes and for other buildings alike. The scale ends at F because G has no upper bound.
// Factors are listed for the electricity of four territories, while the final energy of the
// samples names just the peninsular one.
constexpr Seccion COMUNES[] = {
    {"IdentificacionEdificio",
     "NombreDelEdificio Direccion Municipio CodigoPostal Provincia ComunidadAutonoma ZonaClimatica "
     "AnoConstruccion ReferenciaCatastral TipoDeEdificio NormativaVigente Procedimiento "
     "AlcanceInformacionXML"},
    {"DatosDelCertificador",
     "NombreyApellidos NIF RazonSocial NIFEntidad Domicilio Municipio CodigoPostal Provincia "
     "ComunidadAutonoma Email Telefono Titulacion Fecha"},
    {"DatosGeneralesyGeometria/PorcentajeSuperficieAcristalada", "N NE E SE S SO O NO"},
    {"DatosEnvolventeTermica", "CerramientosOpacos HuecosyLucernarios PuentesTermicos"},
    {"DatosEnvolventeTermica/CerramientosOpacos/Elemento",
     "Nombre Tipo Superficie Transmitancia ModoDeObtencion Capas"},
    {"DatosEnvolventeTermica/CerramientosOpacos/Elemento/Capas/Capa",
     "Material Espesor ConductividadTermica Densidad FactorResistenciaVapor CalorEspecifico"},
    {"DatosEnvolventeTermica/HuecosyLucernarios/Elemento",
     "Nombre Tipo Superficie Transmitancia FactorSolar ModoDeObtencionTransmitancia "
     "ModoDeObtencionFactorSolar"},
    {"DatosEnvolventeTermica/PuentesTermicos/Elemento", "Nombre Tipo Longitud Transmitancia ModoDeObtencion"},
    {"InstalacionesTermicas/GeneradoresDeCalefaccion/Generador",
     "Nombre Tipo PotenciaNominal RendimientoNominal RendimientoEstacional VectorEnergetico "
     "ModoDeObtencion"},
    {"CondicionesFuncionamientoyOcupacion/Espacio", "Nombre Superficie NivelDeAcondicionamiento PerfilDeUso"},
    {"Demanda/EdificioObjeto", "Global Calefaccion Refrigeracion ACS Conjunta"},
    {"Consumo", "FactoresdePaso EnergiaFinalVectores EnergiaPrimariaNoRenovable Exigencias"},
    {"Consumo/FactoresdePaso", "FinalAPrimariaNoRenovable FinalAEmisiones"},
    {"Consumo/FactoresdePaso/FinalAEmisiones",
     "GasNatural GasoleoC GLP Carbon BiomasaPellet BiomasaOtros ElectricidadPeninsular ElectricidadBaleares "
     "ElectricidadCanarias ElectricidadCeutayMelilla"},
    {"Consumo/EnergiaFinalVectores",
     "GasNatural ElectricidadPeninsular GasoleoC GLP Carbon BiomasaPellet BiomasaOtros"},
    {"Calificacion", "Demanda EnergiaPrimariaNoRenovable EmisionesCO2"},
    {"Calificacion/EmisionesCO2/EscalaGlobal", "A B C D E F"},
    {"PruebasComprobacionesInspecciones/Visita", "FechaVisita Datos"},
};
// What differs in a home: it has residential ventilation and limits under Exigencias, but no
// lighting and no reference building.
constexpr Seccion VIVIENDA[] = {
    {"", "IdentificacionEdificio DatosDelCertificador DatosGeneralesyGeometria DatosEnvolventeTermica "
         "InstalacionesTermicas CondicionesFuncionamientoyOcupacion EnergiasRenovables Demanda Consumo "
         "EmisionesCO2 Calificacion PruebasComprobacionesInspecciones"},
    {"DatosGeneralesyGeometria",
     "NumeroDePlantasSobreRasante NumeroDePlantasBajoRasante SuperficieHabitable VolumenEspacioHabitable "
     "Compacidad PorcentajeSuperficieHabitableCalefactada PorcentajeSuperficieHabitableRefrigerada "
     "PorcentajeSuperficieAcristalada Imagen Plano DensidadFuentesInternas VentilacionUsoResidencial "
     "VentilacionTotal DemandaDiariaACS"},
    {"Demanda", "EdificioObjeto Exigencias"},
    {"Demanda/Exigencias", "LimiteCalefaccionVivienda LimiteRefrigeracionVivienda"},
    {"Consumo/EnergiaFinalVectores/GLP", "Global Calefaccion Refrigeracion ACS"},
    {"Consumo/EnergiaPrimariaNoRenovable", "Global Calefaccion Refrigeracion ACS"},
    {"Consumo/Exigencias", "LimiteViviendaGlobalEPNR"},
    {"EmisionesCO2",
     "Global Calefaccion Refrigeracion ACS ConsumoElectrico ConsumoOtros TotalConsumoElectrico "
     "TotalConsumoOtros"}};
// What differs outside homes: lighting has a section of its own and a share in energy and
// emissions, and there is a reference building. Both Exigencias nodes are expected empty, yet
// present.
constexpr Seccion TERCIARIO[] = {
    {"",
     "IdentificacionEdificio DatosDelCertificador DatosGeneralesyGeometria DatosEnvolventeTermica "
     "InstalacionesTermicas InstalacionesIluminacion CondicionesFuncionamientoyOcupacion EnergiasRenovables "
     "Demanda Consumo EmisionesCO2 Calificacion PruebasComprobacionesInspecciones"},
    {"DatosGeneralesyGeometria",
     "NumeroDePlantasSobreRasante NumeroDePlantasBajoRasante SuperficieHabitable VolumenEspacioHabitable "
     "Compacidad PorcentajeSuperficieHabitableCalefactada PorcentajeSuperficieHabitableRefrigerada "
     "PorcentajeSuperficieAcristalada Imagen Plano DensidadFuentesInternas VentilacionTotal "
     "DemandaDiariaACS"},
    {"InstalacionesIluminacion", "PotenciaTotalInstalada Espacio"},
    {"InstalacionesIluminacion/Espacio", "Nombre PotenciaInstalada VEEI IluminanciaMedia ModoDeObtencion"},
    {"InstalacionesTermicas/VentilacionyBombeo/Sistema", "Nombre Tipo ServicioAsociado ConsumoDeEnergia"},
    {"Demanda", "EdificioObjeto EdificioDeReferencia Exigencias"},
    {"Demanda/Exigencias", ""},
    {"Consumo/EnergiaFinalVectores/GLP", "Global Calefaccion Refrigeracion ACS Iluminacion"},
    {"Consumo/EnergiaPrimariaNoRenovable", "Global Calefaccion Refrigeracion ACS Iluminacion"},
    {"Consumo/Exigencias", ""},
    {"EmisionesCO2",
     "Global Calefaccion Refrigeracion ACS Iluminacion ConsumoElectrico ConsumoOtros TotalConsumoElectrico "
     "TotalConsumoOtros"},
    {"Calificacion/EmisionesCO2", "EscalaGlobal Global Calefaccion Refrigeracion ACS Iluminacion"}};

void ComprobarSecciones(const XMLNode& raiz, std::span<const Seccion> secciones) {
  for (const Seccion& s : secciones) {
    const XMLNode nodo = Ir(raiz, s.camino);
    // Presence is checked apart from the names, because an expected list that is empty couldn't
    // tell an empty node from an absent one.
    EXPECT_TRUE(nodo) << s.camino;
    EXPECT_EQ(Hijos(nodo), s.hijos) << s.camino;
  }
}

// The children of the scale are upper bounds from A to F, and a value equal to a bound falls into
// the next letter: with a first bound of 10, 9.9 is A and 10 is B or worse. What reaches the sixth
// bound is G. The bounds must rise for the first match to be the right one.
char LetraPorEscala(const XMLNode& escala, double valor) {
  for (int i = 0; i < 6; ++i)
    if (valor < LeerReal(escala.Hijo(i).Texto())) return char('A' + i);
  return 'G';
}

// What the document says of one thing in two places must agree: final energy by carrier with its factors
// gives the primary energy and the emissions, and these on their scales the letters.
TEST(CertificadoOficial, DeLasMuestras) {
  for (const char* nombre : MUESTRAS) {
    // Adds the sample's name to the failures, since the same checks run for several buildings.
    SCOPED_TRACE(nombre);
    Oficial m(nombre);
    const XMLNode raiz = m.Calculado();
    const bool terciario = m.edificio().ObtenerDatosGenerales().EsTerciario();
    ComprobarSecciones(raiz, COMUNES);
    if (terciario)
      ComprobarSecciones(raiz, TERCIARIO);
    else
      ComprobarSecciones(raiz, VIVIENDA);

    const XMLNode consumo = raiz.Hijo("Consumo"), vectores = consumo.Hijo("EnergiaFinalVectores");
    // Each row ties the factors of one indicator to its values and its rating, so that primary
    // energy and emissions pass through the same checks.
    const struct {
      XMLNode factores, valores, calificacion;
    } indicadores[] = {{Ir(consumo, "FactoresdePaso/FinalAPrimariaNoRenovable"),
                        consumo.Hijo("EnergiaPrimariaNoRenovable"),
                        Ir(raiz, "Calificacion/EnergiaPrimariaNoRenovable")},
                       {Ir(consumo, "FactoresdePaso/FinalAEmisiones"), raiz.Hijo("EmisionesCO2"),
                        Ir(raiz, "Calificacion/EmisionesCO2")}};
    for (const auto& i : indicadores) {
      for (const char* servicio : {"Global", "Calefaccion", "Refrigeracion", "ACS", "Iluminacion"}) {
        // The document of a home has no lighting figure to compare with.
        if (!terciario && std::string(servicio) == "Iluminacion") continue;
        double valor = 0;
        // The name of a carrier's node is also the path to its factor, so both lists must spell
        // carriers alike. A carrier with 10 of final energy and a factor of 2 adds 20 to the sum.
        for (int v = 0; v < vectores.NumeroHijos(); ++v)
          valor += Cifra(vectores.Hijo(v), servicio) * Cifra(i.factores, vectores.Hijo(v).Nombre());
        // The sum is made from figures already rounded in the text, so it can't match exactly.
        EXPECT_NEAR(Cifra(i.valores, servicio), valor, 0.05) << i.valores.Nombre() << servicio;
      }
      // The letter is worked out from the value and the scale printed in the same document, not
      // from the building's results.
      EXPECT_EQ(
          i.calificacion.Hijo("Global").Texto(),
          std::string(1, LetraPorEscala(i.calificacion.Hijo("EscalaGlobal"), Cifra(i.valores, "Global"))));
    }
    // The two totals are for the whole building, while EmisionesTotales is per square metre, hence
    // the product with the floor area. The wider margin of 5 allows for rounding that the area
    // multiplies.
    EXPECT_NEAR(Cifra(raiz, "EmisionesCO2/TotalConsumoElectrico") +
                    Cifra(raiz, "EmisionesCO2/TotalConsumoOtros"),
                m.zona().Suelo_habitable_m2 * m.edificio().ObtenerCalculo()->EmisionesTotales, 5);
  }
}

// Worked out by hand from what the samples' plans say.
TEST(CertificadoOficial, CifrasDeLaCasa) {
  Oficial m("casa-nueva");
  Recinto& z = m.zona();
  z.Suelo_habitable_m2 = 120;
  z.Volumen_total_m3 = 300;
  // Leaves 30 m2 of outer wall in orientation 3, which the document calls S, and clears the other
  // types there, so that the glazed share can be worked out by hand.
  for (int tipo = 1; tipo <= 5; ++tipo) z.Muro_ext_m2(tipo, 3) = tipo == 1 ? 30 : 0;
  while (m.edificio().NumeroHuecos()) m.edificio().EliminarHuecos(0);
  // Adds a group of windows of 2 by 1 m, so its area is twice the number of windows. The pointer
  // isn't kept here: the group reaches the building through the constructor's argument.
  auto grupo = [&](const char* nombre, int tipo, int columna, int ventanas) {
    Huecos& h = *new Huecos(&m.edificio());
    // A new group may come with rooms in its columns; they are emptied so that just the windows
    // added below count.
    for (auto& c : h.Columnas) c.Recintos.clear();
    h.Nombre_hueco = nombre;
    h.Tipo_de_hueco = tipo;
    h.Ancho_m = 2;
    h.Alto_m = 1;
    h.FS_cristal_tanto_por_uno = 0.85f;
    h.Fraccion_marco_tanto_por_cien = 10;
    h.U_marco_W_m2K = 5.7f;
    h.Columnas[columna].AnadirVentanas(ventanas, &z);
  };
  // The order of these calls is the order in which the document lists the groups, and the checks
  // below rely on it: 10, 8, 2 and 6 m2 at places 0 to 3.
  grupo("Salón", 0, 3, 5);
  grupo("Claraboya", 2, HORIZONTAL, 4);
  grupo("Buhardilla", 2, SUR, 1); // in the slope of the roof, not in the facade
  grupo("Cocina", 0, ESTE, 3);
  Construccion obra = m.edificio().ObtenerConstruccion();
  obra.NPlantasSobreRasante = 2;
  // The pillars add up to 5.5 m, and the other sides are set to zero so that nothing left in the
  // sample joins the sum.
  obra.Long_pilares_Norte = 3;
  obra.Long_pilares_Este = 2.5f;
  obra.Long_pilares_Oeste = obra.Long_pilares_SurOeste = obra.Long_pilares_Sur = obra.Long_pilares_SurEste =
      0;
  // What was changed above is a copy; without this call the building would keep its old
  // construction.
  m.edificio().AsignarConstruccion(obra);

  const XMLNode raiz = m.Escribir(), general = raiz.Hijo("DatosGeneralesyGeometria"),
                envolvente = raiz.Hijo("DatosEnvolventeTermica"),
                huecos = envolvente.Hijo("HuecosyLucernarios");
  EXPECT_EQ(general.Hijo("NumeroDePlantasSobreRasante").Texto(), "B+1");     // two storeys
  EXPECT_EQ(Ir(general, "PorcentajeSuperficieAcristalada/S").Texto(), "25"); // 10 of 40 m2, no skylight
  EXPECT_EQ(Ir(general, "PorcentajeSuperficieAcristalada/NE").Texto(), "0");
  EXPECT_EQ(huecos.Hijo(0).Hijo("Superficie").Texto(), "10.00");
  // The frame takes 10 % of the window, so the glass alone gives 0.85 by 0.9, which is 0.765. The
  // expected 0.78 is higher, so the figure counts more than the glass by its share.
  EXPECT_EQ(huecos.Hijo(0).Hijo("FactorSolar").Texto(), "0.78");
  EXPECT_EQ(huecos.Hijo(1).Hijo("Tipo").Texto(), "Lucernario");
  EXPECT_EQ(huecos.Hijo(1).Hijo("Superficie").Texto(), "8.00");
  EXPECT_EQ(huecos.Hijo(3).Hijo("Superficie").Texto(), "6.00");
  // Counts the fields of one thermal bridge, Nombre to ModoDeObtencion, not the bridges.
  EXPECT_EQ(envolvente.Hijo("PuentesTermicos").Hijo("Elemento").NumeroHijos(), 5);
  // 3 m of pillars to the north and 2.5 m to the east.
  EXPECT_EQ(envolvente.Hijo("PuentesTermicos").Hijo(3).Hijo("Longitud").Texto(), "5.50");
}

TEST(CertificadoOficial, ElementosConSuUYSusCapas) {
  Oficial m("casa-nueva");
  Edificio& e = m.edificio();
  // Both areas are 12 m2 and both U values below are 0.9; this is the even case in which the
  // reduction is 0.70, so 0.9 becomes 0.63.
  m.zona().Muro_otro_local_m2(1) = m.zona().Muro_otro_local_ext_m2(1) = 12;
  // The composition is emptied before its U is set, so no layers remain to derive it from. That is
  // why the element must say Usuario and have no Capas.
  e.VaciarComposicion(Ranura::MuroOtro3);
  e.ObtenerComposicion(Ranura::MuroOtro3)->U_W_m2K = 0.9f; // by 0.70, as the room behind is as insulated
  e.VaciarComposicion(Ranura::MuroExt6);
  e.ObtenerComposicion(Ranura::MuroExt6)->U_W_m2K = 0.9f;
  e.VaciarComposicion(Ranura::MuroExt1);
  // Density 900 and specific heat 800 are the same for the three layers, so other figures in the
  // result come from the group of the material. A layer has either a conductivity k or a
  // resistance r, with the other at zero.
  auto capa = [&](const char* nombre, float espesor, float k, float r, float mu, const char* grupo) {
    e.AnadirMaterial(new material(nombre, espesor, k, 900, 800, "", r, mu, nombre, grupo, "SI", ""),
                     e.ObtenerComposicion(Ranura::MuroExt1));
  };
  capa("Yeso", 0.0125f, 0.25f, 0, 4, "Yesos");
  capa("Cámara", 0.05f, 0, 0.18f, 1, "Cámara de aire sin ventilar");
  capa("Vapor", 0.001f, 0, 0.01f, 10000, "Sin inercia");

  const XMLNode opacos = Ir(m.Escribir(), "DatosEnvolventeTermica/CerramientosOpacos");
  // Elements are looked up by name, so the test doesn't depend on their order. If none matches, an
  // empty node comes back and the checks on its texts fail.
  const auto elemento = [&](const char* nombre) {
    for (int i = 0; i < opacos.NumeroHijos(); ++i)
      if (opacos.Hijo(i).Hijo("Nombre").Texto() == nombre) return opacos.Hijo(i);
    return XMLNode();
  };
  const XMLNode local = elemento("Fachada a local no hab. 1");
  EXPECT_EQ(local.Hijo("Transmitancia").Texto(), "0.63");
  EXPECT_EQ(local.Hijo("ModoDeObtencion").Texto(), "Usuario");
  EXPECT_FALSE(local.Hijo("Capas"));
  std::string capas;
  const XMLNode lista = elemento("Fachada exterior 1").Hijo("Capas");
  // Joins the six fields of a layer with spaces and ends the layer with a bar, so one comparison
  // covers values, order and number of layers.
  for (int i = 0; i < lista.NumeroHijos(); ++i)
    for (int k = 0; k < 6; ++k) capas += lista.Hijo(i).Hijo(k).Texto() + (k < 5 ? " " : "|");
  // Plaster keeps its own data. The layers without conductivity show their resistance in its
  // place, 0.18 and 0.01. The air chamber gets 1.20 and 1000 for density and heat instead of 900
  // and 800, the layer without inertia gets zeros, and its vapour factor of 10000 is written as
  // 99.
  EXPECT_EQ(capas, "Yeso 0.0125 0.250 900.00 4.00 800.00|Cámara 0.0500 0.18 1.20 1.00 1000.00|"
                   "Vapor 0.0010 0.01 0.00 99.00 0.00|");
}

TEST(CertificadoOficial, CadaEquipoEnSuGrupo) {
  Oficial m("casa-nueva");
  Edificio& e = m.edificio();
  Localizacion lugar = e.ObtenerLocalizacion();
  // The province decides the name of the electricity carrier: here the rows must say
  // ElectricidadCanarias.
  lugar.Provincia = "Las Palmas";
  e.AsignarLocalizacion(lugar);
  while (e.NumeroSistemas()) e.EliminarSistema(0);
  // Writes the document anew at each call, so it shows the systems added up to then.
  const auto instalaciones = [&] { return m.Escribir().Hijo("InstalacionesTermicas"); };
  EXPECT_EQ(Hijos(instalaciones()), "");

  // The equipment is adjusted by cambiar before it goes into the system, and the system is
  // complete before the building gets it. The building is handed the pointer; nothing here deletes
  // it.
  auto sistema = [&](const char* servicio, const char* seleccion, int unidades, auto cambiar) {
    auto* s = new SistemaResidencial("", 0, 0, 0, servicio);
    Instalaciones equipo;
    equipo.Seleccion = seleccion;
    equipo.NEquipos = unidades;
    cambiar(equipo);
    s->AnadirInstalacion(equipo);
    e.AnadirSistema(s);
  };
  // One hybrid unit gives two rows, heat pump and boiler, and two units give four, numbered _1 and
  // _2. The pump's nominal performance is 8 / 2.5 = 3.20; the seasonal one, 2500 / 1000 = 2.50, is
  // shared by both rows. As the system heats and makes hot water, the four rows appear in both
  // groups.
  sistema(SERV_ACSCAL, GEN_HIBRIDO, 2, [](Instalaciones& i) {
    i.QcalorBC1 = 8;
    i.WeCalor1 = 2.5f;
    i.TipoGenerador2 = CALDERA_BIOMASA;
    i.CombCalorBio2 = COMB_BIO_PELLET;
    i.QcalorCaldera2 = 24;
    i.RendCalor2 = 0.9f;
    i.ConsumoAcumulado = 1000;
    i.EnergiaProducidaAcumulada = 2500;
  });
  EXPECT_EQ(Hijos(instalaciones()), "GeneradoresDeCalefaccion InstalacionesACS"); // nothing cools
  // Serves heating and cooling, so it is listed in both, with zero power for heating. No electric
  // power is given, and the performance must come out as 0.00 and not as a division by zero.
  sistema(SERV_CALREF, GEN_SPLIT, 1, [](Instalaciones& i) { i.QFrioTot1 = 3; });
  // Equipment known by its seasonal performance alone shows it as the nominal one too, with no
  // power.
  sistema(SERV_REFRIGERACION, GEN_EST_AGUA, 1, [](Instalaciones& i) {
    i.RendFrioEst = 2.5f;
    i.CombEst = COMB_GASOLEO;
  });
  // With zero units it must leave no row among the hot water equipment.
  sistema(SERV_ACS, GEN_TERMO, 0, [](Instalaciones&) {});
  e.AnadirSistema(new SistemaResidencial("", 0, 0, 0, SERV_CALEFACCION)); // without any equipment

  std::string todos;
  const XMLNode s = instalaciones();
  for (int g = 0; g < s.NumeroHijos(); ++g) {
    todos += s.Hijo(g).Nombre() + "\n";
    for (int i = 0; i < s.Hijo(g).NumeroHijos(); ++i) {
      // Takes the first six fields of a generator; the seventh, ModoDeObtencion, is left out of
      // the comparison.
      for (int k = 0; k < 6; ++k) todos += s.Hijo(g).Hijo(i).Hijo(k).Texto() + (k < 5 ? ", " : "\n");
    }
  }
  const std::string hibridas =
      "1 BC aire-agua + 1 Caldera_1, BC aire-agua, 8.00, 3.20, 2.50, ElectricidadCanarias\n"
      "1 BC aire-agua + 1 Caldera, Biomasa, 24.00, 0.90, 2.50, BiomasaPellet\n"
      "1 BC aire-agua + 1 Caldera_2, BC aire-agua, 8.00, 3.20, 2.50, ElectricidadCanarias\n"
      "1 BC aire-agua + 1 Caldera, Biomasa, 24.00, 0.90, 2.50, BiomasaPellet\n";
  EXPECT_EQ(todos, "GeneradoresDeCalefaccion\n" + hibridas +
                       "Equipo Split, refrigerante, 0.00, 0.00, 0.00, ElectricidadCanarias\n"
                       "GeneradoresDeRefrigeracion\n"
                       "Equipo Split, refrigerante, 3.00, 0.00, 0.00, ElectricidadCanarias\n"
                       "Rend. estacional (agua), agua, 0.00, 2.50, 2.50, GasoleoC\n"
                       "InstalacionesACS\n" +
                       hibridas);
}

TEST(CertificadoOficial, SinSuperficieNiHuecosNoHayCifrasImposibles) {
  for (const char* nombre : {"casa-nueva", "oficina"}) {
    Oficial m(nombre);
    // The calculation runs while the building still has floor and windows. The values are set to
    // zero afterwards, so that it is the writing that meets the empty divisors.
    m.Calculado();
    m.zona().Suelo_habitable_m2 = 0;
    while (m.edificio().NumeroHuecos()) m.edificio().EliminarHuecos(0);
    m.Datos([](DatosGenerales& d) { d.VEII = 0; });
    const XMLNode raiz = m.Escribir();
    // Without windows the section still holds one element, which says so.
    EXPECT_EQ(Ir(raiz, "DatosEnvolventeTermica/HuecosyLucernarios/Elemento/Nombre").Texto(), "Sin huecos");
    // Visits the leaves alone, since those hold the figures; the path names the one that fails.
    CadaHoja(raiz, "", [](const std::string& camino, const XMLNode& hoja) {
      EXPECT_EQ(hoja.Texto().find("NAN"), std::string::npos) << camino;
      EXPECT_EQ(hoja.Texto().find("INF"), std::string::npos) << camino;
    });
  }
}

TEST(CertificadoOficial, MejorasConSuNota) {
  Oficial m("oficina");
  EstudioModificaciones estudio = m.edificio().ObtenerEstudioModificaciones();
  estudio.MedidaSeleccionada = {};
  // Place 1 holds the initial state, from which the savings are counted: 100 - 87.5 gives 12.50 of
  // demand.
  estudio.DemandaTotal[1] = 100;
  estudio.EmisionesTotales[1] = 20;
  const int sinEstudiar = MedidasMejora()[0].numero, estudiada = MedidasMejora()[1].numero;
  // The measure without results must come first, to show that leaving it out doesn't use up a
  // number: the studied one is still called Mejora 1.
  ASSERT_LT(sinEstudiar, estudiada);
  // Both are selected, but just one gets results below, and the document must hold that one alone.
  estudio.MedidaSeleccionada[sinEstudiar] = estudio.MedidaSeleccionada[estudiada] = 1;
  estudio.DemandaTotal[estudiada] = 87.5f;
  estudio.EmisionesTotales[estudiada] = 21;
  estudio.LetraDemandaCalefaccion[estudiada] = "C";
  estudio.LetraDemandaRefrigeracion[estudiada] = "( - )";
  estudio.precio[estudiada] = 1500;
  estudio.amortizacion[estudiada] = 7.25f;
  // A note for the first measure, which must not turn up in the second. The notes of the second
  // measure are at place 1, its place in MedidasMejora, while its figures are at its numero.
  estudio.NotasMejoras[0][0] = "de la otra";
  estudio.NotasMejoras[1] = {"a < b", "", "\"c\" & d'e"};
  m.edificio().AsignarEstudioModificaciones(estudio);

  const XMLNode raiz = m.Escribir(), medidas = raiz.Hijo("MedidasDeMejora"), medida = medidas.Hijo(0);
  ASSERT_EQ(medidas.NumeroHijos(), 1);
  EXPECT_EQ(Hijos(medida),
            "Nombre Descripcion CosteEstimado OtrosDatos Demanda CalificacionDemanda EnergiaFinal "
            "EnergiaPrimariaNoRenovable CalificacionEnergiaPrimariaNoRenovable EmisionesCO2 "
            "CalificacionEmisionesCO2");
  EXPECT_EQ(medida.Hijo("Nombre").Texto(), "Mejora 1 : " + DescripcionMedidaMejora(estudiada));
  // The note is HTML inside a CDATA section, so its signs are escaped although XML wouldn't ask
  // for it there. The empty middle line leaves no break behind.
  EXPECT_EQ(medida.Hijo("Descripcion").Seccion(0), "a &lt; b<br>&quot;c&quot; &amp; d&apos;e<br>");
  EXPECT_EQ(medida.Hijo("CosteEstimado").Texto(), "1500.00 euros");
  EXPECT_EQ(medida.Hijo("OtrosDatos").Texto(), "Plazo de amortización estimado 7.25 años");
  EXPECT_EQ(Hijos(medida.Hijo("Demanda")),
            "Global GlobalDiferenciaSituacionInicial Calefaccion Refrigeracion");
  EXPECT_EQ(Ir(medida, "Demanda/GlobalDiferenciaSituacionInicial").Texto(), "12.50");
  // Emissions go from 20 to 21, and a saving of -1 is written as zero.
  EXPECT_EQ(Ir(medida, "EmisionesCO2/GlobalDiferenciaSituacionInicial").Texto(), "0.0"); // it grows
  EXPECT_EQ(Hijos(medida.Hijo("CalificacionDemanda")), "Calefaccion Refrigeracion");
  EXPECT_EQ(Ir(medida, "CalificacionDemanda/Refrigeracion").Texto(), "A"); // it isn't rated
}

// A measure that changes nothing saves nothing: both are told by the same sums, with heat pump, sun and
// lamps.
TEST(CertificadoOficial, UnaMejoraSinEfectoNoAhorra) {
  constexpr int TEJADO = 3;
  for (const char* nombre : {"casa-nueva", "oficina"}) {
    SCOPED_TRACE(nombre);
    Oficial m(nombre);
    // Clears the roof areas of the three families, so that the measure has nothing to act on.
    // Types count from 1 and orientations from 0.
    for (const FamiliaAreas* f : {&CUBIERTA_HORIZ_SOL, &CUBIERTA_INCL, &CUBIERTA_TECHO_VENTILADO})
      for (int tipo = 1; tipo <= f->tipos; ++tipo)
        for (int o = 0; o < f->orientaciones; ++o) m.zona().Area(*f, tipo, o) = 0;
    // Adds solar panels, so that the comparison also covers the energy they produce.
    m.Datos([](DatosGenerales& d) { d.PotPico_FV = 5, d.Super_FV = 25, d.Incli_FV = 30; });
    ASSERT_TRUE(SimularMejoras(m.edificio(), {TEJADO}));
    // The study is fetched after the simulation because it carries the results; a copy taken
    // earlier would overwrite them when assigned.
    EstudioModificaciones estudio = m.edificio().ObtenerEstudioModificaciones();
    // With the other selections cleared, the first measure in the document is the one under test.
    estudio.MedidaSeleccionada = {};
    estudio.MedidaSeleccionada[TEJADO] = 1;
    m.edificio().AsignarEstudioModificaciones(estudio);
    const XMLNode raiz = m.Escribir(), medida = raiz.Hijo("MedidasDeMejora").Hijo(0);
    double final = 0;
    const XMLNode vectores = Ir(raiz, "Consumo/EnergiaFinalVectores");
    for (int v = 0; v < vectores.NumeroHijos(); ++v) final += Cifra(vectores.Hijo(v), "Global");
    // The margin is wider than the 0.01 below because final adds up several rounded figures, one
    // per carrier.
    EXPECT_NEAR(Cifra(medida, "EnergiaFinal/Global"), final, 0.03);
    EXPECT_NEAR(Cifra(medida, "Demanda/Global"), Cifra(raiz, "Demanda/EdificioObjeto/Global"), 0.01);
    EXPECT_NEAR(Cifra(medida, "EnergiaPrimariaNoRenovable/Global"),
                Cifra(raiz, "Consumo/EnergiaPrimariaNoRenovable/Global"), 0.01);
    EXPECT_NEAR(Cifra(medida, "EmisionesCO2/Global"), Cifra(raiz, "EmisionesCO2/Global"), 0.01);
  }
}

// A flat that is heated but not cooled must say 100 and 0, with no calculation needed.
TEST(CertificadoOficial, SoloDiceLoQueHay) {
  Oficial piso("piso-en-bloque");
  const XMLNode general = piso.Escribir().Hijo("DatosGeneralesyGeometria");
  EXPECT_EQ(general.Hijo("PorcentajeSuperficieHabitableCalefactada").Texto(), "100");
  EXPECT_EQ(general.Hijo("PorcentajeSuperficieHabitableRefrigerada").Texto(), "0");
}

// Registers have parsers of their own, and the file is a project as well.
TEST(CertificadoOficial, LosTextosLleganEnteros) {
  // Mixes the signs XML reserves with accents and with two characters outside Latin-1, so a loss
  // in either escaping or encoding would show.
  const std::string titulo = "Peña & Íñigo <\"Cía\"> d'Alcúdia ≤ 3 €";
  Oficial m("casa-nueva");
  m.Datos([&](DatosGenerales& d) {
    d.Edificio_Titulo = titulo;
    d.FechaVisita1 = "07/03/2025";
    d.IndiceVisitas = 2; // of which the second one was never made
    d.FechaVisita3 = "08/03/2025";
  });
  EstudioModificaciones estudio = m.edificio().ObtenerEstudioModificaciones();
  // Clears the sample's notes, so that the visits hold just what is set here.
  estudio.NotasVisitas = {};
  // The end mark of a CDATA section inside a note would close the section early; the text must
  // arrive with its last sign escaped.
  estudio.NotasVisitas[0] = {"", "Caldera en el baño ]]>"};
  m.edificio().AsignarEstudioModificaciones(estudio);

  const std::string fichero = m.programa.ruta + "/casa_certi.xml";
  ASSERT_TRUE(EscribirDocumentoXML(fichero, m.proyecto, [&](XMLNode raiz) {
    EscribirCertificadoOficialXML(raiz, m.edificio(), m.proyecto);
  }));
  std::ifstream f(fichero, std::ios::binary);
  const std::string bytes{std::istreambuf_iterator<char>(f), {}};
  // Pure ASCII reads the same in the usual encodings, so a parser that ignores the declared one
  // still gets the text right. The parameter is unsigned because a signed char is below 128 for
  // every byte and the check would pass on anything.
  EXPECT_TRUE(std::all_of(bytes.begin(), bytes.end(), [](unsigned char c) { return c < 128; }));
  const XMLNode raiz = XMLNode::Abrir(fichero, "DatosEnergeticosDelEdificio");
  EXPECT_EQ(Ir(raiz, "IdentificacionEdificio/NombreDelEdificio").Texto(), titulo);
  const XMLNode visitas = raiz.Hijo("PruebasComprobacionesInspecciones");
  // The third date is written and the empty second visit is skipped, so two visits remain.
  ASSERT_EQ(visitas.NumeroHijos(), 2);
  EXPECT_EQ(visitas.Hijo(0).Hijo("FechaVisita").Texto(), "07/03/2025");
  // The letter outside ASCII travels as the reference 241. Unlike in the notes of the measures,
  // the empty first line does leave a break.
  EXPECT_EQ(visitas.Hijo(0).Hijo("Datos").Seccion(0), "<br>Caldera en el ba&#241;o ]]&gt;<br></b>");
  EXPECT_EQ(visitas.Hijo(1).Hijo("FechaVisita").Texto(), "08/03/2025");

  // The title is emptied in memory first, so that finding it again after opening proves it came
  // from the file.
  m.Datos([](DatosGenerales& d) { d.Edificio_Titulo.clear(); });
  EXPECT_TRUE(AbrirFichero(fichero, Apertura::Nuevo, m.proyecto));
  EXPECT_EQ(m.edificio().ObtenerDatosGenerales().Edificio_Titulo, titulo);
}
} // namespace
