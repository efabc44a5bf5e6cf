// People and outdoor air of a tertiary building, on the page "Global".
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/ocupacion.h"
#include "Ufunbas/Ufunbas.h"
#include <algorithm>

using D = DatosGenerales;

// Shows the active variant and stores nothing. The guard stays in scope to the end, so it also
// covers the air figures that CalcularCaudalIDA writes.
void TDefEdificio::RefrescarTerciario() {
  const Silencio silencio(this);
  const D& d = EdificioActivo()->ObtenerDatosGenerales();
  const bool conocida = CalorDeActividad(d.Actividad).conocido;
  std::vector<std::string> actividades(std::begin(ACTIVIDADES), std::end(ACTIVIDADES));
  // A stored activity that the fixed list lacks is appended, so its own text is among the choices.
  if (std::ranges::find(actividades, d.Actividad) == actividades.end()) actividades.push_back(d.Actividad);
  CBActividad.Items(actividades);
  CBActividad.Text(d.Actividad);
  MostrarCampo(ENpT_m2, d.Nm2_p, 2);
  MostrarCampo(EQS_P, d.QOCUPSSimple, 2);
  MostrarCampo(EQL_P, d.QOCUPLSimple, 2);
  // With a known activity both loads turn read-only and grey, and GuardarOcupacion then leaves
  // them alone. The number of people stays editable.
  PonerCalculado(EQS_P, conocida);
  PonerCalculado(EQL_P, conocida);
  CalcularCaudalIDA();
}

void TDefEdificio::CalcularCaudalIDA() {
  const std::pair<const char*, TLabel*> clases[] = {
      {"IDA1", &LabelIDA1}, {"IDA2", &LabelIDA2}, {"IDA3", &LabelIDA3}};
  const Edificio& e = *EdificioActivo();
  for (auto [clase, linea] : clases)
    linea->Caption(clase + ("      Caudal = " + FormatearCincoCifras(CaudalIDA(e, clase), 0)) +
                   " m3/h      renovaciones/h = " + FormatearCincoCifras(RenovacionesIDA(e, clase), 2));
}

// Stores one figure of the people, and the gains that follow.
void TDefEdificio::GuardarOcupacion(TEdit& campo, float DatosGenerales::*valor) {
  D d = EdificioActivo()->ObtenerDatosGenerales();
  // Equal text means an untouched field. Going on would replace the stored figure by its rounded
  // form, say 3.14159 by 3.14, and discard the results for nothing.
  if (campo.ReadOnly() || campo.Text() == FormatearCincoCifras(d.*valor, 2)) return; // looked at
  d.*valor = std::max(ValidarCampo(campo, "Cualquiera", 2), 0.0f);
  // The gains are derived before the copy goes back, so figure and gains enter the variant
  // together.
  CalcularCargasOcupacion(d);
  EdificioActivo()->AsignarDatosGenerales(d);
  TFunBas::InvalidarResultados(EdificioActivo());
  RefrescarPagina(); // hot water and outdoor air follow
}

void TDefEdificio::ENpT_m2Exit(TObject*) { GuardarOcupacion(ENpT_m2, &D::Nm2_p); }
void TDefEdificio::EQS_PExit(TObject*) { GuardarOcupacion(EQS_P, &D::QOCUPSSimple); }
void TDefEdificio::EQL_PExit(TObject*) { GuardarOcupacion(EQL_P, &D::QOCUPLSimple); }

void TDefEdificio::ConfirmarTerciario() {
  ENpT_m2Exit(nullptr);
  EQS_PExit(nullptr);
  EQL_PExit(nullptr);
}

void TDefEdificio::CBActividadChange(TObject*) {
  D d = EdificioActivo()->ObtenerDatosGenerales();
  d.Actividad = CBActividad.Text();
  CalcularCargasOcupacion(d);
  EdificioActivo()->AsignarDatosGenerales(d);
  TFunBas::InvalidarResultados(EdificioActivo());
  // The activity also decides whether the load fields are read-only, so they are set anew.
  RefrescarTerciario();
}

void TDefEdificio::AdoptarIDA(const char* clase) {
  Edificio& e = *EdificioActivo();
  // The rate is checked as two-decimal text, as if typed: 1.2345 goes in as 1.23. The value that
  // comes back is rounded the same way before it is stored.
  const std::string pedidas = FormatearCincoCifras(RenovacionesIDA(e, clase), 2);
  Ventilacion v = e.ObtenerVentilacion();
  v.nrenovventilacion = LeerReal(FormatearCincoCifras(TFunBas::ComprobarValor(pedidas, "Renov"), 2));
  v.Calcular_Renov_h_segun_HS3 = "Si";
  e.AsignarVentilacion(v);
  D d = e.ObtenerDatosGenerales();
  // Takes the accepted rate, not the raw one of the class, so that rate and flow agree: 0.5 per
  // hour in 300 m3 gives 150 m3/h.
  d.Ventilacion = v.nrenovventilacion * e.ObtenerRecinto(0)->Volumen_total_m3;
  e.AsignarDatosGenerales(d);
  TFunBas::InvalidarResultados(&e);
  RefrescarPagina();
}

void TDefEdificio::BitBtn64Click(TObject*) { AdoptarIDA("IDA1"); }
void TDefEdificio::BitBtn65Click(TObject*) { AdoptarIDA("IDA2"); }
void TDefEdificio::BitBtn66Click(TObject*) { AdoptarIDA("IDA3"); }
