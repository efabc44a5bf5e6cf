// A page for each improvement that the certifier chose: the building with it beside the building as it is.
#include "calculo/calculo.h"
#include "calculo/calificacion/escala.h"
#include "calculo/mejoras/medidas.h"
#include "certificado/escribir.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "plataforma/numero.h"
#include <cmath>

namespace {
using E = EstudioModificaciones;
// Place in the study's columns of the building without improvements, from which the savings are
// counted.
constexpr int CASO_BASE = 1;

// A row names the texts for value, letter and saving, and the columns of the study they come from.
// Describir goes through the rows with one measure as index.
constexpr struct {
  const char *valor, *letra, *diferencia;
  ColumnaMedidas E::*columna;
  // Null for the final consumption rows, which carry no letter.
  ColumnaLetras E::*calificacion = nullptr;
  int decimales = 2; // of the saving in %
} FILAS[] = {{"PRICF", "PRICWF", "DIFPRICF", &E::ConsumoFinalCalefaccion},
             {"PRIRF", "PRIRWF", "DIFPRIRF", &E::ConsumoFinalRefrigeracion},
             {"PRIACSF", "PRIACSWF", "DIFPRIACSF", &E::ConsumoFinalACS},
             {"PRIILUF", "PRIILUWF", "DIFPRIILUF", &E::ConsumoFinalIluminacion, nullptr, 1},
             {"PRITF", "PRITWF", "DIFPRITF", &E::ConsumoFinalTotal},
             {"DEMC", "DEMCW", "DIFDEMC", &E::DemandaCalefaccion, &E::LetraDemandaCalefaccion},
             {"DEMR", "DEMRW", "DIFDEMR", &E::DemandaRefrigeracion, &E::LetraDemandaRefrigeracion},
             {"PRIC", "PRICW", "DIFPRIC", &E::EPriNoRCalefaccion, &E::LetraEPriNoRCalefaccion},
             {"PRIR", "PRIRW", "DIFPRIR", &E::EPriNoRRefrigeracion, &E::LetraEPriNoRRefrigeracion},
             {"PRIACS", "PRIACSW", "DIFPRIACS", &E::EPriNoRACS, &E::LetraEPriNoRACS},
             {"PRIILU", "PRIILUW", "DIFPRIILU", &E::EPriNoRIlu, &E::LetraEPriNoRIlu, 1},
             {"PRIT", "PRITW", "DIFPRIT", &E::EPriNoRTotales, &E::LetraEPriNoRTotales},
             {"CO2C", "CO2CW", "DIFCO2C", &E::EmisionesCalefaccion, &E::LetraEmisionesCalefaccion},
             {"CO2R", "CO2RW", "DIFCO2R", &E::EmisionesRefrigeracion, &E::LetraEmisionesRefrigeracion},
             {"CO2ACS", "CO2ACSW", "DIFCO2ACS", &E::EmisionesACS, &E::LetraEmisionesACS},
             {"CO2ILU", "CO2ILUW", "DIFCO2ILU", &E::EmisionesIlu, &E::LetraEmisionesIlu, 1},
             {"CO2T", "CO2TW", "DIFCO2T", &E::EmisionesTotales, &E::LetraEmisionesTotales}};

// Gives the saving and, on a second line, its share of the base: from 80 to 60 it is 20 and 25 %.
// A measure that raises the value gives negative figures. The condition is written as a negation
// so that a NaN base, like zero, gives an empty text instead of a division.
std::string Ahorro(float base, float valor, int decimales) {
  if (!(base > 0)) return "";
  const double ahorro = double(base) - valor;
  return FormatearCincoCifras(ahorro, 2) + "<BR>(" + FormatearCincoCifras(100 * ahorro / base, decimales) +
         "%)";
}

// Joins the lines of a package's note, leaving out empty ones so that no blank rows appear. The
// lines are escaped one by one before the joining, as the line breaks between them must remain
// markup. A package beyond the stored notes gives an empty text.
std::string Nota(const E& estudio, std::size_t paquete) {
  std::string nota;
  if (paquete < estudio.NotasMejoras.size())
    for (int i = 0; i < 10; ++i)
      if (const std::string& linea = estudio.NotasMejoras[paquete][i]; !linea.empty())
        nota += (nota.empty() ? "" : "<BR>") + Html(linea);
  return nota;
}

// Fills one page. The measure number indexes the columns of the study directly, and the note comes
// ready made because it is stored by position in the selection, not by measure.
void Describir(EscritorValores& v, const Edificio& e, int medida, const std::string& nota) {
  const E& estudio = e.ObtenerEstudioModificaciones();
  const std::string descripcion = DescripcionMedidaMejora(medida);
  v.Texto("DENOMINACION", descripcion);
  v.Texto("MEJORAS", descripcion);
  // Price and payback are judged apart: a measure without a price reads "Sin estimar" and can
  // still be followed by its payback period. A price of 1234.6 is rounded to 1235 before it is
  // formatted.
  std::string coste = "Sin estimar";
  if (estudio.precio[medida] > 0) coste = FormatearMiles(std::round(estudio.precio[medida]), 0) + " euros";
  if (estudio.amortizacion[medida] > 0)
    coste += ". Se estima un periodo de amortización de " +
             FormatearCincoCifras(estudio.amortizacion[medida], 2) + " años";
  v.Texto("MEJORASCOSTE", coste);
  v.Tal("MEJORASDATOS", nota);
  v.Fijo("CO2GL", estudio.EmisionesTotales[medida]);
  v.Fijo("DEMGLCAL", estudio.DemandaCalefaccion[medida]);
  v.Fijo("DEMGLREF", estudio.DemandaRefrigeracion[medida]);
  for (const auto& f : FILAS) {
    const ColumnaMedidas& columna = estudio.*f.columna;
    const std::string letra = f.calificacion ? (estudio.*f.calificacion)[medida] : " ";
    v.Fijo(f.valor, columna[medida]);
    // Three cases: a rated row without a usable letter shows SIN_VALOR, a rated row with one shows
    // it marked, and a row without a rating keeps the single space set above, which isn't empty
    // and so passes the first test.
    v.Texto(f.letra, letra.empty() || letra == SIN_CALIFICAR ? SIN_VALOR
                     : f.calificacion                        ? LetraMarcada(*e.ObtenerCalculo(), letra)
                                                             : letra);
    v.Tal(f.diferencia, Ahorro(columna[CASO_BASE], columna[medida], f.decimales));
  }
  v.Tal("ESCALA.BMP", ImagenPrograma("escala"));
  v.Tal("IMG_PRIM_GL.bmp", ImagenFlecha(estudio.LetraEPriNoRTotales[medida]));
  v.Tal("IMG_CO2.BMP", ImagenFlecha(estudio.LetraEmisionesTotales[medida]));
  v.Tal("IMG_CAL.BMP", ImagenFlecha(estudio.LetraDemandaCalefaccion[medida]));
  v.Tal("IMG_REF.BMP", ImagenFlecha(estudio.LetraDemandaRefrigeracion[medida]));
  ValoresEscalasMejora(v, e);
}
} // namespace

void RellenarMejorasCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e) {
  const E& estudio = e.ObtenerEstudioModificaciones();
  const std::vector<int> medidas = MedidasSeleccionadas(estudio);
  // The position i counts skipped measures too, since it also picks the note; counting only the
  // pages made would give later packages the note of another.
  for (std::size_t i = 0; i < medidas.size(); ++i) {
    const int m = medidas[i];
    if (!BuscarMedida(m)) continue;
    // Without results its page would promise to save everything.
    if (estudio.LetraEmisionesTotales[CASO_BASE].empty() || estudio.LetraEmisionesTotales[m].empty())
      continue;
    // The page enters the list first and is filled in place. The writer must not outlive this turn
    // of the loop, because the next push_back may move the pages in memory.
    modelo.ListaMejoras.push_back({"TITULO_DE_LA_MEJORA", {}});
    EscritorValores v(modelo.ListaMejoras.back().Variables);
    Describir(v, e, m, Nota(estudio, i));
  }
}
