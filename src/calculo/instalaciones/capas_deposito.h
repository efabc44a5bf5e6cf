#pragma once
// A value for each of the five layers of a store, worked out in pairs: twice as fast as one by one.

struct Capas {
  using Par = double __attribute__((vector_size(16)));
  Par a{}, b{}, c{}; // layers 1 and 2, 3 and 4, 5 and nothing

  constexpr Capas() = default;
  constexpr Capas(Par a, Par b, Par c) : a(a), b(b), c(c) {}
  constexpr Capas(double t1, double t2, double t3, double t4, double t5) : a{t1, t2}, b{t3, t4}, c{t5, 0} {}

  Capas operator+(const Capas& o) const { return {a + o.a, b + o.b, c + o.c}; }
  Capas operator-(const Capas& o) const { return {a - o.a, b - o.b, c - o.c}; }
  Capas operator*(const Capas& o) const { return {a * o.a, b * o.b, c * o.c}; }
  Capas operator*(double k) const { return {a * k, b * k, c * k}; }

  // What the neighbour holds, 0 where there is none.
  Capas DeAbajo() const {
    return {__builtin_shufflevector(a, b, 1, 2), __builtin_shufflevector(b, c, 1, 2), Par{}};
  }
  Capas DeArriba() const { return {Par{0, a[0]}, __builtin_shufflevector(a, b, 1, 2), Par{b[1], 0}}; }
  Capas Positivo() const { return {a > 0 ? a : 0, b > 0 ? b : 0, c > 0 ? c : 0}; }
  double Suma() const {
    const Par s = a + b + c;
    return s[0] + s[1];
  }
};
