// Heat through the opaque elements of a space in one hour, and the ground behind some of them.
#include "calculo/envolvente/elementos.h"
#include "Ufunbas/Ufunbas.h"
#include <algorithm>
#include <cmath>

void calculo::CalcularCargasOpacosHora(int hora, int recinto, valores_type& mapa) {
  const Recinto& z = *m_ptredificio->ObtenerRecinto(recinto);
  const DatosClimaticos& clima = m_ptredificio->ObtenerDatosClimaticos();
  const auto terreno = [&](auto flujo, float estacionario, float interior, float exterior) {
    return flujo(estacionario, interior, exterior, clima.TemperaturaMediaAnual, 3.0f,
                 clima.AmplitudTemperaturaMensual, hora);
  };
  for (const EntradaOpaca& e : Entradas(mapa, recinto).opacas) {
    const ElementoOpaco& d = *e.elemento;
    const double area = e.valores->Superficie, sombra = e.valores->SuperficieSombraRemota;
    const double propia = d.serie ? (this->*d.serie)[hora] : 0;
    double flujo = 0;
    switch (d.flujo) {
    case FlujoOpaco::Sol:
      flujo = (sombra * (this->*d.sombra)[hora] + (area - sombra) * propia) * e.u;
      break;
    case FlujoOpaco::Local: {
      // A room beside the walls sees the four main orientations alike.
      const double serie =
          d.serie ? propia : 0.25 * (MLIGERON[hora] + MLIGEROS[hora] + MLIGEROE[hora] + MLIGEROO[hora]);
      flujo = e.area * (e.factor * serie) * e.u;
      break;
    }
    case FlujoOpaco::Sanitario:
      flujo = e.area * (0.35 * propia) * e.u;
      break;
    case FlujoOpaco::MuroTerreno:
      flujo = d.tipo == 1
                  ? terreno(FlujoTerrenoMuro, z.CoefEstacionarioMuroEnterrado1,
                            z.CoefPeriodicoInteriorMuroEnterrado1, z.CoefPeriodicoExteriorMuroEnterrado1)
                  : terreno(FlujoTerrenoMuro, z.CoefEstacionarioMuroEnterrado2,
                            z.CoefPeriodicoInteriorMuroEnterrado2, z.CoefPeriodicoExteriorMuroEnterrado2);
      break;
    case FlujoOpaco::SueloTerreno:
      flujo = FactorTemperaturaSueloTerreno(hora, recinto) *
              (d.tipo == 1   ? terreno(FlujoTerrenoSuelo, z.CoefEstacionarioSolera1,
                                       z.CoefPeriodicoInteriorSolera1, z.CoefPeriodicoExteriorSolera1)
               : d.tipo == 2 ? terreno(FlujoTerrenoSuelo, z.CoefEstacionarioSolera2,
                                       z.CoefPeriodicoInteriorSolera2, z.CoefPeriodicoExteriorSolera2)
                             : terreno(FlujoTerrenoSuelo, z.CoefEstacionarioSolera3,
                                       z.CoefPeriodicoInteriorSolera3, z.CoefPeriodicoExteriorSolera3));
      break;
    }
    e.valores->ValorHora[hora] = float(flujo);
  }
}

// Monthly model: steady loss to the yearly mean, and the swing of both sides with a month of delay outside.
float calculo::FlujoTerrenoMuro(float Hs, float Hpi, float Hpe, float Tm, float Ai, float Ae, int hora) {
  const int mes = TFunBas::MesDeHora(float(hora));
  const double anyo = 6.2832 / 12;
  return float(-((22.0 - Tm) * Hs - double(Hpi) * Ai * std::cos(anyo * (mes - 1)) +
                 double(Hpe) * Ae * std::cos(anyo * (mes - 2))));
}

float calculo::FlujoTerrenoSuelo(float Hs, float Hpi, float Hpe, float Tm, float Ai, float Ae, int hora) {
  return FlujoTerrenoMuro(Hs, Hpi, Hpe, Tm, Ai, Ae, hora);
}

// The colder the room was, the less its floor gives away.
float calculo::FactorTemperaturaSueloTerreno(int hora, int recinto) {
  const double t = hora > 1 ? m_ptredificio->ObtenerRecinto(recinto)->TSL[hora - 1] : 20.0;
  return float(std::clamp(0.5 + (t - 20) / 5, 0.5, 1.5));
}
