#pragma once
// Value records of a building: place, climate, remote obstacles, ventilation, construction.
#include <algorithm>
#include <array>
#include <climits>
#include <string>

struct Localizacion {
  int asnm = 0;                 // altitude above sea level, m
  int Pt = 0;                   // total pressure, Pa
  int mesmin = 0, mesmax = 0;   // first and last summer month
  float latitud = 0;            // degrees, north positive
  std::string zona_temperatura; // climate-zone text
  std::string zona_radiante;    // solar radiation zone "I" to "V"
  std::string Ciudad;           // municipality
  std::string Provincia;        // province, spelt as in the municipality database
  bool ZonaElegida = false;     // the climate zone was chosen by hand and stays

  bool EsVerano(int mes) const { return mes >= mesmin && mes <= mesmax; }

  bool operator==(const Localizacion&) const = default;
};

struct DatosClimaticos {
  // mains water, °C: [0] day-weighted annual mean, [1]..[12] January..December
  std::array<float, 13> TemperaturaAguaRed{};
  // [13] mean of the monthly means of the outdoor temperature, °C
  float TemperaturaMediaAnual = 0;
  float AmplitudTemperaturaMensual = 0; // [14] largest difference of a monthly mean to it, K
  // [15] January mean at the building, °C
  float TemperaturaEnero = 0;
  float HumedadEnero = 0;            // [16] January relative humidity at the building, %
  float CotaCapital = 0;             // [17] altitude of the provincial capital, m
  float TemperaturaEneroCapital = 0; // [18] °C
  float HumedadEneroCapital = 0;     // [19] %
  // [20] vapour pressure at the building, Pa
  float PresionVaporEnero = 0;

  bool operator==(const DatosClimaticos&) const = default;
};

struct ObstaculosRemotos {
  // height and distance of the remote obstacle per orientation, m; both 0 = none
  float Oeste_Altura = 0, Oeste_Distancia = 0, SurOeste_Altura = 0, SurOeste_Distancia = 0, Sur_Altura = 0,
        Sur_Distancia = 0, SurEste_Altura = 0, SurEste_Distancia = 0, Este_Altura = 0, Este_Distancia = 0;

  bool operator==(const ObstaculosRemotos&) const = default;
};

struct Ventilacion {
  int N_viviendas = 1;           // dwellings of the first typology
  int N_dormitorios_dobles = 1;  // double bedrooms per dwelling
  int N_salas_estar_comedor = 0; // living and dining rooms per dwelling
  // wet rooms per dwelling; the kitchen counts as one
  int N_cuartos_de_banyo = 1;
  float nrenovventilacion = 1.0f;                // air changes per hour used by the calculation
  std::string Calcular_Renov_h_segun_HS3 = "No"; // "Si": they were proposed, not typed
  // typologies 2 to 6; columns in the order of the four members above
  std::array<std::array<int, 4>, 5> Tipologias{};
  // 0..5, last typology in use, 0 = only the first; -1 from an old file = none
  int UltimaTipologia = 0;

  // The typologies as six rows of four columns, in the order of the members above.
  int& Cuenta(int tipologia, int columna) {
    if (tipologia > 0) return Tipologias[tipologia - 1][columna];
    return *std::array{&N_viviendas, &N_dormitorios_dobles, &N_salas_estar_comedor,
                       &N_cuartos_de_banyo}[columna];
  }
  int Cuenta(int tipologia, int columna) const {
    return const_cast<Ventilacion*>(this)->Cuenta(tipologia, columna);
  }
  // Dwellings of all typologies. A damaged file may hold more than an int does.
  int Viviendas() const {
    long long total = N_viviendas;
    for (const auto& tipologia : Tipologias) total += tipologia[0];
    return int(std::clamp<long long>(total, INT_MIN, INT_MAX));
  }

  bool operator==(const Ventilacion&) const = default;
};

struct Construccion {
  int NPlantasSobreRasante = 0, NPlantasBajoRasante = 0; // storeys above and below ground
  // U reference panel: "Si" real U values, "No" the reference values
  std::string TextoSi = "Si";
  float Espesor_forjado = 0.2f; // slab thickness, m
  float Anchura_pilar = 0.3f;   // pillar width, m
  // 0 "No aislado", 1 "Aislado", 2 "Continuo", 4 "Dar valores", 5 "Lider"; no 3
  int Def_Puentes_termicos = 5;
  // 0 "Pilares no aislados", 1 "Pilares aislados ext", 2 "Pilares aislados int", 3 "Sin pilares"
  int Def_Puentes_termicos_pilares = 0;
  int Existencia_pilares = 0; // 0 "Con pilares", 1 "Sin pilares"
  // 0 "Sin aislamiento", 1 "Aislamiento en contacto marco", 2 "Aislamiento sin contacto marco"
  int Def_Puentes_termicos_ventanas = 0;
  // linear transmittance psi per bridge kind, W/(m·K)
  float U_L_Puentes_ventanas = 0, U_L_Puentes_forjados = 0, U_L_Puentes_cubiertas = 0,
        U_L_Puentes_suelo_exterior = 0, U_L_Puentes_esquina_saliente = 0, U_L_Puentes_pilares = 0,
        U_L_Puentes_suelo_terreno = 0;
  // temperature factor fRsi per bridge kind
  float fi_Puentes_ventanas = 0, fi_Puentes_forjados = 0, fi_Puentes_cubiertas = 0,
        fi_Puentes_suelo_exterior = 0, fi_Puentes_esquina_saliente = 0, fi_Puentes_pilares = 0,
        fi_Puentes_suelo_terreno = 0;
  float fRsi_min = 0; // least fRsi allowed, computed by the compliance check; not in the project file
  int Clase_de_higrometria = 0;               // hygrometry class minus 3 (0, 1, 2)
  std::string Longitud_puentes_termicos_modo; // "Estimados" or "Facilitados"
  // pillar bridge length, m
  float Long_pilares_Norte = 0, Long_pilares_Oeste = 0, Long_pilares_SurOeste = 0, Long_pilares_Sur = 0,
        Long_pilares_SurEste = 0, Long_pilares_Este = 0;
  // bridge lengths, m
  float Perimetro_forjados = 0, Perimetro_cubiertas = 0, Longitud_esquinas_sal_menos_ent = 0,
        Perimetro_suelo_ext = 0, Perimetro_huecos = 0, Perimetro_suelo_terreno = 0;
  // air-tightness level 0..4 of the attic of other roofs, set 1
  int Renovacion_Buhardilla1 = 0;
  int Renovacion_Otro_Local_suelo1 = 0; // the same, space under other floors, set 1
  // depth of ground floor type 1, m. m1, m2, m3 = metres, type 1, 2, 3; not m²
  float Profundidad_suelo_enterrado_m1 = 0;
  std::string Tipo_aislamiento_suelo1 = "SinAislamiento"; // "SinAislamiento", "Continuo", "Periferico"
  // edge insulation: width D, m; resistance, m²K/W (spelt "Resitencia")
  float D_Longitud_aislamiento_m1 = 0, Ra_Resitencia_aislante_m2K_W1 = 0;
  int Renovacion_Otro_Local1 = 0; // air-tightness level of the space beside other walls, set 1
  // 0..5 Norte, Oeste, SurOeste, Sur, SurEste, Este: outer wall of that space
  int Orientacion_Otro_Local1 = 0;
  float Profundidad_muro_enterrado_m1 = 1.0f; // depth of buried wall 1, m
  int Renovacion_Buhardilla2 = 0;             // as set 1
  int Renovacion_Otro_Local_suelo2 = 0;       // as set 1
  // ground floors type 2 and 3
  float Profundidad_suelo_enterrado_m2 = 0, Profundidad_suelo_enterrado_m3 = 0;
  std::string Tipo_aislamiento_suelo2 = "SinAislamiento", Tipo_aislamiento_suelo3 = "SinAislamiento";
  float D_Longitud_aislamiento_m2 = 0, Ra_Resitencia_aislante_m2K_W2 = 0, D_Longitud_aislamiento_m3 = 0,
        Ra_Resitencia_aislante_m2K_W3 = 0;
  int Renovacion_Otro_Local2 = 0, Orientacion_Otro_Local2 = 0; // as set 1
  float Profundidad_muro_enterrado_m2 = 1.0f;                  // depth of buried wall 2, m
  int UltimoMuroExt = 0;                                       // last exterior wall type in use, 0..4
  int NColorMurosExt = 0;                                      // 0 "Claro/pastel", 1 "Medio", 2 "Oscuro"
  int UltimoMuroOtro = 0;                                      // last set of other walls, 0..1
  int UltimoSueloTerreno = 0;                                  // last ground floor type, 0..2
  int UltimoSueloOtro = 0;                                     // last set of other floors, 0..1
  int UltimaCubiertaHz = 0;                                    // last horizontal roof type, 0..2
  int NColorCubiertasExt = 0;                                  // as the walls
  int UltimaCubiertaIncl = 0;                                  // last inclined roof type, 0..2
  int UltimaCubiertaOtra = 0;                                  // last set of other roofs, 0..1

  bool operator==(const Construccion&) const = default;
};
