// People and outdoor air of a tertiary building, on the page "Global".
#include "calculo/calculo.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/campos.h"
#include "Uform1/Uform1.h"
#include "Ufunbas/ventilacion_minima.h"

void TDefEdificio::RefrescarTerciario() {
  const Silencio silencio(this);
  const DatosGenerales& d = EdificioActivo()->ObtenerDatosGenerales();
  MostrarOpcion(CBActividad, ACTIVIDADES, d.Actividad);
  const CalorPersona calor = CalorDeActividad(d.Actividad);
  // Both fields count as calculated when the activity has known heat figures. Otherwise this
  // method leaves their text alone.
  for (TEdit* campo : {&EQS_P, &EQL_P}) PonerCalculado(*campo, calor.conocido);
  if (calor.conocido) {
    MostrarCampo(EQS_P, calor.sensible, 2);
    MostrarCampo(EQL_P, calor.latente, 2);
  }
}

// Label i shows class i of CLASES_IDA, and the three buttons below adopt the classes 0, 1 and 2 in
// turn. The order of the labels, the classes and the buttons has to stay the same.
void TDefEdificio::CalcularCaudalIDA(const Edificio& e) {
  TLabel* const lineas[] = {&LabelIDA1, &LabelIDA2, &LabelIDA3};
  for (int i = 0; i < 3; ++i) {
    const std::string clase = CLASES_IDA[i];
    lineas[i]->Caption(
        clase + "      Caudal = " + FormatearCincoCifras(CalcularCaudalVentilacionIDA(e, clase), 0) +
        " m3/h      renovaciones/h = " + FormatearCincoCifras(CalcularRenovacionesIDA(e, clase), 2));
  }
}

void TDefEdificio::CBActividadChange(TObject*) {
  DatosGenerales d = EdificioActivo()->ObtenerDatosGenerales();
  d.Actividad = CBActividad.Text();
  // The loads are worked out on the copy once it holds the new activity, and stored with it in one
  // go. The refresh at the end reads the building, so it has to come after the storing.
  CalcularCargasOcupacion(d);
  EdificioActivo()->AsignarDatosGenerales(d);
  TFunBas::InvalidarResultados(EdificioActivo());
  RefrescarTerciario();
}

void TDefEdificio::BitBtn64Click(TObject*) {
  AdoptarRenovaciones(CalcularRenovacionesIDA(*EdificioActivo(), CLASES_IDA[0]));
}
void TDefEdificio::BitBtn65Click(TObject*) {
  AdoptarRenovaciones(CalcularRenovacionesIDA(*EdificioActivo(), CLASES_IDA[1]));
}
void TDefEdificio::BitBtn66Click(TObject*) {
  AdoptarRenovaciones(CalcularRenovacionesIDA(*EdificioActivo(), CLASES_IDA[2]));
}
