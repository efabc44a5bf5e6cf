// Damaged files: told or read as far as they make sense, never a crash, a hang or a half-open project.
#include "comun/carpetas.h"
#include "proyecto.h"
#include <ctime>
#include <fstream>
#include <malloc.h>
#include <random>

namespace {
// What the whole program has allocated now and the highest it has reached. A test sets maximo back
// to enUso to measure from there.
std::size_t enUso = 0, maximo = 0; // bytes
} // namespace

#if !defined(__SANITIZE_ADDRESS__) // which has its own
// Replaces the global operator, so allocations by the standard library count too. It adds the
// usable size of the block, which can exceed what was asked for, because operator delete can
// obtain that same figure from the pointer alone. With the address sanitizer these aren't
// compiled, both counters stay at 0 and the memory limits hold trivially.
void* operator new(std::size_t cuanto) {
  void* p = std::malloc(cuanto);
  if (!p) throw std::bad_alloc();
  enUso += malloc_usable_size(p);
  maximo = std::max(maximo, enUso);
  return p;
}
void operator delete(void* p) noexcept {
  enUso -= p ? malloc_usable_size(p) : 0;
  std::free(p);
}
void operator delete(void* p, std::size_t) noexcept { operator delete(p); }
#endif

namespace {
class Danos : public Proyecto {
protected:
  std::string intacto;
  // A fixed seed: each test starts the same sequence, so a file that fails can be made again.
  std::mt19937 azar{2026};
  bool sigue = false; // the intact project is open

  // Two buildings and an image, saved as text. That text is both the source of the damaged files
  // and the reference for a project that must not change.
  Danos() {
    LlenarEdificio(*gestor.Viejo);
    Completar(*gestor.Viejo);
    gestor.DuplicarActivo();
    datos.BytesImagen = Bitmap(20, 10, 0xff336699).CodificarBMP();
    intacto = Texto();
    Poner("intacto.xml", intacto);
  }

  // As the program saves and writes, without its wait for the disk.
  std::string Texto() const { return EscribirRaizProyecto(datos).Escribir(Codificacion::DeclaradaUTF8); }
  void Poner(const char* nombre, const std::string& texto) {
    std::ofstream(Ruta(nombre), std::ios::binary) << texto;
  }

  // Both ends count: Hasta(3) gives 0, 1, 2 or 3.
  std::size_t Hasta(std::size_t limite) {
    return std::uniform_int_distribution<std::size_t>(0, limite)(azar);
  }

  // Does one to four kinds of damage in a row, each on the result of the last: a byte changed, a
  // piece removed, a piece repeated elsewhere, a troublesome fragment inserted, or a value
  // replaced. The text must not be empty.
  std::string Danar(std::string texto) {
    static constexpr const char* trozos[] = {"\"",
                                             "<",
                                             "/>",
                                             "<!--",
                                             "&#0;",
                                             "&",
                                             "]]>",
                                             "99999999999",
                                             "-1",
                                             "nan",
                                             "\xff",
                                             "name=\"1e38\"",
                                             "<a><b/><b/></a>",
                                             "<![CDATA["};
    for (std::size_t veces = 1 + Hasta(3); veces > 0; --veces) {
      const std::size_t donde = Hasta(texto.size() - 1),
                        largo = Hasta(std::min<std::size_t>(texto.size() - donde, 300));
      switch (Hasta(4)) {
      case 0:
        texto[donde] = char(Hasta(255));
        break;
      case 1:
        texto.erase(donde, largo);
        break;
      case 2:
        texto.insert(Hasta(texto.size()), texto.substr(donde, largo));
        break;
      case 3:
        texto.insert(donde, trozos[Hasta(std::size(trozos) - 1)]);
        break;
      // a value in place of another one
      case 4:
        // The 6 skips name=" to the start of the value. Positions 7 to 9 of the fragments are the
        // numbers: a huge one, a negative one and "nan".
        if (std::size_t desde = texto.find("name=\"", donde); desde != std::string::npos)
          texto.replace(desde + 6, texto.find('"', desde + 6) - desde - 6, trozos[7 + Hasta(2)]);
      }
    }
    return texto;
  }

  // Opens a file over the intact project; what it took at most.
  std::size_t Probar(const std::string& contenido) {
    Poner("danado.xml", contenido);
    // The intact project is opened again only if the last damaged file took its place; a refused
    // one leaves it open.
    EXPECT_TRUE(sigue || Abrir("intacto.xml"));
    servicios.Mensajes.clear();
    const std::size_t antes = maximo = enUso;
    const bool abierto = Abrir("danado.xml");
    sigue = !abierto;
    // Read before the checks below, whose own openings would raise the peak.
    const std::size_t tomado = maximo - antes;
    if (abierto) {
      // What was made of it is a sound project.
      const std::string primero = Texto();
      Poner("uno.xml", primero);
      EXPECT_TRUE(Abrir("uno.xml"));
      EXPECT_EQ(Texto(), primero);
    } else {
      EXPECT_EQ(servicios.Mensajes.size(), 1u);
      // A refused file gives a single message and leaves the open project exactly as it was.
      EXPECT_EQ(Texto(), intacto);
    }
    return tomado;
  }
};
} // namespace

TEST_F(Danos, FicherosCortados) {
  // From the empty file upwards, in steps of one twenty-fifth of its length.
  for (std::size_t largo = 0; largo < intacto.size(); largo += intacto.size() / 25)
    Probar(intacto.substr(0, largo));
}

TEST_F(Danos, FicherosAlterados) {
  // A building has room for its hourly results, whatever the file.
  const std::size_t antes = enUso;
  // An empty building, made only to measure what one takes.
  const Edificio vacio;
  const std::size_t edificio = enUso - antes;
  for (int i = 0; i < 150 && !HasFailure(); ++i) {
    const std::string danado = Danar(intacto);
    SCOPED_TRACE("file " + std::to_string(i));
    // The peak may reach that of the buildings, two at least, plus ten times the size of the file.
    // The number of buildings is read after the opening, since it depends on it.
    const std::size_t tomado = Probar(danado), variantes = std::max(gestor.NumeroEdificios(), 2);
    EXPECT_LE(tomado, variantes * edificio + 10 * danado.size());
  }
}

// 430 KB in one element, as no program writes them.
TEST_F(Danos, UnElementoEnormeNoDetieneElPrograma) {
  std::string atributos;
  // All the names differ, so a reader that compares each with the earlier ones would need over a
  // thousand million comparisons.
  for (int i = 0; i < 50000; ++i) atributos += " a" + std::to_string(i) + "=\"\"";
  const std::size_t donde = intacto.find("<Datos_Generales>");
  ASSERT_NE(donde, intacto.npos);
  const std::clock_t antes = std::clock();
  // 16 is the length of <Datos_Generales, so the attributes go in just before its ">".
  Probar(std::string(intacto).insert(donde + 16, atributos));
  // Processor time, not time on the clock, so a busy machine doesn't make it fail.
  EXPECT_LT(double(std::clock() - antes) / CLOCKS_PER_SEC, 5);
}

TEST_F(Danos, FicherosAntiguosAlterados) {
  const std::string antiguo = LeerFichero(CARPETA_CASOS + "/antiguo.xml").value();
  // One in ten is cut at a random place, the first included, and the other nine are altered.
  for (int i = 0; i < 1000 && !HasFailure(); ++i) {
    SCOPED_TRACE("file " + std::to_string(i));
    Probar(i % 10 ? Danar(antiguo) : antiguo.substr(0, Hasta(antiguo.size())));
  }
}
