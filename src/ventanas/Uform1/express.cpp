// The express wizard: its panel describes a building of which the core makes the whole.
#include "calculo/cumplimiento/cumplimiento.h"
#include "calculo/impedimentos.h"
#include "calculo/variantes.h"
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
constexpr TEdit V::*NETAS[] = {&V::MURONNeta, &V::MUROONeta,  &V::MUROSONeta,
                               &V::MUROSNeta, &V::MUROSENeta, &V::MUROENeta};

struct TipoVentana {
  TEdit V::*numero[6];
  TEdit V::*ancho, V::*alto;
  TRadio V::*sencillo, V::*doble, V::*sinSombra, V::*persiana, V::*contraventana;
};
#define TIPO(n)                                                                                              \
  {                                                                                                          \
    {&V::ENHUECON_##n, &V::ENHUECOO_##n,  &V::ENHUECOSO_##n,                                                 \
     &V::ENHUECOS_##n, &V::ENHUECOSE_##n, &V::ENHUECOE_##n},                                                 \
        &V::EAncho_##n, &V::EAlto_##n, &V::RBVidrioS##n, &V::RBVidrioD##n, &V::RBSombraN##n,                 \
        &V::RBSombraP##n, &V::RBSombraV##n                                                                   \
  }
constexpr TipoVentana TIPOS[] = {TIPO(2), TIPO(3), TIPO(4), TIPO(5)};
#undef TIPO

constexpr struct {
  TEdit V::*campo;
  const char* clave;
} CLAVES[] = {{&V::EVAcond_2, "Volumen"},   {&V::ENVBloque_2, "Entero1"}, {&V::EditDD_2, "DormitoriosDobles"},
              {&V::EditCB_2, "CuartoBano"}, {&V::Enrenov2, "Renov"},      {&V::EAncho_P, "Medida"},
              {&V::EAlto_P, "Medida"},      {&V::EditFV, "PotPico"}};

const char* Clave(const V& v, const TObject* campo) {
  for (const auto& c : CLAVES)
    if (&(v.*c.campo) == campo) return c.clave;
  for (const TipoVentana& t : TIPOS) {
    if (&(v.*t.ancho) == campo || &(v.*t.alto) == campo) return "Medida";
    for (const auto n : t.numero)
      if (&(v.*n) == campo) return "NVentanas";
  }
  return "Area"; // any figure from 0 on
}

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
  d.fotovoltaica = cifra(&V::EditFV);
  return d;
}

} // namespace

void TForm1::SpeedButton16Click(TObject*) {
  ConfirmarTodo();
  const int uso = CBUso.ItemIndex();
  const ClaseUso suya = UsoDe(uso).clase;
  const bool terciario = suya == ClaseUso::Terciario, casa = suya == ClaseUso::Unifamiliar,
             piso = suya == ClaseUso::Piso;
  GBTerciario.Visible(terciario);
  GBViviendas.Visible(!terciario);
  GBVentilacion.Visible(!terciario);
  ENVBloque_2.Visible(!terciario && !casa);
  PIndividual.Visible(!casa);
  GBPuerta.Visible(!piso); // a flat's opens to the landing
  if (claseExpress.uso < 0) VaciarExpress();
  ProponerExpress();
  GBMagico.Show();
  EVAcond_2.SetFocus();
}

// Proposals for another kind of building; else the panel is as it was left.
void TForm1::ProponerExpress() {
  const int uso = CBUso.ItemIndex();
  const DatosGenerales& datos = EdificioActivo()->ObtenerDatosGenerales();
  const bool terciario = datos.EsTerciario();
  const ClaseExpress clase{uso, RGCertificacion.ItemIndex() == 0, EAnoConstruccion.Text()},
      antes = std::exchange(claseExpress, clase);
  if (!terciario && uso != antes.uso) { // what usually lies above and below
    (datos.EsPiso() ? RBTaLA : RBTExt).Checked(true);
    (datos.EsPiso() ? RBSaLA : datos.EsUnifamiliar() ? RBSVS : RBST).Checked(true);
  }
  if (clase != antes) {
    CBAnoConst.ItemIndex(clase.nuevo ? 3 : PeriodoDelAno(LeerEntero(clase.ano)));
    CBAnoConstChange(nullptr);
  }
  if (uso != antes.uso || clase.nuevo != antes.nuevo) {
    OpcionesInstalacionExpress();
    // Without them no new dwelling gets through July.
    for (const TipoVentana& t : TIPOS)
      (this->*(clase.nuevo && !terciario ? t.persiana : t.sinSombra)).Checked(true);
  }
}

void TForm1::VaciarExpress() {
  const Silencio silencio(this);
  for (TObject* c : Controles()) {
    if (!GBMagico.Contiene(c)) continue;
    const FilaControl& inicio = *c->Fila();
    if (auto* campo = dynamic_cast<TEdit*>(c))
      campo->Text(inicio.Text);
    else if (auto* lista = dynamic_cast<TCombo*>(c); lista && inicio.Text)
      lista->Text(inicio.Text);
    else if (auto* opcion = dynamic_cast<TRadio*>(c); opcion && inicio.Estado & tabla::Marcado)
      opcion->Checked(true);
  }
  dobleExpress = true;
  sueloExpress = ESAcond_2.Text();
}

// Single glass went out of use with the first code. A type that somebody gave another glass keeps it.
void TForm1::CBAnoConstChange(TObject*) {
  const bool doble = CBAnoConst.ItemIndex() >= 2, antes = std::exchange(dobleExpress, doble);
  for (const TipoVentana& t : TIPOS)
    if ((this->*t.doble).Checked() == antes) (this->*(doble ? t.doble : t.sencillo)).Checked(true);
}

void TForm1::OpcionesInstalacionExpress() {
  const bool nuevo = RGCertificacion.ItemIndex() == 0; // part of its hot water must be renewable
  if (UsoDe(CBUso.ItemIndex()).clase != ClaseUso::Unifamiliar && RadioButton3.Checked()) {
    CBInstalacion.Items({GEN_CALDERA, GEN_BC});
    CBInstalacion.Text(nuevo ? GEN_BC : GEN_CALDERA);
  } else {
    CBInstalacion.Items({GEN_CALENTADOR, GEN_CALDERA, GEN_BC, GEN_BC_DEDICADA, GEN_TERMO});
    CBInstalacion.Text(nuevo ? GEN_BC_DEDICADA : GEN_TERMO);
  }
}

void TForm1::RadioButton1Click(TObject*) { OpcionesInstalacionExpress(); }
void TForm1::RadioButton3Click(TObject*) { OpcionesInstalacionExpress(); }

void TForm1::DatoExpressEnter(TObject* Sender) { antesExpress = static_cast<TEdit*>(Sender)->Text(); }

// Who goes to "Aceptar" with a figure that is refused is sent back before a building is made of the former
// one.
void TForm1::AMURON1_2Exit(TObject* Sender) {
  auto* campo = dynamic_cast<TEdit*>(Sender);
  if (campo && campo->Text() != antesExpress) {
    if (ActiveControl() == &BitBtn8 && !TFunBas::Admite(campo->Text(), Clave(*this, campo)))
      campo->Text(antesExpress); // given up
    else if (const auto valor = LeerCampo(*campo, Clave(*this, campo), antesExpress))
      campo->Text(FormatearExacto(*valor, 0));
    else if (ActiveControl() == &BitBtnBaseDatos)
      campo->SetFocus();
    antesExpress = campo->Text();
  }
  for (TEdit* planta : {&ACUBIERTAH1_2, &ASUELOTE1_2})
    if (planta->Text() == sueloExpress) planta->Text(ESAcond_2.Text());
  sueloExpress = ESAcond_2.Text();
  CalcularMurosNetos();
}

void TForm1::CalcularMurosNetos() {
  const DatosExpres d = Leer(*this);
  for (int o = 0; o < 6; ++o) {
    TEdit& neta = this->*NETAS[o];
    MostrarCampo(neta, d.MuroNeto(o), 2);
    neta.Color(d.MuroNeto(o) < 0 ? clRed : clSilver);
  }
}

void TForm1::ConstruirEdificioExpress() {
  const DatosExpres d = Leer(*this);
  Edificio& e = *EdificioActivo();
  const std::vector<Entorno::Aviso> avisos = ImpedimentosExpres(e, d);
  for (const Entorno::Aviso& a : avisos) servicios().Mensaje(a.texto, a.titulo);
  if (!avisos.empty()) return;
  if (TieneDefinicion(e) &&
      servicios().Mensaje("¿Sustituir la envolvente, los huecos y las instalaciones de este edificio?",
                          "AVISO", Botones::AceptarCancelar) != Respuesta::Aceptar)
    return;
  const bool sinDefecto = e.ObtenerDatosGenerales().Equipos_Defecto != "SI";
  ConstruirExpres(e, d);
  CargarPestanaTitulo();
  std::string dicho =
      "El edificio está definido. Compruebe sus valores en las pestañas «Global», «Edificio» e "
      "«Instalaciones»; «" +
      TSResultados.Caption() + "» da sus " + (RBSimulacion.Checked() ? "resultados." : "letras.");
  if (sinDefecto)
    dicho += "\n\nSe han marcado los equipos por defecto: sin ellos no tendría calefacción ni refrigeración. "
             "Desmarque «Con equipos por defecto» cuando defina los suyos.";
  const DatosGenerales& g = e.ObtenerDatosGenerales();
  if (g.Tipon50 == N50_MEDIDO)
    dicho += "\n\nSe ha puesto n50 = " + FormatearDecimal(g.Valorn50, 1) +
             ", lo más que admite el código: hay que comprobarlo con un ensayo.";
  EEdifTitulo.SetFocus();
  servicios().Mensaje(dicho, "Definición express");
}

void TForm1::BitBtn6Click(TObject*) {
  Explicar("El de la norma con la que se construyó el edificio, o se reformó su envolvente. Con él y la zona "
           "climática se eligen las U de muros, cubiertas, suelos y ventanas.\n\n1979-2013 lleva las de la "
           "NBE-CT-79. Lo construido con el CTE de 2006 se parece más a 2013-2019.",
           "Periodo construcción");
}

void TForm1::BitBtnBaseDatosClick(TObject*) {
  ConfirmarEdicion();
  ConstruirEdificioExpress();
}

void TForm1::BitBtn8Click(TObject*) {
  GBMagico.Hide();
  EEdifTitulo.SetFocus();
}
