/*
 * Turns the variants of the open project into one XML tree and saves it. For each building
 * EscribirVariante fills a FichaVariante, and tables of fields decide which of its values go into
 * which section. Windows, materials, compositions and systems vary in number, so they are taken
 * from the building itself. The tree is complete before the file is touched. With a certificate
 * the same tree gets the official part first, and goes out without pictures and with another
 * encoding.
 */
#include "proyecto/guardar.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include "lugares/lugares.h"
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include "plataforma/servicios.h"
#include "plataforma/texto.h"
#include "proyecto/tablas.h"
#include "proyecto/valores.h"
#include "Ufunbas/calendario.h"

namespace {
// Returns the section, so that the caller can hang further elements in it: pictures, profiles or
// systems.
XMLNode EscribirSeccion(XMLNode& padre, const SeccionFichero& seccion, FichaVariante& ficha) {
  XMLNode elemento = padre.AnadirHijo(seccion.nombre);
  EscribirCampos(elemento, seccion.campos, ficha);
  for (const FamiliaFichero& familia : seccion.familias) {
    XMLNode contenedor = elemento.AnadirHijo(familia.contenedor);
    // `ultimo` is the index of the last type in use, from 0, and types are written from 1: with 2
    // there, types 1, 2 and 3 are written. The limit keeps a larger index from asking for types
    // that the table doesn't have.
    const int tipos = std::min(ficha.*familia.ultimo + 1, familia.tipos);
    for (int tipo = 1; tipo <= tipos; ++tipo)
      EscribirCampos(contenedor.AnadirHijo(familia.elemento), familia.campos, ficha, tipo);
  }
  return elemento;
}

// Values as attributes C1, C2...
template <class Texto> void EscribirSerie(XMLNode& padre, const char* nombre, int cuantos, Texto texto) {
  XMLNode serie = padre.AnadirHijo(nombre);
  // `texto` gets the same number as the attribute, from 1 and not from 0, so what it reads has to
  // be indexed from 1 too.
  for (int i = 1; i <= cuantos; ++i) serie.AnadirAtributo("C" + std::to_string(i), texto(i));
}

void EscribirUso(XMLNode& variante, FichaVariante& ficha) {
  XMLNode uso = EscribirSeccion(variante, DATOS_USO, ficha);
  // These three groups go as attributes of a single element, unlike the fields of the section
  // around them.
  for (const SeccionFichero* grupo : {&USO_MAXIMOS, &USO_ILUMINACION, &USO_VARIOS})
    EscribirCampos(uso.AnadirHijo(grupo->nombre), grupo->campos, ficha, 1, Sitio::Atributos);
  for (FamiliaPerfil familia : PERFILES_FICHERO)
    for (int dia = 1; dia <= 9; ++dia) {
      const PerfilHorario& perfil = ficha.Perfil(familia, dia);
      EscribirSerie(uso, (std::string(FAMILIAS_PERFIL[familia]) + TIPOS_DIA[dia]).c_str(), 24,
                    [&](int hora) { return FormatearExacto(perfil[hora], 2); });
    }
  for (const TFunBas::MesAnyo& mes : TFunBas::MESES)
    EscribirSerie(uso, mes.nombre, mes.dias, [&](int dia) {
      // CalendarioDias counts the days of the year from 1: with the 31 days of January before it,
      // 1 February is entry 32.
      return FormatearDecimal(float(ficha.CalendarioDias[mes.anteriores + dia]), 2);
    });
  EscribirSerie(uso, "AccionMes", 12, [&](int mes) { return ficha.AccionMes[mes]; });
}

// An orientation is written when its height or its distance is.
void EscribirObstaculos(XMLNode& variante, FichaVariante& ficha) {
  XMLNode seccion;
  const auto& campos = OBSTACULOS_REMOTOS.campos;
  // The table holds two fields in a row for each orientation. Both are written when one is above
  // zero, so the reader finds the pair whole. An odd number of fields would break the access to i
  // + 1.
  for (std::size_t i = 0; i < campos.size(); i += 2) {
    // Every field of this table has to be a float; std::get throws for another type.
    auto mayorQueCero = [&](std::size_t k) { return *std::get<float*>(campos[k].valor(ficha, 1)) > 0; };
    if (!mayorQueCero(i) && !mayorQueCero(i + 1)) continue;
    // Created with the first obstacle, so a building without any has no such section.
    if (!seccion) seccion = variante.AnadirHijo(OBSTACULOS_REMOTOS.nombre);
    EscribirCampos(seccion, campos.subspan(i, 2), ficha);
  }
}

void EscribirHuecos(XMLNode& variante, const Edificio& edificio) {
  XMLNode lista = variante.AnadirHijo("Huecos");
  for (int i = 0; i < edificio.NumeroHuecos(); ++i) {
    const Huecos& grupo = *edificio.ObtenerHuecos(i);
    XMLNode hueco = lista.AnadirHijo("Hueco");
    // A copy, as EscribirCampos needs fields it could change, and so that the correction of the
    // glass index goes to the file and not to the building.
    DatosHuecos datos = grupo;
    if (datos.Indice_tipo_cristal > 4) datos.Indice_cristal_concreto = 0; // the last family has no list
    EscribirCampos(hueco, CAMPOS_HUECOS, datos);
    for (const ColumnaFichero& c : COLUMNAS_HUECOS) {
      DatosColumna columna = grupo.Columnas[c.posicion];
      // The number of windows belongs to the column and isn't one of the fields in DatosColumna,
      // so it gets an element of its own ahead of them.
      hueco.AnadirHijo(c.cuenta).AnadirAtributo("name",
                                                std::to_string(grupo.Columnas[c.posicion].NumeroVentanas()));
      EscribirCampos(hueco, c.campos, columna);
    }
  }
}

void EscribirComposiciones(XMLNode& variante, const Edificio& edificio) {
  XMLNode capas = variante.AnadirHijo("Capas_materiales");
  for (int i = 0; i < edificio.NumeroMateriales(); ++i) {
    XMLNode elemento = capas.AnadirHijo("Material");
    // Numbered from 1, as the layers refer to them below: the third material has index 2 and is
    // "3" in both places. The two additions have to change together.
    elemento.AnadirHijo("Indice_capa_material").AnadirAtributo("name", std::to_string(i + 1));
    material capa = *edificio.ObtenerMaterial(i);
    EscribirCampos(elemento, CAMPOS_MATERIAL, capa);
  }
  XMLNode composiciones = variante.AnadirHijo("Composiciones");
  for (int ranura = 0; ranura < Ranura::NUMERO; ++ranura) {
    // Each slot has its element with its code, also when it is empty; only name and layers are
    // left out then.
    XMLNode elemento = composiciones.AnadirHijo("Aplicacion");
    elemento.AnadirAtributo("name", RANURAS[ranura].codigo);
    const composicion& c = *edificio.ObtenerComposicion(ranura);
    if (c.Capas.empty()) continue;
    elemento.AnadirHijo("NombreComposicion").AnadirAtributo("name", c.Nombre);
    // The order of the layers is that of the composition, and nothing else in the file tells it.
    for (const material* capa : c.Capas)
      elemento.AnadirHijo("IndiceMaterial")
          .AnadirAtributo("name", std::to_string(edificio.IndiceMaterial(capa) + 1));
  }
}

void EscribirSistemas(XMLNode& instalaciones, const Edificio& edificio) {
  for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
    SistemaResidencial sistema = *edificio.ObtenerSistema(i);
    // Checked before the first installation is taken. Only that one is written, so a system
    // without it has nothing to tell.
    if (sistema.NumeroInstalaciones() == 0) continue;
    XMLNode elemento = instalaciones.AnadirHijo("Tipo_sistema");
    Instalaciones& equipo = *sistema.ObtenerInstalacion(0);
    EscribirCampos(elemento, CAMPOS_SISTEMA, sistema);
    EscribirCampos(elemento, CAMPOS_EQUIPO, equipo);
    // Catalogue values go to the file only while the curves of the equipment are in use.
    if (entorno.UsarCurvasEquipos) EscribirCampos(elemento, CAMPOS_CATALOGO, equipo);
  }
}

// Ten lines, numbered from `primera`. The visits share one numbering: the second starts at Linea11
// and the third at Linea21, while each improvement starts again at Linea1.
void EscribirLineas(XMLNode padre, const std::array<std::string, 11>& lineas, int primera) {
  for (int i = 0; i < 10; ++i)
    padre.AnadirHijo("Linea" + std::to_string(primera + i)).AnadirAtributo("name", lineas[i]);
}

void EscribirMejoras(XMLNode& variante, const DatosGenerales& datos, const EstudioModificaciones& estudio) {
  XMLNode medidas = variante.AnadirHijo("MedidasMejora");
  for (int m = 2; m <= 285; ++m) {
    // Only measures marked with exactly 1 are written, each with its number, so the reader doesn't
    // depend on their position.
    if (estudio.MedidaSeleccionada[m] != 1) continue;
    XMLNode medida = medidas.AnadirHijo("Medida");
    medida.AnadirAtributo("name", FormatearDecimal(float(m), 2));
    medida.AnadirAtributo("precio", FormatearExacto(estudio.precio[m], 2));
    medida.AnadirAtributo("amortizacion", FormatearExacto(estudio.amortizacion[m], 2));
  }

  XMLNode pruebas = variante.AnadirHijo("Pruebas");
  const std::string* const fechas[] = {&datos.FechaVisita1, &datos.FechaVisita2, &datos.FechaVisita3};
  // The first visit is written in any case. IndiceVisitas is the index of the last one: with 1
  // there are two visits, with 2 all three.
  for (int v = 0; v < 3 && (v == 0 || datos.IndiceVisitas > v - 1); ++v) {
    XMLNode visita = pruebas.AnadirHijo("Visita");
    visita.AnadirHijo("Fecha").AnadirAtributo("name", *fechas[v]); // "": nobody has been there
    EscribirLineas(visita.AnadirHijo("Datos"), estudio.NotasVisitas[v], 10 * v + 1);
  }

  XMLNode mejoras = variante.AnadirHijo("Mejoras");
  for (int m = 0; m < 3; ++m)
    EscribirLineas(mejoras.AnadirHijo("Mejora" + std::to_string(m + 1)).AnadirHijo("Datos1"),
                   estudio.NotasMejoras[m], 1);
}

// Only told to other readers of the file: a broken database must not keep anybody from saving.
std::string Comunidad(const std::string& provincia) {
  // Only errors of the XML database are taken as "unknown"; any other exception still stops the
  // saving.
  try {
    return ComunidadDeProvincia(provincia);
  } catch (const ErrorXML&) {
    return "";
  }
}

void EscribirVariante(XMLNode variante, const Edificio& edificio, const DatosProyecto& proyecto,
                      bool conImagenes) {
  FichaVariante ficha(edificio);
  // The date is the project's and the region follows from the province, so both are set in the
  // record and the building stays const. The record must be filled before its province is looked
  // up.
  ficha.Fecha = FormatearFecha(proyecto.FechaCertificado);
  ficha.ComunidadAutonoma = Comunidad(ficha.Provincia);

  variante.AnadirHijo("Version").AnadirAtributo("name", VERSION_FORMATO);
  XMLNode generales = EscribirSeccion(variante, DATOS_GENERALES, ficha);
  // An empty DatosProyecto still writes "Imagen" and "Plano", without content, so the variants
  // have the same structure with and without pictures.
  EscribirImagenesXML(generales, conImagenes ? proyecto : DatosProyecto());
  EscribirUso(variante, ficha);
  EscribirSeccion(variante, DATOS_GEOGRAFICOS, ficha);
  EscribirObstaculos(variante, ficha);
  for (const SeccionFichero* seccion : {&DATOS_GLOBALES, &PUENTES_TERMICOS, &CUBIERTAS, &MUROS, &SUELOS})
    EscribirSeccion(variante, *seccion, ficha);
  EscribirHuecos(variante, edificio);
  EscribirComposiciones(variante, edificio);
  XMLNode instalaciones = EscribirSeccion(variante, INSTALACIONES, ficha);
  // Systems go inside the section of installations and not beside it, which is why its node is
  // kept.
  EscribirSistemas(instalaciones, edificio);
  EscribirMejoras(variante, ficha, edificio.ObtenerEstudioModificaciones());
}
} // namespace

// "casa" and "casa.txt" become "casa.xml". For the administration "casa.xml" becomes
// "casa_certi.xml", and "casa_certi.xml" keeps its name instead of growing a second suffix. An
// extension other than these two is taken as part of the name.
std::string FicheroAGuardar(const std::string& elegido, bool certificado) {
  const std::string extension = ExtensionDe(elegido);
  const bool xml = IgualSinCaja(extension, ".xml");
  if (xml && !certificado) return elegido;
  std::string base = elegido;
  if (xml || IgualSinCaja(extension, ".txt")) base.resize(base.size() - extension.size());
  return base + (certificado && !base.ends_with("_certi") ? "_certi.xml" : ".xml");
}

XMLNode EscribirRaizProyecto(const DatosProyecto& proyecto, const EscritorCertificado& certificado) {
  XMLNode raiz = XMLNode::Documento().AnadirHijo(RAIZ_PROYECTO);
  // The certificate is written before "DatosPersonalizados" is added, so its elements come first
  // under the root.
  if (certificado) {
    raiz.AnadirAtributo("version", "2.0");
    certificado(raiz);
  }
  XMLNode variantes = raiz.AnadirHijo("DatosPersonalizados");
  const GestorEdifActivo& edificios = *entorno.GestorEdificios;
  // The pictures belong to the project and would be the same in every variant, so only the one in
  // `Viejo` carries them. LectorImagenes takes the first it finds, whichever variant that is.
  for (const Edificio* edificio : edificios.Variantes())
    EscribirVariante(variantes.AnadirHijo("Dasno"), *edificio, proyecto,
                     !certificado && edificio == edificios.Viejo);
  return raiz;
}

bool EscribirDocumentoXML(const std::string& fichero, const DatosProyecto& proyecto,
                          const EscritorCertificado& certificado) {
  // An exception while the tree is built leaves an existing file as it was, since nothing has been
  // opened for writing yet.
  const XMLNode raiz = EscribirRaizProyecto(proyecto, certificado);
  // Registers read it with parsers of their own.
  const std::error_code error =
      raiz.Guardar(fichero, certificado ? Codificacion::Referencias : Codificacion::DeclaradaUTF8);
  // What couldn't be saved and the command to try again with; both go into the message below.
  const auto [que, orden] =
      certificado ? std::pair("El fichero para la administración", "Genera el fichero para la administración")
                  : std::pair("El proyecto", "Guardar con otro nombre");
  if (error)
    servicios().Mensaje(std::string(que) + " no se ha guardado en\n" + RutaVisible(fichero) + "\n" +
                            MotivoFichero(error) + ".\nElija otro sitio con «" + orden + "».",
                        "No se guarda el fichero");
  return !error;
}
