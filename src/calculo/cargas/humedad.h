#pragma once
class calculo;
class Edificio;
struct DatosGenerales;

// Moisture of the first space's air: outdoor air, people, coils and the humidifier over one hour. W; %.
void CalcularBalanceHumedad(calculo& c, int hora, float calorLatente, float eficaciaLatente);

bool Humecta(const DatosGenerales& datos);
// What the humidifier takes in an hour, kWh: steam electricity, water heat of that hour's heating.
float ConsumoHumectador(const Edificio& edificio, int hora);
