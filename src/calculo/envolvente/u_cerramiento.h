#pragma once
class Edificio;

// W/(m²·K), as every document tells it: beside an unheated room, a crawl space or the ground what the last
// run found, else that of the construction.
float UCerramiento(const Edificio& e, int ranura);
