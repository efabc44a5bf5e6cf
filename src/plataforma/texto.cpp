/*
 * Converts between UTF-8 and Windows-1252, and compares, searches and cuts UTF-8 text. The
 * decoders and encoders share one pattern: CopiarLlano copies a run of ASCII in bulk, then one
 * other character or byte is handled, until the end. Siguiente is the one place that judges
 * whether a sequence is valid. BuscarTecleado reduces both the typed text and the items with
 * Palabras before it compares them.
 */
#include "plataforma/texto.h"

#include <algorithm>
#include <cstdint>
#include <cstring>

namespace {

// Characters 0x80 to 0x9F of Windows-1252; the five that it leaves free keep their number.
constexpr char16_t ALTOS[32] = {0x20AC, 0x81,   0x201A, 0x192,  0x201E, 0x2026, 0x2020, 0x2021,
                                0x2C6,  0x2030, 0x160,  0x2039, 0x152,  0x8D,   0x17D,  0x8F,
                                0x90,   0x2018, 0x2019, 0x201C, 0x201D, 0x2022, 0x2013, 0x2014,
                                0x2DC,  0x2122, 0x161,  0x203A, 0x153,  0x9D,   0x17E,  0x178};

// char may be signed, and then bytes from 0x80 on would be negative in comparisons and as indexes.
unsigned char U(char c) { return static_cast<unsigned char>(c); }
bool Continua(char c) { return (U(c) & 0xC0) == 0x80; }
bool EsBlanco(char c) { return c == ' ' || (c >= '\t' && c <= '\r'); }

// Reads the character at i and moves i behind it; -1 for a byte that begins none.
std::int32_t Siguiente(std::string_view s, std::size_t& i) {
  // i must be inside the text. On failure it has moved by this one byte only, so the caller goes
  // on with the next byte and loses nothing.
  unsigned char c = U(s[i++]);
  if (c < 0x80) return c;
  // 0xC0 and 0xC1 could only begin forms that are longer than needed, and from 0xF5 on the code
  // would pass 0x10FFFF, so none of these begins a character.
  int siguen = c >= 0xC2 && c <= 0xDF ? 1 : c >= 0xE0 && c <= 0xEF ? 2 : c >= 0xF0 && c <= 0xF4 ? 3 : 0;
  if (siguen == 0 || s.size() - i < std::size_t(siguen)) return -1;
  // The more bytes follow, the fewer bits the first one carries. For E2 82 AC two follow: the mask
  // is 0x0F and leaves 2, then come 0x82 and 0x20AC, the euro sign.
  std::int32_t codigo = c & (0x3F >> siguen);
  for (int k = 0; k < siguen; k++) {
    if (!Continua(s[i + k])) return -1;
    codigo = codigo << 6 | (U(s[i + k]) & 0x3F);
  }
  // The least code that needs each length. E0 80 80 would give 0, below 0x800, and is refused, as
  // are the halves of UTF-16 pairs.
  constexpr std::int32_t minimos[] = {0, 0x80, 0x800, 0x10000};
  if (codigo < minimos[siguen] || codigo > 0x10FFFF || (codigo >= 0xD800 && codigo <= 0xDFFF)) return -1;
  i += siguen;
  return codigo;
}

// Where the run of plain ASCII from `i` on ends; almost all of a file is one.
std::size_t FinLlano(std::string_view s, std::size_t i) {
  for (std::uint64_t ocho; i + 8 <= s.size(); i += 8) {
    // Eight bytes at once: a set top bit in one of them ends the fast loop, and the loop below
    // finds which. memcpy allows for any alignment.
    std::memcpy(&ocho, s.data() + i, 8);
    if (ocho & 0x8080808080808080) break;
  }
  while (i < s.size() && U(s[i]) < 0x80) i++;
  return i;
}

// Appends that run to another text.
std::size_t CopiarLlano(std::string& a, std::string_view s, std::size_t i) {
  const std::size_t fin = FinLlano(s, i);
  a.append(s, i, fin - i);
  return fin;
}

// Up to three bytes, enough for all that a char16_t holds except the halves of pairs, which must
// not come here. 0xE9 becomes C3 A9.
void Anadir(std::string& s, char16_t codigo) {
  if (codigo < 0x80) {
    s += char(codigo);
  } else if (codigo < 0x800) {
    s += char(0xC0 | codigo >> 6);
    s += char(0x80 | (codigo & 0x3F));
  } else {
    s += char(0xE0 | codigo >> 12);
    s += char(0x80 | (codigo >> 6 & 0x3F));
    s += char(0x80 | (codigo & 0x3F));
  }
}
} // namespace

bool EsUTF8(std::string_view bytes) {
  // Each step ends on a byte of 0x80 or more or at the end, so Siguiente is never called past the
  // text.
  for (std::size_t i = FinLlano(bytes, 0); i < bytes.size(); i = FinLlano(bytes, i))
    if (Siguiente(bytes, i) < 0) return false;
  return true;
}

// A few broken bytes don't make Windows-1252 of a text in UTF-8: there hardly any accent looks like a sound
// character.
std::string DecodificarTexto(std::string bytes) {
  if (bytes.starts_with("\xEF\xBB\xBF")) bytes.erase(0, 3);
  if (EsUTF8(bytes)) return bytes;
  std::string texto;
  // Each sound character counts one up, each broken byte one down. Two accents in UTF-8 and a
  // stray 0xE9 give 1: the text stays UTF-8 and only the stray byte is converted. With a tie all
  // of it is read as Windows-1252.
  int sanos = 0;
  for (std::size_t i = CopiarLlano(texto, bytes, 0); i < bytes.size(); i = CopiarLlano(texto, bytes, i)) {
    const std::size_t desde = i;
    const bool sano = Siguiente(bytes, i) >= 0;
    sanos += sano ? 1 : -1;
    const std::string_view trozo = std::string_view(bytes).substr(desde, i - desde);
    texto += sano ? std::string(trozo) : DeWindows1252(trozo);
  }
  return sanos > 0 ? texto : DeWindows1252(bytes);
}

std::string DeWindows1252(std::string_view bytes) {
  std::string texto;
  texto.reserve(bytes.size() + bytes.size() / 16);
  for (std::size_t i = CopiarLlano(texto, bytes, 0); i < bytes.size(); i = CopiarLlano(texto, bytes, i)) {
    const unsigned char c = U(bytes[i++]);
    // CopiarLlano stops only at bytes from 0x80 on, so the index can't be negative. From 0xA0 on
    // the byte is the code itself.
    Anadir(texto, c < 0xA0 ? ALTOS[c - 0x80] : c);
  }
  return texto;
}

std::string AWindows1252(std::string_view texto) {
  std::string bytes;
  bytes.reserve(texto.size());
  for (std::size_t i = CopiarLlano(bytes, texto, 0); i < texto.size(); i = CopiarLlano(bytes, texto, i)) {
    const char primero = texto[i];
    const std::int32_t codigo = Siguiente(texto, i);
    if (codigo < 0) {
      // A byte that is not valid UTF-8 goes through as it is.
      bytes += primero;
    } else if (codigo >= 0xA0 && codigo <= 0xFF) {
      bytes += char(codigo);
    } else {
      // The table also holds the five codes that DeWindows1252 leaves as they are, so whatever
      // that function decoded comes back as the same bytes.
      auto alto = std::find(std::begin(ALTOS), std::end(ALTOS), codigo);
      if (alto != std::end(ALTOS))
        bytes += char(0x80 + (alto - std::begin(ALTOS)));
      else
        bytes += "&#" + std::to_string(codigo) + ";";
    }
  }
  return bytes;
}

std::string AReferencias(std::string_view texto) {
  std::string bytes;
  bytes.reserve(texto.size());
  for (std::size_t i = CopiarLlano(bytes, texto, 0); i < texto.size(); i = CopiarLlano(bytes, texto, i)) {
    const std::int32_t codigo = Siguiente(texto, i);
    // The result is pure ASCII: é becomes "&#233;", and a broken byte a question mark.
    bytes += codigo < 0 ? "?" : "&#" + std::to_string(codigo) + ";";
  }
  return bytes;
}

// À to Þ and à to þ differ in one bit of their second byte; × stands among them.
std::string Minusculas(std::string_view texto) {
  std::string s(texto);
  for (std::size_t i = 0; i < s.size(); i++) {
    if (s[i] >= 'A' && s[i] <= 'Z') {
      s[i] ^= 0x20;
    } else if (U(s[i]) == 0xC3 && i + 1 < s.size()) {
      const unsigned char c = U(s[++i]);
      // The range ends at Þ, which leaves out ß: it has no partner at that distance. The length
      // never changes, as only one bit does.
      if (c >= 0x80 && c <= 0x9E && c != 0x97) s[i] ^= 0x20;
    }
  }
  return s;
}

bool IgualSinCaja(std::string_view a, std::string_view b) {
  auto minuscula = [](char c) { return c >= 'A' && c <= 'Z' ? char(c | 0x20) : c; };
  // Changing the case of ASCII letters keeps the length, so texts of different sizes can't be
  // equal. Accented letters must match byte for byte.
  if (a.size() != b.size()) return false;
  return a == b || std::equal(a.begin(), a.end(), b.begin(),
                              [&](char x, char y) { return minuscula(x) == minuscula(y); });
}

std::string Palabras(std::string_view texto) {
  constexpr char LETRAS[] = "aaaaaaaceeeeiiiidnooooo/ouuuuypsaaaaaaaceeeeiiiidnooooo/ouuuuypy"; // À to ÿ
  std::string s = " ";
  for (std::size_t i = 0; i < texto.size();) {
    const std::int32_t codigo = Siguiente(texto, i);
    char c = texto[i - 1];
    // × and ÷ map to a slash, which the test below turns into a blank like the other signs.
    if (codigo >= 0xC0 && codigo <= 0xFF) c = LETRAS[codigo - 0xC0];
    if (c >= 'A' && c <= 'Z') c |= 0x20;
    // The result starts with a blank, so back() is always valid, and a run of signs adds one blank
    // at most. One may remain at the end.
    if (std::string_view(" _()/-',.;").find(c) == std::string_view::npos)
      s += c;
    else if (s.back() != ' ')
      s += ' ';
  }
  return s;
}

int BuscarTecleado(const std::vector<std::string>& items, std::string_view tecleado, int desde) {
  // A blank typed at the end is kept here, so "orxa " only matches a whole word at ranks 2 and 3,
  // while "orx" also matches the beginning of one.
  const std::string buscado = Palabras(tecleado);
  if (buscado == " ") return -1; // only marks
  const std::string enteras = ' ' + Recortar(buscado) + ' ';
  const std::vector<std::string> palabras = Partir(Recortar(buscado), ' ');
  const auto junto = [](std::string texto) { return std::erase(texto, ' '), texto; };
  const int n = int(items.size());
  // 6 stands for no match, lower is better, and an exact match ends the loop at once.
  int hallado = -1, mejor = 6;
  for (int k = 0; k < n && mejor > 0; ++k) {
    // Goes round from `desde`, which must not be negative. With an empty list the loop doesn't
    // run, so there is no division by zero.
    const int i = (desde + k) % n;
    const std::string item = ' ' + Recortar(Palabras(items[i])) + ' ';
    const auto tiene = [&](const std::string& p) { return item.find(' ' + p) != item.npos; };
    const auto entera = [&](const std::string& p) { return item.find(' ' + p + ' ') != item.npos; };
    // Both sides have a blank at each end, so searching for a blank and a word finds beginnings of
    // words only. "lacoruna" fails the first five tests against "La Coruña" and gets rank 5, where
    // the blanks are taken out of both.
    const int orden = item == enteras                                                          ? 0
                      : item.size() == enteras.size() && std::ranges::all_of(palabras, entera) ? 1
                      : item.starts_with(buscado)                                              ? 2
                      : item.find(buscado) != item.npos                                        ? 3
                      : std::ranges::all_of(palabras, tiene)                                   ? 4
                      : junto(item).starts_with(junto(buscado))                                ? 5
                                                                                               : 6;
    if (orden < mejor) hallado = i, mejor = orden;
  }
  for (std::string_view articulo : {" el ", " la ", " los ", " las "}) // La Coruña is "Coruña (A)"
    if (hallado < 0 && buscado.starts_with(articulo))
      return BuscarTecleado(items, buscado.substr(articulo.size()), desde);
  return hallado;
}

std::string Recortar(std::string_view texto) {
  while (!texto.empty() && EsBlanco(texto.front())) texto.remove_prefix(1);
  while (!texto.empty() && EsBlanco(texto.back())) texto.remove_suffix(1);
  return std::string(texto);
}

int NumeroCaracteres(std::string_view texto) {
  // Each character has exactly one byte that is not a continuation byte.
  return int(std::count_if(texto.begin(), texto.end(), [](char c) { return !Continua(c); }));
}

std::string Subtexto(std::string_view texto, int desde, int cuantos) {
  std::size_t i = 0;
  auto avanzar = [&](int n) {
    // One step takes a first byte and the continuation bytes behind it, and stops at the end of
    // the text. Subtexto("año", 1, 1) skips one byte and returns the two of ñ. A negative count
    // moves nothing.
    for (; n > 0 && i < texto.size(); n--) do
        i++;
      while (i < texto.size() && Continua(texto[i]));
  };
  avanzar(desde);
  std::size_t inicio = i;
  avanzar(cuantos);
  return std::string(texto.substr(inicio, i - inicio));
}

std::string Sustituir(std::string_view texto, std::string_view busca, std::string_view pone) {
  std::string s;
  std::size_t i = 0;
  // The search goes on behind the piece found and never looks at what was put in, so "a" can be
  // replaced by "aa". An empty search text changes nothing.
  for (std::size_t p; !busca.empty() && (p = texto.find(busca, i)) != texto.npos; i = p + busca.size()) {
    s += texto.substr(i, p - i);
    s += pone;
  }
  s += texto.substr(i);
  return s;
}

std::vector<std::string> Partir(std::string_view texto, char separador) {
  std::vector<std::string> partes;
  // Empty parts are kept: "a;;b" gives three, and an empty text gives one empty part.
  for (std::size_t p; (p = texto.find(separador)) != texto.npos; texto.remove_prefix(p + 1))
    partes.emplace_back(texto.substr(0, p));
  partes.emplace_back(texto);
  return partes;
}
