// Place of the building: what follows from province, town and altitude, and how the user can depart from it.
#include "calculo/calculo.h"
#include "calculo/clima/fichero_met.h"
#include "lugares/lugares.h"
#include "proyecto/zona.h"
#include "Uform1.h"
#include "Uform1/campos.h"
#include <algorithm>

// Doubles as a marker in the stored place: a Pt equal to it means that the fixed pressure was
// chosen, and other values follow the altitude.
static constexpr int PRESION_NORMAL = 101325; // Pa

void TForm1::CargarProvincias() {
  const std::vector<std::string> provincias = Provincias();
  CBProvinciaxml.Items(provincias);
  ECertificadorProvincia.Items(provincias);
}

// Any other clase fills neither list, whereas the lookups below take whatever isn't "Edificio" for
// the certifier.
void TForm1::CargarMunicipios(const std::string& provincia, const std::string& clase) {
  if (clase == "Edificio") CBCiudadxml.Items(MunicipiosDe(provincia));
  if (clase == "Certificador") ECertificadorLocalidad.Items(MunicipiosDe(provincia));
}

int TForm1::IndiceProvincia(const std::string& nombre, const std::string& clase) {
  return (clase == "Edificio" ? CBProvinciaxml : ECertificadorProvincia).IndexOf(nombre);
}

int TForm1::IndiceMunicipio(const std::string& nombre, const std::string& clase) {
  return (clase == "Edificio" ? CBCiudadxml : ECertificadorLocalidad).IndexOf(nombre);
}

// A project may hold a place that the table lacks.
void TForm1::MostrarMunicipio(const std::string& nombre, const std::string& clase) {
  TList& lista = clase == "Edificio" ? CBCiudadxml : ECertificadorLocalidad;
  // Adds the missing name so that it can be selected. The list must already hold the towns of the
  // province, since CargarMunicipios replaces its entries. An empty name is not added.
  if (!nombre.empty() && IndiceMunicipio(nombre, clase) < 0) lista.Add(nombre);
  lista.ItemIndex(IndiceMunicipio(nombre, clase));
}

void TForm1::PonerZonasDelLugar() {
  for (Edificio* e : GestorEdificios->Variantes()) PonerZonaDelLugar(*e);
}

void TForm1::MostrarLocalizacion() {
  // Holds the handlers back while the controls are filled. Otherwise showing a province would run
  // CBProvinciaxmlChange, which moves the building to the capital.
  Silencio silencio(this);
  const Localizacion& lugar = EdificioActivo()->ObtenerLocalizacion();
  CBProvinciaxml.ItemIndex(IndiceProvincia(lugar.Provincia, "Edificio"));
  // The towns have to be in the list before MostrarMunicipio looks for one.
  CargarMunicipios(lugar.Provincia, "Edificio");
  MostrarMunicipio(lugar.Ciudad, "Edificio");
  EEdifCA.Text(ComunidadDeProvincia(lugar.Provincia));
  Easnmxml.Text(FormatearDecimal(float(lugar.asnm), 0));
  Elatitudxml.Text(FormatearDecimal(lugar.latitud, 2));
  EZTxml.Text(lugar.zona_temperatura);
  SeleccionarZonaClimatica(lugar.zona_temperatura);
  CBZonaclimatica.Checked(lugar.ZonaElegida);
  CBEZT.Enabled(lugar.ZonaElegida);
  CBEZT.Color(lugar.ZonaElegida ? clWhite : clSilver);
  EZRxml.Text(lugar.zona_radiante);
  MostrarPresion(float(lugar.asnm));
  (lugar.Pt == PRESION_NORMAL ? RadioButton2 : RBPresiontotal).Checked(true);
  CBmesmin.ItemIndex(lugar.mesmin);
  CBmesmax.ItemIndex(lugar.mesmax);
  EEdifCPChange(nullptr); // which names the climate file
}

void TForm1::MostrarPresion(float altitud) {
  RBPresiontotal.Caption("Pt=f(a.s.n.m)  " + FormatearDecimal(PresionPorAltitud(altitud), 0) + " Pa");
}

void TForm1::ActualizarZonaClimatica(const std::string& provincia, const std::string& municipio,
                                     const std::string& cota) {
  // Works on a copy, so that a false from the lookup leaves the building as it was. With "SI" the
  // altitude comes from the table, otherwise the stored one is kept; the tick box decides whether
  // the zone is worked out or stays as the user set it.
  Localizacion lugar = EdificioActivo()->ObtenerLocalizacion();
  if (!::ActualizarZonaClimatica(lugar, provincia, municipio, cota == "SI" ? Cota::Tabla : Cota::Guardada,
                                 CBZonaclimatica.Checked() ? Zona::Manual : Zona::Calculada))
    return;
  lugar.Provincia = provincia;
  lugar.Ciudad = municipio;
  // Only a pressure that follows the altitude is worked out again; the fixed one survives the
  // move. The decimals are cut off.
  if (lugar.Pt != PRESION_NORMAL) lugar.Pt = int(PresionPorAltitud(float(lugar.asnm)));
  Trasladar(lugar);
  MostrarLocalizacion();
}

void TForm1::SeleccionarZonaClimatica(const std::string& zona) {
  // A zone that isn't in the list has a negative index, which max turns into 0, the first entry.
  CBEZT.ItemIndex(std::max(CBEZT.IndexOf(zona), 0));
}

void TForm1::AsignarZonaClimatica(const std::string& zona) {
  Localizacion lugar = EdificioActivo()->ObtenerLocalizacion();
  lugar.zona_temperatura = zona;
  Trasladar(lugar);
}

void TForm1::CBProvinciaxmlClick(TObject*) { TFunBas::InvalidarResultados(EdificioActivo()); }

void TForm1::CBProvinciaxmlChange(TObject*) {
  const std::string provincia = CBProvinciaxml.Text();
  // A new province starts at its capital, with the altitude that the table gives for it.
  ActualizarZonaClimatica(provincia, CapitalDeProvincia(provincia), "SI");
  GuardarPestanaTitulo();
}

void TForm1::CBCiudadxmlChange(TObject*) {
  ActualizarZonaClimatica(CBProvinciaxml.Text(), CBCiudadxml.Text(), "SI");
  GuardarPestanaTitulo();
}

// A negative postcode is the year of a climate data set other than the official one.
void TForm1::EEdifCPChange(TObject*) {
  const std::string& cp = EEdifCP.Text();
  // Nothing, or a lone minus, is a number still being typed, so the controls stay as they are.
  if (cp.empty() || cp == "-") return;
  // Text that isn't a number counts as 0 and so as the official climate: "28013" hides the list of
  // data sets, "-2050" shows it.
  const bool otroClima = LeerRealEstricto(cp).value_or(0) < 0;
  CBDatabase.Visible(otroClima);
  Label11.Visible(otroClima);
  if (!otroClima) return;
  // A scratch copy carries the typed postcode, so that its climate file can be looked up before
  // the postcode is stored.
  Edificio escrito(*EdificioActivo());
  DatosGenerales d = escrito.ObtenerDatosGenerales();
  d.Edificio_CP = cp;
  escrito.AsignarDatosGenerales(d);
  CBDatabase.ItemIndex(std::max(CBDatabase.IndexOf(OtroClima(escrito)), 0));
  Label11.Caption(LeerCabeceraFicheroMet(RutaClima(escrito)));
}

void TForm1::EEdifCPExit(TObject*) {
  const std::string& guardado = EdificioActivo()->ObtenerDatosGenerales().Edificio_CP;
  if (!EEdifCP.Text().empty() && EEdifCP.Text() != guardado) LeerCampo(EEdifCP, "Cualquiera", guardado);
}

void TForm1::CBDatabaseChange(TObject*) {
  // The first entry, or none, is the official climate and empties the postcode. Another entry is
  // written with a minus before it, so "2050" becomes "-2050", the form that EEdifCPChange
  // recognises.
  const bool oficial = CBDatabase.ItemIndex() <= 0;
  EEdifCP.Text(oficial ? "" : "-" + CBDatabase.Text());
  GuardarPestanaTitulo();
  CBZonaclimatica.Checked(!oficial); // another year has no zones by altitude
  CargarPestanaTitulo();
}

// Runs while the user types and previews the pressure and the zone; EasnmxmlExit stores the
// altitude. A zone set by hand is left alone, and so is the one shown when the province gives none
// for this altitude.
void TForm1::EasnmxmlChange(TObject*) {
  if (Easnmxml.Text().empty()) return;
  const float altitud = LeerReal(Easnmxml.Text());
  MostrarPresion(altitud);
  if (CBZonaclimatica.Checked()) return;
  const std::string zona = ZonaClimaticaPorAltitud(CBProvinciaxml.Text(), int(altitud));
  if (zona.empty()) return;
  EZTxml.Text(zona);
  SeleccionarZonaClimatica(zona);
}

void TForm1::EasnmxmlExit(TObject*) {
  Localizacion lugar = EdificioActivo()->ObtenerLocalizacion();
  // Text that doesn't read strictly as a whole number never equals the stored altitude, so it goes
  // on to LeerCampo to be checked.
  if (LeerEnteroEstricto(Easnmxml.Text()) == lugar.asnm) return;
  const std::optional<float> altitud = LeerCampo(Easnmxml, "Altitud", std::to_string(lugar.asnm));
  if (!altitud) return;
  // Decimals are dropped: 650.7 is stored as 650.
  lugar.asnm = int(*altitud);
  if (lugar.Pt != PRESION_NORMAL) lugar.Pt = int(PresionPorAltitud(float(lugar.asnm)));
  Trasladar(lugar);
  // Has to follow Trasladar, since PonerZonaDelLugar gets nothing but the building and can only go
  // by the altitude stored there.
  PonerZonasDelLugar();
  MostrarLocalizacion();
}

void TForm1::CBZonaclimaticaClick(TObject*) {
  Localizacion lugar = EdificioActivo()->ObtenerLocalizacion();
  lugar.ZonaElegida = CBZonaclimatica.Checked();
  Trasladar(lugar);
  PonerZonasDelLugar();
  MostrarLocalizacion();
  TFunBas::InvalidarResultados(EdificioActivo());
}

void TForm1::CBEZTChange(TObject*) {
  AsignarZonaClimatica(CBEZT.Text());
  MostrarLocalizacion();
}

void TForm1::RadioButton2Click(TObject*) {
  Localizacion lugar = EdificioActivo()->ObtenerLocalizacion();
  // Both radio buttons end up here, and the state of this one alone decides: fixed pressure if it
  // is chosen, otherwise the one for the stored altitude.
  lugar.Pt = RadioButton2.Checked() ? PRESION_NORMAL : int(PresionPorAltitud(float(lugar.asnm)));
  Trasladar(lugar);
}

void TForm1::RBPresiontotalClick(TObject*) { RadioButton2Click(nullptr); }

void TForm1::CBmesminChange(TObject*) {
  Localizacion lugar = EdificioActivo()->ObtenerLocalizacion();
  // Without a selection the index is negative and the stored month stays. Both month lists share
  // this handler, so each change stores the two.
  if (CBmesmin.ItemIndex() >= 0) lugar.mesmin = CBmesmin.ItemIndex();
  if (CBmesmax.ItemIndex() >= 0) lugar.mesmax = CBmesmax.ItemIndex();
  Trasladar(lugar);
}

void TForm1::CBmesmaxChange(TObject*) { CBmesminChange(nullptr); }
