#pragma once
// The hourly variables: what each is called, where its values come from and what is worth saying of them.
// Labels are texts that users know from older versions; they stay letter for letter.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include <span>

// A variant after its run.
struct FuenteSeries {
  const Edificio& edificio;
  const calculo& c;
  const Recinto& z; // the first zone stands for the building
  const DatosGenerales& g;
  float presion; // Pa

  bool Tiene(const std::string& columna) const { return c.Detalle.Tiene(columna); }
  float Detalle(const std::string& columna, int hora) const { return c.Detalle.Leer(columna, hora); }
  float Radiacion(float inclinacion, float azimut, int hora) const; // kWh/m2
};

// Which figures of a period are told.
enum class ResumenSerie {
  Temperatura,
  Termostato,
  Consigna,
  FreeCooling,
  Bypass,
  Radiacion,
  HumedadRelativa,
  HumedadEspecifica,
  DemandaTotal,
  ConSigno,
  Energia,
  Perdida,
  Bomba,
  Solar,
  CaudalAire,
  CaudalAgua,
  RendimientoCalor,
  RendimientoFrio
};

struct VariableFija {
  const char *grupo, *rotulo;
  ResumenSerie resumen;
  float (*valor)(const FuenteSeries&, int hora);
  bool (*hay)(const FuenteSeries&) = nullptr; // null: always
};
// In the order of the tree, where the systems stand between them.
extern const std::span<const VariableFija> VARIABLES_FIJAS, VARIABLES_SOLARES;

// Columns of the detail with the number of their system before the code.
struct VariableSistema {
  const char *codigo, *texto;
};
struct BloqueSistema {
  std::vector<const char*> servicios; // kinds of system that take it
  std::vector<VariableSistema> variables;
};
extern const std::vector<BloqueSistema> BLOQUES_SISTEMA;

const char* UnidadSistema(const std::string& codigo);
ResumenSerie ResumenSistema(const std::string& codigo);
