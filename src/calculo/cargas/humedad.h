#pragma once
class calculo;
class Edificio;
struct DatosGenerales;

// Moisture of the first space's air: outdoor air, people, coils and the humidifier over one hour. W; %.
void CalcularBalanceHumedad(const calculo& c, int hora, float calorLatente, float eficaciaLatente);

bool Humecta(const DatosGenerales& datos);
// What the water of a humidifier takes from that hour's heating to evaporate, kWh. Steam is electricity.
float CalorHumectador(const Edificio& edificio, int hora);
