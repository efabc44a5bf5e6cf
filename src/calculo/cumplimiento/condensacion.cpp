// Steady profiles of temperature and vapour pressure through a construction, 20 C inside. What condenses
// between the layers in January must dry within the year.
#include "calculo/cumplimiento/condensacion.h"
#include "calculo/clima/fichero_met.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/puentes_termicos.h"
#include "Edificio/valores_defecto.h"
#include "plataforma/numero.h"
#include "plataforma/xml.h"
#include "Ufunbas/aire_humedo.h"
#include "Ufunbas/calendario.h"
#include "Ufunbas/propiedades_hueco.h"
#include <algorithm>
#include <cmath>
#include <limits>
#include <optional>

namespace {
constexpr double INTERIOR = 20;                    // C
constexpr double HUMEDADES[] = {0.55, 0.62, 0.70}; // by hygrometry class from 3 on
constexpr int CAPAS = 11;                          // columns of the table

// Constructions against the outside; one that repeats within a kind is listed once.
constexpr std::pair<Parte, Contacto> CLASES[] = {{Parte::Muro, Contacto::Exterior},
                                                 {Parte::Cubierta, Contacto::Exterior},
                                                 {Parte::Cubierta, Contacto::Terreno},
                                                 {Parte::Suelo, Contacto::Exterior}};

struct Exterior {
  double temperatura, presion; // C, Pa of vapour
};
struct Ambiente {
  Exterior enero;
  double presionInterior;
  float fRsiMinimo;
};

Ambiente CalcularAmbiente(const Edificio& e) {
  const DatosClimaticos& clima = e.ObtenerDatosClimaticos();
  const int clase = e.ObtenerConstruccion().Clase_de_higrometria;
  const double humedad = HUMEDADES[clase == 1 || clase == 2 ? clase : 0], te = clima.TemperaturaEnero;
  // The surface may reach 80 %.
  const double x = std::log(humedad * 2337 * 1.25 / 610.5), superficie = 237.3 * x / (17.269 - x);
  const double minimo = te == INTERIOR ? 0 : (superficie - te) / (INTERIOR - te);
  return {{te, clima.PresionVaporEnero},
          humedad * TFunBas::PresionSaturacion(INTERIOR),
          float(std::max(minimo, 0.0))};
}

// The months of the climate zone, moved to the January of the place.
std::array<Exterior, 12> MesesDelLugar(const Edificio& e, const Exterior& enero) {
  std::array<Exterior, 12> meses{};
  const FicheroMet met = AbrirFicheroMet(RutaClima(e));
  if (!met.Error.empty()) {
    meses.fill(enero);
    return meses;
  }
  std::array<double, 12> temperatura{}, humedad{}, horas{};
  for (std::size_t h = 0; h < met.Horas.size(); ++h) {
    const int m = std::clamp(TFunBas::MesDeHora(float(h + 1)), 1, 12) - 1;
    temperatura[m] += met.Horas[h].Temperatura, humedad[m] += met.Horas[h].HumedadRelativa, ++horas[m];
  }
  for (int m = 0; m < 12; ++m) temperatura[m] /= horas[m], humedad[m] /= horas[m];
  const double diferencia = enero.temperatura - temperatura[0];
  for (int m = 0; m < 12; ++m) {
    const double t = temperatura[m] + diferencia;
    meses[m] = {t, TFunBas::PresionSaturacion(t) * humedad[m] / 100};
  }
  meses[0] = enero;
  return meses;
}

// Resistance to heat and to vapour from the air outside to each face: before each layer, behind the last.
struct Seccion {
  std::vector<double> calor, vapor; // m2K/W; m of air
  double total;                     // with both films of air

  double Saturacion(int cara, double exterior) const {
    return TFunBas::PresionSaturacion(exterior + (INTERIOR - exterior) * calor[cara] / total);
  }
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

// Water between the layers when they are driest, kg/m2, once the years repeat themselves. In each month the
// vapour's pressure is a string between both faces that saturation holds down, and that is fixed to it where
// there is water; where the string bends, water gathers or dries.
double AguaQueQueda(const Seccion& s, const std::array<Exterior, 12>& meses, double presionInterior) {
  constexpr int PASOS = 10;                                 // a month, so that it can end dry
  constexpr double PASO = 2e-10 * 365 * 86400 / 12 / PASOS; // through 1 m of air, kg/(m2 Pa)
  constexpr double AIRE = 1e-4;                             // m; no layer lets all vapour pass
  constexpr int OCTUBRE = 9;
  const int ultima = int(s.vapor.size()) - 1;
  std::vector<double> agua(ultima + 1), presion(ultima + 1);
  double minimo = std::numeric_limits<double>::max();
  for (int i = 0; i < 24 * PASOS; ++i) {
    const Exterior& fuera = meses[(OCTUBRE + i / PASOS) % 12];
    for (int k = 1; k < ultima; ++k) presion[k] = s.Saturacion(k, fuera.temperatura);
    presion[0] = fuera.presion, presion[ultima] = presionInterior;
    const auto pendiente = [&](int a, int b) {
      return (presion[b] - presion[a]) / (s.vapor[b] - s.vapor[a] + AIRE * (b - a));
    };
    std::vector<int> apoyos{0};
    for (int k = 1; k <= ultima; ++k) {
      while (apoyos.size() > 1 && agua[apoyos.back()] == 0 &&
             pendiente(apoyos.end()[-2], apoyos.back()) >= pendiente(apoyos.back(), k))
        apoyos.pop_back();
      apoyos.push_back(k);
    }
    double suma = 0;
    for (std::size_t a = 1; a + 1 < apoyos.size(); ++a) {
      double& esta = agua[apoyos[a]];
      esta += PASO * (pendiente(apoyos[a], apoyos[a + 1]) - pendiente(apoyos[a - 1], apoyos[a]));
      suma += esta = std::max(esta, 0.0);
    }
    if (i >= 12 * PASOS) minimo = std::min(minimo, suma);
  }
  return minimo;
}

struct Perfil {
  std::vector<double> vapor, saturacion; // Pa in January, before each layer and behind the last, as stored
  int peor = -1;                         // where the vapour condenses most
};

Perfil CalcularPerfil(const Seccion& s, bool suelo, const Ambiente& a) {
  Perfil p;
  for (std::size_t i = 0; i < s.calor.size(); ++i) {
    // Layers that hold no vapour back let it out: outdoor pressure up to the inner face.
    const double parte = s.vapor.back() > 0 ? s.vapor[i] / s.vapor.back() : 0;
    p.vapor.push_back(a.enero.presion + (a.presionInterior - a.enero.presion) * parte);
    p.saturacion.push_back(s.Saturacion(int(i), a.enero.temperatura));
  }
  if (suelo) {
    std::ranges::reverse(p.vapor);
    std::ranges::reverse(p.saturacion);
  }
  double exceso = 0;
  for (std::size_t i = 0; i < p.vapor.size(); ++i)
    if (const double este = p.vapor[i] - p.saturacion[i]; este > exceso) {
      exceso = este;
      p.peor = int(i);
    }
  return p;
}

std::string Motivo(const composicion& c, const Perfil& p, bool superficie) {
  std::string donde;
  if (p.peor > 0 && p.peor < c.NumeroCapas())
    donde = "condensa entre «" + c.Capas[p.peor - 1]->Nombre_material + "» y «" +
            c.Capas[p.peor]->Nombre_material +
            "» y no se seca en el año: poner una barrera de vapor en el lado caliente del aislante";
  else if (p.peor >= 0)
    donde = "condensa en la superficie: aislar más";
  if (superficie && p.peor < 0) donde = "superficie interior demasiado fría (fRsi): aislar más";
  return c.Nombre + ": " + donde;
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

  const ObraHE& obra = ObraDe(e.ObtenerDatosGenerales());
  const Recinto& zona = *e.ObtenerRecinto(0);
  std::optional<std::array<Exterior, 12>> meses;
  for (const auto& [parte, contacto] : CLASES) {
    std::vector<const composicion*> vistas;
    for (int ranura = 0; ranura < Ranura::NUMERO; ++ranura) {
      const FamiliaCerramientos& f = CerramientoDe(ranura);
      if (f.parte != parte || f.contacto != contacto) continue;
      const composicion& c = *e.ObtenerComposicion(ranura);
      if (!obra.Juzga(zona.Reh[ranura]) || !(f.Area(zona, f.TipoDe(ranura)) > 0)) continue;
      if (c.Capas.empty() || std::ranges::any_of(vistas, [&](const composicion* v) {
            return v->Nombre == c.Nombre && v->Capas == c.Capas;
          }))
        continue;
      vistas.push_back(&c);
      const Seccion s = Seccionar(c, ranura);
      Perfil p = CalcularPerfil(s, parte == Parte::Suelo, a);
      if (p.peor > 0 && p.peor < c.NumeroCapas()) {
        if (!meses) meses = MesesDelLugar(e, a.enero);
        if (AguaQueQueda(s, *meses, a.presionInterior) == 0) p.peor = -1;
      }
      const float fRsi = float(1 - 0.25 * c.U_W_m2K);
      const bool superficie = !(fRsi > a.fRsiMinimo), falla = superficie || p.peor >= 0;
      const char* codigo = RANURAS[ranura].codigo;
      r.condensacion.push_back(Fila(codigo, c.Nombre, "fRsi", fRsi, p.vapor, ""));
      r.condensacion.push_back(
          Fila(codigo, c.Nombre, "fRsi,min", a.fRsiMinimo, p.saturacion, falla ? "No Cumple" : "Cumple"));
      if (falla) r.motivosCondensacion.push_back(Motivo(c, p, superficie));
      r.veredictos.CumpleCondensacionCerramientos &= !falla;
    }
  }
  return a.fRsiMinimo;
}

void ComprobarCondensacionPuentes(ComprobacionHE1& r, const Edificio& e) {
  using C = Construccion;
  // Each belongs to an element: works that leave it alone leave its bridges as they are.
  constexpr struct {
    float C::*factor;
    float C::*psi; // of the same bridge among PUENTES_LINEALES
    Parte parte;
    Contacto contacto;
  } PUENTES[] = {
      {&C::fi_Puentes_forjados, &C::U_L_Puentes_forjados, Parte::Muro, Contacto::Exterior},
      {&C::fi_Puentes_cubiertas, &C::U_L_Puentes_cubiertas, Parte::Cubierta, Contacto::Exterior},
      {&C::fi_Puentes_suelo_exterior, &C::U_L_Puentes_suelo_exterior, Parte::Suelo, Contacto::Exterior},
      {&C::fi_Puentes_esquina_saliente, &C::U_L_Puentes_esquina_saliente, Parte::Muro, Contacto::Exterior},
      {&C::fi_Puentes_ventanas, &C::U_L_Puentes_ventanas, Parte::Muro, Contacto::Exterior},
      {&C::fi_Puentes_pilares, &C::U_L_Puentes_pilares, Parte::Muro, Contacto::Exterior},
      {&C::fi_Puentes_suelo_terreno, &C::U_L_Puentes_suelo_terreno, Parte::Suelo, Contacto::Terreno}};
  const Construccion& c = e.ObtenerConstruccion();
  const Recinto& zona = *e.ObtenerRecinto(0);
  const ObraHE& obra = ObraDe(e.ObtenerDatosGenerales());
  const auto juzga = [&](const auto& puente) {
    if (!(std::ranges::find(PUENTES_LINEALES, puente.psi, &PuenteTermico::psi)->Longitud(c) > 0))
      return false;
    if (puente.psi == &C::U_L_Puentes_ventanas) {
      bool hay = false;
      for (int i = 0; i < e.NumeroHuecos(); ++i)
        if (const Huecos& g = *e.ObtenerHuecos(i); AreaGrupo(g) > 0) {
          if (obra.Juzga(g.HuecoReh)) return true;
          hay = true;
        }
      if (!hay) return false; // edges of windows that it hasn't
    }
    const auto suyo = [&](const FamiliaCerramientos& f) { // a garden on top leaves the edge of a roof outside
      return f.parte == puente.parte && (f.contacto == puente.contacto ||
                                         (f.parte == Parte::Cubierta && f.contacto == Contacto::Terreno));
    };
    for (const FamiliaCerramientos& f : CERRAMIENTOS)
      for (int t = 1; suyo(f) && t <= f.Tipos(); ++t)
        if (obra.Juzga(zona.Reh[f.ranuras[t - 1]]) && f.Area(zona, t) > 0) return true;
    return false;
  };
  constexpr int PILARES = 5;
  const XMLNode tabla =
      XMLNode::Abrir(entorno.CarpetaPrograma + "/database/PuentesTermicos.xml", "PUENTESTERMICOS");
  const XMLNode cabeza = tabla.Hijo(0);
  r.puentes = {{}};
  for (const char* a : {"TIPO", "Nombre", "FRSI", "FRSIMIN", "Cumplimiento"})
    r.puentes[0].push_back(cabeza.Atributo(a));
  for (int i = 0; i < int(std::size(PUENTES)); ++i) {
    const XMLNode fila = tabla.Hijo(i + 1);
    std::vector<std::string>& celdas =
        r.puentes.emplace_back(std::vector{fila.Atributo("TIPO"), fila.Atributo("Nombre")});
    if ((i == PILARES && c.Existencia_pilares != 0) || !juzga(PUENTES[i])) {
      celdas.insert(celdas.end(), {"-", "-", "No aplicable"});
      continue;
    }
    const bool falla = c.fRsi_min > c.*PUENTES[i].factor;
    celdas.insert(celdas.end(), {FormatearCincoCifras(c.*PUENTES[i].factor, 2),
                                 FormatearCincoCifras(c.fRsi_min, 2), falla ? "No Cumple" : "Cumple"});
    r.veredictos.CumpleCondensacionPuentes &= !falla;
  }
}
