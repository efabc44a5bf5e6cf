// Sections on the project, its use and its place.
#include "Edificio/textos.h"
#include "proyecto/tablas.h"

namespace {
using R = FichaVariante;

// The first of each list is what a new building has.
constexpr const char* trabajos[] = {TRABAJO_EXISTENTE, TRABAJO_NUEVO};
constexpr const char* siNo[] = {"SI", "NO"};
constexpr const char* obras[] = {HE_MAS_CLIMA_ACS, HE_AMPLIACION,  HE_CAMBIO,  HE_MENOS_CLIMA_ACS,
                                 HE_MAS_CLIMA,     HE_MENOS_CLIMA, HE_MAS_ACS, HE_MENOS_ACS,
                                 HE_MAS,           HE_MENOS};
constexpr const char* visiones[] = {VISION_SIMPLIFICADO, VISION_COMPLETO};
constexpr const char* simulaciones[] = {SIM_CERTIFICACION, SIM_CERTIFICACION_SOLO, SIM_SIMULACION,
                                        SIM_NO_EXISTE};
constexpr const char* manejos[] = {AIRE_TOMAUT, AIRE_PRIMARIO_UT, AIRE_PRIMARIO_INDEP, AIRE_UTA};
constexpr const char* modulaciones[] = {CO2_COEF, CO2_COEF_FREE, CO2_SONDA, CO2_SONDA_FREE};
constexpr const char* controles[] = {FAN_COMPUERTAS, FAN_VARIADOR};
constexpr const char* freecooling[] = {FREE_TERMICO, FREE_ENTALPICO};
constexpr const char* humectaciones[] = {HUM_NO, HUM_VAPOR, HUM_AGUA};
constexpr const char* noSi[] = {"No", "Si"};
constexpr const char* longitudes[] = {PT_ESTIMADOS, PT_FACILITADOS};

constexpr Campo<R> generales[] = {
    CAMPO(Tipologia_edificio, indice(int(USOS_EDIFICIO.size()) - 1)),
    CAMPO(Modo_trabajo, eleccion(trabajos)),
    CAMPO(Equipos_Defecto, eleccion(siNo)),
    CAMPO(TipoCalculoHE, eleccion(obras)),
    CAMPO(Modo_Vision, eleccion(visiones)),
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

constexpr FormaCampo LONGITUD = numero(2, "Long"), PSI = numero(2, "Puente");
constexpr FormaCampo PERIMETRO = numero(2, 0, entrada::INFINITO); // the program estimates them
constexpr FormaCampo FRSI = numero(2, -1, 100, 0.3f); // 100 stands for a junction that isn't there

constexpr Campo<R> uso[] = {CAMPO(Tipo), CAMPO(Tiposimulacion, eleccion(simulaciones))};

constexpr Campo<R> maximos[] = {
    CAMPO(Sensibleocupantes, 2),
    CAMPO(Latenteocupantes, 2),
    {"Ventilacion", dato<&DatosGenerales::Ventilacion>},
    CAMPO(Iluminacion, 2),
    CAMPO(Equipos, 2),
    CAMPO(QOCUPSSimple, 2),
    CAMPO(QOCUPLSimple, 2),
    CAMPO(Actividad),
    CAMPO(CriterioACS, eleccion(CRITERIOS_ACS)),
    CAMPO(Nm2_p),
};

constexpr Campo<R> iluminacion[] = {CAMPO(VEII, 2),
                                    CAMPO(Lux, 2),
                                    CAMPO(EPotIluMax, 2),
                                    CAMPO(Qescaparates),
                                    CAMPO(VEIIMax, numero(2, "EVEIIMax")),
                                    CAMPO(TipoVEIIMax)};

constexpr Campo<R> varios[] = {
    CAMPO(WRecuperadorr, opcional(numero(0, "DWVent"))),
    CAMPO(Teminrec, opcional(numero(1, "Teminrec"))),
    CAMPO(Temaxrec, opcional(numero(1, "Temaxrec"))),
    CAMPO(TminImp, opcional(numero(1, "TminImp"))),
    CAMPO(HRmin, opcional(numero(0, "HRmin"))),
    CAMPO(NEquiposVent, opcional(numero(0, "NEquiposVent"))),
    CAMPO(ManejoVentilacion, eleccion(manejos, VACIO_ES_FALTA, nullptr)),
    CAMPO(TipoCO2, eleccion(modulaciones, 0, nullptr)),
    CAMPO(ControlVent, eleccion(controles, 0, nullptr)),
    CAMPO(UTAFreeCooling, eleccion(freecooling, 0, nullptr)),
    CAMPO(UTAHumectacion, eleccion(humectaciones, 0, nullptr)),
    CAMPO(TminFreeCooling, opcional(numero(0, "TminFreeCooling"))),
    CAMPO(CaudalUTA, 0, 0, nullptr),
    CAMPO(RendVentToma, opcional(numero(2, "RendV"))),
    CAMPO(PerdPresionToma, opcional(numero(0, "DPVent2"))),
    CAMPO(SuperficieTotalHE5, opcional(numero(2, "Area"))),
    CAMPO(SuperficieCubiertaHE5, opcional(numero(2, "Area"))),
    CAMPO(SuperficieCaptadorestermHE5, opcional(numero(2, "Area"))),
    CAMPO(RehabIntegralHE5, eleccion(noSi, 0, nullptr)),
    CAMPO(Inmueble, 0, SI_ES_OTRO, "0"),
};

constexpr Campo<R> geograficos[] = {
    CAMPO(Provincia),
    CAMPO(Ciudad),
    CAMPO(asnm, 0, ENTERO_ESTRICTO, "", {}, limites("Cota")),
    CAMPO(Pt, 0, ENTERO_ESTRICTO, "101325", {}, {50000, 110000, 101325}),
    CAMPO(mesmin, 0, ENTERO_ESTRICTO, "6", {}, {0, 13, 6}),
    CAMPO(mesmax, 0, ENTERO_ESTRICTO, "9", {}, {0, 13, 9}),
    CAMPO(latitud, numero(2, "Latitud")),
    CAMPO(zona_temperatura),
    CAMPO(Cambio_zona_temperatura),
    CAMPO(zona_radiante),
    CAMPO(ComunidadAutonoma, 0, SOLO_SE_ESCRIBE),
};

constexpr FormaCampo OBSTACULO = [] {
  FormaCampo forma = opcional(LONGITUD);
  forma.marcas = SI_HAY; // orientations without any are left out
  return forma;
}();
constexpr Campo<R> obstaculos[] = {
    CAMPO(Oeste_Altura, OBSTACULO),    CAMPO(Oeste_Distancia, OBSTACULO),
    CAMPO(SurOeste_Altura, OBSTACULO), CAMPO(SurOeste_Distancia, OBSTACULO),
    CAMPO(Sur_Altura, OBSTACULO),      CAMPO(Sur_Distancia, OBSTACULO),
    CAMPO(SurEste_Altura, OBSTACULO),  CAMPO(SurEste_Distancia, OBSTACULO),
    CAMPO(Este_Altura, OBSTACULO),     CAMPO(Este_Distancia, OBSTACULO),
};

constexpr Campo<R> globales[] = {
    CAMPO(Suelo_habitable_m2, numero(1, "Area")), CAMPO(Volumen_total_m3, numero(1, "Volumen")),
    CAMPO(NPlantasSobreRasante, indice(50)),      CAMPO(NPlantasBajoRasante, indice(9)),
    CAMPO(nrenovventilacion, numero(2, "Renov")), CAMPO(Calcular_Renov_h_segun_HS3)};

// The first typology stands apart in the record; columns in the order of its members.
template <int COLUMNA> Valor tipologia(FichaVariante& f, int tipo) {
  int* const primera[] = {&f.N_viviendas, &f.N_dormitorios_dobles, &f.N_salas_estar_comedor,
                          &f.N_cuartos_de_banyo};
  return tipo == 1 ? primera[COLUMNA] : &f.Tipologias[tipo - 2][COLUMNA];
}

constexpr Campo<R> tipologias[] = {{"N_viviendas", tipologia<0>, numero(0, "NViviendas")},
                                   {"N_dormitorios_dobles", tipologia<1>, numero(0, "DormitoriosDobles")},
                                   {"N_salas_estar_comedor", tipologia<2>, numero(0, "EstarComedor")},
                                   {"N_cuartos_de_banyo", tipologia<3>, numero(0, "CuartoBano")}};
constexpr FamiliaFichero familiasGlobales[] = {
    {"Tipologias", "Tipologia", 6, &FichaVariante::UltimaTipologia, tipologias}};

constexpr const char* defPuentes[] = {"No aislado", "Aislado", "Continuo", nullptr, "Dar valores", "Lider"};
constexpr const char* defPilares[] = {"Pilares no aislados", "Pilares aislados ext", "Pilares aislados int",
                                      "Sin pilares"};
constexpr const char* existenciaPilares[] = {"Con pilares", "Sin pilares"};
constexpr const char* defVentanas[] = {"Sin aislamiento", "Aislamiento en contacto marco",
                                       "Aislamiento sin contacto marco"};
constexpr const char* higrometria[] = {"3", "4", "5"};
constexpr const char* realesSiNo[] = {"Si", "No"};

constexpr Campo<R> puentes[] = {
    CAMPO(Espesor_forjado, numero(2, "Forjado")),
    CAMPO(Anchura_pilar, numero(2, "AnchuraPilar")),
    CAMPO(Def_Puentes_termicos, 0, CODIGO_O_NADA, "", defPuentes),
    CAMPO(Def_Puentes_termicos_pilares, 0, CODIGO_O_NADA, "", defPilares),
    CAMPO(Existencia_pilares, 0, CODIGO_O_NADA, "", existenciaPilares),
    CAMPO(Def_Puentes_termicos_ventanas, 0, CODIGO_O_NADA, "", defVentanas),
    CAMPO(U_L_Puentes_forjados, PSI),
    CAMPO(U_L_Puentes_cubiertas, PSI),
    CAMPO(U_L_Puentes_suelo_exterior, PSI),
    CAMPO(U_L_Puentes_esquina_saliente, PSI),
    CAMPO(U_L_Puentes_ventanas, PSI),
    CAMPO(U_L_Puentes_pilares, PSI),
    CAMPO(U_L_Puentes_suelo_terreno, PSI),
    CAMPO(fi_Puentes_forjados, FRSI),
    CAMPO(fi_Puentes_cubiertas, FRSI),
    CAMPO(fi_Puentes_suelo_exterior, FRSI),
    CAMPO(fi_Puentes_esquina_saliente, FRSI),
    CAMPO(fi_Puentes_ventanas, FRSI),
    CAMPO(fi_Puentes_pilares, FRSI),
    CAMPO(fi_Puentes_suelo_terreno, FRSI),
    CAMPO(Clase_de_higrometria, 0, 0, "", higrometria),
    CAMPO(Longitud_puentes_termicos_modo, eleccion(longitudes)),
    CAMPO(Long_pilares_Norte, PERIMETRO),
    CAMPO(Long_pilares_Oeste, PERIMETRO),
    CAMPO(Long_pilares_SurOeste, PERIMETRO),
    CAMPO(Long_pilares_Sur, PERIMETRO),
    CAMPO(Long_pilares_SurEste, PERIMETRO),
    CAMPO(Long_pilares_Este, PERIMETRO),
    CAMPO(Perimetro_forjados, PERIMETRO),
    CAMPO(Perimetro_cubiertas, PERIMETRO),
    CAMPO(Longitud_esquinas_sal_menos_ent, PERIMETRO),
    CAMPO(Perimetro_suelo_ext, PERIMETRO),
    CAMPO(Perimetro_huecos, PERIMETRO),
    CAMPO(Perimetro_suelo_terreno, PERIMETRO),
    {"U_reales", dato<&Construccion::TextoSi>, eleccion(realesSiNo, SI_ES_OTRO, "Si")},
};
} // namespace

constexpr SeccionFichero DATOS_GENERALES{"Datos_Generales", generales};
constexpr SeccionFichero DATOS_USO{"Datos_Uso", uso};
constexpr SeccionFichero USO_MAXIMOS{"Valores_Maximos", maximos};
constexpr SeccionFichero USO_ILUMINACION{"Iluminacion", iluminacion};
constexpr SeccionFichero USO_VARIOS{"Varios", varios};
constexpr SeccionFichero DATOS_GEOGRAFICOS{"Datos_Geograficos", geograficos};
constexpr SeccionFichero OBSTACULOS_REMOTOS{"Obstaculos_remotos", obstaculos};
constexpr SeccionFichero DATOS_GLOBALES{"Datos_Globales", globales, familiasGlobales};
constexpr SeccionFichero PUENTES_TERMICOS{"Puentes_Termicos", puentes};
