// The monthly tables: they show what the run left, and add up.
#include "calculo/resultados/mensuales.h"
#include "comun/muestra.h"
#include "plataforma/texto.h"

namespace {
using E = ServicioEnergia;
using M = Magnitud;
using Sel = SeleccionMensual;

// The total is the last row of each table read through this. The reference points into the table,
// which must stay alive while it is used.
const FilaMensual& Ultima(const CuadroMensual& cuadro) { return cuadro.filas.back(); }

TEST(Mensuales, SumanLoQueDiceElCalculo) {
  constexpr E SERVICIOS[] = {E::Calefaccion, E::Refrigeracion, E::Ventilacion, E::ACS, E::Iluminacion};
  for (const char* nombre : MUESTRAS) {
    Muestra m(nombre);
    const calculo& c = m.Calcular();
    const bool terciario = m.edificio().ObtenerDatosGenerales().EsTerciario();
    for (M magnitud : CONSUMOS) {
      SCOPED_TRACE(nombre + std::to_string(int(magnitud)));
      float suma = 0;
      for (E s : SERVICIOS) {
        // Only tertiary buildings are asked for a lighting table.
        if (s == E::Iluminacion && !terciario) continue;
        const auto cuadros = CuadrosMensuales(m.edificio(), Sel::PorServicio, s, magnitud);
        EXPECT_NEAR(Ultima(cuadros[0]).anualM2, c[magnitud][s][0], 2e-3) << cuadros[0].titulo;
        // The second table, with the default equipment, comes with final energy only. The
        // comparison s < Iluminacion depends on the order of the enumeration.
        EXPECT_EQ(cuadros.size() > 1, magnitud == M::EnergiaFinal && s < E::Iluminacion);
        // The table of totals leaves lighting out, so the sum does too, even in an office.
        if (s != E::Iluminacion) suma += Ultima(cuadros[0]).anual;
      }
      // An empty service asks for the table of totals.
      const CuadroMensual total = CuadrosMensuales(m.edificio(), Sel::PorServicio, {}, magnitud)[0];
      // The margin grows with the sum, 2.001 for 20000 kWh, and the fixed part keeps it above zero
      // when nothing is consumed.
      EXPECT_NEAR(Ultima(total).anual, suma, 1e-4 * suma + 1e-3);
    }

    SCOPED_TRACE(nombre);
    // The rows are copied out, since the vector that holds the table goes at the end of the
    // statement.
    const auto demanda = CuadrosMensuales(m.edificio(), Sel::DemandaYSolar)[2].filas;
    EXPECT_NEAR(demanda[0].anualM2, c.Demanda[E::ACS][0], 1e-3);
    EXPECT_NEAR(demanda[1].anualM2, c.Demanda[E::Calefaccion][0], 1e-2);
    EXPECT_NEAR(demanda[2].anualM2, c.Demanda[E::Refrigeracion][0], 1e-2);

    // No more sun is credited than there is, nor than is used.
    const auto fv = CuadrosMensuales(m.edificio(), Sel::Fotovoltaica);
    const FilaMensual &uso = fv[0].filas[5], &sol = fv[0].filas[7], &credito = fv[0].filas[8];
    // The lesser of the two is taken month by month: with 50 used and 80 of sun the credit is 50,
    // and the other 30 don't pass to the next month.
    for (int mes = 0; mes < 12; ++mes)
      EXPECT_NEAR(credito.meses[mes], std::min(uso.meses[mes], sol.meses[mes]), 1e-3 * uso.meses[mes]);
    // Outside tertiary buildings this row stays in its place marked as empty, so the row numbers
    // above hold for all the samples.
    EXPECT_EQ(fv[0].filas[4].vacia, !terciario);
  }
}

TEST(Mensuales, ElFichero) {
  Muestra m("piso-en-bloque");
  m.Calcular();
  // Line ends are reduced to \n first; otherwise each piece would keep a \r and no blank line
  // would compare as empty.
  const auto lineas = [](const std::string& texto) { return Partir(Sustituir(texto, "\r\n", "\n"), '\n'); };
  const auto visible = lineas(TextoMensuales(CuadrosMensuales(m.edificio(), Sel::PorServicio, E::ACS)));
  EXPECT_EQ(visible[0], "Energia final servicio ACS;");
  EXPECT_EQ(visible[1], "ACS (kWh);ENE;FEB;MAR;ABR;MAY;JUN;JUL;AGO;SEP;OCT;NOV;DIC;ANUAL;ANUAL/m2;");
  EXPECT_TRUE(visible[12].starts_with("TOTAL;"));
  // Three blank lines part one table from the next. Joined, they are empty only if each of them
  // is.
  EXPECT_EQ(visible[13] + visible[14] + visible[15], "");
  EXPECT_EQ(visible[16], "Energia Inst. Defecto servicio ACS");
  EXPECT_TRUE(visible[18].starts_with("Defecto GasNatural;0,0;"));

  std::vector<std::string> titulares;
  const auto todas = lineas(TextoMensuales(m.edificio()));
  // A line is a title when it opens the text or follows a blank one; the rest must be rows.
  for (std::size_t i = 0; i < todas.size(); ++i) {
    if (todas[i].empty()) continue;
    if (i == 0 || todas[i - 1].empty())
      titulares.push_back(todas[i]);
    else
      EXPECT_EQ(Partir(todas[i], ';').size(), 16u) << todas[i]; // 15 cells, each with its end
  }
  // 33 tables in all. Final energy begins at title 3 and primary energy at title 11, so a table
  // added before them moves these positions.
  EXPECT_EQ(titulares.size(), 3u + 25 + 3 + 2);
  EXPECT_EQ(titulares[3], "Energia final TOTAL;");
  EXPECT_EQ(titulares[11], "Energia primaria TOTAL;");
  // 20 characters of title and the \r after it: here the raw line end is checked, which the split
  // above hides.
  EXPECT_EQ(TextoMensuales(CuadrosMensuales(m.edificio(), Sel::PorServicio, {}, M::Emisiones)).substr(0, 21),
            "Emisiones CO2 TOTAL;\r");
}
} // namespace
