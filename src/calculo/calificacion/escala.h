#pragma once
// The scales on which letters are given: reference values and bounds of each indicator.
class calculo;
class Edificio;

void CargarValoresReferencia(calculo& c);

// The official table has no scale for such a dwelling in its zone: the letters are a guess and can't be
// signed.
bool EscalaEstimada(const Edificio& edificio);
inline constexpr const char* AVISO_ESCALA_ESTIMADA =
    "La escala de letras de esta zona climática es una estimación mientras no esté la tabla oficial: el "
    "certificado no se puede firmar";
