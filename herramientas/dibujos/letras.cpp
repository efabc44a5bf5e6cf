/*
 * Reads glyph outlines from a text file into one table, keyed by weight and code point.
 * CargarLetras has to run before BuscarGlifo, which throws for a glyph that the table lacks.
 * PuntosDeCodigo splits UTF-8 text into the code points used as keys.
 */
#include "letras.h"

#include <fstream>
#include <map>
#include <sstream>
#include <stdexcept>

namespace {
std::map<std::pair<bool, char32_t>, Glifo> letras;
}

void CargarLetras(const std::string& ruta) {
  std::ifstream fichero(ruta);
  std::string linea;
  while (std::getline(fichero, linea)) {
    if (linea.empty() || linea[0] == '#') continue;
    std::istringstream datos(linea);
    constexpr double em = 2048;
    bool negrita;
    unsigned codigo;
    Glifo glifo;
    // The code is hexadecimal, the rest decimal: "1 41 1024" begins a bold A that advances 1024 /
    // 2048 = 0.5 em.
    datos >> negrita >> std::hex >> codigo >> std::dec >> glifo.avance;
    glifo.avance /= em;
    const auto punto = [&] {
      Punto p;
      datos >> p.x >> p.y;
      return Punto{p.x / em, p.y / em};
    };
    for (char orden; datos >> orden;) {
      if (orden == 'M') glifo.contornos.emplace_back();
      Puntos& contorno = glifo.contornos.back();
      if (orden == 'Q') {
        const Punto a = contorno.back(), b = punto(), c = punto();
        // Four straight pieces stand for each quadratic curve; the last, with t = 1, ends exactly
        // on c.
        for (int i = 1; i <= 4; ++i) {
          const double t = i / 4.0, u = 1 - t;
          contorno.push_back(
              {u * u * a.x + 2 * u * t * b.x + t * t * c.x, u * u * a.y + 2 * u * t * b.y + t * t * c.y});
        }
      } else {
        contorno.push_back(punto());
      }
    }
    letras[{negrita, codigo}] = glifo;
  }
  if (letras.empty()) throw std::runtime_error("sin letras en " + ruta);
}

const Glifo& BuscarGlifo(char32_t letra, bool negrita) {
  const auto sitio = letras.find({negrita, letra});
  if (sitio == letras.end())
    throw std::runtime_error("letras.txt no tiene el carácter " + std::to_string(letra));
  return sitio->second;
}

std::u32string PuntosDeCodigo(const std::string& utf8) {
  std::u32string salida;
  // Expects valid UTF-8. The bytes C3 A9 give 3, then 3 * 64 + 41 = 233, é.
  for (unsigned char c : utf8) {
    if ((c & 0xC0) == 0x80)
      salida.back() = salida.back() << 6 | (c & 0x3F);
    else
      salida += c < 0x80 ? c : c < 0xE0 ? c & 0x1F : c < 0xF0 ? c & 0x0F : c & 0x07;
  }
  return salida;
}
