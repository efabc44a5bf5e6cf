#include "plataforma/controles/formulario.h"
#include "plataforma/controles/listas.h"
#include "plataforma/controles/paginas.h"
#include "plataforma/servicios.h"
#include "plataforma/xml.h"
#include <algorithm>

namespace {

std::vector<TForm*> vivas; // every form, the oldest first
TForm* enConstruccion = nullptr;
TForm* activa = nullptr;
int atendiendo = 0; // handlers on the way since the last modal loop began

struct SinPantalla : Pantalla {
  void Modal(TForm&) override {}
} sinPantalla;
Pantalla* pantalla = &sinPantalla;

// false: a database that it needs can't be read, so that it was abandoned.
template <class F> bool Protegido(F&& accion) {
  try {
    accion();
  } catch (const ErrorXML& e) {
    servicios().Mensaje(e.what(), "XML Parsing error");
    return false;
  } catch (const std::exception& e) {
    servicios().Error(e.what());
  }
  return true;
}

template <class T> struct Durante { // another value for a scope
  T& sitio;
  T anterior;
  Durante(T& sitio, T nuevo) : sitio(sitio), anterior(sitio) { sitio = nuevo; }
  ~Durante() { sitio = anterior; }
};

// A sheet comes to the front, and with it the active sheets inside. Handlers may turn the page meanwhile.
void LanzarShow(TObject* control) {
  if (control->clase == Clase::Tab) {
    auto* hoja = static_cast<TTab*>(control);
    if (hoja->PageControl()->ActivePage() != hoja) return;
    hoja->Lanzar(hoja->OnShow);
    if (hoja->PageControl()->ActivePage() != hoja) return;
  }
  for (std::size_t i = 0; i < control->Hijos().size(); ++i)
    if (control->Hijos()[i]->EsContenedor()) LanzarShow(control->Hijos()[i]);
}

} // namespace

TForm::TForm() : TObject(Clase::Form), construccionAnterior(enConstruccion) {
  form = this;
  width = 1366, height = 768; // until a display says better
  enConstruccion = this;
  vivas.push_back(this);
}

TForm::~TForm() {
  std::erase(vivas, this);
  if (activa == this) activa = nullptr;
  if (enConstruccion == this) enConstruccion = construccionAnterior;
}

void TForm::Inscribir(TObject* control) {
  if (!enConstruccion) return;
  control->form = enConstruccion;
  control->padre = enConstruccion;
  enConstruccion->controles.push_back(control);
  enConstruccion->hijos.push_back(control);
}

void TForm::Crear() {
  if (enConstruccion == this) enConstruccion = construccionAnterior;
  Construir();
  if (!Protegido([&] { FormCreate(this); })) CreacionFallida();
}

TForm* TForm::Activa() { return activa; }

void TForm::Aparecer() {
  mostrada = true;
  cerrada = false;
  activa = this;
  Durante anidado(atendiendo, atendiendo + 1);
  Protegido([&] { FormShow(this); });
  Protegido([&] { LanzarShow(this); });
}

void TForm::HojaNueva(TTab* hoja) {
  if (!mostrada) return; // comes with the form
  for (const TObject* c = hoja; c != this; c = c->Parent())
    if (c->clase == Clase::Tab && static_cast<const TTab*>(c)->PageControl()->ActivePage() != c) return;
  LanzarShow(hoja);
}

void TForm::ShowModal() {
  if (pideCierre) { // closed by its own creation
    pideCierre = false;
    return;
  }
  TForm* anterior = activa;
  {
    Durante propio(atendiendo, 0);
    Aparecer();
    CerrarSiSePidio();
    if (mostrada) pantalla->Modal(*this);
    mostrada = false;
    cerrada = true;
  }
  activa = anterior;
}

void TForm::CerrarSiSePidio() {
  if (!pideCierre || !mostrada) return;
  pideCierre = false;
  bool puede = true;
  auto accion = TCloseAction::Cerrar;
  {
    Durante anidado(atendiendo, atendiendo + 1);
    Protegido([&] {
      bool permiso = true;
      puede = false; // a question that fails closes nothing
      FormCloseQuery(this, permiso);
      if (permiso) FormClose(this, accion);
      puede = permiso;
    });
  }
  if (puede && accion == TCloseAction::Cerrar) {
    mostrada = false;
    cerrada = true;
    Avisar(Cambio::Cierre);
  } else {
    pideCierre = false;
  }
}

void TForm::ActiveControl(TObject* nuevo) {
  if (nuevo == activo) return;
  const unsigned turno = ++movimientos;
  activo = nuevo;
  // `dentro` moves before each handler runs, so that a handler which moves the focus again, or shows a
  // message, finds its own exit done.
  while (dentro && dentro != this && !(nuevo && dentro->Contiene(nuevo))) {
    TObject* dejado = dentro;
    dentro = dentro->Parent();
    dejado->Lanzar(dejado->OnExit);
    if (movimientos != turno) return;
  }
  while (nuevo && dentro != nuevo) {
    TObject* entrado = nuevo;
    while (entrado->Parent() != (dentro ? dentro : this)) entrado = entrado->Parent();
    dentro = entrado;
    entrado->Lanzar(entrado->OnEnter);
    if (movimientos != turno) return;
  }
  Avisar(Cambio::Foco);
}

void TForm::ConfirmarEdicion() {
  TObject* const campo = activo;
  if (!campo) return;
  campo->Lanzar(campo->OnExit);
  campo->Avisar(Cambio::Foco); // as if entered anew
}

bool TForm::EnReposo() { return atendiendo == 0; }

// A control that was hidden under the user's hands loses the focus without being left; a cell's to its table.
void TForm::SoltarFocosOcultos() {
  for (TForm* f : vivas) {
    if (!f->activo || f->cerrada || f->activo->Alcanzable()) continue;
    ++f->movimientos;
    TObject* const tabla = f->activo->Cubre().tabla;
    f->activo = f->dentro = tabla && tabla->Alcanzable() ? tabla : nullptr;
    f->Avisar(Cambio::Foco);
  }
}

TObject* TForm::Buscar(std::string_view nombre) const {
  if (porNombre.size() != controles.size()) {
    porNombre.clear();
    for (TObject* c : controles) porNombre.emplace_back(c->Name, c);
    std::sort(porNombre.begin(), porNombre.end());
  }
  auto i = std::lower_bound(porNombre.begin(), porNombre.end(), nombre,
                            [](const auto& par, std::string_view n) { return par.first < n; });
  return i != porNombre.end() && i->first == nombre ? i->second : nullptr;
}

void Atender(TForm* form, const std::function<void()>& accion) {
  if (atendiendo > 0) { // within another one, whose end takes care of the rest
    accion();
    return;
  }
  {
    Durante uno(atendiendo, 1);
    Protegido(accion);
  }
  TForm::SoltarFocosOcultos();
  if (!form) return;
  form->CerrarSiSePidio();
  if (form->vista) form->vista->Terminar();
}

void Explicar(const std::string& texto, const std::string& titulo) {
  Durante reposo(atendiendo, 0);
  servicios().Mensaje(texto, titulo);
}

void UsarPantalla(Pantalla* nueva) { pantalla = nueva ? nueva : &sinPantalla; }
