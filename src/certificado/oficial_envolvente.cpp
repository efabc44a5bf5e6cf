// Opaque elements with their layers, openings and thermal bridges.
#include "catalogo/capa.h"
#include "certificado/oficial_secciones.h"
#include "Ufunbas/Ufunbas.h"
#include <algorithm>

namespace {
using B = BaseCalculo;
using C = Construccion;
using R = Ranura;

struct Familia {
  int C::*ultimo;     // last type in use, from 0
  const char* nombre; // the type's number follows
  const char* tipo;
  const FamiliaAreas& area;
  std::array<int, 5> ranuras;
  std::array<float B::*, 3> u = {}; // what leaves by an unheated room or the ground; else the construction's
};

// Names as the registers know them, slips included.
const Familia FAMILIAS[] = {
    {&C::UltimaCubiertaHz,
     "Cubierta Hz. ",
     "Cubierta",
     CUBIERTA_HORIZ_SOL,
     {R::TechoExt1, R::TechoExt2, R::TechoExt3}},
    {&C::UltimaCubiertaIncl,
     "Cubierta Incl. ",
     "Cubierta",
     CUBIERTA_INCL,
     {R::TechoInc1, R::TechoInc2, R::TechoInc3}},
    {&C::UltimaCubiertaOtra,
     "Cubierta abuard. ",
     "Cubierta",
     CUBIERTA_TECHO_VENTILADO,
     {R::TechoVent1, R::TechoVent3},
     {&B::UbTechoVent1, &B::UbTechoVent3}},
    {&C::UltimaCubiertaOtra,
     "Cubierta adiabática ",
     "Cubierta",
     CUBIERTA_ADIABATICO,
     {R::TechoOtro1, R::TechoOtro2}},
    {&C::UltimaCubiertaOtra,
     "Cubierta terreno ",
     "Cubierta",
     CUBIERTA_TERRENO,
     {R::TechoTerr1, R::TechoTerr2}},
    {&C::UltimoMuroExt,
     "Fachada exterior ",
     "Fachada",
     MURO_EXT,
     {R::MuroExt1, R::MuroExt2, R::MuroExt3, R::MuroExt4, R::MuroExt5}},
    {&C::UltimoMuroOtro,
     "Fachada a local no hab. ",
     "Fachada",
     MURO_OTRO_LOCAL,
     {R::MuroOtro3, R::MuroOtro7},
     {&B::UbMuroOtro3, &B::UbMuroOtro7}},
    {&C::UltimoMuroOtro, "Fachada adiabática ", "Fachada", MURO_ADIABATICO, {R::MuroOtro1, R::MuroOtro5}},
    {&C::UltimoMuroOtro,
     "Fachada terreno ",
     "Fachada",
     MURO_AL_TERRENO,
     {R::MuroTerr1, R::MuroTerr2},
     {&B::UTerrenoMuroTerr1, &B::UTerrenoMuroTerr2}},
    {&C::UltimoSueloTerreno,
     "Suelo terreno ",
     "Suelo",
     SUELO_AL_TERRENO,
     {R::SueloTerr1, R::SueloTerr2, R::SueloTerr3},
     {&B::UTerrenoSueloTerr1, &B::UTerrenoSueloTerr2, &B::UTerrenoSueloTerr3}},
    {&C::UltimoSueloOtro, "Suelo exterior ", "Suelo", SUELO_EXT, {R::SueloExt1, R::SueloExt2}},
    {&C::UltimoSueloOtro,
     "Suelo a local ho hab. ",
     "Suelo",
     SUELO_OTRO_LOCAL,
     {R::SueloVent1, R::SueloVent3},
     {&B::UbSueloVent1, &B::UbSueloVent3}},
    {&C::UltimoSueloOtro,
     "Suelo a vacio sanitario ",
     "Suelo",
     SUELO_VACIO_SANITARIO,
     {R::SueloOtro1, R::SueloOtro3},
     {&B::UTerrenoSueloOtro1, &B::UTerrenoSueloOtro3}},
    {&C::UltimoSueloOtro, "Suelo adiabático ", "Suelo", SUELO_ADIABATICO, {R::SueloOtro2, R::SueloOtro4}},
};

void EscribirCapa(XMLNode capas, const material& m) {
  const bool camara = m.Grupo == CAMARA_LIGERA || m.Grupo == CAMARA_SIN_VENTILAR,
             sinInercia = m.Grupo == SIN_INERCIA;
  XMLNode capa = capas.AnadirHijo("Capa");
  Texto(capa, "Material", m.Material);
  Numero(capa, "Espesor", m.Espesor, 4);
  if (camara || sinInercia || m.Conductividad == 0)
    Numero(capa, "ResistenciaTermica", m.Resistencia_termica);
  else
    Numero(capa, "ConductividadTermica", m.Conductividad, 3);
  Numero(capa, "Densidad", camara ? 1.2 : sinInercia ? 0 : m.Densidad);
  Numero(capa, "FactorResistenciaVapor", std::min(m.Resisvidad_relativa_vapor, 99.f));
  Numero(capa, "CalorEspecifico", camara ? 1000 : sinInercia ? 0 : m.CalorEspecifico);
}

void EscribirCapasXML(XMLNode padre, const composicion& compuesto, const char* tipo, float area, float u,
                      const std::string& nombre) {
  XMLNode elemento = padre.AnadirHijo("Elemento");
  Texto(elemento, "Nombre", nombre);
  Texto(elemento, "Tipo", tipo);
  Numero(elemento, "Superficie", area);
  Numero(elemento, "Transmitancia", u ? u : compuesto.U_W_m2K);
  const bool conCapas = compuesto.NumeroCapas() > 0;
  Texto(elemento, "ModoDeObtencion", conCapas ? "Estimado" : "Usuario");
  if (!conCapas) return;
  XMLNode capas = elemento.AnadirHijo("Capas");
  for (const material* m : compuesto.Capas) EscribirCapa(capas, *m);
}

void EscribirHueco(XMLNode padre, const Huecos& grupo) {
  constexpr const char* TIPOS[] = {"Hueco", "Hueco", "Lucernario", "Excaparate"};
  const int tipo = grupo.Tipo_de_hueco;
  int ventanas = tipo == 2 ? grupo.Columna_Hz->NumeroVentanas() : 0;
  for (int o = 0; o < 6; ++o) ventanas += grupo.Columnas[o].NumeroVentanas();
  const double marco = grupo.Fraccion_marco_tanto_por_cien / 100.0;

  XMLNode elemento = padre.AnadirHijo("Elemento");
  Texto(elemento, "Nombre", grupo.Nombre_hueco);
  Texto(elemento, "Tipo", tipo >= 0 && tipo < int(std::size(TIPOS)) ? TIPOS[tipo] : "");
  Numero(elemento, "Superficie", double(ventanas) * grupo.Ancho_m * grupo.Alto_m);
  Numero(elemento, "Transmitancia", TFunBas::CalcularUHueco(grupo));
  Numero(elemento, "FactorSolar",
         (1 - marco) * grupo.FS_cristal_tanto_por_uno + marco * 0.04 * grupo.U_marco_W_m2K * 0.7);
  Texto(elemento, "ModoDeObtencionTransmitancia", "Estimado");
  Texto(elemento, "ModoDeObtencionFactorSolar", "Estimado");
}

struct Puente {
  const char* tipo;
  float C::*psi;
  std::array<float C::*, 6> longitudes; // added up
};
constexpr Puente PUENTES[] = {
    {"FRENTE_FORJADO", &C::U_L_Puentes_forjados, {&C::Perimetro_forjados}},
    {"UNION_CUBIERTA", &C::U_L_Puentes_cubiertas, {&C::Perimetro_cubiertas}},
    {"ESQUINA_CONVEXA_CERRAMIENTO", &C::U_L_Puentes_esquina_saliente, {&C::Longitud_esquinas_sal_menos_ent}},
    {"PILAR",
     &C::U_L_Puentes_pilares,
     {&C::Long_pilares_Norte, &C::Long_pilares_Oeste, &C::Long_pilares_SurOeste, &C::Long_pilares_Sur,
      &C::Long_pilares_SurEste, &C::Long_pilares_Este}},
    {"UNION_SOLERA_PAREDEXT", &C::U_L_Puentes_suelo_terreno, {&C::Perimetro_suelo_terreno}},
    {"HUECO_VENTANA", &C::U_L_Puentes_ventanas, {&C::Perimetro_huecos}}};
} // namespace

void Certificado::Envolvente(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("DatosEnvolventeTermica");
  XMLNode opacos = s.AnadirHijo("CerramientosOpacos");
  for (const Familia& f : FAMILIAS)
    for (int i = 0; i <= std::min(construccion.*f.ultimo, f.area.tipos - 1); ++i) {
      float area = 0;
      for (int o = 0; o < f.area.orientaciones; ++o) area += zona.Area(f.area, i + 1, o);
      if (area > 0)
        EscribirCapasXML(opacos, *edificio.ObtenerComposicion(f.ranuras[i]), f.tipo, area,
                         f.u[0] ? c.*f.u[i] : 0, f.nombre + std::to_string(i + 1));
    }

  XMLNode huecos = s.AnadirHijo("HuecosyLucernarios");
  for (int i = 0; i < edificio.NumeroHuecos(); ++i) EscribirHueco(huecos, *edificio.ObtenerHuecos(i));

  XMLNode puentes = s.AnadirHijo("PuentesTermicos");
  for (const Puente& p : PUENTES) {
    double longitud = 0;
    for (auto tramo : p.longitudes)
      if (tramo) longitud += construccion.*tramo;
    XMLNode elemento = puentes.AnadirHijo("Elemento");
    Texto(elemento, "Nombre", p.tipo);
    Texto(elemento, "Tipo", p.tipo);
    Numero(elemento, "Longitud", longitud);
    Numero(elemento, "Transmitancia", construccion.*p.psi);
    Texto(elemento, "ModoDeObtencion", "Usuario");
  }
}
