// Which generators serve what, and what gives their heat and cold to the rooms.
#include "calculo/instalaciones/equipo_nuevo.h"
#include "Edificio/clases_generador.h"
#include "formulas_equipo.h"

std::vector<std::string> TiposGenerador(const std::string& servicio, const std::string& tipologia,
                                        bool terciario) {
  std::vector<std::string> tipos;
  // For a service missing from the table find gives its end, so columna equals the size and the
  // test below leaves the list empty.
  const auto columna = std::ranges::find(SERVICIOS_SISTEMA, servicio) - std::begin(SERVICIOS_SISTEMA);
  using G = ClaseGenerador;
  const unsigned pedida = tipologia == TIPOL_CENTRALIZADA ? G::C
                          : tipologia == TIPOL_INDIVIDUAL ? (terciario ? G::I | G::T : G::I)
                                                          : 0;
  if (columna < std::ssize(SERVICIOS_SISTEMA))
    for (const G& g : CLASES_GENERADOR)
      if (g.Ofrece(columna, pedida)) tipos.push_back(g.nombre);
  return tipos;
}

std::vector<std::string> EmisoresGenerador(const std::string& servicio, const std::string& generador,
                                           bool terciario) {
  std::vector<std::string> emisores;
  // Returns before the tertiary step, so this service gets no ventilation variants.
  if (servicio == SERV_ACSCALREF) return {EMI_FANCOIL, EMI_CONDUCTOS, EMI_SUELO_REFRESCANTE};
  if (ClaseDe(generador).interior.Es(ClaseGenerador::Interior::Propia))
    emisores = {EMI_INTERIOR};
  else if (Es(servicio, {SERV_CALEFACCION, SERV_ACSCAL}))
    emisores = {EMI_RADIADORES, EMI_FANCOIL, EMI_CONDUCTOS, EMI_SUELO};
  else
    emisores = {EMI_FANCOIL, EMI_CONDUCTOS};
  if (terciario && servicio != SERV_ACSCAL) { // the ventilation air may take part, or do it alone
    // n is fixed first because the loop lengthens the list it reads. Four heating emitters become
    // 4 + 4 + 1 = 9.
    for (std::size_t i = 0, n = emisores.size(); i < n; ++i) emisores.push_back(emisores[i] + " + " + EMI_SV);
    emisores.push_back(EMI_SV);
  }
  return emisores;
}
