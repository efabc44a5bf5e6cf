// The templates ask only for values that there are.
#include "calculo/mejoras/analisis.h"
#include "certificado/rellenar.h"
#include "comun/carpetas.h"
#include "comun/muestra.h"
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include <set>
#include <sstream>

namespace {
// Gathers the names that a template asks for, from two forms: the words of a TAG:ESCALA comment
// and whatever stands between underscores. A file that can't be read counts as empty text and
// gives an empty set.
std::set<std::string> Pedidos(const std::string& plantilla) {
  const std::string texto = LeerFichero(CARPETA_PROGRAMA + "/database/" + plantilla).value_or("");
  std::set<std::string> nombres;
  for (std::size_t i = texto.find("TAG:ESCALA "); i != std::string::npos;
       i = texto.find("TAG:ESCALA ", i + 1)) {
    // The 11 is the length of "TAG:ESCALA ", so the words start right after it and end before the
    // "-->" that closes the comment.
    std::istringstream escala(texto.substr(i + 11, texto.find("-->", i) - i - 11));
    for (std::string nombre; escala >> nombre;) nombres.insert(Sustituir(nombre, "*", "B"));
  }
  // A piece runs from an underscore to the next delimiter and counts only if it ends in another
  // underscore: "_PRIM_GL_<" gives PRIM_GL, with its inner underscore kept. The search goes on
  // from the delimiter, so that closing underscore opens no new name.
  for (std::size_t i = texto.find('_'); i != std::string::npos; i = texto.find('_', i)) {
    const std::size_t fin = texto.find_first_of(" <>\"\n:,(-", i);
    const std::string trozo = texto.substr(i, fin - i);
    if (trozo.size() > 2 && trozo.back() == '_') nombres.insert(trozo.substr(1, trozo.size() - 2));
    i = fin;
  }
  return nombres;
}

void Completar(Muestra& m) {
  m.edificio().ObtenerRecinto(0)->Reh[Ranura::MuroExt1] = 1; // works answer for what they renew
  m.Calcular();
  EXPECT_TRUE(SimularMejoras(m.edificio(), {9}));
  // Copied after the simulation; a copy from before it would put back a study without the
  // simulated figures.
  EstudioModificaciones estudio = m.edificio().ObtenerEstudioModificaciones();
  estudio.MedidaSeleccionada = {};
  estudio.MedidaSeleccionada[9] = 1;
  m.edificio().AsignarEstudioModificaciones(estudio);
}

TEST(Plantilla, SoloPideLoQueHay) {
  constexpr struct {
    const char *muestra, *certificado, *informe, *mejora;
  } CASOS[] = {{"piso-en-bloque", "PLANTILLA_CERTIFICADO_VIVIENDA.html",
                "PLANTILLA_CERTIFICADO_VIVIENDA_HE.html", "PLANTILLA_MEJORAS.html"},
               {"oficina", "CERTIFICADO DE EFICIENCIA ENERGÉTICA DE EDIFICIOS EXISTENTES.html",
                "VERIFICACION_DE_REQUISITOS_DE_CTE-HE0_Y_HE1.html", "PLANTILLA_MEJORAS_TERCIARIO.html"}};
  for (const auto& caso : CASOS) {
    Muestra m(caso.muestra);
    Completar(m);
    DASNO_TO_MODELOCERTIFICADO modelo;
    RellenarVariablesCertificado(modelo, m.edificio(), "EXISTENTES", m.proyecto);
    RellenarSeccionesCertificado(modelo, m.edificio(), Documento::Certificado);
    // Stops here if the measure got no page, since its variables are read below by index 0.
    ASSERT_EQ(modelo.ListaMejoras.size(), 1u);
    for (const auto& [plantilla, valores] : {std::pair(caso.certificado, &modelo.ListaVariables),
                                             {caso.informe, &modelo.ListaVariables},
                                             {caso.mejora, &modelo.ListaMejoras[0].Variables}}) {
      std::set<std::string> hay;
      for (const VBLE& v : *valores) hay.insert(v.Nombre);
      const std::set<std::string> pedidos = Pedidos(plantilla);
      // A template that wasn't found would ask for nothing and pass the loop below, so a minimum
      // of names is required.
      EXPECT_GT(pedidos.size(), 40u) << plantilla;
      for (const std::string& nombre : pedidos)
        EXPECT_TRUE(hay.contains(nombre)) << plantilla << " " << nombre;
    }
    ASSERT_FALSE(modelo.ListaCondensaciones.empty());
    EXPECT_EQ(modelo.ListaCondensaciones[0].Tipo, "MuroExt1");
    EXPECT_EQ(modelo.ListaCondensaciones[0].Nombre,
              m.edificio().ObtenerComposicion(Ranura::MuroExt1)->Nombre);
  }
}
} // namespace
