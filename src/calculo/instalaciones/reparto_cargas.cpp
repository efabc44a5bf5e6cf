// The building's loads of one hour, shared among its systems by the area each serves.
#include "calculo/instalaciones/reparto_cargas.h"
#include "calculo/calculo.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "Edificio/clases_generador.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Ufunbas/calendario.h"
#include <algorithm>
#include <tuple>

namespace {
using S = ServicioEnergia;

float Despreciar(float x) { return x < 0.001f ? 0 : x; }

// Heating or cooling of one hour, kWh.
class Reparticion {
public:
  // `aire`: what the fresh air adds to it.
  Reparticion(const Edificio& edificio, float SistemaResidencial::*superficie, float total, float aire)
      : superficie(superficie), total(std::max(total, 0.0f)),
        suelo(edificio.ObtenerRecinto(0)->Suelo_habitable_m2) {
    bool sopla = false; // a rooftop, which can do without others
    for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
      const SistemaResidencial& s = *edificio.ObtenerSistema(i);
      if (!Funciona(s) || !(s.*superficie > 0)) continue;
      const bool delAire = TrataElAire(edificio, s);
      servida[delAire] += s.*superficie;
      sopla |=
          delAire && ClaseDe(s.ObtenerInstalacion(0)->Seleccion).interior.Es(ClaseGenerador::Interior::Aire);
    }
    if (servida[true] > 0)
      carga[true] = servida[false] > 0 || !sopla ? std::clamp(aire, 0.0f, this->total) : this->total;
    carga[false] = this->total - carga[true];
  }
  float Parte(const SistemaResidencial& s, bool delAire) const {
    return s.*superficie > 0 ? carga[delAire] * s.*superficie / std::max(servida[delAire], suelo) : 0;
  }
  float Total() const { return total; }

private:
  float SistemaResidencial::*const superficie;
  const float total, suelo;
  float servida[2] = {}, carga[2] = {}; // m2, kWh; [true]: of the systems that treat the air
};

// The systems that run. The solar store follows the first of them, so that one comes first which draws most,
// not which somebody listed first.
std::vector<int> Turnos(const Edificio& edificio) {
  std::vector<int> turnos;
  for (int i = 0; i < edificio.NumeroSistemas(); ++i)
    if (Funciona(*edificio.ObtenerSistema(i))) turnos.push_back(i);
  if (turnos.size() < 2) return turnos;
  const auto orden = [&](int i) {
    const SistemaResidencial& s = *edificio.ObtenerSistema(i);
    const Instalaciones& e = *s.ObtenerInstalacion(0);
    const bool daACS = s.Tipo_sistema.starts_with(SERV_ACS);
    return std::tuple(daACS ? -FraccionACS(edificio, e) * e.NEquipos : 0, std::string_view(e.Seleccion),
                      e.Volumen, e.Nradiadores);
  };
  std::ranges::sort(turnos, {}, orden);
  return turnos;
}
} // namespace

bool TrataElAire(const Edificio& edificio, const SistemaResidencial& s) {
  return edificio.ObtenerDatosGenerales().ManejoVentilacion != AIRE_UTA &&
         s.ObtenerInstalacion(0)->Emisor == EMI_SV;
}

void AnotarAvisoEquipos(calculo& c, std::string_view texto) {
  if (std::ranges::find(c.AvisosEquipos, texto) == c.AvisosEquipos.end()) c.AvisosEquipos.emplace_back(texto);
}

void AvisarEquipos(calculo& c) {
  for (const std::string& aviso : c.AvisosEquipos)
    if (std::ranges::find(c.AvisosDados, aviso) == c.AvisosDados.end()) entorno.Avisar(aviso, "AVISO");
  c.AvisosDados = c.AvisosEquipos;
}

void AnotarSistemasSinEfecto(calculo& c) {
  std::string lista;
  // Its gas would better the letter of weak electric radiators without a word.
  const bool porDefecto = c.m_ptredificio->ObtenerDatosGenerales().Equipos_Defecto == "SI";
  for (int i = 0; i < c.m_ptredificio->NumeroSistemas(); ++i) {
    const SistemaResidencial& s = *c.m_ptredificio->ObtenerSistema(i);
    if (s.NumeroInstalaciones() == 0) continue;
    CargasHora cubierta, resto;
    float calentada = 0;
    for (const auto& e : s.Instalaciones) {
      for (float mes : e->Servido[int(S::Calefaccion)]) calentada += mes;
      cubierta.acs += e->ACSCubiertoAcumulado + e->ACSCubiertoAcumulado2;
      cubierta.calor += e->CalorCubiertoAcumulado + e->CalorCubiertoAcumulado2;
      cubierta.frio += e->FrioCubiertoAcumulado;
      resto = {e->ACSSinCubrir, e->CalorSinCubrir, e->FrioSinCubrir};
    }
    // Without capacity, or with a service that nothing simulates, a system is not even asked.
    const auto apagado = [&](const char* servicio, float demanda, float servida, float cubierta,
                             float resto) {
      return s.Tipo_sistema.find(servicio) != std::string::npos && demanda > 0 && !(cubierta > 0) &&
             (resto > 1 || !Funciona(s) || !(servida > 0));
    };
    if (apagado("ACS", c.DemandaACSAnual, 1, cubierta.acs, resto.acs) ||
        apagado("Calefaccion", c.Demanda[S::Calefaccion][0], s.Sup_Calefaccion, cubierta.calor,
                resto.calor) ||
        apagado("Refrigeracion", c.Demanda[S::Refrigeracion][0], s.Sup_Refrigeracion, cubierta.frio,
                resto.frio))
      lista += s.Rotulo() + ": no cubre nada de lo que se le pide.\n";
    else if (porDefecto && resto.calor > 1 && 3 * resto.calor > calentada)
      lista += s.Rotulo() + ": los equipos por defecto dan más de la cuarta parte de su calefacción.\n";
  }
  if (!lista.empty())
    AnotarAvisoEquipos(c, lista + "Revise su potencia, su rendimiento y, si lo tiene, su depósito.");
}

void SimularSistemasHora(calculo& c, const AmbienteHora& ambiente) {
  Edificio& edificio = *c.m_ptredificio;
  const int hora = ambiente.hora;
  const int mes = TFunBas::MesDeHora(float(hora));
  const DatosGenerales& general = edificio.ObtenerDatosGenerales();
  Recinto& z = *edificio.ObtenerRecinto(0);
  const float QA = z.CargaACS[hora], QV = z.DVENT[hora];
  const Reparticion calor(edificio, &SistemaResidencial::Sup_Calefaccion, -z.DemandaCalefaccion[hora], QV),
      frio(edificio, &SistemaResidencial::Sup_Refrigeracion, z.DemandaRefrigeracion[hora], -QV);

  // Nobody waits for what others leave.
  CargasHora dada, queda;
  for (const int i : Turnos(edificio)) {
    const SistemaResidencial& s = *edificio.ObtenerSistema(i);
    const bool delAire = TrataElAire(edificio, s), daACS = s.Tipo_sistema.starts_with(SERV_ACS);
    const CargasHora parte{0, calor.Parte(s, delAire), frio.Parte(s, delAire)};
    CargasHora resto = parte; // every record gets the same; what the last one leaves counts
    for (const auto& e : s.Instalaciones) {
      const int unidades = InstalacionesACS(general, *e);
      const float acs = daACS ? float(QA * unidades * FraccionACS(edificio, *e)) : 0;
      resto = SimularInstalacionHora(c, {ambiente, *e, s.Tipo_sistema, i}, {acs, parte.calor, parte.frio});
      e->Servido[int(S::ACS)][mes] += acs - resto.acs;
      e->Servido[int(S::Calefaccion)][mes] += parte.calor - resto.calor;
      e->Servido[int(S::Refrigeracion)][mes] += parte.frio - resto.frio;
      dada.acs += acs;
      queda.acs += resto.acs;
    }
    dada.calor += parte.calor;
    dada.frio += parte.frio;
    queda.calor += resto.calor;
    queda.frio += resto.frio;
  }

  const struct {
    S servicio;
    float pedida, dada, queda;
  } servicios[] = {{S::ACS, QA, dada.acs, queda.acs},
                   {S::Calefaccion, calor.Total(), dada.calor, queda.calor},
                   {S::Refrigeracion, frio.Total(), dada.frio, queda.frio}};
  // Default equipment covers the rest where the project says so.
  const bool porDefecto = general.Equipos_Defecto == "SI", aguaPorDefecto = general.Equipos_Defecto != "NO";
  for (const auto& [s, pedida, dada, queda] : servicios) {
    c.NoCubierta[s] = Despreciar(queda);
    c.DemandaCubierta[s] += dada - c.NoCubierta[s];
    c.SinSistema[s] = Despreciar(pedida - dada);
    c.CargaDefectoHora[s] = c.NoCubierta[s] + c.SinSistema[s];
    if (s == S::ACS ? aguaPorDefecto : porDefecto)
      c.ConsumoDefecto[s][mes] += c.CargaDefectoHora[s] / c.RendimientoDefecto[s];
  }
  z.DACSD[hora] = c.CargaDefectoHora[S::ACS] * 1000;
  if (porDefecto) {
    z.DCALD[hora] = c.CargaDefectoHora[S::Calefaccion] * 1000;
    z.DREFD[hora] = c.CargaDefectoHora[S::Refrigeracion] * 1000;
  }
}
