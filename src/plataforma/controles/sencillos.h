#pragma once
// Containers, buttons, pictures and other controls with little behaviour of their own.
#include "plataforma/controles/objeto.h"
#include "plataforma/fecha.h"
#include "plataforma/graficas/grafica.h"
#include <memory>

class Bitmap;

struct TPanel : TObject {
  TPanel() : TObject(Clase::Panel) {}
};
struct TGroup : TObject {
  TGroup() : TObject(Clase::Group) {}
};
struct TToolBar : TObject {
  TToolBar() : TObject(Clase::ToolBar) {}
};
struct TScrollBox : TObject {
  TScrollBox() : TObject(Clase::ScrollBox) {}
};
struct TLabel : TObject {
  TLabel() : TObject(Clase::Label) {}
};

// Takes the focus, so the exit of the field before comes first.
struct TButton : TObject {
  TButton() : TObject(Clase::Button) {}
  std::string Glyph; // an icon of the display layer
};
// Takes no focus: what is being typed has not been left yet.
struct TSpeed : TObject {
  TSpeed() : TObject(Clase::Speed) {}
  std::string Glyph;
};

class TImage : public TObject {
public:
  TImage() : TObject(Clase::Image) {}
  const std::shared_ptr<const Bitmap>& Picture() const { return imagen; } // may be null
  void Picture(std::shared_ptr<const Bitmap> nueva) {
    imagen = std::move(nueva);
    Avisar(Cambio::Contenido);
  }
  void Picture(Bitmap nueva);
  void LoadFromFile(const std::string& ruta); // throws, naming the file, and keeps the former picture

private:
  std::shared_ptr<const Bitmap> imagen;
};

// Repaints at once: it moves during a run, while the window takes no input.
class TGauge : public TObject {
public:
  TGauge() : TObject(Clase::Gauge) {}
  int Progress() const { return progreso; } // per cent
  void Progress(int nuevo);

private:
  int progreso = 0;
};

// What is typed counts when the field is left; what is no date is told then, and the former one stays.
class TDate : public TObject {
public:
  TDate();
  Fecha Date() const { return LeerFecha(texto).value_or(Fecha{}); }
  void Date(Fecha nueva) { Text(FormatearFecha(nueva)); }
  const std::string& Text() const { return texto; } // may be what a file has and nobody understands
  void Text(std::string nuevo);
  std::string Escrito;   // what stands in the field
  bool Opcional = false; // may hold none, Fecha{}

private:
  void Leer();
  std::string texto;
};

// A chart on the window: filled and read as the data it is; Refresh draws what changed.
class TChart : public TObject, public Grafica {
public:
  TChart() : TObject(Clase::Chart) {}
  std::function<void(TObject* Sender, const PuntoEjes& donde)> OnMouseMove;
  void Refresh() { Avisar(Cambio::Contenido); }
};
