/*
 * Fills a certificate or report in two calls: the first writes single values, the second table
 * rows and the values that go with them. Both append through an EscritorValores to the same
 * ListaVariables of the model.
 */
#include "certificado/rellenar.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "certificado/valores.h"

void RellenarVariablesCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, Edificio& e, const std::string& tipo,
                                  const DatosProyecto& proyecto) {
  // Checked once, so the requirements and the HE1 tables show the same outcome.
  const ComprobacionHE1 he1 = ComprobarHE1(e);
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
  RellenarProduccionesCertificado(modelo, e);
}

void RellenarSeccionesCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e,
                                  Documento documento) {
  EscritorValores v(modelo.ListaVariables);
  RellenarCerramientosCertificado(modelo, e, documento);
  RellenarHuecosCertificado(modelo, e, documento);
  RellenarEspaciosSistemasCertificado(v, e);
  RellenarEquiposCertificado(modelo, e, documento);
  // A certificate ends with its improvements; other documents get thermal bridges and consumption
  // instead.
  if (documento == Documento::Certificado) return RellenarMejorasCertificado(modelo, e);
  RellenarPuentesTermicosCertificado(modelo, e);
  RellenarConsumosCertificado(modelo, e);
}
