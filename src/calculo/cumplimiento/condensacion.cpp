// Steady profiles of temperature and vapour pressure through a construction, January outside, 20 C inside.
#include "calculo/cumplimiento/condensacion.h"
#include "calculo/cumplimiento/cumplimiento.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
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

// Constructions against the outside; a name that repeats within a kind is one construction.
constexpr std::pair<Parte, Contacto> CLASES[] = {{Parte::Muro, Contacto::Exterior},
                                                 {Parte::Cubierta, Contacto::Exterior},
                                                 {Parte::Cubierta, Contacto::Terreno},
                                                 {Parte::Suelo, Contacto::Exterior}};

struct Ambiente {
  double exterior, presionExterior, presionInterior; // C, Pa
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

struct Perfil {
  std::vector<double> vapor, saturacion; // Pa, before each layer and behind the last, as stored
  int peor = -1;                         // where the vapour condenses most
};

Perfil CalcularPerfil(const composicion& c, int ranura, const Ambiente& a) {
  // Floors are stored from the inside, their coefficients too.
  const bool suelo = CerramientoDe(ranura).parte == Parte::Suelo;
  const std::string grupo = GrupoDeRanura(RANURAS[ranura].codigo);
  const double fuera = 1 / CoeficienteSuperficialPorDefecto(suelo ? "hi" : "he", grupo),
               dentro = 1 / CoeficienteSuperficialPorDefecto(suelo ? "he" : "hi", grupo);
  std::vector<const material*> capas(c.Capas.begin(), c.Capas.end());
  if (suelo) std::ranges::reverse(capas);

  const auto resistencia = [](const material& m) {
    return m.Conductividad > 0 ? double(m.Espesor) / m.Conductividad : m.Resistencia_termica;
  };
  const auto difusion = [](const material& m) { return double(m.Espesor) * m.Resisvidad_relativa_vapor; };
  double total = fuera + dentro, difusionTotal = 0;
  for (const material* m : capas) {
    total += resistencia(*m);
    difusionTotal += difusion(*m);
  }
  Perfil p;
  double r = fuera, sd = 0;
  const auto anotar = [&] {
    // Layers that hold no vapour back let it out: outdoor pressure up to the inner face.
    const double parte = difusionTotal > 0 ? sd / difusionTotal : 0;
    p.vapor.push_back(a.presionExterior + (a.presionInterior - a.presionExterior) * parte);
    p.saturacion.push_back(TFunBas::PresionSaturacion(a.exterior + (INTERIOR - a.exterior) * r / total));
  };
  anotar();
  for (const material* m : capas) {
    r += resistencia(*m);
    sd += difusion(*m);
    anotar();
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
            "»: poner una barrera de vapor en el lado caliente del aislante";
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

  for (const auto& [parte, contacto] : CLASES) {
    std::vector<std::string> vistas;
    for (int ranura = 0; ranura < Ranura::NUMERO; ++ranura) {
      const FamiliaCerramientos& f = CerramientoDe(ranura);
      if (f.parte != parte || f.contacto != contacto) continue;
      const composicion& c = *e.ObtenerComposicion(ranura);
      if (c.Capas.empty() || std::ranges::find(vistas, c.Nombre) != vistas.end()) continue;
      vistas.push_back(c.Nombre);
      const Perfil p = CalcularPerfil(c, ranura, a);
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

void ComprobarCondensacionPuentes(ComprobacionHE1& r, const Construccion& c) {
  using C = Construccion;
  constexpr float C::*FACTORES[] = {&C::fi_Puentes_forjados,       &C::fi_Puentes_cubiertas,
                                    &C::fi_Puentes_suelo_exterior, &C::fi_Puentes_esquina_saliente,
                                    &C::fi_Puentes_ventanas,       &C::fi_Puentes_pilares,
                                    &C::fi_Puentes_suelo_terreno};
  constexpr int PILARES = 5;
  const XMLNode tabla =
      XMLNode::Abrir(entorno.CarpetaPrograma + "/database/PuentesTermicos.xml", "PUENTESTERMICOS");
  const XMLNode cabeza = tabla.Hijo(0);
  r.puentes = {{}};
  for (const char* a : {"TIPO", "Nombre", "FRSI", "FRSIMIN", "Cumplimiento"})
    r.puentes[0].push_back(cabeza.Atributo(a));
  for (int i = 0; i < int(std::size(FACTORES)); ++i) {
    const XMLNode fila = tabla.Hijo(i + 1);
    std::vector<std::string>& celdas =
        r.puentes.emplace_back(std::vector{fila.Atributo("TIPO"), fila.Atributo("Nombre")});
    if (i == PILARES && c.Existencia_pilares != 0) {
      celdas.insert(celdas.end(), {"-", "-", "No aplicable"});
      continue;
    }
    const bool falla = c.fRsi_min > c.*FACTORES[i];
    celdas.insert(celdas.end(), {FormatearCincoCifras(c.*FACTORES[i], 2), FormatearCincoCifras(c.fRsi_min, 2),
                                 falla ? "No Cumple" : "Cumple"});
    r.veredictos.CumpleCondensacionPuentes &= !falla;
  }
}
