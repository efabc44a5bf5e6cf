/*
 * Plays random gestures, from a seed, on whichever form is showing, and looks for wrong results
 * after them. Actuar opens a sample and keeps Usar at work on Form1 until the budget in quedan is
 * spent. Each turn acts on a control within reach, then checks the figures shown and, at times,
 * the variants and the saved project. A form that opens during a gesture enters Usar again through
 * Dedos, so calls nest and share quedan, hechas and rastro. The first failure sets quedan to zero,
 * which ends them all.
 */
#include "mono.h"
#include "comun/carpetas.h"
#include "Uform1/paginas.h"
#include "Ufunbas/puentes_termicos.h"
#include <algorithm>
#include <cmath>
#include <fstream>

namespace {
// FicheroDanado draws from all but the last two entries, so the one with markup characters and the
// lone space must stay at the end.
constexpr const char* TEXTOS[] = {
    "",    "-5", "1e9", "abc", "0",   "-0",  "1e39", "infinity", "1e-9", ",",    "1,5", "0.3",         "12",
    "100", "85", "2,7", "3",   "0,6", "250", "1",    "40",       "7",    "1990", "270", "Ñandú <&\">", " "};

// As a number that went wrong is written: "NAN", "-INF".
bool NoFinito(std::string_view texto) {
  // At the start of the text n - 1 wraps to a huge index, which counts as no letter. Bytes above
  // 127 count as letters, so they don't reach isalpha as negative values. Thus "-INF" is found,
  // but not "INFORME", where an O follows.
  const auto letra = [&](std::size_t i) {
    return i < texto.size() && (texto[i] & 0x80 || isalpha(texto[i]));
  };
  for (const std::string_view mal : {"NAN", "INF", "nan", "inf"})
    for (std::size_t n = 0; (n = texto.find(mal, n)) != texto.npos; ++n)
      if (!letra(n - 1) && !letra(n + 3)) return true;
  return false;
}

// What a run or the place of another variant rules: of no interest here.
constexpr const char* CALCULADOS[] = {"Sup_Calefaccion name=\"", "Sup_Refrigeracion name=\"",
                                      "fRsi_min name=\""};

// Address and certifier, which a building shares with its variants.
constexpr std::string_view COMUNES[] = {"<Certificador_",       "<Edificio_Direccion", "<Edificio_CP",
                                        "<ReferenciaCatastral", "<AnoConstruccion",    "<NormativaVigente"};

std::string Situacion(const std::string& variante) {
  const std::size_t desde = variante.find("<Datos_Geograficos");
  return variante.substr(desde, variante.find("</Datos_Geograficos") - desde);
}
} // namespace

// Both excerpts start up to 150 characters before the first difference: with one at 400 they show
// 250 to 509. That start lies within the common prefix, so substr doesn't throw when one text is
// shorter.
std::string Mono::PrimeraDiferencia(const std::string& antes, const std::string& despues) {
  const auto n = std::size_t(std::mismatch(antes.begin(), antes.end(), despues.begin(), despues.end()).first -
                             antes.begin());
  const std::size_t desde = n > 150 ? n - 150 : 0;
  return antes.substr(desde, 260) + "\n---\n" + despues.substr(desde, 260);
}

std::vector<std::string> Mono::VariantesEscritas() {
  for (Edificio* e : Form1->GestorEdificios->Variantes())
    TFunBas::EstimarLongitudesPuentesTermicos(*e); // as a calculation does
  std::vector<std::string> textos;
  const XMLNode variantes = EscribirRaizProyecto({}).Hijo(0);
  for (int i = 0; i < variantes.NumeroHijos(); ++i) {
    std::string& texto = textos.emplace_back(variantes.Hijo(i).Escribir());
    for (const std::string_view c : CALCULADOS)
      for (std::size_t n = 0; (n = texto.find(c, n)) != texto.npos;) {
        // Empties the value and keeps the attribute: name="12" becomes name="". Then n stands on
        // the closing quote, from which the search goes on.
        n += c.size();
        texto.erase(n, texto.find('"', n) - n);
      }
    for (const std::string_view c : COMUNES)
      for (std::size_t n = 0; (n = texto.find(c, n)) != texto.npos;)
        texto.erase(n, texto.find('<', n + 1) - n);
  }
  return textos;
}

std::string Mono::Texto() { return TEXTOS[Al(std::size(TEXTOS))]; }

// Under a panel that covers its parent.
bool Mono::Tapado(const TObject& control) {
  // Climbs to the root, for a panel may cover an ancestor rather than the control itself. An
  // ancestor that is itself such a panel isn't taken as hidden by its siblings.
  for (const TObject* c = &control; c->Parent(); c = c->Parent())
    for (const TObject* hermano : c->Parent()->Hijos())
      if (hermano != c && hermano->Visible() && hermano->Fila() &&
          hermano->Fila()->Lugar.modo == Lugar::EsEncima &&
          !(c->Fila() && c->Fila()->Lugar.modo == Lugar::EsEncima))
        return true;
  return false;
}

void Mono::Tocar(TObject& c) {
  switch (c.clase) {
  case Clase::Edit:
  case Clase::Memo:
    usuario::Enfocar(c);
    usuario::Escribir(c, Texto());
    break;
  case Clase::List:
    usuario::Elegir(c, int(Al(static_cast<TList&>(c).Items().size())));
    break;
  case Clase::Radios:
    usuario::Elegir(c, int(Al(static_cast<TRadios&>(c).Items().size())));
    break;
  case Clase::Tree:
    usuario::Elegir(c, int(Al(static_cast<TTree&>(c).Count())));
    break;
  case Clase::ListView:
  case Clase::CheckList: {
    auto& lista = static_cast<TCheckList&>(c);
    const int i = int(Al(lista.Count()));
    if (Al(2))
      usuario::Elegir(c, i);
    else
      usuario::Marcar(lista, i, Al(2));
    break;
  }
  case Clase::Grid: {
    auto& tabla = static_cast<TGrid&>(c);
    usuario::ElegirCelda(tabla, int(Al(tabla.ColCount())), int(Al(tabla.RowCount())), Al(2));
    if (Al(8) == 0) usuario::DoblePulsar(tabla);
    if (TObject* editor = usuario::EditorDe(tabla)) {
      Tocar(*editor);
      usuario::DejarCelda(*editor, int(Al(3)) - 1, int(Al(3)) - 1);
    }
    break;
  }
  case Clase::Date:
    // Days stop at 28, which every month has, so each date drawn exists; years go from 2020 to
    // 2028.
    usuario::ElegirFecha(static_cast<TDate&>(c),
                         Fecha{std::chrono::year(2020 + int(Al(9))), std::chrono::month(1 + unsigned(Al(12))),
                               std::chrono::day(1 + unsigned(Al(28)))});
    break;
  case Clase::Chart:
    // Converted to double before the subtraction, as the unsigned result of Al would wrap when
    // below 5; the first figure goes from -5 to 34.
    usuario::Senalar(static_cast<TChart&>(c), {double(Al(40)) - 5, double(Al(100)), double(Al(100))});
    break;
  default:
    usuario::Pulsar(c);
  }
}

std::vector<TObject*> Mono::AMano(const TForm& form) {
  std::vector<TObject*> posibles;
  for (TObject* c : form.Controles()) {
    // A tab is judged by its page control, not by its own reach. Page controls are left out
    // further down, as their tabs stand for them.
    if (c->clase == Clase::Tab) {
      if (static_cast<TTab*>(c)->TabVisible() && static_cast<TTab*>(c)->PageControl()->Alcanzable() &&
          !Tapado(*static_cast<TTab*>(c)->PageControl()))
        posibles.push_back(c);
      continue;
    }
    const bool sirve = c->TomaFoco() || c->clase == Clase::Speed || c->clase == Clase::Chart ||
                       (c->OnClick && (c->clase == Clase::Image || c->clase == Clase::Label));
    if (sirve && c->Alcanzable() && c->clase != Clase::Pages && !Tapado(*c)) posibles.push_back(c);
  }
  return posibles;
}

void Mono::Accion(TForm& form) {
  const std::vector<TObject*> posibles = AMano(form);
  if (posibles.empty()) return;
  TObject& c = *posibles[Al(posibles.size())];
  // Whole projects come and go less often than values.
  if (const std::string_view n = c.Name; (n == "SBNuevo" || n == "SBAbrir" || n == "SpeedButton4" ||
                                          n == "SBABrirICE" || n == "SBBorrar" || n == "SBImpresor") &&
                                         Al(alAzar.Danar ? 2 : 6))
    return;
  if (c.clase == Clase::Tab && std::string_view(c.Parent()->Name) == "PageControl1" && Al(3)) return;
  if (Al(20) == 0) Form1->PuedeAcabarSesion();
  // Noted before the act, so that a gesture stands ahead of those it leads to in another form, and
  // one that crashes is the last printed.
  rastro.push_back(std::to_string(hechas) + " " + typeid(form).name() + "." + c.Name);
  static const bool contar = getenv("RASTRO"); // a crash leaves no time to tell
  if (contar) std::fprintf(stderr, "%s\n", rastro.back().c_str());
  if (rastro.size() > 12) rastro.pop_front();
  Tocar(c);
}

// Compares the variants with their copies from the last look, then takes new copies. Usar also
// calls this once the active variant changes, so two are left out, the one active then and the one
// active now: after a change from A to B, only the others are compared. A list that changed is
// just copied anew, and a variant whose Datos_Geograficos changed isn't compared.
void Mono::MirarVariantes() {
  const auto variantes = Form1->GestorEdificios->Variantes();
  const std::vector<std::string> escritas = VariantesEscritas();
  if (variantes == vistas)
    for (std::size_t i = 0; i < vistas.size(); ++i)
      if (vistas[i] != activo && vistas[i] != EdificioActivo() &&
          Situacion(escritas[i]) == Situacion(copias[i]) && escritas[i] != copias[i])
        ADD_FAILURE() << "variant " << i << " changed beside the active one:\n"
                      << PrimeraDiferencia(copias[i], escritas[i]);
  vistas = variantes;
  copias = escritas;
  activo = EdificioActivo();
}

void Mono::MirarCifras(const TForm& form) {
  for (const TObject* c : form.Controles()) {
    std::string mala = NoFinito(c->Caption()) ? c->Caption() : "";
    if (auto campo = dynamic_cast<const TEdit*>(c); campo && NoFinito(campo->Text())) mala = campo->Text();
    // One index walks the cells by rows: with 4 columns, 6 is column 2 of row 1. Without columns
    // the product is 0, so nothing is divided by it.
    if (auto tabla = dynamic_cast<const TGrid*>(c))
      for (int i = 0; i < tabla->RowCount() * tabla->ColCount(); ++i)
        if (const std::string& celda = tabla->Cells(i % tabla->ColCount(), i / tabla->ColCount());
            NoFinito(celda))
          mala = celda;
    if (auto grafica = dynamic_cast<const TChart*>(c))
      for (const SerieGrafica& serie : grafica->series)
        for (const PuntoGrafica& p : serie.Puntos())
          // A variant that wasn't calculated has a gap for its bar.
          if (!std::isfinite(p.x + p.y + p.z) && !(serie.clase == ClaseSerie::Barras && std::isnan(p.y)))
            mala = "a point of " + serie.titulo;
    if (!mala.empty()) ADD_FAILURE() << "not finite: " << c->Name << ": " << mala.substr(0, 200);
  }
}

void Mono::MirarProyecto() {
  const std::string fichero = programa.ruta + "/proyectos/revisado.xml";
  Form1->Proyecto.FechaCertificado = Form1->DateTimePicker1.Date(); // as a save does
  const std::string escrito = EscribirRaizProyecto(Form1->Proyecto).Escribir();
  for (const char* mal : {"\"NAN\"", "\"-NAN\"", "\"INF\"", "\"-INF\""})
    if (const std::size_t n = escrito.find(mal); n != escrito.npos)
      ADD_FAILURE() << "not finite in the file: " << escrito.substr(n - 60, 70);
  if (!EscribirDocumentoXML(fichero, Form1->Proyecto)) ADD_FAILURE() << "doesn't save";
  // The file is opened into a manager of its own, so that the variants in use stay out of it. The
  // text in vuelto must be written before entorno is put back, for the variants come from there
  // and not from the argument; and entorno must be put back before otro goes out of scope.
  GestorEdifActivo otro;
  const Entorno anterior = entorno;
  entorno.GestorEdificios = &otro;
  otro.Reiniciar();
  DatosProyecto proyecto;
  // Questions are still answered at random, but this keeps Mensaje from calling
  // Form1->PuedeAcabarSesion while the other manager is in place.
  alAzar.revisando = true;
  if (!AbrirFichero(fichero, Apertura::Nuevo, proyecto)) ADD_FAILURE() << "doesn't open again";
  alAzar.revisando = false;
  const std::string vuelto = EscribirRaizProyecto(proyecto).Escribir();
  entorno = anterior;
  if (vuelto != escrito) ADD_FAILURE() << "comes back another:\n" << PrimeraDiferencia(escrito, vuelto);
}

void Mono::Usar(TForm& form) {
  const bool pagina = dynamic_cast<TMarco*>(&form);
  for (int suyas = pagina ? quedan : 40; form.Showing() && quedan > 0 && suyas > 0; --suyas) {
    // Counted before the act, because a form opened by it spends from the same budget: of 100,
    // this takes one and a dialog up to 40, so the loop goes on with 59.
    --quedan;
    ++hechas;
    Accion(form);
    const bool revisar = hechas % 40 == 0;
    if (revisar || activo != EdificioActivo()) MirarVariantes();
    if (revisar && !HasFailure()) MirarProyecto();
    MirarCifras(form);
    for (const std::string& e : alAzar.errores) ADD_FAILURE() << "Error: " << e;
    alAzar.errores.clear();
    if (HasFailure()) quedan = 0;
  }
  // One try may leave the form showing, as questions get random answers, so there are up to 20.
  // Form1 is not closed here: Actuar goes on with it.
  for (int veces = 0; veces < 20 && &form != Form1 && form.Showing(); ++veces) {
    Form1->PaginaSiguiente = PAG_TITULO;
    Form1->CerrarPrograma = "No";
    usuario::Cerrar(form);
  }
  if (&form != Form1 && form.Showing()) ADD_FAILURE() << typeid(form).name() << " doesn't close";
}

void Mono::Actuar(unsigned semilla, int acciones) {
  // The services draw from this same generator by reference, so it is seeded before the first
  // project opens.
  azar.seed(semilla);
  quedan = acciones;
  // Its constructor makes it the screen in use, so modal forms come to Usar from here on. It is
  // local, hence pantalla is set again before the end.
  Dedos dedos(*this);
  for (const char* muestra : MUESTRAS) programa.Copia(muestra);
  Form1->AbrirFicheroProyecto(programa.ruta + "/proyectos/" + MUESTRAS[semilla % 4] + ".xml",
                              Apertura::Nuevo);
  MirarVariantes();
  while (quedan > 0) {
    if (!Form1->Showing()) Form1->Aparecer(); // the program was left
    Usar(*Form1);
  }
  UsarPantalla(&pantalla);
  if (HasFailure()) {
    std::string ultimas;
    for (const std::string& a : rastro) ultimas += a + "\n";
    ADD_FAILURE() << "seed " << semilla << ", the last actions:\n" << ultimas;
  }
}

std::string Mono::FicheroDanado() {
  static const std::string ficheros[] = {CARPETA_CASOS + "/antiguo.xml",
                                         CARPETA_CASOS + "/proyecto.xml",
                                         CARPETA_CASOS + "/texto22.txt",
                                         CARPETA_CASOS + "/texto42.txt",
                                         CARPETA_CASOS + "/informe/bloque.xml",
                                         CARPETA_PROGRAMA + "/proyectos/oficina.xml",
                                         CARPETA_PROGRAMA + "/proyectos/bloque-existente.xml"};
  const std::string origen = ficheros[Al(std::size(ficheros))];
  std::string texto = LeerFichero(origen).value();
  const bool xml = origen.ends_with(".xml");
  // The value at a place: between quotes, or a line.
  const auto valor = [&](std::size_t donde) {
    // Finds the next value after the place: in a b="12" from 0 it starts at 5 and has length 2.
    // When no value follows in XML, the cut to size - 2 gives the very end and length 0, so the
    // replacement is appended.
    const std::size_t desde =
        std::min(texto.find(xml ? "=\"" : "\n", donde), texto.size() - 2) + (xml ? 2 : 1);
    return std::pair(desde, std::min(texto.find(xml ? '"' : '\n', desde), texto.size()) - desde);
  };
  for (std::size_t veces = 1 + Al(40); veces > 0; --veces) {
    const auto [otro, largo] = valor(Al(texto.size()));
    // Half of the time a value of the file itself lands elsewhere, well formed but out of place;
    // else it is one of TEXTOS. It is copied before the replacement, which may shift it.
    const std::string nuevo = Al(2) ? texto.substr(otro, largo) : TEXTOS[Al(std::size(TEXTOS) - 2)];
    const auto [donde, cuanto] = valor(Al(texto.size()));
    texto.replace(donde, cuanto, nuevo);
  }
  const std::string ruta = programa.ruta + "/proyectos/danado" + (xml ? ".xml" : ".txt");
  std::ofstream(ruta, std::ios::binary) << texto;
  return ruta;
}

void Mono::ActuarConDanos(unsigned semilla, int acciones) {
  // Set before Actuar: while it is there, AbrirFichero takes its files from it, and Accion lets
  // the buttons for whole projects through one time in two instead of one in six.
  alAzar.Danar = [this] { return FicheroDanado(); };
  Actuar(semilla, acciones);
}
