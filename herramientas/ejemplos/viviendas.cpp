// The three samples with dwellings.
#include "obra.h"

// Two storeys of 10 x 7 m on the ground, with a pitched roof; insulated from outside, heat pump and solar
// cells.
void CasaNueva() {
  Obra o(0, TRABAJO_NUEVO, "Madrid", "Getafe");
  Recinto& z = o.zona;
  z.Suelo_habitable_m2 = 140;
  z.Volumen_total_m3 = 406;
  z.Suelo_al_terreno_m2(1) = 70;
  z.Perimetro_Ext_Suelo_Terreno_m(1) = 34;
  z.Cubierta_incl_m2(1, NORTE) = 37;
  z.Cubierta_incl_m2(1, SUR) = 37;
  o.Componer(Ranura::MuroExt1, "Aislamiento exterior de 12 cm con grafito sobre bloque cerámico");
  o.Componer(Ranura::TechoInc1, "Teja sobre forjado inclinado con lana mineral de 14 cm");
  o.Componer(Ranura::SueloTerr1, "Suelo radiante sobre 10 cm de aislamiento y solera");

  o.Abrir({"Ventanal del salón", 2.4f, 2.2f, BAJO_EMISIVO_4_15_4, PVC, CLASE_3, 0.2f, Sombra::PersianaBlanca,
           Caja::Con4cm, 0, 1.0f, 0.3f},
          {{SUR, 2}});
  o.Abrir({"Ventana de dormitorio", 1.4f, 1.2f, BAJO_EMISIVO_4_15_4, PVC, CLASE_3, 0.2f,
           Sombra::PersianaBlanca, Caja::Con4cm},
          {{SUR, 3}, {ESTE, 2}, {OESTE, 1}, {NORTE, 1}});
  o.Abrir({"Ventana de baño y cocina", 0.8f, 1.0f, BAJO_EMISIVO_4_15_4, PVC, CLASE_3, 0.2f, Sombra::No},
          {{NORTE, 3}, {ESTE, 1}});
  o.Abrir({"Puerta de entrada", 1.0f, 2.1f, BAJO_EMISIVO_4_15_4, HOJA_MADERA, CLASE_3, 0.1f, Sombra::No,
           Caja::No, 1},
          {{NORTE, 1}});
  // Facades of 10 and 7 m, 5.8 m high, less their openings.
  z.Muro_ext_m2(1, SUR) = 42.4f;
  z.Muro_ext_m2(1, NORTE) = 51.8f;
  z.Muro_ext_m2(1, ESTE) = 36.4f;
  z.Muro_ext_m2(1, OESTE) = 38.9f;

  o.Construir([](Construccion& c) {
    c.NPlantasSobreRasante = 2;
    c.Espesor_forjado = 0.3f;
    c.Tipo_aislamiento_suelo1 = AISL_CONTINUO;
    c.Ra_Resitencia_aislante_m2K_W1 = 2.94f; // 10 cm of 0.034 W/mK
    c.Def_Puentes_termicos = 2;              // the insulation runs past slabs and pillars
    c.Def_Puentes_termicos_pilares = 1;      // insulated from outside
    c.Def_Puentes_termicos_ventanas = 1;
  });
  o.Ventilar([](Ventilacion& v) {
    v.N_viviendas = 1;
    v.N_dormitorios_dobles = 3;
    v.N_salas_estar_comedor = 1;
    v.N_cuartos_de_banyo = 3;
  });
  o.VentilarSegunHS3();
  o.Datos([](DatosGenerales& d) {
    d.Edificio_Titulo = "Ejemplo: casa unifamiliar nueva";
    d.Edificio_Direccion = "Calle del Almendro, 12";
    d.Edificio_CP = "28905";
    d.ReferenciaCatastral = "0000000VK0000S0001XX";
    d.AnoConstruccion = "2026";
    d.NormativaVigente = "CTE 2019";
    d.Tipon50 = N50_MEDIDO; // blower-door test
    d.Valorn50 = 3;
    d.Equipos_Defecto = "NO"; // its own serve it all; the default ones would bring gas into the house
    d.TipoVentilacion2 = VENT_MECANICA;
    d.WRecuperador = 35;
    d.PotPico_FV = 1.6f;
    d.Super_FV = 8;
    d.Az_FV = 0;
    d.Incli_FV = 30;
    d.Existe_fotovoltaica = "Si";
  });

  Instalaciones bomba = Equipo(GEN_BC, TIPOL_INDIVIDUAL, 1);
  bomba.Emisor = EMI_SUELO;
  bomba.TimpCalor = 40;
  bomba.TaltaD = 53;
  bomba.QApoyoTermo = 2;
  BombaCalor(bomba, 8, 2.3f, 0, 0); // outdoors at 7 C, water at 45 C
  Deposito(bomba, 180);
  o.Instalar("Aerotermia: agua caliente y suelo radiante", SERV_ACSCAL, bomba);

  Instalaciones frio = Equipo(GEN_MULTISPLIT, TIPOL_INDIVIDUAL, 1);
  frio.Distanciaext_int = 15;
  BombaCalor(frio, 0, 0, 8, 2.4f);
  o.Instalar("Multisplit", SERV_REFRIGERACION, frio);
}

// 1972: ground floor with shops, five storeys with four flats each between party walls, 23 m wide and 14,5 m
// deep, facades to the south-east and north-west and a light well; brick cavity walls, single glazing, gas
// boilers.
void BloqueExistente() {
  Obra o(1, TRABAJO_EXISTENTE, "Barcelona", "Barcelona");
  Recinto& z = o.zona;
  z.Suelo_habitable_m2 = 1600;
  z.Volumen_total_m3 = 4640;
  z.Cubierta_horiz_sol_m2(1) = 340;
  z.Suelo_otro_local_m2(1) = 340;
  z.Suelo_otro_local_ext_m2(1) = 230;
  z.Muro_adiabatico_m2(1) = 420;
  o.Componer(Ranura::MuroExt1, "Medio pie visto, cámara y tabique");
  o.Componer(Ranura::TechoExt1, "Azotea con tabiquillos y cámara");
  o.Componer(Ranura::SueloVent1, "Terrazo sobre forjado cerámico");
  o.Componer(Ranura::MuroExt8, "Medio pie de ladrillo perforado visto");
  o.Componer(Ranura::MuroOtro1, "Medio pie de ladrillo perforado enlucido");

  o.Abrir({"Balconera", 1.4f, 2.1f, SENCILLO_4, MADERA, ABATIBLE_BUENA, 0.2f, Sombra::PersianaPastel,
           Caja::SinAislar, 0, 1.0f, 0.5f},
          {{SURESTE, 20}});
  o.Abrir({"Ventana", 1.2f, 1.2f, SENCILLO_4, METAL, CORREDERA_REGULAR, 0.15f, Sombra::PersianaPastel,
           Caja::SinAislar},
          {{SURESTE, 20}, {NORTE, 40}});
  // One a storey on each side of the well, which is 2,8 m wide and as high as the flats.
  Huecos& patio = o.Abrir({"Ventana de patio", 1.2f, 1.2f, SENCILLO_4, METAL, CORREDERA_REGULAR, 0.15f,
                           Sombra::PersianaPastel, Caja::SinAislar},
                          {{SURESTE, 5}, {SUROESTE, 5}, {NORTE, 10}});
  for (int lado : {SURESTE, SUROESTE}) {
    ColumnaHuecos& c = patio.Columnas[lado];
    c.Separacion_ventanas_vertical = 2.9f;
    c.Altura_obstaculo_anterior = c.Altura_obstaculo_propio = c.Altura_obstaculo_siguiente = 14.5f;
    c.Distancia_obstaculo_propio = 2.8f;
    c.Distancia_obstaculo_anterior = c.Distancia_obstaculo_siguiente = 4;
    z.Muro_ext_Var_m2(1, lado) = 30; // all but its top metre in the shade
  }
  z.Muro_ext_m2(1, SURESTE) = 252 + 33;
  z.Muro_ext_m2(1, SUROESTE) = 33;
  z.Muro_ext_m2(1, NORTE) = 282 + 66;

  o.Construir([](Construccion& c) {
    c.NPlantasSobreRasante = 6;
    c.Espesor_forjado = 0.3f;
    c.Def_Puentes_termicos = 0;
    c.Def_Puentes_termicos_ventanas = 0;
    c.Renovacion_Otro_Local_suelo1 = 2;
    c.NColorMurosExt = 1;
  });
  o.Ventilar([](Ventilacion& v) {
    v.N_viviendas = 20;
    v.N_dormitorios_dobles = 3;
    v.N_salas_estar_comedor = 1;
    v.N_cuartos_de_banyo = 2;
    v.nrenovventilacion = 0.63f;
  });
  o.Datos([](DatosGenerales& d) {
    d.Edificio_Titulo = "Ejemplo: bloque de veinte viviendas de 1972";
    d.Edificio_Direccion = "Carrer de l'Exemple, 40";
    d.Edificio_CP = "08013";
    d.ReferenciaCatastral = "0000000DF0000A0001XX";
    d.AnoConstruccion = "1972";
    d.NormativaVigente = "Anterior a NBE-CT-79";
    d.NVBloqueF = 20;
  });

  Instalaciones caldera = Equipo(GEN_CALDERA_MIXTA, TIPOL_INDIVIDUAL, 20);
  Caldera(caldera, CALDERA_CONVENCIONAL, 24, 0.88f);
  o.Instalar("Calderas murales de gas", SERV_ACSCAL, caldera);
}

// 1998: third floor of seven, 90 m2, facades to the south-west and north, neighbours on the other sides.
void PisoEnBloque() {
  Obra o(2, TRABAJO_EXISTENTE, "Burgos", "Burgos");
  Recinto& z = o.zona;
  z.Suelo_habitable_m2 = 90;
  z.Volumen_total_m3 = 252;
  z.Suelo_adiabatico_m2(1) = 90;
  z.Cubierta_adiabatico_m2(1) = 90;
  z.Muro_adiabatico_m2(1) = 56;
  o.Componer(Ranura::MuroExt1, "Medio pie visto, lana mineral de 3 cm y tabique");
  o.Componer(Ranura::SueloOtro2, "Baldosa sobre forjado de hormigón");
  o.Componer(Ranura::TechoOtro1, "Baldosa sobre forjado de hormigón");
  o.Componer(Ranura::MuroOtro1, "Dos tabicones con cámara");

  o.Abrir({"Balconera", 1.6f, 2.1f, DOBLE_4_6_4, METAL, CORREDERA_BUENA, 0.15f, Sombra::PersianaBlanca,
           Caja::Con2cm},
          {{SUROESTE, 1}});
  o.Abrir({"Ventana", 1.4f, 1.2f, DOBLE_4_6_4, METAL, CORREDERA_BUENA, 0.15f, Sombra::PersianaBlanca,
           Caja::Con2cm},
          {{SUROESTE, 2}, {NORTE, 2}});
  o.Abrir({"Ventana de baño y cocina", 0.8f, 1.0f, DOBLE_4_6_4, METAL, CORREDERA_BUENA, 0.15f, Sombra::No},
          {{NORTE, 2}});
  // Two facades of 9 m, less their openings.
  z.Muro_ext_m2(1, SUROESTE) = 18.5f;
  z.Muro_ext_m2(1, NORTE) = 20.2f;

  o.Construir([](Construccion& c) {
    c.NPlantasSobreRasante = 1;
    c.Espesor_forjado = 0.3f;
    c.Def_Puentes_termicos = 0;
    c.Def_Puentes_termicos_ventanas = 0;
    c.Longitud_puentes_termicos_modo = PT_FACILITADOS; // the estimate is for whole buildings
    c.Perimetro_forjados = 18;
    c.Perimetro_huecos = 35;
    c.Long_pilares_SurOeste = c.Long_pilares_Norte = 5.6f;
  });
  o.Ventilar([](Ventilacion& v) {
    v.N_viviendas = 1;
    v.N_dormitorios_dobles = 3;
    v.N_salas_estar_comedor = 1;
    v.N_cuartos_de_banyo = 3;
    v.nrenovventilacion = 0.63f;
  });
  o.Datos([](DatosGenerales& d) {
    d.Edificio_Titulo = "Ejemplo: piso de 1998 en un bloque";
    d.Edificio_Direccion = "Calle de la Muestra, 7, 3.º B";
    d.Edificio_CP = "09006";
    d.ReferenciaCatastral = "0000000VM0000N0012XX";
    d.AnoConstruccion = "1998";
    d.NormativaVigente = "NBE-CT-79";
    d.NVBloqueF = 28;
  });

  Instalaciones caldera = Equipo(GEN_CALDERA_MIXTA, TIPOL_INDIVIDUAL, 1);
  Caldera(caldera, CALDERA_CONVENCIONAL, 24, 0.9f);
  o.Instalar("Caldera mural de gas", SERV_ACSCAL, caldera);
}
