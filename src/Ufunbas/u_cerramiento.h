#pragma once
// The U of each element, W/(m²·K): one for the run, the pages, the verdicts and the papers.
class Edificio;

struct UElemento {
  float propia = 0;   // of the construction, with the surface films of its place
  float reducida = 0; // less, for the unheated room, the crawl space or the ground behind it; 0: open air
};
// `anadida`: resistance that an improvement adds, m²K/W.
UElemento CalcularUElemento(const Edificio& e, int ranura, float anadida = 0);

// As judged; shown with two decimals. 0 where it depends on an area that there isn't.
float UCerramiento(const Edificio& e, int ranura);
