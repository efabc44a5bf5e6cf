#pragma once
// U values as the building code looks at them: the largest one allowed, and what an element counts.
#include "plataforma/xml.h"

class Edificio;

// Row of a climate zone in database/ValorMaximoU.xml: RANURAS names its columns. An empty node when the zone
// has none; throws ErrorXML. Read afresh each time, so that a corrected file counts at once.
XMLNode LimitesZona(const std::string& zona);

// W/(m²·K), two decimals, of the element of a slot in zone 0: as composed, or less where an unheated room,
// the ground or a crawl space lies behind it; 0 while a figure for that is missing.
float UComprobada(const Edificio& e, int ranura);

// The limit holds for all of a new building, and for what is renovated in an existing one.
bool LimiteVigente(const Edificio& e, int ranura);
