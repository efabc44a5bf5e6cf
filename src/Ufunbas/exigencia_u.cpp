#include "exigencia_u.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"

XMLNode LimitesZona(const std::string& zona) {
  return XMLNode::Abrir(RutaDatos("database/ValorMaximoU.xml"), "VALORMAXIMOU").Hijo("L", "HE1", zona);
}

bool LimiteVigente(const Edificio& e, int ranura) {
  if (!CerramientoDe(ranura).limite) return false;
  const std::string& trabajo = e.ObtenerDatosGenerales().Modo_trabajo;
  return trabajo == TRABAJO_NUEVO || (trabajo == TRABAJO_EXISTENTE && e.ObtenerRecinto(0)->Reh[ranura] == 1);
}
