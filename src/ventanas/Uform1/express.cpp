// The express wizard: its panel describes a building of which the core makes the whole.
#include "campos.h"
#include "Edificio/textos.h"
#include "plataforma/controles/tabla.h"
#include "plataforma/numero.h"
#include "proyecto/expres.h"
#include "Uform1.h"
#include "Ufunbas/entrada.h"
#include <utility>

namespace {
using V = TForm1;

// By orientation, as the model has them.
constexpr TEdit V::*FACHADAS[] = {&V::AMURON1_2, &V::AMUROO1_2,  &V::AMUROSO1_2,
                                  &V::AMUROS1_2, &V::AMUROSE1_2, &V::AMUROE1_2};
// Same order as FACHADAS: CalcularMurosNetos pairs result o with the field at o, so a swap here
// would show a wall's net area under another orientation.
constexpr TEdit V::*NETAS[] = {&V::MURONNeta, &V::MUROONeta,  &V::MUROSONeta,
                               &V::MUROSNeta, &V::MUROSENeta, &V::MUROENeta};

// The controls of one window type, as member pointers, so that one loop serves all types. The six
// counts follow the orientation order of FACHADAS.
struct TipoVentana {
  TEdit V::*numero[6];
  TEdit V::*ancho, V::*alto;
  TRadio V::*sencillo, V::*doble, V::*sinSombra, V::*persiana, V::*contraventana;
};
// The number is pasted onto each name: TIPO(3) yields ENHUECON_3, EAncho_3, RBVidrioS3 and so on.
// A new type needs controls with all these names.
#define TIPO(n)                                                                                              \
  {                                                                                                          \
    {&V::ENHUECON_##n, &V::ENHUECOO_##n,  &V::ENHUECOSO_##n,                                                 \
     &V::ENHUECOS_##n, &V::ENHUECOSE_##n, &V::ENHUECOE_##n},                                                 \
        &V::EAncho_##n, &V::EAlto_##n, &V::RBVidrioS##n, &V::RBVidrioD##n, &V::RBSombraN##n,                 \
        &V::RBSombraP##n, &V::RBSombraV##n                                                                   \
  }
// Suffixes 2 to 5 land on indices 0 to 3, which Leer uses for d.ventanas as well.
constexpr TipoVentana TIPOS[] = {TIPO(2), TIPO(3), TIPO(4), TIPO(5)};
#undef TIPO

// Fields with a key of their own. Those of the window types are found through TIPOS, and the rest
// count as areas.
constexpr struct {
  TEdit V::*campo;
  entrada::Clave clave;
} CLAVES[] = {{&V::EVAcond_2, "Volumen"},   {&V::ENVBloque_2, "Entero1"}, {&V::EditDD_2, "DormitoriosDobles"},
              {&V::EditCB_2, "CuartoBano"}, {&V::Enrenov2, "Renov"},      {&V::EAncho_P, "Medida"},
              {&V::EAlto_P, "Medida"},      {&V::EditFV, "PotPico"}};

// Finds the key by comparing addresses, so the field must belong to this very window. EAncho_3
// gives "Medida", ENHUECON_3 "NVentanas", and AMURON1_2, which is in neither table, "Area". A new
// field that isn't an area has to be entered in CLAVES.
entrada::Clave Clave(const V& v, const TObject* campo) {
  for (const auto& c : CLAVES)
    if (&(v.*c.campo) == campo) return c.clave;
  for (const TipoVentana& t : TIPOS) {
    if (&(v.*t.ancho) == campo || &(v.*t.alto) == campo) return "Medida";
    for (const auto n : t.numero)
      if (&(v.*n) == campo) return "NVentanas";
  }
  return "Area"; // any figure from 0 on
}

// Takes the panel as it stands, without checking; limits are applied when a field is left. Counts
// are cut to whole numbers, so 2.9 would become 2.
DatosExpres Leer(const V& v) {
  const auto cifra = [&](TEdit V::*campo) { return TFunBas::TextoComaAReal((v.*campo).Text()); };
  DatosExpres d;
  d.periodo = v.CBAnoConst.Text();
  d.volumen = cifra(&V::EVAcond_2);
  d.suelo = cifra(&V::ESAcond_2);
  d.viviendas = int(cifra(&V::ENVBloque_2));
  d.dormitorios = int(cifra(&V::EditDD_2));
  d.banos = int(cifra(&V::EditCB_2));
  d.renovaciones = cifra(&V::Enrenov2);
  d.calidadAire = v.ComboBox1.Text();
  d.criterioACS = v.CBCriterioACS.Text();
  for (int o = 0; o < 6; ++o) d.fachada[o] = cifra(FACHADAS[o]);
  d.medianera = cifra(&V::AMUROADI_2);
  d.localNoAcondicionado = cifra(&V::AMUROOL1_2);
  d.areaCubierta = cifra(&V::ACUBIERTAH1_2);
  d.areaSuelo = cifra(&V::ASUELOTE1_2);
  // The last case also catches a group with nothing checked; the same goes for the floor below.
  d.cubierta = v.RBTExt.Checked()    ? CubiertaExpres::Exterior
               : v.RBTaBuh.Checked() ? CubiertaExpres::Buhardilla
                                     : CubiertaExpres::Acondicionado;
  d.contacto = v.RBST.Checked()    ? SueloExpres::Terreno
               : v.RBSVS.Checked() ? SueloExpres::VacioSanitario
               : v.RBSNA.Checked() ? SueloExpres::NoAcondicionado
                                   : SueloExpres::Acondicionado;
  for (int t = 0; t < 4; ++t) {
    const TipoVentana& tipo = TIPOS[t];
    VentanasExpres& w = d.ventanas[t];
    w.ancho = cifra(tipo.ancho);
    w.alto = cifra(tipo.alto);
    w.doble = (v.*tipo.doble).Checked();
    w.sombra = (v.*tipo.persiana).Checked()        ? SombraExpres::Persiana
               : (v.*tipo.contraventana).Checked() ? SombraExpres::Contraventana
                                                   : SombraExpres::Ninguna;
    for (int o = 0; o < 6; ++o) w.numero[o] = int(cifra(tipo.numero[o]));
  }
  d.anchoPuerta = cifra(&V::EAncho_P);
  d.altoPuerta = cifra(&V::EAlto_P);
  d.puertaMetalica = v.RBPuertaMetalica.Checked();
  d.generador = v.CBInstalacion.Text();
  d.colectiva = v.RadioButton3.Checked();
  // Empty and 0 are kept apart: an empty field means no figure at all.
  d.fotovoltaica = v.EditFV.Text().empty() ? std::nullopt : std::optional(cifra(&V::EditFV));
  return d;
}

} // namespace

// Opens the panel for the use chosen in the title tab. usoExpress remembers the use it was last
// opened for, so that reopening for the same building can keep entries while a change of use
// brings new proposals.
void TForm1::SpeedButton16Click(TObject*) {
  ConfirmarTodo();
  if (!usoExpress) Montaje::Reponer(GBMagico);
  const ClaseUso uso = UsoDe(CBUso.ItemIndex()).clase;
  // Stores the new use and compares the former one in a single step. An empty usoExpress differs
  // from any use, so the first opening counts as a change too.
  const bool terciario = uso == ClaseUso::Terciario, casa = uso == ClaseUso::Unifamiliar,
             piso = uso == ClaseUso::Piso, otroUso = std::exchange(usoExpress, uso) != uso;
  GBTerciario.Visible(terciario);
  GBViviendas.Visible(!terciario);
  GBVentilacion.Visible(!terciario);
  ENVBloque_2.Visible(!terciario && !casa);
  PIndividual.Visible(!casa);
  // Set at each opening, also when the use is the same: a period chosen before is replaced.
  CBAnoConst.ItemIndex(RGCertificacion.ItemIndex() == 0 ? 3 : 0);
  // Dwellings get their usual floor each time; a tertiary building only when the use has changed.
  // The roof is stricter: only a flat has it set each time. Reopening for a house thus resets the
  // floor to RBSVS but leaves the roof as chosen.
  if (!terciario || otroUso) (piso ? RBSaLA : casa ? RBSVS : RBST).Checked(true);
  if (piso || otroUso) (piso ? RBTaLA : RBTExt).Checked(true);
  // Must follow the line that shows or hides PIndividual, whose visibility it reads.
  OpcionesInstalacionExpress();
  GBMagico.Show();
  EVAcond_2.SetFocus();
}

void TForm1::OpcionesInstalacionExpress() {
  // RadioButton3 may still be checked from an earlier use while its panel is hidden, so the check
  // alone isn't enough. Either branch also replaces the generator chosen before with its own
  // default.
  if (PIndividual.Visible() && RadioButton3.Checked()) {
    CBInstalacion.Items({GEN_CALDERA, GEN_BC});
    CBInstalacion.Text(GEN_CALDERA);
  } else {
    CBInstalacion.Items({GEN_CALENTADOR, GEN_CALDERA, GEN_BC, GEN_BC_DEDICADA, GEN_TERMO});
    CBInstalacion.Text(GEN_TERMO);
  }
}

void TForm1::RadioButton1Click(TObject*) { OpcionesInstalacionExpress(); }
void TForm1::RadioButton3Click(TObject*) { OpcionesInstalacionExpress(); }

// Notes the text for AMURON1_2Exit, which compares with it and restores it. The cast is unchecked,
// so only a TEdit may be wired to this handler.
void TForm1::DatoExpressEnter(TObject* Sender) { antesExpress = static_cast<TEdit*>(Sender)->Text(); }

// Checks the field being left and then renews the net walls. A sender that is no TEdit, null
// included, skips the check and only recalculates.
void TForm1::AMURON1_2Exit(TObject* Sender) {
  auto* campo = dynamic_cast<TEdit*>(Sender);
  // Text that hasn't changed isn't checked again, and EditFV may be emptied, since empty is a
  // valid answer there.
  if (campo && campo->Text() != antesExpress && !(campo == &EditFV && EditFV.Text().empty())) {
    if (const auto valor = LeerCampo(*campo, Clave(*this, campo), antesExpress))
      campo->Text(FormatearExacto(*valor, 0));
    // Becomes the new reference, so leaving the field again without an enter event in between
    // doesn't check the same text twice.
    antesExpress = campo->Text();
  }
  CalcularMurosNetos();
}

// The net areas are for display only: Leer never takes them back, so they can't drift from the
// gross areas and openings they come from.
void TForm1::CalcularMurosNetos() {
  const DatosExpres d = Leer(*this);
  for (int o = 0; o < 6; ++o) MostrarCampo(this->*NETAS[o], d.MuroNeto(o), 2);
}

// Everything that can stop the job comes before ConstruirExpres, the first step that alters the
// building; a return before it leaves the definition as it was.
void TForm1::ConstruirEdificioExpress() {
  const DatosExpres d = Leer(*this);
  Edificio& e = *EdificioActivo();
  const std::vector<std::string> avisos = HuecosQueNoCaben(d);
  // All the openings that don't fit are reported before giving up, so the user can correct them in
  // one go.
  for (const std::string& aviso : avisos) servicios().Mensaje(aviso, "AVISO");
  if (!avisos.empty()) return;
  // Asked only when there is something to lose. Any answer but accepting keeps the present
  // definition.
  if (TieneDefinicion(e) &&
      servicios().Mensaje("¿Sustituir la envolvente, los huecos y las instalaciones de este edificio?",
                          "AVISO", Botones::AceptarCancelar) != Respuesta::Aceptar)
    return;
  ConstruirExpres(e, d);
  // The building was changed behind the controls, so the tab is loaded from it again; otherwise a
  // later GuardarPestanaTitulo would store the old contents.
  CargarPestanaTitulo();
  EEdifTitulo.SetFocus();
}

void TForm1::BitBtnBaseDatosClick(TObject*) {
  ConfirmarEdicion();
  ConstruirEdificioExpress();
}

// Only hides the panel. usoExpress stays set, so the next opening finds the entries still there.
void TForm1::BitBtn8Click(TObject*) {
  GBMagico.Hide();
  EEdifTitulo.SetFocus();
}
