#pragma once
class calculo;

// Moisture of the first space's air: outdoor air, people, coils and the humidifier over one hour. W; %.
void CalcularBalanceHumedad(calculo& c, int hora, float calorLatente, float eficaciaLatente);
