// Frame of the evaluation report: identification, certifier, dwellings, place, thermal bridges.
#include "informe.h"
#include "Edificio/entorno.h"
#include "Edificio/textos.h"
#include "informe_secciones.h"
#include "lugares/lugares.h"
#include "nuevo.h"
#include "plataforma/fecha.h"
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include "proyecto/demandas.h"
#include "Ufunbas/puentes_termicos.h"

namespace {

using Ficha = FichaEdificio;

// The misspelt ones are those of the reports.
constexpr const char* TITULACIONES[][2] = {
    {"APAREJADOR", "Aparejador"},
    {"ARQUITECTO", "Arquitecto"},
    {"ARQUITECTO TECNICO", "Arquitecto técnico"},
    {"ARQUITECTO TÉCNICO", "Arquitecto técnico"},
    {"INGENIERO AERONAUTICO", "Ingeniero Aeronáutico"},
    {"INGENIERO AGRONOMO", "Ingeniero Agrónomo"},
    {"INGENIER DE CAMINOS, CANALES Y PUERTOS", "Ingeniero de Caminos, Canales y Puertos"},
    {"INGENIERO DE EDIFICACION", "Ingeniero de Edificación"},
    {"INGENIERO INDUSTRIAL", "Ingeniero Industrial"},
    {"INGENIERO DE MINAS", "Ingeniero de Minas"},
    {"INGENIERO DE MONTES", "Ingeniero de Montes"},
    {"INGENIERO NAVAL Y OCEANICO", "Ingeniero Naval y Oceánico"},
    {"INGENIERO DE TELECOMUNICACION", "Ingeniero de Telecomunicación"},
    {"INGNIERO TECNICO AERONAUTICO", "Ingeniero Técnico Aeronáutico"},
    {"INGENIERO TECNICO AGRICOLA", "Ingeniero Técnico Agrícola"},
    {"INGENIERO TECNICO FORESTAL", "Ingeniero Técnico Forestal"},
    {"INGENIEERO TECNICO INDUSTRIAL", "Ingeniero Técnico Industrial"},
    {"INGENIERO TECNICO DE MINAS", "Ingeniero Técnico de Minas"},
    {"INGENIERO TECNICO NAVAL", "Ingeniero Técnico Naval"},
    {"INGENIERO TECNICO DE OBRAS PUBLICAS", "Ingeniero Técnico de Obras Públicas"},
    {"INGENIERO TECNICO TELECOMUNICACION", "Ingeniero Técnico Telecomunicación"},
    {"INENIERO TECNICO TOPOGRAFO", "Ingeniero Técnico Topógrafo"},
    {"OTROS", "Otros"}};

// Without the attribute the certifier is an "Arquitecto". A text that isn't in the table, compared
// letter by letter, is kept as it came, so that no qualification is lost.
std::string Titulacion(const XMLNode& inspector) {
  if (!inspector.TieneAtributo("titulacion")) return "Arquitecto";
  std::string texto = inspector.Atributo("titulacion");
  for (const auto& [informe, titulacion] : TITULACIONES)
    if (texto == informe) return titulacion;
  return texto;
}

// As the database writes it.
std::string Municipio(const std::string& provincia, const std::string& municipio) {
  std::string nombre = NombreMunicipioIEE(provincia, municipio);
  // The names come with character references still in them: "L&apos;Hospitalet" has to become
  // "L'Hospitalet" before the climate zone is looked up by name. Only these four are replaced.
  for (const auto& [referencia, letra] :
       {std::pair{"&apos;", "'"}, {"&#225;", "á"}, {"&#243;", "ó"}, {"&#x000E7;", "ç"}})
    nombre = Sustituir(nombre, referencia, letra);
  return nombre;
}

// An attribute of the report and the field that takes its text unchanged. Values that need joining
// or looking up are handled in LeerPortada.
struct Texto {
  const char* atributo;
  std::string DatosGenerales::*campo;
};
constexpr Texto TEXTOS_EDIFICIO[] = {{"cp", &DatosGenerales::Edificio_CP},
                                     {"fechaconstruccion", &DatosGenerales::AnoConstruccion},
                                     {"ref_catastral", &DatosGenerales::ReferenciaCatastral},
                                     {"legislacion", &DatosGenerales::NormativaVigente}};
constexpr Texto TEXTOS_INSPECTOR[] = {
    {"nif", &DatosGenerales::Certificador_NIF},
    {"domicilio", &DatosGenerales::Certificador_Direccion},
    {"cp", &DatosGenerales::Certificador_CP},
    {"colegioprofesional", &DatosGenerales::Certificador_Colegio_Profesional},
    {"telefonofijo", &DatosGenerales::Certificador_Telefono},
    {"telefonomovil", &DatosGenerales::Certificador_Movil},
    {"email", &DatosGenerales::Certificador_email}};

void LeerPortada(const XMLNode& portada, Ficha& f) {
  const XMLNode edificio = portada.Hijo("infoadtva"), inspector = portada.Hijo("inspector");
  for (const Texto& t : TEXTOS_EDIFICIO) f.*t.campo = edificio.Atributo(t.atributo);
  for (const Texto& t : TEXTOS_INSPECTOR) f.*t.campo = inspector.Atributo(t.atributo);
  f.Edificio_Direccion = edificio.Atributo("direccion") + " " + edificio.Atributo("numero");
  f.Certificador_Nombre = inspector.Atributo("nombre") + " " + inspector.Atributo("apellido1") + " ";
  f.Certificador_Profesion = Titulacion(inspector);

  // The municipality is looked up with the codes of the report, so it needs the province's code
  // and not the name that has just been stored.
  const auto situar = [](const XMLNode& de, std::string& provincia, std::string& municipio) {
    provincia = NombreProvinciaIEE(de.Atributo("provincia"));
    municipio = Municipio(de.Atributo("provincia"), de.Atributo("municipio"));
  };
  situar(inspector, f.Certificador_Provincia, f.Certificador_Localidad);
  situar(edificio, f.Provincia, f.Ciudad);
}

// Adds up the dwellings of the report by type. From the totals follow the floor area and whether
// the building is a house or a block.
void LeerViviendas(const XMLNode& tipos, Ficha& f, AvisosLectura& avisos) {
  constexpr int TIPOS = 6, VIVIENDAS_MAXIMAS = 9999; // codes "A" to "F"
  int viviendas[TIPOS] = {}, total = 0, ultimo = -1;
  double superficie = 0;
  for (int i = 0; i < tipos.NumeroHijos(); ++i) {
    const XMLNode tipo = tipos.Hijo(i);
    const float numero = Cifra(tipo, "numero", avisos);
    // Added before the code is looked at: a type with an unknown code counts for the floor area
    // but not for the dwellings.
    superficie += double(numero) * Cifra(tipo, "superficie", avisos);
    const std::string codigo = tipo.Atributo("codigo");
    if (codigo.size() != 1 || codigo[0] < 'A' || codigo[0] >= 'A' + TIPOS) continue;
    const int k = codigo[0] - 'A';
    // Types with the same code are added together, and the sum is kept between 0 and 9999, with a
    // notice when it is limited.
    viviendas[k] = std::max(
        0, avisos.Limitar(AEntero(float(viviendas[k]) + numero), VIVIENDAS_MAXIMAS, "viviendas de un tipo"));
    total = AEntero(float(total) + numero);
    ultimo = std::max(ultimo, k);
  }
  // Type A goes to the main fields and B to F to Tipologias, one place lower. With 10 dwellings of
  // A and 4 of C, Tipologias[0] has 0 dwellings, Tipologias[1] has 4 and UltimaTipologia is 2.
  // Without any known code the starting values stay.
  if (ultimo >= 0) {
    // dwellings, and in each: double bedrooms, living-dining rooms, bathrooms
    std::tie(f.N_viviendas, f.N_dormitorios_dobles, f.N_salas_estar_comedor, f.N_cuartos_de_banyo) =
        std::tuple(viviendas[0], 2, 1, 2);
    for (int k = 1; k <= ultimo; ++k) f.Tipologias[k - 1] = {viviendas[k], 2, 1, 2};
    f.UltimaTipologia = ultimo;
  }
  // One dwelling or none is taken as a house, two or more as a block.
  f.Tipologia_edificio = PrimerUso(total >= 2 ? ClaseUso::Bloque : ClaseUso::Unifamiliar);
  f.Suelo_habitable_m2 = float(superficie);
}

struct Obstaculo {
  const char* atributo;
  float ObstaculosRemotos::*campo;
};
constexpr Obstaculo OBSTACULOS[] = {
    {"HO", &ObstaculosRemotos::Oeste_Altura},     {"DO", &ObstaculosRemotos::Oeste_Distancia},
    {"HSO", &ObstaculosRemotos::SurOeste_Altura}, {"DSO", &ObstaculosRemotos::SurOeste_Distancia},
    {"HS", &ObstaculosRemotos::Sur_Altura},       {"DS", &ObstaculosRemotos::Sur_Distancia},
    {"HSE", &ObstaculosRemotos::SurEste_Altura},  {"DSE", &ObstaculosRemotos::SurEste_Distancia},
    {"HE", &ObstaculosRemotos::Este_Altura},      {"DE", &ObstaculosRemotos::Este_Distancia}};

// Position of the text in the list. An unknown or missing text gives 0, the same as the first
// code, so the first has to be the one to assume.
int Codigo(const std::string& texto, std::initializer_list<const char*> codigos) {
  const auto i = std::find(codigos.begin(), codigos.end(), texto);
  return i == codigos.end() ? 0 : int(i - codigos.begin());
}

void LeerPuentesTermicos(const XMLNode& datos, Ficha& f) {
  // These hold for every report whose bridges aren't given by their construction. Otherwise only
  // the values for slab edges and pillars are replaced below; windows and the estimated lengths
  // stay.
  f.Def_Puentes_termicos = 5;
  f.Def_Puentes_termicos_pilares = f.Existencia_pilares = 0;
  f.Def_Puentes_termicos_ventanas = 1;
  f.Longitud_puentes_termicos_modo = PT_ESTIMADOS;
  if (datos.Atributo("puente_termico") != "CONSTRUCTIVAS") return;
  f.Def_Puentes_termicos =
      Codigo(datos.Atributo("encuentro_frente_forjado"),
             {"FRENTE_FORJADO_NO_AISLADO", "FRENTE_FORJADO_AISLADO", "AISLAMIENTO_CONTINUO"});
  f.Def_Puentes_termicos_pilares =
      Codigo(datos.Atributo("encuentro_con_pilares"),
             {"ENC_PILAR_NO_AISLADO", "ENC_PILAR_AISLADO_EXT", "ENC_PILAR_AISLADO_INT", "SIN_PILARES"});
}

// LeerViviendas has to run before the volume is worked out, as it sets the floor area.
void LeerDatosGenerales(const XMLNode& expediente, Ficha& f, AvisosLectura& avisos) {
  const XMLNode generales = expediente.Hijo("datos_generales"), datos = generales.Hijo("datos_edificio");
  if (const auto fecha = LeerFecha(datos.Atributo("fecha_inspeccion")))
    f.FechaCreacion = FormatearFecha(*fecha);
  LeerPortada(expediente.Hijo("portada"), f);
  LeerViviendas(datos.Hijo("tipos_vivienda"), f, avisos);

  const float altura = Cifra(datos, "altura_forjados", avisos);
  // A height of 0 counts as not given, and 3 m are taken: 90 m2 make 270 m3.
  f.Volumen_total_m3 = f.Suelo_habitable_m2 * (altura != 0 ? altura : 3);
  const XMLNode obstaculos = generales.Hijo("obstaculos");
  for (const Obstaculo& o : OBSTACULOS) f.*o.campo = Cifra(obstaculos, o.atributo, avisos);
  // Storeys are taken from the first staircase of the report.
  const XMLNode escalera = expediente.Hijo("escaleras").Hijo("escalera");
  const auto plantas = [&](const char* atributo, int maximo) { // as many as the page offers
    return std::max(0, avisos.Limitar(AEntero(Cifra(escalera, atributo, avisos)), maximo, "plantas"));
  };
  f.NPlantasSobreRasante = plantas("plantas_sobre_rasante", 50);
  f.NPlantasBajoRasante = plantas("plantas_bajo_rasante", 9);

  // Nothing about ventilation is read from the report; these three are the same for every building
  // that comes this way.
  f.TipoVentilacion2 = VENT_HIBRIDA;
  f.nrenovventilacion = 0.63f;
  f.Calcular_Renov_h_segun_HS3 = "No";
  LeerPuentesTermicos(datos, f);
}

} // namespace

// The report is gathered in a record first and stored in the building with Guardar. What comes
// after Guardar works on the building directly; a change of the record from there on wouldn't
// reach it. Doubts about the data go to `avisos`, which the caller gets together with the
// building.
InformeIEE LeerInformeIEE(const std::string& ruta) {
  const XMLNode expediente = XMLNode::Abrir(ruta, "expediente");
  InformeIEE informe{std::make_unique<Edificio>(), {}};
  Edificio& edificio = *informe.edificio;
  // Before the record is made, which starts from the building: fields that the report doesn't fill
  // keep these starting values.
  ValoresInicio(edificio);

  FichaEdificio ficha(edificio);
  ficha.Edificio_Titulo = BaseDe(ruta);
  LeerDatosGenerales(expediente, ficha, informe.avisos);
  LeerCerramientosIEE(expediente, ficha, informe.avisos);
  // A town that isn't found takes the climate of the provincial capital, so that there is a zone
  // for the U values below. The person is told, as the real zone may be another.
  if (!ActualizarZonaClimatica(ficha, ficha.Provincia, ficha.Ciudad, Cota::Tabla)) {
    ActualizarZonaClimatica(ficha, ficha.Provincia, CapitalDeProvincia(ficha.Provincia), Cota::Tabla);
    informe.avisos.Avisar(
        "No se encuentra el municipio \"" + ficha.Ciudad + "\" (" + ficha.Provincia +
            "). Elija provincia y municipio en «Titulo»: la zona climática depende de ellos.",
        "AVISO");
  }
  ficha.Guardar(edificio);
  // Windows are added to the building itself, so they come after the record has been stored and
  // before the bridges are estimated.
  LeerHuecosIEE(expediente, edificio, informe.avisos);
  TFunBas::EstimarLongitudesPuentesTermicos(edificio);
  TFunBas::UPorDefectoZona(edificio);
  AplicarUsoModo(edificio, HORARIO_VIVIENDA);
  // Last, when dwellings, use and floor area are in place. An earlier demand of 0 means that
  // litres of 0 were told by nobody and become the demand.
  SeguirDatos(edificio, 0);
  return informe;
}
