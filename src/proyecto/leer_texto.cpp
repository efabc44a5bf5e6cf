// Keyed-text projects of older versions: a line with a key, the next one with its value, in sections. Most
// keys are the names that the values have in the present file, with blanks, dots and accents; here stand the
// others.
#include "proyecto/leer_texto.h"
#include "Edificio/cerramientos.h"
#include "Edificio/textos.h"
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include "plataforma/texto.h"
#include "proyecto/lectura.h"
#include "proyecto/nuevo.h"
#include "proyecto/tablas.h"
#include "Ufunbas/puentes_termicos.h"
#include <algorithm>

namespace {
using R = FichaVariante;
// Limits for counts that the file states itself, since zones, groups and windows are created from
// such numbers.
constexpr int ELEMENTOS_MAXIMOS = 999, VENTANAS_MAXIMAS = 999;

// A key as older files write it, and the name under which the tables of the present file know the
// same value.
struct OtroNombre {
  const char *nombre, *actual;
};
constexpr OtroNombre OTROS_NOMBRES[] = {
    {"Edificio N", "Edificio_Numero"}, // "Edificio Nº"
    {"Edificio Esc", "Edificio_Escalera"},
    {"Edificio Codigo Postal", "Edificio_CP"},
    {"Edificio Localidad", "Ciudad"},
    {"Edificio Provincia", "Provincia"},
    {"Ano Construccion", "AnoConstruccion"},
    {"Legislacion aplicable", "NormativaVigente"},
    {"CIF certificador", "Certificador_CIF"},
    {"Altura sobre nivel mar", "asnm"},
    {"Ciudadxml", "Ciudad"},
    {"Provinciaxml", "Provincia"},
    {"Sombra O h", "Oeste_Altura"},
    {"Sombra O d", "Oeste_Distancia"},
    {"Sombra SO h", "SurOeste_Altura"},
    {"Sombra SO d", "SurOeste_Distancia"},
    {"Sombra S h", "Sur_Altura"},
    {"Sombra S d", "Sur_Distancia"},
    {"Sombra SE h", "SurEste_Altura"},
    {"Sombra SE d", "SurEste_Distancia"},
    {"Sombra E h", "Este_Altura"},
    {"Sombra E d", "Este_Distancia"},
    {"Numero viviendas", "N_viviendas"},
    {"Numero dormitorios dobles", "N_dormitorios_dobles"},
    {"Numero salas estar comedor", "N_salas_estar_comedor"},
    {"Suelo acondicionado con equipos de calefaccion", "Suelo_acondicionado_calefaccion_m2"},
    {"Suelo acondicionado con equipos de refrigeracion", "Suelo_acondicionado_refrigeracion_m2"},
    {"Suelo total acondicionado", "Suelo_habitable_m2"},
    {"Suelo habitable", "Suelo_habitable_m2"},
    {"Volumen total acondicionado", "Volumen_total_m3"},
    {"Numero renovaciones hora", "nrenovventilacion"},
    {"Eficiencia energetica iluminacion proyecto", "VEEI_proyecto"},
    {"Eficiencia energetica iluminacion HE3", "VEEI_HE3"},
    {"Puentes termicos", "Def_Puentes_termicos"},
    {"Puentes termicos pilares", "Def_Puentes_termicos_pilares"},
    {"Puentes termicos ventanas", "Def_Puentes_termicos_ventanas"},
    {"Longitud pilares modo", "Longitud_puentes_termicos_modo"},
    {"Longitud pilares N", "Long_pilares_Norte"},
    {"Longitud pilares O", "Long_pilares_Oeste"},
    {"Longitud pilares SO", "Long_pilares_SurOeste"},
    {"Longitud pilares S", "Long_pilares_Sur"},
    {"Longitud pilares SE", "Long_pilares_SurEste"},
    {"Longitud pilares E", "Long_pilares_Este"},
    {"Perimetro Ext Suelo Terreno", "Perimetro_Ext_Suelo_Terreno_m"},
    {"Fraccion marco", "Fraccion_marco_tanto_por_cien"},
    {"U Caja de persiana", "U_Caja_de_persiana_W_m2K"},
    {"Vinf Caja de persiana", "Vinf_Caja_de_persiana_m3_h"},
    {"Resisvidad relativa", "Resisvidad_relativa_vapor"},
};

// Values that the present file no longer has. Address, name, use, air and light become part of others.
constexpr Campo<R> ANTERIORES[] = {
    CAMPO(Edificio_Numero),
    CAMPO(Edificio_Escalera),
    CAMPO(Certificador_Apellidos),
    CAMPO(Proyectista_Fax),
    CAMPO(Suelo_acondicionado_calefaccion_m2),
    CAMPO(Suelo_acondicionado_refrigeracion_m2),
    CAMPO(Nombre_recinto),
    CAMPO(Uso),
    CAMPO(Control),
    CAMPO(Caudal_aire_exterior_m3_h),
    CAMPO(VEEI_proyecto),
    CAMPO(VEEI_HE3),
    CAMPO(Carga_iluminacion_W_m2),
};

// Keys of "Datos Globales" that describe a zone: tertiary buildings have these, dwellings all others.
struct Clave {
  // A struct around one text, because Buscar reads a member "nombre" of whatever table it gets.
  const char* nombre;
};
// Beginnings of keys are enough: "Eficiencia energetica" covers both the project's value and the
// one of HE3.
constexpr Clave DE_RECINTO[] = {{"Numero total recintos"},
                                {"Numero del recinto"},
                                {"Nombre recinto"},
                                {"Volumen total m3"},
                                {"Suelo habitable"},
                                {"Uso"},
                                {"Control"},
                                {"Caudal Aire Exterior"},
                                {"Eficiencia energetica"},
                                {"Carga iluminacion"}};

// Reduces a key or heading to bare letters and digits, so that blanks, dots and underscores make
// no difference when two are compared.
std::string Letras(std::string_view texto) {
  std::string letras;
  for (char c : Palabras(texto))
    if ((c >= 'a' && c <= 'z') || (c >= '0' && c <= '9')) letras += c;
  return letras;
}

bool Dice(const std::string& linea, std::string_view opcion) { return linea.find(opcion) != linea.npos; }

// "12 m2" -> "12"
std::string SinUnidad(const std::string& texto) {
  // Text that doesn't start like a number comes back whole, so that PonerValor gets what the file
  // really says.
  const std::size_t resto = texto.find_first_not_of("+-0123456789,.eE");
  return resto == 0 ? texto : texto.substr(0, resto);
}

// "renovh=1.0" -> "renovh=1."; the last option counts, but not one inside another.
std::string Opcion(std::span<const char* const> opciones, const std::string& linea) {
  std::string hallada;
  // With "Bloque" and "ViviendaBloque" as options, the text "ViviendaBloque" contains both. In
  // this order the second replaces the first; in the other order "Bloque" is skipped, as it is
  // part of what was found. Null entries are passed over, and a text without any option is
  // returned unchanged.
  for (const char* o : opciones)
    if (o && Dice(linea, o) && !Dice(hallada, o)) hallada = o;
  return hallada.empty() ? linea : hallada;
}

// Reads one file into one building. LeerPares cuts the text into pairs, LeerPar finds the section
// and hands the pair to its reader, and the readers collect values in ficha, in recintos or
// directly in the building. Leer then joins the zones, corrects the counts of types and stores the
// rest. What a pair means depends on those before it (section, element, zone, composition), so an
// object serves for a single file.
class LectorTexto {
public:
  // ficha and estudio start from what the building holds now, so its default values must be set
  // before. Those that the file doesn't mention stay as they are.
  LectorTexto(Edificio& edificio, Lectura& lectura)
      : edificio(edificio), lectura(lectura), avisos(lectura.avisos), ficha(edificio),
        estudio(edificio.ObtenerEstudioModificaciones()) {}
  void Leer(const std::string& fichero);

private:
  struct Orden { // a key that does more than keep its value
    const char* nombre;
    void (LectorTexto::*hacer)(int dato);
    int dato = 0;
    const SeccionFichero* de = nullptr; // only there
  };
  // The reader is called once for a pair. The tables are searched in this order up to the first
  // null; the first one is also the table that PonerTipos and Orden::de refer to.
  struct Seccion {
    const char* nombre;
    void (LectorTexto::*leer)();
    const SeccionFichero* actuales[2] = {};
  };
  static const Orden ORDENES[];
  static const Seccion SECCIONES[];

  bool LeerPares(const std::vector<std::string>& lineas);
  void LeerPar(const std::string& linea);
  bool EmpiezaPor(const char* nombre);
  template <class T> const T* Buscar(std::span<const T> tabla);
  // type_identity_t leaves T to be deduced from the field alone, so that the record may be an
  // object of a derived class.
  template <class T> void Poner(const Campo<T>& campo, std::type_identity_t<T>& registro, int tipo = 1);
  int Entero() const;
  void Traducir();

  void LeerFicha();
  void LeerHuecos();
  void LeerGrupos();
  void LeerCapa();
  void LeerComposicion();
  void LeerPrueba();

  void PonerTipologia(int);
  void PonerFecha(int);
  void PonerLugar(int cual);
  void PonerElemento(int);
  void PonerTipos(int familia);
  void SumarCuenta(int columna);
  void CrearRecintos(int);
  void ElegirRecinto(int primero);

  void CambiarRecinto(int nuevo);
  void ReunirRecintos();
  void EstimarOtrosPuentes();
  void ContarTipos();
  void Guardar();

  Edificio& edificio;
  Lectura& lectura;
  AvisosLectura& avisos;
  FichaVariante ficha; // with the zone that is being read; stored in the building at the end

  // Null before the first heading and after an unknown one; pairs are skipped then.
  const Seccion* seccion = nullptr;
  // hayDatos: a known section was met, without which Leer throws. conPuentes: the file gave some
  // "U_L_" value, so Guardar doesn't put the default ones.
  bool hayDatos = false, conPuentes = false;
  std::string dicho, clave, valor; // the pair at hand: its key as it stands, and in bare letters and dots
  std::size_t largo = 0;           // how well the best name so far fits

  int elemento = 1; // type, typology or group that the following values belong to
  struct RecintoLeido : DatosRecinto {
    bool descrito = false; // its size and use, not only areas
  };
  std::vector<RecintoLeido> recintos{1};
  // Index of the zone whose values are in ficha now, or -1 when these belong to none.
  int recinto = 0;
  bool desdeCero = false; // the first version, which counts the zones from 0 to n, but their areas from 1
  LugarTexto lugar;
  material capa;
  // Runs through the whole file, so that no two suffixes of repeated materials are equal.
  int duplicados = 0;
  composicion* actual = nullptr; // the last one that was named, or had its U
  EstudioModificaciones estudio;
};

// LeerFicha looks here before it looks for plain values. The number goes to the method: a family
// for PonerTipos, a column for SumarCuenta, the first zone number for ElegirRecinto, province or
// city for PonerLugar. The entries for PonerTipos name their section, because the number is an
// index into the families of that section.
const LectorTexto::Orden LectorTexto::ORDENES[] = {
    {"Tipologia edificio", &LectorTexto::PonerTipologia},
    {"Fecha", &LectorTexto::PonerFecha},
    {"Indice Provincia datos climaticos", &LectorTexto::PonerLugar, 0},
    {"Indice Ciudad datos climaticos", &LectorTexto::PonerLugar, 1},
    {"Numero tipologias totales", &LectorTexto::PonerTipos, 0, &DATOS_GLOBALES},
    {"Numero tipologia", &LectorTexto::PonerElemento},
    {"Numero dormitorios simples", &LectorTexto::SumarCuenta, 1},
    {"Numero cuartos de banyo", &LectorTexto::SumarCuenta, 3},
    {"Numero total recintos", &LectorTexto::CrearRecintos},
    {"Numero del recinto", &LectorTexto::ElegirRecinto, 0},
    {"Numero Recinto", &LectorTexto::ElegirRecinto, 1},
    {"Numero total tipos Cubierta Hz", &LectorTexto::PonerTipos, 0, &CUBIERTAS},
    {"Numero total tipos Cubierta Incl", &LectorTexto::PonerTipos, 1, &CUBIERTAS},
    {"Numero total tipos Otras Cubiertas", &LectorTexto::PonerTipos, 2, &CUBIERTAS},
    {"Numero total tipos Muros ext", &LectorTexto::PonerTipos, 0, &MUROS},
    {"Numero total tipos Otros Muros", &LectorTexto::PonerTipos, 1, &MUROS},
    {"Numero total tipos Suelo Terrerreno", &LectorTexto::PonerTipos, 0, &SUELOS},
    {"Numero total tipos Otros Suelos", &LectorTexto::PonerTipos, 1, &SUELOS},
    {"Numero Cubierta", &LectorTexto::PonerElemento},
    {"Numero Muros", &LectorTexto::PonerElemento},
    {"Numero Suelo", &LectorTexto::PonerElemento},
};

// Headings are compared whole, in bare letters, unlike keys, which need only begin with a name.
const LectorTexto::Seccion LectorTexto::SECCIONES[] = {
    {"Datos Generales", &LectorTexto::LeerFicha, {&DATOS_GENERALES, &DATOS_GEOGRAFICOS}},
    {"Datos Geograficos/obstaculos remotos",
     &LectorTexto::LeerFicha,
     {&DATOS_GEOGRAFICOS, &OBSTACULOS_REMOTOS}},
    {"Datos Globales", &LectorTexto::LeerFicha, {&DATOS_GLOBALES}},
    {"Puentes Termicos", &LectorTexto::LeerFicha, {&PUENTES_TERMICOS}},
    {"Cubiertas", &LectorTexto::LeerFicha, {&CUBIERTAS}},
    {"Muros", &LectorTexto::LeerFicha, {&MUROS}},
    {"Suelos", &LectorTexto::LeerFicha, {&SUELOS}},
    {"Huecos", &LectorTexto::LeerHuecos},
    {"Capas materiales", &LectorTexto::LeerCapa},
    {"Composiciones", &LectorTexto::LeerComposicion},
    {"Pruebas", &LectorTexto::LeerPrueba},
};

// Whether the key begins with this name, and no better one was found: "Longitud pilares SO" isn't "... S",
// but "Longitud pilares S. O sur" is, since only a note stands behind the dot.
bool LectorTexto::EmpiezaPor(const char* nombre) {
  // i walks through the key while the loop walks through the name. The string's closing zero
  // differs from all letters and digits, so a name longer than the key fails there.
  std::size_t i = 0;
  for (; *nombre; ++nombre) {
    const char c = *nombre >= 'A' && *nombre <= 'Z' ? char(*nombre | 0x20) : *nombre;
    // Blanks, underscores and bytes of accented letters in a name don't count, as they are gone
    // from the key too.
    if ((c < 'a' || c > 'z') && (c < '0' || c > '9')) continue;
    while (clave[i] == '.') ++i;
    if (clave[i] != c) return false;
    ++i;
  }
  // A name that ends where a part of the key ends beats longer ones that run across the dot.
  // "Longitud pilares S. O sur" gives "longitudpilaress.osur.", 22 characters: "... SO" reaches
  // 18, but "... S" stops at the dot at 16 and gets 2 * 22 - 16 = 28.
  if (clave[i] == '.') i = 2 * clave.size() - i;
  // On a tie the earlier name stays. largo carries on from call to call, which lets several tables
  // compete for one key, so it has to be 0 before an independent search.
  if (i <= largo) return false;
  largo = i;
  return true;
}

// Each hit is better than the one before, so the last one is the best of the table. Null when none
// beats largo.
template <class T> const T* LectorTexto::Buscar(std::span<const T> tabla) {
  const T* hallado = nullptr;
  for (const T& t : tabla)
    if (EmpiezaPor(t.nombre)) hallado = &t;
  return hallado;
}

template <class T>
void LectorTexto::Poner(const Campo<T>& campo, std::type_identity_t<T>& registro, int tipo) {
  // Points to the place of the value inside the record; for a field that exists once per type,
  // tipo counts from 1.
  const Valor donde = campo.valor(registro, tipo);
  PonerValor(std::holds_alternative<float*>(donde) ? SinUnidad(valor) : Opcion(campo.forma.textos, valor),
             campo.nombre, campo.forma, donde, avisos);
}

// Strict reading of the value at hand. The result starts at 0, which stays if PonerValor stores
// nothing.
int LectorTexto::Entero() const {
  int numero = 0;
  FormaCampo forma;
  forma.marcas = ENTERO_ESTRICTO;
  PonerValor(valor, dicho, forma, &numero, avisos);
  return numero;
}

// False when the end is missing.
bool LectorTexto::LeerPares(const std::vector<std::string>& lineas) {
  const auto esClave = [](const std::string& l) {
    return l.starts_with("*[S]") || l.starts_with("*[I]") || l.starts_with("*[F]") ||
           (l.starts_with("** ") && Letras(l) == "seccion");
  };
  // The first two lines are the heading and the version, not a pair. With fewer than three lines
  // the loop doesn't run, and the end counts as missing.
  for (std::size_t i = 2; i < lineas.size();) {
    const std::string& linea = lineas[i++];
    if (linea.find_first_of("*[") == linea.npos) continue; // a blank line or the rest of a value
    if (linea.find("*[S] Final") != linea.npos) return true;
    // When another key follows at once, the value is empty and that line stays for the next round.
    // Otherwise a missing value would swallow a key and shift all pairs after it.
    valor = i < lineas.size() && !esClave(lineas[i]) ? Recortar(lineas[i++]) : "";
    LeerPar(linea);
  }
  return false;
}

void LectorTexto::LeerPar(const std::string& linea) {
  // A heading is a pair as well: the key says "seccion" and the value names the section.
  if (Letras(linea) == "seccion") {
    const std::string nombre = Letras(valor);
    const auto s =
        std::ranges::find_if(SECCIONES, [&](const Seccion& x) { return Letras(x.nombre) == nombre; });
    // Forgetting the old section keeps the pairs of an unknown one from being read as if they
    // belonged to it.
    seccion = s == std::end(SECCIONES) ? nullptr : s;
    hayDatos |= seccion != nullptr;
    return;
  }
  if (!seccion) return;
  // "*[S] Modo trabajo: Existente/Nuevo." -> "modotrabajo"
  std::string_view nombre = linea;
  // Cuts the mark off: in "*[S] Modo" the bracket is at 1 and its end at 3, so 4 characters go.
  if (const std::size_t p = nombre.find('[');
      p != nombre.npos && p + 2 < nombre.size() && nombre[p + 2] == ']')
    nombre.remove_prefix(p + 3);
  dicho = Recortar(nombre.substr(0, nombre.find(':')));
  clave.clear();
  // A dot is put after each part, also the last one, since EmpiezaPor recognises the end of a part
  // by it.
  for (const std::string& parte : Partir(dicho, '.')) clave += Letras(parte) + '.';
  largo = 0;
  (this->*seccion->leer)();
}

// To the name of the present file.
void LectorTexto::Traducir() {
  // The translated key has no dots, so from here the longest fitting name alone decides. A key
  // without an entry stays as it is.
  if (const OtroNombre* otro = Buscar<OtroNombre>(OTROS_NOMBRES)) clave = Letras(otro->actual);
  largo = 0;
}

// Tries the orders under the old names first, then the tables of the section and their families
// under the present ones, and last the values that exist no longer. A key found nowhere is passed
// over without a warning.
void LectorTexto::LeerFicha() {
  // Both sides are equal when a tertiary building meets a key that isn't of a zone, or a dwelling
  // meets one that is. Hence the kind of building must be known before this section.
  if (seccion->actuales[0] == &DATOS_GLOBALES && !Buscar<Clave>(DE_RECINTO) == ficha.EsTerciario()) return;
  // The search above leaves its length behind. "Numero del recinto" stands in both tables and
  // would only tie with itself below, so it would not be found.
  largo = 0;
  if (const Orden* orden = Buscar<Orden>(ORDENES)) {
    // An order that belongs to another section is dropped here, not tried as a plain value.
    if (!orden->de || orden->de == seccion->actuales[0]) (this->*orden->hacer)(orden->dato);
    return;
  }
  Traducir();
  for (const SeccionFichero* s : seccion->actuales) {
    if (!s) break;
    if (const Campo<R>* campo = Buscar(s->campos)) {
      lugar.conCota |= campo->nombre == std::string_view("asnm");
      conPuentes |= std::string_view(campo->nombre).starts_with("U_L_");
      return Poner(*campo, ficha);
    }
    for (const FamiliaFichero& familia : s->familias)
      if (const Campo<R>* campo = Buscar(familia.campos)) {
        // Values of a type that the present building has no place for are left out.
        if (elemento < 1 || elemento > avisos.Limitar(elemento, familia.tipos, familia.elemento)) return;
        // The "U_" values of the types lie in the array ficha.U, in the order of the compositions:
        // the distance from its start is the index. A value at U[5] makes composition 5 the
        // current one, and LeerComposicion can go on with it.
        if (std::string_view(campo->nombre).starts_with("U_"))
          actual = edificio.ObtenerComposicion(
              int(std::get<float*>(campo->valor(ficha, elemento)) - ficha.U.data()));
        return Poner(*campo, ficha, elemento);
      }
  }
  if (const Campo<R>* campo = Buscar<Campo<R>>(ANTERIORES)) Poner(*campo, ficha);
}

void LectorTexto::PonerTipologia(int) {
  constexpr const char* tipologias[] = {"Unifamiliar", "Bloque", "ViviendaBloque", "Terciario"};
  PonerValor(valor, "Tipologia edificio", {.textos = tipologias}, &ficha.Tipologia_edificio, avisos);
}

void LectorTexto::PonerFecha(int) {
  // The text is made anew from the date that was accepted, so it has one form however the file
  // writes it.
  if (lectura.PonerFecha(valor)) ficha.FechaCreacion = FormatearFecha(lectura.proyecto.FechaCertificado);
}

// -1 stands for a text that isn't a whole number. Situar gets both indices at the end.
void LectorTexto::PonerLugar(int cual) {
  (cual ? lugar.ciudad : lugar.provincia) = LeerEnteroEstricto(valor).value_or(-1);
}

// The number isn't checked here. LeerFicha, SumarCuenta and LeerHuecos each compare it with their
// own range before they use it.
void LectorTexto::PonerElemento(int) { elemento = Entero(); }

void LectorTexto::PonerTipos(int familia) {
  const FamiliaFichero& f = seccion->actuales[0]->familias[familia];
  const int tipos = Entero();
  // The field holds the index of the last type, not the count: 3 types give 2, and none gives -1.
  ficha.*f.ultimo = avisos.Limitar(std::max(tipos, 0), f.tipos, f.elemento) - 1;
  if (f.ultimo != &R::UltimaTipologia) return;
  // Until a "Numero tipologia" comes, values go to the typology whose number is the total: with 1
  // to the first, with 0 to none.
  elemento = tipos;
  // SumarCuenta adds to what is there, so counts left from the new building would be included.
  for (int columna = 0; columna < 4; ++columna) // a new building has a dwelling there
    ficha.Cuenta(0, columna) = 0;
}

// Single bedrooms count with the double ones, and the kitchen as a wet room.
void LectorTexto::SumarCuenta(int columna) {
  const int cuantos = std::clamp(Entero(), 0, 9999);
  if (elemento < 1 || elemento > 6) return;
  int& cuenta = ficha.Cuenta(elemento - 1, columna);
  // With 2 double bedrooms and 1 single the count becomes 3, provided that the double ones were
  // read before. Bathrooms replace the count: 2 of them and the kitchen make 3.
  cuenta = columna == 3 ? cuantos + 1 : std::clamp(cuenta, 0, 9999) + cuantos;
}

void LectorTexto::CrearRecintos(int) {
  // At least one zone always results. A count of 3 makes 3 zones, but 4 in the first version,
  // numbered 0 to 3; there even a count of 0 leaves one.
  const int cuantos = avisos.Limitar(std::max(Entero(), 1 - desdeCero), ELEMENTOS_MAXIMOS, "recintos");
  recintos.assign(cuantos + desdeCero, {});
  // Without this, CambiarRecinto would save the values that are in ficha now into the new first
  // zone.
  recinto = -1; // what was read belongs to none of them
  CambiarRecinto(0);
}

void LectorTexto::ElegirRecinto(int primero) {
  // Number 2 means index 1 in later versions. In the first version it is index 2 when the zone is
  // described, but index 1 when its areas are given.
  const int numero = Entero(), primera = desdeCero ? primero : 1;
  const bool existe = numero >= primera && numero - primera < int(recintos.size());
  if (!existe)
    avisos.Avisar("El fichero tiene datos de un recinto que no existe, el " + std::to_string(numero) +
                      ". No se leen.",
                  "AVISO");
  // With -1 the following values still go to ficha, but the next change of zone overwrites them
  // without saving.
  CambiarRecinto(existe ? numero - primera : -1);
  // Marks the zones that "Datos Globales" describes; a number given with areas isn't enough.
  if (existe && !primero) recintos[recinto].descrito = true;
}

void LectorTexto::CambiarRecinto(int nuevo) {
  DatosRecinto& leido = ficha;
  // Copies the base part alone, so the mark "descrito" of the zone stays. Saving comes before
  // loading, as both use the same part of ficha.
  if (recinto >= 0) static_cast<DatosRecinto&>(recintos[recinto]) = leido;
  if (nuevo >= 0) leido = recintos[nuevo];
  recinto = nuevo;
}

// A building has one zone now: all areas and volumes together, used as the largest one is.
void LectorTexto::ReunirRecintos() {
  // Saves the zone read last, which so far is only in ficha, and loads the first one. With a
  // single zone that is the whole result.
  CambiarRecinto(0);
  if (recintos.size() == 1) return;
  if (std::ranges::none_of(recintos, &RecintoLeido::descrito)) recintos[0].descrito = true;
  // A zone that isn't described gets -1, so even a described one without any floor area goes
  // before it.
  const auto suelo = [](const RecintoLeido& r) { return r.descrito ? r.Suelo_habitable_m2 : -1; };
  const RecintoLeido& mayor = *std::ranges::max_element(recintos, {}, suelo);
  DatosRecinto& suma = ficha;
  suma = mayor;
  constexpr float DatosRecinto::*medias[] = {&DatosRecinto::VEEI_proyecto, &DatosRecinto::VEEI_HE3,
                                             &DatosRecinto::Carga_iluminacion_W_m2};
  int descritos = 0;
  bool iguales = true;
  for (const RecintoLeido& r : recintos) {
    descritos += r.descrito;
    // The largest zone is already in the sum, which started as a copy of it.
    if (&r == &mayor) continue;
    if (r.descrito) {
      iguales &= r.Uso == mayor.Uso && r.Control == mayor.Control;
      // The averages are weighted by floor area and need the old area of the sum, which is
      // therefore replaced after them. 100 m2 with 4 and 50 m2 with 10 give (400 + 500) / 150 = 6.
      const float total = suma.Suelo_habitable_m2 + r.Suelo_habitable_m2;
      for (auto media : medias)
        if (total > 0)
          suma.*media = (suma.*media * suma.Suelo_habitable_m2 + r.*media * r.Suelo_habitable_m2) / total;
      suma.Suelo_habitable_m2 = total;
      suma.Volumen_total_m3 += r.Volumen_total_m3;
      suma.Caudal_aire_exterior_m3_h += r.Caudal_aire_exterior_m3_h;
    }
    // Areas are added from zones without a description as well: their walls and roofs belong to
    // the building all the same.
    for (const FamiliaAreas* familia : FAMILIAS_AREAS)
      for (int tipo = 1; tipo <= familia->tipos; ++tipo)
        for (int o = 0; o < familia->orientaciones; ++o)
          suma.Area(*familia, tipo, o) += r.Area(*familia, tipo, o);
  }
  if (descritos > 1)
    avisos.Avisar("El fichero reparte el edificio en " + std::to_string(descritos) +
                      " recintos. Ahora es uno, con la suma de sus superficies y volúmenes" +
                      (iguales ? "."
                               : " y con el uso y el horario del mayor, \"" + mayor.Uso + "\" y \"" +
                                     mayor.Control + "\"."),
                  "AVISO");
}

void LectorTexto::LeerGrupos() {
  // The groups that the building had are removed first, even when the file announces none.
  const int grupos = avisos.Limitar(Entero(), ELEMENTOS_MAXIMOS, "grupos de huecos");
  while (edificio.NumeroHuecos() > 0) edificio.EliminarHuecos(0);
  // The groups have to exist before their values come: LeerHuecos turns down a number beyond
  // NumeroHuecos.
  for (int i = 0; i < grupos; ++i) new Huecos(&edificio); // the building owns it
}

void LectorTexto::LeerHuecos() {
  if (EmpiezaPor("Numero total grupos huecos")) return LeerGrupos();
  if (EmpiezaPor("Numero grupo huecos")) return PonerElemento(0);
  if (EmpiezaPor("Numero Recinto")) return; // of a window: there is one zone
  if (elemento < 1 || elemento > edificio.NumeroHuecos())
    return avisos.Avisar("El fichero tiene datos de un grupo de huecos que no existe, el " +
                             std::to_string(elemento) + ". No se leen.",
                         "AVISO");
  Huecos& grupo = *edificio.ObtenerHuecos(elemento - 1);

  const ColumnaFichero* columna = nullptr;
  const Campo<DatosColumna>* campo = nullptr;
  // Counts and fields of all orientations compete for the key, and the longest name wins. A better
  // count clears the field found before it, so a null campo below means a number of windows.
  for (const ColumnaFichero& c : COLUMNAS_HUECOS) {
    if (EmpiezaPor(c.cuenta)) columna = &c, campo = nullptr;
    if (const auto* suyo = Buscar(c.campos)) columna = &c, campo = suyo;
  }
  if (columna) {
    ColumnaHuecos& ventanas = grupo.Columnas[columna->posicion];
    if (campo) return Poner(*campo, ventanas);
    // The upper limit keeps the sum with the windows already there within an int. A negative
    // number is reported and counts as 0.
    const int dice = AEntero(ANumero(SinUnidad(valor), dicho, avisos)), nuevas = std::clamp(dice, 0, 1000000);
    if (dice < 0) avisos.Incorrecto(dicho, valor, "0");
    const int habia = ventanas.NumeroVentanas();
    // Windows are added to those that the column has: with 990 there and 20 more in the file, the
    // total stops at 999 and 9 are added.
    const int total = avisos.Limitar(habia + nuevas, VENTANAS_MAXIMAS, "ventanas en una orientación");
    return ventanas.AnadirVentanas(total - habia, edificio.ObtenerRecinto(0));
  }
  // What isn't of a single orientation belongs to the group, under its present name.
  Traducir();
  if (const auto* suyo = Buscar(CAMPOS_HUECOS)) Poner(*suyo, grupo);
}

// A material is complete with its application. Its name is made of kind and thickness, and the layers count
// on its position: equal ones stay apart by their names.
void LectorTexto::LeerCapa() {
  Traducir();
  const Campo<material>* campo = Buscar(CAMPOS_MATERIAL);
  if (!campo) return;
  Poner(*campo, capa);
  // The other values wait in capa until this key, which has to be the last one of a material.
  if (campo->nombre != std::string_view("Aplicacion")) return;
  // When the list is full, the limited number is no higher than the present one: with 999 there,
  // 1000 is cut to 999 and the material is left out.
  if (avisos.Limitar(edificio.NumeroMateriales() + 1, ELEMENTOS_MAXIMOS, "materiales") <=
      edificio.NumeroMateriales())
    return;
  capa.Nombre_material = capa.Material + " (" + FormatearCincoCifras(double(capa.Espesor) * 100, 1) + "cm)";
  // The name is built anew for each material, so a suffix doesn't pass on to the next one.
  if (edificio.IndiceMaterial(&capa) >= 0)
    capa.Nombre_material += "duplicado-" + std::to_string(++duplicados);
  // The building gets a copy, as capa takes the values of the next material.
  edificio.AnadirMaterial(new material(capa), nullptr);
}

void LectorTexto::LeerComposicion() {
  if (EmpiezaPor("Aplicacion")) {
    const int ranura = IndiceRanura(valor);
    // An unknown application clears the current composition, so its name and layers don't end up
    // in the one before.
    actual = ranura < 0 ? nullptr : edificio.ObtenerComposicion(ranura);
    if (!actual)
      avisos.Avisar("No se lee una solución para \"" + Subtexto(valor, 0, 40) +
                        "\", que no es ningún cerramiento.",
                    "AVISO");
  } else if (!actual) {
    return;
  } else if (EmpiezaPor("NombreComposicion")) {
    actual->Nombre = valor.empty() ? SIN_DEFINIR : valor;
  } else if (EmpiezaPor("IndiceMaterial")) {
    // The number is the position of the material in the file, from 1, so the materials must be
    // read before the compositions that use them. A missing one costs that layer alone.
    const int numero = Entero();
    if (numero >= 1 && numero <= edificio.NumeroMateriales())
      actual->AnadirMaterial(edificio.ObtenerMaterial(numero - 1));
    else
      avisos.Avisar("A la solución " + actual->Nombre +
                        " le falta una capa: el fichero no tiene su material.",
                    "AVISO");
  }
}

// "Linea 1" to "Linea 30", ten a visit.
void LectorTexto::LeerPrueba() {
  if (!EmpiezaPor("Linea")) return;
  // largo is the length of "linea" here, so what follows is the number: "Linea 12" gives 11, which
  // is the second line of the second visit.
  const int linea = LeerEntero(std::string_view(clave).substr(largo)) - 1;
  if (linea < 0 || linea >= 30) return;
  estudio.NotasVisitas[linea / 10][linea % 10] = valor;
  // Index of the last visit with any text, counted from 0; empty lines don't raise it.
  if (!valor.empty()) ficha.IndiceVisitas = std::max(ficha.IndiceVisitas, float(linea / 10));
}

// A type beyond the file's count that has an area is there all the same.
void LectorTexto::ContarTipos() {
  // Goes down from the highest type and stops at the first with an area: if the file counts 1 type
  // but the third has an area, the last index becomes 2, and the second is included. Needs the
  // areas of all zones in ficha, hence after ReunirRecintos.
  for (const SeccionFichero* s : {&CUBIERTAS, &MUROS, &SUELOS})
    for (const FamiliaFichero& familia : s->familias)
      for (int tipo = familia.tipos; tipo > ficha.*familia.ultimo + 1; --tipo)
        if (std::ranges::any_of(familia.campos, [&](const Campo<R>& c) {
              // Fields whose names end like this must hold a float, or std::get throws.
              return std::string_view(c.nombre).ends_with("_m2") &&
                     *std::get<float*>(c.valor(ficha, tipo)) > 0;
            }))
          ficha.*familia.ultimo = tipo - 1;
}

// Joins the parts that aren't empty with blanks, "Calle Mayor", "3" and "" to "Calle Mayor 3", and
// clears them all. The caller then stores the result in the first part, so the others don't keep a
// second copy.
std::string Unir(std::initializer_list<std::string*> partes) {
  std::string texto;
  for (std::string* parte : partes) {
    if (!parte->empty()) texto += (texto.empty() ? "" : " ") + *parte;
    parte->clear();
  }
  return texto;
}

// Such a file has the lengths of the pillars alone.
void LectorTexto::EstimarOtrosPuentes() {
  const Construccion leida = edificio.ObtenerConstruccion();
  // Lengths that the file leaves to be estimated need nothing more here.
  if (leida.Longitud_puentes_termicos_modo != PT_FACILITADOS) return;
  Construccion c = leida;
  // The mode is changed while the estimate runs and is set back afterwards. The estimate works on
  // the building, so the areas of ficha must be stored there before.
  c.Longitud_puentes_termicos_modo = PT_ESTIMADOS;
  edificio.AsignarConstruccion(c);
  TFunBas::EstimarLongitudesPuentesTermicos(edificio);
  c = edificio.ObtenerConstruccion();
  c.Longitud_puentes_termicos_modo = PT_FACILITADOS;
  // The estimate has filled in the pillars too; the file's own lengths take their place again.
  for (float Construccion::*pilares : {&Construccion::Long_pilares_Norte, &Construccion::Long_pilares_Oeste,
                                       &Construccion::Long_pilares_SurOeste, &Construccion::Long_pilares_Sur,
                                       &Construccion::Long_pilares_SurEste, &Construccion::Long_pilares_Este})
    c.*pilares = leida.*pilares;
  edificio.AsignarConstruccion(c);
  avisos.Avisar("El fichero sólo tiene la longitud de los pilares. La de los demás puentes térmicos se ha "
                "estimado: compruébela en «Edificio», «Puentes Térmicos».",
                "AVISO");
}

void LectorTexto::Guardar() {
  ficha.Edificio_Direccion =
      Unir({&ficha.Edificio_Direccion, &ficha.Edificio_Numero, &ficha.Edificio_Escalera});
  ficha.Certificador_Nombre = Unir({&ficha.Certificador_Nombre, &ficha.Certificador_Apellidos});
  // Written as a negation so that NaN becomes 1 as well.
  for (float* m : {&ficha.Profundidad_muro_enterrado_m1, &ficha.Profundidad_muro_enterrado_m2})
    if (!(*m > 0)) *m = 1;
  // Kept in a variable, because the typology may be replaced below by the index of a use.
  const bool terciario = ficha.EsTerciario();
  ficha.Tipo = terciario ? TIPO_TERCIARIO : TIPO_RESIDENCIAL;
  ficha.Existe_fotovoltaica = "No";
  ficha.Uso_fotovoltaico = "Refrigeracion";
  if (terciario) {
    ficha.ManejoVentanas2 = VENTANAS_CERRADAS;
    // "16 h", "Media" -> "16hM"
    const std::string uso = std::to_string(LeerEntero(ficha.Control)) + "h" + ficha.Uso.substr(0, 1);
    // When no use has these hours and this initial, the typology stays as it was read.
    if (const auto u = std::ranges::find(USOS_EDIFICIO, uso, &UsoEdificio::horario); u != USOS_EDIFICIO.end())
      ficha.Tipologia_edificio = int(u - USOS_EDIFICIO.begin());
  }
  ficha.Guardar(edificio);
  edificio.AsignarEstudioModificaciones(estudio);
  // From here on the functions work on the building itself, so they come after ficha has been
  // stored in it.
  if (!conPuentes) TFunBas::UPorDefectoZona(edificio);
  EstimarOtrosPuentes();
  AplicarUsoModo(edificio, ficha.SuUso().horario);
  if (!terciario) return;

  // What the file says of air and light counts, not what is usual.
  DatosGenerales d = edificio.ObtenerDatosGenerales();
  Ventilacion v = edificio.ObtenerVentilacion();
  d.Ventilacion = ficha.Caudal_aire_exterior_m3_h;
  // 900 m3/h in 300 m3 are 3 renewals an hour. Without a volume the value of the use stays.
  if (ficha.Volumen_total_m3 > 0) v.nrenovventilacion = d.Ventilacion / ficha.Volumen_total_m3;
  d.Iluminacion = d.EPotIluMax = ficha.Carga_iluminacion_W_m2;
  d.VEII = ficha.VEEI_proyecto;
  d.VEIIMax = ficha.VEEI_HE3;
  // VEEI is the power in W/m2 for 100 lux, so 12 W/m2 with a VEEI of 4 mean 300 lux.
  d.Lux = d.VEII > 0 ? d.Iluminacion * 100 / d.VEII : 0; // nobody knows it
  edificio.AsignarDatosGenerales(d);
  edificio.AsignarVentilacion(v);
}

void LectorTexto::Leer(const std::string& fichero) {
  std::vector<std::string> lineas = Partir(DecodificarTexto(LeerFichero(fichero).value_or("")), '\n');
  // Has to be known before the pairs are read, since CrearRecintos and ElegirRecinto count by it.
  if (lineas.size() > 1) desdeCero = Recortar(lineas[1]) == "DASNO v_2.2";
  // Stands in the first line of the first visit, where a "Linea 1" of the file replaces it.
  if (!desdeCero) estudio.NotasVisitas[0][0] = "No se han realizado pruebas ni comprobaciones";
  if (!LeerPares(lineas))
    avisos.Avisar("Al fichero le falta el final. Compruebe que el edificio está completo:\n" +
                      RutaVisible(fichero),
                  "AVISO");
  // Also the way out for a file that can't be read, as its text is empty.
  if (!hayDatos)
    throw ErrorProyecto("El fichero no contiene los datos de ningún edificio:\n" + RutaVisible(fichero));
  ReunirRecintos();
  ContarTipos();
  // The second line exists here: a section can be found only from the third line on, and without
  // one the exception above was thrown.
  Situar(ficha, lugar, Recortar(lineas[1]), avisos);
  Guardar();
}
} // namespace

void LeerProyectoTexto(const std::string& fichero, Edificio& edificio, Lectura& lectura) {
  // Must come first: the reader copies the building's values when it is made and writes them back
  // at the end.
  ValoresEdificio(edificio);
  LectorTexto(edificio, lectura).Leer(fichero);
}
