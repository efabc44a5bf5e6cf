/*
 * Fills a building with recognisable values and lists where two buildings differ. LlenarEdificio
 * writes general data, areas, windows, constructions and systems into an existing building. A test
 * can then copy or convert that building and pass both to Diferencias, which names the parts that
 * are unequal and returns an empty list when none is. Pointers between parts are compared by index
 * or by content, because two equal buildings hold different objects.
 */
#pragma once
// Helpers for tests that copy, save or convert buildings: a building with something everywhere, and a
// comparison of everything that describes a building (results of a run play no part).
#include "calculo/instalaciones/equipo_nuevo.h"
#include "Edificio/cerramientos.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include <tuple>

// Names one area of a zone without having the zone: a pointer to member picks the family, and type
// and orientation pick the cell. En returns a reference into the given zone, so the caller can
// read or write it; m2 is not applied by En itself.
struct Superficie {
  Areas AreasRecinto::*familia;
  int tipo;
  float m2;
  int orientacion = 0;

  float& En(AreasRecinto& zona) const { return (zona.*familia)(tipo, orientacion); }
};

inline std::vector<std::string> Diferencias(const Edificio& a, const Edificio& b) {
  std::vector<std::string> lista;
  // Needs nothing but == of the two values, so a NaN counts as a difference even against itself.
  auto comparar = [&](const std::string& que, const auto& x, const auto& y) {
    if (!(x == y)) lista.push_back(que);
  };
  comparar("Localizacion", a.ObtenerLocalizacion(), b.ObtenerLocalizacion());
  comparar("DatosClimaticos", a.ObtenerDatosClimaticos(), b.ObtenerDatosClimaticos());
  comparar("ObstaculosRemotos", a.ObtenerObstaculosRemotos(), b.ObtenerObstaculosRemotos());
  comparar("DatosGenerales", a.ObtenerDatosGenerales(), b.ObtenerDatosGenerales());
  comparar("Ventilacion", a.ObtenerVentilacion(), b.ObtenerVentilacion());
  comparar("Construccion", a.ObtenerConstruccion(), b.ObtenerConstruccion());
  comparar("EstudioModificaciones", a.ObtenerEstudioModificaciones(), b.ObtenerEstudioModificaciones());

  comparar("NumeroRecintos", a.NumeroRecintos(), b.NumeroRecintos());
  // Goes up to the smaller count, so that neither building is asked for a zone it lacks; the
  // unequal count is already in the list. The casts limit the comparison to the data part of a
  // zone, leaving out what Recinto adds to it.
  for (int i = 0; i < std::min(a.NumeroRecintos(), b.NumeroRecintos()); ++i)
    comparar("Recinto " + std::to_string(i), static_cast<const DatosRecinto&>(*a.ObtenerRecinto(i)),
             static_cast<const DatosRecinto&>(*b.ObtenerRecinto(i)));

  comparar("NumeroHuecos", a.NumeroHuecos(), b.NumeroHuecos());
  for (int i = 0; i < std::min(a.NumeroHuecos(), b.NumeroHuecos()); ++i) {
    const Huecos &x = *a.ObtenerHuecos(i), &y = *b.ObtenerHuecos(i);
    std::string grupo = "Huecos " + std::to_string(i);
    comparar(grupo, static_cast<const DatosHuecos&>(x), static_cast<const DatosHuecos&>(y));
    for (std::size_t c = 0; c < x.Columnas.size(); ++c) {
      std::string columna = grupo + ", columna " + std::to_string(c);
      comparar(columna, static_cast<const DatosColumna&>(x.Columnas[c]),
               static_cast<const DatosColumna&>(y.Columnas[c]));
      // The columns point to zones of their own building, so the addresses differ even in a
      // perfect copy. Indices can be compared: zone 0 of one matches zone 0 of the other. Order
      // and repetitions count too.
      auto zonas = [](const Edificio& e, const ColumnaHuecos& col) {
        std::vector<int> indices;
        for (const Recinto* zona : col.Recintos) indices.push_back(e.IndiceRecinto(zona));
        return indices;
      };
      comparar(columna + ", ventanas", zonas(a, x.Columnas[c]), zonas(b, y.Columnas[c]));
    }
  }

  for (int i = 0; i < Ranura::NUMERO; ++i) {
    // Layers are held by pointer, so their contents are gathered in order; the same materials in
    // another order are a difference.
    auto valores = [](const composicion& c) {
      std::vector<std::tuple<std::string, float, float, float, float, std::string, float, float, std::string,
                             std::string, std::string, std::string>>
          capas;
      for (const material* m : c.Capas)
        capas.emplace_back(m->Nombre_material, m->Espesor, m->Conductividad, m->Densidad, m->CalorEspecifico,
                           m->Iniciales, m->Resistencia_termica, m->Resisvidad_relativa_vapor, m->Material,
                           m->Grupo, m->Pertenece_a_base_de_datos_CTE, m->Aplicacion);
      return std::tuple(c.Nombre, c.U_W_m2K, capas);
    };
    // Both buildings have the same fixed slots, so no count is compared here and the slot's code
    // tells which one differs.
    comparar(std::string("composicion ") + RANURAS[i].codigo, valores(*a.ObtenerComposicion(i)),
             valores(*b.ObtenerComposicion(i)));
  }

  comparar("NumeroSistemas", a.NumeroSistemas(), b.NumeroSistemas());
  for (int i = 0; i < std::min(a.NumeroSistemas(), b.NumeroSistemas()); ++i) {
    const SistemaResidencial &x = *a.ObtenerSistema(i), &y = *b.ObtenerSistema(i);
    std::string sistema = "SistemaResidencial " + std::to_string(i);
    // The tuple holds references to the system's fields, which stay valid because the systems
    // belong to the buildings being compared.
    auto cabecera = [](const SistemaResidencial& s) {
      return std::tie(s.Nombre_sistema, s.Tipo_sistema, s.Sup_ACS, s.Sup_Calefaccion, s.Sup_Refrigeracion);
    };
    comparar(sistema, cabecera(x), cabecera(y));
    comparar(sistema + ", NumeroInstalaciones", x.NumeroInstalaciones(), y.NumeroInstalaciones());
    // Equipment is paired by position, so the same units in another order show up as differences.
    for (int j = 0; j < std::min(x.NumeroInstalaciones(), y.NumeroInstalaciones()); ++j)
      comparar(sistema + ", instalacion " + std::to_string(j),
               static_cast<const DatosInstalacion&>(*x.ObtenerInstalacion(j)),
               static_cast<const DatosInstalacion&>(*y.ObtenerInstalacion(j)));
  }
  return lista;
}

// Values have few decimals, so that they survive the formats of the project file.
inline void LlenarEdificio(Edificio& e) {
  // The building must already have zone 0 and window group 0, which are filled further down.
  // General parts are made as local values and assigned whole, replacing what was there.
  Localizacion lugar{667, 93600, 6, 9, 40.41f, "D3", "IV", "Madrid", "Madrid"};
  e.AsignarLocalizacion(lugar);
  DatosClimaticos clima;
  // Thirteen slots, index 0 included, rise from 8 to 14 in steps of a half, so that a shifted or
  // lost slot shows.
  for (int m = 0; m < 13; ++m) clima.TemperaturaAguaRed[m] = 8 + 0.5f * m;
  clima.PresionVaporEnero = 610;
  e.AsignarDatosClimaticos(clima);
  ObstaculosRemotos obstaculos;
  obstaculos.Sur_Altura = 12;
  obstaculos.Sur_Distancia = 30;
  obstaculos.Este_Distancia = 7.5f;
  e.AsignarObstaculosRemotos(obstaculos);

  DatosGenerales datos;
  datos.Tipologia_edificio = 1;
  datos.Modo_trabajo = TRABAJO_EXISTENTE;
  datos.Equipos_Defecto = "SI";
  datos.TipoCalculoHE = HE_AMPLIACION;
  datos.Modo_Vision = VISION_COMPLETO;
  datos.Tiposimulacion = SIM_CERTIFICACION;
  datos.Edificio_Titulo = "Bloque \"Peña & Íñigo\" <2ª fase>";
  datos.Certificador_Nombre = "María";
  datos.Proyectista_Profesion = "Arquitecta";
  datos.Tipo = TIPO_RESIDENCIAL;
  datos.Sensibleocupantes = 2.15f;
  datos.Actividad = ACTIVIDADES[1];
  datos.PotPico_FV2 = 3.3f;
  datos.N_colec_term = 4;
  datos.FechaVisita3 = "28/02/2025";
  // The value tells its place: f = 7, d = 9, h = 3 gives 70 + 9 + 0.75 = 79.75. Quarters are exact
  // in binary and need two decimals at most. Hours start at 1.
  for (int f = 0; f < 8; ++f)
    for (int d = 1; d <= 9; ++d)
      for (int h = 1; h <= 24; ++h) datos.Perfil(f, d)[h] = f * 10 + d + 0.25f * (h % 4);
  // Stays within 1 to 9, the range of the second index of Perfil above: day 8 gives 9, day 9 gives
  // 1, day 365 gives 6.
  for (int d = 1; d <= 365; ++d) datos.CalendarioDias[d] = 1 + d % 9;
  // Months 6 to 9 are for cooling, the others for heating.
  for (int m = 1; m <= 12; ++m) datos.AccionMes[m] = m > 5 && m < 10 ? MES_REFRI : MES_CALE;
  e.AsignarDatosGenerales(datos);

  Ventilacion ventilacion;
  ventilacion.N_viviendas = 6;
  ventilacion.nrenovventilacion = 0.63f;
  // Two rows are filled, and UltimaTipologia below agrees with that number.
  ventilacion.Tipologias = {{{2, 1, 1, 2}, {3, 2, 1, 3}}};
  ventilacion.UltimaTipologia = 2;
  e.AsignarVentilacion(ventilacion);

  Construccion construccion;
  construccion.NPlantasSobreRasante = 4;
  construccion.U_L_Puentes_forjados = 0.35f;
  construccion.Longitud_puentes_termicos_modo = PT_FACILITADOS;
  construccion.Perimetro_suelo_terreno = 44;
  construccion.Tipo_aislamiento_suelo2 = AISL_PERIFERICO;
  construccion.UltimoMuroExt = 4;
  construccion.UltimoMuroOtro = construccion.UltimoSueloOtro = construccion.UltimaCubiertaOtra = 1;
  construccion.UltimoSueloTerreno = construccion.UltimaCubiertaHz = construccion.UltimaCubiertaIncl = 2;
  e.AsignarConstruccion(construccion);

  EstudioModificaciones estudio;
  estudio.NotasMejoras[0][0] = "Aislamiento por el exterior";
  estudio.NotasVisitas[1][9] = "Sótano inundado";
  // The three arrays share one index, so selection, price and amortisation belong to the same
  // measure.
  estudio.MedidaSeleccionada[285] = 1;
  estudio.precio[285] = 12000;
  estudio.amortizacion[285] = 11.5f;
  e.AsignarEstudioModificaciones(estudio);

  Recinto& zona = *e.ObtenerRecinto(0);
  zona.Volumen_total_m3 = 1440;
  zona.Suelo_habitable_m2 = 480.5f;
  // Grows by a half with each area written, giving 0.5, 1, 1.5 and so on. No two areas are equal,
  // so two that were swapped in a copy are noticed. The north cell of MURO_EXT_VAR is left out and
  // uses up no value.
  float valor = 0;
  for (const FamiliaAreas* familia : FAMILIAS_AREAS)
    for (int k = 1; k <= familia->tipos; ++k)
      for (int o = 0; o < familia->orientaciones; ++o)
        if (familia != &MURO_EXT_VAR || o != NORTE) zona.Area(*familia, k, o) = valor += 0.5f;
  // Marks every third slot, and of those just the ones whose enclosure has a limit, so marked and
  // unmarked ones are mixed.
  for (int i = 0; i < Ranura::NUMERO; i += 3)
    if (CerramientoDe(i).limite) zona.Reh[i] = 1;

  Huecos& ventana = *e.ObtenerHuecos(0);
  ventana.Nombre_hueco = "Balcón";
  ventana.Ancho_m = 1.2f;
  ventana.U_cristal_W_m2K = 2.8f;
  ventana.Altura_Caja_de_persiana_m = 0.3f;
  // North and south get different numbers, so that exchanged columns are noticed.
  ventana.Columna_norte->AnadirVentanas(2, &zona);
  ventana.Columna_sur->AnadirVentanas(5, &zona);
  ventana.Columna_sur->Altura_obstaculo_propio = 9;
  ventana.Columna_sur->Distancia_obstaculo_propio = 15;
  // Receives its building in the constructor and is not added by a call here, unlike the systems
  // below.
  auto* lucernario = new Huecos(&e);
  lucernario->Nombre_hueco = "Escalera";
  lucernario->Tipo_de_hueco = 2;
  lucernario->Columna_Hz->AnadirVentanas(1, &zona);

  // Makes a new object at each call, so the two brick layers of the wall are separate materials
  // with equal contents.
  auto ladrillo = [] {
    return new material("Ladrillo perforado", 0.12f, 0.35f, 780, 1000, "LP", 0.34f, 10, "Fábrica",
                        "Cerámicos", "SI", "Muros");
  };
  composicion* muro = e.ObtenerComposicion(Ranura::MuroExt1);
  muro->Nombre = "Fachada de ladrillo";
  muro->U_W_m2K = 0.57f;
  // Layers go in order: brick, wool, brick. The resistances agree with thickness over
  // conductivity: 0.12 / 0.35 is about 0.34 and 0.05 / 0.04 is 1.25.
  e.AnadirMaterial(ladrillo(), muro);
  e.AnadirMaterial(new material("Lana mineral", 0.05f, 0.04f, 40, 1000, "MW", 1.25f, 1, "Aislante",
                                "Aislantes", "NO", "Todo"),
                   muro);
  e.AnadirMaterial(ladrillo(), muro);
  // This slot gets a transmittance but no layers, a case apart from the wall above.
  e.ObtenerComposicion(Ranura::SueloInt4)->U_W_m2K = 1.9f;

  auto* calefaccion = new SistemaResidencial("Caldera", 480.5f, 480.5f, 0, SERV_ACSCAL);
  Instalaciones caldera = EquipoInicial(SERV_ACSCAL, TIPOL_CENTRALIZADA, GEN_CALDERA);
  caldera.NEquipos = 2;
  caldera.QcalorCaldera1 = 48.5f;
  // This coefficient and the next need more decimals than the rest: -0.00000125 would become 0 if
  // written with five.
  caldera.aaQ0 = 0.12345678f;
  caldera.gC3 = -0.00000125f;
  caldera.TeCambio = 7;
  calefaccion->AnadirInstalacion(caldera);
  e.AnadirSistema(calefaccion);
  // A system with no equipment, so that an empty list of installations is covered as well.
  e.AnadirSistema(new SistemaResidencial("Sin equipo", 0, 0, 40, SERV_REFRIGERACION));
}
