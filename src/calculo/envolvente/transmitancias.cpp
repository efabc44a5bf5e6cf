// U values of a run, with the insulation that an improvement adds.
#include "calculo/calculo.h"
#include "calculo/envolvente/preparacion.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Ufunbas/u_cerramiento.h"

void CalcularTransmitancias(calculo& c) {
  const float anadidas[] = {0, c.MejoraRCubiertas, c.MejoraRMuros, c.MejoraRSuelos}; // by Aislable
  for (int ranura = 0; ranura < Ranura::NUMERO; ++ranura)
    c.U[ranura] =
        CalcularUElemento(*c.m_ptredificio, ranura, anadidas[int(CerramientoDe(ranura).mejora)]).propia;
}
