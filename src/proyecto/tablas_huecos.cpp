// Window groups with their windows by orientation, and materials.
#include "proyecto/tablas.h"

namespace {
constexpr const char* cajaPersiana[] = {"Existe", "No existe"};
// The words are part of the format as they are spelled here. A changed letter would make the word
// in an existing project an unknown one.
constexpr const char* uCajaPersiana[] = {"Sin aislamiento", "1-2 cm aislamiento", "2-4 cm aislamiento",
                                         "Se falicita U"};
constexpr const char* vinfCajaPersiana[] = {"Estanco", "1 mm rendija", "2 mm rendija", "Se facilita V"};
constexpr const char* tiposHueco[] = {"Ventana", "Puerta", "Lucernario", "Escaparate"};

namespace grupo {
using R = DatosHuecos;
// R is set anew in each of these namespaces, so that CAMPO finds the members of the right record.
// The limits of the lists are inclusive: indice(5) takes 0 to 5, six kinds of glass.
// Indice_cristal_concreto has no limit in this table.
constexpr Campo<R> campos[] = {
    CAMPO(Nombre_hueco),
    CAMPO(Ancho_m, 2),
    CAMPO(Alto_m, 2),
    CAMPO(Retranqueo_m, 2),
    CAMPO(Distancia_alero_m, 2),
    CAMPO(Longitud_alero_m, 2),
    CAMPO(Indice_tipo_cristal, indice(5)),
    CAMPO(Indice_cristal_concreto),
    CAMPO(Indice_marco, indice(7)),
    CAMPO(Indice_tipo_junta, indice(12)),
    CAMPO(Indice_tipo_sombra_fija, indice(10)),
    CAMPO(Indice_tipo_sombra_movil, indice(13)),
    CAMPO(Indice_tipo_control_Verano, indice(9)),
    CAMPO(Indice_tipo_control_Invierno, indice(3)),
    CAMPO(U_cristal_W_m2K, 2),
    CAMPO(HuecoReh),
    CAMPO(FS_cristal_tanto_por_uno, 2),
    CAMPO(U_marco_W_m2K, 2),
    CAMPO(Fraccion_marco_tanto_por_cien, 2),
    CAMPO(Valor_multiplicativo_FS_verano, 2),
    CAMPO(Valor_multiplicativo_FS_invierno, 2),
    CAMPO(Valor_multiplicativo_U_verano, 2),
    CAMPO(Valor_multiplicativo_U_invierno, 2),
    CAMPO(U_Caja_de_persiana_W_m2K, 2),
    CAMPO(Altura_Caja_de_persiana_m, 2),
    CAMPO(Vinf_Caja_de_persiana_m3_h, 2),
    CAMPO(Permeabilidad_Ventanas, 2),
    CAMPO(Existe_Caja_persiana, 0, 0, "", cajaPersiana),
    CAMPO(Tipo_de_U_Caja_persiana, 0, 0, "", uCajaPersiana),
    CAMPO(Tipo_de_Vinf_Caja_persiana, 0, 0, "", vinfCajaPersiana),
    CAMPO(Tipo_de_hueco, 0, 0, "", tiposHueco),
};
} // namespace grupo

namespace columna {
using R = DatosColumna;

// Obstacle of a column toward an orientation: anterior, propio or siguiente.
#define OBSTACULO(columna, direccion, cual)                                                                  \
  {"Ventana_" #columna "_altura_obstaculo_" #direccion, dato<&R::Altura_obstaculo_##cual>, 2}, {             \
    "Ventana_" #columna "_distancia_obstaculo_" #direccion, dato<&R::Distancia_obstaculo_##cual>, 2          \
  }

// OBSTACULO yields two fields, height and distance: the second use here makes
// Ventana_oeste_altura_obstaculo_sur_oeste and its distance, kept in the members ending in
// siguiente. West comes first in the row of orientations and has no anterior, which leaves five
// fields.
constexpr Campo<R> oeste[] = {
    {"Separacion_ventanas_vertical_oeste", dato<&R::Separacion_ventanas_vertical>, 2},
    OBSTACULO(oeste, oeste, propio),
    OBSTACULO(oeste, sur_oeste, siguiente),
};
// With a neighbour on both sides there are seven fields: the separation and three pairs. Every
// orientation fills the same members of its own DatosColumna, so only the names in the file tell
// them apart.
constexpr Campo<R> surOeste[] = {
    {"Separacion_ventanas_vertical_sur_oeste", dato<&R::Separacion_ventanas_vertical>, 2},
    OBSTACULO(sur_oeste, oeste, anterior),
    OBSTACULO(sur_oeste, sur_oeste, propio),
    OBSTACULO(sur_oeste, sur, siguiente),
};
// Anterior and siguiente follow the order west to east, so for the south they are south-west and
// south-east.
constexpr Campo<R> sur[] = {
    {"Separacion_ventanas_vertical_sur", dato<&R::Separacion_ventanas_vertical>, 2},
    OBSTACULO(sur, sur_oeste, anterior),
    OBSTACULO(sur, sur, propio),
    OBSTACULO(sur, sur_este, siguiente),
};
constexpr Campo<R> surEste[] = {
    {"Separacion_ventanas_vertical_sur_este", dato<&R::Separacion_ventanas_vertical>, 2},
    OBSTACULO(sur_este, sur, anterior),
    OBSTACULO(sur_este, sur_este, propio),
    OBSTACULO(sur_este, este, siguiente),
};
// The last of the row, without a siguiente.
constexpr Campo<R> este[] = {
    {"Separacion_ventanas_vertical_este", dato<&R::Separacion_ventanas_vertical>, 2},
    OBSTACULO(este, sur_este, anterior),
    OBSTACULO(este, este, propio),
};
} // namespace columna

// The number is the place in Huecos::Columnas and not the row of this table: 6 is passed over and
// the horizontal rooflights are at 7. North and rooflights have a count of windows but no fields,
// so a loop over their fields does nothing.
constexpr ColumnaFichero columnas[] = {
    {"Numero_ventanas_norte", 0, {}},
    {"Numero_ventanas_oeste", 1, columna::oeste},
    {"Numero_ventanas_sur_oeste", 2, columna::surOeste},
    {"Numero_ventanas_sur", 3, columna::sur},
    {"Numero_ventanas_sur_este", 4, columna::surEste},
    {"Numero_ventanas_este", 5, columna::este},
    {"Numero_lucernarios_Hz", 7, {}},
};

namespace capa {
using R = material;
constexpr Campo<R> campos[] = {
    CAMPO(Material),
    CAMPO(Nombre_material),
    CAMPO(Espesor, 3),
    CAMPO(Conductividad, 3),
    CAMPO(Densidad, 3),
    CAMPO(CalorEspecifico, 3),
    CAMPO(Iniciales),
    CAMPO(Resistencia_termica, 3),
    CAMPO(Resisvidad_relativa_vapor, 3),
    CAMPO(Grupo),
    CAMPO(Pertenece_a_base_de_datos_CTE),
    CAMPO(Aplicacion),
};
} // namespace capa
} // namespace

// Views of the tables above, which stay private to this file. Their length comes from the array,
// so a field added there reaches everything that loops over the span.
constexpr std::span<const Campo<DatosHuecos>> CAMPOS_HUECOS = grupo::campos;
constexpr std::span<const ColumnaFichero> COLUMNAS_HUECOS = columnas;
constexpr std::span<const Campo<material>> CAMPOS_MATERIAL = capa::campos;
