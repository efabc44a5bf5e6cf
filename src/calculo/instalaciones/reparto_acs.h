#pragma once
// Who heats which part of the hot water.
class Edificio;
class Instalaciones;
struct DatosGenerales;

// Hot-water installations that a record stands for. A flat has one, however many heaters its record counts.
int InstalacionesACS(const DatosGenerales& datos, const Instalaciones& equipo);

// What one of them serves. Those that run share the draw: in a block by the persons of their
// dwellings, in a tertiary building by their power, elsewhere by the floor that they serve.
struct ParteACS {
  double sistemas = 0, edificio = 0; // of what all of them serve; of the whole draw
};
ParteACS RepartirACS(const Edificio& edificio, int sistema, const Instalaciones& equipo);
