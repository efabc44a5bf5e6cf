// Commands of the tool bar and the selector of variants. The other windows call the same operations.
#include "calculo/impedimentos.h"
#include "calculo/mejoras/analisis.h"
#include "calculo/validacion.h"
#include "calculo/variantes.h"
#include "Edificio/textos.h"
#include "paginas.h"
#include "proyecto/abrir.h"
#include "proyecto/informe.h"
#include "proyecto/nuevo.h"
#include "Uform1.h"
#include <algorithm>

namespace {

constexpr int MAXIMO_EDIFICIOS = 6;
// In the order of the selector.
constexpr const char* VARIANTES[MAXIMO_EDIFICIOS] = {"Viejo",   "Rehab_1", "Rehab_2",
                                                     "Rehab_3", "Rehab_4", "Rehab_5"};
constexpr const char* SIN_GUARDAR = " (sin guardar"; // follows the name of a project in that of its copy

} // namespace

void TForm1::TomarDatosProyecto() { Proyecto.FechaCertificado = DateTimePicker1.Date(); }

// To tell whether something has changed: the document, and the pictures as they are in memory.
std::string TForm1::ContenidoProyecto() {
  TomarDatosProyecto();
  const DatosProyecto sinImagenes{
      Proyecto.FechaCertificado, {}, {}, Proyecto.ImagenIlegible, Proyecto.PlanoIlegible};
  std::string contenido = EscribirRaizProyecto(sinImagenes).Escribir();
  for (const Bytes* imagen : {&Proyecto.BytesImagen, &Proyecto.BytesPlano})
    (contenido += "\n").append(imagen->begin(), imagen->end());
  return contenido;
}

std::string TForm1::AMedias() const { return ExpressAMedias() ? GBMagico.Caption() : ""; }

// Also in the window over it: a wall, a curve.
std::string TForm1::TodoAMedias() const {
  const std::string encima = Activa() ? Activa()->AMedias() : "";
  return encima.empty() ? AMedias() : encima;
}

bool TForm1::PreguntarGuardar() {
  std::string pregunta = "¿Quiere guardar el proyecto?";
  if (const std::string falta = TodoAMedias(); !falta.empty())
    pregunta +=
        "\n\nLo que está a medias en «" + falta + "» no se guarda con él. Para terminarlo, elija «Cancelar».";
  switch (servicios().Mensaje(pregunta, "Confirmación", Botones::NoAceptarCancelar)) {
  case Respuesta::No:
    return true;
  case Respuesta::Aceptar:
    return GuardarProyecto();
  default:
    return false;
  }
}

bool TForm1::PuedeDejarse() {
  return (ContenidoProyecto() == contenidoGuardado && !ExpressAMedias()) || PreguntarGuardar();
}

// Stores what is being typed without a word. What a field refuses stands there again, to be told later.
static void ConfirmarCallando(TForm& ventana) {
  struct : ServiciosConsola {
    bool dicho = false;
    Respuesta Mensaje(const std::string&, const std::string&, Botones) override {
      dicho = true;
      return Respuesta::Cancelar;
    }
  } nadie;
  const UsarServicios callando(nadie);
  auto* const campo = dynamic_cast<TEdit*>(ventana.ActiveControl());
  const std::string texto = campo ? campo->Text() : "";
  Atender(&ventana, [&] { ventana.ConfirmarTodo(); });
  const Silencio silencio(&ventana);
  if (campo && nadie.dicho) campo->Text(texto);
}

// An update at night ends the program without waiting for an answer: until there is one, what isn't saved
// lies beside the project as well.
bool TForm1::PuedeAcabarSesion(bool preguntar) {
  if (Activa() == this && RespuestaEventos == "Si") GuardarPestanaTitulo(); // also behind a box
  Apartar();                                                                // whatever the field in hand does
  if (TForm* const ventana = Activa(); ventana && EnReposo())
    preguntar ? Atender(ventana, [&] { ventana->ConfirmarTodo(); }) : ConfirmarCallando(*ventana);
  if ((!Apartar() && TodoAMedias().empty()) || !preguntar) return true;
  const bool puede = PreguntarGuardar();
  QuitarCopia();
  return puede;
}

// false: all is in the project's file.
bool TForm1::Apartar() {
  std::string contenido = ContenidoProyecto();
  if (contenido == contenidoGuardado) return false;
  if (copia.empty() || contenido != contenidoAparte) GuardarCopia();
  contenidoAparte = std::move(contenido);
  return true;
}

// Beside the project; in the documents where that can't be written, as on a stick that was pulled out.
void TForm1::GuardarCopia() {
  const std::string texto = EscribirRaizProyecto(Proyecto).Escribir(Codificacion::DeclaradaUTF8);
  if (!copia.empty() && !MismoFichero(copia, ficheroAbierto) && !EscribirRehacible(copia, texto)) return;
  const std::string base = BaseDe(Caption()), documentos = BuscarProyectos();
  for (const std::string& sitio : {CarpetaActual() + "/" + base, documentos + "/" + base,
                                   documentos + "/Proyecto"}) { // a name can be too long
    auto error = std::make_error_code(std::errc::file_exists);  // of another window's, at the same moment
    for (int i = 1; error == std::errc::file_exists; ++i) {
      const std::string fichero = sitio + SIN_GUARDAR + (i > 1 ? " " + std::to_string(i) : "") + ").xml";
      error = EscribirNuevo(fichero, texto);
      if (!error) return void(copia = fichero);
    }
  }
}

// Until the project is saved again.
void TForm1::RecordarCopia(const std::string& fichero) {
  const std::string carpeta = CarpetaDe(fichero);
  std::string ultima = fichero;
  for (const std::string& nombre : ListarCarpeta(carpeta))
    if (nombre.starts_with(BaseDe(fichero) + SIN_GUARDAR) && EsPosterior(carpeta + "/" + nombre, ultima))
      ultima = carpeta + "/" + nombre;
  if (ultima != fichero)
    servicios().Nota("Lo que no se guardó al acabar la sesión está en «" + NombreDe(ultima) + "»");
}

// Unless it was chosen as the project's own file meanwhile.
void TForm1::QuitarCopia() {
  if (!copia.empty() && !MismoFichero(copia, ficheroAbierto)) BorrarFichero(copia);
  copia.clear();
}

void TForm1::NuevoProyecto() {
  if (!PuedeDejarse()) return;
  ::NuevoProyecto(FormatearFecha(DateTimePicker1.Date()));
  Proyecto = {};
  PonerFichero("");
  MostrarProyecto("Nuevo.xml");
  RecuperarCertificador();
  contenidoGuardado = ContenidoProyecto();
}

void TForm1::MostrarEdificio() {
  CargarPestanaTitulo();
  ActualizarListaEdificios();
  OtroEdificio = true;
}

// The window after another project came in.
void TForm1::MostrarProyecto(const std::string& titulo) {
  Caption(RutaVisible(titulo));
  {
    Silencio silencio(this);
    DateTimePicker1.Date(Proyecto.FechaCertificado);
  }
  PageControl1.ActivePage(&TSTituloAutor);
  claseExpress = {}; // what was typed there was another client's
  MostrarEdificio();
  if (Panel44.Visible()) QuitarPortada();
  EEdifTitulo.SetFocus(); // a name typed in a list would choose another use
}

void TForm1::AbrirProyecto() {
  const Apertura modo = ModoApertura == "Anadir" ? Apertura::Anadir : Apertura::Nuevo;
  if (modo == Apertura::Nuevo && !PuedeDejarse()) return;
  DialogoFichero dialogo;
  dialogo.carpeta = CarpetaProyectos;
  dialogo.nombre = FicheroProyecto;
  dialogo.filtros = {{"Text files", "*.xml"}, {"Text files", "*.txt;*.TXT"}};
  if (const auto fichero = servicios().AbrirFichero(dialogo)) AbrirFicheroProyecto(*fichero, modo);
}

bool TForm1::AbrirFicheroProyecto(const std::string& ruta, Apertura modo) {
  const std::string fichero = RutaCompleta(ruta); // the dialogs go on from its folder
  TomarDatosProyecto();                           // they stay when a file is added
  // The open project stays in sight; a box that tells what went wrong covers the panel.
  constexpr int ancho = 280, alto = 64;
  PanelAbrir.SetBounds((Width() - ancho) / 2, Height() * 2 / 5, ancho, alto);
  PanelAbrir.Show();
  PanelAbrir.Repaint();
  const Espera espera;
  const bool abierto = AbrirFichero(fichero, modo, Proyecto, [&] {
    PanelAbrir.Hide();
    CarpetaProyectos = CarpetaDe(fichero);
    FicheroProyecto = fichero;
    // Added buildings don't make the project that of their file.
    MostrarProyecto(modo == Apertura::Nuevo ? fichero : Caption());
    if (modo == Apertura::Anadir) return;
    // It isn't replaced unasked where it holds more than the project, or something else.
    PonerFichero(!Proyecto.Corregido && FicheroAGuardar(fichero) == fichero ? fichero : "");
    contenidoGuardado = ContenidoProyecto();
  });
  PanelAbrir.Hide();
  if (abierto) RecordarCopia(fichero);
  return abierto;
}

void TForm1::PonerFichero(const std::string& fichero) {
  ficheroAbierto = fichero;
  enFichero = fichero.empty() ? "" : LeerFichero(fichero).value_or("");
}

bool TForm1::PuedeReemplazarse(const std::string& fichero) const {
  const auto hay = LeerFichero(fichero);
  if (!hay && !ExisteFichero(fichero)) return true;
  const bool suyo = MismoFichero(fichero, ficheroAbierto);
  if (suyo && hay == enFichero) return true;
  return servicios().Mensaje(
             (suyo ? "Otra ventana u otro programa ha cambiado el fichero desde que se abrió:\n"
                   : "El fichero ya existe:\n") +
                 RutaVisible(fichero) +
                 (suyo ? "\nSi lo reemplaza, esos cambios se pierden. ¿Quiere reemplazarlo?"
                       : "\n¿Quiere reemplazarlo?"),
             "AVISO", Botones::AceptarCancelar) == Respuesta::Aceptar;
}

bool TForm1::GuardarProyecto() {
  if (ficheroAbierto.empty()) return GuardarProyectoComo();
  return PuedeReemplazarse(ficheroAbierto) && EscribirProyecto(ficheroAbierto);
}

std::string TForm1::CarpetaActual() const {
  const std::string actual = Caption();
  return NombreDe(actual) == actual ? CarpetaProyectos : CarpetaDe(actual);
}

std::optional<std::string> TForm1::PedirFichero(const std::string& propuesto) {
  DialogoFichero dialogo;
  dialogo.nombre = propuesto;
  dialogo.carpeta = CarpetaActual();
  dialogo.filtros = {{"Text files", "*.xml"}};
  return servicios().GuardarFichero(dialogo);
}

bool TForm1::GuardarProyectoComo() {
  const auto elegido = PedirFichero(SinCertificado(NombreDe(Caption())));
  if (!elegido) return false;
  const std::string fichero = FicheroAGuardar(*elegido);
  if (!PuedeReemplazarse(fichero) || !EscribirProyecto(fichero)) return false;
  CarpetaProyectos = CarpetaDe(fichero);
  FicheroProyecto = fichero;
  Caption(RutaVisible(fichero));
  return true;
}

// Without Espera: who types on while it is written means the same field.
bool TForm1::EscribirProyecto(const std::string& fichero) {
  const std::string contenido = ContenidoProyecto();
  if (!EscribirDocumentoXML(fichero, Proyecto)) return false;
  PonerFichero(fichero);
  contenidoGuardado = contenido;
  QuitarCopia();
  servicios().Nota("Guardado en " + RutaVisible(fichero));
  return true;
}

bool TForm1::GuardarCertificado(const EscritorCertificado& certificado) {
  const auto elegido = PedirFichero(FicheroAGuardar(FicheroVariante(NombreDe(Caption())), true));
  if (!elegido) return false;
  const std::string fichero = FicheroAGuardar(*elegido, true);
  if (!PuedeReemplazarse(fichero)) return false;
  const Espera espera;
  TomarDatosProyecto();
  return EscribirDocumentoXML(fichero, Proyecto, certificado);
}

// A draft may lack what the register asks for, but nobody signs it unawares.
static bool ImprimirSinDatos() {
  const std::string faltan = DatosGeneralesQueFaltan(EdificioActivo()->ObtenerDatosGenerales());
  return faltan.empty() || servicios().Mensaje("Al certificado le faltan datos de «Titulo»: " + faltan +
                                                   ".\n¿Quiere imprimirlo sin ellos?",
                                               "AVISO", Botones::AceptarCancelar) == Respuesta::Aceptar;
}

void TForm1::ImprimirProyecto() {
  PageControl1.ActivePage(&TSTituloAutor);
  if (!CalcularVariante(*EdificioActivo())) return; // told
  const bool informe = PaginaSiguiente == PAG_HE;
  const std::string problema = informe ? "" : ImpedimentoCalificacion(*EdificioActivo());
  if (!problema.empty())
    servicios().Mensaje("No se imprime el certificado. " + problema, "AVISO");
  else if (informe || (ImprimirSinDatos() && CompletarMejoras(*EdificioActivo()))) // which it doesn't have
    Paginas().at(VENTANA_IMPRESOR)();
}

void TForm1::DuplicarEdificio() {
  DuplicarVariante();
  MostrarEdificio();
}

void TForm1::BorrarEdificio() {
  if (GestorEdificios->NumeroEdificios() == 1) return NuevoProyecto();
  const std::string titulo = GestorEdificios->TituloDe(*EdificioActivo());
  if (servicios().Mensaje("¿Borrar el edificio \"" + titulo + "\" con todos sus datos?", "AVISO",
                          Botones::AceptarCancelar) != Respuesta::Aceptar)
    return;
  BorrarVariante();
  MostrarEdificio();
}

void TForm1::ActivarEdificioElegido() {
  const int i = RGEdificio.ItemIndex();
  if (i >= 0 && i < MAXIMO_EDIFICIOS) GestorEdificios->Activar(VARIANTES[i]);
}

void TForm1::NombrarEdificios() {
  std::string titulos;
  for (const Edificio* variante : GestorEdificios->Variantes())
    titulos += (titulos.empty() ? "" : "\n") + GestorEdificios->TituloDe(*variante);
  RGEdificio.Hint(titulos);
}

void TForm1::ActualizarListaEdificios() {
  const Silencio silencio(this);
  const int n = GestorEdificios->NumeroEdificios();
  std::vector<std::string> nombres(VARIANTES, VARIANTES + n);
  nombres[0] = "Base";
  RGEdificio.Items(nombres);
  int activo = 0;
  for (int i = 1; i < n; ++i)
    if (GestorEdificios->EsActivo(VARIANTES[i])) activo = i;
  RGEdificio.ItemIndex(activo);
  NombrarEdificios();

  const bool varios = n > 1;
  RGEdificio.Visible(varios);
  SBBorrar.Visible(varios);
  SBDuplicar.Visible(n < MAXIMO_EDIFICIOS);
  TSComparacion.TabVisible(varios);
  TSDefinicion.TabVisible(varios);
  RefrescarDefinicion();
}

void TForm1::SBNuevoClick(TObject*) {
  ConfirmarTodo();
  NuevoProyecto();
}

void TForm1::SBAbrirClick(TObject*) {
  ConfirmarTodo();
  ModoApertura = "Nuevo";
  AbrirProyecto();
}

void TForm1::SpeedButton4Click(TObject*) {
  ConfirmarTodo();
  ModoApertura = "Anadir";
  if (!ValidarProyecto(*EdificioActivo()).empty()) {
    servicios().Mensaje(
        "Se abre como si fuera nuevo, ya que el edificio que existe no tierne datos coherentes", "AVISO");
    ModoApertura = "Nuevo";
  }
  AbrirProyecto();
}

void TForm1::SBGuardarClick(TObject*) {
  ConfirmarTodo();
  GuardarProyecto();
}

void TForm1::SBGuardarComoClick(TObject*) {
  ConfirmarTodo();
  GuardarProyectoComo();
}

void TForm1::SBDuplicarClick(TObject*) {
  ConfirmarTodo();
  if (GestorEdificios->NumeroEdificios() == MAXIMO_EDIFICIOS) {
    servicios().Mensaje("o se pueden duplicar mas edificios. Maximo 5", "Acción no válida");
  } else if (const std::string problema = ValidarProyecto(*EdificioActivo()); !problema.empty()) {
    servicios().Mensaje(problema, "Valor incorrecto");
    PageControl1.ActivePage(&TSTituloAutor);
  } else {
    DuplicarEdificio();
  }
}

void TForm1::SBBorrarClick(TObject*) {
  ConfirmarTodo();
  BorrarEdificio();
}

void TForm1::SBImpresorClick(TObject*) {
  ConfirmarTodo();
  ImprimirProyecto();
}

void TForm1::RGEdificioClick(TObject*) {
  ConfirmarTodo();
  ActivarEdificioElegido();
  CargarPestanaTitulo();
  RefrescarDefinicion();
}

void TForm1::SBABrirICEClick(TObject*) {
  ConfirmarTodo();
  if (!PuedeDejarse()) return;
  OpenDialog1.carpeta = CarpetaProyectos;
  OpenDialog1.nombre = FicheroProyecto;
  OpenDialog1.filtros = {{"Text files", "*.xml"}};
  const auto fichero = servicios().AbrirFichero(OpenDialog1);
  if (!fichero) return;
  InformeIEE informe = LeerInformeIEE(*fichero); // before the open project goes
  Proyecto = {};
  if (const auto fecha = LeerFecha(informe.edificio->ObtenerDatosGenerales().FechaCreacion))
    Proyecto.FechaCertificado = *fecha;
  GestorEdificios->EliminarTodos();
  GestorEdificios->Anadir(std::move(informe.edificio));
  CrearCalculos();
  PonerFichero("");
  CarpetaProyectos = CarpetaDe(*fichero);
  FicheroProyecto = CarpetaProyectos + "/" + BaseDe(*fichero) + "_IEE.xml";
  MostrarProyecto(FicheroProyecto);
  informe.avisos.Mostrar();
}
