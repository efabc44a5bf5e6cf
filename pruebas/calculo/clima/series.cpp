// From the climate file and the profiles to the hourly input of a run.
#include "calculo/bases_datos.h"
#include "calculo/calculo.h"
#include "calculo/cargas/cargas_internas.h"
#include "calculo/clima/clima.h"
#include "calculo/clima/fichero_met.h"
#include "calculo/clima/series_horarias.h"
#include "comun/proyecto_prueba.h"
#include "Edificio/textos.h"
#include "plataforma/ruta.h"
#include "plataforma/texto.h"

#include <cmath>
#include <gtest/gtest.h>

namespace {

// Thirteen tab-separated fields. The fourth is the temperature, 10 C, here with a decimal comma;
// the eighth is the humidity ratio and the ninth the relative humidity in %. The last two place
// the sun, and 95 degrees from the zenith keeps it below the horizon.
const std::string HORA = "1\t1\t1\t10,0\t0.0\t0\t0\t0.00400\t52.6\t3\t225\t0.0\t95.0";

// Each test starts from a year of 8760 equal, sunless hours in zone B3, so that whatever it
// changes shows against known constants. Most tests then rewrite the file and load it again. The
// hourly series count from 1: horas[0] arrives at index 1.
class Series : public testing::Test, protected ProyectoPrueba {
protected:
  void SetUp() override {
    // The file and the zone must be in place before the calculo is made:
    // LaPresionSigueALaAltitudSiAsiSePide reads its WE without loading anything first.
    Escribir("databaseCTE/ZonaB3.met", "Constante", "", std::vector(8760, HORA));
    Localizar([](Localizacion& l) { l.zona_temperatura = "B3", l.mesmin = 6, l.mesmax = 9; });
    c = new calculo(&edificio());
  }

  // Two header lines come before the hours, so horas[i] is line i + 3 of the file.
  void Escribir(const std::string& fichero, const std::string& titulo, const std::string& lugar,
                const std::vector<std::string>& horas, const char* fin = "\n") {
    std::string texto = titulo + fin + lugar + fin;
    for (const std::string& h : horas) texto += h + fin;
    programa.Escribir(fichero, texto);
  }

  calculo* c = nullptr;
};

} // namespace

TEST_F(Series, LeeUnFicheroOficial) {
  auto horas = std::vector(8760, HORA);
  // The columns have to be counted from the end: 12,5 is the tenth from the end, as the
  // temperature is in HORA, although a field was added in front.
  horas[0] = "extra\t1\t1\t1\t12,5\t-3\t300\t80\t\t50\t3\t225\t-20.5\t60"; // one field more, one empty
  horas[1] = "1\t1\t2\t12.5\t-3\t300\t80\t0.004\t50\t3\t225\t-20.5\t89.9"; // beyond any sky
  Escribir("database2012/ZonaB3.met", "Zona B3 a\xF1o", "39.47\t-0.38\t15\t-15", horas, "\r\n");
  Datos([](DatosGenerales& g) { g.Edificio_CP = "-2012"; });
  ASSERT_TRUE(LeerFicheroMet(*c));
  // The byte F1 is ñ in Latin-1; the title has to come back converted, and without the carriage
  // return.
  EXPECT_EQ(LeerCabeceraFicheroMet(RutaClima(edificio())), "Zona B3 año");
  EXPECT_FLOAT_EQ(edificio().ObtenerLocalizacion().latitud, 39.47f);
  EXPECT_EQ(c->TSE[1], 12.5f);
  // 300 W/m2 on the horizontal with the sun 60 degrees from the zenith: 300 / cos 60 = 600.
  EXPECT_NEAR(c->IDIRECTA[1], 600, 0.01);
  // At 89.9 degrees the same division would give some 172000, so the value of the hour before is
  // expected instead.
  EXPECT_EQ(c->IDIRECTA[2], c->IDIRECTA[1]);
  EXPECT_EQ(c->IDIRECTA[3], 0);
  EXPECT_EQ(c->AZIMUTS[1], -20.5f);

  // Only the four exact marks choose another set.
  Datos([](DatosGenerales& g) { g.Edificio_CP = "2012"; });
  ASSERT_TRUE(LeerFicheroMet(*c));
  EXPECT_EQ(c->TSE[1], 10);
  EXPECT_TRUE(servicios.Mensajes.empty());
}

TEST_F(Series, LaPresionSigueALaAltitudSiAsiSePide) {
  const float wEstandar = c->WE[1];
  // 10 C and 52.6 % are about 646 Pa of vapour: 0.622 x 646 / (101325 - 646) = 0.00399.
  EXPECT_NEAR(wEstandar, 0.00399, 2e-5);
  Localizacion lugar = edificio().ObtenerLocalizacion();
  lugar.asnm = 1000;
  lugar.Pt = 90011;
  edificio().AsignarLocalizacion(lugar);
  c->RecargarClima();
  // The vapour pressure stays and the air gets thinner, so the ratio grows almost as the pressure
  // falls, by about 1.127.
  EXPECT_NEAR(c->WE[1] / wEstandar, 101325 / 89874.5, 0.002);
}

TEST_F(Series, UnClimaIncompletoNoSeCalcula) {
  auto horas = std::vector(8759, HORA);
  Escribir("databaseCTE/ZonaB3.met", "Corto", "", horas);
  EXPECT_FALSE(GenerarClimaHorario(*c));
  horas.push_back(HORA);
  horas[99] = "1\t1\t1\t10.0";
  Escribir("databaseCTE/ZonaB3.met", "Roto", "", horas);
  EXPECT_FALSE(GenerarClimaHorario(*c));
  Localizar([](Localizacion& l) { l.zona_temperatura = "F1"; }); // there is none
  EXPECT_FALSE(LeerFicheroMet(*c));
  const char* esperados[] = {
      "El fichero ZonaB3.met está incompleto: la línea 8762 no tiene 13 campos. No se calcula",
      "El fichero ZonaB3.met está incompleto: la línea 102 no tiene 13 campos. No se calcula",
      "No se pudo abrir el fichero .met"};
  ASSERT_EQ(servicios.Mensajes.size(), std::size(esperados));
  for (std::size_t i = 0; i < std::size(esperados); i++) EXPECT_EQ(servicios.Mensajes[i].texto, esperados[i]);
  EXPECT_EQ(c->TSE[1], 10); // the year before stays
}

TEST_F(Series, ElClimaConstanteDaRespuestasConstantes) {
  const std::string transferencia = LeerFichero(CARPETA_PROGRAMA + "/database/CoefTransf.xml").value();
  // The first pass replaces the text with itself, the second raises the coefficient by 1. Equal
  // results in both mean that the response is divided by the sum of the coefficients.
  for (const char* segundo : {" A1=\"0,", " A1=\"1,"}) { // the coefficients make 1, and 2
    programa.Escribir("database/CoefTransf.xml", Sustituir(transferencia, " A1=\"0,", segundo));
    ASSERT_TRUE(GenerarClimaHorario(*c));
    // Hour 1 is included because the walls must not start cold: in a constant year it already has
    // the final value.
    for (int h : {1, 47, 8760}) {
      // Unrounded this is -13.9706, which EXPECT_FLOAT_EQ would reject: the series is kept to two
      // decimals.
      EXPECT_FLOAT_EQ(c->MLIGERON[h], -13.97f); // (14.5 x 10 + 2.5 x 0) / 17 - 22.5
      EXPECT_FLOAT_EQ(c->CLIGEROH[h], -14.5f);  // (20 x 10 + 5 x 0) / 25 - 22.5
      EXPECT_FLOAT_EQ(c->SUELOEXT[h], -12.5f);
      EXPECT_FLOAT_EQ(c->COND[h], -12.5f);
    }
  }
}

TEST_F(Series, ElSolCalientaElMuroQueMira) {
  // Half a day of sun in the east on 1 January: 800 W/m2 on the wall, absorbed at 0.7 of a medium colour.
  auto horas = std::vector(8760, HORA);
  // Indices 8 to 11 are hours 9 to 12. With the sun 60 degrees from the zenith, 400 W/m2 on the
  // horizontal are 800 along the beam; azimuth -90 is east.
  for (int h = 8; h < 12; h++) horas[h] = "1\t1\t9\t10\t0\t400\t0\t0.004\t50\t3\t225\t-90\t60";
  Escribir("databaseCTE/ZonaB3.met", "Sol", "", horas);
  Construccion construccion = edificio().ObtenerConstruccion();
  construccion.NColorMurosExt = 1;
  edificio().AsignarConstruccion(construccion);
  ASSERT_TRUE(GenerarClimaHorario(*c));

  // The east wall gets 800 x sin 60 = 692.8 plus 0.1 of the horizontal 400 reflected by the
  // ground, 732.8 in all. The north wall gets the 40 alone.
  const double este = 800 * std::sqrt(3) / 2 + 0.1 * 400, norte = 0.1 * 400;
  EXPECT_NEAR(c->IRADE[9], 800 * std::sqrt(3) / 2 + 0.89 * 40, 0.1);
  EXPECT_NEAR(c->RADH[9], 400, 0.05);
  double sumaEste = 0, sumaNorte = 0;
  for (int h = 1; h <= 8760; h++) {
    // Adding 13.97 takes away the value of a sunless hour, so the sums hold just what the sun
    // brings.
    sumaEste += c->MLIGEROE[h] + 13.97;
    sumaNorte += c->MLIGERON[h] + 13.97;
  }
  // All the heat arrives, however late: 4 hours of absorbed sun over the surface coefficient.
  EXPECT_NEAR(sumaEste, 4 * 0.7 * este / 17, 0.4);
  // 2.8 x 40 / 17 = 6.6, against 120.7 in the east.
  EXPECT_NEAR(sumaNorte, 4 * 0.7 * norte / 17, 0.4);
}

TEST_F(Series, LasCargasSalenDeLosPerfilesYSeRepartenEnElTiempo) {
  Datos([](DatosGenerales& g) {
    g.Tipologia_edificio = 5;
    g.CalendarioDias.fill(0);
    // The last day is the only one of this type and the profiles are filled at hour 24, so the
    // loads fall on hour 364 x 24 + 24 = 8760.
    g.CalendarioDias[365] = 1;
    g.Equipos = 200;
    g.Perfil(PERFIL_CEq, LABORABLE)[24] = 50;
    g.Perfil(PERFIL_C1, LABORABLE)[24] = 80;
    g.Perfil(PERFIL_CNR, LABORABLE)[24] = 30;
    g.Perfil(PERFIL_CTCh, LABORABLE)[24] = 20;
    g.Perfil(PERFIL_CTRh, LABORABLE)[24] = 25;
    g.AccionMes[12] = MES_CALE;
    g.ManejoVentilacion = AIRE_UTA;
    g.TipoCO2 = CO2_SONDA_FREE;
    g.ManejoVentanas2 = VENTANAS_ABIERTAS;
  });
  ASSERT_TRUE(GenerarClimaHorario(*c));
  GenerarCargasInternas(*c);
  // 50 % of the 200 in Equipos, before it is spread in time.
  EXPECT_EQ(c->QEQhT[8760], 100);
  EXPECT_FLOAT_EQ(c->QEQh[8760], 93.1f);
  // What isn't felt at once goes on into hour 1: the year closes on itself, and the tail has died
  // out by hour 21.
  EXPECT_FLOAT_EQ(c->QEQh[1], 1.6f);
  EXPECT_FLOAT_EQ(c->QEQh[11], 0.2f);
  EXPECT_FLOAT_EQ(c->QEQh[20], 0.1f);
  EXPECT_EQ(c->QEQh[21], 0);
  EXPECT_EQ(c->NRR[8760], 80); // follows the people
  EXPECT_EQ(c->TCR[8760], 20);
  // December is MES_CALE, so the 25 of PERFIL_CTRh doesn't get through.
  EXPECT_EQ(c->TRR[8760], 0);
  EXPECT_EQ(c->NRR[24 * 180 + 3], 0); // open windows are for dwellings

  Datos([](DatosGenerales& g) { g.Tipologia_edificio = 0; });
  GenerarCargasInternas(*c);
  EXPECT_EQ(c->QEQhT[8760], 50); // W/m2 as they stand
  // Now PERFIL_CNR counts, no longer the 80 of the people.
  EXPECT_EQ(c->NRR[8760], 30);
  // The seventh hour of day 181, 30 June, which lies within the months 6 to 9 given in SetUp.
  EXPECT_EQ(c->NRR[24 * 180 + 7], 400);
  EXPECT_EQ(c->NRR[24 * 180 + 8], 0);
}

TEST_F(Series, LasEntradasSeRedondean) {
  Datos([](DatosGenerales& g) {
    g.CalendarioDias.fill(1);
    g.Perfil(PERFIL_C1, LABORABLE).fill(1.23456f);
  });
  ASSERT_TRUE(GenerarClimaHorario(*c));
  GenerarCargasInternas(*c);
  EXPECT_EQ(c->WE[8760], 0.00399f);
  // The profile is the same all year, so spreading it changes nothing and the difference from
  // QOCUPShT is rounding alone.
  EXPECT_EQ(c->QOCUPSh[8760], 1.23f);
  EXPECT_EQ(c->QOCUPShT[8760], 1.23456f);
}

// Without sun they all have the same weather, whatever way they slope.
TEST_F(Series, LasCubiertasGuardanElCalorPorIgual) {
  auto horas = std::vector(8760, HORA);
  // One hot hour is needed: under a constant climate, roofs with different responses would still
  // agree.
  horas[4000] = "7\t1\t1\t40\t20\t0\t0\t0.01\t40\t3\t225\t0\t95";
  Escribir("databaseCTE/ZonaB3.met", "Una hora", "", horas);
  ASSERT_TRUE(GenerarClimaHorario(*c));
  GenerarCargasInternas(*c);
  for (SerieHoraria calculo::*serie : {&calculo::CLIGEROS, &calculo::CLIGEROE, &calculo::CLIGERON})
    EXPECT_TRUE(c->*serie == c->CLIGEROH);
}

TEST_F(Series, MediasMensuales) {
  auto horas = std::vector(8760, HORA);
  // Days 182 to 212, the whole of July.
  for (int h = 181 * 24; h < 212 * 24; h++) horas[h] = "7\t1\t1\t30\t20\t0\t0\t0.01\t40\t3\t225\t0\t95";
  Escribir("databaseCTE/ZonaB3.met", "Julio", "", horas);
  c->RecargarClima();
  CargarDatosHorarios(*c);
  EXPECT_FLOAT_EQ(c->TemperaturaMediaMensual[7], 30);
  EXPECT_FLOAT_EQ(c->TemperaturaMediaMensual[8], 10);
  // The mean of the twelve monthly means, (30 + 11 x 10) / 12; weighted by hours it would be
  // 11.70. The amplitude below is 30 less this mean.
  EXPECT_FLOAT_EQ(edificio().ObtenerDatosClimaticos().TemperaturaMediaAnual, 11.666667f);
  EXPECT_FLOAT_EQ(edificio().ObtenerDatosClimaticos().AmplitudTemperaturaMensual, 18.333332f);
}
