// Writes the reference databases from the tables of database/fuentes:
//   datos FUENTES DESTINO
#include "nodo.h"
#include "tabla.h"

#include <charconv>
#include <filesystem>
#include <fstream>
#include <functional>
#include <iostream>
#include <iterator>
#include <sstream>
#include <stdexcept>

namespace {

std::string fuentes;

Tabla Fuente(const std::string& nombre) { return Tabla(fuentes + "/" + nombre + ".csv"); }

std::vector<std::string> Palabras(const std::string& texto) {
  std::istringstream lista(texto);
  return {std::istream_iterator<std::string>(lista), {}};
}

double Numero(const std::string& texto) {
  double valor = 0;
  const auto [fin, error] = std::from_chars(texto.data(), texto.data() + texto.size(), valor);
  if (error != std::errc() || fin != texto.data() + texto.size())
    throw std::runtime_error("no es un número: " + texto);
  return valor;
}

std::string Decimales(double valor, int decimales) {
  char texto[64];
  std::string salida(texto,
                     std::to_chars(texto, std::end(texto), valor, std::chars_format::fixed, decimales).ptr);
  if (const auto punto = salida.find('.'); punto != std::string::npos) salida[punto] = ',';
  return salida;
}

// Numbers take the decimal comma that the user sees; any other text stays as it is.
std::string Valor(std::string celda) {
  if (!celda.empty() && celda.find_first_not_of("-0123456789.") == std::string::npos)
    if (const auto punto = celda.find('.'); punto != std::string::npos) celda[punto] = ',';
  return celda;
}

// One element a row, one attribute a column.
struct TablaPlana {
  const char* nombre;
  const char* raiz;
  const char* elemento;
  const char* columnas;
};

const TablaPlana planas[] = {
    {"Capitales", "CAPITALES", "Provincia",
     "P C CA Cota TRENE TRFEB TRMAR TRABR TRMAY TRJUN TRJUL TRAGO TRSEP TROCT TRNOV TRDIC TMEDENE HUMENE"},
    {"ZONACLIMATICATEMPYRAD", "ZONACLIMATICATEMPYRAD", "Municipio", "P C A LAT ZL ZN RAD"},
    {"FactoresConversion", "FACTORES_CONVERSION", "Vector", "vector CO2 EPR EPNoR EPTotal"},
    {"Klimite", "Klimite", "L", "HE1 Compacidad1 Compacidad4 Compacidad1R Compacidad4R VA2 VA4"},
    {"RadJulio", "RadJulio", "L", "HE1 Horiz NE E SE S SO O NO N"},
    {"Accesorios", "Accesorios", "L", "Tipo Sencillo Doble Doblebajoemisivo Triplebajoemisivo"},
    {"ValorMaximoU", "VALORMAXIMOU", "L",
     "HE1 MuroMax ParticionMax CerraTerrMax ParticionMedianeraMax ParticionesIntMaxV ParticionesIntMaxHz "
     "ParticionesDUsoMax TechoExtMax SueloExtMax HuecosMax EscaparateMax PuertasMax PermeabilidadMax"},
    {"ValorMaximo", "VALORMAXIMO", "L", "CERRAMIENTO UPROYECTO UMAX CUMPLIMIENTO"},
    {"PuentesTermicos", "PUENTESTERMICOS", "L", "TIPO Nombre FRSI FRSIMIN Cumplimiento"},
};

Nodo Plana(const TablaPlana& plana) {
  const Tabla tabla = Fuente(plana.nombre);
  const auto columnas = Palabras(plana.columnas);
  Nodo raiz{plana.raiz, {}, {}, {}};
  for (size_t f = 0; f < tabla.Filas(); ++f) {
    Nodo& fila = raiz.Nuevo(plana.elemento);
    for (const auto& columna : columnas) fila.Atributo(columna, Valor(tabla.Celda(f, columna)));
  }
  return raiz;
}

Nodo CoefTransf() {
  const Tabla tabla = Fuente("CoefTransf");
  Nodo raiz{"CoefTransf", {}, {}, {}};
  for (size_t f = 0; f < tabla.Filas(); ++f) {
    Nodo& fila = raiz.Nuevo("L");
    fila.Atributo("Tipo", tabla.Celda(f, "Tipo"));
    for (int j = 0; j < 48; ++j) {
      const std::string columna = "A" + std::to_string(j);
      fila.Atributo(columna, Valor(tabla.Celda(f, columna)));
    }
  }
  return raiz;
}

Nodo Defecto() {
  const Tabla tabla = Fuente("Defecto");
  Nodo raiz{"DEFECTO", {}, {}, {}};
  Nodo& valores = raiz.Nuevo("DEFECTO");
  for (size_t f = 0; f < tabla.Filas(); ++f)
    valores.Atributo(tabla.Celda(f, "atributo"), Valor(tabla.Celda(f, "valor")));
  return raiz;
}

Nodo ValoresDefectoU() {
  const Tabla tabla = Fuente("ValoresDefectoU");
  Nodo raiz{"ValoresDefectoU", {}, {}, {}};
  for (size_t f = 0; f < tabla.Filas(); ++f) {
    Nodo& zona = raiz.Hijo(tabla.Celda(f, "periodo")).Nuevo(tabla.Celda(f, "zona"));
    for (const auto& columna :
         Palabras("murosext murosl_ln murosln_ext cubext cubl_ln cubln_ext suelot sueloext "
                  "suelovs suelol_ln sueloln_ext hueco"))
      zona.Atributo(columna, Valor(tabla.Celda(f, columna)));
  }
  return raiz;
}

// The residential day, repeated over the year: weeks of five working days and two days off, heating from
// October to May and cooling from June to September.
Nodo NuevoUsoControl() {
  const Tabla dia = Fuente("NuevoUsoControl");
  Nodo raiz{"CargaInternaDASNO4.0", {}, {}, {}};
  for (int d = 0; d < 365; ++d) {
    const bool festivo = d % 7 >= 5;
    const bool verano = d >= 151 && d < 273;
    for (int h = 0; h < 24; ++h) {
      Nodo& hora = raiz.Nuevo("Item");
      hora.Atributo("QOCUPSR", Valor(dia.Celda(h, festivo ? "QOCUPSR_festivo" : "QOCUPSR_laborable")));
      for (const char* columna : {"QILUR", "QEQR", "NRR"})
        hora.Atributo(columna, Valor(dia.Celda(h, columna)));
      hora.Atributo("TCR", verano ? "0" : Valor(dia.Celda(h, "TCR")));
      hora.Atributo("TRR", verano ? Valor(dia.Celda(h, "TRR")) : "0");
    }
  }
  return raiz;
}

Nodo Localidades() {
  Nodo raiz{"Base_Datos", {}, {}, {}};
  const auto tipo = [&](const Tabla& tabla, size_t f) -> Nodo& {
    return raiz.Hijo("Localidad", "nombre", tabla.Celda(f, "Localidad"))
        .Hijo("Tipo", "nombre", tabla.Celda(f, "Tipo"));
  };
  const auto escribir = [](Nodo& nodo, const Tabla& tabla, size_t f, const char* columnas) {
    for (const auto& columna : Palabras(columnas)) nodo.Nuevo(columna).texto = Valor(tabla.Celda(f, columna));
  };
  const Tabla referencias = Fuente("LocalidadesReferencia");
  for (size_t f = 0; f < referencias.Filas(); ++f)
    escribir(
        tipo(referencias, f).Hijo("Referencia", "nombre", referencias.Celda(f, "Referencia")), referencias, f,
        "EmisionesCalefaccion EmisionesRefrigeracion EmisionesACS CEPcalefaccion CEPrefrigeracion CEPACS "
        "DemandaCalefaccion DemandaRefrigeracion DemandaACS DemandaACS_solar_minima EmisionesTotales "
        "CEPtotal");
  const Tabla limites = Fuente("Localidades");
  for (size_t f = 0; f < limites.Filas(); ++f)
    escribir(tipo(limites, f).Hijo("Limites", "nombre", limites.Celda(f, "Limites")), limites, f,
             "A_B B_C C_D D_E E_F F_G");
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
  return columna.decimales < 0 ? celda : Decimales(Numero(celda), columna.decimales);
}

Nodo Materiales() {
  const Tabla tabla = Fuente("Materiales");
  Nodo raiz{"MaterialesDasno", {}, {}, {}};
  for (const std::string orientacion : {"vertical", "horizontal"}) {
    Nodo& lado = raiz.Nuevo(orientacion + "es");
    for (size_t f = 0; f < tabla.Filas(); ++f) {
      if (const auto& o = tabla.Celda(f, "orientacion"); o != "ambas" && o != orientacion) continue;
      Nodo& material =
          lado.Hijo(tabla.Celda(f, "cte")).Hijo("grupo", "name", tabla.Celda(f, "grupo")).Nuevo("Material");
      for (const auto& columna : columnasMaterial)
        material.Atributo(columna.nombre, ValorMaterial(tabla, f, columna));
    }
  }
  return raiz;
}

// A layer names its material; conductivity and the rest come from there, so that one figure has one place.
Nodo Composiciones() {
  const Tabla capas = Fuente("Composiciones"), materiales = Fuente("Materiales");
  Nodo raiz{"ComposicionesDasno", {}, {}, {}};
  for (size_t f = 0; f < capas.Filas(); ++f) {
    const std::string& grupo = capas.Celda(f, "grupo");
    const std::string orientacion = grupo.starts_with("Muros") ? "vertical" : "horizontal";
    const double espesor = Numero(capas.Celda(f, "espesor"));
    size_t hallado = materiales.Filas();
    bool mismoEspesor = false;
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
    if (hallado == materiales.Filas())
      throw std::runtime_error("Composiciones.csv, fila " + std::to_string(f + 2) +
                               ": no está en Materiales.csv \"" + capas.Celda(f, "especificacion") +
                               "\" con ese espesor");
    Nodo& capa = raiz.Hijo(grupo)
                     .Hijo("grupo", "name", capas.Celda(f, "subtipo"))
                     .Hijo("Composicion", "name", capas.Celda(f, "composicion"))
                     .Nuevo("Capa");
    capa.Atributo("grupo_name", capas.Celda(f, "grupo_name"));
    for (const auto& columna : columnasMaterial) {
      const std::string nombre = columna.nombre;
      std::string valor = ValorMaterial(materiales, hallado, columna);
      if (nombre == "espesor") valor = Decimales(espesor, 3);
      if (nombre == "rterm" && !mismoEspesor)
        valor = Decimales(espesor / Numero(materiales.Celda(hallado, "k")), 3);
      capa.Atributo(nombre, valor);
    }
  }
  return raiz;
}

Nodo Equipos() {
  const Tabla modelos = Fuente("Equipos"), curvas = Fuente("CurvasEquipos");
  Nodo raiz{"EquiposDasno", {}, {}, {}};
  for (size_t f = 0; f < modelos.Filas(); ++f) {
    Nodo& modelo = raiz.Hijo("Marca", "name", modelos.Celda(f, "marca"))
                       .Hijo("Categoria", "name", modelos.Celda(f, "categoria"))
                       .Hijo("Tipo", "name", modelos.Celda(f, "tipo"))
                       .Nuevo("Equipo");
    for (const auto& columna : Palabras("modelo PotTotRef PotSenRef ConRef PotCal ConCal"))
      modelo.Atributo(columna, Valor(modelos.Celda(f, columna)));
    const std::string &bomba = modelos.Celda(f, "curvas_bomba"),
                      &caldera = modelos.Celda(f, "curvas_caldera");
    for (size_t c = 0; c < curvas.Filas(); ++c) {
      const std::string& elemento = curvas.Celda(c, "elemento");
      const std::string& juego = elemento.starts_with("ren_") ? caldera : bomba;
      modelo.Hijo(elemento).Atributo(curvas.Celda(c, "atributo"),
                                     juego.empty() ? "0" : Valor(curvas.Celda(c, juego)));
    }
  }
  return raiz;
}

// An unchanged file keeps its date, so that nothing is copied again.
void Guardar(const std::filesystem::path& ruta, const std::string& texto) {
  std::ifstream actual(ruta, std::ios::binary);
  if (actual && std::string(std::istreambuf_iterator<char>(actual), {}) == texto) return;
  actual.close();
  std::ofstream fichero(ruta, std::ios::binary);
  fichero << texto;
  if (!fichero.flush()) throw std::runtime_error("no se puede escribir " + ruta.string());
}

} // namespace

int main(int argc, char** argv) try {
  if (argc != 3) throw std::runtime_error("uso: datos FUENTES DESTINO");
  fuentes = argv[1];
  const std::filesystem::path destino = argv[2];
  std::filesystem::create_directories(destino);
  for (const auto& plana : planas)
    Guardar(destino / (std::string(plana.nombre) + ".xml"), TextoXml(Plana(plana)));
  const std::pair<const char*, Nodo (*)()> otras[] = {
      {"CoefTransf", CoefTransf},           {"Defecto", Defecto},
      {"ValoresDefectoU", ValoresDefectoU}, {"NuevoUsoControl", NuevoUsoControl},
      {"Localidades", Localidades},         {"Materiales", Materiales},
      {"Composiciones", Composiciones},     {"Equipos", Equipos}};
  for (const auto& [nombre, hacer] : otras)
    Guardar(destino / (std::string(nombre) + ".xml"), TextoXml(hacer()));
} catch (const std::exception& error) {
  std::cerr << "datos: " << error.what() << "\n";
  return 1;
}
