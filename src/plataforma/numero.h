#pragma once
// Figures as text and back, always with a decimal comma whatever the machine's settings.
#include <optional>
#include <string>
#include <string_view>

// Fixed notation with exactly `decimales` decimals, never an exponent: 5.7, 2 -> "5,70".
std::string FormatearDecimal(float valor, int decimales);

// At least `decimales` decimals, and as many more as it takes to read the same value back: 0.625, 1 ->
// "0,625".
std::string FormatearExacto(float valor, int decimales);

// `decimales` decimals, of which five digits in all count; whole numbers keep theirs: 1234.567, 2 ->
// "1234,60"; 123456.7, 2 -> "123457,00".
std::string FormatearCincoCifras(double valor, int decimales);
double RedondearCincoCifras(double valor, int decimales); // the value that it shows

// By more than the last bits of a calculated figure.
inline bool Supera(float valor, float limite) { return valor > limite * 1.000001f; }

// Thousands apart and at most `decimales` decimals, for charts: 1234.5, 2 -> "1.234,5".
std::string FormatearMiles(double valor, int decimales);

// Six significant digits and a decimal POINT, for files that other programs read: 0.1 -> "0.1".
std::string FormatearConPunto(double valor);

// Lenient readers: leading blanks, then a number with comma or point; the rest is ignored, no number gives 0.
// A whole number that does not fit saturates.
float LeerReal(std::string_view texto);
int LeerEntero(std::string_view texto);

// Strict readers: nothing unless the whole text, blanks around aside, is one number.
std::optional<double> LeerRealEstricto(std::string_view texto);
std::optional<int> LeerEnteroEstricto(std::string_view texto);
