/*
 * Keeps the windows of a column as a list of zone pointers, one per window, and hands a new group
 * to its building during construction.
 */
#include "Edificio/Huecos.h"
#include "Edificio/Edificio.h"
#include <algorithm>

ColumnaHuecos::ColumnaHuecos(int n, float separacion, int, Edificio* edificio) {
  Separacion_ventanas_vertical = separacion;
  if (edificio->NumeroRecintos() > 0) AnadirVentanas(n, edificio->ObtenerRecinto(0));
}

ColumnaHuecos& ColumnaHuecos::operator=(const ColumnaHuecos& o) {
  // Appending a list to itself would insert from a range that the insertion invalidates.
  if (this == &o) return *this;
  DatosColumna::operator=(o);
  Area_huecos_m2 = o.Area_huecos_m2;
  Historial = o.Historial;
  Recintos.insert(Recintos.end(), o.Recintos.begin(), o.Recintos.end());
  return *this;
}

void ColumnaHuecos::AnadirVentanas(int n, Recinto* zona) {
  if (n > 0) Recintos.insert(Recintos.end(), n, zona);
}

void ColumnaHuecos::QuitarVentanas(int n) {
  if (n > 0) Recintos.resize(Recintos.size() - std::min<std::size_t>(n, Recintos.size()));
}

Huecos::Huecos(::Edificio* edificio) { edificio->AnadirHuecos(this); }

// Columns are copy-constructed, not assigned, so no windows are appended twice; U_hueco and
// FS_hueco restart at 0.
Huecos::Huecos(const Huecos& o)
    : DatosHuecos(o), Columnas(o.Columnas), U_horas_verano(o.U_horas_verano),
      U_horas_invierno(o.U_horas_invierno) {
  if (o.Edificio) o.Edificio->AnadirHuecos(this);
}
