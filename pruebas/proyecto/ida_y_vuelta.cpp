// What is saved comes back, and saved again gives the same file.
#include "calculo/calculo.h"
#include "comun/aleatorio.h"
#include "comun/carpetas.h"
#include "comun/muestras.h"
#include "proyecto.h"

namespace {
// The colour depends on the position, so shifted or flipped rows would show: x = 3, y = 2 gives
// red 15, green 14 and blue 1.
Bytes Foto(int ancho, int alto) {
  Bitmap foto(ancho, alto);
  for (int y = 0; y < alto; ++y)
    for (int x = 0; x < ancho; ++x) foto.Punto(x, y) = 0xff000000u | (x * 5 << 16) | (y * 7 << 8) | (x ^ y);
  return foto.CodificarBMP();
}

constexpr const char* EQUIPOS[] = {
    GEN_CALENTADOR,  GEN_CALDERA,   GEN_CALDERA_MIXTA,    GEN_BC,         GEN_HIBRIDO,
    GEN_BC_DEDICADA, GEN_TERMO,     GEN_INTERACUMULADOR,  GEN_RADIADORES, GEN_VENTANA,
    GEN_SPLIT,       GEN_CONDUCTOS, GEN_MULTISPLIT,       GEN_VRV,        GEN_ROOFTOP,
    GEN_ENFRIADORA,  GEN_EST_AGUA,  GEN_EST_REFRIGERANTE, GEN_EST,        GEN_EST_CONOCIDO};
} // namespace

// Compares the buildings themselves as well as the two texts: a member that is never written would
// leave both texts equal, and only Diferencias would tell.
TEST_F(Proyecto, SeisVariantesConImagenesYTodosLosEquipos) {
  LlenarEdificio(*gestor.Viejo);
  Completar(*gestor.Viejo);
  for (const char* equipo : EQUIPOS) {
    Instalaciones i = EquipoInicial(SERV_ACSCALREF, TIPOL_INDIVIDUAL, equipo);
    // More digits than a float holds, so a text with too few decimals would not give the same
    // number back.
    i.gC0 = 0.12345678f;
    // The system is handed over to the building; nothing here deletes it.
    auto* sistema = new SistemaResidencial(equipo, 1, 2.5f, 3, SERV_ACSCALREF);
    sistema->AnadirInstalacion(i);
    gestor.Viejo->AnadirSistema(sistema);
  }
  gestor.Viejo->EliminarSistema(1); // without equipment: it would not be written
  while (gestor.NumeroEdificios() < 6) {
    // The volume changes after each duplicate, so variants that came back in another order would
    // be noticed.
    gestor.DuplicarActivo();
    gestor.EdificioActivo->ObtenerRecinto(0)->Volumen_total_m3 += 100;
  }
  const std::vector<Edificio*> variantes = gestor.Variantes();
  // Full copies, because the manager is reset before the comparison.
  std::vector<std::unique_ptr<Edificio>> copias;
  for (const Edificio* variante : variantes) copias.push_back(std::make_unique<Edificio>(*variante));
  datos.BytesImagen = Foto(61, 40);
  datos.BytesPlano = Foto(32, 32);
  datos.FechaCertificado = *LeerFecha("29/02/2024");
  const DatosProyecto antes = datos;
  const std::string primero = Guardar("uno.xml");

  // Both the buildings and the data are emptied, so that nothing checked below is left over from
  // before the saving.
  gestor.Reiniciar();
  datos = {};
  ASSERT_TRUE(Abrir("uno.xml"));
  EXPECT_EQ(gestor.EdificioActivo, gestor.Viejo);
  ASSERT_EQ(gestor.NumeroEdificios(), 6);
  for (int i = 0; i < 6; ++i) {
    const Edificio& leido = *gestor.Variantes()[i];
    EXPECT_TRUE(leido.ObtenerCalculo());
    // Each run takes the climate from the databases.
    EXPECT_EQ(Diferencias(leido, *copias[i]), std::vector<std::string>{"DatosClimaticos"});
  }
  EXPECT_EQ(datos.BytesImagen, antes.BytesImagen);
  EXPECT_EQ(datos.BytesPlano, antes.BytesPlano);
  EXPECT_EQ(datos.FechaCertificado, antes.FechaCertificado);
  EXPECT_EQ(Guardar("dos.xml"), primero);
  EXPECT_TRUE(servicios.Mensajes.empty());
}

TEST_F(Proyecto, EdificiosAlAzar) {
  // Fixed seeds make a failure repeatable, and the trace tells which one it was. Seeds 4, 8 and so
  // on to 40 also fill a second variant.
  for (unsigned semilla = 1; semilla <= 40; ++semilla) {
    SCOPED_TRACE(semilla);
    Azar azar(semilla);
    gestor.Reiniciar();
    azar.Llenar(*gestor.Viejo);
    if (semilla % 4 == 0) {
      gestor.NuevaVariante("Rehab_1");
      azar.Llenar(*gestor.Rehab_1);
    }
    for (Edificio* e : gestor.Variantes()) {
      Localizacion lugar = e->ObtenerLocalizacion();
      // Forced on in each variant, whatever the random filling gave, so this test covers just
      // zones marked as chosen.
      lugar.ZonaElegida = true;
      e->AsignarLocalizacion(lugar);
    }
    const std::string primero = Guardar("uno.xml");
    ASSERT_TRUE(Abrir("uno.xml"));
    ASSERT_EQ(Guardar("dos.xml"), primero);
    ASSERT_TRUE(servicios.Mensajes.empty()) << servicios.Mensajes[0].texto;
  }
}

TEST_F(Proyecto, ProyectosDeEjemplo) {
  for (const std::string nombre : MUESTRAS) {
    SCOPED_TRACE(nombre);
    ASSERT_TRUE(AbrirFichero(CARPETA_CASOS + "/../../proyectos/" + nombre + ".xml", Apertura::Nuevo, datos));
    // The reference is the first saving, not the sample, whose own text may be laid out
    // differently.
    const std::string primero = Guardar("uno.xml");
    ASSERT_TRUE(Abrir("uno.xml"));
    EXPECT_EQ(Guardar("dos.xml"), primero);
    EXPECT_TRUE(servicios.Mensajes.empty());
  }
}
