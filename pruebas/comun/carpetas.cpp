/*
 * Turns the build's DASNO_CASOS and DASNO_PROGRAMA into two linkable constants.
 */
#include "comun/carpetas.h"

const Carpeta CARPETA_CASOS{DASNO_CASOS}, CARPETA_PROGRAMA{DASNO_PROGRAMA};
