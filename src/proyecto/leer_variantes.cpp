// The variants of a project file, section by section.
#include "calculo/instalaciones/curvas.h"
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/mejoras/medidas.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "plataforma/texto.h"
#include "proyecto/lectura.h"
#include "proyecto/nuevo.h"
#include "proyecto/predeterminados.h"
#include "proyecto/tablas.h"
#include "Ufunbas/calendario.h"
#include <algorithm>
#include <cmath>

namespace {
// Fills a building from one variant of a project file. Single values go through field tables into
// a FichaVariante, which is written to the building at the end, while windows, materials,
// constructions, systems and improvement measures are put into the building directly. Leer fixes
// the order of the sections, and the version label decides which older conventions are converted
// on the way. Values out of place and lists that are too long are reported through the shared
// AvisosLectura. LeerListaEdificios repeats this for each variant, with a new building every time.
constexpr int VENTANAS_MAXIMAS = 999; // as many as the windows page takes
constexpr int ELEMENTOS_MAXIMOS = 999;

// What older versions of the program wrote otherwise.
struct Version {
  std::string etiqueta;

  // Just these two labels get the version 4 corrections in LeerGlobales and LeerInstalaciones.
  bool Es4() const { return etiqueta == "DASNOPLUS v4.1" || etiqueta == "DASNOPLUS v4.2"; }
  // Labels are compared as text, character by character: "DASNOPLUS v4.2" sorts below "DASNOPLUS
  // v5" because '4' comes before '5'. An empty label sorts below every threshold.
  bool ConSistemas() const { return etiqueta >= "DASNOPLUS v5"; }
  bool ConRecuperadorActual() const { return etiqueta >= "DASNOPLUS v5.09"; }
};

// Serves for one call of Leer. It keeps references to the building and to the Lectura, which must
// outlive it.
class LectorVariante {
public:
  LectorVariante(const XMLNode& variante, Formato formato, Edificio& edificio, Lectura& lectura)
      : variante(variante), formato(formato), lectura(lectura),
        avisos(lectura.avisos), version{variante.Hijo("Version").Atributo("name")}, edificio(edificio),
        ficha(edificio) {}

  void Leer();

private:
  // Returns the element of the section, so that callers can read what its table does not cover.
  XMLNode LeerSeccion(const SeccionFichero& seccion);
  std::string DeSerie(const XMLNode& serie, int posicion);
  void LeerGenerales();
  void LeerUso();
  void LeerIluminacion(const XMLNode& iluminacion);
  void LeerGlobales();
  void LeerHuecos();
  void LeerComposiciones();
  void LeerInstalaciones();
  void LeerSistema(const XMLNode& elemento);
  void LeerMejoras();

  const XMLNode variante;
  const Formato formato;
  Lectura& lectura;
  AvisosLectura& avisos;
  const Version version;
  Edificio& edificio;
  FichaVariante ficha; // stored in the building at the end
  bool hayUso = false; // else that of its code is applied
};

XMLNode LectorVariante::LeerSeccion(const SeccionFichero& seccion) {
  const XMLNode elemento = variante.Hijo(seccion.nombre);
  LeerCampos(elemento, seccion.campos, ficha, avisos);
  for (const FamiliaFichero& familia : seccion.familias) {
    const XMLNode contenedor = elemento.Hijo(familia.contenedor);
    const int tipos = avisos.Limitar(contenedor.NumeroHijos(), familia.tipos, familia.elemento);
    // Holds the index of the last type and not the count: three types give 2, and none gives -1.
    ficha.*familia.ultimo = tipos - 1;
    // Types count from 1 in the ficha but children from 0 in the XML, hence the subtraction.
    for (int tipo = 1; tipo <= tipos; ++tipo)
      LeerCampos(contenedor.Hijo(tipo - 1), familia.campos, ficha, avisos, tipo);
  }
  return elemento;
}

void LectorVariante::LeerGenerales() {
  ficha.VersionModelo = version.etiqueta;
  LeerSeccion(DATOS_GENERALES);
  if (ficha.Certificador_Movil == "333333333") ficha.Certificador_Movil.clear(); // older versions made it up
  lectura.PonerFecha(ficha.Fecha);
}

// A value of a series, whose attribute older files name by the number alone.
std::string LectorVariante::DeSerie(const XMLNode& serie, int posicion) {
  const std::string numero = std::to_string(posicion), nombre = "C" + numero;
  // Decided for each value: position 5 is looked up as "C5", and as "5" only if that attribute is
  // absent.
  return serie.Atributo(serie.TieneAtributo(nombre) ? nombre : numero);
}

void LectorVariante::LeerUso() {
  const XMLNode uso = variante.Hijo(DATOS_USO.nombre);
  hayUso = uso.Hijo("Tipo").TieneAtributo("name");
  // Must come before the section is read, so that values in the file replace these defaults.
  DefectosTratamientoAire(ficha);
  // Without a use in the file only the type is settled here. Leer applies the schedule of the use
  // after the ficha has been stored.
  if (!hayUso) {
    ficha.Tiposimulacion = SIM_CERTIFICACION;
    ficha.Tipo = ficha.EsTerciario() ? TIPO_TERCIARIO : TIPO_RESIDENCIAL;
    return;
  }
  LeerSeccion(DATOS_USO);
  LeerCampos(uso.Hijo(USO_MAXIMOS.nombre), USO_MAXIMOS.campos, ficha, avisos, 1, Sitio::Atributos);
  LeerIluminacion(uso.Hijo(USO_ILUMINACION.nombre));
  LeerCampos(uso.Hijo(USO_VARIOS.nombre), USO_VARIOS.campos, ficha, avisos, 1, Sitio::Atributos);

  for (FamiliaPerfil familia : PERFILES_FICHERO)
    for (int dia = 1; dia <= 9; ++dia) {
      // The element name joins the profile family and the day type, and also identifies the series
      // in warnings.
      const std::string nombre = std::string(FAMILIAS_PERFIL[familia]) + TIPOS_DIA[dia];
      const XMLNode serie = uso.Hijo(nombre);
      PerfilHorario& perfil = ficha.Perfil(familia, dia);
      for (int hora = 1; hora <= 24; ++hora) perfil[hora] = ANumero(DeSerie(serie, hora), nombre, avisos);
    }
  // The calendar is a single array over the year, counted from 1. With 31 days before the month,
  // its day 1 goes to position 32. The values are day types, limited by the size of TIPOS_DIA.
  for (const TFunBas::MesAnyo& mes : TFunBas::MESES) {
    const XMLNode serie = uso.Hijo(mes.nombre);
    for (int dia = 1; dia <= mes.dias; ++dia)
      PonerValor(DeSerie(serie, dia), mes.nombre, indice(int(std::size(TIPOS_DIA)) - 1),
                 &ficha.CalendarioDias[mes.anteriores + dia], avisos);
  }
  const XMLNode acciones = uso.Hijo("AccionMes");
  AplicarUsoModo(edificio, ficha.SuUso().horario); // for the months without an action
  // The building's actions are copied into the ficha because the ficha is what gets stored at the
  // end; the months read below then replace them one by one.
  ficha.AccionMes = edificio.ObtenerDatosGenerales().AccionMes;
  constexpr const char* textos[] = {MES_CALE, MES_REFRI, MES_AMBOS, MES_NADA};
  for (int mes = 1; mes <= 12; ++mes)
    PonerValor(DeSerie(acciones, mes), "AccionMes", palabra(textos), &ficha.AccionMes[mes], avisos);
}

void LectorVariante::LeerIluminacion(const XMLNode& iluminacion) {
  LeerCampos(iluminacion, USO_ILUMINACION.campos, ficha, avisos, 1, Sitio::Atributos);
  // The presence of Lux tells the two forms apart: with it the efficiency is derived from the
  // illuminance, without it the reverse. A power of 10 with 500 lux gives 10 * 100 / 500 = 2.
  if (iluminacion.TieneAtributo("Lux")) {
    // With zero lux the division is skipped and VEII stays as it was.
    if (ficha.Lux > 0) ficha.VEII = ficha.EPotIluMax * 100 / ficha.Lux;
    return;
  }
  // The inverse of the formula above: a power of 10 with a VEII of 2 gives 500 lux. A VEII of zero
  // gives 0 instead of a division by zero.
  ficha.Lux = ficha.VEII > 0 ? ficha.EPotIluMax * 100 / ficha.VEII : 0;
  ficha.TipoVEIIMax = *std::rbegin(LIMITES_VEEI);
}

void LectorVariante::LeerGlobales() {
  const XMLNode tipologias = LeerSeccion(DATOS_GLOBALES).Hijo("Tipologias");
  if (!version.Es4()) return;
  // They counted single bedrooms, and the wet rooms without the kitchen.
  const FamiliaFichero& familia = DATOS_GLOBALES.familias[0];
  // LeerSeccion read no more types than the family allows, so the same limit applies to this
  // second pass.
  for (int tipo = 1; tipo <= std::min(tipologias.NumeroHijos(), familia.tipos); ++tipo) {
    const char* simples = "N_dormitorios_simples";
    // The fields are picked by position in the table, here 1 and below 3. Reordering the fields of
    // this family would send the correction to other values.
    PonerValor(tipologias.Hijo(tipo - 1).Hijo(simples).Atributo("name"), simples, CUENTA,
               familia.campos[1].valor(ficha, tipo), avisos);
    // Adds the kitchen to the count just read: 2 wet rooms become 3.
    ++*std::get<int*>(familia.campos[3].valor(ficha, tipo));
  }
}

void LectorVariante::LeerHuecos() {
  while (edificio.NumeroHuecos() > 0) edificio.EliminarHuecos(0);
  const XMLNode lista = variante.Hijo("Huecos");
  const int grupos = avisos.Limitar(lista.NumeroHijos(), ELEMENTOS_MAXIMOS, "grupos de huecos");
  for (int i = 0; i < grupos; ++i) {
    const XMLNode hueco = lista.Hijo(i);
    Huecos& grupo = *new Huecos(&edificio); // the building owns it
    LeerCampos(hueco, CAMPOS_HUECOS, grupo, avisos);
    for (const ColumnaFichero& c : COLUMNAS_HUECOS) {
      ColumnaHuecos& columna = grupo.Columnas[c.posicion];
      // Starts at 0 so that a count that is not set adds no windows.
      int ventanas = 0;
      PonerValor(hueco.Hijo(c.cuenta).Atributo("name"), c.cuenta, indice(VENTANAS_MAXIMAS), &ventanas,
                 avisos);
      // The windows are created in the building's first enclosure, so the building must already
      // have one.
      columna.AnadirVentanas(ventanas, edificio.ObtenerRecinto(0));
      LeerCampos(hueco, c.campos, columna, avisos);
    }
  }
}

// Materials go first because the layers of each construction refer to them by number.
// Constructions and their layers are added to what the building has, which therefore should be
// new.
void LectorVariante::LeerComposiciones() {
  const XMLNode capas = variante.Hijo("Capas_materiales");
  const int materiales = avisos.Limitar(capas.NumeroHijos(), ELEMENTOS_MAXIMOS, "materiales");
  std::vector<material*> porNumero; // equal ones share one, so the number in the file is not that of the pool
  for (int i = 0; i < materiales; ++i) {
    auto nuevo = std::make_unique<material>();
    LeerCampos(capas.Hijo(i), CAMPOS_MATERIAL, *nuevo, avisos);
    // A material equal to one in the pool is not added and its copy is freed. For a file with A,
    // B, A the pool holds two, porNumero holds A, B, A, and a layer with number 3 still finds A.
    const int igual = edificio.IndiceMaterial(nuevo.get());
    if (igual < 0) edificio.AnadirMaterial(nuevo.release(), nullptr);
    porNumero.push_back(edificio.ObtenerMaterial(igual < 0 ? edificio.NumeroMateriales() - 1 : igual));
  }

  const XMLNode composiciones = variante.Hijo("Composiciones");
  for (int i = 0; i < composiciones.NumeroHijos(); ++i) {
    const XMLNode elemento = composiciones.Hijo(i);
    const std::string codigo = elemento.Atributo("name");
    // A code that belongs to no slot is reported and skipped, and the remaining constructions are
    // still read.
    const int ranura = IndiceRanura(codigo);
    if (ranura < 0) {
      avisos.Avisar("No se lee una solución para \"" + Subtexto(codigo, 0, 40) +
                        "\", que no es ningún cerramiento.",
                    "AVISO");
      continue;
    }
    composicion& c = *edificio.ObtenerComposicion(ranura);
    c.Nombre = elemento.Hijo("NombreComposicion").Atributo("name");
    if (c.Nombre.empty()) c.Nombre = SIN_DEFINIR;
    for (int k = 1; k < elemento.NumeroHijos(); ++k) { // the first is the name
      const int numero = AEntero(ANumero(elemento.Hijo(k).Atributo("name"), "IndiceMaterial", avisos));
      // Numbers in the file start at 1. The check uses the limited count, so a layer whose
      // material was cut off by the limit is reported too. Only that layer is left out; the others
      // keep their order.
      if (numero >= 1 && numero <= materiales)
        c.AnadirMaterial(porNumero[numero - 1]);
      else
        avisos.Avisar("A la solución " + codigo + " le falta una capa: el fichero no tiene su material.",
                      "AVISO");
    }
  }
}

void LectorVariante::LeerInstalaciones() {
  const XMLNode instalaciones = LeerSeccion(INSTALACIONES);
  if (ficha.ERelaMasa == 0) ficha.ERelaMasa = 1;
  if (ficha.NVBloqueF == 0) ficha.NVBloqueF = 1;
  const std::string recuperador = instalaciones.Hijo("Recuperador").Atributo("name");
  if (!version.ConRecuperadorActual() && (recuperador == MODO_SIN_FREE || recuperador == MODO_CON_FREE))
    avisos.Avisar(
        "Revisar datos consumo recuperador. Se cambia definición a partir de la versión 5.09. Están en "
        "«Instalaciones», línea \"Ventilación\"",
        "AVISO");
  // Has to follow LeerSeccion, since it corrects values that were just read into the ficha.
  if (version.Es4()) EnmendarInstalaciones4(ficha);

  // Only files of variants are cut short by their version; other formats go on to read their
  // systems whatever the label says.
  if (formato == Formato::Variantes && !version.ConSistemas()) {
    avisos.Avisar("No se leen las instalaciones, por cambiar completamente su definición. Créelas en "
                  "«Instalaciones»",
                  "AVISO Versión antigua");
    return;
  }
  // Systems are gathered before limiting them, so that the single values among the children do not
  // count towards the maximum.
  std::vector<XMLNode> sistemas; // only they have several children
  for (int i = 0; i < instalaciones.NumeroHijos(); ++i)
    if (instalaciones.Hijo(i).NumeroHijos() > 1) sistemas.push_back(instalaciones.Hijo(i));
  sistemas.resize(avisos.Limitar(int(sistemas.size()), ELEMENTOS_MAXIMOS, "sistemas"));
  for (const XMLNode& sistema : sistemas) LeerSistema(sistema);
}

void LectorVariante::LeerSistema(const XMLNode& elemento) {
  auto sistema = std::make_unique<SistemaResidencial>("", 0, 0, 0, "");
  LeerCampos(elemento, CAMPOS_SISTEMA, *sistema, avisos);
  // The service must have been read by now, because the starting equipment depends on it. The
  // fields of the file then overwrite these initial values.
  Instalaciones equipo =
      EquipoInicial(sistema->Tipo_sistema, TIPOL_INDIVIDUAL, elemento.Hijo("Seleccion").Atributo("name"));
  LeerCampos(elemento, CAMPOS_EQUIPO, equipo, avisos);
  // Keeps the selection as the file gives it, before the next step may replace it.
  equipo.Texto0 = equipo.Seleccion;
  if (equipo.Seleccion == GEN_EST_REFRIGERANTE && equipo.TipoInstalacionesG == TIPOL_INDIVIDUAL &&
      sistema->Tipo_sistema == SERV_CALEFACCION)
    equipo.Seleccion = GEN_EST;
  // Curves matter only when the program is set to use them. A manufacturer in the file means that
  // its own curves are read, otherwise the default ones are assigned. The sign correction follows
  // either branch and compares with a tolerance because the value is a float: 0.0000342756 becomes
  // -0.0000342756.
  if (entorno.UsarCurvasEquipos) {
    if (elemento.Hijo("Fabricante").TieneAtributo("name"))
      LeerCampos(elemento, CAMPOS_CATALOGO, equipo, avisos);
    else
      AsignarCurvasDefecto(equipo);
    // The default set was written with this sign wrong.
    if (std::abs(equipo.eR4 - 0.0000342756f) < 1e-8f) equipo.eR4 = -equipo.eR4;
  }
  sistema->AnadirInstalacion(equipo);
  // The building takes ownership here. Until then the unique_ptr frees the system if a step fails.
  edificio.AnadirSistema(sistema.release());
}

// Fills slots 0 to 9 from ten consecutive elements starting at primera; the eleventh slot is left
// as it was.
void LeerLineas(const XMLNode& padre, std::array<std::string, 11>& lineas, int primera) {
  for (int i = 0; i < 10; ++i) lineas[i] = padre.Hijo("Linea" + std::to_string(primera + i)).Atributo("name");
}

void LectorVariante::LeerMejoras() {
  // Changes are made on this copy and reach the building only through the assignment at the end.
  EstudioModificaciones estudio = edificio.ObtenerEstudioModificaciones();
  const XMLNode medidas = variante.Hijo("MedidasMejora");
  for (int i = 0; i < medidas.NumeroHijos(); ++i) {
    const XMLNode medida = medidas.Hijo(i);
    auto numero = [&](const char* atributo) { return ANumero(medida.Atributo(atributo), atributo, avisos); };
    const int m = AEntero(numero("name"));
    // The number indexes the arrays below, so one that names no known measure is dropped before it
    // is used.
    if (!BuscarMedida(m)) continue;
    estudio.MedidaSeleccionada[m] = 1;
    estudio.precio[m] = numero("precio");
    estudio.amortizacion[m] = numero("amortizacion");
  }

  const XMLNode visitas = variante.Hijo("Pruebas");
  // Stores the index of the last visit, and 0 also when there are none: three visits give 2.
  ficha.IndiceVisitas = float(std::max(visitas.NumeroHijos() - 1, 0));
  std::string* const fechas[] = {&ficha.FechaVisita1, &ficha.FechaVisita2, &ficha.FechaVisita3};
  for (int v = 0; v < std::min(visitas.NumeroHijos(), 3); ++v) {
    *fechas[v] = visitas.Hijo(v).Hijo("Fecha").Atributo("name");
    // Lines are numbered on from visit to visit: the second one starts at 10 * 1 + 1 and reads
    // Linea11 to Linea20. The improvements below start again at Linea1 each time.
    LeerLineas(visitas.Hijo(v).Hijo("Datos"), estudio.NotasVisitas[v], 10 * v + 1);
  }

  const XMLNode mejoras = variante.Hijo("Mejoras");
  for (int m = 0; m < 3; ++m)
    LeerLineas(mejoras.Hijo("Mejora" + std::to_string(m + 1)).Hijo("Datos1"), estudio.NotasMejoras[m], 1);
  edificio.AsignarEstudioModificaciones(estudio);
}

void LectorVariante::Leer() {
  LeerGenerales();
  LeerUso();
  LeerSeccion(DATOS_GEOGRAFICOS);
  // Derived from the section just read, so it cannot move above it.
  ficha.ZonaElegida = ficha.Cambio_zona_temperatura == "SI";
  LeerSeccion(OBSTACULOS_REMOTOS);
  LeerGlobales();
  for (const SeccionFichero* seccion : {&PUENTES_TERMICOS, &CUBIERTAS, &MUROS, &SUELOS})
    LeerSeccion(*seccion);
  LeerHuecos();
  LeerComposiciones();
  LeerInstalaciones();
  LeerMejoras();
  // Stores the ficha once all sections are in it; a value put in the ficha after this would be
  // lost.
  ficha.Guardar(edificio);
  // Follows Guardar so that the values in the ficha do not overwrite the schedule applied here.
  if (!hayUso) AplicarUsoModo(edificio, ficha.SuUso().horario);
}
} // namespace

// Expects a new building: apart from the window groups, nothing it already holds is removed first.
void LeerEdificioXMLNodo(const XMLNode& raiz, const XMLNode& variante, Formato formato, Edificio& edificio,
                         Lectura& lectura) {
  // A file for the administration keeps the pictures with its certificate.
  lectura.imagenes.LeerImagenesXML(raiz.NumeroHijos() == 1 ? variante.Hijo(DATOS_GENERALES.nombre)
                                                           : raiz.Hijo("DatosGeneralesyGeometria"),
                                   lectura.avisos);
  LectorVariante(variante, formato, edificio, lectura).Leer();
}

void LeerListaEdificios(const XMLNode& raiz, Lectura& lectura) {
  const XMLNode variantes = raiz.Hijo("DatosPersonalizados");
  lectura.Caben(variantes.NumeroHijos());
  for (int i = 0; i < variantes.NumeroHijos(); ++i) {
    // The building joins the list before it is read, so one whose reading throws stays there half
    // filled.
    lectura.edificios.push_back(std::make_unique<Edificio>());
    LeerEdificioXMLNodo(raiz, variantes.Hijo(i), Formato::Variantes, *lectura.edificios.back(), lectura);
  }
}
