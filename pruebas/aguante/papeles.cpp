#include "mano.h"
#include "semillas.h"

namespace {
#if defined(__SANITIZE_ADDRESS__) // eight times as slow
constexpr int PARTE = 3;
#else
constexpr int PARTE = 1;
#endif

class Papeles : public Mano, public testing::WithParamInterface<int> {
protected:
  Papeles() : Mano(unsigned(GetParam())) {}
};

// What stands on the screen is what they say, at once: they are printed while the last field is still in
// hand, and again from the saved project in another session.
TEST_P(Papeles, DicenLoQueSeVe) {
  int impresos = 0;
  Probar(Numero("RONDAS", 10 / PARTE), [&](Gestos& gestos) -> std::string {
    if (gestos.empty()) {
      antes = Leer(true);
      gestos = Teclear();
      if (gestos.empty()) return "";
    }
    Papel alMomento, otroDia;
    Hacer(gestos, [&](TForm& form) { alMomento = Imprimir(form); });
    const Paginas paginas = Leer();
    Abrir(Guardar());
    const Paginas abiertas = Leer();
    En(gestos[0].lugar.substr(0, gestos[0].lugar.find('/')), [&](TForm& form) { otroDia = Imprimir(form); });
    if (otroDia.empty())
      Abrir(base);
    else
      ++impresos;
    return Distinto(paginas, abiertas, true) + Distinto(paginas, abiertas, false) +
           Distinto(alMomento, otroDia);
  });
  EXPECT_GT(impresos, 0);
}

// Two ways to the same screen give the same results: after some choices all that can be set is brought back
// to what it was, and then all that follows from it reads as before.
TEST_P(Papeles, NoRecuerdanRodeos) {
  int vueltas = 0;
  Probar(Numero("RONDAS", 20 / PARTE), [&](Gestos& gestos) -> std::string {
    if (!gestos.empty())
      Hacer(gestos);
    else if ((gestos = Rodear()).empty())
      return "";
    const Paginas paginas = Reponer();
    if (!Distinto(antes, paginas, true).empty()) { // the hand found no way back
      Abrir(base);
      return "";
    }
    ++vueltas;
    const std::string fallo = Distinto(antes, paginas, false) + Distinto(papel, Imprimir(*Form1));
    return fallo.empty() ? "" : fallo + "stored:\n" + Distinto(Lineas(base), Lineas(Guardar()));
  });
  EXPECT_GT(vueltas, 0);
}

// Entering again what stands there changes nothing: each field typed with its own text, each chosen item
// chosen again, on all pages.
TEST_P(Papeles, RepetirNoCambiaNada) {
  Probar(Numero("RONDAS", 4 / PARTE), [&](Gestos& gestos) -> std::string {
    if (gestos.empty()) {
      if (const Gestos otros = Teclear(); !otros.empty()) Hacer(otros);
      Rodear();
      base = Guardar();
      antes = Leer(true);
      gestos = Repetir();
      EXPECT_GT(gestos.size(), 200u);
    }
    acepta = true;
    Hacer(gestos);
    acepta = false;
    const Papel era = Lineas(base), es = Lineas(Guardar());
    const auto [a, b] = std::ranges::mismatch(era, es);
    return a == era.end() ? "" : *a + " -> " + (b == es.end() ? "" : *b) + "\n";
  });
}

INSTANTIATE_TEST_SUITE_P(Semillas, Papeles, Semillas());

} // namespace
