#pragma once
// The building window over the main one, without a display.
#include "Uedificio/Uedificio.h"
#include "Uform1/paginas.h"
#include "ventana_principal.h"

class VentanaEdificio : public VentanaPrincipal {
protected:
  decltype(CrearVentana(DefEdificio)) edificioAbierto;

  void Abrir(const char* clave = PAG_GLOBAL) {
    edificioAbierto.reset();
    Form1->PaginaSiguiente = clave;
    Form1->CerrarPrograma = "Si";
    edificioAbierto = CrearVentana(DefEdificio);
    DefEdificio->Aparecer();
  }
  void Escribir(TObject& campo, std::string_view texto) {
    EXPECT_TRUE(usuario::Enfocar(campo) && usuario::Escribir(campo, texto)) << campo.Name;
  }
};
