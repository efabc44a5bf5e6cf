// Columns that each system adds to the detail, by kind of system. An equipment's heat is Q, its sensible
// cold Q and total cold QT, its consumption C and its efficiency Rend.
#include "calculo/series/variables.h"
#include "Edificio/textos.h"

// clang-format off
const std::vector<BloqueSistema> BLOQUES_SISTEMA = {
  {{SERV_ACS}, {
{"QACS_CL", "Calor aporte Calentador "}, {"CACS_CL", "Consumo Calentador "},
    {"RendACS_CL", "Rendimiento Calentador "}, {"QACS_BCD", "Calor BC Dedicada "},
    {"CACS_BCD", "Consumo BC Dedicada  "}, {"RendACS_BCD", "COP BC Dedicada "},
    {"QACS_BC", "Calor Bomba Calor "}, {"CACS_BC", "Consumo Bomba Calor "},
    {"RendACS_BC", "COP Bomba Calor "}, {"QACS_RA", "Resistencia Apoyo "},
    {"QACS_CA", "Calor aporte Caldera "}, {"CACS_CA", "Consumo Caldera "},
    {"RendACS_CA", "Rendimiento Caldera "}, {"QACS_TE", "Calor aporte Termo "},
    {"CACS_TE", "Consumo Termo "}, {"RendACS_TE", "Rendimiento Termo "},
    {"QACS_IE", "Calor aporte Interacumulador "}, {"CACS_IE", "Consumo Interacumulador "},
    {"RendACS_IE", "Rendimiento Interacumulador "}
  }},
  {{SERV_ACSCAL}, {
    {"QACC_CA", "Calor aporte Caldera "}, {"CACC_CA", "Consumo Caldera "},
    {"RendACC_CA", "Rendimiento Caldera "}, {"QACC_BC", "Calor Bomba Calor "},
    {"CACC_BC", "Consumo Bomba Calor "}, {"RendACC_BC", "COP Bomba Calor "},
    {"QACC_CM", "Calor Caldera Mixta "}, {"CACC_CM", "Consumo Caldera Mixta "},
    {"RendACC_CM", "Rendimiento Caldera Mixta "}, {"QACC_RA", "Resistencia Apoyo "}
  }},
  {{SERV_ACS, SERV_ACSCAL}, {
    {"TD1_", "Temp.salida depósito acs "}, {"TD2_", "Temp.salida depósito acs "},
    {"TD3_", "Temp.salida depósito acs "}, {"TD4_", "Temp.salida depósito acs "},
    {"TD5_", "Temp.salida depósito acs "}, {"PDACS", "Pérdidas depósito acs "},
    {"PRET", "Pérdidas retorno "}, {"WRET", "Consumo bomba retorno "},
    {"WGEN1", "Consumo bomba generador 1 "}, {"WGEN2", "Consumo bomba generador 2 "},
    {"WDEP", "Consumo bomba depósito "}, {"WINT", "Consumo bomba intercambiador "},
    {"WSBZ", "Consumo bomba zona calefacción "}
  }},
  {{SERV_CALEFACCION, SERV_CALREF}, {
    {"QCAL_CA", "Calor aporte Caldera "}, {"CCAL_CA", "Consumo Caldera "},
    {"RendCAL_CA", "Rendimiento Caldera "}, {"QCAL_BC", "Calor Bomba Calor Aire-Agua "},
    {"CCAL_BC", "Consumo Bomba Calor Aire-Agua "}, {"RendCAL_BC", "COP Bomba Calor Aire-Agua "},
    {"QCAL_RE", "Calor Radiadores Eléctricos "}, {"CCAL_RE", "Consumo Radiadores Eléctricos "},
    {"RendCAL_RE", "Rendimiento Radiadores Eléctricos "}, {"RendCAL_EV", "COP Equipo Ventana "},
    {"QCAL_ES", "Calor Equipo Split "}, {"CCAL_ES", "Consumo Equipo Split "},
    {"RendCAL_ES", "COP Equipo Split "}, {"QCAL_EC", "Calor Equipo Conductos "},
    {"CCAL_EC", "Consumo Equipo Conductos "}, {"RendCAL_EC", "COP Equipo Conductos "},
    {"QCAL_VRV", "Calor Caudal refrigerante variable "},
    {"CCAL_VRV", "Consumo Caudal refrigerante variable "},
    {"RendCAL_VRV", "COP Caudal refrigerante variable "}, {"QCAL_RFT", "Calor Rooftop "},
    {"CCAL_RFT", "Consumo Rooftop "}, {"RendCAL_RFT", "COP Rooftop "},
    {"QCAL_REW", "Calor E.Rend.Est.Agua "}, {"CCAL_REW", "Consumo E.Rend.Est.Agua "},
    {"RendCAL_REW", "COP E.Rend.Est.Agua "}, {"QCAL_RER", "Calor E.Rend.Estacional "},
    {"CCAL_RER", "Consumo E.Rend.Estacional "}, {"RendCAL_RER", "COP E.Rend.Estacionale "},
    {"QCAL_EV", "Calor Equipo Ventana "}, {"CCAL_EV", "Consumo Equipo Ventana "}
  }},
  {{SERV_REFRIGERACION, SERV_CALREF}, {
    {"QREF_EV", "Frio Sensible Equipo Ventana "}, {"QTREF_EV", "Frio Total Equipo Ventana "},
    {"CREF_EV", "Consumo Equipo Ventana "}, {"RendREF_EV", "EER Equipo Ventana "},
    {"QREF_ES", "Frio Sensible Equipo Split "}, {"QTREF_ES", "Frio Total Equipo Split "},
    {"CREF_ES", "Consumo Equipo Split "}, {"RendREF_ES", "EER Equipo Split "},
    {"QREF_EC", "Frio Sensible Equipo Conductos "}, {"QTREF_EC", "Frio Total Equipo Conductos "},
    {"CREF_EC", "Consumo Equipo Conductos "}, {"RendREF_EC", "EER Equipo Conductos "},
    {"QREF_VRV", "Frio Sensible Caudal refrigerante variable "},
    {"QTREF_VRV", "Frio Total Caudal refrigerante variable "},
    {"CREF_VRV", "Consumo Caudal refrigerante variable "},
    {"RendREF_VRV", "EER Caudal refrigerante variable "}, {"QREF_RFT", "Frio Sensible Rooftop "},
    {"QTREF_RFT", "Frio Total Rooftop "}, {"CREF_RFT", "Consumo Rooftop "}, {"RendREF_RFT", "EER Rooftop "},
    {"QREF_EM", "Frio Sensible Equipo MultiSplit "}, {"QTREF_EM", "Frio Total Equipo MultiSplit "},
    {"CREF_EM", "Consumo Equipo MultiSplit "}, {"RendREF_EM", "EER Equipo MultiSplit "},
    {"QREF_BC", "Frio Sensible Bomba Calor Aire-Agua "}, {"QTREF_BC", "Frio Total Bomba Calor Aire-Agua "},
    {"CREF_BC", "Consumo Equipo Bomba Calor Aire-Agua "},
    {"RendREF_BC", "EER Equipo Bomba Calor Aire-Agua "},
    {"QREF_EA", "Frio Sensible Enfriadora agua cond.aire "},
    {"QTREF_EA", "Frio Total Enfrriadora agua cond.aire "},
    {"CREF_EA", "Consumo Equipo Enfriadora agua cond.aire "},
    {"RendREF_EA", "EER Equipo Enfriadora agua cond.aire "},
    {"QREF_RER", "Frio sensible E.Rend.Estacional "}, {"CREF_RER", "Consumo E.Rend.Estacional "},
    {"QTREF_RER", "Frio total E.Rend.Estacional "}, {"RendREF_RER", "EER E.Rend.Estacional "},
    {"QREF_REW", "Frio sensible E.Rend.Est.Agua "}, {"CREF_REW", "Consumo E.Rend.Est.Agua "},
    {"QTREF_REW", "Frio total E.Rend.Est.Agua "}, {"RendREF_REW", "EER E.Rend.Est.Agua "}
  }},
  {{SERV_CALEFACCION, SERV_REFRIGERACION}, {
    {"WSBZ", "Bomba distribución "}, {"WGEN1", "Bomba generador 1 "}, {"WGEN2", "Bomba generador 2 "},
    {"WVEMI", "Consumo ventiladores UT "}
  }},
  {{SERV_CALREF}, {
    {"WSBZC", "Bomba distribución "}, {"WGEN1C", "Bomba generador 1 "}, {"WGEN2C", "Bomba generador 2 "},
    {"WVEMIC", "Consumo ventiladores UT "}, {"WSBZR", "Bomba distribución "},
    {"WGEN1R", "Bomba generador 1 "}, {"WGEN2R", "Bomba generador 2 "},
    {"WVEMIR", "Consumo ventiladores UT "}
  }},
};
// clang-format on

const char* UnidadSistema(const std::string& codigo) {
  // The code comes without the number of its system: "RendACS_CA", not "1RendACS_CA"; with the
  // number in front none of these prefixes would match. What is returned becomes the end of the
  // label, and series are found by the whole label, so a change here also changes the text by
  // which a variable is asked for.
  if (codigo.starts_with("Rend")) return "()";
  // Covers the five tank temperatures, "TD1_" to "TD5_". They must be caught here, or the last
  // line would give them kWh.
  if (codigo.starts_with("TD")) return "(ºC)";
  // Pumps stay in Wh, as the detail has them, but the fans of the WVEMI codes, with or without a
  // final C or R, are in kWh. Losses, with P, are labelled in kWh because SeriesHorarias::Calcular
  // multiplies them by 0.001; the unit here and the factor there must change together.
  return codigo[0] == 'W' && !codigo.starts_with("WVEMI") ? "(Wh)" : "(kWh)";
}

// Chooses the title of a system's variable, as the resumen field does for the fixed ones. The
// tests go from the narrower prefix to the wider, and the first that matches decides. They have to
// agree with UnidadSistema, since the patterns of the titles have their units written in them.
ResumenSerie ResumenSistema(const std::string& codigo) {
  // Must come before the test for "Rend", which it also satisfies; in the other order "RendREF_ES"
  // would be titled with SCOP instead of SEER.
  if (codigo.starts_with("RendREF")) return ResumenSerie::RendimientoFrio;
  // Takes the efficiencies that are left, those of heating and those of hot water: "RendCAL_CA",
  // "RendACS_TE" and "RendACC_BC" alike.
  if (codigo.starts_with("Rend")) return ResumenSerie::RendimientoCalor;
  // Temperatures get a mean in their title, as a sum of degrees would say nothing.
  if (codigo.starts_with("TD")) return ResumenSerie::Temperatura;
  // The title adds up the hours as kWh, which holds because the series has already been converted
  // from Wh when it is read.
  if (codigo[0] == 'P') return ResumenSerie::Perdida;
  // The title of a pump multiplies its sum by 0.001: hours in Wh that add up to 30000 are told as
  // 30 kWh. The fans are in kWh already and would come out a thousand times too small, so they go
  // with the energies, like heat, cold and consumption, whose title also gives the sum for each
  // m2. The exception for WVEMI is the same as in UnidadSistema, and both must be kept alike.
  return codigo[0] == 'W' && !codigo.starts_with("WVEMI") ? ResumenSerie::Bomba : ResumenSerie::Energia;
}
