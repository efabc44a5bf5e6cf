#include "obra.h"

// 250 m2 on the ground floor of an office building, open twelve hours on weekdays.
void Oficina() {
  Obra o(7, TRABAJO_EXISTENTE, "Sevilla", "Sevilla");
  Recinto& z = o.zona;
  z.Suelo_habitable_m2 = 250;
  z.Volumen_total_m3 = 800;
  z.Suelo_al_terreno_m2(1) = 250;
  z.Perimetro_Ext_Suelo_Terreno_m(1) = 57;
  z.Cubierta_adiabatico_m2(1) = 250;
  z.Muro_adiabatico_m2(1) = 26;
  o.Componer(Ranura::MuroExt1, "Medio pie visto, lana mineral de 5 cm y tabicón");
  o.Componer(Ranura::SueloTerr1, "Baldosa sobre 4 cm de aislamiento y solera");
  o.Componer(Ranura::TechoOtro1, "Baldosa flotante sobre lámina de impacto");
  o.Componer(Ranura::MuroOtro1, "Medianera de dos tabicones con lana mineral de 4 cm");

  o.Abrir({"Ventanal", 2.0f, 1.8f, DOBLE_4_12_4, METAL_RPT, ABATIBLE_BUENA, 0.25f, Sombra::VenecianaInterior,
           Caja::No, 0, 0.8f, 0.2f},
          {{SUR, 5}, {OESTE, 2}, {ESTE, 2}, {NORTE, 3}});
  // 20 m to the south, 12,5 m on both sides, 12 m to the north beside the neighbour; 3,2 m high.
  z.Muro_ext_m2(1, SUR) = 46;
  z.Muro_ext_m2(1, OESTE) = 32.8f;
  z.Muro_ext_m2(1, ESTE) = 32.8f;
  z.Muro_ext_m2(1, NORTE) = 27.6f;

  o.Construir([](Construccion& c) {
    c.NPlantasSobreRasante = 1;
    c.Tipo_aislamiento_suelo1 = AISL_CONTINUO;
    c.Ra_Resitencia_aislante_m2K_W1 = 1.18f; // 4 cm of 0.034 W/mK
    c.Espesor_forjado = 0.3f;
    c.Def_Puentes_termicos = 1;
    c.Def_Puentes_termicos_pilares = 2;
    c.Def_Puentes_termicos_ventanas = 1;
    c.Longitud_puentes_termicos_modo = PT_FACILITADOS; // the estimate is for whole buildings
    c.Perimetro_forjados = 28.5f;                      // half of the slab: the floor above has the rest
    c.Perimetro_suelo_terreno = 57;
    c.Perimetro_huecos = 91;
    c.Longitud_esquinas_sal_menos_ent = 9.6f;
    c.Long_pilares_Sur = 12.8f;
    c.Long_pilares_Norte = c.Long_pilares_Oeste = c.Long_pilares_Este = 6.4f;
  });
  o.Datos([](DatosGenerales& d) {
    d.Edificio_Titulo = "Ejemplo: oficina de 2010";
    d.Edificio_Direccion = "Avenida del Supuesto, 3, bajo";
    d.Edificio_CP = "41013";
    d.ReferenciaCatastral = "0000000TG0000S0003XX";
    d.AnoConstruccion = "2010";
    d.NormativaVigente = "CTE 2006";
    d.PerdPresionToma = 250; // filters and ducts of the outdoor air
    d.Iluminacion = d.EPotIluMax = 8;
    d.Lux = 500;
    d.VEII = 1.6f;
    d.VEIIMax = 3;
    d.TipoVEIIMax = LIMITES_VEEI[0];
  });

  Instalaciones vrv = Equipo(GEN_VRV, TIPOL_INDIVIDUAL, 1);
  vrv.Distanciaext_int = 25;
  BombaCalor(vrv, 31.5f, 7.7f, 28, 8);
  o.Instalar("Caudal variable de refrigerante", SERV_CALREF, vrv);

  Instalaciones termo = Equipo(GEN_TERMO, TIPOL_INDIVIDUAL, 1);
  Deposito(termo, 50);
  termo.TaltaD = 53;
  termo.QApoyoEquipo = 1.5f;
  o.Instalar("Termo eléctrico", SERV_ACS, termo);
}
