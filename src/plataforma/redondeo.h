#pragma once

// The value that FormatearCincoCifras shows.
double RedondearCincoCifras(double valor, int decimales);
