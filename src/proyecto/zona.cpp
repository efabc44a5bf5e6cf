#include "proyecto/zona.h"
#include "calculo/calculo.h"
#include "calculo/clima/fichero_met.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include "lugares/lugares.h"
#include "Ufunbas/puentes_termicos.h"
#include <algorithm>
#include <map>

namespace {
using D = DatosGenerales;
constexpr std::string D::*COMUNES[] = {&D::Edificio_Direccion,
                                       &D::Edificio_CP,
                                       &D::ReferenciaCatastral,
                                       &D::AnoConstruccion,
                                       &D::NormativaVigente,
                                       &D::Certificador_Nombre,
                                       &D::Certificador_Apellidos,
                                       &D::Certificador_NIF,
                                       &D::Certificador_Empresa,
                                       &D::Certificador_CIF,
                                       &D::Certificador_Direccion,
                                       &D::Certificador_Localidad,
                                       &D::Certificador_Provincia,
                                       &D::Certificador_CP,
                                       &D::Certificador_email,
                                       &D::Certificador_Telefono,
                                       &D::Certificador_Movil,
                                       &D::Certificador_Profesion,
                                       &D::Certificador_Colegio_Profesional};

bool Simula(const Edificio& e) { return e.ObtenerDatosGenerales().Tiposimulacion == SIM_SIMULACION; }

// Of one building and its variants.
void TomarComunes(D& suyos, const D& nuevos, auto cual) {
  for (auto campo : COMUNES)
    if (cual(campo)) suyos.*campo = nuevos.*campo;
}

// The active building, and those that go with it.
std::vector<Edificio*> Reunidos() {
  std::vector<Edificio*> edificios;
  Edificio* const activo = EdificioActivo();
  for (Edificio* e : entorno.GestorEdificios->Variantes())
    if (e == activo || (!Simula(*e) && !Simula(*activo))) edificios.push_back(e);
  return edificios;
}
} // namespace

void PonerLocalizacion(Edificio& edificio, const Localizacion& nueva) {
  const Localizacion anterior = edificio.ObtenerLocalizacion();
  if (anterior == nueva) return;
  const std::string clima = RutaClima(edificio);
  edificio.AsignarLocalizacion(nueva);
  if (anterior.zona_temperatura != nueva.zona_temperatura) TFunBas::UPorDefectoZona(edificio);
  if (calculo* c = edificio.ObtenerCalculo(); c && RutaClima(edificio) != clima) c->RecargarClima();
  TFunBas::InvalidarResultados(&edificio);
}

void Trasladar(const Localizacion& nueva) {
  for (Edificio* e : Reunidos()) PonerLocalizacion(*e, nueva);
}

void AsignarDatosActivo(const DatosGenerales& nuevos) {
  const D antes = EdificioActivo()->ObtenerDatosGenerales();
  EdificioActivo()->AsignarDatosGenerales(nuevos);
  if (antes.Edificio_CP.starts_with('-')) return; // comes from a free simulation, on a climate of its own
  for (Edificio* e : Reunidos()) {
    D suyos = e->ObtenerDatosGenerales();
    if (suyos.Inmueble != nuevos.Inmueble) continue;
    TomarComunes(suyos, nuevos, [&](auto campo) { return suyos.*campo == antes.*campo; });
    e->AsignarDatosGenerales(suyos);
  }
}

bool Reunir(Edificio& edificio) {
  if (Simula(edificio)) return false;
  for (const Edificio* otro : entorno.GestorEdificios->Variantes())
    if (otro != &edificio && !Simula(*otro)) {
      const std::string ciudad = edificio.ObtenerLocalizacion().Ciudad;
      PonerLocalizacion(edificio, otro->ObtenerLocalizacion());
      return ciudad != otro->ObtenerLocalizacion().Ciudad;
    }
  return false;
}

void PonerAlDia(Edificio& edificio) {
  D suyos = edificio.ObtenerDatosGenerales();
  const std::string& referencia = suyos.ReferenciaCatastral;
  for (const Edificio* otro : entorno.GestorEdificios->Variantes())
    if (const D& datos = otro->ObtenerDatosGenerales();
        otro != &edificio && !Simula(*otro) && datos.Inmueble == suyos.Inmueble &&
        (referencia.empty() || datos.ReferenciaCatastral == referencia)) { // older files don't number them
      TomarComunes(suyos, datos, [&](auto campo) { return !(datos.*campo).empty(); });
      edificio.AsignarDatosGenerales(suyos);
      return;
    }
}

void Numerar(std::span<const std::unique_ptr<Edificio>> nuevos) {
  std::map<int, int> numeros; // in their file, in the project
  int ultimo = 0;
  const auto presentes = entorno.GestorEdificios->Variantes();
  for (const Edificio* e : presentes) ultimo = std::max(ultimo, e->ObtenerDatosGenerales().Inmueble);
  for (const auto& nuevo : nuevos) {
    D datos = nuevo->ObtenerDatosGenerales();
    const auto [numero, primero] = numeros.try_emplace(datos.Inmueble, 0);
    if (primero) {
      const auto mismo = std::ranges::find_if(presentes, [&](const Edificio* e) {
        return !datos.ReferenciaCatastral.empty() &&
               e->ObtenerDatosGenerales().ReferenciaCatastral == datos.ReferenciaCatastral;
      });
      numero->second = mismo == presentes.end() ? ++ultimo : (*mismo)->ObtenerDatosGenerales().Inmueble;
    }
    datos.Inmueble = numero->second;
    nuevo->AsignarDatosGenerales(datos);
  }
}

std::string ZonaDelLugar(const Edificio& edificio) {
  if (!OtroClima(edificio).empty()) return "";
  const Localizacion& lugar = edificio.ObtenerLocalizacion();
  if (lugar.ZonaElegida) return "";
  return ZonaClimaticaPorAltitud(lugar.Provincia, lugar.asnm);
}

bool PonerZonaDelLugar(Edificio& edificio) {
  Localizacion lugar = edificio.ObtenerLocalizacion();
  const std::string zona = ZonaDelLugar(edificio);
  if (zona.empty() || zona == lugar.zona_temperatura) return false;
  lugar.zona_temperatura = zona;
  PonerLocalizacion(edificio, lugar);
  return true;
}
