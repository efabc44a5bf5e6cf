#pragma once
// Page control and its sheets, nested as deep as a window likes.
#include "plataforma/controles/objeto.h"

class TPages;

class TTab : public TObject {
public:
  TTab() : TObject(Clase::Tab) {}
  Evento OnShow; // the sheet comes to the front
  TPages* PageControl() const;
  // Whether the row of tabs offers it. A sheet without tab can still be the active page.
  bool TabVisible() const { return conPestana; }
  void TabVisible(bool si);
  bool Highlighted() const { return resaltada; }
  void Highlighted(bool si);
  int PageIndex() const;

private:
  friend struct Montaje;
  friend class TPages;
  bool conPestana = true, resaltada = false;
};

// OnClick: the user has chosen another tab, and the page that goes is still in front; OnChange: it has gone.
class TPages : public TObject {
public:
  TPages() : TObject(Clase::Pages) {}
  std::vector<TTab*> Paginas() const;
  TTab* ActivePage() const;
  // By code: OnShow of the sheet and of the inner ones, no OnChange; nothing for the current page.
  void ActivePage(TTab* hoja);

private:
  friend class TTab;
  friend class TObject;
  friend struct Montaje;
  void Acoger(TTab* hoja); // the first one shown becomes the active page
  TTab* activa = nullptr;
};
