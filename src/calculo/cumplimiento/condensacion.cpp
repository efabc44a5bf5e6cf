// Steady profiles of temperature and vapour pressure through a construction in January, 20 C inside.
#include "calculo/cumplimiento/condensacion.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/puentes_termicos.h"
#include "Edificio/valores_defecto.h"
#include "plataforma/numero.h"
#include "plataforma/xml.h"
#include "Ufunbas/aire_humedo.h"
#include <algorithm>
#include <cmath>

namespace {
constexpr double INTERIOR = 20;                    // C
constexpr double HUMEDADES[] = {0.55, 0.62, 0.70}; // by hygrometry class from 3 on
constexpr int CAPAS = 11;                          // columns of the table

// Constructions against the outside; one that repeats within a kind is listed once.
constexpr std::pair<Parte, Contacto> CLASES[] = {{Parte::Muro, Contacto::Exterior},
                                                 {Parte::Cubierta, Contacto::Exterior},
                                                 {Parte::Cubierta, Contacto::Terreno},
                                                 {Parte::Suelo, Contacto::Exterior}};

struct Ambiente {
  double temperatura, presion, presionInterior; // C outside; Pa of vapour outside and inside
  float fRsiMinimo;
};

Ambiente CalcularAmbiente(const Edificio& e) {
  const DatosClimaticos& clima = e.ObtenerDatosClimaticos();
  const int clase = e.ObtenerConstruccion().Clase_de_higrometria;
  const double humedad = HUMEDADES[clase == 1 || clase == 2 ? clase : 0], te = clima.TemperaturaEnero;
  // The surface may reach 80 %.
  const double x = std::log(humedad * 2337 * 1.25 / 610.5), superficie = 237.3 * x / (17.269 - x);
  const double minimo = te == INTERIOR ? 0 : (superficie - te) / (INTERIOR - te);
  return {te, clima.PresionVaporEnero, humedad * TFunBas::PresionSaturacion(INTERIOR),
          float(std::max(minimo, 0.0))};
}

// Resistance to heat and to vapour from the air outside to each face: before each layer, behind the last.
struct Seccion {
  std::vector<double> calor, vapor; // m2K/W; m of air
  double total;                     // with both films of air
};

Seccion Seccionar(const composicion& c, int ranura) {
  // Floors are stored from the inside, their coefficients too.
  const bool suelo = CerramientoDe(ranura).parte == Parte::Suelo;
  const std::string grupo = GrupoDeRanura(RANURAS[ranura].codigo);
  const double fuera = 1 / CoeficienteSuperficialPorDefecto(suelo ? "hi" : "he", grupo),
               dentro = 1 / CoeficienteSuperficialPorDefecto(suelo ? "he" : "hi", grupo);
  std::vector<const material*> capas(c.Capas.begin(), c.Capas.end());
  if (suelo) std::ranges::reverse(capas);
  Seccion s{{fuera}, {0}, 0};
  for (const material* m : capas) {
    // As in its U: a layer given by its resistance may carry any conductivity.
    s.calor.push_back(s.calor.back() + (m->Resistencia_termica > 0 ? double(m->Resistencia_termica)
                                        : m->Conductividad > 0     ? double(m->Espesor) / m->Conductividad
                                                                   : 0));
    s.vapor.push_back(s.vapor.back() + double(m->Espesor) * m->Resisvidad_relativa_vapor);
  }
  s.total = s.calor.back() + dentro;
  return s;
}

struct Perfil {
  std::vector<double> vapor, saturacion; // Pa, before each layer and behind the last, as stored
  bool condensa = false;
};

Perfil CalcularPerfil(const Seccion& s, bool suelo, const Ambiente& a) {
  Perfil p;
  for (std::size_t i = 0; i < s.calor.size(); ++i) {
    // Layers that hold no vapour back let it out: outdoor pressure up to the inner face.
    const double parte = s.vapor.back() > 0 ? s.vapor[i] / s.vapor.back() : 0;
    p.vapor.push_back(a.presion + (a.presionInterior - a.presion) * parte);
    p.saturacion.push_back(
        TFunBas::PresionSaturacion(a.temperatura + (INTERIOR - a.temperatura) * s.calor[i] / s.total));
    p.condensa |= p.vapor.back() > p.saturacion.back();
  }
  if (suelo) {
    std::ranges::reverse(p.vapor);
    std::ranges::reverse(p.saturacion);
  }
  return p;
}

// Heads and a row of texts, with as many columns as the file has.
std::vector<std::string> Fila(const std::string& tipo, const std::string& nombre, const char* f1, float f2,
                              const std::vector<double>& presiones, const char* veredicto) {
  std::vector<std::string> fila{tipo, nombre, f1, FormatearCincoCifras(f2, 2)};
  for (int i = 0; i < CAPAS; ++i)
    fila.push_back(i < int(presiones.size()) && i < CAPAS - 1 ? FormatearCincoCifras(presiones[i], 0) : "");
  fila.push_back(veredicto);
  return fila;
}
} // namespace

float ComprobarCondensacionCerramientos(ComprobacionHE1& r, const Edificio& e) {
  const Ambiente a = CalcularAmbiente(e);
  r.condensacion = {{"TIPO", "NOMBRE", "F1", "F2"}};
  for (int i = 0; i < CAPAS; ++i) r.condensacion[0].push_back("CAPA" + std::to_string(i));
  r.condensacion[0].push_back("CUMPLE");

  const Recinto& zona = *e.ObtenerRecinto(0);
  for (const auto& [parte, contacto] : CLASES) {
    std::vector<const composicion*> vistas;
    for (int ranura = 0; ranura < Ranura::NUMERO; ++ranura) {
      const FamiliaCerramientos& f = CerramientoDe(ranura);
      if (f.parte != parte || f.contacto != contacto) continue;
      const composicion& c = *e.ObtenerComposicion(ranura);
      if (c.Capas.empty() || !(f.Area(zona, f.TipoDe(ranura)) > 0) ||
          std::ranges::any_of(
              vistas, [&](const composicion* v) { return v->Nombre == c.Nombre && v->Capas == c.Capas; }))
        continue;
      vistas.push_back(&c);
      const Perfil p = CalcularPerfil(Seccionar(c, ranura), parte == Parte::Suelo, a);
      const float fRsi = float(1 - 0.25 * c.U_W_m2K);
      const bool falla = !(fRsi > a.fRsiMinimo) || p.condensa;
      const char* codigo = RANURAS[ranura].codigo;
      r.condensacion.push_back(Fila(codigo, c.Nombre, "fRsi", fRsi, p.vapor, ""));
      r.condensacion.push_back(
          Fila(codigo, c.Nombre, "fRsi,min", a.fRsiMinimo, p.saturacion, falla ? "No Cumple" : "Cumple"));
      r.veredictos.CumpleCondensacionCerramientos &= !falla;
    }
  }
  return a.fRsiMinimo;
}

void ComprobarCondensacionPuentes(ComprobacionHE1& r, const Edificio& e) {
  using C = Construccion;
  constexpr struct {
    float C::*factor;
    float C::*psi; // of the same bridge among PUENTES_LINEALES
  } PUENTES[] = {{&C::fi_Puentes_forjados, &C::U_L_Puentes_forjados},
                 {&C::fi_Puentes_cubiertas, &C::U_L_Puentes_cubiertas},
                 {&C::fi_Puentes_suelo_exterior, &C::U_L_Puentes_suelo_exterior},
                 {&C::fi_Puentes_esquina_saliente, &C::U_L_Puentes_esquina_saliente},
                 {&C::fi_Puentes_ventanas, &C::U_L_Puentes_ventanas},
                 {&C::fi_Puentes_pilares, &C::U_L_Puentes_pilares},
                 {&C::fi_Puentes_suelo_terreno, &C::U_L_Puentes_suelo_terreno}};
  const C& c = e.ObtenerConstruccion();
  const XMLNode tabla =
      XMLNode::Abrir(entorno.CarpetaPrograma + "/database/PuentesTermicos.xml", "PUENTESTERMICOS");
  const XMLNode cabeza = tabla.Hijo(0);
  r.puentes = {{}};
  for (const char* a : {"TIPO", "Nombre", "FRSI", "FRSIMIN", "Cumplimiento"})
    r.puentes[0].push_back(cabeza.Atributo(a));
  for (int i = 0; i < int(std::size(PUENTES)); ++i) {
    const auto [factor, psi] = PUENTES[i];
    const XMLNode fila = tabla.Hijo(i + 1);
    std::vector<std::string>& celdas =
        r.puentes.emplace_back(std::vector{fila.Atributo("TIPO"), fila.Atributo("Nombre")});
    if (!(std::ranges::find(PUENTES_LINEALES, psi, &PuenteTermico::psi)->Longitud(c) > 0)) {
      celdas.insert(celdas.end(), {"-", "-", "No aplicable"});
      continue;
    }
    const bool falla = c.fRsi_min > c.*factor;
    celdas.insert(celdas.end(), {FormatearCincoCifras(c.*factor, 2), FormatearCincoCifras(c.fRsi_min, 2),
                                 falla ? "No Cumple" : "Cumple"});
    r.veredictos.CumpleCondensacionPuentes &= !falla;
  }
}
