// Mean internal gain over the year, W/m2 ("CFI").
#include "Ufunbas/cargas_internas.h"
#include "Edificio/DatosGenerales.h"

float TFunBas::CalcularCargaInternaMedia(const DatosGenerales& d) {
  // Profiles are percentages of a maximum in tertiary buildings, and the loads themselves in dwellings.
  const bool terciario = d.EsTerciario();
  const struct {
    FamiliaPerfil familia;
    double factor;
  } cargas[] = {{PERFIL_C1, terciario ? 0.01 * d.Sensibleocupantes : 1},
                {PERFIL_CIlu, terciario ? 0.01 * d.Iluminacion : 1},
                {PERFIL_CEq, terciario ? 0.01 * d.Equipos : 1}};
  double suma = 0;
  for (int dia = 1; dia <= 365; ++dia)
    for (const auto& carga : cargas) {
      const PerfilHorario& perfil = d.Perfil(carga.familia, d.CalendarioDias[dia]);
      for (int hora = 1; hora <= 24; ++hora) suma += carga.factor * perfil[hora];
    }
  return suma / 8760;
}
