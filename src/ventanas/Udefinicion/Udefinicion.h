#pragma once
// The definition of a building in words, chapter by chapter: of one building all that it holds, of two what
// differs. A chapter is a table of lines; needs no window.
#include "Edificio/campos.h"
#include <algorithm>
#include <string_view>

using DatoRenglon = std::variant<float, std::string, const composicion*>;

struct FormaRenglon {
  const char* unidad = ""; // with its blank
  int decimales = 0;
  bool siHay = false; // of one building, only what is above 0
};

template <class R> struct Renglon {
  const char* rotulo; // of a construction: what follows the captions of its lines
  DatoRenglon (*dato)(const R&, int tipo);
  FormaRenglon forma = {};
  bool (*si)(const R& a, const R& b) = nullptr; // when it counts; null: always
};

// dato<> of campos.h, to read only.
template <auto M, auto... Resto, class R> DatoRenglon valor(const R& r, int tipo) {
  constexpr std::common_type_t<decltype(M), decltype(Resto)...> miembros[] = {M, Resto...};
  const auto& v = r.*miembros[sizeof...(Resto) ? tipo - 1 : 0];
  if constexpr (std::is_arithmetic_v<std::remove_cvref_t<decltype(v)>>)
    return float(v);
  else
    return v;
}

// The text of a code; none for an unknown one.
template <std::size_t N> std::string TextoCodigo(const char* const (&textos)[N], int codigo) {
  return codigo >= 0 && codigo < int(N) ? textos[codigo] : "";
}
inline std::string TextoCodigo(std::string_view opciones, int codigo) { // parted by "|"
  for (; codigo > 0 && !opciones.empty(); --codigo)
    opciones.remove_prefix(std::min(opciones.find('|'), opciones.size() - 1) + 1);
  const std::string_view texto = codigo == 0 ? opciones.substr(0, opciones.find('|')) : "";
  return std::string(texto.substr(0, texto.find_last_not_of(' ') + 1));
}
template <const auto& Textos, auto M, auto... Resto, class R> DatoRenglon codigo(const R& r, int tipo) {
  return TextoCodigo(Textos, int(std::get<float>(valor<M, Resto...>(r, tipo))));
}

struct EdificioListado : FichaEdificio {
  explicit EdificioListado(const Edificio& e) : FichaEdificio(e), edificio(e) {}
  const Edificio& edificio;
};

struct FamiliaCerramientos;
struct FamiliaListada;
struct CasoEquipo;

class TFDefinicion {
public:
  explicit TFDefinicion(const Edificio& edificio) : comparar(false), a(edificio), b(edificio) {}
  TFDefinicion(const Edificio& a, const Edificio& b) : comparar(true), a(a), b(b) {}

  // An item of CBTipoCompa: "Todo" or one chapter.
  void RellenarListadoDefinicion(const std::string& capitulo);

  std::vector<std::string> MemoD;        // of one building
  std::vector<std::string> MemoA, MemoB; // of two: line by line the same value

private:
  // Chapters
  void CondicionesExteriores();
  void DatosGlobales();
  void SombrasEntorno();
  void Muros();
  void Cubiertas();
  void Suelos();
  void PuentesTermicos();
  void Huecos();
  void Instalaciones();
  void CondicionesUso();
  // Parts of them
  void ListarCerramiento(const FamiliaCerramientos& f, int tipo);
  void ListarCerramientos(std::span<const FamiliaListada> familias);
  void GrupoHuecos(const ::Huecos& x, const ::Huecos& y);
  void ObstaculosHuecos(const ColumnaHuecos& x, const ColumnaHuecos& y, int fachada);
  void Equipo(const SistemaResidencial& x, const SistemaResidencial& y);
  void Bombas(const CasoEquipo& x, const CasoEquipo& y);
  void Curvas(const CasoEquipo& x, const CasoEquipo& y);
  void EnergiaSolar();
  void VentilacionListada();
  void PerfilesDistintos();
  void FuncionamientoMensual();
  void Calendario();
  void HorasDiaTipo(int tipoDia);

  // A group of lines. Its title comes with the first of them, or at once when one building is listed.
  void Titulo(std::string texto, bool siempre = false);
  void EscribirCabecera();
  void EscribirTexto(const std::string& linea); // as it stands, of one building only
  void EscribirCapas(const composicion& c);
  void CompararTexto(const std::string& rotulo, const std::string& x, const std::string& y);
  void CompararNumero(const std::string& rotulo, float x, float y, const FormaRenglon& forma);
  void CompararCerramiento(const std::string& sufijo, const composicion& x, const composicion& y);

  template <class R>
  void Comparar(std::span<const Renglon<R>> renglones, const std::type_identity_t<R>& x,
                const std::type_identity_t<R>& y, int tipo = 1) {
    for (const Renglon<R>& r : renglones)
      if (!r.si || r.si(x, y)) Comparar(r.rotulo, r.dato(x, tipo), r.dato(y, tipo), r.forma);
  }
  void Comparar(const char* rotulo, const DatoRenglon& x, const DatoRenglon& y, const FormaRenglon& forma);

  // What stands in both buildings goes to `ambos`, by its positions; the rest is told by its title.
  template <class F>
  void Emparejar(const std::vector<std::string>& deA, const std::vector<std::string>& deB, F ambos);
  void Falta(const std::string& titulo, bool enA);

  const bool comparar;
  const EdificioListado a, b;
  std::string titulo;
  bool conCabecera = false;
};

template <class F>
void TFDefinicion::Emparejar(const std::vector<std::string>& deA, const std::vector<std::string>& deB,
                             F ambos) {
  std::vector<bool> tomado(deB.size());
  for (std::size_t i = 0; i < deA.size(); ++i) {
    std::size_t j = 0;
    while (j < deB.size() && (tomado[j] || deB[j] != deA[i])) ++j;
    if (j == deB.size()) {
      Falta(deA[i], false);
    } else {
      tomado[j] = true;
      ambos(int(i), int(j));
    }
  }
  for (std::size_t j = 0; j < deB.size(); ++j)
    if (!tomado[j]) Falta(deB[j], true);
}
