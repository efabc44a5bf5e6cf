#pragma once
// Basic engineering functions. They keep no state and need no window. Azimuths in degrees: south 0, east
// negative, west positive.
#include <array>
#include <string>

class Edificio;
struct Construccion;
struct DatosGenerales;
struct DatosHuecos;
struct Localizacion;

// The sun at a window in one solar hour; angles in degrees.
struct SolHueco {
  float altura = 0, azimut = 0, azimutFachada = 0;
  bool incide = false;
  float sombreada = 1; // fraction
};

class TFunBas {
public:
  // Number texts. ComprobarValor checks a field by its key, tells what is wrong and returns the value to
  // take.
  static float ComprobarValor(const std::string& texto, const std::string& clave);
  static bool Admite(const std::string& texto, const std::string& clave); // whether it would say nothing
  static float TextoAReal(const std::string& texto);     // key "Cualquiera", but silent on an empty text
  static float TextoComaAReal(const std::string& texto); // always silent
  static std::string ComaAPunto(const std::string& texto);

  // Calendar of the simulation year: hours 1 to 8760, days 1 to 365.
  static int MesDeHora(float horaAnyo); // 1 to 12
  static int DiaDelMesDeHora(float horaAnyo);
  static int HoraDelDia(float horaAnyo); // 1 to 24
  static int DiaDelMes(int dia);         // 0 beyond 365
  static int MesDeDia(int dia);          // 0 beyond 365
  static int CeldaCalendarioDeDia(int dia);
  static int DiaDelAnyoDeCelda(int mes, int celda); // 0 = no day
  static int ObtenerColumnaCalendario(int posicion);
  static int ObtenerFilaCalendario(int posicion);

  // Moist air: C, %, Pa, kg/kg, kJ/kg, m3/kg.
  static double PresionSaturacion(double t);
  static float HumedadEspecificaDePresionVapor(float pv, float p);
  static float CalcularHumedadEspecifica(float t, float hr, float p);
  static float HumedadEspecificaSaturacion(float t, float p);
  static float PresionVaporDeHumedad(float w, float p);
  static float CalcularHumedadRelativa(float t, float w, float p);
  static float CalcularEntalpia(float t, float w);
  static float HumedadEspecificaDeEntalpia(float t, float h);
  static float CalcularVolumenEspecifico(float t, float w, float p);
  static float CalcularTemperaturaRocio(float w, float p);
  static float EstimarTemperaturaHumeda(float t, float w, float wsHumeda);
  static float HumedadEspecificaPsicrometrica(float t, float tHumeda, float wsHumeda);
  static float HumedadEspecificaDeTemperaturaHumeda(float t, float tHumeda, float p);
  static float CalcularTemperaturaHumeda(float t, float w, float p);
  static float TemperaturaDeEntalpiaYHumedadRelativa(float hr, float h, float p);
  static float CalcularPuntoRocioAparato(float fcs, float t1, float w1, float p);
  static float CalcularFactorCalorSensible(float t1, float hr1, float p, float t2);
  static float PresionAtmosferica(float altitud); // m
  // Point 1 rated, 2 operating; relative to qs1. te1 and te2 have no effect.
  static float ProcesoBateria(float ts1, float th1, float te1, float qt1, float qs1, float p, float ts2,
                              float th2, float te2, float qt2);

  static void InvalidarResultados(Edificio* e); // the next run calculates again

  // Codes.
  static int
  IndiceOrientacion(const std::string& texto); // N O SO S SE E 0 to 5, HORIZONTAL 6, SOMBRA 7; or -1
  static std::string CodigoVidrioMonolitico(int posicion); // "" outside the family
  static std::string CodigoVidrioDoble(int posicion);
  static std::string CodigoVidrioBajoEmisivo1(int posicion);
  static std::string CodigoVidrioBajoEmisivo2(int posicion);
  static std::string CodigoVidrioBajoEmisivo3(int posicion);
  static int IndiceVidrioMonolitico(const std::string& codigoConComa); // 0 when not found
  static int IndiceVidrioDoble(const std::string& codigoConComa);
  static int IndiceVidrioBajoEmisivo3(const std::string& codigoConComa);
  static int IndiceTipoCerramiento(const std::string& codigo); // slot 0 to 51; unknown: -1
  static std::string CodigoTipoCerramiento(int ranura);        // "" outside
  static std::string ObtenerClaseCerramientoActual();          // of the element under edit
  static bool TieneDibujoMaterial(const std::string& iniciales);
  static std::string EtiquetaCombustible(const std::string& vector);

  // Sun. W/m2.
  static float AlturaSolar(float latitud, float hora, float declinacion);
  static float AzimutSolar(float altura, float latitud, float hora, float declinacion);
  static float CosenoIncidencia(float inclinacion, float azimutSuperficie, float azimutSolar, float altura);
  static float RadiacionSuperficieInclinada(float inclinacion, float azimutSuperficie, float azimutSolar,
                                            float cenit, float directaNormal, float difusaHorizontal);
  static float CalcularRadiacionTrasVidrio(float inclinacion, float azimutSuperficie, float azimutSolar,
                                           float cenit, float directaNormal, float difusaHorizontal);
  static float CalcularRadiacionCieloDespejado(const Localizacion& lugar, float dia, int mes, float altura,
                                               float azimutSolar, float azimutSuperficie, float inclinacion);

  // Shade on windows. The first gives the SHADED fraction, the second the SUNLIT one.
  static SolHueco CalcularFraccionSombreadaHueco(float latitud, int dia, int hora,
                                                 const std::string& orientacion, const DatosHuecos& grupo);
  static float CalcularFraccionSoleadaHueco(float azimutSolar, float cenit, const std::string& orientacion,
                                            float retranqueo, float longitudAlero, float distanciaAlero,
                                            float ancho, float alto);
  static float FactorSombraAlero(float longitudAlero, float distanciaAlero, float alto,
                                 const std::string& orientacion);
  static float FactorSombraRetranqueo(float retranqueo, float ancho, float alto,
                                      const std::string& orientacion);
  static float FactorSombraLucernario(float ancho, float alto, float profundidad);
  static float CalcularFactorSombraLamas(int tipo, const std::string& orientacion);
  static float GananciaSolarHueco(float energia, const std::string& orientacion, const DatosHuecos& grupo,
                                  float factorMovil);
  static float CalcularFactorSombraMovil(int tipo, int familiaVidrio, float uVidrio);
  static float CalcularFraccionActivaSombraMovil(int horaAnyo, const std::string& estacion, int controlVerano,
                                                 int controlInvierno, float radiacion);
  static float EstimarFraccionActivaSombraMovil(int horaDia, const std::string& estacion, int controlVerano,
                                                int controlInvierno);
  static float CalcularFraccionActivaSombraDefecto(int horaAnyo, const std::string& estacion);

  // Ground contact, W/m2K. Mind where the characteristic dimension b stands.
  static float InterpolarBilineal(float x, float x0, float x1, float y, float y0, float y1, float u00,
                                  float u01, float u10, float u11);
  static float InterpolarUSueloTerreno(float ra, float d, float b);
  static float InterpolarUSueloEnterrado(float rf, float z, float b);
  static float InterpolarUMuroTerreno(float r, float z);
  static float InterpolarUSueloVacioSanitario(float b, float r);

  // Unheated rooms and windows.
  static float InterpolarFactorReduccion(float relacionAreas, const std::string& aislamiento,
                                         const std::string& ventilacion);
  static float FactorVentilacionLocal(float hiu, float hue, int nivel);
  static float CalcularUHueco(const DatosHuecos& grupo, float uVidrio = 0, float uMarco = 0); // 0 = its own

  // Thermal bridges.
  static void UPorDefectoZona(Edificio& edificio); // default psi and fRsi
  // As if somebody chose it for the building: 1 continuous insulation, 2 pillars and window frames, 3
  // pillars, 4 window frames; 0 nothing. A pillar or frame that is better already stays.
  static void MejorarPuentesTermicos(Construccion& c, const std::string& zona, int mejora);
  // psi and fRsi of the seven junctions in turn; unchanged for an unknown climate zone.
  static void ObtenerPuentesTermicosLider(const std::string& zona, std::array<float, 14>& valores);
  static void EstimarLongitudesPuentesTermicos(Edificio& edificio); // acts in the mode "Estimados"
  static float EstimarAlturaEdificio(const Edificio& edificio);     // m

  // Ground heat transfer, W/K.
  static float CalcularCoefEstacionarioSolera(float u, float area, float perimetro, float z, float d, float r,
                                              const std::string& tipo);
  static float CalcularCoefPeriodicoInteriorSolera(float u, float area, float perimetro, float z, float d,
                                                   float r, const std::string& tipo);
  static float CalcularCoefPeriodicoExteriorSolera(float u, float area, float perimetro, float z, float d,
                                                   float r, const std::string& tipo);
  static float CalcularCoefEstacionarioMuroEnterrado(float u, float area, float z, float fraccion);
  static float CalcularCoefPeriodicoInteriorMuroEnterrado(float u, float area, float fraccion);
  static float CalcularCoefPeriodicoExteriorMuroEnterrado(float u, float area, float z, float fraccion);
  static float CalcularCoefEstacionarioForjadoSanitario(float u, float area);
  static float CalcularCoefPeriodicoInteriorForjadoSanitario(float u, float area);
  static float CalcularCoefPeriodicoExteriorForjadoSanitario(float u, float area);

  // Regulation, ventilation, solar collectors, ratings.
  static std::string AplicaExigencia(const DatosGenerales& datos,
                                     const std::string& clave); // "SI", "NO" or ""
  // Also writes the fan consumption and the air flow of zone 0.
  static float EnergiaVentilacion(const Edificio& edificio, int hora, float nrr, float tExterior,
                                  const std::string& freecooling);
  static float FraccionPotenciaVentilador(float caudalPorCien, const std::string& control);
  static float CalcularPotenciaCaptadores(float n, float area, float eta0, float a1, float a2,
                                          float caudalPorM2, float tEntrada, float g, float tExterior,
                                          float dtMinimo,
                                          float cp);                              // W
  static float ContribucionSolarMinima(const std::string& zona, float litrosDia); // 0 to 1
  static float CalcularCargaInternaMedia(const DatosGenerales& datos);            // W/m2
  static std::string LetraCalificacion(const Edificio& edificio, const std::string& clave,
                                       float valor); // "A" to "G" or "( - )"
};
