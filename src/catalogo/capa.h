#pragma once
// A layer as the databases of materials and constructions hold it: texts, written back as they were read.
#include "plataforma/xml.h"
#include <string>
#include <vector>

struct material;

struct Capa {
  std::string especificacion; // name of the material
  std::string espesor;        // m
  std::string k, den, cp;     // W/mK, kg/m3, J/kgK
  std::string rvapor, rterm;  // vapour resistance factor; m2K/W in this thickness
  std::string ini;            // two letters, key of its picture
  std::string cte;            // "cte": official catalogue; "nocte": the user's
  std::string grupo;          // of the material database

  bool operator==(const Capa&) const = default;
  float Espesor() const;
  float Resistencia() const;
  float Masa() const; // kg/m2
  bool EsCamara() const;

  static Capa Leer(const XMLNode& nodo); // without the group
};

inline constexpr const char *SIN_INERCIA = "Sin inercia",
                            *CAMARA_SIN_VENTILAR = "Cámara de aire sin ventilar",
                            *CAMARA_LIGERA = "Cámara de aire ligeramente ventilada",
                            *CAMARA_MUY_VENTILADA = "Cámara de aire muy ventilada";

// U with the surface coefficients of both sides, weight (kg/m2), vapour resistance (m) and thickness (m).
struct TotalesCerramiento {
  float U = 0, peso = 0, vapor = 0, espesor = 0;
};
TotalesCerramiento CalcularTotales(const std::vector<Capa>& capas, float he, float hi);

std::string TextoEspesor(float metros); // at least three decimals; thin films have more

bool GrupoDeMuros(const std::string& grupo); // composition group: walls, not slabs

bool Conduce(const std::string& grupo); // false: its materials are given by their resistance alone
// W/mK; of what is given by its resistance, the one that gives it: older projects hold another material's.
float Conductividad(const material& m);

// Between a layer and the building's material; `grupo`: composition group of the element.
material* NuevoMaterial(const Capa& capa, const std::string& grupo);
Capa CapaDeMaterial(const material& m);

// Database files are read whole for each use and written whole.
XMLNode AbrirCatalogo(const char* fichero, const char* raiz);
XMLNode CambiarCatalogo(const char* fichero, const char* raiz); // throws rather than lose the user's own
void GuardarCatalogo(const XMLNode& raiz, const char* fichero); // throws, telling why
