// Every equipment that the window offers: created by clicks, through a year, saved and opened again.
#include "calculo/calculo.h"
#include "calculo/validacion.h"
#include "comun/edificios.h"
#include "comun/ventana_equipos.h"
#include "plataforma/numero.h"
#include "proyecto/tablas.h"
#include <cmath>
#include <set>

namespace {

// Heat or cold for each unit of final energy.
struct Margen {
  // Both ends belong to the range, since the quotient is compared with GE and LE.
  double minimo, maximo;
};
Margen Creible(const std::string& clase, const Instalaciones& e) {
  // GEN_EST is compared as the beginning of the name, so one line serves whatever classes start
  // with it. The others need the whole name.
  if (clase.starts_with(GEN_EST)) return {2.9, 3.7}; // what the record says
  if (clase == GEN_RADIADORES || clase == GEN_TERMO || clase == GEN_INTERACUMULADOR) return {0.99, 1.01};
  if (clase == GEN_CALDERA || clase == GEN_CALENTADOR || clase == GEN_CALDERA_MIXTA)
    return {0.9 * e.RendCalor1, 1.1 * e.RendCalor1};
  return {1.5, 6};
}

using EquiposNuevos = VentanaEquipos;

TEST_F(EquiposNuevos, TodosLosQueSeOfrecen) {
  // The copies outlive the building they came from: EliminarTodos and Abrir throw away the live
  // systems long before these are saved together.
  std::vector<std::unique_ptr<SistemaResidencial>> creados;
  for (const char* muestra : {"bloque-existente.xml", "oficina.xml"}) {
    // The std::string on the right makes this a comparison of the text. Two const char* would
    // compare addresses.
    const bool viviendas = muestra == std::string("bloque-existente.xml");
    Abrir(muestra);
    if (!viviendas) { // a rooftop alone serves the rooms where all air passes one unit
      DatosGenerales d = datos();
      d.ManejoVentilacion = AIRE_UTA, d.CaudalUTA = 5000;
      edificio().AsignarDatosGenerales(d);
    }
    for (const std::string& servicio : TEquipos->RGTipoServicio.Items())
      for (const char* tipologia : {"Individual/Vivienda", "Centralizada/Edificio"}) {
        // Choosing the first row again leaves the equipment that the previous turn had selected,
        // before the service and the typology are chosen.
        usuario::Elegir(TEquipos->LVSistemas, 0);
        usuario::Elegir(TEquipos->RGTipoServicio, servicio);
        usuario::Elegir(TEquipos->RGTipologiaInstalacion, tipologia);
        // The classes are walked over a copy, because the body deletes and creates systems in the
        // same window and the list may be filled again meanwhile.
        for (const std::string& clase : std::vector(TEquipos->CBRaiz.Items())) {
          if (!viviendas && clase != GEN_ROOFTOP) continue; // seen in the block
          SCOPED_TRACE(std::string(muestra) + ": " + servicio + ", " + tipologia + ", " + clase);
          // From here on the building has one system, so ObtenerSistema(0) and Equipo() below mean
          // the one just created.
          EliminarTodos();
          Crear(servicio, tipologia, clase);
          ASSERT_EQ(edificio().NumeroSistemas(), 1);
          EXPECT_EQ(TEquipos->LVSistemas.Selected(), 2);
          // Lists out of the user's reach are left out, as they may rightly have nothing chosen.
          // One in sight with no text would be a question that the window left open.
          for (const TObject* lista : TEquipos->Controles())
            if (lista->clase == Clase::List && lista->Alcanzable()) {
              EXPECT_FALSE(static_cast<const TList*>(lista)->Text().empty()) << lista->Name;
            }
          // Copied before the calculation, so that what is saved later is the equipment as the
          // window made it.
          creados.push_back(std::make_unique<SistemaResidencial>(*edificio().ObtenerSistema(0)));
          EXPECT_EQ(ValidarProyecto(edificio()), "");

          calculo& c = *edificio().ObtenerCalculo();
          ASSERT_TRUE(c.CalcularEdificio(c.ValoresResultados, RUN_TODO));
          EXPECT_EQ(Titulos(), "");
          EXPECT_TRUE(std::isfinite(c.EmisionesTotales));
          EXPECT_GT(c.EmisionesTotales, 0);
          // Bound after the calculation, whose yearly sums are read through it.
          const Instalaciones& e = Equipo();
          const float cubierta = e.EnergiaCubiertaAcumulada;
          // Without covered energy the equipment hasn't worked, and the quotients below would say
          // nothing or divide by zero.
          EXPECT_GT(cubierta, 0);
          // A hybrid keeps two sets of sums, the plain ones for its heat pump and those ending in
          // 2 for its boiler. One quotient for both would hide a wrong half: 9000 covered with
          // 3000 is 3, which the pump may give and the boiler may not.
          if (clase == GEN_HIBRIDO) {
            const double bomba = (e.CalorCubiertoAcumulado + e.ACSCubiertoAcumulado) /
                                 (e.ConsumoCalorAcumulado + e.ConsumoACSAcumulado),
                         caldera = (e.CalorCubiertoAcumulado2 + e.ACSCubiertoAcumulado2) /
                                   (e.ConsumoCalorAcumulado2 + e.ConsumoACSAcumulado2);
            EXPECT_GT(bomba, 1.5);
            EXPECT_LT(bomba, 6);
            EXPECT_NEAR(caldera, e.RendCalor2, 0.1 * e.RendCalor2);
          } else {
            // For instance, 10000 produced with 4000 consumed gives 2.5, which is inside 1.5 to 6
            // and outside what a boiler may reach.
            const double rendimiento = e.EnergiaProducidaAcumulada / e.ConsumoAcumulado;
            const Margen m = Creible(clase, e);
            EXPECT_GE(rendimiento, m.minimo);
            EXPECT_LE(rendimiento, m.maximo);
          }
        }
      }
  }
  // If the lists came out empty the loops would pass without checking anything. This count is what
  // notices it.
  EXPECT_GT(creados.size(), 50u);

  EliminarTodos();
  // Copied once more, so that creados stays apart from the building and can be compared with what
  // the file gives back.
  for (const auto& s : creados) edificio().AnadirSistema(new SistemaResidencial(*s));
  const std::string fichero = programa.ruta + "/proyectos/equipos.xml";
  DatosProyecto proyecto;
  ASSERT_TRUE(EscribirDocumentoXML(fichero, proyecto));
  ASSERT_TRUE(Form1->AbrirFicheroProyecto(fichero, Apertura::Nuevo));
  // The loop below uses the same index for both sides, so it must stop here if the numbers differ.
  // It also counts on the file keeping the order in which the systems were added.
  ASSERT_EQ(edificio().NumeroSistemas(), int(creados.size()));
  // The casts choose the comparison of DatosInstalacion, so what Instalaciones adds to it doesn't
  // count.
  for (int i = 0; i < edificio().NumeroSistemas(); ++i)
    EXPECT_EQ(static_cast<const DatosInstalacion&>(Equipo(i)),
              static_cast<const DatosInstalacion&>(*creados[i]->ObtenerInstalacion(0)))
        << Equipo(i).Seleccion;
}

// The samples' systems, typed in from top to bottom by somebody who has their data at hand.
TEST_F(EquiposNuevos, LosDeLasMuestras) {
  using D = DatosInstalacion;
  // Ties the name that a pump's row shows to the three fields behind its columns, in the order of
  // the columns: flow, power, efficiency.
  constexpr struct {
    std::string_view bomba;
    float D::*valores[3];
  } BOMBAS[] = {{"BSBZ", {&D::CaudalSBZ, &D::PSBZ, &D::RendSBZ}},
                {"BGEN1", {&D::CaudalGEN1, &D::PGEN1, &D::RendGEN1}},
                {"BDEP", {&D::CaudalDEP, &D::PDEP, &D::RendDEP}},
                {"BINT", {&D::CaudalINT, &D::PINT, &D::RendINT}}};
  // Sized by the window for equipment that has no such pump, pipe, store or emitter.
  const std::set<std::string_view> sinUso = {"AintermbD",     "AintermbD2", "CaudalSBZ",    "PSBZ",
                                             "CaudalGEN1",    "CaudalDEP",  "CaudalINT",    "TaltaD",
                                             "Long_tuberias", "Emisor",     "Distribucion", "CaudalVent"};
  // Focus comes first, as with a person: if the field can't take it, nothing is typed and the
  // failure names the field.
  const auto teclear = [](TObject& campo, const std::string& texto) {
    EXPECT_TRUE(usuario::Enfocar(campo) && usuario::Escribir(campo, texto)) << campo.Name;
  };
  // Calculates the active building at the moment of the call, so the same lambda serves for the
  // sample and for its typed copy.
  const auto emisiones = [] {
    calculo& c = *edificio().ObtenerCalculo();
    EXPECT_TRUE(c.CalcularEdificio(c.ValoresResultados, RUN_TODO));
    return c.EmisionesTotales;
  };
  for (const char* muestra :
       {"casa-nueva.xml", "bloque-existente.xml", "piso-en-bloque.xml", "oficina.xml"}) {
    Abrir(muestra);
    // A copy of the whole building, because EliminarTodos empties the live one and this is what
    // the rest is typed from.
    const Edificio antes(edificio());
    const float suyas = emisiones();
    EliminarTodos();
    // The simplified mode makes some fields read-only, and the loops below pass over those. Here
    // they have to be typed.
    usuario::Elegir(TEquipos->RGModo_Vision2, "Completo");
    for (int i = 0; i < antes.NumeroSistemas(); ++i) {
      const SistemaResidencial& sistema = *antes.ObtenerSistema(i);
      SCOPED_TRACE(std::string(muestra) + ": " + sistema.Nombre_sistema);
      // A copy that isn't const, since the tables' valor hands out pointers into it that can also
      // be written through.
      D suyo = *sistema.ObtenerInstalacion(0);
      const Panel panel = PanelDe(sistema.Tipo_sistema);
      // The panel's number is also the position of its service in RGTipoServicio.
      Crear(TEquipos->RGTipoServicio.Items()[std::size_t(panel)], "Individual/Vivienda", suyo.Seleccion);
      for (TObject* c : TEquipos->Controles()) {
        // Asked when the control's turn comes and not beforehand, because a choice made above may
        // show or hide it.
        if (!c->Alcanzable()) continue;
        for (const EleccionEquipo& e : EleccionesEquipo())
          if (Tiene(e.paneles, panel) && NombreControl(e.control, panel) == c->Name) {
            const Valor valor = e.valor(suyo, 0);
            const auto* texto = std::get_if<std::string*>(&valor);
            // A field kept as text is chosen by its text, and one kept as a number by its position
            // in the list.
            EXPECT_TRUE(texto ? usuario::Elegir(*c, **texto) : usuario::Elegir(*c, *std::get<int*>(valor)))
                << c->Name;
          }
        for (const NumeroEquipo& n : NumerosEquipo())
          if (Tiene(n.paneles, panel) && NombreControl(n.control, panel) == c->Name &&
              !static_cast<TEdit*>(c)->ReadOnly()) {
            // Decimals beyond those of the field are lost in typing, which is why the comparison
            // further down rounds both sides.
            const Valor valor = n.valor(suyo, 0);
            const auto* entero = std::get_if<int*>(&valor);
            teclear(*c, entero ? std::to_string(**entero)
                               : FormatearDecimal(*std::get<float*>(valor), n.decimales));
          }
      }
      for (const char fila : {'1', '2', '3', '4', '5'})
        for (const auto& b : BOMBAS)
          for (const char columna : {'1', '2', '3'}) {
            const std::string nombre = std::string("E_") + fila;
            TObject& campo = *TEquipos->Buscar(nombre + columna);
            // Which row a pump gets depends on the equipment, so the row is recognised by what its
            // first column shows. With "BGEN1" in E_21, E_23 takes RendGEN1: '3' - '1' is 2, the
            // third pointer, written with two decimals.
            if (campo.Alcanzable() && TEquipos->Buscar(nombre + "1")->Caption() == b.bomba)
              teclear(campo, FormatearDecimal(suyo.*b.valores[columna - '1'], columna == '3' ? 2 : 0));
          }
      // Takes the focus away from the last field typed, so that its value is in before the
      // equipment is read.
      usuario::Enfocar(TEquipos->PageControl2);

      // Systems are created in the order of the sample, so the new one has the same index as the
      // one it was typed from.
      D escrito = Equipo(i);
      for (const auto& tabla : {CAMPOS_EQUIPO, CAMPOS_CATALOGO})
        for (const Campo<D>& c : tabla) {
          if (sinUso.contains(c.nombre)) continue;
          // Both sides are written with the field's decimals: 12.34 and 12.3 are equal where one
          // decimal is shown.
          const auto mostrado = [&](float x) { return FormatearDecimal(x, c.forma.decimales); };
          std::visit(
              [&](auto* valor) {
                using T = std::remove_pointer_t<decltype(valor)>;
                // The same table entry is asked of both objects, so the pointer has the same type
                // in each and std::get can't throw.
                const T& este = *std::get<T*>(c.valor(escrito, 1));
                if (*valor == T{}) return; // a file may leave out what its equipment doesn't use
                if constexpr (std::is_same_v<T, float>)
                  EXPECT_EQ(mostrado(este), mostrado(*valor)) << c.nombre;
                else
                  EXPECT_EQ(este, *valor) << c.nombre;
              },
              c.valor(suyo, 1));
        }
    }
    EXPECT_EQ(Titulos(), "");
    // The window takes a metre of pipe between the units of a heat pump, the house's file none.
    EXPECT_NEAR(emisiones(), suyas, 0.005 * suyas) << muestra;
  }
}
} // namespace
