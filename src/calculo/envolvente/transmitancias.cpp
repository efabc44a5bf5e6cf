// U values of a run: each composition slot with its surface resistances and any added insulation, and what
// follows from the unheated room or the ground behind the element.
#include "calculo/calculo.h"
#include "calculo/envolvente/u_cerramiento.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/elementos_u.h"
#include "Ufunbas/Ufunbas.h"

namespace {
float BaseCalculo::*const CUBIERTAS = &BaseCalculo::MejoraRCubiertas;
float BaseCalculo::*const MUROS = &BaseCalculo::MejoraRMuros;
float BaseCalculo::*const SUELOS = &BaseCalculo::MejoraRSuelos;

// Surface resistances Rse + Rsi that replace the 0,04 + 0,13 of the stored U; -1 = taken as stored.
constexpr double COMO_CONSTA = -1;
struct ReglaRanura {
  double rs;
  float BaseCalculo::*anadida; // null: the improvement does not reach the element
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
    return {0.10 + 0.10, nullptr};
  case Ranura::MuroExt1:
  case Ranura::MuroExt2:
  case Ranura::MuroExt3:
  case Ranura::MuroExt4:
  case Ranura::MuroExt5:
    return {COMO_CONSTA, MUROS};
  case Ranura::MuroExt6:
  case Ranura::MuroExt7:
    return {COMO_CONSTA, nullptr};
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
    return {0.13 + 0.13, nullptr};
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
    return {0.17 + 0.17, nullptr}; // outer skin of the room below, adiabatic and inner floors
  }
}

// Where the run keeps what comes out, in the order of LOCALES and SOLERAS.
constexpr struct {
  float BaseCalculo::*b;
  float BaseCalculo::*ub;
} DE_LOCALES[] = {{&BaseCalculo::bMuroOtro3, &BaseCalculo::UbMuroOtro3},
                  {&BaseCalculo::bMuroOtro7, &BaseCalculo::UbMuroOtro7},
                  {&BaseCalculo::bTechoVent1, &BaseCalculo::UbTechoVent1},
                  {&BaseCalculo::bTechoVent3, &BaseCalculo::UbTechoVent3},
                  {&BaseCalculo::bSueloVent1, &BaseCalculo::UbSueloVent1},
                  {&BaseCalculo::bSueloVent3, &BaseCalculo::UbSueloVent3}};
constexpr float BaseCalculo::*DE_SOLERAS[] = {
    &BaseCalculo::UTerrenoSueloTerr1, &BaseCalculo::UTerrenoSueloTerr2, &BaseCalculo::UTerrenoSueloTerr3};
constexpr float BaseCalculo::*DE_MUROS[] = {&BaseCalculo::UTerrenoMuroTerr1, &BaseCalculo::UTerrenoMuroTerr2};
constexpr float BaseCalculo::*DE_VACIOS[] = {&BaseCalculo::UTerrenoSueloOtro1,
                                             &BaseCalculo::UTerrenoSueloOtro3};

float Sumar(const Edificio& e, const FamiliaAreas& familia, int tipo) {
  float suma = 0;
  for (int i = 0; i < e.NumeroRecintos(); ++i) suma += e.ObtenerRecinto(i)->Area(familia, tipo);
  return suma;
}

float DimensionCaracteristica(float area, float perimetro) {
  return perimetro > 0 ? float(2.0 * area / perimetro) : 20.0f;
}

void CalcularLocal(const Edificio& e, int i, double uc, BaseCalculo& r) {
  const ElementoLocal& l = LOCALES[i];
  const float ai = Sumar(e, l.area, l.tipo);
  float ae = Sumar(e, l.areaExterior, l.tipo);
  const char* aire = e.ObtenerConstruccion().*l.renovacion > 2 ? "Muy Vent" : "Poco Vent";
  const double exterior = e.ObtenerComposicion(l.exterior)->U_W_m2K;
  const char* aislado = uc * 1.2 < exterior ? "+ Aislado" : exterior * 1.2 < uc ? "- Aislado" : "= Aislado";
  if (ae == 0) ae = float(0.1 * ai);
  r.*DE_LOCALES[i].b = ae != 0 ? TFunBas::InterpolarFactorReduccion(ai / ae, aislado, aire) : 0.0f;
  r.*DE_LOCALES[i].ub = r.*DE_LOCALES[i].b * r.UElementos(l.ranura);
}

void CalcularSolera(const Edificio& e, int i, BaseCalculo& r) {
  const Solera& s = SOLERAS[i];
  const int tipo = i + 1;
  const Construccion& c = e.ObtenerConstruccion();
  const float b =
      DimensionCaracteristica(Sumar(e, SUELO_AL_TERRENO, tipo), Sumar(e, PERIMETRO_EXT_SUELO_TERRENO, tipo));
  if (c.*s.profundidad > 0.5f) {
    const double rf = 1.0 / r.UElementos(s.ranura) - 0.17;
    r.*DE_SOLERAS[i] = TFunBas::InterpolarUSueloEnterrado(float(rf), c.*s.profundidad, b);
    return;
  }
  float ra = 0, d = 0; // "SinAislamiento", and any kind that a file brings beside the three
  if (c.*s.aislamiento == AISL_CONTINUO) {
    ra = c.*s.resistencia;
    d = 1.5f;
  } else if (c.*s.aislamiento == AISL_PERIFERICO) {
    ra = c.*s.resistencia;
    d = c.*s.ancho;
  }
  r.*DE_SOLERAS[i] = TFunBas::InterpolarUSueloTerreno(ra, d, b);
}
} // namespace

float UCerramiento(const Edificio& e, int ranura) {
  const BaseCalculo& r = *e.ObtenerCalculo();
  float u = 0;
  for (int k = 0; k < 6; ++k)
    if (LOCALES[k].ranura == ranura) u = r.*DE_LOCALES[k].ub;
  for (int k = 0; k < 3; ++k)
    if (SOLERAS[k].ranura == ranura) u = r.*DE_SOLERAS[k];
  for (int k = 0; k < 2; ++k) {
    if (MUROS_ENTERRADOS[k].ranura == ranura) u = r.*DE_MUROS[k];
    if (VACIOS_SANITARIOS[k] == ranura) u = r.*DE_VACIOS[k];
  }
  return u != 0 ? u : e.ObtenerComposicion(ranura)->U_W_m2K;
}

void calculo::CalcularTransmitancias() {
  const Edificio& e = *m_ptredificio;
  const Construccion& construccion = e.ObtenerConstruccion();
  for (int ranura = 0; ranura < Ranura::NUMERO; ++ranura) {
    const double u = e.ObtenerComposicion(ranura)->U_W_m2K;
    const int tipoVacio = ranura == Ranura::SueloOtro1 ? 1 : ranura == Ranura::SueloOtro3 ? 2 : 0;
    const float areaVacio = tipoVacio ? Sumar(e, SUELO_VACIO_SANITARIO, tipoVacio) : 0;
    if (!(u > 0) || (tipoVacio && areaVacio == 0)) {
      UElementos(ranura) = 0;
      continue;
    }
    const ReglaRanura regla = Regla(ranura);
    const bool rebasar = regla.rs != COMO_CONSTA && construccion.TextoSi != "Si";
    const double uc = rebasar ? 1 / (1 / u - 0.13 - 0.04 + regla.rs) : u;
    UElementos(ranura) = float(regla.anadida ? 1 / (1 / uc + this->*regla.anadida) : uc);
    const double uFinal = UElementos(ranura);

    for (int k = 0; k < 6; ++k)
      if (LOCALES[k].ranura == ranura) CalcularLocal(e, k, uc, *this);
    for (int k = 0; k < 3; ++k)
      if (SOLERAS[k].ranura == ranura) CalcularSolera(e, k, *this);
    if (ranura == Ranura::MuroTerr1) {
      RMuroTerr1 = float(1 / uFinal - 0.13);
      UTerrenoMuroTerr1 =
          TFunBas::InterpolarUMuroTerreno(RMuroTerr1, construccion.Profundidad_muro_enterrado_m1);
    }
    if (ranura == Ranura::MuroTerr2) {
      RMuroTerr2 = float(1 / uFinal - 0.13);
      UTerrenoMuroTerr2 =
          TFunBas::InterpolarUMuroTerreno(RMuroTerr2, construccion.Profundidad_muro_enterrado_m2);
    }
    if (tipoVacio) {
      const float b = DimensionCaracteristica(areaVacio, Sumar(e, PERIMETRO_EXT_VACIO_SANITARIO, tipoVacio));
      const float rf = float(1 / uFinal - 0.17 - 0.17);
      (tipoVacio == 1 ? RfSueloOtro1 : RfSueloOtro3) = rf;
      (tipoVacio == 1 ? UTerrenoSueloOtro1 : UTerrenoSueloOtro3) =
          TFunBas::InterpolarUSueloVacioSanitario(b, rf);
    }
  }
}

void calculo::SumarSuperficiesVolumenes() {
  Volumen = Superficie = 0;
  for (int i = 0; i < m_ptredificio->NumeroRecintos(); ++i) {
    Volumen += m_ptredificio->ObtenerRecinto(i)->Volumen_total_m3;
    Superficie += m_ptredificio->ObtenerRecinto(i)->Suelo_habitable_m2;
  }
  const float altura = Superficie > 0 ? Volumen / Superficie : 0;
  const double espesor = m_ptredificio->ObtenerConstruccion().Espesor_forjado;
  // A slab thicker than the storey would give negative areas.
  FactorAlturaLibre = altura > espesor ? float((altura - espesor) / altura) : 0.0f;
}
