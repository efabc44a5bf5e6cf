#include "certificado/rellenar.h"
#include "calculo/calculo.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "certificado/comunes.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "proyecto/imagenes.h"

void RellenarVariablesCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, Edificio& e, const std::string& tipo,
                                  const DatosProyecto& proyecto) {
  const ComprobacionHE1 he1 = ComprobarHE1(e);
  const DatosGenerales& datos = e.ObtenerDatosGenerales();
  const bool terciario = datos.EsTerciario();
  if (terciario) modelo.Partes.push_back("TERCIARIO");
  if (terciario && AireDe(datos).central) modelo.Partes.push_back("SECUNDARIO");
  if (EsReforma(datos)) modelo.Partes.push_back("REFORMA");
  modelo.Partes.push_back(he1.conMaximos ? "MAXIMOS" : "SINMAXIMOS");
  if (e.ObtenerCalculo()->EscalaEstimada) modelo.Partes.push_back("ESTIMADA");
  if (!proyecto.BytesImagen.empty() || !proyecto.BytesPlano.empty()) modelo.Partes.push_back("IMAGENES");
  for (const Visita& visita : VisitasHechas(e))
    modelo.Partes.push_back("VISITA" + std::to_string(visita.numero));

  EscritorValores v(modelo.ListaVariables);
  v.Texto("TIPOCERTI", tipo);
  v.Texto("NRENOVABLES", terciario ? "6" : "4"); // two sections before it are those of tertiary buildings
  ValoresIdentificacion(v, e, proyecto);
  ValoresExigencias(v, e, he1);
  ValoresIndicadores(v, e);
  ValoresEscalas(v, e);
  ValoresVisitas(v, e);
  ValoresCasillas(v, e);
  ValoresRenovables(v, e);
  ValoresTablasHE1(modelo, he1);
  ListarProducciones(modelo, e);
}

void RellenarSeccionesCertificado(DASNO_TO_MODELOCERTIFICADO& modelo, const Edificio& e,
                                  Documento documento) {
  EscritorValores v(modelo.ListaVariables);
  ListarCerramientos(modelo, e, documento);
  ListarHuecos(modelo, e, documento);
  ValoresEspacio(v, e);
  ListarEquipos(modelo, e, documento);
  if (documento == Documento::Certificado) return ListarMejoras(modelo, e);
  ListarPuentesTermicos(modelo, e);
  ListarConsumos(modelo, e);
}
