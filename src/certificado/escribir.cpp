#include "escribir.h"
#include <algorithm>
#include <unordered_map>

namespace {
using Modelo = DASNO_TO_MODELOCERTIFICADO;

std::string Celda(const std::string& texto, const char* celda = "<TD>") {
  return celda + ("<P CLASS=\"western\" ALIGN=CENTER>" + texto) + "</P></TD>\n";
}

// From the top: a text in the middle of a row that goes on overleaf would be cut through.
std::string Fila(const std::vector<std::string>& celdas) {
  std::string fila = "<TR VALIGN=TOP>\n";
  for (const std::string& c : celdas) fila += Celda(c);
  return fila + "</TR>\n";
}

std::vector<std::string> Celdas(const MC_CERRAMIENTO& c) {
  return {c.Nombre, c.Tipo, c.Superficie, c.Transmitancia, c.ModoObtencion};
}
std::vector<std::string> Celdas(const MC_CAPA& c) {
  return {c.Nombre,          c.Conductividad,          c.Densidad,
          c.CalorEspecifico, c.FactorResistenciaVapor, c.ResistenciaTermica,
          c.Espesor};
}
std::vector<std::string> Celdas(const HUECO& h) {
  return {h.Nombre,
          h.Tipo,
          h.Superficie,
          h.Transmitancia,
          h.FactorSolar,
          h.ModoObtencionTransmitancia,
          h.ModoObtencionFactorSolar,
          h.Permeabilidad};
}
std::vector<std::string> Celdas(const PUENTETERMICO& p) {
  return {p.Nombre, p.Tipo, p.TransmitanciaLineal, p.Longitud, p.ModoObtencion};
}
std::vector<std::string> Celdas(const CONSUMO& c) { return {c.Nombre, c.TipoEnergia, c.Servicio, c.Valor}; }
std::vector<std::string> Celdas(const EQUIPO& e) {
  return {e.Nombre, e.Tipo, e.PotenciaNominal, e.RendimientoEstacional, e.TipoEnergia, e.ModoObtencion};
}

template <auto Lista> std::string Filas(const Modelo& m) {
  std::string filas;
  for (const auto& registro : m.*Lista) filas += Fila(Celdas(registro));
  return filas;
}

std::string Capas(const Modelo& m) {
  std::string tablas;
  for (const MC_CERRAMIENTO& c : m.ListaComposiciones) {
    if (c.Nombre == "No definido") continue;
    tablas += "<P CLASS=\"western\" ALIGN=LEFT>Composici&oacute;n: " + c.Nombre +
              "</P>\n<TABLE BORDER=1 CELLPADDING=2 CELLSPACING=0 WIDTH=\"100%\">\n" +
              Fila({"Nombre de la capa", "cond<BR>[W/(mK)]", "den<BR>[kg/m<sup>3</sup>]", "Cp<BR>[J/(kgK)]",
                    "&mu;<BR>[adim.]", "rterm<BR>[m<sup>2</sup>K/W]", "esp<BR>[m]"});
    for (const MC_CAPA& capa : c.Capas) tablas += Fila(Celdas(capa));
    tablas += "</TABLE>\n";
  }
  return tablas;
}

std::string Condensaciones(const Modelo& m) {
  std::string filas = "<TR VALIGN=TOP>\n" + Celda("Tipo", "<TD WIDTH=\"9%\">") +
                      Celda("Nombre", "<TD WIDTH=\"18%\">") + Celda("F1") + Celda("F2");
  for (int i = 0; i <= 10; ++i) filas += Celda("Capa" + std::to_string(i));
  filas += Celda("Cumplimiento") + "</TR>\n";
  for (const CONDENSACION_COMPO& c : m.ListaCondensaciones) {
    const auto fila = [&](std::string inicio, const char* nombre, const std::string& f2,
                          const std::vector<std::string>& capas, const std::string& cumple) {
      filas += "<TR VALIGN=TOP>\n" + inicio + Celda(nombre) + Celda(f2);
      for (const std::string& capa : capas) filas += Celda(capa);
      filas += Celda(cumple) + "</TR>\n";
    };
    fila(Celda(c.Tipo, "<TD ROWSPAN=2>") + Celda(c.Nombre, "<TD ROWSPAN=2>"), "FRsi", c.F2Fila1, c.CapasFila1,
         "");
    fila("", "FRsi,min", c.F2Fila2, c.CapasFila2, c.Cumplimiento);
  }
  return filas;
}

constexpr struct {
  std::string_view bloque;
  std::string (*filas)(const Modelo&);
} BLOQUES[] = {{"LISTADO_CERRAMIENTOS", Filas<&Modelo::ListaCerramientos>},
               {"LISTADO_HUECOS", Filas<&Modelo::ListaHuecos>},
               {"LISTADO_EQUCAL", Filas<&Modelo::ListaEquiposCalefaccion>},
               {"LISTADO_EQUREF", Filas<&Modelo::ListaEquiposRefrigeracion>},
               {"LISTADO_EQUACS", Filas<&Modelo::ListaEquiposACS>},
               {"LISTADO_CONSUMOS", Filas<&Modelo::ListaConsumos>},
               {"LISTADO_PRODUCCIONES", Filas<&Modelo::ListaProducciones>},
               {"LISTADO_PUENTESTERMICOS", Filas<&Modelo::ListaPuentesTermicos>},
               {"CONDENSACIONES_MUROS", Condensaciones},
               {"CERRAMIENTOS_CAPAS", Capas}};

// Names have underscores of their own: up to the last one that still belongs to it.
std::size_t FinDelNombre(std::string_view texto, std::size_t inicio) {
  constexpr std::string_view signos = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_.bmpÑ";
  const std::size_t resto = std::min(texto.find_first_not_of(signos, inicio + 1), texto.size());
  const std::size_t fin = texto.substr(0, resto).rfind('_');
  return fin > inicio + 1 ? fin : inicio;
}

std::string Sustituir(std::string_view texto, const std::vector<VBLE>& variables) {
  std::unordered_map<std::string_view, std::string_view> valores;
  for (const VBLE& v : variables) valores.try_emplace(v.Nombre, v.Valor);
  std::string salida;
  for (std::size_t i = 0; i < texto.size(); ++i) {
    const std::size_t fin = texto[i] == '_' ? FinDelNombre(texto, i) : i;
    salida += fin == i ? texto.substr(i, 1) : valores[texto.substr(i + 1, fin - i - 1)];
    i = fin;
  }
  return salida;
}

std::string Mejoras(const Modelo& m, const std::string& pagina) {
  std::string paginas;
  if (m.ListaMejoras.empty()) paginas = "<P>No se ha seleccionado ninguna medida de mejora.</P>\n";
  for (std::size_t i = 0; i < m.ListaMejoras.size(); ++i) {
    Modelo paquete;
    paquete.Partes = m.Partes;
    paquete.ListaVariables = m.ListaMejoras[i].Variables;
    paginas += std::string("<P CLASS=\"dos\"") + (i ? " STYLE=\"page-break-before: always\"" : "") +
               ">MEJORA " + std::to_string(i + 1) + "</P>\n" + RellenarPlantilla(pagina, "", paquete);
  }
  return paginas;
}
} // namespace

std::string Html(std::string_view texto) {
  std::string salida;
  for (const char c : texto) {
    if (c == '&')
      salida += "&amp;";
    else if (c == '<')
      salida += "&lt;";
    else if (c == '>')
      salida += "&gt;";
    else if (c == '"')
      salida += "&quot;";
    else
      salida += c;
  }
  return salida;
}

std::string RellenarPlantilla(const std::string& plantilla, const std::string& paginaMejora,
                              const Modelo& modelo) {
  constexpr std::string_view marca = "<!--TAG:", cierre = "-->";
  std::string salida;
  for (std::size_t i = 0;;) {
    const std::size_t inicio = plantilla.find(marca, i), fin = plantilla.find(cierre, inicio);
    salida += Sustituir(std::string_view(plantilla).substr(i, inicio - i), modelo.ListaVariables);
    if (fin == std::string::npos) return salida;
    const std::string_view bloque =
        std::string_view(plantilla).substr(inicio + marca.size(), fin - inicio - marca.size());
    for (const std::string& parte : modelo.Partes)
      if (bloque.starts_with(parte)) salida += Sustituir(bloque.substr(parte.size()), modelo.ListaVariables);
    if (bloque.starts_with("MEJORAS")) salida += Mejoras(modelo, paginaMejora);
    for (const auto& b : BLOQUES)
      if (bloque.starts_with(b.bloque)) salida += b.filas(modelo);
    i = fin + cierre.size();
  }
}
