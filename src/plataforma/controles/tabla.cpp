#include "plataforma/controles/tabla.h"
#include "plataforma/controles/controles.h"
#include <algorithm>
#include <cstring>
#include <stdexcept>

namespace {

std::vector<std::string> Partir(const char* lista) {
  std::vector<std::string> partes;
  for (const char* fin; (fin = std::strchr(lista, '|')); lista = fin + 1) partes.emplace_back(lista, fin);
  partes.emplace_back(lista);
  return partes;
}

Evento Enlazar(TForm& form, Manejador manejador) {
  if (!manejador) return {};
  return [&form, manejador](TObject* Sender) { manejador(form, Sender); };
}

} // namespace

void Montaje::Montar(TForm& form, const FilaControl* tabla, int filas) {
  form.hijos.clear();
  for (int i = 0; i < filas; ++i) {
    const FilaControl& fila = tabla[i];
    TObject& c = *form.controles[i]; // members are declared from the same table, before any other control
    if (c.clase != fila.clase)
      throw std::logic_error(std::string("a control stands before the table's ") + fila.Name);
    c.fila = &fila;
    c.Name = fila.Name;
    c.padre = fila.padre < 0 ? &form : form.controles[fila.padre];
    c.padre->hijos.push_back(&c);
    c.caption = fila.Caption;
    if (fila.Hint) c.hint = fila.Hint;
    if (fila.Glyph)
      (c.clase == Clase::Speed ? static_cast<TSpeed&>(c).Glyph : static_cast<TButton&>(c).Glyph) = fila.Glyph;
    c.colorFondo = fila.Color;
    if (fila.Estado) {
      c.enabled = !(fila.Estado & tabla::Inactivo);
      c.readOnly = fila.Estado & tabla::SoloLectura;
      if ((fila.Estado & tabla::Calculado) == tabla::Calculado) c.colorFondo = clSilver;
      if (fila.Estado & tabla::Marcado) static_cast<TCheck&>(c).marcado = true;
      if (!(fila.Estado & tabla::Oculto)) {
      } else if (c.clase == Clase::Tab)
        static_cast<TTab&>(c).conPestana = false;
      else
        c.visible = c.visibleVista = false;
    }
    if (c.clase == Clase::Tab) static_cast<TPages&>(*c.padre).Acoger(&static_cast<TTab&>(c));
    if (fila.Items && !c.EsContenedor()) c.ItemsIniciales(Partir(fila.Items));
    if (fila.Text) c.TextoInicial(fila.Text);
    if (fila.Lugar.modo == Lugar::EsFijo)
      c.left = fila.Lugar.a, c.top = fila.Lugar.b, c.width = fila.Lugar.c, c.height = fila.Lugar.d;

    c.OnClick = Enlazar(form, fila.Click);
    c.OnChange = Enlazar(form, fila.Change);
    c.OnEnter = Enlazar(form, fila.Enter);
    c.OnExit = Enlazar(form, fila.Exit);
    if (fila.Show) static_cast<TTab&>(c).OnShow = Enlazar(form, fila.Show);
    if (fila.DblClick) static_cast<TGrid&>(c).OnDblClick = Enlazar(form, fila.DblClick);
  }
}

std::vector<Puesto> Colocar(const TObject& contenedor) {
  std::vector<Puesto> puestos;
  int fila = -1, columna = 0, ultima = 0;
  for (TObject* control : contenedor.Hijos()) {
    const FilaControl* f = control->Fila();
    const Lugar lugar = f ? f->Lugar : Lugar{};
    Puesto p{control, 0, 0, 1, f ? f->Abarca : 1};
    switch (lugar.modo) {
    case Lugar::EsFijo:
    case Lugar::EsEncima:
      continue;
    case Lugar::EsDebajo:
      p.fila = fila + 1, p.columna = columna;
      break;
    case Lugar::EsDerecha:
      p.fila = std::max(fila, 0),
      p.columna = puestos.empty() ? 0 : puestos.back().columna + puestos.back().columnas;
      break;
    case Lugar::EsColumna:
      p.fila = 0, p.columna = columna = puestos.empty() ? 0 : ultima + 1;
      break;
    case Lugar::EsCelda:
      p.fila = lugar.a, p.columna = columna = lugar.b, p.filas = lugar.c, p.columnas = lugar.d;
      break;
    case Lugar::EsTodo:
      p.fila = fila + 1, p.columna = 0, p.columnas = std::max(ultima + 1, 1);
      break;
    }
    fila = p.fila + p.filas - 1;
    ultima = std::max(ultima, p.columna + p.columnas - 1);
    puestos.push_back(p);
  }
  return puestos;
}
