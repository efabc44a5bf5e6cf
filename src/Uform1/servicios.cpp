// Core functions under the names by which the windows know them.
#include "calculo/mejoras/medidas.h"
#include "Edificio/valores_defecto.h"
#include "proyecto/nuevo.h"
#include "proyecto/validacion.h"
#include "Uform1.h"
#include "Ufunbas/seccion.h"

// The leading :: is needed in these wrappers: inside the class the bare name finds the member,
// which hides the core function of the same name.
std::string TForm1::ValidarProyecto() { return ::ValidarProyecto(*EdificioActivo()); }
bool TForm1::ExisteEscaparate() { return ::ExisteEscaparate(*EdificioActivo()); }
int TForm1::DatosGeneralesCompletos() {
  return ::DatosGeneralesCompletos(EdificioActivo()->ObtenerDatosGenerales());
}
void TForm1::ReiniciarEstudioModificaciones() { ::ReiniciarEstudioModificaciones(*EdificioActivo()); }
void TForm1::AplicarUsoModo(const std::string& codigoUso) { ::AplicarUsoModo(*EdificioActivo(), codigoUso); }

float TForm1::PermeabilidadHueco(int grupo) {
  // Groups count from 1 here and from 0 in the building: group 1 reads index 0. The argument must
  // be 1 or more.
  return ::PermeabilidadHueco(*EdificioActivo()->ObtenerHuecos(grupo - 1));
}

std::string TForm1::AsignarGrupoComposicion(const std::string& codigo) {
  // A code without a group leaves the last one in force, so the result depends on earlier calls.
  if (std::string grupo = GrupoDeRanura(codigo); !grupo.empty()) GrupoComposicion = std::move(grupo);
  return GrupoComposicion;
}

float TForm1::CoeficienteSuperficialPorDefecto(const std::string& lado, const std::string& grupo) {
  // Here the parameters match those of the member too, so without :: it would compile and call
  // itself without end.
  return ::CoeficienteSuperficialPorDefecto(lado, grupo);
}

Bitmap TForm1::DibujarSeccionCerramiento(const std::vector<std::string>& iniciales,
                                         const std::vector<std::string>& espesores, int n,
                                         const std::string& grupo) {
  return ::DibujarSeccionCerramiento(iniciales, espesores, n, grupo);
}

std::string TForm1::DescripcionMedidaMejora(int medida) { return ::DescripcionMedidaMejora(medida); }
