#pragma once
// Heat of people, lighting and equipment.
struct DatosGenerales;

namespace TFunBas {
float CalcularCargaInternaMedia(const DatosGenerales& datos); // W/m2
} // namespace TFunBas
