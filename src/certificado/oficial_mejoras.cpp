// What the certifier adds: recommended measures with their results, and visits.
#include "calculo/mejoras/medidas.h"
#include "certificado/oficial_secciones.h"

namespace {
using E = EstudioModificaciones;

// Values and letters in the order of SERVICIOS_OFICIALES; null: none.
const struct {
  const char* grupo;
  bool ahorro; // against the building as it is
  std::array<ColumnaMedidas E::*, 5> valores;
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
     {&E::EnergiaFinalTotal, &E::EnergiaFinalCalefaccion, &E::EnergiaFinalRefrigeracion, &E::EnergiaFinalACS,
      &E::EnergiaFinalIluminacion},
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

void EscribirResultados(XMLNode medida, const E& estudio, int m, bool terciario) {
  const int servicios = terciario ? 5 : 4;
  for (const auto& g : GRUPOS) {
    XMLNode valores = medida.AnadirHijo(g.grupo);
    for (int i = 0; i < servicios; ++i) {
      if (!g.valores[i]) continue;
      const ColumnaMedidas& columna = estudio.*g.valores[i];
      Numero(valores, SERVICIOS_OFICIALES[i], columna[m]);
      const double ahorro = double(columna[1]) - columna[m];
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
    Texto(medida, "Nombre", "Mejora " + std::to_string(++numero) + " : " + DescripcionMedidaMejora(m));
    medida.AnadirHijo("Descripcion")
        .AnadirSeccion(i < estudio.NotasMejoras.size() ? NotaHTML(estudio.NotasMejoras[i]) : "");
    Texto(medida, "CosteEstimado", NumeroOficial(estudio.precio[m]) + " euros");
    Texto(medida, "OtrosDatos",
          "Plazo de amortización estimado " + NumeroOficial(estudio.amortizacion[m]) + " años");
    EscribirResultados(medida, estudio, m, terciario);
  }
}

void Certificado::Visitas(XMLNode raiz) const {
  XMLNode s = raiz.AnadirHijo("PruebasComprobacionesInspecciones");
  const std::string* const fechas[] = {&datos.FechaVisita1, &datos.FechaVisita2, &datos.FechaVisita3};
  for (int i = 0; i < 3 && i <= datos.IndiceVisitas; ++i) {
    XMLNode visita = s.AnadirHijo("Visita");
    Texto(visita, "FechaVisita", fechas[i]->empty() ? FormatearFecha(Hoy()) : *fechas[i]);
    visita.AnadirHijo("Datos").AnadirSeccion(
        NotaHTML(edificio.ObtenerEstudioModificaciones().NotasVisitas[i]) + "</b>");
  }
}
