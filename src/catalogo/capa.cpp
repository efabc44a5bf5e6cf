/*
 * Moves the layers of a construction between three forms: XML attributes, a Capa that keeps them
 * as text, and a material with numbers. It also totals a set of layers into thickness, weight,
 * vapour and U. Catalogue files are read through Abrir, which falls back on the program's copy if
 * the user's is damaged; for a change, open with CambiarCatalogo and write with GuardarCatalogo.
 */
#include "catalogo/capa.h"
#include "Edificio/composicion.h"
#include "Edificio/entorno.h"
#include "plataforma/numero.h"
#include "plataforma/ruta.h"

float Capa::Espesor() const { return LeerReal(espesor); }
float Capa::Resistencia() const { return LeerReal(rterm); }
float Capa::Masa() const { return LeerReal(den) * Espesor(); }
bool Conduce(const std::string& grupo) {
  return grupo != SIN_INERCIA && grupo != CAMARA_SIN_VENTILAR && grupo != CAMARA_LIGERA &&
         grupo != CAMARA_MUY_VENTILADA;
}
// Groups that Conduce turns down are ruled by their resistance, so the answer is the conductivity
// that a solid of that thickness would need: 0.05 m with 0.20 gives 0.25. Without a positive
// resistance the stored figure stands.
float Conductividad(const material& m) {
  return Conduce(m.Grupo) || !(m.Resistencia_termica > 0) ? m.Conductividad
                                                          : m.Espesor / m.Resistencia_termica;
}
bool Capa::EsCamara() const {
  return especificacion == CAMARA_SIN_VENTILAR || especificacion == CAMARA_LIGERA ||
         especificacion == CAMARA_MUY_VENTILADA;
}

Capa Capa::Leer(const XMLNode& n) {
  return {n.Atributo("especificacion"),
          n.Atributo("espesor"),
          n.Atributo("k"),
          n.Atributo("den"),
          n.Atributo("cp"),
          n.Atributo("rvapor"),
          n.Atributo("rterm"),
          n.Atributo("ini"),
          n.Atributo("cte"),
          n.Atributo("grupo_name")};
}

TotalesCerramiento CalcularTotales(const std::vector<Capa>& capas, float he, float hi) {
  TotalesCerramiento t;
  float r = 0;
  for (const Capa& c : capas) {
    t.espesor += c.Espesor();
    t.peso += c.Masa();
    t.vapor += LeerReal(c.rvapor) * c.Espesor();
    r += c.Resistencia();
  }
  // Layers and both surfaces add in series: hi 10, he 20 and layers of 1.85 make 0.1 + 0.05 + 1.85
  // = 2, so U is 0.5.
  t.U = 1 / (1 / hi + (1 / he + r));
  return t;
}

std::string TextoEspesor(float metros) { return FormatearExacto(metros, 3); }

bool GrupoDeMuros(const std::string& grupo) { return grupo.starts_with("Muros_"); }

// The caller owns what comes back. The last letter depends on the group passed in, not on the
// layer's own.
material* NuevoMaterial(const Capa& c, const std::string& grupo) {
  return new material(c.especificacion, c.Espesor(), LeerReal(c.k), LeerReal(c.den), LeerReal(c.cp), c.ini,
                      c.Resistencia(), LeerReal(c.rvapor), c.especificacion, c.grupo,
                      c.cte == "cte" ? "SI" : "NO", GrupoDeMuros(grupo) ? "M" : "F");
}

Capa CapaDeMaterial(const material& m) {
  return {m.Material,
          TextoEspesor(m.Espesor),
          FormatearDecimal(m.Conductividad, 3),
          FormatearDecimal(m.Densidad, 2),
          FormatearDecimal(m.CalorEspecifico, 2),
          FormatearDecimal(m.Resisvidad_relativa_vapor, 2),
          FormatearDecimal(m.Resistencia_termica, 3),
          m.Iniciales,
          m.Pertenece_a_base_de_datos_CTE == "SI" ? "cte" : "nocte",
          m.Grupo};
}

// The user's own one, if damaged, makes room for the program's. One that can't even be put aside, since
// another program holds it or the disk is full, stays where it is: then only looking goes on.
static XMLNode Abrir(const char* fichero, const char* raiz, bool paraCambiar) {
  const std::string nombre = std::string("database/") + fichero, propio = RutaPropia(nombre),
                    original = entorno.CarpetaPrograma + "/" + nombre;
  try {
    return XMLNode::Abrir(RutaDatos(nombre), raiz);
  } catch (const ErrorXML&) {
    // Without a separate file of the user's there is nothing to fall back on, so the error goes
    // up.
    if (!ExisteFichero(propio) || MismoFichero(propio, original)) throw;
  }
  const std::string aparte = ApartarFichero(propio);
  const std::string aviso =
      !aparte.empty()
          ? "El catálogo con lo que usted ha añadido está dañado. Se ha apartado en\n" + RutaVisible(aparte) +
                "\ny se sigue con el del programa."
          : "El catálogo con lo que usted ha añadido no se puede leer:\n" + RutaVisible(propio) +
                "\nMientras tanto se ve el del programa, sin poder cambiarlo. Si otro programa tiene abierto "
                "ese fichero, ciérrelo.";
  // A change begun on the program's copy would be saved over the user's file, which could not be
  // put aside, so it stops here.
  if (paraCambiar && aparte.empty()) throw std::runtime_error(aviso);
  // Remembers the last notice, so opening the catalogue again does not repeat it.
  static std::string dicho;
  if (aviso != dicho) entorno.Avisar(dicho = aviso, "AVISO");
  return XMLNode::Abrir(original, raiz);
}

XMLNode AbrirCatalogo(const char* fichero, const char* raiz) { return Abrir(fichero, raiz, false); }
XMLNode CambiarCatalogo(const char* fichero, const char* raiz) { return Abrir(fichero, raiz, true); }

void GuardarCatalogo(const XMLNode& raiz, const char* fichero) {
  if (const std::error_code error =
          raiz.Guardar(RutaPropia(std::string("database/") + fichero), Codificacion::UTF8))
    throw std::runtime_error("No se puede escribir " + std::string(fichero) + ": " + MotivoFichero(error));
}
