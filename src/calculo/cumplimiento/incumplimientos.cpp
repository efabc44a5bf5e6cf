/*
 * Runs the checks of the sections one after another and gathers a line of text for each
 * requirement that fails; an empty list means that none did. The building cannot be const, because
 * the HE1 check stores its least fRsi and its figures in it.
 */
#include "calculo/cumplimiento/cumplimiento.h"
#include "Edificio/Edificio.h"

std::vector<std::string> Incumplimientos(Edificio& e) {
  const ComprobacionHE0 he0 = ComprobarHE0(e);
  const ComprobacionHE1 he1 = ComprobarHE1(e);
  const ComprobacionHE3 he3 = ComprobarHE3(e);
  const ComprobacionHE4 he4 = ComprobarHE4(e);
  const ComprobacionHE5 he5 = ComprobarHE5(e);
  std::vector<std::string> fallos;
  // The pairs only refer to the figures, so the results above have to outlive the loop. Figures
  // that do not apply add no line.
  for (const auto& [que, x] : std::initializer_list<std::pair<const char*, const Exigencia&>>{
           {"HE0, energía primaria no renovable", he0.noRenovable},
           {"HE0, energía primaria total", he0.total},
           {"HE0, horas fuera de consigna", he0.horas},
           {"HE1, transmitancia global K", he1.K},
           {"HE1, control solar en julio", he1.sol},
           {"HE1, permeabilidad n50", he1.n50},
           {"HE3, potencia de iluminación", he3.potencia},
           {"HE3, eficiencia de la iluminación", he3.eficiencia},
           {"HE4, agua caliente renovable", he4.aporte},
           {"HE5, electricidad renovable", he5.potencia}})
    if (x.Falla()) fallos.push_back(std::string(que) + ": " + x.motivo);
  // These verdicts come from whole tables and have no single figure; both condensation checks
  // share one line.
  const VeredictosHE1& v = he1.veredictos;
  if (!v.CumpleUMaximos) fallos.push_back("HE1, valores máximos: Mejorar los elementos en rojo");
  if (!v.CumpleCondensacionCerramientos || !v.CumpleCondensacionPuentes)
    fallos.push_back("HE1, condensaciones: Aislar los elementos en rojo");
  return fallos;
}
