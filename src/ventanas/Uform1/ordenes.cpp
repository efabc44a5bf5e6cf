// Commands of the tool bar and the selector of variants. The other windows call the same operations.
#include "calculo/impedimentos.h"
#include "calculo/mejoras/analisis.h"
#include "calculo/validacion.h"
#include "calculo/variantes.h"
#include "paginas.h"
#include "proyecto/abrir.h"
#include "proyecto/informe.h"
#include "proyecto/nuevo.h"
#include "Uform1.h"
#include "Ufunbas/puentes_termicos.h"

// Recognises a file changed on disk without keeping its text. One that can't be read hashes like
// an empty one.
static std::size_t Huella(const std::string& fichero) {
  return std::hash<std::string>()(LeerFichero(fichero).value_or(""));
}

// To tell whether something has changed: the document, and the pictures as they are in memory.
std::string TForm1::ContenidoProyecto() {
  // Estimated lengths follow the envelope as soon as somebody looks at them.
  for (Edificio* e : GestorEdificios->Variantes()) TFunBas::EstimarLongitudesPuentesTermicos(*e);
  // The pictures are left out of the document and their bytes appended below, so replacing just a
  // picture also makes the content differ.
  const DatosProyecto sinImagenes{
      Proyecto.FechaCertificado, {}, {}, Proyecto.ImagenIlegible, Proyecto.PlanoIlegible};
  std::string contenido = EscribirRaizProyecto(sinImagenes).Escribir();
  for (const Bytes* imagen : {&Proyecto.BytesImagen, &Proyecto.BytesPlano})
    (contenido += "\n").append(imagen->begin(), imagen->end());
  return contenido;
}

// True means that the caller may go on: after a No without saving, after an Aceptar only if the
// project was really written. Anything else stops it.
bool TForm1::PreguntarGuardar() {
  switch (servicios().Mensaje("¿Quiere guardar el proyecto?", "Confirmación", Botones::NoAceptarCancelar)) {
  case Respuesta::No:
    return true;
  case Respuesta::Aceptar:
    return GuardarProyecto();
  default:
    return false;
  }
}

bool TForm1::PuedeDejarse() { return ContenidoProyecto() == contenidoGuardado || PreguntarGuardar(); }

bool TForm1::Calcular(const std::function<bool()>& pasada) {
  // The comparison must come before pasada, which may write results into the project. If all was
  // saved until then, the snapshot is taken again, so that results don't count as an edit; edits
  // not yet saved stay so.
  const bool guardado = ContenidoProyecto() == contenidoGuardado, hecha = pasada();
  if (guardado) contenidoGuardado = ContenidoProyecto();
  return hecha;
}

// Whatever window, box or dialog is open.
bool TForm1::PuedeAcabarSesion() {
  // Handed to FormCloseQuery, so that a dialog can refuse. The question about saving is then not
  // asked.
  bool puede = true;
  if (TForm* const ventana = Activa(); ventana && EnReposo())
    Atender(ventana, [&] {
      ventana->ConfirmarTodo();
      if (ventana != this) ventana->FormCloseQuery(ventana, puede); // what is half made in a dialog
    });
  else if (ventana == this && RespuestaEventos == "Si")
    GuardarPestanaTitulo();
  return puede && PuedeDejarse();
}

void TForm1::NuevoProyecto() {
  if (!PuedeDejarse()) return;
  ::NuevoProyecto(FormatearFecha(DateTimePicker1.Date()));
  Proyecto = {};
  // Without a path, GuardarProyecto asks for a name.
  ficheroAbierto.clear();
  MostrarProyecto("Nuevo.xml");
  RecuperarCertificador();
  // Taken last, when the certifier's data are back in, so that an untouched new project counts as
  // saved.
  contenidoGuardado = ContenidoProyecto();
}

void TForm1::MostrarEdificio() {
  CargarPestanaTitulo();
  ActualizarListaEdificios();
  // Tells TPagina::Cambiar that another building came and that it must lead to the title tab.
  OtroEdificio = true;
  usoExpress.reset();
}

// The window after another project came in.
void TForm1::MostrarProyecto(const std::string& titulo) {
  Caption(RutaVisible(titulo));
  {
    Silencio silencio(this);
    DateTimePicker1.Date(Proyecto.FechaCertificado);
  }
  PageControl1.ActivePage(&TSTituloAutor);
  MostrarEdificio();
  if (Panel44.Visible()) QuitarPortada();
  EEdifTitulo.SetFocus(); // a name typed in a list would choose another use
}

void TForm1::AbrirProyecto(Apertura modo) {
  // Adding keeps the open project, so only a new one asks about saving.
  if (modo == Apertura::Nuevo && !PuedeDejarse()) return;
  DialogoFichero dialogo;
  dialogo.carpeta = CarpetaProyectos;
  dialogo.nombre = FicheroProyecto;
  dialogo.filtros = {{"Text files", "*.xml"}, {"Text files", "*.txt;*.TXT"}};
  if (const auto fichero = servicios().AbrirFichero(dialogo)) AbrirFicheroProyecto(*fichero, modo);
}

bool TForm1::AbrirFicheroProyecto(const std::string& ruta, Apertura modo) {
  const std::string fichero = RutaCompleta(ruta); // the dialogs go on from its folder
  // The open project stays in sight; a box that tells what went wrong covers the panel.
  constexpr int ancho = 280, alto = 64;
  // The panel appears in the window in use if that has the frame, otherwise in the main one.
  auto* const marco = dynamic_cast<TMarco*>(Activa());
  TPanel& PanelAbrir = (marco ? marco : this)->PanelAbrir;
  // Centred across and two fifths down: in a window of 1280 by 800 its corner is at (1280 - 280) /
  // 2 = 500 and 800 * 2 / 5 = 320.
  PanelAbrir.SetBounds((Width() - ancho) / 2, Height() * 2 / 5, ancho, alto);
  PanelAbrir.Show();
  PanelAbrir.Repaint();
  const Espera espera;
  // Taken before the file is read. If somebody changes the file during the reading, the hash no
  // longer matches, and saving will ask.
  const std::size_t huella = Huella(fichero);
  const bool abierto = AbrirFichero(fichero, modo, Proyecto, [&] {
    PanelAbrir.Hide();
    CarpetaProyectos = CarpetaDe(fichero);
    FicheroProyecto = fichero;
    // Added buildings don't make the project that of their file.
    MostrarProyecto(modo == Apertura::Nuevo ? fichero : Caption());
    // The path, the hash and the snapshot stay those of the open project, so the added buildings
    // count as a change not yet saved.
    if (modo == Apertura::Anadir) return;
    // It isn't replaced unasked where it holds more than the project, or something else.
    ficheroAbierto = !Proyecto.Corregido && FicheroAGuardar(fichero) == fichero ? fichero : "";
    huellaAbierto = huella;
    contenidoGuardado = ContenidoProyecto();
  });
  // Needed for when the callback above hasn't run.
  PanelAbrir.Hide();
  return abierto;
}

// Replacing needs no question if the file doesn't exist, or if it is the project's own and still
// has the content last opened or saved. A certificate never counts as the project's own, so an
// existing file is always asked about.
bool TForm1::PuedeReemplazarse(const std::string& fichero, bool certificado) const {
  const bool suyo = !certificado && MismoFichero(fichero, ficheroAbierto);
  if (!ExisteFichero(fichero) || (suyo && Huella(fichero) == huellaAbierto)) return true;
  const std::string porque = suyo ? "El fichero ha cambiado desde que se abrió o guardó este proyecto:\n"
                                  : "El fichero ya existe:\n";
  return servicios().Mensaje(porque + RutaVisible(fichero) + "\n¿Quiere reemplazarlo?", "AVISO",
                             Botones::AceptarCancelar) == Respuesta::Aceptar;
}

bool TForm1::GuardarProyecto() {
  if (ficheroAbierto.empty()) return GuardarProyectoComo();
  return PuedeReemplazarse(ficheroAbierto) && EscribirProyecto(ficheroAbierto);
}

std::string TForm1::CarpetaActual() const {
  const std::string actual = Caption();
  // A title without a folder, such as "Nuevo.xml", equals its own file name; the folder last used
  // serves then.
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
  const auto elegido = PedirFichero(NombreDe(Caption()));
  if (!elegido) return false;
  // The name written can differ from the one chosen in the dialog, so the question about replacing
  // has to be asked for this one.
  const std::string fichero = FicheroAGuardar(*elegido);
  // Folder, file and title change only once the file is written; a refusal or a failure leaves
  // them as they were.
  if (!PuedeReemplazarse(fichero) || !EscribirProyecto(fichero)) return false;
  CarpetaProyectos = CarpetaDe(fichero);
  FicheroProyecto = fichero;
  Caption(RutaVisible(fichero));
  return true;
}

// Without Espera: who types on while it is written means the same field.
bool TForm1::EscribirProyecto(const std::string& fichero) {
  // Taken before writing, so that whatever is typed meanwhile still differs from the snapshot and
  // counts as not saved.
  const std::string contenido = ContenidoProyecto();
  if (!EscribirDocumentoXML(fichero, Proyecto)) return false;
  ficheroAbierto = fichero;
  huellaAbierto = Huella(fichero);
  contenidoGuardado = contenido;
  servicios().Nota("Guardado en " + RutaVisible(fichero));
  return true;
}

// Leaves the path and the snapshot alone, since writing a certificate doesn't save the project.
bool TForm1::GuardarCertificado(const EscritorCertificado& certificado) {
  const auto elegido = PedirFichero(FicheroAGuardar(NombreDe(Caption()), true));
  if (!elegido) return false;
  const std::string fichero = FicheroAGuardar(*elegido, true);
  if (!PuedeReemplazarse(fichero, true)) return false;
  const Espera espera;
  if (!EscribirDocumentoXML(fichero, Proyecto, certificado)) return false;
  // If the certificate went over the project's own file, the snapshot is emptied.
  // ContenidoProyecto holds at least its two line breaks, so it will differ and leaving will ask
  // to save.
  if (MismoFichero(fichero, ficheroAbierto)) contenidoGuardado.clear(); // the pictures stand nowhere now
  return true;
}

void TForm1::ImprimirProyecto() {
  PageControl1.ActivePage(&TSTituloAutor);
  if (!Calcular([] { return CalcularVariante(*EdificioActivo()); })) return; // told
  // The report of the HE page needs neither the check for a rating nor the improvements; the
  // certificate needs both.
  const bool informe = PaginaSiguiente == PAG_HE;
  const std::string problema = informe ? "" : ImpedimentoCalificacion(*EdificioActivo());
  if (!problema.empty())
    servicios().Mensaje("No se imprime el certificado. " + problema, "AVISO");
  else if (informe || CompletarMejoras(*EdificioActivo())) // which it doesn't have
    Paginas().at(VENTANA_IMPRESOR)();
}

void TForm1::DuplicarEdificio() {
  DuplicarVariante();
  MostrarEdificio();
}

void TForm1::BorrarEdificio() {
  // The last building can't just be removed: a new project takes its place, which asks about
  // saving by itself.
  if (GestorEdificios->NumeroEdificios() == 1) return NuevoProyecto();
  const std::string titulo = GestorEdificios->TituloDe(*EdificioActivo());
  if (servicios().Mensaje("¿Borrar el edificio \"" + titulo + "\" con todos sus datos?", "AVISO",
                          Botones::AceptarCancelar) != Respuesta::Aceptar)
    return;
  BorrarVariante();
  MostrarEdificio();
}

void TForm1::ActivarEdificioElegido() {
  const std::vector<Edificio*> variantes = GestorEdificios->Variantes();
  const int i = RGEdificio.ItemIndex();
  // The index counts in the order of Variantes, the same in which ActualizarListaEdificios fills
  // the list. One outside it, or that of the active variant, changes nothing.
  if (i < 0 || i >= int(variantes.size()) || variantes[i] == EdificioActivo()) return;
  GestorEdificios->Activar(variantes[i]->Variante);
  usoExpress.reset();
}

void TForm1::ActualizarListaEdificios() {
  const Silencio silencio(this);
  std::vector<std::string> nombres;
  int activo = 0;
  for (const Edificio* e : GestorEdificios->Variantes()) {
    if (e == EdificioActivo()) activo = int(nombres.size());
    // The first variant is shown as "Base", whatever name it holds.
    nombres.push_back(nombres.empty() ? "Base" : e->Variante);
  }
  RGEdificio.Items(nombres);
  RGEdificio.ItemIndex(activo);

  const bool varios = nombres.size() > 1;
  RGEdificio.Visible(varios);
  SBBorrar.Visible(varios);
  SBDuplicar.Visible(nombres.size() < GestorEdifActivo::MAXIMO);
  TSComparacion.TabVisible(varios);
  TSDefinicion.TabVisible(varios);
  RefrescarDefinicion();
  // The sheet is already in sight, so its handler is called directly to bring it up to date.
  if (PageControl1.ActivePage() == &TSDefinicion) TSDefinicionShow(nullptr);
}

void TForm1::AnadirEdificios() {
  // Buildings are added only to one with valid data. Otherwise the file opens as a new project,
  // and AbrirProyecto then asks about saving the present one.
  const bool coherente = ValidarProyecto(*EdificioActivo()).empty();
  if (!coherente)
    servicios().Mensaje(
        "Se abre como si fuera nuevo, ya que el edificio que existe no tierne datos coherentes", "AVISO");
  AbrirProyecto(coherente ? Apertura::Anadir : Apertura::Nuevo);
}

void TForm1::SBDuplicarClick(TObject*) {
  // What is typed has to be stored first, so that the check and the copy include it.
  ConfirmarTodo();
  if (GestorEdificios->NumeroEdificios() == GestorEdifActivo::MAXIMO) {
    servicios().Mensaje("o se pueden duplicar mas edificios. Maximo 5", "Acción no válida");
  } else if (const std::string problema = ValidarProyecto(*EdificioActivo()); !problema.empty()) {
    servicios().Mensaje(problema, "Valor incorrecto");
    PageControl1.ActivePage(&TSTituloAutor);
  } else {
    DuplicarEdificio();
  }
}

void TForm1::RGEdificioClick(TObject*) {
  // Stores into the variant still active; after the next call the same values would land in the
  // chosen one.
  ConfirmarTodo();
  ActivarEdificioElegido();
  CargarPestanaTitulo();
  RefrescarDefinicion();
}

void TForm1::AbrirInforme() {
  if (!PuedeDejarse()) return;
  OpenDialog1.carpeta = CarpetaProyectos;
  OpenDialog1.nombre = FicheroProyecto;
  OpenDialog1.filtros = {{"Text files", "*.xml"}};
  const auto fichero = servicios().AbrirFichero(OpenDialog1);
  if (!fichero) return;
  InformeIEE informe = LeerInformeIEE(*fichero); // before the open project goes
  Proyecto = {};
  // Read before the building is moved away below. If the date can't be read, the one of an empty
  // project stays.
  if (const auto fecha = LeerFecha(informe.edificio->ObtenerDatosGenerales().FechaCreacion))
    Proyecto.FechaCertificado = *fecha;
  GestorEdificios->EliminarTodos();
  GestorEdificios->Anadir(std::move(informe.edificio));
  CrearCalculos();
  // Saving will ask for a name, with the one below as proposal: beside the report and ending in
  // "_IEE.xml". The snapshot isn't renewed, so the imported building counts as not saved.
  ficheroAbierto.clear();
  CarpetaProyectos = CarpetaDe(*fichero);
  FicheroProyecto = CarpetaProyectos + "/" + BaseDe(*fichero) + "_IEE.xml";
  MostrarProyecto(FicheroProyecto);
  informe.avisos.Mostrar();
}
