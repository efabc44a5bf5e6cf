#pragma once
// What a choice replaces comes back with the former choice, unless somebody typed over it since. A variant
// remembers it while the project is open; nothing of it is saved, calculated or printed.
#include <functional>
#include <memory>
#include <string>
#include <vector>

class Edificio;

// A control as it stands.
struct Eleccion {
  enum Clase { BOTON, LISTA, TEXTO }; // a button chooses nothing that could be taken back
  Clase clase = BOTON;
  std::string control, dice;
  int posicion = -1; // in its list
};

// What a window holds that no building does, such as a form that isn't sent yet.
using Apuntes = std::vector<std::string>;

// Whether a field can't be typed into, now that the choice is made: its figure follows from that.
using CampoFijo = std::function<bool(const std::string& control)>;

// One choice on its way, begun before its handlers run.
class Paso {
public:
  Paso(Edificio& edificio, Eleccion antes, Apuntes apuntes);
  ~Paso();
  bool EsOtra(const Eleccion& ahora) const; // than when it began
  Paso(Paso&&) noexcept;
  // They have run, on the building that is active now. `tecleado`: a text that is as it was was another one
  // in between. true: values came back, and are to be shown.
  bool Terminar(Edificio& edificio, const Eleccion& ahora, bool tecleado, const CampoFijo& fijo,
                Apuntes& apuntes);

private:
  struct Datos;
  std::unique_ptr<Datos> datos;
};
