// Thermal bridges: how their values are given, the values, and their lengths.
#include "calculo/calculo.h"
#include "Edificio/Edificio.h"
#include "Edificio/puentes_termicos.h"
#include "Edificio/textos.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/puentes_termicos.h"

namespace {

using V = TDefEdificio;
using C = Construccion;
// These numbers are stored in Def_Puentes_termicos and also pick the row of IMAGENES, so changing
// one means moving its row there. The tests for typical junctions use d < FIJADOS.
constexpr int CONTINUO = 2, FIJADOS = 4, LIDER = 5; // Def_Puentes_termicos; below 3: typical junctions

// One table serves three uses: RefrescarImagenesPT shows the values and marks the calculated ones,
// and ValidarPuentesTermicos reads them back. A row added here takes part in all of them.
constexpr CampoNumero<V, C> VALORES[] = {{&V::EFIF, &C::U_L_Puentes_forjados, "Puente", 2},
                                         {&V::EFIES, &C::U_L_Puentes_esquina_saliente, "Puente", 2},
                                         {&V::EFIC, &C::U_L_Puentes_cubiertas, "Puente", 2},
                                         {&V::EFISE, &C::U_L_Puentes_suelo_exterior, "Puente", 2},
                                         {&V::EFIV, &C::U_L_Puentes_ventanas, "Puente", 2},
                                         {&V::EFIP, &C::U_L_Puentes_pilares, "Puente", 2},
                                         {&V::EFIT, &C::U_L_Puentes_suelo_terreno, "Puente", 2},
                                         {&V::fiEFIF, &C::fi_Puentes_forjados, "FRsi", 2},
                                         {&V::fiEFIES, &C::fi_Puentes_esquina_saliente, "FRsi", 2},
                                         {&V::fiEFIC, &C::fi_Puentes_cubiertas, "FRsi", 2},
                                         {&V::fiEFISE, &C::fi_Puentes_suelo_exterior, "FRsi", 2},
                                         {&V::fiEFIV, &C::fi_Puentes_ventanas, "FRsi", 2},
                                         {&V::fiEFIP, &C::fi_Puentes_pilares, "FRsi", 2},
                                         {&V::fiEFIT, &C::fi_Puentes_suelo_terreno, "FRsi", 2}};

constexpr CampoNumero<V, C> LONGITUDES[] = {
    {&V::ELPN, &C::Long_pilares_Norte, "Long", 0},
    {&V::ELPO, &C::Long_pilares_Oeste, "Long", 0},
    {&V::ELPSO, &C::Long_pilares_SurOeste, "Long", 0},
    {&V::ELPS, &C::Long_pilares_Sur, "Long", 0},
    {&V::ELPSE, &C::Long_pilares_SurEste, "Long", 0},
    {&V::ELPE, &C::Long_pilares_Este, "Long", 0},
    {&V::EditPerForjados, &C::Perimetro_forjados, "Long", 0},
    {&V::EditPerCubiertas, &C::Perimetro_cubiertas, "Long", 0},
    {&V::EditPerEsquinas, &C::Longitud_esquinas_sal_menos_ent, "Long", 0},
    {&V::EditPerSueloExt, &C::Perimetro_suelo_ext, "Long", 0},
    {&V::EditPerHuecos, &C::Perimetro_huecos, "Long", 0},
    {&V::EditPerTerreno, &C::Perimetro_suelo_terreno, "Long", 0}};

// These two stand apart from VALORES because ValidarForjadoPilar reads them back in any mode,
// while the values are read back in mode FIJADOS alone.
constexpr CampoNumero<V, C> MEDIDAS[] = {{&V::EForjado, &C::Espesor_forjado, "Forjado", 2},
                                         {&V::EAnchuraPilar, &C::Anchura_pilar, "AnchuraPilar", 2}};

// Facade, corners, ground, window, pillar; by Def_Puentes_termicos. Null: the window's or pillar's own.
constexpr const char* IMAGENES[][5] = {
    {"FrenteForjadoNoAislado2", "FrenteForjadoNoAislado3", "PuenteTerrenoNormal", nullptr, nullptr},
    {"FrenteForjadoAislado2", "FrenteForjadoAislado3", "PuenteTerrenoNormal", nullptr, nullptr},
    {"AislamientoContinuoFachada2", "AislamientoContinuoFachada3", "PuenteTerrenoNormal",
     "VentanaAislContinuoMarco2", "PilarAisladoExterior"},
    {},
    {"ParticularFachada2", "ParticularFachada3", "ParticularTerreno", "ParticularVentana2",
     "ParticularPilar"},
    {"LiderFachada2", "LiderFachada3", "LiderTerreno", "LiderVentana2", "LiderPilar"}};
// Indexed by Def_Puentes_termicos_ventanas, from 0 to 2. Entry 1 is the same picture that the
// CONTINUO row of IMAGENES names, which agrees with the 1 that GuardarEleccionPT stores for that
// case.
constexpr const char* VENTANAS[] = {"VentanaSinAislFachada2", "VentanaAislContinuoMarco2",
                                    "VentanaNoAislContinuoMarco2"};
// Indexed by Def_Puentes_termicos_pilares in the same way, and here too entry 1 matches the
// CONTINUO row.
constexpr const char* PILARES[] = {"PilarNoAislado", "PilarAisladoExterior", "PilarAisladoInterior"};

} // namespace

void TDefEdificio::RefrescarPaginaPT() {
  RefrescarPuentesTermicos();
  RefrescarLongitudesPT();
  RefrescarImagenesPT();
}

// Each of the three steps takes its own copy of the construction, changes it and stores it whole.
// They have to run one after another: a copy taken before an earlier step had stored would put the
// old figures back.
void TDefEdificio::ConfirmarPuentesTermicos() {
  ValidarPuentesTermicos();
  ValidarLongitudesPT();
  ValidarForjadoPilar();
}

void TDefEdificio::RefrescarPuentesTermicos() {
  const Silencio silencio(this);
  const Construccion c = EdificioActivo()->ObtenerConstruccion();
  const int d = c.Def_Puentes_termicos;
  const bool tipicos = d < FIJADOS;
  (tipicos ? RBPuentesTipicos : d == FIJADOS ? RBPuentesEspeciales : RBPuentesLider).Checked(true);
  // Modes 4 and 5 have no item in this group, so it goes to item 0 while hidden. Going back from
  // LIDER to the typical junctions therefore starts at choice 0, which GuardarEleccionPT then
  // reads.
  RGForjados.ItemIndex(tipicos ? d : 0);
  RGPuentesPilar.ItemIndex(c.Def_Puentes_termicos_pilares);
  RGPuentesVentanas.ItemIndex(c.Def_Puentes_termicos_ventanas);
  RGPuentesExistenciaPilares.ItemIndex(c.Existencia_pilares);
  RGForjados.Visible(tipicos);
  // The choices for pillars and windows are open for modes 0 and 1. In mode 2 both are fixed at 1
  // when the choice is stored.
  for (TObject* o : std::initializer_list<TObject*>{&RGPuentesPilar, &RGPuentesVentanas, &BitBtn20})
    o->Visible(d < CONTINUO);
  // Whether there are pillars is asked outside the typical junctions; within them
  // GuardarEleccionPT works it out from the other choices.
  RGPuentesExistenciaPilares.Visible(!tipicos);
  EAnchuraPilar.Visible(d != CONTINUO && !SinPilares(c));
  MostrarCampos(*this, c, MEDIDAS);
}

void TDefEdificio::RefrescarLongitudesPT() {
  const Silencio silencio(this);
  // The estimate comes before the construction is read, so that the fields below show the lengths
  // as they stand after it.
  TFunBas::EstimarLongitudesPuentesTermicos(*EdificioActivo());
  const Construccion& c = EdificioActivo()->ObtenerConstruccion();
  const bool estimados = c.Longitud_puentes_termicos_modo == PT_ESTIMADOS;
  (estimados ? RBEstimados : RBFacilitados).Checked(true);
  for (const auto& campo : LONGITUDES) PonerCalculado(this->*campo.control, estimados);
  MostrarCampos(*this, c, LONGITUDES);
}

void TDefEdificio::RefrescarImagenesPT() {
  const Silencio silencio(this);
  const Construccion& c = EdificioActivo()->ObtenerConstruccion();
  const int d = c.Def_Puentes_termicos;
  const bool pilares = !SinPilares(c);
  // This fills all the fields from the table first. In the loop, values that the user does not
  // give get a second text in another format, so the loop has to come after this call.
  MostrarCampos(*this, c, VALORES);
  for (const auto& campo : VALORES) {
    PonerCalculado(this->*campo.control, d != FIJADOS);
    if (d != FIJADOS) (this->*campo.control).Text(FormatearMiles(c.*campo.valor, 4));
  }
  for (TObject* o : std::initializer_list<TObject*>{&ImagePilar, &EFIP, &fiEFIP}) o->Visible(pilares);

  // The order has to match the columns of IMAGENES, since one index runs through both. Indices 3
  // and 4, window and pillar, are also the ones that may have a null name.
  TImage* const imagenes[] = {&ImageFachada, &ImageEsquinas, &Image1, &ImageVentana, &ImagePilar};
  for (TImage* i : imagenes) i->Width(112), i->Height(91); // all five in the height of a small screen
  // A mode outside the table, or one with an empty row such as 3, leaves the pictures as they
  // were. The fields and the visibility of the pillar controls have been updated by then.
  if (d < 0 || d >= int(std::size(IMAGENES)) || !IMAGENES[d][0]) return;
  for (int i = 0; i < 5; ++i) {
    const char* nombre = IMAGENES[d][i];
    // A null window name is replaced by the window's own choice: mode 0 with window choice 2 gives
    // VentanaNoAislContinuoMarco2. The clamp keeps a stored number outside 0 to 2 within the
    // array.
    if (!nombre && i == 3) nombre = VENTANAS[std::clamp(c.Def_Puentes_termicos_ventanas, 0, 2)];
    // After the line above, a name can still be null in the pillar column alone. Without pillars
    // it stays null and no file is loaded for that picture, which is hidden anyway.
    if (!nombre && pilares) nombre = PILARES[std::clamp(c.Def_Puentes_termicos_pilares, 0, 2)];
    if (nombre) imagenes[i]->LoadFromFile(RutaDatos(std::string("bmp/") + nombre + ".bmp"));
  }
}

// The choices bring their default values along.
void TDefEdificio::GuardarEleccionPT() {
  Construccion c = EdificioActivo()->ObtenerConstruccion();
  if (RBPuentesTipicos.Checked()) {
    // A group with nothing selected gives a negative index, which is stored as choice 0.
    c.Def_Puentes_termicos = std::max(RGForjados.ItemIndex(), 0);
    const bool continuo = c.Def_Puentes_termicos == CONTINUO;
    // Continuous insulation settles pillars and windows as well, so their hidden groups are not
    // consulted and both get 1.
    c.Def_Puentes_termicos_pilares = continuo ? 1 : std::max(RGPuentesPilar.ItemIndex(), 0);
    c.Def_Puentes_termicos_ventanas = continuo ? 1 : std::max(RGPuentesVentanas.ItemIndex(), 0);
    // Despite its name, the field is true when there are no pillars. SinPilares has to be asked
    // after the choices above are in the copy, as it judges from that copy.
    c.Existencia_pilares = SinPilares(c);
  } else {
    c.Def_Puentes_termicos = RBPuentesEspeciales.Checked() ? FIJADOS : LIDER;
    // Item 1 of the group means no pillars, the same sense as in the typical case, and
    // RefrescarPuentesTermicos uses the field directly as the item index.
    c.Existencia_pilares = RGPuentesExistenciaPilares.ItemIndex() == 1;
  }
  EdificioActivo()->AsignarConstruccion(c);
  // The default values are worked out on the building itself, so the new choice must have been
  // stored first.
  TFunBas::UPorDefectoZona(*EdificioActivo());
}

void TDefEdificio::RBPuentesTipicosClick(TObject*) {
  // Without this test a click would store the choice again, and with it bring the default values
  // back, even while events are not to be answered.
  if (Form1->RespuestaEventos != "Si") return;
  TFunBas::InvalidarResultados(EdificioActivo());
  GuardarEleccionPT();
  // The refresh follows the storing because both methods read the building, not the buttons. The
  // lengths are not refreshed here.
  RefrescarPuentesTermicos();
  RefrescarImagenesPT();
}

// Only values that the user gives are stored: the others would lose decimals.
void TDefEdificio::ValidarPuentesTermicos() {
  Construccion c = EdificioActivo()->ObtenerConstruccion();
  if (c.Def_Puentes_termicos != FIJADOS) return;
  ValidarCampos(*this, c, VALORES);
  EdificioActivo()->AsignarConstruccion(c);
}

void TDefEdificio::ValidarLongitudesPT() {
  Construccion c = EdificioActivo()->ObtenerConstruccion();
  // Estimated lengths are not read back from the fields: what the fields show is a formatted text,
  // and the stored numbers stay as the estimate left them.
  if (c.Longitud_puentes_termicos_modo == PT_ESTIMADOS) return;
  ValidarCampos(*this, c, LONGITUDES);
  EdificioActivo()->AsignarConstruccion(c);
}

void TDefEdificio::ValidarForjadoPilar() {
  Construccion c = EdificioActivo()->ObtenerConstruccion();
  ValidarCampos(*this, c, MEDIDAS);
  EdificioActivo()->AsignarConstruccion(c);
}

void TDefEdificio::RBEstimadosClick(TObject*) {
  Construccion c = EdificioActivo()->ObtenerConstruccion();
  const char* modo = RBEstimados.Checked() ? PT_ESTIMADOS : PT_FACILITADOS;
  // Stops when the button agrees with the stored mode, as it does when RefrescarLongitudesPT sets
  // it. Results are thus invalidated by a real change alone.
  if (c.Longitud_puentes_termicos_modo == modo) return;
  c.Longitud_puentes_termicos_modo = modo;
  EdificioActivo()->AsignarConstruccion(c);
  TFunBas::InvalidarResultados(EdificioActivo());
  // Besides changing which fields are marked as calculated, this runs the estimate again, so going
  // back to the estimated mode shows current lengths.
  RefrescarLongitudesPT();
}
