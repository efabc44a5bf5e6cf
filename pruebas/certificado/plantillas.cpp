// The templates ask only for values that there are.
#include "certificado/rellenar.h"
#include "comun/carpetas.h"
#include "comun/muestra.h"
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include <set>
#include <sstream>

namespace {
std::set<std::string> Pedidos(const std::string& plantilla) {
  const std::string texto = LeerFichero(CARPETA_PROGRAMA + "/database/" + plantilla).value_or("");
  std::set<std::string> nombres;
  for (std::size_t i = texto.find("TAG:ESCALA "); i != std::string::npos;
       i = texto.find("TAG:ESCALA ", i + 1)) {
    std::istringstream escala(texto.substr(i + 11, texto.find("-->", i) - i - 11));
    for (std::string nombre; escala >> nombre;) nombres.insert(Sustituir(nombre, "*", "B"));
  }
  for (std::size_t i = texto.find('_'); i != std::string::npos; i = texto.find('_', i)) {
    const std::size_t fin = texto.find_first_of(" <>\"\n:,(-", i);
    const std::string trozo = texto.substr(i, fin - i);
    if (trozo.size() > 2 && trozo.back() == '_') nombres.insert(trozo.substr(1, trozo.size() - 2));
    i = fin;
  }
  return nombres;
}

TEST(Plantilla, SoloPideLoQueHay) {
  Muestra m("oficina");
  m.Datos([](DatosGenerales& d) {
    d.IndiceVisitas = 2;
    d.FechaVisita1 = d.FechaVisita2 = d.FechaVisita3 = "02/03/2026";
  });
  m.edificio().ObtenerRecinto(0)->Reh[Ranura::MuroExt1] = 1; // works answer for what they renew
  m.Calcular();
  for (const Documento documento : {Documento::Certificado, Documento::Informe}) {
    DASNO_TO_MODELOCERTIFICADO modelo;
    RellenarVariablesCertificado(modelo, m.edificio(), "EXISTENTES", m.proyecto);
    RellenarSeccionesCertificado(modelo, m.edificio(), documento);
    std::set<std::string> hay;
    for (const VBLE& v : modelo.ListaVariables) hay.insert(v.Nombre);
    const std::set<std::string> pedidos =
        Pedidos(documento == Documento::Informe ? "PLANTILLA_INFORME_HE.html" : "PLANTILLA_CERTIFICADO.html");
    EXPECT_GT(pedidos.size(), 60u);
    ASSERT_FALSE(modelo.ListaCondensaciones.empty());
    EXPECT_EQ(modelo.ListaCondensaciones[0].Tipo, "MuroExt1");
    EXPECT_EQ(modelo.ListaCondensaciones[0].Nombre,
              m.edificio().ObtenerComposicion(Ranura::MuroExt1)->Nombre);
    for (const std::string& nombre : pedidos) EXPECT_TRUE(hay.contains(nombre)) << nombre;
  }
}
} // namespace
