// Generators still to be written: they leave the load unmet. Whoever writes one takes its line out.
#include "calculo/instalacion_hora.h"

void EstacionalCalor(HoraInstalacion&) {}
void EstacionalFrio(HoraInstalacion&) {}
void EstacionalACSCalor(HoraInstalacion&) {}
void RadiadoresElectricos(HoraInstalacion&) {}

void SoloACS(HoraInstalacion&) {}
void CabezaACSCalefaccion(HoraInstalacion&) {}

void CalderaCalor(HoraInstalacion&) {}
void CalderaMixta(HoraInstalacion&) {}
void CalderaACSCalor(HoraInstalacion&) {}

void HibridoCalor(HoraInstalacion&) {}
void HibridoACSCalor(HoraInstalacion&) {}

void BombaCalor(HoraInstalacion&) {}
void BombaCalorACS(HoraInstalacion&) {}

void ExpansionDirectaFrio(HoraInstalacion&) {}
void ExpansionDirectaCalor(HoraInstalacion&) {}

void EnfriadoraAgua(HoraInstalacion&) {}
