/*
 * Turns the texts of an installation record into one layout that the calculation can branch on.
 * The service and the generator choose a row, the row names the supply field that counts and the
 * supplies it accepts, and only an accepted supply fills in collectors and stores. Whatever does
 * not match keeps the defaults, which mean no collectors and no store.
 */
#include "calculo/instalaciones/disposicion_acs.h"
#include "Edificio/clases_generador.h"
#include "Edificio/Edificio.h"

namespace {
using Almacen = DisposicionACS::Almacen;
using Apoyo = DisposicionACS::Apoyo;

struct Suministro {
  Apoyo apoyo = Apoyo::Ninguno;
  bool intercambiador = false, conocido = false;
};
// An unknown text comes back with conocido false, which keeps it apart from the mains supply: both
// have no support, but only the mains may go with a main store.
Suministro LeerSuministro(const std::string& s) {
  if (s == ALI_RED) return {Apoyo::Ninguno, false, true};
  if (s == ALI_DIR_INTERCAMBIADOR) return {Apoyo::Directo, true, true};
  if (s == ALI_DIR_INTERACUMULADOR) return {Apoyo::Directo, false, true};
  if (s == ALI_REC_INTERCAMBIADOR) return {Apoyo::Recirculado, true, true};
  if (s == ALI_REC_INTERACUMULADOR) return {Apoyo::Recirculado, false, true};
  if (s == ALI_REC_INTERCAMBIADOR_S) return {Apoyo::RecirculadoS, true, true};
  if (s == ALI_REC_INTERACUMULADOR_S) return {Apoyo::RecirculadoS, false, true};
  if (s == ALI_REC_SOLAR) return {Apoyo::Serpentin, false, true};
  return {};
}

Almacen LeerAlmacen(const std::string& s) {
  if (s == DIS_DIRECTO) return Almacen::Directo;
  if (s == DIS_DEPOSITO) return Almacen::Deposito;
  if (s == DIS_INTERCAMB_DEPOSITO) return Almacen::IntercambDeposito;
  if (s == DIS_INTERACU_GENERADOR) return Almacen::Generador;
  if (s == DIS_INTERACU_SOLAR) return Almacen::Solar;
  if (s == DIS_INTERACUMULADOR) return Almacen::Interacumulador;
  if (s == DIS_INTERCAMBIADOR) return Almacen::Intercambiador;
  return Almacen::Ninguno;
}
} // namespace

DisposicionACS LeerDisposicion(const DatosInstalacion& e, const std::string& servicio) {
  DisposicionACS d;
  // A row: the field that tells the supply, which supplies go with it, and whether there is a main store.
  const auto fila = [&](const std::string& suministro, bool deposito, std::initializer_list<Apoyo> apoyos) {
    // Set before the text is checked, so the caller learns which field counts even if its content
    // is not accepted. It points into the record, which must outlive the layout.
    d.alimentacion = &suministro;
    const Suministro s = LeerSuministro(suministro);
    if (!s.conocido) return;
    for (Apoyo a : apoyos)
      if (a == s.apoyo) {
        d.apoyo = s.apoyo;
        d.intercambiador = s.intercambiador;
        d.deposito = deposito;
        d.captadores = s.apoyo != Apoyo::Ninguno;
        // Collectors that heat the coil directly have no store of their own.
        // ALI_DIR_INTERCAMBIADOR with DIS_DEPOSITO gives support Directo, an exchanger, a main
        // store and a solar store.
        d.depositoSolar = d.captadores && s.apoyo != Apoyo::Serpentin;
      }
  };
  const std::string& s = e.Seleccion;
  const bool calderaOBomba = ClaseDe(s).ConDeposito();
  if (servicio == SERV_ACS) {
    if (s == GEN_BC_DEDICADA)
      fila(e.Alimentacion, false, {Apoyo::Directo});
    else if (s == GEN_CALENTADOR || calderaOBomba) {
      // The water heater keeps its layout in a field of its own.
      d.almacen = LeerAlmacen(s == GEN_CALENTADOR ? e.Distribucion2 : e.Distribucion);
      switch (d.almacen) {
      case Almacen::Directo:
        // Mains supply is not listed, and need not be: without a match the defaults already say no
        // collectors and no store.
        fila(e.Alimentacion, false, {Apoyo::Directo});
        break;
      case Almacen::Deposito:
      case Almacen::IntercambDeposito:
      case Almacen::Generador:
        fila(e.Alimentacion4, true, {Apoyo::Ninguno, Apoyo::Directo, Apoyo::Recirculado});
        break;
      case Almacen::Solar:
        fila(e.Alimentacion2, true, {Apoyo::Serpentin, Apoyo::RecirculadoS});
        break;
      case Almacen::Intercambiador:
        fila(e.Alimentacion3, false, {Apoyo::Recirculado});
        break;
      default:
        break;
      }
    } else if (s == GEN_TERMO)
      fila(e.Alimentacion4, true, {Apoyo::Ninguno, Apoyo::Directo, Apoyo::Recirculado});
    else if (s == GEN_INTERACUMULADOR)
      fila(e.Alimentacion2, true, {Apoyo::Serpentin, Apoyo::RecirculadoS});
    // Tests the store as well, so a supply that its row refused leaves this false.
    d.termoElectrico = d.deposito && (s == GEN_TERMO || s == GEN_INTERACUMULADOR);
  } else if (servicio == SERV_ACSCAL) {
    if (calderaOBomba) {
      d.almacen = LeerAlmacen(e.Distribucion);
      // Other layouts pass an empty list, which records the supply field and accepts nothing.
      if (d.almacen == Almacen::Deposito || d.almacen == Almacen::Interacumulador)
        fila(e.Alimentacion, true, {Apoyo::Ninguno, Apoyo::Directo});
      else
        fila(e.Alimentacion, false, {});
    } else if (s == GEN_CALDERA_MIXTA)
      fila(e.Alimentacion, false, {Apoyo::Directo});
  }
  return d;
}

// The layout depends on the service too, so each record is read with that of its own system.
bool TomaSol(const Edificio& edificio) {
  for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *edificio.ObtenerSistema(i);
    for (const auto& equipo : s.Instalaciones)
      if (LeerDisposicion(*equipo, s.Tipo_sistema).captadores) return true;
  }
  return false;
}
