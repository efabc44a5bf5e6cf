#pragma once
// The largest U values that the building code allows.
#include "plataforma/xml.h"

// Row of a climate zone in database/ValorMaximoU.xml: CERRAMIENTOS names its columns. An empty node when the
// zone has none; throws ErrorXML. Read afresh each time, so that a corrected file counts at once.
XMLNode LimitesZona(const std::string& zona);
