/*
 * Turns the monthly record of a run into tables of rows, and those into text cells and the
 * exported file. CuadrosMensuales builds a short-lived Cuadros over the building and its
 * calculation and picks one of three sets of tables; their filled rows go through Fila, which sets
 * the months and derives the year and the year per m2. CeldasCuadro formats a table and
 * TextoMensuales joins them. The building must already have a calculation, since it is
 * dereferenced at once.
 */
#include "calculo/resultados/mensuales.h"
#include "calculo/calculo.h"
#include "calculo/calificacion/conversion.h"
#include "calculo/calificacion/totales.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Ufunbas/calendario.h"

namespace {
using S = ServicioEnergia;
using M = Magnitud;
using V = VectorEnergetico;
using Sel = SeleccionMensual;

// TextoMensuales recognises the last table by this title and leaves out the blank lines after it.
constexpr const char* CREDITOS = "FV compensar(kWh)"; // the last table of all

// The order is that of the exported file. Lighting has to stay last, because TextoMensuales takes
// the first five entries for a dwelling; the empty service means the whole building.
constexpr struct {
  std::optional<S> servicio;
  const char *titulo, *titular;
} SERVICIOS[] = {{{}, "Total", " TOTAL"},
                 {S::Calefaccion, "Cale", " servicio Calefaccion"},
                 {S::Refrigeracion, "Refri", " servicio Refrigeracion"},
                 {S::Ventilacion, "Vent", " servicio Ventilacion"},
                 {S::ACS, "ACS", " servicio ACS"},
                 {S::Iluminacion, "Ilu", " servicio Iluminacion"}};
constexpr Indexados<M, const char*, 5> MAGNITUDES = {"Energia final", "Energia primaria",
                                                     "Energia primaria no renovable",
                                                     "Energia primaria renovable", "Emisiones CO2"};

class Cuadros {
public:
  Cuadros(const Edificio& edificio, M magnitud)
      : edificio(edificio), c(*edificio.ObtenerCalculo()),
        superficie(edificio.ObtenerRecinto(0)->Suelo_habitable_m2),
        terciario(edificio.ObtenerDatosGenerales().EsTerciario()), magnitud(magnitud) {}

  std::vector<CuadroMensual> PorServicio(std::optional<S> servicio) const;
  std::vector<CuadroMensual> DemandaYSolar() const;
  std::vector<CuadroMensual> Fotovoltaica() const;

private:
  // Calls valor with 1 to 12, while meses counts from 0. The year is the sum of the months, so
  // twelve months of 100 over 80 m2 give 1200 and 15 per m2; without floor area the latter is 0.
  template <class Mes> FilaMensual Fila(const char* rotulo, Mes valor, int decimales = 1) const {
    FilaMensual f{rotulo};
    f.decimales = decimales;
    for (int m = 1; m <= 12; ++m) f.anual += f.meses[m - 1] = valor(m);
    f.anualM2 = superficie > 0 ? f.anual / superficie : 0;
    return f;
  }
  FilaMensual Fila(const char* rotulo, const TablaMensual& tabla) const {
    return Fila(rotulo, [&](int m) { return tabla[m]; });
  }
  float Convertir(const char* portador, float energia) const {
    return ConvertirEnergia(c, portador, magnitud, energia);
  }

  const Edificio& edificio;
  const calculo& c;
  const float superficie;
  const bool terciario;
  const M magnitud;
};

std::vector<CuadroMensual> Cuadros::PorServicio(std::optional<S> servicio) const {
  // The result is dereferenced straight away, so each service needs an entry in SERVICIOS.
  const auto& eleccion = *std::ranges::find_if(SERVICIOS, [&](auto& x) { return x.servicio == servicio; });
  const std::string unidad = magnitud == M::Emisiones ? " (kg CO2)" : " (kWh)";
  std::vector<CuadroMensual> cuadros{
      {eleccion.titulo + unidad, std::string(MAGNITUDES[magnitud]) + eleccion.titular + ";", {}}};
  // Valid only until another table is pushed onto cuadros, which may move the first; the second
  // table is therefore added after the last use of filas.
  std::vector<FilaMensual>& filas = cuadros[0].filas;
  // `consumo` of a service in a month, converted and added up.
  const auto fila = [&](const char* rotulo, const char* portador, auto consumo) {
    // The month's consumption is summed first and converted once, as the whole row has one
    // carrier. Without a service, lighting is left out of the sum.
    filas.push_back(Fila(rotulo, [&](int m) {
      float suma = 0;
      for (S s : {S::Refrigeracion, S::Calefaccion, S::ACS, S::Ventilacion, S::Iluminacion})
        if (servicio ? s == servicio : s != S::Iluminacion) suma += consumo(s, m);
      return Convertir(portador, suma);
    }));
  };
  // Default equipment counts under the one carrier that PortadorDefecto names, and gives 0 in
  // other rows. The string_view makes the comparison one of text, not of pointers.
  const auto defecto = [&](S s, const char* portador, int m) {
    return PortadorDefecto(s, terciario) == std::string_view(portador) ? c.ConsumoDefecto[s][m] : 0;
  };
  // True for lighting and ventilation, the last two of ServicioEnergia; false without a service,
  // since an empty optional is less than any value.
  const bool fuentes = servicio >= S::Iluminacion; // of electricity: there is nothing else

  // Photovoltaic credit is taken off here and has its own row further down, so TOTAL counts it
  // once: before conversion, a use of 300 with a credit of 80 gives 220 from the grid and 80
  // photovoltaic.
  fila(FILA_RED, COMB_ELECTRICIDAD, [&](S s, int m) {
    const float uso = s < S::Iluminacion
                          ? c.Consumo[V::Electricidad][s][m] + c.ConsumoElectricoVentiladores[s][m] +
                                c.ConsumoElectricoBombas[s][m]
                          : c.EnergiaFinal[s][m];
    return uso - c.FV[s][m] + defecto(s, COMB_ELECTRICIDAD, m);
  });
  if (!fuentes) {
    for (const Portador& f : COMBUSTIBLES) // what the default equipment burns is among them
      fila(f.nombre, f.nombre,
           [&](S s, int m) { return c.Consumo[f.vector][s][m] + defecto(s, f.nombre, m); });
    fila(FILA_SOLAR, COMB_SOLAR_TERMICA, [&](S s, int m) { return s == S::ACS ? AporteSolar(c, m) : 0; });
  }
  fila(FILA_FOTOVOLTAICA, COMB_FOTOVOLTAICA, [&](S s, int m) { return c.FV[s][m]; });
  if (!fuentes) fila(FILA_AMBIENTE, COMB_AMBIENTE, [&](S s, int m) { return c.ConsumoMedioAmbiente[s][m]; });
  // Fila runs before push_back adds the row, so TOTAL sums the rows above and not itself. They are
  // already converted, each by its own carrier, so the sum needs no conversion.
  filas.push_back(Fila(FILA_TOTAL, [&](int m) {
    float suma = 0;
    for (const FilaMensual& f : filas) suma += f.meses[m - 1];
    return suma;
  }));

  // These amounts are already within the rows of the first table; the second only shows them apart
  // and must not be added to it.
  if (magnitud == M::EnergiaFinal && servicio && !fuentes) {
    cuadros.push_back({"Inst. Defecto (kWh)", std::string("Energia Inst. Defecto") + eleccion.titular, {}});
    cuadros[1].filas.push_back(Fila("", c.ConsumoDefecto[*servicio]));
    cuadros[1].filas[0].rotulo = std::string("Defecto ") + PortadorDefecto(*servicio, terciario);
  }
  return cuadros;
}

std::vector<CuadroMensual> Cuadros::DemandaYSolar() const {
  // Demand is stored per m2, hence the floor area. Heating passes -1 to turn its sign: -2.5 over
  // 80 m2 shows as 200. The test for zero keeps that -1 from giving a negative zero.
  const auto demanda = [&](const char* rotulo, const TablaMensual& tabla, int signo, int decimales) {
    return Fila(
        rotulo, [&](int m) { return tabla[m] == 0 ? 0 : signo * superficie * tabla[m]; }, decimales);
  };
  FilaMensual acs = demanda("Demanda ACS", c.Demanda[S::ACS], 1, 1);
  const FilaMensual deposito = Fila("Deposito ACS", c.PerdidasDepositoACS),
                    retorno = Fila("Recirculacion", c.PerdidasRecirculacion);
  const FilaMensual total = Fila(
      "Total ACS", [&](int m) { return acs.meses[m - 1] + retorno.meses[m - 1] + deposito.meses[m - 1]; });
  const CuadroMensual instalacion{
      "Instalacion ACS kWh", "Detalle demanda de ACS;", {acs, deposito, retorno, total}};

  // The last row comes from AporteSolar, as does the solar row of PorServicio, and isn't the sum
  // of the rows above it.
  const CuadroMensual solar{"Inst.term.solar  kWh  ",
                            "Detalle inst. termica solar para de ACS;",
                            {Fila("Rad.sobre captadores", c.RadiacionCaptadores),
                             Fila("E.captada captadores", c.EnergiaCaptada),
                             Fila("Perd.tuberias campo", c.PerdidasTuberiasCampo),
                             Fila("Perd.deposito solar", c.PerdidasDepositoSolar),
                             Fila("Total Energia aportada", [&](int m) { return AporteSolar(c, m); })}};

  // Renamed only after instalacion has copied the row under its first label; the chart of demand
  // looks for this one.
  acs.rotulo = SERV_ACS;
  return {instalacion,
          solar,
          {"Demanda (kWh)",
           "Demanda Total;",
           {acs, demanda(SERV_CALEFACCION, c.Demanda[S::Calefaccion], -1, 0),
            demanda(SERV_REFRIGERACION, c.Demanda[S::Refrigeracion], 1, 0)}}};
}

std::vector<CuadroMensual> Cuadros::Fotovoltaica() const {
  constexpr struct {
    S servicio;
    const char *rotulo, *compensacion;
  } FILAS[] = {{S::ACS, "ACS", "Compens.ACS"},
               {S::Calefaccion, "Calefaccion", "Compens.Calef"},
               {S::Refrigeracion, "Refrigeracion", "Compens.Refrig"},
               {S::Ventilacion, "Ventilacion", "Compens.Ventil"},
               {S::Iluminacion, "Iluminacion", "Compens.Ilumin"}};
  CuadroMensual uso{
      "Electricidad (kWh)", "Calculo Energia electrica (kW) total compensada debido a FV para EPBD;", {}};
  CuadroMensual credito{
      CREDITOS, "Energia eléctrica (kWh) a compensar en cada servicio debido a FV para EPBD;", {}};
  for (const auto& f : FILAS) {
    // A dwelling keeps a blank row in place of lighting, with zero months, so that both tables
    // hold the five rows that suma adds up.
    if (f.servicio == S::Iluminacion && !terciario) {
      uso.filas.emplace_back().vacia = credito.filas.emplace_back().vacia = true;
      continue;
    }
    uso.filas.push_back(Fila(f.rotulo, c.Electricidad(f.servicio)));
    credito.filas.push_back(Fila(f.compensacion, c.FV[f.servicio]));
  }
  const auto suma = [&](const char* rotulo, const std::vector<FilaMensual>& filas) {
    return Fila(rotulo, [&](int m) {
      float total = 0;
      for (int i = 0; i < 5; ++i) total += filas[i].meses[m - 1];
      return total;
    });
  };
  uso.filas.push_back(suma("Total", uso.filas));
  uso.filas.emplace_back().vacia = true;
  uso.filas.push_back(Fila("FV paneles EPBD", c.ProduccionFotovoltaica));
  uso.filas.push_back(suma("FV a compensar", credito.filas));
  return {uso, credito};
}
} // namespace

std::vector<CuadroMensual> CuadrosMensuales(const Edificio& edificio, SeleccionMensual seleccion,
                                            std::optional<S> servicio, M magnitud) {
  // Only PorServicio heeds the magnitude; the other selections are built as final energy.
  const Cuadros cuadros(edificio, seleccion == Sel::PorServicio ? magnitud : M::EnergiaFinal);
  if (seleccion == Sel::DemandaYSolar) return cuadros.DemandaYSolar();
  if (seleccion == Sel::Fotovoltaica) return cuadros.Fotovoltaica();
  return cuadros.PorServicio(servicio);
}

Celdas CeldasCuadro(const CuadroMensual& cuadro) {
  Celdas celdas{{cuadro.titulo}};
  for (const TFunBas::MesAnyo& mes : TFunBas::MESES) celdas[0].push_back(mes.sigla);
  celdas[0].insert(celdas[0].end(), {"ANUAL", "ANUAL/m2"});
  for (const FilaMensual& f : cuadro.filas) {
    std::vector<std::string>& fila = celdas.emplace_back(1, f.rotulo);
    if (!f.vacia) {
      for (float mes : f.meses) fila.push_back(FormatearDecimal(mes, f.decimales));
      fila.push_back(FormatearDecimal(f.anual, 1));
      fila.push_back(FormatearDecimal(f.anualM2, 2));
    }
    // Label, twelve months and two figures of the year make 15 cells; a blank row is padded to the
    // same width.
    fila.resize(15);
  }
  return celdas;
}

std::string TextoCeldas(const Celdas& celdas) {
  std::string texto;
  for (const auto& fila : celdas) {
    for (const std::string& celda : fila) texto.append(celda).append(";");
    texto += "\r\n";
  }
  return texto;
}

// A title and a table, three lines apart from the next; the last one of all ends the file.
std::string TextoMensuales(const std::vector<CuadroMensual>& cuadros) {
  std::string texto;
  for (const CuadroMensual& cuadro : cuadros)
    texto += cuadro.titular + "\r\n" + TextoCeldas(CeldasCuadro(cuadro)) +
             (cuadro.titulo == CREDITOS ? "" : "\r\n\r\n\r\n");
  return texto;
}

std::string TextoMensuales(const Edificio& edificio) {
  const int servicios = edificio.ObtenerDatosGenerales().EsTerciario() ? 6 : 5;
  std::string texto = TextoMensuales(CuadrosMensuales(edificio, Sel::DemandaYSolar));
  for (M magnitud : CONSUMOS)
    for (const auto& s : std::span(SERVICIOS).first(servicios))
      texto += TextoMensuales(CuadrosMensuales(edificio, Sel::PorServicio, s.servicio, magnitud));
  return texto + TextoMensuales(CuadrosMensuales(edificio, Sel::Fotovoltaica));
}
