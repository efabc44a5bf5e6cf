// Registration of the element map before the hourly loop.
#include "calculo/envolvente/elementos.h"
#include "calculo/envolvente/huecos_recinto.h"
#include "Edificio/orientaciones.h"
#include "Ufunbas/u_cerramiento.h"

namespace {
std::string Tipo(int k) { return k == 1 ? "" : std::to_string(k); }

std::vector<ElementoOpaco> Tabla() {
  using C = calculo;
  SerieHoraria C::*const muros[] = {&C::MLIGERON, &C::MLIGEROO,  &C::MLIGEROSO,
                                    &C::MLIGEROS, &C::MLIGEROSE, &C::MLIGEROE};
  // Roofs that slope to the north follow the horizontal ones.
  SerieHoraria C::*const cubiertas[] = {&C::CLIGEROH, &C::CLIGEROO,  &C::CLIGEROSO,
                                        &C::CLIGEROS, &C::CLIGEROSE, &C::CLIGEROE};
  std::vector<ElementoOpaco> t;
  for (int k = 1; k <= 3; ++k)
    t.push_back({"-CubHzExt" + Tipo(k), "Cubiertas", "HzExt" + std::to_string(k), "HORIZONTAL",
                 &CUBIERTA_HORIZ_SOL, &CUBIERTA_HORIZ_SOMBRA, k, 0, FlujoOpaco::Sol,
                 Ranura::TechoExt1 + k - 1, -1, &C::CLIGEROH, &C::CLIGEROSS, nullptr});
  for (int o = 0; o < 6; ++o)
    for (int k = 1; k <= 3; ++k)
      t.push_back({std::string("-CubIncli30") + LETRAS_ORIENTACION[o] + Tipo(k), "Cubiertas",
                   "Incli30" + std::to_string(k), CODIGOS_ORIENTACION[o], &CUBIERTA_INCL,
                   &CUBIERTA_INCL_SOMBRA, k, o, FlujoOpaco::Sol, Ranura::TechoInc1 + k - 1, -1, cubiertas[o],
                   &C::CLIGEROSS, nullptr});
  t.push_back({"-CubAbuarL_B", "Cubiertas", "AbuarL_B1", "", &CUBIERTA_TECHO_VENTILADO,
               &CUBIERTA_BUHARDILLA_EXT, 1, 0, FlujoOpaco::Local, Ranura::TechoVent1, Ranura::TechoVent2,
               &C::CLIGEROH, nullptr, &Construccion::Renovacion_Buhardilla1});
  t.push_back({"-CubAbuarL_B2", "Cubiertas", "AbuarL_B2", "", &CUBIERTA_TECHO_VENTILADO,
               &CUBIERTA_BUHARDILLA_EXT, 2, 0, FlujoOpaco::Local, Ranura::TechoVent3, Ranura::TechoVent4,
               &C::CLIGEROH, nullptr, &Construccion::Renovacion_Buhardilla2});
  for (int k = 1; k <= 2; ++k)
    t.push_back({"-CubTerreno" + Tipo(k), "Cubiertas", "Terreno" + Tipo(k), "", &CUBIERTA_TERRENO,
                 &CUBIERTA_TERRENO, k, 0, FlujoOpaco::Sol, Ranura::TechoTerr1 + k - 1, -1, &C::SUELOEXT,
                 &C::SUELOEXT, nullptr});
  for (int o = 0; o < 6; ++o)
    for (int k = 1; k <= 5; ++k)
      t.push_back({"-Muro" + std::to_string(k) + LETRAS_ORIENTACION[o], "Muros", "Muro" + std::to_string(k),
                   CODIGOS_ORIENTACION[o], &MURO_EXT, &MURO_EXT_VAR, k, o, FlujoOpaco::Sol,
                   Ranura::MuroExt1 + k - 1, -1, muros[o], &C::MLIGERON, nullptr});
  t.push_back({"-MuroLocalNoHabL_N", "Muros", "LocalNoHabL_N1", "", &MURO_OTRO_LOCAL, &MURO_OTRO_LOCAL_EXT, 1,
               0, FlujoOpaco::Local, Ranura::MuroOtro3, Ranura::MuroExt6, nullptr, nullptr,
               &Construccion::Renovacion_Otro_Local1});
  t.push_back({"-MuroLocalNoHabL_N2", "Muros", "LocalNoHabL_N2", "", &MURO_OTRO_LOCAL, &MURO_OTRO_LOCAL_EXT,
               2, 0, FlujoOpaco::Local, Ranura::MuroOtro7, Ranura::MuroExt7, nullptr, nullptr,
               &Construccion::Renovacion_Otro_Local2});
  for (int k = 1; k <= 2; ++k)
    t.push_back({"-MuroTerreno" + Tipo(k), "Muros", "MuroTerreno" + std::to_string(k), "", &MURO_AL_TERRENO,
                 nullptr, k, 0, FlujoOpaco::MuroTerreno, -1, -1, nullptr, nullptr, nullptr});
  for (int k = 1; k <= 2; ++k)
    t.push_back({"-SueloExt" + Tipo(k), "Suelos", "Ext" + std::to_string(k), "", &SUELO_EXT, nullptr, k, 0,
                 FlujoOpaco::Sol, Ranura::SueloExt1 + k - 1, -1, &C::SUELOAIRE, &C::SUELOAIRE, nullptr});
  t.push_back({"-SueloLocalNoHabL_N", "Suelos", "LocalNoHabL_N1", "", &SUELO_OTRO_LOCAL,
               &SUELO_OTRO_LOCAL_EXT, 1, 0, FlujoOpaco::Local, Ranura::SueloVent1, Ranura::MuroExt8,
               &C::SUELOEXT, nullptr, &Construccion::Renovacion_Otro_Local_suelo1});
  t.push_back({"-SueloLocalNoHabL_N2", "Suelos", "LocalNoHabL_N2", "", &SUELO_OTRO_LOCAL,
               &SUELO_OTRO_LOCAL_EXT, 2, 0, FlujoOpaco::Local, Ranura::SueloVent3, Ranura::MuroExt9,
               &C::SUELOEXT, nullptr, &Construccion::Renovacion_Otro_Local_suelo2});
  for (int k = 1; k <= 2; ++k)
    t.push_back({"-SueloVacioSanitario" + Tipo(k), "Suelos", "VacioSanitario" + std::to_string(k), "",
                 &SUELO_VACIO_SANITARIO, nullptr, k, 0, FlujoOpaco::Sanitario,
                 k == 1 ? Ranura::SueloOtro1 : Ranura::SueloOtro3, -1, &C::SUELOEXT, nullptr, nullptr});
  for (int k = 1; k <= 3; ++k)
    t.push_back({"-SueloTerreno" + Tipo(k), "Suelos", "Terreno" + std::to_string(k), "", &SUELO_AL_TERRENO,
                 nullptr, k, 0, FlujoOpaco::SueloTerreno, -1, -1, nullptr, nullptr, nullptr});
  return t;
}

std::string InfijoHueco(int columna, bool lucernario) {
  if (columna == 7) return "-LH-G-";
  return std::string(lucernario ? "-L" : "-") + LETRAS_ORIENTACION[columna] + "-G-";
}

constexpr int LUCERNARIO = 2;
} // namespace

const std::vector<ElementoOpaco>& ElementosOpacos() {
  static const std::vector<ElementoOpaco> tabla = Tabla();
  return tabla;
}

void RegistrarOpacos(const calculo& c, valores_type& mapa) {
  const double cubierta = c.FactorAlturaLibre, muro = (1.0 - c.FraccionDescuentoMuros) * c.FactorAlturaLibre;
  for (int i = 0; i < c.m_ptredificio->NumeroRecintos(); ++i) {
    const Recinto& z = *c.m_ptredificio->ObtenerRecinto(i);
    const std::string recinto = std::to_string(i);
    for (const ElementoOpaco& e : ElementosOpacos()) {
      const float area = z.Area(*e.area, e.tipo, e.o),
                  segunda = e.segunda ? z.Area(*e.segunda, e.tipo, e.o) : 0;
      // A room behind counts even when only its outer skin has been given.
      if (e.flujo == FlujoOpaco::Local ? area + segunda == 0 : !(area > 0)) continue;
      const double escala = e.familia == "Cubiertas" ? cubierta : e.familia == "Muros" ? muro : 1;
      Valores& v = mapa[recinto + e.sufijo];
      v.NumeroRecinto = recinto;
      v.Tipo = "Opacos";
      v.Familia = e.familia;
      v.Elemento = e.elemento;
      v.Orientacion = e.orientacion;
      v.Superficie = float(area * escala);
      v.SuperficieSombraRemota = float(segunda * escala);
    }
  }
}

void RegistrarSemitransparentes(const calculo& c, valores_type& mapa) {
  for (int g = 0; g < c.m_ptredificio->NumeroHuecos(); ++g) {
    Huecos& grupo = *c.m_ptredificio->ObtenerHuecos(g);
    const float area = float(double(grupo.Alto_m) * grupo.Ancho_m * (1 - c.ReduccionSuperficieHuecos));
    for (int o : ORIENTACIONES) {
      ColumnaHuecos& columna = grupo.Columnas[o];
      columna.Historial = {}; // the heat that an earlier run left in the rooms
      columna.Area_huecos_m2 =
          float(double(columna.NumeroVentanas()) * (o == 7 ? 1 : columna.Factor_superficie) * area);
      if (!(columna.Area_huecos_m2 > 0)) continue;
      for (int s = 0; s < c.m_ptredificio->NumeroRecintos(); ++s) {
        const int k = VentanasEnRecinto(columna, c.m_ptredificio->ObtenerRecinto(s));
        if (k == 0) continue;
        const std::string numero = std::to_string(g + 1), recinto = std::to_string(s);
        Valores& v = mapa[recinto + InfijoHueco(o, grupo.Tipo_de_hueco == LUCERNARIO) + numero];
        v.NumeroRecinto = recinto;
        v.Tipo = "SemiTransp.";
        v.Familia = "G-" + numero;
        v.Elemento = numero;
        v.Orientacion = CODIGOS_ORIENTACION[o];
        v.Superficie = k * area;
        v.NumeroVentanas = float(k);
      }
    }
  }
}

void RegistrarOtrosElementos(const calculo& c, valores_type& mapa) {
  for (int s = 0; s < c.m_ptredificio->NumeroRecintos(); ++s)
    for (const char* tipo : {"CargaInterna", "PuentesT", "Ventilacion"}) {
      const std::string recinto = std::to_string(s);
      Valores& v = mapa[recinto + "-" + tipo];
      v.NumeroRecinto = recinto;
      v.Tipo = v.Familia = tipo;
    }
}

std::vector<EntradasRecinto> EntradasDe(const calculo& c, valores_type& mapa) {
  const auto buscar = [&](const std::string& clave) {
    const auto i = mapa.find(clave);
    return i == mapa.end() ? nullptr : &i->second;
  };
  const Construccion& construccion = c.m_ptredificio->ObtenerConstruccion();
  std::vector<EntradasRecinto> recintos;
  for (int s = 0; s < c.m_ptredificio->NumeroRecintos(); ++s) {
    EntradasRecinto& r = recintos.emplace_back(c.m_ptredificio->ObtenerRecinto(s));
    const Recinto& z = *r.recinto;
    const std::string numero = std::to_string(s);
    for (const ElementoOpaco& e : ElementosOpacos()) {
      Valores* v = buscar(numero + e.sufijo);
      if (!v) continue;
      EntradaOpaca entrada{&e, v, e.ranura < 0 ? 0 : c.U[e.ranura], 1, z.Area(*e.area, e.tipo, e.o)};
      if (e.flujo == FlujoOpaco::Local) {
        const float a = entrada.area * entrada.u;
        const float b = z.Area(*e.segunda, e.tipo, e.o) * c.U[e.ranuraExterior];
        if (a + b == 0) continue;
        entrada.factor = FactorLocal(*c.m_ptredificio, e.ranura, a, b, construccion.*e.renovacion);
      }
      r.opacas.push_back(entrada);
    }
    for (int g = 0; g < c.m_ptredificio->NumeroHuecos(); ++g) {
      const bool lucernario = c.m_ptredificio->ObtenerHuecos(g)->Tipo_de_hueco == LUCERNARIO;
      for (int o : ORIENTACIONES)
        if (Valores* v = buscar(numero + InfijoHueco(o, lucernario) + std::to_string(g + 1)))
          r.huecos.push_back({v, g, o, lucernario || o == 7, std::vector<float>(v->ValorHora.size())});
    }
    r.cargaInterna = buscar(numero + "-CargaInterna");
    r.puentes = buscar(numero + "-PuentesT");
    r.ventilacion = buscar(numero + "-Ventilacion");
  }
  return recintos;
}
