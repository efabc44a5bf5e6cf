// The title tab: its controls are a view of the active variant's general data and place.
#include "calculo/calculo.h"
#include "calculo/clima/fichero_met.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/instalaciones/solar_nueva.h"
#include "calculo/instalaciones/ventilacion.h"
#include "Edificio/textos.h"
#include "lugares/lugares.h"
#include "proyecto/certificador.h"
#include "proyecto/demandas.h"
#include "proyecto/nuevo.h"
#include "proyecto/zona.h"
#include "Uform1.h"
#include "Ufunbas/alcance.h"
#include "Ufunbas/ventilacion_minima.h"
#include <algorithm>
#include <array>
#include <span>

namespace {

// Ties a control to its field by member pointers, so that loading and storing run over the same
// table and cannot drift apart. A further text needs only its line there.
struct CampoTexto {
  TEdit TForm1::*control;
  std::string DatosGenerales::*campo;
};
constexpr CampoTexto TEXTOS[] = {{&TForm1::EEdifTitulo, &DatosGenerales::Edificio_Titulo},
                                 {&TForm1::ERefCatastral, &DatosGenerales::ReferenciaCatastral},
                                 {&TForm1::EAnoConstruccion, &DatosGenerales::AnoConstruccion},
                                 {&TForm1::ELegislacion, &DatosGenerales::NormativaVigente},
                                 {&TForm1::EEdifDireccion, &DatosGenerales::Edificio_Direccion},
                                 {&TForm1::EEdifCP, &DatosGenerales::Edificio_CP},
                                 {&TForm1::ECertificadorNombre, &DatosGenerales::Certificador_Nombre},
                                 {&TForm1::ECertificadorNIF, &DatosGenerales::Certificador_NIF},
                                 {&TForm1::ECertificadorEmpresa, &DatosGenerales::Certificador_Empresa},
                                 {&TForm1::ECIFCertificador, &DatosGenerales::Certificador_CIF},
                                 {&TForm1::ECertificadorDireccion, &DatosGenerales::Certificador_Direccion},
                                 {&TForm1::ECertificadorCP, &DatosGenerales::Certificador_CP},
                                 {&TForm1::ECertificadoremail, &DatosGenerales::Certificador_email},
                                 {&TForm1::ECertificadorMovil, &DatosGenerales::Certificador_Movil}};

// Choices that are stored as a text of their own; the position is the item's.
constexpr const char* TRABAJOS[] = {TRABAJO_NUEVO, TRABAJO_EXISTENTE};
constexpr const char* VISIONES[] = {VISION_SIMPLIFICADO, VISION_COMPLETO};
// Built at compile time from OBRAS_HE, so that an item's position and its stored name follow the
// order of that one table.
constexpr auto OBRAS = [] {
  std::array<const char*, std::size(OBRAS_HE)> nombres{};
  std::ranges::transform(OBRAS_HE, nombres.begin(), &ObraHE::nombre);
  return nombres;
}();

// Gives -1 for a text that is not in the list, which leaves the control without a choice; Elegido
// in turn ignores a negative position, so an unknown stored text survives loading and storing.
int Posicion(std::span<const char* const> textos, const std::string& texto) {
  const auto p = std::ranges::find(textos, texto);
  return p == textos.end() ? -1 : int(p - textos.begin());
}

// Without a choice the stored text stays: the list may lack it.
void Elegido(std::string& campo, std::span<const char* const> textos, int posicion) {
  if (posicion >= 0) campo = textos[posicion];
}
void Elegido(std::string& campo, const TList& lista) {
  if (lista.ItemIndex() >= 0) campo = lista.Text();
}

constexpr const char* SIN_CIF = "."; // who has no company leaves no blank, so that his data can be stored

} // namespace

// Fills the tab from the stored data of the active variant. The order counts: the purpose and the
// kind of work are set before MostrarModo, which reads them from the controls, and the towns of
// the certifier's province are loaded before his town is shown.
void TForm1::CargarPestanaTitulo() {
  RespuestaEventos = "No";
  GBMagico.Hide(); // it was about the building before
  {
    Silencio silencio(this);
    const DatosGenerales& d = EdificioActivo()->ObtenerDatosGenerales();
    CBUso.ItemIndex(d.Tipologia_edificio);
    (d.Tiposimulacion == SIM_SIMULACION           ? RBSimulacion
     : d.Tiposimulacion == SIM_CERTIFICACION_SOLO ? RBCertificacionSolo
                                                  : RBCertificacion)
        .Checked(true);
    RGCertificacion.ItemIndex(Posicion(TRABAJOS, d.Modo_trabajo));
    CBTipoCalculoHE.ItemIndex(Posicion(OBRAS, d.TipoCalculoHE));
    CBModoCalculoInstDefecto.Checked(d.Equipos_Defecto == "SI");
    RGModo_Vision.ItemIndex(Posicion(VISIONES, d.Modo_Vision));
    MostrarModo();

    for (const CampoTexto& c : TEXTOS) (this->*c.control).Text(d.*c.campo);
    // A blank is shown as a dot; GuardarPestanaTitulo turns it back into a blank.
    if (d.Certificador_CIF.empty()) ECIFCertificador.Text(SIN_CIF);
    CBTitulacion.ItemIndex(Posicion(TITULACIONES, d.Certificador_Profesion));
    ECertificadorProvincia.ItemIndex(IndiceProvincia(d.Certificador_Provincia, "Certificador"));
    CargarMunicipios(d.Certificador_Provincia, "Certificador");
    MostrarMunicipio(d.Certificador_Localidad, "Certificador");
    ECertificadorCA.Text(ComunidadDeProvincia(d.Certificador_Provincia));

    Easnmxml.ReadOnly(!OtroClima(*EdificioActivo()).empty());
    CBDatabase.Hide();
    Label11.Hide();
    MostrarLocalizacion(); // shows them again for such a postcode
  }
  AplicarColorFondo(ColorFondo);
  RespuestaEventos = "Si";
}

// Stores the tab in the active variant, the general data first and the place after it. The use of
// the building and the purpose are left out, since CBUsoChange and CambiarModo store those with
// all that follows from them.
void TForm1::GuardarPestanaTitulo() {
  Edificio& e = *EdificioActivo();
  DatosGenerales d = e.ObtenerDatosGenerales();
  // Noted before anything is stored, to be compared later with the climate that the new postcode
  // and place lead to.
  const std::string clima = OtroClima(e);
  Elegido(d.Modo_trabajo, TRABAJOS, RGCertificacion.ItemIndex());
  Elegido(d.TipoCalculoHE, OBRAS, CBTipoCalculoHE.ItemIndex());
  Elegido(d.Modo_Vision, VISIONES, RGModo_Vision.ItemIndex());
  d.Equipos_Defecto = CBModoCalculoInstDefecto.Checked() ? "SI" : "NO";
  // Tells the dot put there for display from one that was stored. Stored blank and shown as ".",
  // it goes back as a blank; stored as ".", it stays "."; a dot typed over a real number clears
  // it.
  const bool sinCIF = d.Certificador_CIF != SIN_CIF && ECIFCertificador.Text() == SIN_CIF;
  for (const CampoTexto& c : TEXTOS) d.*c.campo = (this->*c.control).Text();
  if (sinCIF) d.Certificador_CIF.clear();
  Proyecto.FechaCertificado = DateTimePicker1.Date();
  d.FechaCreacion = FormatearFecha(Proyecto.FechaCertificado);
  Elegido(d.Certificador_Profesion, CBTitulacion);
  Elegido(d.Certificador_Provincia, ECertificadorProvincia);
  Elegido(d.Certificador_Localidad, ECertificadorLocalidad);
  AsignarDatosActivo(d);

  Localizacion lugar = e.ObtenerLocalizacion();
  Elegido(lugar.Provincia, CBProvinciaxml);
  Elegido(lugar.Ciudad, CBCiudadxml);
  // Another year's climate ticked it; a postcode typed over that year takes both back.
  if (!clima.empty() && OtroClima(e).empty()) lugar.ZonaElegida = false;
  Trasladar(lugar);
  // The climate is reloaded and the results dropped only when the climate has changed. Handlers of
  // other choices that touch the results drop them on their own.
  if (OtroClima(e) != clima) {
    PonerZonasDelLugar();
    e.ObtenerCalculo()->RecargarClima();
    TFunBas::InvalidarResultados(&e);
  }
}

// What belongs to the purpose that is checked.
void TForm1::MostrarModo() {
  // Judges by the controls and not by the stored data, so they must be up to date before the call.
  // The third purpose, RBCertificacionSolo, makes both flags false: it shows neither the HE1 tab
  // nor the summer panel.
  const bool simulacion = RBSimulacion.Checked(), cumplimiento = RBCertificacion.Checked();
  TSHE1.TabVisible(cumplimiento);
  TSResultados.Caption(simulacion ? "Simulación" : "Certificación");
  for (TObject* c : std::initializer_list<TObject*>{&Image1, &BitBtn7, &BitBtn3, &BitBtn4, &BitBtn5})
    c->Visible(cumplimiento);
  RGCertificacion.Visible(!simulacion);
  // Position 0 is a new building. With nothing chosen the position is -1, and the box shows.
  GroupBox1.Visible(cumplimiento && RGCertificacion.ItemIndex() != 0);
  PVerano.Visible(simulacion);
}

void TForm1::TSTituloAutorShow(TObject*) {
  CargarPestanaTitulo();
  ActualizarListaEdificios();
}

void TForm1::TSTituloAutorExit(TObject*) {
  const bool express = GBMagico.Visible(); // help over the window leaves the tab, not the panel
  // Storing and loading again shows the data as they were stored, for instance the dot for a blank
  // CIF. Loading hides GBMagico, so its state is read before and put back after.
  GuardarPestanaTitulo();
  CargarPestanaTitulo();
  GBMagico.Visible(express);
}

// Only a dwelling that leaves free simulation gets the standard schedules back; other changes of
// purpose do not pass through AplicarUsoModo. If the user refuses, loading the tab sets the radio
// buttons back to the stored purpose.
void TForm1::CambiarModo(const char* modo) {
  Edificio& e = *EdificioActivo();
  // Stored first, since both ways out load the tab again and would lose what has been typed. The
  // copy d is taken afterwards and so holds those texts.
  GuardarPestanaTitulo();
  DatosGenerales d = e.ObtenerDatosGenerales();
  // A free simulation may have changed the standard conditions that a certificate needs.
  const bool repone = d.Tiposimulacion == SIM_SIMULACION && modo != d.Tiposimulacion && !d.EsTerciario();
  if (repone && PierdeHorarios(e, HORARIO_VIVIENDA) &&
      servicios().Mensaje("Los horarios escritos en «Global» se cambiarían por los de una vivienda.\n"
                          "¿Dejar la simulación?",
                          "AVISO", Botones::AceptarCancelar) != Respuesta::Aceptar)
    return CargarPestanaTitulo();
  d.Tiposimulacion = modo;
  // Goes before AplicarUsoModo, which works on the building; assigning this copy later would lay
  // older data over its changes.
  e.AsignarDatosGenerales(d);
  if (repone) AplicarUsoModo(e, HORARIO_VIVIENDA);
  PonerVeranoOficial(e);
  CargarPestanaTitulo();
  TFunBas::InvalidarResultados(&e);
}

void TForm1::RBCertificacionClick(TObject*) { CambiarModo(SIM_CERTIFICACION); }
void TForm1::RBCertificacionSoloClick(TObject*) { CambiarModo(SIM_CERTIFICACION_SOLO); }
void TForm1::RBSimulacionClick(TObject*) { CambiarModo(SIM_SIMULACION); }

// Changes the use of the building in three steps: it gathers what would be lost, asks once for all
// of it, and only then touches the variant. Until the answer nothing has been changed, so a
// refusal has just the list to set back.
void TForm1::CBUsoChange(TObject*) {
  const int uso = CBUso.ItemIndex();
  Edificio& e = *EdificioActivo();
  const DatosGenerales antes = e.ObtenerDatosGenerales(), vacio;
  // Who has no schedules is told to choose it again.
  const bool sinHorarios = std::ranges::equal(antes.Perfiles, vacio.Perfiles, std::ranges::equal);
  if (uso < 0 || (uso == antes.Tipologia_edificio && !sinHorarios)) return;
  // A full copy from before the change, which SeguirDatos needs beside the new state.
  const Edificio anterior(e);
  DatosGenerales d = antes;
  const bool terciario = UsoDe(uso).clase == ClaseUso::Terciario, otraClase = d.EsTerciario() != terciario;
  // Who types schedules of his own starts from those of a shop or office, not from a dwelling's.
  const std::string horario = otraClase && uso == USO_PROPIO ? HORARIO_TERCIARIO : UsoDe(uso).horario;
  // Collects one sentence for each loss. If it stays empty, the use changes without a question.
  std::string pierde;
  if (otraClase && e.NumeroSistemas() > 0)
    pierde = "Las instalaciones de las viviendas y las de otros usos no tienen nada en común: se borrarían "
             "las de este edificio.\n";
  // With 12 dwellings and a new use that is neither a block nor tertiary, the message says that
  // one of the 12 would remain. For a block or a tertiary use it says nothing about them.
  const int viviendas = e.ObtenerVentilacion().Viviendas();
  if (!terciario && UsoDe(uso).clase != ClaseUso::Bloque && viviendas > 1)
    pierde += "De las " + std::to_string(viviendas) + " viviendas del edificio quedaría una.\n";
  if (PierdeHorarios(e, horario))
    pierde += std::string(horario.empty() ? "Los horarios y la iluminación"
                                          : "Los horarios, la iluminación, los ocupantes y su actividad, la "
                                            "carga de los equipos y la ventilación") +
              " escritos en «Global» se cambiarían por los del nuevo uso.\n";
  if (!pierde.empty() && servicios().Mensaje(pierde + "¿Cambiar de uso?", "AVISO",
                                             Botones::AceptarCancelar) != Respuesta::Aceptar) {
    CBUso.ItemIndex(d.Tipologia_edificio);
    return;
  }
  if (otraClase) {
    // Runs from the last system to the first, so that a removal does not shift those still to
    // come: with three systems it removes 2, 1 and 0.
    for (int i = e.NumeroSistemas(); i-- > 0;) e.EliminarSistema(i);
    d.Recuperador = REC_NO;
  }
  d.Tipologia_edificio = uso;
  d.Tipo = terciario ? TIPO_TERCIARIO : TIPO_RESIDENCIAL;
  if (terciario) d.ManejoVentanas2 = VENTANAS_CERRADAS;
  e.AsignarDatosGenerales(d);
  // Needs the new use already assigned. The usual air change is written after it, so that this
  // value is the one that stays.
  AplicarUsoModo(e, horario);
  if (otraClase && !terciario) { // a new dwelling's
    Ventilacion aire = e.ObtenerVentilacion();
    aire.nrenovventilacion = AIRE_USUAL;
    e.AsignarVentilacion(aire);
  }
  SeguirDatos(e, anterior);
  SeguirConsumoSolar(e, antes);
  if (otraClase) { // the fans of the former building are gone with it
    const PotenciaVentiladores p = ConsumoVentiladores(e);
    // Read anew, because the steps since the last assignment work on the building itself; the old
    // copy could undo what they wrote to the general data.
    d = e.ObtenerDatosGenerales();
    d.WRecuperador = p.recuperando, d.WRecuperadorr = p.bypass;
    e.AsignarDatosGenerales(d);
  }
  TFunBas::InvalidarResultados(&e);
}

void TForm1::RGCertificacionClick(TObject*) {
  // Loading after storing runs MostrarModo again, which shows or hides GroupBox1 by the new
  // choice.
  GuardarPestanaTitulo();
  CargarPestanaTitulo();
  TFunBas::InvalidarResultados(EdificioActivo());
}

// Stores the choice without dropping the results, unlike the handlers around it.
void TForm1::RGModo_VisionClick(TObject*) { GuardarPestanaTitulo(); }

void TForm1::CBTipoCalculoHEChange(TObject*) {
  GuardarPestanaTitulo();
  TFunBas::InvalidarResultados(EdificioActivo());
}

void TForm1::CBModoCalculoInstDefectoClick(TObject*) { CBTipoCalculoHEChange(nullptr); }
