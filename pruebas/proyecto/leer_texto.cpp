// Keyed-text projects of older versions. In the fixtures a value tells its place: 203 is the third area of
// type 2, 2,03 its third coefficient.
#include "proyecto/leer_texto.h"
#include "calculo/calculo.h"
#include "comun/carpetas.h"
#include "lugares/lugares.h"
#include "plataforma/texto.h"
#include "proyecto.h"
#include "proyecto/nuevo.h"
#include "Ufunbas/puentes_termicos.h"
#include <algorithm>
#include <fstream>
#include <random>

namespace {
// Puts together the texts and opens them as a user's file would be, from the disk. The expected
// buildings are made by the functions below and compared with the one that was read.
class Texto : public Proyecto {
protected:
  // A fixture that can't be read comes back as an empty text; the failure then shows in the test
  // that opens it.
  static std::string Caso(const char* nombre) {
    return LeerFichero(CARPETA_CASOS + "/" + nombre).value_or("");
  }
  // The stream is a temporary, so the file is flushed and closed at the end of its statement,
  // before Abrir reads it. Binary mode keeps the line ends exactly as the test wrote them. The
  // messages are cleared so that a test sees just those of this opening.
  bool AbrirTexto(const std::string& contenido, const char* nombre = "obra.txt") {
    std::ofstream(Ruta(nombre), std::ios::binary) << contenido; // without syncing the disk a thousand times
    servicios.Mensajes.clear();
    return Abrir(nombre);
  }
  // A small project of one section, in the words of the file.
  bool AbrirPares(std::initializer_list<const char*> lineas, const char* version = "DASNO v4.2") {
    // Each string becomes a line, keys and values in turn, between the version and the closing
    // mark. The lines are turned into Windows-1252, so a test can write its accents in UTF-8 like
    // the rest of the source.
    std::string texto = std::string("*[S] Version\n") + version + "\n";
    for (const char* linea : lineas) texto += AWindows1252(linea) + "\n";
    return AbrirTexto(texto + "*[S] Final.\n\n");
  }
  // Looks for a part of the text in any of the messages. An empty part is found in whatever
  // message there is, so it only asks that there be one.
  bool SeDijo(const std::string& parte) const {
    return std::ranges::any_of(servicios.Mensajes,
                               [&](const auto& m) { return m.texto.find(parte) != std::string::npos; });
  }
  const Edificio& Leido() const { return *gestor.Viejo; }
};

// Both numbers are whole and exact in a float, so the one division rounds to the float nearest to
// the decimal: 203 / 100 is the same float as 2.03 read from text. This is what allows exact
// comparisons later on.
float Coeficiente(int tipo, int fila) { return float(100 * tipo + fila) / 100; }

// The place in the list gives the type, from 1, and fila the coefficient: row 5 for TechoVent1 and
// TechoVent3 puts 1.05 in the one and 2.05 in the other. The size is deduced from the list, so
// lists of two, three and five slots all work.
template <std::size_t N> void PonerU(Edificio& e, int fila, const int (&ranuras)[N]) {
  for (std::size_t k = 0; k < N; ++k)
    e.ObtenerComposicion(ranuras[k])->U_W_m2K = Coeficiente(int(k) + 1, fila);
}

// What both fixtures say of envelope, windows and materials.
void PonerEnvolvente(Edificio& e) {
  DatosRecinto& z = *e.ObtenerRecinto(0);
  // The second loop goes on where the first ends: type 2 has 201 to 206 by orientation and 207 to
  // 211 for the other field. That field starts at orientation 1, and its place 0 is left as it
  // was.
  for (int k = 1; k <= 5; ++k) {
    for (int o = 0; o < 6; ++o) z.Muro_ext_m2(k, o) = float(100 * k + 1 + o);
    for (int o = 1; o < 6; ++o) z.Muro_ext_Var_m2(k, o) = float(100 * k + 6 + o);
  }
  // The numbering starts again with each kind of element: 101 is the sunny area of the first flat
  // roof, and also the first orientation of the first inclined one.
  for (int k = 1; k <= 3; ++k) {
    const float tipo = float(100 * k);
    z.Cubierta_horiz_sol_m2(k) = tipo + 1;
    z.Cubierta_horiz_sombra_m2(k) = tipo + 2;
    for (int o = 0; o < 6; ++o) {
      z.Cubierta_incl_m2(k, o) = tipo + float(1 + o);
      z.Cubierta_incl_Sombra_m2(k, o) = tipo + float(7 + o);
    }
    z.Suelo_al_terreno_m2(k) = tipo + 1;
    z.Perimetro_Ext_Suelo_Terreno_m(k) = tipo + 2;
  }
  // Roofs, walls and floors have their own sections in the file, each with its own count, so one
  // value serves a field of each: the fourth number of type 2, 204, goes to three of them.
  for (int k = 1; k <= 2; ++k) {
    const float tipo = float(100 * k);
    z.Cubierta_techo_ventilado_m2(k) = z.Muro_otro_local_m2(k) = z.Suelo_ext_m2(k) = tipo + 1;
    z.Cubierta_buhardilla_ext_m2(k) = z.Muro_otro_local_ext_m2(k) = z.Suelo_otro_local_m2(k) = tipo + 2;
    z.Cubierta_adiabatico_m2(k) = z.Muro_al_terreno_m2(k) = z.Suelo_otro_local_ext_m2(k) = tipo + 3;
    z.Cubierta_terreno_m2(k) = z.Muro_adiabatico_m2(k) = z.Suelo_vacio_sanitario_m2(k) = tipo + 4;
    z.Suelo_adiabatico_m2(k) = tipo + 5;
    z.Perimetro_Ext_Vacio_Sanitario_m(k) = tipo + 6;
  }

  using R = Ranura;
  // The rows are the positions of the coefficients in their sections, which is why they jump and
  // why roofs, walls and floors use the same ones again.
  PonerU(e, 3, {R::TechoExt1, R::TechoExt2, R::TechoExt3});
  PonerU(e, 13, {R::TechoInc1, R::TechoInc2, R::TechoInc3});
  // Each of these types has two neighbouring slots. Slots 1 and 2 belong to the first type, with
  // 1.05 and 1.06, and slots 3 and 4 to the second, with 2.05 and 2.06.
  PonerU(e, 5, {R::TechoVent1, R::TechoVent3});
  PonerU(e, 6, {R::TechoVent2, R::TechoVent4});
  PonerU(e, 8, {R::TechoOtro1, R::TechoOtro2});
  PonerU(e, 9, {R::TechoTerr1, R::TechoTerr2});
  PonerU(e, 10, {R::TechoInt1, R::TechoInt2});
  PonerU(e, 12, {R::MuroExt1, R::MuroExt2, R::MuroExt3, R::MuroExt4, R::MuroExt5});
  PonerU(e, 5, {R::MuroOtro3, R::MuroOtro7});
  // These two slots follow the five facades by name but aren't further facades: they take row 6 of
  // the two types that have their row 5 in MuroOtro3 and MuroOtro7.
  PonerU(e, 6, {R::MuroExt6, R::MuroExt7});
  PonerU(e, 9, {R::MuroTerr1, R::MuroTerr2});
  PonerU(e, 11, {R::MuroOtro1, R::MuroOtro5});
  PonerU(e, 12, {R::MuroOtro2, R::MuroOtro6});
  PonerU(e, 3, {R::SueloTerr1, R::SueloTerr2, R::SueloTerr3});
  PonerU(e, 7, {R::SueloExt1, R::SueloExt2});
  PonerU(e, 8, {R::SueloVent1, R::SueloVent3});
  // Slots named after walls again, but the values are those of row 9 of the two types of floor,
  // between rows 8 and 11.
  PonerU(e, 9, {R::MuroExt8, R::MuroExt9});
  PonerU(e, 11, {R::SueloOtro1, R::SueloOtro3});
  PonerU(e, 12, {R::SueloOtro2, R::SueloOtro4});
  PonerU(e, 13, {R::SueloInt1, R::SueloInt2});

  Construccion c = e.ObtenerConstruccion();
  // Indices from 0, which must agree with the loops above: 2 for three types, 1 for two, and 4 for
  // the five facades.
  c.UltimaCubiertaHz = c.UltimaCubiertaIncl = c.UltimoSueloTerreno = 2;
  c.UltimaCubiertaOtra = c.UltimoMuroOtro = c.UltimoSueloOtro = 1;
  c.UltimoMuroExt = 4;
  // Codes of options, not quantities: 2 is what the line "renovh=1.0" gives, as the test Opciones
  // shows. The orientation 2 below is in the same way that of "SurOeste".
  c.Renovacion_Buhardilla1 = c.Renovacion_Otro_Local1 = c.Renovacion_Otro_Local_suelo1 = 2;
  c.Renovacion_Buhardilla2 = c.Renovacion_Otro_Local2 = c.Renovacion_Otro_Local_suelo2 = 3;
  c.Orientacion_Otro_Local1 = 2;
  c.Orientacion_Otro_Local2 = 5;
  c.Profundidad_muro_enterrado_m1 = c.Profundidad_suelo_enterrado_m1 = 1.5f;
  c.Profundidad_muro_enterrado_m2 = c.Profundidad_suelo_enterrado_m2 = 2.5f;
  c.Profundidad_suelo_enterrado_m3 = 3.5f;
  c.Tipo_aislamiento_suelo1 = AISL_CONTINUO;
  c.Tipo_aislamiento_suelo2 = AISL_PERIFERICO;
  c.Tipo_aislamiento_suelo3 = AISL_SIN;
  c.D_Longitud_aislamiento_m1 = 1.06f;
  c.D_Longitud_aislamiento_m2 = 2.06f;
  c.D_Longitud_aislamiento_m3 = 3.06f;
  c.Ra_Resitencia_aislante_m2K_W1 = 1.07f;
  c.Ra_Resitencia_aislante_m2K_W2 = 2.07f;
  c.Ra_Resitencia_aislante_m2K_W3 = 3.07f;
  c.Def_Puentes_termicos = 4;
  c.Def_Puentes_termicos_pilares = 2;
  c.Existencia_pilares = 0;
  c.Def_Puentes_termicos_ventanas = 2;
  // The coefficients of thermal bridges have no type, so their first digit is 0. The list runs in
  // step with fila: the first linear one, of the slabs, gets 0.07, the seventh 0.13, and the fi
  // values go on from 0.14 to 0.20. Moving an entry changes the value expected of it and of those
  // after it.
  int fila = 7;
  for (float* psi : {&c.U_L_Puentes_forjados, &c.U_L_Puentes_cubiertas, &c.U_L_Puentes_suelo_exterior,
                     &c.U_L_Puentes_esquina_saliente, &c.U_L_Puentes_ventanas, &c.U_L_Puentes_pilares,
                     &c.U_L_Puentes_suelo_terreno, &c.fi_Puentes_forjados, &c.fi_Puentes_cubiertas,
                     &c.fi_Puentes_suelo_exterior, &c.fi_Puentes_esquina_saliente, &c.fi_Puentes_ventanas,
                     &c.fi_Puentes_pilares, &c.fi_Puentes_suelo_terreno})
    *psi = Coeficiente(0, fila++);
  c.Clase_de_higrometria = 1;
  // Says that the lengths are given and not estimated. The six lengths of pillars follow; the rest
  // are filled in by EstimarLosDemas.
  c.Longitud_puentes_termicos_modo = PT_FACILITADOS;
  c.Long_pilares_Norte = 23;
  c.Long_pilares_Oeste = 24;
  c.Long_pilares_SurOeste = 25;
  c.Long_pilares_SurEste = 26;
  c.Long_pilares_Sur = 27;
  c.Long_pilares_Este = 28;
  // Everything above went into a copy, and reaches the building only with this call.
  e.AsignarConstruccion(c);
}

void PonerHuecos(Edificio& e) {
  // Columns by position, and where the fixture has their obstacles.
  struct Columna {
    // The last three are rows within the ten of each column, for the height of an obstacle; its
    // distance is in the next row. 0 means that the column has no such obstacle.
    int posicion, anterior, propio, siguiente;
  };
  // Seven columns, with position 6 left out. The order of this table matters, since n below is
  // taken from it and not from the position.
  constexpr Columna columnas[] = {{0, 0, 0, 0}, {1, 0, 2, 4}, {2, 2, 4, 6}, {3, 2, 6, 4},
                                  {4, 6, 2, 4}, {5, 2, 4, 0}, {7, 0, 0, 0}};
  // The group at place 0 is removed first, because the building read has just the two groups made
  // below.
  e.EliminarHuecos(0);
  for (int g = 1; g <= 2; ++g) {
    // Nothing else here adds the group to the building: the pointer given to the constructor is
    // the only link between them.
    Huecos& h = *new Huecos(&e);
    h.Nombre_hueco = "Balcón " + std::to_string(g);
    h.Indice_tipo_cristal = h.Indice_cristal_concreto = h.Indice_marco = h.Indice_tipo_junta =
        h.Indice_tipo_sombra_fija = g;
    h.FS_cristal_tanto_por_uno = 0.6f;
    h.Existe_Caja_persiana = 0;
    h.Tipo_de_U_Caja_persiana = 3;
    h.Tipo_de_Vinf_Caja_persiana = 2;
    h.Tipo_de_hueco = g == 1 ? 0 : 2;
    // Whole part g and the row as decimals, so the width of the second group is 2.02 and its
    // height 2.03. The values that don't follow the pattern are set apart, above.
    for (auto [fila, valor] :
         std::initializer_list<std::pair<int, float*>>{{2, &h.Ancho_m},
                                                       {3, &h.Alto_m},
                                                       {4, &h.Retranqueo_m},
                                                       {5, &h.Distancia_alero_m},
                                                       {6, &h.Longitud_alero_m},
                                                       {12, &h.U_cristal_W_m2K},
                                                       {14, &h.U_marco_W_m2K},
                                                       {15, &h.Fraccion_marco_tanto_por_cien},
                                                       {16, &h.Valor_multiplicativo_FS_verano},
                                                       {17, &h.Valor_multiplicativo_FS_invierno},
                                                       {18, &h.Valor_multiplicativo_U_verano},
                                                       {19, &h.Valor_multiplicativo_U_invierno},
                                                       {20, &h.U_Caja_de_persiana_W_m2K},
                                                       {21, &h.Altura_Caja_de_persiana_m},
                                                       {22, &h.Vinf_Caja_de_persiana_m3_h},
                                                       {23, &h.Permeabilidad_Ventanas}})
      *valor = Coeficiente(g, fila);
    // n gives both the number of windows and the tens of the rows. In the second group the fifth
    // column has 5 x 2 = 10 windows, a separation of 2.51, its own obstacle at 2.52 and 2.53, the
    // next one at 2.54 and 2.55 and the previous one at 2.56 and 2.57.
    int n = 0;
    for (const Columna& c : columnas) {
      ++n;
      ColumnaHuecos& ventanas = h.Columnas[c.posicion];
      ventanas.AnadirVentanas(n * g, e.ObtenerRecinto(0));
      auto obstaculo = [&](int fila, float& altura, float& distancia) {
        // A column without this obstacle keeps the values it was made with. The separation is set
        // only along with some obstacle, so the first and the last column, which have none, keep
        // theirs too.
        if (!fila) return;
        altura = Coeficiente(g, 10 * n + fila);
        distancia = Coeficiente(g, 10 * n + fila + 1);
        ventanas.Separacion_ventanas_vertical = Coeficiente(g, 10 * n + 1);
      };
      obstaculo(c.anterior, ventanas.Altura_obstaculo_anterior, ventanas.Distancia_obstaculo_anterior);
      obstaculo(c.propio, ventanas.Altura_obstaculo_propio, ventanas.Distancia_obstaculo_propio);
      obstaculo(c.siguiente, ventanas.Altura_obstaculo_siguiente, ventanas.Distancia_obstaculo_siguiente);
    }
  }
  composicion& fachada = *e.ObtenerComposicion(Ranura::MuroExt2);
  fachada.Nombre = "Fachada con cámara";
  auto capa = [&](const char* nombre, float espesor, float conductividad, float densidad, const char* clase) {
    e.AnadirMaterial(new material(nombre, espesor, conductividad, densidad, 1000, "LD", 0, 10, clase,
                                  "Fábricas", "SI", "F"),
                     &fachada);
  };
  // The layers are added in the order of the wall. The two of brick share name, thickness and
  // conductivity and differ in density, 900 and 1800, so taking the second for a repeat of the
  // first would show as a difference.
  capa("Ladrillo (11,5cm)", 0.115f, 0.85f, 900, "Ladrillo");
  capa("Lana de vidrio (4,0cm)", 0.04f, 0.035f, 20, "Lana de vidrio");
  capa("Ladrillo (11,5cm)", 0.115f, 0.85f, 1800, "Ladrillo");
}

// What both fixtures say of project and certifier, and what follows from all of it.
void PonerComun(Edificio& e, const Localizacion& lugar) {
  // Comes before the assignments so that the values of the fixture stand over whatever it sets.
  ValoresEdificio(e);
  e.AsignarLocalizacion(lugar);
  e.AsignarObstaculosRemotos({1.5f, 2.5f, 3.5f, 4.5f, 5.5f, 6.5f, 7.5f, 8.5f, 9.5f, 10.5f});
  PonerEnvolvente(e);
  PonerHuecos(e);
  DatosGenerales d = e.ObtenerDatosGenerales();
  d.Modo_trabajo = TRABAJO_EXISTENTE;
  d.Existe_fotovoltaica = "No";
  d.Uso_fotovoltaico = "Refrigeracion";
  d.FechaCreacion = "03/02/2011";
  d.NExpedienteP = "NºExpedienteP";
  d.NExpediente_ICE = "NºExpediente ICE";
  // Many of these texts repeat the words of their key, so a value read into the wrong field is
  // seen at once in the differences. Others have accents and an ñ, which must survive the encoding
  // of the file.
  d.Edificio_Titulo = "Edificio Titulo";
  d.Edificio_Direccion = "Calle Peña 12 B";
  d.Edificio_CP = "49001";
  d.Certificador_Nombre = "María Íñigo Peña";
  d.Certificador_Direccion = "Gran Vía 1";
  d.Certificador_NIF = "Certificador NIF";
  d.Certificador_CP = "Certificador CP";
  d.Certificador_Localidad = "Certificador Localidad";
  d.Certificador_Provincia = "Certificador Provincia";
  d.Certificador_Telefono = "Certificador Telefono";
  d.Certificador_Movil = "Certificador Movil";
  d.Certificador_email = "Certificador email";
  d.Certificador_Empresa = "Certificador Empresa";
  d.Certificador_Colegio_Profesional = "Certificador Colegio Profesional";
  d.Certificador_Profesion = "Certificador Profesion";
  e.AsignarDatosGenerales(d);
}

// Only the pillars' lengths are in such files: the others are those of the same building left to estimate.
void EstimarLosDemas(Edificio& e) {
  // The estimate is made on a copy: it needs the other mode, and the building itself has to keep
  // its mode and the pillar lengths of the file. It works from the building as it stands, so the
  // callers leave this for the end, when areas, windows and zone are complete.
  Edificio estimado(e);
  Construccion c = e.ObtenerConstruccion();
  c.Longitud_puentes_termicos_modo = PT_ESTIMADOS;
  estimado.AsignarConstruccion(c);
  TFunBas::EstimarLongitudesPuentesTermicos(estimado);
  const Construccion& otra = estimado.ObtenerConstruccion();
  // Takes the construction afresh from e, which brings back the mode for given lengths; the c
  // above was already changed to estimated ones. Only the six lengths listed are then copied over
  // it.
  c = e.ObtenerConstruccion();
  for (float Construccion::*largo :
       {&Construccion::Longitud_esquinas_sal_menos_ent, &Construccion::Perimetro_forjados,
        &Construccion::Perimetro_suelo_terreno, &Construccion::Perimetro_cubiertas,
        &Construccion::Perimetro_suelo_ext, &Construccion::Perimetro_huecos})
    c.*largo = otra.*largo;
  // Makes sure that the estimate did something. If it had left zeros, the comparison could agree
  // without saying anything about the lengths.
  EXPECT_GT(c.Perimetro_huecos, 0);
  e.AsignarConstruccion(c);
}
} // namespace

TEST_F(Texto, ViviendasDeLaVersionMasAntigua) {
  ASSERT_TRUE(AbrirTexto(Caso("texto22.txt")));
  ASSERT_EQ(servicios.Mensajes.size(), 1u) << servicios.Mensajes[0].texto;
  EXPECT_TRUE(SeDijo("Está leyendo un fichero de anteriores versiones."));
  EXPECT_EQ(FormatearFecha(datos.FechaCertificado), "03/02/2011");

  Edificio e;
  PonerComun(e, {667, 101325, 6, 9, 41.5f, "D2", "III", "Zamora", "Zamora"});
  e.ObtenerRecinto(0)->Suelo_habitable_m2 = 480.5f;
  e.ObtenerRecinto(0)->Volumen_total_m3 = 1200;
  Ventilacion v;
  v.N_viviendas = 3;
  // The sums keep apart what the file counts separately and the program holds in a single field,
  // as with double and single bedrooms.
  v.N_dormitorios_dobles = 2 + 1;
  v.N_salas_estar_comedor = 1;
  v.N_cuartos_de_banyo = 1 + 1;
  // Six more dwellings of another type, with the number of dwellings first. With the three above
  // they make the nine of the water consumption.
  v.Tipologias[0] = {6, 2 + 2, 1, 2 + 1};
  v.UltimaTipologia = 1;
  v.nrenovventilacion = 0.63f;
  v.Calcular_Renov_h_segun_HS3 = "Si";
  e.AsignarVentilacion(v);
  DatosGenerales d = e.ObtenerDatosGenerales();
  d.Tipologia_edificio = 1;
  d.Suelo_acondicionado_calefaccion_m2 = 300;
  d.Suelo_acondicionado_refrigeracion_m2 = 200;
  // Three dwellings with three bedrooms and four people, and six with four bedrooms and five
  // people, are 12 + 30 = 42. 42 x 28 is 1176 litres, and 0.95 of that, for nine dwellings
  // together, is 1117.2.
  d.ConsumoAgua_litros_dia = 1117.2f; // 42 people, 28 litres, nine dwellings
  e.AsignarDatosGenerales(d);
  AplicarUsoModo(e, "Residencial");
  EstimarLosDemas(e);
  // Comparing with an empty list, and not just its size, makes a failure print each of the
  // differences.
  EXPECT_EQ(Diferencias(Leido(), e), std::vector<std::string>{});
}

TEST_F(Texto, OficinaEnDosRecintos) {
  ASSERT_TRUE(AbrirTexto(Caso("texto42.txt")));
  EXPECT_EQ(servicios.Mensajes.size(), 1u);
  EXPECT_TRUE(SeDijo("reparte el edificio en 2 recintos"));

  Edificio e;
  PonerComun(e, {798, 101325, 6, 9, 40.97f, "D2", "III", "Salamanca", "Salamanca"});
  // Both zones of the file end up in this one. The sums 100 + 200, 300 + 600 and 450 + 900 show
  // what each of them contributes to floor, volume and outdoor air.
  Recinto& z = *e.ObtenerRecinto(0);
  z.Nombre_recinto = "Planta 2";
  z.Suelo_habitable_m2 = 100 + 200;
  z.Volumen_total_m3 = 300 + 600;
  z.Caudal_aire_exterior_m3_h = 450 + 900;
  z.Uso = "Media";
  z.Control = "12 h";
  z.VEEI_proyecto = 3;
  z.VEEI_HE3 = 5;
  z.Carga_iluminacion_W_m2 = 12;
  // PonerEnvolvente left 204 here, and the second zone adds its own 50, so 254 is expected.
  z.Muro_ext_m2(2, 3) += 50;
  Construccion c = e.ObtenerConstruccion();
  c.Espesor_forjado = 0.25f;
  c.Anchura_pilar = 0.35f;
  e.AsignarConstruccion(c);
  EstudioModificaciones estudio;
  estudio.NotasVisitas[0][0] = "Termografía de la fachada";
  estudio.NotasVisitas[1][1] = "Sótano inundado";
  e.AsignarEstudioModificaciones(estudio);
  // Applied before the general data are taken out, so that the values of the file set below stand
  // over those of the use.
  AplicarUsoModo(e, "12hM");
  DatosGenerales d = e.ObtenerDatosGenerales();
  d.Tipologia_edificio = 7; // 12 hours, medium
  d.Tipo = TIPO_TERCIARIO;
  d.ManejoVentanas2 = VENTANAS_CERRADAS;
  d.ReferenciaCatastral = "Referencia Catastral";
  d.AnoConstruccion = "Ano Construccion";
  d.NormativaVigente = "Legislacion aplicable";
  d.Certificador_CIF = "CIF certificador";
  d.IndiceVisitas = 1;
  // The 450 + 900 of the two zones. Divided by the joint volume of 900 m3 it gives the 1.5 changes
  // per hour assigned below.
  d.Ventilacion = 1350;
  d.Iluminacion = d.EPotIluMax = 12;
  d.VEII = 3;
  d.VEIIMax = 5;
  d.TipoVEIIMax = std::end(LIMITES_VEEI)[-1]; // "(Definir)": none of the list has that limit by itself
  d.Lux = 400;
  e.AsignarDatosGenerales(d);
  Ventilacion v = e.ObtenerVentilacion();
  v.nrenovventilacion = 1.5f;
  e.AsignarVentilacion(v);
  // Last of all, after the change of areas, volume and slab thickness, since the lengths are
  // estimated from the finished building.
  EstimarLosDemas(e);
  EXPECT_EQ(Diferencias(Leido(), e), std::vector<std::string>{});
}

// The first version makes one zone more than it says and numbers them from 0, their areas from 1; some of its
// files count from 1 throughout.
TEST_F(Texto, RecintosDeLaVersionMasAntigua) {
  // The three numbers are texts because they go into the file as they are. In the first row the
  // total is the last number counted from 0; in the second both count from 1; in the third the
  // zones are 0 and 2 and no zone 1 appears.
  struct Caso {
    const char *total, *primero, *segundo;
  };
  for (const Caso& c : {Caso{"1", "0", "1"}, {"2", "1", "2"}, {"2", "0", "2"}}) {
    SCOPED_TRACE(std::string(c.total) + " " + c.primero + " " + c.segundo);
    // The areas of walls are given for zones 1 and 2 in all three cases, however the zones were
    // numbered before. The keys of this version have no full stop at the end, unlike those of the
    // other small projects.
    ASSERT_TRUE(AbrirPares({"** Seccion",
                            "Datos Generales",
                            "*[S] Tipologia edificio: Unifamiliar/Bloque/Terciario",
                            "Terciario",
                            "** Seccion",
                            "Datos Globales",
                            "*[I] Numero total recintos",
                            c.total,
                            "*[I] Numero del recinto",
                            c.primero,
                            "*[F] Volumen total m3",
                            "360",
                            "*[F] Suelo habitable m3",
                            "120",
                            "*[S] Uso",
                            "Baja",
                            "*[S] Control",
                            "8 h",
                            "*[I] Numero del recinto",
                            c.segundo,
                            "*[F] Volumen total m3",
                            "900",
                            "*[F] Suelo habitable m3",
                            "250",
                            "*[S] Uso",
                            "Alta",
                            "*[S] Control",
                            "24 h",
                            "** Seccion",
                            "Muros",
                            "*[I] Numero Muros ext",
                            "1",
                            "*[I] Numero Recinto",
                            "1",
                            "*[F] Muro ext. sur m2",
                            "30",
                            "*[I] Numero Recinto",
                            "2",
                            "*[F] Muro ext. sur m2",
                            "50"},
                           "DASNO v_2.2"));
    // Both zones must be found and joined whatever the numbering: a lost one would leave 120 or
    // 250 in place of 370.
    const Recinto& zona = *Leido().ObtenerRecinto(0);
    EXPECT_EQ(zona.Suelo_habitable_m2, 120 + 250);
    EXPECT_EQ(zona.Volumen_total_m3, 360 + 900);
    EXPECT_EQ(zona.Muro_ext_m2(1, 3), 30 + 50);
    EXPECT_EQ(Leido().ObtenerDatosGenerales().Tipologia_edificio, 14); // as the larger one: 24 hours, high
    EXPECT_TRUE(SeDijo("el uso y el horario del mayor"));
  }
}

// Up to v4.2 the next variant stands in a file beside the first.
TEST_F(Texto, Companero) {
  // The companion has the name of the project with _M before the extension. It has to be on the
  // disk before the project is opened, and stays there for the openings that follow.
  EXPECT_FALSE(EscribirFichero(Ruta("obra_M.txt"), Caso("texto22.txt")));
  ASSERT_TRUE(AbrirTexto(Caso("texto42.txt")));
  ASSERT_EQ(gestor.NumeroEdificios(), 2);
  EXPECT_EQ(Leido().ObtenerLocalizacion().Ciudad, "Salamanca");
  EXPECT_EQ(gestor.Variantes()[1]->ObtenerLocalizacion().Ciudad, "Zamora");
  // The same text under a later version: the companion is still beside it, but isn't looked for.
  ASSERT_TRUE(AbrirTexto(Sustituir(Caso("texto42.txt"), "DASNO v4.2", "DASNO v5.0")));
  EXPECT_EQ(gestor.NumeroEdificios(), 1);
  EXPECT_FALSE(EscribirFichero(Ruta("obra_M.txt"), "Comprar pan\n"));
  EXPECT_TRUE(AbrirTexto(Caso("texto42.txt"))); // a broken companion doesn't take it along
  EXPECT_EQ(gestor.NumeroEdificios(), 1);
  EXPECT_TRUE(SeDijo("obra_M.txt"));
}

TEST_F(Texto, SeGuardaEnElFormatoActual) {
  for (const char* caso : {"texto22.txt", "texto42.txt"}) {
    SCOPED_TRACE(caso);
    ASSERT_TRUE(AbrirTexto(Caso(caso)));
    const std::string primero = Guardar("uno.xml");
    // Opening the old text gives a message of its own. It is dropped here, because the saved
    // project has to open without any.
    servicios.Mensajes.clear();
    ASSERT_TRUE(Abrir("uno.xml"));
    EXPECT_TRUE(servicios.Mensajes.empty());
    // Saving what was just read has to give the same bytes. A value lost or altered by the new
    // format would show here, even if it isn't checked by name anywhere.
    EXPECT_EQ(Guardar("dos.xml"), primero);
  }
}

TEST_F(Texto, FinesDeLineaYLineasEnBlanco) {
  const std::string unix = Caso("texto22.txt");
  ASSERT_TRUE(AbrirTexto(unix));
  const std::string esperado = Guardar("uno.xml");
  // Each variant must give the same project as the original: Windows line ends, blank lines before
  // the keys, the text in UTF-8, a UTF-8 mark at the start, and words added after the unit of a
  // key. Comparing the saved files covers all the fields at once.
  for (const std::string& otro :
       {Sustituir(unix, "\n", "\r\n"), Sustituir(unix, "*[F]", "\n\n*[F]"), DeWindows1252(unix),
        "\xEF\xBB\xBF" + unix, Sustituir(unix, "m2\n", "m2 (superficie)\n")}) {
    ASSERT_TRUE(AbrirTexto(otro));
    EXPECT_EQ(Guardar("dos.xml"), esperado);
  }
}

TEST_F(Texto, Lugares) {
  const LugarAntiguo valencia = LugarPorNumeros(47, 18), madrid = LugarPorNumeros(31, 0);
  EXPECT_EQ(valencia.provincia + "|" + valencia.ciudad, "Valencia/València|Valencia");
  // The list of old numbers holds this name as it stands, and it must not be tidied up there. The
  // loop below asks that a municipality be found even for it, and a project with these numbers
  // gets Alcalá de Henares.
  EXPECT_EQ(madrid.ciudad, "Alcalá deBadalona");
  // Goes through 52 provinces. A number past the last town gives an empty name, which is what ends
  // the inner loop, so the lookup has to accept such numbers.
  for (int provincia = 0; provincia < 52; ++provincia)
    for (int ciudad = 0;; ++ciudad) {
      const LugarAntiguo l = LugarPorNumeros(provincia, ciudad);
      if (l.ciudad.empty()) break;
      EXPECT_TRUE(BuscarMunicipio(l.provincia, l.ciudad)) << l.ciudad;
    }
  EXPECT_EQ(LugarPorNumeros(52, 0).provincia + LugarPorNumeros(-1, 0).provincia, "");

  struct Caso {
    const char *version, *provincia, *ciudad, *nombre; // numbers, and the name of the town
    const char *esperado, *aviso;
  };
  // Numbers that lead to a town count for more than its name: 31 and 8 give Getafe though the name
  // says Zamora. In the fourth case they give the province but no town, so the name is kept and
  // the climate is that of Zamora at the 900 m of the file. With neither numbers nor name,
  // Valencia is put in for the time being.
  for (const Caso& c :
       {Caso{"DASNO v5.0", "31", "8", "Zamora", "Getafe, Madrid", ""},
        {"DASNO v4.1", "48", "0", "Toro", "Zamora, Zamora", ""},
        {"DASNO v2.3", "31", "0", "", "Alcalá de Henares, Madrid", ""},
        {"DASNO v5.0", "48", "1", "Villa Perdida", "Villa Perdida, Zamora", "clima de Zamora a 900 m"},
        {"DASNO v5.0", "99", "x", "", "Valencia, Valencia/València", "provisionalmente"}}) {
    SCOPED_TRACE(c.esperado);
    ASSERT_TRUE(AbrirPares({"** Seccion.", "Datos Geograficos/obstaculos remotos.",
                            "*[I] Indice Provincia datos climáticos.", c.provincia,
                            "*[I] Indice Ciudad datos climáticos.", c.ciudad, "*[I] Altura sobre nivel mar.",
                            "900", "*[S] Ciudadxml.", c.nombre},
                           c.version));
    const Localizacion& lugar = Leido().ObtenerLocalizacion();
    EXPECT_EQ(lugar.Ciudad + ", " + lugar.Provincia, c.esperado);
    // Even a place that isn't known must come with a climate zone.
    EXPECT_FALSE(lugar.zona_temperatura.empty());
    EXPECT_EQ(servicios.Mensajes.size(), 1u);
    // With an empty notice this is already met by the one message counted above.
    EXPECT_TRUE(SeDijo(c.aviso));
  }
}

TEST_F(Texto, ValoresQueNoSonYSeccionesQueFaltan) {
  ASSERT_TRUE(AbrirPares({"** Seccion.",
                          "Muros.",
                          "*[I] Numero Muros ext.",
                          "2",
                          "*[I] Numero Recinto.",
                          "1",
                          "*[F] Muro ext. sur m2.",
                          "-3",
                          "*[F] Muro ext. este m2.",
                          "20 m2",
                          "*[F] Muro ext. oeste m2.",
                          "veinte",
                          "*[F] U Muro ext. W/m2K.",
                          "99",
                          "*[I] Numero Muros ext.",
                          "3",
                          "*[F] Muro ext. norte m2.",
                          "7,5",
                          "*[I] Numero Recinto.",
                          "4",
                          "*[F] Muro ext. norte m2.",
                          "100",
                          "*[F] Una clave nueva.",
                          "1",
                          "** Seccion.",
                          "Puentes Termicos.",
                          "*[S] Longitud pilares modo: Estimados/Facilitados.",
                          "A ojo",
                          "** Seccion.",
                          "Suelos.",
                          "*[I] Numero Suelo Terreno.",
                          "1",
                          "*[S] Tipo aislamiento suelo: Continuo/Periferico.",
                          "No",
                          "** Seccion.",
                          "Otra.",
                          "*[F] Muro ext. norte m2.",
                          "50"}));
  // One project with many odd values, which has to open all the same. What can't be used is
  // replaced or passed over, with a message where it concerns a number or a zone.
  const Recinto& z = *Leido().ObtenerRecinto(0);
  EXPECT_EQ(z.Muro_ext_m2(2, 3), -3); // as it stands
  EXPECT_EQ(z.Muro_ext_m2(2, 5), 20);
  EXPECT_EQ(z.Muro_ext_m2(2, 1), 0); // no number
  // The decimal comma is read, and the 7.5 also shows what was kept out: the 100 for a zone 4 that
  // doesn't exist, and the 50 under the same key in a section that isn't that of walls.
  EXPECT_EQ(z.Muro_ext_m2(3, 0), 7.5f);
  // The file names type 3 without giving a total, so the last type in use, counting from 0, is
  // taken from there.
  EXPECT_EQ(Leido().ObtenerConstruccion().UltimoMuroExt, 2); // the file counts none
  EXPECT_EQ(Leido().ObtenerConstruccion().Def_Puentes_termicos, 5);
  // "A ojo" is neither of the two options, and the lengths end up as estimated.
  EXPECT_EQ(Leido().ObtenerConstruccion().Longitud_puentes_termicos_modo, PT_ESTIMADOS);
  EXPECT_EQ(Leido().ObtenerConstruccion().Tipo_aislamiento_suelo1, AISL_SIN);
  EXPECT_GT(Leido().ObtenerConstruccion().fi_Puentes_forjados, 0);
  EXPECT_EQ(Leido().ObtenerDatosGenerales().CalendarioDias[1], 1); // a building in use
  EXPECT_TRUE(SeDijo("Muro_ext_oeste_m2: \"veinte\", se toma 0"));
  EXPECT_TRUE(SeDijo("recinto que no existe, el 4"));
}

// An option stands somewhere in its line.
TEST_F(Texto, Opciones) {
  using C = Construccion;
  // Codes count the options from 0: 4 is the second of 3/4/5 and gives 1. "Al SurOeste" also
  // contains Sur and Oeste but mustn't be taken for either, and a full stop, decimals or words
  // before the option do no harm.
  const struct {
    const char *seccion, *clave, *linea;
    int C::*campo;
    int codigo;
  } casos[] = {
      {"Cubiertas.", "*[S] Renovacion Buhardilla: renovh=0.", "renovh=1.0", &C::Renovacion_Buhardilla1, 2},
      {"Muros.", "*[S] Orientacion Otro Local: Norte", "Al SurOeste", &C::Orientacion_Otro_Local1, 2},
      {"Puentes Termicos.", "*[S] Puentes termicos: No aislado", "No aislado.", &C::Def_Puentes_termicos, 0},
      {"Puentes Termicos.", "*[I] Clase de higrometria: 3/4/5.", "4,00", &C::Clase_de_higrometria, 1}};
  for (const auto& c : casos) {
    SCOPED_TRACE(c.linea);
    ASSERT_TRUE(AbrirPares({"** Seccion.", c.seccion, c.clave, c.linea}));
    EXPECT_EQ(Leido().ObtenerConstruccion().*c.campo, c.codigo);
  }
}

// Whatever somebody typed is a value, unless it begins as a key does.
TEST_F(Texto, ValoresQueParecenClaves) {
  // A key needs its type in brackets, as in *[S]. Two asterisks in a title, or brackets around
  // some other word, are still text.
  ASSERT_TRUE(AbrirPares({"** Seccion.", "Datos Generales.", "*[S] Edificio Titulo.", "** Casa Rural **",
                          "*[S] Edificio Direccion.", "*[S] Certificador NIF.", "12345678Z", "** Seccion.",
                          "Pruebas.", "*[S] Linea 1.", "*[pendiente] Medir"}));
  EXPECT_EQ(Leido().ObtenerDatosGenerales().Edificio_Titulo, "** Casa Rural **");
  // The next line is already a key, so the address is empty. Taking that line as the value would
  // lose the tax number and shift the pairs after it.
  EXPECT_EQ(Leido().ObtenerDatosGenerales().Edificio_Direccion, "");
  EXPECT_EQ(Leido().ObtenerDatosGenerales().Certificador_NIF, "12345678Z");
  EXPECT_EQ(Leido().ObtenerEstudioModificaciones().NotasVisitas[0][0], "*[pendiente] Medir");
}

TEST_F(Texto, AQueElementoVaCadaValor) {
  ASSERT_TRUE(AbrirPares({"** Seccion.",
                          "Muros.",
                          "*[I] Numero Muros ext.",
                          "2",
                          "*[I] Numero total tipos Muros ext.",
                          "4", // counts them, and chooses none
                          "*[F] Muro ext. sur m2. Este, sin medir",
                          "30",
                          "*[F] U Muro ext. W/m2K.",
                          "0,7",
                          "** Seccion.",
                          "Puentes Termicos.",
                          "*[F] Longitud pilares S. O sea, la entrada",
                          "12",
                          "*[S] Longitud pilares modo: Estimados/Facilitados.",
                          "Facilitados",
                          "** Seccion.",
                          "Composiciones.",
                          "*[S] NombreComposicion.",
                          "Medio pie"}));
  // The words after the full stop of a key aren't part of it: "Este" in the remark must not send
  // the 30 m2 to the east, nor "S. O sea" the 12 m to the south-west.
  EXPECT_EQ(Leido().ObtenerRecinto(0)->Muro_ext_m2(2, SUR), 30);
  // The total of 4 gives the last index, 3, but the wall being read is still number 2, as the U of
  // 0.7 shows.
  EXPECT_EQ(Leido().ObtenerConstruccion().UltimoMuroExt, 3);
  EXPECT_EQ(Leido().ObtenerConstruccion().Long_pilares_Sur, 12);
  EXPECT_EQ(Leido().ObtenerComposicion(Ranura::MuroExt2)->U_W_m2K, 0.7f);
  EXPECT_EQ(Leido().ObtenerComposicion(Ranura::MuroExt2)->Nombre, "Medio pie"); // its U came last
}

// What a file leaves out isn't that of a new building.
TEST_F(Texto, LoQueElFicheroCalla) {
  ASSERT_TRUE(AbrirPares({"** Seccion.", "Datos Globales.", "*[I] Numero tipologias totales.", "1",
                          "*[I] Numero dormitorios simples.", "2", "** Seccion.", "Puentes Termicos.",
                          "*[F] U/L Puentes forjados.", "0,33"}));
  // The file gives two single bedrooms and no double ones. The two are joined in this field, so
  // the 2 shows that nothing was added for the bedrooms left out.
  EXPECT_EQ(Leido().ObtenerVentilacion().N_dormitorios_dobles, 2);
  EXPECT_EQ(Leido().ObtenerConstruccion().U_L_Puentes_forjados, 0.33f);
  EXPECT_EQ(Leido().ObtenerEstudioModificaciones().NotasVisitas[0][0],
            "No se han realizado pruebas ni comprobaciones");
}

TEST_F(Texto, LoQueNoSeLeeDejaElProyecto) {
  // The open project is filled first, so that a failed opening that emptied or changed it would
  // alter the saved text compared at the end.
  LlenarEdificio(*gestor.Viejo);
  const std::string antes = Guardar("antes.xml");
  // A number of zone decides where the values after it go, so one that can't be read stops the
  // opening. An area that can't be read is just taken as 0, as in the test of odd values above.
  EXPECT_FALSE(AbrirPares({"** Seccion.", "Muros.", "*[I] Numero Recinto.", "uno"}));
  EXPECT_TRUE(SeDijo("Numero Recinto. debe ser un número entero y el fichero dice \"uno\""));
  EXPECT_FALSE(AbrirTexto("*[S] Version\nDASNO v5.09\n"));
  EXPECT_TRUE(SeDijo("no contiene los datos de ningún edificio"));
  EXPECT_EQ(Guardar("despues.xml"), antes);
}

TEST_F(Texto, MilCopiasDanadas) {
  const std::string casos[] = {Caso("texto22.txt"), Caso("texto42.txt")};
  // Pieces chosen to hurt: stray line ends, numbers too large or not numbers at all, bytes that
  // aren't text, and real keys and sections in the wrong place.
  constexpr const char* trozos[] = {"\n",
                                    "\r",
                                    "99999999999",
                                    "-1",
                                    "nan",
                                    "1e38",
                                    "2147483647",
                                    "\xff",
                                    "\x01",
                                    "*[I] Numero Recinto.\n",
                                    "** Seccion.\nHuecos.\n",
                                    "*[S] Final.\n"};
  // The fixed seed makes a failure repeat with the same file number. The sequence of
  // uniform_int_distribution isn't laid down by the standard, so another library may damage the
  // files in another way.
  std::mt19937 azar{2026};
  // The limit is included, so an index into a text or list needs its size less one.
  auto hasta = [&](std::size_t limite) {
    return std::uniform_int_distribution<std::size_t>(0, limite)(azar);
  };
  int abiertos = 0;
  // Stops at the first failure, so that a thousand files don't bury the one that matters; the
  // trace gives its number.
  for (int i = 0; i < 1000 && !HasFailure(); ++i) {
    SCOPED_TRACE("file " + std::to_string(i));
    std::string texto = casos[i % 2];
    if (i % 10 == 0) texto.resize(hasta(texto.size()));
    // From no damage to four rounds of it. The check for an empty text is needed because size() -
    // 1 would wrap round to a huge number below.
    for (std::size_t veces = hasta(4); veces > 0 && !texto.empty(); --veces) {
      // linea is the start of the line after donde. If there is no further line end, find gives
      // npos, and adding 1 wraps it to 0, the start of the text, so linea is always a valid
      // position.
      const std::size_t donde = hasta(texto.size() - 1), linea = texto.find('\n', donde) + 1;
      const std::string trozo = trozos[hasta(std::size(trozos) - 1)];
      switch (hasta(3)) {
      case 0:
        texto.erase(donde, hasta(300));
        break;
      case 1:
        texto.insert(donde, trozo);
        break;
      case 2: // a line in place of another one
        // The line end isn't replaced. On a last line without one the length comes out enormous,
        // and replace cuts it at the end of the text.
        texto.replace(linea, texto.find('\n', linea) - linea, trozo);
        break;
      case 3:
        // Up to 500 characters from anywhere are repeated at the start of a line, which gives keys
        // and sections twice over or cut in half. A start equal to the size is allowed and gives
        // an empty piece.
        texto.insert(linea, texto.substr(hasta(texto.size()), hasta(500)));
      }
    }
    // Kept to see that a refused file leaves the very same building open, not a copy or a new one.
    const Edificio* const antes = gestor.Viejo;
    if (!AbrirTexto(texto)) {
      EXPECT_EQ(servicios.Mensajes.size(), 1u);
      EXPECT_EQ(gestor.Viejo, antes);
    } else if (++abiertos % 4 == 0) { // what was made of it is a sound project
      // Whatever was accepted must be savable, open again and save to the same text. One in four
      // is enough, and saves a good deal of disk work.
      const std::string primero = Guardar("uno.xml");
      EXPECT_TRUE(Abrir("uno.xml"));
      // EXPECT_TRUE and not EXPECT_EQ, which would print two whole projects on a failure.
      EXPECT_TRUE(Guardar("dos.xml") == primero);
    }
  }
  // If nearly all the files were refused, the part on saving would hardly run and the test would
  // pass without showing much.
  EXPECT_GT(abiertos, 500);
}
