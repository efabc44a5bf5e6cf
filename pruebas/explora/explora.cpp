/*
 * Prints one line of energy figures for each sample and asserts nothing, so a person has to read
 * and compare them. After the samples it takes the office to zones B4 and D3 and calculates it
 * with its floor on the ground, over open air and between storeys.
 */
#include "comun/muestra.h"
#include <cstdio>
static void Ver(const char* n, Muestra& m) {
  const calculo& c = m.Calcular();
  printf("%-26s cal %.2f ref %.2f acs %.2f | CO2 %.3f %s EPnr %.3f %s | cal %s ref %s | RefCal %.2f RefRef %.2f | fuera %g %g | vent %.2f fv %.1f\n", n, c.DemandaCalefaccion[0], c.DemandaRefrigeracion[0], c.DemandaACS[0],
    c.EmisionesTotales, c.LetraEmisionesTotales.c_str(), c.EPriNoRTotales, c.LetraEPriNoRTotales.c_str(), c.LetraDemandaCalefaccion.c_str(), c.LetraDemandaRefrigeracion.c_str(),
    c.RefDemandaCalefaccion, c.RefDemandaRefrigeracion, c.HorasFueraConsignaCalefaccion, c.HorasFueraConsignaRefrigeracion, c.EnergiaFinalVentilacion[0], [&]{double s=0; for(int i=1;i<13;++i) s+=c.ProduccionFotovoltaica[i]; return s;}());
}
TEST(Explora, Muestras) {
  for (const char* n : MUESTRAS) { Muestra m(n); Ver(n, m); }
  for (const char* zona : {"B4","D3"}) {
  { Muestra m("oficina"); Localizacion l=m.edificio().ObtenerLocalizacion(); l.zona_temperatura=zona; m.edificio().AsignarLocalizacion(l);
    Recinto& z=m.zona(); printf("suelos %g %g %g %g\n", z.Suelo_al_terreno_m2(1), z.Suelo_adiabatico_m2(1), z.Suelo_ext_m2(1), z.Suelo_habitable_m2);
    // The whole floor area `a` moves from one kind of floor to the next within the same Muestra:
    // the second and third cases empty the kind filled just before, so the order of these steps
    // matters.
    float a=z.Suelo_habitable_m2; z.Suelo_al_terreno_m2(1)=a; z.Suelo_adiabatico_m2(1)=0; z.Perimetro_Ext_Suelo_Terreno_m(1)=60; m.edificio().ObtenerComposicion(Ranura::SueloTerr1)->U_W_m2K=0.5; Ver("oficina sobre terreno", m);
    z.Suelo_al_terreno_m2(1)=0; z.Suelo_ext_m2(1)=a; m.edificio().ObtenerComposicion(Ranura::SueloExt1)->U_W_m2K=0.5; Ver("oficina sobre porche", m);
    z.Suelo_ext_m2(1)=0;z.Suelo_adiabatico_m2(1)=a; Ver("oficina entre pisos", m);
  } }
}
