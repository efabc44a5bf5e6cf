// Limits, scales and factors: a row for every climate zone, and figures that grow where the code makes them
// grow.
#include "base.h"
#include "calculo/clima/fichero_met.h"
#include "comun/carpetas.h"
#include "Edificio/portadores.h"
#include <map>

namespace {

// alfa 0, A 1 ... E 5
int Invierno(const std::string& zona) { return zona.starts_with("alfa") ? 0 : zona[0] - 'A' + 1; }

// Zones that share a winter letter must share each limit, whatever their summer digit, and no
// limit may rise from one letter to the next harder one.
TEST(Limites, CadaZonaTieneLosSuyosYElInviernoDuroExigeMas) {
  const struct {
    const char *base, *raiz;
    // Attributes of a zone's row, each checked on its own over all the zones.
    std::vector<std::string> exigencias;
  } tablas[] = {
      {"ValorMaximoU",
       "VALORMAXIMOU",
       {"MuroMax", "ParticionMax", "CerraTerrMax", "ParticionMedianeraMax", "ParticionesIntMaxV",
        "ParticionesIntMaxHz", "ParticionesDUsoMax", "TechoExtMax", "SueloExtMax", "HuecosMax",
        "EscaparateMax", "PuertasMax", "PermeabilidadMax"}},
      {"Klimite", "Klimite", {"Compacidad1", "Compacidad4", "Compacidad1R", "Compacidad4R", "VA2", "VA4"}}};
  for (const auto& tabla : tablas) {
    const XMLNode raiz = Base(tabla.base, tabla.raiz);
    for (const auto& exigencia : tabla.exigencias) {
      // A new map for each limit, keyed by the number that Invierno gives.
      std::map<int, double> porInvierno;
      for (const char* zona : ZONAS_CLIMATICAS) {
        const XMLNode fila = raiz.Hijo("L", "HE1", zona);
        ASSERT_TRUE(fila) << tabla.base << " " << zona;
        const double valor = Cifra(fila, exigencia);
        EXPECT_GT(valor, 0) << zona;
        // emplace leaves an existing entry alone and returns it. The first zone of a letter stores
        // its value and is compared with itself; the later ones are compared with that first
        // value. If A3 stored 0.7, an A4 with 0.65 would fail. The comparison is exact, as equal
        // limits are read from equal figures.
        EXPECT_EQ(porInvierno.emplace(Invierno(zona), valor).first->second, valor)
            << exigencia << " " << zona;
      }
      // Equal neighbours pass. The list of zones must include each of the six letters: operator[]
      // would add a 0 for an absent one, and the next letter, being above 0, would fail against
      // it.
      for (int letra = 1; letra < 6; ++letra)
        EXPECT_LE(porInvierno[letra], porInvierno[letra - 1]) << exigencia << " " << letra;
    }
  }
  const XMLNode k = Base("Klimite", "Klimite");
  // By position this time, so each row counts, even one for a zone outside the list.
  for (int i = 0; i < k.NumeroHijos(); ++i) {
    EXPECT_LT(Cifra(k.Hijo(i), "Compacidad1"), Cifra(k.Hijo(i), "Compacidad4"));
    EXPECT_LT(Cifra(k.Hijo(i), "Compacidad1"), Cifra(k.Hijo(i), "Compacidad1R"));
  }
}

TEST(Limites, SolDeJulio) {
  const XMLNode raiz = Base("RadJulio", "RadJulio");
  for (const char* zona : ZONAS_CLIMATICAS) {
    const XMLNode fila = raiz.Hijo("L", "HE1", zona);
    ASSERT_TRUE(fila) << zona;
    // The July sun stands high: the roof gets most, east and west more than south, north least but in the
    // south.
    const double oeste = Cifra(fila, "O"), sur = Cifra(fila, "S"), norte = Cifra(fila, "N");
    EXPECT_GT(Cifra(fila, "Horiz"), oeste);
    EXPECT_GT(oeste, sur);
    // East and west lie alike about the south, and so do the pairs that follow. All three share
    // one margin, a tenth of the west figure.
    EXPECT_NEAR(Cifra(fila, "E"), oeste, 0.1 * oeste) << zona;
    EXPECT_NEAR(Cifra(fila, "SE"), Cifra(fila, "SO"), 0.1 * oeste) << zona;
    EXPECT_NEAR(Cifra(fila, "NE"), Cifra(fila, "NO"), 0.1 * oeste) << zona;
    EXPECT_GT(norte, 40);

    // The zone goes into the file name as it is spelt in the list: D3 opens ZonaD3.met.
    const FicheroMet met =
        AbrirFicheroMet(CARPETA_PROGRAMA + "/databaseCTE/Zona" + std::string(zona) + ".met");
    // The hours are of use only if the file was read without error.
    ASSERT_EQ(met.Error, "");
    double julio = 0; // kWh/m2 of the hourly year
    // January to June have 181 days and July ends with day 212, so these are hours 4344 to 5087,
    // 744 in all. Direct and diffuse are added as they fall on the horizontal, and the division
    // turns Wh into kWh.
    for (int h = 181 * 24; h < 212 * 24; ++h) julio += (met.Horas[h].Directa + met.Horas[h].Difusa) / 1000;
    EXPECT_NEAR(Cifra(fila, "Horiz"), julio, 0.01 * julio) << zona;
  }
}

TEST(Limites, EscalaDeLetras) {
  const XMLNode raiz = Base("Localidades", "Base_Datos");
  // Taken by value because the name is reworked below into the spelling of this base.
  for (std::string zona : ZONAS_CLIMATICAS) {
    // The final c must go before the rest: A3c becomes A3_extrapeninsular, and alfa3 becomes
    // alpha3_peninsular. It also leaves the summer digit at the end of zona, where the cooling
    // check further down looks for it.
    const bool fuera = zona.back() == 'c';
    if (fuera) zona.pop_back();
    if (zona.starts_with("alfa")) zona.replace(0, 4, "alpha");
    const std::string clave = zona + (fuera ? "_extrapeninsular" : "_peninsular");
    for (const char* uso : {"Unifamiliar", "Bloque"}) {
      const XMLNode tipo = raiz.Hijo("Localidad", "nombre", clave).Hijo("Tipo", "nombre", uso);
      ASSERT_TRUE(tipo) << clave << uso;
      for (const char* estado : {"Nuevo", "Existente"}) {
        const XMLNode referencia = tipo.Hijo("Referencia", "nombre", estado);
        // These figures are the text of child elements, not attributes, so the text is handed to
        // Cifra.
        const auto valor = [&](const char* nombre) {
          return Cifra(referencia.Hijo(nombre).Texto(), clave + nombre);
        };
        // The margin leaves room for rounding: three parts that are each 0.05 off miss the total
        // by 0.15.
        EXPECT_NEAR(valor("EmisionesCalefaccion") + valor("EmisionesRefrigeracion") + valor("EmisionesACS"),
                    valor("EmisionesTotales"), 0.16)
            << clave << uso << estado;
        EXPECT_NEAR(valor("CEPcalefaccion") + valor("CEPrefrigeracion") + valor("CEPACS"), valor("CEPtotal"),
                    0.16)
            << clave << uso << estado;
        EXPECT_GT(valor("DemandaCalefaccion"), 0);
        EXPECT_GE(valor("DemandaACS"), valor("DemandaACS_solar_minima"));
      }
      for (const char* indicador :
           {"DemandaCalefaccion", "DemandaRefrigeracion", "EmisionesCalefaccion", "EmisionesRefrigeracion",
            "EmisionesACS", "CEPcalefaccion", "CEPrefrigeracion", "CEPACS", "CEPtotal", "EmisionesTotales"}) {
        const XMLNode limites = tipo.Hijo("Limites", "nombre", indicador);
        // Six limits part the seven letters, A to G.
        ASSERT_EQ(limites.NumeroHijos(), 6) << clave << indicador;
        // The first letter is left out of the search because its case varies:
        // DemandaRefrigeracion, but CEPrefrigeracion.
        const bool refrigeracion = std::string(indicador).find("efrigeracion") != std::string::npos;
        if (refrigeracion && zona.back() == '1' && !fuera) { // no cooling is rated in C1, D1 and E1
          // The limits must be there but empty, not zero. The loop has to move on afterwards, as
          // there are no numbers to compare.
          for (int i = 0; i < 6; ++i) EXPECT_EQ(limites.Hijo(i).Texto(), "") << clave;
          continue;
        }
        // Starting from 0 makes the first limit positive. Each later one must be strictly greater,
        // or a letter would have no range of its own.
        double anterior = 0;
        for (int i = 0; i < 6; ++i) {
          const double limite = Cifra(limites.Hijo(i).Texto(), clave + indicador);
          EXPECT_GT(limite, anterior) << clave << uso << indicador << i;
          anterior = limite;
        }
      }
    }
  }
}

// A building gets no better letter for standing where it needs less.
TEST(Limites, LasEscalasSiguenAlClima) {
  const XMLNode raiz = Base("Localidades", "Base_Datos");
  // Builds the whole path on each call. The zone must already be in the spelling of this base,
  // with alpha and the suffix.
  const auto limite = [&](const std::string& zona, const char* uso, const std::string& indicador, int i) {
    return LeerReal(raiz.Hijo("Localidad", "nombre", zona)
                        .Hijo("Tipo", "nombre", uso)
                        .Hijo("Limites", "nombre", indicador)
                        .Hijo(i)
                        .Texto());
  };
  // The two sides are never compared with each other, nor are two magnitudes.
  for (const std::string lado : {"_peninsular", "_extrapeninsular"})
    for (const std::string magnitud : {"Demanda", "Emisiones", "CEP"})
      for (int i = 0; i < 6; ++i)
        for (int verano = 1; verano <= 4; ++verano) {
          // Back to 0 for each summer digit, so heating is compared only between zones with the
          // same summer.
          double antes = 0;
          // From the mildest winter to the hardest; the comparison with antes depends on this
          // order.
          for (const char* letra : {"alpha", "A", "B", "C", "D", "E"}) {
            const std::string zona = letra + std::to_string(verano) + lado;
            // Not every pair of letter and digit need have a scale. antes keeps the last one
            // found, so the comparison steps over the gap.
            if (!raiz.Hijo("Localidad", "nombre", zona)) continue;
            // The names with CEP go on in a small letter, the others in a capital.
            const std::string calor = magnitud + (magnitud == "CEP" ? "calefaccion" : "Calefaccion"),
                              frio = magnitud + (magnitud == "CEP" ? "refrigeracion" : "Refrigeracion");
            const double casa = limite(zona, "Unifamiliar", calor, i);
            EXPECT_GT(casa, antes) << zona << " " << calor << i;
            // A dwelling in a block has less envelope to lose heat through, so its limit must be
            // the lower one.
            EXPECT_LT(limite(zona, "Bloque", calor, i), casa) << zona << " " << calor << i;
            antes = casa;
            // The same winter with a summer one step milder: D3 is set against D2. Digit 1 asks
            // for a 0, and the cooling check is left out when no such zone is found.
            const std::string masSuave = letra + std::to_string(verano - 1) + lado;
            if (raiz.Hijo("Localidad", "nombre", masSuave)) {
              EXPECT_GE(limite(zona, "Bloque", frio, i), limite(masSuave, "Bloque", frio, i))
                  << zona << frio << i;
            }
          }
        }
}

TEST(Limites, FactoresDeConversion) {
  const XMLNode raiz = Base("FactoresConversion", "FACTORES_CONVERSION");
  ASSERT_EQ(raiz.NumeroHijos(), NUMERO_FACTORES);
  for (const Portador& p : PORTADORES) // the program counts, it does not read names
    if (p.factor) {
      // factor is a position in the base, so moving a row would give a carrier the factors of
      // another. Carriers with 0 are not checked.
      EXPECT_EQ(raiz.Hijo(p.factor).Atributo("vector"), p.nombre);
    }
  for (int i = 0; i < NUMERO_FACTORES; ++i) {
    const XMLNode vector = raiz.Hijo(i);
    // Three figures rounded to three decimals can be 0.0005 off each, 0.0015 together.
    EXPECT_NEAR(Cifra(vector, "EPR") + Cifra(vector, "EPNoR"), Cifra(vector, "EPTotal"), 0.0015) << i;
    EXPECT_GE(Cifra(vector, "CO2"), 0);
  }

  const XMLNode defecto = Base("Defecto", "DEFECTO").Hijo("DEFECTO");
  // The attribute names are put together from service and use: RENDACSR and COMBACSR for ACS and
  // R.
  for (const std::string servicio : {"ACS", "CALE", "REFRI"})
    for (const char* uso : {"R", "T"}) {
      EXPECT_GT(Cifra(defecto, "REND" + servicio + uso), 0.5);
      const std::string vector = defecto.Atributo("COMB" + servicio + uso);
      // A default fuel other than electricity must name an existing row, or no factors would be
      // found for it.
      EXPECT_TRUE(vector == COMB_ELECTRICIDAD || raiz.Hijo("Vector", "vector", vector)) << vector;
    }
}

TEST(Limites, TransmitanciasPorDefecto) {
  const XMLNode raiz = Base("ValoresDefectoU", "ValoresDefectoU");
  for (const char* periodo : {"Antes_1979", "1979-2013", "2013-2019", "Despues_2019"})
    for (const char* zona : {"alfa", "A", "B", "C", "D", "E"})
      for (const std::string elemento :
           {"murosext", "murosl_ln", "murosln_ext", "cubext", "cubl_ln", "cubln_ext", "suelot", "sueloext",
            "suelovs", "suelol_ln", "sueloln_ext", "hueco"}) {
        // Rows go by winter letter alone, with alfa in the spelling of the zone list. Four
        // periods, six letters and twelve elements make 288 figures.
        const double u = Cifra(raiz.Hijo(periodo).Hijo(zona), elemento);
        EXPECT_GT(u, 0.15) << periodo << zona << elemento;
        EXPECT_LE(u, 6) << periodo << zona << elemento;
      }
}

TEST(Limites, ProteccionesMoviles) {
  const char* dispositivos[] = {"Persiana exterior blanca",
                                "Persiana exterior pastel",
                                "Persiana exterior oscura",
                                "Persiana exterior negra",
                                "Persiana interior blanca",
                                "Persiana interior pastel",
                                "Persiana interior oscura",
                                "Persiana interior negra",
                                "Cortina interior blanca",
                                "Cortina interior pastel",
                                "Cortina interior oscura",
                                "Cortina interior negra",
                                "Contraventanas"};
  const XMLNode raiz = Base("Accesorios", "Accesorios");
  ASSERT_EQ(raiz.NumeroHijos(), 13);
  for (int i = 0; i < 13; ++i) {
    // Compared by position, so a reordered base fails even with all thirteen names present.
    EXPECT_EQ(raiz.Hijo(i).Atributo("Tipo"), dispositivos[i]);
    for (const char* vidrio : {"Sencillo", "Doble", "Doblebajoemisivo", "Triplebajoemisivo"}) {
      // Strictly between 0 and 1 for each of the four glazings: a device neither blocks everything
      // nor leaves things as they were.
      EXPECT_GT(Cifra(raiz.Hijo(i), vidrio), 0);
      EXPECT_LT(Cifra(raiz.Hijo(i), vidrio), 1);
    }
  }
}

TEST(Limites, SeriesDelCalculo) {
  for (const char* tipo : {"MuroLigero", "TechoMedio"}) {
    const XMLNode fila = Base("CoefTransf", "CoefTransf").Hijo("L", "Tipo", tipo);
    double suma = 0;
    // Weights A0 to A47 share a quantity out over 48 terms; if they didn't add up to 1, part of it
    // would be lost or made up.
    for (int j = 0; j < 48; ++j) suma += Cifra(fila, "A" + std::to_string(j));
    EXPECT_NEAR(suma, 1, 0.01) << tipo;
  }
  const XMLNode horas = Base("NuevoUsoControl", "CargaInternaDASNO4.0");
  // One row for each hour of a year of 365 days; the mean below divides by the same number.
  ASSERT_EQ(horas.NumeroHijos(), 8760);
  // Summed for the yearly mean checked at the end: 261 working days at 1.257 and 104 others at
  // 2.15 come to 1.511.
  double ocupacion = 0;
  for (int h = 0; h < 8760; ++h) {
    const XMLNode hora = horas.Hijo(h);
    ocupacion += Cifra(hora, "QOCUPSR");
    const double tcr = Cifra(hora, "TCR"), trr = Cifra(hora, "TRR");
    // A 0 in either one exempts the hour. Fatal, so that a bad table stops at its first wrong hour
    // instead of reporting thousands.
    ASSERT_TRUE(tcr == 0 || trr == 0 || tcr < trr) << h;
    // A zero in any of the three makes the product zero, so one check covers them.
    ASSERT_GT(Cifra(hora, "NRR") * Cifra(hora, "QILUR") * Cifra(hora, "QEQR"), 0) << h;
  }
  // 8 hours of 2,15 and 8 of 0,54 and of 1,08 on working days, 2,15 on the others
  EXPECT_NEAR(ocupacion / 8760, (261 * (8 * 2.15 + 8 * 0.54 + 8 * 1.08) / 24 + 104 * 2.15) / 365, 0.001);
}

} // namespace
