#pragma once
// Texts that are compared exactly: files, windows and the engine dispatch on them.
// Nobody types them a second time; accents are irregular on purpose.
#include <string>

// Tipo_sistema and Servicio
inline constexpr const char* SERV_ACS = "ACS";                     // hot water
inline constexpr const char* SERV_CALEFACCION = "Calefaccion";     // heating
inline constexpr const char* SERV_REFRIGERACION = "Refrigeracion"; // cooling
inline constexpr const char* SERV_CALREF = "Calefaccion+Refrigeracion";
inline constexpr const char* SERV_ACSCAL = "ACS+Calefaccion";
inline constexpr const char* SERV_ACSCALREF = "ACS+Calefaccion+Refrigeracion";

// Instalaciones::Seleccion
inline constexpr const char* GEN_CALENTADOR = "1 Calentador";             // water heater
inline constexpr const char* GEN_CALDERA = "1 Caldera";                   // boiler
inline constexpr const char* GEN_CALDERA_MIXTA = "1 Caldera Mixta";       // combination boiler
inline constexpr const char* GEN_BC = "1 BC aire-agua";                   // air-to-water heat pump
inline constexpr const char* GEN_HIBRIDO = "1 BC aire-agua + 1 Caldera";  // hybrid
inline constexpr const char* GEN_BC_DEDICADA = "1 BC aire-agua dedicada"; // dedicated hot-water heat pump
inline constexpr const char* GEN_TERMO = "1 Termo electrico";
inline constexpr const char* GEN_INTERACUMULADOR = "1 Interacumulador electrico";
inline constexpr const char* GEN_RADIADORES = "Radiadores eléctricos";
inline constexpr const char* GEN_VENTANA = "Equipo de Ventana";
inline constexpr const char* GEN_SPLIT = "Equipo Split";
inline constexpr const char* GEN_CONDUCTOS = "Equipo Conductos";
inline constexpr const char* GEN_MULTISPLIT = "Equipo MultiSplit";
inline constexpr const char* GEN_VRV = "Caudal refrigerante variable";
inline constexpr const char* GEN_ROOFTOP = "Rooftop";                      // tertiary only
inline constexpr const char* GEN_ENFRIADORA = "Enfriadora agua cond.aire"; // air-cooled chiller
inline constexpr const char* GEN_EST_AGUA = "Rend. estacional (agua)";     // seasonal efficiency
inline constexpr const char* GEN_EST_REFRIGERANTE = "Rend. estacional (refrigerante)";
inline constexpr const char* GEN_EST = "Rend. estacional"; // only individual heating
inline constexpr const char* GEN_EST_CONOCIDO =
    "Rend. estacional conocido"; // only the sixth service; simulated by nothing

// TipoInstalacionesG; TipoGenerador1, 2; TipoBC1, TipoBC12
inline constexpr const char* TIPOL_INDIVIDUAL = "Individual/Vivienda"; // one installation per dwelling
inline constexpr const char* TIPOL_CENTRALIZADA =
    "Centralizada/Bloque"; // stored so, shown "Centralizada/Edificio"
inline constexpr const char* CALDERA_CONVENCIONAL = "Convencional";
inline constexpr const char* CALDERA_BAJA = "Baja temperatura";
inline constexpr const char* CALDERA_CONDENSACION = "Condensacion";
inline constexpr const char* CALDERA_BIOMASA = "Biomasa"; // then the fuel is CombCalorBio1, 2
inline constexpr const char* BC_MONOBLOCK = "Monoblock";
inline constexpr const char* BC_PARTIDA = "Partida";    // split
inline constexpr const char* MARCA_DEFECTO = "Defecto"; // maker of the default curves

// Distribucion, Distribucion2
inline constexpr const char* DIS_INTERCAMB_DEPOSITO = "Intercamb+Depósito"; // exchanger and store
inline constexpr const char* DIS_INTERACU_GENERADOR =
    "Interacumu+lado_generador"; // store with coil on the generator side
inline constexpr const char* DIS_INTERACU_SOLAR =
    "Interacumu+lado_solar";                            // store with coil on the solar side
inline constexpr const char* DIS_DEPOSITO = "Depósito"; // store
inline constexpr const char* DIS_INTERACUMULADOR = "Interacumulador";
inline constexpr const char* DIS_INTERCAMBIADOR = "Intercambiador";
inline constexpr const char* DIS_DIRECTO = "Directo";
inline constexpr const char* DIS_CON_COLECTOR = "Con colector"; // secondary pump
inline constexpr const char* DIS_SIN_COLECTOR = "Sin colector";

// Alimentacion to Alimentacion4, Retorno. Two pairs differ only by a final S
inline constexpr const char* ALI_RED = "Alimentación agua red"; // mains water
inline constexpr const char* ALI_DIR_INTERCAMBIADOR = "Directo solar intercambiador";
inline constexpr const char* ALI_DIR_INTERACUMULADOR = "Directo solar interacumulador";
inline constexpr const char* ALI_REC_SOLAR = "Recirculado solar";
inline constexpr const char* ALI_REC_INTERCAMBIADOR_S = "Recirculado solar intercambiadorS";
inline constexpr const char* ALI_REC_INTERACUMULADOR_S = "Recirculado solar interacumuladorS";
inline constexpr const char* ALI_REC_INTERCAMBIADOR = "Recirculado solar intercambiador";
inline constexpr const char* ALI_REC_INTERACUMULADOR = "Recirculado solar interacumulador";
inline constexpr const char* ALI_REC_DEPINTERCAMBIADOR =
    "Recirculado solar DepIntercambiador"; // offered by no list
inline constexpr const char* RET_SIN = "Sin retorno";
inline constexpr const char* RET_CON = "Con retorno";

// Emisor, ConsumoEmisor, control...
inline constexpr const char* EMI_RADIADORES = "Radiadores";
inline constexpr const char* EMI_FANCOIL = "Fancoil";
inline constexpr const char* EMI_CONDUCTOS = "Conductos";
inline constexpr const char* EMI_SUELO = "Suelo radiante";
inline constexpr const char* EMI_SUELO_REFRESCANTE = "Suelo radiante/refresc."; // sixth service only
inline constexpr const char* EMI_INTERIOR = "Unid.Interior";                    // direct-expansion units
inline constexpr const char* EMI_RADIADORES_SV = "Radiadores + Sist.Vent.";
inline constexpr const char* EMI_FANCOIL_SV = "Fancoil + Sist.Vent.";
inline constexpr const char* EMI_CONDUCTOS_SV = "Conductos + Sist.Vent.";
inline constexpr const char* EMI_SUELO_SV = "Suelo radiante + Sist.Vent.";
inline constexpr const char* EMI_INTERIOR_SV = "Unid.Interior + Sist.Vent.";
inline constexpr const char* EMI_SV = "Sist.Vent."; // the ventilation air itself
inline constexpr const char* VENT_INCLUIDO = "Consumo vent. unidad int. incluido";
inline constexpr const char* VENT_ANADIR = "Añadir consumo ventilador interior";
inline constexpr const char* BOMBA_CTE = "Cte";
inline constexpr const char* BOMBA_P_CTE = "Vble P=Cte";
inline constexpr const char* BOMBA_P_MEDIA = "Vble Po=P/2";
inline constexpr const char* BOMBA_DT_CTE = "Vble DT=Cte";

// Energy carriers: what there is to know of them stands in portadores.h
inline constexpr const char* COMB_ELECTRICIDAD = "Electricidad";
inline constexpr const char* COMB_ELEC_PENINSULA = "ElectricidadPeninsular";
inline constexpr const char* COMB_ELEC_BALEARES = "ElectricidadBaleares";
inline constexpr const char* COMB_ELEC_CANARIAS = "ElectricidadCanarias";
inline constexpr const char* COMB_ELEC_CEUTAMELILLA = "ElectricidadCeutayMelilla";
inline constexpr const char* COMB_GASOLEO = "Gasoleo_C";
inline constexpr const char* COMB_GLP = "GLP";
inline constexpr const char* COMB_GAS = "GasNatural";
inline constexpr const char* COMB_CARBON = "Carbon";
inline constexpr const char* COMB_BIO_OTROS = "Biomasa_Otros";
inline constexpr const char* COMB_BIO_PELLET = "Biomasa_Pellet";
inline constexpr const char* COMB_SOLAR_TERMICA = "Energiasolartermica";
inline constexpr const char* COMB_AMBIENTE = "MedioAmbiente";
inline constexpr const char* COMB_BIOCARBURANTES = "Biocarburantes";
inline constexpr const char* COMB_FOTOVOLTAICA = "Energiasolarfotovoltaica";

// Localizacion::zona_temperatura; a final c marks the islands, Ceuta and Melilla
inline constexpr const char* ZONAS_CLIMATICAS[] = {
    "A4",  "A3",     "B4",     "B3",     "C1",     "C2",  "C3",  "C4",  "D1",  "D2",  "D3",
    "E1",  "alfa1c", "alfa2c", "alfa3c", "alfa4c", "A1c", "A2c", "A3c", "A4c", "B1c", "B2c",
    "B3c", "B4c",    "C1c",    "C2c",    "C3c",    "C4c", "D1c", "D2c", "D3c", "E1c"};
// The same zone in tables that know the mainland alone: "B3c" is B3, "alfa3c" is A3.
inline std::string ZonaPeninsular(std::string zona) {
  if (zona.ends_with('c')) zona.pop_back();
  return zona.starts_with("alfa") ? "A" + zona.substr(4) : zona;
}

// DatosGenerales::AccionMes
inline constexpr const char* MES_CALE = "Sólo Cale";   // heating only
inline constexpr const char* MES_REFRI = "Sólo Refri"; // cooling only
inline constexpr const char* MES_AMBOS = "Cale+Refri"; // both
inline constexpr const char* MES_NADA = "Nada";        // neither; the grid shows "-"

// Ventilation options of DatosGenerales
inline constexpr const char* VENT_HIBRIDA = "Hibrida";       // TipoVentilacion2
inline constexpr const char* VENT_MECANICA = "Mecanica";     // TipoVentilacion2
inline constexpr const char* VENTANAS_ABIERTAS = "Abiertas"; // ManejoVentanas2
inline constexpr const char* VENTANAS_CERRADAS = "Cerradas"; // ManejoVentanas2
inline constexpr const char* AIRE_TOMAUT = "TomaUT";         // ManejoVentilacion: intake in each unit
inline constexpr const char* AIRE_PRIMARIO_UT = "UTAprimario_a_unid_terminales"; // ManejoVentilacion
inline constexpr const char* AIRE_PRIMARIO_INDEP =
    "UTAprimario_Ventilacion_indep.";                          // ManejoVentilacion, final point
inline constexpr const char* AIRE_UTA = "UTA";                 // ManejoVentilacion
inline constexpr const char* CO2_COEF = "Coef. operacionales"; // TipoCO2
inline constexpr const char* CO2_COEF_FREE = "Coef. operacionales + freecooling";   // TipoCO2
inline constexpr const char* CO2_SONDA = "Proporcional al nº personas (sonda CO2)"; // TipoCO2
inline constexpr const char* CO2_SONDA_FREE = "SondaCO2 con freecooling";           // TipoCO2
inline constexpr const char* FAN_COMPUERTAS = "Control por compuertas";             // ControlVent
inline constexpr const char* FAN_VARIADOR = "Variador de frecuencia";               // ControlVent
inline constexpr const char* FREE_TERMICO = "FreeCoolingTermico";                   // UTAFreeCooling
inline constexpr const char* FREE_ENTALPICO = "FreeCoolingEntalpico";               // UTAFreeCooling
inline constexpr const char* HUM_NO = "HumectadorNo";                               // UTAHumectacion
inline constexpr const char* HUM_VAPOR = "HumectadorVapor";                         // UTAHumectacion
inline constexpr const char* HUM_AGUA = "HumectadorAgua";                           // UTAHumectacion
inline constexpr const char* REC_NO = "No";                                         // Recuperador
inline constexpr const char* REC_SENSIBLE = "SensibleSinBypass";                    // Recuperador
inline constexpr const char* REC_SENSIBLE_BP = "SensibleConBypass";                 // Recuperador
inline constexpr const char* REC_ENTALPICO = "EntalpicoSinBypass";                  // Recuperador
inline constexpr const char* REC_ENTALPICO_BP = "EntalpicoConBypass";               // Recuperador
inline constexpr const char* MODO_SIN_FREE = "SinFreecooling"; // mode of the ventilation step
inline constexpr const char* MODO_CON_FREE = "ConFreecooling"; // mode of the ventilation step

// Modes and kinds of works
inline constexpr const char* TRABAJO_NUEVO = "Nuevo";                      // Modo_trabajo
inline constexpr const char* TRABAJO_EXISTENTE = "Existente";              // Modo_trabajo
inline constexpr const char* SIM_CERTIFICACION = "Certificacion";          // Tiposimulacion
inline constexpr const char* SIM_CERTIFICACION_SOLO = "CertificacionSolo"; // Tiposimulacion
inline constexpr const char* SIM_SIMULACION = "Simulacion";                // Tiposimulacion
inline constexpr const char* SIM_NO_EXISTE = "No_Existe";                  // Tiposimulacion of a new project
inline constexpr const char* VISION_SIMPLIFICADO = "Simplificado";         // Modo_Vision
inline constexpr const char* VISION_COMPLETO = "Completo";                 // Modo_Vision
inline constexpr const char* TIPO_RESIDENCIAL = "Residencial";             // Tipo
inline constexpr const char* TIPO_TERCIARIO = "Terciario";                 // Tipo
inline constexpr const char* HE_AMPLIACION = "Ampliación";                 // TipoCalculoHE
inline constexpr const char* HE_CAMBIO = "Cambio de uso";                  // TipoCalculoHE
inline constexpr const char* HE_MAS_CLIMA_ACS = "Reforma >25% envolvente + Clima + ACS";   // TipoCalculoHE
inline constexpr const char* HE_MENOS_CLIMA_ACS = "Reforma <25% envolvente + Clima + ACS"; // TipoCalculoHE
inline constexpr const char* HE_MAS_CLIMA = "Reforma >25% envolvente + Clima";             // TipoCalculoHE
inline constexpr const char* HE_MENOS_CLIMA = "Reforma <25% envolvente + Clima";           // TipoCalculoHE
inline constexpr const char* HE_MAS_ACS = "Reforma >25% envolvente + ACS";                 // TipoCalculoHE
inline constexpr const char* HE_MENOS_ACS = "Reforma <25% envolvente + ACS";               // TipoCalculoHE
inline constexpr const char* HE_MAS = "Reforma >25% envolvente";                           // TipoCalculoHE
inline constexpr const char* HE_MENOS = "Reforma <25% envolvente";                         // TipoCalculoHE
inline constexpr const char* N50_TEORICO = "Teorico";                                      // Tipon50
inline constexpr const char* N50_MEDIDO = "Medido";                                        // Tipon50
inline constexpr const char* PT_ESTIMADOS = "Estimados";     // Longitud_puentes_termicos_modo
inline constexpr const char* PT_FACILITADOS = "Facilitados"; // Longitud_puentes_termicos_modo
inline constexpr const char* AISL_SIN = "SinAislamiento";    // Tipo_aislamiento_suelo1 to 3
inline constexpr const char* AISL_CONTINUO = "Continuo";     // Tipo_aislamiento_suelo1 to 3
inline constexpr const char* AISL_PERIFERICO = "Periferico"; // Tipo_aislamiento_suelo1 to 3
inline constexpr const char* RUN_TODO = "Todo";              // run mode: service modes back to "Normales"
inline constexpr const char* RUN_BUCLE = "TodoDesdeBucle";   // run mode of a measure
inline constexpr const char* SRV_NORMALES = "Normales";      // service served by the building's own systems
inline constexpr const char* SRV_CONCRETO = "CasoConcreto";  // service served by a notional generator
inline constexpr const char* ESTACION_VERANO = "Verano";     // season
inline constexpr const char* ESTACION_INVIERNO = "Invierno"; // season
inline constexpr const char* SIN_DEFINIR = "No definido";    // name of an empty composition slot

// Slots of GestorEdifActivo
inline constexpr const char* VAR_VIEJO = "Viejo";
inline constexpr const char* VAR_REFERENCIA = "Referencia";
inline constexpr const char* NOMBRES_VARIANTE[] = {"Viejo",   "Referencia", "Rehab_1", "Rehab_2",
                                                   "Rehab_3", "Rehab_4",    "Rehab_5"};

// Renovacion_... in files: 0, 0.5, 1, 5, 10 air changes per hour; mind the points
inline constexpr const char* NIVELES_RENOVACION[] = {"renovh=0.", "renovh=05", "renovh=1.", "renovh=5",
                                                     "renovh=10"};

// DatosGenerales::Actividad; typed texts are kept
inline constexpr const char* ACTIVIDADES[] = {"Otro",
                                              "Certificación",
                                              "Sentado reposo (teatro, cine,..)",
                                              "Sentado trabajo muy ligero (Oficina,...)",
                                              "Sentado trabajo ligero (trabajo montaje,...)",
                                              "De pie sin movimiento",
                                              "De pie trabajo reducido (tiendas, bancos,..)",
                                              "De pie trabajo moderado (taller, tornero,...)",
                                              "De pie trabajo pesado (ejercicio, baile,...)",
                                              "De pie trabajo muy pesado (gimnasio)"};

// DatosGenerales::CriterioACS
inline constexpr const char* CRITERIOS_ACS[] = {"Otros",
                                                "Hospitales y clínicas",
                                                "Ambulatorio y centro de salud",
                                                "Hotel *****",
                                                "Hotel ****",
                                                "Hotel ***",
                                                "Hotel/hostal **",
                                                "Camping",
                                                "Hostal/pensión *",
                                                "Residencia",
                                                "Centro penitenciario",
                                                "Albergue",
                                                "Vestuarios/Duchas colectivas",
                                                "Escuela sin ducha",
                                                "Escuela con ducha",
                                                "Cuarteles",
                                                "Fábricas y talleres",
                                                "Oficinas",
                                                "Gimnasios",
                                                "Restaurantes",
                                                "Cafeterías"};

inline constexpr const char* CLASES_IDA[] = {"IDA1", "IDA2", "IDA3"}; // indoor air of a tertiary building

// DatosGenerales::TipoVEIIMax; runs of blanks and misspellings count
inline constexpr const char* LIMITES_VEEI[] = {
    "VIEElim=3     Administrativo en general",
    "VIEElim=3     Andenes de estaciones de transporte",
    "VIEElim=3     Pabellones de exposición o ferias",
    "VIEElim=3,5  Salas de diagnóstico",
    "VIEElim=3,5  Aulas y laboratorios",
    "VIEElim=4     Habitaciones de hospital",
    "VIEElim=4     Recintos interiores no descritos en este listado",
    "VIEElim=4     Zonas comunes",
    "VIEElim=4     Almacenes, archivos, salastécnicas y cocinas",
    "VIEElim=4     Aparcamientos",
    "VIEElim=4     Espacios deportivos",
    "VIEElim=5     Estacione de transporte",
    "VIEElim=5     Supermercados, hipermercados y grandes almacenes",
    "VIEElim=5     Bibliotecas, museos y galerías de arte",
    "VIEElim=6     Zonas comunes en edificios no residenciales",
    "VIEElim=6     Centros comerciales (excluidas tiendas)",
    "VIEElim=8     Hostelería y restauración",
    "VIEElim=8     Religioso en general",
    "VIEElim=8     Salones de actos, auditorios y salas de usos múltiples y convenciones",
    "VIEElim=8     Salas de ocio o espectáculo, salas de v y zsalas de conferencias",
    "VIEElim=8     Tiendas y pequeño comercio",
    "VIEElim=10    Habitaciones de hoteles, hostales, etc.",
    "VIEElim=2,5   Locales con nivel de iluminación superior a 600lux",
    "VIEElim=(Definir)    Otros (iluminancia media)"};

// Huecos::Indice_tipo_cristal is the index
inline constexpr const char* FAMILIAS_CRISTAL[] = {"Monolíticos",
                                                   "Dobles",
                                                   "Dob.bajo emisivo 0.1-0.2",
                                                   "Dob.bajo emisivo 0.03-0.1",
                                                   "Dob.bajo emisivo <0.03",
                                                   "Otros"};
