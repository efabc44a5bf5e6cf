// The U of an element: its own surface resistances, and the unheated room, crawl space or ground behind it.
#include "Ufunbas/u_cerramiento.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Ufunbas/elementos_u.h"
#include "Ufunbas/terreno.h"
#include "Ufunbas/transmitancias.h"
#include <cmath>

namespace {
using enum Aislable;

// Surface resistances Rse + Rsi that replace the 0,04 + 0,13 of the stored U; -1 = taken as stored.
constexpr double COMO_CONSTA = -1;
struct ReglaRanura {
  double rs;
  Aislable mejora;
};

ReglaRanura Regla(int ranura) {
  switch (ranura) {
  case Ranura::TechoExt1:
  case Ranura::TechoExt2:
  case Ranura::TechoExt3:
  case Ranura::TechoInc1:
  case Ranura::TechoInc2:
  case Ranura::TechoInc3:
  case Ranura::TechoTerr1:
  case Ranura::TechoTerr2:
    return {0.04 + 0.10, CUBIERTAS};
  case Ranura::TechoVent1:
  case Ranura::TechoVent2:
  case Ranura::TechoVent3:
  case Ranura::TechoVent4:
    return {0.10 + 0.10, CUBIERTAS};
  case Ranura::TechoOtro1:
  case Ranura::TechoOtro2:
  case Ranura::TechoInt1:
  case Ranura::TechoInt2:
  case Ranura::TechoInt3:
  case Ranura::TechoInt4:
    return {0.10 + 0.10, NINGUNO};
  case Ranura::MuroExt1:
  case Ranura::MuroExt2:
  case Ranura::MuroExt3:
  case Ranura::MuroExt4:
  case Ranura::MuroExt5:
    return {COMO_CONSTA, MUROS};
  case Ranura::MuroExt6:
  case Ranura::MuroExt7:
    return {COMO_CONSTA, NINGUNO};
  case Ranura::MuroOtro3:
  case Ranura::MuroOtro7:
    return {0.13 + 0.13, MUROS};
  case Ranura::MuroTerr1:
  case Ranura::MuroTerr2:
    return {0.13, MUROS};
  case Ranura::MuroOtro1:
  case Ranura::MuroOtro5:
  case Ranura::MuroOtro2:
  case Ranura::MuroOtro6:
  case Ranura::MuroOtro8:
  case Ranura::MuroOtro9:
    return {0.13 + 0.13, NINGUNO};
  case Ranura::SueloTerr1:
  case Ranura::SueloTerr2:
  case Ranura::SueloTerr3:
    return {0.17, SUELOS};
  case Ranura::SueloExt1:
  case Ranura::SueloExt2:
    return {0.04 + 0.17, SUELOS};
  case Ranura::SueloVent1:
  case Ranura::SueloVent3:
  case Ranura::SueloOtro1:
  case Ranura::SueloOtro3:
    return {0.17 + 0.17, SUELOS};
  default:
    return {0.17 + 0.17, NINGUNO}; // outer skin of the room below, adiabatic and inner floors
  }
}

float Sumar(const Edificio& e, const FamiliaAreas& familia, int tipo) {
  float suma = 0;
  for (int i = 0; i < e.NumeroRecintos(); ++i) suma += e.ObtenerRecinto(i)->Area(familia, tipo);
  return suma;
}

// Twice the area by the perimeter; without one the floor is a square.
float DimensionCaracteristica(double area, double perimetro) {
  return float(perimetro > 0 ? 2 * area / perimetro : std::sqrt(area) / 2);
}

float JuntoALocal(const Edificio& e, const ElementoLocal& l, double sinMejorar, float u) {
  const float dentro = Sumar(e, l.area, l.tipo), fuera = Sumar(e, l.areaExterior, l.tipo);
  const double exterior = e.ObtenerComposicion(l.exterior)->U_W_m2K;
  const char* aislado = sinMejorar * 1.2 < exterior   ? "+ Aislado"
                        : exterior * 1.2 < sinMejorar ? "- Aislado"
                                                      : "= Aislado";
  const char* aire = e.ObtenerConstruccion().*l.renovacion > 2 ? "Muy Vent" : "Poco Vent";
  // An outer skin that nobody gave is a tenth of the partition.
  return TFunBas::InterpolarFactorReduccion(fuera > 0 ? dentro / fuera : 10, aislado, aire) * u;
}

float SobreTerreno(const Edificio& e, const Solera& s, int tipo, double u) {
  const Construccion& c = e.ObtenerConstruccion();
  const float b =
      DimensionCaracteristica(Sumar(e, SUELO_AL_TERRENO, tipo), Sumar(e, PERIMETRO_EXT_SUELO_TERRENO, tipo));
  if (c.*s.profundidad > 0.5f)
    return TFunBas::InterpolarUSueloEnterrado(float(1 / u - 0.17), c.*s.profundidad, b);
  const bool continuo = c.*s.aislamiento == AISL_CONTINUO;
  if (!continuo && c.*s.aislamiento != AISL_PERIFERICO) return TFunBas::InterpolarUSueloTerreno(0, 0, b);
  return TFunBas::InterpolarUSueloTerreno(c.*s.resistencia, continuo ? 1.5f : c.*s.ancho, b);
}

float SobreVacioSanitario(const Edificio& e, int tipo, double u) {
  const float b = DimensionCaracteristica(Sumar(e, SUELO_VACIO_SANITARIO, tipo),
                                          Sumar(e, PERIMETRO_EXT_VACIO_SANITARIO, tipo));
  return TFunBas::InterpolarUSueloVacioSanitario(b, float(1 / u - 0.17 - 0.17));
}
} // namespace

Aislable MejoraDe(int ranura) { return Regla(ranura).mejora; }

UElemento CalcularUElemento(const Edificio& e, int ranura, float anadida) {
  const double u = e.ObtenerComposicion(ranura)->U_W_m2K;
  if (!(u > 0)) return {};
  const ReglaRanura regla = Regla(ranura);
  const bool rebasar = regla.rs != COMO_CONSTA && e.ObtenerConstruccion().TextoSi != "Si";
  const double suya = rebasar ? 1 / (1 / u - 0.13 - 0.04 + regla.rs) : u, mejorada = 1 / (1 / suya + anadida);
  UElemento r{float(mejorada)};
  for (const ElementoLocal& l : LOCALES)
    if (l.ranura == ranura) r.reducida = JuntoALocal(e, l, suya, r.propia);
  for (int k = 0; k < 3; ++k)
    if (SOLERAS[k].ranura == ranura) r.reducida = SobreTerreno(e, SOLERAS[k], k + 1, r.propia);
  for (int k = 0; k < 2; ++k) {
    if (MUROS_ENTERRADOS[k].ranura == ranura)
      r.reducida = TFunBas::InterpolarUMuroTerreno(float(1 / double(r.propia) - 0.13),
                                                   e.ObtenerConstruccion().*MUROS_ENTERRADOS[k].profundidad);
    if (VACIOS_SANITARIOS[k] == ranura) r.reducida = SobreVacioSanitario(e, k + 1, r.propia);
  }
  return r;
}

float FactorLocal(const Edificio& e, int ranura, float elemento, float piel, int renovacion) {
  if (piel > 0) return TFunBas::FactorVentilacionLocal(elemento, piel, renovacion);
  const UElemento u = CalcularUElemento(e, ranura);
  return u.propia > 0 ? u.reducida / u.propia : 0;
}

float UCerramiento(const Edificio& e, int ranura) {
  const float reducida = CalcularUElemento(e, ranura).reducida;
  return LeerReal(FormatearCincoCifras(reducida != 0 ? reducida : e.ObtenerComposicion(ranura)->U_W_m2K, 2));
}
