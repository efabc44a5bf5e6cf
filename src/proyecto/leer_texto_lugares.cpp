// The places of the keyed-text projects, which most of them name by numbers.
#include "lugares/lugares.h"
#include "plataforma/texto.h"
#include "proyecto/leer_texto.h"
#include <algorithm>

namespace {
// Gives a building its place and climate from what an old project recorded, which may be numbers,
// names or both. LugarPorNumeros turns a pair of numbers into names through the table below.
// Situar makes up to three candidate places out of the numbers and the names already in the
// building, and takes the first that the municipality tables know. If none is known it falls back
// to the capital of the first recognised province, and then to Valencia, with a warning in both
// cases. All three outcomes store a province and a city and refresh the climate zone from them.
struct Provincia {
  // The cities are one string split at ';', and the zero-based position in it is the city number,
  // so adding, removing or sorting an entry changes what existing files mean.
  const char *nombre, *ciudades; // in the order of the numbers; the one after the last was "Otra"
};
// The position in this array is the province number, counted from 0. The order is not strictly
// alphabetical (Lugo comes before Lleida, Valladolid after Zaragoza) and has to stay so. For
// example, province 2 with city 1 is Albacete, Almansa.
constexpr Provincia provincias[] = {
    {"A Coruña", "Arteixo;Carballo;Coruña (A);Ferrol;Narón;Oleiros;Riveira;Santiago de Compostela"},
    {"Álava", "Vitoria-Gasteiz"},
    {"Albacete", "Albacete;Almansa;Hellín;Villarrobledo"},
    {"Alicante/Alacant",
     "Alcoy/Alcoi;Alicante/Alacant;Benidorm;Crevillent;Dénia;Elche/Elx;Elda;Ibi;Jávea/Xàbia;Novelda;"
     "Orihuela;Petrer;San Vicente del Raspeig/Sant Vicent del Raspeig;Torrevieja;Villajoyosa;Villena"},
    {"Almería", "Adra;Almería;Ejido (El);Roquetas del mar"},
    {"Asturias", "Avilés;Castrillón;Gijón;Langreo;Mieres;Oviedo;San Martín del Rey Aurelio;Siero"},
    {"Ávila", "Ávila"},
    {"Badajoz", "Almendralejo;Badajoz;Don Benito;Mérida;Villanueva de la Serena"},
    {"Barcelona",
     "Badalona;Barberà del Vallès;Barcelona;Castelldefels;Cerdanyola del Vallès;Cornellà de Llobregat;Gavà;"
     "Granollers;Hospitalet de Llobregat (L');Cabrera d'igualada;Manresa;Masnou (El);Mataró;"
     "Mollet del Vallès;Montcada i Reixac;Prat de Llobregat (El);Premià de Mar;Ripollet;Rubí;Sabadell;"
     "Sant Adrià de Besòs;Sant Boi de Llobregat;Sant Cugat del Vallès;Sant Feliu de Llobregat;"
     "Sant Joan Despí;Sant Pere de Ribes;Sant Vicenç dels Horts;Santa Coloma de Gramenet;Terrassa;Vic;"
     "Viladecans;Vilafranca del Penedès;Vilanova i la Geltrú"},
    {"Burgos", "Aranda de Duero;Burgos;Miranda de Ebro"},
    {"Cáceres", "Cáceres;Plasencia"},
    {"Cádiz",
     "Algeciras;Arcos de la Frontera;Barbate;Cádiz;Chiclana de la Frontera;Jerez de la Frontera;"
     "Línea de la Concepción (La);Puerto de Santa María (El);Puerto Real;Rota;San Fernando;San Roque;"
     "Sanlúcar de Barrameda"},
    {"Cantabria", "Camargo;Santander;Torrelavega"},
    {"Castellón/Castelló",
     "Borriana/Burriana;Castellón de la Plana/Castellò de la Plana;Vall d'Uixó (la);Villarreal/Vila-real;"
     "Vinaròs"},
    {"Ceuta", "Ceuta"},
    {"Ciudad Real", "Alcázar de San Juan;Ciudad Real;Puertollano;Tomelloso;Valdepeñas"},
    {"Córdoba", "Baena;Cabra;Córdoba;Lucena;Montilla;Priego de Córdoba;Puente Genil"},
    {"Cuenca", "Cuenca"},
    {"Girona", "Blanes;Figueres;Girona;Olot;Salt"},
    {"Granada", "Almuñécar;Baza;Granada;Guadix;Loja;Motril"},
    {"Guadalajara", "Guadalajara"},
    {"Guipúzcoa", "Arrasate/Mondragón;Donostia-San Sebastián;Eibar;Errenteria;Irun"},
    {"Huelva", "Huelva"},
    {"Huesca", "Huesca"},
    {"Illes Balears", "Calvià;Ciutadella de Menorca;Eivissa;Inca;Llucmajor;Mahón;Manacor;Palma de Mallorca;"
                      "Santa Eulalia del Río"},
    {"Jaén", "Alcalá la Real;Andújar;Jaén;Linares;Martos;Úbeda"},
    {"La Rioja", "Logroño"},
    {"Las Palmas",
     "Arrecife;Arucas;Galdar;Ingenio;Las Palmas de Gran Canaria;San Bartolomé de Tirajana;Santa Lucía;Telde"},
    {"León", "León;Ponferrada;San Andrés del Rabanedo"},
    {"Lugo", "Lugo"},
    {"Lleida", "Lleida"},
    {"Madrid",
     "Alcalá deBadalona;Alcobendas;Alcorcón;Arganda del Rey;Colmenar Viejo;Collado Villalba;Coslada;"
     "Fuenlabrada;Getafe;Leganés;Madrid;Majadahonda;Móstoles;Parla;Pinto;Pozuelo de Alarcón;"
     "Rivas-Vaciamadrid;Rozas de Madrid (Las);San Fernando de Henares;San Sebastián de los Reyes;"
     "Torrejón de Ardoz;Tres Cantos;Valdemoro"},
    {"Málaga", "Antequera;Benalmádena;Estepona;Fuengirola;Málaga;Marbella;Mijas;Rincón de la Victoria;Ronda;"
               "Torremolinos;Vélez-Málaga"},
    {"Melilla", "Melilla"},
    {"Murcia",
     "Águilas;Alcantarilla;Caravana de la Cruz;Cartagena;Cieza;Jumilla;Lorca;Molina de Segura;Murcia;"
     "Torre-Pacheco;Totana;Yecla"},
    {"Navarra", "Barañain;Pamplona/Iruña;Tudela"},
    {"Ourense", "Ourense"},
    {"Palencia", "Palencia"},
    {"Pontevedra", "Cangas;Estrada (A);Lalín;Marín;Pontevedra;Redondela;Vigo;Villagarcía de Aurosa"},
    {"Salamanca", "Salamanca"},
    {"Santa Cruz de Tenerife",
     "Arona;Icod de los Vinos;Orotava (La);Puerto de la Cruz;Realejos (Los);San Cristóbal de la Laguna;"
     "Santa Cruz de Tenerife;Tacoronte"},
    {"Segovia", "Segovia"},
    {"Sevilla",
     "Alcalá de Guadaíra;Camas;Carmona;Costa del Río;Dos Hermanas;Écija;Lebrija;Mairena del Aljarafe;"
     "Morón de la Frontera;Palacios y Villafranca (Los);Rinconada (La);San Juan de Aznalfarache;Sevilla;"
     "Utrera"},
    {"Soria", "Soria"},
    {"Tarragona", "Reus;Tarragona;Tortosa;Valls;Vendrell (El)"},
    {"Teruel", "Teruel"},
    {"Toledo", "Talavera de la Reina;Toledo"},
    {"Valencia/València",
     "Alaquàs;Aldaia;Algemesí;Alzira;Burjasot;Carcaixent;Catarroja;Cullera;Gandía;Manises;Mislata;Oliva;"
     "Ontinyent;Paterna;Quart de poblet;Sagunto/Sagunt;Sueca;Torrent;Valencia;Xirivella"},
    {"Zamora", "Zamora"},
    {"Zaragoza", "Zaragoza"},
    {"Valladolid", "Medina del Campo;Valladolid"},
    {"Vizcaya",
     "Barakaldo;Basauri;Bilbao;Durango;Erandio;Galdakao;Getxo;Leiola;Portugalete;Santurtzi;Sestao"},
};

// Versions that name the place; in the others its numbers count.
constexpr const char* CON_LUGAR[] = {"DASNO v_2.2", "DASNO v2.7", "DASNO v4.0", "DASNO v4.1", "DASNO v4.2"};
} // namespace

LugarAntiguo LugarPorNumeros(int provincia, int ciudad) {
  // A project without numbers arrives with -1, which ends here with both names empty.
  if (provincia < 0 || provincia >= int(std::size(provincias))) return {};
  const std::vector<std::string> ciudades = Partir(provincias[provincia].ciudades, ';');
  // A city number outside the list still keeps its province: province 1 with city 1 gives "Álava"
  // and an empty city, because Álava lists only number 0.
  return {provincias[provincia].nombre, ciudad >= 0 && ciudad < int(ciudades.size()) ? ciudades[ciudad] : ""};
}

// The caller must have put the file's names in lugar beforehand. The try covers the whole body, so
// an ErrorXML leaves lugar with whatever had been set until then.
void Situar(Localizacion& lugar, const LugarTexto& leido, const std::string& version,
            AvisosLectura& avisos) try {
  // These three are set before any lookup, so they hold whichever way the function ends.
  lugar.Pt = 101325;
  lugar.mesmin = 6;
  lugar.mesmax = 9;
  // The names are copied first because lugar itself is overwritten further down.
  const LugarAntiguo nombres{lugar.Provincia, lugar.Ciudad},
      numeros = LugarPorNumeros(leido.provincia, leido.ciudad);
  // The version must match an entry exactly; any other text, even an empty one, puts the numbers
  // first.
  const bool porNombre = std::ranges::find(CON_LUGAR, version) != std::end(CON_LUGAR);
  // The order is the order of preference. The third candidate serves a city number beyond the
  // list: with numbers 1 and 1, the province Álava is paired with the city name written in the
  // file.
  const LugarAntiguo lugares[] = {
      porNombre ? nombres : numeros, porNombre ? numeros : nombres, {numeros.provincia, nombres.ciudad}};
  for (const LugarAntiguo& l : lugares)
    if (const Municipio* m = BuscarMunicipio(l.provincia, l.ciudad)) {
      lugar.Provincia = l.provincia;
      // The spelling of the municipality table replaces that of the file.
      lugar.Ciudad = m->nombre;
      // Depends on the first entry of CON_LUGAR being this version, so that list cannot be
      // reordered freely.
      const bool suya = leido.conCota && version == CON_LUGAR[0]; // later versions took the table's altitude
      ActualizarZonaClimatica(lugar, l.provincia, m->nombre, suya ? Cota::Guardada : Cota::Tabla);
      return;
    }
  // No municipality matched, so a province with a known capital is enough. The candidates keep
  // their order of preference.
  const auto l = std::ranges::find_if(
      lugares, [](const LugarAntiguo& x) { return !CapitalDeProvincia(x.provincia).empty(); });
  if (l == std::end(lugares)) {
    avisos.Avisar("No se ha identificado la ciudad/provincia, por favor revise esos datos. Se pone "
                  "provisionalmente el edificio en Valencia. Corríjalo en «Titulo»",
                  "AVISO");
    lugar.Provincia = "Valencia/València";
    lugar.Ciudad = "Valencia";
    ActualizarZonaClimatica(lugar, lugar.Provincia, lugar.Ciudad, Cota::Tabla);
    return;
  }
  const std::string capital = CapitalDeProvincia(l->provincia);
  lugar.Provincia = l->provincia;
  // A city name from the file is kept although it is not in the tables; only the climate is that
  // of the capital. So the stored city and the city used for the climate can differ here.
  if (lugar.Ciudad.empty()) lugar.Ciudad = capital;
  // Unlike the match above, the file's altitude counts here for any version, since the capital's
  // may not suit the real town.
  ActualizarZonaClimatica(lugar, l->provincia, capital, leido.conCota ? Cota::Guardada : Cota::Tabla);
  // The warning comes after the update because it quotes the altitude that results from it.
  avisos.Avisar("El municipio del fichero no está en las tablas. Se toma el clima de " + capital + " a " +
                    std::to_string(lugar.asnm) + " m de altitud: revíselo.",
                "AVISO");
} catch (const ErrorXML&) {
  // The table is broken: told when the places of all buildings are checked.
}
