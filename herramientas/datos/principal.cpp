// Writes the reference databases from the tables of database/fuentes:
//   datos FUENTES DESTINO
#include "plataforma/numero.h"
#include "plataforma/ruta.h"
#include "plataforma/xml.h"
#include "tabla.h"

#include <iostream>
#include <iterator>
#include <sstream>
#include <stdexcept>

namespace {

// Set by main from its first argument before anything is made. Fuente reads it from here, so
// functions such as CoefTransf need no parameter and fit in main's list of function pointers.
std::string fuentes;

Tabla Fuente(const std::string& nombre) { return Tabla(fuentes + "/" + nombre + ".csv"); }

// Splits at blanks. Where a list of columns is written as several adjacent literals, the blank
// that ends a piece matters: without it two names would fuse into one.
std::vector<std::string> Palabras(const std::string& texto) {
  std::istringstream lista(texto);
  return {std::istream_iterator<std::string>(lista), {}};
}

double Numero(const std::string& texto) {
  const auto valor = LeerRealEstricto(texto);
  if (!valor) throw std::runtime_error("no es un número: " + texto);
  return *valor;
}

// The child of that name whose attribute has that value; made where there is none.
XMLNode Rama(XMLNode padre, const std::string& nombre, const std::string& atributo = {},
             const std::string& valor = {}) {
  // Without an attribute name, the element name is enough; otherwise the value must match too. So
  // rows that share keys meet under one element even when they are not neighbours in the table.
  // padre comes by value, yet the child must show in the caller's tree: XMLNode has to act as a
  // handle to a shared node.
  if (const XMLNode hijo = atributo.empty() ? padre.Hijo(nombre) : padre.Hijo(nombre, atributo, valor))
    return hijo;
  XMLNode hijo = padre.AnadirHijo(nombre);
  if (!atributo.empty()) hijo.AnadirAtributo(atributo, valor);
  return hijo;
}

// Numbers take the decimal comma that the user sees; any other text stays as it is.
std::string Valor(std::string celda) {
  // A cell of digits, minus signs and points gets its first point changed: 12.5 becomes 12,5,
  // while 1.5e3 or an empty cell stays.
  if (!celda.empty() && celda.find_first_not_of("-0123456789.") == std::string::npos)
    if (const auto punto = celda.find('.'); punto != std::string::npos) celda[punto] = ',';
  return celda;
}

// One element a row, one attribute a column.
struct TablaPlana {
  // Serves as the name of both the CSV that is read and the XML that is written.
  const char* nombre;
  const char* raiz;
  const char* elemento;
  // Header names of the CSV, separated by blanks; they become the attribute names, in this order.
  const char* columnas;
};

const TablaPlana planas[] = {
    {"Capitales", "CAPITALES", "Provincia",
     "P C CA Cota TRENE TRFEB TRMAR TRABR TRMAY TRJUN TRJUL TRAGO TRSEP TROCT TRNOV TRDIC TMEDENE HUMENE"},
    {"ZONACLIMATICATEMPYRAD", "ZONACLIMATICATEMPYRAD", "Municipio", "P C A LAT ZL ZN RAD"},
    {"FactoresConversion", "FACTORES_CONVERSION", "Vector", "vector CO2 EPR EPNoR EPTotal"},
    {"Klimite", "Klimite", "L",
     "HE1 Compacidad1 Compacidad4 Compacidad1R Compacidad4R Compacidad1T Compacidad4T VA2 VA4"},
    {"RadJulio", "RadJulio", "L", "HE1 Horiz NE E SE S SO O NO N"},
    {"Accesorios", "Accesorios", "L", "Tipo Sencillo Doble Doblebajoemisivo Triplebajoemisivo"},
    {"ValorMaximoU", "VALORMAXIMOU", "L",
     "HE1 MuroMax ParticionMax CerraTerrMax ParticionMedianeraMax ParticionesIntMaxV ParticionesIntMaxHz "
     "ParticionesDUsoMax TechoExtMax SueloExtMax HuecosMax EscaparateMax PuertasMax PermeabilidadMax"},
    {"ValorMaximo", "VALORMAXIMO", "L", "CERRAMIENTO UPROYECTO UMAX CUMPLIMIENTO"},
    {"PuentesTermicos", "PUENTESTERMICOS", "L", "TIPO Nombre FRSI FRSIMIN Cumplimiento"},
};

XMLNode Plana(const TablaPlana& plana) {
  const Tabla tabla = Fuente(plana.nombre);
  const auto columnas = Palabras(plana.columnas);
  XMLNode raiz = XMLNode::Documento().AnadirHijo(plana.raiz);
  for (size_t f = 0; f < tabla.Filas(); ++f) {
    XMLNode fila = raiz.AnadirHijo(plana.elemento);
    // A CSV column that the list leaves out does not reach the XML; a listed one that the CSV
    // lacks makes Celda throw.
    for (const auto& columna : columnas) fila.AnadirAtributo(columna, Valor(tabla.Celda(f, columna)));
  }
  return raiz;
}

XMLNode CoefTransf() {
  const Tabla tabla = Fuente("CoefTransf");
  XMLNode raiz = XMLNode::Documento().AnadirHijo("CoefTransf");
  for (size_t f = 0; f < tabla.Filas(); ++f) {
    XMLNode fila = raiz.AnadirHijo("L");
    fila.AnadirAtributo("Tipo", tabla.Celda(f, "Tipo"));
    for (int j = 0; j < 48; ++j) {
      const std::string columna = "A" + std::to_string(j);
      fila.AnadirAtributo(columna, Valor(tabla.Celda(f, columna)));
    }
  }
  return raiz;
}

XMLNode Defecto() {
  const Tabla tabla = Fuente("Defecto");
  XMLNode raiz = XMLNode::Documento().AnadirHijo("DEFECTO");
  // This table lies on its side: a row is a name and a value, and the rows together fill one inner
  // element that shares its name with the root.
  XMLNode valores = raiz.AnadirHijo("DEFECTO");
  for (size_t f = 0; f < tabla.Filas(); ++f)
    valores.AnadirAtributo(tabla.Celda(f, "atributo"), Valor(tabla.Celda(f, "valor")));
  return raiz;
}

XMLNode ValoresDefectoU() {
  const Tabla tabla = Fuente("ValoresDefectoU");
  XMLNode raiz = XMLNode::Documento().AnadirHijo("ValoresDefectoU");
  for (size_t f = 0; f < tabla.Filas(); ++f) {
    // Period and zone are cell contents used as element names, so they must be valid XML names.
    // The period is shared between its rows; the zone is added anew, so a repeated pair gives two
    // elements.
    XMLNode zona = Rama(raiz, tabla.Celda(f, "periodo")).AnadirHijo(tabla.Celda(f, "zona"));
    for (const auto& columna :
         Palabras("murosext murosl_ln murosln_ext cubext cubl_ln cubln_ext suelot sueloext "
                  "suelovs suelol_ln sueloln_ext hueco"))
      zona.AnadirAtributo(columna, Valor(tabla.Celda(f, columna)));
  }
  return raiz;
}

// The residential day, repeated over the year: weeks of five working days and two days off, heating from
// October to May and cooling from June to September.
XMLNode NuevoUsoControl() {
  const Tabla dia = Fuente("NuevoUsoControl");
  XMLNode raiz = XMLNode::Documento().AnadirHijo("CargaInternaDASNO4.0");
  // Makes 365 × 24 = 8760 items that carry neither date nor hour, so their order is what tells
  // which hour each one is.
  for (int d = 0; d < 365; ++d) {
    const bool festivo = d % 7 >= 5;
    // Days count from 0. January to May add up to 31 + 28 + 31 + 30 + 31 = 151 days, so 151 is 1
    // June, and 273 is 1 October, already outside.
    const bool verano = d >= 151 && d < 273;
    for (int h = 0; h < 24; ++h) {
      XMLNode hora = raiz.AnadirHijo("Item");
      // Row h of the table is hour h, so 24 rows in order are needed; with fewer, Celda throws.
      hora.AnadirAtributo("QOCUPSR", Valor(dia.Celda(h, festivo ? "QOCUPSR_festivo" : "QOCUPSR_laborable")));
      for (const char* columna : {"QILUR", "QEQR", "NRR"})
        hora.AnadirAtributo(columna, Valor(dia.Celda(h, columna)));
      hora.AnadirAtributo("TCR", verano ? "0" : Valor(dia.Celda(h, "TCR")));
      hora.AnadirAtributo("TRR", verano ? Valor(dia.Celda(h, "TRR")) : "0");
    }
  }
  return raiz;
}

XMLNode Localidades() {
  XMLNode raiz = XMLNode::Documento().AnadirHijo("Base_Datos");
  // Finds or makes the Localidad of a row and the Tipo inside it. Both tables pass through here,
  // so references and limits of the same pair end up under one element.
  const auto tipo = [&](const Tabla& tabla, size_t f) -> XMLNode {
    return Rama(Rama(raiz, "Localidad", "nombre", tabla.Celda(f, "Localidad")), "Tipo", "nombre",
                tabla.Celda(f, "Tipo"));
  };
  // Here the figures go out as the text of child elements, not as attributes. Nothing looks for
  // earlier children, so a second row with the same keys would append a second set to the same
  // node.
  const auto escribir = [](XMLNode nodo, const Tabla& tabla, size_t f, const char* columnas) {
    for (const auto& columna : Palabras(columnas))
      nodo.AnadirHijo(columna).AnadirTexto(Valor(tabla.Celda(f, columna)));
  };
  const Tabla referencias = Fuente("LocalidadesReferencia");
  for (size_t f = 0; f < referencias.Filas(); ++f)
    escribir(
        Rama(tipo(referencias, f), "Referencia", "nombre", referencias.Celda(f, "Referencia")), referencias,
        f,
        "EmisionesCalefaccion EmisionesRefrigeracion EmisionesACS CEPcalefaccion CEPrefrigeracion CEPACS "
        "DemandaCalefaccion DemandaRefrigeracion DemandaACS DemandaACS_solar_minima EmisionesTotales "
        "CEPtotal");
  const Tabla limites = Fuente("Localidades");
  for (size_t f = 0; f < limites.Filas(); ++f) {
    XMLNode escala = Rama(tipo(limites, f), "Limites", "nombre", limites.Celda(f, "Limites"));
    if (limites.Celda(f, "origen") == "estimado") escala.AnadirAtributo("origen", "estimado");
    escribir(escala, limites, f, "A_B B_C C_D D_E E_F F_G");
  }
  return raiz;
}

struct ColumnaMaterial {
  const char* nombre;
  int decimales; // -1: text
};

const ColumnaMaterial columnasMaterial[] = {
    {"especificacion", -1}, {"espesor", 3}, {"k", 3},    {"den", 2}, {"cp", 2},
    {"rvapor", 2},          {"rterm", 3},   {"ini", -1}, {"cte", -1}};

std::string ValorMaterial(const Tabla& tabla, size_t f, const ColumnaMaterial& columna) {
  const std::string& celda = tabla.Celda(f, columna.nombre);
  // Text goes out untouched. Figures are parsed and written again with fixed decimals, so one that
  // cannot be read stops the run, where Valor would let it pass.
  return columna.decimales < 0 ? celda : FormatearDecimal(Numero(celda), columna.decimales);
}

XMLNode Materiales() {
  const Tabla tabla = Fuente("Materiales");
  XMLNode raiz = XMLNode::Documento().AnadirHijo("MaterialesDasno");
  for (const std::string orientacion : {"vertical", "horizontal"}) {
    XMLNode lado = raiz.AnadirHijo(orientacion + "es");
    for (size_t f = 0; f < tabla.Filas(); ++f) {
      // A row marked ambas is written twice, once under verticales and once under horizontales.
      if (const auto& o = tabla.Celda(f, "orientacion"); o != "ambas" && o != orientacion) continue;
      XMLNode material = Rama(Rama(lado, tabla.Celda(f, "cte")), "grupo", "name", tabla.Celda(f, "grupo"))
                             .AnadirHijo("Material");
      for (const auto& columna : columnasMaterial)
        material.AnadirAtributo(columna.nombre, ValorMaterial(tabla, f, columna));
    }
  }
  return raiz;
}

// A layer names its material; conductivity and the rest come from there, so that one figure has one place.
XMLNode Composiciones() {
  const Tabla capas = Fuente("Composiciones"), materiales = Fuente("Materiales");
  XMLNode raiz = XMLNode::Documento().AnadirHijo("ComposicionesDasno");
  for (size_t f = 0; f < capas.Filas(); ++f) {
    const std::string& grupo = capas.Celda(f, "grupo");
    const std::string orientacion = grupo.starts_with("Muros") ? "vertical" : "horizontal";
    const double espesor = Numero(capas.Celda(f, "espesor"));
    // The row count stands for "not found", as no row has that number.
    size_t hallado = materiales.Filas();
    bool mismoEspesor = false;
    // Looks for a material with the same group, orientation, specification and cte. One of equal
    // thickness wins and ends the search; failing that, the last one whose espesor_fijo is "no" is
    // kept. So a layer of 0.05 takes the 0.05 row even if an adjustable 0.04 row comes first.
    for (size_t m = 0; m < materiales.Filas() && !mismoEspesor; ++m) {
      const std::string& o = materiales.Celda(m, "orientacion");
      if (materiales.Celda(m, "grupo") != capas.Celda(f, "grupo_name") ||
          (o != "ambas" && o != orientacion) ||
          materiales.Celda(m, "especificacion") != capas.Celda(f, "especificacion") ||
          materiales.Celda(m, "cte") != capas.Celda(f, "cte"))
        continue;
      mismoEspesor = Numero(materiales.Celda(m, "espesor")) == espesor;
      if (mismoEspesor || materiales.Celda(m, "espesor_fijo") == "no") hallado = m;
    }
    // The row in the message is f + 2 because rows count from 1 and the header is the first; notes
    // and blank lines are not counted.
    if (hallado == materiales.Filas())
      throw std::runtime_error("Composiciones.csv, fila " + std::to_string(f + 2) +
                               ": no está en Materiales.csv \"" + capas.Celda(f, "especificacion") +
                               "\" con ese espesor");
    // Each row adds a new Capa, so the order of the rows is the order of the layers.
    XMLNode capa = Rama(Rama(Rama(raiz, grupo), "grupo", "name", capas.Celda(f, "subtipo")), "Composicion",
                        "name", capas.Celda(f, "composicion"))
                       .AnadirHijo("Capa");
    capa.AnadirAtributo("grupo_name", capas.Celda(f, "grupo_name"));
    for (const auto& columna : columnasMaterial) {
      const std::string nombre = columna.nombre;
      std::string valor = ValorMaterial(materiales, hallado, columna);
      if (nombre == "espesor") valor = FormatearDecimal(espesor, 3);
      // At another thickness the tabulated resistance no longer holds, so it is worked out again:
      // 0.06 m with k 0.04 gives 1.5.
      if (nombre == "rterm" && !mismoEspesor)
        valor = FormatearDecimal(espesor / Numero(materiales.Celda(hallado, "k")), 3);
      capa.AnadirAtributo(nombre, valor);
    }
  }
  return raiz;
}

XMLNode Equipos() {
  const Tabla modelos = Fuente("Equipos"), curvas = Fuente("CurvasEquipos");
  XMLNode raiz = XMLNode::Documento().AnadirHijo("EquiposDasno");
  for (size_t f = 0; f < modelos.Filas(); ++f) {
    XMLNode modelo = Rama(Rama(Rama(raiz, "Marca", "name", modelos.Celda(f, "marca")), "Categoria", "name",
                               modelos.Celda(f, "categoria")),
                          "Tipo", "name", modelos.Celda(f, "tipo"))
                         .AnadirHijo("Equipo");
    for (const auto& columna : Palabras("modelo PotTotRef PotSenRef ConRef PotCal ConCal"))
      modelo.AnadirAtributo(columna, Valor(modelos.Celda(f, columna)));
    // These two cells hold names of columns of CurvasEquipos, where a row is one curve attribute
    // and each set of curves has its own column.
    const std::string &bomba = modelos.Celda(f, "curvas_bomba"),
                      &caldera = modelos.Celda(f, "curvas_caldera");
    for (size_t c = 0; c < curvas.Filas(); ++c) {
      const std::string& elemento = curvas.Celda(c, "elemento");
      // Elements that begin with ren_ take the set named in curvas_caldera, the others the one in
      // curvas_bomba. Where no set is named the value is 0, so a model still carries the full list
      // of attributes.
      const std::string& juego = elemento.starts_with("ren_") ? caldera : bomba;
      Rama(modelo, elemento)
          .AnadirAtributo(curvas.Celda(c, "atributo"), juego.empty() ? "0" : Valor(curvas.Celda(c, juego)));
    }
  }
  return raiz;
}

void Guardar(const std::string& ruta, const XMLNode& raiz) {
  if (const auto error = EscribirFichero(ruta, raiz.Escribir(Codificacion::UTF8)))
    throw std::runtime_error(ruta + ": " + error.message());
}

} // namespace

int main(int argc, char** argv) try {
  if (argc != 3) throw std::runtime_error("uso: datos FUENTES DESTINO");
  // Has to come before the first Plana, since Fuente builds its paths from it.
  fuentes = argv[1];
  const std::string destino = argv[2];
  // Databases are made and written one at a time, so those finished before an error stay in the
  // destination.
  for (const auto& plana : planas) Guardar(destino + "/" + plana.nombre + ".xml", Plana(plana));
  const std::pair<const char*, XMLNode (*)()> otras[] = {
      {"CoefTransf", CoefTransf},           {"Defecto", Defecto},
      {"ValoresDefectoU", ValoresDefectoU}, {"NuevoUsoControl", NuevoUsoControl},
      {"Localidades", Localidades},         {"Materiales", Materiales},
      {"Composiciones", Composiciones},     {"Equipos", Equipos}};
  for (const auto& [nombre, hacer] : otras) Guardar(destino + "/" + nombre + ".xml", hacer());
} catch (const std::exception& error) {
  // Errors from reading, parsing and writing end here, a missing row's out_of_range among them.
  std::cerr << "datos: " << error.what() << "\n";
  return 1;
}
