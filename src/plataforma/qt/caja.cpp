#include "plataforma/qt/caja.h"
#include "plataforma/controles/tabla.h"
#include "plataforma/qt/apariencia.h"
#include <map>
#include <QMouseEvent>
#include <QPainter>
#include <QScrollArea>

namespace {

std::vector<Caja*> porRecolocar;
constexpr int altoRotulo = 18; // of a caption above its body

QSize Mide(const QString& texto, const QFont& letra = Letra()) { return QFontMetrics(letra).size(0, texto); }

QString RotuloDe(const VistaQt& v) {
  QString texto = v.rotulo == VistaQt::Rotulo::Ninguno ? QString() : Q(v.control.Caption());
  while (texto.endsWith(' ')) texto.chop(1); // would push it off the others' edge
  return texto;
}
QString UnidadDe(const VistaQt& v) {
  const FilaControl* f = v.control.Fila();
  return f && f->Unidad ? Q(std::string(f->Unidad)) : QString();
}

int AnchoUnidad(const VistaQt& v) {
  const QString unidad = UnidadDe(v);
  return unidad.isEmpty() ? 0 : Mide(unidad).width() + 6;
}

bool EsBoton(const TObject& c) { return c.clase == Clase::Button || c.clase == Clase::Speed; }

// Placed by the window itself, in pixels, or laid over everything when it is called up.
bool Flota(const TObject& c) { return c.Left() >= 0 || c.Top() >= 0 || c.Cubre().tabla || EsTapa(c); }

} // namespace

bool EsTapa(const TObject& c) { return c.Fila() && c.Fila()->Lugar.modo == Lugar::EsEncima; }

bool Suelta(const TObject& c) { return Flota(c) && !(c.Parent() && Flota(*c.Parent())); }

Caja::Caja(TObject& contenedor, QWidget* padre, int margen)
    : QWidget(padre), contenedor(contenedor), margen(margen) {
  const FilaControl* f = contenedor.Fila();
  if (f && f->Items) cabezas = Q(std::string(f->Items)).split('|');
}

Caja::~Caja() { std::erase(porRecolocar, this); }

void Caja::Poblar() {
  for (TObject* c : contenedor.Hijos()) {
    if (c->vista) continue;
    // What covers a page covers what is in sight of it, and scrolls by itself.
    QScrollArea* marco = EsTapa(*c) ? Marco() : nullptr;
    if (marco) marco->installEventFilter(this);
    VistaQt* v = CrearVista(*c, marco ? static_cast<QWidget*>(marco) : this);
    v->caja = this;
    if (!cabezas.isEmpty()) v->llena = true;
    hijos.push_back(v);
  }
  Recolocar();
}

void Caja::Recolocar() {
  medida = false;
  if (std::find(porRecolocar.begin(), porRecolocar.end(), this) == porRecolocar.end())
    porRecolocar.push_back(this);
}

void Caja::RecolocarPendientes() {
  if (porRecolocar.empty()) return;
  auto lista = std::move(porRecolocar);
  porRecolocar.clear();
  for (std::size_t i = 0; i < lista.size(); ++i) // a box that needs more room changes those around it
    for (QWidget* w = lista[i]->parentWidget(); w; w = w->parentWidget())
      if (auto* fuera = dynamic_cast<Caja*>(w)) {
        fuera->medida = false;
        if (std::find(lista.begin(), lista.end(), fuera) == lista.end()) lista.push_back(fuera);
      }
  for (Caja* c : lista) {
    if (c->Marco()) c->setMinimumSize(c->Natural());
    c->Colocar();
    c->update();
  }
}

QScrollArea* Caja::Marco() const {
  auto* marco = parentWidget() ? dynamic_cast<QScrollArea*>(parentWidget()->parentWidget()) : nullptr;
  return marco && marco->widget() == this ? marco : nullptr;
}

int Caja::AltoTitulo() const {
  const bool titulado =
      contenedor.clase == Clase::Group || (contenedor.clase == Clase::Panel && !contenedor.Hijos().empty());
  return titulado && !contenedor.Caption().empty()
             ? Mide(Q(contenedor.Caption()), Letra(12, true)).height() + 14
             : 0;
}

int Caja::AltoCabezas() const {
  int alto = 0;
  for (const QString& c : cabezas) alto = std::max(alto, Mide(c).height());
  return alto ? alto + 6 : 0;
}

QRect Caja::Dentro() const {
  return rect().adjusted(margen, margen + AltoTitulo() + AltoCabezas(), -margen, -margen);
}

void Caja::Medir() {
  medida = true;
  puestos.clear();
  flotantes.clear();
  piezas.clear();
  apilada = true;
  std::vector<Puesto> celdas = ::Colocar(contenedor);
  for (TObject* c : contenedor.Hijos())
    if (Flota(*c) && c->vista) flotantes.push_back(static_cast<VistaQt*>(c->vista));
  const bool barra = contenedor.clase == Clase::ToolBar;
  for (const Puesto& celda : celdas) {
    auto* v = static_cast<VistaQt*>(celda.control->vista);
    const FilaControl* f = celda.control->Fila();
    // Buttons stand close to the field or button on their left, not in a column of their own.
    const bool sigue = EsBoton(*celda.control) && !barra && cabezas.isEmpty() && !piezas.empty() && f &&
                       f->Lugar.modo == Lugar::EsDerecha && piezas.back().fila == celda.fila &&
                       puestos.back().back()->campo;
    if (f && !sigue && (f->Lugar.modo == Lugar::EsCelda || f->Lugar.modo == Lugar::EsDerecha))
      apilada = false;
    if (!v || !celda.control->Visible() || Flota(*celda.control)) continue;
    QSize cuerpo = v->Natural();
    if (sigue) {
      piezas.back().unidad += cuerpo.width() + Medidas::rejilla;
      puestos.back().push_back(v);
      continue;
    }
    Pieza p{celda.fila, celda.columna, celda.filas, celda.columnas};
    if (barra) p.fila = 0, p.columna = int(piezas.size());
    p.cuerpo = cuerpo.width();
    p.alto = cuerpo.height();
    p.campo = v->campo;
    if (QString rotulo = RotuloDe(*v); !rotulo.isEmpty()) {
      if (v->rotulo == VistaQt::Rotulo::Izquierda) {
        p.rotulo = Mide(rotulo).width() + Medidas::rejilla;
        p.alto = std::max(p.alto, Mide(rotulo).height());
      } else
        p.alto += altoRotulo;
    }
    p.unidad = AnchoUnidad(*v);
    const bool todo = f && f->Lugar.modo == Lugar::EsTodo;
    auto* dentro = dynamic_cast<Caja*>(v->widget.data());
    p.llena = v->llena;
    p.grupo = v->llena && !v->campo;
    p.creceX = std::max({v->creceX, int(todo), dentro ? dentro->CreceX() : 0});
    p.creceY = std::max({v->creceY, int(todo), dentro ? dentro->CreceY() : 0});
    piezas.push_back(p);
    puestos.push_back({v});
  }
  AlinearGrupos();
  for (Pieza& p : piezas) // the fields of a table are as wide as their head
    if (p.columnas == 1 && p.columna < cabezas.size())
      p.cuerpo = std::max(p.cuerpo, Mide(cabezas[p.columna]).width() + Medidas::rejilla - p.unidad);
  for (Pieza& p : piezas)
    if (p.columna == 0 && p.rotulo) p.rotulo = std::max(p.rotulo, sangria);
  reparto = Repartir(piezas, 0, 0, apilada);
}

void Caja::AlinearGrupos() {
  std::map<int, std::pair<int, int>> bordes; // of each column: least and greatest
  auto cada = [&](auto hacer) {
    for (std::size_t i = 0; i < piezas.size(); ++i)
      if (auto* grupo = dynamic_cast<Caja*>(puestos[i].front()->widget.data());
          grupo && grupo->contenedor.clase == Clase::Group) {
        if (!grupo->medida) grupo->Medir();
        int borde = 0;
        for (const Pieza& p : grupo->piezas)
          if (p.columna == 0) borde = std::max(borde, p.rotulo);
        if (borde) hacer(*grupo, piezas[i], borde);
      }
  };
  cada([&](Caja&, const Pieza& p, int borde) {
    auto [i, nuevo] = bordes.try_emplace(p.columna, borde, borde);
    i->second = {std::min(i->second.first, borde), std::max(i->second.second, borde)};
  });
  cada([&](Caja& grupo, Pieza& p, int borde) {
    const auto [menor, mayor] = bordes[p.columna];
    if (borde == mayor || mayor - menor > 12 * Medidas::rejilla) return;
    grupo.sangria = mayor;
    grupo.Medir();
    p.cuerpo = std::max(p.cuerpo, grupo.Natural().width());
  });
}

QSize Caja::Natural() const {
  if (!medida) const_cast<Caja*>(this)->Medir();
  QSize dentro(reparto.ancho, reparto.alto), flotando(0, 0);
  for (const VistaQt* v : flotantes)
    if (const TObject& c = v->control; c.Visible() && !c.Cubre().tabla && (c.Left() >= 0 || c.Top() >= 0))
      flotando = flotando.expandedTo(v->Natural() + QSize(std::max(c.Left(), 0), std::max(c.Top(), 0)));
  const QString rotulo = Q(contenedor.Caption());
  if (AltoTitulo())
    dentro = dentro.expandedTo({Mide(rotulo, Letra(12, true)).width(), 0});
  else if (contenedor.clase == Clase::Panel && !rotulo.isEmpty())
    dentro = dentro.expandedTo(Mide(rotulo, font()) + QSize(3 * Medidas::rejilla, Medidas::rejilla));
  return (dentro + QSize(2 * margen, 2 * margen + AltoCabezas())).expandedTo(flotando) +
         QSize(0, AltoTitulo());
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
  if (!medida) Medir();
  const QRect dentro = Dentro();
  const int ancho = reparto.ancho, alto = reparto.alto;
  reparto = Repartir(piezas, dentro.width(), dentro.height(), apilada);
  reparto.ancho = ancho;
  reparto.alto = alto;
  for (std::size_t i = 0; i < puestos.size(); ++i) {
    Sitio s = reparto.sitios[i];
    for (VistaQt* v : puestos[i]) {
      if (v != puestos[i].front()) s.ancho = v->Natural().width();
      if (v->rotulo == VistaQt::Rotulo::Encima && !RotuloDe(*v).isEmpty())
        s.y += altoRotulo, s.alto -= altoRotulo;
      const QSize tope = v->widget->maximumSize(); // a table ends where its cells end
      const int y = contenedor.clase == Clase::ToolBar ? s.y + (Dentro().height() - s.alto) / 2 : s.y;
      v->widget->setGeometry(dentro.x() + s.x, dentro.y() + y, std::min(s.ancho, tope.width()),
                             std::min(s.alto, tope.height()));
      v->widget->show();
      s.x += s.ancho + AnchoUnidad(*v) + Medidas::rejilla;
    }
  }
  ColocarFlotantes();
  for (VistaQt* v : hijos)
    if (!v->control.Visible()) v->widget->hide();
}

void Caja::ColocarFlotantes() {
  for (VistaQt* v : flotantes) {
    const TObject& c = v->control;
    QSize s = v->Natural();
    const bool todo = c.Left() < 0 && c.Top() < 0;
    QRect donde =
        todo ? v->widget->parentWidget()->rect()
             : QRect(std::max(c.Left(), 0), std::max(c.Top(), 0) + AltoTitulo(), s.width(), s.height());
    if (const auto& casilla = c.Cubre(); casilla.tabla && casilla.tabla->vista) {
      auto* tabla = static_cast<VistaQt*>(casilla.tabla->vista);
      donde = tabla->celda(casilla.col, casilla.fila);
      donde.moveTopLeft(mapFromGlobal(tabla->widget->mapToGlobal(donde.topLeft())));
    }
    v->widget->setGeometry(donde);
    v->widget->setVisible(c.Visible());
    v->widget->raise();
  }
}

void Caja::resizeEvent(QResizeEvent*) { Colocar(); }

bool Caja::eventFilter(QObject* marco, QEvent* suceso) {
  if (suceso->type() == QEvent::Resize) ColocarFlotantes();
  return QWidget::eventFilter(marco, suceso);
}

void Caja::paintEvent(QPaintEvent*) {
  QPainter p(this);
  if (Suelta(contenedor) && !EsTapa(contenedor)) {
    p.setPen(Colores::ejes);
    p.drawRect(rect().adjusted(0, 0, -1, -1));
  }
  const QRect dentro = Dentro();
  if (int alto = AltoTitulo()) {
    p.setFont(Letra(12, true));
    p.setPen(isEnabled() ? Colores::texto : Colores::ejes);
    p.drawText(QRect(margen, margen + 4, width() - 2 * margen, alto), Qt::AlignLeft | Qt::AlignTop,
               Q(contenedor.Caption()));
    p.setPen(Colores::borde);
    p.drawLine(margen, margen + alto - 6, width() - margen - 1, margen + alto - 6);
  } else if (contenedor.clase == Clase::Panel && !contenedor.Caption().empty()) {
    p.setPen(palette().color(QPalette::WindowText));
    p.drawText(rect(), Qt::AlignCenter, Q(contenedor.Caption()));
  }
  p.setFont(Letra());
  for (int c = 0; c < cabezas.size() && c < int(reparto.columnas.size()); ++c) {
    const Sitio& s = reparto.columnas[c];
    p.setPen(Colores::textoSuave);
    p.drawText(QRect(dentro.x() + s.x - 20, dentro.y() - AltoCabezas(), s.ancho + 40, AltoCabezas() - 4),
               Qt::AlignHCenter | Qt::AlignBottom, cabezas[c]);
  }
  if (!cabezas.isEmpty() && reparto.filas.size() > 5) {
    p.setPen(Colores::rejilla);
    for (std::size_t f = 4; f + 1 < reparto.filas.size(); f += 5) {
      int y = dentro.y() + reparto.filas[f].y + reparto.filas[f].alto + 1;
      p.drawLine(dentro.left(), y, dentro.left() + reparto.ancho, y);
    }
  }
  for (const auto& varios : puestos) {
    const VistaQt* v = varios.front();
    const QRect r = v->widget->geometry();
    const bool activo = isEnabled() && v->control.Enabled();
    p.setPen(activo ? Colores::texto : Colores::ejes);
    if (QString rotulo = RotuloDe(*v); !rotulo.isEmpty()) {
      if (v->rotulo == VistaQt::Rotulo::Izquierda) // beside the first line of what has several
        p.drawText(QRect(r.left() - 1008, r.top(), 1000, std::max(Medidas::campo, Mide(rotulo).height())),
                   Qt::AlignRight | Qt::AlignVCenter, rotulo);
      else
        p.drawText(QRect(r.left(), r.top() - altoRotulo, r.width(), altoRotulo),
                   Qt::AlignLeft | Qt::AlignVCenter, rotulo);
    }
    if (QString unidad = UnidadDe(*v); !unidad.isEmpty())
      p.drawText(QRect(r.right() + 7, r.top(), 1000, r.height()), Qt::AlignLeft | Qt::AlignVCenter, unidad);
  }
}

// A panel may stand for a button.
void Caja::mouseReleaseEvent(QMouseEvent* e) {
  if (contenedor.OnClick && e->button() == Qt::LeftButton && rect().contains(e->position().toPoint()))
    Reenviar([&] { usuario::Pulsar(contenedor); });
}

QWidget* Desplazable(Caja* caja, QWidget* padre) {
  auto* marco = new QScrollArea(padre);
  marco->setFrameShape(QFrame::NoFrame);
  marco->setFocusPolicy(Qt::NoFocus);
  marco->setWidgetResizable(true);
  marco->setWidget(caja);
  caja->setAutoFillBackground(false);
  marco->viewport()->setAutoFillBackground(false);
  return marco;
}

VistaQt* CrearCaja(TObject& control, QWidget* padre) {
  const bool flota = Suelta(control);
  const bool tenida = control.Color() != clAutomatico;
  auto* caja = new Caja(control, padre, flota ? 12 : tenida ? Medidas::rejilla : 0);
  QWidget* fuera = caja;
  if (control.clase == Clase::ScrollBox) fuera = Desplazable(caja, padre);
  if (EsTapa(control)) {
    auto* marco = static_cast<QScrollArea*>(fuera = Desplazable(caja, padre));
    marco->setFrameShape(QFrame::Box);
  }
  auto* v = new VistaQt(control, fuera);
  v->campo = false;
  v->llena = true;
  caja->setAutoFillBackground(flota);
  if (control.clase == Clase::Panel && control.OnClick) caja->setCursor(Qt::PointingHandCursor);
  caja->Poblar();
  v->medir = [&control, caja] {
    return control.clase == Clase::ScrollBox ? QSize(200, 120) : caja->Natural();
  };
  v->creceX = 2 * (control.clase == Clase::ScrollBox);
  v->creceY = 2 * (control.clase == Clase::ScrollBox);
  return v;
}
