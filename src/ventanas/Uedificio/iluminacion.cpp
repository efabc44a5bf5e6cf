// Lighting of tertiary buildings, and the people in them.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>

namespace {
using V = TDefEdificio;
using D = DatosGenerales;
// Last index of LIMITES_VEEI. The three places that test it rely on that entry staying at the end
// of the table.
constexpr int DEFINIR = int(std::size(LIMITES_VEEI)) - 1; // the user gives the limit
constexpr const char* NIVELES_LUX[][2] = {{"Tareas con bajas exigencias visuales", "100"},
                                          {"Exigencias visuales moderadas", "200"},
                                          {"Exigencias visuales altas", "500"},
                                          {"Exigencias visuales muy altas", "1000"},
                                          {"Áreas o locales de uso ocasional", "50"},
                                          {"Áreas o locales de uso habitual", "100"},
                                          {"Vías de circulación de uso ocasional", "25"},
                                          {"Vías de circulación de uso habitual", "50"}};
} // namespace

// A text that isn't in the table makes find return the end, one past the last index, and min
// brings that back to DEFINIR. An unknown or empty kind therefore counts as one whose limit the
// user gives.
int TDefEdificio::IndiceVEElim(const std::string& local) {
  return std::min(int(std::ranges::find(LIMITES_VEEI, local) - std::begin(LIMITES_VEEI)), DEFINIR);
}

void TDefEdificio::RefrescarIluminacion() {
  const Silencio silencio(this);
  const D& d = EdificioActivo()->ObtenerDatosGenerales();
  MostrarCampo(EVEIIMax, d.VEIIMax, 2);
  MostrarCampo(EPotIlu, d.EPotIluMax, 2);
  MostrarCampo(Eescaparates, d.Qescaparates, 0);
  MostrarCampo(ELux, d.Lux, 0);
  // Efficiency is power per 100 lux: 10 W/m2 at 500 lux gives 100 * 10 / 500 = 2. With 0 lux there
  // is nothing to divide by, and the stored VEII is shown.
  const float veii = d.Lux > 0 ? 100 * d.EPotIluMax / d.Lux : d.VEII, maxima = PotenciaLuzMaxima(d.Lux);
  MostrarCampo(EVEIIIlu, veii, 2);
  Label383.Caption("Carga máxima " + FormatearDecimal(maxima, 0) + " W/m2");
  EPotIlu.Color(Supera(d.EPotIluMax, maxima) ? clRed : clAutomatico);
  CBIEElim.Items({std::begin(LIMITES_VEEI), std::end(LIMITES_VEEI)});
  const int fila = IndiceVEElim(d.TipoVEIIMax);
  CBIEElim.ItemIndex(fila);
  // The limit is a calculated figure for every kind in the table but the last, where it is typed
  // in.
  PonerCalculado(EVEIIMax, fila != DEFINIR);
  const bool excede = Supera(veii, d.VEIIMax);
  EVEIIIlu.Color(excede ? clRed : clSilver);
  if (excede) EVEIIMax.Color(clRed);
  SGLux.ColWidth(0, 280);
  SGLux.ColWidth(1, 100);
  SGLux.Cells(0, 0, "Zona o parte del lugar de trabajo");
  SGLux.Cells(1, 0, "Mínimo (lux)");
  // Row 0 holds the headings, so level i goes to row i + 1.
  for (int i = 0; i < int(std::size(NIVELES_LUX)); ++i)
    for (int c = 0; c < 2; ++c) SGLux.Cells(c, i + 1, NIVELES_LUX[i][c]);
}

// Stores one figure, and what follows from it.
void TDefEdificio::GuardarIluminacion(TEdit& campo, float DatosGenerales::*valor, entrada::Clave clave,
                                      int decimales) {
  // Works on a copy. Nothing reaches the building until AsignarDatosGenerales, so a return before
  // that leaves it as it was.
  D d = EdificioActivo()->ObtenerDatosGenerales();
  const float antes = d.*valor;
  d.*valor = ValidarCampo(campo, clave, decimales, antes);
  if (d.*valor == antes) return; // looked at, or refused
  // Takes the copy with the new figure already in it, so this must come after ValidarCampo. The
  // area is that of enclosure 0.
  d.Iluminacion = CargaIluminacion(d, EdificioActivo()->ObtenerRecinto(0)->Suelo_habitable_m2);
  // Follows a change of power or of lux: 12 W/m2 at 300 lux gives 4. When lux is 0 the last VEII
  // stays.
  if (d.Lux > 0) d.VEII = 100 * d.EPotIluMax / d.Lux;
  EdificioActivo()->AsignarDatosGenerales(d);
  TFunBas::InvalidarResultados(EdificioActivo());
  // Reads the building again, hence after the copy has been assigned.
  RefrescarIluminacion();
}

void TDefEdificio::EPotIluExit(TObject*) { GuardarIluminacion(EPotIlu, &D::EPotIluMax, "PotIlu", 2); }
void TDefEdificio::EescaparatesExit(TObject*) {
  GuardarIluminacion(Eescaparates, &D::Qescaparates, "PotEscaparate", 0);
}
void TDefEdificio::ELuxExit(TObject*) { GuardarIluminacion(ELux, &D::Lux, "Lux", 0); }
void TDefEdificio::EVEIIMaxExit(TObject*) {
  // While the field is read-only its figure comes from the chosen kind through CBIEElimChange, and
  // must not be taken for a typed one.
  if (!EVEIIMax.ReadOnly()) GuardarIluminacion(EVEIIMax, &D::VEIIMax, "EVEIIMax", 2);
}

// Runs the exit handlers for fields that may not have been left yet. Each one reads the general
// data afresh, so a later one keeps what an earlier one stored. None of them uses the sender.
void TDefEdificio::ConfirmarIluminacion() {
  EPotIluExit(nullptr);
  EescaparatesExit(nullptr);
  ELuxExit(nullptr);
  EVEIIMaxExit(nullptr);
}

void TDefEdificio::CBIEElimChange(TObject*) {
  D d = EdificioActivo()->ObtenerDatosGenerales();
  d.TipoVEIIMax = CBIEElim.Text();
  // On the last item the previous limit stays as the figure from which the user starts.
  if (CBIEElim.ItemIndex() != DEFINIR) d.VEIIMax = LimiteVEEI(d.TipoVEIIMax);
  EdificioActivo()->AsignarDatosGenerales(d);
  TFunBas::InvalidarResultados(EdificioActivo());
  RefrescarIluminacion();
}
