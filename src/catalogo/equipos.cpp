/*
 * Reads brands, models and performance curves from the equipment catalogue and copies a chosen
 * model into an installation. CadaMarca walks the file by brand, category and type, and both
 * listing functions filter what it finds. Each ModeloEquipo keeps its own XML node, so
 * LeerCurvasModelo can take the coefficients later without searching the file again.
 */
#include "catalogo/equipos.h"
#include "Edificio/clases_generador.h"
#include "plataforma/numero.h"
#include <algorithm>

namespace {
using D = DatosInstalacion;

using Potencias = ClaseGenerador::Potencias;

#define CUATRO(f) &D::f##0, &D::f##1, &D::f##2, &D::f##3
#define SEIS(f) CUATRO(f), &D::f##4, &D::f##5
// Each row ties one series of attributes to the fields that receive it: "Rc" of ConRef_F fills cR0
// to cR3 from Rc0 to Rc3. A row with fewer than seven fields leaves null pointers at its end, and
// the reading loop stops at the first.
constexpr struct {
  const char *elemento, *atributo; // with the number of the coefficient behind
  float D::*coeficientes[7];
  bool caldera = false;
} CURVAS[] = {{"CapTotRef_T", "Ra", {SEIS(aR)}},  {"CapSenRef_T", "Re", {SEIS(eR), &D::eR6}},
              {"ConRef_T", "Rb", {SEIS(bR)}},     {"ConRef_F", "Rc", {CUATRO(cR)}},
              {"CapCal_T", "Qaa", {SEIS(aaQ)}},   {"CapCal_T", "Qab", {SEIS(abQ)}},
              {"ConCal_T", "Qba", {SEIS(baQ)}},   {"ConCal_T", "Qbb", {SEIS(bbQ)}},
              {"ConCal_F", "Qc", {CUATRO(cQ)}},   {"ren_F", "Cc", {CUATRO(cC)}, true},
              {"ren_T", "Cg", {CUATRO(gC)}, true}};
#undef SEIS
#undef CUATRO

// Calls with the name of each brand that has the kind, and the element that holds its models.
template <class F> void CadaMarca(const std::string& generador, F accion) {
  const ClaseGenerador* t = BuscarClase(generador);
  // A kind that is unknown or has no category in the catalogue gives no calls, so its brand list
  // holds just the default one and its model list is empty.
  if (!t || !t->CategoriaCatalogo) return;
  // Visits the children with the given name, or every child when the name is null.
  const auto hijos = [](const XMLNode& padre, const char* nombre, auto seguir) {
    for (int i = 0; i < padre.NumeroHijos(); ++i)
      if (const XMLNode n = padre.Hijo(i); !nombre || n.Atributo("name") == nombre) seguir(n);
  };
  hijos(AbrirCatalogo("Equipos.xml", "EquiposDasno"), nullptr, [&](const XMLNode& marca) {
    hijos(marca, t->CategoriaCatalogo, [&](const XMLNode& categoria) {
      hijos(categoria, t->TipoCatalogo, [&](const XMLNode& tipo) { accion(marca.Atributo("name"), tipo); });
    });
  });
}
} // namespace

std::vector<std::string> MarcasEquipo(const std::string& generador) {
  std::vector<std::string> marcas = {MARCA_DEFECTO};
  CadaMarca(generador, [&](const std::string& marca, const XMLNode& tipo) {
    // One brand can be reported several times when more than one of its elements matches, so it is
    // looked up before it is added. Elements without models do not count.
    if (tipo.NumeroHijos() && std::ranges::find(marcas, marca) == marcas.end()) marcas.push_back(marca);
  });
  return marcas;
}

std::vector<ModeloEquipo> ModelosEquipo(const std::string& marca, const std::string& generador) {
  std::vector<ModeloEquipo> modelos;
  CadaMarca(generador, [&](const std::string& suya, const XMLNode& tipo) {
    for (int i = 0; suya == marca && i < tipo.NumeroHijos(); ++i) {
      const XMLNode m = tipo.Hijo(i);
      const auto kW = [&](const char* atributo) { return LeerReal(m.Atributo(atributo)); };
      modelos.push_back({marca, m.Atributo("modelo"), kW("PotTotRef"), kW("PotSenRef"), kW("ConRef"),
                         kW("PotCal"), kW("ConCal"), m});
    }
  });
  return modelos;
}

void LeerCurvasModelo(const ModeloEquipo& m, DatosInstalacion& e) {
  for (const auto& c : CURVAS) {
    if (c.caldera && e.Seleccion == GEN_HIBRIDO) continue; // the model is the heat pump beside that boiler
    const XMLNode curva = m.curvas.Hijo(c.elemento);
    for (int i = 0; i < 7 && c.coeficientes[i]; ++i)
      e.*c.coeficientes[i] = LeerReal(curva.Atributo(c.atributo + std::to_string(i)));
  }
  e.TeCambio = LeerReal(m.curvas.Hijo("CapCal_T").Atributo("Tecamb"));
  e.Fabricante = m.marca;
  e.Modelo = m.nombre;
  const ClaseGenerador* t = BuscarClase(e.Seleccion);
  // The curves, brand and model are already set at this point. The default brand, and kinds that
  // take no capacities from here, keep the nominal figures the equipment had.
  if (!t || t->potencias == Potencias::Ninguna || m.marca == MARCA_DEFECTO) return;
  e.QFrioTot1 = m.PotTotRef, e.WeFrio1 = m.ConRef;
  e.QcalorBC1 = m.PotCal, e.WeCalor1 = m.ConCal;
  if (t->potencias == Potencias::Todas) e.QFrioSen1 = m.PotSenRef;
}
