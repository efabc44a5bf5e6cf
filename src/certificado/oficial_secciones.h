#pragma once
// The sections of the official certificate, each in a file with its neighbours, and how all of them write.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "proyecto/imagenes.h"
#include <span>

struct Certificado {
  const Edificio& edificio;
  const DatosProyecto& proyecto;
  const calculo& c = *edificio.ObtenerCalculo();
  const Recinto& zona = *edificio.ObtenerRecinto(0);
  const DatosGenerales& datos = edificio.ObtenerDatosGenerales();
  const Construccion& construccion = edificio.ObtenerConstruccion();
  const std::string& provincia = edificio.ObtenerLocalizacion().Provincia;
  bool terciario = datos.EsTerciario();

  // oficial_generales.cpp
  void Identificacion(XMLNode raiz) const;
  void Certificador(XMLNode raiz) const;
  void Generales(XMLNode raiz) const;
  void Condiciones(XMLNode raiz) const;
  // oficial_envolvente.cpp
  void Envolvente(XMLNode raiz) const;
  // oficial_instalaciones.cpp
  void Instalaciones(XMLNode raiz) const;
  void Iluminacion(XMLNode raiz) const;
  // oficial_resultados.cpp
  void Renovables(XMLNode raiz) const;
  double DemandaGlobal() const; // kWh/m2, lighting and fans of tertiary buildings included
  void Demanda(XMLNode raiz) const;
  void Consumo(XMLNode raiz) const;
  void Emisiones(XMLNode raiz) const;
  void Calificacion(XMLNode raiz) const;
  // oficial_mejoras.cpp
  void Mejoras(XMLNode raiz) const;
  void Visitas(XMLNode raiz) const;
};

// With a decimal point. What is no number, as a figure by m2 without m2, is 0.
std::string NumeroOficial(double valor, int decimales = 2);
inline double Cociente(double dividendo, double divisor) { return divisor ? dividendo / divisor : 0; }

XMLNode Texto(XMLNode padre, const char* nombre, const std::string& texto);
inline void Numero(XMLNode padre, const char* nombre, double valor, int decimales = 2) {
  Texto(padre, nombre, NumeroOficial(valor, decimales));
}

// The order of values by service; the last one is for tertiary buildings.
inline constexpr const char* SERVICIOS_OFICIALES[] = {"Global", "Calefaccion", "Refrigeracion", "ACS",
                                                      "Iluminacion"};

// Cooling that isn't rated has an "A" there, an indicator without a scale no letter.
void Letra(XMLNode padre, const char* nombre, const std::string& letra);

std::string NombreVectorEnergetico(const std::string& portador, const std::string& provincia);

// Lines of a note as HTML. The first keeps its place when it is empty, the others don't.
std::string NotaHTML(std::span<const std::string> lineas);
