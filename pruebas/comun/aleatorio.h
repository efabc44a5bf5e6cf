/*
 * Fills a building with random but storable data, drawn from one seeded generator. The building is
 * first loaded into a FichaVariante, which the format's tables fill field by field; then the
 * values that depend on each other are put right and the record is saved back. Openings,
 * materials, compositions, systems and the study of improvements are written afterwards straight
 * into the building. As all draws share one sequence, adding or moving one changes everything that
 * is drawn after it.
 */
#pragma once
// Buildings with a random value everywhere that the project file reaches, in the form in which the file keeps
// it. The tables of the format drive it: a new value is filled by itself.
#include "calculo/mejoras/medidas.h"
#include "Edificio/GestorEdifActivo.h"
#include "Edificio/textos.h"
#include "lugares/lugares.h"
#include "proyecto/demandas.h"
#include "proyecto/tablas.h"
#include "Ufunbas/puentes_termicos.h"
#include <random>

class Azar {
public:
  explicit Azar(unsigned semilla) : generador(semilla) {}

  // Both ends are included, and desde must not be greater than hasta.
  int Entero(int desde, int hasta) { return std::uniform_int_distribution(desde, hasta)(generador); }

  // A whole number from 1 to 9999 moved by the decimals, so never zero: with two decimals 4321
  // gives 43.21. About one in ten is negative.
  float Real(int decimales) {
    int escala = 1;
    for (int i = 0; i < decimales; ++i) escala *= 10;
    // Four figures: more would not survive a float.
    return float(double(Entero(1, 9999)) / escala * (Entero(0, 9) ? 1 : -1));
  }

  // Words with markup, quotes, accents, outer spaces and backslashes, which a file must escape or
  // keep exactly. Half the time another text is appended, so the length has no fixed limit but
  // averages two words.
  std::string Texto() {
    static constexpr const char* palabras[] = {"Casa",   "<b>&amp;", "\"Peña\"", "D'Alcúdia",
                                               "año 2º", "€ 15",     "  hueca ", "C:\\obra\\",
                                               "≤ 0,5",  "]]>",      "Ñandú",    "-"};
    std::string texto = palabras[Entero(0, int(std::size(palabras)) - 1)];
    return Entero(0, 1) ? texto : texto + " " + Texto();
  }

  // R is deduced from the table alone, and the record only has to convert to R&. For the fields of
  // a family, tipo says which of its types is filled, counting from 1.
  template <class R> void Llenar(std::span<const Campo<R>> campos, std::type_identity_t<R>& r, int tipo = 1) {
    for (const Campo<R>& c : campos) {
      if (c.forma.marcas & (SOLO_SE_ESCRIBE | SOLO_SE_LEE)) continue; // other tables have it
      // The variant holds a pointer into the record, so writing through it fills the field itself.
      Valor valor = c.valor(r, tipo);
      if (auto real = std::get_if<float*>(&valor)) **real = Real(c.forma.decimales);
      const auto& textos = c.forma.textos;
      if (auto texto = std::get_if<std::string*>(&valor))
        **texto = textos.empty() ? Texto() : textos[Entero(0, int(textos.size()) - 1)];
      if (auto entero = std::get_if<int*>(&valor)) {
        // With a list of texts the number is an index into it, and null entries are drawn again,
        // so a list needs at least one that is not null. Without a list, a last value of 5 gives 0
        // to 5, and a negative one means no limit: a whole number of either sign.
        const int ultimo = textos.empty() ? std::min(c.forma.ultimo, 9999) : int(textos.size()) - 1;
        do **entero = ultimo < 0 ? int(Real(0)) : Entero(0, ultimo);
        while (!textos.empty() && !textos[**entero]);
      }
    }
  }

  void Llenar(Edificio& e) {
    FichaVariante f(e);
    for (const SeccionFichero* s :
         {&DATOS_GENERALES, &DATOS_USO, &USO_MAXIMOS, &USO_VARIOS, &DATOS_GEOGRAFICOS, &OBSTACULOS_REMOTOS,
          &DATOS_GLOBALES, &PUENTES_TERMICOS, &CUBIERTAS, &MUROS, &SUELOS, &INSTALACIONES}) {
      Llenar(s->campos, f);
      for (const FamiliaFichero& familia : s->familias) {
        // This is the index of the last type in use, from 0, with -1 for none. If it comes out as
        // 2, types 1, 2 and 3 are filled and the rest keep what they had.
        f.*familia.ultimo = Entero(-1, familia.tipos - 1);
        for (int tipo = 1; tipo <= f.*familia.ultimo + 1; ++tipo) Llenar(familia.campos, f, tipo);
      }
    }
    for (int familia = 0; familia < 8; ++familia)
      for (int dia = 1; dia <= 9; ++dia)
        for (int hora = 1; hora <= 24; ++hora) f.Perfil(familia, dia)[hora] = Real(2);
    for (int dia = 1; dia <= 365; ++dia) f.CalendarioDias[dia] = Entero(0, 9);
    constexpr const char* acciones[] = {MES_CALE, MES_REFRI, MES_AMBOS, MES_NADA};
    for (int mes = 1; mes <= 12; ++mes) f.AccionMes[mes] = acciones[Entero(0, 3)];
    // After the tables, since it overwrites some of what they drew, and before Guardar, so that
    // the building receives the adjusted values.
    Ajustar(f);
    f.Guardar(e);
    CuadrarViviendas(e);

    LlenarHuecos(e);
    LlenarComposiciones(e);
    for (int n = Entero(0, 4); n > 0; --n) LlenarSistema(e);
    LlenarEstudio(e);
    TFunBas::EstimarLongitudesPuentesTermicos(e);
  }

private:
  // What the program itself keeps consistent.
  void Ajustar(FichaVariante& f) {
    f.Tipologia_edificio = Entero(0, 15);
    f.zona_temperatura = ZONAS_CLIMATICAS[Entero(0, 11)];
    f.Edificio_CP.clear();
    f.Provincia = f.Ciudad = "Madrid";
    ActualizarZonaClimatica(f, f.Provincia, f.Ciudad, Cota::Guardada, Zona::Manual);
    if (f.Tiposimulacion != SIM_SIMULACION) f.mesmin = 6, f.mesmax = 9;
    f.Lux = float(Entero(0, 9999)) / 10;
    f.EPotIluMax = float(Entero(0, 9999)) / 100;
    // Derived from the two above: 12 with 400 lux gives 12 * 100 / 400 = 3. Without light it is 0,
    // which avoids dividing by zero.
    f.VEII = f.Lux > 0 ? f.EPotIluMax * 100 / f.Lux : 0;
    f.VEIIMax = float(Entero(50, 1000)) / 100;
    f.Qescaparates = Real(0);
    f.TipoVEIIMax = LIMITES_VEEI[Entero(0, 23)];
    // Random reals can be negative, so this one and the next are given a positive minimum.
    f.ERelaMasa = std::max(f.ERelaMasa, 0.01f);
    f.NVBloqueF = std::max(f.NVBloqueF, 1.0f);
    f.FechaVisita1 = f.FechaVisita2 = f.FechaVisita3 = "07/03/2025";
    f.IndiceVisitas = float(Entero(0, 2));
  }

  void LlenarHuecos(Edificio& e) {
    while (e.NumeroHuecos()) e.EliminarHuecos(0);
    for (int n = Entero(0, 5); n > 0; --n) {
      Huecos& grupo = *new Huecos(&e);
      Llenar(CAMPOS_HUECOS, grupo);
      // After the table, so that the index stays between 0 and 4 whatever was drawn.
      grupo.Indice_tipo_cristal = Entero(0, 4);
      for (const ColumnaFichero& c : COLUMNAS_HUECOS) {
        Llenar(c.campos, grupo.Columnas[c.posicion]);
        grupo.Columnas[c.posicion].AnadirVentanas(Entero(0, 20), e.ObtenerRecinto(0));
      }
    }
  }

  void LlenarComposiciones(Edificio& e) {
    // At least one material, because the layers below pick an index from 0 to the count less one,
    // which would be an empty range with none.
    for (int n = Entero(1, 40); n > 0; --n) {
      auto* capa = new material;
      Llenar(CAMPOS_MATERIAL, *capa);
      capa->Nombre_material += std::to_string(n); // equal ones would become one
      e.AnadirMaterial(capa, nullptr);
    }
    // A slot that draws no layers keeps its name too, as the name is set along with each layer.
    for (int ranura = 0; ranura < Ranura::NUMERO; ++ranura)
      for (int capas = Entero(0, 6); capas > 0; --capas) {
        e.ObtenerComposicion(ranura)->Nombre = Texto();
        e.ObtenerComposicion(ranura)->AnadirMaterial(e.ObtenerMaterial(Entero(0, e.NumeroMateriales() - 1)));
      }
  }

  void LlenarSistema(Edificio& e) {
    auto* sistema = new SistemaResidencial("", 0, 0, 0, "");
    Llenar(CAMPOS_SISTEMA, *sistema);
    Instalaciones equipo;
    Llenar(CAMPOS_EQUIPO, equipo);
    Llenar(CAMPOS_CATALOGO, equipo);
    sistema->AnadirInstalacion(equipo);
    e.AnadirSistema(sistema);
  }

  void LlenarEstudio(Edificio& e) {
    // Worked on as a copy, which reaches the building only when it is assigned at the end.
    EstudioModificaciones estudio = e.ObtenerEstudioModificaciones();
    for (int n = Entero(0, 3); n > 0; --n) {
      // The arrays are indexed by the measure's own number, not by its place in the list. The same
      // measure may come up twice; the later price and lifetime then replace the earlier ones.
      const int m = MedidasMejora()[Entero(0, int(MedidasMejora().size()) - 1)].numero;
      estudio.MedidaSeleccionada[m] = 1;
      estudio.precio[m] = Real(2);
      estudio.amortizacion[m] = Real(2);
    }
    for (auto* notas : {&estudio.NotasMejoras, &estudio.NotasVisitas})
      for (auto& nota : *notas)
        for (int linea = 0; linea < 10; ++linea) nota[linea] = Texto();
    e.AsignarEstudioModificaciones(estudio);
  }

  std::mt19937 generador;
};
