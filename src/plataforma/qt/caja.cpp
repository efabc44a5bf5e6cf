/*
 * Lays out the children of a container control. Poblar creates or adopts their views, Medir turns
 * each into a Pieza and lets Repartir work out the natural sizes, and Colocar spreads the same
 * pieces over the real width and height. A change only clears `medida` and puts the box in
 * porRecolocar; RecolocarPendientes works that queue off, so several changes cost one layout.
 * Boxes also measure each other: a parent aligns the captions of the groups and the rows of the
 * tables within it, which can make those measure again. `piezas` and `puestos` run in parallel and
 * must change together.
 */
#include "plataforma/qt/caja.h"
#include <map>
#include <QMouseEvent>
#include <QRadioButton>
#include <QScrollArea>
#include <set>

QSize Mide(const QString& texto, const QFont& letra) { return QFontMetrics(letra).size(0, texto); }

QString RotuloDe(const VistaQt& v) {
  const bool etiqueta = v.control.clase == Clase::Label; // its own caption is the value that it shows
  QString texto = v.rotulo == VistaQt::Rotulo::Ninguno ? QString()
                  : etiqueta                           ? Q(std::string(v.control.Fila()->Text))
                                                       : Q(v.control.Caption());
  while (texto.endsWith(' ')) texto.chop(1); // would push it off the others' edge
  return texto;
}
QString UnidadDe(const VistaQt& v) {
  const FilaControl* f = v.control.Fila();
  return f && f->Unidad ? Q(std::string(f->Unidad)) : QString();
}

namespace {

// Plain pointers, each at most once; the destructor of a box takes it out.
std::vector<Caja*> porRecolocar;
int RotuloCorto() { return Medidas::texto; } // longer captions can be shortened

int AnchoUnidad(const VistaQt& v) {
  const QString unidad = UnidadDe(v);
  return unidad.isEmpty() ? 0 : Mide(unidad).width() + 6;
}

// Inherited: a control counts as soon as one of its ancestors is marked.
bool Ampliable(const TObject& c) { return c.Es(tabla::Ampliado) || (c.Parent() && Ampliable(*c.Parent())); }

bool EsBoton(const TObject& c) { return c.clase == Clase::Button || c.clase == Clase::Speed; }

// Much room before a shorter caption can be spared when there is little.
void Sangrar(Pieza& p, int borde) {
  if (!p.rotulo || p.rotulo >= borde) return;
  // What the caption is widened by can be given back, except two grid steps: from 40 to 100 that
  // is 60 less those two.
  p.cedeRotulo += std::max(0, borde - p.rotulo - 2 * Medidas::rejilla);
  p.rotulo = borde;
}

// Placed by the window itself, in pixels, or laid over everything when it is called up.
bool Flota(const TObject& c) { return c.Left() >= 0 || c.Top() >= 0 || c.Cubre().tabla || EsTapa(c); }

// A negative coordinate means not given, so a control with only one of the two sits at 0 in the
// other.
QPoint Esquina(const TObject& c) {
  return {Medidas::Ampliada(std::max(c.Left(), 0)), Medidas::Ampliada(std::max(c.Top(), 0))};
}

} // namespace

bool EsTapa(const TObject& c) { return c.Fila() && c.Fila()->Lugar.modo == Lugar::EsEncima; }

// Only the direct parent is asked: what floats inside something that floats is not loose itself.
bool Suelta(const TObject& c) { return Flota(c) && !(c.Parent() && Flota(*c.Parent())); }

Caja::Caja(TObject& contenedor, QWidget* padre, int margen)
    : QWidget(padre), contenedor(contenedor), ampliable(::Ampliable(contenedor)), margen(margen) {
  const FilaControl* f = contenedor.Fila();
  // The place in the list is the column, and empty entries are kept: "A||B" leaves the middle
  // column without a head.
  if (f && f->Items) cabezas = Q(std::string(f->Items)).split('|');
}

Caja::~Caja() { std::erase(porRecolocar, this); }

// A little smaller where the desktop enlarges everything and leaves less room than a small laptop.
double Caja::AumentoDe(const QWidget& ventana, const TForm& form) {
  const double parte = std::min(ventana.width() / 1366.0, ventana.height() / 690.0);
  // Goes in steps of 0.05, so a few pixels more or less change nothing: 1600 by 900 gives 1.171,
  // cut to 1.15. Only maximized forms go below 1, down to 0.9.
  return std::clamp(std::floor(parte * 20) / 20, form.Maximizada ? 0.9 : 1.0, 2.0);
}

double Caja::AumentoEn(const QWidget& ventana) const {
  const double suyo = AumentoDe(ventana, *contenedor.Form());
  // Boxes not marked as enlargeable still shrink with the window, but stay at 1 when it grows.
  return ampliable ? suyo : std::min(suyo, 1.0);
}

// What fits the smallest window fits a larger one just as well, enlarged by as much.
void Caja::Ampliar(const QWidget& ventana) {
  for (QWidget* w : ventana.findChildren<QWidget*>())
    if (auto* c = dynamic_cast<Caja*>(w); c && c->aumento != c->AumentoEn(ventana)) {
      c->aumento = c->AumentoEn(ventana);
      for (VistaQt* v : c->hijos) v->CopiarTodo();
      c->Recolocar();
    }
}

void Caja::Poblar() {
  // Read from the window around the box, so the box must have its parent before this is called.
  aumento = AumentoEn(*window());
  const Ampliacion ampliacion(aumento);
  for (TObject* c : contenedor.Hijos()) {
    // Runs again whenever the contents change: a child with a view keeps it, and only moves here
    // if another box had it.
    if (auto* v = static_cast<VistaQt*>(c->vista)) {
      if (v->caja && v->caja != this) Acoger(v);
      continue;
    }
    // What covers a page covers what is in sight of it, and scrolls by itself.
    QScrollArea* marco = EsTapa(*c) ? Marco() : nullptr;
    // Such a view is a child of the scroll frame, not of this box, so it has to follow the size of
    // the frame; see eventFilter.
    if (marco) marco->installEventFilter(this);
    VistaQt* v = CrearVista(*c, marco ? static_cast<QWidget*>(marco) : this);
    v->caja = this;
    if (!cabezas.isEmpty()) v->llena = true;
    hijos.push_back(v);
  }
  Recolocar();
}

void Caja::Acoger(VistaQt* v) {
  // The old box must let go and be queued while v->caja still points to it. Measuring again also
  // rebuilds its `puestos`, which still hold this view.
  std::erase(v->caja->hijos, v);
  v->caja->Recolocar();
  // Qt hides a widget that changes parent; Colocar shows it again.
  v->widget->setParent(this);
  v->caja = this;
  hijos.push_back(v);
  Encadenar(nullptr);
}

// Links whatever Tab can reach in the order in which findChildren gives it. `antes` is what comes
// before the first, or null to begin with the first itself.
void Caja::Encadenar(QWidget* antes) {
  for (QWidget* w : findChildren<QWidget*>()) {
    const bool para = w->focusPolicy() & Qt::TabFocus || qobject_cast<QRadioButton*>(w); // the chosen one
    // setTabOrder needs both widgets in the same window, and a widget with a proxy passes its
    // focus on.
    if (!para || w->focusProxy() || w->window() != window()) continue;
    if (antes) setTabOrder(antes, w);
    antes = w;
  }
}

void Caja::Recolocar() {
  medida = false;
  if (std::find(porRecolocar.begin(), porRecolocar.end(), this) == porRecolocar.end())
    porRecolocar.push_back(this);
}

void Caja::RecolocarPendientes() {
  if (porRecolocar.empty()) return;
  // Taken out first, so that boxes queued during this pass wait for the next one instead of
  // changing the list in use.
  auto lista = std::move(porRecolocar);
  porRecolocar.clear();
  // By index, because the list grows inside the loop. All boxes are marked as unmeasured before
  // the first is placed; otherwise an outer one could be placed with the old size of an inner one.
  for (std::size_t i = 0; i < lista.size(); ++i) // a box that needs more room changes those around it
    for (QWidget* w = lista[i]->parentWidget(); w; w = w->parentWidget())
      if (auto* fuera = dynamic_cast<Caja*>(w)) {
        fuera->medida = false;
        if (std::find(lista.begin(), lista.end(), fuera) == lista.end()) lista.push_back(fuera);
      }
  for (Caja* c : lista) {
    // The frame resizes its box to fit, so this minimum is what makes the bars appear when there
    // is too little room.
    if (c->Marco()) c->setMinimumSize(c->Minimo(), c->Natural().height());
    c->Colocar();
    c->update();
  }
}

QScrollArea* Caja::Marco() const {
  // QScrollArea puts its widget inside a viewport, hence two steps up.
  auto* marco = parentWidget() ? dynamic_cast<QScrollArea*>(parentWidget()->parentWidget()) : nullptr;
  return marco && marco->widget() == this ? marco : nullptr;
}

int Caja::AltoTitulo() const {
  // A panel without children shows its caption as its contents, not as a title; Natural makes room
  // for it there.
  const bool titulado =
      contenedor.clase == Clase::Group || (contenedor.clase == Clase::Panel && !contenedor.Hijos().empty());
  // At least as high as the title of the tables beside it, which AlinearTablas leaves in
  // `comunes`.
  return std::max(comunes.titulo, titulado && !contenedor.Caption().empty()
                                      ? Mide(Q(contenedor.Caption()), Letra(12, true)).height() + 13
                                      : 0);
}

int Caja::AltoCabezas() const {
  int alto = 0;
  for (const QString& c : cabezas)
    if (!c.isEmpty()) alto = std::max(alto, Mide(c).height() + 6);
  return std::max(comunes.cabezas, alto);
}

QRect Caja::Dentro() const {
  return rect().adjusted(margen, margen + AltoTitulo() + AltoCabezas(), -margen, -margen);
}

Pieza Caja::Medida(VistaQt& v, const Puesto& celda) const {
  const FilaControl* f = v.control.Fila();
  const QSize cuerpo = v.Natural();
  Pieza p{celda.fila, celda.columna, celda.filas, celda.columnas};
  p.cuerpo = cuerpo.width();
  p.alto = cuerpo.height();
  // How far the body can shrink when there is little room. Captions on the left have their own
  // allowance, down to RotuloCorto.
  p.cede = std::max(0, p.cuerpo - v.Minimo());
  p.campo = v.campo;
  if (const QString rotulo = RotuloDe(v); !rotulo.isEmpty()) {
    const QSize s = Mide(rotulo);
    if (v.rotulo == VistaQt::Rotulo::Izquierda) {
      p.rotulo = s.width() + Medidas::rejilla;
      p.cedeRotulo = std::max(0, s.width() - RotuloCorto());
      p.alto = std::max(p.alto, s.height());
    } else {
      // A caption above adds to the height, while one on the left only sets a least height.
      p.alto += s.height() + sobreRotulo;
      if (v.campo) p.cuerpo = std::max(p.cuerpo, s.width()); // its neighbour's caption begins behind it
    }
  }
  p.unidad = AnchoUnidad(v);
  const bool todo = f && f->Lugar.modo == Lugar::EsTodo;
  auto* dentro = dynamic_cast<Caja*>(v.widget.data());
  p.llena = v.llena;
  p.grupo = v.llena && !v.campo;
  p.pegada = v.control.clase == Clase::Image && !v.llena && f && f->Lugar.modo == Lugar::EsDerecha;
  // The strongest wish to grow wins: the view's own, 1 for a control that takes everything, or
  // that of a box inside, so it passes up through nested boxes. Scroll boxes ask for 2.
  p.creceX = std::max({v.creceX, int(todo), dentro ? dentro->CreceX() : 0});
  p.creceY = std::max({v.creceY, int(todo), dentro ? dentro->CreceY() : 0});
  return p;
}

void Caja::Medir() {
  const Ampliacion ampliacion(aumento);
  medida = true;
  puestos.clear();
  flotantes.clear();
  piezas.clear();
  // Tables have fixed rows. Other boxes start stacked and change as soon as one child is placed in
  // a cell or to the right, unless it is a button that joins the field before it.
  modo = EsTabla() ? Filas::Fijas : Filas::Apiladas;
  std::vector<Puesto> celdas = ::Colocar(contenedor);
  for (TObject* c : contenedor.Hijos())
    if (Flota(*c) && c->vista) flotantes.push_back(static_cast<VistaQt*>(c->vista));
  const bool barra = contenedor.clase == Clase::ToolBar;
  for (const Puesto& celda : celdas) {
    auto* v = static_cast<VistaQt*>(celda.control->vista);
    const FilaControl* f = celda.control->Fila();
    // Buttons stand close to the field or button on their left, not in a column of their own.
    const bool sigue = EsBoton(*celda.control) && !barra && !EsTabla() && !piezas.empty() && f &&
                       f->Lugar.modo == Lugar::EsDerecha && piezas.back().fila == celda.fila &&
                       puestos.back().back()->campo;
    if (modo == Filas::Apiladas && f && !sigue &&
        (f->Lugar.modo == Lugar::EsCelda || f->Lugar.modo == Lugar::EsDerecha))
      modo = Filas::Juntas;
    // In a table hidden controls are measured too, because OlvidarOcultas has to know which rows
    // and columns they stand in.
    if (!v || Flota(*celda.control) || (!celda.control->Visible() && !EsTabla())) continue;
    if (sigue) {
      // The button adds its width to the unit of the field before it and shares that field's entry
      // in `puestos`, where the first view is the one that owns the piece.
      piezas.back().unidad += v->Natural().width() + Medidas::rejilla;
      puestos.back().push_back(v);
      continue;
    }
    piezas.push_back(Medida(*v, celda));
    // A tool bar is a single row, in the order of its children.
    if (barra) piezas.back().fila = 0, piezas.back().columna = int(piezas.size()) - 1;
    puestos.push_back({v});
  }
  if (EsTabla()) OlvidarOcultas();
  AlinearGrupos();
  // The unit stands under the same head, so it is taken off: a head of 80 over a unit of 20 asks
  // for a field of 60 plus one grid step.
  for (Pieza& p : piezas) // the fields of a table are as wide as their head
    if (p.columnas == 1 && p.columna < cabezas.size())
      p.cuerpo = std::max(p.cuerpo, Mide(cabezas[p.columna]).width() + Medidas::rejilla - p.unidad);
  // Taken before any indent, so it stays what this box needs by itself. The parent compares it in
  // AlinearGrupos, and a wider `sangria` can be taken back later.
  borde = 0;
  for (const Pieza& p : piezas)
    if (p.columna == 0) borde = std::max(borde, p.rotulo);
  if (sangria > borde) {
    for (Pieza& p : piezas)
      if (p.columna == 0) Sangrar(p, sangria);
    AlinearGrupos(); // those within follow
  }
  AlinearTablas();

  if (EsTabla()) {
    // Set aside while the table's own heights are worked out; otherwise the neighbours' would
    // count as its own and a row could never get lower again.
    const Alturas deVecinas = std::exchange(comunes, {});
    std::vector<int> filas;
    for (const Pieza& p : piezas) {
      filas.resize(std::max(filas.size(), std::size_t(p.fila + p.filas)));
      // No row is lower than a field, not even one with nothing in it.
      std::fill_n(filas.begin() + p.fila, p.filas, Medidas::campo);
    }
    propias = {AltoTitulo(), AltoCabezas(), {}};
    for (const Sitio& f : Repartir(piezas, 0, 0, modo, filas).filas) propias.filas.push_back(f.alto);
    comunes = deVecinas;
  }
  // Without a width or height to fill, this gives the natural and least sizes that Natural and
  // Minimo read.
  reparto = Repartir(piezas, 0, 0, modo, AltosFilas());
}

// A hidden control leaves a gap in its table, so that the others stay beside their heads; a column or a row
// that shows nothing at all is left out.
void Caja::OlvidarOcultas() {
  std::vector<bool> columnas, filas;
  const auto marcar = [](std::vector<bool>& lineas, int primera, int cuantas, bool si) {
    lineas.resize(std::max(lineas.size(), std::size_t(primera + cuantas)));
    // A piece over several rows or columns marks each of them, but only if it is visible.
    for (int i = primera; si && i < primera + cuantas; ++i) lineas[i] = true;
  };
  for (std::size_t i = 0; i < piezas.size(); ++i) {
    const bool seVe = puestos[i].front()->control.Visible();
    marcar(columnas, piezas[i].columna, piezas[i].columnas, seVe);
    marcar(filas, piezas[i].fila, piezas[i].filas, seVe);
  }
  // Backwards, so that erasing does not shift those still to be looked at, and from both lists at
  // once to keep them parallel. A hidden piece stays as a gap while its first row and column show
  // something else.
  for (std::size_t i = piezas.size(); i-- > 0;)
    if (!filas[piezas[i].fila] || !columnas[piezas[i].columna]) {
      piezas.erase(piezas.begin() + std::ptrdiff_t(i));
      puestos.erase(puestos.begin() + std::ptrdiff_t(i));
    }
}

std::vector<int> Caja::AltosFilas() const {
  std::vector<int> altos = propias.filas;
  altos.resize(std::max(altos.size(), comunes.filas.size()));
  for (std::size_t f = 0; f < comunes.filas.size(); ++f) altos[f] = std::max(altos[f], comunes.filas[f]);
  return altos;
}

void Caja::AlinearTablas() {
  // Tables in the same row of this box get equal titles, heads and rows: rows of 24 and 30 beside
  // rows of 28 and 24 become 28 and 30 in both.
  std::map<int, std::vector<std::size_t>> vecinas; // by row
  for (std::size_t i = 0; i < piezas.size(); ++i)
    if (auto* caja = dynamic_cast<Caja*>(puestos[i].front()->widget.data()); caja && caja->EsTabla())
      vecinas[piezas[i].fila].push_back(i);
  for (const auto& [fila, tablas] : vecinas) {
    Alturas mayores;
    auto cada = [&](auto hacer) {
      for (std::size_t i : tablas) hacer(*static_cast<Caja*>(puestos[i].front()->widget.data()), piezas[i]);
    };
    // A table alone in its row skips this, so `mayores` stays empty and whatever it had from
    // former neighbours is dropped below.
    if (tablas.size() > 1)
      cada([&](Caja& tabla, Pieza&) {
        if (!tabla.medida) tabla.Medir();
        mayores.titulo = std::max(mayores.titulo, tabla.propias.titulo);
        mayores.cabezas = std::max(mayores.cabezas, tabla.propias.cabezas);
        mayores.filas.resize(std::max(mayores.filas.size(), tabla.propias.filas.size()));
        for (std::size_t f = 0; f < tabla.propias.filas.size(); ++f)
          mayores.filas[f] = std::max(mayores.filas[f], tabla.propias.filas[f]);
      });
    cada([&](Caja& tabla, Pieza& p) {
      Alturas suyas = mayores;
      // A table with fewer rows than its neighbour must not get empty ones at its end.
      if (suyas.filas.size() > tabla.propias.filas.size()) suyas.filas.resize(tabla.propias.filas.size());
      if (tabla.comunes == suyas) return;
      tabla.comunes = suyas;
      // `medida` is already true here, so Natural alone would give the old height.
      tabla.Medir();
      p.alto = tabla.Natural().height();
    });
  }
}

void Caja::AlinearGrupos() {
  const int tope = 14 * Medidas::rejilla;              // of what a shorter caption moves
  std::map<int, std::set<int, std::greater<>>> bordes; // of each column, the greatest first
  auto cada = [&](auto hacer) {
    for (std::size_t i = 0; i < piezas.size(); ++i) {
      auto* grupo = dynamic_cast<Caja*>(puestos[i].front()->widget.data());
      if (!grupo) continue;
      if (!grupo->medida) grupo->Medir();
      // A single row of fields in a plain panel has captions along the line rather than at a
      // common edge, so it takes no part unless it is a group.
      const bool renglon = !grupo->EsTabla() && grupo->reparto.filas.size() < 2; // its captions go on
      if (grupo->borde && (grupo->contenedor.clase == Clase::Group || !renglon)) hacer(*grupo, piezas[i]);
    }
  };
  cada([&](const Caja& grupo, const Pieza& p) { bordes[p.columna].insert(grupo.borde); });
  if (bordes.empty()) return;
  std::map<int, int> sueltos; // of the fields beside the groups
  for (const Pieza& p : piezas)
    if (p.rotulo) sueltos[p.columna] = std::max(sueltos[p.columna], p.rotulo);
  for (auto [columna, borde] : sueltos) bordes[columna].insert(borde);
  // The greatest that is near enough; those that are too far from it have their own.
  auto comun = [&](int columna, int borde) {
    // With a `tope` of 100 and edges of 300, 120 and 90, both 120 and 90 get 120, since 300 is too
    // far off, and 300 keeps its own.
    int mayor = 0;
    for (int b : bordes[columna])
      if (b >= borde && (!mayor || mayor - b > tope)) mayor = b;
    return mayor;
  };
  cada([&](Caja& grupo, Pieza& p) {
    const int sangria = comun(p.columna, grupo.borde);
    // Measuring a group again is costly, so it is left alone if its edge is already there.
    if (std::max(grupo.borde, grupo.sangria) == sangria) return;
    grupo.sangria = sangria;
    grupo.Medir();
    // The indent has made the group wider, so the piece measured before no longer holds.
    p.cuerpo = grupo.Natural().width();
    p.cede = p.cuerpo - grupo.Minimo();
  });
  for (Pieza& p : piezas) Sangrar(p, comun(p.columna, sueltos[p.columna]));
}

QSize Caja::Natural() const {
  const Ampliacion ampliacion(aumento);
  // Measuring is put off until someone asks for a size, even through a const method.
  if (!medida) const_cast<Caja*>(this)->Medir();
  QSize dentro(reparto.ancho, reparto.alto), flotando(0, 0);
  for (const VistaQt* v : flotantes)
    if (const TObject& c = v->control; c.Visible() && !c.Cubre().tabla && (c.Left() >= 0 || c.Top() >= 0))
      flotando = flotando.expandedTo(v->Natural() + QSize(Esquina(c).x(), Esquina(c).y()));
  const QString rotulo = Q(contenedor.Caption());
  if (AltoTitulo())
    dentro = dentro.expandedTo({Mide(rotulo, Letra(12, true)).width(), 0});
  else if (contenedor.clase == Clase::Panel && !rotulo.isEmpty())
    dentro = dentro.expandedTo(Mide(rotulo, font()) + QSize(3 * Medidas::rejilla, Medidas::rejilla));
  // The title is added last, over the floating ones as well, because ColocarFlotantes counts their
  // positions from below it.
  return (dentro + QSize(2 * margen, 2 * margen + AltoCabezas())).expandedTo(flotando) +
         QSize(0, AltoTitulo());
}

int Caja::Minimo() const {
  const Ampliacion ampliacion(aumento);
  const int natural = Natural().width();
  const auto situada = [](const VistaQt* v) { return !EsTapa(v->control); };
  // Controls placed in pixels do not move closer together, so a box that has them cannot shrink.
  // Those that cover everything do not count.
  if (std::any_of(flotantes.begin(), flotantes.end(), situada) || contenedor.Hijos().empty()) return natural;
  const int titulo = AltoTitulo() ? std::min(RotuloCorto(), natural) : 0;
  return std::min(natural, std::max(reparto.minimo + 2 * margen, titulo));
}

int Caja::CreceX() const {
  if (!medida) const_cast<Caja*>(this)->Medir();
  int mayor = 0;
  for (const Pieza& p : piezas) mayor = std::max(mayor, p.creceX);
  return mayor;
}

int Caja::CreceY() const {
  if (!medida) const_cast<Caja*>(this)->Medir();
  int mayor = 0;
  for (const Pieza& p : piezas) mayor = std::max(mayor, p.creceY);
  return mayor;
}

void Caja::Colocar() {
  const Ampliacion ampliacion(aumento);
  if (!medida) Medir();
  const QRect dentro = Dentro();
  // Spreading over the real size replaces `reparto`, but Natural and Minimo must go on giving the
  // measured sizes, so these three are put back.
  const int ancho = reparto.ancho, alto = reparto.alto, minimo = reparto.minimo;
  reparto = Repartir(piezas, dentro.width(), dentro.height(), modo, AltosFilas(), !Marco() && !EsTabla());
  reparto.ancho = ancho;
  reparto.alto = alto;
  reparto.minimo = minimo;
  for (std::size_t i = 0; i < puestos.size(); ++i) {
    // A copy that moves to the right with each view of the entry: the field, its unit, then the
    // buttons that follow it.
    Sitio s = reparto.sitios[i];
    for (VistaQt* v : puestos[i]) {
      if (!v->control.Visible()) continue;
      if (v != puestos[i].front()) // a button beside several lines stands at the first
        s.ancho = v->Natural().width(), s.alto = std::min(s.alto, v->Natural().height());
      if (const QString rotulo = RotuloDe(*v); v->rotulo == VistaQt::Rotulo::Encima && !rotulo.isEmpty()) {
        const int altoRotulo = Mide(rotulo).height() + sobreRotulo;
        s.y += altoRotulo, s.alto -= altoRotulo;
        // Medida may have widened the piece to fit the caption above; the field itself keeps its
        // natural width.
        if (v->campo && !v->llena && !v->creceX) s.ancho = std::min(s.ancho, v->Natural().width());
      }
      const QSize tope = v->widget->maximumSize(); // a table ends where its cells end
      // Controls of different heights are centred in a tool bar.
      const int y = contenedor.clase == Clase::ToolBar ? s.y + (Dentro().height() - s.alto) / 2 : s.y;
      v->widget->setGeometry(dentro.x() + s.x, dentro.y() + y, std::min(s.ancho, tope.width()),
                             std::min(s.alto, tope.height()));
      v->widget->show();
      s.x += s.ancho + AnchoUnidad(*v) + Medidas::rejilla;
    }
  }
  ColocarFlotantes();
  // Hidden ones are skipped above, and some have no piece at all, so this goes through all the
  // children.
  for (VistaQt* v : hijos)
    if (!v->control.Visible()) v->widget->hide();
}

void Caja::ColocarFlotantes() {
  const Ampliacion ampliacion(aumento);
  for (VistaQt* v : flotantes) {
    const TObject& c = v->control;
    QSize s = v->Natural();
    // Without a position it covers the whole of its parent widget, which for a cover is the scroll
    // frame.
    const bool todo = c.Left() < 0 && c.Top() < 0;
    QRect donde = todo ? v->widget->parentWidget()->rect() : QRect(Esquina(c) + QPoint(0, AltoTitulo()), s);
    if (const auto& casilla = c.Cubre(); casilla.tabla && casilla.tabla->vista) {
      auto* tabla = static_cast<VistaQt*>(casilla.tabla->vista);
      QWidget* celdas = static_cast<QAbstractScrollArea*>(tabla->widget.data())->viewport();
      // The change of parent hides it, so it is raised and shown again below.
      if (v->widget->parentWidget() != celdas) v->widget->setParent(celdas); // scrolls with its cell
      donde = tabla->celda(casilla.col, casilla.fila);
    }
    v->widget->setGeometry(donde);
    if (c.Visible() && v->widget->isHidden()) v->widget->raise(); // the last one shown lies uppermost
    v->widget->setVisible(c.Visible());
  }
}

void Caja::resizeEvent(QResizeEvent*) { Colocar(); }

bool Caja::eventFilter(QObject* marco, QEvent* suceso) {
  // The box can be larger than its frame, so its own resizeEvent does not tell when the visible
  // part changes.
  if (suceso->type() == QEvent::Resize) ColocarFlotantes();
  return QWidget::eventFilter(marco, suceso);
}

// A panel may stand for a button.
void Caja::mouseReleaseEvent(QMouseEvent* e) {
  // Letting go outside the panel cancels the click, as with a button.
  if (contenedor.OnClick && e->button() == Qt::LeftButton && rect().contains(e->position().toPoint()))
    usuario::Pulsar(contenedor);
}

QWidget* Desplazable(Caja* caja, QWidget* padre) {
  auto* marco = new QScrollArea(padre);
  marco->setFrameShape(QFrame::NoFrame);
  marco->setFocusPolicy(Qt::NoFocus);
  marco->setWidgetResizable(true);
  marco->setWidget(caja);
  // Must follow setWidget, which turns the filled background on.
  caja->setAutoFillBackground(false);
  marco->viewport()->setAutoFillBackground(false);
  return marco;
}

VistaQt* CrearCaja(TObject& control, QWidget* padre) {
  const bool flota = Suelta(control);
  const bool tenida = control.Color() != clAutomatico;
  // Floating boxes get a margin of 12, coloured ones a grid step so that the colour shows around
  // the contents, and the others none, so that nested boxes line up.
  auto* caja = new Caja(control, padre, flota ? 12 : tenida ? Medidas::rejilla : 0);
  QWidget* fuera = caja;
  if (control.clase == Clase::ScrollBox) fuera = Desplazable(caja, padre);
  if (EsTapa(control)) {
    auto* marco = static_cast<QScrollArea*>(fuera = Desplazable(caja, padre));
    marco->setFrameShape(QFrame::Box);
  }
  // The view holds the outer widget. For a box that scrolls that is the frame, so the casts to
  // Caja in Medida, AlinearGrupos and AlinearTablas give null and its contents take no part in the
  // alignment.
  auto* v = new VistaQt(control, fuera);
  v->campo = false;
  v->llena = true;
  caja->setAutoFillBackground(flota);
  if (control.clase == Clase::Panel && control.OnClick) caja->setCursor(Qt::PointingHandCursor);
  // Only now, when the box has its parent and so its window, from which Poblar takes the
  // enlargement.
  caja->Poblar();
  constexpr int barra = 14;
  // The 14 leave room for the upright bar; without them it would cover part of the width and bring
  // up the other bar.
  v->medir = [&control, caja] { // what scrolls needs no height, but sideways nobody should have to
    return control.clase == Clase::ScrollBox ? QSize(std::max(200, caja->Minimo() + barra), 120)
                                             : caja->Natural();
  };
  if (control.clase == Clase::ScrollBox)
    v->minimo = [] { return Medidas::Ampliada(640); }; // its bars in sight
  // Twice the weight of a control that merely takes everything.
  v->creceX = 2 * (control.clase == Clase::ScrollBox);
  v->creceY = 2 * (control.clase == Clase::ScrollBox);
  v->copiar = [caja](unsigned cambios) {
    if (cambios & Bit(Cambio::Contenido)) caja->Poblar();
  };
  return v;
}
