#pragma once
// The document of one print run: what fills its template, all of it text that is already formatted.
#include <string>
#include <vector>

struct VBLE { // stands in the template as "_" + Nombre + "_"; the first of a name counts
  std::string Nombre, Valor;
};

struct MC_CAPA { // a layer
  std::string Nombre, Conductividad, Densidad, CalorEspecifico, FactorResistenciaVapor, ResistenciaTermica,
      Espesor;
};
struct MC_CERRAMIENTO {
  std::string Nombre, Tipo, Superficie, Transmitancia, ModoObtencion;
  std::vector<MC_CAPA> Capas; // of a composition
};
struct HUECO {
  std::string Nombre, Tipo, Superficie, Transmitancia, FactorSolar, ModoObtencionTransmitancia,
      ModoObtencionFactorSolar, Permeabilidad;
};
struct PUENTETERMICO {
  std::string Nombre, Tipo, TransmitanciaLineal, Longitud, ModoObtencion;
};
struct CONSUMO {
  std::string Nombre, TipoEnergia, Servicio, Valor;
};
using PRODUCCION = CONSUMO;
struct EQUIPO {
  std::string Nombre, Tipo, PotenciaNominal, RendimientoEstacional, TipoEnergia, ModoObtencion;
};
struct MEJORA { // a package of improvements, a page of its own
  std::string Nombre;
  std::vector<VBLE> Variables;
};
struct CONDENSACION_COMPO { // of a composition: vapour pressures of its layers, and the largest ones allowed
  std::string Nombre, Tipo, Cumplimiento, F2Fila1, F2Fila2;
  std::vector<std::string> CapasFila1, CapasFila2;
};

struct DASNO_TO_MODELOCERTIFICADO {
  std::vector<VBLE> ListaVariables;
  std::vector<MC_CERRAMIENTO> ListaCerramientos, ListaComposiciones;
  std::vector<HUECO> ListaHuecos;
  std::vector<PUENTETERMICO> ListaPuentesTermicos; // of the compliance report, like the next one
  std::vector<CONSUMO> ListaConsumos;
  std::vector<PRODUCCION> ListaProducciones;
  std::vector<EQUIPO> ListaEquiposCalefaccion, ListaEquiposRefrigeracion, ListaEquiposACS;
  std::vector<MEJORA> ListaMejoras;
  std::vector<CONDENSACION_COMPO> ListaCondensaciones;
};

// What the document is: an energy certificate or the report on the building code.
enum class Documento { Certificado, Informe };
