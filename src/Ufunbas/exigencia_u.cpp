/*
 * Opens the table and steps to the row whose HE1 is the zone.
 */
#include "exigencia_u.h"
#include "Edificio/entorno.h"

XMLNode LimitesZona(const std::string& zona) {
  return XMLNode::Abrir(RutaDatos("database/ValorMaximoU.xml"), "VALORMAXIMOU").Hijo("L", "HE1", zona);
}
