// Opaque elements with their layers, openings and thermal bridges.
#include "calculo/envolvente/huecos_recinto.h"
#include "catalogo/capa.h"
#include "certificado/oficial_secciones.h"
#include "Edificio/cerramientos.h"
#include "Edificio/puentes_termicos.h"
#include "Ufunbas/propiedades_hueco.h"
#include "Ufunbas/transmitancias.h"
#include "Ufunbas/u_cerramiento.h"
#include <algorithm>

namespace {
// Writes one layer with either its resistance or its conductivity, never both.
void EscribirCapa(XMLNode capas, const material& m) {
  const bool camara = m.Grupo == CAMARA_LIGERA || m.Grupo == CAMARA_SIN_VENTILAR,
             sinInercia = m.Grupo == SIN_INERCIA;
  XMLNode capa = capas.AnadirHijo("Capa");
  Texto(capa, "Material", m.Material);
  Numero(capa, "Espesor", m.Espesor, 4);
  // Chambers and layers without inertia are described by their resistance. So is a material with
  // zero conductivity, for which that figure would say nothing.
  if (camara || sinInercia || m.Conductividad == 0)
    Numero(capa, "ResistenciaTermica", m.Resistencia_termica);
  else
    Numero(capa, "ConductividadTermica", m.Conductividad, 3);
  // Air chambers get a fixed density and specific heat whatever the material holds, and layers
  // without inertia get 0 for both.
  Numero(capa, "Densidad", camara ? 1.2 : sinInercia ? 0 : m.Densidad);
  // Capped at 99, so a vapour barrier with a factor of 100000 is written as 99.
  Numero(capa, "FactorResistenciaVapor", std::min(m.Resisvidad_relativa_vapor, 99.f));
  Numero(capa, "CalorEspecifico", camara ? 1000 : sinInercia ? 0 : m.CalorEspecifico);
}

// A composition without layers counts as a transmittance given by the user: it is marked so and
// gets no layer list. The value of u is worked out by the caller in both cases.
void EscribirCapasXML(XMLNode padre, const composicion& compuesto, const char* tipo, float area, float u,
                      const std::string& nombre) {
  XMLNode elemento = padre.AnadirHijo("Elemento");
  Texto(elemento, "Nombre", nombre);
  Texto(elemento, "Tipo", tipo);
  Numero(elemento, "Superficie", area);
  Numero(elemento, "Transmitancia", u);
  Texto(elemento, "ModoDeObtencion", compuesto.Capas.empty() ? "Usuario" : "Estimado");
  if (compuesto.Capas.empty()) return;
  XMLNode capas = elemento.AnadirHijo("Capas");
  for (const material* m : compuesto.Capas) EscribirCapa(capas, *m);
}

// One element stands for a whole group of openings, with the area of the group and not of a single
// window.
void EscribirHueco(XMLNode padre, const Huecos& grupo, const BaseCalculo& c) {
  XMLNode elemento = padre.AnadirHijo("Elemento");
  Texto(elemento, "Nombre", grupo.Nombre_hueco);
  Texto(elemento, "Tipo", grupo.Tipo_de_hueco == LUCERNARIO ? "Lucernario" : "Hueco");
  Numero(elemento, "Superficie", AreaGrupo(grupo));
  Numero(elemento, "Transmitancia", TFunBas::CalcularUHueco(grupo));
  Numero(elemento, "FactorSolar", FactorSolarHueco(grupo, c));
  Texto(elemento, "ModoDeObtencionTransmitancia", "Estimado");
  Texto(elemento, "ModoDeObtencionFactorSolar", "Estimado");
}

// Registers take no empty list: what the building doesn't have is one element without area.
void EscribirNinguno(XMLNode lista, const char* nombre, const char* tipo,
                     std::initializer_list<const char*> cifras, std::initializer_list<const char*> modos) {
  // Has to be called after the list has been filled, since any element already there makes it do
  // nothing.
  if (lista.NumeroHijos() > 0) return;
  XMLNode elemento = lista.AnadirHijo("Elemento");
  Texto(elemento, "Nombre", nombre);
  Texto(elemento, "Tipo", tipo);
  for (const char* cifra : cifras) Numero(elemento, cifra, 0);
  for (const char* modo : modos) Texto(elemento, modo, "Usuario");
}
} // namespace

// Writes the three lists of the envelope. The opaque elements come by part (roofs, walls, floors),
// and within a part in two passes, so that the families in contact with the ground follow the
// rest.
void Certificado::Envolvente(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("DatosEnvolventeTermica");
  XMLNode opacos = s.AnadirHijo("CerramientosOpacos");
  // Registers list buried walls and roofs behind the others.
  for (Parte parte : {Parte::Cubierta, Parte::Muro, Parte::Suelo})
    for (const bool enterrado : {false, true})
      for (const FamiliaCerramientos& f : CERRAMIENTOS) {
        // The bracket is true for buried walls and roofs, and a family is written in the pass that
        // has the same value. A buried wall is thus skipped in the first pass and written in the
        // second. Floors give false even on the ground, so they all come in the first pass and the
        // second finds none.
        if (!f.nombreOficial || f.parte != parte ||
            (f.contacto == Contacto::Terreno && parte != Parte::Suelo) != enterrado)
          continue;
        // Types count from 1 and the slots from 0: type 3 takes its composition from ranuras[2]
        // and gets a 3 at the end of its name. Types without area are left out.
        for (int tipo = 1; tipo <= f.Tipos(); ++tipo)
          if (const float area = f.Area(zona, tipo); area > 0) {
            const int ranura = f.ranuras[tipo - 1];
            EscribirCapasXML(opacos, *edificio.ObtenerComposicion(ranura), f.tipoOficial, area,
                             UCerramiento(edificio, ranura), f.nombreOficial + std::to_string(tipo));
          }
      }

  EscribirNinguno(opacos, "Sin cerramientos", "Fachada", {"Superficie", "Transmitancia"},
                  {"ModoDeObtencion"});

  XMLNode huecos = s.AnadirHijo("HuecosyLucernarios");
  // Skylights are in the same collection as the windows; EscribirHueco tells them apart by their
  // type.
  for (int i = 0; i < edificio.NumeroHuecos(); ++i) EscribirHueco(huecos, *edificio.ObtenerHuecos(i), c);
  EscribirNinguno(huecos, "Sin huecos", "Hueco", {"Superficie", "Transmitancia", "FactorSolar"},
                  {"ModoDeObtencionTransmitancia", "ModoDeObtencionFactorSolar"});

  XMLNode puentes = s.AnadirHijo("PuentesTermicos");
  // The bridges come from a fixed table and are written whatever their length, 0 included, which
  // is why no call to EscribirNinguno follows.
  for (const PuenteTermico& p : PUENTES_LINEALES) {
    if (!p.oficial) continue;
    XMLNode elemento = puentes.AnadirHijo("Elemento");
    Texto(elemento, "Nombre", p.tipo);
    Texto(elemento, "Tipo", p.tipo);
    Numero(elemento, "Longitud", p.Longitud(construccion));
    // The table holds a pointer to the member with the linear transmittance, which is read here
    // from this building's construction data.
    Numero(elemento, "Transmitancia", construccion.*p.psi);
    Texto(elemento, "ModoDeObtencion", "Usuario");
  }
}
