// The building's loads of one hour, shared among its systems by the area each serves.
#include "calculo/instalaciones/reparto_cargas.h"
#include "calculo/calculo.h"
#include "calculo/instalaciones/demanda_acs.h"
#include "calculo/instalaciones/instalacion_hora.h"
#include "Edificio/Edificio.h"
#include "Edificio/entorno.h"
#include "Ufunbas/calendario.h"
#include <algorithm>

namespace {
using S = ServicioEnergia;

// Less than 1 Wh is taken for rounding and counts as nothing.
float Despreciar(float x) { return x < 0.001f ? 0 : x; }

// Heating or cooling of one hour, kWh. [true]: the part of the fresh air, for those who treat it.
class Reparticion {
public:
  // Loads come in as positive figures; the caller turns the signs, and a negative total means no
  // load of this kind in the hour.
  Reparticion(const Edificio& edificio, float SistemaResidencial::*superficie, float total, float aire)
      : superficie(superficie), total(std::max(total, 0.0f)) {
    const float suelo = edificio.ObtenerRecinto(0)->Suelo_habitable_m2;
    bool tratado = false; // otherwise the rooms' systems give that heat too
    for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
      const SistemaResidencial& s = *edificio.ObtenerSistema(i);
      if (!Funciona(s)) continue;
      servida += s.*superficie;
      tratado |= s.*superficie > 0 && TrataElAire(edificio, s);
    }
    // Systems that overlap don't add up beyond the floor. If two serve 100 of 100 m2 each, the
    // first can take the whole load and the second what is left.
    servida = std::min(servida, suelo);
    carga[true] = tratado ? std::max(aire, 0.0f) : 0;
    carga[false] = this->total - carga[true];
    for (const bool delAire : {false, true}) queda[delAire] = carga[delAire] * (servida / suelo);
    dada = queda[false] + queda[true];
  }
  // By its floor, as far as those before it left any. Who serves the rooms comes last, and may take what the
  // air still lacks.
  float Parte(const SistemaResidencial& s, bool delAire) const {
    const float libre = delAire ? queda[true] : Queda();
    // The test for floor also keeps a `servida` of 0 out of the division.
    return s.*superficie > 0 ? std::min(carga[delAire] * (s.*superficie / servida), libre) : 0;
  }
  // Takes off what a system was given and puts back what it couldn't cover, so later systems may
  // still get it and Queda() ends as the unmet load.
  void Anotar(bool delAire, float parte, float resto) {
    queda[delAire] -= parte;
    queda[delAire] += resto;
  }
  float Total() const { return total; }
  float Dada() const { return dada; }
  float Queda() const { return queda[false] + queda[true]; }

private:
  // Points to the member with the heated or the cooled floor, so one class shares out both loads.
  float SistemaResidencial::*const superficie;
  const float total;
  float servida = 0, dada = 0; // m2, kWh
  float carga[2], queda[2];
};
} // namespace

// Reads the first record, so Funciona is asked before it. With AIRE_UTA it is false for every
// system, and the pass for the air finds nobody.
bool TrataElAire(const Edificio& edificio, const SistemaResidencial& s) {
  const Instalaciones& e = *s.ObtenerInstalacion(0);
  return edificio.ObtenerDatosGenerales().ManejoVentilacion != AIRE_UTA &&
         (e.Emisor == EMI_SV || e.Seleccion == GEN_ROOFTOP);
}

// Only notes the text, once however many hours repeat it; AvisarEquipos shows it.
void AnotarAvisoEquipos(calculo& c, std::string_view texto) {
  if (std::ranges::find(c.AvisosEquipos, texto) == c.AvisosEquipos.end()) c.AvisosEquipos.emplace_back(texto);
}

void AvisarEquipos(calculo& c) {
  for (const std::string& aviso : c.AvisosEquipos)
    if (std::ranges::find(c.AvisosDados, aviso) == c.AvisosDados.end()) entorno.Avisar(aviso, "AVISO");
  // Replaces the former list instead of adding to it: a warning that one run leaves out is told
  // again when it returns.
  c.AvisosDados = c.AvisosEquipos;
}

// Shares the loads, simulates each record and then books what remains. It adds to yearly and
// monthly sums, so the same hour must not be run twice without resetting them.
void SimularSistemasHora(calculo& c, const AmbienteHora& ambiente) {
  Edificio& edificio = *c.m_ptredificio;
  const int hora = ambiente.hora;
  const int mes = TFunBas::MesDeHora(float(hora));
  const DatosGenerales& general = edificio.ObtenerDatosGenerales();
  Recinto& z = *edificio.ObtenerRecinto(0);
  // Positive QV is fresh air to be heated; with the sign turned it is the load for cooling.
  // Reparticion cuts the negative one to 0.
  const float QA = z.CargaACS[hora], QV = z.DVENT[hora];
  Reparticion calor(edificio, &SistemaResidencial::Sup_Calefaccion, -z.DemandaCalefaccion[hora], QV),
      frio(edificio, &SistemaResidencial::Sup_Refrigeracion, z.DemandaRefrigeracion[hora], -QV);

  float acsDada = 0, acsQueda = 0;
  // Those who treat the air go first, since the rooms' systems may take over what they leave.
  for (const bool delAire : {true, false})
    for (int i = 0; i < edificio.NumeroSistemas(); ++i) {
      const SistemaResidencial& s = *edificio.ObtenerSistema(i);
      if (!Funciona(s) || TrataElAire(edificio, s) != delAire) continue;
      const bool daACS = s.Tipo_sistema.starts_with(SERV_ACS);
      // Hot water stays 0 here, because it is worked out for each record and not for the system.
      const CargasHora parte{0, calor.Parte(s, delAire), frio.Parte(s, delAire)};
      CargasHora resto = parte; // every record gets the same; what the last one leaves counts
      for (const auto& e : s.Instalaciones) {
        const int unidades = InstalacionesACS(general, *e);
        // The draw of the hour times the units of the record and the fraction for one of them.
        const float acs = daACS ? float(QA * unidades * FraccionACS(edificio, *e)) : 0;
        resto = SimularInstalacionHora(c, {ambiente, *e, s.Tipo_sistema, i}, {acs, parte.calor, parte.frio});
        acsDada += acs;
        // Added for every record, as each had its own share of hot water; for heating and cooling
        // only the last rest is booked.
        acsQueda += resto.acs;
      }
      calor.Anotar(delAire, parte.calor, resto.calor);
      frio.Anotar(delAire, parte.frio, resto.frio);
    }

  const struct {
    S servicio;
    float pedida, dada, queda;
  } servicios[] = {{S::ACS, QA, acsDada, acsQueda},
                   {S::Calefaccion, calor.Total(), calor.Dada(), calor.Queda()},
                   {S::Refrigeracion, frio.Total(), frio.Dada(), frio.Queda()}};
  // Default equipment covers the rest where the project says so.
  const bool porDefecto = general.Equipos_Defecto == "SI", aguaPorDefecto = general.Equipos_Defecto != "NO";
  for (const auto& [s, pedida, dada, queda] : servicios) {
    // NoCubierta, SinSistema and CargaDefectoHora are figures of this hour and are overwritten;
    // DemandaCubierta and ConsumoDefecto add up.
    c.NoCubierta[s] = Despreciar(queda);
    c.DemandaCubierta[s] += dada - c.NoCubierta[s];
    // What was never given to a system. Of 10 kWh with 8 given and 1 left over, 7 are covered, 2
    // have no system and default equipment faces 3.
    c.SinSistema[s] = Despreciar(pedida - dada);
    c.CargaDefectoHora[s] = c.NoCubierta[s] + c.SinSistema[s];
    // Hot water gets default equipment unless the project says "NO"; heating and cooling only with
    // "SI".
    if (s == S::ACS ? aguaPorDefecto : porDefecto)
      c.ConsumoDefecto[s][mes] += c.CargaDefectoHora[s] / c.RendimientoDefecto[s];
  }
  // In Wh, unlike the kWh above. Hot water is written whatever the project says about default
  // equipment.
  z.DACSD[hora] = c.CargaDefectoHora[S::ACS] * 1000;
  if (porDefecto) {
    z.DCALD[hora] = c.CargaDefectoHora[S::Calefaccion] * 1000;
    z.DREFD[hora] = c.CargaDefectoHora[S::Refrigeracion] * 1000;
  }
}
