// Help over the window.
#include "Uequipos/Uequipos.h"

void TTEquipos::BitBtn6Click(TObject*) { MostrarAyuda("Eurovent1.bmp"); }

void TTEquipos::SBAcercaClick(TObject*) {
  MostrarAyuda(std::vector<std::string>{
      " ",
      "\t- Suelo habitable ",
      " ",
      "Es el suelo de los locales habitables acondicionados, tengan o no declarada una unidad terminal o un "
      "sistema. No "
      "cuenta lo que ocupan los muros exteriores y los que dan a locales no acondicionados; sí cuenta lo que "
      "ocupan los "
      "tabiques. Se introduce en la pestaña \"Global\".",
      " ",
      "\t- Suelo acondicionado en calefacción",
      " ",
      "Es el de los locales que calientan los equipos declarados. Se mide como el suelo habitable y lo "
      "reparte el programa "
      "entre los sistemas según su potencia.",
      " ",
      "\t- Suelo acondicionado en refrigeración",
      " ",
      "Lo mismo para los locales que se refrigeran.",
      " ",
      "En el programa Dasno para edificios nuevos sólo se considera la existencia de un único sistema de "
      "calefacción/refrigeración/ACS.",
      " ",
      "En caso de existir varios equipos del mismo tipo se deberá indicar la suma de las potencias de los "
      "mismos.",
      " ",
      "Si hay varios depósitos de ACS, indique la suma de sus volúmenes y la suma de sus UA. Si conoce las "
      "medidas y el "
      "aislamiento del depósito, un programa de cálculo de aislamiento reconocido le da su UA.",
      " ",
      "Si existen varios sistemas distintos de calefacción/refrigeración a lo largo del edificio (situación "
      "no frecuente en "
      "edificios nuevos) se deberá considerar únicamente el equipo/sistema que tenga peores prestaciones, "
      "con una potencia "
      "suma de la de todos los equipos existentes.",
      " ",
      "Las potencias indicadas para equipos sólo frío, bomba de calor aire-aire ó bomba de calor aire-agua "
      "deben ser en "
      "condiciones eurovent (como en CalenerVyP)",
      " ",
      "Finalmente para calderas se debe indicar la potencia útil (que es la que ofrece el equipo cuando se "
      "produce agua a "
      "80ºC, vuelta a 60ºC, temperatura media 70ºC), y el rendimiento a plena carga. Como orden de magnitud "
      "se puede "
      "consultar el rendimiento mínimo en función de su clasificación en estrellas (ya derogado).",
      " ",
      "Para los sistemas que el programa no describe (geotermia, máquinas de absorción, bombas de calor a "
      "gas) use un equipo "
      "de rendimiento medio estacional conocido y justifique aparte cómo lo obtiene: en general es "
      "claramente menor que el "
      "nominal que da el fabricante.",
      " ",
      "El programa aplica a los equipos las curvas de rendimiento por defecto de CalenerVyP: su rendimiento "
      "cambia con la "
      "carga parcial y con las temperaturas de trabajo."});
}
