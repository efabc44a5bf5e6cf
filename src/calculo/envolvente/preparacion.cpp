/*
 * Derives from the description of the building what stays fixed during a run: areas by
 * orientation, volume and free height, U values, ground coefficients and thermal bridges. Each
 * function reads the building through the calculo it receives and leaves its results there or in
 * the spaces. CalcularTransmitancias must come before CalcularParametrosTerreno, which takes the U
 * of slabs and buried walls from c.U. The totals are set anew in each call, so a repeated run does
 * not pile them up.
 */
#include "calculo/envolvente/preparacion.h"
#include "calculo/calculo.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/puentes_termicos.h"
#include "Ufunbas/puentes_termicos.h"
#include "Ufunbas/terreno.h"
#include "Ufunbas/u_cerramiento.h"

void SumarResultadosRecintos(calculo& c) {
  constexpr int CUBIERTA = 6, LUCERNARIO = 2;
  const Construccion& construccion = c.m_ptredificio->ObtenerConstruccion();
  // Slots 0 to 5 are the orientations and slot 6 is the roof.
  float opaca[7] = {}, cajas[7] = {}, huecos[7] = {};
  for (int i = 0; i < c.m_ptredificio->NumeroRecintos(); ++i) {
    const Recinto& z = *c.m_ptredificio->ObtenerRecinto(i);
    for (int k = 1; k <= 5; ++k)
      for (const FamiliaCerramientos& f : CERRAMIENTOS)
        if (f.contacto == Contacto::Exterior && f.parte != Parte::Suelo && k <= f.Tipos())
          for (int o = 0; o < f.areas->orientaciones; ++o)
            opaca[f.parte == Parte::Muro ? o : CUBIERTA] += z.Area(*f.areas, k, o);
    for (int k = 1; k <= 2; ++k) {
      float interior = 0;
      // Roofs under a room or the ground count as roof too. The skin of an unheated room is left
      // out, because the roof below it is already counted.
      for (const FamiliaCerramientos& f : CERRAMIENTOS)
        if (f.parte == Parte::Cubierta && f.contacto != Contacto::Exterior &&
            f.contacto != Contacto::PielLocal)
          interior += f.Area(z, k);
      opaca[CUBIERTA] += interior;
      const int o = k == 1 ? construccion.Orientacion_Otro_Local1 : construccion.Orientacion_Otro_Local2;
      // A wall to an unheated room counts under the orientation given for that room; without a
      // valid one it is not counted, which also keeps the index inside the array.
      if (z.Muro_otro_local_m2(k) > 0 && o >= 0 && o < 6) opaca[o] += z.Muro_otro_local_m2(k);
    }
  }
  for (int g = 0; g < c.m_ptredificio->NumeroHuecos(); ++g) {
    const Huecos& grupo = *c.m_ptredificio->ObtenerHuecos(g);
    const bool lucernario = grupo.Tipo_de_hueco == LUCERNARIO;
    const float area = grupo.Ancho_m * grupo.Alto_m;
    const float caja = grupo.Existe_Caja_persiana == 0 ? grupo.Ancho_m * grupo.Altura_Caja_de_persiana_m : 0;
    // A skylight group counts under the roof with all its windows, whichever column holds them, so
    // the horizontal column is included from the start.
    int todas = grupo.Columna_Hz->NumeroVentanas();
    for (int o = 0; o < 6; ++o) {
      const int n = grupo.Columnas[o].NumeroVentanas();
      todas += n;
      if (!lucernario) huecos[o] += n * area;
      cajas[o] += n * caja;
    }
    if (lucernario) {
      huecos[CUBIERTA] += todas * area;
      cajas[CUBIERTA] += todas * caja;
    }
  }
  for (int o = 0; o < 7; ++o) {
    c.SuperficieOpaca[o] = opaca[o];
    c.SuperficieCajasPersiana[o] = cajas[o];
    c.SuperficieHuecos[o] = huecos[o];
    // 20 m2 of windows, 2 of boxes and 78 of wall give 20 %. The test avoids dividing zero by zero
    // where there is nothing.
    c.PorcentajeHuecos[o] = huecos[o] > 0 ? 100 * huecos[o] / (huecos[o] + cajas[o] + opaca[o]) : 0;
  }
}

void SumarSuperficiesVolumenes(calculo& c) {
  c.Volumen = c.Superficie = 0;
  for (int i = 0; i < c.m_ptredificio->NumeroRecintos(); ++i) {
    c.Volumen += c.m_ptredificio->ObtenerRecinto(i)->Volumen_total_m3;
    c.Superficie += c.m_ptredificio->ObtenerRecinto(i)->Suelo_habitable_m2;
  }
  // The mean storey height. 300 m3 over 100 m2 give 3 m, and a slab of 0.3 m then leaves a factor
  // of 0.9, which RegistrarOpacos applies to roofs and walls. Without floor area the height is 0.
  const float altura = c.Superficie > 0 ? c.Volumen / c.Superficie : 0;
  const double espesor = c.m_ptredificio->ObtenerConstruccion().Espesor_forjado;
  // A slab thicker than the storey would give negative areas.
  c.FactorAlturaLibre = altura > espesor ? float((altura - espesor) / altura) : 0.0f;
}

// With the insulation that an improvement adds.
void CalcularTransmitancias(calculo& c) {
  // The order has to follow the values of Aislable, because mejora is the index; value 0 adds no
  // resistance.
  const float anadidas[] = {0, c.MejoraRCubiertas, c.MejoraRMuros, c.MejoraRSuelos}; // by Aislable
  for (int ranura = 0; ranura < Ranura::NUMERO; ++ranura)
    c.U[ranura] =
        CalcularUElemento(*c.m_ptredificio, ranura, anadidas[int(CerramientoDe(ranura).mejora)]).propia;
}

void CalcularParametrosTerreno(calculo& c) {
  const Construccion& obra = c.m_ptredificio->ObtenerConstruccion();
  for (int i = 0; i < c.m_ptredificio->NumeroRecintos(); ++i) {
    Recinto& z = *c.m_ptredificio->ObtenerRecinto(i);
    for (int k = 0; k < 3; ++k) {
      const Solera& s = SOLERAS[k];
      // Relies on the three slab slots following one another in Ranura. The record of the space
      // counts its types from 1, hence k + 1.
      const float u = c.U[Ranura::SueloTerr1 + k], area = z.Suelo_al_terreno_m2(k + 1),
                  perimetro = z.Perimetro_Ext_Suelo_Terreno_m(k + 1);
      // Gives the three functions the same data, so a new argument has to fit all of them.
      const auto coeficiente = [&](auto funcion) {
        return funcion(u, area, perimetro, obra.*s.profundidad, obra.*s.ancho, obra.*s.resistencia,
                       obra.*s.aislamiento);
      };
      z.Soleras[k] = {coeficiente(TFunBas::CalcularCoefEstacionarioSolera),
                      coeficiente(TFunBas::CalcularCoefPeriodicoInteriorSolera),
                      coeficiente(TFunBas::CalcularCoefPeriodicoExteriorSolera)};
    }
    for (int k = 0; k < 2; ++k) {
      // The two slots of the buried walls must be consecutive as well.
      const float u = c.U[Ranura::MuroTerr1 + k], profundidad = obra.*PROFUNDIDAD_MUROS[k];
      const float area = z.Muro_al_terreno_m2(k + 1), descuento = c.FraccionDescuentoMuros;
      z.MurosEnterrados[k] = {
          TFunBas::CalcularCoefEstacionarioMuroEnterrado(u, area, profundidad, descuento),
          TFunBas::CalcularCoefPeriodicoInteriorMuroEnterrado(u, area, descuento),
          TFunBas::CalcularCoefPeriodicoExteriorMuroEnterrado(u, area, profundidad, descuento)};
    }
  }
}

void CalcularParametrosZonaClimatica(calculo& c) {
  // A copy, so that the improvement does not alter the building itself.
  Construccion obra = c.m_ptredificio->ObtenerConstruccion();
  TFunBas::MejorarPuentesTermicos(obra, c.m_ptredificio->ObtenerLocalizacion().zona_temperatura,
                                  int(c.MejoraPuentesTermicos));
  const float pilares[6] = {obra.Long_pilares_Norte, obra.Long_pilares_Oeste,   obra.Long_pilares_SurOeste,
                            obra.Long_pilares_Sur,   obra.Long_pilares_SurEste, obra.Long_pilares_Este};
  float longitud = 0;
  // Keeps each length and adds it to the total in one step. The order is that of the orientations:
  // north, west, south-west, south, south-east, east.
  for (int o = 0; o < 6; ++o) longitud += c.LongitudPilares[o] = pilares[o];
  // Only the total is cleared; LongitudPilares keeps the lengths.
  if (SinPilares(obra)) longitud = 0;

  // Each term is W/mK times metres: 0.1 over 30 m adds 3 W/K.
  float h = float(obra.U_L_Puentes_pilares * longitud);
  h += float(obra.U_L_Puentes_esquina_saliente * obra.Longitud_esquinas_sal_menos_ent);
  h += float(obra.U_L_Puentes_forjados * obra.Perimetro_forjados);
  h += float(obra.U_L_Puentes_suelo_terreno / 3.0 * obra.Perimetro_suelo_terreno +
             double(obra.U_L_Puentes_suelo_exterior) * obra.Perimetro_suelo_ext);
  h += float(obra.U_L_Puentes_cubiertas * obra.Perimetro_cubiertas);
  h += float(obra.U_L_Puentes_ventanas * obra.Perimetro_huecos);
  // The first space carries the bridges of the whole building, and the coefficient of the others
  // is not touched here.
  if (c.m_ptredificio->NumeroRecintos() > 0) c.m_ptredificio->ObtenerRecinto(0)->CoefPuentesTermicos = h;
}
