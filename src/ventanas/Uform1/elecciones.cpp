// Follows what the user chooses and types, so that what a choice replaces comes back with the former one. A
// list is a step of its own; a text is one from the moment that it takes the focus until it is left.
#include "marco.h"
#include "Uform1.h"

namespace {
bool EsTexto(const TObject& c) { return c.clase == Clase::Edit || c.clase == Clase::Memo; }

Eleccion Leer(const TObject& c) {
  switch (c.clase) {
  case Clase::Edit:
  case Clase::Memo:
    return {Eleccion::TEXTO, c.Name, static_cast<const TEdit&>(c).Text()};
  case Clase::Combo:
  case Clase::List: {
    const auto& lista = static_cast<const TCombo&>(c);
    return {Eleccion::LISTA, c.Name, lista.Text(), lista.ItemIndex()};
  }
  case Clase::Radios: {
    const auto& grupo = static_cast<const TRadios&>(c);
    const int i = grupo.ItemIndex();
    return {Eleccion::LISTA, c.Name, i < 0 ? "" : grupo.Items()[i], i};
  }
  case Clase::Check: {
    const bool si = static_cast<const TCheck&>(c).Checked();
    return {Eleccion::LISTA, c.Name, si ? "SI" : "NO", si};
  }
  case Clase::Radio: // one choice with its brothers
    for (const TObject* hermano : c.Parent()->Hijos())
      if (hermano->clase == Clase::Radio && static_cast<const TRadio*>(hermano)->Checked())
        return {Eleccion::LISTA, c.Parent()->Name, hermano->Name};
    return {Eleccion::LISTA, c.Parent()->Name, ""};
  default:
    return {Eleccion::BOTON, c.Name, ""};
  }
}

// Leads elsewhere: what happens there is not its doing.
bool EsCamino(const TObject& c) {
  return c.clase == Clase::Pages || c.clase == Clase::Tab || c.clase == Clase::Tree;
}
} // namespace

void TMarco::AntesDeActuar(TObject& c) {
  if (paso && !campo->Focused()) TerminarPaso();
  if (paso || EsCamino(c)) return;
  campo = &c;
  tecleado = false;
  paso.emplace(*EdificioActivo(), Leer(c), LeerApuntes());
}

void TMarco::TrasActuar(TObject& c) {
  if (!paso) return;
  if (campo == &c && EsTexto(c)) {
    tecleado |= paso->EsOtra(Leer(c));
    return;
  }
  TObject* const enMano = campo;
  if (enMano != &c) tecleado = false; // a button that leaves the focus where it was
  TerminarPaso();
  if (enMano != &c && enMano->Focused()) AntesDeActuar(*enMano);
}

void TMarco::TerminarPaso() {
  Paso suyo = std::move(*paso);
  paso.reset();
  const auto fijo = [this](const std::string& nombre) {
    const TObject* c = Buscar(nombre);
    return c && c->ReadOnly();
  };
  Apuntes apuntes = LeerApuntes();
  if (!suyo.Terminar(*EdificioActivo(), Leer(*campo), tecleado, fijo, apuntes)) return;
  PonerApuntes(apuntes);
  MostrarDevuelto();
}
