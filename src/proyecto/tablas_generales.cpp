// Sections on the project, its use and its place.
#include "Edificio/textos.h"
#include "proyecto/tablas.h"

namespace {
using R = FichaVariante;

constexpr const char* trabajos[] = {TRABAJO_NUEVO, TRABAJO_EXISTENTE};
// Capitals here, but "Si" and "No" in siNo below: two spellings for different fields, so neither
// list can stand in for the other.
constexpr const char* equiposDefecto[] = {"SI", "NO"};
constexpr const char* visiones[] = {VISION_SIMPLIFICADO, VISION_COMPLETO};
// The lists only say which words a field takes. The default is named with the field, so it needn't
// be the first: Modo_trabajo falls back on the second of its two words.
constexpr const char* obras[] = {HE_AMPLIACION, HE_CAMBIO,      HE_MAS_CLIMA_ACS, HE_MENOS_CLIMA_ACS,
                                 HE_MAS_CLIMA,  HE_MENOS_CLIMA, HE_MAS_ACS,       HE_MENOS_ACS,
                                 HE_MAS,        HE_MENOS};
constexpr const char* simulaciones[] = {SIM_CERTIFICACION, SIM_CERTIFICACION_SOLO, SIM_SIMULACION,
                                        SIM_NO_EXISTE};
constexpr const char* aire[] = {AIRE_TOMAUT, AIRE_PRIMARIO_UT, AIRE_PRIMARIO_INDEP, AIRE_UTA};
constexpr const char* co2[] = {CO2_COEF, CO2_COEF_FREE, CO2_SONDA, CO2_SONDA_FREE};
constexpr const char* ventiladores[] = {FAN_COMPUERTAS, FAN_VARIADOR};
constexpr const char* freeCooling[] = {FREE_TERMICO, FREE_ENTALPICO};
constexpr const char* humectadores[] = {HUM_NO, HUM_VAPOR, HUM_AGUA};
constexpr const char* siNo[] = {"Si", "No"};
constexpr const char* longitudes[] = {PT_ESTIMADOS, PT_FACILITADOS};

// The order here is the order in the file. Tipologia_edificio is a position in USOS_EDIFICIO, so
// its limit is the size less one: ten uses would allow 0 to 9. A use added to that list widens the
// limit by itself.
constexpr Campo<R> generales[] = {
    CAMPO(Tipologia_edificio, indice(int(USOS_EDIFICIO.size()) - 1)),
    CAMPO(Modo_trabajo, palabra(trabajos, TRABAJO_EXISTENTE)),
    CAMPO(Equipos_Defecto, palabra(equiposDefecto, "SI")),
    CAMPO(TipoCalculoHE, palabra(obras, "")),
    CAMPO(Modo_Vision, palabra(visiones, VISION_COMPLETO)),
    CAMPO(Fecha),
    CAMPO(Edificio_Titulo, 0, SI_HAY),
    CAMPO(ReferenciaCatastral, 0, SI_HAY),
    CAMPO(AnoConstruccion, 0, SI_HAY),
    CAMPO(NormativaVigente, 0, SI_HAY),
    CAMPO(Edificio_Direccion, 0, SI_HAY),
    CAMPO(Edificio_CP, 0, SI_HAY),
    CAMPO(Certificador_Nombre, 0, SI_HAY),
    CAMPO(Certificador_NIF, 0, SI_HAY),
    CAMPO(Certificador_Empresa, 0, SI_HAY),
    CAMPO(Certificador_CIF, 0, SI_HAY),
    CAMPO(Certificador_Direccion, 0, SI_HAY),
    CAMPO(Certificador_Localidad, 0, SI_HAY),
    CAMPO(Certificador_Provincia, 0, SI_HAY),
    CAMPO(Certificador_CP, 0, SI_HAY),
    CAMPO(Certificador_email, 0, SI_HAY),
    CAMPO(Certificador_Profesion, 0, SI_HAY),
    CAMPO(NExpedienteP, 0, SI_HAY),
    CAMPO(NExpediente_ICE, 0, SI_HAY),
    CAMPO(Certificador_Telefono, 0, SI_HAY),
    CAMPO(Certificador_Movil, 0, SI_HAY),
    CAMPO(Certificador_Colegio_Profesional, 0, SI_HAY),
    CAMPO(Proyectista_Empresa, 0, SI_HAY),
    CAMPO(Proyectista_NIF, 0, SI_HAY),
    CAMPO(Proyectista_Nombre, 0, SI_HAY),
    CAMPO(Proyectista_Apellidos, 0, SI_HAY),
    CAMPO(Proyectista_email, 0, SI_HAY),
    CAMPO(Proyectista_Direccion, 0, SI_HAY),
    CAMPO(Proyectista_Telefono, 0, SI_HAY),
    CAMPO(Proyectista_Localidad, 0, SI_HAY),
    CAMPO(Proyectista_Provincia, 0, SI_HAY),
    CAMPO(Proyectista_CP, 0, SI_HAY),
    CAMPO(Proyectista_N_Colegiado, 0, SI_HAY),
    CAMPO(Proyectista_Colegio_Profesional, 0, SI_HAY),
    CAMPO(Proyectista_Profesion, 0, SI_HAY),
};

// Only what stands directly in the section. The three tables that follow have sections of their
// own, and whoever loops over the use of the building has to visit those too, as RevisarEdificio
// does.
constexpr Campo<R> uso[] = {CAMPO(Tipo), CAMPO(Tiposimulacion, palabra(simulaciones, SIM_CERTIFICACION))};

// The number behind a member is its decimals. Ventilacion is written out with DatosGenerales as
// its class, while the others go by R.
constexpr Campo<R> maximos[] = {
    CAMPO(Sensibleocupantes, 2),
    CAMPO(Latenteocupantes, 2),
    {"Ventilacion", dato<&DatosGenerales::Ventilacion>},
    CAMPO(Iluminacion, 2),
    CAMPO(Equipos, 2),
    CAMPO(QOCUPSSimple, 2),
    CAMPO(QOCUPLSimple, 2),
    CAMPO(Actividad),
    CAMPO(CriterioACS),
    CAMPO(Nm2_p),
};

constexpr Campo<R> iluminacion[] = {CAMPO(VEII, 2),      CAMPO(Lux, 2),     CAMPO(EPotIluMax, 2),
                                    CAMPO(Qescaparates), CAMPO(VEIIMax, 2), CAMPO(TipoVEIIMax)};

// The null in fourth place means no default: if such a value is missing, the record keeps what it
// held. The words given by palabra without a second argument behave likewise, whereas a missing
// Tiposimulacion becomes SIM_CERTIFICACION.
constexpr Campo<R> varios[] = {
    CAMPO(WRecuperadorr, 0, 0, nullptr),
    CAMPO(Teminrec, 1, 0, nullptr),
    CAMPO(Temaxrec, 1, 0, nullptr),
    CAMPO(TminImp, 1, 0, nullptr),
    CAMPO(HRmin, 0, 0, nullptr),
    CAMPO(NEquiposVent, 0, 0, nullptr),
    CAMPO(ManejoVentilacion, palabra(aire)),
    CAMPO(TipoCO2, palabra(co2)),
    CAMPO(ControlVent, palabra(ventiladores)),
    CAMPO(UTAFreeCooling, palabra(freeCooling)),
    CAMPO(UTAHumectacion, palabra(humectadores)),
    CAMPO(TminFreeCooling, 0, 0, nullptr),
    CAMPO(CaudalUTA, 0, 0, nullptr),
    CAMPO(RendVentToma, 2, 0, nullptr),
    CAMPO(PerdPresionToma, 0, 0, nullptr),
    CAMPO(SuperficieTotalHE5, 2, 0, nullptr),
    CAMPO(SuperficieCubiertaHE5, 2, 0, nullptr),
    CAMPO(SuperficieCaptadorestermHE5, 2, 0, nullptr),
    CAMPO(RehabIntegralHE5, palabra(siNo)),
};

// Defaults are texts even for numbers: a missing mesmin is taken as 6, a missing mesmax as 9.
// Cambio_zona_temperatura has no counterpart in the building under that name; FichaVariante
// derives it from ZonaElegida when it is made.
constexpr Campo<R> geograficos[] = {
    CAMPO(Provincia),
    CAMPO(Ciudad),
    CAMPO(asnm, 0, ENTERO_ESTRICTO),
    CAMPO(Pt, 0, ENTERO_ESTRICTO, "101325"),
    CAMPO(mesmin, 0, ENTERO_ESTRICTO, "6"),
    CAMPO(mesmax, 0, ENTERO_ESTRICTO, "9"),
    CAMPO(latitud, 2, SOLO_SE_ESCRIBE), // this one and the radiation zone follow from the town
    CAMPO(zona_temperatura),
    CAMPO(Cambio_zona_temperatura),
    CAMPO(zona_radiante, 0, SOLO_SE_ESCRIBE),
    CAMPO(ComunidadAutonoma, 0, SOLO_SE_ESCRIBE),
};

// In order: two decimals, no marks, no default.
constexpr FormaCampo OBSTACULO{2, 0, nullptr}; // orientations without any are left out
// Each orientation gives a height and then its distance, and the format relies on this
// alternation, so a new orientation needs both, side by side. There is none for the north.
constexpr Campo<R> obstaculos[] = {
    CAMPO(Oeste_Altura, OBSTACULO),    CAMPO(Oeste_Distancia, OBSTACULO),
    CAMPO(SurOeste_Altura, OBSTACULO), CAMPO(SurOeste_Distancia, OBSTACULO),
    CAMPO(Sur_Altura, OBSTACULO),      CAMPO(Sur_Distancia, OBSTACULO),
    CAMPO(SurEste_Altura, OBSTACULO),  CAMPO(SurEste_Distancia, OBSTACULO),
    CAMPO(Este_Altura, OBSTACULO),     CAMPO(Este_Distancia, OBSTACULO),
};

// The limits of the storey counts are inclusive: 0 to 50 above ground, 0 to 9 below.
constexpr Campo<R> globales[] = {CAMPO(Suelo_habitable_m2, 1),
                                 CAMPO(Volumen_total_m3, 1),
                                 CAMPO(NPlantasSobreRasante, indice(50)),
                                 CAMPO(NPlantasBajoRasante, indice(9)),
                                 CAMPO(nrenovventilacion, 2),
                                 CAMPO(Calcular_Renov_h_segun_HS3)};

// The first typology stands apart in the record; columns in the order of its members.
template <int COLUMNA> Valor tipologia(FichaVariante& f, int tipo) {
  // Addresses of the record at hand, so the array is made anew at each call. Its order must match
  // the columns of Tipologias, because COLUMNA picks from either.
  int* const primera[] = {&f.N_viviendas, &f.N_dormitorios_dobles, &f.N_salas_estar_comedor,
                          &f.N_cuartos_de_banyo};
  // Type 1 lives in the members above and type 2 in row 0 of the array, hence the 2 taken off. For
  // example, tipologia<2> with type 3 gives Tipologias[1][2], the living rooms of the third
  // typology.
  return tipo == 1 ? primera[COLUMNA] : &f.Tipologias[tipo - 2][COLUMNA];
}

// The number in angle brackets is the column in that order, not a type. CUENTA allows up to
// 1000000000, which still fits an int of 32 bits.
constexpr Campo<R> tipologias[] = {{"N_viviendas", tipologia<0>, CUENTA},
                                   {"N_dormitorios_dobles", tipologia<1>, CUENTA},
                                   {"N_salas_estar_comedor", tipologia<2>, CUENTA},
                                   {"N_cuartos_de_banyo", tipologia<3>, CUENTA}};
// Six typologies: the one standing apart and five rows of Tipologias, as type 6 reaches row 4.
constexpr FamiliaFichero familiasGlobales[] = {
    {"Tipologias", "Tipologia", 6, &FichaVariante::UltimaTipologia, tipologias}};

// The place in the list counts. The null holds a place that has no text, so that "Dar valores"
// stays the fifth entry and "Lider" the sixth; without it both would move up by one. Whatever
// walks the list has to expect the null.
constexpr const char* defPuentes[] = {"No aislado", "Aislado", "Continuo", nullptr, "Dar valores", "Lider"};
// Here too a new entry belongs at the end, or the places of those after it change.
constexpr const char* defPilares[] = {"Pilares no aislados", "Pilares aislados ext", "Pilares aislados int",
                                      "Sin pilares"};
constexpr const char* existenciaPilares[] = {"Con pilares", "Sin pilares"};
constexpr const char* defVentanas[] = {"Sin aislamiento", "Aislamiento en contacto marco",
                                       "Aislamiento sin contacto marco"};
// The texts are digits but not places: "3" is the first entry, at position 0.
constexpr const char* higrometria[] = {"3", "4", "5"};

// The four Def_ and Existencia_ fields carry CODIGO_O_NADA along with their list, while
// Clase_de_higrometria has a list without that mark. A missing Longitud_puentes_termicos_modo
// counts as PT_ESTIMADOS. U_reales is tied to the member TextoSi, with "Si" as its default, so it
// has no member of its own name.
constexpr Campo<R> puentes[] = {
    CAMPO(Espesor_forjado, 2),
    CAMPO(Anchura_pilar, 2),
    CAMPO(Def_Puentes_termicos, 0, CODIGO_O_NADA, "", defPuentes),
    CAMPO(Def_Puentes_termicos_pilares, 0, CODIGO_O_NADA, "", defPilares),
    CAMPO(Existencia_pilares, 0, CODIGO_O_NADA, "", existenciaPilares),
    CAMPO(Def_Puentes_termicos_ventanas, 0, CODIGO_O_NADA, "", defVentanas),
    CAMPO(U_L_Puentes_forjados, 2),
    CAMPO(U_L_Puentes_cubiertas, 2),
    CAMPO(U_L_Puentes_suelo_exterior, 2),
    CAMPO(U_L_Puentes_esquina_saliente, 2),
    CAMPO(U_L_Puentes_ventanas, 2),
    CAMPO(U_L_Puentes_pilares, 2),
    CAMPO(U_L_Puentes_suelo_terreno, 2),
    CAMPO(fi_Puentes_forjados, 2),
    CAMPO(fi_Puentes_cubiertas, 2),
    CAMPO(fi_Puentes_suelo_exterior, 2),
    CAMPO(fi_Puentes_esquina_saliente, 2),
    CAMPO(fi_Puentes_ventanas, 2),
    CAMPO(fi_Puentes_pilares, 2),
    CAMPO(fi_Puentes_suelo_terreno, 2),
    CAMPO(Clase_de_higrometria, 0, 0, "", higrometria),
    CAMPO(Longitud_puentes_termicos_modo, palabra(longitudes, PT_ESTIMADOS)),
    CAMPO(Long_pilares_Norte, 2),
    CAMPO(Long_pilares_Oeste, 2),
    CAMPO(Long_pilares_SurOeste, 2),
    CAMPO(Long_pilares_Sur, 2),
    CAMPO(Long_pilares_SurEste, 2),
    CAMPO(Long_pilares_Este, 2),
    CAMPO(Perimetro_forjados, 2),
    CAMPO(Perimetro_cubiertas, 2),
    CAMPO(Longitud_esquinas_sal_menos_ent, 2),
    CAMPO(Perimetro_suelo_ext, 2),
    CAMPO(Perimetro_huecos, 2),
    CAMPO(Perimetro_suelo_terreno, 2),
    {"U_reales", dato<&Construccion::TextoSi>, {0, SI_ES_OTRO, "Si", siNo}},
};
} // namespace

// The extern declarations in tablas.h make these names visible to other files; a constexpr on its
// own would keep them in this one. The spans point to the tables above, which last as long as the
// program. Being constants, these sections are ready before any code runs at program start.
constexpr SeccionFichero DATOS_GENERALES{"Datos_Generales", generales};
constexpr SeccionFichero DATOS_USO{"Datos_Uso", uso};
constexpr SeccionFichero USO_MAXIMOS{"Valores_Maximos", maximos};
constexpr SeccionFichero USO_ILUMINACION{"Iluminacion", iluminacion};
constexpr SeccionFichero USO_VARIOS{"Varios", varios};
constexpr SeccionFichero DATOS_GEOGRAFICOS{"Datos_Geograficos", geograficos};
constexpr SeccionFichero OBSTACULOS_REMOTOS{"Obstaculos_remotos", obstaculos};
// The one section here with a family: its own fields come first, then the typologies.
constexpr SeccionFichero DATOS_GLOBALES{"Datos_Globales", globales, familiasGlobales};
constexpr SeccionFichero PUENTES_TERMICOS{"Puentes_Termicos", puentes};
