#pragma once
// What a sample project is built with: constructions by their names in the databases, openings by the lists
// of the openings tab, equipment sized as the program proposes it.
#include "calculo/calculo.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include "Ufunbas/puentes_termicos.h"

struct Vidrio {
  int familia, codigo; // positions in their lists
  float u, g;
};
inline constexpr Vidrio SENCILLO_4{0, 0, 5.7f, 0.85f}, DOBLE_4_6_4{1, 0, 3.3f, 0.75f},
    DOBLE_4_12_4{1, 12, 2.8f, 0.75f}, BAJO_EMISIVO_4_15_4{4, 18, 1.4f, 0.7f};

struct Marco {
  int clase;
  float u, porCiento;
};
inline constexpr Marco METAL{0, 5.7f, 15}, METAL_RPT{2, 3.2f, 20}, MADERA{3, 2.2f, 30}, PVC{6, 1.8f, 25},
    HOJA_MADERA{3, 2.2f, 100};

struct Junta {
  int clase;
  float permeabilidad; // m3/h m2 at 100 Pa
};
inline constexpr Junta CORREDERA_REGULAR{2, 207}, CORREDERA_BUENA{3, 105}, ABATIBLE_BUENA{7, 50},
    CLASE_3{12, 9};

// 0: no box. Otherwise its insulation, cm plus 1.
enum class Caja { No, SinAislar, Con2cm, Con4cm };
enum class Sombra { No = 0, PersianaBlanca = 1, PersianaPastel = 2, ToldoBlanco = 4, VenecianaInterior = 7 };

struct Hueco {
  const char* nombre;
  float ancho, alto;
  Vidrio vidrio;
  Marco marco;
  Junta junta;
  float retranqueo = 0.15f;
  Sombra sombra = Sombra::PersianaBlanca;
  Caja caja = Caja::No;
  int tipo = 0; // 0 window, 1 door
  float alero = 0, distanciaAlero = 0;
};

class Obra {
public:
  Recinto& zona;

  // A fresh project in its place, with the standard conditions of its use.
  Obra(int uso, const char* modo, const char* provincia, const char* municipio);

  template <class F> void Datos(F cambiar) {
    DatosGenerales d = edificio.ObtenerDatosGenerales();
    cambiar(d);
    edificio.AsignarDatosGenerales(d);
  }
  // And the thermal bridges that its choices mean in the climate zone.
  template <class F> void Construir(F cambiar) {
    Construccion c = edificio.ObtenerConstruccion();
    cambiar(c);
    edificio.AsignarConstruccion(c);
    TFunBas::UPorDefectoZona(edificio);
  }
  template <class F> void Ventilar(F cambiar) {
    Ventilacion v = edificio.ObtenerVentilacion();
    cambiar(v);
    edificio.AsignarVentilacion(v);
  }

  // Layers of a construction of the database, with the surface resistances of the element.
  void Componer(int ranura, const std::string& composicion);
  // One group; `cuantos` by orientation.
  Huecos& Abrir(const Hueco& hueco, std::initializer_list<std::pair<int, int>> cuantos);
  // The outdoor air that the regulation asks of dwellings, air changes per hour.
  void VentilarSegunHS3();
  void Instalar(const char* nombre, const char* servicio, const Instalaciones& equipo);

  Edificio& edificio;
};

// Equipment with the values that the systems window proposes.
Instalaciones Equipo(const char* seleccion, const char* tipologia, int unidades);
void Caldera(Instalaciones& e, const char* tecnologia, float kW, float rendimiento);
void BombaCalor(Instalaciones& e, float calor, float consumoCalor, float frio, float consumoFrio);
void Deposito(Instalaciones& e, float litros);

// Outdoor air and hot water of the whole building, as its tabs work them out.
void CompletarDatos(Edificio& edificio);

struct Muestra {
  const char* fichero;
  void (*construir)();
};
void CasaNueva();
void BloqueExistente();
void PisoEnBloque();
void Oficina();
