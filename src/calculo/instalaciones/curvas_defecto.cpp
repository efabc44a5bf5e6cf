// Default performance curves by generator kind.
#include "calculo/instalaciones/curvas.h"
#include "Edificio/clases_generador.h"
#include <string_view>

namespace {

using Curva = float DatosInstalacion::*;

// Air-to-air units, then air-to-water ones and chillers. Curves that no default uses are 0.
constexpr struct {
  // A pointer to member lets one loop write all these fields, so a new coefficient needs only a
  // row. The aa and ab sets hold equal values, as do ba and bb, so with the defaults nothing jumps
  // when the weather crosses TeCambio.
  Curva campo;
  float aireAire, aireAgua;
} compresores[] = {
    {&DatosInstalacion::aaQ0, 0.8147415f, 0.8232f},
    {&DatosInstalacion::aaQ1, 0, 0},
    {&DatosInstalacion::aaQ2, 0, 0},
    {&DatosInstalacion::aaQ3, 0.030682603f, 0.030682603f},
    {&DatosInstalacion::aaQ4, 0.0000323028f, 0.0000323028f},
    {&DatosInstalacion::aaQ5, 0, 0},
    {&DatosInstalacion::abQ0, 0.8147415f, 0.8232f},
    {&DatosInstalacion::abQ1, 0, 0},
    {&DatosInstalacion::abQ2, 0, 0},
    {&DatosInstalacion::abQ3, 0.030682603f, 0.030682603f},
    {&DatosInstalacion::abQ4, 0.0000323028f, 0.0000323028f},
    {&DatosInstalacion::abQ5, 0, 0},
    {&DatosInstalacion::baQ0, 1.2012228f, 0.9496f},
    {&DatosInstalacion::baQ1, 0, 0},
    {&DatosInstalacion::baQ2, 0, 0},
    {&DatosInstalacion::baQ3, -0.040063336f, 0.009f},
    {&DatosInstalacion::baQ4, 0.0010877f, -0.0001f},
    {&DatosInstalacion::baQ5, 0, 0},
    {&DatosInstalacion::bbQ0, 1.2012228f, 0.9496f},
    {&DatosInstalacion::bbQ1, 0, 0},
    {&DatosInstalacion::bbQ2, 0, 0},
    {&DatosInstalacion::bbQ3, -0.040063336f, 0.009f},
    {&DatosInstalacion::bbQ4, 0.0010877f, -0.0001f},
    {&DatosInstalacion::bbQ5, 0, 0},
    {&DatosInstalacion::cQ0, 0.08565215f, 0.08565215f},
    {&DatosInstalacion::cQ1, 0.9388137f, 0.9388137f},
    {&DatosInstalacion::cQ2, -0.1834361f, -0.1834361f},
    {&DatosInstalacion::cQ3, 0.15897022f, 0.15897022f},
    {&DatosInstalacion::aR0, 0.8807845f, 1.135579f},
    {&DatosInstalacion::aR1, 0.014247648f, 0.0321174f},
    {&DatosInstalacion::aR2, 0.000554364f, 0.0003726f},
    {&DatosInstalacion::aR3, -0.007558056f, -0.0098532f},
    {&DatosInstalacion::aR4, 0.0000329832f, 0.00000972f},
    {&DatosInstalacion::aR5, -0.000191711f, -0.00014904f},
    {&DatosInstalacion::eR0, 0.5006018f, 0},
    {&DatosInstalacion::eR1, -0.046438333f, 0},
    {&DatosInstalacion::eR2, -0.000324724f, 0},
    {&DatosInstalacion::eR3, 0.06995782f, 0},
    {&DatosInstalacion::eR4, -0.0000342756f, 0},
    {&DatosInstalacion::eR5, -0.013202081f, 0},
    {&DatosInstalacion::eR6, 0.0000793065f, 0},
    {&DatosInstalacion::bR0, 0.1117801f, 0.6247622f},
    {&DatosInstalacion::bR1, 0.028493334f, 0.00229039f},
    {&DatosInstalacion::bR2, -0.000411156f, 0.00042308f},
    {&DatosInstalacion::bR3, 0.021414276f, 0.0080703f},
    {&DatosInstalacion::bR4, 0.000161125f, 0.00000829f},
    {&DatosInstalacion::bR5, -0.000679104f, 0.00022873f},
    {&DatosInstalacion::cR0, 0.20123006f, 0.08565215f},
    {&DatosInstalacion::cR1, -0.0312175f, 0.9388137f},
    {&DatosInstalacion::cR2, 1.9504979f, -0.1834361f},
    {&DatosInstalacion::cR3, -1.1205105f, 0.15897022f},
    {&DatosInstalacion::TeCambio, 5, 5},
};

// Only the constant and the slope; AsignarCurvasDefecto has already put the higher terms at 0. A
// new technology needs a row here: without one its curves stay at 0, and SimularCaldera then
// delivers no heat.
constexpr struct {
  std::string_view tecnologia;
  float cC0, cC1;
} calderas[] = {{CALDERA_CONDENSACION, 1.0914f, -0.0914f},
                {CALDERA_BAJA, 1, 0},
                {CALDERA_CONVENCIONAL, 0.97f, 0.03f},
                {CALDERA_BIOMASA, 0.7159f, 0.2841f}};
} // namespace

// Seleccion and the boiler technology must be set before the call, since they decide the curves.
// Call it again when either changes. It overwrites the curves of the record but not its capacities
// or efficiencies.
void AsignarCurvasDefecto(Instalaciones& equipo) {
  // This value also makes FactorCapacidadSensibleRefrigeracion use the eR polynomial, except for
  // GEN_VRV.
  equipo.Fabricante = MARCA_DEFECTO;
  equipo.Modelo.clear();

  using M = ClaseGenerador::Maquina;
  const M maquina = MaquinaDe(equipo.Seleccion);
  // A hybrid gets two groups of curves: those of an air-to-water compressor here and those of a
  // boiler further down.
  const bool aireAire = maquina == M::AireAire, aireAgua = maquina == M::AireAgua || maquina == M::Hibrido;
  // Writes every row whatever the kind, so nothing of an earlier one remains. A plain boiler ends
  // with zeros, TeCambio included.
  for (const auto& c : compresores) equipo.*c.campo = aireAire ? c.aireAire : aireAgua ? c.aireAgua : 0;

  // Cleared before the return below; otherwise a record changed from boiler to heat pump would
  // keep its old boiler curves.
  for (const Curva c :
       {&DatosInstalacion::cC0, &DatosInstalacion::cC1, &DatosInstalacion::cC2, &DatosInstalacion::cC3,
        &DatosInstalacion::gC0, &DatosInstalacion::gC1, &DatosInstalacion::gC2, &DatosInstalacion::gC3})
    equipo.*c = 0;
  if (maquina != M::Caldera && maquina != M::Hibrido) return;
  // The boiler of a hybrid is described as generator 2, as CombustibleEquipo also takes it.
  const std::string& tecnologia = maquina == M::Hibrido ? equipo.TipoGenerador2 : equipo.TipoGenerador1;
  // gC0 = 1 with the other gC at 0 makes the temperature factor 1 at whatever water temperature.
  for (const auto& c : calderas)
    if (tecnologia == c.tecnologia) equipo.cC0 = c.cC0, equipo.cC1 = c.cC1, equipo.gC0 = 1;
}
