// Which of its four feeds a hot-water equipment goes by.
#include "calculo/instalaciones/disposicion_acs.h"
#include "Edificio/Instalaciones.h"
#include "Edificio/textos.h"
#include <gtest/gtest.h>

// Checks which feed field LeerDisposicion reads to find out whether solar collectors heat the
// water. Each row gives a service, generator and distribution with the one field that counts for
// them. The test writes the row's solar feed into each of the four fields in turn and expects
// collectors only when it lands in that one.
TEST(DisposicionACS, CadaUnaConSuAlimentacion) {
  using I = Instalaciones;
  // The service decides as well as the distribution: a boiler with DIS_DEPOSITO reads
  // Alimentacion4 for hot water alone, but Alimentacion when it also heats.
  const struct {
    const char *servicio, *generador, *distribucion;
    std::string I::*alimentacion;
    const char* solar;
    bool deposito; // the sun has a store of its own
  } casos[] = {
      {SERV_ACS, GEN_BC_DEDICADA, "", &I::Alimentacion, ALI_DIR_INTERCAMBIADOR, true},
      {SERV_ACS, GEN_CALDERA, DIS_DIRECTO, &I::Alimentacion, ALI_DIR_INTERACUMULADOR, true},
      {SERV_ACS, GEN_CALDERA, DIS_DEPOSITO, &I::Alimentacion4, ALI_DIR_INTERCAMBIADOR, true},
      {SERV_ACS, GEN_BC, DIS_INTERCAMB_DEPOSITO, &I::Alimentacion4, ALI_REC_INTERCAMBIADOR, true},
      {SERV_ACS, GEN_HIBRIDO, DIS_INTERACU_GENERADOR, &I::Alimentacion4, ALI_REC_INTERACUMULADOR, true},
      {SERV_ACS, GEN_CALDERA, DIS_INTERACU_SOLAR, &I::Alimentacion2, ALI_REC_SOLAR, false},
      {SERV_ACS, GEN_CALDERA, DIS_INTERACU_SOLAR, &I::Alimentacion2, ALI_REC_INTERCAMBIADOR_S, true},
      {SERV_ACS, GEN_CALDERA, DIS_INTERCAMBIADOR, &I::Alimentacion3, ALI_REC_INTERCAMBIADOR, true},
      {SERV_ACS, GEN_TERMO, "", &I::Alimentacion4, ALI_REC_INTERACUMULADOR, true},
      {SERV_ACS, GEN_INTERACUMULADOR, "", &I::Alimentacion2, ALI_REC_SOLAR, false},
      {SERV_ACSCAL, GEN_CALDERA, DIS_DEPOSITO, &I::Alimentacion, ALI_DIR_INTERCAMBIADOR, true},
      {SERV_ACSCAL, GEN_CALDERA_MIXTA, "", &I::Alimentacion, ALI_DIR_INTERACUMULADOR, true}};
  for (const auto& c : casos)
    for (auto campo : {&I::Alimentacion, &I::Alimentacion2, &I::Alimentacion3, &I::Alimentacion4}) {
      // A new record for each try, so that no solar feed remains from the field tried before.
      I e;
      e.Seleccion = c.generador;
      e.Distribucion = c.distribucion;
      e.*campo = c.solar;
      const DisposicionACS d = LeerDisposicion(e, c.servicio);
      const bool suya = campo == c.alimentacion;
      EXPECT_EQ(d.captadores, suya) << c.generador << c.distribucion << c.solar;
      // A separate solar store needs both the right field and, in these rows, a feed other than
      // ALI_REC_SOLAR.
      EXPECT_EQ(d.depositoSolar, suya && c.deposito) << c.generador << c.distribucion << c.solar;
    }
}
