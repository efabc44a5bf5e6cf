#pragma once
// Fixed codes of orientations, glazing, envelope elements, materials and carriers.
#include <string>

namespace TFunBas {
int IndiceOrientacion(const std::string& texto);  // N O SO S SE E 0 to 5, HORIZONTAL 6, SOMBRA 7; or -1
std::string CodigoVidrioMonolitico(int posicion); // "" outside the family
std::string CodigoVidrioDoble(int posicion);
std::string CodigoVidrioBajoEmisivo1(int posicion);
std::string CodigoVidrioBajoEmisivo2(int posicion);
std::string CodigoVidrioBajoEmisivo3(int posicion);
int IndiceVidrioMonolitico(const std::string& codigoConComa); // 0 when not found
int IndiceVidrioDoble(const std::string& codigoConComa);
int IndiceVidrioBajoEmisivo3(const std::string& codigoConComa);
int IndiceTipoCerramiento(const std::string& codigo); // slot 0 to 51; unknown: -1
std::string CodigoTipoCerramiento(int ranura);        // "" outside
std::string ObtenerClaseCerramientoActual();          // of the element under edit
bool TieneDibujoMaterial(const std::string& iniciales);
std::string EtiquetaCombustible(const std::string& vector);
} // namespace TFunBas
