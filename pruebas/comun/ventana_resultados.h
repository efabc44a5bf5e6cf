#pragma once
// The results window over the main one, on a sample project, without a display.
#include "comun/carpetas.h"
#include "Uform1/paginas.h"
#include "Uresultadost/Uresultadost.h"
#include "ventana_principal.h"

class VentanaResultados : public VentanaPrincipal {
protected:
  decltype(CrearVentana(ResultadosT)) resultados;

  void AbrirMuestra(const char* nombre) {
    ASSERT_TRUE(
        Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/" + nombre + ".xml", Apertura::Nuevo));
  }
  void Abrir(const char* clave = PAG_RESULTADOS) {
    Form1->PaginaSiguiente = clave;
    resultados = CrearVentana(ResultadosT);
    ResultadosT->Aparecer();
  }
  static TResultadosT& v() { return *ResultadosT; }
};
