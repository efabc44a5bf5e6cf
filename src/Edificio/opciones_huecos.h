/*
 * Holds each list of choices as a single string, split at "|". The position of a text is what ties
 * it to a stored code, so inserting, removing or reordering entries changes what saved records
 * mean. Adjacent literals are joined into one, so a line break in the source does not part
 * entries, and spaces at the ends of the pieces belong to the text.
 */
#pragma once
// What can be chosen for a group of openings, in the order of the codes that its record holds: for its page
// and for the listing of the definition. "|" parts them.

inline constexpr char TIPOS_HUECO[] = "Ventana|Puerta|Lucernario|Escaparate";
inline constexpr char MARCOS_HUECO[] =
    "Metálico sin rotura puente térmico |Metálico con rotura puente térmico 4-12mm|Metálico con rotura "
    "puente "
    "térmico >12mm|Madera densidad media alta|Madera densidad media baja|PVC DOS cámaras|PVC TRES "
    "cámaras|Otros";
// Here the entry for a value given by the user comes first, while in AISLAMIENTOS_CAJA and
// RENDIJAS_CAJA it comes last, so a test for it can't share one position.
inline constexpr char JUNTAS_HUECO[] =
    "Se facilita la permeabilidad|Corredera, Ajuste Malo|Corredera, Ajuste Regular|Corredera, Ajuste "
    "Bueno|Corred. Ajuste Bueno c.Burl|Abatible, Ajuste Malo|Abatible, Ajuste Regular|Abatible, Ajuste "
    "Bueno|Abat. Ajuste Bueno c.Burl|Doble Ventana|Ventana Fija|Clase 2   <=27m3/hm2|Clase 3   <=9m3/hm2";
inline constexpr char AISLAMIENTOS_CAJA[] =
    "Sin aislamiento|2 cm aislamiento|4 cm aislamiento|Se facilita el U (W/m2K)";
inline constexpr char RENDIJAS_CAJA[] = "Estanco|0,2 mm rendija|0,4 mm rendija|Se facilita Vinf";
// Position gives both kind and angle: none, three horizontal, then seven vertical from -60º up to
// 60º.
inline constexpr char SOMBRAS_FIJAS[] =
    "Sin elementos fijos|Lamas horizontales 0º|Lamas horizontales 30º|Lamas horizontales 60º|Lamas "
    "verticales -60º|Lamas verticales -45º|Lamas verticales -30º|Lamas verticales 0º|Lamas verticales "
    "30º|Lamas verticales 45º|Lamas verticales 60º";
// After the first entry come four kinds in threes, white, pastel and dark, then the shutters: the
// fifth entry is the white awning.
inline constexpr char SOMBRAS_MOVILES[] =
    "Sin elementos moviles|Persiana exterior blanca|Persiana exterior pastel|Persiana exterior oscura|Toldo "
    "exterior blanco|Toldo exterior pastel|Toldo exterior oscuro|Persiana interior veneciana blanca|Persiana "
    "interior veneciana pastel|Persiana interior veneciana oscura|Cortina interior blanca|Cortina interior "
    "pastel|Cortina interior oscura|Contraventanas";
// The radiation limit changes faster than the active share: the third entry is 70% above 300 W/m2,
// the fourth 70% above 500.
inline constexpr char CONTROLES_VERANO[] =
    "Manual: Dia (Activo un 50% si Rad>300 W/m2) Noche(NO Activo)|Manual: Dia (Activo un 50% si Rad>500 "
    "W/m2) Noche(NO Activo)|Manual: Dia (Activo un 70% si Rad>300 W/m2) Noche(NO Activo)|Manual: Dia (Activo "
    "un 70% si Rad>500 W/m2) Noche(NO Activo)|Manual: Dia (Activo un 90% si Rad>300 W/m2) Noche(NO "
    "Activo)|Manual: Dia (Activo un 90% si Rad>500 W/m2) Noche(NO Activo)|Automático: Dia (Activo un 50% si "
    "le da el sol) Noche(NO Activo)|Automático: Dia (Activo un 70% si le da el sol) Noche(NO "
    "Activo)|Automático: Dia ( Activo un 90% si le da el sol) Noche(NO Activo)|Defecto (30% activa)";
// Active by night, not by day as in summer; the same code means something else in the two lists.
inline constexpr char CONTROLES_INVIERNO[] =
    "Dia (NO Activo) Noche (Activo al 50%)|Dia (NO Activo) Noche (Activo al 70%)|Dia (NO Activo) Noche "
    "(Activo al 90%)|Dia (NO Activo) Noche(Activo al 100%)";
