// The places of the keyed-text projects, which most of them name by numbers.
#include "plataforma/texto.h"
#include "proyecto/leer_texto.h"

namespace {
struct Provincia {
  const char *nombre, *ciudades; // in the order of the numbers; the one after the last was "Otra"
};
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
} // namespace

LugarAntiguo LugarPorNumeros(int provincia, int ciudad) {
  if (provincia < 0 || provincia >= int(std::size(provincias))) return {};
  const std::vector<std::string> ciudades = Partir(provincias[provincia].ciudades, ';');
  return {provincias[provincia].nombre, ciudad >= 0 && ciudad < int(ciudades.size()) ? ciudades[ciudad] : ""};
}
