#pragma once
// The systems of a building as the installations window lists them, and which of them go together.
#include "Edificio/Edificio.h"
#include "plataforma/controles/listas.h"

// The building; each system with its equipment below; the ventilation.
std::vector<TTree::Nodo> ArbolSistemas(const Edificio& edificio);

// Places in that tree. Systems count from 1; 0 is none.
constexpr int NodoEquipo(int sistema) { return 2 * sistema; }
inline int SistemaDelNodo(int nodo, const Edificio& edificio) {
  return nodo > 0 && nodo <= 2 * edificio.NumeroSistemas() ? (nodo + 1) / 2 : 0;
}
inline bool EsVentilacion(int nodo, const Edificio& edificio) { return nodo > 2 * edificio.NumeroSistemas(); }

// Why a system doesn't fit those that the building has, but for `sin`; empty: it does.
std::vector<std::string> ObjecionesSistema(const Edificio& edificio, const std::string& servicio,
                                           const std::string& tipologia, const std::string& generador,
                                           const SistemaResidencial* sin = nullptr);

int SistemaSolar(const Edificio& edificio); // SOLAR_...: how its hot water comes from the sun

// Pictures of bmp/Equipos, without ".bmp".
struct EsquemaVentilacion {
  std::string conjunto;
  std::vector<std::string> secciones; // of the air-handling unit, in the way of the air; none without it
};
EsquemaVentilacion EsquemasVentilacion(const Edificio& edificio);
