// What a run takes from the reference databases, read from files of the test's own.
#include "calculo/bases_datos.h"
#include "calculo/calificacion/conversion.h"
#include "calculo/calificacion/escala.h"
#include "calculo/calificacion/letras.h"
#include "comun/proyecto_prueba.h"
#include "Edificio/textos.h"
#include <gtest/gtest.h>

namespace {
using S = ServicioEnergia;
using M = Magnitud;

// Gives each test a project with a calculation and a folder to write databases in. A test writes
// its file first and then calls the loader, which fills the calculation or the building.
class Cargadores : public testing::Test, protected ProyectoConCalculo {
protected:
  void Escribir(const std::string& nombre, const std::string& xml) {
    programa.Escribir("database/" + nombre, xml);
  }

  // Taken after the base has made the calculation, and declared before c, which is read through
  // it. Both names hide the base's functions of the same name.
  Edificio* edificio = gestor.EdificioActivo;
  calculo* c = edificio->ObtenerCalculo();
};

TEST_F(Cargadores, LosFactoresSeLeenPorPosicion) {
  std::string filas;
  for (int i = 0; i < 12; ++i)
    filas +=
        "<fila" + std::to_string(i) + " co2=\"0,5\" EPNoR=\"" + std::to_string(i) + ".25\" EPTotal=\"2\"/>";
  // A mark in the slot after the twelve rows, to see that loading leaves it alone.
  c->FactorCO2[12] = 7;
  Escribir("FactoresConversion.xml", "<FACTORES_CONVERSION>" + filas + "</FACTORES_CONVERSION>");
  CargarFactoresConversion(*c);
  EXPECT_EQ(c->FactorCO2[3], 0.5f);
  // The rows carry EPNoR and EPTotal but no renewable factor of their own, and the 2 of EPTotal
  // must not land here.
  EXPECT_EQ(c->FactorEPR[3], 0);
  EXPECT_EQ(c->FactorEPNoR[11], 11.25f);
  EXPECT_EQ(c->FactorCO2[12], 7) << "a slot without row keeps its value";

  // Now there are 24 rows. The thirteenth is the first of the second copy, so slot 12 gets its
  // 0.25; the eleven after it have no slot.
  Escribir("FactoresConversion.xml", "<FACTORES_CONVERSION>" + filas + filas + "</FACTORES_CONVERSION>");
  CargarFactoresConversion(*c);
  EXPECT_EQ(c->FactorEPNoR[12], 0.25f);
  EXPECT_EQ(c->FactorEPR[0], 0) << "rows beyond the last slot must not reach the next table";
}

TEST_F(Cargadores, EquipoPorDefectoSegunElUso) {
  Escribir("Defecto.xml",
           "<DEFECTO><DEFECTO RENDACSR='0,9' COMBACSR='GasNatural' RENDCALER='0.8' COMBCALER='GLP' "
           "RENDREFRIR='2,5' COMBREFRIR='Electricidad' RENDACST='1' COMBACST='Carbon' RENDCALET='0,7' "
           "COMBCALET='Gasoleo_C' RENDREFRIT='2' COMBREFRIT='GLP'/><DEFECTO RENDACSR='5'/></DEFECTO>");
  DatosGenerales datos = edificio->ObtenerDatosGenerales();
  // Type 2 takes the attributes ending in R, type 3 further down those ending in T.
  datos.Tipologia_edificio = 2;
  edificio->AsignarDatosGenerales(datos);
  CargarValoresDefecto(*c);
  // The second row of the file says 5 for this attribute, so 0.9 shows that the first row is the
  // one used.
  EXPECT_EQ(c->RendimientoDefecto[S::ACS], 0.9f);
  EXPECT_EQ(c->CombustibleDefecto[S::ACS], "GasNatural");
  EXPECT_EQ(c->RendimientoDefecto[S::Calefaccion], 0.8f);
  EXPECT_EQ(c->CombustibleDefecto[S::Calefaccion], "GLP");
  // Cooling is the one that does not come as written: 2.5 x 0.7 = 1.75 here, and 2 x 0.7 = 1.4 for
  // type 3.
  EXPECT_EQ(c->RendimientoDefecto[S::Refrigeracion], 1.75f);

  datos.Tipologia_edificio = 3;
  edificio->AsignarDatosGenerales(datos);
  CargarValoresDefecto(*c);
  EXPECT_EQ(c->RendimientoDefecto[S::ACS], 1);
  EXPECT_EQ(c->CombustibleDefecto[S::Calefaccion], "Gasoleo_C");
  EXPECT_EQ(c->RendimientoDefecto[S::Refrigeracion], 1.4f);
  EXPECT_EQ(c->CombustibleDefecto[S::Refrigeracion], "GLP");
}

TEST_F(Cargadores, AguaDeRedSegunLaAltitud) {
  std::string meses;
  // July is missing on purpose: it is written apart as 20, so that one month differs from the
  // others.
  for (const char* mes : {"ENE", "FEB", "MAR", "ABR", "MAY", "JUN", "AGO", "SEP", "OCT", "NOV", "DIC"})
    meses += " TR" + std::string(mes) + "='10'";
  // The first row belongs to another province and has no temperatures, so the loader has to find
  // its row by name.
  Escribir("Capitales.xml",
           "<CAPITALES><a P='Otra' Cota='1'/><a P='Una' Cota='100,9' TRJUL='20' TMEDENE='5' HUMENE='90'" +
               meses + "/></CAPITALES>");
  // Sets place and altitude, runs the loader and returns a copy of the climate data, so earlier
  // results can still be compared after later calls.
  const auto en = [&](const char* provincia, int altitud) {
    Localizacion lugar = edificio->ObtenerLocalizacion();
    lugar.Provincia = provincia;
    lugar.asnm = altitud;
    edificio->AsignarLocalizacion(lugar);
    CargarCapitales(*c);
    return edificio->ObtenerDatosClimaticos();
  };
  const DatosClimaticos alto = en("Una", 700);
  // The place lies 600 m above the capital. January loses 0.0066 degrees per metre, 10 - 3.96 =
  // 6.04; July loses half of that, 20 - 1.98 = 18.02.
  EXPECT_FLOAT_EQ(alto.TemperaturaAguaRed[1], 6.04f);
  EXPECT_FLOAT_EQ(alto.TemperaturaAguaRed[7], 18.02f);
  // 182 days from October to March at 6,04; 152 at 8,02; July
  EXPECT_NEAR(alto.TemperaturaAguaRed[0], (182 * 6.04 + 152 * 8.02 + 31 * 18.02) / 365, 1e-4);
  // Air cools by one degree per 100 m: 5 - 6 = -1.
  EXPECT_FLOAT_EQ(alto.TemperaturaEnero, -1);
  EXPECT_EQ(alto.HumedadEnero, 100) << "the same vapour saturates the colder air";
  // The height of 100,9 in the file loses its decimals.
  EXPECT_EQ(alto.CotaCapital, 100);
  EXPECT_EQ(alto.HumedadEneroCapital, 90);

  const DatosClimaticos algo = en("Una", 150);
  // 872,6 Pa saturate air at 5 C, 842,7 Pa at 4,5 C
  EXPECT_NEAR(algo.HumedadEnero, 90 * 872.6 / 842.7, 0.1);
  // The vapour pressure is that of the capital, 90 % of saturation at 5 C, about 785 Pa; the
  // cooler air only raises the relative humidity.
  EXPECT_NEAR(algo.PresionVaporEnero, 0.9 * 872.6, 1);

  const DatosClimaticos bajo = en("Una", 50);
  // Below the capital the mains water gets warmer, 10 + 50 x 0.0066 = 10.33, while January air
  // temperature and humidity stay as they are in the capital.
  EXPECT_FLOAT_EQ(bajo.TemperaturaAguaRed[1], 10.33f);
  EXPECT_EQ(bajo.TemperaturaEnero, 5);
  EXPECT_EQ(bajo.HumedadEnero, 90);

  // The building still holds the data of the call before, so this check depends on coming straight
  // after bajo.
  EXPECT_EQ(en("Ninguna", 900), bajo) << "an unknown province changes nothing";
}

// The shipped files through the program's own loaders: no message, and a scale in every zone.
TEST_F(Cargadores, LasBasesDelPrograma) {
  servicios.Mensajes.clear(); // a new building has no place yet, so no climate either
  CargarFactoresConversion(*c);
  EXPECT_EQ(c->FactorCO2[8], 0.252f) << "natural gas";
  for (int tipo = 0; tipo < 4; ++tipo)
    for (const char* zona : ZONAS_CLIMATICAS) {
      DatosGenerales datos = edificio->ObtenerDatosGenerales();
      datos.Tipologia_edificio = tipo;
      edificio->AsignarDatosGenerales(datos);
      Localizacion lugar = edificio->ObtenerLocalizacion();
      lugar.zona_temperatura = zona;
      edificio->AsignarLocalizacion(lugar);
      // Done for the first type alone, which already goes through every zone once.
      if (tipo == 0) c->RecargarClima();
      CargarValoresDefecto(*c);
      // A zero in any of the three makes the product zero, so one check covers them.
      EXPECT_GT(c->RendimientoDefecto[S::ACS] * c->RendimientoDefecto[S::Calefaccion] *
                    c->RendimientoDefecto[S::Refrigeracion],
                0);
      CargarValoresReferencia(*c);
      // Six limits must rise strictly from letter to letter; type 3 is left out of this check.
      for (int letra = 0; letra < 5 && tipo < 3; ++letra)
        EXPECT_LT(c->LimitesClase[M::Emisiones][{}][letra], c->LimitesClase[M::Emisiones][{}][letra + 1])
            << zona;
      // A dwelling that needs no cooling is never marked down for it.
      for (M m : {M::Demanda, M::Emisiones, M::EPriNoR})
        if (const std::string letra = TFunBas::LetraCalificacion(*edificio, m, S::Refrigeracion, 0);
            tipo < 3) {
          // With a cooling value of 0 the letter is the best one or the sign for no rating.
          EXPECT_TRUE(letra == "A" || letra == "( - )") << zona << " " << int(m) << " " << letra;
        }
    }
  // The list was emptied at the start, so whatever is here came from the loaders and settings
  // above.
  for (const auto& aviso : servicios.Mensajes) ADD_FAILURE() << aviso.texto;
}

} // namespace
