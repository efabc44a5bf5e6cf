/*
 * Plays somebody at the windows: builds a project from a sample, changes fields, prints, saves and
 * reads back what the fields show. Places are paths such as tab/sheet/tree=3, and Paginas maps a
 * place plus control to its name, value and whether it can be changed. En reaches a place; for
 * pages it leaves the action in enPagina, which Modal runs once the window is up. Recorrer visits
 * the sheets through En, and Leer, Reponer and Construir rest on it. Probar runs a check on
 * gestures and cuts a failing list down.
 */
#include "mano.h"
#include "calculo/calculo.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "comun/muestras.h"
#include "Edificio/textos.h"
#include "plataforma/controles/tabla.h"
#include "plataforma/texto.h"
#include "Uimpresor/Uimpresor.h"
#include <algorithm>
#include <cmath>

namespace {
using Ver = std::function<void(TForm&, const std::string& lugar)>;

// Result tabs are told by a flag in their row of the table, not by name.
bool DeResultados(const TTab& puerta) { return puerta.Fila()->Estado & tabla::Ampliado; }
bool EsArbol(const TObject& c) { return c.clase == Clase::Tree || c.clase == Clase::ListView; }
// A field that can be given a value. Trees are left out because they only choose what is seen, and
// a grid counts only if it answers to clicks.
bool Libre(const TObject& c) {
  return c.TomaFoco() && !c.ReadOnly() && c.clase != Clase::Button && !EsArbol(c) &&
         (c.clase != Clase::Grid || c.OnClick);
}

std::vector<TObject*> EnVista(const TForm& form) {
  std::vector<TObject*> controles;
  // The cast is unchecked: the form must be a TMarco.
  const TTab* puerta = static_cast<const TMarco&>(form).PageControl1.ActivePage();
  for (TObject* c : form.Controles())
    if (puerta->Contiene(c) && !c->EsContenedor() && c->Alcanzable()) controles.push_back(c);
  return controles;
}

// An empty list means that the value isn't chosen from a set; Teclear then makes up a date, figure
// or text.
std::vector<std::string> Opciones(const TObject& c) {
  switch (c.clase) {
  case Clase::List:
    return static_cast<const TList&>(c).Items();
  case Clase::Radios:
    return static_cast<const TRadios&>(c).Items();
  case Clase::Check:
    return {"no", "si"};
  case Clase::Radio:
    // A radio button can't be put out by pressing it, so "no" isn't offered.
    return {"si"};
  default:
    return {};
  }
}

std::string ValorDe(const TObject& c) {
  switch (c.clase) {
  case Clase::Edit:
  case Clase::Memo:
    return static_cast<const TEdit&>(c).Text();
  case Clase::List:
    return static_cast<const TList&>(c).Text();
  case Clase::Radios: {
    const int i = static_cast<const TRadios&>(c).ItemIndex();
    // No item chosen gives an empty value, not an index of -1.
    return i < 0 ? "" : static_cast<const TRadios&>(c).Items()[i];
  }
  case Clase::Check:
  case Clase::Radio:
    return static_cast<const TCheck&>(c).Checked() ? "si" : "no";
  case Clase::Date:
    return FormatearFecha(static_cast<const TDate&>(c).Date());
  case Clase::Grid: {
    const auto& tabla = static_cast<const TGrid&>(c);
    std::string celdas;
    // Row by row: with 3 columns, i = 4 is column 1 of row 1.
    for (int i = 0; i < tabla.ColCount() * tabla.RowCount(); ++i)
      celdas += tabla.Cells(i % tabla.ColCount(), i / tabla.ColCount()) + "|";
    return celdas;
  }
  default:
    // Labels and buttons count by their caption, so that texts that change are noticed too.
    return c.Caption();
  }
}

void Poner(TObject& c, const std::string& valor) { // the field isn't left
  switch (c.clase) {
  case Clase::Edit:
  case Clase::Memo:
    usuario::Escribir(c, valor);
    break;
  case Clase::Check:
  case Clase::Radio:
    // Pressing toggles a check, so it is done only if the value differs. A "no" for a radio button
    // is passed over: it goes out when another one is pressed.
    if (ValorDe(c) != valor && (valor == "si" || c.clase == Clase::Check)) usuario::Pulsar(c);
    break;
  case Clase::Date:
    usuario::Teclear(c, valor);
    break;
  default:
    usuario::Elegir(c, valor);
  }
}

void Anotar(const TForm& form, const std::string& lugar, Paginas& paginas) {
  for (const TObject* c : EnVista(form)) {
    const bool libre = Libre(*c);
    std::string valor = ValorDe(*c);
    // An empty field is kept, as emptying it is a change; an empty label says nothing.
    if (libre || !valor.empty())
      paginas[lugar + "/" + c->Name] = {std::string(c->Name) + " «" + NombreCampo(*c) + "»", valor, libre};
  }
}

bool Ir(TForm& form, const std::string& lugar) { // behind the window's own tab
  // The first step is the tab that En has opened, hence the start at 1. A step with "=" chooses an
  // item by its index, one without it is pressed.
  const std::vector<std::string> pasos = Partir(lugar, '/');
  for (std::size_t i = 1; i < pasos.size(); ++i) {
    const std::vector<std::string> paso = Partir(pasos[i], '=');
    TObject& c = *form.Buscar(paso[0]);
    if (paso.size() == 1 ? !usuario::Pulsar(c) : !usuario::Elegir(c, std::stoi(paso[1]))) return false;
  }
  return true;
}

// Starts from the parent, so a tab never finds itself; null if no sheet holds it.
const TObject* HojaDe(const TObject* c) {
  do c = c->Parent();
  while (c && c->clase != Clase::Tab);
  return c;
}

// Each sheet within, with each item of its tree in hand; of results it says what is drawn.
void RecorrerHoja(TTab& hoja, bool conArbol, const std::string& lugar, const Ver& ver) {
  std::vector<TTab*> hojas;
  TObject* arbol = nullptr;
  for (TObject* c : hoja.Form()->Controles()) {
    // Only sheets directly within this one; deeper ones are found by the recursion, once theirs is
    // open.
    if (c->clase == Clase::Tab && HojaDe(c) == &hoja && c->Parent()->Alcanzable())
      hojas.push_back(static_cast<TTab*>(c));
    if (conArbol && EsArbol(*c) && c->OnClick && hoja.Contiene(c) && c->Alcanzable()) arbol = c;
  }
  for (TTab* h : hojas)
    if (usuario::Pulsar(*h)) RecorrerHoja(*h, conArbol, lugar + "/" + h->Name, ver);
  // A sheet with others inside isn't seen itself, only its innermost ones are.
  if (!hojas.empty()) return;
  if (!arbol) return ver(*hoja.Form(), lugar);
  // Ends when Elegir refuses an index, that is, past the last item.
  for (int i = 0; usuario::Elegir(*arbol, i); ++i)
    ver(*hoja.Form(), lugar + "/" + arbol->Name + "=" + std::to_string(i));
}

// Takes them out of the text.
std::vector<float> Cifras(std::string& texto) {
  std::vector<float> cifras;
  std::string resto;
  for (std::size_t i = 0; i < texto.size();)
    if (isdigit(static_cast<unsigned char>(texto[i]))) {
      // Only the comma belongs to a figure: "12,5" is one, "1.234" is two, with the point left in
      // the text.
      const std::size_t fin = std::min(texto.find_first_not_of("0123456789,", i), texto.size());
      cifras.push_back(LeerReal(texto.substr(i, fin - i)));
      i = fin;
    } else {
      resto += texto[i++];
    }
  texto = resto;
  return cifras;
}

void Comparar(std::string& lineas, const std::string& que, const std::string& era, const std::string& es) {
  std::string a = era, b = es;
  // Cifras strips a and b as it reads them, so the a == b further down compares the words alone
  // and must come after this. The tolerance grows with the figure: 100 and 101 are equal, 100 and
  // 102 aren't.
  const bool iguales = std::ranges::equal(Cifras(a), Cifras(b), [](float x, float y) {
    return std::fabs(x - y) < 0.015f + 0.01f * std::fabs(x);
  });
  const std::string linea = que + era.substr(0, 300) + " -> " + es.substr(0, 300) + "\n";
  // A repeated line is dropped, and none is added once there are 800 characters.
  if (!(iguales && a == b) && lineas.find(linea) == lineas.npos && lineas.size() < 800) lineas += linea;
}
} // namespace

std::string Distinto(const Paginas& era, const Paginas& es, bool libre) {
  Paginas todas = era;
  // insert keeps what is already there, so this is the union of both; what one side lacks shows as
  // "-".
  todas.insert(es.begin(), es.end());
  const auto valor = [](const Paginas& paginas, const std::string& donde) {
    const auto i = paginas.find(donde);
    return i == paginas.end() ? "-" : i->second.valor;
  };
  std::string lineas;
  for (const auto& [donde, dato] : todas)
    if (dato.libre == libre) Comparar(lineas, dato.nombre + ": ", valor(era, donde), valor(es, donde));
  return lineas;
}

std::string Distinto(const Papel& era, const Papel& es) {
  if (era.empty() != es.empty()) return era.empty() ? "  refused -> printed\n" : "  printed -> refused\n";
  std::string lineas;
  // Lines are paired by position: one more in the middle makes those after it differ as well.
  for (std::size_t i = 0; i < std::max(era.size(), es.size()); ++i)
    Comparar(lineas, "  ", i < era.size() ? era[i] : "", i < es.size() ? es[i] : "");
  return lineas;
}

Papel Lineas(const std::string& fichero) {
  Papel lineas = Partir(LeerFichero(fichero).value(), '\n');
  for (std::string& linea : lineas) linea = Recortar(linea);
  return lineas;
}

Mano::Mano(unsigned semilla) : azar(semilla), muestra(MUESTRAS[semilla % std::size(MUESTRAS)]) {
  UsarPantalla(this);
}

// Tries until the project prints, because papel stays empty when printing is refused and there
// would be nothing to compare with.
void Mano::Construir() {
  do {
    Abrir(programa.Copia(muestra));
    Edificio& e = edificio();
    const bool terciario = datos().EsTerciario();
    acepta = true; // another light
    if (terciario) usuario::Elegir(Form1->CBUso, PrimerUso(ClaseUso::Terciario) + int(Al(13)));
    acepta = false;
    usuario::Elegir(Form1->RGCertificacion, int(Al(2)));
    usuario::Pulsar(Form1->RBCertificacion);                // hides nothing that counts,
    usuario::Elegir(Form1->RGModo_Vision, VISION_COMPLETO); // nor does this
    while (e.NumeroSistemas()) e.EliminarSistema(0);
    // Three ways to cover hot water, heating and cooling, from two systems to three.
    const std::vector<const char*> servicios[] = {{SERV_ACS, SERV_CALREF},
                                                  {SERV_ACS, SERV_CALEFACCION, SERV_REFRIGERACION},
                                                  {SERV_ACSCAL, SERV_REFRIGERACION}};
    for (const char* servicio : servicios[Al(3)]) {
      const char* tipologia = Al(2) ? TIPOL_INDIVIDUAL : TIPOL_CENTRALIZADA;
      const std::vector<std::string> generadores = TiposGenerador(servicio, tipologia, terciario);
      // release() gives up ownership, and the building takes the system over.
      e.AnadirSistema(CrearSistema(e, servicio, tipologia, generadores[Al(generadores.size())]).release());
    }
    // All figures typed, so that none has decimals that its field doesn't show.
    antes = Leer();
    // Writes 0.9 of each figure, and Reponer then types back the one shown before. Without the
    // change in between, Reponer would find the value equal and leave the field untouched.
    Recorrer(false, [&](TForm& form, const std::string&) {
      for (TObject* c : EnVista(form))
        if (const auto cifra = LeerRealEstricto(ValorDe(*c)); cifra && c->clase == Clase::Edit && Libre(*c))
          Poner(*c, FormatearDecimal(0.9f * *cifra, 2));
    });
    Reponer();
    DatosGenerales d = datos();
    if (const float demanda = DemandaDiariaACS(e); std::abs(d.ConsumoAgua_litros_dia - demanda) < 1)
      d.ConsumoAgua_litros_dia = demanda; // not its rounded figure, which another use takes for it
    e.AsignarDatosGenerales(d);
    papel = Imprimir(*Form1);
  } while (papel.empty());
}

// fallo gets an empty list, fills it with what it did and returns what went wrong, or nothing. It
// is called again with shorter lists, which it must carry out as they are. A failure has to come
// with at least one gesture.
void Mano::Probar(int rondas, const std::function<std::string(Gestos&)>& fallo) {
  Construir();
  std::set<std::string> dichos;
  for (int ronda = 0; ronda < rondas; ++ronda) {
    // Each round starts from the state the last one left, so base and antes are taken anew.
    base = Guardar();
    antes = Leer();
    Gestos gestos;
    std::string dicho = fallo(gestos);
    if (dicho.empty()) continue;
    const auto volver = [&] {
      Abrir(base);
      Imprimir(*Form1); // with results, as it was
    };
    // With 8 gestures it tries to do without 4, then 2, then 1. If it still fails without them,
    // they go and i stays, since the next ones have moved up; otherwise i passes over them. One
    // gesture at least is kept.
    for (std::size_t n = gestos.size() / 2; n > 0; n /= 2) // leaves out as many at a time
      for (std::size_t i = 0; i + n <= gestos.size() && gestos.size() > n;) {
        Gestos menos = gestos;
        menos.erase(menos.begin() + long(i), menos.begin() + long(i + n));
        volver();
        if (std::string otro = fallo(menos); otro.empty())
          i += n;
        else
          gestos = menos, dicho = otro;
      }
    // The last attempt may have altered the project, so the next round gets back the one saved.
    volver();
    std::string hecho;
    for (const Gesto& g : gestos)
      hecho += g.lugar + "/" + g.control + " «" + g.nombre + "» = " + g.valor + "\n";
    // One report for each last control, or the same failure would fill the output.
    if (dichos.insert(gestos.back().control).second)
      ADD_FAILURE() << muestra << ", " << datos().SuUso().nombre << ", " << datos().Modo_trabajo << "\n"
                    << hecho << dicho;
  }
}

// Chooses a control not yet used and one of the places where it is seen. Going by control keeps a
// sheet repeated for many tree items from being chosen more often than others.
std::string Mano::Lugar() {
  std::map<std::string, std::string> lugares; // one for each control
  for (const auto& [donde, dato] : antes) {
    const std::size_t n = donde.rfind('/');
    const std::string control = donde.substr(n + 1);
    if (!dato.libre || hechos.contains(control)) continue;
    if (std::string& lugar = lugares[control]; lugar.empty() || Al(2)) lugar = donde.substr(0, n);
  }
  if (!lugares.empty()) return std::next(lugares.begin(), long(Al(lugares.size())))->second;
  // All have had their turn, so they start again. This ends only if antes holds at least one field
  // that can be changed.
  hechos.clear();
  return Lugar();
}

// Only makes up the list; nothing is written until Hacer carries it out.
Gestos Mano::Teclear() {
  Gestos gestos;
  const std::string lugar = Lugar();
  En(lugar, [&](TForm& form) {
    std::vector<TObject*> controles = EnVista(form);
    std::ranges::shuffle(controles, azar);
    for (const TObject* c : controles) {
      // The insert stands last, so that fields beyond the twelfth aren't marked as used and get
      // their turn later.
      if (!Libre(*c) || gestos.size() == 12 || !hechos.insert(c->Name).second) continue;
      const std::vector<std::string> opciones = Opciones(*c);
      const std::optional<float> cifra = LeerRealEstricto(ValorDe(*c));
      // Text gives no figure, and an empty optional isn't equal to 0, so only real zeros are
      // passed over.
      if (cifra == 0) continue; // an element that the building hasn't would lack all the rest
      gestos.push_back({lugar, c->Name, NombreCampo(*c),
                        !opciones.empty()         ? opciones[Al(opciones.size())]
                        : c->clase == Clase::Date ? "03/05/202" + std::to_string(Al(10))
                        : cifra ? FormatearDecimal(*cifra * (0.9f + 0.05f * float(Al(5))), int(Al(3)))
                                : ValorDe(*c) + "x"});
    }
  });
  return gestos;
}

// Unlike Teclear it carries out the gestures as it notes them, because a choice may bring up
// controls that have to be chosen from in turn.
Gestos Mano::Rodear() {
  Gestos gestos;
  const std::string lugar = Lugar();
  En(lugar, [&](TForm& form) {
    const auto algunas = [&](const TObject& c) {
      std::vector<std::string> opciones = Opciones(c);
      std::ranges::shuffle(opciones, azar);
      opciones.resize(std::min<std::size_t>(opciones.size(), 8));
      return opciones;
    };
    const auto elegir = [&](TObject& c, const std::string& valor) {
      gestos.push_back({lugar, c.Name, NombreCampo(c), valor});
      Poner(c, valor);
    };
    std::vector<TObject*> controles = EnVista(form);
    // Marks everything in sight, even what has no options, so that Lugar goes elsewhere next time.
    for (const TObject* c : controles) hechos.insert(c->Name);
    // A group of openings keeps the U of a skylight until its glass and frame are chosen again.
    std::erase(controles, form.Buscar("RGTipoHueco"));
    std::ranges::shuffle(controles, azar);
    for (TObject* lista : controles)
      for (const std::string& opcion : algunas(*lista)) {
        // An earlier choice may have hidden this list.
        if (!lista->Alcanzable()) break;
        const std::vector<TObject*> habia = EnVista(form);
        elegir(*lista, opcion);
        // What wasn't there before the choice gets one choice of its own.
        for (TObject* c : EnVista(form))
          if (std::ranges::find(habia, c) == habia.end() && c->Alcanzable())
            if (const std::vector<std::string> suyas = algunas(*c); !suyas.empty()) elegir(*c, suyas[0]);
      }
  });
  return gestos;
}

// Gives the fields the values they already have, which should change nothing.
Gestos Mano::Repetir() {
  Gestos gestos;
  for (const auto& [donde, dato] : antes)
    if (const std::size_t n = donde.rfind('/');
        dato.libre && donde.find("/CBcrsitalTipo") == donde.npos) // puts the figures of its glass back
      gestos.push_back({donde.substr(0, n), donde.substr(n + 1), dato.nombre, dato.valor});
  std::ranges::shuffle(gestos, azar);
  // Hacer makes one visit for neighbouring gestures of the same place. The stable sort brings them
  // together and keeps the random order within it.
  std::ranges::stable_sort(gestos, {}, &Gesto::lugar);
  return gestos;
}

void Mano::Hacer(const Gestos& gestos, const std::function<void(TForm&)>& alFinal) {
  for (auto g = gestos.begin(); g != gestos.end();) {
    const auto fin = std::find_if(g, gestos.end(), [&](const Gesto& otro) { return otro.lugar != g->lugar; });
    En(g->lugar, [&](TForm& form) {
      // g is the loop's own iterator, moved on from within the window. An earlier gesture may have
      // hidden a control, which is then skipped.
      for (; g != fin; ++g)
        if (TObject* c = form.Buscar(g->control); c->Alcanzable()) Poner(*c, g->valor);
      // Runs with the last window still open, before Modal closes it.
      if (alFinal && fin == gestos.end()) alFinal(form);
    });
    // If the place couldn't be reached the action hasn't run and g hasn't moved; without this the
    // loop would never end.
    g = fin;
  }
}

// Puts back the values in antes. Writing one field may change or bring up others, so it goes round
// again until a pass writes nothing, six times at most. The pages returned are read in that quiet
// pass; an empty map means that it didn't settle.
Paginas Mano::Reponer() {
  Paginas paginas;
  bool igual = false;
  acepta = true; // what is asked about came on the way
  for (int pase = 0; pase < 6 && !igual; ++pase) {
    igual = true;
    paginas.clear();
    Recorrer(false, [&](TForm& form, const std::string& lugar) {
      for (TObject* c : EnVista(form)) {
        const auto i = antes.find(lugar + "/" + c->Name);
        if (i == antes.end() || !Libre(*c) || !c->Alcanzable() || ValorDe(*c) == i->second.valor) continue;
        Poner(*c, i->second.valor);
        igual = false;
      }
      Anotar(form, lugar, paginas);
    });
  }
  acepta = false;
  return igual ? paginas : Paginas();
}

Paginas Mano::Leer(bool resultados) {
  Paginas paginas;
  Recorrer(resultados, [&](TForm& form, const std::string& lugar) { Anotar(form, lugar, paginas); });
  return paginas;
}

void Mano::Recorrer(bool resultados, const Ver& ver) {
  for (TTab* puerta : Form1->PageControl1.Paginas())
    if (const bool suyos = DeResultados(*puerta); puerta->TabVisible() && (resultados || !suyos))
      En(puerta->Name,
         [&](TForm& form) { RecorrerHoja(form.Control<TTab>(puerta->Name), !suyos, puerta->Name, ver); });
}

void Mano::En(const std::string& lugar, const std::function<void(TForm&)>& hacer) {
  const auto aqui = [&](TForm& form) {
    if (Ir(form, lugar)) hacer(form);
  };
  TObject& puerta = *Form1->Buscar(lugar.substr(0, lugar.find('/')));
  // The title sheet belongs to the main window, so no other window comes up and the action runs at
  // once.
  if (&puerta == &Form1->TSTituloAutor) return aqui(*Form1);
  enPagina = aqui;
  usuario::Pulsar(puerta);
  // If no window came up, the action would otherwise run in the next one that does.
  enPagina = nullptr;
  usuario::Pulsar(Form1->TSTituloAutor); // the listings stand on the same window
}

void Mano::Modal(TForm& form) {
  if (auto* impresor = dynamic_cast<TImpresor*>(&form))
    usuario::Pulsar(impresor->BB_Imprimir);
  else if (enPagina)
    std::exchange(enPagina, nullptr)(form);
  for (int veces = 0; veces < 20 && form.Showing(); ++veces) // what covers it goes first
    if (auto* pagina = dynamic_cast<TPagina*>(&form))
      usuario::Pulsar(pagina->TSTituloAutor);
    else
      usuario::Cerrar(form);
}

Papel Mano::Imprimir(TForm& form) {
  papeles.impreso.clear();
  acepta = true;
  usuario::Pulsar(static_cast<TMarco&>(form).SBImpresor);
  acepta = false;
  Papel lineas;
  // Keeps the text behind each tag: "<td>12" leaves the piece "td>12" and then "12". A piece
  // without ">" stays whole, as npos + 1 is 0.
  for (const std::string& trozo : Partir(papeles.impreso, '<'))
    if (std::string texto = Recortar(trozo.substr(trozo.find('>') + 1)); !texto.empty())
      lineas.push_back(std::move(texto));
  return lineas;
}

std::string Mano::Guardar() {
  // A new number each time, so a base that Probar still needs isn't overwritten.
  const std::string fichero = programa.ruta + "/proyectos/" + std::to_string(++guardados) + ".xml";
  papeles.Ficheros = {fichero};
  EXPECT_TRUE(usuario::Pulsar(Form1->SBGuardarComo));
  return fichero;
}

void Mano::Abrir(const std::string& fichero) {
  Arrancar();
  EXPECT_TRUE(Form1->AbrirFicheroProyecto(fichero, Apertura::Nuevo));
}
