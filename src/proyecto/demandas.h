#pragma once
// What follows from a building's use, dwellings, people, floor area and volume.
class Edificio;

// A house or a flat is one dwelling, types out of use have none, and dwellings without litres of hot water draw
// what they need: nobody said how much.
void CuadrarViviendas(Edificio& edificio);

// After any change of them: the same, and hot water, lighting load and flow of outdoor air. `demandaAntes`:
// of hot water, before the change. Litres that were just that become the new demand, and dwellings draw no
// less than it; other litres are somebody's.
void SeguirDatos(Edificio& edificio, float demandaAntes);
// From the building as it was. Litres of a block whose dwellings heat their own follow them as such; of up to
// three dwellings nobody can tell.
void SeguirDatos(Edificio& edificio, const Edificio& antes);
