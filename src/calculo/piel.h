#pragma once
// The skin of a building as it was written down: whether it closes, and whether anybody has such a one.
#include <string>

class Edificio;

// "" or what to do about a skin that no building has: it gets no letter.
std::string PielImposible(const Edificio& edificio);
// "" or what seems to be missing. It may as well lie between two neighbours, so that this is only a word.
std::string AvisoPiel(const Edificio& edificio);
