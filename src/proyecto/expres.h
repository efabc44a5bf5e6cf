#pragma once
// Express definition: a few figures make a whole building, with the constructions of its period.
#include "Edificio/Edificio.h"
#include <optional>

// As database/ValoresDefectoU.xml names them.
inline constexpr const char* PERIODOS[] = {"Antes_1979", "1979-2013", "2013-2019", "Despues_2019"};

enum class CubiertaExpres { Exterior, Buhardilla, Acondicionado };
enum class SueloExpres { Terreno, VacioSanitario, NoAcondicionado, Acondicionado };
enum class SombraExpres { Ninguna, Persiana, Contraventana };

struct VentanasExpres {
  float ancho = 0, alto = 0; // m, one of them
  bool doble = false;
  SombraExpres sombra = SombraExpres::Ninguna;
  std::array<int, 6> numero{}; // by orientation, as Recinto::Muro_ext_m2
};

struct DatosExpres {
  std::string periodo = PERIODOS[0];
  float volumen = 0, suelo = 0;                  // m3, m2 habitable
  int viviendas = 1, dormitorios = 0, banos = 0; // of the whole block; the others per dwelling
  float renovaciones = 0;                        // 1/h; dwellings
  std::string calidadAire = "IDA2", criterioACS; // other uses
  std::array<float, 6> fachada{};                // m2 with the windows
  float medianera = 0, localNoAcondicionado = 0; // m2
  float areaCubierta = 0, areaSuelo = 0;         // m2
  CubiertaExpres cubierta = CubiertaExpres::Exterior;
  SueloExpres contacto = SueloExpres::Terreno;
  std::array<VentanasExpres, 4> ventanas;
  float anchoPuerta = 0, altoPuerta = 0;
  bool puertaMetalica = false; // with glass in its upper half
  std::string generador;       // GEN_..., of hot water
  bool colectiva = false;
  std::optional<float> fotovoltaica = 0; // kW; none: the panels stay as they are

  float MuroNeto(int orientacion) const; // m2; negative when the windows don't fit
};

// What to tell of each façade that is smaller than its windows.
std::vector<std::string> HuecosQueNoCaben(const DatosExpres& datos);

// Whether the building holds anything that ConstruirExpres would replace.
bool TieneDefinicion(const Edificio& edificio);

// Place, use and all that the figures don't tell stay. Throws before anything changes when the table of U
// values doesn't have the period or the climate zone.
void ConstruirExpres(Edificio& edificio, const DatosExpres& datos);
