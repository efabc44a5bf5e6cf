// What a text tells to do can be done: a building is brought to where it gets no letter, the way out that it
// reads is gone through the windows as they are then, and it has its letter.
#include "calculo/calculo.h"
#include "calculo/impedimentos.h"
#include "calculo/variantes.h"
#include "comun/carpetas.h"
#include "comun/ventana_principal.h"
#include "Edificio/textos.h"
#include "plataforma/controles/tabla.h"
#include "plataforma/texto.h"
#include "Uform1/marco.h"
#include <map>
#include <set>

namespace {

// Goes by what is written on the screen, step by step: "Global|Suelo habitable (m2)=100|Generales>Aceptar"
// opens a tab, fills a field, presses a button of that group. Trees take the beginning of a branch.
class Lector : public Pantalla {
public:
  // Grows with each look and is never emptied here. Probar clears it when only the way out should
  // count.
  std::set<std::string> vistos; // what stood there, of the tabs the open ones

  // The screen in use is a single one, so two of these, or one and a Curioso, must not live at the
  // same time. The destructor takes it back so that no window calls an object that is gone.
  Lector() { UsarPantalla(this); }
  ~Lector() override { UsarPantalla(nullptr); }

  // The steps go into a queue shared with the windows that open on the way. What nobody could do
  // is left in it, and its first step names the failure; front() is evaluated only then, when the
  // queue is not empty.
  void Seguir(const std::string& camino) {
    const std::vector<std::string> partes = Partir(camino, '|');
    pasos.assign(partes.begin(), partes.end());
    Andar(*Form1);
    EXPECT_TRUE(pasos.empty()) << "out of reach: " << pasos.front();
  }
  // Runs inside the press that opened the window and must not return with it open. Steps that this
  // window cannot do stay queued, the window is closed, and the one below goes on with them.
  void Modal(TForm& form) override {
    Andar(form);
    if (!form.Showing()) return;
    if (auto* pagina = dynamic_cast<TPagina*>(&form))
      usuario::Pulsar(pagina->TSTituloAutor);
    else
      usuario::Cerrar(form);
  }

private:
  // One queue for the nested calls of Andar, so a step done in an inner window is not done again
  // outside.
  std::deque<std::string> pasos;

  // Looks before the first step and after each one, so what the last step brought into view is
  // recorded too. It ends when the form closes, the steps run out or one cannot be done here.
  void Andar(TForm& form) {
    for (Mirar(form); form.Showing() && !pasos.empty(); Mirar(form)) {
      const std::string paso = pasos.front();
      pasos.pop_front(); // before it opens another window, which goes on
      // The step goes back to the front, either for the window below or for the message in Seguir.
      if (!Dar(form, paso)) return pasos.push_front(paso);
    }
  }
  // Records only what can be reached now. The options of a radio group are not controls of their
  // own, so they are added one by one.
  void Mirar(const TForm& form) {
    for (const TObject* c : form.Controles()) {
      if (!c->Alcanzable()) continue;
      vistos.insert({c->Caption(), c->Hint(), NombreCampo(*c)});
      if (c->clase == Clase::Radios)
        for (const std::string& item : static_cast<const TRadios*>(c)->Items()) vistos.insert(item);
    }
  }
  // Looks through the parents only, so a group does not contain itself. With no group asked for,
  // the answer is yes for each control.
  static bool Dentro(const TObject& c, const std::string& grupo) {
    for (const TObject* p = c.Parent(); p; p = p->Parent())
      if (p->Caption() == grupo) return true;
    return grupo.empty();
  }
  // Cuts the step into its parts: "Generales>Aceptar" gives the group "Generales" and the name
  // "Aceptar", and "Nº equipos=20" gives the name "Nº equipos" and the value "20". The first
  // control that accepts it ends the search, so of two with the same name the earlier one wins.
  static bool Dar(TForm& form, std::string paso) {
    std::string grupo, valor;
    if (const auto corte = paso.find('>'); corte != paso.npos)
      grupo = paso.substr(0, corte), paso.erase(0, corte + 1);
    const auto igual = paso.find('=');
    if (igual != paso.npos) valor = paso.substr(igual + 1), paso.erase(igual);
    // Goes through a copy, because a press may open a window or change the list of controls.
    for (TObject* c : std::vector(form.Controles())) {
      if (!Dentro(*c, grupo)) continue;
      const bool suyo = c->Caption() == paso || c->Hint() == paso || NombreCampo(*c) == paso;
      // A step with a value fills a field and one without it presses something. A control that
      // refuses does not end the search; the next one is tried.
      if (igual == paso.npos ? Pulsar(*c, paso, suyo) : suyo && Poner(*c, valor)) return true;
    }
    return false;
  }
  // Trees, tables and radio groups are matched by their branches, rows or options, so for them the
  // name of the control itself does not count. The other kinds must bear the name of the step.
  static bool Pulsar(TObject& c, const std::string& paso, bool suyo) {
    switch (c.clase) {
    case Clase::Tab:
      // What must be reachable is the parent that holds the tabs, because the tab asked for may
      // not be the open one.
      return suyo && c.Parent()->Alcanzable() && usuario::Pulsar(c);
    case Clase::Tree:
      // The first branch that begins with the text is taken, so "1 " is enough to reach the first
      // one numbered 1, whatever its full name is.
      for (int i = 0; c.Alcanzable() && i < static_cast<TTree&>(c).Count(); ++i)
        if (static_cast<TTree&>(c).Items(i).Text.starts_with(paso)) return usuario::Elegir(c, i);
      return false;
    case Clase::Grid: // the row of a day's programme
      for (int i = 0; c.Alcanzable() && i < static_cast<TGrid&>(c).RowCount(); ++i)
        if (static_cast<TGrid&>(c).Cells(0, i) == paso)
          return usuario::ElegirCelda(static_cast<TGrid&>(c), 10, i);
      return false;
    case Clase::Radios:
      return usuario::Elegir(c, paso);
    case Clase::Speed:
    case Clase::Button:
    case Clase::Check:
    case Clase::Radio:
      return suyo && usuario::Pulsar(c);
    default:
      return false;
    }
  }
  static bool Poner(TObject& c, const std::string& valor) {
    const bool hecho = c.clase == Clase::Edit ? usuario::Escribir(c, valor) : usuario::Elegir(c, valor);
    // Takes the focus away, as a user does on leaving the field, so the value is taken before the
    // next step.
    if (hecho) c.Form()->ActiveControl(nullptr);
    return hecho;
  }
};

// Reads all that the program says on its pages, help included.
class Curioso : public Pantalla {
public:
  std::set<std::string> vistos;              // what can be found on them
  // The key is the text and the value the name of the control where it was first met, which the
  // failure message gives.
  std::map<std::string, std::string> textos; // that name something, by where they stand

  explicit Curioso(ServiciosPrueba& s) : servicios(s) { UsarPantalla(this); }
  ~Curioso() override { UsarPantalla(nullptr); }

  // A window of another kind than TPagina makes this cast throw. The page is read first and then
  // left through its title tab, which closes it.
  void Modal(TForm& form) override {
    auto& pagina = dynamic_cast<TPagina&>(form);
    Leer(form, form, pagina.PageControl1);
    usuario::Pulsar(pagina.TSTituloAutor);
  }
  // The main form is read first. Then each of its tabs is pressed, and those that open a page of
  // their own get to Modal, where that page is read in turn.
  void Recorrer() {
    Leer(*Form1, *Form1, Form1->PageControl1);
    for (TObject* hoja : Form1->PageControl1.Hijos()) usuario::Pulsar(*hoja);
  }

private:
  ServiciosPrueba& servicios;

  // Joins the lines of a paragraph so that a name broken over two of them is found whole; a blank
  // line starts the next one. {"a ", "b", "", "c"} gives "a b" and "c". The list starts with one
  // empty paragraph, so back() is valid from the first line.
  static std::vector<std::string> Parrafos(const std::vector<std::string>& lineas) {
    std::vector<std::string> parrafos(1);
    for (const std::string& linea : lineas)
      if (Recortar(linea).empty())
        parrafos.emplace_back();
      else
        parrafos.back() += linea;
    return parrafos;
  }
  void Anotar(const std::string& texto, const TObject& c) {
    if (texto.find("«") != texto.npos) textos.try_emplace(texto, c.Name);
  }
  // Records the control and, if it gives help, presses it and reads what comes: the messages, and
  // the memo of the page when it is in sight.
  void Mirar(TObject& c) {
    vistos.insert({c.Caption(), c.Hint(), NombreCampo(c)});
    if (c.clase == Clase::Radios)
      for (const std::string& item : static_cast<const TRadios&>(c).Items()) vistos.insert(item);
    Anotar(c.Caption(), c), Anotar(c.Hint(), c);
    if (!c.EsAyuda() && std::string_view(c.Name) != "SBAcerca") return;
    // Emptied first, so that the messages read below are those of this control and are noted under
    // its name.
    servicios.Mensajes.clear();
    usuario::Pulsar(c);
    for (const auto& m : servicios.Mensajes) Anotar(m.texto, c);
    if (auto* pagina = dynamic_cast<TPagina*>(c.Form()); pagina && pagina->Memo1.Alcanzable())
      for (const std::string& parrafo : Parrafos(pagina->Memo1.Lines())) Anotar(parrafo, c);
    // Closes what the help may have opened, so it does not cover the controls still to be read.
    if (TObject* cerrar = c.Form()->Buscar("BBZonaClimatica")) usuario::Pulsar(*cerrar);
  }
  // Goes down through the children. The tabs of puertas lead out of the window being read, so they
  // are noted and not pressed; other tabs are opened to reach what they hold.
  void Leer(TForm& form, TObject& contenedor, const TObject& puertas) {
    for (TObject* c : std::vector(contenedor.Hijos())) {
      if (c->clase == Clase::Tab) {
        if (!static_cast<TTab*>(c)->TabVisible()) continue;
        vistos.insert(c->Caption());
        // Must come before the contents are visited, since what stands on a closed tab cannot be
        // reached.
        if (c->Parent() != &puertas) usuario::Pulsar(*c);
      }
      if (!c->Alcanzable()) continue;
      Mirar(*c);
      if (c->clase == Clase::Tree)
        for (int i = 0; i < static_cast<TTree*>(c)->Count(); ++i)
          if (usuario::Elegir(*c, i))
            for (TObject* otro : form.Controles())
              if (otro->Alcanzable()) Mirar(*otro);
      Leer(form, *c, puertas);
    }
  }
};

// Gives what stands between the quotation marks: "Escríbalos en «Titulo»" gives "Titulo". A mark
// takes more than one byte in UTF-8, hence ABRE.size() and not 1. Without a closing mark the name
// runs to the end of the text.
std::vector<std::string> Nombrados(const std::string& texto) {
  constexpr std::string_view ABRE = "«", CIERRA = "»";
  std::vector<std::string> nombres;
  for (auto i = texto.find(ABRE); i != texto.npos; i = texto.find(ABRE, i + 1)) {
    const auto desde = i + ABRE.size();
    nombres.push_back(texto.substr(desde, texto.find(CIERRA, desde) - desde));
  }
  return nombres;
}

using E = Edificio;
// Reads the general data, lets cambiar alter the copy and assigns it again, because changing the
// copy alone would not reach the building.
template <class F> void General(E& e, F cambiar) {
  DatosGenerales d = e.ObtenerDatosGenerales();
  cambiar(d);
  e.AsignarDatosGenerales(d);
}
// The first installation of the first system, as a reference, so a change to it is a change to the
// building.
Instalaciones& Equipo(E& e) { return *e.ObtenerSistema(0)->ObtenerInstalacion(0); }
// Leaves the equipment fed through a solar store while there are neither collectors nor a tank, a
// contradiction that the cases about the "depósito solar" start from.
void SinDepositoSolar(E& e) {
  Equipo(e).Alimentacion = ALI_DIR_INTERACUMULADOR;
  General(e, [](auto& d) { d.N_colec_term = 0, d.Volumen_Dep_ST = 0; });
}
// One way to lose the letter: the sample, the steps that spoil it (empty if fichero does that
// alone), a piece of the reason to be given, and the remedies.
struct Camino {
  const char *muestra, *estado, *dice;
  std::vector<const char*> salidas;     // each for itself
  void (*fichero)(Edificio&) = nullptr; // what no window lets anybody do
};

class Caminos : public VentanaPrincipal {
protected:
  void Abrir(const char* muestra) {
    ASSERT_TRUE(
        Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/" + muestra + ".xml", Apertura::Nuevo));
  }
  // The order matters: fichero changes the building directly, so the title page is loaded again
  // before the steps of estado go through windows that must show it as it is.
  void Preparar(Lector& lector, const Camino& c) {
    Abrir(c.muestra);
    General(edificio(), [](auto& d) { d.Modo_Vision = VISION_SIMPLIFICADO; }); // which shows least
    if (c.fichero) c.fichero(edificio());
    Form1->CargarPestanaTitulo();
    if (*c.estado) lector.Seguir(c.estado);
  }
  // Calculates first, so the reason belongs to the building as it stands now. An empty answer
  // means that it has its letter.
  static std::string SinLetra() {
    CalcularVariante(edificio());
    return ImpedimentoCalificacion(edificio());
  }
  // Each remedy starts from the sample loaded and spoiled anew, so none is helped by the one
  // before. The reason must appear before the remedy and be gone after it.
  void Probar(const std::vector<Camino>& caminos) {
    Lector lector;
    for (const Camino& c : caminos) {
      SCOPED_TRACE(std::string(c.muestra) + ": " + c.dice);
      std::string dicho;
      std::set<std::string> vistos;
      for (const char* salida : c.salidas) {
        Preparar(lector, c);
        servicios.Mensajes.clear();
        dicho = SinLetra();
        EXPECT_LE(servicios.Mensajes.size(), 1u) << servicios.Mensajes[0].texto; // beside the true reason
        EXPECT_NE(dicho.find(c.dice), dicho.npos) << dicho;
        // What was seen while spoiling the building does not count; only what stands along the way
        // out does.
        lector.vistos.clear();
        lector.Seguir(salida);
        vistos.merge(lector.vistos);
        EXPECT_EQ(SinLetra(), "") << salida;
      }
      // A name quoted in the reason need not be met on each way out, but one of them at least must
      // have shown it.
      for (const std::string& nombre : Nombrados(dicho)) EXPECT_TRUE(vistos.contains(nombre)) << nombre;
    }
  }
};

// In the first case the floor is cut to 100 with the volume still at 250. 250 / 100 = 2.5, which
// is above the 2 that the reason speaks of, so either figure can be the one put right.
TEST_F(Caminos, Envolvente) {
  Probar({
      {"casa-nueva",
       "Global|Volumen total (m3)=250",
       "mayor de 2",
       {"Global|Volumen total (m3)=400", "Global|Suelo habitable (m2)=100"}},
      {"casa-nueva",
       "Global|Suelo habitable (m2)=0",
       "el suelo habitable",
       {"Global|Suelo habitable (m2)=140"}},
      {"casa-nueva",
       "Edificio|Suelos|Superficie (m²)=0",
       "Faltan definir",
       {"Edificio|Suelos|Medianeras, Superficie m²=70|Medianeras, U W/m²K=1"}},
      {"casa-nueva",
       "Edificio|Suelos|Superficie (m²)=300",
       "Demasiado suelo",
       {"Edificio|Suelos|Superficie (m²)=70"}},
      {"casa-nueva",
       "Edificio|Suelos|Al exterior, Superficie m²=10",
       "del suelo al exterior",
       {"Edificio|Suelos|Al exterior, U W/m²K=1"}},
      {"casa-nueva",
       "Edificio|Muros|Medianeras, Superficie m²=10",
       "del muro adiabático",
       {"Edificio|Muros|Medianeras, U W/m²K=1"}},
      {"casa-nueva",
       "Edificio|Huecos|Ventanal|Tipo=Escaparate",
       "escaparate",
       {"Edificio|Huecos|Ventanal|Tipo=Ventana"}},
  });
}

TEST_F(Caminos, Uso) {
  Probar({
      {"casa-nueva", "Simulación Energética Libre", "no se certifica", {"Titulo|Certificación Energética"}},
      {"casa-nueva",
       "",
       "No existen coeficientes",
       {"Titulo|Tipo edificio=Vivienda Unifamiliar"},
       [](E& e) {
         General(e, [](auto& d) {
           // Empties the profiles of the eight kinds for the nine days. Choosing the type of
           // building again is the remedy, as it has to bring the profiles back.
           for (int f = 0; f < 8; ++f)
             for (int dia = 1; dia <= 9; ++dia) d.Perfil(f, dia) = {};
         });
       }},
      {"oficina",
       "",
       "emite por el aire",
       {"Instalaciones|Sist.Ventilación|UTAprimario (aire exterior)"},
       [](E& e) { Equipo(e).Emisor = EMI_CONDUCTOS_SV; }},
  });
}

// The block needs 20 units. With 15 there are three remedies: set 20, bring the dwellings down to
// 15, or add a second installation with 5, since 15 + 5 = 20.
TEST_F(Caminos, Equipos) {
  // Where two installations must be of one kind they have 10 units each, so the total is right and
  // only the kind is wrong. "Titulo" in the middle of a path leaves the page, so that the next
  // step opens it afresh.
  Probar({
      {"casa-nueva",
       "Instalaciones|ACS+Calef|Eliminar servicio",
       "Se debe definir una instalacion de ACS",
       {"Instalaciones|Añadir tipo de servicio=ACS|Crear instalación|Titulo|Con equipos por defecto"}},
      {"casa-nueva",
       "Instalaciones|Añadir tipo de servicio=ACS|Crear instalación",
       "No sepuede definir",
       {"Instalaciones|1 Calentador|Eliminar servicio"}},
      {"bloque-existente",
       "Instalaciones|1 |Nº equipos=15",
       "No coincide",
       {"Instalaciones|1 |Nº equipos=20", "Global|Nº de viviendas=15",
        "Instalaciones|Añadir tipo de servicio=ACS|Crear instalación|Nº equipos=5"}},
      {"bloque-existente",
       "",
       "mayor de cero",
       {"Instalaciones|1 |Nº equipos=20"},
       [](E& e) { Equipo(e).NEquipos = 0; }},
      {"bloque-existente",
       "Global|nº dormitorios=8|Titulo|Tipo edificio=Vivienda Unifamiliar",
       "mayor de cero",
       {"Instalaciones|1 |Nº equipos=1"},
       [](E& e) { Equipo(e).NEquipos = 0; }},
      {"bloque-existente",
       "Instalaciones|1 |Nº equipos=10|Agua de entrada=Directo solar intercambiador|Titulo|Instalaciones|"
       "Añadir tipo de servicio=ACS|Tipo Generador=1 Caldera|Crear instalación|Nº equipos=10|"
       "Agua de entrada=Directo solar interacumulador",
       "de la misma tipología",
       {"Instalaciones|1 Caldera Mixta|Agua de entrada=Directo solar interacumulador"}},
      {"bloque-existente",
       "Instalaciones|1 |Nº equipos=10|Titulo|Instalaciones|Añadir tipo de servicio=ACS|"
       "Tipo Generador=1 Interacumulador electrico|Crear instalación|Nº equipos=10",
       "de la misma tipología",
       {"Instalaciones|1 Interacumulador|Eliminar servicio|Titulo|Instalaciones|Añadir tipo de servicio=ACS|"
        "Tipo Generador=1 Termo electrico|Crear instalación|Nº equipos=10"}},
      {"bloque-existente",
       "Instalaciones|1 |Tipología vivienda=B",
       "para cada tipología",
       {"Instalaciones|1 |Tipología vivienda=A"}},
      {"casa-nueva",
       "",
       "depósito solar",
       {"Instalaciones|E.Solar térmica  (sistema centralizado)|Número captadores=2",
        "Instalaciones|1 BC|Agua de entrada=Alimentación agua red"},
       SinDepositoSolar},
      {"casa-nueva",
       "Instalaciones|Completo",
       "depósito solar",
       {"Instalaciones|E.Solar térmica  (sistema centralizado)|Volumen tanque=150"},
       SinDepositoSolar},
      {"casa-nueva",
       "",
       "volumen nulo",
       {"Instalaciones|1 BC|Volumen=200"},
       [](E& e) { Equipo(e).Volumen = 0; }},
      {"casa-nueva",
       "Instalaciones|1 BC|Pot. calorífica=1|Pot. eléctrica=0,3|Refri|Eliminar servicio",
       "horas fuera consigna",
       {"Titulo|Con equipos por defecto", "Instalaciones|Añadir tipo de servicio=Refrigeración|"
                                          "Crear instalación|1 BC|Pot. calorífica=8|Pot. eléctrica=2,5"}},
      {"oficina",
       "Instalaciones|1 Termo|Eliminar servicio|Titulo|Con equipos por defecto",
       "ACS sin calentar",
       {"Titulo|Con equipos por defecto", "Global|Caudal litros/día finales=0",
        "Instalaciones|Añadir tipo de servicio=ACS|Crear instalación"}},
  });
}

// A thousand litres a day from one small heater: half a remedy is no remedy.
TEST_F(Caminos, LoQueAvisaVuelveMientrasDure) {
  // The project is loaded once and each heater is set on the same building, so a warning given for
  // the first must come again for the second, which is still too small.
  Abrir("oficina");
  Lector lector;
  lector.Seguir("Global|Criterio de demanda=Hotel ***|Caudal litros/día finales=1025");
  for (const auto& [kW, avisa] : {std::pair("1,6", true), {"1,8", true}, {"40", false}}) {
    lector.Seguir(std::string("Instalaciones|1 Termo|Resist.apoyo=") + kW);
    servicios.Mensajes.clear();
    // There is a letter in all three rounds. What changes is only whether the calculation warns.
    EXPECT_EQ(SinLetra(), "");
    EXPECT_EQ(servicios.Mensajes.size(), avisa ? 1u : 0u) << kW;
  }
}

// Help and notes name what the same building shows somewhere, or tell how to see it.
TEST_F(Caminos, LoQueSeLeeSeEncuentra) {
  for (const auto& [muestra, modo] :
       {std::pair("casa-nueva", "Simplificado|Simulación Energética Libre"),
        {"piso-en-bloque", "Simplificado|Certificación Energética y Cumplimiento CTE 2022"},
        {"oficina", "Completo|Certificación Energética"}}) {
    Abrir(muestra);
    // A temporary, gone at the end of the statement, so the screen is free for the Curioso made
    // next.
    Lector().Seguir(modo);
    Curioso curioso(servicios);
    curioso.Recorrer();
    // If the walk read next to nothing, the loop below would pass without having checked anything.
    EXPECT_GT(curioso.textos.size(), 5u);
    for (const auto& [texto, donde] : curioso.textos) {
      const std::vector<std::string> nombres = Nombrados(texto);
      // A text that names ModoTrabajo tells how to bring more into view, so the names in it may be
      // missing from the present mode.
      if (std::ranges::find(nombres, "ModoTrabajo") != nombres.end()) continue;
      for (const std::string& nombre : nombres)
        EXPECT_TRUE(curioso.vistos.contains(nombre)) << muestra << ", " << donde << ": " << nombre;
    }
  }
}

} // namespace
