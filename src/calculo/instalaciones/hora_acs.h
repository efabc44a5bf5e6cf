#pragma once
// One hour of a hot-water installation in sixty steps of a minute: draw, collectors, solar store, main store
// and what keeps it warm. The first hour of the year is preceded by the last week of it, so that the stores
// start as they would be.
#include "calculo/instalaciones/bombas.h"
#include "calculo/instalaciones/deposito.h"
#include "calculo/instalaciones/disposicion_acs.h"
#include "calculo/instalaciones/generador_deposito.h"
#include "calculo/instalaciones/instalacion_acs.h"
#include "Edificio/Edificio.h"
#include <optional>

class HoraACS : EquipoHora {
public:
  HoraACS(calculo& c, const EquipoHora& equipo);
  bool Posible() const; // false: a store without volume
  void Simular();
  ResultadoACS Resultado() const;
  double potenciaNeta = 0; // of the collectors, W, of the last minute with sun

private:
  using Almacen = DisposicionACS::Almacen;
  using Apoyo = DisposicionACS::Apoyo;
  static constexpr float CP = 4184;           // J/kg K, of every stream
  static constexpr double KWH = 0.001 / 3600; // from J

  // Installations like this one, of the dwelling or of all its block.
  double Unidades() const { return !g.EsPiso() ? equipo.NEquipos : central ? 1 : bloque; }
  void Hora(int n);
  void Captadores();
  SalidasIntercambiador AlPaso() const;
  void AvanzarDepositoSolar();
  void Deposito(int minuto);
  SalidaDepositoACS AvanzarDeposito(const EntradaDepositoACS& e);
  void TermoElectrico(EntradaDepositoACS& e);
  void CargarDeposito(EntradaDepositoACS& e, int minuto);
  void SinDeposito();
  void CerrarHora();
  void EscribirMinuto60();

  // One pump row: its power while it runs, and the sum over the minutes, W.
  struct Bomba {
    double potencia = 0, suma = 0;
    void Marcha(bool si) { suma += si ? potencia : 0; }
  };
  Bomba Fila(float caudal, float altura, float rendimiento, const std::string& control) const {
    return {1000.0 * PotenciaBomba(caudal, altura, rendimiento, control, 1)};
  }
  void EscribirBomba(const char* codigo, const Bomba& b) const {
    Escribir(codigo, CalcularEnergiaBombasACS(equipo, g, float(b.suma), false));
  }
  void EscribirBombaSolar(const char* codigo, const Bomba& b) const {
    EscribirComun(codigo, CalcularEnergiaBombasACS(equipo, g, float(b.suma), true));
  }

  calculo& c;
  DepositoSolarHora& solarHora;
  Edificio& edificio;
  const DatosGenerales& g;
  Recinto& zona;
  Instalaciones& equipo;
  const DisposicionACS d;
  const bool calefaccion; // the generator also heats the building
  const bool bomba, hibrido, conRetorno, termo;

  struct { // as ResultadoACS
    double noServida = 0, generador = 0, apoyo = 0, consumo = 0, retorno = 0;
    double deposito = 0, depositoSolar = 0, tuberiaSolar = 0, radiacion = 0, solar = 0, bombaGenerador = 0;
  } r;

  const double bloque;   // dwellings of the block
  const bool central;    // one installation for the block
  double viviendas = 1;  // installations of its kind that share the solar one
  double fraccion = 1;   // of the building's draw that one of them serves
  double parteSolar = 1; // of the collectors that work for this record

  int n = 0;                               // the hour being simulated
  bool calentando = false, propia = false; // warming up; this equipment advances the solar installation
  double red = 0, a60 = 0;                 // mains water, C; draw stated at 60 C, l/s
  double caudalEdificio = 0, caudal = 0;   // of the minute: for the solar store, and for this installation
  double uso = 60;

  DepositoACS tanque, tanqueSolar;
  std::optional<GeneradorDeposito> generadorDeposito; // where one serves the store alone
  EntradaDepositoACS entrada, entradaSolar;
  std::array<float, 5> td{}, siguiente{}, tds{}, tdsSiguiente{};
  // What left the coils on the solar side in the last minute, C: of the main store and of the solar one.
  float salidaSerpentin = 0, salidaSerpentinSolar = 0;

  // Collectors.
  double g_ = 0, area = 0; // W/m2; m2
  double caudalCaptadores = 0, caudalIntercambiador = 0, llegada = 0, bruta = 0, perdidas = 0;

  Bomba gen1, gen2, dep, interc, ret, captadores, intercambiadorSolar, recirculacionSolar;
};
