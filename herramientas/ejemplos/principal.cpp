// ejemplos PROGRAM_FOLDER DESTINATION: writes the sample projects and tells what they come to.
#include "calculo/impedimentos.h"
#include "calculo/validacion.h"
#include "calculo/variantes.h"
#include "obra.h"
#include "plataforma/numero.h"
#include "plataforma/servicios.h"
#include "proyecto/guardar.h"
#include <iostream>

namespace {
constexpr Muestra MUESTRAS[] = {{"casa-nueva", CasaNueva},
                                {"bloque-existente", BloqueExistente},
                                {"piso-en-bloque", PisoEnBloque},
                                {"oficina", Oficina}};

std::string Cifra(float x) { return FormatearDecimal(x, 1); }

void Contar(const char* nombre, const calculo& c) {
  std::cout << nombre << ' ' << c.m_ptredificio->ObtenerLocalizacion().zona_temperatura << ": demanda "
            << Cifra(c.Demanda[ServicioEnergia::Calefaccion][0]) << " cal ("
            << c.LetraDemanda[ServicioEnergia::Calefaccion] << "), "
            << Cifra(c.Demanda[ServicioEnergia::Refrigeracion][0]) << " ref ("
            << c.LetraDemanda[ServicioEnergia::Refrigeracion] << "), "
            << Cifra(c.Demanda[ServicioEnergia::ACS][0]) << " ACS; EP no renovable "
            << Cifra(c.EPriNoRTotales) << " (" << c.LetraEPriNoRTotales << "); CO2 "
            << Cifra(c.EmisionesTotales) << " (" << c.LetraEmisionesTotales << ")\n";
}

// The active building is fetched only after construir, because each sample starts a new project.
// Its totals are completed next, so that the checks, the file and the calculation find them in
// place.
void Hacer(const Muestra& muestra, const std::string& destino) {
  muestra.construir();
  Edificio& edificio = *EdificioActivo();
  CompletarDatos(edificio);
  // The first impediment ends the sample with its text; an empty list lets it through.
  for (const Entorno::Aviso& aviso : ImpedimentosCalculo(edificio)) throw std::runtime_error(aviso.texto);
  if (!DatosGeneralesCompletos(edificio.ObtenerDatosGenerales()))
    throw std::runtime_error("faltan datos generales");
  DatosProyecto proyecto;
  proyecto.FechaCertificado = std::chrono::year(2026) / 1 / 15;
  // Written before the calculation, so a sample that then fails to calculate leaves its file
  // behind.
  if (!EscribirDocumentoXML(destino + "/" + muestra.fichero + ".xml", proyecto))
    throw std::runtime_error("no se ha escrito");
  if (!CalcularVariante(edificio)) throw std::runtime_error("no se calcula");
  Contar(muestra.fichero, *edificio.ObtenerCalculo());
}
} // namespace

int main(int n, char** argumentos) {
  // The program's own name counts too, so two arguments make 3.
  if (n != 3) {
    std::cerr << "uso: ejemplos CARPETA_PROGRAMA DESTINO\n";
    return 1;
  }
  GestorEdifActivo gestor;
  // The manager lives on main's stack and is shared by pointer: it has to be in place before the
  // first sample and outlast the loop.
  entorno.GestorEdificios = &gestor;
  entorno.CarpetaPrograma = argumentos[1];
  // The try is the whole loop body and its handler returns, so the first failure ends the run with
  // 1 and files already written stay.
  for (const Muestra& muestra : MUESTRAS) try {
      Hacer(muestra, argumentos[2]);
    } catch (const std::exception& error) {
      std::cerr << muestra.fichero << ": " << error.what() << "\n";
      return 1;
    }
}
