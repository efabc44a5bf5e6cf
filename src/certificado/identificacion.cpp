// Who and what: building, certifier, visits, pictures, and the boxes that are ticked.
#include "certificado/comunes.h"
#include "certificado/escribir.h"
#include "certificado/valores.h"
#include "Edificio/Edificio.h"
#include "Edificio/textos.h"
#include "lugares/lugares.h"
#include "plataforma/version.h"
#include "proyecto/imagenes.h"
#include <algorithm>

namespace {
using D = DatosGenerales;

// Pairs a name of the template with the field that it shows; a plain text of the general data
// needs just a row here.
constexpr struct {
  const char* nombre;
  std::string D::*texto;
} DATOS[] = {{"NOMBRE", &D::Edificio_Titulo},
             {"DIRECCION", &D::Edificio_Direccion},
             {"CP", &D::Edificio_CP},
             {"ANOCONSTRUCCION", &D::AnoConstruccion},
             {"NORM", &D::NormativaVigente},
             {"REFCAT", &D::ReferenciaCatastral},
             {"NIF", &D::Certificador_NIF},
             {"RAZON", &D::Certificador_Empresa},
             {"CIF", &D::Certificador_CIF},
             {"DOMICILIO", &D::Certificador_Direccion},
             {"MUNI", &D::Certificador_Localidad},
             {"CPCERT", &D::Certificador_CP},
             {"PROV", &D::Certificador_Provincia},
             {"MAIL", &D::Certificador_email},
             {"TITULO", &D::Certificador_Profesion},
             {"TELEFONO", &D::Certificador_Movil}};

// A picture, how wide it stands in its half of the page, and what its title says without it.
void Imagen(EscritorValores& v, const std::string& nombre, const Bytes& bmp) {
  // The picture keeps its shape within 320 by 200, and only the width is given. At 800 by 600 the
  // height decides: 200 x 800 / 600 gives 267. At 1000 by 500 it would be 400, so the width is
  // held at 320.
  constexpr double ANCHO = 320, ALTO = 200;
  // When the bytes cannot be decoded, a blank picture of width 1 takes its place and the title
  // says that there is none. The page thus never points to a missing image.
  const auto imagen = Bitmap::DecodificarBMP(bmp);
  v.Tal("IMG_" + nombre + ".bmp", imagen ? ImagenPNG(*imagen) : ImagenPrograma("blancolimpio"));
  v.Fijo("ANCHO_" + nombre, imagen ? std::min(ANCHO, ALTO * imagen->Ancho() / imagen->Alto()) : 1, 0);
  v.Texto("SIN_" + nombre, imagen ? "" : ": no hay");
}

// Boxes of the works on an existing building.
constexpr struct {
  // The name of the box has a use beyond the template: ValoresCasillas ticks the general REFORMA
  // box for the works whose box begins with that word.
  const char *casilla, *obra;
} OBRAS[] = {{"AMPLIACION.BMP", HE_AMPLIACION},    {"CAMBIOUSO.BMP", HE_CAMBIO},
             {"REFORMA1.BMP", HE_MAS_CLIMA_ACS},   {"REFORMA2.BMP", HE_MAS_CLIMA},
             {"REFORMA3.BMP", HE_MAS_ACS},         {"REFORMA4.BMP", HE_MAS},
             {"REFORMA5.BMP", HE_MENOS_CLIMA_ACS}, {"REFORMA6.BMP", HE_MENOS_CLIMA},
             {"REFORMA7.BMP", HE_MENOS_ACS},       {"REFORMA8.BMP", HE_MENOS}};
} // namespace

void ValoresIdentificacion(EscritorValores& v, const Edificio& e, const DatosProyecto& proyecto) {
  const D& d = e.ObtenerDatosGenerales();
  const Localizacion& l = e.ObtenerLocalizacion();
  for (const auto& dato : DATOS) v.Texto(dato.nombre, d.*dato.texto);
  v.Texto("NOMBRECERT", NombreCertificador(d));
  v.Texto("CACERT", ComunidadDeProvincia(d.Certificador_Provincia));
  v.Texto("MUNICIPIO", l.Ciudad);
  v.Texto("PROVINCIA", l.Provincia);
  v.Texto("CA", ComunidadDeProvincia(l.Provincia));
  v.Texto("ZC", l.zona_temperatura);
  // Serves a marker written as "_ZC__". SustituirVariables takes the longest known name, and
  // without this one a stray underscore would follow the zone.
  v.Texto("ZC_", l.zona_temperatura);
  v.Texto("PROC", std::string("DASNO V_") + VERSION_PROGRAMA + "  Fecha: " + FECHA_PROGRAMA);
  v.Texto("USO_CALIF", d.EsTerciario() ? "Terciario" : "Residencial");
  const std::string superficie = General(e.ObtenerRecinto(0)->Suelo_habitable_m2);
  v.Texto("SUP", superficie);
  v.Texto("AUTIL", superficie);
  v.Texto("AÑO", FormatearFecha(proyecto.FechaCertificado));
  Imagen(v, "EDIFICIO", proyecto.BytesImagen);
  Imagen(v, "PLANO", proyecto.BytesPlano);
}

// Three visits of ten lines each, kept in one row of 30 texts. The number of a visit must be from
// 1 to 3, as it indexes both arrays unchecked.
void ValoresVisitas(EscritorValores& v, const Edificio& e) {
  std::string fechas[3], notas[30];
  for (const Visita& visita : VisitasHechas(e)) {
    fechas[visita.numero - 1] = "Visita" + std::to_string(visita.numero) + ". Fecha: " + visita.fecha;
    for (int linea = 0; linea < 10; ++linea)
      if (!visita.nota[linea].empty())
        notas[10 * (visita.numero - 1) + linea] = Html(visita.nota[linea]) + "<BR>";
  }
  // Dates are numbered from 1 and lines of notes from 0. Visits that were not made leave empty
  // texts, which still clear their names from the page.
  for (int i = 0; i < 3; ++i) v.Texto("FECHAVISITA" + std::to_string(i + 1), fechas[i]);
  for (int i = 0; i < 30; ++i) v.Tal("PRUEBA" + std::to_string(i), notas[i]);
  v.Texto("PRUEBAS", "");
}

void ValoresCasillas(EscritorValores& v, const Edificio& e) {
  // Both pictures are fetched once and shared by all the boxes.
  const std::string marcada = ImagenPrograma("marcado"), blanca = ImagenPrograma("blanco");
  // The names are matched letter by letter, so ".BMP" and ".bmp" are different and must be written
  // as the template has them.
  const auto casilla = [&](const char* nombre, bool si) { v.Tal(nombre, si ? marcada : blanca); };
  const D& d = e.ObtenerDatosGenerales();
  const bool existente = d.Modo_trabajo == TRABAJO_EXISTENTE;
  using T = TipoCertificado;
  const T tipo = TipoDe(d);
  casilla("MARCADO.BMP", true);
  casilla("BLANCO.BMP", false);
  v.Tal("ESCALA.BMP", ImagenPrograma("escala"));
  casilla("LOCAL.BMP", false);
  casilla("COMPLETO.BMP", tipo == T::Terciario);
  casilla("EXISTENTE.BMP", existente);
  casilla("NUEVO.BMP", !existente);
  // Block and dwelling within a block share the box BLOQUE, and each ticks one more of its own. A
  // single-family house ticks none of those three.
  casilla("UNIFAMILIAR.bmp", tipo == T::Unifamiliar);
  casilla("BLOQUE.bmp", tipo == T::Bloque || tipo == T::Vivienda);
  casilla("BLOQUECOMPLETO.bmp", tipo == T::Bloque);
  casilla("BLOQUEVIVIENDA.bmp", tipo == T::Vivienda);
  // Gathered during the loop, so its box can be written only after it. An extension or a change of
  // use ticks its own box but not this one.
  bool reforma = false;
  for (const auto& o : OBRAS) {
    // The kind of works may be stored for a new building too; asking for an existing one keeps
    // those boxes blank.
    const bool es = existente && d.TipoCalculoHE == o.obra;
    casilla(o.casilla, es);
    reforma |= es && std::string_view(o.casilla).starts_with("REFORMA");
  }
  casilla("REFORMA.BMP", reforma);
}
