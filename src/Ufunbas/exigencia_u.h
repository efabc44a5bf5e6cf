#pragma once
// The largest U values that the building code allows.
#include "plataforma/xml.h"

class Edificio;

// Row of a climate zone in database/ValorMaximoU.xml: CERRAMIENTOS names its columns. An empty node when the
// zone has none; throws ErrorXML. Read afresh each time, so that a corrected file counts at once.
XMLNode LimitesZona(const std::string& zona);

// The limit holds for all of a new building, and for what is renovated in an existing one.
bool LimiteVigente(const Edificio& e, int ranura);
