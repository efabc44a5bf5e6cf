#pragma once
// An open project in memory, a folder of its own and a record of the messages.
#include "comun/edificios.h"
#include "comun/proyecto_prueba.h"
#include "plataforma/ruta.h"
#include "proyecto/abrir.h"
#include "proyecto/demandas.h"
#include "proyecto/guardar.h"
#include "proyecto/lectura.h"
#include "proyecto/predeterminados.h"
#include "proyecto/tablas.h"
#include <filesystem>
#include <gtest/gtest.h>

class Proyecto : public testing::Test, protected ProyectoPrueba {
protected:
  DatosProyecto datos;
  const std::string carpeta = programa.ruta + "/obras del año";

  Proyecto() { std::filesystem::create_directory(carpeta); }

  std::string Ruta(const std::string& nombre) const { return carpeta + "/" + nombre; }

  std::string Guardar(const std::string& nombre) {
    EXPECT_TRUE(EscribirDocumentoXML(Ruta(nombre), datos));
    return LeerFichero(Ruta(nombre)).value_or("");
  }
  bool Abrir(const std::string& nombre, Apertura modo = Apertura::Nuevo) {
    return AbrirFichero(Ruta(nombre), modo, datos);
  }
  // The values as they stand in the file, possible or not.
  void Leer(const std::string& ruta) {
    Lectura lectura;
    LeerListaEdificios(XMLNode::Abrir(ruta, RAIZ_PROYECTO), lectura);
    lectura.avisos.Mostrar();
    gestor.EliminarTodos();
    datos = lectura.proyecto;
    for (auto& edificio : lectura.edificios) gestor.Anadir(std::move(edificio));
    gestor.Activar(VAR_VIEJO);
  }
};

// What the file format keeps as it is: a building as the windows leave it.
inline void Completar(Edificio& e) {
  DatosGenerales d = e.ObtenerDatosGenerales();
  d.VersionModelo = VERSION_FORMATO;
  d.FechaCreacion = FormatearFecha(Hoy());
  d.Certificador_Movil = "600123123";
  DefectosTratamientoAire(d);
  DefectosRecuperador(d, 100);
  d.Tipon50 = N50_MEDIDO;
  d.ERelaMasa = d.NVBloqueF = 1;
  d.FechaVisita1 = d.FechaVisita2 = "15/01/2025";
  d.IndiceVisitas = 2;
  e.AsignarDatosGenerales(d);
  EstudioModificaciones estudio = e.ObtenerEstudioModificaciones();
  estudio.MedidaSeleccionada = estudio.precio = estudio.amortizacion = {};
  estudio.MedidaSeleccionada[17] = 1;
  estudio.precio[17] = 1500;
  estudio.amortizacion[17] = 7.25f;
  e.AsignarEstudioModificaciones(estudio);
  CuadrarViviendas(e);
}
