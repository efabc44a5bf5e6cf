// Help on use, surroundings and openings, and on thermal bridges.
#include "Uedificio/ayudas.h"
#include "Uform1/ayudas.h"

// Holds the long help pages on general data, surroundings, openings and thermal bridges, one
// vector element per paragraph. SBAcercaClick picks among them by the tab in view, with this first
// page as its fallback, and a button of the table in the window also opens the one on thermal
// bridges. The vectors are filled at program start, so SUELO_ACONDICIONADO, which comes from
// another header, must already be usable at that moment. As an example of the air changes
// explained here, 300 m3/h in a total volume of 250 m3 are 1,2 per hour, with partitions and slabs
// counted in the volume.
const Parrafos AYUDA_GLOBAL = {
    "\t- Local habitable acondicionado/Local no habitable",
    " ",
    "Hasta que un documento reconocido lo precise, valen las definiciones del CTE-HE, anejo A:",
    "- Garajes, cajas de ascensor, trasteros, cuartos de instalaciones,y similares",
    "       Locales no habitables (Se suponen que llegan a una temperatura proporcional entre la exterior e "
    "interior de confort)",
    "- Escaleras, portales de entrada, pasillos, rellanos escaleras,etc.",
    "       Locales habitables aunque no tengan equipos: se supone que están a la temperatura de confort, y "
    "en la calificación los atiende el sistema por defecto",
    "- Cocinas, cuartos de baño,y similares ",
    "       Locales habitables. Los acondicionan los equipos definidos y, donde no llegan, los equipos por "
    "defecto",
    "- Armarios,y similares.",
    "       Zonas que pertenecen a los locales en que se encuentran.",
    " ",
    "\t- Volumen total ",
    " ",
    "El de los espacios habitables: su suelo por la altura de suelo a suelo de una planta tipo, con el "
    "grueso del forjado.",
    " ",
    "\t- Suelo habitable ",
    " ",
    "Superficie útil de los espacios destinados a personas, cuya ocupación y tiempo de estancia exigen unas "
    "condiciones acústicas, térmicas y de salubridad adecuadas: en general, las viviendas y las zonas "
    "comunes de circulación del interior del edificio. Cuenta lo que ocupan los tabiques.",
    " ",
    "\t- Suelo acondicionado en calefacción",
    " ",
    SUELO_ACONDICIONADO,
    " ",
    "\t- Suelo acondicionado en refrigeración",
    " ",
    "Lo mismo para el frío.",
    " ",
    "\t- Nº de renovaciones/hora",
    " ",
    "El aire exterior que entra en una hora dividido por el volumen total, tabiques y forjados (de 20 cm) "
    "incluidos. No son exactamente las renovaciones de una instalación de climatización, pero sí las de "
    "CalenerVyP. Tiene que cumplir el CTE-HS3, cuyo mínimo se propone. Con más aire mejora su calidad, pero "
    "se gasta más energía y la calificación empeora.",
    "Se encuentra en la pestaña Global.",
    " ",
    "\t- Clase higrométrica",
    " ",
    "La clasificación de clase higrométrica viene dada en norma EN ISO 13788:2002",
    "a) Clase 5: espacios en los que se prevea una gran producción de humedad, tales como lavanderías y "
    "piscinas;",
    "b) Clase 4: espacios en los que se prevea una alta producción de humedad, tales como cocinas "
    "industriales, restaurantes, pabellones deportivos, duchas colectivas u otros de uso similar;",
    "c) Clase 3: todos los espacios de edificios residenciales y el resto de los espacios.",
    "Las viviendas son siempre de clase 3, salvo con piscina cubierta (clase 5). Solo sirve para el CTE-HE1 "
    "y se da en la pestaña Global.",
};

// The sectors are given as offsets from the centre of each orientation, positive away from south.
// Southeast is centred at 45º, so 24º and -27º mean from 18º to 69º; east, at 90º, runs from 69º
// to 120º, and north takes the remaining 60º on either side. These are the limits that ORIENTACION
// gives in the pages on walls and roofs, so they must be kept equal. Heights are measured here
// from the lowest point of the building, unlike in the page on openings. Names in «» refer to tabs
// and fields on screen and should follow their captions.
const Parrafos AYUDA_ENTORNO = {
    "\t- Ciudad:",
    " ",
    "El municipio se elige en la pestaña «Titulo»: están todos los de España. De la provincia y la altitud "
    "sale la zona climática del CTE-HE1; si el edificio no está a la altura de su municipio, corrija allí "
    "«a.s.n.m.». La zona de radiación del CTE-HE4 sirve para estimar la contribución solar mínima al agua "
    "caliente.",
    " ",
    " ",
    "\t- Sombras entorno:",
    " ",
    "Estos datos solo sirven para hallar las sombras que los edificios próximos o los desniveles del terreno "
    "arrojan sobre los muros exteriores. Las de los huecos se dan en la pestaña «Huecos».",
    " ",
    "La clasificación de orientaciones (determinada según la rosa de orientaciones que se presenta en la "
    "pestaña «Entorno») es:",
    "\t\tOrientación Sur.   Paredes al sur ± 18º",
    "\t\tOrientación SurEste.  Paredes entre 24º SurEste y -27º SurEste",
    "\t\tOrientación SurOeste.  Paredes entre 24º SurOeste y -27º SurOeste",
    "\t\tOrientación Este. Paredes entre 30º Este y -21º Este",
    "\t\tOrientación Oeste. Paredes entre 30º Oeste y -21º Oeste",
    "\t\tOrientación Norte.   Paredes al norte ± 60º",
    " ",
    "En cada orientación, tome el edificio o el relieve más representativo y mida su distancia y su altura "
    "sobre el punto más bajo del edificio.",
    " ",
    "Para las distancias sirven los planos de la oficina virtual del Catastro: "
    "https://www.sedecatastro.gob.es",
};

// Distances and heights of obstacles start from the centre of the lowest opening of the group, as
// in the message for that same task in the button table. The list of shadows gives each
// orientation itself and its neighbours, leaving north out, so east has two and south three. The
// two air leakage figures must not be mixed: the window's is per m2 at 100 Pa, the shutter box's
// per metre of gap at 10 Pa. The 4 m/s follow from the dynamic pressure of air, 0,5 * 1,2 * 16 =
// 9,6 Pa.
const Parrafos AYUDA_HUECOS = {
    "Un grupo es un conjunto de huecos de las mismas características térmicas y dimensiones y se encuentran "
    "en una vertical",
    " ",
    "Las sombras sobre los huecos, las arroje el propio edificio, uno próximo o el terreno, se dan aquí con "
    "«Asignar/Sombra»; las de la pestaña «Entorno» no cuentan para ellos. Las dos cosas están en el "
    "«ModoTrabajo» \"Completo\" de «Titulo». Según la orientación del grupo:",
    "        Orientado al Este. Posibles sombras sobre el Este y SurEste",
    "        Orientado al SurEste. Posibles sombras sobre el Este, SurEste y Sur",
    "        Orientado al Sur. Posibles sombras sobre el SurEste, Sur y SurOeste",
    "        Orientado al SurOeste. Posibles sombras sobre el Oeste, SurOeste y Sur",
    "        Orientado al Oeste. Posibles sombras sobre el Oeste y SurOeste",
    " ",
    "Tanto la distancia como la altura del objeto que produce sombra se contabiliza respecto el centro del "
    "hueco inferior del grupo.",
    " ",
    "El factor solar propuesto es el de un vidrio claro; otros vidrios necesitan el suyo. Es la parte del "
    "sol que cae perpendicular al vidrio y acaba pasando al interior, por radiación y por convección.",
    " ",
    "La permeabilidad al aire es el caudal en m3/h m2 que se filtra por el hueco con una diferencia de "
    "presión de 100 Pa. La da el fabricante de la ventana.",
    " ",
    "En viviendas se cuenta siempre con persianas o cortinas que en verano quitan el 30 % del sol, aunque no "
    "se definan. Las de «Sombras elementos moviles» se despliegan según su control; en el control solar de "
    "julio del CTE-HE1 lo están siempre.",
    " ",
    "En rigor, para cumplir el CTE-HE1 por el procedimiento simplificado no se debe contar ningún elemento "
    "que se pueda quitar a mano (cortinas, persianas y similares); por el general (Lider), sí.",
    " ",
    "Si hay caja de persiana, se dan su altura (su anchura es la del hueco), su U y el aire que entra por "
    "cada metro de rendija con una diferencia de presión de 10 Pa, la de un viento de 4 m/s.",
};

// The formulas build on earlier lines, so their order matters; the 1/2 after the sum of floors is
// an exponent, the side of a square plan. For 600 m3, 200 m2 habitable, 100 m2 of floor and 240 m2
// of walls: global height 3 m, 2 storeys, floor perimeter 4 * 10 = 40 m, wall perimeter 240 / 3 =
// 80 m, 40 / 4 - 4 + 1 = 7 pillars and total height 6 m. That gives 42 m of pillars, 80 - 40 = 40
// m of inner slab edges and, without neighbours, 24 m of corners. A change in the calculation has
// to be repeated here.
const Parrafos AYUDA_PUENTES = {
    "\t- Clasificación:",
    " ",
    "Los puentes térmicos se pueden agrupar en:",
    "-\tPuentes térmicos no integrados",
    "\ti.\tEncuentros horizontales fachada",
    "\t\t1.\tForjados",
    "\t\t2.\tCubiertas",
    "\t\t3.\tSuelo exterior",
    "\tii.\tPuentes verticales fachada",
    "\t\t1.\tEsquina saliente",
    "\t\t2.\tEsquina entrante",
    "\tiii.\tTerreno",
    "-\tPuentes térmicos integrados",
    "\ti.\tPilares (en muros exteriores y que no coincidan con esquinas, ya que estos serían puentes "
    "verticales fachada de esquina saliente/entrante)",
    "\tii.\tContornos de huecos",
    "\tiii.\tCaja de persianas",
    " ",
    "\t- Coeficiente lineal de pérdidas:",
    " ",
    "- Los valores concretos de algunos tipos se pueden consultar en el documento reconocido 'Catálogo de "
    "elementos constructivos del CTE' del Instituto Eduardo Torroja.",
    "- Se pueden introducir de forma pormenorizada: un coeficiente para cada tipo de puente, el mismo en "
    "todo el edificio. El de la caja de persiana forma parte de la ventana.",
    "- Se puede asumir los mismos valores por defecto que se tienen en CalenerVyP.",
    "- Se puede 'asignar' una parametrización global: se eligen las características constructivas, y el "
    "programa toma los valores de la zona climática.",
    "- En Dasno no se tiene definida la geometría del edificio, así que no se cuentan las esquinas. Se "
    "supone que:",
    "-\tEn un edificio existen 4 esquinas salientes; si hay más, hay también otras tantas entrantes.",
    "-\tEl valor de pérdidas lineales de esquinas entrantes es igual y opuesto al de las salientes: las que "
    "pasan de 4 se compensan.",
    " ",
    "\t- Longitud de los puentes térmicos:",
    " ",
    "-\tPuentes térmicos no integrados. Se estiman en función de las superficies definidas",
    "-\tPuentes térmicos integrados.",
    "\ti.\tHuecos. Son conocidas las dimensiones del hueco, por lo tanto es dato la longitud del puente "
    "térmico (perímetro del hueco)",
    "\tii.\tPilares. Existen dos posibilidades:",
    "\t\t1.\tSe facilita como dato",
    "\t\t2.\tSe estima en función de las superficies definidas, asumiendo una distancia entre pilares de 4 "
    "m.",
    "\tiii.\tCaja de persianas. Se define la altura de la caja, siendo su anchura igual al hueco, por lo que "
    "se tiene la longitud del puente térmico.",
    " ",
    "Proceso de 'estimación' de dimensiones representativas del edificio",
    " ",
    "El programa Dasno no parte de una definición geométrica en 3D del edificio: los forjados interiores y "
    "las longitudes de los puentes térmicos se estiman con las superficies. Si tiene los planos, elija "
    "«Facilitados» y mídalas.",
    "El proceso seguido para estimar dichas superficies/longitudes se explica a continuación:",
    "\tAltura media global = Volumen total/Superficie habitable",
    "\tNº alturas = (Volumen/Suelo) / Altura media global",
    "\tAltura media = Altura media global - 0,2 m.",
    "\tRelación pared interior/Pared exterior = Altura media/ Altura media global",
    "\tPerímetro suelos= 4*(Suma Area suelos)1/2",
    "\tPerímetro paredes = (Suma Paredes) / Altura media global",
    "\tPerímetro paredes ext = (Suma Paredes ext) / Altura media global",
    "\tPerímetro paredes adia = (Suma Paredes adia) / Altura media global",
    "\tNº Pilares = Perimetro suelos/4 -4+1",
    "\tAltura total = Altura media global * Nº alturas",
    "\tPorcentajeParedesExt(Ori)= (Suma Paredes ext(Ori))/( Suma Paredes ext totales)",
    "\tArea forjados internos = Superficie habitable - (Suma Area suelos)",
    " ",
    "\tLongTotalPilares(Ori)= Nº Pilares*PorcentajeParedesExt(Ori)*Altura total ",
    "\tLongitud encuentros verticales esquina saliente = ",
    "\t\t= 4*(Perímetro paredes ext/Perímetro paredes)*Altura total  ",
    "\tLongitud encuentros horizontales forjados internos=Perímetro paredes-Perímetro suelos  ",
    "\tLongitud encuentros terreno = Perímetro suelos terreno ",
    "\tLongitud encuentros horizontales cubiertas = Perímetro techos   ",
    "\tEn un edificio con vecinos, los perímetros de suelos y techos son lo que miden sus fachadas en una "
    "planta",
    " ",
    "Finalmente los pilares y las esquinas son ponderados respecto a la superficie adiabática respecto a la "
    "superficie total de las paredes",
};
