// Help on use, surroundings and openings, and on thermal bridges.
#include "Uedificio/ayudas.h"

const Parrafos AYUDA_GLOBAL = {
    "\t- Local habitable acondicionado/Local no habitable",
    " ",
    "Hasta que un documento reconocido lo precise, se propone aplicar, tanto en CalenerVyP como en Dasno, "
    "las definiciones del CTE-HE1, Apéndice A, Terminología, Recintos:",
    "- Garajes, cajas de ascensor, trasteros, cuartos de instalaciones,y similares",
    "       Locales no habitables (Se suponen que llegan a una temperatura proporcional entre la exterior e "
    "interior de confort)",
    "- Escaleras, portales de entrada, pasillos, rellanos escaleras,etc.",
    "       Locales habitables para los que no se definen equipos (se supone que están a la temperatura de "
    "confort o muy cerca de ella; en la calificación los atiende el sistema por defecto)",
    "- Cocinas, cuartos de baño,y similares ",
    "       Locales habitables, acondicionados por los equipos que se definan para ellos y, si no los hay, "
    "por el sistema por defecto (se supone que están a la temperatura de confort)",
    "- Armarios,y similares.",
    "       Zonas que pertenecen a los locales en que se encuentran.",
    " ",
    "\t- Volumen total ",
    " ",
    "Volumen de los espacios habitables destinados a las personas: en general, las viviendas y las zonas "
    "comunes de circulación del interior del edificio. Se obtiene multiplicando la superficie útil habitable "
    "por la altura entre forjados de la planta tipo.",
    " ",
    "\t- Suelo habitable ",
    " ",
    "Superficie útil de los espacios habitables destinados a personas cuya densidad de ocupación y tiempo de "
    "estancia exigen unas condiciones acústicas, térmicas y de salubridad adecuadas: en general, las "
    "viviendas y las zonas comunes de circulación del interior del edificio.",
    " ",
    "\t- Suelo acondicionado en calefacción",
    " ",
    "Dasno supone que estos espacios se calientan con los equipos declarados. Como en el 'suelo habitable', "
    "no se cuenta lo que ocupan los elementos exteriores o a locales no acondicionados, y sí lo que ocupan "
    "los tabiques. Se introduce en la pestaña de equipos, «Instalaciones».",
    " ",
    "\t- Suelo acondicionado en refrigeración",
    " ",
    "Lo mismo para el frío: espacios que se refrigeran con los equipos declarados, medidos con la misma "
    "regla e introducidos en la misma pestaña de equipos.",
    " ",
    "\t- Nº de renovaciones/hora",
    " ",
    "Veces que en cada hora se renueva el aire del local con aire exterior. El caudal debe cumplir el "
    "CTE-HS3, que fija un mínimo: ese mínimo es el valor propuesto. Con más renovaciones mejora la calidad "
    "del aire interior, pero se gasta más energía y la calificación empeora.",
    "Para seguir el criterio de CalenerVyP, las renovaciones por hora son el volumen de aire exterior que "
    "entra en una hora dividido por el volumen total que se ha explicado arriba, que incluye el de los "
    "forjados y los tabiques.",
    "No es exactamente lo que suele llamarse renovaciones de una instalación de climatización, pero mantiene "
    "la coherencia entre CalenerVyP y Dasno.",
    "Para estimar el calor que se lleva la ventilación, tanto CalenerVyP como Dasno suponen forjados de 20 "
    "cm de espesor.",
    "Se encuentra en la pestaña Global.",
    " ",
    "\t- Clase higrométrica",
    " ",
    "La clasificación de clase higrométrica viene dada en norma EN ISO 13788:2002",
    "a) Clase 5: espacios en los que se prevea una gran producción de humedad, tales como lavanderías y "
    "piscinas;",
    "b) Clase 4: espacios en los que se prevea una alta producción de humedad, tales como cocinas "
    "industriales, restaurantes, pabellones deportivos, duchas colectivas u otros de uso similar;",
    "c) Clase 3: espacios en los que no se prevea una alta producción de humedad; se incluyen en ella todos "
    "los espacios de edificios residenciales y el resto de los espacios no indicados anteriormente.",
    "Por tanto, los edificios residenciales son siempre de clase 3, salvo que tengan una piscina cubierta "
    "(clase 5). Solo sirve para comprobar el CTE-HE1 y se introduce en la pestaña Global.",
};

const Parrafos AYUDA_ENTORNO = {
    "\t- Ciudad:",
    " ",
    "Si la localidad está en la lista del CTE-HE4, se conocen su zona climática (CTE-HE1) y su zona de "
    "radiación (CTE-HE4). Si no está, elija la provincia con la ciudad 'otra' e introduzca la altitud sobre "
    "el nivel del mar (a.s.n.m.): con ella se estima la zona del CTE-HE1, y con la zona de radiación, la "
    "contribución solar mínima al agua caliente sanitaria.",
    " ",
    " ",
    "\t- Sombras entorno:",
    " ",
    "Estos datos solo sirven para hallar las sombras que los edificios próximos o los desniveles del terreno "
    "arrojan sobre los cerramientos opacos. Las de los huecos se estudian después.",
    " ",
    "La clasificación de orientaciones (determinada según la rosa de orientaciones que se presenta en la "
    "pestaña Ciudad/entorno) es:",
    "\t\tOrientación Sur.   Paredes al sur ± 18º",
    "\t\tOrientación SurEste.  Paredes entre 24º SurEste y -27º SurEste",
    "\t\tOrientación SurOeste.  Paredes entre 24º SurOeste y -27º SurOeste",
    "\t\tOrientación Este. Paredes entre 30º Este y -21º Este",
    "\t\tOrientación Oeste. Paredes entre 30º Oeste y -21º Oeste",
    "\t\tOrientación Norte.   Paredes al norte ± 60º",
    " ",
    "En cada orientación, tome el edificio o el relieve más representativo y mida dos valores: la distancia "
    "en esa orientación hasta lo que da sombra y su altura sobre el punto más bajo del edificio. Los planos "
    "cartográficos ayudan a medir las distancias.",
    " ",
    "Se recomiendan los planos de la oficina virtual del Catastro: https://www.sedecatastro.gob.es",
};

const Parrafos AYUDA_HUECOS = {
    "Un grupo es un conjunto de huecos de las mismas características térmicas y dimensiones y se encuentran "
    "en una vertical",
    " ",
    "Las sombras sobre los huecos se estudian aparte, las arroje el propio edificio, uno próximo o el "
    "terreno: los datos de 'sombras entorno' de la pestaña Ciudad/entorno no se usan para ellos.",
    " ",
    "Para cada grupo de huecos que pueda quedar en sombra se dan las distancias y alturas de los obstáculos "
    "(partes del propio edificio, edificios próximos o terreno) según la orientación del grupo:",
    "        Orientado al Este. Posibles sombras sobre el Este y SurEste",
    "        Orientado al SurEste. Posibles sombras sobre el Este, SurEste y Sur",
    "        Orientado al Sur. Posibles sombras sobre el SurEste, Sur y SurOeste",
    "        Orientado al SurOeste. Posibles sombras sobre el Oeste, SurOeste y Sur",
    "        Orientado al Oeste. Posibles sombras sobre el Oeste y SurOeste",
    " ",
    "Tanto la distancia como la altura del objeto que produce sombra se contabiliza respecto el centro del "
    "hueco inferior del grupo.",
    " ",
    "El factor solar que se ofrece es el de un vidrio claro sin tratamiento térmico; otros vidrios necesitan "
    "el suyo. El factor solar de un vidrio es la parte de la energía que, de la radiación que incide "
    "perpendicular en su cara exterior, acaba pasando al interior por radiación y por convección.",
    " ",
    "La permeabilidad al aire de un hueco es el caudal en m3/h m2 que se filtra por él con una diferencia de "
    "presión de 100 Pa. La da el fabricante de la ventana.",
    " ",
    "Cada grupo tiene modificadores de invierno y de verano que multiplican su factor solar y su coeficiente "
    "de transmisión de calor (como en CalenerVyP). Se adjuntan como posibles valores las tablas de las "
    "normas CEN prEN13363-1 y CEN prEN ISO 10077-1, hasta que un documento reconocido los precise. En "
    "edificios residenciales, CalenerVyP, y por tanto Dasno, ya cuenta por defecto con persianas que actúan "
    "un 30 %.",
    " ",
    "Para cumplir el CTE-HE1 por el método simplificado no deben contarse los elementos que se quitan a mano "
    "(cortinas, persianas y similares); por el método general (con Lider), sí.",
    " ",
    "Si hay caja de persiana, se dan su altura (su anchura es la del hueco), su coeficiente de transmisión "
    "de calor y el aire que se filtra por ella, aquí en m3/h por metro lineal de rendija: el caudal medio "
    "con viento exterior de 4 m/s y de 0 m/s.",
};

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
    "- Los valores concretos de algunos tipos de puente térmico se pueden consultar en el documento "
    "reconocido 'Catálogo de elementos constructivos del CTE' del Instituto Eduardo Torroja.",
    "- Se pueden introducir de forma pormenorizada: un coeficiente para cada tipo de puente, el mismo en "
    "todo el edificio, como en CalenerVyP. El de la caja de persiana forma parte de la definición de la "
    "ventana.",
    "- Se puede asumir los mismos valores por defecto que se tienen en CalenerVyP.",
    "- Se puede 'asignar' una parametrización global: un conjunto de valores para todos los tipos de puente, "
    "los que se adoptan para cada zona climática.",
    "- En Dasno no se tiene definida la geometría del edificio, así que no se da el número de esquinas "
    "salientes y entrantes. Se puede suponer lo siguiente:",
    "-\tEn un edificio existen 4 esquinas salientes; si hay más, hay también otras tantas esquinas "
    "entrantes.",
    "-\tEl valor de pérdidas lineales de esquinas entrantes es del mismo orden que el de las salientes, con "
    "signo contrario. Las esquinas que pasan de 4 se compensan: el coeficiente de las entrantes se toma "
    "igual y opuesto al de las salientes.",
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
    "El programa Dasno no parte de una definición geométrica en 3D del edificio: las superficies que no se "
    "dan (como los forjados interiores) y las longitudes de los puentes térmicos se estiman con los datos "
    "introducidos. El ajuste es aceptable y evita definir más geometría.",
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
    "\tLongTotalPilares(Ori)= Nº Pilares*PorcentajeParedesExt(Ori)*AlturaMedia*NºAlturas ",
    "\tLongitud encuentros verticales esquina saliente = ",
    "\t\t= 4*(Perímetro paredes/Perímetro paredes ext)*AlturaMedia*NºAlturas  ",
    "\tLongitud encuentros horizontales forjados internos=Perímetro paredes-Perímetro suelos  ",
    "\tLongitud encuentros terreno = Perímetro suelos terreno ",
    "\tLongitud encuentros horizontales cubiertas = Perímetro techos   ",
    " ",
    "Finalmente todos estos valores son ponderados respecto a la superficie adiabática respecto a la "
    "superficie total respectiva (paredes, techos, suelos,etc.)",
};
