#pragma once
// Texts are UTF-8 in memory; here is what counting characters, letter case and other encodings need.
#include <string>
#include <string_view>
#include <vector>

bool EsUTF8(std::string_view bytes);

// The text of a file's bytes: UTF-8 if they are valid as such, else Windows-1252. A byte-order mark is
// dropped.
std::string DecodificarTexto(std::string bytes);

std::string DeWindows1252(std::string_view bytes);
// Characters that Windows-1252 lacks become references: "&#8804;".
std::string AWindows1252(std::string_view texto);
// Every character but ASCII becomes one.
std::string AReferencias(std::string_view texto);

// With the accented letters of the western languages.
std::string Minusculas(std::string_view texto);
// Equal but for the case of the ASCII letters.
bool IgualSinCaja(std::string_view a, std::string_view b);

// Small letters without accents, words apart: " orxa l lorcha" for "Orxa (l')/Lorcha".
std::string Palabras(std::string_view texto);

// The item that somebody means who types these letters into a list; -1: none. Case, accents and signs between
// words don't count. An item of just that text comes first, then one of just its words in another order, one
// that begins so, one that has it at a later word, one that has all its words, one that begins so but for the
// blanks. Among equals the first from `desde` on, round the end. An article that no item has is left out.
int BuscarTecleado(const std::vector<std::string>& items, std::string_view tecleado, int desde = 0);

// Without blanks, tabs and line ends at both ends.
std::string Recortar(std::string_view texto);

// Lengths and positions in characters, not bytes.
int NumeroCaracteres(std::string_view texto);
std::string Subtexto(std::string_view texto, int desde, int cuantos = 0x7fffffff);

std::string Sustituir(std::string_view texto, std::string_view busca, std::string_view pone);
std::vector<std::string> Partir(std::string_view texto, char separador);
