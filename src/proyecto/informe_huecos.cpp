// Windows of an evaluation report: each one, or each of several equal ones, makes a group.
#include "Edificio/orientaciones.h"
#include "Edificio/valores_defecto.h"
#include "informe_secciones.h"
#include "plataforma/numero.h"
#include "Ufunbas/codigos.h"
#include "Ufunbas/propiedades_hueco.h"
#include <algorithm>

namespace {

constexpr int GRUPOS_MAXIMOS = 999, VENTANAS_MAXIMAS = 999;

// Obstacles are named after the same orientations, from west to east.
constexpr const char* OBSTACULOS[] = {"o", "so", "s", "se", "e"};

// The position in this list is the index of the frame. A material that isn't here gives 7, one
// past the end.
constexpr const char* MARCOS[] = {"ML", "M4", "M12", "MA", "MB", "P2", "P3"}; // others follow

// `concreto` turns the composition text into the index of the glass, which is stored beside its
// family.
struct Cristal {
  const char* codigo;
  int familia;
  int (*concreto)(const std::string& composicion);
};
constexpr Cristal CRISTALES[] = {{"MN", 0, TFunBas::IndiceVidrioMonolitico},
                                 {"DB", 1, TFunBas::IndiceVidrioDoble},
                                 {"BE", 4, TFunBas::IndiceVidrioBajoEmisivo3}};
constexpr int OTRO_CRISTAL = 5;

struct Medida {
  const char* atributo;
  float DatosHuecos::*campo;
};
constexpr Medida MEDIDAS[] = {{"carpinteria_fraccion_marco", &DatosHuecos::Fraccion_marco_tanto_por_cien},
                              {"vidrio_factor_solar", &DatosHuecos::FS_cristal_tanto_por_uno},
                              {"transminancia_carpinteria", &DatosHuecos::U_marco_W_m2K},
                              {"transminancia_vidrio", &DatosHuecos::U_cristal_W_m2K},
                              {"dim_alto", &DatosHuecos::Alto_m},
                              {"dim_ancho", &DatosHuecos::Ancho_m}};
constexpr Medida MEDIDAS_FACHADA[] = {{"dim_retranqueo", &DatosHuecos::Retranqueo_m},
                                      {"dim_ob", &DatosHuecos::Distancia_alero_m},
                                      {"dim_od", &DatosHuecos::Longitud_alero_m}};
// The extra measure of a skylight shares the field that facades fill from `dim_od`.
constexpr Medida MEDIDAS_LUCERNARIO[] = {{"dim_z", &DatosHuecos::Longitud_alero_m}};

// An index into a list of the program.
int Indice(float valor, int ultimo) { return std::clamp(AEntero(valor), 0, ultimo); }

// The orientation of the roof's pitch that has an area; a roof that isn't found changes nothing.
void OrientarLucernario(const XMLNode& cubiertas, const std::string& codigo, std::string& orientacion) {
  // The search doesn't stop at the first pitch: with areas in pitches 2 and 4, the orientation
  // ends as that of 4.
  for (int i = 0; i < cubiertas.NumeroHijos(); ++i) {
    const XMLNode cubierta = cubiertas.Hijo(i);
    if (cubierta.Atributo("codigo") != codigo) continue;
    const std::string situacion = cubierta.Atributo("situacion");
    if (situacion == "CONTACTO_EXTERIOR_PLANA") orientacion = "Hz";
    if (situacion != "CONTACTO_EXTERIOR_INCLINADA") continue;
    for (int j = 0; j < cubierta.NumeroHijos(); ++j) {
      const XMLNode faldon = cubierta.Hijo(j);
      const std::string indice = faldon.Atributo("indice");
      // The length is checked before the first character is read. Indices 7 and 8, which the attic
      // table uses, stay out, so the subscript below runs from 0 to 5.
      if (indice.size() == 1 && indice[0] >= '1' && indice[0] <= '6' &&
          LeerReal(faldon.Atributo("area_total")) > 0)
        orientacion = LETRAS_ORIENTACION[indice[0] - '1'];
    }
  }
}

void LeerObstaculos(const XMLNode& w, int posicion, DatosColumna& c, AvisosLectura& avisos) {
  // Only orientations from west to east have obstacle names; for the rest the column keeps its
  // initial values.
  if (posicion < OESTE || posicion > ESTE) return;
  c.Separacion_ventanas_vertical = Cifra(w, "dim_sm", avisos);
  const struct {
    int vecina;
    float &distancia, &altura;
  } sitios[] = {{-1, c.Distancia_obstaculo_anterior, c.Altura_obstaculo_anterior},
                {0, c.Distancia_obstaculo_propio, c.Altura_obstaculo_propio},
                {1, c.Distancia_obstaculo_siguiente, c.Altura_obstaculo_siguiente}};
  // A south window reads `so`, `s` and `se`. West has no neighbour before it and east none after,
  // so those fields are left alone.
  for (const auto& s : sitios)
    if (const int i = posicion + s.vecina; i >= OESTE && i <= ESTE) {
      const std::string nombre = OBSTACULOS[i - OESTE];
      s.distancia = Cifra(w, ("sombra_d" + nombre).c_str(), avisos);
      s.altura = Cifra(w, ("sombra_h" + nombre).c_str(), avisos);
    }
}

} // namespace

void LeerHuecosIEE(const XMLNode& expediente, Edificio& edificio, AvisosLectura& avisos) {
  while (edificio.NumeroHuecos() > 0) edificio.EliminarHuecos(edificio.NumeroHuecos() - 1);

  const XMLNode huecos = expediente.Hijo("huecos"), cubiertas = expediente.Hijo("cubiertas");
  std::string orientacion, composicion; // of the window before, where one says nothing
  for (int i = 0; i < huecos.NumeroHijos(); ++i) {
    const XMLNode w = huecos.Hijo(i);
    const bool fachada = w.TieneAtributo("Fachada");

    // New for each window, so apart from the two texts above nothing passes from one to the next.
    DatosHuecos datos;
    datos.Tipo_de_hueco = fachada ? VENTANA : LUCERNARIO;
    datos.Existe_Caja_persiana = w.Atributo("caja_persiana") == "CP" ? 0 : 1;
    datos.Tipo_de_U_Caja_persiana = 0;
    datos.Tipo_de_Vinf_Caja_persiana = 2;
    AjustarCajaPersiana(datos);
    datos.Indice_marco =
        int(std::ranges::find(MARCOS, w.Atributo("carpinteria_material")) - std::begin(MARCOS));
    // The number in the report is one below the program's: 3 becomes 4, and anything above 11 ends
    // at 12.
    if (!w.Atributo("carpinteria_permeabilidad").empty()) // else as a new group
      datos.Indice_tipo_junta = Indice(Cifra(w, "carpinteria_permeabilidad", avisos) + 1, 12);
    // Comes after the joint type is settled, as the whole of `datos` goes into the calculation. A
    // joint of 0 keeps the initial permeability.
    if (datos.Indice_tipo_junta > 0) datos.Permeabilidad_Ventanas = PermeabilidadHueco(datos);
    // Only a missing attribute keeps the text of the window before; an empty one replaces it.
    if (w.TieneAtributo("vidrio_espesor")) composicion = w.Atributo("vidrio_espesor");
    // Holds for every code that CRISTALES doesn't list; the loop replaces it on a match.
    datos.Indice_tipo_cristal = OTRO_CRISTAL;
    for (const Cristal& c : CRISTALES)
      if (w.Atributo("vidrio_tipo") == c.codigo) {
        datos.Indice_tipo_cristal = c.familia;
        datos.Indice_cristal_concreto = c.concreto(composicion);
      }
    if (fachada) datos.Indice_tipo_sombra_fija = Indice(Cifra(w, "sombra_elementos", avisos), 10);
    for (const Medida& m : MEDIDAS) datos.*m.campo = Cifra(w, m.atributo, avisos);
    for (const Medida& m : fachada ? std::span<const Medida>(MEDIDAS_FACHADA) : MEDIDAS_LUCERNARIO)
      datos.*m.campo = Cifra(w, m.atributo, avisos);

    if (fachada)
      orientacion = w.Atributo("orientacion");
    else
      OrientarLucernario(cubiertas, w.Atributo("cubierta"), orientacion);
    // An orientation that isn't in the list gives the size of the list, which `situado` rejects
    // before it can serve as an index.
    const int posicion =
        int(std::ranges::find(LETRAS_ORIENTACION, orientacion) - std::begin(LETRAS_ORIENTACION));
    const bool situado = !orientacion.empty() && posicion < int(std::size(LETRAS_ORIENTACION));
    DatosColumna columna;
    if (fachada) LeerObstaculos(w, posicion, columna, avisos);

    const int ventanas = avisos.Limitar(AEntero(Cifra(w, "num_huecos", avisos)), VENTANAS_MAXIMAS,
                                        "ventanas en una orientación");
    // A report that says 0 still describes one group.
    int iguales = AEntero(Cifra(w, "grupos_iguales", avisos));
    if (iguales == 0) iguales = 1;
    // The room left depends on the groups already made: with 997 in the building there is room for
    // 2. `iguales` keeps the number asked for, which decides the names.
    const int caben =
        avisos.Limitar(iguales, GRUPOS_MAXIMOS - edificio.NumeroHuecos(), "grupos de huecos iguales");
    datos.Nombre_hueco = "Grupo_" + w.Atributo(fachada ? "numero" : "codigo");
    for (int k = 1; k <= caben; ++k) {
      auto* grupo = new Huecos(&edificio);
      // Copies only the DatosHuecos part, so the group's own columns stay as constructed.
      static_cast<DatosHuecos&>(*grupo) = datos;
      // Numbered from 1, as in `Grupo_4_1` and `Grupo_4_2`; a single group has no suffix.
      if (iguales > 1) grupo->Nombre_hueco += "_" + std::to_string(k);
      // The group stays in the building with its data but gets no windows.
      if (!situado) continue;
      static_cast<DatosColumna&>(grupo->Columnas[posicion]) = columna;
      grupo->Columnas[posicion].AnadirVentanas(ventanas, edificio.ObtenerRecinto(0));
    }
  }
}
