#pragma once
// Hot water and outdoor air that the regulation asks of a building. They follow its data until somebody types
// others; DatosGenerales::Calcular_ACS_segun_HE4 and Ventilacion::Calcular_Renov_h_segun_HS3 say by which
// rule.
#include <string>

class Edificio;
struct DatosGenerales;

// After a change of use, dwellings, people, floor area or volume: all that hangs on them.
void SeguirDatos(Edificio& edificio);

// The same, and air for dwellings for which nobody has typed any: what a new building must have, or what an
// old one usually has.
void ProponerAire(Edificio& edificio);

// What somebody typed for a dwelling, and is less than the regulation asks, gives way to that. The text to
// tell, empty when it may stay.
std::string ExigirAgua(Edificio& edificio);
std::string ExigirAire(Edificio& edificio);

// Power, illuminance and efficiency value of the lighting depend on each other: the third only stays when it
// differs from what the other two give by no more than the rounding to two decimals.
void CuadrarIluminacion(DatosGenerales& datos);

// Of a file that doesn't say by which rule its figures came.
void ReconocerReglas(Edificio& edificio);
