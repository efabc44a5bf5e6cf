// Windows before the hourly loop: air leakage, U through a day with its shading devices, conductance of
// each zone's windows.
#include "calculo/calculo.h"
#include "calculo/envolvente/huecos_recinto.h"
#include "calculo/envolvente/preparacion.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "Ufunbas/sombras.h"
#include "Ufunbas/transmitancias.h"

void CalcularPermeabilidadHuecos(calculo& c) {
  for (int s = 0; s < c.m_ptredificio->NumeroRecintos(); ++s) {
    Recinto& z = *c.m_ptredificio->ObtenerRecinto(s);
    // Cleared because the groups add to them below; otherwise a second run would count the leakage
    // twice.
    z.InfiltracionCajasPersiana = z.InfiltracionVentanas = 0;
    for (int g = 0; g < c.m_ptredificio->NumeroHuecos(); ++g) {
      const Huecos& grupo = *c.m_ptredificio->ObtenerHuecos(g);
      float area = 0;
      int ventanas = 0;
      for (const ColumnaHuecos& columna : grupo.Columnas) {
        const int k = VentanasEnRecinto(columna, &z);
        if (k == 0) continue;
        ventanas += k;
        // The share of this space in the column: with 3 of 10 windows and 16.2 m2 in all, 4.86 m2.
        area += float(columna.Area_huecos_m2 * k) / columna.NumeroVentanas();
      }
      // Zero means that there is a box, as it does in SumarResultadosRecintos. For a window 1.2 m
      // wide the leaking length is 3 m.
      if (grupo.Existe_Caja_persiana == 0)
        z.InfiltracionCajasPersiana +=
            float(grupo.Vinf_Caja_de_persiana_m3_h * ((grupo.Ancho_m + 0.3) * 2) * ventanas);
      // An improved permeability replaces that of every group instead of adding to it.
      z.InfiltracionVentanas +=
          (c.MejoraPermeabilidad != 0 ? c.MejoraPermeabilidad : grupo.Permeabilidad_Ventanas) * area;
    }
  }
}

void CalcularFactoresSombraHuecos(calculo& c) {
  constexpr double R_SOMBRA = 0.165; // m2K/W that a lowered device adds
  const bool residencial = !c.m_ptredificio->ObtenerDatosGenerales().EsTerciario();
  for (int g = 0; g < c.m_ptredificio->NumeroHuecos(); ++g) {
    Huecos& grupo = *c.m_ptredificio->ObtenerHuecos(g);
    const float u = TFunBas::CalcularUHueco(grupo, c.MejoraUVidrio, c.MejoraUMarco);
    // k is what remains of U behind a lowered device. For u = 3 it is 0.669, which makes 2.01
    // W/m2K; persianas is 0.901, as if the blind covered 30 % of the window.
    const double k = 1 / (1 + R_SOMBRA * u), persianas = 0.3 * k + 0.7;
    const auto activa = [&](int h, const char* estacion) -> double {
      return grupo.Indice_tipo_sombra_movil > 0
                 ? TFunBas::EstimarFraccionActivaSombraMovil(h, estacion, grupo.Indice_tipo_control_Verano,
                                                             grupo.Indice_tipo_control_Invierno)
                 : 0;
    };
    for (int h = 1; h <= 24; ++h) {
      const double verano = activa(h, ESTACION_VERANO), invierno = activa(h, ESTACION_INVIERNO);
      // People at home lower their blinds by day in summer and by night in winter.
      const bool bajadasVerano = residencial && h >= 6 && h <= 21;
      const bool bajadasInvierno = residencial && (h <= 7 || h >= 16);
      // Blinds and movable shading multiply, and the shading weighs by the fraction that is
      // active. At 12 h in a dwelling with u = 3 and no movable shading, summer gives 2.70 and
      // winter 3. Hours run from 1 to 24, so slot 0 is not written.
      grupo.U_horas_verano[h] = float(u * (bajadasVerano ? persianas : 1) * (verano * k + 1 - verano));
      grupo.U_horas_invierno[h] =
          float(u * (bajadasInvierno ? persianas : 1) * (invierno * k + 1 - invierno));
    }
    grupo.U_hueco = u;
    grupo.FS_hueco = FactorSolarHueco(grupo, c);
  }
}

void CalcularPerfilesHuecos(calculo& c) {
  for (int s = 0; s < c.m_ptredificio->NumeroRecintos(); ++s) {
    Recinto& z = *c.m_ptredificio->ObtenerRecinto(s);
    // Also cleared before adding. The hourly U values come from CalcularFactoresSombraHuecos,
    // which has to run first.
    z.UAHuecosVerano = {};
    z.UAHuecosInvierno = {};
    for (int g = 0; g < c.m_ptredificio->NumeroHuecos(); ++g) {
      const Huecos& grupo = *c.m_ptredificio->ObtenerHuecos(g);
      for (const ColumnaHuecos& columna : grupo.Columnas) {
        const int k = VentanasEnRecinto(columna, &z);
        if (k == 0) continue;
        const auto sumar = [&](std::array<float, 25>& perfil, const std::array<float, 25>& u, float factor) {
          for (int h = 1; h <= 24; ++h) {
            // The factors of the column and of the season correct U here without touching the
            // group's own profile, which other columns and spaces share.
            const float uh = columna.Factor_U * float(u[h] * factor);
            perfil[h] += float(columna.Area_huecos_m2 * uh * k) / columna.NumeroVentanas();
          }
        };
        sumar(z.UAHuecosVerano, grupo.U_horas_verano, grupo.Valor_multiplicativo_U_verano);
        sumar(z.UAHuecosInvierno, grupo.U_horas_invierno, grupo.Valor_multiplicativo_U_invierno);
      }
    }
  }
}
