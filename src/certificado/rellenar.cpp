#include "certificado/rellenar.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"

void RellenarVariablesCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const std::string& tipo,
                                  const DatosProyecto& proyecto) {
  const Edificio& e = *EdificioActivo();
  const ComprobacionHE1 he1 = ComprobarHE1();
  EscritorValores v(modelo.ListaVariables);
  v.Texto("TIPOCERTI", tipo);
  ValoresIdentificacion(v, e, proyecto);
  ValoresExigencias(v, e, he1);
  ValoresIndicadores(v, e);
  ValoresEscalas(v, e);
  ValoresVisitas(v, e);
  ValoresCasillas(v, e);
  ValoresRenovables(v, e);
  ValoresTablasHE1(modelo, he1);
  ListarProducciones(modelo, e);
  ListarMejoras(modelo, e);
}

void RellenarSeccionesCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, Documento documento) {
  const Edificio& e = *EdificioActivo();
  EscritorValores v(modelo.ListaVariables);
  ListarCerramientos(modelo, e, documento);
  ListarHuecos(modelo, e, documento);
  ValoresEspacio(v, e);
  ListarEquipos(modelo, e, documento);
  if (documento != Documento::Informe) return;
  ListarPuentesTermicos(modelo, e);
  ListarConsumos(modelo, e);
}
