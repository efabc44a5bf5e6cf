/*
 * Holds the opaque envelope as constant data, with a few lookups and sums over it. A row of
 * CERRAMIENTOS ties a kind of element and its neighbour to composition slots, area families and
 * texts; a caller gets a row by slot from CerramientoDe or walks the table. The areas themselves
 * stay in a DatosRecinto, which the sums read through the FamiliaAreas pointers of the row. The
 * order of the rows matters: PielDe takes the following row as the outer skin. Types count from 1,
 * the arrays that hold them from 0.
 */
#pragma once
// The opaque envelope, a row for each element: what model, engine, checks, files and papers know of it. Its
// areas are a line of areas.tabla, its constructions lines of ranuras.tabla; the pages add their controls.
#include "Edificio/Recinto.h"
#include "Edificio/registros.h"
#include <array>

// SumarAreas and SumarSuelos pick their rows by this value.
enum class Parte { Cubierta, Muro, Suelo };
// One text for each Parte, in the order of the enumerators: Cubierta is 0 and finds "Cubiertas",
// Suelo is 2 and finds "Suelos". Change the two together.
inline constexpr const char* PARTES[] = {"Cubiertas", "Muros", "Suelos"};

// What lies behind. The outer skin of an unheated room is an element of its own, which follows the one
// towards that room.
enum class Contacto { Exterior, Terreno, Local, PielLocal, Sanitario, Medianera, Particion };

// Which of the improvements of the insulation reaches an element.
enum class Aislable { NINGUNO, CUBIERTAS, MUROS, SUELOS };

// An aggregate without constructors, which lets the table be constexpr and name its members with
// designated initialisers. Those have to follow the order of declaration, so moving a member here
// can stop rows from compiling. A row belongs to no particular building: it has pointers to
// members, which the caller applies to its own Construccion, and pointers to area families, which
// it hands to its zone.
struct FamiliaCerramientos {
  Parte parte;
  // Not unique within a part: Cubierta with Exterior fits both the horizontal and the inclined
  // roof, and each part has two Particion rows.
  Contacto contacto;
  // Type n is entry n - 1. A row with fewer than five types leaves the remaining entries at 0,
  // which is a composition index as well, so read no further than Tipos().
  std::array<int, 5> ranuras;              // by type
  // Whether it is null also steers the methods below: Tipos() then answers 2 and Area() 0.
  const FamiliaAreas* areas = nullptr;     // null: a partition within the building
  // Already contained in `areas`. Area() and the sums leave it out, since adding it would count
  // that surface twice.
  const FamiliaAreas* porcion = nullptr;   // of them, in the shade or outside the first facade plane
  // A length in the form of an area family, so it must stay out of sums in m². Set for the floors
  // on the ground and over the "vacio sanitario", null elsewhere.
  const FamiliaAreas* perimetro = nullptr; // of a floor
  // Shared widely: all roofs but the two exterior ones use UltimaCubiertaOtra, all walls but the
  // exterior one UltimoMuroOtro, and all floors but the one on the ground UltimoSueloOtro. Raising
  // it for one element raises it for its whole group.
  int Construccion::*ultimo;               // last type in use, of all elements that share it
  // Entry tipo - 1, as with the slots. Just the three Contacto::Local rows set it; elsewhere both
  // entries are null and must not be applied to a Construccion.
  std::array<int Construccion::*, 2> renovacion = {}; // air-tightness of the room behind, by type

  // The rows write the terms apart to keep them recognisable: 0.04 + 0.10 = 0.14 for a roof to the
  // outside, 0.13 + 0.13 = 0.26 for a wall with a room behind it. Walls and floors against the
  // ground have a single term, 0.13 and 0.17, as there is no air on the far side. The exterior
  // wall and the outer skin behind a wall leave it at 0.
  double rs = 0; // surface resistances Rse + Rsi, m²K/W; 0: those of the stored U
  // Can't be derived from `parte`: party elements and partitions keep NINGUNO, and of the three
  // outer skins the roof's alone takes part in an improvement.
  Aislable mejora = Aislable::NINGUNO;
  // Null for the three outer skins, so test it before looking up the column. Rows may share one:
  // "ParticionMax" serves roof, wall and floor towards an unheated room, and the floor over the
  // "vacio sanitario" too.
  const char* limite = nullptr; // its largest U, a column of database/ValorMaximoU.xml

  // In the element map and its pie. '#' stands for the type, '%' too but for the first, '*' for the
  // orientation.
  const char *clave = "", *elemento = "", *porcionTarta = "";
  // Starts with its own "de la" or "del", because it continues a sentence. Partition rows don't
  // set it.
  const char* falta = "";        // in the message that it has no U
  // `u` is the same text for all types of the element, while `reh` carries a '#' for the type
  // number: "RMuroExt#Reh" with type 2 gives "RMuroExt2Reh". `reh` is null for the outer skins.
  const char *u, *reh = nullptr; // in project files: U and renovation mark
  // The table itself keeps the certificate's order, so this other order needs a mark; moving the
  // row instead would alter both.
  bool detras = false;           // there, and in the definition in words, behind its neighbours
  // In the definition in words: its own title, area, part of it or perimeter, and what follows "Coef. Transf.
  // Calor".
  const char *subtitulo = nullptr, *rotulo = "", *rotuloParte = "", *rotuloU = "";

  // Null for outer skins and partitions. It says nothing about `limite`, which partitions do have
  // and skins don't, so each of the two needs its own test.
  const char* tipo = nullptr; // in the certificate. Null: neither there nor among the limits of the code
  const char* orientacion = nullptr; // also there; before the orientation where the family has several
  // Both are null in the same rows as `tipo`. The names end in a space so that the number can
  // follow directly: "Fachada exterior " and 2 make "Fachada exterior 2".
  const char *nombreOficial = nullptr, *tipoOficial = nullptr; // the type's number follows the name

  // A partition has no area family to ask, but its row lists two slots, hence the 2. Otherwise the
  // family decides, and its count must not exceed the five entries of `ranuras`, which TipoDe
  // reads up to this number.
  constexpr int Tipos() const { return areas ? areas->tipos : 2; }
  // Of a slot, from 1; 0: it belongs to another element.
  constexpr int TipoDe(int ranura) const {
    // Compares the used entries alone; the zeros behind them would otherwise claim slot 0. For
    // MuroTerr2 the row of the buried wall fails on entry 0, matches on entry 1 and returns 2.
    for (int tipo = 1; tipo <= Tipos(); ++tipo)
      if (ranuras[tipo - 1] == ranura) return tipo;
    // Types start with 1, so that 0 can serve as "not mine"; the loop in CerramientoDe uses the
    // result directly as a condition.
    return 0;
  }
  // One type over all its orientations, m². `tipo` runs from 1 to Tipos().
  float Area(const DatosRecinto& zona, int tipo) const {
    float suma = 0;
    // The null test has to come first: for a partition it ends the loop before `areas` is read,
    // and the sum stays 0.
    for (int o = 0; areas && o < areas->orientaciones; ++o) suma += zona.Area(*areas, tipo, o);
    return suma;
  }
};

// In the order of the certificate. Names as files, checks and registers know them, slips included.
// clang-format off
inline constexpr FamiliaCerramientos CERRAMIENTOS[] = {
    {.parte = Parte::Cubierta, .contacto = Contacto::Exterior,
     .ranuras = {Ranura::TechoExt1, Ranura::TechoExt2, Ranura::TechoExt3},
     .areas = &CUBIERTA_HORIZ_SOL, .porcion = &CUBIERTA_HORIZ_SOMBRA, .ultimo = &Construccion::UltimaCubiertaHz,
     .rs = 0.04 + 0.10, .mejora = Aislable::CUBIERTAS, .limite = "TechoExtMax",
     .clave = "CubHzExt%", .elemento = "HzExt#", .porcionTarta = "C.Hz.Sol#",
     .falta = "de la cubierta horizontal extrior", .u = "U_Cubierta_horiz_sol_W_m2K", .reh = "RCubiertaExt#Reh",
     .rotulo = "Superficie Total", .rotuloParte = "     Superficie Sombra",
     .tipo = "Cubierta Hz Exterior", .orientacion = "H", .nombreOficial = "Cubierta Hz. ", .tipoOficial = "Cubierta"},
    {.parte = Parte::Cubierta, .contacto = Contacto::Exterior,
     .ranuras = {Ranura::TechoInc1, Ranura::TechoInc2, Ranura::TechoInc3},
     .areas = &CUBIERTA_INCL, .porcion = &CUBIERTA_INCL_SOMBRA, .ultimo = &Construccion::UltimaCubiertaIncl,
     .rs = 0.04 + 0.10, .mejora = Aislable::CUBIERTAS, .limite = "TechoExtMax",
     .clave = "CubIncli30*%", .elemento = "Incli30#", .porcionTarta = "C.incl.30º*#",
     .falta = "de la cubierta inclinada exterior", .u = "U_Cubierta_incl_W_m2K", .reh = "RCubiertaExtInc#Reh",
     .rotulo = "Superficie Total *", .rotuloParte = "    Superficie Sombra *",
     .tipo = "Cubierta Incl. Exterior", .orientacion = "30º", .nombreOficial = "Cubierta Incl. ", .tipoOficial = "Cubierta"},
    {.parte = Parte::Cubierta, .contacto = Contacto::Local, .ranuras = {Ranura::TechoVent1, Ranura::TechoVent3},
     .areas = &CUBIERTA_TECHO_VENTILADO, .ultimo = &Construccion::UltimaCubiertaOtra,
     .renovacion = {&Construccion::Renovacion_Buhardilla1, &Construccion::Renovacion_Buhardilla2},
     .rs = 0.10 + 0.10, .mejora = Aislable::CUBIERTAS, .limite = "ParticionMax",
     .clave = "CubAbuarL_B%", .elemento = "AbuarL_B#", .porcionTarta = "C.a no aco#.",
     .falta = "de la cubierta entre el local y el no hab.", .u = "U_Cubierta_techo_ventilado_W_m2K", .reh = "RCubiertaOLocal#Reh",
     .subtitulo = "Cubierta a local no habitable :", .rotulo = "Area Habitable/Buhardilla",
     .tipo = "Cubierta a buhardilla", .orientacion = "H", .nombreOficial = "Cubierta abuard. ", .tipoOficial = "Cubierta"},
    {.parte = Parte::Cubierta, .contacto = Contacto::PielLocal, .ranuras = {Ranura::TechoVent2, Ranura::TechoVent4},
     .areas = &CUBIERTA_BUHARDILLA_EXT, .ultimo = &Construccion::UltimaCubiertaOtra,
     .rs = 0.10 + 0.10, .mejora = Aislable::CUBIERTAS,
     .falta = "de la cubierta entre el local no hab. y el exterior", .u = "U_Cubierta_buhardilla_ext_W_m2K",
     .rotulo = "Area Buhardilla/Exterior"},
    {.parte = Parte::Cubierta, .contacto = Contacto::Medianera, .ranuras = {Ranura::TechoOtro1, Ranura::TechoOtro2},
     .areas = &CUBIERTA_ADIABATICO, .ultimo = &Construccion::UltimaCubiertaOtra,
     .rs = 0.10 + 0.10, .limite = "ParticionMedianeraMax",
     .falta = "de la cubierta adiabático", .u = "U_Cubierta_adiabatico_W_m2K", .reh = "RCubiertaDUsoMedianera#Reh", .detras = true,
     .subtitulo = "Cubierta medianera :", .rotulo = "Area cubierta medianera",
     .tipo = "Cubierta adiabática", .orientacion = "H", .nombreOficial = "Cubierta adiabática ", .tipoOficial = "Cubierta"},
    {.parte = Parte::Cubierta, .contacto = Contacto::Terreno, .ranuras = {Ranura::TechoTerr1, Ranura::TechoTerr2},
     .areas = &CUBIERTA_TERRENO, .ultimo = &Construccion::UltimaCubiertaOtra,
     .rs = 0.04 + 0.10, .mejora = Aislable::CUBIERTAS, .limite = "CerraTerrMax",
     .clave = "CubTerreno%", .elemento = "Terreno%", .porcionTarta = "C. enterrada#",
     .falta = "de la cubierta en contacto con el terreno", .u = "U_Cubierta_terreno_W_m2K", .reh = "RCubiertaTerreno#Reh",
     .subtitulo = "Cubierta enterrada (ajardinada) :", .rotulo = "Area cubierta enterrada",
     .tipo = "Cubierta enterrada", .orientacion = "H", .nombreOficial = "Cubierta terreno ", .tipoOficial = "Cubierta"},
    {.parte = Parte::Cubierta, .contacto = Contacto::Particion, .ranuras = {Ranura::TechoInt1, Ranura::TechoInt2},
     .ultimo = &Construccion::UltimaCubiertaOtra, .rs = 0.10 + 0.10, .limite = "ParticionesIntMaxHz",
     .u = "U_Cubierta_Particion_Interna_W_m2K", .reh = "RCubiertaInteriorMUso#Reh", .detras = true,
     .rotuloU = " PI"},
    {.parte = Parte::Cubierta, .contacto = Contacto::Particion, .ranuras = {Ranura::TechoInt3, Ranura::TechoInt4},
     .ultimo = &Construccion::UltimaCubiertaOtra, .rs = 0.10 + 0.10, .limite = "ParticionesDUsoMax",
     .u = "U_Cubierta_Particion_InternaD_W_m2K", .reh = "RCubiertaInteriorDUso#Reh", .detras = true,
     .rotuloU = " PID"},

    {.parte = Parte::Muro, .contacto = Contacto::Exterior,
     .ranuras = {Ranura::MuroExt1, Ranura::MuroExt2, Ranura::MuroExt3, Ranura::MuroExt4, Ranura::MuroExt5},
     .areas = &MURO_EXT, .porcion = &MURO_EXT_VAR, .ultimo = &Construccion::UltimoMuroExt,
     .mejora = Aislable::MUROS, .limite = "MuroMax",
     .clave = "Muro#*", .elemento = "Muro#", .porcionTarta = "M.(#). *",
     .falta = "de los muros exteriores", .u = "U_Muro_ext_W_m2K", .reh = "RMuroExt#Reh",
     .rotulo = "Superficie Total *", .rotuloParte = "      Superficie fuera 1 plano *",
     .tipo = "Muro Exterior", .orientacion = "", .nombreOficial = "Fachada exterior ", .tipoOficial = "Fachada"},
    {.parte = Parte::Muro, .contacto = Contacto::Local, .ranuras = {Ranura::MuroOtro3, Ranura::MuroOtro7},
     .areas = &MURO_OTRO_LOCAL, .ultimo = &Construccion::UltimoMuroOtro,
     .renovacion = {&Construccion::Renovacion_Otro_Local1, &Construccion::Renovacion_Otro_Local2},
     .rs = 0.13 + 0.13, .mejora = Aislable::MUROS, .limite = "ParticionMax",
     .clave = "MuroLocalNoHabL_N%", .elemento = "LocalNoHabL_N#", .porcionTarta = "M.a no aco#.",
     .falta = "del muro entre el local y el no hab.", .u = "U_Muro_otro_local_W_m2K", .reh = "RMuroOLocal#Reh",
     .subtitulo = "Muro a local no habitable :", .rotulo = "Area Habitable/No habitable", .rotuloU = " Hab/No hab",
     .tipo = "Muro a local no acond.", .orientacion = "", .nombreOficial = "Fachada a local no hab. ", .tipoOficial = "Fachada"},
    {.parte = Parte::Muro, .contacto = Contacto::PielLocal, .ranuras = {Ranura::MuroExt6, Ranura::MuroExt7},
     .areas = &MURO_OTRO_LOCAL_EXT, .ultimo = &Construccion::UltimoMuroOtro,
     .falta = "del muro entre el local no hab. y el exterior", .u = "U_Muro_otro_local_ext_W_m2K",
     .rotulo = "Area No Habitable/Exterior", .rotuloU = " No hab/Ext"},
    {.parte = Parte::Muro, .contacto = Contacto::Terreno, .ranuras = {Ranura::MuroTerr1, Ranura::MuroTerr2},
     .areas = &MURO_AL_TERRENO, .ultimo = &Construccion::UltimoMuroOtro,
     .rs = 0.13, .mejora = Aislable::MUROS, .limite = "CerraTerrMax",
     .clave = "MuroTerreno%", .elemento = "MuroTerreno#", .porcionTarta = "M.Terreno#",
     .falta = "del muro en contacto con el terreno", .u = "U_Muro_terreno_W_m2K", .reh = "RMuroTerreno#Reh",
     .subtitulo = "Muro al terreno :", .rotulo = "Area muro enterrado", .rotuloU = " muro enterrado",
     .tipo = "Muro a terreno", .orientacion = "", .nombreOficial = "Fachada terreno ", .tipoOficial = "Fachada"},
    {.parte = Parte::Muro, .contacto = Contacto::Medianera, .ranuras = {Ranura::MuroOtro1, Ranura::MuroOtro5},
     .areas = &MURO_ADIABATICO, .ultimo = &Construccion::UltimoMuroOtro,
     .rs = 0.13 + 0.13, .limite = "ParticionMedianeraMax",
     .falta = "del muro adiabático", .u = "U_Muro_adiabatico_W_m2K", .reh = "RMuroDusoMedianera#Reh",
     .subtitulo = "Muro medianera :", .rotulo = "Area muro medianera", .rotuloU = " muro medianera",
     .tipo = "Muro adiabático", .orientacion = "", .nombreOficial = "Fachada adiabática ", .tipoOficial = "Fachada"},
    {.parte = Parte::Muro, .contacto = Contacto::Particion, .ranuras = {Ranura::MuroOtro2, Ranura::MuroOtro6},
     .ultimo = &Construccion::UltimoMuroOtro, .rs = 0.13 + 0.13, .limite = "ParticionesIntMaxV",
     .u = "U_Muro_interior_W_m2K", .reh = "RMuroInteriorMUso#Reh", .detras = true,
     .rotuloU = " muro PI"},
    {.parte = Parte::Muro, .contacto = Contacto::Particion, .ranuras = {Ranura::MuroOtro8, Ranura::MuroOtro9},
     .ultimo = &Construccion::UltimoMuroOtro, .rs = 0.13 + 0.13, .limite = "ParticionesDUsoMax",
     .u = "U_Muro_interiorD_W_m2K", .reh = "RMuroInteriorDUso#Reh",
     .rotuloU = " muro PID"},

    {.parte = Parte::Suelo, .contacto = Contacto::Terreno,
     .ranuras = {Ranura::SueloTerr1, Ranura::SueloTerr2, Ranura::SueloTerr3},
     .areas = &SUELO_AL_TERRENO, .perimetro = &PERIMETRO_EXT_SUELO_TERRENO, .ultimo = &Construccion::UltimoSueloTerreno,
     .rs = 0.17, .mejora = Aislable::SUELOS, .limite = "CerraTerrMax",
     .clave = "SueloTerreno%", .elemento = "Terreno#", .porcionTarta = "S.Terreno#",
     .falta = "del suelo al terreno", .u = "U_Suelo_terreno_W_m2K", .reh = "RSueloTerreno#Reh",
     .rotulo = "Superficie Suelo", .rotuloParte = "Perimetro Suelo",
     .tipo = "Suelo al terreno", .orientacion = "H", .nombreOficial = "Suelo terreno ", .tipoOficial = "Suelo"},
    {.parte = Parte::Suelo, .contacto = Contacto::Exterior, .ranuras = {Ranura::SueloExt1, Ranura::SueloExt2},
     .areas = &SUELO_EXT, .ultimo = &Construccion::UltimoSueloOtro,
     .rs = 0.04 + 0.17, .mejora = Aislable::SUELOS, .limite = "SueloExtMax",
     .clave = "SueloExt%", .elemento = "Ext#", .porcionTarta = "S.Ext#.",
     .falta = "del suelo al exterior", .u = "U_Suelo_ext_W_m2K", .reh = "RSueloExterior#Reh", .detras = true,
     .subtitulo = "Suelo al exterior :", .rotulo = "Area suelo exterior",
     .tipo = "Suelo al exterior", .orientacion = "H", .nombreOficial = "Suelo exterior ", .tipoOficial = "Suelo"},
    {.parte = Parte::Suelo, .contacto = Contacto::Local, .ranuras = {Ranura::SueloVent1, Ranura::SueloVent3},
     .areas = &SUELO_OTRO_LOCAL, .ultimo = &Construccion::UltimoSueloOtro,
     .renovacion = {&Construccion::Renovacion_Otro_Local_suelo1, &Construccion::Renovacion_Otro_Local_suelo2},
     .rs = 0.17 + 0.17, .mejora = Aislable::SUELOS, .limite = "ParticionMax",
     .clave = "SueloLocalNoHabL_N%", .elemento = "LocalNoHabL_N#", .porcionTarta = "S.a no aco#.",
     .falta = "del suelo entre el local y el no hab.", .u = "U_Suelo_otro_local_W_m2K", .reh = "RSueloOLocal#Reh",
     .subtitulo = "Suelo a local no habitable :", .rotulo = "Area Habitable/Garaje",
     .tipo = "Suelo a local no acond.", .orientacion = "H", .nombreOficial = "Suelo a local ho hab. ", .tipoOficial = "Suelo"},
    {.parte = Parte::Suelo, .contacto = Contacto::PielLocal, .ranuras = {Ranura::MuroExt8, Ranura::MuroExt9},
     .areas = &SUELO_OTRO_LOCAL_EXT, .ultimo = &Construccion::UltimoSueloOtro, .rs = 0.17 + 0.17,
     .falta = "del suelo entre el local no hab. y el exterior", .u = "U_Suelo_otro_local_ext_W_m2K",
     .rotulo = "Area Garaje/Exterior"},
    {.parte = Parte::Suelo, .contacto = Contacto::Sanitario, .ranuras = {Ranura::SueloOtro1, Ranura::SueloOtro3},
     .areas = &SUELO_VACIO_SANITARIO, .perimetro = &PERIMETRO_EXT_VACIO_SANITARIO, .ultimo = &Construccion::UltimoSueloOtro,
     .rs = 0.17 + 0.17, .mejora = Aislable::SUELOS, .limite = "ParticionMax",
     .clave = "SueloVacioSanitario%", .elemento = "VacioSanitario#", .porcionTarta = "S.vacio s#.",
     .falta = "del suelo a vacio sanitario", .u = "U_Suelo_vacio_sanitario_W_m2K", .reh = "RSueloVacio#Reh",
     .subtitulo = "Suelo a vacio sanitario :", .rotulo = "Area suelo a vacio sanitarior", .rotuloParte = "Perimetro suelo a vacio sanitario",
     .tipo = "Suelo a vacio sanitario", .orientacion = "H", .nombreOficial = "Suelo a vacio sanitario ", .tipoOficial = "Suelo"},
    {.parte = Parte::Suelo, .contacto = Contacto::Medianera, .ranuras = {Ranura::SueloOtro2, Ranura::SueloOtro4},
     .areas = &SUELO_ADIABATICO, .ultimo = &Construccion::UltimoSueloOtro,
     .rs = 0.17 + 0.17, .limite = "ParticionMedianeraMax",
     .falta = "del suelo adiabático", .u = "U_Suelo_adiabatico_W_m2K", .reh = "RSueloDUsoMedianera#Reh", .detras = true,
     .subtitulo = "Suelo a medianera :", .rotulo = "Area suelo medianera",
     .tipo = "Suelo adiabático", .orientacion = "H", .nombreOficial = "Suelo adiabático ", .tipoOficial = "Suelo"},
    {.parte = Parte::Suelo, .contacto = Contacto::Particion, .ranuras = {Ranura::SueloInt1, Ranura::SueloInt2},
     .ultimo = &Construccion::UltimoSueloOtro, .rs = 0.17 + 0.17, .limite = "ParticionesIntMaxHz",
     .u = "U_Suelo_particion_interior_W_m2K", .reh = "RSueloInteriorMUso#Reh", .detras = true,
     .rotuloU = " suelo PI"},
    {.parte = Parte::Suelo, .contacto = Contacto::Particion, .ranuras = {Ranura::SueloInt3, Ranura::SueloInt4},
     .ultimo = &Construccion::UltimoSueloOtro, .rs = 0.17 + 0.17, .limite = "ParticionesDUsoMax",
     .u = "U_Suelo_particion_interiorD_W_m2K", .reh = "RSueloInteriorDUso#Reh", .detras = true,
     .rotuloU = " suelo PID"},
};
// clang-format on

// The element of a slot.
constexpr const FamiliaCerramientos& CerramientoDe(int ranura) {
  // Asks row after row until one returns a type other than 0. For SueloTerr2 the roofs and walls
  // all answer 0 and the floor on the ground answers 2, where the walk ends. Precondition: the
  // slot is listed in some row, as a match is the only thing that ends the loop.
  const FamiliaCerramientos* f = CERRAMIENTOS;
  while (!f->TipoDe(ranura)) ++f;
  // A reference into the table, not a copy. PielDe depends on that, since it steps from the
  // address it is given to the next row; pass it a row of CERRAMIENTOS itself, and one with
  // Contacto::Local, as only those are followed by their skin.
  return *f;
}

// The outer skin of the unheated room behind an element.
constexpr const FamiliaCerramientos& PielDe(const FamiliaCerramientos& local) { return (&local)[1]; }

// Of all elements of a kind, m².
inline float SumarAreas(const DatosRecinto& zona, Parte parte, Contacto contacto) {
  // Adds every row that fits, not just the first: Cubierta with Exterior gives the horizontal and
  // the inclined roofs together. A pair that no row has gives 0, and so does Particion.
  float suma = 0;
  for (const FamiliaCerramientos& f : CERRAMIENTOS) {
    // The last test protects the loops below, which dereference `areas`; partitions have none.
    if (f.parte != parte || f.contacto != contacto || !f.areas) continue;
    // Each row gets a subtotal of its own before it joins the total. Float addition depends on the
    // order: 16777216 + 1 + 1 stays 16777216 when added one by one, but 16777216 + 2 gives
    // 16777218. Adding straight to `suma` could therefore change the last digits of a result.
    float suya = 0;
    // The subtotal runs on through all types, whereas Area() begins again at 0 for each; replacing
    // the inner loop by a call to it may round differently.
    for (int tipo = 1; tipo <= f.Tipos(); ++tipo)
      for (int o = 0; o < f.areas->orientaciones; ++o) suya += zona.Area(*f.areas, tipo, o);
    suma += suya;
  }
  return suma;
}

// Of all floors, whatever lies below, m².
inline float SumarSuelos(const DatosRecinto& zona) {
  // The outer skin stays out because the floor towards the same unheated room is counted already.
  // With 40 m² on the ground, 60 m² over a garage and 70 m² between garage and outside, the result
  // is 100, not 170.
  float suma = 0;
  // The tests on the row stand in the condition of the inner loop, where they don't vary with
  // `tipo`: a row that doesn't fit makes no turn at all. Partition floors pass them, but Area()
  // returns 0 for those.
  for (const FamiliaCerramientos& f : CERRAMIENTOS)
    for (int tipo = 1; f.parte == Parte::Suelo && f.contacto != Contacto::PielLocal && tipo <= f.Tipos();
         ++tipo)
      suma += f.Area(zona, tipo);
  return suma;
}

// What a floor on the ground has besides, by type.
struct Solera {
  // Pointers to members again, to be applied to a building's own data: c.*SOLERAS[tipo -
  // 1].profundidad for a Construccion c.
  float Construccion::*profundidad;
  // A text, unlike its three neighbours, so the four can't be handled by one loop over float
  // members.
  std::string Construccion::*aislamiento;
  float Construccion::*ancho;
  float Construccion::*resistencia;
};
// Entry tipo - 1 belongs to floor type `tipo`: type 2 reads the members that end in 2. The three
// entries go with SueloTerr1 to SueloTerr3 in the table above, so another type of floor on the
// ground needs an entry here as well as a slot there.
inline constexpr Solera SOLERAS[] = {
    {&Construccion::Profundidad_suelo_enterrado_m1, &Construccion::Tipo_aislamiento_suelo1,
     &Construccion::D_Longitud_aislamiento_m1, &Construccion::Ra_Resitencia_aislante_m2K_W1},
    {&Construccion::Profundidad_suelo_enterrado_m2, &Construccion::Tipo_aislamiento_suelo2,
     &Construccion::D_Longitud_aislamiento_m2, &Construccion::Ra_Resitencia_aislante_m2K_W2},
    {&Construccion::Profundidad_suelo_enterrado_m3, &Construccion::Tipo_aislamiento_suelo3,
     &Construccion::D_Longitud_aislamiento_m3, &Construccion::Ra_Resitencia_aislante_m2K_W3},
};
// The same indexing for buried walls: entry 0 goes with MuroTerr1, entry 1 with MuroTerr2. Depth
// is all that is listed for them, so plain pointers do without a struct.
inline constexpr float Construccion::*PROFUNDIDAD_MUROS[] = {&Construccion::Profundidad_muro_enterrado_m1,
                                                             &Construccion::Profundidad_muro_enterrado_m2};
