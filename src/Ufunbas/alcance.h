#pragma once
// What the building code asks of a kind of work. Whoever judges a figure, colours it or prints its limit asks
// here first:
//   const ObraHE& obra = ObraDe(edificio.ObtenerDatosGenerales());
//   if (obra.HE1Kq) ...                    a section
//   if (obra.Juzga(zona.Reh[ranura])) ...  an element: its largest U, its leakage
#include "Edificio/textos.h"
#include "plataforma/xml.h"

class Edificio;
struct DatosGenerales;
struct DatosHuecos;

struct ObraHE {
  const char* nombre;
  bool HE0;     // primary energy, hours off the set point
  bool HE1Kq;   // K and July sun
  bool HE1Klim; // every element of the envelope; otherwise those that are marked "Reh."
  bool HE4;     // renewable hot water

  bool Juzga(int marca) const { return HE1Klim || marca == 1; }
};
inline constexpr ObraHE OBRA_NUEVA = {"Edificio nuevo", true, true, true, true};
inline constexpr ObraHE OBRAS_HE[] = {
    {HE_AMPLIACION, true, true, true, false},    {HE_CAMBIO, true, true, true, true},
    {HE_MAS_CLIMA_ACS, true, true, false, true}, {HE_MENOS_CLIMA_ACS, false, false, false, true},
    {HE_MAS_CLIMA, true, true, false, false},    {HE_MENOS_CLIMA, false, false, false, false},
    {HE_MAS_ACS, true, true, false, true},       {HE_MENOS_ACS, false, false, false, true},
    {HE_MAS, false, true, false, false},         {HE_MENOS, false, false, false, false}};
// Of a building's data.
const ObraHE& ObraDe(const DatosGenerales& datos);

// Only then is anybody asked for the kind of work; a former answer stays stored.
bool SeComprueba(const DatosGenerales& datos);
// Extensions meet the limits of new buildings, other works milder ones.
bool ComoNuevo(const DatosGenerales& datos);
// New dwellings of more than 120 m2.
bool ExigeN50(const Edificio& edificio);
// The largest U values of a climate zone, a row of database/ValorMaximoU.xml: an empty node when the zone has
// none; throws ErrorXML. Read afresh each time, so that a corrected file counts at once.
XMLNode LimitesZona(const std::string& zona);
// Its column for an opening; those of other elements stand in CERRAMIENTOS.
const char* LimiteU(const DatosHuecos& grupo);
