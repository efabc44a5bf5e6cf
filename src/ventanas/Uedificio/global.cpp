// Use, storeys, dwellings or people, outdoor air and hot water of the active variant. What is typed counts as
// soon as it is a figure that its field takes, so that everything that follows from it is in sight; a field
// that is left with something else tells so.
#include "calculo/calculo.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "Edificio/campos.h"
#include "Edificio/textos.h"
#include "plataforma/imagen.h"
#include "plataforma/numero.h"
#include "proyecto/demandas.h"
#include "proyecto/propuestas.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/entrada.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>
#include <cmath>
#include <utility>

namespace {

using V = TDefEdificio;
using D = DatosGenerales;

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
  TEdit V::*cuentas[4];
  TEdit V::*personas;
  int humedos; // wet rooms when it comes into use
};
constexpr Tipologia TIPOLOGIAS[6] = {
    {&V::GBTipoA, {&V::ENViviendas, &V::EditDD, &V::EditEC, &V::EditCB}, &V::ENPersonasA, 1},
    {&V::GBTipoB, {&V::ENViviendasB, &V::EditDDB, &V::EditECB, &V::EditCBB}, &V::ENPersonasB, 2},
    {&V::GBTipoC, {&V::ENViviendasC, &V::EditDDC, &V::EditECC, &V::EditCBC}, &V::ENPersonasC, 1},
    {&V::GBTipoD, {&V::ENViviendasD, &V::EditDDD, &V::EditECD, &V::EditCBD}, &V::ENPersonasD, 2},
    {&V::GBTipoE, {&V::ENViviendasE, &V::EditDDE, &V::EditECE, &V::EditCBE}, &V::ENPersonasE, 1},
    {&V::GBTipoF, {&V::ENViviendasF, &V::EditDDF, &V::EditECF, &V::EditCBF}, &V::ENPersonasF, 1}};
constexpr const char* CLAVES[4] = {"NViviendas", "DormitoriosDobles", "EstarComedor", "CuartoBano"};

bool SePuedeEscribir(const TEdit& campo) { return !campo.ReadOnly() && campo.Alcanzable(); }

// False: a field was left with something that it doesn't take, which was told.
template <class R, std::size_t N>
bool Leer(V& v, R& registro, const CampoNumero<V, R> (&campos)[N], bool dejado, const R& antes) {
  for (const auto& c : campos) {
    TEdit& campo = v.*c.control;
    float& valor = registro.*c.valor;
    if (!SePuedeEscribir(campo) || campo.Text() == FormatearCincoCifras(valor, c.decimales)) continue;
    if (dejado) {
      const auto escrito = LeerCampo(campo, c.clave, FormatearCincoCifras(antes.*c.valor, c.decimales));
      if (!escrito) return false;
      MostrarCampo(campo, *escrito, c.decimales);
    }
    if (dejado || TFunBas::Admite(campo.Text(), c.clave)) valor = LeerReal(campo.Text());
  }
  return true;
}

bool LeerTipologias(V& v, Ventilacion& aire, bool dejado, const Ventilacion& antes) {
  for (int t = 0; t <= std::clamp(aire.UltimaTipologia, 0, 5); ++t)
    for (int i = 0; i < 4; ++i) {
      TEdit& campo = v.*TIPOLOGIAS[t].cuentas[i];
      int& cuenta = aire.Cuenta(t, i);
      if (!SePuedeEscribir(campo) || campo.Text() == std::to_string(cuenta)) continue;
      if (dejado) {
        const auto escrito = LeerCampo(campo, CLAVES[i], std::to_string(antes.Cuenta(t, i)));
        if (!escrito) return false;
        cuenta = int(*escrito);
        campo.Text(std::to_string(cuenta));
      } else if (TFunBas::Admite(campo.Text(), CLAVES[i]))
        cuenta = LeerEntero(campo.Text());
    }
  return true;
}

} // namespace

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
  mostrar(bloque, {&CBTipologia, &ENViviendas, &ENPersonasA, &Edit1, &Label203, &BitBtn39});
  mostrar(d.EsPiso(), {&ENVBloque});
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
  for (int t = 0; t < 6; ++t)
    for (int i = 0; i < 4; ++i) (this->*TIPOLOGIAS[t].cuentas[i]).Text(std::to_string(aire.Cuenta(t, i)));
  const DatosRecinto& zona = *e.ObtenerRecinto(0);
  MostrarCampos(*this, zona, MEDIDAS);
  MostrarCampos(*this, aire, AIRE);
  MostrarCampos(*this, d, DATOS);
  MostrarCalculado();
  FormResize(nullptr);
  conocido = std::make_unique<Edificio>(e);
}

// A large screen has room for what the figures of dwellings come from.
void TDefEdificio::FormResize(TObject*) {
  const bool sobra = Width() >= 1800 && PResidencial.Visible();
  if (sobra && !ImagenRenovaciones.Picture())
    ImagenRenovaciones.Picture(Bitmap::Cargar(RutaDatos("bmp/Renovaciones_hora.bmp")).value_or(Bitmap()));
  ImagenRenovaciones.Visible(sobra);
  AjustarDias();
}

// What follows from the fields, but for the one that is being typed.
void TDefEdificio::MostrarCalculado() {
  const Silencio silencio(this);
  const Edificio& e = *EdificioActivo();
  if (tecleado != &Enrenov) MostrarCampos(*this, e.ObtenerVentilacion(), AIRE);
  if (tecleado != &EditConsumoCTEACS3)
    MostrarCampo(EditConsumoCTEACS3, e.ObtenerDatosGenerales().ConsumoAgua_litros_dia, 0);
  const auto cifra = [](double valor, int decimales) { return FormatearCincoCifras(valor, decimales); };
  LabelRenov.Caption(cifra(CaudalMinimoHS3(e), 2));
  Label201.Caption("Lo que supone " + cifra(CaudalAireExterior(e), 0) + " m3/h");

  const Ventilacion& viviendas = e.ObtenerVentilacion();
  const float personas = PersonasPorTipo(viviendas, "Total");
  MostrarCampo(EditNper2, personas, 1);
  MostrarCampo(EditFcentra2, FactorCentralizacion(viviendas), 2);
  LabelConsumoACS.Caption(cifra(DemandaDiariaACS(e), 0));
  Label203.Caption(cifra(personas * 28, 0));
  for (int t = 0; t < 6; ++t)
    MostrarCampo(this->*TIPOLOGIAS[t].personas,
                 PersonasPorTipo(viviendas, std::string("Tipo") + char('A' + t)), 1);

  RefrescarTerciario();
}

void TDefEdificio::GlobalChange(TObject* Sender) {
  if (std::exchange(tecleado, Sender) != Sender)
    antesDeTeclear = std::make_unique<FichaEdificio>(*EdificioActivo());
  GuardarGlobal(false);
}

void TDefEdificio::GuardarGlobal(bool dejado) {
  const Silencio silencio(this);
  Edificio& e = *EdificioActivo();
  DatosRecinto& zona = *e.ObtenerRecinto(0);
  const float volumen = zona.Volumen_total_m3, suelo = zona.Suelo_habitable_m2;
  if (!antesDeTeclear) antesDeTeclear = std::make_unique<FichaEdificio>(e);
  const FichaEdificio& antesDelCampo = *antesDeTeclear;
  bool vale = Leer<DatosRecinto>(*this, zona, MEDIDAS, dejado, antesDelCampo);

  const Ventilacion aireAntes = e.ObtenerVentilacion();
  Ventilacion aire = aireAntes;
  vale = vale && LeerTipologias(*this, aire, dejado, antesDelCampo) &&
         Leer<Ventilacion>(*this, aire, AIRE, dejado, antesDelCampo);
  if (aire.nrenovventilacion != aireAntes.nrenovventilacion) aire.Calcular_Renov_h_segun_HS3 = REGLA_NO;

  const D antes = e.ObtenerDatosGenerales();
  D d = antes;
  if (!vale || !Leer<D>(*this, d, DATOS, dejado, antesDelCampo)) { // half of it may have counted already
    antesDelCampo.Guardar(e);
    tecleado = nullptr;
    Seguir();
    return RefrescarGlobal();
  }
  if (d.ConsumoAgua_litros_dia != antes.ConsumoAgua_litros_dia) d.Calcular_ACS_segun_HE4 = REGLA_NO;
  if (d.Nm2_p != antes.Nm2_p || d.QOCUPSSimple != antes.QOCUPSSimple || d.QOCUPLSimple != antes.QOCUPLSimple)
    CalcularCargasOcupacion(d);
  e.AsignarVentilacion(aire);
  e.AsignarDatosGenerales(d);
  if (zona.Volumen_total_m3 != volumen || zona.Suelo_habitable_m2 != suelo || !(aire == aireAntes) ||
      !(d == antes))
    Seguir();

  std::string aviso;
  if (dejado) {
    const TObject* campo = std::exchange(tecleado, nullptr);
    if (campo == &EditConsumoCTEACS3) aviso = ExigirAgua(e);
    if (campo == &Enrenov) aviso = ExigirAire(e);
    if (porSeguir) SeguirSistemas();
  }
  MostrarCalculado();
  if (!aviso.empty()) servicios().Mensaje(aviso, "AVISO");
}

// What hangs on the figure or the choice that has just changed.
void TDefEdificio::Seguir() {
  SeguirDatos(*EdificioActivo());
  porSeguir = tecleado; // half a figure sizes no boiler
  if (!porSeguir) SeguirSistemas();
  TFunBas::InvalidarResultados(EdificioActivo());
  MostrarCalculado();
}

// Systems that were proposed for the building as it was follow it.
void TDefEdificio::SeguirSistemas() {
  SeguirPropuestas(*EdificioActivo(), *conocido);
  conocido = std::make_unique<Edificio>(*EdificioActivo());
}

void TDefEdificio::CBTipologiaChange(TObject*) {
  Edificio& e = *EdificioActivo();
  Ventilacion aire = e.ObtenerVentilacion();
  aire.UltimaTipologia = CBTipologia.ItemIndex();
  for (int t = 1; t <= aire.UltimaTipologia; ++t)
    if (aire.Cuenta(t, 0) == 0) aire.Tipologias[t - 1] = {1, 1, 1, TIPOLOGIAS[t].humedos};
  e.AsignarVentilacion(aire);
  Seguir();
  RefrescarPagina();
}

void TDefEdificio::GuardarObra(int Construccion::*campo, int valor) {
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
  D d = EdificioActivo()->ObtenerDatosGenerales();
  d.CriterioACS = CBCriterioACS.Text();
  EdificioActivo()->AsignarDatosGenerales(d);
  Seguir();
}

// From now on the figure follows the rule of the button, until somebody types another one.
void TDefEdificio::AdoptarRenovaciones(const char* regla) {
  Ventilacion aire = EdificioActivo()->ObtenerVentilacion();
  aire.Calcular_Renov_h_segun_HS3 = regla;
  EdificioActivo()->AsignarVentilacion(aire);
  Seguir();
}

void TDefEdificio::AdoptarConsumo(const char* regla) {
  D d = EdificioActivo()->ObtenerDatosGenerales();
  d.Calcular_ACS_segun_HE4 = regla;
  EdificioActivo()->AsignarDatosGenerales(d);
  Seguir();
}

void TDefEdificio::BBAceptarRenovClick(TObject*) { AdoptarRenovaciones(REGLA_SI); }
void TDefEdificio::BBConsumoACSClick(TObject*) { AdoptarConsumo(REGLA_SI); }
void TDefEdificio::BitBtn39Click(TObject*) { AdoptarConsumo(ACS_INDIVIDUAL); }
