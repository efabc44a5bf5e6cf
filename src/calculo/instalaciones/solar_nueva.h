#pragma once
// The building's central solar installation for hot water, as the program proposes it. Values are as round as
// the fields that show them.
class Edificio;
struct DatosGenerales;

// Its kinds, DatosGenerales::Tipo_Inst_ST.
enum {
  SOLAR_NINGUNO = -1,
  SOLAR_INTERCAMBIADOR,     // and a solar store
  SOLAR_SERPENTIN,          // in the solar store
  SOLAR_INTERCAMBIADOR_ACS, // and the store of the hot water
  SOLAR_SERPENTIN_ACS,      // in the store of the hot water
  SOLAR_DIRECTO
};

// From the collectors: flows, store, exchanger, pipes and pumps.
void DimensionarSolarTermica(DatosGenerales& datos);
// From the hot water that the building draws: the collectors, and all that DimensionarSolarTermica gives.
void RellenarSolarTermicaDefecto(DatosGenerales& datos, int sistema);
// After another draw or kind of installation: collectors as they were proposed for the one `antes` follow,
// typed ones stay.
void SeguirConsumoSolar(Edificio& edificio, const DatosGenerales& antes);

enum class Captador { Plano, Selectivo, DeVacio, Otro };
Captador CaptadorDe(const DatosGenerales& datos); // by its curve
void PonerCaptador(DatosGenerales& datos, Captador captador);

float PotenciaIntercambiadorSolar(const DatosGenerales& datos); // W
