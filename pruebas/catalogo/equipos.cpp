// Models of the equipment catalogue in a record.
#include "catalogo/equipos.h"
#include "calculo/instalaciones/curvas.h"
#include "comun/carpeta_prueba.h"
#include "Edificio/textos.h"
#include "plataforma/ruta.h"
#include <gtest/gtest.h>

namespace {
// Reads equipment models into a record, either from the program's catalogue or from one that a
// test writes into its own folder with Escribir.
struct CatalogoEquipos : testing::Test {
  CarpetaPrueba programa;
  void Escribir(std::string_view xml) { programa.Escribir("database/Equipos.xml", xml); }
  // Both boiler types are set for all generators, so two records made here for the same generator
  // start out equal.
  static Instalaciones Equipo(const char* generador) {
    Instalaciones e;
    e.Seleccion = generador;
    e.TipoGenerador1 = CALDERA_CONDENSACION;
    e.TipoGenerador2 = CALDERA_CONVENCIONAL;
    return e;
  }
};

// The generic models have the default curves of their kind: both ways lead to the same coefficients.
TEST_F(CatalogoEquipos, CadaCoeficienteEnSuCampo) {
  // The 9 marks what a model leaves alone. Boilers, for example, keep it in all five columns, and
  // a hybrid in its sensible power.
  const struct {
    const char *generador, *modelo;
    float total, sensible, consumoFrio, calor, consumoCalor; // afterwards; 9 before
  } casos[] = {{GEN_SPLIT, "Split 3,5 kW", 3.5f, 2.5f, 1, 4, 1.02f},
               {GEN_VENTANA, "Equipo de ventana 2,1 kW", 2.1f, 1.5f, 0.8f, 2, 0.75f},
               {GEN_MULTISPLIT, "Multisplit 8 kW", 8, 5.6f, 2.4f, 9.3f, 2.45f},
               {GEN_CONDUCTOS, "Conductos 10 kW", 10, 7.1f, 3.2f, 11.2f, 3.1f},
               {GEN_VRV, "Caudal de refrigerante variable 40 kW", 40, 9, 12.1f, 45, 11.9f},
               {GEN_HIBRIDO, "Bomba de calor aire-agua 5 kW", 4.5f, 9, 1.45f, 5, 1.12f},
               {GEN_ENFRIADORA, "Enfriadora condensada por aire 50 kW", 9, 9, 9, 9, 9},
               {GEN_ROOFTOP, "Rooftop 60 kW", 9, 9, 9, 9, 9},
               {GEN_CALDERA, "Caldera de condensación 24 kW", 9, 9, 9, 9, 9},
               {GEN_CALDERA_MIXTA, "Caldera de condensación 35 kW", 9, 9, 9, 9, 9}};
  for (const auto& c : casos) {
    Instalaciones esperado = Equipo(c.generador);
    AsignarCurvasDefecto(esperado);
    Instalaciones equipo = Equipo(c.generador);
    equipo.cC0 = esperado.cC0, equipo.cC1 = esperado.cC1, equipo.gC0 = esperado.gC0; // a hybrid keeps them
    equipo.QFrioTot1 = equipo.QFrioSen1 = equipo.WeFrio1 = equipo.QcalorBC1 = equipo.WeCalor1 = 9;
    // If the catalogue has no model of that name nothing is read, and the comparison below fails
    // for want of maker and model.
    for (const ModeloEquipo& m : ModelosEquipo("Genérico", c.generador))
      if (m.nombre == c.modelo) LeerCurvasModelo(m, equipo);
    esperado.Fabricante = "Genérico", esperado.Modelo = c.modelo;
    esperado.QFrioTot1 = c.total, esperado.QFrioSen1 = c.sensible, esperado.WeFrio1 = c.consumoFrio;
    esperado.QcalorBC1 = c.calor, esperado.WeCalor1 = c.consumoCalor;
    // Compares the part of the record held in DatosInstalacion as a whole, so a coefficient read
    // into a neighbour's field shows up even though no field is named here.
    EXPECT_TRUE(static_cast<DatosInstalacion&>(equipo) == esperado) << c.generador;
  }
}

// The reader must accept other spellings: capitals and small letters mixed in tags and attributes,
// elements with any tag that are known by their name, and decimals with comma or point.
TEST_F(CatalogoEquipos, DeOtraMano) {
  Escribir(R"(<EquiposDasno>
    <Marca name="Defecto"/>
    <Marca name="Norte"><x name="EquipoAA"><x name="Equipo_Split"/><x name="equipo_conductos"><m/></x></x></Marca>
    <Marca name="Sur"><x name="EquipoAA"><x name="Equipo_Split">
      <m modelo="S1" PotTotRef="3,5" ConRef="0" PotCal="4.2" ConCal="1,2">
        <CAPCAL_T tecamb="4" QAA0="1,5" qab0="2.5"/><ConCal_T Qba5="3" Qbb5="4"/>
      </m></x></x></Marca>
  </EquiposDasno>)");
  EXPECT_EQ(MarcasEquipo(GEN_SPLIT),
            (std::vector<std::string>{"Defecto", "Sur"})); // the others have no model
  // The model of "Norte" is an element without attributes and doesn't count, which leaves
  // "Defecto" alone.
  EXPECT_EQ(MarcasEquipo(GEN_CONDUCTOS).size(), 1u);
  const std::vector<ModeloEquipo> modelos = ModelosEquipo("Sur", GEN_SPLIT);
  ASSERT_EQ(modelos.size(), 1u);
  // The consumption is 0, and the ratio has to come out as 0 instead of a division by zero.
  EXPECT_EQ(modelos[0].EER(), 0);
  // Heating power by consumption, 4,2 / 1,2 = 3,5, one written with a point and the other with a
  // comma.
  EXPECT_FLOAT_EQ(modelos[0].COP(), 3.5f);
  Instalaciones e = Equipo(GEN_SPLIT);
  AsignarCurvasDefecto(e);
  LeerCurvasModelo(modelos[0], e);
  // The first five come from the model. It says nothing of aR0, which must be 0 although the
  // default curves were assigned before.
  EXPECT_EQ((std::vector{e.TeCambio, e.aaQ0, e.abQ0, e.baQ5, e.bbQ5, e.aR0}),
            (std::vector{4.f, 1.5f, 2.5f, 3.f, 4.f, 0.f}));
}

TEST_F(CatalogoEquipos, SinCatalogo) {
  entorno.CarpetaPrograma = programa.ruta; // nothing else can take its place
  // One is broken XML; the other is well formed but has a different root. Both must end in the
  // same exception.
  for (const char* xml : {"<EquiposDasno><Marca", "<Otro/>"}) {
    Escribir(xml);
    EXPECT_THROW(MarcasEquipo(GEN_SPLIT), ErrorXML) << xml;
  }
  // Answered while the file on disk is still the unusable one, so this generator must not depend
  // on reading it.
  EXPECT_EQ(MarcasEquipo(GEN_TERMO).size(), 1u); // a kind that no catalogue has
}
} // namespace
