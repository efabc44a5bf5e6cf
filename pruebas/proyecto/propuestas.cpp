// What the program proposes itself, whatever the building: saved and opened it is the same, and nothing is
// told.
#include "calculo/calculo.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/instalaciones/fotovoltaica.h"
#include "calculo/instalaciones/solar_nueva.h"
#include "calculo/instalaciones/ventilacion.h"
#include "comun/edificios.h"
#include "comun/programa.h"
#include "proyecto/abrir.h"
#include "proyecto/expres.h"
#include "proyecto/guardar.h"
#include "proyecto/tablas.h"
#include "Ufunbas/ventilacion_minima.h"
#include <gtest/gtest.h>
#include <random>

namespace {

// Builds projects out of the program's own proposals, writes each to XML, opens it again and
// demands the same building and no message. A test fills the building of the shared project and
// ends with VuelveIgual, which does the round trip and the comparison; tests that loop restart the
// project with IniciarProyecto and choose the use with Usar first. The inputs are a sweep over
// floor areas and uses, one case with a negative loss, and random buildings from a fixed seed.
class Propuestas : public testing::Test {
protected:
  ProyectoNuevo proyecto;
  DatosProyecto datos;
  // Must stay below proyecto: members are initialized in order of declaration, and the path is
  // read from it.
  const std::string fichero = proyecto.programa.ruta + "/propuestas.xml";

  static void Usar(Edificio& e, int uso) {
    DatosGenerales d = e.ObtenerDatosGenerales();
    d.Tipologia_edificio = uso;
    d.Tipo = uso < 3 ? TIPO_RESIDENCIAL : TIPO_TERCIARIO;
    d.Tiposimulacion = SIM_CERTIFICACION;
    e.AsignarDatosGenerales(d);
    // Comes last because it writes into the building's data: assigning d afterwards would put the
    // old profiles back.
    AplicarUsoModo(e, UsoDe(uso).horario);
  }
  void VuelveIgual() {
    DatosGenerales d = proyecto.edificio().ObtenerDatosGenerales();
    // Version and visit date are set before the copy is taken, so that both sides of the
    // comparison start with the same values.
    d.VersionModelo = VERSION_FORMATO;
    d.FechaVisita1 = FormatearFecha(Hoy());
    proyecto.edificio().AsignarDatosGenerales(d);
    const Edificio antes(proyecto.edificio());
    ASSERT_TRUE(EscribirDocumentoXML(fichero, datos));
    ASSERT_TRUE(AbrirFichero(fichero, Apertura::Nuevo, datos));
    // A message is a failure but does not end the function, so the comparison still runs and shows
    // what changed.
    for (const auto& m : proyecto.servicios.Mensajes) ADD_FAILURE() << m.texto;
    proyecto.servicios.Mensajes.clear();
    proyecto.edificio().AsignarDatosClimaticos(antes.ObtenerDatosClimaticos()); // of the databases
    EXPECT_EQ(Diferencias(proyecto.edificio(), antes), std::vector<std::string>());
  }
};

// A studio to an office of 20,000 m2, with every kind of equipment and ventilation.
TEST_F(Propuestas, DeUnEstudioAUnaGranOficina) {
  constexpr const char* aires[] = {AIRE_TOMAUT, AIRE_PRIMARIO_UT, AIRE_PRIMARIO_INDEP, AIRE_UTA};
  constexpr const char* recuperadores[] = {REC_NO, REC_SENSIBLE_BP, REC_ENTALPICO, REC_ENTALPICO_BP};
  // Areas grow by 1.37 from 50 to about 19,800, twenty sizes in all; past 19,000 the added 100,000
  // ends the loop.
  for (float suelo = 50; suelo <= 20000; suelo = suelo < 19000 ? suelo * 1.37f : suelo + 1e5f)
    for (const int uso : {0, 1, 2, 5, 14}) {
      SCOPED_TRACE(std::to_string(suelo) + " m2, uso " + std::to_string(uso));
      IniciarProyecto();
      Edificio& e = proyecto.edificio();
      e.ObtenerRecinto(0)->Suelo_habitable_m2 = suelo;
      e.ObtenerRecinto(0)->Volumen_total_m3 = suelo * 2.9f;
      Usar(e, uso);
      Ventilacion v = e.ObtenerVentilacion();
      if (uso == 1) v.N_viviendas = 1 + int(suelo / 90);
      if (uso < 3) v.nrenovventilacion = CaudalMinimoHS3(e);
      e.AsignarVentilacion(v);
      DatosGenerales d = e.ObtenerDatosGenerales();
      d.ConsumoAgua_litros_dia = DemandaDiariaACS(e);
      d.TipoVentilacion2 = VENT_MECANICA;
      // The whole part of the area picks the pair: 50 % 4 = 2 gives AIRE_PRIMARIO_INDEP, and 50 /
      // 4 % 4 = 0 gives REC_NO.
      d.ManejoVentilacion = aires[int(suelo) % 4];
      d.Recuperador = recuperadores[int(suelo) / 4 % 4];
      d.CaudalUTA = CaudalUTAZona(e);
      RellenarSolarTermicaDefecto(d, SOLAR_SERPENTIN);
      // ConsumoVentiladores reads the building, so the data are stored before the call and once
      // more with its results.
      e.AsignarDatosGenerales(d);
      const PotenciaVentiladores p = ConsumoVentiladores(e);
      d.WRecuperador = p.recuperando, d.WRecuperadorr = p.bypass;
      e.AsignarDatosGenerales(d);
      for (const char* servicio :
           {SERV_ACS, SERV_ACSCAL, SERV_CALEFACCION, SERV_REFRIGERACION, SERV_CALREF, SERV_ACSCALREF})
        for (const char* tipologia : {TIPOL_INDIVIDUAL, TIPOL_CENTRALIZADA})
          for (const std::string& generador : TiposGenerador(servicio, tipologia, uso > 2))
            e.AnadirSistema(CrearSistema(e, servicio, tipologia, generador).release());
      ASSERT_NO_FATAL_FAILURE(VuelveIgual());
      // The check above stops at fatal failures alone. This one also catches differences and
      // messages, and ends at the first combination that fails.
      if (HasFailure()) return;
    }
}

// A loss below nothing, as some files have it.
TEST_F(Propuestas, PanelesFrios) {
  DatosGenerales d = proyecto.edificio().ObtenerDatosGenerales();
  d.PotPico_FV = 3, d.Super_FV = AreaPaneles(3), d.PTcelula_FV = -1.5f;
  proyecto.edificio().AsignarDatosGenerales(d);
  VuelveIgual();
}

// As somebody may type them: two decimals at most.
DatosExpres AlAzar(std::mt19937& azar, bool terciario) {
  // Both ends are included. Each draw advances the shared generator, so adding or moving one
  // changes all the buildings after it.
  const auto entero = [&](int desde, int hasta) { return std::uniform_int_distribution(desde, hasta)(azar); };
  const auto cifra = [&](double desde, double hasta) {
    return float(entero(int(desde * 100), int(hasta * 100)) / 100.0);
  };
  DatosExpres d;
  d.periodo = PERIODOS[entero(0, 3)];
  d.suelo = terciario ? cifra(80, 20000) : cifra(35, 400);
  const double planta = d.suelo / entero(1, 3), alto = cifra(2.4, 3.5);
  d.volumen = float(std::round(100 * d.suelo * alto) / 100);
  d.viviendas = entero(1, 60), d.dormitorios = entero(1, 6), d.banos = entero(1, 3);
  d.renovaciones = cifra(0.2, 1);
  d.calidadAire = "IDA" + std::to_string(entero(1, 3));
  d.criterioACS = CRITERIOS_ACS[entero(0, 20)];
  // The wall of a square plan is the measure: 100 m2 and 3 m high give 30 m2, so the facade gets
  // from 15 to 36.
  for (float& m2 : d.fachada) m2 = cifra(0.5, 1.2) * float(std::sqrt(planta) * alto);
  d.medianera = cifra(0, 90), d.localNoAcondicionado = cifra(0, 40);
  d.areaCubierta = d.areaSuelo = float(std::round(100 * planta) / 100);
  d.cubierta = CubiertaExpres(entero(0, 2)), d.contacto = SueloExpres(entero(0, 3));
  for (VentanasExpres& v : d.ventanas) {
    v = {cifra(0.5, 2.2), cifra(0.5, 2.2), entero(0, 1) == 1, SombraExpres(entero(0, 2)), {}};
    for (int& n : v.numero) n = entero(0, 1);
  }
  d.anchoPuerta = cifra(0.8, 1.6), d.altoPuerta = cifra(2, 2.4);
  d.generador = entero(0, 1) ? GEN_TERMO : GEN_CALDERA;
  // Collective goes with a boiler alone; with GEN_TERMO the last draw is not even made.
  d.colectiva = d.generador == GEN_CALDERA && entero(0, 1);
  d.fotovoltaica = cifra(0, 10);
  return d;
}

TEST_F(Propuestas, EdificiosExpres) {
  std::mt19937 azar(2026);
  for (int n = 0; n < 300; ++n) {
    SCOPED_TRACE(n);
    // Three homes, then one tertiary use: n = 4 gives 0, and n = 7 gives 3 + 7 = 10.
    const int uso = std::array{0, 1, 2, 3 + n % 12}[n % 4];
    IniciarProyecto();
    Usar(proyecto.edificio(), uso);
    ConstruirExpres(proyecto.edificio(), AlAzar(azar, uso > 2));
    ASSERT_NO_FATAL_FAILURE(VuelveIgual());
    if (HasFailure()) return;
  }
}

} // namespace
