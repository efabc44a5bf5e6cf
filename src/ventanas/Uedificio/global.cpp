// Use, storeys, dwellings or people, outdoor air and hot water of the active variant. Figures are stored when
// their field is left; while somebody types, what would follow from them is shown.
#include "calculo/calculo.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/instalaciones/solar_nueva.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "proyecto/demandas.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/entrada.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>
#include <utility>

namespace {

using V = TDefEdificio;
using D = DatosGenerales;

// In these tables each row gives the field, the member, the key of its check and its decimals.
// Showing and reading share them, so both use the same decimals.
constexpr CampoNumero<V, DatosRecinto> MEDIDAS[] = {
    {&V::EVAcond, &DatosRecinto::Volumen_total_m3, "Volumen", 1},
    {&V::ESAcond, &DatosRecinto::Suelo_habitable_m2, "Area", 1}};
constexpr CampoNumero<V, Ventilacion> AIRE[] = {{&V::Enrenov, &Ventilacion::nrenovventilacion, "Renov", 2}};
constexpr CampoNumero<V, D> DATOS[] = {
    {&V::ENVBloque, &D::NVBloqueF, "Entero1", 0},
    {&V::ENpT_m2, &D::Nm2_p, "M2Persona", 2},
    {&V::EQS_P, &D::QOCUPSSimple, "CalorPersona", 2},
    {&V::EQL_P, &D::QOCUPLSimple, "CalorPersona", 2},
    {&V::EditConsumoCTEACS3, &D::ConsumoAgua_litros_dia, "Consumo_agua_litros_dias", 0}};

// Dwelling types A to F: their box, their four counts, the people of one dwelling.
struct Tipologia {
  TGroup V::*caja;
  // In the order of CLAVES and of the second index of Ventilacion::Cuenta; the three have to
  // agree.
  TEdit V::*cuentas[4];
  TEdit V::*personas;
  int humedos; // wet rooms when it comes into use
};
// Position 0 is type A. UltimaTipologia is a position in this table, so 0 means that only type A
// is in use.
constexpr Tipologia TIPOLOGIAS[6] = {
    {&V::GBTipoA, {&V::ENViviendas, &V::EditDD, &V::EditEC, &V::EditCB}, &V::ENPersonasA, 1},
    {&V::GBTipoB, {&V::ENViviendasB, &V::EditDDB, &V::EditECB, &V::EditCBB}, &V::ENPersonasB, 2},
    {&V::GBTipoC, {&V::ENViviendasC, &V::EditDDC, &V::EditECC, &V::EditCBC}, &V::ENPersonasC, 1},
    {&V::GBTipoD, {&V::ENViviendasD, &V::EditDDD, &V::EditECD, &V::EditCBD}, &V::ENPersonasD, 2},
    {&V::GBTipoE, {&V::ENViviendasE, &V::EditDDE, &V::EditECE, &V::EditCBE}, &V::ENPersonasE, 1},
    {&V::GBTipoF, {&V::ENViviendasF, &V::EditDDF, &V::EditECF, &V::EditCBF}, &V::ENPersonasF, 1}};
constexpr entrada::Clave CLAVES[4] = {"NViviendas", "DormitoriosDobles", "EstarComedor", "CuartoBano"};

// A field as it stands. `dejado`: what it doesn't take is told, else it doesn't count yet.
float Leer(TEdit& campo, entrada::Clave clave, int decimales, float guardado, bool dejado) {
  // A field that can't be typed in or reached gives no new value; what is stored stays.
  if (campo.ReadOnly() || !campo.Alcanzable()) return guardado;
  if (dejado) return ValidarCampo(campo, clave, decimales, guardado);
  // An untouched field still shows the stored figure in its rounded form. Comparing the texts
  // keeps the full precision, instead of swapping the figure for its rounding while somebody types
  // elsewhere.
  const bool otro = campo.Text() != FormatearCincoCifras(guardado, decimales);
  // Half-typed text that the key doesn't admit counts as the stored value, so the figures shown
  // meanwhile rest on something valid.
  return otro && TFunBas::Admite(campo.Text(), clave) ? LeerReal(campo.Text()) : guardado;
}

template <class R, std::size_t N>
void Leer(V& v, R& registro, const CampoNumero<V, R> (&campos)[N], bool dejado) {
  for (const auto& c : campos)
    registro.*c.valor = Leer(v.*c.control, c.clave, c.decimales, registro.*c.valor, dejado);
}

constexpr struct {
  const char* servicio;
  // The member that receives the floor area when the system's type names this service.
  float SistemaResidencial::*superficie;
} SERVIDAS[] = {{SERV_ACS, &SistemaResidencial::Sup_ACS},
                {SERV_CALEFACCION, &SistemaResidencial::Sup_Calefaccion},
                {SERV_REFRIGERACION, &SistemaResidencial::Sup_Refrigeracion}};

// No field says how much of the floor a system serves.
void ServirSuelo(Edificio& e, float suelo) {
  // The service is searched for inside the text of the type, so a system that combines two
  // services gets the area in both members.
  for (int i = 0; i < e.NumeroSistemas(); ++i)
    for (const auto& s : SERVIDAS)
      if (SistemaResidencial& sistema = *e.ObtenerSistema(i);
          sistema.Tipo_sistema.find(s.servicio) != std::string::npos)
        sistema.*s.superficie = suelo;
}

} // namespace

// Sets what is visible from the use of the building, then fills the fields, and last shows what is
// derived from the same building.
void TDefEdificio::RefrescarGlobal() {
  Edificio& e = *EdificioActivo();
  const D& d = e.ObtenerDatosGenerales();
  const bool bloque = d.EsBloque(), residencial = !d.EsTerciario();
  const Ventilacion& aire = e.ObtenerVentilacion();
  const Construccion& obra = e.ObtenerConstruccion();

  const auto mostrar = [](bool si, std::initializer_list<TObject*> controles) {
    for (TObject* c : controles) c->Visible(si);
  };
  mostrar(residencial,
          {&PResidencial, &LabelRenov, &BBAceptarRenov, &BitBtn60, &Label179, &EditNper2, &EditFcentra2});
  mostrar(!residencial, {&PanelTerciario, &CBCriterioACS});
  mostrar(bloque, {&CBTipologia, &ENViviendas, &ENPersonasA, &totales, &Edit1, &Label203, &BitBtn39});
  mostrar(d.EsPiso(), {&ENVBloque});
  mostrar(aire.UltimaTipologia < 5, {&LSecos, &LHumedos}); // six types need their room
  // Starts at 1 because the box of type A isn't switched here. With UltimaTipologia at 2, B and C
  // are shown and D to F hidden.
  for (int t = 1; t < 6; ++t) (this->*TIPOLOGIAS[t].caja).Visible(t <= aire.UltimaTipologia);
  LabelUso.Caption(d.SuUso().nombre);
  BBConsumoACS.Caption(bloque ? "Centralizada" : "Aceptar");
  Label179.Caption(d.Modo_trabajo == TRABAJO_NUEVO ? "(debe cumplir como mínimo CTE-HS3)"
                                                   : "(sino se conocen utilizar 0,63 renov./h)");

  CBSobreRasante.ItemIndex(obra.NPlantasSobreRasante);
  CBBajoRasante.ItemIndex(obra.NPlantasBajoRasante);
  RGClaseHigro.ItemIndex(obra.Clase_de_higrometria);
  CBTipologia.ItemIndex(aire.UltimaTipologia);
  MostrarOpcion(CBCriterioACS, CRITERIOS_ACS, d.CriterioACS);
  // The counts of the types not in use are filled too, although their boxes are hidden.
  for (int t = 0; t < 6; ++t)
    for (int i = 0; i < 4; ++i) MostrarCampo(this->*TIPOLOGIAS[t].cuentas[i], float(aire.Cuenta(t, i)), 0);
  const DatosRecinto& zona = *e.ObtenerRecinto(0);
  MostrarCampos(*this, zona, MEDIDAS);
  MostrarCampos(*this, aire, AIRE);
  MostrarCampos(*this, d, DATOS);
  RefrescarTerciario();
  MostrarCalculado(e);
}

void TDefEdificio::FormResize(TObject*) { AjustarDias(); }

// What follows from the fields.
void TDefEdificio::MostrarCalculado(const Edificio& e) {
  // Takes the building as a parameter so that it can show the active one as well as the trial copy
  // of GlobalChange. It writes to controls and leaves the building alone.
  const auto cifra = [](double valor, int decimales) { return FormatearCincoCifras(valor, decimales); };
  LabelRenov.Caption(cifra(CaudalMinimoHS3(e), 2));
  Label201.Caption("Lo que supone " + cifra(CaudalAireExterior(e), 0) + " m3/h");

  const Ventilacion& viviendas = e.ObtenerVentilacion();
  const float personas = PersonasPorTipo(viviendas, "Total");
  MostrarCampo(EditNper2, personas, 1);
  MostrarCampo(EditFcentra2, FactorCentralizacion(viviendas), 2);
  LabelConsumoACS.Caption(cifra(DemandaDiariaACS(e), 0));
  Label203.Caption(cifra(DemandaIndividualACS(viviendas), 0));
  // The key is put together from the position: 2 gives "TipoC".
  for (int t = 0; t < 6; ++t)
    MostrarCampo(this->*TIPOLOGIAS[t].personas,
                 PersonasPorTipo(viviendas, std::string("Tipo") + char('A' + t)), 1);
  CalcularCaudalIDA(e);
}

// The fields into `e`: the active building when one was left, a copy while somebody types.
void TDefEdificio::LeerGlobal(Edificio& e, bool dejado) {
  // The zone is written directly in `e`. Outdoor air and general data go through copies, which are
  // needed to see what changed and are assigned back afterwards.
  Leer<DatosRecinto>(*this, *e.ObtenerRecinto(0), MEDIDAS, dejado);
  const Ventilacion antes = e.ObtenerVentilacion();
  Ventilacion aire = antes;
  // The clamp keeps the index within the six rows and has type A read even if UltimaTipologia is
  // negative.
  for (int t = 0; t <= std::clamp(aire.UltimaTipologia, 0, 5); ++t)
    for (int i = 0; i < 4; ++i) {
      int& cuenta = aire.Cuenta(t, i);
      cuenta = int(Leer(this->*TIPOLOGIAS[t].cuentas[i], CLAVES[i], 0, float(cuenta), dejado));
    }
  // In the simplified view, new counts of dwellings bring the minimum air rate along. This waits
  // until the field is left, so the rate isn't replaced under somebody's typing.
  if (dejado && !(aire == antes) && e.ObtenerDatosGenerales().Modo_Vision == VISION_SIMPLIFICADO) {
    // CaudalMinimoHS3 reads the building, so the new counts must be in it before the rate is
    // worked out. The field then holds that rate and the reading below takes it up.
    e.AsignarVentilacion(aire);
    MostrarCampo(Enrenov, CaudalMinimoHS3(e), 2); // as if somebody had typed it
  }
  Leer<Ventilacion>(*this, aire, AIRE, dejado);
  // Any other rate than before, also the one just put in the field, clears the mark that
  // AdoptarRenovaciones sets.
  if (aire.nrenovventilacion != antes.nrenovventilacion) aire.Calcular_Renov_h_segun_HS3 = "No";
  e.AsignarVentilacion(aire);

  const D datos = e.ObtenerDatosGenerales();
  D d = datos;
  Leer<D>(*this, d, DATOS, dejado);
  // The occupancy loads are worked out again only when one of the three figures they are tied to
  // here has changed.
  if (d.Nm2_p != datos.Nm2_p || d.QOCUPSSimple != datos.QOCUPSSimple || d.QOCUPLSimple != datos.QOCUPLSimple)
    CalcularCargasOcupacion(d);
  e.AsignarDatosGenerales(d);
}

void TDefEdificio::GlobalChange(TObject*) {
  // The trial runs on a copy, so typing changes neither the stored data nor the results.
  Edificio prueba(*EdificioActivo());
  LeerGlobal(prueba, false);
  MostrarCalculado(prueba);
}

void TDefEdificio::ConfirmarGlobal() {
  const Silencio silencio(this);
  Edificio& e = *EdificioActivo();
  // Has to be copied before LeerGlobal, which writes into the active building; Seguir compares
  // against it.
  const Edificio antes(e);
  LeerGlobal(e, true);
  const DatosRecinto &zona = *e.ObtenerRecinto(0), &zonaAntes = *antes.ObtenerRecinto(0);
  // If nothing changed, the results are kept and only the derived figures are shown again, as
  // typing may have altered them.
  if (zona == zonaAntes && e.ObtenerVentilacion() == antes.ObtenerVentilacion() &&
      e.ObtenerDatosGenerales() == antes.ObtenerDatosGenerales())
    MostrarCalculado(e); // what was refused may have been in it
  else
    Seguir(antes);
}

// What hangs on the figure or the choice that has just been stored.
void TDefEdificio::Seguir(const Edificio& antes) {
  // The caller has already stored its change and passes the building as it was before. From the
  // difference this brings the dependent data up to date, discards the results and fills the page
  // again.
  const Silencio silencio(this);
  Edificio& e = *EdificioActivo();
  const float suelo = e.ObtenerRecinto(0)->Suelo_habitable_m2;
  if (suelo != antes.ObtenerRecinto(0)->Suelo_habitable_m2) ServirSuelo(e, suelo);
  const D& d = e.ObtenerDatosGenerales();
  const bool otrosLitros = d.ConsumoAgua_litros_dia != antes.ObtenerDatosGenerales().ConsumoAgua_litros_dia;
  // The three calls exclude each other: the use decides first, then whether the litres themselves
  // were changed, and only then is the earlier building compared.
  if (d.EsTerciario())
    SeguirDatos(e, -1); // their litres change with the use, or by hand
  else if (otrosLitros)
    SeguirDatos(e, 0); // typed: not too few
  else
    SeguirDatos(e, antes);
  SeguirConsumoSolar(e, antes.ObtenerDatosGenerales());
  TFunBas::InvalidarResultados(&e);
  RefrescarGlobal();
}

void TDefEdificio::CBTipologiaChange(TObject*) {
  Edificio& e = *EdificioActivo();
  const Edificio antes(e);
  Ventilacion aire = e.ObtenerVentilacion();
  // Takes the new choice and keeps the old one, which is needed for the comparison and to set the
  // list back.
  const int tenia = std::exchange(aire.UltimaTipologia, CBTipologia.ItemIndex());
  bool pierde = false;
  // Runs to the larger of both choices. From A to C it gives B and C their starting counts; from C
  // to A it looks in both for something to lose.
  for (int t = 1; t <= std::max(tenia, aire.UltimaTipologia); ++t) {
    const std::array nueva{1, 1, 0, TIPOLOGIAS[t].humedos};
    // Tipologias begins at type B, while the table and `t` count type A as 0; hence the shift by
    // one.
    auto& tipo = aire.Tipologias[t - 1];
    if (t > tenia) tipo = nueva;
    // A dropped type only counts as a loss if it differs from a new one. Its counts stay in place
    // here and are overwritten when it is taken up again.
    if (t > aire.UltimaTipologia) pierde |= tipo != nueva;
    // A type in use has at least one dwelling in its first count.
    if (tipo[0] == 0) tipo[0] = 1;
  }
  // `aire` is still a copy, so on refusal it is enough to put the list back.
  if (pierde && servicios().Mensaje("¿Borrar las viviendas de los tipos que se quitan?", "AVISO",
                                    Botones::AceptarCancelar) != Respuesta::Aceptar)
    return CBTipologia.ItemIndex(tenia);
  e.AsignarVentilacion(aire);
  Seguir(antes);
}

void TDefEdificio::GuardarObra(int Construccion::*campo, int valor) {
  // A list without a choice gives a negative position, which must not reach the model.
  if (valor < 0) return;
  Construccion obra = EdificioActivo()->ObtenerConstruccion();
  obra.*campo = valor;
  EdificioActivo()->AsignarConstruccion(obra);
  TFunBas::InvalidarResultados(EdificioActivo());
}

void TDefEdificio::CBSobreRasanteChange(TObject*) {
  GuardarObra(&Construccion::NPlantasSobreRasante, CBSobreRasante.ItemIndex());
}
void TDefEdificio::CBBajoRasanteChange(TObject*) {
  GuardarObra(&Construccion::NPlantasBajoRasante, CBBajoRasante.ItemIndex());
}
void TDefEdificio::RGClaseHigroClick(TObject*) {
  GuardarObra(&Construccion::Clase_de_higrometria, RGClaseHigro.ItemIndex());
}

void TDefEdificio::CBCriterioACSChange(TObject*) {
  // The copy is made before the change, since Seguir works from the difference.
  const Edificio antes(*EdificioActivo());
  D d = antes.ObtenerDatosGenerales();
  d.CriterioACS = CBCriterioACS.Text();
  EdificioActivo()->AsignarDatosGenerales(d);
  Seguir(antes);
}

void TDefEdificio::AdoptarRenovaciones(float renovaciones) {
  const Edificio antes(*EdificioActivo());
  // The rate goes into the field first and is read back through its check, so what is stored is
  // what the field accepts.
  MostrarCampo(Enrenov, renovaciones, 2);
  Ventilacion aire = antes.ObtenerVentilacion();
  ValidarCampos(*this, aire, AIRE);
  // Marks the rate as the calculated minimum. LeerGlobal changes this to "No" when the rate
  // becomes another.
  aire.Calcular_Renov_h_segun_HS3 = "Si";
  EdificioActivo()->AsignarVentilacion(aire);
  Seguir(antes);
}

void TDefEdificio::AdoptarConsumo(float litros) {
  const Edificio antes(*EdificioActivo());
  D d = antes.ObtenerDatosGenerales();
  // Stored without passing through the field; the refresh at the end of Seguir shows it there.
  d.ConsumoAgua_litros_dia = litros;
  EdificioActivo()->AsignarDatosGenerales(d);
  Seguir(antes);
}

void TDefEdificio::BBAceptarRenovClick(TObject*) { AdoptarRenovaciones(CaudalMinimoHS3(*EdificioActivo())); }
// Adopts the daily demand of the whole building, while BitBtn39Click takes the individual one of
// the dwellings.
void TDefEdificio::BBConsumoACSClick(TObject*) { AdoptarConsumo(DemandaDiariaACS(*EdificioActivo())); }
void TDefEdificio::BitBtn39Click(TObject*) {
  AdoptarConsumo(DemandaIndividualACS(EdificioActivo()->ObtenerVentilacion()));
}
