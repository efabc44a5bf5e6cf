// Help on U values: what the code allows, what buildings of each period have, and how a U is worked out.
#include "dibujo.h"
#include "pagina.h"
#include "plataforma/numero.h"

#include <algorithm>

using namespace Estilo;
using namespace Pagina;

namespace {

// The seven columns add up to 380 + 6 × 84 = 884. Rows laid out with Anchos can hold a title and
// six zones at most, because PintarTabla reads a width for each cell.
constexpr double Primera = 380, Zona = 84;
const std::vector<double> Anchos{Primera, Zona, Zona, Zona, Zona, Zona, Zona};

void Limites(Lienzo& l, const std::string& fuentes) {
  const Tabla u(fuentes + "/ValorMaximoU.csv");
  Encabezar(l, "U máximas del CTE en vigor", "W/m²K, por zona climática de invierno. DB-HE1, 2019 y 2022.");
  // The heading has to go in first: PintarTabla gives row 0 the heading style.
  Filas filas{Fila("Elemento", Zonas)};
  // Each pair joins the title shown to the column of the file that fills its row; the order here
  // is the order on the page.
  const std::pair<const char*, const char*> elementos[] = {
      {"Muros al exterior", "MuroMax"},
      {"Suelos al exterior", "SueloExtMax"},
      {"Cubiertas al exterior", "TechoExtMax"},
      {"Elementos a un local no habitable", "ParticionMax"},
      {"Elementos en contacto con el terreno", "CerraTerrMax"},
      {"Medianeras", "ParticionMedianeraMax"},
      {"Particiones interiores verticales, mismo uso", "ParticionesIntMaxV"},
      {"Particiones interiores horizontales, mismo uso", "ParticionesIntMaxHz"},
      {"Particiones a otro uso o a zonas comunes", "ParticionesDUsoMax"},
      {"Ventanas y lucernarios, con su cajón de persiana", "HuecosMax"},
      {"Escaparates", "EscaparateMax"},
      {"Puertas", "PuertasMax"}};
  for (const auto& [titulo, columna] : elementos) filas.push_back(FilaDeZonas(titulo, u, columna));
  // The heading and twelve elements at 31 each take 403, so the table ends at 507 and the note
  // stands at 531. Another element pushes the note down by 31.
  const double y = PintarTabla(l, Margen, 104, Anchos, filas, {31, 14, Acento});
  l.Texto(Margen, y + 24, "En una reforma solo se exigen a los elementos que se rehabilitan.",
          {Nota + 1, Gris});
}

// Gives where it ends.
double DeEpoca(Lienzo& l, const std::string& fuentes, const char* periodo, const char* titulo,
               const char* entrada, double fila = 34) {
  const Tabla u(fuentes + "/ValoresDefectoU.csv");
  Encabezar(l, titulo, entrada);
  Filas filas{Fila("Elemento", Zonas)};
  const std::pair<const char*, const char*> elementos[] = {
      {"Muros al exterior", "murosext"},
      {"Muros a un local no habitable", "murosl_ln"},
      {"Cubiertas al exterior", "cubext"},
      {"Techos a una buhardilla no habitable", "cubl_ln"},
      {"Suelos al terreno", "suelot"},
      {"Suelos al exterior", "sueloext"},
      {"Suelos sobre un vacío sanitario", "suelovs"},
      {"Suelos a un local no habitable", "suelol_ln"},
      {"Ventanas", "hueco"}};
  // Each element becomes a row: its name, then its column's value from the file rows of the wanted
  // period. The cells keep the file's order, so that period's rows must follow the order of the
  // zones and be no more than six.
  for (const auto& [nombre, columna] : elementos) {
    filas.push_back({nombre});
    for (std::size_t f = 0; f < u.Filas(); ++f)
      if (u.Celda(f, "periodo") == periodo) filas.back().push_back(ConComa(u.Celda(f, columna)));
  }
  // Ten rows, heading included: at the default height of 34 the table ends at 444, at 28 it ends
  // at 384.
  const double y = PintarTabla(l, Margen, 104, Anchos, filas, {fila, 14, Acento});
  return l.Parrafo(
      Margen, y + 24, 880,
      "Para cuando no se conocen las capas. Si se conocen, elija su solución en la base de datos.",
      {Nota + 1, Gris});
}

void De1979a2013(Lienzo& l, const std::string& fuentes) {
  // Rows of 28 instead of the default 34 save 60 in height for the second table, which is placed
  // from the y where DeEpoca's closing paragraph ends.
  const double y =
      DeEpoca(l, fuentes, "1979-2013", "Edificios de 1979 a 2013",
              "W/m²K, por zona climática de invierno. Hasta 2006, U máximas de la NBE-CT-79.", 28);
  Rotular(l, Margen, y + 22, "Desde 2006, U límite del primer CTE");
  PintarTabla(l, Margen, y + 34, Anchos,
              {Fila("Elemento", Zonas),
               Fila("Muros, también al terreno", {"0,94", "0,94", "0,82", "0,73", "0,66", "0,57"}),
               Fila("Suelos", {"0,53", "0,53", "0,52", "0,50", "0,49", "0,48"}),
               Fila("Cubiertas", {"0,50", "0,50", "0,45", "0,41", "0,38", "0,35"})},
              {28, 14, Acento});
}

// The unused second parameter keeps the signature that the `paginas` table of
// DibujosTransmitancias asks for. The figures are text written here, with decimal commas, so a
// change in the data files does not reach them.
void Aconsejadas(Lienzo& l, const std::string&) {
  Encabezar(l, "U aconsejadas en un edificio nuevo",
            "W/m²K, por zona climática de invierno. Valores orientativos del anejo E del DB-HE.");
  const double y = PintarTabla(
      l, Margen, 104, Anchos,
      {Fila("Elemento", Zonas),
       Fila("Muros y suelos al exterior", {"0,56", "0,50", "0,38", "0,29", "0,27", "0,23"}),
       Fila("Cubiertas", {"0,50", "0,44", "0,33", "0,23", "0,22", "0,19"}),
       Fila("Al terreno o a local no habitable", {"0,80", "0,80", "0,69", "0,48", "0,48", "0,48"}),
       Fila("Ventanas", {"2,7", "2,7", "2,0", "2,0", "1,6", "1,5"})},
      {38, 15, Acento});
  l.Parrafo(
      Margen, y + 34, 880,
      "Con ellas el conjunto suele cumplir el límite del coeficiente global K, que casi siempre pide más "
      "que los límites de cada elemento. En un suelo al terreno, hasta 0,5 m de profundidad, no cuenta su U, "
      "sino la resistencia Ra de su aislamiento.",
      {Cuerpo, Gris});
}

void KyQ(Lienzo& l, const std::string& fuentes) {
  const Tabla k(fuentes + "/Klimite.csv");
  Encabezar(l, "Límites del conjunto de la envolvente", "DB-HE1, por zona climática de invierno.");
  Rotular(l, Margen, 118, "Coeficiente global K máximo, W/m²K");
  // Seven rows of 32 end the table at 354, and what follows is placed by fixed offsets from there.
  // The end of the paragraph is not consulted: it has the 56 between y + 22 and y + 78, so a
  // longer text means moving the headings below it.
  double y = PintarTabla(l, Margen, 130, Anchos,
                         {Fila("Compacidad V/A, m³/m²", Zonas),
                          FilaDeZonas("Vivienda: obra nueva o ampliación, hasta 1", k, "Compacidad1"),
                          FilaDeZonas("Vivienda: obra nueva o ampliación, desde 4", k, "Compacidad4"),
                          FilaDeZonas("Vivienda: reforma > 25 % o cambio de uso, hasta 1", k, "Compacidad1R"),
                          FilaDeZonas("Vivienda: reforma > 25 % o cambio de uso, desde 4", k, "Compacidad4R"),
                          FilaDeZonas("Otros usos, hasta 1", k, "Compacidad1T"),
                          FilaDeZonas("Otros usos, desde 4", k, "Compacidad4T")},
                         {32, 14, Acento});
  l.Parrafo(
      Margen, y + 22, 884,
      "V/A: volumen entre superficie de la envolvente, sin lucernarios ni cubiertas enterradas. En medio se "
      "interpola. K no se exige si la demanda de calefacción y la de refrigeración no llegan a 15 kWh/m²·año.",
      {Nota + 1, Gris});
  Rotular(l, Margen, y + 78, "Control solar de julio, q");
  l.Texto(Margen, y + 104,
          "Hasta 2 kWh/m² al mes en viviendas y 4 en otros usos, con las protecciones móviles desplegadas.");
  Rotular(l, Margen, y + 148, "Renovación de aire a 50 Pa, n50");
  l.Texto(Margen, y + 174,
          "Solo en viviendas nuevas de más de 120 m²: hasta 6 por hora con V/A hasta 2 m³/m², y 3 desde 4 "
          "m³/m².");
}

void Resistencias(Lienzo& l, const std::string&) {
  Encabezar(l, "¿Con qué resistencias superficiales se han calculado las U?",
            "U = 1 / (Rse + suma de las capas + Rsi)");
  // Rse + Rsi of each row equals the `superficies` of its class in DibujosTransmitancias: 0.04 +
  // 0.13 = 0.17 for an outer wall, 0.04 + 0.10 = 0.14 for an outer roof, 0.04 + 0.17 = 0.21 for a
  // floor over the outside. A change in one place needs the same change in the other, or the page
  // would contradict the U values listed.
  const double y = PintarTabla(l, Margen, 104, {420, 220, 220},
                               {{"Elemento", "Rse, m²K/W", "Rsi, m²K/W"},
                                {"Muro al exterior", "0,04", "0,13"},
                                {"Muro a otro local", "0,13", "0,13"},
                                {"Muro al terreno", "—", "0,13"},
                                {"Cubierta al exterior", "0,04", "0,10"},
                                {"Techo a otro local", "0,10", "0,10"},
                                {"Suelo al exterior", "0,04", "0,17"},
                                {"Suelo a otro local o a un vacío sanitario", "0,10", "0,10"},
                                {"Suelo al terreno", "—", "0,17"}},
                               {34, 15, Acento});
  Rotular(l, Margen, y + 50, "U reales");
  l.Parrafo(Margen, y + 74, 900,
            "Cada elemento lleva las suyas, como en la tabla. Así da las U la base de datos de soluciones.");
  Rotular(l, Margen, y + 122, "U de LIDER");
  l.Parrafo(
      Margen, y + 146, 900,
      "Todas llevan las de un muro exterior, 0,04 y 0,13. Al calcular, el programa las cambia por las de "
      "cada elemento.");
}

void Estanquidad(Lienzo& l, const std::string&) {
  Encabezar(l, "Nivel de estanquidad del local no habitable",
            "Cuánto aire del exterior entra en el garaje, el trastero o la buhardilla.");
  // The widths add up to 890, the same as the width of the paragraph under the table.
  const double y = PintarTabla(l, Margen, 104, {90, 610, 190},
                               {{"Nivel", "El local", "Renovaciones/hora"},
                                {"1", "Sin puertas, ventanas ni aberturas de ventilación", "0"},
                                {"2", "Todo bien sellado, sin aberturas de ventilación", "0,5"},
                                {"3", "Todo bien sellado, con pequeñas aberturas de ventilación", "1"},
                                {"4", "Poco estanco: juntas abiertas o aberturas permanentes", "5"},
                                {"5", "Muy poco estanco: muchas juntas abiertas o aberturas grandes", "10"}},
                               {40, 15, Acento});
  l.Parrafo(
      Margen, y + 34, 890,
      "Cuanto más aire entra, más se parece el local al exterior y más cuenta la U del muro, techo o suelo "
      "que lo separa de la vivienda. Un garaje con puerta basculante y rejillas suele ser de nivel 4. Dé "
      "también la superficie que separa el local del exterior y su U: sin ellas el programa supone una "
      "superficie diez veces menor que la del elemento.",
      {Cuerpo, Gris});
}

// Constructions of the program's own database with their U, by period.
struct Solucion {
  std::string periodo, nombre;
  // Starts as the sum of the surface resistances and grows with each layer; U is its inverse once
  // all the layers are in.
  double resistencia;
};
// Looks for the resistance of one layer. A row with the same name and the same thickness settles
// it with its listed `rterm`; otherwise the thickness is divided by the `k` of a row with that
// name, so 0.1 with k = 0.5 gives 0.2. A name that is not found adds 0.
double Resistencia(const Tabla& materiales, const std::string& nombre, const std::string& espesor) {
  double r = 0;
  for (std::size_t f = 0; f < materiales.Filas(); ++f)
    if (materiales.Celda(f, "especificacion") == nombre) {
      const double e = LeerReal(espesor), suyo = LeerReal(materiales.Celda(f, "espesor")),
                   k = LeerReal(materiales.Celda(f, "k"));
      // Exact comparison works here because both numbers are read from text by the same function,
      // with no arithmetic in between. It has to come before the division, so that a listed
      // resistance wins over a computed one.
      if (e == suyo) return LeerReal(materiales.Celda(f, "rterm"));
      // Without a positive k the earlier value stays, which also avoids dividing by zero. Among
      // several usable rows the last one counts.
      r = k > 0 ? e / k : r;
    }
  return r;
}
// Joins the layer rows of one group into solutions, adds up their resistances and lists each
// solution with its U. `superficies` is the part of the resistance that no layer row supplies.
void Habituales(Lienzo& l, const std::string& fuentes, const char* titulo, const char* grupo,
                double superficies, std::string_view enterradas) {
  const Tabla composiciones(fuentes + "/Composiciones.csv"), materiales(fuentes + "/Materiales.csv");
  std::vector<Solucion> lista;
  for (std::size_t f = 0; f < composiciones.Filas(); ++f) {
    const auto celda = [&](const char* columna) { return composiciones.Celda(f, columna); };
    // The prefix picks some solutions out of a group: the buried roofs are those of the outer
    // roofs' group that begin with "Azotea".
    if (celda("grupo") != grupo || !celda("composicion").starts_with(enterradas)) continue;
    // A new name opens a new solution, so the layers of one solution must be consecutive rows in
    // the file; split up, they would give two entries with part of the resistance each. The test
    // for an empty list comes first because back() needs an element.
    if (lista.empty() || lista.back().nombre != celda("composicion"))
      lista.push_back({celda("subtipo"), celda("composicion"), superficies});
    lista.back().resistencia += Resistencia(materiales, celda("especificacion"), celda("espesor"));
  }
  Encabezar(l, titulo, "W/m²K. Están en la base de datos: se eligen con el botón que hay junto a la U.");
  Filas filas{{"Solución habitual", "Época", "U"}};
  // For example, 0.17 of surfaces and 1.83 of layers make 2.00, which gives a U of 0.5.
  for (const Solucion& s : lista)
    filas.push_back({s.nombre, s.periodo, FormatearDecimal(float(1 / s.resistencia), 2)});
  // Rows are 32 high while they fit in 510 and get lower beyond that: 15 rows take 480, and 30
  // rows are 17 high. The heading is already in `filas`, so the divisor is at least 1.
  const double y = PintarTabla(l, Margen, 96, {600, 200, 90}, filas,
                               {std::min(32.0, 510.0 / double(filas.size())), 13, Acento});
  if (!enterradas.empty())
    l.Texto(Margen, y + 26, "La tierra que tienen encima se añade a la solución como una capa más.",
            {Nota + 1, Gris});
}

} // namespace

// Builds the list of pictures without drawing them: each entry holds a name, a size and a function
// that paints it when called. The lambdas keep their own copy of `fuentes`, and the data files are
// opened at that moment, so they must still be there then.
Dibujos DibujosTransmitancias(const std::string& fuentes) {
  using Pintar = void (*)(Lienzo&, const std::string&);
  const std::pair<const char*, Pintar> paginas[] = {{"UCTE", Limites},   {"UCTEAconsejado", Aconsejadas},
                                                    {"Kqlim", KyQ},      {"NBECT79", De1979a2013},
                                                    {"U", Resistencias}, {"Nivel_estanqueidad", Estanquidad}};
  // Periods that need no more than DeEpoca. The one from 1979 to 2013 is among `paginas` instead,
  // because its page carries a second table.
  const struct {
    const char *nombre, *periodo, *titulo, *entrada;
  } epocas[] = {{"Construccion_2013", "2013-2019", "Edificios de 2013 a 2019",
                 "U máximas, W/m²K, por zona climática de invierno. DB-HE de 2013."},
                {"Construccion_Antigua", "Antes_1979", "Edificios anteriores a 1979",
                 "U habituales, W/m²K, por zona climática de invierno. Sin norma térmica."}};
  // One picture per class of element. Two classes may share a group, as CUBIERTA_INTERIOR and
  // SUELO_INTERIOR do: with equal title and resistances they give the same table under two names.
  const struct {
    const char *nombre, *titulo, *grupo;
    double superficies;          // both surface resistances, m2K/W
    const char* enterradas = ""; // how those begin that bear earth
  } clases[] = {{"MURO_EXTERIOR", "Muros exteriores", "Muros_exterior-interior", 0.17},
                {"MURO_INTERIOR", "Muros interiores", "Muros_interior-interior", 0.26},
                {"MURO_TERRENO", "Muros en contacto con el terreno", "Muros_terreno-interior", 0.13},
                {"CUBIERTA_EXTERIOR", "Cubiertas exteriores", "Forjados_exterior-interior", 0.14},
                {"CUBIERTA_INTERIOR", "Forjados interiores", "Forjados_interior-interior", 0.20},
                {"CUBIERTA_TERRENO", "Cubiertas enterradas", "Forjados_exterior-interior", 0.14, "Azotea"},
                {"SUELO_EXTERIOR", "Suelos al exterior", "Forjados_interior-exterior", 0.21},
                {"SUELO_INTERIOR", "Forjados interiores", "Forjados_interior-interior", 0.20},
                {"SUELO_TERRENO", "Suelos al terreno", "Forjados_interior-terreno", 0.17}};
  Dibujos lista;
  // Captures `lista` by reference, which is fine as it is called just within this function; the
  // functions it stores must not do so.
  const auto anadir = [&](const char* nombre, std::function<void(Lienzo&)> pintar) {
    lista.push_back({std::string(nombre) + ".bmp", Ancho, Alto, std::move(pintar)});
  };
  for (const auto& [nombre, pintar] : paginas)
    anadir(nombre, [=, pintar = pintar](Lienzo& l) { pintar(l, fuentes); });
  // [=] copies the whole entry, whose pointers lead to string literals. A capture by reference
  // would point into the local array after the return.
  for (const auto& e : epocas)
    anadir(e.nombre, [=](Lienzo& l) { DeEpoca(l, fuentes, e.periodo, e.titulo, e.entrada); });
  for (const auto& c : clases)
    anadir(c.nombre,
           [=](Lienzo& l) { Habituales(l, fuentes, c.titulo, c.grupo, c.superficies, c.enterradas); });
  return lista;
}
