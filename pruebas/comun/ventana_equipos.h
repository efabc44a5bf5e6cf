/*
 * Opens the installations window on a sample or on the project in hand, and creates or removes
 * systems through its controls. Abrir comes first, as the other steps act on TEquipos. Results are
 * read from the active building with Equipo.
 */
#pragma once
// The installations window over the main one, without a display.
#include "comun/carpetas.h"
#include "Edificio/textos.h"
#include "Uequipos/Uequipos.h"
#include "Uform1/paginas.h"
#include "ventana_principal.h"

class VentanaEquipos : public VentanaPrincipal {
protected:
  decltype(CrearVentana(TEquipos)) equiposAbierto;

  void Abrir(const char* muestra = nullptr) { // one of the samples; null: the project that is open
    equiposAbierto.reset();
    if (muestra) {
      // A failed ASSERT leaves just this method, before any window is made; the calling test goes
      // on.
      ASSERT_TRUE(Form1->AbrirFicheroProyecto(CARPETA_PROGRAMA + "/proyectos/" + muestra, Apertura::Nuevo));
    }
    Form1->PaginaSiguiente = PAG_EQUIPOS;
    Form1->CerrarPrograma = "Si";
    equiposAbierto = CrearVentana(TEquipos);
    TEquipos->Aparecer();
  }
  void Crear(std::string_view servicio, std::string_view tipologia, std::string_view generador) { // as shown
    usuario::Elegir(TEquipos->LVSistemas, 0);
    EXPECT_TRUE(usuario::Elegir(TEquipos->RGTipoServicio, servicio)) << servicio;
    // The typology is chosen when its group is on show; otherwise that argument is ignored.
    if (TEquipos->RGTipologiaInstalacion.Visible())
      usuario::Elegir(TEquipos->RGTipologiaInstalacion, tipologia);
    EXPECT_TRUE(usuario::Elegir(TEquipos->CBRaiz, generador)) << generador;
    EXPECT_TRUE(usuario::Pulsar(TEquipos->BitBtn3));
  }
  void Eliminar() { // the one in hand, which is asked
    ASSERT_TRUE(usuario::Pulsar(TEquipos->BBEliminaServicio));
    // With no answer queued, the recorded question is answered with Aceptar. It is then taken off
    // the list, so that messages left there are others.
    ASSERT_FALSE(servicios.Mensajes.empty());
    EXPECT_EQ(servicios.Mensajes.back().botones, Botones::AceptarCancelar);
    servicios.Mensajes.pop_back();
  }
  void EliminarTodos() {
    while (edificio().NumeroSistemas()) {
      // Row 0 is the one Crear starts from, so removal takes row 1 until no system is left.
      usuario::Elegir(TEquipos->LVSistemas, 1);
      Eliminar();
    }
  }
  static Instalaciones& Equipo(int sistema = 0) {
    return *edificio().ObtenerSistema(sistema)->ObtenerInstalacion(0);
  }
};
