// Several variants at once: the same figures, letters, maps and hours as one after another.
#include "calculo/paralelo.h"
#include "calculo/calificacion/referencia.h"
#include "comun/muestra.h"
#include "proyecto/nuevo.h"
#include <algorithm>
#include <cmath>

namespace {
using S = ServicioEnergia;

bool NoDicha(float x) { return std::isnan(x); }

// What a run leaves in one building, flattened into numbers and letters. The defaulted comparison
// is exact, without tolerance, so a sum done in another order may already show as a difference.
struct Resultado {
  std::vector<float> cifras;
  std::string letras;

  // Reads the object as a row of floats. R must therefore have no padding, pointers or integers,
  // since their bits would be taken for figures.
  template <class R> void Anadir(const R& r) { // tables and series hold nothing but floats
    const auto* x = reinterpret_cast<const float*>(&r);
    cifras.insert(cifras.end(), x, x + sizeof(R) / sizeof(float));
  }
  bool operator==(const Resultado&) const = default;
};

// A project of this sample and three variants of it, each with a change of its own, all without results.
struct Proyecto : Muestra {
  explicit Proyecto(const std::string& nombre) : Muestra(nombre) {
    entorno.GestorEdificios = &gestor;
    for (int i = 1; i <= 3; ++i) {
      DuplicarVariante();
      // The factors are 0,8, 0,6 and 0,4 of the U that the copy starts with, and the glass gets
      // 0,2, 0,4 and 0,6, so figures that land in the wrong variant can be noticed.
      edificio().ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K *= 1 - 0.2f * i;
      edificio().ObtenerHuecos(0)->FS_cristal_tanto_por_uno = 0.2f * i;
    }
    // Neither the first nor the last variant is left active, so a calculation that moves the
    // selection is caught by the check on elegida.
    gestor.Activar("Rehab_2");
    for (Edificio* e : gestor.Variantes()) TFunBas::InvalidarResultados(e);
  }
  std::vector<Resultado> Resultados() {
    std::vector<Resultado> lista;
    std::vector<Edificio*> todos = gestor.Variantes();
    // The reference building goes last, which keeps the variants at the same positions in both
    // lists.
    if (gestor.Referencia) todos.push_back(gestor.Referencia);
    for (Edificio* e : todos) {
      const calculo& c = *e->ObtenerCalculo();
      const Recinto& z = *e->ObtenerRecinto(0);
      Resultado& r = lista.emplace_back();
      // The type is given explicitly to take just that base part of the object; the whole calculo
      // also holds strings and containers, which cannot be read as floats.
      r.Anadir<TablasMensuales>(c);
      r.Anadir<SeriesRecinto>(z);
      r.Anadir<SeriesGeneradores>(z);
      r.Anadir(c.LimitesClase);
      r.Anadir(c.EPriNoRTotales);
      for (const auto& [clave, valores] : c.ValoresResultados) r.Anadir(valores.ValorHora);
      r.letras = c.LetraEmisionesTotales + c.LetraEPriNoRTotales + c.LetraDemanda[S::Calefaccion] +
                 c.LetraDemanda[S::Refrigeracion] + c.LetraEmisiones[S::ACS];
      for (const auto& columna : c.Detalle.Columnas()) {
        r.letras += columna.Nombre();
        // NaN differs from itself, so one hour without a figure would make two equal runs compare
        // as different. The value -1 stands in for it.
        std::ranges::replace_copy_if(columna.horas, std::back_inserter(r.cifras), NoDicha, -1);
      }
    }
    return lista;
  }
};
} // namespace

TEST(Paralelo, IgualQueUnaTrasOtra) {
  for (const char* nombre : {"casa-nueva", "oficina"}) {
    SCOPED_TRACE(nombre);
    Proyecto serie(nombre);
    Edificio* const elegida = &serie.edificio();
    for (Edificio* e : serie.gestor.Variantes()) {
      calculo& c = *e->ObtenerCalculo();
      ASSERT_TRUE(c.CalcularEdificio(c.ValoresResultados, RUN_TODO));
      // A variant that is not compared with a reference keeps what CalcularEdificio gave it.
      if (!SeComparaConReferencia(*e)) continue;
      auto referencia = GenerarEdificioReferencia(*e);
      ASSERT_TRUE(CalcularEdificioReferencia(*referencia));
      CalificarConReferencia(c, *referencia->ObtenerCalculo());
      // Comes after the rating, because the move empties the local pointer. Each turn sets the
      // reference anew, so the one of the last compared variant remains, and the parallel run has
      // to end with the same one.
      serie.gestor.PonerReferencia(std::move(referencia));
    }
    const auto esperados = serie.Resultados();
    const auto dicho = serie.servicios.Mensajes.size();

    // Without this, figures left from the serial run could pass for those of the parallel one.
    for (Edificio* e : serie.gestor.Variantes()) TFunBas::InvalidarResultados(e);
    int progreso = -1;
    entorno.AvanzarProgreso = [&](int p) { progreso = p; };
    ASSERT_TRUE(CalcularVariantes(serie.gestor.Variantes())) << serie.servicios.Mensajes.back().texto;
    EXPECT_EQ(progreso, 100);
    EXPECT_EQ(&serie.edificio(), elegida);
    EXPECT_EQ(serie.servicios.Mensajes.size(), dicho);
    const auto resultados = serie.Resultados();
    ASSERT_EQ(resultados.size(), esperados.size());
    for (std::size_t i = 0; i < resultados.size(); ++i) EXPECT_TRUE(resultados[i] == esperados[i]) << i;
    // Guards the comparison itself: if the results were blank or the variants alike, the loop
    // above would prove nothing.
    EXPECT_FALSE(resultados[0] == resultados[1]);
  }
}

// Alone or beside others, whatever they are like.
TEST(Paralelo, CadaVarianteTieneSuReferencia) {
  Proyecto p("oficina");
  Edificio& mejora = *p.gestor.Rehab_1;
  mejora.ObtenerRecinto(0)->Muro_ext_m2(1, SUR) += 100;
  // Calculates the given variants from scratch and returns the index of mejora with that of its
  // reference.
  const auto indice = [&](const std::vector<Edificio*>& variantes) {
    for (Edificio* e : p.gestor.Variantes()) TFunBas::InvalidarResultados(e);
    EXPECT_TRUE(CalcularVariantes(variantes));
    const calculo& c = *mejora.ObtenerCalculo();
    return std::pair(c.EPriNoRTotales, c.RefEPriNoRTotales);
  };
  // Must run before the base building is altered below, as this is the value that has to survive
  // the change.
  const auto sola = indice({&mejora});
  Ventilacion aire = p.gestor.Viejo->ObtenerVentilacion();
  aire.nrenovventilacion *= 3;
  p.gestor.Viejo->AsignarVentilacion(aire);
  p.gestor.Viejo->ObtenerRecinto(0)->Cubierta_horiz_sol_m2(1) *= 2;
  EXPECT_EQ(indice(p.gestor.Variantes()), sola);
  // Shows that the change was large enough to matter: the base's own reference is over 10% above
  // that of mejora, so a reference shared between them would have broken the equality above.
  EXPECT_GT(p.gestor.Viejo->ObtenerCalculo()->RefEPriNoRTotales, 1.1f * sola.second);
}

TEST(Paralelo, UnaVarianteRechazadaNoDetieneALasOtras) {
  Proyecto p("casa-nueva");
  for (const char* mala : {"Rehab_1", "Rehab_3"}) {
    p.gestor.Activar(mala);
    p.equipo().Volumen = 0;
  }
  EXPECT_FALSE(CalcularTodasVariantes());
  std::string letras;
  for (const Edificio* e : p.gestor.Variantes()) letras += e->ObtenerCalculo()->LetraEmisionesTotales + ",";
  // One letter and a comma for each variant, in order: the base and Rehab_2 are rated, while
  // Rehab_1 and Rehab_3, with a volume of 0, stay blank.
  EXPECT_EQ(letras, "A,,A,,");
  ASSERT_EQ(p.servicios.Mensajes.size(), 1u); // equal ones once
  EXPECT_TRUE(p.servicios.Mensajes[0].texto.starts_with("Rehab_1, Rehab_3: El depósito"));
}

// The base building has a water heater without power. Its reference building has none, the variants a sound
// one.
TEST(Paralelo, LosAvisosSonDeSuVariante) {
  Proyecto p("oficina");
  Edificio& base = *p.gestor.Viejo;
  Instalaciones& termo = *base.ObtenerSistema(1)->ObtenerInstalacion(0);
  // The test rests on this sample having a water heater here; another generator would make the
  // rest meaningless.
  ASSERT_EQ(termo.Seleccion, GEN_TERMO);
  const float potencia = termo.QApoyoEquipo;
  // Returns how many messages this run adds, since the list is emptied first. The calls below
  // depend on one another and cannot be reordered.
  const auto calcular = [&](bool roto) {
    termo.QApoyoEquipo = roto ? 0 : potencia;
    p.servicios.Mensajes.clear();
    for (Edificio* e : p.gestor.Variantes()) TFunBas::InvalidarResultados(e);
    EXPECT_TRUE(CalcularVariantes(p.gestor.Variantes()));
    return p.servicios.Mensajes.size();
  };
  ASSERT_EQ(calcular(true), 1u);
  const std::string texto = p.servicios.Mensajes[0].texto;
  for (const Edificio* e : p.gestor.Variantes())
    EXPECT_EQ(texto.find(p.gestor.NombreDe(*e)) != texto.npos, e == &base) << texto;
  // The list was cleared, yet the same warning is not given again: what has been told is
  // remembered apart from the messages. The sound run that follows makes it forget, so the next
  // failure is told anew.
  EXPECT_EQ(calcular(true), 0u); // told
  EXPECT_EQ(calcular(false), 0u);
  EXPECT_EQ(calcular(true), 1u); // broken again
}
