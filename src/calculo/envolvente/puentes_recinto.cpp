/*
 * Adds up the heat loss of the building's thermal bridges, length times linear coefficient, on a
 * copy of the construction that has been through the improvement, and leaves the sum in the first
 * zone.
 */
#include "calculo/calculo.h"
#include "calculo/envolvente/preparacion.h"
#include "Edificio/Edificio.h"
#include "Edificio/puentes_termicos.h"
#include "Ufunbas/puentes_termicos.h"

void CalcularParametrosZonaClimatica(calculo& c) {
  Construccion obra = c.m_ptredificio->ObtenerConstruccion();
  TFunBas::MejorarPuentesTermicos(obra, c.m_ptredificio->ObtenerLocalizacion().zona_temperatura,
                                  int(c.MejoraPuentesTermicos));
  const float pilares[6] = {obra.Long_pilares_Norte, obra.Long_pilares_Oeste,   obra.Long_pilares_SurOeste,
                            obra.Long_pilares_Sur,   obra.Long_pilares_SurEste, obra.Long_pilares_Este};
  float longitud = 0;
  for (int o = 0; o < 6; ++o) longitud += c.LongitudPilares[o] = pilares[o];
  // Clears the pillars' loss from the sum, while c.LongitudPilares keeps the lengths copied above.
  if (SinPilares(obra)) longitud = 0;

  float h = float(obra.U_L_Puentes_pilares * longitud);
  h += float(obra.U_L_Puentes_esquina_saliente * obra.Longitud_esquinas_sal_menos_ent);
  h += float(obra.U_L_Puentes_forjados * obra.Perimetro_forjados);
  h += float(obra.U_L_Puentes_suelo_terreno / 3.0 * obra.Perimetro_suelo_terreno +
             double(obra.U_L_Puentes_suelo_exterior) * obra.Perimetro_suelo_ext);
  h += float(obra.U_L_Puentes_cubiertas * obra.Perimetro_cubiertas);
  h += float(obra.U_L_Puentes_ventanas * obra.Perimetro_huecos);
  // Zone 0 carries the coefficient of the whole building, so the other zones aren't written here;
  // without zones the sum is dropped.
  if (c.m_ptredificio->NumeroRecintos() > 0) c.m_ptredificio->ObtenerRecinto(0)->CoefPuentesTermicos = h;
}
