/*
 * Checks how a manager of buildings keeps its seven slots: one base, one reference and five
 * variants. Preparar builds a known set, the tests act on it, and Estado turns the result into a
 * short string with titles, gaps and the active slot. Removal moves later variants forward, so a
 * slot's name and the building in it part ways; the titles make that visible.
 */
#include "calculo/calculo.h"
#include "comun/edificios.h"
#include "comun/servicios_prueba.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include <gtest/gtest.h>

namespace {
void Titular(Edificio* e, const std::string& titulo) {
  auto g = e->ObtenerDatosGenerales();
  g.Edificio_Titulo = titulo;
  e->AsignarDatosGenerales(g);
}

// Titles of all slots, "-" for an empty one; the active one in brackets.
std::string Estado(const GestorEdifActivo& g) {
  std::string estado;
  for (Edificio* e : {g.Viejo, g.Referencia, g.Rehab_1, g.Rehab_2, g.Rehab_3, g.Rehab_4, g.Rehab_5}) {
    std::string titulo = e ? e->ObtenerDatosGenerales().Edificio_Titulo : "-";
    // The test for null comes first so that an empty slot is never bracketed, even when nothing is
    // active.
    estado += e && e == g.EdificioActivo ? "[" + titulo + "]" : titulo;
  }
  return estado;
}

// Base building "V" and n improved variants "1", "2"...
void Preparar(GestorEdifActivo& g, int mejoras) {
  g.Reiniciar();
  Titular(g.Viejo, "V");
  for (int i = 1; i <= mejoras; ++i) {
    // The copy becomes the active building, so the next line renames the copy and leaves its
    // source alone.
    g.DuplicarActivo();
    Titular(g.EdificioActivo, std::to_string(i));
  }
}
} // namespace

TEST(GestorEdifActivo, EliminarCierraElHueco) {
  // Slots print as base, reference, then variants 1 to 5. Removing Viejo from V, 1, 2 promotes
  // variant 1 to base and moves 2 up, which gives "[1]-2----"; an unknown name changes nothing,
  // not even the active slot.
  struct {
    int mejoras;
    const char *activa, *eliminar, *estado;
  } const casos[] = {
      {5, "Rehab_3", "Rehab_5", "[V]-1234-"}, {5, "Viejo", "Rehab_1", "[V]-2345-"},
      {4, "Rehab_2", "Rehab_2", "[V]-134--"}, {2, "Rehab_2", "Viejo", "[1]-2----"},
      {5, "Viejo", "Viejo", "[1]-2345-"},     {0, "Viejo", "Viejo", "[V]------"}, // the only building stays
      {2, "Rehab_1", "Rehab_9", "V-[1]2---"}, {2, "Rehab_1", "", "V-[1]2---"},
  };
  for (const auto& caso : casos) {
    GestorEdifActivo g;
    Preparar(g, caso.mejoras);
    g.Activar(caso.activa);
    g.Eliminar(caso.eliminar);
    EXPECT_EQ(Estado(g), caso.estado) << "Eliminar " << caso.eliminar;
  }
}

TEST(GestorEdifActivo, SieteVariantesALaVez) {
  GestorEdifActivo g;
  Preparar(g, 0);
  LlenarEdificio(*g.Viejo);
  Titular(g.Viejo, "V");
  // Five variant slots are free, so the sixth copy finds no room and the count stays at the base
  // plus five.
  for (int i = 0; i < 6; ++i) g.DuplicarActivo();
  EXPECT_EQ(g.NumeroEdificios(), 6);
  EXPECT_TRUE(g.EsActivo("Rehab_5"));
  EXPECT_EQ(Diferencias(*g.Viejo, *g.Rehab_5), std::vector<std::string>{});

  g.CrearReferencia();
  g.Activar("Referencia");
  g.CrearReferencia();
  EXPECT_EQ(Estado(g), "V[V]VVVVV");
  // The reference fills a slot but is not counted.
  EXPECT_EQ(g.NumeroEdificios(), 6);
  g.Eliminar("Referencia");
  EXPECT_EQ(Estado(g), "[V]-VVVVV");
  g.Activar("Referencia"); // empty
  EXPECT_TRUE(g.EsActivo("Viejo"));
  EXPECT_FALSE(g.EsActivo("Referencia"));

  g.NuevaVariante("Rehab_2");
  EXPECT_EQ(Estado(g), "V-V[]VVV");
  g.NuevaVariante("Viejo");
  EXPECT_EQ(Estado(g), "V-V[]VVV");

  g.Activar("Rehab_1");
  // auto makes a copy, so the value outlasts the clearing of the slots in the next call.
  auto lugar = g.EdificioActivo->ObtenerLocalizacion();
  g.NuevoEdificioBase();
  EXPECT_EQ(Estado(g), "[]------");
  EXPECT_EQ(g.Viejo->ObtenerLocalizacion(), lugar);
  EXPECT_EQ(g.Viejo->ObtenerDatosClimaticos().PresionVaporEnero, 610);
  Edificio nuevo;
  EXPECT_EQ(Diferencias(nuevo, *g.Viejo), (std::vector<std::string>{"Localizacion", "DatosClimaticos"}));
}

// The calculation lives and dies with its variant; the sanitizers see what would leak.
TEST(GestorEdifActivo, CadaVarianteTieneSuCalculo) {
  ServiciosPrueba mudo; // there is no climate to load
  GestorEdifActivo g;
  entorno.GestorEdificios = &g;
  Preparar(g, 2);
  for (Edificio* e : {g.Viejo, g.Rehab_1, g.Rehab_2}) {
    auto* c = new calculo(e); // binds itself
    EXPECT_EQ(e->ObtenerCalculo(), c);
  }
  g.CrearReferencia();
  EXPECT_EQ(g.Referencia->ObtenerCalculo(), nullptr);
  calculo* base = g.Viejo->ObtenerCalculo();
  g.Eliminar("Rehab_1");
  EXPECT_EQ(g.Viejo->ObtenerCalculo(), base);
  EXPECT_EQ(g.Rehab_1->ObtenerCalculo(), nullptr); // moved: the caller binds a new one
  // The global must let go of g before g is destroyed at the end of the test, or later tests would
  // find a dangling pointer.
  entorno.GestorEdificios = nullptr;
}
