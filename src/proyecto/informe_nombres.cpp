// Places as evaluation reports write them, in capitals, and as the reference databases do.
#include "informe.h"
#include "plataforma/texto.h"

namespace {

// Report texts, each with "=" and its name where NombrePropio doesn't give it.
constexpr std::string_view VALENCIA =
    "VALENCIA|ADEMUZ|ADOR|AGULLENT|AIELO DE MALFERIT|ALAQÙAS=Alaquàs|ALBAIDA|ALBAL|ALBALAT DE LA RIBERA|"
    "ALBALAT DELS SORELLS|ALABALAT DELS TARONGERS=Albalat dels Tarongers|ALBERIC|ALBORACHE|ALBORAYA|"
    "ALBUIXECH|ALCÁCER=Alcàsser|ALCÀNTARA DE XÚQUER=Alcàntera de Xúquer|ALCUBLAS|ALDAIA|ALFAFAR|"
    "ALFARA DE ALGIMIA|ALFARA DEL PATRIARCA|ALFARP|ALFARRASÍ|ALFAUIR|ALGAR DE PALANCIA|ALGEMESÍ|"
    "ALGIMIA DE ALFARA|ALGINET|ALMÀSSERA|ALMISERÀ|ALMOINES|ALMUSSAFES|ALPUENTE|ALZIRA|ANDILLA|ANNA|ANTELLA|"
    "ARAS DE ALPUENTE=Aras de los Olmos|ATZENETA D'ALBAIDA|AYELO DE RUGAT=Aielo de Rugat|AYORA|BARX|"
    "BARXETA|BÈLGIDA|BELLREGUARD|BELLÚS|BENAGÉBER|BENAGUASIL|BENAVITES|BENEIXIDA|BENETÚSSER=Valencia|"
    "BENIARJÓ|BENIATJAR|BENICOLET|BENICULL DE XÚQUER|BENIFAIÓ|BENIFAIRÓ DE LA VALLDIGNA|"
    "BENIFAIRÓ DE LES VALLS|BENIFLÁ|BENIGÁNIM|BENIMODO|BENIMUSLEM|BENIPARRELL|BENIRREDRÀ|BENISANÓ|"
    "BENISODA=Benissoda|BENISUERA|BÉTERA|BICORP|BOCAIRENT|BOLBAITE|BONREPÒS I MIRAMBELL|BUFALI|BUGARRA|"
    "BUÑOL|BURJASOT=Burjassot|CALLES|CAMPORROBLES|CANALS|CANET D'EN BERENGUER=Canet d&apos;En Berenguer|"
    "CARCAIXENT|CÁRCER=Càrcer|CARLET|CARRÍCOLA|CASAS ALTAS|CASAS BAJAS|CASINOS|CASTELLÓ DE RUGAT|"
    "CASTELLONET DE LA CONQUESTA|CASTIELFABIB|CATADAU|CATARROJA|CAUDETE DE LAS FUENTES|CERDÀ|CHELLA|CHELVA|"
    "CHERA|CHESTE|CHIVA|CHULILLA|COFRENTES|CORBERA|CORTES DE PALLÁS=Cortes de Pall&#225;s|COTES|CULLERA|"
    "DAIMÚS|DOMEÑO|DOS AGUAS|EMPERADOR|ENGUERA|ESTIVELLA|ESTUBENY|FAURA|FAVARA|FOIOS|"
    "FONTANAR DELS ALFORINS=Fontanars dels Alforins|FORTALENY|FUENTERROBLES|GANDIA|GÁTOVA|GAVARDA|GENOVÉS|"
    "GESTALGAR|GILET|GODELLA|GODELLETA|GUADASEQUIES|GUADASSUAR|GUARDAMAR=Guardamar de la Safor|HIGUERUELAS|"
    "JALANCE|JARAFUEL|LA FONT DE LA FIGUERA=Font de la Figuera (la)|"
    "LA FONT D'EN CARRÒS=Font d'En Carròs (la)|LA GRANJA DE LA COSTERA=Granja de la Costera (la)|"
    "LA POBLA DE FARNALS=Pobla de Farnals (la)|LA POBLA DE VALLBONA=Pobla de Vallbona (la)|"
    "LA POBLA DEL DUC=Pobla del Duc (la)|LA POBLA LLARGA=Pobla Llarga (la)|LA YESA=Yesa (La)|"
    "L'ALCÚDIA=Alcúdia (l')|L'ALCÚDIA DE CRESPINS=Alcúdia de Crespins (l')|"
    "L'ALQUERIA DE LA COMTESSA=Alqueria de la Comtessa (l')|L'ELIANA=Eliana (l')|L'ÈNOVA=Ènova (l')|"
    "LLANERA DE RANES|LLAURÍ|LLÍRIA|LLOCNOU DE SANT JERONI|LLOMBAI|LLOSA DE RANES=Llosa de Ranes (la)|"
    "LLUTXENT|L'OLLERIA=Olleria (l')|LORIGUILLA|LOSA DEL OBISPO|"
    "LUGAR NUEVO DE FENOLLET=Llocnou d'En Fenollet|LUGAR NUEVO DE LA CORONA=Llocnou de la Corona|MACASTRE|"
    "MANISES|MANUEL|MARINES|MASALAVÉS|MASSALFASSAR|MASSAMAGRELL|MASSANASSA|MELIANA|MILLARES|MIRAMAR|"
    "MISLATA|MOIXENT=Mogente/Moixent|MONCADA|MONSERRAT=Montserrat|MONTAVERNER|MONTESA|"
    "MONTICHELVO=Montitxelvo/Montichelvo|MONTROY|MUSEROS|NÁQUERA|NAVARRÉS|NOVETLÈ=Novelé;/Novetlè|OLIVA|"
    "OLOCAU|ONTINYENT|OTOS|PAIPORTA|PALMA DE GANDÍA|PALMERA|PALOMAR=Palomar (el)|PATERNA|PEDRALBA|PETRÉS|"
    "PICANYA|PICASSENT|PILES|PINET|POLINYÀ DE XÚQUER|POTRÍES|PUÇOL|PUEBLA DE SAN MIGUEL|PUIG|"
    "QUART DE LES VALLS|QUART DE POBLET|QUARTELL|QUATRETONDA|QUESA|RAFELBUNYOL=Rafelbuñol/Rafelbunyol|"
    "RAFELCOFER|RAFELGUARAF|RÁFOL DE SALEM|REAL DE GANDÍA|REAL DE MONTROI|REQUENA|RIBA-ROJA DE TÚRIA|RIOLA|"
    "ROCAFORT|ROTGLÁ Y CORBERÁ=Rotglà i Corberà|RÓTOVA|RUGAT|SAGUNT=Sagunto/Sagunt|SALEM|"
    "SAN ANTONIO DE BENAGÉBER|SAN JUAN DE ÉNOVA|SEDAVÍ|SEGART|SELLENT|SEMPERE|SENYERA|SERRA|SIETE AGUAS|"
    "SILLA|SIMAT DE LA VALLDIGNA|SINARCAS|SOLLANA|SOT DE CHERA|SUECA|SUMACÀRCER|TAVERNES BLANQUES|"
    "TAVERNES DE LA VALLDIGNA|TERESA DE COFRENTES|TERRATEIG|TITAGUAS|TORREBAJA|TORRELLA|TORRENT|"
    "TORRES TORRES|TOUS|TUÉJAR|TURÍS|UTIEL|VALLADA|VALLANCA|VALLÉS|VENTA DEL MORO|VILAMARXANT|"
    "VILLAGORDO DEL CABRIEL=Villargordo del Cabriel|VILLALONGA|"
    "VILLANUEVA DE CASTELLÓN=Castelló de la Ribera/Villanueva de Castellón|VILLAR DEL ARZOBISPO|VINALESA|"
    "XÁTIVA=Xàtiva|XERACO|XERESA|XIRIVELLA|YÁTOVA|ZARRA";

// Rows are separated by "|", also where one literal ends and the next begins: the compiler joins
// them, so a line without its final "|" would fuse two towns into one row. The text before "=" has
// to stay exactly as reports write it, misspellings such as "PEFDREGUER" included, or the town is
// no longer found. Articles are one reason for an explicit name, since the database puts them at
// the end: "LA NUCIA" gives "Nucia (la)".
constexpr std::string_view ALICANTE =
    "ALACANT=Alicante/Alacant|ADSUBIA|AGOST|AGRES|AIGÜES|ALBATERA|ALCALALÍ|ALCOCER DE PLANES|"
    "ALCOI=Alcoy/Alcoi|ALCOLEJA|ALFAFARA|ALGORFA|ALGUEÑA|ALMORADÍ|ALMUDAINA|ALTEA|ASPE|BALONES|"
    "BANYERES DE MARIOLA|BENASAU|BENEIXAMA|BENEJÚZAR|BENFERRI|BENIARBEIG|BENIARDÁ|BENIARRÉS|"
    "BENICHEMBLA=Benigembla|BENIDOLEIG|BENIDORM|BENIFALLIM|BENIFATO|BENIJÓFAR|BENILLOBA|BENILLUP|"
    "BENIMANTELL|BENIMARFULL|BENIMASSOT|BENIMELI|BENISSA|BIAR|BIGASTRO|BOLULLA|BUSOT|CALLOSA DE SEGURA|"
    "CALLOSA D'EN SARRIÀ|CALP=Calpe/Calp|CAÑADA|CASTALLA|CASTELL DE CASTELLS|CATRAL|COCENTAINA|CONFRIDES|"
    "COX|CREVILLENTE=Crevillent|DAYA NUEVA|DAYA VIEJA|DÉNIA|DOLORES|"
    "EL CAMP DE MIRRA=Campo de Mirra/Camp de Mirra (el)|EL CAMPELLO=Campello (el)|"
    "EL POBLE NOU DE BENITATXELL=Benitachell/Poble Nou de Benitatxell (el)|"
    "EL RÀFOL D'ALMÚNIA=Ràfol d'Almúnia (El)|EL VERGER=Verger (el)|ELDA|ELS POBLETS=Poblets (els)|"
    "ELX=Elche/Elx|FACHECA|FAMORCA|FINESTRAT|FORMENTERA DEL SEGURA|GAIANES|GATA DE GORGOS|GORCA=Gorga|"
    "GRANJA DE ROCAMORA|GUADALEST=Castell de Guadalest (el)|GUARDAMAR DEL SEGURA|"
    "HONDÓN DE LAS NIEVES=Fondó de les Neus (el)/Hondón de las Nieves|HONDÓN DE LOS FRAILES|IBI|JACARILLA|"
    "LA NOVA TABARCA=Alicante/Alacant|LA NUCIA=Nucia (la)|LA ROMANA=Romana (la)|"
    "LA TORRE DE LES MANÇANES=Torremanzanas/Torre de les Ma&#x000E7;anes (la)|"
    "LA VALL D'ALCALÀ=Vall d'Alcalà (la)|LA VILA JOIOSA=Villajoyosa/Vila Joiosa (la)|"
    "L'ALFÀS DEL PI=Alfàs del Pi (l')|L'ALQUERIA D'ASNAR=Alqueria d&apos;Asnar (l')|LLÍBER|L'ORXA=Valencia|"
    "LOS MONTESINOS=Montesinos (Los)|MILLENA|MONFORTE DEL CID|MONÒVER=Monóvar/Monòver|MURLA|MURO DE ALCOY|"
    "MUTXAMEL|NOVELDA|ONDARA|ONIL|ORBA|ORIHUELA|ORXETA|PARCENT|PEFDREGUER=Pedreguer|PEGO|PENÀGUILA|PETRER|"
    "PILAR DE LA HORADADA|PINOSO=Pinós (el)/Pinoso|PLANES|POLOP|QUATRETONDETA|RAFAL|REDOVÁN|RELLEU|ROJALES|"
    "SAGRA|SALINAS|SAN FULGENCIO|SAN ISIDRO|SAN JUAN DE ALICANTE=Sant Joan d'Alacant|SAN MIGUEL DE SALINAS|"
    "SANET Y NEGRALS|SANT VICENT DEL RASPEIG=San Vicente del Raspeig/Sant Vicent del Raspeig|SANTA POLA|"
    "SAX|SELLA|SENIJA|TÁRBENA=Tàrbena|TEULADA|TIBI|TOLLOS|TORMOS|TORREVIEJA|VALL DE EBO=Vall d'Ebo (la)|"
    "VALL DE GALLINERA|VALL DE LAGUART=Vall de Laguar (la)|VILLENA|XÀBIA=Jávea/Xàbia|XALÓ=Jalón/Xaló|"
    "XIXONA=Jijona/Xixona";

// What follows "=" is returned as it stands, character references included, so those rows must not
// be tidied to look like the rest. A double name also needs its "=", as nothing could derive it
// from the capitals: "XERT" gives "Chert/Xert".
constexpr std::string_view CASTELLON =
    "CASTELLÓ DE LA PLANA=Castellón de la Plana/Castelló de la Plana|AÍN|ALBOCÀSSER|ALCALÀ DE XIVERT|"
    "ALCUDIA DE VEO|ALFONDEGUILLA|ALGIMIA DE ALMONACID|ALMASSORA=Almazora/Almassora|ALMEDÍJAR|ALMENARA|"
    "ALQUERÍAS DEL NIÑO PERDIDO|ALTURA|ARAÑUEL|ARES DEL MAESTRE|ARGELITA|ARTANA|ATZENETA DEL MAESTRAT|"
    "AYÓDAR|AZUÉBAR|BARRACAS|BEJÍS|BENAFER|BENAFIGOS|BENASAL|BENICARLÓ|BENICÀSSIM=Benicasim/Benicàssim|"
    "BENLLOCH|BETXÍ|BORRIOL|BURRIANA=Borriana/Burriana|CABANES|CÀLIG|CANET LO ROIG|CASTELL DE CABRES|"
    "CASTELLFORT|CASTELLNOVO|CASTILLO DE VILLAMALEFA|CATÍ|CAUDIEL|CERVERA DEL MAESTRE|"
    "CHILCHES=Chilches/Xilxes|CHÓVAR|CINCTORRES|CIRAT|CORTES DE ARENOSO|COSTUR|CULLA|EL TORO=Toro (El)|"
    "ESLIDA|ESPADILLA|FANZARA|FIGUEROLES|FORCALL|FUENTE LA REINA|FUENTES DE AYÓDAR=Fuentes de Ay&#243;dar|"
    "GAIBIEL|GELDO|HERBÉS|HIGUERAS|JÉRICA|LA JANA=Jana (la)|LA LLOSA=Llosa (la)|"
    "LA MATA=Mata de Morella (la)|LA POBLA DE BENIFASSÀ=Pobla de Benifassà (la)|"
    "LA POBLA TORNESA=Pobla Tornesa (la)|LA SALZADELLA=Salzadella (la)|"
    "LA TORRE D'EN BESORA=Torre d&apos;En Besora (la)|LA VALL D'UIXÓ=Vall d'Uixó (la)|L'ALCORA=Alcora (l')|"
    "LES COVES DE VINROMÀ=Coves de Vinromà (les)|LES USERES=Useras/Useres (les)|LUCENA DEL CID|LUDIENTE|"
    "MAL CODIF.ANTES S.MORO=Valencia|MATET|MONCOFA|MONTÁN|MONTANEJOS|MORELLA|NAVAJAS|NULES|OLOCAU DEL REY|"
    "ONDA|OROPESA DEL MAR=Oropesa del Mar/Orpesa|PALANQUES|PAVÍAS|PEÑÍSCOLA=Peníscola/Peñíscola|"
    "PINA DE MONTALGRAO|PORTELL DE MORELLA|PUEBLA DE ARENOSO|RIBESALBES|ROSELL=Rossell|SACAÑET|"
    "SAN JORGE=Sant Jordi/San Jorge|SAN RAFAEL DEL RÍO|SANT JOAN DE MORÓ|SANT MATEU|"
    "SANTA MAGDALENA DE PULPIS|SARRATELLA|SEGORBE|SIERRA ENGARCERÁN|SONEJA|SOT DE FERRER|"
    "SUERA=Sueras/Suera|TALES|TERESA|TÍRIG|TODOLELLA|TOGA|TORÁS|TORRALBA DEL PINAR|TORRE ENDOMÉNECH|"
    "TORREBLANCA|TORRECHIVA|TRAIGUERA|VALL D'ALBA|VALL DE ALMONACID|VALLAT|VALLIBONA|VILAFAMÉS|"
    "VILANOVA D'ALCOLEA|VILAR DE CANES|VILA-REAL=Villarreal/Vila-real|"
    "VILLAFRANCA DEL CID=Villafranca del Cid/Vilafranca|VILLAHERMOSA DEL RÍO|VILLAMALUR|"
    "VILLANUEVA DE VIVER|VILLAVIEJA=Vilavella (la)|VILLORES|VINARÒS|"
    "VISTABLELLA DEL MAESTRAZGO=Vistabella del Maestrazgo|VIVER|XERT=Chert/Xert|XODOS=Chodos/Xodos|"
    "ZORITA DEL MAESTRAZGO|ZUCAINA";

// Holds only views and pointers to literals, so an entry found by Buscar stays valid for the whole
// run.
struct Provincia {
  // Compared whole and with its accents: "CASTELLÓN" is found, "CASTELLON" isn't.
  std::string_view informe;
  // `municipio` is spelled like the capital's own entry in `municipios`, so a town that falls back
  // on it gets a name that the table also gives.
  const char *nombre, *municipio; // the one of a text that isn't listed
  std::string_view municipios;
};
// Another province needs a row here and its own string of towns; both public functions work from
// this table alone.
constexpr Provincia PROVINCIAS[] = {
    {"VALENCIA", "Valencia/València", "Valencia", VALENCIA},
    {"ALICANTE", "Alicante/Alacant", "Alicante/Alacant", ALICANTE},
    {"CASTELLÓN", "Castellón/Castelló", "Castellón de la Plana/Castelló de la Plana", CASTELLON}};

// Null for a province that isn't listed; both callers then return their text unchanged.
const Provincia* Buscar(std::string_view informe) {
  for (const Provincia& p : PROVINCIAS)
    if (p.informe == informe) return &p;
  return nullptr;
}

// The first letter stays as it came and the rest goes to lower case. Both helpers have to count
// characters and know accents, since a word can begin with an accented letter: "ÉNOVA" gives
// "Énova".
std::string ConInicial(std::string_view palabra) {
  return Subtexto(palabra, 0, 1) + Minusculas(Subtexto(palabra, 1));
}

// "CALLOSA D'EN SARRIÀ" -> "Callosa d'En Sarrià"
std::string NombrePropio(std::string_view mayusculas) {
  // While it is empty, the next word is the first one; there is no separate flag.
  std::string nombre;
  // Only spaces separate words, so a hyphenated name counts as one word and gets a single capital.
  for (const std::string& palabra : Partir(mayusculas, ' ')) {
    // The first word skips the tests below and keeps its capital even if it is an article.
    if (nombre.empty()) {
      nombre = ConInicial(palabra);
      continue;
    }
    // Put before each further word, so that no space is left at the end.
    nombre += ' ';
    bool particula = false;
    // Whole words, in capitals as the report has them: "CANET LO ROIG" gives "Canet lo Roig". A
    // word added here changes every town without "=" that contains it after the first word, so any
    // that should keep the capital would then need an explicit name. "EL" isn't in the list and
    // would keep its capital.
    for (const char* p : {"DE", "DEL", "DELS", "LA", "LAS", "LES", "LOS", "LO", "I", "Y"})
      particula |= palabra == p;
    // A particle is a word of its own, while "D'" is attached to the next one, hence the separate
    // branch. That branch drops two bytes, the letter and the apostrophe, and gives the remainder
    // its capital: "D'ALBAIDA" becomes "d'Albaida".
    if (particula)
      nombre += Minusculas(palabra);
    else if (palabra.starts_with("D'"))
      nombre += "d'" + ConInicial(palabra.substr(2));
    else
      nombre += ConInicial(palabra);
  }
  return nombre;
}

} // namespace

// "ALICANTE" gives "Alicante/Alacant"; a province outside the table comes back as the report wrote
// it.
std::string NombreProvinciaIEE(const std::string& provincia) {
  const Provincia* p = Buscar(provincia);
  return p ? p->nombre : provincia;
}

// The province has to be the report's own text, not the result of NombreProvinciaIEE:
// "Valencia/València" matches no row of PROVINCIAS, and the town would come back unchanged.
std::string NombreMunicipioIEE(const std::string& provincia, const std::string& municipio) {
  const Provincia* p = Buscar(provincia);
  // Without a province there is neither a list to search nor a capital to fall back on.
  if (!p) return municipio;
  for (const std::string& fila : Partir(p->municipios, '|')) {
    // This is `npos` in a row without "=", which both uses below rely on.
    const std::size_t igual = fila.find('=');
    // `substr` up to `npos` takes the whole row, so both kinds of row compare their full key, and
    // "L'ALCÚDIA" doesn't match "L'ALCÚDIA DE CRESPINS". For "ALCÁCER=Alcàsser" the answer is what
    // follows the "="; for "ADOR" it is NombrePropio's "Ador".
    if (fila.substr(0, igual) == municipio)
      return igual == fila.npos ? NombrePropio(fila) : fila.substr(igual + 1);
  }
  // Any other text, an empty one too, ends as the capital of its province; the caller isn't told
  // that the town wasn't found.
  return p->municipio;
}
