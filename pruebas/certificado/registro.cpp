// What every register asks of the official file, whatever the building: numbers without exponent, words from
// its own lists, no empty list, no sign that an XML reader refuses.
#include "calculo/instalaciones/equipo_nuevo.h"
#include "calculo/mejoras/analisis.h"
#include "certificado/oficial.h"
#include "comun/muestra.h"
#include <functional>
#include <map>
#include <optional>
#include <regex>

namespace {
// Patterns have to fit the whole text of an element. CIFRA takes a sign, digits and at most two
// decimals after a point: "-12.34" fits, "1.5e3" and "12.345" don't.
constexpr const char *CUENTA = R"(\d+)", *CIFRA = R"([+-]?\d+(\.\d{1,2})?)", *LETRA = "[A-G]",
                     *MODO = "Usuario|PorDefecto|Estimado", *SI_NO = "Si|No", *TEXTO = nullptr,
                     *VECTOR = "GasNatural|GasoleoC|GLP|Carbon|BiomasaPellet|BiomasaOtros|Electricidad("
                               "Peninsular|Baleares|Canarias|CeutayMelilla)|Biocarburante";
// The first one that fits the end of an element's path counts.
const struct {
  // A null valor lets any text through, while an empty one demands an element without text. Order
  // matters: the Tipo of an enclosure has its own list, placed before the general rule for Tipo,
  // and the last rule asks a number of whatever is left.
  const char *camino, *valor;
} REGLAS[] = {
    {"TipoDeEdificio", "ViviendaUnifamiliar|BloqueDeViviendaCompleto|ViviendaIndividualEnBloque|"
                       "(Edificio|Local)UsoTerciario"},
    {"AlcanceInformacionXML", "(Certificacion|Verificacion|CertificacionVerificacion)(Existente|Nuevo)"},
    {"/(IdentificacionEdificio|DatosDelCertificador)/[^/]+", TEXTO},
    {"NumeroDePlantasSobreRasante|Imagen|Plano", TEXTO},
    {"NumeroDePlantasBajoRasante|PorcentajeSuperficie[^/]+|PorcentajeSuperficieAcristalada/[^/]+", CUENTA},
    {"CerramientosOpacos/Elemento/Tipo",
     "Fachada|Cubierta|Suelo|ParticionInterior(Vertical|Horizontal)|Adiabatico"},
    {"HuecosyLucernarios/Elemento/Tipo", "Hueco|Lucernario"},
    {"ModoDeObtencion[^/]*", MODO},
    {"VectorEnergetico", VECTOR},
    {"EnfriamientoEvaporativo|EnfriamientoGratuito|RecuperacionEnergia", SI_NO},
    {"NivelDeAcondicionamiento", "Acondicionado|NoAcondicionado|NoHabitable"},
    {"PerfilDeUso", "residencial-24h-baja|noresidencial-(8|12|16|24)h-(baja|media|alta)|perfildeusuario"},
    {"Nombre|Tipo|Material|ZonaAsociada|TipoControl|ServicioAsociado|Descripcion|CosteEstimado|OtrosDatos|"
     "FechaVisita|Datos",
     TEXTO},
    {"Espesor", R"(\d+(\.\d{1,4})?)"},
    {"ConductividadTermica|FactoresdePaso/[^/]+/[^/]+", R"(\d+(\.\d{1,3})?)"},
    {"Calificacion[^/]*/([^/]+/)?(Global|Calefaccion|Refrigeracion|ACS|Iluminacion)", LETRA},
    // Nothing but these may be there without content.
    {"InstalacionesTermicas|EnergiasRenovables|Exigencias|CalificacionDemanda", ""},
    {"[^/]+", CIFRA}};

// Goes down to the elements without children and checks only those. A list written without items
// is such an element too: unless a rule allows it to be empty, its missing text fits no number and
// the test fails.
void Comprobar(const XMLNode& nodo, const std::string& camino) {
  for (int i = 0; i < nodo.NumeroHijos(); ++i) Comprobar(nodo.Hijo(i), camino + "/" + nodo.Hijo(i).Nombre());
  if (nodo.NumeroHijos() > 0) return;
  // Kept between calls, so a path has its expression looked up and built once. Siblings of the
  // same name share a path, as it holds no position.
  static std::map<std::string, std::optional<std::regex>> valores; // by path; no rule: any text
  const auto [regla, nueva] = valores.try_emplace(camino);
  if (nueva)
    for (const auto& r : REGLAS)
      if (std::regex_match(camino, std::regex("(.*/)?(" + std::string(r.camino) + ")"))) {
        // A rule with a null valor must end the search as well, leaving no expression; otherwise
        // the last rule would ask a number of free text.
        if (r.valor) regla->second = r.valor;
        break;
      }
  if (regla->second) {
    EXPECT_TRUE(std::regex_match(nodo.Texto(), *regla->second)) << camino << ": " << nodo.Texto();
  }
}

void Ampliar(Muestra& m, float superficie) { m.zona().Suelo_habitable_m2 = superficie; }

// One of each kind on offer.
void PonerGeneradores(Muestra& m) {
  while (m.edificio().NumeroSistemas()) m.edificio().EliminarSistema(0);
  // Goes through service, typology and generator. The building is not calculated again afterwards,
  // so these systems are written without having run. The pointer is released because the building
  // takes it over.
  for (const char* servicio : {SERV_ACS, SERV_ACSCAL, SERV_CALEFACCION, SERV_REFRIGERACION, SERV_CALREF})
    for (const char* tipologia : {TIPOL_INDIVIDUAL, TIPOL_CENTRALIZADA})
      for (const std::string& g :
           TiposGenerador(servicio, tipologia, m.edificio().ObtenerDatosGenerales().EsTerciario()))
        m.edificio().AnadirSistema(CrearSistema(m.edificio(), servicio, tipologia, g).release());
}

// All that a keyboard or the clipboard gives, and what it shouldn't.
std::string TodosLosSignos() {
  // Starts at 1, since 0 isn't among the signs tried, and leaves out both line breaks.
  std::string s;
  for (int c = 1; c < 128; ++c)
    if (c != '\n' && c != '\r') s += char(c);
  // Beyond ASCII come a line separator, a byte order mark, the noncharacters FFFE and FFFF, a sign
  // outside the basic plane, and text that looks like markup or like a reference.
  return s + "ñÁçü€·º–“”…≤²\u00A0\u0085\u2028\uFEFF\uFFFE\uFFFF😀 ]]> <br> &#11;";
}

// Of a sample with its results.
const struct {
  // The change is made after the sample has been calculated. A case that wants results to match
  // its change has to calculate again itself, as the shop does.
  const char *nombre, *muestra;
  std::function<void(Muestra&)> cambiar;
} CASOS[] = {
    {"casa con una mejora", "casa-nueva",
     [](Muestra& m) {
       EXPECT_TRUE(SimularMejoras(m.edificio(), {9}));
       EstudioModificaciones estudio = m.edificio().ObtenerEstudioModificaciones();
       estudio.MedidaSeleccionada[9] = 1;
       estudio.precio[9] = 184500;
       estudio.NotasMejoras[0][0] = estudio.NotasVisitas[0][0] = TodosLosSignos();
       m.edificio().AsignarEstudioModificaciones(estudio);
     }},
    {"piso", "piso-en-bloque", [](Muestra&) {}},
    {"bloque de 6.400 m2", "bloque-existente", [](Muestra& m) { Ampliar(m, 6400); }},
    {"oficina de 6.250 m2", "oficina", [](Muestra& m) { Ampliar(m, 6250); }},
    {"tienda con escaparates y sin agua caliente", "oficina",
     [](Muestra& m) {
       m.edificio().ObtenerHuecos(0)->Tipo_de_hueco = 3;
       m.Datos([](DatosGenerales& d) { d.ConsumoAgua_litros_dia = 0; });
       while (m.edificio().NumeroSistemas()) m.edificio().EliminarSistema(0);
       // Without water use and without systems the earlier results no longer belong to this
       // building.
       m.Calcular();
     }},
    {"sin huecos", "casa-nueva",
     [](Muestra& m) {
       while (m.edificio().NumeroHuecos()) m.edificio().EliminarHuecos(0);
     }},
    {"todos los generadores de vivienda", "casa-nueva", PonerGeneradores},
    {"todos los generadores de terciario", "oficina", PonerGeneradores},
};

// Writes the file as text and looks at it twice: first sign by sign, then parsed again, so that
// the rules see the values that a reader would get.
TEST(Registro, AdmiteElFicheroDeCualquierEdificio) {
  for (const auto& caso : CASOS) {
    SCOPED_TRACE(caso.nombre);
    Muestra m(caso.muestra);
    m.Datos([](DatosGenerales& d) { d.Edificio_Titulo = d.Certificador_Nombre = TodosLosSignos(); });
    m.Calcular();
    caso.cambiar(m);

    XMLNode raiz = XMLNode::Documento().AnadirHijo("DatosEnergeticosDelEdificio");
    EscribirCertificadoOficialXML(raiz, m.edificio(), m.proyecto);
    const std::string texto = raiz.Escribir(Codificacion::Referencias);
    // Read as unsigned, because a byte above 127 could be negative as a plain char and would fail
    // the comparison with 32.
    for (const unsigned char c : texto) EXPECT_TRUE(c >= 32 || c == '\n' || c == '\t') << int(c);
    // These are FFFE and FFFF as numeric references. XML 1.0 admits neither of them, even when
    // written this way.
    for (const char* ninguno : {"&#65534;", "&#65535;"}) EXPECT_EQ(texto.find(ninguno), texto.npos);
    Comprobar(XMLNode::Analizar(texto), "");
  }
}
} // namespace
