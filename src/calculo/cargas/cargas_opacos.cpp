// Heat through the opaque elements of a space in one hour, and the ground behind some of them.
#include "calculo/cargas/demanda_hora.h"
#include "Ufunbas/calendario.h"
#include <algorithm>
#include <cmath>

void CalcularCargasOpacosHora(const calculo& c, const EntradasRecinto& recinto, int hora) {
  const Recinto& z = *recinto.recinto;
  const DatosClimaticos& clima = c.m_ptredificio->ObtenerDatosClimaticos();
  for (const EntradaOpaca& e : recinto.opacas) {
    const ElementoOpaco& d = *e.elemento;
    const double area = e.valores->Superficie, sombra = e.valores->SuperficieSombraRemota;
    const double propia = d.serie ? (c.*d.serie)[hora] : 0;
    double flujo = 0;
    switch (d.flujo) {
    case FlujoOpaco::Sol:
      flujo = (sombra * (c.*d.sombra)[hora] + (area - sombra) * propia) * e.u;
      break;
    case FlujoOpaco::Local: {
      // A room beside the walls sees the four main orientations alike.
      const double serie =
          d.serie ? propia
                  : 0.25 * (c.MLIGERON[hora] + c.MLIGEROS[hora] + c.MLIGEROE[hora] + c.MLIGEROO[hora]);
      flujo = e.area * (e.factor * serie) * e.u;
      break;
    }
    case FlujoOpaco::Sanitario:
      flujo = e.area * (0.35 * propia) * e.u;
      break;
    case FlujoOpaco::MuroTerreno:
      flujo = FlujoTerrenoMuro(z.MurosEnterrados[d.tipo - 1], clima, hora);
      break;
    case FlujoOpaco::SueloTerreno:
      flujo = FactorTemperaturaSueloTerreno(z, hora) * FlujoTerrenoSuelo(z.Soleras[d.tipo - 1], clima, hora);
      break;
    }
    e.valores->ValorHora[hora] = float(flujo);
  }
}

// Monthly model: steady loss to the yearly mean, and the swing of both sides with a month of delay outside.
float FlujoTerrenoMuro(const CoeficientesTerreno& h, const DatosClimaticos& clima, int hora) {
  constexpr float Ai = 3; // K, indoors
  const int mes = TFunBas::MesDeHora(float(hora));
  const double anyo = 6.2832 / 12;
  return float(-((22.0 - clima.TemperaturaMediaAnual) * h.estacionario -
                 double(h.interior) * Ai * std::cos(anyo * (mes - 1)) +
                 double(h.exterior) * clima.AmplitudTemperaturaMensual * std::cos(anyo * (mes - 2))));
}

// The colder the room was, the less its floor gives away.
float FactorTemperaturaSueloTerreno(const Recinto& z, int hora) {
  const double t = hora > 1 ? z.TSL[hora - 1] : 20.0;
  return float(std::clamp(0.5 + (t - 20) / 5, 0.5, 1.5));
}
