#pragma once
// The gate between a variant and its letters: whoever shows, prints or writes one asks here.
#include "Edificio/entorno.h"

class calculo;

// Why the variant can't be calculated, as the boxes to show; none when it can.
std::vector<Entorno::Aviso> ImpedimentosCalculo(const Edificio& edificio);
// Why it may not be rated, "" when it may: the same, no results, those of a free simulation, too many hours
// off the set point, or too much water that nobody heats.
std::string ImpedimentoCalificacion(const Edificio& edificio);
// Of those, that nobody heats more than 4 % of the hot water, which would be free; "" else.
std::string AvisoAguaFria(const Edificio& edificio);

// For the run itself: "" or what the reference databases lack for this building; after the year.
std::string ImpedimentoBases(const calculo& c);
bool Finitos(const calculo& c);

// What is said of several variants: equal texts once, with the names of those that they are about.
class AvisosVariantes {
public:
  void Anotar(const Edificio& variante, const Entorno::Aviso& aviso);
  void Mostrar() const;

private:
  std::vector<std::pair<Entorno::Aviso, std::string>> lista;
};

float PorcentajeFueraConsigna(const Edificio& edificio); // of the occupied hours; at most 4 may lie there
