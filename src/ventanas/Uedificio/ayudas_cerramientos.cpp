// Help on walls, roofs and floors.
#include "Uedificio/ayudas.h"

namespace {

// Holds the help pages on walls, roofs and floors as lists of paragraphs, which the building
// window shows for the tab in view. Sentences that the pages have in common are constants at the
// top, so a change to one reaches every page that lists it. The constants are plain literals,
// ready before the vectors copy them at program start. In the pages, a line that begins with a tab
// and a dash is a section title, and a single space stands for an empty line. The header must stay
// included: its extern declarations make these const vectors visible to other source files.
constexpr const char* LOCAL_EXTERIOR =
    "- Area del local no habitable con el exterior. Sus muros, techos y puertas al aire; no lo que da a "
    "otros edificios o al terreno. Sin ella el programa supone una décima parte de la del elemento.";
// Placed after the table of surface resistances in the three pages, since it tells where the landa
// of the formula comes from.
constexpr const char* CATALOGO =
    "Las conductividades de las capas de materiales se toman del documento reconocido 'Catálogo de elementos "
    "constructivos del CTE' del Instituto Eduardo Torroja.";
// Ends in a colon, so the rows of the table must come right after it. They are not part of the
// constant because the values depend on the position of the cavity: from 50 mm on, 0,18 in walls
// but 0,16 in roofs and floors.
constexpr const char* CAMARA = "Si el elemento tiene una cámara de aire, en lugar de su espesor y su "
                               "conductividad se usa su resistencia térmica, según la tabla:";
// The weighting is by area: 10 m2 with U 1 and 2 m2 with U 4 give (10 + 8) / 12 = 1,5. The words
// «esa fila» mean the row that describes what separates the unconditioned space from the outside,
// so the sentence makes sense just in pages that deal with such spaces.
constexpr const char* VARIOS = "Si el local no acondicionado da al exterior con varios elementos (huecos "
                               "incluidos), la U de esa fila es la media ponderada por sus áreas.";
// Announces the formula and therefore has to be followed directly by U.
constexpr const char* FORMULA = "La forma de obtener el coeficiente global de transferencia de calor es :";
// With e in metres, an outside wall with a single layer of 0,30 m and landa 0,5 has 0,13 + 0,6 +
// 0,04 = 0,77, so U is about 1,30. An air cavity enters the sum with its resistance from the table
// in place of e/landa.
constexpr const char* U = "           U=1/(Rsi+Suma(e/landa)+Rse)";
// The table it announces is written out in each page, because Rsi changes with the element: 0,13
// for walls, 0,1 for roofs and 0,17 for floors.
constexpr const char* RESISTENCIAS =
    "Donde los valores de Rsi y Rse se extraen del CTE-HE1, y que a continuación se señalan:";
// Closes the list of areas, so an explanation of a further area has to go before it.
constexpr const char* DEMAS_AREAS = "- Las demás áreas no requieren explicación especial";
// The limits are upper bounds read in order, measured to either side of south: 18º is still south,
// 45º is southeast or southwest, 100º is east or west and 130º is north. The floors page leaves it
// out, as floors have no orientation. AYUDA_ENTORNO states the same sectors in another form, so
// both texts have to change together.
constexpr const char* ORIENTACION = "Según el ángulo con el sur: hasta 18º, sur; hasta 69º, sureste o "
                                    "suroeste; hasta 120º, este u oeste; el resto, norte.";
} // namespace

// A comma ends a paragraph, while literals without a comma between them are joined into one;
// losing a comma silently merges two paragraphs. The tabs line up the columns of the tables, so
// header and rows must be edited together. The page asks for wall areas measured from floor to
// floor, with the slab deducted afterwards: at a height of 3 m and a slab of 20 cm, 30 m2 of wall
// count as 30 * 2,8 / 3 = 28 m2. For a slightly ventilated cavity of 10 mm, half the table value
// means 0,075.
const Parrafos AYUDA_MUROS = {
    "\t- Clasificación",
    " ",
    "Se clasifican en los siguientes grupos:",
    "- Muros al exterior",
    "- Muros a local no habitable",
    "          Se introducen los datos de estos muros y, en la fila siguiente, los de los que van del local "
    "no acondicionado al exterior; los que dan a otros edificios o al terreno, no.",
    "- Muros en contacto con el terreno",
    "- Muros medianera / adiabáticos",
    "          Mientras un documento reconocido no precise el caso, se supone que no pasa calor por ellos, "
    "pero su inercia térmica cuenta. Por ejemplo, la medianera con otro edificio o, si se califica una sola "
    "vivienda de un bloque, el muro a otra vivienda.",
    "- Particiones interiores con zonas comunes no calefactadas",
    "          Las que lindan con escaleras, rellanos, pasillos, huecos de ascensor y similares van en "
    "«Partición interior, distinto uso». Solo cuentan para las U máximas del CTE-HE1.",
    " ",
    "\t- Areas",
    " ",
    "Como en CalenerVyP, siempre el área exterior, con la altura tomada 'de suelo a suelo': el programa "
    "descuenta lo que ocupa el forjado, de 20 cm si no se da otro espesor en «Puentes Térmicos».",
    "- Area total (m2) según cada orientación",
    "- Area fuera 1º plano de fachada según cada orientación. La parte retranqueada, a la que el propio "
    "edificio da sombra: la que no tocaría un 'celofan' que lo envolviera entero.",
    LOCAL_EXTERIOR,
    DEMAS_AREAS,
    " ",
    "\t- Orientaciones.",
    " ",
    ORIENTACION,
    " ",
    "\t- Coef. Global de transmisión de calor (U ó transmitancia)",
    " ",
    FORMULA,
    U,
    RESISTENCIAS,
    "\t\t\t\t\tRse (ºCm2/W)\tRsi (ºCm2/W)",
    "\t\tPared exterior\t\t0,04\t\t0,13",
    "\t\tPared otro local\t\t0,13\t\t0,13",
    "\t\tPared terreno\t\t----\t\t0,13",
    CATALOGO,
    CAMARA,
    "\t\tEspesor (mm)\t\t10\t20\t>=50 ",
    "\t\tVerticales (ºCm2/W)  \t0,15\t0,17\t0,18 ",
    "Si la cámara es ligeramente ventilada (huecos al exterior entre : 500 mm2<Saberturas<=1500 mm2 por m de "
    "long. Horizontal) la resistencia térmica será la mitad de la tabla",
    VARIOS,
    " ",
    "\t- Bases de datos",
    " ",
    "El botón que hay junto a cada U abre una base de datos con soluciones habituales de cada época.",
    "La base de datos es abierta con el fin de poder incorporar nuevas soluciones constructivas.",
    "Las capas de materiales existentes se estructuran en dos listas:",
    "-\tLa del catálogo del CTE, por grupos. Se le pueden añadir otros espesores, que conservan los demás "
    "datos del material.",
    "-\tLa de los materiales propios. Uno nuevo necesita su espesor, conductividad, densidad, calor "
    "específico y resistencia relativa a la difusión del vapor de agua.",
};

// A pitched roof over a horizontal slab is described here as a horizontal one, and this has to
// agree in two places: the classification gives its cavity the mean height, and the areas section
// takes the area of the slab, not of the slope. A cavity rising evenly from 0 to 0,8 m thus counts
// as 0,4 m, which falls in the column from 50 mm on, with 0,16. Above 1 m the page moves the case
// to the roofs under spaces that are not habitable.
const Parrafos AYUDA_CUBIERTAS = {
    "\t- Clasificación",
    " ",
    "Se clasifican en los siguientes grupos:",
    "- Cubiertas horizontales al exterior",
    "     Cubiertas planas y cubiertas inclinadas sobre forjado horizontal (en estas, la cámara de aire se "
    "toma con un espesor igual a su altura media).",
    "- Cubiertas inclinadas al exterior",
    "     Se incluyen las cubiertas inclinadas sobre forjados inclinados",
    "- Cubiertas a espacios no habitables",
    "     Forjados con trasteros o una cámara de más de 1 m de altura encima.",
    "- Cubierta enterrada",
    "     Son cubiertas con un determinado espesor de tierra, pueden ser cubiertas enterradas o cubiertas "
    "ajardinadas.",
    "- Cubierta adiabática",
    "     Un caso poco frecuente: el espacio de encima no pertenece al edificio y está acondicionado. Por "
    "ejemplo, un restaurante en la última planta o, si se certifica un solo piso de un bloque, la vivienda "
    "de encima. Vale mientras un documento reconocido no precise el caso.",
    "- Particiones interiores con zonas comunes no calefactadas",
    "     Se trata de los cerramientos que lindan con escaleras, etc…Los datos pedidos son para el "
    "cumplimiento del CTE-HE1.",
    " ",
    "\t- Areas",
    " ",
    "- Area total: como en CalenerVyP, por dentro de los muros exteriores, con lo que ocupan los tabiques y "
    "la mitad de los muros a otros locales; sin los lucernarios.",
    "- Area en sombra: la parte de la total que está siempre en sombra, como la que queda bajo unos "
    "captadores solares.",
    "     Una cubierta inclinada sobre forjado horizontal se cuenta entre las horizontales: su área es la "
    "del forjado, no la del faldón.",
    LOCAL_EXTERIOR,
    DEMAS_AREAS,
    " ",
    "\t- Orientaciones.",
    " ",
    ORIENTACION,
    " ",
    "\t- Coef. Global de transmisión de calor.",
    " ",
    FORMULA,
    U,
    RESISTENCIAS,
    "\t\t\t\t\tRse (ºCm2/W)\tRsi (ºCm2/W)",
    "\t\tCubierta exterior\t\t0,04\t\t0,1 ",
    "\t\tCubierta otro local\t\t0,1\t\t0,1 ",
    CATALOGO,
    CAMARA,
    "\t\tEspesor (mm)\t\t10\t20\t>=50",
    "\t\tHorizontal (ºCm2/W)  \t0,15\t0,16\t0,16",
    "Si la cámara es ligeramente ventilada (huecos al exterior entre : 500 mm2<Saberturas<=1500 mm2) la "
    "resistencia térmica será la mitad de la tabla",
    VARIOS,
};

// The perimeter asked for is the part facing the outside: a floor of 10 by 10 m with two sides
// against neighbours has 20 m, not 40. The sentence on the slightly ventilated cavity is split
// here into two paragraphs, the first ending in a colon, so nothing may be inserted between them.
// The cavity values repeat those of the roofs page and need the same edits.
const Parrafos AYUDA_SUELOS = {
    "\t- Clasificación",
    " ",
    "Se clasifican en los siguientes grupos:",
    "- Suelos al terreno",
    "      El perímetro solicitado es el que da al exterior, (no todo el perímetro del suelo).",
    "- Suelo al exterior",
    "- Suelo a espacios no habitables",
    "      El caso típico es un garaje, o un local comercial sin climatizar. En la fila siguiente se da lo "
    "que separa ese local del exterior.",
    "- Suelo a vacío sanitario",
    "      Se debe indicar igualmente el perímetro al exterior, (puede no coincidir con todo el perímetro "
    "del suelo)",
    "- Suelo adiabático ",
    "      El espacio de debajo no pertenece al edificio y está acondicionado. Por ejemplo, un restaurante "
    "en la planta baja o, si se califica un solo piso de un bloque, la vivienda de abajo. Vale mientras un "
    "documento reconocido no precise el caso.",
    "- Particiones interiores con zonas comunes no calefactadas ",
    "      Se trata de los cerramientos que lindan con escaleras, etc…Los datos pedidos son para el "
    "cumplimiento del CTE-HE1",
    " ",
    "\t- Areas",
    " ",
    "- Area : como en CalenerVyP, por dentro de los muros exteriores, con lo que ocupan los tabiques y la "
    "mitad de los muros a otros locales.",
    LOCAL_EXTERIOR,
    DEMAS_AREAS,
    " ",
    "\t- Coef. Global de transmisión de calor.",
    " ",
    FORMULA,
    U,
    RESISTENCIAS,
    "\t\t\t\t\t\tRse (ºCm2/W)\tRsi (ºCm2/W)",
    "\tSuelo exterior\t\t\t\t0,04\t\t0,17 ",
    "\tSuelo otro local, Suelo vacío sanitario\t\t0,17\t\t0,17 ",
    "\tSuelo terreno\t\t\t\t----\t\t0,17  ",
    CATALOGO,
    CAMARA,
    "\tEspesor (mm)\t\t10\t20\t>=50 ",
    "\tHorizontal (ºCm2/W)  \t0,15\t0,16\t0,16  ",
    "Si la cámara es ligeramente ventilada (huecos al exterior entre :",
    " 500 mm2<Saberturas<=1500 mm2) la resistencia térmica será la mitad de la tabla ",
    VARIOS,
};
