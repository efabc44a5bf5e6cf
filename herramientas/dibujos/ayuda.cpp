// Pictures of the main window: the cover and the help on what the building code asks for.
#include "dibujo.h"
#include "pagina.h"
#include "Ufunbas/alcance.h"

using namespace Estilo;
using namespace Pagina;

namespace {

// Later shapes cover earlier ones, so the background goes first and the arrows after the symbols
// they join. The coordinates are fixed: moving a symbol means moving its arrows as well.
void Caratula(Lienzo& l) {
  l.Caja(0, 0, Ancho, Alto, Papel);
  l.Caja(0, 0, Ancho, 6, Acento);
  l.Texto(60, 118, "Dasno", {64, Tinta, true});
  l.Texto(62, 156, "Certificación energética y cumplimiento del CTE, hora a hora", {18, Gris});
  PintarEscala(l, 62, 214, 92, 32);
  PintarSimbolos(l, {{"casa", 400, 170, 1.75},
                     {"panel", 502, 223, 1.7},
                     {"sol", 915, 125, 1.6},
                     {"radiador", 700, 440, 1.1},
                     {"deposito", 520, 405, 1.7}});
  l.Flecha({926, 190}, {864, 430}, Sol, 4);
  l.Flecha({800, 488}, {905, 488}, Calor, 4);
  const char* pasos[] = {"Edificio", "Instalaciones", "Cálculo", "Certificado"};
  for (int i = 0; i < 4; ++i) {
    // Steps stand 220 apart, at 62, 282, 502 and 722. An arrow ends at x + 206, which leaves 14
    // before the next disc; the last step has none.
    const double x = 62 + i * 220;
    l.Disco(x + 13, 585, 13, Acento);
    l.Texto(x + 13, 590.5, std::to_string(i + 1), {15, Blanco, true, Lado::Centro});
    l.Texto(x + 35, 590.5, pasos[i], {16, Tinta, true});
    if (i < 3) l.Flecha({x + 172, 585}, {x + 206, 585}, Gris, 1.6);
  }
}

// Drawn for a canvas of 160 × 160, the size that DibujosAyuda gives it, and not for the Ancho and
// Alto of the other pages.
void Entrar(Lienzo& l) {
  l.Poligono(Redondeada(0, 0, 160, 160, 22), Acento);
  // Outline of a house: the ridge at (80, 24), the eaves from 18 to 142 and the walls from 32 to
  // 128.
  l.Poligono({{18, 74}, {80, 24}, {142, 74}, {128, 74}, {128, 138}, {32, 138}, {32, 74}}, Blanco);
  for (int i = 0; i < 4; ++i) {
    // Four bars of the energy scale, each 11 longer than the one above. They are 11 high and 14.5
    // apart, and the last tip is at 48 + 67 = 115, inside the wall at 128. Clase gets 0, 2, 4 and
    // 6, every other class.
    const double y = 76 + i * 14.5, w = 34 + i * 11;
    l.Poligono({{42, y}, {42 + w, y}, {48 + w, y + 5.5}, {42 + w, y + 11}, {42, y + 11}}, Clase(i * 2));
  }
}

void HE0(Lienzo& l) {
  Encabezar(l, "HE0 · Límite del consumo de energía primaria",
            "Energía que consume el edificio en un año, por metro cuadrado útil.");
  Rotular(l, Margen, 118, "¿Cuándo se comprueba?");
  Lista(l, Margen, 144, 920,
        {"Edificio nuevo, ampliación o cambio de uso.",
         "Reforma de más del 25 % de la envolvente junto con la climatización o el agua caliente."});
  // Shared by the two tables of the page, so that their zone columns line up: one of 396 for the
  // name and six of 90.
  const std::vector<double> anchos{396, 90, 90, 90, 90, 90, 90};
  Rotular(l, Margen, 222, "Viviendas, kWh/m²·año");
  // PintarTabla gives back the height where the table ends, and what follows hangs from it, so a
  // row can be added without moving the rest by hand. The limits are text written here, not read
  // from a source table.
  double y = PintarTabla(l, Margen, 234, anchos,
                         {Fila("Zona climática de invierno", Zonas),
                          Fila("No renovable: nuevo o ampliación", {"25", "25", "28", "32", "38", "43"}),
                          Fila("No renovable: reforma o cambio de uso", {"50", "50", "55", "65", "70", "80"}),
                          Fila("Total: nuevo o ampliación", {"46", "50", "56", "64", "76", "86"}),
                          Fila("Total: reforma o cambio de uso", {"63,25", "75", "80", "90", "105", "115"})});
  // For example, a new dwelling with limits of 28 and 56 goes to 28 × 1,25 = 35 and 56 × 1,15 =
  // 64,4.
  l.Texto(Margen, y + 20, "Fuera de la península, salvo en α: no renovable × 1,25 y total × 1,15.",
          {Nota, Gris});
  Rotular(l, Margen, y + 60, "Otros usos, kWh/m²·año");
  // The cells hold just the fixed term. With 50 in the cell and an internal load of 5 W/m², the
  // non-renewable limit is 50 + 8 × 5 = 90, and outside the peninsula 90 × 1,4 = 126.
  y = PintarTabla(l, Margen, y + 72, anchos,
                  {Fila("Zona climática de invierno", Zonas),
                   Fila("No renovable: sumar 8 × carga interna media", {"70", "55", "50", "35", "20", "10"}),
                   Fila("Total: sumar 9 × carga interna media", {"165", "155", "150", "140", "130", "120"})});
  l.Texto(Margen, y + 20, "Carga interna media en W/m². Fuera de la península, el resultado × 1,4.",
          {Nota, Gris});
  l.Texto(Margen, y + 56, "Además, fuera de consigna se admite como mucho el 4 % de las horas de uso.");
}

void HE1(Lienzo& l, const std::string& fuentes) {
  // Tables with the names that datos turns into databases, so page and program can share their
  // figures. Tabla throws if one cannot be read, and then there is no picture.
  const Tabla u(fuentes + "/ValorMaximoU.csv"), k(fuentes + "/Klimite.csv");
  Encabezar(l, "HE1 · Calidad de la envolvente",
            "Lo que cada elemento puede dejar pasar y lo que puede perder el conjunto.");
  // Adds up to 636, narrower than on the HE0 page, because the house and the second list take the
  // right side from 700 on.
  const std::vector<double> anchos{300, 56, 56, 56, 56, 56, 56};
  Rotular(l, Margen, 118, "Transmitancia máxima de cada elemento, W/m²K");
  // The numbers that begin these names are those of the discs painted on the house below; renumber
  // both together.
  double y = PintarTabla(
      l, Margen, 130, anchos,
      {Fila("Zona climática de invierno", Zonas), FilaDeZonas("1  Muros y suelos al exterior", u, "MuroMax"),
       FilaDeZonas("2  Cubiertas al exterior", u, "TechoExtMax"),
       FilaDeZonas("3  Al terreno o a local no habitable", u, "CerraTerrMax"),
       FilaDeZonas("4  Ventanas y lucernarios", u, "HuecosMax"), FilaDeZonas("5  Puertas", u, "PuertasMax")},
      {26, 12.5, Acento});
  l.Texto(Margen, y + 18, "En una reforma, solo los que se marcan con «Reh.».", {Nota, Gris});
  Rotular(l, Margen, y + 48, "Coeficiente global K máximo, W/m²K");
  y = PintarTabla(l, Margen, y + 58, anchos,
                  {Fila("Zona climática de invierno", Zonas),
                   FilaDeZonas("Vivienda nueva o ampliación, V/A hasta 1 m", k, "Compacidad1"),
                   FilaDeZonas("Vivienda nueva o ampliación, V/A desde 4 m", k, "Compacidad4"),
                   FilaDeZonas("Vivienda reformada, V/A hasta 1 m", k, "Compacidad1R"),
                   FilaDeZonas("Vivienda reformada, V/A desde 4 m", k, "Compacidad4R"),
                   FilaDeZonas("Otros usos, V/A hasta 1 m", k, "Compacidad1T"),
                   FilaDeZonas("Otros usos, V/A desde 4 m", k, "Compacidad4T")},
                  {26, 12.5, Acento});
  l.Texto(Margen, y + 20,
          "V/A: volumen entre envolvente; de 1 a 4 m se interpola. Reformada: > 25 % o cambio de uso.",
          {Nota, Gris});

  PintarSimbolos(l, {{"casa", 700, 150, 0.9}, {"sol", 945, 140, 0.8}});
  // A numbered disc. The text goes 4.5 lower than the centre because its height is that of the
  // baseline, which leaves the digit in the middle.
  const auto marca = [&](double x, double yy, const char* n) {
    l.Disco(x, yy, 10, Acento);
    l.Texto(x, yy + 4.5, n, {12.5, Blanco, true, Lado::Centro});
  };
  // Placed by eye over the house at (700, 150) and scale 0.9, and painted after it so that they
  // stay on top.
  marca(722, 258, "1");
  marca(780, 190, "2");
  marca(835, 345, "3");
  marca(954, 282, "4");
  marca(722, 303, "5");
  Rotular(l, 700, 408, "Además");
  // These limits are plain text: a change in the tables read above does not reach them.
  Lista(l, 700, 434, 268,
        {"Sol que entra por los huecos en julio: hasta 2 kWh/m² en viviendas y 4 en otros usos.",
         "Permeabilidad de los huecos a 100 Pa: 27 m³/h·m² en α, A y B; 9 en C, D y E."});
}

void HE4(Lienzo& l) {
  Encabezar(l, "HE4 · Agua caliente con energía renovable",
            "Parte renovable mínima de la demanda de agua caliente.");
  Rotular(l, Margen, 126, "Parte renovable mínima");
  // A track 340 long with its renewable part filled from the left: 0.6 fills 204 and 0.7 fills
  // 238. The white text starts at 270, inside the filled part.
  const auto barra = [&](double y, const char* demanda, double parte, const char* texto) {
    l.Texto(Margen, y + 23, demanda);
    l.Caja(260, y, 340, 34, Raya);
    l.Caja(260, y, 340 * parte, 34, Verde);
    l.Texto(270, y + 23, texto, {17, Blanco, true});
  };
  barra(148, "Menos de 100 litros al día", 0, "");
  // With nothing filled, white text would be lost on the pale track, so barra gets an empty text
  // and this one goes in dark ink at the same height, 148 + 23.
  l.Texto(270, 171, "no se exige", {Cuerpo, Tinta});
  barra(194, "Menos de 5000 litros al día", 0.6, "60 %");
  barra(240, "5000 litros al día o más", 0.7, "70 %");
  l.Texto(Margen, 298, "Litros a 60 °C en todo el edificio.", {Nota, Gris});
  Rotular(l, Margen, 350, "¿Cuándo se comprueba?");
  Lista(l, Margen, 376, 560, {"Edificio nuevo o cambio de uso.", "Reforma que incluye el agua caliente."});
  Rotular(l, Margen, 454, "¿Qué cuenta como renovable?");
  Lista(l, Margen, 480, 560,
        {"Solar térmica, fotovoltaica que alimenta la producción, biomasa y el calor que la bomba de calor "
         "toma del ambiente."});
  PintarSimbolos(l, {{"casa", 660, 300, 1},
                     {"panel", 726, 326, 0.95},
                     {"deposito", 790, 408, 1.3},
                     {"sol", 700, 190, 1.3}});
  // Sunlight to the panel, then the pipe down and across to the tank; both follow the fixed places
  // of the symbols above.
  l.Flecha({716, 232}, {742, 316}, Sol, 3);
  l.Trazo({{762, 352}, {762, 470}, {790, 470}}, Calor);
}

void Aplicabilidad(Lienzo& l) {
  Encabezar(l, "¿Qué exigencias se comprueban?",
            "En un edificio existente dependen del «Tipo de obra», que se elige en «Titulo».");
  // The header fixes five columns: the rows that fila adds and the list of widths below must have
  // five as well.
  std::vector<std::vector<std::string>> tabla = {
      {"Tipo de obra", "HE0 Consumo", "HE1 Conjunto", "HE1 Elementos", "HE4 ACS"}};
  // Turns the flags of a kind of work into words. They come from Ufunbas/alcance.h, so the table
  // follows those definitions and a new entry in OBRAS_HE appears as one more row.
  const auto fila = [&](const ObraHE& o) {
    const auto texto = [](bool exige) { return exige ? "si" : "no"; };
    tabla.push_back(
        {o.nombre, texto(o.HE0), texto(o.HE1Kq), o.HE1Klim ? "todos" : "los que se marcan", texto(o.HE4)});
  };
  fila(OBRA_NUEVA);
  for (const ObraHE& o : OBRAS_HE) fila(o);
  const double y = PintarTabla(l, Margen, 104, {330, 140, 140, 170, 140}, tabla, {34, 15, Acento});
  const char* notas[] = {
      "HE0: energía primaria y horas fuera de consigna.", "HE1 Conjunto: K y control solar de julio.",
      "HE1 Elementos: transmitancia y permeabilidad máximas. Se marcan con «Reh.» en «Edificio»."};
  for (int i = 0; i < int(std::size(notas)); ++i) l.Texto(Margen, y + 30 + i * 24, notas[i], {Cuerpo, Gris});
}

void Camino(Lienzo& l) {
  Encabezar(l, "El camino del certificado energético", "Real Decreto 390/2021.");
  Rotular(l, Margen, 118, "¿Qué edificios lo necesitan?");
  // Lista also gives back the height where it ends; the second heading and its list are placed
  // from there, so longer text pushes them down.
  double y = Lista(l, Margen, 146, 450,
                   {"Los nuevos.", "Los que se venden o se alquilan a un nuevo inquilino.",
                    "Los de una Administración Pública, con más de 250 m² útiles.",
                    "Los que reforman más del 25 % de la envolvente, amplían más del 10 % y de 50 m², o "
                    "renuevan la instalación "
                    "térmica con proyecto.",
                    "Los de más de 500 m² útiles de uso administrativo, sanitario, comercial, docente, "
                    "hotelero, deportivo y otros "
                    "abiertos al público.",
                    "Los obligados a pasar la inspección técnica del edificio."});
  Rotular(l, Margen, y + 22, "¿Cuáles no?");
  Lista(l, Margen, y + 50, 450,
        {"Protegidos, si una mejora alteraría su carácter; provisionales de hasta dos años; industriales y "
         "agrícolas de baja demanda; aislados de menos de 50 m² útiles; comprados para demoler o reformar a "
         "fondo."});

  const struct {
    const char *titulo, *texto;
  } pasos[] = {{"Visitar el edificio", "Medidas, cerramientos, huecos e instalaciones."},
               {"Definirlo en Dasno", "De «Titulo» a «Instalaciones», en orden."},
               {"Calcular y proponer mejoras", "En «Certificación», pestaña «Mejoras»."},
               {"Firmar el certificado", "Vale diez años; cinco si la letra es G."},
               {"Registrarlo y mostrar la etiqueta", "En el registro de la comunidad autónoma."}};
  // The path zigzags between two columns, with stops at heights 140, 236, 332, 428 and 524: even
  // steps on the left, odd ones on the right.
  const double izquierda = 560, derecha = 640, arriba = 140, paso = 96;
  for (int i = 0; i < 4; ++i) {
    const Punto a{i % 2 ? derecha : izquierda, arriba + i * paso},
        b{i % 2 ? izquierda : derecha, arriba + (i + 1) * paso};
    // Five dots between one stop and the next, at 0.26, 0.39, 0.52, 0.65 and 0.78 of the way,
    // which keeps them clear of the discs. The limit 0.8 lies well between 0.78 and 0.91, so
    // rounding cannot add or drop one.
    for (double t = 0.26; t < 0.8; t += 0.13)
      l.Disco(a.x + (b.x - a.x) * t, a.y + (b.y - a.y) * t, 2.6, Calor);
  }
  for (int i = 0; i < 5; ++i) {
    const double x = i % 2 ? derecha : izquierda, yy = arriba + i * paso;
    l.Disco(x, yy, 19, i == 4 ? Verde : Acento);
    l.Texto(x, yy + 7, std::to_string(i + 1), {19, Blanco, true, Lado::Centro});
    l.Texto(x + 32, yy - 4, pasos[i].titulo, {16, Tinta, true});
    // The width takes x off, so the texts of both columns end at the same place, Ancho − 28.
    l.Parrafo(x + 32, yy + 16, Ancho - x - 60, pasos[i].texto, {13, Gris});
  }
}

void Nominales(Lienzo& l) {
  Encabezar(l, "Datos nominales de bombas de calor y enfriadoras",
            "Los que da la ficha del equipo, medidos en las condiciones de esta tabla (UNE-EN 14511).");
  double y = PintarTabla(l, Margen, 112, {330, 160, 210, 210},
                         {{"Equipo", "Modo", "Aire exterior", "Interior o agua"},
                          {"Aire-aire", "Refrigeración", "35 °C", "27 °C, húmeda 19 °C"},
                          {"Aire-aire", "Calefacción", "7 °C, húmeda 6 °C", "20 °C"},
                          {"Aire-agua o enfriadora", "Refrigeración", "35 °C", "agua a 7 °C, vuelta 12 °C"},
                          {"Aire-agua", "Calefacción", "7 °C, húmeda 6 °C", "agua a 35, 45 o 55 °C"}});
  Rotular(l, Margen, y + 44, "¿Qué se copia de la ficha?");
  // With a total of 10 kW and no sensible figure on the sheet, 7 kW is entered; a COP of 4 gives
  // 10 / 4 = 2.5 kW consumed.
  Lista(l, Margen, y + 72, 900,
        {"Total: la potencia frigorífica o calorífica, en kW.",
         "Sensible: la parte de la frigorífica que enfría el aire sin secarlo. Si la ficha no la da, el 70 % "
         "de la total.",
         "Consumida: la potencia eléctrica a plena carga, en kW. Si la ficha da el EER o el COP, divida la "
         "total entre él.",
         "Aire-agua en calefacción: los datos a la temperatura del agua que va a usar. En suelo radiante, 35 "
         "°C; en fancoils, 45 °C; en radiadores y agua caliente, 55 °C. El programa no los corrige.",
         "Con varios equipos iguales, los datos de uno; su número va en «Nº equipos»."});
}

} // namespace

// Declared here without a header, so this line has to keep the same parameters as the definition,
// or the program will not link.
Dibujo MapaZonas(const std::string& fuentes, int ancho, int alto);

// Lists file name, size and painter; the painters listed here are not run yet. The one for HE1
// captures by copy, so it holds its own string and does not depend on the caller's. File names do
// not follow those of the functions: MapaTesoro.bmp is painted by Camino and Eurovent1.bmp by
// Nominales.
Dibujos DibujosAyuda(const std::string& fuentes) {
  return {
      {"caratulaglobal.bmp", Ancho, Alto, Caratula},
      {"Dibujo.bmp", 160, 160, Entrar},
      {"AplicacionHE0.bmp", Ancho, Alto, HE0},
      {"AplicacionHE1.bmp", Ancho, Alto, [=](Lienzo& l) { HE1(l, fuentes); }},
      {"AplicacionHE4.bmp", Ancho, Alto, HE4},
      {"Aplicabilidad.bmp", Ancho, Alto, Aplicabilidad},
      {"MapaTesoro.bmp", Ancho, Alto, Camino},
      {"Eurovent1.bmp", Ancho, 450, Nominales},
      MapaZonas(fuentes, Ancho, Alto),
  };
}
