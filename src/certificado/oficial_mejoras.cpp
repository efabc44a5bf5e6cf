// What the certifier adds: recommended measures with their results, and visits.
#include "calculo/mejoras/medidas.h"
#include "certificado/comunes.h"
#include "certificado/oficial_secciones.h"

namespace {
using E = EstudioModificaciones;

// Values and letters in the order of SERVICIOS_OFICIALES; null: none.
const struct {
  const char* grupo;
  bool ahorro; // against the building as it is
  // Pointers to members of the study, so that one loop can write every group. Demanda names three
  // columns; the places left out start as null and EscribirResultados skips them.
  std::array<ColumnaMedidas E::*, 5> valores;
  // Null when the group has no letters; then the element for them isn't created either.
  const char* calificacion;
  std::array<ColumnaLetras E::*, 5> letras;
} GRUPOS[] = {
    {"Demanda",
     true,
     {&E::DemandaTotal, &E::DemandaCalefaccion, &E::DemandaRefrigeracion},
     "CalificacionDemanda",
     {nullptr, &E::LetraDemandaCalefaccion, &E::LetraDemandaRefrigeracion}},
    {"EnergiaFinal",
     false,
     {&E::ConsumoFinalTotal, &E::ConsumoFinalCalefaccion, &E::ConsumoFinalRefrigeracion, &E::ConsumoFinalACS,
      &E::ConsumoFinalIluminacion},
     nullptr,
     {}},
    {"EnergiaPrimariaNoRenovable",
     true,
     {&E::EPriNoRTotales, &E::EPriNoRCalefaccion, &E::EPriNoRRefrigeracion, &E::EPriNoRACS, &E::EPriNoRIlu},
     "CalificacionEnergiaPrimariaNoRenovable",
     {&E::LetraEPriNoRTotales, &E::LetraEPriNoRCalefaccion, &E::LetraEPriNoRRefrigeracion,
      &E::LetraEPriNoRACS, &E::LetraEPriNoRIlu}},
    {"EmisionesCO2",
     true,
     {&E::EmisionesTotales, &E::EmisionesCalefaccion, &E::EmisionesRefrigeracion, &E::EmisionesACS,
      &E::EmisionesIlu},
     "CalificacionEmisionesCO2",
     {&E::LetraEmisionesTotales, &E::LetraEmisionesCalefaccion, &E::LetraEmisionesRefrigeracion,
      &E::LetraEmisionesACS, &E::LetraEmisionesIlu}}};

void EscribirResultados(XMLNode medida, const E& estudio, int m, const Certificado& c) {
  const int servicios = c.terciario ? 5 : 4;
  for (const auto& g : GRUPOS) {
    XMLNode valores = medida.AnadirHijo(g.grupo);
    for (int i = 0; i < servicios; ++i) {
      if (!g.valores[i]) continue;
      const ColumnaMedidas& columna = estudio.*g.valores[i];
      // Column 1 is the building as it is and m the measure, so a saving is positive: 120 before
      // and 90 after give 30.
      const double ahorro = double(columna[1]) - columna[m];
      const bool demanda = &columna == &estudio.DemandaTotal; // without light there, as no measure changes it
      // The study's total and DemandaGlobal don't count the same things, so just the saving is
      // taken from the study. If its total falls from 80 to 65 and DemandaGlobal is 100, the
      // measure gets 100 - 15 = 85.
      Numero(valores, SERVICIOS_OFICIALES[i], demanda ? c.DemandaGlobal() - ahorro : columna[m]);
      // The difference belongs to the global value alone. A measure that makes things worse is
      // written as 0.0, not as a negative saving.
      if (i == 0 && g.ahorro)
        Texto(valores, "GlobalDiferenciaSituacionInicial", ahorro > 0 ? NumeroOficial(ahorro) : "0.0");
    }
    if (!g.calificacion) continue;
    XMLNode letras = medida.AnadirHijo(g.calificacion);
    for (int i = 0; i < servicios; ++i)
      if (g.letras[i]) Letra(letras, SERVICIOS_OFICIALES[i], (estudio.*g.letras[i])[m]);
  }
}
} // namespace

void Certificado::Mejoras(XMLNode raiz) const {
  const E& estudio = edificio.ObtenerEstudioModificaciones();
  const std::vector<int> elegidas = MedidasSeleccionadas(estudio);
  XMLNode lista;
  int numero = 0;
  for (std::size_t i = 0; i < elegidas.size(); ++i) {
    const int m = elegidas[i];
    if (!(estudio.DemandaTotal[m] > 0)) continue; // never studied
    if (!lista) lista = raiz.AnadirHijo("MedidasDeMejora");
    XMLNode medida = lista.AnadirHijo("Medida");
    // Numbers go to the measures that are written: if the second one chosen is skipped, the third
    // becomes Mejora 2. Notes, in contrast, go by the place in elegidas, so i must advance for
    // skipped ones too.
    Texto(medida, "Nombre", "Mejora " + std::to_string(++numero) + " : " + DescripcionMedidaMejora(m));
    medida.AnadirHijo("Descripcion")
        .AnadirSeccion(i < estudio.NotasMejoras.size() ? NotaHTML(estudio.NotasMejoras[i]) : "");
    // Cost and payback are left out when they aren't positive, whereas the description is there
    // even without a note.
    if (estudio.precio[m] > 0) Texto(medida, "CosteEstimado", NumeroOficial(estudio.precio[m]) + " euros");
    if (estudio.amortizacion[m] > 0)
      Texto(medida, "OtrosDatos",
            "Plazo de amortización estimado " + NumeroOficial(estudio.amortizacion[m]) + " años");
    EscribirResultados(medida, estudio, m, *this);
  }
}

void Certificado::Visitas(XMLNode raiz) const {
  const std::vector<Visita> visitas = VisitasHechas(edificio);
  // Returning here keeps an empty section out of the XML.
  if (visitas.empty()) return;
  XMLNode s = raiz.AnadirHijo("PruebasComprobacionesInspecciones");
  for (const Visita& v : visitas) {
    XMLNode visita = s.AnadirHijo("Visita");
    Texto(visita, "FechaVisita", v.fecha);
    visita.AnadirHijo("Datos").AnadirSeccion(NotaHTML(v.nota) + "</b>");
  }
}
