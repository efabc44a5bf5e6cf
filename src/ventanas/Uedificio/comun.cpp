// What all pages of this window share: edits make results stale; marks of what was renovated.
#include "calculo/calculo.h"
#include "Edificio/textos.h"
#include "plataforma/servicios.h"
#include "plataforma/xml.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/Uform1.h"

// Discards the results of the active building, but only while RespuestaEventos is "Si"; EODClick
// does so without asking.
void TDefEdificio::CBUsoClick(TObject*) {
  if (Form1->RespuestaEventos == "Si") TFunBas::InvalidarResultados(EdificioActivo());
}

void TDefEdificio::EODClick(TObject*) { TFunBas::InvalidarResultados(EdificioActivo()); }

void TDefEdificio::MostrarRehabilitacion(const TTab& pagina) {
  const DatosGenerales& d = EdificioActivo()->ObtenerDatosGenerales();
  const bool exigida = d.Modo_trabajo == TRABAJO_EXISTENTE && d.Tiposimulacion != SIM_CERTIFICACION_SOLO &&
                       d.Tiposimulacion != SIM_SIMULACION;
  // The marks are recognised by their caption "Reh.", so a check box with another text is left
  // alone.
  for (TObject* c : Controles())
    if (c->clase == Clase::Check && c->Caption() == "Reh." && pagina.Contiene(c)) c->Visible(exigida);
}

void TDefEdificio::LeerTablas(const std::function<void()>& leer) {
  std::string fallo;
  try {
    leer();
  } catch (const ErrorXML& error) {
    fallo = error.what();
  }
  // A failure that repeats is told once. A successful read clears falloTablas, so the same message
  // can appear again after it.
  if (!fallo.empty() && fallo != falloTablas) servicios().Mensaje(fallo, "XML Parsing error");
  falloTablas = fallo;
}
