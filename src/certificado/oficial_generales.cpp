// Who, where and what: identification, certifier, geometry and use.
#include "certificado/comunes.h"
#include "certificado/oficial_secciones.h"
#include "Edificio/textos.h"
#include "lugares/lugares.h"
#include "plataforma/version.h"
#include "Ufunbas/cargas_internas.h"
#include "Ufunbas/indicadores_he1.h"
#include <algorithm>

namespace {
// Identificacion uses the enum value as index, so a new or moved type there needs the same change
// here.
constexpr const char* TIPOS[] = {"ViviendaUnifamiliar", "BloqueDeViviendaCompleto",
                                 "ViviendaIndividualEnBloque", "EdificioUsoTerciario"}; // by TipoCertificado

// The rows go clockwise, in the order of the file, while the building's columns run the other way,
// from north by west and south to east.
constexpr struct {
  const char* nombre;
  int columna; // of the building; -1: it has none
} FACHADAS[] = {{"N", 0}, {"NE", -1}, {"E", 5}, {"SE", 4}, {"S", 3}, {"SO", 2}, {"O", 1}, {"NO", -1}};

// Glazed share of a facade, %.
double Acristalado(const Certificado& c, int columna) {
  // Skylights don't count, as they belong to no facade. The share is taken of glass and opaque
  // wall together: 20 m2 of windows beside 60 m2 of wall give 20 / 80, or 25 %.
  double huecos = 0, opaco = 0;
  for (int i = 0; i < c.edificio.NumeroHuecos(); ++i) {
    const Huecos& grupo = *c.edificio.ObtenerHuecos(i);
    if (grupo.Tipo_de_hueco != LUCERNARIO)
      huecos += double(grupo.Ancho_m) * grupo.Alto_m * grupo.Columnas[columna].NumeroVentanas();
  }
  for (int tipo = 1; tipo <= MURO_EXT.tipos; ++tipo) opaco += c.zona.Muro_ext_m2(tipo, columna);
  return Porcentaje(huecos, huecos + opaco);
}

// Floor that the building's own systems serve, %.
double Atendida(const Certificado& c, float SistemaResidencial::*superficie, const char* servicio) {
  // The service is searched for within the system's type, so a system that names several services
  // counts for each of them. The caller must pass the floor member that goes with the service.
  double suma = 0;
  for (int i = 0; i < c.edificio.NumeroSistemas(); ++i)
    if (const SistemaResidencial& s = *c.edificio.ObtenerSistema(i);
        s.Tipo_sistema.find(servicio) != std::string::npos)
      suma += s.*superficie;
  // Systems may share the same floor, so the sum can exceed it: 80 and 50 m2 on a floor of 100
  // would give 130 %, and 100 is written.
  return std::min(Porcentaje(suma, c.zona.Suelo_habitable_m2), 100.0);
}
} // namespace

// The province is also the source of the autonomous community, which isn't read from the project
// data.
void Certificado::Identificacion(XMLNode raiz) const {
  const Localizacion& lugar = edificio.ObtenerLocalizacion();
  XMLNode s = raiz.AnadirHijo("IdentificacionEdificio");
  Texto(s, "NombreDelEdificio", datos.Edificio_Titulo);
  Texto(s, "Direccion", datos.Edificio_Direccion);
  Texto(s, "Municipio", lugar.Ciudad);
  Texto(s, "CodigoPostal", datos.Edificio_CP);
  Texto(s, "Provincia", provincia);
  Texto(s, "ComunidadAutonoma", ComunidadDeProvincia(provincia));
  Texto(s, "ZonaClimatica", lugar.zona_temperatura);
  Texto(s, "AnoConstruccion", datos.AnoConstruccion);
  Texto(s, "ReferenciaCatastral", datos.ReferenciaCatastral);
  Texto(s, "TipoDeEdificio", TIPOS[int(TipoDe(datos))]);
  Texto(s, "NormativaVigente", datos.NormativaVigente);
  Texto(s, "Procedimiento", std::string("Dasno ") + VERSION_PROGRAMA + "  Fecha: " + FECHA_PROGRAMA);
  Texto(s, "AlcanceInformacionXML",
        datos.Modo_trabajo == TRABAJO_NUEVO ? "CertificacionNuevo" : "CertificacionExistente");
}

// The community here follows from the certifier's own province, which may differ from the
// building's. The date is that of the certificate, the same one that Imprimir gives to the PDF.
void Certificado::Certificador(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("DatosDelCertificador");
  Texto(s, "NombreyApellidos", NombreCertificador(datos));
  Texto(s, "NIF", datos.Certificador_NIF);
  Texto(s, "RazonSocial", datos.Certificador_Empresa);
  Texto(s, "NIFEntidad", datos.Certificador_CIF);
  Texto(s, "Domicilio", datos.Certificador_Direccion);
  Texto(s, "Municipio", datos.Certificador_Localidad);
  Texto(s, "CodigoPostal", datos.Certificador_CP);
  Texto(s, "Provincia", datos.Certificador_Provincia);
  Texto(s, "ComunidadAutonoma", ComunidadDeProvincia(datos.Certificador_Provincia));
  Texto(s, "Email", datos.Certificador_email);
  Texto(s, "Telefono", datos.Certificador_Movil);
  Texto(s, "Titulacion", datos.Certificador_Profesion);
  Texto(s, "Fecha", FormatearFecha(proyecto.FechaCertificado));
}

void Certificado::Generales(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("DatosGeneralesyGeometria");
  const int plantas = construccion.NPlantasSobreRasante; // the ground floor is the "B"
  // The ground floor is taken off the count: 3 floors are "B+2", a single one is "B+0", and none
  // gives "0".
  Texto(s, "NumeroDePlantasSobreRasante", plantas > 0 ? "B+" + std::to_string(plantas - 1) : "0");
  Numero(s, "NumeroDePlantasBajoRasante", construccion.NPlantasBajoRasante, 0);
  Numero(s, "SuperficieHabitable", zona.Suelo_habitable_m2);
  Numero(s, "VolumenEspacioHabitable", zona.Volumen_total_m3);
  Numero(s, "Compacidad", CalcularIndicadoresHE1(edificio).compacidad);
  Numero(s, "PorcentajeSuperficieHabitableCalefactada",
         Atendida(*this, &SistemaResidencial::Sup_Calefaccion, SERV_CALEFACCION), 0);
  Numero(s, "PorcentajeSuperficieHabitableRefrigerada",
         Atendida(*this, &SistemaResidencial::Sup_Refrigeracion, SERV_REFRIGERACION), 0);
  XMLNode acristalada = s.AnadirHijo("PorcentajeSuperficieAcristalada");
  // All eight directions are written. Those with column -1 get 0 here and must not reach
  // Acristalado, which would use the number as an index.
  for (const auto& o : FACHADAS)
    Numero(acristalada, o.nombre, o.columna < 0 ? 0 : Acristalado(*this, o.columna), 0);
  EscribirImagenesXML(s, proyecto);
  Numero(s, "DensidadFuentesInternas", TFunBas::CalcularCargaInternaMedia(datos));
  // A single rate serves both elements: dwellings write it twice, other uses just as the total.
  const float renovaciones = edificio.ObtenerVentilacion().nrenovventilacion;
  if (!terciario) Numero(s, "VentilacionUsoResidencial", renovaciones);
  Numero(s, "VentilacionTotal", renovaciones);
  Numero(s, "DemandaDiariaACS", datos.ConsumoAgua_litros_dia);
}

// The building is described as one conditioned space with the whole habitable floor, so the
// profile of its use applies to all of it.
void Certificado::Condiciones(XMLNode raiz) const {
  XMLNode espacio = raiz.AnadirHijo("CondicionesFuncionamientoyOcupacion").AnadirHijo("Espacio");
  Texto(espacio, "Nombre", "Unico");
  Numero(espacio, "Superficie", zona.Suelo_habitable_m2);
  Texto(espacio, "NivelDeAcondicionamiento", "Acondicionado");
  Texto(espacio, "PerfilDeUso", datos.SuUso().perfil);
}
