/*
 * Calculates a list of projects one by one and gathers their indicators in a text that is written
 * once, after the last. Each project is opened by AbrirFichero into the shared
 * entorno.GestorEdificios, replacing the one before, and EdificioActivo then gives the building to
 * calculate and report. That manager must therefore be set before CalcularBateria runs, as
 * EjecutarBateria does. A project that fails is noted and the run goes on.
 */
#include "proyecto/bateria.h"
#include "calculo/calculo.h"
#include "calculo/variantes.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include "plataforma/servicios.h"
#include "plataforma/texto.h"
#include "proyecto/abrir.h"
#include <algorithm>
#include <sstream>

namespace {
using S = ServicioEnergia;
constexpr const char* TITULO = "Bateria de calculo";
constexpr const char* SEPARADOR = "------------------------------------\n";

struct Lista {
  std::string prefijo; // before each name, as written
  std::vector<std::string> proyectos;
};

// The first word is the prefix and the others are names, so neither can hold blanks. The prefix is
// glued on as it stands: "casos/ a.xml b.xml" gives casos/a.xml and casos/b.xml, while "casos"
// without the slash would give casosa.xml.
Lista Leer(const std::string& texto) {
  Lista lista;
  std::istringstream palabras(texto);
  palabras >> lista.prefijo;
  for (std::string nombre; palabras >> nombre;) lista.proyectos.push_back(nombre);
  return lista;
}

// What is told of a project begins with its name.
class Sobre : public ServiciosConsola {
public:
  explicit Sobre(const std::string& fichero) : fichero(fichero) {}
  Respuesta Mensaje(const std::string& texto, const std::string& titulo, Botones botones) override {
    return anteriores.Mensaje(fichero + "\n" + texto, titulo, botones);
  }

private:
  const std::string& fichero;
  // Must be declared before enUso: members are initialised in this order, and servicios() has to
  // be asked while the previous services are still in place. Otherwise Mensaje would pass its text
  // to itself without end.
  Servicios& anteriores = servicios();
  const UsarServicios enUso{*this};
};

bool Calcular(const std::string& fichero, DatosProyecto& proyecto) {
  // Stands outside the try block so that it is still in force when the handler reports the error.
  const Sobre sobre(fichero);
  try {
    // Nothing is calculated when the opening fails. The active building is the base one, which
    // AbrirFichero has just activated.
    return AbrirFichero(fichero, Apertura::Nuevo, proyecto) && CalcularVariante(*EdificioActivo());
  } catch (const std::exception& error) { // a reference database, or a building beyond all sense
    servicios().Error(error.what());
    return false;
  }
}

std::string Indicadores(const calculo& c) {
  const std::pair<const char*, float> valores[] = {
      {"Demanda Calef=", c.Demanda[S::Calefaccion][0]},
      {"Demanda Refri=", c.Demanda[S::Refrigeracion][0]},
      {"Demanda ACS=", c.Demanda[S::ACS][0]},
      {"Demanda Iluminacion=", 0},
      {"Demanda Ventilacion=", c.EnergiaFinal[S::Ventilacion][0]},
      {"Emisiones CO2 Cal=", c.Emisiones[S::Calefaccion][0]},
      {"Emisiones C02 Refri=", c.Emisiones[S::Refrigeracion][0]},
      {"Emisiones CO2 ACS=", c.Emisiones[S::ACS][0]},
      {"Emisiones Iluminacion=", 0},
      {"Emisiones Ventilacion=", c.Emisiones[S::Ventilacion][0]},
      {"Emisiones totales=", c.EmisionesTotales}};
  std::string texto;
  for (const auto& [nombre, valor] : valores) texto += nombre + FormatearConPunto(valor) + "\n";

  const SerieHoraria& interior = c.m_ptredificio->ObtenerRecinto(0)->TSL;
  // The first element of the series is left out of the count, and exactly 26 doesn't count: 30,
  // 26, 26.5, 27 gives 2.
  const auto horas = std::count_if(interior.begin() + 1, interior.end(), [](float t) { return t > 26; });
  return texto + "Horas exceso calor (mas de 26 C) en todo el año=" + std::to_string(horas) + "\n";
}

std::string Cabecera(std::size_t caso, std::size_t casos, const std::string& fichero) {
  return "# Caso = " + std::to_string(caso) + "  de  " + std::to_string(casos) + " :\n" + fichero + " :\n";
}
} // namespace

bool CalcularBateria(DatosProyecto& proyecto) {
  const std::optional<std::string> texto = LeerFichero("bateria.txt");
  if (!texto) {
    servicios().Mensaje("No se pudo abrir Bateria.txt", TITULO);
    return false;
  }

  const Lista lista = Leer(DecodificarTexto(*texto));
  std::string informe, fallidos;
  for (std::size_t i = 0; i < lista.proyectos.size(); ++i) {
    const std::string fichero = lista.prefijo + lista.proyectos[i];
    // The active building's results are read right after a successful calculation, before the next
    // project replaces it. Case numbers are places in the list: if the second of three fails, the
    // headers are 1 and 3 of 3.
    if (Calcular(fichero, proyecto))
      informe +=
          Cabecera(i + 1, lista.proyectos.size(), fichero) + Indicadores(*EdificioActivo()->ObtenerCalculo());
    else
      fallidos += "\n" + fichero;
    // Added after a failed project too, whose name appears in the final message and not in the
    // report.
    informe += SEPARADOR;
  }

  if (!fallidos.empty()) servicios().Mensaje("No se han calculado:" + fallidos, TITULO);
  const std::string salida = lista.prefijo + "bateria.out";
  std::error_code error;
  // With an empty list no report is written, error stays clear and the run counts as successful.
  if (!lista.proyectos.empty()) error = EscribirFichero(salida, informe);
  if (error)
    servicios().Mensaje("El informe no se ha guardado en\n" + salida + "\n" + MotivoFichero(error) + ".",
                        TITULO);
  else
    servicios().Mensaje("Bateria Terminada", TITULO);
  return fallidos.empty() && !error;
}

int EjecutarBateria() {
  ServiciosConsola consola;
  const UsarServicios enConsola(consola);
  GestorEdifActivo gestor;
  DatosProyecto proyecto;
  entorno.GestorEdificios = &gestor;
  BuscarCarpetas();
  const bool todo = CalcularBateria(proyecto);
  gestor.EliminarTodos();
  // gestor is local to this function, so the global pointer is cleared before it goes out of
  // scope.
  entorno.GestorEdificios = nullptr;
  return todo ? 0 : 1;
}
