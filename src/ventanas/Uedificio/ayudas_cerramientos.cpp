// Help on walls, roofs and floors.
#include "Uedificio/ayudas.h"

namespace {

constexpr const char* LOCAL_EXTERIOR =
    "- Area del local no habitable con el exterior. Solo cuenta la superficie del local no calefactado que "
    "está en contacto con el exterior; la que da a otros edificios o al terreno no se cuenta.";
constexpr const char* CATALOGO =
    "Las conductividades de las capas de materiales se toman del documento reconocido 'Catálogo de elementos "
    "constructivos del CTE' del Instituto Eduardo Torroja.";
constexpr const char* CAMARA = "Si el elemento tiene una cámara de aire, en lugar de su espesor y su "
                               "conductividad se usa su resistencia térmica, según la tabla:";
constexpr const char* FORMULA = "La forma de obtener el coeficiente global de transferencia de calor es :";
constexpr const char* U = "           U=1/(Rsi+Suma(e/landa)+Rse)";
constexpr const char* RESISTENCIAS =
    "Donde los valores de Rsi y Rse se extraen del CTE-HE1, y que a continuación se señalan:";
constexpr const char* DEMAS_AREAS = "- Las demás áreas no requieren explicación especial";
} // namespace

const Parrafos AYUDA_MUROS = {
    "\t- Clasificación",
    " ",
    "Se clasifican en los siguientes grupos:",
    "- Muros al exterior",
    "- Muros a local no habitable",
    "          Se introducen los datos de estos muros y los de los que van del local no acondicionado al "
    "exterior. Los muros de ese local a otros edificios o al terreno no se dan.",
    "- Muros en contacto con el terreno",
    "- Muros medianera / adiabáticos",
    "          Se supone que no pasa calor por ellos, pero su inercia térmica cuenta en la oscilación de la "
    "temperatura del edificio. Son, por ejemplo, la medianera con otro edificio y, si se califica una sola "
    "vivienda de un bloque, el muro a otra vivienda; así se entiende hasta que un documento reconocido lo "
    "precise.",
    "- Particiones interiores con zonas comunes no calefactadas",
    "          Las que lindan con escaleras, rellanos, pasillos, cajas de ascensor y similares. Sus datos "
    "sirven para rellenar las fichas del procedimiento simplificado del CTE-HE1.",
    " ",
    "\t- Areas",
    " ",
    "Son los mismos datos que en CalenerVyP: siempre el área exterior, con la altura tomada 'de suelo a "
    "suelo'. El programa descuenta por sí mismo lo que ocupa un forjado de 20 cm.",
    "- Area total (m2) según cada orientación",
    "- Area fuera 1º plano de fachada según cada orientación. Superficie retranqueada respecto al resto de "
    "la fachada, a la que la propia geometría del edificio da sombra en algún momento del año. Dicho de otra "
    "forma: la parte del muro que no tocaría un 'celofan' que envolviera el edificio entero.",
    LOCAL_EXTERIOR,
    DEMAS_AREAS,
    " ",
    "\t- Orientaciones.",
    " ",
    "Cada muro se asigna a una orientación según la rosa de la pestaña Ciudad/entorno, explicada antes.",
    "En los muros a local no calefactado cuenta la orientación de la superficie que separa ambos locales, "
    "con esa misma clasificación; si tiene dos orientaciones, se introducen dos superficies.",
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
    "\t\tVerticales (ºCm2/W)\t0,15\t0,17\t0,18 ",
    "Si la cámara es ligeramente ventilada (huecos al exterior entre : 500 mm2<Saberturas<=1500 mm2 por m de "
    "long. Horizontal) la resistencia térmica será la mitad de la tabla",
    "En un muro a local no calefactado se pide también el coeficiente de la envolvente de ese local al "
    "exterior. Si es de un solo elemento, no hay duda; si tiene varios (huecos incluidos), se estima la "
    "media de sus coeficientes ponderada por sus áreas.",
    " ",
    "\t- Bases de datos",
    " ",
    "Hay una base de datos de muros ordenada como el documento reconocido 'Catálogo de elementos "
    "constructivos del CTE' del Instituto Eduardo Torroja, con un elemento típico de cada subdivisión.",
    "La base de datos es abierta con el fin de poder incorporar nuevas soluciones constructivas.",
    "Las capas de materiales existentes se estructuran en dos archivos:",
    "-\tEl de los materiales que usa el programa LIDER y las referencias del Catálogo, por grupos de "
    "materiales. Se le pueden añadir capas de otros espesores, que conservan sus datos térmicos "
    "característicos (conductividad, densidad, calor específico y resistencia relativa a la difusión del "
    "vapor de agua).",
    "-\tEl de los datos del usuario. Una capa nueva necesita su espesor, conductividad, densidad, calor "
    "específico y resistencia relativa a la difusión del vapor de agua.",
};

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
    "     Forjados que tienen encima trasteros o similares, con espacios de un tamaño considerable (por "
    "ejemplo, una cámara de más de 1 m de altura).",
    "- Cubierta enterrada",
    "     Son cubiertas con un determinado espesor de tierra, pueden ser cubiertas enterradas o cubiertas "
    "ajardinadas.",
    "- Cubierta adiabática",
    "     Caso poco común: el espacio de encima no pertenece al edificio y está acondicionado. Por ejemplo, "
    "un restaurante en la última planta o una sola vivienda de un bloque que se certifica aparte; así se "
    "entiende hasta que un documento reconocido lo precise.",
    "- Particiones interiores con zonas comunes no calefactadas",
    "     Se trata de los cerramientos que lindan con escaleras, etc…Los datos pedidos son para el "
    "cumplimiento del CTE-HE1.",
    " ",
    "\t- Areas",
    " ",
    "- Area total: el mismo dato que en CalenerVyP. Siempre el área menos la que ocupa la envolvente "
    "exterior, incluida la de los tabiques y el 50 % de la que ocupan los elementos a otros locales no "
    "calefactados.",
    "- Area en sombra: la que con seguridad está siempre en sombra, como la que queda bajo unos metros "
    "cuadrados de captadores solares o bajo una construcción que hace de toldo permanente.",
    "     Una cubierta inclinada sobre forjado horizontal se cuenta entre las horizontales: su área es la "
    "del forjado, no la del faldón.",
    LOCAL_EXTERIOR,
    DEMAS_AREAS,
    " ",
    "\t- Orientaciones.",
    " ",
    "Cada cubierta se asigna a una orientación según la rosa de la pestaña Ciudad/entorno, explicada antes.",
    " ",
    "\t- Coef. Global de transmisión de calor.",
    " ",
    FORMULA,
    U,
    RESISTENCIAS,
    "\t\t\t\t\tRse (ºCm2/W)\tRsi (ºCm2/W)",
    "\t\tCubierta exterior\t\t0,04\t\t0,1 ",
    "\t\tCubierta otro local\t0,1\t\t0,1 ",
    CATALOGO,
    CAMARA,
    "\t\tEspesor (mm)\t\t10\t20\t>=50",
    "\t\tHorizontal (ºCm2/W)\t0,15\t0,16\t0,16",
    "Si la cámara es ligeramente ventilada (huecos al exterior entre : 500 mm2<Saberturas<=1500 mm2) la "
    "resistencia térmica será la mitad de la tabla",
    "Como en los muros, en una cubierta a local no acondicionado el coeficiente de ese local al exterior se "
    "estima con la media ponderada por las áreas.",
};

const Parrafos AYUDA_SUELOS = {
    "\t- Clasificación",
    " ",
    "Se clasifican en los siguientes grupos:",
    "- Suelos al terreno",
    "      El perímetro solicitado es el que da al exterior, (no todo el perímetro del suelo).",
    "- Suelo al exterior",
    "- Suelo a espacios no habitables",
    "      El caso típico es un garaje. De ese local solo se da la superficie al exterior (no la que da al "
    "terreno o a otro local), así que casi nunca hace falta definirla.",
    "- Suelo a vacío sanitario",
    "      Se debe indicar igualmente el perímetro al exterior, (puede no coincidir con todo el perímetro "
    "del suelo)",
    "- Suelo adiabático ",
    "      El espacio de debajo no pertenece al edificio y está acondicionado. Por ejemplo, un uso terciario "
    "(un restaurante) en la planta baja o una sola vivienda de un bloque que se califica aparte; así se "
    "entiende hasta que un documento reconocido lo precise.",
    "- Particiones interiores con zonas comunes no calefactadas ",
    "      Se trata de los cerramientos que lindan con escaleras, etc…Los datos pedidos son para el "
    "cumplimiento del CTE-HE1",
    " ",
    "\t- Areas",
    " ",
    "- Area : el mismo dato que en CalenerVyP. Siempre el área menos la que ocupa la envolvente exterior, "
    "incluida la de los tabiques y el 50 % de la que ocupan los elementos a otros locales.",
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
    "\tHorizontal (ºCm2/W)\t0,15\t0,16\t0,16  ",
    "Si la cámara es ligeramente ventilada (huecos al exterior entre :",
    " 500 mm2<Saberturas<=1500 mm2) la resistencia térmica será la mitad de la tabla ",
    "\tComo en los muros, en un suelo a local no acondicionado el coeficiente de ese local al exterior se "
    "estima con la media ponderada por las áreas.",
};
