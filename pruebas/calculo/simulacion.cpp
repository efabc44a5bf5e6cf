// The whole run against what physics says, worked out beside it.
#include "calculo/instalaciones/equipo_nuevo.h"
#include "comun/casa.h"
#include "comun/muestra.h"
#include "Ufunbas/calendario.h"
#include "Ufunbas/transmitancias.h"
#include <cmath>
#include <gtest/gtest.h>

namespace {
using S = ServicioEnergia;
using D = DatosInstalacion;

// Nobody inside, no fans, the air only through the envelope's own vents.
void Vaciar(Casa& casa) {
  // Leaves a box whose losses can be worked out by hand. It changes copies of the building's data,
  // so each block has to be assigned back to count.
  casa.Datos([](DatosGenerales& d) {
    for (FamiliaPerfil familia : {PERFIL_C1, PERFIL_C2, PERFIL_CIlu, PERFIL_CEq})
      for (int dia = 1; dia <= 9; ++dia) d.Perfil(familia, dia) = {};
    for (int dia = 1; dia <= 9; ++dia) {
      // Heating holds 20 degrees at each hour of the nine day types. Cooling gets 0, and the first
      // test expects no cooling demand from that.
      d.Perfil(PERFIL_CTCh, dia).fill(20);
      d.Perfil(PERFIL_CTRh, dia).fill(0);
    }
    d.AccionMes.fill("Cale+Refri");
    d.Tipon50 = "Medido";
    d.Valorn50 = 1e-6f; // tight
  });
  Ventilacion v = casa.edificio().ObtenerVentilacion();
  v.nrenovventilacion = 0;
  casa.edificio().AsignarVentilacion(v);
  Construccion obra = casa.edificio().ObtenerConstruccion();
  obra.Espesor_forjado = 0;
  // Bridges now come from the given coefficient and perimeter, which the first test sets later to
  // 0.5 and 40.
  obra.Longitud_puentes_termicos_modo = "Facilitados";
  casa.edificio().AsignarConstruccion(obra);
}
} // namespace

TEST(Simulacion, PerdidaDeUnaCajaConClimaConstante) {
  const ClimaPropio clima([](int) { return ClimaPropio::Hora{10}; });
  Casa casa;
  clima.Usar(casa);
  Vaciar(casa);
  ASSERT_TRUE(casa.Calcular());
  // 96 m2 of wall and 100 m2 of roof, 10 K, a year.
  const double esperada = (96 * 0.5 + 100 * 0.4) * 10 * 8.760 / 100;
  EXPECT_NEAR(casa.c().Demanda[S::Calefaccion][0], esperada, 0.01 * esperada);
  EXPECT_EQ(casa.c().Demanda[S::Refrigeracion][0], 0);

  // Windows, thermal bridges and outdoor air add their conductance. Blinds are up in the afternoon alone.
  casa.ventana.Columna_sur->AnadirVentanas(4, &casa.z);
  Construccion obra = casa.edificio().ObtenerConstruccion();
  obra.U_L_Puentes_forjados = 0.5f;
  obra.Perimetro_forjados = 40;
  casa.edificio().AsignarConstruccion(obra);
  Ventilacion v = casa.edificio().ObtenerVentilacion();
  v.nrenovventilacion = 0.5f;
  casa.edificio().AsignarVentilacion(v);
  casa.Datos([](DatosGenerales& d) { d.ManejoVentanas2 = "Cerradas"; });
  ASSERT_TRUE(casa.Calcular());
  // Four windows of 1.5 by 1.2 m are 7.2 m2. Adding them takes nothing from the wall, which is why
  // the 88 W/K stay whole in the total below.
  const double hueco = TFunBas::CalcularUHueco(casa.ventana) * 4 * 1.5 * 1.2;
  // A lowered blind puts 0.165 m2K/W in series with 0.3 of the window and leaves 0.7 as it is.
  // With a U of 3 the factor is 0.3 / 1.495 + 0.7 = 0.90.
  const double bajadas = 0.3 / (1 + 0.165 * TFunBas::CalcularUHueco(casa.ventana)) + 0.7;
  // Eight hours a day with the blinds up and sixteen with them down, in both seasons.
  const double verano = (8 + 16 * bajadas) / 24, invierno = (8 + 16 * bajadas) / 24;
  const double densidad = 101325 / (287 * 283.15); // the little vapour aside
  // Half of 270 m3 an hour, at about 1.247 kg/m3 and 1.018 kJ/kgK; the 3.6 turns kJ/h into W,
  // which gives some 47.6 W/K.
  const double aire = 0.5 * 270 * densidad * 1.018 / 3.6;
  // The 20 is the thermal bridges: 0.5 W/mK along 40 m.
  const double total = 88 + hueco * (verano * 122 + invierno * 243) / 365 + 20 + aire;
  // Back from kWh/m2 to W/K: times 100 m2, divided by 10 K and 8.76 thousand hours.
  const double calculada = casa.c().Demanda[S::Calefaccion][0] * 100 / 87.6;
  EXPECT_NEAR(calculada, total, 0.01 * total);
}

TEST(Simulacion, SinSistemasLaCasaSigueAlExterior) {
  const ClimaPropio clima([](int) { return ClimaPropio::Hora{12}; });
  Casa casa;
  clima.Usar(casa);
  Vaciar(casa);
  // Has to follow Vaciar, which switches heating and cooling on for the twelve months.
  casa.Datos([](DatosGenerales& d) { d.AccionMes.fill("Nada"); });
  ASSERT_TRUE(casa.Calcular());
  EXPECT_EQ(casa.c().Demanda[S::Calefaccion][0], 0);
  EXPECT_NEAR(casa.z.TSL[8760], 12, 0.05);
}

TEST(Simulacion, CadaCambioMueveLaDemandaComoDebe) {
  struct Demanda {
    float calor, frio;
  };
  // Builds a new house for each change, so changes don't add up. The windows are in place before
  // the change is applied, so a change can work on them.
  const auto calcular = [](const std::function<void(Casa&)>& cambio) {
    Casa casa;
    casa.ventana.Columna_sur->AnadirVentanas(4, &casa.z);
    casa.ventana.Columna_oeste->AnadirVentanas(2, &casa.z);
    cambio(casa);
    EXPECT_TRUE(casa.Calcular());
    return Demanda{casa.c().Demanda[S::Calefaccion][0], casa.c().Demanda[S::Refrigeracion][0]};
  };
  const Demanda base = calcular([](Casa&) {});
  const Demanda aislada = calcular([](Casa& c) {
    c.edificio().ObtenerComposicion(Ranura::MuroExt1)->U_W_m2K = 0.25f;
    c.edificio().ObtenerComposicion(Ranura::TechoExt1)->U_W_m2K = 0.2f;
  });
  const Demanda acristalada = calcular([](Casa& c) {
    c.ventana.Columna_sur->AnadirVentanas(4, &c.z);
    // The new windows take their 7.2 m2 from the south wall, so the façade keeps its size.
    c.z.Muro_ext_m2(1, SUR) -= 4 * 1.5f * 1.2f;
    c.ventana.U_cristal_W_m2K = 1;
  });
  const Demanda ventilada = calcular([](Casa& c) {
    Ventilacion v = c.edificio().ObtenerVentilacion();
    v.nrenovventilacion *= 2;
    c.edificio().AsignarVentilacion(v);
  });
  const Demanda sombreada = calcular([](Casa& c) {
    c.ventana.Longitud_alero_m = 1;
    for (ColumnaHuecos* columna : {c.ventana.Columna_sur, c.ventana.Columna_oeste}) {
      columna->Altura_obstaculo_propio = 20;
      columna->Distancia_obstaculo_propio = 5;
    }
  });
  const Demanda oscura = calcular([](Casa& c) {
    Construccion obra = c.edificio().ObtenerConstruccion();
    obra.NColorCubiertasExt = obra.NColorMurosExt = 2;
    c.edificio().AsignarConstruccion(obra);
  });
  // The factors ask for a clear effect, 15 % less or 10 % more; the other checks only ask for the
  // right direction.
  EXPECT_LT(aislada.calor, 0.85 * base.calor);
  EXPECT_LT(acristalada.calor, base.calor);
  EXPECT_GT(acristalada.frio, 1.1 * base.frio);
  EXPECT_GT(ventilada.calor, 1.1 * base.calor);
  EXPECT_LT(sombreada.frio, base.frio);
  EXPECT_GT(sombreada.calor, base.calor);
  EXPECT_LT(oscura.calor, base.calor);
  EXPECT_GT(oscura.frio, base.frio);
}

// A sun that passes from east to west alike before and after noon treats both sides alike, in the hours in
// which nobody lowers the blinds.
TEST(Simulacion, OrientacionesSimetricas) {
  // The sun moves 15 degrees an hour and shines from hour 9 to hour 15. Only the fourth value
  // changes sign at noon; the others are the same at equal distances from it, so the afternoon
  // mirrors the morning.
  const ClimaPropio clima([](int hora) -> ClimaPropio::Hora {
    const double angulo = (hora - 12) * 15;
    if (std::abs(angulo) > 45) return {15};
    return {15, 500 * std::cos(angulo * 0.0174533), 80, angulo * 1.15, 35 + std::abs(angulo) * 0.6};
  });
  // Puts one wall of 60 m2 and three windows on a single side and returns the mean, in W, of what
  // the opaque and glazed entries of the map add up to over the year. The same index picks the
  // side in the windows and in the walls.
  const auto ganancia = [&](int columna, int muro) {
    Casa casa;
    clima.Usar(casa);
    Vaciar(casa);
    for (int o = 0; o < 6; ++o) casa.z.Muro_ext_m2(1, o) = 0;
    casa.z.Muro_ext_m2(1, muro) = 60;
    casa.ventana.Columnas[columna].AnadirVentanas(3, &casa.z);
    EXPECT_TRUE(casa.Calcular());
    double suma = 0;
    for (const auto& [clave, v] : casa.mapa)
      if (v.Tipo == "Opacos" || v.Tipo == "SemiTransp.")
        for (int h = 1; h <= 8760; ++h) suma += v.ValorHora[h];
    return suma / 8760;
  };
  const double este = ganancia(5, 5), oeste = ganancia(1, 1);
  const double sureste = ganancia(4, 4), suroeste = ganancia(2, 2);
  const double norte = ganancia(0, 0), sur = ganancia(3, 3);
  EXPECT_NEAR(este, oeste, 0.5); // W, of some hundred that come in
  EXPECT_NEAR(sureste, suroeste, 0.5);
  EXPECT_GT(sur, sureste);
  EXPECT_GT(sureste, este);
  EXPECT_GT(este, norte);
}

TEST(Simulacion, IgualesCalculosDanIgualesResultados) {
  // Gathers yearly, monthly and hourly figures and one entry of the map in a single list, which is
  // compared exactly, without a tolerance.
  const auto cifras = [](Casa& casa) {
    const calculo& c = casa.c();
    std::vector<float> r(c.EPriNoR[S::Calefaccion].begin(), c.EPriNoR[S::Calefaccion].end());
    r.insert(r.end(), c.Demanda[S::Refrigeracion].begin(), c.Demanda[S::Refrigeracion].end());
    r.insert(r.end(), casa.z.TSL.begin(), casa.z.TSL.end());
    r.insert(r.end(), {c.EmisionesTotales, c.EPriNoRTotales, casa.mapa.at("0-S-G-1").ValorHora[5000]});
    return r;
  };
  Casa casa;
  casa.ventana.Columna_sur->AnadirVentanas(4, &casa.z);
  ASSERT_TRUE(casa.Calcular());
  const auto primera = cifras(casa);

  // The same house goes through another climate and glass and then back, so anything left over
  // from the middle run would show in the last one. The figures have to differ in between, or the
  // return would prove nothing.
  casa.Lugar("A3", "Málaga");
  casa.ventana.FS_cristal_tanto_por_uno = 0.2f;
  ASSERT_TRUE(casa.Calcular());
  EXPECT_NE(cifras(casa), primera);
  // These must be the values a new Casa starts with, as the first run didn't set them.
  casa.ventana.FS_cristal_tanto_por_uno = 0.7f;
  casa.Lugar("D3", "Madrid");
  ASSERT_TRUE(casa.Calcular());
  EXPECT_EQ(cifras(casa), primera);
}

// Absurd but possible: it ends, with finite figures.
TEST(Simulacion, UnaCasaEnorme) {
  Casa casa;
  casa.z.Muro_ext_m2(1, NORTE) = 1e7f;
  casa.ventana.Ancho_m = 1000;
  casa.ventana.Columna_sur->AnadirVentanas(5, &casa.z);
  // The program may refuse such a house; only a run that succeeds has figures to check.
  if (casa.Calcular()) {
    EXPECT_TRUE(std::isfinite(casa.c().EPriNoRTotales));
  }
}
