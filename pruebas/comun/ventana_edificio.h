/*
 * Opens the building window on a chosen page and acts on it as a user would, by tabs, fields and
 * buttons. Abrir must run before Teclear or Guardado, which work on DefEdificio. Guardado returns
 * the path of the saved project, from which Envolvente can read a section back.
 */
#pragma once
// The building window over the main one, without a display.
#include "plataforma/xml.h"
#include "Uedificio/Uedificio.h"
#include "Uform1/paginas.h"
#include "ventana_principal.h"

class VentanaEdificio : public VentanaPrincipal {
protected:
  decltype(CrearVentana(DefEdificio)) edificioAbierto;

  void Abrir(const char* clave = PAG_GLOBAL) {
    // The old window goes first, so that two are never alive at once.
    edificioAbierto.reset();
    Form1->PaginaSiguiente = clave;
    Form1->CerrarPrograma = "Si";
    edificioAbierto = CrearVentana(DefEdificio);
    DefEdificio->Aparecer();
  }
  void Escribir(TObject& campo, std::string_view texto) {
    EXPECT_TRUE(usuario::Enfocar(campo) && usuario::Escribir(campo, texto)) << campo.Name;
  }
  struct Tecleo {
    const char *campo, *texto;
  };
  void Teclear(TTab& pagina, std::initializer_list<Tecleo> tecleos) {
    // The tab is pressed first, so that its fields are on show when Escribir asks for the focus.
    usuario::Pulsar(pagina);
    for (const auto& t : tecleos) Escribir(*DefEdificio->Buscar(t.campo), t.texto);
  }
  // Saves the project as the user does; its file, and a section of such a file.
  std::string Guardado() {
    const std::string ruta = programa.ruta + "/proyectos/prueba.xml";
    // Queued as the answer to the file dialog that the button opens.
    servicios.Ficheros = {ruta};
    EXPECT_TRUE(usuario::Pulsar(DefEdificio->SBGuardarComo));
    return ruta;
  }
  static XMLNode Envolvente(const std::string& fichero, const char* seccion) {
    const XMLNode raiz = XMLNode::Abrir(fichero, "DatosEnergeticosDelEdificio");
    // Goes down through the first child of each level and looks among the children there. The
    // first match is returned; direct children of the root are not examined.
    for (XMLNode n = raiz.Hijo(0); n; n = n.Hijo(0))
      for (int i = 0; i < n.NumeroHijos(); ++i)
        if (n.Hijo(i).Nombre() == seccion) return n.Hijo(i);
    return {};
  }
};
