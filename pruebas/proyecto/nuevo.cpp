// New projects, uses, variants, and the small tables that certificates print.
#include "calculo/calculo.h"
#include "comun/edificios.h"
#include "comun/programa.h"
#include "plataforma/ruta.h"
#include "proyecto/certificador.h"
#include <gtest/gtest.h>
#include <numeric>

namespace {

// Checks how a project is created and replaced, the building variants in it, the hourly profiles
// and loads that a use brings, and the certifier's data kept on disk. The project tests hold a
// ProyectoNuevo and call free functions such as NuevoProyecto or DuplicarVariante, which take no
// project argument and reach it through shared state, so the fixture must be alive when they run.
// Building data are changed by copying, editing and assigning back; editing the copy alone changes
// nothing. AplicarUsoModo writes the standard values, and PierdeHorarios tells beforehand whether
// the user's own would be lost.
TEST(Nuevo, ElPrimerProyectoSePuedeCalcular) {
  ProyectoNuevo p;
  EXPECT_EQ(p.gestor.NumeroEdificios(), 1);
  ASSERT_TRUE(p.edificio().ObtenerCalculo());
  EXPECT_GT(p.edificio().ObtenerCalculo()->TSE[4000], 15); // a June afternoon has been read
  EXPECT_EQ(p.edificio().ObtenerLocalizacion().Provincia, "Valencia/València");
  EXPECT_TRUE(p.servicios.Mensajes.empty());
}

TEST(Nuevo, EsTanCompletoComoElPrimero) {
  ProyectoNuevo p;
  // A real copy, taken before the edits below, because NuevoProyecto changes what p.edificio()
  // gives.
  const Edificio primero(p.edificio());
  DatosGenerales datos = p.edificio().ObtenerDatosGenerales();
  datos.Equipos_Defecto = "NO";
  datos.Tipologia_edificio = 4;
  p.edificio().AsignarDatosGenerales(datos);
  // Passing the first project's own creation date keeps the date from showing up as a difference.
  NuevoProyecto(primero.ObtenerDatosGenerales().FechaCreacion);
  EXPECT_EQ(Diferencias(p.edificio(), primero), std::vector<std::string>());
  EXPECT_EQ(p.edificio().ObtenerConstruccion().Longitud_puentes_termicos_modo, PT_ESTIMADOS);
}

TEST(Nuevo, ConservaElLugar) {
  ProyectoNuevo p;
  Localizacion lugar = p.edificio().ObtenerLocalizacion();
  lugar.Provincia = lugar.Ciudad = "León";
  lugar.zona_temperatura = "A4"; // by hand
  p.edificio().AsignarLocalizacion(lugar);
  DatosGenerales datos = p.edificio().ObtenerDatosGenerales();
  datos.Edificio_Titulo = "Torre";
  p.edificio().AsignarDatosGenerales(datos);
  // The extra variant gives the count below its meaning: the new project has to drop it to get
  // back to 1.
  DuplicarVariante();
  NuevoProyecto("01/02/2026");
  EXPECT_EQ(p.gestor.NumeroEdificios(), 1);
  // The place survives but its temperature zone is worked out again: the A4 typed by hand gives
  // way to E1 for León, and the rest must match as it was.
  lugar.zona_temperatura = "E1";
  EXPECT_EQ(p.edificio().ObtenerLocalizacion(), lugar);
  EXPECT_EQ(p.edificio().ObtenerDatosGenerales().Edificio_Titulo, "");
  EXPECT_EQ(p.edificio().ObtenerDatosGenerales().FechaCreacion, "01/02/2026");
  EXPECT_TRUE(p.edificio().ObtenerCalculo());
}

TEST(Nuevo, CadaVarianteTieneSuCalculo) {
  ProyectoNuevo p;
  // Viejo and five copies make six buildings, and the newest copy becomes the active one.
  for (int i = 0; i < 5; ++i) DuplicarVariante();
  EXPECT_TRUE(p.gestor.EsActivo("Rehab_5"));
  // The 33 marks Rehab_3. Once Rehab_2 is deleted the later variants move down one name, so the
  // mark must turn up in Rehab_2.
  p.gestor.Rehab_3->ObtenerRecinto(0)->Suelo_habitable_m2 = 33;
  p.gestor.Activar("Rehab_2");
  BorrarVariante();
  EXPECT_TRUE(p.gestor.EsActivo("Viejo"));
  EXPECT_EQ(p.gestor.NumeroEdificios(), 5);
  EXPECT_EQ(p.gestor.Rehab_2->ObtenerRecinto(0)->Suelo_habitable_m2, 33);
  for (Edificio* e :
       {p.gestor.Viejo, p.gestor.Rehab_1, p.gestor.Rehab_2, p.gestor.Rehab_3, p.gestor.Rehab_4}) {
    ASSERT_TRUE(e->ObtenerCalculo());
    // A calculation points back to its building. After copying and renaming it must lead to this
    // very object, so addresses are compared and not contents.
    EXPECT_EQ(&*e->ObtenerCalculo()->m_ptredificio, e);
  }
}

double Suma(const PerfilHorario& perfil) { return std::accumulate(perfil.begin(), perfil.end(), 0.0); }

TEST(Usos, Residencial) {
  ProyectoNuevo p;
  Edificio& e = p.edificio();
  Ventilacion v = e.ObtenerVentilacion();
  v.nrenovventilacion = 0.63f;
  e.AsignarVentilacion(v);
  AplicarUsoModo(e, "Residencial");
  const DatosGenerales& d = e.ObtenerDatosGenerales();
  EXPECT_FLOAT_EQ(d.Ventilacion, 189);
  // 8 h at 2.15, 8 at 0.54, 8 at 1.08
  EXPECT_NEAR(Suma(d.Perfil(PERFIL_C1, LABORABLE)), 8 * 2.15 + 8 * 0.54 + 8 * 1.08, 1e-4);
  EXPECT_NEAR(Suma(d.Perfil(PERFIL_C2, DOMINGO)), 24 * 1.36, 1e-4);
  // The hours add up to a full day, 7 + 11 + 2 + 4 = 24, and the sum to 39.6. The tolerance
  // absorbs the rounding of float values such as 0.44.
  EXPECT_NEAR(Suma(d.Perfil(PERFIL_CIlu, SABADO)), 7 * 0.44 + 11 * 1.32 + 2 * 2.2 + 4 * 4.4, 1e-4);
  EXPECT_EQ(Suma(d.Perfil(PERFIL_CCAC, DOMINGO)), 100);
  EXPECT_EQ(d.Perfil(PERFIL_CTRh, LABORABLE)[14], 0);
  EXPECT_EQ(d.Perfil(PERFIL_CTRh, LABORABLE)[15], 25);
  EXPECT_EQ(d.AccionMes[5], MES_CALE);
  EXPECT_EQ(d.AccionMes[6], MES_REFRI);
  EXPECT_EQ(d.CalendarioDias[6], 2);
  EXPECT_EQ(d.CalendarioDias[7], 3);
  // Day 365 comes exactly 52 weeks after day 1, so it falls on the same weekday and gets the same
  // code.
  EXPECT_EQ(d.CalendarioDias[365], 1);
}

TEST(Usos, Terciarios) {
  // The last two cases share their loads and differ in hours, so a longer day does not by itself
  // raise the flow, the light or the limit.
  const struct {
    int tipologia, horasLaborable;
    float flujo, lux, limiteLuz;
  } casos[] = {{3, 8, 150, 50, 5}, {7, 12, 450, 150, 8}, {11, 16, 750, 250, 10}, {14, 24, 750, 250, 10}};
  for (const auto& c : casos) {
    ProyectoNuevo p;
    p.Datos([](DatosGenerales& d) { d.TipoVEIIMax = LIMITES_VEEI[0]; });
    AplicarUsoModo(p.edificio(), UsoDe(c.tipologia).horario);
    const DatosGenerales& d = p.edificio().ObtenerDatosGenerales();
    // At 100 an hour, the 8-hour case must add up to 800 and the 24-hour one to 2400.
    EXPECT_EQ(Suma(d.Perfil(PERFIL_CEq, LABORABLE)), 100 * c.horasLaborable) << c.tipologia;
    EXPECT_EQ(Suma(d.Perfil(PERFIL_CTCh, SABADO)), 20 * 8) << c.tipologia;
    EXPECT_EQ(Suma(d.Perfil(PERFIL_CNR, DOMINGO)), 0) << c.tipologia;
    EXPECT_FLOAT_EQ(d.Ventilacion, c.flujo) << c.tipologia;
    EXPECT_FLOAT_EQ(d.Lux, c.lux) << c.tipologia;
    EXPECT_EQ(d.VEIIMax, c.limiteLuz) << c.tipologia;
    EXPECT_EQ(d.TipoVEIIMax, "VIEElim=(Definir)    Otros (iluminancia media)"); // it was 3, of offices
  }
  ProyectoNuevo p;
  AplicarUsoModo(p.edificio(), "12hM");
  const PerfilHorario& conPausa = p.edificio().ObtenerDatosGenerales().Perfil(PERFIL_C1, LABORABLE);
  // The 12 hours are split by a break: index 14 is in use, 15 is not, 17 is again, and by 21 the
  // day is over.
  EXPECT_EQ(conPausa[14], 100);
  EXPECT_EQ(conPausa[15], 0);
  EXPECT_EQ(conPausa[17], 100);
  EXPECT_EQ(conPausa[21], 0);
  // Going from one standard schedule to another loses nothing. This is the baseline for the checks
  // that follow.
  EXPECT_FALSE(PierdeHorarios(p.edificio(), "8hB"));

  DatosGenerales propio = p.edificio().ObtenerDatosGenerales();
  using D = DatosGenerales;
  // Each round starts from propio again, so one load at a time is out of line with the schedule.
  for (float D::*carga : {&D::EPotIluMax, &D::Lux, &D::Qescaparates, &D::VEIIMax, &D::Nm2_p, &D::Equipos}) {
    DatosGenerales escrita = propio;
    escrita.*carga = 9;
    p.edificio().AsignarDatosGenerales(escrita);
    EXPECT_TRUE(PierdeHorarios(p.edificio(), "8hB"));
  }
  p.edificio().AsignarDatosGenerales(propio);
  Ventilacion aire = p.edificio().ObtenerVentilacion();
  // The exchange puts 0.75 in and returns the usual rate, which goes back below so that the
  // profile checks start without this difference.
  const float usual = std::exchange(aire.nrenovventilacion, 0.75f);
  p.edificio().AsignarVentilacion(aire);
  EXPECT_TRUE(PierdeHorarios(p.edificio(), "8hB"));
  aire.nrenovventilacion = usual;
  p.edificio().AsignarVentilacion(aire);

  // The user's own profiles stay, the calendar does not.
  propio.Perfil(PERFIL_C1, LABORABLE)[3] = 77;
  p.edificio().AsignarDatosGenerales(propio);
  EXPECT_TRUE(PierdeHorarios(p.edificio(), "8hB"));
  // The answer depends on the target too: the schedule of use 15 leaves profiles alone, so the 77
  // is not lost, while 8hB would overwrite it.
  EXPECT_FALSE(PierdeHorarios(p.edificio(), UsoDe(15).horario));
  propio.CalendarioDias[1] = 9;
  p.edificio().AsignarDatosGenerales(propio);
  EXPECT_TRUE(PierdeHorarios(p.edificio(), UsoDe(15).horario));
  AplicarUsoModo(p.edificio(), UsoDe(15).horario);
  EXPECT_EQ(p.edificio().ObtenerDatosGenerales().Perfil(PERFIL_C1, LABORABLE)[3], 77);
  EXPECT_EQ(p.edificio().ObtenerDatosGenerales().CalendarioDias[1], 1);
  EXPECT_EQ(p.edificio().ObtenerDatosGenerales().AccionMes[1], MES_AMBOS);
}

TEST(Certificador, SeGuardaYVuelve) {
  const CarpetaPrueba programa;
  const char* fichero = "database/Certificador.xml";
  programa.Escribir(fichero, "<CERTIFICADOR><Nombre/><Telefono name=\"961\"/></CERTIFICADOR>");

  DatosGenerales escrito, leido;
  escrito.Certificador_Nombre = "Íñigo \"Peña\" & Cía";
  escrito.Certificador_Movil = "600";
  // Writing leaves the phone out, so the 961 already in the file must still be there afterwards.
  escrito.Certificador_Telefono = "no se escribe";
  ASSERT_FALSE(EscribirCertificador(escrito));
  // An old value in the target must be emptied by the reading, not left mixed with the file's
  // data.
  leido.Certificador_CIF = "de antes";
  LeerCertificador(leido);
  EXPECT_EQ(leido.Certificador_Nombre, escrito.Certificador_Nombre);
  EXPECT_EQ(leido.Certificador_Movil, "600");
  EXPECT_EQ(leido.Certificador_Telefono, "961");
  EXPECT_EQ(leido.Certificador_CIF, "");

  // Half a file is told once, and kept.
  programa.Escribir(fichero, "<CERTIFICADOR><Nomb");
  ServiciosPrueba servicios;
  EXPECT_FALSE(LeerCertificador(leido));
  EXPECT_EQ(leido.Certificador_Movil, "600");
  // The damaged file has been set aside under another name by now, so this second reading has
  // nothing new to report and the count stays at one.
  EXPECT_FALSE(LeerCertificador(leido)); // the program's has no name
  EXPECT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_EQ(LeerFichero(programa.ruta + "/database/Certificador (dañado 1).xml"), "<CERTIFICADOR><Nomb");
  ASSERT_FALSE(EscribirCertificador(escrito));
  LeerCertificador(leido);
  EXPECT_EQ(leido.Certificador_Movil, "600");
}

} // namespace
