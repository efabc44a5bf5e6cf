#pragma once
// The catalogue of equipment: for a kind of generator, the brands that make it and their models. It is only
// read.
#include "catalogo/capa.h"
#include "Edificio/Instalaciones.h"

struct ModeloEquipo {
  std::string marca, nombre;
  float PotTotRef, PotSenRef, ConRef, PotCal, ConCal; // kW
  XMLNode curvas;

  float EER() const { return ConRef > 0 ? PotTotRef / ConRef : 0; }
  float COP() const { return ConCal > 0 ? PotCal / ConCal : 0; }
};

// "Defecto", which stands for the default curves, then the brands with a model of that kind.
std::vector<std::string> MarcasEquipo(const std::string& generador);
std::vector<ModeloEquipo> ModelosEquipo(const std::string& marca, const std::string& generador);

// Brand, model, curves and, for the kinds that take them from here, nominal capacities.
void LeerCurvasModelo(const ModeloEquipo& modelo, DatosInstalacion& equipo);
