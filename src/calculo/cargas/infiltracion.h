#pragma once
struct DatosGenerales;

// Outdoor air that enters under a fixed wind when the fans draw air out of a leaky building, m3/h. n: their
// air changes, V: m3, Cw and Cb: leaks of windows and shutter boxes, m3/h.
float CalcularInfiltracionTeorica(const DatosGenerales& general, float n, float V, float Cw, float Cb);
