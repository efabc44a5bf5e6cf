// Pumps of the equipment in the editor.
#include "calculo/instalaciones/equipo_nuevo.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "Uequipos/disposicion_equipo.h"
#include "Uequipos/Uequipos.h"
#include "Uform1/campos.h"
#include <algorithm>

namespace {
using D = DatosInstalacion;
using V = TTEquipos;
// Ties the code of a pump to its five values in the record through member pointers, so that
// loading and storing share one loop. A new pump needs a row here before a layout may name its
// code.
constexpr struct {
  std::string_view codigo;
  float D::*caudal;
  float D::*presion;
  float D::*rendimiento;
  float D::*salto;
  std::string D::*control;
} BOMBAS[] = {
    {"BSBZ", &D::CaudalSBZ, &D::PSBZ, &D::RendSBZ, &D::DTSBZ, &D::controlSBZ},
    {"BGEN1", &D::CaudalGEN1, &D::PGEN1, &D::RendGEN1, &D::DTGEN1, &D::controlGEN1},
    {"BGEN2", &D::CaudalGEN2, &D::PGEN2, &D::RendGEN2, &D::DTGEN2, &D::controlGEN2},
    {"BDEP", &D::CaudalDEP, &D::PDEP, &D::RendDEP, &D::DTDEP, &D::controlDEP},
    {"BINT", &D::CaudalINT, &D::PINT, &D::RendINT, &D::DTINT, &D::controlINT},
    {"BRET", &D::CaudalRET, &D::PRET, &D::RendRET, &D::DTRET, &D::controlRET},
};
// The rows on screen belong to no pump in particular. The first code of the layout takes E_11 to
// E_14 and CB_1, whichever pump it is.
constexpr struct {
  TEdit V::*caudal;
  TEdit V::*presion;
  TEdit V::*rendimiento;
  TEdit V::*salto;
  TList V::*control;
} FILAS[] = {
    {&V::E_11, &V::E_12, &V::E_13, &V::E_14, &V::CB_1}, {&V::E_21, &V::E_22, &V::E_23, &V::E_24, &V::CB_2},
    {&V::E_31, &V::E_32, &V::E_33, &V::E_34, &V::CB_3}, {&V::E_41, &V::E_42, &V::E_43, &V::E_44, &V::CB_4},
    {&V::E_51, &V::E_52, &V::E_53, &V::E_54, &V::CB_5}, {&V::E_61, &V::E_62, &V::E_63, &V::E_64, &V::CB_6},
};
// The code has to be in BOMBAS: what find returns is dereferenced without a test.
const auto& Bomba(std::string_view codigo) {
  return *std::ranges::find(BOMBAS, codigo, [](const auto& b) { return b.codigo; });
}
} // namespace

// Needs an equipment in the editor, since the pointer from EquipoEnEditor is dereferenced at once.
void TTEquipos::CargarBombas(const DisposicionEquipo& disposicion) {
  const Silencio silencio(this);
  const D& guardado = *EquipoEnEditor();
  D equipo = guardado; // a look stores nothing
  Edificio& edificio = *EdificioActivo();
  DimensionarBombas(equipo, edificio.ObtenerSistema(SistemaEnEditor - 1)->Tipo_sistema, edificio);
  const bool simplificado = edificio.ObtenerDatosGenerales().Modo_Vision == VISION_SIMPLIFICADO;
  // Kept for GuardarBombas, which has to read the rows in the same order. It may hold no more
  // codes than FILAS has rows, six.
  bombas = disposicion.bombas;
  PBombas.Visible(disposicion.verBombas);
  for (std::size_t i = 0; i < std::size(FILAS); ++i) {
    const auto& f = FILAS[i];
    // With two pumps, rows 0 and 1 are shown and 2 to 5 are hidden whole.
    const bool si = i < bombas.size();
    for (TObject* c :
         std::initializer_list<TObject*>{&(this->*f.caudal), &(this->*f.presion), &(this->*f.rendimiento),
                                         &(this->*f.salto), &(this->*f.control)})
      c->Visible(si);
    if (!si) continue;
    const auto& b = Bomba(bombas[i]);
    (this->*f.caudal).Caption(std::string(b.codigo));
    MostrarCampo(this->*f.caudal, guardado.*b.caudal, 0);
    MostrarCampo(this->*f.presion, equipo.*b.presion, 0);
    MostrarCampo(this->*f.rendimiento, equipo.*b.rendimiento, 2);
    MostrarCampo(this->*f.salto, equipo.*b.salto, 1);
    (this->*f.control).ItemIndex((this->*f.control).IndexOf(equipo.*b.control));
    (this->*f.control).Enabled(b.codigo == "BSBZ");
    // The temperature step is left out, so the simplified view does not mark it as calculated.
    for (TEdit V::*campo : {f.caudal, f.presion, f.rendimiento}) PonerCalculado(this->*campo, simplificado);
  }
}

// Works on the rows of the last CargarBombas; without pumps it touches nothing and returns false.
bool TTEquipos::GuardarBombas(D& equipo) {
  const Silencio silencio(this);
  const D antes = equipo;
  for (std::size_t i = 0; i < bombas.size(); ++i) {
    const auto& f = FILAS[i];
    const auto& b = Bomba(bombas[i]);
    equipo.*b.caudal = ValidarCampo(this->*f.caudal, "CaudalAgua", 0, equipo.*b.caudal);
    equipo.*b.presion = ValidarCampo(this->*f.presion, "DP", 0, equipo.*b.presion);
    equipo.*b.rendimiento = ValidarCampo(this->*f.rendimiento, "RendB", 2, equipo.*b.rendimiento);
    // With nothing chosen, the record keeps the control that it had.
    if ((this->*f.control).ItemIndex() >= 0) equipo.*b.control = (this->*f.control).Text();
  }
  // The whole record is compared with its copy, so typing the same value again counts as no
  // change.
  return !(equipo == antes);
}
