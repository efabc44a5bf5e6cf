// Help over the window.
#include "Uform1/ayudas.h"
#include "Uequipos/Uequipos.h"

// BitBtn7Click calls this one too, so both buttons show the same image. A single name asks
// MostrarAyuda for a picture, while the list of strings in the method below asks for text.
void TTEquipos::BitBtn6Click(TObject*) { MostrarAyuda("Eurovent1.bmp"); }

// Each element of the vector is one paragraph, a lone space is the gap between two, and a leading
// tab marks a heading. Neighbouring literals without a comma between them join into one paragraph,
// so a comma lost or added while editing merges or splits the text. SUELO_ACONDICIONADO is a
// shared constant: that paragraph is changed where it is defined. The text quotes captions such as
// «Global» and «Nº equipos» and the name of a generator, which have to follow any change to those
// in the window.
void TTEquipos::SBAcercaClick(TObject*) {
  MostrarAyuda(std::vector<std::string>{
      " ",
      "\t- Suelo habitable ",
      " ",
      "El de los locales habitables, tengan o no equipos. No cuenta lo que ocupan los muros exteriores y los "
      "que dan a locales no acondicionados; sí lo que ocupan los tabiques. Se introduce en la pestaña "
      "«Global».",
      " ",
      "\t- Suelo acondicionado en calefacción",
      " ",
      SUELO_ACONDICIONADO,
      " ",
      "\t- Suelo acondicionado en refrigeración",
      " ",
      "Lo mismo para el frío.",
      " ",
      "En el programa Dasno se pueden definir varios sistemas de calefacción/refrigeración/ACS.",
      " ",
      "En caso de existir varios equipos del mismo tipo se deberán indicar los datos de uno de ellos y su "
      "número en «Nº equipos» o, donde ese número no se puede cambiar, la suma de sus potencias.",
      " ",
      "Si una instalación tiene varios depósitos de ACS, indique la suma de sus volúmenes y la suma de sus "
      "UA. Cuando se conocen las dimensiones y el aislamiento del depósito, un programa "
      "reconocido de cálculo de aislamientos da su UA.",
      " ",
      "Si existen varios sistemas distintos de calefacción/refrigeración a lo largo del edificio se deberá "
      "crear uno por cada uno, con sus prestaciones, su potencia y en «Nº equipos» los que hay.",
      " ",
      "Las potencias indicadas para equipos sólo frío, bomba de calor aire-aire ó bomba de calor aire-agua "
      "deben ser en condiciones eurovent (como en CalenerVyP)",
      " ",
      "Finalmente para calderas se debe indicar la potencia útil (que es la que ofrece el equipo cuando se "
      "produce agua a 80ºC, vuelta a 60ºC, temperatura media 70ºC), y el rendimiento a plena carga. Como "
      "orden de magnitud se puede consultar el rendimiento mínimo en función de su clasificación en "
      "estrellas (ya derogado).",
      " ",
      "Para los sistemas que el programa no describe (geotermia, máquinas de absorción, bombas de calor a "
      "gas) elija un generador de rendimiento estacional; para el agua caliente, \"1 BC aire-agua "
      "dedicada\". "
      "Justifique aparte cómo obtiene ese rendimiento: en general es claramente menor que el nominal que da "
      "el fabricante.",
      " ",
      "El programa aplica a los equipos las curvas de rendimiento por defecto de CalenerVyP: su rendimiento "
      "cambia con la carga parcial y con las temperaturas de trabajo, pero no con la del agua que calienta "
      "una bomba de calor. Dé sus datos a la temperatura a la que la va a usar."});
}
